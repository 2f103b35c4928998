// The kind under which the table has the options of an item: its own, but shields have one for each class.
#pragma once

#include "protocol/enums/Items.h"
#include "server/World.h"

namespace Server {

inline int OptionKind(const ItemKind& kind) {
    constexpr int SecondClass = 2, LastClass = 7, ShieldOfSecond = 20; // the shield of the first is an ordinary one
    if (kind.Is(ItemDetailType::SHIELD))
        for (int job = SecondClass; job <= LastClass; ++job)
            if (kind.IsFor(job)) return ShieldOfSecond + job - SecondClass;
    return kind.Kind;
}

} // namespace Server
