#include "screens/sub_level_screen.h"

#include <array>

#include "bridge/ad_helper.h"
#include "engine/audio.h"
#include "game/game_state.h"
#include "game/level_list.h"
#include "helpers/lettering.h"
#include "helpers/sprite_helper.h"
#include "screens/map_level_screen.h"
#include "screens/paged_screen.h"

constexpr int LevelsOnAPage = 4;

struct World {
    const char* pictures;
    float numberSize, titleSize;
    PagedScreen::CreateScene before, after;  // the worlds beside it
};

constexpr std::array Worlds{
    World{"Level_SubLevel_", 50, 30, nullptr, SubLevel_Screen2::createScene},
    World{"Level_SubLevel2_", 45, 25, SubLevel_Screen::createScene, SubLevel_Screen3::createScene},
    World{"Level_SubLevel3_", 42, 24, SubLevel_Screen2::createScene, SubLevel_Screen4::createScene},
    World{"Level_SubLevel4_", 45, 25, SubLevel_Screen3::createScene, nullptr},
};

class LevelList : public PagedScreen {
public:
    LevelList(const World& world, int first, int last)
        : PagedScreen({MapLevel_Screen::createScene, world.before, world.after}, 310),
          world(world), first(first), last(last) {
        for (int level = first; level <= last; level += LevelsOnAPage) addLevels(pageView.addPage(), level);
        openOn((levelToPlay(first, last) - first) / LevelsOnAPage, .75f);
        stage().listen(false);
        act().wait(1).call([] { stage().listen(true); });
    }

    void update(float seconds) override {
        PagedScreen::update(seconds);
        LevelCounter = pageView.page();
        if (AdHelper::GetReward()) payReward();
    }

private:
    void addLevels(Node& page, int level) {
        for (Vec2 place : {Vec2{396, 491}, {873, 491}, {377, 216}, {880, 216}})
            if (level <= last) addLevel(page, place, level++);
    }

    void addLevel(Node& page, Vec2 place, int level) {
        std::string picture = world.pictures + std::to_string(level - first + 1) + ".png";
        Button& button = addPicture(page, picture, place, [=, this](Button& tapped) { start(tapped, level); });
        button.emptySides = 70;                 // beside its frame, where an arrow may have been
        SH.GetSprite(button, 1, "Level_UnlockRibin.png", button.middle() + Vec2{0, 100});
        write(button, std::to_string(level), {202, 241}, {.font = PlainFont, .size = world.numberSize});
        const LevelInfo& info = levelInfo(level);
        write(button, info.title, {205, 199}, {.font = PlainFont, .size = world.titleSize}).resize(info.titleScale);
    }

    void start(Button& button, int level) {
        if (ISNETWORK) {
            celebrate(button);
            LEVELNO = level;
            act().call([] {
                startLevel();                   // it silences everything first
                soundOfChoice();
            });
        } else {
            press(button);
            message.show(NoInternet);
        }
    }

    const World& world;
    const int first, last;              // levels
};

std::unique_ptr<Scene> createLevelList(int world) {
    return sceneOf<LevelList>("SubLevelScreen" + std::to_string(world), Worlds.at(world - 1),
                              firstLevelOf(world), firstLevelOf(world + 1) - 1);
}

void startLevel() {
    audio().stopAll();
    PlaySoundBG();
    std::unique_ptr<Scene> level = createLevel(LEVELNO);
    stage().show(level ? std::move(level) : createLevelList(worldOf(LEVELNO)), .25f);
}
