#include "ui/free_gift.h"

#include "helpers/sprite_helper.h"

static Act shake() { return Act().moveBy({7, 0}, .05f).moveBy({-14, 0}, .1f).moveBy({7, 0}, .05f); }

static void hop(Sprite& part) {
    part.act().forever(Act().scaleTo({.95f, 1.05f}, 1).also().hop(50, 1)
                            .scaleTo(1, 1).also().hop(50, 1).then(shake()));
}

static void rattle(Sprite& part, float height) { part.act().forever(Act().hop(height, 2, 2).then(shake())); }

FreeGift::FreeGift(Vec2 place, std::function<void()> tapped)
    : backOfBox(SH.GetSprite(*this, 1, "Shop_Gift_2.png", {0, 0})),
      bag(SH.GetSprite(*this, 1, "Shop_Gift_1.png", {0, 50})),
      frontOfBox(SH.GetSprite(*this, 1, "Shop_Gift_3.png", {0, 5})),
      tapped(std::move(tapped)) {
    position = place;
    listens = swallows = true;
    rattle(backOfBox, 10);
    rattle(frontOfBox, 15);
    hop(bag);
    hop(SH.GetSprite(*this, 1, "MS_VidIcon.png", {0, 50}));
}

bool FreeGift::touchBegan(const Touch& touch) {
    Vec2 point = toLocal(touch.at);
    auto isHit = [point](const Sprite& part) { return part.box().contains(point); };
    if (!isHit(backOfBox) && !isHit(bag) && !isHit(frontOfBox)) return false;
    tapped();
    return true;
}
