// Level 25: the lemon kitchen. The quake spills the soup, shakes the fridge open, and tears the cable of the oven.
#include "engine/dice.h"
#include "levels/common/level.h"
#include "levels/common/routines.h"

// Keeps many of the damaged pieces in the scene from the start, hidden, and lets damage() bring
// them out on a timeline of seconds. The panel ties a tool to the handler that schedules the way
// back for the pieces in its broken list. The sprites are the shared state, so a handler has to
// undo what damage() did to picture, visibility, scale and place. Steps are queued in chains: at()
// names a moment counted from the start, and also() runs a step beside the one before it.
class L25_Kitchen : public LevelOf<L25_Kitchen> {
public:
    // The sprite fields are initialised after the base class and before this body, so the
    // addresses in the broken lists already point at living sprites.
    L25_Kitchen() : LevelOf({.number = 25}) {
        SetBottomPanel({
            {"L25_BTool_1.png", {{820, 385}}, &This::paintWall, {.broken = {&bareWall}}},
            {"L13_PanelTool10.png"},
            {"L25_BTool_2.png", {{80, 524}}, &This::changeClockBatteries, {.broken = {&batteryBay, &batteryCover}}},
            {"Leftover_Kite.png"},
            {"L25_BTool_3.png", {{432, 301}}, &This::mopUpSoup,
             {.picture = "L25_UseMop.png", .scale = .75f, .dropOffset = {0, -30}, .dropScale = 3,
              .broken = {&soup, &soupOnFloor}}},
            {"Leftover_Dinosaur.png"},
            {"L25_BTool_4.png", {{346, 549}}, &This::polishHood,
             {.picture = "L25_UsePolish_1.png", .broken = {&hoodGrease}}},
            {"L25_BTool_5.png", {{620, 506}}, &This::tightenTap, {.broken = {&tap, &tapHandle, &runningWater}}},
            {"L25_BTool_6.png", {{682, 252}}, &This::vacuumDust, {.broken = {&dust}}},
            {"L25_BTool_7.png", {{594, 324}}, &This::sweepUpPlate, {.broken = {&shards, &plate}}},
            {"L10_BTool_2.png"},
            {"L25_BTool_8.png", {{385, 336}}, &This::changeTableTop, {.broken = {&tableCrack}}},
            {"L25_BTool_9.png", {{556, 562}}, &This::tapeOvenCable,
             {.picture = "L25_UseTape.png", .broken = {&cableSparks, &oven}}},
            {"L25_BTool_10.png", {{254, 290}, {2.5f, 3.5f}}, &This::cleanFridge,
             {.broken = {&fridgeDirt, &fridgeDoor, &openFridge}}},
            {"Leftover_Skittle.png"},
        });
        cableSparks.act().forever(toAndFro({566, 559}, {579, 567}, .5f));
    }

private:
    Sprite& kitchen = sprite("L25_BG.png", middle());
    // The way a piece is hidden decides how it must be revealed: zero scale needs scaleTo() or
    // popIn(), zero opacity needs fadeIn(), and visible = false needs show().
    Sprite& bareWall = sprite("L25_WallCrack.png", {824, 391}, {.scale = 0});
    Sprite& oven = sprite("L25_Oven.png", {506, 550});
    Sprite& ovenLight = sprite("L25_OvenL.png", {517, 534});
    Sprite& tableCrack = sprite("L25_GlassC.png", {384, 339}, {.scale = 0});
    Sprite& hoodGrease = sprite("L25_ChimDust.png", {354, 570}, {.opacity = 0});
    Sprite& bowl = sprite("L25_BowlOFA_1.png", {417, 372});
    Sprite& soup = sprite("L25_BowlOFA_2.png", {417, 372});
    Sprite& soupOnFloor = sprite("L25_FloorD.png", {410, 268}, {.scale = 0});
    Sprite& dust = sprite("L25_Dust.png", {671, 257}, {.scale = 0});
    Sprite& openFridge = sprite("L25_Fridge.png", {193, 340}, {.visible = false});
    Sprite& fridgeDoor = sprite("L25_FridgeO.png", {235, 288}, {.anchor = {.664f, .5f}, .visible = false});
    Sprite& fridgeDirt = sprite("L25_FridgeD.png", {262, 308}, {.visible = false});
    Sprite& clockDisplay = sprite("L25_ClkL.png", {75, 482});
    Sprite& batteryBay = sprite("L25_ClkI.png", {68, 547});
    Sprite& batteries = sprite("L25_ClkS.png", {73, 551}, {.visible = false});
    Sprite& batteryCover = sprite("L25_ClkC.png", {69, 551});
    Sprite& waterInSink = sprite("L25_BasinW.png", {606, 484}, {.opacity = 0});
    Particles& runningWater = particles("L25_WaterPar.plist", {608, 491}, {.scale = 0});
    Sprite& tap = sprite("L25_BasinTap.png", {629, 512});
    Sprite& tapHandle = sprite("L25_BasinScrew_5.png", {630, 532});
    Sprite& sinkFront = sprite("L25_BasinF.png", {604, 472});
    Sprite& plate = sprite("L25_PlateD.png", {683, 453});
    Sprite& dustpan = sprite("L25_UseDPan.png", {536, 384}, {.visible = false});
    Sprite& shards = sprite("L25_PlateB.png", {599, 325}, {.scale = 0});
    Sprite& brush = sprite("L25_UseDBrsh.png", {567, 362}, {.visible = false});
    Particles& cableSparks = particles("L5_SparkPar.plist", {579, 567}, {.scale = .7f, .visible = false});
    Sprite& paintBucket = sprite("L25_UsePBckt.png", {771, 272}, {.visible = false});
    Sprite& paintBrush = sprite("L25_UsePBrsh.png", {806, 410}, {.scale = .55f, .visible = false});
    Sprite& towel = sprite("L10_Towel.png", {268, 335}, {.opacity = 0});

    static constexpr Color WallBlue{134, 189, 212}, SoupOrange{255, 157, 53};

    void damage(Story& s) override {
        s.on(oven).at(.5f).picture("L25_OvenC.png");
        s.on(ovenLight).at(.5f).hide();
        s.on(cableSparks).at(.5f).show();

        s.on(clockDisplay).at(.5f).blink(5, 1.5f).hide();
        s.on(batteryCover).at(2).picture("L25_ClkO.png");

        s.on(soup).at(.5f).frames("L25_BowlOFA_%d.png", 2, 7, .1f);
        popIn(s, soupOnFloor, randomReal(1, 1.5f), "L10_SplashDustPar.plist", SoupOrange);

        // The jump takes one second from .5, so the plate lands at 1.5, the time given to the dust
        // and the shards below. Move one of the three and the others must follow.
        s.on(plate).at(.5f).jumpTo(shards.position, 75, 1).park();
        s.puff(1.5f, "DustPar.plist", shards.position, {.seconds = .3f});
        s.on(shards).at(1.5f).scaleTo(1, .15f, backOut);

        s.on(tableCrack).at(1.25f).scaleTo(1, 0);
        s.puff(1.25f, "L2_BrokeMirrorPar.plist", {386, 339}, {.seconds = .2f});
        s.all({&openFridge, &fridgeDoor, &fridgeDirt}, Act().at(1.25f).show());
        s.on(tapHandle).at(1.25f).picture("L25_BasinScrew_1.png");
        s.on(runningWater).at(1.25f).scaleTo(1, 0);
        s.on(waterInSink).at(1.25f).fadeIn(.25f);

        popIn(s, bareWall, randomReal(1, 1.5f), "L10_PainPar.plist", WallBlue);
        popIn(s, dust, randomReal(1, 1.5f), "DustPar.plist");
        // Drawn once and kept, because the puff and the grease must share the moment; two calls
        // would give two different times.
        float greased = randomReal(1, 1.5f);
        s.puff(greased, "DustPar.plist", hoodGrease.position, {.seconds = .3f});
        s.on(hoodGrease).at(greased).fadeIn(.5f);
    }

    // The brush makes three strokes of .5 each way, so .25 + 3 = 3.25, when brush and bucket
    // leave. The bare patch is gone a little sooner, at .25 + 2.75 = 3, while the brush still
    // moves.
    void paintWall(Repair& r) {
        changeInto(r, {&paintBucket}, .25f);
        r.on(paintBucket).at(3.25f).leave();
        r.on(paintBrush).at(.25f).show().times(3, toAndFro({844, 385}, paintBrush.position, .5f)).at(3.25f).leave();
        r.puff(.25f, "L10_PainPar.plist", paintBrush, {65, 140}, {.seconds = 2.75f, .z = -1, .color = WallBlue});
        r.loop("L1_PaintSnd.mp3", .25f, 3);
        r.on(bareWall).at(.25f).fadeOut(2.75f);
        r.finish(3, 3.25f);
    }

    void changeClockBatteries(Repair& r) {
        // At last they lie as in the bay.
        r.tool().jumpTo(batteryBay.position, 30, .5f).also().turnBy(420, .5f).also().scaleTo(.75f, .5f).park();
        // From .5 this sprite takes over from the parked tool, until the closed cover is drawn at
        // 1.5. The display was hidden by damage(), so the show() that ends its chain is what keeps
        // it on after the blinking.
        r.on(batteries).at(.5f).sound("L10_TVRemoteSnd2.mp3").show().at(1.5f).hide();
        r.on(batteryCover).at(1.5f).picture("L25_ClkC.png");
        r.on(clockDisplay).at(.5f).blink(5, .75f).at(1.5f).show();
        r.finish(1.5f);
    }

    void mopUpSoup(Repair& r) {
        wipeFloor(r, {&soupOnFloor, &soup}, {.at = {418, 326}, .splash = "L10_SplashDustPar.plist",
                                             .splashAt = {{423, 246}}, .splashing = .1f, .splashColor = SoupOrange});
    }

    void polishHood(Repair& r) {
        // The helper's own rocking is switched off because the next statement rocks the tool
        // itself; two sets of turns on one tool would disturb each other.
        rub(r, {&hoodGrease}, {.from = {355, 584}, .to = {344, 540}, .sound = "towel RUB.mp3",
                               .puffs = "L2_ShinePar.plist", .rocks = false});
        r.tool().at(.5f).times(5, rocking(30, .1f));
    }

    void tightenTap(Repair& r) {
        grip(r, {622, 517});
        // Two pictures at .25 and three at .5 last from .5 to 2.5 and end on picture 5, which the
        // handle had before the quake. The sink is empty at the same 2.5.
        r.on(tapHandle).at(.5f).frames("L25_BasinScrew_%d.png", 1, 2, .25f).frames("L25_BasinScrew_%d.png", 3, 5, .5f);
        r.on(runningWater).at(.5f).scaleTo(0, 1.5f);
        r.on(waterInSink).at(.5f).fadeOut(2);
    }

    void vacuumDust(Repair& r) { vacuum(r, dust, {694, 284}); }

    void sweepUpPlate(Repair& r) {
        sweepUp(r, brush, dustpan, {&shards}, {.strokes = {{629, 305}, {600, 336}, {620, 317}}});
        r.on(shards).at(1).moveTo({567, 339}, .5f).also().scaleTo(.5f, .5f).at(2).moveTo({546, 370}, .5f);
        standAgain(r, plate, "L25_PlateD.png", 3.25f);
    }

    void changeTableTop(Repair& r) {
        // It grows as large as the table, and comes to lie below what stands there.
        r.tool().jumpTo({403, 349}, 100, .5f).also().turnBy(360, .5f).also().scaleTo(1.9f, .5f)
            .at(.65f).leave(.35f);
        // Bowl and soup are lifted while the new top lands, so that it can't cover them. They go
        // back to 0 at 1, when the tool has left (.65 + .35); any earlier and they would be hidden
        // beneath it.
        r.all({&bowl, &soup, &soupOnFloor}, Act().at(.5f).setZ(6).at(1).setZ(0));
        r.on(tableCrack).at(.5f).hide().at(1).sound("ExitSFX.mp3");
        shine(r, 1, {.from = {360, 322}, .to = {410, 349}});
        r.finish(2, 2);
    }

    void tapeOvenCable(Repair& r) {
        tapeTogether(r, oven, "L25_OvenW.png", cableSparks, {.at = {592, 558}, .press = {592, 548}});
        r.on(ovenLight).at(1.75f).sound("L10_TVRemoteSnd1.mp3").show().blink(5, .5f);
    }

    void cleanFridge(Repair& r) {
        sprayAndTowel(r, towel, fridgeDirt,
                      {.at = {200, 262}, .nozzle = {80, 81}, .towelFrom = {272, 257}, .towelTo = {268, 335},
                       .sprayTurn = 180});
        // The door folds flat towards its anchor by 4.8, and the open fridge is gone at 4.9. There
        // is no sprite for a closed fridge, so taking these two away has to be enough.
        r.on(fridgeDoor).at(4.5f).scaleTo({0, 1}, .3f).park();
        r.on(openFridge).at(4.75f).leave(.15f);
    }
};

// The number is written here and in the constructor, and the two must agree. Being static, the
// object is private to its file, so other levels can use the name entry as well.
static const LevelEntry entry(25, L25_Kitchen::createScene);
