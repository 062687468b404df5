#include "screens/map_level_screen.h"

#include "engine/dice.h"
#include "game/game_state.h"
#include "game/level_list.h"
#include "helpers/sprite_helper.h"
#include "screens/main_screen.h"
#include "screens/sub_level_screen.h"

constexpr int Worlds = 4;
constexpr Vec2 MiddleOfPage{642, 384};

// On an island.
constexpr Vec2 CloudPlaces[]{
    {244, 483}, {199, 450}, {149, 408}, {40, 401},  {93, 345},  {88, 296},  {90, 250},  {89, 181},  {363, 543},
    {102, 141}, {202, 72},  {165, 77},  {342, 443}, {349, 403}, {298, 380}, {424, 481}, {456, 406}, {245, 338},
    {433, 346}, {465, 318}, {481, 394}, {344, 288}, {282, 278}, {288, 237}, {302, 202}, {294, 157}, {306, 101},
    {509, 242}, {473, 196}, {462, 164}, {453, 114}, {478, 72},  {410, 75},  {524, 361}, {527, 229}, {179, 388},
    {113, 290}, {344, 333}, {345, 496}, {117, 206}, {320, 272}, {428, 434}, {520, 204}, {53, 340},  {347, 72},
    {557, 259}, {511, 359}, {377, 249}, {216, 293}, {472, 158},
};

static void addClouds(Node& sky) {
    for (Vec2 place : CloudPlaces) {
        Sprite& cloud = SH.GetSprite(sky, 1, "Level_MapCloud1.png", place);
        cloud.opacity = 180;
        Vec2 drift{static_cast<float>(randomInt(15, 25)), 0};
        cloud.act().forever(Act().moveBy(drift, randomReal(1, 2)).moveBy(drift * -1, randomReal(1, 2)));
    }
}

static void part(Node& sky) {
    size_t half = sky.children().size() / 2, number = 0;
    for (auto& cloud : sky.children()) {
        cloud->stopAll();
        cloud->act().moveBy({number++ < half ? -1500.f : 1500.f, 0}, 3);
        cloud->act().fadeOut(2);
    }
}

std::unique_ptr<Scene> MapLevel_Screen::createScene() { return sceneOf<MapLevel_Screen>("MapLevelScreen"); }

MapLevel_Screen::MapLevel_Screen()
    : PagedScreen({.back = MainScreen::createScene}, 350),
      counters(*this, {.lives = topPlace(150, 50), .hints = topPlace(265, 165), .coins = topPlace(900, 950)}, message) {
    for (int world = 1; world <= Worlds; ++world) worlds.push_back(addWorld(world));
    addWorldToCome();
    pageView.scrollTo(1, 0);
    openOn(worldOf(levelToPlay(1, LastLevel)) - 1, 1);
}

MapLevel_Screen::World MapLevel_Screen::addWorld(int world) {
    const std::string number = std::to_string(world);
    Button& island = addPicture(pageView.addPage(), "Unlock_map_" + number + ".png", MiddleOfPage,
                                [=, this](Button& tapped) { enter(tapped, world); });
    Node& sky = island.add(std::make_unique<Node>());
    addClouds(sky);
    return {sky, SH.GetSprite(island, .9f, "Level_NumT_" + number + ".png", island.middle() - Vec2{0, 100})};
}

void MapLevel_Screen::addWorldToCome() {
    Node& page = pageView.addPage();
    Sprite& island = SH.GetSprite(page, 1, "Unlock_map_5.png", MiddleOfPage);
    SH.GetSprite(island, 1, "Lock_map__5.png", island.middle());
    SH.GetSprite(island, .9f, "Coming_soon.png", island.middle());
}

void MapLevel_Screen::enter(Button& island, int world) {
    auto& [sky, title] = worlds[world - 1];
    celebrate(island);
    soundOfChoice();
    part(sky);
    title.act().moveBy({0, -500}, .5f);
    stage().listen(false);
    act().wait(.35f).call([=] { stage().show(createLevelList(world), .5f, Crossing::Blend); });
}

void MapLevel_Screen::update(float seconds) {
    PagedScreen::update(seconds);
    MapCounter = pageView.page();
    counters.update();
}
