// Level 93: an ants' summer camp on a forgotten picnic. Onto the blanket, where the most is to be done, and into the
// basket, their office.
#include "levels/common/level.h"
#include "levels/common/routines.h"

// Plays the camp's departures on a street, then breaks and repairs a blanket and a basket.
// damage() mostly changes a thing's picture and lets loose parts, prepared invisibly beforehand,
// fall out of it; the repairs bring back the first picture once the parts are home or stowed away.
// Endless or unfinished movements have to be stopped before a repair moves the same sprite. Chains
// of one repair run in parallel and meet at agreed times, so their numbers belong together.
class L93_ArmyCamp : public LevelOf<L93_ArmyCamp> {
public:
    L93_ArmyCamp() : LevelOf({.number = 93, .intro = IntroOfViews}) {
        // The numbers at the views count only entries with a method: changeTrack is 2,
        // clearUpLitter 3, tapePrinterCable 4. The street has no list, as nothing is repaired
        // there.
        SetBottomPanel({
            {"L91_Tool10.png", {{416, 272}, {4.5f, 2.3f}}, &This::vacuumFloor, {.broken = {&dust}}},
            {"L93_Tool2.png", {{158, 275}, {4, 3}}, &This::changeTrack, {.broken = {&caterpillar}}},
            {"Leftover_Shuttlecock.png"},
            {"L65_BTool_1.png", {{413, 389}, 2.8f}, &This::clearUpLitter, {.broken = litter}},
            {"L73_Tool1.png", {{286, 462}}, &This::tapePrinterCable, {.broken = {&printerCable, &mapOnScreen}}},
            {"Leftover_Cupcake.png"},
            {"L93_Tool5.png", {{876, 240}, {3.5f, 3}}, &This::putWheelOn,
             {.broken = {&mountedWheel, &looseWheel, &lorry}}},
            {"Leftover_PropellerCap.png"},
            {"L36_BTool_6.png", {{617, 544}, {4, 3}}, &This::pitchTent, {.broken = {&tent}}},
            {"Leftover_Whistle.png"},
            {"L53_Tool1.png", {{962, 550}}, &This::screwCameraTight,
             {.picture = "L53_ScrewD.png", .scale = .75f, .anchor = {.045f, .925f}, .broken = {&camera, &cameraMount}}},
            {"L93_Tool8.png", {{658, 359}}, &This::makeBed, {.broken = {&bed}}},
            {"Leftover_Medal.png"},
            {"L93_Tool9.png", {{356, 258}, 2.8f}, &This::packAndLockChest, {.broken = {&chest}}},
            {"L75_Tool10.png", {{182, 551}}, &This::nailPictureUp, {.broken = {&picture}}},
        });
    }

private:
    Layer& street = view("L93_BG1.jpg");
    Sprite& leavingCaterpillar = sprite(street, "L93_Tank.png", {863, 549},
                                        {.scale = .9f, .turn = -5, .mirrored = true});
    Sprite& leavingLorry = sprite(street, "L93_Truck.png", {34, 500}, {.scale = .9f, .turn = -5});
    Sprite& helicopter = sprite(street, "L93_Chopper.png", {-103, 720}, {.turn = 10});
    // A child of the helicopter, so it flies and tilts with it and needs only its own pictures
    // changed.
    Sprite& rotor = sprite(helicopter, "L93_ChopperB1.png", helicopter.middle());

    Layer& blanket = view("L93_BG2.jpg", {2, 3, 5, 6, 8, 9});
    Sprite& bed = sprite(blanket, "L93_Bed1.png", {662, 351});
    Sprite& dustbin = sprite(blanket, "L10_Use_Dustbin2.png", {354, 337}, {.opacity = 0});
    Sprite* const litter[7]{
        &sprite(blanket, "L87_Dust1.png", {400, 326}, {.scale = 1.35f, .opacity = 0}),
        &sprite(blanket, "L87_Dust2.png", {440, 346}, {.scale = 1.35f, .opacity = 0}),
        &sprite(blanket, "L87_Dust3.png", {378, 394}, {.scale = 1.35f, .opacity = 0}),
        &sprite(blanket, "L87_Dust4.png", {384, 428}, {.scale = 1.1f, .opacity = 0}),
        &sprite(blanket, "L87_Dust5.png", {462, 430}, {.opacity = 0}),
        &sprite(blanket, "L87_Dust6.png", {446, 400}, {.scale = .8f, .opacity = 0}),
        &sprite(blanket, "L87_Dust7.png", {412, 370}, {.scale = 1.35f, .opacity = 0}),
    };
    Sprite& chest = sprite(blanket, "L93_Armoury1.png", {337, 264});
    const Vec2 chestOpening{344, 277};
    // Makes a new sprite at every call, so it is called only while belongings is set up.
    // chestOpening must stay declared above that array, since fields are initialised in the order
    // of their declaration.
    Sprite& torch() { return sprite(blanket, "L93_Gun.png", chestOpening, {.opacity = 0}); }
    Sprite& mug() { return sprite(blanket, "L93_Bomb.png", chestOpening, {.opacity = 0}); }
    // The order is that of the places in damage(), and also of the pile: the last one lies on top
    // and is packed first.
    Sprite* const belongings[5]{&torch(), &torch(), &mug(), &torch(), &mug()};
    Sprite& tent = sprite(blanket, "L93_Tent1.png", {630, 547}, {.scale = .85f});
    Sprite& mountedWheel = sprite(blanket, "L93_TruckT1.png", {852, 235});
    Sprite& lorry = sprite(blanket, "L93_Truck1.png", {868, 345});
    Sprite& jack = sprite(blanket, "L93_TruckJ.png", {950, 250}, {.opacity = 0});
    // Its home is the hub, so goHome() in putWheelOn() brings it there from wherever it fell.
    Sprite& looseWheel = sprite(blanket, "L93_TruckT3.png", mountedWheel.position, {.opacity = 0, .turn = 120});
    Sprite& wheelSpanner = sprite(blanket, "L55_LoaderT.png", {994, 277},       // as it is dropped with the jack
                                  {.scale = .65f, .opacity = 0, .turn = 141, .anchor = {.16f, .3f}});
    Sprite& caterpillar = sprite(blanket, "L93_Tank1.png", {166, 282});
    const Sprites fireworks = sprites(blanket, "L93_Missile.png", {{149, 377}, {132, 364}, {113, 354}});

    Layer& basket = view("L93_BG3.jpg", {1, 4, 7, 10});
    Sprite& printerCable = sprite(basket, "L77_PrinterW0.png", {276, 470});
    Particles& sparks = particles(basket, "L5_SparkPar.plist", {287, 463}, {.scale = .5f, .startsWithRoom = true});
    Sprite& mapOnScreen = sprite(basket, "L93_LED.png", {69, 374});
    Sprite& cameraMount = sprite(basket, "L68_CameraB.png", {976, 548}, {.mirrored = true});
    Sprite& camera = sprite(basket, "L68_CameraT.png", {966, 544}, {.anchor = {.55f, .16f}, .mirrored = true});
    Sprite& dust = sprite(basket, "L28_FloorDust.png", {412, 262}, {.opacity = 0});
    Sprite& vacuumCleaner = sprite(basket, "L91_VCleaner.png", {452, 304}, {.opacity = 0});
    // The anchor is where the picture still hangs after the damage, so it tilts and swings about
    // that point.
    Sprite& picture = sprite(basket, "L93_Frame1.png", {172, 560}, {.scale = .85f, .anchor = {.244f, .595f}});

    void intro(Story& s) override {
        s.on(leavingCaterpillar).moveTo({676, 295}, 1).then(turnRound(false)).driveOff({250, -110});
        s.on(leavingLorry).driveOff({200, -88});
        s.on(helicopter).moveBy({100, -200}, .75f).moveBy({150, -250}, 1.5f).also().turnTo(0, 1.5f);
        // 23 rounds of two pictures at .05 make 2.3, just over the 2.25 of the flight; then the
        // rotor stands still.
        s.on(rotor).times(23, Act().frames("L93_ChopperB%d.png", 2, 3, .05f)).picture("L93_ChopperB1.png");
    }

    void damage(Story& s) override {
        s.on(chest).at(.75f).picture("L93_Armoury2.png");
        scatter(s, belongings, {{385, 208}, {392, 222}, {395, 212}, {415, 243}, {409, 234}}, .85f, 20);
        s.all(belongings, Act().at(.85f).fadeIn(.25f));
        s.on(tent).at(.75f).picture("L93_Tent2.png").at(1.1f).picture("L93_Tent3.png");
        s.on(bed).at(1.1f).picture("L93_Bed2.png");
        s.on(caterpillar).at(1.1f).picture("L93_Tank2.png");
        s.all(litter, Act().at(.85f).hop(20, .5f).also().fadeIn(.25f));
        // The lorry sinks where its wheel comes off.
        s.on(looseWheel).at(.85f).fall({934, 222}, 0).also().fadeIn(.25f);
        // The hub's picture moves along as the lorry tilts by -5 in the same half second.
        s.on(mountedWheel).at(.85f).picture("L93_TruckT2.png").moveBy({10, -2}, .5f);
        s.on(lorry).at(.85f).turnTo(-5, .5f);

        // Swings without end until nailPictureUp() stops it.
        s.on(picture).at(.75f).picture("L93_Frame2.png").turnTo(13, .5f).forever(turnAndBack(5, .75f));
        s.on(camera).at(.85f).turnTo(-60, .5f);
        s.on(printerCable).at(.85f).picture("L77_PrinterW2.png");
        // The last value, 0, leaves the screen dark. The repair flickers without it and then fades
        // in.
        s.on(mapOnScreen).at(.85f).flicker({180, 120, 0}, .2f);
        settle(s, dust, .85f, .5f);
    }

    // ---- on the blanket

    // As soon as the caterpillar has its track again, it lets off its fireworks. The last rocket is gone before the
    // room can shrink; its smoke hangs on, and shrinks with it.
    void changeTrack(Repair& r) {
        fitIn(r, caterpillar, "L93_Tank1.png", {160, 238}, {.turn = 45});       // where the track is torn, and along it
        // Goes down by 1 per rocket, so they start at 2.7, 1.7 and .7 in the order of the list.
        float start = 2.7f;                                     // of the first rocket: the last one flies first
        for (Sprite* rocket : fireworks) {
            r.puff(start, "L93_MissilePar.plist", *rocket, {7, 14}, {.seconds = 1.1f, .z = -1});
            // The turn of -50 fits the slope of the path: 460 up on 385 across is about 50
            // degrees. A rocket needs 1.35 in all, so the one starting at 2.7 is gone at 4.05,
            // after the finish.
            r.on(*rocket).at(start).turnTo(-50, .2f).moveBy({385, 460}, 1.05f).fadeOut(.1f);
            start -= 1;
        }
        r.finish(3.05f);
    }

    void clearUpLitter(Repair& r) {
        handOverTo(r, dustbin).at(4.5f).leave();
        // Seven pieces, the first at .7 and the others .5 apart, so the last hops at 3.7 and has
        // faded at 4.25. The dustbin leaves at 4.5; with more litter it would have to stay longer.
        r.inTurn(litter, .7f, .5f, Act().hopInto({342, 356}, {.sound = "", .fadeAt = .4f, .fade = .15f}));
        r.finish(4.7f);
    }

    // The jack lifts the lorry, the wheel hops onto its hub, and is screwed on.
    void putWheelOn(Repair& r) {
        handOver(r, {960, 252}, covering(.88f));
        // In place at .85, when lorry and hub start to rise. It leaves at 5.85, when the screwing
        // is over: the spanner reaches the hub at 1.85 and turns four times to and fro, 1 each.
        r.on(jack).at(.5f).fadeIn(.1f).moveBy({-30, 18}, .25f).at(5.85f).leave({30, -18});
        r.on(lorry).at(.85f).turnTo(0, .35f);
        // The picture with the wheel on replaces the hub's at 1.55, after the loose wheel has come
        // home, which then fades out.
        r.on(mountedWheel).at(.85f).moveTo(mountedWheel.home, .35f).at(1.55f).picture("L93_TruckT1.png");
        r.on(looseWheel).at(1.1f).goHome().fadeOut(.15f);
        r.on(wheelSpanner).at(.5f).fadeIn(.1f).moveTo({894, 236}, .35f).also().scaleTo(1, .35f).also().turnTo(0, .35f)
            .at(1.5f).moveTo(mountedWheel.home, .35f)
            .times(4, Act().sound("L7_PakadSnd.mp3").then(turnAndBack(20, .5f))).leave({30, 10});
        r.finish(6.4f);
    }

    void pitchTent(Repair& r) {
        handOver(r, tent.position);
        // Goes back through the half-collapsed picture that damage() showed on the way down.
        r.on(tent).at(.5f).picture("L93_Tent2.png").at(.85f).picture("L93_Tent1.png");
        r.finish(1.35f);
    }

    void makeBed(Repair& r) {
        fitIn(r, bed, "L93_Bed1.png", {656, 361}, {.size = {1.1f, .9f}, .turn = 28});
        r.finish(.7f);
    }

    // The belongings start .5 apart, counted backwards: the last of the five at .75, the first at
    // 2.75. The lock sets off at 3 and fades from 3.5, the moment the chest gets its locked
    // picture, so it seems to become part of it.
    void packAndLockChest(Repair& r) {
        // The lock waits before the chest until that is full.
        r.tool().jumpTo({322, 150}, 30, .35f).sound("ExitSFX.mp3")
            .at(3).hopInto({359, 240}, {.fadeAt = .5f, .size = .48f});
        // What lies on top goes first.
        r.inTurn(belongings, 2.75f, -.5f, Act().hopInto(chestOpening, {.soundAt = 0, .fade = .15f}));
        r.on(chest).at(3.5f).picture("L93_Armoury1.png");
        r.finish(3.85f);
    }

    // ---- in the basket

    void vacuumFloor(Repair& r) {
        Act& cleaner = handOverTo(r, vacuumCleaner).wait(.35f);
        vacuumWith(r, cleaner, dust, Act().times(5, pulse(.96f, .95f, .25f)));
        r.finish(4.1f);
    }

    // The screen beside the printer has current again, too.
    void tapePrinterCable(Repair& r) {
        fitIn(r, printerCable, "L77_PrinterW1.png", printerCable.position);
        // Only stops new sparks, as the tape arrives; the screen lights up shortly after.
        r.on(sparks).at(.35f).stopEmitting();
        r.on(mapOnScreen).at(.6f).flicker({180, 120}).fadeIn(.2f);
        r.finish(.85f);
    }

    void screwCameraTight(Repair& r) {
        r.on(camera).turnTo(0, .35f);
        // The camera is upright by .35, just as the screwdriver arrives. That tool is anchored at
        // its tip, so it swings about the screw.
        work(r, r.tool().moveTo({967, 544}, .35f),
             {.doing = Act().times(2, swing(5, .3375f)), .sound = "Screw.mp3", .leave = {-30, -20}});
        r.finish(3.6f);
    }

    // It is hung straight, and the first blow drives a nail through its empty hole. The hammer is held upright, or else
    // its head would lie under the hint button.
    void nailPictureUp(Repair& r) {
        // The swinging must stop first, or it would go on against the straightening. 1.1 is the
        // moment of the first blow: .5 for the way, .25 for lifting and .35 for striking. Other
        // times in the blow need another value here.
        r.on(picture).stopOthers().turnTo(0, .35f).at(1.1f).picture("L93_Frame1.png");
        const Act hit = blow({.back = 10, .down = -15, .lifting = .25f, .striking = .35f, .returning = .25f,
                              .swish = false});
        r.tool().moveTo({270, 575}, .5f).also().turnTo(40, .5f).times(2, hit).leave({30, -20});
        r.finish(2.75f);
    }
};

// Repeats the number given to the constructor; the two have to agree.
static const LevelEntry entry(93, L93_ArmyCamp::createScene);
