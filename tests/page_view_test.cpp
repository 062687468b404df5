#include "engine/page_view.h"

#include <gtest/gtest.h>

#include "engine/button.h"
#include "tests/clock.h"

namespace {

class PageViewTest : public testing::Test {
protected:
    PageViewTest() {
        stage().listen(true);
        for (int page = 0; page < 3; ++page) pages.addPage();
    }
    ~PageViewTest() override { stage().close(); }

    void moveFinger(float from, float to, float seconds) {
        stage().touchBegan({0, {from, 300}});
        for (int step = 1; step <= 5; ++step) {
            stage().touchMoved({0, {from + (to - from) * static_cast<float>(step) / 5, 300}});
            play(seconds / 5);
        }
    }
    void swipe(float from, float to, float seconds) {
        moveFinger(from, to, seconds);
        stage().touchEnded({0, {to, 300}});
    }
    // Where a page's left edge lies on the stage.
    float edge(int page) { return first.toStage({0, 0}).x + 1024 * static_cast<float>(page); }

    static Scene& newScene() {
        stage().show(std::make_unique<Scene>());
        return *stage().scene();
    }
    PageView& pages = newScene().add(std::make_unique<PageView>(Vec2{1000, 768}, 24));
    Node& first = pages.addPage();
};

TEST_F(PageViewTest, TurnsByQuickSwipesAndLongOnes) {
    struct {
        const char* what;
        int page;
        float from, to, seconds;
        int shown;
    } const cases[] = {
        {"a quick one forward", 1, 500, 400, .1f, 2},    {"a quick one back", 1, 500, 600, .1f, 0},
        {"a long one forward", 1, 800, 500, 1, 2},       {"a slow short one", 1, 500, 400, 1, 1},
        {"a finger that trembles", 1, 500, 470, .1f, 1}, {"before the first page", 0, 300, 900, .2f, 0},
        {"past the last one", 3, 900, 300, .2f, 3},
    };
    for (auto& test : cases) {
        SCOPED_TRACE(test.what);
        pages.scrollTo(test.page, 0);
        play(.1f);
        swipe(test.from, test.to, test.seconds);
        EXPECT_EQ(pages.page(), test.shown);
        play(.5f);
        EXPECT_NEAR(edge(test.shown), 0, .01);
    }
}

TEST_F(PageViewTest, FollowsTheFingerAndHalfAsFarPastTheEnds) {
    moveFinger(600, 560, .1f);
    EXPECT_NEAR(edge(0), 0, .01);               // it doesn't jump as the swipe begins
    stage().touchMoved({0, {360, 300}});
    EXPECT_NEAR(edge(0), -200, .01);
    stage().touchMoved({0, {860, 300}});
    EXPECT_NEAR(edge(0), 150, .01);
}

TEST_F(PageViewTest, ASecondFingerLeavesNoPageHalfWay) {
    moveFinger(600, 400, 1);
    stage().touchBegan({1, {500, 300}});
    stage().touchEnded({1, {500, 300}});
    stage().touchEnded({0, {400, 300}});
    play(.5f);
    EXPECT_NEAR(edge(pages.page()), 0, .01);
}

TEST_F(PageViewTest, ASwipeThatBeginsOnAButtonDoesNotTapIt) {
    int taps = 0;
    Button& button = first.add(std::make_unique<Button>("CloseNormal.png", [&] { ++taps; }));
    button.position = {500, 300};
    button.swallows = false;
    swipe(485, 515, .1f);
    EXPECT_EQ(taps, 1);
    moveFinger(500, 300, 1);
    stage().touchMoved({0, {500, 300}});    // back onto it
    stage().touchEnded({0, {500, 300}});
    EXPECT_EQ(taps, 1);
}

TEST_F(PageViewTest, ASwipeOfTwoFingersTurnsOnePageAndTapsNothing) {
    int taps = 0;
    Button& button = first.add(std::make_unique<Button>("CloseNormal.png", [&] { ++taps; }));
    button.position = {500, 300};
    button.resize(20);                          // no finger leaves it
    button.swallows = false;
    for (int late : {0, 1, 4, 9})               // steps, until the second finger lands
        for (int firstUp : {0, 1}) {
            SCOPED_TRACE(std::to_string(late) + " steps late, finger " + std::to_string(firstUp) + " is lifted first");
            pages.scrollTo(0, 0);
            play(.1);
            auto place = [](int finger, int step) { return Touch{finger, {700.f + 50 * finger - 15 * step, 300}}; };
            for (int step = 0; step < 10; ++step) {
                for (int finger : {0, 1}) {
                    int landing = finger * late;
                    if (step == landing) stage().touchBegan(place(finger, step));
                    if (step > landing) stage().touchMoved(place(finger, step));
                }
                play(1 / 60.);
            }
            for (int finger : {firstUp, 1 - firstUp}) stage().touchEnded(place(finger, 9));
            play(.5);
            EXPECT_EQ(taps, 0);
            EXPECT_EQ(pages.page(), 1);
            EXPECT_NEAR(edge(1), 0, .01);
        }
}

}  // namespace
