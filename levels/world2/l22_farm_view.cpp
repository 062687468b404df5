// Level 22: a farm. A tornado sweeps over it, drops a boulder on the lane, and leaves nothing for the cow and far too
// much wool on the sheep.
#include "levels/common/level.h"
#include "levels/common/routines.h"

// Sets up a farm, sends a tornado across it in intro, spoils it in damage and offers a repair for
// the faults. The constructor links panel rows to sprites and repair methods, then plants the corn
// and starts the breathing of the animals. Several faults are pairs of sprites at or near one
// place, a whole and a broken one, which damage cross-fades one way and putUp the other. The
// monkey, cow, crow and sails also get endless acts, which start or stop when the matching repair
// is done.
class L22_FarmView : public LevelOf<L22_FarmView> {
public:
    L22_FarmView() : LevelOf({.number = 22}) {
        SetBottomPanel({
            {"Leftover_RubberBoot.png"},
            {"L22_F_BTool1.png", {{580, 461}}, &This::fillTrough, {.broken = {&cow, &trough}}},
            {"L6_PanelTool11.png", {{494, 537}}, &This::drillBoulderAway,
             {.picture = "L6_UseTool11.png", .broken = {&boulder}}},
            {"Leftover_Sunglasses.png"},
            {"L22_F_BTool3.png", {{960, 284}}, &This::changeSolarGlass, {.broken = {&solarPanel}}},
            {"Leftover_SpinningTop.png"},
            {"L22_F_BTool4.png", {{187, 298}}, &This::mendHenFence, {.broken = {&brokenHenFence}}},
            {"L22_F_BTool5.png", {{110, 564}}, &This::changeSails, {.broken = {&sails}}},
            {"L22_F_BTool6.png", {{900, 432}, 4.5f}, &This::setUpScarecrow,
             {.broken = {&scarecrow, &tornScarecrow, &crow}}},
            {"L22_F_BTool7.png", {{759, 294}, {4.5f, 2.5f}, 25}, &This::glazeGreenhouse, {.broken = {&brokenGlass}}},
            {"Leftover_YoYo.png"},
            {"L22_F_BTool8.png", {{443, 307}, 4}, &This::waterSunflowers, {.broken = {&sunflowers}}},
            {"L18_PanelTool2.png", {{307, 485}, 4}, &This::shearSheep, {.broken = {&sheep}}},
            {"Leftover_Shuttlecock.png"},
            {"L1_BTool_10.png", {{294, 237}, {4, 2.5f}}, &This::fillHoleWithSand,
             {.picture = "L1_ShovelTool.png", .broken = {&hole, &sand}}},
        });
        plantCorn();
        // The upper limit is the scale the monkey was created with, .3, and the cow's is its .35.
        // Change the scale of the sprite, and the limits must change with it.
        breathe(monkey, .275f, .3f);
        breathe(cow, .335f, .35f);
        breathe(sheep);
        breathe(hen);
    }

private:
    Sprite& farm = sprite("L22_F_BG.png", middle());
    Sprite& monkey = sprite("L29_MonkeyF1.png", {386, 580}, {.scale = .3f});
    Sprite& boulder = sprite("L18_StonAnim1.png", {640, 840});      // above the screen
    Sprite& windmill = sprite("L22_F_WMTower.png", {111, 540});
    Sprite& windmillShadow = sprite(windmill, "L22_F_WMShade.png", {-1, 47}, {.z = -1});
    Sprite& sails = sprite(windmill, "L22_F_WMFan.png", {54, 111});

    Sprite& cowFence = sprite("L22_F_Fence1.png", {633, 458});
    Sprite& trough = sprite("L22_F_CFBoxB.png", {571, 452});
    // Places are counted within the trough. The array lets damage and fillTrough shrink and grow
    // the four heaps with a single call.
    Sprite* const feed[4]{
        &sprite(trough, "L22_F_CFBoxI4.png", {49, 29}),
        &sprite(trough, "L22_F_CFBoxI3.png", {41, 30}),
        &sprite(trough, "L22_F_CFBoxI2.png", {34, 37}),
        &sprite(trough, "L22_F_CFBoxI1.png", {20, 46}),
    };
    Sprite& cow = sprite("L22_F_CowEatA38.png", {612, 503}, {.scale = .35f});
    // Takes its place from the trough, so it must be declared after it. The same goes for the
    // other sprites here that read a position or a middle.
    Sprite& troughFront = sprite("L22_F_CFBoxF.png", trough.position);

    Sprite& hole = sprite("L1_Hole.png", {296, 234}, {.scale = 0});
    Sprite& sand = sprite("L1_Sand.png", {222, 218}, {.scale = 0});

    Sprite& sheepFence = sprite("L22_F_Fence1.png", {321, 487});
    Sprite& woolCrate = sprite("L22_F_SheepBox_B.png", {373, 488});
    Sprite& crateShadow = sprite(woolCrate, "L22_F_SheepBox_S.png", woolCrate.middle(), {.z = -1});
    Sprite& wool = sprite(woolCrate, "L22_F_SheepBox_W.png", woolCrate.middle(), {.scale = 0});
    Sprite& crateFront = sprite(woolCrate, "L22_F_SheepBox_F.png", woolCrate.middle());
    Sprite& sheep = sprite("L22_F_Sheep_2.png", {285, 494});
    Sprite& shears = sprite("L18_UseTool2.png", {307, 543}, {.visible = false});
    Particles& flyingWool = particles("SheepCottornPar.plist", sheep.position, {.z = 1, .running = false});

    Sprite& henYard = sprite("L22_F_Fence2.png", {131, 355});
    Sprite& nest = sprite("L22_F_HenF.png", {104, 344}, {.scale = .4f});
    Sprite& grain = sprite("L22_F_HenFood.png", {191, 355});
    Sprite& hen = sprite("L22_F_Hen.png", {104, 373});
    Sprite& brokenHenFence = sprite("L22_F_HenFence1.png", {178, 276}, {.opacity = 0});
    Sprite& henFence = sprite("L22_F_HenFence2.png", {176, 297});

    Sprite& cornField = sprite("L22_F_Farm.png", {887, 400});
    Sprite& scarecrow = sprite("L22_F_ScareCrow.png", {969, 490});
    // Lies exactly over the whole scarecrow and starts unseen, so a cross-fade looks like a change
    // in the thing itself.
    Sprite& tornScarecrow = sprite("L22_F_ScareCrowB.png", scarecrow.position, {.opacity = 0});
    Layer& corn = add(std::make_unique<Layer>());
    Sprite& crow = sprite("L22_F_BirdA_1.png", {1060, 800}, {.scale = .5f});        // above the screen

    Sprite& solarPanel = sprite("L22_F_SolarPanel.png", {960, 279});
    Sprite& solarCrack = sprite("L22_F_SolarCrack.png", {964, 294}, {.scale = 0});
    Sprite& sunflowerBed = sprite("L22_F_Farm.png", {441, 294});
    Sprite& sunflowers = sprite("L22_F_SFlower_1.png", {443, 319});

    Sprite& greenhouse = sprite("L22_F_GHFarm_1.png", {767, 254});
    Sprite& greenhouseBeds = sprite("L22_F_GHFarm_2.png", {762, 263});
    Sprite& cabbages = sprite("L22_F_GHCrop_2.png", {767, 306});
    Sprite& tomatoes = sprite("L22_F_GHCrop_1.png", {737, 300});
    Sprite& lettuce = sprite("L22_F_GHCrop_3.png", {819, 275});
    Sprite& glass = sprite("L22_F_Glass.png", {760, 295});
    Sprite& brokenGlass = sprite("L22_F_GlassB.png", glass.position, {.opacity = 0});

    // The drill is the third row of the panel, counting the rows without a method too, hence
    // hand(3). Move the row, and this number has to follow, or the wheel hangs on another tool.
    Sprite& drillWheel = sprite(hand(3), "L6_UseTool11_1.png", {14, 83}, {.z = -1});
    Particles& stoneChips = particles("StonCrack.plist", {494, 537}, {.turn = 120, .z = 1, .running = false});
    Sprite& stormySky = sprite("TorBG.png", middle(), {.opacity = 0, .z = 100});
    Sprite& tornado = sprite("L22_F_Torno_1.png", {1500, 384}, {.z = 100});

    void plantCorn() {
        for (Vec2 foot : std::vector<Vec2>{
                 {893, 457}, {923, 443}, {949, 434}, {974, 421}, {997, 412}, {1018, 401},
                 {856, 439}, {885, 424}, {916, 413}, {946, 398}, {978, 387},
                 {826, 421}, {858, 404}, {886, 387}, {919, 368}, {945, 361},
                 {792, 399}, {822, 382}, {857, 364}, {885, 351}, {914, 340},
                 {771, 389}, {825, 364}, {865, 350}})
            sprite(corn, "L22_F_Corn.png", foot, {.scale = .75f, .anchor = {.5f, 0}});
    }

    // The caller gives the start of the file names and this adds the number: "L22_F_GHCropB_"
    // becomes "L22_F_GHCropB_1.png" for the tomatoes. It takes a Story, and glazeGreenhouse can
    // pass its Repair as one.
    void showCrops(Story& s, float at, const std::string& pictures) {
        s.on(tomatoes).at(at).picture(pictures + "1.png");
        s.on(cabbages).at(at).picture(pictures + "2.png");
        s.on(lettuce).at(at).picture(pictures + "3.png");
    }

    // ---- the animals

    static Act flyTo(Vec2 place, float seconds) {
        // A beat is two pictures of .1 s, so five beats fill a second and the wings stop on
        // arrival: 20 beats for 4 s. The cast drops a remainder, so 2.5 s would give 12 beats and
        // a last .1 s without any.
        int wingBeats = static_cast<int>(5 * seconds);
        return Act().moveTo(place, seconds).also()
            .times(wingBeats, Act().frames("L22_F_BirdA_%d.png", 1, 2, .1f));
    }
    static Act robTheCorn() {
        // Three pecks of .4 s. With the 8 s of flying, one round of the robbery takes 11.6 s. It
        // ends at (907, 480), where damage first brings the crow, so the rounds join without a
        // jump.
        Act peck = Act().times(3, Act().frames("L22_F_BirdA_%d.png", 3, 4, .2f));
        return flyTo({841, 489}, 2).then(peck).mirror().then(flyTo({974, 463}, 4)).then(peck)
            .mirror(false).then(flyTo({907, 480}, 2)).then(peck);
    }

    // ---- the tornado

    void intro(Story& s) override {
        s.on(stormySky).at(.5f).fadeTo(200, .5f).at(2.5f).fadeOut(.5f);
        // The path, the swaying and the whirling are separate acts of 3 s each: one move, three
        // sways of .5 s each way, and 20 times three pictures of .05 s. The stormy sky is gone at
        // 3 s as well.
        s.on(tornado).moveTo({-350, 384}, 3);
        s.on(tornado).times(3, toAndFro({0, 100}, .5f));
        s.on(tornado).times(20, Act().frames("L22_F_Torno_%d.png", 3, 1, .05f));
    }

    void damage(Story& s) override {
        crossFade(s, {&scarecrow}, {&tornScarecrow}, .4f);
        // The crow needs this first flight because it waits above the screen; the endless round
        // takes over from where it lands.
        s.on(crow).at(1).then(flyTo({907, 480}, 2)).forever(robTheCorn());
        s.on(solarCrack).at(.5f).scaleTo(1, .5f, backOut);
        s.puff(.6f, "L2_BrokeMirrorPar.plist", glass.position);
        crossFade(s, {&glass}, {&brokenGlass}, .6f);
        showCrops(s, 1, "L22_F_GHCropB_");

        // The cow was created with picture 38, so counting down from 37 carries straight on. Ten
        // pictures take 1 s, and the hungry one appears just as the feed starts to shrink.
        s.on(cow).frames("L22_F_CowEatA%d.png", 37, 28, .1f).picture("L22_F_CowHungry.png");
        s.all(feed, Act().at(1).scaleTo(0, .25f));
        // The fall lasts from 1 to 1.5 s, and the dust on the next line rises at that moment. The
        // landing place is also where the drill's panel row, drillWheel's target and stoneChips
        // expect the boulder.
        s.on(boulder).at(1).moveTo({494, 537}, .5f).hop(30, .3f);
        s.puff(1.5f, "DustPar.plist", {494, 500});
        s.on(sunflowers).at(1).picture("L22_F_SFlower_4.png");

        s.all({&sand, &hole}, Act().at(1).scaleTo(1, .5f));
        s.puff(1, "DustPar.plist", hole.position);
        crossFade(s, {&henFence}, {&brokenHenFence}, 1, 0);
        // 1080 degrees are three whole turns, so the sails are back in their first position when
        // the broken picture replaces them.
        s.on(sails).turnTo(1080, 1).picture("L22_F_WMFanD.png");    // ever round, until they break
        breakInto(s, sheep, 1.4f, "L22_F_Sheep_1.png", "L5_LeavesPar.plist");
    }

    // ---- the repairs

    void fillTrough(Repair& r) {
        r.tool().jumpTo(trough.position, 100, .5f).leave(.25f);
        r.at(.5f).sound("ExitSFX.mp3");
        r.all(feed, Act().at(.5f).scaleTo(1, .25f));
        // Starts after the feed has grown back, which is done at .75 s. Counting from 41 down to 1
        // makes a round of 4.1 s, repeated without end.
        r.on(cow).at(1).forever(Act().frames("L22_F_CowEatA%d.png", 41, 1, .1f));
        r.finish(1);
    }

    void drillBoulderAway(Repair& r) {
        drillAway(r, boulder, {.at = {499, 576}, .bit = drillWheel, .dust = stoneChips});
        // The monkey's way leads to the spot beside the boulder, so it sets out once the drill has
        // been at work for a while. Both walks take 1.8 s and the second ends where the first
        // began, so the round can repeat. The sound stands before the loop and is heard once.
        r.on(monkey).at(2.5f).sound("L29_MonkeyE.mp3")
            .forever(walk({487, 522}, 1.8f, "L29_MonkeyF%d.png").mirror()
                         .then(walk({386, 580}, 1.8f, "L29_MonkeyB%d.png")).mirror(false));
    }

    void changeSolarGlass(Repair& r) {
        renew(r, solarCrack,
              {.shine = {.from = {928, 252}, .to = {986, 338}, .turn = -25}, .at = solarCrack.position});
    }

    // The new thing hops to the place of the broken one.
    void putUp(Repair& r, Node& whole, Node& broken, const Shine& gleam) {
        // The landing, the cross-fade, the sound and the gleam all meet at .5 s. finish is left to
        // the callers, since some have more to show: with a gleam of 1 s, the fence can finish at
        // 1.5 s.
        r.tool().jumpTo(whole.position, 100, .5f).leave(.5f);
        crossFade(r, {&broken}, {&whole}, .5f);
        r.at(.5f).sound("ExitSFX.mp3");
        shine(r, .5f, gleam);
    }

    void mendHenFence(Repair& r) {
        putUp(r, henFence, brokenHenFence, {.from = {136, 273}, .to = {224, 320}, .seconds = 1});
        r.finish(1.5f);
    }

    void changeSails(Repair& r) {
        // changePart hands back an act, and the endless turning is added to it, so the sails start
        // to turn after the change and not beside it.
        changePart(r, sails, "L22_F_WMFan.png",
                   {.at = {106, 565}, .gleam = {.from = {46, 558}, .to = {167, 580}, .seconds = 1},
                    .height = 30, .size = 1.4f})
            .forever(Act().turnBy(360, 4));
        r.finish(1.5f);
    }

    void setUpScarecrow(Repair& r) {
        // Runs beside the hop in putUp and takes the same .5 s, so the tool has reached its full
        // size on landing.
        r.tool().scaleTo(1.9f, .5f);
        putUp(r, scarecrow, tornScarecrow, {.from = {927, 444}, .to = {976, 546}, .seconds = 1, .turn = -25});
        // stopOthers ends the endless robbery; without it the crow would be drawn back to the
        // corn. It may be caught while mirrored, so mirror(false) turns it the right way for the
        // flight to the left and off the top.
        r.on(crow).at(1).stopOthers().mirror(false).then(flyTo({459, 800}, 3));
        r.finish(2, 2);
    }

    void glazeGreenhouse(Repair& r) {
        r.tool().scaleTo(2.7f, .5f);
        putUp(r, glass, brokenGlass, {.from = {658, 316}, .to = {867, 275}, .seconds = 1});
        showCrops(r, 1.5f, "L22_F_GHCrop_");
        r.finish(1.5f);
    }

    void waterSunflowers(Repair& r) {
        water(r, {.at = {389, 431}, .stroke = {0, -50}, .tilt = 35});
        r.puff(.5f, "WaterCanPar.plist", r.hand, {112, 63}, {.seconds = 4, .turn = -35});
        // Damage left picture 4, so the first visible change comes at 1.5 s and picture 1 is
        // reached at 3.5 s. The last step ends at 4.5 s, together with the water.
        r.on(sunflowers).at(.5f).frames("L22_F_SFlower_%d.png", 4, 1, 1);
    }

    void shearSheep(Repair& r) {
        shear(r, shears, flyingWool);
        // The sheep first gets back the picture it had before the damage, and then goes on to a
        // shorn one. Meanwhile the wool in the crate grows over 4 s from nothing to full size.
        r.on(sheep).at(1.8f).dissolveInto("L22_F_Sheep_2.png", .4f).at(3.2f).dissolveInto("L22_F_Sheep_0.png", .4f);
        r.on(wool).scaleTo(1, 4);
    }

    void fillHoleWithSand(Repair& r) { shovelSandInto(r, hole, sand, {251, 264}, {312, 282}); }
};

static const LevelEntry entry(22, L22_FarmView::createScene);
