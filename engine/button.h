// A picture that can be tapped. One finger acts at a time: a tap ends what others have begun elsewhere.
#pragma once

#include <functional>

#include "engine/sprite.h"

class Button : public Sprite {
public:
    explicit Button(const std::string& file, std::function<void()> tapped = {});

    std::function<void()> tapped;       // when the finger is lifted on it; without it, only a picture
    bool atOnce = false;                // ... or already when the finger is put on it
    float emptySides = 0;               // so much of the picture is deaf on its left, and on its right

    bool touchBegan(const Touch& touch) override;
    void touchEnded(const Touch& touch) override;

private:
    bool covers(Vec2 onStage) const;
    void tap();
};
