// Draws what a scene consists of. Neighbours that show the same picture go to the graphics card in one call.
#pragma once

#include <functional>
#include <vector>

#include <SDL.h>

#include "engine/geometry.h"

class Painter {
public:
    explicit Painter(SDL_Renderer& renderer);

    void begin(const SDL_Rect& area);   // a new picture, in this part of the screen; the rest is black
    struct Look {
        Color color = White;
        float opacity = 1;
        Rect part{{0, 0}, {1, 1}};      // of the texture, from its upper left corner; turned about, it is mirrored
    };
    void paint(SDL_Texture*, const Transform& place, Vec2 size, const Look&);
    void fill(Color color, float opacity);
    // Everything that is drawn inside shines through as one picture.
    void blend(float opacity, const std::function<void()>& draw);
    void finish();                      // sends what is still waiting

    SDL_Renderer& renderer;

private:
    const SDL_BlendMode mode;
    SDL_Rect area{};
    Transform toPixels;
    SDL_Texture* texture = nullptr;
    std::vector<SDL_Vertex> corners;
    std::vector<int> triangles;         // two for each four corners; they stay from one call to the next
};
