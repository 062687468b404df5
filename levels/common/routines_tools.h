// How a tool comes in. Up to level 33 it mostly does the work itself: r.tool().moveTo(...). Later it is mostly handed
// over, and a larger one in the scene works:
//
//     void screwCurtainUp(Repair& r) {
//         work(r, handOverTo(r, screwdriver).moveBy({30, 15}, .35f),
//              {.doing = Act().times(3, turnAndBack(-10, .35f)), .sound = "Screw.mp3", .leave = {-30, -15}});
//         r.finish(3.5f);
//     }
#pragma once

#include "levels/common/plan.h"
#include "levels/common/story.h"

// ---- handing over
// The dropped tool hops to a place and is gone after 0.55 s.
void handOver(Repair&, Vec2 to, const Hop& how = {});
// A higher hop without a swish, after 0.5 s: handOver(r, door.position, Silently).
inline const Hop Silently{.height = 50, .sound = "", .fade = .15f};
// No hop: it glides there, and fades from 0.5 to 1 s.
inline const Hop Gliding{.height = 0, .sound = "", .fadeAt = .5f, .fade = .5f};
// The same, onto a hidden helper in the scene, which fades in as the tool fades, from 0.35 s on if not said otherwise. Its
// act goes on from there, mostly at 0.5 s.
Act& handOverTo(Repair&, Node& helper, float fadingIn = .15f, const Hop& how = {});
// From level 61 on it mostly glides there and passes into the helper, from 0.5 to 1 s: the helper's act goes on then.
Act& passInto(Repair&, Node& helper, std::optional<Vec2> at = {});      // the helper's own place, if not said

// ---- working: r.tool(), or a helper, that has arrived
struct Work {
    Act doing;                          // what it does there ...
    std::string sound;                  // ... and what is heard as long
    Vec2 leave{};                       // then it backs off this way, or rests, ...
    float leaving = .35f, fading = .2f; // ... fades away and is parked: mostly the moment when the repair finishes
};
void work(Repair&, Act& worker, const Work& how);

// ---- what is new
// A gleam passes over it.
struct Shine {
    Vec2 from, to;
    float seconds = .5f;
    int turn = 0;
};
void shine(Story&, float at, const Shine& how);
// A new pane, screen or patch whirls onto the damage, which fades under a passing gleam. Finishes at 2 s.
struct Renewal {
    Shine shine;                        // for a second, from 0.5 s on
    std::optional<Vec2> at = {};        // where it lands, if not on the spot
    float height = 100, spin = 360;
};
void renew(Repair&, Node& damage, const Renewal& how);
// The tool is a new one of its kind: it hops onto the broken thing, and passes into the whole one while the old fades.
// Finishes at 2 s.
void replace(Repair&, Node& broken, Node& whole, Vec2 at, const Shine& gleam);
// The bulb hops into the lamp, which takes its whole picture with a flash. Its light is told beside it: from 0.5 s on.
// Finishes at 1.5 s.
void putBulbIn(Repair&, Sprite& lamp, const std::string& whole, Vec2 at);
// The tool is the very thing that was missing: it takes its place at 0.2 s. Finishes at 0.5 s.
void putInPlace(Repair&, Sprite& object, const std::string& whole);
// The same, but it hops there, and covers the damage until the whole picture takes over, at 0.5 s. The object's act goes
// on from there. Let it land exactly where the picture shows it, and in that size, if it isn't the tool's own.
Act& fitIn(Repair&, Sprite& object, const std::string& whole, Vec2 at, Hop how = {}, Scale size = {});
// A bulb turns its socket up and fits into the green wall lamp, whose light flickers on from 0.5 s on.
void changeWallLampBulb(Repair&, Sprite& lamp, Node& light, const Hop& how = {});
// A new part hops there, as large as the old one, and gleams while the whole picture takes over, at 0.5 s. The object's
// act goes on from there.
struct NewPart {
    Vec2 at;
    Shine gleam;
    float height = 100;
    Scale size = {};                    // of the tool, where it lands; {}: as it is
};
Act& changePart(Repair&, Sprite& object, const std::string& whole, const NewPart& part);
// A new water bottle hops onto the leaking one, and grows to its size meanwhile. Finishes at 1 s.
void changeBottle(Repair&, Node& bottle, Node& hole, Node& drip, const Shine& gleam, Vec2 size = {1, 1});

// ---- the desk bell
// Its parts are hidden until it comes apart, and the dome bobs on its spring.
struct DeskBell {
    Sprite &foot, &spring, &dome, &whole;       // in drawing order
};
void breakBell(Story&, const DeskBell& bell, float at);
// The new dome lands, and the bell rings. Finishes half a second later: mostly at 1.05 s.
void mendBell(Repair&, const DeskBell& bell, const Hop& how = {.height = 50, .fadeAt = .5f, .fade = .05f});

// ---- the air conditioner
// The one of L68_AC1.png, in drawing order; its filter is hidden at first, and nothing leaks.
struct AirConditioner {
    Particles& leak;
    Sprite &body, &flap, &filter, &signal, &glow;
};
// The flap comes off and water drips, while the signal turns red and glows.
void breakAirConditioner(Story&, const AirConditioner&, float at);
// A clean filter goes in, and the flap is whole again over it. Finishes 1.75 s after the tool has arrived beside it.
void changeAirFilter(Repair&, const AirConditioner&, float arriving = .35f);

// ---- what has current again
// The remote control wakes a television, and is laid down. Finishes at 2 s.
struct SwitchingOn {
    Vec2 from, layDown;
    Vec2 lying{.65f, .65f};             // its scale there
};
void switchOn(Repair&, Node& televisionPicture, const SwitchingOn& how);
// The charger stays plugged in, and the battery on the phone's screen fills again and again. Finishes at 0.5 s.
void chargePhone(Repair&, Sprite& phone, Vec2 charger);
