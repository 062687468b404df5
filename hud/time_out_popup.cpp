#include "hud/time_out_popup.h"

#include "helpers/lettering.h"
#include "ui/screen_layer.h"

TimeOutPopup::TimeOutPopup(const Choices& choices)
    : Popup("LF_Popup.png", {512, 400}, isWide() ? .97f : 1),
      noThanksButton(addChoice("LC_NoThanks.png", {200, -30}, choices.leave, 0)) {
    Button& coinContinueButton = addChoice("LF_CoinB.png", {270, 135}, choices.payCoins);
    write(coinContinueButton, std::to_string(ContinuePrice), {82, 25}, {.size = 35, .color = PanelText});
    write(panel, "Watch a video ad to continue playing with 60 extra seconds", {200, 240},
          {.font = PanelFont, .size = 30, .color = PanelText, .area = {325, 125}}).resize(.9f);

    Button& videoContinueButton = addChoice("LF_Cont.png", {200, 60}, choices.watchVideo);
    videoContinueButton.act().forever(Act().scaleTo(1, 1).scaleTo(.95f, 1));
    write(videoContinueButton, "Continue", {87, 27}, buttonText(25));

    noThanksButton.opacity = 0;         // only its label is seen
    write(noThanksButton, "No Thanks", noThanksButton.middle(), buttonText(45));

    Button& videoOfferButton = addChoice("LF_VidBtn_T.png", {125, 135}, choices.watchVideo);
    Act wiggle = Act().turnBy(-5, .15f).turnBy(10, .3f).turnBy(-5, .15f);
    videoOfferButton.act().forever(Act().scaleTo(1.1f, .5f).times(3, wiggle).scaleTo(1, .5f));
}

// The way out of the level comes late, every time: first the player sees how to play on.
void TimeOutPopup::opening() {
    noThanksButton.stopAll();
    noThanksButton.resize(0);
    noThanksButton.act().then(comeAfter(3)).scaleTo(.8f, .25f);
}
