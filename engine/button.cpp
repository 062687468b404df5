#include "engine/button.h"

#include "engine/stage.h"

Button::Button(const std::string& file, std::function<void()> tapped) : Sprite(file), tapped(std::move(tapped)) {
    listens = swallows = true;
}

static bool covers(const Node& node, Vec2 onStage) { return Rect{{0, 0}, node.size}.contains(node.toLocal(onStage)); }

bool Button::touchBegan(const Touch& touch) {
    if (!tapped || !covers(*this, touch.at)) return false;
    if (atOnce) tap();
    return true;
}

void Button::touchEnded(const Touch& touch) {
    if (!atOnce && covers(*this, touch.at)) tap();
}

void Button::tap() {
    stage().cancelTouches();
    tapped();
}
