#include "screens/sub_level_screen.h"

#include <array>

#include "app/game_state.h"
#include "app/start.h"
#include "bridge/ad_helper.h"
#include "engine/audio.h"
#include "helpers/lettering.h"
#include "helpers/sprite_helper.h"
#include "levels/level_list.h"
#include "screens/map_level_screen.h"
#include "screens/paged_screen.h"

constexpr int LevelsOnAPage = 4;

static constexpr const char* Names[LastLevel]{
    "Village", "Supermarket", "Bath", "Kitchen", "City", "Animal Zoo", "Class Room", "Bed Room", "Bank", "Hair Spa",
    "Restaurant", "Cafe", "Garage", "Furniture", "Garden", "Playground", "Amusement", "Pet Care", "Toy Store",
    "Hotel Room",
    "House", "Farm", "Parking", "Clinic", "Kitchen", "Factory", "Super Mall", "Living Room", "Amusement", "Office",
    "Garage", "Powerhouse", "Game Zone", "Gym", "Construction", "Camping", "Kinder Garten", "Hospital", "Petrol Pump",
    "Farm House", "Beach", "Home", "Music Room", "Playground", "Pool", "Library", "Winter City", "Museum",
    "Science Lab", "Airport",
    "Shooting", "Factory", "Police Station", "Fire Station", "Seaport", "Farm Market", "Warehouse", "Water Park",
    "Car Wash", "Smart Farm", "Society", "Tailor Shop", "Construction", "Smart Farm", "Oil Gas", "Cycle Store",
    "House Garden", "Jewellery Shop", "House View", "Accident View",
    "College", "Hotel", "Factory", "Airport", "Bus Station", "School", "Bank", "Cinema", "Post Office", "Cruise",
    "Studio", "Hospital", "Mall", "Snow Cottage", "News Office", "Restaurant", "Concert", "Appartment", "Coffee Shop",
    "Pet Shop", "Car Showroom", "Zoo", "Army Camp", "Society", "Cloth Wash", "Resort", "Power Office",
    "Railway Station", "Fun Fair", "Manufacturing Unit",
};

// Long names, made smaller to fit their ribbon.
static constexpr std::array<std::pair<int, float>, 6> NameScales{
    {{2, .87f}, {37, .9f}, {67, .9f}, {91, .87f}, {98, .87f}, {100, .75f}}};

struct World {
    int first, last;                    // levels
    const char* pictures;
    float numberSize, nameSize;
    PagedScreen::Screen before, after;  // the worlds beside it
};

constexpr std::array Worlds{
    World{1, 20, "Level_SubLevel_", 50, 30, nullptr, SubLevel_Screen2::createScene},
    World{21, 50, "Level_SubLevel2_", 45, 25, SubLevel_Screen::createScene, SubLevel_Screen3::createScene},
    World{51, 70, "Level_SubLevel3_", 42, 24, SubLevel_Screen2::createScene, SubLevel_Screen4::createScene},
    World{71, 100, "Level_SubLevel4_", 45, 25, SubLevel_Screen3::createScene, nullptr},
};

// Numbers before the first level and after the last count for the worlds beside them: the last level leads to 101.
int worldOf(int level) {
    auto beginsBy = [=](auto& world) { return world.first <= level; };
    return std::max(1, static_cast<int>(std::count_if(Worlds.begin(), Worlds.end(), beginsBy)));
}

class LevelList : public PagedScreen {
public:
    explicit LevelList(const World& world)
        : PagedScreen({MapLevel_Screen::createScene, world.before, world.after}, 310), world(world) {
        for (int level = world.first; level <= world.last; level += LevelsOnAPage) addLevels(pageView.addPage(), level);
        openOn((levelToPlay(world.first, world.last) - world.first) / LevelsOnAPage, .75f);
        stage().listen(false);
        act().wait(1).call([] { stage().listen(true); });
    }

    void update(float seconds) override {
        PagedScreen::update(seconds);
        LevelCounter = pageView.page();
        if (AdHelper::GetReward()) PayReward();
    }

private:
    void addLevels(Node& page, int level) {
        for (Vec2 place : {Vec2{396, 491}, {873, 491}, {377, 216}, {880, 216}})
            if (level <= world.last) addLevel(page, place, level++);
    }

    void addLevel(Node& page, Vec2 place, int level) {
        std::string picture = world.pictures + std::to_string(level - world.first + 1) + ".png";
        Button& button = addPicture(page, picture, place, [=, this](Button& tapped) { start(tapped, level); });
        SH.GetSprite(button, 1, "Level_UnlockRibin.png", button.middle() + Vec2{0, 100});
        Write(button, std::to_string(level), {202, 241}, {.font = PlainFont, .size = world.numberSize});
        Label& name = Write(button, Names[level - 1], {205, 199}, {.font = PlainFont, .size = world.nameSize});
        for (auto [longNamed, scale] : NameScales)
            if (longNamed == level) name.resize(scale);
    }

    void start(Button& button, int level) {
        if (ISNETWORK) {
            celebrate(button);
            LEVELNO = level;
            act().call([] {
                startLevel();                   // it silences everything first
                soundOfChoice();
            });
        } else {
            Press(button);
            message.show(NoInternet);
        }
    }

    const World& world;
};

std::unique_ptr<Scene> createLevelList(int world) {
    return SceneOf<LevelList>("SubLevelScreen" + std::to_string(world), Worlds.at(world - 1));
}

void startLevel() {
    audio().stopAll();
    PlaySoundBG();
    std::unique_ptr<Scene> level = createLevel(LEVELNO);
    stage().show(level ? std::move(level) : createLevelList(worldOf(LEVELNO)), .25f);
}
