// How things move: groups of steps for then(), times() and forever().
//
//     r.on(sign).forever(swing(3, .5f));
#pragma once

#include <vector>

#include "engine/act.h"

// ---- there and back
Act toAndFro(Vec2 there, Vec2 back, float secondsEach);
Act toAndFro(Vec2 way, float secondsEach);              // from where it stands
// To one side, upright, to the other, upright.
Act rocking(float angle, float secondsEach);
// By an angle to one side, as far to the other, which takes twice as long, and back to how it was.
Act swing(float angle, float seconds);
// The same without turning: by a way to one side and the other.
Act shake(Vec2 way, float seconds);
// By an angle and back: a spanner.
Act turnAndBack(float angle, float secondsEach);
// Grows or shrinks, and back.
Act pulse(float scale, float backTo, float secondsEach);
// A loose door or sign in the wind, 1 s long.
Act flapping();
// The motor runs: a tremble to the sides, 0.4 s long.
Act humming();
// As the ground shakes under it, for 1.5 s.
Act trembling();

// A car comes about: it narrows, as if seen from the front, and points the other way.
Act turnRound(bool mirrored = true);
// The same where it turns into another road, and shows another side: it takes the next picture.
Act turnCorner(const std::string& nextPicture, bool mirrored = false);

// ---- on foot
// In rounds of twelve steps, 0.1 s each: "L29_MonkeyF%d.png" comes towards us, "L29_MonkeyB%d.png" goes away.
Act walk(Vec2 to, float seconds, const std::string& steps);

// ---- the hammer
// A blow that ends as it began: swings back, comes down, returns. Angles count from how the hammer lies in the hand;
// "HammerTap.mp3" sounds when it is down.
struct Blow {
    float back, down;
    float lifting = .2f, striking = .3f, returning = .2f;
    bool swish = true;                                  // "ExitSFX.mp3" as it comes down
};
Act blow(const Blow&);
// A blow at each place, in turn.
Act blowsAt(const std::vector<Vec2>& places, const Blow&, float secondsBetween = .35f);
// Comes down at once, and swings as far to the other side: 0.6 s.
Act strike();
// A blow with a swing to one angle and down to another, where the hammer rests: 0.6 s.
Act hammerBlow(float up, float down);
