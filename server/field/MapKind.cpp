/*
 * Answers what a tile of a map allows. Walking, rings, courts and exits go by the name of the
 * tile; safety, dispute, rising and warps go by sets of area numbers, in which AreaOf's result is
 * looked up. Nothing here changes the map.
 */
#include "server/field/MapKind.h"
#include "engine/TextTools.h"
#include "engine/world/Tilemap.h"
#include "protocol/MapRules.h"
#include "protocol/TileMeanings.h"

namespace Server {

bool MapKind::IsWalkable(Spot at) const {
    if (!Tiles->CellBounds().Contains(at.X, at.Y)) return false;
    const Tile* tile = Tiles->TileAt(at.X, at.Y);
    // Within the bounds, a cell without a tile can be walked on.
    return !tile || (tile->Name != TileMeaning::Wall && !Contains(tile->Name, TileMeaning::DeepWater));
}

int MapKind::AreaOf(Spot at) const {
    return MapRules::InnerMapAt(at.X, at.Y, AreaSize);
}
bool MapKind::IsSafe(Spot at) const {
    return SafeAreas.contains(AreaOf(at));
}
bool MapKind::IsDisputed(Spot at) const {
    return DisputedAreas.contains(AreaOf(at));
}
bool MapKind::AllowsRising(Spot at) const {
    return !AreasWithoutRising.contains(AreaOf(at));
}
bool MapKind::AllowsWarps(Spot to) const {
    return !AreasWithoutWarps.contains(AreaOf(to));
}

bool MapKind::IsRing(Spot at) const {
    const Tile* tile = Tiles->TileAt(at.X, at.Y);
    return tile && tile->Name == TileMeaning::Ring;
}
bool MapKind::IsCourt(Spot at) const {
    const Tile* tile = Tiles->TileAt(at.X, at.Y);
    return tile && Contains(tile->Name, TileMeaning::Court);
}

// Widens the search ring by ring, so a nearer free tile wins over a farther one. The spot itself
// is never tested: if ten rings hold nothing free, it is returned even when nobody can walk there.
Spot MapKind::FreeSpotBeside(Spot at) const {
    // Begins at the left, where the spot isn't hidden on the screen.
    for (int ring = 1; ring <= 10; ring++)
        for (int x = -ring; x <= ring; x++)
            for (int y = ring; y >= -ring; y--)
                if (const Spot spot{at.X + x, at.Y + y}; spot.StepsTo(at) == ring && IsWalkable(spot)) return spot;
    return at;
}

const MapKind::Exit* MapKind::ExitAt(Spot at) const {
    const Tile* tile = Tiles->TileAt(at.X, at.Y);
    if (!tile) return nullptr;
    for (const Exit& exit : Exits)
        if (exit.Tile == tile->Name) return &exit;
    return nullptr;
}

} // namespace Server
