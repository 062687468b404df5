// The window, or a picture in memory of the same size.
#pragma once

#include <memory>
#include <string>

class Painter;
struct SDL_Renderer;
struct SDL_Surface;
struct SDL_Window;

class Screen {
public:
    Screen(int width, int height, bool inWindow);
    ~Screen();
    Screen(const Screen&) = delete;
    Screen& operator=(const Screen&) = delete;

    void draw();                        // what the stage shows just now
    SDL_Surface* capture();
    void save(const std::string& pngFile);

    const int width, height;
    SDL_Renderer* renderer = nullptr;

private:
    void drawStage();

    SDL_Window* window = nullptr;
    std::unique_ptr<Painter> painter;
};
