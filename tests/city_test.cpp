// How the repairs of the city street hang together, in whatever order a child does them.
#include <gtest/gtest.h>

#include "tests/level_player.h"

namespace {

class CityTest : public testing::Test {
protected:
    CityTest() { open(); }
    void open() {
        stage().show(createLevel(5));
        level = currentLevel();
        game.play(7);
    }
    void mend(const std::vector<int>& tasks) {
        for (int task : tasks) {
            level->RightToolEffect(level->toolFor(task), task);
            game.play(9.5f);
        }
    }
    // The one object that shows such a picture.
    const Sprite& showing(const std::string& start) const {
        for (auto& child : level->children())
            if (auto* sprite = dynamic_cast<Sprite*>(child.get()); sprite && sprite->pictureFile().starts_with(start))
                return *sprite;
        throw std::runtime_error("nobody shows " + start);
    }

    TestGame game;
    Level* level;
};

TEST_F(CityTest, OnlyTheFireEngineMayStopOnTheStreetAtTheSchool) {
    constexpr int cable = 4, fireEngine = 5;
    constexpr Vec2 street{567, 357};
    game.drag(*level, level->tray.placeOf(cable), street);
    game.play(1);
    EXPECT_EQ(level->score(), 0);
    EXPECT_FALSE(level->isLocked());
    game.drag(*level, level->tray.placeOf(fireEngine), street);
    EXPECT_EQ(level->score(), 100);
    EXPECT_EQ(level->stateOf(3), Level::State::Done);
}

TEST_F(CityTest, TheLampShinesWhenItIsWeldedAndHasPower) {
    constexpr int cable = 2, lamp = 4;
    mend({lamp});
    EXPECT_EQ(showing("L5_LampPole").pictureFile(), "L5_LampPole1.png");
    mend({cable});
    EXPECT_EQ(showing("L5_LampPole").pictureFile(), "L5_LampPole2.png");

    open();
    mend({cable});
    EXPECT_EQ(showing("L5_LampPole").pictureFile(), "L5_LampPole3.png");
    mend({lamp});
    EXPECT_EQ(showing("L5_LampPole").pictureFile(), "L5_LampPole2.png");
}

TEST_F(CityTest, CarsDriveOnceTheStreetsAreFree) {
    constexpr int tree = 1, fire = 3, tyre = 9, roadCrack = 10;
    mend({roadCrack, tyre});
    EXPECT_NEAR(showing("L5_CarTPA_3").position.x, 74, 1);
    mend({tree});
    EXPECT_THROW(showing("L5_CarTPA"), std::runtime_error);     // seen from behind, it has driven away
    EXPECT_EQ(showing("L5_Car_4").position.x, -200);
    mend({fire});
    game.play(1);
    EXPECT_GT(showing("L5_Car_4").position.x, -200);
}

}  // namespace
