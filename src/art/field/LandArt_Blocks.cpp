// Blocks that fill whole tiles and join their neighbours: rock, masonry and banks of earth.
#include "art/Lot.h"
#include "art/field/ArtKeys.h"
#include "art/field/LandArt_Parts.h"
#include "art/sprites/SpriteArt_Parts.h"
#include "engine/draw/ArtPen.h"
#include "engine/draw/Painter.h"

namespace {
// A block's tile. Places on it run from -1 to 1 in the steps of TilesAround: X to the upper right, Y to the upper left.
struct BlockTile {
    // The steps to the next tiles, on the screen.
    Vector2 ToRight{WallTile.X, WallTile.Y}, ToLeft{-WallTile.X, WallTile.Y};

    Vector2 See(Vector2 place, float up = 0) const {
        return ToRight * (-place.Y / 2) + ToLeft * (-place.X / 2) - Vector2(0, up);
    }
};

// A corner of a tile, with the two sides that meet there.
struct TileCorner {
    const TileSide &Before, &After;

    Vector2 At() const { return Before.Out + After.Out; }
    Beside Tile() const { return Before.BeyondCorner; } // the tile beyond the corner
    // The way out over those of its sides that are at the back.
    Vector2 OutBehind() const {
        return (Before.IsBehind() ? Before.Out : Vector2()) + (After.IsBehind() ? After.Out : Vector2());
    }
    // The one at the end of a side, which is a row of tileSides. After the last row comes the first one again.
    static TileCorner EndOf(size_t side) {
        return {tileSides[side % std::size(tileSides)], tileSides[(side + 1) % std::size(tileSides)]};
    }
};

// Where no other block joins this one. If two open sides meet, the corner between them is cut off, so that blocks in
// steps look like one slanted wall.
class BlockRim {
public:
    // open: the tiles around that have no block, as bits of Beside
    explicit BlockRim(uint8_t open) : open(open) {}
    bool IsOpen(Beside tile) const { return (open & tile) != 0; }

    enum class Side { Front, Aside, Behind };
    static Side FacingOf(Vector2 out) {
        const float near = -out.X - out.Y;
        return near > 0.1f ? Side::Front : near < -0.1f ? Side::Behind : Side::Aside;
    }
    struct Edge {
        Vector2 From, To; // counterclockwise
        Side Faces;
    };
    std::vector<Edge> Edges() const {
        std::vector<Edge> edges;
        const auto add = [&edges](Vector2 from, Vector2 to, Vector2 out) {
            if ((to - from).Length() > 0.1f) edges.push_back({from, to, FacingOf(out)});
        };
        for (size_t side = 1; side <= std::size(tileSides); ++side) { // from the left corner on
            const TileCorner corner = TileCorner::EndOf(side), next = TileCorner::EndOf(side + 1);
            if (CutsOff(corner)) add(EndBefore(corner), BeginAfter(corner), corner.At());
            if (IsOpen(corner.After.Tile)) add(BeginAfter(corner), EndBefore(next), corner.After.Out);
        }
        return edges;
    }

    bool CutsOff(const TileCorner& corner) const { return IsOpen(corner.Before.Tile) && IsOpen(corner.After.Tile); }
    // Where the side before a corner ends, and where the one after it begins. That is the corner itself, unless it is
    // cut off.
    Vector2 EndBefore(const TileCorner& corner) const { return corner.At() - corner.After.Out * CutAt(corner); }
    Vector2 BeginAfter(const TileCorner& corner) const { return corner.At() - corner.Before.Out * CutAt(corner); }

private:
    float CutAt(const TileCorner& corner) const { // how much of both sides
        constexpr float wholeSide = 2;
        if (!CutsOff(corner)) return 0;
        const int openSides = IsOpen(FrontLeft) + IsOpen(FrontRight) + IsOpen(BackRight) + IsOpen(BackLeft);
        return openSides == 2 ? wholeSide : 0.4f * wholeSide;
    }

    uint8_t open;
};

// The outline of a block's flat top.
class FlatTop {
public:
    // beyond: how far it reaches over the blocks behind it (see also UnderNext); room: how much is left free for the
    // rocks on open edges, except in front.
    FlatTop(uint8_t open, float beyond, float room) : rim(open), beyond(beyond), room(room) {
        for (size_t side = 1; side <= std::size(tileSides); ++side) AddCorner(TileCorner::EndOf(side));
    }

    void Trace(ArtPen& pen, const BlockTile& tile) const {
        const Vector2 first = tile.See(corners.front(), BlockHeight);
        pen.Move(first.X, first.Y);
        for (size_t i = 1; i < corners.size(); ++i) {
            const Vector2 at = tile.See(corners[i], BlockHeight);
            pen.Line(at.X, at.Y);
        }
        pen.Close();
    }

private:
    // Where a corner lies, by the tiles around: "#" is a block, "o" is none.
    //
    //         Inside                    CutOff
    //            #                         #
    //         #  /\  #                  o  /\  o
    //  OnRim  o <  > o  OnRim    OnRim  # <  > #  OnRim
    //         #  \/  #                  #  \/  #
    //            o                         #
    //         InNiche                   Inside
    enum class Lies { Inside, OnRim, InNiche, CutOff };
    Lies PlaceOf(const TileCorner& corner) const {
        if (rim.CutsOff(corner)) return Lies::CutOff;
        if (rim.IsOpen(corner.Before.Tile) || rim.IsOpen(corner.After.Tile)) return Lies::OnRim;
        if (!rim.IsOpen(corner.Tile())) return Lies::Inside;
        return corner.Tile() == Front ? Lies::InNiche : Lies::OnRim;
    }
    void AddCorner(const TileCorner& corner) {
        const Vector2 at = corner.At();
        switch (PlaceOf(corner)) {
        case Lies::Inside: return corners.push_back(at + UnderNext(corner) + corner.OutBehind() * beyond);
        case Lies::OnRim: return corners.push_back(at + UnderNext(corner) - corner.OutBehind() * room);
        case Lies::InNiche: // under the blocks at both sides, but not out into the niche
            for (const Vector2 under : {UnderNext(corner.Before), Vector2(), UnderNext(corner.After)})
                corners.push_back(at + under);
            return;
        case Lies::CutOff: return AddSlant(corner);
        }
    }
    void AddSlant(const TileCorner& corner) {
        const Vector2 out = corner.At() * 0.7f; // about as long as the way out over a side
        const Vector2 in = BlockRim::FacingOf(out) == BlockRim::Side::Front ? Vector2() : out * -room;
        // If the left or the right half of the tile is cut off, the slant ends at the front corner. That one is OnRim,
        // and added by itself.
        const Vector2 front = TileCorner::EndOf(2).At();
        for (const Vector2 end : {rim.EndBefore(corner), rim.BeginAfter(corner)})
            if (end != front) corners.push_back(end + in);
    }
    // How far the flat top reaches under the blocks in front of it. That is farther than over those behind it, because
    // they are drawn over it.
    Vector2 UnderNext(const TileSide& side) const {
        return side.IsBehind() || rim.IsOpen(side.Tile) ? Vector2() : side.Out * (2 * beyond);
    }
    Vector2 UnderNext(const TileCorner& corner) const { return UnderNext(corner.Before) + UnderNext(corner.After); }

    BlockRim rim;
    float beyond, room;
    std::vector<Vector2> corners;
};

// A rock in a row of others.
void Crag(ArtPen& pen, Vector2 foot, float width, float height, const Color& rock, Lot& lot) {
    const float w = width / 2, h = height, x = foot.X, y = foot.Y, lean = lot(-0.2f, 0.2f) * w;
    const Vector2 peak{x + lean, y - h}, left{x - w * 0.62f, y - h * lot(0.84f, 0.93f)},
        right{x + w * 0.66f, y - h * lot(0.8f, 0.9f)}, waist{x + w * 0.14f + lean, y - h * lot(0.66f, 0.74f)};
    const float out = h * lot(0.45f, 0.6f), in = h * lot(0.4f, 0.55f);
    pen.Poly({x - w, y, x - w * 0.94f, y - out, left.X, left.Y, peak.X, peak.Y, right.X, right.Y, x + w * 0.96f, y - in,
              x + w, y, x + w * 0.3f, y + 4, x - w * 0.4f, y + 4})
        .Keep()
        .Stroke(inkLine, 4.6f);
    pen.Fill(rock);
    pen.Poly({waist.X, waist.Y, right.X, right.Y, x + w * 0.96f, y - in, x + w, y, x + w * 0.3f, y + 4, x + w * 0.2f,
              y - h * 0.3f})
        .Fill(Darker(rock, 0.24f));
    pen.Poly({x - w * 0.94f, y - out, left.X, left.Y, peak.X, peak.Y, right.X, right.Y, waist.X, waist.Y, x - w * 0.4f,
              y - h * 0.62f})
        .Fill(Lighter(rock, 0.2f));
    if (lot(0, 1) < 0.5f) return;
    pen.Move(x - w * 0.5f, y - h * 0.46f)
        .Line(x - w * 0.34f, y - h * 0.3f)
        .Line(x - w * 0.42f, y - h * 0.14f)
        .Stroke(Darker(rock, 0.42f), 1.6f);
}

// The rocks at the open edges of a block, and the grass on its top.
void RocksAround(ArtPen& pen, int variant, GroundKind ground, uint8_t open, const Color& rock) {
    const BlockTile tile;
    Lot lot(static_cast<uint32_t>(variant) * 977 + open);
    if (ground != GroundKind::Cave)
        for (int i = 0; i < 4; ++i) {
            const Vector2 at = tile.See({lot(-0.5f, 0.5f), lot(-0.5f, 0.5f)}, BlockHeight);
            for (const float blade : {-2.f, 0.f, 2.f}) pen.Move(at.X + blade, at.Y).Line(at.X + blade * 1.9f, at.Y - 5);
            pen.Stroke(Darker(BlockTopColor(ground), 0.16f), 1.4f);
        }

    struct Rock {
        Vector2 Foot;
        float Width, Height;
        bool IsLow;
    };
    std::vector<Rock> rocks;
    for (const BlockRim::Edge& edge : BlockRim(open).Edges()) {
        const Vector2 from = tile.See(edge.From), way = tile.See(edge.To) - from;
        const bool isLow = edge.Faces == BlockRim::Side::Behind;
        const float length = std::hypot(way.X, way.Y * 1.3f);
        const float widest = edge.Faces == BlockRim::Side::Aside ? 46.f : 60.f; // wider rocks would cover the flat top
        const int count = std::max(1, static_cast<int>(length / 30));
        for (int i = 0; i < count; ++i) {
            const float along = (static_cast<float>(i) + 0.5f + lot(-0.15f, 0.15f)) / static_cast<float>(count);
            rocks.push_back({from + way * along - Vector2(0, isLow ? BlockHeight - 8 : 0),
                             std::min(length / static_cast<float>(count) * lot(1.25f, 1.7f), widest),
                             isLow ? lot(15, 24) : BlockHeight * lot(0.9f, 1.2f), isLow});
        }
    }
    std::ranges::sort(rocks, {}, [](const Rock& each) { return each.Foot.Y + (each.IsLow ? BlockHeight : 0); });
    for (const Rock& each : rocks) {
        if (!each.IsLow) pen.SoftShadow(each.Foot.X, each.Foot.Y + 3, each.Width * 0.8f, 12, 0.4f);
        Crag(pen, each.Foot, each.Width, each.Height, rock, lot);
    }
}

// The wall of cut stones at the open edges of masonry.
void Masonry(ArtPen& pen, const std::vector<BlockRim::Edge>& edges, const BlockTile& tile) {
    constexpr int rows = 4;
    constexpr float row = BlockHeight / rows;
    const Color stone = Hex(0x8A857C);
    for (const BlockRim::Edge& edge : edges) {
        if (edge.Faces != BlockRim::Side::Front) continue;
        const Vector2 from = tile.See(edge.From), way = tile.See(edge.To) - from;
        const Color face = Darker(stone, Lerp(0.28f, 0.04f, Clamp01(0.5f + way.Y / way.X * 0.6f)));
        const auto across = [&](float up) { pen.Move(from.X, from.Y - up).Line(from.X + way.X, from.Y + way.Y - up); };
        pen.Poly({from.X, from.Y, from.X + way.X, from.Y + way.Y, from.X + way.X, from.Y + way.Y - BlockHeight, from.X,
                  from.Y - BlockHeight})
            .Fill(face);
        for (int i = 0; i < rows; ++i) {
            const float up = static_cast<float>(i) * row;
            if (i > 0) across(up);
            for (const float along : {0.f, 0.5f}) {
                const Vector2 at = from + way * (i % 2 ? along + 0.25f : along);
                pen.Move(at.X, at.Y - up).Line(at.X, at.Y - up - row);
            }
        }
        pen.Stroke(Darker(face, 0.45f), 1.8f);
        across(0);
        pen.Stroke(inkLine, 3);
    }
    for (const auto& [color, width] : {std::pair{inkLine, 11.f}, {Lighter(stone, 0.25f), 6.5f}})
        for (const BlockRim::Edge& edge : edges) {
            const Vector2 from = tile.See(edge.From, BlockHeight), to = tile.See(edge.To, BlockHeight);
            pen.Move(from.X, from.Y).Line(to.X, to.Y).Stroke(color, width);
        }
}

// The entrance of a cave, three tiles wide, which opens to the lower right.
void CaveMouth(ArtPen& pen, const PropForm&) {
    const BlockTile tile;
    const Color rock = Hex(0x7F7B7C);
    // The middle of the cave's front is 0, its left end 3 and its right end -3.
    const auto at = [&](float along, float up) { return tile.See({-along, -1}, up); };
    const auto arch = [&](float half, float height) {
        const Vector2 left = at(half, 0), right = at(-half, 0), top = at(0, height), leftUp = at(half, height * 0.62f),
                      rightUp = at(-half, height * 0.62f);
        pen.Move(left.X, left.Y).Line(leftUp.X, leftUp.Y);
        pen.Curve(leftUp.X + 3, leftUp.Y - height * 0.3f, top.X - 24, top.Y + 6, top.X, top.Y);
        pen.Curve(top.X + 20, top.Y - 8, rightUp.X - 2, rightUp.Y - height * 0.3f, rightUp.X, rightUp.Y);
        pen.Line(right.X, right.Y).Close();
    };
    arch(2.5f, 100);
    pen.Fill(Darker(rock, 0.3f));
    arch(1.8f, 82);
    pen.FillDown(Hex(0x08060A), Hex(0x2A2430));
    Lot lot(7);
    struct Stone {
        float Along, Up, Width, Height;
    };
    for (const Stone& each : {Stone{-2.7f, 0, 34, 74},
                              {-2.1f, 0, 32, 88},
                              {-1.5f, 68, 34, 34},
                              {-0.8f, 76, 38, 36},
                              {0, 78, 40, 34},
                              {0.8f, 74, 38, 38},
                              {1.5f, 64, 36, 36},
                              {2.1f, 0, 34, 90},
                              {2.8f, 0, 40, 66}}) {
        const Vector2 foot = at(each.Along, each.Up);
        if (each.Up == 0) pen.SoftShadow(foot.X, foot.Y + 3, each.Width * 0.8f, 12, 0.4f);
        Crag(pen, foot, each.Width, each.Height, rock, lot);
    }
}
} // namespace

Color BlockTopColor(GroundKind ground) {
    return ground == GroundKind::Cave ? Hex(0x34313A) : Darker(GroundColor(ground), 0.1f);
}

namespace {
// The block's tile as it is seen between its neighbours. Its size is rounded, so that few different drawings have to be
// kept.
struct FittedTile {
    BlockTile Tile;
    uint64_t Form = 0; // a key for this size
};
// Most blocks are a little larger than their tile and reach over the next one. Masonry must fit exactly, because its
// lines have to meet.
FittedTile FitTile(const TileNeighbours& beside, float scale, bool hasToMeet) {
    FittedTile fitted;
    if (beside.ToRight.X == 0) return fitted;
    const float step = hasToMeet ? 1 : 4 * scale; // in pixels
    const auto fit = [&](float seen) {            // rounds to whole steps
        const float count = seen / step;
        return hasToMeet ? std::round(count) : std::copysign(std::ceil(std::abs(count)), count);
    };
    const Vector2 right{fit(beside.ToRight.X), fit(beside.ToRight.Y)}, left{fit(beside.ToLeft.X), fit(beside.ToLeft.Y)};
    fitted.Tile.ToRight = right * (step / scale);
    fitted.Tile.ToLeft = left * (step / scale);
    fitted.Form = KeyOfAll(right.X, right.Y, left.X, left.Y);
    return fitted;
}
} // namespace

void DrawBlock(Painter& painter, PropKind kind, int variant, float scale, const Color& tint, GroundKind ground,
               const TileNeighbours& beside) {
    const uint8_t open = beside.OpenSides;
    const bool isMasonry = kind == PropKind::Masonry, hasToMeet = isMasonry && open;
    const Rect area{-100 * scale, -140 * scale, 200 * scale, 190 * scale};

    const FittedTile fitted = FitTile(beside, scale, hasToMeet);
    const auto drawFlat = [=, tile = fitted.Tile](ArtPen& pen) {
        pen.Scale(scale, scale);
        constexpr float OverNext = 0.25f, OverNextMasonry = 0.06f, RoomForRocks = 0.28f;
        FlatTop(open, hasToMeet ? OverNextMasonry : OverNext, isMasonry ? 0 : RoomForRocks).Trace(pen, tile);
        pen.Fill(isMasonry ? Hex(0x45424A) : BlockTopColor(ground));
        if (isMasonry) Masonry(pen, BlockRim(open).Edges(), tile);
    };
    painter.DrawKept(ArtKey(ArtFamily::Block, kind, ground, open, fitted.Form), area, drawFlat, tint);
    if (isMasonry || (!open && ground == GroundKind::Cave)) return;

    const int rocks = variant & 3; // four different drawings are enough
    const auto drawRocks = [=](ArtPen& pen) {
        pen.Scale(scale, scale);
        RocksAround(pen, rocks, ground, open, kind == PropKind::Bank ? Hex(0x946F4A) : Hex(0x77737A));
        if (ground == GroundKind::Snow) AddSnow(pen, 9 * scale);
    };
    painter.DrawKept(ArtKey(ArtFamily::RocksAround, kind, ground, open, rocks), area, drawRocks, tint);
}

const std::vector<PropLook> blockLooks{
    {PropKind::Cliff, "Cliff", nullptr, {}, {58, 120}},
    {PropKind::Masonry, "Masonry", nullptr, {}, {58, 120}},
    {PropKind::Bank, "Bank", nullptr, {}, {58, 120}},
    {PropKind::Cavern, "Cavern", CaveMouth, OpenBuilding},
};
