// What the stories of the levels rely on when several things move at once.
#include <gtest/gtest.h>

#include "engine/slip.h"
#include "engine/sprite.h"
#include "tests/clock.h"

namespace {

class ActTest : public testing::Test {
protected:
    Sprite& sprite() { return scene.add(std::make_unique<Sprite>()); }
    static void expectNear(Vec2 is, Vec2 wanted) {
        EXPECT_NEAR(is.x, wanted.x, .01);
        EXPECT_NEAR(is.y, wanted.y, .01);
    }
    Scene scene;
};

TEST_F(ActTest, HopsStayBeneathTheCeiling) {
    for (auto [ceiling, top] : {std::pair{500.f, 50.f}, {30.f, 30.f}, {0.f, 10.f}}) {      // at least 10 high
        Sprite& bird = sprite();
        bird.ceiling = ceiling;
        bird.act().hop(50, 1);
        play(.5);
        expectNear(bird.position, {0, top});
    }
}

TEST_F(ActTest, MovesAddUpAndWhatIsParkedStaysParked) {
    Sprite& fly = sprite();
    fly.act().moveBy({100, 0}, 1);
    fly.act().times(2, Act().moveBy({0, 10}, .25f).moveBy({0, -10}, .25f));
    fly.act().jumpBy({20, 0}, 50, 1, 2);
    play(.25);
    expectNear(fly.position, {30, 10 + 50});
    play(.75);
    expectNear(fly.position, {120, 0});

    fly.act().moveTo({0, 0}, 1);
    play(.5);
    fly.park();
    play(1);
    EXPECT_GT(fly.position.x, 900000);
}

TEST_F(ActTest, WhatMovesToAndFroForHoursStaysThere) {
    Sprite& boat = sprite();
    boat.position = {935.3f, 0};
    boat.act().forever(Act().moveBy({50, 0}, 2, backOut).moveBy({-50, 0}, 2));
    play(3 * 3600);
    EXPECT_NEAR(boat.position.x, 935.3f, 1);
}

TEST_F(ActTest, StepsTakeTheirStartWhenTheyStart) {
    Sprite& ball = sprite();
    ball.act().wait(.5f).moveTo({100, 0}, .5f).turnTo(30, .5f);
    ball.position = {40, 0};
    play(.25);
    ball.position = {60, 0};
    play(.5);
    expectNear(ball.position, {80, 0});
    ball.turn = -30;
    play(.5);
    EXPECT_NEAR(ball.turn, 0, .01);
}

TEST_F(ActTest, ChangesEndExactlyOnTheirTarget) {
    struct {
        float Node::*value;
        Act act;
        float target;
    } const cases[] = {
        {&Node::opacity, Act().fadeTo(254, .37f), 254},
        {&Node::opacity, Act().fadeTo(250, .1f, backOut), 250},
        {&Node::opacity, Act().fadeOut(.3f).fadeIn(.7f, backOut), 255},
        {&Node::turn, Act().turnTo(7.3f, .33f).turnBy(-7.3f, .11f), 0},
    };
    for (auto& test : cases) {
        Sprite& node = sprite();
        node.act().then(test.act);
        play(1.5);
        EXPECT_EQ(node.*test.value, test.target);
    }
}

TEST_F(ActTest, StrandsThatMeetStayTogetherForMinutes) {
    Sprite &one = sprite(), &two = sprite();
    std::vector<int> order;
    one.act().times(1000, Act().wait(.07f).wait(.11f)).call([&] { order.push_back(1); });
    two.act().times(500, Act().wait(.36f)).call([&] { order.push_back(2); });
    play(179.9);
    EXPECT_TRUE(order.empty());
    play(.2);
    EXPECT_EQ(order.size(), 2u);
}

TEST_F(ActTest, ALongFrameSkipsNothingAndIsCutShort) {
    Sprite& node = sprite();
    int calls = 0;
    node.act().forever(Act().wait(.01f).call([&] { ++calls; }));
    stage().advance(60);                // the program was held up for a minute
    EXPECT_GE(calls, 9);
    EXPECT_LE(calls, 11);
}

TEST_F(ActTest, StoppingIsSafeInTheMiddleOfAnAct) {
    Sprite& node = sprite();
    bool wentOn = false;
    node.act().wait(.1f).call([&] {
        node.stopAll();
        node.act().moveTo({50, 0}, .1f);
    }).call([&] { wentOn = true; });
    node.act().forever(Act().turnBy(10, .1f));
    play(.5);
    EXPECT_FALSE(wentOn);
    expectNear(node.position, {50, 0});
    EXPECT_NEAR(node.turn, 10, 2);

    node.act().call([&] { node.remove(); }).call([&] { wentOn = true; });
    play(.1);
    EXPECT_FALSE(wentOn);
    EXPECT_TRUE(scene.children().empty());
}

TEST_F(ActTest, AStoryStopsOthersButNotItself) {
    Sprite& cockroach = sprite();
    cockroach.act().forever(Act().moveBy({10, 0}, .1f));
    cockroach.act("earlier story").at(1).hide();
    cockroach.act("spray").at(.5f).stopOthers();
    cockroach.act("spray").at(1).fadeOut(0);
    play(2);
    EXPECT_NEAR(cockroach.position.x, 50, 2);
    EXPECT_TRUE(cockroach.visible);
    EXPECT_EQ(cockroach.opacity, 0);
}

TEST_F(ActTest, UnseenThingsPlayOn) {
    for (auto hide : {+[](Node& n) { n.visible = false; }, +[](Node& n) { n.park(); }, +[](Node& n) { n.opacity = 0; },
                      +[](Node& n) { n.resize(0); }}) {
        Sprite& node = sprite();
        hide(node);
        node.act().turnTo(90, .1f);
        play(.2);
        EXPECT_EQ(node.turn, 90);
    }
}

TEST_F(ActTest, JoinedStepsEndTogether) {
    Sprite& node = sprite();
    double over = 0;
    double began = stage().moment();
    node.act().moveTo({10, 0}, .2f).also().turnTo(90, .5f).also().fadeOut(.3f).call([&] { over = stage().moment(); });
    play(1);
    EXPECT_NEAR(over - began, .5, .001);
    EXPECT_EQ(node.turn, 90);
}

TEST_F(ActTest, TimesInAGroupCountFromItsStart) {
    Sprite& node = sprite();
    std::vector<double> calls;
    double began = stage().moment();
    auto note = [&] { calls.push_back(stage().moment() - began); };
    node.act().at(.5f).times(2, Act().wait(.1f).at(.3f).call(note)).at(1.2f).call(note);
    play(2);
    ASSERT_EQ(calls.size(), 3u);
    EXPECT_NEAR(calls[0], .8, .01);
    EXPECT_NEAR(calls[1], 1.1, .01);
    EXPECT_NEAR(calls[2], 1.2, .01);
}

TEST_F(ActTest, AMomentIsReachedInTheFrameThatEndsThere) {
    for (int frames = 1; frames <= 120; ++frames) {
        Sprite& lamp = sprite();
        lamp.act().at(static_cast<float>(frames) / 60).hide();
        play((frames - 1) / 60.);
        EXPECT_TRUE(lamp.visible) << frames;
        play(1 / 60.);
        EXPECT_FALSE(lamp.visible) << frames;
    }
}

TEST_F(ActTest, AStepThatComesTooLateIsAMistake) {
    SlipsThrow slipsThrow;
    EXPECT_NO_THROW(Act().moveBy({1, 1}, .5f).also().fadeOut(.2f).at(.5f));
    EXPECT_NO_THROW(Act().times(3, Act().wait(.1f).wait(.2f)).at(.9f));
    EXPECT_THROW(Act().wait(.3f).fadeOut(.3f).at(.5f), std::logic_error);
    EXPECT_THROW(Act().forever(Act().turnBy(360, 1)).at(50), std::logic_error);
}

TEST_F(ActTest, WhatFellGoesHome) {
    Sprite& book = sprite();
    book.position = book.home = {100, 200};
    book.turn = book.homeTurn = 10;
    book.act().fall({160, 40}, 120).at(1).goHome();
    play(.75);
    expectNear(book.position, {160, 40});
    EXPECT_EQ(book.turn, 120);
    play(1);
    expectNear(book.position, {100, 200});
    EXPECT_EQ(book.turn, 10);
}

TEST_F(ActTest, WhatDrivesOffIsParkedOnceNothingOfItIsSeen) {
    Layer& wideScreen = scene.add(std::make_unique<Layer>());       // shows more of the scene at its sides
    wideScreen.scale = {.8f, 1};
    auto carAt = [&](float x) -> Sprite& {
        Sprite& car = wideScreen.add(std::make_unique<Sprite>());
        car.size = {100, 50};
        car.position = {x, 300};
        car.act().driveOff({100, 0});
        return car;
    };
    Sprite &leaving = carAt(1000), &arriving = carAt(-500);
    play(1.9);
    expectNear(leaving.position, {1190, 300});
    play(.25);
    EXPECT_EQ(leaving.position, Parked);
    expectNear(arriving.position, {-285, 300});
}

TEST_F(ActTest, BlinkingEndsAsItBegan) {
    for (bool seen : {true, false}) {
        Sprite& node = sprite();
        node.visible = seen;
        node.act().blink(3, .5f);
        play(1);
        EXPECT_EQ(node.visible, seen);
    }
}

}  // namespace
