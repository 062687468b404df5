// Level 20: a hotel room. The waste-paper basket burns, bees buzz about, and the water dispenser leaks.
#include "levels/common/level.h"
#include "levels/common/routines.h"

class L20_Hotel : public LevelOf<L20_Hotel> {
public:
    L20_Hotel() : LevelOf({.number = 20}) {
        SetBottomPanel({
            {"L20_BTool_1.png"},
            {"L20_BTool_2.png", {{888, 494}}, &This::screwAirConditionerShut, {.broken = {&airConditioner}}},
            {"L10_BTool_15.png", {{830, 412}, {4.2f, 3.6f}, 30}, &This::wakeTelevision,
             {.staysInScene = true}},
            {"L8_PanelTool2.png"},
            {"L20_BTool_5.png", {{154, 401}}, &This::changeWaterBottle, {.broken = {&bottle}}},
            {"L20_BTool_6.png"},
            {"L20_BTool_7.png", {{231, 209}, {4.5f, 2}, -3}, &This::mopUpWater,
             {.picture = "L11_UseMop.png", .dropOffset = {0, -100}, .broken = {&water}}},
            {"L20_BTool_8.png", {{58, 470}}, &This::changeMirror, {.broken = {&mirrorCrack}}},
            {"L20_BTool_9.png", {{495, 248}}, &This::plugPhoneIn,
             {.picture = "L20_UTool_9.png", .dropOffset = {0, 35}, .staysInScene = true, .broken = {&phone}}},
            {"L20_BTool_10.png", {{306, 553}}, &This::changeLampTube, {.broken = {&lamp}}},
            {"L20_BTool_11.png"},
            {"L11_BTool_7.png", {{556, 385}}, &This::sweepUpLitter, {.broken = litter}},
            {"L20_BTool_13.png", {{603, 470}, 3}, &This::catchBees, {.broken = bees}},
            {"L18_PanelTool3.png"},
            {"L10_BTool_5.png", {{523, 509}}, &This::putOutBasket, {.broken = {&fire}}},
        });
        for (Sprite* bee : bees) hover(*bee);
    }

private:
    Sprite& room = sprite("L20_BG.png", middle());
    Particles& fire = particles("FirePar.plist", {515, 500}, {.scale = 0});
    Sprite& airConditioner = sprite("L20_AC_5.png", {869, 535});
    Sprite& mirrorCrack = sprite("L20_MirrorC.png", {51, 482}, {.scale = 0});
    Sprite& lamp = sprite("L20_TLight_2.png", {296, 561});
    Sprite& phone = sprite("L20_Mobile_1.png", {479, 248});
    Sprite& bottle = sprite("L20_UBottle.png", {148, 409});
    Sprite& televisionPicture = sprite("L20_TVOn.png", {830, 412});
    Sprite& bottleHole = sprite(bottle, "L20_Hole.png", {45, 25}, {.visible = false});
    Particles& drip = particles(bottle, "L11_BottleDropPar.plist", {45, 25}, {.visible = false});
    Sprite& water = sprite("L20_WaterAnim1.png", {233, 281}, {.scale = 0});
    Sprite& dustpan = sprite("L11_DustPan1.png", {632, 434}, {.visible = false});
    const Sprites litter = sprites("L11_FloorDust_%d.png", {{531, 415}, {566, 401}, {534, 384}, {592, 379}, {557, 370}},
                                   {.scale = 0});
    Sprite& brush = sprite("L11_DustPan2.png", {600, 434}, {.visible = false});
    Sprite& netBehind = sprite("L20_NetB.png", {630, 330}, {.scale = 1.1f, .opacity = 0});
    const Sprites bees = sprites("L20_BeeA%d.png", {{573, 466}, {622, 432}, {609, 492}}, {.scale = 0});
    Sprite& netInFront = sprite("L20_NetF.png", {630, 330}, {.scale = 1.1f, .opacity = 0});

    void damage(Story& s) override {
        s.on(televisionPicture).blink(4, .6f).fadeOut(0);
        s.on(phone).at(.5f).picture("L20_Mobile_2.png");
        s.on(fire).at(.5f).scaleTo(1, .5f);
        s.on(bottleHole).at(.5f).show();
        s.on(water).at(.5f).scaleTo(1, 0).frames("L20_WaterAnim%d.png", 1, 12, .1f);
        s.on(drip).at(1.5f).show();

        s.on(mirrorCrack).at(1.25f).scaleTo(1, 0);
        s.puff(1.25f, "L2_BrokeMirrorPar.plist", mirrorCrack.position, {.seconds = .2f});
        breakInto(s, lamp, 1.25f, "L20_TLight_1.png", "L2_BrokeMirrorPar.plist", {.seconds = .2f});
        s.on(airConditioner).at(1.25f).picture("L20_AC_1.png");

        popUp(s, litter);
        popUp(s, bees);
    }

    void screwAirConditionerShut(Repair& r) {
        screw(r, {.from = {830, 521}, .to = {875, 549}, .seconds = 2});
        r.on(airConditioner).at(.5f).picture("L20_AC_2.png").at(1.46f).picture("L20_AC_3.png")
            .at(1.94f).picture("L20_AC_5.png");
    }

    void wakeTelevision(Repair& r) { switchOn(r, televisionPicture, {.from = {757, 361}, .layDown = {600, 270}}); }

    void changeWaterBottle(Repair& r) {
        changeBottle(r, bottle, bottleHole, drip, {.from = {153, 354}, .to = {146, 456}, .turn = 90},
                     {1.38f, 1.28f});
    }

    void mopUpWater(Repair& r) {
        wipeFloor(r, {&water}, {.at = {247, 283}, .stroke = {35, 30}, .splashAt = r.spot, .splashes = 2});
    }

    void changeMirror(Repair& r) {
        renew(r, mirrorCrack, {.shine = {.from = {60, 430}, .to = {60, 500}, .turn = 90}, .at = mirrorCrack.position});
        r.tool().scaleTo(1.91f, .5f);
        r.on(mirrorCrack).at(.5f).scaleTo(0, 0);            // the new mirror covers it, and fades into the old one
    }

    void plugPhoneIn(Repair& r) { chargePhone(r, phone, {527, 266}); }

    void changeLampTube(Repair& r) {
        r.tool().jumpTo(lamp.position, 30, .5f).also().scaleTo(1.15f, .5f).park();  // below the hint button
        r.on(lamp).at(.5f).picture("L20_TLight_2.png").sound("ExitSFX.mp3");
        shine(r, .5f, {.from = {226, 519}, .to = {383, 589}, .seconds = 1});
        r.finish(2, 2);
    }

    void sweepUpLitter(Repair& r) {
        sweepUp(r, brush, dustpan, litter, {.strokes = {{500, 400}, {567, 424}, {562, 399}}, .away = 800});
        gather(r, litter, {599, 415}, {625, 435});
    }

    void catchBees(Repair& r) { netBees(r, {&netBehind, &netInFront}, bees, {583, 424}); }

    void putOutBasket(Repair& r) {
        putOut(r, {&fire}, {.from = {549, 585}, .to = {549, 540}, .foamTurn = -62, .foam = .6f});
    }
};

static const LevelEntry entry(20, L20_Hotel::createScene);
