// Walls, rocks and small things that maps are made lively with.
#include "engine/draw/ArtPen.h"
#include "engine/draw/FigureArt_Parts.h"
#include "engine/draw/SpriteArt_Parts.h"

namespace {
// Paints pieces of map scenery with a pen, each standing around 0, 0 with heights running towards
// negative y. DrawScenery picks a drawing function by kind and hands it the pen and, where the
// look can differ, the variant. The wall and the cliff are built from ground coordinates that At
// turns into picture coordinates and Face fills and outlines; the other pieces use picture
// coordinates directly. Later shapes cover earlier ones, so the order of the calls decides what
// lies in front. Nothing is random: the same kind and variant give the same picture.
struct Point {
    float X, Y;
};
constexpr float Side = 47; // of a tile
// A place on the ground: `right` runs to the lower right, `left` to the lower left. Rows of tiles lie at this slope.
Point At(float right, float left, float up) {
    // Both ground axes go down the picture and differ only in x: 10 to the right gives (10, 6.4),
    // 10 to the left gives (-10, 6.4). Height is subtracted because y grows downwards.
    return {right - left, (right + left) * 0.64f - up};
}
// Corners must follow each other around the edge, since they are joined in the given order and the
// last is joined to the first.
void Face(ArtPen& pen, std::initializer_list<Point> corners, const Color& color) {
    bool isFirst = true;
    for (const Point& at : corners) {
        isFirst ? pen.Move(at.X, at.Y) : pen.Line(at.X, at.Y);
        isFirst = false;
    }
    // Keep holds on to the path after the fill, so that the outline below can use it again.
    pen.Close().Keep().FillDown(Lighter(color, 0.1f), Darker(color, 0.14f));
    pen.Stroke(inkLine, 2.2f);
}

// One tile of a wall. Seen from the other side it is the same in a mirror.
void Wall(ArtPen& pen) {
    // The extra 1 makes the wall reach from -24.5 to 24.5, slightly past both ends of its 47 wide
    // tile, so walls in a row overlap instead of showing a gap.
    const float half = Side / 2 + 1, thick = 7, stones = 14, height = 40;
    Face(pen, {At(-half, thick, 0), At(half, thick, 0), At(half, thick, height), At(-half, thick, height)},
         Hex(0xE6D8B8));
    Face(pen, {At(-half, thick, 0), At(half, thick, 0), At(half, thick, stones), At(-half, thick, stones)},
         Hex(0x9A958A));
    for (int i = 0; i < 4; ++i) {
        // Stones alternate between heights 9 and 4 and stay inside the strip, which is 14 high.
        const Point stone = At(-half + 7 + static_cast<float>(i) * 11, thick, i % 2 ? 4.f : 9.f);
        pen.Ellipse(stone.X, stone.Y, 5, 3.2f).Fill(Hex(0xB4AFA4));
    }
    const float eaves = thick + 8;
    // The roof slopes from the ridge above the middle of the tile down to eaves 8 in front of the
    // wall. It has to come after the wall, whose upper edge it covers.
    Face(pen,
         {At(-half, eaves, height - 2), At(half, eaves, height - 2), At(half, 0, height + 12),
          At(-half, 0, height + 12)},
         Hex(0x55606C));
    for (int i = 0; i <= 5; ++i) {
        const float along = -half + 4 + static_cast<float>(i) * 8;
        const Point low = At(along, eaves, height - 2), high = At(along, 0, height + 12);
        pen.Move(high.X, high.Y).Line(low.X, low.Y).Stroke(Hex(0x39434D), 1.6f);
    }
    const Point from = At(-half, 0, height + 13), to = At(half, 0, height + 13);
    // The wide dark line goes first and the narrower one on top, which leaves a rim of 1.7 on each
    // side.
    pen.Move(from.X, from.Y).Line(to.X, to.Y).Keep().Stroke(inkLine, 7);
    pen.Stroke(Hex(0x77838F), 3.6f);
}

// A block of living rock that fills its tile; many of them are the walls of a cave.
void Cliff(ArtPen& pen, int variant) {
    const float half = Side / 2 + 3, height = 62 + static_cast<float>(variant % 4) * 5;
    const Color rock = variant % 3 == 0 ? Hex(0x6A6660) : Hex(0x625F5C);
    // Only the two sides that face the viewer and the top are drawn. The right side is darker than
    // the left, and the top is the lightest.
    Face(pen, {At(-half, half, 0), At(half, half, 0), At(half, half, height), At(-half, half, height)},
         Darker(rock, 0.12f));
    Face(pen, {At(half, half, 0), At(half, -half, 0), At(half, -half, height), At(half, half, height)},
         Darker(rock, 0.34f));
    Face(pen, {At(-half, half, height), At(half, half, height), At(half, -half, height), At(-half, -half, height)},
         Lighter(rock, 0.1f));
    for (int i = 0; i < 3; ++i) {
        // The remainder is at most 33, so a crack starts at 14.5 at the latest and its widest
        // point, 12 further on, just reaches the edge at 26.5. Variant 3 gives starts at 2.5,
        // -18.5 and -5.5.
        const float x = -half + 8 + static_cast<float>((variant * 7 + i * 13) % 34),
                    up = 12 + static_cast<float>(i) * 17;
        const Point a = At(x, half, up), b = At(x + 12, half, up - 5), c = At(x + 9, half, up - 13);
        pen.Move(a.X, a.Y).Line(b.X, b.Y).Line(c.X, c.Y).Stroke(Darker(rock, 0.5f), 1.8f);
    }
    const Point moss = At(-6, 4, height);
    pen.Ellipse(moss.X, moss.Y, 15, 6).Fill(Hex(0x7C8A62, 0.5f));
}

void Brazier(ArtPen& pen) {
    pen.Glow(0, -46, 62, Hex(0xFF9A3C, 0.8f));
    for (const float x : {-13.f, 0.f, 13.f}) {
        // The middle leg ends lower, at 7 instead of 2, and so seems nearer. The bowl is drawn
        // afterwards and hides the upper ends of the legs.
        pen.Move(x * 0.5f, -26).Line(x, x == 0 ? 7.f : 2.f).Keep().Stroke(inkLine, 6);
        pen.Stroke(Hex(0x5A5652), 3);
    }
    pen.Move(-20, -38).Curve(-18, -20, 18, -20, 20, -38).Close();
    Form(pen, Hex(0x6E6862), 2.8f);
    pen.Move(-15, -38).Curve(-20, -56, -6, -58, -4, -74).Curve(4, -64, 18, -60, 14, -38).Close();
    pen.FillDown(Hex(0xFF7A2A), Hex(0xFFD25A));
    pen.Move(-7, -38).Curve(-9, -48, 0, -50, 0, -60).Curve(6, -50, 9, -48, 7, -38).Close();
    pen.FillDown(Hex(0xFFE89A), Hex(0xFFFFF0));
}

void Crystal(ArtPen& pen, int variant) {
    const Color glass = variant % 3 == 0 ? Hex(0xB08CF0) : variant % 3 == 1 ? Hex(0x6FC8E8) : Hex(0x8CE0B0);
    pen.Glow(0, -22, 48, glass.WithAlpha(0.6f));
    // The tall middle crystal comes last, so that it stands in front of the two at its sides.
    for (const auto& [x, width, height, lean] :
         {std::array{-15.f, 8.f, 30.f, -9.f}, {14.f, 8.f, 36.f, 8.f}, {0.f, 10.f, 56.f, 2.f}}) {
        pen.Poly({x - width, 0, x - width + lean, -height * 0.75f, x + lean, -height, x + width + lean, -height * 0.7f,
                  x + width, 0, x, 5});
        Form(pen, glass, 2.4f);
        pen.Poly({x - width * 0.5f, -3, x - width * 0.5f + lean, -height * 0.74f, x + lean, -height * 0.95f, x + 1, 0})
            .Fill(Hex(0xFFFFFF, 0.4f));
    }
}

void Flowers(ArtPen& pen, int variant) {
    static constexpr uint32_t petals[] = {0xF2C84A, 0xE88AA8, 0xFFF4E4, 0x9C8CE0};
    for (int i = 0; i < 7; ++i) {
        // The remainders scatter the flowers without chance: y runs through -8, 4, -5, 7, -2, 10,
        // 1, and stems are 12 to 19 long.
        const float x = -24 + static_cast<float>(i) * 8, y = static_cast<float>(i * 11 % 7) * 3 - 8,
                    up = 12 + static_cast<float>(i * 5 % 9);
        pen.Move(x, y).Line(x + 1, y - up).Stroke(Hex(0x4E7A38), 2);
        pen.Circle(x + 1, y - up, 4.4f).Fill(inkLine.WithAlpha(0.55f));
        // Three neighbours share a color: variant 1 takes entry 1 for the first three, entry 2 for
        // the next three and entry 3 for the last. The variant must not be negative, or the index
        // leaves the table.
        pen.Circle(x + 1, y - up, 3.5f).Fill(Hex(petals[(i / 3 + variant) % 4]));
        pen.Circle(x + 1, y - up, 1.3f).Fill(Hex(0xD89030));
    }
}

void Reeds(ArtPen& pen, int variant) {
    for (int i = 0; i < 9; ++i) {
        const float x = -24 + static_cast<float>(i) * 6, y = static_cast<float>(i * 7 % 5) * 2 - 4;
        // The lean grows from -8 at the left to 8 at the right, so the reeds spread like a fan.
        // The variant changes only their heights, from 38 to 59.
        const float height = 38 + static_cast<float>((i * 13 + variant * 5) % 22), lean = static_cast<float>(i - 4) * 2;
        pen.Move(x, y).Curve(x, y - height * 0.5f, x + lean * 0.4f, y - height * 0.8f, x + lean, y - height);
        pen.Keep().Stroke(inkLine.WithAlpha(0.7f), 4);
        pen.Stroke(Hex(i % 2 ? 0x7FA04E : 0x97B45C), 2.4f);
        if (i % 3 == 1) pen.Ellipse(x + lean, y - height, 3, 8).Fill(Hex(0x8A5A34));
    }
}

// Guards the way into a village.
void Totem(ArtPen& pen, int variant) {
    pen.Box(-12, -92, 24, 94, 4);
    Form(pen, Hex(0x9A6A40), 3);
    pen.Move(-17, -92).Line(-12, -108).Line(12, -108).Line(17, -92).Close();
    Form(pen, variant % 2 ? danRed : danBlue, 3);
    for (const float x : {-5.5f, 5.5f}) {
        pen.Circle(x, -76, 5).Fill(Hex(0xFFF8E8));
        pen.Circle(x, -76, 2.2f).Fill(inkLine);
    }
    pen.Poly({0, -74, 4, -62, -4, -62});
    Form(pen, Hex(0xB98254), 1.8f);
    pen.Box(-8, -57, 16, 8, 2).Fill(inkLine);
    // The last tooth ends at 6.9, inside the mouth, which ends at 8.
    for (int i = 0; i < 4; ++i) pen.Box(-7 + static_cast<float>(i) * 3.7f, -56, 2.8f, 6).Fill(Hex(0xFFF8E8));
    for (const float y : {-40.f, -30.f, -20.f, -10.f})
        pen.Move(-4, y).Line(4, y).Move(0, y - 4).Line(0, y + 3).Stroke(inkLine, 2);
}

void Pillar(ArtPen& pen, int variant) {
    const float height = variant % 2 ? 96.f : 54.f;
    pen.Ellipse(0, 0, 22, 11);
    Form(pen, Hex(0x8C877E), 2.8f);
    pen.Move(-14, -4).Line(-14, -height).Line(-6, -height + 7).Line(2, -height - 5).Line(14, -height + 3).Line(14, -4);
    pen.Curve(8, 2, -8, 2, -14, -4).Keep().FillAcross(Hex(0xB2ACA0), Hex(0x7C776E));
    pen.Stroke(inkLine, 2.8f);
    // The grooves stop 10 below the nominal height, since the broken top dips to 7 below it.
    for (const float x : {-7.f, 0.f, 7.f}) pen.Move(x, -4).Line(x, -height + 10).Stroke(Hex(0x5C5852, 0.6f), 1.8f);
}

void Bones(ArtPen& pen) {
    const auto bone = [&](float x, float y, float toX, float toY) {
        pen.Move(x, y).Line(toX, toY).Keep().Stroke(inkLine, 7);
        pen.Stroke(Hex(0xE8E0CC), 3.8f);
    };
    bone(-26, -2, 2, 6);
    bone(-18, 8, 8, -4);
    // The skull follows the crossed bones so that it lies on top of them.
    pen.Move(2, -8).Curve(0, -28, 28, -28, 26, -8).Line(22, 0).Line(7, 0).Close();
    Form(pen, Hex(0xEFE8D6), 2.4f);
    for (const float x : {9.f, 19.f}) pen.Ellipse(x, -11, 3.4f, 4).Fill(inkLine);
}

void Lily(ArtPen& pen, int variant) {
    for (const auto& [x, y, size] : {std::array{-14.f, -4.f, 14.f}, {13.f, 5.f, 11.f}}) {
        pen.Ellipse(x, y, size, size * 0.52f);
        Form(pen, Hex(0x5E9A58), 2);
    }
    // Odd variants are leaves without a blossom.
    if (variant % 2) return;
    for (int i = -2; i <= 2; ++i) {
        const float lean = static_cast<float>(i) * 4;
        // Each petal starts and ends at (-13, -6) on the larger leaf, and only its lean differs.
        // The tips spread from x -24.2 to -1.8, and each petal overlaps the one to its left.
        pen.Move(-13, -6).Curve(-18 + lean, -12, -15 + lean * 1.6f, -20, -13 + lean * 1.4f, -21);
        pen.Curve(-8 + lean, -14, -9 + lean * 0.4f, -9, -13, -6).Keep().Fill(Hex(0xF6B4C8));
        pen.Stroke(Hex(0x8A4A60), 1.2f);
    }
}
} // namespace

bool DrawScenery(ArtPen& pen, PropKind kind, int variant) {
    switch (kind) {
    case PropKind::Wall: Wall(pen); return true;
    case PropKind::WallAcross:
        // Mirroring x swaps the two ground axes, so the same wall runs along the other side of the
        // tile. The scale must be set before the wall is drawn.
        pen.Scale(-1, 1);
        Wall(pen);
        return true;
    case PropKind::Cliff: Cliff(pen, variant); return true;
    case PropKind::Brazier: Brazier(pen); return true;
    case PropKind::Crystal: Crystal(pen, variant); return true;
    case PropKind::Flowers: Flowers(pen, variant); return true;
    case PropKind::Reeds: Reeds(pen, variant); return true;
    case PropKind::Totem: Totem(pen, variant); return true;
    case PropKind::Pillar: Pillar(pen, variant); return true;
    case PropKind::Bones: Bones(pen); return true;
    case PropKind::Lily: Lily(pen, variant); return true;
    // Nothing has been drawn at this point, so the caller can still draw the thing by other means.
    default: return false;
    }
}
