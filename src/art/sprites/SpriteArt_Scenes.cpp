// Portraits and painted backgrounds.
#include "art/sprites/SpriteArt_Parts.h"

void DrawPortraitSprite(ArtPen& pen, Vector2 size, const SpriteName& name) {
    bool woman = name.Has("female") || name.Has("woman") || name.Has("w") || name.Has("girl") || name.Has("grandma");
    if (name.Has("kiin"))
        woman = name.Number % 2 == 0;
    else if (name.Has("sc")) // "21_1_sc": a class and a sex
        woman = name.Number == 1;
    else if (!woman && !name.Has("char") && !name.Has("male") && !name.Has("man") && !name.Has("m"))
        woman = name.Pick(2, 1);
    static constexpr uint32_t robes[] = {0x3B5E94, 0x8F3029, 0x2E6B4F, 0x5B3F7E,
                                         0x3E464E, 0xA56A24, 0x2F7886, 0x7E2F55};
    Color robe = name.Has("cheon") ? Hex(0xE6E1D2) : name.Has("gwi") ? Hex(0x3A2B4E) : Hex(robes[name.Pick(8, 2)]);
    static constexpr uint32_t hairs[] = {0x1D1712, 0x2B1D14, 0x241B26, 0x4A2E1C, 0xBDB6AE, 0x14161E};
    Color hair = Hex(hairs[name.Has("grandma") || name.Has("hunjang") ? 4 : name.Pick(6, 3)]);
    Color skin = Hex(woman ? 0xF3CFB0 : 0xE2B48E);
    uint32_t style = name.Pick(3, 4);

    Centered(pen, size, [&] {
        pen.Save();
        pen.Box(2, 2, 96, 96, 10).Keep().FillDown(Mixed(robe, Hex(0xE9D9B4), 0.55f), Mixed(robe, lacquer, 0.7f));
        pen.Clip();
        pen.Glow(50, 36, 52, Hex(0xFFF3D2, 0.6f));
        pen.Translate(3, 7);
        pen.Scale(0.94f, 0.94f);
        // Hair behind the shoulders.
        if (woman || style == 1) {
            pen.Move(26, 40).Curve(16, 70, 20, 84, 24, 100).Line(76, 100).Curve(80, 84, 84, 70, 74, 40).Close();
            Form(pen, Darker(hair, 0.1f), 2.5f);
        }
        pen.Move(4, 104).Curve(8, 78, 28, 74, 40, 70).Line(60, 70).Curve(72, 74, 92, 78, 96, 104).Close();
        Form(pen, robe, 3);
        pen.Move(42, 58).Line(42, 74).Line(50, 82).Line(58, 74).Line(58, 58).Close();
        Form(pen, Darker(skin, 0.1f), 2.2f);
        pen.Open({38, 70, 56, 98}).Stroke(paper, 6);
        pen.Open({62, 70, 46, 94}).Stroke(paper, 6);
        pen.Move(12, 84).Curve(20, 80, 26, 78, 32, 78).Move(88, 84).Curve(80, 80, 74, 78, 68, 78).Stroke(gold, 2.5f);

        pen.Ellipse(30.5f, 46, 4, 6).Ellipse(69.5f, 46, 4, 6);
        Form(pen, skin, 2.2f);
        pen.Move(30, 36).Curve(30, 14, 70, 14, 70, 36).Curve(71, 54, 62, 68, 50, 69).Curve(38, 68, 29, 54, 30, 36);
        Form(pen, skin, 2.5f);

        Color iris = Hex(woman ? 0x5A3A28 : 0x35241A);
        for (float side : {-1.f, 1.f}) {
            float x = 50 + side * 9.5f;
            pen.Ellipse(x, 46, 4.6f, woman ? 4.4f : 3.4f).Fill(Hex(0xFFFDF6));
            pen.Ellipse(x + side * 0.4f, 46.4f, 2.7f, woman ? 3.8f : 3).Fill(iris);
            pen.Circle(x - 1, 45, 1.1f).Fill(Hex(0xFFFFFF));
            pen.Move(x - 5, 43.6f).Curve(x - 2, 40.8f, x + 2, 40.8f, x + 5, 43.6f).Stroke(inkLine, 1.9f);
            pen.Move(x - side * 4.5f, woman ? 37.6f : 38.4f)
                .Line(x + side * 5.5f, woman ? 36.f : 35.6f)
                .Stroke(Darker(hair, 0.2f), woman ? 1.6f : 2.6f);
            pen.Glow(x + side * 3, 54, 6, Hex(0xE8705A, woman ? 0.4f : 0.16f));
        }
        pen.Move(50, 48).Line(48.6f, 54).Line(50.6f, 54.6f).Stroke(Darker(skin, 0.3f), 1.3f);
        if (woman)
            pen.Move(46, 60).Curve(48, 58.6f, 52, 58.6f, 54, 60).Curve(52, 63, 48, 63, 46, 60).Fill(Hex(0xC4443C));
        else
            pen.Move(45.5f, 60.4f).Curve(48, 61.6f, 52, 61.6f, 54.5f, 60.4f).Stroke(Hex(0x8A4A38), 1.8f);

        // Front hair, then what is worn on it.
        pen.Move(27, 44)
            .Curve(22, 6, 78, 6, 73, 44)
            .Curve(72, 34, 68, 28, 62, 25)
            .Curve(56, 30, 46, 32, 40, 25)
            .Curve(33, 28, 29, 34, 27, 44);
        Form(pen, hair, 2.5f);
        pen.Move(36, 18).Curve(44, 13, 52, 13, 58, 15).Stroke(Lighter(hair, 0.35f).WithAlpha(0.7f), 2.5f);
        if (name.Has("monk") || (!woman && style == 2)) {
            pen.Box(27, 25, 46, 6, 3);
            Form(pen, danRed, 2);
            pen.Circle(50, 28, 4);
            Form(pen, gold, 1.8f);
            pen.Ellipse(50, 8, 9, 8);
            Form(pen, hair, 2.5f);
        } else if (!woman && style == 0) {
            pen.Ellipse(50, 24, 46, 9);
            Form(pen, Hex(0x2B2930), 2.5f);
            pen.Move(33, 22).Line(37, -4).Line(63, -4).Line(67, 22).Curve(60, 27, 40, 27, 33, 22);
            Form(pen, Hex(0x3A3742), 2.5f);
        } else if (woman) {
            pen.Ellipse(50, 10, 13, 8);
            Form(pen, hair, 2.5f);
            pen.Move(32, 9).Line(68, 9).Stroke(gold, 3);
            pen.Circle(68, 9, 4);
            Form(pen, Hex(style == 0 ? 0xD8413A : 0x3FA27C), 1.8f);
            pen.Move(68, 13).Line(70, 24).Stroke(gold, 1.6f);
        } else {
            pen.Ellipse(50, 7, 8, 9);
            Form(pen, hair, 2.5f);
            pen.Box(42, 11, 16, 5, 2);
            Form(pen, gold, 1.8f);
        }
        pen.Restore();
        pen.Box(2, 2, 96, 96, 10).Keep().Stroke(inkLine, 5);
        pen.Stroke(gold, 2.5f);
    });
}

void DrawLandscapeSprite(ArtPen& pen, Vector2 s, const SpriteName& name) {
    struct Hour {
        uint32_t Sky, Low, Far, Near, Sun;
    };
    static constexpr Hour hours[] = {
        {0x27395A, 0xE9B886, 0x7D8CA6, 0x1B2736, 0xFFE2AE}, {0x10182E, 0x4A6384, 0x3B4F70, 0x0B1220, 0xEDF4FF},
        {0x8FB4C0, 0xF3E8CE, 0x9DB6B0, 0x2D4A44, 0xFFFBEA}, {0x3A1A24, 0xD9703E, 0x7E4048, 0x1D0E14, 0xFFCF8A},
        {0x1B2A24, 0x8FA98A, 0x58776A, 0x101D19, 0xF6F2D2},
    };
    const Hour& hour = hours[name.Has("cave") || name.Has("dungeon") ? 1
                             : name.Has("war") || name.Has("siege")  ? 3
                                                                     : name.Pick(5, 1)];
    pen.Save();
    pen.Box(0, 0, s.X, s.Y).Keep().FillDown(Hex(hour.Sky), Mixed(Hex(hour.Sky), Hex(hour.Low), 0.55f), Hex(hour.Low));
    pen.Clip();
    float sunX = s.X * (0.2f + static_cast<float>(name.Pick(60, 2)) / 100), sunY = s.Y * 0.26f, sun = s.Y * 0.075f;
    pen.Glow(sunX, sunY, sun * 6, Hex(hour.Sun, 0.5f));
    pen.Circle(sunX, sunY, sun).Fill(Hex(hour.Sun, 0.95f));

    // Ridge behind ridge, each with mist at its foot.
    constexpr int ridges = 5;
    for (int ridge = 0; ridge < ridges; ++ridge) {
        float depth = static_cast<float>(ridge) / (ridges - 1);
        Color tone = Mixed(Hex(hour.Far), Hex(hour.Near), depth);
        float base = s.Y * (0.5f + depth * 0.36f), height = s.Y * (0.32f - depth * 0.12f);
        pen.Move(0, s.Y);
        constexpr int points = 200;
        for (int i = 0; i <= points; ++i) {
            float t = static_cast<float>(i) / points, y = 0, reach = 1;
            for (uint32_t octave = 0; octave < 4; ++octave) {
                float shift = static_cast<float>(name.Pick(628, static_cast<uint32_t>(ridge) * 10 + octave + 5)) / 100;
                float slope = 3 + static_cast<float>(ridge), finer = 1 + static_cast<float>(octave) * 1.15f;
                y += (1 - std::abs(std::sin(t * slope * finer + shift))) * reach;
                reach *= 0.45f;
            }
            pen.Line(s.X * t, base - height * (y - 0.6f));
        }
        pen.Line(s.X, s.Y).Close().FillDown(tone, Mixed(tone, Hex(hour.Low), 0.3f * (1 - depth)));
        if (ridge < ridges - 1)
            pen.Box(0, base, s.X, s.Y * 0.16f)
                .FillDown(Hex(hour.Low, 0), Hex(hour.Low, 0.42f * (1 - depth)), Hex(hour.Low, 0));
        if (ridge == 2) {
            // A pavilion on the middle ridge.
            float x = s.X * (0.15f + static_cast<float>(name.Pick(70, 77)) / 100), y = base - height * 0.3f,
                  u = s.Y * 0.018f;
            Color dark = Darker(tone, 0.5f);
            for (int floor = 0; floor < 3; ++floor) {
                float w = u * (5 - static_cast<float>(floor) * 1.2f), top = y - static_cast<float>(floor) * u * 3;
                pen.Box(x - w * 0.55f, top - u, w * 1.1f, u * 3).Fill(dark);
                pen.Move(x - w * 1.2f, top - u)
                    .Curve(x - w * 0.7f, top - u * 1.2f, x - w * 0.5f, top - u * 2, x - w * 0.4f, top - u * 2.2f)
                    .Line(x + w * 0.4f, top - u * 2.2f)
                    .Curve(x + w * 0.5f, top - u * 2, x + w * 0.7f, top - u * 1.2f, x + w * 1.2f, top - u)
                    .Close()
                    .Fill(dark);
                pen.Box(x - u * 0.5f, top, u, u * 1.2f).Fill(Hex(0xFFD27A, 0.85f));
            }
        }
    }
    // A pine branch reaches in from the side.
    pen.Save();
    if (name.Pick(2, 8)) {
        pen.Translate(s.X, 0);
        pen.Scale(-1, 1);
    }
    float u = s.Y / 100;
    pen.Move(-2 * u, 8 * u).Curve(18 * u, 10 * u, 26 * u, 22 * u, 44 * u, 20 * u).Stroke(Hex(0x120C0A, 0.9f), 1.8f * u);
    for (auto [x, y, r] :
         {std::array{14.f, 12.f, 9.f}, {27.f, 19.f, 10.f}, {41.f, 19.f, 8.f}, {4.f, 6.f, 9.f}, {34.f, 26.f, 6.f}})
        for (int i = 0; i <= 14; ++i) {
            float angle = 3.14159f * (1 + static_cast<float>(i) / 14);
            pen.Move(x * u, y * u)
                .Line((x + std::cos(angle) * r) * u, (y + std::sin(angle) * r * 0.62f) * u)
                .Stroke(Hex(0x0F1A14, 0.9f), 0.6f * u);
        }
    pen.Restore();
    pen.Box(0, s.Y * 0.7f, s.X, s.Y * 0.3f).FillDown(Hex(0x000000, 0), Hex(0x000000, 0.5f));
    pen.Restore();
}
