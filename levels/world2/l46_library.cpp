// Level 46: a library. The quake empties a shelf, floods the table and breaks what hangs on the walls.
#include "levels/common/level.h"
#include "levels/common/routines.h"

// Holds whole sprites beside hidden broken ones, plays the damage over them, and undoes it with
// one method per working tool. Some things only change their picture, others trade places with a
// second sprite, as the pot does with its shards. The books are part of the stand's first picture
// and also loose sprites, which show only while they are off the shelf. Damage leaves two spark
// effects running, and the matching repairs have to stop them.
class L46_LibraryView : public LevelOf<L46_LibraryView> {
public:
    L46_LibraryView() : LevelOf({.number = 46, .intro = {.tray = 2}}) {
        SetBottomPanel({
            {"L21_Tool4.png", {{355, 284}, {3.5f, 2}}, &This::vacuumFloor,
             {.scale = .85f, .mirrored = true, .broken = {&floorDust}}},
            {"L46_Tool1.png", {{532, 279}, {2, 3}}, &This::changeChairLeg, {.broken = {&chair}}},
            {"Leftover_Present.png"},
            {"L46_Tool2.png", {{663, 371}, 1.5f}, &This::wipeUpWater,
             {.scale = .8f, .broken = {&puddle, &waterBottle}}},
            {"L3_PanelTool8.png"},
            {"L46_Tool3.png", {{216, 569}, 1.8f}, &This::changePictureGlass, {.broken = {&pictureFrame}}},
            {"L5_BTool_9.png"},
            {"L46_Tool4.png", {{511, 470}, 2}, &This::fillGlobeCracks,
             {.anchor = {.94f, .75f}, .broken = {&globeCracks}}},
            {"L46_Tool5.png", {{922, 268}}, &This::sweepUpPot, {.broken = {&pot, &brokenPot}}},
            {"Leftover_Skittle.png"},
            {"L1_BTool_9.png", {{809, 526}, {2, 1.5f}}, &This::hammerBookStand,
             {.broken = {&bookStand, &books[0].fallen, &books[1].fallen, &books[2].fallen, &books[3].fallen}}},
            {"L42_Tool3.png", {{715, 566}, 1.8f}, &This::changeSwitch, {.broken = {&switchBoard, &wallLight}}},
            {"L46_Tool6.png", {{205, 360}, 1.8f}, &This::tapeCable, {.scale = .8f, .broken = {&cable}}},
            {"L23_Tool9.png"},
            {"L32_Tool6.png", {{95, 507}, 2}, &This::screwAirConditionerShut,
             {.scale = .8f, .anchor = {0, 1}, .broken = {&airConditioner}}},
        });
    }

private:
    Sprite& background = sprite("L46_BG.jpg", middle());
    Sprite& pot = sprite("L46_PotF.png", {854, 354});
    Sprite& dustpan = sprite("L32_DustPan.png", {946, 311}, {.scale = .85f, .opacity = 0});
    Sprite& brokenPot = sprite("L46_PotB.png", {916, 265}, {.opacity = 0});
    Sprite& brush = sprite("L32_DustBrush.png", {940, 300},
                           {.scale = .85f, .opacity = 0, .turn = 60, .mirrored = true});
    Sprite& chair = sprite("L46_ChairF.png", {529, 283});
    Sprite& cable = sprite("L46_Cable1.png", {189, 435});
    Sprite& airConditioner = sprite("L46_AC1.png", {92, 511});
    Sprite& pictureFrame = sprite("L46_FrameF.png", {222, 562});
    Sprite& globe = sprite("L46_GlobeF.png", {511, 471}, {.scale = 1.2f});
    Sprite& globeCracks = sprite(globe, "L46_GlobeB.png", {41.5f, 54.5f}, {.opacity = 0});
    Sprite& bookStand = sprite("L46_BStand1.png", {810, 528});
    Sprite& puddle = sprite("L46_Water.png", {665, 367}, {.scale = .4f, .opacity = 0});
    // The anchor sits on the lower edge, so the turn to -120 in damage tips the bottle over its
    // foot and not round its middle.
    Sprite& waterBottle = sprite("L46_WBottle.png", {704, 381}, {.anchor = {.6f, 0}});
    Sprite& switchBoard = sprite("L42_SBoardF.png", {722, 572}, {.scale = 1.3f});
    // Pairs a loose book with its spot on the shelf. The sprite's own home is where the book lies
    // after the fall, so the shelf spot has to be kept separately. The reference owns nothing.
    struct Book {
        Sprite& fallen;
        Vec2 onShelf;
    };
    const Book books[4]{
        {sprite("L46_Book2.png", {794, 441}, {.opacity = 0}), {826, 510}},
        {sprite("L46_Book1.png", {799, 432}, {.opacity = 0}), {801, 523}},
        {sprite("L46_Book3.png", {768, 437}, {.opacity = 0}), {791, 528}},
        {sprite("L46_Book3.png", {752, 449}, {.opacity = 0}), {786, 530}},
    };
    Sprite& hammer = sprite("L1_BTool_9.png", {756, 470}, {.scale = .7f, .opacity = 0, .turn = -70});
    Sprite& wallLight = sprite("L46_Light1.png", {640, 572});
    Sprite& floorDust = sprite("L11_FloorDust.png", {358, 276}, {.scale = .4f, .opacity = 0, .mirrored = true});
    // The two effects are held back differently: this one is invisible until show(), while
    // boardSparks stands idle until startEmitting().
    Particles& cableSparks = particles("L5_SparkPar.plist", {214, 350}, {.scale = .5f, .visible = false});
    Particles& boardSparks = particles("L42_SBoardPar.plist", {722, 572}, {.running = false});

    void damage(Story& s) override {
        s.on(pictureFrame).at(.8f).picture("L46_FrameB.png");
        s.on(waterBottle).at(.2f).times(2, swing(2, .1f)).turnTo(-120, .35f);
        s.on(puddle).at(1.45f).scaleTo(1, .25f).also().fadeIn(.25f);
        s.on(globe).at(.4f).times(2, swing(2, .1f));
        s.on(globeCracks).at(1.2f).fadeIn(.25f);
        s.on(chair).at(.2f).times(2, swing(2, .1f)).picture("L46_ChairB.png");
        s.on(airConditioner).at(.8f).frames("L46_AC%d.png", 1, 4, .2f);
        s.on(floorDust).at(.8f).fadeIn(.7f).also().scaleTo(.9f, .7f);

        s.on(pot).at(.2f).times(2, swing(2, .1f)).moveTo({924, 271}, .35f).also().turnTo(60, .35f).park();
        // The swap has an act of its own, so it stays at 1.2 even if the swinging and falling
        // above are retimed. Pot and shards cross-fade in .15.
        s.on(pot).at(1.2f).fadeOut(.15f);
        s.on(brokenPot).at(1.2f).fadeIn(.15f);

        s.on(bookStand).at(.5f).frames("L46_BStand%d.png", 1, 4, .15f);
        for (const Book& book : books) {
            // The books are put on the shelf while still hidden and start falling at .6. They show
            // at .65, one frame of .15 after the stand began to change at .5, so they are not seen
            // twice.
            s.on(book.fallen).place(book.onShelf).at(.6f).moveTo(book.fallen.home, .6f);
            s.on(book.fallen).at(.65f).fadeIn(0);       // the moment the shelf is empty
        }

        s.on(boardSparks).at(.8f).startEmitting();
        s.on(switchBoard).at(1.2f).picture("L42_SBoardB.png");
        s.on(wallLight).at(.8f).frames({"L46_Light2.png", "L46_Light1.png", "L46_Light2.png"}, .1f);
        s.on(cable).at(1.2f).picture("L46_Cable2.png");
        // The sparks run from one end of the cable to the other and back in 1.2 seconds, pauses
        // included. The loop has no end of its own; tapeCable breaks it off.
        s.on(cableSparks).at(1).show()
            .forever(Act().moveTo({160, 376}, .4f).wait(.2f).moveTo({214, 350}, .4f).wait(.2f));
    }

    void vacuumFloor(Repair& r) { vacuum(r, floorDust, {314, 334}, {135, 7}); }

    void changeChairLeg(Repair& r) {
        handOver(r, {524, 209}, {.height = 50, .soundAt = 0, .fadeAt = .5f, .size = .55f, .turn = -65});
        // it still leans on the place of its new leg, and stands up straight
        r.on(chair).at(.5f).picture("L46_ChairF.png").turnTo(7, 0).moveBy({8, 5}, 0)
            .moveTo(chair.position, .2f).also().turnTo(0, .2f);
        shine(r, .5f, {{492, 236}, {572, 284}});
        r.finish(.9f);
    }

    void wipeUpWater(Repair& r) {
        // The bottle is out of the way and upright at .5, when the cloth arrives. Five strokes of
        // .25 each way last until 3; then the bottle slides home, still moving until 3.5 although
        // the repair finishes at 3.
        r.on(waterBottle).moveTo({722, 367}, .25f).turnTo(0, .25f).at(3).moveTo(waterBottle.home, .5f);
        r.tool().moveTo({688, 362}, .5f).times(5, toAndFro({640, 376}, {688, 362}, .25f)).leave();
        r.loop("towel RUB.mp3", .5f, 3);
        r.on(puddle).at(.5f).fadeOut(2);
        r.finish(3);
    }

    void changePictureGlass(Repair& r) {
        fitIn(r, pictureFrame, "L46_FrameF.png", pictureFrame.position,
              {.height = 50, .soundAt = 0, .size = .8f, .turn = -25});
        r.finish(.9f);
    }

    void fillGlobeCracks(Repair& r) {
        r.tool().moveTo({509, 485}, .25f).moveTo({514, 479}, .25f).moveTo({499, 470}, .4f).moveTo({518, 468}, .4f)
            .moveTo({519, 452}, .4f).leave({-54, -6}, .25f);
        r.loop("cream rub.mp3", 0, 1.7f);
        r.on(globeCracks).at(1).fadeOut(1.15f).park();
        r.finish(2.15f);
    }

    void sweepUpPot(Repair& r) {
        handOver(r, {928, 309}, HighHop);
        sweepIntoPan(r, brush, dustpan, {&brokenPot}, {901, 236}, .25f);
        r.sounds("L29_Sweeping.mp3", {.85f, 2.1f});
        // The shards shrink in two steps, to .6 and then .3, in time with the two sweeping sounds
        // at .85 and 2.1. They are at rest by 2.35, before the pot stands again at 2.6.
        r.on(brokenPot).at(.85f).moveTo({916, 275}, .25f).also().scaleTo(.6f, .25f)
            .at(2.1f).moveTo({940, 310}, .25f).also().scaleTo(.3f, .25f);
        standAgain(r, pot, "L46_PotF.png", 2.6f);
    }

    // Each blow lifts the loose end; once it holds, the books hop back.
    void hammerBookStand(Repair& r) {
        // Lifting takes .3 and striking .15, so the first blow lands at 2.7, when the stand
        // changes to picture 3. The act below shifts the hammer by {11, 5} before the second blow,
        // to follow the rising end.
        handOverTo(r, hammer, {.height = 50, .soundAt = 0, .turn = -70}).at(1.25f).moveTo({818, 474}, .5f).at(2.25f)
            .times(2, blow({.back = -25, .down = 0, .lifting = .3f, .striking = .15f, .swish = false}))
            .moveTo(hammer.position, .5f).leave();
        r.on(hammer).at(2.75f).moveBy({11, 5}, .2f);
        r.on(bookStand).at(2.7f).picture("L46_BStand3.png").at(3.35f).picture("L46_BStand2.png")
            .at(4.35f).picture("L46_BStand1.png");
        // The hop lasts from 3.8 to 4.6 and the fade covers its last .25 seconds. It begins at 3.8
        // + .55 = 4.35, exactly when the stand takes picture 1, so the loose books melt into the
        // painted ones.
        for (const Book& book : books)
            r.on(book.fallen).at(3.8f)
                .hopInto(book.onShelf, {.height = 50, .seconds = .8f, .sound = "", .fadeAt = .55f, .fade = .25f});
        r.finish(4.85f);
    }

    void changeSwitch(Repair& r) {
        fitIn(r, switchBoard, "L42_SBoardF.png", switchBoard.position, {.height = 50, .size = .65f, .turn = 25});
        r.on(boardSparks).at(.5f).stopEmitting();
        r.on(wallLight).at(.8f).frames({"L46_Light1.png", "L46_Light2.png", "L46_Light1.png"}, .1f);
        r.finish(1.2f);
    }

    void tapeCable(Repair& r) {
        // Without stopOthers the endless act from damage would go on moving the sparks.
        r.on(cableSparks).stopOthers().at(.5f).park();
        r.tool().moveTo({220, 371}, .25f).moveTo({194, 351}, .4f).moveTo({220, 371}, .4f).leave(.25f);
        // The tape's three moves take .25 + .4 + .4 = 1.05 seconds, so the cable changes at the
        // last stroke. It ends on a taped picture, not on the one it was built with.
        r.on(cable).at(1.05f).picture("L46_Cable3.png");
        r.finish(1.3f);
    }

    // The screwdriver pushes the cover up, and the screw holds it.
    void screwAirConditionerShut(Repair& r) {
        // The frames count down here, 4, 3, 2, to close the cover that damage opened from 1 to 4.
        // Picture 5 follows when the screw is in.
        r.on(airConditioner).at(.25f).frames("L46_AC%d.png", 4, 2, .2f).at(3).picture("L46_AC5.png");
        work(r, r.tool().moveTo({122, 472}, .25f).moveTo({135, 504}, .4f).moveTo({154, 526}, .25f)
                    .at(1.25f).moveTo({133, 542}, .25f),
             {.doing = Act().times(2, Act().turnBy(2, .2f).turnBy(-4, .35f).turnBy(2, .2f)), .sound = "Screw.mp3",
              .leaving = .5f});
        r.finish(3.75f);
    }
};

static const LevelEntry entry(46, L46_LibraryView::createScene);
