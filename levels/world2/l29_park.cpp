// Level 29: a fun fair at night, on an island in the sky. The quake fells a tree, and a monkey leaves its circus.
#include "levels/common/level.h"
#include "levels/common/routines.h"

class L29_Park : public LevelOf<L29_Park> {
public:
    L29_Park() : LevelOf({.number = 29, .intro = {.tray = 3.5f}}) {
        SetBottomPanel({
            {"L29_Tool1.png", {{917, 257}, {4.5f, 4}, -30}, &This::mowLawn, {.scale = .8f, .broken = farGrass}},
            {"Leftover_BalloonDog.png"},
            {"Leftover_Cupcake.png"},
            {"L29_Tool2.png", {{61, 295}}, &This::fillPothole, {.broken = {&pothole, &sand}}},
            {"L29_Tool3.png", {{414, 426}, 3.5f}, &This::putHorseOnCarousel, {.broken = {&carousel}}},
            {"L29_Tool4.png", {{150, 265}, {4.5f, 3.5f}}, &This::carryTreeAway, {.broken = {&fallenTree}}},
            {"L29_Tool5.png", {{548, 315}, {4.5f, 2}, 30}, &This::cageMonkey, {.broken = {&monkey}}},
            {"L1_BTool_12.png"},
            {"L29_Tool6.png", {{785, 376}, {4, 2}}, &This::weldLampPost, {.broken = {&lampPost, &lampHead}}},
            {"L29_Tool7.png", {{378, 208}}, &This::sweepUpLeaves, {.broken = {&leaves}}},
            {"Leftover_Sunglasses.png"},
            {"L29_Tool8.png", {{236, 551}}, &This::changeTarget, {.broken = {&target}}},
            {"L29_Tool9.png", {{85, 385}, 3}, &This::changeCartWheel, {.broken = {&popcornCart}}},
            {"L29_Tool10.png", {{768, 519}}, &This::stopLeak, {.scale = .6f, .anchor = {1, 1}, .broken = {&leak}}},
            {"L10_BTool_5.png"},
        });
        fountainWater.act().forever(Act().frames("L29_FountainW%d.png", 1, 2, .5f));
    }

private:
    static constexpr Look Tuft{.scale = 0};

    Sprite& park = sprite("L29_BG.jpg", middle());
    Sprite& leak = sprite("L29_Leak1.png", {764, 532}, {.scale = 0, .anchor = {.5f, .15f}});
    Sprite& fountainWater = sprite("L29_FountainW1.png", {846, 512});
    Sprite& valve = sprite("L29_FountainV.png", {762, 541}, {.scale = 1.2f});
    Sprite& lampPost = sprite("L29_Light1.png", {773, 398});
    Sprite& lampHead = sprite("L29_LightHead.png", {724, 379}, {.anchor = {.242f, .405f}, .visible = false});
    Sprite* const farGrass[4]{
        &sprite("L29_Grass2.png", {921, 347}, Tuft),
        &sprite("L29_Grass3.png", {879, 319}, Tuft),
        &sprite("L29_Grass1.png", {841, 285}, Tuft),
        &sprite("L29_Grass3.png", {814, 277}, Tuft),
    };
    Sprite* const middleGrass[4]{
        &sprite("L29_Grass2.png", {955, 327}, Tuft),
        &sprite("L29_Grass1.png", {911, 285}, Tuft),
        &sprite("L29_Grass1.png", {876, 265}, Tuft),
        &sprite("L29_Grass3.png", {851, 253}, Tuft),
    };
    Sprite* const nearGrass[3]{
        &sprite("L29_Grass4.png", {947, 283}, Tuft),
        &sprite("L29_Grass1.png", {932, 254}, Tuft),
        &sprite("L29_Grass3.png", {907, 245}, Tuft),
    };
    Sprite& leaves = sprite("L29_LeafDust.png", {375, 218}, {.scale = 0});
    Sprite& monkey = sprite("L29_MonkeyF1.png", {635, 427}, {.scale = .3f});
    Sprite& circusWall = sprite("L29_CircusPiece.png", {607, 413});         // the monkey hides behind it
    Sprite& cage = sprite("L29_CageB.png", {540, 332},
                          {.scale = .6f, .opacity = 0, .z = 1, .fadesChildren = true});
    Sprite& cagedMonkey = sprite(cage, "L29_MonkeyF1.png", {69, 69},
                                 {.scale = .3f, .mirrored = true, .visible = false});
    Sprite& cageBars = sprite(cage, "L29_CageBars.png", {63, 69});
    Sprite& cageRoof = sprite(cage, "L29_CageT.png", {62, 117});
    Sprite& carousel = sprite("L29_RideF.png", {410, 494});
    Sprite& pothole = sprite("L29_Pothole.png", {82, 270}, {.scale = 0});
    Sprite& popcornCart = sprite("L29_CartF.png", {79, 434});
    Sprite& tree = sprite("L29_Tree.png", {74, 265}, {.scale = .75f, .anchor = {.5f, 0}});
    Sprite& youngTree = sprite("L29_Tree.png", tree.position, {.scale = 0, .anchor = {.5f, 0}});
    Sprite& sand = sprite("L29_Sand1.png", {102, 287}, {.scale = 0, .anchor = {.83f, .29f}});   // shrinks to the hole
    Sprite& fallenTree = sprite("L29_TreeB.png", {96, 274}, {.scale = .75f, .opacity = 0, .turn = -11});
    Sprite& target = sprite("L29_TargetF.png", {240, 558});
    Sprite& rightLamp = sprite("L29_Lamp2.png", {984, 402}, {.z = 2});
    Sprite& rightLampShadow = sprite(rightLamp, "L29_Lamp2S.png", {0, 20}, {.anchor = {0, 1}, .z = -1});
    Sprite& leftLamp = sprite("L29_Lamp3.png", {311, 327}, {.z = 2});
    Sprite& leftLampShadow = sprite(leftLamp, "L29_Lamp3S.png", {0, 5}, {.anchor = {0, 1}, .z = -1});
    Sprite& treeOnHook = sprite(hand(6), "L29_TreeB.png", {109, 55}, {.scale = .75f, .z = -1, .visible = false});

    void damage(Story& s) override {
        s.on(fountainWater).fadeOut(.2f).also().scaleTo(.6f, .15f);
        s.on(valve).at(.5f).scaleTo(0, 0);
        s.on(leak).at(.5f).scaleTo(1.25f, 0).forever(Act().frames("L29_Leak%d.png", 1, 12, .1f));
        s.loop("L29_WaterLeak.mp3", .5f);

        s.on(lampPost).at(.5f).picture("L29_Light2.png");
        s.on(lampHead).at(.5f).show().turnTo(112, .5f, bounceOut);
        s.on(carousel).at(.5f).picture("L29_RideB.png");
        s.on(target).at(.5f).picture("L29_TargetB.png");
        s.on(popcornCart).at(.5f).picture("L29_CartB.png");

        for (const Several& row : {Several(farGrass), Several(middleGrass), Several(nearGrass)})
            s.all(row, Act().at(.5f).scaleTo(1, .35f));

        s.on(tree).at(.5f).turnTo(75, .5f);
        crossFade(s, {&tree}, {&fallenTree}, 1);
        s.all({&tree, &fallenTree}, Act().at(1).moveBy({60, 5}, .25f).also().turnBy(11, .25f));     // off the hole
        s.on(pothole).at(1).scaleTo(.8f, .3f);
        s.on(sand).at(1).scaleTo(1, .3f);
        s.on(leaves).at(1).scaleTo(1.2f, .3f);

        // Out from behind the tent, and to and fro before it.
        s.on(monkey).at(1).sound("L29_MonkeyE.mp3")
            .moveTo({687, 380}, 1).also().frames("L29_MonkeyF%d.png", 1, 8, .12f)
            .mirror().setZ(1).wait(.2f).then(walk({559, 316}, 2.4f, "L29_MonkeyF%d.png")).wait(.1f)
            .forever(Act().then(walk({506, 349}, 1.2f, "L29_MonkeyB%d.png")).mirror(false)
                         .then(walk({607, 295}, 2.4f, "L29_MonkeyF%d.png")).mirror()
                         .then(walk({559, 316}, 1.2f, "L29_MonkeyB%d.png")));
    }

    void mowLawn(Repair& r) {
        r.tool().moveTo({965, 346}, .25f).moveTo({853, 282}, 1.25f).moveTo({997, 325}, 1).moveTo({880, 248}, 1.25f)
            .moveTo({1013, 312}, 1).moveTo({923, 230}, 1.25f).leave();
        r.loop("L29_LawnMower.mp3", .25f, 6.25f);
        auto mow = [&](const Several& row, float at) {
            r.puff(at, "L29_GrassPar.plist", r.hand, {100, 25}, {.seconds = 1.25f, .z = -1});
            r.inTurn(row, at + .25f, .25f, Act().fadeOut(.35f).also().scaleTo(.5f, .3f));
        };
        mow(farGrass, .25f);
        mow(middleGrass, 2.5f);
        mow(nearGrass, 4.75f);
        r.finish(6);
    }

    void fillPothole(Repair& r) {
        shovelSandInto(r, pothole, sand, {122, 335}, {118, 305});
        growYoungTree(r, 4.75f);
    }

    // In the bed of the old one, once that is gone and the hole filled.
    void growYoungTree(Repair& r, float at) {
        constexpr int holeInBed = 2, oldTree = 4;
        if (isMended(holeInBed) && isMended(oldTree)) r.on(youngTree).at(at).scaleTo(.45f, .5f, backOut);
    }

    void putHorseOnCarousel(Repair& r) {
        r.tool().moveTo({417, 443}, .25f).park();
        r.on(carousel).at(.25f).picture("L29_RideF.png");
        r.finish(.5f);
    }

    void carryTreeAway(Repair& r) {
        liftTree(r, fallenTree, treeOnHook,
                 {.in = {156, 279}, .up = {400, 275}, .away = {1700, 300}, .reach = {-50, -10}, .z = 5});
        growYoungTree(r, 3);
    }

    void cageMonkey(Repair& r) {
        // The monkey runs to where the cage comes down, and is in it when that is large enough.
        r.tool().park();
        r.on(monkey).stopOthers().picture("L29_MonkeyF1.png").mirror().setZ(2).moveTo({549, 335}, .35f).park();
        r.on(cage).place(r.hand.position).fadeIn(0).moveTo({540, 332}, .35f).also().scaleTo(1, .35f);
        r.on(cagedMonkey).at(.35f).show().sound("L29_MonkeyC.mp3");
        r.finish(.5f, .5f);
    }

    void weldLampPost(Repair& r) {
        weld(r, lampPost, "L29_Light1.png", {.at = {695, 359}, .nozzle = {79, 60}, .hanging = &lampHead});
    }

    void sweepUpLeaves(Repair& r) {
        Act& broom = r.tool().moveTo({405, 276}, .25f).sound("L29_Sweeping.mp3").turnTo(-15, .1f);
        float lean = 0;
        for (Vec2 to : {Vec2{358, 255}, {418, 246}, {376, 224}, {418, 218}, {373, 212}}) {
            broom.moveTo(to, .4f).also().turnTo(lean, .25f);
            lean = -15 - lean;
        }
        broom.leave();
        r.on(leaves).at(.35f).fadeTo(180, .25f).at(1.15f).fadeTo(110, .25f).at(1.95f).fadeOut(.25f);
        r.finish(2.35f, 2.5f);
    }

    void changeTarget(Repair& r) {
        r.tool().moveTo({240, 568}, .2f).at(.4f).park();        // in front of the change
        r.on(target).fadeOut(.2f).also().scaleTo(.6f, .15f)
            .picture("L29_TargetF.png").fadeIn(.2f).also().scaleTo(1, .15f);
        r.finish(.4f, 1);
    }

    void changeCartWheel(Repair& r) {
        r.tool().moveTo({84, 376}, .2f).also().scaleTo(.6f, .2f).leave();
        r.on(popcornCart).at(.2f).picture("L29_CartF.png");
        r.finish(.2f, 1);
    }

    void stopLeak(Repair& r) {
        r.tool().moveTo({770, 539}, .2f).times(3, Act().turnTo(-15, .6f).turnTo(0, .35f)).wait(.2f).leave();
        r.on(leak).at(1.15f).scaleTo(.7f, 0).at(2.1f).scaleTo(.3f, 0).at(3.05f).scaleTo(0, 0);
        r.endLoop("L29_WaterLeak.mp3", 3.05f);
        r.on(valve).at(3.25f).scaleTo(1.2f, .2f);
        r.on(fountainWater).at(3.65f).scaleTo(1, .2f).also().fadeIn(.2f);
        r.finish(3.65f);
    }
};

static const LevelEntry entry(29, L29_Park::createScene);
