// Level 4: a kitchen. The quake smashes the china, floods the sink, and sets the cooker on fire.
#include "levels/common/level.h"
#include "levels/common/routines.h"

class L4_KitchenView : public LevelOf<L4_KitchenView> {
public:
    L4_KitchenView() : LevelOf({.number = 4, .spotScale = 2.75f, .dropScale = 1.25f, .intro = IntroOfHomes}) {
        SetBottomPanel({
            {"L4_PanelTool1.png", {{524, 324}, {10, 2}}, &This::sweepUpChina,
             {.picture = "L4_UseTool1.png", .broken = china}},
            {"L14_PanelTool5.png", {{46, 540}}, &This::changeBulb,
             {.picture = "L14_UseTool5.png", .scale = .98f, .broken = {&lamp}}},
            {"L13_PanelTool3.png", {{178, 225}}, &This::fillFloor,
             {.picture = "L13_UseTool3.png", .broken = {&crack}}},
            {"L4_PanelTool4.png"},
            {"L4_PanelTool5.png", {{471, 440}}, &This::mopUpChocolate,
             {.picture = "L4_UseTool5.png", .iconScale = .83f, .broken = {&chocolate}}},
            {"L13_PanelTool15.png"},
            {"L13_PanelTool8.png", {{433, 586}}, &This::screwTvTight,
             {.picture = "L13_UseTool8.png", .turn = 90, .mirrored = true, .broken = {&tv, &tvScrew}}},
            {"L4_PanelTool9.png", {{206, 368}}, &This::chaseCockroach,
             {.picture = "L4_UseTool9.png", .broken = {&cockroach}}},
            {"L13_PanelTool5.png", {{594, 529}}, &This::putOutFire,
             {.picture = "L13_UseTool5.png", .broken = {&fire}}},
            {"L13_PanelTool14.png"},
            {"L8_PanelTool3.png", {{854, 569}}, &This::dustOffCobweb,
             {.picture = "L8_UseTool3.png", .task = 10, .broken = {&cobweb}}},
            {"L4_UseTool12.png", {{974, 556}}, &This::paintWall, {.iconScale = .8f, .broken = {&bareWall}}},
            {"L4_PanelTool15.png", {{302, 490}}, &This::wipeLeak,
             {.picture = "L4_UseTool15.png", .turn = -70, .task = 8, .broken = {&leak}}},
            {"L13_PanelTool6.png"},
            {"L13_PanelTool12.png"},
        });
        crawl(cockroach);
        lampLight.act().forever(Act().turnBy(360, .6f));
    }

private:
    Sprite& kitchen = sprite("L4_Bg.png", middle());
    Sprite& lampLight = sprite("IH5_Lamp_Light.png", {46, 566});
    Sprite& lamp = sprite("L4_BGObj1_1.png", {46, 540}, {.scale = 1.25f, .mirrored = true});
    Sprite& fridge = sprite("L4_BGObj2.png", {822, 464});
    Sprite& tv = sprite("L4_BGObj3_2.png", {433, 596});
    Sprite& crack = sprite("L4_BGObj4.png", {178, 225}, {.scale = 0});
    Sprite& chocolate = sprite("L4_BGObj5.png", {471, 440}, {.scale = 0});
    Sprite& leak = sprite("L4_BGObj6.png", {302, 478}, {.scale = 0});
    Sprite& bareWall = sprite("L4_BGObj7.png", {974, 556}, {.scale = 0});
    Sprite& cobweb = sprite("L4_BGObj8.png", {854, 569}, {.scale = 0});
    const Sprites china = sprites("L4_BGObj9_%d.png",
                                  {{543, 278}, {505, 331}, {474, 305}, {574, 328}, {441, 356}, {603, 289}},
                                  {.scale = 0, .z = 2});
    Particles& fire = particles("FirePar.plist", {588, 529}, {.running = false});
    Sprite& cockroach = sprite("L4_BGObj10_1.png", {167, 351}, {.scale = 0});
    Sprite& dustpan = sprite("L4_UseTool1_1.png", {386, 312}, {.visible = false});
    Sprite& tvScrew = sprite("L13_CameraScre1.png", {479, 648}, {.scale = 1.6f, .visible = false});

    void damage(Story& s) override {
        s.all({&crack, &chocolate, &leak, &bareWall}, Act().scaleTo(1, .3f, backOut));
        s.on(tv).picture("L4_BGObj3.png");
        s.on(tvScrew).show();
        s.on(lampLight).at(.2f).hide();
        s.on(lamp).at(.2f).times(4, Act().frames({"L4_BGObj1_1.png", "L4_BGObj1.png"}, .075f));
        s.all(china, Act().scaleTo(1, .1f).also().hop(30, .5f, 2));
        s.on(fire).startEmitting();
        popIn(s, cobweb, 0, "L13_SpiderPar.plist");
        s.on(cockroach).scaleTo(.8f, .5f, backOut);
        s.puff(0, "L10_SplashWaterPar.plist", leak.position);
        s.puff(0, "RoadCrack.plist", crack.position, {.color = Grey});
        for (Sprite* dusty : {&crack, &bareWall}) s.puff(0, "DustPar.plist", dusty->position);
    }

    void sweepUpChina(Repair& r) {
        r.tool().moveTo({636, 283}, .1f).moveTo({459, 285}, .7f).at(1.7f).leave();
        r.at(0).sound("dust rub.mp3");
        r.on(dustpan).show().at(1.7f).driveOff({-900, 0});
        for (Sprite* piece : china) {
            Vec2 inDustpan = Vec2{396, 306} + (piece->position - r.spot) * .3f;
            r.on(*piece).moveTo(inDustpan, 1).also().scaleTo(.9f, .9f).at(1.7f).driveOff({-900, 0});
        }
        r.finish(1.7f, 1.7f);
    }

    void changeBulb(Repair& r) {
        putBulbIn(r, lamp, "L4_BGObj1_1.png", lamp.position + Vec2{0, 15});
        r.on(lampLight).at(.5f).show().sound("item_move.mp3");
        r.finish(.5f);
    }

    void fillFloor(Repair& r) {
        fillCrack(r, {.from = {107, 239}, .to = {271, 230}});
        r.on(crack).at(1).picture("L4_BGObj4_1.png").at(2).fadeOut(1);
    }

    void wash(Repair& r, Vec2 from, Vec2 to, float seconds) {
        goOver(r, from, to, .7f, seconds);
        for (float time : {.7f, 2.1f, 3.5f}) r.puff(time, "L10_SplashWaterPar.plist", r.hand, {35, 25}, {.z = -1});
    }

    void mopUpChocolate(Repair& r) {
        wash(r, {510, 540}, {505, 440}, 3.7f);
        r.puff(0, "L10_SplashWaterPar.plist", r.hand, {35, 25}, {.z = -1});
        r.at(0).sound("WaterClean.mp3");
        r.on(chocolate).at(.5f).fadeOut(2.5f);
    }

    void wipeLeak(Repair& r) {
        wash(r, {270, 540}, {340, 430}, 4);
        r.sounds("towel RUB.mp3", {.5f, 1, 1.5f});
        r.on(leak).at(.6f).fadeOut(3);
    }

    void screwTvTight(Repair& r) {
        r.tool().moveTo({513, 604}, .1f).moveBy({-13, 4}, 1.2f).at(1.7f).leave();
        r.at(0).sound("Screw.mp3");
        r.on(tvScrew).frames("L13_CameraScre%d.png", 1, 3, .6f);
        r.on(tvScrew).moveBy({1, 15}, 1.2f).hide();
        r.on(tv).at(.6f).frames("L4_BGObj3_%d.png", 1, 2, .6f);
        r.finish(1.7f, 1.7f);
    }

    void chaseCockroach(Repair& r) { sprayCockroach(r, cockroach, {279, 390}); }

    void putOutFire(Repair& r) { smother(r, fire, {.at = {632, 590}, .nozzle = {13, 73}, .foamTurn = -65}); }

    void paintWall(Repair& r) {
        rollPaint(r, bareWall, {.at = {958, 585}, .roller = {80, 100}, .color = {159, 189, 146}});
    }

    void dustOffCobweb(Repair& r) {
        dustOff(r, {865, 546}, 2.4f);
        for (float time : {0.f, .5f, 1.f, 1.5f, 2.f}) r.puff(time, "L13_SpiderPar.plist", {864, 577});
        r.on(cobweb).at(.7f).fadeOut(1);
    }
};

static const LevelEntry entry(4, L4_KitchenView::createScene);
