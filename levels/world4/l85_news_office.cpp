// Level 85: the meerkats' news office. From the street into the office, and into the studio.
#include "levels/common/level.h"
#include "levels/common/routines.h"

class L85_NewsOffice : public LevelOf<L85_NewsOffice> {
public:
    L85_NewsOffice() : LevelOf({.number = 85, .intro = IntroOfViews}) {
        SetBottomPanel({
            {"L68_Tool10.png", {{549, 221}}, &This::wipeUpCoffee, {.scale = .75f, .broken = {&coffee, &cup}}},
            {"Leftover_Doughnut.png"},
            {"L68_Tool7.png", {{477, 246}, {4.2f, 3}}, &This::vacuumFloor,
             {.picture = "L28_UseVaccum_1.png", .scale = .7f, .broken = {&dust}}},
            {"L77_Tool10.png", {{300, 550}, 3.4f}, &This::screwAirConditionerShut,
             {.picture = "L77_UseTool10.png", .scale = .65f, .anchor = {.019f, .84f}, .broken = {&airConditioner}}},
            {"L85_Tool4.png", {{847, 418}}, &This::screwLoudspeakerTight,
             {.picture = "L85_SpeakerT.png", .broken = {&loudspeaker}}},
            {"Leftover_Sunglasses.png"},
            {"Leftover_PaperBoat.png"},
            {"L77_Tool6.png", {{839, 556}}, &This::tapeCable, {.broken = {&cable, &sparks}}},
            {"L85_Tool6.png", {{903, 276}}, &This::pullWireOutOfChair,
             {.picture = "L85_ChairT.png", .broken = {&chair, &seat}}},
            {"Leftover_Skittle.png"},
            {"L37_BookTool.png", {{237, 250}, 3}, &This::putBooksBack, {.broken = {&basket, books}}},
            {"L73_Tool7.png", {{906, 540}}, &This::mendSwitchBoard, {.broken = {&switchBoard}}},
            {"Leftover_Pinwheel.png"},
            {"L79_Tool6.png", {{662, 354}, 3.5f}, &This::switchTelevisionOver, {.broken = {&television}}},
            {"L75_Tool10.png", {{100, 494}, {3, 3.8f}}, &This::nailSignUp, {.broken = {&sign}}},
        });
    }

private:
    Layer& street = view("L85_BG1.jpg");
    Sprite& car = sprite(street, "L39_ACar_3.png", {-177, 536}, {.scale = .85f});
    Sprite& truck = sprite(street, "L85_Truck.png", {514, 482});

    Layer& office = view("L85_BG2.jpg", {2, 3, 5, 7, 10});
    Sprite& airConditioner = sprite(office, "L46_AC1.png", {291, 543}, {.scale = 1.05f});
    Sprite& sign = sprite(office, "L85_Banner1.png", {61, 505}, {.scale = .9f, .anchor = {.194f, .52f}});
    Sprite& basket = sprite(office, "L37_BookBasketE.png", {229, 319});
    const Sprites books = sprites(office, "L85_Book%d.png", {{233, 335}, {223, 330}, {215, 325}});
    Sprite& cable = sprite(office, "L85_TVCable1.png", {839, 558});
    Particles& sparks = particles(office, "L5_SparkPar.plist", {845, 549}, {.scale = .5f, .startsWithRoom = true});
    Sprite& dust = sprite(office, "L28_FloorDust.png", {476, 246}, {.scale = .9f, .opacity = 0});
    Sprite& vacuumCleaner = sprite(office, "L28_UseVaccum_1.png", {559, 292}, {.scale = .95f, .opacity = 0});

    Layer& studio = view("L85_BG3.jpg", {1, 4, 6, 8, 9});
    Sprite& chair = sprite(studio, "L85_ChairB.png", {886, 236});
    Sprite& pliers = sprite(studio, "L85_ChairT.png", {923, 254}, {.opacity = 0, .anchor = {.083f, .46f}});
    Sprite& seat = sprite(studio, "L85_ChairF.png", {888, 267}, {.anchor = {.48f, .16f}});
    Sprite& coffee = sprite(studio, "L85_CoffeeC3.png", {551, 210}, {.opacity = 0});
    Sprite& cup = sprite(studio, "L85_CoffeeC1.png", {576, 239});
    Sprite& switchBoard = sprite(studio, "L85_SBoard1.png", {904, 533});
    Particles& smoke = particles(studio, "L31_SmokePar.plist", {902, 542}, {.startsWithRoom = true});
    Sprite& warningLight = sprite(studio, "L85_LightE.png", {322, 384}, {.opacity = 0});
    Sprite& loudspeaker = sprite(studio, "L85_Speaker1.png", {843, 423}, {.scale = .85f});
    Sprite& screwdriver = sprite(studio, "L85_SpeakerT.png", {882, 457}, {.opacity = 0, .anchor = {.04f, .25f}});
    Sprite& television = sprite(studio, "L85_TV8.png", {664, 351});
    Particles& music = particles(studio, "L11_MelodyPar.plist", {855, 400}, {.running = false});

    // The news truck sets out, and a car parks before the office.
    void intro(Story& s) override {
        s.on(truck).moveBy({-300, -180}, .75f).then(turnRound()).driveOff({400, -240});
        s.on(car).at(.6f).moveBy({500, -300}, 1.5f).then(turnCorner("L39_ACar_5.png", true)).moveBy({286, 172}, 1)
            .then(turnCorner("L39_ACar_3.png")).moveBy({170, -102}, .5f);
    }

    void damage(Story& s) override {
        s.on(airConditioner).at(.75f).frames("L46_AC%d.png", 1, 4, .2f);
        s.on(sign).at(.75f).picture("L85_Banner2.png").turnTo(45, .5f).forever(turnAndBack(5, .75f));
        s.on(basket).at(.75f).fall({200, 236}, 60);
        scatter(s, books, {{290, 258}, {302, 232}, {265, 233}}, .75f);
        showAs(s, books, "L85_Book%d2.png", 1.1f);
        s.on(cable).at(.75f).picture("L85_TVCable2.png");
        settle(s, dust, .75f, .75f);

        s.on(seat).at(.75f).turnTo(40, .5f);
        s.on(chair).at(.75f).picture("L85_ChairB2.png");
        s.on(cup).at(.75f).hop(35, .5f);
        s.on(cup).at(1.1f).picture("L85_CoffeeC2.png");
        s.on(coffee).at(.85f).fadeIn(.5f);
        s.on(switchBoard).at(.75f).picture("L85_SBoard2.png");
        s.on(smoke).at(.75f).startEmitting().at(3).stopEmitting();      // until the studio opens
        s.on(warningLight).at(.75f).flicker({180, 120, 255});
        s.on(loudspeaker).at(.75f).picture("L85_Speaker2.png");
        s.on(television).at(.75f).forever(Act().frames("L85_TV%d.png", 1, 7, .15f));
    }

    // ---- the office

    void vacuumFloor(Repair& r) {
        vacuumWith(r, handOverTo(r, vacuumCleaner).wait(.35f), dust, Act().times(5, pulse(.96f, .95f, .25f)));
        r.on(dust).at(.85f).moveBy({19, -4}, 2.5f);          // to the nozzle
        r.finish(4.1f);
    }

    void screwAirConditionerShut(Repair& r) {
        r.on(airConditioner).frames("L46_AC%d.png", 4, 2, 2.3f).at(7.1f).picture("L46_AC1.png");
        work(r, r.tool().moveTo({370, 564}, .35f).wait(.35f).moveTo({337, 574}, .35f),
             {.doing = Act().times(3, swing(5, .5f)), .sound = "Screw.mp3", .leave = {20, -30}});
        r.finish(7.6f);
    }

    void tapeCable(Repair& r) {
        slideAlong(r, cable, "L85_TVCable3.png", {&sparks}, {.from = {824, 538}, .to = {856, 563}, .scale = .6f});
    }

    void putBooksBack(Repair& r) {
        handOver(r, basket.position);
        r.on(basket).at(.35f).goHome();
        r.at(1).sound("ExitSFX.mp3");
        r.all(books, Act().at(1).goHome());
        showAs(r, books, "L85_Book%d.png", 1.35f);
        r.finish(1.85f);
    }

    void nailSignUp(Repair& r) {
        r.on(sign).stopOthers().turnTo(0, .35f).at(1).picture("L85_Banner3.png").at(2.4f).picture("L85_Banner1.png");
        r.tool().turnBy(10, .35f);
        r.tool().moveTo({195, 549}, .5f).times(3, blow({.back = 10, .down = -15})).leave({20, -20});
        r.finish(3.15f);
    }

    // ---- the studio

    void wipeUpCoffee(Repair& r) {
        r.on(cup).jumpBy({10, 6}, 20, .5f);
        r.on(cup).at(.25f).picture("L85_CoffeeC4.png");
        scrub(r, r.tool(), {&coffee}, {.from = {543, 238}, .to = {546, 196}, .times = 3, .sound = "sponge rub.mp3",
                                       .leave = {-20, 20}, .foam = "L2_SoapPar.plist", .arriving = .5f});
        r.finish(4.05f);
    }

    // Its music is seen from then on, as notes.
    void screwLoudspeakerTight(Repair& r) {
        r.on(loudspeaker).at(.35f).picture("L85_Speaker3.png").at(4.15f).picture("L85_Speaker1.png");
        work(r, handOverTo(r, screwdriver).moveTo({867, 449}, .35f),
             {.doing = Act().times(3, Act().turnBy(5, .3f).turnBy(-10, .5f).turnBy(5, .3f)), .sound = "Screw.mp3",
              .leave = {30, 18}});
        r.on(music).at(4.15f).startEmitting();
        r.finish(4.7f);
    }

    void pullWireOutOfChair(Repair& r) {
        r.on(seat).at(.35f).turnTo(10, .35f).at(.85f).turnTo(0, 3);      // as the wire gives way
        r.on(chair).at(3.85f).picture("L85_ChairB.png");
        work(r, handOverTo(r, pliers).moveTo({889, 259}, .35f),
             {.doing = Act().times(3, Act().turnTo(10, .5f).turnTo(-10, .5f)), .sound = "L7_PakadSnd.mp3",
              .leave = {-20, -30}});
        r.on(pliers).at(3.85f).picture("L85_ChairT2.png");
        r.finish(4.4f);
    }

    void mendSwitchBoard(Repair& r) {
        fitIn(r, switchBoard, "L85_SBoard1.png", switchBoard.position, {.size = {.75f, 1.1f}, .turn = 28});
        r.on(smoke).at(.35f).stopEmitting();
        r.on(warningLight).at(.75f).fadeOut(.75f);
        r.finish(.7f);
    }

    void switchTelevisionOver(Repair& r) { switchOver(r, television, "L85_TV1.png", "L85_TV8.png"); }
};

static const LevelEntry entry(85, L85_NewsOffice::createScene);
