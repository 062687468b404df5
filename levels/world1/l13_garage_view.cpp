// Level 13: a garage. A red car drives in before the quake, and a blue one rides up and down on its lift.
#include "helpers/sprite_helper.h"
#include "levels/common/level.h"
#include "levels/common/routines.h"

class L13_GarageView : public LevelOf<L13_GarageView> {
public:
    L13_GarageView()
        : LevelOf({.number = 13, .spotScale = 2.75f, .dropScale = 1.25f,
                   .intro = {.shake = 4, .crash = 4.5f, .damage = 4.5f, .tray = 4, .unlock = 4.5f,
                             .sounds = {"ShotCircuitSnd.mp3", "popup_on.mp3", "Glass_BrokeSnd.mp3",
                                        "EQuakeSnd.mp3"}}}) {
        SetBottomPanel({
            {"L13_PanelTool1.png", {{284, 320}, {4, 3}}, &This::pumpUpTyre,
             {.picture = "L13_UseTool1.png", .broken = {&redCar}}},
            {"L13_PanelTool2.png", {{958, 517}}, &This::changeBulb,
             {.picture = "L13_UseTool2.png", .broken = {&lamp}}},
            {"L13_PanelTool3.png", {{603, 211}}, &This::fillFloor,
             {.picture = "L13_UseTool3.png", .broken = {&floorCrack}}},
            {"L13_PanelTool4.png"},
            {"L13_PanelTool5.png", {{521, 311}}, &This::putOutFire,
             {.picture = "L13_UseTool5.png", .broken = {&fire}}},
            {"L13_PanelTool6.png", {{144, 284}}, &This::mopUpOil,
             {.picture = "L13_UseTool6.png", .anchor = {.5f, .72f}, .dropOffset = {0, -70},
              .broken = {&oil}}},
            {"L13_PanelTool7.png", {{809, 535}}, &This::paintWall,
             {.picture = "L13_UseTool7.png", .broken = {&bareWall}}},
            {"L13_PanelTool8.png", {{81, 548}}, &This::screwCameraTight,
             {.picture = "L13_UseTool8.png", .anchor = {.47f, .39f}, .mirrored = true,
              .broken = {&securityCamera, &cameraScrew}}},
            {"L13_PanelTool9.png", {{781, 305}, {3, 4}}, &This::changeWheel,
             {.picture = "L13_UseTool9.png", .broken = {&blueCar, &wheel}}},
            {"L13_PanelTool10.png", {{371, 403}}, &This::weldRedCar,
             {.picture = "L13_UseTool10.png", .task = 10, .broken = cracks}},
            {"L13_PanelTool11.png", {{806, 404}, {8, 2.75f}}, &This::washBlueCar,
             {.picture = "L13_UseTool11.png", .task = 9, .dropScale = 6, .broken = {&mud}}},
            {"L13_PanelTool12.png"},
            {"L13_PanelTool13.png"},
            {"L13_PanelTool14.png"},
            {"L13_PanelTool15.png"},
        });
        for (Node* lifted : {&rearSleeve, &frontSleeve, &blueCar})
            lifted->act().forever(Act().wait(.3f).then(toAndFro({0, 40}, 3)));
        particles(hand(10), "L1_WeldPar.plist", {110, 50}, {.z = -1});
        water.recipe.life = {.36f, .06f};       // the jet ends at the blue car
        pressure.setZ(10);
        pressure.visible = false;
    }

private:
    Sprite& street = sprite("L13_BGB.png", middle());
    Sprite& garage = sprite("L13_BG.png", middle());
    Sprite& bareWall = sprite("L13_BGObj5.png", {806, 546}, {.scale = 0});
    Sprite& liftRearPost = sprite("L13_BlueCarBackStand2.png", {706, 427});
    Sprite& rearSleeve = sprite("L13_BlueCarLpart.png", {769, 391});
    Sprite& frontSleeve = sprite("L13_BlueCarRpart.png", {820, 347});
    Sprite& blueCar = sprite("L13_BlueCar.png", {788, 368});
    Sprite& blueCarShadow = sprite(blueCar, "L13_BlueCarShadow.png", {117, 72}, {.z = -1});
    Sprite& wheel = sprite(blueCar, "L13_BGObj6.png", {175, 68});
    Sprite& mud = sprite(blueCar, "L13_BlueCarDust.png", {139, 101}, {.scale = 0});
    Sprite& liftFrontPost = sprite("L13_BlueCarUpStand1.png", {816, 362}, {.z = 1});
    Sprite& secondLiftRearPlate = sprite("L13_BlueCarBackStand.png", {490, 436});
    Sprite& redCar = sprite("L8_CarAnimation1.png", {114, 536});
    Sprite* const cracks[4]{            // in the order in which they are welded
        &sprite(redCar, "L13_CarObj1.png", {139, 176}, {.visible = false}),
        &sprite(redCar, "L13_CarObj4.png", {81, 166}, {.visible = false}),
        &sprite(redCar, "L13_CarObj2.png", {49, 158}, {.visible = false}),
        &sprite(redCar, "L13_CarObj3.png", {95, 110}, {.visible = false}),
    };
    Sprite& shutter = sprite("L13_Sutter1.png", {231, 549});
    Sprite& doorWall = sprite("L13_BGTop.png", {78, 525});
    Sprite& secondLiftFrontPlate = sprite("L13_BlueCarUpStand2.png", {400, 385});
    Sprite& oilDrum = sprite("L13_BGObj1.png", {133, 373});
    Sprite& oil = sprite("L13_BGObj2.png", {155, 311}, {.scale = 0});
    Sprite& securityCamera = sprite("L13_BGObj3_1.png", {80, 545});
    Sprite& lamp = sprite("L13_BGObj4_1.png", {952, 530});
    Sprite& floorCrack = sprite("L13_BGObj7.png", {595, 207}, {.scale = 0});
    Sprite& cameraScrew = sprite("L13_CameraScre1.png", {62, 540}, {.visible = false});
    Particles& fire = particles("FirePar.plist", {508, 320}, {.running = false});
    Sprite& hose = sprite("L13_CarwashPipe.png", {928, 259}, {.opacity = 0, .z = 10, .fadesChildren = true});
    Particles& water = particles(hose, "WaterCar.plist", {145, 252}, {.z = -1});
    Label& pressure = SH.GetLabel(*this, "0", {255, 127, 0}, {239, 364}, 18);       // on the inflator's display

    void intro(Story& s) override {
        s.at(.5f).sound("Crane_Hook.mp3");
        s.on(shutter).at(.5f).frames("L13_Sutter%d.png", 1, 4, .2f).moveTo({220, 601}, .3f);
        s.on(redCar).times(5, Act().frames("L8_CarAnimation%d.png", 1, 4, .2f));
        s.on(redCar).at(1.5f).sound("CarEnter.mp3").moveTo({409, 335}, 2.5f);
    }

    void damage(Story& s) override {
        s.on(redCar).picture("L13_RedCar2.png");
        s.all(cracks, Act().show());
        s.on(fire).startEmitting();
        s.loop("Fire_SFX.mp3", 0);
        s.on(securityCamera).picture("L13_BGObj3.png");
        s.on(cameraScrew).show();
        s.on(wheel).leave({-15, -60});
        s.on(lamp).picture("L13_BGObj4.png").at(.2f)
            .times(4, Act().frames({"L13_BGObj4_1.png", "L13_BGObj4.png"}, .075f));

        s.all({&bareWall, &oil, &floorCrack, &mud}, Act().at(.2f).scaleTo(1, .2f, backOut));
        s.puff(0, "OlidFalling.plist", oil.position);
        s.puff(0, "RoadCrack.plist", floorCrack.position, {.color = Grey});
        for (int cloud = 0; cloud < 2; ++cloud) s.puff(0, "DustPar.plist", floorCrack.position);
    }

    void pumpUpTyre(Repair& r) {
        r.tool().moveTo({252, 359}, .1f).at(3.5f).leave();
        r.loop("IH4_airblow.mp3", 0, 3.5f);
        r.on(pressure).show().at(3.5f).hide();
        for (int bar = 1; bar < 35; ++bar)
            r.at(bar * .1f).call([=, this] { pressure.setText(std::to_string(bar)); });
        r.on(redCar).at(3.5f).picture("L13_RedCar1.png");
        r.finish(3.5f, 3.5f);
    }

    void changeBulb(Repair& r) {
        r.tool().moveTo(lamp.position, .2f).also().scaleTo(.85f, .2f).park();
        r.at(0).sound("item_move.mp3");
        r.on(lamp).at(.2f).stopOthers().picture("L13_BGObj4_1.png");
        r.finish(.5f, .5f);
    }

    void fillFloor(Repair& r) {
        fillCrack(r, {.from = {622, 210}, .to = {652, 270}});
        r.on(floorCrack).at(1.2f).picture("L13_BGObj7_2.png").at(2.3f).fadeOut(1);
    }

    void putOutFire(Repair& r) {
        smother(r, fire, {.at = {568, 358}, .nozzle = {13, 73}});
        r.endLoop("Fire_SFX.mp3", 2);
    }

    void mopUpOil(Repair& r) {
        wipeFloor(r, {&oil}, {.at = {155, 370}, .stroke = {30, 60}, .soundsOnce = true, .splash = ""});
        r.puff(0, "OilDrop.plist", r.hand, {13, 0}, {.seconds = 2.5f});
    }

    void paintWall(Repair& r) {
        rollPaint(r, bareWall, {.at = {819, 536}, .roller = {35, 120}, .color = {255, 157, 53}, .seconds = 2.6f});
    }

    void screwCameraTight(Repair& r) {
        r.tool().moveTo({118, 564}, .1f).at(.2f).moveBy({-23, 6}, .9f).at(1.7f).leave();
        r.at(0).sound("Screw.mp3").at(1.1f).sound("item_move.mp3");
        r.on(cameraScrew).frames("L13_CameraScre%d.png", 1, 3, .3f).at(1.1f).hide();
        r.on(cameraScrew).at(.2f).moveBy({-6, 10}, .9f);
        r.on(securityCamera).at(1.1f).forever(
            Act().frames({"L13_BGObj3_1.png", "L13_BGObj3_2.png", "L13_BGObj3_1.png", "L13_BGObj3_3.png"}, .4f));
        r.finish(1.7f, 1.7f);
    }

    void changeWheel(Repair& r) {
        Vec2 axle = toLocal(blueCar.toStage(wheel.home));
        r.tool().moveTo(axle, .3f).also().scaleTo(.65f, .3f).also().turnBy(360, .3f).park();
        r.at(0).sound("item_move.mp3");
        r.on(wheel).at(.3f).stopOthers().place(wheel.home).fadeIn(0);
        r.finish(.3f, .3f);
    }

    void washBlueCar(Repair& r) {
        r.tool().moveTo({786, 312}, .25f).also().turnBy(35, .25f).leave(.1f);
        r.on(hose).at(.25f).fadeIn(.1f).times(3, toAndFro({1059, 324}, hose.position, .6f)).at(4).leave();
        r.loop("showerWater.mp3", 0, 4);
        r.on(mud).at(1.3f).fadeOut(1).also().moveBy({0, -12}, 1);
        r.finish(4, 4);
    }

    void weldRedCar(Repair& r) {
        r.tool().moveTo({325, 410}, .1f).at(1).moveTo({276, 395}, .5f).at(2.5f).moveTo({240, 384}, .5f)
            .at(4).moveTo({300, 327}, .5f).at(5).leave();
        r.loop("L1_WeldSnd.mp3", 0, 5);
        const float welded[]{.5f, 2, 3.5f, 4.5f};       // each goes while the flame is on it
        for (int n = 0; n < 4; ++n) r.on(*cracks[n]).at(welded[n]).fadeOut(.5f);
        r.finish(5, 5);
    }
};

static const LevelEntry entry(13, L13_GarageView::createScene);
