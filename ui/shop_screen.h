// The coin shop, which lies over a screen or a level. While it is open SHOPENABLE is set and its host rests; once it
// has closed ISSHOPRETURN is set, until the host has shown its counters anew.
#pragma once

#include "engine/stage.h"
#include "ui/message_popup.h"

class ShopScreen : public Layer {
public:
    // On a stage of its own, without a host; closed, as everywhere.
    static std::unique_ptr<Scene> createScene();

    ShopScreen();

    void ShowShop();
    void leaveWithCoins();              // if it is open: a video has paid them, and the host shows how they arrive

    bool touchBegan(const Touch&) override;
    void update(float seconds) override;

private:
    void openGift();
    void leaveAfter(float seconds);

    Popup& coinPage;
    MessagePopup& message;
};
