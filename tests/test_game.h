// A game without display and sound, on a clock stepped by hand, with a finger that taps and drags what it sees.
#pragma once

#include <functional>
#include <ostream>
#include <stdexcept>

#include "engine/audio.h"
#include "engine/dice.h"
#include "engine/label.h"
#include "engine/sprite.h"
#include "engine/store.h"
#include "game/game_state.h"
#include "tests/clock.h"

struct Screenshape {
    const char* name = "Tablet";
    bool wide = false, veryWide = false;
};
inline void PrintTo(const Screenshape& shape, std::ostream* out) { *out << shape.name; }     // when a test fails
constexpr Screenshape Screenshapes[]{{}, {"Wide", true, false}, {"VeryWide", false, true}};

struct Manner {
    const char* name = "ordinary";
    float way = .3f, rest = .2f;        // seconds
    Vec2 trembling{5, 4};
};
constexpr Manner Manners[]{{}, {"hasty", .1f, 0, {}}, {"steady", .6f, .4f, {}}, {"trembling", .4f, .4f, {8, 7}}};

// A finger as real ones are: it takes its time, and trembles.
class Finger {
public:
    // Places count in the space of the node.
    explicit Finger(const Node& on, int number = 0, const Manner& manner = {})
        : on(on), number(number), trembling(manner.trembling) {}

    void touch(Vec2 place) {
        at = place;
        stage().touchBegan(here());
    }
    void moveTo(Vec2 place, float seconds = .3f) {
        const Vec2 from = at;
        const float frames = std::round(seconds * 60);
        for (float frame = 1; frame <= frames; ++frame) {
            ::play(1 / 60.);
            at = from + (place - from) * (frame / frames);
            trembling = trembling * -1;
            stage().touchMoved(here());
        }
    }
    void rest(float seconds = .2f) { moveTo(at, seconds); }
    void lift() { stage().touchEnded(here()); }

private:
    Touch here() const { return {number, on.toStage(at + trembling)}; }

    const Node& on;
    const int number;
    Vec2 at, trembling;
};

class TestGame {
public:
    explicit TestGame(Screenshape shape = {}) {
        openStore(":memory:");
        saveSwitch("HINTACTIVE", true);
        IPhone5 = shape.wide, IPhone10 = shape.veryWide;
        SHOPENABLE = ISSHOPRETURN = ISNETWORK = ISREWARDLOADED = false;
        REWARDCOINS = RATELEVELCOUNT = MapCounter = LevelCounter = PROMOVAL = 0;
        LEVELNO = 1;
        audio().stopAll();
        dice().seed(1);                 // each run is like the one before
    }
    ~TestGame() {
        stage().close();
        IPhone5 = IPhone10 = false;
    }

    void play(float seconds) {
        ::play(seconds);
    }
    bool playUntil(const std::function<bool()>& reached, float atMost) {
        for (float passed = 0; !reached(); passed += 1 / 30.f) {
            if (passed > atMost) return false;
            play(1 / 30.f);
        }
        return true;
    }

    // Places count in the space of the node.
    void tap(const Node& in, Vec2 place) {
        stage().touchBegan({0, in.toStage(place)});
        stage().touchEnded({0, in.toStage(place)});
    }
    void drag(const Node& in, Vec2 from, Vec2 to, const Manner& manner = {}) {
        Finger finger(in, 0, manner);
        finger.touch(from);
        finger.moveTo(to, manner.way);
        finger.rest(manner.rest);
        finger.lift();
    }

    // The foremost picture or text of this kind on the stage, apart from what fades.
    Node* find(const std::string& what) const { return find(*stage().scene(), what); }
    bool sees(const std::string& what) const { return find(what); }

    Vec2 placeOf(const std::string& what) const {
        Node* found = find(what);
        if (!found) throw std::runtime_error(what + " isn't on the stage");
        return found->toStage(found->middle());
    }
    void tap(const std::string& what) { tap(*stage().scene(), placeOf(what)); }
    void tapAndWait(const std::string& what, float seconds = .4f) {
        tap(what);
        play(seconds);
    }

private:
    static bool shows(Node& node, const std::string& what) {
        auto sprite = dynamic_cast<Sprite*>(&node);
        auto label = dynamic_cast<Label*>(&node);
        return ((sprite && sprite->pictureFile() == what) || (label && label->text() == what)) &&
               Rect{{0, 0}, DesignSize}.contains(node.toStage(node.middle()));
    }
    static Node* find(Node& node, const std::string& what) {
        if (!node.visible || node.scale.x == 0) return nullptr;
        for (auto child = node.children().rbegin(); child != node.children().rend(); ++child)
            if (Node* found = find(**child, what)) return found;
        return shows(node, what) ? &node : nullptr;
    }
};
