// Level 44: a playground in a courtyard. Everything to climb on bends, breaks or loses a part.
#include "levels/common/level.h"
#include "levels/common/routines.h"

class L44_Playground : public LevelOf<L44_Playground> {
public:
    L44_Playground() : LevelOf({.number = 44, .intro = {.tray = 2}}) {
        SetBottomPanel({
            {"L44_Tool1.png", {{390, 456}, {1.7f, 3}}, &This::hammerSwingSet, {.broken = {&swingSetFront}}},
            {"Leftover_PaperBoat.png"},
            {"L13_PanelTool12.png", {{948, 414}}, &This::wipeWall,
             {.scale = .8f, .broken = {&handPrints, &muddySun}}},
            {"L44_Tool3.png", {{157, 386}, {3, 1.5f}}, &This::changeSeesawBoard, {.broken = {&seesaw}}},
            {"Leftover_Dinosaur.png"},
            {"L44_Tool4.png", {{628, 238}}, &This::changeCarouselSeat, {.broken = {&carousel}}},
            {"L44_Tool5.png", {{88, 532}}, &This::changeTubeSection,
             {.picture = "L44_CSlideC1.png", .broken = {&fallenTubeSection}}},
            {"L5_BTool_9.png"},
            {"L44_Tool6.png", {{479, 529}, {1.7f, 3}}, &This::weldHoop, {.broken = {&hoop}}},
            {"L44_Tool7.png", {{452, 312}, 2}, &This::changeHandrail, {.broken = {&roundabout}}},
            {"L14_PanelTool5.png"},
            {"L44_Tool8.png", {{591, 487}, {1.7f, 2.5f}}, &This::fillSlideCrack, {.broken = {&slideCrack, &slide}}},
            {"L44_Tool9.png", {{722, 350}, 1.5f}, &This::tightenClimbingFrame,
             {.scale = .8f, .anchor = {.25f, .75f}, .broken = {&climbingFrame}}},
            {"L29_Tool7.png", {{300, 305}}, &This::sweepUpLeaves, {.broken = {&leaves}}},
            {"Leftover_SnowGlobe.png"},
        });
    }

private:
    Sprite& courtyard = sprite("L44_BG.jpg", middle());
    Sprite& hoop = sprite("L44_Hoop1.png", {496, 535});
    Sprite& torch = sprite("L44_Welding2.png", {442, 471}, {.opacity = 0});
    Sprite& gasBottle = sprite("L44_Welding1.png", {467, 436}, {.opacity = 0});
    Sprite& climbingFrame = sprite("L44_ClimberF.png", {781, 334});
    Sprite& carousel = sprite("L44_Carousel1.png", {630, 247});
    Sprite& hammer = sprite("L37_Hammer.png", {660, 225}, {.scale = .5f, .opacity = 0});
    Sprite& roundabout = sprite("L44_RAboutF.png", {478, 326});
    Sprite& slide = sprite("L44_Slide.png", {617, 509});
    Sprite& slideCrack = sprite("L44_SlideCrack.png", {590, 494}, {.opacity = 0});
    Sprite& handPrints = sprite("L44_WDust1.png", {946, 430}, {.opacity = 0});
    Sprite& muddySun = sprite("L44_WDust2.png", {950, 400}, {.opacity = 0});
    Sprite& tubeSlideTower = sprite("L44_CSlideR.png", {153, 550});
    Sprite& tubeSection = sprite("L44_CSlideC1.png", {29, 519}, {.anchor = {0, .29f}});
    Sprite& fallenTubeSection = sprite("L44_CSlideC2.png", {98, 473}, {.opacity = 0});
    Sprite& tubeSlideExit = sprite("L44_CSlideL.png", {49, 484});
    Sprite& raccoon = sprite("L44_Raccoon.png", {20, 446}, {.scale = .5f, .opacity = 0});
    Sprite& swingSetBack = sprite("L44_SStandB.png", {303, 529});
    Sprite& swingSeat = sprite("L44_Swing3.png", {331, 553}, {.anchor = {.7f, .94f}});
    Sprite& swingSetFront = sprite("L44_SStandF1.png", {388, 454});
    Sprite& seesawStandBack = sprite("L44_SeesawJ1.png", {163, 385});
    Sprite& seesaw = sprite("L44_Seesaw1.png", {159, 384});
    Sprite& seesawStandFront = sprite("L44_SeesawJ2.png", {175, 380});
    Sprite& leaves = sprite("L44_Dust.png", {300, 305}, {.opacity = 0});

    void damage(Story& s) override {
        s.on(swingSetFront).at(.3f).frames("L44_SStandF%d.png", 1, 4, .2f);
        s.on(seesaw).at(.5f).frames("L44_Seesaw%d.png", 1, 4, .2f);
        s.on(hoop).at(.5f).frames("L44_Hoop%d.png", 1, 4, .2f);
        s.on(carousel).at(.3f).times(2, swing(3, .115f)).at(1.24f).picture("L44_Carousel2.png");
        s.on(roundabout).at(.3f).times(2, swing(3, .115f)).at(1.24f).picture("L44_RAboutB.png");
        s.on(climbingFrame).at(.8f).picture("L44_ClimberB.png");
        s.all({&slideCrack, &handPrints, &muddySun}, Act().at(.8f).fadeIn(.4f));
        settle(s, leaves, .8f);

        s.on(tubeSection).times(2, swing(3, .11f)).at(.9f).moveBy({0, -50}, .5f).place(tubeSection.home);
        s.on(tubeSection).at(1.25f).fadeOut(.15f);
        s.on(fallenTubeSection).at(1.25f).fadeIn(.15f);
    }

    void hammerSwingSet(Repair& r) {
        r.tool().moveTo({402, 444}, .25f).also().scaleTo(.8f, .25f).also().turnTo(50, .25f).then(twoKnocks())
            .wait(.3f).moveTo({395, 430}, .25f).then(twoKnocks())
            .wait(.3f).moveTo({402, 444}, .25f).then(twoKnocks())
            .leave({59, 1}, .25f);
        r.on(swingSetFront).at(1.55f).picture("L44_SStandF3.png").at(3.4f).picture("L44_SStandF2.png")
            .at(5.25f).picture("L44_SStandF1.png");
        r.on(swingSeat).at(5.7f)
            .times(2, Act().frames("L44_Swing%d.png", 3, 4, .12f).frames("L44_Swing%d.png", 3, 1, .12f)
                          .frames("L44_Swing%d.png", 2, 2, .12f))
            .picture("L44_Swing3.png");
        r.finish(5.7f);
    }

    // The hammer is held raised between its knocks.
    static Act twoKnocks() {
        return Act().wait(.3f).times(2, Act().turnBy(-30, .15f).sound("HammerTap.mp3").turnBy(30, .35f));
    }

    void wipeWall(Repair& r) {
        rub(r, {&handPrints, &muddySun},
            {.from = {928, 434}, .to = {952, 393}, .sound = "sponge rub.mp3", .puffs = "L2_SoapPar.plist",
             .handBack = 3.25f});
    }

    void changeSeesawBoard(Repair& r) {
        fitIn(r, seesaw, "L44_Seesaw1.png", {158, 389}, {.height = 50, .soundAt = 0, .size = 1.8f, .turn = -12})
            .at(1.6f).turnTo(15, .4f).turnTo(-15, .7f).turnTo(0, .4f);
        r.finish(3.2f);
    }

    void changeCarouselSeat(Repair& r) {
        fitIn(r, carousel, "L44_Carousel1.png", {627, 210}, {.height = 50, .soundAt = 0, .size = .74f});
        Act twoBlows = Act().times(2, blow({.back = 20, .down = -2, .swish = false}));
        r.on(hammer).at(.5f).fadeIn(.25f).also().moveTo({661, 218}, .25f).also().turnTo(-60, .25f).then(twoBlows)
            .moveTo({675, 205}, .5f).then(twoBlows)
            .moveTo({669, 195}, .5f).then(twoBlows)
            .leave({10, 23}, .25f);
        r.finish(6.4f);
    }

    void changeTubeSection(Repair& r) {
        handOver(r, {104, 538}, covering(1, HighHop));
        r.on(tubeSection).at(.5f).fadeIn(.1f);
        r.on(fallenTubeSection).at(.8f).leave(.25f);
        r.on(raccoon).at(2).fadeIn(.1f).jumpTo({40, 396}, 20, .4f).also().scaleTo(1, .4f).sound("ExpSnd_3.mp3")
            .hop(10, .25f, 2);                                                          // it has slid all the way down
        r.finish(1.35f);
    }

    void weldHoop(Repair& r) {
        handOver(r, {507, 437}, covering({1.22f, 1.04f}, HighHop));
        r.all({&torch, &gasBottle}, Act().at(.5f).fadeIn(.1f).at(3.05f).leave());
        r.puff(.85f, "L1_WeldPar.plist", torch, {38, 105}, {.seconds = 2, .turn = -45, .z = -1});
        r.loop("L1_WeldSnd.mp3", .85f, 3.05f);
        r.on(hoop).at(2.45f).frames("L44_Hoop%d.png", 4, 1, .15f);
        r.finish(3.25f);
    }

    void changeHandrail(Repair& r) {
        fitIn(r, roundabout, "L44_RAboutF.png", {437, 316}, {.height = 50, .soundAt = 0, .size = .7f});
        r.finish(1.05f);
    }

    void fillSlideCrack(Repair& r) {
        r.tool().moveTo({613, 514}, .25f).moveTo({609, 564}, .25f).moveTo({591, 502}, .5f).moveTo({622, 562}, .5f)
            .moveTo({599, 502}, .5f).moveTo({613, 514}, .2f).leave(.25f);
        r.tool().turnTo(-150, .25f).times(4, jiggle(2));
        r.loop("cream rub.mp3", .25f, 2);
        r.on(slideCrack).at(1.5f).fadeOut(.5f);
        r.finish(2.45f);
    }

    void tightenClimbingFrame(Repair& r) {
        r.tool().moveTo({664, 400}, .25f).moveTo({694, 371}, .5f).moveTo({751, 337}, .35f).moveTo({751, 313}, .5f)
            .moveTo({694, 347}, .35f).moveTo({694, 323}, .5f).moveTo({751, 289}, .35f).at(3.3f).leave({-40, 30});
        r.tool().at(.25f).times(7, jiggle(4));
        r.on(climbingFrame).at(1.1f).picture("L44_ClimberB1.png").at(1.95f).picture("L44_ClimberB2.png")
            .at(2.8f).picture("L44_ClimberF.png");
        r.finish(4.05f);
    }

    static Act jiggle(float angle) { return swing(-angle, .1f); }

    void sweepUpLeaves(Repair& r) {
        r.tool().moveTo({264, 337}, .25f).also().turnTo(-10, .25f).times(2, swing(15, .1375f))
            .moveTo({276, 314}, .5f).times(2, swing(15, .2f))
            .moveTo({333, 344}, .5f).times(2, swing(-15, .2f)).leave();
        r.loop("L29_Sweeping.mp3", .25f, 5.55f);
        r.on(leaves).at(.25f).fadeTo(180, 1.1f).at(1.85f).fadeTo(120, 1.6f).at(3.95f).fadeOut(1.6f).park();
        r.finish(5.75f);
    }
};

static const LevelEntry entry(44, L44_Playground::createScene);
