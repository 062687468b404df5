#include "engine/sprite.h"

#include "engine/painter.h"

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
    Rect part{{mirrored ? 1.f : 0.f, 0}, {mirrored ? 0.f : 1.f, 1}};
    painter.paint(shown->texture(painter.renderer), place, size, {.color = color, .opacity = opacity, .part = part});
}
