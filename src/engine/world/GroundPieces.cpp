#include "engine/world/GroundPieces.h"

#include "engine/Cores.h"
#include "engine/ForAllProcessors.h"
#include "engine/FrameTimes.h"
#include "engine/draw/Painter.h"
#include "engine/draw/PixelColours.h"
#include "engine/draw/PixelOrder.h"
#include "engine/draw/PixelVectors.h"

#include <mutex>

namespace {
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
    static constexpr size_t MostSpare = 24, ForFrames = 12;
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

const uint32_t* GroundPieces::Use(int column, int row) {
    auto& last = recent[(row & 1) * 2 + (column & 1)];
    if (last.Frame == frame && last.Column == column && last.Row == row) return last.Pixels;
    auto [found, isNew] = pieces.try_emplace(Place{column, row});
    Piece& piece = found->second;
    if (isNew) Order(piece, found->first, tileSize);
    lastFrameOfUse = piece.WantedIn = piece.UsedIn = frame;
    last = {frame, column, row, piece.Shown.get()};
    return last.Pixels;
}

// Gives the piece to other cores for painting. If the piece isn't visible yet, nobody waits for it.
void GroundPieces::Order(Piece& piece, const Place& place, const TileSize& ofTiles) {
    const Pixels pixels = PieceMemory::TakeForOtherCore();
    Unpainted unpainted = LookUp(place, ofTiles);
    unpainted.To = pixels;
    const auto order = std::make_shared<PixelOrder>(PieceSize * PieceSize, [unpainted = std::move(unpainted)] {
        Paint(unpainted);
        PieceMemory::KeepSomeForFrames();
        return PixelsRef();
    });
    piece.Begin(pixels, order);
    ordered.push_back(order);
}

// --- Pieces that were ordered

void GroundPieces::TakeUpPainted() {
    if (!patience) {
        Orders changing;
        for (const auto& [place, piece] : pieces)
            if (piece.Painting && !piece.IsBlank()) changing.push_back(piece.Painting);
        Await(changing, PixelOrder::Forever);
    }
    bool hasChanged = false;
    std::vector<Piece*> fading;
    for (auto& [place, piece] : pieces) {
        if (!piece.Painting) continue;
        if (!piece.Painting->IsDone()) {
            if (piece.Softly.IsLate()) {
                piece.Softly.MarkLate();
                ordered.push_back(piece.Painting); // ordered again, in case it was dropped
            }
            continue;
        }
        hasChanged = hasChanged || !piece.IsBlank();
        if (patience && piece.Softly.Show("a piece of the ground") < 1) {
            fading.push_back(&piece);
            continue;
        }
        piece.TakeUp();
    }
    MixIn(fading);
    if (hasChanged) HaveChanged();
}

// Mixes pixels with a colour. `part` of 256 comes from the pixels, the rest is the colour.
FOR_ALL_PROCESSORS static void MixWithColor(uint32_t* to, const uint32_t* from, uint32_t color, uint32_t part) {
    static_assert(GroundPieces::PixelsOfPiece % 8 == 0);
    const uint32_t odd = (color & 0xFF00FF) * (256 - part), even = (color >> 8 & 0xFF) * (256 - part);
    for (int i = 0; i < GroundPieces::PixelsOfPiece; i += 8) {
        Vector<uint32_t, 8> pixels;
        Load(pixels, from + i);
        pixels = 0xFF000000u | (((pixels & 0xFF00FFu) * part + odd) >> 8 & 0xFF00FFu) |
                 (((pixels >> 8 & 0xFFu) * part + even) & 0xFF00u);
        Store(to + i, pixels);
    }
}

// Late pieces fade from their single colour to the painted pixels within a few frames.
void GroundPieces::MixIn(const std::vector<Piece*>& late) {
    Cores::EachForFrame(static_cast<int>(late.size()), [&](int i) {
        Piece& piece = *late[static_cast<size_t>(i)];
        if (piece.ShowsColor) piece.Shown = PieceMemory::TakeForFrame();
        piece.ShowsColor = false;
        MixWithColor(piece.Shown.get(), piece.Coming.get(), piece.FadesFrom,
                     static_cast<uint32_t>(piece.Softly.Strength() * 256));
    });
}

// --- Waiting

bool GroundPieces::Piece::IsMissing() const {
    return IsBlank() && Painting && !Painting->IsDone();
}
GroundPieces::Orders GroundPieces::MissingInSight() const {
    Orders missing;
    for (const auto& [place, piece] : pieces)
        if (IsInSight(piece) && piece.IsMissing()) missing.push_back(piece.Painting);
    return missing;
}

void GroundPieces::Await(const Orders& orders, double seconds) {
    if (orders.empty()) return;
    const FramePart part("painting the ground", [&] { return fmt::format("in {} pieces", orders.size()); });
    PixelOrder::Begin(orders);
    PixelOrder::Await(orders, seconds);
}

// Waits for the visible pieces and returns the opacity of the ground. If all of the ground is new, the frame doesn't
// wait: the ground fades in later.
float GroundPieces::AwaitSeen() {
    const Orders missing = MissingInSight();
    PixelOrder::Begin(ordered);
    ordered.clear();
    if (!patience) {
        elsewhere = {};
        Await(missing, PixelOrder::Forever);
        return 1;
    }
    if (IsElsewhere(missing.size())) {
        if (!elsewhere.IsAwaited()) elsewhere = {};
        elsewhere.MarkLate();
    }
    if (elsewhere.IsAwaited() && !missing.empty()) {
        elsewhere.MarkLate();
        PixelOrder::Begin(missing); // ordered again, in case they were dropped
        return 0;
    }
    constexpr double Least = 0.0004; // seconds; waits at least so long, even if the frame is late already
    // The part of the frame's patience that the ground may use; the rest is for figures and windows.
    constexpr double Part = 0.5;
    Await(missing, std::max(*patience * Part - FrameTimes::SinceBegan(), Least));
    ColorLatePieces();
    return elsewhere.Show("the ground of another place");
}

// Whether the camera has jumped to another place. Then most of the visible pieces aren't painted yet.
bool GroundPieces::IsElsewhere(size_t missing) const {
    constexpr size_t Many = 8;
    const auto seen = std::ranges::count_if(pieces, [this](const auto& entry) { return IsInSight(entry.second); });
    return missing > Many && missing * 2 > static_cast<size_t>(seen);
}

// Fills visible pieces that aren't painted in time with the colour of the ground beside them.
void GroundPieces::ColorLatePieces() {
    // In the next frames more pieces may be late, so the colour stays the same as long as any of them shows it.
    bool isInUse = std::ranges::any_of(pieces, [](const auto& entry) { return entry.second.ShowsColor; });
    bool hasChanged = false;
    for (auto& [place, piece] : pieces) {
        if (!IsInSight(piece) || !piece.IsMissing()) continue;
        if (!isInUse) {
            if (!lateColor.All) lateColor.All = PieceMemory::TakeForFrame();
            lateColor.Color = ColorBeside(place);
            std::fill_n(lateColor.All.get(), PixelsOfPiece, lateColor.Color);
        }
        piece.ShowColor(lateColor.All, lateColor.Color);
        isInUse = hasChanged = true;
    }
    if (hasChanged) HaveChanged();
}

// The average colour of the nearest piece that is painted.
uint32_t GroundPieces::ColorBeside(const Place& late) const {
    constexpr int apart = 16; // distance between the pixels that are read
    const uint32_t* nearest = nullptr;
    int least = INT_MAX;
    for (const auto& [place, piece] : pieces) {
        const int way = std::abs(place.Column - late.Column) + std::abs(place.Row - late.Row);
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

// --- Pieces that will be needed

// While the player moves on, the pieces beside the visible ones come into view. A few of them are begun every few
// frames, so that no frame has to wait for a whole row of them. There are enough for a rider.
void GroundPieces::PaintAhead() {
    if (frame % AheadEvery != 0) return;
    static std::vector<Place> seen;
    seen.clear();
    for (const auto& [place, piece] : pieces)
        if (piece.UsedIn == frame) seen.push_back(place);
    int most = patience ? 3 : 1;
    for (const Place& place : seen)
        for (const auto& [right, down] : {std::pair{1, 0}, {-1, 0}, {0, 1}, {0, -1}}) {
            const Place beside{place.Column + right, place.Row + down};
            if (!pieces.contains(beside)) {
                if (most == 0) continue;
                --most;
                Order(pieces[beside], beside, tileSize);
            }
            pieces[beside].WantedIn = frame;
        }
}

// Only a few in each frame, since collecting their tiles takes time.
void GroundPieces::PaintAnew() {
    int most = patience ? MostInAFrame : INT_MAX;
    for (auto& [place, piece] : pieces)
        if (piece.IsOutdated && most > 0) {
            Order(piece, place, tileSize);
            --most;
        }
}
