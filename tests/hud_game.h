// A top panel over a plain scene, on a phone whose network and videos the test decides about.
#pragma once

#include <gtest/gtest.h>

#include "bridge/desktop.h"
#include "engine/label.h"
#include "engine/sprite.h"
#include "hud/top_panel.h"
#include "screens/screen_layer.h"
#include "tests/test_game.h"

class TestPhone : public Java {
public:
    bool online = true, hasVideo = true;
    int videosShown = 0, rewards = 0, ratings = 0;

    int call(const std::string&, const std::string& method, const std::string&, const std::vector<Argument>&) override {
        if (method == "isConnectedToInternet" || method == "isConnectionTypeFast") return online;
        if (method == "IsRewardedLoaded") return hasVideo;
        if (method == "ShowRewardedVideoAd") ++videosShown;
        if (method == "showReview") ++ratings;
        if (method == "ISREWARDGRANT" && rewards > 0) return rewards--;
        return 0;
    }
};

class HudGame : public TestGame {
public:
    explicit HudGame(Screenshape shape = {}) : TestGame(shape) {
        auto ownPhone = std::make_unique<TestPhone>();
        phone = ownPhone.get();
        useJava(std::move(ownPhone));
        LEVELNO = 5;
        RATELEVELCOUNT = 0;
        setCoins(500);
        openLevel();
    }
    ~HudGame() { useJava(std::make_unique<Desktop>(true)); }

    void openLevel() {
        struct PlainLevel : ScreenLayer {
            TopPanel& topPanel = add(std::make_unique<TopPanel>(), 1000);
        };
        stage().show(SceneOf<PlainLevel>("PlayArea"));
        panel = &dynamic_cast<PlainLevel*>(stage().scene()->child("CurrentScene"))->topPanel;
        play(.1f);
    }
    void setCoins(int coins) { Save(COINCOUNT, "COINCOUNT", coins); }

    // A picture or a text that can be seen on the stage, apart from what fades.
    Node* find(const std::string& what) const { return find(*stage().scene(), what); }
    bool sees(const std::string& what) const { return find(what); }

    using TestGame::tap;
    void tap(const std::string& what) {
        Node* found = find(what);
        ASSERT_TRUE(found) << what << " isn't on the stage";
        tap(*found, found->middle());
    }
    void tapAndWait(const std::string& what, float seconds = .4f) {
        tap(what);
        play(seconds);
    }

    TestPhone* phone;
    TopPanel* panel;

private:
    static Node* find(Node& node, const std::string& what) {
        if (!node.visible || node.scale.x == 0) return nullptr;
        auto sprite = dynamic_cast<Sprite*>(&node);
        auto label = dynamic_cast<Label*>(&node);
        if ((sprite && sprite->pictureFile() == what) || (label && label->text() == what)) return &node;
        for (auto& child : node.children())
            if (Node* found = find(*child, what)) return found;
        return nullptr;
    }
};
