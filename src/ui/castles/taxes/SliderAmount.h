// An amount of money that a slider shows. A slider is only exact to about seven digits, so this class also keeps the
// typed amount.
#pragma once

#include "engine/Numbers.h"

class SliderAmount {
public:
    // Notes the typed amount, and returns the value for the slider.
    float Take(int64_t amount) {
        typed = amount;
        return static_cast<float>(amount);
    }
    // The amount for the slider's present value, at most `most`.
    int64_t At(float value, int64_t most) const {
        const int64_t amount = value == static_cast<float>(typed) ? typed : TruncateToInt<int64_t>(value);
        return std::min(amount, most);
    }

private:
    int64_t typed = 0;
};
