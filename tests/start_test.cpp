#include "app/start.h"

#include <ctime>

#include <gtest/gtest.h>

#include "tests/test_game.h"

namespace {

TEST(Start, FirstLaunchGivesTheFirstCoinsAndNoStars) {
    TestGame game;
    openStore(":memory:");                      // nothing is saved yet
    startGame(1920, 1080);
    EXPECT_EQ(COINCOUNT, 500);
    EXPECT_EQ(HINTCOUNT, -1);
    EXPECT_EQ(LIFECOUNT, -1);
    EXPECT_EQ(MUSIC, 1);
    EXPECT_EQ(EFFECTFLAG, 1);
    EXPECT_FALSE(store().getBool("HINTACTIVE"));
    EXPECT_TRUE(audio().playing(BGSNDVAL));
    EXPECT_EQ(stage().scene()->name, "MainScreen");
}

TEST(Start, LaterLaunchesKeepWhatThePlayerHas) {
    TestGame game;
    prepareGame(1920, 1080);
    audio().stopAll();
    save(COINCOUNT, "COINCOUNT", 1250);
    saveSwitch("MUSIC", false);
    saveSwitch("EFFECTFLAG", false);
    store().setInt("STARCOUNT7", 3);
    store().setInt("STARCOUNT77", 2);
    COINCOUNT = MUSIC = EFFECTFLAG = -5;
    audio().switchEffects(true);                // as it is when the program starts

    prepareGame(1920, 1080);
    EXPECT_EQ(COINCOUNT, 1250);
    EXPECT_EQ(MUSIC, 0);
    EXPECT_EQ(store().getInt("STARCOUNT7"), 3);
    EXPECT_EQ(store().getInt("STARCOUNT77"), 2);
    EXPECT_EQ(audio().loopsPlaying(true), 0);
    EXPECT_EQ(EFFECTFLAG, 0);
    EXPECT_EQ(audio().effect("ToolTapSFX.mp3"), 0) << "effects are heard although they were switched off";
}

TEST(Start, OnlyANewDayCountsLevelsForTheRatingAfresh) {
    std::time_t now = std::time(nullptr);
    std::tm today = *std::localtime(&now);
    struct {
        const char* latest;
        int day, month, year, countAfterwards;
    } const cases[] = {
        {"today", 0, 0, 0, 2},
        {"another day", 1, 0, 0, 0},
        {"the same day of another month", 0, 1, 0, 0},
        {"the same day a year ago", 0, 0, 1, 0},
    };
    for (auto& test : cases) {
        SCOPED_TRACE(test.latest);
        TestGame game;
        prepareGame(1024, 768);
        store().setInt("DAY", today.tm_mday - test.day);
        store().setInt("MONTH", today.tm_mon - test.month);
        store().setInt("YEAR", today.tm_year - test.year);
        save(RATELEVELCOUNT, "RATELEVELCOUNT", 2);
        prepareGame(1024, 768);
        EXPECT_EQ(RATELEVELCOUNT, test.countAfterwards);
        EXPECT_EQ(store().getInt("RATELEVELCOUNT"), test.countAfterwards);
        EXPECT_EQ(store().getInt("DAY"), today.tm_mday);
        EXPECT_EQ(MONTH, today.tm_mon);
        EXPECT_EQ(YEAR, today.tm_year);
    }
}

TEST(Start, ScreenShapes) {
    struct {
        int width, height;
        bool wide, veryWide;
    } const cases[] = {
        {1024, 768, false, false}, {2048, 1536, false, false}, {1000, 1000, false, false}, {1500, 1000, true, false},
        {1920, 1080, true, false}, {1080, 1920, true, false},  {1900, 1000, true, false},  {2280, 1200, true, false},
        {2160, 1080, false, true}, {2340, 1080, false, true},  {1080, 2340, false, true},
    };
    for (auto& test : cases) {
        SCOPED_TRACE(std::to_string(test.width) + "x" + std::to_string(test.height));
        TestGame game;
        prepareGame(test.width, test.height);
        EXPECT_EQ(IPhone5, test.wide);
        EXPECT_EQ(IPhone10, test.veryWide);
    }
}

TEST(Background, StopsTheClockAndTheMusicBeginsAnew) {
    TestGame game;
    startGame(1920, 1080);
    int musicBefore = BGSNDVAL;
    goToBackground();
    double moment = stage().moment();
    game.play(1);
    EXPECT_EQ(stage().moment(), moment);
    EXPECT_EQ(audio().loopsPlaying(true), 0);
    comeToForeground();
    game.play(1);
    EXPECT_GT(stage().moment(), moment);
    EXPECT_NE(BGSNDVAL, musicBefore);
    EXPECT_EQ(audio().loopsPlaying(true), 1);

    comeToForeground();                         // told twice
    EXPECT_EQ(audio().loopsPlaying(true), 1);

    saveSwitch("MUSIC", false);
    goToBackground();
    comeToForeground();
    EXPECT_EQ(audio().loopsPlaying(true), 0);
}

}  // namespace
