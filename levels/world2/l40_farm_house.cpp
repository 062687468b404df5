// Level 40: a farm in the south, where pig and sheep are on holiday. The quake tears the fountain's pipe and the tin
// roof of the shed, breaks the fence, tips the sand out of its barrow and fells an orange tree; the straw catches fire.
#include "levels/common/level.h"
#include "levels/common/routines.h"

// Plays a level in which damage wrecks a farm within about two seconds and ten tools restore it.
// Most damage is a swap between two sprites: the whole one fades while a broken or fallen one,
// transparent until then, fades in at the same time, and the repair method reverses this. Damage
// also starts things without an end, the leak's frames, its sound and the fire, and the matching
// repair must stop them. Repairs build several tracks side by side, so their times have to be
// changed together.
class L40_FarmHouse : public LevelOf<L40_FarmHouse> {
public:
    L40_FarmHouse() : LevelOf({.number = 40, .intro = {.tray = 2}}) {
        // Ten entries carry a point and a method. The other five are decoys, and three of those
        // have tool pictures instead of Leftover ones.
        SetBottomPanel({
            {"L7_BTool_1.png"},
            {"L40_Tool1.png", {{457, 573}}, &This::netPoolClean,
             {.picture = "L40_PoolNet1.png", .turn = 15, .broken = {&poolDirt}}},
            {"L40_Tool2.png", {{599, 306}}, &This::sweepYard, {.picture = "L40_DustBroom.png", .broken = {&yardDust}}},
            {"L10_BTool_15.png"},
            {"L40_Tool3.png", {{288, 347}}, &This::mendFountainPipe,
             {.broken = {&fountainPipe, &leakStream, &fountainPuddle}}},
            {"Leftover_RubberBoot.png"},
            {"L40_Tool4.png", {{284, 500}}, &This::hoseHouseClean, {.broken = {&mudOnHouse}}},
            {"L39_BTool_4.png", {{889, 228}}, &This::rollRoadFlat, {.broken = {&road}}},
            {"L40_Tool6.png", {{181, 506}}, &This::mendFence,
             {.broken = {&fence, rails}}},
            {"Leftover_Pinwheel.png"},
            {"L40_Tool7.png", {{583, 527}, {4, 2.5f}}, &This::weldRoof, {.scale = .5f, .broken = {&fallenRoof}}},
            {"L40_Tool8.png", {{951, 380}}, &This::takeTreeAway, {.scale = .8f, .broken = {&fallenTree}}},
            {"L8_PanelTool6.png"},
            {"L40_Tool9.png", {{591, 399}}, &This::shovelSandBack, {.scale = .75f, .broken = {&spilledSand}}},
            {"L32_Tool4.png", {{830, 460}}, &This::putOutFire, {.broken = {&fire}}},
        });
    }

private:
    Sprite& farm = sprite("L40_BG.jpg", middle());
    Sprite& mudOnHouse = sprite("L40_HDust1.png", {292, 480}, {.scale = .8f, .opacity = 0});
    Sprite& hose = sprite("L40_WPipe.png", {230, 501}, {.scale = .8f, .opacity = 0, .anchor = {.23f, .98f}});
    // The water is a child of the hose, so it follows when hoseHouseClean moves the hose.
    Particles& hoseWater = particles(hose, "L40_WaterPipe.plist", {62, 69},
                                     {.scale = .6f, .turn = 8, .running = false});
    Sprite& poolDirt = sprite("L40_PoolDust.png", {463, 571}, {.scale = .4f, .opacity = 0});
    Sprite& yardDust = sprite("L40_Dust.png", {602, 298}, {.scale = .4f, .opacity = 0});
    Sprite& fountainPuddle = sprite("L40_FLeak.png", {295, 330}, {.scale = 0, .opacity = 190});
    Sprite& fountain = sprite("L40_Fountain.png", {307, 340});
    Sprite& fountainWater = sprite("L29_FountainW1.png", {342, 343});
    Sprite& fountainPipe = sprite("L40_FPipeF.png", {307, 340});
    // The anchor lies on an edge, so the stream grows out of one end and not from its middle.
    Sprite& leakStream = sprite("L29_Leak1.png", {284, 353}, {.scale = 0, .anchor = {.5f, 0}});
    Sprite& fence = sprite("L40_Fence2.png", {182, 508});
    // The fallen rails, at the places and angles in which they end up. They stay transparent until
    // the fence breaks.
    Sprite* const rails[4]{
        &sprite("L40_Stick.png", {165, 442}, {.opacity = 0, .turn = 2}),
        &sprite("L40_Stick.png", {166, 433}, {.opacity = 0, .turn = -5}),
        &sprite("L40_Stick.png", {171, 441}, {.opacity = 0, .turn = 10}),
        &sprite("L40_Stick.png", {155, 415}, {.opacity = 0}),
    };
    Sprite& hammer = sprite("L40_Hammer.png", {234, 457}, {.scale = .6f, .opacity = 0, .anchor = {.45f, .32f}});
    Sprite& rearRoof = sprite("L40_Roof1.png", {528, 486});
    Sprite& frontRoof = sprite("L40_Roof2.png", {528, 486});
    Sprite& fallenRoof = sprite("L40_Roof3.png", {644, 533}, {.opacity = 0});
    Sprite& torch = sprite("L40_Welding2.png", {515, 391}, {.opacity = 0, .z = 1});
    Sprite& cornerPost = sprite("L40_WeldingPart.png", {488, 406});
    // The glow is no child of the torch but takes its position once, here. The torch must
    // therefore be declared first, and later moves have to be given to both.
    Sprite& glow = sprite("L40_Welding1.png", torch.position, {.opacity = 0, .z = 1});
    // Anchored at its foot, so that turning it makes it sway and fall like a tree.
    Sprite& tree = sprite("L40_Tree1.png", {911, 387}, {.anchor = {.5f, 0}});
    Sprite& treeFence = sprite("L40_TreeFence.png", {875, 401});
    Sprite& fallenTree = sprite("L40_Tree2.png", {936, 380}, {.scale = .85f, .opacity = 0});
    Sprite& craneLorry = sprite("L40_Crane.png", {925, 441}, {.opacity = 0, .anchor = {0, .5f}});
    Sprite& barrow = sprite("L40_SandA1.png", {615, 414});
    Sprite& spilledSand = sprite("L40_SandE1.png", {562, 380}, {.scale = .4f, .opacity = 0});
    Sprite& road = sprite("L39_RollerA_1.png", {879, 224}, {.scale = .4f, .opacity = 0});
    Sprite& roller = sprite("L39_RollerA_0.png", {992, 322}, {.visible = false});
    Particles& fire = particles("FirePar.plist", {835, 452}, {.running = false});
    // The 14 is the shovel's place in the panel, counted from one. If the entries are reordered,
    // this number must follow, or the sand will hang on another tool.
    Sprite& load = sprite(hand(14), "L40_SandE1.png", {96, 17}, {.scale = .33f, .visible = false});

    void damage(Story& s) override {
        s.on(fountainWater).fadeOut(.2f).also().scaleTo(.6f, .15f);
        // The frames go on without end after the stream has grown; mendFountainPipe has to stop
        // them.
        s.on(leakStream).at(.5f).scaleTo(1, .35f).forever(Act().frames("L29_Leak%d.png", 1, 12, .1f));
        s.on(fountainPipe).at(.5f).picture("L40_FPipeB.png");
        // No end is given, so the sound runs until mendFountainPipe ends the loop under the same
        // file name.
        s.loop("L29_WaterLeak.mp3", .85f);
        s.on(fountainPuddle).at(1).scaleTo(1, 1);

        s.all({&poolDirt, &mudOnHouse, &spilledSand}, spreading(1));
        s.on(yardDust).then(spreading(.85f));
        s.on(road).then(spreading(.9f));
        s.on(barrow).at(.5f).picture("L40_SandA0.png");
        s.on(fire).at(.5f).startEmitting();

        // The tree sways by 5 degrees to both sides and tips over from 1.05 to 1.55 s. The next
        // two lines fade it out and the fallen tree in before it comes to rest, so the change is
        // hidden by the movement.
        s.on(tree).at(.5f).turnTo(5, .15f).turnTo(-5, .25f).turnTo(0, .15f).turnTo(85, .5f).also().scaleTo(.8f, .5f);
        s.on(tree).at(1.4f).fadeOut(.15f);
        s.on(fallenTree).at(1.35f).fadeIn(.2f);

        // The roof flies off and has faded by 1.1 s, and just then it is put back home unseen.
        // weldRoof relies on this: it reads the position as its target and merely fades the roof
        // in.
        s.on(rearRoof).at(.5f).jumpTo({611, 495}, 50, .5f).at(1.1f).place(rearRoof.home);
        s.on(rearRoof).at(.85f).fadeOut(.25f);
        s.on(frontRoof).at(.5f).hide();
        s.on(fallenRoof).at(.85f).fadeIn(.25f);

        // The fence tumbles until 1 s and is invisible by then through the fade below. It can so
        // return home with the picture of the bare posts while the separate rails remain where
        // they fell.
        s.on(fence).at(.5f).moveTo({195, 460}, .5f).place(fence.home).picture("L40_Fence0.png").fadeIn(.2f);
        s.on(fence).at(.8f).fadeOut(.2f);
        s.all(rails, Act().at(.8f).fadeIn(.2f));
    }

    // Shared by five patches that differ in their final size; they grow from the scale they were
    // built with, for example the yard dust from .4 to .85.
    static Act spreading(float size) { return Act().at(.5f).scaleTo(size, .6f).also().fadeIn(.5f); }

    void netPoolClean(Repair& r) {
        const Vec2 above{507, 593}, inWater{505, 586};
        r.tool().moveTo(above, .25f).moveTo(inWater, .5f).moveTo(above, .5f).moveTo(inWater, .5f)
            .picture("L40_PoolNet.png").at(2).moveTo({528, 600}, .5f).leave(.25f);
        // A second track on the same tool: it gets narrower while the net goes down, from .25 to
        // .75 s, and wide again while it comes up.
        r.tool().at(.25f).scaleTo({.9f, 1}, .5f).scaleTo(1, .5f).scaleTo({.9f, 1}, .5f).scaleTo(1, .25f);
        r.on(poolDirt).at(1.85f).leave();
        r.finish(2.75f);
    }

    void sweepYard(Repair& r) {
        // One sweep takes .25 + .35 + .15 = .75 s. The dust below shrinks in the same two spans,
        // .25 to 1 s and 1.25 to 2 s, so it yields while the broom is moving over it.
        const Act sweep = Act().turnTo(5, .25f).turnTo(-5, .35f).turnTo(0, .15f);
        r.tool().moveTo({564, 337}, .25f).also().scaleTo(.8f, .25f).sound("L29_Sweeping.mp3").then(sweep)
            .moveTo({635, 337}, .25f).then(sweep).moveTo({532, 337}, .25f).leave(.25f);
        r.on(yardDust).at(.25f).fadeTo(180, .75f).also().scaleTo(.8f, .75f)
            .at(1.25f).fadeOut(.75f).also().scaleTo(.6f, .75f);
        r.finish(3);
    }

    void mendFountainPipe(Repair& r) {
        fitIn(r, fountainPipe, "L40_FPipeF.png", {301, 340}, {.soundAt = 0, .size = .6f, .turn = -90});
        // stopOthers is needed for the endless frames that damage started on this sprite. Stream
        // and sound both end at 1.15 s, shortly before the fountain rises again at 1.2 s.
        r.on(leakStream).at(.7f).fadeOut(.45f).also().scaleTo(.5f, .45f).stopOthers().park();
        r.endLoop("L29_WaterLeak.mp3", 1.15f);
        r.on(fountainPuddle).at(.75f).fadeOut(.75f).also().scaleTo(.5f, .75f).park();
        r.on(fountainWater).at(1.2f).scaleTo(1, .2f).also().fadeIn(.2f);
        // An endless act can't be followed by another step, so it has its own statement beside the
        // growing.
        r.on(fountainWater).at(1.2f).forever(Act().frames("L29_FountainW%d.png", 1, 2, .5f));
        r.finish(1.6f);
    }

    void hoseHouseClean(Repair& r) {
        handOverTo(r, hose, Silently).moveBy({-15, -10}, .25f).at(2.6f).leave();
        r.on(hoseWater).at(.8f).startEmitting().at(2.3f).stopEmitting();
        r.loop("water pour.mp3", .8f, 2.3f);
        // The mud goes between 1.2 and 2.2 s, inside the span in which the water runs, .8 to 2.3
        // s.
        r.on(mudOnHouse).at(1.2f).leave(1);
        r.finish(2.8f);
    }

    void rollRoadFlat(Repair& r) {
        rollFlat(r, roller, {875, 228}, road);
        // Other than on level 39, the patch is also taken away here. The time is fixed, so it must
        // stay in step with rollFlat.
        r.on(road).at(4.5f).leave(.25f);
    }

    void mendFence(Repair& r) {
        // They lie on the posts until the fence shows them nailed.
        const Hop ontoPosts{.seconds = .35f, .sound = "", .fadeAt = .65f};
        r.all({rails[0], rails[1]}, Act().at(1.1f).hopInto({170, 500}, ontoPosts).also().turnTo(0, .35f));
        r.all({rails[2], rails[3]}, Act().at(4.1f).hopInto({170, 516}, ontoPosts).also().turnTo(0, .35f));
        r.sounds("ExitSFX.mp3", {1.1f, 4.1f});
        r.on(fence).at(1.75f).picture("L40_Fence1.png").at(4.75f).picture("L40_Fence2.png");

        const Act tap = Act().sound("HammerTap.mp3");
        // Two taps in 1.1 s. With two such pairs and the ways between them, the first two rails
        // are done at 4.1 s, when the next two hop up, and the hammer has faded at 7.4 s, the
        // finish.
        const Act knocks = Act().then(tap).turnTo(-10, .2f).turnTo(0, .35f).then(tap).turnTo(-10, .35f).turnTo(0, .2f);
        handOverTo(r, hammer, {.height = 50, .sound = "", .turn = -80})
            .at(1.45f).moveTo({148, 450}, .25f).then(knocks).moveTo({236, 503}, .2f).then(knocks)
            .moveTo(hammer.home, .2f)
            .moveTo({238, 520}, .25f).then(knocks).moveTo({148, 467}, .2f).then(knocks)
            .moveTo(hammer.home, .2f).fadeOut(.25f);
        r.finish(7.4f);
    }

    void weldRoof(Repair& r) {
        // The fallen roof fades while still in the air, and both halves of the whole roof appear
        // at .5 s to take over.
        r.on(fallenRoof).at(.25f).jumpTo(rearRoof.position, 50, .35f).also().turnTo(45, .35f);
        r.on(fallenRoof).at(.5f).fadeOut(.15f);
        r.on(rearRoof).at(.5f).fadeIn(.25f);
        r.on(frontRoof).at(.5f).show();

        handOverTo(r, torch, {.sound = "", .turn = -55});
        r.on(glow).at(.6f).fadeIn(.25f);
        r.all({&torch, &glow}, Act().at(1.65f).moveBy({100, 52}, 1.5f).at(3.65f).leave(.25f));      // along the eaves
        // The sparks are tied to the torch and so wander along with it.
        r.puff(1.15f, "L1_WeldPar.plist", torch, {80, 119}, {.seconds = 2.6f, .turn = 60, .z = -1});
        r.loop("L1_WeldSnd.mp3", 1.15f, 3.9f);
        r.finish(3.9f);
    }

    void takeTreeAway(Repair& r) {
        handOver(r, {950, 391}, Silently);
        r.at(0).sound("L1_Crain_Hook_Rotate.mp3");
        // The tree gets to the hook at .6 s, by which time the crane lorry has fully faded in.
        r.on(fallenTree).at(.35f).moveTo({1000, 477}, .25f).also().scaleTo(.48f, .25f).leave(.1f);     // onto its hook
        r.on(craneLorry).at(.45f).fadeIn(.15f).at(1.5f).sound("ExitSFX.mp3").driveOff({120, 60});
        // Damage left the tree lying, shrunk and transparent. Angle and size are reset first and
        // it is made visible at size 0, so nothing flashes up before it grows.
        r.on(tree).at(3).turnTo(0, 0).scaleTo(0, 0).fadeIn(0).sound("EntrySFX.mp3").scaleTo(1, .7f);  // a new one
        r.finish(4);
    }

    void shovelSandBack(Repair& r) {
        // A reference, since the loop goes on adding steps to the repair's own track.
        Act& shovel = r.tool().moveTo({500, 417}, .25f);
        // A round takes 1.5 s: lift, carry, tip, return. The first one starts at .25 s, so sand is
        // picked up at .5, 2 and 3.5 s and tipped .75 s later. Load, heap, barrow, sounds and dust
        // below all keep to these times.
        for (Vec2 next : {Vec2{507, 395}, {518, 381}, {503, 420}})
            shovel.moveBy({5, -5}, .25f).also().turnTo(-5, .25f).moveTo({574, 450}, .5f).turnTo(0, .25f)
                .moveTo(next, .5f);
        shovel.leave(.25f);

        r.on(load).at(.5f).times(3, Act().show().wait(.75f).hide().wait(.75f));
        r.on(spilledSand).at(.5f).picture("L40_SandE2.png").at(2).picture("L40_SandE3.png").at(3.5f).fadeOut(.15f);
        r.on(barrow).at(1.25f).picture("L40_SandA3.png").at(2.75f).picture("L40_SandA2.png")
            .at(4.25f).picture("L40_SandA1.png");
        for (float scoop : {.5f, 2.f, 3.5f}) {
            r.sounds("L1_ShovelSnd.mp3", {scoop, scoop + .75f});
            r.puff(scoop, "DustPar.plist", spilledSand.position, {.seconds = .08f});
            r.puff(scoop + .75f, "DustPar.plist", barrow.position, {.seconds = .08f});
        }
        r.finish(5);
    }

    void putOutFire(Repair& r) {
        // Finish and return of the tool are handed over with the other values, so there is no call
        // of finish here.
        putOut(r, {&fire}, {.from = {882, 495}, .to = {870, 462}, .nozzle = {10, 50}, .sound = "L1_FireExtingSnd.mp3",
                            .seconds = 4, .foamTurn = -62, .foam = .65f, .finish = 4.75f, .handBack = 5.25f});
    }
};

static const LevelEntry entry(40, L40_FarmHouse::createScene);
