// All levels of the game by number.
#pragma once

#include <memory>
#include <string>

#include "engine/stage.h"

constexpr int LastLevel = 100;

// The class of a level, built or not.
std::string levelName(int number);
bool isBuilt(int number);
// Nothing for a level that is not built yet.
std::unique_ptr<Scene> createLevel(int number);

// Each level enters itself: a new file in levels/ is all that a new level needs.
struct LevelEntry {
    using Create = std::unique_ptr<Scene> (*)();
    LevelEntry(int number, Create create);
};
