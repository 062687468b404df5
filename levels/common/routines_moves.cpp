#include "levels/common/routines_moves.h"

#include <algorithm>
#include <cmath>

Act toAndFro(Vec2 there, Vec2 back, float secondsEach) {
    return Act().moveTo(there, secondsEach).moveTo(back, secondsEach);
}

Act toAndFro(Vec2 way, float secondsEach) { return Act().moveBy(way, secondsEach).moveBy(way * -1, secondsEach); }

Act rocking(float angle, float secondsEach) {
    return Act().turnTo(-angle, secondsEach).turnTo(0, secondsEach).turnTo(angle, secondsEach).turnTo(0, secondsEach);
}

Act swing(float angle, float seconds) {
    return Act().turnBy(angle, seconds).turnBy(-2 * angle, 2 * seconds).turnBy(angle, seconds);
}

Act shake(Vec2 way, float seconds) {
    return Act().moveBy(way, seconds).moveBy(way * -2, 2 * seconds).moveBy(way, seconds);
}

Act turnAndBack(float angle, float secondsEach) {
    return Act().turnBy(angle, secondsEach).turnBy(-angle, secondsEach);
}

Act pulse(float scale, float backTo, float secondsEach) {
    return Act().scaleTo(scale, secondsEach).scaleTo(backTo, secondsEach);
}

Act flapping() { return Act().scaleTo({.95f, 1}, .25f).scaleTo({1.05f, 1}, .5f).scaleTo(1, .25f); }

Act humming() { return shake({1, 0}, .1f); }

Act trembling() { return Act().times(30, pulse(.8f, 1, .025f)); }

static Act narrowedFor(const Act& change) {
    return Act().scaleBy({.55f, 1}, .12f).then(change).scaleBy({1 / .55f, 1}, .12f);
}

Act turnRound(bool mirrored) { return narrowedFor(Act().mirror(mirrored)); }

Act turnCorner(const std::string& nextPicture, bool mirrored) {
    return narrowedFor(Act().dissolveInto(nextPicture, .05f).mirror(mirrored));
}

Act walk(Vec2 to, float seconds, const std::string& steps) {
    Act legs;
    for (long left = std::lround(10 * seconds); left > 0; left -= 12)
        legs.frames(steps, 1, static_cast<int>(std::min(left, 12L)), .1f);
    return Act().moveTo(to, seconds).also().then(legs);
}

Act blow(const Blow& how) {
    return Act().turnBy(how.back, how.lifting).sound(how.swish ? "ExitSFX.mp3" : "")
        .turnBy(how.down - how.back, how.striking).sound("HammerTap.mp3").turnBy(-how.down, how.returning);
}

Act blowsAt(const std::vector<Vec2>& places, const Blow& how, float secondsBetween) {
    Act all;
    for (Vec2 place : places) all.moveTo(place, secondsBetween).then(blow(how));
    return all;
}

Act strike() { return Act().turnBy(-10, .15f).sound("HammerTap.mp3").turnBy(20, .3f).turnBy(-10, .15f); }

Act hammerBlow(float up, float down) {
    return Act().turnTo(up, .2f).sound("ExitSFX.mp3").turnTo(down, .2f).sound("HammerTap.mp3").wait(.2f);
}
