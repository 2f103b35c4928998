// Signs for what players do and where they go, in the menu and on the map.
#include "art/RoulettePlaces.h"
#include "art/sprites/SpriteArt_Parts.h"

namespace PursuitShapes {

const Color wood = Hex(0x9A6838), stone = Hex(0x9A948A), tiles = Hex(0x3F4A5C), skin = Hex(0xEBC39A);

// A tiled roof with raised ends; `y` is the height of its ridge.
void Roof(ArtPen& pen, float left, float right, float y, float height, const Color& color) {
    // 18% of the width is drawn in at both ends: a roof from 2 to 98 has its ridge from 19.3 to
    // 80.7.
    const float inset = (right - left) * 0.18f;
    pen.Move(left, y + height)
        .Curve(left + inset * 0.5f, y + height * 0.8f, left + inset, y + height * 0.4f, left + inset, y);
    pen.Line(right - inset, y);
    pen.Curve(right - inset, y + height * 0.4f, right - inset * 0.5f, y + height * 0.8f, right, y + height);
    pen.Curve(right - inset, y + height * 0.88f, left + inset, y + height * 0.88f, left, y + height);
    Form(pen, color, 3.5f);
    // The beam hides the straight upper edge. It reaches 5 above `y`, which callers have to count
    // in when they place something on top.
    pen.Box(left + inset - 3, y - 5, right - left - inset * 2 + 6, 7, 3);
    Form(pen, Darker(color, 0.2f), 3);
}
void Banner(ArtPen& pen, float x, float y, float degrees, const Color& cloth, const char* sign) {
    pen.Save();
    pen.Translate(x, y);
    pen.Rotate(degrees);
    pen.Move(0, 0).Line(0, -88);
    Cord(pen, wood, 5, 4);
    // The cloth is on the right of the pole for positive degrees and on the left otherwise, 0
    // included. Points are multiplied with `side` instead of mirroring the pen, so that the sign
    // below is not reversed.
    const float side = degrees > 0 ? 1.f : -1.f;
    pen.Poly({side * 2, -86, side * 40, -80, side * 32, -64, side * 40, -46, side * 2, -46});
    Form(pen, cloth, 3.5f);
    // A null `sign` leaves the cloth plain. The cloth's colour is passed once more as the sign's
    // second colour, so that such parts blend in with it.
    if (sign) SignAt(pen, SignNamed(sign), side * 17, -66, 22, Hex(0xFFF3D6), cloth);
    pen.Restore();
}

void WorldMap(ArtPen& pen, const SpriteName&) {
    pen.Poly({6, 20, 36, 10, 66, 20, 94, 10, 94, 80, 66, 92, 36, 82, 6, 92});
    Form(pen, Hex(0xF2E3BC), 4);
    pen.Poly({36, 12, 66, 21, 66, 90, 36, 80}).Fill(Hex(0x8A6A3A, 0.22f));
    Blob(pen, {14, 46, 28, 34, 46, 40, 62, 32, 78, 42, 84, 58, 66, 68, 48, 62, 30, 74, 16, 64}).Fill(Hex(0x7FB07A));
    pen.Poly({24, 56, 31, 42, 38, 56}).Poly({33, 58, 40, 46, 47, 58}).Fill(Hex(0x4A7A58));
    pen.Move(50, 54).Line(58, 50).Move(64, 50).Line(70, 54).Stroke(danRed, 4);
    pen.Move(72, 46).Curve(60, 26, 64, 14, 75, 14).Curve(86, 14, 90, 26, 72, 46);
    Form(pen, danRed, 3.5f);
    pen.Circle(75, 24, 4).Fill(paper);
}
void NoticeBoard(ArtPen& pen, const SpriteName&) {
    for (float x : {18.f, 74.f}) {
        pen.Box(x, 22, 8, 76, 2);
        Form(pen, wood, 3.5f);
    }
    Roof(pen, 2, 98, 8, 18, tiles);
    pen.Box(12, 28, 76, 50, 3);
    Form(pen, Hex(0xC08A4C), 4);
    pen.Poly({20, 34, 46, 33, 47, 68, 21, 70});
    Form(pen, Hex(0xFBF1D8), 3);
    pen.Poly({54, 35, 80, 36, 79, 62, 54, 61});
    Form(pen, Hex(0xFBF1D8), 3);
    for (float y : {43.f, 51.f, 59.f}) pen.Move(26, y).Line(41, y).Stroke(Hex(0x5A3A24), 3);
    for (float y : {45.f, 53.f}) pen.Move(60, y).Line(74, y).Stroke(Hex(0x5A3A24), 3);
    pen.Circle(33, 35, 3.4f).Circle(67, 37, 3.4f).Fill(danRed);
}
void Scales(ArtPen& pen, const SpriteName&) {
    pen.Move(50, 12).Line(50, 88);
    Cord(pen, gold, 7, 5);
    pen.Move(12, 28).Line(88, 20);
    Cord(pen, gold, 7, 5);
    pen.Poly({26, 96, 74, 96, 62, 84, 38, 84});
    Form(pen, gold, 4);
    pen.Circle(50, 12, 7);
    Form(pen, goldBright, 3.5f);
    // The pans hang near the ends of the sloping beam, the left one 8 lower than the right. Their
    // rims follow at y + 35, that is at 63 and 55.
    for (auto [x, y] : {std::pair{16.f, 28.f}, {84.f, 20.f}}) {
        pen.Move(x, y).Line(x - 14, y + 36).Move(x, y).Line(x + 14, y + 36).Stroke(inkLine, 3);
        pen.Move(x - 19, y + 35).Curve(x - 14, y + 54, x + 14, y + 54, x + 19, y + 35).Close();
        Form(pen, Hex(0xE0B04E), 3.5f);
    }
    // The goods do not follow the pans by themselves: these heights are chosen to match the rims
    // at 63 and 55 and have to move with them.
    pen.Circle(16, 56, 9);
    Form(pen, Hex(0x52B9F0), 3);
    pen.Circle(80, 50, 6).Circle(88, 50, 6);
    Form(pen, goldBright, 2.5f);
}
void Stall(ArtPen& pen, const SpriteName&) {
    for (float x : {12.f, 80.f}) {
        pen.Box(x, 30, 8, 66, 2);
        Form(pen, wood, 3.5f);
    }
    pen.Box(8, 62, 84, 32, 3);
    Form(pen, Hex(0xB5794A), 4);
    pen.Circle(28, 56, 8).Circle(42, 56, 8);
    Form(pen, danRed, 3);
    pen.Poly({58, 64, 52, 48, 74, 48, 68, 64});
    Form(pen, Hex(0x52B9F0), 3);
    for (int i = 0; i < 6; ++i) {
        const float x = 2 + static_cast<float>(i) * 16;
        // Three stripes lean to the right and three to the left at the top, so the awning narrows
        // upwards: its lower edge runs from 2 to 98, its upper one from 7 to 93.
        pen.Move(x + (i < 3 ? 5.f : -1.f), 10)
            .Line(x + (i < 3 ? 17.f : 11.f), 10)
            .Line(x + 16, 32)
            .Curve(x + 16, 44, x, 44, x, 32)
            .Close();
        Form(pen, i % 2 ? Hex(0xFBF1D8) : danRed, 3.5f);
    }
    SignAt(pen, SignNamed("Coin"), 50, 79, 22, goldBright, Hex(0x7A4526));
}
void Anvil(ArtPen& pen, const SpriteName& name) {
    pen.Poly({4, 52, 92, 52, 92, 64, 68, 72, 66, 84, 80, 96, 24, 96, 38, 84, 36, 72, 16, 66});
    Form(pen, Hex(0x7C8894), 4);
    pen.Move(10, 56).Line(88, 56).Stroke(Hex(0xFFFFFF, 0.55f), 3.5f);
    pen.Box(24, 44, 40, 9, 2);
    Form(pen, Hex(0xFF9A3A), 3);
    // Leaving here, before Save, keeps the pen's state balanced. The sparks of the blow are
    // skipped together with the hammer.
    if (name.Has("bare")) return; // without a hammer, since somebody stands beside it who holds one
    pen.Save();
    // The origin is the place where the handle meets the head, and the hammer turns around it.
    // That keeps the head near 58, 26 whatever the angle is.
    pen.Translate(58, 26);
    pen.Rotate(-38);
    pen.Box(-4, -2, 8, 50, 3);
    Form(pen, wood, 3.5f);
    pen.Box(-22, -20, 44, 22, 4);
    Form(pen, Hex(0xAEBAC4), 4);
    pen.Restore();
    pen.Star(26, 34, 10, 3.5f, 6).Fill(goldBright);
    pen.Star(14, 42, 6, 2, 4).Fill(goldBright);
}
// An iron pot over the fire.
void CookingPot(ArtPen& pen, const SpriteName&) {
    // The flames come first. The pot then covers their tips, at 58 in the middle and 66 at the
    // sides, and the log covers their feet, so the fire shows between the two.
    for (auto [x, height] : {std::pair{30.f, 20.f}, {50.f, 28.f}, {70.f, 20.f}}) {
        pen.Move(x - 11, 98).Curve(x - 13, 98 - height, x, 92 - height, x, 86 - height);
        pen.Curve(x + 4, 92 - height, x + 13, 98 - height, x + 11, 98).Close();
        Form(pen, Hex(0xFF8A32), 3);
    }
    pen.Box(6, 90, 88, 8, 4);
    Form(pen, wood, 3.5f);
    pen.Move(8, 42).Curve(8, 74, 26, 84, 50, 84).Curve(74, 84, 92, 74, 92, 42).Close();
    Form(pen, Hex(0x4A4E58), 4);
    pen.Box(1, 44, 12, 9, 4).Box(87, 44, 12, 9, 4);
    Form(pen, Hex(0x4A4E58), 3.5f);
    // The opening is as wide as the top of the pot, 8 to 92, and closes it. The soup is 8 narrower
    // on both sides, so a dark rim stays around it.
    pen.Ellipse(50, 42, 42, 13);
    Form(pen, Hex(0x2E3138), 4);
    pen.Ellipse(50, 43, 34, 9).Fill(Hex(0xE8C98A));
    pen.Circle(38, 42, 4).Circle(58, 45, 5).Circle(68, 40, 3).Fill(Hex(0xFFF3D0));
    for (float x : {34.f, 52.f, 70.f}) pen.Move(x, 28).Curve(x + 8, 20, x - 8, 14, x, 4).Stroke(Hex(0xFFFFFF, 0.7f), 4);
}
// The name is not looked at: the rows for an open, a cleared and a closed cave at the end of the
// file show the same picture.
void CaveMouth(ArtPen& pen, const SpriteName&) {
    Blob(pen, {8, 94, 4, 66, 16, 40, 34, 22, 54, 10, 74, 24, 90, 48, 97, 72, 92, 94, 50, 97});
    Form(pen, Hex(0x7C756C), 4);
    pen.Poly({34, 22, 54, 10, 60, 26, 44, 34}).Fill(Hex(0xFFFFFF, 0.25f));
    pen.Move(22, 96).Curve(20, 60, 34, 42, 50, 40).Curve(66, 42, 80, 60, 78, 96).Close();
    Form(pen, Hex(0x17100E), 4);
    pen.Poly({34, 52, 42, 44, 42, 60}).Poly({50, 40, 60, 44, 56, 58}).Fill(Hex(0x7C756C));
    for (float x : {42.f, 60.f}) {
        pen.Ellipse(x, 74, 5, 4).Fill(Hex(0xFFD84A));
        pen.Ellipse(x, 74, 1.6f, 3.6f).Fill(inkLine);
    }
    pen.Move(8, 66).Line(8, 96);
    Cord(pen, wood, 4, 4);
    pen.Glow(8, 56, 22, Hex(0xFF9A2A));
    pen.Move(8, 46).Curve(16, 56, 14, 66, 8, 66).Curve(2, 66, 0, 56, 8, 46).Fill(Hex(0xFFC84A));
}
// The chief of goblins.
void GoblinHead(ArtPen& pen, const SpriteName&) {
    for (float side : {-1.f, 1.f}) {
        pen.Move(50 + side * 12, 28).Curve(50 + side * 30, 24, 50 + side * 40, 14, 50 + side * 38, -2);
        pen.Curve(50 + side * 52, 18, 50 + side * 46, 38, 50 + side * 28, 44).Close();
        Form(pen, Hex(0xF2E6C8), 4);
    }
    Blob(pen, {50, 20, 78, 28, 88, 54, 76, 84, 50, 97, 24, 84, 12, 54, 22, 28});
    Form(pen, Hex(0xB8322A), 4);
    // Mirrors eye and brow around 50. The brow falls from 32 outside to 46 near the nose, which
    // makes the face angry.
    for (float side : {-1.f, 1.f}) {
        pen.Poly({50 + side * 8, 50, 50 + side * 34, 40, 50 + side * 28, 56, 50 + side * 14, 58}).Fill(Hex(0xFFE04A));
        pen.Circle(50 + side * 20, 51, 3.5f).Fill(inkLine);
        pen.Move(50 + side * 6, 46).Line(50 + side * 36, 32).Stroke(inkLine, 7);
    }
    pen.Move(26, 70).Curve(38, 66, 62, 66, 74, 70).Curve(70, 90, 30, 90, 26, 70);
    Form(pen, Hex(0x2A0D0A), 3.5f);
    pen.Poly({32, 70, 42, 69, 36, 84})
        .Poly({58, 69, 68, 70, 64, 84})
        .Poly({45, 85, 55, 85, 50, 76})
        .Fill(Hex(0xFFF6E2));
    pen.Ellipse(50, 62, 8, 5).Fill(Hex(0x7A1A14));
}
// A lantern of red and blue silk for weddings and feasts.
void SilkLantern(ArtPen& pen, const SpriteName&) {
    pen.Glow(50, 56, 54, Hex(0xFFC85A, 0.8f));
    Bend(pen, {14, 14, 40, 4, 56, 8, 50, 24});
    Cord(pen, wood, 5, 4);
    pen.Box(28, 26, 44, 28, 8);
    Form(pen, Hex(0xE2463A), 4);
    pen.Box(28, 50, 44, 28, 8);
    Form(pen, Hex(0x2F6FB8), 4);
    for (float x : {40.f, 60.f}) pen.Move(x, 28).Line(x, 76).Stroke(Hex(0xFFFFFF, 0.35f), 2.5f);
    pen.Box(34, 20, 32, 8, 3).Box(34, 76, 32, 8, 3);
    Form(pen, gold, 3.5f);
    pen.Poly({46, 84, 54, 84, 57, 99, 43, 99});
    Form(pen, danRed, 3);
}
void CastleGate(ArtPen& pen) {
    pen.Box(8, 52, 84, 44, 2);
    Form(pen, stone, 4);
    for (float y : {66.f, 80.f}) pen.Move(10, y).Line(90, y).Stroke(Darker(stone, 0.35f), 2);
    pen.Move(35, 96).Line(35, 78).Curve(35, 60, 65, 60, 65, 78).Line(65, 96).Close();
    Form(pen, Hex(0x1C120E), 3.5f);
    pen.Box(22, 34, 56, 18);
    Form(pen, danRed, 3.5f);
    for (float x : {36.f, 50.f, 64.f}) pen.Move(x, 36).Line(x, 50).Stroke(Hex(0x5A1A14), 3);
    Roof(pen, 6, 94, 16, 20, danGreen);
}
void Castle(ArtPen& pen, const SpriteName&) {
    CastleGate(pen);
    // The pole starts at 12 because the roof of CastleGate has its ridge at 16 and the beam on it
    // reaches up to 11.
    pen.Move(50, 12).Line(50, -4).Stroke(inkLine, 4);
    pen.Poly({51, -4, 70, 2, 51, 9});
    Form(pen, danRed, 2.5f);
}
void GateDoors(ArtPen& pen, const SpriteName&) { // shut, in their arch
    pen.Move(4, 97).Line(4, 42).Curve(6, -10, 94, -10, 96, 42).Line(96, 97).Close();
    Form(pen, stone, 4);
    for (float turn : {-60.f, -30.f, 0.f, 30.f, 60.f}) {
        // 0.01745 turns degrees into radians. With sine for x and minus cosine for y, 0 points
        // straight up: that joint goes from 50, 12 to 50, 2. The factors for x and y differ,
        // because the joints lie between two ellipses, not circles.
        const float x = std::sin(turn * 0.01745f), y = std::cos(turn * 0.01745f);
        pen.Move(50 + x * 34, 42 - y * 30).Line(50 + x * 46, 42 - y * 40).Stroke(Darker(stone, 0.45f), 3);
    }
    pen.Move(17, 97).Line(17, 46).Curve(18, 4, 82, 4, 83, 46).Line(83, 97).Close();
    Form(pen, Hex(0x9A4A2C), 4);
    // The arch of the doors peaks at (46 + 3 * 4 + 3 * 4 + 46) / 8 = 14.5, so the gap between the
    // doors starts at 15.
    pen.Move(50, 15).Line(50, 97).Stroke(inkLine, 4.5f);
    for (float y : {44.f, 82.f}) {
        pen.Box(18, y - 4, 64, 8, 1);
        Form(pen, Hex(0x4A4650), 2.5f);
        for (float x : {26.f, 40.f, 60.f, 74.f}) pen.Circle(x, y, 2.4f).Fill(goldBright);
    }
    for (float x : {40.f, 60.f}) {
        // The ring is stroked twice along the same path: 3.5 of gold over 7 of ink leaves a dark
        // edge of 1.75 inside and outside.
        pen.Circle(x, 64, 6).Keep().Stroke(inkLine, 7);
        pen.Stroke(goldBright, 3.5f);
    }
}
void Siege(ArtPen& pen, const SpriteName&) {
    CastleGate(pen);
    // Save and Restore stand inside the loop, so the second sword starts from the untouched
    // position and does not add to the turn of the first. The swords turn around a point of the
    // blade, where they cross, and the tip at -54 lands 38 beside and 38 above it.
    for (float side : {1.f, -1.f}) {
        pen.Save();
        pen.Translate(50, 56);
        pen.Rotate(side * 45);
        pen.Poly({0, -54, 6, -44, 5, 18, -5, 18, -6, -44});
        Form(pen, Hex(0xE3EAF0), 4);
        pen.Box(-14, 17, 28, 7, 3);
        Form(pen, goldBright, 3);
        pen.Box(-4, 24, 8, 20, 3);
        Form(pen, danRed, 3);
        pen.Restore();
    }
}
void TwoFlags(ArtPen& pen, const SpriteName&) {
    // The feet stand at 68 and 32 and the poles lean towards each other, so they cross. The red
    // flag is drawn second and lies in front.
    Banner(pen, 68, 98, -24, danBlue, "Turtle");
    Banner(pen, 32, 98, 24, danRed, "Dragon");
}
// Drawn around 0, 0 and then moved and scaled: it reaches from -39, the top of the knot, to 44.
// With 1.1 at 50, as in OwnFigure, that is from 7 to 98. Restore then undoes the shift and the
// scale for the caller.
void Bust(ArtPen& pen, float x, float y, float size, const Color& robe, const Color& hair, float opacity = 1) {
    pen.Save();
    pen.Translate(x, y);
    pen.Scale(size, size);
    const auto faded = [&](const Color& color) { return color.WithAlpha(opacity); };
    pen.Move(-34, 44).Curve(-34, 14, -14, 12, 0, 12).Curve(14, 12, 34, 14, 34, 44).Close();
    Form(pen, faded(robe), 4);
    pen.Open({-9, 13, 5, 34}).Move(9, 13).Line(-3, 30).Stroke(faded(Hex(0xFFF8E8)), 6);
    pen.Circle(0, -8, 19);
    Form(pen, faded(skin), 4);
    pen.Move(-19, -8).Curve(-22, -36, 22, -36, 19, -8).Curve(10, -18, -10, -18, -19, -8);
    Form(pen, faded(hair), 3.5f);
    pen.Circle(0, -32, 7);
    Form(pen, faded(hair), 3.5f);
    // Eyes are for solid people: a clone with an opacity of 0.75 has a blank face. The exact
    // comparison works because the default is precisely 1.
    if (opacity == 1) pen.Circle(-7, -5, 2.4f).Circle(7, -5, 2.4f).Fill(inkLine);
    pen.Restore();
}
void OwnFigure(ArtPen& pen, const SpriteName&) {
    Bust(pen, 50, 50, 1.1f, Hex(0x2D5FA0), Hex(0x2A2026));
}
void TwoFriends(ArtPen& pen, const SpriteName&) {
    Bust(pen, 69, 44, 0.8f, Hex(0x2C7F60), Hex(0x4A2E1C));
    Bust(pen, 33, 56, 0.88f, Hex(0xB5392B), Hex(0x2A2026));
    pen.Move(80, 94).Curve(60, 80, 66, 64, 80, 74).Curve(94, 64, 100, 80, 80, 94);
    Form(pen, Hex(0xF0606A), 3.5f);
}
// A man and his clones. With "list" in the name, it is a list of what each of them does.
void OtherSelves(ArtPen& pen, const SpriteName& name) {
    const Color shade = Hex(0x7FC4E8), dark = Hex(0x4A8AB0);
    // The list shows two clones with lines of text beside them and returns early. Here they keep
    // the full opacity and so have eyes, unlike the pair behind the man below.
    if (name.Has("list")) {
        pen.Box(10, 6, 80, 88, 6);
        Form(pen, Hex(0xFBF1D8), 4);
        for (float y : {30.f, 70.f}) {
            Bust(pen, 32, y, 0.44f, shade, dark);
            for (float down : {-7.f, 5.f})
                pen.Move(54, y + down).Line(down < 0 ? 80.f : 72.f, y + down).Stroke(Hex(0x5A3A24), 5);
        }
        return;
    }
    Bust(pen, 74, 40, 0.72f, shade, dark, 0.75f);
    Bust(pen, 26, 40, 0.72f, shade, dark, 0.75f);
    Bust(pen, 50, 56, 0.9f, Hex(0x6A4690), Hex(0x2A2026));
}
void WhiteTiger(ArtPen& pen, const SpriteName&) {
    DrawHead(pen, Head::WhiteTiger);
}
void StrawMan(ArtPen& pen, const SpriteName&) {
    DrawHead(pen, Head::Scarecrow);
}
void Podium(ArtPen& pen, const SpriteName&) {
    pen.Box(4, 66, 32, 30, 2);
    Form(pen, Hex(0xC3CCD4), 4);
    pen.Box(64, 74, 32, 22, 2);
    Form(pen, Hex(0xC98444), 4);
    // The highest block comes last and overlaps its neighbours by 2 on both sides, 34 to 36 and 64
    // to 66, so no gap shows.
    pen.Box(34, 50, 32, 46, 2);
    Form(pen, goldBright, 4);
    pen.Move(45, 64).Line(52, 59).Line(52, 84).Stroke(inkLine, 5.5f);
    pen.Poly({30, 12, 41, 24, 50, 6, 59, 24, 70, 12, 66, 42, 34, 42});
    Form(pen, gold, 4);
    pen.Circle(50, 33, 4.5f).Fill(danRed);
}
void SavedPlace(ArtPen& pen, const SpriteName&) {
    pen.Ellipse(50, 88, 34, 9).Stroke(inkLine, 4);
    pen.Move(50, 92).Curve(30, 62, 16, 54, 16, 36).Curve(16, -6, 84, -6, 84, 36).Curve(84, 54, 70, 62, 50, 92);
    Form(pen, Hex(0xD8433A), 4);
    pen.Star(50, 37, 22, 9.5f, 5);
    Form(pen, goldBright, 3);
}
// The meridians: lines of energy in a body.
void Meridians(ArtPen& pen, const SpriteName&) {
    // A person who sits with the hands on the knees.
    const Color trousers = Hex(0xD8CDB4);
    // Coordinates are given for one side, and BothSides repeats them as a mirror image. Legs and
    // arms are done before the body, which covers the ends of the arms at the shoulders.
    BothSides(pen, [&] {
        Bend(pen, {42, 74, 26, 72, 13, 84, 30, 93, 54, 91});
        Cord(pen, trousers, 14, 7);
    });
    BothSides(pen, [&] {
        Bend(pen, {36, 38, 25, 44, 18, 60, 13, 78});
        Cord(pen, skin, 10, 7);
        pen.Circle(12, 80, 6);
        Form(pen, skin, 3);
    });
    pen.Box(45, 22, 10, 14);
    Form(pen, skin, 3.5f);
    Blob(pen, {32, 36, 50, 31, 68, 36, 65, 56, 64, 78, 50, 82, 36, 78, 35, 56});
    Form(pen, skin, 4);
    pen.Circle(50, 1, 5);
    Form(pen, Hex(0x3A2A20), 3);
    pen.Circle(50, 16, 12);
    Form(pen, skin, 4);
    pen.Move(42.5f, 18).Line(47, 18).Move(53, 18).Line(57.5f, 18).Stroke(inkLine, 1.8f);
    // One path for all lines, so a single Stroke gives them the same width: down the middle, then
    // from the chest at 50, 40 over a shoulder to either hand. The right and left halves mirror
    // each other, 87 and 13, and have to be changed together.
    pen.Move(50, 10).Line(50, 78).Move(50, 40).Line(68, 42).Line(87, 76).Move(50, 40).Line(32, 42).Line(13, 76);
    pen.Stroke(Hex(0x2AA39A), 3.5f);
    for (auto [x, y] : {std::pair{50.f, 9.f},
                        {50.f, 40.f},
                        {50.f, 58.f},
                        {50.f, 76.f},
                        {68.f, 42.f},
                        {32.f, 42.f},
                        {87.f, 76.f},
                        {13.f, 76.f}}) {
        pen.Circle(x, y, 4);
        // The one point at height 58 is marked in red. The comparison is exact because the numbers
        // come straight from the list; a further point at this height would turn red as well.
        Form(pen, y == 58 ? Hex(0xFF6A4A) : Hex(0x7FF0DC), 2.5f);
    }
}
void Annals(ArtPen& pen, const SpriteName&) {
    static constexpr uint32_t covers[]{0x2D5FA0, 0xB5392B, 0x2C7F60};
    for (int i = 0; i < 3; ++i) {
        // Counts from the bottom book up, 74, 56 and 38, so a later book lies on the one before.
        // They are 20 high but 18 apart and overlap by 2; the middle one is pushed 6 to the right.
        const float y = 74 - static_cast<float>(i) * 18, x = 8 + static_cast<float>(i % 2) * 6;
        pen.Box(x, y, 78, 20, 3);
        Form(pen, Hex(covers[i]), 4);
        pen.Box(x + 54, y + 4, 24, 12).Fill(Hex(0xF7EBCB));
        pen.Move(x + 56, y + 8).Line(x + 76, y + 8).Move(x + 56, y + 12).Line(x + 76, y + 12).Stroke(paperDeep, 1.6f);
    }
    SignAt(pen, SignNamed("Brush"), 56, 26, 52, Hex(0x2E2018), Color::Clear);
}

void Tower(ArtPen& pen, const SpriteName&) {
    pen.Poly({26, 50, 74, 50, 82, 97, 18, 97});
    Form(pen, stone, 4);
    for (float y : {66.f, 80.f}) pen.Move(22, y).Line(78, y).Stroke(Darker(stone, 0.35f), 2);
    pen.Box(30, 30, 40, 20);
    Form(pen, danRed, 3.5f);
    pen.Box(44, 36, 12, 14).Fill(Hex(0x1C120E));
    Roof(pen, 14, 86, 12, 20, danGreen);
    pen.Poly({50, -4, 54, 8, 46, 8});
    Form(pen, goldBright, 2.5f);
}
void Tent(ArtPen& pen, const SpriteName&) {
    pen.Poly({50, 14, 97, 92, 3, 92});
    Form(pen, Hex(0xEADCB8), 4);
    pen.Poly({50, 14, 66, 92, 34, 92});
    Form(pen, Hex(0x3A2418), 3.5f);
    pen.Poly({50, 14, 34, 92, 22, 92}).Fill(Hex(0xFFF6DC));
    // At height 77 the edge of the tent is at 50 - 47 * 63 / 78 = 12, and on the other side at 88,
    // where the red stripes begin and end.
    pen.Move(12, 77).Line(31, 77).Move(69, 77).Line(88, 77).Stroke(danRed, 5);
    pen.Move(50, 16).Line(50, -4).Stroke(inkLine, 4);
    pen.Poly({51, -4, 72, 3, 51, 10});
    Form(pen, danRed, 2.5f);
}
void BeanField(ArtPen& pen, const SpriteName&) {
    const Color green = Hex(0x5FA044), soil = Hex(0x8A5A34);
    pen.Poly({14, 62, 86, 62, 100, 97, 0, 97});
    Form(pen, soil, 4);
    for (float x : {-30.f, -10.f, 10.f, 30.f})
        pen.Move(50 + x, 64).Line(50 + x * 1.5f, 95).Stroke(Darker(soil, 0.45f), 3.5f);
    // `x` and `y` are the foot of a plant, as its stem grows from 0 to -56. The nearest one is the
    // largest and comes last, in front of the others.
    for (auto [x, y, size] : {std::tuple{22.f, 74.f, 0.8f}, {78.f, 74.f, 0.8f}, {50.f, 88.f, 1.1f}}) {
        pen.Save();
        pen.Translate(x, y);
        pen.Scale(size, size);
        pen.Move(0, 0).Line(0, -56);
        Cord(pen, green, 4, 4);
        for (auto [dx, dy] : {std::pair{-15.f, -46.f}, {15.f, -46.f}, {0.f, -62.f}}) {
            pen.Ellipse(dx, dy, 13, 10);
            Form(pen, green, 3.5f);
        }
        for (float side : {-1.f, 1.f}) { // pods
            pen.Move(side * 2, -34).Curve(side * 24, -34, side * 24, -14, side * 12, -6);
            pen.Curve(side * 14, -18, side * 8, -26, side * 2, -34);
            Form(pen, Hex(0xC8D86A), 3);
        }
        pen.Restore();
    }
}
// The bells with which shamans call spirits.
void ShamansBells(ArtPen& pen, const SpriteName&) {
    static constexpr uint32_t ribbons[]{0xC8402F, 0xF2C13C, 0x3C78C8};
    for (int i = 0; i < 3; ++i) {
        // The ribbons start together at 50, 66 and fan out below: for x = 34 the end is at 34 - 16
        // * 0.8 = 21.2, for 66 at 78.8, and the middle one ends at 50.
        const float x = 34 + static_cast<float>(i) * 16;
        Bend(pen, {50, 66, x - 4, 78, x + (x - 50) * 0.6f, 88, x + (x - 50) * 0.8f, 99});
        Cord(pen, Hex(ribbons[i]), 7, 4);
    }
    for (float turn : {-76.f, -38.f, 0.f, 38.f, 76.f}) {
        const float x = std::sin(turn * 0.01745f), y = std::cos(turn * 0.01745f);
        pen.Move(50, 52).Line(50 + x * 34, 52 - y * 34);
        Cord(pen, gold, 4, 4);
    }
    pen.Box(44, 50, 12, 34, 4);
    Form(pen, wood, 4);
    // A second loop over the same angles, so that the bells cover the ends of the arms. Both lists
    // must stay equal. Bells 38 degrees apart at a distance of 36 have 23.4 between their centres,
    // barely more than their width of 23.
    for (float turn : {-76.f, -38.f, 0.f, 38.f, 76.f}) {
        const float x = 50 + std::sin(turn * 0.01745f) * 36, y = 52 - std::cos(turn * 0.01745f) * 36;
        pen.Circle(x, y, 11.5f);
        Form(pen, goldBright, 3.5f);
        pen.Move(x - 7, y + 3).Line(x + 7, y + 3).Stroke(inkLine, 2.5f);
        pen.Circle(x, y + 4, 2.4f).Fill(inkLine);
    }
}
// The sign of the item book.
void Catalogue(ArtPen& pen, const SpriteName&) {
    pen.Poly({2, 26, 50, 34, 98, 26, 98, 88, 50, 96, 2, 88});
    Form(pen, danGreen, 4);
    for (float side : {-1.f, 1.f}) {
        pen.Move(50, 28).Curve(50 + side * 14, 14, 50 + side * 32, 14, 50 + side * 43, 18);
        pen.Line(50 + side * 43, 80).Curve(50 + side * 32, 76, 50 + side * 14, 78, 50, 90).Close();
        Form(pen, Hex(0xFBF3DE), 3.5f);
    }
    SignAt(pen, SignNamed("Coat"), 28, 49, 36, Hex(0x2F6FA8), Hex(0xFBF3DE));
    SignAt(pen, SignNamed("Blade"), 72, 49, 38, danRed, Hex(0xFBF3DE));
}
// A trophy, as it hangs on a hunter's wall.
void HuntTrophy(ArtPen& pen, const SpriteName&) {
    for (float side : {1.f, -1.f}) {
        pen.Save();
        pen.Translate(50, 52);
        pen.Rotate(side * 48);
        pen.Move(0, 52).Line(0, -46);
        Cord(pen, Hex(0xE2C48C), 4, 4);
        pen.Poly({0, -60, 9, -42, -9, -42});
        Form(pen, Hex(0xC6D0D8), 3);
        pen.Poly({-8, 36, 0, 42, 8, 36, 8, 54, 0, 60, -8, 54});
        Form(pen, danRed, 3);
        pen.Restore();
    }
    // Shrinks the shield and the head around the middle, since 9 + 0.82 * 50 = 50. There is no
    // Save before it, so it holds to the end of the function.
    pen.Translate(9, 9);
    pen.Scale(0.82f, 0.82f);
    pen.Move(50, 4).Curve(66, 14, 78, 14, 86, 12).Curve(90, 52, 78, 82, 50, 98).Curve(22, 82, 10, 52, 14, 12);
    pen.Curve(22, 14, 34, 14, 50, 4);
    Form(pen, wood, 4);
    pen.Save();
    // Puts the head at 50, 47 of the shield's own area: 23 + 0.54 * 50 = 50 and 20 + 0.54 * 50 =
    // 47.
    pen.Translate(23, 20);
    pen.Scale(0.54f, 0.54f);
    DrawHead(pen, Head::WildBoar);
    pen.Restore();
}
// The sign of the book of fights: a list that is pinned to a wall.
void PinnedList(ArtPen& pen, const SpriteName&) {
    pen.Poly({18, 14, 80, 10, 84, 84, 70, 92, 58, 86, 44, 97, 30, 90, 16, 95});
    Form(pen, Hex(0xEFDCAF), 4);
    SignAt(pen, SignNamed("Skull"), 38, 46, 34, Hex(0x2E2018), Hex(0xEFDCAF));
    for (float y : {70.f, 79.f}) pen.Move(27, y).Line(62, y - 1).Stroke(Hex(0x4A3020), 3.5f);
    Blob(pen, {60, 40, 70, 36, 78, 44, 76, 56, 72, 60, 73, 74, 68, 74, 67, 60, 60, 52}).Fill(Hex(0xA81E24));
    pen.Save();
    // The origin lies 6 above the point of the dagger, near the place where it enters the list, so
    // another angle barely moves the point.
    pen.Translate(66, 44);
    pen.Rotate(28);
    pen.Poly({-6, -34, 6, -34, 5, -8, 0, 6, -5, -8});
    Form(pen, Hex(0xD3DCE4), 3.5f);
    pen.Box(-13, -40, 26, 7, 3);
    Form(pen, goldBright, 3);
    pen.Box(-4.5f, -58, 9, 18, 3);
    Form(pen, Hex(0x3A3440), 3);
    pen.Restore();
}
void Cottages(ArtPen& pen, const SpriteName&) {
    // `x` and `y` are the middle of the house's foot, because its wall goes from -24 to 0. The far
    // house is smaller and comes first.
    for (auto [x, y, size] : {std::tuple{30.f, 52.f, 0.66f}, {58.f, 92.f, 1.f}}) {
        pen.Save();
        pen.Translate(x, y);
        pen.Scale(size, size);
        pen.Box(-28, -24, 56, 24);
        Form(pen, Hex(0xE6CFA2), 4);
        pen.Box(-7, -18, 14, 18).Fill(Hex(0x5A3A24));
        pen.Move(-40, -20).Curve(-32, -52, 32, -52, 40, -20).Curve(20, -28, -20, -28, -40, -20);
        Form(pen, Hex(0xDDB058), 4);
        pen.Restore();
    }
}
void Meadow(ArtPen& pen, const SpriteName&) {
    Blob(pen, {4, 74, 26, 56, 50, 66, 76, 52, 96, 72, 90, 94, 10, 94});
    Form(pen, Hex(0x8FB45A), 4);
    // The same line twice: 4 of wood over 7 of ink leaves a dark edge of 1.5. It is laid out again
    // since Stroke uses up the path unless Keep comes first. The crown follows and hides the top
    // of the trunk.
    pen.Move(36, 76).Line(36, 46).Stroke(inkLine, 7);
    pen.Move(36, 76).Line(36, 46).Stroke(wood, 4);
    Blob(pen, {36, 8, 56, 18, 60, 38, 36, 50, 12, 38, 16, 18});
    Form(pen, Hex(0x4E9448), 4);
    for (auto [x, y] : {std::pair{64.f, 76.f}, {80.f, 82.f}, {20.f, 84.f}}) {
        pen.Circle(x, y, 5);
        Form(pen, Hex(0xF7D0DC), 2.5f);
    }
}
void MountainPass(ArtPen& pen, const SpriteName&) {
    pen.Poly({2, 92, 28, 22, 48, 60, 70, 12, 98, 92});
    Form(pen, Hex(0x6E9A84), 4);
    // The caps repeat the peaks at 28, 22 and 70, 12 from the outline above and have to move with
    // them.
    pen.Poly({28, 22, 36, 38, 28, 44, 21, 40}).Poly({70, 12, 80, 36, 70, 44, 60, 34}).Fill(Hex(0xF4F6F2));
    pen.Move(36, 92).Curve(60, 82, 34, 74, 49, 62).Line(53, 62).Curve(46, 74, 74, 82, 56, 92).Close();
    Form(pen, Hex(0xE6CB94), 3);
}

// --- Towns with stables, where players can travel

void Pavilion(ArtPen& pen, const SpriteName&) { // a pavilion at a river
    pen.Box(0, 78, 100, 18, 8);
    Form(pen, Hex(0x4A9AC8), 4);
    pen.Move(10, 87)
        .Curve(18, 82, 24, 92, 32, 87)
        .Move(60, 87)
        .Curve(68, 82, 74, 92, 82, 87)
        .Stroke(Hex(0xFFFFFF, 0.8f), 3);
    // The pillars end at 80 and stand 2 deep in the water, whose surface is at 78. The roof comes
    // last and has its eaves at 16 + 28 = 44, where the pillars begin.
    for (float x : {22.f, 40.f, 54.f, 72.f}) {
        pen.Box(x, 44, 6, 36);
        Form(pen, danRed, 3);
    }
    pen.Box(16, 62, 68, 6, 2);
    Form(pen, wood, 3);
    Roof(pen, 4, 96, 16, 28, tiles);
}
void StarTower(ArtPen& pen, const SpriteName&) { // an old observatory
    pen.Star(18, 20, 8, 3, 4).Fill(goldBright);
    pen.Star(84, 30, 7, 2.5f, 4).Fill(goldBright);
    pen.Move(36, 18).Line(64, 18).Curve(64, 44, 78, 64, 78, 90).Line(22, 90).Curve(22, 64, 36, 44, 36, 18);
    Form(pen, Hex(0xB8B0A2), 4);
    // The joints widen with the wall: half of one is 13 + (30 - 18) * 0.2 = 15.4 long at the top
    // and 25 at the bottom. The window is painted after them and so interrupts the one at 54.
    for (float y : {30.f, 42.f, 54.f, 66.f, 78.f})
        pen.Move(50 - 13 - (y - 18) * 0.2f, y).Line(50 + 13 + (y - 18) * 0.2f, y).Stroke(Hex(0x6E665A), 2.2f);
    pen.Box(43, 46, 14, 14).Fill(Hex(0x241A16));
    pen.Box(30, 10, 40, 8, 2).Box(14, 88, 72, 8, 2);
    Form(pen, Hex(0x9A9284), 3.5f);
}
void Beacon(ArtPen& pen, const SpriteName&) { // a signal fire at the border
    pen.Glow(50, 24, 40, Hex(0xFF8A2A, 0.8f));
    pen.Move(54, -2)
        .Curve(58, 14, 76, 20, 70, 36)
        .Line(32, 36)
        .Curve(26, 22, 40, 20, 42, 8)
        .Curve(48, 12, 52, 8, 54, -2);
    Form(pen, Hex(0xFF8A2A), 3.5f);
    pen.Poly({30, 36, 70, 36, 84, 94, 16, 94});
    Form(pen, stone, 4);
    for (float y : {52.f, 66.f, 80.f}) pen.Move(26, y).Line(74, y).Stroke(Darker(stone, 0.4f), 2.5f);
    pen.Move(40, 52).Line(40, 66).Move(58, 66).Line(58, 80).Move(36, 80).Line(36, 93).Stroke(Darker(stone, 0.4f), 2.5f);
}
void SeaShip(ArtPen& pen, const SpriteName&) {
    // The mast goes 4 below the deck at 62, and the hull, drawn later, hides its foot.
    pen.Move(50, 8).Line(50, 66).Stroke(inkLine, 6);
    pen.Poly({54, 10, 88, 22, 84, 60, 54, 62});
    Form(pen, Hex(0xF2E2BC), 4);
    for (float y : {26.f, 40.f, 52.f}) pen.Move(55, y - 4).Line(86, y + 2).Stroke(Hex(0xB08A52), 2.5f);
    pen.Move(8, 62).Line(94, 62).Line(80, 84).Line(22, 84).Close();
    Form(pen, wood, 4);
    pen.Move(2, 90).Curve(14, 80, 24, 98, 36, 90).Curve(48, 80, 58, 98, 70, 90).Curve(80, 82, 90, 96, 98, 90);
    Cord(pen, Hex(0x6AB8E0), 6, 4);
}
void StoneGrandfather(ArtPen& pen, const SpriteName&) { // the stone guardian of Jeju, the island of horses
    const Color basalt = Hex(0x7C7A80);
    pen.Move(26, 96).Curve(20, 70, 24, 54, 32, 48).Line(68, 48).Curve(76, 54, 80, 70, 74, 96).Close();
    Form(pen, basalt, 4);
    Blob(pen, {50, 16, 72, 22, 74, 40, 64, 54, 50, 57, 36, 54, 26, 40, 28, 22});
    Form(pen, basalt, 4);
    pen.Ellipse(50, 20, 28, 6);
    Form(pen, Darker(basalt, 0.15f), 3.5f);
    pen.Move(34, 18).Curve(34, 0, 66, 0, 66, 18).Close();
    Form(pen, Darker(basalt, 0.1f), 3.5f);
    for (float side : {-1.f, 1.f}) {
        pen.Circle(50 + side * 11, 34, 6.5f);
        Form(pen, Lighter(basalt, 0.25f), 2.5f);
    }
    pen.Ellipse(50, 43, 6, 5);
    Form(pen, Lighter(basalt, 0.15f), 2.5f);
    pen.Move(44, 51).Line(56, 51).Stroke(inkLine, 2.5f);
    pen.Move(26, 66).Curve(40, 60, 52, 66, 58, 70).Move(74, 78).Curve(62, 74, 50, 78, 42, 82).Stroke(inkLine, 4.5f);
}
// The letters for experience, which players know from other games.
void Experience(ArtPen& pen, const SpriteName& name) {
    const Color tone = name.Has("skill") ? Hex(0x2F6FB8) : Hex(0x7A3FA8);
    pen.Glow(50, 50, 52, Lighter(tone, 0.3f).WithAlpha(0.7f));
    pen.Circle(50, 50, 45);
    Form(pen, tone, 4.5f);
    pen.Circle(50, 50, 37).Stroke(Lighter(tone, 0.55f), 2.5f);
    if (name.Has("skill")) {
        SignAt(pen, SignNamed("Fist"), 50, 48, 54, Hex(0xFFF3D6), tone);
        return;
    }
    // The three letters form one path for a single Stroke. They reach from 19 to 80.5, where the
    // bow of the P is widest, and so stand in the middle of the circle.
    pen.Open({32, 38, 19, 38, 19, 62, 32, 62}).Move(19, 50).Line(30, 50);
    pen.Move(39, 38).Line(55, 62).Move(55, 38).Line(39, 62);
    pen.Open({64, 62, 64, 38}).Curve(86, 36, 86, 54, 64, 52);
    pen.Stroke(Hex(0xFFF3D6), 6.5f);
}
// The mark of players who have killed others.
void Villain(ArtPen& pen, const SpriteName&) {
    for (float side : {1.f, -1.f}) {
        pen.Save();
        pen.Translate(50, 52);
        pen.Rotate(side * 40);
        pen.Poly({0, -54, 8, -38, 7, 14, -7, 14, -8, -38});
        Form(pen, Hex(0xE0584A), 4);
        pen.Box(-15, 13, 30, 8, 3);
        Form(pen, Hex(0x4A2030), 3);
        pen.Box(-5, 21, 10, 22, 3);
        Form(pen, Hex(0x4A2030), 3);
        pen.Restore();
    }
}
// The side of a player in a siege, which is shown small above his head.
void SideOfSiege(ArtPen& pen, const Color& tone) {
    pen.Circle(50, 50, 45).Keep().Fill(tone);
    pen.Stroke(inkLine, 7);
}
void Attacker(ArtPen& pen, const SpriteName&) {
    SideOfSiege(pen, danRed);
    pen.Poly({50, 11, 59, 22, 59, 60, 74, 60, 74, 69, 56, 69, 56, 87, 44, 87, 44, 69, 26, 69, 26, 60, 41, 60, 41, 22});
    // The outline goes before the fill, which covers its inner half: the blade keeps its full
    // width and 2.5 of dark remains around it. In Defender the order is reversed, and the line
    // takes 2 off the shield.
    pen.Keep().Stroke(inkLine, 5);
    pen.Fill(Hex(0xFFF6E4));
}
void Defender(ArtPen& pen, const SpriteName&) {
    SideOfSiege(pen, danBlue);
    pen.Move(27, 27).Curve(40, 26, 46, 23, 50, 19).Curve(54, 23, 60, 26, 73, 27);
    pen.Curve(75, 55, 66, 70, 50, 80).Curve(34, 70, 25, 55, 27, 27).Close();
    pen.Keep().Fill(Hex(0xFFF6E4));
    pen.Stroke(inkLine, 4);
}
void Pace(ArtPen& pen, const SpriteName& name) {
    // Number 2 shows the swift foot; with another number, whichever it is, the footsteps appear.
    SignAt(pen, SignNamed(name.Number == 2 ? "SwiftFoot" : "FootSteps"), 50, 50, 88, Hex(0xF6E3B0), Hex(0x2A1D18));
}
void CaveFloor(ArtPen& pen, const SpriteName&) {
    pen.Ellipse(50, 62, 46, 26);
    Form(pen, Hex(0x6E665F), 4);
    pen.Ellipse(50, 52, 46, 26);
    Form(pen, stone, 4);
    pen.Ellipse(50, 52, 36, 19).Stroke(goldBright, 3);
}

// The wheel of fortune of an event.
void TurningWheel(ArtPen& pen, Vector2 size, const SpriteName&) {
    constexpr float Turn = 360.f / RoulettePlaces, Outside = 48, Inside = 35.5f;
    Centered(pen, size, [&] {
        // Rings come from full circles laid on one another, smaller and smaller: 49.8, 49.4 and
        // 48.4 leave 0.4 of ink and 1 of gold outside the dark ground of the sectors.
        pen.Circle(50, 50, 49.8f).Fill(inkLine);
        pen.Circle(50, 50, 49.4f).FillDown(Hex(0xE9C67C), goldDeep);
        pen.Circle(50, 50, Outside + 0.4f).Fill(lacquerDeep);
        for (int i = 0; i < RoulettePlaces; ++i) {
            // Half a sector is taken off so that sector 0 has its middle, not its edge, at the
            // top, which is -90 degrees. With 8 places, for example, Turn is 45 and it goes from
            // -112.5 to -67.5.
            const float from = -90 + Turn * (static_cast<float>(i) - 0.5f);
            pen.Pie(50, 50, Outside, from, from + Turn).Fill(i % 2 ? Hex(0x3F261C) : Hex(0x2B1812));
        }
        pen.Circle(50, 50, Inside + 0.5f).FillDown(gold, goldDeep);
        pen.Circle(50, 50, Inside).FillRound(Hex(0x74301F), Hex(0x3B1510));
        for (int i = 0; i < RoulettePlaces; ++i) {
            pen.Save();
            pen.Translate(50, 50);
            // The pen turns to the middle of a sector for the petal. Half a sector further is the
            // border to the next one, where the stud sits, 48.6 from the middle on the gold ring.
            // Restore undoes both turns, so the next pass starts from the top again.
            pen.Rotate(Turn * static_cast<float>(i));
            pen.Move(0, -9).Curve(5, -15, 5, -25, 0, -32).Curve(-5, -25, -5, -15, 0, -9).Close();
            pen.Keep().Fill(Hex(0xA04A30, 0.28f));
            pen.Stroke(Hex(0xE0A860, 0.28f), 0.3f);
            pen.Rotate(Turn / 2);
            pen.Circle(0, -Outside - 0.6f, 0.7f).Fill(goldBright);
            pen.Restore();
        }
    });
}
void WheelHub(ArtPen& pen, Vector2 size, const SpriteName&) {
    Centered(pen, size, [&] {
        pen.SoftShadow(50, 56, 46, 42, 0.5f);
        pen.Circle(50, 50, 42);
        Form(pen, gold, 3.5f);
        pen.Circle(50, 50, 30).Keep().FillRound(Hex(0x8A3626), lacquerRed, 0.4f, 0.35f);
        pen.Stroke(inkLine, 2.5f);
        pen.Star(50, 50, 20, 11, 8).FillDown(goldBright, gold);
    });
}
// A folded lottery ticket with a band around it.
void FoldedLot(ArtPen& pen, const SpriteName&) {
    pen.Save();
    pen.Translate(50, 49);
    pen.Rotate(-12);
    pen.Box(-25, -40, 50, 80, 4);
    Form(pen, paper, 3.5f);
    pen.Poly({-25, -40, 25, -40, 25, -30, -25, -20}).Fill(Hex(0xFFF9EA, 0.75f));
    for (float y : {-22.f, 24.f}) pen.Move(-23, y + 3).Line(23, y - 3).Stroke(paperDeep, 2.5f);
    // The band is 3 wider than the ticket on both sides, -28 to 28 against -25 to 25, so it seems
    // to go round it.
    pen.Box(-28, -9, 56, 18, 3);
    Form(pen, danRed, 3.5f);
    pen.Circle(0, 0, 12);
    Form(pen, gold, 3);
    pen.Restore();
}

} // namespace PursuitShapes

// Thing wraps functions that draw into the common area and take no size. The last two rows are
// written out because these functions take the size and call Centered themselves. One function may
// serve several names, as Castle does for "occupy" and "castle gate".
const std::vector<SpriteKind> pursuitKinds = {
    Thing<PursuitShapes::BeanField>("bean field"),
    Thing<PursuitShapes::ShamansBells>("shamans bells"),
    Thing<PursuitShapes::Catalogue>("catalogue"),
    Thing<PursuitShapes::HuntTrophy>("hunt trophy"),
    Thing<PursuitShapes::PinnedList>("pinned list"),
    Thing<PursuitShapes::Cottages>("cottages"),
    Thing<PursuitShapes::Meadow>("meadow"),
    Thing<PursuitShapes::MountainPass>("mountain pass"),
    Thing<PursuitShapes::Pavilion>("pavilion"),
    Thing<PursuitShapes::StarTower>("star tower"),
    Thing<PursuitShapes::Beacon>("beacon"),
    Thing<PursuitShapes::SeaShip>("sea ship"),
    Thing<PursuitShapes::StoneGrandfather>("stone grandfather"),
    Thing<PursuitShapes::GateDoors>("gate"),
    Thing<PursuitShapes::Castle>("occupy"),
    Thing<PursuitShapes::Tower>("tower"),
    Thing<PursuitShapes::Experience>("exp"),
    Thing<PursuitShapes::Tent>("tent"),
    Thing<PursuitShapes::Villain>("villain"),
    Thing<PursuitShapes::Attacker>("attacker"),
    Thing<PursuitShapes::Defender>("defender"),
    Thing<PursuitShapes::Pace>("icon etc"),
    Thing<PursuitShapes::CaveMouth>("cave open"),
    Thing<PursuitShapes::CaveMouth>("cave clear"),
    Thing<PursuitShapes::CaveMouth>("cave close"),
    Thing<PursuitShapes::CaveFloor>("cave floor"),
    Thing<PursuitShapes::Meridians>("gyeongmaek"),
    Thing<PursuitShapes::Meridians>("gyeong maek"),
    Thing<PursuitShapes::WorldMap>("world map"),
    Thing<PursuitShapes::NoticeBoard>("notice board"),
    Thing<PursuitShapes::Scales>("scales"),
    Thing<PursuitShapes::Stall>("stall"),
    Thing<PursuitShapes::Anvil>("anvil"),
    Thing<PursuitShapes::CookingPot>("cooking pot"),
    Thing<PursuitShapes::CaveMouth>("cave mouth"),
    Thing<PursuitShapes::GoblinHead>("goblin head"),
    Thing<PursuitShapes::SilkLantern>("silk lantern"),
    Thing<PursuitShapes::SilkLantern>("lantern"),
    Thing<PursuitShapes::Castle>("castle gate"),
    Thing<PursuitShapes::Siege>("siege gate"),
    Thing<PursuitShapes::TwoFlags>("two flags"),
    Thing<PursuitShapes::OwnFigure>("own figure"),
    Thing<PursuitShapes::TwoFriends>("two friends"),
    Thing<PursuitShapes::OtherSelves>("selves"),
    Thing<PursuitShapes::WhiteTiger>("white tiger"),
    Thing<PursuitShapes::StrawMan>("straw man"),
    Thing<PursuitShapes::Podium>("podium"),
    Thing<PursuitShapes::SavedPlace>("saved place"),
    Thing<PursuitShapes::Meridians>("meridians"),
    Thing<PursuitShapes::Annals>("annals"),
    Thing<PursuitShapes::FoldedLot>("folded lot"),
    {"turning wheel", {400, 400}, PursuitShapes::TurningWheel},
    {"turning wheel hub", {80, 80}, PursuitShapes::WheelHub},
};
