// Life in the scene: what goes on whether somebody mends anything or not, and the weather.
#pragma once

#include "levels/common/story.h"

// ---- idle life, for ever
// Leans to one side, and twice as far to the other, each plant at a pace of its own.
void sway(Node& plant, float angle, float quickest, float slowest);
void swayAndBreathe(Node& tree);
// Swells a little, once a second: an animal at rest.
void breathe(Node& animal, float smallest = .95f, float largest = 1);
void walkToAndFro(Sprite& animal, Vec2 there);
void drum(Sprite& gorilla);             // L6_GorrilaAnim1.png
void crawl(Sprite& cockroach);          // L4_BGObj10_1.png
void crawlUp(Sprite& cockroach);        // L11_CockA_1.png
void hover(Sprite& bee, const std::string& wingBeats = "L20_BeeA%d.png", int last = 8);
// A mosquito flies this way and back, and bobs meanwhile.
void flit(Sprite& mosquito, Vec2 way, float secondsEach, float bob = 1);

// ---- weather
// Two banks of clouds hide the scene when the level opens; they are out of sight after 3.5 s.
void partClouds(Story&, Node& left, Node& right);
void rain(Story&, float at, float seconds);
