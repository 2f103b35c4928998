// What the description of a map means for the client and the server, above all what each kind of map allows. A new kind
// allows everything unless it is named here.
#pragma once

#include "protocol/enums/Maps.h"

namespace MapRules {
// Whether potions can be drunk there.
constexpr bool AllowsPotions(enum_MapType type) {
    return type != enum_MapType::TrainingCave && type != enum_MapType::BossArea;
}
// Whether fights between players have limits there, such as the mode that begins them.
constexpr bool LimitsFights(enum_MapType type) {
    using enum enum_MapType;
    return type != CastleMap && type != WorldBangPa && type != LawnesslessDungeon;
}
// Whether a monster belongs to everybody there, also one that somebody else fights already.
constexpr bool SharesMonsters(enum_MapType type) {
    using enum enum_MapType;
    return type == CastleMap || type == BangpaBossRaidField || type == WorldBangPa;
}
// Whether players can save a place there, to come back to it with a charm.
constexpr bool AllowsSaving(enum_MapType type) {
    return type != enum_MapType::CastleMap;
}
// Whether the world map can be opened there. In its place the others have the window of sieges.
constexpr bool OpensWorldMap(enum_MapType type) {
    return type != enum_MapType::PrivateField && type != enum_MapType::CastleMap;
}
// Whether a tablet of this rank is good enough for riding where the file of the map asks for `least`.
constexpr bool AllowsRiding(enum_Ride least, int rank) {
    return rank >= static_cast<int>(least);
}
// The number of the inner map that a tile belongs to. `size` is the length of an inner map's side: an enum_MapSize.
constexpr int InnerMapAt(int x, int y, int size) {
    constexpr int InAColumn = 4;
    return size == 0 ? 0 : x / size * InAColumn + y / size;
}
} // namespace MapRules
