// What recurs in many levels, told once, and laid out by theme. Where a story is the same, use its routine; where it
// differs, tell it with steps (engine/act.h).
#pragma once

#include "levels/common/routines_moves.h"       // how things move: groups of steps
#include "levels/common/routines_damage.h"      // how things break
#include "levels/common/routines_tools.h"       // how a tool comes in, and works
#include "levels/common/routines_renewing.h"    // what is simply new afterwards, or has current again
#include "levels/common/routines_cleaning.h"    // sponge, mop, broom, duster, vacuum cleaner
#include "levels/common/routines_mending.h"     // hammer, screwdriver, torch, tape, ribbon, needle, glue, paint
#include "levels/common/routines_outdoors.h"    // fire, water, air, earth, wood, plants, weather
#include "levels/common/routines_animals.h"     // how they live, and how they are fed, shorn, caught and driven out
#include "levels/common/routines_sports.h"      // the games room and the gym
