// The levels of one world, to choose from.
#pragma once

#include "engine/stage.h"

std::unique_ptr<Scene> createLevelList(int world);
void startLevel();                      // LEVELNO, or its world's list where there is no such level

struct SubLevel_Screen {
    static std::unique_ptr<Scene> createScene() { return createLevelList(1); }
};
struct SubLevel_Screen2 {
    static std::unique_ptr<Scene> createScene() { return createLevelList(2); }
};
struct SubLevel_Screen3 {
    static std::unique_ptr<Scene> createScene() { return createLevelList(3); }
};
struct SubLevel_Screen4 {
    static std::unique_ptr<Scene> createScene() { return createLevelList(4); }
};
