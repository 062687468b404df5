#include "engine/stage.h"

#include "engine/painter.h"
#include "engine/pictures.h"

// Never destroyed: nodes that live as long as the program take their leave from it.
Stage& stage() {
    static Stage& only = *new Stage;
    return only;
}

// ---- scenes

void Stage::show(std::unique_ptr<Scene> scene, float seconds, Crossing how) {
    constexpr double longestWait = .5;
    cancelTouches();
    latest = answered = {};
    if (outgoing) bury(std::move(outgoing));
    if (running) running->left = true;
    if (running && seconds > 0) outgoing = std::move(running);
    else if (running) bury(std::move(running));
    running = std::move(scene);
    crossing = how;
    crossingLasts = seconds;
    crossingBegan = clock;
    latestCrossing = clock + longestWait;
}

void Stage::close() {
    show(nullptr);
    clearBuried();
}

void Stage::draw(Painter& painter) const {
    if (!running) return;
    float share = outgoing ? static_cast<float>(clock - crossingBegan) / crossingLasts : 1;
    if (share >= 1) {
        running->draw(painter, {}, 1);
    } else if (share == 0) {
        outgoing->draw(painter, {}, 1);
    } else if (crossing == Crossing::Blend) {
        outgoing->draw(painter, {}, 1);
        painter.blend(share, [&] { running->draw(painter, {}, 1); });
    } else {
        (share < .5f ? outgoing : running)->draw(painter, {}, 1);
        painter.fill(Black, 1 - std::abs(2 * share - 1));
    }
}

// ---- time

void Stage::advance(float seconds) {
    constexpr float longestFrame = .1f;
    if (paused) return;
    waiting += std::min(seconds, longestFrame);
    for (; waiting * TicksPerSecond >= 1; waiting -= 1.f / TicksPerSecond) tick();
}

void Stage::tick() {
    clock = static_cast<double>(++ticks) / TicksPerSecond;
    for (size_t i = 0; i < acting.size(); ++i) {        // acts may wake other nodes
        if (!acting[i] || acting[i]->advance(clock, 1.f / TicksPerSecond)) continue;
        acting[i]->awake = -1;
        acting[i] = nullptr;
    }
    if (clock < latestCrossing) {       // a scene is first seen when it can be drawn without a hitch
        crossingBegan = clock;
        if (allPicturesReady()) latestCrossing = clock;
    }
    if (outgoing && clock >= crossingBegan + crossingLasts) bury(std::move(outgoing));
    clearBuried();
    std::erase(acting, nullptr);
    for (size_t i = 0; i < acting.size(); ++i) acting[i]->awake = static_cast<int>(i);
}

void Stage::at(double moment, const std::function<void()>& what) {
    double now = std::exchange(clock, moment);
    what();
    clock = now;
}

int Stage::wake(Node& node) {
    acting.push_back(&node);
    return static_cast<int>(acting.size()) - 1;
}

void Stage::forget(Node& node) {
    if (node.awake >= 0) acting[node.awake] = nullptr;
    std::erase_if(claims, [&](auto& claim) { return claim.node == &node; });
}

void Stage::bury(std::unique_ptr<Node> node) {
    node->left = true;
    buried.push_back(std::move(node));
}

void Stage::clearBuried() {
    auto isScene = [](auto& node) { return dynamic_cast<Scene*>(node.get()) != nullptr; };
    bool sceneLeft = std::any_of(buried.begin(), buried.end(), isScene);
    buried.clear();
    if (sceneLeft) forgetUnusedPictures();
}

// ---- touches

static void collectListeners(Node& node, std::vector<Node*>& found) {
    if (!node.visible) return;
    auto& kids = node.children();
    auto kid = kids.rbegin();
    for (; kid != kids.rend() && (*kid)->z() >= 0; ++kid) collectListeners(**kid, found);
    if (node.listens) found.push_back(&node);
    for (; kid != kids.rend(); ++kid) collectListeners(**kid, found);
}

void Stage::ignoreSecondTap() {
    answered = latest;
    answeredSince = clock;
}

bool Stage::isWhereAnswered(const Touch& touch) const {
    constexpr float longest = 2, near = 70;
    return clock < answeredSince + longest && distance(touch.at, answered.at) < near;
}

void Stage::touchBegan(const Touch& touch) {
    constexpr float soon = .75f;
    touchCancelled(touch);              // where nobody has heard the finger being lifted
    if (!listening()) return;
    latest = {touch.at, clock};
    if (clock < answered.moment + soon && isWhereAnswered(touch)) {
        answered = latest;
        return;
    }
    std::vector<Node*> listeners;
    collectListeners(*running, listeners);
    for (Node* node : listeners) {
        if (!listening()) return;
        if (node->leaving() || !node->touchBegan(touch)) continue;
        if (listening()) claims.push_back({touch.finger, node});
        if (node->swallows) return;
    }
}

void Stage::touchMoved(const Touch& touch) {
    for (size_t i = 0; i < claims.size(); ++i)          // a node may take the touch over, or end all touches
        if (claims[i].finger == touch.finger && !claims[i].node->leaving()) claims[i].node->touchMoved(touch);
}

// The claims go first: whatever the nodes do now, each hears of the end once.
void Stage::endTouch(const Touch& touch, void (Node::*how)(const Touch&), const Node* but) {
    auto ends = [&](auto& claim) { return claim.finger == touch.finger && claim.node != but; };
    std::vector<Claim> before = claims;
    std::erase_if(claims, ends);
    for (auto& claim : before)
        if (ends(claim) && !claim.node->leaving()) (claim.node->*how)(touch);
}

void Stage::touchEnded(const Touch& touch) {
    latest = {touch.at, clock};
    if (isWhereAnswered(touch)) answered = latest;      // a long press counts until it ends
    endTouch(touch, &Node::touchEnded);
}
void Stage::touchCancelled(const Touch& touch) { endTouch(touch, &Node::touchCancelled); }

void Stage::takeOver(const Node& by) {
    for (const Claim& claim : std::vector(claims)) endTouch({claim.finger, {}}, &Node::touchCancelled, &by);
}

void Stage::cancelTouches() {
    while (!claims.empty()) touchCancelled({claims.back().finger, {}});
}

void Stage::listen(bool on) {
    ears = on;
    if (!on) cancelTouches();
}

void Stage::backKey() {
    if (!listening()) return;
    for (auto& layer : running->children()) layer->backKey();
}
