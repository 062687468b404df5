#include "levels/common/routines_animals.h"

#include "engine/dice.h"
#include "levels/common/routines_moves.h"

void breathe(Node& animal, float smallest, float largest) { animal.act().forever(pulse(smallest, largest, 1)); }

void walkToAndFro(Sprite& animal, Vec2 there) {
    animal.act().forever(Act().moveTo(there, 2).mirror().moveTo(animal.position, 2).mirror(false));
}

void narrowAtTurns(Node& animal, float secondsEach) {
    animal.act().wait(secondsEach - .12f).forever(
        Act().scaleBy({.4f, 1}, .12f).wait(.1f).scaleBy({1 / .4f, 1}, .12f).wait(secondsEach - .34f));
}

void comeIn(Story& s, Sprite& animal, float seconds, Vec2 to, Vec2 there) {
    s.on(animal).moveTo(to, seconds).call([&animal, there] { walkToAndFro(animal, there); });
}

void drum(Sprite& gorilla) { gorilla.act().forever(Act().frames("L6_GorrilaAnim%d.png", 1, 12, .2f)); }

void crawl(Sprite& cockroach) {
    cockroach.act().forever(Act().frames("L4_BGObj10_%d.png", 1, 6, .1f));
    cockroach.act().forever(Act().moveBy({60, 30}, 1).turnTo(-180, 0).moveBy({-60, -30}, 1).turnTo(0, 0));
}

void crawlUp(Sprite& cockroach) {
    cockroach.act().forever(Act().frames("L11_CockA_%d.png", 1, 7, .1f)
                                .frames({"L11_CockA_6.png", "L11_CockA_4.png", "L11_CockA_2.png"}, .1f));
    cockroach.act().forever(Act().moveBy({25, 25}, 1).turnTo(180, 0).moveBy({-25, -25}, 1).turnTo(0, 0));
}

void hover(Sprite& bee, const std::string& wingBeats, int last) {
    auto pace = [] { return randomReal(1, 1.5f); };
    bee.act().forever(Act().frames(wingBeats, 1, last, .1f));
    bee.act().forever(Act().moveBy({10, 15}, pace()).moveBy({-5, -10}, pace()).moveBy({-5, -5}, pace()));
}

void flit(Sprite& mosquito, Vec2 way, float secondsEach, float bob) {
    mosquito.act().forever(Act().moveBy(way, secondsEach).mirror().moveBy(way * -1, secondsEach).mirror(false));
    mosquito.act().forever(Act().moveBy({0, bob}, .35f).moveBy({0, -2 * bob}, .7f).moveBy({0, bob}, .35f));
}

void shear(Repair& r, Node& shears, Particles& flyingWool) {
    changeInto(r, {&shears}, .2f);
    r.at(0).sound("L10_VaccumSnd_1.mp3");
    r.on(shears).at(.2f).times(30, toAndFro({0, 4}, .06f)).at(4).leave();
    r.on(flyingWool).startEmitting().at(4).stopEmitting();
    r.finish(5, 5);
}

void feedGorilla(Repair& r, Sprite& gorilla) {
    r.at(0).sound("ExitSFX.mp3");
    r.on(gorilla).stopOthers().frames("L6_GorrilaAnim%d.png", 1, 13, .1f);
    r.finish(1.4f, 1.4f);
}

void letRabbitOut(Story& s, const RabbitCage& home, int hops) {
    const Vec2 hop{-40, -24}, way = hop * static_cast<float>(hops);
    const Act coming = Act().frames("L56_RabbitF%d.png", 0, 7, .1f);
    const Act going = Act().frames("L56_RabbitB%d.png", 0, 6, .1f);
    s.on(home.cage).at(.5f).picture("L56_RCage0.png");
    s.on(home.rabbit).at(.5f).fadeIn(0).moveBy(hop, 1).also().then(coming)
        .forever(Act().moveBy(way, .8f * static_cast<float>(hops)).also().times(hops, coming).wait(.5f)
                     .moveBy(way * -1, .7f * static_cast<float>(hops)).also().times(hops, going).wait(.5f));
}

void lureRabbitHome(Repair& r, const RabbitCage& home) {
    handOver(r, home.cage.position + Vec2{0, -18}, {.fadeAt = .7f});        // onto the straw
    r.tool().scaleTo(.4f, .35f);
    r.on(home.rabbit).stopOthers().picture("L56_RabbitB0.png").at(.35f).moveTo(home.rabbit.home, .5f)
        .also().frames("L56_RabbitB%d.png", 0, 6, .07f).park();
    r.on(home.cage).at(.85f).picture("L56_RCage1.png");
    r.finish(1);
}

void sprayCockroach(Repair& r, Sprite& cockroach, Vec2 at) {
    r.tool().moveTo(at, .1f).then(toAndFro({30, 0}, .5f)).at(1.3f).leave();
    r.loop("Spray.mp3", 0, 1.3f);
    for (float time : {0.f, .7f}) r.puff(time, "sprayParticles.plist", r.hand, {3, 62}, {.seconds = .6f, .turn = -35});
    r.on(cockroach).stopOthers().picture("L4_CockroachDade.png").at(1.3f).fadeOut(.2f);
    r.finish(1.3f, 1.3f);
}

void squirtCockroach(Repair& r, Sprite& cockroach, Vec2 at) {
    r.tool().moveTo(at, .5f).times(4, Act().scaleTo(.95f, .15f).scaleTo(1, .35f)).wait(.25f).leave();
    for (float time : {.5f, 1.f, 1.5f, 2.f}) {
        r.at(time).sound("L10_SpraySnd.mp3");
        r.puff(time, "L11_SprayPar.plist", r.hand, {75, 60}, {.seconds = .1f, .z = -1});
    }
    r.on(cockroach).at(1).stopOthers().picture("L11_CockA_8.png").sound("L11_CockDieSnd.mp3")
        .times(4, pulse(.9f, 1, .25f)).fadeOut(.5f);
    r.finish(2.75f, 3);
}

Act& sprayAway(Repair& r, Node& insect, const Spraying& how) {
    r.tool().moveTo(how.from, .35f).at(.85f).times(2, toAndFro(how.to, how.from, .5f)).turnTo(30, .35f)
        .leave({50, -25});
    r.loop("Spray.mp3", .35f, 2.85f);
    r.puff(.35f, "sprayParticles.plist", r.hand, how.nozzle, {.seconds = 2.5f, .turn = how.sprayTurn, .z = -1});
    r.finish(2.85f);
    return r.on(insect).at(1.85f).stopOthers();
}

void swat(Repair& r, Sprite& mosquito, Vec2 fallsTo, float swing) {
    r.tool().moveTo(mosquito.position + Vec2{-10, -20}, .35f).turnBy(-.3f * swing, .35f).turnBy(swing, .5f)
        .leave({20, -20});
    r.at(.83f).sound("L64_FlySwatSnd.mp3");
    r.on(mosquito).stopOthers().at(.95f).picture("L78_Mosquito2.png").moveTo(fallsTo, .5f).wait(.35f).leave();
    r.finish(1.75f);
}

void netBees(Repair& r, const Several& net, const Several& bees, Vec2 to) {
    changeInto(r, net, .5f);
    r.all(net, Act().at(.5f).moveTo(to, 1).moveBy({1100, 0}, 2).park());
    Vec2 opening = to + Vec2{20, 35};
    for (Node* bee : bees)              // side by side
        r.on(*bee).at(1.25f).moveTo(opening + (bee->position - r.spot) * .4f, .25f).also().scaleTo(.6f, .25f)
            .moveBy({1100, 0}, 2).park();
    r.finish(2.6f);
}

void catchMouse(Repair& r, Node& mouse, Vec2 away) {
    r.tool().jumpTo(mouse.position, 20, .25f).picture("L11_UseMouseTrap_2.png").sound("L11_MouseTrapSnd.mp3")
        .scaleTo(1.5f, .5f, backOut).sound("L11_MouseScreamSnd.mp3")
        .scaleTo(1, .5f, backIn).sound("L11_MouseScreamSnd.mp3")
        .times(2, Act().turnTo(10, .1f).turnTo(-10, .1f)).turnTo(0, .1f)
        .moveBy({0, 50}, .5f, backOut).moveBy(away, 1).park();
    r.on(mouse).stopOthers().at(.25f).park();
    r.finish(2);
}

Act& trapRunningMouse(Repair& r, Node& mouse) {
    r.on(mouse).stopOthers().fadeOut(.25f);
    return r.tool().jumpTo(mouse.position, 20, .25f).picture("L11_UseMouseTrap_2.png").sound("L11_MouseTrapSnd.mp3")
        .scaleTo(1, .35f, backOut).sound("L11_MouseScreamSnd.mp3")
        .scaleTo(.75f, .35f, backIn).sound("L11_MouseScreamSnd.mp3")
        .times(2, Act().turnTo(10, .1f).turnTo(-10, .1f)).turnTo(0, .1f);
}

void sendEagle(Repair& r, Sprite& eagle, Node& mouse, Node& caughtMouse, Vec2 downTo) {
    Vec2 claws = downTo + caughtMouse.position - eagle.middle();
    r.tool().leave();
    r.on(eagle).forever(Act().frames("L15_EgaleA%d.png", 1, 9, .08f));
    r.on(eagle).scaleTo(.6f, 0).scaleTo(1, .5f);
    r.on(eagle).place(r.hand.position).curveBy({150, 0}, {330, 60}, {330, 250}, 1.3f).then(turnRound())
        .at(1.54f).moveTo(downTo, 1.46f).moveTo({-300, 600}, 3);
    r.sounds("L15_EagleSnd.mp3", {.25f, 3.25f});
    r.on(mouse).at(2.5f).stopOthers().jumpTo(claws, 20, .5f).also().scaleTo(caughtMouse.scale, .5f).hide();
    r.on(caughtMouse).at(3).show().sound("L11_MouseScreamSnd.mp3");
    r.finish(4);
}
