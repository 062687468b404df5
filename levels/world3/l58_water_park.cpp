// Level 58: a water park. The quake breaks the long slide and the pool, which runs dry, and what people sit on.
#include "levels/common/level.h"
#include "levels/common/routines.h"

// Keeps loose pieces, such as the locker doors and the slide's lengths, in the scene at opacity 0
// until damage() reveals them and changes the pictures they came from. The tools set up in the
// constructor lead to repair methods, which bring pieces home, park or fade them and put the whole
// picture back. A repair picks up the place, scale and endless motion that damage() left, so the
// two are edited as a pair. Longer jobs go through helpers such as pourOut(), carryOver() and
// weldWith(), and the times written beside those calls have to fit them.
class L58_WaterPark : public LevelOf<L58_WaterPark> {
public:
    L58_WaterPark() : LevelOf({.number = 58, .intro = {.tray = 2}}) {
        SetBottomPanel({
            {"Leftover_Whistle.png"},
            {"L58_Tool1.png", {{971, 484}}, &This::changeChair, {.broken = {&chair}}},
            {"L58_Tool2.png", {{759, 323}}, &This::sewUpLounge, {.broken = {&tear}}},
            {"Leftover_Sock.png"},
            {"L58_Tool3.png", {{180, 322}, {2.5f, 2}}, &This::screwLockerDoorsOn,
             {.scale = .5f, .anchor = {.06f, .87f}, .broken = {&upperDoor, &lowerDoor, &locker}}},
            {"Leftover_SnowGlobe.png"},
            {"L58_Tool4.png", {{943, 290}}, &This::glueSign, {.scale = .5f, .broken = {&sign}}},
            {"L32_Tool4.png"},
            {"L58_Tool5.png", {{122, 233}, {2.5f, 2}}, &This::nailPlanksOn,
             {.scale = .7f, .broken = {&bench.middlePlank, &bench.backPlank, &bench.seat}}},
            {"L58_Tool6.png", {{286, 239}}, &This::refillPot, {.scale = .75f, .broken = {&pot, &tree}}},
            {"L58_Tool7.png", {{549, 486}}, &This::joinSlide,
             {.scale = .45f, .broken = {&looseLength, &lastLength, &slide}}},
            {"L58_Tool8.png", {{197, 466}}, &This::weldLamp, {.scale = .8f, .broken = {&tornMetal, &lamp, &lampFoot}}},
            {"L58_Tool9.png", {{810, 439}}, &This::cementPool, {.scale = .8f, .broken = {&poolCrack, &pool}}},
            {"Leftover_Robot.png"},
            {"L58_Tool10.png", {{515, 313}}, &This::netLeaves, {.broken = leaves}},
        });
    }

private:
    Sprite& background = sprite("L58_BG.jpg", middle());
    Sprite& chair = sprite("L58_ChairF.png", {979, 486});
    Sprite& tear = sprite("L58_UCrack.png", {762, 326}, {.opacity = 0});
    Sprite& stitches = sprite("L58_SofaS0.png", {762, 326}, {.turn = 68});
    Sprite& needle = sprite("L21_Needle.png", {762, 326}, {.scale = .5f, .opacity = 0, .turn = 150});
    Sprite& beachBall = sprite("L58_ChairP.png", {979, 443});
    Sprite& pool = sprite("L58_Pool.png", {780, 464});
    Sprite& poolCrack = sprite("L58_PoolC.png", {771, 448}, {.scale = .6f, .opacity = 0});
    Sprite& cementInCrack = sprite("L58_CrCement.png", {771, 448}, {.scale = 0});
    Sprite& poolWater = sprite("L58_PoolW.png", {780, 466});
    Sprite& poolLadder = sprite("L58_PoolP.png", {694, 524});
    Sprite& cementHeap = sprite("L58_Cement1.png", {824, 387}, {.scale = 0});
    Sprite& cementSack = sprite("L58_CementB.png", {772, 372}, {.scale = .6f, .opacity = 0, .turn = -45});
    Sprite& trowel = sprite("L58_CementT.png", {853, 404}, {.scale = .6f, .opacity = 0, .fadesChildren = true});
    // A child of the trowel, so its place is relative to it and it travels along. The trowel must
    // be declared first, as must handShovel for its soil.
    Sprite& cementOnTrowel = sprite(trowel, "L58_Cement2.png", {36, 32}, {.scale = .5f, .visible = false});
    Sprite& dustbin = sprite("L58_Dustbin.png", {612, 236}, {.scale = .8f, .opacity = 0});
    // These are made one by one because the pictures differ, while the sprites() calls here take
    // one picture for several places.
    Sprite* const leaves[3]{
        &sprite("L58_Dust1.png", {487, 320}, {.opacity = 0}),
        &sprite("L58_Dust2.png", {499, 290}, {.opacity = 0}),
        &sprite("L58_Dust2.png", {526, 316}, {.opacity = 0}),
    };
    Sprite& net = sprite("L58_DustNet1.png", {552, 313}, {.opacity = 0});
    Sprite& slide = sprite("L58_SSlide0.png", {410, 569});
    Sprite& looseLength = sprite("L58_SSlideP.png", {515, 520}, {.opacity = 0});
    Sprite& lastLength = sprite("L58_SSlideJ.png", {601, 474}, {.opacity = 0});
    Sprite& slideTower = sprite("L58_Slide.png", {276, 473});
    Sprite& lampFoot = sprite("L58_PoleB.png", {185, 439});
    Sprite& lamp = sprite("L58_PoleT.png", {185, 465}, {.anchor = {.5f, 0}});
    // Reads lamp.position during initialisation, so lamp has to be declared above it.
    Sprite& tornMetal = sprite("L58_PoleC.png", lamp.position, {.opacity = 0});
    Sprite& torch = sprite("L58_WeldT1.png", {171, 435}, {.scale = .9f, .opacity = 0, .turn = -25});
    Sprite& weldingMachine = sprite("L58_WeldM.png", {140, 404}, {.scale = .8f, .opacity = 0});
    Sprite& locker = sprite("L58_Locker1.png", {177, 327});
    // Both turn about their hinges; mirrored by their scale, they are shut.
    Sprite& upperDoor = sprite("L58_LockerD1.png", {145, 353}, {.scale = {-1, 1}, .opacity = 0, .anchor = {1, .5f}});
    Sprite& lowerDoor = sprite("L58_LockerD2.png", {144, 310}, {.scale = {-1, 1}, .opacity = 0, .anchor = {1, .5f}});
    // The bench is given the level while its members are still being initialised; the sprites
    // declared below this line do not exist yet at that point.
    const Bench bench{*this, {129, 237}, {.scale = .8f}};
    const Sprites spiltSoil = sprites("L58_PotClay.png",
                                      {{329, 242}, {346, 228}, {250, 256}, {221, 245}}, {.opacity = 0});
    Sprite& pot = sprite("L58_Pot0.png", {287, 230});
    Sprite& tree = sprite("L58_PTree.png", {291, 235}, {.anchor = {.45f, .02f}});
    Sprite& soilHeap = sprite("L58_Clay1.png", {226, 210}, {.scale = 0});
    Sprite& soilSack = sprite("L58_ClayBag.png", {186, 223}, {.scale = .6f, .opacity = 0, .turn = -45});
    Sprite& handShovel = sprite("L58_ClayT.png", {252, 222}, {.scale = .85f, .opacity = 0, .fadesChildren = true});
    Sprite& soilOnShovel = sprite(handShovel, "L58_Clay1.png", {27, 25}, {.scale = .4f, .visible = false});
    Sprite& sign = sprite("L58_Board0.png", {943, 371}, {.scale = 1.2f, .anchor = {.6f, 1}});

    void damage(Story& s) override {
        s.on(chair).at(.75f).picture("L58_ChairB.png");
        s.on(tear).at(.75f).fadeIn(.75f);
        s.on(sign).at(.75f).picture("L58_Board2.png").fall({938, 350}, -6, 0);
        s.all(leaves, Act().at(.5f).fadeIn(.5f));

        s.on(poolCrack).at(.5f).fadeIn(.25f);
        s.on(poolWater).at(.5f).moveBy({0, -10}, .75f).also().scaleTo({1, .83f}, .75f).also().fadeOut(.75f);
        s.on(slide).at(.5f).picture("L58_SSlide1.png");
        s.on(looseLength).at(.5f).fadeIn(0).at(.55f).fall({443, 453}, -45, 0, .75f, .75f)
            .also().scaleTo({.7f, 1}, .75f);
        s.on(lastLength).at(.5f).fadeIn(0).hopInto({660, 440}, {.sound = ""});

        s.on(lamp).at(.5f).turnTo(-30, .75f);
        s.on(tornMetal).at(.5f).fadeIn(.25f);

        s.on(locker).at(.6f).picture("L58_Locker2.png");
        // Going from a scale of -1 to 1 opens both doors by .6 + .6 = 1.2. At that moment the
        // upper one falls and the lower one begins an endless sway, which screwLockerDoorsOn() has
        // to stop.
        s.all({&upperDoor, &lowerDoor}, Act().at(.6f).fadeIn(0).scaleTo(1, .6f));
        s.on(upperDoor).at(1.2f).fall({254, 318}, -45, 0, .3f, .3f);
        s.on(lowerDoor).at(1.2f).forever(Act().turnTo(-5, .75f).turnTo(0, .75f));

        breakBench(s, bench, .75f);

        s.on(pot).at(.5f).frames("L58_Pot%d.png", 1, 3, .125f);
        s.all(spiltSoil, Act().at(.5f).fadeIn(.5f));
        s.on(tree).at(.5f).moveTo({289, 231}, .5f);
        // A second act for the tree, so that it turns while the one above moves it. The sway takes
        // .12 + .26 + .12 = .5, as long as the move, and then the tree tips over to 30.
        s.on(tree).at(.5f).turnTo(5, .12f).turnTo(-5, .26f).turnTo(0, .12f).turnTo(30, .5f);
    }

    void changeChair(Repair& r) {
        fitIn(r, chair, "L58_ChairF.png", chair.position, {.size = .71f}).at(.6f).hop(10, .5f);
        r.finish(1.35f);
    }

    void sewUpLounge(Repair& r) {
        Act& sewing = handOverTo(r, needle);
        // The needle crosses from side to side through 21 places at .25 a move, so two moves make
        // one stitch of .5, in step with the sounds and pictures below. Vec2 on the first place
        // gives the list its type, which the bare pairs could not do.
        for (Vec2 place : {Vec2{729, 290}, {762, 298}, {734, 297}, {764, 303}, {731, 302}, {768, 311}, {735, 308},
                           {767, 318}, {733, 313}, {768, 325}, {733, 322}, {760, 329}, {734, 330}, {769, 339},
                           {739, 338}, {770, 346}, {736, 344}, {767, 353}, {735, 350}, {771, 359}, {734, 358}})
            sewing.moveTo(place, .25f);
        sewing.park();
        for (int stitch = 0; stitch < 10; ++stitch) r.at(.85f + .5f * stitch).sound("L21_Stitch.mp3");
        // Ten pictures at .5 bring up the last at .85 + 9 * .5 = 5.35, together with the tenth
        // sound and the fading of the tear. The stitches themselves are gone by 6.35, before the
        // finish.
        r.on(stitches).at(.85f).frames("L21_SofaS%d.png", 1, 10, .5f).fadeOut(.5f);
        r.on(tear).at(5.35f).fadeOut(.25f);
        r.finish(6.6f);
    }

    // First the lower door, which still hangs there, then the one that fell off.
    void screwLockerDoorsOn(Repair& r) {
        const Act turning = Act().times(2, swing(-5, .2f));
        // The tool reaches the lower door at .1 + .75 = .85 and the upper at 4 + .5 = 4.5, where
        // the two sound loops start. Both loops last 1.6, the time for the turning, so a change to
        // it shifts the loop ends and the door times too.
        r.tool().at(.1f).moveTo({145, 324}, .75f).then(turning).moveTo({183, 296}, .35f)
            .at(4).moveTo({146, 363}, .5f).then(turning).moveTo({183, 296}, .35f).at(6.95f).leave(.25f);
        r.loop("Screw.mp3", .85f, 2.45f);
        r.loop("Screw.mp3", 4.5f, 6.1f);

        const Act shut = Act().scaleTo({-1, 1}, .5f).park();
        // The endless sway is stopped before the door is straightened. It shuts from 2.45 to 2.95
        // and is parked just as the locker changes picture; the upper door does the same from 6 to
        // 6.5.
        r.on(lowerDoor).stopOthers().turnTo(0, .25f).at(2.45f).then(shut);
        r.on(upperDoor).at(3).goHome().at(6).then(shut);
        r.on(locker).at(2.95f).picture("L58_Locker3.png").at(6).picture("L58_Locker4.png")
            .at(6.5f).picture("L58_Locker1.png");
        r.finish(7.2f);
    }

    void glueSign(Repair& r) {
        r.tool().moveTo({962, 262}, .35f).moveTo({938, 272}, .5f).leave(.25f);
        r.on(sign).at(.85f).picture("L58_Board0.png").at(1).goHome();
        r.finish(2);
    }

    // The second plank hops up once the first one is nailed down.
    void nailPlanksOn(Repair& r) {
        // A plank is allowed .5 to get home; then the seat's picture changes and the nails appear.
        // The first starts at .55, so its nails show at 1.05, and the hammer sets to work at 1.55.
        auto putOn = [&](Sprite& plank, const Several& nails, float at, const std::string& benchWithIt) {
            r.on(plank).at(at).sound("EntrySFX.mp3").goHome().park();
            r.on(bench.seat).at(at + .5f).picture(benchWithIt);
            r.all(nails, Act().at(at + .5f).fadeIn(0));
        };
        const Driving driving{.reach = bench.way({-35, 5}),
                              .blow = {.back = -20, .down = 20, .lifting = .25f, .striking = .25f, .returning = .25f},
                              .between = .5f};
        const Several first{bench.nails[0], bench.nails[1]}, second{bench.nails[2], bench.nails[3]};

        Act& hammer = handOverTo(r, bench.hammer, {.size = 1});
        putOn(bench.backPlank, first, .55f, "L58_Bench1.png");
        driveIn(r, hammer.at(1.55f), first, driving);
        putOn(bench.middlePlank, second, 4.05f, "L58_Bench0.png");
        driveIn(r, hammer.at(4.55f), second, driving);
        hammer.leave(Vec2{-30, -18});
        r.finish(7.6f);
    }

    void refillPot(Repair& r) {
        pourOut(r, soilSack, soilHeap, .6f);
        r.all(spiltSoil, Act().at(.6f).fadeOut(.2f));
        r.on(tree).at(2.2f).goHome(0, .35f, .35f);

        Act& shovel = r.on(handShovel).at(.5f).fadeIn(.1f).at(2.55f);
        carryOver(r, shovel, soilOnShovel, {.atHeap = {223, 225}, .atHole = {304, 244}, .digs = .6f});
        shovel.wait(.25f).leave();
        // Three loads are carried, 1.7 apart. The heap changes at 3.4 and 5.1 and goes at 6.8, and
        // the pot's pictures 2, 1 and 0 follow .6 later, at 4, 5.7 and 7.4. A new start or dig
        // time for the shovel would put all of these out of step.
        r.on(soilHeap).at(3.4f).picture("L58_Clay2.png").at(5.1f).picture("L58_Clay3.png").at(6.8f).park();
        r.on(pot).at(4).frames("L58_Pot%d.png", 2, 0, 1.7f);
        r.finish(8.1f);
    }

    // The loose length hops back, then the new one is joined to it, and water runs down again.
    void joinSlide(Repair& r) {
        r.on(looseLength).goHome(35, .5f, .35f).also().scaleTo(1, .35f).at(1.5f).park();
        // The tool itself hops into the home of lastLength, and that sprite takes no part. At 1.5
        // the loose length is parked in the same moment as the whole slide's picture returns, so
        // there is no gap.
        r.tool().moveTo({641, 468}, .5f).also().scaleTo(.83f, .5f)
            .at(1).hopInto(lastLength.home, {.fadeAt = .5f});
        r.on(slide).at(1.5f).picture("L58_SSlide0.png");
        r.finish(2.05f);
    }

    void weldLamp(Repair& r) {
        handOver(r, {147, 407}, covering(.52f));
        // The finish is passed to weldWith(), so this method calls no finish() itself. Welding
        // starts at .8, when the lamp is upright again, and the torn metal fades over the same
        // stretch, from .8 to 2.8.
        weldWith(r, torch, weldingMachine, {.dark = "L58_WeldT1.png", .burning = "L58_WeldT2.png", .from = .8f,
                                            .to = 2.8f, .finish = 3});
        r.on(lamp).at(.3f).turnTo(0, .5f);
        r.on(tornMetal).at(.8f).fadeOut(2);
    }

    void cementPool(Repair& r) {
        pourOut(r, cementSack, cementHeap, .8f);

        Act& spreading = r.on(trowel).at(.5f).fadeIn(.1f).at(2.2f);
        carryOver(r, spreading, cementOnTrowel, {.atHeap = {850, 404}, .atHole = {807, 464}, .digs = .6f});
        spreading.times(2, toAndFro({736, 470}, {850, 470}, .35f)).wait(.25f).leave();
        // Two strokes there and back at .35 each way take 2 * 2 * .35 = 1.4, the length of this
        // loop.
        r.loop("L7_DusterSnd.mp3", 7.3f, 8.7f);

        r.on(cementHeap).at(3.05f).picture("L58_Cement2.png").at(4.75f).picture("L58_Cement3.png").at(6.45f).park();
        // The cement grows .6 after each change of the heap: 3.05 and 3.65, 4.75 and 5.35, 6.45
        // and 7.05. It has its full size at 7.25, so the crack can be parked then.
        r.on(cementInCrack).at(3.65f).scaleTo(.35f, .2f).at(5.35f).scaleTo(.7f, .2f).at(7.05f).scaleTo(1, .2f)
            .at(8.7f).fadeOut(.25f);
        r.on(poolCrack).at(7.25f).park();
        // Undoes the draining in damage() by the same 10, since moveBy is relative; if the two
        // differ, the water ends at another height than it began.
        r.on(poolWater).at(8.95f).moveBy({0, 10}, .75f).also().scaleTo(1, .75f).also().fadeIn(.5f);
        r.finish(9.15f);
    }

    // The net lifts the leaves off the paddling pool, and is turned over above the dustbin.
    void netLeaves(Repair& r) {
        // The picture is swapped while the net is at its narrowest, .85 of its width, which
        // softens the jump from one to the other.
        auto turnOver = [](const std::string& picture) {
            return Act().scaleTo({.85f, 1}, .35f).picture(picture).scaleTo(1, .4f);
        };
        handOverTo(r, net).at(.55f).moveTo({549, 331}, .35f).moveTo({533, 290}, .75f)
            .at(2).moveTo({652, 318}, .5f).at(3.75f).leave();
        // This act runs beside the moves above. The first swap falls at 1.2 + .35 = 1.55, while
        // leaves are coming in, and the second at 2.85, once the net has reached the dustbin at
        // 2.5.
        r.on(net).at(1.2f).then(turnOver("L58_DustNet2.png")).at(2.5f).then(turnOver("L58_DustNet1.png"));
        r.on(dustbin).at(.35f).fadeIn(.2f).at(3.55f).leave();

        // The leaves set off at 1.35, 1.45 and 1.55, fade into the net and are then placed,
        // unseen, near the dustbin. The last is done by 1.75, well before they all reappear at 2.8
        // to drop in at half size.
        r.inTurn(leaves, 1.35f, .1f, Act().moveTo({507, 290}, .2f).also().fadeOut(.2f).place({620, 290}));
        r.all(leaves, Act().at(2.8f).scaleTo(.5f, 0).fadeIn(.1f).moveTo({614, 255}, .2f).also().fadeOut(.2f));
        r.finish(3.95f);
    }
};

static const LevelEntry entry(58, L58_WaterPark::createScene);
