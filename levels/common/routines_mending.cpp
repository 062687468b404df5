#include "levels/common/routines_mending.h"

#include "levels/common/routines_damage.h"

void hammerWhole(Repair& r, Sprite& broken, const std::vector<std::string>& pictures, const Hammering& how) {
    r.tool().moveTo(how.at, .1f).times(3, hammerBlow(50, -30)).at(how.until).leave();
    r.on(broken).at(how.first).frames(pictures, .6f);
    r.finish(how.until, 2.5f);
}

void pullOutDent(Repair& r, Vec2 at) {
    r.tool().moveTo(at, .5f).times(4, Act().scaleTo(.9f, .25f).sound("HammerTap.mp3").scaleTo(1, .5f)).wait(.25f)
        .leave();
    r.finish(3.75f);
}

void grip(Repair& r, Vec2 at) {
    r.tool().moveTo(at, .5f).also().scaleTo(.7f, .5f)
        .times(4, Act().turnBy(-5, .25f).also().scaleTo(.6f, .25f).turnBy(5, .25f).also().scaleTo(.7f, .25f));
    r.tool().at(2.25f).leave();
    r.loop("L7_PakadSnd.mp3", .5f, 2.25f);
    r.finish(2.25f);
}

void screw(Repair& r, const Screwing& how) {
    r.tool().moveTo(how.from, .5f).moveTo(how.to, how.seconds).leave();
    r.loop("Screw.mp3", .5f, .5f + how.seconds);
    r.finish(.5f + how.seconds);
}

void weld(Repair& r, Sprite& broken, const std::string& whole, const Welding& how) {
    r.tool().moveTo(how.at, .5f).at(3.25f).leave();
    r.tool().at(.5f).times(2, toAndFro(how.along, .5f)).moveBy(how.along, .5f);
    r.puff(.5f, "L1_WeldPar.plist", r.hand, how.nozzle, {.seconds = 2, .turn = how.sparksTurn, .z = how.sparksZ});
    r.loop("L1_WeldSnd.mp3", .5f, 3);
    if (how.hanging) r.on(*how.hanging).at(.5f).turnTo(0, 2).leave(.5f);
    r.on(broken).at(2.5f).dissolveInto(whole, .5f);
    r.finish(3, 3.5f);
}

void stitchUp(Repair& r, Node& needle, float turn, const std::vector<Stitch>& seam) {
    Act& sewing = handOverTo(r, needle, Silently).turnTo(turn, .35f);
    for (auto [in, out] : seam) sewing.moveTo(in, .35f).moveTo(out, .5f).sound("L21_Stitch.mp3");
    sewing.moveBy({30, -40}, .35f).turnTo(0, .35f).leave();
}

Act& takeHammer(Repair& r, const Several& nails, Node& hammer, float turn) {
    r.all(nails, Act().at(.35f).fadeIn(.15f));
    r.on(hammer).at(.5f).turnTo(turn, .35f);
    return handOverTo(r, hammer);
}

void driveIn(Repair& r, Act& hammer, const Several& nails, const Driving& how) {
    for (Node* nail : nails) {
        hammer.moveTo(nail->home + how.reach, how.between).then(blow(how.blow));
        r.on(*nail).at(hammer.seconds() - how.blow.returning).picture("L61_Nail_2.png");
    }
}

void breakBench(Story& s, const Bench& bench, float at) {
    s.on(bench.seat).at(at).picture("L58_Bench2.png");
    auto comeOff = [&](Sprite& plank, Vec2 way, float turn) {
        s.on(plank).at(at).fadeIn(0).fall(plank.home + bench.way(way), turn * bench.side(), 35, .5f, .35f);
    };
    comeOff(bench.backPlank, {-39, -48}, -12);
    comeOff(bench.middlePlank, {-46, -56}, -18);
}

void nailBenchPlanks(Repair& r, const Bench& bench) {
    const float side = bench.side();
    r.on(bench.backPlank).at(.5f).goHome().park();
    r.on(bench.middlePlank).at(.75f).goHome().park();
    r.on(bench.seat).at(1).picture("L58_Bench1.png").at(1.25f).picture("L58_Bench0.png");
    r.all(bench.nails, Act().at(1.25f).fadeIn(0));
    Act& hammering = handOverTo(r, bench.hammer).at(1.5f);
    driveIn(r, hammering, bench.nails,
            {.reach = bench.way({-35, 5}), .blow = {.back = -20 * side, .down = 15 * side, .swish = false}});
    hammering.leave(Vec2{-30 * side, -18});
    r.finish(6.25f);
}

void weldWith(Repair& r, Node& torch, Node& machine, const TorchWelding& how) {
    r.all({&torch, &machine}, Act().at(.5f).fadeIn(.1f).at(how.to).leave());
    r.on(torch).at(how.from).picture(how.burning).at(how.to).picture(how.dark);
    r.loop("L1_WeldSnd.mp3", how.from, how.to);
    r.finish(how.finish);
}

void tapeTogether(Repair& r, Sprite& cable, const std::string& whole, Node& sparks, const Taping& how) {
    r.tool().moveTo(how.at, .5f).moveTo(how.press, .5f).at(1.25f).moveTo(how.backTo.value_or(how.at), .5f).leave();
    r.sounds("L7_SpongeSuckSnd.mp3", {.5f, 1.25f});
    r.on(cable).at(1.25f).picture(whole);
    r.on(sparks).at(1.25f).hide();
    r.finish(1.75f);
}

void slideAlong(Repair& r, Sprite& cable, const std::string& whole, const Several& sparks, const Sliding& how) {
    r.tool().moveTo(how.from, .35f).moveTo(how.to, .8f).leave(how.leave);
    if (how.scale > 0) r.tool().scaleTo(how.scale, .35f);
    r.on(cable).at(how.joined).picture(whole).sound(how.sound);
    r.all(sparks, Act().at(how.joined).stopEmitting());
    r.finish(1.7f);
}

void snap(Story& s, const Snapping& what, float at) {
    crossFade(s, {&what.whole}, {&what.left, &what.right}, at, .15f);
    auto dangle = [&](Node& half, float angle, float first) {
        s.on(half).at(at + .15f).turnTo(angle, what.falling).forever(swing(first, what.pace));
    };
    dangle(what.left, what.leftFalls, what.swing);
    dangle(what.right, what.rightFalls, -what.swing);
}

void join(Repair& r, const Snapping& what, float at, float seconds) {
    for (Node* half : {&what.left, &what.right}) r.on(*half).stopOthers().turnTo(half->homeTurn, .35f);
    crossFade(r, {&what.left, &what.right}, {&what.whole}, at, seconds);
}

void sewUp(Repair& r, Node& stitches, const Sewing& how) {
    r.tool().moveTo(how.at, .1f).moveBy(how.way, 2.2f).at(how.until).leave();
    r.tool().times(4, toAndFro(how.bob, .3f));
    r.on(stitches).show().fadeIn(0);
    r.sounds("scissors2.mp3", {.3f, .6f, .9f, 1.2f, 1.5f, 1.8f, 2.1f});
    r.finish(2.6f, 2.6f);
}

void sewAlong(Repair& r, Node& stitches, const std::string& pictures, Vec2 from) {
    static constexpr Vec2 seam[]{{0, 0}, {6, 27}, {-5, -1}, {1, 31}, {-11, 2}, {-4, 35}, {-15, 6}, {-8, 34},
                                 {-20, 10}, {-13, 37}, {-27, 8}, {-19, 41}, {-33, 14}, {-27, 43}, {-38, 14}, {-32, 44},
                                 {-45, 12}, {-35, 47}, {-52, 14}, {-43, 52}};
    r.tool().turnTo(90, .25f);
    Act& needle = r.tool();
    for (Vec2 place : seam) needle.moveTo(from + place, .25f);
    needle.leave();
    r.on(stitches).at(.35f).show().fadeIn(0).frames(pictures, 1, 10, .5f).fadeOut(.25f);
    for (int stitch = 0; stitch < 10; ++stitch) r.at(.35f + .5f * static_cast<float>(stitch)).sound("L21_Stitch.mp3");
    r.finish(5.8f);
}

void rubIn(Repair& r, const Several& mark, const Creaming& how) {
    rubIn(r, mark, Act().moveTo(how.at, .1f).times(2, toAndFro(how.to, how.back.value_or(how.at), .6f)), how.finish);
}

void rubIn(Repair& r, const Several& mark, const Act& strokes, float finish) {
    r.tool().then(strokes).at(2.5f).leave();
    r.sounds("cream rub.mp3", {0, .75f, 1.5f});
    r.all(mark, Act().at(.5f).fadeOut(2));
    r.finish(finish, finish);
}

void fillCrack(Repair& r, const Filling& how) {
    r.tool().moveTo(how.from, .1f).times(4, toAndFro(how.to - how.from, .4f));
    r.tool().times(4, rocking(30, .2f));
    r.tool().at(3).leave();
    r.puff(0, "L1_PainPar.plist", r.hand, {35, 55}, {.seconds = 3, .color = Grey});
    r.at(0).sound("WaterClean.mp3");
    r.finish(3, 3);
}

void cementPit(Repair& r, Node& heap, Node& load, Node& filling, Node& pit, const Cementing& how) {
    Act take = Act().turnTo(-4, .2f).turnTo(4, .35f).turnTo(0, .15f).wait(.25f);
    Act give = Act().moveTo(how.atPit, .35f).wait(.25f).turnTo(-4, .35f).turnTo(0, .15f);
    r.tool().moveTo(how.atHeap, .35f).at(.85f).then(take).then(give)
        .times(2, Act().wait(.25f).moveTo(how.atHeap, .35f).wait(.25f).then(take).then(give))
        .moveTo(how.smoothFrom, .25f).times(2, toAndFro(how.smoothTo, how.smoothFrom, .35f)).leave();
    for (float taken : {.85f, 3.75f, 6.65f}) {
        float given = taken + 1.55f;
        r.on(load).at(taken).show().fadeIn(0).at(given).hide();
        r.sounds("L1_ShovelSnd.mp3", {taken + .2f, given});
        r.puff(taken + .2f, "L42_CementPar.plist", heap.position, {.seconds = .08f});
        r.puff(given, "L42_CementPar.plist", pit.position, {.seconds = .08f});
    }
    r.on(heap).fadeIn(.2f).at(.85f).picture("L53_Cement2.png").at(3.75f).picture("L53_Cement3.png")
        .at(6.65f).fadeOut(.2f);
    r.on(filling).at(2.4f).fadeIn(.2f).at(5.3f).picture("L53_Cement2.png").at(8.2f).picture("L53_Cement1.png")
        .at(8.95f).hide();
    r.on(pit).at(8.95f).picture("L55_Pit1.png").fadeOut(2.5f);
    r.loop("L7_DusterSnd.mp3", 8.95f, 10.35f);
    r.finish(11.05f);
}

void paintOver(Repair& r, Node& crack, const Painting& how) {
    r.tool().moveTo(how.from, .5f).times(3, toAndFro(how.to, how.from, .5f)).wait(.25f).leave();
    r.puff(.5f, how.paint, r.hand, how.bristles, {.seconds = 2.75f, .z = -1, .color = how.color});
    r.loop("L1_PaintSnd.mp3", .5f, 3.5f);
    r.on(crack).at(.5f).fadeOut(3);
    r.finish(3.5f, 3.75f);
}

void paintTwice(Repair& r, Node& freshPaint, float first, float second, float afterFirst) {
    r.on(freshPaint).at(first).fadeTo(afterFirst, 2).at(second).fadeIn(2);
    r.loop("cream rub.mp3", first, first + 2);
    r.loop("cream rub.mp3", second, second + 2);
}

void rollPaint(Repair& r, Node& stain, const Rolling& how) {
    r.tool().moveTo(how.at, .1f).times(4, toAndFro({0, -70}, .4f));
    r.tool().at(how.seconds).leave();
    r.puff(0, "L1_PainPar.plist", r.hand, how.roller, {.seconds = how.seconds, .color = how.color});
    r.at(0).sound("L1_PaintSnd.mp3");
    r.on(stain).at(.2f).fadeOut(2);
    r.finish(how.seconds, how.seconds);
}
