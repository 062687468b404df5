#include "levels/common/routines_damage.h"

#include "engine/dice.h"

void popIn(Story& s, Node& object, float at, const std::string& particles, std::optional<Color> color) {
    s.puff(at, particles, object.position, {.color = color});
    s.on(object).at(at).scaleTo(1, .5f, backOut);
}

void popUp(Story& s, const Several& objects) {
    for (Node* each : objects) s.on(*each).at(randomReal(.75f, 1.25f)).scaleTo(1, randomReal(.25f, .5f), backOut);
}

void scatter(Story& s, const Several& objects, const std::vector<Vec2>& places, float at, float height) {
    for (size_t i = 0; i < objects.size(); ++i) s.on(*objects[i]).at(at).jumpTo(places.at(i), height, .5f);
}

void breakInto(Story& s, Sprite& object, float at, const std::string& broken, const std::string& particles,
               const Puff& how) {
    s.puff(at, particles, object.position, how);
    s.on(object).at(at).picture(broken);
}

void showAs(Story& s, const Several& objects, const std::string& pictures, float first, float apart) {
    int number = 0;
    for (Node* each : objects) {
        s.on(*each).at(first).picture(numbered(pictures, ++number));
        first += apart;
    }
}

void fallToPieces(Story& s, Sprite& vase, Vec2 to, const std::string& pieces, float hops) {
    s.on(vase).at(.25f).hop(hops, .5f, 5).jumpTo(to, 50, .75f).also().scaleTo(.8f, .75f)
        .picture(pieces).scaleTo(1, .5f, backOut);
    s.puff(1.5f, "DustPar.plist", to);
}

void settle(Story& s, Node& dirt, float at, float seconds) {
    s.puff(at, "DirtPar.plist", dirt, dirt.middle(), {.seconds = 1, .z = 0});
    s.on(dirt).at(at).fadeIn(seconds);
}

void crossFade(Story& s, const Several& out, const Several& in, float at, float seconds) {
    s.all(in, Act().at(at).fadeIn(seconds / 2));
    s.all(out, Act().at(at + seconds / 2).fadeOut(seconds / 2));
}
