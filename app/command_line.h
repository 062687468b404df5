// What the programs of the game understand on their command line.
#pragma once

#include <map>
#include <memory>
#include <string>

#include "engine/stage.h"

// Options with their values; one that the usage text doesn't name ends the program with that text.
std::map<std::string, std::string> readOptions(int count, char** arguments, const std::string& usage);

struct ScreenSize {
    int width, height;
};
ScreenSize readSize(const std::string& text);       // "1920x1080"

// "title", "map", "list1" to "list4", or the number of a level.
std::unique_ptr<Scene> createScene(const std::string& name);
