// Walls, fences and palisades. All of them are drawn from the upper left to the lower right; those that run the other
// way are mirror images.
#include "art/field/LandArt_Parts.h"
#include "art/sprites/SpriteArt_Parts.h"
#include "engine/draw/ArtPen.h"

#include <cairo.h>

// Draws fences, palisades and tiled walls from faces and lines placed with Corner, which turns a
// distance along the wall, a distance in front of it and a height into a point of the picture.
// Surface paints one outlined face and needs at least one corner, since it reads the first without
// a check. Fence and Palisade draw one tile each. DrawWall builds a TiledWall of any length and
// calls its parts from back to front, and PlasteredWall uses it for a single tile. LeadTo instead
// changes the pen's matrix so that later drawing follows another slope.
void Surface(ArtPen& pen, std::initializer_list<Vector2> corners, const Color& color) {
    const Vector2* first = corners.begin();
    pen.Move(first->X, first->Y);
    for (const Vector2* next = first + 1; next != corners.end(); ++next) pen.Line(next->X, next->Y);
    pen.Close().Keep().FillDown(Lighter(color, 0.1f), Darker(color, 0.14f));
    pen.Stroke(inkLine, 2.2f);
}

namespace {
constexpr float TileLength = WallTile.X; // along a wall

void Fence(ArtPen& pen, const PropForm&) {
    const float half = TileLength / 2;
    for (const float up : {27.f, 13.f}) {
        // The rails run 6 past both ends of the tile, so those of neighbouring tiles overlap and
        // no gap shows.
        const Vector2 from = Corner(-half - 6, 0, up), to = Corner(half + 6, 0, up);
        pen.Move(from.X, from.Y).Line(to.X, to.Y).Keep().Stroke(inkLine, 7);
        pen.Stroke(Hex(0xA87848), 4);
    }
    // Posts at a quarter and three quarters of the tile are half a tile apart, and so is the first
    // post of the next tile. A row of tiles is therefore evenly spaced.
    for (const float along : {-half * 0.5f, half * 0.5f}) {
        const Vector2 foot = Corner(along, 0, 0);
        pen.Box(foot.X - 3.5f, foot.Y - 36, 7, 38, 2);
        Form(pen, Hex(0x8A5A30), 2.4f);
    }
}

// A wall of wooden stakes, as high as two people.
void Palisade(ArtPen& pen, const PropForm& form) {
    const float half = TileLength / 2, height = 66;
    constexpr int stakes = 5;
    const auto rail = [&](float up) {
        const Vector2 from = Corner(-half - 4, -4, up), to = Corner(half + 4, -4, up);
        pen.Move(from.X, from.Y).Line(to.X, to.Y).Keep().Stroke(inkLine, 9);
        pen.Stroke(Hex(0x6E4A2C), 5.4f);
    };
    // This rail lies 4 behind the stakes and must come before them; the binding at the end lies 5
    // in front and must come after.
    rail(46);
    for (int i = 0; i < stakes; ++i) {
        // Each stake stands in the middle of its fifth of the tile, which keeps the spacing even
        // across tiles. With Variant 0 the tops are 66, 69, 72, 75 and 66 high.
        const float along = -half + (static_cast<float>(i) + 0.5f) * TileLength / stakes,
                    top = height + static_cast<float>((i * 5 + form.Variant * 3) % 4) * 3;
        const Vector2 foot = Corner(along, 0, 0);
        pen.Move(foot.X - 5.4f, foot.Y + 1)
            .Line(foot.X - 5.4f, foot.Y - top + 11)
            .Line(foot.X, foot.Y - top)
            .Line(foot.X + 5.4f, foot.Y - top + 11)
            .Line(foot.X + 5.4f, foot.Y + 2)
            .Close();
        Form(pen, Hex((i + form.Variant) % 2 ? 0xA87444 : 0x96663A), 2.4f);
        pen.Poly({foot.X, foot.Y - top, foot.X + 5, foot.Y - top + 11, foot.X, foot.Y - top + 13}).Fill(Hex(0xE0BC86));
    }
    const Vector2 from = Corner(-half - 2, 5, 24), to = Corner(half + 2, 5, 24);
    pen.Move(from.X, from.Y).Line(to.X, to.Y).Keep().Stroke(inkLine, 6);
    pen.Stroke(Hex(0xCDB07A), 3);
}

// A plastered wall on stones, with a tiled roof. It runs along a row of tiles. `in` is the distance in front of the
// wall's middle.
struct TiledWall {
    static constexpr float Thick = 6, Stones = 14, Height = 40, Ridge = Height + 12, Eaves = 11, Overlap = 2;
    static constexpr Color Tiles = Hex(0x5F6C78), Plaster = Hex(0xE6D8B6);
    ArtPen& Pen;
    float Start, End;

    // Fills a strip along the whole wall between two heights. Equal distances in front make it
    // upright; different ones make it slope, as the roof does. It reaches Overlap past both ends,
    // so that pieces side by side show no seam, and has no outline, which would mark each joint.
    void Band(float in, float low, float inAbove, float high, const Color& color) const {
        const Vector2 a = Corner(Start - Overlap, in, low), b = Corner(End + Overlap, in, low),
                      c = Corner(End + Overlap, inAbove, high), d = Corner(Start - Overlap, inAbove, high);
        Pen.Poly({a.X, a.Y, b.X, b.Y, c.X, c.Y, d.X, d.Y}).Fill(color);
    }
    // A line is a thin band, so it overlaps the next piece in the same way. Its width is measured
    // as height.
    void Line(float in, float up, float width, const Color& color) const {
        Band(in, up - width / 2, in, up + width / 2, color);
    }

    void Face() const {
        // Each band covers part of the one before: plaster over the full height, then the shade,
        // the stones and their darker foot.
        Band(Thick, 0, Thick, Height, Plaster);
        Band(Thick, Height - 11, Thick, Height, Hex(0xBFAE8A)); // the shade below the roof
        Band(Thick, -1, Thick, Stones, Hex(0x8F8A7F));
        Band(Thick, -1, Thick, 4, Hex(0x746F66));
        bool isUpper = true;
        // Four stones per tile, alternately high and low. The even number lets the pattern carry
        // on into the next piece when the length is a whole number of tiles.
        for (float along = Start + TileLength / 8; along < End; along += TileLength / 4) {
            const Vector2 stone = Corner(along, Thick, isUpper ? 9.4f : 4.6f);
            Pen.Ellipse(stone.X, stone.Y, 4.4f, 2.8f).Fill(Hex(0xB9B4A8));
            isUpper = !isUpper;
        }
        Line(Thick, Stones, 2, Hex(0x5C5850));
        Line(Thick, 0, 2.6f, inkLine);
    }
    // A post that hides where this piece of wall meets the one behind it.
    void Post() const {
        const Vector2 foot = Corner(Start, Thick, -2);
        Pen.Box(foot.X - 3.5f, foot.Y - Height, 7, Height + 1, 0.5f).Keep().Fill(Hex(0x9A7450));
        Pen.Stroke(Hex(0x4A3424), 1.6f);
    }
    // Slopes from the eaves, 11 in front at a height of 38, up to the ridge at 52. It has to
    // follow Face and Post, whose upper edges it covers.
    void Roof() const {
        Band(Eaves, Height - 2, 0, Ridge, Hex(0x4C5762));
        // Starts exactly halfway up the slope, 5.5 in front at a height of 45, and so leaves the
        // lower half darker.
        Band(Eaves / 2, Height + 5, 0, Ridge, Tiles);
        for (float along = Start + TileLength / 12; along < End; along += TileLength / 6) {
            const Vector2 low = Corner(along, Eaves, Height - 2), high = Corner(along, 0, Ridge);
            Pen.Move(high.X, high.Y).Line(low.X, low.Y).Stroke(Hex(0x39434D), 1.6f);
        }
        Line(Eaves, Height - 2, 2.6f, inkLine);
        Line(0, Ridge + 1, 7, inkLine);
        Line(0, Ridge + 1, 3.4f, Hex(0x77838F));
        // A row of ridge tiles down the slope at Start, which covers the joint with the piece
        // behind.
        const Vector2 low = Corner(Start, Eaves, Height - 2), high = Corner(Start, 0, Ridge + 2);
        Pen.Move(high.X, high.Y).Line(low.X, low.Y).Keep().Stroke(inkLine, 6.5f);
        Pen.Stroke(Hex(0x77838F), 3.4f);
    }
    // A pillar at an end of the wall that joins nothing.
    void Pillar(float along) const {
        constexpr float half = 9, top = Height + 4, out = 13;
        Surface(Pen,
                {Corner(along - half, half, 0), Corner(along + half, half, 0), Corner(along + half, half, top),
                 Corner(along - half, half, top)},
                Plaster);
        Surface(Pen,
                {Corner(along + half, half, 0), Corner(along + half, -half, 0), Corner(along + half, -half, top),
                 Corner(along + half, half, top)},
                Darker(Plaster, 0.25f));
        const Vector2 peak = Corner(along, 0, top + 17);
        // Two triangles that meet in the peak form the visible half of the little roof. It reaches
        // 4 past the pillar on each side and hangs 2 below its top.
        Surface(Pen, {Corner(along - out, out, top - 2), Corner(along + out, out, top - 2), peak}, Tiles);
        Surface(Pen, {Corner(along + out, out, top - 2), Corner(along + out, -out, top - 2), peak},
                Darker(Tiles, 0.25f));
    }
};
} // namespace

// `from` and `to` count tiles, with `from` the smaller, and freeEnds is a set of bits. The start
// of the wall lies farther back, so its pillar comes before the wall and the one at the end comes
// after. Both stand 4 inside the ends.
void DrawWall(ArtPen& pen, float from, float to, uint8_t freeEnds, bool hasPost) {
    const TiledWall wall{pen, from * TileLength, to * TileLength};
    if (freeEnds & FreeBehind) wall.Pillar(wall.Start + 4);
    wall.Face();
    if (hasPost) wall.Post();
    wall.Roof();
    if (freeEnds & FreeAhead) wall.Pillar(wall.End - 4);
}

static void PlasteredWall(ArtPen& pen, const PropForm& form) {
    // One tile around the origin, from -0.5 to 0.5, with the default for hasPost.
    DrawWall(pen, -0.5f, 0.5f, form.FreeEnds);
}

void LeadTo(ArtPen& pen, Vector2 drawn, Vector2 seen, float size) {
    // Maps `drawn` onto `seen` and leaves the origin in place. Upright lines stay upright and are
    // scaled by size. With drawn (32, 16), seen (64, 0) and size 1, x doubles and y loses half of
    // x, so the point lands on 64 and 16 - 16 = 0. drawn.X must not be 0, and cairo refuses the
    // matrix if seen.X or size is 0.
    const cairo_matrix_t matrix{seen.X / drawn.X, (seen.Y - size * drawn.Y) / drawn.X, 0, size, 0, 0};
    // Adds to the pen's present matrix and stays in force afterwards, so a caller who needs the
    // old one has to save and restore it.
    cairo_transform(pen.Target(), &matrix);
}

// Each pair of kinds shares one drawing function and differs only in Way. HasEnds is set just for
// the plastered walls, whose function passes FreeEnds on; Fence and Palisade ignore it.
const std::vector<PropLook> wallLooks{
    {.Kind = PropKind::Wall,
     .Name = "Wall",
     .Draw = PlasteredWall,
     .Size = FlatThing,
     .Way = WayOfWall,
     .HasEnds = true},
    {.Kind = PropKind::WallAcross,
     .Name = "WallAcross",
     .Draw = PlasteredWall,
     .Size = FlatThing,
     .Way = WayAcross,
     .HasEnds = true},
    {PropKind::Fence, "Fence", Fence, FlatThing, {}, WayOfWall},
    {PropKind::FenceAcross, "FenceAcross", Fence, FlatThing, {}, WayAcross},
    {PropKind::Palisade, "Palisade", Palisade, FlatThing, {36, 80}, WayOfWall},
    {PropKind::PalisadeAcross, "PalisadeAcross", Palisade, FlatThing, {36, 80}, WayAcross},
};
