#include "engine/button.h"

#include "engine/stage.h"

Button::Button(const std::string& file, std::function<void()> tapped) : Sprite(file), tapped(std::move(tapped)) {
    listens = swallows = true;
}

bool Button::covers(Vec2 onStage) const {
    return Rect{{emptySides, 0}, size - Vec2{emptySides, 0}}.contains(toLocal(onStage));
}

bool Button::touchBegan(const Touch& touch) {
    if (!tapped || !covers(touch.at)) return false;
    if (atOnce) tap();
    return true;
}

void Button::touchEnded(const Touch& touch) {
    if (!atOnce && covers(touch.at)) tap();
}

void Button::tap() {
    stage().cancelTouches();
    tapped();
}
