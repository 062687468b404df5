// Level 7: a classroom. Doors and shelves come off, the vase falls from the window sill, the paint box tips over.
#include "engine/dice.h"
#include "levels/common/level.h"
#include "levels/common/routines.h"

// Shows a classroom whole, breaks it on a timetable and lets tools from the panel mend it. The
// fields make sprites that look intact or are hidden by zero scale, zero opacity or visibility.
// damage then schedules the broken look, and each panel entry with a place names the method that
// brings the whole look back. The class keeps no flags of its own: the sprites are all that damage
// and repairs share, so both must agree on the pictures and on how a thing is hidden.
class L7_Classroom : public LevelOf<L7_Classroom> {
public:
    L7_Classroom() : LevelOf({.number = 7, .dropScale = 1}) {
        // The sprite references are bound before this body runs, so their addresses can go into
        // the lists. An entry with only a picture has no place, method or broken thing, so it
        // mends nothing on this level.
        SetBottomPanel({
            {"L1_BTool_6.png"},
            {"L10_BTool_9.png", {{418, 518}}, &This::screwLockOn,
             {.picture = "L11_UseScrewDriver.png", .broken = {&lock}}},
            {"L1_BTool_9.png", {{651, 407}}, &This::hammerBookcaseDoor,
             {.picture = "L8_UseTool1.png", .broken = {&bookcaseDoor}}},
            {"L13_PanelTool1.png"},
            {"L7_BTool_7.png", {{577, 288}}, &This::soakUpPaint, {.broken = {&paint, &paintBox}}},
            {"L7_BTool_1.png", {{90, 339}}, &This::bendLockerDoor,
             {.picture = "L7_UseTool_1.png", .broken = {&lockerDoor}}},
            {"L10_BTool_4.png"},
            {"L7_BTool_3.png"},
            {"L7_BTool_2.png", {{960, 272}}, &This::pumpUpBall, {.broken = {&ball}}},
            {"L11_BTool_7.png", {{306, 382}}, &This::sweepUpVase, {.broken = {&vase}}},
            {"L7_BTool_4.png", {{758, 359}, {3.5f, 2.5f}}, &This::fillBookcase, {.broken = {&redBook, &blueBook}}},
            {"L7_BTool_5.png", {{865, 503}, {4, 2}, 25}, &This::wipeBlackboard,
             {.picture = "L7_UseDuster.png", .broken = {&chalk}}},
            {"L7_BTool_8.png", {{214, 465}}, &This::changeWindowPane, {.broken = {&windowCrack, &windowPane}}},
            {"L7_BTool_6.png"},
            {"L7_BTool_9.png", {{391, 313}}, &This::changeChair,
             {.picture = "L7_Chair2.png", .broken = {&chair}}},
        });
    }

private:
    Sprite& room = sprite("L7_BG.png", middle());
    Sprite& lockers = sprite("L7_LockerB.png", {16, 258});
    Sprite& bookcase = sprite("L7_CubBoard_1.png", {809, 333});
    // This picture of the whole lock is also the last frame of screwLockOn. Damage swaps in number
    // 1, so the run from 1 to 4 ends where the field began; the locker door works the same way.
    Sprite& lock = sprite("L7_Lock_4.png", {423, 518}, {.scale = 1.15f});
    Sprite& blackboard = sprite("L7_BoardB.png", {871, 475});
    Sprite& chalk = sprite("L7_BoardD.png", {871, 475}, {.opacity = 0});
    Sprite& ballShadow = sprite("L7_Ball_S.png", {965, 270}, {.scale = 1.3f});
    Sprite& ball = sprite("L7_Ball_4.png", {965, 270}, {.scale = 1.3f});
    Sprite& bookcaseDoor = sprite("L7_CDoor_4.png", {650, 410});
    Sprite& chair = sprite("L7_Chair2.png", {395, 315});
    Sprite& paper = sprite("L7_ClrObj1.png", {587, 288});
    Sprite& paint = sprite("L7_ClrObj2.png", {577, 295}, {.scale = 0});
    Sprite& paintBox = sprite("L7_ClrBox_1.png", {543, 298});
    Sprite& windowPane = sprite("L7_WindowB.png", {218, 455});
    Sprite& windowCrack = sprite("L7_WindowC.png", {218, 455}, {.scale = 0});
    Sprite& windowFrame = sprite("L7_WindowF.png", {218, 455});
    Sprite& dustpan = sprite("L11_DustPan1.png", {372, 408}, {.visible = false});
    Sprite& vase = sprite("L7_Vas1.png", {262, 462});
    Sprite& brush = sprite("L11_DustPan2.png", {337, 427}, {.visible = false});
    Sprite& lockerDoor = sprite("L7_Locker_4.png", {85, 343});
    Sprite& redBook = sprite("L7_WBook_1.png", {715, 341}, {.scale = 0});
    Sprite& blueBook = sprite("L7_WBook_2.png", {750, 325}, {.scale = 0});
    Sprite& pumpHandle = sprite("L7_AirPump_2.png", {912, 252}, {.visible = false});
    Sprite& pump = sprite("L7_AirPump_1.png", {925, 225}, {.visible = false});

    void damage(Story& s) override {
        s.on(bookcase).hop(20, 1, 5).picture("L7_CubBoard_2.png");
        s.on(bookcaseDoor).hop(20, 1, 5).picture("L7_CDoor_1.png");
        s.on(lockerDoor).at(1).picture("L7_Locker_1.png");
        s.on(lock).at(1).picture("L7_Lock_1.png");
        s.on(chair).at(1).picture("L7_Chair1.png");
        for (Vec2 place : {Vec2{665, 430}, {85, 345}, {415, 520}, {380, 340}}) s.puff(1, "L1_WoodCutPar.plist", place);
        s.all({&redBook, &blueBook}, Act().at(1).scaleTo(1, .5f, backOut));

        s.puff(.5f, "L1_TyrePar.plist", ball, ball.middle(), {.seconds = .55f});
        s.on(ball).at(1.2f).picture("L7_Ball_1.png");

        fallToPieces(s, vase, {311, 390}, "L7_Vas2.png");
        s.on(chalk).at(1).fadeIn(.5f);
        s.on(windowCrack).at(.85f).scaleTo(1, .25f);
        s.puff(.85f, "L2_BrokeMirrorPar.plist", windowCrack.position, {.seconds = .3f});

        // Drawn once and kept, because box, splash and paint must change at the same moment. A
        // draw of 1.3 starts all three at 1.3; separate draws could spread the paint before the
        // box tips.
        float spill = randomReal(1, 1.5f);
        s.on(paintBox).at(spill).picture("L7_ClrBox_2.png");
        s.puff(spill, "L7_ClrSplash.plist", paint.position, {.seconds = .3f});
        s.on(paint).at(spill).scaleTo(1, .5f, backOut);
    }

    void screwLockOn(Repair& r) {
        screw(r, {.from = {480, 549}, .to = {465, 558}});
        r.on(lock).at(.5f).frames("L7_Lock_%d.png", 1, 4, .48f);
    }

    void hammerBookcaseDoor(Repair& r) {
        hammerWhole(r, bookcaseDoor, {"L7_CDoor_2.png", "L7_CDoor_3.png", "L7_CDoor_4.png"}, {.at = {678, 366}});
        r.tool().times(3, Act().wait(.2f).moveBy({-2, 15}, .2f).wait(.2f));
    }

    void soakUpPaint(Repair& r) {
        r.on(paintBox).at(4.5f).picture("L7_ClrBox_1.png");
        // The tool arrives at .5 and makes four strokes of one second, there and back, so the
        // rubbing ends at 4.5. The upright box and r.finish are set to that moment, and the tool
        // leaves .25 later.
        r.tool().moveTo({592, 301}, .5f).times(4, toAndFro({-45, 5}, .5f)).at(4.75f).leave();
        r.tool().times(5, pulse(1, .9f, .5f));
        r.sounds("L7_SpongeSuckSnd.mp3", {.5f, 1.5f, 2.5f, 3.5f});
        for (float time : {.5f, 1.5f}) r.puff(time, "L7_ClrSplash.plist", r.hand, {30, 25}, {.seconds = .3f, .z = -1});
        for (float time : {2.5f, 3.5f}) r.puff(time, "L7_ClrSplash.plist", r.hand, {20, 12}, {.seconds = .3f, .z = -1});
        // Shrinks from .5 to 4.5, just as long as the strokes last. If their number changes, this
        // length, the sounds, the puffs and the finish must follow.
        r.on(paint).at(.5f).scaleTo(0, 4);
        r.finish(4.5f);
    }

    void bendLockerDoor(Repair& r) {
        grip(r, {80, 285});
        r.on(lockerDoor).at(.5f).frames("L7_Locker_%d.png", 1, 4, .5f);
    }

    void pumpUpBall(Repair& r) {
        pumpUpWith(r, {&pump, &pumpHandle}, pumpHandle, {0, 30}, ball,
                   {"L7_Ball_2.png", "L7_Ball_3.png", "L7_Ball_4.png"});
        r.on(ball).at(4).forever(Act().hop(50, 1));
        r.on(ballShadow).at(4).forever(pulse(1, 1.3f, .5f));
    }

    void sweepUpVase(Repair& r) {
        sweepUp(r, brush, dustpan, {&vase}, {.strokes = {{263, 368}, {307, 398}, {273, 360}}});
        // also() runs the shrinking beside the move before it, from 1 to 1.5. The vase then rests
        // until 2 and moves on until 2.5, ahead of standAgain at 3.25.
        r.on(vase).at(1).moveTo({341, 389}, .5f).also().scaleTo(.8f, .5f).at(2).moveTo({359, 399}, .5f);
        standAgain(r, vase, "L7_Vas1.png", 3.25f);
    }

    void fillBookcase(Repair& r) {
        r.tool().moveTo({776, 378}, .5f).leave(.25f);
        // The loose books are gone at .25 + .25 = .5, the moment the bookcase gets its full
        // picture. An earlier swap would show both at once.
        r.all({&redBook, &blueBook}, Act().at(.25f).fadeOut(.25f));
        r.on(bookcase).at(.5f).picture("L7_CubBoard_1.png");
        r.finish(1);
    }

    void wipeBlackboard(Repair& r) {
        rub(r, {&chalk},
            {.from = {825, 515}, .to = {927, 465}, .sound = "L7_DusterSnd.mp3", .puffs = "L7_Duster.plist"});
    }

    void changeWindowPane(Repair& r) {
        renew(r, windowCrack, {.shine = {.from = {217, 426}, .to = {217, 500}, .turn = 90}});
    }

    void changeChair(Repair& r) {
        // The new chair goes exactly where the old one stands, as the place is read from the
        // sprite and not typed again.
        changePart(r, chair, "L7_Chair2.png",
                   {.at = chair.position, .gleam = {.from = {401, 270}, .to = {396, 355}, .seconds = 1, .turn = 90},
                    .height = 50});
        r.finish(1);
    }
};

// Built at program start, this object ties number 7 to the scene maker inherited from LevelOf. The
// number must match the one in the constructor, and static keeps the name entry private, so other
// levels can use it too.
static const LevelEntry entry(7, L7_Classroom::createScene);
