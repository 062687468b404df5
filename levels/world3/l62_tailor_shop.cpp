// Level 62: the workroom of mice who are tailors. The quake tears the clothes off their racks and the hot iron off its
// cable, breaks table, chair and sewing machine, and the plants wither.
#include "engine/dice.h"
#include "levels/common/level.h"
#include "levels/common/routines.h"

// Breaks one room and mends it again with ten of the tools in the panel. The fields set out whole,
// broken and helper sprites from the start, with those not yet wanted kept out of sight, mostly by
// zero opacity or zero scale. damage() changes the whole look into the broken one, and the method
// named in a tool's panel entry changes its part back. The methods share no flags or counters,
// only these sprites, so a repair relies on the look that damage() left behind. Times given to
// at() count from the start of the story or repair, not from the step before, so sprites that work
// together are matched by adding up durations.
class L62_TailorShop : public LevelOf<L62_TailorShop> {
public:
    // The fields are initialised before this body runs, so the sprite pointers listed here are
    // already valid. An entry with nothing but a picture has no target and no repair. The broken
    // list names the sprites that show the damage; the plants' entry has none, since the withered
    // plants are part of the background picture.
    L62_TailorShop() : LevelOf({.number = 62}) {
        SetBottomPanel({
            {"Leftover_Teddy.png"},
            {"L62_BTool_1.png", {{460, 325}}, &This::mopUpWater, {.broken = {&puddle, glasses}}},
            {"L62_BTool_2.png", {{310, 357}}, &This::changeSewingMachine, {.broken = {&sewingTable, &pedal}}},
            {"Leftover_PaperBoat.png"},
            {"L62_BTool_3.png", {{45, 262}, {4, 5}}, &This::changeIron, {.broken = {&fallenIron, &tornCable, &sparks}}},
            {"L2_BTool_13.png"},
            {"L62_BTool_4.png", {{126, 477}}, &This::glueChair, {.broken = {&chairLegs, &chairSeat}}},
            {"L62_BTool_5.png", {{508, 539}}, &This::nailTable, {.broken = {&brokenTable}}},
            {"L62_BTool_6.png", {{992, 471}, {4, 5}}, &This::waterPlants},
            {"L62_BTool_7.png", {{682, 375}}, &This::fillClothesRail, {.broken = {&railWithTatters}}},
            {"L15_BTool_8.png"},
            {"L62_BTool_8.png", {{832, 490}}, &This::changeWallHook, {.broken = {&tornHook, &blueJacket, &jackets}}},
            {"L62_BTool_9.png", {{295, 518}}, &This::changeHangers, {.broken = {&fallenShirts}}},
            {"L14_PanelTool14.png"},
            {"L62_BTool_10.png", {{981, 300}}, &This::sweepUpScraps, {.broken = {&scraps}}},
        });
        // Started once and not stopped anywhere in this class. damage() hides the iron by opacity
        // alone, so it is pulsing again as soon as changeIron() fades it in, with no restart
        // there.
        iron.act().forever(pulse(1.05f, 1, 1));
    }

private:
    // The order of these fields matters twice. C++ initialises them from top to bottom, so a
    // parent such as tornCable or dustpan must stand before the sprite or sparks attached to it.
    // Later sprites are also drawn over earlier ones, which is how the sewing machine covers its
    // table.
    Sprite& background = sprite("L62_BG.jpg", middle());
    Sprite& iron = sprite("L62_Iron_1.png", {27, 445}, {.anchor = {0, 1}});
    Sprite& fallenIron = sprite("L62_Iron_2.png", {52, 310}, {.opacity = 0});
    Sprite& tornCable = sprite("L62_Iron_3.png", {31, 444}, {.opacity = 0, .turn = -25, .anchor = {1, 1}});
    Particles& sparks = particles(tornCable, "L5_SparkPar.plist", {20, 25}, {.scale = .7f, .visible = false});
    Sprite& scraps = sprite("L62_MDust_1.png", {979, 245}, {.scale = 0, .anchor = {.5f, 0}});
    Sprite& sprayBottle = sprite("L62_MDust_2.png", {940, 282}, {.opacity = 0});
    // The sweepings hang on the dustpan and must fade with it, hence fadesChildren; otherwise the
    // heap would stay behind when the pan leaves.
    Sprite& dustpan = sprite("L62_MDust_3.png", {1000, 325}, {.opacity = 0, .fadesChildren = true});
    Sprite& sweepings = sprite(dustpan, "L62_MDust_1.png", {52, 38}, {.scale = 0, .anchor = {.5f, 0}});
    Sprite& chairLegs = sprite("L62_Chair_1.png", {121, 486});
    // Pointers, because C++ has no arrays of references.
    Sprite* const glueLines[3]{
        &sprite("L62_Chair_5.png", {121, 486}, {.opacity = 0}),
        &sprite("L62_Chair_6.png", {121, 486}, {.opacity = 0}),
        &sprite("L62_Chair_7.png", {121, 486}, {.opacity = 0}),
    };
    Sprite& chairSeat = sprite("L62_Chair_2.png", {121, 486});
    Sprite& glue = sprite("L62_UGlue.png", {107, 469}, {.scale = .8f, .opacity = 0, .anchor = {.87f, .09f}});
    Sprite& shirts = sprite("L62_CHanger_1.png", {306, 518});
    Sprite& fallenShirts = sprite("L62_CHanger_2.png", {306, 520}, {.opacity = 0});
    Sprite& pedal = sprite("L62_SMchnA_1.png", {266, 230});
    Sprite& sewingTable = sprite("L62_SMchn_1.png", {310, 339});        // with the broken machine ...
    Sprite& sewingMachine = sprite("L62_SMchn_2.png", {317, 382});      // ... which the whole one hides
    Sprite& table = sprite("L62_Table_1.png", {497, 531});
    Sprite& brokenTable = sprite("L62_Table_2.png", {497, 531}, {.opacity = 0});
    Sprite& basket = sprite("L62_TableObj.png", {500, 564});
    Sprite& leftNail = sprite("L62_Nail_1.png", {499, 492}, {.opacity = 0});
    Sprite& rightNail = sprite("L62_Nail_1.png", {565, 531}, {.opacity = 0});
    Sprite& hammer = sprite("L62_HammerU.png", {510, 467}, {.scale = .6f, .opacity = 0});
    Sprite& puddle = sprite("L62_WGlass_4.png", {449, 316}, {.scale = 0});
    Sprite& mop = sprite("L62_WGlass_5.png", {448, 387}, {.opacity = 0});
    const Sprites glasses = sprites("L62_WGlass_1.png", {{523, 307}, {499, 290}, {383, 300}});
    Sprite& clothesRail = sprite("L62_CStand_1.png", {675, 375});
    Sprite* const clothes[5]{
        &sprite("L62_CStand_2.png", {675, 375}), &sprite("L62_CStand_3.png", {675, 375}),
        &sprite("L62_CStand_4.png", {675, 375}), &sprite("L62_CStand_5.png", {675, 375}),
        &sprite("L62_CStand_6.png", {675, 375}),
    };
    Sprite& railWithTatters = sprite("L62_CStand_7.png", {685, 365}, {.opacity = 0});
    Sprite& jackets = sprite("L62_SuitS_1.png", {840, 487});
    Sprite& blueJacket = sprite("L62_SuitS_4.png", {835, 527}, {.opacity = 0, .turn = -75});
    Sprite& tornHook = sprite("L62_BTool_8.png", {841, 551}, {.scale = .55f, .opacity = 0, .turn = -45});
    Sprite& wetSoil = sprite("L62_Pot_1.png", {990, 480}, {.opacity = 0});
    // They hide the withered ones of the background.
    const Sprites plants = sprites("L62_Pot_4.png", {{1009, 479}, {974, 478}, {992, 468}}, {.anchor = {.5f, 0}});
    Sprite& wateringCan = sprite("L62_UJug.png", {959, 543}, {.opacity = 0, .turn = 45});

    // The calls only lay out a timetable, so their order in the text is not the order on screen;
    // the at() times decide that. Whatever is changed here has to be undone by one of the repairs
    // below.
    void damage(Story& s) override {
        tearIronOff(s);
        spillGlasses(s);

        s.on(chairSeat).at(.5f).fall({167, 466}, 50, 50, .75f, .75f);
        s.on(sewingMachine).at(.5f).fadeOut(.5f);
        // Only the height goes to zero. With the anchor at the bottom middle the plants sink into
        // their pots and uncover the withered ones; waterPlants() scales them up again.
        s.all(plants, Act().at(.5f).scaleTo({1, 0}, .5f));
        popIn(s, scraps, randomReal(.75f, 1.25f), "DustPar.plist");

        crossFade(s, {&table}, {&brokenTable}, .75f);
        s.on(basket).at(.75f).jumpTo({452, 442}, 25, .5f);

        crossFade(s, {&shirts}, {&fallenShirts}, .6f, .65f);
        crossFade(s, {&clothesRail}, {&railWithTatters}, .5f, .75f);
        s.all(clothes, Act().at(.5f).fadeOut(.75f));
        s.on(jackets).at(.5f).picture("L62_SuitS_2.png");
        s.on(blueJacket).at(.5f).fadeIn(0).fall({803, 468}, 0, 25, .75f, .75f);
        s.on(tornHook).at(.5f).fadeIn(0).fall({852, 446}, 100, 25, .75f, .75f);
    }

    // It falls, and the cable dangles and sparks.
    void tearIronOff(Story& s) {
        s.on(iron).at(.75f).fadeOut(0);
        s.all({&fallenIron, &tornCable}, Act().at(.75f).fadeIn(0));
        s.on(fallenIron).at(.75f).moveTo({52, 226}, 1);
        // The anchor is the cable's top right corner, so it turns about the point where it hangs:
        // from -25 to 0 in one second, then a swing without end that changeIron() has to stop.
        s.on(tornCable).at(.75f).turnTo(0, 1).forever(swing(-2, 1));
        s.on(sparks).at(1.25f).startEmitting().show().forever(toAndFro({0, -19}, .5f));
    }

    void spillGlasses(Story& s) {
        s.on(*glasses[0]).at(.5f).fall({495, 320}, -110, 25, .75f, .75f);
        s.on(*glasses[1]).at(.65f).fall({467, 290}, -110, 25, .75f, .75f);
        s.on(*glasses[2]).at(.5f).fall({409, 299}, 110, 25, .75f, .75f);
        s.all(glasses, Act().at(.95f).picture("L62_WGlass_2.png"));
        popIn(s, puddle, .95f, "L10_SplashWaterPar.plist");
    }

    // The tool glides to where its like goes on working, or takes its place for good.
    void bring(Repair& r, Vec2 to, float size = 1, float turn = 0) {
        // The fade at .75 fits the helpers that appear at .5 and take .25: the tool goes just when
        // its double is fully there, so the hand-over shows no gap.
        handOver(r, to, {.height = 0, .sound = "", .fadeAt = .75f, .size = size, .turn = turn});
    }

    // One stroke of the mop takes .4 out and .4 back, so three strokes from 1.5 end at 3.9, and
    // leaving takes .1 more, which gives the 4 passed to finish(). The splashes fall on the far
    // end of each stroke: 1.5 + .4 = 1.9, then 2.7 and 3.5. The rocking needs a separate act
    // because it runs at the same time as the strokes.
    void mopUpWater(Repair& r) {
        bring(r, {447, 300}, 1, -30);
        r.on(mop).at(.5f).fadeIn(.25f).at(1.5f).times(3, toAndFro({30, 15}, .4f)).leave(.1f);
        r.on(mop).at(1.5f).times(3, rocking(10, .2f));
        r.all(glasses, Act().at(1).goHome(25));
        r.at(1.5f).sound("WaterClean.mp3");
        for (float time : {1.9f, 2.7f, 3.5f}) r.puff(time, "L10_SplashWaterPar.plist", {465, 290}, {.seconds = 0});
        r.on(puddle).at(1.5f).fadeOut(2.3f);
        r.finish(4, 4);
    }

    void changeSewingMachine(Repair& r) {
        bring(r, {297, 385}, .77f);
        r.on(sewingMachine).at(.5f).fadeIn(.25f).at(1).sound("Niddle_Sewing.mp3");
        r.on(pedal).at(1).frames("L62_SMchnA_%d.png", 1, 5, .25f);
        r.finish(2.25f, 2.5f);
    }

    void changeIron(Repair& r) {
        handOver(r, {63, 325}, covering(.64f, {.height = 0, .sound = ""}));
        // stopOthers() must come first: the endless swing from tearIronOff() would otherwise work
        // against this turn back to -25, the angle the cable was declared with.
        r.on(tornCable).stopOthers().turnTo(-25, .5f);
        r.on(sparks).at(.5f).stopEmitting().hide();
        crossFade(r, {&fallenIron, &tornCable}, {&iron}, .5f, .2f);
        r.finish(2, 2.25f);
    }

    // Glue goes on three sides of the frame, and the seat hops onto it.
    void glueChair(Repair& r) {
        bring(r, {81, 495}, .8f, 91);
        // Three moves of one second from 1 to 4 run beside the three glue lines, which start at 1,
        // 2 and 3 and take a second each. The glue has faded by 4.5, when the seat hops, and the
        // lines are put away at 5.25 as it lands.
        r.on(glue).at(.5f).fadeIn(.25f).at(1)
            .moveTo({76, 487}, 1).moveTo({117, 510}, 1).moveTo({147, 491}, 1).fadeOut(.5f);
        r.inTurn(glueLines, 1, 1, Act().sound("cream rub.mp3").fadeIn(1));
        r.on(chairSeat).at(4.5f).goHome(75, .75f, .75f);
        r.all(glueLines, Act().at(5.25f).park());
        r.finish(5.25f, 5.5f);
    }

    void nailTable(Repair& r) {
        crossFade(r, {&brokenTable}, {&table}, .5f);
        // The shift by {15, -15} takes no time and happens while the nail is still unseen; it then
        // appears beside its hole and slides back into its declared place.
        r.inTurn({&leftNail, &rightNail}, 1, .5f, Act().moveBy({15, -15}, 0).fadeIn(.25f).moveBy({-15, 15}, .25f));

        // A hit lasts .5 + .2 + .25 = .95 and lands after .7. From 2.25 the first blow lands at
        // 2.95; the hit ends at 3.2, the next move at 3.7, and the second blow lands at 4.4. The
        // nail pictures below change at these times, so a new duration here means new times there.
        const Act hit = Act().turnTo(30, .5f).turnTo(-15, .2f).sound("HammerTap.mp3").wait(.25f);
        passInto(r, hammer).at(2.25f).then(hit).moveTo({501, 473}, .5f).then(hit)
            .moveTo({576, 506}, .5f).then(hit).moveTo({567, 512}, .5f).then(hit).fadeOut(.5f);
        r.on(leftNail).at(2.95f).picture("L62_Nail_2.png").at(4.4f).picture("L62_Nail_3.png");
        r.on(rightNail).at(5.85f).picture("L62_Nail_2.png").at(7.3f).picture("L62_Nail_3.png");
        r.on(basket).at(8.05f).goHome(25, .5f, 0);
        r.finish(8.05f, 8.3f);
    }

    void waterPlants(Repair& r) {
        bring(r, wateringCan.position, .8f, 45);
        r.on(wateringCan).at(.5f).fadeIn(.25f).at(2.5f).fadeOut(.5f);
        // The turn of -45 cancels the can's own 45, as the water is attached to the can and would
        // tilt with it.
        r.puff(1, "L62_WaterPar.plist", wateringCan, {92, 61}, {.seconds = 1.25f, .turn = -45, .z = 0});
        r.loop("L1_PourWater.mp3", 1, 2.5f);
        r.on(wetSoil).at(1).fadeIn(1.5f);
        // The plants start at 3.25, 4 and 4.75, after the can has gone, and the last is full-grown
        // at 5.75.
        r.inTurn(plants, 3.25f, .75f, Act().sound("L1_PlantGrow.mp3").scaleTo(1, 1));
        r.finish(5.75f, 6);
    }

    void fillClothesRail(Repair& r) {
        bring(r, {683, 390});
        crossFade(r, {&railWithTatters}, {&clothesRail}, .5f);
        // The garments begin .25 apart and need .5 each, so the fifth starts at 2 and hangs at
        // 2.5, the time given to finish(). Each is set 20 to the left and below first, then slides
        // to {675, 375}, the position the five pictures share on the rail.
        r.inTurn(clothes, 1, .25f,
                 Act().place({655, 355}).fadeIn(.25f).sound("ExitSFX.mp3").moveTo({675, 375}, .25f));
        r.finish(2.5f, 2.75f);
    }

    // The tool itself flies to the torn hook's declared place and angle, so bring() is not used.
    // At .5 the fallen jacket is put away and the row of jackets takes over through its pictures.
    void changeWallHook(Repair& r) {
        r.tool().moveTo({841, 551}, .5f).also().scaleTo(.36f, .5f).also().turnTo(-45, .5f).park();
        r.on(jackets).at(.5f).picture("L62_SuitS_3.png").at(1).picture("L62_SuitS_1.png");
        r.on(tornHook).at(.5f).fadeOut(.5f);
        r.on(blueJacket).at(.5f).goHome(0).park();
        r.finish(1.5f, 1.75f);
    }

    void changeHangers(Repair& r) {
        bring(r, {303, 494});
        crossFade(r, {&fallenShirts}, {&shirts}, .5f);
        r.finish(2, 2.25f);
    }

    // Water keeps the dust down; then the dustpan takes up more with each of three strokes.
    void sweepUpScraps(Repair& r) {
        passInto(r, sprayBottle).times(2, Act().scaleTo(.95f, .15f).scaleTo(1, .35f)).leave();
        r.sounds("L10_SpraySnd.mp3", {1, 1.5f});
        for (float time : {1.f, 1.5f})
            r.puff(time, "L10_SprayPar.plist", sprayBottle, {69, 83},
                   {.seconds = .1f, .scale = .6f, .turn = 180, .z = -1});

        // A stroke is half a second out and half back to where the pan started, so it can be
        // repeated without drifting. The first begins at 2, after the fade-in, and the pan reaches
        // the scraps at 2.5, 3.5 and 4.5. At those moments the scraps shrink and the heap in the
        // pan grows.
        const Act stroke = Act().sound("L1_ShovelSnd.mp3").moveTo({983, 246}, .5f)
                               .sound("L1_ShovelSnd.mp3").moveTo(dustpan.position, .5f);
        r.on(dustpan).at(1.8f).fadeIn(.2f).times(3, stroke).leave();
        r.on(scraps).at(2.5f).scaleTo(.8f, .3f).at(3.5f).scaleTo(.55f, .3f).at(4.5f).scaleTo(0, .3f);
        r.on(sweepings).at(2.5f).scaleTo(.3f, .3f).at(3.5f).scaleTo(.45f, .3f).at(4.5f).scaleTo(.6f, .3f);
        r.finish(5);
    }
};

// Being static, the name stays private to this source file, so other levels can use it too. The
// number is also given in the constructor; change both together.
static const LevelEntry entry(62, L62_TailorShop::createScene);
