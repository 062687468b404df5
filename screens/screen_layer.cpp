#include "screens/screen_layer.h"

#include "app/game_state.h"

ScreenLayer::ScreenLayer() {
    if (IPhone5) scale = {.93f, 1.23f};
    if (IPhone10) scale = {.78f, 1.23f};
    stage().listen(true);
}
