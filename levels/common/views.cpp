// Levels of several views: rooms that are worked through one after another, each filling the screen in its turn.
#include <numeric>

#include "levels/common/level.h"

static constexpr float StripStep = 1400;            // rooms that wait or are done stand this far apart, off the screen

std::vector<Inset> Level::insets() const {
    if (hasStreet() && views.size() == 3) return {{{-250, -30}, .3f}, {{250, -30}, .3f}};
    if (hasStreet()) return {{{-250, 100}, .3f}, {{250, 100}, .3f}, {{0, -160}, .3f}};
    if (views.size() == 2) return {{{250, 100}, .25f}};
    return {{{-250, 100}, .3f}, {{250, 100}, .3f}};
}

Node& Level::roomOf(int task) {
    for (View& room : views)
        if (std::count(room.tasks.begin(), room.tasks.end(), task)) return *room.layer;
    return *this;
}

std::vector<int> Level::tasksInView() const {
    if (severalViews()) return views[current - 1].tasks;
    std::vector<int> all(TaskCount);
    std::iota(all.begin(), all.end(), 1);
    return all;
}

std::vector<int> Level::openTasks() const {
    auto open = tasksInView();
    std::erase_if(open, [this](int task) { return tasks[task].state != State::Open; });
    return open;
}

Layer& Level::view(const std::string& background, const std::vector<int>& tasks) {
    Layer& layer = add(std::make_unique<Layer>());
    View made{&layer, tasks};
    bool hangs = !views.empty();
    if (hangs) made.frame.push_back(&sprite(layer, "F_BLayer.png", layer.middle()));
    sprite(layer, background, layer.middle());
    if (hangs) layer.resize(0);
    views.push_back(made);
    return layer;
}

void Level::checkRooms() const {
    size_t places = plan.firstRoom.others.size();
    if (places > 0 && places != views.size() - 1) throw mistake("each room but the first needs a place to hang");
    for (int task = 1; task <= TaskCount; ++task) {
        auto holdsTask = [=](const View& room) { return std::count(room.tasks.begin(), room.tasks.end(), task) > 0; };
        auto rooms = std::count_if(views.begin(), views.end(), holdsTask);
        const std::string name = "task " + std::to_string(task);
        if (rooms != 1) throw mistake(name + " is in " + std::to_string(rooms) + " rooms");
        const View& room = *std::find_if(views.begin(), views.end(), holdsTask);
        for (const Node* thing : brokenThings(task))
            if (!thing->isIn(*room.layer)) throw mistake("what " + name + " mends is in another room");
    }
}

void Level::hangViews() {
    float appear = plan.intro.damage - 1;
    Layer& behind = *views.front().layer;
    dimmer = &sprite(behind, "L53_BlackBG.jpg", behind.middle(), {.opacity = 0, .z = 200});
    dimmer->act().wait(2).fadeTo(hasStreet() ? 120 : plan.firstRoom.dimmer, .25f);
    if (!hasStreet()) {
        Vec2 seen = behind.children().front()->size * scale;        // of the background, on this shape of screen
        float fills = std::max((DesignSize.x + 2 * ShakeWidth) / seen.x, DesignSize.y / seen.y);
        behind.resize(std::max(plan.firstRoom.scale, fills));
    }
    auto places = plan.firstRoom.others.empty() ? insets() : plan.firstRoom.others;
    for (size_t i = 0; i < places.size(); ++i) {
        View& room = views[i + 1];
        room.frame.push_back(&sprite(*room.layer, "F_Border.png", room.layer->middle(), {.z = 200}));
        room.layer->position = places[i].at;
        room.layer->act().wait(appear).scaleTo(places[i].scale, .5f, backOut);
    }
}

void Level::openFirstRoom() {
    constexpr float start = 3;
    int first = hasStreet() ? 2 : 1;
    views[first - 1].layer->act().wait(start).moveTo({0, 0}, .5f).also().scaleTo(1, .5f)
        .call([=, this] { enter(first); });
    if (!hasStreet()) dimmer->act().wait(start).fadeOut(.5f);
    for (int n = 2; n <= static_cast<int>(views.size()); ++n) {
        View& room = views[n - 1];
        for (Sprite* part : room.frame) part->act().wait(start).fadeOut(.5f);
        if (n == first) continue;
        bool toTheLeft = !hasStreet() && views.size() > 2 && room.layer->position.x < 0;   // where both sides are taken
        float side = toTheLeft ? -1 : 1;
        Vec2 waiting{side * StripStep * static_cast<float>(n - first), 0};
        room.layer->act().wait(start).moveBy({side * 800, 0}, .75f, backOut).scaleTo(1, 0).place(waiting);
    }
}

void Level::enter(int view) {
    current = view;
    View& room = views[view - 1];
    entered(*room.layer, begin<Story>("room"));
    for (Particles* effect : room.effects) effect->restart();
    for (int task : room.tasks)
        if (tasks[task].state == State::Waiting) tasks[task].state = State::Open;
}

void Level::CheckLayer() {
    if (severalViews() && openTasks().empty()) ChangeLayer(current + 1);
}

// After the last room everything stays still behind the level-complete pop-up.
void Level::ChangeLayer(int view) {
    locked = true;
    HideTool();
    if (view > static_cast<int>(views.size())) return;
    Story& change = begin<Story>("change");
    changing(change);
    change.on(*dimmer).at(.5f).fadeTo(120, .25f);
    auto places = insets();
    for (int n = 2; n <= static_cast<int>(views.size()); ++n) {
        View& room = views[n - 1];
        for (Sprite* part : room.frame) part->act().wait(.5f).fadeIn(.5f).wait(.5f).fadeOut(.5f);
        Vec2 next{StripStep * static_cast<float>(n - view), 0};
        auto [place, scale] = places[n - 2];
        room.layer->act().wait(.5f).moveTo(place, .75f, backOut).also().scaleTo(scale, .75f, backOut);
        room.layer->act().wait(1.5f).moveTo(next, .75f).also().scaleTo(n == view ? 1 : scale, .75f);
    }
    change.at(2.25f).call([=, this] {
        AllTouchManager();
        ShowTool();
        enter(view);
    });
}
