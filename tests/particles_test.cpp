// How long effects last, where their particles go when the source moves, and that every effect of the game shows.
#include <filesystem>

#include <gtest/gtest.h>

#include "engine/particles.h"
#include "engine/pictures.h"
#include "engine/screen.h"
#include "tests/clock.h"

namespace {

class ParticlesTest : public testing::Test {
protected:
    ParticlesTest() { stage().show(std::make_unique<Scene>()); }
    ~ParticlesTest() override { stage().close(); }

    // Dots of half a second that stand where they begin.
    Particles& dots(float duration, Node& on = *stage().scene()) {
        Particles& made = on.add(std::make_unique<Particles>("NoSuchEffect.plist"));
        made.recipe.duration = duration;
        made.recipe.count = 20;
        made.recipe.life = {.5f};
        made.recipe.startSize = made.recipe.endSize = {20};
        made.setPicture("NoSuchPicture.png");       // shows as a card
        return made;
    }
    // The middle of all that is on the stage; no number when there is nothing.
    Vec2 seenAt() {
        static Screen& screen = *new Screen(1024, 768, false);      // pictures belong to the first they are drawn on
        screen.draw();
        std::vector<Uint32> pixels(1024 * 768);
        SDL_RenderReadPixels(screen.renderer, nullptr, SDL_PIXELFORMAT_ARGB8888, pixels.data(), 1024 * 4);
        Vec2 sum;
        float count = 0;
        for (int y = 0; y < 768; ++y)
            for (int x = 0; x < 1024; ++x) {
                if (!(pixels[y * 1024 + x] & 0xffffff)) continue;
                sum += {static_cast<float>(x), static_cast<float>(767 - y)};
                ++count;
            }
        return sum * (1 / count);
    }
};

TEST_F(ParticlesTest, OnlyEndlessOnesGoOn) {
    struct {
        float duration;
        bool afterAShortWhile, goesOn;
    } const cases[] = {{-1, true, true}, {1, true, false}, {.2f, false, false}};
    for (auto& test : cases) {
        Particles& effect = dots(test.duration);
        play(.4f);
        EXPECT_EQ(effect.emitting(), test.afterAShortWhile) << test.duration;
        EXPECT_GT(effect.living(), 0u) << test.duration;
        play(2);
        EXPECT_EQ(effect.emitting(), test.goesOn) << test.duration;
        EXPECT_EQ(effect.living() > 0, test.goesOn) << test.duration;
    }
}

TEST_F(ParticlesTest, TheShortestIsStillAFullPuff) {
    for (float duration : {0.f, .01f, .05f, .3f}) {
        Particles& effect = dots(duration);
        play(.35f);
        EXPECT_NEAR(static_cast<double>(effect.living()), 20, 1) << duration;
    }
}

TEST_F(ParticlesTest, StopLetsTheLivingEndAndRestartBeginsAnew) {
    Particles& effect = dots(-1);
    play(1);
    effect.stopEmitting();
    play(.2f);
    size_t left = effect.living();
    EXPECT_GT(left, 0u);
    EXPECT_LT(left, 20u);
    effect.restart();
    EXPECT_EQ(effect.living(), 0u);
    play(.2f);
    EXPECT_GT(effect.living(), 0u);
    effect.stopEmitting();
    play(1);
    EXPECT_EQ(effect.living(), 0u);
    effect.restart();                               // also when all had come to rest
    play(.2f);
    EXPECT_GT(effect.living(), 0u);
}

TEST_F(ParticlesTest, AMissingFileShowsNothing) {
    Particles& effect = stage().scene()->add(std::make_unique<Particles>("NoSuchEffect.plist"));
    effect.recipe.count = 50;
    effect.recipe.life = {1};
    play(.2f);
    EXPECT_TRUE(std::isnan(seenAt().x));
}

TEST_F(ParticlesTest, StayBehindOrMoveAlong) {
    for (bool staysBehind : {false, true}) {
        Node& tool = stage().scene()->add(std::make_unique<Node>());
        tool.position = {200, 400}, tool.turn = 30, tool.scale = {-2, 2};
        dots(0, tool).recipe.staysBehind = staysBehind;
        play(.1f);
        tool.position = {700, 300};
        play(.1f);
        tool.scale = {-4, 4};           // what grows doesn't carry off what it left behind
        play(.1f);
        Vec2 seen = seenAt(), expected = staysBehind ? Vec2{200, 400} : Vec2{700, 300};
        EXPECT_NEAR(seen.x, expected.x, 3) << staysBehind;
        EXPECT_NEAR(seen.y, expected.y, 3) << staysBehind;
        tool.remove();
    }
}

TEST_F(ParticlesTest, WhatStaysBehindMovesWithItsRoom) {
    Node& room = stage().scene()->add(std::make_unique<Layer>());
    Node& tool = room.add(std::make_unique<Node>());
    tool.position = {200, 400};
    Particles& left = dots(0, tool);
    left.recipe.staysBehind = true;
    play(.1f);
    tool.position = {500, 400};
    room.position = {100, -50};
    play(.1f);
    EXPECT_NEAR(seenAt().x, 300, 3);
    EXPECT_NEAR(seenAt().y, 350, 3);
}

TEST_F(ParticlesTest, DownStaysDownOnATurnedTool) {
    for (float turn : {0.f, 90.f, 200.f}) {
        Particles& effect = dots(0);
        effect.position = {500, 600}, effect.turn = turn, effect.scale = {-1, 1};
        effect.recipe.pull = {0, -2000};
        play(.3f);
        Vec2 seen = seenAt();
        EXPECT_NEAR(seen.x, 500, 3) << turn;
        EXPECT_LT(seen.y, 560) << turn;
        effect.remove();
        play(.1f);
    }
}

// The game sets many durations itself, down to a twentieth of a second.
TEST_F(ParticlesTest, EveryEffectOfTheGameShowsAPuff) {
    int effects = 0;
    for (auto& file : std::filesystem::directory_iterator(assetPath(""))) {
        if (file.path().extension() != ".plist") continue;
        ++effects;
        std::string name = file.path().filename();
        Particles& effect = stage().scene()->add(std::make_unique<Particles>(name));
        EXPECT_TRUE(std::filesystem::exists(assetPath(effect.recipe.picture))) << name;
        effect.recipe.duration = .05f;
        play(.1f);
        EXPECT_GT(effect.living(), 0u) << name;
        EXPECT_GE(effect.recipe.startSize.value + effect.recipe.endSize.value, 10) << name;
        effect.remove();
    }
    EXPECT_GT(effects, 0) << "build the target assets first";
}

}  // namespace
