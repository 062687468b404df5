#include "app/command_line.h"

#include <cstdio>
#include <cstdlib>
#include <stdexcept>

#include "engine/store.h"
#include "game/game_state.h"
#include "game/level_list.h"
#include "screens/main_screen.h"
#include "screens/map_level_screen.h"
#include "screens/sub_level_screen.h"

std::map<std::string, std::string> readOptions(int count, char** arguments, const std::string& usage) {
    std::map<std::string, std::string> options;
    for (int i = 1; i < count; ++i) {
        std::string option = arguments[i];
        if (option[0] != '-' || usage.find(" " + option + " ") == std::string::npos) {
            std::fputs(usage.c_str(), stderr);
            std::exit(option == "--help" ? 0 : 2);
        }
        bool hasValue = i + 1 < count && arguments[i + 1][0] != '-';
        options[option] = hasValue ? arguments[++i] : "";
    }
    return options;
}

ScreenSize readSize(const std::string& text) {
    ScreenSize size{};
    if (std::sscanf(text.c_str(), "%dx%d", &size.width, &size.height) != 2 || size.width < 1 || size.height < 1)
        throw std::runtime_error("not a size like 1920x1080: " + text);
    return size;
}

std::unique_ptr<Scene> createScene(const std::string& name) {
    if (name == "title") return MainScreen::createScene();
    if (name == "map") return MapLevel_Screen::createScene();
    for (int world = 1; world <= worldOf(LastLevel); ++world)
        if (name == "list" + std::to_string(world)) return createLevelList(world);
    store().setBool("HINTACTIVE", true);    // as if the level had been chosen from its list
    auto level = createLevel(std::atoi(name.c_str()));
    if (!level) throw std::runtime_error("no such scene: " + name);
    return level;
}
