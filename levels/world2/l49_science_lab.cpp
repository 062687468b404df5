// Level 49: a science lab. Flasks and test tubes spill, a potato lights its bulb no more, and springs and scales break.
#include "levels/common/level.h"
#include "levels/common/routines.h"

class L49_ScienceLab : public LevelOf<L49_ScienceLab> {
public:
    L49_ScienceLab() : LevelOf({.number = 49, .intro = {.tray = 2}}) {
        SetBottomPanel({
            {"Leftover_Sock.png"},
            {"L49_Tool1.png", {{812, 441}}, &This::changePendulumBall,
             {.scale = .7f, .broken = {&thirdBall, &pendulumFrame}}},
            {"L49_Tool2.png", {{469, 374}, {3, 2.5f}}, &This::wirePotatoBattery,
             {.broken = {&redWire, &blueWire, &potato, &bulb, &redPost, &bluePost}}},
            {"Leftover_Doughnut.png"},
            {"L7_BTool_5.png", {{929, 560}}, &This::wipeBlackboard,
             {.picture = "L7_UseDuster.png", .scale = .9f, .broken = {&chalk}}},
            {"L49_Tool3.png", {{88, 457}}, &This::changeTestTubeStand, {.broken = {&leftStandHalf, &rightStandHalf}}},
            {"L49_Tool4.png", {{704, 278}, {2.5f, 3}}, &This::changeGlassSlide, {.broken = {&microscope, &glassSlide}}},
            {"L49_Tool5.png", {{976, 288}, {2.5f, 4.5f}}, &This::changeSpring,
             {.scale = .75f, .broken = {&brokenSpring, &fallenWeight, &springStand}}},
            {"Leftover_RubberBoot.png"},
            {"L48_Tool7.png", {{176, 324}}, &This::sweepUpGlass, {.broken = {&shards}}},
            {"L49_Tool6.png", {{517, 537}}, &This::glueScale, {.scale = .7f, .broken = {&scalePost, &scaleArm}}},
            {"Leftover_MagicHat.png"},
            {"L49_Tool7.png", {{674, 524}}, &This::screwPanelOn,
             {.scale = .9f, .anchor = {.935f, .84f}, .broken = {&cabinetPanel, &cabinet}}},
            {"L49_Tool8.png", {{236, 470}, 2}, &This::cleanUpChemicals,
             {.scale = .7f, .broken = {&redStain, &yellowStain, &redFlask, &yellowFlask}}},
            {"Leftover_Seashell.png"},
        });
    }

private:
    Sprite& background = sprite("L49_BG.jpg", middle());
    Sprite& blackboard = sprite("L49_Board.png", {936, 550});
    Sprite& chalk = sprite("L49_Board1.png", {936, 550}, {.opacity = 0});
    Sprite& microscope = sprite("L49_MScope.png", {654, 319});
    Sprite& glassSlide = sprite("L49_Slab1.png", {671, 324});
    Sprite& redFlask = sprite("L49_RChem1.png", {268, 569}, {.anchor = {.5f, 0}});
    Sprite& yellowFlask = sprite("L49_YChem1.png", {278, 498}, {.anchor = {.5f, 0}});
    Sprite& weighingScale = sprite("L49_WScaleF.png", {517, 536}, {.scale = .85f});
    Sprite& scaleArm = sprite("L49_WScaleB1.png", {485, 528}, {.scale = .85f, .opacity = 0});
    Sprite& scalePost = sprite("L49_WScaleB2.png", {538, 538}, {.scale = .85f, .opacity = 0});
    Sprite& cabinet = sprite("L49_Box.png", {714, 544});
    Sprite& cabinetPanel = sprite("L49_BoxP.png", {728, 469}, {.anchor = {1, 0}});
    Sprite& pendulumFrame = sprite("L49_PendulumB.png", {824, 457});
    Sprite& thirdBall = sprite("L49_Pendulum1.png", {855, 485}, {.anchor = {.5f, 1}});
    Sprite& pendulumBar = sprite("L49_PendulumT.png", {824, 463});
    Sprite& redPost = sprite("L49_PMagnetL.png", {397, 349});
    Sprite& bluePost = sprite("L49_PMagnetR.png", {552, 351});
    Sprite& potato = sprite("L49_Potato.png", {475, 357});
    Sprite& bulb = sprite("L49_PBulb2.png", {482, 405});
    Sprite& redWire = sprite("L49_PWireL.png", {421, 360});
    Sprite& blueWire = sprite("L49_PWireR.png", {522, 362});
    Sprite& fallenWeight = sprite("L49_SpringB2.png", {989, 223}, {.opacity = 0});
    Sprite& springStand = sprite("L49_SpringS.png", {944, 295});
    Sprite& spring = sprite("L49_SpringF.png", {942, 295});
    Sprite& brokenSpring = sprite("L49_SpringB1.png", {943, 294}, {.opacity = 0});
    Sprite& newSpring = sprite("L49_Spring2.png", {942, 400}, {.opacity = 0, .anchor = {.5f, .95f}});
    Sprite& weight = sprite("L49_Spring3.png", {951, 279}, {.opacity = 0});
    Sprite& hook = sprite("L49_Spring1.png", {943, 406}, {.opacity = 0});
    Sprite& tubeStand = sprite("L49_TTStand0.png", {92, 466});
    Sprite& leftStandHalf = sprite("L49_TTStandB1.png", {68, 462}, {.scale = .9f, .opacity = 0});
    Sprite& rightStandHalf = sprite("L49_TTStandB2.png", {102, 430}, {.scale = .9f, .opacity = 0});
    struct Tube {
        Sprite& fallen;
        Vec2 inStand;
    };
    const Tube tubes[3]{
        {sprite("L49_Testtube.png", {129, 444}, {.opacity = 0, .turn = -16}), {100, 473}},
        {sprite("L49_Testtube.png", {107, 416}, {.opacity = 0}), {122, 484}},
        {sprite("L49_Testtube.png", {127, 430}, {.opacity = 0, .turn = 14}), {78, 462}},
    };
    Sprite& looseTube = sprite("L49_Testtube.png", {117, 420}, {.turn = -27});
    Sprite& dustpan = sprite("L48_DustPan.png", {240, 365}, {.opacity = 0});
    Sprite& shards = sprite("L49_TTDust.png", {175, 325}, {.opacity = 0});
    Sprite& brush = sprite("L48_DustBrush.png", {219, 350}, {.opacity = 0});
    Sprite& redStain = sprite("L49_CDust1.png", {217, 471}, {.opacity = 0});
    Sprite& yellowStain = sprite("L49_CDust2.png", {245, 444}, {.opacity = 0});
    Sprite& cloth = sprite("L49_Cloth.png", {343, 474}, {.scale = .5f, .opacity = 0});
    Sprite& vinegar = sprite("L49_Vinegar1.png", {317, 471}, {.scale = .65f, .opacity = 0});

    // Where broken pieces were when all was whole.
    static constexpr Vec2 weightOnSpring{949, 284}, armOnScale{502, 546};

    void damage(Story& s) override {
        tipOver(s, redFlask, "L49_RChem%d.png", {-22, -26});
        tipOver(s, yellowFlask, "L49_YChem%d.png", {-28, -21});
        s.all({&redStain, &yellowStain}, Act().at(1.25f).fadeIn(.25f));

        s.on(redWire).at(.6f).picture("L49_PWireL2.png");
        s.on(blueWire).at(.6f).picture("L49_PWireR2.png");
        s.on(bulb).at(1).frames({"L49_PBulb1.png", "L49_PBulb2.png", "L49_PBulb1.png"}, .15f);

        crossFade(s, {&spring}, {&brokenSpring, &fallenWeight}, .7f, 0);
        s.on(fallenWeight).place(weightOnSpring).at(.7f).moveTo(fallenWeight.home, .5f);

        crossFade(s, {&tubeStand}, {&leftStandHalf, &rightStandHalf}, .7f, 0);
        s.on(leftStandHalf).place({79, 458}).turnTo(12, 0).at(.7f).goHome(0, .25f, .25f);
        s.on(rightStandHalf).place({100, 418}).turnTo(-15, 0).at(.7f).goHome(0, .25f, .25f);
        for (const Tube& each : tubes)
            s.on(each.fallen).place(each.inStand).turnTo(-90, 0).at(.7f).fadeIn(0).at(.85f).goHome(0);
        s.on(looseTube).at(.85f).moveTo({163, 312}, .5f).also().turnBy(360, .5f).park();
        s.on(shards).at(1.25f).fadeIn(.25f);

        s.on(glassSlide).at(.7f).moveTo({752, 228}, .35f).picture("L49_Slab2.png");
        crossFade(s, {&weighingScale}, {&scaleArm, &scalePost}, .8f, 0);
        s.on(scaleArm).place(armOnScale).turnTo(16, 0).at(.8f).goHome(0, .25f, .25f);
        s.on(cabinetPanel).at(.8f).picture("L49_BoxP2.png").turnTo(-14, .5f).forever(turnAndBack(-1, .65f));
        s.on(chalk).at(.8f).fadeIn(.5f);
        s.on(thirdBall).at(.9f).scaleTo({1, .75f}, .125f).scaleTo(1, .125f).picture("L49_Pendulum2.png");
    }

    // Once it lies it has pictures of its own, in which it runs out.
    static void tipOver(Story& s, Sprite& flask, const std::string& lying, Vec2 toTheirPlace) {
        s.on(flask).at(.4f).turnTo(-90, .5f).picture(numbered(lying, 2)).turnTo(0, 0).moveBy(toTheirPlace, 0)
            .frames(lying, 2, 3, .35f);
    }

    // Full again.
    static void standUp(Story& s, Sprite& flask, const std::string& standing, float at) {
        s.on(flask).at(at).picture(standing).place(flask.home).turnTo(-90, 0).hop(15, .4f).also().turnTo(0, .4f);
    }

    void changePendulumBall(Repair& r) {
        r.tool().moveTo({849, 430}, .5f).moveTo({855, 451}, .5f).leave();
        r.on(thirdBall).at(1).picture("L49_Pendulum1.png").sound("L1_Crain_Hook_Rotate.mp3").forever(rocking(5, 1));
        r.finish(2);
    }

    void wirePotatoBattery(Repair& r) {
        Vec2 redPin{442, 375}, bluePin{499, 373};
        r.tool().moveTo(redPin, .5f).moveTo({402, 362}, .5f).picture("L49_Tool2Blue.png").moveTo(redPin, .5f)
            .moveTo(bluePin, .5f).moveTo({542, 363}, .5f).leave();
        r.sounds("L7_SpongeSuckSnd.mp3", {.5f, 1, 2, 2.5f});
        r.on(redWire).at(1).picture("L49_PWireL.png");
        r.on(blueWire).at(2.5f).picture("L49_PWireR.png");
        r.on(bulb).at(3).sound("L10_TVRemoteSnd2.mp3")
            .times(3, Act().frames("L49_PBulb%d.png", 2, 1, .05f)).picture("L49_PBulb2.png");
        r.finish(3.8f);
    }

    void wipeBlackboard(Repair& r) {
        rub(r, {&chalk}, {.from = {875, 578}, .to = {987, 530}, .sound = "L7_DusterSnd.mp3",
                          .puffs = "L7_Duster.plist"});
    }

    void changeTestTubeStand(Repair& r) {
        r.all({&leftStandHalf, &rightStandHalf}, Act().fadeOut(.25f));
        fitIn(r, tubeStand, "L49_TTStand1.png", {96, 458}, {.height = 50, .soundAt = 0, .size = 1.22f}).fadeIn(0)
            .at(1).frames("L49_TTStand%d.png", 2, 4, .5f);
        float at = .5f;
        for (const Tube& each : tubes) {
            r.on(each.fallen).at(at).sound("ExitSFX.mp3").jumpTo(each.inStand, 50, .5f).also().turnTo(-90, .35f).park();
            at += .5f;
        }
        r.finish(2.75f);
    }

    void changeGlassSlide(Repair& r) {
        r.on(glassSlide).fadeOut(.25f).place(glassSlide.home);
        fitIn(r, glassSlide, "L49_Slab1.png", glassSlide.home, {.height = 50, .soundAt = 0, .size = .67f}).fadeIn(0);
        r.finish(1);
    }

    void changeSpring(Repair& r) {
        fitIn(r, newSpring, "L49_Spring2.png", {942, 357}, {.height = 50, .soundAt = 0, .size = 1.08f}).fadeIn(0);
        r.on(hook).at(.5f).fadeIn(0);
        r.on(brokenSpring).at(.5f).park();
        r.on(fallenWeight).at(.3f).jumpTo(weightOnSpring, 35, .4f).park();
        r.on(weight).at(.7f).fadeIn(0);

        // It gives way under the weight, twice pulls it up again, and stays stretched.
        Act stretch = Act().scaleTo({1, 1.2f}, .8f), sink = Act().moveBy({0, -17}, .8f);
        r.on(newSpring).at(.55f).times(2, Act().then(stretch).wait(.2f).scaleTo(1, .8f)).then(stretch);
        r.on(weight).at(.55f).times(2, Act().then(sink).wait(.2f).moveBy({0, 17}, .8f)).then(sink);
        r.finish(1.05f);
    }

    void sweepUpGlass(Repair& r) {
        handOver(r, {226, 345}, {.soundAt = 0});
        sweepIntoPan(r, brush, dustpan, {&shards}, {138, 292});
        r.on(shards).at(.8f).moveTo({210, 343}, .35f).also().scaleTo(.7f, .25f)
            .at(2.05f).moveTo({230, 359}, .35f).also().scaleTo(.4f, .35f);
        r.sounds("L1_ShovelSnd.mp3", {.8f, 2.05f});
    }

    void glueScale(Repair& r) {
        work(r, r.tool().moveTo({550, 592}, .25f),
             {.doing = Act().moveTo({547, 583}, .5f).moveTo({549, 574}, .5f).moveTo({545, 566}, .5f)
                           .moveTo({543, 557}, .5f),
              .sound = "cream rub.mp3", .leave = {32, -14}, .leaving = .25f});
        r.on(scaleArm).at(2).sound("ExitSFX.mp3").jumpTo(armOnScale, 35, .5f).also().turnTo(16, .5f).park();
        r.on(scalePost).at(2.5f).park();
        r.on(weighingScale).at(2.5f).fadeIn(0);
        r.finish(3.05f);
    }

    void screwPanelOn(Repair& r) {
        r.on(cabinetPanel).stopOthers().at(.2f).turnTo(0, .4f)
            .at(1.6f).picture("L49_BoxP3.png").at(2.35f).picture("L49_BoxP.png");
        Act turn = Act().turnBy(2, .2f).turnBy(-4, .35f).turnBy(2, .2f);
        work(r, r.tool().at(.6f).moveTo({609, 552}, .25f),
             {.doing = Act().times(2, turn).also().moveTo({633, 573}, 1.5f), .sound = "Screw.mp3",
              .leaving = .5f});
        r.finish(3.1f);
    }

    void cleanUpChemicals(Repair& r) {
        handOverTo(r, {&vinegar, &cloth}, {.sound = ""});
        standUp(r, redFlask, "L49_RChem1.png", 5.1f);
        standUp(r, yellowFlask, "L49_YChem1.png", 5.3f);
        r.on(vinegar).at(.6f).moveTo({253, 494}, .25f).turnTo(-15, .3f)
            .at(1.4f).moveTo({286, 469}, .5f).at(2.15f).moveTo(vinegar.home, .25f).also().turnTo(0, .25f).fadeOut(.2f);
        r.loop("cream rub.mp3", .85f, 2.15f);
        for (float time : {1.15f, 1.9f}) r.puff(time, "L10_SprayPar.plist", vinegar, {4, 123}, {.seconds = .2f});

        r.on(cloth).at(2.15f).times(2, toAndFro({195, 514}, {201, 464}, .3f))
            .at(3.6f).times(3, toAndFro({221, 433}, {303, 451}, .3f)).moveTo({360, 449}, .25f).leave();
        r.loop("WaterClean.mp3", 2.15f, 5.4f);
        r.on(redStain).at(2.15f).fadeOut(1.2f);
        r.on(yellowStain).at(3.65f).fadeOut(1.5f);
        r.finish(5.85f);
    }
};

static const LevelEntry entry(49, L49_ScienceLab::createScene);
