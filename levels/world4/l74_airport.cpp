// Level 74: an airport on Christmas Eve. From the runway into the hall, to the gate, and out to the car park, where a
// car is on fire.
#include "levels/common/level.h"
#include "levels/common/routines.h"

// Plays a level in which several things break into separate pieces. The whole object and its
// pieces are different sprites: damage() makes the whole one fall and vanish and shows the pieces,
// and the repair moves the pieces together and then changes back to the whole. For that the whole
// one must already wait, unseen, at its home. The repairs run on fixed seconds, and one step's end
// is mostly the next one's start. The fire is the one thing tied to a room: its sound begins on
// entering the car park and lasts until the car is put out.
class L74_Airport : public LevelOf<L74_Airport> {
public:
    L74_Airport() : LevelOf({.number = 74, .intro = IntroOfViews}) {
        SetBottomPanel({
            {"L74_Tool1.png", {{176, 449}}, &This::vacuumDust, {.scale = .8f, .broken = {&dust}}},
            {"L74_Tool2.png", {{409, 423}}, &This::joinQueueTape,
             {.broken = {&leftTape, &rightTape, &tape, &queuePost}}},
            {"Leftover_Mitten.png"},
            {"L74_Tool3.png", {{734, 270}}, &This::cleanCabin, {.broken = {&leftDirt, &rightDirt}}},
            {"L74_Tool4.png", {{786, 554}}, &This::sweepUpPot, {.broken = shards}},
            {"Leftover_SnowGlobe.png"},
            {"Leftover_Trumpet.png"},
            {"L74_Tool5.png", {{150, 440}, {4, 3.5f}}, &This::putOutCar, {.broken = {&burningCar, &soot, &fire}}},
            {"L74_Tool6.png", {{102, 234}}, &This::scrubFloor, {.broken = {&meltingSnow}}},
            {"L74_Tool7.png", {{943, 271}}, &This::strapSuitcase, {.broken = {&burstSuitcase}}},
            {"L74_Tool8.png", {{419, 374}}, &This::screwWheelsOn,
             {.scale = .65f, .anchor = {.68f, .77f}, .broken = {&wheelchairFrame, &farWheel, &nearWheel}}},
            {"L50_BTool_7.png"},
            {"Leftover_Teddy.png"},
            {"L74_Tool9.png", {{540, 484}, {5, 3.5f}}, &This::openBarrier,
             {.broken = {&cardReader, &barrier, &waitingCar}}},
            {"L74_Tool10.png", {{628, 491}}, &This::mendChair, {.broken = {&brokenSeat, &chairWithoutSeat}}},
        });
        waterJet.recipe.speed = {250, 50};      // as far as the fire
    }

private:
    Layer& runway = view("L74_BG1.jpg");
    Sprite& plane = sprite(runway, "L74_Plane1.png", {109, 166});

    // The numbers count the repairs of the panel without the leftovers: screwWheelsOn is the
    // eighth, though it stands eleventh in the list.
    Layer& hall = view("L74_BG2.jpg", {1, 4, 7, 8});
    Sprite& burstSuitcase = sprite(hall, "L74_Bag2.png", {921, 268}, {.opacity = 0});
    Sprite& suitcase = sprite(hall, "L74_Bag1.png", {994, 262});
    Sprite& dustpan = sprite(hall, "L74_DustPan.png", {716, 564}, {.scale = .9f, .opacity = 0});
    const Sprites shards = sprites(hall, "L74_PotB%d.png", {{795, 535}, {760, 547}, {791, 532}}, {.opacity = 0});
    Sprite& pot = sprite(hall, "L74_Pot.png", {813, 565});
    Sprite& brush = sprite(hall, "L74_DustBrush.png", {854, 550}, {.opacity = 0});
    Sprite& dustbin = sprite(hall, "L74_Dustbin.png", {866, 481}, {.scale = .85f, .opacity = 0});
    Sprite& wheelchair = sprite(hall, "L74_WChair1.png", {425, 363});
    Sprite& wheelchairFrame = sprite(hall, "L74_WChair2.png", {427, 364}, {.opacity = 0});
    // Both wheels start unseen at the same point inside the wheelchair, so in damage() they seem
    // to jump out of it.
    Sprite& farWheel = sprite(hall, "L74_Wheel.png", {423, 375}, {.opacity = 0});
    Sprite& nearWheel = sprite(hall, "L74_Wheel.png", {423, 375}, {.opacity = 0});
    Sprite& dust = sprite(hall, "L74_Dust.png", {173, 449}, {.scale = 1.2f, .opacity = 0});

    Layer& gate = view("L74_BG3.jpg", {2, 6, 10});
    Sprite& meltingSnow = sprite(gate, "L74_FDust.png", {106, 236}, {.scale = .8f, .opacity = 0});
    Sprite& scrubber = sprite(gate, "L74_Scrubber.png", {158, 287}, {.opacity = 0});
    Sprite& tape = sprite(gate, "L74_Tape1.png", {403, 443});
    // The two halves are anchored near the posts that hold them, off their middle, so that they
    // can hang down and swing from there.
    Sprite& leftTape = sprite(gate, "L74_Tape2.png", {359, 468}, {.opacity = 0, .turn = -41, .anchor = {.333f, .8f}});
    Sprite& rightTape = sprite(gate, "L74_Tape3.png", {450, 417}, {.opacity = 0, .turn = 103, .anchor = {.667f, .8f}});
    // Used by snap() in damage() and by join() in the repair, so both treat the same three
    // sprites. It refers to them and must be declared after them.
    const Snapping tornTape{.whole = tape, .left = leftTape, .right = rightTape, .falling = .5f, .swing = 5};
    Sprite& queuePost = sprite(gate, "L74_TPole.png", {454, 384});
    Sprite& chair = sprite(gate, "L74_Chair.png", {634, 513});
    Sprite& brokenSeat = sprite(gate, "L74_ChairB1.png", {668, 445}, {.opacity = 0});
    Sprite& chairWithoutSeat = sprite(gate, "L74_ChairB2.png", {615, 469}, {.opacity = 0});

    Layer& carPark = view("L74_BG4.jpg", {3, 5, 9});
    // Declared before the barrier and the card reader, and so drawn behind them while it waits.
    Sprite& waitingCar = sprite(carPark, "L70_GCar1.png", {1005, 701}, {.scale = .85f, .mirrored = true});
    Sprite& barrier = sprite(carPark, "L74_Barrier.png", {465, 480}, {.scale = .8f, .anchor = {.024f, .89f}});
    Sprite& cardReader = sprite(carPark, "L74_BarrierF.png", {465, 483});
    Sprite& cabin = sprite(carPark, "L74_PCabin.png", {713, 298});
    Sprite& rightDirt = sprite(carPark, "L74_CDirt1.png", {754, 278}, {.opacity = 0});
    Sprite& leftDirt = sprite(carPark, "L74_CDirt2.png", {703, 259}, {.opacity = 0});
    Sprite& cloth = sprite(carPark, "L74_Cloth.png", {725, 211}, {.opacity = 0});
    Sprite& sprayBottle = sprite(carPark, "L74_Spray.png", {818, 245}, {.opacity = 0});
    Sprite& burningCar = sprite(carPark, "L74_CarF.png", {-25, 430});
    // A child of the car, so the soot rolls in with it and needs only to be faded.
    Sprite& soot = sprite(burningCar, "L74_CarB.png", burningCar.middle(), {.opacity = 0});
    Particles& fire = particles(carPark, "FirePar.plist", {90, 370}, {.startsWithRoom = true});
    Sprite& hose = sprite(carPark, "L74_FHPipe1.png", {202, 443});
    // Hangs on the hose and is drawn behind it, so the water seems to come out of the nozzle. It
    // stays off until putOutCar starts it.
    Particles& waterJet = particles(hose, "L25_WaterPar.plist", {31, 39}, {.turn = 58, .z = -1, .running = false});
    Sprite& hoseBox = sprite(carPark, "L74_FHPipe0.png", {195, 444});

    void intro(Story& s) override { s.on(plane).at(.5f).moveBy({100, 60}, 1.5f); }

    // It falls over and is gone, its pieces lie there; unseen, it stands at its place again.
    static Act fallToPieces(Vec2 to, float degrees, float height = 35) {
        // The fade begins 0.35 s into the fall, and the pieces are timed to appear at that moment:
        // the suitcase falls at 0.5 and its burst twin shows at 0.85. The way home takes no time
        // and comes last, when nothing of it can be seen. The repairs rely on it, since they only
        // make the object visible again.
        return Act().fall(to, degrees, height).also().then(Act().at(.35f).fadeOut(.15f)).goHome(0, 0, 0);
    }

    void damage(Story& s) override {
        s.on(pot).at(.5f).hopInto({813, 545}, {.sound = "", .fade = .15f});
        s.all(shards, Act().at(.85f).fadeIn(.15f));
        s.on(suitcase).at(.5f).then(fallToPieces({945, 259}, -90));
        s.on(burstSuitcase).at(.85f).fadeIn(.15f);
        // Falls on the spot, with no height, and only tips over before the frame replaces it at
        // 1.1.
        s.on(wheelchair).at(.75f).then(fallToPieces(wheelchair.home, -35, 0));
        s.on(wheelchairFrame).at(1.1f).fadeIn(.15f);
        s.on(farWheel).at(1.1f).jumpTo({334, 363}, 35, .35f).also().fadeIn(.35f);
        s.on(nearWheel).at(1.1f).jumpTo({374, 328}, 35, .35f).also().fadeIn(.35f);
        s.on(dust).at(.8f).fadeIn(.35f);

        s.on(meltingSnow).at(.8f).fadeIn(.35f);
        snap(s, tornTape, .8f);
        s.on(chair).at(.8f).then(fallToPieces({634, 493}, 90));
        s.all({&brokenSeat, &chairWithoutSeat}, Act().at(1.15f).fadeIn(.15f));

        // The car arrives at 1.5, the moment the card reader breaks.
        s.on(waitingCar).moveTo({715, 527}, 1.5f);
        s.on(cardReader).at(1.5f).picture("L74_BarrierB.png");
        // The car rolls from {-25, 430} to {75, 370}, under the fire, which is placed for that end
        // point. It stops at 1.3, and then turns black.
        s.on(burningCar).at(.4f).moveBy({100, -60}, .9f);
        s.on(soot).at(1.3f).fadeIn(.15f);
        s.all({&rightDirt, &leftDirt}, Act().at(.85f).fadeIn(.35f));
    }

    void entered(const Layer& room, Story& s) override {
        // The loop is ended by its file name in putOutCar, so the name must be the same in both
        // places.
        if (&room == &carPark) s.loop("Fire_SFX.mp3", 0);
    }

    // ---- the hall

    void vacuumDust(Repair& r) {
        // Here the tool itself does the vacuuming; no sprite of the room takes over from it.
        vacuumWith(r, r.tool().moveTo({201, 478}, .35f), dust, Act().times(7, humming()), .35f);
        r.finish(3.75f);
    }

    // The brush sweeps the shards into the dustpan, which is emptied into the bin.
    void sweepUpPot(Repair& r) {
        handOverTo(r, {&brush, &dustbin, &dustpan});
        // The brush pushes the shards in two strokes to the left, from 0.65 and from 1.95, and
        // goes back in between. The shards move only during those strokes.
        r.on(brush).at(.5f).moveTo({843, 553}, .15f).moveTo({740, 600}, .8f).moveTo({780, 574}, .5f)
            .moveTo({720, 612}, .4f).leave();
        // The pan is lifted to z 1 and the shards to z 2, both at 2.4, so they lie on the pan
        // while it is carried, and both pass in front of the bin.
        r.on(dustpan).at(2.4f).setZ(1).moveTo({820, 553}, .5f).turnTo(60, .4f).wait(.25f).turnTo(0, .3f).leave();
        // The shards share one act and meet at the same points, shrinking as they go. They slide
        // off the tilting pan at 3.1. The fade in the inner act starts 0.35 s after that and lasts
        // 0.15 s, so they are gone as they arrive in the bin at 3.6.
        r.all(shards, Act().at(.65f).moveTo({739, 549}, .4f).also().scaleTo(.7f, .4f)
                          .at(1.95f).moveTo({719, 558}, .4f).also().scaleTo(.5f, .4f)
                          .at(2.4f).setZ(2).moveTo({839, 541}, .5f)
                          .at(3.1f).moveTo({866, 499}, .5f).also().scaleTo(.35f, .5f)
                          .also().then(Act().at(.35f).fadeOut(.15f)));
        r.on(dustbin).at(3.9f).leave();
        standAgain(r, pot, "L74_Pot.png", 3.9f);
        r.finish(4.25f);
    }

    void strapSuitcase(Repair& r) {
        handOver(r, burstSuitcase.position);
        // The burst suitcase tumbles to {1000, 258} and lands at 0.7. The whole one waits close by
        // at {994, 262}, so the change of sprites hardly shows.
        r.on(burstSuitcase).at(.35f).fall({1000, 258}, 90, 35, .35f, .35f);
        crossFade(r, {&burstSuitcase}, {&suitcase}, .7f, .15f);
        r.finish(.85f);
    }

    // Each wheel hops to its axle, and is screwed on there.
    void screwWheelsOn(Repair& r) {
        const Vec2 farAxle{443, 400}, nearAxle{403, 376};
        // Fade 0 lets the wheel vanish as it lands, because from then on the picture of the frame
        // takes its place.
        const Hop ontoAxle{.seconds = .35f, .sound = "", .fade = 0};
        const Act screwing = Act().times(2, swing(-5, .25f));
        r.on(farWheel).hopInto(farAxle, ontoAxle);
        r.on(nearWheel).at(2.7f).hopInto(nearAxle, ontoAxle);
        // The frame changes when a wheel lands, at 0.35 and at 2.7 + 0.35 = 3.05. With both wheels
        // on, it drops onto its home at 5.4 and gives way to the whole wheelchair at 5.75.
        r.on(wheelchairFrame).at(.35f).picture("L74_WChair3.png").at(3.05f).picture("L74_WChair4.png")
            .at(5.4f).fall(wheelchairFrame.home, 15, 35, .35f, .35f);
        crossFade(r, {&wheelchairFrame}, {&wheelchair}, 5.75f, .15f);
        // The anchor set in the panel makes the tool's working point, not its middle, arrive at
        // the axle, and the swings turn about it. Screwing takes 2 s, from 0.7 to 2.7 and from 3.4
        // to 5.4, as the sounds do; the second wheel sets off when the first is tight.
        r.tool().scaleTo(.8f, .35f).moveTo(farAxle, .35f).then(screwing)
            .at(3.05f).moveTo(nearAxle, .35f).then(screwing).leave({-20, -20});
        r.loop("Screw.mp3", .7f, 2.7f);
        r.loop("Screw.mp3", 3.4f, 5.4f);
        r.finish(5.95f);
    }

    // ---- the gate

    void joinQueueTape(Repair& r) {
        join(r, tornTape, .65f);
        // The tool passes from the left post along the gap to the right one while the halves are
        // joined from 0.65 on.
        r.tool().moveTo({343, 483}, .35f).also().scaleTo(.45f, .35f)
            .moveTo({400, 431}, .4f).moveTo({470, 411}, .4f).leave({30, 20});
        r.finish(1.7f);
    }

    void scrubFloor(Repair& r) {
        work(r, handOverTo(r, scrubber).wait(.2f).moveTo({169, 285}, .35f),
             {.doing = Act().moveTo({129, 274}, 4).also().times(10, humming()).wait(.35f),
              .sound = "L29_LawnMower.mp3", .leaving = 0});
        // Fades for 4 s, just as long as the scrubber needs for its way across.
        r.on(meltingSnow).at(1.05f).fadeOut(4);
        r.finish(5.65f);
    }

    // The chair gets up into its row, where its new seat comes down on it.
    void mendChair(Repair& r) {
        // The chair that is handed over is the room's own sprite, which has stood at its home
        // unseen since damage().
        handOverTo(r, chair, {.size = .7f}).hop(20, .5f);
        // The broken chair rises towards the row and disappears at 0.5 without a fade, as the
        // whole one takes its place. The old seat remains until 0.85, and is gone at the finish.
        r.on(chairWithoutSeat).fall({616, 546}, -90, 20, .35f, .35f).at(.5f).fadeOut(0);
        r.on(brokenSeat).at(.85f).fadeOut(.15f);
        r.finish(1);
    }

    // ---- the car park

    void cleanCabin(Repair& r) {
        // The bottle stops at two places, one for each puff. It reaches the second at 1.5 + 0.5 =
        // 2, exactly when the second puff comes.
        takeSprayBottle(r, sprayBottle, 1.02f).moveTo({798, 243}, .4f).at(1.5f).moveTo({862, 262}, .5f)
            .at(2.5f).leave({20, 20});
        for (float time : {1.f, 2.f}) {
            r.at(time).sound("L10_SpraySnd.mp3");
            r.puff(time, "L10_SprayPar.plist", sprayBottle, {2, 87}, {.seconds = .25f, .z = -1});
        }
        // The cloth appears at 2.35, after both puffs, so that it wipes what has been sprayed. Its
        // path runs over both patches of dirt.
        scrub(r, r.on(cloth).at(2.35f).fadeIn(.15f), {&rightDirt, &leftDirt},
              {.from = {779, 294}, .to = {696, 252}, .sound = "cream rub.mp3", .leave = {20, 20}});
        r.finish(5.4f);
    }

    // The water washes off the soot, too: the red car is as new, turns round, and drives off.
    void putOutCar(Repair& r) {
        handOver(r, {195, 465});
        // Ten pictures of 0.25 s unroll the hose by 2.85, shortly before the water starts at 3.1.
        // Rolling it up takes 10 * 0.2 = 2 s from 7.1, and at 9.1 the car may leave.
        r.on(hose).at(.35f).frames("L74_FHPipe%d.png", 1, 10, .25f).at(7.1f).frames("L74_FHPipe%d.png", 10, 1, .2f);
        r.on(waterJet).at(3.1f).startEmitting().at(7.1f).stopEmitting();
        r.loop("showerWater.mp3", 3.1f, 7.1f);
        // The flames have shrunk to nothing by 6.6, but the particles are stopped only together
        // with the water and the sound, at 7.1.
        r.on(fire).at(3.1f).scaleTo(0, 3.5f).at(7.1f).stopEmitting();
        r.endLoop("Fire_SFX.mp3", 7.1f);
        // 6.4 + 0.7 = 7.1: the last soot goes as the water stops.
        r.on(soot).at(6.4f).fadeOut(.7f);
        r.on(burningCar).at(9.1f).moveBy({160, -96}, 1).then(turnRound()).driveOff({-250, -150});
        r.finish(9.1f);
    }

    void openBarrier(Repair& r) {
        handOver(r, {480, 500}, {.sound = "L23_Beep.mp3", .soundAt = .5f, .fadeAt = .85f, .size = .45f});
        r.on(cardReader).at(1).picture("L74_BarrierF.png");
        // The barrier takes from 1 to 2 to open, and the car waits for that. It closes again from
        // 4 on, which the repair does not wait for.
        r.on(barrier).at(1).turnTo(-115, 1).at(4).turnTo(0, 1);
        r.on(waitingCar).at(2).setZ(1).driveOff({-180, -108});        // past the card reader
        r.finish(4);
    }
};

// Registers the level at program start, under the same number as in the constructor.
static const LevelEntry entry(74, L74_Airport::createScene);
