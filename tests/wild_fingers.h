// Three fingers that are put down, dragged and lifted as chance has it, beside the one that taps.
#pragma once

#include <array>
#include <functional>
#include <optional>

#include "engine/dice.h"
#include "engine/stage.h"

class WildFingers {
public:
    explicit WildFingers(std::function<Vec2()> somewhere) : somewhere(std::move(somewhere)) {}
    ~WildFingers() {
        for (int finger = 1; finger <= 3; ++finger)
            if (places[finger]) stage().touchEnded({finger, *places[finger]});
    }

    void touch(int times) {
        while (times > 0) {
            int finger = randomInt(1, 3);
            auto& place = places[finger];
            if (!place) {
                place = somewhere();
                stage().touchBegan({finger, *place});
                --times;
            } else if (randomInt(0, 3) == 0) {
                place = somewhere();
                stage().touchMoved({finger, *place});
            } else {
                stage().touchEnded({finger, *place});
                place.reset();
            }
            if (randomInt(0, 3) == 0) play(randomReal(0, .6f));
        }
    }

private:
    std::function<Vec2()> somewhere;
    std::array<std::optional<Vec2>, 4> places;
};
