// The title screen.
#pragma once

#include "screens/counter_bar.h"
#include "ui/screen_layer.h"

class FreeGift;
class SettingsPopup;

class MainScreen : public ScreenLayer {
public:
    static std::unique_ptr<Scene> createScene();

    MainScreen();
    void update(float seconds) override;
    void backKey() override;

private:
    Button& addButton(const std::string& picture, Vec2 place, std::function<void()> tapped,
                      const std::string& sound = "ToolTapSFX.mp3");
    void addCharacter();
    void addTitle();
    void addPlayButton();
    void addPromotion();
    void openGift();

    MessagePopup& message;
    SettingsPopup& settings;
    CounterBar counters;
    FreeGift& gift;
};
