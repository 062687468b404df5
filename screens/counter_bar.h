// A screen's counters. The coins open the shop, which lies over everything else.
#pragma once

#include "ui/counter_panels.h"
#include "ui/message_popup.h"

class ShopScreen;

class CounterBar : public CounterPanels {
public:
    // The message is shown when there is no network.
    CounterBar(Node& screen, const CounterPlaces& places, MessagePopup& message);

    void openShop();
    // On every tick: the counters follow what the shop and videos have changed. Coins for a video come from the gift.
    void update(Vec2 gift = MiddleOfScreen);

private:
    MessagePopup& message;
    ShopScreen& shopScreen;
};
