// Finds the blocks of the picture on the flat plane of the ground, and draws their pixels from there.
#include "engine/world/GroundPainter.h"

#include "engine/Cores.h"
#include "engine/draw/PixelRows.h"
#include "engine/draw/PixelVectors.h"

static constexpr int PieceSize = GroundPieces::PieceSize;

// If the camera is upright, the pixels of a row have equal distances on the ground. Then a block may be wide, as long
// as it touches at most two pieces side by side. Those distances are longest in the farthest row, at the top.
int GroundPainter::ChooseBlockWidth(int width) const {
    constexpr int narrow = BlockHeight, wide = 128;
    const Corner left = pieces.PointAt({0, 1}), right = pieces.PointAt({1, 1});
    if (!ground.View().IsUpright() || !left.IsGround || !right.IsGround) return narrow;
    const float way = std::max(std::abs(right.U - left.U), std::abs(right.V - left.V));
    return way * wide <= static_cast<float>(PieceSize * width) ? wide : narrow;
}

// Calculates where the corners of the blocks are on the plane, in pixels. If any has moved or the pieces have changed,
// all blocks find their pixels again.
void GroundPainter::PlaceCorners(int width, int height) {
    const size_t perRow = static_cast<size_t>(columns) + 1;
    placed.resize(perRow * (static_cast<size_t>(rows) + 1));
    Cores::EachForFrame(rows + 1, [&](int row) {
        for (int column = 0; column <= columns; ++column)
            placed[static_cast<size_t>(row) * perRow + static_cast<size_t>(column)] =
                pieces.PointAt({static_cast<float>(column * blockWidth) / static_cast<float>(width),
                                1 - static_cast<float>(row * BlockHeight) / static_cast<float>(height)});
    });
    if (AreBlocksCurrent() && placed == corners) return;
    foundIn = pieces.Version();
    look = NewLook();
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
}

GroundPainter::Block GroundPainter::BlockAt(const Corner* upper, const Corner* lower) {
    if (!upper[0].IsGround || !upper[1].IsGround || !lower[0].IsGround || !lower[1].IsGround) return {};
    // std::floor would be too slow, since this is done for thousands of blocks in each frame while the player walks.
    const auto pieceOf = [](float at) {
        const int towardsZero = static_cast<int>(at);
        // Casting rounds towards zero, so a negative number must go one lower.
        const bool isAbove = static_cast<float>(towardsZero) > at;
        return (towardsZero - isAbove) >> GroundPieces::PieceBits;
    };
    const auto span = [&](float a, float b, float c, float d, int& count) {
        const int first = pieceOf(std::min(std::min(a, b), std::min(c, d)));
        count = pieceOf(std::max(std::max(a, b), std::max(c, d))) - first + 1;
        return first;
    };
    Block block;
    block.Left = span(upper[0].U, upper[1].U, lower[0].U, lower[1].U, block.Across);
    block.Top = span(upper[0].V, upper[1].V, lower[0].V, lower[1].V, block.Down);
    // Near the horizon a block would touch many pieces. The ground there isn't drawn.
    if (block.Across > 2 || block.Down > 2) return {};
    for (int y = 0; y < block.Down; ++y)
        for (int x = 0; x < block.Across; ++x) block.Pieces[y * 2 + x] = pieces.Use(block.Left + x, block.Top + y);
    return block;
}

// --- Drawing a block

// Places in the pieces of a block are counted like those in a tile (see TilePlace), from the first piece on.
static constexpr int32_t OnePixel = 1 << TilePlace::Point, OnePart = OnePixel / TilePlace::Whole;
static constexpr int32_t SecondPiece = PieceSize * OnePixel; // where the second piece begins
static_assert(PieceSize == TilePlace::LastPixel + 1);
static int32_t PlaceInPiece(int32_t at) {
    // Where a piece and the block begin together, a rounding error can lead slightly out of the piece.
    return std::max(at, 0) & (SecondPiece - 1);
}
// How many of `most` places in a row are within a stretch of that length, if the first one is so far `into` it.
static int StepsWithin(int32_t length, int32_t into, int32_t step, int most) {
    if (step == 0) return most;
    return std::min((step > 0 ? (length - 1 - into) / step : into / -step) + 1, most);
}
// How many pixels can be drawn until the other piece begins.
static int StepsInPiece(int32_t at, int32_t step, int most) {
    if (at < SecondPiece && step > 0) return StepsWithin(SecondPiece, at, step, most);
    if (at >= SecondPiece && step < 0) return StepsWithin(SecondPiece, at - SecondPiece, step, most);
    return most;
}
// How many pixels can be drawn until the place between two rows of the piece changes by a part of a pixel.
static int StepsInRow(int32_t at, int32_t step, int most) {
    const int32_t into = at & (OnePart - 1), last = into + step * (most - 1);
    const bool isLastWithin = last >= 0 && last < OnePart; // usually, and then nothing has to be divided
    return isLastWithin ? most : StepsWithin(OnePart, into, step, most);
}

// For each row of a block's pixels: where it begins in the first piece, and the distance between two pixels. Both are
// along one direction of the plane. Four rows are calculated at once, since this is done often.
struct RowsOfBlock {
    int32_t Start[GroundPainter::BlockHeight], Step[GroundPainter::BlockHeight];

    struct Edge {
        float Upper, Down; // the place of its upper corner, and the way from there to the lower one
    };
    void Measure(const Edge& left, const Edge& right, float width) {
        using Floats = Vector<float, 4>;
        using Whole = Vector<int32_t, 4>;
        constexpr float one = OnePixel;
        for (int y = 0; y < GroundPainter::BlockHeight; y += 4) {
            const Floats part = (static_cast<float>(y) + Floats{0.5f, 1.5f, 2.5f, 3.5f}) / GroundPainter::BlockHeight;
            const Floats from = left.Upper + left.Down * part, to = right.Upper + right.Down * part;
            const Floats step = (to - from) / width;
            // Half a pixel less, since a pixel is mixed from the four whose middles are around its place.
            const Whole start = __builtin_convertvector((from + step / 2) * one, Whole) - OnePixel / 2, none{};
            Store(Start + y, start > none ? start : none);
            Store(Step + y, __builtin_convertvector(step * one, Whole));
        }
    }
};

// Draws the part of one block that is in the area.
void GroundPainter::DrawBlock(const PixelArea& area) const {
    const int column = area.Left / blockWidth, row = area.Top / BlockHeight;
    const Block& block = blocks[static_cast<size_t>(row * columns + column)];
    if (block.Across == 0) return;
    const Corner* upper = &corners[static_cast<size_t>(row * (columns + 1) + column)];
    const Corner* lower = upper + columns + 1;
    const auto width = static_cast<float>(blockWidth);
    const float startU = static_cast<float>(block.Left) * PieceSize, startV = static_cast<float>(block.Top) * PieceSize;
    RowsOfBlock us, vs;
    us.Measure({upper[0].U - startU, lower[0].U - upper[0].U}, {upper[1].U - startU, lower[1].U - upper[1].U}, width);
    vs.Measure({upper[0].V - startV, lower[0].V - upper[0].V}, {upper[1].V - startV, lower[1].V - upper[1].V}, width);
    for (int y = area.Top; y < area.Bottom; ++y) {
        const int which = y - row * BlockHeight, skipped = area.Left - column * blockWidth;
        const int32_t du = us.Step[which], dv = vs.Step[which];
        int32_t u = us.Start[which] + du * skipped, v = vs.Start[which] + dv * skipped;
        uint32_t* to = area.Row(y);
        for (int x = area.Left; x < area.Right;) {
            // Pixels are read together as long as they are in one piece, and between the same two rows of it.
            const bool isRight = u >= SecondPiece && block.Across == 2, isLower = v >= SecondPiece && block.Down == 2;
            const uint32_t* piece = block.Pieces[isLower * 2 + isRight];
            int count = area.Right - x;
            if (block.Across == 2) count = StepsInPiece(u, du, count);
            if (block.Down == 2) count = StepsInPiece(v, dv, count);
            count = StepsInRow(v, dv, count);
            const int32_t down = PlaceInPiece(v);
            const uint32_t* pixels = piece + TilePlace::PixelOf(down) * PieceSize;
            // Loads the next row of the piece ahead of time.
            for (int i = 0; i < count; i += 16)
                __builtin_prefetch(pixels + 2 * PieceSize + TilePlace::PixelOf(PlaceInPiece(u + du * i)));
            PixelRows::StretchTile(to + x, count, pixels, pixels + PieceSize, TilePlace::TowardsNext(down),
                                   PlaceInPiece(u), du);
            x += count;
            u += du * count;
            v += dv * count;
        }
    }
}
