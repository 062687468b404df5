// Level 36: camping under the northern lights, with a yeti for a guest. The washing line snaps, the tent comes down,
// bees swarm out, and the camper van loses its door.
#include "engine/dice.h"
#include "levels/common/level.h"
#include "levels/common/routines.h"

class L36_Camping : public LevelOf<L36_Camping> {
public:
    L36_Camping() : LevelOf({.number = 36}) {
        SetBottomPanel({
            {"Leftover_Binoculars.png"},
            {"L7_BTool_6.png"},
            {"L36_BTool_1.png", {{434, 538}, {3.5f, 3}}, &This::hangUpWashing,
             {.broken = {&leftWashing, &rightWashing}}},
            {"L36_BTool_2.png", {{884, 557}}, &This::catchBees, {.broken = bees}},
            {"Leftover_Rocket.png"},
            {"Leftover_Medal.png"},
            {"L36_BTool_3.png", {{221, 330}}, &This::changeChairCloth, {.broken = {&deckChair}}},
            {"L36_BTool_4.png", {{583, 244}}, &This::chopLog, {.broken = {&log}}},
            {"L36_BTool_5.png", {{192, 525}}, &This::sewUpHammock,
             {.picture = "L21_Needle.png", .scale = .5f, .broken = {&tear}}},
            {"L36_BTool_6.png", {{654, 478}}, &This::pitchTent, {.broken = {&tent}}},
            {"L36_BTool_7.png", {{299, 431}}, &This::screwRadioShut,
             {.picture = "L36_RadioScrewD.png", .broken = {&radio}}},
            {"L36_BoltDrill.png", {{951, 349}}, &This::screwDoorOn,
             {.picture = "L36_BTool_8.png", .broken = {&camperDoor, &hingeBolt}}},
            {"Leftover_SpinningTop.png"},
            {"L36_BTool_9.png", {{484, 419}}, &This::hangUpKettle, {.broken = {&campFire}}},
            {"L36_BTool_10.png", {{448, 277}}, &This::sweepUpLitter, {.broken = litter}},
        });
        for (Sprite* bee : bees) hover(*bee);
        for (Sprite* piece : firewood) piece->turn = static_cast<float>(randomInt(-20, 20));
    }

private:
    Sprite& clearing = sprite("L36_BG.png", middle());
    Sprite& leftWashing = sprite("L36_ClothStrng_1.png", {351, 572},
                                 {.turn = -45, .anchor = {.48f, .91f}, .visible = false});
    Sprite& rightWashing = sprite("L36_ClothStrng_2.png", {518, 580},
                                  {.turn = 45, .anchor = {.6f, .9f}, .visible = false});
    Sprite& washingLine = sprite("L36_ClothStrng_3.png", {432, 543});
    Sprite& tear = sprite("L21_SofaS0.png", {180, 530}, {.scale = 0});
    Sprite& stitches = sprite("L21_SofaS1.png", {180, 530}, {.scale = .9f, .visible = false});
    Sprite& radio = sprite("L36_Radio_4.png", {299, 444});
    Sprite& deckChair = sprite("L36_Chair_1.png", {229, 326}, {.scale = .9f});
    Sprite& tent = sprite("L36_Tent_3.png", {739, 524});
    Sprite& camper = sprite("L36_Bus_1.png", {860, 362});
    Sprite& beesNest = sprite("L36_Comb.png", {870, 568});
    Sprite& campFire = sprite("L36_TeaStand_2.png", {458, 386});
    Sprite& log = sprite("L36_WoodCA_1.png", {583, 248});
    const Sprites litter = sprites("L36_Dust_%d.png",
                                   {{500, 296}, {462, 297}, {478, 276}, {420, 300}, {431, 276}, {494, 252}, {436, 250},
                                    {388, 280}, {396, 256}}, {.scale = 0});
    Sprite& hingeBolt = sprite("L36_HingeBolt.png", {936, 352}, {.visible = false});
    Sprite& camperDoor = sprite("L36_Bus_3.png", {949, 310}, {.anchor = {.1f, .32f}, .visible = false});
    Sprite& netBehind = sprite("L20_NetB.png", {938, 487}, {.scale = 1.1f, .opacity = 0});
    Sprite* const bees[3]{
        &sprite("L20_BeeA1.png", {906, 573}, {.scale = 0}),
        &sprite("L20_BeeA2.png", {863, 588}, {.scale = 0}),
        &sprite("L20_BeeA3.png", {856, 548}, {.scale = 0, .mirrored = true}),
    };
    Sprite& netInFront = sprite("L20_NetF.png", {938, 487}, {.scale = 1.1f, .opacity = 0});
    Sprite& rubbishBag = sprite("L36_TBagB.png", {365, 230}, {.scale = 1.1f, .z = 1, .visible = false});
    Sprite& dustpan = sprite("L36_DustPan.png", {546, 298}, {.z = 3, .visible = false});
    Sprite& brush = sprite("L36_DustBrush.png", {390, 308}, {.z = 3, .visible = false});
    const Sprites litterInPan = sprites(dustpan, "L36_Dust_%d.png",
                                        {{24, 20}, {38, 22}, {30, 28}, {44, 26}, {22, 30}, {34, 18}, {40, 32}, {28, 22},
                                         {32, 24}}, {.scale = 0});
    const Sprites firewood = sprites("L36_WoodCAP_1.png", {{526, 228}, {541, 217}, {553, 206}, {596, 213}, {601, 202}},
                                     {.visible = false});
    Sprite& fallingKettle = sprite("L36_KetlDown.png", {490, 428}, {.visible = false});

    void damage(Story& s) override {
        s.on(campFire).at(.75f).picture("L36_TeaStand_1.png");
        s.on(fallingKettle).at(.75f).show().moveTo({490, 309}, .5f).park();
        s.puff(1.25f, "L10_SplashDustPar.plist", {490, 312});
        s.on(camper).at(.75f).picture("L36_Bus_2.png");
        s.all({&camperDoor, &hingeBolt}, Act().at(.75f).show());
        s.on(camperDoor).at(.75f).forever(rocking(3, .25f));
        s.on(camperDoor).at(.75f).forever(flapping());
        s.on(radio).at(.75f).picture("L36_Radio_1.png");
        s.puff(.75f, "L1_WoodCutPar.plist", {300, 437});

        s.on(washingLine).at(1).fadeOut(0);
        s.all({&leftWashing, &rightWashing}, Act().at(1).show().turnTo(0, .5f).forever(turnAndBack(3, 1)));
        s.puff(1, "L10_SpiderPar.plist", tear.position, {.seconds = .25f});
        s.on(tear).at(1).scaleTo(1, .25f);
        s.on(deckChair).at(1.25f).picture("L36_Chair_2.png");
        s.puff(1.25f, "L1_WoodCutPar.plist", {193, 352});
        float collapse = randomReal(1, 1.25f);
        s.on(tent).at(collapse).picture("L36_Tent_1.png");
        s.puff(collapse, "DustPar.plist", {661, 478});

        popUp(s, bees);
        for (int i = 0; i < 3; ++i) s.on(*litter[i]).at(1.25f).scaleTo(1, .15f, backOut);
        for (int i = 3; i < 9; ++i) popUp(s, {litter[i]});
    }

    void hangUpWashing(Repair& r) {
        r.tool().moveTo({352, 573}, .25f).moveTo({433, 535}, .5f).moveTo({510, 570}, .5f).leave();
        r.on(leftWashing).at(.4f).stopOthers().turnTo(-45, .3f).park();
        r.on(rightWashing).at(.4f).stopOthers().turnTo(45, .3f).park();
        r.on(washingLine).at(.7f).fadeIn(0);
        r.finish(1.25f);
    }

    void catchBees(Repair& r) { netBees(r, {&netBehind, &netInFront}, bees, {826, 548}); }

    void changeChairCloth(Repair& r) {
        fitIn(r, deckChair, "L36_Chair_1.png", {222, 341},
              {.height = 50, .sound = "", .size = {.5f, 1.4f}, .turn = -45}).sound("ExitSFX.mp3");
        shine(r, .5f, {.from = {203, 406}, .to = {291, 290}, .seconds = 1, .turn = 45});
        r.finish(1);
    }

    void chopLog(Repair& r) {
        r.tool().moveTo({588, 263}, .5f)
            .times(4, Act().turnTo(10, .35f).turnTo(-40, .15f).sound("HammerTap.mp3").wait(.1f)
                          .turnTo(0, .15f).also().moveBy({15, 0}, .15f))
            .leave();
        r.on(log).at(1).picture("L36_WoodCA_2.png").at(1.75f).picture("L36_WoodCA_3.png")
            .at(2.5f).picture("L36_WoodCA_4.png").at(3.25f).hide();
        const float choppedOff[]{1, 1.75f, 2.5f, 3.25f, 3.25f};
        for (int i = 0; i < 5; ++i)
            r.on(*firewood[i]).at(choppedOff[i]).show()
                .at(3.4f).jumpTo({477, 386}, 100, 1 + .1f * static_cast<float>(i))
                .moveTo({465, 362}, .15f).also().fadeOut(.15f).park();      // into the flames
        r.finish(4.4f);
    }

    void sewUpHammock(Repair& r) {
        sewAlong(r, stitches, "L21_SofaS%d.png", {197, 497});
        r.on(tear).at(4.5f).fadeOut(.5f);
    }

    void pitchTent(Repair& r) {
        handOver(r, tent.position, Silently);
        r.on(tent).at(.35f).dissolveInto("L36_Tent_3.png", .4f);
        shine(r, .6f, {.from = {666, 459}, .to = {672, 583}, .turn = 90});
        r.finish(1.5f, 1.5f);
    }

    void screwRadioShut(Repair& r) {
        screw(r, {.from = {294, 432}, .to = {294, 414}});
        r.on(radio).at(.5f).frames("L36_Radio_%d.png", 1, 4, .48f);
    }

    void screwDoorOn(Repair& r) {
        r.tool().scaleTo(.9f, 0).moveTo({877, 340}, .5f).times(25, pulse(.875f, .9f, .05f)).leave();
        r.tool().at(.5f).moveBy({8, 0}, 2.4f);
        r.sounds("L10_VaccumSnd_2.mp3", {.5f, 1.75f});
        r.on(camperDoor).at(.5f).stopOthers().turnTo(-14, .1f).also().scaleTo(1, .1f).at(3).park();
        r.on(hingeBolt).at(.5f).moveBy({8, 0}, 2.4f).at(3).park();
        r.on(camper).at(3).picture("L36_Bus_1.png");
        r.finish(3);
    }

    void hangUpKettle(Repair& r) {
        fitIn(r, campFire, "L36_TeaStand_2.png", {484, 424}, {.height = 50, .sound = "", .size = .77f});
        r.puff(.5f, "L36_TSmokePar.plist", {486, 430}, {.seconds = 60});
        r.finish(1.5f);
    }

    void sweepUpLitter(Repair& r) {
        changeInto(r, {&dustpan}, .2f);
        r.on(rubbishBag).at(.2f).show();
        r.on(brush).at(.2f).show().moveTo({435, 278}, .3f).moveTo({476, 303}, .25f).moveTo({435, 278}, .5f).leave(.15f);
        r.sounds("L1_BroomSnd.mp3", {0, .75f, 1.25f});
        for (int i : {4, 7}) r.on(*litter[i]).then(sweptTogether());
        for (int i = 0; i < 4; ++i) r.on(*litter[i]).at(.75f).then(sweptTogether());

        r.all(litter, Act().at(1.25f).scaleTo(0, .4f, backIn));
        r.all(litterInPan, Act().at(1.3f).scaleTo(.6f, .45f, backOut).at(2.5f).scaleTo(0, .5f));
        r.on(dustpan).at(1.25f).moveTo({470, 267}, .5f).at(1.9f).moveTo({370, 295}, .6f).also().turnTo(-15, .6f)
            .at(3.15f).leave(.25f);
        r.on(rubbishBag).at(3.15f).picture("L36_TBagC.png").leave(.5f);
        r.finish(3.15f);
    }

    static Act sweptTogether() { return Act().moveTo({460, 258}, .5f).also().scaleTo(.7f, .5f); }
};

static const LevelEntry entry(36, L36_Camping::createScene);
