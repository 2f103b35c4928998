// Draws everything that stands on the ground and keeps the drawings. The small things among it are drawn here, and so
// are items on the ground and the ring around a chosen figure.
#include <numbers>

#include "art/field/ArtKeys.h"
#include "art/field/FigureArt_Parts.h"
#include "art/field/Lot.h"
#include "art/field/LandArt_Parts.h"
#include "art/sprites/SpriteArt_Parts.h"
#include "engine/draw/Painter.h"
#include "engine/draw/SpriteArt.h"

namespace {

void Rock(ArtPen& pen, Lot& lot) {
    for (auto [x, size] : {std::pair{16.f, 17.f}, {-8.f, 25.f}}) {
        Color stone = Mixed(Hex(0x8C8A84), Hex(0x6F7C72), lot(0, 1));
        float lean = lot(-4, 4);
        pen.Poly({x - size, 3, x - size * 0.8f, -size * 0.7f, x - size * 0.2f + lean, -size * 1.25f, x + size * 0.55f,
                  -size * 0.95f, x + size, -size * 0.1f, x + size * 0.8f, 5, x, 8});
        Form(pen, stone, 3);
        pen.Poly({x - size * 0.7f, -size * 0.62f, x - size * 0.2f + lean, -size * 1.15f, x + size * 0.48f,
                  -size * 0.88f, x + size * 0.1f, -size * 0.5f})
            .Fill(Hex(0xFFFFFF, 0.24f));
        pen.Ellipse(x - size * 0.4f, -size * 0.2f, size * 0.26f, size * 0.12f).Fill(Hex(0x7AA050, 0.7f));
    }
}

void Lantern(ArtPen& pen) {
    pen.Glow(0, -44, 46, Hex(0xFFC862, 0.75f));
    pen.Ellipse(0, 0, 15, 7);
    Form(pen, Hex(0x8E8A82), 2.6f);
    pen.Box(-5, -30, 10, 30, 2);
    Form(pen, Hex(0xA39E94), 2.6f);
    pen.Box(-13, -36, 26, 7, 2);
    Form(pen, Hex(0x8E8A82), 2.6f);
    pen.Box(-9, -54, 18, 18, 2);
    Form(pen, Hex(0xA39E94), 2.6f);
    pen.Box(-5, -51, 10, 12, 2).FillDown(Hex(0xFFF6C8), Hex(0xFFB23E));
    pen.Move(-20, -52).Curve(-10, -58, -6, -62, 0, -72).Curve(6, -62, 10, -58, 20, -52).Close();
    Form(pen, Hex(0x7E7A74), 2.6f);
}

void Stall(ArtPen& pen, int variant) {
    for (float x : {-38.f, 38.f}) {
        pen.Box(x - 2.5f, -62, 5, 64, 1);
        Form(pen, Hex(0x8A5A30), 2.4f);
    }
    pen.Poly({-44, -22, 44, -22, 50, -6, -50, -6});
    Form(pen, Hex(0xB98246), 2.6f);
    pen.Box(-50, -6, 100, 15, 2);
    Form(pen, Hex(0x8A5A30), 2.6f);
    static constexpr uint32_t goods[] = {0xD8413A, 0xE8B94A, 0x5FA34A, 0xE28432};
    for (int i = 0; i < 9; ++i) {
        pen.Circle(-36 + static_cast<float>(i) * 9, -15 - static_cast<float>(i % 2) * 3, 5.2f);
        Form(pen, Hex(goods[(i / 2 + variant) % 4]), 1.8f);
    }
    for (int i = 0; i < 8; ++i) {
        float x = -56 + static_cast<float>(i) * 14;
        pen.Move(x + 5, -80).Line(x + 17, -80).Line(x + 14, -54).Curve(x + 11, -47, x + 3, -47, x, -54).Close();
        Form(pen, i % 2 ? Hex(0xF2E6CA) : variant % 2 ? danBlue : danRed, 2.2f);
    }
}

void Well(ArtPen& pen) {
    pen.Ellipse(0, -16, 29, 14);
    Form(pen, Hex(0x9A958A), 3);
    pen.Move(-29, -16).Line(-29, 0).Curve(-25, 18, 25, 18, 29, 0).Line(29, -16).Curve(25, 2, -25, 2, -29, -16);
    Form(pen, Hex(0x8A867C), 3);
    pen.Ellipse(0, -16, 21, 9).FillDown(Hex(0x16242E), Hex(0x3C7EA8));
    for (float x : {-26.f, 26.f}) {
        pen.Box(x - 2.5f, -64, 5, 50, 1);
        Form(pen, Hex(0x7A5030), 2.4f);
    }
    pen.Move(-40, -58)
        .Curve(-24, -64, -12, -74, 0, -84)
        .Curve(12, -74, 24, -64, 40, -58)
        .Curve(20, -54, -20, -54, -40, -58);
    Form(pen, Hex(0xD2AC66), 2.8f);
}

void Jars(ArtPen& pen, Lot& lot) {
    for (auto [x, y, s] : {std::array{-16.f, -8.f, 1.f}, {15.f, -6.f, 0.9f}, {0.f, 4.f, 0.8f}}) {
        Color clay = Mixed(Hex(0x7A4228), Hex(0x54302A), lot(0, 1));
        pen.Move(x - 8 * s, y - 32 * s)
            .Curve(x - 24 * s, y - 22 * s, x - 17 * s, y, x - 9 * s, y)
            .Line(x + 9 * s, y)
            .Curve(x + 17 * s, y, x + 24 * s, y - 22 * s, x + 8 * s, y - 32 * s)
            .Close();
        Form(pen, clay, 2.8f);
        pen.Ellipse(x, y - 33 * s, 10 * s, 4.4f * s);
        Form(pen, Lighter(clay, 0.15f), 2.4f);
        pen.Ellipse(x - 8 * s, y - 18 * s, 2.4f * s, 6 * s).Fill(Hex(0xFFFFFF, 0.35f));
    }
}

void Grave(ArtPen& pen) {
    pen.Move(-40, 8).Curve(-38, -36, 38, -36, 40, 8).Curve(20, 16, -20, 16, -40, 8);
    Form(pen, Hex(0x6E9650), 3);
    pen.Box(-8, -30, 16, 36, 3);
    Form(pen, Hex(0xA8A49A), 2.8f);
    float y = -23;
    for (const char32_t syllable : {U'무', U'명', U'묘'}) {
        Syllable(pen, {0, y}, {4.4f, 3.8f}, syllable).Stroke(Hex(0x4A4640), 1.1f);
        y += 10;
    }
}

void Warp(ArtPen& pen, int variant) {
    Color light = variant % 2 ? Hex(0xFFC45A) : Hex(0x6AD2F2);
    pen.Save();
    pen.Scale(1, 0.5f);
    pen.Circle(0, 0, 42);
    Form(pen, Hex(0x77828C), 4);
    pen.Glow(0, 0, 48, light);
    pen.Circle(0, 0, 32).Keep().Stroke(Hex(0xFFFFFF, 0.9f), 3);
    pen.Stroke(light, 1.5f);
    for (int i = 0; i < 8; ++i) {
        pen.Save();
        pen.Rotate(static_cast<float>(i) * 45);
        pen.Box(-6, -29, 12, 3).Fill(Hex(0xFFFFFF, 0.9f));
        if (i % 2) pen.Box(-6, -23, 12, 3).Fill(Hex(0xFFFFFF, 0.9f));
        pen.Restore();
    }
    pen.Restore();
    pen.Poly({-28, 0, 28, 0, 20, -92, -20, -92})
        .FillDown(light.WithAlpha(0), light.WithAlpha(0.28f), light.WithAlpha(0.6f));
}

// Draws a thing without its shadow and without snow.
void DrawAlone(ArtPen& pen, PropKind kind, int variant, Lot& lot, const TileNeighbours& beside) {
    if (DrawPlant(pen, kind, variant, lot) || DrawBuilding(pen, kind, variant)) return;
    switch (kind) {
    case PropKind::Rock: Rock(pen, lot); break;
    case PropKind::Stall: Stall(pen, variant); break;
    case PropKind::Lantern: Lantern(pen); break;
    case PropKind::Well: Well(pen); break;
    case PropKind::Jar: Jars(pen, lot); break;
    case PropKind::Grave: Grave(pen); break;
    case PropKind::Warp: Warp(pen, variant); break;
    default: DrawScenery(pen, kind, variant, beside);
    }
}

} // namespace

static bool IsGate(PropKind kind) {
    return kind == PropKind::Gate || kind == PropKind::GateAcross;
}
static bool IsBuilding(PropKind kind) {
    return kind == PropKind::House || IsGate(kind) || kind == PropKind::Tower || kind == PropKind::Pavilion ||
           kind == PropKind::Cavern || kind == PropKind::Post || kind == PropKind::Roof;
}
// Things that cast no shadow.
static bool IsFlat(PropKind kind) {
    return kind == PropKind::Flowers || kind == PropKind::Reeds || kind == PropKind::Lily || WayOf(kind) != Vector2() ||
           kind == PropKind::Cavern || kind == PropKind::Post || kind == PropKind::Roof;
}
// How much larger a thing is drawn. Buildings and trees are enlarged, so that people fit under doors and branches.
static float SizeOf(PropKind kind) {
    if (IsBuilding(kind)) return BuildingSize;
    return kind <= PropKind::Bamboo || kind == PropKind::DeadTree ? 1.35f : 1;
}
// How much space the drawing needs around its foot, at size 1.
struct ReachOfProp {
    float Aside, Up, Down;
};
static ReachOfProp ReachOf(PropKind kind) {
    if (IsBuilding(kind)) return {130, 210, 70};
    const bool isWide = kind == PropKind::Tent || kind == PropKind::Boat || kind == PropKind::CloudBank ||
                        kind == PropKind::Pine || kind == PropKind::Tree || kind == PropKind::BlossomTree;
    return {isWide ? 88.f : 62.f, 136, 46};
}

void DrawProp(Painter& painter, PropKind kind, int variant, Vector2 foot, float scale, const Color& tint,
              GroundKind ground, const TileNeighbours& beside, bool isOnBlock) {
    if (FillsTile(kind)) {
        painter.Save();
        painter.Translate(foot);
        DrawBlock(painter, kind, variant, scale, tint, ground, beside);
        return painter.Restore();
    }
    variant &= 7;
    const Vector2 way = WayOf(kind);
    const bool hasSnow = ground == GroundKind::Snow;
    const float size = SizeOf(kind);
    // Rounded to whole pixels, so that few different drawings have to be kept.
    const Vector2 next = way != Vector2() ? Vector2{std::round(beside.Next.X), std::round(beside.Next.Y)} : Vector2();
    const uint8_t freeEnds = kind == PropKind::Wall || kind == PropKind::WallAcross ? beside.FreeEnds : uint8_t{0};
    const auto draw = [=](ArtPen& pen) {
        if (const Vector2 tile = IsGate(kind) ? GateTile : WallTile; next.X != 0)
            LeadTo(pen, {way.X < 0 ? -tile.X : tile.X, tile.Y}, next, scale * size);
        else
            pen.Scale(scale * size, scale * size);
        Lot lot(static_cast<uint32_t>(variant) * 31 + static_cast<uint32_t>(kind));
        if (isOnBlock)
            pen.SoftShadow(0, 0, 30 / size, 12 / size, 0.5f);
        else if (!IsFlat(kind))
            pen.SoftShadow(4, 2, IsBuilding(kind) ? 120.f : 50.f, IsBuilding(kind) ? 56.f : 20.f, 0.5f);
        DrawAlone(pen, kind, variant, lot, {.FreeEnds = freeEnds, .Sway = beside.Sway});
        if (hasSnow && kind != PropKind::Warp) AddSnow(pen, 9 * scale * size);
    };
    const ReachOfProp reach = ReachOf(kind);
    const float aside = reach.Aside * size * scale, up = reach.Up * size * scale, down = reach.Down * size * scale;
    const Rect area{-aside, -up, aside * 2, up + down};
    painter.Save();
    painter.Translate(foot);
    const uint64_t look = VariantOf({{variant, 8},
                                     {hasSnow, 2},
                                     KeyOfSteps(static_cast<int>(next.X)),
                                     KeyOfSteps(static_cast<int>(next.Y)),
                                     {freeEnds, 4},
                                     {beside.Sway, 64},
                                     {isOnBlock, 2}});
    painter.DrawKept(ArtKey(ArtFamily::Prop, static_cast<uint64_t>(kind), look), area, draw, tint);
    painter.Restore();
}

static uint64_t KeyOf(const Color& color) {
    return std::bit_cast<uint32_t>(color.R) * 3ull + std::bit_cast<uint32_t>(color.G) * 5ull +
           std::bit_cast<uint32_t>(color.B) * 7ull;
}

void DrawGroundItem(Painter& painter, std::string_view sprite, const Color& grade, Vector2 place, float phase,
                    float scale) {
    float lift = (std::sin(phase * 2 * std::numbers::pi_v<float>) + 1) * 3 * scale, size = 36 * scale;
    const auto draw = [=](ArtPen& pen) {
        pen.Scale(scale, scale);
        pen.Save();
        pen.Scale(1, 0.5f);
        pen.Glow(0, 0, 30, grade.WithAlpha(0.95f));
        pen.Circle(0, 0, 19).Stroke(Lighter(grade, 0.5f).WithAlpha(0.8f), 2);
        pen.Restore();
        pen.Poly({-13, 0, 13, 0, 7, -62, -7, -62})
            .FillDown(grade.WithAlpha(0), grade.WithAlpha(0.16f), grade.WithAlpha(0.5f));
    };
    painter.Save();
    painter.Translate(place);
    painter.DrawKept(ArtKey(ArtFamily::ItemsGlow, 0, KeyOf(grade)), {-32 * scale, -66 * scale, 64 * scale, 84 * scale},
                     draw);
    painter.DrawPicture(*SpriteArt::Find(sprite), {-size / 2, -size - lift, size, size});
    painter.Restore();
}

void DrawMark(Painter& painter, Vector2 feet, const Color& color, float radius, float phase) {
    int step = static_cast<int>((phase - std::floor(phase)) * 12) % 12;
    const auto draw = [=](ArtPen& pen) {
        pen.Scale(1, 0.5f);
        pen.Glow(0, 0, radius * 1.2f, color.WithAlpha(0.5f));
        pen.Circle(0, 0, radius).Stroke(color, 3);
        for (int i = 0; i < 4; ++i) {
            float from = static_cast<float>(i) * 90 + static_cast<float>(step) * 7.5f;
            pen.Arc(0, 0, radius * 0.8f, from, from + 50).Stroke(Lighter(color, 0.5f), 3);
        }
    };
    painter.Save();
    painter.Translate(feet);
    painter.DrawKept(ArtKey(ArtFamily::Mark, static_cast<uint64_t>(step), KeyOf(color)),
                     {-radius * 1.25f, -radius * 0.65f, radius * 2.5f, radius * 1.3f}, draw);
    painter.Restore();
}
