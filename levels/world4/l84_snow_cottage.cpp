// Level 84: a snow cottage. Winter comes overnight and buries the yard; then a quake makes a mess indoors.
#include "levels/common/level.h"
#include "levels/common/routines.h"

// Builds a yard, a living room and a garage, lets winter come over the yard in intro(), and then
// wrecks the rooms in damage(). Things that come loose, such as books, boards and the wheel, are
// hidden sprites: damage() shows them while the furniture changes to an emptier picture, and the
// repair sends them back and restores the full one. Most repairs are one long chain for the tool
// with other chains timed to it. Two yard repairs also depend on each other, since the car leaves
// once both are done, in whichever order.
class L84_SnowCottage : public LevelOf<L84_SnowCottage> {
public:
    // Has its own times for the opening: the last step of intro() is at 4.75, so the snow is over
    // before the shake at 5.5 and the damage at 6.
    L84_SnowCottage()
        : LevelOf({.number = 84, .intro = {.shake = 5.5f, .crash = 6, .damage = 6, .tray = 9, .unlock = 10},
                   .firstRoom = {.dimmer = 0}}) {
        // brushSnowOffCar is 1 and shovelSnow is 7, counting the entries with a method. letCarGo()
        // and the room lists in view() use these numbers, so the entries can't be reordered alone.
        SetBottomPanel({
            {"L84_Tool1.png", {{328, 341}, {3, 2.5f}}, &This::brushSnowOffCar,
             {.broken = {&snowOnRoof, &snowOnWindscreen, &snowOnBonnet}}},
            {"L78_Tool8.png", {{386, 276}}, &This::swatMosquito, {.mirrored = true, .broken = {&mosquito}}},
            {"Leftover_SpinningTop.png"},
            {"L84_Tool3.png", {{114, 389}, 3}, &This::sweepUpLitter, {.broken = {&bin, &lid, litter}}},
            {"L84_Tool4.png", {{95, 359}, 3.7f}, &This::glueBookcase,
             {.broken = {&bookcase, &upperBoard, &lowerBoard, books}}},
            {"Leftover_Shuttlecock.png"},
            {"Leftover_Crown.png"},
            {"L84_Tool5.png", {{891, 282}}, &This::paintWall, {.broken = {&peeledPaint}}},
            {"L76_Tool5.png", {{928, 414}, {2.8f, 2.5f}}, &This::sprayFloorClean, {.broken = {&rightDirt, &leftDirt}}},
            {"L84_Tool7.png", {{485, 247}, {3.7f, 2.5f}}, &This::shovelSnow, {.broken = heaps}},
            {"L84_CJack2.png", {{480, 322}, 3}, &This::putWheelOn, {.iconScale = 1.1f, .broken = {&wheel, &oldTimer}}},
            {"Leftover_RubberDuck.png"},
            {"Leftover_Maracas.png"},
            {"L84_Tool9.png", {{476, 506}, 3.2f}, &This::layLogsOnFire,
             {.picture = "L84_BFireT1.png", .scale = .8f, .broken = {&frontLog, &backLog, &leftLog, &fire}}},
            {"L11_BTool_12.png", {{800, 264}, {4, 2.8f}}, &This::trapMouse, {.broken = {&mouse}}},
        });
    }

private:
    Layer& yard = view("L84_BG1.jpg", {1, 5, 7});
    // The winter yard lies over the summer one and under the car, so fading it in changes the
    // season without touching what is declared after it.
    Sprite& winter = sprite(yard, "L84_BG2.jpg", yard.middle(), {.opacity = 0});
    Sprite& car = sprite(yard, "L84_BCar.png", {330, 329});
    Sprite& snowOnRoof = sprite(yard, "L84_CSnow1.png", {289, 373}, {.opacity = 0});
    Sprite& snowOnWindscreen = sprite(yard, "L84_CSnow2.png", {327, 352}, {.opacity = 0});
    Sprite& snowOnBonnet = sprite(yard, "L84_CSnow3.png", {362, 325}, {.opacity = 0});
    Sprite& shovel = sprite(yard, "L84_Tool7.png", {402, 248}, {.scale = .85f, .opacity = 0, .anchor = {.746f, .36f}});
    const Sprites heaps = sprites(yard, "L84_Snow%d.png",
                                  {{456, 240}, {516, 257}, {539, 224}}, {.scale = .85f, .opacity = 0});
    Sprite& peeledPaint = sprite(yard, "L84_WPeel.png", {893, 287}, {.opacity = 0});
    Sprite& freshPaint = sprite(yard, "L84_WCrack2.png", {893, 287}, {.opacity = 0});
    Sprite& bucketBack = sprite(yard, "L84_PBucket1.png", {971, 224}, {.scale = .7f, .opacity = 0});
    Sprite& paintBrush = sprite(yard, "L84_PBrushW.png", {973, 284}, {.scale = .85f, .opacity = 0});
    Sprite& bucketFront = sprite(yard, "L84_PBucket2.png", {971, 224}, {.scale = .7f, .opacity = 0});
    Sprite& snowyFirs = sprite(yard, "L84_BG2F.png", yard.middle(), {.opacity = 0});
    Particles& snowfall = particles("L84_SnowPar.plist", {512, 775});

    Layer& livingRoom = view("L84_BG3.jpg", {2, 4, 9});
    // Declared before the grate, which is therefore drawn in front of the flames.
    Particles& fire = particles(livingRoom, "FirePar.plist", {441, 548}, {.scale = .7f});
    Sprite& grate = sprite(livingRoom, "L84_BG3F.png", livingRoom.middle());
    Sprite& leftLog = sprite(livingRoom, "L84_Wood1.png", {457, 490}, {.opacity = 0});
    Sprite& backLog = sprite(livingRoom, "L84_Wood2.png", {493, 515}, {.opacity = 0});
    Sprite& frontLog = sprite(livingRoom, "L84_Wood3.png", {487, 473}, {.opacity = 0});
    Sprite& tongs = sprite(livingRoom, "L84_BFireT1.png", {577, 479}, {.scale = .8f, .opacity = 0});
    Sprite& bookcase = sprite(livingRoom, "L84_BBox4.png", {57, 378}, {.scale = .85f});
    Sprite& upperBoard = sprite(livingRoom, "L84_BBoxP.png", {74, 364}, {.scale = .85f, .opacity = 0});
    Sprite& lowerBoard = sprite(livingRoom, "L84_BBoxP.png", {74, 384}, {.scale = .85f, .opacity = 0});
    const Sprites books = sprites(livingRoom, "L84_Book%d.png",
                                  {{80, 338}, {73, 372}, {73, 372}, {73, 372}}, {.opacity = 0});
    Sprite& upperStrip = sprite(livingRoom, "L84_BStick.png", {61, 256}, {.opacity = 0});
    Sprite& lowerStrip = sprite(livingRoom, "L84_BStick.png", {51, 244}, {.opacity = 0});
    Sprite& glue = sprite(livingRoom, "L38_UGlue.png", {103, 216}, {.opacity = 0});
    Sprite& mosquito = sprite(livingRoom, "L78_Mosquito1.png", {347, 250});

    Layer& garage = view("L84_BG4.jpg", {3, 6, 8, 10});
    Sprite& bin = sprite(garage, "L84_Dustbin1.png", {52, 384});
    Sprite& dustpan = sprite(garage, "L11_DustPan1.png", {215, 394}, {.scale = .9f, .opacity = 0});
    const Sprites litter = sprites(garage, "L84_Dust%d.png",
                                   {{58, 420}, {58, 420}, {58, 420}, {58, 420}}, {.opacity = 0});
    Sprite& lid = sprite(garage, "L84_Dustbin2.png", {52, 426});
    Sprite& broom = sprite(garage, "L84_Broom.png", {130, 445}, {.opacity = 0});
    Sprite& mouse = sprite(garage, "L11_MouseA1.png", {1098, 2}, {.scale = .5f, .turn = 25, .mirrored = true});
    Sprite& jack = sprite(garage, "L84_CJack2.png", {381, 324}, {.opacity = 0});
    Sprite& oldTimer = sprite(garage, "L84_Car1.png", {523, 455}, {.turn = -5});
    // As a child it moves and tilts with the car, and z -1 puts it behind the body.
    Sprite& farWheels = sprite(oldTimer, "L84_Car0.png", oldTimer.middle(), {.z = -1});
    Sprite& wheel = sprite(garage, "L84_CWheel.png", {517, 316}, {.opacity = 0, .turn = -120});
    Sprite& rightDirt = sprite(garage, "L84_SDirt1.png", {973, 384}, {.opacity = 0});
    Sprite& leftDirt = sprite(garage, "L84_SDirt2.png", {890, 415}, {.opacity = 0});
    Sprite& sprayBottle = sprite(garage, "L84_SDirtT.png", {805, 414}, {.scale = .85f, .opacity = 0});

    void intro(Story& s) override {
        s.all({&winter, &snowyFirs}, Act().at(1.5f).fadeIn(.75f));
        s.all({&snowOnRoof, &snowOnWindscreen, &snowOnBonnet}, Act().at(2.85f).fadeIn(.5f));
        s.all(heaps, Act().at(2.85f).fadeIn(.5f));
        s.on(snowfall).at(4.75f).stopEmitting();
    }

    void damage(Story& s) override {
        s.on(peeledPaint).at(.85f).fadeIn(.5f);

        // Fades a thing in while it jumps. Boards and books are invisible until the bookcase loses
        // them from its picture at the same .8.
        auto tumble = [&s](Node& thing, Vec2 to) { s.on(thing).at(.8f).jumpTo(to, 35, .5f).also().fadeIn(.15f); };
        s.on(bookcase).at(.8f).picture("L84_BBox1.png");
        tumble(upperBoard, {139, 338});
        tumble(lowerBoard, {186, 296});
        tumble(*books[0], {150, 262});
        tumble(*books[1], {96, 246});
        tumble(*books[2], {205, 240});
        tumble(*books[3], {140, 214});
        s.all({&leftLog, &backLog, &frontLog}, Act().at(1.3f).fadeIn(.15f));
        // Down from .7 to .3; the logs bring it back in three steps to .75.
        s.on(fire).at(1.3f).scaleTo(.3f, .5f);
        flit(mosquito, {50, 30}, 1.5f);

        s.on(lid).at(.65f).jumpTo({134, 440}, 35, .35f);
        s.on(bin).at(.75f).fall({52, 414}, 100);
        scatter(s, litter, {{128, 382}, {168, 398}, {178, 354}, {120, 346}}, .75f);
        s.all(litter, Act().at(.75f).fadeIn(.2f));
        s.all({&leftDirt, &rightDirt}, Act().at(.85f).fadeIn(.35f));
        // Level without its wheel; the starting tilt of -5 comes back in putWheelOn().
        s.on(oldTimer).at(.8f).picture("L84_Car2.png").turnTo(0, .5f);
        s.on(wheel).at(.85f).fall({468, 256}, 0).also().fadeIn(.15f);
        scurry(s);
    }

    // The mouse comes in from the right, and runs to and fro before the car.
    void scurry(Story& s) {
        // Twelve pictures of .12 shown twice last 2.88, as long as one leg of the way. The legs
        // and the loop of pictures both wait .35 as well, so the feet stand still whenever the
        // mouse does. Change one and the other has to follow.
        const Act run = Act().times(2, Act().frames("L11_MouseA%d.png", 1, 12, .12f));
        s.on(mouse).then(run).forever(Act().then(run).wait(.35f));
        // Comes from {1098, 2} to {748, 212}, then runs between there and {868, 284}, flipped at
        // both ends.
        s.on(mouse).moveBy({-350, 210}, 2.88f).mirror(false).turnTo(-25, 0)
            .forever(Act().moveBy({120, 72}, 2.88f).wait(.35f).mirror()
                         .moveBy({-120, -72}, 2.88f).wait(.35f).mirror(false));
    }

    // ---- the yard

    void brushSnowOffCar(Repair& r) {
        Act& brush = r.tool();
        auto sweep = [&](Node& snow, Vec2 from, Vec2 to) {
            // Read before the moves are added: the length of the chain so far plus the .35 to
            // reach the snow. The three sweeps begin at .35, 2.7 and 5.05.
            const float begins = brush.seconds() + .35f;
            // Two strokes of .5 each way last 2, which the sound matches. The snow fades during
            // the second stroke.
            brush.moveTo(from, .35f).times(2, toAndFro(to, from, .5f));
            r.on(snow).at(begins + 1).fadeOut(1);
            r.loop("towel RUB.mp3", begins, begins + 2);
        };
        sweep(snowOnRoof, {338, 399}, {311, 387});
        sweep(snowOnWindscreen, {334, 387}, {362, 353});
        sweep(snowOnBonnet, {386, 352}, {380, 330});
        brush.leave({30, 18});
        r.finish(7.6f);
        // Comes after finish(), because letCarGo() has to find this repair counted as mended too.
        letCarGo(r, 7.6f);
    }

    void shovelSnow(Repair& r) {
        // The shovel starts pushing at .85 (.5 handover, .35 way), at 1.7 and at 2.55, and the
        // heaps below move at just these times.
        handOverTo(r, shovel).moveTo({409, 244}, .35f).moveTo({480, 255}, .5f)
            .moveTo({455, 296}, .35f).also().turnTo(60, .35f).moveTo({520, 255}, .5f)
            .moveTo({491, 235}, .35f).also().turnTo(-15, .35f).moveTo({568, 271}, .5f).leave({-30, -18});
        const Act push = Act().moveTo({539, 234}, .5f).also().scaleTo(.5f, .5f);
        r.on(*heaps[0]).at(.85f).then(push);
        r.on(*heaps[1]).at(1.7f).then(push);
        const Vec2 roadside[3]{{572, 286}, {597, 294}, {608, 278}};
        // The first two heaps now lie by the third, and one push takes them all to the roadside.
        // scaleTo() sets a size and doesn't multiply, so those already at .5 stay so, and the
        // third shrinks now.
        for (int i = 0; i < 3; ++i) r.on(*heaps[i]).at(2.55f).moveTo(roadside[i], .5f).also().scaleTo(.5f, .5f);
        r.finish(3.6f);
        letCarGo(r, 3.6f);
    }

    // Free of snow, and with a free way before it, the car drives off.
    void letCarGo(Repair& r, float at) {
        constexpr int snowOnCar = 1, snowOnWay = 7;
        // Both repairs call this. The first one done finds the other missing and nothing happens;
        // the second sends the car off.
        if (isMended(snowOnCar) && isMended(snowOnWay))
            r.on(car).at(at).moveBy({250, -150}, 1.5f).then(turnRound()).driveOff({-300, -180});
    }

    void paintWall(Repair& r) {
        const Vec2 top{945, 314}, bottom{884, 283};
        handOver(r, {975, 231}, covering(.8f));
        // Two dips of .35 each way last until 1.9, and the move to the wall until 2.25. Three
        // strokes of .5 each way then end at 5.25. The paint's fade of 3 and the sound cover the
        // same span.
        r.on(paintBrush).at(.5f).fadeIn(.1f).also().times(2, toAndFro({0, -30}, .35f))
            .moveTo(top, .35f).also().turnTo(60, .35f).times(3, toAndFro(bottom, top, .5f))
            .picture("L84_PBrushD.png").moveTo(paintBrush.home, .35f).also().turnTo(0, .35f).leave({0, -30});
        // The brush is declared between the two halves of the bucket, so it dips in behind the
        // front one. They stay until the brush has left.
        r.all({&bucketBack, &bucketFront}, Act().at(.5f).fadeIn(.1f).at(5.95f).fadeOut(.2f));
        r.on(freshPaint).at(2.25f).fadeIn(3);
        r.loop("L1_PaintSnd.mp3", 2.25f, 5.25f);
        r.finish(6.15f);
    }

    // ---- the living room

    void swatMosquito(Repair& r) { swat(r, mosquito, {345, 165}); }

    // Each strip gets its glue, and holds a board; the books go back in between.
    void glueBookcase(Repair& r) {
        // The glue runs along the first strip from 1 to 1.5 and is out of the way by 1.85, when
        // that strip is used. It comes back for the second from 4.2 to 4.7. The two loops of sound
        // have the same times.
        handOverTo(r, glue).at(.75f).moveTo({105, 217}, .25f).moveTo({68, 237}, .5f)
            .moveTo({130, 231}, .35f).at(3.85f).moveTo({116, 231}, .35f).moveTo({77, 251}, .5f).leave({25, 15});
        r.loop("cream rub.mp3", 1, 1.5f);
        r.loop("cream rub.mp3", 4.2f, 4.7f);

        const Hop in{.sound = "", .fadeAt = .3f};
        r.all({&lowerStrip, &upperStrip}, Act().at(.35f).fadeIn(.15f));
        r.all({&lowerStrip, &lowerBoard}, Act().at(1.85f).hopInto({72, 361}, in));
        r.on(*books[0]).at(1.85f).hopInto({77, 338}, in);
        r.all({books[1], books[2], books[3]}, Act().at(2.75f).hopInto({72, 378}, in));
        r.on(upperStrip).at(5.05f).hopInto({76, 396}, in);
        r.on(upperBoard).at(5.05f).hopInto({72, 361}, in);
        // The pieces fade .3 into their hops, and the bookcase then takes them over in its
        // picture: 1.85 gives 2.15, 2.75 gives 3.05, and 5.05 gives 5.35. The sounds follow the
        // same sums.
        r.on(bookcase).at(2.15f).picture("L84_BBox2.png").at(3.05f).picture("L84_BBox3.png")
            .at(5.35f).picture("L84_BBox4.png");
        r.sounds("ExitSFX.mp3", {2.15f, 3.05f, 5.35f});
        r.finish(5.55f);
    }

    // With each log the flames grow.
    void layLogsOnFire(Repair& r) {
        Act& hand = handOverTo(r, tongs);
        auto lay = [&](Node& log, Vec2 grip, float flames) {
            hand.moveTo(grip, .5f).picture("L84_BFireT2.png").wait(.15f);
            // hand.seconds() is read after the grip and before the carrying, so log and tongs set
            // off together, for the first log at 1.15. The tongs then travel about as far as the
            // log in the same .5, which keeps it in their grip.
            r.on(log).at(hand.seconds()).moveTo({450, 565}, .5f)
                .moveTo({433, 548}, .35f).also().then(Act().at(.2f).fadeOut(.15f));
            // .7 after setting off the log is on its last bit of way into the fire and about to
            // vanish, so the flames rise at 1.85, 3.15 and 4.45.
            r.on(fire).at(hand.seconds() + .7f).scaleTo(flames, .5f);
            hand.moveTo({499, 546}, .5f).wait(.15f).picture("L84_BFireT1.png");
        };
        lay(frontLog, {538, 455}, .45f);
        lay(backLog, {542, 495}, .6f);
        lay(leftLog, {509, 469}, .75f);
        hand.moveTo({534, 484}, .5f).leave();
        r.finish(5.1f);
    }

    // ---- the garage

    // The broom sweeps the litter into the dustpan, which is emptied into the bin.
    void sweepUpLitter(Repair& r) {
        changeInto(r, {&dustpan, &broom}, .35f);
        r.at(.35f).sound("ExitSFX.mp3");
        r.on(bin).at(.35f).goHome();
        // The litter is in the bin at 3, so the lid can close only after that.
        r.on(lid).at(3.2f).goHome();
        r.on(broom).at(.5f).moveTo({138, 392}, .25f).moveTo({198, 431}, .75f).leave();
        // Up by 100 until 2 and over the bin at 2.5. The litter makes nearly the same moves at the
        // same times below, as it is not attached to the dustpan.
        r.on(dustpan).at(1.5f).moveBy({0, 100}, .5f).moveTo({83, 475}, .5f).then(turnAndBack(-30, .5f)).leave();
        const Vec2 inPan[4]{{212, 394}, {194, 392}, {224, 384}, {202, 380}};
        for (int i = 0; i < 4; ++i)
            r.on(*litter[i]).at(.75f).moveTo(inPan[i], .75f).also().scaleTo(.45f, .75f)
                .moveBy({0, 100}, .5f).moveBy({-130, -14}, .5f)
                .moveTo({54, 429}, .5f).also().then(Act().at(.3f).fadeOut(.2f));
        r.finish(3.7f);
    }

    void sprayFloorClean(Repair& r) {
        const Act spray = Act().wait(.35f).then(toAndFro({5, -3}, .75f));
        // The bottle arrives at .85, and a spray of .35 and twice .75 lasts until 2.7. The second
        // patch is reached at 3.4 and done at 5.25. The fades of the dirt start at .85 and 3.4.
        handOverTo(r, sprayBottle).moveTo({803, 393}, .35f).then(spray).wait(.35f)
            .moveTo({898, 359}, .35f).then(spray).wait(.15f).leave();
        // Fixed to the bottle, so one puff serves both patches and goes on while the bottle moves
        // between them.
        r.puff(.85f, "L31_SprayPar.plist", sprayBottle, {76, 89}, {.seconds = 4.5f, .turn = 10, .z = -1});
        r.loop("L10_SpraySnd.mp3", .85f, 5.25f);
        r.on(leftDirt).at(.85f).fadeOut(1.5f);
        r.on(rightDirt).at(3.4f).fadeOut(1.5f);
        r.finish(5.6f);
    }

    void putWheelOn(Repair& r) {
        // The jack is under the car at 1.35, and its raised picture and the car's tilt start
        // together. It is lowered at 2.85, after the wheel is on.
        handOverTo(r, jack).at(.85f).moveBy({30, 18}, .5f).picture("L84_CJack1.png")
            .at(2.85f).picture("L84_CJack2.png").moveBy({-30, -18}, .5f).leave();
        // The picture from before the damage returns .5 after the wheel sets off for its place.
        r.on(oldTimer).at(1.35f).turnTo(-5, .35f).at(2.5f).picture("L84_Car1.png");
        r.on(wheel).at(2).goHome().park();
        r.finish(3.55f);
    }

    void trapMouse(Repair& r) {
        // The mouse still has the two endless chains from scurry() when it is handed over here.
        // What follows is added to the chain the routine returns.
        trapRunningMouse(r, mouse).moveBy({0, 25}, .25f).driveOff({400, -240});
        r.finish(1.95f);
    }
};

static const LevelEntry entry(84, L84_SnowCottage::createScene);
