// What every full screen of the game stands on.
#pragma once

#include "engine/stage.h"

// On wide screens a layer is drawn higher and narrower, so that its pictures look less stretched.
void FitToScreen(Layer& layer);

// Fits the screen's shape, and ends the silence that the screen before may have left behind.
class ScreenLayer : public Layer {
protected:
    ScreenLayer();
};

template <class Screen, class... Arguments>
std::unique_ptr<Scene> SceneOf(const std::string& name, Arguments&&... arguments) {
    auto scene = std::make_unique<Scene>();
    scene->name = name;
    scene->add(std::make_unique<Screen>(std::forward<Arguments>(arguments)...)).name = "CurrentScene";
    return scene;
}
