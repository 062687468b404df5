#include "levels/common/tray.h"

#include "helpers/sprite_helper.h"
#include "ui/screen_layer.h"

static float iconScale(const Tool& tool, Vec2 size, IconFit fit) {
    if (tool.how.iconScale > 0) return tool.how.iconScale;
    bool wide = fit.width > 0 && size.x > size.y;
    float length = wide ? size.x : size.y, longest = wide ? fit.width : fit.height;
    return longest > 0 && length > longest ? longest / length : 1;
}

void Tray::build(Node& level, const std::vector<Tool>& tools, IconFit fit, bool mirroredAsInHand) {
    height = isWide() ? 130 : 65;
    next = &SH.GetSprite(level, 1, "BackBtn.png", {965, height}, Z);
    previous = &SH.GetSprite(level, 1, "BackBtn.png", {60, height}, Z);
    next->mirrored = true;
    next->opacity = previous->opacity = 0;
    for (int tool = 1; tool <= ToolCount; ++tool) {
        slots[tool] = &SH.GetSprite(level, 1, "PA_ToolB.png", Parked, Z);
        const Tool& shown = tools[tool - 1];
        Sprite& icon = SH.GetSprite(*slots[tool], 1, shown.picture, slots[tool]->middle());
        icon.resize(iconScale(shown, icon.size, fit));
        icon.turn = shown.how.iconTurn;
        icon.mirrored = mirroredAsInHand && shown.how.mirrored;
        icons[tool] = &icon;
    }
}

void Tray::fill(const std::vector<int>& tools) {
    static constexpr float columns[SlotsOnAPage]{185, 350, 515, 680, 845};
    for (int tool = 1; tool <= ToolCount; ++tool) slots[tool]->park();
    inTray = tools;
    shownPage = 0;
    for (size_t i = 0; i < inTray.size(); ++i) {
        Sprite& slot = *slots[inTray[i]];
        slot.stopAll();
        slot.put({columns[i % SlotsOnAPage], height}, true);
        slot.resize(i < SlotsOnAPage ? 1 : 0);
    }
    updateArrows();
    show(true);
}

void Tray::updateArrows() {
    next->put(next->position, next->visible, shownPage < lastPage() ? 255 : 0);
    previous->put(previous->position, previous->visible, shownPage > 0 ? 255 : 0);
}

void Tray::show(bool visible) {
    for (int tool = 1; tool <= ToolCount; ++tool) slots[tool]->put(slots[tool]->position, visible);
    for (Sprite* arrow : {next, previous}) arrow->put(arrow->position, visible);
}

bool Tray::turnPage(Vec2 point) {
    for (auto [arrow, step] : {std::pair{next, 1}, {previous, -1}}) {
        if (arrow->opacity == 0 || !arrow->box().contains(point)) continue;
        press(*arrow);
        turnTo(shownPage + step);
        return true;
    }
    return false;
}

std::vector<int> Tray::toolsOn(int page) const {
    auto from = inTray.begin() + page * SlotsOnAPage;
    return {from, std::min(from + SlotsOnAPage, inTray.end())};
}

void Tray::turnTo(int page) {
    for (int tool : toolsOn(shownPage)) slots[tool]->act().scaleTo(0, .25f, backIn);
    for (int tool : toolsOn(page)) slots[tool]->act().wait(.25f).scaleTo(1, .25f, backOut);
    shownPage = page;
    updateArrows();
}

int Tray::toolAt(Vec2 point) const {
    for (int tool : inTray)
        if (slots[tool]->visible && slots[tool]->box().contains(point)) return tool;
    return 0;
}

int Tray::pageOf(int tool) const {
    auto found = std::find(inTray.begin(), inTray.end(), tool);
    return found == inTray.end() ? -1 : static_cast<int>(found - inTray.begin()) / SlotsOnAPage;
}
