#include "helpers/sprite_helper.h"

#include "engine/audio.h"
#include "engine/dice.h"
#include "helpers/lettering.h"

SpriteHelper SH;

constexpr int Endless = 10000;

// ---- sprites and labels

Sprite& SpriteHelper::GetSprite(Node& parent, float scale, const std::string& file, Vec2 position, int z) {
    Sprite& sprite = parent.add(std::make_unique<Sprite>(file), z);
    sprite.resize(scale);
    sprite.position = position;
    return sprite;
}

Sprite& SpriteHelper::GetSprite(Node& parent) { return parent.add(std::make_unique<Sprite>()); }

void SpriteHelper::SetFontScale(Node& node, int longest, int axis) {
    float length = axis == FitWidth ? node.size.x : axis == FitHeight ? node.size.y : 0;
    if (length > static_cast<float>(longest)) node.resize(static_cast<float>(longest) / length);
}

Label& SpriteHelper::GetLabel(Node& parent, const std::string& text, Color color, Vec2 position, int fontSize) {
    return GetLabel(parent, text, PlainFont, color, position, fontSize);
}

Label& SpriteHelper::GetLabel(Node& parent, const std::string& text, const std::string& font, Color color,
                              Vec2 position, int fontSize) {
    return write(parent, text, position, {.font = font, .size = static_cast<float>(fontSize), .color = color});
}

// ---- sounds and particles

void SpriteHelper::PlaySimpleEffect(const std::string& file) { audio().effect(file); }
int SpriteHelper::PlayLoopSound(int, const std::string& file) { return audio().effect(file, true); }
void SpriteHelper::StopLoopSound(int id) { audio().stop(id); }

Particles& SpriteHelper::PlayParticle(Node& parent, const std::string& file, Vec2 position, float seconds, int turn,
                                      int z) {
    Particles& particles = parent.add(std::make_unique<Particles>(file), z);
    particles.position = position;
    particles.recipe.duration = seconds;
    particles.turn = static_cast<float>(turn);
    return particles;
}

Particles& SpriteHelper::PlayParticleComp(Node& parent, Vec2 position, bool withSound) {
    Particles& burst = parent.add(std::make_unique<Particles>("Tool_Complete.plist"), 100);
    burst.position = position;
    if (withSound) {
        constexpr float chimeRings = .5f;       // and would cover a child's voice
        PlaySimpleEffect("PSnd1.mp3");
        burst.act().wait(chimeRings).sound("ExpSnd_" + std::to_string(randomInt(1, 6)) + ".mp3");
    }
    return burst;
}

// ---- indications

class SpriteHelper::Indication : public Sprite {
public:
    using Sprite::Sprite;
    ~Indication() override {
        if (SH.currentIndication == this) SH.currentIndication = nullptr;
    }
};

Sprite& SpriteHelper::pointer(Node& parent, const std::string& file, Vec2 position, int z, int tag) {
    currentIndication = &parent.add(std::make_unique<Indication>(file), z);
    currentIndication->position = position;
    currentIndication->tag = tag;
    currentIndication->anchor = {.1f, .9f};
    return *currentIndication;
}

Sprite& SpriteHelper::SetJumpIndication(Node& parent, Vec2 position, int tag, float delay, Vec2 side) {
    Sprite& arrow = pointer(parent, "JumpArrow.png", position, 100, tag);
    arrow.anchor = {0, 0};
    arrow.scale = side;
    arrow.act().wait(delay).times(Endless, Act().hop(50 * side.y, .5f));
    return arrow;
}

Sprite& SpriteHelper::SetScaleIndication(Node& parent, Vec2 position, float delay) {
    Sprite& hand = pointer(parent, "handPointer.png", position, 1000, HandPointer);
    hand.act().wait(delay).times(Endless, Act().scaleTo(.9f, 1).scaleTo(1, 1));
    return hand;
}

Sprite& SpriteHelper::movePointer(Node& parent, const std::vector<Vec2>& path, float delay) {
    Sprite& hand = pointer(parent, "handPointer.png", Parked, 100, HandPointer);
    Act round;
    round.place(path.front()).show();
    for (size_t i = 1; i < path.size(); ++i) round.moveTo(path[i], 1);
    hand.act().wait(delay).times(Endless, round.hide().wait(.2f));
    return hand;
}

Sprite& SpriteHelper::setMoveIndication(Node& parent, Vec2 from, Vec2 to, float delay) {
    return movePointer(parent, {from, to}, delay);
}

Sprite& SpriteHelper::setMoveIndication(Node& parent, Vec2 a, Vec2 b, Vec2 c, float delay) {
    return movePointer(parent, {a, b, c}, delay);
}

void SpriteHelper::ClearIndication(Node& node, int tag) {
    if (Node* found = node.child(tag)) found->remove();
}

void SpriteHelper::HideIndication() {
    if (currentIndication) currentIndication->visible = false;
}

void SpriteHelper::ShowIndication() {
    if (currentIndication) currentIndication->visible = true;
}

// ---- in and out of the screen

static Vec2 beyondTheEdge(int direction, Vec2 at, Vec2 otherwise) {
    switch (direction) {
        case 1: return {-500, at.y};
        case 2: return {at.x, 1500};
        case 3: return {1500, at.y};
        case 4: return {at.x, -500};
        default: return otherwise;
    }
}

void SpriteHelper::ObjEntryEffect(Node& node, Vec2 target, int direction, float seconds, float delay, bool withSound) {
    node.position = beyondTheEdge(direction, target, node.position);
    node.act().wait(delay).sound(withSound ? "EntrySFX.mp3" : "").moveTo(target, seconds, backOut);
}

void SpriteHelper::ObjExitEffect(Node& node, int direction, float seconds, float delay, bool withSound) {
    node.act().wait(delay).sound(withSound ? "ExitSFX.mp3" : "").call([=, &node] {
        node.act().moveTo(beyondTheEdge(direction, node.position, {0, 0}), seconds, backIn);
    });
}

// ---- buttons

void press(Node& button, const std::string& sound) {
    bounce(button);
    SH.PlaySimpleEffect(sound);
}

void bounce(Node& button, float seconds) {
    if (!button.acting("bounce"))
        button.act("bounce").scaleTo(button.scale * .9f, seconds).scaleTo(button.scale, seconds);
}
