// A top panel over a plain scene.
#pragma once

#include "hud/top_panel.h"
#include "tests/phone_game.h"
#include "ui/screen_layer.h"

class HudGame : public PhoneGame {
public:
    explicit HudGame(Screenshape shape = {}) : PhoneGame(shape) {
        LEVELNO = 5;
        RATELEVELCOUNT = 0;
        openLevel();
    }

    void openLevel() {
        struct PlainLevel : ScreenLayer {
            TopPanel& topPanel = add(std::make_unique<TopPanel>(), 1000);
        };
        stage().show(sceneOf<PlainLevel>("PlayArea"));
        panel = &dynamic_cast<PlainLevel*>(stage().scene()->child("CurrentScene"))->topPanel;
        play(.1f);
    }

    TopPanel* panel;
};
