// Level 88: an apartment. A car parks in the street; up there are a living room with a hungry puppy, a kitchen and a
// bedroom.
#include "levels/common/level.h"
#include "levels/common/routines.h"

// Lays out a street and three rooms, lets damage() spoil the rooms and gives each of the ten tools
// a method that mends one thing. The street has no tools and serves the intro alone. Many props
// wait in their rooms with opacity 0: damage() fades in the dirt and the pests, while the repairs
// fade in the helpers that take over from the tool. Mosquito and cockroach are already moving from
// the constructor on, so damage() just has to show them. Chains for different sprites meet through
// matching times, which must be changed together.
class L88_Appartment : public LevelOf<L88_Appartment> {
public:
    L88_Appartment() : LevelOf({.number = 88, .intro = IntroOfViews}) {
        // Without the leftovers the tools count from 1 to 10 in this order: paper roll 1, puppy 2,
        // paint 3 and so on. The lists at the three rooms' view() calls hold these numbers, each
        // of them once.
        SetBottomPanel({
            {"L88_Tool1.png", {{816, 534}}, &This::changePaperRoll, {.broken = {&paperHolder}}},
            {"L88_Tool2.png", {{658, 486}}, &This::feedPuppy,
             {.scale = .8f, .broken = {&puppyBody, &puppyHead, &bowl}}},
            {"Leftover_Shuttlecock.png"},
            {"L88_Tool3.png", {{957, 484}}, &This::paintWall, {.broken = {&peeledPaint}}},
            {"Leftover_ToyTrain.png"},
            {"L88_Tool4.png", {{450, 273}}, &This::lureMosquito, {.broken = {&mosquito}}},
            {"L88_Tool5.png", {{289, 509}}, &This::sprayCockroachAway, {.broken = {&cockroach}}},
            {"L72_Tool3.png", {{542, 435}}, &This::sewUpBedCover, {.broken = {&tear}}},
            {"Leftover_PropellerCap.png"},
            {"L78_Tool10.png", {{402, 295}}, &This::mopFloor, {.broken = {&dirt}}},
            {"Leftover_BeachBall.png"},
            {"L66_Tool4.png", {{293, 370}}, &This::vacuumRug, {.broken = {&dust}}},
            {"Leftover_Present.png"},
            {"L48_Tool7.png", {{175, 351}}, &This::sweepUpPot, {.broken = {&pot, &plant, &soil}}},
            {"L8_PanelTool3.png", {{49, 557}}, &This::brushCobwebOff, {.scale = .65f, .broken = {&cobweb}}},
        });
        // The mosquito flits from the start, still invisible; lureMosquito() has to stop this
        // before it can steer it.
        flit(mosquito, {50, 30}, 2, 4);
        // The two moves cancel out, so the cockroach comes back to its place after each round of
        // 2.5 + .15 + 2.5 + .15 = 5.3 seconds and doesn't drift off.
        cockroach.act().forever(Act().moveBy({-45, 31}, 2.5f).mirror().turnTo(62, .15f)
                                    .moveBy({45, -31}, 2.5f).mirror(false).turnTo(0, .15f));
    }

private:
    Layer& street = view("L88_BG1.jpg");
    Sprite& car = sprite(street, "L70_Car3.png", {1015, 485}, {.scale = .5f});

    Layer& livingRoom = view("L88_BG2.jpg", {2, 4, 8, 10});
    // Body, head and the happy puppy share one position, so feedPuppy() can replace the first two
    // with the third and nothing jumps.
    Sprite& puppyBody = sprite(livingRoom, "L88_DogB.png", {622, 498});
    Sprite& bowl = sprite(livingRoom, "L88_FBowl0.png", {670, 469});
    Sprite& puppyHead = sprite(livingRoom, "L88_DogF.png", {622, 498});
    Sprite& happyPuppy = sprite(livingRoom, "L88_Dog1.png", {622, 498}, {.opacity = 0});
    Sprite& basket = sprite(livingRoom, "L88_Basket.png", {862, 240});
    Sprite& dust = sprite(livingRoom, "L88_Dust.png", {276, 362}, {.opacity = 0});
    Sprite& vacuumCleaner = sprite(livingRoom, "L66_VCleaner.png", {306, 416}, {.scale = .8f, .opacity = 0});
    Sprite& mosquito = sprite(livingRoom, "L78_Mosquito1.png", {425, 303}, {.scale = .85f, .opacity = 0});
    Sprite& mosquitoLamp = sprite(livingRoom, "L88_MKiller.png", {435, 255}, {.scale = .8f, .opacity = 0});
    Sprite& cobweb = sprite(livingRoom, "L88_Web.png", {69, 524}, {.opacity = 0});

    Layer& kitchen = view("L88_BG3.jpg", {1, 5, 7});
    Sprite& cockroach = sprite(kitchen, "L88_Cockroach1.png", {310, 488}, {.scale = .8f, .opacity = 0});
    Sprite& dirt = sprite(kitchen, "L88_Mud.png", {409, 286}, {.opacity = 0});
    // The bucket comes in two halves with the mop declared between them; both halves have to
    // appear and leave together.
    Sprite& bucketBack = sprite(kitchen, "L88_BucketB.png", {534, 289}, {.scale = .8f, .opacity = 0});
    Sprite& mop = sprite(kitchen, "L78_Mop.png", {536, 365}, {.opacity = 0});
    Sprite& bucketFront = sprite(kitchen, "L88_BucketF.png", {534, 289}, {.scale = .8f, .opacity = 0});
    Sprite& paperHolder = sprite(kitchen, "L88_Napkin2.png", {816, 534});

    Layer& bedroom = view("L88_BG4.jpg", {3, 6, 9});
    Sprite& dustpan = sprite(bedroom, "L48_DustPan.png", {246, 389}, {.opacity = 0});
    Sprite& pot = sprite(bedroom, "L88_Pot1.png", {136, 354});
    Sprite& plant = sprite(bedroom, "L88_Pot2.png", {133, 375});
    Sprite& potFront = sprite(bedroom, "L88_Pot3.png", {136, 356});
    Sprite& soil = sprite(bedroom, "L72_PotSand1.png", {170, 325}, {.opacity = 0});
    Sprite& brush = sprite(bedroom, "L48_DustBrush.png", {132, 313}, {.opacity = 0});
    Sprite& tear = sprite(bedroom, "L88_Stitch1.png", {547, 435}, {.scale = 1.25f, .opacity = 0});
    Sprite& needle = sprite(bedroom, "L21_Needle.png", {620, 398},
                            {.scale = .65f, .opacity = 0, .anchor = {.023f, .82f}});        // at its point
    Sprite& peeledPaint = sprite(bedroom, "L88_WallCrack1.png", {961, 480}, {.opacity = 0});
    Sprite& freshPaint = sprite(bedroom, "L88_WallCrack2.png", {961, 480}, {.opacity = 0});
    Sprite& paintBucketBack = sprite(bedroom, "L64_Paint_3.png", {918, 306}, {.scale = .8f, .opacity = 0});
    Sprite& paintBrush = sprite(bedroom, "L88_PBrush1.png", {916, 355}, {.scale = .85f, .opacity = 0});
    Sprite& paintBucketFront = sprite(bedroom, "L64_Paint_4.png", {918, 306}, {.scale = .8f, .opacity = 0});

    void intro(Story& s) override {
        // From {1015, 485} the car drives to {615, 245}, slows down over the next 50 to {565,
        // 215}, and turns back to park at {625, 179}.
        s.on(car).moveBy({-400, -240}, 2).moveBy({-50, -30}, .7f).then(turnRound()).moveBy({60, -36}, .7f);
    }

    // The hidden things appear while the quake is on, at .85 or 1 second; those that fall or break
    // are handled one by one.
    void damage(Story& s) override {
        s.all({&dust, &cobweb}, Act().at(1).fadeIn(.35f));
        s.on(mosquito).at(.85f).fadeIn(.35f);

        s.all({&dirt, &cockroach}, Act().at(.85f).fadeIn(.35f));
        s.on(paperHolder).at(.85f).picture("L88_Napkin1.png");

        // The pot has turned by 120 degrees when it lands. Turning it to 0 in no time shows the
        // picture of the shards upright.
        s.on(pot).at(.85f).fall({228, 350}, 120).picture("L88_PotS.png").turnTo(0, 0);
        s.on(plant).at(.85f).fall({266, 300}, 100);
        // The front of the pot doesn't fall along; it fades out instead, and sweepUpPot() brings
        // it back last.
        s.on(potFront).at(1.1f).fadeOut(.15f);
        s.on(soil).at(1).fadeIn(.15f);
        s.all({&tear, &peeledPaint}, Act().at(1).fadeIn(.35f));
    }

    // ---- the living room

    // It empties its bowl, and trots off past its basket.
    void feedPuppy(Repair& r) {
        handOver(r, bowl.position);
        // The bowl goes from full to empty in three pictures, at .5, 1.5 and 2.15, before the
        // puppy gets up at 2.65.
        r.on(bowl).at(.5f).picture("L88_FBowl2.png")
            .at(1.5f).picture("L88_FBowl1.png").at(2.15f).picture("L88_FBowl0.png");
        r.on(puppyHead).at(.85f).picture("L88_DogF2.png");
        r.all({&puppyBody, &puppyHead}, Act().at(2.65f).hide());
        // Appears in zero time at the very moment the sitting puppy is hidden. Its steps run in a
        // chain of their own below, since this one is busy with the way out.
        r.on(happyPuppy).at(2.65f).fadeIn(0).driveOff({143, -86});
        r.on(happyPuppy).at(2.75f).forever(Act().frames("L88_Dog%d.png", 1, 4, .2f));
        r.finish(2.85f);
    }

    void lureMosquito(Repair& r) {
        handOverTo(r, mosquitoLamp).at(1.2f).leave();
        // stopOthers() ends the flitting begun in the constructor; otherwise it would go on moving
        // the mosquito during its drop.
        r.on(mosquito).at(.85f).stopOthers().setZ(1).picture("L78_Mosquito2.png").moveBy({0, -100}, .5f)
            .leave(.25f);
        r.finish(1.4f);
    }

    void vacuumRug(Repair& r) {
        work(r, handOverTo(r, vacuumCleaner),
             {.doing = Act().wait(.25f).times(4, pulse(.75f, .8f, .45f)), .sound = "L21_VaccumSnd_3.mp3",
              .leave = {20, 12}, .leaving = .5f});
        // The dust shrinks to nothing between .8 and 4.4 while the vacuum cleaner pulses up to its
        // own scale of .8.
        r.on(dust).at(.8f).scaleTo(0, 3.6f).park();
        r.finish(5.1f);
    }

    void brushCobwebOff(Repair& r) {
        brushOff(r, cobweb, {.from = {95, 562}, .to = {68, 505}});
    }

    // ---- the kitchen

    void changePaperRoll(Repair& r) {
        // The tool's picture is stretched differently in width and height and turned by 132
        // degrees, so that it matches the roll on the holder it becomes.
        fitIn(r, paperHolder, "L88_Napkin2.png", paperHolder.position, {.size = {.92f, 1.15f}, .turn = 132});
        r.finish(.85f);
    }

    void sprayCockroachAway(Repair& r) {
        sprayAway(r, cockroach, {.from = {391, 520}, .to = {345, 563}, .nozzle = {24, 16}, .sprayTurn = 0})
            .wait(.5f).leave(.25f);
    }

    void mopFloor(Repair& r) {
        handOver(r, {545, 300}, covering(1.1f));
        mopTwice(r, mop, {&bucketBack, &bucketFront}, dirt,
                 {.overBucket = {536, 436}, .near = {445, 398}, .far = {375, 349}, .sound = "WaterClean.mp3"})
            .leave();
        // The bucket goes at 7.55, when the repair ends. This is a fixed time, so it has to follow
        // if the mopping gets longer or shorter.
        r.all({&bucketBack, &bucketFront}, Act().at(7.55f).leave());
        r.finish(7.55f);
    }

    // ---- the bedroom

    // Two coats of paint; the brush is dipped before each.
    void paintWall(Repair& r) {
        const Vec2 overBucket{918, 383}, onWall{894, 518};
        // One coat takes .5 to the bucket, .5 to the wall, two strokes of .5 each way, .5 back and
        // .35 home, 3.85 seconds in all. It ends at the brush's home, so a second coat can follow
        // at once.
        const Act coat = Act().picture("L88_PBrush2.png").moveTo(overBucket, .5f)
                             .moveTo(onWall, .5f).also().turnTo(-30, .5f)
                             .times(2, toAndFro({977, 501}, onWall, .5f))
                             .picture("L88_PBrush1.png").moveTo(overBucket, .5f).also().turnTo(0, .5f)
                             .moveTo(paintBrush.home, .35f);
        handOver(r, {920, 316}, covering(.8f));
        r.all({&paintBucketBack, &paintBucketFront}, Act().at(.5f).fadeIn(.1f).at(8.2f).leave());
        // The coats begin with the fade at .5 and end at .5 + 2 * 3.85 = 8.2, when the bucket
        // leaves.
        r.on(paintBrush).at(.5f).fadeIn(.1f).also().times(2, coat).leave();
        // The brush first touches the wall at .5 + .5 + .5 = 1.5 and again 3.85 later, at 5.35;
        // each layer of paint starts to show then.
        paintTwice(r, freshPaint, 1.5f, 5.35f, 125);
        r.finish(8.4f);
    }

    // Five stitches: in at the upper edge of the tear, out at the lower one, each further down to the left.
    void sewUpBedCover(Repair& r) {
        // These are places of the needle's point, because the needle is anchored there. It waits
        // one step before the first stitch, at out - next = {629.5, 468}; the fifth goes in at
        // {487, 415} and comes out at {517, 398}.
        const Vec2 in{577, 471}, out{607, 454}, next{-22.5f, -14};
        Act& sewing = handOverTo(r, needle).moveTo(out - next, .35f).also().turnTo(15, .35f);
        // The chain is held by reference, so every pass adds to the same one. A stitch takes .5 +
        // .35 = .85 seconds.
        for (float stitch = 0; stitch < 5; ++stitch)
            sewing.moveTo(in + next * stitch, .5f).sound("L21_Stitch.mp3").moveTo(out + next * stitch, .35f);
        sewing.turnTo(-10, .25f).leave(.35f);
        // One picture for each stitch, .85 apart like the stitches themselves. The five are
        // through at 1.35 + 4.25 = 5.6, just before the seam fades.
        r.on(tear).at(1.35f).frames("L88_Stitch%d.png", 2, 6, .85f).at(5.7f).fadeOut(.5f);
        r.finish(5.7f);
    }

    // Shards, plant and soil are swept onto the dustpan. The soil is carried out; the plant stands in its pot again.
    void sweepUpPot(Repair& r) {
        // Everything reaches the dustpan at 1.3, however late it starts: the brush at .5 + .8, the
        // soil at .6 + .7, the plant at .7 + .6 and the pot at .9 + .4.
        const Vec2 onDustpan{244, 388};
        handOverTo(r, {&dustpan, &brush});
        r.on(brush).at(.5f).moveTo({214, 360}, .8f);
        r.on(soil).at(.6f).moveTo(onDustpan, .7f).also().scaleTo(.6f, .7f);
        r.on(plant).at(.7f).moveTo(onDustpan, .6f).also().scaleTo(.6f, .6f).at(1.75f).goHome().also().scaleTo(1, .5f);
        r.on(pot).at(.9f).moveTo(onDustpan, .4f).also().scaleTo(.6f, .4f)
            .at(1.55f).picture("L88_Pot1.png").goHome().also().scaleTo(1, .5f);
        // The plant is home at 1.75 + .5 = 2.25, and not until then does the front of the pot
        // close before it.
        r.on(potFront).at(2.25f).fadeIn(.1f);
        r.all({&dustpan, &soil, &brush}, Act().at(1.55f).driveOff({-250, -500}));
        r.finish(2.55f);
    }
};

// Enters the level under its number, which must be the one given in the constructor. Being static,
// it can have the same name as the entries of other levels.
static const LevelEntry entry(88, L88_Appartment::createScene);
