#include "ui/settings_popup.h"

#include "game/game_state.h"
#include "helpers/sprite_helper.h"

static const char* const Click = "ToolTapSFX.mp3";

SettingsPopup::SettingsPopup()
    : Popup("Stng_Pop.png", MiddleOfScreen, 1.3f),
      effectsSwitch(addButton("Stng_Music_1.png", {225, 232}, [this] {
          SH.PlaySimpleEffect(Click);
          switchEffects(!EFFECTFLAG);
          showSettings();
      })),
      musicSwitch(addButton("Stng_Sound_1.png", {225, 160}, [this] {
          SH.PlaySimpleEffect(Click);
          switchMusic(!MUSIC);
          showSettings();
      })),
      effectsTick(SH.GetSprite(panel, 1, "Stng_Tick.png", {275, 232})),
      musicTick(SH.GetSprite(panel, 1, "Stng_Tick.png", {275, 161})) {
    addButton("Stng_Cls.png", {325, 325}, [this] {
        SH.PlaySimpleEffect(Click);
        close();
    }, .9f);
}

void SettingsPopup::showSettings() {
    effectsSwitch.setPicture(EFFECTFLAG ? "Stng_Music_1.png" : "Stng_Music_2.png");
    effectsTick.visible = EFFECTFLAG;
    musicSwitch.setPicture(MUSIC ? "Stng_Sound_1.png" : "Stng_Sound_2.png");
    musicTick.visible = MUSIC;
}
