// What all 100 levels do alike. A level says what stands in its scene, what breaks, and how each thing is mended;
// docs/levels.md tells how to write one.
#pragma once

#include <array>

#include "game/level_list.h"
#include "levels/common/plan.h"
#include "levels/common/story.h"
#include "levels/common/tray.h"
#include "ui/screen_layer.h"

class TopPanel;

using Sprites = std::vector<Sprite*>;

class Level : public ScreenLayer {
protected:
    // ---- what a level consists of
    explicit Level(LevelPlan plan);
    ~Level() override;
    void SetBottomPanel(const std::vector<Tool>& table);        // its fifteen tools

    // Its objects, in drawing order: on the level itself, in a room, or on another object.
    Sprite& sprite(const std::string& file, Vec2 at, const Look& look = {}) { return sprite(*this, file, at, look); }
    Sprite& sprite(Node& on, const std::string& file, Vec2 at, const Look& look = {});
    // One at each place: "Plank%d.png" counts them from 1, "Nail.png" shows them all alike.
    Sprites sprites(const std::string& files, const std::vector<Vec2>& places, const Look& look = {}) {
        return sprites(*this, files, places, look);
    }
    Sprites sprites(Node& on, const std::string& files, const std::vector<Vec2>& places, const Look& look = {});
    Particles& particles(const std::string& file, Vec2 at, const Look& look = {}) {
        return particles(*this, file, at, look);
    }
    Particles& particles(Node& on, const std::string& file, Vec2 at, const Look& look = {});
    // A room of a level of several views. A first view without tasks is the street, seen before and behind the rooms.
    Layer& view(const std::string& background, const std::vector<int>& tasks = {});

    // ---- what it tells, beside the repairs
    virtual void intro(Story&) {}       // from the moment it opens
    virtual void damage(Story&) {}      // from the moment that the plan's Intro says
    virtual void changing(Story&) {}    // as one room is left for the next
    virtual void entered(const Layer& /*room*/, Story&) {}

public:
    const LevelPlan plan;
    TopPanel& topPanel;
    Tray tray;

    // ---- its tasks, from 1 to 10
    enum class State { Waiting, Open, Done };           // a task waits until its room is entered
    State stateOf(int task) const { return tasks[task].state; }
    bool isMended(int task) const { return tasks[task].state == State::Done; }      // from the drop on
    std::vector<int> openTasks() const;                 // in the order in which hints are given
    int toolFor(int task) const { return tasks[task].tool; }
    const Several& brokenThings(int task) const { return tools[toolFor(task)].how.broken; }
    Vec2 spotOf(int task) const { return tasks[task].spot->position; }
    // Where hint and tick belong: on the first of its broken objects that is seen just now, at the spot if that lies on
    // it; or else the spot. Clear of buttons and tray.
    Vec2 placeOf(int task) const;

    // ---- its tools, from 1 to 15
    Sprite& hand(int tool) const { return *tools[tool].hand; }          // the tool as it is dragged, and works
    Vec2 dropOffset(int tool) const { return tools[tool].how.dropOffset; }
    bool liesAbout(int tool) const;     // seen in the scene, where it shouldn't stay
    // The task that a tool meets if it is let go there: its own, one that refuses it, or none (0).
    int taskMetBy(int tool, Vec2 finger) const;

    // ---- how it is played
    int score() const { return levelScore; }
    bool isLocked() const { return locked; }
    void SetView();                     // breaks the scene
    void SetTool();                     // fills the tray with what is left; once all is mended, the level is complete
    void ShowTool() { tray.show(true); }
    void HideTool() { tray.show(false); }
    void AllTouchManager() { locked = false; }      // touches count again
    void RightToolEffect(int tool, int task);
    void WrongToolEffect(int tool, int task);
    void SetHintLayer(int task);        // no more hints for it: it counts as mended
    void CheckLayer();                  // goes on to the next room when this one is mended
    void ChangeLayer(int view);

    bool touchBegan(const Touch&) override;
    void touchMoved(const Touch&) override;
    void touchEnded(const Touch&) override;
    void touchCancelled(const Touch&) override;

protected:
    void open();

private:
    friend class Story;
    friend class Repair;
    friend class Thing;
    struct ToolInPlay : Tool {
        Sprite* hand = nullptr;
        bool used = false;
    };
    // Whoever touches a tool that nobody drags has it from then on, and carries it once the finger moves.
    struct InHand {
        int tool = 0;
        std::optional<int> finger = {};         // none: it was let go
        Vec2 at = {};                           // where it was touched
        double heard = 0;                       // when the finger has last touched, moved or trembled
        int refusedBy = 0;                      // the task on whose spot it was last refused since it was picked
    };
    struct Task {
        int tool = 0;
        Sprite* spot = nullptr;
        State state = State::Waiting;
    };
    struct View {
        Layer* layer;
        std::vector<int> tasks;
        std::vector<Sprite*> frame;     // seen while it hangs small among the others
        std::vector<Particles*> effects;        // that start when it is entered
    };

    std::logic_error mistake(const std::string& what) const;
    void checkOrder(const Node& on, const std::string& file) const;
    void giveTasksToTools();
    void hint();
    bool canBeCaught(Vec2 finger) const;
    void catchTool(const Touch&);
    void carry();
    void drop(int tool, Vec2 finger);
    bool hitsSpot(int tool, int task, Vec2 finger) const;
    bool liesOnBroken(int tool, Vec2 finger) const;
    void flyBack(int tool);
    void refuse(int task);
    Act& returnToTray(int tool, const Act& before = {});
    void burst(int task);
    void handBack(int tool);
    void startLoop(const std::string& sound, float volume = 1);
    void endLoop(const std::string& sound);
    template <class S, class... Arguments>
    S& begin(Arguments&&... arguments) {
        auto story = std::make_unique<S>(*this, std::forward<Arguments>(arguments)...);
        S& begun = *story;
        stories.push_back(std::move(story));
        return begun;
    }

    // Several views (views.cpp).
    static constexpr float ShakeWidth = 20;
    bool severalViews() const { return views.size() > 1; }
    bool hasStreet() const { return severalViews() && views.front().tasks.empty(); }
    std::vector<Inset> insets() const;  // of the second view and those after it
    std::vector<int> tasksInView() const;
    Node& roomOf(int task);             // the level itself, where there is but one view
    void checkRooms() const;
    void hangViews();
    void openFirstRoom();
    void enter(int view);

    std::array<ToolInPlay, ToolCount + 1> tools;        // tools and tasks count from 1
    std::array<Task, TaskCount + 1> tasks;
    std::vector<View> views;
    int current = 1;                    // the view whose tasks can be done
    Sprite* dimmer = nullptr;           // over the first view, while the others hang before it
    bool locked = false;                // nothing can be picked, no page turned, no hint asked for: a tool has left the
                                        // tray, or something else goes on
    InHand inHand;
    int levelScore = 0;
    std::vector<std::pair<std::string, int>> loops;     // sounds that end with the level, with their ids
    std::vector<std::unique_ptr<Story>> stories;
};

// What every level class derives from: class L2_Supermarket : public LevelOf<L2_Supermarket>.
template <class L>
class LevelOf : public Level {
public:
    static std::unique_ptr<Scene> createScene() {
        auto scene = sceneOf<L>("PlayArea");
        dynamic_cast<LevelOf&>(*scene->child("CurrentScene")).open();
        return scene;
    }

protected:
    using This = L;
    using Level::Level;
};
