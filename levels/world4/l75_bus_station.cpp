// Level 75: the elephants' bus station. From the street into the waiting hall, and out to the buses in the yard.
#include "levels/common/level.h"
#include "levels/common/routines.h"

class L75_BusStation : public LevelOf<L75_BusStation> {
public:
    L75_BusStation() : LevelOf({.number = 75, .intro = IntroOfViews}) {
        SetBottomPanel({
            {"L75_Tool1.png", {{182, 230}, {3, 2.5f}}, &This::mopUpWater, {.broken = {&puddle}}},
            {"L75_Tool2.png", {{498, 250}, {4, 3.5f}}, &This::vacuumDust, {.broken = {&dust}}},
            {"Leftover_RubberBoot.png"},
            {"L75_Tool3.png", {{589, 229}}, &This::changeWheel, {.broken = {&wheel}}},
            {"L75_Tool4.png", {{118, 369}, {2.8f, 2.7f}}, &This::glueAquarium, {.broken = {&aquariumHole}}},
            {"L75_Tool5.png", {{183, 460}, {5, 3.5f}}, &This::washBus, {.broken = {&mud}}},
            {"Leftover_PaperBoat.png"},
            {"L75_Tool6.png", {{870, 289}}, &This::mendTicketMachine, {.scale = .85f, .broken = {&ticketMachine}}},
            {"L75_Tool7.png", {{529, 484}, {4, 3}}, &This::plugChargerIn, {.broken = {&phone}}},
            {"Leftover_Dinosaur.png"},
            {"L75_Tool8.png", {{606, 424}}, &This::weldPanel, {.broken = {&panel}}},
            {"L75_Tool9.png", {{962, 555}}, &This::screwCameraTight,
             {.picture = "L75_DriverC.png", .scale = .85f, .anchor = {.97f, .08f}, .broken = {&camera, &monitor}}},
            {"Leftover_Drum.png"},
            {"Leftover_Binoculars.png"},
            {"L75_Tool10.png", {{115, 525}, 3.5f}, &This::nailTimetableUp, {.broken = {&timetable}}},
        });
        waterJet.recipe.angle.variance = 20;    // a fan as wide as the mud, which ends on the bus
        waterJet.recipe.life = {.55f, .1f};
    }

private:
    Layer& street = view("L75_BG1.jpg");
    Sprite& yellowBus = sprite(street, "L75_Bus2.png", {355, 110});
    Sprite& greenBus = sprite(street, "L75_Bus3.png", {607, 203});
    Sprite& redBus = sprite(street, "L75_Bus1.png", {617, 567}, {.scale = .95f, .mirrored = true});

    Layer& hall = view("L75_BG2.jpg", {1, 2, 4, 7, 10});
    Sprite& aquarium = sprite(hall, "L75_Aquarium1.png", {114, 372});
    Sprite& upperWater = sprite(hall, "L75_Aquarium2.png", {114, 372});
    Sprite& aquariumGlass = sprite(hall, "L75_Aquarium3.png", {114, 372});
    Sprite& aquariumHole = sprite(hall, "L75_Aquarium4.png", {114, 372}, {.opacity = 0});
    Sprite& puddle = sprite(hall, "L53_WLeak0.png", {140, 356}, {.anchor = {.21f, .95f}});
    Sprite& mop = sprite(hall, "L75_Mop.png", {239, 302}, {.scale = .8f, .opacity = 0});
    Sprite& timetable = sprite(hall, "L75_FrameF.png", {71, 525}, {.scale = .8f, .anchor = {.23f, .57f}});
    Sprite& dust = sprite(hall, "L75_Dust.png", {495, 238}, {.scale = .74f, .opacity = 0});
    Sprite& vacuum = sprite(hall, "L75_VCleaner.png", {601, 311}, {.opacity = 0});
    Sprite& charger = sprite(hall, "L75_Charger.png", {554, 479}, {.opacity = 0});
    Sprite& phone = sprite(hall, "L75_Charging1.png", {458, 456}, {.opacity = 0});

    Layer& yard = view("L75_BG3.jpg", {3, 5, 6, 8, 9});
    Sprite& ticketMachine = sprite(yard, "L75_Machine0.png", {875, 297});
    Sprite& circuit = sprite(yard, "L75_Circuit.png", {828, 269}, {.scale = .4f, .opacity = 0});
    Sprite& screwdriver = sprite(yard, "L75_ScDriver.png", {847, 291},
                                 {.scale = .6f, .opacity = 0, .anchor = {.05f, .95f}});
    Sprite& monitor = sprite(yard, "L75_Screen1.png", {940, 472});
    Sprite& camera = sprite(yard, "L75_Camera1.png", {961, 566});
    Sprite& panel = sprite(yard, "L75_BusPart.png", {559, 469}, {.anchor = {.13f, .93f}});
    Sprite& wheel = sprite(yard, "L75_BusWheel1.png", {567, 250});
    Sprite& wheelArch = sprite(yard, "L75_BusLayer.png", {567, 250});
    Sprite& newWheel = sprite(yard, "L75_BusWheel.png", {622, 203}, {.opacity = 0});
    Sprite& torch = sprite(yard, "L75_WeldT1.png", {573, 353}, {.opacity = 0, .turn = -10});
    Sprite& weldingMachine = sprite(yard, "L75_WeldM.png", {649, 255}, {.opacity = 0});
    Sprite& mud = sprite(yard, "L75_BDirt.png", {190, 444}, {.scale = .8f, .opacity = 0});
    Sprite& foam = sprite(yard, "L75_BFoam.png", {186, 425}, {.opacity = 0});
    Sprite& sprayCan = sprite(yard, "L75_BFoamT.png", {118, 498}, {.opacity = 0, .anchor = {.5f, .88f}});
    Particles& foamJet = particles(sprayCan, "L75_FoamPar.plist", {57, 106}, {.running = false});
    Sprite& hose = sprite(yard, "L75_BPipe.png", {-206, 236},
                          {.scale = .9f, .opacity = 0, .turn = 10, .anchor = {.54f, .58f}});
    Particles& waterJet = particles(hose, "L40_WaterPipe.plist", {334, 184}, {.turn = 10, .z = -1, .running = false});

    void intro(Story& s) override {
        s.on(yellowBus).driveOff({-178, 107});
        s.on(greenBus).driveOff({150, 90});
        s.on(redBus).moveBy({-25, -15}, 1);
    }

    void damage(Story& s) override {
        s.on(aquariumHole).at(.5f).fadeIn(.15f);
        s.on(upperWater).at(.65f).moveBy({0, -34}, .5f).also().fadeOut(.5f);
        s.on(puddle).at(.65f).frames("L53_WLeak%d.png", 0, 12, .05f).also().moveBy({0, -50}, .65f);
        s.on(timetable).at(.8f).turnTo(45, .5f).forever(turnAndBack(2, .75f));
        s.on(phone).at(.8f).fadeIn(.35f).forever(Act().fadeTo(120, .5f).fadeIn(.5f));
        for (Sprite* dirt : {&dust, &mud}) {
            s.puff(.7f, "DirtPar.plist", *dirt, dirt->middle(), {.seconds = .8f, .turn = -30});
            s.on(*dirt).at(.95f).fadeIn(.35f);
        }

        s.on(ticketMachine).at(.8f).frames("L75_Machine%d.png", 1, 4, .15f);
        s.on(panel).at(.8f).picture("L75_BusPartB.png").turnTo(30, .5f);
        s.on(camera).at(1).picture("L75_Camera2.png");
        s.on(monitor).at(1).picture("L75_Screen2.png");
        s.on(wheel).at(1).picture("L75_BusWheel2.png");
    }

    // ---- the waiting hall

    void mopUpWater(Repair& r) {
        scrub(r, handOverTo(r, mop), {&puddle}, {.from = {213, 265}, .to = {144, 256}, .seconds = .75f,
                                                 .sound = "WaterClean.mp3", .soundsAtOnce = true, .leaving = .25f});
        r.finish(4.3f);
    }

    void vacuumDust(Repair& r) {
        Act& cleaner = handOverTo(r, vacuum).wait(.1f).moveTo({566, 289}, .25f);
        vacuumWith(r, cleaner, dust, Act().times(7, humming()), .35f);
        r.finish(4.25f);
    }

    void glueAquarium(Repair& r) {
        handOver(r, {141, 406}, {.fadeAt = .8f, .turn = 135});
        r.on(aquariumHole).at(.8f).fadeOut(.2f);
        r.on(upperWater).at(1).moveTo(upperWater.home, .5f).also().fadeIn(.5f);
        r.finish(1);
    }

    // The charger stays plugged in, and the phone shows for ever that it is charging.
    void plugChargerIn(Repair& r) {
        handOverTo(r, charger);
        r.on(phone).stopOthers().fadeIn(.35f).at(.5f).forever(Act().frames("L75_Charging%d.png", 2, 4, .35f));
        r.finish(1.5f);
    }

    void nailTimetableUp(Repair& r) {
        r.on(timetable).at(.6f).stopOthers().turnTo(0, .4f);            // with the first blow
        r.tool().moveTo({167, 564}, .35f).also().turnTo(10, .35f)
            .times(2, blow({.back = 15, .down = -15, .lifting = .25f, .striking = .4f, .returning = .25f}).wait(.25f))
            .leave({30, -30});
        r.finish(3.2f);
    }

    // ---- the yard

    void changeWheel(Repair& r) {
        handOverTo(r, newWheel).at(.85f).hopInto(wheel.position);
        r.on(wheel).at(1.2f).picture("L75_BusWheel1.png");
        r.finish(1.75f);
    }

    // Foam from the can, which tips over to aim at the mud from above, then water from the hose.
    void washBus(Repair& r) {
        handOverTo(r, sprayCan).at(.75f).moveTo({24, 479}, .8f)
            .then(toAndFro({196, 590}, {24, 479}, 1.2f)).at(4.2f).leave();
        r.on(sprayCan).at(1.55f).turnTo(60, 1.2f).turnTo(0, 1.2f);
        r.on(foamJet).at(.75f).startEmitting().at(4.2f).stopEmitting();
        r.loop("L1_FireExtingSnd.mp3", 1.55f, 4.2f);
        r.on(foam).at(1.55f).fadeIn(2.4f);

        const Vec2 low{25, 385}, high{95, 436};     // above the umbrella
        r.on(hose).at(4.4f).fadeIn(.25f);
        r.on(hose).at(4.4f).moveTo(low, .35f).times(2, toAndFro(high, low, 1))
            .at(9).moveBy({-200, -120}, .5f).also().fadeOut(.5f).park();
        r.on(waterJet).at(4.75f).startEmitting().at(9).stopEmitting();
        r.loop("showerWater.mp3", 4.75f, 9);
        r.all({&mud, &foam}, Act().at(4.75f).fadeOut(4));
        r.finish(9.5f);
    }

    // The new circuit goes in, the cover shuts, and is screwed tight.
    void mendTicketMachine(Repair& r) {
        handOverTo(r, {&circuit, &screwdriver});
        r.on(circuit).at(.75f).hopInto({851, 306}, {.sound = "", .fadeAt = .75f});
        r.on(ticketMachine).at(1.3f).frames("L75_Machine%d.png", 4, 1, .2f).at(6.45f).picture("L75_Machine0.png");
        work(r, r.on(screwdriver).at(.95f).moveTo({851, 296}, .35f).moveTo({842, 318}, .8f),
             {.doing = Act().times(2, swing(5, .5f)), .sound = "Screw.mp3", .leave = {-30, -20}});
        r.finish(6.65f);
    }

    void weldPanel(Repair& r) {
        handOver(r, {672, 316}, covering(1.51f));
        r.on(panel).at(.25f).turnTo(0, .25f).at(5).picture("L75_BusPart.png");
        r.on(torch).at(.75f).times(2, swing(5, .5f));
        weldWith(r, torch, weldingMachine, {.dark = "L75_WeldT1.png", .burning = "L75_WeldT2.png",
                                            .from = .75f, .to = 5, .finish = 5.25f});
    }

    void screwCameraTight(Repair& r) {
        work(r, r.tool().moveTo({962, 563}, .5f).also().turnTo(205, .5f),
             {.doing = Act().times(2, swing(5, .35f)), .sound = "Screw.mp3", .leave = {10, -30}});
        r.on(camera).at(.5f).picture("L75_Camera1.png");
        r.on(monitor).at(3.85f).picture("L75_Screen1.png");
        r.finish(3.85f);
    }
};

static const LevelEntry entry(75, L75_BusStation::createScene);
