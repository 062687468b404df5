// The world map: four islands under their clouds, and one to come.
#pragma once

#include "screens/counter_bar.h"
#include "screens/paged_screen.h"

class MapLevel_Screen : public PagedScreen {
public:
    static std::unique_ptr<Scene> createScene();

    MapLevel_Screen();
    void update(float seconds) override;

private:
    struct World {
        Node& sky;
        Sprite& title;
    };
    World addWorld(int world);
    void addWorldToCome();
    void enter(Button& island, int world);

    CounterBar counters;
    std::vector<World> worlds;
};
