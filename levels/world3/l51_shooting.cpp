// Level 51: a film set in a western street. The clapperboard claps, and the quake spoils the scene: the wagon loses a
// wheel, the film camera on the crane breaks in two, and the ribbon tears.
#include "levels/common/level.h"
#include "levels/common/routines.h"

class L51_Shooting : public LevelOf<L51_Shooting> {
public:
    L51_Shooting()
        : LevelOf({.number = 51, .intro = {.shake = 2.5f, .crash = 3, .damage = 3, .tray = 4.5f, .unlock = 5,
                                           .countdown = 2.5f}}) {
        SetBottomPanel({
            {"L51_Tool1.png", {{146, 512}}, &This::nailSignUp, {.scale = .7f, .broken = {&sign}}},
            {"Leftover_PartyHat.png"},
            {"L51_Tool2.png", {{932, 270}, {2, 1.5f}}, &This::clearUpRubbish, {.broken = {rubbish, &splinters}}},
            {"L51_Tool3.png", {{915, 454}}, &This::screwHangingCameraTight, {.broken = {&hangingCamera}}},
            {"L51_Tool4.png", {{739, 451}}, &This::putWheelOn,
             {.scale = .6f, .anchor = {.2f, .82f}, .broken = {&fallenWheel, &wagon}}},
            {"L6_PanelTool3.png"},
            {"L14_PanelTool14.png"},
            {"L51_Tool5.png", {{507, 540}}, &This::washCar,
             {.picture = "L51_Towel.png", .broken = {&creamOnDoors, &creamOnBonnet, &creamOnBoot}}},
            {"L51_Tool6.png", {{542, 435}, {3, 1.5f}}, &This::changeRibbon,
             {.scale = .75f, .broken = {&leftRibbonEnd, &rightRibbonEnd}}},
            {"Leftover_Dinosaur.png"},
            {"L51_Tool7.png", {{353, 521}, 1.8f}, &This::changeFloodlight, {.scale = .7f, .broken = {&floodlight}}},
            {"L51_Tool8.png", {{867, 320}, {1.6f, 1}}, &This::mendRails, {.broken = {&rails, &railCamera}}},
            {"Leftover_Pinwheel.png"},
            {"L51_Tool9.png", {{486, 348}, 2}, &This::changeFilmCamera,
             {.broken = {&cranePost, &crane, &craneMonitor}}},
            {"L51_Tool10.png", {{266, 245}, 2}, &This::tapeMonitorCable,
             {.scale = .4f, .broken = {&monitorCable, &monitor}}},
        });
    }

private:
    Sprite& street = sprite("L51_BG.jpg", middle());
    Sprite& sign = sprite("L51_SBoardF.png", {111, 517}, {.anchor = {.14f, .44f}});
    Sprite& creamOnBoot = sprite("L51_CarDust1.png", {554, 516}, {.opacity = 0});
    Sprite& creamOnDoors = sprite("L51_CarDust2.png", {516, 517}, {.opacity = 0});
    Sprite& creamOnBonnet = sprite("L51_CarDust3.png", {462, 516}, {.opacity = 0});
    Sprite& floodlight = sprite("L51_Light.png", {455, 419});
    Sprite& ribbonPole = sprite("L51_RPole.png", {454, 395});
    Sprite& ribbon = sprite("L51_RibbonF.png", {535, 453});
    Sprite& leftRibbonEnd = sprite("L51_RibbonB1.png", {457, 408}, {.opacity = 0, .turn = -22, .anchor = {0, .14f}});
    Sprite& rightRibbonEnd = sprite("L51_RibbonB2.png", {614, 496}, {.opacity = 0, .turn = 15, .anchor = {.97f, .93f}});
    const Snapping tornRibbon{.whole = ribbon, .left = leftRibbonEnd, .right = rightRibbonEnd, .rightFalls = -10,
                              .falling = .6f, .swing = 2, .pace = .4f};
    Sprite& dustpan = sprite("L51_DustPan.png", {538, 358}, {.opacity = 0});
    Sprite& splinters = sprite("L51_CDust.png", {566, 332}, {.scale = .5f, .opacity = 0});
    Sprite& brush = sprite("L51_DustBrush.png", {587, 325}, {.opacity = 0});
    Sprite& lampLight = sprite("L51_LightE.png", {455, 419});
    Sprite& crane = sprite("L51_CCamera1.png", {504, 305});
    Sprite& cranePost = sprite("L51_CCamera2.png", {504, 305});
    Sprite& filmCamera = sprite("L51_CCamera3.png", {504, 305});
    Sprite& craneCable = sprite("L51_CCable.png", {548, 234});
    Sprite& craneMonitor = sprite("L51_CScreenB.png", {564, 237});
    Sprite& cranePicture = sprite("L51_CScreen3.png", {564, 237});
    Sprite& monitorCable = sprite("L51_MCableO.png", {264, 252});
    Sprite& plugBox = sprite("L51_TPiece.png", {197, 292});
    Particles& cableSparks = particles("L5_SparkPar.plist", {266, 242}, {.scale = .3f, .visible = false});
    Sprite& monitor = sprite("L51_MScreenB.png", {380, 267});
    Sprite& monitorPicture = sprite("L51_MScreen3.png", {380, 267});
    Sprite& wagon = sprite("L51_HCartF.png", {746, 498});
    Sprite& wheel = sprite("L51_HCWheelF.png", {746, 498});
    Sprite& fallenWheel = sprite("L51_HCWheelB.png", {725, 426}, {.opacity = 0});
    Sprite& cameraArm = sprite("L51_CameraS1.png", {874, 460});
    Sprite& backLegs = sprite("L51_CameraS2.png", {874, 440});
    Sprite& frontLeg = sprite("L51_CameraS3.png", {874, 440});
    Sprite& hangingCamera = sprite("L51_CameraT1.png", {914, 484}, {.anchor = {.56f, .83f}});
    Sprite& rails = sprite("L51_TrackF.png", {832, 298});
    Sprite& railCamera = sprite("L51_TCamera.png", {712, 283});
    Sprite& dustbin = sprite("L51_Dustbin.png", {992, 309}, {.anchor = {.5f, .26f}});
    const Sprites rubbish = sprites("L51_Dust%d.png",
                                    {{896, 274}, {919, 293}, {946, 249}, {961, 271}, {895, 245}, {958, 305}},
                                    {.opacity = 0});
    Sprite& drone = sprite("L51_Drone.png", {-200, 90}, {.scale = .6f, .z = 7});
    Sprite& curtain = sprite("L51_ClapBG.jpg", middle(), {.z = 500, .fadesChildren = true});
    Sprite& clapperboard = sprite(curtain, "L51_ClapF.png", curtain.middle(), {.fadesChildren = true});
    Sprite& clapper = sprite(clapperboard, "L51_ClapB.png", {35, 136}, {.turn = -75, .anchor = {.086f, .5f}, .z = -1});

    void intro(Story& s) override {
        s.on(clapper).at(1).turnTo(0, .6f, backIn).sound("L51_Clap.mp3");
        s.on(clapperboard).at(2).scaleTo(0, .5f).also().fadeOut(.5f);
        s.on(curtain).at(2).leave(.5f);

        s.on(drone).at(6).forever(Act().moveTo({323, 390}, 1).wait(.5f)
                                      .curveBy({0, 0}, {297, 102}, {479, 20}, 1.5f).wait(2)
                                      .moveTo({442, 650}, 1).wait(2)
                                      .curveBy({0, 0}, {82, -145}, {-119, -260}, 1)
                                      .moveTo(drone.home, 1).wait(10));
    }

    void damage(Story& s) override {
        s.on(sign).at(.5f).picture("L51_SBoardB.png").turnTo(45, 1).forever(swing(1, .4f));
        s.all({&creamOnBoot, &creamOnDoors, &creamOnBonnet}, Act().at(.7f).fadeIn(.25f));
        s.on(floodlight).at(.5f).picture("L51_LightB.png");
        s.on(lampLight).at(.5f).flicker({180, 200, 180, 120, 150}, .2f).fadeOut(.25f);

        snap(s, tornRibbon, .3f);

        s.on(filmCamera).at(.3f).then(shake({1, 1}, .15f)).picture("L51_CCameraB.png")
            .hopInto({575, 274}, {.seconds = .6f, .sound = "", .fadeAt = .45f, .fade = .15f}).place(filmCamera.home);
        s.on(splinters).at(1.35f).fadeIn(.15f).also().scaleTo(1, .15f);
        s.on(cranePicture).at(1).frames("L51_CScreen%d.png", 2, 1, .25f);

        s.on(monitorCable).at(.6f).picture("L51_MCableB.png");
        s.on(cableSparks).at(.6f).startEmitting().show().forever(toAndFro({261, 242}, {268, 242}, .65f));
        s.on(monitorPicture).at(.8f).frames("L51_MScreen%d.png", 2, 1, .25f);

        s.on(wagon).at(.3f).then(shake({1, 0}, .25f)).picture("L51_HCartB.png");
        s.on(wheel).at(.3f).then(shake({1, 0}, .2f)).jumpTo({718, 461}, 20, .4f).place(wheel.home);
        s.on(wheel).at(1.35f).fadeOut(.15f);
        s.on(fallenWheel).at(1.35f).fadeIn(.15f);

        s.on(rails).at(.5f).then(shake({1, 0}, .2f)).picture("L51_TrackB.png");
        s.on(railCamera).moveBy({40, 22}, 1.5f);
        s.on(hangingCamera).at(.75f).frames("L51_CameraT%d.png", 1, 3, .25f);

        s.on(dustbin).at(.3f).turnTo(2, .1f).turnTo(-2, .2f).turnTo(2, .2f).turnTo(0, .1f).turnTo(-110, .5f)
            .fadeOut(.15f).turnTo(0, 0);
        s.all(rubbish, Act().at(1.4f).fadeIn(.15f));
    }

    void nailSignUp(Repair& r) {
        r.on(sign).stopOthers().at(.1f).turnTo(0, .5f).at(1.55f).picture("L51_SBoardF.png");
        r.tool().moveTo({234, 548}, .5f).also().turnTo(10, .5f).moveTo({212, 539}, .25f)
            .times(2, blow({.back = 25, .down = 0, .lifting = .25f, .striking = .15f, .returning = 0}))
            .leave({22, 9}, .25f, .25f);
        r.finish(1.8f);
    }

    // The rubbish hops into the new dustbin; then the splinters of the film camera are swept up.
    void clearUpRubbish(Repair& r) {
        handOverTo(r, dustbin, {.height = 25, .seconds = .35f, .sound = ""});
        r.inTurn(rubbish, 1.2f, .4f,
                 Act().hopInto({994, 348}, {.seconds = .35f, .soundAt = 0, .fadeAt = .2f, .fade = .15f}));

        r.all({&dustpan, &brush}, Act().at(4.5f).hop(25, .25f).also().fadeIn(.25f));
        r.on(brush).at(5.55f).moveTo({560, 339}, .5f).at(6.55f).moveTo(brush.home, .25f).moveTo({552, 347}, .5f)
            .fadeOut(.2f);
        r.sounds("dust rub.mp3", {5.55f, 6.8f});
        r.on(splinters).at(5.55f).moveTo({549, 340}, .25f).also().scaleTo(.6f, .25f)
            .at(6.8f).moveTo({543, 346}, .25f).also().scaleTo(.35f, .25f);
        r.all({&dustpan, &splinters}, Act().at(7.35f).fadeOut(.4f));
        r.finish(7.8f);
    }

    void screwHangingCameraTight(Repair& r) {
        // Takes the place of the loose screw.
        handOver(r, {934, 424}, {.height = 50, .fadeAt = .5f, .size = .5f, .turn = 97});
        r.on(hangingCamera).at(.5f).frames("L51_CameraT%d.png", 3, 1, .2f)
            .forever(swing(-3, .4f).wait(.4f));
        r.finish(1.1f);
    }

    void putWheelOn(Repair& r) {
        r.on(fallenWheel).hopInto({751, 471}, {.fadeAt = .5f});      // its hub meets the axle
        r.on(fallenWheel).scaleTo({.7f, 1.5f}, .5f);
        r.on(wheel).at(.5f).fadeIn(.05f);
        r.on(wagon).at(.5f).picture("L51_HCartF.png");
        r.all({&wagon, &wheel}, Act().at(.5f).place({738, 493}).turnTo(-16, 0)          // leans until it is tight
                                    .at(1).moveTo(wagon.home, 3).also().turnTo(0, 3));
        work(r, r.tool().moveTo({778, 400}, .25f).at(.75f).moveTo({748, 454}, .25f),
             {.doing = Act().times(3, swing(-10, .25f)), .sound = "L1_Crain_Hook_Rotate.mp3", .leave = {30, -54},
              .leaving = .25f});
        r.finish(4.8f);
    }

    void washCar(Repair& r) {
        r.tool().moveTo({443, 517}, .5f).moveTo({474, 536}, .25f).moveTo({450, 506}, .25f)
            .moveTo({487, 515}, .25f).moveTo({500, 493}, .5f).moveTo({528, 498}, .25f).moveTo({510, 487}, .25f)
            .moveTo({532, 493}, .25f).times(2, toAndFro({546, 517}, {570, 523}, .25f))
            .at(3.85f).leave({10, -6}, .5f, .25f);
        r.tool().times(2, rocking(30, .25f));
        r.loop("sponge rub.mp3", .5f, 3.5f);
        for (float time : {.75f, 1.f, 1.75f, 2.f, 2.25f, 2.75f, 3.f, 3.25f})
            r.puff(time, "L2_SoapPar.plist", r.hand, r.hand.middle(), {.seconds = .05f, .scale = .8f, .z = -1});
        r.inTurn({&creamOnBonnet, &creamOnDoors, &creamOnBoot}, .5f, 1.25f, Act().leave(.75f));
        r.finish(4.6f);
    }

    // The roll pulls the new ribbon along, from the left pole to the right one.
    void changeRibbon(Repair& r) {
        r.tool().moveTo({456, 406}, .25f).moveTo({618, 494}, 1.3f).leave({56, -39}, .25f);
        join(r, tornRibbon, .85f, .25f);
        r.on(ribbon).at(.85f).sound("L1_Crane_Hook.mp3").revealTo({.46f, 1}, 0).revealTo({1, 1}, .7f);
        r.finish(2);
    }

    void changeFloodlight(Repair& r) {
        fitIn(r, floodlight, "L51_Light.png", {352, 518}, {.height = 50, .size = 1.04f});
        r.on(lampLight).at(.8f).flicker({120, 80, 200, 180, 255}, .35f);
        r.finish(1.5f);
    }

    void mendRails(Repair& r) {
        fitIn(r, rails, "L51_TrackF.png", {858, 315}, {.height = 50, .turn = 180});
        r.on(railCamera).at(.8f).forever(Act().moveTo({872, 371}, 3).moveTo(railCamera.home, 3).wait(1));
        r.finish(1.15f);
    }

    void changeFilmCamera(Repair& r) {
        fitIn(r, filmCamera, "L51_CCamera3.png", {486, 354}, {.height = 50}).fadeIn(0);
        r.on(cranePicture).at(.8f).frames("L51_CScreen%d.png", 2, 3, .25f);
        r.finish(1.05f);
    }

    void tapeMonitorCable(Repair& r) {
        r.tool().moveTo({258, 241}, .25f).sound("L7_SpongeSuckSnd.mp3").moveTo({274, 249}, .8f).leave({25, -30});
        r.on(monitorCable).at(.65f).picture("L51_MCableF.png");
        r.on(cableSparks).at(.65f).stopEmitting().park();
        r.on(monitorPicture).at(.8f).frames("L51_MScreen%d.png", 2, 3, .25f);
        r.finish(1.05f);
    }
};

static const LevelEntry entry(51, L51_Shooting::createScene);
