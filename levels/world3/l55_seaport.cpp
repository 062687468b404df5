// Level 55: a snowy seaport. The quake shakes the quay just as a cargo ship sails in along it, a hole in its hull.
#include "levels/common/level.h"
#include "levels/common/routines.h"

// Plays a quay scene that is broken and then put right along fixed timelines. The constructor ties
// tools to repair methods and tunes two emitters; damage() hangs acts on the sprites, with much of
// the breakage between .5 and .8 s while the ship is still sailing in. Each repair picks up the
// pictures, tilts and places that damage() left, and either moves its tool itself or passes it to
// a shared routine. Acts on different sprites do not wait for each other: they meet because their
// times, counted from the start, add up to the same second, so changing one duration means
// changing those that lean on it.
class L55_SeaPort : public LevelOf<L55_SeaPort> {
public:
    L55_SeaPort() : LevelOf({.number = 55, .intro = {.tray = 2}}) {
        SetBottomPanel({
            {"Leftover_Shuttlecock.png"},
            {"L55_Tool1.png", {{603, 231}, 2}, &This::refuelGenerator, {.broken = {&generator}}},
            {"L55_Tool2.png", {{700, 306}, 2}, &This::patchBarrel, {.broken = {&barrel, &oil}}},
            {"Leftover_Binoculars.png"},
            {"L55_Tool3.png", {{654, 595}, 2}, &This::fillPit, {.scale = .7f, .broken = {&pit}}},
            {"L55_Tool4.png", {{776, 516}}, &This::screwLoaderWheelOn,
             {.anchor = {.2f, .24f}, .broken = {&loaderWheel}}},
            {"L14_PanelTool14.png"},
            {"L55_Tool5.png", {{83, 310}}, &This::weldContainer, {.broken = {&container}}},
            {"L55_Tool6.png", {{203, 518}}, &This::changeCraneCable, {.broken = {&craneCabin}}},
            {"L55_Tool7.png", {{339, 540}}, &This::changeFloodlightGlass, {.broken = {&floodlight}}},
            {"L4_PanelTool4.png"},
            {"L55_Tool8.png", {{568, 466}, 2}, &This::mendCraneLorry,
             {.scale = .85f, .broken = {&craneLorry, &lorryArm, &lorryBedSide}}},
            {"L55_Tool9.png", {{952, 217}, 2}, &This::nailPatchOnHull,
             {.picture = "L51_Hammer.png", .scale = .7f, .broken = {&ship}}},
            {"Leftover_PartyHat.png"},
            {"L55_Tool10.png", {{530, 562}, 2}, &This::putLorryWheelOn,
             {.scale = .65f, .broken = {&lostWheel, &lorry, &lorryLoad}}},
        });
        weldSparks.recipe.angle = {154, 28};
        weldSparks.recipe.speed = {50, 20};
        exhaust.recipe.startColor = {1, 1, 1, .9f};             // white puffs: an engine that runs, not a fire
        exhaust.recipe.endColor = {1, 1, 1, 0};
    }

private:
    Sprite& quay = sprite("L55_BG.jpg", middle());
    Sprite& barrel = sprite("L55_OBarrel0.png", {713, 324});
    // Starts at scale 0 with the anchor near its upper edge, so the puddle spreads downwards from
    // the leak instead of growing about its middle.
    Sprite& oil = sprite("L55_OLeak.png", {701, 305}, {.scale = 0, .anchor = {.62f, .95f}});
    Sprite& pit = sprite("L55_Pit0.png", {657, 568}, {.opacity = 0});
    Sprite& pitFilling = sprite("L53_Cement3.png", {657, 572}, {.scale = .8f, .opacity = 0});
    Sprite& cementHeap = sprite("L53_Cement1.png", {656, 606}, {.opacity = 0});
    Sprite& container = sprite("L55_Container0.png", {42, 317});
    Sprite& weldingMachine = sprite("L55_WeldM.png", {138, 286}, {.opacity = 0, .fadesChildren = true});
    Sprite& torch = sprite(weldingMachine, "L55_WeldB.png", {55, 43}, {.z = -1});
    Particles& weldSparks = particles(torch, "L1_WeldPar.plist", {6, 76}, {.running = false});
    Sprite& lorry = sprite("L55_Truck0.png", {451, 565});
    // A child of the lorry, so the load leans and straightens with it without acts of its own.
    Sprite& lorryLoad = sprite(lorry, "L55_TruckCont.png", lorry.middle());
    Sprite& lostWheel = sprite("L55_TruckW2.png", {556, 544}, {.opacity = 0});
    // The three parts of the crane share one position, and their order of declaration puts the
    // cabin between the back legs and the girder. The cabin can thus change or move while the
    // other two stay.
    Sprite& craneBackLegs = sprite("L55_CraneB.png", {223, 489});
    Sprite& craneCabin = sprite("L55_CraneC0.png", {223, 489});
    Sprite& craneGirder = sprite("L55_CraneF.png", {223, 489});
    Sprite& floodlight = sprite("L55_Light0.png", {509, 414});
    // Unlike the sparks this emitter runs from the beginning, since the generator works until the
    // quake stops it.
    Particles& exhaust = particles("L31_SmokePar.plist", {612, 281}, {.scale = .4f});
    Sprite& generator = sprite("L55_Generator0.png", {608, 218});
    Sprite& loaderWheel = sprite("L55_LoaderW0.png", {763, 533}, {.scale = .85f});
    Sprite& loader = sprite("L55_Loader.png", {763, 533}, {.scale = .85f});
    // Declared out at the side; damage() brings the ship to {965, 293}, and the points in
    // nailPatchOnHull() fit that place, not this one.
    Sprite& ship = sprite("L55_Ship0.png", {1185, 425});
    Sprite& hullPatch = sprite(ship, "L55_Patch0.png", {232, 122}, {.opacity = 0});
    Sprite& craneLorry = sprite("L55_LCrane10.png", {529, 444});
    // The anchor is the joint about which mendCraneLorry() turns the arm up.
    Sprite& lorryArm = sprite(craneLorry, "L55_LCrane21.png", {196, 184}, {.anchor = {.653f, .767f}});
    Sprite& lorryBedSide = sprite(craneLorry, "L55_LCrane3.png", craneLorry.middle());
    Sprite& lightBeam = sprite("L55_LightE.png", {509, 414});
    // Place 5 in the panel, counted from one, is the tool for the pit; the number has to follow if
    // entries are moved.
    Sprite& cementOnTrowel = sprite(hand(5), "L53_Cement1.png", {21, 24}, {.scale = .5f, .visible = false});

    void damage(Story& s) override {
        s.on(ship).moveBy({-220, -132}, 1.3f).picture("L55_Ship1.png");
        // Three shakes of four .1 s steps take 1.2 s, and the exhaust stops at just that time, as
        // the broken picture appears.
        s.on(generator).times(3, shake({1, 1}, .1f))
            .picture("L55_Generator1.png");
        s.on(exhaust).at(1.2f).stopEmitting();

        s.on(lorry).at(.5f).picture("L55_Truck1.png").turnTo(5, .5f);
        s.on(lostWheel).place({506, 536}).turnTo(-60, 0).at(.5f).fadeIn(.05f).goHome(20, .5f, .5f);    // off its axle
        s.on(loaderWheel).at(.8f).picture("L55_LoaderW1.png");
        s.on(craneLorry).at(.75f).picture("L55_LCrane11.png");
        s.on(lorryArm).at(.75f).frames("L55_LCrane2%d.png", 1, 3, .1f);

        s.on(container).at(.75f).frames("L55_Container%d.png", 0, 2, .25f);
        s.on(craneCabin).at(.8f).picture("L55_CraneC1.png");
        s.on(barrel).at(.8f).picture("L55_OBarrel1.png");
        s.on(oil).at(.8f).scaleTo(1, .5f);
        s.on(pit).at(.8f).fadeIn(.25f);
        s.on(floodlight).at(.75f).picture("L55_Light1.png");
        // The last value is the one that stays: 0 leaves the beam dark, and the 255 in
        // changeFloodlightGlass() leaves it fully lit.
        s.on(lightBeam).at(.75f).flicker({150, 200, 0});
    }

    void refuelGenerator(Repair& r) {
        // Pours from .85 to 1.85 s, then needs .35 s to come upright, which gives the 2.2 s at
        // which the generator and its exhaust start again.
        r.tool().moveTo({574, 243}, .5f).at(.85f).picture("L55_Diesel.png")
            .at(1.85f).picture("L55_Tool1.png").turnTo(0, .35f).leave();
        // A second act on the same tool: it tilts and shrinks during the approach and is done at
        // .35, before the tool arrives at .5.
        r.tool().turnTo(60, .35f).also().scaleTo(.8f, .35f);
        r.on(generator).at(2.2f).picture("L55_Generator0.png");
        r.on(exhaust).at(2.2f).startEmitting();
        r.finish(2.4f);
    }

    void patchBarrel(Repair& r) {
        // The tool waits until the oil has faded at .35 + .75 = 1.1 s, then goes in flat. It lands
        // at 1.45, when the barrel takes its patched picture, which differs from the unbroken one.
        r.tool().moveTo({702, 317}, .35f).also().scaleTo(.75f, .35f)
            .at(1.1f).hopInto({704, 308}, {.height = 0, .seconds = .35f}).also().scaleTo(.53f, .35f);
        r.on(oil).at(.35f).fadeOut(.75f);
        r.on(barrel).at(1.45f).picture("L55_OBarrel2.png");
        r.finish(2.45f);
    }

    void fillPit(Repair& r) {
        // The first point lies near the heap at {656, 606}, the other three by the pit at {657,
        // 568}.
        cementPit(r, cementHeap, cementOnTrowel, pitFilling, pit, {{653, 621}, {664, 585}, {650, 591}, {673, 571}});
    }

    void screwLoaderWheelOn(Repair& r) {
        r.on(loaderWheel).at(.5f).picture("L55_LoaderW2.png").at(2.5f).picture("L55_LoaderW0.png");
        // Two rounds of .25 + .5 + .25 s make 2 s. With the tool in place at .5 the work ends at
        // 2.5, when the wheel gets its final picture.
        Act tightenNut = Act().times(2, Act().turnTo(-5, .25f).turnTo(10, .5f).turnTo(0, .25f))
            .picture("L55_LoaderT.png");                // without the nut, which stays on the wheel
        work(r, r.tool().moveTo({778, 502}, .5f).also().scaleTo(.5f, .5f),
             {.doing = tightenNut, .sound = "Screw.mp3", .leave = {10, 6}, .leaving = .25f});
        r.finish(2.95f);
    }

    void weldContainer(Repair& r) {
        handOver(r, {173, 278}, covering(.74f));
        r.on(weldingMachine).at(.5f).fadeIn(.1f).at(3.2f).leave();
        r.on(weldSparks).at(1.2f).startEmitting().at(3.2f).stopEmitting();
        r.loop("L1_WeldSnd.mp3", 1.2f, 3.2f);
        // The damage frames are run backwards, the first step halfway through the welding and the
        // second as the sparks stop.
        r.on(container).at(2.2f).picture("L55_Container1.png").at(3.2f).picture("L55_Container0.png");
        r.finish(3.4f);
    }

    void changeCraneCable(Repair& r) {
        r.tool().moveTo({181, 520}, .35f).also().scaleTo(.75f, .35f).moveTo({189, 543}, .65f)
            .moveTo({137, 523}, .35f).leave();
        // The turn to 10 takes no time, so the cabin jerks and swings level by 1.4 s. It is then
        // hoisted by 35 and stays there, above its home.
        r.on(craneCabin).at(1).picture("L55_CraneC0.png").turnTo(10, 0).turnTo(0, .4f).at(1.5f).moveBy({0, 35}, .5f);
        r.finish(2.35f);
    }

    void changeFloodlightGlass(Repair& r) {
        fitIn(r, floodlight, "L55_Light0.png", {343, 538}, {.size = .77f});
        r.on(lightBeam).at(.8f).flicker({180, 120, 255}, .35f);
        r.finish(1.05f);
    }

    // The new cylinder lifts the arm; then the lorry folds it and drives off.
    void mendCraneLorry(Repair& r) {
        fitIn(r, craneLorry, "L55_LCrane10.png", {575, 469}, {.size = .75f, .turn = -58})
            .at(2.25f).driveOff({-100, -60});
        // The arm is laid down in one step, at another place and turned by 68, and then rises to
        // its declared position. It has to be folded before the lorry drives off at 2.25 s.
        r.on(lorryArm).at(.75f).picture("L55_LCrane21.png").place({226, 127}).turnTo(68, 0)
            .moveTo({196, 184}, .6f).also().turnTo(0, .6f).at(1.5f).then(turnCorner("L55_LCrane24.png"));
        r.finish(2.25f);
    }

    void nailPatchOnHull(Repair& r) {
        // A blow lasts .25 + .15 + 0 = .4 s, so a pair takes .8. The pairs end at .5 + .8 = 1.3 s
        // and, after a move of .5, at 2.6, where the patch changes its picture.
        Act twoBlows = Act().times(2, blow({.back = 25, .down = 0, .lifting = .25f, .striking = .15f, .returning = 0}));
        r.tool().moveTo({1001, 223}, .5f).also().turnTo(10, .5f).then(twoBlows).moveTo({947, 191}, .5f).then(twoBlows)
            .leave({-20, 10});
        r.on(ship).at(.2f).picture("L55_Ship0.png");                 // the plate covers the hole
        r.on(hullPatch).fadeIn(.2f).at(1.3f).picture("L55_Patch1.png").at(2.6f).picture("L55_Patch2.png");
        r.finish(3.15f);
    }

    void putLorryWheelOn(Repair& r) {
        handOver(r, {566, 539});
        // The goal is the very point at which damage() put the wheel before it came off, and the
        // turn of -60 below is the same too. Landing at 1.15 s, it gives way to the lorry's whole
        // picture.
        r.on(lostWheel).at(.8f).hopInto({506, 536}, {.seconds = .35f, .fade = .1f});
        r.on(lostWheel).at(.8f).turnTo(-60, .35f).also().scaleTo(.85f, .35f);
        r.on(lorry).at(1.15f).picture("L55_Truck0.png").turnTo(0, .35f);
        r.finish(2);
    }
};

// The number must agree with the one passed to the base class.
static const LevelEntry entry(55, L55_SeaPort::createScene);
