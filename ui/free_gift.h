// A gift box with a hopping bag of coins: coins for a video.
#pragma once

#include "engine/sprite.h"

constexpr int GiftCoins = 500;

class FreeGift : public Node {
public:
    FreeGift(Vec2 place, std::function<void()> tapped);

    Vec2 bagPlace() const { return position + bag.position; }
    bool touchBegan(const Touch&) override;

private:
    Sprite &backOfBox, &bag, &frontOfBox;
    std::function<void()> tapped;
};
