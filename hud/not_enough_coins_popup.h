// Leads from a price that the player can't pay to the coin shop.
#pragma once

#include "ui/popup.h"

class NotEnoughCoinsPopup : public Popup {
public:
    NotEnoughCoinsPopup(const std::function<void()>& buyNow, const std::function<void()>& decline);
};
