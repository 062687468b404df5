// Level 81: a photo studio for monsters. From the street into the room where photos are taken, and into the office.
#include "levels/common/level.h"
#include "levels/common/routines.h"

// Builds a street and two rooms out of layered sprites, and scripts what happens on them along
// timelines counted in seconds. The member initialisers set up the undamaged scene, and the
// constructor then ties panel tools to a spot, a repair method and the sprites that count as
// broken. intro() moves the cars, damage() makes the mess, and a repair method undoes its own part
// of it. The sprites are the state they share: a repair starts from the places, pictures and
// opacities that damage() leaves, so a change in one has to be matched in the other.
class L81_PhotoStudio : public LevelOf<L81_PhotoStudio> {
public:
    // The base and the members are constructed before this body runs, so the references are
    // already bound when their addresses go into the panel.
    L81_PhotoStudio() : LevelOf({.number = 81, .intro = IntroOfViews}) {
        // Entries with a method count from 1 in panel order, and the Leftover ones are skipped.
        // The view() calls list these numbers by room: standCameraUp is 2 and changeBulb is 3,
        // both in shootingRoom's {2, 3, 5, 7, 8}. Moving an entry means changing those lists as
        // well.
        SetBottomPanel({
            {"L75_Tool1.png", {{395, 248}, {3, 2.5f}}, &This::mopFloor,
             {.picture = "L75_Mop.png", .scale = .7f, .broken = {&puddle}}},
            {"Leftover_MagicHat.png"},
            {"L81_Tool2.png", {{885, 302}, {3.5f, 3}}, &This::standCameraUp, {.scale = .85f, .broken = {&camera}}},
            {"L51_Tool7.png", {{323, 565}}, &This::changeBulb, {.broken = {&brokenBulb}}},
            {"Leftover_Crown.png"},
            {"L81_Tool4.png", {{450, 371}, {3, 2}}, &This::changeExtensionLead,
             {.broken = {&extensionLead, &darkWallScreen}}},
            {"L73_Tool1.png", {{581, 447}}, &This::tapeCable, {.broken = {&spotlight}}},
            {"L71_Tool6.png", {{556, 242}}, &This::changeChairLeg,
             {.scale = .85f, .mirrored = true, .broken = {&chair}}},
            {"Leftover_PartyHat.png"},
            {"L81_Tool7.png", {{97, 310}, {2.5f, 3.2f}}, &This::lockDrawers, {.broken = drawers}},
            {"Leftover_BalloonDog.png"},
            {"L81_Tool8.png", {{809, 482}}, &This::screwBackdropOn,
             {.picture = "L81_CurtainT.png", .scale = .7f, .broken = {&backdrop}}},
            {"Leftover_Trumpet.png"},
            {"L81_Tool9.png", {{867, 357}}, &This::changeComputerScreen, {.scale = .85f, .broken = {&crackedScreen}}},
            {"L81_Tool10.png", {{673, 256}, {3, 4}}, &This::packBag,
             {.scale = .8f, .anchor = {.019f, .86f}, .broken = {&bag, &smallCamera, &lens, &flashLight}}},
        });
    }

private:
    Layer& street = view("L81_BG1.jpg");
    Sprite& redCar = sprite(street, "L23_RCarB.png", {695, 191}, {.scale = .85f, .mirrored = true});
    Sprite& whiteCar = sprite(street, "L73_WCarB.png", {-113, 173}, {.scale = .9f});

    Layer& shootingRoom = view("L81_BG2.jpg", {2, 3, 5, 7, 8});
    Sprite& backdropStand = sprite(shootingRoom, "L81_CurtainB.png", {732, 424});
    Sprite& backdrop = sprite(shootingRoom, "L81_CurtainF.png", {708, 569}, {.anchor = {.42f, .93f}});
    Sprite& screwdriver = sprite(shootingRoom, "L81_CurtainT.png", {813, 476}, {.opacity = 0, .anchor = {.93f, .7f}});
    Sprite& cabinet = sprite(shootingRoom, "L81_CRack1.png", {105, 317});
    Sprite& cabinetSide = sprite(shootingRoom, "L81_CRack2.png", {105, 317});
    Sprite& drawer4 = sprite(shootingRoom, "L81_CRackD4.png", {105, 317});      // the upper ones cover the lower ones
    Sprite& drawer3 = sprite(shootingRoom, "L81_CRackD3.png", {105, 317});
    Sprite& drawer2 = sprite(shootingRoom, "L81_CRackD2.png", {105, 317});
    Sprite& drawer1 = sprite(shootingRoom, "L81_CRackD1.png", {105, 317});
    // Runs from drawer 1 to drawer 4, since showAs() puts the position in this list into the
    // picture's name. The sprites themselves are declared the other way round, for the overlap.
    Sprite* const drawers[4]{&drawer1, &drawer2, &drawer3, &drawer4};
    Sprite& cabinetTop = sprite(shootingRoom, "L81_CRack3.png", {105, 317});
    Sprite& lamp = sprite(shootingRoom, "L81_Light.png", {396, 480});
    Sprite& brokenBulb = sprite(shootingRoom, "L81_LightC.png", {396, 480}, {.opacity = 0});
    Particles& lampSmoke = particles(shootingRoom, "L31_SmokePar.plist", {314, 578},
                                     {.scale = .45f, .startsWithRoom = true});
    Sprite& lampLight = sprite(shootingRoom, "L81_LightE.png", {396, 480});
    Sprite& spotlightGlow = sprite(shootingRoom, "L81_CLight.png", {632, 455});
    Sprite& spotlight = sprite(shootingRoom, "L81_WireF.png", {576, 457});
    Particles& sparks = particles(shootingRoom, "L5_SparkPar.plist", {575, 450},
                                  {.scale = .5f, .startsWithRoom = true});
    Sprite& camera = sprite(shootingRoom, "L81_CameraF.png", {916, 398});
    Sprite& portrait = sprite(shootingRoom, "L81_Screen0.png", {405, 322});

    Layer& office = view("L81_BG3.jpg", {1, 4, 6, 9, 10});
    Sprite& crackedScreen = sprite(office, "L81_CompScreen.png", {869, 354}, {.opacity = 0});
    // Declared before the printer and so drawn beneath it; changeComputerScreen() slides it out
    // from there.
    Sprite& print = sprite(office, "L81_Print.png", {56, 310});
    Sprite& printer = sprite(office, "L81_PrinterF.png", {65, 314});
    Sprite& extensionLead = sprite(office, "L81_ExtensionF2.png", {448, 373});
    Particles& leadSmoke = particles(office, "L31_SmokePar.plist", {448, 373},
                                     {.scale = .65f, .startsWithRoom = true});
    Sprite& darkWallScreen = sprite(office, "L81_ScreenOff.png", {476, 556}, {.opacity = 0});
    Sprite& puddle = sprite(office, "L68_Water.png", {396, 246}, {.scale = .6f, .opacity = 0});
    Sprite& mop = sprite(office, "L75_Mop.png", {424, 324}, {.scale = .8f, .opacity = 0, .anchor = {.5f, .62f}});
    Sprite& bag = sprite(office, "L81_CBagB.png", {746, 375});
    Sprite& flashLight = sprite(office, "L81_CBag3.png", {727, 380});
    Sprite& lens = sprite(office, "L81_CBag2.png", {764, 389});
    Sprite& smallCamera = sprite(office, "L81_CBag1.png", {746, 365});
    Sprite& bagFront = sprite(office, "L81_CBagF.png", {746, 375});         // with its strap
    Sprite& chair = sprite(office, "L81_ChairF.png", {565, 283});

    void intro(Story& s) override {
        // From {695, 191} to {485, 317}, then on to {571, 369}. The argument of turnRound() is the
        // mirroring the car ends with, and this one starts mirrored.
        s.on(redCar).moveBy({-210, 126}, 1.5f).then(turnRound(false)).moveBy({86, 52}, .8f);
        s.on(whiteCar).at(.4f).moveBy({400, 240}, 1.8f).moveBy({100, 60}, .8f);
    }

    // Each on() starts a chain whose clock begins at zero, and chains on one sprite run side by
    // side. That is why the camera has two: its hop lasts from .8 to 1.3, and the picture must
    // change at 1.15, in mid-air.
    void damage(Story& s) override {
        s.on(backdrop).at(.8f).picture("L81_CurtainA.png").turnTo(15, .5f);
        // Dims to 200 by 1.05, holds until 1.3 and is out at 1.5, while the broken bulb is already
        // fading in from .9.
        s.on(lampLight).at(.8f).fadeTo(200, .25f).wait(.25f).fadeOut(.2f);
        s.on(brokenBulb).at(.9f).fadeIn(.35f);
        s.on(spotlightGlow).at(.8f).fadeOut(.35f);
        s.on(spotlight).at(.8f).picture("L81_WireB.png");
        s.on(camera).at(.8f).jumpTo({846, 221}, 35, .5f);
        s.on(camera).at(1.15f).picture("L81_CameraB.png");
        s.on(portrait).at(.8f).frames("L81_Screen%d.png", 1, 5, .25f);
        s.all(drawers, Act().at(.8f).jumpTo({106, 310}, 8, .5f));
        // The number in the name is the drawer's, so drawer 3 shows L81_CRackD32.png. 1.05 is
        // halfway through the hop that starts at .8 and takes .5.
        showAs(s, drawers, "L81_CRackD%d2.png", 1.05f);

        s.on(extensionLead).at(.8f).picture("L81_ExtensionB.png");
        s.on(chair).at(.8f).picture("L81_ChairB.png");
        s.all({&crackedScreen, &darkWallScreen, &puddle}, Act().at(.8f).fadeIn(.35f));
        // The bag's back and front are two sprites and have to move alike, or they would come
        // apart. packBag() relies on this place and on the turn of -120.
        s.all({&bag, &bagFront}, Act().at(.8f).fall({673, 256}, -120).also().scaleTo(.85f, .5f));
        s.on(bagFront).at(.9f).hide();
        s.on(flashLight).at(.8f).jumpTo({648, 238}, 35, .5f);
        s.on(lens).at(.8f).jumpTo({706, 249}, 35, .5f);
        s.on(smallCamera).at(.8f).fall({640, 225}, -120);
    }

    // ---- the shooting room

    // The new tripod lies down to it; together they stand up and hop back to their place. Then the monitor shows the
    // camera's picture again.
    void standCameraUp(Repair& r) {
        constexpr float lying = -80;
        // Reads the camera's place at the time of the repair, which is where damage() dropped it:
        // {846, 221} plus the offset gives {866, 217}.
        handOver(r, camera.position + Vec2{20, -4},
                 {.fadeAt = .5f, .size = {1.25f, 1.6f}, .turn = lying});
        // As the tool fades, the camera takes its upright picture but is laid at the tool's angle
        // in no time, so the swap doesn't show. The hop and the turn to 0 then run together.
        r.on(camera).at(.5f).picture("L81_CameraF.png").turnTo(lying, 0).at(.6f).hop(20, .35f).also().turnTo(0, .35f)
            .goHome();
        // Runs backwards from 5 to 0, six pictures of .15 each, and so ends at 2.4 with the
        // repair.
        r.on(portrait).at(1.5f).frames("L81_Screen%d.png", 5, 0, .15f);
        r.finish(2.4f);
    }

    void changeBulb(Repair& r) {
        handOver(r, {323, 561}, {.height = 10});
        r.on(lampSmoke).at(.35f).stopEmitting();
        r.on(brokenBulb).at(.35f).fadeOut(.15f);
        // Waits until .5, when the broken bulb has finished its fade of .15 from .35.
        r.on(lampLight).at(.5f).flicker({180, 120}).fadeIn(.2f);
        r.finish(1.55f);
    }

    void tapeCable(Repair& r) {
        fitIn(r, spotlight, "L81_WireF.png", spotlight.position);
        r.on(sparks).at(.35f).stopEmitting();
        r.on(spotlightGlow).at(.7f).fadeIn(.35f);
        r.finish(.7f);
    }

    void lockDrawers(Repair& r) {
        handOver(r, {149, 369}, {.fadeAt = .95f, .turn = 122});       // into the lock
        r.inTurn(drawers, .75f, .25f, Act().goHome(8));
        // Follows the hops above by .2: the drawers set off at .75, 1, 1.25 and 1.5, and change
        // picture at .95, 1.2, 1.45 and 1.7. Both calls need the same step of .25.
        showAs(r, drawers, "L81_CRackD%d.png", .95f, .25f);
        r.finish(2.35f);
    }

    void screwBackdropOn(Repair& r) {
        // The picture waits for the last turn of the screwdriver: .5 for the handover, .35 for the
        // move and three turns of .7 make 2.95.
        r.on(backdrop).turnTo(0, .35f).at(2.95f).picture("L81_CurtainF.png");
        work(r, handOverTo(r, screwdriver).moveBy({30, 15}, .35f),
             {.doing = Act().times(3, turnAndBack(-10, .35f)), .sound = "Screw.mp3", .leave = {-30, -15}});
        r.finish(3.5f);
    }

    // ---- the office

    void mopFloor(Repair& r) {
        // The strokes are added to the chain that handOverTo() returns, so they begin after the
        // mop has taken the tool's place.
        scrub(r, handOverTo(r, mop), {&puddle}, {.from = {458, 316}, .to = {354, 284}, .times = 3, .seconds = .75f,
                                                 .sound = "WaterClean.mp3", .soundsAtOnce = true, .fading = 4.85f});
        r.finish(5.9f);
    }

    // Its switch lights up, and the screen on the wall has current again.
    void changeExtensionLead(Repair& r) {
        fitIn(r, extensionLead, "L81_ExtensionF1.png", {448, 388}, {.size = {1.25f, 1}, .turn = 25})
            .at(.7f).picture("L81_ExtensionF2.png");
        r.on(leadSmoke).at(.35f).stopEmitting();
        r.on(darkWallScreen).at(1.2f).fadeOut(.2f);
        r.finish(1.05f);
    }

    void changeChairLeg(Repair& r) {
        handOver(r, {565, 234}, {.height = 10, .turn = 52});        // upright
        r.on(chair).at(.35f).picture("L81_ChairF.png");
        r.finish(.7f);
    }

    // The computer can be used again, and the photo is printed.
    void changeComputerScreen(Repair& r) {
        handOver(r, crackedScreen.position);
        r.on(crackedScreen).at(.35f).fadeOut(.25f);
        // Runs from 1.25 to 2.45, well past the finish at .95: finish() need not wait for the last
        // movement in the scene.
        r.on(print).at(1.25f).moveBy({40, -24}, 1.2f);
        r.finish(.95f);
    }

    void packBag(Repair& r) {
        handOver(r, {704, 203}, {.seconds = .35f, .fade = .1f, .turn = -120});        // as the bag lies
        r.on(bagFront).at(.35f).show();
        r.all({&bag, &bagFront}, Act().at(.35f).goHome().also().scaleTo(1, .5f));
        // The things start at 1.35, 1.7 and 2.05, and are raised to z 1 so that they fly in front
        // of the bag.
        r.inTurn({&flashLight, &lens, &smallCamera}, 1.35f, .35f, Act().sound("ExitSFX.mp3").setZ(1).goHome(140));
        // Raised again at 1.65, 2 and 2.35, which is .3 after each thing sets off. With equal z
        // the one set last lies on top, so the front covers that thing before the next one rises.
        // These times must stay between the starts above.
        r.on(bagFront).at(1.65f).times(3, Act().setZ(1).wait(.35f));       // each rises before it, and falls in behind
        r.finish(2.55f);
    }
};

static const LevelEntry entry(81, L81_PhotoStudio::createScene);
