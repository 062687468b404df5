/*
 * Plans games and gym repairs in which several things must meet at exact moments: ball and bat,
 * cue and ball, tube and glue. Each thing has its own act with its own clock, and nothing checks
 * that they meet, so the sums of their seconds have to agree. The games start with fitIn() from
 * the renewing routines, and play begins once its new part has landed at 0.5 s.
 */
#include "levels/common/routines_sports.h"

#include "levels/common/routines_moves.h"

void rally(Repair& r, const TableTennis& with) {
    auto by = [&with](float x, float y) { return with.table + Vec2{x, y}; };
    fitIn(r, with.rightBat, "L33_TTR0.png", with.rightBat.home + Vec2{0, 3},
          {.height = 50, .sound = "", .size = .6f, .turn = -38});

    // The hitting picture comes from a second act, at 0.8 s, while the bat is still moving until 1
    // s. Both bats are back in their resting picture at 4.05 s, when the repair finishes.
    auto play = [&r](Sprite& bat, const std::string& hitting, Vec2 behindTable, Vec2 onTable) {
        r.on(bat).at(.5f).moveTo(behindTable, .5f).at(3.8f).moveTo(onTable, .25f).picture("L33_TTR0.png");
        r.on(bat).at(.8f).picture(hitting);
    };
    play(with.leftBat, "L33_TTR1.png", by(-105, 10), with.leftBatRests);
    play(with.rightBat, "L33_TTR2.png", by(109, 69), by(70, 53));
    // The ball reaches the left bat at 1.15 s, the right one at 2.15 s and the left one again at
    // 3.25 s. It stops at 3.8 s, when the bats are laid down. The sounds below follow these sums.
    r.on(with.ball).at(.9f).moveTo(by(-107, 11), .25f)
        .moveTo(by(-51, 19), .25f).moveTo(by(4, 54), .25f).moveTo(by(60, 46), .25f).moveTo(by(110, 68), .25f)
        .moveTo(by(48, 42), .25f).moveTo(by(-5, 55), .35f).moveTo(by(-58, 19), .25f).moveTo(by(-105, 8), .25f)
        .wait(.3f).moveTo(by(-51, 16), .25f);
    r.sounds("L33_TTBall.mp3", {1.15f, 2.15f, 3});
    r.finish(4.05f);
}

void shootPool(Repair& r, const Pool& with) {
    fitIn(r, with.balls, "L33_Pool1.png", with.newBalls, {.height = 50, .sound = "", .size = .67f}).fadeIn(0);
    r.on(with.triangle).at(.7f).leave({0, 30});
    r.on(with.cue).at(.7f).moveTo(with.aims, .5f).also().turnTo(with.turn, .5f)
        .wait(.25f).times(2, toAndFro(with.touches, with.aims, .4f))
        .moveTo(with.touches, .15f).sound("L33_PoolBreak.mp3").moveTo(with.drawsBack, .25f)
        .wait(.2f).moveTo(with.cue.home, .5f).also().turnTo(with.cue.homeTurn, .5f);
    // The cue's last thrust has to end at 3.2 s, when this ball starts. It meets the others 0.15 s
    // later, and their pictures change from then on.
    r.on(with.cueBall).at(3.2f).moveTo(with.meets, .15f).park();
    r.on(with.balls).at(3.35f).frames("L33_Pool%d.png", 2, 6, .15f);
    r.finish(4.65f);
}

void flickCarrom(Repair& r, Sprite& discs, Node& striker) {
    // Distances and tool size are measured for discs at scale 1 and shrink with them: at .5 the
    // tool lands {1, 36} away, at .87. Only x is read, so the scale should be even.
    const float size = discs.scale.x;
    fitIn(r, discs, "L33_Carrom1.png", discs.position + Vec2{2, 72} * size,
          {.height = 50, .sound = "", .size = 1.74f * size}).fadeIn(0)
        .at(.8f).sound("L33_CarromBreak.mp3").frames("L33_Carrom%d.png", 2, 3, .15f);
    r.on(striker).at(.7f).moveBy(Vec2{-8, 22} * size, .1f).moveTo(striker.home, .25f);
    r.finish(1.55f);
}

void giveWay(Story& s, Sprite& machine, float at, const std::string& broken) {
    s.on(machine).at(at).turnTo(2, .1f).turnTo(-2, .1f).turnTo(0, .1f).picture(broken);
}

void tumbleOffRack(Story& s, Node& rack, const Several& behind, const Several& before, Vec2 heap) {
    s.on(rack).at(.8f).fadeOut(.5f).also().turnTo(30, .25f).turnTo(0, 0);
    // Both lists need at least four dumbbells, as they are reached by index below. Places are
    // counted from the heap.
    auto tumble = [&](Node& dumbbell, Vec2 to, float turn = 0) {
        s.on(dumbbell).at(.8f).moveTo(heap + to, .5f).also().turnTo(turn, .5f);
    };
    tumble(*behind[0], {21, 33}, -20);
    tumble(*behind[1], {29, 6});
    tumble(*behind[2], {43, 12});
    tumble(*behind[3], {41, 31}, 10);
    tumble(*before[0], {-6, 3});
    tumble(*before[1], {-6, -14});
    tumble(*before[2], {-29, -14}, 5);
    tumble(*before[3], {-44, -44});
}

void glueSeatOn(Repair& r, Sprite& seat, const SeatGluing& how) {
    constexpr Vec2 aside{40, -89};
    r.on(seat).moveTo(seat.home + aside, .25f).at(2.65f).jumpTo(seat.home, 50, .5f)
        .dissolveInto("L34_CPressSeatF.png", .3f);
    // The tube is at the left place at 1 s, when the first glue is all there, and at the right one
    // at 1.4 s, while the second appears. It withdraws at 2.65 s, as the seat hops back.
    r.tool().moveTo(how.from, .25f).moveTo(how.left, .75f).moveTo(how.right, .4f).moveTo(how.to, .75f)
        .moveTo(how.leave, .5f).leave(.4f);
    r.loop("cream rub.mp3", .25f, 2.65f);
    r.on(how.leftGlue).at(.7f).fadeIn(.3f).also().scaleTo(1, .3f);
    r.on(how.rightGlue).at(1.3f).fadeIn(.3f).also().scaleTo(1, .3f);
    r.finish(3.65f);
}

void tightenGrips(Repair& r, Sprite& pushUpHandles, Vec2 at) {
    // Each turn takes 1.1 s, so two of them after the way there end at 2.45 s, when the handles
    // take their mended picture.
    r.tool().moveTo(at, .25f)
        .times(2, Act().sound("L7_PakadSnd.mp3").wait(.2f).turnTo(-25, .5f).turnTo(10, .4f))
        .moveBy({-15, 10}, .2f).also().turnTo(0, .2f).leave(.25f);
    r.on(pushUpHandles).at(2.45f).picture("L34_PUpsHandF.png");
    r.finish(2.9f);
}
