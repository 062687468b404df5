// The coin shop, which lies over a screen or a level. While it is open SHOPENABLE is set and its host rests; once it
// has closed ISSHOPRETURN is set, until the host has shown its counters anew.
#pragma once

#include "screens/message_popup.h"

class ShopScreen : public Layer {
public:
    // Coins that are earned fly to the target.
    explicit ShopScreen(Vec2 coinTarget);

    void ShowShop();

    bool touchBegan(const Touch&) override;
    void update(float seconds) override;

private:
    void openGift();
    void payGift();
    void leaveAfter(float seconds);

    Popup& coinPage;
    MessagePopup& message;
    const Vec2 coinTarget;
    bool waitsForReward = false;
};
