#include "levels/common/routines.h"

#include "engine/dice.h"
#include "helpers/sprite_helper.h"
#include "screens/screen_layer.h"

Act hammerBlow(float up, float down) {
    return Act().wait(.2f).sound("ExitSFX.mp3").turnTo(up, .2f).sound("HammerTap.mp3").turnTo(down, .2f);
}

Act rocking(float angle, float secondsEach) {
    return Act().turnTo(-angle, secondsEach).turnTo(0, secondsEach).turnTo(angle, secondsEach).turnTo(0, secondsEach);
}

Act toAndFro(Vec2 there, Vec2 back, float secondsEach) {
    return Act().moveTo(there, secondsEach).moveTo(back, secondsEach);
}

Act trembling() { return Act().times(30, Act().scaleTo(.8f, .025f).scaleTo(1, .025f)); }

void partClouds(Story& s, Node& left, Node& right) {
    s.on(left).at(1).moveBy({-1000, 0}, 2.5f);
    s.on(right).at(1).moveBy({1000, 0}, 2.5f);
}

void rain(Story& s, float at, float seconds) {
    s.puff(at, "RainPar.plist", {512, isWide() ? 700.f : 800.f}, {.seconds = seconds});
}

void sway(Node& plant, float angle, float quickest, float slowest) {
    auto pace = [=] { return randomReal(quickest, slowest); };
    plant.act().forever(Act().turnTo(angle, pace()).turnTo(-2 * angle, 2 * pace()).turnTo(0, pace()));
}

void swayAndBreathe(Node& tree) {
    sway(tree, 1, .9f, 1.2f);
    tree.act().forever(Act().scaleTo(.97f, randomReal(.9f, 1.2f)).scaleTo(1, randomReal(.9f, 1.2f)));
}

void walkToAndFro(Sprite& animal, Vec2 there) {
    animal.act().forever(Act().moveTo(there, 2).mirror().moveTo(animal.position, 2).mirror(false));
}

void crawl(Sprite& cockroach) {
    cockroach.act().forever(Act().frames("L4_BGObj10_%d.png", 1, 6, .1f));
    cockroach.act().forever(Act().moveBy({60, 30}, 1).turnTo(-180, 0).moveBy({-60, -30}, 1).turnTo(0, 0));
}

void popIn(Story& s, Node& object, float at, const std::string& particles, std::optional<Color> color) {
    s.puff(at, particles, object.position, {.color = color});
    s.on(object).at(at).scaleTo(1, .5f, backOut);
}

void handOver(Repair& r, Vec2 to, float height, const std::string& sound) {
    r.tool().jumpTo(to, height, .5f);
    r.tool().at(.35f).sound(sound).fadeOut(.2f).park();
}

void shine(Story& s, float at, Vec2 from, Vec2 to, float seconds, int turn) {
    s.puff(at, "L11_MirrorShinePar.plist", from, {.seconds = seconds, .turn = turn, .way = to - from});
}

void rub(Repair& r, const Rubbing& how) {
    r.tool().moveTo(how.from, .5f).times(4, toAndFro(how.to, how.from, .25f)).wait(.25f).park();
    r.loop(how.sound, .5f, 2.5f);
    if (!how.puffs.empty())
        for (float time : {.75f, 1.f, 1.5f, 1.75f, 2.f})
            r.puff(time, how.puffs, r.hand, r.hand.middle(), {.seconds = .05f, .z = -1});
    r.finish(2.75f, 3);
}

void wipe(Repair& r, Node& dirt, Vec2 at, Vec2 stroke) {
    r.tool().place(at).times(3, Act().moveBy(stroke, .4f).moveBy(stroke * -1, .4f));
    r.on(dirt).fadeOut(2.3f);
    r.tool().at(2.5f).park();
    r.finish(2.5f, 2.5f);
}

void weld(Repair& r, Vec2 at, Sprite& broken, const std::string& whole) {
    r.tool().moveTo(at, .5f).at(3.25f).park();
    r.puff(.5f, "L1_WeldPar.plist", r.hand, {100, 70}, {.seconds = 2, .z = -1});
    r.loop("L1_WeldSnd.mp3", .5f, 3);
    r.on(broken).at(3).picture(whole);
    r.finish(3, 3.5f);
}

void paintOver(Repair& r, Node& crack, Vec2 from, Vec2 to, Vec2 bristles, std::optional<Color> color) {
    r.tool().moveTo(from, .5f).times(3, toAndFro(to, from, .5f)).wait(.25f).park();
    r.puff(.5f, color ? "L10_PainPar.plist" : "L1_PainPar.plist", r.hand, bristles,
           {.seconds = 2.75f, .z = -1, .color = color});
    r.loop("L1_PaintSnd.mp3", .5f, 3.5f);
    r.on(crack).at(.5f).fadeOut(3);
    r.finish(3.5f, 3.75f);
}

void putOut(Repair& r, Node& fire, Vec2 from, Vec2 to, const std::string& sound) {
    r.tool().moveTo(from, .5f).also().turnTo(20, .5f).times(2, toAndFro(to, from, 1)).park();
    r.loop(sound, .5f, 4.5f);
    r.on(fire).at(.5f).scaleTo(0, 4, backIn);
    r.finish(4.5f, 4.5f);
}

void screw(Repair& r, Vec2 from, Vec2 to) {
    r.tool().moveTo(from, .5f).moveTo(to, 1.7f).park();
    r.loop("Screw.mp3", .5f, 2.2f);
    r.finish(2.2f);
}

void renew(Repair& r, Node& damage, Vec2 shineFrom, Vec2 shineTo, int turn) {
    r.tool().jumpTo(r.spot, 100, .5f).also().turnBy(360, .5f).fadeOut(.5f).park();
    shine(r, .5f, shineFrom, shineTo, 1, turn);
    r.on(damage).at(.5f).sound("ExitSFX.mp3").fadeOut(.5f);
    r.finish(2, 2);
}

void sweepUp(Repair& r, Node& brush, const std::vector<Vec2>& strokes, Node& dustpan, const std::vector<Node*>& pieces,
             float away) {
    r.tool().park();
    r.on(brush).show().at(.25f).moveTo(strokes.at(0), .75f).moveTo(strokes.at(1), .5f).moveTo(strokes.at(2), .5f)
        .moveTo(brush.position, .5f);
    for (float time : {1.f, 2.f}) {
        r.at(time).sound("L1_BroomSnd.mp3");
        r.puff(time, "DustPar.plist", brush, {50, 35}, {.seconds = .3f, .z = -1});
    }
    r.on(dustpan).show();
    std::vector<Node*> all{&dustpan};
    all.insert(all.end(), pieces.begin(), pieces.end());
    all.push_back(&brush);
    for (Node* each : all) {
        r.at(3).call([each] { each->setZ(10); });
        r.on(*each).at(2.75f).moveBy({0, 25}, .25f).moveBy({away, 0}, 1);
    }
    r.finish(3);
}

void liftTree(Repair& r, Node& fallen, Node& onHook, Vec2 in, Vec2 up, Vec2 away, float secondsAway) {
    r.tool().moveTo(in, .5f).moveBy({30, -35}, .25f).turnTo(-15, .5f).turnTo(0, .25f).moveTo(up, .5f)
        .moveTo(away, secondsAway).park();
    r.sounds("L1_Crain_Hook_Rotate.mp3", {.5f, 1.5f});
    r.at(.5f).call([&hook = r.hand, &fallen] {     // it reaches behind the tree
        hook.setZ(1);
        fallen.setZ(2);
    });
    r.on(fallen).at(1.5f).park();
    r.on(onHook).at(1.5f).show();
    r.finish(2, 3);
}

void fillHole(Repair& r, Node& heap, Node& hole, Vec2 atHeap, Vec2 atHole) {
    Sprite& load = SH.GetSprite(r.hand, 0, "L1_Sand.png", {24, 30});
    r.tool().times(3, Act().moveTo(atHeap, .5f).also().turnTo(-15, .5f).turnTo(0, .25f).moveTo(atHole, .5f).wait(.25f))
        .park();
    float scoop = .5f;
    for (float left : {.7f, .45f, 0.f}) {
        float dump = scoop + .75f;
        r.on(heap).at(scoop).scaleTo(left, .25f);
        r.on(load).at(scoop).scaleTo(.38f, .25f).at(dump).scaleTo(0, .25f);
        r.on(hole).at(dump).scaleTo(left, .25f);
        r.sounds("L1_ShovelSnd.mp3", {scoop, dump});
        r.puff(scoop, "DustPar.plist", heap.position, {.seconds = .08f});
        r.puff(dump, "DustPar.plist", hole.position, {.seconds = .08f});
        scoop += 1.5f;
    }
    r.finish(4.25f, 4.5f);
}

void saw(Repair& r, Vec2 at) {
    auto stroke = [](Vec2 way) { return Act().moveBy(way, .15f).moveBy(way * -1, .15f); };
    r.tool().moveTo(at, .5f).then(stroke({-5, 5})).times(6, stroke({-8, 8})).wait(.25f).park();
    r.loop("L1_WoodCutSnd.mp3", .5f, 2.6f);
    r.finish(2.6f, 3);
}

void pumpUp(Repair& r, Node& handle, Vec2 at, Sprite& flat, const std::string& halfFull, const std::string& full) {
    r.tool().moveTo(at, .5f).at(3.75f).park();
    r.on(handle).at(.5f).times(4, Act().moveBy({0, 20}, .5f).sound("L1_PumpAirSnd.mp3").moveBy({0, -20}, .25f));
    r.on(flat).at(1.75f).picture(halfFull).at(3.25f).picture(full);
    r.finish(3.5f, 4);
}

void water(Repair& r, Vec2 at, float tilt, Vec2 stroke) {
    r.tool().moveTo(at, .5f).also().turnTo(tilt, .5f).times(2, Act().moveBy(stroke, 1).moveBy(stroke * -1, 1)).park();
    r.loop("L1_PourWater.mp3", .5f, 4.5f);
    r.sounds("L1_PlantGrow.mp3", {1.5f, 2.5f, 3.5f, 4.5f});
    r.finish(4.5f, 4.5f);
}

void rubIn(Repair& r, Node& mark, Vec2 from, Vec2 to) {
    r.tool().place(from).times(2, toAndFro(to, from, .6f)).at(2.5f).park();
    r.sounds("cream rub.mp3", {0, .75f, 1.5f});
    r.on(mark).at(.5f).fadeOut(2);
    r.finish(2.5f, 2.5f);
}

void rollPaint(Repair& r, Node& stain, Vec2 at, Vec2 roller, Color paint, float seconds) {
    r.tool().place(at).times(4, Act().moveBy({0, -70}, .4f).moveBy({0, 70}, .4f));
    r.tool().at(seconds).park();
    r.puff(0, "L1_PainPar.plist", r.hand, roller, {.seconds = seconds, .color = paint});
    r.at(0).sound("L1_PaintSnd.mp3");
    r.on(stain).at(.2f).fadeOut(2);
    r.finish(seconds, seconds);
}

void fillCrack(Repair& r, Vec2 from, Vec2 to) {
    r.tool().place(from).times(5, toAndFro(to, from, .4f));
    r.tool().times(5, rocking(30, .2f));
    r.tool().at(3.7f).park();
    r.puff(0, "L1_PainPar.plist", r.hand, {35, 55}, {.seconds = 3.7f, .color = Grey});
    r.at(0).sound("WaterClean.mp3");
    r.finish(3, 3);
}

void dustOff(Repair& r, Vec2 at, float seconds) {
    r.tool().place(at).at(seconds).park();
    r.tool().times(static_cast<int>(seconds / .8f) + 1, rocking(30, .2f));
    for (float time = .5f; time < seconds; time += .5f) r.at(time).sound("towel RUB.mp3");
    r.finish(seconds, seconds);
}

void vacuum(Repair& r, Node& dust, Vec2 at) {
    r.tool().moveTo(at, .5f).at(4.75f).park();
    r.tool().times(8, Act().scaleTo(.9f, .25f).scaleTo(1, .25f));
    r.at(.5f).sound("L10_VaccumSnd_1.mp3").at(3.5f).sound("L10_VaccumSnd_2.mp3");
    for (float time : {.5f, 1.5f, 2.5f, 3.5f})
        r.puff(time, "DustPar.plist", r.hand, {20, 12}, {.seconds = .3f, .z = -1});
    r.on(dust).at(.5f).scaleTo(0, 4);
    r.finish(4.5f);
}

void sprayCockroach(Repair& r, Sprite& cockroach, Vec2 at) {
    r.tool().place(at).moveBy({30, 0}, .5f).moveBy({-30, 0}, .5f).at(1.3f).park();
    r.at(0).sound("Spray.mp3");
    for (float time : {0.f, .7f}) r.puff(time, "sprayParticles.plist", r.hand, {3, 62}, {.seconds = .6f, .turn = -35});
    r.on(cockroach).stopOthers().picture("L4_CockroachDade.png").at(1.3f).hide();
    r.finish(1.3f, 1.3f);
}

void catchMouse(Repair& r, Node& mouse, Vec2 at, Vec2 away) {
    r.tool().place(at).picture("L11_UseMouseTrap_2.png").sound("L11_MouseTrapSnd.mp3").scaleTo(1.5f, .5f, backOut)
        .sound("L11_MouseScreamSnd.mp3").scaleTo(1, .5f, backIn).sound("L11_MouseScreamSnd.mp3")
        .times(2, Act().turnTo(10, .1f).turnTo(-10, .1f)).turnTo(0, .1f)
        .moveBy({0, 50}, .5f, backOut).moveBy(away, 1).park();
    r.on(mouse).stopOthers().park();
    r.finish(2);
}

void smother(Repair& r, Particles& fire, Vec2 at, Vec2 nozzle) {
    r.tool().place(at).times(3, Act().moveBy({0, 50}, .4f).moveBy({0, -50}, .4f)).at(3).park();
    r.puff(0, "FireExtingusher.plist", r.hand, nozzle, {.seconds = 3, .turn = -35});
    r.sounds("L1_PumpAirSnd.mp3", {.5f, 1, 1.5f});
    r.at(2).call([&fire] { fire.stopEmitting(); });
    r.finish(3, 3);
}

void putInPlace(Repair& r, Sprite& object, const std::string& whole) {
    r.tool().at(.2f).park();
    r.on(object).picture(whole).sound("item_move.mp3");
    r.finish(.5f, .5f);
}
