#include "engine/world/GroundPieces.h"

#include "engine/Art.h"
#include "engine/draw/Painter.h"

// Cells are counted by their nearest corners. The middle of a cell lies so many steps away from there.
static constexpr int ToMiddle = 1;

GroundPieces::Cells GroundPieces::CellsOf(const Place& place, const TileSize& ofTiles) {
    // The cells whose middles lie between two sides of the piece, and those beside them.
    const auto around = [](float firstSide, float lastSide) -> Span {
        constexpr int Reach = 1; // a tile reaches a step to each side of its middle
        return {static_cast<int>(std::floor(firstSide)) - Reach - Cells::Beside,
                static_cast<int>(std::ceil(lastSide)) + Reach + Cells::Beside};
    };
    const float left = static_cast<float>(place.Column) * PieceSize, top = static_cast<float>(place.Row) * PieceSize;
    const float stepRight = static_cast<float>(ofTiles.Width) / 2, stepAway = static_cast<float>(ofTiles.Height) / 2;
    return {.Right = around(left / stepRight, (left + PieceSize) / stepRight),
            .Away = around(-(top + PieceSize) / stepAway - ToMiddle, -top / stepAway - ToMiddle)};
}

// Collects the tiles that a piece shows, the farthest first.
GroundPieces::Unpainted GroundPieces::LookUp(const Place& place, const TileSize& ofTiles) const {
    const Vector2 size{static_cast<float>(ofTiles.Width), static_cast<float>(ofTiles.Height)};
    Unpainted piece{.Background = background, .TileSize = size};
    const Cells read = CellsOf(place, ofTiles);
    const Span &right = read.Right, &away = read.Away;
    // Each tile is also a neighbour of others. A new view shows thousands of tiles, so each one is only looked up once.
    struct Cell {
        GroundView::Spot Of;
        const TileLook* Look; // null if there is no tile
    };
    const int across = right.Last - right.First + 1;
    static std::vector<Cell> cells;
    cells.clear();
    for (Diagonal at{0, away.Last}; at.Away >= away.First; --at.Away)
        for (at.Right = right.First; at.Right <= right.Last; ++at.Right) {
            const GroundView::Spot spot = at.IsCell() ? ground.At(at.X(), at.Y()) : GroundView::Spot{};
            cells.push_back({spot, spot.IsThere ? &Art::Used().Look(spot.Look) : nullptr});
        }
    piece.Tiles.reserve(cells.size() / 2);
    const auto cellAt = [&](const Diagonal& at) -> const Cell& {
        return cells[static_cast<size_t>((away.Last - at.Away) * across + at.Right - right.First)];
    };
    // Where the middle of a cell is in the piece.
    const auto centerOf = [&](const Diagonal& at) {
        return Vector2{static_cast<float>(at.Right) * size.X / 2 - static_cast<float>(place.Column) * PieceSize,
                       -static_cast<float>(at.Away + ToMiddle) * size.Y / 2 -
                           static_cast<float>(place.Row) * PieceSize};
    };
    constexpr int beside = Cells::Beside; // the outermost cells are only neighbours
    for (Diagonal at{0, away.Last - beside}; at.Away >= away.First + beside; --at.Away)
        for (at.Right = right.First + beside; at.Right <= right.Last - beside; ++at.Right) {
            const Cell& here = cellAt(at);
            if (!here.Of.Shows(Tilemap::Ground)) continue;
            Unpainted::Ground& tile =
                piece.Tiles.emplace_back(here.Look, at.X(), at.Y(), centerOf(at), here.Of.Shows(Tilemap::Details));
            for (size_t i = 0; i < 8; ++i) {
                const Diagonal way = Diagonal::Of(TilesAround[i][0], TilesAround[i][1]);
                const TileLook* const look = cellAt({at.Right + way.Right, at.Away + way.Away}).Look;
                tile.Around[i] = look ? look : here.Look;
            }
        }
    return piece;
}

void GroundPieces::Paint(const Unpainted& piece) {
    const Pixels pixels = piece.To.lock();
    if (!pixels) return;
    thread_local Painter painter(PieceSize, PieceSize); // kept, so that the next piece needs no new memory
    painter.Begin();
    painter.Clear(piece.Background);
    const Vector2 size = piece.TileSize;
    for (const Unpainted::Ground& tile : piece.Tiles)
        tile.Look->DrawGround(painter, static_cast<int>(GroundView::Scatter(tile.X, tile.Y)), tile.Center, size,
                              tile.HasDetails);
    for (const Unpainted::Ground& tile : piece.Tiles)
        tile.Look->DrawEdges(painter, tile.Around, static_cast<int>(GroundView::Scatter(tile.X, tile.Y)), tile.Center,
                             size);
    const uint8_t* const from = painter.Pixels();
    uint32_t* const to = pixels.get();
    for (int y = 0; y < PieceSize; ++y)
        std::memcpy(to + y * PieceSize, from + static_cast<size_t>(y) * painter.BytesPerRow(), PieceSize * 4);
    std::fill(to + PieceSize * PieceSize, to + PixelsOfPiece, 0);
}
