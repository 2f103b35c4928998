#include "engine/world/GroundPainter.h"

#include "engine/Art.h"
#include "engine/Cores.h"
#include "engine/ForAllProcessors.h"
#include "engine/FrameTimes.h"
#include "engine/SceneObject.h"
#include "engine/draw/Painter.h"
#include "engine/draw/PixelOrder.h"
#include "engine/draw/PixelRows.h"
#include "engine/world/Shown.h"
#include "engine/world/Terrain.h"
#include "engine/world/TileGrid.h"

uint32_t GroundPainter::Scatter(int x, int y) {
    uint32_t hash = static_cast<uint32_t>(x) * 0x9E3779B1u ^ static_cast<uint32_t>(y) * 0x85EBCA77u;
    return (hash ^ hash >> 15) * 0x2C1B3C6Du >> 8;
}

namespace {
constexpr int pieceBits = 8;
constexpr int pieceSize = 1 << pieceBits;                       // in pixels
constexpr int pixelsOfPiece = pieceSize * (pieceSize + 1) + 32; // its last pixels have neighbours, too
constexpr int blockHeight = 16;                                 // within one the ground is as good as level
constexpr int aheadEvery = 3;                                   // frames a piece beside those in sight is painted
constexpr size_t mostPieces = 60;                               // that are kept without being in sight
constexpr double Least = 0.001; // seconds that a frame waits for what is in sight, whatever has held it up

// How many pixels it takes until the next piece begins or the last one ends, of a way with 16 bits behind the point.
int StepsInPiece(int32_t at, int32_t step, int most) {
    constexpr int32_t border = pieceSize << 16;
    if (at < border && step > 0) return std::min((border - at + step - 1) / step, most);
    if (at >= border && step < 0) return std::min((at - border) / -step + 1, most);
    return most;
}
// The same for a row of pixels in sixteenths, which it is mixed by.
int StepsInRow(int32_t at, int32_t step, int most) {
    if ((at + step * (most - 1)) >> 12 == at >> 12) return most;
    const int32_t rest = at & 0xFFF;
    return std::min((step > 0 ? (0xFFF - rest) / step : rest / -step) + 1, most);
}

// Pieces are kept by their column and row on the plane.
uint64_t PieceKey(int column, int row) {
    return static_cast<uint64_t>(static_cast<uint32_t>(column)) << 32 | static_cast<uint32_t>(row);
}
int ColumnOf(uint64_t key) {
    return static_cast<int>(key >> 32);
}
int RowOf(uint64_t key) {
    return static_cast<int>(key & 0xFFFFFFFF);
}

// As much of a colour as is left of 256.
FOR_ALL_PROCESSORS void MixWithColor(uint32_t* to, const uint32_t* from, uint32_t color, uint32_t part) {
    using Eight = uint32_t __attribute__((vector_size(32)));
    static_assert(pixelsOfPiece % 8 == 0);
    const uint32_t odd = (color & 0xFF00FF) * (256 - part), even = (color >> 8 & 0xFF) * (256 - part);
    for (int i = 0; i < pixelsOfPiece; i += 8) {
        Eight pixels;
        std::memcpy(&pixels, from + i, sizeof pixels);
        pixels = 0xFF000000u | (((pixels & 0xFF00FFu) * part + odd) >> 8 & 0xFF00FFu) |
                 (((pixels >> 8 & 0xFFu) * part + even) & 0xFF00u);
        std::memcpy(to + i, &pixels, sizeof pixels);
    }
}

int HeightOfTile(int width) {
    return std::max(4, width * 16 / 25 / 4 * 4);
}

std::optional<float> HeightAt(float x, float z) {
    for (const Terrain* terrain : Shown<Terrain>::All())
        if (std::optional<float> height = terrain->HeightAt(x, z)) return height;
    return std::nullopt;
}
} // namespace

GroundPainter::Spot GroundPainter::At(int x, int y) const {
    if (layers.empty()) return {hasGround, nullptr};
    for (const Layer& layer : layers)
        if (layer.Map->CellBounds().Contains(x - layer.Left, y - layer.Bottom))
            return {true, layer.Map->TileAt(x - layer.Left, y - layer.Bottom), layer.Map};
    return {false, nullptr};
}

Vector3 GroundPainter::CellCenter(int x, int y) const {
    Vector3 center((x + 0.5f) * cell.X, level, (y + 0.5f) * cell.Y);
    if (!isFlat) center.Y = HeightAt(center.X, center.Z).value_or(level);
    return center;
}

std::optional<Vector3> GroundPainter::GroundAt(Vector2 point) const {
    Vector3 origin = view->ToWorld({point.X, point.Y, 0}), way = view->ToWorld({point.X, point.Y, 1}) - origin;
    if (way.Y > -1e-3f) return std::nullopt;
    float distance = (origin.Y - level) / -way.Y;
    if (distance <= 0 || distance > 6 * focus) return std::nullopt;
    Vector3 ground = origin + way * distance;
    // On uneven ground each look at the height there comes nearer.
    for (int i = 0; i < 4 && !isFlat; ++i) {
        distance = (origin.Y - HeightAt(ground.X, ground.Z).value_or(level)) / -way.Y;
        ground = origin + way * distance;
    }
    return ground;
}

void GroundPainter::Begin(const Camera& camera, int width, int height) {
    ++frame;
    view.emplace(camera, Vector2(static_cast<float>(width), static_cast<float>(height)));
    TakeUpMaps(camera);
    FindInSight(LookAtMiddle());
}

void GroundPainter::TakeUpMaps(const Camera& camera) {
    std::vector<Layer> now;
    for (const Tilemap* map : Shown<Tilemap>::All()) {
        if (!map->IsSeen || !camera.Sees(map->Object().Layer)) continue;
        if (Ref<TileGrid> grid = map->Object().GetComponentInParent<TileGrid>())
            cell = {std::max(grid->CellSize.X, 0.1f), std::max(grid->CellSize.Y, 0.1f)};
        Vector3 corner = map->Object().Position();
        const int left = static_cast<int>(std::lround(corner.X / cell.X)),
                  bottom = static_cast<int>(std::lround(corner.Z / cell.Y));
        const Tilemap::Bounds& bounds = map->CellBounds();
        now.push_back({map,
                       map->Version(),
                       left,
                       bottom,
                       {left + bounds.X, bottom + bounds.Y, left + bounds.X + bounds.Width - 1,
                        bottom + bounds.Y + bounds.Height - 1}});
    }
    hasGround = !now.empty();
    for (const Terrain* terrain : Shown<Terrain>::All()) hasGround = hasGround || camera.Sees(terrain->Object().Layer);
    // Behind a window that covers it all, nothing of it is seen for a while; then the same is.
    if (hasGround) {
        if (std::exchange(background, camera.Background) != camera.Background) Forget();
        if (now.empty() != painted.empty()) Forget(); // without a map there is ground everywhere
        ForgetChanges(now);
        painted = now;
    }
    layers = std::move(now);
}

// The middle of the picture tells how high the ground is and how large its tiles are seen. Returns its place there.
std::optional<Vector3> GroundPainter::LookAtMiddle() {
    isFlat = true;
    level = 0;
    focus = 1e4f;
    std::optional<Vector3> middle = GroundAt({0.5f, 0.5f});
    if (!middle) middle = GroundAt({0.5f, 0});
    if (middle) {
        level = HeightAt(middle->X, middle->Z).value_or(0);
        for (const Terrain* terrain : Shown<Terrain>::All())
            if (terrain->Object().Position().Y != level) isFlat = false;
        middle = GroundAt({0.5f, 0.5f});
    }
    focus = middle ? std::max(1.f, view->ToViewport(*middle).Z) : 40;
    return middle;
}

// A little more than the picture shows: things are higher than their cells.
void GroundPainter::FindInSight(const std::optional<Vector3>& middle) {
    constexpr int most = 128; // cells to each side
    inSight = {INT_MAX, INT_MAX, INT_MIN, INT_MIN};
    for (Vector2 corner : {Vector2{-0.05f, -0.3f}, {1.05f, -0.3f}, {-0.05f, 1.05f}, {1.05f, 1.05f}}) {
        const Vector3 ground = GroundAt(corner).value_or(middle.value_or(Vector3()));
        const int x = static_cast<int>(std::floor(ground.X / cell.X)),
                  y = static_cast<int>(std::floor(ground.Z / cell.Y));
        inSight = {std::min(inSight.Left, x), std::min(inSight.Bottom, y), std::max(inSight.Right, x),
                   std::max(inSight.Top, y)};
    }
    inSight.Right = std::min(inSight.Right, inSight.Left + most);
    inSight.Top = std::min(inSight.Top, inSight.Bottom + most);
}

// Painted by the other cores. What isn't in sight yet is awaited by nobody.
void GroundPainter::Order(Piece& piece, int column, int row) {
    piece.Next = std::make_shared_for_overwrite<uint32_t[]>(pixelsOfPiece); // who paints it touches it first
    Unpainted unpainted = LookUp(column, row);
    unpainted.Pixels = piece.Next;
    piece.Painting = std::make_shared<PixelOrder>(pieceSize * pieceSize, [unpainted = std::move(unpainted)] {
        Paint(unpainted);
        return PixelsRef();
    });
    piece.IsOutdated = false;
    if (!piece.Pixels) piece.Pixels = piece.Next;
    ordered.push_back(piece.Painting);
}

// Who is suddenly somewhere else has hardly any ground there yet.
bool GroundPainter::IsElsewhere() const {
    constexpr size_t Many = 8;
    return awaited.size() > Many &&
           awaited.size() * 2 > static_cast<size_t>(std::ranges::count_if(
                                    pieces, [this](const auto& entry) { return entry.second.SeenIn == frame; }));
}

// How much of it is seen. No frame waits for all of the ground: that comes softly.
float GroundPainter::AwaitSeen() {
    PixelOrder::Begin(ordered);
    ordered.clear();
    const bool isElsewhere = patience && IsElsewhere();
    if (isElsewhere) {
        missing.clear(); // nobody sees that place any more
        softly = {};
    }
    if (isElsewhere || !missing.empty()) {
        missing.insert(missing.end(), awaited.begin(), awaited.end());
        awaited.clear();
        if (!patience) awaited.swap(missing);
        std::erase_if(missing, [](const auto& order) { return order->IsDone(); });
    }
    if (!missing.empty()) {
        PixelOrder::Begin(missing); // again, in case they were dropped
        softly.Wait();
        return 0;
    }
    if (!awaited.empty()) {
        const FramePart part("painting the ground",
                             [count = awaited.size()] { return fmt::format("in {} pieces", count); });
        PixelOrder::Begin(awaited);
        PixelOrder::Await(awaited,
                          patience ? std::max(*patience - FrameTimes::SinceBegan(), Least) : PixelOrder::Forever);
        awaited.clear();
    }
    return patience ? softly.Strength() : 1;
}

// One colour stands in for what isn't painted in time: that of the ground beside it. True when it does somewhere.
bool GroundPainter::StandIn() {
    std::shared_ptr<uint32_t[]> plain; // for all of them
    uint32_t color = 0;
    for (auto& [key, piece] : pieces) {
        if (piece.SeenIn != frame || piece.Pixels != piece.Next || !piece.Painting || piece.Painting->IsDone())
            continue;
        if (!plain) {
            color = ColorBeside(ColumnOf(key), RowOf(key));
            plain = std::make_shared_for_overwrite<uint32_t[]>(pixelsOfPiece);
            std::fill_n(plain.get(), pixelsOfPiece, color);
        }
        piece.Pixels = plain;
        piece.StandsIn = color;
        piece.Softly = {};
        piece.Softly.Wait();
    }
    if (plain) LookAgain();
    return plain != nullptr;
}

// The mean colour of a painted piece, the nearest one there is.
uint32_t GroundPainter::ColorBeside(int column, int row) const {
    constexpr int apart = 16; // of the pixels that are looked at
    const uint32_t* nearest = nullptr;
    int least = INT_MAX;
    for (const auto& [key, piece] : pieces) {
        const int way = std::abs(ColumnOf(key) - column) + std::abs(RowOf(key) - row);
        if (way >= least || !piece.Pixels || piece.Pixels == piece.Next) continue;
        nearest = piece.Pixels.get();
        least = way;
    }
    if (!nearest) return 0xFF000000u;
    uint32_t red = 0, green = 0, blue = 0, count = 0;
    for (int y = 0; y < pieceSize; y += apart)
        for (int x = 0; x < pieceSize; x += apart, ++count) {
            const uint32_t color = nearest[y * pieceSize + x];
            red += color >> 16 & 255, green += color >> 8 & 255, blue += color & 255;
        }
    return 0xFF000000u | red / count << 16 | green / count << 8 | blue / count;
}

// What stood in for them turns into these pieces within a few frames.
void GroundPainter::MixIn(const std::vector<Piece*>& coming) {
    Cores::EachAtOnce(static_cast<int>(coming.size()), [&](int i) {
        Piece& piece = *coming[static_cast<size_t>(i)];
        piece.Pixels = std::make_shared_for_overwrite<uint32_t[]>(pixelsOfPiece);
        MixWithColor(piece.Pixels.get(), piece.Next.get(), piece.StandsIn,
                     static_cast<uint32_t>(piece.Softly.Strength() * 256));
    });
}

void GroundPainter::TakeUpPainted() {
    if (!patience) {
        for (auto& [key, piece] : pieces)
            if (piece.Painting && piece.Pixels != piece.Next) awaited.push_back(piece.Painting);
        AwaitSeen();
    }
    bool hasChanged = false;
    std::vector<Piece*> coming;
    for (auto& [key, piece] : pieces) {
        if (!piece.Painting) continue;
        if (!piece.Painting->IsDone()) {
            if (piece.Softly.IsLate()) ordered.push_back(piece.Painting); // again, in case it was dropped
            continue;
        }
        hasChanged = hasChanged || piece.Pixels != piece.Next;
        if (patience && piece.Softly.IsLate() && piece.Softly.Strength() < 1) {
            coming.push_back(&piece);
            continue;
        }
        piece.Softly = {};
        piece.Pixels = std::move(piece.Next);
        piece.Painting = nullptr;
    }
    MixIn(coming);
    if (hasChanged) LookAgain();
}

void GroundPainter::PaintAnew() {
    for (auto& [key, piece] : pieces)
        if (piece.IsOutdated) Order(piece, ColumnOf(key), RowOf(key));
}

// The tiles that a piece shows, the farthest first.
GroundPainter::Unpainted GroundPainter::LookUp(int column, int row) const {
    Unpainted piece{.Background = background,
                    .TileSize = {static_cast<float>(tileWidth), static_cast<float>(tileHeight)}};
    const float left = static_cast<float>(column) * pieceSize, top = static_cast<float>(row) * pieceSize;
    const float halfWidth = static_cast<float>(tileWidth) / 2, halfHeight = static_cast<float>(tileHeight) / 2;
    // Tiles count to the right by x - y and away by x + y.
    const int firstRight = static_cast<int>(std::floor(left / halfWidth)) - 1,
              lastRight = static_cast<int>(std::ceil((left + pieceSize) / halfWidth)) + 1,
              nearest = static_cast<int>(std::floor(-(top + pieceSize) / halfHeight)) - 2,
              farthest = static_cast<int>(std::ceil(-top / halfHeight)) + 1;
    for (int away = farthest; away >= nearest; --away)
        for (int right = firstRight; right <= lastRight; ++right) {
            if ((away + right) % 2 != 0) continue;
            const int x = (away + right) / 2, y = (away - right) / 2;
            const Spot spot = At(x, y);
            if (!spot.Shows(Tilemap::Ground)) continue;
            const TileLook& look = Art::Used().Look(spot.Look);
            Unpainted::Ground& tile = piece.Tiles.emplace_back(
                &look, x, y,
                Vector2{static_cast<float>(right) * halfWidth - left, -static_cast<float>(away + 1) * halfHeight - top},
                spot.Shows(Tilemap::Details));
            for (size_t i = 0; i < 8; ++i) {
                const Spot beside = At(x + TilesAround[i][0], y + TilesAround[i][1]);
                tile.Around[i] = beside.IsThere ? &Art::Used().Look(beside.Look) : &look;
            }
        }
    return piece;
}

void GroundPainter::Paint(const Unpainted& piece) {
    Painter painter(pieceSize, pieceSize);
    painter.Clear(piece.Background);
    const Vector2 size = piece.TileSize;
    for (const Unpainted::Ground& tile : piece.Tiles)
        tile.Look->DrawGround(painter, static_cast<int>(Scatter(tile.X, tile.Y) & 15), tile.Center, size,
                              tile.HasDetails);
    for (const Unpainted::Ground& tile : piece.Tiles)
        tile.Look->DrawEdges(painter, tile.Around, static_cast<int>(Scatter(tile.X, tile.Y)), tile.Center, size);
    const uint8_t* const from = painter.Pixels();
    uint32_t* const to = piece.Pixels.get();
    for (int y = 0; y < pieceSize; ++y)
        std::memcpy(to + y * pieceSize, from + static_cast<size_t>(y) * painter.BytesPerRow(), pieceSize * 4);
    std::fill(to + pieceSize * pieceSize, to + pixelsOfPiece, 0);
}

const uint32_t* GroundPainter::Find(int column, int row) {
    auto& last = lastFound[(row & 1) * 2 + (column & 1)];
    if (last.Frame == frame && last.Column == column && last.Row == row) return last.Pixels;
    auto [found, isNew] = pieces.try_emplace(PieceKey(column, row));
    Piece& piece = found->second;
    if (isNew) Order(piece, column, row);
    if (piece.SeenIn != frame && piece.Painting && piece.Pixels == piece.Next) awaited.push_back(piece.Painting);
    piece.UsedIn = piece.SeenIn = frame;
    last = {frame, column, row, piece.Pixels.get()};
    return last.Pixels;
}

// Who walks on comes to pieces that lie beside those in sight. Some are begun every few frames, so that no frame has to
// wait for a whole row of them: as many as a rider needs where other cores paint them.
void GroundPainter::PaintAhead() {
    if (frame % aheadEvery != 0) return;
    static std::vector<uint64_t> seen;
    seen.clear();
    for (const auto& [key, piece] : pieces)
        if (piece.SeenIn == frame) seen.push_back(key);
    int most = patience ? 3 : 1;
    for (uint64_t key : seen)
        for (const auto& [right, down] : {std::pair{1, 0}, {-1, 0}, {0, 1}, {0, -1}}) {
            const int column = ColumnOf(key) + right, row = RowOf(key) + down;
            const uint64_t beside = PieceKey(column, row);
            if (!pieces.contains(beside)) {
                if (most-- <= 0) continue;
                Order(pieces[beside], column, row);
            }
            pieces[beside].UsedIn = frame;
        }
}

void GroundPainter::LookAgain() {
    for (auto& last : lastFound) last = {};
    blocks.clear();
    drawnView.reset();
}
void GroundPainter::Forget() {
    pieces.clear();
    next.clear();
    ordered.clear();
    missing.clear();
    LookAgain();
}

// Parts of a large map come and go while the player walks; what lies elsewhere stays painted.
void GroundPainter::ForgetChanges(const std::vector<Layer>& now) {
    std::vector<Area> changed;
    for (const auto& [these, others] :
         {std::pair(&std::as_const(painted), &now), std::pair(&now, &std::as_const(painted))})
        for (const Layer& layer : *these)
            if (std::ranges::find(*others, layer) == others->end()) changed.push_back(layer.Cells);
    if (changed.empty() || pieces.empty()) return;
    next.clear();
    const auto cellsOf = [](int pixel, int halfTile) {
        return static_cast<int>(std::floor(static_cast<float>(pixel) / static_cast<float>(halfTile)));
    };
    // A piece shows a slanted square of cells, and beside it what their edges look like.
    const auto shows = [&](uint64_t key, const Area& area) {
        constexpr int beside = 3;
        const int left = ColumnOf(key) * pieceSize, top = RowOf(key) * pieceSize;
        const int right0 = cellsOf(left, tileWidth / 2) - beside,
                  right1 = cellsOf(left + pieceSize, tileWidth / 2) + beside,
                  away0 = cellsOf(-(top + pieceSize), tileHeight / 2) - beside,
                  away1 = cellsOf(-top, tileHeight / 2) + beside;
        return area.Left - area.Top <= right1 && area.Right - area.Bottom >= right0 &&
               area.Left + area.Bottom <= away1 && area.Right + area.Top >= away0 &&
               area.Left <= (away1 + right1) / 2 + 1 && area.Right >= (away0 + right0) / 2 - 1 &&
               area.Bottom <= (away1 - right0) / 2 + 1 && area.Top >= (away0 - right1) / 2 - 1;
    };
    // What is in sight stands there until it is painted anew.
    bool hasForgotten = false;
    for (auto at = pieces.begin(); at != pieces.end();) {
        Piece& piece = at->second;
        const bool isChanged = std::ranges::any_of(changed, [&](const Area& area) { return shows(at->first, area); });
        if (isChanged) piece.IsOutdated = patience && piece.Pixels != piece.Next && piece.SeenIn >= placedIn;
        const bool isForgotten = isChanged && !piece.IsOutdated;
        hasForgotten = hasForgotten || isForgotten;
        at = isForgotten ? pieces.erase(at) : std::next(at);
    }
    if (hasForgotten) LookAgain();
}

// Tiles are drawn as large as they are seen in the middle. While the camera zooms, they keep their size for a while.
void GroundPainter::ChooseTileSize(int height) {
    float wanted = view->UnitAt(focus) * static_cast<float>(height) * cell.X * Diagonal;
    if (wanted > static_cast<float>(seenWidth) * 1.2f || wanted < static_cast<float>(seenWidth) * 0.8f)
        seenWidth = std::clamp(static_cast<int>(wanted / 8 + 0.5f) * 8, 32, 256);
    const int painted = std::max(seenWidth >> Halvings & ~7, 16);
    if (painted == tileWidth) return next.clear();
    // Who suddenly sees far would need hundreds of pieces in the last size.
    const bool seesFar = painted * 3 / 2 < tileWidth;
    if (patience && !pieces.empty() && !seesFar) return PaintInSize(painted);
    tileWidth = painted;
    tileHeight = HeightOfTile(painted);
    Forget();
}

// By their columns and rows; all there are where that can't be told.
GroundPainter::Area GroundPainter::PiecesInSight() const {
    Area seen{INT_MAX, INT_MAX, INT_MIN, INT_MIN};
    for (const Vector2 point : {Vector2{0, 0}, {1, 0}, {0, 1}, {1, 1}}) {
        const Corner corner = CornerAt(point);
        if (!isFlat || !corner.IsGround) return {INT_MIN, INT_MIN, INT_MAX, INT_MAX};
        const int column = static_cast<int>(std::floor(corner.U / pieceSize)),
                  row = static_cast<int>(std::floor(corner.V / pieceSize));
        seen = {std::min(seen.Left, column), std::min(seen.Bottom, row), std::max(seen.Right, column),
                std::max(seen.Top, row)};
    }
    return seen;
}

// Until all that is in sight is painted in the new size, the last one is stretched.
void GroundPainter::PaintInSize(int width) {
    // One size after the other: while a camera flies on, none would ever be there.
    if (!next.empty() && nextWidth >= std::min(width, tileWidth) && nextWidth <= std::max(width, tileWidth))
        width = nextWidth;
    if (std::exchange(nextWidth, width) != width) next.clear();
    const int height = HeightOfTile(width);
    const float across = static_cast<float>(width) / static_cast<float>(tileWidth),
                down = static_cast<float>(height) / static_cast<float>(tileHeight);
    const auto firstOf = [](int piece, float scale) {
        return static_cast<int>(std::floor(static_cast<float>(piece) * scale));
    };
    const int lastWidth = std::exchange(tileWidth, width), lastHeight = std::exchange(tileHeight, height);
    const Area seen = PiecesInSight(); // who has come nearer sees only a part of what he saw
    bool isThere = true;
    for (const auto& [key, piece] : pieces) {
        if (piece.SeenIn < placedIn) continue;
        const int column = ColumnOf(key), row = RowOf(key);
        for (int x = firstOf(column, across); x <= firstOf(column + 1, across); ++x)
            for (int y = firstOf(row, down); y <= firstOf(row + 1, down); ++y) {
                if (x < seen.Left || x > seen.Right || y < seen.Bottom || y > seen.Top) continue;
                const auto [found, isNew] = next.try_emplace(PieceKey(x, y));
                if (isNew) Order(found->second, x, y);
                found->second.UsedIn = frame;
                isThere = isThere && found->second.Painting->IsDone();
            }
    }
    if (isThere) {
        pieces = std::exchange(next, {});
        return LookAgain();
    }
    tileWidth = lastWidth;
    tileHeight = lastHeight;
}

void GroundPainter::Draw(Painter& painter) {
    const int width = painter.Width(), height = painter.Height();
    patience = painter.Patience();
    ChooseTileSize(height);
    if (!hasGround) return;
    PaintAnew();
    TakeUpPainted();
    const int wide = ChooseBlockWidth(width), across = (width + wide - 1) / wide,
              down = (height + blockHeight - 1) / blockHeight;
    if (!isFlat || drawnView != view || drawnLevel != level || across != columns || down != rows) {
        drawnView = view;
        drawnLevel = level;
        blockWidth = wide;
        columns = across;
        rows = down;
        // Who has stood still for a while goes on where he is.
        if (pieces.size() > mostPieces)
            std::erase_if(pieces, [&](const auto& entry) { return entry.second.UsedIn < placedIn - aheadEvery; });
        const bool isNew = pieces.empty();
        if (PlaceCorners(width, height)) look = NewLook();
        if (!isNew) PaintAhead();
    }
    const float strength = AwaitSeen();
    if (strength <= 0) return;
    if (patience && StandIn()) PlaceCorners(width, height);
    painter.DrawPixels(look, isWhole, [this](const PixelArea& area) {
        for (int top = area.Top; top < area.Bottom; top = (top / blockHeight + 1) * blockHeight)
            for (int left = area.Left; left < area.Right; left = (left / blockWidth + 1) * blockWidth)
                DrawBlock({left, top, std::min((left / blockWidth + 1) * blockWidth, area.Right),
                           std::min((top / blockHeight + 1) * blockHeight, area.Bottom), area.Corner, area.PerRow});
    });
    if (strength < 1)
        painter.FillBox({0, 0, static_cast<float>(width), static_cast<float>(height)},
                        background.WithAlpha(1 - strength));
}

// An upright camera sees level ground run on evenly along each row, the farthest in the longest steps. A block may then
// be wide, as long as it touches no more than two pieces side by side.
int GroundPainter::ChooseBlockWidth(int width) const {
    constexpr int narrow = blockHeight, wide = 128;
    const Corner left = CornerAt({0, 1}), right = CornerAt({1, 1});
    if (!isFlat || !view->IsUpright() || !left.IsGround || !right.IsGround) return narrow;
    const float way = std::max(std::abs(right.U - left.U), std::abs(right.V - left.V));
    return way * wide <= static_cast<float>(pieceSize * width) ? wide : narrow;
}

// The place on the plane, in pixels, that is seen there.
GroundPainter::Corner GroundPainter::CornerAt(Vector2 viewportPoint) const {
    const std::optional<Vector3> ground = GroundAt(viewportPoint);
    if (!ground) return {};
    const float x = ground->X / cell.X, y = ground->Z / cell.Y;
    return {(x - y) * static_cast<float>(tileWidth) / 2, -(x + y) * static_cast<float>(tileHeight) / 2, true};
}

// Where the corners of the blocks lie on the plane, in pixels. False when all of them lie where they did.
bool GroundPainter::PlaceCorners(int width, int height) {
    const size_t perRow = static_cast<size_t>(columns) + 1;
    placed.resize(perRow * (static_cast<size_t>(rows) + 1));
    Cores::EachAtOnce(rows + 1, [&](int row) {
        for (int column = 0; column <= columns; ++column)
            placed[static_cast<size_t>(row) * perRow + static_cast<size_t>(column)] =
                CornerAt({static_cast<float>(column * blockWidth) / static_cast<float>(width),
                          1 - static_cast<float>(row * blockHeight) / static_cast<float>(height)});
    });
    if (!blocks.empty() && placed == corners) return false;
    placedIn = frame;
    corners.swap(placed);
    blocks.resize(static_cast<size_t>(columns) * static_cast<size_t>(rows));
    isWhole = true;
    for (int row = 0; row < rows; ++row)
        for (int column = 0; column < columns; ++column) {
            const Corner* upper = &corners[static_cast<size_t>(row) * perRow + static_cast<size_t>(column)];
            Block& block = blocks[static_cast<size_t>(row * columns + column)];
            block = BlockAt(upper, upper + perRow);
            isWhole = isWhole && block.Across > 0;
        }
    return true;
}

GroundPainter::Block GroundPainter::BlockAt(const Corner* upper, const Corner* lower) {
    if (!upper[0].IsGround || !upper[1].IsGround || !lower[0].IsGround || !lower[1].IsGround) return {};
    // Worked out for thousands of blocks in each frame of a walk.
    const auto pieceOf = [](float at) {
        const int pixel = static_cast<int>(at);
        return (pixel - (static_cast<float>(pixel) > at)) >> pieceBits;
    };
    const auto span = [&](float a, float b, float c, float d, int& count) {
        const int first = pieceOf(std::min(std::min(a, b), std::min(c, d)));
        count = pieceOf(std::max(std::max(a, b), std::max(c, d))) - first + 1;
        return first;
    };
    Block block;
    block.Left = span(upper[0].U, upper[1].U, lower[0].U, lower[1].U, block.Across);
    block.Top = span(upper[0].V, upper[1].V, lower[0].V, lower[1].V, block.Down);
    // Towards the horizon a block may span many pieces; what is so far away isn't drawn.
    if (block.Across > 2 || block.Down > 2) return {};
    for (int y = 0; y < block.Down; ++y)
        for (int x = 0; x < block.Across; ++x) block.Pieces[y * 2 + x] = Find(block.Left + x, block.Top + y);
    return block;
}

// The part of one block that lies in the area.
void GroundPainter::DrawBlock(const PixelArea& area) const {
    const int column = area.Left / blockWidth, row = area.Top / blockHeight;
    const Block& block = blocks[static_cast<size_t>(row * columns + column)];
    if (block.Across == 0) return;
    const Corner* upper = &corners[static_cast<size_t>(row * (columns + 1) + column)];
    const Corner* lower = upper + columns + 1;
    // Where each row of pixels begins within the first piece and how far apart its pixels are, with 16 bits behind the
    // point. Four rows at a time, since this is done often.
    using Floats = float __attribute__((vector_size(16)));
    using Whole = int32_t __attribute__((vector_size(16)));
    int32_t us[blockHeight], vs[blockHeight], stepsU[blockHeight], stepsV[blockHeight];
    const auto place = [across = static_cast<float>(blockWidth)](float left, float downLeft, float right,
                                                                 float downRight, const Floats& part, int32_t* starts,
                                                                 int32_t* steps) {
        constexpr float one = 1 << 16;
        const Floats from = left + downLeft * part, step = (right + downRight * part - from) / across;
        // Between the middles of its four nearest pixels.
        const Whole start = __builtin_convertvector((from + step / 2) * one, Whole) - (1 << 15), none{};
        const Whole used = start > none ? start : none, way = __builtin_convertvector(step * one, Whole);
        std::memcpy(starts, &used, sizeof used);
        std::memcpy(steps, &way, sizeof way);
    };
    const float startU = static_cast<float>(block.Left) * pieceSize, startV = static_cast<float>(block.Top) * pieceSize;
    for (int y = 0; y < blockHeight; y += 4) {
        const Floats part = (static_cast<float>(y) + Floats{0.5f, 1.5f, 2.5f, 3.5f}) / blockHeight;
        place(upper[0].U - startU, lower[0].U - upper[0].U, upper[1].U - startU, lower[1].U - upper[1].U, part, us + y,
              stepsU + y);
        place(upper[0].V - startV, lower[0].V - upper[0].V, upper[1].V - startV, lower[1].V - upper[1].V, part, vs + y,
              stepsV + y);
    }
    for (int y = area.Top; y < area.Bottom; ++y) {
        const int which = y - row * blockHeight, skipped = area.Left - column * blockWidth;
        const int32_t du = stepsU[which], dv = stepsV[which];
        int32_t u = us[which] + du * skipped, v = vs[which] + dv * skipped;
        uint32_t* to = area.Row(y);
        for (int x = area.Left; x < area.Right;) {
            const bool isRight = u >= pieceSize << 16 && block.Across == 2,
                       isLower = v >= pieceSize << 16 && block.Down == 2;
            int count = area.Right - x;
            if (block.Across == 2) count = StepsInPiece(u, du, count);
            if (block.Down == 2) count = StepsInPiece(v, dv, count);
            count = StepsInRow(v, dv, count);
            // Where a piece begins with the block, the way may lead a hair's breadth out of it.
            const int32_t down = std::max(v, 0);
            const int line = down >> 16 & (pieceSize - 1);
            const uint32_t* pixels = block.Pieces[isLower * 2 + isRight] + line * pieceSize;
            // The row below these two is fetched meanwhile.
            for (int i = 0; i < count; i += 16)
                __builtin_prefetch(pixels + 2 * pieceSize + ((u + du * i) >> 16 & (pieceSize - 1)));
            PixelRows::StretchTile(to + x, count, pixels, pixels + pieceSize,
                                   line < pieceSize - 1 ? down >> 12 & 15 : 0, std::max(u, 0) & ((pieceSize << 16) - 1),
                                   du);
            x += count, u += du * count, v += dv * count;
        }
    }
}
