#include "engine/world/GroundPieces.h"

#include "engine/Cores.h"
#include "engine/ForAllProcessors.h"
#include "engine/FrameTimes.h"
#include "engine/draw/Painter.h"
#include "engine/draw/PixelColours.h"
#include "engine/draw/PixelOrder.h"

#include <mutex>

namespace {
// The key of a piece, which contains its column and row on the plane.
uint64_t PieceKey(int column, int row) {
    return static_cast<uint64_t>(static_cast<uint32_t>(column)) << 32 | static_cast<uint32_t>(row);
}
int ColumnOf(uint64_t key) {
    return static_cast<int>(key >> 32);
}
int RowOf(uint64_t key) {
    return static_cast<int>(key & 0xFFFFFFFF);
}

// Memory for pieces. When the player enters a field, a hundred new pieces are needed at once, and getting new memory
// from the system would take longer than all else. So the memory of old pieces is used again. Some is always kept that
// was already written to, for frames that have to fill a piece themselves.
class PieceMemory {
public:
    static std::shared_ptr<uint32_t[]> TakeForOtherCore() { return Shared(Get().Next(ForFrames)); }
    static std::shared_ptr<uint32_t[]> TakeForFrame() { return Shared(Get().Next(0)); }
    // Called by other cores, so no frame waits for it.
    static void KeepSomeForFrames() {
        if (Get().HasForFrames()) return;
        Get().TakeBack(new uint32_t[GroundPieces::PixelsOfPiece]()); // the parentheses write zeros to it
    }

private:
    static constexpr size_t MostSpare = 64, ForFrames = 12;
    static PieceMemory& Get() {
        // Never deleted, since painters in static objects may still use it at the program's end.
        static PieceMemory* const all = new PieceMemory;
        return *all;
    }
    static std::shared_ptr<uint32_t[]> Shared(uint32_t* pixels) {
        return {pixels, [](uint32_t* unused) { Get().TakeBack(unused); }};
    }
    uint32_t* Next(size_t atLeastLeft) {
        std::lock_guard guard(lock);
        if (spare.size() <= atLeastLeft) return new uint32_t[GroundPieces::PixelsOfPiece];
        uint32_t* const last = spare.back().release();
        spare.pop_back();
        return last;
    }
    void TakeBack(uint32_t* pixels) {
        std::unique_ptr<uint32_t[]> back(pixels);
        std::lock_guard guard(lock);
        if (spare.size() < MostSpare) spare.push_back(std::move(back));
    }
    bool HasForFrames() {
        std::lock_guard guard(lock);
        return spare.size() >= ForFrames;
    }
    std::mutex lock;
    std::vector<std::unique_ptr<uint32_t[]>> spare;
};
} // namespace

// --- For each frame

void GroundPieces::Begin(const Color& behind, std::optional<double> patienceOfPainter, int height) {
    ++frame;
    ForgetWrongOnes(behind);
    patience = patienceOfPainter;
    ChooseTileSize(height);
    if (!ground.HasGround()) return;
    PaintAnew();
    TakeUpPainted();
    ForgetFarOnes();
}

const uint32_t* GroundPieces::Find(int column, int row) {
    auto& last = lastFound[(row & 1) * 2 + (column & 1)];
    if (last.Frame == frame && last.Column == column && last.Row == row) return last.Pixels;
    auto [found, isNew] = pieces.try_emplace(PieceKey(column, row));
    Piece& piece = found->second;
    if (isNew) Order(piece, column, row, tileSize);
    if (piece.SeenIn != frame && piece.Painting && piece.IsBlank()) awaited.push_back(piece.Painting);
    placedIn = piece.UsedIn = piece.SeenIn = frame;
    last = {frame, column, row, piece.Shown.get()};
    return last.Pixels;
}

// Gives the piece to other cores for painting. If the piece isn't visible yet, nobody waits for it.
void GroundPieces::Order(Piece& piece, int column, int row, const TileSize& ofTiles) {
    piece.Next = PieceMemory::TakeForOtherCore();
    Unpainted unpainted = LookUp(column, row, ofTiles);
    unpainted.To = piece.Next;
    piece.Painting = std::make_shared<PixelOrder>(PieceSize * PieceSize, [unpainted = std::move(unpainted)] {
        Paint(unpainted);
        PieceMemory::KeepSomeForFrames();
        return PixelsRef();
    });
    piece.IsOutdated = false;
    if (!piece.Shown) piece.Shown = piece.Next;
    ordered.push_back(piece.Painting);
}

// --- Pieces that were ordered

void GroundPieces::TakeUpPainted() {
    if (!patience) {
        for (auto& [key, piece] : pieces)
            if (piece.Painting && !piece.IsBlank()) awaited.push_back(piece.Painting);
        AwaitSeen();
    }
    bool hasChanged = false;
    std::vector<Piece*> coming;
    for (auto& [key, piece] : pieces) {
        if (!piece.Painting) continue;
        if (!piece.Painting->IsDone()) {
            if (piece.Softly.IsLate()) ordered.push_back(piece.Painting); // ordered again, in case it was dropped
            continue;
        }
        hasChanged = hasChanged || !piece.IsBlank();
        if (patience && piece.Softly.Show() < 1) {
            coming.push_back(&piece);
            continue;
        }
        piece.Softly = {};
        piece.Shown = std::move(piece.Next);
        piece.Painting = nullptr;
    }
    MixIn(coming);
    if (hasChanged) Change();
}

// Mixes pixels with a colour. `part` of 256 comes from the pixels, the rest is the colour.
FOR_ALL_PROCESSORS static void MixWithColor(uint32_t* to, const uint32_t* from, uint32_t color, uint32_t part) {
    using Eight = uint32_t __attribute__((vector_size(32)));
    static_assert(GroundPieces::PixelsOfPiece % 8 == 0);
    const uint32_t odd = (color & 0xFF00FF) * (256 - part), even = (color >> 8 & 0xFF) * (256 - part);
    for (int i = 0; i < GroundPieces::PixelsOfPiece; i += 8) {
        Eight pixels;
        std::memcpy(&pixels, from + i, sizeof pixels);
        pixels = 0xFF000000u | (((pixels & 0xFF00FFu) * part + odd) >> 8 & 0xFF00FFu) |
                 (((pixels >> 8 & 0xFFu) * part + even) & 0xFF00u);
        std::memcpy(to + i, &pixels, sizeof pixels);
    }
}

// Late pieces fade from their single colour to the painted pixels within a few frames.
void GroundPieces::MixIn(const std::vector<Piece*>& coming) {
    Cores::EachForFrame(static_cast<int>(coming.size()), [&](int i) {
        Piece& piece = *coming[static_cast<size_t>(i)];
        if (piece.Shown.use_count() > 1) piece.Shown = PieceMemory::TakeForFrame();
        MixWithColor(piece.Shown.get(), piece.Next.get(), piece.StandsIn,
                     static_cast<uint32_t>(piece.Softly.Strength() * 256));
    });
}

void GroundPieces::Await(double seconds) {
    if (awaited.empty()) return;
    const FramePart part("painting the ground",
                         [count = awaited.size()] { return fmt::format("in {} pieces", count); });
    PixelOrder::Begin(awaited);
    PixelOrder::Await(awaited, seconds);
    awaited.clear();
}

// Waits for the visible pieces and returns the opacity of the ground. If all of the ground is new, the frame doesn't
// wait: the ground fades in later.
float GroundPieces::AwaitSeen() {
    auto& [missing, softly] = elsewhere;
    PixelOrder::Begin(ordered);
    ordered.clear();
    if (!patience) {
        awaited.insert(awaited.begin(), missing.begin(), missing.end());
        missing.clear();
        Await(PixelOrder::Forever);
        return 1;
    }
    const bool isElsewhere = IsElsewhere();
    if (isElsewhere) { // the ground of the last place isn't wanted any more
        missing.clear();
        softly = {};
    }
    if (isElsewhere || !missing.empty()) { // shows none of these pieces until all of them are painted
        missing.insert(missing.end(), awaited.begin(), awaited.end());
        awaited.clear();
    }
    std::erase_if(missing, [](const auto& order) { return order->IsDone(); });
    if (!missing.empty()) {
        PixelOrder::Begin(missing); // ordered again, in case they were dropped
        softly.Wait();
        return 0;
    }
    constexpr double Least = 0.001; // seconds; waits at least so long, even if the frame is late already
    // The part of the frame's patience that the ground may use; the rest is for figures and windows.
    constexpr double Part = 0.5;
    Await(std::max(*patience * Part - FrameTimes::SinceBegan(), Least));
    StandIn();
    return softly.Show();
}

// Whether the camera has jumped to another place. Then most of the visible pieces aren't painted yet.
bool GroundPieces::IsElsewhere() const {
    constexpr size_t Many = 8;
    return awaited.size() > Many &&
           awaited.size() * 2 > static_cast<size_t>(std::ranges::count_if(
                                    pieces, [this](const auto& entry) { return entry.second.SeenIn == frame; }));
}

// Fills visible pieces that aren't painted in time with the colour of the ground beside them.
void GroundPieces::StandIn() {
    bool hasChanged = false;
    for (auto& [key, piece] : pieces) {
        if (piece.SeenIn != frame || !piece.IsBlank() || !piece.Painting || piece.Painting->IsDone()) continue;
        // In the next frames more pieces may be late, so the colour stays the same as long as any of them shows it.
        if (!standIn.All) standIn.All = PieceMemory::TakeForFrame();
        if (standIn.All.use_count() == 1) {
            standIn.Color = ColorBeside(ColumnOf(key), RowOf(key));
            std::fill_n(standIn.All.get(), PixelsOfPiece, standIn.Color);
        }
        piece.Shown = standIn.All;
        piece.StandsIn = standIn.Color;
        piece.Softly = {};
        piece.Softly.Wait();
        hasChanged = true;
    }
    if (hasChanged) Change();
}

// The average colour of the nearest piece that is painted.
uint32_t GroundPieces::ColorBeside(int column, int row) const {
    constexpr int apart = 16; // distance between the pixels that are read
    const uint32_t* nearest = nullptr;
    int least = INT_MAX;
    for (const auto& [key, piece] : pieces) {
        const int way = std::abs(ColumnOf(key) - column) + std::abs(RowOf(key) - row);
        if (way >= least || !piece.Shown || piece.IsBlank()) continue;
        nearest = piece.Shown.get();
        least = way;
    }
    if (!nearest) return 0xFF000000u;
    uint32_t red = 0, green = 0, blue = 0, count = 0;
    for (int y = 0; y < PieceSize; y += apart)
        for (int x = 0; x < PieceSize; x += apart, ++count) {
            const uint32_t color = nearest[y * PieceSize + x];
            red += RedOf(color);
            green += GreenOf(color);
            blue += BlueOf(color);
        }
    return PixelOf(red / count, green / count, blue / count);
}

// --- Pieces that will be needed, and pieces that are no longer right

// While the player moves on, the pieces beside the visible ones come into view. A few of them are begun every few
// frames, so that no frame has to wait for a whole row of them. There are enough for a rider.
void GroundPieces::PaintAhead() {
    if (frame % AheadEvery != 0) return;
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
                if (most == 0) continue;
                --most;
                Order(pieces[beside], column, row, tileSize);
            }
            pieces[beside].UsedIn = frame;
        }
}

// Only a few in each frame, since collecting their tiles takes time.
void GroundPieces::PaintAnew() {
    int most = patience ? MostInAFrame : INT_MAX;
    for (auto& [key, piece] : pieces)
        if (piece.IsOutdated && most > 0) {
            Order(piece, ColumnOf(key), RowOf(key), tileSize);
            --most;
        }
}

void GroundPieces::Change() {
    for (auto& last : lastFound) last = {};
    ++version;
}
// While the player stands still, no more pieces are removed.
void GroundPieces::ForgetFarOnes() {
    const bool hasMoved = placedIn == frame - 1;
    if (hasMoved && pieces.size() > MostPieces)
        std::erase_if(pieces, [&](const auto& entry) { return entry.second.UsedIn < placedIn - AheadEvery; });
}
void GroundPieces::ForgetAll() {
    pieces.clear();
    next.clear();
    ordered.clear();
    elsewhere.Missing.clear();
    Change();
}
// Removes the pieces that no longer show the right thing. While a window covers the whole field, there is no ground to
// see. All pieces are kept then, since the same ground is usually seen again afterwards.
void GroundPieces::ForgetWrongOnes(const Color& behind) {
    if (!ground.HasGround()) return;
    if (background != behind) {
        background = behind;
        ForgetAll();
    }
    if (ground.Layers().empty() != painted.empty()) ForgetAll(); // without any map there is ground everywhere
    ForgetChanges();
    painted = ground.Layers();
}

namespace {
struct Span {
    int First, Last;
    bool Meets(const Span& other) const { return First <= other.Last && other.First <= Last; }
};

// Whether a piece of the plane shows any of these cells. The plane shows the map turned by 45 degrees: x - y grows to
// the right, and x + y away from the viewer. So a piece shows a diamond of cells, and also the edges of the cells
// beside it. It has cells in common with the area if their ranges overlap in all four directions: x - y, x + y, x and
// y.
bool Shows(uint64_t key, const GroundView::Area& cells, int halfWidth, int halfHeight) {
    constexpr int Size = GroundPieces::PieceSize, beside = 3;
    const auto cellsOf = [](int pixel, int halfTile) {
        return static_cast<int>(std::floor(static_cast<float>(pixel) / static_cast<float>(halfTile)));
    };
    const int left = ColumnOf(key) * Size, top = RowOf(key) * Size;
    const Span right{cellsOf(left, halfWidth) - beside, cellsOf(left + Size, halfWidth) + beside},
        away{cellsOf(-(top + Size), halfHeight) - beside, cellsOf(-top, halfHeight) + beside};
    const Span x{(away.First + right.First) / 2 - 1, (away.Last + right.Last) / 2 + 1},
        y{(away.First - right.Last) / 2 - 1, (away.Last - right.First) / 2 + 1};
    return right.Meets({cells.Left - cells.Top, cells.Right - cells.Bottom}) &&
           away.Meets({cells.Left + cells.Bottom, cells.Right + cells.Top}) && x.Meets({cells.Left, cells.Right}) &&
           y.Meets({cells.Bottom, cells.Top});
}
} // namespace
// While the player walks, parts of a large map are loaded and removed. Only the pieces that show these parts are
// painted again.
void GroundPieces::ForgetChanges() {
    const std::vector<GroundView::Layer>& now = ground.Layers();
    std::vector<GroundView::Area> changed;
    for (const auto& [these, others] :
         {std::pair(&std::as_const(painted), &now), std::pair(&now, &std::as_const(painted))})
        for (const GroundView::Layer& layer : *these)
            if (std::ranges::find(*others, layer) == others->end()) changed.push_back(layer.Cells);
    if (changed.empty() || pieces.empty()) return;
    next.clear();
    // Visible pieces are still shown until they are painted again.
    bool hasForgotten = false;
    for (auto at = pieces.begin(); at != pieces.end();) {
        Piece& piece = at->second;
        const bool isChanged = std::ranges::any_of(changed, [&](const GroundView::Area& cells) {
            return Shows(at->first, cells, tileSize.Width / 2, tileSize.Height / 2);
        });
        if (isChanged) piece.IsOutdated = patience && !piece.IsBlank() && piece.SeenIn >= placedIn;
        const bool isForgotten = isChanged && !piece.IsOutdated;
        hasForgotten = hasForgotten || isForgotten;
        at = isForgotten ? pieces.erase(at) : std::next(at);
    }
    if (hasForgotten) Change();
}

// --- The size of the tiles on the pieces

// 0.64 times the width, rounded down to steps of four pixels.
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
    if (painted == tileSize.Width) return next.clear();
    // If the camera suddenly shows much more, hundreds of pieces would be needed in the old size.
    const bool seesFar = painted * 3 / 2 < tileSize.Width;
    if (patience && !pieces.empty() && !seesFar) return PaintInSize(painted);
    tileSize = {painted, HeightOfTile(painted)};
    ForgetAll();
}

// Paints the visible pieces in a new size. Until all are painted, the old ones are stretched.
void GroundPieces::PaintInSize(int width) {
    // Finishes one size before it begins the next one. Otherwise none would ever be ready while the camera goes on
    // zooming.
    const auto [narrower, wider] = std::minmax({width, tileSize.Width});
    const bool isOnTheWay = !next.empty() && nextSize.Width >= narrower && nextSize.Width <= wider;
    if (!isOnTheWay && nextSize.Width != width) {
        nextSize = {width, HeightOfTile(width)};
        next.clear();
    }
    const float across = static_cast<float>(nextSize.Width) / static_cast<float>(tileSize.Width),
                down = static_cast<float>(nextSize.Height) / static_cast<float>(tileSize.Height);
    const auto firstOf = [](int piece, float scale) {
        return static_cast<int>(std::floor(static_cast<float>(piece) * scale));
    };
    // When the camera has come nearer, only a part of the old pieces is still visible.
    const GroundView::Area seen = InSight(nextSize);
    bool isThere = true;
    int most = MostInAFrame;
    for (const auto& [key, piece] : pieces) {
        if (piece.SeenIn < placedIn) continue;
        const int column = ColumnOf(key), row = RowOf(key);
        for (int x = firstOf(column, across); x <= firstOf(column + 1, across); ++x)
            for (int y = firstOf(row, down); y <= firstOf(row + 1, down); ++y) {
                if (x < seen.Left || x > seen.Right || y < seen.Bottom || y > seen.Top) continue;
                const uint64_t place = PieceKey(x, y);
                if (!next.contains(place)) {
                    isThere = false;
                    if (most == 0) continue;
                    --most;
                    Order(next[place], x, y, nextSize);
                }
                next[place].UsedIn = frame;
                isThere = isThere && next[place].Painting->IsDone();
            }
    }
    if (!isThere) return;
    tileSize = nextSize;
    pieces = std::exchange(next, {});
    Change();
}

// The point of the plane that is seen at a point of the viewport.
GroundPieces::Point GroundPieces::PointAt(Vector2 viewportPoint, const TileSize& ofTiles) const {
    const std::optional<Vector2> cell = ground.CellAt(viewportPoint);
    if (!cell) return {};
    const auto [x, y] = *cell;
    return {(x - y) * static_cast<float>(ofTiles.Width) / 2, -(x + y) * static_cast<float>(ofTiles.Height) / 2, true};
}

// The visible columns and rows. If the ground isn't flat or doesn't fill the picture, all of them count as visible.
GroundView::Area GroundPieces::InSight(const TileSize& ofTiles) const {
    GroundView::Area seen{INT_MAX, INT_MAX, INT_MIN, INT_MIN};
    for (const Vector2 point : {Vector2{0, 0}, {1, 0}, {0, 1}, {1, 1}}) {
        const Point corner = PointAt(point, ofTiles);
        if (!ground.IsFlat() || !corner.IsGround) return {INT_MIN, INT_MIN, INT_MAX, INT_MAX};
        const int column = static_cast<int>(std::floor(corner.U / PieceSize)),
                  row = static_cast<int>(std::floor(corner.V / PieceSize));
        seen = {std::min(seen.Left, column), std::min(seen.Bottom, row), std::max(seen.Right, column),
                std::max(seen.Top, row)};
    }
    return seen;
}
