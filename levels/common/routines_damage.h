// How things break. What falls is told with fall(), a lamp that dies with flicker(), what dangles with
// forever(swing()).
#pragma once

#include "levels/common/story.h"

// The object grows out of a puff of particles.
void popIn(Story&, Node& object, float at, const std::string& particles, std::optional<Color> color = {});
// Small things come up one by one, each at a moment of its own from 0.75 s on; all are there after 1.75 s.
void popUp(Story&, const Several& objects);
// They hop apart in half a second, each to a place of its own.
void scatter(Story&, const Several& objects, const std::vector<Vec2>& places, float at, float height = 35);
// Bits fly off as it takes its broken picture.
void breakInto(Story&, Sprite& object, float at, const std::string& broken, const std::string& particles,
               const Puff& how = {});
// Each takes a picture of its own, all at once or one after another: "Book%d.png" counts them from 1.
void showAs(Story&, const Several& objects, const std::string& pictures, float first, float apart = 0);
// A vase hops where it stands, jumps off at 0.75 s, and lies in pieces, in a cloud of dust, at 1.5 s.
void fallToPieces(Story&, Sprite& vase, Vec2 to, const std::string& pieces, float hops = 10);
// Dirt settles out of a cloud of dust.
void settle(Story&, Node& dirt, float at, float seconds = .35f);
// One state passes into the other: the whole into the broken, and in repairs the other way round. The new one is all
// there before the old one fades, so that no wall shines through.
void crossFade(Story&, const Several& out, const Several& in, float at, float seconds = .5f);
