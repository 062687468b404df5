// Lives, hints and coins, each on its little panel.
#pragma once

#include "engine/button.h"
#include "engine/label.h"

struct CounterPlaces {
    Vec2 lives, hints, coins;
};

class CounterPanels {
public:
    CounterPanels(Node& parent, const CounterPlaces& places);

    void refresh();                     // from the player's store
    // Coins fly from where they were earned to their panel, which then counts them.
    void fillCoins(Vec2 from, float seconds);

    Button &livesPanel, &hintPanel, &coinsPanel;

private:
    Sprite &livesPlusIcon, &hintPlusIcon, &coinsPlusIcon;
    Label &livesLabel, &hintLabel, &coinsLabel;
};
