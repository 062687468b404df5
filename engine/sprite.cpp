#include "engine/sprite.h"

#include "engine/painter.h"
#include "engine/pictures.h"

void Sprite::setPicture(const std::string& file) {
    shown = picture(file);
    size = shown->size;
}

const std::string& Sprite::pictureFile() const {
    static const std::string none;
    return shown ? shown->file : none;
}

bool Sprite::seenAt(Vec2 point) const {
    return shown && shown->seenAt({mirrored ? size.x - point.x : point.x, point.y});
}

void Sprite::paint(Painter& painter, const Transform& place, float opacity) const {
    if (!shown) return;
    float left = mirrored ? 1 : 0, right = mirrored ? 1 - revealed.x : revealed.x;
    painter.paint(shown->texture(painter.renderer), place, size * revealed,
                  {.color = color, .opacity = opacity, .part = {{left, 1 - revealed.y}, {right, 1}}});
}
