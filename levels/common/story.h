// A storyboard: what several objects do on one clock.
//
//     story.on(bench).at(.6f).picture("L2_Bench_2.png").at(1.2f).picture("L2_Bench_3.png");
//     story.on(dirt).at(.5f).fadeOut(2);
//     story.loop("sponge rub.mp3", .5f, 2.5f);
//
// All times count from the story's start. Stories run side by side, go on for as long as they have something to do, and
// live as long as their level, so that steps may hold on to them. The clock is the level's: what one object does, or
// whether it still exists, holds up nobody else.
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "engine/particles.h"
#include "engine/sprite.h"

class Level;

struct Puff {
    float seconds = .5f;                // how long it comes out
    float scale = 1;
    int turn = 0;
    int z = 1;
    std::optional<Color> color = {};    // in place of its own
    Vec2 way{};                         // how far its source moves meanwhile
};

// Several objects: {&torch, &glow}, a list of them, or both: {&fence, rails}.
class Several : public std::vector<Node*> {
public:
    Several() = default;
    Several(Node* object) : vector{object} {}
    Several(std::initializer_list<Node*> objects) : vector(objects) {}
    Several(std::initializer_list<Several> groups) {
        for (const Several& group : groups) insert(end(), group.begin(), group.end());
    }
    template <class List>
        requires requires(const List& list) { std::begin(list); }
    Several(const List& objects) : vector(std::begin(objects), std::end(objects)) {}
};

class Story {
public:
    Story(Level& level, std::string name) : level(level), name(std::move(name)) {}
    virtual ~Story() = default;

    // Every call begins another act of the object, beside those it is playing.
    Act& on(Node& object);
    // The same steps for each of them, all together, or one after another: the first from the moment `first`, every
    // further one `apart` seconds later. Times within the steps count from where each one's own begin.
    void all(const Several& objects, const Act& steps) { inTurn(objects, 0, 0, steps); }
    void inTurn(const Several& objects, float first, float apart, const Act& steps);
    // What belongs to no object: sounds, calls.
    Act& at(float seconds);
    void loop(const std::string& sound, float from, float to, float volume = 1);
    // Sounds on, softer, until this or another story ends it; a repair ends what was to be heard until then.
    void loop(const std::string& sound, float from);
    void endLoop(const std::string& sound, float at);
    void sounds(const std::string& sound, const std::vector<float>& times);
    // Particles on the level, or on an object, where it then moves along.
    void puff(float at, const std::string& particles, Vec2 place, Puff how = {});
    void puff(float at, const std::string& particles, Node& on, Vec2 place, Puff how = {});

protected:
    Level& level;
    const std::string name;
};

// The story of a right drop.
class Repair : public Story {
public:
    Repair(Level& level, int tool, int task);

    Sprite& hand;                       // the dropped tool, where the finger let it go
    Act& tool() { return on(hand); }
    const Vec2 spot;                    // the middle of the spot that is mended

    // When the stars burst over what is whole again, and when the child can go on, never before. Every repair must say
    // it once.
    void finish(float burst, float handBack);
    void finish(float burst) { finish(burst, burst + .5f); }
    bool isFinished() const { return finished; }

private:
    const int toolNumber, task;
    bool finished = false;
};
