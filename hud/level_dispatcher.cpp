#include "hud/level_dispatcher.h"

#include <cstdio>

#include "app/game_state.h"
#include "app/start.h"
#include "engine/audio.h"
#include "hud/top_panel.h"
#include "levels/level_list.h"
#include "screens/sub_level_screen.h"

int worldOf(int level) { return level <= 20 ? 1 : level <= 50 ? 2 : level <= 70 ? 3 : 4; }

std::unique_ptr<Scene> createLevelList(int world) {
    switch (world) {
        case 1: return SubLevel_Screen::createScene();
        case 2: return SubLevel_Screen2::createScene();
        case 3: return SubLevel_Screen3::createScene();
        default: return SubLevel_Screen4::createScene();
    }
}

void TopPanel::ReplayReplace() {
    audio().stopAll();
    PlaySoundBG();
    std::unique_ptr<Scene> scene = createLevel(LEVELNO);
    if (!scene && LEVELNO >= 1 && LEVELNO <= LastLevel)
        std::printf("Level %d, %s, is not built yet.\n", LEVELNO, levelName(LEVELNO).c_str());
    stage().show(scene ? std::move(scene) : createLevelList(worldOf(LEVELNO)), .25f);
}
