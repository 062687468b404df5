// Sparks, smoke, drops, confetti: many small pictures that fly, change and vanish by one recipe.
#pragma once

#include <memory>

#include "engine/node.h"
#include "engine/pictures.h"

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

// The keys of the property-list files are those that particle editors write.
struct ParticleRecipe {
    float duration = -1;                // of the emission; -1 goes on for ever, 0 is one puff
    int count = 0;                      // that live at a time
    Spread life, speed, angle;          // seconds, units a second, degrees (0 to the right, 90 up)
    Vec2 area;                          // how far from the middle they may begin
    Vec2 pull;                          // units a second, each second
    Spread radialPull, sidewaysPull;    // away from the middle, and across
    Spread startSize, endSize, startTurn, endTurn;
    Tint startColor, startColorVariance, endColor, endColorVariance;
    bool glows = false;
    bool staysBehind = false;           // particles keep their place when the source moves on
    std::string picture;
};

// An empty one, which emits nothing, when there is no such file.
const ParticleRecipe& particleRecipe(const std::string& file);

class Particles : public Node {
public:
    explicit Particles(const std::string& file);

    ParticleRecipe recipe;              // free to change at any time
    void setColor(Color color) { recipe.startColor = recipe.endColor = color; }

    void restart();                     // from the beginning, without the particles of before
    void stopEmitting();                // those that live go on to their end
    bool emitting() const { return emits; }
    size_t living() const { return flying.size(); }

protected:
    void update(float seconds) override;
    void paint(Painter&, const Transform&, float opacity) const override;

private:
    struct Particle {
        Vec2 at, source, speed;
        float radial, sideways, age, life, size, grows, turn, turns;
        Tint color, fades;
    };
    void emit();

    std::vector<Particle> flying;
    std::shared_ptr<Picture> shown;
    bool emits = true;
    float emittedFor = 0, due = 0;
};
