// The tool tray along the bottom: five slots at a time on up to three pages.
#pragma once

#include <array>
#include <string>
#include <vector>

#include "engine/sprite.h"

constexpr int ToolCount = 15;

// How a tool looks in the hand when that differs from the tray.
struct InHand {
    std::string picture = "";
    float scale = 1;
    Vec2 anchor{.5f, .5f};
    float turn = 0;
    bool mirrored = false;
};

struct Tool {
    std::string picture;                // in the tray
    int task = 0;                       // what it mends; a decoy mends nothing
    InHand hand = {};
    float iconScale = 0;                // 0: as it fits
    // Where the tool works, seen from the finger, and how large that spot is; 0 stands for the level's own size.
    Vec2 dropOffset = {};
    float dropScale = 0;
};

// Pictures larger than this are made smaller in the tray; 0 stands for any size.
struct IconFit {
    float height = 0;
    float width = 0;                    // counts instead for pictures that are wider than high
};

class Tray {
public:
    // Makes the slots on the level, unseen until the first fill.
    void build(Node& level, const std::vector<Tool>& tools, IconFit fit);

    // Closes up over these tools and shows the first page.
    void fill(const std::vector<int>& tools);
    void show(bool visible);
    // Page turning; true when the point lies on an arrow that can be pressed.
    bool turnPage(Vec2 point);
    // The tool whose slot is touched, or 0.
    int toolAt(Vec2 point) const;

    Vec2 placeOf(int tool) const { return slots[tool]->position; }
    int pageOf(int tool) const;         // -1 when it isn't in the tray
    int page() const { return shownPage; }
    bool isEmpty() const { return inTray.empty(); }
    void showIcon(int tool, bool visible) { icons[tool]->visible = visible; }
    const Sprite& nextArrow() const { return *next; }
    const Sprite& previousArrow() const { return *previous; }

private:
    static constexpr int SlotsOnAPage = 5;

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
