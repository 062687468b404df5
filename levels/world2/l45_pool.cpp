// Level 45: a lagoon in the jungle. What people lie, sit, slide and jump on breaks, and the food lands on the floor.
#include "engine/dice.h"
#include "levels/common/level.h"
#include "levels/common/routines.h"

// Sets up a lagoon with its furniture whole, breaks it in damage, and mends it with one method per
// working tool. Both sides share the sprite members: damage swaps pictures and shows hidden
// pieces, and the repairs start from what it left, so it has to play first. The methods only lay
// acts along a time line. at() counts seconds from the start, so acts on different sprites meet
// because their numbers agree: change one duration, and the times in the acts beside it must
// change too.
class L45_Pool : public LevelOf<L45_Pool> {
public:
    L45_Pool() : LevelOf({.number = 45}) {
        // Ten of the fifteen entries name a repair method; the other five carry a picture alone.
        // The lists can take addresses of members because these are initialised before the
        // constructor body runs.
        SetBottomPanel({
            {"L8_PanelTool15.png"},
            {"L45_BTool_1.png", {{82, 343}}, &This::digUmbrellaIn, {.broken = {&umbrella, &sandMound}}},
            {"L45_BTool_2.png", {{517, 506}}, &This::clearUpFood, {.broken = spills}},
            {"Leftover_Maracas.png"},
            {"L45_BTool_3.png", {{978, 286}}, &This::changeChairLegs, {.broken = {&chair}}},
            {"Leftover_DivingMask.png"},
            {"L45_BTool_4.png", {{345, 428}}, &This::glueLounger, {.broken = loungerPieces}},
            {"L45_BTool_5.png", {{584, 314}}, &This::changeNet, {.broken = {&net}}},
            {"L21_Tool10.png", {{273, 270}}, &This::fillSwimRing, {.broken = {&swimRing}}},
            {"L45_BTool_7.png", {{237, 536}}, &This::changeSwingBench, {.broken = {&swingBench}}},
            {"L7_BTool_1.png"},
            {"L45_BTool_8.png", {{864, 437}}, &This::nailSlideBoard, {.broken = {&slideBoard, &slide}}},
            {"L45_BTool_9.png", {{698, 466}}, &This::boltDivingBoard, {.broken = {&divingBoard, &divingBoardStand}}},
            {"Leftover_Rocket.png"},
            {"L45_BTool_10.png", {{59, 516}}, &This::cementFlowerBox, {.broken = {&flowerBox, stones}}},
        });
    }

private:
    Sprite& background = sprite("L45_BG.jpg", middle());
    Sprite& flowerBox = sprite("L45_GBoxCT_5.png", {73, 529});
    Sprite& swingFrame = sprite("L45_Swing_1.png", {228, 541});
    Sprite& swingBench = sprite("L45_Swing_3.png", {228, 541});
    Sprite& lounger = sprite("L45_PChair_1.png", {334, 467});
    // Damage slides the pieces to lounger.position and turns them to 0, where they form the broken
    // lounger. glueLounger sends them back to these places and turns before the whole picture
    // returns, so the swap fits.
    Sprite* const loungerPieces[3]{         // as they lie in the whole one
        &sprite("L45_PChair_2.png", {312, 459}, {.opacity = 0, .turn = -14}),
        &sprite("L45_PChair_3.png", {351, 477}, {.opacity = 0, .turn = 13}),
        &sprite("L45_PChair_4.png", {336, 443}, {.opacity = 0, .turn = 34}),
    };
    Sprite& towel = sprite("L45_Seat.png", {98, 339});
    Sprite& sandMound = sprite("L41_BSand0.png", {99, 271}, {.scale = .8f});
    Sprite& spade = sprite("L41_Spade.png", {168, 333}, {.opacity = 0, .anchor = {.5f, .35f}, .fadesChildren = true});
    // A child of spade, so {13, 10} counts within the spade, not the scene. Members are
    // initialised in order of declaration, so spade must stay above it.
    Sprite& spadeLoad = sprite(spade, "L41_BSand.png", {13, 10}, {.scale = .5f, .opacity = 0});
    Sprite& brownSandHeap = sprite("L41_BSand.png", {128, 289}, {.scale = .5f, .opacity = 0});
    Sprite& yellowSandHeap = sprite("L41_YSand.png", {90, 291}, {.scale = .5f, .opacity = 0});
    Sprite& umbrella = sprite("L45_Umbrella_1.png", {110, 324});
    Sprite& swimRing = sprite("L45_Tyre_4.png", {274, 272}, {.mirrored = true});
    Sprite& net = sprite("L45_NetF.png", {541, 302});
    Sprite& chair = sprite("L45_Chair_A_13.png", {961, 297});
    Sprite& divingBoardStand = sprite("L45_JumpB_2.png", {669, 444});
    const Sprites bolts = sprites("L45_JumpJ_B.png", {{685, 498}, {701, 490}}, {.opacity = 0});
    const Sprites boltNails = sprites("L45_Slide_J2.png", {{676, 490}, {693, 484}}, {.opacity = 0, .turn = 115});
    Sprite& divingBoard = sprite("L45_JumpB_3.png", {669, 444}, {.z = 2});
    Sprite& boardHammer = sprite("L45_JumpJ_H2.png", {666, 432}, {.opacity = 0, .z = 3});
    Sprite& slide = sprite("L45_Slide_1.png", {836, 485});
    Sprite& slideBoard = sprite("L45_Slide_3.png", {836, 485});
    const Sprites plates = sprites("L45_Slide_J1.png", {{888, 465}, {851, 416}}, {.opacity = 0});
    const Sprites nails = sprites("L45_Slide_J2.png",
                                  {{905, 471}, {897, 461}, {889, 451}, {866, 423}, {859, 412}, {852, 402}},
                                  {.scale = .9f, .opacity = 0});
    Sprite& bin = sprite("L45_BinB.png", {398, 546}, {.opacity = 0});
    const Sprites spills = sprites("L45_FoodD%d2.png", {{546, 512}, {436, 500}, {384, 475}, {490, 481}},
                                   {.scale = 1.1f, .opacity = 0});
    const Sprites dishes = sprites("L45_FoodT%d.png", {{503, 576}, {473, 558}, {522, 579}, {480, 578}},
                                   {.scale = 1.2f});
    const Sprites stones = sprites("L45_GBoxCP_%d.png", {{30, 466}, {56, 452}, {112, 466}, {86, 452}}, {.opacity = 0});
    Sprite& floorWiper = sprite("L45_BinC.png", {556, 517}, {.opacity = 0, .anchor = {.29f, .29f}});
    // Only the width of 0 hides the net. Its anchor lies near the left end, so changeNet rolls it
    // out from there by scaling the width to 1.
    Sprite& newNet = sprite("L45_UNet.png", {418, 435}, {.scale = {0, 1}, .turn = 35, .anchor = {.07f, .5f}});
    const AirPump airPump{*this, {181, 253}};
    Sprite& nailHammer = sprite("L45_Slide_J4.png", {924, 419}, {.scale = .7f, .opacity = 0});
    Sprite& glueBottle = sprite("L45_GlueUB.png", {263, 333}, {.scale = .7f, .opacity = 0});
    Sprite& glueBrush = sprite("L45_GlueUS.png", {294, 382}, {.opacity = 0});
    Sprite& cement = sprite("L45_CementP_1.png", {126, 482}, {.scale = .6f, .opacity = 0});
    Sprite& trowel = sprite("L45_Trowel.png", {149, 497}, {.scale = .5f, .opacity = 0});
    Sprite& trowelLoad = sprite(trowel, "L45_CementP_4.png", {52, 28}, {.scale = 0, .turn = -25});

    void damage(Story& s) override {
        s.on(umbrella).at(.5f).picture("L45_Umbrella_2.png").turnTo(-60, 0)
            .moveTo({75, 318}, .5f).also().turnTo(0, .5f);
        s.puff(1, "DustPar.plist", {75, 318}, {.seconds = .25f});
        s.on(chair).at(1).picture("L45_Chair_A_1.png");
        s.puff(1, "L1_WoodCutPar.plist", {979, 305}, {.seconds = 1, .color = Color{255, 142, 180}});
        s.on(swingBench).at(1).picture("L45_Swing_2.png");
        s.on(net).at(1).picture("L45_NetB.png");
        s.on(swimRing).at(1).picture("L45_Tyre_1.png");
        s.on(flowerBox).at(1).picture("L45_GBoxCT_1.png");
        s.all(stones, Act().at(1).fadeIn(0));
        s.puff(1, "DustPar.plist", {58, 508}, {.seconds = .25f});

        s.on(lounger).at(.35f).fadeOut(.15f);
        s.all(loungerPieces, Act().at(.35f).fadeIn(.15f));
        s.all(loungerPieces, Act().at(.35f).moveTo(lounger.position, .55f).also().turnTo(0, .55f));

        for (int i = 0; i < 4; ++i) {
            // One random time serves both acts: a dish that falls at .4 lands at .9, and its spill
            // appears at .9. Since dishes[i] falls on spills[i], the two lists must keep the same
            // order.
            const float falls = randomReal(.25f, .75f);
            s.on(*dishes[i]).at(falls).jumpTo(spills[i]->position, 25, .5f)
                .picture(numbered("L45_FoodD%d1.png", i + 1));
            s.on(*spills[i]).at(falls + .5f).fadeIn(0);
        }

        const float comesOff = randomReal(.25f, .75f);
        s.on(slide).at(comesOff).picture("L45_Slide_2.png");
        s.on(slideBoard).at(comesOff).picture("L45_Slide_4.png").moveTo({869, 424}, .5f).also().turnTo(15, .5f);
        s.on(divingBoard).at(.5f).fadeOut(.15f).picture("L45_JumpB_1.png").fadeIn(.15f);
    }

    void digUmbrellaIn(Repair& r) {
        digIn(r, {sandMound, yellowSandHeap, brownSandHeap, spade, spadeLoad});
        r.on(umbrella).at(3).sound("ExitSFX.mp3").jumpTo({97, 321}, 50, .25f).also().turnTo(-60, .25f)
            .picture("L45_Umbrella_1.png").turnTo(0, 0);
    }

    void clearUpFood(Repair& r) {
        handOverTo(r, bin, {.sound = ""}).at(3.25f).leave(.5f);
        // The dishes set off at .5, 1, 1.5 and 2, and the bin leaves at 3.25, when the wiper
        // appears. Its three strokes, .5 each way, take 3 seconds, as long as the spills fade, so
        // both end at 6.25.
        r.inTurn(dishes, .5f, .5f,
                 Act().hopInto({398, 570}, {.height = 100, .soundAt = 0, .fadeAt = .5f}));
        r.on(floorWiper).at(3.25f).fadeIn(0).times(3, toAndFro({390, 470}, {556, 517}, .5f)).park();
        r.all(spills, Act().at(3.25f).fadeOut(3));
        for (int i = 0; i < 4; ++i)             // and the table is laid anew
            r.on(*dishes[i]).at(5.7f).picture(numbered("L45_FoodT%d.png", i + 1)).goHome(0, 0, 0).fadeIn(.4f);
        r.finish(6.25f);
    }

    void changeChairLegs(Repair& r) {
        handOver(r, {959, 304}, Silently);
        // Twelve frames of .025 take .3 seconds. Damage left the chair on frame 1, and 13 is the
        // picture it was built with, so the run ends on the whole chair.
        r.on(chair).at(.5f).frames("L45_Chair_A_%d.png", 2, 13, .025f);
        r.finish(1.05f);
    }

    void glueLounger(Repair& r) {
        r.tool().moveTo(glueBottle.position, .25f).also().scaleTo(1.1f, .25f).park();
        // This act runs beside the brush's path, which takes 4 seconds from .25. The brush is
        // therefore back at the bottle at 4.25, just when both leave.
        r.all({&glueBottle, &glueBrush}, Act().at(.25f).fadeIn(0).at(4.25f).leave());
        r.on(glueBrush).at(.25f).moveTo({355, 428}, .5f).moveTo({385, 455}, .5f).moveTo({355, 428}, .5f)
            .moveTo({298, 470}, 1).moveTo({328, 495}, .5f).moveTo({298, 470}, .5f).moveTo(glueBrush.position, .5f);
        r.loop("cream rub.mp3", .25f, 3.75f);
        // The whole lounger is fully visible at 4.85, and only then do the pieces fade, so no gap
        // shows. These fades run on until 5, past the finish at 4.75.
        r.all(loungerPieces, Act().at(4.25f).goHome(0).at(4.85f).fadeOut(.15f));
        r.on(lounger).at(4.7f).fadeIn(.15f);
        r.finish(4.75f);
    }

    void changeNet(Repair& r) {
        handOver(r, {527, 354}, Silently);
        r.on(net).at(.5f).picture("L45_NetPole.png").at(1).picture("L45_NetF.png");
        r.on(newNet).at(.5f).scaleTo(1, .5f).park();
        shine(r, .5f, {.from = {424, 419}, .to = {674, 256}});
        r.finish(1);
    }

    void fillSwimRing(Repair& r) {
        pumpUpSwimRing(r, airPump);
        r.on(swimRing).at(1.05f).frames("L45_Tyre_%d.png", 1, 4, 1);
    }

    void changeSwingBench(Repair& r) {
        fitIn(r, swingBench, "L45_Swing_3.png", {225, 541}, {.height = 50, .soundAt = .5f, .size = 1.39f});
        shine(r, .5f, {.from = {175, 515}, .to = {290, 593}, .turn = -15});
        r.finish(1.5f);
    }

    // The board hops back, and six nails hold its two plates.
    void nailSlideBoard(Repair& r) {
        handOver(r, {871, 444}, Silently);
        r.on(slideBoard).at(.5f).jumpTo(slide.position, 100, .5f).also().turnTo(0, .5f);
        r.all(plates, Act().at(1).fadeIn(0));
        // The nails are shifted while still hidden, then shown and pushed back by the same
        // distance, so they end at their declared places.
        r.all(nails, Act().at(1).moveBy({10, -10}, 0).fadeIn(0).moveBy({-10, 10}, .25f));

        Act& hammer = r.on(nailHammer).at(1.1f).fadeIn(.15f);
        float struck = 2.25f;
        const Vec2 places[]{{909, 434}, {903, 424}, {894, 413}, {870, 385}, {863, 374}, {857, 365}};
        // A round takes .5 + .35 + .15 = 1 second, and struck grows by 1 with it. The first blow
        // falls at 2.25, the sixth at 7.25, and the way back ends at 7.75. places[i] lies about 37
        // above nails[i], so both lists need the same order.
        for (int i = 0; i < 6; ++i, ++struck) {
            hammer.moveTo(places[i], .5f).also().turnTo(0, .5f).turnTo(15, .35f).turnTo(-15, .15f);
            r.on(*nails[i]).at(struck).picture("L45_Slide_J3.png").sound("HammerTap.mp3").moveBy({-7, 6}, 0);
        }
        hammer.moveTo({890, 385}, .5f).also().turnTo(0, .5f).leave();
        r.finish(7.75f);
    }

    // Two bolts are knocked into the stand; then the new board is knocked tight from below.
    void boltDivingBoard(Repair& r) {
        handOver(r, {694, 495}, Silently);
        r.all(bolts, Act().at(.5f).fadeIn(0));
        r.all(boltNails, Act().at(.5f).moveBy({-10, -10}, 0).fadeIn(0).moveBy({10, 10}, .25f));
        r.on(*boltNails[0]).at(1.75f).park();
        r.on(*boltNails[1]).at(2.75f).park();
        r.on(divingBoard).at(3.25f).fadeOut(.15f).picture("L45_JumpB_3.png").fadeIn(.15f);

        // The hammer swings back to the side opposite to down, then strikes, 1 second in all. The
        // deduced return type is a plain value, so the temporary Act is copied out and no dangling
        // reference remains.
        auto knockAt = [](Vec2 place, float down) {
            return Act().moveTo(place, .5f).also().turnTo(0, .5f).turnTo(down > 0 ? -15 : 15, .35f).turnTo(down, .15f)
                .sound("HammerTap.mp3");
        };
        // The first knocks land at 1.75 and 2.75, when the two nails are parked. While the board
        // changes its picture, the hammer fades, drops from z 3 to 1, below the board's 2, and
        // returns for two knocks from underneath.
        r.on(boardHammer).at(.6f).fadeIn(.15f).then(knockAt({684, 466}, 17)).then(knockAt({701, 459}, 17))
            .moveTo({667, 436}, .5f).also().turnTo(0, .5f).fadeOut(.15f)
            .setZ(1).picture("L45_JumpJ_H1.png").place({729, 431}).at(3.45f).fadeIn(.15f)
            .then(knockAt({706, 467}, -15)).then(knockAt({726, 462}, -15))
            .moveTo({729, 431}, .5f).also().turnTo(0, .5f).leave();
        r.finish(6.1f);
    }

    void cementFlowerBox(Repair& r) {
        r.tool().moveTo(trowel.position, .25f).also().scaleTo(.7f, .25f).park();
        r.on(cement).fadeIn(.25f).at(.75f).picture("L45_CementP_2.png").at(2.7f).picture("L45_CementP_3.png")
            .at(5.3f).fadeOut(.25f);

        const Act carry = Act().moveTo({138, 489}, .5f).moveTo({76, 518}, .5f).turnTo(-25, .35f).turnTo(0, .1f);
        r.on(trowel).at(.25f).fadeIn(0).then(carry).moveTo({149, 497}, .5f).then(carry)
            .moveTo({81, 532}, .5f).sound("egg_crack.mp3")
            .times(2, toAndFro({64, 526}, {81, 532}, .25f)).leave(.15f);
        // These are the starts of the two carries. A load grows on the way to the heap and
        // vanishes from 1.35 seconds later, at 1.6 and 3.55, once .5 + .5 + .35 have brought the
        // trowel to its tilt of -25.
        for (float loaded : {.25f, 2.2f})
            r.on(trowelLoad).at(loaded).sound("Shovel.mp3").scaleTo({1.25f, 2.5f}, .5f)
                .at(loaded + 1.35f).scaleTo(0, .1f);

        const Vec2 gaps[]{{55, 509}, {69, 515}, {52, 499}, {69, 506}};
        for (int i = 0; i < 4; ++i) {
            // A stone lands just as the next one hops: the first at 5.65, the last at 6.7. Each
            // landing gives the box picture i + 2, from 2 up to 5, the whole box. The trowel is
            // gone by 5.3.
            const float hops = 5.3f + .35f * i;
            r.on(*stones[i]).at(hops).sound("EntrySFX.mp3").jumpTo(gaps[i], 15, .35f).park();
            r.on(flowerBox).at(hops + .35f).picture(numbered("L45_GBoxCT_%d.png", i + 2));
        }
        r.finish(6.8f);
    }
};

// The constructor of this static object runs without being called by name and receives the number
// and the scene's factory. The number has to agree with the one given to LevelOf.
static const LevelEntry entry(45, L45_Pool::createScene);
