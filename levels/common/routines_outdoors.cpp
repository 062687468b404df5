#include "levels/common/routines_outdoors.h"

#include "engine/dice.h"
#include "levels/common/routines_moves.h"
#include "ui/screen_layer.h"

void putOut(Repair& r, const Several& fire, const Foaming& how) {
    r.tool().moveTo(how.from, .5f).also().turnTo(20, .5f).times(2, toAndFro(how.to, how.from, 1))
        .leave();
    r.puff(.5f, "FireExtingusher.plist", r.hand, how.nozzle,
           {.seconds = how.seconds, .scale = how.foam, .turn = how.foamTurn});
    r.loop(how.sound, .5f, 4.5f);
    r.all(fire, Act().at(.5f).scaleTo(0, 4, backIn));
    r.finish(how.finish, how.handBack);
}

void smother(Repair& r, Particles& fire, const Smothering& how) {
    r.tool().moveTo(how.at, .1f).times(3, toAndFro(how.stroke, .4f)).at(3).leave();
    r.puff(0, "FireExtingusher.plist", r.hand, how.nozzle, {.seconds = 3, .turn = how.foamTurn});
    r.sounds("L1_PumpAirSnd.mp3", {.5f, 1, 1.5f});
    r.on(fire).at(2).stopEmitting();
    r.finish(3, 3);
}

void water(Repair& r, const Watering& how) {
    r.tool().moveTo(how.at, .5f).also().turnTo(how.tilt, .5f).times(2, toAndFro(how.stroke, 1)).leave();
    r.loop("L1_PourWater.mp3", .5f, 4.5f);
    r.sounds("L1_PlantGrow.mp3", {1.5f, 2.5f, 3.5f, 4.5f});
    r.finish(4.5f, 4.5f);
}

void pumpUp(Repair& r, Node& handle, Vec2 at, Sprite& flat, const std::string& halfFull, const std::string& full) {
    r.tool().moveTo(at, .5f).at(3.75f).leave();
    r.on(handle).at(.5f).times(4, Act().moveBy({0, 20}, .5f).sound("L1_PumpAirSnd.mp3").moveBy({0, -20}, .25f));
    r.on(flat).at(1.75f).picture(halfFull).at(3.25f).picture(full);
    r.finish(3.5f, 4);
}

void pumpUpWith(Repair& r, const Several& pump, Node& handle, Vec2 stroke, Sprite& flat,
                const std::vector<std::string>& pictures) {
    changeInto(r, pump, .25f);
    r.all(pump, Act().at(4).leave());
    r.on(handle).at(.25f).times(4, Act().moveBy(stroke, .45f).sound("L1_PumpAirSnd.mp3").moveBy(stroke * -1, .45f));
    r.on(flat).at(1).frames(pictures, 1);
    r.finish(4, 4);
}

void pumpUpFootball(Repair& r, const AirPump& pump, Sprite& ball, Vec2 atHose) {
    // There its body covers that of the other one.
    r.tool().moveTo(pump.body.position + Vec2{5, 9}, .2f).also().scaleTo(.85f, .2f).park();
    r.on(pump.body).at(.2f).fadeIn(0).at(4.2f).leave();
    r.on(pump.handle).at(.25f).times(4, Act().sound("L1_PumpAirSnd.mp3").moveBy({0, -30}, .75f).moveBy({0, 30}, .3f));
    r.on(pump.hose).at(.25f).times(4, Act().frames("L21_PumpP%d.png", 1, 5, .15f).wait(.3f));
    r.on(ball).moveTo(atHose, .2f).frames("L21_Ball%d.png", 4, 1, 1).wait(.2f).goHome(50);
    r.finish(4.2f);
}

void pumpUpSwimRing(Repair& r, const AirPump& pump) {
    handOverTo(r, pump.body, {.height = 50, .size = pump.body.scale}).at(4.75f).leave();
    r.on(pump.handle).at(1.05f)
        .times(4, Act().sound("L1_PumpAirSnd.mp3").moveBy({0, -30}, .55f).moveBy({0, 30}, .3f));
    r.on(pump.hose).at(1.05f).times(4, Act().frames("L21_PumpP%d.png", 1, 5, .15f).wait(.3f));
    r.finish(4.95f);
}

void shovelAway(Repair& r, Act& shovel, Node& heap, Node& load, Vec2 to, const Shovelling& how) {
    for (float left : how.left) {
        const float scoop = shovel.seconds() + .5f, dump = scoop + .75f;
        shovel.moveTo(how.atHeap, .5f).also().turnTo(-15, .5f).turnTo(0, .25f).moveTo(how.atHole, .5f).wait(.25f);
        r.on(heap).at(scoop).scaleTo(left, .25f);
        r.on(load).at(scoop).scaleTo(how.load, .25f).at(dump).scaleTo(0, .25f);
        r.sounds("L1_ShovelSnd.mp3", {scoop, dump});
        r.puff(scoop, how.dust, heap.position, {.seconds = .08f});
        r.puff(dump, how.dust, to, {.seconds = .08f});
    }
}

void fillHole(Repair& r, Node& heap, Node& hole, Node& load, const Shovelling& how) {
    Act& shovel = r.tool();
    shovelAway(r, shovel, heap, load, hole.position, how);
    shovel.leave();
    r.on(hole).at(1.25f).scaleTo(.7f, .25f).at(2.75f).scaleTo(.45f, .25f).at(4.25f).scaleTo(0, .25f);
    r.finish(4.25f, 4.5f);
}

void shovelSandInto(Repair& r, Node& hole, Node& sand, Vec2 atSand, Vec2 atHole) {
    Sprite& load = r.hand.add(std::make_unique<Sprite>("L1_Sand.png"));
    load.position = {24, 30};
    load.scale = {0, 0};
    fillHole(r, sand, hole, load, {.atHeap = atSand, .atHole = atHole, .load = {.38f, .38f}});
}

void pourOut(Repair& r, Node& sack, Node& heap, float heapSize, const Pouring& how) {
    handOverTo(r, sack).at(.8f).moveBy(how.way, .25f).turnTo(how.turn, .35f).at(2.4f)
        .turnTo(sack.turn, .35f).leave(.25f);
    r.on(heap).at(1.4f).scaleTo(heapSize, .75f);
}

void carryOver(Repair& r, Act& shovel, Node& load, const Carrying& how) {
    for (int i = 0; i < how.loads; ++i) {
        const float begins = shovel.seconds(), given = begins + 1.45f;
        shovel.moveTo(how.atHeap, .35f).then(turnAndBack(-10, .25f))
            .moveTo(how.atHole, .35f).then(turnAndBack(-10, .25f));
        r.on(load).at(begins + .85f).show().at(given).hide();
        r.sounds("L1_ShovelSnd.mp3", {begins + how.digs, given});
    }
}

void rollFlat(Repair& r, Node& roller, Vec2 to, Sprite& road) {
    changeInto(r, {&roller}, .5f);
    r.on(roller).at(.5f).times(2, toAndFro(to, roller.position, 1)).fadeOut(.25f);
    r.loop("L39_RollerSnd.mp3", .5f, 4.5f);
    r.on(road).at(.5f).frames("L39_RollerA_%d.png", 1, 5, 1.15f);
    r.finish(4.75f);
}

void digIn(Repair& r, const DiggingIn& what) {
    auto& [mound, yellowHeap, brownHeap, spade, load] = what;
    auto by = [middle = mound.position](float x, float y) { return middle + Vec2{x, y}; };
    auto dig = [](float down) {
        return Act().turnTo(10 * down, .15f).sound("L41_Dig.mp3").turnTo(-3 * down, .25f).turnTo(0, .1f);
    };
    r.tool().moveTo(by(25, 39), .25f).then(dig(1)).moveTo(by(34, 30), .25f).then(dig(1))
        .mirror().moveTo(by(-35, 32), .25f).then(dig(-1)).moveTo(by(-25, 29), .25f).then(dig(-1))
        .moveTo(by(-41, 56), .25f).leave();
    r.on(mound).at(.75f).frames("L41_BSand%d.png", 1, 4, .75f).at(4.85f).scaleTo(.7f, .25f)
        .at(6.4f).scaleTo(.5f, .25f).also().fadeOut(.25f);
    for (float time : {0.f, .75f, 1.5f, 2.25f, 3.f})
        r.puff(time, "DustPar.plist", mound.position, {.seconds = .08f, .scale = .5f});
    r.on(yellowHeap).at(.4f).fadeIn(1.1f).also().scaleTo(.9f, 1).at(5.8f).fadeOut(.25f);
    r.on(brownHeap).at(1.5f).fadeIn(1.1f).also().scaleTo(.9f, 1).at(4.25f).fadeOut(.25f);

    r.on(spade).at(3.5f).setZ(1).fadeIn(.35f).moveTo(by(44, 42), .25f).turnTo(-5, .15f).turnTo(3, .25f).turnTo(0, .1f)
        .moveTo(by(22, 6), .25f).turnTo(-3, .25f).turnTo(0, .1f).moveTo(by(87, 69), .2f)
        .mirror().moveTo(by(-21, 37), .25f).turnTo(5, .15f).turnTo(-3, .25f).turnTo(0, .1f)
        .moveTo(by(-22, 7), .25f).turnTo(3, .25f).turnTo(0, .1f).moveTo(by(-46, 43), .25f).leave();
    r.on(load).at(4.25f).fadeIn(.25f).at(4.85f).fadeOut(.25f)
        .at(5.4f).place({67, 10}).at(5.8f).picture("L41_YSand.png").fadeIn(.25f).at(6.4f).fadeOut(.25f);
    r.sounds("L1_ShovelSnd.mp3", {4.25f, 5.8f});
    r.finish(7.2f);
}

void liftTree(Repair& r, Node& fallen, Node& onHook, const Lifting& how) {
    r.tool().moveTo(how.in, .5f).moveBy(how.reach, .25f).turnTo(-15, .5f).turnTo(0, .25f).moveTo(how.up, .5f)
        .moveTo(how.away, how.secondsAway).park();
    r.sounds("L1_Crain_Hook_Rotate.mp3", {.5f, 1.5f});
    r.tool().at(.5f).setZ(how.z);
    r.on(fallen).at(.5f).setZ(2);
    r.at(1.5f).call([&fallen, &onHook] {            // at once: whatever fades is seen twice as the hook rises
        fallen.park();
        onHook.visible = true;
    });
    r.finish(2, 3);
}

void trim(Repair& r, const Several& shoots, const Trimming& how) {
    r.tool().moveTo(how.at, .5f).times(2, toAndFro({25, 0}, .5f)).wait(.25f).leave();
    r.tool().times(2, rocking(30, .25f));
    r.tool().at(.5f).times(4, Act().frames({"L5_BTool_9.png", "L5_BTool_91.png"}, .25f));
    r.sounds("scissors2.mp3", {1, 1.5f, 2, 2.5f});
    r.puff(.5f, "L5_LeavesPar.plist", how.leaves, {.seconds = 1.75f, .z = how.leavesZ});
    r.all(shoots, Act().at(.5f).fadeOut(2));
    r.finish(2.75f, 3);
}

void drillAway(Repair& r, Sprite& rock, const Drilling& how) {
    r.tool().moveTo(how.at, .1f).forever(toAndFro({0, -5}, .08f));
    r.tool().at(2).leave();
    r.on(how.bit).forever(Act().turnBy(-360, .2f));
    r.on(how.dust).startEmitting().at(2).stopEmitting();
    r.on(rock).at(.5f).frames(how.rocks, 1, 4, .3f).fadeOut(.3f);
    r.at(0).sound("Ani_birds.mp3").sound("IH15_DrillLong.mp3");
    r.finish(2, 2);
}

void saw(Repair& r, const Node& log) {
    constexpr Vec2 motor{23, 27};       // seen from where the blade cuts
    r.tool().moveTo(log.position + motor, .5f).also().turnTo(-75, .5f)
        .times(7, toAndFro({-6, -7}, .15f)).wait(.25f).leave();
    r.loop("L1_WoodCutSnd.mp3", .5f, 2.6f);
    r.finish(2.6f, 3);
}

void sway(Node& plant, float angle, float quickest, float slowest) {
    auto pace = [=] { return randomReal(quickest, slowest); };
    plant.act().forever(Act().turnTo(angle, pace()).turnTo(-2 * angle, 2 * pace()).turnTo(0, pace()));
}

void swayAndBreathe(Node& tree) {
    sway(tree, 1, .9f, 1.2f);
    tree.act().forever(Act().scaleTo(.97f, randomReal(.9f, 1.2f)).scaleTo(1, randomReal(.9f, 1.2f)));
}

void partClouds(Story& s, const Clouds& clouds) {
    s.on(clouds.left).at(1).moveBy({-1000, 0}, 2.5f);
    s.on(clouds.right).at(1).moveBy({1000, 0}, 2.5f);
}

void rain(Story& s, float at, float seconds) {
    s.puff(at, "RainPar.plist", {512, isWide() ? 700.f : 800.f}, {.seconds = seconds});
}
