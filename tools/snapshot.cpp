// Writes any moment of any screen or level as a picture.
#include <cmath>
#include <cstdio>
#include <filesystem>
#include <sstream>
#include <stdexcept>
#include <vector>

#include <SDL.h>
#include <SDL_image.h>

#include "app/command_line.h"
#include "app/start.h"
#include "engine/label.h"
#include "engine/pictures.h"
#include "engine/screen.h"
#include "tests/level_player.h"

static constexpr const char* Usage = R"(usage: snapshot [OPTION ...]
  --scene NAME          title, map, list1 to list4, or a level by its number
  --level NUMBER        the same
  --at SECONDS,...      since it opened; several moments come on one sheet
  --done TASK,...       these are mended first, and the seconds count from then
  --task TASK           its tool has just been dropped on its spot, and the seconds count from then
  --after SECONDS,...   the same as --at
  --size WIDTHxHEIGHT   the shape of the screen, 1920x1080 if not said
  -o FILE.png           build/snapshot.png if not said
)";

template <class T>
static std::vector<T> readList(const std::string& text) {
    std::vector<T> values;
    std::istringstream in(text);
    for (std::string part; std::getline(in, part, ',');) {
        std::istringstream number(part);
        if (!(number >> values.emplace_back())) throw std::runtime_error("not a number: " + part);
    }
    return values;
}

// As large as one shot, however many it holds.
class Sheet {
public:
    Sheet(const Screen& screen, int shots)
        : columns(static_cast<int>(std::ceil(std::sqrt(shots)))),
          width(screen.width / columns), height(screen.height / columns),
          sheet(SDL_CreateRGBSurfaceWithFormat(0, screen.width, height * ((shots + columns - 1) / columns), 32,
                                               SDL_PIXELFORMAT_ARGB8888)) {}

    void add(SDL_Surface* shot, const std::string& title) {
        SDL_Rect place{next % columns * width, next / columns * height, width, height};
        ++next;
        SDL_SoftStretchLinear(shot, nullptr, sheet, &place);
        SDL_FreeSurface(shot);
        SDL_Surface* text = columns > 1 ? renderText(title, {.size = 12, .outline = Black, .outlineWidth = 1}) : nullptr;
        if (!text) return;
        place.y += height - text->h;
        SDL_BlitSurface(text, nullptr, sheet, &place);
        SDL_FreeSurface(text);
    }
    void save(const std::string& file) {
        if (IMG_SavePNG(sheet, file.c_str()) != 0) throw std::runtime_error(file + ": " + SDL_GetError());
    }

private:
    const int columns, width, height;
    SDL_Surface* sheet;
    int next = 0;
};

int main(int count, char** arguments) try {
    auto options = readOptions(count, arguments, Usage);
    auto option = [&](const std::string& name, const std::string& otherwise) {
        return options.count(name) ? options[name] : otherwise;
    };
    auto [width, height] = readSize(option("--size", "1920x1080"));
    auto moments = readList<float>(option("--at", option("--after", "0")));
    auto done = readList<int>(option("--done", "")), underWay = readList<int>(option("--task", ""));
    std::string file = option("-o", "build/snapshot.png");

    Screen screen(width, height, false);
    decodePicturesAhead(true);
    TestGame game;
    PrepareGame(width, height);
    stage().show(createScene(option("--level", option("--scene", "title"))));
    if (auto level = dynamic_cast<Level*>(stage().scene()->child("CurrentScene"))) {
        LevelPlayer player(game, *level);
        for (int task : done) player.mend(task);
        if (!done.empty()) game.play(2);        // the stars and the tick vanish
        for (int task : underWay) player.begin(task);
    }

    Sheet sheet(screen, static_cast<int>(moments.size()));
    double begun = stage().moment();
    for (float moment : moments) {
        game.playUntil([=] { return stage().moment() >= begun + moment; }, moment + 1);
        sheet.add(screen.capture(), std::to_string(moment).substr(0, 4) + " s");
    }
    sheet.save(file);
    std::puts(file.c_str());
} catch (const std::exception& problem) {
    std::fprintf(stderr, "%s\n", problem.what());
    return 1;
}
