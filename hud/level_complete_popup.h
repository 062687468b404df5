// The stars and coins that a level has brought, and where to go from here.
#pragma once

#include <array>

#include "ui/popup.h"

class LevelCompletePopup : public Popup {
public:
    struct Choices {
        std::function<void()> levelList, replay, next, doubleCoins;
    };
    explicit LevelCompletePopup(const Choices& choices);

    static constexpr float UpAfter = 1.75f;     // seconds after show()
    void show(int stars);

private:
    void celebrate(int stars);

    Button &doubleCoinsButton, &levelButton, &replayButton, &nextButton;
    std::array<Sprite*, 3> stars;
};
