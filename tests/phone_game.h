// A game on a phone whose network and videos the test decides about.
#pragma once

#include <gtest/gtest.h>

#include "bridge/desktop.h"
#include "tests/test_game.h"

class TestPhone : public Java {
public:
    bool online = true, fast = true, hasVideo = true;
    int videosShown = 0, rewards = 0, ratings = 0, shares = 0, notifications = 0;

    int call(const std::string&, const std::string& method, const std::string&, const std::vector<Argument>&) override {
        if (method == "isConnectedToInternet") return online;
        if (method == "isConnectionTypeFast") return fast;
        if (method == "IsRewardedLoaded") return hasVideo;
        if (method == "ShowRewardedVideoAd") ++videosShown;
        if (method == "showReview") ++ratings;
        if (method == "ShareApp") ++shares;
        if (method == "showLocalNotification") ++notifications;
        if (method == "ISREWARDGRANT" && rewards > 0) return rewards--;
        return 0;
    }
};

class PhoneGame : public TestGame {
public:
    explicit PhoneGame(Screenshape shape = {}) : TestGame(shape) {
        auto ownPhone = std::make_unique<TestPhone>();
        phone = ownPhone.get();
        useJava(std::move(ownPhone));
    }
    ~PhoneGame() { useJava(std::make_unique<Desktop>(true)); }

    void setCoins(int coins) { save(COINCOUNT, "COINCOUNT", coins); }

    TestPhone* phone;
};
