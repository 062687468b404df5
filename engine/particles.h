// Sparks, smoke, drops, confetti: many small pictures that fly, change and vanish by one recipe.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/node.h"

class Picture;

// Parts of light from 0 to 1. An opacity that begins above 1 stays full for a while before it fades.
struct Tint {
    float r = 1, g = 1, b = 1, a = 1;

    Tint() = default;
    constexpr Tint(float r, float g, float b, float a) : r(r), g(g), b(b), a(a) {}
    Tint(Color c) : r(c.r / 255.f), g(c.g / 255.f), b(c.b / 255.f), a(c.a / 255.f) {}
};

// A value, and how far a single particle's may lie from it, up or down.
struct Spread {
    float value = 0, variance = 0;
};

// The keys of the property-list files are those that particle editors write; a key that is missing counts as 0, or as
// white. Two are our own: staysBehind and pointsAhead.
struct ParticleRecipe {
    float duration = -1;                // of the emission; -1 goes on for ever, 0 is one puff
    int count = 0;                      // that live at a time; a puff shorter than their life shows as many
    Spread life, speed, angle;          // seconds, units a second, degrees (0 to the right, 90 up)
    Vec2 area;                          // how far from the middle they may begin
    Vec2 pull;                          // units a second, each second; down stays down when the node is turned
    Spread radialPull, sidewaysPull;    // away from the middle, and across
    Spread startSize, endSize, startTurn, endTurn;
    Tint startColor, startColorVariance, endColor, endColorVariance;
    bool staysBehind = false;           // particles keep their place when the source moves on
    bool pointsAhead = false;           // the right side of the picture looks where it flies
    std::string picture;                // three times as wide as high, it holds three to choose from
};

// An empty one, which emits nothing, when there is no such file.
const ParticleRecipe& particleRecipe(const std::string& file);

class Particles : public Node {
public:
    explicit Particles(const std::string& file);

    ParticleRecipe recipe;              // free to change at any time, but for the picture
    void setColor(Color color) { recipe.startColor = recipe.endColor = color; }
    void setPicture(const std::string& file);

    void restart();                     // from the beginning, without the particles of before
    void stopEmitting() { emits = false; }          // those that live go on to their end
    bool emitting() const { return emits; }
    size_t living() const { return flying.size(); }
    bool seenAt(Vec2 point) const override;

protected:
    void update(float seconds) override;
    void paint(Painter&, const Transform&, float opacity) const override;

private:
    struct Particle {
        Vec2 at, speed;
        float radialPull, sidewaysPull, age, life, startSize, endSize, startTurn, endTurn;
        Tint startColor, endColor;
        int choice;                     // among the pictures
    };
    void emit();

    std::vector<Particle> flying;
    std::shared_ptr<Picture> shown;
    int choices = 1;
    Transform before;                   // how the source lay on its layer a tick ago
    bool emits = true;
    float emittedFor = 0, due = 0;
};
