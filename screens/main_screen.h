// The title screen.
#pragma once

#include "screens/screen_layer.h"

class MainScreen : public ScreenLayer {
public:
    static std::unique_ptr<Scene> createScene();

    MainScreen();
};
