// Pictures of places. The name of a sprite says which place it shows.
#include "art/sprites/SpriteArt_Places.h"

namespace PlaceShapes {

// --- Light and land

void Sky(const Stage& s, uint32_t top, uint32_t low) {
    s.Pen.Box(-s.Right, s.Top, s.Right * 2, s.Low - s.Top)
        .FillDown(Hex(top), Mixed(Hex(top), Hex(low), 0.55f), Hex(low));
}
void Disc(const Stage& s, float x, float y, float radius, uint32_t color) {
    s.Pen.Glow(x, y, radius * 4, Hex(color, 0.45f));
    s.Pen.Circle(x, y, radius).Fill(Hex(color));
}
void FullMoon(const Stage& s, float x, float y, float radius) {
    Disc(s, x, y, radius, 0xFFF3CE);
    s.Pen.Circle(x - radius * 0.3f, y - radius * 0.2f, radius * 0.2f)
        .Circle(x + radius * 0.25f, y + radius * 0.3f, radius * 0.28f)
        .Fill(Hex(0xE3CF98, 0.6f));
}
void Stars(const Stage& s) {
    for (int i = 0; i < 40; ++i)
        s.Pen.Circle(s.Lot(i, -s.Right, s.Right), s.Lot(i + 50, s.Top, 50), s.Lot(i + 99, 0.15f, 0.55f))
            .Fill(Hex(0xFFFFFF, 0.8f));
}
// A chain of hills; `y` is their middle height.
void Ridge(const Stage& s, float y, float height, uint32_t color, int seed, float sharp) {
    s.Pen.Move(-s.Right, s.Low);
    for (float x = -s.Right; x <= s.Right + 1; x += 1.5f) {
        float up = 0, reach = 1;
        for (int octave = 0; octave < 4; ++octave, reach *= 0.45f)
            up += (1 - std::abs(std::sin(x * 0.024f * sharp * (1 + static_cast<float>(octave) * 1.15f) +
                                         static_cast<float>(seed * 3 + octave)))) *
                  reach;
        // Makes deep gaps flatter, because they would look like bowls hanging between the hills.
        up = std::max(up, 0.9f - (0.9f - up) * 0.35f);
        s.Pen.Line(x, y - height * (up - 0.6f));
    }
    s.Pen.Line(s.Right + 1, s.Low).Close().FillDown(Hex(color), Lighter(Hex(color), 0.12f));
}
void Mist(const Stage& s, float y, float height, uint32_t color, float dense) {
    s.Pen.Box(-s.Right, y, s.Right * 2, height).FillDown(Hex(color, 0), Hex(color, dense), Hex(color, 0));
}
void Ground(const Stage& s, float y, uint32_t color) {
    s.Pen.Move(-s.Right, y)
        .Curve(-s.Right * 0.4f, y - 3, s.Right * 0.4f, y + 3, s.Right, y - 1)
        .Line(s.Right, s.Low)
        .Line(-s.Right, s.Low);
    s.Pen.Close().FillDown(Lighter(Hex(color), 0.12f), Darker(Hex(color), 0.45f));
}
void Water(const Stage& s, float y, uint32_t color, uint32_t shine) {
    s.Pen.Box(-s.Right, y, s.Right * 2, s.Low - y).FillDown(Lighter(Hex(color), 0.25f), Darker(Hex(color), 0.4f));
    for (int i = 0; i < 26; ++i) {
        const float at = y + 2 + s.Lot(i, 0, 1) * (96 - y), x = s.Lot(i + 40, -s.Right, s.Right),
                    wide = s.Lot(i + 80, 3, 12) * (at - y + 8) * 0.05f;
        s.Pen.Move(x, at)
            .Curve(x + wide, at - 1, x + wide * 2, at + 1, x + wide * 3, at)
            .Stroke(Hex(shine, 0.5f), 0.6f);
    }
}

// --- Trees, rocks and buildings

// The trunk of a tree, with its roots.
void Stem(ArtPen& pen, float height, float width, float bend, const Color& bark) {
    const float w = width;
    pen.Move(-w * 2.8f, 1)
        .Curve(-w * 1.4f, 0.4f, -w * 0.8f, -2, -w * 0.6f, -height * 0.25f)
        .Curve(-w * 0.4f, -height * 0.5f, bend - w * 0.6f, -height * 0.7f, bend - w * 0.3f, -height)
        .Line(bend + w * 0.3f, -height)
        .Curve(bend + w * 0.5f, -height * 0.7f, w * 0.6f, -height * 0.5f, w * 0.7f, -height * 0.2f);
    pen.Curve(w * 0.9f, -2, w * 1.6f, 0.4f, w * 2.7f, 0.8f)
        .Curve(w * 1.4f, 1.6f, w * 0.9f, 1, w * 0.2f, 2.2f)
        .Curve(-w * 0.4f, 1.2f, -w * 1.5f, 1.8f, -w * 2.8f, 1)
        .Close()
        .FillAcross(Lighter(bark, 0.16f), Darker(bark, 0.3f));
}
void Pine(const Stage& s, float x, float y, float size, uint32_t color) {
    At(s, x, y, size, [&] {
        const Color bark = Hex(0x4A2E20), needles = Hex(color);
        Stem(s.Pen, 27, 1.5f, 2, bark);
        s.Pen.Move(0.6f, -12).Curve(-2, -15, -5, -15, -8, -16.5f).Stroke(bark, 1.1f);
        s.Pen.Move(1, -16).Curve(4, -19, 6, -19, 9, -20.5f).Stroke(bark, 1.1f);
        for (auto [dx, dy, r] :
             {std::tuple{-9.f, -16.f, 7.f}, {9.f, -20.f, 7.4f}, {-5.f, -23.f, 7.4f}, {3.f, -27.4f, 9.f}}) {
            PineCushion(s.Pen, dx, dy, r).FillDown(Lighter(needles, 0.2f), Darker(needles, 0.24f));
            PineTufts(s.Pen, dx, dy, r).Stroke(Lighter(needles, 0.28f), 0.4f);
        }
    });
}
constexpr uint32_t MapleRed = 0xE0622E;
void Blossoms(const Stage& s, float x, float y, float size, uint32_t color) {
    At(s, x, y, size, [&] {
        const Color bark = Hex(0x4A2E26);
        Stem(s.Pen, 20, 1.7f, 0, bark);
        s.Pen.Move(0, -11).Curve(3, -16, 7, -17, 10, -22).Stroke(bark, 1.5f);
        s.Pen.Move(0, -13).Curve(-3, -17, -7, -18, -10, -22).Stroke(bark, 1.5f);
        static constexpr float tufts[][3]{{-13, -19, 5},  {13, -19.5f, 5.4f}, {-4, -18.5f, 4.6f},
                                          {5, -19, 4.6f}, {-10, -26, 6.6f},   {10, -27, 6.6f},
                                          {0, -25, 7},    {-4, -32, 6},       {5, -33, 5.4f}};
        float light = 0; // higher clumps get more light
        for (const auto& [dx, dy, r] : tufts) {
            const Color tone = Mixed(Darker(Hex(color), 0.16f), Lighter(Hex(color), 0.3f), light / 8);
            light += 1;
            LeafyRim(s.Pen, dx, dy, r).Fill(Darker(tone, 0.12f));
            LeafyRim(s.Pen, dx - r * 0.08f, dy - r * 0.14f, r * 0.86f).Fill(tone);
        }
        const bool isAutumn = color == MapleRed;
        for (int i = 0; i < 46; ++i) { // single flowers or leaves in front of the rest
            const float angle = s.Lot(i + 200, 0, 6.283f), far = std::sqrt(s.Lot(i + 300, 0, 1)),
                        size = s.Lot(i + 400, 0.4f, 0.9f), atX = std::cos(angle) * far * 15,
                        atY = -25.5f + std::sin(angle) * far * 9;
            if (isAutumn) {
                s.Pen.Star(atX, atY, size * 1.8f, size * 0.8f, 5, angle * 57)
                    .Fill(Hex(i % 3 ? 0xF6B04A : 0x9A2A1A, 0.85f));
                continue;
            }
            for (int petal = 0; petal < 5; ++petal) {
                const float turn = static_cast<float>(petal) * 1.2566f;
                s.Pen.Circle(atX + std::cos(turn) * size, atY + std::sin(turn) * size, size * 0.75f);
            }
            s.Pen.Fill(Mixed(Hex(color), i % 3 ? Hex(0xFFFFFF) : Darker(Hex(color), 0.3f), i % 3 ? 0.65f : 0.6f));
            s.Pen.Circle(atX, atY, size * 0.45f).Fill(Hex(0xE8A24A));
        }
    });
}
void BareTree(const Stage& s, float x, float y, float size, uint32_t color) {
    struct Bough {
        float X, Y, ToX, ToY, Width, EndWidth;
    };
    static constexpr Bough boughs[]{
        {0.6f, -13, 11, -22.5f, 2.2f, 1.2f},      {10.8f, -22.2f, 10.4f, -32, 1.2f, 0.1f},
        {10.8f, -22.3f, 20, -25, 1.2f, 0.1f},     {0.6f, -18, -11, -25.4f, 2, 1},
        {-10.8f, -25.3f, -19, -23.4f, 1, 0.1f},   {-10.8f, -25.2f, -13, -34, 1, 0.1f},
        {1, -24, -4.4f, -33, 1.9f, 0.9f},         {-4.3f, -32.8f, -4.6f, -38.6f, 0.9f, 0.1f},
        {-4.3f, -32.8f, -9.6f, -37, 0.8f, 0.1f},  {1, -24, 6, -32.4f, 1.8f, 0.8f},
        {5.9f, -32.2f, 7, -38, 0.8f, 0.1f},       {5.9f, -32.2f, 11.4f, -36, 0.8f, 0.1f},
        {10.6f, -27, 5.6f, -31.4f, 0.8f, 0.1f},   {15.6f, -23.9f, 18.2f, -29, 0.7f, 0.1f},
        {-14.4f, -24.6f, -17.8f, -28, 0.6f, 0.1f}};
    At(s, x, y, size, [&] {
        const Color bark = Hex(color);
        for (const Bough& each : boughs) {
            const Vector2 from{each.X, each.Y}, to{each.ToX, each.ToY}, way = to - from;
            const Vector2 side = Vector2{-way.Y, way.X}.Normalized() * 0.5f;
            const float bow = std::abs(way.X) * 0.1f;
            const Vector2 first = from + Vector2{way.X * 0.35f, way.Y * 0.3f - bow},
                          second = from + Vector2{way.X * 0.72f, way.Y * 0.66f - bow * 0.3f};
            const Vector2 thick = side * each.Width, thin = side * each.EndWidth, middle = (thick + thin) * 0.5f;
            s.Pen.Circle(from.X, from.Y, each.Width / 2).Fill(bark);
            s.Pen.Move(from.X + thick.X, from.Y + thick.Y)
                .Curve(first.X + thick.X, first.Y + thick.Y, second.X + middle.X, second.Y + middle.Y, to.X + thin.X,
                       to.Y + thin.Y)
                .Line(to.X - thin.X, to.Y - thin.Y)
                .Curve(second.X - middle.X, second.Y - middle.Y, first.X - thick.X, first.Y - thick.Y, from.X - thick.X,
                       from.Y - thick.Y)
                .Close()
                .Fill(bark);
        }
        Stem(s.Pen, 26, 1.7f, 1, bark);
    });
}
void Rock(const Stage& s, float x, float y, float size, uint32_t color) {
    At(s, x, y, size, [&] {
        s.Pen.Poly({-12, 0, -10, -9, -3, -14, 6, -12, 12, -5, 13, 0})
            .FillSlant(Lighter(Hex(color), 0.3f), Darker(Hex(color), 0.45f));
        s.Pen.Poly({-3, -14, 6, -12, 1, -6, -6, -7}).Fill(Hex(0xFFFFFF, 0.2f));
    });
}
void TiledRoof(const Stage& s, float x, float y, float wide, float high, uint32_t color) {
    s.Pen.Move(x - wide, y)
        .Curve(x - wide * 0.75f, y - high * 0.2f, x - wide * 0.62f, y - high * 0.7f, x - wide * 0.6f, y - high);
    s.Pen.Line(x + wide * 0.6f, y - high);
    s.Pen.Curve(x + wide * 0.62f, y - high * 0.7f, x + wide * 0.75f, y - high * 0.2f, x + wide, y);
    s.Pen.Curve(x + wide * 0.6f, y - high * 0.14f, x - wide * 0.6f, y - high * 0.14f, x - wide, y);
    s.Pen.Keep().FillDown(Lighter(Hex(color), 0.2f), Darker(Hex(color), 0.3f));
    s.Pen.Stroke(Hex(0x14100E), 0.7f);
    s.Pen.Move(x - wide * 0.62f, y - high).Line(x + wide * 0.62f, y - high).Stroke(Hex(0x14100E), 1.6f);
}
void Hall(const Stage& s, float x, float y, float size, bool isLit) {
    At(s, x, y, size, [&] {
        s.Pen.Box(-22, -4, 44, 4).Fill(Hex(0x8A857C));
        s.Pen.Box(-18, -16, 36, 12).Fill(Hex(isLit ? 0xF6C65E : 0x3A2A26));
        for (float at : {-18.f, -9.f, 0.f, 9.f, 18.f}) s.Pen.Box(at - 1, -16, 2, 12).Fill(Hex(0x9A3028));
        s.Pen.Box(-19, -18, 38, 2.4f).Fill(Hex(0x2C7F60));
        TiledRoof(s, 0, -17, 27, 9, 0x3F4A5C);
    });
}
void Cottage(const Stage& s, float x, float y, float size) {
    At(s, x, y, size, [&] {
        s.Pen.Box(-12, -9, 24, 9).Fill(Hex(0xD9BE92));
        s.Pen.Box(-3, -7, 6, 7).Fill(Hex(0x5A3A24));
        s.Pen.Box(5, -7, 4, 3.6f).Fill(Hex(0xFFD98A));
        s.Pen.Move(-16, -7)
            .Curve(-13, -18, 13, -18, 16, -7)
            .Curve(8, -10, -8, -10, -16, -7)
            .Keep()
            .FillDown(Hex(0xE2B964), Hex(0x9A7434));
        s.Pen.Stroke(Hex(0x3A2414), 0.7f);
    });
}
void Gatehouse(const Stage& s, float x, float y, float size, uint32_t flag) {
    At(s, x, y, size, [&] {
        for (const float at : {-33.f, 33.f}) { // their poles stand behind the battlement
            s.Pen.Move(at, -10).Line(at, -42).Stroke(Hex(0x3A2418), 1);
            s.Pen.Poly({at, -42, at + 12, -39, at, -32}).Fill(Hex(flag));
        }
        s.Pen.Box(-70, -14, 140, 14).FillDown(Hex(0x9A948A), Hex(0x5E584E));
        for (float at = -70; at < 70; at += 6) s.Pen.Box(at, -17, 4, 4).Fill(Hex(0x8A847A));
        s.Pen.Box(-22, -22, 44, 22).FillDown(Hex(0xA8A298), Hex(0x6A645A));
        s.Pen.Move(-7, 0).Line(-7, -9).Curve(-7, -17, 7, -17, 7, -9).Line(7, 0).Close().Fill(Hex(0x1A100C));
        s.Pen.Box(-17, -31, 34, 9).Fill(Hex(0x9A3028));
        for (float at : {-12.f, -4.f, 4.f, 12.f}) s.Pen.Box(at - 2.4f, -30, 4.8f, 7).Fill(Hex(0x2A1814));
        TiledRoof(s, 0, -30, 26, 9, 0x2C6F5C);
    });
}
void Fire(const Stage& s, float x, float y, float size, uint32_t color = 0xFF8A2A) {
    At(s, x, y, size, [&] {
        s.Pen.Glow(0, -4, 22, Hex(color, 0.7f));
        s.Pen.Move(0, -12)
            .Curve(2, -7, 6, -5, 5, 0)
            .Curve(3, 4, -3, 4, -5, 0)
            .Curve(-6, -4, -1, -6, 0, -12)
            .Fill(Hex(color));
        s.Pen.Move(0, -6)
            .Curve(1, -3, 3, -2, 2, 1)
            .Curve(1, 3, -1, 3, -2, 1)
            .Curve(-3, -1, 0, -3, 0, -6)
            .Fill(Hex(0xFFF6D0));
    });
}
// A fire on crossed logs.
void Campfire(const Stage& s, float x, float y, float size) {
    At(s, x, y, size, [&] {
        s.Pen.Ellipse(0, 4, 10, 2.4f).Fill(Hex(0x1A100C, 0.5f));
        s.Pen.Move(-8, 5).Line(6, 1.4f).Stroke(Hex(0x3E2616), 2.2f);
        s.Pen.Move(8, 5).Line(-6, 1.4f).Stroke(Hex(0x5A3820), 2.2f);
    });
    Fire(s, x, y, size);
}
void Torch(const Stage& s, float x, float y) {
    s.Pen.Move(x, y).Line(x, y + 14).Stroke(Hex(0x5A3A22), 1.8f);
    Fire(s, x, y, 0.8f);
}
void Lamp(const Stage& s, float x, float y, float size, uint32_t color) {
    At(s, x, y, size, [&] {
        s.Pen.Glow(0, 0, 16, Hex(color, 0.7f));
        s.Pen.Box(-3.4f, -4.4f, 6.8f, 8.8f, 2.4f).FillDown(Hex(0xFFF0C0), Hex(color));
        s.Pen.Move(-3, -5).Line(3, -5).Move(-3, 5).Line(3, 5).Stroke(Hex(0x3A2014), 1.2f);
    });
}
// Another sprite, or a sign, as a part of the picture.
void Drawn(const Stage& s, const char* name, float x, float y, float size) {
    s.Pen.Save();
    s.Pen.Translate(x - size / 2, y - size / 2);
    DrawSpriteWith(s.Pen, name, {size, size});
    s.Pen.Restore();
}
// Somebody from the field, `high` units high.
void Standing(const Stage& s, const char* name, float x, float y, float high, float degrees = 20) {
    At(s, x, y, high / 96, [&] {
        s.Pen.SoftShadow(0, 0, 34, 9, 0.5f);
        DrawStanding(s.Pen, name, degrees);
    });
}
// A sign as a dark shape in front of the light.
void Shade(const Stage& s, const char* sign, float x, float y, float size, uint32_t color, uint32_t holes) {
    At(s, x - size / 2, y - size / 2, size / 100, [&] { SignOf(SpriteName(sign))({s.Pen, Hex(color), Hex(holes)}); });
}
// Rock on all sides, with an opening in the middle.
void Cavern(const Stage& s, uint32_t rock, uint32_t depth, float open = 1) {
    s.Pen.Box(-s.Right, s.Top, s.Right * 2, s.Low - s.Top)
        .FillRound(Lighter(Hex(depth), 0.35f), Hex(depth), 0.5f, 0.6f);
    const float r = s.Right;
    s.Pen.Box(-r, s.Top, r * 2, s.Low - s.Top);
    // This outline runs in the opposite direction of the first, so that its inside isn't filled. Points with y above
    // 100 lie on the lower edge of the picture.
    constexpr float edge[][2]{{52, 101}, {58, 70},  {49, 52},  {50, 34},  {34, 24},  {26, 30},
                              {20, 18},  {8, 22},   {2, 34},   {-4, 20},  {-18, 15}, {-24, 28},
                              {-36, 22}, {-50, 38}, {-47, 55}, {-58, 72}, {-52, 101}};
    s.Pen.Move(52 * open, s.Low);
    for (const auto& [x, y] : edge) s.Pen.Line(x * open, y > 100 ? s.Low : y);
    s.Pen.Close();
    s.Pen.Keep().FillDown(Hex(rock), Darker(Hex(rock), 0.5f));
    s.Pen.Keep().Stroke(Hex(0x120C0E, 0.8f), 1.6f);
    s.Pen.Save();
    s.Pen.Clip();
    constexpr float wide = 17, high = 15; // the size of a stone; its corners are moved a little
    const auto corner = [&](int column, int row) {
        const int seed = column * 13 + row * 71;
        return Vector2{(static_cast<float>(column) + (row % 2 ? 0.5f : 0.f)) * wide + s.Lot(seed, -5, 5),
                       static_cast<float>(row) * high + s.Lot(seed + 500, -4, 4)};
    };
    const int columns = static_cast<int>(r / wide) + 2;
    for (int row = static_cast<int>(s.Top / high) - 2; row * high < s.Low; ++row)
        for (int column = -columns; column < columns; ++column) {
            const Vector2 a = corner(column, row), b = corner(column + 1, row), c = corner(column + 1, row + 1),
                          d = corner(column, row + 1);
            const float light = s.Lot(column * 7 + row * 31 + 900, 0, 1);
            s.Pen.Poly({a.X, a.Y, b.X, b.Y, c.X, c.Y, d.X, d.Y})
                .Keep()
                .Fill(light > 0.5f ? Hex(0xFFFFFF, (light - 0.5f) * 0.14f) : Hex(0x000000, (0.5f - light) * 0.4f));
            s.Pen.Stroke(Hex(0x000000, 0.22f), 0.7f);
            s.Pen.Move(a.X + 1, a.Y + 1).Line(b.X - 1, b.Y + 1).Stroke(Hex(0xFFFFFF, 0.1f), 0.8f);
        }
    s.Pen.Restore();
}
void Crack(const Stage& s, float x, float y) {
    s.Pen.Move(x - 9, y)
        .Line(x - 3, y + 1.6f)
        .Line(x + 2, y - 0.4f)
        .Line(x + 9, y + 2)
        .Move(x - 3, y + 1.6f)
        .Line(x - 5, y + 5)
        .Stroke(Hex(0x1A0E0A, 0.8f), 0.8f);
}

// --- Dungeons

void GoblinCave(const Stage& s) {
    Cavern(s, 0x5E5A62, 0x2A2440);
    Ground(s, 82, 0x4A4650);
    for (auto [x, y, size] : {std::tuple{-28.f, 56.f, 1.1f}, {2.f, 46.f, 0.8f}, {30.f, 60.f, 1.2f}, {-8.f, 70.f, 0.7f}})
        Fire(s, x, y, size, 0x4AC8E8);
    Standing(s, "Goblin", -16, 90, 34);
    Standing(s, "Goblin_Red", 18, 94, 38, -24);
}
void DeepCave(const Stage& s) {
    Cavern(s, 0x3E4258, 0x1A2A4A, 0.92f);
    Water(s, 74, 0x1F5A78, 0x9FE8FF);
    for (auto [x, y, size] : {std::tuple{-36.f, 84.f, 24.f}, {34.f, 82.f, 28.f}, {8.f, 70.f, 15.f}})
        Drawn(s, "Icon_Crystal", x, y - size * 0.3f, size);
}
void Mine(const Stage& s) {
    Cavern(s, 0x6A5442, 0x1E1612, 0.86f);
    Ground(s, 80, 0x5A4636);
    s.Pen.Poly({-12, 34, 12, 34, 17, 70, -17, 70}).FillRound(Hex(0x0A0606), Hex(0x1E1410)); // the entrance
    for (const float size : {0.5f, 0.72f, 1.f}) { // wooden beams that support the rock
        const float top = 56 - 38 * size, low = 62 + 26 * size, above = 28 * size, below = 42 * size, wide = 6 * size;
        const auto beam = [&](float x, float y, float toX, float toY) {
            s.Pen.Move(x, y).Line(toX, toY).Keep().Stroke(Hex(0x1E120C), wide + 1.4f);
            s.Pen.Stroke(Mixed(Hex(0x3E2818), Hex(0x8E6238), size), wide);
        };
        for (const float side : {-1.f, 1.f}) {
            beam(side * above, top + wide / 2, side * below, low);
            beam(side * (above + 4 * size), top + 17 * size, side * (above - 13 * size), top + wide / 2);
        }
        beam(-above, top, above, top);
    }
    for (float side : {-1.f, 1.f}) s.Pen.Move(side * 3, 66).Line(side * 16, s.Low).Stroke(Hex(0xA8B0B8), 1.6f);
    for (float y : {70.f, 76.f, 83.f, 92.f})
        s.Pen.Move(-(y - 58) * 0.48f, y).Line((y - 58) * 0.48f, y).Stroke(Hex(0x4A2E1A), 2);
    s.Pen.Poly({-15, 62, 15, 62, 11, 82, -11, 82}).FillDown(Hex(0x7A848E), Hex(0x3A4048));
    Drawn(s, "Icon_Ore_4", 0, 57, 24);
    s.Pen.Circle(-8, 84, 4).Circle(8, 84, 4).Fill(Hex(0x2A2E34));
    s.Pen.Move(0, 18).Line(0, 26).Stroke(Hex(0x1E120C), 0.8f);
    Lamp(s, 0, 31, 0.9f);
}
void Rapids(const Stage& s) {
    Sky(s, 0x3A5A7A, 0xC8DCD8);
    FullMoon(s, 26, 18, 8);
    Ridge(s, 50, 30, 0x6E8A98, 2);
    Ridge(s, 62, 20, 0x3F5F5A, 5);
    Water(s, 62, 0x2F7F9A, 0xFFFFFF);
    for (auto [x, y, size] :
         {std::tuple{-34.f, 78.f, 1.2f}, {20.f, 72.f, 0.8f}, {38.f, 92.f, 1.6f}, {-8.f, 94.f, 1.3f}}) {
        Rock(s, x, y, size);
        s.Pen.Move(x - 15 * size, y)
            .Curve(x - 5, y + 4, x + 5, y + 4, x + 16 * size, y)
            .Stroke(Hex(0xFFFFFF, 0.85f), 1.6f);
    }
    Rock(s, -46, 66, 2.4f, 0x4A5654);
    Pine(s, 52, 66, 1.3f);
    Pine(s, -72, 64, 1.5f);
    Standing(s, "Wolf_Grey", -46, 40, 36, 60);
}
void ChangingForest(const Stage& s) {
    Sky(s, 0x2A3A4E, 0x7FA89A);
    for (int row = 0; row < 3; ++row)
        for (int i = 0; i < 9; ++i) {
            const float x = s.Lot(i + row * 20, -s.Right, s.Right), wide = 2.f + static_cast<float>(row) * 2;
            s.Pen.Box(x, s.Top, wide, 110 - s.Top)
                .FillAcross(Mixed(Hex(0x5E7A78), Hex(0x1A2A26), static_cast<float>(row) * 0.5f),
                            Mixed(Hex(0x46605E), Hex(0x0E1816), static_cast<float>(row) * 0.5f));
            if (i == 8) Mist(s, 40 + static_cast<float>(row) * 12, 30, 0xB8E0D0, 0.35f);
        }
    Ground(s, 86, 0x23382E);
    for (auto [x, y, size] : {std::tuple{-30.f, 46.f, 22.f}, {28.f, 42.f, 20.f}, {0.f, 58.f, 30.f}}) {
        s.Pen.Glow(x, y, size, Hex(0xA8F0D8, 0.6f));
        Drawn(s, "Icon_DanceMask", x, y, size);
    }
}
// A clay jar, as people keep them in yards and cellars. `y` is the height of its foot.
void ClayJar(const Stage& s, float x, float y, float size) {
    At(s, x, y, size / 20, [&] {
        s.Pen.Move(-5, 0).Curve(-12, -5, -10, -15, -6, -17).Line(6, -17).Curve(10, -15, 12, -5, 5, 0).Close();
        s.Pen.Keep().FillAcross(Hex(0x9A6242), Hex(0x4A2A1E));
        s.Pen.Stroke(Hex(0x1A100C), 0.8f);
        s.Pen.Move(-8.6f, -9).Curve(-4, -7.6f, 4, -7.6f, 8.6f, -9).Stroke(Hex(0x2A1812, 0.6f), 0.6f);
        s.Pen.Ellipse(-4.6f, -11, 1, 2.6f).Fill(Hex(0xFFFFFF, 0.3f));
        s.Pen.Move(-7.6f, -16.4f).Curve(-6, -20.4f, 6, -20.4f, 7.6f, -16.4f).Close();
        s.Pen.Keep().FillAcross(Hex(0x8A5638), Hex(0x442619));
        s.Pen.Stroke(Hex(0x1A100C), 0.8f);
        s.Pen.Box(-1.6f, -21, 3.2f, 1.8f, 0.8f).Fill(Hex(0x1A100C));
    });
}
void MoonYard(const Stage& s) {
    Sky(s, 0x141E42, 0x4A5A8E);
    Stars(s);
    FullMoon(s, 0, 32, 24);
    Ridge(s, 64, 14, 0x1E2A4A, 3);
    const float wide = s.Right * 2;
    s.Pen.Box(-s.Right, 66, wide, 14).FillDown(Hex(0xA2937E), Hex(0x7A6A58)); // the wall reaches down into the ground
    s.Pen.Box(-s.Right, 59, wide, 7).FillDown(Hex(0x56607A), Hex(0x2C3448));
    for (float x = 2 - s.Right; x < s.Right; x += 4) s.Pen.Move(x, 59).Line(x, 66).Stroke(Hex(0x1A2032), 0.6f);
    s.Pen.Box(-s.Right, 65.4f, wide, 1.2f).Fill(Hex(0x14100E));
    s.Pen.Box(-s.Right, 57.6f, wide, 2).Fill(Hex(0x14100E));
    Ground(s, 78, 0x6A6A7A);
    for (auto [x, size] : {std::pair{-50.f, 20.f}, {-36.f, 16.f}, {42.f, 20.f}, {56.f, 15.f}}) ClayJar(s, x, 84, size);
    Blossoms(s, 74, 86, 1.4f, 0xE8E4F8);
}
void FoxDen(const Stage& s) {
    Cavern(s, 0x4A3448, 0x3A1A3A, 0.95f);
    Ground(s, 84, 0x3A2838);
    s.Pen.Glow(0, 56, 44, Hex(0xFF8AB8, 0.6f));
    Standing(s, "Fox_White", 0, 91, 66, 24);
    for (auto [x, y] : {std::pair{-42.f, 50.f}, {40.f, 44.f}, {-30.f, 76.f}, {34.f, 78.f}})
        Fire(s, x, y, 0.9f, 0x6A9AFF);
}
// The same fox, which has come out under a red moon.
void FoxNight(const Stage& s) {
    Sky(s, 0x1E1030, 0x9A3A4E);
    Stars(s);
    Disc(s, 4, 34, 27, 0xF0906A);
    Ridge(s, 68, 20, 0x4A2444, 4);
    Ground(s, 80, 0x2E1C30);
    for (auto [x, size] : {std::pair{-64.f, 2.f}, {66.f, 1.7f}}) BareTree(s, x, 90, size, 0x160C1A);
    Rock(s, 4, 92, 2.5f, 0x6A5468);
    Standing(s, "Fox_White", 2, 62, 48, -24);
    for (auto [x, y] : {std::pair{-38.f, 66.f}, {40.f, 62.f}, {-28.f, 84.f}, {36.f, 86.f}})
        Fire(s, x, y, 0.9f, 0x6A9AFF);
    for (auto [x, size] : {std::pair{-44.f, 7.f}, {46.f, 6.f}}) Shade(s, "Skull", x, 91, size, 0xE6DCC8, 0x2E1C30);
}
void GoblinThrone(const Stage& s) {
    Cavern(s, 0x5A3E36, 0x3A1410, 0.95f);
    Ground(s, 84, 0x4A302A);
    s.Pen.Poly({-22, 88, -20, 40, -27, 20, -12, 32, 12, 32, 27, 20, 20, 40, 22, 88})
        .Keep()
        .FillDown(Hex(0x8E847A), Hex(0x4A443E));
    s.Pen.Stroke(Hex(0x1A100C), 1.4f);
    Standing(s, "Goblin_Chief", 0, 92, 46, 8);
    for (float x : {-36.f, 36.f}) Torch(s, x, 54);
}
void GoblinKing(const Stage& s) {
    Cavern(s, 0x4A4658, 0x2A1430, 0.95f);
    Ground(s, 84, 0x3A3244);
    s.Pen.Glow(0, 52, 40, Hex(0xFFD27A, 0.5f));
    s.Pen.Poly({-26, 88, -24, 36, -32, 12, -16, 24, 0, 8, 16, 24, 32, 12, 24, 36, 26, 88})
        .Keep()
        .FillDown(Hex(0xD8A84A), Hex(0x6A4420));
    s.Pen.Stroke(Hex(0x1A100C), 1.4f);
    Standing(s, "Goblin_Chief_Gold", 0, 92, 46, 8);
    for (float x : {-40.f, 40.f}) Fire(s, x, 60, 1, 0x6A9AFF);
}
void GhostTomb(const Stage& s) {
    Sky(s, 0x14121E, 0x4A4460);
    Stars(s);
    Disc(s, -24, 26, 9, 0xD8E0F0);
    Ridge(s, 62, 18, 0x2A2638, 5);
    Ground(s, 78, 0x34382E);
    for (auto [x, size] : {std::pair{-46.f, 24.f}, {48.f, 28.f}, {6.f, 20.f}}) {
        s.Pen.Move(x - size, 82).Curve(x - size * 0.8f, 82 - size, x + size * 0.8f, 82 - size, x + size, 82).Close();
        s.Pen.FillDown(Hex(0x5A6A4A), Hex(0x2E3826));
    }
    for (auto [x, size] : {std::pair{-66.f, 1.8f}, {70.f, 1.6f}}) BareTree(s, x, 88, size, 0x16141C);
    Standing(s, "Skeleton_Soldier", 0, 92, 50, 8);
    for (auto [x, y] : {std::pair{-34.f, 58.f}, {34.f, 52.f}, {-26.f, 82.f}}) Fire(s, x, y, 0.9f, 0x7AC8E8);
}
void TigerValley(const Stage& s) {
    Sky(s, 0xE8A86A, 0xF8E0B0);
    Disc(s, -10, 28, 9, 0xFFF3D0);
    Ridge(s, 58, 26, 0xC08A5E, 4);
    for (float side : {-1.f, 1.f}) {
        s.Pen.Move(side * s.Right, s.Top)
            .Line(side * 48, s.Top)
            .Line(side * 42, 30)
            .Line(side * 30, 52)
            .Line(side * 34, 74)
            .Line(side * 18, s.Low)
            .Line(side * s.Right, s.Low)
            .Close();
        s.Pen.FillDown(Hex(0x9A6A46), Hex(0x4A2E20));
    }
    Ground(s, 88, 0x6A4A32);
    for (float side : {-1.f, 1.f}) Pine(s, side * 58, 91, 1.5f, 0x3A4A2A);
    Standing(s, "Tiger", 2, 92, 62, 38);
}
void Ferry(const Stage& s) {
    Sky(s, 0x4A3A6A, 0xF09A6A);
    Disc(s, -4, 47, 10, 0xFFE0A0);
    Ridge(s, 58, 16, 0x6A4A6A, 7);
    Water(s, 58, 0x4A4A7E, 0xFFC89A);
    for (float x : {-60.f, -46.f, -32.f}) s.Pen.Box(x, 72, 3, 26).Fill(Hex(0x3A2418));
    s.Pen.Poly({-s.Right, 70, -26, 70, -22, 76, -s.Right, 76}).FillDown(Hex(0xA8744A), Hex(0x6A4428));
    s.Pen.Move(22, 84).Line(22, 34).Stroke(Hex(0x3A2418), 1.6f); // the mast stands in the boat
    s.Pen.Move(-10, 74)
        .Curve(0, 84, 34, 84, 50, 72)
        .Line(42, 88)
        .Line(0, 88)
        .Close()
        .FillDown(Hex(0x8A5A34), Hex(0x3A2214));
    s.Pen.Move(23, 36).Curve(46, 44, 44, 62, 23, 72).Close().FillAcross(Hex(0xF2E2BC), Hex(0xC09A6A));
    s.Pen.Move(-36, 71).Line(-36, 47).Line(-30, 49).Line(-30, 54).Stroke(Hex(0x3A2418), 1.4f);
    Lamp(s, -30, 58, 0.9f);
    Shade(s, "Skull", 33, 53, 9, 0x7A2A22, 0xE8D2A8);
}
void TrainingYard(const Stage& s) {
    Sky(s, 0x8FC4DE, 0xF6F0D2);
    Ridge(s, 56, 18, 0x8FB09A, 3);
    Ground(s, 66, 0xC8AE78);
    Hall(s, -40, 67, 1);
    Standing(s, "Scarecrow", -10, 74, 34, 12);
    Standing(s, "Scarecrow", 42, 80, 44, -18);
    Standing(s, "Scarecrow", 12, 94, 56, 14);
}
void MoonWall(const Stage& s) {
    Sky(s, 0x101C3A, 0x3E5E8E);
    Stars(s);
    FullMoon(s, -30, 24, 12);
    Ridge(s, 62, 16, 0x1C2E4A, 6);
    Ground(s, 80, 0x2A3A3A);
    for (float x : {-46.f, 0.f, 46.f}) {
        s.Pen.Move(x, 62).Line(x, 25).Stroke(Hex(0x2A1A10), 1.6f);
        s.Pen.Poly({x, 25, x + 14, 27.4f, x + 11, 33, x + 14, 39, x, 38}).Keep().Fill(x == 0 ? danRed : danBlue);
        s.Pen.Stroke(Hex(0x1C110B), 0.8f);
    }
    Standing(s, "Soldier", -24, 90, 52, 14); // they look over the stakes
    Standing(s, "Soldier", 24, 90, 52, -14);
    for (float x = -s.Right - 4; x < s.Right; x += 8) {
        s.Pen.Poly({x, 94, x, 67, x + 4, 61, x + 8, 67, x + 8, 94}).Keep().FillAcross(Hex(0xA87E50), Hex(0x6E4A2C));
        s.Pen.Stroke(Hex(0x1C110B), 0.8f);
    }
    for (const float y : {73.f, 85.f}) {
        s.Pen.Box(-s.Right, y, s.Right * 2, 3).Keep().Fill(Hex(0x7E5632));
        s.Pen.Stroke(Hex(0x1C110B), 0.8f);
    }
    for (float x : {-60.f, 62.f}) Torch(s, x, 56);
    Standing(s, "Goblin", -40, 98, 36, 50);
    Standing(s, "Goblin_Red", 0, 99, 38, 20);
    Standing(s, "Goblin", 42, 98, 36, -40);
}
void Cellar(const Stage& s) {
    s.Pen.Box(-s.Right, s.Top, s.Right * 2, s.Low - s.Top).FillDown(Hex(0x3A3430), Hex(0x5E544A));
    for (float row = s.Top; row < 80; row += 8)
        for (float x = -s.Right; x < s.Right; x += 14)
            s.Pen.Box(x + std::fmod(row, 16.f) * 0.4f, row, 13, 7, 1).Stroke(Hex(0x1A1412, 0.6f), 0.8f);
    for (float x : {-44.f, 0.f, 44.f}) {
        s.Pen.Move(x - 17, 82)
            .Line(x - 17, 44)
            .Curve(x - 17, 18, x + 17, 18, x + 17, 44)
            .Line(x + 17, 82)
            .Close()
            .Keep()
            .FillDown(Hex(0x120C0A), Hex(0x2A201A));
        s.Pen.Stroke(Hex(0x8A7C6E), 3);
    }
    Ground(s, 80, 0x6A5E52);
    for (auto [x, size] : {std::pair{-50.f, 24.f}, {-34.f, 20.f}, {50.f, 24.f}, {34.f, 18.f}}) ClayJar(s, x, 88, size);
    Drawn(s, "Item_Chest_2", 0, 78, 26);
    for (float x : {-22.f, 22.f}) Torch(s, x, 42);
}
void SecretWay(const Stage& s) {
    s.Pen.Box(-s.Right, s.Top, s.Right * 2, s.Low - s.Top).FillDown(Hex(0x241C22), Hex(0x3E3438));
    for (int i = 0; i < 6; ++i) { // a row of gates that leads to the light
        const float size = 1.5f - static_cast<float>(i) * 0.24f, tone = static_cast<float>(i) * 0.15f;
        s.Pen.Move(-44 * size, s.Low)
            .Line(-44 * size, 60 - 26 * size)
            .Curve(-44 * size, 60 - 62 * size, 44 * size, 60 - 62 * size, 44 * size, 60 - 26 * size)
            .Line(44 * size, s.Low)
            .Close();
        s.Pen.Keep().Fill(Mixed(Hex(0x2A2228), Hex(0xF6D88A), tone));
        s.Pen.Stroke(Mixed(Hex(0x6E6258), Hex(0xC8A86A), tone), 3 * size);
    }
    for (int i = 0; i < 5; ++i)
        s.Pen.Box(-10 - static_cast<float>(i) * 5, 72 + static_cast<float>(i) * 6, 20 + static_cast<float>(i) * 10, 5)
            .FillDown(Hex(0xB0A090), Hex(0x6A5C50));
    Hall(s, 0, 68, 0.42f, true);
    for (float x : {-50.f, 50.f}) Lamp(s, x, 40, 1.4f, 0xE8503A);
}
// A flying crane, seen from the side with its legs stretched out behind.
void FlyingCrane(const Stage& s, float x, float y, float size) {
    At(s, x, y, size, [&] {
        const Color white = Hex(0xFFFFFF), black = Hex(0x23222C), line = Hex(0x5A6A7C);
        for (const float low : {1.f, 2.4f}) {
            s.Pen.Move(-7, low).Line(-21, low + 1.6f).Stroke(black, 0.7f);
            s.Pen.Move(-21, low + 1.6f)
                .Line(-24, low + 0.8f)
                .Move(-21, low + 1.6f)
                .Line(-24, low + 2.6f)
                .Stroke(black, 0.6f);
        }
        // A raised wing, whose feathers have black ends.
        const auto wing = [&](float root, float lean, const Color& tone) {
            const auto fan = [&](float part, float half, const Color& color, const Color& rim) {
                for (int i = 0; i < 9; ++i) {
                    const float back = static_cast<float>(i) / 8, length = (25 - back * 10) * part;
                    s.Pen.Save();
                    s.Pen.Translate(root - back * 9, -1 + back * 0.8f);
                    s.Pen.Rotate(lean - back * 58);
                    s.Pen.Move(-half, 0)
                        .Curve(-half * 1.15f, -length * 0.5f, -half, -length * 0.94f, 0, -length)
                        .Curve(half, -length * 0.94f, half * 1.15f, -length * 0.5f, half, 0)
                        .Close()
                        .Keep()
                        .Fill(color);
                    s.Pen.Stroke(rim, 0.35f);
                    s.Pen.Restore();
                }
            };
            fan(1, 1.9f, black, black);
            fan(0.74f, 2.2f, tone, Hex(0xC2CEDA));
            fan(0.4f, 2.6f, tone, tone);
        };
        wing(5, 22, Hex(0xDDE6EE));
        wing(3, 2, white);
        s.Pen.Move(-10, 0).Curve(-6, -4.4f, 3, -5, 7, -2.6f).Curve(12, -1.4f, 15, -4.4f, 19, -7.6f);
        s.Pen.Line(20, -6).Curve(16, -2, 12, 1.4f, 7, 2).Curve(1, 4.4f, -6, 4, -10, 0).Close().Keep().Fill(white);
        s.Pen.Stroke(line, 0.5f);
        s.Pen.Move(10, -0.4f).Curve(14, -1.4f, 16, -4, 19, -6.8f).Stroke(black, 1.3f);
        s.Pen.Circle(20, -7.4f, 1.7f).Fill(white);
        s.Pen.Ellipse(19.8f, -8.8f, 1.4f, 0.7f).Fill(Hex(0xD8382E));
        s.Pen.Poly({21.4f, -8, 26, -7.4f, 21.4f, -6.6f}).Fill(Hex(0xA8A060));
        s.Pen.Circle(20.6f, -7.6f, 0.4f).Fill(black);
    });
}
void CloudHunt(const Stage& s) {
    Sky(s, 0x5EA0DC, 0xFBEAD2);
    Disc(s, 36, 20, 8, 0xFFFBE8);
    for (auto [x, y, size] : {std::tuple{-40.f, 90.f, 1.2f}, {8.f, 85.f, 1.35f}, {58.f, 74.f, 1.f}}) {
        At(s, x, y, size, [&] {
            s.Pen.Poly({-12, 20, -9, -6, -4, -24, 2, -30, 8, -12, 12, 20}).FillSlant(Hex(0xA8C4B8), Hex(0x4A6E7A));
        });
        Pine(s, x + 1, y - 26 * size, 0.45f * size);
    }
    s.Pen.Box(-s.Right, 72, s.Right * 2, s.Low - 72).FillDown(Hex(0xEAF1F8, 0), Hex(0xEAF1F8), Hex(0xEAF1F8));
    for (int i = 0; i < 26; ++i) {
        const float y = s.Lot(i, 66, 98);
        s.Pen.Ellipse(s.Lot(i + 40, -s.Right, s.Right), y, s.Lot(i + 80, 12, 26), s.Lot(i + 90, 4, 8))
            .FillDown(Hex(0xFFFFFF, 0.95f), Hex(0xD8E6F2, 0.8f));
    }
    FlyingCrane(s, -20, 32, 1);
    FlyingCrane(s, 14, 18, 0.5f);
}
// The dragon has risen from its pond into the clouds.
void DragonPond(const Stage& s) {
    Sky(s, 0x3E6EA8, 0xFBE0A8);
    Disc(s, 34, 22, 9, 0xFFF6D0);
    Ridge(s, 56, 18, 0x6E8EA8, 4);
    Water(s, 70, 0x2E5E86, 0xC8E2EE);
    const auto clouds = [&s](int lot, float from, float to) {
        for (int i = lot; i < lot + 11; ++i)
            s.Pen
                .Ellipse(s.Lot(i + 40, -s.Right, s.Right), s.Lot(i, from, to), s.Lot(i + 80, 11, 22),
                         s.Lot(i + 90, 3, 7))
                .FillDown(Hex(0xFFFFFF, 0.92f), Hex(0xE8DCC8, 0.75f));
    };
    clouds(0, 46, 62);
    Standing(s, "Dragon_Gold", 0, 90, 74, 30);
    clouds(20, 86, 98);
}
// The plain that all servers share, so each has its own banner there.
void SunsetPlain(const Stage& s) {
    Sky(s, 0x4E3A72, 0xFFB468);
    Disc(s, 0, 48, 27, 0xFFD890);
    Ridge(s, 58, 20, 0x7A5068, 7);
    Ridge(s, 66, 12, 0x5A3E4E, 3);
    Ground(s, 70, 0xB07E40);
    for (int i = 0; i < 60; ++i) {
        const float x = s.Lot(i, -s.Right, s.Right), y = s.Lot(i + 70, 74, 98);
        s.Pen.Move(x, y).Curve(x + 1, y - 3, x + 2, y - 5, x + 4, y - 6).Stroke(Hex(0xF0C878, 0.7f), 0.6f);
    }
    constexpr std::array colors{0xB8322Eu, 0x2E5EA8u, 0xE0B03Au, 0x3A8A52u, 0xE8E0D0u};
    for (int i = 0; i < 5; ++i) {
        const float x = -52.f + static_cast<float>(i) * 26, y = 84.f - static_cast<float>(i % 2) * 7;
        s.Pen.Move(x, y).Line(x, y - 44).Stroke(Hex(0x3A2418), 1.4f);
        s.Pen.Poly({x, y - 44, x + 17, y - 41, x + 13, y - 33, x + 17, y - 25, x, y - 25})
            .FillDown(Lighter(Hex(colors[static_cast<size_t>(i)]), 0.1f),
                      Darker(Hex(colors[static_cast<size_t>(i)]), 0.2f));
    }
    Standing(s, "Goblin", 14, 94, 32, -20);
    Standing(s, "Goblin_Red", 36, 96, 35, -30);
}
void Wasteland(const Stage& s) {
    Sky(s, 0x4A1E22, 0xE0784A);
    Disc(s, 0, 42, 13, 0xFFB46A);
    Ridge(s, 62, 18, 0x7A3A32, 8, 1.6f);
    Ground(s, 68, 0x8A5A42);
    BareTree(s, -40, 80, 1.9f, 0x24140E);
    BareTree(s, 50, 74, 1.3f, 0x3A2018);
    for (auto [x, y] : {std::pair{-14.f, 80.f}, {22.f, 88.f}, {-48.f, 93.f}, {44.f, 82.f}}) Crack(s, x, y);
    Shade(s, "Skull", 8, 78, 16, 0xF0E2C4, 0x3A2018);
    Rock(s, 68, 92, 1.5f, 0x6A463A);
}
void SunriseRidge(const Stage& s) {
    Sky(s, 0x5A6AA0, 0xFFD29A);
    Disc(s, 6, 50, 24, 0xFFF0B8);
    Ridge(s, 60, 20, 0xA87A7E, 5);
    Ridge(s, 68, 14, 0x6E5A62, 2);
    Ground(s, 76, 0x8A9A52);
    for (float x : {-62.f, -46.f, 58.f}) Pine(s, x, 84, 1.6f, 0x3A4A32);
    Standing(s, "Crow_Sun", 6, 84, 62, 24);
}
void BurntField(const Stage& s) {
    Sky(s, 0x5A2A22, 0xF2A05A);
    Disc(s, -34, 26, 9, 0xFFE0A0);
    Ridge(s, 62, 16, 0x8A4A36, 3);
    Ground(s, 68, 0x7A5038);
    BareTree(s, -54, 82, 1.7f, 0x24140E);
    BareTree(s, 62, 78, 1.3f, 0x3A2018);
    for (auto [x, y] : {std::pair{-20.f, 84.f}, {40.f, 92.f}}) Crack(s, x, y);
    Standing(s, "Gangcheori_Black", 8, 90, 70, 30);
}
// An old foundry, with what is left of its furnaces.
void OldFoundry(const Stage& s) {
    Sky(s, 0x2A1E2A, 0x9A5A3E);
    Ridge(s, 60, 20, 0x3A2A30, 4);
    Ground(s, 76, 0x5A4A42);
    for (const float side : {-1.f, 1.f}) { // furnaces of clay
        const float x = side * 50;
        s.Pen.Move(x - 20, 86).Line(x - 13, 38).Line(x + 13, 38).Line(x + 20, 86).Close();
        s.Pen.Keep().FillAcross(Hex(0xB0805A), Hex(0x5A3A2A));
        s.Pen.Stroke(Hex(0x1A100C), 1.2f);
        s.Pen.Move(x - 8, 86).Curve(x - 8, 66, x + 8, 66, x + 8, 86).Close().Fill(Hex(0x1A0C08));
        Fire(s, x, 82, 1.1f);
    }
    for (auto [x, y] : {std::pair{-22.f, 92.f}, {26.f, 94.f}}) Rock(s, x, y, 0.8f, 0x6A7482);
    Standing(s, "Bulgasari", 0, 92, 58, 24);
}
void RiverOfTheDead(const Stage& s) {
    Sky(s, 0x141A30, 0x6A7A9A);
    Disc(s, 34, 24, 7, 0xE8F0FF);
    Ridge(s, 56, 16, 0x2E3650, 6);
    Water(s, 58, 0x1E2A44, 0x9AB8DC);
    s.Pen.Poly({-s.Right, 84, -4, 78, 6, 88, -s.Right, s.Low}).FillDown(Hex(0x6A5A5A), Hex(0x2E2830));
    Standing(s, "Reaper", -30, 92, 56, 30);
    for (float x : {14.f, 36.f, 60.f}) Lamp(s, x, 76, 0.9f);
}
void FrozenSea(const Stage& s) {
    Sky(s, 0x5E7EA8, 0xE6F0F8);
    Ridge(s, 50, 26, 0xA8C4DA, 2, 1.6f);
    Water(s, 62, 0x3E6E96, 0xDCEEFA);
    for (auto [x, y, wide] : {std::tuple{-44.f, 72.f, 22.f}, {46.f, 70.f, 26.f}, {0.f, 90.f, 52.f}})
        s.Pen.Ellipse(x, y, wide, wide * 0.22f).FillDown(Hex(0xFFFFFF), Hex(0xB8D2E6));
    Standing(s, "Tortoise_Black", 0, 92, 60, 30);
}
void HeavensYard(const Stage& s) {
    Sky(s, 0x6AA8E0, 0xFFF4DA);
    Disc(s, -40, 22, 8, 0xFFFBE8);
    Hall(s, 10, 66, 1.7f);
    for (int i = 0; i < 22; ++i)
        s.Pen.Ellipse(s.Lot(i + 40, -s.Right, s.Right), s.Lot(i, 70, 98), s.Lot(i + 80, 14, 28), s.Lot(i + 90, 4, 8))
            .FillDown(Hex(0xFFFFFF, 0.95f), Hex(0xDCE6F6, 0.85f));
    Standing(s, "Haetae_Gold", -26, 92, 54, 24);
}
void HerbField(const Stage& s) {
    Sky(s, 0x7FC0DC, 0xFBF3D4);
    Ridge(s, 54, 18, 0x7FAE94, 1);
    Ground(s, 62, 0x7A9A4A);
    Cottage(s, -46, 64, 1.5f);
    for (int row = 0; row < 4; ++row) {
        const float y = 70 + static_cast<float>(row) * 8;
        s.Pen.Box(-s.Right, y, s.Right * 2, 4).Fill(Hex(0x8A5E36));
        for (float x = -s.Right + static_cast<float>(row % 2) * 7; x < s.Right; x += 14)
            Drawn(s, row % 2 ? "Item_Herb_Red" : "Item_Herb_Blue", x, y - 3, 13);
    }
}
void LostPendant(const Stage& s) {
    Sky(s, 0x2F3A5E, 0xC89A9A);
    Ridge(s, 56, 22, 0x4A4A6A, 2);
    Ground(s, 66, 0x4A5A3E);
    for (float x : {-58.f, -42.f, 44.f, 60.f}) Pine(s, x, 72, 1.6f);
    s.Pen.Move(-14, s.Low)
        .Curve(-20, 84, 14, 78, -2, 66)
        .Line(4, 66)
        .Curve(26, 78, 6, 86, 22, s.Low)
        .Close()
        .Fill(Hex(0xC8AE82));
    s.Pen.Glow(2, 62, 34, Hex(0xFFE6A0, 0.8f));
    Drawn(s, "Icon_Norigae", 2, 62, 40);
}
void BanditCamp(const Stage& s) {
    Sky(s, 0x1E2A44, 0xB0664A);
    Ridge(s, 56, 22, 0x2A2A3E, 5);
    Ground(s, 68, 0x5A4632);
    for (float x = -s.Right; x < s.Right; x += 5) // behind the tents
        if (std::abs(x) > 20)
            s.Pen.Poly({x, 72, x, 60, x + 2.4f, 56, x + 5, 60, x + 5, 72}).FillAcross(Hex(0x8A6238), Hex(0x4A3018));
    for (auto [x, size] : {std::pair{-42.f, 34.f}, {44.f, 38.f}}) Drawn(s, "Icon_Tent", x, 73 - size * 0.2f, size);
    Standing(s, "Bandit", -20, 82, 30, 40);
    Standing(s, "Bandit_Chief", 6, 86, 42, -12);
    Campfire(s, -9, 92, 1);
}

// --- Villages, castles, tales

void Village(const Stage& s) {
    Sky(s, 0x9CCCE0, 0xFBF0D2);
    Ridge(s, 50, 24, 0x8FB4B0, 2);
    Ridge(s, 60, 14, 0x5E9070, 6);
    Ground(s, 66, 0x8FA85A);
    for (auto [x, y, size] :
         {std::tuple{-48.f, 70.f, 1.3f}, {-14.f, 68.f, 1.1f}, {30.f, 72.f, 1.5f}, {62.f, 68.f, 1.1f}})
        Cottage(s, x, y, size);
    s.Pen.Move(-6, s.Low)
        .Curve(-16, 88, 16, 82, 4, 70)
        .Line(9, 70)
        .Curve(30, 82, 4, 88, 16, s.Low)
        .Close()
        .Fill(Hex(0xE2C894));
    Blossoms(s, -66, 82, 1.6f);
    Pine(s, 72, 84, 1.6f);
    At(s, -32, 92, 1, [&] { // the well
        s.Pen.Box(-8, -8, 16, 9, 2).FillDown(Hex(0xA8A298), Hex(0x6A645A));
        s.Pen.Ellipse(0, -8, 8, 2.6f).Fill(Hex(0x2A4A5E));
    });
}
void Pass(const Stage& s) {
    Sky(s, 0x4A5A8A, 0xF6C49A);
    Disc(s, 0, 44, 8, 0xFFF0C8);
    Ridge(s, 56, 26, 0x7A7A9A, 3);
    for (float side : {-1.f, 1.f}) {
        s.Pen.Move(side * s.Right, 16)
            .Curve(side * 50, 26, side * 30, 44, side * 8, 66)
            .Line(side * 4, s.Low)
            .Line(side * s.Right, s.Low)
            .Close();
        s.Pen.FillDown(Hex(0x4A6A5A), Hex(0x22362E));
    }
    s.Pen.Move(-24, s.Low)
        .Curve(-2, 88, -16, 78, -1, 64)
        .Line(2, 64)
        .Curve(12, 78, 4, 90, 28, s.Low)
        .Close()
        .Fill(Hex(0xD8B98A));
    Pine(s, -46, 52, 1.3f);
    Pine(s, 48, 48, 1.4f);
    At(s, -30, 88, 1.2f, [&] { // a pile of stones left by travellers
        for (auto [y, wide] : {std::pair{0.f, 10.f}, {-5.f, 8.f}, {-9.5f, 6.f}, {-13.f, 4.f}})
            s.Pen.Ellipse(0, y, wide, 3).FillSlant(Hex(0xC0BAB0), Hex(0x6A645C));
    });
    Standing(s, "Fox_White", 34, 86, 24, -24);
}
// A child who climbs a rope with hands and legs. x and y are the place of the feet.
void Climber(const Stage& s, float x, float y, bool isGirl) {
    const Color skin = Hex(0xF3CFA6), hair = Hex(0x2A2022), cloth = Hex(0xF2EAD8),
                robe = isGirl ? Hex(0xE8B94A) : danBlue;
    constexpr float line = 0.8f;
    ArtPen& pen = s.Pen;
    const auto limb = [&](std::initializer_list<float> points, float width, const Color& color) {
        pen.Open(points).Keep().Stroke(inkLine, width + 1.5f);
        pen.Stroke(color, width);
    };
    pen.Save();
    pen.Translate(x, y);
    if (!isGirl) pen.Scale(-1, 1);
    limb({-1.6f, -7, -3, -3.4f, 0.4f, -1}, 2.4f, cloth);
    limb({1.2f, -7, 3, -4.6f, 0.6f, -2.6f}, 2.4f, cloth);
    if (isGirl) {
        pen.Move(-3.4f, -11.4f).Curve(-5.4f, -8, -5.6f, -5.4f, -4.6f, -3.6f).Curve(-2, -2.4f, 3, -2.6f, 5, -4);
        pen.Curve(5.2f, -6.6f, 4.6f, -9, 3.2f, -11.4f).Close();
        Form(pen, Hex(0xC8402F), line);
    }
    pen.Move(-3.2f, -13).Curve(-4.4f, -10, -4.2f, -8, -3.6f, -6.8f).Curve(-1, -6, 2, -6, 3.8f, -6.8f);
    pen.Curve(4.2f, -9, 4, -11, 3, -13).Close();
    Form(pen, robe, line);
    limb({-2.6f, -12, -4.2f, -15.6f, -0.4f, -18.8f}, 2.2f, robe);
    pen.Circle(0, -19.2f, 1.3f);
    Form(pen, skin, line);
    if (isGirl) { // her plait
        limb({-2, -15, -5.6f, -12.6f, -6, -9.6f}, 1.4f, hair);
        pen.Circle(-6, -9, 1.1f).Fill(Hex(0xE0382E));
    }
    pen.Circle(0.4f, -15.4f, 3.7f).Keep().Fill(skin);
    pen.Stroke(inkLine, line);
    pen.Move(-3.4f, -15).Curve(-4, -20.4f, 4.8f, -20.6f, 4.2f, -15).Curve(3, -17.4f, -1.6f, -17.4f, -3.4f, -15).Close();
    Form(pen, hair, line);
    if (!isGirl) {
        pen.Circle(-0.4f, -19.6f, 1.5f);
        Form(pen, hair, line);
    }
    pen.Ellipse(-0.9f, -14.8f, 0.5f, 0.7f).Ellipse(1.9f, -14.8f, 0.5f, 0.7f).Fill(inkLine);
    pen.Circle(-1.9f, -13.8f, 0.6f).Circle(2.9f, -13.8f, 0.6f).Fill(Hex(0xE2705A, 0.5f));
    pen.Move(0.1f, -13.3f).Curve(0.3f, -12.9f, 0.8f, -12.9f, 1, -13.3f).Stroke(Hex(0xA2503E), 0.4f);
    limb({2.8f, -12, 4.8f, -9.8f, 1, -9}, 2.2f, robe);
    pen.Circle(0.7f, -9, 1.2f);
    Form(pen, skin, line);
    pen.Restore();
}
// A folk tale: brother and sister climb a rope and become sun and moon, while a tiger waits below.
void SunAndMoon(const Stage& s) {
    Sky(s, 0x1A2250, 0xE8905A);
    Stars(s);
    Disc(s, -36, 20, 10, 0xFFB03A);
    FullMoon(s, 36, 18, 10);
    Bend(s.Pen, {2, s.Top, -1, 20, 2, 44, 0, 62}).Keep().Stroke(inkLine, 2.6f);
    s.Pen.Stroke(Hex(0xE6C88A), 1.6f);
    Climber(s, -0.4f, 34, true);
    Climber(s, 1.6f, 56, false);
    Ground(s, 82, 0x2E4A34);
    for (float x = -s.Right; x < s.Right; x += 5)
        s.Pen.Move(x, s.Low).Curve(x - 1, 92, x + 2, 88, x + 3, 80).Stroke(Hex(0xB0482E), 1.2f);
    Standing(s, "Tiger", 2, 89, 46, 40);
}
// A folk tale: the woodcutter who called a tiger his brother.
void TigerBrother(const Stage& s) {
    Sky(s, 0xA8C8D8, 0xF8F2E2);
    Ridge(s, 54, 24, 0xB8C8D0, 6);
    Ground(s, 70, 0xEEF2F4);
    Cottage(s, 50, 74, 1.4f);
    for (float x : {-66.f, -50.f, 76.f}) Pine(s, x, 76, 1.6f, 0x2E5040);
    Standing(s, "Tiger", -18, 88, 56, 50);
    Standing(s, "Hero_Monk", 24, 90, 36, -40);
    for (int i = 0; i < 40; ++i)
        s.Pen.Circle(s.Lot(i, -s.Right, s.Right), s.Lot(i + 60, s.Top, 100), 0.7f).Fill(Hex(0xFFFFFF));
}
void SeaCastle(const Stage& s) {
    Sky(s, 0x5E9CC8, 0xF8E8CC);
    Water(s, 58, 0x2F7EA8, 0xFFFFFF);
    s.Pen.Move(-s.Right, 81)
        .Curve(-s.Right * 0.5f, 64, s.Right * 0.5f, 64, s.Right, 81)
        .Line(s.Right, s.Low)
        .Line(-s.Right, s.Low)
        .Close()
        .FillDown(Hex(0x8A9A6A), Hex(0x4A5A3E));
    Gatehouse(s, 0, 82, 1.25f, 0x2D5FA0);
    Pine(s, -58, 88, 1.4f);
}
// The castle as it stands on the map of its siege.
void MoatedCastle(const Stage& s) {
    Sky(s, 0x8CC0DA, 0xF6F0DC);
    Ridge(s, 54, 24, 0x7FA08A, 5);
    Ground(s, 66, 0x86A458);
    for (float x : {-40.f, 40.f}) Hall(s, x, 68, 0.9f);
    Blossoms(s, -66, 76, 1.2f); // in its yard
    Blossoms(s, 68, 76, 1.3f);
    Gatehouse(s, 0, 82, 1.25f, 0xB5392B);
    Water(s, 83, 0x3A86B0, 0xFFFFFF);
}
void CapitalCastle(const Stage& s) {
    Sky(s, 0xF0B27A, 0xFBECCB);
    Ridge(s, 48, 28, 0xB8907A, 4);
    Ground(s, 58, 0xB8A07A);
    for (auto [x, size] : {std::pair{-44.f, 1.f}, {46.f, 1.f}, {0.f, 1.5f}}) Hall(s, x, 62, size);
    Gatehouse(s, 0, 88, 1.35f, 0xB5392B);
}
// A wall of pointed logs, with a lookout on both sides of the gate.
void Palisade(const Stage& s, float y, uint32_t flag) {
    const Color wood = Hex(0x9A6A42), thatch = Hex(0xC8A25E);
    for (const float x : {-30.f, 30.f}) {
        for (const float leg : {-6.f, 6.f}) s.Pen.Move(x + leg, y).Line(x + leg * 0.8f, y - 38).Stroke(inkLine, 3.4f);
        s.Pen.Box(x - 9, y - 40, 18, 9, 1);
        Form(s.Pen, wood, 1.2f);
        s.Pen.Poly({x - 13, y - 46, x, y - 58, x + 13, y - 46});
        Form(s.Pen, thatch, 1.2f);
        for (const float post : {-7.f, 7.f}) s.Pen.Move(x + post, y - 40).Line(x + post, y - 46).Stroke(inkLine, 1.6f);
        s.Pen.Move(x, y - 57).Line(x, y - 70).Stroke(inkLine, 1.2f);
        s.Pen.Poly({x, y - 70, x + 13, y - 66.5f, x, y - 63});
        Form(s.Pen, Hex(flag), 0.9f);
    }
    for (float x = -s.Right; x < s.Right; x += 5.6f) {
        if (std::abs(x) < 12) continue;
        const float top = y - 21 - s.Lot(static_cast<int>(x + 200), 0, 3);
        s.Pen.Poly({x - 2.8f, y + 2, x - 2.8f, top, x, top - 4, x + 2.8f, top, x + 2.8f, y + 2});
        Form(s.Pen, wood, 0.9f);
    }
    s.Pen.Box(-12, y - 25, 24, 27).Fill(Hex(0x2A1C14));
    for (const float x : {-12.f, 12.f}) {
        s.Pen.Box(x - 2.4f, y - 32, 4.8f, 34, 1);
        Form(s.Pen, wood, 1.2f);
    }
    s.Pen.Poly({-20, y - 29, -13, y - 38, 13, y - 38, 20, y - 29});
    Form(s.Pen, thatch, 1.2f);
}
void NorthernStronghold(const Stage& s) {
    Sky(s, 0x7A9CBC, 0xEEF2F4);
    Ridge(s, 54, 34, 0xDCE6EE, 5);
    Ground(s, 68, 0xEEF2F4);
    for (const float x : {-62.f, -48.f, 50.f, 66.f}) Pine(s, x, 74, 1.4f, 0x2E5040);
    Palisade(s, 84, 0x2D5FA0);
}
void SouthernStronghold(const Stage& s) {
    Sky(s, 0x8CC0DA, 0xF8ECC8);
    Ridge(s, 52, 24, 0x7FA08A, 4);
    Ground(s, 62, 0x9AB05A);
    Hall(s, 0, 70, 0.8f);
    for (const float x : {-62.f, 62.f}) Blossoms(s, x, 76, 1.3f);
    Palisade(s, 86, 0xB5392B);
}
void CastleAtWar(const Stage& s) {
    Sky(s, 0x2A1420, 0xE0602E);
    Disc(s, 70, 30, 8, 0xFFC07A);
    Ridge(s, 58, 20, 0x4A2430, 4);
    Gatehouse(s, 0, 78, 1.3f, 0xB5392B);
    Ground(s, 78, 0x3A2420);
    for (auto [x, y, size] :
         {std::tuple{-62.f, 60.f, 0.9f}, {-36.f, 61.f, 0.6f}, {44.f, 60.f, 1.f}, {72.f, 62.f, 0.7f}}) {
        s.Pen.Glow(x + 3, y - 24 * size, 16 * size, Hex(0x1A1014, 0.7f)); // smoke
        Fire(s, x, y, size);
    }
    for (int i = 0; i < 18; ++i) {
        const float x = (static_cast<float>(i) + s.Lot(i, 0, 0.6f)) * s.Right / 9 - s.Right,
                    y = s.Lot(i + 30, s.Top + 6, 50);
        if (x < -46 && y < 18) continue; // no arrows where the game's name is shown over this loading picture
        At(s, x, y, 0.8f, [&] {          // an arrow that comes down
            s.Pen.Rotate(30);
            s.Pen.Move(0, 0).Line(9, 0).Stroke(Hex(0x1A0E0C), 0.5f);
            s.Pen.Poly({8.4f, -1.1f, 11.4f, 0, 8.4f, 1.1f}).Fill(Hex(0x1A0E0C));
            for (const float edge : {-1.f, 1.f})
                s.Pen.Poly({-1.2f, edge * 1.5f, 1.6f, edge * 1.5f, 2.8f, 0, 0, 0}).Fill(Hex(0xD8C8B4));
        });
    }
    for (int i = 0; i < 34; ++i) { // the attackers with their spears
        const float x = -s.Right + static_cast<float>(i) * s.Right / 16.5f, y = s.Lot(i + 7, 84, 89);
        s.Pen.Move(x + 2, s.Low).Line(x + 3, y - 9).Stroke(Hex(0x14100E), 0.7f);
        s.Pen.Poly({x + 2, y - 8.6f, x + 3, y - 12, x + 4, y - 8.6f}).Fill(Hex(0xA8A098));
        s.Pen.Circle(x, y, 1.9f).Fill(Hex(0x14100E));
        s.Pen.Poly({x - 3, y - 0.6f, x, y - 3.6f, x + 3, y - 0.6f}).Fill(Hex(0x2A1E1C));
        s.Pen.Box(x - 2.8f, y + 1.4f, 5.6f, 20, 2).Fill(Hex(0x14100E));
    }
}
void PaintedSheet(const Stage& s) { // the paper around maps of caves
    s.Pen.Box(-s.Right, s.Top, s.Right * 2, s.Low - s.Top).FillRound(Hex(0xEBDDB8), Hex(0xB89A66), 0.5f, 0.5f);
}
void PaintedSea(const Stage& s) { // the sea around maps of land
    PaintedSheet(s);
    for (int i = 0; i < 30; ++i) {
        const float x = s.Lot(i, -s.Right, s.Right), y = s.Lot(i + 40, s.Top, 100);
        s.Pen.Move(x, y).Curve(x + 2, y - 1.4f, x + 4, y + 1.4f, x + 6, y).Stroke(Hex(0x6E9AA8, 0.6f), 0.5f);
    }
}
// A coast through the points, with bays and headlands between them.
std::vector<Vector2> Coast(const Stage& s, std::initializer_list<float> through) {
    std::vector<Vector2> points;
    for (const float* at = through.begin(); at + 1 < through.end(); at += 2) points.push_back({at[0], at[1]});
    const size_t count = points.size();
    std::vector<Vector2> coast;
    for (size_t i = 0; i < count; ++i) {
        const Vector2 a = points[(i + count - 1) % count], b = points[i], c = points[(i + 1) % count],
                      d = points[(i + 2) % count];
        constexpr int steps = 16;
        for (int step = 0; step < steps; ++step) {
            const float t = static_cast<float>(step) / steps;
            const Vector2 at =
                (b * 2 + (c - a) * t + (a * 2 - b * 5 + c * 4 - d) * (t * t) + (b * 3 - a - c * 3 + d) * (t * t * t)) *
                0.5f;
            const float angle = static_cast<float>(coast.size()) * 0.61f;
            coast.push_back(at + Vector2{std::sin(angle * 1.7f) + s.Lot(static_cast<int>(coast.size()), -0.5f, 0.5f),
                                         std::cos(angle) + s.Lot(static_cast<int>(coast.size()) + 400, -0.5f, 0.5f)} *
                                     0.8f);
        }
    }
    return coast;
}
void Peak(const Stage& s, float x, float y, float size) {
    const float w = size * 1.25f, top = y - size * 1.55f;
    const auto ridge = [&](bool isWhole) {
        s.Pen.Move(x, top)
            .Curve(x + w * 0.16f, y - size * 1.1f, x + w * 0.36f, y - size * 0.95f, x + w * 0.5f, y - size * 0.62f)
            .Curve(x + w * 0.62f, y - size * 0.4f, x + w * 0.85f, y - size * 0.2f, x + w, y);
        if (isWhole)
            s.Pen.Line(x - w, y)
                .Curve(x - w * 0.85f, y - size * 0.2f, x - w * 0.6f, y - size * 0.3f, x - w * 0.5f, y - size * 0.7f)
                .Curve(x - w * 0.34f, y - size, x - w * 0.16f, y - size * 1.2f, x, top);
        else
            s.Pen.Line(x + w * 0.1f, y).Line(x - w * 0.06f, y - size * 0.5f).Line(x + w * 0.1f, y - size * 0.9f);
        s.Pen.Close();
    };
    ridge(true);
    s.Pen.Keep().FillDown(Hex(0xA9C2A0), Hex(0x6E9274));
    s.Pen.Stroke(Hex(0x2E4438), 0.5f);
    ridge(false);
    s.Pen.Fill(Hex(0x3E5E4C, 0.5f));
    for (const float part : {-0.55f, -0.26f, 0.42f}) // grooves that the rain has washed out
        s.Pen.Move(x + w * part * 0.7f, y - size * (0.62f - std::abs(part) * 0.3f))
            .Line(x + w * part, y - size * 0.12f)
            .Stroke(Hex(0x2E4438, 0.45f), 0.35f);
    if (size <= 5) return;
    s.Pen.Move(x, top).Line(x + w * 0.26f, y - size * 1.02f).Line(x + w * 0.1f, y - size * 1.1f);
    s.Pen.Line(x, y - size * 0.94f).Line(x - w * 0.12f, y - size * 1.12f).Line(x - w * 0.26f, y - size * 1.02f).Close();
    s.Pen.Fill(Hex(0xF6F8F4));
}
void CompassRose(const Stage& s, float x, float y, float size) {
    const Color ink = Hex(0x6A4A2C);
    s.Pen.Circle(x, y, size * 0.62f).Stroke(ink.WithAlpha(0.7f), 0.5f);
    s.Pen.Circle(x, y, size * 0.7f).Stroke(ink.WithAlpha(0.5f), 0.3f);
    s.Pen.Star(x, y, size * 0.62f, size * 0.14f, 4, -45).Fill(ink.WithAlpha(0.5f));
    s.Pen.Star(x, y, size, size * 0.16f, 4).Fill(ink);
    s.Pen.Poly({x, y - size, x, y, x - size * 0.11f, y - size * 0.11f}).Fill(Hex(0xC2573E));
    s.Pen.Circle(x, y, size * 0.09f).Fill(Hex(0xF0E2BC));
}
void SmallBoat(const Stage& s, float x, float y, float size) {
    At(s, x, y, size, [&] {
        s.Pen.Move(-5, 0).Curve(-3, 2.4f, 3, 2.4f, 5.4f, -0.6f).Close().Fill(Hex(0x6A4428));
        s.Pen.Move(0, 0).Line(0, -9).Stroke(Hex(0x3A2418), 0.6f);
        s.Pen.Move(0.4f, -8.6f).Curve(4.4f, -7, 4.6f, -3, 4, -1.4f).Line(0.4f, -1.4f).Close();
        s.Pen.Keep().Fill(Hex(0xF3E6C6));
        s.Pen.Stroke(Hex(0x6A4A2C), 0.4f);
        s.Pen.Move(-8, 3).Curve(-4, 2, 4, 4, 8, 3).Stroke(Hex(0x6E9AA8, 0.8f), 0.5f);
    });
}
void WorldMap(const Stage& s) {
    PaintedSea(s);
    const std::vector<std::vector<Vector2>> shores{
        Coast(s, {-62, 20, -30, 6,  4, 10, 34,  4,  66,  18, 72,  44, 60,  66,
                  66,  84, 36,  94, 8, 88, -22, 95, -52, 84, -70, 62, -58, 42}),
        Coast(s, {75, 78, 80, 73, 85, 77, 81, 83}), Coast(s, {-82, 35, -77, 29, -71, 34, -75, 41})};
    const auto coast = [&]() -> ArtPen& {
        for (const std::vector<Vector2>& shore : shores) {
            s.Pen.Move(shore[0].X, shore[0].Y);
            for (const Vector2& at : shore) s.Pen.Line(at.X, at.Y);
            s.Pen.Close();
        }
        return s.Pen;
    };
    for (const auto& [width, dense] : {std::pair{9.f, 0.16f}, {6.f, 0.2f}, {3.2f, 0.3f}}) // shallow water
        coast().Stroke(Hex(0x6E9AA8, dense), width);
    coast().FillDown(Hex(0xCDD6A0), Hex(0xA8B47A));
    s.Pen.Save();
    coast().Clip();
    for (int i = 0; i < 26; ++i) // meadows and woods
        s.Pen.Glow(s.Lot(i, -66, 66), s.Lot(i + 60, 8, 92), s.Lot(i + 120, 6, 15),
                   i % 2 ? Hex(0x7E9A5A, 0.32f) : Hex(0xEADFA8, 0.4f));
    for (int i = 0; i < 150; ++i) {
        const float x = s.Lot(i + 700, -68, 70), y = s.Lot(i + 900, 8, 94);
        s.Pen.Move(x - 0.5f, y - 0.9f).Line(x, y).Line(x + 0.5f, y - 1).Stroke(Hex(0x6A8248, 0.6f), 0.25f);
    }
    s.Pen.Restore();
    const auto river = [&]() -> ArtPen& { return Bend(s.Pen, {-3, 32, -16, 46, -5, 58, -12, 70, -11, 82, -20, 98}); };
    s.Pen.Save();
    coast().Clip(); // the river ends at the coast
    river().Stroke(Hex(0x4E7E98), 2.8f);
    river().Stroke(Hex(0x7FB6D2), 2);
    s.Pen.Restore();
    coast().Stroke(Hex(0x5E7A6A), 1);
    for (const bool isInner : {false, true}) { // the roads between the regions
        const Color color = Hex(isInner ? 0xF0DEB0 : 0x9A8452);
        const float width = isInner ? 1.4f : 2.1f;
        Bend(s.Pen, {-34, 70, -23, 71, -12, 70, 0, 71, 10, 70}).Stroke(color, width);
        Bend(s.Pen, {10, 70, 24, 66, 34, 55, 46, 41}).Stroke(color, width);
        Bend(s.Pen, {-34, 70, -42, 60, -38, 41}).Stroke(color, width);
    }
    s.Pen.Box(-14.6f, 69, 5, 2.6f, 0.4f).Keep().Fill(Hex(0x8A5A34));
    s.Pen.Stroke(Hex(0x3A2418), 0.4f);
    // The mountains from the back to the front: x, y and size. Those of the map's places stand above the places' names.
    static constexpr float peaks[][3]{{-30, 20, 4},    {-20, 18, 5},    {18, 19, 5},    {30, 22, 4.5f}, {-12, 21, 5.5f},
                                      {8, 21, 5.5f},   {-5.5f, 25, 8},  {-50, 34, 4},   {60, 34, 4},    {-45, 36, 5},
                                      {-30, 36, 4.5f}, {-37.5f, 37, 7}, {40, 36, 5.5f}, {53, 36, 5.5f}, {60, 56, 3.5f},
                                      {54, 60, 4.5f},  {-58, 58, 3.5f}};
    for (const auto& [x, y, size] : peaks) Peak(s, x, y, size);
    s.Pen.Move(-39.5f, 37).Curve(-39.5f, 32.5f, -35.5f, 32.5f, -35.5f, 37).Close().Fill(Hex(0x1A1412));
    for (const auto& [x, y] : {std::pair{-41.f, 67.f}, {-27.f, 67.5f}, {-34.f, 69.f}}) Cottage(s, x, y, 0.3f);
    Gatehouse(s, 9, 70.5f, 0.15f, 0xB8402E);
    static constexpr float pines[][2]{{-54, 50}, {-50, 52}, {-52, 55}, {-24, 50}, {-26, 54}, {-21, 55},
                                      {6, 44},   {11, 46},  {8, 49},   {14, 51},  {24, 44},  {27, 47},
                                      {-50, 82}, {-46, 86}, {-30, 88}, {28, 76},  {32, 79},  {27, 82},
                                      {36, 84},  {44, 70},  {48, 73},  {2, 86},   {7, 88},   {12, 85}};
    for (const auto& [x, y] : pines) Pine(s, x, y, 0.2f, 0x3E6A4A);
    SmallBoat(s, 78, 30, 0.75f);
    SmallBoat(s, -82, 62, 0.6f);
    CompassRose(s, -76, 84, 7.5f);
}
void InkMountain(const Stage& s) {
    Sky(s, 0xB8BCB4, 0xEFE8D6);
    Disc(s, -28, 22, 8, 0xC8503A);
    for (int i = 0; i < 4; ++i) {
        Ridge(s, 44 + static_cast<float>(i) * 14, 34 - static_cast<float>(i) * 6,
              std::array{0xA0A8A6u, 0x76807Eu, 0x4A5654u, 0x262E2Eu}[i], i * 3 + 1, 1.3f);
        Mist(s, 48 + static_cast<float>(i) * 14, 14, 0xEFE8D6, 0.7f);
    }
    s.Pen.Move(s.Right, 80).Curve(66, 80, 52, 88, 34, 93).Curve(26, 95, 20, 98, 16, s.Low).Line(s.Right, s.Low).Close();
    s.Pen.FillDown(Hex(0x2E3A36), Hex(0x161C1A)); // the rock below it
    Pine(s, 54, 88, 2.2f, 0x24342E);
}
void SealedMountain(const Stage& s) { // a mountain with the game's seal on it
    InkMountain(s);
    Drawn(s, "Title_Seal", -56, 74, 15);
}
void MountainPalace(const Stage& s) {
    Sky(s, 0x5E86B0, 0xFBE2C0);
    Disc(s, 34, 24, 8, 0xFFFBE8);
    Ridge(s, 46, 34, 0x8AA4B8, 2);
    Ridge(s, 60, 22, 0x5A7E80, 5);
    for (auto [x, y, size] : {std::tuple{-40.f, 75.f, 1.f}, {40.f, 76.f, 1.1f}, {0.f, 77.f, 1.62f}})
        Hall(s, x, y, size);
    Ground(s, 74, 0x6A8A5A);
    Blossoms(s, -60, 92, 2.2f);
    Pine(s, 64, 94, 2.2f);
}
void NightRiver(const Stage& s) {
    Sky(s, 0x0E1836, 0x3A5A8A);
    Stars(s);
    FullMoon(s, 24, 26, 11);
    Ridge(s, 56, 24, 0x1A2A48, 3);
    Water(s, 60, 0x1E3A66, 0xFFF0C8);
    for (int i = 0; i < 16; ++i) { // the reflection of the moon on the waves
        const float near = static_cast<float>(i) / 15, at = 61 + near * (9 + near * 14), high = 0.35f + near * 0.5f,
                    wide = (3.5f + near * 7) * s.Lot(i + 300, 0.55f, 1),
                    x = 24 + s.Lot(i + 330, -1, 1) * (1 + near * 2);
        s.Pen.Move(x - wide, at)
            .Curve(x - wide * 0.4f, at - high, x + wide * 0.4f, at - high, x + wide, at)
            .Curve(x + wide * 0.4f, at + high, x - wide * 0.4f, at + high, x - wide, at)
            .Fill(Hex(0xFFF0C8, 0.6f - near * 0.3f));
    }
    At(s, -46, 72, 0.55f, [&] {
        s.Pen.Move(-21, -4).Curve(-11, 4, 11, 4, 21, -5).Line(15, 6).Line(-15, 6).Close().Fill(Hex(0x14100E));
        s.Pen.Move(15, -2).Line(15, -16).Stroke(Hex(0x14100E), 1.4f);
    });
    Lamp(s, -38, 62, 0.6f);
    s.Pen.Poly({-32, 79, 32, 79, 56, s.Low, -56, s.Low}).FillDown(Hex(0x6A4E3A), Hex(0x2E2018)); // a landing stage
    for (int i = -4; i <= 4; ++i) {
        const float x = static_cast<float>(i);
        s.Pen.Move(x * 7, 79).Line(x * 12.4f, s.Low).Stroke(Hex(0x1C120E), 0.6f);
    }
    for (const float side : {-1.f, 1.f}) {
        s.Pen.Box(side * 34 - 2, 69, 4, 16, 1).Keep().FillAcross(Hex(0x6A4E3A), Hex(0x2A1C16));
        s.Pen.Stroke(Hex(0x120C0A), 0.7f);
    }
    s.Pen.Move(-s.Right, 86).Curve(-74, 84, -62, 90, -52, s.Low).Line(-s.Right, s.Low).Close().Fill(Hex(0x0C1418));
    Pine(s, -72, 89, 2.2f, 0x14282A);
}
void Pagoda(const Stage& s, float x, float y, float size, uint32_t roofs) {
    At(s, x, y, size, [&] {
        for (int floor = 0; floor < 4; ++floor) {
            const float wide = 24 - static_cast<float>(floor) * 4, foot = -static_cast<float>(floor) * 14;
            s.Pen.Box(-wide * 0.6f, foot - 10, wide * 1.2f, 10).Fill(Hex(0x8A2E28));
            s.Pen.Box(-3, foot - 8, 6, 8).Fill(Hex(0xFFD27A));
            TiledRoof(s, 0, foot - 8, wide, 7, roofs);
        }
    });
}
// A temple in which monks live.
void MountainTemple(const Stage& s) {
    Sky(s, 0x7EB0B8, 0xFBF0D0);
    Disc(s, 16, 22, 8, 0xFFFBE8);
    Ridge(s, 46, 40, 0x9ABCAE, 7, 1.3f);
    Mist(s, 52, 20, 0xFBF0D0, 0.7f);
    Ridge(s, 66, 20, 0x4E7E62, 2);
    Ground(s, 74, 0x86A45E);
    Pagoda(s, -34, 80, 1.15f, 0x3F4A5C);
    Hall(s, 42, 80, 1.1f);
    for (float x : {-8.f, 20.f}) { // lanterns of stone
        s.Pen.Box(x - 1.4f, 76, 2.8f, 9).Fill(Hex(0x8A857C));
        s.Pen.Box(x - 3.4f, 70, 6.8f, 6.4f, 1).Fill(Hex(0xA8A298));
        s.Pen.Box(x - 1.6f, 71.4f, 3.2f, 3.6f).Fill(Hex(0xFFD27A));
        s.Pen.Poly({x - 6, 70, x, 65, x + 6, 70}).Fill(Hex(0x6E685E));
    }
    Pine(s, -78, 92, 1.9f);
    Pine(s, 78, 94, 2.1f);
}
// A fort with cannons at the border.
void Frontier(const Stage& s) {
    Sky(s, 0x4A5A76, 0xF6C896);
    Disc(s, -4, 50, 9, 0xFFF0D0);
    Ridge(s, 58, 30, 0x8A7A84, 6);
    Ridge(s, 70, 20, 0x5A5660, 2);
    const Color stone = Hex(0x9A948A);
    const float right = s.Right;
    for (const float x : {-46.f, 46.f}) { // signal fires
        s.Pen.Poly({x - 8, 36, x + 8, 36, x + 13, 70, x - 13, 70})
            .FillAcross(Lighter(stone, 0.1f), Darker(stone, 0.4f));
        for (const float y : {44.f, 53.f, 62.f})
            s.Pen.Move(x - 10, y).Line(x + 10, y).Stroke(Hex(0x2A2420, 0.5f), 0.6f);
        Fire(s, x, 35, 0.95f);
    }
    s.Pen.Box(-right, 66, right * 2, 20).FillDown(Lighter(stone, 0.1f), Darker(stone, 0.35f));
    for (float x = -right; x < right; x += 12) s.Pen.Box(x, 60, 8, 7).Fill(stone);
    for (int row = 0; row < 3; ++row)
        for (float x = -right + static_cast<float>(row % 2) * 6; x < right; x += 12)
            s.Pen.Box(x, 67 + static_cast<float>(row) * 6, 12, 6).Stroke(Hex(0x2A2420, 0.4f), 0.5f);
    for (const float side : {-1.f, 1.f})
        At(s, side * 25, 84, 1.1f, [&] {
            s.Pen.Scale(side, 1);
            s.Pen.Poly({-10, -9, 16, -15, 17, -9, -8, -1}).FillDown(Hex(0x6E7078), Hex(0x24242A));
            s.Pen.Circle(0, -1, 6).Keep().Fill(Hex(0x7A4A2A));
            s.Pen.Stroke(Hex(0x1C120E), 1.2f);
            s.Pen.Move(-5, -1).Line(5, -1).Move(0, -6).Line(0, 4).Stroke(Hex(0x1C120E), 1);
        });
    Ground(s, 88, 0x7A6E58);
}
void SnowTemple(const Stage& s) {
    Sky(s, 0x6E86A8, 0xE8EEF4);
    Ridge(s, 48, 34, 0xA8BCD0, 2);
    Ridge(s, 62, 20, 0x7A94A8, 6);
    Ground(s, 72, 0xF2F6FA);
    Pagoda(s, 0, 76, 1, 0xDDE6EE);
    for (float x : {-58.f, -42.f, 46.f, 64.f}) Pine(s, x, 84, 1.7f, 0x4A6A6E);
    for (int i = 0; i < 60; ++i)
        s.Pen.Circle(s.Lot(i, -s.Right, s.Right), s.Lot(i + 70, s.Top, 100), s.Lot(i + 140, 0.4f, 1))
            .Fill(Hex(0xFFFFFF, 0.9f));
}
void PeachGarden(const Stage& s) {
    Sky(s, 0x9CCCE8, 0xFCEBE2);
    Ridge(s, 52, 24, 0xA8C0C8, 4);
    Ground(s, 70, 0x8FB46A);
    for (auto [x, y, size] :
         {std::tuple{-56.f, 76.f, 2.f}, {-16.f, 72.f, 1.5f}, {26.f, 74.f, 1.7f}, {62.f, 80.f, 2.2f}})
        Blossoms(s, x, y, size);
    for (int i = 0; i < 30; ++i)
        s.Pen.Ellipse(s.Lot(i, -s.Right, s.Right), s.Lot(i + 50, 20, 100), 1.2f, 0.7f).Fill(Hex(0xF9B8C8));
}
void BambooWood(const Stage& s) {
    Sky(s, 0x3E7A6A, 0xE2F0C8);
    s.Pen.Glow(10, 34, 60, Hex(0xFFF8D8, 0.5f));
    for (int row = 0; row < 3; ++row)
        for (int i = 0; i < 12; ++i) {
            const float x = s.Lot(i + row * 30, -s.Right, s.Right), wide = 1.4f + static_cast<float>(row) * 1.3f;
            const Color green = Mixed(Hex(0x9CC48A), Hex(0x2E6A3E), static_cast<float>(row) * 0.5f);
            s.Pen.Box(x, s.Top, wide, s.Low - s.Top).FillAcross(Lighter(green, 0.25f), Darker(green, 0.2f));
            for (float y = s.Top + s.Lot(i, 0, 9); y < s.Low; y += 11)
                s.Pen.Move(x, y).Line(x + wide, y).Stroke(Darker(green, 0.5f), 0.7f);
            for (int leaf = 0; leaf < 4; ++leaf) {
                const float y = s.Lot(i * 4 + leaf + row, s.Top, 60), side = leaf % 2 ? 1.f : -1.f;
                s.Pen.Move(x, y)
                    .Curve(x + side * 4, y - 1, x + side * 8, y + 2, x + side * 11, y + 5)
                    .Curve(x + side * 7, y + 4, x + side * 3, y + 3, x, y)
                    .Fill(green);
            }
        }
    Ground(s, 76, 0x4A7A4A);
}
void AutumnField(const Stage& s) {
    Sky(s, 0x6EA8D8, 0xFBEBC8);
    Ridge(s, 54, 22, 0xC87A4A, 3);
    for (int i = -4; i <= 4; ++i) { // geese on their way south
        const float x = -8 + static_cast<float>(std::abs(i)) * 3.4f, y = 20 + static_cast<float>(i) * 2.6f;
        s.Pen.Move(x - 2.6f, y - 1.6f).Curve(x - 1.4f, y - 1.8f, x - 0.4f, y - 0.8f, x, y);
        s.Pen.Curve(x + 0.4f, y - 0.8f, x + 1.4f, y - 1.8f, x + 2.6f, y - 1.6f).Stroke(Hex(0x3A3440), 0.8f);
    }
    Ground(s, 68, 0xD8B04A);
    for (auto [x, y, size] : {std::tuple{-54.f, 74.f, 1.8f}, {-22.f, 70.f, 1.2f}, {40.f, 76.f, 2.f}})
        Blossoms(s, x, y, size, MapleRed);
    for (float x = -s.Right; x < s.Right; x += 3)
        s.Pen.Move(x, s.Low)
            .Curve(x, 92, x + 2, 88, x + 4, s.Lot(static_cast<int>(x), 82, 88))
            .Stroke(Hex(0xF0D080), 0.9f);
}
void Desert(const Stage& s) {
    Sky(s, 0xE8A050, 0xFBE6B4);
    Disc(s, -24, 26, 11, 0xFFF8DC);
    Ridge(s, 64, 14, 0xD8A060, 2, 0.5f);
    Ridge(s, 78, 12, 0xC08444, 6, 0.4f);
    Rock(s, 48, 82, 2.2f, 0x9A6A42);
    BareTree(s, -50, 90, 1.4f, 0x4A2E1A);
}
void TrainingCave(const Stage& s) {
    Cavern(s, 0x5A5248, 0x241E1C, 0.9f);
    Ground(s, 82, 0x5A5048);
    s.Pen.Glow(0, 56, 40, Hex(0x8FE3D0, 0.5f));
    Standing(s, "Hero_Monk", 0, 92, 44);
    for (float x : {-34.f, 34.f}) Torch(s, x, 56);
}
// The background of all full windows: an evening in the mountains. It is dark and has few details, so that nothing in
// it looks like a part of a window, and all texts can be read. There is no moon, because it would shine through the
// gaps between panels.
void Calm(const Stage& s) {
    Sky(s, 0x1D1714, 0x30251E);
    Ridge(s, 66, 26, 0x2A201B, 2);
    Mist(s, 62, 16, 0x3A2D25, 0.5f);
    Ridge(s, 78, 16, 0x231A16, 5);
    Mist(s, 78, 12, 0x342820, 0.5f);
    Ridge(s, 92, 9, 0x17110F, 8);
}
// A stone bridge over a brook with bamboo, by day or by night.
struct BridgeLight {
    uint32_t Sky, Light, Far, Near, Bank, Water;
    bool IsNight;
};
constexpr BridgeLight byDay{0x6FA8D0, 0xFBEBD8, 0x9DB8BE, 0x6E9A84, 0x7FA25A, 0x4A90A8, false};
constexpr BridgeLight byNight{0x0F1A3C, 0x46649A, 0x22355C, 0x182A44, 0x22402F, 0x1E3E6C, true};
void BridgeBamboo(const Stage& s, bool isNight) {
    const Color light = Hex(isNight ? 0x2E5A48 : 0x6E9E4E), dark = Hex(isNight ? 0x1E3E38 : 0x48803E);
    for (int i = 0; i < 11; ++i) {
        const float x = 62 + static_cast<float>(i) * 2.3f, foot = 50 + s.Lot(i, -2, 3),
                    top = foot - s.Lot(i + 9, 28, 42), lean = s.Lot(i + 20, -2, 3);
        const Color green = Mixed(light, dark, s.Lot(i + 40, 0, 1));
        s.Pen.Move(x, foot).Curve(x, foot - 14, x + lean * 0.5f, top + 10, x + lean, top).Stroke(green, 0.9f);
        for (int leaf = 0; leaf < 6; ++leaf) {
            const float y = top + static_cast<float>(leaf) * 3.4f, side = leaf % 2 ? 1.f : -1.f, at = x + lean * 0.8f;
            s.Pen.Move(at, y).Curve(at + side * 2, y - 0.8f, at + side * 4, y, at + side * 6, y + 2.4f);
            s.Pen.Curve(at + side * 4, y + 1.6f, at + side * 2, y + 1.2f, at, y).Close().Fill(green);
        }
    }
}
template <const BridgeLight& now>
void StoneBridge(const Stage& s) {
    Sky(s, now.Sky, now.Light);
    if (now.IsNight) Stars(s);
    if (now.IsNight)
        FullMoon(s, -38, 16, 9);
    else
        Disc(s, -38, 18, 7, 0xFFF8E0);
    Ridge(s, 40, 24, now.Far, now.IsNight ? 3 : 2);
    Ridge(s, 50, 14, now.Near, now.IsNight ? 6 : 5);
    Water(s, 56, now.Water, now.IsNight ? 0xFFF0C8 : 0xFFFFFF);
    const Color stone = Hex(now.IsNight ? 0x6A7284 : 0xB4AEA2), dark = Darker(stone, 0.4f);
    for (const float side : {-1.f, 1.f}) { // both banks
        s.Pen.Move(side * s.Right * 1.02f, 44)
            .Curve(side * 78, 45, side * 66, 48, side * 57, 54)
            .Curve(side * 60, 62, side * 70, 70, side * 84, 78)
            .Line(side * s.Right * 1.02f, 84)
            .Close()
            .FillDown(Lighter(Hex(now.Bank), 0.12f), Darker(Hex(now.Bank), 0.36f));
    }
    for (const float x : {-38.f, -13.f, 13.f, 38.f}) { // the piers and their reflection in the water
        const float top = 49 - (1 - x * x / 3000) * 5;
        s.Pen.Box(x - 3.4f, top, 6.8f, 66 - top).FillAcross(Lighter(stone, 0.1f), dark);
        s.Pen.Box(x - 3.4f, 66, 6.8f, 9).FillDown(dark.WithAlpha(0.5f), dark.WithAlpha(0));
        s.Pen.Ellipse(x, 66, 6, 1.2f).Fill(Hex(0xFFFFFF, 0.4f));
    }
    const auto deck = [](float x) { return 47 - 5 * (1 - x * x / 3844); };
    s.Pen.Move(-62, 47).Curve(-30, 40.4f, 30, 40.4f, 62, 47).Line(62, 53).Curve(30, 46.4f, -30, 46.4f, -62, 53).Close();
    s.Pen.Keep().FillDown(Lighter(stone, 0.2f), Darker(stone, 0.16f));
    s.Pen.Stroke(Hex(0x2A2624), 0.6f);
    for (float x = -50; x < 60; x += 12.5f) s.Pen.Move(x, deck(x) + 1).Line(x, deck(x) + 6).Stroke(dark, 0.5f);
    for (const float up : {3.f, 6.f}) // the railing
        s.Pen.Move(-60, 47.4f - up)
            .Curve(-30, 40.6f - up, 30, 40.6f - up, 60, 47.4f - up)
            .Stroke(Darker(stone, 0.1f), 1);
    for (float x = -60; x <= 60; x += 15) {
        s.Pen.Box(x - 1.3f, deck(x) - 8.4f, 2.6f, 9.4f, 0.6f).Keep().FillAcross(Lighter(stone, 0.24f), dark);
        s.Pen.Stroke(Hex(0x2A2624), 0.4f);
        s.Pen.Circle(x, deck(x) - 9, 1.5f).Fill(Lighter(stone, 0.2f));
    }
    BridgeBamboo(s, now.IsNight);
    if (now.IsNight) {
        Pine(s, -73, 53, 0.95f, 0x1E3C3A);
        for (const float x : {-58.f, 58.f}) Lamp(s, x, 35, 0.7f);
    } else
        Blossoms(s, -73, 53, 0.8f);
}
// The board on which players place the eight stones.
void SignBoard(const Stage& s) {
    s.Pen.Box(-s.Right, s.Top, s.Right * 2, s.Low - s.Top).FillRound(Hex(0x4A342A), Hex(0x1A100C), 0.5f, 0.5f);
    s.Pen.Star(0, 50, 48, 44.3f, 8, -67.5f).Stroke(Hex(0x9A7A44), 1.6f);
    s.Pen.Star(0, 50, 34, 31.4f, 8, -67.5f).Stroke(Hex(0x9A7A44, 0.7f), 1);
    Drawn(s, "EightStone_Black", 0, 50, 62);
}
// The home of a class: a landscape in its colours.
template <uint32_t top, uint32_t low, uint32_t hills>
void Home(const Stage& s) {
    Sky(s, top, low);
    s.Pen.Glow(0, 42, 60, Hex(0xFFF0CC, 0.5f));
    Ridge(s, 66, 22, hills, 3);
    Mist(s, 58, 20, low, 0.6f);
    Ground(s, 84, hills);
}

// --- Pictures for help texts and news

void Tap(const Stage& s, float x, float y, float size = 26) {
    s.Pen.Circle(x, y, size * 0.3f).Stroke(Hex(0xFFE04A), 1.6f);
    s.Pen.Circle(x, y, size * 0.45f).Stroke(Hex(0xFFE04A, 0.5f), 1.2f);
    Drawn(s, "Icon_Hand", x + size * 0.2f, y + size * 0.5f, size);
}
void Field(const Stage& s) {
    s.Pen.Box(-s.Right, s.Top, s.Right * 2, s.Low - s.Top).FillDown(Hex(0x8FB468), Hex(0x6A9450));
    for (int i = 0; i < 50; ++i) {
        const float x = s.Lot(i, -s.Right, s.Right), y = s.Lot(i + 60, s.Top, 100);
        s.Pen.Move(x, y).Line(x - 1, y - 2.4f).Move(x, y).Line(x + 1, y - 2.6f).Stroke(Hex(0x4E7A3A), 0.6f);
    }
    Pine(s, -s.Right + 14, 42, 1.2f, 0x2E5A3E);
}
void Way(const Stage& s, std::initializer_list<float> points) {
    for (const float* at = points.begin(); at + 1 < points.end(); at += 2)
        s.Pen.Ellipse(at[0], at[1], 2, 1.3f).Fill(Hex(0xFFF6C8));
}
void SmallMap(const Stage& s, float x, float y, float size) {
    s.Pen.Box(x, y, size * 1.4f, size, 2).Keep().Fill(Hex(0x2A3A2E));
    s.Pen.Stroke(goldBright, 1.2f);
    s.Pen
        .Poly({x + size * 0.2f, y + size * 0.55f, x + size * 0.7f, y + size * 0.15f, x + size * 1.2f, y + size * 0.5f,
               x + size * 0.7f, y + size * 0.88f})
        .Fill(Hex(0x7FA862));
    s.Pen.Circle(x + size * 0.7f, y + size * 0.5f, size * 0.05f).Fill(Hex(0xFFE04A));
    s.Pen.Circle(x + size * 0.9f, y + size * 0.4f, size * 0.04f)
        .Circle(x + size * 0.5f, y + size * 0.4f, size * 0.04f)
        .Fill(Hex(0xE8413A));
}
void HelpWalking(const Stage& s) {
    Field(s);
    Drawn(s, "Icon_OwnFigure", -34, 46, 26);
    Way(s, {-22, 60, -13, 64, -4, 68, 5, 71});
    Tap(s, 16, 74);
    SmallMap(s, s.Right - 48, 6, 30);
    s.Pen.Box(s.Right - 50, 4, 46, 34, 3).Stroke(Hex(0xE8413A), 1.6f);
}
void HelpMap(const Stage& s) {
    Field(s);
    SmallMap(s, -44, 14, 60);
    Drawn(s, "Icon_Plus", 54, 30, 20);
    Drawn(s, "Icon_Minus", 54, 56, 20);
    s.Pen.Box(42, 18, 24, 50, 4).Stroke(Hex(0xE8413A), 1.8f);
    Drawn(s, "Icon_Hand", 62, 76, 24);
}
void HelpTarget(const Stage& s) {
    Field(s);
    s.Pen.Ellipse(-24, 62, 20, 8).Stroke(Hex(0xE8413A), 2);
    Standing(s, "Boar", -24, 62, 46, 30);
    s.Pen.Circle(42, 66, 20).Keep().Fill(Hex(0x2A1A14, 0.85f));
    s.Pen.Stroke(goldBright, 1.8f);
    Drawn(s, "Icon_Sword_2", 42, 66, 26);
    Drawn(s, "Icon_Hand", 54, 84, 24);
}
void HelpQuickSlots(const Stage& s) {
    Field(s);
    constexpr const char* held[]{"Skill_Fire_WhirlCut", "Skill_Wind_ThreeArrows", "Item_Potion_Red_2",
                                 "Icon_Pills_Blue"};
    for (int i = 0; i < 4; ++i) {
        const float x = -48 + static_cast<float>(i) * 32;
        s.Pen.Box(x - 13, 34, 26, 26, 4).Keep().Fill(Hex(0x2A1A14, 0.85f));
        s.Pen.Stroke(goldBright, 1.2f);
        Drawn(s, held[i], x, 47, 22);
    }
    Drawn(s, "Icon_Down", -48, 74, 18);
    Drawn(s, "Icon_Auto", -48, 90, 16);
    Drawn(s, "Icon_Up", -16, 20, 18);
    Drawn(s, "Icon_Hand", -34, 72, 22);
}
void HelpQuests(const Stage& s) {
    Field(s);
    s.Pen.Box(-s.Right + 5, 12, 56, 50, 3).Keep().Fill(Hex(0x1A110D, 0.88f));
    s.Pen.Stroke(gold, 1);
    for (int i = 0; i < 3; ++i) {
        const float y = 20 + static_cast<float>(i) * 15;
        Drawn(s, "Icon_Quest", -s.Right + 13, y + 2, 10);
        s.Pen.Move(-s.Right + 22, y).Line(-s.Right + 54, y).Stroke(Hex(0xFFE6A8), 2);
        s.Pen.Move(-s.Right + 22, y + 5).Line(-s.Right + 44, y + 5).Stroke(Hex(0xB8A88A), 1.4f);
    }
    Tap(s, -s.Right + 46, 22, 22);
    Way(s, {6, 70, 16, 66, 26, 61, 36, 56});
    Drawn(s, "Icon_OwnFigure", -8, 74, 24);
    Drawn(s, "Icon_SavedPlace", 48, 42, 26);
}
void HelpPoints(const Stage& s) {
    Field(s);
    s.Pen.Box(-52, 8, 104, 84, 4).Keep().Fill(Hex(0x1A110D, 0.92f));
    s.Pen.Stroke(gold, 1.4f);
    Drawn(s, "Icon_OwnFigure", -30, 48, 36);
    for (int i = 0; i < 4; ++i) {
        const float y = 22 + static_cast<float>(i) * 18;
        Drawn(s, std::array{"Skill_Fire_Fist", "Skill_Wind_SwiftFoot", "Skill_Ice_Spiral", "Skill_Earth_Heart"}[i], -2,
              y, 13);
        s.Pen.Box(8, y - 3, 24 - static_cast<float>(i) * 4, 6, 2).Fill(goldBright);
        Drawn(s, "Icon_Plus", 42, y, 11);
    }
    Drawn(s, "Icon_Hand", 50, 34, 20);
}
void HelpFires(const Stage& s) {
    Sky(s, 0x1A1420, 0x4A3450);
    constexpr const char* fires[]{"SoulFireRed_24", "SoulFireBlue_24", "SoulFireYellow_24"};
    for (int i = 0; i < 3; ++i) {
        const float x = -46 + static_cast<float>(i) * 46;
        s.Pen.Glow(x, 44, 28, Hex(0xFFE0A0, 0.4f));
        Drawn(s, fires[i], x, 44, 40);
    }
    Drawn(s, "Icon_Plus", -28, 76, 18);
    Drawn(s, "Icon_Hand", -20, 88, 22);
}
void HelpForging(const Stage& s) {
    Sky(s, 0x2A1A16, 0x8A4A2A);
    s.Pen.Glow(0, 60, 60, Hex(0xFF9A3A, 0.6f));
    Ground(s, 86, 0x3A261E);
    Drawn(s, "Icon_Anvil", -30, 60, 50);
    Drawn(s, "Icon_Sword_3", 30, 46, 44);
    Drawn(s, "Icon_Up", 56, 26, 18);
    Drawn(s, "Icon_Stone_Orange_Upwards", 32, 80, 20);
}
void Rays(const Stage& s, uint32_t deep, uint32_t bright) {
    s.Pen.Box(-s.Right, s.Top, s.Right * 2, s.Low - s.Top).FillRound(Hex(bright), Hex(deep), 0.5f, 0.5f);
    for (int i = 0; i < 16; ++i) {
        s.Pen.Save();
        s.Pen.Translate(0, 50);
        s.Pen.Rotate(static_cast<float>(i) * 22.5f);
        s.Pen.Poly({0, 0, -9, -150, 9, -150}).Fill(Hex(0xFFFFFF, 0.13f));
        s.Pen.Restore();
    }
}
void NewSkills(const Stage& s) {
    Rays(s, 0x1E2A5E, 0x6A9AE0);
    Drawn(s, "Item_Book_Red_Fist", 0, 50, 60);
    Drawn(s, "Skill_Fire_WhirlCut", -48, 62, 28);
    Drawn(s, "Skill_Thunder_Bolt", 48, 62, 28);
}
void NewDungeons(const Stage& s) {
    Rays(s, 0x2E1E3E, 0xB08AD0);
    Drawn(s, "Icon_CaveMouth", 0, 50, 66);
    Drawn(s, "Icon_GoblinHead", -50, 64, 28);
    Drawn(s, "Item_Chest_Gold", 50, 64, 28);
}
void OfferOfRoad(const Stage& s) {
    Rays(s, 0x6A1E1A, 0xF0A050);
    Drawn(s, "Item_Pouch_Blue_FootSteps", 0, 48, 62);
    Drawn(s, "Icon_Potion_Red_1", -44, 64, 30);
    Drawn(s, "Icon_Pills_Blue", 44, 64, 30);
}
void OfferOfPacks(const Stage& s) {
    Rays(s, 0x1E4A3A, 0x9AD08A);
    Drawn(s, "Item_Parcel", 0, 48, 62);
    Drawn(s, "Icon_Sword_1", -46, 62, 30);
    Drawn(s, "Icon_Potion_Red_1", 46, 64, 28);
}

struct Place {
    std::string_view Words;
    PlaceDraw Draw;
};
// The first row whose words are all in the name is used.
constexpr Place places[]{
    {"bg window", Calm},
    {"dungeon cave 2", DeepCave},
    {"dungeon cave", GoblinCave},
    {"mine", Mine},
    {"dungeon river", Rapids},
    {"dungeon forest", ChangingForest},
    {"dungeon moon", MoonYard},
    {"dungeon fox", FoxDen},
    {"raid 2", FoxNight},
    {"throne gold", GoblinKing},
    {"throne", GoblinThrone},
    {"dungeon tomb", GhostTomb},
    {"dungeon valley", TigerValley},
    {"ferry", Ferry},
    {"yard", TrainingYard},
    {"dungeon wall", MoonWall},
    {"cellar", Cellar},
    {"dungeon capital", SecretWay},
    {"dragon pond", DragonPond},
    {"clouds", CloudHunt},
    {"dungeon sunset", SunsetPlain},
    {"wasteland", Wasteland},
    {"dungeon sunrise", SunriseRidge},
    {"dungeon burnt", BurntField},
    {"dungeon foundry", OldFoundry},
    {"dungeon crossing", RiverOfTheDead},
    {"dungeon ice", FrozenSea},
    {"dungeon heaven", HeavensYard},
    {"daily 1", HerbField},
    {"daily 2", LostPendant},
    {"raid 1", BanditCamp},
    {"record village", Village},
    {"forest village", Village},
    {"record pass", Pass},
    {"tale moon", SunAndMoon},
    {"tale tiger", TigerBrother},
    {"castle map", WorldMap},
    {"castle siege", CastleAtWar},
    {"castle bg war", CastleAtWar},
    {"castle bg", MoatedCastle},
    {"castle 2", CapitalCastle},
    {"castle 1", SeaCastle},
    {"castle 3", NorthernStronghold},
    {"castle 4", SouthernStronghold},
    {"training cave", TrainingCave},
    {"traning cave", TrainingCave}, // misspelt in some names
    {"world map", WorldMap},
    {"bg sea", PaintedSea},
    {"bg sheet", PaintedSheet},
    {"ink mountain seal", SealedMountain},
    {"ink mountain", InkMountain},
    {"mountain palace", MountainPalace},
    {"night river", NightRiver},
    {"peach blossom", PeachGarden},
    {"eight stone", SignBoard},
    {"loading 1", StoneBridge<byDay>},
    {"loading 2", StoneBridge<byNight>},
    {"loading 3", AutumnField},
    {"loading 4", SnowTemple},
    {"loading castle", CastleAtWar},
    {"bg palace", MountainPalace},
    {"bg temple", MountainTemple},
    {"frontier", Frontier},
    {"bamboo", BambooWood},
    {"autumn field", AutumnField},
    {"desert", Desert},
    {"night mountain", InkMountain},
    {"bg forest", PeachGarden},
    {"bg night", NightRiver},
    {"valley dusk", Pass},
    {"bg 10", InkMountain},
    {"swords man", Home<0x2A4A7A, 0xF0C8A0, 0x2E4A5E>},
    {"swordsman", Home<0x2A4A7A, 0xF0C8A0, 0x2E4A5E>},
    {"swordman", Home<0x2A4A7A, 0xF0C8A0, 0x2E4A5E>},
    {"archer", Home<0x3A6A5A, 0xE8E0B0, 0x2E5A44>},
    {"magician", Home<0x3A2A5E, 0xD8A0B8, 0x3E2E5E>},
    {"monk", Home<0x6A4A22, 0xF6DCA0, 0x5E4A2E>},
    {"doctor", Home<0x4A7A6A, 0xF2EED8, 0x4A6A5A>},
    {"fighter", Home<0x6A2A22, 0xF0A878, 0x5A2E26>},
    {"gunner", Home<0x2E3A46, 0xC8C8B8, 0x3A4448>},
    {"guide move 2", HelpMap},
    {"guide move", HelpWalking},
    {"guide battle 2", HelpQuickSlots},
    {"guide battle", HelpTarget},
    {"guide quest", HelpQuests},
    {"guide growth 2", HelpForging},
    {"guide growth", HelpPoints},
    {"guide fire", HelpFires},
    {"level up skill", NewSkills},
    {"level up dungeon", NewDungeons},
    {"event banner 1", OfferOfRoad},
    {"event banner 2", OfferOfPacks},
};

PlaceDraw PlaceOf(const SpriteName& name) {
    if (name.Has("film")) return FilmLayerOf(name);
    for (const Place& place : places)
        if (name.HasAll(place.Words)) return place.Draw;
    return nullptr;
}

} // namespace PlaceShapes

bool IsPlace(const SpriteName& name) {
    return PlaceShapes::PlaceOf(name) != nullptr;
}

void DrawPlaceSprite(ArtPen& pen, Vector2 size, const SpriteName& name) {
    pen.Save();
    pen.Box(0, 0, size.X, size.Y).Clip();
    const float unit = std::min(size.Y / 100, size.X / 112), high = size.Y / unit, above = (high - 100) * 0.45f;
    pen.Translate(size.X / 2, above * unit);
    pen.Scale(unit, unit);
    PlaceShapes::PlaceOf(name)({pen, -above, high - above + 1, size.X / unit / 2});
    pen.Restore();
}
