// Everything on the stage is a node: it has a place in its parent, children of its own, and acts that it is playing.
#pragma once

#include <limits>
#include <memory>
#include <string>
#include <vector>

#include "engine/act.h"
#include "engine/geometry.h"

class Painter;

struct Touch {
    int finger;
    Vec2 at;        // on the stage; a node turns it into its own space with toLocal
};

// Where one thing takes another's place, the old one fades late, so that nothing behind them shines through.
inline float goingOut(float passed) { return 1 - passed * passed * passed; }

class Node {
public:
    Node() = default;
    Node(const Node&) = delete;
    Node& operator=(const Node&) = delete;
    virtual ~Node();

    // ---- looks. Positions count from the parent's lower left corner and are where the anchor lies.
    Vec2 position, anchor{.5f, .5f}, scale{1, 1}, size;
    float turn = 0;                     // degrees, clockwise
    float opacity = 255;                // its own; children keep theirs
    bool fadesChildren = false;         // ... unless this is set
    bool visible = true;                // children of a hidden node are hidden
    Color color = White;
    // Where it stands when nothing has happened to it yet: Act::goHome brings it back.
    Vec2 home;
    float homeTurn = 0;
    float ceiling = std::numeric_limits<float>::infinity();     // hops beneath it stay low

    Vec2 middle() const { return size * .5f; }
    void resize(float factor) { scale = {factor, factor}; }
    void park() { position = Parked; }
    bool isThere() const { return visible && position.x < Parked.x / 2; }       // moves add up on what is parked, too
    bool isShown() const { return isThere() && opacity > 0; }
    // Moves, shows or hides it. Where it comes or goes by that, it fades within a moment.
    void put(Vec2 at, bool shown, float light);
    void put(Vec2 at, bool shown) { put(at, shown, opacity); }
    static constexpr float Moment = .15f;
    // The upright box round the scaled and turned node, in its parent's space.
    Rect box() const { return transform().box(size); }
    Rect boxIn(const Node& other) const { return (other.onStageTransform().inverse() * onStageTransform()).box(size); }
    virtual Transform transform() const;
    Vec2 toLocal(Vec2 onStage) const { return onStageTransform().inverse()(onStage); }
    Vec2 toStage(Vec2 local) const { return onStageTransform()(local); }
    // Whether what it paints, not only its box, covers a point of its own space.
    virtual bool seenAt(Vec2 /*point*/) const { return false; }

    // ---- the tree
    // Among equals of z a later child is drawn above an earlier one; below 0 it is drawn behind its parent.
    template <class T>
    T& add(std::unique_ptr<T> child, int z = 0) {
        T& added = *child;
        adopt(std::move(child), z);
        return added;
    }
    void setZ(int z);                   // also brings it to the front of its equals
    int z() const { return order; }
    void remove();                      // safe at any time, also in the middle of the node's own act
    Node* parent() const { return above; }
    bool isIn(const Node& other) const { return this == &other || (above && above->isIn(other)); }
    const std::vector<std::unique_ptr<Node>>& children() const { return kids; }
    Node* child(const std::string& name) const;
    Node* child(int tag) const;
    std::string name;
    int tag = -1;

    // ---- acts
    Act& act(std::string name = "");    // begins a new one beside those that are running
    void stop(const std::string& name);
    void stopAll();
    bool acting(const std::string& name) const;

    // ---- for those that answer touches and time
    // Nodes listen from the front of the stage to the back. One that claims a touch gets its moves and its end.
    virtual bool touchBegan(const Touch&) { return false; }
    virtual void touchMoved(const Touch&) {}
    virtual void touchEnded(const Touch&) {}
    virtual void touchCancelled(const Touch&) {}
    virtual void backKey() {}           // only the scene's layers are asked
    bool listens = false;
    bool swallows = false;              // a touch it claims goes to nobody behind it

    // Called on every tick of the clock while the node is on the stage.
    virtual void update(float /*seconds*/) {}
    void updateEveryTick();
    void stopUpdating() { updates = false; }

    // On its way off the stage: it moves on, but calls nothing back.
    bool leaving() const;

    void draw(Painter&, const Transform& above, float opacity) const;

protected:
    virtual void paint(Painter&, const Transform&, float /*opacity*/) const {}
    virtual void actsHavePlayed() {}                // on a tick
    Transform onStageTransform() const;
    Transform seenTransform() const { return isThere() ? transform() : wentFrom; }     // also of what is just going

private:
    friend class Stage;
    friend class Act;
    void adopt(std::unique_ptr<Node>, int z);
    std::unique_ptr<Node> release(Node&);
    bool advance(double now, float seconds);        // false when nothing is left to be played
    void wake();
    void stopOthers(const Act::Player& but);

    float progress() const;                         // of coming or going, since put() showed or hid it: done at 1
    double came = -Moment, went = -Moment;          // when that began ...
    Transform wentFrom;                             // ... and how it is seen going
    float wentWith = 0;
    Node* above = nullptr;
    int order = 0;
    std::vector<std::unique_ptr<Node>> kids;
    std::vector<std::unique_ptr<Act::Player>> acts;
    bool updates = false;
    int awake = -1;                                 // its place in the stage's list of those that act
    bool left = false;                              // taken off the stage, but perhaps still seen for a moment
};

// A full-size part of the stage. It scales and turns about its middle, and its position is an offset of the whole.
class Layer : public Node {
public:
    Layer() { size = DesignSize; }
    Transform transform() const override;
};
