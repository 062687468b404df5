#include "levels/common/routines_tools.h"

void handOver(Repair& r, Vec2 to, const Hop& how) { r.tool().hopInto(to, how); }

Act& handOverTo(Repair& r, Node& helper, Hop how) {
    how.fadeAt = how.seconds;
    how.fade = .1f;
    handOver(r, helper.position, how);
    return r.on(helper).at(how.seconds).fadeIn(0);
}

Act& passInto(Repair& r, Node& helper, std::optional<Vec2> at) {
    handOver(r, at.value_or(helper.position), Gliding);
    return r.on(helper).at(.5f).fadeIn(.25f).at(1);
}

void work(Repair& r, Act& worker, const Work& how) {
    float from = worker.seconds();
    worker.then(how.doing);
    r.loop(how.sound, from, worker.seconds());
    worker.moveBy(how.leave, how.leaving).leave();
}
