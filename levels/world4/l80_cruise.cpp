// Level 80: a modern ark comes in. Aboard, a cabin, the dining room and the sun deck are shaken up.
#include "levels/common/level.h"
#include "levels/common/routines.h"

class L80_Cruise : public LevelOf<L80_Cruise> {
public:
    L80_Cruise() : LevelOf({.number = 80, .intro = IntroOfViews}) {
        SetBottomPanel({
            {"L54_Tool7.png", {{390, 389}, {3.5f, 3}}, &This::repotPlant,
             {.scale = .85f, .mirrored = true, .broken = {&pot, &plant, &soil}}},
            {"L80_Tool2.png", {{353, 482}, {4, 3}}, &This::clearUpLitter, {.broken = litter}},
            {"Leftover_PirateHat.png"},
            {"L78_Tool4.png", {{614, 549}}, &This::cleanAquarium, {.mirrored = true, .broken = {&pawPrints}}},
            {"Leftover_Seashell.png"},
            {"L78_Tool3.png", {{896, 498}, {3.5f, 2.5f}}, &This::vacuumDust, {.broken = {&dust}}},
            {"L78_Tool10.png", {{882, 304}}, &This::mopUpWater,
             {.picture = "L78_Mop.png", .scale = .8f, .broken = {&water, &jug}}},
            {"Leftover_Binoculars.png"},
            {"L80_Tool6.png", {{951, 482}, {2.75f, 3.5f}}, &This::tieSwing,
             {.broken = {&swingSeat, &leftRope, &rightRope}}},
            {"L78_Tool8.png", {{137, 340}, 3}, &This::swatMosquito, {.mirrored = true, .broken = {&mosquito}}},
            {"Leftover_Sunglasses.png"},
            {"L21_Tool10.png", {{100, 331}, 3}, &This::fillSwimRing, {.broken = {&swimRing}}},
            {"Leftover_PaperBoat.png"},
            {"L80_Tool9.png", {{740, 330}, 3}, &This::changePillow, {.broken = {&tornPillow}}},
            {"L80_Tool10.png", {{106, 516}}, &This::nailSignUp, {.broken = {&sign}}},
        });
    }

private:
    Layer& sea = view("L80_BG1.jpg");
    Sprite& ship = sprite(sea, "L80_Cruise.png", {750, 406});
    Sprite& waves = sprite(ship, "L80_CruiseW.png", ship.middle(), {.z = -1});

    Layer& cabin = view("L80_BG2.jpg", {1, 4, 7, 9});
    Sprite& dust = sprite(cabin, "L80_Dust.png", {888, 478}, {.opacity = 0});
    Sprite& tornPillow = sprite(cabin, "L80_PillowC.png", {744, 328}, {.opacity = 0});
    Sprite& mosquito = sprite(cabin, "L78_Mosquito1.png", {105, 319});
    Sprite& pot = sprite(cabin, "L80_PotF.png", {431, 404});
    Sprite& soil = sprite(cabin, "L80_PotS1.png", {367, 363}, {.opacity = 0});
    Sprite& plant = sprite(cabin, "L80_PotU.png", {433, 493}, {.turn = 45});
    Sprite& soilOnShovel = sprite(hand(1), "L80_PotS1.png", {47, 29}, {.scale = .3f, .visible = false});

    Layer& diningRoom = view("L80_BG3.jpg", {3, 5, 10});
    Sprite& leftHole = sprite(diningRoom, "L80_PHole.png", {45, 502}, {.scale = .85f});
    Sprite& leftNail = sprite(diningRoom, "L80_Pin1.png", {54, 496}, {.scale = .7f, .opacity = 0});
    Sprite& rightHole = sprite(diningRoom, "L80_PHole.png", {149, 557}, {.scale = .85f});
    Sprite& rightNail = sprite(diningRoom, "L80_Pin1.png", {157, 550}, {.scale = .7f, .opacity = 0});
    Sprite& sign = sprite(diningRoom, "L80_Board.png", {93, 493});
    Sprite& hammer = sprite(diningRoom, "L80_Hammer.png", {185, 515}, {.scale = .6f, .opacity = 0});
    Sprite& pawPrints = sprite(diningRoom, "L80_PawPrints.png", {607, 549}, {.opacity = 0});
    Sprite& wiper = sprite(diningRoom, "L78_Wiper.png", {655, 500}, {.opacity = 0, .mirrored = true});
    Sprite& sprayBottle = sprite(diningRoom, "L78_Spray.png", {550, 524}, {.opacity = 0, .mirrored = true});
    Sprite& water = sprite(diningRoom, "L78_Water.png", {880, 302}, {.opacity = 0});
    Sprite& jug = sprite(diningRoom, "L78_Jug.png", {836, 438});
    Sprite& mop = sprite(diningRoom, "L78_Mop.png", {915, 392}, {.opacity = 0});

    Layer& sunDeck = view("L80_BG4.jpg", {2, 6, 8});
    Sprite& dustbin = sprite(sunDeck, "L80_Dustbin.png", {422, 513}, {.opacity = 0});
    const Sprites litter = sprites(sunDeck, "L80_Dust%d.png",
                                   {{244, 424}, {338, 412}, {290, 460}, {334, 484}, {398, 458}}, {.opacity = 0});
    Sprite& swingFrame = sprite(sunDeck, "L80_SwingB.png", {952, 484});
    Sprite& leftRope = sprite(sunDeck, "L80_SwingR.png", {900, 571}, {.anchor = {.625f, .967f}});
    Sprite& rightRope = sprite(sunDeck, "L80_SwingR.png", {966, 531}, {.scale = {1, .82f}, .anchor = {.625f, .967f}});
    Sprite& swingSeat = sprite(sunDeck, "L80_SwingF.png", {933, 438}, {.anchor = {.46f, .17f}});
    Sprite& swimRing = sprite(sunDeck, "L80_Tube1.png", {89, 314});
    const AirPump airPump{*this, sunDeck, {162, 351}, {.mirrored = true}};

    void intro(Story& s) override { s.on(ship).moveBy({-120, -72}, 2.5f); }

    void damage(Story& s) override {
        s.on(pot).at(.8f).fall(pot.home, -120);
        s.on(pot).at(.95f).picture("L80_PotE.png");
        s.on(plant).at(.8f).picture("L80_PotT.png").fall({329, 400}, 0);
        s.on(soil).at(1).fadeIn(.35f);
        s.all({&dust, &tornPillow}, Act().at(.8f).fadeIn(.35f));
        flit(mosquito, {50, 30}, 1.5f);

        s.on(sign).at(.8f).fall({120, 384}, -6);
        s.on(pawPrints).at(.8f).fadeIn(.35f);
        s.on(jug).at(.8f).fall({871, 313}, 120);
        s.on(water).at(1.15f).fadeIn(.35f);

        s.all(litter, Act().at(.8f).hop(35, .5f).also().fadeIn(.35f));
        s.on(leftRope).at(.8f).picture("L80_SwingT.png");
        s.on(swingSeat).at(.8f).moveBy({0, -30}, .35f).turnTo(-22, .35f);
        s.on(swimRing).at(.8f).frames("L80_Tube%d.png", 1, 4, .15f);
    }

    // ---- the cabin

    // The pot gets up, is filled with three loads of soil, and the plant hops in again.
    void repotPlant(Repair& r) {
        r.on(pot).goHome(10).at(4.85f).picture("L80_PotF.png");
        r.on(plant).at(.25f).moveBy({0, 25}, .2f).at(5.95f).goHome(35, .35f, .35f)
            .picture("L80_PotU.png");
        r.on(soil).at(.85f).picture("L80_PotS2.png").at(2.55f).picture("L80_PotS3.png").at(4.25f).scaleTo(0, .25f);
        carryOver(r, r.tool(), soilOnShovel, {.atHeap = {400, 380}, .atHole = {463, 455}});
        r.tool().at(5.1f).leave({30, 20}, .35f, .15f);
        r.finish(6.3f);
    }

    void vacuumDust(Repair& r) {
        scrub(r, r.tool(), {&dust}, {.from = {962, 510}, .to = {842, 516}, .seconds = .9f,
                                     .sound = "L21_VaccumSnd_3.mp3"});
        r.tool().at(.35f).times(9, humming());
        r.finish(4.5f);
    }

    void swatMosquito(Repair& r) { swat(r, mosquito, {190, 225}); }

    void changePillow(Repair& r) {
        handOver(r, r.spot, {.size = 1.25f});
        r.on(tornPillow).at(.35f).fadeOut(.15f);
        r.finish(1);
    }

    // ---- the dining room

    void cleanAquarium(Repair& r) {
        sprayAndWiper(r, sprayBottle, wiper, pawPrints,
                      {.sprayFrom = {548, 533}, .sprayTo = {537, 508}, .nozzle = {75, 78},
                       .wipeFrom = {618, 562}, .wipeTo = {577, 524}, .sprayTurn = -25});
    }

    void mopUpWater(Repair& r) {
        r.on(jug).goHome(35, .35f, .35f);
        scrub(r, handOverTo(r, mop), {&water},
              {.from = {915, 372}, .to = {850, 334}, .times = 3, .seconds = .75f, .sound = "WaterClean.mp3",
               .soundsAtOnce = true});
        r.finish(5.9f);
    }

    // Three blows for each nail, then the sign hops up and hangs on them.
    void nailSignUp(Repair& r) {
        takeHammer(r, {&leftNail, &rightNail}, hammer, 45)
            .then(blowsAt({{69, 471}, {53, 478}, {42, 483}, {169, 524}, {154, 531}, {143, 537}},
                          {.back = 15, .down = -15}))
            .moveTo({186, 524}, .35f).leave();
        r.on(leftNail).at(1.35f).picture("L80_Pin2.png").at(2.4f).picture("L80_Pin3.png");
        r.on(rightNail).at(4.5f).picture("L80_Pin2.png").at(5.55f).picture("L80_Pin3.png");
        r.on(sign).at(6.8f).goHome(50);
        r.finish(7.35f);
    }

    // ---- the sun deck

    void clearUpLitter(Repair& r) {
        handOverTo(r, dustbin).at(3).leave();
        r.inTurn(litter, .85f, .35f, Act().hopInto({422, 539}, {.sound = "", .fade = .15f}));
        r.finish(3.2f);
    }

    // The new rope reaches down to the fallen seat, and pulls it up.
    void tieSwing(Repair& r) {
        handOver(r, r.spot);
        r.on(leftRope).at(.5f).picture("L80_SwingR.png").scaleTo({1, 1.28f}, 0).scaleTo(1, .35f);
        r.on(swingSeat).at(.5f).turnTo(0, .35f).also().moveBy({0, 10}, .35f).jumpBy({0, 20}, 25, .5f);
        r.finish(1.7f);
    }

    // Full again, it hops into the pool.
    void fillSwimRing(Repair& r) {
        pumpUpSwimRing(r, airPump);
        r.on(swimRing).at(.7f).moveTo({64, 363}, .35f).frames("L80_Tube%d.png", 4, 1, .9f)
            .jumpTo({233, 274}, 50, .3f).forever(toAndFro({0, -2}, .7f));
    }
};

static const LevelEntry entry(80, L80_Cruise::createScene);
