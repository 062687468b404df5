// A picture or a text on the graphics card. A phone may take the card away while the game is in the background: then
// all that was on it must be sent again.
#pragma once

struct SDL_Renderer;
struct SDL_Surface;
struct SDL_Texture;

class Texture {
public:
    Texture() = default;
    ~Texture() { drop(); }
    Texture(const Texture&) = delete;
    Texture& operator=(const Texture&) = delete;

    // Sends a strip of the surface, the next one at each call, since a whole background would hold up a frame. Answers
    // whether there is more to send.
    bool send(SDL_Renderer&, const SDL_Surface&);
    SDL_Texture* whole() const;         // nothing, as long as a part is missing
    void drop();

    static void loseAll() { ++losses; } // their renderer took them along

private:
    static inline int losses = 0;

    SDL_Texture* texture = nullptr;
    int madeAfter = 0;                  // so many losses
    int sentRows = 0, rows = 0;
};
