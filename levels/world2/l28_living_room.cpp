// Level 28: the living room of a tree house in the jungle. The quake throws the disc out of its player, lets bees and a
// gecko in, and the fish tank leaks.
#include "engine/dice.h"
#include "levels/common/level.h"
#include "levels/common/routines.h"

// Starts the loops of bees, gecko, fan and sparks when the level is built, while the animals wait
// off the screen and the sparks are invisible. damage() then brings these in, stops the fan and
// sets the television flickering. The repairs must take care of such loops: putDiscIn() ends the
// flicker before it plays its own pictures, and tapeFanCable() starts the fan anew. Other pieces
// change by picture, scale or fading on the same timeline.
class L28_LivingRoom : public LevelOf<L28_LivingRoom> {
public:
    L28_LivingRoom() : LevelOf({.number = 28}) {
        SetBottomPanel({
            {"Leftover_PartyHat.png"},
            {"L28_BTool_1.png", {{212, 253}}, &This::vacuumFloor,
             {.picture = "L28_UseVaccum_1.png", .broken = {&floorDust}}},
            {"L28_BTool_2.png", {{453, 436}}, &This::putDiscIn, {.broken = {&discPlayer}}},
            {"Leftover_Mitten.png"},
            {"L28_BTool_3.png", {{324, 387}}, &This::catchBees, {.scale = 1.5f, .broken = {&leftBee, &rightBee}}},
            {"Leftover_YoYo.png"},
            {"L28_BTool_4.png", {{852, 265}}, &This::mopUpWater,
             {.picture = "L11_UseMop.png", .scale = .8f, .dropOffset = {0, -60}, .broken = {&puddle}}},
            {"L21_Tool10.png", {{553, 423}}, &This::pumpUpBall, {.broken = {&ball}}},
            {"L28_BTool_6.png", {{960, 431}}, &This::scareGecko, {.staysInScene = true, .broken = {&gecko}}},
            {"L28_BTool_7.png", {{471, 536}}, &This::glueGlobe, {.broken = {&globeCrack, &globe}}},
            {"Leftover_Medal.png"},
            {"L28_BTool_8.png", {{550, 314}}, &This::plugPhoneIn,
             {.picture = "L20_UTool_9.png", .scale = .7f, .staysInScene = true, .broken = {&phone}}},
            {"L28_BTool_9.png", {{868, 344}}, &This::changeTankGlass, {.broken = {&tankCrack, &fishTank}}},
            {"Leftover_Rocket.png"},
            {"L28_BTool_10.png", {{581, 522}}, &This::tapeFanCable, {.broken = {&fanCable}}},
        });
        hover(leftBee, "L28_Bee1A%d.png", 11);
        hover(rightBee, "L28_Bee2A%d.png", 12);
        breathe(gecko, .575f, .6f);
        spin(fan);
        sparks.act().forever(toAndFro({581, 513}, {571, 537}, .5f));
    }

private:
    Sprite& room = sprite("L28_BG.png", middle());
    Sprite& gecko = sprite("L28_LizzardA_5.png", {1131, -39}, {.scale = .72f, .turn = 40});     // below the screen
    Sprite& television = sprite("L28_TVA13.png", {383, 499});
    Sprite& ball = sprite("L21_Ball1.png", {544, 410}, {.anchor = {.5f, 0}});
    Sprite& floorDust = sprite("L28_FloorDust.png", {212, 253}, {.scale = 0});
    Sprite& leftBee = sprite("L28_Bee1A1.png", {134, 823}, {.scale = .25f});    // above the screen
    Sprite& rightBee = sprite("L28_Bee2A1.png", {434, 841}, {.scale = .31f});
    Sprite& discPlayer = sprite("L28_CDA1.png", {437, 445});
    Sprite& fanCable = sprite("L28_Cable_1.png", {569, 545});
    Particles& sparks = particles("L5_SparkPar.plist", {571, 537}, {.scale = .7f, .visible = false});
    Sprite& fan = sprite("L28_FanBA_1.png", {615, 516}, {.scale = .25f});
    Sprite& globe = sprite("L28_Globe.png", {474, 533});
    Sprite& globeCrack = sprite("L28_GlobeC.png", {474, 533}, {.scale = 0});
    Sprite& fishTank = sprite("L28_Aqu_1.png", {890, 360});
    // Water and edges are children of the tank, so their positions are in its coordinates and they
    // must be declared after it. The crack is no child: its scene position is used for the
    // splinters and for the new pane.
    Sprite& upperWater = sprite(fishTank, "L28_Aqu_2.png", fishTank.middle());
    Sprite& tankEdges = sprite(fishTank, "L28_Aqu_3.png", fishTank.middle());
    Sprite& tankCrack = sprite("L28_Aqu_4.png", {861, 351}, {.visible = false});
    Sprite& puddle = sprite("L28_WaterA1.png", {841, 300});
    Sprite& sofa = sprite("L28_Sofa.png", {690, 148});
    Sprite& phone = sprite("L20_Mobile_1.png", {529, 316}, {.scale = .7f});
    Sprite& soundWaves = sprite("L28_PestEffect.png", {938, 437}, {.scale = 0});
    // Built together with the level and kept, so that pumpUpBall() can hand it to the shared
    // routine.
    const AirPump airPump{*this, {469, 399}};

    // Needed in two places, the constructor and tapeFanCable(), because damage() stops the loop
    // for good. The parameter hides the field of the same name.
    static void spin(Sprite& fan) { fan.act().forever(Act().frames("L28_FanBA_%d.png", 1, 6, .01f)); }

    void damage(Story& s) override {
        s.on(gecko).moveTo({985, 418}, 1.5f);
        // Runs beside the move rather than after it: six rounds of five pictures at .05 make 1.5
        // seconds, just as long as the way in. scareGecko() relies on the same sum for the way
        // out.
        s.on(gecko).times(6, Act().frames("L28_LizzardA_%d.png", 1, 5, .05f));
        s.on(leftBee).moveTo({272, 386}, 1.5f);
        s.on(rightBee).moveTo({342, 361}, 1.5f);

        s.on(fanCable).at(.5f).picture("L28_Cable_2.png");
        s.on(sparks).at(.5f).show();
        s.on(fan).at(.5f).stopOthers();
        s.on(ball).at(.5f).picture("L21_Ball4.png");
        s.on(globeCrack).at(.5f).scaleTo(1, .25f);
        s.on(tankCrack).at(.5f).show();
        s.puff(.5f, "L2_BrokeMirrorPar.plist", tankCrack.position, {.seconds = .1f});
        s.on(upperWater).at(.5f).fadeOut(.5f);
        s.on(puddle).at(.5f).frames("L28_WaterA%d.png", 1, 12, .1f);

        // One draw for phone, disc, television and dust, so that they suffer from the same jolt.
        float jolt = randomReal(1, 1.5f);
        s.on(phone).at(jolt).picture("L20_Mobile_2.png");
        s.on(discPlayer).at(jolt).picture("L28_CDA5.png");
        s.on(television).at(jolt).forever(Act().frames("L28_TVA%d.png", 1, 6, .125f));
        s.puff(jolt, "DustPar.plist", floorDust.position);
        s.on(floorDust).at(jolt).scaleTo(1, .5f, backOut);
    }

    void vacuumFloor(Repair& r) { vacuum(r, floorDust, {295, 301}); }

    void putDiscIn(Repair& r) {
        r.tool().moveTo({473, 433}, .5f).also().scaleTo(.5f, .5f).park();
        r.on(discPlayer).at(.5f).picture("L28_CDA6.png").at(1).frames("L28_CDA%d.png", 7, 10, .25f);
        // The disc's four pictures end at 1 + 4 × .25 = 2, and only then does the television
        // recover. stopOthers() ends the flicker; eight pictures of .125 then lead to number 13,
        // its state before the quake, at 3.
        r.on(television).at(2).stopOthers().sound("L10_TVRemoteSnd2.mp3").frames("L28_TVA%d.png", 6, 13, .125f);
        r.finish(3, 3);
    }

    void catchBees(Repair& r) {
        r.tool().moveTo({331, 342}, .5f).turnTo(-60, 1).turnTo(0, .25f).at(2.1f).leave();
        // A second chain on the tool, so that it can change shape while it turns. It has its
        // normal shape again at .5 + .4 + .2 + .4 = 1.5, just before the first bee is drawn in.
        r.tool().at(.5f).scaleTo({1.5f, 1.2f}, .4f).wait(.2f).scaleTo(1.5f, .4f);
        r.at(1.6f).sound("L28_BeeKillSnd.mp3");
        // The right bee is in at 1.75 and the left at 1.8, but both stay visible until 2.1, when
        // they are parked as the tool leaves.
        r.on(rightBee).at(1.6f).moveTo({331, 359}, .15f).also().scaleTo(.15f, .15f).at(2.1f).park();
        r.on(leftBee).at(1.7f).moveTo({313, 346}, .1f).also().scaleTo(.12f, .1f).at(2.1f).park();
        r.finish(2.1f);
    }

    void mopUpWater(Repair& r) {
        wipeFloor(r, {&puddle}, {.at = {852, 329}, .stroke = {-35, -30}, .splashAt = {{822, 245}}, .splashes = 2});
    }

    void pumpUpBall(Repair& r) { pumpUpFootball(r, airPump, ball, ball.position); }

    void scareGecko(Repair& r) {
        r.tool().moveTo({940, 429}, .5f).also().scaleTo(.5f, .5f).also().turnTo(10, .5f).sound("L23_Beep.mp3");
        // Growing and fading are two endless chains of one second each, so they stay in step: the
        // waves have faded out when their scale jumps back to 0. If one duration changes, the
        // other has to change with it.
        r.on(soundWaves).at(.5f).forever(Act().scaleTo(.5f, 1).scaleTo(0, 0));
        r.on(soundWaves).at(.5f).forever(Act().fadeIn(0).wait(.5f).fadeOut(.5f));
        r.on(gecko).at(.5f).moveTo({855, 825}, 1.5f);
        r.on(gecko).at(.5f).times(6, Act().frames("L28_LizzardA_%d.png", 1, 5, .05f));
        r.finish(2);
    }

    void glueGlobe(Repair& r) {
        // The path takes .1 + 4 × .6 = 2.5 seconds, which is where the shine begins.
        rubIn(r, {&globeCrack}, Act().moveTo({457, 505}, .1f).moveTo({487, 499}, .6f).moveTo({457, 505}, .6f)
                                    .moveTo({477, 525}, .6f).moveTo({487, 502}, .6f), 3);
        shine(r, 2.5f, {.from = {457, 525}, .to = {499, 525}});
    }

    void plugPhoneIn(Repair& r) { chargePhone(r, phone, {560, 331}); }

    void changeTankGlass(Repair& r) {
        r.tool().jumpTo(tankCrack.position, 50, .5f).also().turnTo(15, .5f).leave(.5f);
        r.on(tankCrack).at(.5f).hide().sound("HammerTap.mp3");      // the new pane covers it
        shine(r, .5f, {.from = {829, 359}, .to = {910, 321}});
        // The water rises only from 1, when the tool has left (.5 + .5), and is still fading in
        // when the repair finishes.
        r.on(upperWater).at(1).fadeIn(.5f);
        r.finish(1);
    }

    void tapeFanCable(Repair& r) {
        r.tool().scaleTo(.5f, .5f);             // clear of both ends
        tapeTogether(r, fanCable, "L28_Cable_1.png", sparks, {.at = {573, 538}, .press = {563, 548}});
        // Wrapped in call() so that the fan waits until 1.75; spin(fan) written out here would
        // start it as soon as the repair is scheduled. The lambda holds this, so the level must
        // still exist when it runs.
        r.on(fan).at(1.75f).call([this] { spin(fan); });
    }
};

static const LevelEntry entry(28, L28_LivingRoom::createScene);
