// Weapons and shields. The number in a name is the quality, from 1 (plain) to 4 (precious).
#include "art/field/FigureWear.h"
#include "art/sprites/SpriteArt_Parts.h"

namespace WeaponShapes {

const Color oak = Hex(0xA8713C), steel = Hex(0xCBD5DD), darkSteel = Hex(0x7F8C98);

// Draws a long weapon diagonally across its slot. `draw` draws it upright around 0, 0.
template <typename Draw>
void Across(ArtPen& pen, Draw draw, float degrees = 45) {
    // The middle of the slot is 50, 50, and the scale of 0.9 keeps long shapes inside it. The blue
    // blade's tip at 0, -76 lands 68.4 from the middle, which at 45 degrees is about 48.4 along
    // each axis, so a longer shape would soon leave the slot.
    At(pen, 50, 50, degrees, 0.9f, draw);
}
using enum WornPiece::Making;
// The colour for a quality.
Color ToneOf(int make, const std::array<Color, 4>& tones) {
    // The tones must run from plain to precious, as Plain takes index 0. The index is not checked,
    // so a make outside these four would read past the array.
    return tones[make - Plain];
}
// As figures in the field have it, too.
Color ToneAsHeld(const WeaponTones& tones, int make) {
    // The table holds the tone as a number, which Hex turns into a colour. A tone is changed in
    // the table, so that icon and figure stay alike.
    return Hex(WeaponTone(tones, make));
}
// The point x, y is where the cord is tied, in the weapon's own coordinates. The ball is drawn
// after the cord and hides its lower end.
void TasselOf(ArtPen& pen, float x, float y, const Color& color, float size = 1) {
    // The turn undoes the weapon's slant, so that it hangs straight down.
    At(pen, x, y, -45, size, [&] {
        pen.Move(0, 0).Line(0, 8).Stroke(inkLine, 3.5f);
        pen.Circle(0, 9, 4);
        Form(pen, goldBright, 2.5f);
        pen.Poly({-5, 13, 5, 13, 7, 30, -7, 30});
        Form(pen, color, 2.5f);
    });
}

// A sword made of one piece of pine.
void WoodenSword(ArtPen& pen) {
    pen.Move(9, -70).Curve(10, -48, 5, -14, 7, 20).Line(-6, 20).Curve(-9, -14, -5, -52, 9, -70);
    Form(pen, ToneAsHeld(BladeTones, Plain), 4);
    pen.Move(4, -52).Curve(-1, -28, -2, 0, -1, 16).Stroke(Hex(0x9A6A34), 2);
    // The guard spans 19 to 26, so it hides the blade's flat end at 20 and meets the handle at 26.
    pen.Box(-12, 19, 25, 7, 3);
    Form(pen, oak, 3.5f);
    pen.Box(-5.5f, 26, 11, 43, 5);
    Form(pen, ToneAsHeld(HiltTones, Plain), 3.5f);
    for (float y : {32.f, 40.f, 48.f, 56.f}) pen.Move(-5, y).Line(5, y + 5).Stroke(Hex(0xF0E4C4), 3);
}
void SabreBlade(ArtPen& pen) {
    pen.Move(13, -67).Curve(0, -46, -3, -14, 6, 20).Line(-6, 20).Curve(-19, -18, -16, -56, 13, -67);
    Form(pen, steel, 4);
    pen.Move(3, -59).Curve(-9, -44, -10, -14, -1.5f, 17).Stroke(Hex(0xFFFFFF, 0.85f), 3);
}
void BlueBlade(ArtPen& pen) {
    pen.Poly({0, -76, 6.5f, -61, 6, 20, -6, 20, -6.5f, -61});
    Form(pen, ToneAsHeld(BladeTones, Fine), 4);
    // The gloss stops at 1.5 on the right while the blade goes on to 6, which leaves a darker
    // strip that reads as the side in shadow.
    pen.Poly({0, -72, 1.5f, -58, 1.5f, 18, -4.5f, 18, -5, -60}).Fill(Hex(0xFFFFFF, 0.65f));
}
// A sword with the stars that stand in the sky at the hour of the tiger.
void TigersBlade(ArtPen& pen) {
    pen.Poly({0, -72, 10, -54, 7, -28, 8, 20, -8, 20, -7, -28, -10, -54});
    Form(pen, ToneAsHeld(BladeTones, Precious), 4);
    // These six points are repeated in the loop below, so a star that moves must be changed in
    // both places.
    pen.Open({-1, -58, 3, -43, -3, -29, 3, -15, -2, -2, 3, 11}).Stroke(goldBright, 1.5f);
    // The first entry names std::pair because the element type cannot be deduced from bare braces
    // alone.
    for (auto [x, y] : {std::pair{-1.f, -58.f}, {3.f, -43.f}, {-3.f, -29.f}, {3.f, -15.f}, {-2.f, -2.f}, {3.f, 11.f}})
        pen.Circle(x, y, 3).Fill(goldBright);
}
// Made for the swords that share a guard at 22 and a pommel at 66: the grip runs from 26 to 64,
// and the windings from 31 to 56 stay on it.
void GripOfSword(ArtPen& pen, const Color& grip, const Color& winding) {
    pen.Box(-5, 26, 10, 38, 3);
    Form(pen, grip, 3.5f);
    for (float y : {31.f, 38.f, 45.f, 52.f}) pen.Move(-4.5f, y).Line(4.5f, y + 4).Stroke(winding, 2);
}
void Sword(ArtPen& pen, const SpriteName& name) {
    const int make = MakeOf(name);
    // The wooden sword brings its own guard and handle, so it leaves before the shared metal
    // fittings are added.
    if (make == Plain) return Across(pen, [&] { WoodenSword(pen); });
    const bool isSabre = make == Better, isTigers = make == Precious;
    // The blade comes first, because the guard must cover its flat lower end at 20. Guard, grip,
    // tassel and pommel follow in that order.
    Across(pen, [&] {
        if (isSabre)
            SabreBlade(pen);
        else if (isTigers)
            TigersBlade(pen);
        else
            BlueBlade(pen);
        if (isSabre) // the guard of the sabre
            pen.Ellipse(0, 22, 13, 5);
        else
            pen.Move(-17, 14).Curve(-8, 21, 8, 21, 17, 14).Line(13, 26).Line(-13, 26).Close();
        Form(pen, gold, 3.5f);
        GripOfSword(pen, ToneAsHeld(HiltTones, make), isSabre ? Hex(0x8C7A5A) : goldBright);
        if (isTigers) TasselOf(pen, 9, 30, danRed, 0.75f);
        // With a radius of 6 the pommel reaches up to 60 and so covers the end of the grip at 64.
        pen.Circle(0, 66, 6);
        Form(pen, gold, 3.5f);
    });
}

// The name is not used, so a spear looks the same at each quality.
void Spear(ArtPen& pen, const SpriteName&) {
    Across(pen, [&] {
        pen.Box(-4, -30, 8, 94, 2);
        Form(pen, oak, 3.5f);
        // The head reaches down to -24 and hides the top of the shaft at -30. The red tuft, drawn
        // last, covers the seam between the two.
        pen.Move(0, -68).Curve(18, -44, 11, -32, 6, -24).Line(-6, -24).Curve(-11, -32, -18, -44, 0, -68);
        Form(pen, steel, 4);
        pen.Move(0, -60).Line(0, -28).Stroke(Hex(0xFFFFFF, 0.8f), 2.5f);
        Blob(pen, {-10, -24, 10, -24, 13, -8, 0, -12, -13, -8});
        Form(pen, danRed, 3);
    });
}

void CaneLimbs(ArtPen& pen) {
    // Limbs must start and end at -18, -52 and -18, 52, where Bow ties the string. Halfway this
    // curve passes x 11.25, which lies under the grip that Bow puts from 6 to 18.
    pen.Move(-18, -52).Curve(20, -34, 22, 34, -18, 52);
    Cord(pen, ToneAsHeld(BowTones, Plain), 8, 6);
    for (auto [x, y] : {std::pair{-2.f, -38.f}, {9.f, -16.f}, {9.f, 16.f}, {-2.f, 38.f}})
        pen.Move(x - 4, y).Line(x + 5, y).Stroke(Hex(0x6E7A2A), 3);
}
// The shape that the three better bows share. The lower half mirrors the upper one, so a change to
// one curve needs the same change, with y negated, in its partner.
void BentLimbs(ArtPen& pen, const Color& tone, float width = 8) {
    pen.Move(-18, -52)
        .Curve(-26, -60, -8, -62, 0, -46)
        .Curve(8, -30, 22, -22, 12, 0)
        .Curve(22, 22, 8, 30, 0, 46)
        .Curve(-8, 62, -26, 60, -18, 52);
    Cord(pen, tone, width, 6);
}
void LimbsOfHorn(ArtPen& pen) {
    BentLimbs(pen, ToneAsHeld(BowTones, Fine));
    pen.Move(4, -40).Curve(10, -28, 19, -18, 12, -6).Stroke(Hex(0x9AA6B8), 2.5f);
}
void RoyalLimbs(ArtPen& pen) {
    BentLimbs(pen, ToneAsHeld(BowTones, Precious), 9);
    for (float y : {-36.f, -20.f, 20.f, 36.f}) {
        // The studs must sit on the bent limb, which swings outwards towards the middle. It passes
        // about x 5 at y -37 and 13 at y -25, hence 4 for the studs at 36 and 12 for those at 20.
        pen.Circle(std::abs(y) > 30 ? 4.f : 12.f, y, 4.5f);
        Form(pen, goldBright, 2.5f);
    }
}
void Bow(ArtPen& pen, const SpriteName& name) {
    const int make = MakeOf(name);
    // Just the precious bow differs here: it has a golden grip and red feathers, where the others
    // have a red grip and paper feathers.
    const Color grip = ToneOf(make, {danRed, danRed, danRed, goldBright}),
                feathers = ToneOf(make, {paper, paper, paper, danRed});
    // The bow is drawn with its arrow pointing right instead of up, so it takes the opposite turn,
    // -45, to aim at the same upper right corner as the swords.
    Across(
        pen,
        [&] {
            // The string comes first so that the limbs cover its ends.
            pen.Move(-18, -52).Line(-18, 52).Stroke(Hex(0xF1E8D0), 2.5f); // the string
            switch (make) {
            case Plain: CaneLimbs(pen); break;
            case Better: BentLimbs(pen, ToneAsHeld(BowTones, Better)); break;
            case Fine: LimbsOfHorn(pen); break;
            default: RoyalLimbs(pen);
            }
            pen.Box(6, -10, 12, 20, 4);
            Form(pen, grip, 3);
            // The arrow follows the grip and so lies across it. Its head from 40 and its feathers
            // up to -19 overlap the shaft, which runs from -32 to 44.
            pen.Move(-32, 0).Line(44, 0); // the arrow
            Cord(pen, Hex(0xE2C48C), 3.5f, 3.5f);
            pen.Poly({58, 0, 40, -8, 40, 8});
            Form(pen, steel, 3);
            pen.Poly({-40, -8, -24, -8, -19, 0, -24, 8, -40, 8, -33, 0});
            Form(pen, feathers, 3);
        },
        -45);
}

void CranesFan(ArtPen& pen) {
    // The feathers go from the outside inwards, in pairs, so that the upright one is drawn last
    // and lies on top.
    for (float turn : {-70.f, 70.f, -47.f, 47.f, -23.f, 23.f, 0.f}) {
        // Without Save and Restore the turns would add up: the second feather would stand at 0
        // instead of 70.
        pen.Save();
        pen.Rotate(turn);
        pen.Move(0, -14).Curve(20, -30, 17, -70, 0, -80).Curve(-17, -70, -20, -30, 0, -14);
        Form(pen, Hex(0xF8F6EE), 3);
        pen.Move(0, -20).Line(0, -70).Stroke(Hex(0xB8C0C4), 2);
        pen.Poly({-5, -74, 5, -74, 0, -80}).Fill(inkLine);
        pen.Restore();
    }
    // The red disc covers the place where the feathers meet, down to -14, and the handle then
    // starts at -16 and overlaps it.
    pen.Circle(0, -26, 12);
    Form(pen, danRed, 3);
    pen.Box(-5, -16, 10, 28, 4);
    Form(pen, oak, 3.5f);
}
void OrchidOnFan(ArtPen& pen) {
    const Color ink = Hex(0x3A3A38);
    // The three leaves of the plant share the root at -6, -34, so they must be moved together.
    Bend(pen, {-6, -34, -14, -52, -34, -58}).Stroke(ink, 3.5f);
    Bend(pen, {-6, -34, 0, -54, 14, -64}).Stroke(ink, 3.5f);
    Bend(pen, {-6, -34, 14, -48, 38, -46}).Stroke(ink, 3);
    pen.Circle(-4, -58, 5).Circle(4, -62, 4).Fill(danRed);
    pen.Arc(0, 0, 68.5f, 200, 340).Stroke(danRed, 4.5f);
}
void StarsOnFan(ArtPen& pen) {
    constexpr float stars[][2]{{-48, -32}, {-34, -44}, {-18, -44}, {-4, -52}, {2, -34}, {28, -34}, {32, -56}};
    // The stars are joined in the order of the table, and the line is stroked before the stars are
    // filled, so that it passes behind them.
    for (const auto& [x, y] : stars) pen.Line(x, y);
    pen.Stroke(goldBright, 2);
    for (const auto& [x, y] : stars) pen.Star(x, y, 8, 3.5f, 5).Fill(goldBright);
    pen.Arc(0, 0, 68, 201, 339).Stroke(goldBright, 3.5f);
}
// A folding fan with seven parts, made of paper, of iron, or with a night sky.
void FoldedFan(ArtPen& pen, int make) {
    const bool isPaper = make == Plain, isIron = make == Better;
    const Color leaf = isPaper ? Hex(0xF7EFDB) : ToneAsHeld(FanTones, make);
    for (int i = 0; i < 7; ++i) {
        // Seven parts of 20.6 degrees reach from 198 to 342.2, which is even to both sides of 270,
        // straight up. A different number of parts needs a different angle.
        const float from = 198 + static_cast<float>(i) * 20.6f;
        // On the iron fan the parts 0, 2, 4 and 6 stand out to 78 and those between end at 72,
        // which gives it a toothed edge.
        pen.Pie(0, 0, isIron && i % 2 == 0 ? 78.f : 72.f, from, from + 20.6f);
        Form(pen, i % 2 ? Lighter(leaf, 0.25f) : leaf, 3);
    }
    if (isPaper)
        OrchidOnFan(pen);
    else if (isIron)
        pen.Arc(0, 0, 50, 200, 340).Stroke(Hex(0x4A545E), 4);
    else
        StarsOnFan(pen);
    // The sticks are painted over the inner ends of the parts, out to a radius of 26.
    pen.Pie(0, 0, 26, 198, 342);
    Form(pen, isPaper ? oak : isIron ? darkSteel : gold, 3.5f);
    pen.Circle(0, -2, 6);
    Form(pen, goldBright, 3);
}
void Fan(ArtPen& pen, const SpriteName& name) {
    const int make = MakeOf(name);
    // The pivot lies low in the slot because the fan opens upwards from it. At 0.64 the crane's
    // feathers, 80 long, reach 51.2 up, to about y 25.
    At(pen, 50, 76, 0, 0.64f, [&] {
        // The crane's fan is the one that does not fold, so FoldedFan gets the other three makes
        // and its last branch serves the precious one.
        if (make == Fine)
            CranesFan(pen);
        else
            FoldedFan(pen, make);
    });
}

void GrownStaff(ArtPen& pen) {
    const Color wood = ToneAsHeld(StaffTones, Plain);
    Bend(pen, {0, 64, 3, 30, -3, 4, 2, -26, -4, -44, 8, -58, 18, -48, 10, -38});
    Cord(pen, wood, 9, 7);
    // The twig ends at 14, -12, which is also the first point of the leaf, so the two must move
    // together.
    pen.Move(2, -2).Line(14, -12);
    Cord(pen, wood, 4, 5);
    Blob(pen, {14, -12, 22, -24, 28, -14, 20, -8});
    Form(pen, Hex(0x6FA84A), 2.5f);
}
void ShaftOfStaff(ArtPen& pen, const Color& tone) {
    // The shaft ends at -26, and the heads of the better staffs are built to join it there.
    pen.Box(-4, -26, 8, 92, 3);
    Form(pen, tone, 3.5f);
}
void DiamondSceptre(ArtPen& pen) {
    ShaftOfStaff(pen, ToneAsHeld(StaffTones, Fine));
    for (float side : {-1.f, 1.f}) {
        pen.Move(0, -28).Curve(side * 26, -34, side * 24, -58, 0, -66);
        Cord(pen, gold, 6, 5);
    }
    pen.Poly({0, -64, 10, -48, 0, -32, -10, -48});
    Form(pen, Hex(0x7FE3F2), 3);
    // The collar from -30 to -22 is drawn last and hides the joint of shaft, arms and diamond.
    pen.Box(-8, -30, 16, 8, 3);
    Form(pen, goldBright, 3);
}
// The loop at the end of a staff, with rings hanging from both sides.
void LoopOfStaff(ArtPen& pen, const Color& metal, const Color& ofRings, std::initializer_list<Vector2> rings) {
    // The loop starts and ends at the top of the shaft. Halfway up a side it is about 20 wide at y
    // -48, so rings with an X near 20 hang on the metal.
    pen.Move(0, -26).Curve(-30, -36, -24, -62, 0, -62).Curve(24, -62, 30, -36, 0, -26);
    Cord(pen, metal, 6, 5);
    pen.Poly({0, -76, 7, -62, -7, -62});
    Form(pen, metal, 3);
    // The points are given for the right side and mirrored to the left, so two entries draw four
    // rings. An entry with an X of 0 would draw its ring twice in one place.
    for (const Vector2& ring : rings)
        for (float side : {-1.f, 1.f}) {
            pen.Circle(side * ring.X, ring.Y, 6);
            Cord(pen, ofRings, 3, 3);
        }
}
void Staff(ArtPen& pen, const SpriteName& name) {
    Across(pen, [&] {
        switch (MakeOf(name)) {
        case Plain: GrownStaff(pen); break;
        case Better:
            ShaftOfStaff(pen, ToneAsHeld(StaffTones, Better));
            LoopOfStaff(pen, Hex(0xA5B0BA), steel, {{20, -54}, {20, -38}});
            break;
        case Fine: DiamondSceptre(pen); break;
        default:
            ShaftOfStaff(pen, ToneAsHeld(StaffTones, Precious));
            LoopOfStaff(pen, gold, goldBright, {{22, -58}, {27, -45}, {22, -32}});
            // The red pearl fills the middle of the loop, which spans -62 to -26.
            pen.Circle(0, -45, 8);
            Form(pen, danRed, 3);
        }
    });
}

// The needles of one quality.
struct NeedleSet {
    int Count;
    float Turn;   // the degrees between two of them
    bool AreTied; // at one ring; else they lie side by side, each with its own
    Color Metal, Grip;
};
void Needle(ArtPen& pen, const SpriteName& name) {
    // The sets stand in the order of the qualities, because the make is the index. They are built
    // once, at the first call, and keep the tones read then.
    static const NeedleSet sets[]{
        {1, 0, true, ToneAsHeld(NeedleTones, Plain), Hex(0x8A4A28)},
        {2, 0, false, ToneAsHeld(NeedleTones, Better), danBlue}, // tied, two would look like compasses
        {3, 26, true, ToneAsHeld(NeedleTones, Fine), goldBright},
        {5, 20, true, ToneAsHeld(NeedleTones, Precious), danRed}};
    const NeedleSet& set = sets[MakeOf(name) - Plain];
    // The ring is drawn around the current origin, so the caller's At decides where it goes and
    // how it is turned.
    const auto ring = [&](float radius) {
        pen.Circle(0, 0, radius);
        Form(pen, set.Metal, 3.5f);
        pen.Circle(0, 0, 4).Fill(inkLine);
    };
    for (int i = 0; i < set.Count; ++i) {
        // Counts from the middle of the set: two needles get -0.5 and 0.5, five get -2 to 2, and a
        // single one gets 0.
        const float place = static_cast<float>(i) - static_cast<float>(set.Count - 1) / 2;
        // The set fans out evenly around -45. Three needles with a Turn of 26 stand at -71, -45
        // and -19 degrees.
        At(pen, 78, 80, -45 + place * set.Turn, 1, [&] {
            // Loose needles have a Turn of 0 and so stay parallel. This moves them 14 to each side
            // instead.
            if (!set.AreTied) pen.Translate(place * 28, -2);
            if (set.Count == 1) pen.Scale(1.5f, 1.1f);
            pen.Poly({0, -100, 4.5f, -34, -4.5f, -34});
            Form(pen, set.Metal, 3);
            pen.Box(-6, -36, 12, 26, 4);
            Form(pen, set.Grip, 3);
            for (float y : {-30.f, -23.f, -16.f}) pen.Move(-5, y).Line(5, y).Stroke(Hex(0xFFFFFF, 0.5f), 1.8f);
            if (!set.AreTied) ring(9);
        });
    }
    // The shared ring is drawn once, after the needles, and with its radius of 11 covers the lower
    // ends of the grips at -10. Outside the loop it also escapes the stretching of a single
    // needle.
    if (set.AreTied) At(pen, 78, 80, 0, 1, [&] { ring(11); });
}

// Long claws, which the glove covers at their lower ends.
void LongClaws(ArtPen& pen, const Color& tone) {
    for (int i = 0; i < 4; ++i) {
        // The claws stand at 20, 36, 52 and 68. Their bases end at 46, below the glove's upper
        // edge, so the glove must be drawn after them.
        const float x = 20 + static_cast<float>(i) * 16;
        pen.Move(x, 46).Curve(x - 6, 26, x + 2, 10, x + 16, 2).Curve(x + 12, 20, x + 12, 32, x + 13, 46).Close();
        Form(pen, tone, 3);
    }
}
void Glove(ArtPen& pen, const Color& tone, const Color& cuff) {
    pen.Move(14, 44).Curve(14, 30, 86, 30, 86, 44).Line(84, 68).Curve(70, 76, 30, 76, 16, 68).Close();
    Form(pen, tone, 4);
    for (float x : {32.f, 50.f, 68.f}) pen.Move(x, 36).Line(x, 54).Stroke(inkLine, 3);
    // The cuff starts at 73 and overlaps the lower edge of the hand. The straps, stripes and
    // scales of the single gloves are placed on it, between 73 and 96.
    pen.Poly({24, 73, 76, 73, 80, 96, 20, 96});
    Form(pen, cuff, 4);
}
void BoundGlove(ArtPen& pen) {
    const Color leather = ToneAsHeld(ClawGloveTones, Plain);
    Glove(pen, leather, Darker(leather, 0.25f));
    for (float y : {79.f, 88.f}) pen.Move(22, y).Line(78, y + 4).Stroke(Hex(0xF0E2C4), 4);
}
void SpikedGlove(ArtPen& pen) {
    const Color iron = ToneAsHeld(ClawGloveTones, Better);
    Glove(pen, iron, Darker(iron, 0.1f));
    // Unlike the claws, the spikes are drawn after the glove, so their bases at 36 lie in front of
    // it.
    for (float x : {23.f, 41.f, 59.f, 77.f}) {
        pen.Poly({x - 7, 36, x + 7, 36, x, 16});
        Form(pen, steel, 3);
    }
}
void TigersClaw(ArtPen& pen) {
    const Color fur = ToneAsHeld(ClawGloveTones, Fine);
    LongClaws(pen, Hex(0xF6ECD2));
    Glove(pen, fur, Darker(fur, 0.25f));
    // Nothing is stroked yet: the path runs on into the next statement, whose one Stroke draws the
    // stripes of both hand and cuff.
    pen.Move(20, 60).Line(34, 62).Move(80, 60).Line(66, 62); // its stripes
    pen.Move(30, 80).Line(34, 92).Move(50, 80).Line(50, 92).Move(70, 80).Line(66, 92).Stroke(inkLine, 4.5f);
}
void DragonsClaw(ArtPen& pen) {
    const Color skin = ToneAsHeld(ClawGloveTones, Precious);
    LongClaws(pen, goldBright);
    Glove(pen, skin, Darker(skin, 0.25f));
    for (float y : {80.f, 90.f}) // its scales
        for (float x : {32.f, 50.f, 68.f}) pen.Arc(x, y - 4, 8, 10, 170).Stroke(Lighter(skin, 0.5f), 2.5f);
}
void Claw(ArtPen& pen, const SpriteName& name) {
    switch (MakeOf(name)) {
    case Plain: return BoundGlove(pen);
    case Better: return SpikedGlove(pen);
    case Fine: return TigersClaw(pen);
    default: return DragonsClaw(pen);
    }
}

// A gun with three barrels on a pole.
void ThreeBarrels(ArtPen& pen) {
    pen.Box(-62, -4, 66, 9, 3);
    Form(pen, ToneAsHeld(GunstockTones, Precious), 3.5f);
    // The middle barrel comes last and overlaps its neighbours: it spans -7 to 6, while they end
    // at -4 and begin at 3.
    for (float y : {-14.f, 6.f, -4.f}) {
        pen.Box(-2, y - 3, 58, 13, 3);
        Form(pen, Hex(0x8A95A0), 3.5f);
        pen.Circle(55, y + 3.5f, 4).Fill(inkLine);
    }
    for (float x : {4.f, 36.f}) {
        pen.Box(x, -20, 8, 41, 3);
        Form(pen, gold, 3);
    }
}
// `stock` is how far the stock reaches below the barrel, `muzzle` is where the barrel ends.
void StockAndBarrel(ArtPen& pen, float stock, const Color& ofStock, float muzzle, const Color& ofBarrel) {
    pen.Move(-52, 2).Line(2, -4).Line(stock, -3).Line(8, 10).Line(-20, 12);
    pen.Curve(-34, 16, -40, 32, -56, 28).Close();
    Form(pen, ofStock, 4);
    // The width is counted from the barrel's start at -26, so that its right end falls on
    // `muzzle`: for 34 the box is 60 wide.
    pen.Box(-26, -13, muzzle + 26, 11, 3);
    Form(pen, ofBarrel, 3.5f);
    pen.Circle(muzzle - 3, -7.5f, 3).Fill(inkLine);
}
void BandsOnBarrel(ArtPen& pen, const Color& tone) {
    // The last band ends at 44, so the barrel must reach beyond that. The two guns that have bands
    // end at 58 and 66.
    for (float x : {-2.f, 18.f, 38.f}) {
        pen.Box(x, -15, 6, 15, 2);
        Form(pen, tone, 2.5f);
    }
}
// The trigger, and the glowing cord in its holder.
void LockOfGun(ArtPen& pen) {
    // Keep holds the arc for a second stroke. Gold of width 3 over ink of width 6 leaves a dark
    // edge of 1.5 on both sides.
    pen.Arc(-12, 13, 8, 0, 180).Keep().Stroke(inkLine, 6);
    pen.Stroke(gold, 3);
    Bend(pen, {-24, -12, -32, -24, -24, -30, -16, -22});
    Cord(pen, gold, 4, 4);
    pen.Circle(-16, -21, 3).Fill(Hex(0xFF6A2A));
}
void OldGun(ArtPen& pen) {
    const Color rust = Hex(0x7C7268);
    StockAndBarrel(pen, 18, ToneAsHeld(GunstockTones, Plain), 34, rust);
    // The barrel is repaired with string, and widened at its worn end.
    pen.Move(2, -14).Line(6, 6).Move(8, -14).Line(2, 6).Stroke(Hex(0xE6D5AC), 3);
    // The widened end from 28 to 48 hides the mouth that StockAndBarrel has painted at 31, so a
    // new one is painted at 48.
    pen.Poly({28, -14, 48, -19, 48, 4, 28, -1});
    Form(pen, rust, 3.5f);
    pen.Ellipse(48, -7.5f, 3.5f, 9).Fill(inkLine);
    LockOfGun(pen);
}
void GunWithStrap(ArtPen& pen) {
    // The strap is drawn before the gun so that it passes behind it.
    Bend(pen, {-42, 18, -16, 40, 18, 34, 44, 0});
    Cord(pen, danRed, 5, 4);
    StockAndBarrel(pen, 18, ToneAsHeld(GunstockTones, Better), 58, Hex(0x9AA8B4));
    BandsOnBarrel(pen, gold);
    LockOfGun(pen);
}
void GunWithTassel(ArtPen& pen) {
    StockAndBarrel(pen, 34, ToneAsHeld(GunstockTones, Fine), 66, Hex(0x9AA8B4));
    BandsOnBarrel(pen, goldBright);
    LockOfGun(pen);
    TasselOf(pen, -36, 22, danRed, 0.9f);
}
void Gun(ArtPen& pen, const SpriteName& name) {
    // Guns are drawn lying with the muzzle to the right, so a negative turn raises it. The longest
    // barrel, ending at 66, then comes to about 95, 10 in the slot.
    Across(
        pen,
        [&] {
            switch (MakeOf(name)) {
            case Plain: return OldGun(pen);
            case Better: return GunWithStrap(pen);
            case Fine: return GunWithTassel(pen);
            default: return ThreeBarrels(pen);
            }
        },
        -35);
}

void WillowShield(ArtPen& pen) {
    pen.Ellipse(50, 50, 36, 45);
    Form(pen, ToneAsHeld(ShieldTones, Plain), 4);
    // The clip keeps the weave inside the rim and must be lifted by Restore before the rim is
    // drawn, or the rim would lose its outer part.
    pen.Save();
    pen.Ellipse(50, 50, 34, 43).Clip();
    // Squares where row and column add up to an odd number are darkened, as on a chessboard. The
    // grid spans 12 to 89 and 4 to 100, which covers the clipped oval.
    for (int row = 0; row < 8; ++row)
        for (int i = 0; i < 7; ++i)
            if ((row + i) % 2)
                pen.Box(12 + static_cast<float>(i) * 11, 4 + static_cast<float>(row) * 12, 11, 12, 4)
                    .Fill(Hex(0x9A7034, 0.75f));
    pen.Restore();
    pen.Ellipse(50, 50, 36, 45).Keep().Stroke(inkLine, 8);
    pen.Stroke(Hex(0xE6C684), 4);
}
void LeatherShield(ArtPen& pen) {
    pen.Circle(50, 50, 44);
    Form(pen, ToneAsHeld(ShieldTones, Better), 4);
    pen.Circle(50, 50, 31).Stroke(Hex(0xD9A86A), 3);
    for (int i = 0; i < 10; ++i) {
        // 0.6283 is a tenth of a full turn in radians, so it must change along with the number of
        // studs. At 37 from the middle they sit between the seam at 31 and the edge at 44.
        const float angle = static_cast<float>(i) * 0.6283f;
        pen.Circle(50 + std::cos(angle) * 37, 50 + std::sin(angle) * 37, 4);
        Form(pen, gold, 2);
    }
    pen.Circle(50, 50, 13);
    Form(pen, gold, 3.5f);
}
void IronShield(ArtPen& pen, const Color& tone, SignDraw sign, const Color& ofSign, const Color& withinSign) {
    pen.Move(14, 12)
        .Curve(38, 4, 62, 4, 86, 12)
        .Line(86, 58)
        .Curve(82, 78, 66, 90, 50, 96)
        .Curve(34, 90, 18, 78, 14, 58)
        .Close();
    Form(pen, tone, 4.5f);
    // The sign goes on after the plate and before the rivets, so a rivet stays whole where the two
    // meet.
    SignAt(pen, sign, 50, 48, 60, ofSign, withinSign);
    for (auto [x, y] : {std::pair{22.f, 20.f}, {78.f, 20.f}, {22.f, 60.f}, {78.f, 60.f}, {50.f, 86.f}}) {
        pen.Circle(x, y, 4);
        Form(pen, goldBright, 2);
    }
}
void Shield(ArtPen& pen, const SpriteName& name) {
    switch (MakeOf(name)) {
    case Plain: return WillowShield(pen);
    case Better: return LeatherShield(pen);
    case Fine: // with the face of a beast that keeps harm away
        return IronShield(pen, ToneAsHeld(ShieldTones, Fine), SignNamed("Beast"), danRed, Hex(0xFFE9B0));
    default: // for a class, with its colour and its sign
        // The class tone serves twice, for the plate and within the sign, so that the plate seems
        // to show through.
        return IronShield(pen, name.Tone(), SignOf(name), Hex(0xFFF3C8), name.Tone());
    }
}

} // namespace WeaponShapes

// Several words may lead to one drawing, so a knife looks like a sword. The word settles just the
// kind of weapon; the functions read the quality from the name themselves, except for Spear, which
// ignores it.
const std::vector<SpriteKind> weaponKinds = {
    Thing<WeaponShapes::Sword>("sword"),     Thing<WeaponShapes::Sword>("swordman"),
    Thing<WeaponShapes::Sword>("swordsman"), Thing<WeaponShapes::Sword>("swordmans"),
    Thing<WeaponShapes::Sword>("knife"),     Thing<WeaponShapes::Sword>("melee"),
    Thing<WeaponShapes::Sword>("weapon"),    Thing<WeaponShapes::Spear>("spear"),
    Thing<WeaponShapes::Staff>("monk"),      Thing<WeaponShapes::Staff>("priest"),
    Thing<WeaponShapes::Staff>("staff"),     Thing<WeaponShapes::Bow>("bow"),
    Thing<WeaponShapes::Bow>("archer"),      Thing<WeaponShapes::Fan>("fan"),
    Thing<WeaponShapes::Fan>("magic"),       Thing<WeaponShapes::Fan>("sorcerer"),
    Thing<WeaponShapes::Fan>("shaman"),      Thing<WeaponShapes::Fan>("magician"),
    Thing<WeaponShapes::Claw>("claw"),       Thing<WeaponShapes::Claw>("fighter"),
    Thing<WeaponShapes::Gun>("gun"),         Thing<WeaponShapes::Gun>("gunner"),
    Thing<WeaponShapes::Needle>("needle"),   Thing<WeaponShapes::Needle>("doctor"),
    Thing<WeaponShapes::Shield>("shield"),
};
