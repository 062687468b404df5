// The four worlds, to choose from.
#pragma once

#include "screens/screen_layer.h"

class MapLevel_Screen : public ScreenLayer {
public:
    static std::unique_ptr<Scene> createScene();

    MapLevel_Screen();
};
