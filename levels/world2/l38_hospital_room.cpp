// Level 38: a hospital room at night, where a giraffe has a sore throat. The lights go out, the teaching skeleton falls
// into a heap of bones, and the plant, the books and the first-aid box end on the floor or in pieces.
#include "levels/common/level.h"
#include "levels/common/routines.h"

class L38_Hospitalroom : public LevelOf<L38_Hospitalroom> {
public:
    L38_Hospitalroom() : LevelOf({.number = 38, .spotScale = 3}) {
        SetBottomPanel({
            {"Leftover_Seashell.png"},
            {"L36_BTool_8.png", {{945, 544}}, &This::screwPictureUp,
             {.scale = .8f, .broken = {&heartPicture, &leftScrew, &rightScrew}}},
            {"L38_BTool_2.png", {{465, 265}}, &This::plugComputerIn, {.broken = {&computer}}},
            {"L38_BTool_3.png", {{39, 365}, {3, 4}}, &This::joinSkeleton, {.broken = bones}},
            {"Leftover_Kite.png"},
            {"L38_BTool_4.png", {{660, 254}}, &This::closeFirstAidBox, {.broken = {&openBox, &brokenLid}}},
            {"L30_BTool_4.png"},
            {"L38_BTool_5.png", {{894, 328}}, &This::makeBed, {.broken = untidyBed}},
            {"Leftover_Robot.png"},
            {"L38_BTool_6.png", {{722, 478}}, &This::changeTap, {.mirrored = true, .broken = {&basin, &leak, &puddle}}},
            {"L38_BTool_7.png", {{405, 424}}, &This::changeBulb, {.broken = {&lamp}}},
            {"L38_BTool_8.png", {{214, 321}}, &This::repotPlant,
             {.broken = {&soil, &plant, &bigShard, &smallShard, &flowerPot}}},
            {"L38_BTool_9.png", {{582, 468}}, &This::mendBookcase,
             {.broken = {&bookcase, &redBook.object, &blueBook.object, &greenBook.object, &yellowBook.object}}},
            {"L38_BTool_10.png", {{278, 493}}, &This::hangUpCurtain, {.broken = {&tornCurtain}}},
            {"Leftover_PartyHat.png"},
        });
    }

private:
    // Lying flat, hidden where it stands in the bookcase.
    struct Book {
        Sprite& object;
        Vec2 onFloor;
    };

    Sprite& room = sprite("L38_BG.jpg", middle());
    Sprite& curtain = sprite("L38_Curtain_1.png", {288, 480});
    Sprite& curtainRail = sprite("L38_Curtain_3.png", {249, 570});
    Sprite& tornCurtain = sprite("L38_Curtain_2.png", {288, 480}, {.opacity = 0});
    Sprite& bookcase = sprite("L38_BookB_6.png", {582, 469});
    const Book orangeBook{sprite("L38_BookD_6.png", {594, 545}, {.opacity = 0}), {555, 404}};
    const Book purpleBook{sprite("L38_BookD_5.png", {601, 503}, {.opacity = 0}), {580, 389}};
    const Book yellowBook{sprite("L38_BookD_4.png", {568, 503}, {.opacity = 0}), {534, 386}};
    const Book greenBook{sprite("L38_BookD_3.png", {564, 503}, {.opacity = 0}), {585, 388}};
    const Book blueBook{sprite("L38_BookD_2.png", {560, 503}, {.opacity = 0}), {553, 406}};
    const Book redBook{sprite("L38_BookD_1.png", {574, 443}, {.opacity = 0}), {523, 410}};
    Sprite& basin = sprite("L38_Basin_4.png", {722, 411});
    Sprite& puddle = sprite("L38_Basin_3.png", {722, 411}, {.opacity = 0});
    Sprite& newTap = sprite("L38_Basin_2.png", {722, 411}, {.visible = false});
    Sprite& bed = sprite("L38_BedA_6.png", {855, 291});
    const Sprites untidyBed = sprites("L38_BedA_%d.png", {{855, 291}, {855, 291}, {855, 291}}, {.opacity = 0});
    Sprite& magazine = sprite("L38_BedA_5.png", {855, 291});
    Sprite& teddyBear = sprite("L38_BedA_4.png", {855, 291});
    Sprite& cabinet = sprite("L38_BGF.png", {1109, 167});
    Sprite& bedRail = sprite("L38_ObjF_1.png", {880, 307});
    Sprite& slippers = sprite("L38_ObjF_2.png", {883, 215});
    Sprite& lamp = sprite("L38_LightLamp_1.png", {406, 414});
    Sprite& lampLight = sprite("L38_LightLamp_2.png", {406, 414});
    Sprite& plant = sprite("L38_PotBP_2.png", {276, 340}, {.opacity = 0});
    Sprite& flowerPot = sprite("L38_Pot1.png", {159, 430}, {.scale = .9f});
    Sprite& bigShard = sprite("L38_PotBP_1.png", {219, 348}, {.opacity = 0});
    Sprite& soil = sprite("L38_PotBP_3.png", {213, 322}, {.opacity = 0});
    Sprite& smallShard = sprite("L38_PotBP_4.png", {178, 304}, {.opacity = 0});
    Sprite& skeletonStand = sprite("L38_Skel_7.png", {103, 330});
    // Each where it belongs in the standing skeleton; they lie in a heap when they are placed on the stand.
    Sprite* const bones[5]{
        &sprite("L38_Skel_5.png", {7, 376}, {.opacity = 0, .turn = -84}),
        &sprite("L38_Skel_4.png", {118, 398}, {.opacity = 0, .turn = 56}),
        &sprite("L38_Skel_3.png", {81, 368}, {.opacity = 0, .turn = 72}),
        &sprite("L38_Skel_2.png", {22, 462}, {.opacity = 0, .turn = -58}),
        &sprite("L38_Skel_1.png", {114, 439}, {.opacity = 0, .turn = 14}),
    };
    Sprite& skeleton = sprite("L38_Skel_8.png", {103, 330});
    Sprite& skull = sprite("L38_Skel_6.png", {46, 441});
    Sprite& standRim = sprite("L38_Skel_9.png", {103, 330});
    Sprite& firstAidBox = sprite("L38_FKit_1.png", {648, 293});
    Sprite& tidyBox = sprite("L38_FKit_2.png", {648, 293}, {.opacity = 0});
    Sprite& openBox = sprite("L38_FKit_3.png", {648, 293}, {.opacity = 0});
    Sprite& brokenLid = sprite("L38_FKit_4.png", {648, 293}, {.opacity = 0});
    Sprite& newLid = sprite("L38_FKit_6.png", {648, 343}, {.opacity = 0});
    Sprite& computer = sprite("L38_CompA_1.png", {465, 267});
    Sprite& keyboard = sprite("L38_CompA_2.png", {465, 267});
    Sprite& heartbeat = sprite("L38_CompA_3.png", {465, 267});
    Sprite& plug = sprite("L38_CompA_4.png", {465, 267});
    Sprite& heartPicture = sprite("L38_Frm_A_5.png", {904, 525});
    Sprite& leftScrew = sprite("L38_Frm_A_1.png", {904, 525}, {.opacity = 0});
    Sprite& rightScrew = sprite("L38_Frm_A_2.png", {904, 525}, {.opacity = 0});
    Particles& leak = particles("L38_BasinPar.plist", {742, 502}, {.running = false});
    Sprite& wrench = sprite("L38_Basin_6.png", {742, 492}, {.scale = .7f, .opacity = 0, .anchor = {.9f, .8f}});
    Sprite& shovel = sprite("L38_PotDPan_1.png", {230, 343}, {.scale = 1.1f, .visible = false});
    Sprite& soilOnShovel = sprite(shovel, "L38_PotDPan_2.png", {37, 37}, {.scale = 0});
    Sprite& glue = sprite("L38_UGlue.png", Parked);
    Sprite& board = sprite("L38_UStick.png", Parked);

    void damage(Story& s) override {
        s.all({&heartbeat, &lampLight}, Act().blink(4, .6f).hide());
        s.on(plug).at(.6f).hide();
        s.all({&skeleton, &skull}, Act().at(.6f).fadeOut(.15f));
        s.all(bones, Act().at(.6f).fadeIn(.1f));
        s.all(bones, Act().at(.65f).moveTo(skeletonStand.position, .4f).also().turnTo(0, .4f));
        s.on(teddyBear).at(.6f).hopInto({814, 310}, {.height = 50, .sound = ""});
        s.on(magazine).at(.6f).hopInto({812, 324}, {.height = 50, .sound = ""});
        s.all(untidyBed, Act().at(.95f).fadeIn(.15f));
        s.on(bookcase).at(.7f).picture("L38_BookB_0.png");
        for (auto& [book, onFloor] : {redBook, blueBook, greenBook, yellowBook, purpleBook, orangeBook}) {
            s.on(book).at(.6f).fadeIn(.1f);
            s.on(book).at(.65f).moveTo(onFloor, .4f);
        }
        crossFade(s, {&curtain}, {&tornCurtain}, .9f, .25f);

        const Act wobble = Act().at(.25f).hop(10, .5f, 5);
        s.on(firstAidBox).then(wobble);
        crossFade(s, {&firstAidBox}, {&openBox, &brokenLid}, .75f, .25f);
        s.on(flowerPot).then(wobble).jumpTo({244, 326}, 50, .75f).also().scaleTo(.8f, .75f).hide();
        s.all({&bigShard, &plant, &soil, &smallShard}, Act().at(1.5f).fadeIn(0));
        s.puff(1.5f, "DustPar.plist", {244, 326});

        s.on(heartPicture).at(1.5f).picture("L38_Frm_A_4.png");
        s.all({&leftScrew, &rightScrew}, Act().at(1.5f).fadeIn(0));
        s.on(basin).at(1.5f).picture("L38_Basin_5.png");
        s.on(leak).at(1.5f).startEmitting();
        s.on(puddle).at(2.25f).fadeIn(1).forever(Act().fadeTo(225, .5f).also().scaleTo(.985f, .5f)
                                                      .fadeTo(255, .5f).also().scaleTo(1, .5f));
    }

    void screwPictureUp(Repair& r) {
        const Vec2 fromRightToLeft{-92, -15};
        r.tool().moveTo({891, 521}, .5f).moveBy({18, 12}, .5f).moveBy(fromRightToLeft + Vec2{-18, -12}, .35f)
            .moveBy({18, 12}, .5f).leave();
        const Act drivenIn = Act().sound("L10_VaccumSnd_2.mp3").frames("L38_Screw_A_%d.png", 1, 4, .125f);
        r.on(rightScrew).at(.5f).then(drivenIn).at(1.85f).hide();
        r.on(heartPicture).at(1.85f).picture("L38_Frm_A_5.png");
        r.on(leftScrew).at(1.35f).picture("L38_Screw_A_1.png").moveBy(fromRightToLeft, 0).then(drivenIn).hide();
        r.finish(2);
    }

    void plugComputerIn(Repair& r) {
        r.tool().moveTo({473, 202}, .5f).also().scaleTo(.6f, .5f, backIn).park();
        r.on(plug).at(.5f).show();
        r.on(heartbeat).at(.75f).sound("L10_TVRemoteSnd2.mp3").show().blink(5, .75f);
        r.finish(1.75f);
    }

    void joinSkeleton(Repair& r) {
        r.tool().moveTo({46, 380}, .25f).also().scaleTo(.3f, .25f).also().turnTo(-90, .25f).leave(.5f);
        r.at(0).sound("L38_SkelJoinSnd.mp3");
        r.all(bones, Act().goHome(0, .4f, .4f).at(.55f).park());
        r.all({&skeleton, &skull}, Act().at(.4f).fadeIn(.15f));
        r.finish(1);
    }

    void closeFirstAidBox(Repair& r) {
        r.tool().moveTo({653, 347}, .5f).also().scaleTo(.93f, .5f).park();
        r.on(tidyBox).at(.5f).sound("L38_MedBoxSnd.mp3").fadeIn(0);
        r.all({&openBox, &brokenLid}, Act().at(.5f).fadeOut(.5f));
        r.on(newLid).at(.5f).fadeIn(0).at(1).moveTo(firstAidBox.position, .25f).picture("L38_FKit_5.png");
        r.on(tidyBox).at(1.25f).hide();
        r.finish(1.75f);
    }

    void makeBed(Repair& r) {
        r.tool().moveTo({893, 332}, .5f).scaleTo(1.5f, .5f).also().fadeOut(.5f).park();
        r.at(.3f).sound("L38_BedSheetSnd.mp3");
        r.all(untidyBed, Act().at(.5f).fadeOut(.5f));
        r.all({&magazine, &teddyBear}, Act().at(1).place(bed.position).fadeIn(.3f));    // the teddy is back, too
        r.finish(1.5f);
    }

    void changeTap(Repair& r) {
        r.tool().moveTo({720, 505}, .5f).park();
        r.on(leak).at(.5f).stopEmitting().hide();
        r.on(newTap).at(.5f).show();
        r.on(basin).at(.5f).picture("L38_Basin_1.png");
        r.on(puddle).at(.5f).stopOthers().at(1.5f).fadeOut(1);
        r.on(wrench).at(.5f).fadeIn(.15f).times(3, Act().turnTo(10, .25f).also().scaleTo(.65f, .25f)
                                                       .turnTo(0, .25f).also().scaleTo(.7f, .25f)).at(2.4f).leave(.15f);
        r.loop("L7_PakadSnd.mp3", .65f, 2.4f);
        r.finish(2.4f);
    }

    void changeBulb(Repair& r) {
        r.tool().jumpTo({399, 398}, 100, .5f).also().scaleTo(.82f, .5f).also().turnTo(180, .5f).at(1.25f).park();
        r.on(lampLight).at(.5f).sound("L10_TVRemoteSnd2.mp3").show().blink(5, .75f);
        r.finish(1.5f);
    }

    void repotPlant(Repair& r) {
        r.tool().moveTo(shovel.position, .5f).also().scaleTo(1.25f, .5f).park();
        r.all({&bigShard, &smallShard}, Act().at(.5f).hopInto({159, 394}, {.sound = ""}));
        r.on(flowerPot).at(.9f).picture("L38_PotBP_7.png").place({227, 388}).scaleTo(1, 0).show()
            .at(3.5f).picture("L38_PotBP_5.png").at(4.5f).picture("L38_PotBP_6.png");
        Act& shovelling = r.on(shovel).at(.5f).show();
        shovelAway(r, shovelling, soil, soilOnShovel, {158, 412},
                   {.atHeap = {237, 353}, .atHole = {183, 450}, .left = {.6f, 0}});
        shovelling.park();
        r.on(plant).at(3.5f).jumpTo({159, 428}, 100, 1).also().turnTo(-90, .75f).park();
        r.finish(4.75f);
    }

    void mendBookcase(Repair& r) {
        r.tool().moveTo({575, 440}, .5f).park();
        r.on(bookcase).at(.5f).picture("L38_BookB_1.png").at(1.5f).picture("L38_BookB_2.png")
            .at(2).picture("L38_BookB_3.png").at(2.7f).picture("L38_BookB_4.png")
            .at(3.7f).picture("L38_BookB_5.png").at(4.2f).picture("L38_BookB_6.png");
        const Act hopHome = Act().goHome(25).park();
        r.on(redBook.object).then(hopHome);
        putBoardIn(r, .5f, 456);
        r.on(purpleBook.object).at(1.5f).then(hopHome);
        r.inTurn({&blueBook.object, &greenBook.object, &yellowBook.object}, 2, .1f, Act().goHome(25));
        r.all({&blueBook.object, &greenBook.object, &yellowBook.object}, Act().at(2.7f).park());
        putBoardIn(r, 2.7f, 506);
        r.on(orangeBook.object).at(3.7f).then(hopHome);
        r.sounds("ExitSFX.mp3", {0, 1, 2.1f, 3.2f, 3.7f});
        r.finish(4.45f);
    }

    // Glue on its holders, then the board itself.
    void putBoardIn(Repair& r, float at, float height) {
        r.on(glue).at(at).place({560, height}).fadeIn(0).sound("cream rub.mp3").moveTo({645, height}, .5f).leave(.15f);
        r.on(board).at(at).place({575, 434}).at(at + .5f).jumpTo({581, height + 44}, 25, .5f).park();
    }

    void hangUpCurtain(Repair& r) {
        r.tool().moveTo({248, 552}, .25f).leave(.25f);
        r.at(.25f).sound("L38_CurtainSnd.mp3");
        crossFade(r, {&tornCurtain}, {&curtain}, .25f, .25f);
        r.finish(1.25f);
    }
};

static const LevelEntry entry(38, L38_Hospitalroom::createScene);
