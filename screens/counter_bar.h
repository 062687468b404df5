// A screen's counters. The coins open the shop, which lies over everything else.
#pragma once

#include "screens/counter_panels.h"

class MessagePopup;
class ShopScreen;

class CounterBar : public CounterPanels {
public:
    // The message is shown when there is no network.
    CounterBar(Node& screen, const CounterPlaces& places, MessagePopup& message);

    void openShop();
    void refreshAfterShop();            // on every tick

private:
    MessagePopup& message;
    ShopScreen& shopScreen;
};
