// What a program can say of a level's repairs. Each prints a few lines.
#pragma once

#include <string>

class Screen;
class TestGame;

// Of each repair: how much of what is seen to be broken takes the right tool, and what refuses it.
void checkReach(Screen&, TestGame&, const std::string& level);

// What jumps, turns or changes its size from one frame to the next.
void checkJumps(TestGame&, const std::string& level);
