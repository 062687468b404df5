// The levels of one world, to choose from.
#pragma once

#include "engine/stage.h"

struct SubLevel_Screen {
    static std::unique_ptr<Scene> createScene();
};
struct SubLevel_Screen2 {
    static std::unique_ptr<Scene> createScene();
};
struct SubLevel_Screen3 {
    static std::unique_ptr<Scene> createScene();
};
struct SubLevel_Screen4 {
    static std::unique_ptr<Scene> createScene();
};
