// An amount of money on a slider. Sliders hold about seven digits, so what was typed is kept beside it to the last one.
#pragma once

#include "engine/Numbers.h"

class SliderAmount {
public:
    // What the slider shall be set to for that amount.
    float Take(int64_t amount) {
        typed = amount;
        return static_cast<float>(amount);
    }
    // What stands there now; never more than there is.
    int64_t At(float value, int64_t most) const {
        const int64_t amount = value == static_cast<float>(typed) ? typed : TruncateToInt<int64_t>(value);
        return std::min(amount, most);
    }

private:
    int64_t typed = 0;
};
