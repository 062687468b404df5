// Level 39: a petrol station in the desert, with a dinosaur to ride on. A tank lorry skids through the petrol tank and
// the power cable, and loses a wheel. Road, street lamp and taxi suffer, too, and three drivers wait for help.
#include "levels/common/level.h"
#include "levels/common/routines.h"

// Runs one level as timed scripts: damage breaks the scene, then ten repair methods, one for each
// useful tool, put it right. The constructor ties a panel picture to its target point, its method
// and the sprites concerned. Sprites are built in their whole state, with damage patches and
// helpers hidden, so a repair makes sense once damage has changed them. Times count in seconds
// from the start of a script; calls chained on a sprite follow one another, while separate
// statements run side by side. Some customers drive off after their repair has already finished.
class L39_Petrolpump : public LevelOf<L39_Petrolpump> {
public:
    L39_Petrolpump() : LevelOf({.number = 39, .icons = {.height = 80, .width = 120}}) {
        // Entries with a point and a method are the ten repairs; the five Leftover ones have
        // neither and are decoys. The sprites named here are declared further down, but member
        // initialisers run before this body, so the references are already bound.
        SetBottomPanel({
            {"Leftover_Crown.png"},
            {"L39_BTool_1.png", {{894, 314}}, &This::changeLorryWheel, {.broken = {&lorryWheel, &lorry}}},
            {"L39_BTool_2.png", {{660, 231}}, &This::changeWindscreen, {.broken = {&taxi}}},
            {"Leftover_Maracas.png"},
            {"L39_BTool_3.png", {{791, 421}}, &This::changePetrolTank, {.broken = {&petrolTank}}},
            {"Leftover_ToyTrain.png"},
            {"L39_BTool_4.png", {{664, 419}}, &This::rollRoadFlat, {.broken = {&road}}},
            {"L39_BTool_5.png", {{161, 492}}, &This::changeLampHead, {.broken = {&streetLamp}}},
            {"L39_BTool_6.png", {{263, 496}}, &This::fillUpGreenCar, {.broken = {&petrolPump, &greenCar}}},
            {"L39_BTool_7.png", {{161, 414}}, &This::sweepUpLamp, {.iconScale = .9f, .broken = {&shards}}},
            {"Leftover_MagicHat.png"},
            {"L39_BTool_8.png", {{931, 528}}, &This::tapeCable, {.broken = {&cable, &sparks}}},
            {"L39_BTool_9.png", {{317, 268}}, &This::pumpUpBlueCar, {.broken = {&blueCar, &airMachine}}},
            {"Leftover_Skittle.png"},
            {"L39_BTool_10.png", {{181, 290}}, &This::towPickUpAway, {.broken = {&pickUp}}},
        });
        // The wandering starts here, while the sparks are still hidden, so damage just has to show
        // them.
        sparks.act().forever(toAndFro({932, 536}, {913, 541}, .5f));
    }

private:
    Sprite& station = sprite("L39_BG.jpg", middle());
    // This is the damaged patch, not the whole road, and so it stays transparent until damage
    // fades it in.
    Sprite& road = sprite("L39_RollerA_1.png", {663, 421}, {.opacity = 0});
    // The last letter of a picture name is no guide to its state: L39_GWireD is the whole cable,
    // but L39_AutoD is the broken taxi.
    Sprite& cable = sprite("L39_GWireD.png", {948, 518});
    Particles& sparks = particles("L5_SparkPar.plist", {913, 541}, {.scale = .7f, .visible = false});
    Sprite& greenCar = sprite("L39_PCar_1.png", {274, 551});
    Sprite& petrolPump = sprite("L39_BGPetrol1.png", {244, 522});
    Sprite& airMachine = sprite("L39_AirM_2.png", {292, 298});
    Sprite& blueCar = sprite("L39_ACar_2.png", {539, 384});
    Sprite& roadRoller = sprite("L39_RollerA_0.png", {756, 516}, {.visible = false});
    Sprite& petrolTank = sprite("L39_PTankD.png", {785, 422});
    Sprite& jack = sprite("L39_Tanker_4.png", {953, 294}, {.opacity = 0});
    Sprite& lorry = sprite("L39_Tanker_1.png", {635, 574});
    Sprite& lorryWheel = sprite("L39_Tanker_5.png", {875, 312}, {.opacity = 0, .turn = -90});
    Sprite& rubbishBag = sprite("L39_TBag_B.png", {233, 437}, {.visible = false});
    Sprite& dustpan = sprite("L39_BTool_71.png", {115, 457}, {.visible = false});
    // As a child of the dustpan it is placed within the pan and travels with it. Members are
    // initialised in order of declaration, so the dustpan has to stay above.
    Sprite& shardsInPan = sprite(dustpan, "L39_LightDust.png", {40, 24}, {.scale = {.4f, .5f}, .visible = false});
    Sprite& shards = sprite("L39_LightDust.png", {157, 422}, {.scale = .8f, .visible = false});
    Sprite& streetLamp = sprite("L39_LightD.png", {124, 491});
    Sprite& lampHead = sprite("L39_LightBD.png", {155, 495}, {.visible = false});
    Sprite& brush = sprite("L36_DustBrush.png", {183, 409}, {.scale = .75f, .visible = false});
    Sprite& taxi = sprite("L39_AutoF.png", {708, 239});
    Sprite& pickUp = sprite("L39_CTruck_1.png", {193, 278});
    Sprite& towTruck = sprite("L39_CTruck_4.png", {499, -110});     // below the screen

    void damage(Story& s) override {
        // The first leg ends at 1.25 s, the moment at which tank, cable and taxi break below. The
        // second lasts until 1.75 s.
        s.on(lorry).at(.5f).moveTo({719, 524}, .75f).moveTo({913, 389}, .5f);
        // The turn needs a statement of its own, because 1.5 s falls in the middle of the second
        // leg.
        s.on(lorry).at(1.5f).then(turnCorner("L39_Tanker_3.png"));      // skids round
        s.puff(1.5f, "DustPar.plist", {940, 320}, {.seconds = .15f});
        s.on(lorryWheel).at(1.65f).fadeIn(0).jumpTo({889, 267}, 30, .35f).also().turnTo(0, .35f)
            .also().scaleTo(1.4f, .35f);
        s.on(petrolTank).at(1.25f).picture("L39_PTankB.png");
        s.puff(1.25f, "DustPar.plist", {785, 432}, {.seconds = .25f});
        s.on(cable).at(1.25f).picture("L39_GWireB.png");
        s.on(sparks).at(1.25f).show();

        s.on(streetLamp).at(.75f).picture("L39_LightB.png");
        // The lamp head falls for half a second and is parked at 1.25 s, just when the shards
        // appear on the same spot.
        s.on(lampHead).at(.75f).show().moveTo(shards.position, .5f).park();
        s.on(shards).at(1.25f).show().scaleTo(1, .1f, backOut);
        s.on(taxi).at(1.25f).picture("L39_AutoD.png");
        s.puff(1.25f, "L2_BrokeMirrorPar.plist", {655, 239}, {.seconds = .2f});

        s.on(road).at(1.5f).fadeIn(.5f);
        s.puff(1.5f, "RoadDustPar.plist", road.position, {.seconds = .08f});
        s.on(pickUp).at(1.5f).picture("L39_CTruck_2.png");
        s.on(greenCar).moveTo({331, 488}, 1);
        s.on(petrolPump).picture("L39_BGPetrol.png");
        // The blue car waits where this move ends, and pumpUpBlueCar later sets off from there.
        s.on(blueCar).moveTo({366, 267}, 1).picture("L39_ACar_1.png");
    }

    void changeLorryWheel(Repair& r) {
        r.tool().moveTo({900, 263}, .5f).also().scaleTo(.5f, .5f).leave(.15f);
        r.on(jack).at(.5f).sound("Niddle_Sewing.mp3").fadeIn(.15f).also().moveTo({926, 308}, .35f)
            .at(1.5f).fadeOut(.5f);
        // The lorry is tilted by .85 s, before the wheel starts to hop at 1 s. At 1.5 s the wheel
        // lands and is parked, and this picture takes over in the same instant, so the swap
        // doesn't show.
        r.on(lorry).at(.5f).turnTo(3, .35f).at(1.5f).picture("L39_Tanker_2.png").turnTo(0, 0);
        r.on(lorryWheel).at(1).jumpTo({875, 312}, 25, .5f).also().turnTo(90, .5f).also().scaleTo(1, .5f).park();
        r.finish(2);
    }

    void changeWindscreen(Repair& r) {
        r.tool().turnTo(35, .5f);
        changePart(r, taxi, "L39_AutoF.png",
                   {.at = {653, 239}, .gleam = {.from = {631, 249}, .to = {687, 218}}, .size = .55f});
        // changePart leaves the end of the repair to its caller, so this time has to cover its
        // whole show. The tank and the lamp head do likewise.
        r.finish(1.5f);
    }

    void changePetrolTank(Repair& r) {
        changePart(r, petrolTank, "L39_PTankD.png",
                   {.at = {789, 430}, .gleam = {.from = {765, 415}, .to = {810, 445}, .turn = -35}, .size = 1.4f});
        r.finish(1.5f);
    }

    void changeLampHead(Repair& r) {
        changePart(r, streetLamp, "L39_LightD.png",
                   {.at = {155, 495}, .gleam = {.from = {155, 470}, .to = {155, 525}, .turn = 90}, .size = .83f});
        r.finish(1.5f);
    }

    // No end is set here, as rollFlat gets the whole repair to script.
    void rollRoadFlat(Repair& r) { rollFlat(r, roadRoller, {645, 422}, road); }

    void fillUpGreenCar(Repair& r) {
        r.tool().moveTo({268, 504}, .5f).also().scaleTo(.5f, .5f).park();
        r.on(petrolPump).at(2.5f).picture("L39_BGPetrol1.png").sound("L23_Beep.mp3");
        // Filling lasts from .5 to 2.5 s. The car sets off at 2.75 s, which is also the finish, so
        // the player needn't wait for the long drive.
        r.on(greenCar).at(.5f).picture("L39_PCar_2.png").at(2.5f).picture("L39_PCar_1.png")
            .at(2.75f).moveTo({574, 314}, 2).then(turnCorner("L39_PCar_3.png")).setZ(1)        // before the blue car
            .moveTo({292, 93}, 2).then(turnCorner("L39_PCar_4.png")).driveOff({-113, 69});
        r.finish(2.75f);
    }

    void sweepUpLamp(Repair& r) {
        r.tool().moveTo({185, 437}, .5f).park();
        // The tool is parked at .5 s, and bag, pan and brush take its place at that moment.
        r.all({&rubbishBag, &dustpan, &brush}, Act().at(.5f).show());
        r.on(brush).at(.5f).times(2, toAndFro({136, 450}, brush.position, .5f));
        r.on(brush).at(2).fadeOut(.5f);
        r.sounds("L1_ShovelSnd.mp3", {.5f, 1.5f});
        // The shards reach the pan at 2 s with scale {.4, .5}. shardsInPan has that same scale and
        // is shown at 2 s, so one can replace the other unnoticed and then ride along in the pan.
        r.on(shards).at(.5f).scaleTo(.7f, .5f)
            .at(1.5f).moveTo({121, 453}, .5f).also().scaleTo({.4f, .5f}, .5f).park();

        r.on(shardsInPan).at(2).show().at(2.5f).scaleTo(0, .5f);        // into the bag
        r.on(dustpan).at(2).moveTo({235, 490}, .5f).also().turnTo(10, .5f).at(3).fadeOut(.5f);
        // The bag changes once the pan has faded at 3.5 s, and is gone at 4 s, when the repair
        // ends.
        r.on(rubbishBag).at(3.5f).picture("L39_TBag_C.png").at(3.75f).fadeOut(.25f);
        r.finish(4);
    }

    void tapeCable(Repair& r) {
        r.tool().scaleTo(.5f, .5f);
        tapeTogether(r, cable, "L39_GWireD.png", sparks, {.at = {901, 548}, .press = {954, 523}});
    }

    void pumpUpBlueCar(Repair& r) {
        r.tool().moveTo({259, 249}, .5f).park();
        r.on(airMachine).at(.5f).picture("L39_AirM_1.png").at(2).picture("L39_AirM_2.png").sound("L23_Beep.mp3");
        r.sounds("L7_SpongeSuckSnd.mp3", {.5f, 1, 1.5f});
        // The car gets its first picture back with the beep at 2 s, and leaves after the finish at
        // 2.5 s.
        r.on(blueCar).at(2).picture("L39_ACar_2.png").at(2.75f).moveTo({195, 134}, 1.2f)
            .then(turnCorner("L39_ACar_5.png")).driveOff({-136, 85});
        r.finish(2.5f);
    }

    void towPickUpAway(Repair& r) {
        r.tool().leave({-60, 35});
        r.loop("L39_TowSnd.mp3", 0, 8.75f);
        // The legs add up to 3.1 + .3 + .4 + 2.7 = 6.5 s, which is when the pick-up starts to
        // climb. Change one of them and the pick-up's start has to change as well.
        r.on(towTruck).setZ(1).moveTo({-175, 298}, 3.1f).moveTo({-365, 413}, .3f)   // past the green car, out of sight
            .setZ(0).place({-365, 605}).moveTo({-120, 459}, .4f).moveTo({34, 368}, 2.7f)    // backs up, behind it
            .at(8).picture("L39_CTruck_3.png").at(8.25f).driveOff({-155, 90});
        // It arrives and is parked at 8 s, exactly when the tow truck changes to L39_CTruck_3.png,
        // so the load is from then on part of that picture.
        r.on(pickUp).setZ(1).at(6.5f).moveTo({64, 369}, 1.5f).park();       // onto the bed
        r.finish(8.75f);
    }
};

// The number repeats the one given to the constructor, and the two must agree. createScene comes
// from LevelOf.
static const LevelEntry entry(39, L39_Petrolpump::createScene);
