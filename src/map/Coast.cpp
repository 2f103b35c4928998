#include "map/Coast.h"

#include "art/field/Figure.h"
#include "art/field/GroundLook.h"
#include "engine/draw/Painter.h"
#include "engine/draw/SpriteArt.h"

namespace {
constexpr int Beyond = 3; // how many tiles the land can go on beyond its last tiles

// How much land there is around each corner of the tiles, from 0 to 1.
class LandAround {
public:
    LandAround(const Tilemap::Bounds& bounds, const std::function<bool(int x, int y)>& isLand)
        : across(bounds.Width + 2 * Beyond + 1) {
        std::vector<float> alongRows(static_cast<size_t>(across * (bounds.Height + 2 * Beyond + 1)));
        for (int y = 0; y < bounds.Height; ++y)
            for (int x = 0; x < bounds.Width; ++x)
                if (isLand(x, y))
                    ForCornersNear(x, bounds.Width, [&](int corner, float part) { alongRows[At(corner, y)] += part; });
        land.resize(alongRows.size());
        for (int y = 0; y < bounds.Height; ++y)
            ForCornersNear(y, bounds.Height, [&](int corner, float part) {
                for (int x = -Beyond; x <= bounds.Width + Beyond; ++x)
                    land[At(x, corner)] += alongRows[At(x, y)] * part;
            });
    }
    float operator()(int x, int y) const { return land[At(x, y)]; }

private:
    // Spreads one tile of land over the eight nearest corners in one direction. Nearer corners get more; the parts add
    // up to 1.
    template <typename Give>
    static void ForCornersNear(int tile, int tiles, Give give) {
        constexpr float weights[]{1, 7, 21, 35, 35, 21, 7, 1}, all = 128;
        int corner = tile - 3; // the first of the eight corners
        for (const float weight : weights) {
            if (corner >= -Beyond && corner <= tiles + Beyond) give(corner, weight / all);
            ++corner;
        }
    }
    size_t At(int x, int y) const { return static_cast<size_t>((y + Beyond) * across + x + Beyond); }

    int across;
    std::vector<float> land;
};

// The line runs where the land has this value; the outermost corners of land have a little more.
constexpr float Level = 0.2f;

Vector2 InPixels(const Vector2& part, Vector2 size) {
    return {part.X * size.X, part.Y * size.Y};
}

void DrawLine(Painter& painter, const CoastPiece& piece, Vector2 size, Vector2 lift) {
    constexpr float LineWidth = 0.003f; // as a part of the picture's width
    const float width = size.X * LineWidth;
    const Color line = piece.Look->IsBlock() ? Hex(0x24222A) : Hex(0x384D40);
    for (size_t i = 0; i + 1 < piece.Line.size(); i += 2) {
        const Vector2 from = InPixels(piece.Line[i], size) - lift, to = InPixels(piece.Line[i + 1], size) - lift;
        painter.DrawLine(from, to, line, width);
        for (const Vector2& end : {from, to})
            painter.FillEllipse({end.X - width / 2, end.Y - width / 2, width, width}, line);
    }
}
void Fill(Painter& painter, const CoastPiece& piece, Vector2 size, Vector2 lift, const Color& color) {
    constexpr float Wider = 0.8f; // in pixels: without this overlap, gaps would show between the pieces
    Vector2 middle;
    for (const Vector2& corner : piece.Corners)
        middle = middle + InPixels(corner, size) / static_cast<float>(piece.Corners.size());
    std::vector<Vector2> wider;
    for (const Vector2& corner : piece.Corners) {
        const Vector2 place = InPixels(corner, size), out = place - middle;
        wider.push_back(place + out * (Wider / std::max(out.Length(), Wider)) - lift);
    }
    painter.FillPolygon(wider, color);
}
} // namespace

std::vector<CoastPiece> CoastPiece::Of(const Tilemap::Bounds& bounds, const std::function<bool(int x, int y)>& isLand,
                                       const std::function<const GroundLook*(int x, int y)>& lookAt,
                                       const std::function<Vector2(int x, int y)>& placeOf) {
    const LandAround land(bounds, isLand);
    // Goes around the tile once. Corners with enough land belong to the piece; the line crosses each side between such
    // a corner and one without.
    const auto cutOut = [&](CoastPiece& piece, int x, int y) {
        constexpr int corners[4][2] = {{0, 0}, {1, 0}, {1, 1}, {0, 1}};
        for (size_t i = 0; i < 4; ++i) {
            const auto& [fromX, fromY] = corners[i];
            const auto& [toX, toY] = corners[(i + 1) % 4];
            const float here = land(x + fromX, y + fromY), next = land(x + toX, y + toY);
            const Vector2 from = placeOf(x + fromX, y + fromY);
            if (here >= Level) piece.Corners.push_back(from);
            if ((here >= Level) == (next >= Level)) continue;
            piece.Line.push_back(from + (placeOf(x + toX, y + toY) - from) * ((Level - here) / (next - here)));
            piece.Corners.push_back(piece.Line.back());
        }
    };
    std::vector<CoastPiece> pieces;
    for (int y = -Beyond; y < bounds.Height + Beyond; ++y)
        for (int x = -Beyond; x < bounds.Width + Beyond; ++x) {
            if (isLand(x, y)) continue;
            if (std::max({land(x, y), land(x + 1, y), land(x + 1, y + 1), land(x, y + 1)}) < Level) continue;
            CoastPiece piece{{}, {}, lookAt(std::clamp(x, 0, bounds.Width - 1), std::clamp(y, 0, bounds.Height - 1))};
            cutOut(piece, x, y);
            if (piece.Corners.size() > 2) pieces.push_back(std::move(piece));
        }
    return pieces;
}

void CoastPiece::DrawGround(Painter& painter, const std::vector<CoastPiece>& coast, Vector2 size) {
    constexpr Color RockSide = Hex(0x5C5860);
    for (const CoastPiece& piece : coast) DrawLine(painter, piece, size, {});
    for (const CoastPiece& piece : coast)
        Fill(painter, piece, size, {}, piece.Look->IsBlock() ? RockSide : GroundColor(piece.Look->Ground));
}
void CoastPiece::DrawRocks(Painter& painter, const std::vector<CoastPiece>& coast, Vector2 size, float height) {
    const Vector2 lift(0, height);
    for (const CoastPiece& piece : coast)
        if (piece.Look->IsBlock()) DrawLine(painter, piece, size, lift);
    for (const CoastPiece& piece : coast)
        if (piece.Look->IsBlock()) Fill(painter, piece, size, lift, BlockTopColor(piece.Look->Ground));
}
