// Clothes and jewellery. The number in a name is the quality of the piece, which decides its material.
#include "art/field/FigureWear.h"
#include "art/sprites/SpriteArt_Parts.h"

namespace ClothesShapes {

// Draws the pictures of clothes and jewels on a square of about 100 units. The table at the end
// joins a word to a drawing function, which gets the full name and reads from it what it needs:
// the quality through MakeOf, a colour through Tone, or a word such as "luck". Form paints closed
// shapes and Cord paints lines, both with a dark edge. Patterns such as Quilt and Scales run
// beyond the garment, so the caller has to set a clip first and lift it again before the outline.
const Color hemp = Hex(0xD9BE8A), iron = Hex(0x8E9BA6), black = Hex(0x3A3640), white = Hex(0xFFF8E8);

// The qualities are hemp, straw or copper; better material; iron or gold. Only rings and sleeves have a look of their
// own for the fourth; all else looks like the third then.
using enum WornPiece::Making;

// Quilted cloth; fills the pen's clip.
void Quilt(ArtPen& pen, const Color& cloth) {
    // Each step draws two crossing diagonals, 90 wide and 90 high. Starting at -80 lets the
    // slanted lines fill the left side as well. They end at y = 90, enough for the quilted jacket,
    // whose hem is at 80, and for trousers, which end at 84.
    for (float x = -80; x < 110; x += 11)
        pen.Move(x, 0).Line(x + 90, 90).Move(x + 90, 0).Line(x, 90).Stroke(Lighter(cloth, 0.4f), 1.6f);
}

// Rows of small plates; they fill the pen's clip.
void Scales(ArtPen& pen, float left, float top, float right, float bottom, const Color& tone) {
    int row = 0;
    // Rows are 10 apart but plates are 13 high, so each row covers the lower edge of the one
    // above. Odd rows shift by half a plate. From 20 to 84 this gives seven rows, the last at y =
    // 80.
    for (float y = top; y < bottom; y += 10, ++row)
        for (float x = left + (row % 2 ? 5.f : 0.f); x < right + 6; x += 10) {
            pen.Box(x - 5, y, 10, 13, 4).Keep().FillDown(Lighter(tone, 0.4f), Darker(tone, 0.2f));
            pen.Stroke(Darker(tone, 0.65f), 1.4f);
        }
}

// Only lays the path; the caller paints it or clips to it. Painting and clipping use the path up,
// so Jacket calls this anew for each. The long form reaches y = 95 and is wider at the hem.
void JacketsOutline(ArtPen& pen, bool isLong) {
    const float hem = isLong ? 95.f : 80.f;
    pen.Move(36, 10).Line(14, 18).Line(0, 56).Line(19, 66).Line(25, 50).Line(isLong ? 18.f : 23.f, hem);
    pen.Line(isLong ? 82.f : 77.f, hem).Line(75, 50).Line(81, 66).Line(100, 56).Line(86, 18).Line(64, 10).Close();
}
void Studs(ArtPen& pen) { // over the plates of an armoured jacket
    // A strip of leather that ends exactly at the long hem, y = 95. Strip and studs both go beyond
    // the body, so they need the clip of the jacket.
    pen.Box(14, 86, 72, 9).Fill(Hex(0x5A3A26));
    for (int row = 0; row < 5; ++row)
        for (int i = 0; i < 8; ++i)
            pen.Circle(8 + static_cast<float>(i) * 12 + static_cast<float>(row % 2) * 6,
                       28 + static_cast<float>(row) * 13, 2.8f)
                .Fill(goldBright);
}
void JacketsBelt(ArtPen& pen) {
    pen.Box(21, 56, 58, 10, 2);
    Form(pen, black, 3);
    pen.Box(42, 53, 16, 16, 3);
    Form(pen, gold, 3);
}
void Ribbon(ArtPen& pen, const Color& color) {
    // The knot sits where the collar ends and is painted last, over the start of both bands.
    pen.Move(58, 46).Line(50, 78).Move(58, 46).Line(66, 74);
    Cord(pen, color, 5, 4);
    pen.Circle(58, 46, 5);
    Form(pen, color, 2.5f);
}
// Fills the shape, adds the pattern inside a clip, and then builds outline, collar and fastening
// on top. From the third quality on the jacket is long, with studs, a gold collar edge and a belt;
// below that it is tied with a ribbon.
void Jacket(ArtPen& pen, const SpriteName& name) {
    const int make = MakeOf(name);
    const bool isArmoured = make >= Fine;
    const Color cloth = Hex(ClothTone(JacketTones, make));
    JacketsOutline(pen, isArmoured);
    Form(pen, cloth, 4);
    pen.Save();
    JacketsOutline(pen, isArmoured);
    pen.Clip();
    if (make == Better) Quilt(pen, cloth);
    if (isArmoured) Studs(pen);
    // Lifts the clip. With it the outline would lose its outer half, and the ribbon or belt would
    // be cut at the edge of the cloth.
    pen.Restore();
    JacketsOutline(pen, isArmoured);
    // The outline is drawn a second time because the pattern has covered the inner half of the
    // first.
    pen.Stroke(inkLine, 4);
    // Ink 10 wide under a band of 6.5 leaves an edge of 1.75 on both sides. The second band comes
    // later and so lies over the first.
    pen.Open({37, 11, 60, 46}).Keep().Stroke(inkLine, 10);
    pen.Stroke(white, 6.5f);
    pen.Open({63, 11, 42, 44}).Keep().Stroke(inkLine, 10);
    pen.Stroke(isArmoured ? gold : white, 6.5f);
    if (isArmoured)
        JacketsBelt(pen);
    else
        Ribbon(pen, make == Plain ? Hex(0x9A6A3A) : danRed);
}
// A costume, which only changes how a player looks.
void Robe(ArtPen& pen, const SpriteName& name) {
    // The colour comes from the name and not from a quality, so MakeOf isn't asked.
    const Color tone = name.Tone();
    pen.Poly({38, 10, 10, 32, 0, 70, 21, 76, 30, 54, 18, 95, 82, 95, 70, 54, 79, 76, 100, 70, 90, 32, 62, 10});
    Form(pen, tone, 4);
    pen.Open({38, 11, 56, 44, 52, 93}).Stroke(white, 7);
    pen.Open({62, 11, 50, 34}).Stroke(white, 7);
    pen.Box(25, 50, 50, 8, 2);
    Form(pen, danRed, 3);
    // Gold cuffs, which follow the slanted ends of the two sleeves.
    pen.Move(2, 65).Line(21, 71).Move(98, 65).Line(79, 71).Stroke(gold, 4.5f);
}
void Trousers(ArtPen& pen, const SpriteName& name) {
    const int make = MakeOf(name);
    const Color cloth = Hex(ClothTone(TrouserTones, make));
    // Called three times, for the fill, the clip and the final outline, as each of them uses the
    // path up.
    const auto outline = [&] {
        pen.Move(24, 8).Line(76, 8).Curve(94, 36, 92, 66, 84, 84).Line(58, 84).Line(50, 40).Line(42, 84).Line(16, 84);
        pen.Curve(8, 66, 6, 36, 24, 8);
    };
    outline();
    Form(pen, cloth, 4);
    pen.Save();
    outline();
    pen.Clip();
    if (make == Better) Quilt(pen, cloth);
    // Plates begin at y = 20, just below the waistband, which is painted later and ends at 17.
    if (make >= Fine) Scales(pen, 6, 20, 94, 84, iron);
    pen.Restore();
    outline();
    pen.Stroke(inkLine, 3.5f);
    // Each ribbon is 1 unit wider than the leg on both sides, 15 to 43 over a leg from 16 to 42,
    // and hides the hem at y = 84.
    for (float x : {15.f, 57.f}) { // the ribbons above the feet
        pen.Box(x, 82, 28, 10, 3);
        Form(pen, make == Plain ? Hex(0x9A6A3A) : danRed, 3);
    }
    pen.Box(21, 5, 58, 12, 3);
    Form(pen, white, 3);
    pen.Move(50, 14).Line(44, 34).Move(50, 14).Line(57, 32);
    Cord(pen, make >= Fine ? danRed : Hex(0xEADFC0), 4, 4);
}
void Skirt(ArtPen& pen, const SpriteName& name) {
    const Color tone = name.Tone();
    pen.Move(26, 18).Line(74, 18).Curve(84, 46, 96, 70, 98, 90).Curve(70, 98, 30, 98, 2, 90);
    pen.Curve(4, 70, 16, 46, 26, 18);
    Form(pen, tone, 4);
    // The pleats fan out: they are 9 apart at the waist and 18 at the hem, so the outer right one
    // goes from x = 68 to 86. They start at y = 22, where the waistband ends.
    for (float x : {-2.f, -1.f, 0.f, 1.f, 2.f}) // pleats
        pen.Move(50 + x * 9, 22).Line(50 + x * 18, 90).Stroke(Darker(tone, 0.3f), 2.5f);
    pen.Box(22, 8, 56, 14, 3);
    Form(pen, white, 3);
    pen.Move(62, 20).Line(58, 50).Move(62, 20).Line(70, 46);
    Cord(pen, white, 4, 4);
}

void Shoes(ArtPen& pen, const SpriteName& name) {
    const int make = MakeOf(name);
    // The shoe at the back comes first, so the front one overlaps it.
    for (float back : {1.f, 0.f}) {
        pen.Save();
        // Moves the back shoe by (6, -16) and the front one by (-2, 8). Restore at the end of the
        // round keeps the two shifts from adding up.
        pen.Translate(back * 8 - 2, back * -24 + 8);
        if (make == Plain) { // of straw
            Blob(pen, {4, 66, 12, 52, 40, 50, 72, 48, 94, 58, 92, 72, 60, 78, 16, 78});
            Form(pen, Hex(0xDDBB70), 4);
            Blob(pen, {14, 62, 30, 54, 50, 56, 62, 62, 50, 70, 24, 70}).Fill(Hex(0x5E421E));
            for (float x = 66; x < 90; x += 7) pen.Move(x, 51).Line(x - 4, 74).Stroke(Hex(0x97702E), 2.5f);
            pen.Move(62, 62).Line(34, 44).Line(12, 54).Move(62, 62).Line(38, 74);
            Cord(pen, Hex(0xEBD08E), 4, 3.5f);
            for (float x = 14; x < 64; x += 8) pen.Move(x, 74).Line(x + 4, 79).Stroke(Hex(0x97702E), 2);
        } else if (make == Better) { // low, with a turned-up tip
            pen.Move(9, 46).Curve(4, 58, 5, 70, 8, 76).Line(82, 76).Curve(95, 73, 99, 56, 93, 38);
            pen.Curve(88, 50, 74, 55, 55, 49).Close();
            Form(pen, Hex(0x9A4E2A), 4);
            // The pale sole is laid over the lower edge of the shoe, which is why it follows the
            // upper.
            pen.Move(7, 71).Curve(30, 74, 60, 74, 86, 72).Line(84, 79).Line(9, 79).Close();
            Form(pen, Hex(0xF0E0BE), 3);
            pen.Ellipse(32, 47, 24, 8.5f); // where the foot goes in
            Form(pen, Hex(0xE8C890), 3.5f);
            pen.Ellipse(32, 48.5f, 18, 5).Fill(Hex(0x2E1810));
            pen.Move(60, 53).Curve(66, 60, 74, 64, 82, 64).Curve(88, 58, 91, 52, 92, 46).Stroke(Hex(0xF2D9A0), 3.5f);
        } else { // a high boot with iron
            pen.Move(12, 14).Line(44, 14).Line(46, 48).Curve(62, 50, 84, 54, 90, 66).Line(92, 76).Line(10, 76).Close();
            Form(pen, black, 4);
            pen.Box(10, 12, 36, 9, 3);
            Form(pen, danRed, 3);
            // The iron sole is wider than the boot on both sides and covers its lower edge.
            pen.Box(8, 74, 86, 8, 3);
            Form(pen, iron, 3);
            for (auto [x, y] : {std::pair{24.f, 34.f}, {24.f, 48.f}, {26.f, 62.f}, {46.f, 62.f}, {66.f, 64.f}})
                pen.Circle(x, y, 3.4f).Fill(Hex(0xD5DEE6));
        }
        pen.Restore();
    }
}

// --- On the head

void ReedHat(ArtPen& pen) {
    pen.Move(50, 12).Curve(62, 26, 84, 50, 98, 64).Curve(80, 82, 20, 82, 2, 64).Curve(16, 50, 38, 26, 50, 12);
    Form(pen, Hex(0xDDB866), 4);
    // Ribs run from the tip to seven places on the brim. The bend at 0.4 of the distance keeps
    // them close together near the top, like the cone itself.
    for (float x : {12.f, 25.f, 38.f, 50.f, 62.f, 75.f, 88.f})
        pen.Move(50, 14).Curve(50 + (x - 50) * 0.4f, 34, x, 56, x, 72).Stroke(Hex(0x9E7630), 2.2f);
    // Rings that widen with the cone: half the width is (y - 10) * 0.75, so 18 at y = 34 and 31.5
    // at y = 52.
    for (float y : {34.f, 52.f})
        pen.Move(50 - (y - 10) * 0.75f, y)
            .Curve(40, y + 7, 60, y + 7, 50 + (y - 10) * 0.75f, y)
            .Stroke(Hex(0x9E7630), 2.2f);
    pen.Move(26, 76).Curve(34, 94, 66, 94, 74, 76).Stroke(danRed, 3.5f);
}
// A peddler's hat with two balls of cotton.
void CottonHat(ArtPen& pen) {
    pen.Ellipse(50, 66, 47, 15);
    Form(pen, Hex(CottonHatTones.Brim), 4);
    pen.Move(26, 64).Curve(24, 26, 76, 26, 74, 64).Curve(62, 72, 38, 72, 26, 64);
    Form(pen, Hex(CottonHatTones.Crown), 4);
    for (float x : {34.f, 42.f, 50.f, 58.f, 66.f}) pen.Move(x, 36).Line(x, 66).Stroke(Hex(0x9A7030), 2);
    pen.Move(27, 58).Curve(40, 66, 60, 66, 73, 58).Stroke(inkLine, 4);
    for (float x : {28.f, 68.f}) {
        Blob(pen, {x, 24, x + 12, 28, x + 15, 40, x + 6, 50, x - 8, 48, x - 13, 36, x - 8, 27});
        Form(pen, white, 3.5f);
        pen.Arc(x + 1, 38, 6, 30, 200).Stroke(Hex(0xC4BBA4), 2.5f);
    }
}
// Draws the whole helmet, or one with its right side broken away. The broken one uses the same
// shapes behind a jagged clip, then gets its torn edge, a loose splinter and a crack.
void IronHelmet(ArtPen& pen, const Color& metal, bool isBroken = false) {
    pen.Save();
    // The right side of this clip is the line of the break. The stroke after Restore follows
    // nearly the same points, so change both together.
    if (isBroken) pen.Poly({-10, -10, 60, -10, 60, 14, 70, 26, 60, 34, 68, 48, 58, 62, 62, 110, -10, 110}).Clip();
    // The flaps start at y = 56 to 60, where the bowl and its band are painted over them. side
    // mirrors them around x = 50.
    for (float side : {-1.f, 1.f}) { // flaps of cloth with studs
        pen.Poly({50 + side * 38, 56, 50 + side * 44, 86, 50 + side * 24, 94, 50 + side * 18, 60});
        Form(pen, danRed, 3.5f);
        for (float y : {70.f, 82.f}) pen.Circle(50 + side * 32, y, 3).Fill(goldBright);
    }
    pen.Move(12, 60).Curve(14, 24, 36, 16, 50, 14).Curve(64, 16, 86, 24, 88, 60).Close();
    Form(pen, metal, 4);
    pen.Move(50, 16).Line(50, 58).Move(31, 24).Curve(24, 36, 24, 48, 24, 58).Move(69, 24).Curve(76, 36, 76, 48, 76, 58);
    pen.Stroke(Darker(metal, 0.45f), 3);
    pen.Box(7, 55, 86, 10, 4);
    Form(pen, isBroken ? Darker(metal, 0.2f) : gold, 3.5f);
    // Ends the clip, if there was one; the splinter lies to the right of the break and would
    // vanish with it.
    pen.Restore();
    if (isBroken) {
        pen.Open({60, 16, 70, 26, 60, 34, 68, 48, 58, 64}).Stroke(inkLine, 4.5f);
        pen.Poly({78, 66, 96, 62, 94, 80, 82, 84});
        Form(pen, metal, 3.5f);
        pen.Move(30, 34).Line(40, 42).Line(34, 50).Stroke(inkLine, 3);
        // A broken helmet has no knob and no plume.
        return;
    }
    pen.Box(46, -2, 8, 18, 3);
    Form(pen, gold, 3);
    pen.Move(50, 0).Curve(66, -4, 72, 8, 64, 20).Curve(60, 12, 54, 8, 50, 8);
    Form(pen, danRed, 3);
}
// Compares the number itself. Whatever is neither Plain nor Better gets the iron helmet, including
// a number that is no quality at all.
void HatOf(ArtPen& pen, const SpriteName& name) {
    if (name.Number == Plain) return ReedHat(pen);
    if (name.Number == Better) return CottonHat(pen);
    IronHelmet(pen, iron);
}
// The name isn't used; it is there so that the function has the same form as the others in the
// table.
void Helmet(ArtPen& pen, const SpriteName&) {
    IronHelmet(pen, iron);
}
void BrokenHelmet(ArtPen& pen, const SpriteName&) {
    IronHelmet(pen, Hex(0x9A8068), true);
}
// The wide horsehair hat of the gentry.
void GatHat(ArtPen& pen, const SpriteName&) {
    pen.Ellipse(50, 62, 47, 15);
    Form(pen, Hex(0x3A3640), 4);
    pen.Move(30, 60).Line(35, 16).Curve(42, 10, 58, 10, 65, 16).Line(70, 60).Curve(60, 66, 40, 66, 30, 60);
    Form(pen, Hex(0x4A4652), 4);
    pen.Move(22, 70).Curve(30, 92, 70, 92, 78, 70).Stroke(danRed, 3);
    // The beads follow the string, which hangs lowest in the middle: y is 87 there and 84 at the
    // sides.
    for (float x : {34.f, 50.f, 66.f}) pen.Circle(x, x == 50 ? 87.f : 84.f, 4.5f).Fill(gold);
}
// The goblins' cap makes its wearer invisible, so only the eyes can be seen.
void GoblinCap(ArtPen& pen, const SpriteName&) {
    pen.Glow(50, 50, 52, Hex(0x8ADFE8, 0.55f));
    pen.Move(20, 60).Curve(22, 34, 26, 10, 50, 8).Curve(74, 10, 78, 34, 80, 60).Close();
    Form(pen, Hex(GoblinCapTones.Crown), 4);
    pen.Move(50, 9).Line(50, 56).Move(28, 34).Line(72, 34).Stroke(Hex(0x8A7CB8), 3);
    pen.Box(14, 54, 72, 13, 5);
    Form(pen, Hex(GoblinCapTones.Brim), 3.5f);
    // The eyes float below the brim with no face around them, on the glow that was painted first.
    for (float x : {38.f, 62.f}) {
        pen.Ellipse(x, 80, 7, 5);
        Form(pen, Hex(0xFFE06A), 2.5f);
        pen.Circle(x, 80, 2.2f).Fill(inkLine);
    }
}
void HeadScarf(ArtPen& pen, const SpriteName&) {
    Blob(pen, {10, 52, 20, 22, 50, 12, 80, 22, 90, 52, 70, 60, 50, 56, 30, 60});
    Form(pen, Hex(HeadScarfTones.Crown), 4);
    pen.Move(12, 50).Curve(30, 42, 70, 42, 88, 50).Stroke(Hex(0x7FA68C), 4);
    pen.Poly({82, 48, 100, 62, 92, 92, 80, 72}).Poly({80, 54, 86, 84, 70, 94, 70, 66});
    Form(pen, Hex(HeadScarfTones.Brim), 3.5f);
    // The knot comes after the two loose ends and hides where they begin.
    pen.Circle(82, 54, 8);
    Form(pen, Hex(HeadScarfTones.Crown), 3.5f);
    for (auto [x, y] : {std::pair{30.f, 32.f}, {50.f, 26.f}, {68.f, 34.f}}) pen.Circle(x, y, 3.6f).Fill(white);
}
void EyePatch(ArtPen& pen, const SpriteName&) {
    // Both straps cross the whole picture in one path; the patch is painted over their middle.
    pen.Move(2, 22).Curve(30, 30, 70, 30, 98, 12).Move(10, 64).Curve(30, 70, 80, 62, 98, 40);
    Cord(pen, Hex(0x6E4226), 6, 5);
    Blob(pen, {24, 34, 50, 26, 78, 32, 80, 56, 66, 80, 50, 88, 34, 80, 22, 56});
    Form(pen, Hex(0x45312A), 4.5f);
    // A seam that repeats the shape of the patch about 8 units further in.
    Blob(pen, {32, 40, 50, 34, 70, 39, 72, 56, 61, 73, 50, 79, 39, 73, 30, 56}).Stroke(Hex(0xC99A5C), 2.8f);
    pen.Move(40, 50).Line(60, 68).Move(60, 50).Line(40, 68).Stroke(Hex(0xC99A5C), 4.5f);
}

// --- Hands, shoulders, waist

void Gloves(ArtPen& pen, const SpriteName& name) {
    const int make = MakeOf(name);
    const Color tone = Hex(ClothTone(GloveTones, make));
    pen.Move(28, 92)
        .Line(26, 58)
        .Curve(12, 48, 6, 36, 14, 31)
        .Curve(22, 28, 27, 38, 32, 42)
        .Line(32, 18)
        .Curve(33, 8, 44, 8, 45, 18)
        .Curve(46, 6, 57, 6, 58, 18)
        .Curve(60, 8, 70, 9, 70, 20)
        .Curve(74, 13, 83, 17, 82, 28)
        .Line(78, 60)
        .Line(76, 92)
        .Close();
    Form(pen, tone, 4);
    // The outline runs only around the finger tips, so these lines separate the fingers.
    pen.Move(45, 20).Line(45, 42).Move(58, 20).Line(58, 42).Move(70, 24).Line(69, 44).Stroke(inkLine, 3);
    if (make >= Fine) {
        pen.Save();
        // Limits the plates to the back of the hand, so the fingers stay free. The cuff begins at
        // y = 74, where this clip ends, and covers the cut.
        pen.Poly({28, 46, 79, 46, 77, 74, 28, 74}).Clip();
        Scales(pen, 26, 46, 80, 74, iron);
        pen.Restore();
    }
    pen.Box(23, 74, 58, 19, 4);
    Form(pen, Hex(ClothTone(CuffTones, make)), 3.5f);
    for (float x : {36.f, 52.f, 68.f}) pen.Circle(x, 83.5f, 4).Fill(make == Plain ? white : goldBright);
}
// Warm sleeves, without gloves.
void Sleeves(ArtPen& pen, const SpriteName& name) {
    const int make = MakeOf(name);
    // The fourth quality shares the red of the third; only the sign drawn at the end tells them
    // apart.
    const Color tone = make == Plain ? hemp : make == Better ? Hex(0x8A5AB0) : Hex(0xC2402F);
    for (float x : {0.f, 46.f}) {
        pen.Poly({x + 8, 14, x + 46, 14, x + 42, 90, x + 13, 90});
        Form(pen, tone, 4);
        for (float y : {8.f, 82.f}) {
            // y tells the upper band from the lower one. Each goes 3 units beyond the sleeve on
            // both sides: 5 to 49 over 8 to 46 at the top, 10 to 45 over 13 to 42 at the bottom.
            pen.Box(x + (y < 20 ? 5.f : 10.f), y, y < 20 ? 44.f : 35.f, 11, 5);
            Form(pen, white, 3);
        }
        if (make == Plain) pen.Move(x + 27, 24).Line(x + 27, 78).Stroke(Hex(0xA8854A), 2.5f);
        if (make == Better)
            pen.Move(x + 13, 30).Line(x + 42, 70).Move(x + 42, 30).Line(x + 13, 70).Stroke(Lighter(tone, 0.45f), 3);
        // Compares with == and not with >= as other clothes do, since the fourth quality has a
        // sign in place of this flower.
        if (make == Fine) {
            for (int i = 0; i < 5; ++i) {
                // 1.2566 is a fifth of a full turn in radians, so the five petals close the
                // circle.
                const float angle = static_cast<float>(i) * 1.2566f;
                pen.Circle(x + 27 + std::cos(angle) * 8, 48 + std::sin(angle) * 8, 6).Fill(Hex(0xFFC8D0));
            }
            pen.Circle(x + 27, 48, 4.5f).Fill(goldBright);
            pen.Move(x + 27, 62).Curve(x + 20, 68, x + 32, 72, x + 27, 78).Stroke(Hex(0x9FD08A), 3);
        }
        if (make == Precious) SignAt(pen, SignNamed("Flame"), x + 27, 48, 34, goldBright, tone);
    }
}
void Pauldrons(ArtPen& pen, const SpriteName& name) {
    const int make = MakeOf(name);
    const Color tone = Hex(ClothTone(PauldronTones, make));
    // The strap comes first, and the shoulder pieces cover its ends.
    pen.Move(26, 22).Curve(40, 40, 60, 40, 74, 22);
    Cord(pen, Hex(0x6E4226), 7, 5);
    for (float x : {25.f, 75.f}) {
        if (make == Plain) { // one padded piece
            Blob(pen, {x, 16, x + 21, 28, x + 22, 62, x, 78, x - 22, 62, x - 21, 28});
            Form(pen, tone, 4);
            pen.Move(x - 16, 36).Line(x + 16, 36).Move(x - 18, 52).Line(x + 18, 52).Stroke(Hex(0xA8854A), 2.5f);
            continue;
        }
        // Counts down so that the lowest plate is painted first and each higher one overlaps it.
        // Plate 2 lies at y = 70 and is 22 wide to each side, plate 0 at y = 28 and 16 wide.
        for (int plate = 2; plate >= 0; --plate) {
            const float y = 28 + static_cast<float>(plate) * 21, wide = 16 + static_cast<float>(plate) * 3;
            pen.Move(x - wide, y + 12)
                .Curve(x - wide, y - 20, x + wide, y - 20, x + wide, y + 12)
                .Curve(x + wide / 2, y + 20, x - wide / 2, y + 20, x - wide, y + 12);
            Form(pen, plate == 1 ? Darker(tone, 0.15f) : tone, 3.5f);
            for (float aside : {-9.f, 0.f, 9.f})
                if (make >= Fine || aside == 0) pen.Circle(x + aside, y + 8, 2.8f).Fill(goldBright);
        }
    }
}
void Belt(ArtPen& pen, const SpriteName&) {
    pen.Ellipse(50, 44, 42, 24);
    Cord(pen, Hex(0x2F8A6C), 17, 7);
    for (int i = 0; i < 16; ++i) {
        // 0.3927 is a sixteenth of a full turn, which spreads the scales evenly along the belt.
        const float angle = static_cast<float>(i) * 0.3927f;
        pen.Arc(50 + std::cos(angle) * 42, 41 + std::sin(angle) * 24, 6, 20, 160).Stroke(Hex(0xA8E6C4), 2.2f);
    }
    pen.Circle(50, 69, 19);
    Form(pen, gold, 4);
    pen.Save();
    // Brings the middle of the head to (50, 68), on the buckle, whose centre is (50, 69).
    pen.Translate(35, 53);
    pen.Scale(0.3f, 0.3f);
    DrawHead(pen, Head::Dragon);
    pen.Restore();
}

// --- Jewels

void Ring(ArtPen& pen, const SpriteName& name) {
    const int make = MakeOf(name);
    // The pair of jade rings is only for the second quality without "luck"; a lucky one goes on to
    // the gold ring below.
    if (make == Better && !name.Has("luck")) { // two plain rings of jade, as wives wear them
        for (auto [x, y] : {std::pair{62.f, 42.f}, {40.f, 60.f}}) {
            pen.Circle(x, y, 27);
            Cord(pen, Hex(0x5FB890), 12, 7);
            pen.Arc(x, y, 29, 190, 290).Stroke(Hex(0xDDF6E6), 4);
        }
        return;
    }
    const Color metal = make == Plain ? Hex(0xC77A42) : gold;
    pen.Circle(50, 62, 28);
    Cord(pen, metal, 10, 7);
    pen.Arc(50, 62, 29, 150, 250).Stroke(Lighter(metal, 0.65f), 3);
    // Tested before "luck", so a ring of the lowest quality stays plain copper even if its name
    // has that word.
    if (make == Plain) {
        pen.Circle(50, 33, 9);
        Form(pen, metal, 3.5f);
        return;
    }
    if (name.Has("luck")) {
        pen.Box(33, 10, 34, 32, 5);
        Form(pen, danRed, 3.5f);
        pen.Star(50, 26, 13, 6, 5).Fill(goldBright);
        return;
    }
    pen.Poly({32, 24, 41, 8, 59, 8, 68, 24, 50, 44});
    // Only the third and fourth quality get here, as the others have returned above: red for the
    // third, violet for the fourth.
    Form(pen, make == Precious ? Hex(0xB05AD8) : danRed, 3.5f);
    pen.Poly({41, 8, 46, 24, 32, 24}).Fill(Hex(0xFFFFFF, 0.5f));
}
void Bracelet(ArtPen& pen, const SpriteName& name) {
    // "luck" goes before the quality: it decides the metal's colour and the ornament.
    const bool isLucky = name.Has("luck");
    const Color metal = isLucky ? danRed : MakeOf(name) == Plain ? Hex(0xC77A42) : Hex(0xD5DEE6);
    pen.Ellipse(50, 48, 40, 30);
    Cord(pen, metal, 14, 7);
    pen.Ellipse(50, 44, 41, 30).Stroke(Lighter(metal, 0.55f), 2.5f);
    if (isLucky) { // a thread with a small bag
        pen.Move(50, 78).Line(50, 84).Stroke(inkLine, 5);
        Blob(pen, {42, 74, 58, 74, 68, 90, 50, 100, 32, 90});
        Form(pen, goldBright, 3.5f);
        pen.Circle(50, 88, 4).Fill(danRed);
    } else if (MakeOf(name) == Plain) {
        for (float x : {20.f, 35.f, 50.f, 65.f, 80.f})
            pen.Circle(x, 77 - std::abs(x - 50) * 0.32f, 3).Fill(Hex(0x6A3A1E));
    } else {
        // Five pearls around the lowest point of the band; the blue stone comes last and covers
        // the middle where they meet.
        for (int i = 0; i < 5; ++i) {
            const float angle = static_cast<float>(i) * 1.2566f;
            pen.Circle(50 + std::cos(angle) * 8, 76 + std::sin(angle) * 8, 6);
            Form(pen, Hex(0xF6FAFC), 2);
        }
        pen.Circle(50, 76, 4.5f).Fill(danBlue);
    }
}
void Necklace(ArtPen& pen, const SpriteName& name) {
    const int make = MakeOf(name);
    const Color bead = make == Plain ? Hex(0x9A6238) : make == Better ? Hex(0xE8962C) : Hex(0x58B892);
    // Eleven beads on the lower half of an ellipse: i = 0 lies at (13, 18), i = 5 at (50, 62) and
    // i = 10 at (87, 18).
    for (int i = 0; i <= 10; ++i) {
        const float angle = 3.14159f * static_cast<float>(i) / 10;
        pen.Circle(50 - std::cos(angle) * 37, 18 + std::sin(angle) * 44, make == Plain ? 8.f : 6.5f);
        // Every second bead is gold, except at the lowest quality, where all are of wood colour.
        Form(pen, i % 2 && make != Plain ? gold : bead, 3);
    }
    if (make == Plain) {
        pen.Circle(50, 72, 11);
        Form(pen, bead, 3.5f);
        pen.Poly({45, 82, 55, 82, 58, 99, 42, 99});
        Form(pen, danRed, 3);
        return;
    }
    // The jewel starts at (50, 62), the middle of the lowest bead, so it seems to hang from it.
    pen.Move(50, 62).Curve(70, 74, 66, 97, 50, 97).Curve(34, 97, 30, 74, 50, 62);
    Form(pen, bead, 4);
    pen.Ellipse(44, 79, 4, 7).Fill(Hex(0xFFFFFF, 0.65f));
}
// Hangs a jewel from (x, y), 44 units long. wide stretches it sideways only, so the length stays
// the same for the single earring and the pair.
void Drop(ArtPen& pen, float x, float y, float wide, const Color& jewel) {
    pen.Move(x, y).Curve(x + 13 * wide, y + 20, x + 11 * wide, y + 42, x, y + 44);
    pen.Curve(x - 11 * wide, y + 42, x - 13 * wide, y + 20, x, y);
    Form(pen, jewel, 3.5f);
    pen.Ellipse(x - 4 * wide, y + 26, 3 * wide, 6).Fill(Hex(0xFFFFFF, 0.6f));
}
void Earring(ArtPen& pen, const SpriteName& name) {
    // Here the number tells a single earring from a pair; it isn't read as a quality, and the
    // materials are fixed.
    if (name.Number == 1) { // a single earring
        // The arc runs 280 degrees, from 130 on past 360 to 410, and stays open at the bottom,
        // where the drop hangs. An end of 50 instead of 410 would not say that it goes the long
        // way round.
        pen.Arc(50, 26, 17, 130, 410);
        Cord(pen, gold, 6, 5);
        return Drop(pen, 50, 44, 1.35f, danRed);
    }
    for (float x : {30.f, 70.f}) {
        pen.Arc(x, 26, 12, 130, 410);
        Cord(pen, gold, 4.5f, 5);
        Drop(pen, x, 40, 1, Hex(0x58B892));
    }
}
// A pendant that hangs from a jacket: knot, jewel, tassel.
void Norigae(ArtPen& pen, const SpriteName& name) {
    // Coral or jade depends on this word alone; the number in the name has no effect.
    const bool isCoral = name.Has("coral");
    const Color thread = isCoral ? danBlue : danRed;
    pen.Poly({50, 2, 66, 18, 50, 34, 34, 18});
    Cord(pen, thread, 6, 5);
    pen.Circle(32, 18, 5).Circle(68, 18, 5);
    Cord(pen, thread, 4, 4);
    if (isCoral) {
        // The branches are one path, so Cord edges them together and no dark lines cross at the
        // forks. The clasp painted later covers the foot at y = 62.
        pen.Move(50, 62).Line(50, 38).Move(50, 54).Line(36, 40).Move(50, 50).Line(64, 38).Move(40, 45).Line(30, 46);
        Cord(pen, Hex(0xF0604A), 8, 6);
    } else {
        pen.Circle(50, 49, 15);
        Form(pen, Hex(0x58B892), 3.5f);
        pen.Circle(50, 49, 5).Fill(inkLine);
    }
    pen.Box(40, 62, 20, 8, 3);
    Form(pen, goldBright, 3);
    pen.Poly({40, 70, 60, 70, 64, 99, 36, 99});
    Form(pen, thread, 3.5f);
    for (float x : {45.f, 50.f, 55.f}) pen.Move(x, 72).Line(x + (x - 50) * 0.4f, 97).Stroke(Lighter(thread, 0.4f), 2);
}
// A charm against bad luck: a folded paper in a small bag.
void Amulet(ArtPen& pen, const SpriteName&) {
    pen.Move(24, 2).Curve(30, 18, 40, 20, 50, 24).Move(76, 2).Curve(70, 18, 60, 20, 50, 24);
    Cord(pen, danRed, 4.5f, 4.5f);
    pen.Poly({26, 30, 74, 30, 82, 44, 82, 94, 18, 94, 18, 44});
    Form(pen, danRed, 4);
    pen.Box(30, 44, 40, 42, 3);
    Form(pen, Hex(0xF4CE58), 3);
    pen.Save();
    // At a scale of 0.33 the sign takes up 34 to 67 across and 48 to 81 down, which leaves a
    // border of yellow paper around it.
    pen.Translate(34, 48);
    pen.Scale(0.33f, 0.33f);
    SignOf(SpriteName("Beast"))({pen, danRed, Hex(0xF4CE58)});
    pen.Restore();
    pen.Circle(50, 28, 6);
    Form(pen, goldBright, 3);
}

} // namespace ClothesShapes

// Several words may share one function, as "armor" and "armour" do. A new piece needs a function
// that takes the pen and the name, and a row here.
const std::vector<SpriteKind> clothesKinds = {
    Thing<ClothesShapes::Jacket>("armor"),
    Thing<ClothesShapes::Jacket>("armour"),
    Thing<ClothesShapes::Robe>("robe"),
    Thing<ClothesShapes::Robe>("clothes"),
    Thing<ClothesShapes::Robe>("skin"),
    Thing<ClothesShapes::Robe>("top"),
    Thing<ClothesShapes::Trousers>("trousers"),
    Thing<ClothesShapes::Skirt>("skirt"),
    Thing<ClothesShapes::Shoes>("shoes"),
    Thing<ClothesShapes::Shoes>("boots"),
    Thing<ClothesShapes::HatOf>("hat"),
    Thing<ClothesShapes::Helmet>("helmet"),
    Thing<ClothesShapes::Helmet>("helm"),
    Thing<ClothesShapes::BrokenHelmet>("broken helmet"),
    Thing<ClothesShapes::GatHat>("gat"),
    Thing<ClothesShapes::GoblinCap>("goblin cap"),
    Thing<ClothesShapes::HeadScarf>("head scarf"),
    Thing<ClothesShapes::EyePatch>("eye patch"),
    Thing<ClothesShapes::Gloves>("gloves"),
    Thing<ClothesShapes::Sleeves>("sleeves"),
    Thing<ClothesShapes::Pauldrons>("pauldrons"),
    Thing<ClothesShapes::Belt>("belt"),
    Thing<ClothesShapes::Ring>("ring"),
    Thing<ClothesShapes::Bracelet>("bracelet"),
    Thing<ClothesShapes::Necklace>("necklace"),
    Thing<ClothesShapes::Earring>("earring"),
    Thing<ClothesShapes::Norigae>("norigae"),
    Thing<ClothesShapes::Amulet>("amulet"),
};
