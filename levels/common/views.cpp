// Levels of several views: rooms that are worked through one after another, each filling the screen in its turn.
#include "levels/common/level.h"

// Where the rooms hang, small, before the first view: their middles, seen from that of the screen.
static constexpr Vec2 Insets[]{{-250, 100}, {250, 100}, {0, -160}};
static constexpr float InsetScale = .3f;

Node& Level::roomOf(int task) {
    for (View& room : views)
        if (std::count(room.tasks.begin(), room.tasks.end(), task)) return *room.layer;
    return *this;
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
    for (int task = 1; task <= TaskCount; ++task) {
        auto holdsTask = [task](const View& room) { return std::count(room.tasks.begin(), room.tasks.end(), task) > 0; };
        auto rooms = std::count_if(views.begin(), views.end(), holdsTask);
        if (rooms != 1) throw mistake("task " + std::to_string(task) + " is in " + std::to_string(rooms) + " rooms");
    }
}

void Level::hangRooms() {
    float appear = quakeAt() - .5f;
    Layer& behind = *views.front().layer;
    dimmer = &sprite(behind, "L53_BlackBG.jpg", behind.middle(), {.opacity = 0, .z = 200});
    dimmer->act().wait(appear).fadeTo(120, .25f);
    for (size_t i = 1; i < views.size(); ++i) {
        Layer& room = *views[i].layer;
        views[i].frame.push_back(&sprite(room, "F_Border.png", room.middle(), {.z = 200}));
        room.position = Insets[i - 1];
        room.act().wait(appear).scaleTo(InsetScale, .5f, backOut);
    }
}

// It comes to fill the screen, and the others line up to both sides, out of sight.
void Level::openRoom(int view, float at) {
    constexpr float apart = 1400;
    for (int n = 2; n <= static_cast<int>(views.size()); ++n) {
        for (Sprite* part : views[n - 1].frame) part->act().wait(at).fadeOut(.5f);
        views[n - 1].layer->act().wait(at).moveTo({apart * static_cast<float>(n - view), 0}, .75f)
            .also().scaleTo(n == view ? 1 : InsetScale, .75f);
    }
    if (view == 1) dimmer->act().wait(at).fadeOut(.5f);
    act().wait(at + .75f).call([=, this] { enter(view); });
}

void Level::enter(int view) {
    current = view;
    View& room = views[view - 1];
    entered(*room.layer, begin<Story>("room"));
    for (Particles* effect : room.effects) effect->restart();
    for (int task : room.tasks)
        if (tasks[task].state == State::Waiting) tasks[task].state = State::Open;
    startPlaying();
}

void Level::CheckLayer() {
    if (severalViews() && openTasks().empty()) ChangeLayer(current + 1);
}

// After the last room everything stays still behind the level-complete pop-up.
void Level::ChangeLayer(int view) {
    locked = true;
    HideTool();
    if (view > static_cast<int>(views.size())) return;
    changing(begin<Story>("change"));
    dimmer->act().wait(.5f).fadeTo(120, .25f);
    for (size_t i = 1; i < views.size(); ++i) {
        for (Sprite* part : views[i].frame) part->act().wait(.5f).fadeIn(.5f);
        views[i].layer->act().wait(.5f).moveTo(Insets[i - 1], .75f, backOut).also().scaleTo(InsetScale, .75f, backOut);
    }
    openRoom(view, 1.5f);
}
