#include "tools/scenery.h"

#include "app/command_line.h"
#include "engine/screen.h"
#include "hud/top_panel.h"
#include "tests/level_player.h"

float area(const Rect& box) { return box.empty() ? 0 : box.size().x * box.size().y; }

static Rect common(const Rect& a, const Rect& b) {
    return {{std::max(a.low.x, b.low.x), std::max(a.low.y, b.low.y)},
            {std::min(a.high.x, b.high.x), std::min(a.high.y, b.high.y)}};
}

static bool isScenery(const std::string& picture) {
    for (const char* other : {"PA_", "LC_", "F_B", "BackBtn", "CloseNormal"})
        if (picture.starts_with(other)) return false;
    return true;
}

static void look(const Level& level, const Node& node, float light, Scenery& scenery) {
    if (!node.visible || node.scale.x == 0 || &node == &level.topPanel) return;
    float opacity = light * node.opacity / 255;
    Rect box = node.boxIn(level);
    if (auto sprite = dynamic_cast<const Sprite*>(&node)) {
        if (!isScenery(sprite->pictureFile())) return;
        float seen = area(common(box, {level.toLocal({0, 0}), level.toLocal(DesignSize)}));
        if (seen > 0 && opacity > 0) scenery[&node] = {sprite->pictureFile(), box, seen, opacity};
    } else if (auto particles = dynamic_cast<const Particles*>(&node)) {
        constexpr Vec2 reach{150, 150};
        if (particles->emitting() && particles->living() > 0 && opacity > 0)
            scenery[&node] = {particles->recipe.picture, {box.low - reach, box.high + reach}};
    }
    for (auto& child : node.children()) look(level, *child, node.fadesChildren ? opacity : light, scenery);
}

Scenery sceneryOf(const Level& level) {
    Scenery scenery;
    look(level, level, 1, scenery);
    return scenery;
}

Level& openLevel(const std::string& number) {
    stage().show(createScene(number));
    auto level = currentLevel();
    if (!level) throw std::runtime_error("not a level: " + number);
    return *level;
}

Vec2 onScreen(const Screen& screen, const Level& level, Vec2 place) {
    Vec2 at = level.toStage(place);
    return {at.x / DesignSize.x * static_cast<float>(screen.width),
            (1 - at.y / DesignSize.y) * static_cast<float>(screen.height)};
}
