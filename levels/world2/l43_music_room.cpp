// Level 43: a house concert with a choir of birds. The instruments topple, burst and come apart; mended, some of them
// are heard.
#include "levels/common/level.h"
#include "levels/common/routines.h"

class L43_MusicRoom : public LevelOf<L43_MusicRoom> {
public:
    L43_MusicRoom() : LevelOf({.number = 43, .intro = {.tray = 2}}) {
        SetBottomPanel({
            {"L43_Tool1.png", {{632, 512}}, &This::glueAccordion, {.broken = {&leftHalf, &rightHalf}}},
            {"L43_Tool2.png", {{617, 257}, {3, 1.5f}}, &This::changeMicrophoneStand,
             {.broken = {&microphoneStand, &microphone}}},
            {"L4_PanelTool15.png"},
            {"L43_Tool3.png", {{446, 294}, 2}, &This::changeDrumSkin, {.broken = {&drum}}},
            {"Leftover_RubberDuck.png"},
            {"L43_Tool4.png", {{125, 491}}, &This::screwXylophoneBars,
             {.scale = .75f, .broken = {&xylophone, &redBar, &blueBar}}},
            {"Leftover_Doughnut.png"},
            {"L43_Tool5.png", {{101, 321}, {4, 2}}, &This::stringCello, {.scale = .75f, .broken = {&cello}}},
            {"L43_Tool6.png", {{992, 526}}, &This::changeSwitch, {.scale = .8f, .broken = {&switchboard, &sparks}}},
            {"L43_Tool7.png", {{482, 456}}, &This::changeGuitarStand, {.broken = {&guitar, &guitarStand}}},
            {"L24_BTool_6.png"},
            {"L43_Tool8.png", {{853, 333}, {4, 2.5f}}, &This::tightenCymbalStand,
             {.scale = .85f, .anchor = {.15f, .68f}, .broken = {&cymbalStand, &cymbal}}},
            {"L43_Tool9.png", {{286, 284}}, &This::changePianoKeys, {.broken = {&fallenKeyboard, &looseKeys}}},
            {"L8_PanelTool13.png"},
            {"L43_Tool10.png", {{339, 415}}, &This::weldTrumpet, {.broken = {&trumpet}}},
        });
    }

private:
    Sprite& background = sprite("L43_BG.jpg", middle());
    Sprite& xylophone = sprite("L43_Xylo3.png", {101, 447});
    Sprite& redBar = sprite("L43_XyloP1.png", {122, 483}, {.opacity = 0});
    Sprite& blueBar = sprite("L43_XyloP2.png", {127, 488}, {.opacity = 0});
    Sprite& screwdriver = sprite("L43_ScDriver.png", {149, 528}, {.scale = .5f, .opacity = 0, .anchor = {.06f, .06f}});
    const Sprites screws = sprites("L43_Screw.png", {{186, 518}, {177, 510}, {193, 510}, {186, 506}},
                                   {.scale = .5f, .opacity = 0});
    Sprite& guitarStand = sprite("L43_Guitar3.png", {503, 536});
    Sprite& guitar = sprite("L43_Guitar1.png", {488, 476}, {.opacity = 0, .turn = -45, .anchor = {.14f, .18f}});
    Sprite& cello = sprite("L43_Violin4.png", {95, 279}, {.anchor = {.5f, .35f}});
    Sprite& trumpet = sprite("L43_TrumpetF.png", {346, 605});
    Sprite& torch = sprite("L43_Welding2.png", {398, 403}, {.scale = .94f, .opacity = 0});
    Sprite& drum = sprite("L43_DrumF.png", {471, 300});
    Sprite& cymbalStand = sprite("L43_CymbalS.png", {804, 363}, {.anchor = {.47f, .26f}});
    Sprite& cymbal = sprite(cymbalStand, "L43_Cymbal1.png", cymbalStand.middle());
    Sprite& switchboard = sprite("L43_SwitchF.png", {979, 444});
    Sprite& lamp = sprite("L43_Light.png", {982, 272}, {.anchor = {.98f, .98f}});
    Sprite& lampGlow = sprite(lamp, "L43_LightE.png", lamp.middle());
    Sprite& microphone = sprite("L43_Mike.png", {611, 238}, {.opacity = 0, .anchor = {0, 0}});
    Sprite& microphoneStand = sprite("L43_MikeS2.png", {693, 305});
    Sprite& pianoStand = sprite("L43_PianoS.png", {309, 261});
    Sprite& keyboard = sprite("L43_Piano2.png", {296, 272});
    Sprite& fallenKeyboard = sprite("L43_Piano1.png", {294, 297}, {.opacity = 0});
    Sprite& looseKeys = sprite("L43_PianoK.png", {213, 255}, {.opacity = 0});
    Sprite& accordion = sprite("L43_Accordion.png", {621, 491});
    Sprite& rightHalf = sprite("L43_Accordion3.png", {672, 508}, {.opacity = 0, .fadesChildren = true});
    Sprite& leftHalf = sprite("L43_Accordion1.png", {615, 439}, {.opacity = 0});
    Sprite& lowerGlue = sprite(rightHalf, "L43_Glue.png", {22, 52}, {.opacity = 0});
    Sprite& upperGlue = sprite(rightHalf, "L43_Glue.png", {33, 96}, {.opacity = 0});
    Sprite& glueGun = sprite("L43_GlueGun.png", {668, 477}, {.scale = .8f, .opacity = 0});
    Particles& sparks = particles("L42_SBoardPar.plist", {986, 527}, {.running = false});

    static constexpr Vec2 rightHalfInWhole{658, 480};

    void damage(Story& s) override {
        s.on(cello).at(.5f).times(3, totter()).turnTo(80, .5f).picture("L43_ViolinB2.png").turnTo(0, 0);
        s.on(cymbalStand).at(.5f).times(2, totter()).turnTo(108, .5f);
        s.on(cymbal).at(1.6f).picture("L43_Cymbal3.png");
        s.on(guitarStand).at(.5f).times(2, swing(2, .1f)).picture("L43_Guitar2.png").at(1.6f)
            .picture("L43_Guitar0.png");
        s.on(guitar).at(1.3f).fadeIn(0).moveTo({415, 463}, .7f).also().turnTo(75, .7f);
        s.on(trumpet).at(.5f).times(2, swing(2, .1f)).moveTo({380, 479}, .5f).picture("L43_TrumpetB.png");
        s.on(drum).at(.5f).times(2, swing(2, .1f)).picture("L43_DrumB.png");

        s.on(microphoneStand).at(.4f).times(2, swing(2, .1f)).at(1.2f).picture("L43_MikeS0.png");
        s.on(microphone).at(1.2f).fadeIn(0).moveTo({452, 213}, .5f).also().turnTo(40, .5f);

        s.on(xylophone).at(.5f).times(2, swing(2, .1f));
        s.on(xylophone).at(.8f).picture("L43_Xylo1.png");
        s.on(redBar).at(.8f).fadeIn(0).jumpTo({199, 485}, 35, .5f);
        s.on(blueBar).at(.8f).fadeIn(0).jumpTo({233, 502}, 35, .5f);

        s.on(keyboard).at(.5f).moveBy({-30, 17}, .5f).also().turnTo(-30, .5f);
        s.on(keyboard).at(1).fadeOut(0);
        s.all({&fallenKeyboard, &looseKeys}, Act().at(1).fadeIn(0));
        s.on(looseKeys).at(1).hop(25, .15f);

        s.on(accordion).at(.8f).fadeOut(0);
        s.on(leftHalf).place({585, 493}).turnTo(53, 0).at(.8f).fadeIn(0)
            .jumpTo({572, 492}, 25, .4f).also().turnTo(38, .4f);
        s.on(rightHalf).place(rightHalfInWhole).turnTo(-7, 0).at(.8f).fadeIn(0)
            .jumpTo(rightHalf.home, 25, .4f).also().turnTo(0, .4f);

        s.on(lampGlow).at(.7f).flicker({120, 200, 0}, .2f);
        s.on(switchboard).at(.9f).picture("L43_SwitchB.png");
        s.on(sparks).at(.9f).startEmitting();
    }

    static Act totter() { return Act().turnTo(2, .1f).turnTo(-2, .2f); }

    // Glue on the torn edge of the left half, then on that of the right one; then they meet where
    // the whole accordion stands.
    void glueAccordion(Repair& r) {
        r.tool().moveTo(glueGun.position, .25f).also().turnTo(-45, .25f).leave(.25f);
        r.on(glueGun).at(.25f).fadeIn(.25f)
            .at(.9f).sound("cream rub.mp3").moveTo({641, 602}, .5f).moveTo({669, 537}, .5f).moveTo({771, 535}, .25f)
            .sound("ExitSFX.mp3").mirror()
            .moveTo({610, 603}, .5f).moveTo({591, 527}, .5f).moveTo({596, 523}, .5f).moveTo({617, 592}, .5f)
            .moveTo({771, 535}, .25f).leave(.25f);
        r.loop("cream rub.mp3", 2.15f, 4.15f);
        r.on(upperGlue).at(2.65f).fadeIn(.5f);
        r.on(lowerGlue).at(3.15f).fadeIn(.5f);

        r.on(leftHalf).at(.5f).moveTo({582, 505}, .5f).also().turnTo(60, .5f)
            .at(2.65f).picture("L43_Accordion4.png").place({608, 522}).turnTo(0, 0)
            .at(4.65f).sound("ExitSFX.mp3").jumpTo({609, 513}, 50, .5f).also().turnTo(-7, .5f);
        r.on(rightHalf).at(4.65f).moveTo(rightHalfInWhole, .5f).also().turnTo(-7, .5f).also().scaleTo(1.06f, .5f);
        r.on(accordion).at(5.15f).fadeIn(.15f);
        r.all({&leftHalf, &rightHalf}, Act().at(5.3f).leave(.15f));
        r.finish(5.65f);
    }

    void changeMicrophoneStand(Repair& r) {
        fitIn(r, microphoneStand, "L43_MikeS1.png", {693, 254}, {.height = 50, .sound = "", .size = 1.4f})
            .at(1.3f).picture("L43_MikeS2.png");
        r.on(microphone).at(.8f).sound("ExitSFX.mp3").jumpTo(microphone.home, 50, .5f).also().turnTo(0, .5f).park();
        r.finish(1.65f);
    }

    void changeDrumSkin(Repair& r) {
        fitIn(r, drum, "L43_DrumF.png", {448, 293}, {.height = 50, .soundAt = 0, .size = {.85f, 1.3f}, .turn = 340});
        r.finish(.9f);
    }

    void screwXylophoneBars(Repair& r) {
        r.all(screws, Act().at(.35f).fadeIn(.2f));
        putBarBack(r, 1.15f, redBar, "L43_Xylo2.png");
        r.on(*screws[0]).at(1.35f).then(intoHole({107, 492}));
        r.on(*screws[1]).at(1.35f).then(intoHole({126, 480}));
        putBarBack(r, 4.35f, blueBar, "L43_Xylo3.png");
        r.on(*screws[2]).at(4.35f).then(intoHole({116, 497}));
        r.on(*screws[3]).at(4.35f).then(intoHole({136, 484}));

        Act& driver = handOverTo(r, screwdriver, HighHop).at(1.35f);
        for (Vec2 hole : {Vec2{126, 480}, {107, 492}, {136, 484}, {116, 497}})
            driver.moveTo(hole, .4f).times(2, Act().turnTo(-2, .2f).turnTo(2, .3f).turnTo(0, .1f));
        driver.sound("L43_Xylophone.mp3").moveTo(screwdriver.position, .25f).leave(.25f);
        r.loop("Screw.mp3", 1.35f, 7.75f);
        r.finish(8.25f);
    }

    void putBarBack(Repair& r, float at, Sprite& bar, const std::string& withBar) {
        r.on(bar).at(at).jumpTo(bar.home, 35, .4f).park();
        r.on(xylophone).at(at + .4f).picture(withBar);
    }

    static Act intoHole(Vec2 hole) {
        return Act().hopInto(hole, {.seconds = .4f, .sound = "", .fadeAt = .25f, .fade = .15f});
    }

    void stringCello(Repair& r) {
        r.on(cello).at(.25f).turnTo(-80, .5f).picture("L43_Violin0.png").turnTo(0, 0)
            .at(2.05f).frames("L43_Violin%d.png", 1, 4, 1);
        r.tool().moveTo({179, 413}, .25f).also().scaleTo(.5f, .25f)
            .at(1.05f).times(4, Act().moveTo({36, 410}, .25f).moveTo({101, 254}, .75f))
            .moveTo({176, 413}, .25f).leave(.25f);
        r.finish(5.55f);
    }

    void changeSwitch(Repair& r) {
        fitIn(r, switchboard, "L43_SwitchF.png", {982, 522}, HighHop);
        r.on(sparks).at(.5f).stopEmitting();
        r.on(lampGlow).at(.8f).flicker({180, 120, 255});
        r.finish(.95f);
    }

    void changeGuitarStand(Repair& r) {
        handOver(r, guitarStand.position + Vec2{-14, -26},
                 {.height = 50, .soundAt = 0, .fadeAt = .5f, .size = {1.18f, 1.82f}});
        r.on(guitarStand).at(.5f).picture("L43_Guitar2.png").at(2.1f).picture("L43_Guitar3.png");
        r.on(guitar).at(.8f).turnTo(-45, .5f).at(1.6f).sound("ExitSFX.mp3").jumpTo({488, 476}, 50, .5f).park();
        r.finish(2.65f);
    }

    void tightenCymbalStand(Repair& r) {
        r.on(cymbalStand).at(.3f).turnTo(0, .8f);
        Act tighten = Act().times(2, Act().turnTo(-8, .2f).sound("L7_PakadSnd.mp3").turnTo(8, .35f).turnTo(0, .15f));
        r.tool().moveTo({855, 481}, .5f).at(1.5f).moveTo({826, 454}, .5f).then(tighten)
            .at(3.7f).moveTo({839, 460}, .5f).then(tighten).moveTo({855, 481}, .25f).leave();
        r.on(cymbal).at(3.4f).picture("L43_Cymbal2.png")
            .at(5.6f).picture("L43_Cymbal1.png").sound("L43_Cymbal.mp3");
        r.finish(6.05f);
    }

    void changePianoKeys(Repair& r) {
        handOver(r, {267, 301}, {.height = 50, .soundAt = 0, .fadeAt = .5f, .size = {1.6f, .5f},
                                 .turn = 6});
        r.on(fallenKeyboard).at(.5f).fadeOut(.15f);
        r.on(looseKeys).at(.7f).fadeOut(.25f);
        r.on(keyboard).at(.5f).fadeIn(0).at(.65f).moveBy({30, -17}, .4f).also().turnTo(0, .4f).sound("L43_KBoard.mp3");
        r.finish(1.55f);
    }

    void weldTrumpet(Repair& r) {
        handOverTo(r, torch, HighHop).at(.85f).picture("L43_Welding1.png")
            .at(2.85f).picture("L43_Welding2.png").at(3.15f).leave(.25f);
        r.loop("L1_WeldSnd.mp3", .85f, 2.85f);
        r.on(trumpet).at(2.85f).picture("L43_TrumpetF.png").at(4.8f).goHome(25);        // on its hook
        r.finish(3.4f);
    }
};

static const LevelEntry entry(43, L43_MusicRoom::createScene);
