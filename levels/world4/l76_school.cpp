// Level 76: the school of the little monsters. From the gate, where the bus drives in, into the kitchen, a classroom
// and the laboratory.
#include "levels/common/level.h"
#include "levels/common/routines.h"

class L76_School : public LevelOf<L76_School> {
public:
    L76_School() : LevelOf({.number = 76, .intro = IntroOfViews}) {
        SetBottomPanel({
            {"Leftover_MagicHat.png"},
            {"L76_Tool1.png", {{392, 358}, {4, 3}}, &This::clearUpLitter, {.broken = litter}},
            {"L76_Tool2.png", {{850, 252}}, &This::mopFloor, {.broken = {&puddle}}},
            {"Leftover_Pinwheel.png"},
            {"L76_Tool3.png", {{541, 397}, {3, 2.5f}}, &This::hangUpPendulum,
             {.scale = .9f, .broken = {&snappedRod, &fallenBall, &pendulumStand}}},
            {"Leftover_Robot.png"},
            {"L76_Tool4.png", {{717, 254}, {3, 2.5f}}, &This::replaceBeakers,
             {.scale = .85f, .broken = {&brokenYellowBeaker, &brokenOrangeBeaker, &trickle, &stain}}},
            {"L76_Tool5.png", {{424, 515}}, &This::sprayWorktop,
             {.scale = .85f, .broken = {&spinach, &jam}}},
            {"Leftover_Skittle.png"},
            {"L76_Tool6.png", {{760, 417}, {2.5f, 3}}, &This::screwHandleOn, {.broken = {&doorHandle, &lock}}},
            {"L76_Tool7.png", {{142, 281}, {4.5f, 3}}, &This::washDishes,
             {.picture = "L76_DWash1.png", .scale = .8f, .broken = {&fallenDishes}}},
            {"L76_Tool8.png", {{94, 314}, 2.8f}, &This::changeBulb, {.scale = .55f, .broken = {&lamp}}},
            {"Leftover_Crown.png"},
            {"L76_Tool9.png", {{152, 540}, {4, 3.5f}}, &This::wipeBlackboard, {.scale = .65f, .broken = {&chalk}}},
            {"L76_Tool10.png", {{284, 420}, 2.8f}, &This::putTestTubesBack, {.broken = fallenTestTubes}},
        });
    }

private:
    Layer& street = view("L76_BG1.png");
    Sprite& bus = sprite(street, "L76_Bus1.png", {317, 115});
    Sprite& gatePost = sprite(street, "L76_GatePost.png", {450, 224});
    Sprite& gate = sprite(street, "L76_Gate.png", {362, 263});

    Layer& kitchen = view("L76_BG2.jpg", {2, 5, 7});
    Sprite& jam = sprite(kitchen, "L76_Dirt1.png", {448, 502}, {.opacity = 0});
    Sprite& spinach = sprite(kitchen, "L76_Dirt2.png", {403, 525}, {.opacity = 0});
    Sprite& sprayBottle = sprite(kitchen, "L76_DirtT.png", {321, 507}, {.scale = .8f, .opacity = 0});
    Sprite& dishwasher = sprite(kitchen, "L76_DWash0.png", {107, 299}, {.opacity = 0});
    Sprite& dishes = sprite(kitchen, "L76_Dishes1.png", {256, 380}, {.scale = .8f});
    Sprite& fallenDishes = sprite(kitchen, "L76_Dishes2.png", {222, 241}, {.scale = .9f, .opacity = 0});
    Sprite& puddle = sprite(kitchen, "L76_CDust.png", {849, 244}, {.scale = .8f, .opacity = 0});
    Sprite& mop = sprite(kitchen, "L76_CDustT.png", {877, 332}, {.opacity = 0});

    Layer& classroom = view("L76_BG3.jpg", {1, 6, 9});
    Sprite& chalk = sprite(classroom, "L76_BoardDust.png", {151, 513}, {.opacity = 0});
    Sprite& dustbin = sprite(classroom, "L76_Dustbin1.png", {333, 391}, {.opacity = 0});
    const Sprites litter = sprites(classroom, "L76_Dust%d.png",
                                   {{400, 346}, {456, 350}, {456, 323}, {498, 312}, {435, 294}}, {.opacity = 0});
    Sprite& dustbinLid = sprite(classroom, "L76_Dustbin2.png", {332, 423}, {.opacity = 0});
    Sprite& lock = sprite(classroom, "L76_DHole.png", {774, 460});
    Sprite& doorHandle = sprite(classroom, "L76_DHandle.png", {763, 461});
    Sprite& screwdriver = sprite(classroom, "L76_ScDriver.png", {748, 450},
                                 {.scale = .7f, .opacity = 0, .anchor = {.96f, .96f}});

    Layer& laboratory = view("L76_BG4.jpg", {3, 4, 8, 10});
    Sprite& lamp = sprite(laboratory, "L76_Bulb3.png", {98, 320});
    Sprite& trickle = sprite(laboratory, "L76_LRun.png", {739, 300}, {.opacity = 0});     // out of the beakers
    Sprite& yellowBeaker = sprite(laboratory, "L76_BeakerY1.png", {741, 407}, {.scale = 1.3f});
    Sprite& yellowSplash = sprite(laboratory, "L76_LiquidY.png", {726, 362}, {.opacity = 0});
    Sprite& brokenYellowBeaker = sprite(laboratory, "L76_BeakerY2.png", {739, 397}, {.scale = 1.3f, .opacity = 0});
    Sprite& orangeBeaker = sprite(laboratory, "L76_BeakerO1.png", {787, 383}, {.scale = 1.3f});
    Sprite& orangeSplash = sprite(laboratory, "L76_LiquidO.png", {761, 343}, {.opacity = 0});
    Sprite& brokenOrangeBeaker = sprite(laboratory, "L76_BeakerO2.png", {790, 371}, {.scale = 1.3f, .opacity = 0});
    Sprite& stain = sprite(laboratory, "L76_LDust.png", {717, 243}, {.opacity = 0});
    Sprite& vinegar = sprite(laboratory, "L76_VinegarE.png", {717, 243}, {.opacity = 0});
    Sprite& cloth = sprite(laboratory, "L76_Cloth.png", {780, 264}, {.scale = .85f, .opacity = 0});
    Sprite& vinegarBottle = sprite(laboratory, "L76_Vinegar1.png", {769, 325},
                                   {.scale = .55f, .opacity = 0, .turn = 98});      // upright; at 0 it pours
    Sprite& pendulumStand = sprite(laboratory, "L76_PStand1.png", {545, 420});
    Sprite& pendulum = sprite(laboratory, "L76_PendulamH1.png", {536, 467}, {.anchor = {.5f, .814f}});
    Sprite& snappedRod = sprite(laboratory, "L76_PendulamB1.png", {537, 439}, {.opacity = 0});
    Sprite& fallenBall = sprite(laboratory, "L76_PendulamB2.png", {540, 381}, {.opacity = 0});
    Sprite& pendulumHook = sprite(laboratory, "L76_PStand2.png", {536, 473});
    Sprite& testTubeStand = sprite(laboratory, "L76_TTubeS.png", {269, 427});
    const Sprites testTubes = sprites(laboratory, "L76_TTube%d.png", {{269, 427}, {269, 427}, {269, 427}, {269, 427}});
    Sprite* const fallenTestTubes[4]{
        &sprite(laboratory, "L76_TTubeF.png", {364, 416}, {.opacity = 0}),
        &sprite(laboratory, "L76_TTubeF2.png", {307, 396}, {.opacity = 0}),
        &sprite(laboratory, "L76_TTubeF3.png", {349, 380}, {.opacity = 0}),
        &sprite(laboratory, "L76_TTubeF4.png", {284, 360}, {.opacity = 0}),
    };

    void intro(Story& s) override {
        s.on(gate).moveBy({160, -96}, 1).wait(2).moveBy({-160, 96}, 1);
        s.on(bus).moveBy({-100, 60}, .5f).then(turnCorner("L76_Bus2.png")).moveBy({280, 168}, 2);
    }

    void damage(Story& s) override {
        s.all({&jam, &spinach, &puddle}, Act().at(.8f).fadeIn(.35f));
        s.on(dishes).at(.8f).hopInto({225, 243}, {.sound = "", .fade = .15f});
        s.on(fallenDishes).at(1.15f).fadeIn(.15f);

        s.on(chalk).at(.8f).fadeIn(.35f);
        s.all(litter, Act().at(.8f).fadeIn(.35f));
        s.on(doorHandle).at(.8f).picture("L76_DHandleB.png").fall({756, 368}, 110, 30);

        s.all({&yellowBeaker, &orangeBeaker}, Act().at(.3f).hop(30, .5f)
                                                  .also().then(Act().at(.35f).fadeOut(.15f)));
        s.on(brokenYellowBeaker).at(.65f).fadeIn(.15f).at(1).picture("L76_BeakerY3.png");
        s.on(brokenOrangeBeaker).at(.65f).fadeIn(.15f).at(1).picture("L76_BeakerO3.png");
        s.on(yellowSplash).at(.8f).fadeIn(.15f).moveTo({691, 261}, .35f).fadeOut(.15f);
        s.on(orangeSplash).at(.8f).fadeIn(.15f).moveTo({724, 254}, .35f).fadeOut(.15f);
        s.all({&trickle, &stain}, Act().at(1.35f).fadeIn(.15f));
        s.on(pendulum).at(.8f).fadeOut(.2f).moveBy({0, -30}, 0);
        s.on(snappedRod).at(.8f).fadeIn(.2f);
        s.on(fallenBall).at(.8f).fadeIn(.2f).also().moveBy({0, -30}, .4f);
        s.on(lamp).at(.8f).picture("L76_Bulb1.png");
        s.on(testTubeStand).at(.8f).turnTo(10, .35f);
        s.all(testTubes, Act().at(.65f).hop(25, .5f).also().then(Act().at(.35f).fadeOut(.15f)));
        s.all(fallenTestTubes, Act().at(1).fadeIn(.2f));
    }

    // ---- the kitchen

    void mopFloor(Repair& r) {
        handOver(r, {874, 304}, covering(1.5f, {.turn = -38}));       // their heads meet, not their handles
        r.on(mop).at(.5f).fadeIn(.1f);
        scrub(r, r.on(mop).at(.5f), {&puddle},
              {.from = {880, 318}, .to = {812, 290}, .seconds = .75f, .sound = "WaterClean.mp3", .arriving = 0});
        r.finish(4.05f);
    }

    void sprayWorktop(Repair& r) {
        scrub(r, handOverTo(r, sprayBottle), {&jam, &spinach},
              {.from = {343, 507}, .to = {384, 488}, .seconds = .75f, .sound = "L10_SpraySnd.mp3", .leave = {-30, -10},
               .arriving = 0});
        r.puff(.5f, "L31_SprayPar.plist", sprayBottle, {76, 71}, {.seconds = 3, .z = -1});
        r.finish(4.05f);
    }

    void washDishes(Repair& r) {
        handOver(r, dishwasher.position, covering(1));
        r.on(dishwasher).picture("L76_DWash1.png").at(.5f).fadeIn(.1f).at(1.3f).picture("L76_DWash2.png")
            .at(1.7f).picture("L76_DWash0.png").times(3, toAndFro({0, 1}, .1f).then(toAndFro({0, -1}, .1f)))
            .at(3.3f).picture("L76_DWash3.png");
        r.on(fallenDishes).at(.95f).hopInto({100, 296}).also().scaleTo(.45f, .5f);
        r.finish(3.8f);
    }

    // ---- the classroom

    void clearUpLitter(Repair& r) {
        handOver(r, dustbin.position, covering(1.25f));
        r.all({&dustbin, &dustbinLid}, Act().at(.5f).fadeIn(.1f).at(3.25f).leave());
        r.on(dustbinLid).at(.5f).fall(dustbinLid.home + Vec2{-60, -50}, -72, 20, .35f, .35f)
            .at(2.75f).goHome(20, .35f, .35f);
        r.inTurn(litter, .85f, .35f, Act().hopInto({332, 420}, {.fade = .15f}));
        r.finish(3.45f);
    }

    void screwHandleOn(Repair& r) {
        r.on(doorHandle).at(.5f).goHome(35, .5f, .35f).at(1.5f).picture("L76_DHandle.png");
        work(r, handOverTo(r, screwdriver).at(1.15f).moveTo({774, 457}, .35f),
             {.doing = Act().times(2, swing(5, .35f)), .sound = "Screw.mp3", .leave = {-30, -10}});
        r.finish(4.85f);
    }

    void wipeBlackboard(Repair& r) {
        scrub(r, r.tool(), {&chalk}, {.from = {218, 606}, .to = {79, 464}, .times = 3, .seconds = .35f,
                                      .sound = "L7_DusterSnd.mp3", .leave = {-30, -30}, .fading = 2});
        r.tool().at(.35f).times(2, rocking(30, .25f));
        for (float time : {.35f, .7f, 1.05f, 1.4f, 1.75f, 2.1f})
            r.puff(time, "L7_Duster.plist", r.hand, r.hand.middle(), {.seconds = .05f, .z = -1});
        r.finish(3);
    }

    // ---- the laboratory

    void hangUpPendulum(Repair& r) {
        r.on(pendulum).picture("L76_PendulamH2.png");
        // The middle of the rod, not its ring.
        handOver(r, pendulum.position + Vec2{0, -44}, {.fadeAt = .5f, .size = 1.1f, .turn = -25});
        r.on(pendulum).at(.5f).fadeIn(0).at(.75f).moveBy({0, 30}, .5f).picture("L76_PendulamH1.png")
            .then(swing(-10, .5f));
        r.all({&snappedRod, &fallenBall}, Act().at(.5f).fadeOut(.1f));
        r.finish(3.25f);
    }

    // New beakers come in place of the broken ones; vinegar loosens what they spilt, and the cloth wipes it up.
    void replaceBeakers(Repair& r) {
        r.all({&brokenYellowBeaker, &brokenOrangeBeaker}, Act().hop(35, .5f).also().turnTo(120, .5f)
                                                              .also().then(Act().at(.35f).fadeOut(.15f)));
        r.on(trickle).fadeOut(.35f);
        r.on(yellowBeaker).picture("L76_BeakerY4.png").at(.5f).fadeIn(.1f);
        r.on(orangeBeaker).picture("L76_BeakerO4.png").at(.5f).fadeIn(.1f);

        handOver(r, {764, 387}, covering(1.17f));
        r.on(vinegarBottle).at(.35f).fadeIn(.15f).moveTo({776, 297}, .35f).turnTo(0, .15f)
            .times(2, toAndFro({-30, 0}, .5f)).wait(.25f).leave();
        r.puff(1, "L76_VinegarPar.plist", vinegarBottle, {7, 65}, {.seconds = 1.5f});
        r.on(vinegar).at(1).fadeIn(2);
        scrub(r, r.on(cloth).at(.35f).fadeIn(.15f).at(3), {&vinegar, &stain},
              {.from = {782, 268}, .to = {656, 243}, .seconds = .75f, .sound = "towel RUB.mp3", .leave = {-30, 20},
               .fading = 2});
        r.finish(6.9f);
    }

    void changeBulb(Repair& r) {
        fitIn(r, lamp, "L76_Bulb2.png", {119, 310}, {.size = {.7f, .78f}, .turn = 180})
            .at(.85f).picture("L76_Bulb3.png");
        r.finish(1.1f);
    }

    void putTestTubesBack(Repair& r) {
        handOver(r, testTubeStand.position);
        r.on(testTubeStand).at(.35f).goHome(25, .35f, .35f);
        Vec2 hole = testTubeStand.position + Vec2{-26, -3};
        for (int i = 0; i < 4; ++i, hole += {17, 10})
            r.on(*fallenTestTubes[i]).at(.85f + .35f * i).hopInto(hole, {.fade = .15f}).also().turnTo(-76, .5f);
        r.inTurn(testTubes, 1.2f, .35f, Act().fadeIn(.15f));
        r.finish(2.65f);
    }
};

static const LevelEntry entry(76, L76_School::createScene);
