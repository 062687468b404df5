// Level 17: an amusement park at night. A storm sets the merry-go-round on fire, and takes a horse off the carousel.
#include "engine/dice.h"
#include "levels/common/level.h"
#include "levels/common/routines.h"

class L17_AmusementPark : public LevelOf<L17_AmusementPark> {
public:
    L17_AmusementPark()
        : LevelOf({.number = 17, .intro = {.shake = 3.5f, .crash = 3.5f, .damage = 4, .tray = 6, .unlock = 6}}) {
        SetBottomPanel({
            {"L2_BTool_12.png"},
            {"L10_BTool_5.png", {{589, 517}}, &This::putOutMerryGoRound,
             {.broken = {&upperFire, &lowerFire}}},
            {"L10_BTool_2.png", {{928, 320}}, &This::hammerSign,
             {.picture = "L8_UseTool1.png", .broken = {&sign}}},
            {"L5_BTool_9.png"},
            {"L1_BTool_10.png", {{575, 215}, {5, 2.75f}}, &This::fillHoleWithSand,
             {.picture = "L1_ShovelTool.png", .broken = {&hole, &sand}}},
            {"L17_BTool_4.png", {{305, 312}, {4, 5}}, &This::changeHorse, {.iconScale = .85f}},
            {"L8_PanelTool6.png"},
            {"L13_PanelTool10.png"},
            {"L14_PanelTool3.png", {{386, 437}}, &This::sewUpRoof,
             {.picture = "L14_UseTool3.png", .broken = {&roofTear}}},
            {"L1_BTool_11.png", {{165, 482}}, &This::weldSwingRide,
             {.broken = {&swingRideCrack, &brokenArm, &swingRide}}},
            {"L17_BTool_5.png", {{387, 348}}, &This::changeBulb, {.broken = {&burstBulb}}},
            {"L17_BTool_8.png", {{782, 362}}, &This::cutGrass, {.broken = grass}},
            {"L17_PaintBrush.png", {{749, 247}}, &This::paintWall, {.broken = {&bareWall}}},
            {"L14_PanelTool1.png", {{804, 511}}, &This::glueBench, {.broken = {&benchCrack}}},
            {"L1_BTool_8.png"},
        });
        plantTrees();
        lights.act().forever(Act().frames("L17_BulbA_%d.png", 1, 2, 1));
        bulb.act().forever(Act().frames("L17_Bulb_%d.png", 1, 2, 1));
    }

private:
    Sprite& park = sprite("L17_BG.png", middle());
    Layer& trees = add(std::make_unique<Layer>());
    Sprite& bench = sprite("L15_Bench.png", {816, 524});
    Sprite& benchCrack = sprite("L15_BenchCrack.png", {825, 520}, {.visible = false});
    Sprite& treeInTub = sprite("L17_Tree.png", {272, 552}, {.turn = -90});
    Sprite& sign = sprite("L17_Board_4.png", {883, 349});
    Sprite* const grass[4]{
        &sprite("L17_ExGrass_1.png", {746, 376}, {.scale = 0}),
        &sprite("L17_ExGrass_2.png", {818, 362}, {.scale = 0}),
        &sprite("L17_ExGrass_1.png", {769, 362}, {.scale = 0}),
        &sprite("L17_ExGrass_2.png", {793, 352}, {.scale = 0}),
    };
    Sprite& bareWall = sprite("L17_WallCrack.png", {749, 249}, {.scale = 0});
    Sprite& hole = sprite("L1_Hole.png", {550, 212}, {.scale = 0});
    Sprite& sand = sprite("L1_Sand.png", {618, 244}, {.scale = 0});
    Sprite& swingRideCrack = sprite("L17_YRide_Crack.png", {163, 487}, {.visible = false});
    Sprite& swingRide = sprite("L17_YRide_D.png", {136, 430});
    Sprite& brokenArm = sprite(swingRide, "L17_YRide_Arm.png", {188, 208}, {.anchor = {.5f, 0}, .visible = false});
    Sprite& swingRideMast = sprite("L17_YRide_B.png", {212, 320});
    Sprite& merryGoRound = sprite("L17_Marigo_B.png", {640, 425});
    Sprite& merryGoRoundCars = sprite("L17_Marigo_M1.png", {640, 425});
    Sprite& merryGoRoundRoof = sprite("L17_Marigo_F.png", {640, 425});
    Sprite& carousel = sprite("L17_HorseRide.png", {432, 340});
    Sprite& roofTear = sprite("L17_RoofCrack.png", {392, 427}, {.opacity = 0});
    Sprite& stitches = sprite("L14_Niddle1.png", {393, 431}, {.turn = -4, .visible = false});
    Sprite& horse = sprite("L17_UseHorse.png", {311, 315});
    Sprite& lights = sprite("L17_BulbA_1.png", {370, 399});
    Sprite& bulb = sprite("L17_Bulb_1.png", {392, 352});
    Sprite& burstBulb = sprite("L17_BulbCrack.png", {392, 352}, {.visible = false});
    Particles& upperFire = particles("FirePar.plist", {610, 546}, {.scale = 0});
    Particles& lowerFire = particles("FirePar.plist", {612, 457}, {.scale = 0});
    const Clouds clouds{*this, middle()};

    static constexpr Color WallBlue{63, 134, 207};

    void plantTrees() {
        auto plant = [this](int kind, const std::vector<Vec2>& places) {
            for (Vec2 at : places) {
                Sprite& tree = sprite(trees, numbered("L17_ExTree_%d.png", kind), at, {.anchor = {.5f, 0}});
                sprite(tree, numbered("L17_ExTreeS_%d.png", kind), tree.middle());
                swayAndBreathe(tree);
            }
        };
        plant(1, {{895, 552}, {318, 562}, {70, 552}});
        plant(2, {{-2, 544}, {1050, 536}});
        plant(3, {{140, 544}, {-104, 521}});
        plant(2, {{-52, 427}});
    }

    void intro(Story& s) override {
        partClouds(s, clouds);
        rain(s, 3.5f, 2);
    }

    void damage(Story& s) override {
        s.all({&upperFire, &lowerFire, &hole, &sand}, Act().at(1).scaleTo(1, .5f));
        s.puff(1, "DustPar.plist", hole.position);
        // From its foot up.
        s.all(grass, Act().moveBy({0, -40}, 0).at(1).moveBy({0, 40}, .5f).also().scaleTo(1, .5f));
        s.on(roofTear).at(1).fadeIn(.25f);
        s.puff(1, "ClothPar.plist", roofTear.position, {.color = Color{244, 82, 63}});
        popIn(s, bareWall, randomReal(1, 1.5f), "L10_PainPar.plist", WallBlue);

        s.on(swingRide).at(1.5f).picture("L17_YRide_C.png");
        s.on(brokenArm).at(1.5f).show().turnTo(35, .35f, backOut);
        s.puff(1.5f, "L1_PolePar.plist", {165, 482});
        s.on(bulb).at(1.5f).hide();
        s.puff(1.5f, "L1_PolePar.plist", bulb.position);
        s.on(horse).at(1.5f).hide();
        s.puff(1.5f, "L17_HorseBrokePar.plist", {315, 311});
        breakInto(s, sign, 1.5f, "L17_Board_1.png", "DustPar.plist");
        s.puff(1.5f, "L1_WoodCutPar.plist", {809, 516}, {.seconds = 1});
        s.all({&swingRideCrack, &burstBulb, &benchCrack}, Act().at(1.5f).show());
    }

    void putOutMerryGoRound(Repair& r) {
        putOut(r, {&upperFire, &lowerFire}, {.from = {662, 612}, .to = {700, 505}, .foamTurn = -25});
    }

    void hammerSign(Repair& r) {
        hammerWhole(r, sign, {"L17_Board_2.png", "L17_Board_3.png", "L17_Board_4.png"}, {.at = {978, 290}});
        r.tool().times(3, Act().moveBy({0, 25}, .2f).wait(.4f));    // from the lowest plank up
    }

    void fillHoleWithSand(Repair& r) { shovelSandInto(r, hole, sand, {641, 274}, {575, 257}); }

    void changeHorse(Repair& r) {
        r.tool().jumpTo(horse.position, 50, .5f).park();
        r.on(horse).at(.5f).show().sound("ExitSFX.mp3");
        shine(r, .5f, {.from = {311, 250}, .to = {311, 380}, .seconds = 1, .turn = 90});
        r.finish(1);
    }

    void sewUpRoof(Repair& r) {
        r.tool().moveTo({456, 364}, .1f).moveBy({-20, 90}, 2.6f).at(3).leave();
        r.tool().forever(toAndFro({-40, 0}, .35f));
        r.at(.35f).times(8, Act().sound("scissors2.mp3").wait(.35f));
        r.on(stitches).show().frames("L14_Niddle%d.png", 1, 9, .35f);
        r.all({&stitches, &roofTear}, Act().at(3).fadeOut(.5f));
        r.finish(3, 3);
    }

    void weldSwingRide(Repair& r) {
        weld(r, swingRide, "L17_YRide_D.png", {.at = {100, 482}, .along = {-15, -15}});
        r.on(swingRideCrack).at(.5f).fadeOut(2);
        r.on(brokenArm).at(.5f).turnTo(0, 2.5f).hide();
        r.on(swingRide).at(3).forever(swing(-10, 1.5f));
    }

    void changeBulb(Repair& r) {
        r.on(burstBulb).at(.5f).hide();
        r.on(bulb).at(.5f).show();
        putBulbIn(r, bulb, "L17_Bulb_1.png", {393, 351});
        r.finish(1.5f);
    }

    void cutGrass(Repair& r) {
        const Act cut = Act().turnTo(50, .2f).sound("ExitSFX.mp3").turnTo(-30, .2f).sound("scissors2.mp3").wait(.2f);
        r.tool().moveTo({774, 354}, .1f).times(3, cut).at(2.3f).leave();
        auto flyOff = [](float seconds) {
            return Act().hop(50, .25f).also().turnBy(180, seconds).also().fadeOut(seconds);
        };
        r.inTurn({grass[0], grass[1], grass[2]}, .5f, .6f, flyOff(.5f));
        r.on(*grass[3]).at(1.7f).then(flyOff(.75f));
        r.finish(2.3f, 2.5f);
    }

    void paintWall(Repair& r) {
        paintOver(r, bareWall, {.from = {752, 238}, .to = {811, 218}, .bristles = {45, 73}, .color = WallBlue});
    }

    void glueBench(Repair& r) {
        rubIn(r, {&benchCrack}, {.at = {875, 544}, .to = {835, 541}, .back = Vec2{890, 544}, .finish = 3});
        shine(r, 2.5f, {.from = {792, 514}, .to = {859, 512}});
    }
};

static const LevelEntry entry(17, L17_AmusementPark::createScene);
