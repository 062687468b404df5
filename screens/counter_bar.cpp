#include "screens/counter_bar.h"

#include "bridge/ad_helper.h"
#include "game/game_state.h"
#include "helpers/sprite_helper.h"
#include "ui/shop_screen.h"

CounterBar::CounterBar(Node& screen, const CounterPlaces& places, MessagePopup& message)
    : CounterPanels(screen, places),
      message(message),
      shopScreen(screen.add(std::make_unique<ShopScreen>(), 100)) {
    coinsPanel.tapped = [this] {
        press(coinsPanel, "ButtonTapSFX.mp3");
        openShop();
    };
    // There are always enough lives and hints, so that these two have nothing to sell.
    livesPanel.tapped = hintPanel.tapped = [&message] {
        SH.PlaySimpleEffect("ButtonTapSFX.mp3");
        if (!ISNETWORK) message.show(NoNetwork);
    };
}

void CounterBar::openShop() {
    if (ISNETWORK) shopScreen.ShowShop();
    else message.show(NoNetwork);
}

void CounterBar::update(Vec2 gift) {
    if (std::exchange(ISSHOPRETURN, false)) refresh();
    if (!AdHelper::GetReward() || payReward() == 0) return;
    fillCoins(SHOPENABLE ? MiddleOfScreen : gift, .5f);
    message.close();
    shopScreen.leaveWithCoins();
}
