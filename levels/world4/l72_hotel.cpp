// Level 72: a hotel in a sandcastle. A helicopter lands on its roof; inside, the quake shakes a bedroom, a bathroom and
// the lounge.
#include "levels/common/level.h"
#include "levels/common/routines.h"

// Runs the level as a set of timelines. The fields build the rooms as they look before the quake,
// damage() spoils them, and the repair methods, tied to their tools in the constructor, put right
// what damage() did to their sprites. A repair only sets acts going on several sprites at chosen
// seconds, so its steps meet by their numbers alone: when one duration changes, the pictures,
// sounds and finish time that depend on it must change as well. Times count from the start of the
// repair, but inside a separate Act from the start of that Act.
class L72_Hotel : public LevelOf<L72_Hotel> {
public:
    L72_Hotel() : LevelOf({.number = 72, .intro = IntroOfViews}) {
        // Entries with nothing but a picture have no repair. The numbers handed to the rooms below
        // count only the entries with one: cleanToilet is the eighth entry but the sixth repair,
        // and so the bathroom lists {1, 6, 9}. Adding, removing or moving a repair here shifts
        // those numbers.
        SetBottomPanel({
            {"L72_Tool1.png", {{468, 516}}, &This::cementBathtub, {.broken = {&tubCrack}}},
            {"L72_Tool2.png", {{653, 240}}, &This::vacuumRug, {.broken = {&dust}}},
            {"Leftover_Sunglasses.png"},
            {"L72_Tool3.png", {{419, 387}}, &This::sewUpBedCover, {.broken = {&tear}}},
            {"Leftover_IceLolly.png"},
            {"L72_Tool4.png", {{496, 404}}, &This::nailShelfUp,
             {.broken = {&leftBracket, &shelf, &rightBracket, &vase, &alarmClock, &photo}}},
            {"L72_Tool5.png", {{306, 549}}, &This::waterFlowers, {.broken = flowers}},
            {"L3_UseTool6.png", {{116, 378}}, &This::cleanToilet, {.broken = {&toilet, &openLid}}},
            {"Leftover_Kite.png"},
            {"L72_Tool7.png", {{848, 399}}, &This::sweepUpCrumbs, {.broken = {&leftCrumbs, &rightCrumbs, &glass}}},
            {"Leftover_PaperBoat.png"},
            {"L72_Tool8.png", {{904, 510}}, &This::paintWall, {.broken = {&peeledWall}}},
            {"Leftover_Binoculars.png"},
            {"L72_Tool9.png", {{883, 400}}, &This::scrubWashstand, {.broken = {&fingerPaint}}},
            {"L72_Tool10.png", {{67, 255}}, &This::repotPlant,
             {.broken = {&fallenPot, &plant, &spiltSoil, &moreSoil}}},
        });
    }

private:
    // Fields are built in the order of their declaration, so a layer has to stand before its
    // sprites and a parent before its children.
    Layer& street = view("L72_BG1.jpg");
    Sprite& helicopter = sprite(street, "L72_Chopper.png", {268, 697});
    // As a child of the helicopter the rotor flies along without a move of its own.
    Sprite& rotor = sprite(helicopter, "L72_ChopperB1.png", helicopter.middle());

    Layer& bedroom = view("L72_BG2.jpg", {2, 3, 5, 8});
    // Opacity 0 keeps a sprite unseen until it is needed: this one until damage() fades it in, the
    // brush below until its repair does.
    Sprite& peeledWall = sprite(bedroom, "L72_WCrack1.png", {909, 508}, {.scale = .8f, .opacity = 0});
    Sprite& freshPaint = sprite(bedroom, "L72_WCrack2.png", {909, 508}, {.scale = 1.2f, .opacity = 0});
    // Later sprites are drawn over earlier ones. The brush is declared between the two halves of
    // the bucket, so that it dips into the paint instead of passing in front.
    Sprite& paintBucketBack = sprite(bedroom, "L72_PaintB.png", {859, 240}, {.scale = .8f, .opacity = 0});
    Sprite& brush = sprite(bedroom, "L72_BrushW.png", {859, 277}, {.scale = .8f, .opacity = 0});
    Sprite& paintBucketFront = sprite(bedroom, "L72_PaintT.png", {859, 240}, {.scale = .8f, .opacity = 0});
    Sprite& dust = sprite(bedroom, "L66_Dust.png", {652, 230}, {.opacity = 0});
    Sprite& vacuumCleaner = sprite(bedroom, "L66_VCleaner.png", {739, 306}, {.opacity = 0, .turn = -15});
    Sprite& waterInPot = sprite(bedroom, "L72_PotW.png", {323, 540}, {.opacity = 0});
    const Sprites flowers = sprites(bedroom, "L72_PotF3.png", {{312, 560}, {335, 560}, {325, 551}});
    Sprite& wateringCan = sprite(bedroom, "L72_Jug.png", {249, 534}, {.opacity = 0, .turn = -10});
    Sprite& tear = sprite(bedroom, "L72_Stitch.png", {420, 391}, {.opacity = 0});
    Sprite& stitches = sprite(bedroom, "L72_Stitch1.png", {424, 392}, {.opacity = 0});
    Sprite& needle = sprite(bedroom, "L72_Needle.png", {454, 390}, {.scale = .4f, .opacity = 0, .turn = -195});

    Layer& bathroom = view("L72_BG3.jpg", {1, 6, 9});
    Sprite& tubCrack = sprite(bathroom, "L72_TCrack.png", {469, 511}, {.scale = .9f, .opacity = 0});
    // The patches are hidden by scale 0 rather than by opacity, because they appear by growing as
    // the cement arrives.
    Sprite& leftPatch = sprite(bathroom, "L72_TCrackP.png", {439, 514}, {.scale = 0});
    Sprite& rightPatch = sprite(bathroom, "L72_TCrackP.png", {511, 514}, {.scale = 0});
    Sprite& tubWater = sprite(bathroom, "L72_TubWater.png", {467, 556});
    Sprite& tubFront = sprite(bathroom, "L72_TubF.png", {474, 451});
    Sprite& cementHeap = sprite(bathroom, "L72_Cement1.png", {515, 319}, {.scale = 0});
    Sprite& trowel = sprite(bathroom, "L72_CementT.png", {624, 358},
                            {.scale = .85f, .opacity = 0, .fadesChildren = true});
    Sprite& cementOnTrowel = sprite(trowel, "L58_Cement2.png", {33, 32}, {.scale = .5f, .visible = false});
    Sprite& cementBag = sprite(bathroom, "L72_CementB.png", {408, 352}, {.scale = .85f, .opacity = 0});
    Sprite& fingerPaint = sprite(bathroom, "L72_BDust.png", {884, 402}, {.scale = .85f, .opacity = 0});
    Sprite& sponge = sprite(bathroom, "L72_BSpongeC.png", {884, 399}, {.scale = .75f, .opacity = 0});
    Sprite& toilet = sprite(bathroom, "L72_TSeatC.png", {116, 368});
    Sprite& rightCleaner = sprite(bathroom, "L3_ToiletHarpik1.png", {143, 372}, {.opacity = 0});
    Sprite& leftCleaner = sprite(bathroom, "L3_ToiletHarpik2.png", {106, 372}, {.opacity = 0});
    Sprite& flush = sprite(bathroom, "L3_ToiletFlush.png", {125, 360}, {.scale = .5f, .opacity = 0});
    Sprite& toiletFront = sprite(bathroom, "L72_TSeatCF.png", {116, 368});
    // The lid is open before the quake too. damage() leaves it alone, and it is closed only at the
    // end of cleanToilet.
    Sprite& openLid = sprite(bathroom, "L72_TSeat1.png", {85, 386}, {.anchor = {.54f, .16f}});
    Sprite& closedLid = sprite(bathroom, "L72_TSeat2.png", {118, 369}, {.opacity = 0});

    Layer& lounge = view("L72_BG4.jpg", {4, 7, 10});
    Sprite& pot = sprite(lounge, "L72_Pot0.png", {36, 282});
    Sprite& fallenPot = sprite(lounge, "L72_PotB1.png", {45, 251}, {.opacity = 0});
    Sprite& spiltSoil = sprite(lounge, "L72_PotSand1.png", {54, 244}, {.opacity = 0});
    Sprite& moreSoil = sprite(lounge, "L72_PotSand2.png", {78, 215}, {.opacity = 0});
    Sprite& plant = sprite(lounge, "L72_PotTree.png", {142, 254}, {.opacity = 0});
    Sprite& spade = sprite(lounge, "L72_PTool.png", {114, 288}, {.opacity = 0, .fadesChildren = true});
    Sprite& soilOnSpade = sprite(spade, "L72_PotSand2.png", {35, 32}, {.scale = .5f, .visible = false});
    Sprite& leftBracket = sprite(lounge, "L72_StandC.png", {458, 426});
    Sprite& leftNail = sprite(lounge, "L72_Nail3.png", {465, 407});
    Sprite& rightBracket = sprite(lounge, "L72_StandC.png", {516, 399});
    Sprite& rightNail = sprite(lounge, "L72_Nail3.png", {522, 379});
    Sprite& shelf = sprite(lounge, "L72_Stand.png", {496, 428});
    Sprite& hammer = sprite(lounge, "L44_Hammer.png", {492, 350}, {.opacity = 0});
    Sprite& vase = sprite(lounge, "L72_SItem1.png", {467, 462});
    Sprite& alarmClock = sprite(lounge, "L72_SItem2.png", {495, 448});
    Sprite& photo = sprite(lounge, "L72_SItem3.png", {523, 424});
    Sprite& leftCrumbs = sprite(lounge, "L72_TDust1.png", {812, 380}, {.opacity = 0});
    Sprite& rightCrumbs = sprite(lounge, "L72_TDust2.png", {875, 418}, {.opacity = 0});
    Sprite& glass = sprite(lounge, "L72_TGlass.png", {939, 339});
    Sprite& dustpan = sprite(lounge, "L72_DNet0.png", {970, 465}, {.opacity = 0});

    void intro(Story& s) override {
        s.on(helicopter).moveBy({250, -180}, 2);
        // Two frames make a round: four rounds at 0.15 s a frame take 1.2 s, six at 0.25 s take 3
        // s. So the rotor slows down, and still turns for 2.2 s after the flight has ended at 2 s.
        auto spin = [](float seconds) { return Act().frames("L72_ChopperB%d.png", 1, 2, seconds); };
        s.on(rotor).times(4, spin(.15f)).times(6, spin(.25f));
    }

    // y grows upwards, so what falls gets a smaller y, as the photo does from 424 to 230. A piece
    // that is moved here needs a way back in its repair, and a picture that is changed here must
    // be changed again there.
    void damage(Story& s) override {
        s.all({&peeledWall, &tear}, Act().at(1).fadeIn(.35f));
        settle(s, dust, 1);
        s.all(flowers, Act().at(1).picture("L72_PotF0.png"));

        s.on(fingerPaint).at(.5f).fadeIn(.35f);
        s.on(tubCrack).at(.85f).fadeIn(.35f);
        // The water sinks as it fades, which is why cementBathtub has to move it home as well as
        // fade it in.
        s.on(tubWater).at(.85f).moveBy({0, -50}, .5f).also().fadeOut(.75f);
        s.on(toilet).at(1).picture("L72_TSeatD.png");

        crossFade(s, {&pot}, {&fallenPot, &spiltSoil, &moreSoil, &plant}, .8f, .35f);
        // The nails vanish at once but keep their places. The left bracket does not move either,
        // so nailShelfUp has only the right one to bring home.
        s.all({&leftNail, &rightNail}, Act().at(.8f).fadeOut(0));
        s.on(rightBracket).at(.8f).fall({540, 270}, 45, 0);
        s.on(shelf).at(.8f).fall({480, 302}, 8);
        s.on(vase).at(.8f).fall({402, 296}, -120);
        s.on(alarmClock).at(.8f).fall({445, 258}, 120);
        s.on(photo).at(.8f).fall({500, 230}, 115);
        s.on(glass).at(.8f).fall({872, 337}, -60);
        s.all({&leftCrumbs, &rightCrumbs}, Act().at(.8f).fadeIn(.5f));
    }

    // ---- the bedroom

    void vacuumRug(Repair& r) {
        // The cleaner arrives at the tilt it was declared with, and straightens up while it moves
        // to the rug.
        Act& cleaning = handOverTo(r, vacuumCleaner, {.turn = -15})
                            .moveTo({709, 293}, .35f).also().turnTo(0, .35f);
        vacuumWith(r, cleaning, dust, Act().times(5, pulse(1.02f, 1, .25f)));
        r.finish(4.15f);
    }

    void sewUpBedCover(Repair& r) {
        // Thirteen stops of 0.35 s take the needle from 0.7 to 5.25. They lie alternately above
        // and below the tear, and two of them make a stitch.
        Act& sewing = handOverTo(r, needle).at(.7f);
        for (Vec2 place : {Vec2{467, 375}, {442, 419}, {457, 368}, {426, 420}, {446, 369}, {420, 411}, {439, 361},
                           {408, 409}, {427, 354}, {398, 402}, {418, 351}, {391, 391}, {413, 348}})
            sewing.moveTo(place, .35f);
        sewing.leave();
        // The first stitch shows at 1.4, after two stops. Five frames of 0.7 s then lead to the
        // sixth picture at 4.9, and the six sounds fall on the same beats. Stitches and tear both
        // fade in the end, which leaves the bed cover of the background.
        r.on(stitches).at(1.4f).fadeIn(0).frames("L72_Stitch%d.png", 1, 5, .7f).picture("L72_Stitch6.png")
            .at(5.45f).fadeOut(.3f);
        r.sounds("L21_Stitch.mp3", {1.4f, 2.1f, 2.8f, 3.5f, 4.2f, 4.9f});
        r.on(tear).at(4.55f).fadeOut(.35f);
        r.finish(5.45f);
    }

    // The can pours from 0.85, when it has been moved and levelled, until 2.1. The flowers change
    // in three steps from 1.5 on, and the last step gives them back the picture they were declared
    // with. That is the moment the repair finishes; the water in the pot fades only afterwards, at
    // 3.35.
    void waterFlowers(Repair& r) {
        handOver(r, wateringCan.position + Vec2{0, 28}, {.fadeAt = .5f, .size = .9f, .turn = 20});
        r.on(wateringCan).at(.5f).fadeIn(0).moveBy({30, 20}, .35f).also().turnTo(0, .35f)
            .picture("L72_JugP.png").at(2.1f).picture("L72_Jug.png").leave(.25f);
        r.on(waterInPot).at(1).fadeIn(1.35f).at(3.35f).fadeOut(.25f);
        r.all(flowers, Act().at(1.5f).picture("L72_PotF1.png").at(2.35f).picture("L72_PotF2.png")
                           .at(2.85f).picture("L72_PotF3.png"));
        r.finish(2.85f);
    }

    // Two coats, each with a brush full of paint.
    void paintWall(Repair& r) {
        // One coat lasts 4.1 s: two moves of 0.35 to dip and lift the brush, 0.7 to the wall, two
        // strokes to and fro of 1 s each, and 0.7 back. The strokes begin and end at the left
        // point, so the brush does not jump between them.
        const Vec2 inPaint{859, 267}, aboveBucket{859, 287}, left{864, 588}, right{957, 497};
        const Act coat = Act().moveTo(inPaint, .35f).picture("L72_BrushW.png").moveTo(aboveBucket, .35f)
                             .moveTo(left, .7f).times(2, toAndFro(right, left, .5f))
                             .picture("L72_BrushD.png").moveTo(aboveBucket, .7f);
        handOver(r, {858, 254}, covering(.92f));
        r.all({&paintBucketBack, &paintBucketFront}, Act().at(.5f).fadeIn(.1f).at(8.7f).leave());
        // The coats start at 0.5 and 4.6 and end at 8.7, when the bucket leaves. The brush touches
        // the wall 1.4 s into each coat, which gives the times 1.9 and 6 for the fresh paint.
        r.on(brush).at(.5f).fadeIn(.1f).also().then(coat).then(coat).leave();
        paintTwice(r, freshPaint, 1.9f, 6);
        r.finish(8.9f);
    }

    // ---- the bathroom

    // Two loads for each end of the crack; then the tub fills again.
    void cementBathtub(Repair& r) {
        pourOut(r, cementBag, cementHeap, .85f, {.way = {47, 40}, .turn = 100});

        // The trowel starts work at 2.5 and needs 1.7 s for a load. Four loads end at 9.3, and two
        // strokes to and fro of 0.7 s each end at 10.7: these are the limits of the rubbing sound.
        // More loads would push back everything that follows.
        Act& spreading = r.on(trowel).at(.5f).fadeIn(.1f).at(2.5f);
        const Vec2 blade{-19, -7};              // seen from the trowel's middle
        // The right end comes first, and the times of the two patches below rely on that order.
        // Subtracting the blade puts the blade, not the trowel's middle, on the patch: for the
        // right one {511, 514} - {-19, -7} = {530, 521}.
        for (Sprite* patch : {&rightPatch, &leftPatch})
            carryOver(r, spreading, cementOnTrowel,
                      {.atHeap = {538, 343}, .atHole = patch->position - blade, .loads = 2, .digs = .6f});
        spreading.times(2, toAndFro({559, 533}, {416, 540}, .35f)).wait(.25f).leave();
        r.loop("L7_DusterSnd.mp3", 9.3f, 10.7f);

        // The heap shrinks 0.85 s into each load, at 3.35, 5.05, 6.75 and 8.45, and is gone with
        // the fourth.
        r.on(cementHeap).at(3.35f).picture("L72_Cement2.png").at(5.05f).picture("L72_Cement3.png")
            .at(6.75f).scaleTo(.5f, .15f).at(8.45f).fadeOut(.15f);
        // A patch grows to half size with its first load and to full size with the second, 1.7 s
        // later. The left patch starts two loads after the right one: 3.95 + 3.4 = 7.35.
        const Act filling = Act().scaleTo(.5f, .2f).at(1.7f).scaleTo(1, .2f);
        r.on(rightPatch).at(3.95f).then(filling);
        r.on(leftPatch).at(7.35f).then(filling);
        r.on(tubCrack).at(9.3f).fadeOut(.25f);
        r.all({&leftPatch, &rightPatch}, Act().at(10.7f).fadeOut(.25f));
        // Starts only when crack and patches have faded, at 10.7 + 0.25, so that the water never
        // rises over an open crack.
        r.on(tubWater).at(10.95f).moveTo(tubWater.home, .75f).also().fadeIn(.5f);
        r.finish(11.15f);
    }

    void cleanToilet(Repair& r) {
        // The turn comes after the first move, not with it, since also() joins only the scaling to
        // that move. The bottle is therefore in position at 0.7, and its two strokes of 0.5 s end
        // at 1.7, just like the sound.
        r.tool().moveTo({211, 359}, .35f).also().scaleTo(.8f, .35f).turnTo(-30, .35f)
            .moveTo({172, 384}, .5f).moveTo({136, 360}, .5f).leave({-20, -12});
        r.loop("cream rub.mp3", .7f, 1.7f);
        r.on(rightCleaner).at(.7f).fadeIn(.5f).at(2.65f).fadeOut(.25f);
        r.on(leftCleaner).at(1.2f).fadeIn(.5f).at(2.65f).fadeOut(.25f);

        // The water is at full size at 2.65. Under its cover the toilet changes its picture and
        // the cleaner fades.
        r.on(flush).at(1.8f).fadeIn(.35f).scaleTo(1, .5f).then(toAndFro({0, 3}, .5f))
            .moveBy({5, -20}, .5f).also().scaleTo(.5f, .5f).also().fadeOut(.5f);
        r.loop("showerWater.mp3", 1.8f, 4.15f);
        r.on(toilet).at(2.65f).picture("L72_TSeatC.png");
        // The lid closes just after the finish time, as a last touch that the repair does not wait
        // for.
        crossFade(r, {&openLid}, {&closedLid}, 4.5f, .15f);
        r.finish(4.4f);
    }

    void scrubWashstand(Repair& r) {
        // The stroke runs along a line whose middle, {883, 402}, lies on the finger paint.
        scrub(r, handOverTo(r, sponge), {&fingerPaint},
              {.from = {862, 413}, .to = {904, 391}, .sound = "sponge rub.mp3", .soundsAtOnce = true});
        r.finish(3.4f);
    }

    // ---- the lounge

    void nailShelfUp(Repair& r) {
        // With no lifting, the hammer hits 0.15 s after a blow starts. The blows at 1.6 and 2.5
        // thus land at 1.75 and 2.65, when the nails change to the picture of a nail driven in.
        const Blow hit{.back = 0, .down = 35, .lifting = 0, .striking = .15f, .returning = .15f};
        r.on(rightBracket).at(.35f).goHome();
        // The picture is changed while the nail is still invisible, so it fades in as one not yet
        // hammered.
        r.on(leftNail).picture("L72_Nail1.png").at(.8f).fadeIn(.2f).at(1.75f).picture("L72_Nail3.png");
        r.on(rightNail).picture("L72_Nail1.png").at(1).fadeIn(.2f).at(2.65f).picture("L72_Nail3.png");
        handOverTo(r, hammer).at(1).moveTo({420, 383}, .35f).at(1.6f).then(blow(hit))
            .moveTo({477, 355}, .35f).at(2.5f).then(blow(hit)).leave({75, -37});

        // Shared by the shelf and the ornaments. The shelf sets off at 3.15 and is home at 3.65,
        // before the vase, the first of the three, starts at 3.9.
        const Act back = Act().sound("ExitSFX.mp3").goHome(35, .5f, .35f);
        r.on(shelf).at(3.15f).then(back);
        r.inTurn({&vase, &alarmClock, &photo}, 3.9f, .25f, back);
        r.finish(5.25f);
    }

    void sweepUpCrumbs(Repair& r) {
        // The glass goes back first and has landed by 0.85, when the dustpan begins to move across
        // the table.
        r.on(glass).at(.5f).goHome(25, .35f, .35f);
        handOverTo(r, dustpan, {.size = 1}).at(.85f).moveTo({951, 456}, .35f)
            .moveBy({-50, -35}, .35f).picture("L72_DNet1.png").moveBy({-50, -35}, .35f).picture("L72_DNet2.png")
            .at(2.15f).picture("L72_DNet3.png").moveTo({844, 452}, .35f).leave();
        // Each heap fades as the dustpan reaches it: 0.85 + 0.35 + 0.35 = 1.55 for the right one,
        // and 0.35 s later for the left one.
        r.on(rightCrumbs).at(1.55f).fadeOut(.15f);
        r.on(leftCrumbs).at(1.9f).fadeOut(.15f);
        r.finish(2.7f);
    }

    void repotPlant(Repair& r) {
        r.on(fallenPot).at(.35f).fadeOut(.15f);
        // The pot changes when something goes into it: at 4.15 with the second load of soil, and
        // at 5.5 when the plant lands. It ends on another picture than it had before the quake.
        r.on(pot).at(.35f).picture("L72_Pot1.png").fadeIn(.15f).also().hop(10, .35f)
            .at(4.15f).picture("L72_Pot2.png").at(5.5f).picture("L72_Pot3.png");

        // Each heap is one load of 1.7 s, so the spade sets out at 1 and 2.7. The heaps fade 0.85
        // s into their loads, at 1.85 and 3.55, in the same order as in this loop.
        Act& carrying = handOverTo(r, spade).at(1);
        for (Vec2 heap : {Vec2{60, 263}, {91, 232}})
            carryOver(r, carrying, soilOnSpade, {.atHeap = heap, .atHole = {47, 320}, .loads = 1});
        carrying.leave({30, 20}, .35f, .15f);
        r.inTurn({&spiltSoil, &moreSoil}, 1.85f, 1.7f, Act().fadeOut(.15f));
        r.on(plant).at(5).jumpTo({48, 325}, 100, .5f).also().turnTo(-90, .35f).park();
        r.finish(5.85f);
    }
};

// Built at program start, which registers the level without a call from elsewhere. The number
// stands here and in the constructor; a level copied from this one needs both changed.
static const LevelEntry entry(72, L72_Hotel::createScene);
