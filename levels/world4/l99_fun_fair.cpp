// Level 99: a fun fair on a birthday cake. Round its carousel a monkey is loose and a stall burns; then come the games.
#include "levels/common/level.h"
#include "levels/common/routines.h"

class L99_FunFair : public LevelOf<L99_FunFair> {
public:
    L99_FunFair() : LevelOf({.number = 99, .intro = IntroOfViews}) {
        SetBottomPanel({
            {"L99_Tool1.png", {{736, 364}}, &This::changeFishingRod, {.broken = {&fishingRod}}},
            {"Leftover_ToyTrain.png"},
            {"Leftover_Medal.png"},
            {"L99_Tool2.png", {{838, 313}}, &This::cageMonkey, {.broken = {&monkey}}},
            {"L58_Tool5.png", {{413, 500}}, &This::nailPlanksOn,
             {.broken = {&bench.seat, &bench.backPlank, &bench.middlePlank}}},
            {"L58_Tool1.png", {{501, 457}}, &This::changeChair, {.broken = {&chair}}},
            {"Leftover_BeachBall.png"},
            {"L75_Tool8.png", {{116, 457}}, &This::weldRoofOn, {.broken = {&roof}}},
            {"L29_Tool7.png", {{315, 396}}, &This::sweepUpLeaves, {.broken = {&leaves}}},
            {"L1_BTool_4.png", {{897, 452}}, &This::putOutFire, {.broken = {&fire}}},
            {"L99_Tool8.png", {{87, 320}}, &This::cleanBooth, {.broken = {&rightChocolate, &leftChocolate}}},
            {"Leftover_Sock.png"},
            {"L5_BTool_9.png", {{507, 300}}, &This::trimHedge, {.broken = wildShoots}},
            {"L10_BTool_3.png", {{352, 331}}, &This::sewUpWhale, {.broken = {&tear}}},
            {"Leftover_Skittle.png"},
        });
    }

private:
    Layer& street = view("L99_BG1.jpg");
    Sprite& bus = sprite(street, "L99_Bus.png", {-322, 631}, {.scale = .85f});

    Layer& carouselGround = view("L99_BG2.jpg", {2, 4, 6, 7, 9});
    Sprite& chair = sprite(carouselGround, "L58_ChairF.png", {510, 460});
    Sprite& leaves = sprite(carouselGround, "L99_LDust.png", {316, 393}, {.opacity = 0});
    Sprite& cageBack = sprite(carouselGround, "L99_CageB.png", {838, 315}, {.scale = .7f, .opacity = 0});
    Sprite& monkey = sprite(carouselGround, "L29_MonkeyB1.png", {768, 99}, {.scale = .34f});
    Sprite& cageFront = sprite(carouselGround, "L99_CageF.png", {839, 314}, {.scale = .7f, .opacity = 0});
    Sprite* const wildShoots[3]{
        &sprite(carouselGround, "L5_TreeEx1.png", {475, 312}, {.scale = 0}),
        &sprite(carouselGround, "L5_TreeEx2.png", {505, 318}, {.scale = 0}),
        &sprite(carouselGround, "L5_TreeEx3.png", {531, 299}, {.scale = 0, .turn = 15}),
    };
    Particles& fire = particles(carouselGround, "FirePar.plist", {901, 464}, {.running = false});

    Layer& gamesGround = view("L99_BG3.jpg", {1, 3, 5, 8, 10});
    const Bench bench{*this, gamesGround, {406, 516}, {.mirrored = true}};
    Sprite& rightChocolate = sprite(gamesGround, "L99_Choc.png", {102, 328}, {.scale = .85f, .opacity = 0});
    Sprite& leftChocolate = sprite(gamesGround, "L99_Choc.png", {63, 324},
                                   {.scale = .85f, .opacity = 0, .mirrored = true});
    Sprite& sprayBottle = sprite(gamesGround, "L78_Spray.png", {65, 272},
                                 {.scale = .8f, .opacity = 0, .mirrored = true});
    Sprite& cloth = sprite(gamesGround, "L76_Cloth.png", {135, 282}, {.scale = .65f, .opacity = 0});
    Sprite& torch = sprite(gamesGround, "L99_WeldT1.png", {102, 458}, {.opacity = 0});
    Sprite& weldingMachine = sprite(gamesGround, "L99_WeldM.png", {146, 420}, {.scale = .85f, .opacity = 0});
    Sprite& roof = sprite(gamesGround, "L99_CRoof.png", {84, 508});
    Sprite& tear = sprite(gamesGround, "L99_Stitch.png", {352, 331}, {.opacity = 0});
    Sprite& stitches = sprite(gamesGround, "L88_Stitch2.png", {354, 332}, {.opacity = 0, .turn = 83});
    Sprite& needle = sprite(gamesGround, "L21_Needle.png", {400, 280},
                            {.scale = .5f, .opacity = 0, .anchor = {.03f, .8f}});
    Sprite& fishingRod = sprite(gamesGround, "L99_Rod.png", {778, 369});

    // The stall burns already while its room hangs small before the street; so does the monkey walk there.
    void intro(Story& s) override {
        s.on(bus).moveBy({550, -330}, 1.25f).at(2.5f).driveOff({350, -210});
        s.on(monkey).then(walk({893, 284}, 2.4f, "L29_MonkeyB%d.png"));
        s.on(fire).at(2.5f).startEmitting();
    }

    void damage(Story& s) override {
        s.on(monkey).forever(Act().mirror().then(walk({813, 332}, 2.4f, "L29_MonkeyB%d.png"))
                                 .mirror(false).then(walk({893, 284}, 2.4f, "L29_MonkeyF%d.png")));
        s.on(chair).at(.85f).hop(20, .45f).picture("L58_ChairB.png");
        s.on(leaves).at(.85f).fadeIn(.35f);

        breakBench(s, bench, .85f);
        s.on(roof).at(.85f).picture("L99_CRoofB.png").fall({189, 426}, -100, 20);
        s.on(fishingRod).at(.85f).jumpTo({713, 336}, 20, .5f).picture("L99_RodB.png");
        s.on(tear).at(.85f).fadeIn(.5f);
        s.all({&rightChocolate, &leftChocolate}, Act().at(1).fadeIn(.35f));
        s.all(wildShoots, Act().at(.85f).scaleTo(1.2f, .35f));
    }

    // ---- round the carousel

    void cageMonkey(Repair& r) {
        handOver(r, cageBack.position);
        r.on(monkey).stopOthers().jumpTo(cageBack.position, 20, .35f)
            .sound("L29_MonkeyC.mp3").picture("L29_MonkeyF1.png").mirror();
        r.all({&cageBack, &cageFront}, Act().at(.35f).fadeIn(.15f).also().scaleTo(1, .35f));
        r.finish(.7f);
    }

    void changeChair(Repair& r) {
        fitIn(r, chair, "L58_ChairF.png", chair.position, {.size = .7f}).at(.6f).hop(20, .25f);
        r.finish(.85f);
    }

    void sweepUpLeaves(Repair& r) { sweepLeaves(r, leaves); }

    void putOutFire(Repair& r) {
        work(r, r.tool().moveTo({948, 502}, .35f),
             {.doing = Act().times(2, toAndFro({0, 30}, .5f)), .sound = "L1_FireExtingSnd.mp3", .leaving = 0});
        r.puff(.35f, "FireExtingusher.plist", r.hand, {33, 33}, {.seconds = 2, .scale = .6f, .z = -1});
        r.on(fire).at(1.15f).scaleTo(0, 1.2f).stopEmitting();
        r.finish(2.55f);
    }

    void trimHedge(Repair& r) {
        trim(r, wildShoots, {.at = {505, 298}, .leaves = {509, 333}, .leavesZ = 11});
    }

    // ---- round the whale

    void changeFishingRod(Repair& r) {
        fitIn(r, fishingRod, "L99_Rod.png", fishingRod.position, {.size = .598f})
            .at(.6f).hop(20, .5f).at(1.2f).goHome();
        r.finish(2.05f);
    }

    void nailPlanksOn(Repair& r) { nailBenchPlanks(r, bench); }

    void weldRoofOn(Repair& r) {
        handOver(r, {228, 333}, covering(1.11f));
        r.on(roof).at(.35f).goHome(35, .5f, .35f).at(3).picture("L99_CRoof.png");
        weldWith(r, torch, weldingMachine, {.dark = "L99_WeldT1.png", .burning = "L99_WeldT2.png"});
    }

    void cleanBooth(Repair& r) {
        handOverTo(r, {&sprayBottle, &cloth});
        r.on(sprayBottle).at(.5f).moveTo({28, 295}, .35f).at(1.35f).moveTo({69, 300}, .35f).at(2.2f).leave();
        r.puff(.85f, "L31_SprayPar.plist", sprayBottle, {75, 78}, {.seconds = 1.35f, .scale = .45f, .z = -1});
        r.loop("L10_SpraySnd.mp3", .85f, 2.2f);

        Act& wiping = r.on(cloth).at(2.5f);
        auto wipeOff = [&](Sprite& chocolate, Vec2 from, Vec2 to) {
            const float begins = wiping.moveTo(from, .35f).seconds();
            wiping.times(2, toAndFro(to, from, .5f));
            r.loop("towel RUB.mp3", begins, begins + 2);
            r.on(chocolate).at(begins).fadeOut(2);
        };
        wipeOff(leftChocolate, {67, 343}, {65, 308});
        wipeOff(rightChocolate, {99, 346}, {103, 308});
        wiping.leave();
        r.finish(7.4f);
    }

    // From below the tear to above it, stitch by stitch.
    void sewUpWhale(Repair& r) {
        stitchUp(r, needle, 85, {{{369, 275}, {381, 329}}, {{357, 290}, {368, 344}}, {{344, 305}, {356, 359}},
                                 {{331, 320}, {343, 374}}, {{319, 335}, {330, 389}}});
        crossFade(r, {&tear}, {&stitches}, 1.7f, .2f);
        r.on(stitches).at(2.55f).frames("L88_Stitch%d.png", 3, 6, .85f);
        r.on(stitches).at(5.1f).fadeOut(.5f);
        r.finish(6);
    }
};

static const LevelEntry entry(99, L99_FunFair::createScene);
