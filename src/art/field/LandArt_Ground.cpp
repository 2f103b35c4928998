// Draws the tiles of the ground, and the edges between different kinds of ground.
#include "art/Lot.h"
#include "art/field/ArtKeys.h"
#include "art/field/LandArt_Parts.h"
#include "art/sprites/SpriteArt_Parts.h"
#include "engine/draw/ArtPen.h"
#include "engine/draw/Painter.h"

Color GroundColor(GroundKind kind) {
    switch (kind) {
    case GroundKind::Cloud: return Hex(0xE4EDF6);
    case GroundKind::Water: return Hex(0x4A93B4);
    case GroundKind::Paddy: return Hex(0x6FA6B0);
    case GroundKind::Cave: return Hex(0x5B5560);
    case GroundKind::Earth: return Hex(0xBE9C68);
    case GroundKind::Sand: return Hex(0xD9C38C);
    case GroundKind::Stone: return Hex(0xA8A294);
    case GroundKind::Wood: return Hex(0x9A6E42);
    case GroundKind::Soil: return Hex(0x7C5A3A);
    case GroundKind::Waste: return Hex(0x93775C);
    case GroundKind::Grass: return Hex(0x7FA058);
    case GroundKind::Snow: return Hex(0xE6ECF0);
    }
    return {};
}

namespace {
bool IsLaid(GroundKind kind) { // whether people have made it, so that its edges are straight
    return kind == GroundKind::Stone || kind == GroundKind::Wood || kind == GroundKind::Soil ||
           kind == GroundKind::Paddy;
}

// A tile of that size on the screen. Places on it run from -0.5 to 0.5: `x` to the upper right, `y` to the upper left.
struct Diamond {
    float Width, Height;
    Vector2 At(float x, float y) const { return {(x - y) * Width / 2, -(x + y) * Height / 2}; }
    void Line(ArtPen& pen, float x, float y, float toX, float toY) const {
        const Vector2 from = At(x, y), to = At(toX, toY);
        pen.Move(from.X, from.Y).Line(to.X, to.Y);
    }
};

void Tuft(ArtPen& pen, float x, float y, float height, float unit, const Color& color) {
    for (float blade : {-2.f, 0.f, 2.f})
        pen.Move(x + blade * unit, y)
            .Line(x + blade * 1.9f * unit, y - height * unit)
            .Stroke(blade == 0 ? Lighter(color, 0.22f) : Darker(color, 0.2f), 1.3f * unit);
}

// The middle of one of several equal parts of a side, such as the rows of a field.
constexpr float MiddleOf(int part, int parts) {
    return (static_cast<float>(part) + 0.5f) / static_cast<float>(parts) - 0.5f;
}
void Planks(ArtPen& pen, const Diamond& tile, const Color& base, float unit) {
    constexpr int rows = 4;
    for (int row = 0; row < rows; ++row) {
        const float y = MiddleOf(row, rows);
        tile.Line(pen, -0.5f, y + 0.125f, 0.5f, y + 0.125f);
        pen.Stroke(Darker(base, 0.45f), 2 * unit);
        tile.Line(pen, -0.5f, y + 0.07f, 0.5f, y + 0.07f);
        pen.Stroke(Lighter(base, 0.16f), 1.2f * unit);
    }
}
void Beds(ArtPen& pen, const Diamond& tile, const Color& base, float unit) { // of vegetables
    constexpr int rows = 4, plants = 4;
    for (int row = 0; row < rows; ++row) {
        const float y = MiddleOf(row, rows);
        tile.Line(pen, -0.5f, y, 0.5f, y);
        pen.Stroke(Darker(base, 0.35f), 8 * unit);
        tile.Line(pen, -0.5f, y + 0.03f, 0.5f, y + 0.03f);
        pen.Stroke(Lighter(base, 0.12f), 5 * unit);
        for (int plant = 0; plant < plants; ++plant) {
            const Vector2 at = tile.At(MiddleOf(plant, plants), y);
            pen.Ellipse(at.X, at.Y - 3 * unit, 6 * unit, 4 * unit).Fill(Hex(0x3C5A2C));
            pen.Ellipse(at.X - unit, at.Y - 4 * unit, 4.4f * unit, 2.8f * unit).Fill(Hex(0x84B458));
        }
    }
}
void Seedlings(ArtPen& pen, const Diamond& tile, float unit) { // in clumps, each with its reflection in the water
    constexpr int rows = 3, clumps = 3;
    for (int row = 0; row < rows; ++row)
        for (int clump = 0; clump < clumps; ++clump) {
            const Vector2 at = tile.At(MiddleOf(clump, clumps), MiddleOf(row, rows));
            pen.Ellipse(at.X, at.Y + 4 * unit, 7 * unit, 4 * unit).Fill(Hex(0x3E7280, 0.55f));
            for (const float blade : {-2.f, -1.f, 0.f, 1.f, 2.f})
                pen.Move(at.X + blade * 1.4f * unit, at.Y + unit)
                    .Line(at.X + blade * 3.4f * unit, at.Y - (17 - std::abs(blade) * 3) * unit)
                    .Stroke(Hex(blade > 0 ? 0x5E9A3A : 0x9ACB52), 2 * unit);
        }
}

void Slabs(ArtPen& pen, const Diamond& tile, const Color& base, int variant, float unit) {
    for (int x = 0; x < 2; ++x)
        for (int y = 0; y < 2; ++y) {
            const float left = static_cast<float>(x) * 0.5f - 0.5f, near = static_cast<float>(y) * 0.5f - 0.5f;
            const Vector2 a = tile.At(left + 0.02f, near + 0.02f), b = tile.At(left + 0.48f, near + 0.02f),
                          c = tile.At(left + 0.48f, near + 0.48f), d = tile.At(left + 0.02f, near + 0.48f);
            const int tone = (variant * 5 + x * 3 + y * 7) % 4;
            pen.Poly({a.X, a.Y, b.X, b.Y, c.X, c.Y, d.X, d.Y}).Keep();
            pen.Fill(tone == 0 ? Lighter(base, 0.12f) : tone == 1 ? Darker(base, 0.07f) : base);
            pen.Stroke(Darker(base, 0.34f), 1.5f * unit);
        }
}
// Draws one of the blades, pebbles, cracks or ripples of a tile; `i` counts them from 0.
void GroundDetail(ArtPen& pen, Lot& lot, GroundKind kind, int variant, int i, Vector2 at, float unit) {
    const float x = at.X, y = at.Y;
    const Color base = GroundColor(kind);
    switch (kind) {
    case GroundKind::Grass:
        Tuft(pen, x, y, lot(4, 7), unit, base);
        if (variant % 5 == 0 && i < 2) pen.Circle(x, y - 6 * unit, 1.9f * unit).Fill(i ? Hex(0xFFF3D0) : Hex(0xF2B84A));
        break;
    case GroundKind::Waste: // cracks, and sometimes dry blades of grass
        if (i < 2)
            pen.Move(x - 15 * unit, y - 3 * unit)
                .Line(x - 6 * unit, y + 2 * unit)
                .Line(x + 2 * unit, y - 2 * unit)
                .Line(x + 13 * unit, y + 4 * unit)
                .Stroke(Darker(base, 0.32f), 1.5f * unit);
        else if (variant % 3 == 0)
            Tuft(pen, x, y, lot(4, 8), unit, Hex(0xB79A68));
        break;
    case GroundKind::Earth:
    case GroundKind::Sand:
    case GroundKind::Cave:
        pen.Ellipse(x, y + unit, 3.4f * unit, 1.9f * unit).Fill(Darker(base, 0.28f));
        pen.Ellipse(x, y, 3 * unit, 1.6f * unit).Fill(Lighter(base, 0.18f));
        if (kind == GroundKind::Cave && i == 0 && variant % 4 == 1)
            pen.Move(x - 16 * unit, y - 4 * unit)
                .Line(x - 5 * unit, y + 2 * unit)
                .Line(x + 3 * unit, y - 3 * unit)
                .Line(x + 15 * unit, y + 3 * unit)
                .Stroke(Darker(base, 0.4f), 1.6f * unit);
        break;
    case GroundKind::Water:
        pen.Move(x - 9 * unit, y)
            .Curve(x - 4 * unit, y - 3 * unit, x + 4 * unit, y + 3 * unit, x + 9 * unit, y)
            .Stroke(Hex(0xE2F6FF, 0.4f), 1.5f * unit);
        break;
    case GroundKind::Cloud: // white billows with blue shadows
        pen.Ellipse(x, y + 3 * unit, lot(13, 20) * unit, 6 * unit).Fill(Hex(0xB4C8DE, 0.4f));
        pen.Ellipse(x - 2 * unit, y, lot(12, 18) * unit, 5.4f * unit).Fill(Hex(0xFFFFFF, 0.75f));
        break;
    case GroundKind::Snow: pen.Ellipse(x, y, 5 * unit, 1.6f * unit).Fill(Hex(0xB8CAD8, 0.5f)); break;
    default: break;
    }
}
} // namespace

void DrawGround(Painter& painter, GroundKind kind, int variant, Vector2 center, float width, float height,
                bool hasDetails) {
    variant &= 15;
    const auto draw = [=](ArtPen& pen) {
        Lot lot(static_cast<uint32_t>(variant) * 77 + static_cast<uint32_t>(kind));
        const Diamond tile{width, height};
        const Color base = GroundColor(kind);
        // The drawing is slightly larger than the tile. Otherwise the soft edges of all tiles would look like a net.
        const float across = width / 2 + 1.5f, down = height / 2 + 0.75f, unit = width / 128;
        pen.Poly({0, -down, across, 0, 0, down, -across, 0}).Keep().Fill(base);
        pen.Save();
        pen.Clip();
        for (int i = 0; i < 3; ++i) {
            Vector2 at = tile.At(lot(-0.25f, 0.25f), lot(-0.25f, 0.25f));
            pen.SoftShadow(at.X, at.Y, width * 0.2f, height * 0.2f, 0.045f);
            at = tile.At(lot(-0.25f, 0.25f), lot(-0.25f, 0.25f));
            pen.Save();
            pen.Translate(at.X, at.Y);
            pen.Scale(1, 0.5f);
            pen.Glow(0, 0, width * 0.2f, Hex(0xFFF6D0, kind == GroundKind::Cave ? 0.05f : 0.12f));
            pen.Restore();
        }
        const int details = !hasDetails ? 0 : kind == GroundKind::Grass ? 9 : 6;
        for (int i = 0; i < details; ++i) {
            const Vector2 at = tile.At(lot(-0.4f, 0.4f), lot(-0.4f, 0.4f));
            GroundDetail(pen, lot, kind, variant, i, at, unit);
        }
        switch (kind) {
        case GroundKind::Stone: Slabs(pen, tile, base, variant, unit); break;
        case GroundKind::Wood: Planks(pen, tile, base, unit); break;
        case GroundKind::Soil: Beds(pen, tile, base, unit); break;
        case GroundKind::Paddy: Seedlings(pen, tile, unit); break;
        default: break;
        }
        pen.Restore();
    };
    painter.Save();
    painter.Translate(center);
    painter.DrawKept(ArtKey(ArtFamily::Ground, kind, variant, hasDetails),
                     {-width / 2 - 2, -height / 2 - 1, width + 4, height + 2}, draw);
    painter.Restore();
}

// A spot of light on water.
static void Glint(ArtPen& pen, Vector2 at, float half, float opacity) {
    const auto [x, y] = at;
    pen.Move(x - half, y).Curve(x - half / 3, y - 2.4f, x + half / 3, y - 2.4f, x + half, y);
    pen.Curve(x + half / 3, y + 1.2f, x - half / 3, y + 1.2f, x - half, y);
    pen.Fill(Hex(0xF4FCFF, opacity));
}
// Three blades of grass that a gust bends to the side.
static void BentBlades(ArtPen& pen, Vector2 at, float height, LandMovement movement) {
    const bool bends = movement == LandMovement::Bends;
    const float lean = bends ? 7.f : movement == LandMovement::Leans ? 4.f : -1.f;
    for (const float blade : {-3.f, 0.f, 3.f}) {
        const float x = at.X + blade;
        pen.Move(x, at.Y)
            .Curve(x, at.Y - height * 0.5f, x + lean * 0.4f, at.Y - height * 0.9f, x + lean,
                   at.Y - height + std::abs(lean) * 0.3f)
            .Stroke(Hex(blade == 0 ? 0xA9C873 : 0x8CB060, bends ? 0.8f : 0.5f), 1.5f);
    }
}
void DrawStir(Painter& painter, int variant, LandMovement movement, Vector2 center, float scale) {
    variant &= 3;
    const bool isWater = movement == LandMovement::Glints || movement == LandMovement::Shines;
    const auto draw = [=](ArtPen& pen) {
        pen.Scale(scale, scale);
        Lot lot(static_cast<uint32_t>(variant) * 53 + 7);
        for (int i = 0; i < (isWater ? 2 : 4); ++i) {
            const float x = lot(-14, 14), y = lot(-7, 7);
            if (!isWater)
                BentBlades(pen, {x, y}, lot(7, 11), movement);
            else if (movement == LandMovement::Shines)
                Glint(pen, {x, y}, 11 - static_cast<float>(i) * 3, 0.85f);
            else
                Glint(pen, {x, y}, 6 - static_cast<float>(i) * 3, 0.5f);
        }
    };
    painter.Save();
    painter.Translate(center);
    painter.DrawKept(ArtKey(ArtFamily::Stir, movement, variant), {-32 * scale, -21 * scale, 64 * scale, 32 * scale},
                     draw);
    painter.Restore();
}

static bool IsAbove(GroundKind over, GroundKind under) {
    return under == GroundKind::Water && (over == GroundKind::Wood || over == GroundKind::Stone);
}

namespace {
// The ground `Over` where it reaches into another tile. `side` is a row of tileSides. With `closed`, a line through the
// tile is completed to the area beyond it, so that it can be filled.
struct GroundEdge {
    static constexpr int Sides = std::size(tileSides);

    GroundKind Over;
    bool IsOntoLaid, IsAboveWater; // all that counts of the tile's own ground: drawings are kept by these two answers
    int Variant;
    float Width, Height;

    bool IsStraight = IsLaid(Over);
    float Unit = Width / 128, Reach = IsStraight ? 0.02f : 0.13f;
    // How far that area reaches beyond the tile, which is drawn slightly larger than it is.
    float Beyond = std::max(0.03f, 3 / Width);

    // `neighbours` has the bit of each tile around that is of the kind `Over`, see Beside.
    void Draw(ArtPen& pen, uint8_t neighbours) const;
    // A place near a side: `along` runs along it from -0.5 to 0.5, counterclockwise; `in` is the distance towards the
    // middle.
    Vector2 At(int side, float along, float in) const;
    void Rim(ArtPen& pen, int side, bool closed) const;
    void Slant(ArtPen& pen, int side, bool closed) const; // a line across the corner between this side and the next one
    // The wall or the piles below paving and bridges, where they stand above water.
    void Wall(ArtPen& pen, int side) const;
};

Vector2 GroundEdge::At(int side, float along, float in) const {
    const Vector2 out = tileSides[side].Out, place = out * (0.5f - in) + Vector2(-out.Y, out.X) * along;
    return Diamond{Width, Height}.At(place.X, place.Y);
}

// The edge of the ground along a side. It starts and ends where the edges in the next tiles do.
void GroundEdge::Rim(ArtPen& pen, int side, bool closed) const {
    Lot lot(static_cast<uint32_t>(Variant * 4 + side) * 131 + static_cast<uint32_t>(Over));
    const int lumps = IsStraight ? 1 : 4;
    const Vector2 from = At(side, -0.5f, Reach);
    pen.Move(from.X, from.Y);
    for (int i = 1; i <= lumps; ++i) {
        const float end = -0.5f + static_cast<float>(i) / static_cast<float>(lumps),
                    length = 1 / static_cast<float>(lumps);
        const float swell = IsStraight ? Reach : Reach + lot(0.02f, 0.09f);
        const float last = i == lumps ? Reach : Reach + lot(-0.03f, 0.02f);
        const Vector2 a = At(side, end - length * 0.8f, swell), b = At(side, end - length * 0.2f, swell),
                      to = At(side, end, last);
        pen.Curve(a.X, a.Y, b.X, b.Y, to.X, to.Y);
    }
    if (!closed) return;
    const Vector2 end = At(side, 0.5f, -Beyond), start = At(side, -0.5f, -Beyond);
    pen.Line(end.X, end.Y).Line(start.X, start.Y).Close();
}

// Where two sides meet, the corner is cut off, from the beginning of this side to the end of the next one. So tiles in
// steps look like one slanted edge.
void GroundEdge::Slant(ArtPen& pen, int side, bool closed) const {
    const int next = (side + 1) % Sides;
    const Vector2 from = At(side, -0.5f, Reach), to = At(next, 0.5f, Reach), way = to - from;
    const Vector2 in{way.Y * 0.05f, -way.X * 0.05f};
    pen.Move(from.X, from.Y);
    for (int i = 0; i < 5; ++i) {
        const Vector2 a = from + way * ((static_cast<float>(i) + 0.2f) / 5) + in,
                      b = from + way * ((static_cast<float>(i) + 0.8f) / 5) + in,
                      end = from + way * (static_cast<float>(i + 1) / 5);
        pen.Curve(a.X, a.Y, b.X, b.Y, end.X, end.Y);
    }
    if (!closed) return;
    const Vector2 far = At(next, 0.5f, -Beyond), corner = At(side, 0.5f + Beyond, -Beyond),
                  near = At(side, -0.5f, -Beyond);
    pen.Line(far.X, far.Y).Line(corner.X, corner.Y).Line(near.X, near.Y).Close();
}

// A bridge stands on piles, paving on a wall.
void GroundEdge::Wall(ArtPen& pen, int side) const {
    const Color tone = GroundColor(Over);
    const auto band = [&](float from, float to, const Color& shade) { // reaches into the next tiles, where it goes on
        const Vector2 a = At(side, -0.8f, Reach), b = At(side, 0.8f, Reach);
        pen.Poly({a.X, a.Y + from * Unit, b.X, b.Y + from * Unit, b.X, b.Y + to * Unit, a.X, a.Y + to * Unit})
            .Fill(shade);
    };
    band(13, 26, Hex(0x102A3A, 0.3f));
    if (Over == GroundKind::Wood)
        for (const float along : {-0.25f, 0.25f}) {
            const Vector2 pile = At(side, along, Reach);
            pen.Box(pile.X - 4 * Unit, pile.Y + 8 * Unit, 8 * Unit, 17 * Unit, 2 * Unit).Fill(Darker(tone, 0.62f));
        }
    band(0, 13, Darker(tone, 0.3f));
    band(11, 13.5f, Darker(tone, 0.7f));
    band(-2, 1.5f, Darker(tone, 0.6f));
}

void GroundEdge::Draw(ArtPen& pen, uint8_t neighbours) const {
    const auto has = [&](Beside tile) { return (neighbours & tile) != 0; };
    const auto isBeyond = [&](int side) { return has(tileSides[(side + Sides) % Sides].Tile); };
    const int covered = isBeyond(0) + isBeyond(1) + isBeyond(2) + isBeyond(3);
    const bool isSlanted = covered == 2 && !IsStraight && !IsOntoLaid;
    enum class Edge { None, Rim, Slant };
    const auto edgeOf = [&](int side) {
        if (!isBeyond(side)) return Edge::None;
        if (!isSlanted) return Edge::Rim;
        if (isBeyond(side + 1)) return Edge::Slant;
        return isBeyond(side - 1) ? Edge::None : Edge::Rim; // the slant of the side before covers this one, too
    };
    // The drawing also covers the rim of the tile, over which the neighbours reach. On small maps a wider margin would
    // leave spots on the next tile.
    const float margin = std::clamp(Width / 32, 2.5f, 4.f);
    const float across = Width / 2 + margin, down = Height / 2 + margin * 0.625f;
    pen.Poly({0, -down, across, 0, 0, down, -across, 0});
    pen.Clip();
    const Color color = GroundColor(Over);
    // All outlines are drawn before all fillings, so that sides that meet have one outline.
    enum Pass { Shadow, Outline, Filling };
    const auto paint = [&](Pass pass) {
        if (pass == Shadow)
            pen.Stroke(Hex(0x20180F, 0.18f), 11 * Unit);
        else if (pass == Outline)
            pen.Stroke(Darker(color, 0.48f), 4.4f * Unit);
        else
            pen.Fill(color);
    };
    for (const Pass pass : {Shadow, Outline, Filling})
        for (int side = 0; side < Sides; ++side) {
            const Edge edge = edgeOf(side);
            if (edge == Edge::Rim) Rim(pen, side, pass == Filling);
            if (edge == Edge::Slant) Slant(pen, side, pass == Filling);
            if (edge != Edge::None) paint(pass);
            // The corner needs nothing of its own if a side next to it is covered.
            if (has(tileSides[side].BeyondCorner) && !isBeyond(side) && !isBeyond(side + 1)) {
                const Vector2 corner = At(side, 0.5f, 0);
                pen.Ellipse(corner.X, corner.Y, Reach * Width * 0.7f, Reach * Height * 0.7f);
                paint(pass);
            }
        }
    // Only the walls at the two back sides can be seen.
    for (int side = 0; side < Sides; ++side)
        if (IsAboveWater && isBeyond(side) && tileSides[side].IsBehind()) Wall(pen, side);
}
} // namespace

static void DrawEdge(Painter& painter, GroundKind under, GroundKind over, uint8_t neighbours, int variant,
                     Vector2 center, float width, float height) {
    variant &= 3;
    const bool isOntoLaid = IsLaid(under), isAboveWater = IsAbove(over, under);
    painter.Save();
    painter.Translate(center);
    painter.DrawKept(ArtKey(ArtFamily::GroundEdge, over, neighbours, variant, isOntoLaid, isAboveWater),
                     {-width / 2 - 5, -height / 2 - 3, width + 10, height + 6}, [=](ArtPen& pen) {
                         GroundEdge{over, isOntoLaid, isAboveWater, variant, width, height}.Draw(pen, neighbours);
                     });
    painter.Restore();
}

void DrawGroundEdges(Painter& painter, GroundKind kind, const std::array<GroundKind, 8>& neighbours, int variant,
                     Vector2 center, float width, float height) {
    const GroundKind highest = *std::max_element(neighbours.begin(), neighbours.end());
    for (int over = static_cast<int>(kind) + 1; over <= static_cast<int>(highest); ++over) {
        uint8_t reaching = 0;
        for (size_t i = 0; i < neighbours.size(); ++i)
            if (static_cast<int>(neighbours[i]) == over) reaching |= static_cast<uint8_t>(1 << i);
        if (reaching != 0)
            DrawEdge(painter, kind, static_cast<GroundKind>(over), reaching, variant, center, width, height);
    }
}
