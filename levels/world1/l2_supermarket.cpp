// Level 2: a supermarket. The quake breaks the bench, bends the fence and spills whatever can be spilt.
#include "engine/dice.h"
#include "levels/common/level.h"
#include "levels/common/routines.h"

class L2_Supermarket : public LevelOf<L2_Supermarket> {
public:
    L2_Supermarket() : LevelOf({.number = 2, .spotScale = 2.75f}) {
        SetBottomPanel({
            {"L10_BTool_2.png", {{96, 388}, {4, 2.75f}}, &This::mendBench, {.broken = {&bench}}},
            {"L10_BTool_9.png"},
            {"L13_PanelTool4.png"},
            {"L10_BTool_4.png", {{86, 508}}, &This::washWall, {.broken = {&wallDirt}}},
            {"L8_PanelTool2.png"},
            {"L10_BTool_5.png", {{67, 240}, {2.5f, 3.5f}}, &This::putOutFire, {.broken = {&fire}}},
            {"L1_BTool_11.png", {{744, 295}, {5, 2.5f}}, &This::weldFence, {.broken = {&fence}}},
            {"L2_BTool_3.png", {{851, 522}, {3.5f, 3}}, &This::paintWall, {.broken = {&bareWall}}},
            {"L10_BTool_12.png", {{276, 448}}, &This::dustOffCobweb,
             {.picture = "L8_UseTool3.png", .broken = {&cobweb}}},
            {"L10_BTool_13.png"},
            {"L10_BTool_11.png", {{936, 295}, {3.75f, 4.5f}}, &This::mopUpSpill,
             {.picture = "L10_Use_Mop.png", .broken = {&spill}}},
            {"L1_BTool_10.png", {{473, 235}, {4.5f, 2.25f}}, &This::clearCement, {.broken = {&cement}}},
            {"L2_BTool_13.png", {{192, 543}}, &This::changeMirrorGlass, {.broken = {&mirrorCrack}}},
            {"L1_BTool_15.png", {{202, 243}, {4, 2.25f}}, &This::sweepFloor,
             {.picture = "L2_BTool_14.png", .broken = {&floorDust}}},
            {"L8_PanelTool15.png"},
        });
    }

private:
    Sprite& shop = sprite("L2_BG.png", middle());
    Sprite& wallDirt = sprite("L2_WallDust.png", {80, 517}, {.scale = 0});
    Sprite& bareWall = sprite("L2_WallCrack.png", {848, 526}, {.scale = 0});
    Sprite& spill = sprite("L2_WaterDust.png", {931, 308}, {.opacity = 0});
    Sprite& floorDust = sprite("L2_FloorDust.png", {203, 246}, {.scale = 0});
    Sprite& cement = sprite("L2_Cement_1.png", {480, 247}, {.scale = 0});
    Sprite& fence = sprite("L2_Fence_1.png", {714, 300});
    Sprite& bench = sprite("L2_Bench_3.png", {95, 394});
    Sprite& mirror = sprite("L2_NewMirror_B.png", {192, 543}, {.scale = .5f});
    Sprite& mirrorCrack = sprite("L2_NewMirror_C.png", {192, 543}, {.scale = .5f, .opacity = 0});
    Sprite& cobweb = sprite("L4_BGObj8.png", {270, 465}, {.scale = 0});
    Particles& fire = particles("FirePar.plist", {67, 227}, {.scale = 0});

    static constexpr Color WallColor{140, 195, 182};
    static constexpr Vec2 Puddle{931, 241};

    void damage(Story& s) override {
        s.on(bench).at(.8f).picture("L2_Bench_2.png").at(1.5f).picture("L2_Bench_1.png");
        s.on(mirrorCrack).at(1.25f).fadeIn(0);
        s.puff(1.25f, "L2_BrokeMirrorPar.plist", mirror.position, {.seconds = .2f});
        s.on(fence).at(1).picture("L2_Fence_2.png");

        auto soon = [] { return randomReal(1, 1.5f); };
        popIn(s, cobweb, soon(), "L10_SpiderPar.plist");
        popIn(s, wallDirt, soon(), "L10_SplashDustPar.plist");
        float t = soon();
        s.puff(t, "L10_SplashWaterPar.plist", Puddle);
        s.at(t).sound("L2_LiquidSpread.mp3");
        s.on(spill).at(t).fadeIn(.5f, backOut);
        t = soon();
        s.puff(t, "L10_SplashDustPar.plist", floorDust.position);
        popIn(s, floorDust, t, "DustPar.plist");
        popIn(s, cement, soon(), "DustPar.plist");
        popIn(s, bareWall, soon(), "L10_PainPar.plist", WallColor);
        s.on(fire).at(1).scaleTo(1.15f, .5f);
    }

    void mendBench(Repair& r) {
        hammerWhole(r, bench, {"L2_Bench_2.png", "L2_Bench_3.png"}, {.at = {130, 420}, .first = 1.1f, .until = 2});
    }

    void washWall(Repair& r) {
        rub(r, {&wallDirt},
            {.from = {100, 545}, .to = {80, 505}, .sound = "sponge rub.mp3", .puffs = "L2_SoapPar.plist"});
    }

    void putOutFire(Repair& r) { putOut(r, {&fire}, {.from = {115, 335}, .to = {125, 305}}); }

    void weldFence(Repair& r) { weld(r, fence, "L2_Fence_1.png", {.at = {720, 243}}); }

    void paintWall(Repair& r) {
        paintOver(r, bareWall, {.from = {780, 515}, .to = {875, 535}, .bristles = {97, 53}, .color = WallColor});
    }

    void dustOffCobweb(Repair& r) {
        rub(r, {&cobweb}, {.from = {290, 440}, .to = {275, 435}, .sound = "towel RUB.mp3",
                           .puffs = "L10_SpiderPar.plist", .rocks = false});
        r.tool().at(.5f).times(5, rocking(30, .1f));
    }

    void mopUpSpill(Repair& r) {
        wipeFloor(r, {&spill}, {.at = {930, 296}, .splashAt = Puddle});
    }

    void clearCement(Repair& r) {
        rub(r, {}, {.from = {485, 245}, .to = {545, 255}, .sound = "L1_ShovelSnd.mp3", .rocks = false});
        r.tool().at(.5f).times(3, rocking(30, .2f));
        r.puff(.5f, "L10_PainPar.plist", r.hand, {35, 25}, {.seconds = 1.75f, .z = -1, .color = Grey});
        r.on(cement).at(.75f).picture("L2_Cement_3.png").at(1.25f).picture("L2_Cement_4.png")
            .at(1.75f).picture("L2_Cement_2.png").at(2.25f).fadeOut(.25f);
    }

    void changeMirrorGlass(Repair& r) {
        r.tool().jumpTo(mirrorCrack.position, 100, .5f).also().turnBy(360, .5f).leave(.5f);
        r.puff(.5f, "L2_ShinePar.plist", mirrorCrack.position, {.seconds = 2});
        r.on(mirrorCrack).at(.5f).sound("ExitSFX.mp3").fadeOut(.5f);
        r.finish(1.5f);
    }

    void sweepFloor(Repair& r) {
        wipeFloor(r, {&floorDust}, {.at = {212, 280}, .sound = "", .splash = "DustPar.plist", .splashing = .2f});
        r.sounds("L1_BroomSnd.mp3", {.4f, 1.2f, 2});
        for (float stroke : {.4f, 1.2f, 2.f})
            r.puff(stroke, "L10_SplashDustPar.plist", floorDust.position, {.seconds = .1f});
    }
};

static const LevelEntry entry(2, L2_Supermarket::createScene);
