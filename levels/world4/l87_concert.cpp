// Level 87: a rock concert of the hedgehogs. The quake leaves it without current backstage, and the instruments lie
// about on the stage.
#include "levels/common/level.h"
#include "levels/common/routines.h"

// Builds two views full of sprites and scripts them twice: damage() breaks things on one common
// clock, and a repair method for each of the ten tools puts its share right. The constructor's
// panel table ties the two together: an entry with a method also gives a spot and the sprites that
// count as broken, while a leftover has just its picture. The methods wait for nothing; they
// describe timelines as Act chains, so times in separate chains have to agree. Repairs stand alone
// except for the backstage monitor, which needs two of them.
class L87_Concert : public LevelOf<L87_Concert> {
public:
    L87_Concert() : LevelOf({.number = 87, .intro = IntroOfViews}) {
        // Tools with a method count from 1 in this order and leftovers are passed over, so the
        // battery is tool 3 and the cable tool 6 although they stand fifth and ninth. The lists
        // given to view() and the constants in turnMonitorOn() use these numbers; whoever moves a
        // tool must change them too.
        SetBottomPanel({
            {"L87_Tool1.png", {{647, 515}}, &This::changeDrumSkin, {.broken = {&drum}}},
            {"Leftover_Sunglasses.png"},
            {"L87_Tool2.png", {{947, 405}}, &This::screwCoverOn,
             {.picture = "L87_UseDriver.png", .broken = {&cover, &airConditioner}}},
            {"Leftover_Doughnut.png"},
            {"L87_Tool3.png", {{116, 287}}, &This::changeBattery, {.broken = {&generator}}},
            {"L87_Tool4.png", {{546, 387}}, &This::putKeysIn, {.broken = {&keyboard, &looseKeys}}},
            {"L77_Tool2.png", {{311, 524}}, &This::nailBannerUp, {.scale = .8f, .mirrored = true, .broken = {&banner}}},
            {"Leftover_YoYo.png"},
            {"L87_Tool6.png", {{292, 276}}, &This::changeCable, {.broken = {&cable}}},
            {"L68_Tool10.png", {{875, 384}}, &This::wipeStage, {.scale = .75f, .broken = {&lemonade, &bottle}}},
            {"Leftover_BalloonDog.png"},
            {"L87_Tool8.png", {{444, 454}}, &This::standGuitarUp, {.broken = {&guitar, &guitarStand}}},
            {"L87_Tool9.png", {{446, 339}, {2.3f, 3.2f}}, &This::changeLens, {.broken = {&camera}}},
            {"Leftover_PirateHat.png"},
            {"L59_Tool8.png", {{551, 237}, {3.5f, 2}}, &This::clearUpLitter, {.broken = litter}},
        });
    }

private:
    // Members are initialised in the order of their declaration, so a layer has to stand above the
    // sprites that are created in it.
    Layer& backstage = view("L87_BG1.jpg", {2, 3, 6, 9, 10});
    Sprite& airConditioner = sprite(backstage, "L87_AC1.png", {940, 413});
    Sprite& cover = sprite(backstage, "L87_AC2.png", {948, 409});
    Sprite& cable = sprite(backstage, "L87_Cable1.png", {305, 311});
    // damage() doesn't touch the sparks, nor the smoke below: both are set to start with the room,
    // and their repairs stop them.
    Particles& sparks = particles(backstage, "L5_SparkPar.plist", {283, 250}, {.scale = .6f, .startsWithRoom = true});
    Sprite& monitorPicture = sprite(backstage, "L87_Screen.png", {195, 388});
    Sprite& camera = sprite(backstage, "L87_Camera1.png", {457, 416});
    Sprite& cameraPicture = sprite(backstage, "L87_CamScreen.png", {828, 539});
    // Pointers, since C++ has no arrays of references. As one group the pieces go to the panel
    // entry, to damage() and to clearUpLitter().
    Sprite* const litter[11]{
        &sprite(backstage, "L87_Dust1.png", {531, 225}, {.opacity = 0}),
        &sprite(backstage, "L87_Dust2.png", {556, 236}, {.opacity = 0}),
        &sprite(backstage, "L87_Dust3.png", {582, 235}, {.opacity = 0}),
        &sprite(backstage, "L87_Dust4.png", {591, 215}, {.opacity = 0}),
        &sprite(backstage, "L87_Dust5.png", {569, 204}, {.opacity = 0}),
        &sprite(backstage, "L87_Dust6.png", {529, 200}, {.scale = .65f, .opacity = 0}),
        &sprite(backstage, "L87_Dust7.png", {589, 253}, {.opacity = 0}),
        &sprite(backstage, "L87_Dust8.png", {503, 220}, {.opacity = 0}),
        &sprite(backstage, "L87_Dust9.png", {495, 201}, {.opacity = 0}),
        &sprite(backstage, "L87_Dust10.png", {474, 212}, {.opacity = 0}),
        &sprite(backstage, "L87_Dust11.png", {620, 276}, {.opacity = 0}),
    };
    Sprite& dustbin = sprite(backstage, "L51_Dustbin.png", {633, 224}, {.opacity = 0});
    Sprite& generator = sprite(backstage, "L87_Generator1.png", {83, 311});
    // With a width of 0 the door can't be seen. changeBattery() widens it about its anchor and
    // folds it up again.
    Sprite& generatorDoor = sprite(backstage, "L87_GeneratorD.png", {147, 294},
                                   {.scale = {0, 1}, .anchor = {.58f, .62f}});
    Particles& smoke = particles(backstage, "L31_SmokePar.plist", {61, 383}, {.scale = .4f, .startsWithRoom = true});
    Sprite& redLamp = sprite(backstage, "L87_Light1.png", {176, 492});
    // Each lamp has its glow as a second sprite at the same place, so the current can fail and
    // return without a change to the lamp itself.
    Sprite& redLight = sprite(backstage, "L87_Light1E.png", {176, 492});
    Sprite& blueLamp = sprite(backstage, "L87_Light2.png", {312, 556});
    Sprite& blueLight = sprite(backstage, "L87_Light2E.png", {312, 556});
    Sprite& yellowLamp = sprite(backstage, "L87_Light3.png", {345, 621});
    Sprite& yellowLight = sprite(backstage, "L87_Light3E.png", {345, 621});

    Layer& stage = view("L87_BG2.jpg", {1, 4, 5, 7, 8});
    Sprite& banner = sprite(stage, "L87_Banner1.png", {283, 570}, {.scale = .85f, .anchor = {.2f, .6f}});
    Sprite& lemonade = sprite(stage, "L87_BDirt.png", {873, 374}, {.opacity = 0});
    Sprite& bottle = sprite(stage, "L87_Bottle1.png", {899, 394});
    Sprite& drum = sprite(stage, "L87_Drum1.png", {622, 518});
    Sprite& guitarStand = sprite(stage, "L87_GuitarS.png", {431, 418}, {.opacity = 0});
    Sprite& guitar = sprite(stage, "L87_Guitar.png", {448, 486}, {.turn = -10});
    Sprite& keyboardStand = sprite(stage, "L87_KeyboardS.png", {557, 390});
    Sprite& keyboard = sprite(stage, "L87_Keyboard.png", {556, 410});
    Sprite& looseKeys = sprite(stage, "L87_KeyboardB.png", {542, 325}, {.opacity = 0});

    // Times are seconds from the start of the quake. A sprite may have two chains, which run side
    // by side: the litter hops from .75 to 1.25 and fades in from .95, so it appears in mid-air.
    void damage(Story& s) override {
        s.on(generator).at(.95f).picture("L87_Generator3.png");
        // Everything that needs current goes out at .95, the moment the generator changes its
        // picture. The last value, 0, leaves it dark.
        s.all({&redLight, &blueLight, &yellowLight, &monitorPicture, &cameraPicture},
              Act().at(.95f).flicker({120, 180, 0}, .2f));
        s.on(cable).at(.85f).picture("L87_Cable2.png");
        s.on(camera).at(.75f).jumpTo({446, 270}, 35, .5f).picture("L87_Camera2.png");
        s.on(cover).at(.75f).fall({945, 319}, -60);
        s.all(litter, Act().at(.75f).hop(20, .5f));
        s.all(litter, Act().at(.95f).fadeIn(.15f));

        s.on(drum).at(.75f).picture("L87_Drum2.png");
        // The banner sways without end from here on, until nailBannerUp() stops it.
        s.on(banner).at(.75f).picture("L87_Banner2.png").turnTo(15, .5f).forever(turnAndBack(5, .75f));
        s.on(guitar).at(.75f).fall({462, 388}, 62);
        s.on(guitarStand).at(1.25f).picture("L87_GuitarS0.png").fadeIn(.25f);
        s.on(keyboard).at(.75f).picture("L87_Keyboard2.png").fall({521, 368}, -65);
        s.on(looseKeys).at(.75f).hop(35, .5f);
        s.on(looseKeys).at(.9f).fadeIn(.25f);
        s.on(bottle).at(.75f).hop(15, .5f);
        s.on(bottle).at(1).picture("L87_Bottle2.png");
        s.on(lemonade).at(1).fadeIn(.35f);
    }

    // ---- backstage

    void screwCoverOn(Repair& r) {
        // The cover returns at once, while the screwdriver sets out only at .5 and so finds it in
        // place.
        r.on(cover).goHome();
        work(r, r.tool().at(.5f).moveTo({956, 469}, .35f),
             {.doing = Act().times(2, swing(-5, .2f)), .sound = "Screw.mp3", .leave = {20, 20}});
        r.finish(3);
    }

    // Its door opens for the new battery, and the lamps have current again.
    void changeBattery(Repair& r) {
        r.tool().moveTo({144, 215}, .35f).also().scaleTo(.5f, .35f)
            .at(.85f).hopInto({122, 282}, {.sound = "", .fade = .15f});
        // The door is open at .85, just when the battery hops in, and shut again at 1.6, when the
        // generator gets its whole picture back.
        r.on(generatorDoor).at(.35f).scaleTo(1, .5f).at(1.1f).scaleTo({0, 1}, .5f);
        r.on(generator).at(.35f).picture("L87_Generator2.png").at(1.3f).picture("L87_Generator4.png")
            .at(1.6f).picture("L87_Generator1.png");
        r.on(smoke).at(1.2f).stopEmitting();
        r.all({&redLight, &blueLight, &yellowLight}, Act().at(1.85f).flicker({180, 120}).fadeIn(.2f));
        r.finish(1.85f);
        turnMonitorOn(r, 1.85f);
    }

    // The sparks stop at .35, halfway through; the monitor may light up at .7, as the repair ends.
    void changeCable(Repair& r) {
        fitIn(r, cable, "L87_Cable1.png", {266, 251}, {.size = .7f, .turn = -25});
        r.on(sparks).at(.35f).stopEmitting();
        r.finish(.7f);
        turnMonitorOn(r, .7f);
    }

    // It has its current from the generator, through the cable.
    void turnMonitorOn(Repair& r, float at) {
        // The check is made at the call, only the flicker waits for the given time. The tool in
        // use must therefore count as mended already, and both callers call finish() first. Either
        // order of repairs works: the first finds the other one missing, and the second turns the
        // monitor on.
        constexpr int emptyBattery = 3, tornCable = 6;
        if (isMended(emptyBattery) && isMended(tornCable)) r.on(monitorPicture).at(at).flicker({180, 120, 255});
    }

    // Whole again, the camera hops back onto its stand, and films.
    void changeLens(Repair& r) {
        // Taken from where the camera lies now, not from its home: after the fall to {446, 270}
        // this gives {464, 265}.
        handOver(r, camera.position + Vec2{18, -5}, {.size = .7f});        // where the lens belongs
        r.on(camera).at(.45f).picture("L87_Camera1.png");
        // A second chain beside the one above, so that the lens is in at .45, during the hop from
        // .35 to .85.
        r.on(camera).at(.35f).hop(20, .5f)
            .at(1.05f).sound("ExitSFX.mp3").goHome();
        r.on(cameraPicture).at(1.55f).flicker({150, 120, 255});
        r.finish(1.55f);
    }

    void clearUpLitter(Repair& r) {
        handOverTo(r, dustbin).at(7.5f).driveOff({400, -240});
        // One piece sets off every half second from 1.25; the eleventh goes at 1.25 + 10 * .5 =
        // 6.25, well before the dustbin leaves at 7.5. More pieces would need later times there
        // and in finish().
        r.inTurn(litter, 1.25f, .5f, Act().setZ(1).hopInto({634, 246}, {.soundAt = 0, .fade = .15f}));
        r.finish(8);
    }

    // ---- the stage

    void changeDrumSkin(Repair& r) {
        handOver(r, {668, 500});
        r.on(drum).at(.45f).picture("L87_Drum1.png").at(.6f).sound("L87_DrumSound.mp3");
        r.finish(.85f);
    }

    // Same pattern as changeLens(): the picture changes in mid-hop, then the keyboard goes home.
    // The loose keys fade out meanwhile, from .35 to .85.
    void putKeysIn(Repair& r) {
        handOver(r, keyboard.position);
        r.on(looseKeys).at(.35f).fadeOut(.5f);
        r.on(keyboard).at(.5f).picture("L87_Keyboard.png");
        r.on(keyboard).at(.35f).hop(35, .5f)
            .at(1.05f).sound("ExitSFX.mp3").goHome();
        r.finish(1.9f);
    }

    void nailBannerUp(Repair& r) {
        // Without stopOthers() the endless swaying would go on turning the banner against this
        // turnTo().
        r.on(banner).stopOthers().turnTo(0, .35f).at(1.8f).picture("L87_Banner1.png");
        r.tool().moveTo({399, 571}, .5f).also().turnTo(5, .5f)
            .times(2, blow({.back = 15, .down = -10, .striking = .35f})).leave({25, -10});
        // A chain of its own beside the blows. It ends at 1.45 + .35 = 1.8, when the banner gets
        // its whole picture.
        r.tool().at(1.45f).moveBy({-32, 20}, .35f);         // with the nail, into the wall
        r.finish(2.55f);
    }

    void wipeStage(Repair& r) {
        scrub(r, r.tool(), {&lemonade},
              {.from = {877, 404}, .to = {877, 352}, .times = 3, .sound = "sponge rub.mp3", .leave = {-20, 20},
               .foam = "L2_SoapPar.plist", .arriving = .5f});
        // The bottle jumps aside within the first half second, while the sponge is still arriving.
        r.on(bottle).jumpBy({10, 6}, 20, .5f);
        r.on(bottle).at(.25f).picture("L87_Bottle3.png");
        r.finish(4.05f);
    }

    void standGuitarUp(Repair& r) {
        handOverTo(r, guitarStand).picture("L87_GuitarS.png");
        // The guitar is lifted and set upright by .85, then jumps onto the stand at 1.1. It
        // doesn't go home, as its home is the leaning position it had before the quake.
        r.on(guitar).at(.35f).moveTo({461, 472}, .5f).also().turnTo(0, .5f).at(1.1f).jumpTo({430, 467}, 35, .5f);
        r.finish(1.95f);
    }
};

// A static object, so constructing it enters the level without a call from here. Its number has to
// equal the one in the constructor.
static const LevelEntry entry(87, L87_Concert::createScene);
