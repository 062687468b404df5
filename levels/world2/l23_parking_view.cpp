// Level 23: a car park. The quake drops a flower pot on a parked car, and two others crash. The barrier keeps a white
// one in.
#include "levels/common/level.h"
#include "levels/common/routines.h"

// Sets up a car park, lets a pot fall and cars collide in damage, and mends the scene tool by
// tool. The constructor links panel rows to sprites and repair methods, and the order of the rows
// matters, as hand and isMended go by number. Most repairs stand alone, but the red car can drive
// on when both it and the blue car have been dealt with, so mendRedCar and liftBlueCarAway both
// end in letRedCarGo. Some cars keep driving after their repair has finished.
class L23_ParkingView : public LevelOf<L23_ParkingView> {
public:
    L23_ParkingView() : LevelOf({.number = 23}) {
        SetBottomPanel({
            {"L11_BTool_7.png", {{533, 325}, 2}, &This::sweepUpPot, {.broken = {&pot}}},
            {"L23_Tool2.png", {{175, 384}, {2.5f, 4}}, &This::openBarrier,
             {.scale = .6f, .anchor = {.5f, 0}, .broken = {&ticketMachine, &barrier, &whiteCar}}},
            {"Leftover_SnowGlobe.png"},
            {"L23_Tool3.png", {{75, 415}}, &This::weldStreetLight,
             {.mirrored = true, .broken = {&streetLight, &streetLightHead}}},
            {"Leftover_Sock.png"},
            {"L23_Tool4.png", {{724, 290}, {4, 3}, 15}, &This::mendRedCar, {.scale = .75f, .broken = {&redCar}}},
            {"Leftover_MagicHat.png"},
            {"L23_Tool5.png", {{750, 523}}, &This::screwAirConditionerShut,
             {.scale = .7f, .anchor = {1, 0}, .broken = {&airConditioner}}},
            {"L23_Tool6.png", {{467, 524}}, &This::changeWindowPane, {.scale = .7f, .broken = {&brokenPane}}},
            {"L23_Tool7.png", {{239, 477}}, &This::fillPothole,
             {.scale = .7f, .anchor = {0, 0}, .broken = {&pothole, &cement}}},
            {"L23_Tool8.png", {{847, 213}, {6, 3}, -30}, &This::liftBlueCarAway, {.broken = {&blueCar}}},
            {"Leftover_Doughnut.png"},
            {"L23_Tool9.png", {{548, 414}}, &This::straightenParkedCar, {.anchor = {.5f, 0}, .broken = {&parkedCar}}},
            {"L17_BTool_8.png"},
            {"L23_Tool10.png", {{822, 438}}, &This::changeBanner, {.broken = {&banner}}},
        });
    }

private:
    Sprite& carPark = sprite("L23_BG.jpg", middle());
    Sprite& pothole = sprite("L23_Pothole.png", {246, 471}, {.scale = .6f, .opacity = 0});
    // It gets smaller towards the side where the shovel digs.
    Sprite& cement = sprite("L23_Cement1.png", {244, 492}, {.scale = .6f, .opacity = 0, .anchor = {.74f, .33f}});
    Sprite& airConditioner = sprite("L23_AC1.png", {751, 524});
    Sprite& brokenPane = sprite("L23_GlassB.png", {465, 524}, {.opacity = 0});
    Sprite& parkedCar = sprite("L23_PCar1.png", {530, 383});
    Sprite& dustpan = sprite("L11_DustPan1.png", {575, 354}, {.scale = .7f, .visible = false});
    Sprite& pot = sprite("L23_FPot1.png", {683, 529});
    Sprite& brush = sprite("L11_DustPan2.png", {572, 348}, {.scale = .7f, .visible = false});
    Sprite& banner = sprite("L23_BannerC.png", {829, 446});
    Sprite& redCar = sprite("L23_RCarF.png", {648, 325});
    Sprite& blueCar = sprite("L23_BCar1.png", {1235, 527});     // off the widest screen
    Sprite& whiteCar = sprite("L23_WCarF.png", {328, 442});
    Sprite& ticketMachine = sprite("L23_PSMachineR.png", {164, 398});
    // Hangs on the ticket machine and is anchored at its upper left corner, so it swings about
    // that corner when openBarrier turns it.
    Sprite& barrier = sprite(ticketMachine, "L23_PSPost.png", {76, 121.5f}, {.anchor = {0, 1}, .z = -1});
    // The shovel is in the tenth row, counting the rows without a method too. A row added or moved
    // before it changes this number.
    Sprite& load = sprite(hand(10), "L23_Cement1.png", {16, 20}, {.scale = 0, .turn = -10});
    Sprite& crane = sprite("L23_CraneE.png", {1222, 568}, {.anchor = {0, .7f}});
    Sprite& streetLight = sprite("L23_Light1.png", {75, 428});
    Sprite& streetLightHead = sprite("L23_LightHead.png", {75, 420}, {.anchor = {.5f, .4785f}, .visible = false});
    Sprite& tyre = sprite("L23_Tire.png", {749, 224}, {.scale = .6f, .opacity = 0});
    Sprite& windscreen = sprite("L23_WindShield.png", {747, 297}, {.scale = .6f, .opacity = 0});

    void damage(Story& s) override {
        // The pot rocks from .5 to 1.1 s before it falls. The parked car gets its dent at 1.6 s on
        // the line below, so a change to the rocking or to the fall must be carried over there.
        s.on(pot).at(.5f).times(3, Act().turnTo(5, .1f).turnTo(-5, .1f)).fall({556, 423}, -90, 0, .5f, .3f)
            .picture("L23_FPot2.png").turnTo(0, 0).wait(.3f).moveTo({532, 328}, .35f).picture("L23_FPot3.png");
        s.on(parkedCar).at(1.6f).picture("L23_PCar2.png");

        // Both cars reach the point of the crash at 1.5 s: the red one starts .5 s late and drives
        // 1 s, the blue one drives 1.5 s at once and is then thrown up onto its last place.
        s.on(redCar).at(.5f).moveTo({731, 288}, 1).picture("L23_RCar1.png");
        s.on(blueCar).moveTo({855, 295}, 1.5f).jumpTo({838, 228}, 35, .5f);
        s.on(blueCar).at(1.75f).picture("L23_BCar2.png");
        s.on(whiteCar).moveTo({387, 405}, 1).moveTo({307, 373}, .7f);
        // A second act, so the car turns while the first one still moves it: the turn begins .35 s
        // before the change of direction.
        s.on(whiteCar).at(.65f).then(turnRound());

        s.on(pothole).at(.5f).scaleTo(1, .5f).also().fadeIn(.8f);
        s.on(cement).at(1.3f).scaleTo(1, .5f).also().fadeIn(.5f);
        s.on(airConditioner).at(.8f).frames("L23_AC%d.png", 1, 3, .25f);
        s.on(streetLight).at(1.3f).picture("L23_Light2.png");
        // The head appears in the same instant as the post changes its picture, so it seems to be
        // the old head tipping over. It is a sprite of its own so that it can swing.
        s.on(streetLightHead).at(1.3f).show().turnTo(-167, .5f, bounceOut);
        s.on(brokenPane).at(1).fadeIn(1.2f);
        s.on(banner).at(1).picture("L23_BannerD.png");
    }

    void sweepUpPot(Repair& r) {
        sweepUp(r, brush, dustpan, {&pot}, {.strokes = {{506, 344}, {572, 348}, {506, 344}}});
        // The pot shrinks in two steps, to .8 by 1.5 s and to .6 by 2.5 s, as it is swept along.
        // At 3.25 s standAgain gets it back with its first picture.
        r.on(pot).at(1).moveTo({560, 338}, .5f).also().scaleTo(.8f, .5f)
            .at(2).moveTo({568, 353}, .5f).also().scaleTo(.6f, .5f);
        standAgain(r, pot, "L23_FPot1.png", 3.25f);
    }

    void openBarrier(Repair& r) {
        r.tool().at(.5f).leave(.2f);
        r.at(0).sound("L23_Beep.mp3");
        r.on(ticketMachine).picture("L23_PSMachineG.png");
        // The barrier is fully up at .8 s. The car sets off at .6 s and the barrier starts down at
        // 2.8 s, so slowing the car means holding the barrier up longer. The repair itself
        // finishes at .5 s and does not wait for this.
        r.on(barrier).at(.3f).turnTo(-120, .5f).at(2.8f).turnTo(0, .5f);
        r.on(whiteCar).at(.6f).moveTo({151, 270}, 1.5f).then(turnCorner("L23_WCarB.png"))
            .sound("L23_CarGoing.mp3").driveOff({-201, 127});
        r.all({&whiteCar, &streetLight, &streetLightHead}, Act().at(.8f).setZ(0));      // the car before the machine
        r.finish(.5f);
    }

    void weldStreetLight(Repair& r) {
        weld(r, streetLight, "L23_Light1.png",
             {.at = {113, 402}, .nozzle = {4, 58}, .sparksTurn = 145, .sparksZ = 1, .hanging = &streetLightHead});
    }

    void mendRedCar(Repair& r) {
        r.tool().at(.2f).leave(.15f);
        // Moves the windscreen away from its declared place, which is why its flight below aims at
        // home and not at position.
        r.on(windscreen).place(r.hand.position + Vec2{-10, 0});      // as it lies in the tool, before the tyre
        // A part grows and fades in for .15 s, flies for .5 s and vanishes in .1 s. It lands .65 s
        // after its start: the windscreen at .85 s and the tyre at 1.65 s, the two times at which
        // the car's picture changes to include them.
        auto fit = [&](Sprite& part, float at, Vec2 place) {
            r.on(part).at(at).scaleTo(1, .15f).also().fadeIn(.15f).jumpTo(place, 30, .5f).leave(.1f);
        };
        fit(windscreen, .2f, windscreen.home);
        r.at(.95f).sound("EntrySFX.mp3");
        r.puff(.95f, "L11_MirrorShinePar.plist", {743, 291}, {.seconds = .8f, .scale = .5f, .way = {16, 10}});
        fit(tyre, 1, {741, 252});
        r.on(redCar).at(.85f).picture("L23_RCar2.png").at(1.65f).picture("L23_RCar3.png")
            .at(2.25f).dissolveInto("L23_RCarF.png", .5f);
        r.finish(2.25f);
        // The dissolve into the whole car ends at 2.75 s, so the car does not drive off before it
        // looks mended.
        letRedCarGo(r, 2.9f);
    }

    // Mended, and with the blue car out of its way, it drives on.
    void letRedCarGo(Repair& r, float at) {
        // These numbers count just the panel rows that have a method, from 1: the red car's is the
        // sixth row but the fourth task, the blue car's the eleventh row but the eighth task. That
        // differs from the numbers given to hand.
        constexpr int redCarsTask = 4, blueCarsTask = 8;
        // The test is made once, at the call, and the time given merely delays the drive.
        // Whichever of the two repairs comes first finds the other undone and does nothing here;
        // the second one sends the car off.
        if (isMended(redCarsTask) && isMended(blueCarsTask))
            r.on(redCar).at(at).moveTo({782, 254}, .5f).then(turnCorner("L23_RCarB.png")).sound("L23_CarGoing.mp3")
                .driveOff({173, 104});
    }

    void screwAirConditionerShut(Repair& r) {
        r.tool().moveTo({800, 549}, .3f).moveTo({804, 545}, .3f).moveTo({807, 541}, .3f).leave(.2f);
        r.loop("Screw.mp3", 0, .9f);
        // Takes the pictures back from 3 over 2 to 1, one after the first move of the screwdriver
        // and one after the third, at .9 s.
        r.on(airConditioner).at(.3f).picture("L23_AC2.png").at(.9f).picture("L23_AC1.png");
        r.finish(.9f);
    }

    // The new one hops onto the broken one, and grows to its size.
    void exchange(Repair& r, Sprite& broken, const std::string& whole) {
        r.tool().jumpTo(broken.position, 25, .25f).also().scaleTo(1.1f, .25f).at(.35f).park();
        r.at(0).sound("EntrySFX.mp3");
        // Changes at the moment the tool is parked, so the sprite takes over from it with no gap.
        r.on(broken).at(.35f).picture(whole);
        r.finish(.6f);
    }

    void changeWindowPane(Repair& r) {
        exchange(r, brokenPane, "L23_GlassF.png");
        // The pane is an overlay that was unseen before the damage, so it can go again and leave
        // the car park picture beneath it.
        r.on(brokenPane).at(1.5f).leave(.5f);           // no longer shines
    }

    void fillPothole(Repair& r) {
        fillHole(r, cement, pothole, load,
                 {.atHeap = {237, 501}, .atHole = {250, 477}, .load = {.36f, .36f}, .dust = "RoadDustPar.plist"});
    }

    void liftBlueCarAway(Repair& r) {
        r.tool().leave({-60, -36});
        r.at(0).sound("L1_Crain_Hook_Rotate.mp3");
        // At 1.35 s the crane changes its picture and the blue car is parked on the line below.
        // The two must stay at the same time, or the car would be seen twice or not at all.
        r.on(crane).moveTo({772, 298}, 1.1f).at(1.35f).picture("L23_Crane.png").sound("ExitSFX.mp3")     // backs up
            .driveOff({667, 400});
        r.on(blueCar).at(1.35f).park();
        r.finish(2.85f);
        letRedCarGo(r, 2);
    }

    void straightenParkedCar(Repair& r) {
        // Two rounds of 1 s after a move of .25 s end at 2.25 s, with a tap at the end of each.
        // The car is straight on the second tap.
        r.tool().moveTo({546, 407}, .25f).also().scaleTo(.75f, .25f)
            .times(2, Act().scaleTo({.85f, .68f}, .5f).scaleTo(.75f, .5f).sound("HammerTap.mp3"))
            .moveBy({10, 20}, .25f).leave();
        r.on(parkedCar).at(2.25f).picture("L23_PCar1.png");
        r.finish(2.5f);
    }

    void changeBanner(Repair& r) { exchange(r, banner, "L23_BannerC.png"); }
};

static const LevelEntry entry(23, L23_ParkingView::createScene);
