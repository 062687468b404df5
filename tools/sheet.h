// Several shots of the screen, side by side in one picture, each with a title.
#pragma once

#include <stdexcept>
#include <string>

#include <SDL.h>
#include <SDL_image.h>

#include "engine/label.h"

class Sheet {
public:
    Sheet(int columns, int rows, int cellWidth, int cellHeight)
        : columns(columns), cell{0, 0, cellWidth, cellHeight},
          sheet(SDL_CreateRGBSurfaceWithFormat(0, columns * cellWidth, rows * cellHeight, 32,
                                               SDL_PIXELFORMAT_ARGB8888)) {
        SDL_FillRect(sheet, nullptr, 0xffffffff);
    }
    ~Sheet() { SDL_FreeSurface(sheet); }
    Sheet(const Sheet&) = delete;
    Sheet& operator=(const Sheet&) = delete;

    // Stretches the shot, or the part of it, to fill the next cell, and frees it.
    void add(SDL_Surface* shot, const std::string& title = "", const SDL_Rect* part = nullptr, float textSize = 12) {
        SDL_Rect place{next % columns * cell.w, next / columns * cell.h, cell.w, cell.h};
        ++next;
        SDL_SoftStretchLinear(shot, part, sheet, &place);
        SDL_FreeSurface(shot);
        SDL_Surface* text = renderText(title, {.size = textSize, .outline = Black, .outlineWidth = 1});
        if (!text) return;
        place.y += cell.h - text->h;
        SDL_BlitSurface(text, nullptr, sheet, &place);
        SDL_FreeSurface(text);
    }
    void save(const std::string& file) {
        sheet->h = (next + columns - 1) / columns * cell.h;     // without the rows that stayed empty
        if (IMG_SavePNG(sheet, file.c_str()) != 0) throw std::runtime_error(file + ": " + SDL_GetError());
        std::puts(file.c_str());
    }

private:
    const int columns;
    const SDL_Rect cell;
    SDL_Surface* sheet;
    int next = 0;
};
