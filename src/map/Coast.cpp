#include "map/Coast.h"

#include "art/field/Figure.h"
#include "art/field/GroundLook.h"
#include "engine/draw/Painter.h"
#include "engine/draw/SpriteArt.h"

namespace {
constexpr int Beyond = 3; // tiles that the land can go on

// How much land lies around each corner of the tiles, from 0 to 1.
class LandAround {
public:
    LandAround(const Tilemap::Bounds& bounds, const std::function<bool(int x, int y)>& isLand)
        : across(bounds.Width + 2 * Beyond + 1) {
        constexpr std::array<float, 8> weights{1, 7, 21, 35, 35, 21, 7, 1}; // of the tiles on both sides of a corner
        constexpr int half = weights.size() / 2;
        constexpr float weightOfAll = 128;
        std::vector<float> alongX(static_cast<size_t>(across * (bounds.Height + 2 * Beyond + 1)));
        land.resize(alongX.size());
        for (int y = 0; y < bounds.Height; ++y)
            for (int x = 0; x < bounds.Width; ++x)
                for (int i = 0; i < 2 * half && (i > 0 || isLand(x, y)); ++i)
                    if (const int corner = x - half + 1 + i; corner >= -Beyond && corner <= bounds.Width + Beyond)
                        alongX[At(corner, y)] += weights[static_cast<size_t>(i)] / weightOfAll;
        for (int y = 0; y < bounds.Height; ++y)
            for (int i = 0; i < 2 * half; ++i)
                for (int x = -Beyond; x <= bounds.Width + Beyond; ++x)
                    if (const int corner = y - half + 1 + i; corner >= -Beyond && corner <= bounds.Height + Beyond)
                        land[At(x, corner)] += alongX[At(x, y)] * weights[static_cast<size_t>(i)] / weightOfAll;
    }
    float operator()(int x, int y) const { return land[At(x, y)]; }

private:
    size_t At(int x, int y) const { return static_cast<size_t>((y + Beyond) * across + x + Beyond); }

    int across;
    std::vector<float> land;
};
} // namespace

std::vector<CoastPiece> CoastPiece::Of(const Tilemap::Bounds& bounds, const std::function<bool(int x, int y)>& isLand,
                                       const std::function<const GroundLook*(int x, int y)>& lookAt,
                                       const std::function<Vector2(int x, int y)>& placeOf) {
    constexpr float level = 0.2f; // of the line; the outermost corners of land have a little more
    const LandAround land(bounds, isLand);
    std::vector<CoastPiece> pieces;
    for (int y = -Beyond; y < bounds.Height + Beyond; ++y)
        for (int x = -Beyond; x < bounds.Width + Beyond; ++x) {
            if (isLand(x, y)) continue;
            if (std::max({land(x, y), land(x + 1, y), land(x + 1, y + 1), land(x, y + 1)}) < level) continue;
            CoastPiece piece{{}, {}, lookAt(std::clamp(x, 0, bounds.Width - 1), std::clamp(y, 0, bounds.Height - 1))};
            constexpr int corners[4][2] = {{0, 0}, {1, 0}, {1, 1}, {0, 1}};
            for (size_t i = 0; i < 4; ++i) {
                const auto& [fromX, fromY] = corners[i];
                const auto& [toX, toY] = corners[(i + 1) % 4];
                const float here = land(x + fromX, y + fromY), next = land(x + toX, y + toY);
                const Vector2 from = placeOf(x + fromX, y + fromY);
                if (here >= level) piece.Corners.push_back(from);
                if ((here >= level) == (next >= level)) continue;
                piece.Line.push_back(from + (placeOf(x + toX, y + toY) - from) * ((level - here) / (next - here)));
                piece.Corners.push_back(piece.Line.back());
            }
            if (piece.Corners.size() > 2) pieces.push_back(std::move(piece));
        }
    return pieces;
}

void CoastPiece::Draw(Painter& painter, const std::vector<CoastPiece>& coast, Vector2 size, float rockHeight) {
    const bool isTop = rockHeight > 0;
    constexpr float LineWidth = 0.003f; // of the picture
    const float lineWidth = size.X * LineWidth;
    const Vector2 lift(0, rockHeight);
    const auto placeOf = [&](const Vector2& part) { return Vector2(part.X * size.X, part.Y * size.Y); };
    for (const CoastPiece& piece : coast)
        for (size_t i = 0; i + 1 < piece.Line.size() && (!isTop || piece.Look->IsBlock()); i += 2) {
            const Color line = piece.Look->IsBlock() ? Hex(0x24222A) : Hex(0x384D40);
            const Vector2 from = placeOf(piece.Line[i]) - lift, to = placeOf(piece.Line[i + 1]) - lift;
            painter.DrawLine(from, to, line, lineWidth);
            for (const Vector2& end : {from, to})
                painter.FillEllipse({end.X - lineWidth / 2, end.Y - lineWidth / 2, lineWidth, lineWidth}, line);
        }
    for (const CoastPiece& piece : coast) {
        const bool isRock = piece.Look->IsBlock();
        if (isTop && !isRock) continue;
        Vector2 middle;
        for (const Vector2& corner : piece.Corners)
            middle = middle + placeOf(corner) / static_cast<float>(piece.Corners.size());
        std::vector<Vector2> wider; // or a net would show between them
        for (const Vector2& corner : piece.Corners) {
            const Vector2 place = placeOf(corner), out = place - middle;
            wider.push_back(place + out * (0.8f / std::max(out.Length(), 0.8f)) - lift);
        }
        constexpr Color side = Hex(0x5C5860);
        painter.FillPolygon(wider, isTop    ? BlockTopColor(piece.Look->Ground)
                                   : isRock ? side
                                            : GroundColor(piece.Look->Ground));
    }
}
