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

static void writeNoStars(int firstLevel, int lastLevel) {
    for (int level = firstLevel; level <= lastLevel; ++level)
        store().setDefault("STARCOUNT" + std::to_string(level), 0);
}

static void beginFirstGame(const std::tm& today) {
    const std::pair<const char*, int> firstValues[] = {
        {"HINTACTIVE", false}, {"MUSIC", 1}, {"EFFECTFLAG", 1},
        {"DAY", today.tm_mday}, {"MONTH", today.tm_mon}, {"YEAR", today.tm_year}, {"FIRSTLOGINOFDAY", false},
        {"HINTCOUNT", -1}, {"COINCOUNT", 500}, {"LIFECOUNT", -1}, {"SCORECOUNT", 0}, {"LEVELCOUNT", 0},
    };
    for (auto& [key, value] : firstValues) store().setDefault(key, value);
    writeNoStars(1, 50);
    store().setBool("FIRSTTIME", true);     // last: a first launch that was cut short is made up for
    store().flush();
}

static void loadGame() {
    MUSIC = store().getInt("MUSIC");
    EFFECTFLAG = store().getInt("EFFECTFLAG");
    reloadCounters();
    SCORECOUNT = store().getInt("SCORECOUNT");
    DAY = store().getInt("DAY");
    MONTH = store().getInt("MONTH");
    YEAR = store().getInt("YEAR");
}

static void beginNewDay(const std::tm& today) {
    DAY = today.tm_mday, MONTH = today.tm_mon, YEAR = today.tm_year;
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
    if (!store().getBool("FIRSTTIME")) beginFirstGame(today);
    if (!store().getBool("SECONDTIME")) {   // games begun when there were only 50 levels
        writeNoStars(51, 200);
        store().setBool("SECONDTIME", true);
    }
    loadGame();
    if (today.tm_year != YEAR || today.tm_mon != MONTH || today.tm_mday != DAY) beginNewDay(today);
    measureScreen(screenWidth, screenHeight);
    CustomClass::init();
    audio().switchEffects(EFFECTFLAG);
    PlaySoundBG();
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
