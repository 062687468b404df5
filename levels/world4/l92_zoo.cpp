// Level 92: a zoo in cherry blossom. From the street into the yard of giraffe and gorilla, and to the garden, where a
// snake is loose.
#include "levels/common/level.h"
#include "levels/common/routines.h"

// Shows a street during the intro, then breaks and repairs a yard and a garden. Part of the
// trouble is there from the start, such as the hungry gorilla, which damage() does not touch; the
// rest is faded in, dropped or tipped over by it. Not every repair restores the first state: the
// rock, the tree and the snake leave for good. Several repairs hand the tool over to sprites in
// the room, which then act in parallel chains matched by their times.
class L92_Zoo : public LevelOf<L92_Zoo> {
public:
    L92_Zoo() : LevelOf({.number = 92, .intro = IntroOfViews}) {
        // The views list the entries that have a method, counted without the others: drillRockAway
        // is 2 and washGiraffe 3, both in the yard. hand(12) below counts differently, by the
        // place in the whole panel.
        SetBottomPanel({
            {"L92_Tool1.png", {{169, 428}}, &This::refillFlowerPot, {.broken = {&flowerPot, &plant, spiltSoil}}},
            {"Leftover_Kite.png"},
            {"L92_Tool2.png", {{819, 243}, 2.8f}, &This::drillRockAway, {.broken = {&rock}}},
            {"L13_PanelTool12.png", {{80, 504}, 2.8f}, &This::washGiraffe, {.scale = .65f, .broken = {&giraffe}}},
            {"Leftover_Mitten.png"},
            {"L58_Tool5.png", {{327, 332}}, &This::nailPlanksOn,
             {.broken = {&bench.seat, &bench.backPlank, &bench.middlePlank}}},
            {"L92_Tool5.png", {{478, 315}, 3.5f}, &This::giveGorillaBananas, {.broken = {&gorilla}}},
            {"L92_Tool6.png", {{877, 538}, {5, 3.5f}}, &This::feedSnake,
             {.scale = .7f, .turn = 60, .broken = {&snake, &bowl}}},
            {"Leftover_Drum.png"},
            {"L29_Tool7.png", {{796, 451}, 3}, &This::sweepLeavesUp, {.broken = {&leaves}}},
            {"Leftover_Crown.png"},
            {"L92_Tool8.png", {{455, 502}}, &This::shovelSandAway, {.scale = .8f, .turn = -30, .broken = {&sandHeap}}},
            {"Leftover_Rocket.png"},
            {"L92_Tool9.png", {{450, 517}}, &This::brushTable, {.broken = {&crumbs}}},
            {"L70_Tool9.png", {{759, 298}, {5, 3.5f}}, &This::towTreeAway, {.broken = {&tree, &hole}}},
        });
    }

private:
    Layer& street = view("L92_BG1.jpg");
    Sprite& redCar = sprite(street, "L92_Car1.png", {-28, 451});
    Sprite& van = sprite(street, "L92_Car2.png", {-326, 616});
    Sprite& yellowCar = sprite(street, "L92_Car3.png", {612, -76});

    Layer& yard = view("L92_BG2.jpg", {2, 3, 5, 7, 8});
    Sprite& giraffe = sprite(yard, "L92_Giraffe.png", {87, 510}, {.scale = .4f});
    const Sprites mud = sprites(yard, "L92_GDirt.png",
                                {{57, 493}, {68, 505}, {85, 492}, {96, 504}, {104, 517}}, {.opacity = 0});
    const Sprites foam = sprites(yard, "L56_SBubbles.png",
                                 {{50, 508}, {51, 493}, {69, 511}, {68, 494}, {86, 512}, {85, 495}, {104, 519},
                                  {104, 497}, {115, 506}}, {.scale = 0, .opacity = 0});
    Sprite& gorilla = sprite(yard, "L92_Gorilla1.png", {447, 327});
    Sprite& sandHeap = sprite(yard, "L92_Sand.png", {453, 494}, {.opacity = 0});
    Sprite& sandBarrow = sprite(yard, "L92_SCart0.png", {540, 546}, {.opacity = 0});
    // Hangs on the tool itself and so moves with it. 12 is the place of the sand shovel in the
    // panel, entries without a method included; it must follow if the panel is reordered.
    Sprite& sandOnShovel = sprite(hand(12), "L92_Sand.png", {31, 37}, {.scale = .45f, .visible = false});
    Sprite& leaves = sprite(yard, "L29_LeafDust.png", {791, 444}, {.opacity = 0});
    Sprite& rubble = sprite(yard, "L92_Stone2.png", {817, 224}, {.opacity = 0});
    Sprite& rock = sprite(yard, "L92_Stone1.png", {815, 227}, {.opacity = 0});
    Sprite& jackhammer = sprite(yard, "L92_DrillT.png", {793, 301}, {.opacity = 0});
    Sprite& chisel = sprite(yard, "L92_DrillM.png", {786, 284}, {.scale = {.9f, 1}, .opacity = 0});

    Layer& garden = view("L92_BG3.jpg", {1, 4, 6, 9, 10});
    Sprite& crumbs = sprite(garden, "L92_Crumbs.png", {459, 524}, {.opacity = 0});
    Sprite& handBrush = sprite(garden, "L92_HTool.png", crumbs.position, {.scale = .6f, .opacity = 0});
    Sprite& flowerPot = sprite(garden, "L58_Pot0.png", {186, 423}, {.mirrored = true});
    Sprite* const spiltSoil[2]{
        &sprite(garden, "L58_PotClay.png", {122, 384}, {.scale = 1.3f, .opacity = 0}),
        &sprite(garden, "L58_PotClay.png", {236, 374}, {.opacity = 0}),
    };
    const Bench bench{*this, garden, {331, 339}};
    Sprite& plant = sprite(garden, "L58_PTree.png", {182, 470});
    Sprite& soilBarrow = sprite(garden, "L92_Soil3.png", {75, 420}, {.scale = .8f, .opacity = 0, .mirrored = true});
    // The tool of this repair becomes the barrow, so the shovel is a sprite of its own. It carries
    // soilOnShovel as a child, at the same spot where the sand lies on the other shovel.
    Sprite& shovel = sprite(garden, "L92_Tool8.png", soilBarrow.position, {.scale = .8f, .opacity = 0, .turn = -30});
    Sprite& soilOnShovel = sprite(shovel, "L58_PotClay.png", {31, 37}, {.scale = 1.3f, .visible = false});
    // The bowl is a child of the snake: it creeps along with it and, through fadesChildren,
    // appears with it.
    Sprite& snake = sprite(garden, "L92_Snake1.png", {915, 532}, {.scale = .65f, .opacity = 0, .fadesChildren = true});
    Sprite& bowl = sprite(snake, "L92_Bowl1.png", {6, 20}, {.z = -1});
    Sprite& lorry = sprite(garden, "L92_Tractor.png", {913, 352}, {.opacity = 0});
    Sprite& hole = sprite(garden, "L92_THole.png", {664, 343}, {.opacity = 0});
    // The turn of -112 is the upright position; damage() brings it to 0, which lays the tree down.
    // The anchor is near a corner of the picture, and the tree tips over about that point.
    Sprite& tree = sprite(garden, "L92_Tree.png", {672, 351}, {.scale = 1.2f, .turn = -112, .anchor = {.013f, .87f}});
    Sprite& lorrysCab = sprite(garden, "L70_Crane3.png", lorry.position, {.opacity = 0}); // before the loaded tree

    const Act wriggling = Act().frames("L92_Snake%d.png", 1, 5, .15f);
    // Ten wriggles of five pictures at .15 last 7.5, just as long as the way. Change one and the
    // other must follow.
    Act creep(Vec2 way) const { return Act().moveBy(way, 7.5f).also().times(10, wriggling); }

    void intro(Story& s) override {
        s.on(redCar).driveOff({320, -192});
        s.on(van).at(.75f).driveOff({320, -192});
        s.on(yellowCar).at(1).driveOff({-533, 320});
    }

    void damage(Story& s) override {
        s.all(mud, Act().at(.85f).fadeIn(.35f));
        s.all({&sandHeap, &leaves, &crumbs}, Act().at(.85f).fadeIn(.35f));

        breakBench(s, bench, .85f);
        s.on(tree).at(.8f).turnTo(0, .65f);
        s.on(hole).at(.95f).fadeIn(.2f);
        s.all(spiltSoil, Act().at(.85f).fadeIn(.35f));
        s.on(flowerPot).at(.85f).frames("L58_Pot%d.png", 0, 3, .15f);
        s.on(plant).at(.85f).moveTo({193, 461}, .5f).also().turnTo(15, .5f);
        // Lifted by 150 in no time while still invisible, then shown and dropped by the same 150,
        // so it lands where it was declared.
        s.on(rock).at(.85f).moveBy({0, 150}, 0).fadeIn(0).moveBy({0, -150}, .5f, bounceOut);
        s.on(snake).at(.85f).fadeIn(.35f);
        // The two ways cancel out, (-100, -60) and (100, 60), so the endless round does not drift.
        // Turning in between makes the snake face the way it goes.
        s.on(snake).forever(creep({-100, -60}).turnTo(180, .35f).then(creep({100, 60})).turnTo(0, .35f));
    }

    // ---- the yard

    void drillRockAway(Repair& r) {
        handOverTo(r, {&jackhammer, &chisel});
        r.all({&jackhammer, &chisel}, Act().at(3.85f).leave());
        // Only the jackhammer shakes; the chisel stays still in the rock. The rock gives way to
        // rubble from 3, before the two leave at 3.85.
        r.on(jackhammer).at(.5f).times(15, toAndFro({0, -2}, .1f));
        r.loop("IH15_DrillLong.mp3", .5f, 3.5f);
        crossFade(r, {&rock}, {&rubble}, 3, .35f);
        r.on(rubble).at(3.85f).fadeOut(.25f);
        r.finish(4.05f);
    }

    void washGiraffe(Repair& r) {
        scrub(r, r.tool(), {}, {.from = {47, 504}, .to = {111, 505}, .times = 5, .sound = "sponge rub.mp3",
                                .leave = {20, -10}});
        // Grown by 1.7 and thick until 2.7, the foam then fades for 2.5, at the same time as the
        // mud, which thus vanishes underneath it.
        r.all(foam, Act().at(.7f).fadeIn(1).also().scaleTo(.65f, 1).wait(1).fadeOut(2.5f).park());
        r.all(mud, Act().at(2.7f).fadeOut(2.5f));
        r.finish(5.9f);
    }

    // From its hand into its mouth.
    void giveGorillaBananas(Repair& r) {
        // Lands at .5, when the gorilla changes its picture to take the bananas, rests there until
        // 1.7 and shrinks on the way to the mouth.
        r.tool().jumpTo({517, 292}, 35, .5f).also().scaleTo(.5f, .5f)
            .at(1.7f).moveTo({432, 350}, .5f).also().scaleTo(.3f, .5f).leave();
        r.on(gorilla).at(.5f).picture("L92_Gorilla2.png");
        r.finish(2.5f);
    }

    void sweepLeavesUp(Repair& r) { sweepLeaves(r, leaves); }

    void shovelSandAway(Repair& r) {
        Act& shovelling = r.tool();
        // One load per call, since the place changes: the first three are taken at x 483, the
        // last, with top 495, at 466. A load takes 1.7, the spacing of the heap's shrinking at
        // .85, 2.55, 4.25 and 5.95.
        for (float top : {506.f, 503.f, 500.f, 495.f})          // of the heap, which gets lower
            carryOver(r, shovelling, sandOnShovel,
                      {.atHeap = {top < 500 ? 466.f : 483.f, top}, .atHole = {538, 559}, .loads = 1});
        shovelling.leave(.25f);
        r.on(sandHeap).at(.85f).scaleTo(.8f, .15f).at(2.55f).scaleTo(.6f, .15f).at(4.25f).scaleTo(.3f, .15f)
            .at(5.95f).scaleTo(0, .15f);
        r.on(sandBarrow).at(.35f).fadeIn(.15f).at(1.45f).frames("L92_SCart%d.png", 1, 4, 1.7f);
        // A separate chain, because the four barrow pictures of 1.7 last until 8.25, longer than
        // the barrow stays.
        r.on(sandBarrow).at(7.05f).driveOff({500, 300});
        r.finish(7.05f);
    }

    // ---- the garden

    // Two loads of new soil, then what was spilt: in the last one the plant stands up again.
    void refillFlowerPot(Repair& r) {
        handOverTo(r, soilBarrow).at(1.35f).picture("L92_Soil2.png").at(3.05f).picture("L92_Soil1.png");
        r.on(soilBarrow).at(7.55f).driveOff({-400, 240});
        Act& shovelling = r.on(shovel).at(.35f).fadeIn(.15f);
        // Twice from the barrow, then from the right and the left spill. The loads are 1.7 apart,
        // picked up at 1.35, 3.05, 4.75 and 6.45: the first two change the barrow's picture, the
        // others remove a spill.
        for (Vec2 heap : {Vec2{105, 424}, {105, 424}, {254, 389}, {140, 399}})
            carryOver(r, shovelling, soilOnShovel, {.atHeap = heap, .atHole = {186, 446}, .loads = 1});
        shovelling.leave(.25f);
        r.on(*spiltSoil[1]).at(4.75f).fadeOut(.1f);
        r.on(*spiltSoil[0]).at(6.45f).fadeOut(.1f);
        // Follows .6 after each pick-up. The third load does not change the pot, so its picture
        // stands in the list twice to keep the rhythm; the fourth completes it at 7.05, as the
        // plant rises.
        r.on(flowerPot).at(1.95f)
            .frames({"L58_Pot2.png", "L58_Pot1.png", "L58_Pot1.png", "L58_Pot0.png"}, 1.7f);
        r.on(plant).at(7.05f).goHome(15, .35f, .35f);
        r.finish(7.55f);
    }

    void nailPlanksOn(Repair& r) { nailBenchPlanks(r, bench); }

    // It waits until its bowl is full, eats, and takes the rest home.
    void feedSnake(Repair& r) {
        // Taken from where the snake is at this moment, as it may have crept anywhere along its
        // way.
        const Vec2 overBowl = snake.position + Vec2{-110, 10};
        r.tool().moveTo(overBowl, .35f).also().turnBy(120, .35f).moveBy({20, -12}, .8f).turnBy(-120, .35f).leave();
        // Ends the endless creeping, which would otherwise pull against this, and turns the snake
        // back to 0, so that the bowl is on the side where the food is poured.
        r.on(snake).stopOthers().turnTo(0, .35f).at(1.2f).times(10, wriggling);
        r.on(bowl).at(.7f).sound("L33_CarromBreak.mp3").at(.85f).picture("L92_Bowl2.png");
        // In a chain of its own, since the wriggling from 1.2 lasts until 8.7 and has to go on
        // while the snake leaves.
        r.on(snake).at(3).turnTo(180, .35f).driveOff({170, 102});
        r.finish(3.35f);
    }

    void brushTable(Repair& r) {
        // The first short move goes half a stroke aside, so the strokes of (60, 36) swing evenly
        // about the middle of the crumbs. Together they take .35 + 4 * .5 = 2.35, the time in
        // which the crumbs fade.
        work(r, handOverTo(r, handBrush),
             {.doing = Act().moveBy({-30, -18}, .35f).times(2, toAndFro({60, 36}, .5f)), .sound = "dust rub.mp3",
              .leaving = 0});
        r.on(crumbs).at(.5f).fadeOut(2.35f);
        r.finish(2.85f);
    }

    // The tree hops onto the lorry's bed, behind the cab, and is driven off.
    void towTreeAway(Repair& r) {
        const Vec2 away{500, -300};
        handOver(r, {923, 388}, covering({-1.9f, 1.9f}, {.turn = 22}));     // turns round, to stand as the lorry does
        // Lorry, cab and tree get the same offset, start and duration, or the load would slip. The
        // cab appears only at 1, over the lorry and in front of the tree, which is hopping from
        // .75 on.
        r.on(lorry).at(.5f).fadeIn(.1f).at(1.7f).moveBy(away, 2).park();
        r.on(lorrysCab).at(1).fadeIn(.2f).at(1.7f).moveBy(away, 2).park();
        r.on(tree).at(.75f).fall({800, 422}, -8, 120).also().scaleTo(.85f, .5f).at(1.7f).moveBy(away, 2).park();
        r.on(hole).at(1.7f).fadeOut(.35f);
        r.finish(3);
    }
};

static const LevelEntry entry(92, L92_Zoo::createScene);
