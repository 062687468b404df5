// Writes any moment of any screen or level as a picture.
#include <cmath>
#include <cstdio>
#include <optional>
#include <sstream>
#include <stdexcept>
#include <vector>

#include "app/command_line.h"
#include "app/start.h"
#include "bridge/desktop.h"
#include "engine/pictures.h"
#include "engine/screen.h"
#include "tests/level_player.h"
#include "tools/level_checks.h"
#include "tools/sheet.h"
#include "tools/whole_level.h"

static constexpr const char* Usage = R"(usage: snapshot [OPTION ...]
  --scene NAME          title, map, list1 to list4, or a level by its number
  --level NUMBER        the same
  --at SECONDS,...      since it opened; several moments come on one sheet
  --done TASK,...       these are mended first, and the seconds count from then
  --task TASK           its tool has just been dropped on its spot, and the seconds count from then
  --after SECONDS,...   the same as --at
  --near                only what is around that task's spot, but at full size
  --tap PICTURE,...     these are tapped one after another, as MS_Setting.png, and the seconds count from then
  --offline             as on a device without a network
  --all                 the whole level on several sheets: scene, rooms, and three moments of every repair
  --quiz                the damaged scene without its tray, the tools on a sheet of their own, and the answers
  --reach               prints how much of each damage takes the right tool, and what refuses it
  --jumps               prints what jumps, turns or changes its size from one frame to the next in each repair
  --size WIDTHxHEIGHT   the shape of the screen, 1920x1080 if not said
  -o FILE.png           build/snapshot.png if not said; of several files, how their names begin: build/l2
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

static std::vector<int> readTasks(const std::string& text) {
    auto tasks = readList<int>(text);
    for (int task : tasks)
        if (task < 1 || task > TaskCount) throw std::runtime_error("no such task: " + std::to_string(task));
    return tasks;
}

// Several moments share the size of the screen, unless only a part of it is shown.
static void showMoments(Screen& screen, const std::vector<float>& moments, std::optional<SDL_Rect> part,
                        const std::string& file) {
    int shots = static_cast<int>(moments.size()), columns = static_cast<int>(std::ceil(std::sqrt(shots)));
    Sheet sheet(columns, (shots + columns - 1) / columns, part ? part->w : screen.width / columns,
                part ? part->h : screen.height / columns);
    double begun = stage().moment();
    for (float moment : moments) {
        play(begun + moment - stage().moment());
        sheet.add(screen.capture(), shots > 1 ? std::to_string(moment).substr(0, 4) + " s" : "",
                  part ? &*part : nullptr);
    }
    sheet.save(file);
}

using Options = std::map<std::string, std::string>;

static std::string option(const Options& options, const std::string& name, const std::string& otherwise) {
    auto found = options.find(name);
    return found == options.end() ? otherwise : found->second;
}

static void showScene(Screen& screen, TestGame& game, const std::string& scene, const Options& options) {
    auto moments = readList<float>(option(options, "--at", option(options, "--after", "0")));
    auto done = readTasks(option(options, "--done", "")), underWay = readTasks(option(options, "--task", ""));
    auto tapped = readList<std::string>(option(options, "--tap", ""));

    useJava(std::make_unique<Desktop>(!options.count("--offline")));
    std::optional<SDL_Rect> near;
    stage().show(createScene(scene));
    if (Level* level = currentLevel()) {
        LevelPlayer player(game, *level);
        for (int task : done) player.mend(task);
        if (!done.empty()) game.play(2);        // the stars and the tick vanish
        for (int task : underWay) player.begin(task);
        if (options.count("--near") && !underWay.empty()) near = aroundSpot(screen, *level, underWay.front());
    }
    if (!tapped.empty()) game.play(2.5f);       // what grows or slides in at the start, and the tray
    for (auto& picture : tapped) game.tapAndWait(picture, .5f);
    showMoments(screen, moments, near, option(options, "-o", "build/snapshot.png"));
}

int main(int count, char** arguments) try {
    const Options options = readOptions(count, arguments, Usage);
    auto [width, height] = readSize(option(options, "--size", "1920x1080"));
    const std::string scene = option(options, "--level", option(options, "--scene", "title"));

    Screen screen(width, height, false);
    decodePicturesAhead(true);
    TestGame game;
    prepareGame(width, height);
    if (options.count("--all")) showWholeLevel(screen, game, scene, option(options, "-o", "build/l" + scene));
    else if (options.count("--quiz")) makeQuiz(screen, game, scene, option(options, "-o", "build/l" + scene + "-quiz"));
    else if (options.count("--reach")) checkReach(screen, game, scene);
    else if (options.count("--jumps")) checkJumps(game, scene);
    else showScene(screen, game, scene, options);
} catch (const std::exception& problem) {
    std::fprintf(stderr, "%s\n", problem.what());
    return 1;
}
