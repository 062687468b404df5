// What lies on top of every level: lives, hints, the countdown, coins, and all pop-ups.
#pragma once

#include <array>
#include <optional>

#include "ui/counter_panels.h"

class LevelCompletePopup;
class MessagePopup;
class NotEnoughCoinsPopup;
class Popup;
class RatePopup;
class SettingsPopup;
class ShopScreen;
class TimeOutPopup;
class TimePanel;

class TopPanel : public Layer {
    CounterPanels counters;

public:
    TopPanel();

    // ---- for the level
    void ShowLCPop(int levelScore);     // the level is complete
    // An intro that is to cost no time stops the countdown, and starts it when it ends.
    void StartTimer();
    void StopTimer();
    float lowerEdge() const { return settingsButton.box().low.y; }      // of its buttons
    // A pop-up or the shop lies over the level: a touch that begins does nothing there.
    bool coversLevel() const;

    Sprite& hintPanel = counters.hintPanel;     // the level answers its taps
    // The arrow that shows where something is to be done. While it shows, there is no other hint.
    bool hintReady() const;
    void showHint(Vec2 place);
    void clearHint();

    void ShowLFPop();                   // the time is up
    static void ReplayReplace();        // starts level LEVELNO

    void update(float seconds) override;

private:
    // What a video was asked for here, beside its coins.
    enum class Reward { None, DoubleCoins, MoreTime };

    void openSettings();
    void openShop();
    void shopHasClosed();
    bool timeRuns() const;

    // ---- the time is up
    void buyMoreTime();
    void playOn();

    // ---- the level is complete
    void completeIfDue();
    void startNextLevel(float afterSeconds);
    void goToLevelList(float afterSeconds);
    void leave(float afterSeconds, const std::function<void()>& goOn);

    // ---- videos
    void askForVideo(Reward, Popup& asking);
    void grant(Reward);

    TimePanel& timePanel;
    Button& settingsButton;
    SettingsPopup& settingsPopup;
    TimeOutPopup& timeOutPopup;
    LevelCompletePopup& levelCompletePopup;
    MessagePopup& messagePopup;
    NotEnoughCoinsPopup& notEnoughCoinsPopup;
    const std::array<Popup*, 5> popups;
    RatePopup& ratePopup;
    ShopScreen& shopScreen;

    bool introRuns = false;             // the level has stopped the countdown
    bool stoppedOffline = false;        // a tap on the coins without a network has, until settings or shop are opened
    bool timedOut = false;              // until the player goes on
    bool levelComplete = false;
    std::optional<int> deferredScore;   // of a completion that waits for the time-out or the shop to pass
    Reward pendingReward = Reward::None;
};
