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

    Button &livesPanel, &hintPanel, &coinsPanel;

private:
    Sprite &livesPlusIcon, &hintPlusIcon, &coinsPlusIcon;
    Label &livesLabel, &hintLabel, &coinsLabel;
};

// Coins on their way from where they were earned to their panel.
void CoinFill(Node& on, Vec2 from, Vec2 to, float seconds);
