// Under which kind the tables list the options that an item can have. That is its own kind (ItemDetailType), except for
// shields: there, each class but the first has a kind of its own. A shield that several classes can use still has only
// one kind, that of the first of those other classes.
#pragma once

#include "protocol/enums/Items.h"

// classes: a bit for each class that can use the item, beginning with the first class
constexpr int KindForOptions(int kind, int classes) {
    constexpr int Classes = 7, ShieldOfSecondClass = 20; // the kinds for the classes after it follow
    if (kind != static_cast<int>(ItemDetailType::SHIELD)) return kind;
    for (int place = 1; place < Classes; ++place)
        if (classes >> place & 1) return ShieldOfSecondClass + place - 1;
    return kind;
}
