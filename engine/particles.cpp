#include "engine/particles.h"

#include <cstring>
#include <map>
#include <numbers>
#include <sstream>

#include <pugixml.hpp>

#include "engine/dice.h"
#include "engine/painter.h"
#include "engine/pictures.h"
#include "engine/slip.h"

// ---- recipes

static ParticleRecipe read(const std::string& file) {
    pugi::xml_document document;
    if (!document.load_file(assetPath(file).c_str())) {
        slip("there is no particle file " + file);
        return {};
    }
    std::map<std::string, std::string> values;
    for (auto key : document.child("plist").child("dict").children("key")) {
        auto value = key.next_sibling();
        bool isTrue = std::strcmp(value.name(), "true") == 0;
        values[key.text().get()] = isTrue ? "1" : value.text().get();
    }
    auto number = [&](const std::string& key, float otherwise = 0) {
        auto found = values.find(key);
        if (found != values.end()) std::istringstream(found->second) >> otherwise;     // a point also in German
        return otherwise;
    };
    auto spread = [&](const std::string& key) { return Spread{number(key), number(key + "Variance")}; };
    auto tint = [&](const std::string& key, float otherwise) {
        return Tint{number(key + "Red", otherwise), number(key + "Green", otherwise), number(key + "Blue", otherwise),
                    number(key + "Alpha", otherwise)};
    };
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
        .startColor = tint("startColor", 1),
        .startColorVariance = tint("startColorVariance", 0),
        .endColor = tint("finishColor", 1),
        .endColorVariance = tint("finishColorVariance", 0),
        .staysBehind = number("staysBehind") != 0,
        .pointsAhead = number("pointsAhead") != 0,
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
    auto part = [&](float Tint::*of) { return drawn(Spread{middle.*of, variance.*of}); };
    return {part(&Tint::r), part(&Tint::g), part(&Tint::b), part(&Tint::a)};
}

static float radians(float degrees) { return degrees * std::numbers::pi_v<float> / 180; }

Particles::Particles(const std::string& file) : recipe(particleRecipe(file)) {
    if (!recipe.picture.empty()) setPicture(recipe.picture);
    updateEveryTick();
}

void Particles::setPicture(const std::string& file) {
    shown = picture(file);
    choices = std::max(1, static_cast<int>(std::lround(shown->size.x / shown->size.y)));
}

void Particles::restart() {
    flying.clear();
    emits = true;
    emittedFor = due = 0;
    updateEveryTick();
}

void Particles::emit() {
    float angle = radians(drawn(recipe.angle)), speed = drawn(recipe.speed);
    flying.push_back({.at = {recipe.area.x * randomReal(-1, 1), recipe.area.y * randomReal(-1, 1)},
                      .speed = {std::cos(angle) * speed, std::sin(angle) * speed},
                      .radialPull = drawn(recipe.radialPull), .sidewaysPull = drawn(recipe.sidewaysPull),
                      .age = 0, .life = drawn(recipe.life),
                      .startSize = drawn(recipe.startSize), .endSize = drawn(recipe.endSize),
                      .startTurn = drawn(recipe.startTurn), .endTurn = drawn(recipe.endTurn),
                      .startColor = drawn(recipe.startColor, recipe.startColorVariance),
                      .endColor = drawn(recipe.endColor, recipe.endColorVariance),
                      .choice = randomInt(0, choices - 1)});
}

void Particles::update(float seconds) {
    constexpr float shortestPuff = .05f;
    Transform here = transform();
    for (const Node* on = parent(); on && !dynamic_cast<const Layer*>(on); on = on->parent())
        here = on->transform() * here;
    if (recipe.staysBehind) {           // on its layer, and moves with that: a room that shrinks takes its smoke along
        Transform left = here.inverse() * before;
        for (auto& p : flying) p.at = left(p.at);
    }
    before = here;

    if (emits) {
        bool endless = recipe.duration < 0;
        float life = recipe.life.value;
        due += seconds * static_cast<float>(recipe.count) /
               std::max(shortestPuff, endless ? life : std::min(life, recipe.duration));
        for (; due >= 1; --due) emit();
        emittedFor += seconds;
        emits = endless || emittedFor < std::max(shortestPuff, recipe.duration);
    }

    Vec2 pull = toLocal(recipe.pull) - toLocal({0, 0});
    if (pull != Vec2{}) pull = pull * (std::hypot(recipe.pull.x, recipe.pull.y) / std::hypot(pull.x, pull.y));
    for (auto& p : flying) {
        float distance = std::hypot(p.at.x, p.at.y);
        Vec2 out = distance > 0 ? p.at * (1 / distance) : Vec2{}, across{-out.y, out.x};
        p.speed += (pull + out * p.radialPull + across * p.sidewaysPull) * seconds;
        p.at += p.speed * seconds;
        p.age += seconds;
    }
    std::erase_if(flying, [](auto& p) { return p.age >= p.life; });
    if (!emits && flying.empty()) stopUpdating();
}

bool Particles::seenAt(Vec2 point) const {
    return std::any_of(flying.begin(), flying.end(), [&](auto& p) {
        float width = p.startSize + (p.endSize - p.startSize) * p.age / p.life;
        return distance(p.at, point) < width / 2;
    });
}

void Particles::paint(Painter& painter, const Transform& place, float opacity) const {
    if (!shown) return;
    SDL_Texture* texture = shown->texture(painter.renderer);
    float wide = 1.f / static_cast<float>(choices), ratio = shown->size.y / (shown->size.x * wide);
    for (auto& p : flying) {
        float share = p.age / p.life;
        auto now = [share](float start, float end) { return start + (end - start) * share; };
        auto light = [&](float start, float end) { return std::clamp(now(start, end), 0.f, 1.f); };
        auto byte = [&](float start, float end) { return static_cast<unsigned char>(light(start, end) * 255); };
        float width = std::max(0.f, now(p.startSize, p.endSize));
        float angle = recipe.pointsAhead ? -std::atan2(p.speed.y, p.speed.x) : radians(now(p.startTurn, p.endTurn));
        float c = std::cos(angle), s = std::sin(angle), left = static_cast<float>(p.choice) * wide;
        Vec2 box{width, width * ratio};
        Transform turned{c, -s, s, c, p.at.x, p.at.y};
        Vec2 corner = turned(box * -.5f);
        turned.tx = corner.x;
        turned.ty = corner.y;
        painter.paint(texture, place * turned, box,
                      {.color = {byte(p.startColor.r, p.endColor.r), byte(p.startColor.g, p.endColor.g),
                                 byte(p.startColor.b, p.endColor.b)},
                       .opacity = opacity * light(p.startColor.a, p.endColor.a),
                       .part = {{left, 0}, {left + wide, 1}}});
    }
}
