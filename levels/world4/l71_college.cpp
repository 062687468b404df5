// Level 71: a college of magic. From the street into the corridor, the common room and the observatory.
#include "levels/common/level.h"
#include "levels/common/routines.h"

class L71_College : public LevelOf<L71_College> {
public:
    L71_College() : LevelOf({.number = 71, .intro = IntroOfViews}) {
        SetBottomPanel({
            {"L71_Tool1.png", {{310, 410}, {4, 3}}, &This::hammerBenchStraight, {.broken = {&benchSeat}}},
            {"Leftover_MagicHat.png"},
            {"L71_Tool2.png", {{604, 417}}, &This::wipeUpDrink, {.scale = .75f, .broken = {&drink}}},
            {"Leftover_Crown.png"},
            {"L71_Tool3.png", {{83, 484}}, &This::patchBottle, {.broken = {&leak}}},
            {"L71_Tool4.png", {{932, 345}, 2.2f}, &This::changeLaptopScreen, {.broken = {&brokenScreen}}},
            {"L71_Tool5.png", {{590, 470}, 2}, &This::joinCable, {.broken = {&cable}}},
            {"Leftover_SnowGlobe.png"},
            {"L71_Tool6.png", {{504, 293}}, &This::mendChair, {.broken = {&chair}}},
            {"L71_Tool7.png", {{407, 518}}, &This::changePlugs, {.broken = {&plugs}}},
            {"Leftover_YoYo.png"},
            {"L71_Tool8.png", {{816, 444}, {2.5f, 4}}, &This::refillPrinter, {.broken = {&printer, &printerDoor}}},
            {"L71_Tool9.png", {{168, 284}, {4, 2.5f}}, &This::mopFloor, {.broken = {&puddle}}},
            {"Leftover_Doughnut.png"},
            {"L71_Tool10.png", {{550, 244}, {4, 2.2f}}, &This::vacuumDust, {.broken = {&dust}}},
        });
    }

private:
    Layer& street = view("L71_BG1.jpg");
    Sprite& car = sprite(street, "L71_Car1.png", {399, 118}, {.scale = .9f});
    Sprite& van = sprite(street, "L71_Car2.png", {-450, 542});
    Sprite& motorbike = sprite(street, "L71_Bike.png", {-193, 384});

    Layer& corridor = view("L71_BG2.jpg", {3, 5, 6, 9});
    Sprite& cable = sprite(corridor, "L71_CableF.png", {599, 535});
    Sprite& chair = sprite(corridor, "L71_ChairF.png", {510, 330});
    Sprite& puddle = sprite(corridor, "L71_WLeak0.png", {94, 464}, {.anchor = {.19f, .96f}});     // under the table
    Sprite& bottle = sprite(corridor, "L71_WBottle.png", {168, 383});
    Sprite& leak = sprite(corridor, "L71_WBottleH.png", {96, 404}, {.opacity = 0});
    Sprite& mop = sprite(corridor, "L71_Mop.png", {171, 336}, {.scale = .9f, .opacity = 0});

    Layer& commonRoom = view("L71_BG3.jpg", {1, 2, 10});
    Sprite& benchFrame = sprite(commonRoom, "L71_TableB.png", {282, 341});
    Sprite& benchSeat = sprite(commonRoom, "L71_TableT.png", {156, 347}, {.anchor = {0, .203f}});
    Sprite& dust = sprite(commonRoom, "L71_Dust.png", {586, 239}, {.opacity = 0});
    Sprite& vacuum = sprite(commonRoom, "L91_VCleaner.png", {509, 295}, {.opacity = 0, .mirrored = true});
    Sprite& drink = sprite(commonRoom, "L71_GLeak.png", {609, 413}, {.opacity = 0});
    Sprite& glass = sprite(commonRoom, "L71_Glass.png", {569, 393});

    Layer& observatory = view("L71_BG4.jpg", {4, 7, 8});
    Sprite& printer = sprite(observatory, "L71_Printer.png", {835, 444});
    Sprite& printerDoor = sprite(observatory, "L71_PrinterD.png", {780, 379}, {.anchor = {0, .19f}});
    Sprite& printerLight = sprite(observatory, "L71_PrinterC1.png", {812, 458}, {.opacity = 0});
    Sprite& laptop = sprite(observatory, "L71_Laptop1.png", {925, 343}, {.scale = 1.25f});
    Sprite& laptopScreen = sprite(observatory, "L71_Laptop2.png", {925, 343}, {.scale = 1.25f});
    Sprite& brokenScreen = sprite(observatory, "L71_Laptop3.png", {925, 343}, {.scale = 1.25f, .opacity = 0});
    Sprite& plugs = sprite(observatory, "L71_PlugsF.png", {409, 530});
    Particles& smoke = particles(observatory, "L31_SmokePar.plist", {420, 520},
                                 {.scale = .65f, .startsWithRoom = true});
    Sprite& computers = sprite(observatory, "L71_CScreens.png", {238, 478});

    void intro(Story& s) override {
        s.on(car).moveBy({-200, 120}, 1).then(turnRound()).moveBy({200, 120}, 1);
        s.on(motorbike).at(.5f).driveOff({300, -180});
        s.on(van).driveOff({275, -165});
    }

    void damage(Story& s) override {
        s.on(leak).at(.35f).fadeIn(.15f);
        s.on(puddle).at(.5f).frames("L20_WaterAnim%d.png", 1, 12, .1f);
        s.on(cable).at(1).picture("L71_CableB.png");
        s.on(chair).at(1).picture("L71_ChairB.png").turnTo(5, .5f);

        s.on(glass).at(.35f).times(2, Act().turnTo(2, .2f).turnTo(-2, .2f)).turnTo(0, .2f);
        s.on(benchSeat).at(.8f).picture("L71_TableT2.png").turnTo(-5, .5f);
        settle(s, dust, 1);
        s.on(drink).at(1).fadeIn(.35f);

        s.on(laptopScreen).at(.35f).fadeOut(.35f);
        s.on(brokenScreen).at(.9f).fadeIn(.35f);
        s.on(printer).at(.5f).picture("L71_PrinterB.png");
        s.on(printerLight).at(.5f).fadeIn(.25f).wait(.15f).forever(Act().fadeTo(150, .5f).fadeIn(.5f));
        s.on(plugs).at(.8f).picture("L71_PlugsB.png");
        s.on(computers).at(1).fadeOut(.2f);
    }

    // ---- the corridor

    void patchBottle(Repair& r) {
        handOver(r, bottle.position + Vec2{-58, 105}, {.fadeAt = .6f});
        r.on(leak).at(.5f).park();              // under the patch, which melts into the bottle
        r.finish(1.05f);
    }

    void joinCable(Repair& r) {
        slideAlong(r, cable, "L71_CableF.png", {},
                   {.from = {629, 499}, .to = {559, 478}, .leave = {-11, -12}, .scale = .75f, .sound = ""});
    }

    void mendChair(Repair& r) {
        r.on(chair).turnTo(0, .35f);
        fitIn(r, chair, "L71_ChairF.png", {522, 293}, {.size = .6f, .turn = -50});
        r.finish(.85f);
    }

    void mopFloor(Repair& r) {
        handOverTo(r, mop).wait(.1f).moveTo({110, 314}, .25f).times(2, toAndFro({245, 352}, {110, 314}, .75f))
            .leave();
        r.loop("WaterClean.mp3", .5f, 3.85f);
        r.on(puddle).at(.85f).fadeOut(3.35f);
        r.finish(4.05f);
    }

    // ---- the common room

    // Its two nails in turn, and once more.
    void hammerBenchStraight(Repair& r) {
        r.tool().scaleTo(.75f, .35f).also()
            .then(blowsAt({{398, 465}, {365, 481}, {398, 447}, {365, 465}},
                          {.back = 15, .down = -5, .returning = .15f}))
            .leave({20, 20});
        r.on(benchSeat).at(.85f).turnTo(-3.5f, .1f).at(1.85f).picture("L71_TableT1.png").turnTo(-2, .1f)
            .at(2.85f).turnTo(-1, .1f).at(3.85f).picture("L71_TableT.png").turnTo(0, .1f);
        r.finish(4.35f);
    }

    void wipeUpDrink(Repair& r) {
        scrub(r, r.tool(), {&drink}, {.from = {588, 430}, .to = {631, 403}, .times = 3, .sound = "sponge rub.mp3",
                                      .leave = {-20, 20}, .arriving = .5f});
        r.finish(4.05f);
    }

    void vacuumDust(Repair& r) {
        vacuumWith(r, handOverTo(r, vacuum).moveTo({523, 295}, .35f), dust,
                   Act().times(5, pulse(1.02f, 1, .25f)));
        r.finish(4.15f);
    }

    // ---- the observatory

    void changeLaptopScreen(Repair& r) {
        handOver(r, {943, 359}, {.height = 20, .fadeAt = .5f, .size = {.7f, .75f}, .turn = 35});
        crossFade(r, {&brokenScreen}, {&laptopScreen}, .5f, .1f);
        r.finish(1.3f);
    }

    void changePlugs(Repair& r) {
        fitIn(r, plugs, "L71_PlugsF.png", {408, 519}, {.size = 1.19f});
        r.on(smoke).at(.35f).stopEmitting();
        r.on(computers).at(.7f).fadeIn(.8f);
        r.finish(1);
    }

    void refillPrinter(Repair& r) {
        r.tool().moveTo({765, 369}, .35f).also().scaleTo(.7f, .35f).at(.85f).jumpTo({802, 399}, 10, .5f).park();
        r.tool().at(1.2f).sound("ExitSFX.mp3").fadeOut(.2f);
        r.on(printer).at(1.2f).picture("L71_Printer.png");
        r.on(printerDoor).at(.35f).scaleTo({-1, 1}, .35f).at(1.45f).scaleTo(1, .35f);
        r.on(printerLight).stopOthers().times(2, Act().fadeTo(150, .5f).fadeIn(.5f))
            .frames("L71_PrinterC%d.png", 1, 4, .4f);
        r.finish(2.15f);
    }
};

static const LevelEntry entry(71, L71_College::createScene);
