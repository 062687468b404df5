// What is simply new afterwards: panes, bulbs, parts, the desk bell, the air conditioner, and what has current again.
#pragma once

#include "levels/common/routines_tools.h"
#include "levels/common/things.h"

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
};
void renew(Repair&, Node& damage, const Renewal& how);
// The tool is a new one of its kind: it hops onto the broken thing, and passes into the whole one while the old fades.
// Finishes at 2 s.
void replace(Repair&, Node& broken, Node& whole, Vec2 at, const Shine& gleam);
// The bulb hops into the lamp, which takes its whole picture with a flash at 0.5 s. The level tells of its light from
// then on, and says finish().
void putBulbIn(Repair&, Sprite& lamp, const std::string& whole, Vec2 at);
// A new one stands where the old one stood before it broke.
void standAgain(Story&, Sprite& object, const std::string& whole, float at);
// The tool is the very thing that was missing, or the tape for a torn cable: it hops there, and covers the damage until
// the whole picture takes over, at 0.5 s. The object's act goes on from there. Let a new part land exactly where the
// picture shows it, and in that size.
Act& fitIn(Repair&, Sprite& object, const std::string& whole, Vec2 at, Hop how = {});
// The bulb breaks, and the light flickers out.
void breakWallLamp(Story&, const WallLamp&, float at);
// A new one turns its socket up, and fits in; the light flickers on from 0.5 s on.
void changeWallLampBulb(Repair&, const WallLamp&, Hop how = {});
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
// It comes apart, and its dome bobs on the spring.
void breakBell(Story&, const DeskBell& bell, float at);
// The tool presses the dome down as it lands, and the bell rings. Finishes half a second later, at 1 s.
void mendBell(Repair&, const DeskBell& bell, const Hop& how = {.height = 50, .fadeAt = .5f});

// ---- the books and their basket
void spillBooks(Story&, const BookBasket& books, float at);
// They hop into the new basket. Finishes at 1.95 s.
void putBooksInBasket(Repair&, const BookBasket& books);

// ---- the air conditioner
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
// It switches over, through one picture to the next. Finishes at 1.05 s.
void switchOver(Repair&, Sprite& television, const std::string& flicker, const std::string& next);
// The charger stays plugged in, and the battery on the phone's screen fills again and again. Finishes at 0.5 s.
void chargePhone(Repair&, Sprite& phone, Vec2 charger);
