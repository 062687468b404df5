#include "hud/rate_popup.h"

#include "bridge/app_activity.h"
#include "engine/button.h"
#include "engine/stage.h"
#include "game/game_state.h"
#include "helpers/lettering.h"
#include "helpers/sprite_helper.h"
#include "ui/popup.h"

static const char* const Request =
    "If You Enjoy Playing\n Zorvimo, \nWould you mind taking \na moment to rate it? It \nwon’t take more than a \n"
    "minute. Thanks for \nyour support!";

RatePopup::RatePopup() {
    listens = swallows = true;
    resize(0);
    SH.GetSprite(*this, 1, "MsgBG.png", MiddleOfScreen);
    SH.GetSprite(*this, 1, "RatePopup.png", MiddleOfScreen);
    write(*this, Request, {511, 430}, {.font = PlainFont, .size = 25, .color = {165, 42, 42}});
    Button& rateButton = add(std::make_unique<Button>("RatePopupRateUsBtn.png", [this] { rate(); }));
    rateButton.position = {418, 180};
    Button& rateNoButton = add(std::make_unique<Button>("RatePopupNoBtn.png", [this] { close(); }));
    rateNoButton.position = {608, 180};
}

void RatePopup::show() { act().wait(.2f).scaleTo(1, .2f); }

void RatePopup::close() {
    stage().ignoreSecondTap();
    act().scaleTo(0, .2f);
}

void RatePopup::rate() {
    showReview();
    ISRATEACTIVE = true;
    saveSwitch("ISRATEACTIVE", true);
    close();
}
