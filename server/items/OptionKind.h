// The kind under which the client's tables list the options of an item.
#pragma once

#include "protocol/OptionKind.h"
#include "server/World.h"

namespace Server {

inline int OptionKind(const ItemKind& kind) {
    return KindForOptions(kind.Kind, kind.Jobs);
}

} // namespace Server
