// The former way of telling some routines, for levels that were begun with it. Goes once none calls them any more.
#pragma once

#include "levels/common/routines_cleaning.h"
#include "levels/common/routines_mending.h"
#include "levels/common/routines_outdoors.h"

inline void shine(Story& s, float at, Vec2 from, Vec2 to, float seconds = .5f, int turn = 0) {
    shine(s, at, {from, to, seconds, turn});
}
inline void handOver(Repair& r, Vec2 to, float height, const std::string& sound = "ExitSFX.mp3") {
    handOver(r, to, {.height = height, .sound = sound});
}
inline void rub(Repair& r, Rubbing how) {
    how.rocks = false;
    rub(r, Several{}, how);
}
inline void wipe(Repair& r, Node& dirt, Vec2 at, Vec2 stroke) {
    r.tool().place(at).times(3, Act().moveBy(stroke, .4f).moveBy(stroke * -1, .4f));
    r.on(dirt).fadeOut(2.3f);
    r.tool().at(2.5f).park();
    r.finish(2.5f, 2.5f);
}
inline void weld(Repair& r, Vec2 at, Sprite& broken, const std::string& whole) { weld(r, broken, whole, {.at = at}); }
inline void paintOver(Repair& r, Node& crack, Vec2 from, Vec2 to, Vec2 bristles, std::optional<Color> color = {}) {
    paintOver(r, crack, {from, to, bristles, color, color ? "L10_PainPar.plist" : "L1_PainPar.plist"});
}
inline void putOut(Repair& r, Node& fire, Vec2 from, Vec2 to, const std::string& sound) {
    r.tool().moveTo(from, .5f).also().turnTo(20, .5f).times(2, Act().moveTo(to, 1).moveTo(from, 1)).park();
    r.loop(sound, .5f, 4.5f);
    r.on(fire).at(.5f).scaleTo(0, 4, backIn);
    r.finish(4.5f, 4.5f);
}
inline void screw(Repair& r, Vec2 from, Vec2 to) { screw(r, {.from = from, .to = to}); }
inline void renew(Repair& r, Node& damage, Vec2 shineFrom, Vec2 shineTo, int turn = 0) {
    renew(r, damage, {.shine = {.from = shineFrom, .to = shineTo, .turn = turn}});
}
inline void sweepUp(Repair& r, Node& brush, const std::vector<Vec2>& strokes, Node& dustpan,
                    const std::vector<Node*>& pieces, float away = -1200) {
    sweepUp(r, brush, dustpan, pieces, {.strokes = strokes, .away = away});
}
inline void water(Repair& r, Vec2 at, float tilt, Vec2 stroke) {
    water(r, {.at = at, .stroke = stroke, .tilt = tilt});
}
inline void rubIn(Repair& r, Node& mark, Vec2 from, Vec2 to) { rubIn(r, {&mark}, {.at = from, .to = to}); }
inline void rollPaint(Repair& r, Node& stain, Vec2 at, Vec2 roller, Color paint, float seconds = 2.8f) {
    rollPaint(r, stain, {.at = at, .roller = roller, .color = paint, .seconds = seconds});
}
inline void fillCrack(Repair& r, Vec2 from, Vec2 to) { fillCrack(r, {.from = from, .to = to}); }
inline void catchMouse(Repair& r, Node& mouse, Vec2 at, Vec2 away) { catchMouse(r, mouse, {.at = at, .away = away}); }
inline void smother(Repair& r, Particles& fire, Vec2 at, Vec2 nozzle) {
    smother(r, fire, {.at = at, .nozzle = nozzle});
}
