// The coin shop, opened from the top panel.
#include "engine/store.h"
#include "tests/hud_game.h"
#include "ui/shop_screen.h"

namespace {

struct ShopGame : HudGame {
    ShopGame() {
        tapAndWait("PA_CoinPanel.png");
        EXPECT_TRUE(SHOPENABLE);
    }
};

TEST(Shop, GiftPaysWhenTheVideoWasWatched) {
    ShopGame game;
    game.tapAndWait("Shop_Gift_1.png");
    EXPECT_EQ(game.phone->videosShown, 1);
    EXPECT_EQ(COINCOUNT, 500);
    game.phone->rewards = 1;
    game.play(.1f);
    EXPECT_EQ(store().getInt("COINCOUNT"), 1000);
    EXPECT_TRUE(SHOPENABLE);                    // the coins are still flying
    EXPECT_TRUE(game.sees("500"));
    game.play(.6f);
    EXPECT_FALSE(SHOPENABLE);
    EXPECT_TRUE(game.sees("1000"));
}

TEST(Shop, ASecondTapWhileTheVideoRunsLosesNothing) {
    ShopGame game;
    game.tap("Shop_Gift_1.png");
    game.phone->hasVideo = false;
    game.play(.1f);
    game.tapAndWait("Shop_Gift_1.png", 1);
    EXPECT_FALSE(game.sees("NO VIDEO")) << "although it is on its way";
    game.tapAndWait("Shop_Gift_1.png");
    EXPECT_TRUE(game.sees("NO VIDEO"));
    game.phone->rewards = 1;
    game.play(1);
    EXPECT_EQ(COINCOUNT, 1000);
    EXPECT_FALSE(game.sees("NO VIDEO"));
    EXPECT_FALSE(game.panel->coversLevel());
}

TEST(Shop, RewardNobodyAskedForPaysNothing) {
    ShopGame game;
    game.phone->rewards = 1;
    game.play(1);
    EXPECT_EQ(game.phone->rewards, 0);
    EXPECT_EQ(COINCOUNT, 500);
    EXPECT_TRUE(game.sees("Shop_Pop.png"));
}

TEST(Shop, EveryMessageLeadsBackToTheLevel) {
    for (auto [online, message] : {std::pair{true, "NO VIDEO"}, {false, "NO INTERNET"}}) {
        ShopGame game;
        game.phone->online = online, game.phone->hasVideo = false;
        game.play(.1f);
        game.tapAndWait("Shop_Gift_3.png");
        EXPECT_TRUE(game.sees(message));
        EXPECT_FALSE(game.sees("Shop_Pop.png"));
        game.tapAndWait("MsgOkay.png");
        EXPECT_FALSE(SHOPENABLE);
        EXPECT_FALSE(game.panel->coversLevel());
    }
}

TEST(Shop, OpensAndClosesWithoutAHost) {
    PhoneGame game;
    ISNETWORK = true;
    stage().show(ShopScreen::createScene());
    auto& shop = dynamic_cast<ShopScreen&>(*stage().scene()->child("CurrentScene"));
    game.play(.1f);
    EXPECT_FALSE(game.sees("Shop_Pop.png"));
    shop.ShowShop();
    game.play(.4f);
    game.tapAndWait("Shop_Close.png");
    EXPECT_FALSE(game.sees("Shop_Pop.png"));
    EXPECT_FALSE(SHOPENABLE);
}

TEST(Shop, NothingBehindItAnswers) {
    ShopGame game;
    game.tapAndWait("MS_Setting.png");
    EXPECT_FALSE(game.sees("Stng_Pop.png"));
    game.tap("Shop_Close.png");
    game.tap("MS_Setting.png");                 // while it closes
    game.play(.5f);
    EXPECT_FALSE(game.sees("Stng_Pop.png"));
    EXPECT_FALSE(SHOPENABLE);
}

}  // namespace
