// Places, boxes, touches and the change from one scene to the next.
#include <gtest/gtest.h>

#include "engine/button.h"
#include "engine/stage.h"
#include "tests/clock.h"

namespace {

struct Listener : Node {
    explicit Listener(std::vector<std::string>& heard, const std::string& called) : heard(heard) {
        name = called;
        size = {100, 100};
        anchor = {0, 0};
        listens = true;
    }
    bool touchBegan(const Touch&) override { return heard.push_back(name + " began"), true; }
    void touchMoved(const Touch&) override { heard.push_back(name + " moved"); }
    void touchEnded(const Touch&) override { heard.push_back(name + " ended"); }
    void touchCancelled(const Touch&) override { heard.push_back(name + " cancelled"); }
    std::vector<std::string>& heard;
};

class StageTest : public testing::Test {
protected:
    StageTest() {
        stage().show(std::make_unique<Scene>());
        stage().listen(true);
    }
    ~StageTest() override { stage().listen(false); }        // nobody keeps a touch
    Scene& scene() { return *stage().scene(); }
    std::vector<std::string> heard;
};

using Heard = std::vector<std::string>;

TEST_F(StageTest, BoxesFollowScaleTurnAndAnchor) {
    struct {
        Vec2 scale, anchor;
        float turn;
        Rect box;
    } const cases[] = {
        {{1, 1}, {.5f, .5f}, 0, {{80, 90}, {120, 110}}},
        {{2, 1}, {0, 0}, 0, {{100, 100}, {180, 120}}},
        {{1, 1}, {0, 0}, 90, {{100, 60}, {120, 100}}},      // clockwise: to the right becomes down
        {{-1, 1}, {0, 0}, 0, {{60, 100}, {100, 120}}},
    };
    for (auto& test : cases) {
        Node node;
        node.size = {40, 20}, node.position = {100, 100};
        node.scale = test.scale, node.anchor = test.anchor, node.turn = test.turn;
        Rect box = node.box();
        EXPECT_NEAR(box.low.x, test.box.low.x, .01);
        EXPECT_NEAR(box.low.y, test.box.low.y, .01);
        EXPECT_NEAR(box.high.x, test.box.high.x, .01);
        EXPECT_NEAR(box.high.y, test.box.high.y, .01);
    }
}

TEST_F(StageTest, WhatHasNoAreaIsNeverHit) {
    Node node;
    node.size = {40, 20}, node.position = {100, 100};
    node.resize(0);
    EXPECT_FALSE(node.box().contains({100, 100}));
    EXPECT_FALSE(node.box().meets({{0, 0}, {500, 500}}));
}

TEST_F(StageTest, ALayerScalesAboutItsMiddle) {
    Layer layer;
    layer.scale = {.78f, 1.23f};
    layer.position = {10, 0};
    Vec2 middle = layer.toStage({512, 384});
    EXPECT_NEAR(middle.x, 522, .01);
    EXPECT_NEAR(middle.y, 384, .01);
}

TEST_F(StageTest, TheSameOrderAgainBringsToTheFront) {
    Node& a = scene().add(std::make_unique<Node>());
    Node& b = scene().add(std::make_unique<Node>());
    scene().add(std::make_unique<Node>(), 1);
    a.setZ(0);
    EXPECT_EQ(scene().children()[0].get(), &b);
    EXPECT_EQ(scene().children()[1].get(), &a);
}

TEST_F(StageTest, TouchesGoFromFrontToBack) {
    scene().add(std::make_unique<Listener>(heard, "back"));
    Listener& front = scene().add(std::make_unique<Listener>(heard, "front"), 1);
    stage().touchBegan({0, {50, 50}});
    stage().touchMoved({0, {60, 50}});
    stage().touchMoved({7, {60, 50}});          // another finger, which nobody has claimed
    stage().touchEnded({0, {60, 50}});
    EXPECT_EQ(heard, (Heard{"front began", "back began", "front moved", "back moved", "front ended", "back ended"}));
    heard.clear();

    front.swallows = true;
    stage().touchBegan({0, {50, 50}});
    stage().listen(false);
    stage().touchBegan({1, {50, 50}});
    EXPECT_EQ(heard, (Heard{"front began", "front cancelled"}));
    heard.clear();

    stage().listen(true);
    front.visible = false;
    stage().touchBegan({0, {50, 50}});
    EXPECT_EQ(heard, (Heard{"back began"}));
}

TEST_F(StageTest, ATouchEndsOnceForEachNode) {
    scene().add(std::make_unique<Listener>(heard, "back"));
    Button& front = scene().add(std::make_unique<Button>("CloseNormal.png", [] { stage().listen(false); }));
    front.position = {50, 50};
    front.swallows = false;
    stage().touchBegan({0, {50, 50}});
    stage().touchEnded({0, {50, 50}});
    EXPECT_EQ(heard, (Heard{"back began", "back ended"}));
    heard.clear();

    stage().listen(true);
    front.visible = false;
    stage().touchBegan({0, {50, 50}});          // a click, for one, can hide that a finger is lifted
    stage().touchBegan({0, {500, 50}});
    stage().touchEnded({0, {500, 50}});
    EXPECT_EQ(heard, (Heard{"back began", "back cancelled", "back began", "back ended"}));
}

TEST_F(StageTest, ASceneThatLeavesMovesOnButCallsNothingBack) {
    Node& old = scene().add(std::make_unique<Node>());
    bool called = false;
    const double began = stage().moment();
    old.act().moveBy({120, 0}, 1);
    old.act().wait(.1f).call([&] { called = true; });
    scene().add(std::make_unique<Listener>(heard, "old"));

    auto next = std::make_unique<Scene>();
    next->add(std::make_unique<Listener>(heard, "new"));
    stage().show(std::move(next), .5f);
    for (int frame = 0; frame < 15; ++frame) stage().advance(1 / 60.f);
    EXPECT_NEAR(old.position.x, 120 * (stage().moment() - began), .01);
    EXPECT_FALSE(called);
    stage().touchBegan({0, {50, 50}});          // meant for what is still seen
    for (int frame = 0; frame < 20; ++frame) stage().advance(1 / 60.f);
    stage().touchEnded({0, {50, 50}});
    EXPECT_EQ(heard, Heard{});
    stage().touchBegan({0, {50, 50}});
    EXPECT_EQ(heard, (Heard{"new began"}));
}

TEST_F(StageTest, AButtonIsTappedWhereTheFingerIsLifted) {
    int taps = 0;
    Button& button = scene().add(std::make_unique<Button>("CloseNormal.png", [&] { ++taps; }));
    button.position = {100, 100};
    struct {
        Vec2 down, up;
        int taps;
    } const cases[] = {{{100, 100}, {110, 105}, 1}, {{100, 100}, {300, 100}, 0}, {{300, 100}, {100, 100}, 0}};
    for (auto& test : cases) {
        taps = 0;
        stage().touchBegan({0, test.down});
        stage().touchEnded({0, test.up});
        EXPECT_EQ(taps, test.taps);
    }
}

TEST_F(StageTest, ASecondTapIsIgnoredWhereSomethingHasOpened) {
    constexpr Vec2 there{100, 100}, beside{100, 160}, elsewhere{500, 100};
    auto press = [](Vec2 at, int finger = 0) { stage().touchBegan({finger, at}); };
    auto lift = [](Vec2 at, int finger = 0) { stage().touchEnded({finger, at}); };
    auto tap = [&](Vec2 at, int finger = 0) { press(at, finger), lift(at, finger), play(.2); };
    auto tapFor = [&](double seconds) {
        for (double passed = 0; passed < seconds; passed += .2) tap(there);
    };
    struct {
        const char* what;
        std::function<void()> touches;
        int answers;
    } const cases[] = {
        {"five quick taps", [&] { tapFor(1); }, 1},
        {"quick taps without an end", [&] { tapFor(2.5); }, 2},
        {"two slow ones", [&] { tap(there), play(.8), tap(there); }, 2},
        {"a long press and a tap", [&] { press(there), play(1), lift(there), play(.2), tap(there); }, 1},
        {"another finger has tapped elsewhere", [&] { tap(there), tap(elsewhere, 1), tap(there); }, 1},
        {"another finger rests elsewhere", [&] { press(there), press(elsewhere, 1), lift(there), tap(there); }, 1},
        {"it opened by itself, long after a touch", [&] {
             tap(beside), play(1), stage().ignoreSecondTap(), tap(there);
         }, 1},
    };
    for (bool atOnce : {false, true})
        for (auto& test : cases) {
            stage().show(std::make_unique<Scene>());
            int answers = 0;
            Button& button = scene().add(std::make_unique<Button>("CloseNormal.png", [&] {
                ++answers;
                stage().ignoreSecondTap();
            }));
            button.position = there;
            button.atOnce = atOnce;
            test.touches();
            EXPECT_EQ(answers, test.answers) << test.what << (atOnce ? ", at once" : "");
        }
}

}  // namespace
