#include "helpers/hit_detect_helper.h"

bool HitDetectHelper::hitTest(const Node& node, const Touch& touch, float extraWidth, float extraHeight) {
    if (!hitTestJustBounds(node, touch, extraWidth, extraHeight)) return false;
    return extraWidth > 0 || extraHeight > 0 || hitTestJustPixels(node, touch);
}

bool HitDetectHelper::hitTestJustBounds(const Node& node, const Touch& touch, float extraWidth, float extraHeight) {
    return Rect{{0, 0}, node.size + Vec2{extraWidth, extraHeight}}.contains(node.toLocal(touch.at));
}

// The node itself and its children, as they would be drawn upright at full size.
static bool shows(const Node& node, Vec2 point) {
    if (!node.visible) return false;
    if (node.opacity > 0 && node.seenAt(point)) return true;
    return std::any_of(node.children().begin(), node.children().end(),
                       [&](auto& child) { return shows(*child, child->transform().inverse()(point)); });
}

bool HitDetectHelper::hitTestJustPixels(const Node& node, const Touch& touch) {
    return shows(node, node.toLocal(touch.at));
}
