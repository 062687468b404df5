// What a level shows at a moment, object by object: to find out what a repair changes.
#pragma once

#include <map>
#include <string>

#include "levels/common/level.h"

class Screen;

struct Seen {
    std::string picture;
    Rect box;                           // in the level
    float area = 0;                     // of the screen
    float opacity = 0;                  // from 0 to 1
};
using Scenery = std::map<const Node*, Seen>;

// Scenery and tools at work, without the tray and all that lies over the level.
Scenery sceneryOf(const Level&);

float area(const Rect&);
Level& openLevel(const std::string& number);
// In pixels from the upper left corner.
Vec2 onScreen(const Screen&, const Level&, Vec2 place);
