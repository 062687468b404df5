// Level 67: grandmother's garden. A flower pot falls off its sill onto the car and dents it, the sprinkler loses its
// rose, the clay toadstool its cap, the fence four bars, and the swing hangs by one rope.
#include "levels/common/level.h"
#include "levels/common/routines.h"

class L67_HouseGarden : public LevelOf<L67_HouseGarden> {
public:
    L67_HouseGarden() : LevelOf({.number = 67, .intro = {.tray = 2}}) {
        SetBottomPanel({
            {"L67_Tool1.png", {{680, 270}, {5, 3}}, &This::glueToadstool,
             {.broken = {&leftCap, &rightCap, &toadstool}}},
            {"L67_Tool2.png", {{144, 357}, 2}, &This::changeFuse, {.broken = {&electricBoard, &smoke}}},
            {"Leftover_Robot.png"},
            {"Leftover_Present.png"},
            {"L67_Tool3.png", {{168, 540}}, &This::changeSolarPanel, {.broken = {&solarPanelCrack}}},
            {"L67_Tool4.png", {{794, 294}, 2}, &This::nailBenchPlanks, {.broken = {&rearPlank, &frontPlank, &bench}}},
            {"Leftover_Drum.png"},
            {"L67_Tool5.png", {{843, 468}}, &This::changeSprinklerRose, {.broken = {&sprinkler, &leak}}},
            {"L67_Tool6.png", {{618, 460}, {3.5f, 4}}, &This::weldFence, {.broken = {&fence, bars}}},
            {"L67_Tool7.png", {{469, 386}, 2}, &This::pullOutCarDent, {.broken = {&car}}},
            {"L29_Tool1.png"},
            {"L67_Tool8.png", {{268, 289}, {2.5f, 3}}, &This::changeSwingRope,
             {.broken = {&looseSeat, &swing, &swingTopBar}}},
            {"L67_Tool9.png", {{409, 296}, 2}, &This::sweepUpPot, {.broken = {&pot}}},
            {"L67_Tool10.png", {{511, 460}, {2, 3}}, &This::changeChairLeg, {.broken = {&chair}}},
            {"Leftover_Whistle.png"},
        });
    }

private:
    Sprite& garden = sprite("L67_BG.jpg", middle());
    Sprite& sprinkler = sprite("L67_SPot.png", {845, 468});
    Sprite* const jets[4]{                  // they grow out of the rose
        &sprite("L67_SPotW1.png", {847, 463}, {.anchor = {.09f, .96f}}),
        &sprite("L67_SPotW2.png", {847, 463}, {.anchor = {.09f, .91f}}),
        &sprite("L67_SPotW3.png", {847, 463}, {.anchor = {.1f, .93f}}),
        &sprite("L67_SPotW4.png", {847, 463}, {.anchor = {.11f, .9f}}),
    };
    Sprite& leak = sprite("L67_SPotLeak1.png", {842, 470}, {.scale = 0, .anchor = {.48f, .086f}});
    Sprite& bench = sprite("L67_Bench0.png", {792, 287});
    Sprite& rearPlank = sprite("L67_BenchP.png", {823, 293}, {.anchor = {.695f, .344f}});
    Sprite& frontPlank = sprite("L67_BenchP.png", {786, 299});
    Sprite& electricBoard = sprite("L67_EBoard.png", {147, 350});
    Sprite& lampLight = sprite("L67_LightE.png", {199, 457});
    Particles& smoke = particles("L31_SmokePar.plist", {144, 364}, {.running = false});
    Sprite& solarPanel = sprite("L67_SPanel.png", {168, 540});
    Sprite& solarPanelCrack = sprite("L67_SPanelCr.png", {168, 540}, {.opacity = 0});
    Sprite& fence = sprite("L67_Struct.png", {646, 524});
    const Sprites bars = sprites("L67_StructP.png", {{628, 551}, {615, 542}, {602, 534}, {586, 527}});
    Sprite& torch = sprite("L67_WeldT1.png", {587, 434}, {.opacity = 0, .anchor = {.177f, .2f}});
    Sprite& chalkSun = sprite("L67_WeldP.png", {537, 329});     // under the car
    Sprite& weldingMachine = sprite("L67_WeldM.png", {729, 425}, {.opacity = 0});
    Sprite& car = sprite("L67_CarF.png", {492, 338}, {.scale = .9f});
    Sprite& dustpan = sprite("L11_DustPan1.png", {377, 324}, {.scale = .7f, .opacity = 0, .mirrored = true});
    Sprite& pot = sprite("L67_Pot.png", {398, 493});
    Sprite& brush = sprite("L11_DustPan2.png", {413, 294}, {.scale = .7f, .opacity = 0, .mirrored = true});
    Sprite& toadstool = sprite("L67_Tower.png", {682, 265});
    const Sprites glueOnTheLeft = sprites("L67_Glue%d.png", {{653, 290}, {674, 308}, {654, 316}}, {.opacity = 0});
    const Sprites glueOnTheRight = sprites("L67_Glue%d.png",
                                           {{709, 289}, {687, 307}, {708, 316}}, {.opacity = 0, .mirrored = true});
    Sprite& leftCap = sprite("L67_TowerTL.png", {651, 302});
    Sprite& rightCap = sprite("L67_TowerTR.png", {713, 302});
    Sprite& glue = sprite("L67_Glue.png", {750, 238}, {.opacity = 0, .turn = 35});
    Sprite& swingBackLegs = sprite("L67_SwingP1.png", {265, 271});
    Sprite& swing = sprite("L67_Swing1.png", {300, 341}, {.anchor = {.667f, .87f}});
    Sprite& looseSeat = sprite(swing, "L67_SwingSeat.png", {67, 61},
                               {.anchor = {.667f, .47f}, .z = -1, .visible = false});
    Sprite& swingTopBar = sprite("L67_Swing3.png", {265, 271});
    Sprite& swingLeftLeg = sprite("L67_SwingP2.png", {265, 271});
    Sprite& swingRightLeg = sprite("L67_SwingP3.png", {265, 271});
    Sprite& chair = sprite("L67_ChairF.png", {511, 473});

    void damage(Story& s) override {
        s.on(pot).at(.35f).fall({469, 386}, 100, 25, .5f, .35f).at(1.05f).jumpTo({409, 299}, 25, .35f)
            .picture("L67_PDust.png").turnTo(0, 0);
        s.on(car).at(.85f).picture("L67_CarD.png");

        s.on(sprinkler).at(.85f).picture("L67_SPotB.png");
        s.on(leak).at(.5f).scaleTo(1, .35f).forever(Act().frames("L67_SPotLeak%d.png", 1, 12, .15f));
        s.loop("L29_WaterLeak.mp3", .85f);
        s.all(jets, Act().at(.85f).scaleTo(0, .5f));

        s.on(electricBoard).at(.8f).picture("L67_EBoardB.png");
        s.on(smoke).at(.8f).startEmitting();
        s.on(lampLight).at(.8f).flicker({150, 200, 0});
        s.on(solarPanelCrack).at(1.1f).fadeIn(.25f);

        s.on(leftCap).at(.8f).fall({602, 232}, -15, 25);
        s.on(rightCap).at(.8f).fall({747, 220}, 15, 25);
        s.on(swing).at(.8f).picture("L67_SwingB.png").turnTo(-20, .5f).turnTo(0, .5f);
        s.on(looseSeat).at(.8f).show().turnTo(-34, .5f);

        s.on(*bars[0]).at(.8f).turnTo(20, .35f);
        s.on(*bars[1]).at(.8f).turnTo(25, .35f);
        s.on(*bars[2]).at(.8f).fall({700, 430}, 80, 25, .5f, .35f);
        s.on(*bars[3]).at(.8f).fall({745, 385}, 65, 25, .5f, .35f);

        s.all({&rearPlank, &frontPlank}, Act().at(.8f).picture("L67_BenchPB.png"));
        s.on(rearPlank).at(.8f).turnTo(-35, .35f);
        s.on(frontPlank).at(.8f).fall({850, 226}, 10, 25, .5f, .35f);
        s.on(chair).at(1).picture("L67_ChairB.png");
    }

    void glueToadstool(Repair& r) {
        Act spread;
        for (Vec2 place : {Vec2{673, 316}, {675, 359}, {631, 333}, {731, 331}, {687, 316}, {686, 364}, {731, 331}})
            spread.moveTo(place, .5f);
        handOverTo(r, glue).wait(.1f).moveTo({631, 333}, .25f).also().turnTo(180, .25f).then(spread)
            .moveTo({757, 240}, .35f).also().turnTo(0, .35f).leave();
        r.loop("cream rub.mp3", .9f, 4.4f);
        r.inTurn(glueOnTheLeft, 1.4f, .5f, Act().fadeIn(.35f));
        r.inTurn(glueOnTheRight, 3.4f, .5f, Act().fadeIn(.35f));
        for (Sprite* half : {&leftCap, &rightCap})
            r.on(*half).at(4.4f).jumpTo(half->home + Vec2{0, 5}, 35, .5f).also().turnTo(0, .5f).moveBy({0, -5}, .25f);
        r.finish(4.95f);
    }

    void changeFuse(Repair& r) {
        fitIn(r, electricBoard, "L67_EBoard.png", {138, 348}, {.size = .45f, .turn = -60});
        r.on(smoke).at(.5f).stopEmitting();
        r.on(lampLight).at(1).flicker({200, 150, 255});
        r.finish(.7f);
    }

    void changeSolarPanel(Repair& r) {
        handOver(r, solarPanel.position, {.fadeAt = .7f});
        r.on(solarPanelCrack).at(.5f).fadeOut(0);
        shine(r, .7f, {.from = {118, 570}, .to = {218, 510}});
        r.finish(1.05f);
    }

    void nailBenchPlanks(Repair& r) {
        const Blow hit{.back = 12, .down = -12, .lifting = .15f, .striking = .25f, .returning = .15f, .swish = false};
        r.tool().scaleTo(.7f, .5f).also().turnTo(12, .35f).then(blowsAt({{857, 291}, {794, 330}}, hit))
            .at(2.8f).then(blowsAt({{842, 282}, {778, 320}}, hit)).moveTo({795, 268}, .35f).leave();
        r.on(rearPlank).at(.15f).turnTo(0, .35f)
            .at(1.25f).picture("L67_BenchPH.png").at(2.15f).picture("L67_BenchP.png");
        r.on(frontPlank).at(1.8f).goHome(25, .5f, .35f)
            .at(3.55f).picture("L67_BenchPH.png").at(4.45f).picture("L67_BenchP.png");
        r.finish(5.15f);
    }

    void changeSprinklerRose(Repair& r) {
        fitIn(r, sprinkler, "L67_SPot.png", {845, 473}, {.size = .71f});
        r.endLoop("L29_WaterLeak.mp3", .5f);
        r.on(leak).at(.5f).scaleTo(0, .35f).park().stopOthers();
        r.all(jets, Act().at(1).scaleTo(1, .5f).wait(.35f)
                        .forever(Act().scaleTo({1.05f, 1}, .75f).scaleTo(1, .75f)));
        r.finish(1.85f);
    }

    void weldFence(Repair& r) {
        handOver(r, {744, 436}, covering(.88f));
        r.on(weldingMachine).at(.5f).fadeIn(.1f).at(8.8f).leave();
        r.on(torch).at(.5f).fadeIn(.1f).at(1.05f).moveTo({598, 434}, .35f).picture("L67_WeldT2.png").wait(1.5f)
            .moveTo({585, 426}, .35f).wait(1.5f).moveTo({566, 418}, .35f).wait(1.5f).moveTo({552, 410}, .35f).wait(1.5f)
            .picture("L67_WeldT1.png").moveTo({548, 399}, .35f).leave();
        r.loop("L1_WeldSnd.mp3", 1.4f, 8.45f);
        r.all({bars[0], bars[1]}, Act().at(.6f).turnTo(0, .5f));
        r.on(*bars[2]).at(.85f).goHome();
        r.on(*bars[3]).at(1.1f).goHome();
        r.finish(8.8f);
    }

    // Then the car drives off.
    void pullOutCarDent(Repair& r) {
        const Act press = Act().scaleTo({.85f, .68f}, .5f).scaleTo(.75f, .5f).sound("HammerTap.mp3");
        r.tool().moveTo({482, 404}, .25f).also().scaleTo(.75f, .25f).times(2, press).moveBy({10, 20}, .25f).leave();
        r.on(car).at(2.25f).picture("L67_CarF.png")
            .at(3).moveBy({80, -48}, 1).then(turnRound()).moveBy({-200, -120}, 1.5f).driveOff({-200, -120});
        r.on(car).at(3.85f).picture("L67_CarT.png").at(4.15f).picture("L67_CarF.png")      // it turns round
            .at(4.35f).setZ(1);                                                             // and passes the broken pot
        r.finish(2.5f);
    }

    void changeSwingRope(Repair& r) {
        r.tool().moveTo({250, 298}, .25f).also().scaleTo(.75f, .25f).at(.5f).moveTo({252, 273}, .75f)
            .moveTo({266, 255}, .5f).also().scaleTo(.3f, .5f).leave();
        r.on(looseSeat).at(.25f).turnTo(0, .5f).at(1.25f).hide();
        r.on(swing).at(1.25f).picture("L67_Swing1.png");
        r.finish(1.95f);
    }

    void sweepUpPot(Repair& r) {
        handOverTo(r, {&dustpan, &brush});
        r.on(dustpan).at(2.65f).leave();
        r.on(brush).at(.55f).moveTo({432, 296}, .35f).moveTo({403, 320}, .5f).moveTo({415, 304}, .5f)
            .moveTo({401, 324}, .5f).at(2.65f).leave();
        r.loop("L29_Sweeping.mp3", .9f, 2.4f);
        r.on(pot).at(.9f).moveTo({401, 307}, .5f).also().scaleTo(.7f, .5f)
            .at(1.9f).moveTo({390, 318}, .5f).also().scaleTo(.45f, .5f).at(2.65f).fadeOut(.2f);
        standAgain(r, pot, "L67_Pot.png", 2.85f);
        r.finish(3.2f);
    }

    void changeChairLeg(Repair& r) {
        fitIn(r, chair, "L67_ChairF.png", {497, 452}, {.size = .59f, .turn = -34}).at(.6f).hop(25, .5f);
        r.finish(1.2f);
    }
};

static const LevelEntry entry(67, L67_HouseGarden::createScene);
