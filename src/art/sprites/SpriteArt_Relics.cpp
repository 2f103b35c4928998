// Relics of old kingdoms, drawn large.
#include "art/sprites/SpriteArt_Parts.h"

namespace RelicShapes {

const Color jade = Hex(0x4FB08A), bronze = Hex(0x9A8A4E);

// Each relic calls this before anything else, so the glow lies behind its shapes. Setting, the
// empty place, does without it.
void Halo(ArtPen& pen) {
    pen.Glow(50, 50, 54, Hex(0xFFE08A, 0.6f));
}
// The outline starts and ends at (x, y), the top of the bead, so it needs no Close. Size scales
// the offsets but not the outline's width: at 0.7 a bead placed at y 30 reaches down to 38.4.
void CommaBead(ArtPen& pen, float x, float y, float size = 1) {
    pen.Move(x, y).Curve(x + 10 * size, y - 2, x + 8 * size, y + 12 * size, x - 3 * size, y + 12 * size);
    pen.Curve(x + 3 * size, y + 7 * size, x - 6 * size, y + 5 * size, x, y);
    Form(pen, jade, 2.2f);
}
void Crown(ArtPen& pen, const SpriteName&) {
    Halo(pen);
    for (float x : {20.f, 50.f, 80.f}) {
        // The middle prong is the tallest. Its branches fall at y 16 and 33, those of the side
        // prongs at 26 and 43.
        const float top = x == 50 ? 2.f : 12.f;
        pen.Move(x, 70).Line(x, top);
        for (float y : {top + 14, top + 31})
            pen.Move(x - 11, y - 9).Line(x - 11, y).Line(x + 11, y).Line(x + 11, y - 9);
        // One path is stroked twice, dark at 10 and then gold at 5, which leaves a dark edge of
        // 2.5 on either side.
        pen.Keep().Stroke(inkLine, 10);
        pen.Stroke(goldBright, 5);
    }
    // Each bead hangs just under the corner of a branch: 20 - 11 gives x 9, and 30 is a little
    // below that branch at 26. If the prongs move, these points must move too. Only the first
    // entry names std::pair, and the list takes its type from it.
    for (auto [x, y] : {std::pair{9.f, 30.f}, {31.f, 48.f}, {61.f, 36.f}, {91.f, 30.f}, {69.f, 48.f}})
        CommaBead(pen, x, y, 0.7f);
    pen.Move(4, 66).Curve(20, 74, 80, 74, 96, 66).Line(92, 90).Curve(76, 98, 24, 98, 8, 90).Close();
    Form(pen, gold, 4);
    for (float x : {20.f, 40.f, 60.f, 80.f}) CommaBead(pen, x, 78, 0.9f);
}
// A sword with a ring at the end of its handle. It is drawn slanted, like its parts on the relic's board.
void RingSword(ArtPen& pen, const SpriteName&) {
    Halo(pen);
    const Color steel = Hex(0xA9B7C0);
    // The sword is laid out upright about a local origin, from its tip at y -62 to the ring's
    // lower edge at 58.5. That is longer than 100 units, so it needs the diagonal.
    Turned(pen, -45, [&] {
        pen.Circle(0, 48, 10.5f).Keep().Stroke(inkLine, 11);
        pen.Stroke(goldBright, 5.5f);
        // The head of a phoenix.
        pen.Move(-4, 39).Curve(-7, 47, 1, 48, -2, 54).Curve(5, 54, 7, 46, 2, 43).Line(4, 39).Close();
        Form(pen, gold, 2);
        pen.Poly({-6.5f, 18, -6.5f, -50, 6.5f, -62, 6.5f, 18});
        Form(pen, steel, 4);
        pen.Move(3, -54).Line(3, 16).Stroke(Lighter(steel, 0.6f), 2);
        for (float y : {-40.f, -26.f, -12.f, 2.f}) pen.Star(-1.5f, y, 4, 1.8f, 4).Fill(goldBright);
        pen.Box(-5.5f, 20, 11, 18, 3);
        Form(pen, danRed, 3.5f);
        for (float y : {25.f, 29.f, 33.f}) pen.Move(-5, y).Line(5, y + 2).Stroke(goldBright, 1.6f);
        // The guard comes last because it covers the gap between the blade, which ends at y 18,
        // and the grip, which starts at 20.
        pen.Box(-9.5f, 15, 19, 6.5f, 2.5f);
        Form(pen, gold, 3);
    });
}
void RoyalBow(ArtPen& pen, const SpriteName&) {
    Halo(pen);
    pen.Save();
    pen.Translate(5, 5);
    // Shrinking by 0.9 after a shift of 5 keeps the middle in place, as 5 + 50 * 0.9 is 50. It
    // also brings the curve's control points at y -4 and 104 to 1.4 and 98.6.
    pen.Scale(0.9f, 0.9f);
    pen.Move(26, 4).Line(26, 96).Stroke(Hex(0xFFF6DC), 2.5f);
    pen.Move(26, 4).Curve(22, -4, 40, -4, 44, 12).Curve(48, 30, 76, 32, 66, 50).Curve(76, 68, 48, 70, 44, 88);
    pen.Curve(40, 104, 22, 104, 26, 96);
    Cord(pen, danRed, 10, 7);
    for (auto [x, y] : {std::pair{44.f, 14.f}, {58.f, 31.f}, {58.f, 69.f}, {44.f, 86.f}}) {
        pen.Circle(x, y, 6);
        Form(pen, goldBright, 2.5f);
    }
    pen.Box(59, 38, 14, 24, 5);
    Form(pen, jade, 3.5f);
    pen.Restore();
}
// A mountain with a phoenix on it, over a lotus.
void IncenseBurner(ArtPen& pen, const SpriteName&) {
    Halo(pen);
    pen.Poly({34, 98, 66, 98, 58, 88, 54, 78, 46, 78, 42, 88});
    Form(pen, gold, 3.5f);
    pen.Move(20, 54).Curve(22, 76, 36, 82, 50, 82).Curve(64, 82, 78, 76, 80, 54).Close();
    Form(pen, gold, 4);
    for (float x : {32.f, 50.f, 68.f})
        pen.Move(x - 9, 56).Curve(x - 8, 68, x, 74, x, 76).Curve(x, 74, x + 8, 68, x + 9, 56).Stroke(goldDeep, 2.8f);
    pen.Move(20, 52).Curve(24, 40, 30, 44, 34, 34).Curve(38, 38, 42, 24, 50, 20).Curve(58, 24, 62, 38, 66, 34);
    pen.Curve(70, 44, 76, 40, 80, 52).Close();
    Form(pen, goldBright, 4);
    pen.Poly({40, 50, 46, 38, 52, 50}).Poly({54, 50, 60, 42, 66, 50}).Fill(goldDeep);
    // This rim hides the seam between the bowl, whose top is at y 54, and the mountain, whose foot
    // is at 52.
    pen.Box(16, 50, 68, 6, 3);
    Form(pen, gold, 3);
    // The phoenix's outline begins and ends at (50, 20), the mountain's peak, so the two must move
    // together.
    pen.Move(50, 20).Curve(40, 12, 34, 14, 28, 6).Curve(40, 6, 44, 4, 48, 6).Curve(48, -4, 56, -4, 57, 3).Line(62, 5);
    pen.Curve(58, 9, 60, 12, 72, 8).Curve(66, 16, 58, 14, 50, 20);
    Form(pen, goldBright, 3);
}
void BronzeMirror(ArtPen& pen, const SpriteName&) {
    Halo(pen);
    pen.Circle(50, 50, 46);
    Form(pen, bronze, 4);
    pen.Circle(50, 50, 37).Circle(50, 50, 24).Stroke(Darker(bronze, 0.5f), 2.5f);
    // Sixteen steps of 22.5 degrees make a full turn. The teeth span radii 26 to 35, between the
    // two rings at 24 and 37.
    for (int i = 0; i < 16; ++i)
        Turned(pen, static_cast<float>(i) * 22.5f, [&] {
            pen.Poly({0, -35, 4.5f, -26, -4.5f, -26}).Fill(Lighter(bronze, 0.5f));
        });
    pen.Circle(50, 50, 22).FillSlant(Hex(0xE9F4F2), Hex(0x7FA8A0));
    pen.Move(38, 56).Line(56, 38).Move(46, 62).Line(62, 46).Stroke(Hex(0xFFFFFF, 0.8f), 3);
    pen.Poly({50, 2, 55, 9, 45, 9}).Poly({50, 98, 55, 91, 45, 91}).Fill(goldBright);
}
void TempleBell(ArtPen& pen, const SpriteName&) {
    Halo(pen);
    const Color metal = Hex(0x6E8F7C);
    // The loop goes first so that the bell's top covers both its ends.
    Bend(pen, {40, 16, 42, 4, 54, 2, 62, 8, 58, 17});
    Cord(pen, gold, 7, 5);
    pen.Move(28, 18)
        .Curve(36, 12, 64, 12, 72, 18)
        .Curve(80, 40, 84, 64, 84, 92)
        .Curve(64, 98, 36, 98, 16, 92)
        .Curve(16, 64, 20, 40, 28, 18);
    Form(pen, metal, 4);
    pen.Move(26, 26).Curve(40, 31, 60, 31, 74, 26).Move(17, 82).Curve(36, 88, 64, 88, 83, 82).Stroke(goldBright, 4);
    // Each side has two columns and three rows of studs. The whole-number division picks the row,
    // so it must happen before the cast: i = 5 gives column 1 and row 2, at (x + 8, 52).
    for (float x : {30.f, 62.f})
        for (int i = 0; i < 6; ++i)
            pen.Circle(x + static_cast<float>(i % 2) * 8, 38 + static_cast<float>(i / 2) * 7, 2.4f).Fill(goldBright);
    pen.Circle(50, 66, 10);
    Form(pen, gold, 3);
    pen.Star(50, 66, 8, 4, 8).Fill(goldDeep);
}
void RoyalNecklace(ArtPen& pen, const SpriteName&) {
    Halo(pen);
    // Fifteen beads follow a half ellipse from (8, 10) through (50, 60) to (92, 10). The loop
    // includes 14 so that both ends get a bead. Even beads are large and blue, odd ones small and
    // gold, so the lowest, number 7, is gold and the pendant overlaps it.
    for (int i = 0; i <= 14; ++i) {
        const float angle = 3.14159f * static_cast<float>(i) / 14;
        pen.Circle(50 - std::cos(angle) * 42, 10 + std::sin(angle) * 50, i % 2 ? 5 : 6.5f);
        Form(pen, i % 2 ? goldBright : Hex(0x2F63B0), 2.5f);
    }
    pen.Move(52, 62).Curve(78, 62, 76, 98, 42, 98).Curve(58, 88, 34, 82, 36, 72).Curve(38, 64, 46, 62, 52, 62);
    Form(pen, jade, 4);
    pen.Circle(52, 72, 4.5f);
    Form(pen, goldBright, 2.5f);
}
// The empty places for a relic's parts.
void Setting(ArtPen& pen, const SpriteName& name) {
    // Both rims go through here, so the outer and inner edges always have the same shape.
    const auto rim = [&](float radius) {
        if (name.Has("octagon"))
            Octagon(pen, radius + 1);
        else
            pen.Circle(50, 50, radius);
    };
    rim(46);
    // An activated place differs only in the colour of its outer rim.
    Form(pen, name.Has("activated") ? goldBright : gold, 4);
    rim(36);
    pen.Keep().FillRound(Hex(0x4A3227), Hex(0x170D0A), 0.5f, 0.35f);
    pen.Stroke(inkLine, 3);
}

} // namespace RelicShapes

// Ties each sprite name to the function that draws it. A plain "relic" gets the crown. Of these
// functions only Setting reads the name it is given, to choose its shape and rim colour.
const std::vector<SpriteKind> relicKinds = {
    Thing<RelicShapes::Crown>("relic"),
    Thing<RelicShapes::Crown>("relic crown"),
    Thing<RelicShapes::RingSword>("relic sword"),
    Thing<RelicShapes::RoyalBow>("relic bow"),
    Thing<RelicShapes::IncenseBurner>("relic incense"),
    Thing<RelicShapes::BronzeMirror>("relic mirror"),
    Thing<RelicShapes::TempleBell>("relic bell"),
    Thing<RelicShapes::RoyalNecklace>("relic necklace"),
    Thing<RelicShapes::Setting>("relic slot"),
};
