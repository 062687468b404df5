// Level 3: a bathroom. While the bath fills on its own, the quake throws dirt, dust and water about.
#include "levels/common/level.h"
#include "levels/common/routines.h"

class L3_BathView : public LevelOf<L3_BathView> {
public:
    L3_BathView()
        : LevelOf({.number = 3, .spotScale = 2.75f, .dropScale = 1.25f, .intro = IntroOfHomes, .wrongSounds = 5}) {
        SetBottomPanel({
            {"L14_PanelTool1.png", {{783, 403}}, &This::glueDoor,
             {.picture = "L14_UseTool1.png", .broken = {&brokenDoor}}},
            {"L3_PanelTool2.png"},
            {"L3_PanelTool3.png"},
            {"L3_PanelTool6.png", {{530, 563}}, &This::cleanToilet,
             {.picture = "L3_UseTool6.png", .task = 5, .iconScale = .8f, .broken = {&toiletDirt}}},
            {"L11_BTool_12.png", {{585, 341}}, &This::trapMouse,
             {.picture = "L11_UseMouseTrap_1.png", .task = 10, .iconScale = .7f, .broken = {&mouse}}},
            {"L3_PanelTool7.png", {{240, 234}}, &This::wipeUpWater,
             {.picture = "L3_UselTool7.png", .task = 3, .broken = {&spill}}},
            {"L10_BTool_7.png", {{535, 259}}, &This::vacuumDust,
             {.picture = "L10_Use_Vaccum.png", .task = 4, .broken = {&dust}}},
            {"L4_PanelTool9.png", {{380, 330}}, &This::chaseCockroach,
             {.picture = "L4_UseTool9.png", .broken = {&cockroach}}},
            {"L4_PanelTool5.png", {{600, 416}}, &This::mopUpMud,
             {.picture = "L4_UseTool5.png", .task = 2, .iconScale = .7f, .broken = {&mud}}},
            {"L13_PanelTool14.png"},
            {"L8_PanelTool3.png", {{195, 532}}, &This::dustOffCobwebs,
             {.picture = "L8_UseTool3.png", .task = 9, .broken = {&lowerCobweb, &upperCobweb}}},
            {"L3_PanelTool8.png", {{50, 524}}, &This::paintWall,
             {.task = 7, .iconScale = .8f, .broken = {&bareWall}}},
            {"L13_PanelTool3.png", {{831, 255}}, &This::fillFloor,
             {.picture = "L13_UseTool3.png", .task = 8, .broken = {&crack}}},
            {"L3_PanelTool4.png"},
            {"L13_PanelTool12.png"},
        });
        crawl(cockroach);
        mouse.act().forever(Act().frames("L11_MouseA%d.png", 1, 6, .3f));
    }

private:
    Sprite& room = sprite("L3_Bg.png", middle());
    Sprite& tap = sprite("L3_Tape.png", {139, 512});
    Sprite& bathWater = sprite("L3_TubWater.png", {140, 351}, {.scale = 0});
    Particles& stream = particles("TapeWaterTub.plist", {166, 447}, {.scale = .75f, .running = false});
    Sprite& bathFront = sprite("L3_TubFront.png", {143, 383});
    Sprite& washbasin = sprite("L3_BGObj1.png", {837, 431});
    Sprite& brokenDoor = sprite("L3_BGObj2.png", {783, 403}, {.scale = 0});
    Sprite& mud = sprite("L3_BGObj3.png", {600, 416}, {.scale = 0});
    Sprite& dust = sprite("L3_BGObj4.png", {535, 259}, {.scale = 0});
    Sprite& toiletDirt = sprite("L3_BGObj5.png", {532, 581}, {.scale = 0});
    Sprite& bareWall = sprite("L3_BGObj6.png", {50, 524}, {.scale = 0});
    Sprite& spill = sprite("L3_BGObj7.png", {240, 234}, {.scale = 0});
    Sprite& crack = sprite("L3_BGObj8.png", {831, 255}, {.scale = 0});
    Sprite& lowerCobweb = sprite("L3_Cobweb.png", {158, 512}, {.scale = 0});
    Sprite& upperCobweb = sprite("L3_Cobweb.png", {228, 552}, {.scale = 0});
    Sprite& rightCleaner = sprite("L3_ToiletHarpik1.png", {555, 576}, {.scale = 0});
    Sprite& leftCleaner = sprite("L3_ToiletHarpik2.png", {514, 570}, {.scale = 0});
    Sprite& flush = sprite("L3_ToiletFlush.png", {532, 561}, {.scale = 0});
    Sprite& toiletFront = sprite("L3_ToiletTop.png", {543, 529});
    Sprite& cockroach = sprite("L4_BGObj10_1.png", {348, 313}, {.scale = 0});
    Sprite& mouse = sprite("L11_MouseA1.png", {330, -60}, {.scale = .8f});

    void damage(Story& s) override {
        s.all({&brokenDoor, &mud, &dust, &toiletDirt, &bareWall, &spill, &crack}, Act().scaleTo(1, .2f, backOut));
        s.puff(0, "RoadCrack.plist", crack.position, {.color = Grey});
        for (Sprite* dusty : {&crack, &dust, &bareWall}) s.puff(0, "DustPar.plist", dusty->position);
        for (Sprite* cobweb : {&lowerCobweb, &upperCobweb}) popIn(s, *cobweb, 0, "L13_SpiderPar.plist");
        s.puff(0, "L10_SplashWaterPar.plist", spill.position, {.seconds = .7f});
        s.puff(0, "L10_SplashDustPar.plist", mud.position, {.seconds = .7f});

        s.on(cockroach).scaleTo(.8f, .5f, backOut);
        comeIn(s, mouse, 1.4f, {509, 331}, {660, 350});

        s.on(stream).at(3).startEmitting().at(6).stopEmitting();
        s.on(bathWater).at(3).moveTo({140, 379}, 3).also().scaleTo(1, 3);
    }

    void glueDoor(Repair& r) { rubIn(r, {&brokenDoor}, {.at = {803, 452}, .to = {835, 433}}); }

    void wash(Repair& r, Node& dirt, Vec2 from, Vec2 to, const std::string& splash) {
        goOver(r, from, to, .6f);
        for (float time : {.6f, 1.8f, 3.f}) r.puff(time, splash, dirt.position);
        r.at(0).sound("WaterClean.mp3");
        r.on(dirt).at(.5f).fadeOut(3);
    }

    void mopUpMud(Repair& r) { wash(r, mud, {642, 462}, {545, 425}, "L10_SplashDustPar.plist"); }

    void wipeUpWater(Repair& r) {
        wash(r, spill, {190, 300}, {300, 310}, "L10_SplashWaterPar.plist");
        r.tool().times(5, rocking(20, .2f));
    }

    void vacuumDust(Repair& r) {
        vacuum(r, dust, {672, 338});
        r.on(dust).at(.5f).moveBy({100, 30}, 4);
    }

    void cleanToilet(Repair& r) {
        r.tool().moveTo({608, 534}, .1f).moveTo({581, 552}, .5f).moveTo({550, 518}, .5f).leave();
        r.on(rightCleaner).at(.2f).scaleTo(1, .2f).wait(3).fadeOut(.5f);
        r.on(leftCleaner).at(.8f).scaleTo(1, .2f).wait(3).fadeOut(.5f);
        r.on(toiletDirt).at(.5f).fadeOut(1);
        r.at(0).sound("cream rub.mp3");
        r.loop("showerWater.mp3", 1.5f, 5);
        r.on(flush).at(1.5f).scaleTo(1, .5f)
            .times(2, Act().moveBy({0, -20}, .8f).also().scaleTo(.8f, .8f).moveBy({0, 20}, .8f).also().scaleTo(1, .8f))
            .moveBy({0, -20}, .8f).also().scaleTo(.8f, .8f).moveBy({0, -20}, .8f).also().scaleTo(0, .8f);
        r.finish(5, 5);
    }

    void chaseCockroach(Repair& r) { sprayCockroach(r, cockroach, {453, 364}); }

    void paintWall(Repair& r) {
        rollPaint(r, bareWall, {.at = {62, 528}, .roller = {50, 100}, .color = {207, 166, 228}});
    }

    void fillFloor(Repair& r) {
        fillCrack(r, {.from = {827, 262}, .to = {895, 273}});
        r.on(crack).at(.7f).frames("L3_BGObj8_%d.png", 1, 2, .7f).at(2.1f).fadeOut(.9f);
    }

    void dustOffCobwebs(Repair& r) {
        dustOffBoth(r, {upperCobweb, {244, 535}}, {lowerCobweb, {188, 505}});
    }

    void trapMouse(Repair& r) { catchMouse(r, mouse, {-900, 0}); }
};

static const LevelEntry entry(3, L3_BathView::createScene);
