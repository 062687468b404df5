// Level 89: the sloths' coffee shop. From the street to the counter, where the cake showcase falls over, and into the
// kitchen.
#include "levels/common/level.h"
#include "levels/common/routines.h"

// Sets up a street for the intro and two rooms, shop and kitchen, with five tools each. damage()
// swaps pictures, fades in stains and tips the showcase over; every tool's method then reverses
// its own part of that. Things that look quite different when broken are handled as two sprites,
// others by changing the picture of one. Longer repairs run several chains at once, for tool,
// helper, stain and sound, and are held together by equal times. cleanFridge() reads such times
// from its own chain, while the others have them written out.
class L89_CoffeeShop : public LevelOf<L89_CoffeeShop> {
public:
    L89_CoffeeShop() : LevelOf({.number = 89, .intro = IntroOfViews}) {
        // Counted without the leftovers, the showcase is tool 1, the milk 2 and the counter 3. The
        // shop lists 1, 3, 4, 7 and 10 and the kitchen the rest, so a new order here calls for new
        // lists there.
        SetBottomPanel({
            {"L11_BTool_7.png", {{150, 255}, {3.5f, 2.5f}}, &This::sweepUpShowcase,
             {.mirrored = true, .broken = {&fallenShowcase, crumbs}}},
            {"Leftover_Teddy.png"},
            {"L4_PanelTool5.png", {{329, 269}, {3.5f, 2}}, &This::mopUpMilk, {.broken = {&milk}}},
            {"L89_Tool3.png", {{603, 279}}, &This::wipeCounter,
             {.picture = "L8_PanelTool2.png", .scale = .75f, .broken = {&coffeeStain}}},
            {"Leftover_Trumpet.png"},
            {"L21_Tool9.png", {{950, 526}}, &This::changeBulb, {.broken = {&lamp}}},
            {"L79_Tool3.png", {{128, 432}}, &This::tapeOvenCable, {.broken = {&oven}}},
            {"L89_Tool6.png", {{812, 356}, {3, 2}}, &This::cleanFridge, {.broken = {&fridge}}},
            {"Leftover_Sock.png"},
            {"L89_Tool7.png", {{218, 508}}, &This::hangBoardUp, {.broken = {&board}}},
            {"Leftover_Kite.png"},
            {"L79_Tool8.png", {{301, 360}}, &This::glueGlass, {.broken = {&crack}}},
            {"Leftover_Dinosaur.png"},
            {"L89_Tool9.png", {{197, 550}}, &This::polishHood,
             {.picture = "L30_BTool_3.png", .scale = .85f, .broken = {&lowerSoot, &upperSoot}}},
            {"L89_Tool10.png", {{370, 524}}, &This::screwCoffeeMachineTight,
             {.scale = .8f, .anchor = {.97f, .014f}, .broken = {&coffeeMachine}}},
        });
    }

private:
    Layer& street = view("L89_BG1.jpg");
    Sprite& orangeCar = sprite(street, "L89_Car1.png", {652, 125}, {.scale = .75f});
    Sprite& greenCar = sprite(street, "L89_Car2.png", {-24, 217}, {.scale = .7f});

    Layer& shop = view("L89_BG2.jpg", {1, 3, 4, 7, 10});
    Sprite& dustpan = sprite(shop, "L11_DustPan1.png", {131, 295}, {.scale = .7f, .opacity = 0, .mirrored = true});
    Sprite& showcase = sprite(shop, "L89_Showcase1.png", {77, 319}, {.scale = .9f});
    // Five places give five pieces, numbered through the file name. sweepUpShowcase() has a time
    // for each of them in the same order.
    const Sprites crumbs = sprites(shop, "L89_Dust%d.png",
                                   {{206, 243}, {158, 281}, {178, 281}, {136, 283}, {183, 234}}, {.opacity = 0});
    Sprite& brush = sprite(shop, "L11_DustPan2.png", {229, 244}, {.scale = .7f, .opacity = 0, .mirrored = true});
    Sprite& fallenShowcase = sprite(shop, "L89_Showcase2.png", {127, 239}, {.scale = .9f, .opacity = 0});
    Sprite& lamp = sprite(shop, "L89_Light1.png", {945, 532});
    Sprite& coffeeStain = sprite(shop, "L89_Dirt.png", {608, 277}, {.scale = .9f, .opacity = 0});
    Sprite& coffeeMachine = sprite(shop, "L89_CMachine1.png", {374, 524});
    Particles& smoke = particles(shop, "L31_SmokePar.plist", {380, 536}, {.scale = .65f, .startsWithRoom = true});
    Sprite& board = sprite(shop, "L89_Board1.png", {188, 514}, {.anchor = {.19f, .56f}});   // hangs on its left hook

    Layer& kitchen = view("L89_BG3.jpg", {2, 5, 6, 8, 9});
    Sprite& milk = sprite(kitchen, "L89_KDust.png", {329, 260}, {.scale = .9f, .opacity = 0});
    Sprite& mop = sprite(kitchen, "L4_UseTool5.png", {413, 364}, {.scale = .85f, .opacity = 0});
    Sprite& oven = sprite(kitchen, "L89_Oven1.png", {86, 392});
    Particles& sparks = particles(kitchen, "L5_SparkPar.plist", {126, 439}, {.scale = .65f, .startsWithRoom = true});
    Sprite& lowerSoot = sprite(kitchen, "L89_EDirt1.png", {210, 561}, {.scale = .85f, .opacity = 0});
    Sprite& upperSoot = sprite(kitchen, "L89_EDirt2.png", {210, 561}, {.scale = .85f, .opacity = 0});
    Sprite& fridge = sprite(kitchen, "L89_Fridge1.png", {874, 389});
    Sprite& sprayBottle = sprite(kitchen, "L78_Spray.png", {800, 264}, {.opacity = 0});
    Sprite& cloth = sprite(kitchen, "L30_BTool_7.png", {841, 341}, {.scale = .8f, .opacity = 0});
    Sprite& crack = sprite(kitchen, "L89_MCrack.png", {302, 352}, {.opacity = 0});

    // Both turn off at the crossing.
    void intro(Story& s) override {
        // The orange car drives up to {232, 377}, turns and goes on to {387, 470}, getting smaller
        // on the way. The green one comes in from beyond the left edge.
        s.on(orangeCar).at(.3f).moveBy({-420, 252}, 1.5f).then(turnRound())
            .moveBy({155, 93}, 1).also().scaleTo(.65f, 1);
        s.on(greenCar).moveBy({250, 150}, 1).then(turnRound()).driveOff({-233, 140});
    }

    void damage(Story& s) override {
        // The standing showcase falls to the place of the lying one and fades out there, while the
        // lying one fades in at 1.15. The two exchange within a tenth of a second.
        s.on(showcase).at(.65f).fall(fallenShowcase.position, 120, 0).fadeOut(.1f);
        s.on(fallenShowcase).at(1.15f).fadeIn(.1f);
        // In a nested Act the time counts from that Act's own start: the crumbs begin to show at
        // 1.15 + .15 = 1.3 and are fully there at 1.5, when the hop ends.
        s.all(crumbs, Act().at(1.15f).hop(20, .35f).also().then(Act().at(.15f).fadeIn(.2f)));
        s.on(lamp).at(.85f).picture("L89_Light2.png");
        s.on(coffeeMachine).at(.85f).picture("L89_CMachine2.png");
        s.on(board).at(.85f).picture("L89_Board2.png").turnTo(18, .5f);

        s.on(fridge).at(.85f).picture("L89_Fridge2.png");
        s.on(oven).at(.85f).picture("L89_Oven2.png");
        s.on(sparks).at(.85f).startEmitting().at(3).stopEmitting();     // until the kitchen has to wait
        s.all({&coffeeStain, &milk, &lowerSoot, &upperSoot, &crack}, Act().at(.85f).fadeIn(.35f));
    }

    // ---- the shop

    // The showcase is carried out of the way; then the brush takes along what it comes by, and a new showcase hops in.
    void sweepUpShowcase(Repair& r) {
        // Shared by dustpan, brush and crumbs: with the same start, way and duration they leave as
        // one heap.
        const Act carryOff = Act().at(3).moveBy({-400, -120}, 1).park();
        // When the brush comes by each crumb, in the order of crumbs: the ones further right are
        // met sooner. The brush itself arrives at 1.85 + .8 = 2.65.
        const float reached[5]{1.95f, 2.45f, 2.35f, 2.45f, 1.95f}, inDustpan = 2.65f;
        handOverTo(r, {&dustpan, &brush});
        // Lifted by .85 and gone at 1.85, exactly when the brush starts to sweep the floor where
        // it lay.
        r.on(fallenShowcase).at(.5f).moveBy({0, 50}, .35f).moveBy({-350, 0}, 1).park();
        r.on(brush).at(1.85f).moveTo({146, 286}, .8f);
        // Whatever its start, a crumb arrives at 2.65: the first takes .7 seconds from 1.95, the
        // second .2 from 2.45.
        for (int i = 0; i < 5; ++i) r.on(*crumbs[i]).at(reached[i]).moveTo({142, 288}, inDustpan - reached[i]);
        r.all({&dustpan, &brush}, carryOff);
        r.all(crumbs, carryOff);
        // The same sprite that fell is put beyond the left edge, upright and visible again, and
        // comes home between 3 and 4 as the crumbs go out.
        r.on(showcase).place({-300, 319}).turnTo(0, .1f).fadeIn(.1f).at(3).goHome(50, 1);
        r.finish(4);
    }

    void wipeCounter(Repair& r) {
        // The sponge itself does the scrubbing here. The end at 4.05 belongs to three strokes
        // after an arrival of .5; other values need another finish().
        scrub(r, r.tool(), {&coffeeStain}, {.from = {660, 275}, .to = {562, 298}, .times = 3,
                                            .sound = "sponge rub.mp3", .leave = {-20, 20},
                                            .foam = "L2_SoapPar.plist", .arriving = .5f});
        r.finish(4.05f);
    }

    void changeBulb(Repair& r) {
        handOver(r, {945, 533}, {.seconds = .35f, .turn = 180});        // its glass down
        r.on(lamp).at(.35f).picture("L89_Light1.png");
        r.finish(.6f);
    }

    // The new hook meets the board at the hole in the wall.
    void hangBoardUp(Repair& r) {
        handOver(r, {267, 568}, {.seconds = .35f, .fade = .1f, .size = .55f});
        // The board is level at .35, when the hook arrives, and its little hop ends at .7 together
        // with the repair.
        r.on(board).turnTo(0, .35f).picture("L89_Board1.png").hop(10, .35f);
        r.finish(.7f);
    }

    void screwCoffeeMachineTight(Repair& r) {
        r.on(smoke).stopEmitting();
        // The middle picture lasts as long as the screwing: .35 for the way and two turns of .35 +
        // .65 make 2.35.
        r.on(coffeeMachine).picture("L89_CMachine3.png").at(2.35f).picture("L89_CMachine1.png");
        // The tool's anchor is almost in a corner of its picture, so that corner goes to the given
        // place and stays there while the handle rocks.
        work(r, r.tool().moveTo({385, 530}, .35f),
             {.doing = Act().times(2, Act().turnTo(5, .35f).turnTo(-5, .65f)), .sound = "Screw.mp3",
              .leave = {-20, 12}});
        r.finish(2.9f);
    }

    // ---- the kitchen

    void mopUpMilk(Repair& r) {
        // The mop takes over from the tool, so scrub() gets the chain that handOverTo() returns
        // instead of the tool's.
        scrub(r, handOverTo(r, mop), {&milk}, {.from = {388, 318}, .to = {328, 285}, .times = 3, .seconds = .475f,
                                               .sound = "sponge rub.mp3", .leave = {-20, -10}, .fading = 3});
        r.finish(4.25f);
    }

    void tapeOvenCable(Repair& r) {
        // The tape runs from left to right over the place of the sparks, whose x of 126 lies
        // between 110 and 148.
        slideAlong(r, oven, "L89_Oven3.png", {&sparks},
                   {.from = {110, 445}, .to = {148, 462}, .leave = {30, -20}, .scale = .7f});
        r.on(oven).at(1.5f).picture("L89_Oven4.png");
    }

    // The bottle sprays down the door and up again; then the cloth wipes off the handprints, row by row from below.
    void cleanFridge(Repair& r) {
        takeSprayBottle(r, sprayBottle, 1.07f).moveTo({911, 379}, .25f).at(1.35f).moveTo({911, 315}, .35f)
            .at(2.05f).moveTo({911, 379}, .35f).at(2.75f).leave();
        // The spray is fixed to the bottle and follows it down and up. It starts at .85 and lasts
        // 1.9 seconds, until 2.75, when its sound ends and the bottle leaves.
        r.puff(.85f, "L31_SprayPar.plist", sprayBottle, {4, 78}, {.seconds = 1.9f, .turn = 180, .z = -1});
        r.loop("L10_SpraySnd.mp3", .85f, 2.75f);

        // One row of handprints: the cloth goes to the right end, wipes to the left and back the
        // given number of times, and then the fridge shows the picture with this row gone.
        struct Row {
            Vec2 right, left;
            int times;
            std::string wiped;
        };
        const Row rows[4]{
            {{840, 319}, {800, 302}, 2, "L89_Fridge3.png"},
            {{839, 358}, {800, 340}, 2, "L89_Fridge4.png"},
            {{839, 400}, {801, 383}, 3, "L89_Fridge5.png"},
            {{840, 431}, {800, 417}, 2, "L89_Fridge6.png"},
        };
        Act& wiping = r.on(cloth).at(2.85f).fadeIn(.15f);
        for (const Row& row : rows) {
            // seconds() tells how long the chain is so far, so sound and picture follow the wiping
            // by themselves. The first row is wiped from 2.85 + .15 + .35 = 3.35 to 5.35, two
            // strokes of a second each; the last one ends at 13.4.
            float from = wiping.moveTo(row.right, .35f).seconds();
            float to = wiping.times(row.times, toAndFro(row.left, row.right, .5f)).seconds();
            r.loop("sponge rub.mp3", from, to);
            r.on(fridge).at(to).picture(row.wiped);
        }
        wiping.leave({-30, 20});
        // These last two times are fixed, unlike those in the loop. A change to the rows or their
        // strokes has to be carried over to them.
        r.on(fridge).at(13.75f).picture("L89_Fridge1.png");
        r.finish(13.95f);
    }

    void glueGlass(Repair& r) {
        handOver(r, r.spot + Vec2{0, 30}, {.seconds = .35f, .turn = 180});        // its nozzle down
        // The crack closes between .35 and .7, as soon as the glue has arrived.
        r.on(crack).at(.35f).fadeOut(.35f);
        r.finish(1.2f);
    }

    // Along the hood's front, then up and down its duct.
    void polishHood(Repair& r) {
        // The three moves add up to zero, so the cloth can repeat them without wandering off. One
        // round takes .55 seconds.
        const Act upAndDown = Act().moveBy({0, -10}, .15f).moveBy({0, 20}, .25f).moveBy({0, -10}, .15f);
        // The front is done at .35 + 2 = 2.35, the duct is reached at 2.7, and four rounds of .55
        // end at 4.9. Both sound loops use these times, and each layer of soot starts to fade as
        // its part begins.
        r.tool().moveTo({196, 525}, .35f).also().turnTo(-60, .35f).times(2, toAndFro({250, 543}, {196, 525}, .5f))
            .moveTo({212, 586}, .35f).also().turnTo(0, .35f).times(4, upAndDown).leave({20, -30});
        r.on(lowerSoot).at(.35f).fadeOut(2);
        r.on(upperSoot).at(2.7f).fadeOut(2);
        r.loop("dust rub.mp3", .35f, 2.35f);
        r.loop("dust rub.mp3", 2.7f, 4.9f);
        r.finish(5.45f);
    }
};

// Makes the level known by number; the same number stands in the constructor and has to stay equal
// to it.
static const LevelEntry entry(89, L89_CoffeeShop::createScene);
