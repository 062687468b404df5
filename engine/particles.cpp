#include "engine/particles.h"

#include <cstring>
#include <map>
#include <numbers>

#include <pugixml.hpp>

#include "engine/dice.h"
#include "engine/painter.h"

// ---- recipes

static ParticleRecipe read(const std::string& file) {
    pugi::xml_document document;
    if (!document.load_file(assetPath(file).c_str())) {
        std::fprintf(stderr, "particles missing: %s\n", file.c_str());
        return {};
    }
    std::map<std::string, std::string> values;
    for (auto key : document.child("plist").child("dict").children("key")) {
        auto value = key.next_sibling();
        bool isTrue = std::strcmp(value.name(), "true") == 0;
        values[key.text().get()] = isTrue ? "1" : value.text().get();
    }
    auto number = [&](const std::string& key) { return std::strtof(values[key].c_str(), nullptr); };
    auto spread = [&](const std::string& key) { return Spread{number(key), number(key + "Variance")}; };
    auto tint = [&](const std::string& key) {
        return Tint{number(key + "Red"), number(key + "Green"), number(key + "Blue"), number(key + "Alpha")};
    };
    constexpr float one = 1;            // the blend functions are written as the graphics card's numbers
    return {
        .duration = number("duration"),
        .count = static_cast<int>(number("maxParticles")),
        .life = spread("particleLifespan"),
        .speed = spread("speed"),
        .angle = spread("angle"),
        .area = {number("sourcePositionVariancex"), number("sourcePositionVariancey")},
        .pull = {number("gravityx"), number("gravityy")},
        .radialPull = {number("radialAcceleration"), number("radialAccelVariance")},
        .sidewaysPull = {number("tangentialAcceleration"), number("tangentialAccelVariance")},
        .startSize = spread("startParticleSize"),
        .endSize = spread("finishParticleSize"),
        .startTurn = spread("rotationStart"),
        .endTurn = spread("rotationEnd"),
        .startColor = tint("startColor"),
        .startColorVariance = tint("startColorVariance"),
        .endColor = tint("finishColor"),
        .endColorVariance = tint("finishColorVariance"),
        .glows = number("blendFuncDestination") == one,
        .staysBehind = number("staysBehind") != 0,
        .picture = values["textureFileName"],
    };
}

const ParticleRecipe& particleRecipe(const std::string& file) {
    static std::map<std::string, ParticleRecipe> known;
    auto found = known.find(file);
    return (found != known.end() ? found : known.emplace(file, read(file)).first)->second;
}

// ---- particles

static float drawn(Spread spread) { return spread.value + spread.variance * randomReal(-1, 1); }

static Tint drawn(Tint middle, Tint variance) {
    auto part = [](float value, float spread) { return std::clamp(value + spread * randomReal(-1, 1), 0.f, 1.f); };
    return {part(middle.r, variance.r), part(middle.g, variance.g), part(middle.b, variance.b), part(middle.a, variance.a)};
}

Particles::Particles(const std::string& file) : recipe(particleRecipe(file)) {
    if (!recipe.picture.empty()) shown = picture(recipe.picture);
    updateEveryTick();
}

void Particles::restart() {
    flying.clear();
    emits = true;
    emittedFor = due = 0;
    updateEveryTick();
}

void Particles::stopEmitting() { emits = false; }

void Particles::emit() {
    Vec2 from{recipe.area.x * randomReal(-1, 1), recipe.area.y * randomReal(-1, 1)};
    float angle = drawn(recipe.angle) * std::numbers::pi_v<float> / 180, speed = drawn(recipe.speed);
    Vec2 way{std::cos(angle) * speed, std::sin(angle) * speed}, source{};
    if (recipe.staysBehind) {
        Transform here = transform();
        way = here(way) - here({0, 0}), from = here(from), source = here({0, 0});
    }
    float life = std::max(.01f, drawn(recipe.life)), size = std::max(0.f, drawn(recipe.startSize));
    float startTurn = drawn(recipe.startTurn);
    Tint start = drawn(recipe.startColor, recipe.startColorVariance), end = drawn(recipe.endColor, recipe.endColorVariance);
    flying.push_back({.at = from, .source = source, .speed = way,
                      .radial = drawn(recipe.radialPull), .sideways = drawn(recipe.sidewaysPull),
                      .age = 0, .life = life,
                      .size = size, .grows = (std::max(0.f, drawn(recipe.endSize)) - size) / life,
                      .turn = startTurn, .turns = (drawn(recipe.endTurn) - startTurn) / life,
                      .color = start,
                      .fades = {(end.r - start.r) / life, (end.g - start.g) / life, (end.b - start.b) / life,
                                (end.a - start.a) / life}});
}

void Particles::update(float seconds) {
    constexpr float shortestPuff = .05f;
    if (emits && recipe.count > 0 && recipe.life.value > 0) {
        due += seconds * static_cast<float>(recipe.count) / recipe.life.value;
        for (; due >= 1; --due)
            if (flying.size() < static_cast<size_t>(recipe.count)) emit();
        emittedFor += seconds;
        if (recipe.duration >= 0 && emittedFor >= std::max(recipe.duration, shortestPuff)) emits = false;
    }
    for (auto& p : flying) {
        Vec2 out = p.at - p.source;
        float distance = std::hypot(out.x, out.y);
        if (distance > 0) out = out * (1 / distance);
        Vec2 across{-out.y, out.x};
        p.speed += (recipe.pull + out * p.radial + across * p.sideways) * seconds;
        p.at += p.speed * seconds;
        p.age += seconds;
        p.size = std::max(0.f, p.size + p.grows * seconds);
        p.turn += p.turns * seconds;
        p.color = {p.color.r + p.fades.r * seconds, p.color.g + p.fades.g * seconds, p.color.b + p.fades.b * seconds,
                   p.color.a + p.fades.a * seconds};
    }
    std::erase_if(flying, [](auto& p) { return p.age >= p.life; });
    if (!emits && flying.empty()) stopUpdating();
}

void Particles::paint(Painter& painter, const Transform& place, float opacity) const {
    if (!shown || flying.empty()) return;
    Transform space = recipe.staysBehind ? place * transform().inverse() : place;
    SDL_Texture* texture = shown->texture(painter.renderer);
    auto byte = [](float part) { return static_cast<unsigned char>(std::clamp(part, 0.f, 1.f) * 255); };
    float ratio = shown->size.y / shown->size.x;
    for (auto& p : flying) {
        float angle = p.turn * std::numbers::pi_v<float> / 180, c = std::cos(angle), s = std::sin(angle);
        Vec2 box{p.size, p.size * ratio};
        Transform turned{c, -s, s, c, p.at.x, p.at.y};
        Vec2 corner = turned(box * -.5f);
        turned.tx = corner.x, turned.ty = corner.y;
        painter.paint(texture, space * turned, box,
                      {.color = {byte(p.color.r), byte(p.color.g), byte(p.color.b)},
                       .opacity = opacity * std::clamp(p.color.a, 0.f, 1.f), .glows = recipe.glows});
    }
}
