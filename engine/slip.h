// Slips of those who build the game: a misspelt picture, a step that comes too late. The player's game goes on as well
// as it can, and the console says what is wrong. In tests they throw a std::logic_error.
#pragma once

#include <string>

void slip(const std::string& what);
// Which screen or level they are in, from now on.
void nameSlipsAfter(const std::string& scene);

// As long as one lives, slips throw.
class SlipsThrow {
public:
    SlipsThrow();
    ~SlipsThrow();
    SlipsThrow(const SlipsThrow&) = delete;
};
