// Level 97: a power office run by electric eels. From the street into the office, and out into its yard.
#include "levels/common/level.h"
#include "levels/common/routines.h"

class L97_PowerOffice : public LevelOf<L97_PowerOffice> {
public:
    L97_PowerOffice() : LevelOf({.number = 97, .intro = IntroOfViews}) {
        SetBottomPanel({
            {"L85_Tool6.png", {{613, 277}}, &This::pullCableOutOfChair, {.broken = {&chair, &seat}}},
            {"Leftover_PropellerCap.png"},
            {"Leftover_ToyTrain.png"},
            {"L52_Tool9.png", {{846, 401}, {2.5f, 3}}, &This::changeValve, {.broken = {&burstValve, &leak}}},
            {"L97_Tool3.png", {{592, 435}}, &This::testComputer, {.broken = {&computer, &warning}}},
            {"L30_BTool_9.png", {{190, 480}, {4, 6}}, &This::screwDoorOn,
             {.picture = "L97_UseDriver.png", .scale = .75f, .anchor = {.86f, .197f},
              .broken = {&openDoor, &shutDoor}}},
            {"Leftover_Present.png"},
            {"L65_BTool_10.png", {{225, 240}, {4, 3}}, &This::mendFence, {.broken = {&fence}}},
            {"L97_Tool6.png", {{234, 346}, {4, 3.5f}}, &This::changeTransformer, {.broken = {&transformer}}},
            {"L97_Tool7.png", {{500, 350}, {5, 4}}, &This::plugCablesIn, {.broken = plugCables}},
            {"L91_Tool10.png", {{220, 308}, {3.5f, 2.5f}}, &This::vacuumFloor, {.broken = {&dust}}},
            {"Leftover_Medal.png"},
            {"L97_Tool9.png", {{671, 513}}, &This::changeDistributionBox, {.broken = {&distributionBox}}},
            {"L5_BTool_4.png", {{367, 552}}, &This::changeCable, {.scale = .8f, .broken = {&cable}}},
            {"Leftover_RubberDuck.png"},
        });
    }

private:
    Layer& street = view("L97_BG1.jpg");
    Sprite& truck = sprite(street, "L97_Truck1.png", {1007, 413});

    Layer& office = view("L97_BG2.jpg", {1, 3, 4, 8});
    Sprite& chair = sprite(office, "L97_ChairB.png", {613, 248});
    Sprite& pliers = sprite(office, "L85_ChairT.png", {638, 256}, {.opacity = 0, .anchor = {.083f, .46f}});
    Sprite& seat = sprite(office, "L97_ChairF.png", {611, 271}, {.anchor = {.56f, .087f}});
    Sprite& computer = sprite(office, "L97_Cpu1.png", {582, 433});
    Sprite& warning = sprite(office, "L97_CpuS.png", {481, 437}, {.opacity = 0});
    Sprite& tester = sprite(office, "L97_CpuT.png", {622, 444}, {.opacity = 0});
    Sprite& shutDoor = sprite(office, "L97_GDoor1.png", {137, 490}, {.anchor = {.902f, .56f}});
    Sprite& openDoor = sprite(office, "L97_GDoor2.png", {137, 465}, {.scale = {0, 1}, .anchor = {.267f, .468f}});
    Sprite& dust = sprite(office, "L28_FloorDust.png", {212, 306}, {.opacity = 0});
    Sprite& vacuumCleaner = sprite(office, "L91_VCleaner.png", {258, 345}, {.scale = .95f, .opacity = 0});

    Layer& yard = view("L97_BG3.jpg", {2, 5, 6, 7, 9, 10});
    const Sprites plugCables = sprites(yard, "L97_CConnect%d.png", {{494, 402}, {494, 402}, {494, 402}});
    Sprite& transformer = sprite(yard, "L97_Transformer1.png", {167, 415}, {.scale = .9f});
    Sprite& burstValve = sprite(yard, "L97_PipeH.png", {845, 401}, {.scale = 0});
    Sprite& leak = sprite(yard, "L29_Leak1.png", {846, 399}, {.scale = 0, .anchor = {.5f, 0}});
    Sprite& valve = sprite(yard, "L97_PipeV.png", {844, 408});
    Sprite& distributionBox = sprite(yard, "L97_Dist1.png", {664, 508});
    Particles& smoke = particles(yard, "L31_SmokePar.plist", {661, 507}, {.startsWithRoom = true});
    Sprite& cable = sprite(yard, "L97_Cable1.png", {365, 555});
    Particles& sparks = particles(yard, "L5_SparkPar.plist", {362, 553}, {.scale = .65f, .startsWithRoom = true});
    Sprite& fence = sprite(yard, "L97_FenceF.png", {225, 232});

    // The service truck comes home.
    void intro(Story& s) override {
        s.on(truck).moveTo({643, 201}, 1.2f).then(turnCorner("L97_Truck2.png")).moveTo({300, 443}, 2);
    }

    void damage(Story& s) override {
        s.on(chair).at(.85f).picture("L97_ChairB2.png");
        s.on(seat).at(.85f).turnTo(15, .5f).forever(swing(2, .5f));
        s.on(computer).at(.75f).frames("L97_Cpu%d.png", 1, 3, .2f);
        s.on(warning).at(.9f).flicker({180, 120, 255}, .2f);
        s.on(shutDoor).at(.5f).scaleTo({0, 1}, .5f);
        s.on(openDoor).at(.75f).scaleTo(1, .5f).picture("L97_GDoor3.png").turnTo(10, .35f).forever(swing(1, .5f));
        settle(s, dust, .85f);

        s.all(plugCables, Act().at(1).place({530, 339}));
        showAs(s, plugCables, "L97_CConnectB%d.png", 1);
        s.on(valve).at(.75f).fadeOut(.25f);
        s.on(burstValve).at(.75f).scaleTo(1, .25f);
        s.on(leak).at(.85f).scaleTo(1, .25f).forever(Act().frames("L29_Leak%d.png", 1, 12, .1f));
        s.on(transformer).at(.85f).jumpTo({234, 346}, 35, .5f).picture("L97_Transformer2.png");
        s.on(fence).at(1.35f).picture("L97_FenceB.png");        // hit by the transformer
        s.on(distributionBox).at(1.35f).picture("L97_Dist2.png");
        s.on(cable).at(1.35f).picture("L97_Cable2.png");
    }

    void entered(const Layer& room, Story& s) override {
        if (&room == &yard) s.loop("L29_WaterLeak.mp3", 0);
    }

    // ---- the office

    void pullCableOutOfChair(Repair& r) {
        r.on(seat).stopOthers().at(.85f).turnTo(0, 2.1f);       // as the cable gives way
        r.on(chair).at(2.95f).picture("L97_ChairB.png");
        work(r, handOverTo(r, pliers, Silently).wait(.1f).moveTo({612, 273}, .25f),
             {.doing = Act().times(3, turnAndBack(10, .35f)).picture("L97_ChairT.png"), .sound = "L7_PakadSnd.mp3",
              .leave = {30, -20}});
        r.finish(3.5f);
    }

    void testComputer(Repair& r) {
        handOver(r, {647, 452}, covering(1));
        r.on(tester).at(.5f).fadeIn(.1f).at(2).sound("L23_Beep.mp3").leave({20, -10});
        r.on(computer).at(2.3f).frames("L97_Cpu%d.png", 3, 1, .15f);       // once the plug is out
        r.on(warning).at(2.5f).fadeTo(120, .25f).fadeTo(180, .2f).fadeOut(.25f);
        r.finish(3.2f);
    }

    // Its upper hinge is screwed on again, one screw after the other, and it shuts.
    void screwDoorOn(Repair& r) {
        r.on(openDoor).stopOthers().turnTo(0, .35f).at(1.85f).picture("L97_GDoor4.png")
            .at(3.35f).picture("L97_GDoor2.png").scaleTo({0, 1}, .5f);
        r.on(shutDoor).at(3.85f).scaleTo(1, .5f);
        work(r, r.tool().moveTo({134, 547}, .35f),
             {.doing = Act().times(3, turnAndBack(-5, .5f)), .sound = "Screw.mp3", .leave = {-20, 10}});
        r.tool().at(1.85f).moveBy({0, -16}, .2f);
        r.finish(4.35f);
    }

    void vacuumFloor(Repair& r) {
        Act& cleaner = handOverTo(r, vacuumCleaner).wait(.35f);
        vacuumWith(r, cleaner, dust, Act().times(5, pulse(.96f, .95f, .25f)), 1);
        r.on(vacuumCleaner).at(3.85f).moveBy({25, 15}, .5f);
        r.finish(4.6f);
    }

    // ---- the yard

    void changeValve(Repair& r) {
        handOverTo(r, valve, Silently);
        r.tool().turnTo(90, .35f);                                  // upright, in line with the pipe
        r.on(burstValve).at(.5f).park();
        r.on(leak).at(.25f).scaleTo(0, .35f).stopOthers();
        r.endLoop("L29_WaterLeak.mp3", .6f);
        r.finish(.85f);
    }

    void mendFence(Repair& r) {
        r.tool().moveTo({195, 250}, .35f).also().scaleTo(.75f, .35f)
            .moveTo({255, 250}, .75f).moveTo({195, 222}, .75f).moveTo({255, 222}, .75f).leave();
        r.tool().times(3, swing(5, .2f));
        // Each time under the mesh.
        r.on(fence).at(.75f).picture("L97_FenceB2.png").at(2.6f).picture("L97_FenceF.png");
        r.finish(2.8f);
    }

    void changeTransformer(Repair& r) {
        fitIn(r, transformer, "L97_Transformer1.png", transformer.position + Vec2{0, 7}, {.size = 1.875f})
            .hop(10, .35f).at(1.05f).goHome();
        r.finish(1.9f);
    }

    void plugCablesIn(Repair& r) {
        handOver(r, {454, 394}, {.fadeAt = .5f});          // its left plugs in the sockets
        showAs(r, plugCables, "L97_CConnect%d.png", .5f);
        r.all(plugCables, Act().at(.5f).goHome(0, 0, 0));
        r.finish(.85f);
    }

    void changeDistributionBox(Repair& r) {
        fitIn(r, distributionBox, "L97_Dist1.png", distributionBox.position + Vec2{1, -3}, {.size = 1.47f})
            .setZ(0);                                           // hides the last smoke
        r.on(smoke).at(.35f).stopEmitting();
        r.finish(.85f);
    }

    void changeCable(Repair& r) {
        slideAlong(r, cable, "L97_Cable1.png", {&sparks},
                   {.from = {357, 577}, .to = {373, 533}, .leave = {20, -10}, .sound = ""});
    }
};

static const LevelEntry entry(97, L97_PowerOffice::createScene);
