// What the description of a map means for the client and the server.
#pragma once

#include "protocol/enums/Maps.h"

namespace MapRules {
// Whether potions can be drunk there.
constexpr bool AllowsPotions(enum_MapType type) {
    return type != enum_MapType::TrainingCave && type != enum_MapType::BossArea;
}
// The number of the inner map that a tile belongs to. `size` is the length of an inner map's side: an enum_MapSize.
constexpr int InnerMapAt(int x, int y, int size) {
    constexpr int InAColumn = 4;
    return size == 0 ? 0 : x / size * InAColumn + y / size;
}
} // namespace MapRules
