#include "app/start.h"

#include <algorithm>
#include <ctime>

#include "bridge/custom_class.h"
#include "engine/audio.h"
#include "engine/stage.h"
#include "engine/store.h"
#include "game/game_state.h"
#include "game/links.h"
#include "screens/main_screen.h"

static void loadGame() {
    loadSettings();
    reloadCounters();
    SCORECOUNT = store().getInt("SCORECOUNT");
    DAY = store().getInt("DAY");
    MONTH = store().getInt("MONTH");
    YEAR = store().getInt("YEAR");
}

static void beginNewDay(const std::tm& today) {
    DAY = today.tm_mday;
    MONTH = today.tm_mon;
    YEAR = today.tm_year;
    store().setInt("DAY", DAY);
    store().setInt("MONTH", MONTH);
    store().setInt("YEAR", YEAR);
    save(RATELEVELCOUNT, "RATELEVELCOUNT", 0);
}

static void measureScreen(int width, int height) {
    float ratio = static_cast<float>(std::max(width, height)) / static_cast<float>(std::min(width, height));
    IPhone10 = ratio >= 1.9;                // a float of 1.9 lies just below: such a screen is only wide
    IPhone5 = ratio >= 1.5 && !IPhone10;
}

void prepareGame(int screenWidth, int screenHeight) {
    std::time_t now = std::time(nullptr);
    const std::tm today = *std::localtime(&now);
    loadGame();
    if (today.tm_year != YEAR || today.tm_mon != MONTH || today.tm_mday != DAY) beginNewDay(today);
    measureScreen(screenWidth, screenHeight);
    CustomClass::init();
    std::copy(PromotionLinks.begin(), PromotionLinks.end(), PromoUrl.begin() + 1);
}

void startGame(int screenWidth, int screenHeight) {
    prepareGame(screenWidth, screenHeight);
    stage().show(MainScreen::createScene());
}

void goToBackground() {
    stage().cancelTouches();            // nobody will say when the fingers are lifted
    stage().paused = true;
    audio().pauseAll();
    audio().stop(BGSNDVAL);
}

void comeToForeground() {
    audio().stop(BGSNDVAL);             // it may have been started meanwhile
    stage().paused = false;
    audio().resumeAll();
    PlaySoundBG();
}
