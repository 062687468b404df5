// For the time being a plain row of numbers.
#include "screens/map_level_screen.h"

#include "app/game_state.h"
#include "engine/store.h"
#include "hud/level_dispatcher.h"
#include "screens/popup.h"

std::unique_ptr<Scene> MapLevel_Screen::createScene() { return SceneOf<MapLevel_Screen>("MapLevelScreen"); }

MapLevel_Screen::MapLevel_Screen() {
    store().setBool("HINTACTIVE", true);
    store().flush();
    for (int world = 1; world <= 4; ++world) {
        Button& button = add(std::make_unique<Button>("UI_NextBtn.png", [world] {
            stage().show(createLevelList(world), .5f, Crossing::Blend);
        }));
        button.position = {200 * static_cast<float>(world), 384};
        Write(button, std::to_string(world), button.middle(), {.size = 40, .outline = Black, .outlineWidth = 2});
    }
}
