// Walls, rocks and small things that make maps livelier.
#include "art/field/LandArt_Parts.h"
#include "art/sprites/SpriteArt_Parts.h"
#include "engine/draw/ArtPen.h"

#include <cairo.h>

namespace {
constexpr float TileSide = WallTile.X;
// A point on the screen: `right` runs along the ground to the lower right, `left` to the lower left, `up` is the
// height.
Vector2 At(float right, float left, float up) {
    return {right - left, (right + left) * 0.64f - up};
}
void Surface(ArtPen& pen, std::initializer_list<Vector2> corners, const Color& color) {
    const Vector2* first = corners.begin();
    pen.Move(first->X, first->Y);
    for (const Vector2* next = first + 1; next != corners.end(); ++next) pen.Line(next->X, next->Y);
    pen.Close().Keep().FillDown(Lighter(color, 0.1f), Darker(color, 0.14f));
    pen.Stroke(inkLine, 2.2f);
}

void Fence(ArtPen& pen) {
    const float half = TileSide / 2;
    for (const float up : {27.f, 13.f}) {
        const Vector2 from = At(-half - 6, 0, up), to = At(half + 6, 0, up);
        pen.Move(from.X, from.Y).Line(to.X, to.Y).Keep().Stroke(inkLine, 7);
        pen.Stroke(Hex(0xA87848), 4);
    }
    for (const float along : {-half * 0.5f, half * 0.5f}) {
        const Vector2 foot = At(along, 0, 0);
        pen.Box(foot.X - 3.5f, foot.Y - 36, 7, 38, 2);
        Form(pen, Hex(0x8A5A30), 2.4f);
    }
}

void Brazier(ArtPen& pen) {
    pen.Glow(0, -46, 62, Hex(0xFF9A3C, 0.8f));
    for (const float x : {-13.f, 0.f, 13.f}) {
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

Color GlassOf(int variant) {
    return variant % 3 == 0 ? Hex(0xB08CF0) : variant % 3 == 1 ? Hex(0x6FC8E8) : Hex(0x8CE0B0);
}
void Crystal(ArtPen& pen, int variant) {
    const Color glass = GlassOf(variant);
    pen.Glow(0, -22, 48, glass.WithAlpha(0.6f));
    for (const auto& [x, width, height, lean] :
         {std::array{-15.f, 8.f, 30.f, -9.f}, {14.f, 8.f, 36.f, 8.f}, {0.f, 10.f, 56.f, 2.f}}) {
        pen.Poly({x - width, 0, x - width + lean, -height * 0.75f, x + lean, -height, x + width + lean, -height * 0.7f,
                  x + width, 0, x, 5});
        Form(pen, glass, 2.4f);
        pen.Poly({x - width * 0.5f, -3, x - width * 0.5f + lean, -height * 0.74f, x + lean, -height * 0.95f, x + 1, 0})
            .Fill(Hex(0xFFFFFF, 0.4f));
    }
}

// How far a gust bends plants to the side. In the last step they swing back a little too far.
float LeanOf(uint8_t sway) {
    static constexpr float leans[] = {0, 5, 9, -3};
    return leans[sway & 3];
}

void Flowers(ArtPen& pen, int variant, float lean) {
    static constexpr uint32_t petals[] = {0xF2C84A, 0xE88AA8, 0xFFF4E4, 0x9C8CE0};
    for (int i = 0; i < 7; ++i) {
        const float x = -24 + static_cast<float>(i) * 8, y = static_cast<float>(i * 11 % 7) * 3 - 8,
                    up = 12 + static_cast<float>(i * 5 % 9), head = x + 1 + lean * up / 32;
        pen.Move(x, y).Line(head, y - up).Stroke(Hex(0x4E7A38), 2);
        pen.Circle(head, y - up, 4.4f).Fill(inkLine.WithAlpha(0.55f));
        pen.Circle(head, y - up, 3.5f).Fill(Hex(petals[(i / 3 + variant) % 4]));
        pen.Circle(head, y - up, 1.3f).Fill(Hex(0xD89030));
    }
}

void Reeds(ArtPen& pen, int variant, float bent) {
    for (int i = 0; i < 9; ++i) {
        const float x = -24 + static_cast<float>(i) * 6, y = static_cast<float>(i * 7 % 5) * 2 - 4;
        const float height = 38 + static_cast<float>((i * 13 + variant * 5) % 22),
                    lean = static_cast<float>(i - 4) * 2 + bent;
        pen.Move(x, y).Curve(x, y - height * 0.5f, x + lean * 0.4f, y - height * 0.8f, x + lean, y - height);
        pen.Keep().Stroke(inkLine.WithAlpha(0.7f), 4);
        pen.Stroke(Hex(i % 2 ? 0x7FA04E : 0x97B45C), 2.4f);
        if (i % 3 == 1) pen.Ellipse(x + lean, y - height, 3, 8).Fill(Hex(0x8A5A34));
    }
}

// A carved guardian at the entrance of a village.
void Totem(ArtPen& pen, int variant) {
    constexpr float letters = 15; // the distance between two letters
    pen.Box(-13, -116, 26, 118, 4);
    Form(pen, Hex(0x9A6A40), 3);
    pen.Box(-9.5f, -77, 19, 76, 3).Fill(Hex(0xD2A878)); // the wood is planed flat for the letters
    pen.Move(-18, -116).Line(-13, -131).Line(13, -131).Line(18, -116).Close();
    Form(pen, variant % 2 ? danRed : danBlue, 3);
    for (const float x : {-5.5f, 5.5f}) {
        pen.Circle(x, -107, 5).Fill(Hex(0xFFF8E8));
        pen.Circle(x, -107, 2.2f).Fill(inkLine);
    }
    pen.Poly({0, -105, 4, -94, -4, -94});
    Form(pen, Hex(0xB98254), 1.8f);
    pen.Box(-8, -90, 16, 8, 2).Fill(inkLine);
    for (int i = 0; i < 4; ++i) pen.Box(-7 + static_cast<float>(i) * 3.7f, -89, 2.8f, 6).Fill(Hex(0xFFF8E8));
    float y = -69;
    for (const char32_t syllable : std::u32string_view(variant % 2 ? U"천하대장군" : U"지하여장군")) {
        Syllable(pen, {0, y}, {7, 5.4f}, syllable).Stroke(inkLine, 1.4f);
        y += letters;
    }
}

void Pillar(ArtPen& pen, int variant) {
    const float height = variant % 2 ? 96.f : 54.f;
    pen.Ellipse(0, 0, 22, 11);
    Form(pen, Hex(0x8C877E), 2.8f);
    pen.Move(-14, -4).Line(-14, -height).Line(-6, -height + 7).Line(2, -height - 5).Line(14, -height + 3).Line(14, -4);
    pen.Curve(8, 2, -8, 2, -14, -4).Keep().FillAcross(Hex(0xB2ACA0), Hex(0x7C776E));
    pen.Stroke(inkLine, 2.8f);
    for (const float x : {-7.f, 0.f, 7.f}) pen.Move(x, -4).Line(x, -height + 10).Stroke(Hex(0x5C5852, 0.6f), 1.8f);
}

void Bones(ArtPen& pen) {
    const auto bone = [&](float x, float y, float toX, float toY) {
        pen.Move(x, y).Line(toX, toY).Keep().Stroke(inkLine, 7);
        pen.Stroke(Hex(0xE8E0CC), 3.8f);
    };
    bone(-26, -2, 2, 6);
    bone(-18, 8, 8, -4);
    pen.Move(2, -8).Curve(0, -28, 28, -28, 26, -8).Line(22, 0).Line(7, 0).Close();
    Form(pen, Hex(0xEFE8D6), 2.4f);
    for (const float x : {9.f, 19.f}) pen.Ellipse(x, -11, 3.4f, 4).Fill(inkLine);
}

void Lily(ArtPen& pen, int variant) {
    for (const auto& [x, y, size] : {std::array{-14.f, -4.f, 14.f}, {13.f, 5.f, 11.f}}) {
        pen.Ellipse(x, y, size, size * 0.52f);
        Form(pen, Hex(0x5E9A58), 2);
    }
    if (variant % 2) return;
    for (int i = -2; i <= 2; ++i) {
        const float lean = static_cast<float>(i) * 4;
        pen.Move(-13, -6).Curve(-18 + lean, -12, -15 + lean * 1.6f, -20, -13 + lean * 1.4f, -21);
        pen.Curve(-8 + lean, -14, -9 + lean * 0.4f, -9, -13, -6).Keep().Fill(Hex(0xF6B4C8));
        pen.Stroke(Hex(0x8A4A60), 1.2f);
    }
}

void Pagoda(ArtPen& pen) {
    const Color stone = Hex(0xB9AE98), plinth = Hex(0x8A8274);
    const auto slab = [&](float half, float up, float thick, const Color& color) {
        Surface(pen, {At(-half, half, up), At(half, half, up), At(half, half, up + thick), At(-half, half, up + thick)},
                color);
        Surface(pen, {At(half, half, up), At(half, -half, up), At(half, -half, up + thick), At(half, half, up + thick)},
                Darker(color, 0.34f));
        Surface(pen,
                {At(-half, half, up + thick), At(half, half, up + thick), At(half, -half, up + thick),
                 At(-half, -half, up + thick)},
                Lighter(color, 0.2f));
    };
    const auto roof = [&](float half, float up, float above) { // the corners of the roof are turned up
        const Vector2 front = At(half, half, up), top = At(above, above, up + 8);
        Surface(pen, {At(-half, half, up + 3), front, top, At(-above, above, up + 8)}, Hex(0x6C7A84));
        Surface(pen, {front, At(half, -half, up + 3), At(above, -above, up + 8), top}, Hex(0x4E5962));
    };
    slab(24, 0, 9, plinth);
    float up = 9;
    for (int floor = 0; floor < 3; ++floor) {
        const float number = static_cast<float>(floor), size = 14 - number * 2.6f, high = 21 - number * 2.4f;
        slab(size, up, high, stone);
        roof(size + 7, up + high, size - 3);
        up += high + 8;
    }
    pen.Ellipse(0, -up + 1, 8, 4.6f);
    Form(pen, plinth, 2);
    pen.Circle(0, -up - 4, 5.4f);
    Form(pen, Hex(0xC9BFA8), 2);
    pen.Move(0, -up - 9).Line(0, -up - 15).Stroke(inkLine, 4.4f);
}

void Tent(ArtPen& pen, int variant) {
    const Color cloth = variant % 2 ? Hex(0xC9B78E) : Hex(0xA98F68);
    const Vector2 left = At(-34, 30, 0), front = At(34, 30, 0), right = At(34, -30, 0), top = At(-30, 0, 66),
                  end = At(34, 0, 66);
    Surface(pen, {left, front, end, top}, cloth);
    Surface(pen, {front, right, end}, Darker(cloth, 0.2f));
    const Vector2 flap = At(34, 10, 0), fold = At(34, -9, 0);
    Surface(pen, {flap, fold, {end.X, end.Y + 16}}, Hex(0x3A2A20));
    for (const float part : {0.28f, 0.62f}) {
        const Vector2 low = At(-34 + 68 * part, 30, 0);
        pen.Move(low.X, low.Y)
            .Line(top.X + (end.X - top.X) * part, top.Y + (end.Y - top.Y) * part)
            .Stroke(Darker(cloth, 0.35f), 1.8f);
    }
    pen.Move(end.X, end.Y).Line(end.X + 3, end.Y - 12).Stroke(inkLine, 4);
    pen.Poly({end.X + 3, end.Y - 12, end.X + 24, end.Y - 8, end.X + 4, end.Y - 1});
    Form(pen, danRed, 2);
}

void Haystack(ArtPen& pen) {
    pen.Move(-30, 2).Curve(-34, -34, -14, -56, 0, -64).Curve(14, -56, 34, -34, 30, 2).Curve(16, 12, -16, 12, -30, 2);
    Form(pen, Hex(0xDDB65C), 3);
    for (int i = -3; i <= 3; ++i) {
        const float x = static_cast<float>(i);
        pen.Move(x * 2, -56).Curve(x * 7, -36, x * 8.4f, -16, x * 8, 2).Stroke(Hex(0x9A7430), 1.6f);
    }
    pen.Move(-23, -34).Curve(-8, -27, 8, -27, 23, -34).Keep().Stroke(inkLine, 6);
    pen.Stroke(Hex(0xA87E38), 3);
}

void Scarecrow(ArtPen& pen, int variant) {
    for (const auto& [x, y, toX, toY] : {std::array{0.f, 4.f, 0.f, -70.f}, {-34.f, -52.f, 34.f, -48.f}}) {
        pen.Move(x, y).Line(toX, toY).Keep().Stroke(inkLine, 6);
        pen.Stroke(Hex(0x9A6A40), 3);
    }
    pen.Poly({-30, -58, 30, -54, 28, -42, 13, -42, 16, -14, -15, -14, -12, -44, -29, -46});
    Form(pen, variant % 2 ? Hex(0x7E9CB8) : Hex(0xC98A62), 2.6f);
    pen.Box(3, -34, 10, 10, 1).Fill(Hex(0xE8D49A));
    pen.Circle(0, -70, 11);
    Form(pen, Hex(0xEBD3A0), 2.6f);
    for (const float x : {-4.f, 4.f}) pen.Circle(x, -70, 1.6f).Fill(inkLine);
    pen.Move(-25, -74).Curve(-10, -84, -6, -92, 0, -94).Curve(6, -92, 10, -84, 25, -74).Close();
    Form(pen, Hex(0xD2AC66), 2.6f);
}

void Signpost(ArtPen& pen) {
    pen.Box(-3.5f, -66, 7, 70, 1);
    Form(pen, Hex(0x8A5A30), 2.6f);
    for (const auto& [y, way] : {std::pair{-64.f, 1.f}, {-44.f, -1.f}}) {
        pen.Poly({-20 * way, y, 20 * way, y, 30 * way, y + 7.5f, 20 * way, y + 15, -20 * way, y + 15});
        Form(pen, Hex(0xC9985C), 2.6f);
        pen.Move(-13 * way, y + 7.5f).Line(15 * way, y + 7.5f).Stroke(Hex(0x5A3820), 2);
    }
}

// A wall of wooden stakes, as high as two people.
void Palisade(ArtPen& pen, int variant) {
    const float half = TileSide / 2, height = 66;
    constexpr int stakes = 5;
    const auto rail = [&](float up) {
        const Vector2 from = At(-half - 4, -4, up), to = At(half + 4, -4, up);
        pen.Move(from.X, from.Y).Line(to.X, to.Y).Keep().Stroke(inkLine, 9);
        pen.Stroke(Hex(0x6E4A2C), 5.4f);
    };
    rail(46);
    for (int i = 0; i < stakes; ++i) {
        const float along = -half + (static_cast<float>(i) + 0.5f) * TileSide / stakes,
                    top = height + static_cast<float>((i * 5 + variant * 3) % 4) * 3;
        const Vector2 foot = At(along, 0, 0);
        pen.Move(foot.X - 5.4f, foot.Y + 1)
            .Line(foot.X - 5.4f, foot.Y - top + 11)
            .Line(foot.X, foot.Y - top)
            .Line(foot.X + 5.4f, foot.Y - top + 11)
            .Line(foot.X + 5.4f, foot.Y + 2)
            .Close();
        Form(pen, Hex((i + variant) % 2 ? 0xA87444 : 0x96663A), 2.4f);
        pen.Poly({foot.X, foot.Y - top, foot.X + 5, foot.Y - top + 11, foot.X, foot.Y - top + 13}).Fill(Hex(0xE0BC86));
    }
    const Vector2 from = At(-half - 2, 5, 24), to = At(half + 2, 5, 24);
    pen.Move(from.X, from.Y).Line(to.X, to.Y).Keep().Stroke(inkLine, 6);
    pen.Stroke(Hex(0xCDB07A), 3);
}

// A flat boat with a roof of mats in the middle.
void Boat(ArtPen& pen) {
    pen.Ellipse(2, 10, 62, 13).Fill(Hex(0x1C4258, 0.45f));
    pen.Move(-64, -20).Curve(-46, 2, -30, 14, -4, 16).Curve(30, 16, 52, 2, 66, -16);
    pen.Curve(44, -10, 26, -4, 0, -4).Curve(-26, -4, -46, -10, -64, -20);
    Form(pen, Hex(0x8A5A34), 3);
    pen.Move(-54, -13).Curve(-30, 0, 34, 0, 56, -10).Curve(34, -16, -32, -18, -54, -13);
    Form(pen, Hex(0x5E3C22), 2.2f);
    pen.Move(-24, -6).Curve(-26, -40, 24, -40, 22, -5).Curve(10, 0, -12, 0, -24, -6);
    Form(pen, Hex(0xD8B46C), 2.8f);
    for (const float x : {-14.f, -2.f, 10.f})
        pen.Move(x, -3).Curve(x - 1, -18, x, -26, x + 1, -31).Stroke(Hex(0x9A7636), 1.8f);
    pen.Move(48, -16).Line(82, 14).Keep().Stroke(inkLine, 6);
    pen.Stroke(Hex(0xB98850), 3);
}

void Banner(ArtPen& pen, int variant, uint8_t sway) {
    // A wave runs along the cloth from the pole to its end.
    const float part = static_cast<float>(sway) * std::numbers::pi_v<float> / 2;
    const auto wave = [part](float behind, float height) {
        return height * (std::cos(behind) - std::cos(part - behind));
    };
    const float first = wave(0, 6), second = wave(2.3f, 6), end = wave(4, 5);
    static constexpr uint32_t cloths[] = {0xB5392B, 0x2D5FA0, 0xD9A53A, 0x2C7F60};
    pen.Ellipse(0, 1, 10, 5);
    Form(pen, Hex(0x8E8A82), 2.2f);
    pen.Move(0, 0).Line(0, -112).Keep().Stroke(inkLine, 7);
    pen.Stroke(Hex(0x8A5A30), 3.6f);
    pen.Move(2, -108)
        .Curve(16, -114 + first, 26, -102 + second, 42, -106 + end)
        .Line(38, -84 + end)
        .Line(44, -60 + end)
        .Curve(28, -56 + second, 16, -68 + first, 2, -62)
        .Close();
    Form(pen, Hex(cloths[variant % 4]), 2.8f);
    pen.Circle(20, -85 + wave(1.1f, 3), 8).Stroke(Hex(0xF6E2B0), 3);
    pen.Circle(0, -114, 4);
    Form(pen, Hex(0xE0B04E), 2);
}

void CloudBank(ArtPen& pen, int variant) {
    const float wide = 0.9f + static_cast<float>(variant % 4) * 0.12f;
    for (int pass = 0; pass < 3; ++pass) {
        const float grow = pass == 0 ? 2.4f : pass == 1 ? 0.f : -4.f, up = pass == 2 ? 4.f : 0.f;
        for (const auto& [x, y, r] : {std::array{-38.f, -6.f, 17.f},
                                      {-17.f, -17.f, 23.f},
                                      {10.f, -22.f, 26.f},
                                      {35.f, -9.f, 19.f},
                                      {0.f, -4.f, 20.f}})
            pen.Circle(x * wide, y - up, r + grow);
        pen.Fill(pass == 0 ? Hex(0x8CA6C4, 0.7f) : pass == 1 ? Hex(0xCFDDEC) : Hex(0xFFFFFF));
    }
}

void Log(ArtPen& pen) {
    pen.Move(-28, -16).Line(20, 6).Keep().Stroke(inkLine, 23);
    pen.Stroke(Hex(0x8A5F3C), 18);
    pen.Move(-24, -19).Line(16, 0).Stroke(Hex(0xA87A50), 4);
    pen.Ellipse(22, 7, 8, 10);
    Form(pen, Hex(0xD8B07C), 2.6f);
    pen.Ellipse(22, 7, 4, 5.4f).Stroke(Hex(0x9A7044), 1.6f);
    pen.Ellipse(-9, -14, 8, 3).Fill(Hex(0x7CA050));
}
} // namespace

namespace {
// A plastered wall on stones, with a tiled roof. It runs along a row of tiles. `in` is the distance in front of the
// wall's middle.
struct TiledWall {
    static constexpr float Thick = 6, Stones = 14, Height = 40, Ridge = Height + 12, Eaves = 11, Overlap = 2;
    static constexpr Color Tiles = Hex(0x5F6C78), Plaster = Hex(0xE6D8B6);
    ArtPen& Pen;
    float Start, End;

    void Band(float in, float low, float inAbove, float high, const Color& color) const {
        const Vector2 a = At(Start - Overlap, in, low), b = At(End + Overlap, in, low),
                      c = At(End + Overlap, inAbove, high), d = At(Start - Overlap, inAbove, high);
        Pen.Poly({a.X, a.Y, b.X, b.Y, c.X, c.Y, d.X, d.Y}).Fill(color);
    }
    void Line(float in, float up, float width, const Color& color) const {
        Band(in, up - width / 2, in, up + width / 2, color);
    }

    void Face() const {
        Band(Thick, 0, Thick, Height, Plaster);
        Band(Thick, Height - 11, Thick, Height, Hex(0xBFAE8A)); // the shade below the roof
        Band(Thick, -1, Thick, Stones, Hex(0x8F8A7F));
        Band(Thick, -1, Thick, 4, Hex(0x746F66));
        bool isUpper = true;
        for (float along = Start + TileSide / 8; along < End; along += TileSide / 4) {
            const Vector2 stone = At(along, Thick, isUpper ? 9.4f : 4.6f);
            Pen.Ellipse(stone.X, stone.Y, 4.4f, 2.8f).Fill(Hex(0xB9B4A8));
            isUpper = !isUpper;
        }
        Line(Thick, Stones, 2, Hex(0x5C5850));
        Line(Thick, 0, 2.6f, inkLine);
    }
    // A post that hides where this piece of wall meets the one behind it.
    void Post() const {
        const Vector2 foot = At(Start, Thick, -2);
        Pen.Box(foot.X - 3.5f, foot.Y - Height, 7, Height + 1, 0.5f).Keep().Fill(Hex(0x9A7450));
        Pen.Stroke(Hex(0x4A3424), 1.6f);
    }
    void Roof() const {
        Band(Eaves, Height - 2, 0, Ridge, Hex(0x4C5762));
        Band(Eaves / 2, Height + 5, 0, Ridge, Tiles);
        for (float along = Start + TileSide / 12; along < End; along += TileSide / 6) {
            const Vector2 low = At(along, Eaves, Height - 2), high = At(along, 0, Ridge);
            Pen.Move(high.X, high.Y).Line(low.X, low.Y).Stroke(Hex(0x39434D), 1.6f);
        }
        Line(Eaves, Height - 2, 2.6f, inkLine);
        Line(0, Ridge + 1, 7, inkLine);
        Line(0, Ridge + 1, 3.4f, Hex(0x77838F));
        const Vector2 low = At(Start, Eaves, Height - 2), high = At(Start, 0, Ridge + 2);
        Pen.Move(high.X, high.Y).Line(low.X, low.Y).Keep().Stroke(inkLine, 6.5f);
        Pen.Stroke(Hex(0x77838F), 3.4f);
    }
    // A pillar at an end of the wall that joins nothing.
    void Pillar(float along) const {
        constexpr float half = 9, top = Height + 4, out = 13;
        Surface(Pen,
                {At(along - half, half, 0), At(along + half, half, 0), At(along + half, half, top),
                 At(along - half, half, top)},
                Plaster);
        Surface(Pen,
                {At(along + half, half, 0), At(along + half, -half, 0), At(along + half, -half, top),
                 At(along + half, half, top)},
                Darker(Plaster, 0.25f));
        const Vector2 peak = At(along, 0, top + 17);
        Surface(Pen, {At(along - out, out, top - 2), At(along + out, out, top - 2), peak}, Tiles);
        Surface(Pen, {At(along + out, out, top - 2), At(along + out, -out, top - 2), peak}, Darker(Tiles, 0.25f));
    }
};
} // namespace

// Draws a wall in one direction. Walls in the other direction are its mirror image.
void DrawWall(ArtPen& pen, float from, float to, uint8_t freeEnds, bool hasPost) {
    const TiledWall wall{pen, from * TileSide, to * TileSide};
    if (freeEnds & FreeBehind) wall.Pillar(wall.Start + 4);
    wall.Face();
    if (hasPost) wall.Post();
    wall.Roof();
    if (freeEnds & FreeAhead) wall.Pillar(wall.End - 4);
}

void LeadTo(ArtPen& pen, Vector2 drawn, Vector2 seen, float size) {
    const cairo_matrix_t matrix{seen.X / drawn.X, (seen.Y - size * drawn.Y) / drawn.X, 0, size, 0, 0};
    cairo_transform(pen.Target(), &matrix);
}

Vector2 WayOf(PropKind kind) {
    switch (kind) {
    case PropKind::Wall:
    case PropKind::Fence:
    case PropKind::Palisade:
    case PropKind::Gate: return {0, -1};
    case PropKind::WallAcross:
    case PropKind::FenceAcross:
    case PropKind::PalisadeAcross:
    case PropKind::GateAcross: return {-1, 0};
    default: return {};
    }
}

bool DrawScenery(ArtPen& pen, PropKind kind, int variant, const TileNeighbours& beside) {
    switch (kind) {
    case PropKind::WallAcross: pen.Scale(-1, 1); [[fallthrough]];
    case PropKind::Wall: DrawWall(pen, -0.5f, 0.5f, beside.FreeEnds); return true;
    case PropKind::FenceAcross: pen.Scale(-1, 1); [[fallthrough]];
    case PropKind::Fence: Fence(pen); return true;
    case PropKind::PalisadeAcross: pen.Scale(-1, 1); [[fallthrough]];
    case PropKind::Palisade: Palisade(pen, variant); return true;
    case PropKind::Boat: Boat(pen); return true;
    case PropKind::Banner: Banner(pen, variant, beside.Sway); return true;
    case PropKind::CloudBank: CloudBank(pen, variant); return true;
    case PropKind::Cavern: DrawCavern(pen); return true;
    case PropKind::Brazier: Brazier(pen); return true;
    case PropKind::Crystal: Crystal(pen, variant); return true;
    case PropKind::Flowers: Flowers(pen, variant, LeanOf(beside.Sway)); return true;
    case PropKind::Reeds: Reeds(pen, variant, LeanOf(beside.Sway)); return true;
    case PropKind::Totem: Totem(pen, variant); return true;
    case PropKind::Pillar: Pillar(pen, variant); return true;
    case PropKind::Bones: Bones(pen); return true;
    case PropKind::Lily: Lily(pen, variant); return true;
    case PropKind::Pagoda: Pagoda(pen); return true;
    case PropKind::Tent: Tent(pen, variant); return true;
    case PropKind::Haystack: Haystack(pen); return true;
    case PropKind::Scarecrow: Scarecrow(pen, variant); return true;
    case PropKind::Signpost: Signpost(pen); return true;
    case PropKind::Log: Log(pen); return true;
    default: return false;
    }
}

void AddSnow(ArtPen& pen, float depth) {
    cairo_surface_t* surface = cairo_get_target(pen.Target());
    cairo_surface_flush(surface);
    const int width = cairo_image_surface_get_width(surface), height = cairo_image_surface_get_height(surface);
    const size_t perRow = static_cast<size_t>(cairo_image_surface_get_stride(surface)) / 4;
    auto* pixels = reinterpret_cast<uint32_t*>(cairo_image_surface_get_data(surface));
    for (int x = 0; x < width; ++x) {
        const float along = static_cast<float>(x) / std::max(depth, 1.f);
        const int thick =
            static_cast<int>(depth * (1 + 0.35f * std::sin(along * 2.1f) + 0.2f * std::sin(along * 4.7f)));
        const int line = static_cast<int>(depth * 0.2f); // the lowest pixels of the snow are darker
        int below = height; // how many pixels lie between this one and the open sky above it
        for (int y = 0; y < height; ++y) {
            uint32_t& pixel = pixels[static_cast<size_t>(y) * perRow + static_cast<size_t>(x)];
            below = pixel >> 24 < 250 ? 0 : below + 1;
            if (below > line && below <= thick) pixel = below < thick - line ? 0xFFF4F8FCu : 0xFFC4D4E4u;
        }
    }
    cairo_surface_mark_dirty(surface);
}

Vector2 CoverOf(PropKind kind) {
    switch (kind) {
    case PropKind::Pine:
    case PropKind::Tree:
    case PropKind::BlossomTree: return {58, 165};
    case PropKind::Bamboo: return {48, 170};
    case PropKind::DeadTree: return {50, 150};
    case PropKind::House: return {170, 190};
    case PropKind::Gate:
    case PropKind::GateAcross: return {85, 190};
    case PropKind::Pavilion:
    case PropKind::Roof: return {150, 260};
    case PropKind::Post: return {24, 122};
    case PropKind::Totem: return {20, 132};
    case PropKind::Tower: return {125, 420};
    case PropKind::Cliff:
    case PropKind::Masonry:
    case PropKind::Bank: return {58, 120};
    case PropKind::Palisade:
    case PropKind::PalisadeAcross: return {36, 80};
    case PropKind::Tent: return {60, 85};
    case PropKind::Pagoda: return {34, 120};
    default: return {};
    }
}

std::optional<Color> ShineOf(PropKind kind, int variant) {
    switch (kind) {
    case PropKind::Brazier: return Hex(0xFFC890, 0.95f);
    case PropKind::Lantern: return Hex(0xFFDCA0, 0.8f);
    case PropKind::Crystal: return GlassOf(variant & 7).WithAlpha(0.4f);
    case PropKind::Warp: return Hex(0xC8E8FF, 0.7f);
    default: return std::nullopt;
    }
}
