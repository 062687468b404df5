#include "hud/time_panel.h"

#include <cstdio>

#include "helpers/lettering.h"
#include "helpers/sprite_helper.h"

constexpr int WarningSeconds = 11;

TimePanel::TimePanel(std::function<void()> timeIsUp)
    : Sprite("PA_TimePanel.png"),
      timerLabel(write(*this, "", {107, middle().y - 3}, {.size = 35, .color = PanelText})),
      timeIsUp(std::move(timeIsUp)) {
    showTime();
}

void TimePanel::run(bool on) {
    if (on == acting("countdown")) return;
    if (on) act("countdown").forever(Act().wait(1).call([this] { Timer(); }));
    else stop("countdown");
}

void TimePanel::addMinute() {
    stop("pulse");
    resize(1);
    if (minutes == 0 && seconds == 0) {
        seconds = 60;
    } else {
        minutes += 1 + seconds / 60;
        seconds %= 60;
    }
}

void TimePanel::Timer() {
    if (seconds > 0) {
        if (minutes == 0 && seconds <= WarningSeconds) {
            SH.PlaySimpleEffect("HO_TimeOut.mp3");
            if (!acting("pulse")) act("pulse").forever(Act().scaleTo(.9f, .5f).scaleTo(1, .5f));
        }
        --seconds;
        ++elapsedSeconds;
    } else if (minutes > 0) {
        --minutes;
        seconds = 59;
    } else {
        stop("pulse");
        resize(1);
        SH.PlaySimpleEffect("HO_TimerStop.mp3");
        timeIsUp();
    }
    showTime();
}

void TimePanel::showTime() {
    char text[16];
    std::snprintf(text, sizeof text, "%02d:%02d", minutes, seconds);
    rewrite(timerLabel, text, 85);
}
