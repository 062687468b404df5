#include "screens/screen_layer.h"

#include "app/game_state.h"

void FitToScreen(Layer& layer) {
    layer.scale = IPhone5 ? Vec2{.93f, 1.23f} : IPhone10 ? Vec2{.78f, 1.23f} : Vec2{1, 1};
    BtnPosI5 = ToolPosI5 = 0;
}

ScreenLayer::ScreenLayer() {
    FitToScreen(*this);
    stage().listen(true);
}
