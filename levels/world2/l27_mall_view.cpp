// Level 27: a shopping mall on the moon. Toy robot, statue and wheelchair fall over, and screens and banners suffer.
#include "levels/common/level.h"
#include "levels/common/routines.h"

// Lets the mall's pieces tilt, fall or flicker, and often replaces a picture or a whole sprite at
// the instant a movement ends. The repairs retrace this, with the tool's path in one chain and the
// piece's change in another. Nothing but the written times keeps such chains together, so whoever
// lengthens a step must shift the matching times and finish() too. One loop outlives damage(): the
// disturbed television picture runs until changeCircuitBoard() stops it.
class L27_MallView : public LevelOf<L27_MallView> {
public:
    L27_MallView() : LevelOf({.number = 27}) {
        SetBottomPanel({
            {"L27_Tool1.png", {{671, 554}}, &This::sewUpBanner, {.scale = .6f, .broken = {&banner}}},
            {"L27_Tool2.png", {{144, 513}}, &This::changeCircuitBoard,
             {.picture = "L27_UTool2.png", .scale = .7f, .broken = {&television}}},
            {"Leftover_PaperBoat.png"},
            {"L27_Tool3.png", {{312, 425}}, &This::tapeSign,
             {.scale = .8f, .turn = 30, .mirrored = true, .broken = {&sign}}},
            {"L1_BTool_1.png"},
            {"L27_Tool4.png", {{424, 349}, {4, 3}, 15}, &This::windUpRobot, {.broken = {&fallenRobot}}},
            {"L27_Tool5.png", {{850, 239}}, &This::hangUpShirt, {.scale = .75f, .broken = {&shirt}}},
            {"L27_Tool6.png", {{121, 385}}, &This::vacuumCabinet, {.broken = {&dust}}},
            {"Leftover_Teddy.png"},
            {"L27_Tool7.png", {{315, 564}, 3.5f}, &This::fastenWheels,
             {.scale = .6f, .anchor = {.1f, .1f}, .broken = {&tippedWheelchair}}},
            {"Leftover_Drum.png"},
            {"L27_Tool8.png", {{767, 494}, {5, 2.5f}, 30}, &This::changeScreen,
             {.picture = "L27_Display1.png", .broken = {&screen}}},
            {"L14_PanelTool5.png"},
            {"L27_Tool9.png", {{151, 240}, {5, 2.5f}, 45}, &This::fillWallCracks,
             {.scale = .65f, .turn = 20, .broken = {&rightWallCrack, &leftWallCrack}}},
            {"L27_Tool10.png", {{700, 262}}, &This::glueStatue,
             {.scale = .7f, .broken = {&statue, &statueLeftArm, &statueRightArm}}},
        });
    }

private:
    Sprite& mall = sprite("L27_BG.png", middle());
    Sprite& screen = sprite("L27_Display1.png", {769, 497});
    // Anchored at its top left corner, so the banner turns about that corner when it comes loose
    // and when it is sewn up.
    Sprite& banner = sprite("L27_Banner1.png", {633, 613}, {.anchor = {0, 1}});
    Sprite& sign = sprite("L27_SBanner1.png", {293, 450}, {.anchor = {.2f, .7f}});
    Sprite& tape = sprite("L27_Tape.png", {333, 466});
    Sprite& fallenRobot = sprite("L27_RobotF.png", {418, 369}, {.visible = false});
    Sprite& robot = sprite("L27_RobotS.png", {394, 370}, {.anchor = {.2f, .4f}});
    Sprite& clothesRack = sprite("L27_CRack2.png", {883, 248}, {.scale = .8f});
    // Shown only once the shirt has come off; before and after that, the rack's own picture stands
    // for both.
    Sprite& shirt = sprite("L27_Cloth.png", {862, 223},
                           {.scale = .7f, .turn = 120, .anchor = {1, .5f}, .visible = false});
    Sprite& rightWallCrack = sprite("L27_WallCrack1.png", {151, 252}, {.opacity = 0});
    Sprite& leftWallCrack = sprite("L27_WallCrack2.png", {151, 252}, {.opacity = 0});
    Sprite& dust = sprite("L27_Dust.png", {119, 387}, {.scale = 1.2f, .opacity = 0});
    Sprite& column = sprite("L27_StatueBase.png", {720, 266});
    // The body is declared between the arms, so one arm lies behind it and the other in front.
    Sprite& statueLeftArm = sprite("L27_StatueHL.png", {717, 315});
    Sprite& statue = sprite("L27_StatueBody.png", {717, 315});
    Sprite& statueRightArm = sprite("L27_StatueHR.png", {718, 314});
    Sprite& wheelchair = sprite("L27_WChair1.png", {312, 546}, {.anchor = {.8f, .4f}});
    Sprite& tippedWheelchair = sprite("L27_WChair2.png", {320, 564}, {.visible = false});
    Sprite& television = sprite("L27_TVBack.png", {144, 510});
    Sprite& televisionPicture = sprite("L27_TV13.png", {144, 510});

    void damage(Story& s) override {
        s.on(wheelchair).at(.5f)
            .times(3, shake({-1, 1}, .1f));        // it trembles
        // The tip ends at 1.5 + .15 = 1.65, when the fallen chair takes over. The hidden sprite
        // keeps its turn of 120, from which fastenWheels() later rights it.
        s.on(wheelchair).at(1.5f).turnTo(120, .15f).hide();
        s.on(tippedWheelchair).at(1.65f).show();

        s.on(clothesRack).at(.5f).times(3, rocking(-1, .1f)).picture("L27_CRack1.png");
        s.on(shirt).at(1.65f).moveTo({860, 217}, .25f).also().turnTo(125, .25f).also().scaleTo({.7f, .5f}, .25f)
            .moveTo({858, 222}, .5f).also().turnTo(25, .5f);
        // Its own chain, because 1.7 lies inside the move that starts at 1.65.
        s.on(shirt).at(1.7f).show();

        s.on(tape).at(.55f).fadeOut(.35f);
        // The swap of the picture and the return to 0 happen in the same instant. Without the
        // reset, the new picture would be tilted by another 15 degrees. tapeSign() does the same
        // the other way round.
        s.on(sign).at(.85f).turnTo(15, .35f).picture("L27_SBanner2.png").turnTo(0, 0);
        s.on(banner).at(.8f).turnTo(5, .25f).picture("L27_Banner2.png").turnTo(0, 0);

        s.on(television).at(.8f).picture("L27_TVOpen.png");
        s.on(televisionPicture).at(.8f).forever(Act().frames("L27_TV%d.png", 2, 5, .25f));
        s.on(screen).at(1.2f)
            .times(2, Act().picture("L27_Display2.png").wait(.1f).picture("L27_Display1.png").wait(.2f))
            .picture("L27_Display2.png");

        // The step takes .3 and the fall .6, so the robot lies at {420, 364} at .9 + .9 = 1.8,
        // close to the fallen sprite that is shown at that moment. It fades only afterwards, so
        // the two overlap and the robot doesn't blink out.
        s.on(robot).at(.9f).moveTo({389, 388}, .3f).turnTo(90, .6f, backIn).also().moveBy({31, -24}, .6f).fadeOut(.15f);
        s.on(fallenRobot).at(1.8f).show();

        s.all({&rightWallCrack, &leftWallCrack}, Act().at(1).fadeIn(.35f));
        s.puff(1, "DirtPar.plist", dust, dust.middle(), {.scale = .6f, .turn = -30});
        s.on(dust).at(1).fadeIn(1.5f);

        breakOff(s, statue, {664, 281}, -65);
        breakOff(s, statueLeftArm, {658, 268}, -90);
        breakOff(s, statueRightArm, {678, 285}, -130);
    }

    static void breakOff(Story& s, Sprite& piece, Vec2 to, float turn) {
        s.on(piece).at(1.5f).moveTo(to, .5f).also().turnTo(turn, .5f).also().scaleTo(.75f, .5f);
    }

    void sewUpBanner(Repair& r) {
        r.tool().moveTo({672, 537}, .25f).also().turnTo(-90, .25f).wait(.2f).moveTo({676, 584}, 1).leave();
        r.on(banner).at(1.45f).picture("L27_Banner1.png").turnTo(5, 0).turnTo(0, .3f, backOut);
        r.finish(1.45f);
    }

    void changeCircuitBoard(Repair& r) {
        r.tool().moveTo({178, 507}, .5f).jumpTo({144, 507}, 50, .5f).leave();
        r.on(television).at(1).picture("L27_TVBack.png").sound("L10_TVRemoteSnd1.mp3");
        // The loop started by damage() has to be stopped first, or it would go on replacing the
        // pictures set here. Eight frames of .1 from 1.2 end at 2.
        r.on(televisionPicture).at(1).stopOthers().picture("L27_TV1.png")
            .at(1.2f).frames("L27_TV%d.png", 6, 13, .1f);
        r.finish(1.25f, 2.25f);
    }

    void tapeSign(Repair& r) {
        r.on(sign).turnTo(-15, .35f).picture("L27_SBanner1.png").turnTo(0, 0);
        r.tool().moveTo({338, 475}, .5f).at(.7f).moveTo({367, 458}, .25f).wait(.2f).leave();
        r.on(tape).at(.7f).sound("L7_SpongeSuckSnd.mp3").fadeIn(.25f);
        r.finish(1.15f);
    }

    void windUpRobot(Repair& r) {
        r.tool().at(.25f).moveTo({438, 364}, .25f).also().scaleTo(.75f, .25f).park();
        // The fallen sprite is the one that gets up, with frames counting down from 4 to 1, and it
        // then takes the standing picture. The sprite robot stays faded out.
        r.on(fallenRobot).at(.5f).frames("L27_Robot%d.png", 4, 1, .2f).at(2).picture("L27_RobotS.png");
        r.sounds("L27_Robot.mp3", {.5f, 1.15f});
        r.finish(2);
    }

    void hangUpShirt(Repair& r) {
        r.tool().moveTo({812, 218}, .25f).scaleTo(0, .25f).also().fadeOut(.25f).park();
        // The shirt was squashed to {.7, .5}, hence the scaling back to .7 on the way home. It
        // arrives at .5 + .7 = 1.2, when the rack's picture includes it again, and fades over that
        // picture.
        r.on(shirt).at(.5f).goHome(0, .7f, .7f).also().scaleTo(.7f, .7f).fadeOut(.2f);
        r.on(clothesRack).at(1.2f).picture("L27_CRack2.png");
        r.finish(1.2f);
    }

    void vacuumCabinet(Repair& r) { vacuum(r, dust, {149, 407}); }

    void fastenWheels(Repair& r) {
        // Two turns of .8 and back in .4 make 2.4 seconds. The first wheel is thus done at .5 +
        // 2.4 = 2.9, the second lasts from 3.4 to 5.8, and after the wait the chair is swapped at
        // 6.3. The sound loops and the finish at 6.3 + .75 = 7.05 rest on these sums.
        Act fasten = Act().times(2, Act().turnTo(45, .8f).turnTo(0, .4f));
        r.tool().moveTo({326, 587}, .5f).then(fasten).moveTo({297, 561}, .5f).then(fasten).wait(.5f).leave();
        r.loop("L7_PakadSnd.mp3", .5f, 2.9f);
        r.loop("L7_PakadSnd.mp3", 3.4f, 5.8f);
        r.on(tippedWheelchair).at(.35f).picture("L27_WChairW1.png").at(3.25f).picture("L27_WChair3.png")
            .at(6.3f).hide();
        r.on(wheelchair).at(6.3f).show().turnTo(0, .75f);
        r.finish(7.05f);
    }

    void changeScreen(Repair& r) {
        r.tool().moveTo({759, 487}, .5f).jumpTo(screen.position, 30, .5f).park();
        r.on(screen).at(1).picture("L27_Display1.png").sound("L23_Beep.mp3");
        r.finish(1);
    }

    void fillWallCracks(Repair& r) {
        r.tool().moveTo({209, 208}, .25f).moveTo({139, 259}, .8f).moveTo({162, 244}, .3f).moveTo({103, 284}, .8f)
            .wait(.3f).leave();
        r.loop("cream rub.mp3", 0, 2.45f);
        // The tool's first long stroke ends at 1.05 and its second runs from 1.35 to 2.15, so each
        // crack fades around its own stroke.
        r.on(rightWallCrack).fadeOut(1.35f);
        r.on(leftWallCrack).at(1.5f).fadeOut(.8f);
        r.finish(2.45f);
    }

    // Glue on the column, and on both shoulders; each time a piece hops back.
    void glueStatue(Repair& r) {
        auto glue = [](Vec2 from, Vec2 to) {
            return Act().moveTo(from, .25f).wait(.15f).sound("cream rub.mp3").moveTo(to, .7f).moveTo({800, 308}, .35f);
        };
        r.tool().then(glue({737, 310}, {757, 311})).at(2.25f).then(glue({741, 358}, {742, 344}))
            .at(4.5f).then(glue({756, 357}, {759, 344})).wait(.3f).leave();
        // One round of glue takes .25 + .15 + .7 + .35 = 1.45, when the body hops home. The arms
        // follow 2.1 apart, at 3.55 and 5.65, shortly after their own glue is spread, and the last
        // lands at 6.25. The list must keep the order of the glueing, body first.
        r.inTurn({&statue, &statueLeftArm, &statueRightArm}, 1.45f, 2.1f,
                 Act().goHome(35, .6f, .6f).also().scaleTo(1, .6f));
        r.finish(6.25f);
    }
};

// Number and constructor must agree here too.
static const LevelEntry entry(27, L27_MallView::createScene);
