// What repairs and damage in many levels have in common, under names of its own.
#pragma once

#include "levels/common/story.h"

// ---- steps of an act
// One blow: the tool swings up to an angle and comes down on another.
Act hammerBlow(float up, float down);
// To one side, upright, to the other, upright.
Act rocking(float angle, float secondsEach);
Act toAndFro(Vec2 there, Vec2 back, float secondsEach);
// As the ground shakes under it, for 1.5 seconds.
Act trembling();

// ---- weather
// Two banks of clouds hide the scene when the level opens; they are out of sight after 3.5 seconds.
void partClouds(Story&, Node& left, Node& right);
void rain(Story&, float at, float seconds);

// ---- idle life, for ever
// Leans to one side, and twice as far to the other, each plant at a pace of its own.
void sway(Node& plant, float angle, float quickest, float slowest);
void swayAndBreathe(Node& tree);
void walkToAndFro(Sprite& animal, Vec2 there);
void crawl(Sprite& cockroach);

// ---- damage
// The object grows out of a puff of particles.
void popIn(Story&, Node& object, float at, const std::string& particles, std::optional<Color> color = {});

// ---- parts of repairs
// A gleam passes over what is new.
void shine(Story&, float at, Vec2 from, Vec2 to, float seconds = .5f, int turn = 0);

// ---- repairs, from the drop to the finish
// The dropped tool hops to a place and vanishes there with a swish; something in the scene does the rest.
void handOver(Repair&, Vec2 to, float height = 35, const std::string& sound = "ExitSFX.mp3");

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
// The screwdriver follows the screw from 0.5 to 2.2 s. What it turns is told beside it.
void screw(Repair&, Vec2 from, Vec2 to);
// A new pane, screen or patch whirls onto the damage, which fades under a passing gleam.
void renew(Repair&, Node& damage, Vec2 shineFrom, Vec2 shineTo, int turn = 0);
// A hand brush of the scene sweeps by three places and back to the dustpan; then brush, dustpan and pieces fly off.
// How the pieces get into the dustpan is told beside it: from 1 to 2.5 s.
void sweepUp(Repair&, Node& brush, const std::vector<Vec2>& strokes, Node& dustpan, const std::vector<Node*>& pieces,
             float away = -1200);
// The crane hook takes a fallen tree away; the tree on the hook belongs to the tool and is hidden until then. In the hand
// the hook hangs on its rope: {.picture = "L1_CraneHook.png", .anchor = {.5f, .05f}}.
void liftTree(Repair&, Node& fallen, Node& onHook, Vec2 in, Vec2 up, Vec2 away, float secondsAway);
// Three shovelfuls of sand from a heap into a hole.
void fillHole(Repair&, Node& heap, Node& hole, Vec2 atHeap, Vec2 atHole);
// The chain saw works until 2.6 s. What becomes of the wood is told beside it.
void saw(Repair&, Vec2 at);
// Four strokes of the air pump. The handle belongs to the tool.
void pumpUp(Repair&, Node& handle, Vec2 at, Sprite& flat, const std::string& halfFull, const std::string& full);
// The can goes to and fro over thirsty plants from 0.5 to 4.5 s. Its stream and the plants are told beside it.
void water(Repair&, Vec2 at, float tilt, Vec2 stroke);
// Cream makes a mark vanish, in four slow strokes.
void rubIn(Repair&, Node& mark, Vec2 from, Vec2 to);
// The roller goes up and down; its paint flies from a point of its picture.
void rollPaint(Repair&, Node& stain, Vec2 at, Vec2 roller, Color paint, float seconds = 2.8f);
// The trowel fills a crack in the floor. What the crack looks like meanwhile is told beside it.
void fillCrack(Repair&, Vec2 from, Vec2 to);
// The feather duster shakes at a place; the cobwebs that go are told beside it.
void dustOff(Repair&, Vec2 at, float seconds);
void vacuum(Repair&, Node& dust, Vec2 at);
void sprayCockroach(Repair&, Sprite& cockroach, Vec2 at);
void catchMouse(Repair&, Node& mouse, Vec2 at, Vec2 away);
// Short bursts of foam; the flames die out by themselves.
void smother(Repair&, Particles& fire, Vec2 at, Vec2 nozzle);
// The tool is the very thing that was missing: it is in place at once.
void putInPlace(Repair&, Sprite& object, const std::string& whole);
