#include "levels/common/routines_tools.h"

#include <algorithm>

static constexpr Rect Nothing{Parked, Parked * -1};     // yet: it becomes the box round the points that are added

// What is seen of a picture, which has room round it.
static Rect seenPart(const Node& node) {
    constexpr float step = 2;
    Rect seen = Nothing;
    for (float x = 0; x <= node.size.x; x += step)
        for (float y = 0; y <= node.size.y; y += step)
            if (node.seenAt({x, y})) seen = seen.with({x, y});
    return seen.empty() ? Rect{{}, node.size} : seen;
}

// The same of several pieces, as they lie in the scene.
static Rect seenPart(const Several& pieces) {
    Rect all = Nothing;
    for (const Node* piece : pieces) {
        const Rect seen = seenPart(*piece);
        const Transform place = piece->transform();
        all = all.with(place(seen.low)).with(place(seen.high));
    }
    return all;
}

// How large the tool must be, to be as large as that.
static float sizeFor(const Repair& r, const Rect& seen) {
    return length(seen.size()) / length(seenPart(r.hand).size());
}

void handOver(Repair& r, Vec2 to, const Hop& how) { r.tool().hopInto(to, how); }

void handOverTo(Repair& r, const Several& helpers, Hop how) {
    if (how.size.x == 0)
        for (Node* helper : helpers) how.size = std::max(how.size.x, sizeFor(r, seenPart(Several{helper})));
    how.fadeAt = how.seconds;
    handOver(r, seenPart(helpers).middle(), how);
    r.all(helpers, Act().at(how.seconds).fadeIn(.1f));
}

Act& handOverTo(Repair& r, Node& helper, Hop how) {
    handOverTo(r, Several{&helper}, how);
    return r.on(helper).at(how.seconds);
}

Act& passInto(Repair& r, Node& helper) { return handOverTo(r, helper, {.height = 0, .sound = ""}).at(1); }

void changeInto(Repair& r, const Several& larger, float at) {
    const Rect seen = seenPart(larger);
    r.tool().moveTo(seen.middle(), at).also().scaleTo(sizeFor(r, seen), at).park();
    r.all(larger, Act().at(at).show().fadeIn(.1f));
}

void work(Repair& r, Act& worker, const Work& how) {
    float from = worker.seconds();
    worker.then(how.doing);
    r.loop(how.sound, from, worker.seconds());
    worker.moveBy(how.leave, how.leaving).leave();
}
