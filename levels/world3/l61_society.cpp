// Level 61: a street of gingerbread houses. The quake makes two cars crash, and the white one burns; a carton full of
// toys falls off the removal truck, the bench loses its planks, and the shop its sign and its awning.
#include "levels/common/level.h"
#include "levels/common/routines.h"

class L61_Society : public LevelOf<L61_Society> {
public:
    L61_Society() : LevelOf({.number = 61}) {
        SetBottomPanel({
            {"L61_BTool_1.png", {{165, 325}}, &This::putOutWhiteCar, {.broken = {&fire, &whiteCar}}},
            {"L61_BTool_2.png", {{168, 224}}, &This::towGreenCarAway, {.broken = {&greenCar}}},
            {"Leftover_Binoculars.png"},
            {"L51_Tool8.png"},
            {"L61_BTool_3.png", {{590, 565}}, &This::screwAirConditionerShut,
             {.picture = "L23_Tool5.png", .scale = .5f, .anchor = {1, 0}, .broken = {&airConditioner}}},
            {"L61_BTool_4.png", {{656, 400}}, &This::changeShopSign, {.broken = {&brokenShopSign}}},
            {"L61_BTool_5.png", {{272, 440}}, &This::changeCraneCable, {.broken = {&brokenCrane}}},
            {"L61_BTool_6.png", {{150, 430}}, &This::screwHouseSignOn, {.broken = {&houseSign}}},
            {"Leftover_Mitten.png"},
            {"L61_BTool_7.png", {{496, 293}}, &This::nailBenchPlanks, {.broken = {planks, nails}}},
            {"L61_BTool_8.png", {{747, 416}}, &This::sewAwning, {.broken = {&tornAwning}}},
            {"Leftover_RubberBoot.png"},
            {"L61_BTool_9.png", {{455, 450}, {3.5f, 2.5f}}, &This::packToys, {.broken = toys}},
            {"L61_BTool_10.png", {{824, 265}, {4, 2.5f}}, &This::wipeUpSyrup, {.broken = {&syrup}}},
            {"Leftover_SnowGlobe.png"},
        });
    }

private:
    Sprite& street = sprite("L61_BG.jpg", middle());
    Sprite& syrup = sprite("L61_Spray_3.png", {824, 265}, {.opacity = 0});
    Sprite& awning = sprite("L61_Shade_1.png", {739, 435});
    Sprite& tornAwning = sprite("L61_Shade_2.png", {695, 476}, {.opacity = 0, .anchor = {.24f, .74f}});
    Sprite& shopSign = sprite("L61_ShopBoard_1.png", {656, 402});
    Sprite& brokenShopSign = sprite("L61_ShopBoard_2.png", {656, 402}, {.opacity = 0});
    Sprite& houseSign = sprite("L61_Sheet_1.png", {148, 472}, {.anchor = {.2f, .82f}});     // it hangs from that screw:
    Sprite& firstScrew = sprite(houseSign, "L61_SheetScrew.png", {11, 84});
    const Sprites otherScrews = sprites(houseSign, "L61_SheetScrew.png", {{44, 65}, {11, 36}, {44, 17}});
    Sprite& crane = sprite("L61_CraneTB_1.png", {262, 463});
    Sprite& brokenCrane = sprite("L61_CraneTB_2.png", {262, 463}, {.opacity = 0});
    Sprite& bench = sprite("L61_Bench_1.png", {505, 310});
    Sprite* const planks[4]{                // from the back
        &sprite("L61_Bench_2.png", {501, 310}),
        &sprite("L61_Bench_3.png", {498, 307}),
        &sprite("L61_Bench_4.png", {496, 304}),
        &sprite("L61_Bench_5.png", {495, 301}),
    };
    // One at the right end of each plank, then those at the left.
    const Sprites nails = sprites("L61_Nail_2.png",
                                  {{546, 297}, {539, 293}, {531, 288}, {524, 284}, {481, 336}, {473, 332}, {466, 328},
                                   {459, 323}});
    Sprite& whiteCar = sprite("L61_CarB_1.png", {43, 361});
    Particles& fire = particles("FirePar.plist", {166, 309}, {.scale = .75f, .running = false});
    Sprite& towTruck = sprite("L61_CarACrane_1.png", {68, 311}, {.opacity = 0});
    Sprite& rope = sprite("L70_Rope.png", {47, 324},
                          {.scale = {.05f, .6f}, .opacity = 0, .turn = 45, .anchor = {0, .5f}});
    Sprite& greenCar = sprite("L61_CarA2.png", {433, 146});
    Sprite& straps = sprite(greenCar, "L61_CarACrane_3.png", greenCar.middle(), {.opacity = 0});
    Sprite& hook = sprite("L61_CarAHook.png", {56, 315}, {.opacity = 0});
    Sprite& airConditioner = sprite("L61_AC_3.png", {590, 568});
    Sprite& removalTruck = sprite("L61_CB_Truck_1.png", {370, 549});
    Sprite& lastCarton = sprite(removalTruck, "L61_CB_Truck_2.png", removalTruck.middle());
    Sprite& otherCartons = sprite(removalTruck, "L61_CB_Truck_3.png", removalTruck.middle());
    Sprite& fallingCarton = sprite("L61_CB_Box_1.png", {425, 513}, {.opacity = 0});
    Sprite& burstCarton = sprite("L61_CB_Box2_0.png", {472, 470}, {.opacity = 0});
    Sprite& newCarton = sprite("L61_CB_Box3_1.png", {478, 478}, {.opacity = 0});
    Sprite& packedCarton = sprite("L61_CB_Box_3.png", {478, 474}, {.opacity = 0});
    const Sprites toys = sprites("L61_CB_Box2_%d.png",
                                 {{436, 446}, {420, 424}, {498, 428}, {458, 412}, {404, 452}, {470, 436}},
                                 {.opacity = 0});
    Sprite& drill = sprite("L61_SDMchn.png", {121, 404}, {.opacity = 0});
    Sprite& sprayBottle = sprite("L61_Spray_1.png", {752, 303}, {.opacity = 0, .turn = 45});
    Sprite& sponge = sprite("L61_Spray_2.png", {802, 262}, {.opacity = 0});
    Sprite& hammer = sprite("L61_UseHammer.png", {572, 325}, {.opacity = 0});

    void damage(Story& s) override {
        s.on(whiteCar).at(.25f).moveTo({130, 314}, 1).picture("L61_CarB_2.png");
        s.on(fire).at(1.25f).startEmitting();
        s.on(greenCar).at(.25f).moveTo({216, 262}, 1).picture("L61_CarA1.png").at(1.5f).moveTo({167, 231}, .75f);

        s.on(lastCarton).at(.75f).fadeOut(0);
        s.on(fallingCarton).at(.75f).fadeIn(0).jumpTo(burstCarton.position, 50, .75f).fadeOut(.25f);
        s.on(burstCarton).at(1.5f).fadeIn(.25f);
        s.all(toys, Act().at(1.5f).fadeIn(.25f));

        s.puff(.5f, "L10_SplashDustPar.plist", syrup.position, {.color = Color{255, 120, 175}});
        s.on(syrup).at(.5f).fadeIn(.5f);
        s.puff(.5f, "L1_WoodCutPar.plist", crane.position);
        crossFade(s, {&crane}, {&brokenCrane}, .5f);
        breakInto(s, airConditioner, .5f, "L61_AC_1.png", "L1_WoodCutPar.plist");

        const Vec2 besideBench[8]{{593, 339}, {606, 309}, {585, 277}, {548, 243},
                                  {457, 353}, {423, 330}, {392, 302}, {374, 268}};
        for (size_t i = 0; i < nails.size(); ++i)
            s.on(*nails[i]).at(.6f).picture("L61_Nail_1.png").scaleTo(1.6f, 0)
                .fall(besideBench[i], 60 + 50.f * i, 40, .35f, .35f);
        s.on(*planks[0]).at(.6f).fall({496, 303}, 25, 0, .35f, .35f);
        s.on(*planks[1]).at(.6f).fall({480, 268}, 8, 0, .35f, .35f);
        s.on(*planks[2]).at(.6f).fall({463, 262}, -7, 0, .35f, .35f);
        s.on(*planks[3]).at(.6f).fall({449, 248}, 5, 0, .35f, .35f);

        crossFade(s, {&shopSign}, {&brokenShopSign}, .75f);
        s.puff(.75f, "L10_SpiderPar.plist", awning.position, {.seconds = .2f});
        crossFade(s, {&awning}, {&tornAwning}, .75f);
        s.on(tornAwning).forever(Act().turnTo(2, 2).turnTo(0, 2));

        s.all(otherScrews, Act().at(.75f).fadeOut(.25f));
        s.on(houseSign).at(.75f).turnTo(10, .25f).forever(swing(3, .5f));
        s.on(houseSign).at(1).forever(flapping());
    }

    void putOutWhiteCar(Repair& r) {
        putOut(r, {&fire}, {.from = {250, 370}, .to = {232, 360}, .nozzle = {19, 9}, .foamTurn = -32, .foam = .55f});
        r.on(whiteCar).at(4.5f).picture("L61_CarB_1.png");
    }

    // The hook takes hold of the wreck, and pulls it onto the tow truck.
    void towGreenCarAway(Repair& r) {
        passInto(r, towTruck).at(2.75f).picture("L61_CarACrane_4.png")
            .at(3).sound("L35_TruckDrive.mp3").driveOff({-88, 53});
        r.all({&rope, &hook}, Act().at(.5f).fadeIn(.5f));
        r.on(rope).at(1).scaleTo({.4f, .6f}, .35f).at(1.5f).scaleTo({.05f, .6f}, .7f).park();
        r.on(hook).at(1).moveTo({119, 251}, .35f).at(1.5f).moveTo({20, 331}, 1).at(2.75f).park();
        r.on(greenCar).at(1.5f).moveTo(towTruck.position, 1).at(2.75f).park();
        r.on(straps).at(2.25f).fadeIn(.5f);
        r.finish(3, 3.25f);
    }

    void screwAirConditionerShut(Repair& r) {
        r.tool().moveTo({629, 584}, .3f).moveTo({624, 533}, .6f).leave(.25f);
        r.loop("Screw.mp3", 0, .9f);
        r.on(airConditioner).frames("L61_AC_%d.png", 1, 3, .3f);
        r.finish(.9f);
    }

    void changeShopSign(Repair& r) {
        r.tool().scaleTo({.65f, 1.05f}, .5f);
        replace(r, brokenShopSign, shopSign, {651, 417}, {.from = {645, 400}, .to = {651, 443}, .turn = 90});
    }

    void changeCraneCable(Repair& r) {
        r.tool().sound("L1_Crain_Hook_Rotate.mp3").moveTo({264, 483}, .5f).also().scaleTo(.7f, .5f)
            .moveTo({256, 444}, .5f).leave();
        crossFade(r, {&brokenCrane}, {&crane}, .5f);
        shine(r, .5f, {.from = {274, 511}, .to = {274, 434}, .turn = 90});
        r.finish(1.25f, 1.75f);
    }

    // The screws are put in, and driven home one by one.
    void screwHouseSignOn(Repair& r) {
        r.tool().moveTo(drill.position, .5f).park();
        r.on(houseSign).at(.5f).stopOthers().turnTo(0, .15f).also().scaleTo(1, .15f);
        r.inTurn(otherScrews, .65f, .2f, Act().scaleTo(0, 0).fadeIn(0).scaleTo(1.2f, .15f, backOut));
        r.on(firstScrew).at(1).turnBy(360, .8f);
        r.inTurn(otherScrews, 2.5f, 1.5f, Act().turnBy(360, .8f).also().scaleTo(1, .8f));
        Act& drilling = r.on(drill).at(.5f).fadeIn(0);
        for (Vec2 screw : {Vec2{121, 437}, {154, 418}, {121, 389}, {154, 370}})
            drilling.moveTo(screw, .5f).sound("L10_VaccumSnd_2.mp3").times(2, humming()).wait(.2f);
        drilling.leave(.5f);
        r.finish(7, 7.25f);
    }

    void nailBenchPlanks(Repair& r) {
        r.inTurn(planks, 0, .17f, Act().goHome(0));
        r.all(nails, Act().at(.65f).goHome(35, .35f, .35f).also().scaleTo(1, .35f));
        passInto(r, hammer);
        const Blow hit{.back = 30, .down = 0, .lifting = .3f, .striking = .2f, .returning = .45f, .swish = false};
        Act& hammering = r.on(hammer).at(.5f);
        driveIn(r, hammering, nails, {.reach = {26, 28}, .blow = hit, .between = .5f});
        hammering.leave(.5f);
        r.finish(12.6f, 12.85f);
    }

    void sewAwning(Repair& r) {
        r.tool().turnTo(30, .5f);
        passInto(r, awning);
        r.on(tornAwning).at(.5f).sound("ExitSFX.mp3").sound("Niddle_Sewing.mp3").fadeOut(.15f);
        shine(r, .5f, {.from = {685, 464}, .to = {795, 403}});
        r.finish(1, 1.25f);
    }

    void packToys(Repair& r) {
        passInto(r, newCarton).at(2.55f).picture("L61_CB_Box3_2.png").at(4.55f).picture("L61_CB_Box3_3.png")
            .at(5.5f).fadeOut(.5f);
        r.on(burstCarton).at(.75f).fadeOut(.25f);
        r.inTurn(toys, 2.2f, .4f,
                 Act().hopInto({478, 500}, {.seconds = .35f, .soundAt = 0, .fadeAt = .25f, .fade = .1f}));
        r.on(packedCarton).at(5.5f).fadeIn(.5f).moveTo(fallingCarton.home, 1).also().scaleTo(.8f, 1).fadeOut(.5f);
        r.on(lastCarton).at(7).fadeIn(.5f);
        r.all({&lastCarton, &otherCartons}, Act().at(7.75f).hide());
        r.on(removalTruck).at(7.75f).picture("L61_CB_Truck_4.png");
        r.finish(7.75f, 8);
    }

    void wipeUpSyrup(Repair& r) {
        passInto(r, sprayBottle).at(3).fadeOut(.5f);
        for (float time : {1.f, 1.3f, 2.f, 2.3f}) {
            r.on(sprayBottle).at(time).sound("L10_SpraySnd.mp3").then(pulse(.95f, 1, .15f));
            r.puff(time, "L11_SprayPar.plist", sprayBottle, {55, 80},
                   {.seconds = .1f, .scale = .7f, .turn = -45, .z = -1, .color = Color{215, 240, 255}});
        }
        r.on(sponge).at(3).times(2, rocking(30, .25f));
        r.on(sponge).at(3).fadeIn(.5f).times(4, toAndFro({846, 274}, {802, 262}, .25f)).leave(.25f);
        for (float time : {3.75f, 4.f, 4.5f, 4.75f, 5.f})
            r.puff(time, "L61_SoapPar.plist", sponge, sponge.middle(), {.seconds = .05f, .z = -1});
        r.loop("sponge rub.mp3", 3.5f, 5.5f);
        r.on(syrup).at(3.5f).fadeOut(2);
        r.finish(5.75f, 6);
    }
};

static const LevelEntry entry(61, L61_Society::createScene);
