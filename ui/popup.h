// A panel that grows over a dimmed stage. Until it has gone again, nothing behind it can be touched.
#pragma once

#include "engine/button.h"

constexpr Vec2 MiddleOfScreen = DesignSize * .5f;

class Popup : public Layer {
public:
    explicit Popup(const std::string& picture, Vec2 place = MiddleOfScreen, float fullScale = 1);

    void open(float seconds = .25f, float dimSeconds = .25f);
    void close(float seconds = .25f);
    void vanish();                      // in no time

    bool isUp() const { return state == State::Opening || state == State::Open; }
    bool isOpen() const { return state == State::Open; }
    bool isSeen() const { return backdrop.opacity > 0; }

    // Answer as soon as they are touched, while the pop-up is fully open. A choice also bounces and clicks.
    Button& addButton(const std::string& picture, Vec2 place, std::function<void()> tapped, float scale = 1);
    Button& addChoice(const std::string& picture, Vec2 place, std::function<void()> tapped, float scale = 1);

    bool touchBegan(const Touch&) override { return state != State::Closed; }

    Sprite &backdrop, &panel;

protected:
    virtual void opening() {}           // what else happens whenever it comes up
    // For a button that comes late, where a finger may still be tapping.
    Act comeAfter(float seconds);

private:
    enum class State { Closed, Opening, Open, Closing };
    State state = State::Closed;
    const float fullScale;
};
