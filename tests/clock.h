// The stage's clock, stepped by hand.
#pragma once

#include "engine/stage.h"

inline void play(double seconds) {
    for (int frame = 0; frame < std::lround(seconds * 60); ++frame) stage().advance(1 / 60.f);
}
