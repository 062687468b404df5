// Level 68: a cat's jewellery shop in a pyramid. The quake dents the safe so that its door stays open, tips the polish
// over, and shakes the jewellery boxes off their stand; the security camera hangs down, and its monitor is dark.
#include "levels/common/level.h"
#include "levels/common/routines.h"

class L68_JewelleryShop : public LevelOf<L68_JewelleryShop> {
public:
    L68_JewelleryShop() : LevelOf({.number = 68, .intro = {.tray = 2}}) {
        SetBottomPanel({
            {"Leftover_Mitten.png"},
            {"L68_Tool1.png", {{75, 547}, 1.8f}, &This::screwCameraTight,
             {.scale = .7f, .anchor = {.93f, .23f}, .broken = {&camera, &cameraMount}}},
            {"L68_Tool2.png", {{884, 533}, {3, 2}}, &This::changeFilter,
             {.broken = {&airConditioner.body, &airConditioner.flap}}},
            {"Leftover_Pinwheel.png"},
            {"L68_Tool3.png", {{605, 400}, {3, 2.5f}}, &This::putJewelsBack, {.broken = {boxes, jewels}}},
            {"L68_Tool4.png", {{743, 400}, {2.5f, 3.5f}}, &This::nailDisplayCase,
             {.picture = "L68_Hammer.png", .scale = .65f, .turn = 65, .broken = {&displayCase}}},
            {"Leftover_Rocket.png"},
            {"L68_Tool5.png", {{886, 299}}, &This::changeCounterGlass, {.broken = {&counterGlass}}},
            {"L68_Tool6.png", {{331, 253}, {3, 2}}, &This::mopUpWater, {.broken = {&water}}},
            {"L68_Tool7.png", {{582, 280}, {3, 2.5f}}, &This::vacuumDust, {.broken = {&dust}}},
            {"Leftover_Doughnut.png"},
            {"L68_Tool8.png", {{211, 510}, 1.8f}, &This::changeBulb, {.broken = {&lamp}}},
            {"L68_Tool9.png", {{170, 380}, 2.5f}, &This::pullOutSafeDent,
             {.picture = "L68_Plunger.png", .broken = {&safe}}},
            {"Leftover_Maracas.png"},
            {"L68_Tool10.png", {{74, 274}, 1.8f}, &This::wipeUpPolish, {.broken = {&polish, &polishBottle}}},
        });
    }

private:
    Sprite& shop = sprite("L68_BG.jpg", middle());
    Sprite& water = sprite("L68_Water.png", {351, 247}, {.scale = .45f, .opacity = 0});
    Sprite& dust = sprite("L68_Dust.png", {590, 268}, {.scale = .8f, .opacity = 0});
    Sprite* const boxes[4]{
        &sprite("L68_JBox1.png", {564, 552}),
        &sprite("L68_JBox1.png", {511, 522}),
        &sprite("L68_JBox2.png", {595, 507}),
        &sprite("L68_JBox2.png", {542, 475}),
    };
    Sprite* const jewels[4]{
        &sprite("L68_JBoxJ1.png", {564, 552}),
        &sprite("L68_JBoxJ1.png", {511, 522}),
        &sprite("L68_JBoxJ2.png", {595, 507}),
        &sprite("L68_JBoxJ2.png", {542, 475}),
    };
    Sprite& safe = sprite("L68_Locker1.png", {172, 353});
    Sprite& table = sprite("L68_Table.png", {69, 254});
    Sprite& polish = sprite("L68_Acid.png", {84, 284}, {.scale = .8f, .opacity = 0});
    Sprite& polishBottle = sprite("L68_Acid1.png", {54, 271}, {.scale = .85f, .anchor = {.51f, .051f}});
    Sprite& bucketBack = sprite("L68_MopB.png", {198, 261}, {.opacity = 0});
    Sprite& mop = sprite("L68_MopW.png", {198, 308}, {.opacity = 0});
    Sprite& bucketFront = sprite("L68_MopF.png", {198, 261}, {.opacity = 0, .z = 1});
    Sprite& pipe = sprite("L68_ACW.png", {990, 549});
    const AirConditioner airConditioner{*this, {908, 547}};
    Sprite& lamp = sprite("L68_Light1.png", {192, 520});
    Sprite& cameraMount = sprite("L68_CameraB.png", {66, 549}, {.scale = .85f});
    Sprite& camera = sprite("L68_CameraT.png", {67, 549}, {.scale = .85f, .anchor = {.36f, .12f}});
    Sprite& livePicture = sprite("L68_LScreen.png", {950, 419});
    Sprite& counterGlass = sprite("L68_JGlass.png", {885, 296});
    Sprite& displayCase = sprite("L68_JCase1.png", {755, 388});

    void damage(Story& s) override {
        s.on(polishBottle).at(.35f).turnTo(2, .2f).turnTo(-2, .35f).turnTo(80, .6f).picture("L68_Acid2.png");
        s.on(polish).at(1.35f).fadeIn(.15f);
        s.on(safe).at(.35f).frames("L68_Locker%d.png", 1, 5, .2f);

        s.on(*boxes[0]).at(.75f).fall({622, 432}, 30, 25);
        s.on(*boxes[1]).at(.75f).fall({588, 350}, 45, 25);
        s.on(*boxes[2]).at(.75f).fall({644, 372}, 100, 25);
        s.on(*boxes[3]).at(.75f).fall({528, 384}, -30, 25);
        s.on(*jewels[0]).at(.75f).fall({572, 414}, 0, 25);
        s.on(*jewels[1]).at(.75f).fall({536, 340}, 0, 25);
        s.on(*jewels[2]).at(.75f).fall({652, 324}, 0, 25);
        s.on(*jewels[3]).at(.75f).fall({490, 372}, 0, 25);

        s.on(camera).at(.8f).turnTo(60, .6f);
        s.on(livePicture).at(.8f).fadeOut(.5f);
        settle(s, dust, .8f);
        s.on(water).at(.8f).fadeIn(.6f).also().scaleTo(.85f, .5f);

        breakAirConditioner(s, airConditioner, 1);
        s.on(lamp).at(1).picture("L68_Light2.png");
        s.on(counterGlass).at(1).picture("L68_JGlassC.png");
        s.on(displayCase).at(1).picture("L68_JCase2.png").wait(.2f).picture("L68_JCase3.png");
    }

    void screwCameraTight(Repair& r) {
        r.on(camera).turnTo(0, .35f);
        work(r, r.tool().at(.35f).moveTo({70, 546}, .35f),
             {.doing = Act().times(3, swing(-5, .2f)), .sound = "Screw.mp3", .leave = {-20, -10}});
        r.on(livePicture).at(2.5f).fadeTo(180, .35f).fadeTo(120, .35f).fadeIn(.3f);
        r.finish(3.65f);
    }

    void changeFilter(Repair& r) { changeAirFilter(r, airConditioner, .25f); }

    void putJewelsBack(Repair& r) {
        handOver(r, boxes[1]->position);
        r.all(boxes, Act().at(.35f).goHome(35, .7f));
        r.all(jewels, Act().at(1).goHome(35, .7f));
        r.sounds("EntrySFX.mp3", {.7f, 1.35f});
        r.finish(1.7f);
    }

    // Each nail goes in with the lid; the second one takes two more blows.
    void nailDisplayCase(Repair& r) {
        const Act hit = blow({.back = -15, .down = 15, .striking = .2f});
        const Act hitDown = Act().then(hit).also().then(Act().at(.2f).moveBy({0, -42}, .2f));
        r.tool().moveTo({678, 501}, .35f).then(hitDown).moveTo({725, 463}, .5f).then(hitDown)
            .wait(.5f).times(2, hit).leave({-20, -10}, .35f, .25f);
        r.on(displayCase).at(.75f).picture("L68_JCase2.png").at(1.85f).picture("L68_JCase1.png");
        r.finish(4.35f);
    }

    void changeCounterGlass(Repair& r) {
        fitIn(r, counterGlass, "L68_JGlass.png", counterGlass.position, {.size = {1.35f, .8f}, .turn = 210});
        r.finish(1.15f);
    }

    // The mop is washed out between two rounds.
    void mopUpWater(Repair& r) {
        const Vec2 inWater{198, 288}, above{198, 365}, besidePuddle{259, 278};
        const Act dip = Act().moveTo(inWater, .25f).then(toAndFro({0, 20}, .25f)).picture("L68_MopW.png");
        const Act wipe = Act().setZ(1).moveTo(besidePuddle, .35f).times(2, toAndFro({428, 324}, besidePuddle, .75f))
                             .picture("L68_MopD.png").moveTo(above, .25f).setZ(0);
        handOver(r, {220, 272}, covering(1.45f));
        r.on(mop).at(.45f).fadeIn(.1f).then(dip).moveTo(above, .35f).then(wipe)
            .then(dip).moveTo(above, .25f).then(wipe).leave(.25f);
        r.all({&bucketBack, &bucketFront}, Act().at(.5f).fadeIn(.1f).at(9.85f).leave(.25f));
        r.loop("WaterClean.mp3", .55f, 9.3f);
        r.on(water).at(1.7f).fadeTo(150, 3).at(6.3f).fadeOut(3);
        r.finish(10.1f);
    }

    void vacuumDust(Repair& r) {
        vacuumWith(r, r.tool().moveTo({544, 302}, .35f).picture("L68_VCleaner2.png"), dust,
                   Act().times(5, pulse(1.05f, 1, .25f)));
        r.tool().at(2.85f).picture("L68_Tool7.png");
        r.finish(3.6f);
    }

    void changeBulb(Repair& r) {
        fitIn(r, lamp, "L68_Light1.png", {217, 507}, {.size = .62f, .turn = 180});
        r.finish(1.15f);
    }

    void pullOutSafeDent(Repair& r) {
        const Act press = Act().scaleTo({.7f, .6f}, .5f).scaleTo(.65f, .5f).sound("HammerTap.mp3");
        r.tool().moveTo({158, 436}, .25f).also().scaleTo(.65f, .25f).times(2, press).leave({10, 20}, .35f, .25f);
        r.on(safe).at(2.25f).frames("L68_Locker%d.png", 2, 1, .15f);
        r.finish(2.85f);
    }

    void wipeUpPolish(Repair& r) {
        r.on(polishBottle).picture("L68_Acid1.png").turnTo(0, .35f);
        r.tool().at(.35f).scaleTo(.75f, .35f);
        scrub(r, r.tool().at(.35f), {&polish},
              {.from = {92, 308}, .to = {91, 257}, .times = 3, .sound = "sponge rub.mp3", .leaving = .25f});
        r.finish(4.15f);
    }
};

static const LevelEntry entry(68, L68_JewelleryShop::createScene);
