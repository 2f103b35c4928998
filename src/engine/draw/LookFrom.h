// The number of a look that follows from some values: a new one whenever they differ from those of the last call.
#pragma once

#include "engine/draw/KeptPixels.h"

template <typename Values>
class LookFrom {
public:
    uint64_t Of(Values now) {
        if (look != 0 && last == now) return look;
        last = std::move(now);
        return look = NewLook();
    }

private:
    Values last{};
    uint64_t look = 0;
};
