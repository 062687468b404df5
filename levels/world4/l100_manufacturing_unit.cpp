// Level 100: the factory in which stars are made. The quake breaks up the yard, where a truck waits at the barrier, and
// stops the machines inside.
#include "levels/common/level.h"
#include "levels/common/routines.h"

class L100_ManufacturingUnit : public LevelOf<L100_ManufacturingUnit> {
public:
    L100_ManufacturingUnit() : LevelOf({.number = 100, .intro = IntroOfViews}) {
        SetBottomPanel({
            {"L23_Tool2.png", {{413, 292}}, &This::openBarrier, {.broken = {&ticketMachine, &barrier, &truck}}},
            {"L23_Tool5.png", {{825, 320}}, &This::screwLorryDoorOn,
             {.scale = .8f, .anchor = {.98f, .06f}, .broken = {&looseDoor, &otherDoor, &lorry}}},
            {"Leftover_Medal.png"},
            {"L31_Tool5.png", {{141, 547}}, &This::changeLamp, {.broken = {&lamp}}},
            {"L100_Tool4.png", {{112, 300}, {2.5f, 3.5f}}, &This::cureMachine, {.broken = {&machine}}},
            {"Leftover_Cupcake.png"},
            {"L100_Tool5.png", {{948, 403}}, &This::layWallTiles,
             {.broken = {&leftRest, &rightRest, &leftPiece, &rightPiece}}},
            {"Leftover_SnowGlobe.png"},
            {"L100_Tool6.png", {{455, 265}}, &This::changeConveyorMotor, {.broken = {&conveyorMotor}}},
            {"L73_Tool1.png", {{881, 402}, {3, 2.5f}}, &This::tapePrinterCable, {.broken = {&printerCable}}},
            {"L100_Tool8.png", {{731, 510}}, &This::changeShutter, {.mirrored = true, .broken = {&shutter}}},
            {"Leftover_DivingMask.png"},
            {"L100_Tool9.png", {{543, 484}}, &This::changeStackerFork, {.broken = {&fork, &mast}}},
            {"L100_Tool10.png", {{260, 234}}, &This::mopUpChemicals, {.broken = {&chemicals, &yellowDrum, &blueDrum}}},
            {"Leftover_PartyHat.png"},
        });
    }

private:
    Layer& yard = view("L100_BG1.jpg", {1, 2, 5, 8, 9});
    Sprite& stacker = sprite(yard, "L100_Stracker1.png", {494, 529});
    Sprite& mast = sprite(yard, "L100_Stracker2.png", {524, 497});
    Sprite& fork = sprite(yard, "L100_Stracker31.png", {542, 482});
    const Sprites boxes = sprites(yard, "L100_Box.png", {{402, 468}, {436, 448}, {464, 424}});
    Sprite& leftTile = sprite(yard, "L100_Tile2.png", {938, 455});
    Sprite& rightTile = sprite(yard, "L100_Tile2.png", {981, 431});
    Sprite& leftPiece = sprite(yard, "L100_TileC3.png", {938, 451}, {.opacity = 0});
    Sprite& rightPiece = sprite(yard, "L100_TileC3.png", {982, 432}, {.opacity = 0});
    Sprite& leftRest = sprite(yard, "L100_TileC2.png", {938, 451}, {.opacity = 0});
    Sprite& rightRest = sprite(yard, "L100_TileC1.png", {982, 432}, {.opacity = 0});
    Sprite& newLeftTile = sprite(yard, "L100_Tile1.png", {905, 375}, {.opacity = 0, .fadesChildren = true});
    Sprite& newRightTile = sprite(yard, "L100_Tile1.png", {950, 352}, {.opacity = 0, .fadesChildren = true});
    const Sprites cementOnLeft = sprites(newLeftTile, "L100_Cement.png", {{36, 37}, {62, 35}}, {.opacity = 0});
    const Sprites cementOnRight = sprites(newRightTile, "L100_Cement.png", {{36, 37}, {62, 35}}, {.opacity = 0});
    Sprite& lorry = sprite(yard, "L100_LTruck1.png", {745, 322});
    // Folded shut until they burst open; both turn at their lower hinges.
    Sprite& looseDoor = sprite(yard, "L100_LTruckD1.png", {837, 287}, {.scale = {0, 1}, .anchor = {.203f, .226f}});
    Sprite& otherDoor = sprite(yard, "L100_LTruckD2.png", {770, 246}, {.scale = {0, 1}, .anchor = {.797f, .339f}});
    Sprite& shutter = sprite(yard, "L100_Shutter1.png", {726, 546});
    Sprite& shutterFrame = sprite(yard, "L100_ShutterF.png", {729, 546});
    Sprite& truck = sprite(yard, "L100_Truck1.png", {509, 99});
    Sprite& barrier = sprite(yard, "L91_CheckP1.png", {418, 295},
                             {.scale = .5f, .turn = -60, .anchor = {.5f, .017f}, .z = 1});
    Sprite& barrierPost = sprite(yard, "L91_CheckP2.png", {423, 291}, {.scale = .7f, .z = 1, .mirrored = true});
    Sprite& ticketMachine = sprite(yard, "L100_PTicketB.png", {472, 271}, {.scale = .7f, .z = 1});
    Sprite& stopHand = sprite(yard, "L91_PTicket1.png", {472, 271}, {.scale = .7f, .z = 1, .mirrored = true});
    Sprite& greenTick = sprite(yard, "L100_PTicket2.png", {472, 271}, {.scale = .7f, .opacity = 0, .z = 1});
    Sprite& trowel = sprite(yard, "L72_CementT.png", {882, 394}, {.scale = .6f, .opacity = 0, .fadesChildren = true});
    Sprite& cementOnTrowel = sprite(trowel, "L53_Cement1.png", {26, 19}, {.scale = .65f});

    Layer& hall = view("L100_BG2.jpg", {3, 4, 6, 7, 10});
    Sprite& fan = sprite(hall, "L32_Fan.png", {894, 247}, {.scale = .6f});
    Sprite& fanGrille = sprite(hall, "L32_FanGrid.png", {893, 248}, {.scale = .8f});
    Sprite& conveyor = sprite(hall, "L100_CBelt.png", {509, 388});
    Sprite& lastParcel = sprite(hall, "L100_CBeltBox.png", {622, 481});
    Sprite& firstParcel = sprite(hall, "L100_CBeltBox.png", {536, 433});
    Sprite& conveyorMotor = sprite(hall, "L100_CBelt1.png", {504, 267});
    Sprite& conveyorRails = sprite(hall, "L100_CBeltF.png", {508, 390});
    Sprite& printerCable = sprite(hall, "L100_PrintMC1.png", {873, 423});
    Sprite& printer = sprite(hall, "L100_PrintM.png", {747, 365});
    Sprite& printedSheet = sprite(hall, "L100_PrintP.png", {793, 404}, {.scale = .7f});
    Sprite& printerHood = sprite(hall, "L100_PrintMT.png", {763, 397});
    Particles& sparks = particles(hall, "L5_SparkPar.plist", {881, 402}, {.scale = .5f, .startsWithRoom = true});
    Sprite& chemicals = sprite(hall, "L100_ChemDirt.png", {268, 248}, {.opacity = 0});
    Sprite& yellowDrum = sprite(hall, "L100_ChemDrum1.png", {321, 266}, {.anchor = {.5f, .096f}});
    Sprite& blueDrum = sprite(hall, "L100_ChemDrum2.png", {358, 246}, {.anchor = {.5f, .11f}});
    Sprite& cleaner = sprite(hall, "L100_CCleaner1.png", {312, 301}, {.opacity = 0});
    Sprite& gush = sprite(hall, "L100_CCleaner2.png", {293, 283}, {.opacity = 0});
    Sprite& mop = sprite(hall, "L71_Mop.png", {255, 278}, {.scale = .75f, .opacity = 0});
    Sprite& machine = sprite(hall, "L100_Machine1.png", {92, 332});
    Sprite& console = sprite(hall, "L100_MachineT.png", {130, 246}, {.scale = .65f, .opacity = 0});
    Sprite& lamp = sprite(hall, "L31_LightF.png", {139, 548});
    Sprite& lampLight = sprite(hall, "L73_LightE.png", {366, 405}, {.mirrored = true});

    // A truck drives past the ticket machine, and turns towards the barrier; it will go in behind them.
    void intro(Story& s) override { s.on(truck).setZ(1).moveBy({-300, 166}, 1.5f).then(turnRound()).setZ(0); }

    void damage(Story& s) override {
        s.on(mast).at(.75f).turnTo(10, .5f);
        s.on(fork).at(.75f).jumpTo({540, 462}, 15, .5f).picture("L100_Stracker32.png");
        s.on(shutter).at(1.25f).picture("L100_Shutter2.png");
        s.on(lorry).at(.85f).picture("L100_LTruck2.png");
        s.all({&looseDoor, &otherDoor}, Act().at(.85f).scaleTo(1, .5f));
        s.on(looseDoor).at(1.35f).turnTo(10, .35f).forever(turnAndBack(3, .5f));
        s.all({&leftTile, &rightTile}, Act().at(.75f).fadeOut(.25f));
        s.all({&leftPiece, &rightPiece, &leftRest, &rightRest}, Act().at(.85f).fadeIn(.25f));
        s.on(leftPiece).at(.85f).jumpTo({931, 374}, 35, .35f);
        s.on(rightPiece).at(.85f).jumpTo({959, 360}, 35, .35f);

        s.on(firstParcel).moveTo({405, 353}, 1.25f).moveTo({429, 338}, .5f);
        s.on(lastParcel).moveTo({414, 361}, 2);
        s.on(conveyorMotor).at(.75f).picture("L100_CBelt2.png");
        s.on(printerCable).at(.75f).picture("L100_PrintMC2.png");
        s.on(yellowDrum).at(.75f).fall(yellowDrum.home, -120).picture("L100_ChemDrum12.png");
        s.on(blueDrum).at(.75f).fall(blueDrum.home, -120).picture("L100_ChemDrum22.png");
        s.on(chemicals).at(1.1f).fadeIn(.35f);
        s.on(machine).at(.75f).picture("L100_Machine2.png");
        s.on(lamp).at(.75f).picture("L31_LightB.png");
        s.on(lampLight).at(.75f).flicker({120, 180, 0});
    }

    // ---- the yard

    // The barrier lets the truck in, and shuts behind it.
    void openBarrier(Repair& r) {
        r.tool().jumpTo({452, 213}, 35, .5f).also().scaleTo(.5f, .5f).at(1.35f).leave();
        r.at(1).sound("L23_Beep.mp3");
        r.on(ticketMachine).at(1).picture("L100_PTicket.png");
        r.on(stopHand).at(1).fadeOut(.15f).at(4).fadeIn(.15f);
        r.on(greenTick).at(1).fadeIn(.15f).at(4).fadeOut(.15f);
        r.on(barrier).at(1).turnTo(0, 1).at(3).turnTo(barrier.homeTurn, 1);
        r.on(truck).at(2.25f).moveTo({668, 458}, 1.5f).also().scaleTo(.9f, 1.5f);
        r.finish(2.5f);
    }

    // Its upper hinge holds again, and both doors shut.
    void screwLorryDoorOn(Repair& r) {
        work(r, r.tool().moveTo({833, 331}, .35f),
             {.doing = Act().times(2, turnAndBack(-5, .45f)), .sound = "Screw.mp3", .leave = {-20, -10}});
        r.on(looseDoor).stopOthers().turnTo(0, .35f).at(2.15f).picture("L100_LTruckD3.png");
        r.all({&looseDoor, &otherDoor}, Act().at(2.5f).scaleTo({0, 1}, .35f));
        r.on(lorry).at(2.7f).picture("L100_LTruck1.png");
        r.finish(2.85f);
    }

    // The new tiles lie before the wall, get their cement, and hop into the gaps.
    void layWallTiles(Repair& r) {
        handOverTo(r, {&newLeftTile, &newRightTile, &trowel});
        r.all({&leftPiece, &rightPiece, &leftRest, &rightRest}, Act().at(.5f).leave(.35f));
        r.on(trowel).at(.5f).moveTo({906, 388}, .35f).moveTo({930, 370}, .5f).moveTo({950, 362}, .35f)
            .moveTo({977, 341}, .5f).leave({15, -10}, .35f, .15f);
        r.all(cementOnLeft, Act().at(.85f).fadeIn(.35f));
        r.all(cementOnRight, Act().at(1.7f).fadeIn(.35f));
        hangTile(r, newLeftTile, leftTile, 1.5f);
        hangTile(r, newRightTile, rightTile, 2.5f);
        r.finish(3);
    }

    void hangTile(Repair& r, Sprite& lying, Sprite& onWall, float at) {
        r.on(lying).at(at).hopInto(onWall.position, {.sound = "", .fade = .15f});
        r.on(onWall).at(at + .35f).fadeIn(.25f);
    }

    void changeShutter(Repair& r) {
        fitIn(r, shutter, "L100_Shutter1.png", {726, 552}, {.size = {1.7f, 1.6f}, .turn = 31})
            .at(.6f).moveBy({0, 35}, 1);
        r.finish(1.6f);
    }

    // With a new fork the stacker can lift its boxes.
    void changeStackerFork(Repair& r) {
        fitIn(r, fork, "L100_Stracker31.png", {548, 470}, {.size = .84f})
            .at(.6f).hop(10, .35f).at(.95f).goHome(25, .35f);
        r.on(mast).at(.95f).turnTo(0, .35f);
        for (int i = 0; i < 3; ++i) {
            float layer = static_cast<float>(i);
            r.on(*boxes[i]).at(1.5f + .25f * layer).jumpTo({542, 492 + 15 * layer}, 15 * (layer + 1), .5f);
        }
        r.finish(2.5f);
    }

    // ---- the hall

    void changeLamp(Repair& r) {
        fitIn(r, lamp, "L31_LightF.png", {139, 546}, {.size = 1.05f});
        r.on(lampLight).at(.85f).flicker({180, 120, 255});
        r.finish(1.9f);
    }

    // It smiles as soon as the console has beeped, and shuts its socket when the plug is out.
    void cureMachine(Repair& r) {
        handOverTo(r, console).at(1).sound("L23_Beep.mp3").leave({20, -10});
        r.on(machine).at(1).picture("L100_Machine3.png").at(1.4f).picture("L100_Machine1.png");
        r.finish(1.55f);
    }

    // The belt runs again, and takes the parcels along.
    void changeConveyorMotor(Repair& r) {
        fitIn(r, conveyorMotor, "L100_CBelt1.png", {458, 270}, {.size = 1.05f, .turn = 32});
        r.on(firstParcel).at(.7f).moveTo({594, 238}, 1.35f);
        r.on(lastParcel).at(.7f).moveTo({557, 260}, 2);
        r.finish(2.7f);
    }

    void tapePrinterCable(Repair& r) {
        fitIn(r, printerCable, "L100_PrintMC3.png", sparks.position);
        r.on(sparks).at(.35f).stopEmitting();
        r.on(printedSheet).at(.85f).moveBy({-30, -18}, 1.5f);
        r.finish(.85f);
    }

    // The drums are set upright. Then cleaner is poured on the puddle, and mopped up with it.
    void mopUpChemicals(Repair& r) {
        r.all({&yellowDrum, &blueDrum}, Act().jumpBy({10, 6}, 35, .5f).also().turnTo(0, .5f));
        handOverTo(r, cleaner).turnTo(-120, .35f).at(1.3f).turnTo(0, .25f).leave();
        r.on(gush).at(.85f).fadeIn(.25f).picture("L100_CCleaner3.png").at(1.25f).leave(.1f);
        r.on(yellowDrum).at(3.6f).dissolveInto("L100_ChemDrum1.png", .5f);
        r.on(blueDrum).at(3.6f).dissolveInto("L100_ChemDrum2.png", .5f);
        scrub(r, r.on(mop).at(1.5f).fadeIn(.25f), {&chemicals},
              {.from = {212, 253}, .to = {299, 290}, .sound = "WaterClean.mp3", .leaving = 0});
        r.finish(4.3f);
    }
};

static const LevelEntry entry(100, L100_ManufacturingUnit::createScene);
