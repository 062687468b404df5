// The stage shows one scene at a time, keeps the clock that all acts play by, and hands out touches.
#pragma once

#include <functional>
#include <memory>
#include <vector>

#include "engine/node.h"

class Scene : public Node {
public:
    Scene() {
        size = DesignSize;
        anchor = {0, 0};
    }
};

enum class Crossing { Fade /* through black */, Blend };

class Stage {
public:
    // ---- scenes
    void show(std::unique_ptr<Scene> scene, float seconds = 0, Crossing how = Crossing::Fade);
    Scene* scene() const { return running.get(); }
    void close();                       // no scene any more

    // ---- time
    // The clock goes in even ticks, so that a level plays alike on every device and no step is ever skipped.
    static constexpr int TicksPerSecond = 120;
    // Plays on; time beyond the longest frame is dropped, so that a pause doesn't eat an intro.
    void advance(float seconds);
    double moment() const { return clock; }
    bool paused = false;

    // ---- touches. A scene hears them once the change to it is over.
    void touchBegan(const Touch&);
    void touchMoved(const Touch&);
    void touchEnded(const Touch&);
    void touchCancelled(const Touch&);
    // From now on only this node hears of the touches under way; for all others they are cancelled.
    void takeOver(const Node& by);
    void cancelTouches();               // all that are under way: whatever they began no longer counts
    // What a tap has just opened or closed puts something else beneath the finger. A second tap was still meant for what
    // was there before: none counts at that place until a moment has passed without one, or two seconds in all.
    void ignoreSecondTap();
    void listen(bool);                  // off: every touch of the whole stage is ignored, and those under way cancelled
    bool listening() const { return ears && running && !outgoing; }
    void backKey();

    void draw(Painter&) const;

private:
    friend class Node;
    friend class Act::Player;
    int wake(Node&);
    void forget(Node&);
    void bury(std::unique_ptr<Node>);
    void clearBuried();
    void at(double moment, const std::function<void()>& what);
    void tick();
    void endTouch(const Touch&, void (Node::*how)(const Touch&), const Node* but = nullptr);
    bool isWhereAnswered(const Touch&) const;

    struct Claim {
        int finger;
        Node* node;
    };

    std::unique_ptr<Scene> running, outgoing;
    Crossing crossing = Crossing::Fade;
    double crossingBegan = 0;
    float crossingLasts = 0;
    double latestCrossing = 0;
    long ticks = 0;
    double clock = 0;
    float waiting = 0;                  // time that has come but doesn't fill a tick yet
    bool ears = true;
    struct Tap {
        Vec2 at;
        double moment = -1;             // when the finger was put there, or lifted
    };
    Tap latest, answered;               // the latest of all, and of those where something opened or closed
    double answeredSince = 0;           // when ignoreSecondTap() was called
    std::vector<Node*> acting;
    std::vector<Claim> claims;
    std::vector<std::unique_ptr<Node>> buried;      // removed during this tick; their acts may still be running
};

Stage& stage();
