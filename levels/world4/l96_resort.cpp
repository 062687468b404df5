// Level 96: the hippos' holiday resort. From the street to the reception, out to the pool, and into a bathroom.
#include "levels/common/level.h"
#include "levels/common/routines.h"

class L96_Resort : public LevelOf<L96_Resort> {
public:
    L96_Resort() : LevelOf({.number = 96, .intro = IntroOfViews}) {
        SetBottomPanel({
            {"L88_Tool4.png", {{843, 348}}, &This::lureMosquito, {.broken = {&mosquito}}},
            {"L29_Tool1.png", {{282, 355}, {3.5f, 2.5f}}, &This::mowLawn,
             {.scale = .8f, .mirrored = true, .broken = {middleGrass, farGrass, nearGrass, nearestGrass}}},
            {"Leftover_DivingMask.png"},
            {"L88_Tool5.png", {{238, 336}, {4, 2.5f}}, &This::sprayCockroachAway, {.broken = {&cockroach}}},
            {"L30_BTool_4.png", {{287, 492}}, &This::putBellTogether, {.broken = {&bell.dome, &bell.foot}}},
            {"Leftover_Whistle.png"},
            {"Leftover_BeachBall.png"},
            {"L84_PBrushW.png", {{896, 446}}, &This::paintWall,
             {.turn = 120, .iconTurn = 120, .broken = {&peeledPaint}}},
            {"L96_Tool6.png", {{755, 426}}, &This::cementPool, {.broken = {&poolCrack}}},
            {"L96_Tool7.png", {{639, 290}}, &This::mopUpPuddle,
             {.picture = "L76_Tool2.png", .broken = {&puddle, &bottle}}},
            {"L96_Tool2.png", {{447, 510}}, &This::wipeTable,
             {.picture = "L76_Cloth.png", .scale = .8f, .broken = {&dust}}},
            {"Leftover_Cupcake.png"},
            {"Leftover_Shuttlecock.png"},
            {"L88_Tool1.png", {{63, 508}, {5, 3.5f}}, &This::changePaperRoll, {.broken = {&paperHolder}}},
            {"L54_Tool7.png", {{460, 245}}, &This::putUmbrellaUp,
             {.scale = .85f, .mirrored = true, .broken = {&spiltSand, &pot, &umbrella}}},
        });
        flit(mosquito, {74, -9}, 1.5f, 2);
        cockroach.act().forever(Act().moveBy({120, 72}, 3).turnBy(180, .35f).moveBy({-120, -72}, 3).turnBy(180, .35f));
    }

private:
    static constexpr Look Tuft{.scale = 0};

    Layer& street = view("L96_BG1.jpg");

    Layer& reception = view("L96_BG2.jpg", {1, 4, 7});
    const DeskBell bell{*this, reception, {289, 480}, {.scale = .9f}};
    Sprite& mosquito = sprite(reception, "L78_Mosquito1.png", {807, 373}, {.scale = .9f, .opacity = 0});
    Sprite& mosquitoLamp = sprite(reception, "L88_MKiller.png", {826, 308}, {.scale = .8f, .opacity = 0});
    Sprite& puddle = sprite(reception, "L30_Bottle_3.png", {642, 281}, {.scale = 1.25f, .opacity = 0});
    Sprite& bottle = sprite(reception, "L30_Bottle_1.png", {559, 289}, {.scale = 1.2f, .anchor = {.65f, .097f}});
    Sprite& mop = sprite(reception, "L76_CDustT.png", {692, 341}, {.opacity = 0});

    Layer& poolGarden = view("L96_BG3.jpg", {2, 6, 8, 10});
    Sprite& poolCrack = sprite(poolGarden, "L96_PoolCrack.png", {753, 417}, {.scale = .9f, .opacity = 0});
    Sprite& cementInCrack = sprite(poolGarden, "L58_CrCement.png", {758, 417}, {.scale = 1.1f, .opacity = 0});
    Sprite& cementDab = sprite(poolGarden, "L58_Cement1.png", {763, 425}, {.scale = .35f, .opacity = 0});
    Sprite& cementHeap = sprite(poolGarden, "L58_Cement1.png", {734, 453}, {.scale = .65f, .opacity = 0});
    Sprite& trowel = sprite(poolGarden, "L58_CementT.png", {789, 506}, {.scale = .5f, .opacity = 0});
    Sprite& cementOnTrowel = sprite(trowel, "L58_Cement1.png", {29, 20}, {.scale = .5f, .visible = false});
    Sprite& cementBucket = sprite(poolGarden, "L96_CementB.png", {720, 501}, {.scale = .65f, .opacity = 0});
    Sprite& dust = sprite(poolGarden, "L96_Dust.png", {443, 510}, {.scale = .7f, .opacity = 0, .turn = 20});
    Sprite* const farGrass[4]{
        &sprite(poolGarden, "L29_Grass2.png", {276, 399}, Tuft),
        &sprite(poolGarden, "L29_Grass3.png", {297, 380}, Tuft),
        &sprite(poolGarden, "L29_Grass1.png", {318, 357}, Tuft),
        &sprite(poolGarden, "L29_Grass3.png", {345, 352}, Tuft),
    };
    Sprite* const middleGrass[4]{
        &sprite(poolGarden, "L29_Grass2.png", {251, 389}, Tuft),
        &sprite(poolGarden, "L29_Grass1.png", {274, 359}, Tuft),
        &sprite(poolGarden, "L29_Grass1.png", {300, 344}, Tuft),
        &sprite(poolGarden, "L29_Grass3.png", {318, 339}, Tuft),
    };
    const Sprites nearGrass = sprites(poolGarden, "L29_Grass3.png", {{238, 366}, {259, 350}, {279, 336}}, Tuft);
    const Sprites nearestGrass = sprites(poolGarden, "L29_Grass3.png", {{220, 350}, {233, 335}, {251, 323}}, Tuft);
    Sprite& lounger = sprite(poolGarden, "L96_UmbChair.png", {521, 223});
    Sprite& pot = sprite(poolGarden, "L96_UmbPot1.png", {496, 242}, {.scale = .85f});
    Sprite& sandInPot = sprite(pot, "L96_UmbPSand4.png", pot.middle());
    Sprite& spiltSand = sprite(poolGarden, "L54_Sand0.png", {428, 215}, {.opacity = 0});
    Sprite& shovel = sprite(poolGarden, "L54_Tool7.png", {450, 235}, {.scale = .85f, .opacity = 0, .mirrored = true});
    Sprite& sandOnShovel = sprite(shovel, "L54_Sand0.png", {47, 29}, {.scale = .3f, .visible = false});
    Sprite& umbrella = sprite(poolGarden, "L96_Umbrella.png", {496, 305}, {.turn = 33});

    Layer& bathroom = view("L96_BG4.jpg", {3, 5, 9});
    Sprite& peeledPaint = sprite(bathroom, "L96_WallCrack.png", {888, 451}, {.scale = .85f, .opacity = 0});
    Sprite& paperHolder = sprite(bathroom, "L88_Napkin2.png", {55, 509}, {.mirrored = true});
    Sprite& cockroach = sprite(bathroom, "L88_Cockroach1.png", {177, 295},
                               {.scale = .8f, .opacity = 0, .mirrored = true});

    void damage(Story& s) override {
        s.on(mosquito).at(.85f).fadeIn(.35f);
        breakBell(s, bell, 1.15f);
        s.on(bottle).at(.85f).fall({590, 303}, 120);
        s.on(puddle).at(1.15f).fadeIn(.35f);

        for (const Several& row : {Several(farGrass), Several(middleGrass), Several(nearGrass), Several(nearestGrass)})
            s.all(row, Act().at(.85f).scaleTo(.75f, .35f));
        s.on(poolCrack).at(.85f).fadeIn(.35f);
        settle(s, dust, .85f);
        // The pot loses its sand, and the umbrella its hold.
        s.on(pot).at(.85f).hop(15, .5f);
        s.on(umbrella).at(.85f).fall({544, 279}, 91);
        s.on(sandInPot).at(1.2f).picture("L96_UmbPSand1.png");
        s.on(spiltSand).at(1.1f).fadeIn(.25f);

        s.all({&cockroach, &peeledPaint}, Act().at(.85f).fadeIn(.35f));
        s.on(paperHolder).at(.85f).picture("L88_Napkin1.png");
    }

    // ---- the reception

    void lureMosquito(Repair& r) {
        handOverTo(r, mosquitoLamp, Silently).at(1.3f).leave(.25f);
        r.on(mosquito).at(.5f).stopOthers().picture("L78_Mosquito2.png").moveBy({0, -30}, .5f).leave(.25f);
        r.finish(1.55f);
    }

    void putBellTogether(Repair& r) { mendBell(r, bell); }

    void mopUpPuddle(Repair& r) {
        r.on(bottle).goHome();        // as the mop stands
        scrub(r, handOverTo(r, mop, {.height = 50, .sound = "", .fade = .15f, .turn = -38}), {&puddle},
              {.from = {660, 339}, .to = {620, 369}, .sound = "WaterClean.mp3", .leaving = 0});
        r.finish(3.05f);
    }

    // ---- the pool garden

    // Three times down the lawn, the last time over two rows at once.
    void mowLawn(Repair& r) {
        Act& mower = r.tool();
        auto mow = [&](Vec2 from, float coming, Vec2 to, const std::vector<Several>& rows) {
            const float begins = mower.moveTo(from, coming).seconds();
            mower.moveTo(to, 1);
            r.puff(begins, "L29_GrassPar.plist", r.hand, {24, 24}, {.seconds = 1, .turn = -60, .z = -1});
            for (const Several& row : rows)
                r.inTurn(row, begins + .25f, .25f, Act().fadeOut(.35f).also().scaleTo(.3f, .35f));
        };
        mow({252, 403}, .35f, {337, 355}, {farGrass});
        mow({234, 397}, .5f, {312, 339}, {middleGrass});
        mow({215, 370}, .5f, {262, 323}, {nearGrass, nearestGrass});
        mower.wait(.35f).leave();
        r.loop("L29_LawnMower.mp3", .35f, 4.1f);
        r.finish(4.9f);
    }

    // The bucket pours out a heap; the trowel takes two loads of it to the hole, and smooths them.
    void cementPool(Repair& r) {
        handOver(r, {734, 506}, covering(1.04f, Silently));
        r.on(cementBucket).at(.5f).fadeIn(.1f).moveTo({688, 487}, .35f).turnTo(45, .25f).picture("L96_CementB2.png")
            .at(2).picture("L96_CementB3.png").turnTo(0, .25f).leave(.25f);
        r.on(cementHeap).at(1.2f).fadeIn(.8f).at(2.95f).picture("L58_Cement2.png")
            .at(5.2f).picture("L58_Cement3.png").fadeOut(.5f);

        const Act carrying = Act().moveTo({748, 453}, .35f).then(turnAndBack(-5, .35f))
                                 .moveTo({772, 430}, .5f).then(turnAndBack(-5, .35f));
        scrub(r, r.on(trowel).at(.5f).fadeIn(.1f).at(2.25f).times(2, carrying), {&cementDab},
              {.from = {726, 425}, .to = {798, 426}, .sound = "dust rub.mp3", .fading = .8f, .leaving = 0});
        r.on(cementOnTrowel).at(2.95f).show().at(4.15f).hide().at(5.2f).show().at(6.4f).hide();
        r.sounds("L1_ShovelSnd.mp3", {2.95f, 5.2f});

        r.on(cementDab).at(4.15f).fadeIn(0).at(6.4f).scaleTo(.45f, 0);
        r.on(cementInCrack).at(7.1f).fadeIn(1.25f).at(9.1f).fadeOut(.2f);
        r.on(poolCrack).at(9.1f).fadeOut(.2f);
        r.finish(9.3f);
    }

    void wipeTable(Repair& r) {
        scrub(r, r.tool(), {&dust},
              {.from = {385, 520}, .to = {500, 505}, .seconds = .75f, .sound = "dust rub.mp3", .leave = {20, 0}});
        r.finish(3.9f);
    }

    // The pot is filled again, so that the umbrella has a hold.
    void putUmbrellaUp(Repair& r) {
        Act& shovelling = handOverTo(r, shovel, Silently).at(1);
        carryOver(r, shovelling, sandOnShovel, {.atHeap = {428, 212}, .atHole = {506, 265}});
        shovelling.leave(.25f);
        r.on(spiltSand).at(1.85f).picture("L54_Sand1.png").at(3.55f).picture("L54_Sand2.png").at(5.25f).scaleTo(0, .2f);
        r.on(sandInPot).at(2.45f).frames("L96_UmbPSand%d.png", 2, 4, 1.7f);
        r.on(umbrella).at(6.1f).goHome();
        r.finish(6.6f);
    }

    // ---- the bathroom

    void sprayCockroachAway(Repair& r) {
        const Vec2 far{373, 431}, near{274, 380};
        work(r, r.tool().moveTo(far, .35f),
             {.doing = Act().times(2, toAndFro(near, far, .5f)), .sound = "Spray.mp3", .leave = {20, 10}});
        r.puff(.35f, "sprayParticles.plist", r.hand, {24, 16}, {.seconds = 2, .turn = -30, .z = -1});
        r.on(cockroach).at(2.35f).stopOthers().wait(.3f).leave(.25f);
        r.finish(2.9f);
    }

    void paintWall(Repair& r) {
        scrub(r, r.tool(), {&peeledPaint},
              {.from = {858, 464}, .to = {982, 379}, .seconds = .75f, .sound = "L1_PaintSnd.mp3", .leave = {-20, 0}});
        r.finish(3.9f);
    }

    void changePaperRoll(Repair& r) {
        fitIn(r, paperHolder, "L88_Napkin2.png", {52, 503},
              {.height = 50, .sound = "", .size = {.92f, 1.1f}, .turn = -105});
        r.finish(.7f);
    }
};

static const LevelEntry entry(96, L96_Resort::createScene);
