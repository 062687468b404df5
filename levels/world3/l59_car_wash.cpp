// Level 59: the raccoons' car wash has three bays, where cars are rinsed, dried and washed. A red car drives in, and
// then the quake: no bay works any more, oil runs out, and the cars that wait are damaged.
#include "engine/dice.h"
#include "levels/common/level.h"
#include "levels/common/routines.h"

class L59_CarWash : public LevelOf<L59_CarWash> {
public:
    L59_CarWash()
        : LevelOf({.number = 59, .intro = {.shake = 3.5f, .crash = 4, .damage = 4, .tray = 5.5f, .unlock = 6,
                                           .countdown = 3.45f}}) {
        SetBottomPanel({
            {"L59_Tool1.png", {{678, 283}, {3, 2.2f}}, &This::polishScratchesAway,
             {.broken = {&doorScratch, &frontDoorScratch, &rearDoorScratch, &bonnetScratch, &roofScratch}}},
            {"Leftover_Dinosaur.png"},
            {"L59_Tool2.png", {{603, 518}, 2}, &This::clampTyre, {.broken = {&slippedTyre}}},
            {"L59_Tool3.png", {{529, 344}}, &This::boltDryerUp, {.broken = {&dryerPost, &boltedPlate}}},
            {"L59_Tool4.png", {{272, 508}}, &This::joinSprayArm, {.broken = {&sprayArm}}},
            {"L59_Tool5.png", {{122, 331}, 2}, &This::changeWindscreen, {.broken = {&windscreenCrack}}},
            {"Leftover_Cupcake.png"},
            {"L41_Tool8.png"},
            {"L59_Tool6.png", {{761, 479}}, &This::changeFuse, {.broken = {&fuseBox, &smoke}}},
            {"L59_Tool7.png", {{35, 415}, {2, 2.5f}}, &This::mopUpOil, {.broken = {&oil}}},
            {"L59_Tool8.png", {{906, 324}}, &This::clearUpLitter, {.broken = litter}},
            {"L59_Tool9.png", {{355, 289}, {3.5f, 2.5f}}, &This::paintCar,
             {.picture = "L59_BCarT.png", .anchor = {.29f, .455f}, .broken = {&rust}}},
            {"L29_Tool1.png"},
            {"L59_Tool10.png", {{471, 556}}, &This::nailPictureUp,
             {.scale = .75f, .turn = 15, .broken = {&wallPicture}}},
            {"L42_Tool1.png"},
        });
    }

private:
    Sprite& hall = sprite("L59_BG2.jpg", middle());
    Sprite& tyreMachine = sprite("L59_WMachine.png", {592, 528});
    Sprite& tyre = sprite("L59_Wheel1.png", {605, 514});
    Sprite& slippedTyre = sprite("L59_Wheel2.png", {632, 497}, {.opacity = 0});
    Sprite& clamp = sprite("L59_WheelP.png", {611, 510});

    const Vec2 washer{782, 454};
    Sprite& backBrush = sprite("L59_Roller2R1.png", washer);
    Sprite& washerBackPost = sprite("L59_Roller2P1.png", washer);
    Sprite& upperBackNozzle = sprite("L59_Roller2F1.png", washer);
    Sprite& lowerBackNozzle = sprite("L59_Roller2F2.png", washer);
    Sprite& redCar = sprite("L59_RCar.png", washer);
    Sprite& mud = sprite("L59_RCarD.png", washer);
    Sprite& washerBeam = sprite("L59_Roller2P2.png", washer);
    Particles& foamFromRight = particles("L59_RollerF.plist", {832, 510}, {.turn = 180, .running = false});
    Sprite& rightNozzle = sprite("L59_Roller2F3.png", washer);
    Particles& foamFromLeft = particles("L59_RollerF.plist", {801, 494}, {.turn = 180, .running = false});
    Sprite& leftNozzle = sprite("L59_Roller2F4.png", washer);
    Sprite& frontBrush = sprite("L59_Roller2R2.png", washer);
    Sprite& washerFrontPost = sprite("L59_Roller2P3.png", washer);
    Particles& smoke = particles("L31_SmokePar.plist", {756, 512}, {.scale = .5f, .running = false});
    Sprite& fuseBox = sprite("L59_FuseBox.png", {756, 477});
    Particles& upperFoam = particles("L59_RollerF.plist", {772, 432}, {.turn = 90, .running = false});
    Sprite& upperNozzle = sprite("L59_Roller2F5.png", washer);
    Particles& lowerFoam = particles("L59_RollerF.plist", {774, 399}, {.turn = 90, .running = false});
    Sprite& lowerNozzle = sprite("L59_Roller2F6.png", washer);

    Sprite& dustbin = sprite("L51_Dustbin.png", {985, 390}, {.opacity = 0});
    const Sprites litter = sprites("L59_Dust%d.png",
                                   {{850, 324}, {872, 283}, {935, 317}, {906, 339}, {869, 349}, {875, 295}, {887, 310}},
                                   {.opacity = 0});
    Sprite& wallPicture = sprite("L59_FrameF.png", {453, 564}, {.scale = .74f, .anchor = {.35f, .6f}});

    const Vec2 rinser{278, 495};
    Sprite& rinserBackPost = sprite("L59_Roller3P1.png", rinser);
    Sprite& jeep = sprite("L59_BJeep.png", rinser);
    Sprite& jeepFoam = sprite("L59_BJeepF.png", rinser);
    Particles& rinsingWater = particles("L59_WSpray.plist", {280, 545}, {.running = false});
    Sprite& rinserBeam = sprite("L59_Roller3P2.png", rinser);
    Sprite& sprayArm = sprite("L59_Roller3R.png", {286, 560}, {.anchor = {.5f, .7f}});
    Sprite& rinserFrontPost = sprite("L59_Roller3P3.png", rinser);
    Sprite& rinserSign = sprite("L59_Roller3S.png", rinser);

    Sprite& dryerBackPost = sprite("L59_Roller1.png", {553, 428});
    Particles& airBehindCar = particles("L59_RollerS1.plist", {542, 429}, {.running = false});
    Sprite& greyCar = sprite("L59_GrCar.png", {523, 374});
    Sprite* const wetPatches[6]{
        &sprite("L59_Water1.png", {465, 428}), &sprite("L59_Water2.png", {491, 415}),
        &sprite("L59_Water3.png", {525, 415}), &sprite("L59_Water2.png", {559, 384}),
        &sprite("L59_Water3.png", {499, 381}), &sprite("L59_Water1.png", {534, 366}),
    };
    Particles& airOverCar = particles("L59_RollerS1.plist", {525, 425}, {.running = false});
    Sprite& boltedPlate = sprite("L59_Roller1B.png", {458, 384});
    Sprite& dryerPost = sprite("L59_Roller1R.png", {504, 313}, {.anchor = {.53f, .01f}});
    Sprite& dryerBeam = sprite("L59_Roller1S.png", {488, 418});
    Sprite& dryerButtons = sprite("L59_Roller1P.png", {462, 375});

    Sprite& yellowCar = sprite("L59_YCar.png", {683, 275});
    Sprite& scratch(const std::string& file) { return sprite(file, yellowCar.position, {.opacity = 0}); }
    Sprite& doorScratch = scratch("L59_YCarS1.png");
    Sprite& rearDoorScratch = scratch("L59_YCarS2.png");
    Sprite& frontDoorScratch = scratch("L59_YCarS3.png");
    Sprite& roofScratch = scratch("L59_YCarS4.png");
    Sprite& bonnetScratch = scratch("L59_YCarS5.png");
    Sprite& oil = sprite("L59_OilLeak.png", {34, 371}, {.scale = .5f, .opacity = 0});
    Sprite& bucketBack = sprite("L59_MopB.png", {149, 469}, {.opacity = 0});
    Sprite& mop = sprite("L59_MopD.png", {155, 488}, {.opacity = 0});
    Sprite& bucketFront = sprite("L59_MopF.png", {149, 469}, {.opacity = 0});
    Sprite& blackCar = sprite("L59_BCar.png", {369, 291});
    Sprite& rust = sprite("L59_BCarC.png", blackCar.position, {.opacity = 0});
    Sprite& paintSpots = sprite("L59_BCarS.png", blackCar.position, {.opacity = 0});
    Sprite& greenCar = sprite("L59_GCar.png", {134, 286});
    Sprite& windscreenCrack = sprite("L59_GCarC.png", greenCar.position, {.opacity = 0});

    Sprite& street = sprite("L59_BG1.jpg", middle());
    Sprite& parkedCar = sprite("L59_BCar.png", {532, 465}, {.scale = .5f, .mirrored = true});
    Sprite& parkedJeep = sprite("L59_BJeep.png", {609, 419}, {.scale = .76f, .mirrored = true});
    Sprite& arrivingCar = sprite("L59_RCar.png", {198, 194}, {.scale = .68f, .mirrored = true});
    Sprite& dark = sprite("L53_BlackBG.jpg", middle(), {.opacity = 0});

    void intro(Story& s) override {
        s.on(arrivingCar).at(.5f).moveBy({250, 150}, 2);
        s.on(dark).at(2.75f).fadeIn(.2f).at(3.2f).leave(.25f);
        s.all({&street, &parkedCar, &parkedJeep, &arrivingCar}, Act().at(3).park());
    }

    void damage(Story& s) override {
        s.on(dryerPost).at(.7f).turnTo(110, .75f).also().scaleTo({1, .75f}, .5f);
        for (Sprite* patch : wetPatches) {
            float time = randomReal(.8f, 1.2f);
            s.on(*patch).forever(Act().moveBy({-1, 1}, time).moveBy({2, -2}, 1.5f * time).moveBy({-1, 1}, time));
        }
        s.on(sprayArm).at(.7f).picture("L59_Roller3RB.png").turnTo(-20, .5f);
        s.on(fuseBox).at(1).picture("L59_FuseBoxB.png");
        s.on(smoke).at(1).startEmitting();

        s.on(tyre).at(.7f).hopInto({635, 495}, {.sound = "", .fade = .15f});
        s.on(slippedTyre).at(1.05f).fadeIn(.15f);
        s.on(clamp).at(.7f).fall({639, 516}, -60, 25);

        s.all({&doorScratch, &rearDoorScratch, &frontDoorScratch, &roofScratch, &bonnetScratch, &rust,
               &paintSpots, &windscreenCrack}, Act().at(.7f).fadeIn(.5f));
        s.on(oil).at(.7f).scaleTo(1, .5f).also().fadeIn(.5f);
        s.all(litter, Act().at(.7f).fadeIn(.5f));
        s.on(wallPicture).at(.7f).picture("L59_FrameB.png").turnTo(30, .5f);
    }

    // Roof, bonnet, and along the side.
    void polishScratchesAway(Repair& r) {
        r.tool().moveTo({731, 366}, .5f).at(1.5f).moveTo({662, 284}, .5f)
            .at(3).moveTo({731, 245}, .5f).also().turnTo(70, .5f).also().scaleTo(.9f, .5f)
            .at(4.5f).moveTo({749, 257}, .5f).at(6).moveTo({765, 267}, .5f)
            .at(7.5f).moveTo({807, 266}, .3f).also().turnTo(0, .3f).also().scaleTo(1, .3f).leave();
        r.tool().times(18, shake({-1, -1}, .1f));
        r.sounds("L59_ScratchMSnd.mp3", {.5f, 2, 3.5f, 5, 6.5f});

        r.on(roofScratch).at(.6f).fadeOut(.5f);
        r.on(bonnetScratch).at(2.1f).fadeOut(.5f);
        r.on(frontDoorScratch).at(3.6f).fadeOut(.5f);
        r.on(doorScratch).at(4.1f).fadeOut(2);
        r.on(rearDoorScratch).at(5.1f).fadeOut(.5f);
        r.finish(8);
    }

    // The dropped wrench lands at a place, gives a turn, and is gone.
    static void turnOnce(Repair& r, Vec2 at) {
        handOver(r, at, {.fadeAt = .8f});
        r.tool().at(.5f).then(turnAndBack(-20, .15f));
    }

    // The wrench makes room for the tyre and its clamp, and then tightens that.
    void clampTyre(Repair& r) {
        r.tool().moveTo({680, 562}, .35f).at(1.4f).moveTo(clamp.home, .3f).times(2, turnAndBack(-45, .2f)).leave();
        r.loop("Screw.mp3", 1.7f, 2.5f);
        r.on(slippedTyre).at(.5f).hopInto(tyre.home, {.height = 25, .fadeAt = .45f, .fade = .1f});
        r.on(tyre).at(.85f).place(tyre.home).fadeIn(.1f);
        r.on(clamp).at(1.2f).goHome(25, .5f, .35f);
        r.finish(2.5f);
    }

    void boltDryerUp(Repair& r) {
        turnOnce(r, {468, 378});
        r.on(dryerPost).at(.5f).turnTo(0, .5f).also().scaleTo(1, .5f);
        r.loop("IH4_airblow.mp3", 1, 2);
        r.all({&airBehindCar, &airOverCar}, Act().at(1).startEmitting().at(2).stopEmitting());
        r.all(wetPatches, Act().at(1.5f).fadeOut(1));
        r.finish(1.5f);
    }

    void joinSprayArm(Repair& r) {
        turnOnce(r, {270, 526});
        r.on(sprayArm).at(.35f).picture("L59_Roller3R.png").turnTo(0, .35f).hop(10, .35f);
        r.on(rinsingWater).at(1.05f).startEmitting().at(3.05f).stopEmitting();
        r.on(jeepFoam).at(1.05f).fadeOut(1.8f);
        r.finish(3.05f);
    }

    void changeWindscreen(Repair& r) {
        handOver(r, {125, 342}, {.fadeAt = .5f, .size = .77f, .turn = 180});
        r.on(windscreenCrack).at(.5f).park();
        r.finish(1.35f);
    }

    void changeFuse(Repair& r) {
        fitIn(r, fuseBox, "L59_FuseBox.png", {725, 476}, {.size = .85f, .turn = 52});
        r.on(smoke).at(.35f).stopEmitting();

        r.loop("IH4_airblow.mp3", .5f, 2.5f);
        r.all({&foamFromLeft, &foamFromRight, &upperFoam, &lowerFoam},
              Act().at(.5f).startEmitting().at(2.5f).stopEmitting());
        r.all({&backBrush, &frontBrush}, Act().at(.5f).then(toAndFro({0, -30}, 1)));
        r.on(mud).at(1).fadeOut(1.5f);
        r.finish(2.5f);
    }

    void mopUpOil(Repair& r) {
        const Vec2 inBucket = mop.home, lifted = inBucket + Vec2{0, 5}, overBucket{155, 545}, overOil{55, 517};
        const Act dip = Act().moveTo(lifted, .35f).moveTo(inBucket, .35f);
        const Act wipe = Act().picture("L59_MopW.png").moveTo(overBucket, .35f).moveTo(overOil, .5f)
            .moveTo({61, 424}, .35f).moveTo({36, 422}, .5f).picture("L59_MopD.png").moveTo({58, 407}, .5f)
            .moveTo({30, 403}, .5f).moveTo(overOil, .5f).moveTo(overBucket, .5f);

        handOver(r, {163, 464}, covering(1.1f));
        r.on(mop).at(.45f).fadeIn(.1f).then(dip).moveTo(lifted, .35f).then(wipe)
            .moveTo(inBucket, .35f).then(dip).then(wipe).moveTo(inBucket, .35f).leave();
        r.all({&bucketBack, &bucketFront}, Act().at(.5f).fadeIn(.1f).at(10.4f).leave());

        r.loop("WaterClean.mp3", 2.45f, 4.3f);
        r.loop("WaterClean.mp3", 7.2f, 9.05f);
        r.on(oil).at(2.45f).fadeTo(120, 2).at(7.2f).fadeOut(2);
        r.finish(10.6f);
    }

    void clearUpLitter(Repair& r) {
        handOverTo(r, dustbin).at(3.5f).moveBy({150, -90}, .5f, bounceOut).leave();
        r.inTurn(litter, 1.05f, .25f,
                 Act().hopInto({987, 409}, {.height = 60, .sound = "EntrySFX.mp3", .soundAt = 0, .fade = .15f}));
        r.finish(3.55f);
    }

    void paintCar(Repair& r) {
        const Vec2 atBack{339, 196}, atFront{205, 295};
        r.tool().moveTo(atBack, .35f).times(2, toAndFro(atFront, atBack, 1)).leave(.25f);
        r.puff(0, "L31_SprayPar.plist", r.hand, {88, 74},
               {.seconds = 4.35f, .scale = .65f, .turn = -20, .z = -1, .color = Color{55, 62, 82}});
        r.loop("L10_SpraySnd.mp3", .35f, 4.35f);
        r.on(paintSpots).at(.35f).fadeOut(1);
        r.on(rust).at(.35f).fadeOut(3.5f);
        r.finish(4.6f);
    }

    void nailPictureUp(Repair& r) {
        r.on(wallPicture).turnTo(0, .35f);
        r.on(wallPicture).at(.2f).picture("L59_FrameL.png").at(1).picture("L59_FrameF.png");
        r.tool().moveTo({551, 540}, .35f).at(.85f).moveBy({-18, -4}, .15f);
        r.tool().at(.35f)
            .times(2, Act().turnBy(15, .15f).sound("HammerTap.mp3").turnBy(-30, .2f).turnBy(15, .15f))
            .leave({25, -15});
        r.finish(1.9f);
    }
};

static const LevelEntry entry(59, L59_CarWash::createScene);
