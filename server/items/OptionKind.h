// The kind under which the client's tables list the options of an item. That is its own kind, except for shields, which
// have one kind for each class.
#pragma once

#include "protocol/enums/Items.h"
#include "server/World.h"

namespace Server {

inline int OptionKind(const ItemKind& kind) {
    // The shield of the first class is listed under its own kind.
    constexpr int SecondClass = 2, LastClass = 7, ShieldOfSecond = 20;
    if (kind.Is(ItemDetailType::SHIELD))
        for (int job = SecondClass; job <= LastClass; ++job)
            if (kind.IsFor(job)) return ShieldOfSecond + job - SecondClass;
    return kind.Kind;
}

} // namespace Server
