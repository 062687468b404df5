// Level 78: the hens' cinema. From the street into the lobby, past the snack bar, and into the hall with the screen.
#include "levels/common/level.h"
#include "levels/common/routines.h"

class L78_Cinema : public LevelOf<L78_Cinema> {
public:
    L78_Cinema() : LevelOf({.number = 78, .intro = IntroOfViews}) {
        SetBottomPanel({
            {"L78_Tool1.png", {{518, 381}}, &This::patchScreen, {.broken = {&tear}}},
            {"Leftover_Sunglasses.png"},
            {"L78_Tool2.png", {{353, 272}}, &This::joinRibbon, {.broken = {&leftRibbon, &rightRibbon}}},
            {"L78_Tool3.png", {{97, 243}}, &This::vacuumFloor, {.broken = {&dust}}},
            {"Leftover_PirateHat.png"},
            {"L78_Tool4.png", {{339, 416}}, &This::cleanGlass, {.broken = {&handPrints}}},
            {"L78_Tool5.png", {{632, 265}}, &This::chargeTablet, {.broken = {&battery, &tablet}}},
            {"L78_Tool6.png", {{465, 258}}, &This::sweepUpPopcorn, {.broken = {spiltPopcorn, &popcorn}}},
            {"Leftover_Robot.png"},
            {"L78_Tool7.png", {{960, 536}}, &This::brushCobwebOff, {.scale = .75f, .broken = {&cobweb}}},
            {"L78_Tool8.png", {{65, 404}}, &This::swatMosquito, {.turn = 30, .broken = {&mosquito}}},
            {"Leftover_IceLolly.png"},
            {"L78_Tool9.png", {{582, 551}}, &This::changeFanCable, {.broken = {&sparks, &fanCable, &fan}}},
            {"L78_Tool10.png", {{258, 377}}, &This::mopUpWater, {.broken = {&water, &jug}}},
            {"Leftover_MagicHat.png"},
        });
    }

private:
    Layer& street = view("L78_BG1.jpg");
    Sprite& car = sprite(street, "L70_Car3.png", {810, 471}, {.scale = .85f});

    Layer& lobby = view("L78_BG2.jpg", {2, 5, 8, 10});
    Sprite& water = sprite(lobby, "L78_Water.png", {252, 370}, {.opacity = 0});
    Sprite& mop = sprite(lobby, "L78_Mop.png", {256, 451}, {.opacity = 0});
    Sprite& jug = sprite(lobby, "L78_Jug.png", {332, 429});
    Sprite& mosquito = sprite(lobby, "L78_Mosquito1.png", {38, 390});
    Sprite& ribbon = sprite(lobby, "L78_Ribbon1.png", {353, 280});
    Sprite& rightRibbon = sprite(lobby, "L78_Ribbon2.png", {392, 293},
                                 {.opacity = 0, .turn = 25, .anchor = {.75f, .74f}});
    Sprite& leftRibbon = sprite(lobby, "L78_Ribbon3.png", {315, 247},
                                {.opacity = 0, .turn = -65, .anchor = {.25f, .74f}});
    const Snapping snappedRibbon{.whole = ribbon, .left = leftRibbon, .right = rightRibbon};
    Sprite& tablet = sprite(lobby, "L78_Tab.png", {616, 258});
    Sprite& powerBank = sprite(lobby, "L78_TabPBank.png", {658, 271}, {.opacity = 0});
    Sprite& battery = sprite(lobby, "L78_TabC2.png", {616, 260}, {.opacity = 0});       // all that the tablet shows

    Layer& snackBar = view("L78_BG3.jpg", {4, 6, 9});
    Sprite& handPrints = sprite(snackBar, "L78_CDust.png", {336, 412}, {.opacity = 0});
    Sprite& wiper = sprite(snackBar, "L78_Wiper.png", {444, 376}, {.opacity = 0});
    Sprite& sprayBottle = sprite(snackBar, "L78_Spray.png", {415, 370}, {.opacity = 0});
    Sprite& fanCable = sprite(snackBar, "L78_FWireF.png", {580, 555});
    Particles& sparks = particles(snackBar, "L5_SparkPar.plist", {563, 525}, {.scale = .5f, .startsWithRoom = true});
    Sprite& fan = sprite(snackBar, "L78_Fan1.png", {614, 543});
    Sprite& popcorn = sprite(snackBar, "L78_Popcorn.png", {517, 411});
    const Sprites spiltPopcorn = sprites(snackBar, "L78_PopcornD%d.png", {{456, 269}, {483, 236}}, {.opacity = 0});
    Sprite& dustbin = sprite(snackBar, "L76_Dustbin1.png", {559, 233}, {.opacity = 0});
    Sprite& dustpan = sprite(snackBar, "L74_DustPan.png", {412, 299}, {.scale = .8f, .opacity = 0});
    Sprite& dustbinLid = sprite(snackBar, "L76_Dustbin2.png", {558, 263}, {.opacity = 0});
    Sprite* const sweptPopcorn[2]{
        &sprite(dustpan, "L78_PopcornD2.png", {72, 42}, {.scale = .5f, .opacity = 0}),
        &sprite(dustpan, "L78_PopcornD1.png", {54, 44}, {.scale = .5f, .opacity = 0}),
    };

    Layer& hall = view("L78_BG4.jpg", {1, 3, 7});
    Sprite& tear = sprite(hall, "L78_SCrack.png", {522, 377}, {.opacity = 0});
    Sprite& dust = sprite(hall, "L78_SDust.png", {97, 232}, {.opacity = 0});
    Sprite& cobweb = sprite(hall, "L78_WDust.png", {956, 531}, {.opacity = 0});
    Sprite& vacuumCleaner = sprite(hall, "L66_VCleaner.png", {134, 281}, {.scale = .75f, .opacity = 0});

    void intro(Story& s) override {
        s.on(car).mirror().moveBy({140, -84}, 1).then(turnRound(false)).driveOff({-167, -100});
    }

    void damage(Story& s) override {
        flit(mosquito, {47, 22}, 1);
        s.on(jug).at(.65f).fall({250, 332}, -100);
        s.on(water).at(1).fadeIn(.35f);
        s.on(battery).at(.7f).fadeIn(.5f)
            .forever(Act().picture("L78_TabC2.png").wait(.5f).picture("L78_TabC1.png").wait(.5f));
        snap(s, snappedRibbon, .75f);

        s.on(popcorn).at(.85f).hopInto(spiltPopcorn[0]->home, {.sound = "", .fade = .15f});
        s.all(spiltPopcorn, Act().at(1.2f).fadeIn(.15f));
        s.on(fanCable).at(1).picture("L78_FWireB.png");
        s.on(handPrints).at(1).fadeIn(.35f);

        s.all({&tear, &dust, &cobweb}, Act().at(1).fadeIn(.35f));
    }

    // ---- the lobby

    void joinRibbon(Repair& r) {
        join(r, snappedRibbon, .75f);
        r.tool().moveTo(leftRibbon.home, .35f).also().scaleTo(.6f, .35f).also().turnTo(120, .35f)
            .moveTo(rightRibbon.home, .8f).leave({20, 20});
        r.finish(2.05f);
    }

    void chargeTablet(Repair& r) {
        handOverTo(r, powerBank);
        r.on(battery).stopOthers().at(.35f).frames("L78_TabC%d.png", 1, 3, .25f)
            .forever(Act().frames("L78_TabC%d.png", 4, 6, .25f).wait(.5f));     // never looks empty again
        r.finish(1);
    }

    void swatMosquito(Repair& r) { swat(r, mosquito, {140, 232}, -50); }

    void mopUpWater(Repair& r) {
        r.on(jug).goHome(35, .35f, .35f);
        scrub(r, handOverTo(r, mop, {.size = 1.3f}), {&water},
              {.from = {205, 410}, .to = {275, 432}, .times = 3, .seconds = .75f, .sound = "WaterClean.mp3",
               .soundsAtOnce = true});
        r.finish(5.9f);
    }

    // ---- the snack bar

    void cleanGlass(Repair& r) {
        sprayAndWiper(r, sprayBottle, wiper, handPrints,
                      {.sprayFrom = {418, 377}, .sprayTo = {426, 351}, .nozzle = {4, 78},
                       .wipeFrom = {431, 331}, .wipeTo = {318, 420}, .sprayTurn = 205});
    }

    // The dustpan takes the popcorn up, and is emptied into the bin. There is new popcorn at once.
    void sweepUpPopcorn(Repair& r) {
        handOverTo(r, dustpan);
        r.all({&dustbin, &dustbinLid}, Act().at(.35f).fadeIn(.15f));
        r.on(dustbinLid).at(.5f).moveBy({0, 80}, .35f).at(3.35f).moveBy({0, -80}, .35f).leave(.15f);
        r.on(dustpan).at(.75f).moveBy({100, -60}, .5f).moveBy({0, 50}, .5f).moveBy({30, 10}, .35f)
            .turnTo(30, .5f).turnTo(0, .35f).leave({-50, 30});
        r.all(spiltPopcorn, Act().at(1).fadeOut(.15f));
        r.all(sweptPopcorn, Act().at(1).fadeIn(.15f).at(2.3f).moveBy({18, -25}, .5f)
                                .also().then(Act().at(.35f).fadeOut(.15f)));
        r.on(dustbin).at(3.7f).leave(.15f);
        standAgain(r, popcorn, "L78_Popcorn.png", 3.5f);
        r.finish(3.85f);
    }

    void changeFanCable(Repair& r) {
        fitIn(r, fanCable, "L78_FWireF.png", {535, 566}, {.size = {.75f, 1}, .turn = 10});
        r.on(sparks).at(.35f).stopEmitting();
        r.on(fan).at(.75f).forever(Act().frames("L78_Fan%d.png", 1, 8, .035f));
        r.finish(.85f);
    }

    // ---- the hall

    void patchScreen(Repair& r) {
        handOver(r, tear.position + Vec2{20, -35}, {.size = 1.7f});        // the patch covers the tear
        r.on(tear).at(.35f).fadeOut(.15f);
        r.finish(1);
    }

    void vacuumFloor(Repair& r) {
        work(r, handOverTo(r, vacuumCleaner),
             {.doing = Act().wait(.25f).times(3, pulse(.7f, .75f, .6f)), .sound = "L21_VaccumSnd_3.mp3",
              .leave = {20, 12}, .leaving = .5f});
        r.on(dust).at(.8f).scaleTo(0, 3.6f).also().moveBy({-9, 11}, 3.6f).park();
        r.finish(5.1f);
    }

    void brushCobwebOff(Repair& r) {
        brushOff(r, cobweb, {.from = {963, 568}, .to = {984, 513}});
    }
};

static const LevelEntry entry(78, L78_Cinema::createScene);
