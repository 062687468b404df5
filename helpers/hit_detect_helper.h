// Whether a touch lies on what a node shows, not merely inside its box.
#pragma once

#include "engine/node.h"

class HitDetectHelper {
public:
    // With an extra margin the box alone decides, enlarged to the right and upwards.
    static bool hitTest(const Node& node, const Touch& touch, float extraWidth, float extraHeight);
    static bool hitTestJustBounds(const Node& node, const Touch& touch, float extraWidth, float extraHeight);
    static bool hitTestJustPixels(const Node& node, const Touch& touch);
};
