// Money, medals, containers and the emblems of ranks.
#include "art/EmblemAnimals.h"
#include "art/sprites/SpriteArt_Parts.h"

namespace GoodsShapes {

// Tones that several drawings below share, so that their parts match: the thorns and the round
// setting are both brass, and the jar and its separate lid are the same clay.
const Color wood = Hex(0x9A6838), brass = Hex(0xD9A441), clay = Hex(0x8A5632);

// --- Money

// An old coin with a square hole.
void DrawCash(ArtPen& pen, float x, float y, float radius, const Color& tone) {
    // Everything is measured from radius, so a coin keeps its proportions at any size. The shapes
    // are painted from the outside in, and each later one lies over the earlier ones.
    pen.Circle(x, y, radius);
    Form(pen, tone, 4);
    pen.Circle(x, y, radius * 0.78f).Stroke(Darker(tone, 0.4f), 2.5f);
    // hole is half a side of the square, at the distance of a mark from the middle, and size half
    // the length of a mark. With radius 35 the hole is 16.8 wide, and the marks reach from 14.7 to
    // 21.7, so they stay between the hole and the ring at 27.3.
    const float hole = radius * 0.24f, at = radius * 0.52f, size = radius * 0.1f;
    // Keep leaves the path in place after the fill, so that the next Stroke can draw the border of
    // the same square.
    pen.Box(x - hole, y - hole, hole * 2, hole * 2).Keep().Fill(Hex(0x2A1813));
    pen.Stroke(Darker(tone, 0.45f), 3);
    // Only the first element names std::pair. The type of the list is deduced from it and the
    // other braces follow, so it can't be shortened like them.
    for (auto [dx, dy] : {std::pair{0.f, -at}, {0.f, at}, {-at, 0.f}, {at, 0.f}})
        pen.Move(x + dx - size, y + dy)
            .Line(x + dx + size, y + dy)
            .Move(x + dx, y + dy - size)
            .Line(x + dx, y + dy + size)
            .Stroke(Darker(tone, 0.5f), 2.5f);
    pen.Arc(x, y, radius * 0.88f, 190, 280).Stroke(Hex(0xFFFFFF, 0.6f), 3);
}
// The smaller, darker coin comes first, so that the bright one lies over it and the two look like
// a small heap.
void Cash(ArtPen& pen, const SpriteName&) {
    DrawCash(pen, 62, 62, 33, Hex(0xC9903A));
    DrawCash(pen, 38, 40, 35, Hex(0xF0BE4E));
}
// The gem is described once in fixed coordinates with its middle at 50, 54, and the transforms
// then put that middle at x, y with the wanted size. Both kinds of diamond come from here and
// differ only in tone, place and scale.
void Diamond(ArtPen& pen, const Color& tone, float x, float y, float size) {
    pen.Save();
    pen.Translate(x, y);
    pen.Scale(size, size);
    // The last transform acts first on the points: the middle of the gem goes to the origin, is
    // scaled there and then moved to x, y. In another order the scale would also shift the gem.
    pen.Translate(-50, -54);
    pen.Glow(50, 50, 50, tone.WithAlpha(0.6f));
    pen.Poly({28, 18, 72, 18, 96, 43, 50, 93, 4, 43});
    Form(pen, tone, 4);
    // The facets are translucent white and dark blue over the tone, so they suit any tone without
    // colours of their own: bright at the upper left, dark at the lower right.
    pen.Poly({28, 18, 50, 18, 34, 43, 4, 43}).Fill(Hex(0xFFFFFF, 0.5f));
    pen.Poly({50, 18, 72, 18, 66, 43, 34, 43}).Fill(Hex(0xFFFFFF, 0.22f));
    pen.Poly({66, 43, 96, 43, 50, 93}).Fill(Hex(0x0A2A5A, 0.25f));
    // All edges between the facets are one path: first the line across at y 43, then from 34, 43
    // down to the tip, up to 66, 43, on to the top and back.
    pen.Open({4, 43, 96, 43})
        .Move(34, 43)
        .Line(50, 93)
        .Line(66, 43)
        .Line(50, 18)
        .Line(34, 43)
        .Stroke(Hex(0xFFFFFF, 0.7f), 2);
    pen.Star(26, 28, 11, 2.5f, 4).Fill(Hex(0xFFFFFF));
    pen.Restore();
}
const Color paid = Hex(0x42AEF2), given = Hex(0x8AD2F6);
// The place 50, 54 and size 1 cancel the transforms in Diamond, so the gem appears exactly at its
// own coordinates.
void PaidDiamond(ArtPen& pen, const SpriteName&) {
    Diamond(pen, paid, 50, 54, 1);
}
// The same gem in a paler blue, with a bow, because it was a gift.
void FreeDiamond(ArtPen& pen, const SpriteName&) {
    // A little lower and smaller, to make room for the bow: the top edge, at 18 in the gem's
    // coordinates, lands at 58 - 36 * 0.96 = 23.4, which the knot around y 20 overlaps.
    Diamond(pen, given, 50, 58, 0.96f);
    // side mirrors the loop about x 50: the same offset of 34 gives 16 on the left and 84 on the
    // right.
    for (float side : {-1.f, 1.f}) {
        pen.Move(50, 20).Curve(50 + side * 14, -2, 50 + side * 34, 2, 50 + side * 32, 16);
        pen.Curve(50 + side * 30, 30, 50 + side * 14, 30, 50, 20);
        Form(pen, danRed, 3.5f);
    }
    // The knot is painted last because it has to cover the point 50, 20, where both loops begin
    // and end.
    pen.Circle(50, 20, 7);
    Form(pen, goldBright, 3);
}
// Korean won: real money, which looks different from the coins of the game.
void Won(ArtPen& pen, const SpriteName&) {
    pen.Circle(50, 50, 44);
    Form(pen, Hex(0xD9DEE4), 4);
    pen.Circle(50, 50, 36).Stroke(Hex(0x8C97A3), 2.5f);
    // These five points make a W, and the bar that follows crosses it to complete the won sign.
    pen.Open({28, 30, 39, 70, 50, 36, 61, 70, 72, 30}).Stroke(Hex(0x2F5D8C), 7);
    pen.Move(24, 47).Line(76, 47).Stroke(Hex(0x2F5D8C), 5);
}
void Ingot(ArtPen& pen, const SpriteName& name) {
    // Silver is the answer for each name without the word "gold", not only for "silver".
    const Color tone = name.Has("gold") ? Hex(0xF0BE4E) : Hex(0xC6D0D8);
    // The mound comes before the body, whose upper edge sags to about y 50 in the middle and hides
    // the lower part of the ellipse. Painted afterwards, it would float in front.
    pen.Ellipse(50, 44, 23, 17);
    Form(pen, Lighter(tone, 0.2f), 4);
    pen.Move(2, 38).Curve(22, 54, 78, 54, 98, 38).Curve(94, 68, 78, 84, 50, 84).Curve(22, 84, 6, 68, 2, 38);
    Form(pen, tone, 4);
    pen.Move(16, 58).Curve(30, 70, 44, 72, 58, 72).Stroke(Hex(0xFFFFFF, 0.65f), 4);
}
// A card with stamps, which players collect with their purchases.
void Mileage(ArtPen& pen, const SpriteName&) {
    // The code inside Turned draws around 0, 0, so the card reaches equally far to both sides,
    // from -46 to 46.
    Turned(pen, -9, [&] {
        pen.Box(-46, -33, 92, 66, 8);
        Form(pen, Hex(0xB7508A), 4);
        // Two rows of three places: i % 3 picks the column at -28, 0 or 28, and i < 3 the upper
        // row. The first four are stamped with a star; the last two, such as i = 4 at 0, 14, stay
        // pale and empty.
        for (int i = 0; i < 6; ++i) {
            const float x = -28 + static_cast<float>(i % 3) * 28, y = i < 3 ? -13.f : 14.f;
            pen.Circle(x, y, 11);
            Form(pen, i < 4 ? goldBright : Hex(0xE9C4D8), 2.5f);
            if (i < 4) pen.Star(x, y, 7.5f, 3.3f, 5).Fill(danRed);
        }
    });
}
// A coin of a clan below the clan's flag.
void ClanCash(ArtPen& pen, const SpriteName&) {
    DrawCash(pen, 44, 58, 38, Hex(0xE09A4A));
    // The pole is painted over the coin and before the flag, so it seems to stand in front of the
    // one and to carry the other.
    pen.Move(66, 4).Line(66, 66);
    Cord(pen, wood, 4.5f, 4);
    pen.Poly({68, 6, 98, 12, 90, 24, 98, 36, 68, 36});
    Form(pen, danRed, 3.5f);
    pen.Circle(80, 21, 5).Fill(goldBright);
}
void ClanPlaque(ArtPen& pen, const SpriteName&) {
    // The cord runs down to y 20 although the plaque begins at 16. The plaque is painted over its
    // end, so no gap can show between them.
    pen.Move(50, 2).Line(50, 20);
    Cord(pen, danRed, 4, 4);
    pen.Poly({24, 16, 76, 16, 86, 28, 86, 88, 76, 98, 24, 98, 14, 88, 14, 28});
    Form(pen, Hex(0x7A4526), 4);
    pen.Box(23, 28, 54, 58, 4).Stroke(brass, 3);
    SignAt(pen, SignNamed("People"), 50, 57, 46, goldBright, Hex(0x7A4526));
}
// The token for the markets that several servers share.
void MerchantToken(ArtPen& pen, const SpriteName& name) {
    // Number 2 is silvery; any other number gets the copper tone. The ring and the sign are
    // derived from the tone, so a further kind needs only a colour here.
    const Color tone = name.Number == 2 ? Hex(0xC8D2DA) : Hex(0xC98444);
    // With radii as close as 46 and 43.5 the six-pointed star has no notches: it becomes a plate
    // with twelve corners. The inner line repeats this with 36 and 34.
    pen.Star(50, 52, 46, 43.5f, 6);
    Form(pen, tone, 4.5f);
    pen.Star(50, 52, 36, 34, 6).Stroke(Darker(tone, 0.5f), 3);
    SignAt(pen, SignNamed("CarryingFrame"), 50, 52, 50, Darker(tone, 0.72f), tone);
    pen.Circle(50, 11, 4.5f).Fill(inkLine);
}

// --- Merits

void Medal(ArtPen& pen, const SpriteName& name) {
    // The first match decides: blue, then green, and red for all other names. The same colour
    // returns in the sign or star in the middle, so the ribbon and the emblem always belong
    // together.
    const Color ribbon = name.Has("blue") ? danBlue : name.Has("green") ? danGreen : danRed;
    pen.Poly({26, 2, 50, 40, 40, 52, 12, 12}).Poly({74, 2, 50, 40, 60, 52, 88, 12});
    Form(pen, ribbon, 3.5f);
    // The metal comes after the ribbons and covers their lower ends, which cross at the middle.
    pen.Star(50, 62, 37, 30, 12);
    Form(pen, gold, 3.5f);
    pen.Circle(50, 62, 24);
    Form(pen, Hex(0xFBF1D8), 3);
    // A name need not have a sign. Without one the medal gets a star, so its middle is never left
    // blank.
    if (const SignDraw sign = SignOf(name))
        SignAt(pen, sign, 50, 62, 36, Darker(ribbon, 0.3f), Hex(0xFBF1D8));
    else
        pen.Star(50, 63, 18, 8, 5).Fill(ribbon);
}
// The mark that the boss of a hunting ground leaves: a horned shield with his sign. The equipment made of such marks
// has the same sign.
void LordMark(ArtPen& pen, const SpriteName& name) {
    const Color tone = name.Tone();
    // Only the left horn is described; BothSides supplies its counterpart. The path ends at 40, 20
    // and not where it began, but both points lie within the shield of radius 40, which is painted
    // next and hides the open root.
    BothSides(pen, [&] {
        pen.Move(24, 34).Curve(2, 26, 2, 8, 12, 2).Curve(16, 14, 28, 16, 40, 20);
        Form(pen, Hex(0xF2E6C8), 3.5f);
    });
    pen.Circle(50, 57, 40);
    Form(pen, tone, 4);
    // Unlike a medal, a mark without a sign gets no substitute: the shield stays plain.
    if (const SignDraw sign = SignOf(name)) SignAt(pen, sign, 50, 57, 68, Hex(0xFFF3C8), Darker(tone, 0.4f));
}
// For merits in fights: a drop of blood in a round setting.
void DropInSetting(ArtPen& pen, const Color& tone, float radius, float sizeOfDrop) {
    // The ring is 8 wide, so radius must be well above 8. The drop does not follow the radius, so
    // the two arguments have to be chosen together: with radius 30 the inner disc begins at y 30,
    // and a drop of size 0.76 has its tip at 53 - 29 * 0.76 = 31, just inside.
    pen.Circle(50, 52, radius);
    Form(pen, brass, 4);
    pen.Circle(50, 52, radius - 8).Fill(Hex(0xF4E6C4));
    pen.Save();
    // These transforms scale the drop about 50, 53, near its middle, so it stays centred in the
    // setting whatever its size.
    pen.Translate(50, 53);
    pen.Scale(sizeOfDrop, sizeOfDrop);
    pen.Translate(-50, -53);
    pen.Move(50, 24).Curve(56, 42, 74, 50, 70, 64).Curve(64, 82, 36, 82, 30, 64).Curve(26, 50, 44, 42, 50, 24);
    Form(pen, tone, 3.5f);
    pen.Ellipse(42, 60, 3.5f, 7).Fill(Hex(0xFFFFFF, 0.65f));
    pen.Restore();
}
void GoldenMerit(ArtPen& pen) {
    for (int i = 0; i < 5; ++i) { // petals
        pen.Save();
        // The petals turn about 50, 52, the centre of the setting that DropInSetting draws. If one
        // of the two moves, the other has to move with it.
        pen.Translate(50, 52);
        pen.Rotate(static_cast<float>(i) * 72);
        // A petal reaches from 20 to 52 units from the centre. The setting of radius 30 is painted
        // over all five afterwards and hides their narrow inner ends.
        pen.Move(0, -20).Curve(30, -26, 26, -52, 0, -52).Curve(-26, -52, -30, -26, 0, -20);
        Form(pen, danRed, 3);
        pen.Restore();
    }
    DropInSetting(pen, Hex(0xE8A82A), 30, 0.76f);
}
void BlackMerit(ArtPen& pen) {
    for (int i = 0; i < 8; ++i) { // thorns
        pen.Save();
        pen.Translate(50, 52);
        pen.Rotate(static_cast<float>(i) * 45);
        // The base of a thorn is at most 33.2 from the centre, so the setting of radius 36,
        // painted last, covers it and only the points stand out.
        pen.Poly({0, -48, 9, -32, -9, -32});
        Form(pen, brass, 3);
        pen.Restore();
    }
    DropInSetting(pen, Hex(0x4E2230), 36, 1);
}
void BloodMerit(ArtPen& pen, const SpriteName& name) {
    // Gold needs one of these two words. All other names that lead here, such as "gong" or "item
    // 5003", get the black one.
    if (name.Has("gold") || name.Has("hwanghyeolgong"))
        GoldenMerit(pen);
    else
        BlackMerit(pen);
}
// The wooden name plate that every man used to carry.
void NamePlate(ArtPen& pen, const SpriteName&) {
    pen.Move(50, 16).Curve(30, 2, 26, 20, 14, 12).Move(50, 16).Curve(64, 2, 74, 16, 86, 8);
    Cord(pen, danBlue, 4.5f, 4);
    pen.Move(28, 34).Curve(28, 14, 72, 14, 72, 34).Line(72, 98).Line(28, 98).Close();
    Form(pen, Hex(0xD9A765), 4);
    pen.Circle(50, 26, 4).Fill(inkLine);
    // Three equal crosses suggest writing. A cross covers y - 4 to y + 6, so steps of 12 leave 2
    // units free between them: the first ends at 50 and the second begins at 52.
    for (float y : {44.f, 56.f, 68.f})
        pen.Move(42, y).Line(58, y).Move(50, y - 4).Line(50, y + 6).Stroke(Hex(0x4A2A14), 3.5f);
    pen.Box(41, 78, 18, 14, 2).Fill(danRed);
}

// --- What things are kept in

void Pouch(ArtPen& pen, const SpriteName& name) {
    const Color tone = name.Tone();
    // The body and the gathered neck meet at y 30 between x 36 and 64. The band is painted after
    // both, from 26 to 35, and hides this seam.
    pen.Move(36, 30).Curve(0, 54, 6, 94, 50, 94).Curve(94, 94, 100, 54, 64, 30).Close();
    Form(pen, tone, 4);
    pen.Move(28, 8).Curve(40, 18, 44, 5, 50, 13).Curve(56, 5, 60, 18, 72, 8).Line(64, 30).Line(36, 30).Close();
    Form(pen, Lighter(tone, 0.15f), 3.5f);
    pen.Box(31, 26, 38, 9, 4);
    Form(pen, gold, 3);
    // SignAt tells whether it drew a sign. If it did, the pouch is finished; otherwise a coin with
    // a square hole takes the place of the sign.
    if (SignAt(pen, SignOf(name), 50, 65, 34, goldBright, tone)) return;
    pen.Circle(50, 64, 14).Keep().Fill(goldBright);
    pen.Stroke(goldDeep, 3);
    pen.Box(45, 59, 10, 10).Stroke(goldDeep, 2.5f);
}
// Things tied up in a cloth.
void Bundle(ArtPen& pen, const SpriteName& name) {
    const Color tone = name.Tone();
    // Painted from back to front: the cloth with its folds and dots, then the two ends of the
    // knot, then the knot itself over the point 50, 34 where the ends meet.
    Blob(pen, {12, 56, 28, 38, 50, 34, 72, 38, 88, 56, 86, 84, 50, 95, 14, 84});
    Form(pen, tone, 4);
    pen.Move(50, 40)
        .Curve(40, 56, 26, 66, 14, 72)
        .Move(50, 40)
        .Curve(60, 56, 74, 66, 86, 72)
        .Stroke(Darker(tone, 0.4f), 3);
    for (auto [x, y] : {std::pair{34.f, 76.f}, {50.f, 68.f}, {66.f, 76.f}, {50.f, 85.f}})
        pen.Circle(x, y, 4).Fill(Lighter(tone, 0.6f));
    for (float side : {-1.f, 1.f}) {
        pen.Move(50, 34).Curve(50 + side * 12, 4, 50 + side * 44, 2, 50 + side * 42, 22);
        pen.Curve(50 + side * 36, 30, 50 + side * 24, 24, 50, 34);
        Form(pen, Lighter(tone, 0.12f), 3.5f);
    }
    Blob(pen, {40, 28, 60, 28, 63, 42, 50, 48, 37, 42});
    Form(pen, Lighter(tone, 0.12f), 3.5f);
}
// A box with straps, for a journey.
void Parcel(ArtPen& pen, const SpriteName&) {
    pen.Box(16, 24, 68, 68, 8);
    Form(pen, Hex(0xC99A5A), 4);
    for (int i = 0; i < 5; ++i)
        pen.Move(18, 36 + static_cast<float>(i) * 12)
            .Line(82, 36 + static_cast<float>(i) * 12)
            .Stroke(Hex(0x8E6430), 2.5f);
    pen.Ellipse(50, 20, 40, 13);
    Form(pen, Hex(0x5E8F6C), 4);
    for (float x : {30.f, 62.f}) {
        // x is the left edge of a strap 9 wide. The buckle is 13 wide, so it begins 2 further left
        // to sit in the middle of the strap. The straps come after the lid because they run over
        // it.
        pen.Box(x, 20, 9, 72, 2);
        Form(pen, Hex(0x7A4526), 3);
        pen.Box(x - 2, 50, 13, 12, 3);
        Form(pen, goldBright, 2.5f);
    }
}
// An open chest that is full of treasure.
void Treasure(ArtPen& pen) {
    pen.Glow(50, 40, 54, Hex(0xFFD86A, 0.7f));
    pen.Poly({12, 40, 6, 12, 22, 2, 78, 2, 94, 12, 88, 40});
    Form(pen, Hex(0x7A4526), 4);
    // The dark inside of the lid must come before the coins, which are heaped in front of it.
    pen.Poly({20, 38, 15, 16, 27, 9, 73, 9, 85, 16, 80, 38}).Fill(Hex(0x2A1813));
    for (auto [x, y] : {std::pair{24.f, 40.f}, {42.f, 32.f}, {60.f, 34.f}, {76.f, 41.f}, {34.f, 45.f}, {52.f, 44.f}}) {
        pen.Circle(x, y, 11);
        Form(pen, goldBright, 3);
        pen.Box(x - 2.5f, y - 2.5f, 5, 5).Fill(goldDeep);
    }
    pen.Poly({66, 46, 58, 34, 66, 24, 78, 24, 84, 34});
    Form(pen, danRed, 3);
    // The front of the box is painted after the treasure, and so cuts off everything below y 46. A
    // coin at y 45 with radius 11 would reach 56, but only its upper half shows, as if it lay
    // inside.
    pen.Box(8, 46, 84, 46, 4);
    Form(pen, Hex(0xA8683A), 4);
    for (float x : {18.f, 71.f}) {
        pen.Box(x, 46, 11, 46, 2);
        Form(pen, gold, 2.5f);
    }
    pen.Box(6, 44, 88, 8, 3);
    Form(pen, gold, 3);
    pen.Circle(50, 68, 9);
    Form(pen, goldBright, 3);
    pen.Circle(50, 67, 3).Fill(inkLine);
}
void Chest(ArtPen& pen, const SpriteName& name) {
    // A golden chest is a drawing of its own, open and with fixed colours; the tone of the name
    // has no effect on it.
    if (name.Has("gold")) return Treasure(pen);
    // Half wood, so that a chest keeps looking wooden whatever tone its name asks for.
    const Color tone = Mixed(name.Tone(), wood, 0.5f);
    pen.Move(8, 48).Curve(8, 14, 92, 14, 92, 48).Close();
    Form(pen, Lighter(tone, 0.08f), 4);
    pen.Box(8, 46, 84, 44, 4);
    Form(pen, tone, 4);
    for (float x : {18.f, 71.f}) {
        // These bands are 65 high and end at 90, the lower edge of the box, so each runs over lid
        // and box in one piece. The crossbar and the lock are painted over them.
        pen.Box(x, 25, 11, 65, 2);
        Form(pen, gold, 2.5f);
    }
    pen.Box(6, 43, 88, 9, 3);
    Form(pen, gold, 3);
    pen.Box(40, 43, 20, 22, 4);
    Form(pen, goldBright, 3);
    pen.Circle(50, 52, 3.5f).Fill(inkLine);
    pen.Move(50, 52).Line(50, 59).Stroke(inkLine, 3);
}
// An enamelled box with flowers between golden wires.
void EnamelBox(ArtPen& pen, const SpriteName&) {
    pen.Move(8, 54).Curve(8, 100, 92, 100, 92, 54).Close();
    Form(pen, Hex(0x2A5AA8), 4);
    pen.Move(6, 50).Curve(10, 6, 90, 6, 94, 50).Close();
    Form(pen, Hex(0x3F86C8), 4);
    // Petal is the plain number of a colour, which the loop turns into a Color with Hex. So the
    // list below can hold place and colour side by side.
    struct Blossom {
        float X, Y;
        uint32_t Petal;
    };
    constexpr uint32_t white = 0xF4EEDC, red = 0xE8707A, green = 0x8FD0A0;
    for (auto [x, y, petalColor] : {Blossom{50, 31, white}, Blossom{26, 39, red}, Blossom{74, 39, green},
                                    Blossom{28, 70, white}, Blossom{72, 70, red}, Blossom{50, 76, green}}) {
        const Color petal = Hex(petalColor);
        for (int i = 0; i < 5; ++i) {
            // A fifth of a turn in radians, less a quarter turn so that the first petal points up:
            // for i = 0 the cosine is about 0 and the sine about -1, which puts it 6 above the
            // middle.
            const float turn = static_cast<float>(i) * 1.2566f - 1.57f;
            pen.Circle(x + std::cos(turn) * 6, y + std::sin(turn) * 6, 4.6f).Keep().Fill(petal);
            pen.Stroke(goldBright, 1.6f);
        }
        // The petals reach inwards to 6 - 4.6 = 1.4 from the middle, so this dot of radius 3 has
        // to come after them to cover where they crowd together.
        pen.Circle(x, y, 3).Fill(goldBright);
    }
    // The lid ends at y 50 and the bowl begins at 54. This band from 47 to 56 closes the gap, so
    // it must come after both.
    pen.Box(3, 47, 94, 9, 4);
    Form(pen, goldBright, 3.5f);
    pen.Circle(50, 9, 7);
    Form(pen, goldBright, 3.5f);
}
// The jar in which goblins live.
void JarBody(ArtPen& pen) {
    pen.Move(32, 26).Curve(2, 40, 6, 80, 32, 94).Line(68, 94).Curve(94, 80, 98, 40, 68, 26).Close();
    Form(pen, clay, 3.5f);
    pen.Move(20, 46).Curve(12, 60, 16, 74, 26, 84).Stroke(Hex(0xFFFFFF, 0.35f), 4);
    pen.Move(14, 46).Curve(36, 54, 64, 54, 86, 46).Stroke(Darker(clay, 0.35f), 2);
    for (float x : {38.f, 62.f}) {
        pen.Ellipse(x, 61, 7, 5.5f);
        Form(pen, goldBright, 2);
        pen.Circle(x, 61, 2.2f).Fill(inkLine);
    }
    // The mouth is filled before the two teeth, which hang from its upper edge at about y 75 down
    // to 81 and stay above its lower edge.
    pen.Move(32, 71).Curve(42, 88, 58, 88, 68, 71).Curve(58, 76, 42, 76, 32, 71).Fill(Hex(0x2A1408));
    pen.Poly({38, 74, 43, 75.5f, 40.5f, 81}).Poly({57, 75.5f, 62, 74, 59.5f, 81}).Fill(paper);
    // The rim comes last to cover the straight upper edge of the body at y 26. Its own top at y 17
    // is where Jar sets the lid.
    pen.Box(24, 17, 52, 11, 5);
    Form(pen, Darker(clay, 0.15f), 3);
}
void Jar(ArtPen& pen, const SpriteName&) {
    JarBody(pen);
    pen.Move(33, 17).Curve(36, 6, 64, 6, 67, 17).Close();
    Form(pen, clay, 3);
    pen.Circle(50, 7, 4.5f);
    Form(pen, danRed, 2.5f);
}
void JarLid(ArtPen& pen, const SpriteName&) {
    // This is the underside of the lid. The dome is painted over it and leaves only a darker
    // crescent below, from about y 76 to 90 in the middle.
    pen.Ellipse(50, 70, 46, 20);
    Form(pen, Darker(clay, 0.2f), 4);
    pen.Move(8, 64).Curve(12, 26, 88, 26, 92, 64).Curve(72, 80, 28, 80, 8, 64);
    Form(pen, clay, 4);
    pen.Move(20, 58).Curve(26, 44, 38, 40, 50, 40).Stroke(Hex(0xFFFFFF, 0.45f), 4.5f);
    pen.Circle(50, 24, 11);
    Form(pen, danRed, 4);
    pen.Move(28, 64).Line(38, 56).Line(48, 64).Line(58, 56).Line(68, 64).Stroke(goldBright, 3.5f);
}
void Cloth(ArtPen& pen, const SpriteName& name) {
    const Color tone = name.Tone();
    for (int i = 0; i < 3; ++i) {
        // The rolls are stacked from the bottom up, at 66, 44 and 22. They are 24 high but only 22
        // apart, so each overlaps the one below by 2 and no gap appears.
        const float y = 66 - static_cast<float>(i) * 22;
        pen.Box(8, y, 76, 24, 11);
        Form(pen, i == 1 ? Mixed(tone, Hex(0xFFFFFF), 0.5f) : tone, 4);
        pen.Circle(78, y + 12, 9).Circle(78, y + 12, 3.5f).Stroke(inkLine, 2.2f);
    }
}

// A torn piece of a skirt: limp corners, stripes, a patch and loose threads.
void Rag(ArtPen& pen, const SpriteName&) {
    const Color dyed = Hex(0x7FA0D0), stripe = Hex(0xF2EAD8);
    // The outline is needed twice, once to fill and clip and once for the border, so it is kept in
    // one place to make both follow the same edge.
    const auto outline = [&] {
        pen.Move(4, 20)
            .Curve(22, 34, 34, 12, 50, 26)
            .Curve(62, 36, 76, 18, 96, 8)
            .Curve(82, 30, 78, 44, 90, 62)
            .Line(78, 62)
            .Line(84, 90)
            .Line(64, 74)
            .Line(54, 88)
            .Line(44, 74)
            .Curve(32, 76, 22, 84, 8, 92)
            .Curve(20, 70, 24, 44, 4, 20);
    };
    // Save and Restore limit the clipping to the stripes. Without them the border would lose its
    // outer half and the loose threads, which hang outside the cloth, would vanish.
    pen.Save();
    outline();
    pen.Keep().Fill(dyed);
    pen.Clip();
    for (float x : {10.f, 34.f, 58.f, 82.f}) pen.Move(x, 4).Curve(x + 12, 34, x - 8, 60, x + 4, 96).Stroke(stripe, 7);
    pen.Restore();
    // The border is drawn after the stripes, which would otherwise cover its inner half.
    outline();
    pen.Stroke(inkLine, 4);
    pen.Poly({40, 40, 60, 36, 64, 56, 44, 60}).Keep().Fill(Hex(0xB8503E));
    pen.Stroke(inkLine, 3);
    // The threads start at 54, 88 and 84, 90, two lower corners of the outline. If those corners
    // move, the threads must move too.
    pen.Move(54, 88).Curve(58, 92, 50, 95, 54, 99).Move(84, 90).Curve(90, 92, 86, 97, 92, 98).Stroke(stripe, 2.5f);
}

// --- Things of spirit

void Egg(ArtPen& pen, const SpriteName& name) {
    const Color tone = name.Tone();
    pen.Glow(50, 50, 50, Lighter(tone, 0.4f).WithAlpha(0.7f));
    pen.Move(50, 6).Curve(78, 10, 96, 94, 50, 94).Curve(4, 94, 22, 10, 50, 6);
    // The shell is half cream, so that the sign in the full tone stands out against it.
    Form(pen, Mixed(tone, Hex(0xFFF4DC), 0.5f), 4);
    SignAt(pen, SignNamed("Beast"), 50, 58, 40, tone, Hex(0xFFF4DC));
}
// The fire of a soul. The number in the name is its step; every six steps add a flame.
void SoulFire(ArtPen& pen, const SpriteName& name) {
    // A fire that is off is grey even if its name also has a colour, and it gets no glow and a
    // fainter heart.
    const bool isOff = name.Has("off") || name.Has("none");
    const Color tone = isOff               ? Hex(0x6E6A72)
                       : name.Has("black") ? Hex(0x4A3F6A)
                       : name.Has("brown") ? Hex(0xD8762C)
                                           : name.Tone();
    constexpr int Large = 24, Most = 60; // from step Large on it fills its picture, and then only gets more flames
    // The clamp also covers names without a useful number: 0 or less counts as step 1, and
    // anything above 60 as 60, which limits the number of flames to 11.
    const int step = std::clamp(name.Number, 1, Most);
    // Grows evenly up to step Large: step 12 gives 0.72 + 0.5 * 0.28 = 0.86, step 24 and above
    // give 1. The cast is needed, as a division of whole numbers would give 0 for all steps below
    // 24.
    const float size = 0.72f + static_cast<float>(std::min(step, Large)) / Large * 0.28f;
    if (!isOff) pen.Glow(50, 54, 54, Lighter(tone, 0.2f).WithAlpha(0.85f));
    pen.Save();
    // The origin moves to the foot of the fire, so scaling and turning leave the foot in place.
    // The flames therefore have negative y: at full size a tip at -90 lies at y 4.
    pen.Translate(50, 94);
    pen.Scale(size, size);
    // Whole division: steps 1 to 5 give one flame behind the large one, step 6 gives two, step 60
    // eleven.
    const int tongues = 1 + step / 6;
    // So that all flames fit into the picture.
    const float between = tongues > 3 ? 60 / static_cast<float>(tongues - 1) : 26;
    for (int i = 0; i < tongues; ++i) { // the flames behind the large one
        pen.Save();
        // Spreads the flames evenly about the upright. Four flames are 20 degrees apart and stand
        // at -30, -10, 10 and 30; a single one gets 0. Up to three keep 26 degrees between them,
        // and more always share a fan of 60.
        pen.Rotate((static_cast<float>(i) - static_cast<float>(tongues - 1) / 2) * between);
        pen.Scale(0.94f, 0.94f);
        pen.Move(0, -84).Curve(8, -58, 26, -46, 18, -14).Line(-18, -14).Curve(-26, -46, -8, -58, 0, -84);
        Form(pen, Darker(tone, 0.15f), 3.5f);
        pen.Restore();
    }
    // This path goes on in the next statement, which leads it back to its start at 4, -90. The
    // Form after that paints both halves as one flame.
    pen.Move(4, -90).Curve(6, -66, 38, -54, 33, -26).Curve(28, 2, -28, 4, -33, -26).Curve(-36, -44, -22, -48, -20, -64);
    pen.Curve(-12, -56, -12, -52, -12, -46).Curve(0, -58, 2, -74, 4, -90);
    Form(pen, tone, 3.5f);
    pen.Move(2, -50).Curve(6, -38, 22, -32, 18, -18).Curve(14, -4, -14, -4, -17, -20).Curve(-16, -30, -2, -34, 2, -50);
    pen.FillDown(Hex(0xFFFFFF, isOff ? 0.3f : 0.95f), Lighter(tone, 0.6f));
    pen.Restore();
}
// How far the relic is restored, from 2 (low) to 5 (extreme); 0 if its name doesn't say it.
int GradeOfRelic(const SpriteName& name) {
    // Ordered from the highest grade down, because the first word found decides.
    constexpr std::pair<const char*, int> grades[]{{"extreme", 5}, {"high", 4}, {"middle", 3}, {"low", 2}};
    for (const auto& [word, grade] : grades)
        if (name.Has(word)) return grade;
    return 0;
}
void Orb(ArtPen& pen, const SpriteName& name) {
    // The words for grades count only together with "relic". An orb that is off or not activated
    // is grey whatever its grade, and a relic without a grade falls back on the tone of its name.
    const int grade = name.Has("relic") ? GradeOfRelic(name) : 0;
    const Color tone = name.Has("unactivated") || name.Has("off") ? Hex(0x6A625B)
                       : grade > 0                                ? GradeColor(grade)
                                                                  : name.Tone();
    pen.Glow(50, 50, 50, tone.WithAlpha(0.8f));
    pen.Circle(50, 50, 37).Keep().FillRound(Lighter(tone, 0.75f), Darker(tone, 0.45f), 0.35f, 0.3f);
    pen.Stroke(inkLine, 4);
    pen.Move(26, 58).Curve(40, 80, 66, 76, 76, 52).Stroke(Lighter(tone, 0.5f).WithAlpha(0.7f), 3);
    pen.Ellipse(37, 33, 10, 7).Fill(Hex(0xFFFFFF, 0.85f));
}

// "Icon_Emblem_3_5" has the number of a row of emblemAnimals, and the rank. "Emblem_Dragon", which marks an empty place
// for an emblem, ends with the word of the row.
bool HasNumbers(const SpriteName& name) {
    // The size is tested first, so Words[1] is never read from a shorter name. AnimalOf relies on
    // the same test before it reads Words[2].
    return name.Words.size() == 4 && name.Words[1] == "emblem";
}
const EmblemAnimal& AnimalOf(const SpriteName& name) {
    // The rows count from 1 in names but from 0 in the table: "3" finds the row with index 2. The
    // numbers are compared as text, so "03" would match nothing.
    for (size_t i = 0; i < std::size(emblemAnimals); ++i)
        if (HasNumbers(name) ? name.Words[2] == std::to_string(i + 1) : name.Text.ends_with(emblemAnimals[i].Word))
            return emblemAnimals[i];
    // An unknown number or word gets the first row, so the caller always has an animal to draw.
    // The table must not be empty.
    return emblemAnimals[0];
}
void Emblem(ArtPen& pen, const SpriteName& name) {
    const int rank = HasNumbers(name) ? std::clamp(name.Number, 1, 6) : 3; // it is shown by petals
    const EmblemAnimal& animal = AnimalOf(name);
    // Rank 1 has four petals and rank 6 has nine. Rank 5 gives eight, 45 degrees apart. Names
    // without numbers are drawn as rank 3, with six.
    for (int i = 0; i < rank + 3; ++i)
        Turned(pen, 360.f * static_cast<float>(i) / static_cast<float>(rank + 3), [&] {
            // A petal reaches from 25 to 49 from the centre. The golden disc of radius 41 is
            // painted over them, so only the outer rims show, and they must stay larger than it to
            // be counted.
            pen.Circle(0, -37, 12);
            Form(pen, GradeColor(rank), 3.5f);
        });
    pen.Circle(50, 50, 41);
    Form(pen, gold, 3.5f);
    pen.Circle(50, 50, 35);
    Form(pen, Hex(animal.Cloth), 3);
    SignAt(pen, SignNamed(animal.Sign), 50, 50, 54, Hex(0xFFF0C8), Hex(animal.Cloth));
}
void Emblems(ArtPen& pen, const SpriteName&) {
    // Three sample names go through Emblem like any other, so this group follows each change to
    // the single emblem. The third lies lower and is painted last, over the other two.
    for (auto [emblem, x, y] :
         {std::tuple{"Icon_Emblem_2_4", 0.f, 4.f}, {"Icon_Emblem_3_5", 44.f, 4.f}, {"Icon_Emblem_1_6", 20.f, 38.f}}) {
        // Each emblem starts from the untouched transform; otherwise the offsets and scales would
        // add up from one to the next.
        pen.Save();
        pen.Translate(x, y);
        pen.Scale(0.58f, 0.58f);
        Emblem(pen, SpriteName(emblem));
        pen.Restore();
    }
}
void Seal(ArtPen& pen, const SpriteName&) {
    pen.Circle(50, 16, 11);
    Form(pen, goldBright, 4);
    pen.Poly({36, 24, 64, 24, 72, 48, 28, 48});
    Form(pen, gold, 4);
    pen.Box(18, 46, 64, 24, 4);
    Form(pen, gold, 4);
    pen.Box(14, 74, 72, 22, 2).Fill(danRed);
    // The three signs of the print are gathered in one path, side by side on the red field, and
    // the Stroke at the end draws them all. A stroke or fill in between would split them.
    pen.Box(22, 79, 17, 12).Move(30.5f, 79).Line(30.5f, 91).Move(22, 85).Line(39, 85);
    pen.Move(47, 80).Line(61, 80).Move(47, 91).Line(61, 91).Move(54, 78).Line(54, 93);
    pen.Box(68, 79, 12, 5).Move(74, 84).Line(74, 92).Move(67, 92).Line(81, 92);
    pen.Stroke(Hex(0xFFE9D0), 3);
}
// A guardian's mask.
void GuardianMask(ArtPen& pen, const SpriteName& name) {
    const Color tone = name.Tone();
    // The horns come before the face, which covers their roots near y 24 to 30.
    for (float side : {-1.f, 1.f}) {
        pen.Move(50 + side * 18, 30).Curve(50 + side * 44, 30, 50 + side * 44, 4, 50 + side * 30, 0);
        pen.Curve(50 + side * 32, 14, 50 + side * 20, 18, 50 + side * 10, 24).Close();
        Form(pen, gold, 3.5f);
    }
    pen.Move(50, 18).Curve(96, 16, 96, 60, 76, 72).Curve(70, 96, 30, 96, 24, 72).Curve(4, 60, 4, 16, 50, 18);
    Form(pen, tone, 4);
    for (float side : {-1.f, 1.f}) {
        pen.Circle(50 + side * 18, 46, 11).Keep().Fill(goldBright);
        pen.Stroke(inkLine, 3);
        // The pupils are 2 units nearer the middle than the eyes and 1 lower: on the right 66, 47
        // in an eye at 68, 46. This gives the mask its fixed stare.
        pen.Circle(50 + side * 16, 47, 4.5f).Fill(inkLine);
        pen.Move(50 + side * 6, 34)
            .Curve(50 + side * 14, 27, 50 + side * 24, 28, 50 + side * 33, 37)
            .Stroke(inkLine, 5.5f);
        pen.Poly({50 + side * 8, 76, 50 + side * 16, 76, 50 + side * 12, 90}).Fill(Hex(0xFFF9EA));
    }
    pen.Ellipse(50, 62, 9, 6).Fill(Darker(tone, 0.5f));
    // The mouth is drawn after the fangs, so that its line runs over their upper ends and they
    // seem to grow out of it.
    pen.Move(28, 74).Curve(40, 80, 60, 80, 72, 74).Stroke(inkLine, 4.5f);
}
// A red, laughing mask for a dance.
void DanceMask(ArtPen& pen, const SpriteName&) {
    const Color tone = Hex(0xC8503A);
    pen.Move(12, 12).Curve(36, 0, 64, 0, 88, 12).Curve(98, 54, 78, 92, 50, 98).Curve(22, 92, 2, 54, 12, 12);
    Form(pen, tone, 4);
    for (float side : {-1.f, 1.f}) {
        // The eyes are only arcs that bend upwards, closed with laughter. The paler arcs above
        // them are the brows.
        pen.Move(50 + side * 38, 40)
            .Curve(50 + side * 28, 26, 50 + side * 16, 28, 50 + side * 9, 40)
            .Stroke(inkLine, 6.5f);
        pen.Move(50 + side * 36, 24)
            .Curve(50 + side * 26, 14, 50 + side * 16, 16, 50 + side * 8, 22)
            .Stroke(Hex(0xFFF3D6), 5);
        pen.Circle(50 + side * 28, 60, 7.5f).Fill(Darker(tone, 0.3f));
    }
    pen.Poly({50, 36, 59, 60, 41, 60});
    Form(pen, Lighter(tone, 0.15f), 3);
    pen.Move(28, 68).Curve(38, 88, 62, 88, 72, 68).Curve(60, 74, 40, 74, 28, 68);
    Form(pen, Hex(0xFFF3D6), 3.5f);
    pen.Circle(50, 12, 5).Fill(goldBright);
}

} // namespace GoodsShapes

// "goods" with a number is a kind of money, "item" with one is a currency: the item with that id.
const std::vector<SpriteKind> goodsKinds = {
    Thing<GoodsShapes::Cash>("goods"),
    Thing<GoodsShapes::PaidDiamond>("goods 1"), // diamonds, as older dialogs call them
    Thing<GoodsShapes::PaidDiamond>("goods 2"), // bought diamonds
    Thing<GoodsShapes::FreeDiamond>("goods 3"), // diamonds that are given away
    Thing<GoodsShapes::PaidDiamond>("goods 4"), // both together
    Thing<GoodsShapes::Cash>("coin"),
    Thing<GoodsShapes::Cash>("money"),
    Thing<GoodsShapes::Won>("money won"),
    Thing<GoodsShapes::PaidDiamond>("dia"),
    Thing<GoodsShapes::PaidDiamond>("diamond"),
    Thing<GoodsShapes::PaidDiamond>("cash gold"),
    Thing<GoodsShapes::Ingot>("silver"),
    Thing<GoodsShapes::Ingot>("gold"),
    Thing<GoodsShapes::Mileage>("mileage"),
    Thing<GoodsShapes::ClanCash>("clan coin"),
    Thing<GoodsShapes::ClanCash>("item 5004"), // what a clan pays with
    Thing<GoodsShapes::ClanPlaque>("clan plaque"),
    Thing<GoodsShapes::ClanPlaque>("item 33002"), // for the missions of a clan
    Thing<GoodsShapes::MerchantToken>("world hunting"),
    Thing<GoodsShapes::Medal>("medal"),
    Thing<GoodsShapes::LordMark>("lord mark"),
    Thing<GoodsShapes::Medal>("merits"),
    Thing<GoodsShapes::Medal>("honor"),
    Thing<GoodsShapes::Medal>("item 18003"), // the mark of honour
    Thing<GoodsShapes::Medal>("item 18004"), // the mark of training
    Thing<GoodsShapes::BloodMerit>("blood merit"),
    Thing<GoodsShapes::BloodMerit>("item 5003"), // black points, which open meridians
    Thing<GoodsShapes::BloodMerit>("gong"),
    Thing<GoodsShapes::BloodMerit>("heughyeolgong"),
    Thing<GoodsShapes::BloodMerit>("hwanghyeolgong"),
    Thing<GoodsShapes::NamePlate>("name plate"),
    Thing<GoodsShapes::Pouch>("pouch"),
    Thing<GoodsShapes::Pouch>("bag"),
    Thing<GoodsShapes::Bundle>("bundle"),
    Thing<GoodsShapes::Parcel>("parcel"),
    Thing<GoodsShapes::Chest>("chest"),
    Thing<GoodsShapes::Chest>("storage"),
    Thing<GoodsShapes::Chest>("box"),
    Thing<GoodsShapes::EnamelBox>("enamel box"),
    Thing<GoodsShapes::Jar>("jar"),
    Thing<GoodsShapes::JarLid>("jar lid"),
    {"goblin jar", {400, 400}, InSlot<GoodsShapes::Jar>},
    Thing<GoodsShapes::Cloth>("cloth"),
    Thing<GoodsShapes::Rag>("rag"),
    Thing<GoodsShapes::Cloth>("silk"),
    Thing<GoodsShapes::Egg>("egg"),
    Thing<GoodsShapes::SoulFire>("soul fire"),
    Thing<GoodsShapes::SoulFire>("flame"),
    Thing<GoodsShapes::SoulFire>("fire"),
    Thing<GoodsShapes::Orb>("orb"),
    Thing<GoodsShapes::Orb>("bead"),
    Thing<GoodsShapes::Orb>("pearl"),
    Thing<GoodsShapes::Orb>("awake"),
    Thing<GoodsShapes::Orb>("relic orb"),
    Thing<GoodsShapes::Orb>("relic unactivated"),
    Thing<GoodsShapes::Orb>("item 7204"), // experience of guardians
    Thing<GoodsShapes::Emblem>("emblem"),
    Thing<GoodsShapes::Emblems>("emblems"),
    Thing<GoodsShapes::Seal>("seal"),
    Thing<GoodsShapes::GuardianMask>("sinsu"),
    Thing<GoodsShapes::GuardianMask>("guardian"),
    Thing<GoodsShapes::GuardianMask>("beast"),
    Thing<GoodsShapes::DanceMask>("dance mask"),
};
