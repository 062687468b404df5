// Level 50: an airport. The aeroplane bends its propeller, crane and lifting platform break, a lamp drops onto the car.
#include "engine/dice.h"
#include "levels/common/level.h"
#include "levels/common/routines.h"

class L50_Airport : public LevelOf<L50_Airport> {
public:
    L50_Airport() : LevelOf({.number = 50, .pixelExact = true, .icons = {.height = 70, .width = 110}}) {
        SetBottomPanel({
            {"L38_BTool_3.png"},
            {"L30_BTool_2.png", {{49, 448}, 4}, &This::weldPropeller, {.broken = {&brokenPropeller}}},
            {"L50_BTool_2.png", {{875, 314}, {4.25f, 4.5f}}, &This::changeCraneArm,
             {.iconScale = .8f, .broken = {&crane}}},
            {"Leftover_Mitten.png"},
            {"L48_Tool7.png", {{709, 339}}, &This::sweepUpDebris, {.broken = {&debris}}},
            {"L10_BTool_13.png"},
            {"L50_BTool_4.png", {{668, 397}}, &This::changeWindscreen, {.broken = {&windscreenCrack, &car}}},
            {"L50_BTool_5.png", {{211, 483}, {5, 5.25f}, 45}, &This::washAeroplane, {.broken = {&mud}}},
            {"L50_BTool_6.png", {{679, 457}}, &This::changeLampHead, {.broken = {&lampPost}}},
            {"L50_BTool_7.png", {{518, 254}}, &This::changeSign, {.picture = "L50_Board1.png", .broken = {&signBoard}}},
            {"Leftover_SpinningTop.png"},
            {"L50_BTool_8.png", {{94, 245}, {3.75f, 2.25f}, 45}, &This::loadLuggage,
             {.broken = {&loadedBags, &travelBag, &suitcase}}},
            {"L50_BTool_9.png", {{160, 323}, {3.25f, 4}}, &This::changeTruckFlap,
             {.iconScale = .8f, .broken = {&luggageTruck}}},
            {"Leftover_Drum.png"},
            {"L50_BTool_10.png", {{355, 568}, {5, 3}}, &This::changePlatform, {.broken = {&liftTruck}}},
        });
    }

private:
    Sprite& apron = sprite("L50_BG.jpg", middle());
    Sprite& brokenPropeller = sprite("L50_Prop2.png", {47, 438}, {.visible = false});
    Sprite& aeroplane = sprite("L50_Plane2.png", {55, 615});
    Sprite& mud = sprite("L50_PDust.png", {205, 485}, {.opacity = 0});
    Sprite& serviceTruck = sprite("L50_CTruck.png", {439, 477});
    Sprite& liftTruck = sprite("L50_C2CraneD1.png", {374, 561});
    Sprite& car = sprite("L50_Car1.png", {682, 395}, {.scale = .85f});
    Sprite& windscreenCrack = sprite("L50_GlassC.png", {660, 404}, {.scale = .85f, .visible = false});
    Sprite& lampPost = sprite("L50_Light1.png", {716, 482});
    Sprite& dustpan = sprite("L25_UseDPan.png", {750, 383}, {.scale = .7f, .mirrored = true, .visible = false});
    Sprite& debris = sprite("L50_Dust.png", {709, 340}, {.scale = 0});
    Sprite& brush = sprite("L25_UseDBrsh.png", {729, 369}, {.scale = .7f, .mirrored = true, .visible = false});
    Sprite& fallingLamp = sprite("L50_Light3.png", {676, 460}, {.visible = false});
    Sprite& crane = sprite("L50_CraneD4.png", {812, 336});
    Sprite& signBoard = sprite("L50_Board1.png", {521, 254});
    Sprite& luggageTruck = sprite("L50_Truck2.png", {267, 284});
    Sprite& loadedBags = sprite("L50_TruckBags.png", luggageTruck.position);
    Sprite& trolley = sprite("L50_Trolley1.png", {135, 233}, {.opacity = 0});
    Sprite& suitcase = sprite("L50_Bag1.png", {87, 271}, {.scale = 0});
    Sprite& travelBag = sprite("L50_Bag2.png", {63, 253}, {.scale = 0});
    Sprite& gasCylinders = sprite("L30_WeldB1.png", {169, 414}, {.opacity = 0});
    Sprite& torch = sprite("L34_CFWelding.png", {132, 412},
                           {.scale = .7f, .opacity = 0, .anchor = {1, 0}, .mirrored = true});
    Sprite& fireHose = sprite("L50_PipeU.png", {-38, 278}, {.opacity = 0});

    void damage(Story& s) override {
        float hit = randomReal(.25f, .75f);
        s.puff(hit, "DustPar.plist", mud.position, {.seconds = .35f});
        s.on(mud).at(hit).fadeIn(.25f);
        s.on(aeroplane).at(hit).picture("L50_Plane.png");
        s.on(brokenPropeller).at(hit).show();
        s.puff(hit, "L1_WoodCutPar.plist", brokenPropeller.position, {.seconds = .35f});

        s.on(luggageTruck).at(.5f).picture("L50_Truck1.png");
        s.on(loadedBags).at(.5f).fadeOut(0);
        s.all({&suitcase, &travelBag}, Act().at(.5f).scaleTo(1, .15f, backOut));
        breakInto(s, signBoard, .5f, "L50_Board2.png", "L1_WoodCutPar.plist", {.seconds = .35f});
        s.on(liftTruck).at(.5f).frames("L50_C2CraneD%d.png", 1, 4, .125f);
        s.on(crane).at(.5f).frames("L50_CraneC%d.png", 1, 4, .125f);

        s.on(lampPost).picture("L50_Light2.png");
        s.on(fallingLamp).show().moveTo({662, 405}, .75f).jumpTo(debris.position, 25, 1).park();
        s.on(windscreenCrack).at(.75f).show();
        s.on(debris).at(1.75f).scaleTo(1, .1f, backOut);
    }

    void weldPropeller(Repair& r) {
        handOverTo(r, gasCylinders).at(3.5f).leave();
        r.on(torch).at(.5f).fadeIn(0)
            .times(3, Act().scaleTo(.65f, .5f).also().turnTo(5, .5f).scaleTo(.7f, .5f).also().turnTo(0, .5f)).leave();
        r.loop("L1_WeldSnd.mp3", .5f, 3.5f);
        r.on(brokenPropeller).at(3.5f).hide();
        r.on(aeroplane).at(3.5f).picture("L50_Plane2.png");
        r.finish(4);
    }

    void changeCraneArm(Repair& r) {
        fitIn(r, crane, "L50_CraneD1.png", {889, 353}, {.height = 0, .sound = "", .size = 1.28f, .turn = 7})
            .sound("L1_Crain_Hook_Rotate.mp3")
            .frames("L50_CraneD%d.png", 1, 4, .2f).frames("L50_CraneD%d.png", 3, 1, .2f);
        shine(r, .5f, {.from = {778, 307}, .to = {877, 361}});
        r.finish(1);
    }

    void sweepUpDebris(Repair& r) {
        sweepUp(r, brush, dustpan, {&debris},
                {.strokes = {{685, 334}, {709, 351}, {685, 334}}, .away = 800, .bristles = {80, 44}});
        r.on(debris).at(1).moveTo({729, 355}, .5f).also().scaleTo(.8f, .5f).at(2).moveTo({748, 369}, .5f);
    }

    void changeWindscreen(Repair& r) {
        handOver(r, {663, 407}, {.height = 50, .sound = "EntrySFX.mp3", .soundAt = .5f, .fadeAt = .5f,
                                 .size = {.4f, .45f}, .turn = 26});
        r.on(windscreenCrack).at(.5f).hide();
        shine(r, .5f, {.from = {647, 408}, .to = {677, 396}});
        r.finish(1.5f);
    }

    void washAeroplane(Repair& r) {
        handOver(r, {197, 397});        // to its nozzle
        r.on(fireHose).at(.35f).fadeIn(.15f).times(2, toAndFro({-63, 41}, .75f)).leave();
        r.puff(.5f, "L40_WaterPipe.plist", fireHose, {500, 264}, {.seconds = 3, .turn = -26, .z = -1});
        r.loop("water pour.mp3", .5f, 3.5f);
        r.on(mud).at(.5f).fadeOut(3);
        r.finish(3.5f);
    }

    void changeLampHead(Repair& r) {
        fitIn(r, lampPost, "L50_Light1.png", {679, 463}, {.height = 100, .soundAt = .5f, .size = .67f});
        r.puff(.5f, "L11_BulbPar.plist", {672, 453});
        r.finish(1.5f);
    }

    void changeSign(Repair& r) {
        fitIn(r, signBoard, "L50_Board1.png", signBoard.position, {.height = 50, .soundAt = .5f});
        shine(r, .5f, {.from = {488, 266}, .to = {556, 254}});
        r.finish(1.5f);
    }

    void loadLuggage(Repair& r) {
        handOverTo(r, trolley).at(1.1f).picture("L50_Trolley2.png")
            .at(1.25f).turnTo(5, 0).moveTo({185, 285}, .85f).fadeOut(.5f);
        r.all({&suitcase, &travelBag}, Act().at(.6f).jumpTo(trolley.position, 50, .5f).park());
        r.on(loadedBags).at(2.1f).fadeIn(.5f);
        r.finish(2.6f);
    }

    void changeTruckFlap(Repair& r) {
        fitIn(r, luggageTruck, "L50_Truck2.png", {163, 343}, {.height = 50, .soundAt = .5f, .size = .87f});
        shine(r, .5f, {.from = {147, 362}, .to = {237, 305}});
        r.finish(1.5f);
    }

    void changePlatform(Repair& r) {
        fitIn(r, liftTruck, "L50_C2CraneB_1.png", {352, 559}, {.height = 0, .sound = "", .size = 1.22f})
            .sound("L1_Crain_Hook_Rotate.mp3")
            .frames("L50_C2CraneB_%d.png", 1, 5, .1f).frames("L50_C2CraneB_%d.png", 4, 1, .1f);
        shine(r, .5f, {.from = {309, 502}, .to = {460, 537}});
        r.finish(1);
    }
};

static const LevelEntry entry(50, L50_Airport::createScene);
