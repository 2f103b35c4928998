// The maps of the older windows. They have the same pictures and marks as the newer maps, but another layout: all inner
// maps of a map form one square that stands on its corner. The next tile lies two units to the side and one unit
// higher.
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"

class MapInfo;
class RectTransform;

namespace OlderMaps {
constexpr Vector2 Size{2048, 1024};

Vector2 PlaceOf(int x, int y); // the place of a tile, from the square's lower corner
void ShowGround(const Ref<RectTransform>& square, const MapInfo& map); // puts the map's pictures into the square
// The part of the square where pictures show the map's tiles, from the lower corner; empty when there are none.
Rect GroundOf(const RectTransform& square, const MapInfo& map);
// Shows the marks of all maps (MarkMap) on the tiles for which isShown is true.
void ShowMarks(List<Ref<RectTransform>>& points, const std::function<bool(int map, const Int3& tile)>& isShown);
} // namespace OlderMaps
