// Level 11: a restaurant. The water bottle bursts, dinner lands on the floor, and a mouse and a cockroach walk about.
#include "engine/dice.h"
#include "levels/common/level.h"
#include "levels/common/routines.h"

class L11_Restaurant : public LevelOf<L11_Restaurant> {
public:
    L11_Restaurant() : LevelOf({.number = 11}) {
        SetBottomPanel({
            {"L10_BTool_9.png", {{52, 399}}, &This::screwSpeakerTogether,
             {.picture = "L11_UseScrewDriver.png", .broken = {&speaker}}},
            {"L10_BTool_4.png", {{541, 345}}, &This::wipeTable, {.broken = {&sauce}}},
            {"L8_PanelTool2.png"},
            {"L10_BTool_2.png"},
            {"L11_BTool_5.png", {{191, 234}, {7, 2}}, &This::mopUpWater,
             {.picture = "L11_UseMop.png", .dropOffset = {0, -100}, .broken = {&water}}},
            {"L11_BTool_6.png", {{138, 542}}, &This::changeWaterBottle, {.broken = {&bottle}}},
            {"L11_BTool_7.png", {{685, 421}}, &This::sweepUpLeftovers, {.broken = leftovers}},
            {"L8_PanelTool6.png", {{955, 540}}, &This::changeBulb,
             {.picture = "L13_UseTool2.png", .scale = .85f, .broken = {&lamp}}},
            {"L11_BTool_9.png", {{954, 270}}, &This::chaseCockroach,
             {.picture = "L11_UTool_9.png", .broken = {&cockroach}}},
            {"L10_BTool_10.png"},
            {"L1_BTool_15.png"},
            {"L11_BTool_12.png", {{309, 332}}, &This::trapMouse,
             {.picture = "L11_UseMouseTrap_1.png", .broken = {&mouse}}},
            {"L8_PanelTool9.png", {{468, 485}}, &This::changeMirrorGlass,
             {.picture = "L8_UseTool9.png", .scale = 1.23f, .broken = {&mirrorCrack}}},
            {"L10_BTool_7.png", {{741, 238}}, &This::vacuumFloor,
             {.picture = "L10_Use_Vaccum.png", .broken = {&floorDust}}},
            {"L1_BTool_13.png"},
        });
        mouse.act().forever(Act().frames("L11_MouseA%d.png", 1, 12, .083f));
        crawlUp(cockroach);
        lampLight.act().forever(Act().turnBy(360, .6f));
    }

private:
    Sprite& restaurant = sprite("L11_BG.png", middle());
    Sprite& airConditioner = sprite("L11_AC.png", {440, 652});
    Sprite& lampLight = sprite("IH5_Lamp_Light.png", {961, 550}, {.visible = false});
    Sprite& lamp = sprite("L11_Lamp_1.png", {960, 532});
    Sprite& lampStillLit = sprite("L8_BgObj7_1.png", {960, 532});
    Sprite& floorDust = sprite("L11_FloorDust.png", {741, 238}, {.scale = 0});
    Sprite& sauce = sprite("L11_TableDirt.png", {534, 355}, {.scale = 0});
    Sprite& mirrorCrack = sprite("L11_MirrorCrack.png", {465, 476}, {.scale = 0});
    Sprite& mouse = sprite("L11_MouseA1.png", {-240, 250}, {.scale = .65f});
    Sprite& bottle = sprite("L11_WaterBottle.png", {134, 543});
    Sprite& bottleHole = sprite(bottle, "L11_BottleCrack.png", bottle.middle(), {.visible = false});
    Particles& drip = particles(bottle, "L11_BottleDropPar.plist", {45, 20}, {.visible = false});
    Sprite& speaker = sprite("L11_Speaker_4.png", {50, 418});
    Particles& music = particles(speaker, "L11_MelodyPar.plist", {64, 36}, {.running = false});
    Sprite& water = sprite("L11_WaterFall_1.png", {204, 356}, {.scale = 0});
    Sprite& cockroach = sprite("L11_CockA_1.png", {960, 284}, {.scale = 0});
    Sprite& dustpan = sprite("L11_DustPan1.png", {760, 465}, {.visible = false});
    const Sprites leftovers = sprites("L11_FloorDust_%d.png",
                                      {{654, 446}, {689, 432}, {657, 415}, {715, 410}, {680, 401}}, {.scale = 0});
    Sprite& brush = sprite("L11_DustPan2.png", {728, 465}, {.visible = false});

    void damage(Story& s) override {
        s.on(bottleHole).at(.5f).show();
        s.on(water).at(.5f).scaleTo(1, 0).frames("L11_WaterFall_%d.png", 1, 12, .1f);
        s.on(drip).at(1.5f).show();
        s.on(lampStillLit).at(.75f).blink(4, .6f).hide();
        breakInto(s, speaker, 1, "L11_Speaker_1.png", "L1_PolePar.plist");
        s.on(mirrorCrack).at(1.25f).scaleTo(1, 0);
        s.puff(1.25f, "L2_BrokeMirrorPar.plist", mirrorCrack.position, {.seconds = .2f});

        s.on(cockroach).scaleTo(1, .5f, backOut);
        comeIn(s, mouse, 1.4f, {220, 313}, {315, 313});

        popUp(s, leftovers);
        popIn(s, sauce, randomReal(1, 1.5f), "L10_SplashDustPar.plist");
        float dustFalls = randomReal(1, 1.5f);
        popIn(s, floorDust, dustFalls, "DustPar.plist");
        s.puff(dustFalls, "L10_SplashDustPar.plist", floorDust.position);
    }

    void screwSpeakerTogether(Repair& r) {
        screw(r, {.from = {106, 439}, .to = {81, 454}});
        r.on(speaker).at(.5f).frames("L11_Speaker_%d.png", 1, 4, .45f);
        r.on(music).at(2.2f).startEmitting();
    }

    void wipeTable(Repair& r) {
        rub(r, {&sauce},
            {.from = {575, 381}, .to = {503, 341}, .sound = "sponge rub.mp3", .puffs = "L2_SoapPar.plist"});
    }

    void mopUpWater(Repair& r) {
        wipeFloor(r, {&water}, {.at = {204, 308}, .stroke = {35, 30}, .splashAt = r.spot, .splashes = 2});
    }

    void changeWaterBottle(Repair& r) {
        changeBottle(r, bottle, bottleHole, drip, {.from = {144, 499}, .to = {149, 567}, .turn = 90});
    }

    void sweepUpLeftovers(Repair& r) {
        sweepUp(r, brush, dustpan, leftovers, {.strokes = {{628, 426}, {695, 450}, {690, 425}}, .away = 800});
        gather(r, leftovers, {727, 441}, {753, 461});
    }

    void changeBulb(Repair& r) {
        putBulbIn(r, lamp, "L11_Lamp_2.png", {960, 545});
        r.on(lampLight).at(.5f).show();
        r.finish(1.5f);
    }

    void chaseCockroach(Repair& r) { squirtCockroach(r, cockroach, {890, 335}); }

    void trapMouse(Repair& r) { catchMouse(r, mouse, {-600, 0}); }

    void changeMirrorGlass(Repair& r) {
        renew(r, mirrorCrack, {.shine = {.from = {423, 454}, .to = {507, 502}}, .at = mirrorCrack.position});
        r.on(mirrorCrack).at(.5f).scaleTo(0, 0);            // the new mirror covers it, and fades into the old one
    }

    void vacuumFloor(Repair& r) { vacuum(r, floorDust, {796, 300}); }
};

static const LevelEntry entry(11, L11_Restaurant::createScene);
