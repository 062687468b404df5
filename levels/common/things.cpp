#include "levels/common/things.h"

Sprite& Thing::part(const std::string& file, Vec2 from, Look own) const {
    own.scale = own.scale * look.scale;
    if (look.mirrored) {
        own.turn *= -1;
        own.anchor.x = 1 - own.anchor.x;
        own.mirrored = !own.mirrored;
    }
    return level.sprite(room, file, at + way(from), own);
}

Sprite& Thing::partOn(Sprite& other, const std::string& file, Vec2 at, const Look& own) const {
    return level.sprite(other, file, at, own);
}

Particles& Thing::effect(const std::string& file, Vec2 from) const {
    return level.particles(room, file, at + way(from), {.running = false});
}
