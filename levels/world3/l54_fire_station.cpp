// Level 54: a fire station. The quake makes two cars crash in its yard, and the red one burns; the helicopter loses a
// rotor blade, and the dogs run out of their house.
#include "engine/dice.h"
#include "levels/common/level.h"
#include "levels/common/routines.h"

// Builds the fire station scene, breaks it along a timeline and holds the repairs that set it
// right. The constructor ties panel pictures to repair methods; damage() schedules the quake, and
// each repair starts from the pictures, places and sounds that damage() left behind. Both hang
// acts on sprites: at() counts seconds from the start of the story, or of a nested Act, so
// separate acts meet through equal times and do not wait for each other. A sprite's declared
// position is its home. finish() may come before the last act has ended, as with the lorry that
// drives off afterwards.
class L54_FireStation : public LevelOf<L54_FireStation> {
public:
    L54_FireStation() : LevelOf({.number = 54, .intro = {.tray = 2}}) {
        // The order of the entries matters: hand() finds a tool by its place counted from one, so
        // a new entry above the sandbox tool would leave sandOnShovel on the wrong one. An entry
        // with a picture alone has no repair behind it.
        SetBottomPanel({
            {"L54_Tool1.png", {{86, 257}}, &This::jackLorryUp, {.broken = {&jack, &lorryWheel, &lorry}}},
            {"Leftover_YoYo.png"},
            {"L54_Tool2.png", {{913, 506}}, &This::weldRotor, {.broken = {&rotorBlade, &rotor, &helicopter}}},
            {"L54_Tool3.png", {{626, 492}}, &This::screwSignUp, {.scale = .55f, .broken = {&drillMarks, &sign}}},
            {"L4_UseTool15.png"},
            {"L54_Tool4.png", {{862, 262}}, &This::mendStairs, {.scale = .85f, .broken = {&leftStairs, &rightStairs}}},
            {"L54_Tool5.png", {{167, 414}, {3.8f, 2.3f}}, &This::putOutRedCar,
             {.scale = .75f, .broken = {&fire, &redCar}}},
            {"Leftover_PaperBoat.png"},
            {"L54_Tool6.png", {{350, 411}}, &This::towBlueCarAway, {.scale = .8f, .broken = {&blueCar}}},
            {"L64_BTool_9.png", {{691, 290}}, &This::fillSandbox, {.scale = .5f, .broken = {&sandHeap, &sandbox}}},
            {"Leftover_PropellerCap.png"},
            {"L54_Tool8.png", {{274, 519}}, &This::sweepUpRubble, {.scale = .7f, .turn = -40, .broken = rubble}},
            {"L10_BTool_12.png"},
            {"L54_Tool9.png", {{306, 243}}, &This::fillPothole, {.broken = {&pothole}}},
            {"L54_Tool10.png", {{482, 380}}, &This::changeDogsDoor, {.broken = {&houseFront, &leftDog, &rightDog}}},
        });
        // Fields are initialised before this body runs, so the emitter already exists with the
        // values of its plist, and here they are overridden.
        waterJet.recipe.angle = {15};
        waterJet.recipe.speed = {250, 50};
    }

private:
    Sprite& yard = sprite("L54_BG.jpg", middle());
    Sprite& redCar = sprite("L54_RCar1.png", {64, 494});
    Sprite& rubbishLorry = sprite("L54_GTruck1.png", {973, 865});       // this and the next wait above the screen
    Sprite& towTruck = sprite("L54_TTruck2.png", {1001, 845});
    // Children of the tow truck: their positions count within its picture and they ride along with
    // it. They are separate sprites so that towBlueCarAway() can fade them while the truck changes
    // its picture.
    Sprite& craneArm = sprite(towTruck, "L54_TTruckR1.png", {112, 92});
    Sprite& winch = sprite(towTruck, "L54_TTruckR2.png", {130, 105});
    Sprite& blueCar = sprite("L54_BCar1.png", {608, 601});
    Sprite& garage = sprite("L54_Garage.png", {10, 480});
    Sprite& hoseReel = sprite("L54_WPipeS0.png", {116, 426});
    Sprite& hose = sprite("L54_WPipe1.png", {116, 426}, {.opacity = 0});
    // The jet hangs on the hose, so the hose has to be declared first: fields are initialised in
    // the order of declaration.
    Particles& waterJet = particles(hose, "L25_WaterPar.plist", {128, 10}, {.running = false});
    Sprite* const rubble[3]{                // from the back
        &sprite("L54_GDust3.png", {281, 505}, {.opacity = 0}),
        &sprite("L54_GDust2.png", {275, 488}, {.opacity = 0}),
        &sprite("L54_GDust1.png", {253, 477}, {.opacity = 0}),
    };
    Sprite& gate = sprite("L54_Gate.png", {267, 528});
    Particles& fire = particles("FirePar.plist", {247, 385}, {.scale = .9f, .running = false});
    Sprite& station = sprite("L54_FStation.png", {857, 437});
    Sprite& drillMarks = sprite("L54_FSBHoles0.png", {629, 498}, {.opacity = 0});
    // The anchor puts the pivot near the upper left corner, so the sign swings and tilts from
    // there and not about its middle.
    Sprite& sign = sprite("L54_FSBoard.png", {602, 518}, {.anchor = {.12f, .85f}});
    Sprite& stairs = sprite("L54_Stair0.png", {889, 302}, {.scale = .9f});
    Sprite& leftStairs = sprite("L54_StairB1.png", {819, 244}, {.scale = .9f, .opacity = 0});
    Sprite& rightStairs = sprite("L54_StairB2.png", {901, 242}, {.scale = .9f, .opacity = 0});
    const Sprites planks = sprites("L54_StairJ1.png", {{808, 212}, {838, 203}}, {.scale = .9f, .opacity = 0});
    const Sprites nails = sprites("L61_Nail_1.png", {{828, 297}, {887, 261}, {871, 237}, {812, 273}}, {.opacity = 0});
    Sprite& hammer = sprite("L54_Hammer.png", {800, 237}, {.scale = .85f, .opacity = 0});
    Sprite& helicopterShadow = sprite("L54_HeliShadow.png", {919, 506});
    Sprite& helicopter = sprite("L54_Heli.png", {901, 552});
    Sprite& rotor = sprite(helicopter, "L54_HeliR1.png", {136, 92});
    Sprite& rotorBlade = sprite(helicopter, "L54_HeliRB2.png", {100, 40}, {.opacity = 0});
    // The torch is a child, and with fadesChildren it appears and disappears together with the
    // machine.
    Sprite& weldingMachine = sprite("L54_WeldM.png", {861, 476}, {.opacity = 0, .fadesChildren = true});
    Sprite& torch = sprite(weldingMachine, "L54_WeldB1.png", {40, 75}, {.z = -1});
    Sprite& sandHeap = sprite("L54_Sand0.png", {690, 269}, {.scale = .5f, .opacity = 0});
    Sprite& sandbox = sprite("L54_SBox0.png", {732, 391});
    Sprite& houseBack = sprite("L54_DCageB.png", {484, 382});
    // Both dogs are declared between the back and the front of the house, which draws them inside
    // it.
    Sprite& rightDog = sprite("L54_Dog0.png", {497, 381}, {.mirrored = true});
    Sprite& leftDog = sprite("L54_Dog0.png", {469, 373});
    Sprite& houseFront = sprite("L54_DCageF0.png", {484, 382});
    Sprite& pothole = sprite("L54_Pit1.png", {307, 217}, {.scale = .5f, .opacity = 0});
    Sprite& cement = sprite("L53_Cement1.png", {295, 272}, {.opacity = 0});
    Sprite& roller = sprite("L39_RollerA_0.png", {375, 290}, {.scale = .9f, .opacity = 0});
    Sprite& jack = sprite("L54_Jack1.png", {91, 242});
    Sprite& lorry = sprite("L54_JTruck0.png", {94, 306});
    // Home is where the wheel lies after the quake, not its place on the lorry; that is the hub
    // below, shared by damage() and jackLorryUp().
    Sprite& lorryWheel = sprite("L54_JTruckW.png", {126, 210}, {.opacity = 0});
    static constexpr Vec2 hub{134, 223};
    // Place 10 is the sandbox tool. The load hangs on it, so it follows the shovel and needs only
    // to be shown and hidden.
    Sprite& sandOnShovel = sprite(hand(10), "L54_Sand2.png", {93, 26}, {.scale = .7f, .visible = false});

    // Two acts run side by side on one dog: three rounds of three frames at .2 s take 1.8 s, and
    // the two legs of the way, .6 + 1.2 s, take the same. Change one sum without the other and the
    // dog slides, or runs on the spot.
    static void runOut(Story& s, Sprite& dog, Vec2 outside, Vec2 to) {
        s.on(dog).at(1).times(3, Act().frames("L54_Dog%d.png", 1, 3, .2f)).picture("L54_Dog0.png");
        s.on(dog).at(1).moveTo(outside, .6f).moveTo(to, 1.2f).then(breathing());
    }

    // In one leap; then it looks out of the house again.
    static void leapHome(Story& s, Sprite& dog) {
        // The dog may still be running or breathing, so its other acts are stopped first; they
        // would fight over its place and scale. It faces the other way for the leap, and the scale
        // returns to 1 in case a breath was cut off at 1.05.
        s.on(dog).stopOthers().picture("L54_Dog0.png").mirror(!dog.mirrored)
            .jumpTo(dog.home, 50, .45f).also().scaleTo(1, .45f).mirror(dog.mirrored).then(breathing());
    }

    static Act breathing() {
        // Drawn once for each call, so a dog keeps its own rhythm: with a pause of 2, one round
        // takes .5 + .5 + 2 = 3 s.
        float pause = static_cast<float>(randomInt(1, 4));
        return Act().forever(Act().scaleTo({1.05f, 1}, .5f).scaleTo(1, .5f).wait(pause));
    }

    // Second 1 is the crash: both cars end their slide then, and the gate, rubble, jack, lorry and
    // stairs change at that moment. The slides {150, -90} and {-280, -168} share the 5 to 3 slope
    // of the lorries' drives in the repairs.
    void damage(Story& s) override {
        s.on(redCar).moveBy({150, -90}, 1).picture("L54_RCar2.png").at(1.5f).picture("L54_RCar3.png");
        s.on(fire).at(1.5f).startEmitting();
        // The loop has no end time here; it runs until putOutRedCar() ends it by the same file
        // name.
        s.loop("Fire_SFX.mp3", 1.5f);

        s.on(blueCar).moveBy({-280, -168}, 1).jumpTo({350, 383}, 35, .35f).picture("L54_BCar2.png");
        s.on(gate).at(1).fadeOut(.35f);
        s.all(rubble, Act().at(1).fadeIn(.35f));
        s.on(jack).at(1).picture("L54_JackB.png");
        s.on(lorry).at(1).picture("L54_JTruck1.png").turnTo(5, .25f);
        // Put on the hub unseen and turned by -100, then shown in one step, so that it seems to
        // come off the lorry on its way home.
        s.on(lorryWheel).place(hub).turnTo(-100, 0).at(1).fadeIn(0).goHome(25, .5f);
        s.on(pothole).at(1).fadeIn(.25f).also().scaleTo(1, .25f);

        s.on(sign).at(.4f).then(swing(2, .15f)).moveTo({578, 398}, .5f).also().turnTo(15, .5f)
            .picture("L54_FSBoardDown.png");
        s.on(drillMarks).at(.9f).fadeIn(.1f);
        s.on(rotor).at(.8f).picture("L54_HeliRB1.png");
        s.on(rotorBlade).at(.8f).fadeIn(.25f);
        s.on(stairs).at(1).fadeOut(.25f);
        s.all({&leftStairs, &rightStairs}, Act().at(1).fadeIn(.25f));
        s.on(sandbox).at(.8f).jumpTo({697, 302}, 35, .5f).picture("L54_SBox1.png");
        s.on(sandHeap).at(1.3f).fadeIn(.25f).also().scaleTo(1, .25f);

        s.on(houseFront).at(.8f).picture("L54_DCageF1.png");
        runOut(s, rightDog, {552, 337}, {592, 262});
        runOut(s, leftDog, {401, 331}, {285, 306});
    }

    void jackLorryUp(Repair& r) {
        // Each pump squeezes the height to .8 and stretches it by 1.25; .8 x 1.25 = 1, so no error
        // builds up over the rounds.
        r.tool().moveTo({79, 226}, .5f).moveTo(jack.position, .5f)
            .times(2, Act().scaleBy({1, .8f}, .5f).scaleBy({1, 1.25f}, .5f)).leave();
        r.on(jack).at(.5f).fadeOut(.2f).picture("L54_Jack1.png").at(2.8f).fadeIn(.2f)
            .at(4.05f).picture("L54_Jack0.png").leave({-15, -9}, .25f, .15f);
        // The upstrokes start at 1.5 and 2.5 s, and each takes half of the lean that the quake
        // gave the lorry: 5, then 2.5, then 0 degrees.
        r.on(lorry).at(1.5f).turnTo(2.5f, .5f).at(2.5f).turnTo(0, .5f)
            .at(4.05f).picture("L54_JTruck0.png").at(4.85f).moveBy({-30, 18}, 1);
        // Lands at 3.7 + .35 = 4.05 s, when lorry and jack change pictures. The loose wheel has to
        // be gone before the lorry drives off at 4.85, because it is no child of the lorry and
        // would stay behind.
        r.on(lorryWheel).at(3.7f).hopInto(hub, {.sound = "EntrySFX.mp3", .fade = .15f})
            .also().turnBy(-100, .35f);
        r.finish(4.45f);
    }

    void weldRotor(Repair& r) {
        handOver(r, {877, 484}, covering({1.22f, 1}));
        // The blade moves within the helicopter's picture and is parked at 2.7 s, when the rotor
        // gets its whole picture; that leaves one sprite to spin.
        r.on(rotorBlade).at(.5f).moveBy({15, 18}, .35f).also().turnTo(14, .35f).at(2.7f).park();
        // A hundred rounds of two frames at .04 s give 8 s of spinning, begun .75 s before the
        // take-off.
        r.on(rotor).at(2.7f).picture("L54_HeliR1.png")
            .at(3.25f).times(100, Act().frames("L54_HeliR%d.png", 1, 2, .04f));
        r.on(weldingMachine).at(.5f).fadeIn(.1f).at(2.9f).leave();
        r.on(torch).at(1.4f).picture("L54_WeldB2.png");
        r.loop("L1_WeldSnd.mp3", 1.4f, 2.9f);
        r.on(helicopterShadow).at(4).leave(1);
        r.on(helicopter).at(4).moveBy({0, 20}, 1).also().turnTo(10, 1).driveOff({120, 72});
        r.finish(3.1f);
    }

    void screwSignUp(Repair& r) {
        // One shake is four steps of .05 s, so eight take 1.6 s: from .5 to 2.1 and, after the
        // move, from 2.6 to 4.2. The sound loops and the pictures of the drill marks rely on these
        // ends.
        Act drilling = Act().times(8, shake({1, 0}, .05f));
        r.tool().moveTo({563, 491}, .5f).then(drilling).moveTo({621, 462}, .5f).then(drilling)
            .moveTo({616, 444}, .25f).leave();
        r.loop("IH15_DrillLong.mp3", .5f, 2.1f);
        r.loop("IH15_DrillLong.mp3", 2.6f, 4.2f);
        r.on(drillMarks).at(2.1f).picture("L54_FSBHoles1.png").at(4.2f).picture("L54_FSBHoles2.png")
            .at(5).fadeOut(.1f);
        r.on(sign).at(4.5f).picture("L54_FSBoard.png").goHome(50, .5f, .3f);
        r.finish(5.15f);
    }

    void mendStairs(Repair& r) {
        handOverTo(r, {planks, &hammer});
        r.on(leftStairs).at(.8f).hopInto({862, 302}, {.fadeAt = .5f});
        r.on(rightStairs).at(.8f).hopInto({914, 276}, {.sound = "", .fadeAt = .5f});
        r.on(*planks[0]).at(1.55f).hopInto({858, 276}, {.fadeAt = .5f});
        r.on(*planks[1]).at(1.55f).hopInto({841, 252}, {.sound = "", .fadeAt = .5f});
        // This sprite takes over from the parts that hop in. The halves land at .8 + .35 = 1.15 s
        // and the planks at 1.55 + .35 = 1.9 s, so neither change of picture may come earlier.
        r.on(stairs).at(1.15f).picture("L54_Stair1.png").fadeIn(.15f).at(2.05f).picture("L54_Stair3.png");
        r.all(nails, Act().at(2.05f).fadeIn(0));
        // Held by reference, so that driveIn() and then leave() go on building the same act.
        Act& hammering = r.on(hammer).at(2.55f);
        driveIn(r, hammering, nails, {{25, 2}, {.back = 12, .down = -8, .lifting = .25f, .striking = .2f}, .2f});
        hammering.leave({10, -33}, .25f);
        r.finish(6.45f);
    }

    void putOutRedCar(Repair& r) {
        handOver(r, {220, 401});
        r.on(hoseReel).at(.45f).picture("L54_WPipeS1.png").at(6.75f).picture("L54_WPipeS0.png");
        // Nine frames at .15 s take 1.35 s. The hose is out at .55 + 1.35 = 1.9 s, when the water
        // starts, and rolled up at 5.4 + 1.35 = 6.75 s, when the reel changes back.
        r.on(hose).at(.35f).fadeIn(.2f).frames("L54_WPipe%d.png", 1, 9, .15f)
            .at(5.4f).frames("L54_WPipe%d.png", 9, 1, .15f).hide();
        r.on(waterJet).at(1.9f).startEmitting().at(4.4f).stopEmitting();
        r.loop("showerWater.mp3", 1.9f, 4.4f);
        // The flames shrink for as long as the jet runs, 1.9 + 2.5 = 4.4 s, and their sound and
        // the burning car's picture end with them.
        r.on(fire).at(1.9f).scaleTo(0, 2.5f).park();
        r.endLoop("Fire_SFX.mp3", 4.4f);
        r.on(redCar).at(4.4f).picture("L54_RCar2.png").at(4.9f).picture("L54_RCar1.png").moveTo(redCar.home, 1);
        r.finish(5.4f);
    }

    void towBlueCarAway(Repair& r) {
        handOver(r, {368, 433});
        // The truck stops at {501, 545} at 1.75 s, and the car is drawn up to it by 2.35. There
        // the car is parked and the truck changes its picture, so no second sprite has to follow
        // when it drives away.
        r.on(towTruck).at(.5f).moveBy({-500, -300}, 1.25f).at(2.35f).picture("L54_TTruck3.png")
            .at(3.65f).moveBy({500, 300}, 2);
        r.all({&craneArm, &winch}, Act().at(2).fadeOut(.15f).at(2.85f).fadeIn(.15f));
        r.on(blueCar).at(1.75f).picture("L54_BCar3.png").moveTo({358, 451}, .25f).moveTo({475, 545}, .35f).park();
        r.finish(3.35f);
    }

    void fillSandbox(Repair& r) {
        // One round lasts .25 + .2 + .4 + .2 + .5 + .2 + .2 = 1.95 s, with the shovel full at .85
        // and tipped at 1.75. The load, the heap and the box below all step by that 1.95.
        r.tool().picture("L54_Tool7.png")                               // without the sand that it stuck in
            .times(4, Act().moveTo({660, 284}, .25f).turnTo(5, .2f).sound("L41_Dig.mp3").turnTo(-10, .4f)
                          .turnTo(0, .2f).moveTo({738, 268}, .5f).turnTo(10, .2f).turnTo(0, .2f))
            .leave({-45, 10}, .25f, .25f);
        // The last at() has no step after it: it pads the round to 1.95 s. Without it each round
        // would end at 1.75 and the load would run ahead of the shovel.
        r.on(sandOnShovel).times(4, Act().at(.85f).show().at(1.75f).hide().at(1.95f));
        // Loads leave at .85, 2.8, 4.75 and 6.7 s. The first three each bring the next heap
        // picture, and the fourth takes the heap away.
        r.on(sandHeap).at(.85f).frames("L54_Sand%d.png", 1, 3, 1.95f).park();
        r.on(sandbox).at(.25f).picture("L54_BSand0.png").moveTo({746, 260}, .25f)
            .at(1.75f).frames("L54_BSand%d.png", 1, 3, 1.95f).picture("L54_BSand4.png")
            .at(8.3f).picture("L54_SBox0.png").at(9).sound("ExitSFX.mp3").jumpTo(sandbox.home, 50, .5f);
        r.finish(8.3f);
    }

    void sweepUpRubble(Repair& r) {
        r.tool().moveTo({272, 509}, .5f).times(2, swing(5, .25f)).moveTo({320, 538}, .5f).times(2, swing(-5, .25f))
            .leave({-60, -19}, .25f);
        r.loop("dust rub.mp3", .5f, 2.5f);
        r.loop("dust rub.mp3", 3, 5);
        const Vec2 hopper{408, 552};
        // The front heap is swept in the first half, .5 to 2.5 s, and the two behind it in the
        // second, 3 to 5 s. Then they hop into the lorry front to back, half a second apart.
        r.on(*rubble[2]).at(.5f).moveTo({282, 497}, 2).also().scaleTo(.8f, 2).at(5).hopInto(hopper);
        r.on(*rubble[1]).at(3).scaleTo(.8f, 2).at(5.5f).hopInto(hopper);
        r.on(*rubble[0]).at(3).moveTo({282, 497}, 2).also().scaleTo(.8f, 2).at(6).hopInto(hopper);
        // Waits until the last heap, which lands at 6 + .35 = 6.35 s, is out of the gateway.
        r.on(gate).at(6.6f).fadeIn(.35f);
        r.on(rubbishLorry).at(.5f).moveBy({-500, -300}, 1.5f)
            .at(5.35f).picture("L54_GTruck2.png").at(6.55f).picture("L54_GTruck3.png").at(7.35f).moveBy({500, 300}, 2);
        r.finish(7.05f);
    }

    void fillPothole(Repair& r) {
        r.on(cement).at(.5f).fadeIn(.25f).at(1).hopInto(pothole.position);
        // The fade ends with the rolling: two rounds of 1 + .2 + 1 s make 4.4 s, and 1.6 + 4.4 =
        // 6, where the sound stops too.
        r.on(pothole).at(1.35f).picture("L54_Pit2.png").at(1.6f).fadeOut(4.4f).park();
        handOverTo(r, roller).at(1.6f).times(2, Act().moveBy({-90, -54}, 1).wait(.2f).moveBy({90, 54}, 1)).leave();
        r.loop("L39_RollerSnd.mp3", 1.6f, 6);
        r.finish(6.2f);
    }

    void changeDogsDoor(Repair& r) {
        // Each leap takes .45 s, so both dogs are home well before the repair ends at .9.
        leapHome(r, rightDog);
        leapHome(r, leftDog);
        fitIn(r, houseFront, "L54_DCageF0.png", {448, 374}, {.height = 50, .size = {.75f, .9f}});
        r.finish(.9f);
    }
};

// Constructing this static object is what ties the number to the scene. The constructor gives 54
// as well, and the two must agree.
static const LevelEntry entry(54, L54_FireStation::createScene);
