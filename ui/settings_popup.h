// Switches music and effects on and off.
#pragma once

#include "ui/popup.h"

class SettingsPopup : public Popup {
public:
    SettingsPopup();

private:
    void opening() override { showSettings(); }
    void showSettings();

    Button &effectsSwitch, &musicSwitch;
    Sprite &effectsTick, &musicTick;
};
