// Things that consist of several sprites, and make them themselves, round one place:
//
//     const DeskBell bell{*this, {242, 262}};
//     const Bench bench{*this, garden, {331, 339}, {.scale = .8f}};
//
// How such a thing breaks and is mended is told with the routines of its theme.
#pragma once

#include "levels/common/level.h"

class Thing {
public:
    Thing(Level& level, Vec2 at, const Look& look = {}) : Thing(level, level, at, look) {}
    Thing(Level& level, Node& room, Vec2 at, const Look& look = {}) : level(level), room(room), at(at), look(look) {}

    // A way that counts for the thing as it is drawn: in the size that it has here, and mirrored if it is.
    Vec2 way(Vec2 drawn) const { return drawn * look.scale * Vec2{side(), 1}; }
    float side() const { return look.mirrored ? -1.f : 1.f; }           // for angles

protected:
    // from: its place, counted from that of the whole thing.
    Sprite& part(const std::string& file, Vec2 from = {}, Look own = {}) const;
    Sprite& partOn(Sprite& other, const std::string& file, Vec2 at, const Look& own) const;
    Particles& effect(const std::string& file, Vec2 from) const;        // it doesn't run yet

    Level& level;
    Node& room;
    const Vec2 at;
    const Look look;
};

// They hide the scene when the level opens.
struct Clouds : Thing {
    using Thing::Thing;
    Sprite& left = part("L5_Cloud1.png", {-277, 0}, {.z = 100});
    Sprite& right = part("L5_Cloud2.png", {278, 0}, {.z = 100});
};

// Its parts are hidden until it comes apart, and the dome bobs on its spring.
struct DeskBell : Thing {
    using Thing::Thing;
    Sprite& foot = part("L30_BellD.png", {}, {.visible = false});
    Sprite& spring = part("L30_BellS.png", {}, {.anchor = {.5f, 0}, .visible = false});
    Sprite& dome = part("L30_BellB.png", {0, 32}, {.visible = false});
    Sprite& whole = part("L30_BellW.png", {2, 16});
};

// Nothing leaks, and its filter is hidden.
struct AirConditioner : Thing {
    using Thing::Thing;
    Particles& leak = effect("L68_WaterLeak.plist", {-43, 0});
    Sprite& body = part("L68_AC1.png");
    Sprite& flap = part("L68_ACD1.png");
    Sprite& filter = part("L68_ACNet2.png", {}, {.opacity = 0});
    Sprite& signal = part("L68_ACLight1.png");
    Sprite& glow = part("L68_ACLight3.png", {}, {.opacity = 150});
};

// The green one; its light is seen round it.
struct WallLamp : Thing {
    using Thing::Thing;
    Sprite& lamp = part("L73_Light1.png");
    Sprite& light = part("L73_LightE.png");
};

// Hidden; air goes through its hose to the right, or to the left where it is mirrored.
struct AirPump : Thing {
    using Thing::Thing;
    Sprite& body = part("L21_PumpF.png", {}, {.opacity = 0, .fadesChildren = true});
    Sprite& handle = partOn(body, "L21_PumpB.png", {17, 57}, {.anchor = {.5f, 0}, .z = -1});
    Sprite& hose = partOn(body, "L21_PumpP1.png", {21, 6}, {.scale = {side(), 1}, .anchor = {}, .z = -1});
};

// Hidden. The front lies at z 1, so that the mop can go behind it.
struct MopAndBucket : Thing {
    using Thing::Thing;
    Sprite& bucketBack = part("L31_MopBaseB.png", {}, {.opacity = 0});
    Sprite& mop = part("L31_MopD.png", {2, 60}, {.opacity = 0});
    Sprite& bucketFront = part("L31_MopBaseF.png", {}, {.opacity = 0, .z = 1});
};

// Its loose planks, their nails and the hammer are hidden.
struct Bench : Thing {
    using Thing::Thing;
    Sprite& seat = part("L58_Bench0.png");
    Sprite& backPlank = part("L58_BenchP.png", {12, 16}, {.scale = .875f, .opacity = 0});
    Sprite& middlePlank = part("L58_BenchP.png", {0, 9}, {.scale = .875f, .opacity = 0});
    Sprite* const nails[4]{&nail({49, -4}), &nail({-23, 39}), &nail({36, -12}), &nail({-36, 31})};
    Sprite& hammer = part("L58_BHammer.png", {-80, 43}, {.scale = .5f, .opacity = 0, .turn = -10});

private:
    Sprite& nail(Vec2 hole) const { return part("L61_Nail_1.png", hole, {.opacity = 0}); }
};

// Five books in a row, as they lie once they have fallen, and the basket for them: both hidden.
struct BookBasket : Thing {
    using Thing::Thing;
    Sprite& basket = part("L37_BookBasketE.png", {}, {.opacity = 0});
    Sprite& row = part("L37_Books.png", {0, 3});
    Sprite* const fallen[5]{
        &part("L37_Book1.png", {44, -98}, {.opacity = 0}),
        &part("L37_Book2.png", {24, -101}, {.opacity = 0}),
        &part("L37_Book3.png", {19, -118}, {.opacity = 0}),
        &part("L37_Book4.png", {-25, -113}, {.opacity = 0}),
        &part("L37_Book5.png", {3, -119}, {.opacity = 0}),
    };
};

// A rabbit sits in it; the one that gets out is hidden until then.
struct RabbitCage : Thing {
    using Thing::Thing;
    Sprite& cage = part("L56_RCage1.png");
    Sprite& rabbit = part("L56_RabbitF0.png", {-4, -3}, {.opacity = 0});
    Sprite& top = part("L56_RCageT.png");
};
