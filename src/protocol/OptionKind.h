// Under which kind the tables list the options that an item can have. That is its own kind (ItemDetailType), except for
// shields: only those of the first class have it, and each other class has a kind of its own.
#pragma once

#include "protocol/enums/Items.h"

// classes: a bit for each class that can use the item
constexpr int KindForOptions(int kind, int classes) {
    constexpr int OtherClasses = 6, ShieldOfSecondClass = 20;
    if (kind == static_cast<int>(ItemDetailType::SHIELD))
        for (int other = 0; other < OtherClasses; ++other)
            if (classes & 2 << other) return ShieldOfSecondClass + other;
    return kind;
}
