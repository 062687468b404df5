#include "game/game_state.h"

#include <memory>
#include <utility>

#include "bridge/custom_class.h"
#include "engine/audio.h"
#include "engine/stage.h"
#include "engine/store.h"

int LEVELNO = 1;
int MUSIC = 1, EFFECTFLAG = 1;
int COINCOUNT = 0, SCORECOUNT = 0;
int HINTCOUNT = 0, LIFECOUNT = 0;
bool IPhone5 = false, IPhone10 = false;
bool SHOPENABLE = false, ISSHOPRETURN = false;
bool ISNETWORK = false, ISREWARDLOADED = false;
int REWARDCOINS = 0;
int RATELEVELCOUNT = 0;
bool ISRATEACTIVE = false;
int DAY = 0, MONTH = 0, YEAR = 0;
int BGSNDVAL = 0;
int MapCounter = 0, LevelCounter = 0;
int PROMOVAL = 0;
std::array<std::string, 10> PromoUrl;

static std::unique_ptr<Store> opened;

Store& store() { return *opened; }

// They leave alone what the player has already.
static void writeFirstValues() {
    constexpr int levelsWithStars = 200;
    constexpr std::pair<const char*, int> firstValues[] = {
        {"FIRSTTIME", true}, {"SECONDTIME", true}, {"HINTACTIVE", false}, {"FIRSTLOGINOFDAY", false},
        {"MUSIC", 1}, {"EFFECTFLAG", 1}, {"HINTCOUNT", -1}, {"COINCOUNT", 500}, {"LIFECOUNT", -1},
        {"SCORECOUNT", 0}, {"LEVELCOUNT", 0},
    };
    for (auto& [key, value] : firstValues) store().setDefault(key, value);
    for (int level = 1; level <= levelsWithStars; ++level) store().setDefault("STARCOUNT" + std::to_string(level), 0);
}

void openStore(const std::string& file) {
    opened.reset();                     // the same file may be opened again
    opened = std::make_unique<Store>(file);
    writeFirstValues();
}

// The saved game may have been found only now, with other numbers and switches.
static void flushAndReload() {
    store().flush();
    reloadCounters();
    loadSettings();
}

void save(int& counter, const std::string& key, int value) {
    store().setInt(key, value);
    flushAndReload();
    counter = store().getInt(key);
}

void saveSwitch(const std::string& key, bool on) {
    store().setBool(key, on);
    flushAndReload();
}

bool showVideo(int coins) {
    if (!ISNETWORK || !ISREWARDLOADED) return false;
    REWARDCOINS = coins;
    CustomClass::ShowAdmobRewarded();
    stage().ignoreSecondTap();          // until the video is seen
    return true;
}

int payReward() {
    int coins = std::exchange(REWARDCOINS, 0);
    if (coins > 0) save(COINCOUNT, "COINCOUNT", COINCOUNT + coins);
    return coins;
}

void reloadCounters() {
    HINTCOUNT = store().getInt("HINTCOUNT");
    COINCOUNT = store().getInt("COINCOUNT");
    LIFECOUNT = store().getInt("LIFECOUNT");
}

void loadSettings() {
    EFFECTFLAG = store().getInt("EFFECTFLAG");
    audio().switchEffects(EFFECTFLAG);
    MUSIC = store().getInt("MUSIC");
    if (!MUSIC) audio().stop(BGSNDVAL);
    else if (!audio().playing(BGSNDVAL)) PlaySoundBG();
}

void PlaySoundBG() {
    if (MUSIC == 1) BGSNDVAL = audio().music("BGSound.mp3");
}

static bool ended = false;
void endGame() { ended = true; }
bool hasEnded() { return ended; }
