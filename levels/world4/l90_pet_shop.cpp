// Level 90: a pet shop in a pirates' ship. From the quay into the cabin of the fish tanks, and to that of a dog and a
// rabbit.
#include "levels/common/level.h"
#include "levels/common/routines.h"

// Arranges a quay for the intro and two cabins, and plays out the damage and ten repairs in them.
// Fish and tail are set moving in the constructor; damage() interrupts the fish, and refillTank()
// sets it swimming again with the same Act, kept as a member. The rabbit's cage is an object of
// its own that damage() and lureRabbit() pass to shared routines. Elsewhere a method moves its own
// sprites along several parallel chains, whose times are worked out to meet. Hidden sprites stand
// ready at the places where they will be needed.
class L90_PetShop : public LevelOf<L90_PetShop> {
public:
    L90_PetShop() : LevelOf({.number = 90, .intro = IntroOfViews}) {
        // Tool numbers leave out the leftovers, so the plank is 1 and the dog 2 although a hat
        // comes first. The two cabins' lists must name these numbers: 1, 3, 6, 8 and 9 for the
        // tanks, the rest for the pets.
        SetBottomPanel({
            {"Leftover_PirateHat.png"},
            {"L90_Tool1.png", {{550, 363}, 3.5f}, &This::nailPlankOn, {.broken = {&table, &plank}}},
            {"L56_Tool2.png", {{91, 324}}, &This::bathDog, {.broken = {&muddyDog, &dogsHead}}},
            {"Leftover_Binoculars.png"},
            {"L82_Tool6.png", {{85, 231}}, &This::hangCurtainUp, {.broken = {&curtain, &window}}},
            {"L56_Tool4.png", {{430, 338}, {4, 2.5f}}, &This::lureRabbit, {.broken = {&cage.cage, &cage.rabbit}}},
            {"Leftover_Seashell.png"},
            {"L8_PanelTool3.png", {{143, 507}}, &This::brushCobwebOff,
             {.scale = .65f, .mirrored = true, .broken = {&cobweb}}},
            {"L90_Tool6.png", {{388, 310}, 2.8f}, &This::refillTank, {.broken = {&smallTank, &fish, &thirst}}},
            {"L90_Tool7.png", {{845, 280}}, &This::sweepUpDust, {.broken = {&dust}}},
            {"Leftover_PaperBoat.png"},
            {"L78_Tool10.png", {{861, 237}, 2.8f}, &This::mopUpWater, {.broken = {&puddle}}},
            {"L90_Tool9.png", {{856, 445}}, &This::glueTank, {.scale = .75f, .broken = {&tankCrack}}},
            {"Leftover_BeachBall.png"},
            {"L90_Tool10.png", {{957, 526}}, &This::fillWallCrack, {.broken = {&wallCrack}}},
        });
        // The Act is declared last in the class, but all members are ready before the
        // constructor's body runs.
        fish.act().forever(swimming);
        tail.act().forever(swing(8, .25f));
    }

private:
    Layer& street = view("L90_BG1.jpg");
    Sprite& car = sprite(street, "L90_Car2.png", {-24, 254});

    Layer& tankRoom = view("L90_BG2.jpg", {1, 3, 6, 8, 9});
    // The small tank is built in layers at one position, with the fish declared between the water
    // and the front. That way the water can fade while the glass stays.
    Sprite& smallTank = sprite(tankRoom, "L90_Aquarium1.png", {389, 312});
    Sprite& water = sprite(tankRoom, "L90_Aquarium2.png", smallTank.position);
    Sprite& fish = sprite(tankRoom, "L90_AFish1.png", {409, 306});
    Sprite& tankFront = sprite(tankRoom, "L90_Aquarium3.png", smallTank.position);
    Sprite& thirst = sprite(tankRoom, "L90_AFish3.png", {388, 320}, {.opacity = 0});
    Sprite& window = sprite(tankRoom, "L90_Curtain1.png", {132, 431});
    // This loose curtain shows only while it is down; when it hangs, it is part of the window's
    // first picture.
    Sprite& curtain = sprite(tankRoom, "L90_Curtain.png", {58, 405}, {.opacity = 0, .turn = 120});
    Sprite& tankCrack = sprite(tankRoom, "L90_AqCrack.png", {861, 434}, {.opacity = 0});
    Sprite& glue = sprite(tankRoom, "L90_Glue.png", tankCrack.position, {.opacity = 0});
    Sprite& table = sprite(tankRoom, "L90_Table1.png", {553, 352});
    Sprite& plank = sprite(tankRoom, "L90_TableP.png", {638, 315}, {.opacity = 0});
    Sprite& leftNail = sprite(tankRoom, "L90_Pin1.png", {552, 341}, {.opacity = 0});
    Sprite& rightNail = sprite(tankRoom, "L90_Pin1.png", {634, 389}, {.opacity = 0});
    Sprite& hammer = sprite(tankRoom, "L90_Hammer.png", {503, 409}, {.scale = .75f, .opacity = 0});
    Sprite& puddle = sprite(tankRoom, "L90_Water.png", {863, 225}, {.opacity = 0});
    Sprite& bucketBack = sprite(tankRoom, "L88_BucketB.png", {723, 254}, {.scale = .78f, .opacity = 0});
    Sprite& mop = sprite(tankRoom, "L78_Mop.png", {724, 334}, {.opacity = 0});
    Sprite& bucketFront = sprite(tankRoom, "L88_BucketF.png", bucketBack.position, {.scale = .78f, .opacity = 0});

    Layer& petCorner = view("L90_BG3.jpg", {2, 4, 5, 7, 10});
    Sprite& dustpan = sprite(petCorner, "L74_DustPan.png", {783, 339}, {.scale = .8f, .opacity = 0});
    Sprite& dust = sprite(petCorner, "L90_Dust.png", {846, 282}, {.opacity = 0});
    Sprite& dustBrush = sprite(petCorner, "L48_DustBrush.png", {861, 246}, {.opacity = 0});
    Sprite& wallCrack = sprite(petCorner, "L90_Crack.png", {957, 531}, {.opacity = 0});
    Sprite& cobweb = sprite(petCorner, "L78_WDust.png", {130, 505}, {.opacity = 0});
    Sprite& tail = sprite(petCorner, "L90_Dog1.png", {55, 353}, {.anchor = {.86f, .88f}});
    Sprite& dog = sprite(petCorner, "L90_Dog21.png", {91, 313});
    Sprite& muddyDog = sprite(petCorner, "L90_Dog22.png", dog.position, {.opacity = 0});
    const Sprites foam = sprites(petCorner, "L56_SBubbles.png",
                                 {{54, 351}, {71, 355}, {62, 333}, {86, 348}, {81, 329}, {104, 342}, {96, 320},
                                  {117, 330}, {110, 317}}, {.scale = 0, .opacity = 0});
    Sprite& bathBrush = sprite(petCorner, "L56_HBrush.png", {150, 325}, {.opacity = 0});
    Sprite& dogsHead = sprite(petCorner, "L90_Dog3.png", {122, 309});
    Sprite& muzzle = sprite(petCorner, "L90_Dog4.png", {126, 306});
    // The pump is a child of the bottle, so it moves along; fadesChildren makes it fade along as
    // well.
    Sprite& shampooBottle = sprite(petCorner, "L56_ShampooF.png", {100, 384},
                                   {.scale = .6f, .opacity = 0, .fadesChildren = true});
    Sprite& shampooPump = sprite(shampooBottle, "L56_ShampooB.png", shampooBottle.middle(), {.z = -1});
    Sprite& shampooDrop = sprite(petCorner, "L56_SDrop.png", {45, 390}, {.opacity = 0});
    const RabbitCage cage{*this, petCorner, {532, 386}, {.scale = 1.35f}};

    // Needs the fish's home and so must stay declared below the fish. The round ends at home,
    // where the next one begins.
    const Act swimming = Act().mirror(false).moveTo({357, 320}, 1).mirror().moveTo(fish.home, 1);

    // Round the corner, and up to the shop.
    void intro(Story& s) override {
        // From beyond the left edge the car goes to {231, 101}, then {461, 239}, then {571, 173}.
        // Its picture changes at both corners to suit the new direction.
        s.on(car).moveBy({255, -153}, 1).then(turnCorner("L90_Car1.png")).moveBy({230, 138}, 1)
            .then(turnCorner("L90_Car2.png")).moveBy({110, -66}, 1);
    }

    void damage(Story& s) override {
        s.puff(.85f, "L90_WLeak.plist", tankRoom, {862, 453});
        s.on(tankCrack).at(.85f).fadeIn(.35f);
        s.on(puddle).at(1.2f).fadeIn(.35f);
        s.on(water).at(.85f).fadeOut(.35f);
        // The swimming has to be stopped first, or it would keep pulling the fish back up. The
        // fish sinks to {404, 276} by 1.35, when its thirst appears.
        s.on(fish).at(.85f).stopOthers().picture("L90_AFish2.png").moveTo(fish.home + Vec2{-5, -30}, .5f);
        s.on(thirst).at(1.35f).fadeIn(.2f);
        // The inner time counts from the start of the hop, so the plank shows from .85 + .25 =
        // 1.1, just after the table has changed to its broken picture.
        s.on(plank).at(.85f).hop(20, .5f).also().then(Act().at(.25f).fadeIn(.2f));
        s.on(table).at(1.05f).picture("L90_Table2.png");
        s.on(window).at(.85f).picture("L90_Curtain2.png");
        // Fading in and turning take .15 + .35 = .5 seconds together, as long as the jump beside
        // them.
        s.on(curtain).at(.85f).jumpTo({156, 233}, 35, .5f).also().then(Act().fadeIn(.15f).turnTo(0, .35f));

        s.all({&muddyDog, &dust, &wallCrack, &cobweb}, Act().at(.85f).fadeIn(.35f));
        letRabbitOut(s, cage, 3);
    }

    // ---- the fish tanks

    // Three blows for each nail.
    void nailPlankOn(Repair& r) {
        // Lifting, striking and returning make .75 seconds; with .35 to get to its place a blow
        // takes 1.1.
        const Blow hit{.back = -15, .down = 15, .lifting = .25f, .striking = .25f, .returning = .25f, .swish = false};
        // The plank lands at .75 and is put away, because the table's whole picture, set at the
        // same moment, contains it.
        r.on(plank).at(.5f).jumpTo({588, 343}, 20, .25f).park();
        r.on(table).at(.75f).picture("L90_Table1.png");
        r.all({&leftNail, &rightNail}, Act().at(.75f).fadeIn(.2f));
        // The places go lower with every blow, as the nail's head sinks into the wood.
        handOverTo(r, hammer).at(.85f).then(blowsAt({{519, 373}, {522, 362}, {523, 349}}, hit))
            .wait(.15f).then(blowsAt({{602, 422}, {604, 405}, {605, 395}}, hit)).leave({20, 10});
        // The first blow lands at .85 + .35 + .25 + .25 = 1.7, the next 1.1 later, and the
        // pictures keep that pace. The second nail follows after three blows and the pause: 1.7 +
        // 3.3 + .15 = 5.15.
        r.on(leftNail).at(1.7f).frames("L90_Pin%d.png", 2, 3, 1.1f);
        r.on(rightNail).at(5.15f).frames("L90_Pin%d.png", 2, 3, 1.1f);
        r.finish(8.15f);
    }

    void hangCurtainUp(Repair& r) {
        handOver(r, {140, 240});
        // The curtain is on its way at .5; at 1 the window takes over with the picture that
        // includes it.
        r.on(curtain).at(.5f).goHome().park();
        r.on(window).at(1).picture("L90_Curtain1.png");
        r.finish(1.05f);
    }

    void refillTank(Repair& r) {
        r.tool().moveTo({328, 360}, .35f).also().scaleTo(.8f, .35f).picture("L90_Tub1.png")
            .at(1.35f).picture("L90_Tub2.png").turnTo(-45, .5f).leave();
        // The water is back at 1.35. The thirst has just gone by then, the empty tub is turned,
        // and the fish heads home before it starts its rounds.
        r.on(water).at(.35f).fadeIn(1);
        r.on(thirst).at(1.15f).fadeOut(.2f);
        r.on(fish).at(1.35f).picture("L90_AFish1.png").moveTo(fish.home, .5f).forever(swimming);
        r.finish(2.05f);
    }

    void mopUpWater(Repair& r) {
        handOver(r, {734, 265}, covering(1.1f));
        // Works like other mopping with a two-part bucket, but the mop returns to its home before
        // it leaves, so the bucket stays until 7.9.
        mopTwice(r, mop, {&bucketBack, &bucketFront}, puddle,
                 {.overBucket = {724, 395}, .near = {829, 300}, .far = {905, 319}, .sound = "cream rub.mp3", .hop = 25})
            .moveTo(mop.home, .35f).leave();
        r.all({&bucketBack, &bucketFront}, Act().at(7.9f).leave());
        r.finish(8.1f);
    }

    void glueTank(Repair& r) {
        work(r, r.tool().moveTo({810, 492}, .35f),
             {.doing = Act().moveTo({811, 444}, 1.5f), .sound = "cream rub.mp3", .leave = {-30, 20}});
        // The glue appears for 1.5 seconds, as long as the tube strokes down the crack. The crack
        // fades from 1.85, still covered, and the glue goes last, from 2.1 to 2.4.
        r.on(glue).at(.35f).fadeIn(1.5f).at(2.1f).fadeOut(.3f);
        r.on(tankCrack).at(1.85f).fadeOut(.4f);
        r.finish(2.4f);
    }

    // ---- the pet corner

    void bathDog(Repair& r) {
        shampoo(r, shampooBottle, shampooPump, shampooDrop,
                {{{27, 368}, {45, 390}, {65, 345}}, {{50, 367}, {70, 384}, {86, 336}},
                 {{64, 355}, {86, 374}, {104, 327}}});
        // Nine bubbles, .35 apart: the last starts at 4.1 + 8 * .35 = 6.9 and is full size at
        // 7.25, before the foam begins to fade at 8.1.
        r.inTurn(foam, 4.1f, .35f, Act().scaleTo(.65f, .35f).also().fadeIn(.35f));

        Act& scrubbing = r.on(bathBrush).at(3.5f).fadeIn(.25f);
        // Only the first place names its type; the loop deduces Vec2 from it and wouldn't compile
        // without. Eight places of .5 seconds take the brush from 3.75 to 7.75.
        for (Vec2 place : {Vec2{61, 372}, {51, 338}, {81, 369}, {70, 330}, {96, 360}, {86, 321}, {122, 348},
                           {103, 297}})
            scrubbing.moveTo(place, .5f);
        // The broad strokes start at 8.1 and take two seconds, until 10.1, where the sound stops.
        scrubbing.moveTo({64, 356}, .35f).times(2, toAndFro({101, 315}, {64, 356}, .5f))
            .at(10.6f).leave(.25f);
        // A separate chain, so that the brush keeps wagging while the other one moves it about.
        r.on(bathBrush).at(3.75f).times(18, swing(4, .1f));
        r.loop("dust rub.mp3", 3.75f, 10.1f);

        r.all(foam, Act().at(8.1f).leave(1));
        // The muddy dog lies at the position of the clean one, so fading it out is enough to
        // uncover the clean coat, together with the foam.
        r.on(muddyDog).at(8.1f).leave(1);
        r.finish(10.85f);
    }

    void lureRabbit(Repair& r) { lureRabbitHome(r, cage); }

    void brushCobwebOff(Repair& r) {
        brushOff(r, cobweb, {.from = {145, 524}, .to = {115, 486}});
    }

    void sweepUpDust(Repair& r) {
        handOverTo(r, {&dustpan, &dustBrush});
        r.on(dustpan).at(1.55f).leave();
        // Brush and dust reach the dustpan together, at .5 + .8 = 1.3 and .6 + .7 = 1.3. All three
        // leave at 1.55.
        r.on(dustBrush).at(.5f).moveTo({817, 298}, .8f).at(1.55f).leave();
        r.on(dust).at(.6f).moveTo({787, 337}, .7f).also().scaleTo(.45f, .5f).at(1.55f).leave();
        r.finish(1.75f);
    }

    // The spatula beside the pot strokes down the crack.
    void fillWallCrack(Repair& r) {
        r.tool().moveTo({922, 575}, .15f).moveTo({938, 476}, .5f).leave();
        r.at(.35f).sound("ExitSFX.mp3");
        // The crack fades until .65, which is when the stroke of .15 + .5 seconds reaches its
        // lower end.
        r.on(wallCrack).at(.25f).leave(.4f);
        r.finish(.85f);
    }
};

// Constructed as a static object, it enters the level without being called from here; its number
// must match the constructor's.
static const LevelEntry entry(90, L90_PetShop::createScene);
