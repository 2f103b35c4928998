// Chooses in which size the tiles are painted on the pieces of the ground, and changes it while the camera zooms.
#include "engine/world/GroundPieces.h"

#include "engine/draw/PixelOrder.h"

// The camera looks down at 40 degrees, where a tile seems 0.64 times as high as it is wide. The result is rounded down
// to steps of four pixels.
static int HeightOfTile(int width) {
    return std::max(4, width * 16 / 25 / 4 * 4);
}

// Tiles are painted in the size that they have in the middle of the picture. That size changes only in steps while the
// camera zooms.
void GroundPieces::ChooseTileSize(int height) {
    constexpr int Step = 8, Narrowest = 32, Widest = 256, NarrowestPainted = 16; // pixels
    const float wanted = ground.View().UnitAt(ground.Focus()) * static_cast<float>(height) * ground.TileWidth();
    const float now = static_cast<float>(seenWidth);
    if (wanted > now * 1.2f || wanted < now * 0.8f)
        seenWidth = std::clamp(static_cast<int>(wanted / Step + 0.5f) * Step, Narrowest, Widest);
    const int painted = std::max((seenWidth >> Halvings) / Step * Step, NarrowestPainted);
    if (painted == tileSize.Width) return inNewSize.clear();
    // If the camera suddenly shows much more, hundreds of pieces would be needed in the old size.
    const bool seesFar = painted * 3 / 2 < tileSize.Width;
    if (patience && !pieces.empty() && !seesFar) return PaintInSize(painted);
    tileSize = {painted, HeightOfTile(painted)};
    ForgetAll();
}

// Paints what is visible in a new size, on new pieces. Until all of these are painted, the old ones are stretched.
void GroundPieces::PaintInSize(int width) {
    // The camera may have zoomed on since a new size was begun. If that size lies between the present and the wanted
    // one, it is finished first. Otherwise none would ever be ready while the camera goes on zooming.
    const auto [narrower, wider] = std::minmax({width, tileSize.Width});
    const bool isOnTheWay = newSize.Width >= narrower && newSize.Width <= wider;
    if (inNewSize.empty() || !isOnTheWay) {
        newSize = {width, HeightOfTile(width)};
        inNewSize.clear();
    }
    // The plane grows with the tiles on it, but its pieces don't. So the ground of an old piece lies elsewhere now, and
    // can touch several new pieces.
    const float across = static_cast<float>(newSize.Width) / static_cast<float>(tileSize.Width),
                down = static_cast<float>(newSize.Height) / static_cast<float>(tileSize.Height);
    const auto touchedBy = [&](const Place& old) -> Places {
        const auto pieceAt = [](int oldEdge, float growth) {
            return static_cast<int>(std::floor(static_cast<float>(oldEdge) * growth));
        };
        return {.Left = pieceAt(old.Column, across),
                .Upper = pieceAt(old.Row, down),
                .Right = pieceAt(old.Column + 1, across),
                .Lower = pieceAt(old.Row + 1, down)};
    };
    // Begins to paint a new piece. If this frame has begun many already, a later one does it. Returns whether the piece
    // is painted.
    int mayBegin = MostInAFrame;
    const auto paint = [&](const Place& place) {
        if (!inNewSize.contains(place)) {
            if (mayBegin == 0) return false;
            --mayBegin;
            Order(inNewSize[place], place, newSize);
        }
        inNewSize[place].WantedIn = frame;
        return inNewSize[place].Painting->IsDone();
    };
    // When the camera has come nearer, only a part of the old pieces is still visible.
    const Places seen = InSight(newSize);
    bool isAllPainted = true;
    for (const auto& [old, piece] : pieces) {
        if (!IsInSight(piece)) continue;
        const Places touched = touchedBy(old);
        for (int column = touched.Left; column <= touched.Right; ++column)
            for (int row = touched.Upper; row <= touched.Lower; ++row)
                if (seen.Has({column, row}) && !paint({column, row})) isAllPainted = false;
    }
    if (!isAllPainted) return;
    tileSize = newSize;
    pieces = std::exchange(inNewSize, {});
    HaveChanged();
}

// The point of the plane that is seen at a point of the viewport.
GroundPieces::Point GroundPieces::PointAt(Vector2 viewportPoint, const TileSize& ofTiles) const {
    const std::optional<Vector2> cell = ground.CellAt(viewportPoint);
    if (!cell) return {};
    const auto [x, y] = *cell;
    return {(x - y) * static_cast<float>(ofTiles.Width) / 2, -(x + y) * static_cast<float>(ofTiles.Height) / 2, true};
}

// The places of the visible pieces. If the ground doesn't fill the picture, all of them count as visible.
GroundPieces::Places GroundPieces::InSight(const TileSize& ofTiles) const {
    Places seen{INT_MAX, INT_MAX, INT_MIN, INT_MIN};
    for (const Vector2 point : {Vector2{0, 0}, {1, 0}, {0, 1}, {1, 1}}) {
        const Point corner = PointAt(point, ofTiles);
        if (!corner.IsGround) return {INT_MIN, INT_MIN, INT_MAX, INT_MAX};
        const int column = static_cast<int>(std::floor(corner.U / PieceSize)),
                  row = static_cast<int>(std::floor(corner.V / PieceSize));
        seen = {std::min(seen.Left, column), std::min(seen.Upper, row), std::max(seen.Right, column),
                std::max(seen.Lower, row)};
    }
    return seen;
}
