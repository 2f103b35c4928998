// Things a player owns, drawn on 100 × 100: weapons, clothes, jewels, food, stones.
#include "art/sprites/SpriteArt_Parts.h"

namespace {

// Paints the icons of items and emblems as layered vector shapes. A drawing function lays paths on
// the ArtPen it is given, in a 100 × 100 square with y growing downward, and paints them from back
// to front, so the order of statements decides what covers what. The SpriteName supplies what
// varies: a tone, picks among variants, words it contains, a number. On100 wraps a drawing with
// its shadow and margin; Of ties the result to words for the itemKinds table, while DrawItemSprite
// chooses from anyItem by number or hash. The pen carries transform, clip and current path from
// call to call, so a drawing that changes the first two brackets the change with Save and Restore.
const Color wood = Hex(0x8A5A30), leather = Hex(0x7A4A2A), bone = Hex(0xE8DCC0);

using Item = void (*)(ArtPen&, const SpriteName&);

// Long things lie across the slot.
template <typename Draw>
void Slanted(ArtPen& pen, Draw draw, float degrees = 45) {
    // Moves the origin to the middle of the slot and turns it, so draw works in coordinates around
    // 0,0, with the tip of an upright thing at negative y. A diagonal leaves about 70 units from
    // centre to corner instead of 50 to an edge: a tip at -56 turned by 45 ends 39.6 units from
    // the centre on each axis, still inside.
    pen.Save();
    pen.Translate(50, 50);
    pen.Rotate(degrees);
    // Runs at once, before the Restore, which is why callers may pass lambdas that capture their
    // locals by reference.
    draw();
    pen.Restore();
}

// Hangs 22 units down from the knot at x, y in the pen's current frame, so inside Slanted it turns
// with the weapon. Callers draw it after the part it is tied to.
void Tassel(ArtPen& pen, float x, float y, const Color& color) {
    pen.Move(x, y)
        .Curve(x + 8, y + 6, x + 2, y + 12, x + 5, y + 22)
        .Line(x - 4, y + 22)
        .Curve(x - 4, y + 12, x - 2, y + 6, x, y);
    Form(pen, color, 2.5f);
}

void Sword(ArtPen& pen, const SpriteName& name) {
    Color steel = Mixed(name.Tone(), Hex(0xD8E2EA), 0.55f);
    // One number chooses both the outline of the blade and, further down, the colour of the stone
    // in the guard, so a curved blade and a blue stone go together.
    uint32_t shape = name.Pick(3, 7);
    Slanted(pen, [&] {
        // Each branch only lays the path, 0 straight, 1 curved, the rest flared at the tip and
        // base, and the shared Form after them paints it. A new branch must leave a path behind
        // too. The blades end at y 18, under the guard that starts at 16, which hides the join.
        if (shape == 0)
            pen.Poly({0, -56, 7, -44, 6, 18, -6, 18, -7, -44});
        else if (shape == 1)
            pen.Move(10, -56).Curve(12, -20, 8, 0, 6, 18).Line(-6, 18).Curve(-4, -10, -2, -34, 10, -56);
        else
            pen.Poly({0, -56, 9, -40, 5, -34, 8, 18, -8, 18, -5, -34, -9, -40});
        Form(pen, steel, 3.5f);
        pen.Move(0, -46).Line(0, 14).Stroke(Lighter(steel, 0.7f), 2);
        pen.Poly({-19, 16, 19, 16, 14, 24, -14, 24});
        Form(pen, gold);
        pen.Circle(0, 20, 4).Fill(shape == 1 ? danBlue : danRed);
        pen.Box(-4.5f, 24, 9, 24, 3);
        Form(pen, leather, 3);
        // Three slanting threads bind the grip, each falling 3 units from left to right. They stay
        // within the 9-unit-wide handle, which runs from -4.5 to 4.5.
        for (float y : {29.f, 35.f, 41.f}) pen.Move(-4, y).Line(4, y + 3).Stroke(gold, 1.6f);
        pen.Circle(0, 51, 6);
        Form(pen, gold, 3);
        Tassel(pen, 4, 54, danRed);
    });
}
// Built from the shaft up: wood, head, an optional side blade, tassels, collar. The collar comes
// last because it covers y -26 to -19, where the shaft, the head and both tassel knots at -22
// meet.
void Spear(ArtPen& pen, const SpriteName& name) {
    Color steel = Mixed(name.Tone(), Hex(0xD8E2EA), 0.5f);
    Slanted(pen, [&] {
        pen.Box(-3, -26, 6, 88, 2);
        Form(pen, wood, 3);
        pen.Move(0, -62).Curve(16, -40, 10, -30, 5, -22).Line(-5, -22).Curve(-10, -30, -16, -40, 0, -62);
        Form(pen, steel);
        // A nonzero pick adds a hooked blade on one side only. It starts at x 5, on the edge of
        // the head, so the two read as one piece of steel.
        if (name.Pick(2, 9)) {
            pen.Move(5, -26).Curve(24, -28, 26, -42, 20, -50).Curve(18, -38, 10, -36, 5, -36).Close();
            Form(pen, steel, 3);
        }
        Tassel(pen, 2, -22, danRed);
        Tassel(pen, -3, -22, Lighter(danRed, 0.15f));
        pen.Box(-5, -26, 10, 7, 2);
        Form(pen, gold, 2.5f);
    });
}
void Bow(ArtPen& pen, const SpriteName& name) {
    Color tone = Mixed(name.Tone(), wood, 0.5f);
    Slanted(
        pen,
        [&] {
            // The string is a straight line between the two tips of the limb, -14,-48 and -14,48.
            // Moving a tip of the curve below means moving the string as well.
            pen.Move(-14, -48).Line(-14, 48).Stroke(Hex(0xF1E8D0), 2);
            pen.Move(-14, -48)
                .Curve(-8, -40, 2, -36, 12, -22)
                .Curve(18, -10, 14, -6, 12, 0)
                .Curve(14, 6, 18, 10, 12, 22)
                .Curve(2, 36, -8, 40, -14, 48);
            // One path is stroked three times, wide to narrow: 12 of ink under 7 of tone leaves an
            // outline of 2.5 on each side, and 2 of light makes the shine. Keep holds the path for
            // the next stroke, so only the last goes without it. Belt, Ring, Staff and others
            // outline their bands the same way.
            pen.Keep().Stroke(inkLine, 12);
            pen.Keep().Stroke(tone, 7);
            pen.Stroke(Lighter(tone, 0.5f), 2);
            pen.Box(8, -8, 9, 16, 3);
            Form(pen, danRed, 3);
            // The arrow lies along the x axis, across the bow, which is why this drawing is turned
            // by -45 where upright weapons use the default 45.
            pen.Move(-26, 0).Line(44, 0).Keep().Stroke(inkLine, 6);
            pen.Stroke(Hex(0xD9B67C), 3);
            pen.Poly({52, 0, 38, -7, 38, 7});
            Form(pen, Hex(0xC9D3DB), 2.5f);
            pen.Poly({-34, -6, -20, -6, -16, 0, -20, 6, -34, 6, -28, 0});
            Form(pen, paper, 2.5f);
        },
        -45);
}
// Seven ribs spread from a pivot low in the slot at 50,84. Angles count in degrees with 270
// pointing up, so 198 to 342 opens the fan evenly to both sides. The wooden base and the gold pin
// come after the ribs to cover the point where they meet.
void Fan(ArtPen& pen, const SpriteName& name) {
    Color tone = name.Tone();
    pen.Save();
    pen.Translate(50, 84);
    for (int i = 0; i < 7; ++i) {
        // Seven steps of 20.6 cover 144.2 degrees: rib 0 runs from 198 to 218.6 and rib 6 ends at
        // 342.2, level with the wooden base. Changing the number of ribs means changing the step
        // too.
        float from = 198 + static_cast<float>(i) * 20.6f;
        pen.Pie(0, 0, 66, from, from + 20.6f);
        Form(pen, i % 2 ? Lighter(tone, 0.45f) : tone, 2.5f);
    }
    pen.Arc(0, 0, 62, 200, 340).Stroke(goldBright, 4);
    pen.Pie(0, 0, 28, 198, 342);
    Form(pen, wood, 3);
    pen.Circle(0, -1, 6);
    Form(pen, gold, 3);
    pen.Restore();
    // After the Restore the coordinates are those of the slot again, so the painted ornament sits
    // at 50,42, above the pivot and in the middle of the leaf.
    pen.Circle(50, 42, 9).Fill(danRed);
    pen.Move(50, 33).Curve(60, 40, 40, 46, 50, 51).Stroke(danBlue, 3);
}
// Three blades start at x 28, 47 and 66 and lean right to tips 18 further on. Their feet at y 60
// are hidden by the knuckle guard, drawn later from y 56, and that guard spans 18 to 82 so that it
// covers the last foot, which ends at 77.
void Claw(ArtPen& pen, const SpriteName& name) {
    Color steel = Mixed(name.Tone(), Hex(0xD8E2EA), 0.55f);
    for (int i = 0; i < 3; ++i) {
        float x = 28 + static_cast<float>(i) * 19;
        pen.Move(x, 60).Curve(x - 8, 34, x + 2, 16, x + 18, 6).Curve(x + 12, 26, x + 10, 40, x + 11, 60).Close();
        Form(pen, steel, 3);
    }
    pen.Box(18, 56, 64, 20, 7);
    Form(pen, leather, 4);
    pen.Box(26, 76, 48, 16, 5);
    Form(pen, Darker(leather, 0.25f), 4);
    for (float x : {28.f, 50.f, 72.f}) pen.Circle(x, 66, 4).Fill(gold);
}
void Gun(ArtPen& pen, const SpriteName& name) {
    Color steel = Mixed(name.Tone(), Hex(0x9AA6B0), 0.6f);
    Slanted(
        pen,
        [&] {
            // The gun lies along x with its muzzle to the right: first the stock, then the barrel
            // over its upper edge, then the gold bands around the barrel. The turn of -35 lifts
            // the muzzle.
            pen.Move(-50, -2).Line(6, -4).Line(6, 10).Line(-22, 10).Curve(-34, 14, -40, 26, -52, 24).Close();
            Form(pen, wood, 3.5f);
            pen.Box(-24, -11, 80, 9, 3);
            Form(pen, steel, 3);
            pen.Box(50, -13, 8, 13, 2);
            Form(pen, gold, 2.5f);
            for (float x : {0.f, 24.f}) {
                pen.Box(x, -13, 6, 14, 2);
                Form(pen, gold, 2);
            }
            // An arc from 0 to 180 is the lower half of a circle here, so it hangs below the stock
            // as a trigger guard.
            pen.Arc(-16, 10, 7, 0, 180).Stroke(steel, 3);
            pen.Move(-22, -11).Curve(-28, -22, -20, -24, -16, -18).Stroke(gold, 4);
        },
        -35);
}
// Every needle gets its own Slanted call, but all share the same centre and angle, so the offsets
// x and y are measured along the turned axes and the three stay parallel.
void Needle(ArtPen& pen, const SpriteName& name) {
    Color steel = Mixed(name.Tone(), Hex(0xE6EEF4), 0.6f);
    for (int i = 0; i < 3; ++i)
        Slanted(pen, [&] {
            // Gives x -16, 0 and 16. The middle needle has y -6 against 4 for its neighbours, so
            // it stands 10 units ahead of them.
            float x = -16 + static_cast<float>(i) * 16, y = i == 1 ? -6.f : 4.f;
            pen.Poly({x, -50 + y, x + 3, 20 + y, x - 3, 20 + y});
            Form(pen, steel, 2.5f);
            pen.Box(x - 4, 18 + y, 8, 22, 3);
            Form(pen, i == 1 ? danRed : danGreen, 2.5f);
            pen.Circle(x, 42 + y, 5);
            Form(pen, gold, 2.5f);
        });
}
// The ring at the head is a stroked circle of radius 16 with an open middle. The glow goes in
// after the ring and the small orb last, so the light lies behind the orb and falls on the ring.
void Staff(ArtPen& pen, const SpriteName& name) {
    Slanted(pen, [&] {
        pen.Box(-3.5f, -30, 7, 90, 3);
        Form(pen, wood, 3);
        pen.Circle(0, -42, 16).Keep().Stroke(inkLine, 9);
        pen.Stroke(gold, 5);
        pen.Glow(0, -42, 18, Lighter(name.Tone(), 0.3f));
        pen.Circle(0, -42, 8);
        Form(pen, name.Tone(), 2.5f);
    });
}
// Two outlines of the same form, the inner one about 8 to 10 units smaller, painted gold and then
// in the item's tone. What remains of the first is the rim, so the two must be reshaped together.
void Shield(ArtPen& pen, const SpriteName& name) {
    pen.Move(50, 6)
        .Curve(62, 16, 78, 18, 88, 18)
        .Curve(90, 58, 74, 82, 50, 94)
        .Curve(26, 82, 10, 58, 12, 18)
        .Curve(22, 18, 38, 16, 50, 6);
    Form(pen, gold, 4);
    pen.Move(50, 16)
        .Curve(60, 24, 72, 26, 80, 26)
        .Curve(80, 56, 68, 74, 50, 84)
        .Curve(32, 74, 20, 56, 20, 26)
        .Curve(28, 26, 40, 24, 50, 16);
    Form(pen, name.Tone(), 3);
    pen.Star(50, 48, 18, 9, 8);
    Form(pen, gold, 2.5f);
}
// The plain silhouette is painted first, then the scales clipped to the skirt, then collar and
// belt over them. The belt covers y 50 to 59 and so hides the straight upper edge that the clip
// leaves at 52.
void Armor(ArtPen& pen, const SpriteName& name) {
    Color tone = name.Tone();
    pen.Move(34, 14)
        .Line(14, 24)
        .Line(6, 52)
        .Line(22, 58)
        .Line(26, 46)
        .Line(22, 92)
        .Line(78, 92)
        .Line(74, 46)
        .Line(78, 58)
        .Line(94, 52)
        .Line(86, 24)
        .Line(66, 14)
        .Curve(58, 24, 42, 24, 34, 14);
    Form(pen, tone, 4);
    // Scales below, crossed collar above.
    pen.Save();
    // The clip stays in force until the Restore. Without that pair the collar and belt below would
    // be cut to the skirt as well.
    pen.Poly({26, 52, 74, 52, 77, 90, 23, 90}).Clip();
    for (int row = 0; row < 5; ++row)
        for (int i = 0; i < 7; ++i) {
            // Columns are 10 apart and odd rows move 5 to the right, as roof tiles do: row 0
            // starts at x 22, row 1 at 27. Rows are 9 apart while a scale is 13 high, so each row
            // laps over the one above, which depends on drawing from the top down.
            pen.Circle(22 + static_cast<float>(i) * 10 + static_cast<float>(row % 2) * 5,
                       52 + static_cast<float>(row) * 9, 6.5f)
                .Keep()
                .FillDown(Lighter(tone, 0.35f), Darker(tone, 0.25f));
            pen.Stroke(Darker(tone, 0.6f), 1.2f);
        }
    pen.Restore();
    pen.Open({36, 16, 60, 50}).Stroke(paper, 6);
    // Drawn after the other band, so this one lies on top where they cross at the chest.
    pen.Open({64, 16, 40, 50}).Stroke(paper, 6);
    pen.Box(23, 50, 54, 9, 2);
    Form(pen, gold, 3);
    pen.Circle(50, 54, 6);
    Form(pen, danRed, 2.5f);
}
// Sleeves and body are a single outline, so no seam shows at the shoulders. Trim, ribbon and cuffs
// are strokes on top of it, and the short right-hand trim ends against the long one that falls to
// the hem.
void Robe(ArtPen& pen, const SpriteName& name) {
    Color tone = name.Tone();
    pen.Move(38, 12)
        .Line(10, 36)
        .Line(2, 70)
        .Line(22, 74)
        .Line(30, 52)
        .Line(20, 94)
        .Line(80, 94)
        .Line(70, 52)
        .Line(78, 74)
        .Line(98, 70)
        .Line(90, 36)
        .Line(62, 12)
        .Close();
    Form(pen, tone, 4);
    pen.Open({38, 13, 54, 44, 50, 92}).Stroke(paper, 7);
    pen.Open({62, 13, 50, 36}).Stroke(paper, 7);
    // A second Move inside one path lifts the pen, so both tails of the ribbon start from the same
    // knot at 52,46 and are painted by one stroke.
    pen.Move(52, 46).Curve(62, 50, 62, 66, 66, 78).Move(52, 46).Curve(54, 56, 52, 64, 52, 72).Stroke(danRed, 5);
    pen.Move(4, 66).Line(21, 70).Move(96, 66).Line(79, 70).Stroke(gold, 4);
}
void Trousers(ArtPen& pen, const SpriteName& name) {
    pen.Move(26, 8).Line(74, 8).Line(90, 92).Line(58, 92).Line(50, 42).Line(42, 92).Line(10, 92).Close();
    Form(pen, name.Tone(), 4);
    pen.Move(26, 17).Line(74, 17).Stroke(danRed, 7);
    pen.Move(50, 20).Curve(56, 30, 52, 36, 58, 46).Stroke(danRed, 5);
    // The cuffs follow the width of the legs. At y 83 the left leg runs from about 11.7 to 43.4,
    // so a line from 13 to 43 stays inside it; the right one mirrors this about x 50.
    pen.Move(13, 83).Line(43, 83).Move(57, 83).Line(87, 83).Stroke(gold, 4);
}
// The neck guard comes first, with a gap between x 44 and 56, then the dome over its top. The gold
// band from y 54 to 64 is painted after both and hides the line near 60 where they meet. Spike,
// plume and stone follow because they sit on the dome.
void Helmet(ArtPen& pen, const SpriteName& name) {
    Color tone = Mixed(name.Tone(), Hex(0xA9B4BC), 0.35f);
    pen.Move(14, 58)
        .Curve(22, 82, 34, 90, 44, 90)
        .Line(44, 60)
        .Line(56, 60)
        .Line(56, 90)
        .Curve(66, 90, 78, 82, 86, 58)
        .Close();
    Form(pen, Darker(tone, 0.2f), 4);
    pen.Move(14, 60).Curve(14, 14, 86, 14, 86, 60).Close();
    Form(pen, tone, 4);
    pen.Box(8, 54, 84, 10, 4);
    Form(pen, gold, 3.5f);
    pen.Poly({50, 2, 56, 24, 44, 24});
    Form(pen, gold, 3);
    pen.Move(50, 6).Curve(66, -4, 74, 10, 66, 22).Curve(62, 12, 56, 10, 50, 12);
    Form(pen, danRed, 3);
    pen.Circle(50, 42, 7);
    Form(pen, danBlue, 2.5f);
}
// The wide horsehair hat of the gentry.
void GatHat(ArtPen& pen, const SpriteName&) {
    // The name is not used, so every hat looks alike whatever its tone. The brim is painted before
    // the crown, which then stands on it.
    pen.Ellipse(50, 62, 46, 15);
    Form(pen, Hex(0x3A3640), 4);
    pen.Move(30, 60).Line(35, 18).Curve(42, 12, 58, 12, 65, 18).Line(70, 60).Curve(60, 66, 40, 66, 30, 60);
    Form(pen, Hex(0x4A4652), 4);
    pen.Move(22, 68).Curve(30, 92, 70, 92, 78, 68).Stroke(danRed, 3);
    // The middle bead hangs 3 units lower to follow the cord. Comparing floats with == is sound
    // here because x takes its value straight from the literals in the list.
    for (float x : {34.f, 50.f, 66.f}) pen.Circle(x, x == 50 ? 86.f : 83.f, 4).Fill(gold);
}
void Gloves(ArtPen& pen, const SpriteName& name) {
    pen.Move(30, 90)
        .Line(28, 56)
        .Curve(16, 46, 12, 34, 20, 30)
        .Line(32, 40)
        .Line(32, 18)
        .Curve(34, 8, 44, 10, 44, 18)
        .Curve(46, 6, 57, 8, 57, 18);
    // Goes on with the path of the statement before: three fingers and the far side of the hand
    // join the same outline. Nothing may paint or start a new path between the two statements.
    pen.Curve(60, 8, 69, 10, 69, 20).Curve(74, 14, 82, 18, 80, 28).Line(76, 58).Line(74, 90).Close();
    Form(pen, name.Tone(), 4);
    pen.Box(25, 70, 54, 20, 4);
    Form(pen, leather, 3.5f);
    pen.Move(44, 20).Line(44, 42).Move(57, 20).Line(57, 42).Move(69, 24).Line(68, 44).Stroke(inkLine, 2.5f);
    for (float x : {36.f, 52.f, 68.f}) pen.Circle(x, 80, 4).Fill(gold);
}
// Three plates over each shoulder, the upper over the lower, and the strap between them.
void Pauldrons(ArtPen& pen, const SpriteName& name) {
    // The strap goes down first so that the plates, which reach the same height at x 25 and 75,
    // cover its ends.
    pen.Move(28, 24).Curve(40, 40, 60, 40, 72, 24).Keep().Stroke(inkLine, 12);
    pen.Stroke(leather, 7);
    for (float x : {25.f, 75.f})
        for (int plate = 2; plate >= 0; --plate) {
            // Gives y 28, 49 and 70 and half widths 16, 19 and 22. The lowest plate on the left
            // spans 3 to 47 and on the right 53 to 97, so wider plates would leave the slot or
            // touch in the middle.
            const float y = 28 + static_cast<float>(plate) * 21, wide = 16 + static_cast<float>(plate) * 3;
            pen.Move(x - wide, y + 12)
                .Curve(x - wide, y - 20, x + wide, y - 20, x + wide, y + 12)
                .Curve(x + wide / 2, y + 20, x - wide / 2, y + 20, x - wide, y + 12);
            Form(pen, plate == 1 ? Darker(name.Tone(), 0.2f) : name.Tone(), 3.5f);
            pen.Circle(x, y + 9, 3).Fill(gold);
        }
}
// The same outline is drawn twice, the far boot first and darker, the near one 20 units to the
// right and over it. The shift also lowers the top by 0.3 of itself, 10 becoming 16, while the
// sole stays at 80 so both stand on one ground. The sole and cuff at the end are placed for the
// near boot only.
void Boots(ArtPen& pen, const SpriteName& name) {
    for (float shift : {0.f, 20.f}) {
        pen.Move(26 + shift, 10 + shift * 0.3f)
            .Line(52 + shift, 10 + shift * 0.3f)
            .Line(50 + shift, 54)
            .Curve(64 + shift, 62, 76 + shift, 62, 78 + shift, 80)
            .Line(22 + shift, 80)
            .Close();
        Form(pen, shift > 0 ? name.Tone() : Darker(name.Tone(), 0.2f), 4);
    }
    pen.Box(42, 78, 58, 9, 3);
    Form(pen, leather, 3);
    pen.Box(44, 16, 30, 9, 3);
    Form(pen, gold, 3);
}
// The strap is an ellipse stroked in three widths, 21, 14 and 2, seen as a closed loop. The buckle
// is painted over its front, with a smaller plate set into it.
void Belt(ArtPen& pen, const SpriteName& name) {
    pen.Ellipse(50, 52, 42, 24).Keep().Stroke(inkLine, 21);
    pen.Keep().Stroke(name.Tone(), 14);
    pen.Stroke(Lighter(name.Tone(), 0.4f), 2);
    pen.Box(34, 62, 32, 26, 5);
    Form(pen, gold, 4);
    pen.Box(42, 69, 16, 12, 3);
    Form(pen, Hex(0x4FAE84), 2.5f);
}
// The stone reaches down to y 42 while the top of the hoop is near 33, so it must follow the hoop
// to look mounted on it. The white triangle reuses two corners of the stone and has to move with
// them.
void Ring(ArtPen& pen, const SpriteName& name) {
    pen.Circle(50, 60, 27).Keep().Stroke(inkLine, 16);
    pen.Keep().Stroke(gold, 10);
    pen.Stroke(goldBright, 3);
    pen.Poly({34, 24, 42, 12, 58, 12, 66, 24, 50, 42});
    Form(pen, name.Tone(), 3.5f);
    pen.Poly({42, 12, 46, 24, 34, 24}).Fill(Hex(0xFFFFFF, 0.5f));
}
void Necklace(ArtPen& pen, const SpriteName& name) {
    // The bound is inclusive, so 13 beads hang on a half circle: i 0 at 14,20, i 6 at the lowest
    // point 50,62 and i 12 at 86,20. The minus before the cosine makes them run from left to
    // right.
    for (int i = 0; i <= 12; ++i) {
        float angle = 3.14159f * static_cast<float>(i) / 12;
        pen.Circle(50 - std::cos(angle) * 36, 20 + std::sin(angle) * 42, 5.5f);
        // Every third bead, from i 0 to i 12, is green, so both ends and the middle match. The
        // middle one lies behind the pendant, which starts at y 58 and is painted later.
        Form(pen, i % 3 ? gold : Hex(0x4FAE84), 2.5f);
    }
    pen.Move(50, 58).Curve(66, 72, 64, 92, 50, 92).Curve(36, 92, 34, 72, 50, 58);
    Form(pen, name.Tone(), 3.5f);
    pen.Ellipse(45, 76, 4, 7).Fill(Hex(0xFFFFFF, 0.6f));
}
void Earring(ArtPen& pen, const SpriteName& name) {
    for (float x : {32.f, 68.f}) {
        // The arc sweeps 280 degrees and leaves 50 to 130 open, a gap at the bottom just above the
        // drop. The end is written as 410 rather than 50 so that it stays greater than the start.
        pen.Arc(x, 26, 11, 130, 410).Keep().Stroke(inkLine, 8);
        pen.Stroke(gold, 4);
        pen.Move(x, 40).Curve(x + 13, 60, x + 11, 80, x, 82).Curve(x - 11, 80, x - 13, 60, x, 40);
        Form(pen, name.Tone(), 3.5f);
        pen.Ellipse(x - 4, 66, 3, 6).Fill(Hex(0xFFFFFF, 0.6f));
    }
}
void Potion(ArtPen& pen, const SpriteName& name) {
    // Words in the name beat its tone, and "hp" is tested before "mp", so a name with both gives a
    // red drink.
    Color liquid = name.Has("hp") ? Hex(0xD83A34) : name.Has("mp") ? Hex(0x3A7FDC) : name.Tone();
    pen.Move(42, 20).Line(42, 36).Curve(12, 46, 10, 92, 50, 92).Curve(90, 92, 88, 46, 58, 36).Line(58, 20).Close();
    Form(pen, Hex(0xC8DCE6), 4);
    pen.Save();
    // A second outline, about 2 to 3 units inside the glass, clips the liquid. The plain box and
    // the bubbles can then ignore the curve of the bottle, and the glass keeps an even wall. The
    // Restore must come before the shine and the cork, which lie outside this clip.
    pen.Move(43, 38).Curve(16, 48, 14, 89, 50, 89).Curve(86, 89, 84, 48, 57, 38).Close().Clip();
    pen.Box(8, 54, 84, 40).FillDown(Lighter(liquid, 0.35f), Darker(liquid, 0.3f));
    // The surface of the liquid is centred on y 54, the top edge of the box above it. To change
    // how full the bottle is, move both.
    pen.Ellipse(50, 54, 34, 5).Fill(Lighter(liquid, 0.55f));
    pen.Circle(60, 72, 4).Circle(48, 80, 3).Circle(66, 62, 2.5f).Fill(Hex(0xFFFFFF, 0.5f));
    pen.Restore();
    pen.Move(28, 58).Curve(22, 68, 24, 78, 30, 82).Stroke(Hex(0xFFFFFF, 0.75f), 5);
    pen.Box(37, 8, 26, 15, 4);
    Form(pen, wood, 3.5f);
    pen.Box(38, 25, 24, 7, 3);
    Form(pen, danRed, 3);
}
void Scroll(ArtPen& pen, const SpriteName& name) {
    Slanted(
        pen,
        [&] {
            pen.Box(-30, -32, 60, 64);
            Form(pen, paper, 3.5f);
            for (float x : {-18.f, -6.f, 6.f, 18.f})
                pen.Move(x, -20).Line(x, x == 18 ? 2.f : 18.f).Stroke(Hex(0x4A3524), 3);
            for (float y : {-38.f, 28.f}) {
                // The rods run from y -38 to -27 and from 28 to 39 and cover the ends of the sheet
                // at -32 and 32. They are 4 units wider than the paper on each side, and the knobs
                // begin where they end, at x -34 and 34.
                pen.Box(-34, y, 68, 11, 4);
                Form(pen, paperDeep, 3.5f);
                for (float x : {-42.f, 34.f}) {
                    pen.Box(x, y + 1, 8, 9, 3);
                    Form(pen, name.Tone(), 3);
                }
            }
            pen.Box(10, 8, 13, 13, 2).Fill(danRed);
        },
        20);
}
void Book(ArtPen& pen, const SpriteName& name) {
    Slanted(
        pen,
        [&] {
            // The pages are a sheet of the same size as the cover, moved by 6,4 and painted first,
            // so only a strip at the right and the bottom shows. The cover and the sheet must keep
            // equal sizes for that strip to be even.
            pen.Box(-28, -38, 62, 80, 4);
            Form(pen, paper, 3.5f);
            pen.Box(-34, -42, 62, 80, 4);
            Form(pen, name.Tone(), 4);
            for (float y : {-32.f, -12.f, 8.f, 28.f}) pen.Move(-34, y).Line(-24, y).Stroke(goldBright, 3);
            pen.Move(-24, -41).Line(-24, 37).Stroke(goldBright, 2);
            pen.Box(-10, -30, 20, 44, 2);
            Form(pen, paper, 2.5f);
            for (float y : {-22.f, -12.f, -2.f})
                pen.Move(-4, y).Line(5, y).Move(0, y - 3).Line(0, y + 5).Stroke(Hex(0x3A2A1E), 2.5f);
        },
        10);
}
void Gem(ArtPen& pen, const SpriteName& name) {
    Color tone = name.Tone();
    pen.Glow(50, 52, 50, Lighter(tone, 0.2f).WithAlpha(0.6f));
    // Each row is one cut of six x, y corners in order around the stone. The first cut has only
    // five corners and repeats 26,22 at the end, so that the code below can read 12 numbers from
    // either row.
    static constexpr float cuts[][12] = {{26, 22, 74, 22, 92, 44, 50, 90, 8, 44, 26, 22},
                                         {50, 8, 84, 30, 84, 70, 50, 92, 16, 70, 16, 30}};
    // The pick is used as a row index without a check, so its first argument must match the number
    // of cuts. Add a row and raise the 2 with it.
    const float* c = cuts[name.Pick(2, 5)];
    pen.Poly({c[0], c[1], c[2], c[3], c[4], c[5], c[6], c[7], c[8], c[9], c[10], c[11]});
    Form(pen, tone, 4);
    float x = 50, y = 46;
    // The facets are triangles from one edge of the outline to the point 50,46: light on the edge
    // between corners 0 and 1, dark on 2 to 3, faint on 3 to 4. In both cuts the first lies at the
    // top and the other two at the bottom, so the light seems to come from above. New cuts need
    // their corners in the same order.
    pen.Poly({c[0], c[1], c[2], c[3], x, y}).Fill(Hex(0xFFFFFF, 0.45f));
    pen.Poly({c[4], c[5], c[6], c[7], x, y}).Fill(Hex(0x000000, 0.16f));
    pen.Poly({c[6], c[7], c[8], c[9], x, y}).Fill(Hex(0xFFFFFF, 0.12f));
    // Steps by 2 because c holds pairs, and draws a line from each corner to the shared point,
    // which covers the borders of the facets.
    for (int i = 0; i < 12; i += 2)
        pen.Move(c[i], c[i + 1]).Line(x, y).Stroke(Lighter(tone, 0.6f).WithAlpha(0.7f), 1.5f);
    pen.Star(32, 30, 9, 2, 4).Fill(Hex(0xFFFFFF));
}
void Ore(ArtPen& pen, const SpriteName& name) {
    pen.Poly({10, 78, 18, 48, 40, 30, 64, 34, 84, 52, 92, 80, 60, 90, 28, 90});
    Form(pen, Hex(0x6E665F), 4);
    pen.Poly({40, 30, 64, 34, 56, 56, 34, 54}).Fill(Hex(0xFFFFFF, 0.18f));
    // Only the first entry has to name std::array; the others are braced lists that take its type.
    // Each entry is a centre and a size: 34,60,12 gives a crystal from y 48 to 69.6 and from x
    // 25.6 to 42.4, slightly taller above its centre than below.
    for (auto [x, y, s] : {std::array{34.f, 60.f, 12.f}, {62.f, 50.f, 15.f}, {68.f, 76.f, 9.f}}) {
        pen.Poly({x, y - s, x + s * 0.7f, y, x, y + s * 0.8f, x - s * 0.7f, y});
        Form(pen, name.Tone(), 2.5f);
    }
}
void Herb(ArtPen& pen, const SpriteName& name) {
    pen.Move(50, 94).Curve(48, 70, 52, 50, 50, 24).Keep().Stroke(inkLine, 8);
    pen.Stroke(Hex(0x5E8F3C), 4);
    for (int i = 0; i < 6; ++i) {
        pen.Save();
        // The division is between integers, so leaves come in pairs: i 0 and 1 at y 80, 2 and 3 at
        // 60, 4 and 5 at 40. The turn of 40 or 140 on the next line sends one of each pair to the
        // right and the other to the left.
        pen.Translate(50, 80 - static_cast<float>(i / 2) * 20);
        pen.Rotate(i % 2 ? 40.f : 140.f);
        pen.Move(0, 0).Curve(10, -14, 30, -12, 40, 0).Curve(30, 10, 10, 8, 0, 0);
        Form(pen, Hex(i % 2 ? 0x6FB04A : 0x4E9440), 3);
        pen.Restore();
    }
    for (int i = 0; i < 5; ++i) {
        // 1.2566 is a fifth of a full turn in radians, so the five petals close a ring of radius
        // 11 around 50,20, the top of the stem. The golden heart is painted after them and fills
        // the middle.
        float angle = static_cast<float>(i) * 1.2566f;
        pen.Circle(50 + std::cos(angle) * 11, 20 + std::sin(angle) * 11, 8);
        Form(pen, name.Tone(), 2.5f);
    }
    pen.Circle(50, 20, 6).Fill(goldBright);
}
void Root(ArtPen& pen, const SpriteName&) {
    pen.Move(44, 26)
        .Curve(26, 40, 30, 60, 40, 70)
        .Curve(36, 82, 26, 88, 22, 96)
        .Curve(38, 92, 46, 84, 50, 76)
        .Curve(56, 84, 64, 92, 78, 94)
        .Curve(72, 86, 62, 78, 60, 70)
        .Curve(72, 58, 72, 40, 56, 26)
        .Close();
    Form(pen, Hex(0xD9B67C), 4);
    for (float y : {42.f, 52.f, 62.f}) pen.Move(38, y).Curve(44, y + 3, 52, y + 3, 58, y).Stroke(Hex(0x9A7440), 2);
    // Each leaf is an ellipse whose lower end lies at 0,0, so after the move to 50,26 all four
    // turn about the crown of the root and spread like a fan. Save and Restore keep the turns from
    // adding up.
    for (float turn : {-60.f, -20.f, 20.f, 60.f}) {
        pen.Save();
        pen.Translate(50, 26);
        pen.Rotate(turn);
        pen.Ellipse(0, -14, 6, 14);
        Form(pen, Hex(0x5E9C42), 2.5f);
        pen.Restore();
    }
    pen.Circle(50, 12, 5).Fill(danRed);
}
void Meat(ArtPen& pen, const SpriteName&) {
    // The bone is painted before the meat, which reaches down to y 26 and so covers the upper end
    // of the shaft at 16. Both knobs are in one path and get painted by a single Form.
    Slanted(pen, [&] {
        pen.Box(-5, 16, 10, 34, 4);
        Form(pen, bone, 3.5f);
        pen.Circle(-6, 50, 7).Circle(6, 50, 7);
        Form(pen, bone, 3);
        pen.Ellipse(0, -10, 28, 36);
        Form(pen, Hex(0xB0603A), 4);
        pen.Ellipse(-8, -20, 8, 12).Fill(Hex(0xFFFFFF, 0.3f));
    });
}
void Rice(ArtPen& pen, const SpriteName& name) {
    for (float x : {36.f, 50.f, 64.f}) pen.Move(x, 26).Curve(x + 8, 18, x - 8, 12, x, 4).Stroke(Hex(0xFFFFFF, 0.6f), 3);
    // The rice is a whole ellipse, and the bowl painted next hides its lower part, leaving a heap
    // above the rim. The foot goes on after the bowl.
    pen.Ellipse(50, 46, 36, 18);
    Form(pen, Hex(0xF8F2E4), 3.5f);
    pen.Move(8, 48).Curve(12, 92, 88, 92, 92, 48).Curve(76, 58, 24, 58, 8, 48);
    Form(pen, name.Tone(), 4);
    pen.Box(34, 84, 32, 9, 3);
    Form(pen, Darker(name.Tone(), 0.2f), 3);
}
void Fruit(ArtPen& pen, const SpriteName& name) {
    pen.Move(50, 32).Curve(86, 18, 96, 70, 58, 90).Curve(52, 92, 48, 92, 42, 90).Curve(4, 70, 14, 18, 50, 32);
    Form(pen, name.Tone(), 4);
    pen.Move(50, 34).Curve(50, 22, 54, 16, 58, 10).Stroke(wood, 5);
    pen.Move(54, 22).Curve(66, 8, 80, 10, 86, 18).Curve(76, 28, 64, 28, 54, 22);
    Form(pen, Hex(0x5E9C42), 3);
    pen.Ellipse(32, 52, 6, 11).Fill(Hex(0xFFFFFF, 0.45f));
}
void Cloth(ArtPen& pen, const SpriteName& name) {
    for (int i = 0; i < 3; ++i) {
        // The rolls are laid from the bottom, at y 62, 44 and 26. A roll is 20 high and the step
        // is 18, so each overlaps the one below by 2 and no gap opens between them.
        float y = 62 - static_cast<float>(i) * 18;
        pen.Box(12, y, 72, 20, 9);
        // Only the middle roll is mixed with white. The others mix the tone with itself, which
        // leaves it as it is, and so the stack shows alternating shades.
        Form(pen, Mixed(name.Tone(), i == 1 ? Hex(0xFFFFFF) : name.Tone(), 0.35f), 3.5f);
        pen.Circle(80, y + 10, 8).Circle(80, y + 10, 3).Stroke(inkLine, 2);
    }
    pen.Box(42, 24, 9, 62, 2);
    Form(pen, danRed, 3);
}
// Lid and body meet near y 46 to 48. The gold rail from 43 to 51 is painted after both, and after
// the upright straps, to cover that seam, and the lock then goes over the rail.
void Chest(ArtPen& pen, const SpriteName& name) {
    Color tone = Mixed(name.Tone(), wood, 0.5f);
    pen.Move(10, 48).Curve(10, 16, 90, 16, 90, 48).Close();
    Form(pen, Lighter(tone, 0.08f), 4);
    pen.Box(10, 46, 80, 42, 4);
    Form(pen, tone, 4);
    for (float x : {20.f, 70.f}) {
        pen.Box(x, 26, 10, 62, 2);
        Form(pen, gold, 2.5f);
    }
    pen.Box(8, 43, 84, 8, 3);
    Form(pen, gold, 3);
    pen.Box(41, 44, 18, 20, 4);
    Form(pen, goldBright, 3);
    pen.Circle(50, 52, 3).Fill(inkLine);
}
// Goblins live in it.
void Jar(ArtPen& pen, const SpriteName&) {
    // The colour is fixed and the name unused, so the small icon and the 400 × 400 entry in
    // itemKinds show the same jar.
    const Color clay = Hex(0x8A5632);
    pen.Move(32, 26).Curve(2, 40, 6, 80, 32, 92).Line(68, 92).Curve(94, 80, 98, 40, 68, 26).Close();
    Form(pen, clay, 3.5f);
    pen.Move(20, 46).Curve(12, 60, 16, 74, 26, 84).Stroke(Hex(0xFFFFFF, 0.35f), 4);
    pen.Move(14, 46).Curve(36, 54, 64, 54, 86, 46).Stroke(Darker(clay, 0.35f), 2);
    for (float x : {38.f, 62.f}) {
        pen.Ellipse(x, 61, 7, 5.5f);
        Form(pen, goldBright, 2);
        pen.Circle(x, 61, 2.2f).Fill(inkLine);
    }
    pen.Move(32, 71).Curve(42, 88, 58, 88, 68, 71).Curve(58, 76, 42, 76, 32, 71).Fill(Hex(0x2A1408));
    // Two triangles in one path make the fangs. Their upper corners follow the top lip drawn just
    // before, so they need moving whenever the mouth does.
    pen.Poly({38, 74, 43, 75.5f, 40.5f, 81}).Poly({57, 75.5f, 62, 74, 59.5f, 81}).Fill(paper);
    pen.Box(24, 17, 52, 11, 5);
    Form(pen, Darker(clay, 0.15f), 3);
    pen.Move(33, 17).Curve(36, 6, 64, 6, 67, 17).Close();
    Form(pen, clay, 3);
    pen.Circle(50, 7, 4.5f);
    Form(pen, danRed, 2.5f);
}
void Ticket(ArtPen& pen, const SpriteName& name) {
    Slanted(
        pen,
        [&] {
            pen.Box(-44, -22, 88, 44, 5);
            Form(pen, name.Tone(), 4);
            pen.Box(-38, -16, 76, 32, 3).Stroke(goldBright, 2);
            pen.Star(-18, 0, 12, 5, 5).Fill(goldBright);
            for (float y : {-7.f, 0.f, 7.f}) pen.Move(4, y).Line(30, y).Stroke(paper, 3);
        },
        -18);
}
// The body is painted first and the gathered neck over it, both meeting at y 30 between x 36 and
// 64. The cord from 27 to 35 comes afterwards and covers the join.
void Pouch(ArtPen& pen, const SpriteName& name) {
    pen.Move(36, 30).Curve(2, 54, 8, 92, 50, 92).Curve(92, 92, 98, 54, 64, 30).Close();
    Form(pen, name.Tone(), 4);
    pen.Move(30, 10).Curve(40, 18, 44, 6, 50, 14).Curve(56, 6, 60, 18, 70, 10).Line(64, 30).Line(36, 30).Close();
    Form(pen, Lighter(name.Tone(), 0.15f), 3.5f);
    pen.Box(32, 27, 36, 8, 4);
    Form(pen, gold, 3);
    pen.Circle(50, 64, 14).Keep().Fill(goldBright);
    pen.Stroke(goldDeep, 3);
    pen.Box(45, 59, 10, 10).Stroke(goldDeep, 2.5f);
}

// Cash with a square hole, the money of the time.
void DrawCoin(ArtPen& pen, float x, float y, float radius, const Color& tone) {
    // All distances are shares of the radius, so one drawing serves every size. With radius 43 the
    // inner ring lies at 33.5, the hole reaches 10.3 from the centre, and the marks sit at 22.4
    // with arms of 4.3, clear of both. Line widths are fixed, so smaller coins look bolder.
    pen.Circle(x, y, radius);
    Form(pen, tone, 4);
    pen.Circle(x, y, radius * 0.78f).Stroke(Darker(tone, 0.4f), 2.5f);
    float hole = radius * 0.24f;
    pen.Box(x - hole, y - hole, hole * 2, hole * 2).Keep().Fill(Hex(0x2A1813));
    pen.Stroke(Darker(tone, 0.45f), 3);
    float at = radius * 0.52f, size = radius * 0.1f;
    // Places the same small cross above, below, left and right of the hole. Only the first pair
    // names std::array, and the other three take its type.
    for (auto [dx, dy] : {std::array{0.f, -at}, {0.f, at}, {-at, 0.f}, {at, 0.f}})
        pen.Move(x + dx - size, y + dy)
            .Line(x + dx + size, y + dy)
            .Move(x + dx, y + dy - size)
            .Line(x + dx, y + dy + size)
            .Stroke(Darker(tone, 0.5f), 2.5f);
    pen.Arc(x, y, radius * 0.88f, 190, 280).Stroke(Hex(0xFFFFFF, 0.6f), 3);
}
void Coin(ArtPen& pen, const SpriteName&) {
    // The darker coin is the one behind, so it has to be drawn first; the brighter one overlaps
    // its upper left.
    DrawCoin(pen, 62, 62, 32, Hex(0xC9903A));
    DrawCoin(pen, 40, 42, 34, Hex(0xF0BE4E));
}
void CoinOf(ArtPen& pen, const SpriteName& name) {
    DrawCoin(pen, 50, 50, 43, name.Tone());
}
// Money of today, which no game coin looks like.
void Won(ArtPen& pen, const SpriteName&) {
    // Name and tone are ignored, so the coin looks the same for every name. The letter and the bar
    // across it are plain strokes, so no font is needed.
    pen.Circle(50, 50, 44);
    Form(pen, Hex(0xD9DEE4), 4);
    pen.Circle(50, 50, 36).Stroke(Hex(0x8C97A3), 2.5f);
    pen.Open({28, 30, 39, 70, 50, 36, 61, 70, 72, 30}).Stroke(Hex(0x2F5D8C), 7);
    pen.Move(24, 47).Line(76, 47).Stroke(Hex(0x2F5D8C), 5);
}
void Diamond(ArtPen& pen, const SpriteName& name) {
    // The tone of the name is not used: a name with "free" gives a green stone and any other a
    // blue one, so these keep their colours whatever else the name holds.
    Color tone = name.Has("free") ? Hex(0x7CC9A4) : Hex(0x52B9F0);
    pen.Glow(50, 50, 50, tone.WithAlpha(0.6f));
    pen.Poly({28, 20, 72, 20, 94, 44, 50, 90, 6, 44});
    Form(pen, tone, 4);
    // The three facets share the line y 44, where the stone is widest, and the corners 34,44 and
    // 66,44. The white lines below run through the same points, so a change to one must be
    // repeated in the others.
    pen.Poly({28, 20, 50, 20, 34, 44, 6, 44}).Fill(Hex(0xFFFFFF, 0.5f));
    pen.Poly({50, 20, 72, 20, 66, 44, 34, 44}).Fill(Hex(0xFFFFFF, 0.22f));
    pen.Poly({66, 44, 94, 44, 50, 90}).Fill(Hex(0x0A2A5A, 0.25f));
    pen.Open({6, 44, 94, 44})
        .Move(34, 44)
        .Line(50, 90)
        .Line(66, 44)
        .Line(50, 20)
        .Line(34, 44)
        .Stroke(Hex(0xFFFFFF, 0.7f), 2);
    pen.Star(26, 30, 10, 2, 4).Fill(Hex(0xFFFFFF));
}
void Ingot(ArtPen& pen, const SpriteName& name) {
    // Only a name with "gold" gives the yellow metal; all others fall to silver grey. A plain
    // "goods 3" therefore shows silver.
    Color tone = name.Has("gold") ? Hex(0xF0BE4E) : Hex(0xC6D0D8);
    pen.Ellipse(50, 44, 22, 16);
    Form(pen, Lighter(tone, 0.2f), 4);
    pen.Move(4, 40).Curve(22, 54, 78, 54, 96, 40).Curve(92, 66, 78, 82, 50, 82).Curve(22, 82, 8, 66, 4, 40);
    Form(pen, tone, 4);
    pen.Move(18, 58).Curve(30, 68, 44, 70, 56, 70).Stroke(Hex(0xFFFFFF, 0.65f), 4);
}
void Medal(ArtPen& pen, const SpriteName& name) {
    // Both ribbons are one path and go first, so that the rosette hides their lower ends. The
    // rosette is a star with 12 shallow points, 33 outside and 27 inside, which reads as a notched
    // edge.
    pen.Poly({30, 4, 50, 40, 42, 50, 18, 12}).Poly({70, 4, 50, 40, 58, 50, 82, 12});
    Form(pen, danRed, 3.5f);
    pen.Star(50, 62, 33, 27, 12);
    Form(pen, gold, 3.5f);
    pen.Circle(50, 62, 20);
    Form(pen, name.Tone(), 3);
    pen.Star(50, 63, 13, 6, 5).Fill(goldBright);
}
// The round brass tablet with horses that lent a traveller mounts.
void Tablet(ArtPen& pen, const SpriteName& name) {
    // A nonzero Grade wins over Number, and without either the tablet stays plain gold. The
    // remainder keeps the argument below 8: Number 11 without a grade asks for colour 3. Number 0
    // counts as present, since only negative values mean there is none.
    Color tone = name.Grade || name.Number >= 0
                     ? Mixed(gold, GradeColor((name.Grade ? name.Grade : name.Number) % 8), 0.45f)
                     : gold;
    pen.Box(42, 2, 16, 18, 6).Keep().Stroke(inkLine, 9);
    pen.Stroke(tone, 5);
    pen.Circle(50, 56, 40);
    Form(pen, tone, 4.5f);
    pen.Circle(50, 56, 31).Stroke(Darker(tone, 0.45f), 2.5f);
    pen.Move(30, 74)
        .Line(34, 56)
        .Curve(32, 50, 36, 44, 42, 42)
        .Line(48, 34)
        .Line(52, 40)
        .Line(58, 46)
        .Line(54, 50)
        .Curve(62, 52, 72, 50, 72, 58)
        .Line(70, 74)
        .Line(65, 74)
        .Line(63, 62)
        .Line(44, 62)
        .Line(37, 74)
        .Close()
        .Fill(Darker(tone, 0.55f));
}
void Talisman(ArtPen& pen, const SpriteName& name) {
    Slanted(
        pen,
        [&] {
            pen.Box(-22, -44, 44, 88, 2);
            Form(pen, Hex(0xF2CE62), 3.5f);
            pen.Box(-17, -39, 34, 78).Stroke(danRed, 2);
            pen.Move(-10, -30)
                .Line(10, -30)
                .Move(0, -34)
                .Line(0, -8)
                .Move(-10, -20)
                .Curve(-2, -16, 4, -24, 10, -18)
                .Stroke(danRed, 4);
            pen.Move(-10, -4)
                .Line(10, -4)
                .Line(-8, 10)
                .Line(10, 12)
                .Move(0, 14)
                .Curve(-14, 24, 14, 26, 0, 34)
                .Stroke(danRed, 4);
            // A nonzero pick adds a ring around the middle of the writing, which gives two
            // versions of the same charm.
            if (name.Pick(2)) pen.Circle(0, 2, 16).Stroke(danRed, 2);
        },
        8);
}
// The dish is painted last and its rim starts at y 66, while the pill reaches down to 72, so the
// pill appears to rest inside it.
void Pill(ArtPen& pen, const SpriteName& name) {
    pen.Glow(50, 44, 48, Lighter(name.Tone(), 0.3f).WithAlpha(0.7f));
    pen.Circle(50, 44, 28);
    Form(pen, name.Tone(), 4);
    pen.Ellipse(40, 32, 9, 6).Fill(Hex(0xFFFFFF, 0.7f));
    pen.Move(40, 50).Curve(46, 60, 60, 56, 62, 42).Stroke(goldBright, 3);
    pen.Move(12, 66).Curve(20, 92, 80, 92, 88, 66).Curve(70, 78, 30, 78, 12, 66);
    Form(pen, wood, 4);
}
// The vane, the quill and the barbs go down in that order. The quill runs on to y 52, past the end
// of the vane at 34, and forms the bare tip.
void Feather(ArtPen& pen, const SpriteName& name) {
    Slanted(
        pen,
        [&] {
            pen.Move(0, -52).Curve(26, -30, 18, 14, 2, 34).Curve(-18, 14, -24, -26, 0, -52);
            Form(pen, name.Tone(), 3.5f);
            pen.Move(0, -44).Line(2, 52).Stroke(paper, 3.5f);
            for (float y : {-26.f, -10.f, 6.f})
                pen.Move(1, y + 8).Line(13, y - 4).Move(1, y + 8).Line(-12, y - 4).Stroke(Darker(name.Tone(), 0.3f), 2);
        },
        35);
}
void Fang(ArtPen& pen, const SpriteName&) {
    Slanted(
        pen,
        [&] {
            pen.Move(-16, -32)
                .Curve(2, -40, 14, -36, 18, -30)
                .Curve(22, 4, 8, 34, -12, 50)
                .Curve(-4, 24, -8, -8, -16, -32);
            Form(pen, bone, 4);
            pen.Move(6, -24).Curve(8, 0, 2, 18, -4, 30).Stroke(Hex(0xFFFFFF, 0.7f), 4);
        },
        20);
}
void Hide(ArtPen& pen, const SpriteName& name) {
    pen.Move(50, 8)
        .Curve(58, 14, 64, 14, 74, 12)
        .Line(90, 6)
        .Line(86, 28)
        .Curve(78, 42, 80, 56, 88, 70)
        .Line(94, 92)
        .Line(72, 84)
        .Curve(60, 78, 56, 88, 50, 96)
        .Curve(44, 88, 40, 78, 28, 84)
        .Line(6, 92)
        .Line(12, 70)
        .Curve(20, 56, 22, 42, 14, 28)
        .Line(10, 6)
        .Line(26, 12)
        .Curve(36, 14, 42, 14, 50, 8);
    // More than half of the colour is leather, so a hide stays brownish even under a strong tone
    // and only leans towards the colour of its name.
    Form(pen, Mixed(name.Tone(), leather, 0.6f), 4);
    for (float y : {30.f, 46.f, 62.f})
        pen.Move(30, y).Line(42, y + 4).Move(70, y).Line(58, y + 4).Stroke(Hex(0x3A2416), 5);
}
void Egg(ArtPen& pen, const SpriteName& name) {
    pen.Move(50, 8).Curve(76, 12, 92, 92, 50, 92).Curve(8, 92, 24, 12, 50, 8);
    Form(pen, Mixed(name.Tone(), Hex(0xFFF4DC), 0.5f), 4);
    pen.Circle(38, 50, 7).Circle(62, 66, 9).Circle(58, 34, 5).Circle(36, 74, 5).Fill(name.Tone());
}
void Flame(ArtPen& pen, const SpriteName& name) {
    // "black" replaces the tone before anything is painted, so the glow, the body and the lower
    // end of the inner flame all follow from it.
    Color tone = name.Has("black") ? Hex(0x5A4A80) : name.Tone();
    pen.Glow(50, 58, 50, tone.WithAlpha(0.8f));
    pen.Move(52, 4)
        .Curve(56, 28, 90, 40, 84, 68)
        .Curve(80, 92, 22, 98, 16, 66)
        .Curve(14, 50, 26, 44, 28, 30)
        .Curve(36, 36, 38, 42, 38, 48)
        .Curve(50, 36, 50, 20, 52, 4);
    Form(pen, tone, 3.5f);
    pen.Move(52, 42).Curve(56, 54, 72, 60, 68, 74).Curve(64, 88, 34, 88, 32, 72).Curve(34, 62, 48, 58, 52, 42);
    // Filled without Form, so the bright core has no outline and seems to shine through the flame
    // around it.
    pen.FillDown(Hex(0xFFFFFF, 0.95f), Lighter(tone, 0.6f));
}
void Orb(ArtPen& pen, const SpriteName& name) {
    // Either word turns the orb to a dull grey, and since the glow, the shading and the lower
    // reflection are all derived from this tone, the whole orb goes dim.
    Color tone = name.Has("unactivated") || name.Has("off") ? Hex(0x6A625B) : name.Tone();
    pen.Glow(50, 50, 50, tone.WithAlpha(0.8f));
    pen.Circle(50, 50, 35).Keep().FillRound(Lighter(tone, 0.75f), Darker(tone, 0.45f), 0.35f, 0.3f);
    pen.Stroke(inkLine, 4);
    pen.Move(28, 58).Curve(40, 78, 66, 74, 74, 52).Stroke(Lighter(tone, 0.5f).WithAlpha(0.7f), 3);
    pen.Ellipse(38, 34, 10, 7).Fill(Hex(0xFFFFFF, 0.85f));
}
// An octagon with the lines of the book of changes.
void EightStone(ArtPen& pen, const SpriteName& name) {
    // 41.6 is 45 × cos 22.5°, the distance from the centre of an octagon to the middle of a side.
    // The inner points of the star thus lie on straight edges and the eight-pointed star becomes
    // an octagon. The start at -67.5 lays a flat side on top.
    pen.Star(50, 50, 45, 41.6f, 8, -67.5f);
    Form(pen, name.Has("black") ? Hex(0x55505E) : name.Has("white") ? Hex(0xE9E6DC) : name.Tone(), 4.5f);
    pen.Circle(50, 50, 29).Stroke(goldBright, 2.5f);
    for (int i = 0; i < 3; ++i) {
        float y = 36 + static_cast<float>(i) * 12;
        // The shift binds before the &, so each bit of a number from 0 to 7 decides one line, bit
        // 0 the top one. A set bit gives a whole bar, a clear one two halves with a gap of 6. With
        // 5, binary 101, the outer lines are whole and the middle one is broken.
        if (name.Pick(8) >> i & 1)
            pen.Box(32, y, 36, 6, 1).Fill(inkLine);
        else
            pen.Box(32, y, 15, 6, 1).Box(53, y, 15, 6, 1).Fill(inkLine);
    }
}
// Round stones with the animal of a year, told apart by their marks.
void ZodiacStone(ArtPen& pen, const SpriteName& name) {
    pen.Ellipse(50, 54, 42, 38);
    Form(pen, name.Tone(), 4.5f);
    pen.Ellipse(50, 52, 30, 27).Stroke(Lighter(name.Tone(), 0.6f), 2);
    // A negative Number means the name has none, and a pick takes its place. The remainder folds
    // larger numbers back: 15 becomes 3 and gets long ears.
    int animal = (name.Number < 0 ? static_cast<int>(name.Pick(12)) : name.Number) % 12;
    pen.Circle(50, 56, 14).Fill(inkLine);
    // The animals fall into three looks: horns for 1, 4 and 7, long ears for 3 and 8, short round
    // ears for the others. Horns are tested first in the loop, so keep the two groups apart.
    bool longEars = animal == 3 || animal == 8, horns = animal == 1 || animal == 7 || animal == 4;
    // side is -1 and then 1 and multiplies every distance from x 50, so one set of numbers draws
    // both halves. Beast mirrors its horns and eyes in the same way.
    for (float side : {-1.f, 1.f}) {
        if (horns)
            pen.Move(50 + side * 8, 46)
                .Curve(50 + side * 24, 44, 50 + side * 22, 30, 50 + side * 16, 28)
                .Stroke(inkLine, 5);
        else
            pen.Ellipse(50 + side * 10, longEars ? 38.f : 43.f, 5, longEars ? 12.f : 6.f).Fill(inkLine);
        pen.Circle(50 + side * 5, 54, 2.6f).Fill(goldBright);
    }
}
// Each shape of emblems has its own form: "Icon_Emblem_<shape>_<rank>", or an animal's name.
int ShapeOfEmblem(const SpriteName& name) {
    static constexpr const char* animals[] = {"tiger", "haetae", "dragon", "turtle"};
    // With four words the third one is the shape, counted from 1: "2" gives 1. The comparison is
    // exact, so Words must hold lower case.
    if (name.Words.size() == 4 && name.Words[1] == "emblem") return std::atoi(name.Words[2].c_str()) - 1;
    for (int i = 0; i < 4; i++)
        if (name.Has("emblem") && name.Has(animals[i])) return i;
    // Tells EmblemItem that the name fixes no shape, and it then picks one itself.
    return -1;
}
void EmblemItem(ArtPen& pen, const SpriteName& name) {
    const int shape = ShapeOfEmblem(name);
    // A known shape steers both switches, so rim and inside belong together. Without one, rim and
    // inside are picked by separate calls and need not match. Shapes above 2 share the default
    // branch.
    switch (shape >= 0 ? shape : static_cast<int>(name.Pick(4, 11))) {
    case 0: pen.Star(50, 50, 46, 37, 8); break;
    case 1: pen.Circle(50, 50, 43); break;
    // 40 is close to 46 × cos 30°, so the inner points lie almost on straight edges and this star
    // looks like a hexagon.
    case 2: pen.Star(50, 50, 46, 40, 6); break;
    default: pen.Poly({50, 4, 96, 50, 50, 96, 4, 50}); break;
    }
    // Paints whichever path the switch left behind, so every case there has to lay one and none
    // may paint it itself. The disc that follows covers the middle and leaves the gold as a rim.
    Form(pen, gold, 4);
    pen.Circle(50, 50, 30);
    Form(pen, name.Tone(), 3.5f);
    switch (shape >= 0 ? shape : static_cast<int>(name.Pick(4, 12))) {
    case 0: { // blossom
        int petals = 4 + static_cast<int>(name.Pick(4));
        for (int i = 0; i < petals; ++i) {
            pen.Save();
            pen.Translate(50, 50);
            // Shares the full turn among the petals, so five of them stand 72 degrees apart. Every
            // petal is drawn from 0,0 upward and has its own Save and Restore, so each turn counts
            // from the start.
            pen.Rotate(360.f * static_cast<float>(i) / static_cast<float>(petals));
            pen.Move(0, 0).Curve(10, -8, 8, -20, 0, -25).Curve(-8, -20, -10, -8, 0, 0).Fill(paper);
            pen.Restore();
        }
        pen.Circle(50, 50, 6).Fill(danRed);
        break;
    }
    case 1: // three swirls
        for (float turn : {0.f, 120.f, 240.f}) {
            // Being constexpr, the table needs danRed, danBlue and Hex to be usable at compile
            // time.
            static constexpr Color colors[] = {danRed, danBlue, Hex(0xF2CE62)};
            pen.Save();
            pen.Translate(50, 50);
            pen.Rotate(turn);
            pen.Move(0, 0).Curve(-6, -14, 6, -26, 18, -16).Curve(26, -6, 18, 6, 12, 8).Curve(14, -2, 8, -6, 0, 0);
            // The turns 0, 120 and 240 divide into the indexes 0, 1 and 2. Another angle in the
            // list must still lead to an entry of the table.
            pen.Keep().Fill(colors[static_cast<int>(turn) / 120]);
            pen.Stroke(paper, 1.5f);
            pen.Restore();
        }
        break;
    case 2: // cloud
        pen.Move(30, 58)
            .Curve(24, 42, 42, 40, 42, 46)
            .Curve(42, 30, 64, 32, 60, 46)
            .Curve(74, 42, 76, 60, 66, 60)
            .Line(36, 60);
        pen.Stroke(paper, 5);
        break;
    default: // star
        pen.Star(50, 50, 22, 9, 4 + static_cast<int>(name.Pick(3))).Fill(paper);
        pen.Circle(50, 50, 5).Fill(danRed);
    }
}
void Beast(ArtPen& pen, const SpriteName& name) {
    // A guardian beast's mask.
    Color tone = name.Tone();
    // The horns come before the face, whose upper edge then covers their roots.
    for (float side : {-1.f, 1.f}) {
        pen.Move(50 + side * 18, 30)
            .Curve(50 + side * 44, 30, 50 + side * 44, 4, 50 + side * 30, 2)
            .Curve(50 + side * 32, 14, 50 + side * 20, 18, 50 + side * 10, 24)
            .Close();
        Form(pen, gold, 3.5f);
    }
    pen.Move(50, 18).Curve(94, 16, 94, 60, 74, 72).Curve(70, 92, 30, 92, 26, 72).Curve(6, 60, 6, 16, 50, 18);
    Form(pen, tone, 4);
    for (float side : {-1.f, 1.f}) {
        pen.Circle(50 + side * 17, 44, 10).Keep().Fill(goldBright);
        pen.Stroke(inkLine, 3);
        pen.Circle(50 + side * 15, 45, 4).Fill(inkLine);
        pen.Move(50 + side * 6, 32)
            .Curve(50 + side * 14, 26, 50 + side * 24, 28, 50 + side * 32, 36)
            .Stroke(inkLine, 5);
        pen.Poly({50 + side * 8, 74, 50 + side * 14, 74, 50 + side * 11, 86}).Fill(Hex(0xFFF9EA));
    }
    pen.Ellipse(50, 60, 9, 6).Fill(Darker(tone, 0.5f));
    // The mouth is stroked after the fangs, so its line crosses their upper ends and they seem to
    // grow out of it.
    pen.Move(30, 72).Curve(40, 78, 60, 78, 70, 72).Stroke(inkLine, 4);
}
// The drawing is a template argument, so every item yields a plain function of its own with the
// signature of SpriteDraw and no stored state.
template <Item draw>
void On100(ArtPen& pen, Vector2 size, const SpriteName& name) {
    Centered(pen, size, [&] {
        // The shadow is placed before the shift and the scaling, so it is measured on the full
        // square. After them 0 to 100 becomes 4 to 96 across and 3 to 95 down, which leaves a
        // margin for outlines and for parts that reach slightly past the edge.
        pen.SoftShadow(50, 90, 40, 9, 0.45f);
        pen.Translate(4, 3);
        pen.Scale(0.92f, 0.92f);
        draw(pen, name);
    });
}
// Gives every kind made with it the size 80 × 80. A kind that needs another size is written out in
// full in the table, as "goblin jar" is with 400 × 400.
template <Item draw>
SpriteKind Of(const char* words) {
    return {words, {80, 80}, On100<draw>};
}

// The position in this list is what ties a number to a picture. Inserting, removing or moving an
// entry changes the look of numbered and unnumbered items alike, because DrawItemSprite takes the
// remainder by the length of the list.
const SpriteDraw anyItem[] = {
    On100<Potion>,   On100<Sword>, On100<Armor>,  On100<Scroll>,   On100<Gem>,   On100<Ring>,
    On100<Book>,     On100<Ore>,   On100<Herb>,   On100<Helmet>,   On100<Boots>, On100<Chest>,
    On100<Necklace>, On100<Pouch>, On100<Gloves>, On100<Talisman>, On100<Spear>, On100<Bow>,
    On100<Ticket>,   On100<Medal>, On100<Pill>,   On100<Hide>,     On100<Belt>,  On100<Orb>,
};

} // namespace

// Pairs words in lower case, parted by spaces, with a drawing; many words may share one. The
// vector is filled while the program starts, so static objects in other source files must not read
// it from their own initialisers. Being const, it is visible outside this file only if an extern
// declaration comes before it.
const std::vector<SpriteKind> itemKinds = {
    Of<Sword>("sword"),
    Of<Sword>("swordman"),
    Of<Sword>("swordsman"),
    Of<Sword>("swordmans"),
    Of<Sword>("knife"),
    Of<Sword>("blade"),
    Of<Sword>("melee"),
    Of<Sword>("weapon"),
    Of<Spear>("spear"),
    Of<Spear>("monk"),
    Of<Spear>("priest"),
    Of<Bow>("bow"),
    Of<Bow>("archer"),
    Of<Bow>("arrow item"),
    Of<Fan>("fan"),
    Of<Fan>("sorcerer"),
    Of<Fan>("shaman"),
    Of<Fan>("magician"),
    Of<Claw>("claw"),
    Of<Claw>("fighter"),
    Of<Gun>("gun"),
    Of<Gun>("gunner"),
    Of<Needle>("needle"),
    Of<Needle>("doctor"),
    Of<Staff>("staff"),
    Of<Staff>("magic"),
    Of<Shield>("shield"),
    Of<Armor>("armor"),
    Of<Armor>("armour"),
    Of<Robe>("robe"),
    Of<Trousers>("trousers"),
    Of<Robe>("clothes"),
    Of<Robe>("skin"),
    Of<Robe>("top"),
    Of<Helmet>("helmet"),
    Of<Helmet>("helm"),
    Of<GatHat>("hat"),
    Of<GatHat>("gat"),
    Of<Gloves>("gloves"),
    Of<Gloves>("glove"),
    Of<Pauldrons>("pauldrons"),
    Of<Boots>("boots"),
    Of<Boots>("shoes"),
    Of<Belt>("belt"),
    Of<Ring>("ring"),
    Of<Necklace>("necklace"),
    Of<Necklace>("amulet"),
    Of<Earring>("earring"),
    Of<Potion>("potion"),
    Of<Potion>("elixir"),
    Of<Potion>("wine"),
    Of<Scroll>("scroll"),
    Of<Scroll>("recipe"),
    Of<Book>("book"),
    Of<Book>("manual"),
    Of<Book>("dogam"),
    Of<Gem>("gem"),
    Of<Gem>("jewel"),
    Of<Gem>("crystal"),
    Of<Ore>("ore"),
    Of<Ore>("stone"),
    Of<Ore>("mineral"),
    Of<Herb>("herb"),
    Of<Herb>("flower"),
    Of<Herb>("grass"),
    Of<Root>("ginseng"),
    Of<Root>("root"),
    Of<Meat>("meat"),
    Of<Rice>("rice"),
    Of<Rice>("food"),
    Of<Rice>("cook"),
    Of<Rice>("soup"),
    Of<Fruit>("fruit"),
    Of<Fruit>("peach"),
    Of<Cloth>("cloth"),
    Of<Cloth>("silk"),
    Of<Cloth>("thread"),
    Of<Chest>("chest"),
    Of<Chest>("item box"),
    Of<Chest>("box"),
    Of<Jar>("jar"),
    {"goblin jar", {400, 400}, On100<Jar>},
    Of<Ticket>("ticket"),
    Of<Ticket>("coupon"),
    Of<Ticket>("pass"),
    Of<Pouch>("pouch"),
    Of<Pouch>("bag"),
    Of<Pouch>("bundle"),
    Of<Pouch>("storage"),
    Of<Coin>("goods 0"),
    Of<Diamond>("goods 1"),
    Of<Diamond>("goods 2"),
    Of<Ingot>("goods 3"),
    Of<Diamond>("goods 4"),
    Of<Coin>("goods"),
    Of<Won>("money won"),
    Of<Coin>("money"),
    Of<CoinOf>("coin"),
    Of<Diamond>("dia"),
    Of<Diamond>("diamond"),
    Of<Diamond>("cash gold"),
    Of<Ingot>("silver"),
    Of<Ingot>("gold"),
    Of<CoinOf>("mileage"),
    Of<Medal>("merits"),
    Of<Medal>("medal"),
    Of<Medal>("honor"),
    Of<Ticket>("item 3408"),
    Of<Pill>("item 5003"),
    Of<CoinOf>("item 5004"),
    Of<Beast>("item 7204"),
    Of<Medal>("item 18003"),
    Of<Medal>("item 18004"),
    Of<CoinOf>("item 33002"),
    Of<Tablet>("mapae"),
    Of<Tablet>("tablet"),
    Of<Talisman>("talisman"),
    Of<Talisman>("bujeog"),
    Of<Talisman>("charm"),
    Of<Pill>("pill"),
    Of<Pill>("gong"),
    Of<Pill>("heughyeolgong"),
    Of<Pill>("hwanghyeolgong"),
    Of<Feather>("feather"),
    Of<Fang>("fang"),
    Of<Fang>("bone"),
    Of<Fang>("horn"),
    Of<Hide>("hide"),
    Of<Hide>("leather"),
    Of<Egg>("egg"),
    Of<Flame>("soul fire"),
    Of<Flame>("flame"),
    Of<Flame>("fire"),
    Of<Orb>("orb"),
    Of<Orb>("bead"),
    Of<Orb>("relic"),
    Of<Orb>("pearl"),
    Of<Orb>("awake"),
    Of<EightStone>("eight stone"),
    Of<EightStone>("eightstone"),
    Of<ZodiacStone>("zodiac"),
    Of<EmblemItem>("emblem"),
    Of<EmblemItem>("fortune"),
    Of<EmblemItem>("rune"),
    Of<Beast>("sinsu"),
    Of<Beast>("guardian"),
    Of<Beast>("beast"),
    Of<Beast>("yellowdragon"),
    Of<Beast>("siege buff"),
    Of<Beast>("mask"),
};

// Numbered items: neighbours are of one kind and differ in colour.
void DrawItemSprite(ArtPen& pen, Vector2 size, const SpriteName& name) {
    // Three numbers in a row share a picture, and the 24 entries repeat after 72 numbers: item 100
    // is in group 33, which leaves 9, the helmet. A name without a number uses its hash instead.
    // The sign is tested before the cast, as otherwise all names with -1 would land on the same
    // entry.
    uint32_t group = name.Number < 0 ? name.Hash : static_cast<uint32_t>(name.Number) / 3;
    anyItem[group % std::size(anyItem)](pen, size, name);
}

void DrawEmblemSprite(ArtPen& pen, Vector2 size, const SpriteName& name) {
    // Draws an emblem whatever words the name holds, with no lookup in itemKinds. The name still
    // decides the shape, where it states one, and the tone.
    On100<EmblemItem>(pen, size, name);
}
