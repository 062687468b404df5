// All levels of the game by number.
#pragma once

#include <memory>
#include <string>

#include "engine/stage.h"

constexpr int LastLevel = 100;

std::string levelName(int number);                      // that of its class
std::unique_ptr<Scene> createLevel(int number);         // nothing beyond the last one

// Each level enters itself by the last line of its file.
struct LevelEntry {
    using Create = std::unique_ptr<Scene> (*)();
    LevelEntry(int number, Create create);
};
