// The maps of the older windows: the same pictures and people as on the newer ones, laid out their way. All inner maps
// of a map are one square that stands on its corner, two units across and one up for each tile.
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"

class MapInfo;
class RectTransform;

namespace OlderMaps {
constexpr Vector2 Size{2048, 1024};

Vector2 PlaceOf(int x, int y); // of a tile, from the lower corner
void ShowGround(const Ref<RectTransform>& square, const MapInfo& map);
// What those pictures show of the map's tiles, from the lower corner; empty without any.
Rect GroundOf(const RectTransform& square, const MapInfo& map);
// Marks the party members who pass, by their number; each mark holds a label for the name.
void ShowParty(const List<Ref<RectTransform>>& marks, const std::function<bool(const struct PartyMember&)>& isThere);

// --- News for those that are shown
void PlayerMoved(int x, int y);
void PartyMoved();
void DangerChanged();
} // namespace OlderMaps
