// A game on a phone whose network and videos the test decides about, played by tapping what can be seen.
#pragma once

#include <gtest/gtest.h>

#include "bridge/desktop.h"
#include "engine/label.h"
#include "engine/sprite.h"
#include "tests/test_game.h"

class TestPhone : public Java {
public:
    bool online = true, fast = true, hasVideo = true;
    int videosShown = 0, rewards = 0, ratings = 0;

    int call(const std::string&, const std::string& method, const std::string&, const std::vector<Argument>&) override {
        if (method == "isConnectedToInternet") return online;
        if (method == "isConnectionTypeFast") return fast;
        if (method == "IsRewardedLoaded") return hasVideo;
        if (method == "ShowRewardedVideoAd") ++videosShown;
        if (method == "showReview") ++ratings;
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
        setCoins(500);
    }
    ~PhoneGame() { useJava(std::make_unique<Desktop>(true)); }

    void setCoins(int coins) { Save(COINCOUNT, "COINCOUNT", coins); }

    // The foremost picture or text of this kind on the stage, apart from what fades.
    Node* find(const std::string& what) const { return find(*stage().scene(), what); }
    bool sees(const std::string& what) const { return find(what); }

    Vec2 placeOf(const std::string& what) const {
        Node* found = find(what);
        EXPECT_TRUE(found) << what << " isn't on the stage";
        return found ? found->toStage(found->middle()) : Parked;
    }

    using TestGame::tap;
    void tap(const std::string& what) { tap(*stage().scene(), placeOf(what)); }
    void tapAndWait(const std::string& what, float seconds = .4f) {
        tap(what);
        play(seconds);
    }

    TestPhone* phone;

private:
    static bool shows(Node& node, const std::string& what) {
        auto sprite = dynamic_cast<Sprite*>(&node);
        auto label = dynamic_cast<Label*>(&node);
        return ((sprite && sprite->pictureFile() == what) || (label && label->text() == what)) &&
               Rect{{0, 0}, DesignSize}.contains(node.toStage(node.middle()));
    }
    static Node* find(Node& node, const std::string& what) {
        if (!node.visible || node.scale.x == 0) return nullptr;
        for (auto child = node.children().rbegin(); child != node.children().rend(); ++child)
            if (Node* found = find(**child, what)) return found;
        return shows(node, what) ? &node : nullptr;
    }
};
