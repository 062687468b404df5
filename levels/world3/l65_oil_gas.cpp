// Level 65: an oil and gas site in a desert where dinosaurs live. The quake tears fence, tank and cable, snaps the
// crane's boom and breaks drill and slide; oil runs out of the barrel and the pump's pipe, the logs roll off their
// rack, and rubbish blows in.
#include "engine/dice.h"
#include "levels/common/level.h"
#include "levels/common/routines.h"

class L65_OilGas : public LevelOf<L65_OilGas> {
public:
    L65_OilGas() : LevelOf({.number = 65}) {
        SetBottomPanel({
            {"L65_BTool_1.png", {{932, 399}}, &This::clearRubbishAway, {.broken = rubbish}},
            {"Leftover_Trumpet.png"},
            {"L65_BTool_2.png", {{586, 261}, {5, 2.5f}, -10}, &This::liftLogsBack, {.broken = {&logs}}},
            {"L65_BTool_3.png", {{71, 305}}, &This::changeDrillBit, {.broken = {&brokenBit, &rig}}},
            {"L65_BTool_4.png", {{587, 470}}, &This::hammerCraneStraight, {.broken = {&crane}}},
            {"Leftover_IceLolly.png"},
            {"L65_BTool_5.png", {{862, 312}}, &This::closeSlide, {.broken = {&brokenSlide}}},
            {"L65_BTool_6.png", {{807, 422}}, &This::changePumpValve, {.broken = {&oilFromPump, &oilPump}}},
            {"L65_BTool_7.png", {{399, 545}}, &This::closeBarrel, {.broken = {&fallenBarrel, &puddle, &oilFromBarrel}}},
            {"Leftover_SpinningTop.png"},
            {"Leftover_Crown.png"},
            {"L65_BTool_8.png", {{291, 273}}, &This::patchTank, {.broken = {&tank, &tornPiece}}},
            {"L65_BTool_9.png", {{321, 480}}, &This::changeCable, {.broken = {&cable, &sparks}}},
            {"L65_BTool_10.png", {{132, 525}}, &This::changeFence, {.broken = {&tornFence}}},
            {"Leftover_Sock.png"},
        });
        crane.act().forever(rockingGently());
        drillBit.act().forever(toAndFro({0, -10}, 1));
        oilFromPump.act().forever(Act().frames("L65_OilPump_%d.png", 1, 12, .1f));
        sparks.act().forever(toAndFro({323, 494}, sparks.position, .5f));
    }

private:
    Sprite& site = sprite("L65_BG.jpg", middle());
    Sprite& fence = sprite("L65_Net_1.png", {126, 534});
    Sprite& tornFence = sprite("L65_Net_2.png", {126, 534}, {.opacity = 0});
    Sprite& dustbin = sprite("L65_DustD_0.png", {882, 430}, {.opacity = 0});
    const Sprites rubbish = sprites("L65_DustD_%d.png",
                                    {{947, 404}, {960, 391}, {927, 417}, {913, 386}, {939, 382}, {930, 400},
                                     {906, 401}}, {.scale = 0});
    Sprite& barrel = sprite("L65_Barrel_1.png", {402, 544});
    Sprite& fallenBarrel = sprite("L65_Barrel_2.png", {402, 544}, {.opacity = 0, .fadesChildren = true});
    Sprite& puddle = sprite(fallenBarrel, "L65_Barrel_3.png", fallenBarrel.middle());
    Sprite& oilFromBarrel = sprite(fallenBarrel, "L65_Barrel_4.png", fallenBarrel.middle());
    Sprite& crane = sprite("L65_Crane1.png", {554, 430});
    Sprite& switchBox = sprite("L65_CableC_1.png", {268, 515});
    Sprite& cable = sprite("L65_CableC_3.png", {324, 482});
    Sprite& oilPump = sprite("L65_OilPump_0.png", {808, 397});
    Sprite& oilFromPump = sprite(oilPump, "L65_OilPump_1.png", oilPump.middle(), {.opacity = 0, .z = -1});
    Sprite& brokenSlide = sprite("L65_Slide1.png", {850, 290}, {.opacity = 0});
    Sprite& slide = sprite("L65_Slide2.png", {850, 290});
    Sprite& logs = sprite("L65_LogT4.png", {539, 266});
    Sprite& rig = sprite("L65_DTruck_1.png", {-16, 346});
    Sprite& drillBit = sprite("L65_DTruck_4.png", {112, 336});
    Sprite& drillMotor = sprite("L65_DTruck_3.png", {112, 376});
    Sprite& brokenBit = sprite("L65_DTruck_5.png", {75, 327}, {.opacity = 0});
    Sprite& tank = sprite("L65_FuleTank_1.png", {295, 325});
    Sprite& tornPiece = sprite("L65_FuleTank_3.png", {268, 238}, {.opacity = 0});
    Sprite& patch = sprite("L65_FuleTank_4.png", {302, 272}, {.opacity = 0});
    Sprite& hammer = sprite("L65_CraneH.png", {659, 504}, {.opacity = 0});
    Particles& sparks = particles("L5_SparkPar.plist", {335, 478}, {.scale = .7f, .visible = false});

    static Act rockingGently() { return Act().turnTo(1, 1).turnTo(-1, 1); }

    void damage(Story& s) override {
        s.at(0).sound("L2_LiquidSpread.mp3");
        s.on(barrel).jumpTo(barrel.position, 10, .5f, 12).fall({427, 551}, -121, 10, .35f, .35f).at(1).fadeOut(0);
        s.on(fallenBarrel).at(.85f).fadeIn(.15f);
        s.puff(.85f, "L10_SplashDustPar.plist", {373, 510}, {.color = Color{72, 80, 106}});

        s.on(tank).at(.35f).picture("L65_FuleTank_2.png");
        s.on(tornPiece).at(.35f).fadeIn(.25f);
        s.puff(.35f, "DustPar.plist", {270, 259});

        crossFade(s, {&fence}, {&tornFence}, .35f, .25f);
        s.puff(.35f, "L1_WoodCutPar.plist", fence.position, {.seconds = 1, .color = Color{150, 200, 255}});

        s.on(oilPump).at(.75f).picture("L65_OilPump_N.png");
        s.on(oilFromPump).at(.75f).fadeIn(.5f);

        s.on(logs).at(1.25f).picture("L65_LogT0.png");
        for (Vec2 place : {Vec2{520, 281}, {627, 293}, {735, 298}}) s.puff(1.25f, "L1_WoodCutPar.plist", place);

        s.on(rig).at(1.25f).picture("L65_DTruck_2.png");
        s.all({&drillBit, &drillMotor}, Act().at(1.25f).fadeOut(0));
        s.on(brokenBit).at(1.25f).fadeIn(0).fall({45, 263}, -66, 10, .35f, .35f);
        s.on(cable).at(1.25f).picture("L65_CableC_2.png");
        s.on(sparks).at(1.25f).show();
        s.on(crane).at(1.25f).stopOthers().picture("L65_Crane2.png").turnTo(0, 0);

        crossFade(s, {&slide}, {&brokenSlide}, 1.25f, .25f);
        s.puff(1.25f, "L1_WoodCutPar.plist", {859, 299}, {.color = Color{130, 255, 150}});

        for (Sprite* piece : rubbish) s.on(*piece).at(randomReal(1.45f, 1.6f)).scaleTo(1, .25f, backOut);
    }

    void clearRubbishAway(Repair& r) {
        handOver(r, {901, 425}, {.height = 25, .size = 1.09f});        // its bin comes to lie on the other
        r.on(dustbin).at(.35f).fadeIn(.1f).at(4.35f).fadeOut(.25f);
        r.inTurn(rubbish, 1.2f, .4f,
                 Act().hopInto({885, 453}, {.seconds = .35f, .soundAt = 0, .fadeAt = .25f, .fade = .1f}));
        r.finish(4.6f);
    }

    // The hook fetches one log after another from the ground.
    void liftLogsBack(Repair& r) {
        struct { Vec2 ground, rack; } const ways[]{
            {{524, 285}, {553, 327}}, {{620, 291}, {616, 341}}, {{668, 308}, {679, 356}}, {{764, 309}, {742, 370}}};
        const Act letGo = Act().picture("L65_Hook.png").wait(.15f);
        Act& hook = r.tool().then(letGo);
        for (const auto& way : ways)
            hook.moveTo(way.ground, .35f).sound("L65_ChainSound.mp3").picture("L65_HookLog.png")
                .moveTo(way.rack, 1).then(letGo);
        hook.fadeOut(.35f);
        r.on(logs).at(.6f).frames("L65_LogT%dU.png", 0, 3, 1.5f);      // one is on its way
        r.on(logs).at(1.5f).frames("L65_LogT%d.png", 1, 4, 1.5f);
        r.finish(6.5f);
    }

    void changeDrillBit(Repair& r) {
        r.tool().moveTo({80, 326}, .5f).also().turnTo(-48, .5f).also().scaleTo(.89f, .5f).park();
        r.on(rig).at(.5f).picture("L65_DTruck_1.png").sound("Wood_CrashSnd.mp3");
        r.all({&drillBit, &drillMotor}, Act().at(.5f).fadeIn(0));
        r.on(brokenBit).at(.5f).leave();
        r.finish(.75f, .9f);
    }

    // Two blows for each bolt.
    void hammerCraneStraight(Repair& r) {
        const Act hit = Act().turnTo(20, .5f).turnTo(-30, .2f).sound("HammerTap.mp3");
        r.tool().moveTo(hammer.position, .5f).also().scaleTo(.8f, .5f).park();
        r.on(hammer).at(.5f).fadeIn(0).at(.75f).times(2, hit).moveTo({630, 438}, .5f).times(2, hit).fadeOut(.5f);
        r.on(crane).at(2.15f).picture("L65_Crane3.png").at(4.05f).picture("L65_Crane1.png")
            .at(4.55f).forever(rockingGently());
        r.finish(4.55f);
    }

    void closeSlide(Repair& r) {
        changePart(r, slide, "L65_Slide2.png", {{863, 306}, {{829, 221}, {908, 372}, 1, -45}}).fadeIn(0);
        r.on(brokenSlide).at(.5f).fadeOut(0);
        r.finish(1.5f);
    }

    void changePumpValve(Repair& r) {
        changePart(r, oilPump, "L65_OilPump_0.png",
                   {.at = {807, 391}, .gleam = {{801, 362}, {805, 422}, 1, 90}, .size = .68f});
        r.on(oilFromPump).at(.5f).fadeOut(.25f);
        r.finish(1.5f);
    }

    void closeBarrel(Repair& r) {
        r.tool().moveTo({396, 532}, .5f).also().scaleTo(.62f, .5f).fadeOut(.15f);
        r.on(fallenBarrel).at(.5f).picture("L65_Barrel_5.png");
        r.all({&puddle, &oilFromBarrel}, Act().at(.5f).fadeOut(.15f));
        r.on(fallenBarrel).at(1).fadeOut(0);
        r.on(barrel).at(1).fadeIn(0).at(1.15f).goHome(20, .7f, .7f);
        r.finish(2, 2.15f);
    }

    // The torn piece hops back behind the patch.
    void patchTank(Repair& r) {
        r.tool().moveTo(patch.position, .5f).park();
        r.on(patch).at(.5f).sound("Niddle_Sewing.mp3").fadeIn(0).at(1.5f).fadeOut(.5f);
        r.on(tornPiece).at(.65f).turnTo(3, .35f).fall(patch.position, 90, 10).park();
        r.on(tank).at(1.5f).picture("L65_FuleTank_1.png");
        r.finish(2);
    }

    void changeCable(Repair& r) {
        changePart(r, cable, "L65_CableC_3.png", {cable.position, {{327, 453}, {306, 507}, .75f, 90}});
        r.on(sparks).at(.5f).hide();
        r.finish(1.25f);
    }

    void changeFence(Repair& r) {
        r.tool().turnBy(360, .5f);
        replace(r, tornFence, fence, {134, 521}, {{56, 478}, {200, 562}});
    }
};

static const LevelEntry entry(65, L65_OilGas::createScene);
