// Level 66: a snail's cycle store. The quake breaks the blue bicycle in two, shakes the red one out of its stand, and
// takes saddle and pedal off the unicycle; basket and wheels on the walls suffer, too.
#include "levels/common/level.h"
#include "levels/common/routines.h"

class L66_CycleStore : public LevelOf<L66_CycleStore> {
public:
    L66_CycleStore() : LevelOf({.number = 66, .intro = {.tray = 2}}) {
        SetBottomPanel({
            {"L66_Tool1.png", {{956, 549}}, &This::paintWall, {.broken = {&peeledWall}}},
            {"Leftover_Dinosaur.png"},
            {"L66_Tool2.png", {{245, 401}}, &This::putPedalOn, {.broken = {&pedal}}},
            {"L66_Tool3.png", {{379, 527}}, &This::pumpUpTyre, {.broken = {&tyre}}},
            {"L66_Tool4.png", {{346, 290}}, &This::vacuumDust, {.scale = .85f, .broken = {&dust}}},
            {"L66_Tool5.png", {{248, 580}}, &This::putSaddleOn, {.scale = .9f, .broken = {&unicycleFork}}},
            {"L66_Tool6.png", {{91, 400}, {2.5f, 4.5f}}, &This::hangUpBasket,
             {.scale = .85f, .broken = {&basketBoard, &rightNail, &basket}}},
            {"Leftover_IceLolly.png"},
            {"Leftover_Teddy.png"},
            {"L66_Tool7.png", {{900, 300}, {4, 4.5f}}, &This::clampRedBicycle,
             {.scale = .85f, .broken = {&clampScrew, &clamp, &redBicycle}}},
            {"L66_Tool8.png", {{545, 517}}, &This::wipeUpOil, {.scale = .8f, .broken = {&oil, &oilBottle}}},
            {"L66_Tool9.png", {{651, 320}}, &This::weldBlueBicycle, {.broken = {&blueBicycle, &blueFront}}},
            {"Leftover_MagicHat.png"},
            {"L66_Tool10.png", {{763, 479}}, &This::changeWheel, {.broken = {&wheel}}},
            {"Leftover_PirateHat.png"},
        });
    }

private:
    Sprite& background = sprite("L66_BG.jpg", middle());
    Sprite& greenBicycle = sprite("L66_Cycle2.png", {614, 622});
    Sprite& unicycleWheel = sprite("L66_RCycleF.png", {200, 433}, {.scale = .9f});
    Sprite& unicycleFork = sprite("L66_RCycleSP.png", {211, 493});
    Sprite& pedal = sprite("L66_RCycleB1.png", {238, 430}, {.scale = .9f, .opacity = 0});
    Sprite& saddle = sprite("L66_RCycleS.png", {252, 579}, {.scale = .9f});
    Sprite& tyre = sprite("L66_TTube1.png", {380, 535}, {.scale = .9f});
    Sprite& basketBoard = sprite("L66_BasketH.png", {80.5f, 467.5f}, {.anchor = {.386f, .414f}});   // on its left nail
    Sprite& leftNail = sprite("L66_BasketP2.png", {78.5f, 467.5f});
    Sprite& rightNail = sprite("L66_BasketP2.png", {113.5f, 488.5f});
    Sprite& hammer = sprite("L44_Hammer.png", {166, 420}, {.opacity = 0, .mirrored = true});
    Sprite& basketShadow = sprite("L66_BasketS.png", {98, 254}, {.opacity = 0});    // and the lines of its fall
    Sprite& basket = sprite("L66_Basket1.png", {82, 480});
    Sprite& peeledWall = sprite("L66_WCrack1.png", {956, 548}, {.opacity = 0});
    Sprite& freshPaint = sprite("L66_WCrack2.png", {956, 548}, {.opacity = 0});
    Sprite& paintBucketBack = sprite("L66_PaintB.png", {895, 466}, {.scale = .9f, .opacity = 0});
    Sprite& brush = sprite("L66_BrushD.png", {897, 508}, {.scale = .9f, .opacity = 0});
    Sprite& paintBucketFront = sprite("L66_PaintT.png", {895, 466}, {.scale = .9f, .opacity = 0});
    Sprite& oil = sprite("L66_OLeak.png", {539, 524}, {.scale = .5f, .opacity = 0, .anchor = {.35f, .95f}});
    Sprite& oilBottle = sprite("L66_OilBottle.png", {504, 549}, {.anchor = {.678f, .1f}});
    Sprite& waterBucketBack = sprite("L66_OilBuckB.png", {642, 507}, {.scale = .85f, .opacity = 0});
    Sprite& sponge = sprite("L66_SpongeD.png", {642, 535}, {.scale = .75f, .opacity = 0});
    Sprite& waterBucketFront = sprite("L66_OilBuckF.png", {642, 507}, {.scale = .85f, .opacity = 0});
    Sprite& dust = sprite("L66_Dust.png", {333, 284}, {.opacity = 0});
    Sprite& vacuumCleaner = sprite("L66_VCleaner.png", {478, 415}, {.opacity = 0, .turn = -15});
    Sprite& wheel = sprite("L66_WheelF.png", {763, 486});
    Sprite& blueBicycle = sprite("L66_BCycle1.png", {618, 290}, {.scale = .9f});
    Sprite& blueBits = sprite("L66_BCycle3.png", {618, 290}, {.scale = .9f, .opacity = 0});
    Sprite& blueFront = sprite("L66_BCycle4.png", {696.6f, 245.2f},     // frame and handlebar, on the wheel's hub
                               {.scale = .9f, .opacity = 0, .anchor = {.801f, .322f}});
    Sprite& bluePedal = sprite("L66_BCycle0.png", {618, 290}, {.scale = .9f});
    static constexpr Vec2 upperTube{643, 342}, lowerTube{649, 296};     // where the blue frame breaks
    Sprite& torch = sprite("L66_WeldT1.png", upperTube,
                           {.scale = .8f, .opacity = 0, .turn = 45, .anchor = {.1f, .175f}});
    Sprite& weldingMachine = sprite("L66_WeldM.png", {775, 215}, {.scale = .8f, .opacity = 0});
    Sprite& redShadow = sprite("L66_Cycle1S.png", {887, 359});
    Sprite& redShadowLying = sprite("L66_Cycle1B.png", {906, 266}, {.opacity = 0});
    Sprite& redBicycle = sprite("L66_Cycle1.png", {887, 359});
    Sprite& clampScrew = sprite("L66_Screw.png", {884.6f, 360});
    Sprite& clamp = sprite("L66_Clamp1.png", {889, 360});
    Sprite& screwdriver = sprite("L66_CTool.png", {832, 391}, {.opacity = 0, .anchor = {.93f, .13f}});

    void damage(Story& s) override {
        s.on(basket).at(.25f).turnTo(5, .2f).turnTo(-5, .35f).turnTo(0, .2f).fall({105, 288}, 120, 20);
        s.on(basketShadow).at(1.25f).fadeIn(.1f);
        s.on(basketBoard).at(1).turnTo(75, .25f);
        s.on(leftNail).at(1).picture("L66_BasketP1.png");
        s.on(rightNail).at(1).picture("L66_BasketP4.png");

        s.on(blueBits).at(.75f).fadeIn(.25f);
        s.on(blueBicycle).at(.95f).picture("L66_BCycle2.png");
        s.on(blueFront).at(.95f).fadeIn(0).turnTo(16, .35f);
        s.on(peeledWall).at(.8f).fadeIn(.35f);
        settle(s, dust, .8f);
        s.on(tyre).at(1).picture("L66_TTube2.png");
        s.on(wheel).at(1).picture("L66_WheelB.png");

        s.on(oilBottle).at(.8f).turnTo(120, .35f);
        s.on(oil).at(1.1f).fadeIn(.25f).also().scaleTo(1, .4f);

        s.on(saddle).at(.8f).fall({350, 403}, 60, 25).also().scaleTo(.5f, .35f)
            .also().then(Act().at(.35f).fadeOut(.2f)).goHome(0, 0, 0).scaleTo(.9f, 0);
        s.on(unicycleWheel).at(1).picture("L66_RCycleB.png");
        s.on(pedal).at(1).fadeIn(0).fall({247, 379}, 15, 25, .5f, .35f);

        s.on(clamp).at(.75f).picture("L66_Clamp2.png");
        s.on(clampScrew).at(.75f).moveTo({854, 378}, .1f);
        crossFade(s, {&redShadow}, {&redShadowLying}, .85f);
        s.on(redBicycle).at(.85f).fall({948, 262}, 120, 25, .5f, .35f);
    }

    // Two coats, each with a brush full of paint.
    void paintWall(Repair& r) {
        const Act coat = Act().picture("L66_BrushW.png").moveTo({888, 541}, .35f)
                             .moveTo({887, 600}, .5f).also().turnTo(-30, .5f)
                             .times(2, toAndFro({965, 560}, {887, 600}, .5f))
                             .picture("L66_BrushD.png").moveTo({888, 541}, .5f).also().turnTo(0, .5f);
        handOver(r, {903, 462}, covering(1.25f));
        r.all({&paintBucketBack, &paintBucketFront}, Act().at(.5f).fadeIn(.1f).at(8.3f).leave());
        r.on(brush).at(.45f).fadeIn(.1f).moveTo({893, 505}, .35f).then(coat)
            .moveTo({893, 505}, .35f).then(coat).moveTo({893, 523}, .35f).leave();
        paintTwice(r, freshPaint, 1.75f, 5.45f);
        r.on(peeledWall).at(5.45f).fadeOut(2).park();
        r.on(freshPaint).at(7.5f).fadeOut(.8f);
        r.finish(8.5f);
    }

    void putPedalOn(Repair& r) {
        handOver(r, pedal.position);
        r.on(pedal).at(.35f).turnTo(0, .25f).goHome(25).park();
        r.at(.95f).sound("ExitSFX.mp3");
        r.on(unicycleWheel).at(1.1f).picture("L66_RCycleF.png");
        r.finish(1.5f);
    }

    void pumpUpTyre(Repair& r) {
        r.tool().jumpTo(tyre.position + Vec2{-50, -52}, 35, .35f)
            .times(2, Act().sound("L1_PumpAirSnd.mp3").scaleBy({1, .85f}, .15f).scaleBy({1, 1 / .85f}, .15f)).leave();
        r.on(tyre).at(.8f).picture("L66_TTube1.png").hop(25, .5f);
        r.finish(1.3f);
    }

    void changeWheel(Repair& r) {
        fitIn(r, wheel, "L66_WheelF.png", wheel.position).at(.6f).hop(25, .5f);
        r.finish(1.2f);
    }

    void vacuumDust(Repair& r) {
        Act& cleaner = handOverTo(r, vacuumCleaner, {.turn = -15})
                           .moveTo({395, 348}, .35f).also().turnTo(0, .35f);
        work(r, cleaner,
             {.doing = Act().times(3, pulse(.98f, 1, .6f)), .sound = "L21_VaccumSnd_3.mp3", .leave = {74, 62},
              .leaving = .5f});
        r.on(dust).at(1).scaleTo(0, 3.5f);
        r.finish(5.2f);
    }

    void putSaddleOn(Repair& r) {
        handOverTo(r, saddle).hop(25, .5f);
        r.finish(1.35f);
    }

    // Each nail takes two blows.
    void hangUpBasket(Repair& r) {
        const Act hit = blow({.back = 5, .down = -30, .striking = .2f, .swish = false});
        r.on(basketBoard).at(.35f).turnTo(0, .2f);
        r.all({&leftNail, &rightNail}, Act().at(.55f).picture("L66_BasketP1.png"));
        handOverTo(r, hammer).at(.9f).then(hit).at(1.65f).then(hit).at(3.1f).times(2, hit)
            .leave({20, -12});
        r.on(hammer).at(.55f).moveTo({116.5f, 459.5f}, .35f).at(1.5f).moveTo({151.5f, 480.5f}, .15f)
            .at(2.75f).moveTo({110, 463.5f}, .35f).at(3.5f).moveTo({145, 484.5f}, .2f);
        r.on(leftNail).at(1.3f).picture("L66_BasketP3.png").at(3.5f).picture("L66_BasketP2.png");
        r.on(rightNail).at(2.05f).picture("L66_BasketP3.png").at(4.1f).picture("L66_BasketP2.png");
        r.on(basketShadow).at(4.3f).fadeOut(.1f);
        r.on(basket).at(4.3f).goHome(25);
        r.finish(4.85f);
    }

    void clampRedBicycle(Repair& r) {
        r.on(redBicycle).at(.25f).goHome(25);
        crossFade(r, {&redShadowLying}, {&redShadow}, .25f);
        r.on(clamp).at(.75f).picture("L66_Clamp1.png");
        work(r, handOverTo(r, screwdriver).at(1.05f),
             {.doing = Act().times(3, Act().turnTo(-15, .25f).turnTo(15, .45f).turnTo(0, .25f)), .sound = "Screw.mp3",
              .leave = {-20, 12}});
        r.all({&clampScrew, &screwdriver}, Act().at(1.05f).moveBy({30.6f, -18}, 2.85f));
        r.finish(4.5f);
    }

    // The sponge is washed out between two rounds.
    void wipeUpOil(Repair& r) {
        const Act wipe = Act().picture("L66_SpongeD.png").moveTo({633, 577}, .35f).moveTo({555, 475}, .5f)
                             .times(2, toAndFro({533, 535}, {555, 475}, .35f))
                             .picture("L66_SpongeW.png").moveTo({633, 577}, .5f);
        r.on(oilBottle).goHome(25, .5f, .35f);
        handOverTo(r, {&sponge, &waterBucketBack, &waterBucketFront}, {.size = 1.25f});
        r.all({&waterBucketBack, &waterBucketFront}, Act().at(7.25f).leave());
        r.on(sponge).at(.5f).moveTo({643, 501}, .35f).then(wipe)
            .moveTo({643, 501}, .5f).then(wipe).moveTo({642, 535}, .35f).leave();
        r.loop("sponge rub.mp3", 1.75f, 3.15f);
        r.loop("sponge rub.mp3", 5, 6.4f);
        r.on(oil).at(1.75f).fadeTo(150, 1.5f).at(5).fadeOut(1.4f);
        r.finish(7.45f);
    }

    void weldBlueBicycle(Repair& r) {
        handOver(r, {789, 223}, covering(1.03f));
        r.on(blueFront).at(.5f).turnTo(0, .5f).at(3.05f).park();
        weldWith(r, torch, weldingMachine, {.dark = "L66_WeldT1.png", .burning = "L66_WeldT2.png", .from = 1.05f,
                                            .to = 3.05f, .finish = 3.3f});
        r.on(torch).at(2).moveTo(lowerTube, .2f).at(3.05f).moveBy({0, -20}, .25f);
        r.on(blueBits).at(1.05f).fadeOut(2);
        r.on(blueBicycle).at(3.05f).picture("L66_BCycle1.png");
    }
};

static const LevelEntry entry(66, L66_CycleStore::createScene);
