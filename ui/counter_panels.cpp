#include "ui/counter_panels.h"

#include "game/game_state.h"
#include "helpers/lettering.h"
#include "helpers/sprite_helper.h"

static Button& addPanel(Node& parent, const std::string& picture, Vec2 place) {
    Button& panel = parent.add(std::make_unique<Button>(picture));
    panel.position = place;
    return panel;
}

static Label& addNumber(Node& panel, float x) {
    return write(panel, "", {x, panel.middle().y}, {.size = 35, .color = PanelText});
}

static void show(Label& label, int count, int longest) {
    constexpr int unlimited = -1;
    rewrite(label, count == unlimited ? "∞" : std::to_string(count), longest);
    if (count != unlimited) return;
    label.resize(1.8f);                 // the sign is much smaller than a digit, and lies lower
    label.anchor.y = .47f;
}

CounterPanels::CounterPanels(Node& parent, const CounterPlaces& places)
    : livesPanel(addPanel(parent, "PA_HealthPanel.png", places.lives)),
      hintPanel(addPanel(parent, "PA_HintPanel.png", places.hints)),
      coinsPanel(addPanel(parent, "PA_CoinPanel.png", places.coins)),
      livesPlusIcon(SH.GetSprite(livesPanel, .5f, "Plus_Icon.png", {69, 61})),
      hintPlusIcon(SH.GetSprite(hintPanel, .5f, "Plus_Icon.png", {131, 33})),
      coinsPlusIcon(SH.GetSprite(coinsPanel, .5f, "Plus_Icon.png", {156, 34})),
      livesLabel(write(livesPanel, "", livesPanel.middle(), {.font = PanelFont, .size = 32})),
      hintLabel(addNumber(hintPanel, 90)),
      coinsLabel(addNumber(coinsPanel, 101)) {
    refresh();
}

void CounterPanels::refresh() {
    reloadCounters();
    show(livesLabel, LIFECOUNT, 60);
    show(hintLabel, HINTCOUNT, 40);
    show(coinsLabel, COINCOUNT, 67);
    livesPlusIcon.visible = LIFECOUNT != -1;
    hintPlusIcon.visible = HINTCOUNT == 0;
}

void CounterPanels::fillCoins(Vec2 from, float seconds) {
    Particles& coinFollower = SH.PlayParticle(*coinsPanel.parent(), "CoinFollower.plist", from, seconds, 0, 5000);
    coinFollower.act().moveTo(coinsPanel.position, seconds).sound("Coin collect.mp3").wait(2).remove();
    coinsPanel.act().wait(seconds).call([this] { refresh(); });
}
