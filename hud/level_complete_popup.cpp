#include "hud/level_complete_popup.h"

#include "helpers/lettering.h"
#include "helpers/sprite_helper.h"

LevelCompletePopup::LevelCompletePopup(const Choices& choices)
    : Popup("LC_Popup.png"),
      doubleCoinsButton(addChoice("LF_Cont.png", {200, 140}, choices.doubleCoins)),
      levelButton(addChoice("UI_LevelBtn.png", {115, 60}, choices.levelList, 0)),
      replayButton(addChoice("UI_ReplayBtn.png", {200, 60}, choices.replay, 0)),
      nextButton(addChoice("UI_NextBtn.png", {285, 60}, choices.next, 0)),
      stars{&SH.GetSprite(panel, 0, "LC_Star1.png", {110, 330}), &SH.GetSprite(panel, 0, "LC_Star2.png", {195, 345}),
            &SH.GetSprite(panel, 0, "LC_Star3.png", {275, 330})} {
    Sprite& rays = SH.GetSprite(panel, 1.75f, "LC_BackRays.png", {195, 385}, -1);
    rays.act().forever(Act().turnBy(360, 5));
    doubleCoinsButton.act().forever(Act().scaleTo(.9f, 1).scaleTo(1, 1));
    write(doubleCoinsButton, "Continue", {87, 27}, buttonText(25));
    write(panel, "Level Up", {205, 245}, {.font = PanelFont, .size = 45, .color = PanelText});
    write(panel, "You've earned 250 coins\nWatch Video For 2x Coins", {200, 195},
          {.font = PanelFont, .size = 17, .color = PanelText});
}

void LevelCompletePopup::show(int earned) {
    act().wait(1).call([this] { open(.75f, .5f); }).wait(.5f).call([this, earned] { celebrate(earned); });
    levelButton.act().then(comeAfter(3)).scaleTo(.7f, .5f, backOut);
    replayButton.act().then(comeAfter(3.5f)).scaleTo(.7f, .5f, backOut);
    nextButton.act().then(comeAfter(4)).scaleTo(.7f, .5f, backOut);
}

void LevelCompletePopup::celebrate(int earned) {
    SH.PlaySimpleEffect("GameWon.mp3");
    Particles& confetti = panel.add(std::make_unique<Particles>("CompToolPar.plist"), 100);
    confetti.position = panel.middle();
    for (int i = 0; i < earned; ++i) stars[i]->act().wait(.5f + .25f * static_cast<float>(i)).scaleTo(1, .25f, backOut);
}
