// Every page outside the game that it can open.
#pragma once

#include <array>
#include <string>

constexpr const char* RatingLink = "https://example.com/zorvimo/rate";
constexpr std::array PromotionLinks{"https://example.com/games/1", "https://example.com/games/2",
                                    "https://example.com/games/3", "https://example.com/games/4"};

void openLink(const std::string& address);
