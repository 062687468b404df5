// The time is up: a minute more for coins or for a video, or back to the level list.
#pragma once

#include "ui/popup.h"

constexpr int ContinuePrice = 500;

class TimeOutPopup : public Popup {
public:
    struct Choices {
        std::function<void()> payCoins, watchVideo, leave;
    };
    explicit TimeOutPopup(const Choices& choices);

private:
    void opening() override;

    Button& noThanksButton;
};
