#include "engine/world/GroundPieces.h"

#include "engine/Art.h"
#include "engine/draw/Painter.h"

// Collects the tiles that a piece shows, the farthest first.
GroundPieces::Unpainted GroundPieces::LookUp(const Place& place, const TileSize& ofTiles) const {
    const Vector2 size{static_cast<float>(ofTiles.Width), static_cast<float>(ofTiles.Height)};
    Unpainted piece{.Background = background, .TileSize = size};
    const float left = static_cast<float>(place.Column) * PieceSize, top = static_cast<float>(place.Row) * PieceSize;
    const float halfWidth = size.X / 2, halfHeight = size.Y / 2;
    // On the plane, x - y grows to the right, and x + y away from the viewer.
    const int firstRight = static_cast<int>(std::floor(left / halfWidth)) - 1,
              lastRight = static_cast<int>(std::ceil((left + PieceSize) / halfWidth)) + 1,
              nearest = static_cast<int>(std::floor(-(top + PieceSize) / halfHeight)) - 2,
              farthest = static_cast<int>(std::ceil(-top / halfHeight)) + 1;
    // Each tile is also a neighbour of others. A new view shows thousands of tiles, so each one is only looked up once.
    struct Cell {
        GroundView::Spot Of;
        const TileLook* Look; // null if there is no tile
    };
    constexpr int beside = 2; // how many more cells are needed at each side, for the neighbours
    const int across = lastRight - firstRight + 1 + 2 * beside;
    static std::vector<Cell> cells;
    cells.clear();
    for (int away = farthest + beside; away >= nearest - beside; --away)
        for (int right = firstRight - beside; right <= lastRight + beside; ++right) {
            const bool isTile = (away + right) % 2 == 0;
            const GroundView::Spot spot =
                isTile ? ground.At((away + right) / 2, (away - right) / 2) : GroundView::Spot{};
            cells.push_back({spot, spot.IsThere ? &Art::Used().Look(spot.Look) : nullptr});
        }
    piece.Tiles.reserve(cells.size() / 2);
    const auto cellAt = [&](int right, int away) -> const Cell& {
        return cells[static_cast<size_t>((farthest + beside - away) * across + right - firstRight + beside)];
    };
    for (int away = farthest; away >= nearest; --away)
        for (int right = firstRight; right <= lastRight; ++right) {
            const Cell& here = cellAt(right, away);
            if (!here.Of.Shows(Tilemap::Ground)) continue;
            Unpainted::Ground& tile = piece.Tiles.emplace_back(
                here.Look, (away + right) / 2, (away - right) / 2,
                Vector2{static_cast<float>(right) * halfWidth - left, -static_cast<float>(away + 1) * halfHeight - top},
                here.Of.Shows(Tilemap::Details));
            for (size_t i = 0; i < 8; ++i) {
                const auto& [x, y] = TilesAround[i];
                const TileLook* const look = cellAt(right + x - y, away + x + y).Look;
                tile.Around[i] = look ? look : here.Look;
            }
        }
    return piece;
}

void GroundPieces::Paint(const Unpainted& piece) {
    thread_local Painter painter(PieceSize, PieceSize); // kept, so that the next piece needs no new memory
    painter.Begin();
    painter.Clear(piece.Background);
    const Vector2 size = piece.TileSize;
    for (const Unpainted::Ground& tile : piece.Tiles)
        tile.Look->DrawGround(painter, static_cast<int>(GroundView::Scatter(tile.X, tile.Y) & 15), tile.Center, size,
                              tile.HasDetails);
    for (const Unpainted::Ground& tile : piece.Tiles)
        tile.Look->DrawEdges(painter, tile.Around, static_cast<int>(GroundView::Scatter(tile.X, tile.Y)), tile.Center,
                             size);
    const uint8_t* const from = painter.Pixels();
    uint32_t* const to = piece.To.get();
    for (int y = 0; y < PieceSize; ++y)
        std::memcpy(to + y * PieceSize, from + static_cast<size_t>(y) * painter.BytesPerRow(), PieceSize * 4);
    std::fill(to + PieceSize * PieceSize, to + PixelsOfPiece, 0);
}
