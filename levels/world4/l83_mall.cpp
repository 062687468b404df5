// Level 83: a mall in a giant watermelon. From the street into the clothes shop, and into the kitchen shop.
#include "levels/common/level.h"
#include "levels/common/routines.h"

// Sets up a street and two shops, wrecks them in damage(), and gives each real tool in the panel a
// method that repairs one thing. Lamp, dust, mop and television go through shared routines, while
// the table, the gas pipe and the dishes are timed here by hand. Several breakages run in endless
// loops, which their repair has to end or replace. Chains that belong together, such as a tool and
// the thing it moves, share the same start and duration, and both sides have to be changed alike.
class L83_Mall : public LevelOf<L83_Mall> {
public:
    L83_Mall() : LevelOf({.number = 83, .intro = IntroOfViews}) {
        // Entries without a method are decoys and get no number, L30_BTool_4.png among them.
        // switchTelevisionOver is therefore 3, as in kitchenShop's list {3, 4, 6, 8, 10}.
        SetBottomPanel({
            {"L73_Tool4.png", {{922, 550}}, &This::changeLamp, {.broken = {&lamp.lamp}}},
            {"L83_Tool2.png", {{837, 269}, {3, 3.5f}}, &This::hangClothesUp, {.broken = clothes}},
            {"L30_BTool_4.png"},
            {"L79_Tool6.png", {{359, 550}}, &This::switchTelevisionOver, {.broken = {&television}}},
            {"Leftover_Present.png"},
            {"Leftover_IceLolly.png"},
            {"L83_Tool4.png", {{533, 473}}, &This::tightenGasPipe,
             {.scale = .8f, .anchor = {.063f, .366f}, .broken = {&gasPipe, &nut}}},
            {"L75_Tool1.png", {{575, 263}}, &This::mopUpWater,
             {.picture = "L75_Mop.png", .scale = .7f, .broken = {&water}}},
            {"L77_Tool6.png", {{135, 548}}, &This::tapeCable, {.broken = {&cable, &sparks}}},
            {"L79_Tool8.png", {{46, 324}, {2.5f, 3.5f}}, &This::glueMirror, {.broken = {&mirror}}},
            {"L75_Tool2.png", {{952, 338}, {4.5f, 3.5f}}, &This::vacuumDust, {.broken = {&dust}}},
            {"Leftover_Trumpet.png"},
            {"L75_Tool10.png", {{276, 316}, 3}, &This::hammerTable, {.anchor = {.66f, .5f}, .broken = {&table}}},
            {"L67_Tool9.png", {{741, 246}}, &This::sweepDishesUp, {.broken = {&dishes}}},
            {"Leftover_Dinosaur.png"},
        });
    }

private:
    Layer& street = view("L83_BG1.jpg");
    Sprite& car = sprite(street, "L39_ACar_5.png", {595, 141}, {.scale = .85f});

    Layer& clothesShop = view("L83_BG2.jpg", {1, 2, 5, 7, 9});
    Sprite& clothesRack = sprite(clothesShop, "L83_CRack1.png", {843, 251});
    // The five share one place on the rack. Their order matters: scatter() pairs them with its
    // five landing places, and showAs() numbers their pictures by it.
    const Sprites clothes = sprites(clothesShop, "L83_CRackS%d.png",
                                    {{843, 245}, {843, 245}, {843, 245}, {843, 245}, {843, 245}});
    Sprite& frontPostOfRack = sprite(clothesShop, "L83_CRack2.png", {843, 251});
    Sprite& railOfRack = sprite(clothesShop, "L83_CRack3.png", {843, 251});
    // Built from this level and the layer, so it has to be declared after clothesShop. The panel
    // lists its inner lamp sprite as the broken thing.
    const WallLamp lamp{*this, clothesShop, {699, 406}};
    Sprite& mirror = sprite(clothesShop, "L83_MirrorF.png", {37, 324}, {.scale = .85f});
    Sprite& table = sprite(clothesShop, "L83_Table1.png", {266, 282});
    Sprite& water = sprite(clothesShop, "L68_Water.png", {551, 237}, {.scale = .6f, .opacity = 0});
    Sprite& mop = sprite(clothesShop, "L75_Mop.png", {592, 290}, {.scale = .8f, .opacity = 0, .anchor = {.5f, .62f}});

    Layer& kitchenShop = view("L83_BG3.jpg", {3, 4, 6, 8, 10});
    Sprite& cable = sprite(kitchenShop, "L83_Wire1.png", {147, 538});
    Particles& sparks = particles(kitchenShop, "L5_SparkPar.plist", {133, 551},
                                  {.scale = .55f, .startsWithRoom = true});
    Sprite& television = sprite(kitchenShop, "L83_Screen0.png", {363, 544});
    Sprite& dustpan = sprite(kitchenShop, "L11_DustPan1.png", {710, 249}, {.opacity = 0, .mirrored = true});
    // Declared between the dustpan and the brush, so the heap lies on the one and under the other
    // while it is swept up. The price card comes later and stands in front.
    Sprite& dishes = sprite(kitchenShop, "L83_Oven1.png", {664, 396});
    Sprite& brush = sprite(kitchenShop, "L11_DustPan2.png", {780, 222}, {.opacity = 0, .mirrored = true});
    Sprite& priceCard = sprite(kitchenShop, "L83_BG3P.png", {640, 395});
    Sprite& dust = sprite(kitchenShop, "L75_Dust.png", {948, 325}, {.scale = .7f, .opacity = 0});
    Sprite& vacuumCleaner = sprite(kitchenShop, "L21_VCleaner1.png", {965, 376}, {.scale = .95f, .opacity = 0});
    Sprite& gasPipe = sprite(kitchenShop, "L83_Gas1.png", {527, 487});
    Sprite& nut = sprite(kitchenShop, "L83_GasNut.png", {534, 495});

    // The car drives up, and into a free bay.
    void intro(Story& s) override {
        // From {595, 141} to {395, 261}, back to {610, 390}, then round the corner to {780, 288}.
        // The last leg heads another way, hence the other picture.
        s.on(car).moveBy({-200, 120}, .8f).then(turnRound()).moveBy({215, 129}, 1)
            .then(turnCorner("L39_ACar_4.png")).moveBy({170, -102}, .8f);
    }

    void damage(Story& s) override {
        breakWallLamp(s, lamp, .75f);
        s.on(table).at(.8f).frames("L83_Table%d.png", 1, 3, .25f);
        scatter(s, clothes, {{840, 267}, {845, 254}, {820, 232}, {751, 215}, {816, 238}}, .8f, 0);
        // Garment 3 becomes L83_CRackS31.png here, and L83_CRackS3.png again in hangClothesUp().
        showAs(s, clothes, "L83_CRackS%d1.png", 1.15f);
        s.on(mirror).at(1).picture("L83_MirrorC.png");
        s.on(water).at(1).fadeIn(.35f);

        // Five pictures of .1 make a flicker of half a second that repeats until the television is
        // switched over.
        s.on(television).at(.8f).picture("L83_Screen1.png")
            .at(1.05f).forever(Act().frames("L83_Screen%d.png", 2, 6, .1f));
        s.on(dishes).at(.8f).jumpTo({738, 242}, 35, .5f);
        s.on(dishes).at(1.15f).picture("L83_Oven2.png");
        settle(s, dust, .8f);
        s.on(gasPipe).at(.8f).frames("L83_Gas%d.png", 1, 3, .2f);
        // The nut drops 15 and then swings without end, so tightenGasPipe() has to stop this chain
        // before it can move the nut.
        s.on(nut).at(.8f).moveBy({0, -15}, .35f).also().turnTo(-14, .35f).forever(swing(4, .3f));
        s.on(cable).at(1).picture("L83_Wire2.png");
    }

    // ---- the clothes shop

    void changeLamp(Repair& r) {
        changeWallLampBulb(r, lamp);
        r.finish(1.1f);
    }

    void hangClothesUp(Repair& r) {
        handOver(r, clothesRack.position);
        r.inTurn(clothes, .75f, .25f, Act().goHome());
        // Comes .2 after each garment sets off: the first leaves at .75 and changes at .95, the
        // fifth leaves at 1.75 and changes at 1.95.
        showAs(r, clothes, "L83_CRackS%d.png", .95f, .25f);
        r.finish(2.6f);
    }

    void mopUpWater(Repair& r) {
        scrub(r, handOverTo(r, mop), {&water}, {.from = {527, 284}, .to = {615, 301}, .times = 3, .seconds = .75f,
                                                .sound = "WaterClean.mp3", .soundsAtOnce = true, .fading = 4.85f});
        r.finish(5.9f);
    }

    void glueMirror(Repair& r) {
        handOver(r, {68, 368}, {.fadeAt = .5f, .turn = -140});        // its nozzle on the hole
        r.on(mirror).at(.5f).picture("L83_MirrorF.png");
        shine(r, .5f, {{45, 385}, {20, 285}});
        r.finish(.7f);
    }

    // Three nails; the last one takes two blows.
    void hammerTable(Repair& r) {
        const Blow tap{.back = 10, .down = -15, .lifting = .25f, .striking = .25f, .returning = .25f};
        // The first blow differs only in lifting for .1 longer.
        Blow first = tap;
        first.lifting = .35f;
        r.tool().moveTo({312, 364}, .35f).then(blow(first))
            .then(blowsAt({{330, 343}, {320, 320}}, tap)).then(blow(tap)).leave({30, -10});
        // The times are those of the hits. The first is .35 for the way, .35 for lifting and .25
        // for striking, so .95. Then .25 to return, .35 to the next nail and .5 for the blow add
        // 1.1, which gives 2.05 and 3.15. The last blow needs no way and hits at 3.9.
        r.on(table).at(.95f).picture("L83_Table2.png").at(2.05f).picture("L83_Table4.png")
            .at(3.15f).picture("L83_Table5.png").at(3.9f).picture("L83_Table1.png");
        r.finish(4.7f);
    }

    // ---- the kitchen shop

    void switchTelevisionOver(Repair& r) { switchOver(r, television, "L83_Screen1.png", "L83_Screen0.png"); }

    // The nut climbs its thread as it is turned. The gas lessens, and ends when it is tight.
    void tightenGasPipe(Repair& r) {
        // The wrench is on the nut at 1.2 (.35, .5 and .35). Three turns of .35 there and .35 back
        // last 2.1, until 3.3.
        work(r, r.tool().moveTo({566, 488}, .35f).wait(.5f).moveTo({536, 480}, .35f),
             {.doing = Act().times(3, turnAndBack(10, .35f)), .sound = "Screw.mp3", .leave = {30, 8}});
        // A second chain on the tool lifts it by 15 while the first one turns it, so it keeps up
        // with the nut.
        r.tool().at(1.2f).moveBy({0, 15}, 2.1f);
        // stopOthers() ends the swinging from damage(), which would go on fighting against the
        // turn to 0.
        r.on(nut).at(1.2f).stopOthers().moveTo(nut.home, 2.1f).also().turnTo(0, 2.1f);
        // Halfway through the turning, 1.2 plus 1.05, and at its end, 3.3.
        r.on(gasPipe).at(2.25f).picture("L83_Gas2.png").at(3.3f).picture("L83_Gas1.png");
        r.finish(3.85f);
    }

    void tapeCable(Repair& r) {
        slideAlong(r, cable, "L83_Wire3.png", {&sparks}, {.from = {110, 545}, .to = {170, 566}, .scale = .6f});
    }

    void vacuumDust(Repair& r) {
        // A reference to the chain itself, so what vacuumWith() adds follows the handover and the
        // wait, from .85 on. Five pulses of .25 each way last 2.5, like the dust's way to the
        // nozzle below.
        Act& cleaner = handOverTo(r, vacuumCleaner).wait(.35f);
        vacuumWith(r, cleaner, dust, Act().times(5, pulse(.96f, .95f, .25f)));
        r.on(dust).at(.85f).moveBy({-38, 6}, 2.5f);         // to the nozzle
        r.finish(4.1f);
    }

    // Two strokes of the brush, and the heap is small enough for the dustpan.
    void sweepDishesUp(Repair& r) {
        const Vec2 toDustpan{742, 246}, away{300, -180};
        handOverTo(r, {&dustpan, &brush});
        r.on(dustpan).at(2.35f).leave(away, .5f);
        // brush.position is read while the chain is being built, before the brush has moved, so
        // the second stroke starts from where the brush first appeared.
        r.on(brush).at(.5f).moveTo(toDustpan, .5f).at(1.35f).moveTo(brush.position, .5f)
            .moveTo(toDustpan, .5f).leave(away, .5f);
        // Shrinks to .75 and then .5 during the two strokes, at .5 and 1.85. From 2.35 heap,
        // dustpan and brush leave by the same way in the same time, so they look like one load.
        r.on(dishes).at(.5f).moveBy({-10, 6}, .5f).also().scaleTo(.75f, .5f)
            .at(1.85f).moveBy({-10, 6}, .5f).also().scaleTo(.5f, .5f).leave(away, .5f);
        r.sounds("dust rub.mp3", {.5f, 1.85f});
        // The same sprite comes back as the mended thing, so this must wait until it has left at
        // 2.85.
        standAgain(r, dishes, "L83_Oven1.png", 3.05f);
        r.finish(3.4f);
    }
};

static const LevelEntry entry(83, L83_Mall::createScene);
