// What recurs in many levels, told once, and laid out by theme. Where a story is the same, use its routine; where it
// differs, tell it with steps (engine/act.h).
#pragma once

#include "levels/common/routines_moves.h"       // how things move: groups of steps
#include "levels/common/routines_life.h"        // life in the scene, and its weather
#include "levels/common/routines_damage.h"      // how things break
#include "levels/common/routines_tools.h"       // how a tool comes in, and what is simply new afterwards
#include "levels/common/routines_cleaning.h"    // sponge, mop, broom, duster, vacuum cleaner
#include "levels/common/routines_mending.h"     // hammer, screwdriver, torch, tape, ribbon, needle, glue, paint
#include "levels/common/routines_outdoors.h"    // fire, water, air, earth, wood, and small animals
#include "levels/common/routines_sports.h"      // the games room and the gym
