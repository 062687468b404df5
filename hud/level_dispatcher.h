// The ways between levels and their lists.
#pragma once

#include "engine/stage.h"

// Levels 1 to 20 are world 1, 21 to 50 world 2, 51 to 70 world 3, the others world 4.
int worldOf(int level);

std::unique_ptr<Scene> createLevelList(int world);
