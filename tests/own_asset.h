// A file among the assets that only one test knows: others may run in the same folder at the same time.
#pragma once

#include <filesystem>

#include <unistd.h>

#include "engine/pictures.h"

struct OwnAsset {
    explicit OwnAsset(const std::string& called) : name(std::to_string(getpid()) + "-" + called) {}
    ~OwnAsset() { std::filesystem::remove(path); }

    const std::string name, path = assetPath(name);
};
