// Level 73: a cardboard toy factory. From the street into the hall where toys are painted, and into the machine room.
#include "levels/common/level.h"
#include "levels/common/routines.h"

// Plays a level in which most broken things are machines that start again once they are mended.
// damage() swaps pictures, tilts parts and leaves two of them swinging without end; the repairs
// stop that motion, restore the parts and often set off a new one that runs on past the finish
// time. Rooms, sprites and particles are fields shared by all these steps. Several moves are
// relative, so damage() and the repair have to use equal and opposite amounts, or the part ends up
// beside its place.
class L73_Factory : public LevelOf<L73_Factory> {
public:
    L73_Factory() : LevelOf({.number = 73, .intro = IntroOfViews}) {
        SetBottomPanel({
            {"L73_Tool1.png", {{545, 548}}, &This::tapeCable, {.broken = {&cable, &powerSlider}}},
            {"Leftover_Robot.png"},
            {"Leftover_Rocket.png"},
            {"L73_Tool2.png", {{612, 274}}, &This::clearUpRubbish, {.broken = rubbish}},
            {"L73_Tool3.png", {{750, 391}}, &This::changeMotor, {.broken = {&motor, &machine}}},
            {"L73_Tool4.png", {{819, 519}}, &This::changeBulb, {.broken = {&lamp.lamp}}},
            {"Leftover_Dinosaur.png"},
            {"L73_Tool5.png", {{591, 282}}, &This::hammerBarsStraight, {.scale = .85f, .broken = {&nearBar, &farBar}}},
            {"L73_Tool6.png", {{885, 440}, {3, 5.5f}}, &This::hookLadleUp, {.broken = {&ladle, &rightRope}}},
            {"L73_Tool7.png", {{718, 537}}, &This::mendSwitchBoard, {.broken = {&switchBoard}}},
            {"L73_Tool8.png", {{185, 262}, {5, 3.5f}}, &This::refillCrate, {.broken = {&crate, gearWheels, &crateLid}}},
            {"Leftover_SpinningTop.png"},
            {"L73_Tool9.png", {{435, 475}, {8, 4}}, &This::blowDustAway, {.broken = {&leftDust, &rightDust}}},
            {"L73_Tool10.png", {{267, 356}}, &This::screwRobotArmTight, {.scale = .85f, .broken = {&strut, &robotArm}}},
            {"Leftover_BalloonDog.png"},
        });
    }

private:
    // Fields are built in the order of their declaration, and sprites are drawn in that order too,
    // unless z says otherwise. Moving a line can therefore change what covers what.
    Layer& street = view("L73_BG1.jpg");
    Sprite& whiteCar = sprite(street, "L73_WCarF.png", {-308, 510});
    Sprite& lorry = sprite(street, "L73_LTruck.png", {575, 432}, {.mirrored = true});
    Sprite& gateFront = sprite(street, "L73_BGP.png", {642, 410});      // the lorry comes out behind it
    Sprite& yellowTruck = sprite(street, "L73_YTruck.png", {-319, 518});

    // These are the repairs done in this room, counted without the leftovers: hookLadleUp is the
    // ninth entry of the panel but the sixth repair.
    Layer& hall = view("L73_BG2.jpg", {2, 3, 6, 8, 9});
    Sprite& machine = sprite(hall, "L73_RMachine1.png", {724, 428});
    // The lever is two sprites. This one is squashed flat towards its anchor, and then the lowered
    // one, which starts with height 0, is stretched out; together they look like one lever tipping
    // over.
    Sprite& raisedLever = sprite(hall, "L73_RMachine21.png", {730, 468}, {.turn = 21, .anchor = {.48f, .19f}});
    Sprite& loweredLever = sprite(hall, "L73_RMachine3.png", {734, 480},
                                  {.scale = {1, 0}, .turn = 60, .anchor = {.49f, .78f}});
    Sprite& leverJoint = sprite(hall, "L73_RMachine4.png", {734, 420});
    Sprite& motor = sprite(hall, "L73_RMachine51.png", {724, 428});
    Particles& smoke = particles(hall, "L31_SmokePar.plist", {730, 389}, {.scale = .65f, .startsWithRoom = true});
    // The paint lies between the back and the front of the pot, so it can move about without
    // spilling over the front edge.
    Sprite& potBack = sprite(hall, "L73_PotB.png", {840, 263});
    Sprite& paint = sprite(hall, "L73_PotT.png", {842, 270});
    Sprite& potFront = sprite(hall, "L73_PotF.png", {841, 264});
    Sprite& leftRope = sprite(hall, "L73_MPRope.png", {851, 593});
    // A child of the left rope, so the ladle swings with it and keeps only its own tilt. The paint
    // drops hang on the ladle in turn, and follow both.
    Sprite& ladle = sprite(leftRope, "L73_MPot.png", {24, 0}, {.anchor = {.29f, .7f}});
    Sprite& rightRope = sprite(hall, "L73_MPRope.png", {903, 564});
    Particles& paintDrops = particles(ladle, "L73_FoundryPar.plist", {56, 12}, {.startsWithRoom = true});
    Sprite& leftDust = sprite(hall, "L73_MDirt1.png", {359, 498}, {.opacity = 0});
    Sprite& rightDust = sprite(hall, "L73_MDirt2.png", {517, 459}, {.opacity = 0});
    Sprite& dustbin = sprite(hall, "L73_Dustbin.png", {510, 234}, {.opacity = 0});
    // An array cannot hold references, hence the pointers.
    Sprite* const rubbish[8]{
        &sprite(hall, "L73_Dust0.png", {622, 263}, {.scale = 1.3f, .opacity = 0}),
        &sprite(hall, "L73_Dust1.png", {643, 330}, {.scale = 1.3f, .opacity = 0}),
        &sprite(hall, "L73_Dust2.png", {580, 290}, {.scale = 1.3f, .opacity = 0}),
        &sprite(hall, "L73_Dust3.png", {585, 322}, {.scale = 1.3f, .opacity = 0}),
        &sprite(hall, "L73_Dust4.png", {572, 257}, {.scale = 1.3f, .opacity = 0}),
        &sprite(hall, "L73_Dust5.png", {662, 310}, {.scale = 1.3f, .opacity = 0}),
        &sprite(hall, "L73_Dust6.png", {647, 278}, {.scale = 1.3f, .opacity = 0}),
        &sprite(hall, "L73_Dust7.png", {608, 240}, {.scale = 1.3f, .opacity = 0}),
    };
    Sprite& crate = sprite(hall, "L73_BoxB.png", {181, 295});
    // The gear wheels start at z 0, behind the front with z 1. damage() lifts them to 2 so that
    // they tumble out in front, and refillCrate puts them back to 0.
    const Sprites gearWheels = sprites(hall, "L73_BoxP.png", {{180, 300}, {169, 289}, {193, 291}});
    Sprite& crateFront = sprite(hall, "L73_BoxF.png", {181, 295}, {.z = 1});      // hides the gear wheels
    Sprite& crateLid = sprite(hall, "L73_BoxT.png", {181, 295}, {.z = 1});

    Layer& machineRoom = view("L73_BG3.jpg", {1, 4, 5, 7, 10});
    Sprite& shadowOfMallets = sprite(machineRoom, "L73_TBMachine1.png", {584, 244});
    Sprite& xylophone = sprite(machineRoom, "L73_TBMachine2.png", {584, 244});
    // The two bars are anchored near opposite ends, so a turn of one or two degrees moves the free
    // end and leaves the other in place.
    Sprite& farBar = sprite(machineRoom, "L73_TBar.png", {681, 238}, {.anchor = {.91f, .16f}});
    Sprite& nearBar = sprite(machineRoom, "L73_TBar.png", {501, 313}, {.anchor = {.09f, .9f}});
    Sprite& mallets = sprite(machineRoom, "L73_TBMachine4.png", {584, 244});
    Sprite& robot = sprite(machineRoom, "L73_HHand1.png", {303, 367}, {.scale = .85f});
    Sprite& robotArm = sprite(machineRoom, "L73_HHand2.png", {224, 379}, {.scale = .85f, .anchor = {.13f, .63f}});
    Sprite& strut = sprite(machineRoom, "L73_HHand3.png", {245, 319}, {.scale = .85f, .anchor = {.22f, .13f}});
    Sprite& cable = sprite(machineRoom, "L73_CableF.png", {555, 524});
    Sprite& powerSwitch = sprite(machineRoom, "L73_CableMB.png", {481, 537});
    Sprite& powerSlider = sprite(machineRoom, "L73_CableMF.png", {482, 538});
    Particles& sparks = particles(machineRoom, "L5_SparkPar.plist", {549, 524}, {.scale = .5f, .startsWithRoom = true});
    Sprite& switchBoard = sprite(machineRoom, "L73_SBoardF.png", {709, 562});
    // Declared before the toy machine, so the wagon disappears behind it when it rides in.
    Sprite& wagon = sprite(machineRoom, "L73_SBoardM1.png", {715, 408});
    Sprite& toyMachine = sprite(machineRoom, "L73_SBoardM2.png", {835, 361});
    const WallLamp lamp{*this, machineRoom, {589, 375}};

    void intro(Story& s) override {
        s.on(whiteCar).moveBy({400, -240}, 1.5f).then(turnCorner("L73_WCarB.png")).moveTo({338, 415}, 1.5f);
        s.on(yellowTruck).at(1.1f).driveOff({267, -160});
        // The lorry starts at 0.6 and is drawn behind the gate until it has come out. At 2.1 it
        // turns round and drives off.
        s.on(lorry).at(.6f).moveTo({306, 220}, 1.5f).then(turnRound(false)).driveOff({250, -150});
    }

    void damage(Story& s) override {
        s.on(motor).at(1).picture("L73_RMachine52.png");
        // This swing never ends by itself. hookLadleUp must stop it before it can turn the rope
        // straight.
        s.on(leftRope).at(.8f).forever(swing(2, .5f));
        s.on(ladle).at(.8f).turnTo(15, .5f);
        s.on(rightRope).at(.8f).picture("L73_MPRopeT.png").moveBy({0, 100}, .2f)
            .also().revealTo({1, .8f}, .2f);                            // no higher than the hall
        s.all({&leftDust, &rightDust}, Act().at(.8f).fadeIn(.5f));
        s.all(rubbish, Act().at(1).fadeIn(.35f));
        // The front is hidden because the crate tips over by 120 degrees and the front would stay
        // upright.
        s.on(crateFront).at(.8f).hide();
        s.on(crate).at(.8f).picture("L73_BoxD.png").moveTo({204, 290}, .5f).also().turnTo(120, .35f);
        s.on(*gearWheels[0]).at(.8f).fall({237, 245}, 120, 25, .35f, .35f);
        s.on(*gearWheels[1]).at(.8f).fall({212, 247}, 90, 25, .35f, .35f);
        s.on(*gearWheels[2]).at(.8f).fall({192, 228}, -60, 25, .35f, .35f);
        s.all(gearWheels, Act().at(.8f).setZ(2));
        s.on(crateLid).at(.8f).jumpTo({92, 214}, 35, .5f);

        s.on(nearBar).at(.8f).picture("L73_TBarB.png").turnTo(-2, .5f);
        s.on(farBar).at(.8f).picture("L73_TBarB.png").turnTo(2, .5f);
        s.on(robotArm).at(.8f).turnTo(15, .35f);
        // The strut hangs down first and then swings about that angle, again without end.
        s.on(strut).at(.8f).turnTo(150, .5f).forever(swing(-3, .4f));
        s.on(cable).at(.8f).picture("L73_CableB.png");
        // tapeCable moves the slider up by the same 30, so the two amounts belong together.
        s.on(powerSlider).at(.8f).moveBy({0, -30}, .6f);
        s.on(switchBoard).at(.8f).picture("L73_SBoardB.png");
        breakWallLamp(s, lamp, .8f);
    }

    // The ladle pours until the hall is left.
    void changing(Story& s) override { s.on(paintDrops).at(.5f).stopEmitting(); }

    // ---- the hall

    void clearUpRubbish(Repair& r) {
        handOverTo(r, dustbin).at(3.5f).leave(.25f);
        // The eighth piece starts at 0.5 + 7 * 0.35 = 2.95, which leaves it 0.55 s to reach the
        // bin before the bin goes.
        r.inTurn(rubbish, .5f, .35f, Act().hopInto({515, 249}, {.height = 50}));
        r.finish(3.5f);
    }

    // The machine runs again, and pulls its lever down.
    void changeMotor(Repair& r) {
        fitIn(r, motor, "L73_RMachine51.png", {743, 383});
        r.on(smoke).at(.5f).stopEmitting();
        // The raised lever is flat at 0.8 + 0.6 = 1.4, exactly when the lowered one begins to
        // grow; a gap or an overlap would show none or both. The lever is down at 2, well after
        // the finish time.
        r.on(raisedLever).at(.8f).scaleTo({1, 0}, .6f);
        r.on(loweredLever).at(1.4f).scaleTo(1, .6f);
        r.finish(.85f);
    }

    // The new hook draws the rope down to the ladle, and the paint in the pot begins to move.
    void hookLadleUp(Repair& r) {
        // Without stopOthers() the endless swing from damage() would go on working against this
        // turn.
        r.on(leftRope).stopOthers().turnTo(0, .35f);
        r.on(ladle).at(1.15f).turnTo(0, .35f);
        r.tool().moveTo({903, 515}, .35f).also().scaleTo(.5f, .35f).park();
        // Undoes both changes from damage(), the shift by 100 and the shortened view. They take
        // the same 0.8 s so that the rope seems to be pulled out of the ceiling. It arrives at
        // 1.15, and then the ladle levels out.
        r.on(rightRope).at(.35f).picture("L73_MPRope.png").moveBy({0, -100}, .8f).also().revealTo({1, 1}, .8f);
        // The four moves of the round add up to {0, 0}: 10 + 10 - 5 - 15 across and 5 - 10 - 5 +
        // 10 upwards. So the paint never drifts away, however long it runs. The first step by -10
        // makes it sway evenly to both sides, from -10 to 10.
        r.on(paint).at(1.5f).moveBy({-10, 0}, .35f)
            .forever(Act().moveBy({10, 5}, .35f).moveBy({10, -10}, .35f)
                         .moveBy({-5, -5}, .35f).moveBy({-15, 10}, .35f));
        r.finish(1.7f);
    }

    void refillCrate(Repair& r) {
        handOver(r, crate.position, {.fade = .1f});
        // The crate is home at 0.7. Only then does it change its picture and get its front back,
        // which fits the upright crate alone.
        r.on(crate).at(.35f).goHome(25, .35f, .35f).picture("L73_BoxB.png");
        r.on(crateFront).at(.7f).show();
        r.inTurn(gearWheels, .85f, .35f, Act().hopInto({181, 308}, {.height = 40, .soundAt = 0, .fade = .15f}));
        // Each wheel drops behind the front 0.25 s after its own hop began, 1.1 against 0.85 for
        // the first. Earlier it would seem to pass through the front; later it would lie on top of
        // it.
        r.inTurn(gearWheels, 1.1f, .35f, Act().setZ(0));        // behind the front
        r.on(crateLid).at(1.9f).goHome(50, .35f);
        r.finish(2.25f);
    }

    void blowDustAway(Repair& r) {
        // Two rounds of 1.5 s at each patch take 3 s, the time in which the patch fades. The right
        // one starts at 0.35 + 0.25 = 0.6; after that and the move of 0.5 s the left one follows
        // at 4.1. The blowing ends at 7.1.
        r.tool().moveTo({650, 446}, .35f).wait(.25f).times(2, toAndFro({569, 387}, {650, 446}, .75f))
            .moveTo({500, 492}, .5f).times(2, toAndFro({430, 455}, {500, 492}, .75f)).leave({20, -12});
        r.loop("IH4_airblow.mp3", .35f, 7.1f);
        r.on(rightDust).at(.6f).fadeOut(3);
        r.on(leftDust).at(4.1f).fadeOut(3);
        r.finish(7.65f);
    }

    // ---- the machine room

    void tapeCable(Repair& r) {
        slideAlong(r, cable, "L73_CableF.png", {&sparks},
                   {.from = {540, 560}, .to = {550, 470}, .leave = {-30, 18}, .scale = .5f, .sound = "",
                    .joined = .7f});
        // Waits until the cable is joined. The move is relative, and brings the slider home only
        // from where damage() left it.
        r.on(powerSlider).at(1.15f).moveBy({0, 30}, .35f);
    }

    void changeBulb(Repair& r) {
        // breakWallLamp() in damage() and this call work on the same lamp, which bundles its
        // sprites.
        changeWallLampBulb(r, lamp);
        r.finish(1.15f);
    }

    // Two blows for each bar; then the xylophone plays.
    void hammerBarsStraight(Repair& r) {
        // A blow lands after 0.25 s of lifting and 0.25 s of striking, so the first one hits at
        // 0.35 + 0.5 = 0.85. The four hits, at 0.85, 1.9, 3.1 and 4.15, are the times at which the
        // bars turn.
        const Act first = blow({.back = 15, .down = -5, .lifting = .25f, .striking = .25f});
        const Act second = blow({.back = 5, .down = -10, .lifting = .25f, .striking = .25f});
        r.tool().moveTo({640, 260}, .35f).then(first).moveTo({629, 253}, .35f).then(second)
            .moveTo({611, 308}, .5f).then(first).moveTo({601, 301}, .35f).then(second).leave();
        // The first hit takes the bar from two degrees to one, and the second straightens it and
        // gives it back the unbent picture.
        r.on(nearBar).at(.85f).turnTo(-1, .25f).at(1.9f).picture("L73_TBar.png").turnTo(0, .25f);
        r.on(farBar).at(3.1f).turnTo(1, .25f).at(4.15f).picture("L73_TBar.png").turnTo(0, .25f);
        // The way out and the way back cancel each other, so shadow and mallets stand at their old
        // place after each of the five rounds. They play from 5 to 25, long after the finish time.
        const Act play = Act().moveBy({100, 60}, 1).wait(1).moveBy({-100, -60}, 1).wait(1);
        r.all({&shadowOfMallets, &mallets}, Act().at(5).times(5, play));
        r.at(5).sound("L43_Xylophone.mp3");
        r.finish(4.55f);
    }

    // The machine has current again, and the teddy rides in and out.
    void mendSwitchBoard(Repair& r) {
        fitIn(r, switchBoard, "L73_SBoardF.png", {709, 535});
        // Out and back with both waits takes 3.5 s, so the wagon rides until 18 while the repair
        // finishes at 1.15.
        r.on(wagon).at(.5f).times(5, Act().moveBy({70, -42}, 1).wait(.75f).moveBy({-70, 42}, 1).wait(.75f));
        r.finish(1.15f);
    }

    void screwRobotArmTight(Repair& r) {
        // Only the strut was left swinging by damage(), so only it has to be stopped; the arm
        // merely stands at a wrong angle.
        r.on(strut).stopOthers().turnTo(0, .35f);
        // The arm waits until 2.35, when the screwing is over, and then waves without end.
        r.on(robotArm).turnTo(0, .35f).wait(2).forever(swing(2, .5f).wait(1));
        r.tool().moveTo({290, 358}, .35f).times(3, turnAndBack(-8, .25f)).leave({30, 10});
        r.loop("Screw.mp3", .35f, 2.2f);
        r.finish(2.4f);
    }
};

// Registers the level at program start. The number has to be kept equal to the one in the
// constructor.
static const LevelEntry entry(73, L73_Factory::createScene);
