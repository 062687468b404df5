// What repairs and damage in many levels have in common, under names of its own.
#pragma once

#include "levels/common/story.h"

// ---- steps of an act
// One blow: the tool swings up to an angle and comes down on another.
Act hammerBlow(float up, float down);
// To one side, upright, to the other, upright.
Act rocking(float angle, float secondsEach);
Act toAndFro(Vec2 there, Vec2 back, float secondsEach);

// ---- damage
// The object grows out of a puff of particles.
void popIn(Story&, Node& object, float at, const std::string& particles, std::optional<Color> color = {});

// ---- repairs, from the drop to the finish
// The dropped tool hops to a place and vanishes there with a swish; something in the scene does the rest.
void handOver(Repair&, Vec2 to, float height = 35);

// Rubs between two places. What it rubs away is told beside it: it goes from 0.5 to 2.5 s.
struct Rubbing {
    Vec2 from, to;
    std::string sound, puffs = "";
};
void rub(Repair&, const Rubbing&);
// Wipes the floor with three wide strokes of the mop or the broom, while the dirt fades.
void wipe(Repair&, Node& dirt, Vec2 at, Vec2 stroke);
// The torch stands still at a place until the thing is whole.
void weld(Repair&, Vec2 at, Sprite& broken, const std::string& whole);
// A wide brush goes up and down over what it hides.
void paintOver(Repair&, Node& crack, Vec2 from, Vec2 to, Vec2 bristles, std::optional<Color> color = {});
void putOut(Repair&, Node& fire, Vec2 from, Vec2 to, const std::string& sound);
