#include "hud/top_panel.h"

#include "bridge/ad_helper.h"
#include "bridge/connectivity.h"
#include "bridge/custom_class.h"
#include "engine/audio.h"
#include "engine/stage.h"
#include "engine/store.h"
#include "game/game_state.h"
#include "game/level_list.h"
#include "helpers/sprite_helper.h"
#include "hud/level_complete_popup.h"
#include "hud/not_enough_coins_popup.h"
#include "hud/rate_popup.h"
#include "hud/time_out_popup.h"
#include "hud/time_panel.h"
#include "screens/sub_level_screen.h"
#include "ui/screen_layer.h"
#include "ui/settings_popup.h"
#include "ui/shop_screen.h"

constexpr int HintArrow = 1000;
constexpr int LevelReward = 250;
constexpr int ShopZ = 101, PopupZ = 105, RatePopupZ = 5000;      // over the hint's arrow

// ---- set-up

// The panel is deaf until the player has found the way through the map or a level list.
static void whenTouched(Button& button, std::function<void()> what) {
    button.atOnce = true;
    button.tapped = [&button, what = std::move(what)] {
        if (!store().getBool("HINTACTIVE")) return;
        press(button);
        what();
    };
}

TopPanel::TopPanel()
    : counters(*this, {.lives = topPlace(150, 50), .hints = topPlace(265, 165), .coins = topPlace(930, 1030)}),
      timePanel(add(std::make_unique<TimePanel>([this] { ShowLFPop(); }))),
      settingsButton(add(std::make_unique<Button>("MS_Setting.png"))),
      settingsPopup(add(std::make_unique<SettingsPopup>(), PopupZ)),
      timeOutPopup(add(std::make_unique<TimeOutPopup>(TimeOutPopup::Choices{
          .payCoins = [this] { buyMoreTime(); },
          .watchVideo = [this] { askForVideo(Reward::MoreTime, timeOutPopup); },
          .leave = [this] { goToLevelList(0); }}), PopupZ)),
      levelCompletePopup(add(std::make_unique<LevelCompletePopup>(LevelCompletePopup::Choices{
          .levelList = [this] { counters.refresh(); goToLevelList(.35f); },
          .replay = [this] { counters.refresh(); ReplayReplace(); },
          .next = [this] { counters.refresh(); startNextLevel(.35f); },
          .doubleCoins = [this] { askForVideo(Reward::DoubleCoins, levelCompletePopup); }}), PopupZ)),
      messagePopup(add(std::make_unique<MessagePopup>("ToolTapSFX.mp3"), PopupZ)),
      notEnoughCoinsPopup(add(std::make_unique<NotEnoughCoinsPopup>([this] { openShop(); }, [this] { ShowLFPop(); }),
                              PopupZ)),
      popups{&settingsPopup, &timeOutPopup, &levelCompletePopup, &messagePopup, &notEnoughCoinsPopup},
      ratePopup(add(std::make_unique<RatePopup>(), RatePopupZ)),
      shopScreen(add(std::make_unique<ShopScreen>(), ShopZ)) {
    timePanel.position = topPlace(760, 860);
    settingsButton.position = topPlace(50, -50);
    whenTouched(settingsButton, [this] { openSettings(); });
    whenTouched(counters.coinsPanel, [this] { openShop(); });
    settingsPopup.addChoice("UI_LevelBtn.png", {140, 45}, [this] { goToLevelList(.35f); }, .7f);
    settingsPopup.addChoice("UI_ReplayBtn.png", {240, 45}, ReplayReplace, .7f);
    updateEveryTick();
}

// ---- the HUD

void TopPanel::StopTimer() { introRuns = true; }
void TopPanel::StartTimer() { introRuns = stoppedOffline = false; }

bool TopPanel::timeRuns() const {
    return !introRuns && !stoppedOffline && !timedOut && !levelComplete && !SHOPENABLE &&
           std::none_of(popups.begin(), popups.end(), [](Popup* popup) { return popup->isUp(); });
}

bool TopPanel::coversLevel() const {
    return SHOPENABLE || std::any_of(popups.begin(), popups.end(), [](Popup* popup) { return popup->isSeen(); });
}

bool TopPanel::hintReady() const { return !child(HintArrow); }

// It stands where there is room for it: usually to the right above the place.
void TopPanel::showHint(Vec2 place) {
    constexpr Vec2 room{80, 140};
    bool fitsBeside = place.x + room.x < toLocal(DesignSize).x, fitsAbove = place.y + room.y < lowerEdge();
    SH.SetJumpIndication(*this, place, HintArrow, 0, {fitsBeside ? 1.f : -1, fitsAbove ? 1.f : -1});
}

void TopPanel::clearHint() { SH.ClearIndication(*this, HintArrow); }

void TopPanel::openSettings() {
    stoppedOffline = false;
    settingsPopup.open();
}

void TopPanel::openShop() {
    if (ISNETWORK) {
        shopScreen.ShowShop();
    } else {
        stoppedOffline = true;
        messagePopup.show(NoNetwork, [this] {
            if (timedOut) ShowLFPop();
        });
    }
}

void TopPanel::shopHasClosed() {
    counters.refresh();
    stoppedOffline = false;
    if (timedOut) ShowLFPop();
    completeIfDue();
}

void TopPanel::update(float) {
    timePanel.run(timeRuns());
    if (AdHelper::GetReward()) grant(std::exchange(pendingReward, Reward::None));
    if (SHOPENABLE) return;
    if (std::exchange(ISSHOPRETURN, false)) shopHasClosed();
    ISNETWORK = isConnectedToInternet();
    ISREWARDLOADED = CustomClass::ISVIDEOLOADED();
}

// ---- the time is up

void TopPanel::ShowLFPop() {
    if (!std::exchange(timedOut, true)) SH.PlaySimpleEffect("GameOver.mp3");
    clearHint();
    timeOutPopup.open();
}

void TopPanel::buyMoreTime() {
    if (COINCOUNT < ContinuePrice) {
        timeOutPopup.vanish();
        notEnoughCoinsPopup.open(.15f, .15f);
        return;
    }
    save(COINCOUNT, "COINCOUNT", COINCOUNT - ContinuePrice);
    counters.refresh();
    timeOutPopup.close(.15f);
    timePanel.addMinute();
    playOn();
}

void TopPanel::playOn() {
    timedOut = stoppedOffline = false;
    completeIfDue();
}

// ---- the level is complete

static int starsFor(int seconds) { return seconds <= 110 ? 3 : seconds <= 150 ? 2 : 1; }

static void keepResult(int score, int stars) {
    const std::string key = "STARCOUNT" + std::to_string(LEVELNO);
    int best = store().getInt(key);
    store().setInt(key, std::max(best, stars));
    if (best == 0) store().setInt("LEVELCOUNT", store().getInt("LEVELCOUNT") + 1);
    store().setInt("COINCOUNT", store().getInt("COINCOUNT") + LevelReward);     // seen once the player leaves
    store().setInt("RATELEVELCOUNT", ++RATELEVELCOUNT);
    save(SCORECOUNT, "SCORECOUNT", store().getInt("SCORECOUNT") + score);       // waits for the disk, once for all
}

void TopPanel::ShowLCPop(int levelScore) {
    deferredScore = levelScore;
    completeIfDue();
}

void TopPanel::completeIfDue() {
    if (!deferredScore || timedOut || SHOPENABLE || acting("leaving")) return;
    levelComplete = true;
    timePanel.run(false);               // at once: it may be about to say that the time is up
    stage().listen(false);
    act().wait(LevelCompletePopup::UpAfter).call([] { stage().listen(true); });
    settingsPopup.close();
    messagePopup.close();
    clearHint();

    int stars = starsFor(timePanel.elapsedSeconds);
    keepResult(*std::exchange(deferredScore, {}), stars);
    levelCompletePopup.show(stars);

    constexpr int levelsBeforeRating = 3;
    ISRATEACTIVE = store().getBool("ISRATEACTIVE");
    if (!ISRATEACTIVE && RATELEVELCOUNT == levelsBeforeRating) ratePopup.show();
}

// ---- ways out of the level

void TopPanel::ReplayReplace() { startLevel(); }

void TopPanel::startNextLevel(float afterSeconds) {
    if (worldOf(LEVELNO) != worldOf(LEVELNO + 1) || LEVELNO == LastLevel) {
        MapCounter = worldOf(LEVELNO);
        LevelCounter = 0;
    }
    ++LEVELNO;
    leave(afterSeconds, ReplayReplace);
}

void TopPanel::goToLevelList(float afterSeconds) {
    float fade = worldOf(LEVELNO) == 1 && !levelComplete ? .5f : .25f;
    leave(afterSeconds, [fade] {
        audio().stopAll();
        PlaySoundBG();
        stage().show(createLevelList(worldOf(LEVELNO)), fade);
    });
}

void TopPanel::leave(float afterSeconds, const std::function<void()>& goOn) {
    stage().listen(false);
    pendingReward = Reward::None;       // a video that ends now only pays its coins
    act("leaving").wait(afterSeconds).call(goOn);
}

// ---- videos

void TopPanel::askForVideo(Reward reward, Popup& asking) {
    if (showVideo(reward == Reward::DoubleCoins ? LevelReward : 0)) {
        pendingReward = reward;
    } else {
        asking.vanish();
        messagePopup.show(ISNETWORK ? NoVideo : NoNetwork, [&asking] { asking.open(); });
    }
}

void TopPanel::grant(Reward reward) {
    bool hasPaid = payReward() > 0;
    if (hasPaid) {
        counters.fillCoins(MiddleOfScreen, SHOPENABLE ? .5f : 1);
        shopScreen.leaveWithCoins();
    }
    if (reward == Reward::DoubleCoins) {
        messagePopup.close();
        startNextLevel(1.5f);
    } else if (reward == Reward::MoreTime && !hasPaid && !levelComplete) {
        if (timedOut)
            for (Popup* popup : popups) popup->vanish();
        timePanel.addMinute();
        timePanel.act().scaleTo(1.1f, .25f).call([this] {
            timePanel.showTime();
            playOn();
        }).scaleTo(1, .25f);
    }
}
