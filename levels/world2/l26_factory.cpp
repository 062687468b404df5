// Level 26: a factory that makes rubber ducks, on the shore of a bath. The quake rolls a small crane truck over the end
// of its ramp, and knocks over the oil barrel.
#include "levels/common/level.h"
#include "levels/common/routines.h"

// Breaks the whole yard at a single moment, .5, and lets the tools mend it piece by piece. The
// crane truck is the exception: intro() moves it and leaves it rocking, damage() doesn't touch it,
// and towCraneTruck() has to stop that motion. Mesh and conveyor belt exist twice, torn beneath
// whole, and change by fading the upper sprite. Declaration order therefore matters, since a
// sprite declared later lies over an earlier one.
class L26_Factory : public LevelOf<L26_Factory> {
public:
    L26_Factory() : LevelOf({.number = 26}) {
        SetBottomPanel({
            {"Leftover_Cupcake.png"},
            {"L26_BTool_1.png", {{455, 548}}, &This::paintDuck, {.scale = .9f, .broken = {&flakedPaint}}},
            {"Leftover_PirateHat.png"},
            {"L26_BTool_2.png", {{890, 418}}, &This::towCraneTruck, {.staysInScene = true, .broken = {&craneTruck}}},
            {"L26_BTool_3.png", {{155, 269}}, &This::boltCraneDown, {.broken = {&standingCrane}}},
            {"L26_BTool_4.png", {{648, 277}}, &This::mendFence, {.broken = {&fence}}},
            {"Leftover_Medal.png"},
            {"L26_BTool_5.png", {{402, 251}}, &This::hingeLorryDoor, {.broken = {&openDoor}}},
            {"L26_BTool_6.png", {{152, 515}}, &This::changeWireMesh, {.broken = {&tornMesh}}},
            {"L26_BTool_7.png", {{496, 404}}, &This::changeConveyorBelt, {.broken = {&tornBelt}}},
            {"L1_BTool_6.png"},
            {"L26_BTool_8.png", {{31, 406}}, &This::putOutFire, {.broken = {&fire}}},
            {"Leftover_DivingMask.png"},
            {"L26_BTool_9.png", {{336, 426}}, &This::changeCrate, {.broken = {&crate}}},
            {"L26_BTool_10.png", {{745, 555}}, &This::mopUpOil, {.broken = {&oil, &oilBarrel}}},
        });
    }

private:
    Sprite& yard = sprite("L26_BG.jpg", middle());
    // Visible from the start but covered by the whole mesh at the same position. Fading the upper
    // one out or in is all that damage and repair need.
    Sprite& tornMesh = sprite("L26_NetB.png", {152, 518});
    Sprite& wireMesh = sprite("L26_NetD.png", {152, 518});
    Sprite& standingCrane = sprite("L26_Crane2_D.png", {155, 318});
    Sprite& flakedPaint = sprite("L26_WallCrack.png", {455, 548}, {.scale = 0});
    Sprite& fence = sprite("L26_FenceR_4.png", {668, 275});
    Sprite& oilBarrel = sprite("L26_OilBarrelUp.png", {766, 588});
    Sprite& oil = sprite("L26_OilSpill.png", {733, 540}, {.scale = 0});
    // Back of the bucket, mop and front are declared in this order so that the mop dips in between
    // the two halves.
    Sprite& mopBucketBack = sprite("L26_MopBB.png", {775, 474}, {.visible = false});
    Sprite& mop = sprite("L26_UMop1.png", {778, 576}, {.visible = false});
    Sprite& mopBucketFront = sprite("L26_MopBF.png", {775, 474}, {.visible = false});
    Sprite& crate = sprite("L26_Crane3_B2.png", {339, 431});
    Sprite& liftingMast = sprite("L26_Crane3_B5.png", {282, 428});
    Sprite& tornBelt = sprite("L26_LoadMchn_2.png", {549, 458}, {.visible = false});    // under the whole one
    Sprite& duckMachine = sprite("L26_LoadMchn_1.png", {549, 458});
    // The anchor lies on the right edge near the bottom, so the door swings round that point and
    // narrows towards it when it closes.
    Sprite& openDoor = sprite("L26_TempoDoorO.png", {404, 206}, {.anchor = {1, .1f}, .visible = false});
    Sprite& closedDoor = sprite("L26_TempoDoorC.png", {415, 242});
    Sprite& craneTruck = sprite("L26_Crane1_B_4.png", {997, 466}, {.anchor = {.754f, .174f}});
    Particles& fire = particles("FirePar.plist", {31, 405}, {.scale = 0});

    static constexpr Color DuckYellow{242, 199, 92};

    void intro(Story& s) override {
        s.on(craneTruck).moveTo({915, 418}, 1).turnTo(-8, .2f).forever(turnAndBack(-10, .5f));
    }

    void damage(Story& s) override {
        s.on(fire).at(.5f).scaleTo(1, .5f);
        // The torn belt is shown as the whole one starts to fade, so no gap appears. The repair
        // keeps to this as well: the machine is back in full at 1, and only then does the belt
        // beneath it fade.
        s.on(tornBelt).at(.5f).show();
        s.on(duckMachine).at(.5f).fadeOut(.5f);
        breakInto(s, crate, .5f, "L26_Crane3_B1.png", "L1_WoodCutPar.plist", {.seconds = 1});
        s.on(fence).at(.5f).picture("L26_FenceR_5.png");
        s.on(standingCrane).at(.5f).picture("L26_Crane2_B.png");
        s.on(wireMesh).at(.5f).fadeOut(.25f);
        s.puff(.5f, "GlassCrack.plist", wireMesh.position, {.seconds = 1});
        s.on(oilBarrel).at(.5f).picture("L26_OilBarrel.png");
        s.all({&flakedPaint, &oil}, Act().at(.5f).scaleTo(1, .25f, backOut));
        s.on(closedDoor).at(.5f).hide();
        // Two separate chains, because forever() doesn't end and a step chained after it would not
        // get its turn. Both run until hingeLorryDoor() calls stopOthers().
        s.on(openDoor).at(.5f).show().forever(swing(-3, .25f));
        s.on(openDoor).at(.5f).forever(flapping());
    }

    void paintDuck(Repair& r) {
        paintOver(r, flakedPaint, {.from = {460, 585}, .to = {490, 530}, .bristles = {15, 35}, .color = DuckYellow});
    }

    void towCraneTruck(Repair& r) {
        // The endless rocking from intro() must stop first, or it would fight the turn to 0. The
        // truck is parked at .75, exactly when the tool takes on its next picture and place.
        r.on(craneTruck).at(.5f).stopOthers().turnTo(0, .25f).also().moveTo({879, 378}, .25f).park();
        r.tool().moveTo({865, 385}, .5f).moveBy({-36, -40}, .25f);      // its hook pulls the truck off the ramp
        r.tool().at(.75f).picture("L26_Crane1_Left.png").place({860, 403})
            .at(1).picture("L26_Crane1_B_2.png").moveTo({790, 479}, 1)
            .picture("L26_Crane1_Away.png").place({808, 499}).moveTo({891, 560}, 1).setZ(1);
        // A chain of its own, since 2.2 falls inside the tool's last move, which runs from 2 to 3;
        // chained after that move, the picture would change too late.
        r.tool().at(2.2f).picture("L26_Crane1_B_3.png");
        r.finish(3);
    }

    void boltCraneDown(Repair& r) {
        grip(r, {195, 270});
        r.on(standingCrane).at(1.4f).picture("L26_Crane2_B2.png").at(2.25f).picture("L26_Crane2_D.png");
    }

    void mendFence(Repair& r) {
        r.tool().moveTo({668, 269}, .5f).park();
        // The frames count down, 3, 2, 1, for 1.5 seconds from .5. At 2 the fence gets picture 4,
        // its whole state, and the sound ends.
        r.on(fence).at(.5f).frames("L26_FenceR_%d.png", 3, 1, .5f).picture("L26_FenceR_4.png");
        r.loop("L1_Crain_Hook_Rotate.mp3", .5f, 2);
        r.finish(2.5f);
    }

    void hingeLorryDoor(Repair& r) {
        r.tool().scaleTo(.9f, 0).moveTo({446, 272}, .5f).picture("L26_UseDrill.png")
            .times(25, pulse(.875f, .9f, .05f)).leave();
        r.sounds("L10_VaccumSnd_2.mp3", {.5f, 1.75f});
        // stopOthers() may catch the door at any point of its swing, so scale and turn are set at
        // once with zero durations before the drilling shows. The door narrows from 2.8 to 3, when
        // the closed one replaces it.
        r.on(openDoor).at(.5f).stopOthers().picture("L26_TempoDoorO2.png").scaleTo(1, 0).turnTo(1, 0)
            .at(1.75f).picture("L26_TempoDoorO3.png").at(2.8f).scaleTo({.2f, 1}, .2f).hide();
        r.on(closedDoor).at(3).show();
        r.finish(3);
    }

    void changeWireMesh(Repair& r) {
        r.tool().jumpTo({150, 512}, 100, .5f).also().turnBy(360, .5f).park();
        r.on(wireMesh).at(.5f).fadeIn(.5f).sound("ExitSFX.mp3");
        shine(r, 1, {.from = {110, 489}, .to = {200, 536}});
        r.finish(2, 2);
    }

    void changeConveyorBelt(Repair& r) {
        r.tool().moveTo({496, 469}, .5f).also().scaleTo(.7f, .5f).moveTo({500, 392}, .5f).leave();
        r.on(duckMachine).at(.5f).fadeIn(.5f);
        r.on(tornBelt).at(1).fadeOut(.25f);
        r.finish(1.25f);
    }

    void putOutFire(Repair& r) {
        r.tool().moveTo({95, 475}, .5f).also().turnTo(-90, .5f).also().scaleTo(.8f, .5f).at(1.75f).leave();
        r.puff(.5f, "L26_WaterPar.plist", r.hand, {36, 80}, {.seconds = 1, .turn = 90});
        r.loop("showerWater.mp3", .5f, 1.75f);
        r.on(fire).at(.5f).scaleTo(0, 1.15f);
        r.finish(1.75f);
    }

    void changeCrate(Repair& r) {
        r.tool().jumpTo({353, 428}, 100, .5f).also().scaleTo(1.27f, .5f).park();    // as large as the broken one
        // The new crate doesn't stay where the old one stood: it is lifted by 63, from 431 to 494,
        // and remains there.
        r.on(crate).at(.5f).picture("L26_Crane3_B2.png").sound("ExitSFX.mp3").moveTo({333, 494}, 1);
        r.finish(1.5f);
    }

    void mopUpOil(Repair& r) {
        changeInto(r, {&mopBucketBack, &mopBucketFront}, .1f);
        r.all({&mopBucketBack, &mop, &mopBucketFront}, Act().at(7.5f).leave());
        Act dip = Act().moveTo({778, 527}, .25f).picture("L26_UMop2.png").moveTo({778, 576}, .25f)
                      .moveTo({736, 595}, .5f);
        // A dip takes .25 + .25 + .5 = 1 second and a scrub 3 strokes of .4 each way, 2.4. So the
        // first round runs from .1 to 3.5; the way back to the bucket and a second dip lead to 5,
        // and the second scrub ends at 7.4. The rocking, the sound and the fading of the oil use
        // the same 1 and 5, and must move along if a duration changes.
        Act scrub = Act().times(3, toAndFro({15, 20}, .4f));
        r.on(mop).at(.1f).show().then(dip).then(scrub).at(3.5f).moveTo({778, 576}, .5f).then(dip).then(scrub);
        for (float from : {1.f, 5.f}) {
            r.on(mop).at(from).times(3, rocking(15, .2f));
            r.loop("WaterClean.mp3", from, from + 2.5f);
        }
        // The first pass leaves the oil partly visible at 165, so that the second still has
        // something to wipe away.
        r.on(oil).at(1).fadeTo(165, 2.4f).at(5).fadeOut(2.4f);
        r.on(oilBarrel).at(7.5f).picture("L26_OilBarrelUp.png").hop(15, .35f);
        r.finish(7.5f, 7.5f);
    }
};

// Has to carry the same number as the constructor; createScene is inherited from LevelOf.
static const LevelEntry entry(26, L26_Factory::createScene);
