/*
 * Builds a panel whose two switches each tie a flag to a button and a tick. A tap saves the
 * opposite value under the flag's key, then showSettings redraws both rows from the flags
 * themselves, not from the value just saved.
 */
#include "ui/settings_popup.h"

#include "game/game_state.h"
#include "helpers/sprite_helper.h"

static const char* const Click = "ToolTapSFX.mp3";

SettingsPopup::SettingsPopup() : Popup("Stng_Pop.png", MiddleOfScreen, 1.3f) {
    // The pictures named after music belong to the effects, and those named after sound to the music.
    addSwitch(EFFECTFLAG, "EFFECTFLAG", "Stng_Music_%d.png", 232);
    addSwitch(MUSIC, "MUSIC", "Stng_Sound_%d.png", 160);
    addButton("Stng_Cls.png", {325, 325}, [this] {
        SH.PlaySimpleEffect(Click);
        close();
    }, .9f);
}

void SettingsPopup::addSwitch(const int& on, const std::string& key, const std::string& pictures, float height) {
    Button& button = addButton(numbered(pictures, 1), {225, height}, [this, &on, key] {
        SH.PlaySimpleEffect(Click);
        saveSwitch(key, !on);
        showSettings();
    });
    switches.push_back({on, pictures, button, SH.GetSprite(panel, 1, "Stng_Tick.png", {275, height})});
}

void SettingsPopup::showSettings() {
    for (auto& each : switches) {
        // A flag of 0 gives picture 2 and hides the tick; any other value gives picture 1 and
        // shows it.
        each.button.setPicture(numbered(each.pictures, each.on ? 1 : 2));
        each.tick.visible = each.on;
    }
}
