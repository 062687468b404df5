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
#include "app/game_state.h"
#include "app/start.h"
#include "engine/label.h"
#include "engine/screen.h"

static constexpr const char* Usage = R"(usage: snapshot [OPTION ...]
  --scene NAME          title, map, list1 to list4, or a level by its number
  --level NUMBER        the same
  --at SECONDS,...      since it opened; several moments come on one sheet
  --size WIDTHxHEIGHT   the shape of the screen, 1920x1080 if not said
  -o FILE.png           snapshot.png if not said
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

static void playUntil(double moment) {
    constexpr float frame = 1 / 30.f;
    while (stage().moment() < moment) stage().advance(std::min(frame, static_cast<float>(moment - stage().moment()) + .001f));
}

// A sheet of as many columns as rows, as large as one shot.
class Sheet {
public:
    Sheet(const Screen& screen, size_t shots)
        : columns(static_cast<int>(std::ceil(std::sqrt(shots)))), width(screen.width / columns), height(screen.height / columns),
          sheet(SDL_CreateRGBSurfaceWithFormat(0, width * columns, height * ((static_cast<int>(shots) + columns - 1) / columns), 32,
                                               SDL_PIXELFORMAT_ARGB8888)) {}

    void add(SDL_Surface* shot, const std::string& title) {
        SDL_Rect place{next % columns * width, next / columns * height, width, height};
        ++next;
        if (columns == 1) {
            SDL_BlitSurface(shot, nullptr, sheet, &place);
        } else {
            SDL_SoftStretchLinear(shot, nullptr, sheet, &place);
            SDL_Surface* text = renderText(title, {.size = 12, .outline = Black, .outlineWidth = 1});
            SDL_BlitSurface(text, nullptr, sheet, &place);
            SDL_FreeSurface(text);
        }
        SDL_FreeSurface(shot);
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
    auto moments = readList<float>(option("--at", "0"));
    std::string file = option("-o", "snapshot.png");

    Screen screen(width, height, false);
    OpenStore(":memory:");
    PrepareGame(width, height);
    stage().show(createScene(option("--level", option("--scene", "title"))));
    Sheet sheet(screen, moments.size());
    double begun = stage().moment();
    for (float moment : moments) {
        playUntil(begun + moment);
        sheet.add(screen.capture(), std::to_string(moment).substr(0, 4) + " s");
    }
    sheet.save(file);
    std::puts(file.c_str());
} catch (const std::exception& problem) {
    std::fprintf(stderr, "%s\n", problem.what());
    return 1;
}
