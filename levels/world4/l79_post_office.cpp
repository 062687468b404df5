// Level 79: the kangaroos' post office. From the street into the hall, and into the room behind it, where the parcels
// are packed.
#include "engine/dice.h"
#include "levels/common/level.h"
#include "levels/common/routines.h"

class L79_PostOffice : public LevelOf<L79_PostOffice> {
public:
    L79_PostOffice() : LevelOf({.number = 79, .intro = IntroOfViews}) {
        SetBottomPanel({
            {"L79_Tool1.png", {{657, 513}, {5.2f, 3.5f}}, &This::blowLeavesAway,
             {.broken = {&leftLeaves, &rightLeaves}}},
            {"L79_Tool2.png", {{149, 376}}, &This::hangLeafletsUp, {.broken = {&hook, hangingLeaflets}}},
            {"L30_BTool_4.png"},
            {"L79_Tool3.png", {{977, 506}}, &This::tapeCable, {.broken = {&sparks, &cable}}},
            {"Leftover_YoYo.png"},
            {"L79_Tool4.png", {{915, 448}, {2.5f, 3.5f}}, &This::hammerShelf,
             {.scale = .75f, .turn = 90, .broken = {&rightPeg, &leftPeg, &shelfBack, &shelfBoard, &folders}}},
            {"Leftover_Drum.png"},
            {"L79_Tool5.png", {{83, 293}}, &This::weldPostBox, {.broken = {&postBox}}},
            {"Leftover_Maracas.png"},
            {"L79_Tool6.png", {{274, 534}}, &This::switchTelevisionOver, {.broken = {&television}}},
            {"L79_Tool7.png", {{784, 287}}, &This::screwDoorOn,
             {.picture = "L79_Drill.png", .broken = {&looseDoor, &openCupboard}}},
            {"L79_Tool8.png", {{894, 368}}, &This::glueGlass, {.broken = {&crack}}},
            {"L79_Tool9.png", {{642, 546}}, &This::changeNotice, {.broken = {&noticeBoard}}},
            {"Leftover_Dinosaur.png"},
            {"L79_Tool10.png", {{243, 268}, {3.5f, 3}}, &This::packParcels, {.broken = {&box, parcels}}},
        });
    }

private:
    Layer& street = view("L79_BG1.jpg");
    Sprite& car = sprite(street, "L79_YCar.png", {700, 402}, {.scale = .85f});

    Layer& hall = view("L79_BG2.jpg", {2, 3, 6, 8, 9});
    Sprite& cable = sprite(hall, "L79_ACWire1.png", {990, 514}, {.scale = .85f});
    Particles& sparks = particles(hall, "L5_SparkPar.plist", {988, 498}, {.scale = .5f, .startsWithRoom = true});
    Sprite& television = sprite(hall, "L79_TV9.png", {279, 533});
    Sprite& leafletStand = sprite(hall, "L79_Brochure1.png", {113, 313});
    const Sprites hangingLeaflets = sprites(hall, "L79_BHPage%d.png", {{156, 374}, {156, 374}, {156, 374}});
    Sprite& hook = sprite(hall, "L79_BHook1.png", {156, 374});
    Sprite* const lowerRowsOfStand[3]{
        &sprite(hall, "L79_Brochure2.png", {113, 313}),
        &sprite(hall, "L79_Brochure3.png", {113, 313}),
        &sprite(hall, "L79_Brochure4.png", {113, 313}),
    };
    Sprite& crack = sprite(hall, "L79_MCrack.png", {892, 372}, {.scale = 1.1f, .opacity = 0});
    Sprite& noticeBoard = sprite(hall, "L79_Board1.png", {658, 542});

    Layer& backRoom = view("L79_BG3.jpg", {1, 4, 5, 7, 10});
    Sprite& cupboard = sprite(backRoom, "L79_Door1.png", {769, 271}, {.opacity = 0});
    Sprite& openCupboard = sprite(backRoom, "L79_DoorP1.png", {777, 281});
    Sprite& looseDoor = sprite(backRoom, "L79_DoorP2.png", {810, 214}, {.anchor = {.81f, .235f}});
    Sprite& shelfBack = sprite(backRoom, "L79_WoodS1.png", {924, 468});
    Sprite& shelfBoard = sprite(backRoom, "L79_WoodS2.png", {924, 468});
    Sprite& rightPeg = sprite(backRoom, "L79_WoodP.png", {926, 420});
    Sprite& leftPeg = sprite(backRoom, "L79_WoodP.png", {862, 458});
    Sprite& folders = sprite(backRoom, "L79_Folders1.png", {929, 486});
    Sprite& postBox = sprite(backRoom, "L79_PBox1.png", {87, 290}, {.scale = .85f});
    Sprite& torch = sprite(backRoom, "L79_WeldT1.png", {47, 185},
                           {.opacity = 0, .turn = -15, .anchor = {.1238f, .128f}});
    Sprite& weldingMachine = sprite(backRoom, "L79_WeldM.png", {45, 197}, {.opacity = 0});
    Sprite& box = sprite(backRoom, "L79_Box1.png", {219, 276});
    Sprite* const parcels[4]{
        &sprite(backRoom, "L79_BoxItem1.png", {212, 261}),
        &sprite(backRoom, "L79_BoxItem1.png", {224, 263}),
        &sprite(backRoom, "L79_BoxItem2.png", {212, 278}),
        &sprite(backRoom, "L79_BoxItem2.png", {224, 275}),
    };
    Sprite& boxFront = sprite(backRoom, "L79_BoxF.png", {219, 276});
    Sprite& parcelTape = sprite(backRoom, "L79_BTape.png", {280, 294}, {.scale = .7f, .opacity = 0});
    Sprite& leftLeaves = sprite(backRoom, "L79_Dirt1.png", {568, 536}, {.opacity = 0});
    Sprite& rightLeaves = sprite(backRoom, "L79_Dirt2.png", {640, 503}, {.opacity = 0});

    void intro(Story& s) override { s.on(car).at(1).driveOff({-200, -120}); }

    void damage(Story& s) override {
        s.on(hook).at(.7f).picture("L79_BHook2.png").fall({285, 225}, 60);
        s.on(*hangingLeaflets[0]).at(.7f).fall({256, 260}, 0);
        s.on(*hangingLeaflets[1]).at(.7f).fall({239, 262}, 60);
        s.on(*hangingLeaflets[2]).at(.7f).fall({201, 211}, -120);
        s.on(cable).at(.85f).picture("L79_ACWire2.png");
        s.on(noticeBoard).at(.85f).picture("L79_Board2.png");
        s.on(television).at(.85f).forever(Act().picture("L79_TV1.png").wait(2)
                                              .call([this] { showNoise(); }).wait(.35f));
        s.on(crack).at(.9f).fadeIn(.35f);

        scatter(s, parcels, {{287, 249}, {311, 226}, {253, 227}, {265, 199}}, .7f, 50);
        s.on(boxFront).at(.8f).fadeOut(0);
        s.on(postBox).at(.8f).picture("L79_PBox2.png");
        s.all({&leftLeaves, &rightLeaves}, Act().at(.8f).fadeIn(.35f));
        s.on(looseDoor).at(.8f).turnTo(-14, .35f).forever(swing(-1, .5f));
        s.on(shelfBoard).at(.8f).jumpTo({972, 264}, 50, .5f).also().scaleTo(.9f, .5f);
        s.on(folders).at(.8f).picture("L79_Folders2.png").jumpTo({972, 290}, 50, .5f);
        s.on(rightPeg).at(.8f).picture("L79_WoodP2.png").moveBy({0, 5}, .5f).also().turnTo(-15, .5f);
        s.on(leftPeg).at(.8f).picture("L79_WoodP2.png").moveBy({0, 5}, .5f).also().turnTo(15, .5f);
    }

    void showNoise() { television.setPicture(numbered("L79_TV%d.png", randomInt(2, 7))); }

    // ---- the hall

    void hangLeafletsUp(Repair& r) {
        handOver(r, {178, 402}, {.fadeAt = .5f, .size = .8f});
        r.on(hook).fadeOut(.35f).place(hook.home).turnTo(0, 0).picture("L79_BHook1.png").at(.5f).fadeIn(.15f);
        r.all(hangingLeaflets, Act().at(1).goHome());
        r.finish(1.85f);
    }

    void tapeCable(Repair& r) {
        slideAlong(r, cable, "L79_ACWire3.png", {&sparks}, {.from = {970, 495}, .to = {1005, 512}, .scale = .7f});
    }

    void switchTelevisionOver(Repair& r) {
        handOver(r, r.spot);
        r.on(television).stopOthers().at(.35f).frames("L79_TV%d.png", 1, 9, .1f);
        r.finish(1.25f);
    }

    void glueGlass(Repair& r) {
        handOver(r, {892, 410}, {.fadeAt = .5f, .turn = 180});        // its nozzle down
        r.on(crack).at(.5f).fadeOut(.15f);
        r.finish(1);
    }

    void changeNotice(Repair& r) {
        fitIn(r, noticeBoard, "L79_Board1.png", {660, 546}, {.size = {.85f, .8f}, .turn = 30});
        r.finish(.85f);
    }

    // ---- the back room

    void blowLeavesAway(Repair& r) {
        r.tool().moveTo({803, 453}, .35f).times(2, toAndFro({671, 468}, {803, 453}, .75f))
            .moveTo({671, 468}, .35f).moveTo({717, 539}, .35f).times(2, toAndFro({626, 492}, {717, 539}, .75f))
            .leave({20, -20}, .25f);
        r.loop("IH4_airblow.mp3", .35f, 7.05f);
        r.puff(.35f, "L1_LeafCleanPar.plist", r.hand, {5, 82}, {.seconds = 6.2f, .scale = .8f});
        r.on(rightLeaves).at(.35f).fadeOut(3);
        r.on(leftLeaves).at(4.05f).fadeOut(3);
        r.finish(7.5f);
    }

    // The board hops back, and two blows drive in each peg's nail. Then it can bear its folders again.
    void hammerShelf(Repair& r) {
        const Act strikeNail = blow({.back = -25, .down = 15, .lifting = .15f, .striking = .15f, .swish = false});
        r.tool().moveTo({816, 534}, .35f).at(1.35f).moveTo({846, 524}, .35f).times(2, strikeNail)
            .moveTo({910, 486}, .35f).times(2, strikeNail).leave({-60, 20}, .2f, .15f);
        r.on(shelfBoard).at(.35f).goHome(50).also().scaleTo(1, .5f);
        r.all({&leftPeg, &rightPeg}, Act().at(.85f).moveBy({0, -5}, .5f).also().turnTo(0, .5f));
        r.on(leftPeg).at(2).picture("L79_WoodP3.png").at(2.5f).picture("L79_WoodP.png");
        r.on(rightPeg).at(3.35f).picture("L79_WoodP3.png").at(3.85f).picture("L79_WoodP.png");
        r.on(folders).at(3.9f).picture("L79_Folders1.png").goHome(50);
        r.finish(4.4f);
    }

    void weldPostBox(Repair& r) {
        handOver(r, {55, 206}, covering(.95f));
        weldWith(r, torch, weldingMachine, {.dark = "L79_WeldT1.png", .burning = "L79_WeldT2.png", .from = .85f,
                                            .to = 2.2f, .finish = 2.75f});
        r.on(postBox).at(2.2f).picture("L79_PBox1.png");
    }

    // Its upper hinge holds again, and it opens as it should.
    void screwDoorOn(Repair& r) {
        r.on(looseDoor).stopOthers().turnTo(0, .35f);
        work(r, r.tool().moveTo({851, 303}, .35f).also().scaleTo(.9f, .35f),
             {.doing = Act().times(5, toAndFro({.5f, 0}, .2f)), .sound = "Screw.mp3", .leave = {20, 0}});
        crossFade(r, {&openCupboard, &looseDoor}, {&cupboard}, 2.85f, .15f);
        r.on(cupboard).at(3).frames("L79_Door%d.png", 1, 3, .2f);
        r.finish(2.9f);
    }

    void packParcels(Repair& r) {
        handOverTo(r, parcelTape).at(2.85f).moveTo({208, 287}, .35f).moveTo({245, 309}, .8f).leave({20, 20});
        for (int i = 0; i < 4; ++i)
            r.on(*parcels[i]).at(.5f + .35f * i)
                .hopInto(parcels[i]->home, {.height = 75, .sound = "", .fadeAt = .5f + .35f * i});
        r.on(boxFront).at(.35f).fadeIn(.15f).at(2.25f).picture("L79_Box2.png").at(2.6f).picture("L79_Box3.png")
            .at(3.6f).picture("L79_Box4.png").sound("L7_SpongeSuckSnd.mp3");
        r.on(box).at(2.6f).hide();
        r.finish(4.55f);
    }
};

static const LevelEntry entry(79, L79_PostOffice::createScene);
