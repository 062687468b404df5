/*
 * Runs the shop as a coin page and a message that share one way out. ShowShop raises SHOPENABLE
 * and brings up one of the two according to ISNETWORK; leaving goes through leaveAfter, which
 * flips the shared flags after a delay.
 */
#include "ui/shop_screen.h"

#include "bridge/connectivity.h"
#include "bridge/custom_class.h"
#include "game/game_state.h"
#include "helpers/sprite_helper.h"
#include "ui/free_gift.h"
#include "ui/screen_layer.h"

std::unique_ptr<Scene> ShopScreen::createScene() { return sceneOf<ShopScreen>("ShopScreen"); }

ShopScreen::ShopScreen()
    : coinPage(add(std::make_unique<Popup>("Shop_Pop.png"))),
      message(add(std::make_unique<MessagePopup>())) {
    name = "ShopScreen";
    listens = swallows = true;
    updateEveryTick();
    coinPage.panel.add(std::make_unique<FreeGift>(Vec2{90, 90}, [this] { openGift(); }));
    coinPage.addChoice("Shop_Close.png", {905, 485}, [this] {
        coinPage.close();
        leaveAfter(.25f);
    });
}

void ShopScreen::ShowShop() {
    SHOPENABLE = true;
    if (ISNETWORK) coinPage.open();
    else message.show(NoNetwork, [this] { leaveAfter(.25f); });
}

void ShopScreen::leaveAfter(float seconds) {
    // If a .25 second wait is already running, leaveWithCoins drops it and a full .5 begins, so
    // the flags flip once.
    stop("leaving");                    // coins on their way hold it open a little longer
    act("leaving").wait(seconds).call([] {
        SHOPENABLE = false;
        ISSHOPRETURN = true;
    });
}

// Still true during the wait in leaveAfter, when the page may already be gone.
bool ShopScreen::touchBegan(const Touch&) { return SHOPENABLE; }

void ShopScreen::openGift() {
    if (!coinPage.isOpen()) return;
    SH.PlaySimpleEffect("ToolTapSFX.mp3");
    // On true the page stays up, and leaving is left to its close button or leaveWithCoins.
    if (showVideo(GiftCoins)) return;
    coinPage.vanish();
    message.show(ISNETWORK ? NoVideo : NoInternet, [this] { leaveAfter(.25f); });
}

void ShopScreen::leaveWithCoins() {
    if (!SHOPENABLE) return;
    coinPage.vanish();
    message.close();
    leaveAfter(.5f);
}

void ShopScreen::update(float) {
    if (!SHOPENABLE) return;
    ISNETWORK = isConnectedToInternet();
    ISREWARDLOADED = CustomClass::ISVIDEOLOADED();
}
