// What lies on top of every level: lives, hints, the countdown, coins, and all pop-ups.
#pragma once

#include "engine/sprite.h"

class TopPanel : public Layer {
public:
    TopPanel();

    // ---- for the level
    void ShowLCPop(int levelScore);     // the level is complete
    void StartTimer();
    void StopTimer();
    // A pop-up or the shop lies over the level: a touch that begins does nothing there.
    bool coversLevel() const;

    // The arrow that shows where something is to be done. While it shows, there is no other hint.
    bool hintReady() const;
    void showHint(Vec2 place);
    void clearHint();

    void ShowLFPop();                   // the time is up
    static void ReplayReplace();        // starts level LEVELNO

    Sprite& hintPanel;
};
