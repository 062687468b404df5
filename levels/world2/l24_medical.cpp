// Level 24: the room of a children's clinic, where a teddy lies ill. The quake takes the valve off the oxygen bottle.
#include "engine/dice.h"
#include "levels/common/level.h"
#include "levels/common/routines.h"

// Sets up a clinic room, breaks things in it partly at random moments, and mends them with tools.
// Overlays and spare parts exist from the start but are shrunk, hidden or not running, and damage
// brings them out. Repairs that return a missing thing share putBack, those that cover a broken
// one share hangUp, and others hand their sprites to common routines. The helpers fix the moment
// of landing at .5 s, and the methods that call them time their own changes by it.
class L24_Medical : public LevelOf<L24_Medical> {
public:
    L24_Medical() : LevelOf({.number = 24}) {
        SetBottomPanel({
            {"L24_BTool_1.png", {{703, 336}}, &This::plugHeartMonitorIn, {.broken = {&heartMonitor}}},
            {"Leftover_Whistle.png"},
            {"L24_BTool_2.png", {{439, 544}}, &This::closeOxygenBottle, {.broken = {&gas}}},
            {"L24_BTool_3.png", {{839, 344}}, &This::hammerTable, {.broken = {&table}}},
            {"L24_BTool_4.png", {{364, 541}}, &This::changeMirror, {.broken = {&mirror}}},
            {"L24_BTool_5.png", {{693, 539}}, &This::tapeTelevisionCable, {.broken = {&cable}}},
            {"L10_BTool_12.png"},
            {"Leftover_Seashell.png"},
            {"L24_BTool_6.png", {{514, 524}}, &This::wipeUpMedicine, {.scale = .9f, .broken = {&medicine}}},
            {"L24_BTool_7.png", {{280, 360}}, &This::changeBatteries, {.broken = {&pressureMeter}}},
            {"Leftover_Rocket.png"},
            {"L24_BTool_8.png", {{613, 241}}, &This::clearUpWaste, {.broken = waste}},
            {"L24_BTool_9.png", {{180, 530}}, &This::changePicture, {.broken = {&tornPicture}}},
            {"Leftover_Maracas.png"},
            {"L24_BTool_10.png", {{900, 491}}, &This::paintWall, {.broken = {&bareWall}}},
        });
        // The sparks wander from the start, though they stay hidden until damage shows them, so no
        // repair or damage step has to deal with their movement.
        cableSparks.act().forever(toAndFro({685, 530}, {700, 543}, .5f));
    }

private:
    Sprite& room = sprite("L24_BG.jpg", middle());
    Sprite& cable = sprite("L24_TvCable_1.png", {675, 561});
    Sprite& televisionPicture = sprite("L24_TVFrame.png", {616, 533});
    Sprite& bareWall = sprite("L24_WallCrack.png", {903, 496}, {.scale = 0});
    Sprite& mirror = sprite("L24_MirrorG.png", {361, 609});
    Sprite& mirrorCrack = sprite("L24_MirrorC.png", {361, 609}, {.scale = 0});
    Sprite& tornPicture = sprite("L24_FrameB.png", {175, 536}, {.visible = false});
    Sprite& pressureMeter = sprite("L24_BpMeter_2.png", {293, 345});
    Sprite& heartMonitor = sprite("L24_MeterECG_1.png", {748, 443});
    Sprite& medicine = sprite("L24_LiqDrop.png", {511, 523}, {.scale = 0});
    Sprite& table = sprite("L24_Table_3.png", {886, 279});
    Sprite& dustbin = sprite("L24_Dustbin.png", {767, 252}, {.visible = false});
    // Nine pieces, each shrunk to nothing. The whole list serves as the panel row's broken things,
    // and clearUpWaste is timed for this number of pieces.
    const Sprites waste = sprites("L24_BinDust%d.png",
                                  {{560, 246}, {532, 278}, {700, 278}, {534, 222}, {588, 282}, {690, 232}, {632, 246},
                                   {602, 217}, {644, 290}}, {.scale = 0});
    Particles& gas = particles("L24_OxyLeak.plist", {436, 548}, {.running = false});
    Sprite& valve = sprite("L24_OxyValve.png", {436, 560});
    Particles& cableSparks = particles("L5_SparkPar.plist", {700, 543}, {.scale = .7f, .visible = false});

    // Shared by the crumbling in damage and the paint in paintWall, so both match the same wall.
    static constexpr Color WallYellow{243, 210, 140};

    void damage(Story& s) override {
        s.on(cable).at(.5f).picture("L24_TvCable_2.png");
        s.on(cableSparks).at(.5f).show();
        s.on(televisionPicture).at(.5f).hide();
        s.on(valve).at(.5f).hide();
        // The leak opens in the same instant as the valve is hidden, and closeOxygenBottle
        // reverses both together.
        s.on(gas).at(.5f).startEmitting();

        s.on(mirrorCrack).at(1.25f).scaleTo(1, 0);
        s.puff(1.25f, "L2_BrokeMirrorPar.plist", {366, 536}, {.seconds = .2f});
        // The medicine and the bare wall each draw their own moment between 1 and 1.5 s, so they
        // seldom appear together.
        popIn(s, medicine, randomReal(1, 1.5f), "L10_SplashDustPar.plist", Color{255, 126, 182});
        popIn(s, bareWall, randomReal(1, 1.5f), "L10_PainPar.plist", WallYellow);

        // Drawn once and kept, so that the picture, its splinters, the two instruments and the
        // table are all hit by the same jolt.
        float jolt = randomReal(1, 1.5f);
        s.on(tornPicture).at(jolt).show();
        s.puff(jolt, "GlassCrack.plist", tornPicture.position, {.seconds = .1f, .scale = .6f});
        s.on(pressureMeter).at(jolt).picture("L24_BpMeter_1.png").place({281, 351});
        s.on(heartMonitor).at(jolt).picture("L24_MeterECG_2.png");
        s.on(table).at(jolt).picture("L24_Table_1.png");

        // The pieces start together but each draws its own speed, and the slowest is full size by
        // 2.75 s. One call for the whole list would give them all the same speed.
        for (Sprite* piece : waste) s.on(*piece).at(1.5f).scaleTo(1, randomReal(.75f, 1.25f), backOut);
    }

    // What was missing hops to its place, and takes its size there. What works again is told beside it: from 0.5 s on.
    void putBack(Repair& r, Vec2 at, float size, const std::string& sound) {
        // The tool lands, reaches its size and is parked at .5 s. Callers change the mended sprite
        // at that same time; an earlier change would show the thing in place while it is still in
        // the air.
        r.tool().jumpTo(at, 50, .5f).also().scaleTo(size, .5f).park();
        r.at(.5f).sound(sound).sound("ExitSFX.mp3");
        r.finish(1.5f);
    }

    // The new one covers the broken one, and is part of the room from then on.
    void hangUp(Repair& r, Node& broken, Vec2 at, const Shine& gleam) {
        r.tool().jumpTo(at, 30, .5f).also().scaleTo(1.3f, .5f).at(.7f).park();
        // Hidden as the hop ends, when the new one already lies over it, so the spot is not seen
        // empty.
        r.on(broken).at(.5f).hide().at(1).sound("ExitSFX.mp3");
        shine(r, 1, gleam);
        r.finish(2, 2);
    }

    void plugHeartMonitorIn(Repair& r) {
        putBack(r, {700, 342}, .8f, "put sound.mp3");
        r.on(heartMonitor).at(.5f).picture("L24_MeterECG_1.png");
    }

    void closeOxygenBottle(Repair& r) {
        putBack(r, valve.position, .76f, "L1_PumpAirSnd.mp3");
        // The valve kept its position while hidden, so it can serve as the target of the hop. It
        // is shown as the tool lands.
        r.on(valve).at(.5f).show();
        r.on(gas).at(.5f).stopEmitting();
    }

    void hammerTable(Repair& r) {
        hammerWhole(r, table, {"L24_Table_2.png", "L24_Table_3.png"}, {.at = {862, 383}, .first = 1.1f, .until = 2});
    }

    void changeMirror(Repair& r) {
        // One whole turn in the .5 s of the hop in hangUp, so the mirror spins in the air and
        // lands upright.
        r.tool().turnBy(360, .5f);
        hangUp(r, mirrorCrack, {366, 535}, {.from = {370, 486}, .to = {370, 624}, .turn = 90});
    }

    void tapeTelevisionCable(Repair& r) {
        tapeTogether(r, cable, "L24_TvCable_1.png", cableSparks, {.at = {690, 562}, .press = {694, 556}});
        // The picture stays hidden until 1.75 s, to leave time for the taping, and then flickers
        // for .5 s before it stays on.
        r.on(televisionPicture).at(1.75f).sound("L10_TVRemoteSnd2.mp3").show().blink(5, .5f);
    }

    void wipeUpMedicine(Repair& r) {
        rub(r, {&medicine},
            {.from = {496, 531}, .to = {524, 512}, .sound = "sponge rub.mp3", .puffs = "L2_SoapPar.plist"});
    }

    void changeBatteries(Repair& r) {
        putBack(r, {281, 352}, .5f, "beep_01.mp3");
        // Damage changed both the picture and the place, so both go back here, to the values the
        // meter was created with.
        r.on(pressureMeter).at(.5f).picture("L24_BpMeter_2.png").place({293, 345});
    }

    void clearUpWaste(Repair& r) {
        r.tool().moveTo(dustbin.position, .5f).also().scaleTo(1.2f, .5f).park();
        // The dustbin takes the place of the tool at .5 s, before the first piece arrives at .7 s.
        // It goes down off the screen at 3.75 s.
        r.on(dustbin).at(.5f).show().at(3.75f).moveBy({0, -500}, .5f, backIn);
        // Pieces set off .35 s apart, beginning at .35 s, and each flies for .35 s, fading in the
        // last .05 s. The ninth starts at .35 + 8 * .35 = 3.15 s and is in by 3.5 s. A tenth would
        // arrive at 3.85 s, after the dustbin has begun to leave.
        r.inTurn(waste, .35f, .35f, Act().hopInto({767, 280}, {.height = 100, .seconds = .35f, .soundAt = 0,
                                                               .fadeAt = .3f, .fade = .05f}));
        r.finish(3.75f, 4);
    }

    void changePicture(Repair& r) {
        // The torn picture lies over the room and is hidden by hangUp, so its own position is the
        // right target for the new one.
        hangUp(r, tornPicture, tornPicture.position, {.from = {151, 524}, .to = {202, 541}});
    }

    void paintWall(Repair& r) {
        r.tool().turnTo(-5, .5f);
        paintOver(r, bareWall, {.from = {892, 512}, .to = {952, 481}, .bristles = {35, 20}, .color = WallYellow});
    }
};

static const LevelEntry entry(24, L24_Medical::createScene);
