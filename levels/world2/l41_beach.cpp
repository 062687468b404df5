// Level 41: a beach at sunrise, where a whale looks on. No quake here: ten things are broken from the start.
#include "levels/common/level.h"
#include "levels/common/routines.h"

// Plays a level that is broken from the first moment. The sprites are built whole and damage turns
// them into their broken state with changes that take no time, so it plays no falls or crashes.
// The repair methods then set the whole pictures again, mostly timed to the moment when a tool or
// a loose part arrives. Where a shared routine such as digIn or pumpUpSwimRing scripts the repair,
// the method adds its own pictures to that routine's timing and sets no finish itself.
class L41_BeachView : public LevelOf<L41_BeachView> {
public:
    L41_BeachView() : LevelOf({.number = 41, .intro = {.damage = 0, .tray = 1, .unlock = 1.5f, .quake = false}}) {
        // Ten entries have a point and a method; the other five are decoys, among them one with a
        // tool picture from another set.
        SetBottomPanel({
            {"L41_Tool1.png", {{560, 496}}, &This::mendRamp, {.scale = .8f, .broken = {&rampBeam, &rampEnd, &ramp}}},
            {"Leftover_PirateHat.png"},
            {"L41_Tool2.png", {{308, 244}}, &This::mendNet, {.scale = .85f, .broken = {&net}}},
            {"L41_Tool3.png", {{224, 377}}, &This::changeParasolCloth, {.scale = .85f, .broken = {&parasol}}},
            {"L41_Tool4.png", {{117, 497}}, &This::hangUpSwing, {.scale = .5f, .broken = {&swing}}},
            {"Leftover_Kite.png"},
            {"L14_PanelTool14.png"},
            {"L41_Tool5.png", {{579, 338}}, &This::pumpBoatDry, {.scale = .7f, .broken = {&waterInBoat, &motorBoat}}},
            {"L41_Tool6.png", {{776, 261}}, &This::changeHandlebar, {.scale = .8f, .broken = {&jetSki}}},
            {"Leftover_DivingMask.png"},
            {"L21_Tool10.png", {{99, 308}}, &This::fillSwimRing, {.broken = {&swimRing}}},
            {"L41_Tool7.png", {{897, 488}}, &This::mendRowingBoat, {.scale = .8f, .broken = {&rowingBoat}}},
            {"Leftover_IceLolly.png"},
            {"L41_Tool8.png", {{279, 518}}, &This::digSignOut, {.scale = .8f, .broken = {&sandMound, &sign}}},
            {"L41_Tool9.png", {{908, 330}}, &This::hammerBeachChair,
             {.picture = "L41_CHammer.png", .scale = .7f, .broken = {&beachChair, &backSlat, &lowBackSlat, &seatSlat}}},
        });
    }

private:
    Sprite& beach = sprite("L41_BG.jpg", middle());
    Sprite& swing = sprite("L41_SwingF.png", {78, 574});
    Sprite& motorBoat = sprite("L41_Boat.png", {586, 322});
    // Sea, water and pump stand on the boat's own point, so they are laid over it as whole
    // pictures and need no offsets. The boat itself keeps its picture throughout; its damage
    // consists of these layers.
    Sprite& seaOverBoat = sprite("L41_BSink3.png", {586, 322}, {.opacity = 0});
    Sprite& waterInBoat = sprite("L41_BWater9.png", {586, 322}, {.opacity = 0});
    Sprite& motorPump = sprite("L41_BMotor.png", {586, 322}, {.opacity = 0});
    Particles& waterJet = particles("L41_WaterPar.plist", {555, 324}, {.scale = .7f, .running = false});
    Sprite& rowingBoat = sprite("L41_RBoatF.png", {904, 467});
    // The four planks share one point, so what sets them apart is drawn in their pictures. They
    // can therefore be moved by one common act.
    const Sprites boatPlanks = sprites("L41_RBoatP%d.png", {{904, 467}, {904, 467}, {904, 467}, {904, 467}},
                                       {.opacity = 0});
    Sprite& beachChair = sprite("L41_Chair1.png", {918, 336});
    Sprite& backSlat = sprite("L41_CStick1.png", {877, 330}, {.opacity = 0});
    Sprite& lowBackSlat = sprite("L41_CStick2.png", {904, 303}, {.opacity = 0});
    Sprite& seatSlat = sprite("L41_CStick3.png", {945, 305}, {.opacity = 0});
    Sprite& jetSki = sprite("L41_JSkiF.png", {768, 232});
    // As a child of the jet ski it stays behind it and drives away with it.
    Sprite& spray = sprite(jetSki, "L41_JSkiE.png", {90, 60}, {.opacity = 0, .z = -1});
    Sprite& parasol = sprite("L41_ParaF.png", {272, 368});
    Sprite& net = sprite("L41_FNetF.png", {310, 246});
    Sprite& swimRing = sprite("L41_Tube1.png", {80, 306});
    const AirPump airPump{*this, {157, 283}, {.scale = .7f, .mirrored = true}};
    Sprite& rampBeam = sprite("L41_RampP1.png", {568, 501});
    Sprite& rampBoards = sprite("L41_RampP2.png", {582, 482});
    Sprite& rampEnd = sprite("L41_RampP3.png", {568, 501});
    Sprite& ramp = sprite("L41_RampP4.png", {568, 501});
    // The two cross planks exist twice: these are fixed to the ramp, while the loose ones below
    // hop into place and then give way to them.
    Sprite& lowerCrossPlank = sprite("L41_RampJ1.png", {568, 501});
    Sprite& upperCrossPlank = sprite("L41_RampJ2.png", {568, 501});
    Sprite& newLowerPlank = sprite("L41_RampJ.png", {559, 490}, {.opacity = 0});
    Sprite& newUpperPlank = sprite("L41_RampJ.png", {593, 469}, {.opacity = 0});
    Sprite& hammer = sprite("L37_Hammer.png", {450, 545}, {.scale = .5f, .opacity = 0, .turn = 60, .mirrored = true});
    Sprite& sandMound = sprite("L41_BSand0.png", {279, 520}, {.scale = .8f, .opacity = 0});
    // The spade carries its load as a child, and fadesChildren lets the sand fade together with
    // it.
    Sprite& spade = sprite("L41_Spade.png", {348, 582}, {.opacity = 0, .anchor = {.5f, .35f}, .fadesChildren = true});
    Sprite& spadeLoad = sprite(spade, "L41_BSand.png", {13, 10}, {.scale = .5f, .opacity = 0});
    Sprite& brownSandHeap = sprite("L41_BSand.png", {308, 538}, {.scale = .5f, .opacity = 0});
    Sprite& yellowSandHeap = sprite("L41_YSand.png", {270, 540}, {.scale = .5f, .opacity = 0});
    Sprite& sign = sprite("L41_MBoard1.png", {318, 552});

    void damage(Story& s) override {
        // The first pair is spelled out because bare braces would give the loop no type to work
        // with. The boat with the motor isn't listed, as it is broken by layers.
        for (auto [thing, broken] : {std::pair{&swing, "L41_SwingB.png"}, {&rowingBoat, "L41_RBoat.png"},
                                     {&beachChair, "L41_Chair4.png"}, {&jetSki, "L41_JSkiB.png"},
                                     {&parasol, "L41_ParaB.png"}, {&net, "L41_FNetB.png"},
                                     {&swimRing, "L41_Tube4.png"}, {&rampBeam, "L41_RampP1B.png"},
                                     {&rampEnd, "L41_RampP3B.png"}, {&sign, "L41_MBoard3.png"}})
            s.on(*thing).picture(broken);
        // The first list is visible when built and disappears, the second is transparent and
        // appears; with both times at 0 the change is immediate.
        crossFade(s, {&rampBoards, &lowerCrossPlank, &upperCrossPlank},
                  {&seaOverBoat, &waterInBoat, &backSlat, &lowBackSlat, &seatSlat, &sandMound}, 0, 0);
        s.all(boatPlanks, Act().fadeIn(0));
    }

    void mendRamp(Repair& r) {
        handOver(r, rampBeam.position, {.height = 50});
        r.on(rampBeam).at(.5f).picture("L41_RampP1.png");
        r.on(rampBoards).at(.4f).fadeIn(.2f);
        // The broken end is drawn aside, changes to the whole picture there at .95 s, and hops
        // home at 1.25 s, after the beam has been mended.
        r.on(rampEnd).moveBy({-60, -40}, .35f).at(.95f).picture("L41_RampP3.png").at(1.25f).goHome(50);

        // The loose plank lies there after .15 + .5 = .65 s, and the fixed one appears at that
        // moment. For the first plank that is at 2.4 s, for the second at 4.1 s.
        auto layDown = [&r](float at, Node& plank, Node& nailedOn) {
            r.on(plank).at(at).fadeIn(.15f).jumpBy({30, 20}, 50, .5f).park();
            r.on(nailedOn).at(at + .65f).fadeIn(0);
        };
        layDown(1.75f, newLowerPlank, lowerCrossPlank);
        layDown(3.45f, newUpperPlank, upperCrossPlank);

        const Act nail = blow({.back = -10, .down = 5, .returning = .1f, .swish = false});
        // The hammer drives two nails for each plank. The wait between the pairs leaves time for
        // the second plank, which sets off at 3.45 s.
        r.on(hammer).at(1.5f).fadeIn(.4f)
            .moveTo({567, 533}, .25f).then(nail).moveTo({523, 509}, .25f).then(nail).moveTo(hammer.position, .2f)
            .wait(.3f)
            .moveTo({586, 503}, .25f).then(nail).moveTo({560, 487}, .25f).then(nail).moveTo(hammer.position, .2f)
            .leave(.15f);
        r.finish(6.15f);
    }

    void mendNet(Repair& r) {
        handOver(r, net.position);
        r.on(net).at(.45f).picture("L41_FNetF.png");
        r.finish(.95f);
    }

    void changeParasolCloth(Repair& r) {
        // The two sizes differ because the cloth is stretched more in width than in height on its
        // way to the parasol.
        fitIn(r, parasol, "L41_ParaF.png", {272, 410}, {.size = {1.72f, 1.28f}});
        r.finish(.95f);
    }

    void hangUpSwing(Repair& r) {
        r.tool().moveTo({129, 538}, .25f).moveTo({155, 538}, .5f).moveTo({129, 538}, .5f).moveTo({192, 531}, .25f)
            .leave(.15f);
        // The first hook-up shows at .75 s, when the tool reaches (155, 538), the second at 1.4 s
        // on its way to the other side. In between the swing has a picture of its own.
        r.on(swing).at(.75f).picture("L41_SwingT.png").at(1.4f).picture("L41_SwingF.png");
        r.finish(1.65f);
    }

    void pumpBoatDry(Repair& r) {
        // The shaking adds up to .2 - .4 + .2 = 0, so the pump doesn't creep away. Eight rounds of
        // .35 s make 2.8 s, as long as the motor sound and the jet run, from .6 to 3.4 s.
        handOverTo(r, motorPump)
            .times(8, Act().moveBy({.2f, .2f}, .1f).moveBy({-.4f, -.4f}, .15f).moveBy({.2f, .2f}, .1f))
            .leave(.25f);
        r.loop("L41_Motor.mp3", .6f, 3.4f);
        r.on(waterJet).at(.6f).startEmitting().at(3.4f).stopEmitting();
        // The numbers run downwards: 9 is the picture with which the water was built, and the
        // lower ones lead to an empty boat.
        r.on(waterInBoat).at(.8f).frames("L41_BWater%d.png", 9, 1, .25f).leave();
        r.on(seaOverBoat).at(.8f).frames("L41_BSink%d.png", 3, 0, .5f).park();
        r.finish(3.75f);
    }

    // The spray fades in just before .95 s, when the engine starts. The repair finishes at that
    // same time, and the jet ski drives off afterwards.
    void changeHandlebar(Repair& r) {
        fitIn(r, jetSki, "L41_JSkiF.png", {777, 266}, {.height = 50, .size = .69f})
            .at(.95f).sound("L41_JSki.mp3").driveOff({198, -144});
        r.on(spray).at(.85f).fadeIn(.15f);
        r.finish(.95f);
    }

    void fillSwimRing(Repair& r) {
        pumpUpSwimRing(r, airPump);
        // Picture 4 is the one set by damage and 1 the one the ring was built with, so counting
        // down fills it.
        r.on(swimRing).at(1.05f).frames("L41_Tube%d.png", 4, 1, 1);
    }

    void mendRowingBoat(Repair& r) {
        handOver(r, {897, 487}, {.height = 50});
        // One act serves the four planks, as they start from the same point. The boat becomes
        // whole at .35 s, while the tool's work is still going on.
        r.all(boatPlanks, Act().hopInto({969, 527}, {.height = 50, .sound = "", .fade = .15f}));
        r.on(rowingBoat).at(.35f).picture("L41_RBoatF.png");
        r.finish(.5f);
    }

    void digSignOut(Repair& r) {
        // The order of the values counts: mound, yellow heap, brown heap, spade, load. They are
        // sprites alike, so a mix-up would go unnoticed when compiling.
        digIn(r, {sandMound, yellowSandHeap, brownSandHeap, spade, spadeLoad});
        // The sign hops out at 3 s and gets its whole picture at 6.65 s. Both times are fixed and
        // have to suit the digging in digIn.
        r.on(sign).at(3).picture("L41_MBoard2.png").sound("ExitSFX.mp3").jumpTo({264, 566}, 50, .25f)
            .at(6.65f).picture("L41_MBoard1.png");
    }

    // Each slat hops into its gap and is knocked in, and the chair stands straighter.
    void hammerBeachChair(Repair& r) {
        // The sign of way turns the swing round to suit the mirrored or the plain hammer: 1 gives
        // -8 and then 3 degrees, -1 gives 8 and then -3. Two knocks take 2 x .5 = 1 s.
        auto twoKnocks = [](float way) {
            return Act().times(2, Act().turnTo(-8 * way, .1f).sound("HammerTap.mp3").turnTo(3 * way, .3f)
                                      .turnTo(0, .1f));
        };
        // Moving for .25 s and knocking for 1 s makes 1.25 s a slat, so the three are done at 3.75
        // s.
        r.tool().mirror().moveTo({924, 346}, .25f).then(twoKnocks(1))
            .mirror(false).moveTo({972, 330}, .25f).then(twoKnocks(-1))
            .moveTo({960, 293}, .25f).then(twoKnocks(-1))
            .leave({33, 5}, .25f, .25f);
        // A slat stays in its gap until 1.25 s after its start. It is then parked while the chair
        // changes to the next picture, which has to show it in place: at 1.25, 2.5 and 3.75 s.
        auto fit = [&r](float at, Node& slat, Vec2 gap, float turn) {
            r.on(slat).at(at).jumpTo(gap, 35, .25f).also().turnTo(turn, .25f).at(at + 1.25f).park();
        };
        fit(0, backSlat, {927, 351}, 26);
        fit(1.25f, lowBackSlat, {935, 328}, -57);
        fit(2.5f, seatSlat, {940, 315}, 17);
        r.on(beachChair).at(1.25f).picture("L41_Chair3.png").at(2.5f).picture("L41_Chair2.png")
            .at(3.75f).picture("L41_Chair1.png");
        r.finish(4.25f);
    }
};

static const LevelEntry entry(41, L41_BeachView::createScene);
