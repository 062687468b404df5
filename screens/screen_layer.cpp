#include "screens/screen_layer.h"

#include "app/game_state.h"

ScreenLayer::ScreenLayer() {
    if (IPhone5) scale = {.93f, 1.23f};
    if (IPhone10) scale = {.78f, 1.23f};
    stage().listen(true);
}

Vec2 TopPlace(float x, float veryWideX) { return {IPhone10 ? veryWideX : x, IPhone5 || IPhone10 ? 650.f : 700.f}; }
