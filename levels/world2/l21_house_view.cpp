// Level 21: the living room of a house. The quake spills water before the garden door, tears the sofa, and lets a
// cockroach in.
#include "levels/common/level.h"
#include "levels/common/routines.h"

// Builds a living room, spoils it on a timetable and lets tools put it right again. The member
// initialisers create the sprites before the constructor body links panel rows to them and to
// repair methods; rows with a picture alone have no method. What damage does to a sprite, a repair
// later undoes on the same sprite, by fading an overlay out or by going back to an earlier
// picture. Acts begun separately run side by side, so the times in one method have to agree with
// each other.
class L21_HouseView : public LevelOf<L21_HouseView> {
public:
    L21_HouseView() : LevelOf({.number = 21}) {
        SetBottomPanel({
            {"L14_PanelTool15.png"},
            {"L21_Tool1.png", {{661, 344}}, &This::glueVase, {.broken = {&vase}}},
            {"L21_Tool2.png", {{918, 484}, {4.5f, 3}, 30}, &This::hammerTable,
             {.anchor = {0, 0}, .broken = {&table}}},
            {"Leftover_PropellerCap.png"},
            {"L21_Tool3P.png", {{197, 304}, {9, 3}}, &This::mopUpPuddles,
             {.picture = "L21_Tool3.png", .scale = .8f, .anchor = {.5f, .1f},
              .broken = {&rightPuddle, &farPuddle, &nearPuddle}}},      // held at its head
            {"L21_Tool4P.png", {{430, 252}, {12, 3}, 15}, &This::vacuumFloor,
             {.picture = "L21_Tool4.png", .anchor = {1, .5f}, .broken = {&floorDust}}},
            {"L21_Tool5.png", {{388, 416}}, &This::sewUpSofa,
             {.picture = "L21_Needle.png", .scale = .5f, .broken = {&sofaTear, &stuffing}}},
            {"Leftover_Trumpet.png"},
            {"L4_PanelTool9.png", {{920, 265}, {6, 4}, 30}, &This::chaseCockroach,
             {.picture = "L4_UseTool9.png", .broken = {&cockroach}}},
            {"L20_BTool_9.png"},
            {"L21_Tool7.png", {{795, 571}, 3}, &This::paintWall, {.anchor = {1, 0}, .broken = {&bareWall}}},
            {"L21_Tool8P.png", {{677, 546}, 3}, &This::changePicture,
             {.picture = "L21_Tool8.png", .broken = {&painting}}},
            {"L21_Tool9.png", {{498, 488}}, &This::changeBulb, {.broken = {&lamp}}},
            {"L10_BTool_15.png"},
            {"L21_Tool10.png", {{797, 358}}, &This::pumpUpBall, {.broken = {&ball}}},
        });
    }

private:
    Sprite& livingRoom = sprite("L21_BG.png", middle());
    Sprite& table = sprite("L21_Table4.png", {1027, 532}, {.anchor = {1, 1}});
    Sprite& vase = sprite("L21_Vase.png", {660, 306}, {.anchor = {.5f, 0}});
    // The place is counted within the vase, on which the crack hangs, so it rocks along with it.
    // The vase must be declared first, because members are initialised in the order of
    // declaration.
    Sprite& vaseCrack = sprite(vase, "L21_VaseCrack.png", {46, 48}, {.scale = 0});
    Sprite& vaseShadow = sprite(vase, "L21_VaseS.png", {64, 10}, {.z = -1});
    Sprite& ball = sprite("L21_Ball1.png", {797, 358}, {.anchor = {.5f, 0}});
    Sprite& floorDust = sprite("L21_FloorDust.png", {426, 262}, {.opacity = 0});
    Sprite& bareWall = sprite("L21_WallCrack.png", {795, 566}, {.scale = 0, .opacity = 0});
    Sprite& painting = sprite("L21_FrameF.png", {676, 556});
    Sprite& rightPuddle = sprite("L21_Water1.png", {225, 289}, {.scale = .8f, .opacity = 0});
    Sprite& farPuddle = sprite("L21_Water2.png", {148, 325}, {.scale = .8f, .opacity = 0});
    Sprite& nearPuddle = sprite("L21_Water3.png", {122, 266}, {.scale = .8f, .opacity = 0});
    Sprite& cockroach = sprite("L4_BGObj10_1.png", {1240, 78}, {.scale = .8f});     // off the widest screen
    Sprite& sofaTear = sprite("L21_SofaS0.png", {388, 414}, {.scale = .9f, .visible = false});
    Sprite& stuffing = sprite("L21_SofaT.png", {388, 414}, {.scale = .9f, .visible = false});
    Sprite& lamp = sprite("L21_LampI.png", {498, 433}, {.anchor = {.5f, 0}});
    const AirPump airPump{*this, {736, 386}};

    void damage(Story& s) override {
        s.on(cockroach).forever(Act().frames("L4_BGObj10_%d.png", 1, 6, .1f));
        // The walk from outside happens once; after it the loop goes to and fro between (991, 226)
        // and (850, 307). The turn to 0 changes nothing in the first round and undoes the turn to
        // 180 in later ones. One round takes 3 + .35 + 3 + .35 = 6.7 s.
        s.on(cockroach).at(.5f).mirror().moveTo({1063, 179}, 2)
            .forever(Act().moveTo({991, 226}, 3).turnTo(0, .35f).moveTo({850, 307}, 3).turnTo(180, .35f));

        // Three rocks of .3 s from .8 s on end at 1.7 s, the moment at which the lamp changes to
        // its broken picture below. The last turn takes no time and sets both upright, so that
        // picture does not hang askew.
        s.all({&vase, &lamp}, Act().at(.8f).times(3, Act().turnTo(5, .15f).turnTo(-5, .15f)).turnTo(0, 0));
        s.on(vaseCrack).at(1).scaleTo(.4f, .3f).scaleTo(.8f, .3f).scaleTo(1, .2f);
        s.on(lamp).at(1.7f).picture("L21_LampB.png");

        s.puff(1, "DirtPar.plist", floorDust, floorDust.middle(), {.seconds = 1.5f, .turn = -30});
        s.on(floorDust).at(1).fadeIn(1.5f);
        s.all({&sofaTear, &stuffing}, Act().at(1).show());
        s.on(ball).at(1).frames("L21_Ball%d.png", 2, 4, .3f);
        s.all({&rightPuddle, &farPuddle, &nearPuddle}, Act().at(1.5f).fadeIn(.8f).also().scaleTo(1, .8f));
        s.on(bareWall).at(1.5f).scaleTo(1, .2f).also().fadeIn(.5f);
        s.on(painting).at(1.5f).picture("L21_FrameB.png");
        // Runs the table pictures down from 4 to 1; hammerTable brings them back up to 4.
        s.on(table).at(1.8f).frames("L21_Table%d.png", 4, 1, .1f);
    }

    void glueVase(Repair& r) {
        r.tool().moveTo({687, 404}, .25f).moveTo({703, 392}, .5f).moveTo({719, 371}, .5f).moveTo({727, 355}, .5f)
            .at(2.25f).leave();
        r.loop("cream rub.mp3", .75f, 2.25f);
        r.on(vaseCrack).at(.75f).fadeTo(200, .15f).at(1.25f).fadeTo(120, .15f).at(1.75f).fadeOut(.25f);
        r.finish(2.25f, 2.25f);
    }

    void hammerTable(Repair& r) {
        // One blow lasts .6 s and sounds after its first .25 s. With the moves between them, the
        // three blows sound at .5, 1.6 and 2.7 s.
        Act blow = Act().turnTo(45, .25f).sound("L21_Hammer.mp3").turnTo(25, .35f);
        r.tool().moveTo({830, 490}, .25f).then(blow).moveTo({838, 479}, .5f).then(blow).moveTo({859, 455}, .5f)
            .then(blow).leave();
        // A start at .5 s and a step of 1.1 s bring pictures 2, 3 and 4 in with the three blows.
        // Change the blow or the moves of the hammer, and these two numbers must follow.
        r.on(table).at(.5f).frames("L21_Table%d.png", 2, 4, 1.1f);
        r.finish(3.05f, 3.05f);
    }

    void mopUpPuddles(Repair& r) {
        // This is a reference to the tool's own act, so the strokes added in the loop go on the
        // end of the same sequence.
        Act& mop = r.tool().moveTo({198, 352}, .25f);
        float lean = 10;
        // The first pair names its type, which settles the element type of the list; the others
        // can then be written as plain braces.
        for (auto [to, seconds] : {std::pair{Vec2{102, 319}, .8f}, {{191, 342}, .5f}, {{116, 293}, .8f},
                                   {{246, 324}, .5f}, {{113, 262}, 1.2f}, {{281, 313}, .6f}, {{133, 240}, 1.2f},
                                   {{291, 289}, .6f}, {{205, 252}, 1.2f}, {{294, 273}, .6f}}) {
            mop.moveTo(to, seconds).also().turnTo(lean, .1f);
            // Swaps between 0 and 10, so the mop leans over on one stroke and stands straight on
            // the next.
            lean = 10 - lean;
        }
        mop.leave();
        r.loop("WaterClean.mp3", 0, 7.65f, .6f);
        // The fades of all three puddles start together with strokes of the mop. Strokes begin at
        // .25, 1.05, 1.55, 2.35, 2.85 s and so on, the sums of the durations above. A changed
        // duration shifts the strokes after it, and these times with them.
        r.on(farPuddle).at(.25f).fadeTo(200, .25f).at(1.05f).fadeTo(150, .25f).at(1.55f).fadeTo(100, .25f)
            .at(2.35f).fadeOut(.35f);
        r.on(nearPuddle).at(2.85f).fadeTo(180, .25f).at(4.05f).fadeTo(120, .25f).at(4.65f).fadeTo(60, .25f)
            .at(5.85f).fadeOut(.35f);
        r.on(rightPuddle).at(2.35f).fadeTo(200, .25f).at(2.85f).fadeTo(150, .25f).at(4.65f).fadeTo(120, .25f)
            .at(5.85f).fadeTo(80, .25f).at(6.45f).fadeTo(40, .25f).at(7.65f).fadeOut(.35f);
        // The last stroke begins at .25 + 7.4 = 7.65 s. The repair finishes there, while that
        // stroke and the fade of the right puddle still run on.
        r.finish(7.65f);
    }

    void vacuumFloor(Repair& r) {
        // The tool gets three acts at once: the path, the humming and the pictures. The path takes
        // .25 s and two strokes of 2 s, which gives the 4.25 s at which the dust is gone, the
        // sound changes and the repair finishes.
        r.tool().moveTo({490, 332}, .25f).then(toAndFro({650, 290}, {490, 332}, 2)).leave();
        r.tool().times(12, humming());
        r.tool().times(3, Act().frames("L21_VCleaner%d.png", 1, 3, .3f).frames("L21_VCleaner%d.png", 2, 1, .3f));
        r.at(0).sound("L10_VaccumSnd_1.mp3").at(4.25f).sound("L10_VaccumSnd_2.mp3");
        r.loop("L21_VaccumSnd_3.mp3", .75f, 4.25f);
        r.on(floorDust).at(.5f).fadeOut(3.75f);
        r.finish(4.25f);
    }

    void sewUpSofa(Repair& r) {
        // The stuffing is handed over with the numbered pictures. The tear lies at the same spot
        // with number 0 of that series, and is faded out separately on the next line.
        sewAlong(r, stuffing, "L21_SofaS%d.png", {405, 381});
        r.on(sofaTear).at(4.5f).fadeOut(.5f);
    }

    void chaseCockroach(Repair& r) {
        r.tool().moveTo({1000, 300}, .2f).then(toAndFro({955, 354}, {1000, 300}, 1)).leave();
        r.loop("Spray.mp3", .2f, 2.2f);
        r.puff(.2f, "sprayParticles.plist", r.hand, {3, 62}, {.seconds = 2, .turn = -35, .z = -1});
        // Wherever it was: it runs right into the cloud, and round in circles.
        r.on(cockroach).stopOthers().times(3, Act().frames("L4_BGObj10_%d.png", 1, 6, .12f).also().turnBy(360, .72f))
            .at(2.2f).picture("L4_CockroachDade.png").wait(.5f).fadeOut(1);
        // A second act, so the run into the cloud goes on during the circles. It is added after
        // stopOthers, which ends the endless crawl begun in damage; otherwise the two would pull
        // the cockroach different ways. One circle lasts .72 s, just as long as six pictures of
        // .12 s.
        r.on(cockroach).moveTo({889, 285}, .4f);
        r.finish(2.2f);
    }

    void paintWall(Repair& r) {
        // Each down and up stroke shifts the brush 14 to the left, so four carry it from 845 to
        // 789, across the bare patch at 795. They end at .2 + 4 * .8 = 3.4 s, when the repair
        // finishes.
        r.tool().moveTo({845, 461}, .2f).also().turnTo(30, .2f)
            .times(4, Act().moveBy({-7, 50}, .4f).moveBy({-7, -50}, .4f)).leave();
        r.at(0).sound("L1_PaintSnd.mp3");
        r.on(bareWall).at(.2f).fadeOut(3);
        r.finish(3.4f);
    }

    void changePicture(Repair& r) {
        r.tool().jumpTo(painting.position, 35, .25f, 1, bounceIn).at(.35f).park();
        r.on(painting).at(.35f).picture("L21_FrameF.png");
        r.finish(.35f);
    }

    void changeBulb(Repair& r) {
        r.tool().jumpTo({498, 501}, 35, .25f, 1, bounceIn).at(.4f).park();
        // The lamp flickers: the new picture comes as the tool is parked, gives way for .15 s,
        // then stays.
        r.on(lamp).at(.4f).picture("L21_LampF.png").at(.5f).picture("L21_LampI.png").at(.65f).picture("L21_LampF.png");
        r.finish(.85f);
    }

    void pumpUpBall(Repair& r) { pumpUpFootball(r, airPump, ball, {815, 398}); }
};

static const LevelEntry entry(21, L21_HouseView::createScene);
