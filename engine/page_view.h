// Pages side by side, one of them in sight. They follow the finger, and settle on a page when it is lifted.
#pragma once

#include "engine/node.h"

class PageView : public Node {
public:
    PageView(Vec2 pageSize, float gap);

    // A button on a page must not swallow touches: a swipe that begins on it turns the page and doesn't tap it.
    Node& addPage();
    int pageCount() const { return static_cast<int>(strip.children().size()); }
    int page() const { return shown; }          // the one in sight, or on its way there
    void scrollTo(int page, float seconds = .35f);

    bool touchBegan(const Touch&) override;
    void touchMoved(const Touch&) override;
    void touchEnded(const Touch&) override;
    void touchCancelled(const Touch&) override;

private:
    Node& strip;
    const float pitch;                          // from one page to the next
    int shown = 0;

    int finger = 0;                             // the latest one counts
    float grip = 0;                             // where it took hold
    float pulled = 0;                           // so far
    bool swiping = false;
    float stripAtGrip = 0;
    double swipeBegan = 0;
};
