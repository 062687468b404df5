// Animals: how they live in a scene, and how they are fed, shorn, caught and driven out.
#pragma once

#include "levels/common/routines_tools.h"
#include "levels/common/things.h"

// ---- idle life, for ever
// Swells a little, once a second: an animal at rest.
void breathe(Node& animal, float smallest = .95f, float largest = 1);
void walkToAndFro(Sprite& animal, Vec2 there);
// Who walks so many seconds each way, and shows another side on the way back, is narrow while it turns round.
void narrowAtTurns(Node& animal, float secondsEach);
// Comes in from out of sight first, and walks to and fro from this place.
void comeIn(Story&, Sprite& animal, float seconds, Vec2 to, Vec2 there);
void drum(Sprite& gorilla);             // L6_GorrilaAnim1.png
void crawl(Sprite& cockroach);          // L4_BGObj10_1.png
void crawlUp(Sprite& cockroach);        // L11_CockA_1.png
void hover(Sprite& bee, const std::string& wingBeats = "L20_BeeA%d.png", int last = 8);
// A mosquito flies this way and back, and bobs meanwhile.
void flit(Sprite& mosquito, Vec2 way, float secondsEach, float bob = 1);

// ---- repairs
// Shears that wait hidden in the scene buzz over a sheep for four seconds, and its wool flies. How it is shorn, the
// level tells. Finishes at 5 s.
void shear(Repair&, Node& shears, Particles& flyingWool);
// The hungry gorilla takes a banana, and eats on. What becomes of the others, the level tells. Finishes at 1.4 s.
void feedGorilla(Repair&, Sprite& gorilla);
// The rabbit is out at 0.5 s, and hops down a way and back for ever.
void letRabbitOut(Story&, const RabbitCage&, int hops);
// A carrot in the cage brings it back, and the cage shuts behind it. Finishes at 1 s.
void lureRabbitHome(Repair&, const RabbitCage&);
// A long spray, and the cockroach lies on its back. Finishes at 1.3 s.
void sprayCockroach(Repair&, Sprite& cockroach, Vec2 at);
// Four short sprays of a bottle that is squeezed; it twitches, and fades. Finishes at 2.75 s.
void squirtCockroach(Repair&, Sprite& cockroach, Vec2 at);
// The can sprays as it goes twice to and fro. The insect gives in at 1.85 s: its act goes on from there. Finishes at
// 2.85 s.
struct Spraying {
    Vec2 from, to, nozzle;
    int sprayTurn;
};
Act& sprayAway(Repair&, Node& insect, const Spraying& how);
// The mosquito stops in the air. The swatter draws back and strikes: it falls. Finishes at 1.75 s.
void swat(Repair&, Sprite& mosquito, Vec2 fallsTo, float swing = 50);
// A net of two pictures comes by a place, takes the bees in, and is off to the right. Finishes at 2.6 s.
void netBees(Repair&, const Several& net, const Several& bees, Vec2 to);
// The trap hops to the mouse, snaps shut over it and is pulled away. Finishes at 2 s.
void catchMouse(Repair&, Node& mouse, Vec2 away);
// The trap hops to wherever the mouse runs, and snaps shut over it. The trap's act goes on from there, at 1.45 s.
Act& trapRunningMouse(Repair&, Node& mouse);
// The dropped eagle takes wing, comes down to this place and is off with the mouse. The flying one is parked until
// then, and the caught mouse hangs hidden in its claws. Finishes at 4 s.
void sendEagle(Repair&, Sprite& eagle, Node& mouse, Node& caughtMouse, Vec2 downTo);
