// Level 63: cats build a house, and the quake breaks all that helps with it: crane lorry, road roller, brick lorry,
// wheelbarrow, tower crane. The new wall loses its window, the trench its pipe, and the yard gets a pothole.
#include "levels/common/level.h"
#include "levels/common/routines.h"

// Plays the breakdown of a building yard and the ten repairs that answer it. Damage is shown in
// two ways: a sprite gets another picture, as the lorries, the roller and the pipe do, or it gives
// way to a second sprite at the same place, as the crane, the barrier and the wheelbarrow do. A
// repair has to go back the same way damage() came, by picture or by fading. Things that move or
// fade as one hang on a common parent, such as the load on the cable or the bricks in the wall's
// hole. The at() times count from the start of the story or repair, and steps on different sprites
// meet only because their durations add up.
class L63_ConstHouse : public LevelOf<L63_ConstHouse> {
public:
    L63_ConstHouse() : LevelOf({.number = 63}) {
        SetBottomPanel({
            {"L30_BTool_4.png"},
            {"L63_BTool_1.png", {{171, 504}}, &This::changeCableReel, {.broken = {&craneLorry, &cable}}},
            {"L63_BTool_2.png", {{91, 318}}, &This::changePipe, {.broken = {&pipe}}},
            {"L30_BTool_6.png"},
            {"L63_BTool_3.png", {{274, 335}}, &This::changeRollerDrum, {.broken = {&roller, &looseRoad}}},
            {"Leftover_RubberDuck.png"},
            {"L63_BTool_4.png", {{344, 235}}, &This::changeLorryTyre, {.broken = {&brickLorry}}},
            {"L63_BTool_5.png", {{671, 452}}, &This::boltWheelbarrowTogether, {.broken = {&brokenWheelbarrow}}},
            {"L63_BTool_6.png", {{549, 249}}, &This::nailTableLegs, {.broken = {&table, &frontLeg, &leftLeg}}},
            {"L63_BTool_7.png", {{948, 379}}, &This::changeCraneHook, {.broken = {&brokenCrane}}},
            {"Leftover_Kite.png"},
            {"L63_BTool_8.png", {{698, 230}}, &This::brickWindowIn, {.broken = {&holeInWall, &fallenBricks}}},
            {"L63_BTool_9.png", {{339, 512}}, &This::changeBarrier, {.broken = {&brokenBarrier}}},
            {"Leftover_Drum.png"},
            {"L63_BTool_10.png", {{544, 476}}, &This::fillPothole,
             {.picture = "L55_Tool3.png", .scale = .9f, .broken = {&pothole}}},
        });
        // This endless bobbing is stopped in damage() and begun anew in changeCableReel(), unlike
        // an act that is merely hidden.
        cable.act().forever(bobbing());
    }

private:
    Sprite& site = sprite("L63_BG.jpg", middle());
    Sprite& craneLorry = sprite("L63_TruckC_2.png", {166, 527});
    // Post, cable and arm share one position; as later sprites are drawn over earlier ones, the
    // cable runs between post and arm. Pallet and bricks are children of the cable and so bob
    // along with it.
    Sprite& craneLorryPost = sprite("L63_TruckCA_0.png", {196, 490});
    Sprite& cable = sprite("L63_TruckCA_2.png", {196, 490});
    Sprite& pallet = sprite(cable, "L63_TruckCA_3.png", cable.middle());
    Sprite& bricksOnPallet = sprite(cable, "L63_TruckCA_4.png", cable.middle());
    Sprite& craneLorryArm = sprite("L63_TruckCA_1.png", {196, 490});
    Sprite& pipe = sprite("L63_UG_Pipe_1.png", {88, 314});
    Sprite& pipeMouth = sprite("L63_UG_DShape.png", {37, 296});
    Sprite& filledTrench = sprite("L63_UG_Pack.png", {91, 322}, {.opacity = 0});
    Sprite& shaft = sprite("L63_UG_Pipe_E.png", {118, 292});
    const Sprites earth = sprites("L63_UG_Pile.png", {{165, 342}, {34, 296}});
    Sprite& looseRoad = sprite("L63_RoadC_4.png", {200, 257}, {.scale = 0});
    Sprite& roller = sprite("L63_RoadRoll_2.png", {310, 356});
    Sprite& brokenBarrier = sprite("L63_Barrier_1.png", {315, 497}, {.opacity = 0});
    Sprite& barrier = sprite("L63_Barrier_2.png", {315, 497});
    Sprite& barrierWithLamp = sprite("L63_Barrier_C.png", {412, 431});
    Sprite& pothole = sprite("L63_Hole.png", {555, 444}, {.scale = 0});
    Sprite& potholeFilling = sprite("L53_Cement3.png", {555, 444}, {.scale = .8f, .opacity = 0});
    Sprite& cementByPothole = sprite("L53_Cement1.png", {534, 485}, {.opacity = 0});
    Sprite& brokenWheelbarrow = sprite("L63_Trolly_0.png", {654, 445}, {.visible = false});
    // With fadesChildren the wheel, tray and sand follow the barrow's opacity, so one fade of the
    // parent is enough to hide or show the lot.
    Sprite& wheelbarrow = sprite("L63_Trolly_1.png", {654, 445}, {.fadesChildren = true});
    Sprite& wheel = sprite(wheelbarrow, "L63_Trolly_2.png", wheelbarrow.middle());
    Sprite& tray = sprite(wheelbarrow, "L63_Trolly_3.png", wheelbarrow.middle());
    Sprite& sand = sprite(wheelbarrow, "L63_Trolly_4.png", wheelbarrow.middle());
    Sprite& spanner = sprite("L63_TrollyTool.png", {663, 422}, {.anchor = {.15f, .15f}, .visible = false});
    Sprite& brickLorry = sprite("L63_BrickTruck_2.png", {421, 290});
    Sprite& crane = sprite("L63_CraneC_1.png", {956, 397});
    Sprite& brokenCrane = sprite("L63_CraneC_2.png", {956, 397}, {.opacity = 0});
    Sprite& table = sprite("L63_Table_1.png", {570, 255});
    Sprite& frontLeg = sprite("L63_Table_2.png", {564, 204}, {.opacity = 0});
    Sprite& leftLeg = sprite("L63_Table_3.png", {569, 212}, {.opacity = 0});
    // Makes a new sprite on each call, so it belongs in the field initialisers: there the nails
    // are created after the table and legs they lie on, and before the hammer that passes over
    // them.
    Sprite& nail(Vec2 hole) { return sprite("L61_Nail_1.png", hole, {.opacity = 0}); }
    Sprite &firstNail = nail({555, 259}), &secondNail = nail({588, 242});
    Sprite& hammer = sprite("L63_TableTool.png", {533, 251}, {.visible = false});
    Sprite& windowOpening = sprite("L63_WindowS.png", {705, 239});
    // Must stand before the fields made by inHole(), which use it as parent and ask it for its
    // middle. Those parts keep an opacity of zero of their own, so they stay unseen when the hole
    // itself fades in.
    Sprite& holeInWall = sprite("L63_WindowA1.png", {705, 239}, {.opacity = 0, .fadesChildren = true});
    Sprite& lowestBricks = inHole("L63_WindowA2.png");
    Sprite& lowerBricks = inHole("L63_WindowA3.png");
    Sprite& lowerMortar = inHole("L63_WindowC1.png");
    Sprite& upperBricks = inHole("L63_WindowA4.png");
    Sprite& upperMortar = inHole("L63_WindowC2.png");
    Sprite* const newWindow[3]{&inHole("L63_WindowA5.png"), &inHole("L63_WindowA6.png"), &inHole("L63_WindowA7.png")};
    Sprite& window = sprite("L63_WindowW.png", {705, 239});
    Sprite& fallenBricks = sprite("L63_WindowE.png", {682, 192}, {.opacity = 0});
    Sprite& cementByWall = sprite("L53_Cement1.png", {639, 214}, {.scale = .6f, .opacity = 0});
    Sprite& trowel = sprite("L55_Tool3.png", {648, 222}, {.scale = .5f, .visible = false});
    Sprite& trowelLoad = sprite(trowel, "L53_Cement1.png", {21, 24}, {.scale = .5f, .opacity = 0});
    // The 15 is the place of fillPothole's tool in the panel, counted from one. If the entries are
    // reordered, this has to follow, or the cement would hang on another tool.
    Sprite& cementInHand = sprite(hand(15), "L53_Cement1.png", {21, 24}, {.scale = .5f, .visible = false});

    Sprite& inHole(const std::string& file) { return sprite(holeInWall, file, holeInWall.middle(), {.opacity = 0}); }

    static Act bobbing() { return toAndFro({0, -10}, 1); }

    // The pothole opens first and the rest follows between .5 and 1.5, where the last cross fade
    // ends.
    void damage(Story& s) override {
        s.puff(0, "L42_CementPar.plist", pothole.position, {.seconds = .08f});
        s.on(pothole).scaleTo(1, .5f);

        s.on(craneLorry).at(.5f).picture("L63_TruckC_1.png");
        // The bobbing is stopped before the cable is placed; still running, it would go on moving
        // a load that should lie still.
        s.on(cable).at(.5f).stopOthers().picture("L63_TruckCA_5.png").place({196, 480});    // the load is on the ground

        s.on(looseRoad).at(.5f).scaleTo(1, .5f);
        s.on(roller).at(1).picture("L63_RoadRoll_1.png");
        s.on(pipe).at(1).picture("L63_UG_Pipe_3.png");
        s.on(brickLorry).at(1).picture("L63_BrickTruck_1.png");
        crossFade(s, {&crane}, {&brokenCrane}, 1);
        s.on(wheelbarrow).at(1).fadeOut(0);
        s.on(brokenWheelbarrow).at(1).show();

        // A hop to its own position, so the table ends where it stood. It lands at .75 + .5 = 1.25
        // and changes picture just as the two loose legs begin to fade in.
        s.on(table).at(.75f).jumpTo(table.position, 10, .5f, 10).picture("L63_Table_0.png");
        crossFade(s, {&barrier, &windowOpening, &window},
                  {&frontLeg, &leftLeg, &brokenBarrier, &holeInWall, &fallenBricks}, 1.25f, .25f);
    }

    void changeCableReel(Repair& r) {
        r.tool().moveTo({160, 539}, .5f).also().scaleTo(.6f, .5f).park();
        r.on(craneLorry).at(.5f).picture("L63_TruckC_2.png").sound("L35_Cable.mp3");
        // Back to the home position before bobbing starts again, because damage() had put the
        // cable ten lower.
        r.on(cable).at(.5f).picture("L63_TruckCA_2.png").place(cable.home).at(.75f).forever(bobbing());
        r.finish(1);
    }

    // Then the trench is filled in.
    void changePipe(Repair& r) {
        fitIn(r, pipe, "L63_UG_Pipe_1.png", {85, 316}, {.height = 50, .sound = "", .size = .9f});
        // Both heaps jump to one spot and land at 1.35. The filled trench is drawn over the pipe
        // and fades in from 1.2 to 1.35, so it is complete at that same moment.
        r.all(earth, Act().at(1).jumpTo({88, 280}, 50, .35f).leave(.1f));
        r.on(filledTrench).at(1.2f).fadeIn(.15f);
        shine(r, 1.2f, {.from = {50, 301}, .to = {134, 349}});
        r.finish(1.35f);
    }

    void changeRollerDrum(Repair& r) {
        r.tool().moveTo({270, 345}, .5f).park();
        // Two trips of one second each way last from .65 to 4.65, just inside the 4.75 given to
        // finish(). The road's pictures count down from 4, the one it was declared with, to 1.
        r.on(roller).at(.5f).picture("L63_RoadRoll_2.png").at(.65f).times(2, toAndFro({-150, -95}, 1));
        r.loop("L35_Roadroller.mp3", .5f, 4.5f);
        r.on(looseRoad).at(.5f).frames("L63_RoadC_%d.png", 4, 1, 1.15f).leave(.25f);
        r.finish(4.75f);
    }

    void changeLorryTyre(Repair& r) {
        // The lorry departs at 1.1, later than the .85 given to finish(), so the repair counts as
        // done without waiting for it to drive off.
        fitIn(r, brickLorry, "L63_BrickTruck_2.png", {338, 248}, {.height = 50, .sound = "", .size = .4f})
            .at(.6f).sound("L35_TruckDrive.mp3").at(1.1f).driveOff({-170, -102});
        r.finish(.85f);
    }

    void boltWheelbarrowTogether(Repair& r) {
        r.tool().moveTo({692, 445}, .5f).also().scaleTo(.86f, .5f).leave(.15f);
        // Three acts on one sprite, because the two endless ones never hand on to a next step;
        // showing and parking the spanner needs a line of its own.
        r.on(spanner).at(.5f).show().at(2.25f).park();
        r.on(spanner).at(.5f).forever(turnAndBack(-5, .25f));
        r.on(spanner).at(.5f).forever(pulse(1, .9f, .25f));
        r.loop("L7_PakadSnd.mp3", .5f, 2.25f);
        crossFade(r, {&brokenWheelbarrow}, {&wheelbarrow}, 1.5f, .75f);
        // The sand's own opacity is set to zero while the whole barrow is still hidden. The barrow
        // thus fades in empty, and the sand follows at 2.25, when that fade is over.
        r.on(sand).fadeOut(0).at(2.25f).fadeIn(.25f);
        r.finish(2.5f);
    }

    // The loose legs fly for .6 and are parked at the moment the table takes the picture it had
    // when whole.
    void nailTableLegs(Repair& r) {
        r.on(frontLeg).moveTo({595, 195}, .6f).also().turnTo(59, .6f).park();
        r.on(leftLeg).moveTo({590, 294}, .6f).also().turnTo(-78, .6f).park();
        r.on(table).at(.6f).picture("L63_Table_1.png");
        r.on(firstNail).at(.6f).fadeIn(0).at(2.15f).picture("L61_Nail_2.png");
        r.on(secondNail).at(.6f).fadeIn(0).at(4.05f).picture("L61_Nail_2.png");

        r.tool().moveTo({533, 274}, .5f).also().scaleTo(.77f, .5f).park();
        // A hit takes .5 + .2 = .7. Two from .75 end at 2.15, when the first nail changes picture;
        // a move of .5 and two more hits lead to 4.05 for the second nail, and the fade to 4.55
        // for finish().
        const Act hit = Act().turnTo(-20, .5f).turnTo(30, .2f).sound("HammerTap.mp3");
        r.on(hammer).at(.5f).show().at(.75f).times(2, hit).moveTo({568, 234}, .5f).times(2, hit).fadeOut(.5f);
        r.finish(4.55f);
    }

    void changeCraneHook(Repair& r) {
        r.tool().sound("L1_Crain_Hook_Rotate.mp3").moveTo({920, 473}, .5f).also().scaleTo(.7f, .5f)
            .moveTo({931, 344}, .5f).leave();
        // The whole crane is drawn beneath the broken one, so it can appear at once at 1, when the
        // tool's two moves end; the broken one then fades off it and the yard never shows through.
        r.on(crane).at(1).fadeIn(0);
        r.on(brokenCrane).at(1).fadeOut(.25f);
        shine(r, .5f, {.from = {925, 423}, .to = {929, 347}, .turn = 90});
        r.finish(1.25f);
    }

    // Bricks up to the sill, bricks up to the lintel, and the window between them.
    void brickWindowIn(Repair& r) {
        r.tool().leave(.5f);
        r.on(cementByWall).fadeIn(.5f).at(.75f).picture("L53_Cement2.png").at(4.5f).fadeOut(.2f);
        r.on(lowestBricks).at(.5f).fadeIn(.5f);
        r.on(lowerBricks).at(.75f).fadeIn(.5f);
        r.on(lowerMortar).at(2).fadeIn(2);
        r.on(fallenBricks).at(4).fadeOut(.5f);
        r.on(upperBricks).at(4).fadeIn(.5f);
        r.on(upperMortar).at(5.75f).fadeIn(2);
        r.inTurn(newWindow, 7.75f, .25f, Act().fadeIn(.5f));

        // One mortar() lasts .75 + .5 + 2 = 3.25: the first runs from .75 to 4, the way back takes
        // .5, and the second runs from 4.5 to 7.75. The mortar in the wall fades in during the
        // spreading, from 2 to 4 and from 5.75 to 7.75.
        r.on(trowel).at(.75f).show().then(mortar({688, 222})).moveTo(trowel.position, .5f)
            .then(mortar({686, 309})).leave(.5f);
        // Counted from the start of each mortar(): after .25 the trowel dips and its load appears,
        // after 1.25 it reaches the wall and the load begins to dwindle.
        for (float taken : {.75f, 4.5f}) {
            r.on(trowelLoad).at(taken + .25f).fadeIn(0).at(taken + 1.25f).fadeOut(1.75f);
            r.puff(taken + .25f, "L42_CementPar.plist", cementByWall.position, {.seconds = .08f});
        }

        // The finished window is put in place at full opacity first, and only then does the hole,
        // with its bricks and mortar, fade away, so no gap is seen.
        r.all({&windowOpening, &window}, Act().at(9).fadeIn(0));
        r.on(holeInWall).at(9).fadeOut(.5f);
        r.finish(9);
    }

    // The trowel takes cement where it is, and spreads it there.
    static Act mortar(Vec2 there) {
        // The two moves cancel out, so the strokes can be repeated and the trowel ends at the
        // given point.
        const Act spread = Act().sound("L1_ShovelSnd.mp3").moveBy({40, -24}, .5f)
                               .sound("L1_ShovelSnd.mp3").moveBy({-40, 24}, .5f);
        return Act().turnTo(-4, .25f).sound("L1_ShovelSnd.mp3").turnTo(4, .35f).turnTo(0, .15f)
            .moveTo(there, .5f).times(2, spread);
    }

    // The shared routine does the whole job, so there is no finish() here; the same holds for
    // fillPothole().
    void changeBarrier(Repair& r) {
        replace(r, brokenBarrier, barrier, {322, 493}, {.from = {290, 490}, .to = {358, 517}});
    }

    void fillPothole(Repair& r) {
        // The four points are the only part of the work described here; heap, load, filling and
        // hole are handed over as sprites. The filling is declared after the pothole and so lies
        // over it.
        cementPit(r, cementByPothole, cementInHand, potholeFilling, pothole,
                  {{548, 504}, {577, 463}, {559, 475}, {586, 443}});
    }
};

// Static keeps the name local to this source file. The number repeats the one in the constructor,
// and the two have to agree.
static const LevelEntry entry(63, L63_ConstHouse::createScene);
