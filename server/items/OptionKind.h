// Where the table has the options of an item: by its kind, but each class has shields of its own.
#pragma once

#include "protocol/enums/Items.h"
#include "server/World.h"

namespace Server {

inline int OptionKind(const ItemKind& kind) {
    constexpr int OfTheSecondClass = 20, Others = 6;
    if (kind.Is(ItemDetailType::SHIELD))
        for (int other = 0; other < Others; ++other)
            if (kind.Jobs & 2 << other) return OfTheSecondClass + other;
    return kind.Kind;
}

} // namespace Server
