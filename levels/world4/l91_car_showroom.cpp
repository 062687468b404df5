// Level 91: the rabbits' car showroom. A car waits at the barrier outside, where the quake bends a lamp and breaks up
// the road; inside, the cover of the new car and the ribbon before it tear.
#include "levels/common/level.h"
#include "levels/common/routines.h"

// Builds a forecourt and a hall out of sprites, breaks them in damage() and gives the panel's
// working tools a repair method each. Sprites are declared as they look before the damage;
// damage() swaps their pictures, turns them or fades hidden ones in, and the repairs lead back
// from there. Within a method the on(...) chains run side by side, timed from its start, and only
// matching numbers hold them together: whoever changes one duration has to adjust the chains that
// wait for it.
class L91_CarShowroom : public LevelOf<L91_CarShowroom> {
public:
    L91_CarShowroom() : LevelOf({.number = 91, .intro = IntroOfViews}) {
        // Entries without a method repair nothing. The others count as 1 to 10 in panel order, and
        // the views below list those numbers: sweepUpLeaves is the seventh entry but the fifth
        // with a method, hence the 5 at the forecourt. Reordering entries means changing both
        // lists.
        SetBottomPanel({
            {"L23_Tool2.png", {{591, 299}}, &This::openBarrier,
             {.broken = {&stopHand, &ticketMachine, &barrier, &barrierPost, &car}}},
            {"Leftover_SpinningTop.png"},
            {"L23_Tool3.png", {{933, 487}}, &This::weldLamp, {.broken = {&lamp, &lampHead}}},
            {"Leftover_Sunglasses.png"},
            {"L91_Tool3.png", {{640, 273}, {5, 3.5f}}, &This::coverCar, {.broken = {&coveredCar}}},
            {"L91_Tool4.png", {{622, 440}, {2.5f, 3.5f}}, &This::testTerminal, {.broken = {&terminal}}},
            {"L29_Tool7.png", {{98, 236}}, &This::sweepUpLeaves, {.scale = .8f, .broken = {&leaves, &moreLeaves}}},
            {"Leftover_Trumpet.png"},
            {"L68_Tool2.png", {{884, 533}}, &This::changeFilter,
             {.broken = {&airConditioner.body, &airConditioner.flap, &airConditioner.leak}}},
            {"L28_BTool_9.png", {{154, 540}, {2.5f, 3.5f}}, &This::changePane, {.broken = {&crack}}},
            {"Leftover_BalloonDog.png"},
            {"L39_BTool_4.png", {{951, 329}}, &This::rollRoad, {.broken = {&potholes}}},
            {"L77_Tool7.png", {{300, 327}}, &This::changeRibbon, {.broken = {&leftRibbon, &rightRibbon, &ribbonPosts}}},
            {"Leftover_Doughnut.png"},
            {"L91_Tool10.png", {{133, 318}, {4, 2.5f}}, &This::vacuumFloor, {.broken = {&dust}}},
        });
    }

private:
    Layer& forecourt = view("L91_BG1.jpg", {1, 2, 5, 7, 8});
    Sprite& car = sprite(forecourt, "L39_ACar_5.png", {535, 79}, {.mirrored = true});
    // The anchor is at one end of the arm, so that turning swings it. -120 is the shut position,
    // to which openBarrier() returns by homeTurn.
    Sprite& barrier = sprite(forecourt, "L91_CheckP1.png", {821, 423},
                             {.scale = .7f, .turn = -120, .anchor = {.5f, .017f}});
    Sprite& barrierPost = sprite(forecourt, "L91_CheckP2.png", {815, 414}, {.scale = .8f});
    Sprite& ticketMachine = sprite(forecourt, "L91_PTicket.png", {587, 291}, {.scale = .7f});
    Sprite& stopHand = sprite(forecourt, "L91_PTicket1.png", {587, 291}, {.scale = .7f});
    Sprite& greenTick = sprite(forecourt, "L91_PTicket2.png", {587, 291}, {.scale = .7f, .opacity = 0});
    Sprite& moreLeaves = sprite(forecourt, "L44_Dust.png", {112, 226}, {.scale = .8f, .opacity = 0});
    Sprite& leaves = sprite(forecourt, "L5_LeafDust.png", {96, 228}, {.scale = .8f, .opacity = 0});
    Sprite& nearLamp = sprite(forecourt, "L91_Lamp.png", {386, 230}, {.scale = .9f});
    Sprite& lamp = sprite(forecourt, "L29_Light1.png", {962, 501}, {.scale = .9f});
    Sprite& lampHead = sprite(forecourt, "L29_LightHead.png", {918, 484},
                              {.scale = .9f, .anchor = {.242f, .405f}, .visible = false});
    Sprite& crack = sprite(forecourt, "L91_MCrack.png", {154, 541}, {.scale = .9f, .opacity = 0});
    Sprite& potholes = sprite(forecourt, "L39_RollerA_1.png", {944, 306}, {.opacity = 0});
    Sprite& roller = sprite(forecourt, "L39_RollerA_0.png", {1000, 353}, {.opacity = 0});

    Layer& hall = view("L91_BG2.jpg", {3, 4, 6, 9, 10});
    // damage() and changeFilter() pass on this same object, so the parts that break are the ones
    // repaired.
    const AirConditioner airConditioner{*this, hall, {893, 536}};
    Sprite& terminal = sprite(hall, "L91_Machine1.png", {633, 465});
    Sprite& tester = sprite(hall, "L91_MTool.png", {588, 425}, {.scale = .75f, .opacity = 0});
    Sprite& testerBars = sprite(hall, "L91_MTool1.png", {588, 425}, {.scale = .75f, .opacity = 0});
    Sprite& coveredCar = sprite(hall, "L91_CCover1.png", {654, 276});
    Sprite& dust = sprite(hall, "L28_FloorDust.png", {125, 302}, {.scale = .7f, .opacity = 0});
    Sprite& vacuumCleaner = sprite(hall, "L91_VCleaner.png", {165, 340}, {.opacity = 0});
    Sprite& ribbonPosts = sprite(hall, "L91_RibbonS.png", {296, 284});
    Sprite& ribbon = sprite(hall, "L91_Ribbon1.png", {298, 334});
    // Both halves are anchored towards their outer ends, .175 here and .775 on the right, so they
    // swing from the posts when they fall.
    Sprite& leftRibbon = sprite(hall, "L91_Ribbon2.png", {261, 314},
                                {.opacity = 0, .turn = -18, .anchor = {.175f, .5f}});
    Sprite& rightRibbon = sprite(hall, "L91_Ribbon3.png", {335, 357},
                                 {.opacity = 0, .turn = 32, .anchor = {.775f, .8f}});
    const Snapping snappedRibbon{.whole = ribbon, .left = leftRibbon, .right = rightRibbon,
                                 .leftFalls = 45, .rightFalls = -10, .falling = .5f};

    // A customer drives up to the barrier.
    void intro(Story& s) override {
        // Goes from (535, 79) to (805, 241) and on to (765, 265). openBarrier() drives on from
        // there by offsets, so a change here shifts its path too.
        s.on(car).moveBy({270, 162}, 1.2f).then(turnRound(false)).moveBy({-40, 24}, 1);
    }

    void damage(Story& s) override {
        s.all({&crack, &leaves, &moreLeaves}, Act().at(.85f).fadeIn(.35f));
        s.on(potholes).at(.85f).fadeIn(.5f);
        s.on(stopHand).at(.85f).picture("L91_PTicketAsks.png");
        s.on(lamp).at(.9f).picture("L29_Light2.png");
        s.on(lampHead).at(.9f).show().turnTo(112, .5f, bounceOut);

        snap(s, snappedRibbon, .75f);
        settle(s, dust, .85f, .5f);
        breakAirConditioner(s, airConditioner, 1);
        s.on(terminal).at(1).picture("L91_Machine2.png");
        s.on(coveredCar).at(1).picture("L91_CCover2.png");
    }

    // ---- the forecourt

    // The barrier lets the car in, and shuts behind it.
    void openBarrier(Repair& r) {
        r.tool().jumpTo({613, 235}, 35, .5f).at(1.35f).leave();
        r.at(1).sound("L23_Beep.mp3");
        // The picture is changed back while the hand is faded out, so the swap is not seen. The
        // hand returns at 4.5, when the barrier is down again.
        r.on(stopHand).at(1).fadeOut(.15f).picture("L91_PTicket1.png").at(4.5f).fadeIn(.15f);
        r.on(greenTick).at(1).fadeIn(.15f).at(4.5f).fadeOut(.15f);
        // Up from 1 to 2.5, when the car starts, and down from 3 to 4.5. The repair is finished at
        // 3 already; car and barrier move on after it.
        r.on(barrier).at(1).turnTo(0, 1.5f).at(3).turnTo(barrier.homeTurn, 1.5f);
        r.on(car).at(2.5f).moveBy({-188, 113}, 1).then(turnCorner("L39_ACar_4.png")).moveBy({-185, -111}, 1.5f);
        r.finish(3);
    }

    // The tool only waits, from .35 to 2.85, while other chains show the work: the loose head
    // turns upright until 2.35, then the lamp dissolves into the picture with its head on and the
    // loose one leaves.
    void weldLamp(Repair& r) {
        work(r, r.tool().moveTo({884, 462}, .35f),
             {.doing = Act().wait(2.5f), .sound = "L1_WeldSnd.mp3", .leave = {-30, 20}});
        r.puff(.35f, "L1_WeldPar.plist", r.hand, {79, 60}, {.seconds = 2, .z = -1});
        r.on(lampHead).at(.35f).turnTo(0, 2).leave(.5f);
        r.on(lamp).at(2.35f).dissolveInto("L29_Light1.png", .5f);
        r.finish(3.7f);
    }

    // First one heap, then the other.
    void sweepUpLeaves(Repair& r) {
        const Act sweep = Act().turnTo(-15, .35f).turnTo(15, .35f);
        r.tool().moveTo({152, 243}, .35f).then(sweep).times(2, Act().moveBy({-13, 7}, .35f).then(sweep))
            .moveTo({76, 238}, .35f).times(2, sweep).leave();
        r.loop("L29_Sweeping.mp3", .7f, 4.55f);
        // A sweep is two strokes of .35, and the fades fall on the second one. The first sweep
        // runs from .35 to 1.05; after that a step and a sweep take 1.05 together, so the fades
        // are 1.05 apart: .7, 1.75, 2.8.
        r.on(leaves).at(.7f).fadeTo(180, .35f).at(1.75f).fadeTo(120, .35f).at(2.8f).fadeOut(.35f);
        r.on(moreLeaves).at(3.85f).fadeOut(1);
        r.finish(5.1f);
    }

    void changePane(Repair& r) {
        handOver(r, crack.position, {.size = 1.5f});
        r.on(crack).at(.35f).fadeOut(.15f);
        r.finish(.85f);
    }

    void rollRoad(Repair& r) {
        handOverTo(r, roller).times(2, toAndFro({-75, -45}, 1)).wait(.35f).leave();
        r.on(potholes).at(.5f).fadeOut(4);
        r.finish(5.05f);
    }

    // ---- the hall

    // It unfolds over the car.
    void coverCar(Repair& r) {
        handOver(r, coveredCar.position, covering(1.8f));
        r.on(coveredCar).at(.5f).picture("L91_CCover1.png");
        r.finish(.85f);
    }

    // The tester is put down beside the terminal, its clips go to + and -.
    void testTerminal(Repair& r) {
        handOver(r, {565, 418}, covering(.8f));
        r.on(tester).at(.5f).fadeIn(.1f).at(2.55f).leave({-30, -10});
        // Fading in ends at 1.15 and four pictures of .35 follow, up to 2.55. That is when the
        // tester leaves, by the same offset, so the two go as one.
        r.on(testerBars).at(1).fadeIn(.15f).frames("L91_MTool%d.png", 1, 4, .35f).leave({-30, -10});
        r.on(terminal).at(3.1f).picture("L91_Machine1.png");
        r.finish(3.45f);
    }

    void changeFilter(Repair& r) { changeAirFilter(r, airConditioner); }

    // The roll pulls the new ribbon along, from post to post.
    void changeRibbon(Repair& r) {
        // Stops what is left of the fall first, or it would work against this movement.
        r.all({&leftRibbon, &rightRibbon}, Act().stopOthers().moveBy({0, -30}, .35f).also().fadeOut(.35f).park());
        r.tool().moveTo(leftRibbon.home, .35f).also().scaleTo(.65f, .35f).moveTo(rightRibbon.home, .8f).leave({30, 20});
        // Cut to a fifth of its width before it becomes visible, then widened over .8, exactly
        // while the roll travels between the posts.
        r.on(ribbon).at(.35f).revealTo({.2f, 1}, 0).fadeIn(0).revealTo({1, 1}, .8f);
        r.finish(1.7f);
    }

    void vacuumFloor(Repair& r) {
        // Kept as a reference, so that vacuumWith() continues this very chain and not a copy.
        Act& cleaner = handOverTo(r, vacuumCleaner).wait(.35f);
        vacuumWith(r, cleaner, dust, Act().times(4, pulse(.95f, 1, .35f)));
        r.finish(4.4f);
    }
};

static const LevelEntry entry(91, L91_CarShowroom::createScene);
