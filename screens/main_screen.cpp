// For the time being only a way to the map.
#include "screens/main_screen.h"

#include "engine/button.h"
#include "screens/map_level_screen.h"

std::unique_ptr<Scene> MainScreen::createScene() { return SceneOf<MainScreen>("MainScreen"); }

MainScreen::MainScreen() {
    Button& playButton = add(std::make_unique<Button>("UI_NextBtn.png", [] {
        stage().show(MapLevel_Screen::createScene(), .5f, Crossing::Blend);
    }));
    playButton.position = {512, 384};
}
