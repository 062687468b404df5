#include "levels/common/routines_life.h"

#include "engine/dice.h"
#include "levels/common/routines_moves.h"
#include "screens/screen_layer.h"

void sway(Node& plant, float angle, float quickest, float slowest) {
    auto pace = [=] { return randomReal(quickest, slowest); };
    plant.act().forever(Act().turnTo(angle, pace()).turnTo(-2 * angle, 2 * pace()).turnTo(0, pace()));
}

void swayAndBreathe(Node& tree) {
    sway(tree, 1, .9f, 1.2f);
    tree.act().forever(Act().scaleTo(.97f, randomReal(.9f, 1.2f)).scaleTo(1, randomReal(.9f, 1.2f)));
}

void breathe(Node& animal, float smallest, float largest) { animal.act().forever(pulse(smallest, largest, 1)); }

void walkToAndFro(Sprite& animal, Vec2 there) {
    animal.act().forever(Act().moveTo(there, 2).mirror().moveTo(animal.position, 2).mirror(false));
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

void partClouds(Story& s, Node& left, Node& right) {
    s.on(left).at(1).moveBy({-1000, 0}, 2.5f);
    s.on(right).at(1).moveBy({1000, 0}, 2.5f);
}

void rain(Story& s, float at, float seconds) {
    s.puff(at, "RainPar.plist", {512, isWide() ? 700.f : 800.f}, {.seconds = seconds});
}
