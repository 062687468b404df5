// Repairs with fire, water, air, earth and wood; plants and weather.
#pragma once

#include "levels/common/routines_tools.h"
#include "levels/common/things.h"

// ---- fire
// The dropped extinguisher foams over the fire, which shrinks, from 0.5 to 4.5 s, and finishes then if not said
// otherwise.
struct Foaming {
    Vec2 from, to, nozzle{45, 25};
    std::string sound = "L1_PumpAirSnd.mp3";
    float seconds = 3.75f;              // of foam
    int foamTurn = -45;
    float foam = 1;                     // its scale: less where the fire is near
    float finish = 4.5f, handBack = 4.5f;
};
void putOut(Repair&, const Several& fire, const Foaming& how);
// Short bursts of foam; the flames die out by themselves. Finishes at 3 s.
struct Smothering {
    Vec2 at, nozzle, stroke{0, 50};
    int foamTurn = -43;
};
void smother(Repair&, Particles& fire, const Smothering& how);

// ---- water and air
// The can goes to and fro over thirsty plants from 0.5 to 4.5 s. The level tells of its stream and of the plants.
// Finishes at 4.5 s.
struct Watering {
    Vec2 at, stroke;
    float tilt;
};
void water(Repair&, const Watering& how);
// Four strokes of the air pump. The handle belongs to the tool. Finishes at 3.5 s.
void pumpUp(Repair&, Node& handle, Vec2 at, Sprite& flat, const std::string& halfFull, const std::string& full);
// Four strokes of a pump that waits hidden in the scene; the flat thing takes its next picture every second. Finishes
// at 4 s.
void pumpUpWith(Repair&, const Several& pump, Node& handle, Vec2 stroke, Sprite& flat,
                const std::vector<std::string>& pictures);
// The dropped pump goes over into the one with a hose, which makes four strokes. The flat football rolls to the hose
// and hops home when it is full. Finishes at 4.2 s.
void pumpUpFootball(Repair&, const AirPump&, Sprite& ball, Vec2 atHose);
// The same pump stands beside a swim ring, and makes four strokes from 1.05 s on. How the ring fills, a picture a
// second, the level tells. Finishes at 4.95 s.
void pumpUpSwimRing(Repair&, const AirPump&);

// ---- earth and wood
// A shovel that has arrived, as in scrub(), takes a heap away in loads, each in 1.5 s: it digs after 0.5 s, and gives
// its load after 1.25 s. What becomes of that, the level tells. The load lies on the shovel, hidden by its scale.
struct Shovelling {
    Vec2 atHeap, atHole;
    Scale load{.23f, 1};                // its scale while it is carried
    std::string dust = "DustPar.plist";
    std::vector<float> left{.7f, .45f, 0};          // how much of the heap each load leaves
};
void shovelAway(Repair&, Act& shovel, Node& heap, Node& load, Vec2 to, const Shovelling& how);
// The dropped one takes three loads into a hole. Finishes at 4.25 s.
void fillHole(Repair&, Node& heap, Node& hole, Node& load, const Shovelling& how);
void shovelSandInto(Repair&, Node& hole, Node& sand, Vec2 atSand, Vec2 atHole);
// The dropped sack is handed over to one that stands hidden and upright beside the heap, which is hidden by its scale:
// it tips over, and the heap grows until 2.15 s. The sack is gone at 3 s.
struct Pouring {
    Vec2 way{12, 15};                   // to where it tips over ...
    float turn = 0;                     // ... and how it is turned then
};
void pourOut(Repair&, Node& sack, Node& heap, float heapSize, const Pouring& how = {});
// A shovel that has arrived, as in scrub(), carries loads from a heap to a hole; each takes 1.7 s. The load lies hidden
// on the shovel. What becomes of heap and hole, the level tells: 0.85 and 1.45 s after each load begins.
struct Carrying {
    Vec2 atHeap, atHole;
    int loads = 3;
    float digs = .85f;                  // when the shovel is heard in the heap
};
void carryOver(Repair&, Act& shovel, Node& load, const Carrying& how);
// The dropped roller goes over into a larger one, hidden in the scene, which rolls twice to a place and back, while the
// broken road grows flat. Finishes at 4.75 s.
void rollFlat(Repair&, Node& roller, Vec2 to, Sprite& road);
// A pole is dug in: the spade digs the mound away, down to a hole, and heaps its sand up in two colours; another one,
// hidden until 3.5 s with its load, fills the hole again. All places lie round the mound; its four pictures are
// "L41_BSand1.png" and so on. How the pole jumps in at 3 s and stands straight at 6.65 s, the level tells. Finishes at
// 7.2 s.
struct DiggingIn {
    Sprite &mound, &yellowHeap, &brownHeap, &spade, &load;
};
void digIn(Repair&, const DiggingIn& what);
// The crane hook takes a fallen tree away; the tree on the hook belongs to the tool and is hidden until it takes the
// place of the fallen one. In the hand the hook hangs on its rope: {.picture = "L1_CraneHook.png", .anchor = {.5f,
// .05f}}. Finishes at 2 s.
struct Lifting {
    Vec2 in, up, away;
    float secondsAway = 2;
    Vec2 reach{30, -35};                // behind the tree
    int z = 1;                          // of the hook; the tree lies at 2
};
void liftTree(Repair&, Node& fallen, Node& onHook, const Lifting& how);
// Shears snip to and fro, the leaves fly, and what is too long fades. Finishes at 2.75 s.
struct Trimming {
    Vec2 at, leaves;
    int leavesZ = 1;
};
void trim(Repair&, const Several& shoots, const Trimming& how);
// The drill works for two seconds, amid dust, until the rock is rubble, and gone. Finishes at 2 s.
struct Drilling {
    Vec2 at;
    Node& bit;
    Particles& dust;
    std::string rocks = "L18_StonAnim%d.png";           // from the whole one, 1, to rubble, 4
};
void drillAway(Repair&, Sprite& rock, const Drilling& how);
// The chain saw works across the middle of the log until 2.6 s. What becomes of the wood, the level tells. Finishes at
// 2.6 s.
void saw(Repair&, const Node& log);

// ---- plants and weather
// Leans to one side, and twice as far to the other, each plant at a pace of its own, for ever.
void sway(Node& plant, float angle, float quickest, float slowest);
void swayAndBreathe(Node& tree);
// They are out of sight after 3.5 s.
void partClouds(Story&, const Clouds&);
void rain(Story&, float at, float seconds);
