#include "levels/common/story.h"

#include "helpers/sprite_helper.h"
#include "engine/slip.h"
#include "levels/common/level.h"

Act& Story::on(Node& object) { return object.act(name); }

void Story::inTurn(const Several& objects, float first, float apart, const Act& steps) {
    for (Node* each : objects) {
        on(*each).at(first).then(steps);
        first += apart;
    }
}

Act& Story::at(float seconds) { return on(level).at(seconds); }

void Story::loop(const std::string& sound, float from, float to, float volume) {
    at(from).call([=, this] { level.startLoop(sound, volume); });
    endLoop(sound, to);
}

void Story::loop(const std::string& sound, float from) {
    constexpr float behindTheRepairs = .3f;
    at(from).call([=, this] { level.startLoop(sound, behindTheRepairs); });
}

void Story::endLoop(const std::string& sound, float time) {
    at(time).call([=, this] { level.endLoop(sound); });
}

void Story::sounds(const std::string& sound, const std::vector<float>& times) {
    for (float time : times) at(time).sound(sound);
}

void Story::puff(float time, const std::string& particles, Vec2 place, Puff how) {
    puff(time, particles, level, place, how);
}

void Story::puff(float time, const std::string& particles, Node& on, Vec2 place, Puff how) {
    at(time).call([=, &on] {
        Particles& made = SH.PlayParticle(on, particles, place, how.seconds, how.turn, how.z);
        made.resize(how.scale);
        if (how.color) made.setColor(*how.color);
        made.act().moveBy(how.way, how.seconds);
    });
}

Repair::Repair(Level& level, int tool, int task)
    : Story(level, "task " + std::to_string(task)), hand(level.hand(tool)), spot(level.spotOf(task)),
      toolNumber(tool), task(task) {}

void Repair::finish(float burst, float handBack) {
    if (finished) return slip(name + " finishes twice");
    at(burst).call([this] { level.burst(task); });
    at(std::max(burst, handBack)).call([this] { level.handBack(toolNumber); });
    finished = true;
}
