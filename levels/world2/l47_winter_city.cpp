// Level 47: a city street in the snow. In the quake a car skids off the road, a snow plough loses its blade, and snow
// falls from the roofs on a parked car. Whatever can drive again drives off at once.
#include "engine/dice.h"
#include "levels/common/level.h"
#include "levels/common/routines.h"

// Plays a street scene in which vehicles belong to the action: a car and a plough drive in during
// damage, and they leave again once mended. Things that damage brings out wait at scale 0 or
// opacity 0. The vehicle repairs finish after 1 second while their acts run on, so the drive away
// does not hold up the level. Damage leaves the car in an endless rocking act, which its repair
// has to follow and then stop.
class L47_WinterCity : public LevelOf<L47_WinterCity> {
public:
    L47_WinterCity() : LevelOf({.number = 47}) {
        SetBottomPanel({
            {"L47_BTool_1.png", {{382, 555}}, &This::windShutterUp, {.anchor = {.12f, .75f}, .broken = {&bentShutter}}},
            {"Leftover_Pinwheel.png"},
            {"L47_BTool_2.png", {{546, 457}}, &This::binLitter, {.broken = litter}},
            {"L29_Tool6.png", {{659, 350}}, &This::weldStreetLamp, {.broken = {&streetLamp}}},
            {"Leftover_Whistle.png"},
            {"L47_BTool_4.png", {{914, 253}}, &This::changeCarWheel, {.broken = {&car}}},
            {"Leftover_Teddy.png"},
            {"L47_BTool_5.png", {{130, 330}}, &This::oilSnowMachine, {.broken = {&snowMachine, &smoke}}},
            {"Leftover_Seashell.png"},
            {"L47_BTool_6.png", {{230, 394}}, &This::brushSnowOffCar, {.scale = .65f, .broken = snowOnCar}},
            {"L47_BTool_7.png", {{748, 436}}, &This::changePoster, {.broken = {&poster}}},
            {"L47_BTool_8.png", {{165, 534}}, &This::paintWall, {.scale = .9f, .broken = {&bareWall}}},
            {"L47_BTool_9.png", {{539, 317}}, &This::hammerStall, {.scale = .8f, .broken = {&stall}}},
            {"L47_BTool_10.png", {{950, 441}}, &This::changePloughBlade, {.broken = {&truck, &snowByTruck}}},
            {"Leftover_BalloonDog.png"},
        });
        // Only the first 22 hundredths of the cleared strip show at the start. oilSnowMachine
        // uncovers the rest while the machine drives along it.
        clearedRoad.revealed = {.22f, 1};
    }

private:
    Sprite& street = sprite("L47_BG.jpg", middle());
    Sprite& bin = sprite("L47_BinO.png", {480, 460}, {.scale = 1.25f, .opacity = 0});
    const Sprites litter = sprites("L47_Dust%d.png",
                                   {{558, 446}, {575, 436}, {559, 434}, {523, 431}, {557, 461}, {572, 459}, {515, 445},
                                    {526, 458}, {577, 449}, {522, 420}}, {.scale = 0});
    Sprite& clearedRoad = sprite("L47_SnowClean.png", {235, 235}, {.turn = 44});
    Sprite& parkedCar = sprite("L47_Car2.png", {226, 373});
    const Sprites snowOnCar = sprites("L47_Snow_%d.png", {{227, 383}, {227, 383}, {227, 383}, {227, 383}},
                                      {.opacity = 0});
    Sprite& snowMachine = sprite("L47_SMachn.png", {132, 344});
    Particles& smoke = particles(snowMachine, "L47Smoke.plist", {86, 60}, {.running = false});
    const Sprites snowBanks = sprites("L47_SnowPile.png",
                                      {{172, 290}, {185, 279}, {198, 271}, {207, 260}, {221, 250}, {233, 238},
                                       {247, 228}, {257, 218}, {271, 207}, {280, 194}, {296, 186}, {306, 176},
                                       {317, 166}, {327, 157}, {337, 148}});
    Sprite& bareWall = sprite("L47_WallCrack.png", {156, 535}, {.scale = 0});
    Sprite& shutter = sprite("L47_ShutterD.png", {364, 547});
    Sprite& shopFront = sprite("L47_ShutterF.png", {370, 575});
    Sprite& bentShutter = sprite("L47_ShutterB.png", {366, 551}, {.opacity = 0});
    Sprite& poster = sprite("L47_PosterD.png", {748, 431});
    Sprite& stall = sprite("L47_Stall_1.png", {521, 311});
    Sprite& lampBySnowman = sprite("L47_Lamp1.png", {706, 552}, {.scale = .7f});
    Sprite& streetLamp = sprite("L47_Lamp1.png", {665, 378});
    Sprite& lampByRoad = sprite("L47_Lamp1.png", {44, 300});
    Sprite& skidMarks = sprite("L47_CarSkid.png", {887, 330}, {.opacity = 0});
    // Starts far to the right of the street's other things, as the car does, because damage drives
    // both in. Their homes are therefore no use as targets for a repair.
    Sprite& truck = sprite("L47_TruckD.png", {1322, 664});
    Sprite& snowByTruck = sprite("L47_SnowT.png", {858, 367}, {.scale = 0});
    Sprite& car = sprite("L47_Car1.png", {1300, 610}, {.mirrored = true});
    Sprite& snowDrift = sprite("L47_SnowF.png", {926, 225}, {.opacity = 0});
    Sprite& roadSign = sprite("L47_PBoard.png", {377, 368});

    void damage(Story& s) override {
        s.puff(.5f, "L1_PolePar.plist", {638, 366}, {.seconds = .25f});
        s.on(streetLamp).at(1.25f).picture("L47_Lamp5.png");
        s.puff(.5f, "L1_WoodCutPar.plist", {552, 334}, {.seconds = .25f});
        s.on(stall).at(.5f).picture("L47_Stall_3.png");
        breakInto(s, poster, .5f, "L47_PosterB.png", "DustPar.plist", {.seconds = .25f});
        // Each piece draws its own start and duration, so the litter pops up unevenly; the latest
        // possible end is 1.25 + .5 = 1.75.
        for (Sprite* piece : litter)
            s.on(*piece).at(randomReal(.75f, 1.25f)).scaleTo(1.2f, randomReal(.25f, .5f), backOut);
        s.all(snowOnCar, Act().at(1).fadeIn(.25f));

        s.on(bareWall).at(1).scaleTo(1, .25f, backOut);
        s.on(bentShutter).at(1).fadeIn(0);
        s.on(shutter).at(1).fadeOut(.5f);
        s.on(snowMachine).at(1).picture("L47_SMachnB.png");
        s.on(smoke).at(1).startEmitting();

        // The car fades out at the end of its skid, and at 1.25 it is moved, unmirrored and given
        // the broken picture while unseen. The two rocking moves cancel out, {-7, 7} and {7, -7},
        // so the endless loop never drifts.
        s.on(car).moveTo({897, 373}, 1).moveTo({861, 299}, .25f).also().fadeOut(.25f)
            .place({910, 257}).mirror(false).picture("L47_Car1_1.png").fadeIn(.25f)
            .forever(Act().moveBy({-7, 7}, .25f).moveBy({7, -7}, .5f).wait(.5f));
        s.all({&skidMarks, &snowDrift}, Act().at(1.25f).fadeIn(.25f));
        s.on(truck).at(1).moveTo({981, 464}, 1).picture("L47_TruckB.png");
        s.on(snowByTruck).at(1.5f).scaleTo(1, .25f);
    }

    void windShutterUp(Repair& r) {
        r.tool().moveTo({441, 541}, .5f).turnBy(720, 1.25f).leave();    // the socket beside the shutter
        // The straight shutter is fully visible at 1, just as the bent one has gone, and rises
        // only from 1.25. It stops at 1.75, together with the crank's two full turns.
        r.on(shutter).at(.5f).sound("L1_Crain_Hook_Rotate.mp3").fadeIn(.5f).at(1.25f).moveTo({367, 602}, .5f);
        r.on(bentShutter).at(.85f).fadeOut(.15f);
        shine(r, .5f, {.from = {374, 519}, .to = {369, 571}, .turn = 90});
        r.finish(1.75f);
    }

    void binLitter(Repair& r) {
        r.tool().moveTo(bin.position, .5f).also().scaleTo(1.4f, .5f).park();
        r.on(bin).at(.5f).fadeIn(0).at(4.25f).picture("L47_BinB.png").at(5).fadeOut(.5f);
        // Ten pieces start .35 apart, the last at .5 + 9 * .35 = 3.65, and it lands at 4. The bin
        // can then change its picture at 4.25; more litter would need a later time there.
        r.inTurn(litter, .5f, .35f, Act().sound("ExitSFX.mp3").jumpTo({491, 473}, 25, .35f).park());
        r.finish(4.25f);
    }

    void weldStreetLamp(Repair& r) {
        weld(r, streetLamp, "L47_Lamp4.png", {.at = {591, 348}, .nozzle = {79, 60}});
        r.on(streetLamp).at(3.12f).frames("L47_Lamp%d.png", 3, 1, .12f);
    }

    void changeCarWheel(Repair& r) {
        // The car rocks until the wheel is there: that aims at it all the way.
        r.tool().change(.5f, [this](Node& wheel) {
            return [this, &wheel, from = wheel.position](float progress) {
                wheel.position = from + (car.position + Vec2{18, -29} - from) * progress;
            };
        }).also().scaleTo(.4f, .5f).park();
        // The rocking stops at .5, the moment the wheel arrives. It may stop anywhere in its
        // swing, which does no harm, as the next move goes to a fixed place.
        r.on(car).at(.5f).stopOthers().picture("L47_Car1.png")
            .moveTo({830, 325}, .75f).mirror().driveOff({-200, -120});
        r.on(skidMarks).at(1.25f).fadeOut(1);
        r.finish(1);
    }

    void oilSnowMachine(Repair& r) {
        r.tool().moveTo(snowMachine.position, .5f).leave();
        r.on(smoke).at(.5f).stopEmitting();
        r.loop("L10_VaccumSnd_1.mp3", .5f, 2.75f);
        // The drive and the uncovering of the road share their start at .75 and their 2 seconds;
        // the sound ends with them at 2.75. If one is retimed, the cleared strip no longer keeps
        // up with the machine.
        r.on(snowMachine).at(.5f).picture("L47_SMachn.png").at(.75f).moveTo({299, 207}, 2).driveOff({85, -76});
        r.on(clearedRoad).at(.75f).revealTo({1, 1}, 2);
        r.finish(1);
    }

    void brushSnowOffCar(Repair& r) {
        Act& brush = r.tool();
        // A layer of snow goes for each place brushed. Reaching a place takes .5 and three strokes
        // of .15 each way take .9, which gives the step of 1.4 and the fade of .9. The last layer
        // is gone at 5.6.
        r.inTurn(snowOnCar, .5f, 1.4f, Act().fadeOut(.9f));
        for (Vec2 place : {Vec2{248, 354}, {232, 378}, {204, 404}, {168, 415}})
            brush.moveTo(place, .5f).sound("towel RUB.mp3").times(3, toAndFro({-25, -15}, .15f));
        brush.leave();
        r.finish(5.85f);
    }

    void changePoster(Repair& r) {
        fitIn(r, poster, "L47_PosterD.png", poster.position, {.height = 100, .soundAt = .5f});
        shine(r, .5f, {.from = {734, 412}, .to = {748, 457}, .turn = 90});
        r.finish(1.5f);
    }

    void paintWall(Repair& r) {
        const Color orange{255, 127, 0};
        paintOver(r, bareWall, {.from = {179, 520}, .to = {199, 509}, .bristles = {15, 55}, .color = orange});
    }

    void hammerStall(Repair& r) {
        // A strike takes .5, so two after the first move end at 1.5 and two more, after another
        // move, at 3. The stall changes its picture at just these times.
        const Act strike = Act().turnTo(30, .35f).turnTo(-10, .15f).sound("HammerTap.mp3");
        r.tool().moveTo({581, 316}, .5f).times(2, strike)
            .moveTo({576, 316}, .5f).also().turnTo(0, .5f).times(2, strike)
            .moveTo({581, 316}, .5f).also().turnTo(0, .5f).leave();
        r.on(stall).at(1.5f).picture("L47_Stall_2.png").at(3).picture("L47_Stall_1.png");
        r.finish(3.75f);
    }

    void changePloughBlade(Repair& r) {
        fitIn(r, truck, "L47_TruckD.png", {904, 411}, {.height = 0, .sound = "", .size = .86f})
            .sound("L1_Crain_Hook_Rotate.mp3").moveTo({971, 449}, .5f);
        // Truck and snow leave at the same time by the same offset, so the snow stays beside the
        // truck. The blade has to be in place by 1.
        r.all({&truck, &snowByTruck}, Act().at(1).driveOff({-158, -93}));
        r.finish(1);
    }
};

static const LevelEntry entry(47, L47_WinterCity::createScene);
