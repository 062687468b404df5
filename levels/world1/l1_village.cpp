// Level 1: a village by a pond. The clouds part, a quake throws the train off its rails, and ten things need a hand.
#include "levels/common/level.h"
#include "levels/common/routines.h"

class L1_Village : public LevelOf<L1_Village> {
public:
    L1_Village() : LevelOf({.number = 1, .spotScale = 2.75f, .intro = IntroAfterClouds}) {
        SetBottomPanel({
            {"L1_BTool_1.png", {{695, 384}}, &This::waterFlowers, {.mirrored = true}},
            {"L1_BTool_2.png", {{908, 270}}, &This::carryTreeAway,
             {.picture = "L1_CraneHook.png", .anchor = {.5f, .05f}, .broken = {&tree, &root}}},
            {"L1_BTool_3.png"},
            {"L1_BTool_4.png", {{117, 448}}, &This::putOutTrain, {.task = 4, .broken = {&train, &fire}}},
            {"L1_BTool_5.png", {{489, 529}}, &This::mendBridge, {.task = 5, .broken = {&bridge}}},
            {"L1_BTool_6.png"},
            {"L1_BTool_7.png"},
            {"L1_BTool_8.png", {{845, 490}}, &This::paintHouse, {.task = 8, .broken = {&house}}},
            {"L1_BTool_9.png"},
            {"L1_BTool_10.png", {{752, 243}}, &This::fillHoleWithSand,
             {.picture = "L1_ShovelTool.png", .task = 3, .broken = {&hole, &sand}}},
            {"L1_BTool_11.png", {{198, 369}}, &This::weldLamp, {.task = 10, .broken = {&lamp, &lampHead}}},
            {"L1_BTool_12.png", {{953, 372}}, &This::pumpUpTyre,
             {.picture = "L1_PumpUse1.png", .mirrored = true, .task = 9, .broken = {&tractor}}},
            {"L18_PanelTool6.png", {{455, 405}}, &This::sweepPath,
             {.picture = "L18_UseTool6.png", .task = 7, .broken = {&litter}}},
            {"L1_BTool_14.png", {{606, 262}}, &This::sawLog, {.task = 6, .broken = {&log}}},
            {"L1_BTool_15.png"},
        });
        plant();
        startPondLife();
    }

private:
    static constexpr Vec2 Foot{.5f, 0};

    Sprite& village = sprite("L1_BG.png", middle());
    Sprite& leftPad = sprite("L1_LeafPound.png", {425, 265});
    Sprite& rightPad = sprite("L1_LeafPound.png", {455, 295});
    Sprite& frog = sprite("L1_Frog1.png", {428, 295}, {.scale = .8f});
    Layer& trees = add(std::make_unique<Layer>());
    Sprite& dustpan = sprite("L4_UseTool1_1.png", {545, 395}, {.scale = .6f, .mirrored = true, .visible = false});
    Sprite& litter = sprite("L1_DustNew.png", {455, 405}, {.scale = 0});
    Sprite& house = sprite("L1_House_1.png", {850, 505});
    Sprite& flakedPaint = sprite("L1_House_3.png", {850, 505}, {.opacity = 0});
    Sprite& tractor = sprite("L1_Tractor.png", {1000, 460}, {.scale = .85f});
    Sprite& log = sprite("L1_WoodLog.png", {606, 258}, {.scale = 0});
    Sprite& train = sprite("L1_Train.png", {260, 551});
    Sprite& leftLamp = sprite("L1_LampPole_1.png", {-131, 248}, {.anchor = Foot});
    const Sprites treesBeforeRails = sprites("L1_ExTree1.png", {{34, 208}, {-125, 130}}, {.anchor = Foot});
    Particles& fire = particles(train, "FirePar.plist", {55, 80}, {.scale = 0});
    Sprite& hole = sprite("L1_Hole.png", {747, 214}, {.scale = 0});
    Sprite& sand = sprite("L1_Sand.png", {757, 272}, {.scale = 0});
    Sprite& bridge = sprite("L1_Bridge_1.png", {490, 535});
    Sprite& bridgeLamp = sprite("L1_LampPole_1.png", {318, 430}, {.anchor = Foot});
    Sprite& lamp = sprite("L1_LampPole_1.png", {200, 345}, {.anchor = Foot});
    Sprite& lampHead = sprite("L1_LampHead.png", {200, 423}, {.anchor = {.5f, .4875f}, .visible = false});
    Layer& flowers = add(std::make_unique<Layer>());
    Layer& thirstyFlowers = add(std::make_unique<Layer>());
    Sprite& tree = sprite("L1_Tree.png", {778, 345}, {.turn = -83});
    Sprite& root = sprite(tree, "L1_TreeRoot.png", tree.middle(), {.opacity = 0});
    const Clouds clouds{*this, middle()};
    Sprite& pumpHandle = sprite(hand(12), "L1_PumpUse2.png", {75, 35}, {.z = -1, .mirrored = true});

    const Act trainPuffing = Act().frames({"L1_Train2.png", "L1_Train.png"}, .1f);

    void plant() {
        auto plantTrees = [this](const std::string& picture, const std::vector<Vec2>& places) {
            for (Vec2 at : places) swayAndBreathe(sprite(trees, picture, at, {.anchor = Foot}));
        };
        plantTrees("L1_ExTree3.png", {{688, 550}, {735, 587}, {918, 585}, {1015, 595}, {1100, 580},
                                      {1160, 555}, {1160, 485}});
        plantTrees("L1_ExTree1.png", {{1119, 160}});
        for (Sprite* tree : treesBeforeRails) swayAndBreathe(*tree);
        plantTrees("L1_ExTree4.png", {{1040, 452}});
        plantTrees("L1_ExTree2.png", {{1180, 290}});

        auto plantFlowers = [this](Layer& bed, const std::string& picture, const std::vector<Vec2>& places) {
            for (Vec2 at : places) sway(sprite(bed, picture, at, {.anchor = Foot}), 3, 1, 1.5f);
        };
        plantFlowers(flowers, "L1_Flower_5.png", {{589, 373}, {624, 394}, {660, 417}, {622, 348}, {660, 375}});
        plantFlowers(thirstyFlowers, "L1_Flower_5.png", {{698, 395}, {660, 328}, {698, 355}, {731, 373}});
    }

    void startPondLife() {
        leftPad.act().forever(toAndFro({-10, 0}, 2));
        rightPad.act().forever(toAndFro({-8, -3}, 2));
        Act hop = Act().frames("L1_Frog%d.png", 1, 5, .2f).picture("L1_Frog1.png");
        frog.act().forever(Act().then(hop).mirror().wait(1.5f).then(hop).mirror(false).wait(1.5f));
    }

    void intro(Story& s) override {
        partClouds(s, clouds);
        rain(s, 3.5f, 2);
        s.on(tree).at(3.5f).then(trembling());
        s.on(train).at(3.75f).times(7, trainPuffing);
        s.on(train).at(3.75f).moveTo({175, 501}, 1.5f);
    }

    void damage(Story& s) override {
        s.on(fire).at(1).scaleTo(1, .5f);

        for (float broken : {0.f, .1f, .2f, .8f, 1.1f, 1.5f, 1.6f}) s.on(house).at(broken).picture("L1_House_2.png");
        for (float whole : {.05f, .15f, .65f, .95f, 1.45f, 1.55f}) s.on(house).at(whole).picture("L1_House_1.png");
        s.puff(1, "L1_HouseBreakPar.plist", flakedPaint, {195, 195}, {.seconds = .35f});
        s.on(flakedPaint).at(1).fadeIn(0);

        s.all({&sand, &hole, &litter}, Act().at(1).scaleTo(1, .5f));
        s.puff(1, "DustPar.plist", hole.position);
        s.on(tree).at(1).moveTo({912, 268}, .5f).also().turnTo(0, .5f);
        s.on(root).at(1).fadeIn(.5f);

        s.on(bridge).at(1).picture("L1_Bridge_2.png");
        s.puff(1, "BridgeBreakPar.plist", {490, 540});

        s.on(tractor).moveTo({940, 400}, 1);
        s.puff(.25f, "L1_TyrePar.plist", tractor, {153, 50}, {.seconds = .75f});
        s.on(tractor).at(1).picture("L1_Tractor1.png");

        s.puff(.5f, "L1_PolePar.plist", {180, 395});
        s.on(lamp).at(1.25f).picture("L1_LampPole_2.png");
        s.on(lampHead).at(1.25f).show().turnTo(112, .5f, bounceOut);

        popIn(s, log, 1, "DustPar.plist");
        for (auto& flower : thirstyFlowers.children()) s.on(*flower).at(1).frames("L1_Flower_%d.png", 5, 1, .1f);
    }

    void waterFlowers(Repair& r) {
        water(r, {.at = {750, 440}, .stroke = {0, -25}, .tilt = -35});
        r.puff(.5f, "WaterCanPar.plist", r.hand, {20, 55}, {.seconds = 4, .turn = 90});
        for (auto& flower : thirstyFlowers.children()) r.on(*flower).at(.5f).frames("L1_Flower_%d.png", 1, 5, 1);
    }

    void carryTreeAway(Repair& r) {
        Sprite& load = sprite(r.hand, "L1_Tree.png", {135, 55}, {.visible = false});
        sprite(load, "L1_TreeRoot.png", load.middle());
        liftTree(r, tree, load, {.in = {807, 293}, .up = {837, 293}, .away = {1700, 300}});
    }

    void fillHoleWithSand(Repair& r) { shovelSandInto(r, hole, sand, {792, 327}, {777, 264}); }

    void putOutTrain(Repair& r) {
        putOut(r, {&fire}, {.from = {165, 525}, .to = {175, 500}, .nozzle = {33, 33}, .sound = "L1_FireExtingSnd.mp3",
                            .seconds = 4, .foamTurn = -15});
        r.on(train).at(4.5f).sound("L1_TrainWishtel.mp3").driveOff({-80, -45});
        r.on(train).at(4.5f).times(30, trainPuffing);
    }

    void mendBridge(Repair& r) {
        r.tool().moveTo({495, 520}, .5f).also().turnTo(125, .5f).also().scaleTo(.65f, .5f)
            .hop(25, .25f).park();
        r.on(bridge).at(.75f).sound("Wood_CrashSnd.mp3").picture("L1_Bridge_1.png");
        r.puff(.75f, "BridgeBreakPar.plist", {490, 540});
        r.finish(.75f);
    }

    void sawLog(Repair& r) {
        saw(r, log);
        r.puff(.5f, "L1_WoodCutPar.plist", log.position, {.seconds = 2, .z = 11});
        r.on(log).at(2.6f).picture("L1_WoodCrack.png").wait(.5f).fadeOut(1);
    }

    void sweepPath(Repair& r) {
        dustpan.visible = true;
        for (Node* each : {&dustpan, &litter, &r.hand}) {
            each->setZ(10);
            r.on(*each).at(1.5f).moveBy({0, 50}, .5f).moveBy({1200, 0}, 2);
        }
        r.tool().moveTo({477, 439}, .5f).sound("Shovel.mp3").moveTo({581, 424}, 1);
        r.on(litter).at(.5f).moveTo({542, 389}, 1).also().scaleTo(.4f, 1);
        r.finish(2);
    }

    void paintHouse(Repair& r) {
        paintOver(r, flakedPaint, {.from = {890, 530}, .to = {940, 455}, .bristles = {45, 73},
                                   .paint = "L1_PainPar.plist"});
        r.on(house).at(2.5f).dissolveInto("L1_House_1.png", 1);
    }

    void pumpUpTyre(Repair& r) {
        pumpUp(r, pumpHandle, {930, 373}, tractor, "L1_Tractor2.png", "L1_Tractor.png");
        r.on(tractor).at(4).moveBy({-80, -35}, 2);
    }

    void weldLamp(Repair& r) { weld(r, lamp, "L1_LampPole_1.png", {.at = {138, 388}, .hanging = &lampHead}); }
};

static const LevelEntry entry(1, L1_Village::createScene);
