/*
 * Picks a layer's scale and the height of its top edge from two device flags; with neither set,
 * topPlace gives 700.
 */
#include "ui/screen_layer.h"

#include "engine/pictures.h"
#include "game/game_state.h"

ScreenLayer::ScreenLayer() {
    if (IPhone5) scale = {.93f, 1.23f};
    if (IPhone10) scale = {.78f, 1.23f};
    fitPicturesToLayers(scale);
    stage().listen(true);
}

bool isWide() { return IPhone5 || IPhone10; }

Vec2 topPlace(float x, float veryWideX) { return {IPhone10 ? veryWideX : x, isWide() ? 650.f : 700.f}; }
