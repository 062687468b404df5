// All chance in the game comes from here; with the same seed it falls the same way again.
#pragma once

#include <random>

inline std::mt19937& dice() {
    static std::mt19937 only{std::random_device{}()};
    return only;
}

// From low up to, but never, high.
inline float randomReal(float low, float high) {
    float drawn = low + (high - low) * std::uniform_real_distribution<float>(0, 1)(dice());
    return drawn < high ? drawn : low;
}

// Both ends can come.
inline int randomInt(int low, int high) { return std::uniform_int_distribution<int>(low, high)(dice()); }
