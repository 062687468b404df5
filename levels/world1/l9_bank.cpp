// Level 9: a bank. The door of the safe is dented, files and a drawer fall out, and all that has a plug plays up.
#include "engine/dice.h"
#include "levels/common/level.h"
#include "levels/common/routines.h"

// Runs a bank hall in which machines, furniture and a safe fail in stages and are mended one by
// one. damage works on a timetable: the air conditioner goes first at .25, the cable, drawers and
// fence at 1, the safe and desk at 1.5. Some things are a base sprite with loose parts laid over
// it, so their repairs must both remove the parts and restore the base. Fields that hang on
// another sprite depend on the order of declaration.
class L9_Bank : public LevelOf<L9_Bank> {
public:
    L9_Bank() : LevelOf({.number = 9, .dropScale = 1}) {
        SetBottomPanel({
            {"L8_PanelTool13.png"},
            {"L9_BTool_4.png", {{140, 287}}, &This::replaceDrawer, {.broken = {&drawers, &fallenDrawer}}},
            {"L14_PanelTool8.png", {{111, 504}}, &This::joinCable, {.broken = {&cable, &wireSparks, &rateBoard}}},
            {"L8_PanelTool2.png"},
            {"L9_BTool_5.png", {{454, 373}, {5, 1.25f}, 30}, &This::blowDustAway,
             {.picture = "L9_UseBlower.png", .turn = -30, .dropOffset = {-50, -25}, .broken = {&dust}}},
            {"L8_PanelTool1.png"},
            {"L9_BTool_2.png", {{226, 402}}, &This::changeScreen, {.broken = {&cashMachine}}},
            {"L9_BTool_3.png", {{429, 535}}, &This::pullOutSafeDent,
             {.picture = "L9_UDentTool.png", .broken = {&safe}}},
            {"L1_BTool_11.png", {{470, 451}}, &This::weldFence, {.broken = {&brokenBars, &fence}}},
            {"L10_BTool_5.png", {{886, 430}}, &This::putOutCopier, {.broken = {&copierFire, &copier}}},
            {"L10_BTool_9.png"},
            {"L14_PanelTool1.png", {{716, 295}}, &This::glueDesk, {.broken = {&deskCrack, &desk}}},
            {"L9_BTool_1.png", {{937, 543}}, &This::changeAirFilter, {.broken = {&cloggedFilter, &airConditioner}}},
            {"L8_PanelTool8.png"},
            {"L9_BTool_6.png", {{789, 476}}, &This::replaceFiles, {.broken = {&redFile, &blueFile, &cupboard}}},
        });
        // The sparks swing from the start, though they are hidden until damage shows them at 1.
        // The way back ends at {112, 491}, their own position, so the endless loop has no jump.
        wireSparks.act().forever(toAndFro({133, 504}, {112, 491}, .5f));
    }

private:
    Sprite& hall = sprite("L9_BG.png", middle());
    Sprite& dust = sprite("L9_Dust.png", {454, 367}, {.scale = 0});
    Sprite& cupboard = sprite("L9_Cubboard_1.png", {800, 487});
    Sprite& redFile = sprite("L9_Cubboard_3.png", {752, 430}, {.scale = 0});
    Sprite& blueFile = sprite("L9_Cubboard_4.png", {770, 412}, {.scale = 0});
    Sprite& copier = sprite("L9_XeroxMchn.png", {880, 418});
    Particles& copierFire = particles("FirePar.plist", {883, 411}, {.scale = 0});
    Particles& coldAir = particles("L9_ACPar.plist", {938, 535}, {.turn = 30, .visible = false});
    Sprite& airConditioner = sprite("L9_AC_2.png", {949, 552});
    // A child of airConditioner, placed in the parent's own coordinates. References are bound in
    // the order they are declared, so the parent has to stay above its lights, filter and drip;
    // the safe must likewise come before its money bag.
    Sprite& powerLight = sprite(airConditioner, "L9_AC_Light12.png", {13, 78});
    Sprite& warningLight = sprite(airConditioner, "L9_AC_Light21.png", {23, 73});
    Sprite& temperature = sprite(airConditioner, "L9_AC_TempB.png", {50, 58});
    Sprite& cloggedFilter = sprite(airConditioner, "L9_AC_Filter.png", {104, 19}, {.scale = 0});
    Particles& drip = particles(airConditioner, "L11_BottleDropPar.plist", {50, 50}, {.z = -1, .visible = false});
    Sprite& safe = sprite("L9_Locker_5.png", {420, 526});
    Sprite& moneyBag = sprite(safe, "L9_Locker_6.png", {75, 35});
    Sprite& fence = sprite("L9_Fence_1.png", {511, 486});
    Sprite& brokenBars = sprite("L9_Fence_3.png", {489, 471}, {.visible = false});
    Sprite& cashMachine = sprite("L9_ATM_1.png", {213, 432});
    Sprite& litScreen = sprite("L9_ATM_2.png", {236, 394});
    Sprite& desk = sprite("L9_TableB.png", {717, 292});
    Sprite& deskCrack = sprite("L9_TableC.png", {712, 308}, {.scale = 0});
    Sprite& counter = sprite("L9_CTable.png", {150, 257});
    Sprite& chair = sprite("L9_CTableC.png", {84, 213});
    Sprite& drawers = sprite("L9_CTableK1.png", {118, 284});
    Sprite& fallenDrawer = sprite("L9_CTableK3.png", {194, 258}, {.scale = 0});
    Sprite& cable = sprite("L9_RBoardW2.png", {112, 507});
    Particles& wireSparks = particles("L5_SparkPar.plist", {112, 491}, {.scale = .7f, .visible = false});
    Sprite& rateBoard = sprite("L9_RBoardB.png", {70, 481});
    Sprite& rates = sprite("L9_RBoardM.png", {70, 481});
    Sprite& rateBoardGlass = sprite("L9_RBoardF.png", {70, 481});

    void damage(Story& s) override {
        s.on(drip).at(.25f).show();
        s.on(powerLight).at(.25f).picture("L9_AC_Light11.png");
        s.on(warningLight).at(.25f).picture("L9_AC_Light22.png");
        s.on(temperature).at(.25f).picture("L9_AC_Temp.png");
        s.on(cloggedFilter).at(.25f).scaleTo(1, .5f, backOut);
        s.on(copierFire).at(1.25f).scaleTo(.8f, .25f);

        // Blinking from .25 for .75 ends at 1, just when the cable breaks and the sparks show. The
        // rates then stay hidden until joinCable calls show.
        s.on(rates).at(.25f).blink(5, .75f).hide();
        s.on(cable).at(1).picture("L9_RBoardW1.png");
        s.on(wireSparks).at(1).show();

        s.on(cupboard).hop(20, 1, 5).picture("L9_Cubboard_2.png");
        breakInto(s, drawers, 1, "L9_CTableK2.png", "L1_WoodCutPar.plist");
        // The loose files and the drawer grow at 1, together with the broken drawers, so they seem
        // to fall out of them.
        s.all({&redFile, &blueFile, &fallenDrawer}, Act().at(1).scaleTo(1, .5f, backOut));
        s.on(litScreen).at(1).fadeOut(.5f);
        s.puff(1, "DustPar.plist", litScreen.position, {.seconds = .2f});

        s.on(fence).at(1).picture("L9_Fence_2.png");
        s.on(brokenBars).at(1).show();
        s.puff(1, "L1_PolePar.plist", brokenBars.position);

        popIn(s, dust, randomReal(1, 1.5f), "DustPar.plist");
        breakInto(s, safe, 1.5f, "L9_Locker_1.png", "DustPar.plist");
        s.on(deskCrack).at(1.5f).scaleTo(1, 0);
        s.puff(1.5f, "L1_WoodCutPar.plist", deskCrack.position, {.seconds = 1});
    }

    void replaceDrawer(Repair& r) {
        r.tool().jumpTo({112, 275}, 50, .5f).at(1).leave();
        // Fades from .5 to 1, and the whole drawers return at 1. The same drawer is thus never
        // seen both on the floor and in its place.
        r.on(fallenDrawer).at(.5f).fadeOut(.5f);
        r.on(drawers).at(1).picture("L9_CTableK1.png").sound("item_move.mp3");
        r.finish(1);
    }

    void joinCable(Repair& r) {
        tapeTogether(r, cable, "L9_RBoardW2.png", wireSparks, {.at = {146, 528}, .press = {136, 528}});
        // Undoes the hide from damage: show comes before the blinking, as blinking alone is not
        // meant to bring the rates back.
        r.on(rates).at(1.75f).sound("L10_TVRemoteSnd2.mp3").show().blink(5, .5f);
    }

    void blowDustAway(Repair& r) {
        // Arrival at .5 and four strokes of one second end at 4.5, then comes a pause of .25. Each
        // puff falls on the start of a stroke, and the dust drifts and fades over the same four
        // seconds.
        r.tool().moveTo({574, 381}, .5f).times(4, toAndFro({498, 422}, {574, 381}, .5f)).wait(.25f).leave();
        r.tool().times(8, pulse(.9f, 1, .25f));
        r.at(.5f).sound("L10_VaccumSnd_1.mp3").at(3.5f).sound("L10_VaccumSnd_2.mp3");
        for (float time : {.5f, 1.5f, 2.5f, 3.5f})
            r.puff(time, "DustPar.plist", r.hand, {0, 60}, {.seconds = .3f, .z = -1});
        r.on(dust).at(.5f).moveBy({-80, 35}, 4).also().fadeOut(4);
        r.finish(4.5f);
    }

    void changeScreen(Repair& r) {
        // The jump and one full turn share the same .5, so the new screen lands upright on the old
        // one just as litScreen starts to fade in.
        r.tool().jumpTo(litScreen.position, 100, .5f).also().turnBy(360, .5f).leave(.5f);
        shine(r, .5f, {.from = {243, 368}, .to = {238, 416}, .seconds = 1, .turn = 90});
        r.on(litScreen).at(.5f).sound("ExitSFX.mp3").fadeIn(.5f);
        r.finish(2, 2);
    }

    void pullOutSafeDent(Repair& r) {
        pullOutDent(r, {425, 569});
        // With .75 a picture, numbers 2 to 5 appear at .75, 1.5, 2.25 and 3. Number 5 is the whole
        // door that the field began with.
        r.on(safe).at(.75f).frames("L9_Locker_%d.png", 2, 5, .75f);
    }

    void weldFence(Repair& r) {
        weld(r, fence, "L9_Fence_1.png", {.at = {419, 450}, .along = {-5, -15}});
        // The bars pass through two mended stages, at .85 and 1.6, and fade from 2.6 to 3. They
        // lie over the fence as a sprite of their own, so they must go for its whole picture to be
        // seen alone.
        r.on(brokenBars).at(.85f).dissolveInto("L9_Fence_4.png", .3f).at(1.6f).dissolveInto("L9_Fence_5.png", .3f)
            .at(2.6f).fadeOut(.4f);
    }

    void putOutCopier(Repair& r) {
        putOut(r, {&copierFire}, {.from = {918, 501}, .to = {928, 466}, .foamTurn = -55});
    }

    void glueDesk(Repair& r) {
        rubIn(r, {&deskCrack}, {.at = {728, 348}, .to = {781, 338}, .finish = 3});
        shine(r, 2.5f, {.from = {688, 318}, .to = {741, 309}});
    }

    void changeAirFilter(Repair& r) {
        // The old filter is out by .5, when the unit changes its picture; the last picture comes
        // at 1.5 with the lights, the cold air and the finish.
        r.on(cloggedFilter).moveBy({15, -50}, .5f).also().fadeOut(.5f);
        r.on(airConditioner).picture("L9_AC_1.png").at(.5f).picture("L9_AC_3.png").at(1.5f).picture("L9_AC_2.png");
        // Hidden first and given the new picture before show, so the fault light is not seen again
        // for a moment. The warning light and temperature follow the same order.
        r.on(powerLight).hide().at(1.5f).picture("L9_AC_Light12.png").show();
        r.on(warningLight).hide().at(1.5f).picture("L9_AC_Light21.png").show();
        r.on(temperature).hide().at(1.5f).picture("L9_AC_TempB.png").show();
        r.tool().moveTo({932, 539}, .5f).also().turnTo(45, .5f).also().scaleTo(.9f, .5f).leave(.1f);
        r.on(drip).at(1).hide();
        r.on(coldAir).at(1.5f).show();
        r.finish(1.5f);
    }

    void replaceFiles(Repair& r) {
        r.tool().moveTo({787, 468}, .5f).moveTo({787, 483}, .5f).also().scaleTo(.5f, .5f).leave();
        // The loose files fade during the tool's second move, from .5 to 1, and the cupboard is
        // full again at 1.
        r.all({&redFile, &blueFile}, Act().at(.5f).fadeOut(.5f));
        r.on(cupboard).at(1).picture("L9_Cubboard_1.png");
        r.finish(1);
    }
};

// Makes the bank known as level 9; the constructor has to pass the same number.
static const LevelEntry entry(9, L9_Bank::createScene);
