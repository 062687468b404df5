// Asks for a rating in the store.
#pragma once

#include "engine/node.h"

class RatePopup : public Layer {
public:
    RatePopup();

    void show();

    bool touchBegan(const Touch&) override { return scale.x > 0; }      // nothing behind it answers

private:
    void rate();
    void close();
};
