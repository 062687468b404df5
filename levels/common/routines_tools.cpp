#include "levels/common/routines_tools.h"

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

void handOver(Repair& r, Vec2 to, const Hop& how) { r.tool().hopInto(to, how); }

Act& handOverTo(Repair& r, Node& helper, Hop how) {
    const Rect seen = seenPart(helper);
    if (how.size.x == 0) how.size = length(seen.size() * helper.scale) / length(seenPart(r.hand).size());
    how.fadeAt = how.seconds;
    how.fade = .1f;
    handOver(r, helper.transform()(seen.middle()), how);
    return r.on(helper).at(how.seconds).fadeIn(0);
}

Act& passInto(Repair& r, Node& helper, std::optional<Vec2> at) {
    handOver(r, at.value_or(helper.position), Gliding);
    return r.on(helper).at(.5f).fadeIn(.25f).at(1);
}

void changeInto(Repair& r, const Several& larger, float at) {
    Rect all = Nothing;
    for (const Node* piece : larger) {
        const Rect seen = seenPart(*piece);
        const Transform place = piece->transform();
        all = all.with(place(seen.low)).with(place(seen.high));
    }
    const float size = length(all.size()) / length(seenPart(r.hand).size());
    r.tool().moveTo(all.middle(), at).also().scaleTo(size, at).leave(.1f);
    r.all(larger, Act().at(at).show().fadeIn(0));
}

void work(Repair& r, Act& worker, const Work& how) {
    float from = worker.seconds();
    worker.then(how.doing);
    r.loop(how.sound, from, worker.seconds());
    worker.moveBy(how.leave, how.leaving).leave();
}
