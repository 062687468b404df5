// Level 57: a warehouse where dreams are stored. The quake spills what lay on the tipper and the pallets, pushes the
// cover off the manhole, and breaks parts off the cranes, the shutter and the van.
#include "levels/common/level.h"
#include "levels/common/routines.h"

// Plays the quake's breakages on a scene of sprites, then mends them tool by tool. The constructor
// ties tools to a place, a repair method and the sprites concerned; damage() moves sprites and
// swaps their pictures, and the repair methods take them from there to a mended state. Since the
// sprites are shared, a repair relies on the place, turn and picture that damage() left. Steps lie
// on a timeline where separate acts run side by side, so times that match in different acts must
// change together.
class L57_WareHouse : public LevelOf<L57_WareHouse> {
public:
    // The body runs after the sprite members below are initialised, so their addresses can be
    // taken here. Ten of the fifteen entries name a repair method; the other five are just a
    // picture. The .broken lists also hold sprites that damage() leaves alone, such as
    // floorCraneLegs and violetBox.
    L57_WareHouse() : LevelOf({.number = 57, .intro = {.tray = 2}}) {
        SetBottomPanel({
            {"L57_Tool1.png", {{878, 388}}, &This::boltFloorCrane, {.broken = {&floorCrane, &floorCraneLegs}}},
            {"Leftover_Sock.png"},
            {"L57_Tool2.png", {{528, 474}, 2}, &This::packCarton,
             {.scale = .35f, .broken = {&carton, &cartonFront, parcels}}},
            {"L57_Tool3.png", {{758, 285}}, &This::steerCraneLorry,
             {.broken = {&lorryArm, &craneLorry, &lorryCab, &violetBox}}},
            {"Leftover_Teddy.png"},
            {"L57_Tool4.png", {{374, 502}}, &This::moveBlueBoxes, {.broken = {&upperBlueBox, &lowerBlueBox}}},
            {"L40_Tool3.png"},
            {"L57_Tool5.png", {{270, 583}}, &This::changeSwitchLever, {.scale = .7f, .broken = {&beltSwitch}}},
            {"L57_Tool6.png", {{85, 506}}, &This::mendShutter, {.broken = {&shutter}}},
            {"L57_Tool7.png", {{936, 258}}, &This::nailBoardsOn,
             {.scale = .55f, .turn = -5, .broken = {&stand, &firstBoard, &secondBoard}}},
            {"L57_Tool8.png", {{641, 378}, 2}, &This::closeManhole, {.broken = {&manholeCover}}},
            {"L57_Tool9.png", {{600, 270}}, &This::screwVanDoorOn, {.broken = {&tornDoor, &otherDoor, &van}}},
            {"L20_BTool_11.png"},
            {"L42_Tool1.png"},
            {"L57_Tool10.png", {{273, 369}}, &This::strapLoadDown, {.scale = .7f, .broken = {&tipper, spilledLoad}}},
        });
    }

private:
    Sprite& hall = sprite("L57_BG.jpg", middle());
    Sprite& floorTrolley = sprite("L57_CTruckTr.png", {720, 232});
    Sprite& pallet = sprite("L57_CTruckBox.png", {724, 229});
    Sprite& craneLorry = sprite("L57_CTruckB.png", {763, 281});
    // The arm and the cab are children of craneLorry. Members are initialised in the order of
    // their declaration, so craneLorry has to stay above them.
    Sprite& lorryArm = sprite(craneLorry, "L57_CTCrane4.png", craneLorry.middle());
    Sprite& lorryCab = sprite(craneLorry, "L57_CTruckF.png", craneLorry.middle());
    Sprite& violetBox = sprite("L57_CTruckTBox1.png", {724, 225});
    Sprite& manholeCover = sprite("L57_SHoleT.png", {641, 378});
    Sprite& beltSwitch = sprite("L57_CSwitchF.png", {274, 583});
    const Sprites boxesBelowBelt = sprites("L57_CBeltBox.png", {{278, 491}, {292, 498}, {294, 484}});
    Sprite& boxOnBelt = sprite("L57_CBeltBox.png", {219, 564});
    Sprite& handTrolley = sprite("L57_Trolley.png", {362, 537}, {.opacity = 0});
    Sprite& lowerBlueBox = sprite("L57_TrBox.png", {442, 566});
    Sprite& upperBlueBox = sprite("L57_TrBox.png", {442, 592});
    const Sprites spilledLoad = sprites("L57_TBox.png",
                                        {{270, 389}, {270, 389}, {270, 389}, {270, 389}, {270, 389}}, {.opacity = 0});
    Sprite& tipper = sprite("L57_Truck0.png", {226, 343});
    Sprite& carton = sprite("L57_Box0.png", {521, 471});
    const Sprites parcels = sprites("L57_SBox.png", {{571, 509}, {568, 495}, {579, 500}});
    Sprite& cartonFront = sprite("L57_BoxF.png", {521, 471}, {.opacity = 0});
    Sprite& liftingRod = sprite("L57_SHoleR.png", {551, 414}, {.scale = .8f, .opacity = 0, .turn = 30});
    Sprite& floorCraneLegs = sprite("L57_CraneL.png", {835, 439});
    Sprite& floorCraneWheels = sprite("L57_CraneW.png", {835, 439});
    Sprite& floorCrane = sprite("L57_CraneF.png", {835, 439});
    Sprite& spanner = sprite("L55_LoaderT.png", {875, 370}, {.opacity = 0, .anchor = {.16f, .15f}});
    Sprite& shutter = sprite("L57_ShutterF.png", {80, 527});
    Sprite& wallOverShutter = sprite("L57_SWall.png", {80, 527});
    Sprite& van = sprite("L57_DTruck.png", {496, 291});
    Sprite& shutDoors = sprite("L57_DoorC.png", {585, 256});
    // A scale of -1 across mirrors a door about its anchor near one edge: going from -1 to 1
    // swings it open, and going back shuts it. Both doors stay unseen while shutDoors shows the
    // closed pair.
    Sprite& tornDoor = sprite("L57_Door1.png", {608, 290}, {.scale = {-1, 1}, .opacity = 0, .anchor = {.08f, .78f}});
    Sprite& otherDoor = sprite("L57_Door2.png", {561, 235}, {.scale = {-1, 1}, .opacity = 0, .anchor = {1, .5f}});
    Sprite& screwdriver = sprite("L57_SDriver.png", {591, 282}, {.scale = .85f, .opacity = 0, .anchor = {.95f, .58f}});
    Sprite& stand = sprite("L57_WStand3.png", {953, 255});
    Sprite& firstBoard = sprite("L57_WStandP.png", {951, 251}, {.opacity = 0});
    Sprite& secondBoard = sprite("L57_WStandP.png", {943, 246}, {.opacity = 0});
    const Sprites firstNails = sprites("L61_Nail_1.png", {{968, 242}, {933, 263}}, {.opacity = 0});
    const Sprites secondNails = sprites("L61_Nail_1.png", {{958, 236}, {924, 257}}, {.opacity = 0});

    void damage(Story& s) override {
        spillBoxes(s);
        breakVanDoors(s);

        s.on(stand).at(.5f).picture("L57_WStand1.png");
        s.on(firstBoard).at(.5f).fadeIn(0).fall({917, 289}, -62, 25);
        s.on(secondBoard).at(.5f).fadeIn(0).fall({905, 298}, -54, 25);

        s.on(manholeCover).at(.5f).picture("L57_SHoleO.png").moveTo({595, 382}, .7f);
        s.on(lorryArm).at(.8f).picture("L57_CTCrane5.png");
        s.on(beltSwitch).at(.8f).picture("L57_CSwitchB.png");
        s.on(floorCrane).at(.8f).picture("L57_CraneB.png");
        s.on(shutter).at(.8f).picture("L57_ShutterB.png");
    }

    void spillBoxes(Story& s) {
        // At .12 for each of the pictures 0 to 3, the last comes up at .35 + 3 * .12 = .71, just
        // as the load appears at .7.
        s.on(tipper).at(.35f).frames("L57_Truck%d.png", 0, 3, .12f);
        scatter(s, spilledLoad, {{289, 402}, {304, 387}, {314, 370}, {330, 354}, {309, 334}}, .7f);
        s.all(spilledLoad, Act().at(.7f).fadeIn(.25f));

        s.on(lowerBlueBox).at(.8f).fall({388, 512}, 24, 25);
        s.on(upperBlueBox).at(.8f).fall({360, 480}, -28, 25);

        scatter(s, parcels, {{460, 441}, {442, 425}, {470, 423}}, .8f);
        s.on(carton).at(1.35f).picture("L57_Box2.png").at(1.5f).picture("L57_Box3.png");
        s.on(cartonFront).at(1.5f).fadeIn(0);
    }

    // They swing open, and one is left hanging by its torn upper hinge.
    void breakVanDoors(Story& s) {
        s.on(shutDoors).at(.5f).fadeOut(.25f);
        // The doors open from .5 to 1, and the endless swaying of tornDoor starts when that is
        // over. It does not end by itself, so screwVanDoorOn() has to stop it.
        s.all({&tornDoor, &otherDoor}, Act().at(.5f).scaleTo(1, .5f).also().fadeIn(.25f));
        s.on(tornDoor).at(1).forever(Act().turnTo(10, .75f).turnTo(4, .75f));
    }

    // The spanner's long pull raises the crane.
    void boltFloorCrane(Repair& r) {
        r.on(floorCrane).at(.5f).picture("L57_CraneB1.png").at(2).frames("L57_CraneB%d.png", 1, 4, .15f)
            .picture("L57_CraneF.png");
        work(r, handOverTo(r, spanner, {.turn = 180}).at(1.1f),     // with its bolt, which comes into the foot
             {.doing = Act().times(2, swing(10, .3f)), .sound = "Screw.mp3", .leave = {30, -18}, .leaving = .5f});
        r.finish(4.25f);
    }

    void packCarton(Repair& r) {
        const Vec2 inCarton[]{{519, 486}, {505, 475}, {531, 472}};
        // The parcels set off at 1.1, 1.4 and 1.7, and a jump takes .5, so the last lands at 2.2,
        // before they are all parked at 2.45.
        for (int i = 0; i < 3; ++i) r.on(*parcels[i]).at(1.1f + .3f * i).jumpTo(inCarton[i], 60, .5f);
        r.all({parcels, &cartonFront}, Act().at(2.45f).park());
        r.on(carton).at(2.45f).picture("L57_Box2.png").at(2.7f).picture("L57_Box1.png")
            .at(3.2f).picture("L57_BoxT.png").at(3.45f).picture("L57_Box0.png");
        r.tool().moveTo({448, 472}, .35f).at(2.6f).moveTo({502, 463}, .35f).sound("L7_SpongeSuckSnd.mp3")
            .moveTo({541, 490}, .5f).moveTo({565, 469}, .35f).leave();
        r.finish(4);
    }

    // The arm takes the violet box from its trolley onto the lorry.
    void steerCraneLorry(Repair& r) {
        handOver(r, {713, 314}, {.fadeAt = .55f});     // covers the one that the lorry thinks of
        // The runs count down, 4 to 1 and then 9 to 6, at .2 a picture. Picture 1 comes up at .55
        // + 3 * .2 = 1.15, which is when the separate violet box is parked, and picture 10 stays
        // from .55 + 8 * .2 = 2.15.
        r.on(lorryArm).at(.55f).frames("L57_CTCrane%d.png", 4, 1, .2f).frames("L57_CTCrane%d.png", 9, 6, .2f)
            .picture("L57_CTCrane10.png");
        r.on(violetBox).at(1.15f).park();
        r.finish(2.85f);
    }

    // They ride back to their pallet.
    void moveBlueBoxes(Repair& r) {
        const Vec2 ride{40, -24};
        // Trolley and boxes share one ride at 1.8, so they stay together. The lower box goes from
        // {370, 556} to {410, 532} and the upper from {370, 582} to {410, 558}, which keeps the 26
        // between them that they also have at home.
        handOverTo(r, handTrolley).at(1.8f).moveBy(ride, .5f).at(3.8f).leave(.15f);
        r.on(lowerBlueBox).at(.8f).fall({370, 556}, 0).at(1.8f).moveBy(ride, .5f).at(2.8f).goHome(15);
        r.on(upperBlueBox).at(1.1f).fall({370, 582}, 0).at(1.8f).moveBy(ride, .5f).at(2.8f).goHome(25);
        r.finish(3.8f);
    }

    void changeSwitchLever(Repair& r) {
        fitIn(r, beltSwitch, "L57_CSwitchF.png", {264, 577}, {.height = 10, .size = .6f, .turn = 10});
        // The box starts once the lever is in, reaches the first place at 1.85 and the second at
        // 2.15, so it is still moving after the time given to finish().
        r.on(boxOnBelt).at(.85f).moveTo({272, 533}, 1).moveTo({284, 508}, .3f);
        r.finish(.85f);
    }

    void mendShutter(Repair& r) {
        fitIn(r, shutter, "L57_ShutterF.png", {80, 523}, {.size = {1.35f, .55f}, .turn = -31})
            .at(.85f).moveBy({0, 40}, 1);
        r.finish(.85f);
    }

    void nailBoardsOn(Repair& r) {
        const Driving driving{.reach = {-15, 15},
                              .blow = {.back = -15, .down = 10, .lifting = .15f, .striking = .25f, .returning = .15f},
                              .between = .6f};
        r.all(firstNails, Act().at(1).fadeIn(0));
        r.all(secondNails, Act().at(3.65f).fadeIn(0));
        // This is a reference, so that both rows of nails and the leaving are added to the tool's
        // own act and not to a copy.
        Act& hammer = r.tool().moveTo({907, 270}, .5f).at(1);
        driveIn(r, hammer, firstNails, driving);
        driveIn(r, hammer.at(3.85f), secondNails, driving);
        hammer.leave({-25, 15});
        // The second board repeats the first 2.65 later: .5 and 3.15 for setting off, 1 and 3.65
        // for the nails and the stand's new picture, .85 and 3.5 for the sound. Moving one time
        // means moving its partners.
        r.on(firstBoard).at(.5f).goHome().park();
        r.on(secondBoard).at(3.15f).goHome().park();
        r.sounds("ExitSFX.mp3", {.85f, 3.5f});
        r.on(stand).at(1).picture("L57_WStand2.png").at(3.65f).picture("L57_WStand3.png");
        r.finish(6.75f);
    }

    // The rod hooks into the cover's ring and pulls it home.
    void closeManhole(Repair& r) {
        handOverTo(r, liftingRod, {.turn = 48}).moveTo({565, 416}, .5f)
            .at(1.55f).moveTo({552, 395}, .5f).also().turnTo(0, .5f)
            .moveTo({598, 391}, .5f).at(2.8f).moveTo({564, 395}, .5f).also().turnTo(30, .5f).leave(.25f);
        // Cover and rod have to move in step. After the tilt both shift by {46, -4} in the same
        // .5: the cover from {595, 382}, where damage() left it, to its home at {641, 378}, and
        // the rod from {552, 395} to {598, 391}.
        r.on(manholeCover).picture("L57_SHoleT.png")
            .at(1.55f).turnTo(15, .5f).moveTo(manholeCover.home, .5f).at(2.8f).turnTo(0, .35f);
        r.finish(3.55f);
    }

    void screwVanDoorOn(Repair& r) {
        work(r, handOverTo(r, screwdriver).moveTo({609, 289}, .5f),
             {.doing = Act().times(2, swing(-5, .2f)), .sound = "Screw.mp3", .leave = {-18, -7}});
        // The swaying begun in breakVanDoors() would work against this turn, so it is stopped
        // first.
        r.on(tornDoor).stopOthers().turnTo(0, .25f).at(2.65f).picture("L57_Door3.png");
        // Time in the nested act counts from its own start, so the fade begins at 2.85 + .3 =
        // 3.15, halfway through the closing. shutDoors fades in at that moment over the same .2
        // and takes the doors' place.
        r.all({&tornDoor, &otherDoor},
              Act().at(2.85f).scaleTo({-1, 1}, .6f).also().then(Act().at(.3f).fadeOut(.2f)).park());
        r.on(shutDoors).at(3.15f).fadeIn(.2f);
        r.finish(3.7f);
    }

    void strapLoadDown(Repair& r) {
        r.all(spilledLoad, Act().at(.35f).jumpTo({250, 380}, 35, .5f).park());
        r.tool().moveTo({233, 308}, .35f).at(.7f).sound("EntrySFX.mp3").moveTo({258, 326}, .5f).moveTo({206, 403}, .5f)
            .moveTo({273, 334}, .5f).moveTo({228, 402}, .5f).moveTo({257, 295}, .35f).leave();
        // Picture 2 takes over as the load lands at .35 + .5 = .85. The next two follow the strap,
        // whose second and fourth throws end at .7 + 2 * .5 = 1.7 and .7 + 4 * .5 = 2.7.
        r.on(tipper).at(.85f).picture("L57_Truck2.png").at(1.7f).picture("L57_Truck1.png").at(2.7f)
            .picture("L57_Truck0.png");
        r.finish(3.25f);
    }
};

// Being static, the name entry stays private to this source file, so another level can use it too.
// The number repeats the one given in the constructor.
static const LevelEntry entry(57, L57_WareHouse::createScene);
