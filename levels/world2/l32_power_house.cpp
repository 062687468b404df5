// Level 32: the power house of the moon. The quake snaps the bolt that holds the generator, sets the transformer on
// fire, and makes scrap of the antenna.
#include "levels/common/level.h"
#include "levels/common/routines.h"

class L32_PowerHouse : public LevelOf<L32_PowerHouse> {
public:
    L32_PowerHouse() : LevelOf({.number = 32, .pixelExact = true}) {
        SetBottomPanel({
            {"L32_Tool1.png", {{95, 374}, 4}, &This::changeSolarPanel, {.broken = {&solarPanel}}},
            {"Leftover_IceLolly.png"},
            {"L32_Tool2.png", {{925, 338}, 3}, &This::changeGeneratorBolt, {.broken = {&generatorBolt, &fan}}},
            {"Leftover_Sock.png"},
            {"L32_Tool3.png", {{813, 375}}, &This::mendPipe, {.broken = {&pipe, &leak}}},
            {"L32_Tool4.png", {{591, 552}, {2.5f, 4}}, &This::putOutTransformer, {.broken = {&transformer, &fire}}},
            {"L32_Tool5.png", {{389, 343}}, &This::weldWallCrack, {.broken = {&wallCrack}}},
            {"Leftover_Shuttlecock.png"},
            {"L32_Tool6.png", {{725, 523}, {2.5f, 4}}, &This::screwSwitchBoxShut,
             {.anchor = {0, 1}, .broken = {&switchBoxDoor, &switchBox}}},
            {"L32_Tool7.png", {{489, 266}, {5, 2.5f}, -15}, &This::takeWreckAway, {.broken = {&wreck}}},
            {"Leftover_PirateHat.png"},
            {"L32_Tool8.png", {{662, 366}}, &This::sweepUpDust, {.broken = {&dustHeap}}},
            {"L32_Tool9.png", {{486, 422}}, &This::changeCircuitBoard, {.broken = {&circuitBoard}}},
            {"L32_Tool10.png", {{244, 449}}, &This::tapeCable, {.broken = {&cable, &sparks}}},
            {"Leftover_Drum.png"},
        });
        fan.act().times(5, oneTurn);
    }

private:
    const Act oneTurn = Act().turnBy(360, .6f);

    Sprite& yard = sprite("L32_BG.png", middle());
    Sprite& wallCrack = sprite("L32_Crack.png", {388, 367}, {.scale = .6f, .opacity = 0});
    Sprite& torch = sprite("L32_WTool.png", {324, 305}, {.opacity = 0, .turn = -30, .anchor = {.07f, 0}});
    Sprite& gasCylinders = sprite("L32_WCylinders.png", {315, 305}, {.opacity = 0});
    Sprite& generatorBolt = sprite("L32_GBoltF.png", {934, 376}, {.scale = 1.4f});
    Sprite& fan = sprite("L32_Fan.png", {877, 267}, {.scale = .9f});
    Sprite& fanGrid = sprite("L32_FanGrid.png", {877, 267});
    Sprite& switchBox = sprite("L32_SBoardC.png", {723, 536});
    Sprite& switchBoxDoor = sprite("L32_SBoardD.png", {723, 536}, {.scale = {0, 1}});
    Sprite& circuitBoard = sprite("L32_CircuitF.png", {488, 433});
    Sprite& pipe = sprite("L32_PipeF.png", {809, 373});
    Sprite& pipeFlange = sprite("L32_PipeTop.png", {819, 404});
    Sprite& leak = sprite("L32_Leak1.png", {809, 368}, {.scale = .5f, .opacity = 0, .anchor = {.5f, 0}});
    Sprite& transformer = sprite("L32_TransformerF.png", {536, 596});
    Particles& fire = particles("FirePar.plist", {577, 532}, {.running = false});
    Sprite& cable = sprite("L32_CableF.png", {242, 454});
    Sprite& dustpan = sprite("L32_DustPan.png", {732, 410}, {.opacity = 0});
    Sprite& dustHeap = sprite("L32_Dust.png", {664, 377}, {.scale = .6f, .opacity = 0});
    Sprite& brush = sprite("L32_DustBrush.png", {700, 415}, {.opacity = 0});
    Sprite& broom = sprite("L32_BroomStick.png", {638, 471}, {.scale = .7f, .opacity = 0});
    Sprite& antenna = sprite("L32_Antenna0.png", {573, 289}, {.scale = .85f, .anchor = {.56f, .28f}});
    Sprite& antennaMachine = sprite("L32_AntennaMachine.png", {331, 247});
    Sprite& wreck = sprite("L32_Antenna2.png", {653, 260}, {.scale = .85f, .opacity = 0});
    Sprite& craneTruck = sprite("L32_Antenna3.png", {500, 322}, {.scale = .85f, .opacity = 0, .anchor = {.24f, .62f}});
    Sprite& controlLight = sprite("L32_CircuitLight.png", {415, 458});
    Sprite& lamp = sprite("L32_Light.png", {192, 354});
    Sprite& solarPanel = sprite("L32_SPanelF.png", {84, 376});
    Sprite& lampGlow = sprite("L32_LightEffect.png", {192, 354});
    Particles& sparks = particles("L5_SparkPar.plist", {248, 434}, {.scale = .6f, .running = false});

    void damage(Story& s) override {
        s.on(generatorBolt).at(.5f).picture("L32_GBoltB.png");
        s.on(pipe).at(.5f).picture("L32_PipeB.png");
        s.all({&leak, &wallCrack}, Act().at(.5f).fadeIn(.5f).also().scaleTo(1, .5f));
        s.on(leak).at(1).forever(Act().frames("L32_Leak%d.png", 1, 12, .15f));
        s.loop("L29_WaterLeak.mp3", .5f);
        settle(s, dustHeap, .5f, 1);
        s.on(dustHeap).at(.5f).scaleTo(1, 1);

        s.on(antenna).at(.5f).picture("L32_Antenna1.png").turnTo(-10, .15f).turnTo(10, .25f).turnTo(-10, .25f)
            .turnTo(-125, .8f);     // to where the wreck lies
        s.on(antenna).at(1.65f).leave(.3f);
        s.on(wreck).at(1.65f).fadeIn(.3f);

        s.on(switchBox).at(.8f).picture("L32_SBoardO.png");
        s.on(switchBoxDoor).at(.8f).scaleTo(1, .7f).turnTo(-5, .5f).forever(swing(-5, .25f));
        s.puff(.5f, "L31_SmokePar.plist", circuitBoard.position, {.seconds = 1});
        s.on(circuitBoard).at(1).picture("L32_CircuitB.png");
        s.on(controlLight).at(1).fadeOut(.25f);
        s.on(transformer).at(1).picture("L32_TransformerB.png");
        s.on(fire).at(1).startEmitting();
        s.on(cable).at(1).picture("L32_CableB.png");
        s.on(sparks).at(1).startEmitting()
            .forever(Act().moveTo({244, 462}, .4f).wait(.2f).moveTo({248, 434}, .4f).wait(.2f));

        s.on(solarPanel).at(1.2f).picture("L32_SPanelB.png");
        s.on(lampGlow).at(2).flicker({150, 200, 0});
    }

    void changeSolarPanel(Repair& r) {
        fitIn(r, solarPanel, "L32_SPanelF.png", {82, 381}, {.height = 100, .soundAt = 0, .size = 1.64f});
        shine(r, .5f, {.from = {36, 365}, .to = {141, 426}});
        r.on(lampGlow).at(1.3f).fadeTo(100, .25f).wait(.15f).fadeTo(180, .25f).wait(.15f).fadeIn(.25f);
        r.finish(2.35f);
    }

    void changeGeneratorBolt(Repair& r) {
        fitIn(r, generatorBolt, "L32_GBoltF.png", {934, 389}, {.height = 50, .soundAt = 0, .size = 1.4f});
        r.on(fan).at(.85f).forever(oneTurn);
        r.finish(.85f);
    }

    void mendPipe(Repair& r) {
        fitIn(r, pipe, "L32_PipeF.png", {809, 368}, {.height = 50, .soundAt = 0, .size = .86f, .turn = -5});
        r.on(leak).at(.5f).stopOthers().scaleTo(.6f, .25f).also().fadeOut(.25f).park();
        r.endLoop("L29_WaterLeak.mp3", .5f);
        r.finish(1.55f);
    }

    void putOutTransformer(Repair& r) {
        putOut(r, {&fire}, {.from = {623, 584}, .to = {633, 539}, .nozzle = {10, 50}, .sound = "L1_FireExtingSnd.mp3",
                            .seconds = 4, .foam = .65f, .finish = 4.75f, .handBack = 5.25f});
        r.on(transformer).at(3.9f).dissolveInto("L32_TransformerF.png", .6f);
    }

    void weldWallCrack(Repair& r) {
        r.tool().moveTo(torch.position, .4f).park();
        r.tool().at(.25f).fadeOut(.15f);
        r.all({&gasCylinders, &torch}, Act().at(.3f).fadeIn(.15f).at(3.25f).leave(.35f));
        Act up = Act().moveTo({324, 285}, .4f).also().turnTo(-60, .4f);
        Act down = Act().moveTo({324, 305}, .4f).also().turnTo(-30, .4f);
        r.on(torch).at(.45f).then(up).times(2, Act().then(down).then(up));
        r.loop("L1_WeldSnd.mp3", .45f, 2.45f);
        r.on(wallCrack).at(.7f).fadeOut(2).park();
        r.finish(3.25f);
    }

    void screwSwitchBoxShut(Repair& r) {
        r.tool().moveTo({702, 572}, .25f).sound("Screw.mp3")
            .times(3, Act().turnTo(-5, .25f).turnTo(5, .35f).turnTo(0, .15f)).leave();
        r.tool().at(1.85f).moveBy({-11, 6}, .15f);      // follows the screw in
        r.on(switchBoxDoor).at(.25f).stopOthers().at(2).picture("L32_SBoardD2.png").turnTo(0, .35f).scaleTo({0, 1}, .3f)
            .picture("L32_SBoardD3.png").scaleTo(1, .2f).park();
        r.on(switchBox).at(2.85f).picture("L32_SBoardC.png");
        r.finish(3.35f);
    }

    void takeWreckAway(Repair& r) {
        r.tool().moveTo(craneTruck.position, .2f).leave(.25f);
        r.on(wreck).at(.2f).leave(.25f);
        r.on(craneTruck).at(.2f).fadeIn(.25f).at(1.35f).sound("ExitSFX.mp3").driveOff({1000, -560});
        r.at(0).sound("L1_Crain_Hook_Rotate.mp3");
        r.finish(2.35f);
    }

    void sweepUpDust(Repair& r) {
        r.tool().moveTo(broom.position, .25f).also().fadeOut(.25f).park();
        r.all({&dustpan, &brush, &broom}, Act().at(.2f).fadeIn(.25f));

        Act& sweeping = r.on(broom).at(.45f).moveTo({655, 436}, .25f).turnTo(10, .15f).turnTo(-10, .35f);
        for (Vec2 place : {Vec2{613, 429}, {711, 421}, {680, 400}})
            sweeping.moveTo(place, .25f).also().turnTo(0, .15f).turnTo(10, .35f).turnTo(-10, .35f);
        sweeping.moveTo({641, 459}, .25f).also().turnTo(0, .25f).leave(.25f);
        r.sounds("L1_BroomSnd.mp3", {.7f, 1.2f, 2.15f, 3.1f});

        r.on(brush).at(4.05f).times(2, Act().moveTo({639, 365}, .25f).moveTo({709, 399}, .5f).wait(.5f));
        r.sounds("L29_Sweeping.mp3", {4.3f, 5.55f});

        for (auto [time, left] : {std::pair{.85f, .9f}, {1.8f, .8f}, {2.4f, .7f}, {3.35f, .6f}, {4.3f, .5f},
                                  {5.55f, .3f}})
            r.on(dustHeap).at(time).scaleTo(left, .35f);
        r.on(dustHeap).at(4.3f).moveBy({15, 10}, .25f).at(5.55f).moveTo({726, 403}, .25f);
        r.all({&dustpan, &dustHeap, &brush}, Act().at(6.35f).fadeOut(.4f));
        r.finish(6.35f);
    }

    void changeCircuitBoard(Repair& r) {
        fitIn(r, circuitBoard, "L32_CircuitF.png", {488, 433}, {.height = 50, .soundAt = 0, .size = 1.45f});
        r.on(controlLight).at(.85f).flicker({120, 220, 180, 255});
        r.finish(.85f);
    }

    void tapeCable(Repair& r) {
        r.tool().moveTo({253, 483}, .25f).moveTo({234, 465}, .5f).moveTo({248, 440}, .5f).moveTo({237, 425}, .4f)
            .moveBy({35, 30}, .25f).leave(.25f);
        r.on(cable).at(1.25f).picture("L32_CableF.png");
        r.on(sparks).stopOthers().at(.5f).stopEmitting();
        r.finish(2.15f);
    }
};

static const LevelEntry entry(32, L32_PowerHouse::createScene);
