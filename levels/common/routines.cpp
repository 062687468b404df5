#include "levels/common/routines.h"

Act hammerBlow(float up, float down) {
    return Act().wait(.2f).sound("ExitSFX.mp3").turnTo(up, .2f).sound("HammerTap.mp3").turnTo(down, .2f);
}

Act rocking(float angle, float secondsEach) {
    return Act().turnTo(-angle, secondsEach).turnTo(0, secondsEach).turnTo(angle, secondsEach).turnTo(0, secondsEach);
}

Act toAndFro(Vec2 there, Vec2 back, float secondsEach) {
    return Act().moveTo(there, secondsEach).moveTo(back, secondsEach);
}

void popIn(Story& s, Node& object, float at, const std::string& particles, std::optional<Color> color) {
    s.puff(at, particles, object.position, {.color = color});
    s.on(object).at(at).scaleTo(1, .5f, backOut);
}

void handOver(Repair& r, Vec2 to, float height) {
    r.tool().jumpTo(to, height, .5f);
    r.tool().at(.35f).sound("ExitSFX.mp3").fadeOut(.2f).park();
}

void rub(Repair& r, const Rubbing& how) {
    r.tool().moveTo(how.from, .5f).times(4, toAndFro(how.to, how.from, .25f)).wait(.25f).park();
    r.loop(how.sound, .5f, 2.5f);
    if (!how.puffs.empty())
        for (float time : {.75f, 1.f, 1.5f, 1.75f, 2.f})
            r.puff(time, how.puffs, r.hand, r.hand.middle(), {.seconds = .05f, .z = -1});
    r.finish(2.75f, 3);
}

void wipe(Repair& r, Node& dirt, Vec2 at, Vec2 stroke) {
    r.tool().place(at).times(3, Act().moveBy(stroke, .4f).moveBy(stroke * -1, .4f));
    r.on(dirt).fadeOut(2.3f);
    r.tool().at(2.5f).park();
    r.finish(2.5f, 2.5f);
}

void weld(Repair& r, Vec2 at, Sprite& broken, const std::string& whole) {
    r.tool().moveTo(at, .5f).at(3.25f).park();
    r.puff(.5f, "L1_WeldPar.plist", r.hand, {100, 70}, {.seconds = 2, .z = -1});
    r.loop("L1_WeldSnd.mp3", .5f, 3);
    r.on(broken).at(3).picture(whole);
    r.finish(3, 3.5f);
}

void paintOver(Repair& r, Node& crack, Vec2 from, Vec2 to, Vec2 bristles, std::optional<Color> color) {
    r.tool().moveTo(from, .5f).times(3, toAndFro(to, from, .5f)).wait(.25f).park();
    r.puff(.5f, color ? "L10_PainPar.plist" : "L1_PainPar.plist", r.hand, bristles, {.seconds = 2.75f, .z = -1, .color = color});
    r.loop("L1_PaintSnd.mp3", .5f, 3.5f);
    r.on(crack).at(.5f).fadeOut(3);
    r.finish(3.5f, 3.75f);
}

void putOut(Repair& r, Node& fire, Vec2 from, Vec2 to, const std::string& sound) {
    r.tool().moveTo(from, .5f).also().turnTo(20, .5f).times(2, toAndFro(to, from, 1)).park();
    r.loop(sound, .5f, 4.5f);
    r.on(fire).at(.5f).scaleTo(0, 4, backIn);
    r.finish(4.5f, 4.5f);
}
