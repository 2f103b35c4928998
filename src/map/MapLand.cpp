/*
 * Prepares a map plan once and can then paint it at different sizes. The constructor makes a spot
 * for each shown tile, records its neighbours and orders those with things from back to front;
 * positions are kept as parts of the picture. Draw multiplies them by the size and paints in
 * layers: ground, edges, rocks of the coast, and then the things. Spots point to looks that the
 * plan hands out, so these have to exist as long as this object.
 */
#include "map/MapLand.h"

#include "engine/Cores.h"
#include "engine/draw/Painter.h"
#include "engine/world/GroundView.h"
#include "map/MapPlan.h"

// Beyond the edge of the map, the ground counts as the same as on this tile.
void MapLand::LookAround(Spot& spot, const MapPlan& ground, int x, int y) {
    const GroundLook& look = *spot.Look;
    const auto lookAt = [&](int aside, int up) -> const GroundLook& {
        return ground.Bounds().Contains(x + aside, y + up) ? ground.LookAt(x + aside, y + up) : look;
    };
    for (size_t i = 0; i < 8; ++i) {
        const GroundLook& beside = lookAt(TilesAround[i][0], TilesAround[i][1]);
        spot.Around[i] = beside.Ground;
        // Bit i stands for the tile at TilesAround[i]: if only 0 and 3 are open, the value is 1 +
        // 8 = 9. Outside the map, a block sees itself and so has no open side there.
        if (!beside.IsBlock()) spot.OpenSides |= static_cast<uint8_t>(1 << i);
    }
    if (look.Prop && look.Way() != TileStep()) spot.FreeEnds = FreeEnds(look.Way(), lookAt);
}

void MapLand::AddSpot(const MapPlan& ground, int x, int y, Vector2 center) {
    const GroundLook& look = ground.LookAt(x, y);
    Spot& spot =
        spots.emplace_back(&look, GroundView::LotAt(x, y), static_cast<int>(GroundView::Scatter(x, y)), center);
    spot.Roof = ground.RoofAt(x, y);
    LookAround(spot, ground, x, y);
    const float forward = look.Prop ? look.Forward() : 0; // along both x and y
    // Forward counts along x and y, hence twice: a thing on tile (5, 3) that stands 0.5 forward
    // gets 7 instead of 8 and is drawn later.
    spot.Away = static_cast<float>(x + y) - 2 * forward;
    if (look.Prop || look.Upon || spot.Roof) things.push_back(static_cast<uint32_t>(spots.size() - 1));
}

MapLand::MapLand(const MapPlan& ground) {
    auto placeOf = [&](int x, int y) {
        const Vector2 place = ground.Place.PlaceOf(x, y, {1, 1});
        return Vector2(place.X, 1 - place.Y);
    };
    const Vector2 corner = placeOf(0, 0), next = placeOf(1, 0);
    // The next tile along x lies half a tile to the right and half a tile up, so both differences
    // are doubled.
    tile = {2 * (next.X - corner.X), 2 * (corner.Y - next.Y)};

    const Tilemap::Bounds& bounds = ground.Bounds();
    const std::vector<uint8_t> shown = ground.Shown();
    const auto isShown = [&](int x, int y) {
        return bounds.Contains(x, y) && shown[static_cast<size_t>(y * bounds.Width + x)];
    };
    spots.reserve(static_cast<size_t>(std::ranges::count(shown, uint8_t(1))));
    for (int away = bounds.Width + bounds.Height - 2; away >= 0; --away) {
        Cores::GiveWay();
        // Goes through one diagonal, on which x + y is away. On a map of 4 by 3 tiles, away 4
        // gives x from 2 to 3, that is (2, 2) and (3, 1); the limits keep y within the map.
        for (int x = std::max(0, away - bounds.Height + 1); x <= std::min(away, bounds.Width - 1); ++x) {
            const int y = away - x;
            if (isShown(x, y)) AddSpot(ground, x, y, placeOf(x, y) - Vector2(0, tile.Y / 2));
        }
    }
    // The spots are already in order by tile; the sort moves things that stand forward. Being
    // stable, it leaves equal ones in the order of the diagonals.
    std::ranges::stable_sort(things, std::greater(), [&](uint32_t thing) { return spots[thing].Away; });
    coast = CoastPiece::Of(
        bounds, isShown, [&](int x, int y) { return &ground.LookAt(x, y); }, placeOf);
}

namespace {
// How large things are for each pixel of a tile's width; a little larger than in the field.
constexpr float PropScale = 0.014f;
constexpr float WallScale = 0.011f; // the same for walls and other things that have to meet their neighbours

bool IsRock(PropKind kind) { // whether the thing is rock that covers whole tiles side by side
    return FillsTile(kind) || kind == PropKind::Cavern;
}
float ScaleOf(PropKind kind) {
    return WayOf(kind) != TileStep() || FillsTile(kind) || kind == PropKind::Tower ? WallScale : PropScale;
}
} // namespace

void MapLand::Draw(Painter& painter, Vector2 size) const {
    const float width = tile.X * size.X, height = tile.Y * size.Y;
    const auto placeOf = [&](const Spot& spot) { return Vector2(spot.Center.X * size.X, spot.Center.Y * size.Y); };
    // Whether a spot is in the visible part. Things can be about six tiles wide or high, so there is a margin around
    // the spot.
    const auto isSeen = [&](const Spot& spot, float tilesAround) {
        const Vector2 around(tilesAround * width, tilesAround * width), corner = placeOf(spot) - around;
        return painter.IsVisible({corner.X, corner.Y, 2 * around.X, 2 * around.Y});
    };
    CoastPiece::DrawGround(painter, coast, size);
    std::vector<const Spot*> seen;
    for (const Spot& spot : spots)
        if (isSeen(spot, 2)) seen.push_back(&spot);
    // All ground comes before all edges, or the ground of a later tile could cover the edges of an
    // earlier one.
    for (const Spot* spot : seen) DrawGround(painter, spot->Look->Ground, spot->Variant, placeOf(*spot), width, height);
    for (const Spot* spot : seen)
        DrawGroundEdges(painter, spot->Look->Ground, spot->Around, spot->Variant, placeOf(*spot), width, height);
    CoastPiece::DrawRocks(painter, coast, size, BlockHeight * width * WallScale);
    for (const uint32_t thing : things) {
        const Spot& spot = spots[thing];
        // Things reach farther than ground, so their margin is wider and the list of seen spots
        // can't be used here.
        if (!isSeen(spot, 8)) continue;
        const Vector2 center = placeOf(spot);
        const auto draw = [&](PropKind prop) {
            const Vector2 toRight{width / 2, height / 2}, toLeft{-width / 2, height / 2};
            const bool runsRight = WayOf(prop).X == 0; // to the tile at the lower right
            const TileNeighbours beside{.AlongWall = runsRight ? toRight : toLeft,
                                        .FreeEnds = spot.FreeEnds,
                                        .ToRight = toRight,
                                        .ToLeft = toLeft,
                                        .OpenSides = spot.OpenSides};
            DrawProp(painter, prop, IsRock(prop) ? spot.Variant : spot.Lot, center, width * ScaleOf(prop), Color::White,
                     {.Ground = spot.Look->Ground, .Beside = beside});
        };
        if (spot.Look->Prop) draw(*spot.Look->Prop);
        if (spot.Look->Upon) spot.Look->DrawUpon(painter, spot.Lot, center, width * WallScale, width * PropScale);
        // The roof comes last, as it's above whatever else stands on the tile.
        if (spot.Roof) draw(*spot.Roof);
    }
}
