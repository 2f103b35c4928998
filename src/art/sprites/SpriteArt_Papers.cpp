// Papers and books. Each shows the sign that is in its name; see SignOf.
#include "art/Lot.h"
#include "art/sprites/SpriteArt_Parts.h"

namespace PaperShapes {

const Color ink = Hex(0x2E2018), cinnabar = Hex(0xC2301F);

// x and y are the upper left corner, and each measure is a part of size: at 13 the inner square
// starts 2.6 in and is 7.8 wide.
void Seal(ArtPen& pen, float x, float y, float size) {
    pen.Box(x, y, size, size, 2).Fill(cinnabar);
    // The upright line that begins with this Move ends in the next statement, whose Stroke paints
    // it together with the square.
    pen.Box(x + size * 0.2f, y + size * 0.2f, size * 0.6f, size * 0.6f).Move(x + size / 2, y + size * 0.2f);
    pen.Line(x + size / 2, y + size * 0.8f).Stroke(Hex(0xFFE9D0), size * 0.1f);
}

// A pass of wood and paper, with a hole at each end.
void Ticket(ArtPen& pen, const SpriteName& name) {
    const Color tone = name.Tone();
    Turned(pen, -12, [&] {
        pen.Box(-48, -31, 96, 62, 8);
        Form(pen, tone, 4);
        // Keep holds the path after the fill, so that the Stroke below can outline the same box.
        pen.Box(-28, -25, 56, 50, 4).Keep().Fill(Hex(0xFBF1D8));
        pen.Stroke(Darker(tone, 0.45f), 2.5f);
        for (float x : {-38.f, 38.f}) {
            pen.Circle(x, 0, 4.5f).Fill(inkLine);
            pen.Move(x - 4, -20).Line(x + 4, -20).Move(x - 4, 20).Line(x + 4, 20).Stroke(Lighter(tone, 0.6f), 2.5f);
        }
        // The star stands in if SignAt reports no sign. The last colour repeats the fill of the
        // panel under the sign, so the two have to change together.
        if (SignAt(pen, SignOf(name), 0, 0, 44, ink, Hex(0xFBF1D8))) return;
        pen.Star(0, 0, 18, 8, 5).Fill(gold);
    });
}
// A season pass, which looks the same as in the shop.
void BlossomPass(ArtPen& pen, const SpriteName&) {
    // The fixed name replaces the one passed in: its word "pink" gives the tone 0xE489AE, whatever
    // the real name holds.
    Ticket(pen, SpriteName("Ticket_Pink_Blossom"));
}
void GoldenBlossomPass(ArtPen& pen, const SpriteName&) {
    Ticket(pen, SpriteName("Ticket_Gold_Blossom"));
}
void LeafPass(ArtPen& pen, const SpriteName&) {
    Ticket(pen, SpriteName("Ticket_Green_Leaf"));
}
void GateTicket(ArtPen& pen, const SpriteName&) {
    Ticket(pen, SpriteName("Ticket_Blue_Gate"));
}
// A money order with a torn edge. What it is worth lies on it.
void MoneyOrder(ArtPen& pen, const SpriteName& name) {
    Turned(pen, -10, [&] {
        // The lower edge goes to and fro between 34 and 43, which makes the tear.
        pen.Poly({-34, -48, 28, -48, 28, 34, 18, 43, 8, 34, -3, 43, -13, 34, -24, 43, -34, 34});
        Form(pen, Hex(0xF7EBCB), 4);
        pen.Box(-28, -42, 50, 12).Fill(cinnabar);
        // The columns right of the middle stop at 0 instead of 24, because the money covers the
        // lower right.
        for (float x : {-22.f, -10.f, 2.f, 14.f}) pen.Move(x, -22).Line(x, x < 0 ? 24.f : 0.f).Stroke(ink, 3.5f);
    });
    pen.Save();
    // This is outside Turned, so the money isn't tilted with the sheet. An icon of 62 by 58 that
    // starts here ends at 96, 100.
    pen.Translate(34, 42);
    if (name.Has("gold")) { // golden leaves
        // The bars go from the lowest to the highest, at 0, 40, then 5, 27, then 10, 14, so that
        // each covers part of the top of the one before.
        for (float up : {0.f, 1.f, 2.f}) {
            const float x = up * 5, y = 40 - up * 13;
            pen.Poly({x, y, x + 14, y - 12, x + 58, y - 12, x + 46, y});
            Form(pen, goldBright, 3);
            pen.Poly({x, y, x + 46, y, x + 46, y + 9, x, y + 9});
            Form(pen, gold, 3);
        }
    } else {
        DrawSpriteWith(pen, name.Has("silver") ? "Icon_Silver" : "Icon_Coin", {62, 58});
    }
    pen.Restore();
}
void Talisman(ArtPen& pen, const SpriteName& name) {
    // The sheets have their own colours instead of those of Tone. The first word found wins: a
    // name with both "green" and "red" gets the green sheet.
    const Color sheet = Hex(name.Has("green")    ? 0xA6DBA0
                            : name.Has("blue")   ? 0x9CC2EE
                            : name.Has("purple") ? 0xD2AEEC
                            : name.Has("red")    ? 0xF5A48E
                                                 : 0xF4CE58);
    Turned(pen, 6, [&] {
        pen.Box(-31, -49, 62, 98, 2);
        Form(pen, sheet, 4);
        pen.Box(-26, -44, 52, 88).Stroke(cinnabar, 2);
        pen.Move(-14, -36).Line(14, -36).Move(0, -41).Line(0, -25).Move(-9, -29).Line(9, -29).Stroke(cinnabar, 3.5f);
        pen.Move(-12, 30).Line(12, 30).Move(0, 26).Curve(-16, 38, 16, 34, 0, 42).Stroke(cinnabar, 3.5f);
        if (SignAt(pen, SignOf(name), 0, 1, 47, cinnabar, sheet)) return;
        pen.Move(-10, -14).Line(10, -14).Line(-8, 4).Line(10, 8).Line(-10, 20).Stroke(cinnabar, 5);
    });
}
// A scroll that is unrolled between two rods.
void Scroll(ArtPen& pen, const SpriteName& name) {
    const Color rod = name.Tone();
    Turned(pen, -8, [&] {
        pen.Box(-36, -34, 72, 68);
        Form(pen, Hex(0xF7EBCB), 4);
        // The rods come after the sheet and overlap it by 2 at each side: the sheet ends at -36
        // and 36, the rods' inner edges are at -34 and 34.
        for (float x : {-46.f, 34.f}) {
            pen.Box(x, -46, 12, 92, 5);
            Form(pen, rod, 4);
            pen.Box(x + 1, -40, 10, 6).Box(x + 1, 34, 10, 6).Fill(goldBright);
        }
        // With a sign, the seal moves out to the corner. Without one, it sits at 10, 12 under the
        // last column, which ends at 4 to leave room for it.
        if (SignAt(pen, SignOf(name), -2, -3, 52, ink, Hex(0xF7EBCB))) return Seal(pen, 17, 17, 13);
        for (float x : {-22.f, -10.f, 2.f, 14.f}) pen.Move(x, -24).Line(x, x > 10 ? 4.f : 22.f).Stroke(ink, 3.5f);
        Seal(pen, 10, 12, 13);
    });
}
// Several scrolls, for several draws at once.
void Scrolls(ArtPen& pen, const SpriteName& name) {
    // Each entry is a place and a turn. The upright scroll is last so that it lies on the other
    // two. The first entry names the tuple type, from which the type of the others follows.
    for (auto [x, y, turn] : {std::tuple{30.f, 34.f, -38.f}, {70.f, 34.f, 38.f}, {50.f, 26.f, 0.f}}) {
        pen.Save();
        pen.Translate(x, y);
        pen.Rotate(turn);
        pen.Box(-9, -26, 18, 52, 4);
        Form(pen, Hex(0xF7EBCB), 3.5f);
        pen.Box(-11, -31, 22, 7, 3).Box(-11, -4, 22, 8);
        Form(pen, name.Tone(), 3);
        pen.Restore();
    }
    // The open scroll is drawn smaller and lower, over the rolled ones: its point 50, 50 lands on
    // 50, 60. Anything added after it would be shrunk as well.
    pen.Translate(10, 20);
    pen.Scale(0.8f, 0.8f);
    Scroll(pen, name);
}
// A written sheet with a large seal.
void Contract(ArtPen& pen, const SpriteName& name) {
    Turned(pen, 5, [&] {
        pen.Poly({-36, -46, 22, -46, 36, -32, 36, 46, -36, 46});
        Form(pen, Hex(0xF7EBCB), 4);
        // The folded corner fills exactly the triangle that the sheet's outline leaves out.
        pen.Poly({22, -46, 36, -32, 22, -32});
        Form(pen, paperDeep, 3);
        // The result isn't needed: the written lines and the seal are drawn with or without a
        // sign.
        SignAt(pen, SignOf(name), -4, -10, 50, ink, Hex(0xF7EBCB));
        for (float y : {24.f, 33.f}) pen.Move(-26, y).Line(2, y).Stroke(ink, 3);
        Seal(pen, 10, 19, 19);
    });
}
void Book(ArtPen& pen, const SpriteName& name) {
    const Color tone = name.Tone();
    Turned(pen, 7, [&] {
        // The pages lie under the cover and stick out by 7 at the right and 6 at the bottom.
        pen.Box(-31, -41, 74, 88, 3);
        Form(pen, Hex(0xF2E7CC), 3.5f);
        for (float y : {-30.f, -12.f, 6.f, 24.f, 42.f}) pen.Move(42, y).Line(42, y + 9).Stroke(paperDeep, 2);
        pen.Box(-40, -47, 76, 88, 3);
        Form(pen, tone, 4);
        pen.Move(-28, -46).Line(-28, 40).Stroke(goldBright, 2.5f);
        for (float y : {-38.f, -16.f, 6.f, 28.f}) pen.Move(-39, y).Line(-28, y).Stroke(goldBright, 3);
        pen.Box(-20, -36, 48, 64, 2);
        Form(pen, Hex(0xFBF3DE), 2.5f);
        if (SignAt(pen, SignOf(name), 4, -4, 42, ink, Hex(0xFBF3DE))) return;
        for (float x : {-8.f, 4.f, 16.f}) pen.Move(x, -26).Line(x, x > 10 ? 0.f : 18.f).Stroke(ink, 3.5f);
    });
}
// A page that was torn out of a record.
void Sheet(ArtPen& pen, const SpriteName& name) {
    Turned(pen, -5, [&] {
        pen.Poly({-38, -42, 36, -46, 40, 34, 28, 44, 16, 36, 2, 46, -12, 38, -26, 45, -36, 36});
        Form(pen, Hex(0xEFDCAF), 4);
        SignAt(pen, SignOf(name), 0, -8, 56, ink, Hex(0xEFDCAF));
        pen.Move(-24, 27).Line(26, 25).Stroke(ink, 3);
    });
}
// A call to arms: a red or blue cloth that an arrow has hit.
void Summons(ArtPen& pen, const SpriteName& name) {
    const Color cloth = name.Has("blue") ? danBlue : danRed;
    // A turn of 0 leaves the cloth upright but keeps the coordinates around the middle that the
    // other papers use.
    Turned(pen, 0, [&] {
        pen.Move(-34, -46).Line(-34, 50);
        Cord(pen, Hex(0x9A6A3A), 6, 4);
        pen.Poly({-32, -42, 44, -42, 34, -6, 44, 30, -32, 30});
        Form(pen, cloth, 4);
        pen.Poly({-27, -37, 36, -37, 28, -6, 36, 25, -27, 25}).Stroke(goldBright, 2.5f);
        SignAt(pen, SignOf(name), 1, -6, 48, Hex(0xFFF3D6), cloth);
        pen.Circle(-34, -48, 5);
        Form(pen, goldBright, 2.5f);
    });
}

// Covers a piece of a picture in the record book. Its sign says what the hidden piece is about.
void Cover(ArtPen& pen, Vector2 size, const SpriteName& name) {
    DrawSpriteWith(pen, "Panel_Window", size);
    const SignDraw sign = SignOf(name);
    if (!sign) return;
    Centered(
        pen, size,
        [&] {
            pen.Glow(50, 50, 70, Hex(0xC8924A, 0.35f));
            sign({pen, Hex(0xC9A05A), Hex(0x2E1C15)});
        },
        0.5f);
}

// A broad brush stroke of wet ink, with frayed ends and splashes.
void InkStroke(ArtPen& pen, Vector2 size, const SpriteName&) {
    constexpr int bristles = 56;
    Lot lot(1);
    pen.Save();
    // From here the stroke is drawn in a square of 100 by 100 and stretched to the picture, so
    // line widths stretch too.
    pen.Scale(size.X / 100, size.Y / 100);
    for (int i = 0; i < bristles; ++i) {
        // Dividing by one less than the count puts the last bristle at exactly 1. middle is 0 at
        // both edges of the stroke and 1 halfway.
        const float across = static_cast<float>(i) / (bristles - 1), middle = std::sin(across * 3.1415927f);
        // Edge bristles fray most: they start between 10 and 26, those halfway between 4 and 8.8.
        const float y = 22 + 52 * across, frays = 1 - 0.7f * middle, left = 10 - 6 * middle + lot(0, 16) * frays,
                    right = 92 + 5 * middle - lot(0, 26) * frays;
        pen.Move(left, y + 5)
            .Curve(32, y - 9, 66, y + 7, right, y - 4)
            .Stroke(Hex(0x07080C, 0.55f + 0.4f * middle), 1 + 2.4f * middle + lot(0, 0.6f));
    }
    for (int i = 0; i < 14; ++i) {
        // Odd drops fall above the stroke, even ones below it. This size is the drop's and hides
        // the picture's; one draw sets both radii, so large drops keep the shape of small ones.
        const float x = lot(6, 94), y = i % 2 ? lot(8, 20) : lot(80, 94), size = lot(0, 1);
        pen.Ellipse(x, y, 0.5f + 1.2f * size, 0.8f + 1.8f * size).Fill(Hex(0x07080C, 0.75f));
    }
    pen.Restore();
}
} // namespace PaperShapes

// A key fits a name that has all its words, in any order; FitOf counts them, so "season pass 1001"
// gets 3 where "pass" gets 1. Keys need small letters and numbers without leading zeros, because
// SpriteName stores words that way. The last two sizes are written out because those shapes take
// the size themselves.
const std::vector<SpriteKind> paperKinds = {
    Thing<PaperShapes::Ticket>("ticket"),
    Thing<PaperShapes::Ticket>("coupon"),
    Thing<PaperShapes::GateTicket>("item 3408"), // the ticket with which a party can enter a dungeon
    Thing<PaperShapes::Book>("equip index"),
    Thing<PaperShapes::Ticket>("pass"),
    Thing<PaperShapes::BlossomPass>("season pass 1001"),
    Thing<PaperShapes::GoldenBlossomPass>("season pass 1011"),
    Thing<PaperShapes::LeafPass>("season pass 1002"),
    Thing<PaperShapes::MoneyOrder>("money order"),
    Thing<PaperShapes::Talisman>("talisman"),
    Thing<PaperShapes::Talisman>("bujeog"),
    Thing<PaperShapes::Talisman>("charm"),
    Thing<PaperShapes::Scroll>("scroll"),
    Thing<PaperShapes::Scroll>("scroll rice cakes"), // with fewer words, "rice cakes" would be used
    Thing<PaperShapes::Scroll>("recipe"),
    Thing<PaperShapes::Scrolls>("scrolls"),
    Thing<PaperShapes::Contract>("contract"),
    Thing<PaperShapes::Book>("book"),
    Thing<PaperShapes::Book>("manual"),
    Thing<PaperShapes::Book>("dogam"),
    {"record book cover", {160, 400}, PaperShapes::Cover},
    {"ink stroke", {640, 420}, PaperShapes::InkStroke},
    Thing<PaperShapes::Sheet>("sheet"),
    Thing<PaperShapes::Summons>("summons"),
};
