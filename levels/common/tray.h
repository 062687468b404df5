// The tool tray along the bottom: five slots at a time on up to three pages.
#pragma once

#include <array>
#include <string>
#include <vector>

#include "engine/sprite.h"
#include "levels/common/plan.h"

class Tray {
public:
    // Makes the slots on the level, unseen until the first fill.
    void build(Node& level, const std::vector<Tool>& tools, IconFit fit, bool mirroredAsInHand);

    // Closes up over these tools and shows the first page.
    void fill(const std::vector<int>& tools);
    void show(bool visible);
    // Page turning; true when the point lies on an arrow that can be pressed.
    bool turnPage(Vec2 point);
    // The tool whose slot is touched, or 0.
    int toolAt(Vec2 point) const;

    Vec2 placeOf(int tool) const { return slots[tool]->position; }
    Rect slotOf(int tool) const { return slots[tool]->box(); }
    float upperEdge() const { return height + slots[1]->size.y / 2; }
    int pageOf(int tool) const;         // -1 when it isn't in the tray
    int page() const { return shownPage; }
    bool isEmpty() const { return inTray.empty(); }
    Sprite& icon(int tool) const { return *icons[tool]; }
    const Sprite& nextArrow() const { return *next; }
    const Sprite& previousArrow() const { return *previous; }

private:
    static constexpr int SlotsOnAPage = 5;
    static constexpr int Z = 4;         // above rain and dust, below a tool in the hand

    void turnTo(int page);
    std::vector<int> toolsOn(int page) const;
    int lastPage() const { return (static_cast<int>(inTray.size()) - 1) / SlotsOnAPage; }
    void updateArrows();

    std::array<Sprite*, ToolCount + 1> slots{}, icons{};
    Sprite *next = nullptr, *previous = nullptr;
    std::vector<int> inTray;
    int shownPage = 0;
    float height = 0;
};
