// Levels of several views: rooms that are worked through one after another, each filling the screen in its turn.
#include <numeric>

#include "levels/common/level.h"

static constexpr float StripStep = 1400;            // rooms that wait or are done stand this far apart, off the screen

// Where the rooms hang while all are seen, small, side by side. View numbers count from 1; the first never hangs.
static Vec2 insetOf(int view, size_t views) {
    static constexpr Vec2 one{250, 100}, two[]{{-250, -30}, {250, -30}}, three[]{{-250, 100}, {250, 100}, {0, -160}};
    return views == 2 ? one : views == 3 ? two[view - 2] : three[view - 2];
}

static float insetScale(size_t views) { return views == 2 ? .25f : .3f; }

std::vector<int> Level::tasksInView() const {
    if (severalViews()) return views[current - 1].tasks;
    std::vector<int> all(TaskCount);
    std::iota(all.begin(), all.end(), 1);
    return all;
}

std::vector<int> Level::openTasks() const {
    auto open = tasksInView();
    std::erase_if(open, [this](int task) { return states[task] != State::Open; });
    return open;
}

Layer& Level::view(const std::string& background, const std::vector<int>& tasks) {
    Layer& layer = add(std::make_unique<Layer>());
    View made{&layer, tasks, {}};
    bool hangs = !views.empty();
    if (hangs) made.frame.push_back(&sprite(layer, "F_BLayer.png", layer.middle()));
    sprite(layer, background, layer.middle());
    if (hangs) layer.resize(0);
    views.push_back(made);
    return layer;
}

void Level::hangViews() {
    float appear = plan.intro.damage - 1;
    Layer& first = *views.front().layer;
    dimmer = &sprite(first, "L53_BlackBG.jpg", first.middle(), {.opacity = 0});
    if (seenFromOutside()) dimmer->act().wait(2).fadeTo(120, .25f);
    for (int n = 2; n <= static_cast<int>(views.size()); ++n) {
        View& room = views[n - 1];
        room.frame.push_back(&sprite(*room.layer, "F_Border.png", room.layer->middle()));
        room.layer->position = insetOf(n, views.size());
        room.layer->act().wait(appear).scaleTo(insetScale(views.size()), .5f, backOut);
    }
}

void Level::zoomToFirstView() {
    constexpr float start = 3;
    int first = seenFromOutside() ? 2 : 1;
    views[first - 1].layer->act().wait(start).moveTo({0, 0}, .5f).also().scaleTo(1, .5f)
        .call([=, this] { enter(first); });
    for (int n = 2; n <= static_cast<int>(views.size()); ++n) {
        View& room = views[n - 1];
        for (Sprite* part : room.frame) part->act().wait(start).fadeOut(.5f);
        if (n == first) continue;
        Vec2 waiting{StripStep * static_cast<float>(n - first), 0};
        room.layer->act().wait(start).moveBy({800, 0}, .75f, backOut).scaleTo(1, 0).place(waiting);
    }
}

void Level::enter(int view) {
    current = view;
    entered(view);
    for (int task : views[view - 1].tasks)
        if (states[task] == State::Waiting) states[task] = State::Open;
}

void Level::CheckLayer() {
    if (severalViews() && openTasks().empty()) ChangeLayer(current + 1);
}

// After the last room everything stays still behind the level-complete pop-up.
void Level::ChangeLayer(int view) {
    locked = true;
    HideTool();
    if (view > static_cast<int>(views.size())) return;
    Story change(*this, "change");
    changing(view, change);
    change.on(*dimmer).at(.5f).fadeTo(120, .25f);
    float small = insetScale(views.size());
    for (int n = 2; n <= static_cast<int>(views.size()); ++n) {
        View& room = views[n - 1];
        for (Sprite* part : room.frame) part->act().wait(.5f).fadeIn(.5f).wait(.5f).fadeOut(.5f);
        Vec2 next{StripStep * static_cast<float>(n - view), 0};
        room.layer->act().wait(.5f).moveTo(insetOf(n, views.size()), .75f, backOut)
            .also().scaleTo(small, .75f, backOut);
        room.layer->act().wait(1.5f).moveTo(next, .75f).also().scaleTo(n == view ? 1 : small, .75f);
    }
    change.at(2.25f).call([=, this] {
        AllTouchManager();
        ShowTool();
        enter(view);
    });
}
