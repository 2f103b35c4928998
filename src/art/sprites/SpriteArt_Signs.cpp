// Signs in one colour, for stones, papers, books and skills.
#include "art/sprites/SpriteArt_Parts.h"

void SignBrush::Area() const {
    if (Glows) {
        Pen.Keep().Stroke(Tone.WithAlpha(0.5f), 8);
        Pen.FillDown(Hex(0xFFFFFF), Tone);
    } else {
        Pen.Fill(Tone);
    }
}
void SignBrush::Line(float width) const {
    if (Glows) {
        Pen.Keep().Stroke(Tone.WithAlpha(0.45f), width * 1.9f);
        Pen.Keep().Stroke(Tone, width * 1.15f);
        Pen.Stroke(Hex(0xFFFFFF), width * 0.6f);
    } else {
        Pen.Stroke(Tone, width);
    }
}
void SignBrush::Hole() const {
    Pen.Fill(Deep);
}
void SignBrush::Inside(float width) const {
    Pen.Stroke(Deep, width);
}

namespace SignShapes {

// --- Blades, arrows, shots

void Blade(const SignBrush& b, float x, float y, float degrees, float scale) {
    At(b.Pen, x, y, degrees, scale, [&] {
        b.Pen.Poly({0, -44, 6, -34, 5, 16, -5, 16, -6, -34});
        b.Area();
        b.Pen.Move(-14, 20).Line(14, 20);
        b.Line(5);
        b.Pen.Move(0, 24).Line(0, 40);
        b.Line(6);
    });
}
void OneBlade(const SignBrush& b) {
    Blade(b, 50, 50, 45, 1);
}
void ThreeBlades(const SignBrush& b) {
    for (float turn : {-38.f, 38.f, 0.f}) Blade(b, 50 + turn * 0.6f, 50 + std::abs(turn) * 0.2f, turn, 0.95f);
}
void WhirlCut(const SignBrush& b) {
    for (float turn : {0.f, 180.f})
        At(b.Pen, 50, 50, turn, 1, [&] {
            b.Pen.Move(-40, 6).Curve(-38, -40, 20, -52, 40, -12).Curve(16, -34, -22, -28, -40, 6);
            b.Area();
        });
    Blade(b, 50, 50, 45, 0.62f);
}
void Arrow(const SignBrush& b, float x, float y, float degrees, float scale) {
    At(b.Pen, x, y, degrees, scale, [&] {
        b.Pen.Move(0, 44).Line(0, -28);
        b.Line(5);
        b.Pen.Poly({0, -48, 11, -24, 0, -30, -11, -24});
        b.Area();
        b.Pen.Move(0, 32).Line(9, 42).Move(0, 32).Line(-9, 42).Move(0, 23).Line(9, 33).Move(0, 23).Line(-9, 33);
        b.Line(4);
    });
}
void ThreeArrows(const SignBrush& b) {
    for (int i = 0; i < 3; ++i) Arrow(b, 28 + static_cast<float>(i) * 22, 62 - static_cast<float>(i) * 12, 45, 0.78f);
}
void PiercingArrow(const SignBrush& b) {
    b.Pen.Ellipse(50, 50, 15, 32);
    b.Line(6);
    Arrow(b, 50, 50, 90, 1.05f);
}
void Aim(const SignBrush& b) {
    b.Pen.Circle(50, 50, 27);
    b.Line(6);
    b.Pen.Move(50, 8).Line(50, 34).Move(50, 66).Line(50, 92).Move(8, 50).Line(34, 50).Move(66, 50).Line(92, 50);
    b.Line(6);
    b.Pen.Circle(50, 50, 6);
    b.Area();
}
void QuickShots(const SignBrush& b) {
    for (float y : {26.f, 50.f, 74.f}) {
        const float x = y == 50 ? 12.f : 0.f;
        b.Pen.Move(58 + x, y - 8)
            .Line(72 + x, y - 8)
            .Curve(84 + x, y - 6, 84 + x, y + 6, 72 + x, y + 8)
            .Line(58 + x, y + 8);
        b.Pen.Close();
        b.Area();
        b.Pen.Move(12 + x, y).Line(46 + x, y);
        b.Line(4);
    }
}
void ScatterShot(const SignBrush& b) {
    b.Pen.Poly({6, 84, 14, 94, 34, 78, 22, 66});
    b.Area();
    for (float turn : {-30.f, -10.f, 10.f, 30.f})
        At(b.Pen, 20, 80, 45 + turn, 1, [&] {
            b.Pen.Move(0, -32).Line(0, -52);
            b.Line(3.5f);
            b.Pen.Circle(0, -66, 7);
            b.Area();
        });
}
void Claws(const SignBrush& b) {
    for (float x : {0.f, 19.f, 38.f, 57.f}) {
        const float y = x == 0 || x == 57 ? 8.f : 0.f;
        b.Pen.Move(34 + x, 10 + y)
            .Curve(26 + x, 34, 16 + x, 60, 4 + x, 88 - y)
            .Curve(8 + x, 56, 18 + x, 30, 34 + x, 10 + y);
        b.Area();
    }
}
void NeedleOf(const SignBrush& b, float x, float y, float degrees, float scale) {
    At(b.Pen, x, y, degrees, scale, [&] {
        b.Pen.Poly({0, 48, 3.5f, -18, -3.5f, -18});
        b.Area();
        b.Pen.Move(0, -20).Line(0, -40);
        b.Line(8);
        b.Pen.Circle(0, -46, 6);
        b.Line(4);
    });
}
void ThreeNeedles(const SignBrush& b) {
    for (float turn : {-32.f, 32.f, 0.f}) NeedleOf(b, 50 + turn * 0.75f, 46, turn, 0.95f);
    b.Pen.Circle(50, 92, 5);
    b.Area();
}
void Drop(const SignBrush& b, float x, float y, float size) {
    b.Pen.Move(x, y - size)
        .Curve(x + size * 0.3f, y - size * 0.3f, x + size * 0.7f, y, x + size * 0.66f, y + size * 0.35f)
        .Curve(x + size * 0.6f, y + size, x - size * 0.6f, y + size, x - size * 0.66f, y + size * 0.35f)
        .Curve(x - size * 0.7f, y, x - size * 0.3f, y - size * 0.3f, x, y - size);
    b.Area();
}
void PoisonNeedle(const SignBrush& b) {
    NeedleOf(b, 56, 42, 38, 1);
    Drop(b, 22, 84, 13);
    Drop(b, 46, 88, 9);
}
void BloodNeedle(const SignBrush& b) {
    NeedleOf(b, 50, 38, 0, 0.9f);
    b.Pen.Arc(50, 78, 18, 200, 340).Arc(50, 78, 34, 200, 340);
    b.Line(5);
}

// --- Hands, feet, bodies

void Fist(const SignBrush& b) {
    b.Pen.Box(20, 30, 60, 44, 14).Box(34, 70, 36, 24, 5);
    b.Area();
    for (float x : {35.f, 50.f, 65.f}) {
        b.Pen.Move(x, 32).Line(x, 50);
        b.Inside(4);
    }
    b.Pen.Move(24, 56).Line(56, 56).Line(58, 68);
    b.Inside(4);
    b.Pen.Move(50, 4).Line(50, 18).Move(20, 10).Line(28, 22).Move(80, 10).Line(72, 22);
    b.Line(5);
}
void ThreeFists(const SignBrush& b) {
    for (auto [x, y] : {std::pair{28.f, 30.f}, {72.f, 30.f}, {50.f, 74.f}})
        At(b.Pen, x, y, 0, 0.5f, [&] {
            b.Pen.Translate(-50, -50);
            Fist(b);
        });
}
void Palm(const SignBrush& b) {
    for (auto [x, y, turn] : {std::tuple{30.f, 36.f, -14.f}, {43.f, 26.f, -4.f}, {57.f, 26.f, 4.f}, {70.f, 36.f, 14.f}})
        At(b.Pen, x, y, turn, 1, [&] {
            b.Pen.Box(-5.5f, -18, 11, 42, 5.5f);
            b.Area();
        });
    At(b.Pen, 22, 66, -50, 1, [&] {
        b.Pen.Box(-6, -16, 12, 34, 6);
        b.Area();
    });
    b.Pen.Box(26, 48, 48, 42, 14);
    b.Area();
    b.Pen.Circle(50, 68, 10);
    b.Inside(4);
}
void Kick(const SignBrush& b) {
    b.Pen.Circle(30, 16, 9);
    b.Area();
    b.Pen.Open({32, 30, 38, 54, 30, 74, 34, 94});
    b.Line(10);
    b.Pen.Open({38, 54, 64, 46, 90, 30});
    b.Line(10);
    b.Pen.Open({32, 32, 16, 44, 8, 36}).Move(34, 32).Line(54, 30);
    b.Line(6.5f);
    b.Pen.Arc(56, 50, 42, 20, 70);
    b.Line(4);
}
void SwiftFoot(const SignBrush& b) {
    b.Pen.Move(46, 14)
        .Line(68, 14)
        .Line(66, 52)
        .Curve(76, 62, 94, 62, 94, 76)
        .Line(94, 82)
        .Line(42, 82)
        .Line(42, 60)
        .Close();
    b.Area();
    b.Pen.Move(48, 26).Line(66, 26).Move(44, 72).Line(92, 72);
    b.Inside(4);
    b.Pen.Move(10, 34).Line(34, 34).Move(4, 52).Line(30, 52).Move(10, 70).Line(30, 70);
    b.Line(5.5f);
}
void Sitting(const SignBrush& b) {
    b.Pen.Circle(50, 20, 11);
    b.Area();
    b.Pen.Move(50, 34).Curve(70, 34, 68, 56, 78, 66).Line(92, 80).Curve(80, 92, 20, 92, 8, 80).Line(22, 66);
    b.Pen.Curve(32, 56, 30, 34, 50, 34);
    b.Area();
    b.Pen.Circle(50, 64, 8);
    b.Hole();
    b.Pen.Circle(50, 64, 4);
    b.Area();
}
void Warded(const SignBrush& b) {
    b.Pen.Circle(50, 50, 42);
    b.Line(6);
    b.Pen.Circle(50, 30, 10);
    b.Area();
    b.Pen.Move(50, 44).Curve(74, 44, 70, 66, 72, 78).Line(28, 78).Curve(30, 66, 26, 44, 50, 44);
    b.Area();
}
void TwoSelves(const SignBrush& b) {
    for (float x : {66.f, 36.f}) {
        b.Pen.Circle(x, 28, 12);
        b.Area();
        b.Pen.Move(x, 44)
            .Curve(x + 26, 44, x + 22, 70, x + 24, 86)
            .Line(x - 24, 86)
            .Curve(x - 22, 70, x - 26, 44, x, 44);
        if (x > 50)
            b.Line(4);
        else
            b.Area();
    }
}
void Eye(const SignBrush& b) {
    b.Pen.Move(4, 52).Curve(28, 16, 72, 16, 96, 52).Curve(72, 82, 28, 82, 4, 52);
    b.Area();
    b.Pen.Circle(50, 50, 18);
    b.Hole();
    b.Pen.Circle(50, 50, 9);
    b.Area();
    b.Pen.Move(18, 20).Curve(40, 4, 62, 4, 84, 16);
    b.Line(5);
}
void BlindEye(const SignBrush& b) {
    Eye(b);
    b.Pen.Move(18, 88).Line(84, 14);
    b.Inside(14);
    b.Pen.Move(18, 88).Line(84, 14);
    b.Line(7);
}
void Heart(const SignBrush& b) {
    b.Pen.Move(50, 88).Curve(-8, 48, 14, 4, 50, 32).Curve(86, 4, 108, 48, 50, 88);
    b.Area();
    b.Pen.Move(50, 38).Line(50, 66).Move(36, 52).Line(64, 52);
    b.Inside(7);
}
void SkullSign(const SignBrush& b) {
    b.Pen.Move(50, 8).Curve(92, 8, 92, 54, 74, 62).Line(72, 84).Line(28, 84).Line(26, 62).Curve(8, 54, 8, 8, 50, 8);
    b.Area();
    b.Pen.Ellipse(34, 42, 10, 11).Ellipse(66, 42, 10, 11).Poly({50, 52, 44, 64, 56, 64});
    b.Hole();
    b.Pen.Move(42, 72).Line(42, 84).Move(58, 72).Line(58, 84);
    b.Inside(4);
}
void GhostSign(const SignBrush& b) {
    b.Pen.Move(50, 6).Curve(86, 6, 84, 50, 88, 90).Line(74, 78).Line(62, 94).Line(50, 80).Line(38, 94).Line(26, 78);
    b.Pen.Line(12, 90).Curve(16, 50, 14, 6, 50, 6);
    b.Area();
    b.Pen.Ellipse(38, 40, 6, 9).Ellipse(62, 40, 6, 9).Ellipse(50, 60, 6, 7);
    b.Hole();
}

// --- The powers of nature

void FlameSign(const SignBrush& b) {
    b.Pen.Move(54, 4)
        .Curve(58, 28, 90, 42, 84, 68)
        .Curve(78, 98, 22, 98, 16, 68)
        .Curve(14, 50, 26, 44, 30, 28)
        .Curve(38, 34, 40, 42, 40, 48)
        .Curve(52, 36, 52, 20, 54, 4);
    b.Area();
    b.Pen.Move(52, 50).Curve(54, 62, 68, 64, 64, 78).Curve(60, 90, 38, 88, 36, 76).Curve(36, 66, 48, 64, 52, 50);
    b.Hole();
}
void Snow(const SignBrush& b) {
    for (float turn : {0.f, 60.f, 120.f})
        At(b.Pen, 50, 50, turn, 1, [&] {
            b.Pen.Move(0, -44).Line(0, 44);
            for (float end : {-1.f, 1.f}) b.Pen.Move(-12, end * 38).Line(0, end * 26).Line(12, end * 38);
            b.Line(5.5f);
        });
}
void Bolt(const SignBrush& b) {
    b.Pen.Poly({60, 2, 20, 54, 44, 54, 34, 98, 82, 40, 56, 40});
    b.Area();
}
void Wind(const SignBrush& b) {
    b.Pen.Move(8, 36).Line(58, 36).Curve(80, 36, 78, 10, 60, 12).Curve(50, 14, 52, 26, 60, 24);
    b.Pen.Move(8, 54).Line(80, 54).Curve(100, 56, 94, 84, 78, 78).Curve(70, 74, 74, 64, 82, 68);
    b.Pen.Move(18, 72).Line(48, 72).Curve(64, 74, 58, 94, 46, 88);
    b.Line(7);
}
void WaterDrop(const SignBrush& b) {
    Drop(b, 50, 54, 42);
    b.Pen.Arc(50, 66, 18, 90, 170);
    b.Inside(5);
}
void Spiral(const SignBrush& b) {
    b.Pen.Move(86, 28).Curve(64, -2, 12, 14, 14, 56).Curve(16, 96, 80, 94, 80, 56).Curve(78, 28, 38, 26, 36, 54);
    b.Pen.Curve(38, 72, 60, 70, 58, 54);
    b.Line(8);
}
void Burst(const SignBrush& b) {
    b.Pen.Star(50, 50, 46, 20, 9);
    b.Area();
    b.Pen.Circle(50, 50, 11);
    b.Hole();
}
void Mountain(const SignBrush& b) {
    b.Pen.Poly({4, 86, 34, 24, 52, 56, 66, 36, 96, 86});
    b.Area();
    b.Pen.Open({26, 42, 34, 52, 42, 42}).Move(34, 24).Line(34, 30);
    b.Inside(5);
}
void SunSign(const SignBrush& b) {
    b.Pen.Circle(50, 50, 22);
    b.Area();
    for (int i = 0; i < 8; ++i)
        At(b.Pen, 50, 50, static_cast<float>(i) * 45, 1, [&] {
            b.Pen.Poly({0, -48, 6, -29, -6, -29});
            b.Area();
        });
}
void SleepingMoon(const SignBrush& b) {
    b.Pen.Move(46, 12).Curve(4, 18, 2, 84, 50, 88).Curve(68, 90, 82, 78, 86, 64).Curve(56, 72, 30, 46, 46, 12);
    b.Area();
    b.Pen.Open({60, 14, 84, 14, 60, 38, 84, 38});
    b.Line(6);
    b.Pen.Open({68, 48, 82, 48, 68, 62, 82, 62});
    b.Line(4.5f);
}
void IceBlock(const SignBrush& b) {
    b.Pen.Poly({50, 4, 90, 24, 90, 74, 50, 96, 10, 74, 10, 24});
    b.Line(6);
    b.Pen.Open({10, 24, 50, 44, 90, 24}).Move(50, 44).Line(50, 96);
    b.Line(4.5f);
    b.Pen.Move(20, 42).Line(36, 66).Move(64, 76).Line(80, 50);
    b.Line(3.5f);
}
void StoneBody(const SignBrush& b) {
    b.Pen.Circle(50, 22, 15);
    b.Area();
    b.Pen.Poly({24, 42, 76, 42, 84, 66, 76, 92, 24, 92, 16, 66});
    b.Area();
    b.Pen.Open({44, 42, 52, 58, 42, 68, 54, 92}).Move(52, 58).Line(72, 62).Move(46, 12).Line(54, 24).Line(48, 34);
    b.Inside(4);
}
void Dizzy(const SignBrush& b) {
    b.Pen.Ellipse(50, 52, 42, 16);
    b.Line(5);
    for (auto [x, y, r] : {std::tuple{18.f, 38.f, 15.f}, {52.f, 68.f, 19.f}, {82.f, 36.f, 14.f}}) {
        b.Pen.Star(x, y, r, r * 0.45f, 5);
        b.Area();
    }
}
void ChainSign(const SignBrush& b) {
    for (int i = 0; i < 3; ++i)
        At(b.Pen, 24 + static_cast<float>(i) * 26, 76 - static_cast<float>(i) * 26, -45, 1, [&] {
            if (i == 1)
                b.Pen.Move(-17, 0).Line(17, 0);
            else
                b.Pen.Box(-19, -10, 38, 20, 10);
            b.Line(7);
        });
}
// A twisted rope that hangs down, with a knot and a frayed end.
void RopeSign(const SignBrush& b) {
    b.Pen.Box(40, 2, 20, 70, 6);
    b.Area();
    for (int i = 0; i < 6; ++i) {
        const float y = 6 + static_cast<float>(i) * 11;
        b.Pen.Move(41, y + 9).Curve(46, y + 8, 54, y + 2, 59, y);
    }
    b.Inside(3.6f);
    b.Pen.Ellipse(50, 66, 17, 11);
    b.Area();
    b.Pen.Move(36, 64).Curve(44, 72, 56, 72, 64, 62);
    b.Inside(3.4f);
    for (const float x : {-15.f, -5.f, 5.f, 15.f})
        b.Pen.Move(50 + x * 0.5f, 75).Curve(50 + x * 0.7f, 84, 50 + x, 88, 50 + x * 1.3f, 97);
    b.Line(6);
}
void Snail(const SignBrush& b) {
    b.Pen.Move(6, 84)
        .Curve(30, 78, 60, 86, 76, 80)
        .Curve(84, 70, 78, 56, 86, 44)
        .Line(92, 28)
        .Move(84, 44)
        .Line(76, 28);
    b.Line(8);
    b.Pen.Circle(42, 52, 26);
    b.Area();
    b.Pen.Arc(42, 52, 15, 0, 290).Arc(46, 52, 6, 100, 360);
    b.Inside(4.5f);
}
void Bubbles(const SignBrush& b) {
    Drop(b, 44, 56, 34);
    b.Pen.Circle(80, 26, 10).Circle(20, 20, 6).Circle(86, 62, 6);
    b.Line(4.5f);
    b.Pen.Ellipse(36, 62, 5, 6).Ellipse(53, 62, 5, 6);
    b.Hole();
    b.Pen.Move(38, 77).Line(51, 77);
    b.Inside(4);
}

// --- Faith, healing, luck

void LotusSign(const SignBrush& b) {
    for (float turn : {-70.f, 70.f, -36.f, 36.f, 0.f})
        At(b.Pen, 50, 84, turn, 1, [&] {
            b.Pen.Move(0, 0).Curve(20, -24, 13, -52, 0, -68).Curve(-13, -52, -20, -24, 0, 0);
            b.Pen.Keep().Stroke(b.Deep, 4);
            b.Area();
        });
}
void HealingBeads(const SignBrush& b) {
    for (int i = 0; i < 12; ++i) {
        const float angle = static_cast<float>(i) * 0.5236f;
        b.Pen.Circle(50 + std::cos(angle) * 39, 50 + std::sin(angle) * 39, 6.5f);
        b.Area();
    }
    b.Pen.Move(50, 30).Line(50, 70).Move(30, 50).Line(70, 50);
    b.Line(11);
}
void ShieldSign(const SignBrush& b) {
    b.Pen.Move(50, 6).Curve(62, 16, 76, 20, 88, 20).Curve(90, 58, 74, 82, 50, 94).Curve(26, 82, 10, 58, 12, 20);
    b.Pen.Curve(24, 20, 38, 16, 50, 6);
    b.Area();
    b.Pen.Move(50, 22).Line(50, 78).Move(26, 44).Line(74, 44);
    b.Inside(5);
}
void WardPaper(const SignBrush& b, SignDraw sign) {
    b.Pen.Box(20, 2, 60, 96, 3);
    b.Area();
    b.Pen.Box(26, 8, 48, 84);
    b.Inside(2.5f);
    At(b.Pen, 27, 28, 0, 0.46f, [&] { sign({b.Pen, b.Deep, b.Tone}); });
    b.Pen.Move(38, 18).Line(62, 18).Move(50, 12).Line(50, 25).Move(38, 80).Line(62, 80).Move(44, 87).Line(56, 87);
    b.Inside(4);
}
void FirePaper(const SignBrush& b) {
    WardPaper(b, FlameSign);
}
void IcePaper(const SignBrush& b) {
    WardPaper(b, Snow);
}
void ShieldPaper(const SignBrush& b) {
    WardPaper(b, ShieldSign);
}
void PeachSign(const SignBrush& b) {
    b.Pen.Move(50, 26).Curve(92, 10, 104, 66, 52, 92).Line(48, 92).Curve(-4, 66, 8, 10, 50, 26);
    b.Area();
    b.Pen.Move(50, 28).Curve(38, 44, 38, 62, 46, 76);
    b.Inside(5);
    b.Pen.Move(50, 26).Curve(56, 2, 80, 2, 88, 10).Curve(76, 22, 62, 26, 50, 26);
    b.Area();
}
void CoinSign(const SignBrush& b) {
    b.Pen.Circle(50, 50, 42);
    b.Area();
    b.Pen.Circle(50, 50, 34);
    b.Inside(3.5f);
    b.Pen.Box(39, 39, 22, 22);
    b.Hole();
    for (float y : {22.f, 78.f}) {
        b.Pen.Move(43, y).Line(57, y).Move(50, y - 6).Line(50, y + 6);
        b.Inside(3.5f);
    }
}
void CrownSign(const SignBrush& b) {
    b.Pen.Poly({8, 26, 30, 48, 50, 12, 70, 48, 92, 26, 82, 82, 18, 82});
    b.Area();
    b.Pen.Move(22, 70).Line(78, 70);
    b.Inside(5);
}
void IngotSign(const SignBrush& b) {
    b.Pen.Poly({28, 30, 72, 30, 92, 72, 8, 72});
    b.Area();
    b.Pen.Open({8, 72, 22, 52, 78, 52, 92, 72}).Move(28, 30).Line(22, 52).Move(72, 30).Line(78, 52);
    b.Inside(4);
}
// The Chinese sign for a well, which looks like crossed beams.
void WellSign(const SignBrush& b) {
    b.Pen.Move(34, 8)
        .Curve(34, 50, 32, 74, 20, 92)
        .Move(68, 8)
        .Line(68, 92)
        .Move(10, 34)
        .Line(90, 34)
        .Move(6, 64)
        .Line(94, 64);
    b.Line(9);
}
// The frame in which porters carry things on their backs.
void CarryingFrame(const SignBrush& b) {
    b.Pen.Move(34, 94).Line(42, 6).Move(66, 94).Line(58, 6).Move(38, 34).Line(62, 34).Move(35, 62).Line(65, 62);
    b.Line(7);
    b.Pen.Circle(50, 30, 20);
    b.Area();
    b.Pen.Box(24, 44, 52, 22, 8);
    b.Area();
    b.Pen.Move(50, 12).Line(50, 66).Move(26, 55).Line(74, 55);
    b.Inside(4);
}
void HornSign(const SignBrush& b) {
    b.Pen.Move(8, 60)
        .Line(50, 44)
        .Curve(64, 38, 74, 26, 80, 10)
        .Line(92, 62)
        .Curve(80, 54, 66, 54, 54, 58)
        .Line(12, 72);
    b.Pen.Close();
    b.Area();
    b.Pen.Move(24, 84).Line(34, 78).Move(44, 90).Line(48, 78).Move(66, 90).Line(66, 76);
    b.Line(5);
}
void BookSign(const SignBrush& b) {
    b.Pen.Move(50, 24).Curve(36, 12, 18, 14, 6, 18).Line(6, 80).Curve(20, 76, 36, 76, 50, 88);
    b.Pen.Curve(64, 76, 80, 76, 94, 80).Line(94, 18).Curve(82, 14, 64, 12, 50, 24);
    b.Area();
    b.Pen.Move(50, 26).Line(50, 84);
    b.Inside(5);
    for (float y : {34.f, 48.f, 62.f}) {
        b.Pen.Move(17, y).Line(39, y + 4).Move(83, y).Line(61, y + 4);
        b.Inside(3.5f);
    }
}
void FlaskSign(const SignBrush& b) {
    b.Pen.Move(40, 8).Line(60, 8).Line(60, 34).Curve(98, 46, 94, 92, 50, 92).Curve(6, 92, 2, 46, 40, 34).Close();
    b.Area();
    b.Pen.Move(24, 60).Curve(38, 52, 60, 68, 76, 58);
    b.Inside(5);
    b.Pen.Move(38, 22).Line(62, 22);
    b.Inside(4);
}

// --- Work with things

void Upwards(const SignBrush& b) {
    b.Pen.Poly({50, 6, 88, 46, 64, 46, 64, 70, 36, 70, 36, 46, 12, 46});
    b.Area();
    b.Pen.Box(36, 78, 28, 12, 2);
    b.Area();
}
void Turning(const SignBrush& b) {
    for (float turn : {0.f, 180.f})
        At(b.Pen, 50, 50, turn, 1, [&] {
            b.Pen.Arc(0, 0, 32, 195, 320);
            b.Line(9);
            b.Pen.Poly({42, -22, 34, 8, 12, -14});
            b.Area();
        });
}
void GoingBack(const SignBrush& b) {
    b.Pen.Arc(52, 54, 32, 230, 500);
    b.Line(10);
    b.Pen.Poly({4, 30, 44, 8, 44, 46});
    b.Area();
}
void HammerSign(const SignBrush& b) {
    At(b.Pen, 50, 50, 40, 1, [&] {
        b.Pen.Box(-5, -16, 10, 62, 3);
        b.Area();
        b.Pen.Box(-28, -42, 56, 26, 4);
        b.Area();
    });
}
void Chisel(const SignBrush& b) {
    At(b.Pen, 50, 50, 40, 1, [&] {
        b.Pen.Box(-9, -46, 18, 34, 5);
        b.Area();
        b.Pen.Poly({-6, -8, 6, -8, 11, 36, 0, 46, -11, 36});
        b.Area();
    });
}
void OpenChain(const SignBrush& b) {
    b.Pen.Arc(30, 66, 20, 0, 270);
    b.Line(8);
    b.Pen.Arc(70, 34, 20, 180, 450);
    b.Line(8);
    b.Pen.Move(38, 26).Line(34, 14).Move(28, 36).Line(14, 32).Move(62, 74).Line(66, 86).Move(72, 64).Line(86, 68);
    b.Line(5);
}
void MaskSign(const SignBrush& b) {
    b.Pen.Move(14, 16).Curve(38, 6, 62, 6, 86, 16).Curve(94, 54, 76, 88, 50, 94).Curve(24, 88, 6, 54, 14, 16);
    b.Area();
    for (float side : {-1.f, 1.f}) {
        b.Pen.Move(50 + side * 34, 44).Curve(50 + side * 26, 32, 50 + side * 16, 34, 50 + side * 10, 44);
        b.Inside(5.5f);
    }
    b.Pen.Move(30, 66).Curve(40, 84, 60, 84, 70, 66).Curve(58, 72, 42, 72, 30, 66);
    b.Hole();
    b.Pen.Move(50, 44).Line(46, 60).Line(54, 60);
    b.Inside(4);
}
void Dipper(const SignBrush& b) {
    constexpr float stars[][2]{{8, 22}, {28, 26}, {42, 40}, {58, 48}, {60, 72}, {88, 78}, {90, 50}};
    for (const auto& [x, y] : stars) b.Pen.Line(x, y);
    b.Pen.Line(58, 48);
    b.Line(3.5f);
    for (const auto& [x, y] : stars) {
        b.Pen.Star(x, y, 12, 5, 5);
        b.Area();
    }
}
void GateSign(const SignBrush& b) {
    b.Pen.Move(2, 42).Curve(16, 38, 24, 24, 28, 14).Line(72, 14).Curve(76, 24, 84, 38, 98, 42).Close();
    b.Area();
    b.Pen.Box(14, 46, 72, 46);
    b.Area();
    b.Pen.Move(34, 92).Line(34, 70).Curve(34, 54, 66, 54, 66, 70).Line(66, 92).Close();
    b.Hole();
}
void HouseSign(const SignBrush& b) {
    b.Pen.Move(4, 48).Curve(20, 42, 30, 30, 34, 18).Line(66, 18).Curve(70, 30, 80, 42, 96, 48).Close();
    b.Area();
    b.Pen.Box(20, 50, 60, 40);
    b.Area();
    b.Pen.Box(42, 60, 16, 30);
    b.Hole();
}
void BrushSign(const SignBrush& b) {
    At(b.Pen, 56, 42, 35, 1, [&] {
        b.Pen.Box(-5, -46, 10, 56, 4);
        b.Area();
        b.Pen.Move(-8, 12).Line(8, 12).Curve(10, 26, 4, 36, 0, 46).Curve(-4, 36, -10, 26, -8, 12);
        b.Area();
    });
    b.Pen.Move(8, 90).Curve(24, 80, 40, 98, 62, 88);
    b.Line(6);
}
void RingSign(const SignBrush& b) {
    b.Pen.Circle(50, 62, 26);
    b.Line(9);
    b.Pen.Poly({34, 20, 42, 8, 58, 8, 66, 20, 50, 36});
    b.Area();
}
void KnotSign(const SignBrush& b) {
    b.Pen.Poly({50, 8, 72, 30, 50, 52, 28, 30});
    b.Line(7);
    b.Pen.Circle(26, 30, 7).Circle(74, 30, 7);
    b.Line(5);
    b.Pen.Move(42, 52).Line(36, 94).Move(50, 54).Line(50, 96).Move(58, 52).Line(64, 94);
    b.Line(6);
}
void CoatSign(const SignBrush& b) {
    b.Pen.Poly({36, 10, 64, 10, 88, 24, 98, 56, 80, 60, 74, 42, 76, 92, 24, 92, 26, 42, 20, 60, 2, 56, 12, 24});
    b.Area();
    b.Pen.Open({38, 12, 56, 44, 52, 90}).Move(62, 12).Line(50, 34);
    b.Inside(5);
}
void Pulse(const SignBrush& b) {
    b.Pen.Circle(50, 14, 10);
    b.Area();
    b.Pen.Move(50, 26).Line(50, 62).Move(18, 46).Line(50, 32).Line(82, 46).Move(28, 94).Line(50, 62).Line(72, 94);
    b.Line(6);
    for (auto [x, y] : {std::pair{18.f, 46.f}, {82.f, 46.f}, {50.f, 44.f}, {50.f, 62.f}, {28.f, 94.f}, {72.f, 94.f}}) {
        b.Pen.Circle(x, y, 7);
        b.Area();
        b.Pen.Circle(x, y, 3);
        b.Hole();
    }
}
void Squares(const SignBrush& b) {
    for (int row = 0; row < 3; ++row)
        for (int i = 0; i < 3; ++i) {
            b.Pen.Box(10 + static_cast<float>(i) * 28, 10 + static_cast<float>(row) * 28, 24, 24, 3);
            if (i == row)
                b.Area();
            else
                b.Line(4);
        }
}
void Choice(const SignBrush& b) {
    Squares(b);
    b.Pen.Star(50, 50, 34, 15, 5);
    b.Pen.Keep().Stroke(b.Deep, 8);
    b.Area();
}
void Sticks(const SignBrush& b) {
    for (float turn : {-24.f, -8.f, 8.f, 24.f})
        At(b.Pen, 50, 96, turn, 1, [&] {
            b.Pen.Box(-5, -92, 10, 56, 3);
            b.Area();
        });
    b.Pen.Poly({26, 52, 74, 52, 68, 96, 32, 96});
    b.Pen.Keep().Stroke(b.Deep, 5);
    b.Area();
}
void FootSteps(const SignBrush& b) {
    for (auto [x, y] : {std::pair{32.f, 66.f}, {66.f, 34.f}})
        At(b.Pen, x, y, 20, 1, [&] {
            b.Pen.Ellipse(0, -10, 11, 15).Ellipse(0, 20, 8, 9);
            b.Area();
        });
}
void FoxSign(const SignBrush& b) {
    b.Pen.Poly({8, 6, 38, 26, 62, 26, 92, 6, 88, 50, 50, 94, 12, 50});
    b.Area();
    b.Pen.Poly({26, 46, 42, 54, 30, 58}).Poly({74, 46, 58, 54, 70, 58}).Circle(50, 88, 6);
    b.Hole();
}
void BeastSign(const SignBrush& b) {
    b.Pen.Circle(20, 24, 14).Circle(80, 24, 14);
    b.Area();
    b.Pen.Move(50, 12).Curve(92, 12, 96, 60, 74, 78).Curve(60, 96, 40, 96, 26, 78).Curve(4, 60, 8, 12, 50, 12);
    b.Area();
    b.Pen.Move(38, 20).Line(62, 20).Move(40, 28).Line(60, 28).Move(50, 18).Line(50, 36).Move(38, 36).Line(62, 36);
    b.Inside(4);
    b.Pen.Circle(33, 50, 6).Circle(67, 50, 6).Poly({42, 62, 58, 62, 50, 71});
    b.Hole();
    b.Pen.Open({34, 78, 50, 72, 66, 78});
    b.Inside(4);
}
void CraneSign(const SignBrush& b) {
    b.Pen.Move(52, 50).Curve(70, 44, 50, 26, 68, 16); // the neck
    b.Line(8);
    b.Pen.Move(38, 62).Line(36, 97).Move(50, 62).Line(54, 97);
    b.Line(4.5f);
    b.Pen.Circle(70, 14, 8.5f).Poly({76, 9, 98, 15, 76, 20});
    b.Area();
    b.Pen.Move(62, 48).Curve(66, 70, 40, 78, 2, 76).Curve(12, 54, 34, 36, 62, 48);
    b.Area();
    b.Pen.Move(16, 69).Curve(28, 60, 38, 58, 48, 58); // the edge of the wing
    b.Inside(4);
}
void DragonSign(const SignBrush& b) {
    for (float side : {-1.f, 1.f}) {
        b.Pen.Move(50 + side * 14, 28).Line(50 + side * 26, 4).Move(50 + side * 21, 14).Line(50 + side * 36, 12);
        b.Pen.Move(50 + side * 24, 70).Curve(50 + side * 40, 74, 50 + side * 40, 88, 50 + side * 32, 96);
        b.Line(5);
        b.Pen.Poly(
            {50 + side * 24, 30, 50 + side * 48, 34, 50 + side * 36, 46, 50 + side * 48, 58, 50 + side * 22, 62});
        b.Area();
    }
    b.Pen.Move(50, 20).Curve(80, 22, 80, 50, 68, 60).Curve(80, 74, 70, 90, 50, 90).Curve(30, 90, 20, 74, 32, 60);
    b.Pen.Curve(20, 50, 20, 22, 50, 20);
    b.Area();
    b.Pen.Circle(37, 44, 5.5f).Circle(63, 44, 5.5f).Circle(42, 70, 4).Circle(58, 70, 4);
    b.Hole();
    b.Pen.Move(28, 34).Line(44, 38).Move(72, 34).Line(56, 38).Move(36, 82).Line(64, 82);
    b.Inside(4);
}
void TurtleSign(const SignBrush& b) {
    b.Pen.Ellipse(50, 14, 11, 14)
        .Ellipse(18, 34, 13, 9)
        .Ellipse(82, 34, 13, 9)
        .Ellipse(20, 78, 12, 9)
        .Ellipse(80, 78, 12, 9);
    b.Pen.Poly({44, 88, 56, 88, 50, 100});
    b.Area();
    b.Pen.Ellipse(50, 56, 36, 36);
    b.Area();
    b.Pen.Star(50, 56, 17, 14.7f, 6);
    for (int i = 0; i < 6; ++i) {
        const float angle = (static_cast<float>(i) * 60 - 90) * 0.01745f;
        b.Pen.Move(50 + std::cos(angle) * 17, 56 + std::sin(angle) * 17)
            .Line(50 + std::cos(angle) * 34, 56 + std::sin(angle) * 34);
    }
    b.Inside(4);
}
void PhoenixSign(const SignBrush& b) {
    for (float side : {-1.f, 1.f}) {
        b.Pen.Move(50, 52).Curve(50 + side * 10, 30, 50 + side * 30, 26, 50 + side * 48, 6).Line(50 + side * 45, 28);
        b.Pen.Line(50 + side * 38, 30)
            .Line(50 + side * 37, 44)
            .Line(50 + side * 28, 44)
            .Line(50 + side * 25, 58)
            .Close();
        b.Area();
        b.Pen.Move(50 + side * 4, 64).Curve(50 + side * 20, 72, 50 + side * 8, 84, 50 + side * 24, 96);
        b.Line(5.5f);
    }
    b.Pen.Move(50, 66).Line(50, 98);
    b.Line(5.5f);
    b.Pen.Ellipse(50, 54, 11, 18)
        .Circle(50, 28, 9)
        .Poly({58, 24, 70, 29, 58, 33})
        .Poly({44, 22, 40, 6, 50, 14, 56, 4, 56, 22});
    b.Area();
}
void HaetaeSign(const SignBrush& b) {
    for (auto [x, y] : {std::pair{18.f, 44.f}, {82.f, 44.f}, {20.f, 66.f}, {80.f, 66.f}, {26.f, 24.f}, {74.f, 24.f}}) {
        b.Pen.Circle(x, y, 13);
        b.Area();
        b.Pen.Arc(x, y, 6, 0, 250);
        b.Inside(3.5f);
    }
    b.Pen.Poly({43, 24, 57, 24, 50, 0});
    b.Area();
    b.Pen.Move(50, 20).Curve(78, 20, 80, 50, 76, 66).Curve(74, 94, 26, 94, 24, 66).Curve(20, 50, 22, 20, 50, 20);
    b.Area();
    b.Pen.Circle(37, 46, 7).Circle(63, 46, 7).Ellipse(50, 62, 9, 6);
    b.Hole();
    b.Pen.Move(32, 74).Curve(40, 82, 60, 82, 68, 74).Move(42, 78).Line(42, 86).Move(58, 78).Line(58, 86);
    b.Inside(4);
}
void YearBeasts(const SignBrush& b) {
    b.Pen.Circle(50, 50, 44);
    b.Line(5);
    for (int i = 0; i < 12; ++i)
        At(b.Pen, 50, 50, static_cast<float>(i) * 30, 1, [&] {
            b.Pen.Move(0, -44).Line(0, -34);
            b.Line(5);
        });
    At(b.Pen, 26, 26, 0, 0.48f, [&] { BeastSign(b); });
}
void HorseSign(const SignBrush& b) {
    b.Pen.Move(28, 94).Curve(30, 66, 20, 60, 24, 42).Curve(28, 24, 44, 18, 52, 4).Line(60, 18);
    b.Pen.Curve(78, 26, 84, 50, 92, 62).Curve(88, 76, 74, 74, 68, 64).Curve(60, 62, 58, 58, 56, 56);
    b.Pen.Curve(58, 72, 72, 80, 74, 94).Close();
    b.Area();
    b.Pen.Circle(64, 36, 4);
    b.Hole();
}
void PeopleSign(const SignBrush& b) {
    for (float x : {24.f, 76.f, 50.f}) {
        const float y = x == 50 ? 12.f : 0.f;
        b.Pen.Circle(x, 26 + y, 12).Keep().Stroke(b.Deep, 4);
        b.Area();
        b.Pen.Move(x - 22, 76 + y).Curve(x - 22, 36 + y, x + 22, 36 + y, x + 22, 76 + y).Close();
        b.Pen.Keep().Stroke(b.Deep, 4);
        b.Area();
    }
}
void Blossom(const SignBrush& b) {
    for (int i = 0; i < 5; ++i)
        At(b.Pen, 50, 50, static_cast<float>(i) * 72, 1, [&] {
            b.Pen.Move(0, -4)
                .Curve(24, -16, 20, -44, 5, -44)
                .Line(0, -38)
                .Line(-5, -44)
                .Curve(-20, -44, -24, -16, 0, -4);
            b.Area();
        });
    b.Pen.Circle(50, 50, 9);
    b.Hole();
}
void Bridge(const SignBrush& b) {
    b.Pen.Move(4, 62).Curve(28, 24, 72, 24, 96, 62).Line(96, 74).Curve(72, 42, 28, 42, 4, 74).Close();
    b.Area();
    b.Pen.Move(8, 50).Line(8, 34).Move(36, 32).Line(36, 18).Move(64, 32).Line(64, 18).Move(92, 50).Line(92, 34);
    b.Pen.Move(8, 36)
        .Curve(32, 14, 68, 14, 92, 36)
        .Move(8, 88)
        .Curve(20, 80, 28, 94, 40, 88)
        .Curve(52, 80, 60, 94, 72, 88);
    b.Line(5);
}
void Cairn(const SignBrush& b) {
    for (auto [y, wide] : {std::pair{84.f, 40.f}, {64.f, 31.f}, {46.f, 23.f}, {30.f, 16.f}, {16.f, 9.f}}) {
        b.Pen.Ellipse(50 + wide * 0.06f, y, wide, wide * 0.22f + 3);
        b.Pen.Keep().Stroke(b.Deep, 4);
        b.Area();
    }
}
void Waves(const SignBrush& b) {
    for (float y : {26.f, 50.f, 74.f})
        b.Pen.Move(6, y + 6)
            .Curve(18, y - 16, 28, y - 12, 34, y)
            .Curve(40, y + 12, 50, y + 10, 56, y)
            .Curve(64, y - 16, 76, y - 12, 94, y + 6);
    b.Line(7);
}
void RiceCakes(const SignBrush& b) {
    for (auto [x, y] : {std::pair{30.f, 64.f}, {70.f, 64.f}, {50.f, 40.f}}) {
        b.Pen.Move(x - 22, y + 10).Curve(x - 22, y - 20, x + 22, y - 20, x + 22, y + 10).Close();
        b.Pen.Keep().Stroke(b.Deep, 4);
        b.Area();
    }
    b.Pen.Move(6, 82).Line(94, 82).Move(40, 12).Curve(46, 6, 36, 2, 42, -4).Move(60, 12).Curve(66, 6, 56, 2, 62, -4);
    b.Line(6);
}
void PigSign(const SignBrush& b) {
    b.Pen.Poly({12, 8, 40, 20, 20, 40}).Poly({88, 8, 60, 20, 80, 40}).Circle(50, 54, 38);
    b.Area();
    b.Pen.Ellipse(50, 64, 18, 13).Circle(32, 44, 4.5f).Circle(68, 44, 4.5f);
    b.Hole();
    b.Pen.Ellipse(43, 64, 3.5f, 5.5f).Ellipse(57, 64, 3.5f, 5.5f);
    b.Area();
}
void StarSign(const SignBrush& b) {
    b.Pen.Star(50, 54, 46, 20, 5);
    b.Area();
}
void LeafSign(const SignBrush& b) {
    b.Pen.Move(12, 88).Curve(4, 30, 44, 6, 92, 8).Curve(92, 60, 62, 92, 12, 88);
    b.Area();
    b.Pen.Move(12, 88).Line(72, 28).Move(36, 64).Line(34, 40).Move(36, 64).Line(62, 66).Move(54, 46).Line(54, 28);
    b.Inside(4.5f);
}

// --- The five elements, as Chinese signs
void WoodSign(const SignBrush& b) {
    b.Pen.Move(14, 34).Line(86, 34).Move(50, 8).Line(50, 94);
    b.Line(10);
    b.Pen.Move(47, 38).Curve(40, 56, 26, 70, 10, 78).Move(53, 38).Curve(60, 56, 74, 70, 90, 78);
    b.Line(9);
}
void FireSign(const SignBrush& b) {
    b.Pen.Move(50, 8).Curve(50, 50, 40, 76, 14, 92).Move(50, 42).Curve(56, 64, 70, 82, 88, 92);
    b.Line(10);
    b.Pen.Move(22, 34).Line(28, 54).Move(82, 30).Line(70, 50);
    b.Line(10);
}
void EarthSign(const SignBrush& b) {
    b.Pen.Move(24, 40).Line(76, 40).Move(50, 10).Line(50, 86).Move(8, 86).Line(92, 86);
    b.Line(11);
}
void MetalSign(const SignBrush& b) {
    b.Pen.Move(50, 6).Curve(40, 22, 26, 34, 8, 42).Move(50, 6).Curve(60, 22, 74, 34, 92, 42);
    b.Pen.Move(32, 42).Line(68, 42).Move(22, 60).Line(78, 60).Move(50, 42).Line(50, 90).Move(8, 90).Line(92, 90);
    b.Line(8);
    b.Pen.Move(28, 70).Line(34, 80).Move(72, 70).Line(66, 80);
    b.Line(7);
}
void WaterSign(const SignBrush& b) {
    b.Pen.Move(50, 6).Line(50, 90).Line(38, 82);
    b.Line(10);
    b.Pen.Open({12, 34, 36, 34})
        .Curve(32, 56, 22, 70, 8, 80)
        .Move(84, 20)
        .Line(62, 38)
        .Move(54, 40)
        .Curve(62, 60, 76, 74, 92, 80);
    b.Line(9);
}

struct KnownSign {
    std::string_view Words;
    SignDraw Draw;
};
// Of all rows whose words are in the name, the one with the most words is used. If several have as many, it is the one
// whose words come last in the name: "Icon_Shield_4_Blue_Star" is a shield with a star.
constexpr KnownSign signs[]{
    {"three blades", ThreeBlades},
    {"whirl cut", WhirlCut},
    {"three arrows", ThreeArrows},
    {"piercing arrow", PiercingArrow},
    {"quick shots", QuickShots},
    {"scatter shot", ScatterShot},
    {"three needles", ThreeNeedles},
    {"three fists", ThreeFists},
    {"poison needle", PoisonNeedle},
    {"blood needle", BloodNeedle},
    {"swift foot", SwiftFoot},
    {"two selves", TwoSelves},
    {"blind eye", BlindEye},
    {"sleeping moon", SleepingMoon},
    {"ice block", IceBlock},
    {"stone body", StoneBody},
    {"healing beads", HealingBeads},
    {"fire paper", FirePaper},
    {"ice paper", IcePaper},
    {"shield paper", ShieldPaper},
    {"carrying frame", CarryingFrame},
    {"open chain", OpenChain},
    {"year beasts", YearBeasts},
    {"foot steps", FootSteps},
    {"rice cakes", RiceCakes},
    {"element wood", WoodSign},
    {"element fire", FireSign},
    {"element earth", EarthSign},
    {"element metal", MetalSign},
    {"element water", WaterSign},
    {"blade", OneBlade},
    {"aim", Aim},
    {"claws", Claws},
    {"fist", Fist},
    {"palm", Palm},
    {"kick", Kick},
    {"sitting", Sitting},
    {"warded", Warded},
    {"eye", Eye},
    {"heart", Heart},
    {"skull", SkullSign},
    {"ghost", GhostSign},
    {"flame", FlameSign},
    {"snow", Snow},
    {"bolt", Bolt},
    {"breeze", Wind},
    {"drop", WaterDrop},
    {"spiral", Spiral},
    {"burst", Burst},
    {"mountain", Mountain},
    {"sun", SunSign},
    {"dizzy", Dizzy},
    {"chain", ChainSign},
    {"rope", RopeSign},
    {"snail", Snail},
    {"bubbles", Bubbles},
    {"lotus", LotusSign},
    {"shield", ShieldSign},
    {"peach", PeachSign},
    {"coin", CoinSign},
    {"crown", CrownSign},
    {"ingot", IngotSign},
    {"well", WellSign},
    {"horn", HornSign},
    {"pages", BookSign},
    {"flask", FlaskSign},
    {"upwards", Upwards},
    {"turning", Turning},
    {"return", GoingBack},
    {"hammer", HammerSign},
    {"chisel", Chisel},
    {"mask", MaskSign},
    {"dipper", Dipper},
    {"gate", GateSign},
    {"roof", HouseSign},
    {"brush", BrushSign},
    {"ring", RingSign},
    {"knot", KnotSign},
    {"coat", CoatSign},
    {"pulse", Pulse},
    {"squares", Squares},
    {"choice", Choice},
    {"sticks", Sticks},
    {"fox", FoxSign},
    {"beast", BeastSign},
    {"crane", CraneSign},
    {"dragon", DragonSign},
    {"turtle", TurtleSign},
    {"phoenix", PhoenixSign},
    {"haetae", HaetaeSign},
    {"horse", HorseSign},
    {"people", PeopleSign},
    {"star", StarSign},
    {"leaf", LeafSign},
    {"blossom", Blossom},
    {"bridge", Bridge},
    {"cairn", Cairn},
    {"waves", Waves},
    {"pig", PigSign},
};

} // namespace SignShapes

SignDraw SignOf(const SpriteName& name) {
    SignDraw sign = nullptr;
    WordFit best;
    for (const auto& [words, draw] : SignShapes::signs) {
        const WordFit fit = FitOf(words, name);
        // Of signs with as many words, the one that stands last in the name.
        if (std::pair(fit.Count, fit.Last) <= std::pair(best.Count, best.Last)) continue;
        best = fit;
        sign = draw;
    }
    return sign;
}
SignDraw SignNamed(std::string_view word) {
    return SignOf(SpriteName(word));
}
bool SignAt(ArtPen& pen, SignDraw sign, float x, float y, float size, const Color& tone, const Color& ground) {
    if (!sign) return false;
    At(pen, x - size / 2, y - size / 2, 0, size / 100, [&] { sign({pen, tone, ground}); });
    return true;
}
