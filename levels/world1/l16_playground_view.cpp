// Level 16: a playground. The bouncy castle loses its air, the hut catches fire, and tent, bars and bench give way.
#include "levels/common/level.h"
#include "levels/common/routines.h"

class L16_PlaygorundView : public LevelOf<L16_PlaygorundView> {
public:
    L16_PlaygorundView()
        : LevelOf({.number = 16, .spotScale = 2.75f, .dropScale = 1.25f,
                   .intro = {.shake = 3.5f, .crash = 4, .damage = 4, .tray = 5.5f, .unlock = 0,
                             .sounds = {"ShotCircuitSnd.mp3", "popup_on.mp3", "EQuakeSnd.mp3",
                                        "L10_TVRemoteSnd1.mp3", "L10_TVRemoteSnd2.mp3", "Air out of ball.mp3"}}}) {
        SetBottomPanel({
            {"L16_PanelTool1.png", {{238, 493}}, &This::pumpUpCastle, {.broken = {&castle}}},
            {"L16_PanelTool2.png", {{733, 244}}, &This::clearLitterAway, {.broken = litter}},
            {"L16_PanelTool3.png", {{771, 555}}, &This::putOutFire, {.broken = {&fire}}},
            {"L13_PanelTool15.png", {{47, 550}}, &This::paintPlayhouse, {.broken = {&bareBoards}}},
            {"L13_PanelTool10.png", {{913, 348}}, &This::weldClimbingFrame,
             {.picture = "L13_UseTool10.png", .broken = {&climbingFrame}}},
            {"L14_PanelTool3.png", {{542, 430}}, &This::sewUpTent,
             {.picture = "L14_UseTool3.png", .broken = {&tear}}},
            {"L14_UseTool1.png", {{964, 557}}, &This::gluePinwheel, {.broken = {&pinwheel}}},
            {"L3_PanelTool4.png"},
            {"L14_UseTool9.png", {{146, 367}}, &This::brushSlideClean, {.broken = {&shoePrints}}},
            {"L8_PanelTool4.png"},
            {"L8_PanelTool6.png", {{143, 281}}, &This::changeBulb,
             {.picture = "L8_UseTool6.png", .broken = {&lamp}}},
            {"L8_PanelTool8.png"},
            {"L14_PanelTool2.png"},
            {"L8_PanelTool1.png", {{963, 245}}, &This::mendBench,
             {.picture = "L8_UseTool1.png", .broken = {&bench}}},
            {"L4_PanelTool1.png"},
        });
        particles(hand(5), "L1_WeldPar.plist", {110, 50}, {.z = -1});
        fire.recipe.area = {38, 12};        // broad and low, so that it shows below the clock
        fire.recipe.speed = {60, 20};
    }

private:
    Sprite& playground = sprite("L16_BG.png", middle());
    Sprite& largeTree = sprite("L16_Tree1.png", {-39, 667});
    Sprite& smallTree = sprite("L16_Tree2.png", {185, 696});
    Sprite& castle = sprite("L16_BGObj1_4.png", {222, 528});
    Sprite& lamp = sprite("L16_BGObj2_1.png", {146, 204});
    Sprite& climbingFrame = sprite("L16_BGObj3.png", {915, 376});
    Sprite& bareBoards = sprite("L16_BGObj4.png", {44, 561}, {.scale = 0});
    Sprite& shoePrints = sprite("L16_BGObj5.png", {113, 408}, {.scale = 0});
    Sprite& tear = sprite("L16_BGObj6.png", {548, 448}, {.scale = 0});
    Sprite& bench = sprite("L16_BGObj7_1.png", {961, 284});
    Sprite& pinwheel = sprite("L16_BGObj8_2.png", {944, 566});
    Sprite& rightBreak = sprite("L16_BGObj3_1.png", {935, 344}, {.scale = 0});
    Sprite& leftBreak = sprite("L16_BGObj3_2.png", {898, 354}, {.scale = 0});
    Particles& fire = particles("FirePar.plist", {778, 554}, {.running = false});
    const Sprites litter = sprites("L16_DustObj%d.png", {{670, 263}, {737, 284}, {711, 222}, {795, 229}, {771, 259}},
                                   {.scale = 0, .z = 5});
    Sprite& airPump = sprite("L16_FillAirMachine1.png", {349, 543}, {.visible = false});
    Sprite& stitches = sprite("L16_BGObj6_1.png", {552, 444}, {.visible = false});
    Sprite& newBoard = sprite("L16_WoodenTile.png", {949, 271}, {.visible = false});
    Sprite& firstNail = sprite("L16_Khili1.png", {952, 290}, {.visible = false});
    Sprite& secondNail = sprite("L16_Khili1.png", {936, 276}, {.visible = false});
    Sprite& binBack = sprite("L16_UseDustbinback.png", {679, 355}, {.visible = false});
    Sprite& binFront = sprite("L16_UseDustbinFront.png", {679, 355}, {.z = 3, .visible = false});
    const Clouds clouds{*this, middle()};

    static constexpr Color PaintColor{244, 82, 63}, TentColor{190, 238, 234};

    void intro(Story& s) override { partClouds(s, clouds); }

    void damage(Story& s) override {
        rain(s, 0, 1);
        s.on(castle).at(.1f).frames("L16_BGObj1_%d.png", 4, 1, .3f);
        s.on(lamp).times(4, Act().frames({"L16_BGObj2_1.png", "L16_BGObj2.png"}, .1f));
        s.on(fire).startEmitting();
        s.loop("Fire_SFX.mp3", 0);

        s.all({&bareBoards, &rightBreak, &leftBreak, &tear, &shoePrints}, Act().scaleTo(1, .2f, backOut));
        s.puff(0, "L1_PainPar.plist", bareBoards.position, {.color = PaintColor});
        s.puff(0, "ClothPar.plist", tear.position, {.color = TentColor});
        s.puff(0, "DustPar.plist", shoePrints.position);
        s.puff(0, "WoodCutPart.plist", {952, 270});
        s.on(bench).picture("L16_BGObj7.png");
        s.on(pinwheel).picture("L16_BGObj8.png").sound("Niddle_Sewing.mp3");

        s.inTurn(litter, .1f, .1f, Act().scaleTo(1, .2f, backOut));
        s.sounds("ExitSFX.mp3", {.2f, .4f, .6f, .8f, 1});
    }

    void pumpUpCastle(Repair& r) {
        changeInto(r, {&airPump}, .25f);
        r.on(airPump).at(3).leave();
        r.on(airPump).at(.3f).forever(Act().frames("L16_FillAirMachine%d.png", 1, 4, .15f));
        r.on(castle).at(.6f).frames("L16_BGObj1_%d.png", 1, 4, .5f);
        r.sounds("L1_PumpAirSnd.mp3", {.6f, 1.2f, 1.8f, 2.4f});
        r.finish(3, 3);
    }

    void clearLitterAway(Repair& r) {
        changeInto(r, {&binBack, &binFront}, .25f);
        r.all({&binBack, &binFront}, Act().at(2.5f).driveOff({800, 0}));
        r.inTurn(litter, .3f, .3f, Act().jumpTo({676, 431}, 20, .5f).setZ(0).moveBy({0, -100}, .2f).park());
        r.sounds("ExitSFX.mp3", {.3f, .6f, .9f, 1.2f, 1.5f, 1.8f, 2.1f});
        r.finish(3, 3);
    }

    void putOutFire(Repair& r) {
        smother(r, fire, {.at = {840, 548}, .nozzle = {13, 73}, .stroke = {0, -40}, .foamTurn = 25});
        r.endLoop("Fire_SFX.mp3", 2);
    }

    void paintPlayhouse(Repair& r) {
        r.tool().moveTo({78, 564}, .1f).sound("cream rub.mp3").times(2, toAndFro({53, 523}, {78, 564}, .6f))
            .moveTo({53, 523}, .6f).park();
        r.puff(.6f, "L1_PainPar.plist", r.hand, {35, 55}, {.seconds = 2.4f, .color = PaintColor});
        r.on(bareBoards).at(.4f).fadeOut(2);
        r.finish(3, 3);
    }

    void weldClimbingFrame(Repair& r) {
        r.tool().moveTo({919, 362}, .1f).moveTo({903, 344}, .5f).at(1.5f).moveTo({866, 354}, .5f).at(4).leave();
        r.loop("L1_WeldSnd.mp3", 0, 4);
        r.on(rightBreak).at(.5f).fadeOut(1);
        r.on(leftBreak).at(2).fadeOut(1.8f);
        r.finish(4, 4);
    }

    void sewUpTent(Repair& r) {
        r.tool().moveTo({629, 379}, .1f).moveBy({-60, 90}, 3.6f).at(4).leave();
        r.tool().times(7, toAndFro({-40, 0}, .3f));
        r.on(stitches).show().frames("L16_BGObj6_%d.png", 1, 14, .3f);
        for (int stitch = 1; stitch <= 13; ++stitch) r.at(.3f * static_cast<float>(stitch)).sound("scissors2.mp3");
        r.all({&stitches, &tear}, Act().at(4).leave());
        r.finish(4, 4);
    }

    void gluePinwheel(Repair& r) {
        // From below, where the buttons don't hide the tube.
        r.tool().moveTo({954, 527}, .3f).also().turnTo(90, .3f).times(2, toAndFro({1014, 527}, {954, 527}, .7f))
            .at(3.3f).leave();
        r.sounds("cream rub.mp3", {0, 1.4f, 2.8f});
        r.on(pinwheel).at(3.3f).forever(Act().frames({"L16_BGObj8_1.png", "L16_BGObj8_2.png"}, .5f));
        r.finish(3.3f, 3.3f);
    }

    void brushSlideClean(Repair& r) {
        goOver(r, {101, 456}, {186, 322}, .6f);
        r.sounds("towel RUB.mp3", {.5f, 1, 1.5f, 2});
        for (float time : {.5f, 1.f, 1.5f, 2.f}) r.puff(time, "DustPar.plist", r.hand, {40, 24}, {.z = -1});
        r.on(shoePrints).at(.6f).fadeOut(2);
    }

    // The lamp flickers round the new bulb, which hides the burst one until the lamp stays lit.
    void changeBulb(Repair& r) {
        r.tool().moveTo({146, 247}, .1f).at(1).park();
        r.at(0).sound("item_move.mp3").sound("L10_TVRemoteSnd1.mp3").sound("L10_TVRemoteSnd2.mp3");
        r.on(lamp).times(3, Act().frames({"L16_BGObj2_1.png", "L16_BGObj2.png"}, .15f))
            .at(1).picture("L16_BGObj2_1.png");
        r.finish(.5f, .5f);
    }

    // Three blows for each nail, every one lower than the last.
    void mendBench(Repair& r) {
        r.tool().moveTo({973, 350}, .1f).wait(.1f)
            .times(6, Act().wait(.2f).turnTo(-110, .2f).sound("HammerTap.mp3")
                          .turnTo(0, .2f).also().moveBy({0, -9}, .2f))
            .at(4).leave();
        r.tool().at(2).moveBy({-16, 13}, .3f);
        r.all({&newBoard, &firstNail, &secondNail}, Act().show().at(4).hide());
        r.on(firstNail).at(.6f).frames("L16_Khili%d.png", 2, 4, .6f);
        r.on(secondNail).at(2.4f).frames("L16_Khili%d.png", 2, 4, .6f);
        r.on(bench).at(4).picture("L16_BGObj7_1.png");
        r.finish(4, 4);
    }
};

static const LevelEntry entry(16, L16_PlaygorundView::createScene);
