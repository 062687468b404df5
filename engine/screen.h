// The window, or a picture in memory of the same size. Whatever size the window takes later, the stage keeps its shape,
// with black beside it.
#pragma once

#include <memory>
#include <string>

#include "engine/geometry.h"
#include "engine/surface.h"

class Painter;
struct SDL_Rect;
struct SDL_Renderer;
struct SDL_Window;

class Screen {
public:
    // The window may open smaller, so that it fits on the desktop.
    Screen(int width, int height, bool inWindow);
    ~Screen();
    Screen(const Screen&) = delete;
    Screen& operator=(const Screen&) = delete;

    // Opens the window, with the game's icon on a plain colour until the first scene can be drawn.
    void open(const std::string& icon, Color behind);
    void draw();                        // what the stage shows just now
    Surface capture();
    // The graphics card was taken away and is back, empty.
    void renew();
    // Where a finger touches the stage; in the window it counts from the upper left corner, from 0 to 1.
    Vec2 toStage(Vec2 inWindow) const;

    const int width, height;
    SDL_Renderer* renderer = nullptr;

private:
    SDL_Rect fitInto(int across, int down) const;       // the largest part that has the screen's shape
    SDL_Rect area() const;              // of the window, that the stage fills
    void makeRenderer(unsigned flags);
    void drawStage();

    SDL_Window* window = nullptr;
    std::unique_ptr<Painter> painter;
};
