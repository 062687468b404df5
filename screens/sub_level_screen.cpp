// For the time being a plain row of the levels that are built.
#include "screens/sub_level_screen.h"

#include "app/game_state.h"
#include "engine/store.h"
#include "hud/top_panel.h"
#include "levels/level_list.h"
#include "screens/map_level_screen.h"
#include "screens/popup.h"
#include "screens/screen_layer.h"

class LevelList : public ScreenLayer {
public:
    LevelList(int firstLevel, int lastLevel) {
        store().setBool("HINTACTIVE", true);
        store().flush();
        addButton("Level_Prev.png", {100, 620}, [] { stage().show(MapLevel_Screen::createScene(), .5f, Crossing::Blend); });
        int shown = 0;
        for (int level = firstLevel; level <= lastLevel; ++level) {
            if (!isBuilt(level)) continue;
            Vec2 place{100 + 130 * static_cast<float>(shown % 7), 480 - 130 * static_cast<float>(shown / 7)};
            Button& button = addButton("UI_ReplayBtn.png", place, [level] {
                LEVELNO = level;
                TopPanel::ReplayReplace();
            });
            Write(button, std::to_string(level), button.middle(), {.size = 40, .outline = Black, .outlineWidth = 2});
            ++shown;
        }
    }

private:
    Button& addButton(const std::string& picture, Vec2 place, std::function<void()> tapped) {
        Button& button = add(std::make_unique<Button>(picture, std::move(tapped)));
        button.position = place;
        return button;
    }
};

std::unique_ptr<Scene> SubLevel_Screen::createScene() { return SceneOf<LevelList>("SubLevelScreen1", 1, 20); }
std::unique_ptr<Scene> SubLevel_Screen2::createScene() { return SceneOf<LevelList>("SubLevelScreen2", 21, 50); }
std::unique_ptr<Scene> SubLevel_Screen3::createScene() { return SceneOf<LevelList>("SubLevelScreen3", 51, 70); }
std::unique_ptr<Scene> SubLevel_Screen4::createScene() { return SceneOf<LevelList>("SubLevelScreen4", 71, 100); }
