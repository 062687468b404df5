// Level 82: a hospital in the sky, where the sun is the doctor. From the street into the waiting room, the treatment
// room, and the ward.
#include "levels/common/level.h"
#include "levels/common/routines.h"

// Sets up a street and three rooms, breaks them in damage(), and mends them piece by piece through
// the repair methods tied to the panel's tools. Many breakages are pairs of sprites in one place,
// one hidden by its opacity, and the damage and the repair fade between the two in opposite
// directions. Steps on different sprites are tied together by their times alone, so a new duration
// in one chain has to be carried over to the others. The tap's water is also driven by changing(),
// which asks whether that repair has been done.
class L82_Hospital : public LevelOf<L82_Hospital> {
public:
    L82_Hospital() : LevelOf({.number = 82, .intro = IntroOfViews}) {
        // The entries with a method are numbered 1 to 10 in this order, without the Leftover ones.
        // view() takes these numbers for its room, and changing() asks for number 10, the tap, so
        // the order matters beyond the panel.
        SetBottomPanel({
            {"Leftover_Rocket.png"},
            {"L82_Tool1.png", {{636, 432}, {3.5f, 5.5f}}, &This::packMedicines, {.broken = {&firstAidBox, medicines}}},
            {"L82_Tool2.png", {{233, 526}, {2.5f, 3.5f}}, &This::hangClockUp, {.broken = {&nailHole, &clock}}},
            {"Leftover_Kite.png"},
            {"L82_Tool3.png", {{491, 583}, 3.2f}, &This::plugTelevisionIn,
             {.anchor = {.3f, .75f}, .broken = {&socket, &looseCable, &television}}},
            {"L82_Tool4.png", {{867, 321}, {3.5f, 2.8f}}, &This::soakUpSyrup, {.broken = {&syrup}}},
            {"Leftover_Teddy.png"},
            {"L82_Tool5.png", {{103, 346}, 3.2f}, &This::changeComputer, {.broken = {&computer, &smoke}}},
            {"L82_Tool6.png", {{212, 466}, {2.5f, 3.8f}}, &This::hangCurtainUp, {.broken = {&rightCurtain}}},
            {"L82_Tool7.png", {{84, 298}, {2.5f, 3.8f}}, &This::changeSanitizer,
             {.broken = {&sanitizerStand, &spiltSanitizer}}},
            {"Leftover_PropellerCap.png"},
            {"L82_Tool8.png", {{186, 457}, 2.8f}, &This::glueJug,
             {.anchor = {.5f, .95f}, .broken = {&jugCrack, &water}}},
            {"L82_Tool9.png", {{357, 284}}, &This::weldChair, {.broken = {&seat, &backRest}}},
            {"Leftover_SnowGlobe.png"},
            {"L82_Tool10.png", {{943, 327}}, &This::changeTap, {.broken = {&brokenTap, &puddle}}},
        });
        // These lines override values from the particle file. An angle of 105 is 15 degrees to the
        // left of straight up, so at speed 140 a drop starts with about 135 upwards and 36 to the
        // left, until the pull of -190 brings it down.
        tapWater.recipe.angle.value = 105;      // up and to the left, and down into the basin
        tapWater.recipe.speed.value = 140;
        tapWater.recipe.pull = {-360, -190};
        tapWater.recipe.radialPull.value = -500;
        tapWater.recipe.sidewaysPull = {};
    }

private:
    Layer& street = view("L82_BG1.jpg");
    Sprite& ambulance = sprite(street, "L82_Ambulance1.png", {34, 405}, {.mirrored = true});
    // A child of the ambulance, so it rides along without moves of its own.
    Sprite& blueLight = sprite(ambulance, "L82_Ambulance2.png", ambulance.middle(), {.mirrored = true});
    Sprite& garageFront = sprite(street, "L82_HospitalG.png", {717, 295});     // the ambulance backs in behind it

    Layer& waitingRoom = view("L82_BG2.jpg", {3, 7, 8});
    Sprite& jugCrack = sprite(waitingRoom, "L82_WJug.png", {190, 443}, {.opacity = 0});
    Sprite& water = sprite(waitingRoom, "L71_WLeak0.png", {190, 443}, {.anchor = {.19f, .96f}});
    Sprite& sanitizerStand = sprite(waitingRoom, "L82_SanitizerS1.png", {74, 305});
    Sprite& sanitizer = sprite(waitingRoom, "L82_Sanitizer1.png", {91, 376});
    Sprite& spiltSanitizer = sprite(waitingRoom, "L82_Sanitizer2.png", {132, 218}, {.opacity = 0});
    Sprite& sanitizerRing = sprite(waitingRoom, "L82_SanitizerS2.png", {88, 398});
    Sprite& television = sprite(waitingRoom, "L82_TVScreen4.png", {436, 624});
    Sprite& looseCable = sprite(waitingRoom, "L82_TVWire.png", {466, 545}, {.opacity = 0});
    Particles& sparks = particles(waitingRoom, "L5_SparkPar.plist", {478, 508},
                                  {.scale = .55f, .startsWithRoom = true});
    Sprite& socket = sprite(waitingRoom, "L82_TVSocket1.png", {503, 584});

    Layer& treatmentRoom = view("L82_BG3.jpg", {2, 5, 10});
    // Starts at .4 and invisible; damage() spreads it to .6, and changeTap() shrinks it back to .4
    // while it fades.
    Sprite& puddle = sprite(treatmentRoom, "L82_TapW.png", {942, 284}, {.scale = .4f, .opacity = 0});
    Sprite& brokenTap = sprite(treatmentRoom, "L82_Tap2.png", {998, 315}, {.opacity = 0});
    Sprite& tap = sprite(treatmentRoom, "L82_Tap1.png", {959, 335});
    Particles& tapWater = particles(treatmentRoom, "L41_WaterPar.plist", {974, 317}, {.startsWithRoom = true});
    Sprite& wrench = sprite(treatmentRoom, "L82_TapT.png", {927, 333},
                            {.scale = .55f, .opacity = 0, .anchor = {.75f, .7f}});
    Sprite& nailHole = sprite(treatmentRoom, "L80_PHole.png", {218, 587}, {.scale = .7f});
    Sprite& nail = sprite(treatmentRoom, "L80_Pin1.png", {227, 580}, {.scale = .7f, .opacity = 0});
    Sprite& hammer = sprite(treatmentRoom, "L80_Hammer.png", {249, 527}, {.scale = .6f, .opacity = 0});
    Sprite& clock = sprite(treatmentRoom, "L82_Clock1.png", {221, 566});
    Particles& smoke = particles(treatmentRoom, "L31_SmokePar.plist", {43, 361},
                                 {.scale = .65f, .startsWithRoom = true});
    Sprite& computer = sprite(treatmentRoom, "L82_Cpu.png", {43, 361});
    Sprite& heartbeat = sprite(treatmentRoom, "L82_CpuS.png", {142, 329});     // on the computer's screen

    Layer& ward = view("L82_BG4.jpg", {1, 4, 6, 9});
    Sprite& leftCurtain = sprite(ward, "L82_Curtain1.png", {146, 484});
    Sprite& rightCurtain = sprite(ward, "L82_Curtain1.png", {192, 458});
    Sprite& otherCurtain = sprite(ward, "L82_CurtainS.png", {387, 572});
    Sprite& chair = sprite(ward, "L82_Chair.png", {372, 298});
    Sprite& seat = sprite(ward, "L82_ChairP1.png", {367, 254}, {.opacity = 0});
    Sprite& backRest = sprite(ward, "L82_ChairP2.png", {368, 317}, {.opacity = 0});
    Sprite& torch = sprite(ward, "L82_WeldT1.png", {405, 235}, {.opacity = 0});
    Sprite& weldingMachine = sprite(ward, "L82_WeldM.png", {484, 226}, {.opacity = 0});
    Sprite& syrup = sprite(ward, "L82_Dirt.png", {869, 301}, {.opacity = 0});
    Sprite& medicineTable = sprite(ward, "L82_MTable.png", {632, 436});
    Sprite& firstAidBox = sprite(ward, "L82_MBox3.png", {634, 519});
    const Sprites medicines = sprites(ward, "L82_Medicine%d.png", {{582, 352}, {604, 343}, {636, 327}}, {.opacity = 0});

    // The ambulance drives up, and backs into the garage.
    void intro(Story& s) override {
        // The drive takes 1.5 and leads from {34, 405} to {464, 147}; after the turn the ambulance
        // goes on to {639, 252}, under the garage front.
        s.on(ambulance).moveBy({430, -258}, 1.5f).then(turnRound(false)).moveBy({175, 105}, 1);
        // Mirroring the ambulance doesn't mirror its child, so the light is flipped separately,
        // shortly after the turn begins at 1.5.
        s.on(blueLight).at(1.62f).mirror(false);
        // Needs a chain of its own, as nothing placed after forever() would get its turn.
        s.on(blueLight).forever(Act().show().wait(.5f).hide().wait(.5f));
    }

    void damage(Story& s) override {
        s.on(jugCrack).at(.5f).fadeIn(.35f);
        s.on(water).at(.5f).frames("L20_WaterAnim%d.png", 1, 12, .1f);
        // Runs beside the twelve pictures above, which last from .5 to 1.7, and moves and shrinks
        // the water in the midst of them.
        s.on(water).at(1.1f).moveTo({204, 326}, .3f).also().scaleTo(.42f, .3f);
        // The nested Act counts from the start of the hop, so the fade covers its last .15, from
        // 1.2 to 1.35, just as the spilt picture fades in. The invisible sprite is then put back
        // home, where changeSanitizer() hands the tool over to it.
        s.on(sanitizer).at(.85f).jumpTo(spiltSanitizer.position, 35, .5f)
            .also().then(Act().at(.35f).fadeOut(.15f)).place(sanitizer.home);
        s.on(spiltSanitizer).at(1.2f).fadeIn(.15f);
        s.on(television).at(.85f).picture("L82_TVScreen1.png");
        s.on(socket).at(.85f).picture("L82_TVSocket2.png");
        s.on(looseCable).at(.85f).fadeIn(.15f);

        s.on(puddle).at(.8f).scaleTo(.6f, .5f).also().fadeIn(.25f);
        crossFade(s, {&tap}, {&brokenTap}, .85f, .2f);
        s.all({&tapWater, &smoke}, Act().at(.85f).startEmitting());
        s.on(clock).at(.85f).jumpTo({269, 369}, 35, .5f).picture("L82_Clock2.png");
        // The heartbeat is a sprite of the room and not a child of the computer, so it has to be
        // faded as well.
        s.all({&computer, &heartbeat}, Act().at(.85f).fadeOut(.35f));

        s.on(rightCurtain).at(.8f).jumpTo({215, 447}, 35, .5f);
        s.on(rightCurtain).at(1.15f).picture("L82_Curtain2.png");
        s.on(backRest).at(.8f).fall({319, 251}, -110, 0);
        // The back rest is already falling from .8, unseen. It appears at 1.05 in mid-fall, when
        // the whole chair gives way to its two parts.
        crossFade(s, {&chair}, {&seat, &backRest}, 1.05f, .15f);
        s.on(syrup).at(.8f).fadeIn(.35f);
        s.on(firstAidBox).at(.8f).hop(35, .5f);
        s.on(firstAidBox).at(1.15f).picture("L82_MBox1.png");
        // The medicines become visible at 1.05, halfway through their hop, as though thrown out of
        // the box, which hops at the same time.
        s.all(medicines, Act().at(.8f).hop(35, .5f).also().then(Act().at(.25f).fadeIn(.15f)));
    }

    // The tap splutters while the rooms are small.
    void changing(Story& s) override {
        // Number 10 is changeTap(). Without the test the water would run again after the tap is
        // mended. The burst lasts .35.
        if (!isMended(10)) s.on(tapWater).at(1.25f).startEmitting().at(1.6f).stopEmitting();
    }

    // ---- the waiting room

    void plugTelevisionIn(Repair& r) {
        fitIn(r, socket, "L82_TVSocket1.png", {498, 590}, {.size = .5f, .turn = -12});
        r.on(sparks).at(.35f).stopEmitting();
        r.on(looseCable).at(.5f).fadeOut(.15f);
        // Starts once the loose cable is gone at .65. Three pictures of 1.75 each make a round of
        // 5.25, which goes on after the repair has finished.
        r.on(television).at(.7f).forever(Act().frames("L82_TVScreen%d.png", 2, 4, 1.75f));
        r.finish(.85f);
    }

    void changeSanitizer(Repair& r) {
        handOverTo(r, sanitizer);
        r.on(spiltSanitizer).at(.5f).fadeOut(.25f);
        r.finish(.85f);
    }

    void glueJug(Repair& r) {
        handOver(r, jugCrack.position, {.turn = -60});
        r.on(jugCrack).at(.35f).fadeOut(.15f);
        r.on(water).at(.5f).fadeOut(.35f);
        r.finish(.85f);
    }

    // ---- the treatment room

    // Four blows, then the clock hops back onto its nail.
    void hangClockUp(Repair& r) {
        // This local Blow hides the member sprite of the same name within the method.
        const Blow tap{.back = 10, .down = -15, .lifting = .3f, .striking = .3f, .returning = .3f};
        // The handover takes .5 and the way to each spot .35. With .3 each for lifting, striking
        // and returning, the hammer hits at 1.45, 2.7 and 3.95, and once more on the same spot at
        // 4.85.
        takeHammer(r, {&nail}, hammer, 45)
            .then(blowsAt({{243, 556}, {229, 562}, {219, 564}}, tap)).then(blow(tap)).leave({30, -20});
        // Timed to the first two hits. The clock below waits until 5.15, when the hammer has
        // returned from the last one. Changing the Blow shifts all these times.
        r.on(nail).at(1.45f).picture("L80_Pin2.png").at(2.7f).picture("L80_Pin3.png");
        r.on(clock).at(5.15f).picture("L82_Clock1.png").goHome();
        r.finish(5.7f);
    }

    void changeComputer(Repair& r) {
        handOverTo(r, computer);
        // Fading as well as stopping clears the smoke that is already in the air.
        r.on(smoke).at(.5f).stopEmitting().fadeOut(.25f);
        r.on(heartbeat).at(1.2f).fadeIn(.3f);
        r.finish(1.85f);
    }

    void changeTap(Repair& r) {
        handOver(r, {970, 325}, covering(1.1f));
        // The new tap appears at .5 to .6, while the tool still covers the place, and the wrench
        // comes in at the same moment.
        crossFade(r, {&brokenTap}, {&tap}, .5f, .1f);
        work(r, r.on(wrench).at(.5f).fadeIn(.1f).also().moveTo({972, 323}, .35f),
             {.doing = Act().times(3, turnAndBack(-10, .35f)), .sound = "Screw.mp3", .leave = {-30, -20}});
        // The wrench reaches the tap at .85 and its turning begins, so the water ends there, and
        // the puddle dries after it.
        r.on(tapWater).at(.85f).stopEmitting();
        r.on(puddle).at(1.25f).scaleTo(.4f, 1).also().fadeOut(1);
        r.finish(3.45f);
    }

    // ---- the ward

    void packMedicines(Repair& r) {
        // The box hops from .6 to 1.1, the medicines set off for it at 1.1, and at 1.6 it gets
        // back the picture it had before the damage.
        fitIn(r, firstAidBox, "L82_MBox2.png", {626, 502}, {.size = {1, .85f}, .turn = 22}).at(.6f).hop(20, .5f)
            .at(1.6f).picture("L82_MBox3.png");
        r.all(medicines, Act().at(1.1f).hopInto(firstAidBox.position, {.sound = "", .fade = .15f}));
        r.finish(1.85f);
    }

    void soakUpSyrup(Repair& r) {
        // syrup lies at {869, 301}, so the tool goes to {819, 329}, {914, 323} and {844, 319},
        // arriving at .2, .45 and .7. The stain fades from .2 to .75, under these strokes.
        const Vec2 place = syrup.position;
        r.tool().moveTo(place + Vec2{-50, 28}, .2f).also().scaleTo(1.5f, .2f)
            .moveTo(place + Vec2{45, 22}, .25f).moveTo(place + Vec2{-25, 18}, .25f).leave(.15f);
        r.on(syrup).at(.2f).fadeOut(.55f);
        r.at(.35f).sound("ExitSFX.mp3");
        r.finish(.95f);
    }

    void hangCurtainUp(Repair& r) {
        handOver(r, {172, 565}, {.size = 1.25f, .turn = 31});       // where the rod belongs
        r.on(rightCurtain).at(.35f).goHome();
        r.on(rightCurtain).at(.5f).picture("L82_Curtain1.png");
        r.finish(1.2f);
    }

    void weldChair(Repair& r) {
        handOver(r, {502, 238}, covering(1.09f));
        r.on(backRest).goHome(35, .35f, .35f);
        weldWith(r, torch, weldingMachine, {.dark = "L82_WeldT1.png", .burning = "L82_WeldT2.png", .from = .85f,
                                            .to = 2.85f, .finish = 3.6f});
        // The whole chair replaces its parts from 2.75 to 2.85, in the last moments of the
        // welding, and must not come before the back rest is home.
        crossFade(r, {&seat, &backRest}, {&chair}, 2.75f, .1f);
        r.on(chair).at(3.25f).hop(20, .35f);
    }
};

static const LevelEntry entry(82, L82_Hospital::createScene);
