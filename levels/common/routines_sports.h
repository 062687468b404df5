// The games room and the gym: how games are tried out, and what becomes of weights and machines.
#pragma once

#include "levels/common/routines_renewing.h"

// ---- games
// A new bat lands on the snapped right one, and two play. Finishes at 4.05 s.
struct TableTennis {
    Sprite &leftBat, &rightBat;
    Node& ball;
    Vec2 table;                         // its middle
    Vec2 leftBatRests;                  // at last
};
void rally(Repair&, const TableTennis& with);
// New balls land in the triangle, which is taken away; the cue aims, and breaks them up. Finishes at 4.65 s.
struct Pool {
    Sprite& balls;
    Node &triangle, &cue, &cueBall;
    Vec2 newBalls;                      // where the tool lands
    Vec2 aims, touches, drawsBack;      // the tip of the cue
    float turn;                         // of the cue meanwhile
    Vec2 meets;                         // where the cue ball meets the others
};
void shootPool(Repair&, const Pool& with);
// New discs land on the board, and the striker breaks them up. Finishes at 1.55 s.
void flickCarrom(Repair&, Sprite& discs, Node& striker);

// ---- the gym
// A machine wobbles, and takes its broken picture 0.3 s later.
void giveWay(Story&, Sprite& machine, float at, const std::string& broken);
// The rack breaks at 0.8 s, and its dumbbells lie round this place. There are four behind it, from the lowest up, and
// four before it, from the highest down.
void tumbleOffRack(Story&, Node& rack, const Several& behind, const Several& before, Vec2 heap);
// Glue comes on two places of a chest press, and the seat that fell off hops back onto it. Finishes at 3.65 s.
struct SeatGluing {
    Node &leftGlue, &rightGlue;
    Vec2 from, left, right, to, leave; // where the tube goes
};
void glueSeatOn(Repair&, Sprite& seat, const SeatGluing& how);
// Two turns of the dropped spanner. Finishes at 2.9 s.
void tightenGrips(Repair&, Sprite& pushUpHandles, Vec2 at);
