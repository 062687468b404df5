// All levels of the game by number.
#pragma once

#include <memory>
#include <string>

#include "engine/stage.h"

constexpr int LastLevel = 100;

struct LevelInfo {
    int world;                                          // 1 to 4
    const char *className, *title;
    float titleScale = 1;                               // a long one is written smaller, to fit its ribbon
};
// Numbers before the first level and after the last count for the levels beside them: the last one leads to 101.
const LevelInfo& levelInfo(int number);
std::string levelName(int number);                      // that of its class
int worldOf(int level);
int firstLevelOf(int world);
std::unique_ptr<Scene> createLevel(int number);         // nothing where there is none

// Each level enters itself by the last line of its file.
struct LevelEntry {
    using Create = std::unique_ptr<Scene> (*)();
    LevelEntry(int number, Create create);
};
