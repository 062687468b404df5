#include "helpers/lettering.h"

#include "helpers/sprite_helper.h"

TextStyle buttonText(float size, Color rim) {
    return {.font = PanelFont, .size = size, .outline = rim, .outlineWidth = 1};
}

Label& write(Node& on, const std::string& text, Vec2 place, const TextStyle& style) {
    Label& label = on.add(std::make_unique<Label>(text, style));
    label.position = place;
    return label;
}

void rewrite(Label& label, const std::string& text, int longest) {
    label.setText(text);
    label.resize(1);
    SH.SetFontScale(label, longest, FitWidth);
}
