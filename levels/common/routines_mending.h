// Repairs that join and mend: hammer, screwdriver, torch, tape, ribbon, needle, glue, filler, paint.
#pragma once

#include "levels/common/routines_moves.h"
#include "levels/common/routines_tools.h"
#include "levels/common/things.h"

// ---- hammer
// Three blows of the dropped hammer; with each the thing takes its next picture. Finishes at 2.3 s. How the later
// hammers strike, see blow() and blowsAt().
struct Hammering {
    Vec2 at;
    float first = .5f;                  // when the first picture comes; each next one 0.6 s later
    float until = 2.3f;
};
void hammerWhole(Repair&, Sprite& broken, const std::vector<std::string>& pictures, const Hammering& how);

// Four pulls straighten a dent, from 0.5 to 3.5 s; how it goes, the level tells. Finishes at 3.75 s.
void pullOutDent(Repair&, Vec2 at);

// The dropped one is handed over to a hammer that waits hidden in the scene, and turns to an angle; nails stand in
// their holes. The hammer's act goes on from 0.5 s: mostly blowsAt(), while the nails go in.
Act& takeHammer(Repair&, const Several& nails, Node& hammer, float turn);

// A hammer goes from nail to nail, and drives each home with one blow. They are L61_Nail_1.png, and the level shows
// them.
struct Driving {
    Vec2 reach;                         // where the hammer is held, seen from the nail
    Blow blow;
    float between = .35f;               // seconds from one nail to the next
};
void driveIn(Repair&, Act& hammer, const Several& nails, const Driving& how);

// Two planks of the bench come off, and lie before it.
void breakBench(Story&, const Bench&, float at);
// They hop back, and are nailed down. Finishes at 6.25 s.
void nailBenchPlanks(Repair&, const Bench&);

// ---- pliers and wrench
// The dropped tool grips a place and rocks there, from 0.5 s on; what gives way, the level tells. Finishes at 2.25 s.
void grip(Repair&, Vec2 at);

// ---- screwdriver
// The dropped one follows the screw from 0.5 s on; what it turns, the level tells. Finishes when it is through, mostly
// at 2.2 s. The later ones stand still and turn: work() with "Screw.mp3" and some swing() or turnAndBack().
struct Screwing {
    Vec2 from, to;
    float seconds = 1.7f;
};
void screw(Repair&, const Screwing& how);

// ---- welding torch
// The dropped one stands at a place until the thing is whole, which it becomes in the last half second. Finishes at
// 3 s.
struct Welding {
    Vec2 at, nozzle{100, 70};
    int sparksTurn = 0, sparksZ = -1;
    Vec2 along{};                       // goes this way, and back, and again
    Node* hanging = nullptr;            // from the broken place: it rises meanwhile
};
void weld(Repair&, Sprite& broken, const std::string& whole, const Welding& how);
// The dropped one is handed over, covering() a machine of the scene. That is there at 0.6 s with its torch, which burns
// as long as said; 0.2 s later both are gone. What becomes whole, the level tells.
struct TorchWelding {
    std::string dark, burning;          // the torch's pictures
    float from = 1, to = 3;             // it burns
    float finish = 3.2f;
};
void weldWith(Repair&, Node& torch, Node& machine, const TorchWelding& how);

// ---- cables
// The dropped tape touches the torn place twice; the cable is whole and the sparks are gone at 1.25 s. What has current
// again, the level tells. Finishes at 1.75 s.
struct Taping {
    Vec2 at, press;
    std::optional<Vec2> backTo = {};    // where it goes at last, if not to the first place
};
void tapeTogether(Repair&, Sprite& cable, const std::string& whole, Node& sparks, const Taping& how);
// It slides along the cable, which is whole and without sparks at 0.75 s, and backs off. Finishes at 1.7 s.
struct Sliding {
    Vec2 from, to, leave{0, -20};
    float scale = 0;                    // the tool's, once it is there; 0: as it is
    std::string sound = "L7_SpongeSuckSnd.mp3";
    float joined = .75f;
};
void slideAlong(Repair&, Sprite& cable, const std::string& whole, const Several& sparks, const Sliding& how);

// ---- what snaps in two
// A ribbon or a bar. Its halves lie hidden over it, each turned as it is in the whole one; torn off, they fall to an
// angle and dangle there: the left one leans by the swing first, the right one against it.
struct Snapping {
    Node &whole, &left, &right;
    float leftFalls = 0, rightFalls = 0;
    float falling = .35f;
    float swing = 3, pace = .5f;
};
void snap(Story&, const Snapping& what, float at);
// The halves turn back to where they were, and pass into the whole one from this moment on. What the tool does, mostly
// along them, the level tells.
void join(Repair&, const Snapping& what, float at, float seconds = .15f);

// ---- needle
// The dropped needle bobs along the tear. The stitches, a picture of the scene, are shown meanwhile; how they grow and
// how the tear goes, the level tells. Finishes at 2.6 s.
struct Sewing {
    Vec2 at, bob, way;                  // one stitch, and the whole seam
    float until = 2.6f;                 // the needle is gone
};
void sewUp(Repair&, Node& stitches, const Sewing& how);

// The needle goes in and out along a seam of ten stitches, from this place to the left; their pictures grow with it.
// How the tear goes, the level tells. Finishes at 5.8 s.
void sewAlong(Repair&, Node& stitches, const std::string& pictures, Vec2 from);

// A needle that waits hidden in the scene turns to an angle, and goes in and out by these places. The stitches, which
// the level shows, are sewn at 1.7 s and every 0.85 s from then on. 0.9 s after the last one the needle is gone: there
// the level says finish().
struct Stitch {
    Vec2 in, out;
};
void stitchUp(Repair&, Node& needle, float turn, const std::vector<Stitch>& seam);

// ---- glue, cream, filler
// Four slow strokes make a mark vanish. The tool is gone at 2.5 s, where the repair finishes if not said otherwise.
struct Creaming {
    Vec2 at, to;
    std::optional<Vec2> back = {};      // between the strokes, if not to the first place
    float finish = 2.5f;
};
void rubIn(Repair&, const Several& mark, const Creaming& how);
void rubIn(Repair&, const Several& mark, const Act& strokes, float finish);     // other strokes, 2.5 s at most
// The trowel fills a crack in the floor. What the crack looks like meanwhile, the level tells. Finishes at 3 s.
struct Filling {
    Vec2 from, to;
};
void fillCrack(Repair&, const Filling& how);

// The trowel takes cement from a heap three times and fills a pit, then smooths it. The load lies hidden on the trowel.
// Finishes at 11.05 s.
struct Cementing {
    Vec2 atHeap, atPit, smoothFrom, smoothTo;
};
void cementPit(Repair&, Node& heap, Node& load, Node& filling, Node& pit, const Cementing& how);

// ---- paint
// A wide brush goes up and down over what it hides. Finishes at 3.5 s.
struct Painting {
    Vec2 from, to, bristles;
    std::optional<Color> color = {};
    std::string paint = "L10_PainPar.plist";
};
void paintOver(Repair&, Node& crack, const Painting& how);
// A fresh patch of paint comes in two coats, of two seconds each, that begin at these times. How the brush goes, the
// level tells.
void paintTwice(Repair&, Node& freshPaint, float first, float second, float afterFirst = 150);  // its opacity
// The roller goes up and down; its paint flies from a point of its picture. Finishes after these seconds.
struct Rolling {
    Vec2 at, roller;
    Color color;
    float seconds = 2.8f;
};
void rollPaint(Repair&, Node& stain, const Rolling& how);
