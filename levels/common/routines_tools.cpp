#include "levels/common/routines_tools.h"

void handOver(Repair& r, Vec2 to, const Hop& how) { r.tool().hopInto(to, how); }

Act& handOverTo(Repair& r, Node& helper, float fadingIn, const Hop& how) {
    handOver(r, helper.position, how);
    return r.on(helper).at(how.fadeAt).fadeIn(fadingIn);
}

Act& passInto(Repair& r, Node& helper, std::optional<Vec2> at) {
    r.tool().moveTo(at.value_or(helper.position), .5f).fadeOut(.5f).park();
    return r.on(helper).at(.5f).fadeIn(.5f);
}

void work(Repair& r, Act& worker, const Work& how) {
    float from = worker.seconds();
    worker.then(how.doing);
    r.loop(how.sound, from, worker.seconds());
    worker.moveBy(how.leave, how.leaving).fadeOut(how.fading).park();
}
