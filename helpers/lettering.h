// How the game writes on its panels and buttons.
#pragma once

#include "engine/label.h"

constexpr const char *PanelFont = "CooperBlackStd.otf", *PlainFont = "ArchivoBlack-Regular.ttf";
constexpr Color PanelText{125, 60, 25};
TextStyle buttonText(float size, Color rim = {30, 95, 20});

Label& write(Node& on, const std::string& text, Vec2 place, const TextStyle& style);
// Replaces the text; one that is too long is made smaller.
void rewrite(Label& label, const std::string& text, int longest);
