// The top panel over a level: time, coins, and each pop-up's way in and out.
#include "engine/audio.h"
#include "engine/store.h"
#include "game/level_list.h"
#include "helpers/sprite_helper.h"
#include "tests/hud_game.h"

namespace {

constexpr float UntilTimeIsUp = 181.2f;
constexpr float UntilAllButtonsAreUp = 4.7f;

int storedStars() { return store().getInt("STARCOUNT" + std::to_string(LEVELNO)); }

class EveryScreen : public testing::TestWithParam<Screenshape> {};
INSTANTIATE_TEST_SUITE_P(Hud, EveryScreen, testing::ValuesIn(Screenshapes),
                         [](auto& shape) { return shape.param.name; });

TEST_P(EveryScreen, SettingsOpenSwitchAndClose) {
    HudGame game(GetParam());
    game.tapAndWait("MS_Setting.png");
    EXPECT_TRUE(game.panel->coversLevel());

    game.tap("Stng_Music_1.png");
    EXPECT_EQ(store().getInt("EFFECTFLAG"), 0);
    ASSERT_EQ(audio().loopsPlaying(true), 1) << "no music that could be switched off";
    game.tap("Stng_Sound_1.png");
    EXPECT_EQ(store().getInt("MUSIC"), 0);
    EXPECT_EQ(audio().loopsPlaying(true), 0) << "music is heard although it was switched off";
    EXPECT_FALSE(game.sees("Stng_Tick.png"));
    game.tap("Stng_Music_2.png");
    ASSERT_TRUE(game.sees("Stng_Tick.png")) << "no tick beside the effects, which are on";
    EXPECT_NEAR(game.placeOf("Stng_Tick.png").y, game.placeOf("Stng_Music_1.png").y, 1) << "a tick beside the music";
    game.tap("Stng_Sound_2.png");
    EXPECT_EQ(MUSIC + EFFECTFLAG, 2);
    EXPECT_EQ(audio().loopsPlaying(true), 1);

    game.tapAndWait("Stng_Cls.png");
    EXPECT_FALSE(game.panel->coversLevel());
    EXPECT_FALSE(game.sees("Stng_Pop.png"));
}

TEST_P(EveryScreen, MessageAnswersOnceItIsOpen) {
    HudGame game(GetParam());
    game.phone->online = false;
    game.play(.1f);
    game.tapAndWait("PA_CoinPanel.png", .1f);
    ASSERT_TRUE(game.sees("NO NETWORK"));
    game.tapAndWait("MsgOkay.png");
    EXPECT_TRUE(game.sees("NO NETWORK"));
    game.tapAndWait("MsgOkay.png");
    EXPECT_FALSE(game.sees("NO NETWORK"));
    EXPECT_FALSE(game.panel->coversLevel());
}

TEST_P(EveryScreen, TimeOutLeadsOnThroughTheShopOrBackToTheList) {
    HudGame game(GetParam());
    game.setCoins(499);
    game.play(UntilTimeIsUp);
    game.play(.3f);
    ASSERT_TRUE(game.sees("LF_Popup.png"));
    game.tapAndWait("LF_CoinB.png");
    ASSERT_TRUE(game.sees("BUY"));
    game.tapAndWait("Buy Now");
    ASSERT_TRUE(game.sees("Shop_Pop.png"));
    game.tapAndWait("Shop_Close.png", .7f);
    ASSERT_TRUE(game.sees("LF_Popup.png"));
    game.tapAndWait("LF_CoinB.png");
    game.tapAndWait("No Thanks");
    ASSERT_TRUE(game.sees("LF_Popup.png"));
    EXPECT_EQ(COINCOUNT, 499);
    game.play(3);
    game.tapAndWait("LC_NoThanks.png", 1);
    EXPECT_EQ(stage().scene()->name, "SubLevelScreen1");
    EXPECT_EQ(storedStars(), 0);
}

TEST_P(EveryScreen, LevelCompletePaysAtOnceAndShowsItWhenThePlayerLeaves) {
    struct {
        const char *button, *screen;
        int level;
    } const cases[] = {{"UI_LevelBtn.png", "SubLevelScreen1", 5},
                       {"UI_ReplayBtn.png", "PlayArea", 5},
                       {"UI_NextBtn.png", "PlayArea", 6}};
    for (auto [button, screen, level] : cases) {
        HudGame game(GetParam());
        game.panel->ShowLCPop(900);
        EXPECT_EQ(store().getInt("COINCOUNT"), 750) << "whoever closes the game now has lost them";
        game.play(UntilAllButtonsAreUp);
        EXPECT_TRUE(game.sees("500"));
        Scene* played = stage().scene();
        game.tap(button);
        EXPECT_TRUE(game.sees("750")) << button;
        game.play(.5f);
        EXPECT_EQ(store().getInt("COINCOUNT"), 750) << button;
        EXPECT_EQ(LEVELNO, level) << button;
        EXPECT_NE(stage().scene(), played) << button;
        EXPECT_EQ(stage().scene()->name, screen) << button;
        game.play(1.1f);                        // a level list is deaf until it has turned to its page
        EXPECT_TRUE(stage().listening());
    }
}

TEST_P(EveryScreen, RatingIsAskedForOnceItsTimeHasCome) {
    HudGame game(GetParam());
    for (int completed = 1; completed <= 3; ++completed) {
        game.openLevel();
        game.panel->ShowLCPop(1000);
        game.play(2);
        EXPECT_EQ(game.sees("RatePopup.png"), completed == 3);
    }
    game.tapAndWait("RatePopupNoBtn.png");
    EXPECT_FALSE(game.sees("RatePopup.png"));

    RATELEVELCOUNT = 2;
    game.openLevel();
    game.panel->ShowLCPop(1000);
    game.play(2);
    game.tapAndWait("RatePopupRateUsBtn.png");
    EXPECT_EQ(game.phone->ratings, 1);
    RATELEVELCOUNT = 2;
    game.openLevel();
    game.panel->ShowLCPop(1000);
    game.play(2);
    EXPECT_FALSE(game.sees("RatePopup.png"));
}

// ---- stars, score and coins

TEST(LevelComplete, StarsFollowTheTime) {
    struct {
        float seconds;              // each full minute costs one second that doesn't count
        int stars;
    } cases[]{{112.5f, 3}, {113.5f, 2}, {153.5f, 2}, {154.5f, 1}};
    for (auto [seconds, stars] : cases) {
        HudGame game;
        game.play(seconds - .1f);
        game.panel->ShowLCPop(1000);
        EXPECT_EQ(storedStars(), stars) << seconds;
        game.play(UntilAllButtonsAreUp);
        EXPECT_EQ(game.sees("LC_Star2.png"), stars >= 2);
        EXPECT_EQ(game.sees("LC_Star3.png"), stars == 3);
    }
}

TEST(LevelComplete, KeepsTheBestStarsAndAddsUpTheScore) {
    HudGame game;
    game.panel->ShowLCPop(1000);
    game.openLevel();
    game.play(120);
    game.panel->ShowLCPop(-50);
    EXPECT_EQ(storedStars(), 3);
    EXPECT_EQ(store().getInt("LEVELCOUNT"), 1);
    EXPECT_EQ(store().getInt("SCORECOUNT"), 950);
}

TEST(LevelComplete, NextGoesOnToTheNextWorld) {
    for (auto [level, map] : {std::pair{19, 9}, {20, 1}, {50, 2}, {70, 3}, {LastLevel, 4}}) {
        HudGame game;
        LEVELNO = level, MapCounter = LevelCounter = 9;
        game.panel->ShowLCPop(1000);
        game.play(UntilAllButtonsAreUp);
        game.tap("UI_NextBtn.png");
        EXPECT_EQ(LEVELNO, level + 1);
        EXPECT_EQ(MapCounter, map);
        game.play(1);
    }
    EXPECT_EQ(LEVELNO, LastLevel + 1);
}

TEST(LevelComplete, VideoPaysDoubleAndGoesOn) {
    HudGame game;
    game.panel->ShowLCPop(1000);
    game.play(UntilAllButtonsAreUp);
    game.phone->hasVideo = false;
    game.play(.1f);
    game.tapAndWait("LF_Cont.png");
    ASSERT_TRUE(game.sees("NO VIDEO"));
    game.phone->hasVideo = true;
    game.tapAndWait("MsgOkay.png", .8f);
    game.tapAndWait("LF_Cont.png");
    ASSERT_EQ(game.phone->videosShown, 1);
    EXPECT_EQ(COINCOUNT, 750);

    game.phone->rewards = 1;
    game.play(1.3f);
    EXPECT_TRUE(game.sees("1000"));
    game.tapAndWait("UI_NextBtn.png", 1);       // too late: the next level is on its way
    EXPECT_EQ(store().getInt("COINCOUNT"), 1000);
    EXPECT_EQ(LEVELNO, 6);
}

// The level list, replay and next lie under its upper edge.
TEST(LevelComplete, ASecondTapOnWhatLiesOverItStays) {
    for (std::string button : {"MsgOkay.png", "RatePopupNoBtn.png", "RatePopupRateUsBtn.png"})
        for (float x : {-80.f, 0.f, 80.f}) {
            SCOPED_TRACE(button + ", " + std::to_string(x));
            HudGame game;
            if (button != "MsgOkay.png") RATELEVELCOUNT = 2;
            game.panel->ShowLCPop(1000);
            game.phone->hasVideo = false;
            game.play(UntilAllButtonsAreUp);
            if (button == "MsgOkay.png") game.tapAndWait("LF_Cont.png");
            Vec2 place = game.placeOf(button) + Vec2{x, 30};
            for (int tap = 0; tap < 2; ++tap) {
                game.tap(*stage().scene(), place);
                game.play(.5f);
            }
            EXPECT_TRUE(game.sees("500"));      // the player hasn't left
            game.play(.3f);
            game.tapAndWait("UI_NextBtn.png");  // it answers again
            EXPECT_TRUE(game.sees("750"));
        }
}

// ---- the countdown

TEST(Countdown, RunsOutAndGoesOnForCoins) {
    HudGame game;
    EXPECT_TRUE(game.sees("03:00"));
    game.play(1);
    EXPECT_TRUE(game.sees("02:59"));
    game.play(56.5f);
    EXPECT_EQ(game.find("PA_TimePanel.png")->scale.x, 1) << "the clock warns although there are minutes left";
    game.play(118);
    EXPECT_LT(game.find("PA_TimePanel.png")->scale.x, 1) << "the clock doesn't warn of its last seconds";
    game.play(4.5f);
    EXPECT_TRUE(game.sees("00:00"));
    EXPECT_FALSE(game.panel->coversLevel());
    game.play(1.3f);
    game.tapAndWait("LF_CoinB.png");
    EXPECT_EQ(store().getInt("COINCOUNT"), 0);
    EXPECT_TRUE(game.sees("0")) << "the panel still shows the coins that were paid";
    EXPECT_FALSE(game.panel->coversLevel());
    game.play(.8f);
    EXPECT_TRUE(game.sees("00:59"));
    game.play(61);
    EXPECT_TRUE(game.sees("LF_Popup.png"));
}

// The way out of the level lies where another pop-up has had its button: a second tap there must not find it.
TEST(Countdown, TheWayOutIsOutOfReachWheneverTheTimeOutComesUp) {
    struct {
        const char *first, *thenTwice;
    } cases[]{{"LF_CoinB.png", "No Thanks"}, {"LF_Cont.png", "MsgOkay.png"}};
    for (auto [first, thenTwice] : cases) {
        HudGame game;
        game.setCoins(0);
        game.phone->hasVideo = false;
        game.play(UntilTimeIsUp + 4);
        game.tapAndWait(first);
        Vec2 place = game.placeOf(thenTwice);
        for (int tap = 0; tap < 2; ++tap) {
            game.tap(*stage().scene(), place);
            game.play(.5f);
        }
        EXPECT_EQ(stage().scene()->name, "PlayArea") << thenTwice;
        EXPECT_TRUE(game.sees("LF_Popup.png")) << thenTwice;
        EXPECT_FALSE(game.sees("LC_NoThanks.png")) << thenTwice;
        game.play(3);
        EXPECT_TRUE(game.sees("LC_NoThanks.png")) << thenTwice;
    }
}

TEST(Countdown, GoesOnAfterAVideo) {
    HudGame game;
    game.play(UntilTimeIsUp + .3f);
    for (int tap = 0; tap < 2; ++tap) {
        game.tap("LF_Cont.png");
        game.phone->hasVideo = false;
        game.play(.4f);
    }
    EXPECT_TRUE(game.sees("LF_Popup.png")) << "no video, although it is on its way";
    game.phone->rewards = 1;
    game.play(.5f);
    EXPECT_TRUE(game.sees("00:60"));
    game.play(1);
    EXPECT_TRUE(game.sees("00:59"));
    EXPECT_EQ(COINCOUNT, 500);
}

TEST(Countdown, StandsStillWhileSomethingLiesOverTheLevel) {
    HudGame game;
    game.tapAndWait("MS_Setting.png", 5);
    game.tapAndWait("Stng_Cls.png", 1.2f);
    EXPECT_TRUE(game.sees("02:59"));
    game.tapAndWait("PA_CoinPanel.png", 5);
    game.tapAndWait("Shop_Close.png", 1.5f);
    EXPECT_TRUE(game.sees("02:58"));

    game.phone->online = false;
    game.play(.1f);
    game.tapAndWait("PA_CoinPanel.png");
    game.tapAndWait("MsgOkay.png", 5);
    EXPECT_TRUE(game.sees("02:58"));
    game.tapAndWait("MS_Setting.png");
    game.tapAndWait("Stng_Cls.png", 1.2f);
    EXPECT_TRUE(game.sees("02:57"));
}

TEST(Countdown, IntroHoldsIt) {
    HudGame game;
    game.panel->StopTimer();
    game.tapAndWait("MS_Setting.png");
    game.tapAndWait("Stng_Cls.png", 3);
    EXPECT_TRUE(game.sees("03:00"));
    game.panel->StartTimer();
    game.panel->StartTimer();
    game.play(2.1f);
    EXPECT_TRUE(game.sees("02:58"));

    // The intro ends under a pop-up.
    game.panel->StopTimer();
    game.phone->online = false;
    game.play(.1f);
    game.tapAndWait("PA_CoinPanel.png");
    game.panel->StartTimer();
    game.play(3);
    EXPECT_TRUE(game.sees("02:58"));
    game.tapAndWait("MsgOkay.png", 1.2f);
    EXPECT_TRUE(game.sees("02:57"));
}

TEST(Countdown, NothingStartsItOnceTheLevelIsComplete) {
    HudGame game;
    game.tapAndWait("PA_CoinPanel.png");
    game.panel->ShowLCPop(1000);
    game.tapAndWait("Shop_Close.png");
    game.panel->StartTimer();
    game.play(5);
    EXPECT_TRUE(game.sees("03:00"));
}

TEST(Countdown, RunsAfterTheShopWhateverCameBefore) {
    HudGame game;
    game.phone->online = false;
    game.play(.1f);
    game.tapAndWait("PA_CoinPanel.png");
    game.tapAndWait("MsgOkay.png");
    game.phone->online = true;
    game.play(.1f);
    game.tapAndWait("PA_CoinPanel.png");
    game.tapAndWait("Shop_Close.png", 1.6f);
    EXPECT_TRUE(game.sees("02:59") || game.sees("02:58"));
}

// ---- what comes at the wrong moment

TEST(LateButtons, ComeWithoutHarmWhereAFingerTaps) {
    struct {
        const char* button;
        void (*bringUp)(HudGame&);
    } const cases[] = {
        {"LC_NoThanks.png", [](HudGame& game) { game.play(UntilTimeIsUp); }},
        {"UI_ReplayBtn.png", [](HudGame& game) { game.panel->ShowLCPop(1000), game.play(1.5f); }},
    };
    for (auto& test : cases) {
        HudGame game;
        test.bringUp(game);
        game.play(4);
        const Vec2 place = game.placeOf(test.button);
        game.openLevel();
        test.bringUp(game);
        const Scene* level = stage().scene();
        for (float passed = 0; passed < 4; passed += .2f) {
            game.tap(*stage().scene(), place);
            game.play(.2f);
        }
        EXPECT_EQ(stage().scene(), level) << test.button;
        game.play(1);
        game.tapAndWait(test.button, 1);
        EXPECT_NE(stage().scene(), level) << test.button;
    }
}

TEST(LateButtons, SwallowNoTapsOnceTheirPopupHasGone) {
    struct Field : Node {
        int taps = 0;
        bool touchBegan(const Touch&) override { return ++taps; }
    };
    HudGame game;
    game.play(UntilTimeIsUp);
    game.tapAndWait("LF_CoinB.png");
    Field& field = stage().scene()->add(std::make_unique<Field>());
    field.listens = true;
    for (int taps = 1; taps <= 20; ++taps) {
        game.tap(field, {200, 100});
        game.play(.2f);
        EXPECT_EQ(field.taps, taps);
    }
}

TEST(Rewards, NobodyAskedFor) {
    HudGame game;
    game.phone->rewards = 1;
    game.play(3);
    EXPECT_EQ(game.phone->rewards, 0);
    EXPECT_EQ(COINCOUNT, 500);
    EXPECT_EQ(LEVELNO, 5);

    // The time was bought with coins before the video's reward came.
    game.play(UntilTimeIsUp);
    game.tapAndWait("LF_Cont.png");
    game.tapAndWait("LF_CoinB.png");
    game.panel->ShowLCPop(1000);
    game.phone->rewards = 1;
    game.play(3);
    EXPECT_TRUE(game.sees("LC_Popup.png"));
}

// Half of them were there already; the player goes where he has chosen to.
TEST(Rewards, DoubleTheCoinsOfALevelThatWasLeft) {
    for (const char* way : {"UI_LevelBtn.png", "UI_ReplayBtn.png", "UI_NextBtn.png"})
        for (float later : {.1f, 1.f}) {
            SCOPED_TRACE(way + (", " + std::to_string(later)) + " s");
            HudGame game;
            game.panel->ShowLCPop(1000);
            game.play(UntilAllButtonsAreUp);
            game.tap("LF_Cont.png");
            game.tapAndWait(way, later);
            int level = LEVELNO;
            game.phone->rewards = 1;
            game.play(3);
            EXPECT_EQ(store().getInt("COINCOUNT"), 1000);
            EXPECT_EQ(LEVELNO, level);
        }
}

TEST(Rewards, AddTheMinuteAlsoWhenTheTimeWasBoughtMeanwhile) {
    HudGame game;
    game.play(UntilTimeIsUp + .3f);
    game.tap("LF_Cont.png");
    game.play(.2f);
    game.tapAndWait("LF_CoinB.png", 10.6f);
    ASSERT_TRUE(game.sees("00:50"));
    game.phone->rewards = 1;
    game.play(.5f);
    EXPECT_TRUE(game.sees("01:50") || game.sees("01:49"));

    game.openLevel();                           // its time is its own
    game.play(UntilTimeIsUp + .3f);
    game.tap("LF_Cont.png");
    game.openLevel();
    game.phone->rewards = 1;
    game.play(1.1f);
    EXPECT_TRUE(game.sees("02:59"));
}

TEST(Rewards, PayOnlyWhatWasAskedForLast) {
    HudGame game;
    game.setCoins(0);
    game.play(UntilTimeIsUp + .3f);
    game.tapAndWait("LF_Cont.png");             // a video for more time, which is closed before its end
    game.tapAndWait("LF_CoinB.png");
    game.tapAndWait("Buy Now");
    game.tap("Shop_Gift_1.png");
    game.phone->rewards = 1;
    game.play(1);
    EXPECT_EQ(COINCOUNT, 500);
    EXPECT_TRUE(game.sees("LF_Popup.png"));
    EXPECT_TRUE(game.sees("00:00"));
}

TEST(Rewards, OutliveAnImpatientTap) {
    HudGame game;
    game.panel->ShowLCPop(1000);
    game.play(UntilAllButtonsAreUp);
    game.tap("LF_Cont.png");
    game.phone->hasVideo = false;               // it is being shown
    game.play(.1f);
    game.tapAndWait("LF_Cont.png");
    game.phone->rewards = 1;
    game.play(2);
    EXPECT_EQ(COINCOUNT, 1000);
    EXPECT_EQ(LEVELNO, 6);
}

TEST(Completion, InTheMomentWhenTheTimeIsUp) {
    constexpr float tick = 1.f / Stage::TicksPerSecond;
    for (float later : {-tick, 0.f, tick}) {
        HudGame game;
        game.play(179);
        for (int ticks = 0; !game.sees("00:00"); ++ticks) {
            ASSERT_LT(ticks, 5 * Stage::TicksPerSecond) << "the clock stands still";
            stage().advance(tick);
        }
        game.panel->act().wait(1 + later).call([&] { game.panel->ShowLCPop(1000); });
        game.play(3);
        EXPECT_NE(game.sees("LC_Popup.png"), game.sees("LF_Popup.png")) << later;
    }
}

TEST(Completion, ComesAfterWhatIsOpen) {
    struct {
        const char* open;
        bool online;
        const char *popup, *close;      // nothing to close: it goes by itself
    } cases[]{{"MS_Setting.png", true, "Stng_Pop.png", nullptr},
              {"PA_CoinPanel.png", false, "NO NETWORK", nullptr},
              {"PA_CoinPanel.png", true, "Shop_Pop.png", "Shop_Close.png"}};
    for (auto [open, online, popup, close] : cases) {
        HudGame game;
        game.phone->online = online;
        game.play(.1f);
        game.tapAndWait(open);
        ASSERT_TRUE(game.sees(popup));
        game.panel->ShowLCPop(1000);
        if (close) {
            game.play(6);
            EXPECT_TRUE(game.sees(popup));
            game.tap(close);
        }
        game.play(UntilAllButtonsAreUp + .5f);
        EXPECT_FALSE(game.sees(popup));
        EXPECT_EQ(storedStars(), 3);
        game.tapAndWait("UI_NextBtn.png", 1);
        EXPECT_EQ(LEVELNO, 6) << popup;
    }
}

TEST(Completion, WaitsForTheTimeOut) {
    HudGame game;
    game.play(UntilTimeIsUp + .3f);
    game.panel->ShowLCPop(1000);
    game.play(5);
    EXPECT_FALSE(game.sees("LC_Popup.png"));
    game.tapAndWait("LF_CoinB.png", 5);
    EXPECT_TRUE(game.sees("LC_Popup.png"));
    EXPECT_EQ(storedStars(), 1);
}

TEST(Hud, IsDeafUntilTheMapWasOpen) {
    HudGame game;
    store().setBool("HINTACTIVE", false);
    game.tapAndWait("MS_Setting.png");
    EXPECT_FALSE(game.panel->coversLevel());
}

TEST(Hud, HintArrowGoesWithTheTime) {
    HudGame game;
    game.panel->showHint({500, 300});
    EXPECT_FALSE(game.panel->hintReady());
    game.play(UntilTimeIsUp);
    EXPECT_TRUE(game.panel->hintReady());
}

TEST(Leaving, ToANumberWithoutALevelOpensAList) {
    for (auto [number, world] : {std::pair{-3, 1}, {0, 1}, {LastLevel + 1, 4}}) {
        HudGame game;
        LEVELNO = number;
        TopPanel::ReplayReplace();
        EXPECT_EQ(stage().scene()->name, "SubLevelScreen" + std::to_string(world));
    }
}

TEST(Leaving, BringsNeitherStarsNorCoinsForALevelThatIsCompleteOnTheWayOut) {
    HudGame game;
    game.tapAndWait("MS_Setting.png");
    game.tapAndWait("UI_LevelBtn.png", .2f);
    game.panel->ShowLCPop(1000);
    game.play(1);
    EXPECT_EQ(stage().scene()->name, "SubLevelScreen1");
    EXPECT_EQ(storedStars(), 0);
    EXPECT_EQ(COINCOUNT, 500);
}

TEST(Leaving, EndsEveryLoop) {
    for (auto [button, screen] : {std::pair{"UI_LevelBtn.png", "SubLevelScreen1"}, {"UI_ReplayBtn.png", "PlayArea"}}) {
        HudGame game;
        game.tapAndWait("MS_Setting.png");
        game.panel->parent()->act().wait(.2f).call([] { SH.PlayLoopSound(0, "Leak.mp3"); });    // a repair still runs
        SH.PlayLoopSound(0, "Fire.mp3");
        game.tapAndWait(button, 1);
        EXPECT_EQ(audio().loopsPlaying(), 0) << button;
        EXPECT_EQ(stage().scene()->name, screen) << button;
    }
}

}  // namespace
