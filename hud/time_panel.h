// The time that is left for the level.
#pragma once

#include <functional>

#include "engine/label.h"
#include "engine/sprite.h"

class TimePanel : public Sprite {
public:
    explicit TimePanel(std::function<void()> timeIsUp);

    // The first second is a whole one. Asking again for what is already so changes nothing.
    void run(bool on);
    void addMinute();                   // the panel shows it with the next second
    void showTime();

    int elapsedSeconds = 0;

private:
    void Timer();

    int minutes = 3, seconds = 0;
    Label& timerLabel;
    std::function<void()> timeIsUp;
};
