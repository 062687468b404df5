#include "hud/not_enough_coins_popup.h"

#include "helpers/lettering.h"
#include "helpers/sprite_helper.h"

NotEnoughCoinsPopup::NotEnoughCoinsPopup(const std::function<void()>& buyNow, const std::function<void()>& decline)
    : Popup("MsgPop.png") {
    SH.GetSprite(panel, 1, "MsgNoCoins.png", {250, 130});
    Button& buyNowButton = addButton("MsgOkay.png", {250, 135}, [this, buyNow] { vanish(); buyNow(); });
    write(buyNowButton, "Buy Now", buyNowButton.middle(), buttonText(33, {36, 89, 20}));
    Button& declineButton = addButton("MsgOkay.png", {250, 60}, [this, decline] { vanish(); decline(); });
    declineButton.opacity = 0;          // only its label is seen
    write(declineButton, "No Thanks", declineButton.middle(), {.font = PanelFont, .size = 27, .color = {112, 51, 27},
                                                               .underlined = true});
    write(panel, "BUY", {243, 468},
          {.font = PanelFont, .size = 40, .outline = Orange, .outlineWidth = 1, .shadow = {2, -2}});
    write(panel, "You don't have enough coins. Do you want to buy from shop?", {250, 285},
          {.font = PanelFont, .size = 40, .color = PanelText, .area = {450, 275}});
}
