// Switches music and effects on and off.
#pragma once

#include "ui/popup.h"

class SettingsPopup : public Popup {
public:
    SettingsPopup();

private:
    struct Switch {
        // Bound to the flag itself, not to a copy, so each redraw sees its current value; the flag
        // must outlive the pop-up.
        const int& on;
        std::string pictures;           // 1 on, 2 off
        Button& button;
        Sprite& tick;
    };
    void addSwitch(const int& on, const std::string& key, const std::string& pictures, float height);
    void opening() override { showSettings(); }
    void showSettings();

    std::vector<Switch> switches;
};
