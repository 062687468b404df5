// What every full screen of the game stands on.
#pragma once

#include "engine/slip.h"
#include "engine/stage.h"

// On wide screens it is drawn higher and narrower, so that pictures look less stretched. Touches are heard again, if
// the screen before has switched them off.
class ScreenLayer : public Layer {
protected:
    ScreenLayer();
};

// Wide or very wide.
bool isWide();
// A place at the top edge, which lies further in on wide screens.
Vec2 topPlace(float x, float veryWideX);

template <class L, class... Arguments>
std::unique_ptr<Scene> sceneOf(const std::string& name, Arguments&&... arguments) {
    nameSlipsAfter(name);
    auto scene = std::make_unique<Scene>();
    scene->name = name;
    scene->add(std::make_unique<L>(std::forward<Arguments>(arguments)...)).name = "CurrentScene";
    return scene;
}
