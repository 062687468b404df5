#include "engine/node.h"

#include <numbers>

#include "engine/painter.h"
#include "engine/stage.h"

Node::~Node() { stage().forget(*this); }

// ---- places

static Transform placed(const Node& node, Vec2 at) {
    Transform t{node.scale.x, 0, 0, node.scale.y, at.x, at.y};
    if (node.turn != 0) {
        float angle = node.turn * std::numbers::pi_v<float> / 180, c = std::cos(angle), s = std::sin(angle);
        t = {c * node.scale.x, -s * node.scale.x, s * node.scale.y, c * node.scale.y, at.x, at.y};
    }
    Vec2 corner = node.anchor * node.size;
    t.tx -= t.a * corner.x + t.c * corner.y;
    t.ty -= t.b * corner.x + t.d * corner.y;
    return t;
}

Transform Node::transform() const { return placed(*this, position); }
Transform Layer::transform() const { return placed(*this, position + anchor * size); }

Transform Node::onStageTransform() const {
    return above ? above->onStageTransform() * transform() : transform();
}

float Node::progress() const { return static_cast<float>(stage().moment() - (isShown() ? came : went)) / Moment; }

// What is still coming or going turns round at the light that it has just then: shown and hidden in one moment, it is
// never seen.
void Node::put(Vec2 at, bool shown, float light) {
    const bool wasShown = isShown();
    const float passed = std::min(progress(), 1.f);
    if (wasShown) {
        wentFrom = transform();
        wentWith = opacity;
    }
    position = at;
    visible = shown;
    opacity = light;
    if (isShown() == wasShown) return;
    if (wasShown) went = stage().moment() - std::cbrt(1 - passed) * Moment;
    else came = stage().moment() - goingOut(passed) * Moment;
}

// ---- the tree

void Node::adopt(std::unique_ptr<Node> child, int z) {
    child->above = this;
    child->order = z;
    auto next = std::find_if(kids.begin(), kids.end(), [z](auto& kid) { return kid->order > z; });
    kids.insert(next, std::move(child));
}

std::unique_ptr<Node> Node::release(Node& child) {
    auto found = std::find_if(kids.begin(), kids.end(), [&](auto& kid) { return kid.get() == &child; });
    auto released = std::move(*found);
    kids.erase(found);
    released->above = nullptr;
    return released;
}

void Node::setZ(int z) {
    if (above) above->adopt(above->release(*this), z);
    order = z;
}

void Node::remove() {
    if (above) stage().bury(above->release(*this));
}

Node* Node::child(const std::string& name) const {
    for (auto& kid : kids)
        if (kid->name == name) return kid.get();
    return nullptr;
}

Node* Node::child(int tag) const {
    for (auto& kid : kids)
        if (kid->tag == tag) return kid.get();
    return nullptr;
}

bool Node::leaving() const { return left || (above && above->leaving()); }

// ---- acts

void Node::wake() {
    if (awake < 0) awake = stage().wake(*this);
}

void Node::updateEveryTick() {
    updates = true;
    wake();
}

Act& Node::act(std::string name) {
    acts.push_back(std::make_unique<Act::Player>(*this, std::move(name)));
    wake();
    return acts.back()->act;
}

void Node::stop(const std::string& name) {
    for (auto& player : acts)
        if (player->name == name) player->stopped = true;
}

void Node::stopAll() {
    for (auto& player : acts) player->stopped = true;
}

void Node::stopOthers(const Act::Player& but) {
    for (auto& player : acts)
        if (player.get() != &but && (but.name.empty() || player->name != but.name)) player->stopped = true;
}

bool Node::acting(const std::string& name) const {
    return std::any_of(acts.begin(), acts.end(),
                       [&](auto& player) { return player->name == name && !player->stopped; });
}

bool Node::advance(double now, float seconds) {
    if (updates && !leaving()) update(seconds);
    for (size_t i = 0; i < acts.size(); ++i)        // an act may begin others
        if (!acts[i]->stopped && acts[i]->advance(now)) acts[i]->stopped = true;
    std::erase_if(acts, [](auto& player) { return player->stopped; });
    actsHavePlayed();
    return updates || !acts.empty();
}

// ---- drawing

void Node::draw(Painter& painter, const Transform& above, float aboveOpacity) const {
    const float passed = progress();
    if ((!isThere() && passed >= 1) || scale.x == 0 || scale.y == 0) return;
    if (passed < 1) aboveOpacity *= isShown() ? passed : goingOut(passed);
    Transform here = above * seenTransform();
    float shown = aboveOpacity * (isShown() || passed >= 1 ? opacity : wentWith) / 255;
    float passedOn = fadesChildren ? shown : aboveOpacity;
    auto kid = kids.begin();
    for (; kid != kids.end() && (*kid)->order < 0; ++kid) (*kid)->draw(painter, here, passedOn);
    if (shown > 0) paint(painter, here, shown);
    for (; kid != kids.end(); ++kid) (*kid)->draw(painter, here, passedOn);
}
