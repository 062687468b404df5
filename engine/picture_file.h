// Reads pictures from files that may be damaged.
#pragma once

#include <string>

struct SDL_Surface;

// Nothing, if the file is missing or damaged.
SDL_Surface* loadPicture(const std::string& path);
