// Level 8: a child's bedroom. The curtain catches fire, and sparks fly from the torn cable of the fairy lights.
#include "levels/common/level.h"
#include "levels/common/routines.h"

class L8_BedRoomView : public LevelOf<L8_BedRoomView> {
public:
    L8_BedRoomView()
        : LevelOf({.number = 8, .spotScale = 2.75f, .dropScale = 1.25f,
                   .intro = {.tray = 1, .unlock = 0,
                             .sounds = {"ShotCircuitSnd.mp3", "popup_on.mp3", "Glass_BrokeSnd.mp3",
                                        "EQuakeSnd.mp3"}}}) {
        SetBottomPanel({
            {"L8_PanelTool1.png", {{317, 433}}, &This::hammerCupboard,
             {.picture = "L8_UseTool1.png", .anchor = {.5f, .35f}, .broken = {&cupboard}}},
            {"L8_PanelTool2.png", {{375, 320}}, &This::wipeUpCoffee,
             {.picture = "L8_UseTool2.png", .broken = {&coffee}}},
            {"L8_PanelTool3.png", {{970, 535}}, &This::dustOffCobweb,
             {.picture = "L8_UseTool3.png", .anchor = {.6f, .35f}, .broken = {&cobweb}}},
            {"L8_PanelTool4.png", {{118, 226}}, &This::mopUpPuddle,
             {.picture = "L8_UseTool4.png", .anchor = {.5f, .56f}, .dropOffset = {0, -70}, .broken = {&puddle}}},
            {"L8_PanelTool5.png", {{601, 510}}, &This::putOutFire,
             {.picture = "L8_UseTool5.png", .dropOffset = {0, -70}, .broken = {&fire}}},
            {"L8_PanelTool6.png", {{745, 610}}, &This::changeBulb,
             {.picture = "L8_UseTool6.png", .scale = .83f, .broken = {&wallLamp}}},
            {"L8_PanelTool7.png"},
            {"L8_PanelTool8.png", {{92, 588}}, &This::paintWall,
             {.picture = "L8_UseTool8.png", .iconScale = .8f, .broken = {&bareWall}}},
            {"L8_PanelTool9.png", {{823, 420}}, &This::changeMirror,
             {.picture = "L8_UseTool9.png", .dropOffset = {0, -36}, .broken = {&mirrorCrack}}},
            {"L8_PanelTool10.png", {{705, 276}}, &This::sewUpBedCover,
             {.picture = "L8_UseTool10.png", .broken = {&tear}}},
            {"L8_PanelTool11.png"},
            {"L8_PanelTool12.png"},
            {"L14_PanelTool8.png", {{61, 493}}, &This::joinFairyLights, {.broken = {&fairyLights, &sparks}}},
            {"L8_PanelTool14.png"},
            {"L8_PanelTool15.png"},
        });
    }

private:
    Sprite& room = sprite("L8_BG.png", {512, 384});
    Sprite& mirrorCrack = sprite("L8_BgObj1.png", {825, 437}, {.scale = 0});
    Sprite& cupboard = sprite("L8_BgObj2_4.png", {305, 440});
    Sprite& coffee = sprite("L8_BgObj3.png", {384, 320}, {.scale = 0});
    Sprite& bareWall = sprite("L8_BgObj4.png", {85, 572}, {.scale = 0, .mirrored = true});
    Sprite& tear = sprite("L8_BgObj6.png", {706, 277}, {.scale = 0});
    Sprite& wallLamp = sprite("L8_BgObj7_1.png", {738, 564});     // clear of the clock
    Sprite& fairyLights = sprite("L8_BgObj9_1.png", {149, 528});
    Sprite& cobweb = sprite("L8_BgObj10.png", {982, 551}, {.opacity = 0});
    Sprite& puddle = sprite("L8_BgObj11.png", {118, 228}, {.scale = 0});
    Sprite& stitches = sprite("NiddleStep1.png", {706, 277}, {.visible = false});
    Particles& fire = particles("FirePar.plist", {602, 486}, {.running = false});
    Particles& sparks = particles("SparkParticle.plist", {64, 499}, {.running = false});

    void damage(Story& s) override {
        s.all({&mirrorCrack, &bareWall}, Act().at(.2f).scaleTo(1, .2f));
        s.all({&coffee, &tear, &puddle}, Act().scaleTo(1, .2f, backOut));
        s.on(cupboard).picture("L8_BgObj2.png");
        s.on(cobweb).fadeIn(1);
        s.on(wallLamp).at(.2f).times(4, Act().frames({"L8_BgObj7_1.png", "L8_BgObj7.png"}, .075f));
        s.on(fairyLights).at(.2f).times(4, Act().frames({"L8_BgObj9_1.png", "L8_BgObj9.png"}, .075f));

        s.all({&fire, &sparks}, Act().startEmitting());
        s.loop("Fire_SFX.mp3", 0);
        s.puff(0, "GlassCrack.plist", {825, 407}, {.seconds = .7f});
        s.puff(0, "DustPar.plist", bareWall.position);
        s.puff(0, "CoffiDrop.plist", coffee.position);
        s.puff(0, "L10_SplashWaterPar.plist", puddle.position);
        s.puff(0, "L13_SpiderPar.plist", {988, 552});
        s.puff(0, "ClothPar.plist", tear.position, {.color = Color{201, 189, 236}});
    }

    void hammerCupboard(Repair& r) {
        r.tool().place({338, 431}).times(4, hammerBlow(50, -30)).at(2.5f).park();
        r.on(cupboard).at(.6f).frames("L8_BgObj2_%d.png", 2, 4, .6f);         // one with each blow
        r.on(cupboard).at(2).moveTo({302, 436}, .1f);
        r.finish(2.5f, 2.5f);
    }

    void wipeUpCoffee(Repair& r) {
        r.tool().place({395, 335}).times(4, Act().moveBy({-30, -30}, .2f).moveBy({30, 30}, .3f)).park();
        r.at(0).sound("sponge rub.mp3");
        r.on(coffee).fadeOut(2.3f);
        r.finish(2, 2);
    }

    void dustOffCobweb(Repair& r) {
        dustOff(r, {988, 524}, 2);
        r.tool().times(3, toAndFro({0, -30}, .2f));
        r.puff(0, "L13_SpiderPar.plist", {988, 552});
        r.on(cobweb).fadeOut(2.3f);
    }

    void mopUpPuddle(Repair& r) {
        wipeFloor(r, {&puddle}, {.at = {110, 321}, .stroke = {30, 60}, .soundsOnce = true, .splash = ""});
    }

    void putOutFire(Repair& r) {
        smother(r, fire, {.at = {655, 534}, .nozzle = {13, 73}});
        r.endLoop("Fire_SFX.mp3", 2);
    }

    void changeBulb(Repair& r) { putBulbIn(r, wallLamp, "L8_BgObj7_1.png", wallLamp.position + Vec2{1, 18}); }

    void paintWall(Repair& r) {
        rollPaint(r, bareWall, {.at = {88, 561}, .roller = {45, 90}, .color = {90, 136, 183}, .seconds = 2.6f});
        r.on(fairyLights).setZ(10).at(2.6f).setZ(0);        // they hang before the wall that is painted
    }

    void changeMirror(Repair& r) {
        r.tool().place({818, 464}).turnBy(360, .2f).also().scaleTo(0, .2f);
        r.on(mirrorCrack).hide().sound("item_move.mp3");
        shine(r, 0, {.from = {825, 380}, .to = {821, 505}, .seconds = .7f, .turn = 90});
        r.finish(.7f, .7f);
    }

    void sewUpBedCover(Repair& r) {
        sewUp(r, stitches, {.at = {753, 208}, .bob = {-30, 0}, .way = {0, 80}, .until = 2.8f});
        r.on(stitches).frames("NiddleStep%d.png", 1, 6, .4f).at(2.8f).hide();
        r.on(tear).scaleTo({.6f, 1}, 2.4f).at(2.8f).hide();
    }

    void joinFairyLights(Repair& r) {
        r.tool().place({56, 503}).at(.2f).hop(20, .2f, 2);
        r.tool().at(.3f).park();
        r.on(fairyLights).picture("L8_BgObj9_1.png").sound("item_move.mp3");
        r.on(sparks).at(.3f).stopEmitting();
        r.finish(.3f, .3f);
    }
};

static const LevelEntry entry(8, L8_BedRoomView::createScene);
