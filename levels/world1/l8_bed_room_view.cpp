// Level 8: a child's bedroom. The curtain catches fire, and sparks fly from the torn cable of the fairy lights.
#include "levels/common/level.h"
#include "levels/common/routines.h"

// Sets up a bedroom, damages it nearly all at once and offers a repair for each thing harmed.
// Stains, cracks and tears are sprites of their own that wait at zero scale or opacity, while
// cupboard, lamp and fairy lights change their picture instead. damage brings these out and starts
// two particle emitters and a sound loop; the repair methods undo that through the same fields.
// Whatever damage starts and leaves running, fire, sparks and sound, has to be stopped by a
// repair.
class L8_BedRoomView : public LevelOf<L8_BedRoomView> {
public:
    L8_BedRoomView()
        : LevelOf({.number = 8, .spotScale = 2.75f, .dropScale = 1.25f,
                   .intro = {.tray = 1, .unlock = 0,
                             .sounds = {"ShotCircuitSnd.mp3", "popup_on.mp3", "Glass_BrokeSnd.mp3",
                                        "EQuakeSnd.mp3"}}}) {
        // Each entry ties a tool to the place where it is needed and to the method that runs
        // there. Places are typed again here, so moving a sprite means changing its entry as well.
        SetBottomPanel({
            {"L8_PanelTool1.png", {{305, 419}}, &This::hammerCupboard,
             {.picture = "L8_UseTool1.png", .anchor = {.5f, .35f}, .broken = {&cupboard}}},
            {"L8_PanelTool2.png", {{375, 320}}, &This::wipeUpCocoa,
             {.picture = "L8_UseTool2.png", .broken = {&cocoa}}},
            {"L8_PanelTool3.png", {{976, 516}}, &This::dustOffCobweb,
             {.picture = "L8_UseTool3.png", .anchor = {.6f, .35f}, .broken = {&cobweb}}},
            {"L8_PanelTool4.png", {{144, 232}}, &This::mopUpPuddle,
             {.picture = "L8_UseTool4.png", .anchor = {.5f, .56f}, .dropOffset = {0, -70}, .broken = {&puddle}}},
            {"L8_PanelTool5.png", {{585, 500}}, &This::putOutFire, {.picture = "L8_UseTool5.png", .broken = {&fire}}},
            {"L8_PanelTool6.png", {{715, 554}}, &This::changeBulb,
             {.picture = "L8_UseTool6.png", .scale = .95f, .broken = {&wallLamp}}},
            {"L8_PanelTool7.png"},
            {"L8_PanelTool8.png", {{50, 546}}, &This::paintWall,
             {.picture = "L8_UseTool8.png", .iconScale = .8f, .broken = {&bareWall}}},
            {"L8_PanelTool9.png", {{795, 454}}, &This::changeMirror,
             {.picture = "L8_UseTool9.png", .dropOffset = {0, -36}, .broken = {&mirrorCrack}}},
            {"L8_PanelTool10.png", {{714, 280}}, &This::sewUpBedCover,
             {.picture = "L8_UseTool10.png", .broken = {&tear}}},
            {"L8_PanelTool11.png"},
            {"L8_PanelTool12.png"},
            {"L14_PanelTool8.png", {{76, 457}}, &This::joinFairyLights, {.broken = {&fairyLights, &sparks}}},
            {"L8_PanelTool14.png"},
            {"L8_PanelTool15.png"},
        });
    }

private:
    Sprite& room = sprite("L8_BG.png", middle());
    Sprite& mirrorCrack = sprite("L8_BgObj1.png", {795, 454}, {.scale = 0});
    Sprite& cupboard = sprite("L8_BgObj2_4.png", {305, 419});
    Sprite& cocoa = sprite("L8_BgObj3.png", {389, 320}, {.scale = 0});
    Sprite& bareWall = sprite("L8_BgObj4.png", {50, 546}, {.scale = 0});
    Sprite& tear = sprite("L8_BgObj6.png", {714, 280}, {.scale = 0});
    Sprite& wallLamp = sprite("L8_BgObj7_1.png", {715, 554}, {.scale = 1.15f});
    Sprite& fairyLights = sprite("L8_BgObj9_1.png", {174, 500});
    Sprite& cobweb = sprite("L8_BgObj10.png", {970, 516}, {.opacity = 0});
    Sprite& puddle = sprite("L8_BgObj11.png", {144, 247}, {.scale = 0});
    Sprite& stitches = sprite("NiddleStep1.png", {714, 280}, {.scale = 1.3f, .visible = false});
    // Made but not running, so there is no fire until damage calls startEmitting.
    Particles& fire = particles("FirePar.plist", {585, 482}, {.scale = 1.25f, .running = false});
    Particles& sparks = particles("SparkParticle.plist", {68, 462}, {.running = false});

    void damage(Story& s) override {
        s.all({&mirrorCrack, &bareWall}, Act().at(.2f).scaleTo(1, .2f));
        s.all({&cocoa, &tear, &puddle}, Act().scaleTo(1, .2f, backOut));
        s.on(cupboard).picture("L8_BgObj2.png");
        s.on(cobweb).fadeIn(1);
        // Four rounds of two pictures at .075 each make a flicker of .6, from .2 to .8. The broken
        // picture stands second so that the lamp stays on it when the flicker stops; the fairy
        // lights do the same.
        s.on(wallLamp).at(.2f).times(4, Act().frames({"L8_BgObj7_1.png", "L8_BgObj7.png"}, .075f));
        s.on(fairyLights).at(.2f).times(4, Act().frames({"L8_BgObj9_1.png", "L8_BgObj9.png"}, .075f));

        s.all({&fire, &sparks}, Act().startEmitting());
        // The loop is ended by file name in putOutFire, so both places must use the same string or
        // the sound goes on after the fire is out.
        s.loop("Fire_SFX.mp3", 0);
        s.puff(0, "GlassCrack.plist", mirrorCrack.position, {.seconds = .7f});
        s.puff(0, "DustPar.plist", bareWall.position);
        s.puff(0, "CoffiDrop.plist", cocoa.position);
        s.puff(0, "L10_SplashWaterPar.plist", puddle.position);
        s.puff(0, "L13_SpiderPar.plist", cobweb.position);
        s.puff(0, "ClothPar.plist", tear.position, {.color = Color{214, 166, 186}});
    }

    void hammerCupboard(Repair& r) {
        // The approach of .1 and four blows of .6 add up to 2.5, when the tool leaves and the
        // repair finishes. The cupboard pictures change at .6, 1.2 and 1.8, and the last is the
        // whole one the field started with.
        r.tool().moveTo({338, 431}, .1f).times(4, hammerBlow(50, -30)).at(2.5f).leave();
        r.on(cupboard).at(.6f).frames("L8_BgObj2_%d.png", 2, 4, .6f);       // one with each blow
        r.on(cupboard).at(2).moveBy({-3, -4}, .1f);
        r.finish(2.5f, 2.5f);
    }

    void wipeUpCocoa(Repair& r) {
        r.tool().moveTo({395, 335}, .1f).times(4, Act().moveBy({-30, -30}, .2f).moveBy({30, 30}, .3f)).leave();
        r.at(0).sound("sponge rub.mp3");
        // The strokes end at .1 + 4 × .5 = 2.1, and the stain fades a little longer, until 2.3, so
        // it never vanishes under a tool still wiping.
        r.on(cocoa).fadeOut(2.3f);
        r.finish(2, 2);
    }

    void dustOffCobweb(Repair& r) {
        dustOff(r, {978, 504}, 2);
        r.tool().times(3, toAndFro({0, -30}, .2f));
        r.puff(0, "L13_SpiderPar.plist", cobweb.position);
        r.on(cobweb).fadeOut(2.3f);
    }

    void mopUpPuddle(Repair& r) {
        wipeFloor(r, {&puddle}, {.at = {138, 312}, .stroke = {30, 60}, .soundsOnce = true, .splash = ""});
    }

    void putOutFire(Repair& r) {
        smother(r, fire, {.at = {640, 532}, .nozzle = {13, 73}});
        r.endLoop("Fire_SFX.mp3", 2);
    }

    void changeBulb(Repair& r) {
        // The offset is added to the lamp's own place: {715, 554} becomes {716, 575}. The bulb
        // thus follows if the lamp is moved.
        putBulbIn(r, wallLamp, "L8_BgObj7_1.png", wallLamp.position + Vec2{1, 21});
        r.at(.5f).sound("item_move.mp3");
        r.finish(.5f);
    }

    void paintWall(Repair& r) {
        rollPaint(r, bareWall, {.at = {58, 540}, .roller = {45, 90}, .color = {112, 147, 198}, .seconds = 2.6f});
        // The return to 0 has to match the .seconds of rollPaint, 2.6 in both. Going back earlier
        // would put the lights behind the roller's work.
        r.on(fairyLights).setZ(10).at(2.6f).setZ(0);        // they hang before the wall that is painted
    }

    void changeMirror(Repair& r) {
        r.tool().moveTo(mirrorCrack.position + Vec2{0, 14}, .25f).also().scaleTo({.95f, 1.6f}, .25f)
            .also().turnTo(-10, .25f).at(.4f).fadeOut(.15f);
        // A scaling that takes no time removes the crack at once, while the tool is starting to
        // fade. The shine begins at the same .4 and lasts .7, which gives the finish at 1.1.
        r.on(mirrorCrack).at(.4f).scaleTo(0, 0).sound("item_move.mp3");
        shine(r, .4f, {.from = {795, 385}, .to = {795, 510}, .seconds = .7f, .turn = 90});
        r.finish(1.1f);
    }

    void sewUpBedCover(Repair& r) {
        sewUp(r, stitches, {.at = {752, 188}, .bob = {-30, 0}, .way = {0, 112}, .until = 2.8f});
        r.on(stitches).frames("NiddleStep%d.png", 1, 6, .4f).at(2.6f).leave();
        // Only the width goes to 0 and the height stays, so the tear closes like a seam instead of
        // shrinking to a point.
        r.on(tear).scaleTo({0, 1}, 2.5f);
    }

    void joinFairyLights(Repair& r) {
        r.tool().moveTo({95, 480}, .1f).then(rocking(15, .2f)).leave();
        r.on(fairyLights).at(.6f).picture("L8_BgObj9_1.png").sound("item_move.mp3");
        r.on(sparks).at(.6f).stopEmitting();
        r.finish(1);
    }
};

// Registers the bedroom under 8, the same number its constructor passes to LevelOf.
static const LevelEntry entry(8, L8_BedRoomView::createScene);
