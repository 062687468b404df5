// Level 56: an evening market on a farm. The quake scatters eggs and apples, takes a wheel off the pumpkin cart and the
// cow's hay out of her trough, and lets the rabbit out.
#include "engine/dice.h"
#include "levels/common/level.h"
#include "levels/common/routines.h"

// Sets up a farm market, scatters its goods in the quake and lets the tools bring them back.
// damage() hands eggs, apples and cart to helpers of their own, and all of them add to the same
// story, so their acts run at the same time. Loose things are declared where they belong or come
// to rest, and small structs keep the other end of their way, so the quake and the repair read the
// same places. The repairs are timed by sums of durations: a hop, a stroke or a picture change on
// one sprite is set to the second at which another one arrives.
class L56_FarmMarket : public LevelOf<L56_FarmMarket> {
public:
    L56_FarmMarket() : LevelOf({.number = 56, .intro = {.tray = 2}}) {
        SetBottomPanel({
            {"L56_Tool1.png", {{141, 357}, 1.7f}, &This::fillEggTray},
            {"L56_Tool2.png", {{653, 281}, {3.5f, 2.2f}}, &This::washHorse,
             {.broken = {&mudOnRump, &mudOnBelly, &mudOnShoulder, &horse}}},
            {"L32_Tool4.png"},
            {"L4_PanelTool4.png", {{207, 265}, 2}, &This::clearUpEggs, {.broken = {splats, &eggTray}}},
            {"Leftover_Robot.png"},
            {"Leftover_Skittle.png"},
            {"L56_Tool4.png", {{920, 240}}, &This::lureRabbit, {.broken = {&cage.rabbit, &cage.cage}}},
            {"L56_Tool5.png", {{862, 470}, {4.5f, 3}}, &This::fillAppleBasket, {.broken = {&appleBasket}}},
            {"L56_Tool6.png", {{712, 475}}, &This::pinWheelOn, {.broken = {&wheel, &cart, &loosePumpkin}}},
            {"L56_Tool7.png", {{349, 548}}, &This::catchBee, {.turn = -45, .broken = {&bee}}},
            {"L56_Tool8.png", {{155, 538}}, &This::patchAwning, {.broken = {&tear}}},
            {"Leftover_Mitten.png"},
            {"L56_Tool9.png", {{843, 364}, {4, 2.2f}}, &This::rakeHayBack,
             {.broken = {&nearTuft.hay, &farTuft.hay, &tuftAtHerHead.hay, &tuftsBehindCow[0].hay,
                         &tuftsBehindCow[1].hay, &tuftsBehindCow[2].hay, &cow}}},
            {"L56_Tool10.png", {{421, 265}, 3}, &This::changeBulb, {.turn = 90}},
            {"Leftover_RubberDuck.png"},
        });
        // Runs from the start, apart from quake and repairs, until catchBee() stops it. The two
        // flights cancel out, {-30, -18} and {30, 18}, so the bee does not drift however long the
        // player takes.
        bee.act().forever(Act().dissolveInto("L56_BeeF.png", 0).moveBy({-30, -18}, 1.5f)
                              .dissolveInto("L56_BeeB.png", 0).moveBy({30, 18}, 1.5f));
    }

private:
    Sprite& market = sprite("L56_BG.jpg", middle());
    Sprite& cart = sprite("L56_Cart1.png", {644, 480});
    // A child, so this pumpkin leans with the cart. The loose one below has to roll off and is a
    // sprite of its own, which is why breakCart() must lean it separately.
    Sprite& firmPumpkin = sprite(cart, "L56_Pumpkin.png", {65, 97});
    Sprite& loosePumpkin = sprite("L56_Pumpkin.png", {665, 525}, {.scale = .85f});
    Sprite& wheel = sprite("L56_CartW0.png", {711, 470});
    Sprite& pin = sprite("L56_WHook1.png", {722, 464}, {.opacity = 0});
    Sprite& hammer = sprite("L51_Hammer.png", {722, 464}, {.opacity = 0});
    Sprite& appleBasket = sprite("L56_AppleB3.png", {950, 557});
    // Each row is one load of four, and fillAppleBasket() sends the rows off in this order.
    const Sprites apples[3]{            // as they go back into the basket
        sprites("L56_Apple.png", {{815, 502}, {812, 488}, {817, 487}, {837, 489}}, {.opacity = 0}),
        sprites("L56_Apple.png", {{827, 484}, {814, 470}, {829, 471}, {833, 462}}, {.opacity = 0}),
        sprites("L56_Apple.png", {{823, 460}, {839, 451}, {851, 445}, {863, 440}}, {.opacity = 0}),
    };
    // The sprite's home is its place in the trough, and blownTo is where the quake carries it.
    // Holding a reference makes a Tuft cheap to copy: a copy still means the same sprite, which
    // the loops over braced lists depend on.
    struct Tuft {
        Sprite& hay;
        Vec2 blownTo;
    };
    Sprite& hayInTrough = sprite("L56_Grass0.png", {939, 296});
    const Tuft tuftsBehindCow[3]{
        {sprite("L56_Grass1.png", {951, 307}), {799, 364}},
        {sprite("L56_Grass2.png", {950, 303}), {789, 390}},
        {sprite("L56_Grass4.png", {936, 308}), {843, 347}},
    };
    const Tuft tuftAtHerHead{sprite("L56_Grass3.png", {955, 302}), {959, 365}};
    Sprite& cow = sprite("L56_Cow3.png", {879, 359});
    // The pivot lies at the upper right corner of the tail's picture, where it joins the cow, so a
    // swing moves the tip.
    Sprite& cowTail = sprite(cow, "L56_CowT.png", {17, 115}, {.anchor = {.95f, .98f}, .z = -1});
    const Tuft farTuft{sprite("L56_Grass5.png", {932, 290}), {778, 328}};
    const Tuft nearTuft{sprite("L56_Grass6.png", {924, 284}), {832, 316}};
    Sprite& rake = sprite("L56_LRake.png", {748, 404}, {.scale = .85f, .opacity = 0, .turn = -20});
    Sprite& dustbin = sprite("open_dustbin.png", {285, 284}, {.opacity = 0});
    const Sprites splats = sprites("L56_EggD%d.png",
                                   {{199, 288}, {181, 253}, {227, 262}}, {.scale = .5f, .opacity = 0});
    // A second tray in the same place as the old one, because the old tray still lies broken on
    // the ground until clearUpEggs() takes it away; each repair has its own sprite.
    Sprite& newEggTray = sprite("L56_ETray0.png", {142, 365}, {.opacity = 0});
    Sprite& eggTray = sprite("L56_ETray4.png", {142, 365});
    struct Egg {
        Sprite& egg;
        Vec2 liesAt;
        float hop;                      // how high it hops back
    };
    // Invisible at first, while the tray's own picture shows the eggs. They are declared at their
    // places in the tray, so home serves as the goal when they hop back.
    const Egg wholeEggs[4]{
        {sprite("L56_Egg0.png", {136, 375}, {.opacity = 0}), {115, 379}, 20},
        {sprite("L56_Egg0.png", {123, 368}, {.opacity = 0}), {100, 370}, 20},
        {sprite("L56_Egg0.png", {146, 370}, {.opacity = 0}), {162, 343}, 30},
        {sprite("L56_Egg0.png", {135, 365}, {.opacity = 0}), {117, 321}, 40},
    };
    Sprite& leftBrokenEgg = sprite("L56_Egg0.png", {147, 361});
    Sprite& rightBrokenEgg = sprite("L56_Egg0.png", {159, 364});
    Sprite& bee = sprite("L56_BeeF.png", {373, 547}, {.scale = .65f});
    Sprite& horse = sprite("L56_Horse.png", {667, 265});
    // The mud pictures are laid exactly over the horse, so the horse has to be declared before
    // them.
    Sprite& mudOnRump = sprite("L56_HorseD1.png", horse.position, {.opacity = 0});
    Sprite& mudOnBelly = sprite("L56_HorseD2.png", horse.position, {.opacity = 0});
    Sprite& mudOnShoulder = sprite("L56_HorseD3.png", horse.position, {.opacity = 0});
    Sprite& shampooBottle = sprite("L56_ShampooF.png", {564, 343}, {.scale = .6f, .opacity = 0, .fadesChildren = true});
    Sprite& shampooPump = sprite(shampooBottle, "L56_ShampooB.png", shampooBottle.middle(), {.z = -1});
    Sprite& shampooDrop = sprite("L56_SDrop.png", {605, 322}, {.opacity = 0});
    // The foam starts with no size and no opacity; both have to grow before it can be seen. Each
    // group covers one patch of mud.
    const Sprites foamOnRump = sprites("L56_SBubbles.png",
                                       {{605, 319}, {623, 322}, {608, 303}, {609, 285}, {643, 318}, {626, 306}},
                                       {.scale = 0, .opacity = 0});
    const Sprites foamOnBelly = sprites("L56_SBubbles.png",
                                        {{632, 293}, {646, 279}, {653, 298}, {662, 311}, {679, 300}},
                                        {.scale = 0, .opacity = 0});
    const Sprites foamOnShoulder = sprites("L56_SBubbles.png",
                                           {{668, 286}, {675, 266}, {695, 268}, {692, 285}, {698, 307}, {716, 311}},
                                           {.scale = 0, .opacity = 0});
    Sprite& brush = sprite("L56_HBrush.png", {586, 313}, {.opacity = 0});
    Sprite& bulb = sprite("L56_LightE.png", {421, 248});
    // The cage gets this level while its fields are still being initialised: the base class is
    // ready by then, but the fields declared further down are not.
    const RabbitCage cage{*this, {977, 270}};
    Sprite& tear = sprite("L56_ShadeC.png", {168, 547}, {.opacity = 0});

    void damage(Story& s) override {
        spillEggs(s);
        spillApples(s);
        breakCart(s);
        s.all({&mudOnRump, &mudOnBelly, &mudOnShoulder}, Act().at(.8f).fadeIn(.7f));
        s.on(tear).at(.8f).fadeIn(.5f);
        s.on(bulb).at(.5f).flicker({150, 200, 0}, .3f);

        // The hay keeps its home through this move, and rakeHayBack() uses it as the way back.
        for (const Tuft& tuft : tuftsBehindCow) s.on(tuft.hay).at(.8f).moveTo(tuft.blownTo, .7f);
        for (const Tuft& tuft : {tuftAtHerHead, farTuft, nearTuft})
            s.on(tuft.hay).at(.8f).moveTo(tuft.blownTo, .7f);
        s.on(cow).at(.8f).picture("L56_Cow1.png");
        letRabbitOut(s, cage, 1);
    }

    // Four eggs stay whole, two fly off with the tray and break.
    void spillEggs(Story& s) {
        // At .35 s the full tray's picture becomes the empty one, and in the same instant the
        // separate eggs are shown. Only then, at .5, do tray and eggs part.
        s.on(eggTray).at(.35f).picture("L56_ETray0.png")
            .at(.5f).fall({247, 294}, 12, 25, .7f).also().scaleTo(.8f, .5f).picture("L56_ETrayB.png");
        for (const Egg& each : wholeEggs)
            s.on(each.egg).at(.35f).fadeIn(0).at(.5f).fall(each.liesAt, 20, 10, .7f, .35f);
        const Hop far{.height = 25, .seconds = .7f, .sound = "", .fadeAt = .5f};
        // Both goals repeat the places of two splats, so the eggs vanish where the splats spread.
        s.on(leftBrokenEgg).at(.5f).hopInto({181, 253}, far);
        s.on(rightBrokenEgg).at(.5f).hopInto({227, 262}, far);
        s.all(splats, Act().at(1).scaleTo(1, .45f).also().fadeIn(.25f));
    }

    void spillApples(Story& s) {
        s.on(appleBasket).at(.5f).jumpTo({901, 460}, 35, .8f);
        // A second act, because the picture has to change at 1.15 s while the jump still runs
        // until .5 + .8 = 1.3.
        s.on(appleBasket).at(1.15f).picture("L56_AppleB_B.png");
        // Shifted by {15, 3} at once while unseen, and rolled back by the same amount from 1.1 s
        // on. Each apple therefore ends at its declared place, tilted by a random few degrees.
        for (auto& four : apples)
            for (Sprite* apple : four)
                s.on(*apple).moveBy({15, 3}, 0).at(1.1f).moveBy({-15, -3}, .3f).also().fadeIn(.15f)
                    .also().turnTo(static_cast<float>(randomInt(-5, 5)), .3f);
    }

    void breakCart(Story& s) {
        s.on(cart).picture("L56_Cart2.png").at(.8f).turnTo(10, .35f);
        // The wobble takes .1 + .2 + .1 = .4 s and the jump .35, so the wheel lands at .75; its
        // picture changes just before that, and the cart starts to sink at .8, when the wheel is
        // gone.
        s.on(wheel).turnTo(2, .1f).turnTo(-2, .2f).turnTo(0, .1f).jumpTo({726, 444}, 35, .35f);
        s.on(wheel).at(.7f).picture("L56_CartW1.png");
        s.on(loosePumpkin).at(.8f).moveTo({672, 521}, .35f).also().turnTo(10, .35f)       // leans with the cart
            .at(1.2f).fall({750, 492}, 0, 35, .35f, .35f).also().scaleTo(.7f, .35f);
    }

    void fillEggTray(Repair& r) {
        // The pictures lag .15 s behind the eggs: the first egg lands at .8 + .35 = 1.15 s and the
        // tray fills at 1.3, and both go on in steps of .5.
        handOverTo(r, newEggTray).at(1.3f).frames("L56_ETray%d.png", 1, 4, .5f);
        float hops = .8f;
        for (const Egg& each : wholeEggs) {
            // The turn undoes any roll left from the fall, so that the egg stands straight in the
            // tray.
            r.on(each.egg).at(hops).hopInto(each.egg.home, {.height = each.hop, .fadeAt = .5f})
                .also().turnTo(0, .35f);
            hops += .5f;
        }
        r.finish(3.15f);
    }

    void washHorse(Repair& r) {
        shampoo(r, shampooBottle, shampooPump, shampooDrop,
                {{{584, 328}, {605, 342}, {613, 306}}, {{624, 324}, {647, 334}, {653, 302}},
                 {{665, 309}, {688, 322}, {689, 293}}});

        // Rubbing and moving are two acts on one brush. Eighteen swings of .4 s last from 3.75 to
        // 10.95 s, nearly to the end of the last stroke.
        r.on(brush).at(3.75f).times(18, swing(4, .1f));
        // Held by reference, as the loop and the calls after it add their steps to this one act.
        Act& scrubbing = r.on(brush).at(3.5f).fadeIn(.25f).at(4);
        // The first pass, for lathering: thirteen moves of .25 s bring the brush from 4 to 7.25 s.
        for (Vec2 place : {Vec2{611, 324}, {602, 313}, {606, 285}, {618, 307}, {634, 324}, {630, 286}, {651, 317},
                           {645, 283}, {665, 312}, {661, 277}, {676, 259}, {688, 301}, {708, 315}})
            scrubbing.moveTo(place, .25f);
        // The second pass, for rinsing: the brush reaches the three patches at 7.25 + .5 = 7.75,
        // then 9 and 10.25 s, since each takes 1 s of rubbing and .25 s to the next. These are the
        // last arguments of latherAndRinse() below.
        scrubbing.moveTo({633, 326}, .5f).times(2, toAndFro({607, 280}, {633, 326}, .25f))
            .moveTo({669, 309}, .25f).times(2, toAndFro({643, 275}, {669, 309}, .25f))
            .moveTo({711, 316}, .25f).times(2, toAndFro({681, 272}, {711, 316}, .25f))
            .wait(.5f).leave(.25f);
        r.loop("dust rub.mp3", 3.75f, 11.25f);

        // The foam of one patch follows on from the last: six bubbles .2 s apart lead from 3.95 to
        // 5.15, and the five of the belly from there to 6.15. Adding a bubble shifts the later
        // starts.
        latherAndRinse(r, mudOnRump, foamOnRump, 3.95f, 7.75f);
        latherAndRinse(r, mudOnBelly, foamOnBelly, 5.15f, 9);
        latherAndRinse(r, mudOnShoulder, foamOnShoulder, 6.15f, 10.25f);
        r.finish(12);
    }

    static void latherAndRinse(Repair& r, Node& mud, const Several& foam, float lathered, float rinsed) {
        r.inTurn(foam, lathered, .2f, Act().scaleTo(.65f, .35f).also().fadeIn(.35f));
        // Foam and mud leave in the same second, so that the clean horse comes out from under
        // both.
        r.all(foam, Act().at(rinsed).leave(1));
        r.on(mud).at(rinsed).leave(1);
    }

    void clearUpEggs(Repair& r) {
        handOverTo(r, dustbin).at(3.3f).leave();
        const Vec2 mouth{275, 305};
        // The tray goes first; the splats follow from 1.5 s at steps of .35, so the third starts
        // at 2.2 and the bin can leave at 3.3.
        r.on(eggTray).at(.8f).hopInto(mouth);
        r.inTurn(splats, 1.5f, .35f, Act().hopInto(mouth));
        r.finish(3.5f);
    }

    void lureRabbit(Repair& r) { lureRabbitHome(r, cage); }

    // The new basket hops back to its stand, and the apples into it, four at a time.
    void fillAppleBasket(Repair& r) {
        // The empty basket is back on its stand at .85 + .5 = 1.35 s, before the first apples
        // start at 1.5. Its fuller pictures follow at 1.85, 2.85 and 3.85.
        fitIn(r, appleBasket, "L56_AppleB0.png", {901, 451}).at(.85f).jumpTo(appleBasket.home, 35, .5f)
            .at(1.85f).frames("L56_AppleB%d.png", 1, 3, 1);
        r.sounds("EntrySFX.mp3", {1.85f, 2.85f, 3.85f});
        float hop = 1.5f;
        // hop++ passes the old value, so the loads start at 1.5, 2.5 and 3.5 s. Each lands .35 s
        // later, together with its sound and the next basket picture.
        for (auto& four : apples)
            r.all(four, Act().at(hop++).hopInto({947, 564}, {.height = 50, .sound = "", .fade = .15f}));
        r.finish(4.35f);
    }

    void pinWheelOn(Repair& r) {
        // The cart is level again at .55 s, exactly when the wheel sets out; a leaning cart would
        // not meet it.
        r.on(cart).at(.35f).turnTo(0, .2f).at(1.05f).picture("L56_Cart1.png");
        r.on(wheel).at(.55f).hopInto(wheel.home, {.fadeAt = .5f});
        r.on(wheel).at(.7f).picture("L56_CartW0.png");

        // From the lower right, where the pin's head is; it goes in a little with each blow.
        const Blow hit{.back = 0, .down = -25, .lifting = 0, .striking = .2f, .returning = .5f, .swish = false};
        // The places shift by {-5, 3} from blow to blow, so the hammer follows the head of the
        // pin.
        handOverTo(r, hammer).at(1.25f).moveTo({742, 423}, .5f).also().turnTo(90, .35f).then(blow(hit))
            .then(blowsAt({{737, 426}, {732, 429}, {727, 432}}, hit)).moveBy({15, 9}, .35f).also().turnTo(0, .35f)
            .leave(.25f);
        // The hammer arrives at 1.25 + .5 = 1.75 s and strikes for .2, so the pin first moves at
        // 1.95. The 1.05 s per frame is the rhythm of the blows.
        r.on(pin).at(1.25f).fadeIn(.2f).at(1.95f).frames("L56_WHook%d.png", 2, 4, 1.05f).at(5.4f).leave();

        r.on(loosePumpkin).at(6).goHome(50).also().scaleTo(.85f, .5f);
        r.at(6.35f).sound("ExitSFX.mp3");
        r.finish(6.2f);
    }

    void catchBee(Repair& r) {
        // The net swings back by 15 and then down by 60, ending at .85 + .25 + .4 = 1.5 s. From
        // there it makes the same move and fade as the bee.
        r.tool().moveTo({367, 507}, .35f).at(.85f).turnBy(15, .25f).sound("ExitSFX.mp3").turnBy(-60, .4f)
            .moveBy({-30, -18}, .35f).also().fadeOut(.35f).park();
        // The bee may be anywhere on its flight, so the endless act is stopped before it is drawn
        // to a fixed point; otherwise both would move it. It is in the net at 1.5 s and goes off
        // with it.
        r.on(bee).at(1.1f).stopOthers().at(1.25f).moveTo({370, 522}, .25f).also().scaleTo(.5f, .25f)
            .moveBy({-30, -18}, .35f).also().fadeOut(.35f).park();
        r.finish(2.35f);
    }

    void patchAwning(Repair& r) {
        handOver(r, tear.position, {.height = 10, .size = 1.5f});
        // The tear goes while the patch is already on its way to it, so no hole shows beside the
        // patch afterwards.
        r.on(tear).at(.2f).leave(.15f);
        r.finish(.65f);
    }

    // Two strokes into the trough: first the hay before the cow, then that behind her. The last tuft comes by itself.
    void rakeHayBack(Repair& r) {
        const Vec2 halfWay{854, 363}, atTrough{940, 330};
        handOverTo(r, rake, {.turn = -20}).wait(.1f).moveTo(halfWay, .4f).at(1.25f).moveTo(atTrough, .5f)
            .moveTo({806, 422}, .75f)
            .moveTo(halfWay, .5f).at(3.2f).moveTo(atTrough, .5f).moveTo({1007, 350}, .25f).moveTo({1007, 413}, .25f)
            .at(4.4f).moveTo({1007, 356}, .5f).leave({50, 30}, .35f, .15f);
        r.sounds("L29_Sweeping.mp3", {.55f, 2.5f, 4.2f});

        // The far tuft joins the near one at 1.05 s, before the stroke to the trough at 1.25.
        r.on(farTuft.hay).at(.55f).moveTo(nearTuft.blownTo, .5f);       // both go on together
        for (const Tuft& tuft : {farTuft, nearTuft}) r.on(tuft.hay).at(1.25f).moveTo(tuft.hay.home, .5f);
        // These gather at the near tuft's old place too, which is free by now, and start for the
        // trough at 3.2 s with the rake's second stroke.
        for (const Tuft& tuft : tuftsBehindCow)
            r.on(tuft.hay).at(2.5f).moveTo(nearTuft.blownTo, .5f).at(3.2f).moveTo(tuft.hay.home, .5f);
        r.on(tuftAtHerHead.hay).at(4.4f).moveTo(tuftAtHerHead.hay.home, .5f);

        // The cow starts to eat after the last tuft is back at 4.4 + .5 = 4.9 s. Both endless acts
        // outlast the repair, so she stays lively for the rest of the level.
        r.on(cow).at(5).forever(Act().picture("L56_Cow2.png").wait(1.5f).picture("L56_Cow3.png").wait(1.5f));
        r.on(cowTail).at(4).forever(swing(5, .5f));
        r.finish(5.4f);
    }

    // The new bulb hangs in the lamp, dark, until the current is back.
    void changeBulb(Repair& r) {
        r.tool().jumpTo({421, 250}, 35, .5f).also().scaleTo(.73f, .5f).at(1.7f).leave();
        r.at(.35f).sound("ExitSFX.mp3");
        // The glow ends at 255, the full light that the quake's flicker had brought down to 0.
        r.on(bulb).at(.8f).flicker({200, 120, 255}, .3f);
        r.finish(.8f);
    }
};

// Ties the scene to 56, the number that the constructor passes on as well.
static const LevelEntry entry(56, L56_FarmMarket::createScene);
