// What a level tells as plain data: its opening, its tools with their tasks, and how its objects look.
#pragma once

#include <functional>
#include <optional>
#include <string>
#include <vector>

#include "levels/common/story.h"

constexpr int ToolCount = 15, TaskCount = 10;

// How an object looks when the level opens.
struct Look {
    Scale scale = 1;
    float opacity = 255, turn = 0;
    Vec2 anchor{.5f, .5f};
    int z = 0;
    bool mirrored = false, visible = true;
    bool fadesChildren = false;         // what hangs on it fades with it
    // For particles: they come out from the start, or from the moment their room is entered.
    bool running = true, startsWithRoom = false;
};

// ---- the tools

// Where a tool must be dropped.
struct Spot {
    Vec2 at;
    Scale size = 2.5f;                  // in lengths of 32 units
    float turn = 0;
};

// A function of the level's class: &This::mendBench.
class RepairFunction {
public:
    RepairFunction() = default;
    template <class L>
    RepairFunction(void (L::*repair)(Repair&))
        : tell([repair](Level& level, Repair& r) { (static_cast<L&>(level).*repair)(r); }) {}

    std::function<void(Level&, Repair&)> tell;
};

// What is special about a tool. The first five fields say how it looks in the hand, where that isn't as in the tray.
struct Handling {
    std::string picture = "";
    Scale scale = 1;
    Vec2 anchor{.5f, .5f};
    float turn = 0;
    bool mirrored = false;              // its icon in the tray, too, if it is the same picture
    int task = 0;                       // 0: its place among the tools that mend something
    Vec2 dropOffset{};                  // where the tool works, seen from the finger
    bool staysInScene = false;          // when its task is done; others must be parked or fade out
    Several broken = {};                // what it mends: wherever they are seen, it may be dropped, too
};

// A decoy has a picture only. Up to level 20 it isn't shown.
struct Tool {
    std::string picture;                // in the tray
    Spot spot = {};
    RepairFunction repair = {};
    Handling how = {};
};

// When the quake comes, in seconds after the level has opened. What shows until then is told in intro().
struct Opening {
    std::optional<float> quakeAt = {};  // {}: at once, or after 2.5 where rooms must come up first
    bool quakes = true;                 // else things break then, but nothing shakes
};
