#include "engine/texture.h"

#include <algorithm>

#include <SDL.h>

bool Texture::send(SDL_Renderer& renderer, const SDL_Surface& surface) {
    constexpr int pixelsAtOnce = 1 << 19;
    if (!texture || madeAfter != losses) {
        texture = SDL_CreateTexture(&renderer, surface.format->format, SDL_TEXTUREACCESS_STATIC, surface.w, surface.h);
        SDL_SetTextureScaleMode(texture, SDL_ScaleModeLinear);
        madeAfter = losses;
        sentRows = 0;
        rows = surface.h;
    }
    SDL_Rect strip{0, sentRows, surface.w, std::min(rows - sentRows, std::max(1, pixelsAtOnce / surface.w))};
    SDL_UpdateTexture(texture, &strip, static_cast<const char*>(surface.pixels) + sentRows * surface.pitch,
                      surface.pitch);
    sentRows += strip.h;
    return texture && sentRows < rows;
}

SDL_Texture* Texture::whole() const { return madeAfter == losses && sentRows == rows ? texture : nullptr; }

void Texture::drop() {
    if (texture && madeAfter == losses) SDL_DestroyTexture(texture);
    texture = nullptr;
}
