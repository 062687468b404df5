// Switches music and effects on and off.
#pragma once

#include "screens/popup.h"

class SettingsPopup : public Popup {
public:
    SettingsPopup();

private:
    void showSettings();

    Button &effectsSwitch, &musicSwitch;
    Sprite &effectsTick, &musicTick;
};
