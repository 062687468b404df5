// Every page outside the game that it can open.
#pragma once

#include <array>
#include <cstdio>
#include <functional>
#include <string>

constexpr const char* RatingLink = "https://example.com/zorvimo/rate";
inline constexpr std::array PromotionLinks{"https://example.com/games/1", "https://example.com/games/2",
                                           "https://example.com/games/3", "https://example.com/games/4"};

// In the browser, when the game runs in a window; otherwise it only says so on the console.
inline std::function<void(const std::string& address)> openLink = [](auto& address) {
    std::printf("link: %s\n", address.c_str());
};
