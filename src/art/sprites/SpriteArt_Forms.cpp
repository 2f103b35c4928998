// Portraits of the forms that players can turn into, with the faces and the headgear that people know from folk tales.
// Also those of players who have chosen the way of heaven or of the ghosts, and the reaper as a whole. Their figures in
// the field are drawn in art/field/FigureArt_Forms.cpp.
#include "art/sprites/SpriteArt_Parts.h"

namespace FormShapes {

// These have to stay above the table of forms, whose rows copy them: values in one file are set up
// in the order in which they stand.
const Color black = Hex(0x2E2B34), ivory = Hex(0xF2E6C8), skin = Hex(0xE2B48E), fair = Hex(0xF6D6B8),
            hair = Hex(0x241C1E);

// Draws a thing twice, mirrored around the middle of the face at x = 50. With 50 + side * 15 the
// places are 35 and 65. The left one comes first, so the right one lies on top where they meet.
void Both(const std::function<void(float)>& draw) {
    for (float side : {-1.f, 1.f}) draw(side);
}
// Here and below, Form and Cord paint the path that the pen has just built. A shape therefore
// needs its own call before the next one is begun.
void TopKnot(ArtPen& pen) {
    pen.Ellipse(50, 6, 8, 9);
    Form(pen, hair, 2.5f);
}
void StrawCone(ArtPen& pen) {
    pen.Move(50, -8).Curve(62, 6, 84, 22, 100, 32).Curve(76, 40, 24, 40, 0, 32).Curve(16, 22, 38, 6, 50, -8);
    Form(pen, Hex(0xD9B060), 3);
    // The straws spread from the tip and stop at 35, before the lower edge of the brim, which sags
    // to 38 in the middle.
    for (float x : {14.f, 32.f, 50.f, 68.f, 86.f}) pen.Move(50, -6).Line(x, 35).Stroke(Hex(0x97702E), 2);
}
void TallHat(ArtPen& pen, const Color& tone) {
    GentrysHat(pen, tone, Lighter(tone, 0.08f), {.Brim = 47, .Top = -3});
}
// Only the lower points move with length, while the upper edge stays at the cheeks. With 16 the
// tip comes to 76 + 16 = 92.
void Beard(ArtPen& pen, const Color& color, float length) {
    pen.Move(32, 50)
        .Curve(38, 62, 44, 57, 50, 58)
        .Curve(56, 57, 62, 62, 68, 50)
        .Curve(70, 68, 58, 74 + length, 50, 76 + length);
    pen.Curve(42, 74 + length, 30, 68, 32, 50);
    Form(pen, color, 2.5f);
    // The beard covers the mouth, so it is painted again on top.
    pen.Move(45, 64).Line(55, 64).Stroke(Hex(0x8A2A22), 2.5f);
}

void Wanderer(ArtPen& pen) {
    StrawCone(pen);
    // The staff begins at the lower edge of the portrait and is drawn as a thick line, not filled.
    pen.Move(82, 100).Line(96, 62);
    Cord(pen, danRed, 6, 4);
}
void Herbalist(ArtPen& pen) {
    pen.Box(26, 20, 48, 9, 3);
    Form(pen, ivory, 2.5f);
    TopKnot(pen);
    // The stem comes first. It ends at 92, 58, the middle of the first leaf, so the leaf hides its
    // end.
    pen.Move(76, 96).Curve(78, 76, 88, 70, 92, 58).Stroke(Hex(0x4E7A34), 3.5f);
    for (auto [x, y] : {std::pair{92.f, 58.f}, {84.f, 66.f}, {94.f, 70.f}}) {
        pen.Ellipse(x, y, 6, 4);
        Form(pen, Hex(0x6FB04A), 2);
    }
}
void Constable(ArtPen& pen) {
    pen.Ellipse(50, 25, 40, 8);
    Form(pen, black, 2.5f);
    // The crown comes after the brim and hides the middle of it. The band and the plume follow,
    // because they lie on the crown.
    pen.Move(32, 24).Curve(32, 0, 68, 0, 68, 24).Curve(60, 28, 40, 28, 32, 24);
    Form(pen, Hex(0x3A3742), 2.5f);
    pen.Box(31, 18, 38, 5).Fill(gold);
    pen.Move(50, 3).Curve(70, -4, 82, 8, 78, 24).Curve(70, 14, 60, 10, 50, 9).Close();
    Form(pen, danRed, 2.2f);
}
void Clown(ArtPen& pen) { // a dancer with a ribbon on his hat
    pen.Move(26, 30).Curve(30, 4, 70, 4, 74, 30).Close();
    Form(pen, danBlue, 2.5f);
    pen.Ellipse(50, 30, 30, 6);
    Form(pen, danRed, 2.5f);
    // The ribbon starts at the top of the hat, swings out to the right and ends beside the cheek.
    Bend(pen, {50, 6, 66, -4, 84, 6, 92, 26, 84, 44, 94, 62});
    Cord(pen, Hex(0xFFFDF2), 4, 3);
    Both([&](float side) { pen.Circle(50 + side * 14, 56, 5).Fill(Hex(0xE0483A)); });
    pen.Circle(50, 54, 4).Fill(danRed);
}
void MaskDancer(ArtPen& pen) { // a red mask with white spots, and a tuft of hair above it
    // The tufts fan out from a single point at 50, 24. The mask begins at 18 and is painted
    // afterwards, so it hides that point.
    for (float x : {36.f, 43.f, 50.f, 57.f, 64.f}) pen.Move(50, 24).Line(x, -2).Stroke(Hex(0x2B2320), 5);
    pen.Ellipse(50, 52, 30, 34);
    Form(pen, danRed, 3);
    for (auto [x, y] : {std::pair{34.f, 34.f}, {50.f, 28.f}, {66.f, 34.f}, {36.f, 66.f}, {64.f, 66.f}})
        pen.Circle(x, y, 3.6f).Fill(Hex(0xFFFDF2));
    // The mask lies over the whole face, so it needs eyes and a mouth of its own.
    Both([&](float side) {
        pen.Ellipse(50 + side * 12, 48, 7, 4);
        Form(pen, Hex(0xFFFDF2), 2);
        pen.Circle(50 + side * 12, 48, 2.4f).Fill(Hex(0x2B2320));
    });
    pen.Ellipse(50, 70, 11, 5);
    Form(pen, Hex(0x4A1418), 2);
}
void Hwarang(ArtPen& pen) { // two long pheasant's feathers
    Both([&](float side) {
        // The feathers start at 35 and 65 and lean outwards to 24 and 76. Every offset is
        // multiplied by side, or one feather would bend the wrong way.
        const float x = 50 + side * 15;
        pen.Move(x - side * 3, 14).Curve(x - side * 3, 0, x + side * 2, -12, x + side * 11, -20);
        pen.Curve(x + side * 12, -8, x + side * 9, 6, x + side * 4, 16).Close();
        Form(pen, Hex(0xF4EBD6), 2);
        for (const float y : {-8.f, 0.f, 8.f})
            pen.Move(x + side * 2, y).Line(x + side * 7, y - 3).Stroke(Hex(0x8A5A2E), 1.8f);
        pen.Move(x, 14).Curve(x + side, 0, x + side * 5, -10, x + side * 11, -19).Stroke(Hex(0x8A5A2E), 1.6f);
    });
    // The cap follows the feathers and covers their lower ends between 14 and 16.
    pen.Move(28, 28).Line(34, 4).Line(66, 4).Line(72, 28).Close();
    Form(pen, Hex(0x6A4690), 2.5f);
    pen.Box(27, 22, 46, 7, 2);
    Form(pen, goldBright, 2.5f);
}
void Shaman(ArtPen& pen) { // with her bells
    ShamansHood(pen);
    for (auto [x, y] : {std::pair{84.f, 62.f}, {92.f, 70.f}, {82.f, 74.f}}) {
        pen.Circle(x, y, 5);
        Form(pen, goldBright, 2);
    }
    // The handle is drawn after the bells and leads from them to the lower edge.
    pen.Move(86, 78).Line(80, 100);
    Cord(pen, danBlue, 4, 3);
}
void Reaper(ArtPen& pen) { // the souls of the dead follow him
    Both([&](float side) {
        pen.Glow(50 + side * 46, 70, 24, Hex(0x6AB8F0, 0.9f));
        // The flame starts and ends at the same point, its tip at height 46, so the path closes
        // without a further line.
        pen.Move(50 + side * 47, 46).Curve(50 + side * 50, 60, 50 + side * 62, 64, 50 + side * 57, 78);
        pen.Curve(50 + side * 52, 88, 50 + side * 38, 86, 50 + side * 36, 76);
        pen.Curve(50 + side * 36, 66, 50 + side * 46, 62, 50 + side * 47, 46);
        Form(pen, Hex(0x7CC4F4), 2.5f);
        pen.Ellipse(50 + side * 46, 76, 4, 5).Fill(Hex(0xFFFFFF));
        // Half transparent, so that the eyes below still show through the shadow.
        pen.Ellipse(50 + side * 10, 52, 7, 4).Fill(Hex(0x6A6A86, 0.6f));
    });
    // The brim is 54 wide to each side and reaches slightly beyond 0 and 100. The crown is painted
    // over it, and the red band over the crown.
    pen.Ellipse(50, 28, 54, 12);
    Form(pen, Hex(0x17151C), 2.5f);
    pen.Move(30, 26).Line(35, -10).Line(65, -10).Line(70, 26).Curve(62, 32, 38, 32, 30, 26);
    Form(pen, Hex(0x24222A), 2.5f);
    pen.Move(31, 20).Curve(42, 25, 58, 25, 69, 20).Stroke(Hex(0x8A1E2A), 4);
    pen.Move(44, 61).Line(56, 61).Stroke(Hex(0x4A2A3A), 3);
}
void Fairy(ArtPen& pen) { // rings of hair, a crown, and a scarf that floats
    Both([&](float side) {
        // Cord draws only along the circle, so the loops of hair stay open in the middle. The
        // crown covers their lower parts.
        pen.Circle(50 + side * 15, 6, 10);
        Cord(pen, hair, 6, 4);
    });
    pen.Poly({36, 20, 42, 10, 50, 2, 58, 10, 64, 20});
    Form(pen, goldBright, 2.5f);
    pen.Circle(50, 14, 3).Fill(Hex(0x6AC8F0));
    // The two halves of the scarf are written out separately and mirror each other: 0 and 100, 8
    // and 92, 2 and 98, 18 and 82. A change to one needs the same change in the other.
    Bend(pen, {0, 96, 8, 60, 2, 30, 18, 12});
    Cord(pen, Hex(0xB8E0F8), 5, 3);
    Bend(pen, {100, 96, 92, 60, 98, 30, 82, 12});
    Cord(pen, Hex(0xB8E0F8), 5, 3);
}
void Inspector(ArtPen& pen) {
    TallHat(pen, Hex(0x2A3A5A));
    pen.Move(36, 58).Curve(44, 54, 56, 54, 64, 58).Stroke(hair, 3.4f);
    // The disc of the badge has to come before the sign on it. Both are centred at 78, 84.
    pen.Circle(78, 84, 13);
    Form(pen, gold, 3);
    SignAt(pen, SignNamed("Horse"), 78, 84, 18, Hex(0x5A3A14), gold);
}
void Goblin(ArtPen& pen) {
    for (float x : {20.f, 32.f, 44.f, 56.f, 68.f, 80.f}) {
        // The tufts are 18 wide but only 12 apart, so they overlap and leave no gap. Their tips
        // lean away from the middle: the one at 20 ends at 11 and the one at 80 ends at 89.
        pen.Poly({x - 9, 26, x + 9, 26, x + (x - 50) * 0.3f, -2});
        Form(pen, Hex(0x7A2A3A), 2.5f);
    }
    // The horn comes after the hair, so that it grows out in front of it.
    pen.Poly({42, 22, 58, 22, 51, -10});
    Form(pen, Hex(0xFFF0C8), 3);
    Both([&](float side) {
        // The fangs stand on the line of the mouth, which is drawn afterwards and covers their
        // lower edges.
        pen.Poly({50 + side * 6, 61, 50 + side * 12, 60, 50 + side * 10, 52}).Fill(Hex(0xFFFDF2));
    });
    pen.Move(40, 61).Line(60, 61).Stroke(Hex(0x3A1418), 2.5f);
}
void FoxWarrior(ArtPen& pen) {
    Both([&](float side) {
        pen.Poly({50 + side * 12, 18, 50 + side * 38, -10, 50 + side * 30, 30});
        Form(pen, Hex(0xF6F1E8), 3);
        // The inner ear is a smaller triangle within the white one, so it has to follow it.
        pen.Poly({50 + side * 20, 16, 50 + side * 33, 0, 50 + side * 28, 24}).Fill(Hex(0xE0647A));
        pen.Move(50 + side * 16, 54)
            .Line(50 + side * 30, 51)
            .Move(50 + side * 16, 58)
            .Line(50 + side * 30, 59)
            .Stroke(Hex(0xD8433A), 2.5f);
    });
    pen.Circle(50, 30, 4).Fill(Hex(0xD8433A));
}
void TigerHunter(ArtPen& pen) { // with the tiger on his head
    pen.Save();
    // The head keeps its middle, because 19 + 50 * 0.62 = 50. Its height is pressed more than its
    // width: a point at 100 comes to -16 + 49 = 33, which leaves the hunter's own face free.
    pen.Translate(19, -16);
    pen.Scale(0.62f, 0.49f);
    DrawHead(pen, Head::Tiger);
    // The moustache below is given in the units of the portrait again.
    pen.Restore();
    pen.Move(40, 60).Curve(46, 57, 54, 57, 60, 60).Stroke(hair, 3.5f);
}
void DragonGod(ArtPen& pen) {
    Both([&](float side) {
        Bend(pen, {50 + side * 14, 16, 50 + side * 24, 2, 50 + side * 38, -8});
        // The side branch joins the same path as the antler, so that one call paints both.
        pen.Move(50 + side * 26, 0).Line(50 + side * 42, 6);
        Cord(pen, goldBright, 5, 3.5f);
        for (float y : {50.f, 55.f}) pen.Ellipse(50 + side * 22, y, 4, 2.6f).Fill(Hex(0x6AD0C8));
    });
    pen.Poly({34, 22, 50, 10, 66, 22, 50, 28});
    Form(pen, Hex(0x3FB0A8), 2.5f);
    pen.Circle(50, 20, 4).Fill(Hex(0xFFFFFF));
}
void Yama(ArtPen& pen) { // the judge of the dead
    // The beard has to come before the hat, and 16 makes it reach almost to the lower edge.
    Beard(pen, Hex(0x1E1A22), 16);
    pen.Poly({22, 26, 26, -2, 74, -2, 78, 26});
    Form(pen, Hex(0x8A1E22), 3);
    pen.Box(16, -8, 68, 9, 2);
    Form(pen, black, 3);
    for (float x : {22.f, 34.f, 66.f, 78.f}) pen.Move(x, 2).Line(x, 18).Stroke(goldBright, 2.5f);
    // Three level strokes and an upright one through their middles, as in the sign 王 for a king.
    pen.Open({38, 8, 62, 8})
        .Move(38, 14)
        .Line(62, 14)
        .Move(38, 20)
        .Line(62, 20)
        .Move(50, 8)
        .Line(50, 20)
        .Stroke(goldBright, 3);
}
void Bari(ArtPen& pen) { // the princess who fetched the water of life
    pen.Poly({22, 24, 30, 2, 40, 14, 50, -6, 60, 14, 70, 2, 78, 24});
    Form(pen, goldBright, 2.8f);
    // The jewels sit close to the three highest points of the crown. If those move, these have to
    // follow.
    for (auto [x, y] : {std::pair{30.f, 4.f}, {50.f, -4.f}, {70.f, 4.f}}) {
        pen.Circle(x, y, 4.5f);
        Form(pen, danRed, 2);
    }
    Blob(pen, {78, 70, 90, 74, 92, 92, 80, 98, 70, 90});
    Form(pen, Hex(0x8FD8E8), 2.5f);
    // The neck overlaps the top of the bottle by one unit and is drawn later, so no gap shows
    // between them.
    pen.Box(76, 62, 8, 9, 2);
    Form(pen, Hex(0x8A5A34), 2);
}
// His row in the table gives the robe the same colour as the skin, so he seems to be bare to the
// waist. The red bands are what shows on his chest.
void Wrestler(ArtPen& pen) {
    TopKnot(pen);
    pen.Box(25, 22, 50, 9, 3);
    Form(pen, danBlue, 2.5f);
    pen.Poly({74, 22, 92, 16, 86, 28, 92, 36, 74, 31});
    Form(pen, danBlue, 2.5f);
    pen.Move(32, 96).Line(44, 76).Move(68, 96).Line(56, 76).Stroke(danRed, 7);
}
void Hunter(ArtPen& pen) {
    Blob(pen, {22, 32, 24, 8, 50, -4, 76, 8, 78, 32, 64, 24, 50, 22, 36, 24});
    Form(pen, Hex(0x8A5E3A), 3);
    // The lighter fur is painted over the lower edge of the cap.
    Blob(pen, {18, 32, 34, 22, 50, 20, 66, 22, 82, 32, 66, 32, 50, 30, 34, 32});
    Form(pen, Hex(0xE2C79A), 2.5f);
    pen.Move(84, 100).Curve(98, 84, 98, 66, 86, 52);
    Cord(pen, Hex(0xA8683A), 5, 3.5f);
}
void Conjurer(ArtPen& pen) {
    pen.Poly({24, 28, 30, -4, 50, 8, 70, -4, 76, 28});
    Form(pen, Hex(0x4A3A8A), 2.8f);
    pen.Star(50, 18, 8, 3.6f, 5).Fill(goldBright);
    pen.Save();
    pen.Translate(72, 58);
    // The paper turns around its upper left corner, because the origin was moved to 72, 58 before.
    // The letters on it are drawn before the pen is restored, so they turn with it.
    pen.Rotate(10);
    pen.Box(0, 0, 18, 34, 1);
    Form(pen, Hex(0xF4CE58), 2.5f);
    pen.Move(5, 8).Line(13, 8).Line(5, 16).Line(13, 20).Line(6, 27).Stroke(danRed, 2.5f);
    pen.Restore();
}

// What only some of them have. All women have long hair.
struct Traits {
    // A woman needs only the first flag. LookOfForm derives the long hair from it, so the second
    // is for men with long hair.
    bool IsWoman = false, HasLongHair = false;
    // Left empty, the choice of the colour is passed on as empty to the look of the portrait.
    std::optional<Color> Eyes = {};
    Color Hair = hair;
};
struct KnownForm {
    std::string_view Words; // in the name of the portrait
    // A plain function that adds headgear, face paint and things in the hand. It gets no look, so
    // colours other than those of the bust are fixed inside it.
    void (*Wear)(ArtPen&);
    uint32_t Robe;
    Color Skin;
    Traits Own = {};
};
// To add a form, write its function above and give it a row here. Rows without braces at the end
// take the defaults: dark hair, not long, and no eye colour of their own.
const KnownForm forms[]{
    {"wanderer", Wanderer, 0x5A6A7A, skin},
    {"herbalist", Herbalist, 0x4E8A5A, skin},
    {"constable", Constable, 0x2B4A7A, skin},
    {"clown", Clown, 0xE8B43A, fair},
    {"mask dancer", MaskDancer, 0xE9E1CC, skin},
    {"hwarang", Hwarang, 0xD8DDE6, fair, {.HasLongHair = true}},
    {"shaman", Shaman, 0xC8382F, fair, {.IsWoman = true}},
    {"reaper", Reaper, 0x1E1C26, Hex(0xCBD2D6), {.Eyes = Hex(0x8A1E2A)}},
    {"fairy", Fairy, 0xF2A8C0, fair, {.IsWoman = true}},
    {"inspector", Inspector, 0x3A4A6E, skin},
    {"goblin", Goblin, 0xE2923A, Hex(0x6FB08A), {.Eyes = Hex(0xE0A21E)}},
    {"fox", FoxWarrior, 0x8A2E4A, fair, {.HasLongHair = true, .Eyes = Hex(0xD8433A), .Hair = Hex(0xEDE6DC)}},
    {"tiger", TigerHunter, 0x6A4A2E, skin},
    {"dragon", DragonGod, 0x2F7FA8, Hex(0xD6EAE2), {.IsWoman = true, .Eyes = Hex(0x1E8A9A)}},
    {"yama", Yama, 0x6A1A1E, Hex(0xD88A6A), {.Eyes = Hex(0xE0A21E)}},
    {"bari", Bari, 0xF2E4B8, fair, {.IsWoman = true}},
    {"wrestler", Wrestler, 0xE2B48E, skin},
    {"hunter", Hunter, 0x7A6A4A, skin},
    {"conjurer", Conjurer, 0x3A2E6A, fair},
};

// Gives null for a name that fits no row. The pointer leads into the table and so stays valid.
const KnownForm* FormOf(const SpriteName& name) {
    return RowFor(forms, name);
}

// --- People who have chosen the way of heaven or of the ghosts

void Scarf(ArtPen& pen, const Color& color) { // it floats beside the shoulders, and its ends are curled
    Both([&](float side) {
        // Turns a distance from the middle into a place on the current side: 30 becomes 20 on the
        // left and 80 on the right.
        const auto x = [&](float out) { return 50 + side * out; };
        // The scarf begins at 104, below the lower edge at 100, so its cut end is out of sight.
        pen.Move(x(30), 104).Curve(x(56), 84, x(34), 56, x(45), 36).Curve(x(50), 26, x(52), 14, x(42), 8);
        pen.Curve(x(46), 18, x(40), 24, x(36), 34).Curve(x(24), 56, x(44), 80, x(18), 104).Close();
        Form(pen, color, 2.8f);
    });
}
void Halo(ArtPen& pen) {
    pen.Glow(50, 36, 54, Hex(0xFFF0B0, 0.9f));
    // Keep holds the circle in the pen after the fill, so that the golden ring runs along the very
    // same line.
    pen.Circle(50, 36, 38).Keep().Fill(Hex(0xFFF6D0, 0.55f));
    pen.Stroke(goldBright, 4);
}
// The hair comes first in both cases, because the crown has to lie over it: two loops for a woman,
// a knot for a man.
void HeavensCrown(ArtPen& pen, bool isWoman) {
    if (isWoman)
        Both([&](float side) {
            pen.Circle(50 + side * 13, 6, 9);
            Cord(pen, hair, 6, 4);
        });
    else
        TopKnot(pen);
    pen.Poly({32, 23, 30, 10, 41, 15, 50, 1, 59, 15, 70, 10, 68, 23});
    Form(pen, goldBright, 2.8f);
    pen.Circle(50, 15, 3.4f).Fill(Hex(isWoman ? 0xE0607A : 0x3FB0A8));
}
// The flame is drawn around 0, 0 and reaches from -21 to 11. With size 0.8 at y = 50 it therefore
// goes from about 33 to 59.
void Wisp(ArtPen& pen, float x, float y, float size) { // the light of a soul
    pen.Save();
    pen.Translate(x, y);
    pen.Scale(size, size);
    pen.Glow(0, 0, 17, Hex(0x4AA8FF, 0.8f));
    pen.Move(0, 11).Curve(-12, 9, -9, -5, -2, -9).Curve(1, -12, 1, -17, -3, -21);
    pen.Curve(9, -18, 11, -8, 8, -4).Curve(12, 3, 9, 11, 0, 11);
    Form(pen, Hex(0x62C6F6), 2.5f);
    // The bright core lies inside the flame and has to be painted after it.
    pen.Move(0, 9).Curve(-6, 7, -4, -1, 1, -5).Curve(2, 0, 6, 2, 5, 5).Curve(4, 8, 2, 9, 0, 9).Fill(Hex(0xF2FDFF));
    pen.Restore();
}
void GhostsHead(ArtPen& pen, bool isWoman) {
    Both([&](float side) { // dark rings under the eyes, and hair that hangs into the face
        pen.Ellipse(50 + side * 9.5f, 51.5f, 5, 1.8f).Fill(Hex(0x5A5A86, 0.55f));
        // The strands hang from 28 to 96, closely beside the face. A man's hat is painted
        // afterwards and lies over their upper ends.
        pen.Move(50 + side * 21, 30).Curve(50 + side * 25, 50, 50 + side * 20, 74, 50 + side * 24, 96);
        pen.Line(50 + side * 31, 96).Curve(50 + side * 30, 70, 50 + side * 29, 46, 50 + side * 23, 28).Close();
        Form(pen, hair, 2.2f);
    });
    if (!isWoman) TallHat(pen, Hex(0x1E1B26));
}
void Heavenly(ArtPen& pen, bool isWoman) {
    // Halo and scarf are behind the person, so they come before the bust. The crown is handed over
    // as a function, to be drawn as part of the bust.
    Halo(pen);
    Scarf(pen, Hex(isWoman ? 0xF6B8CC : 0x9ED8EE));
    const BustLook look{.Robe = Hex(isWoman ? 0xFBEFF2 : 0xF4F6F2),
                        .Hair = hair,
                        .Skin = fair,
                        .IsWoman = isWoman,
                        .HasLongHair = isWoman};
    DrawHeadAndShoulders(pen, look, [&] { HeavensCrown(pen, isWoman); });
}
void Ghostly(ArtPen& pen, bool isWoman) {
    // The cold light lies behind the bust. Here men have long hair as well, unlike those of
    // heaven.
    pen.Glow(50, 46, 54, Hex(0x5A8AE8, 0.5f));
    const BustLook look{.Robe = Hex(isWoman ? 0xDCE2EA : 0x2A2636), // the woman wears the white clothes of the dead
                        .Hair = hair,
                        .Skin = Hex(0xC4D2DA),
                        .IsWoman = isWoman,
                        .HasLongHair = true,
                        .Eyes = Hex(0x9A2436)};
    DrawHeadAndShoulders(pen, look, [&] { GhostsHead(pen, isWoman); });
    // The two lights come last and float in front. They stand at different heights: 62 and 26
    // beside a woman, 50 and 66 beside a man.
    Wisp(pen, 7, isWoman ? 62.f : 50.f, 0.8f);
    Wisp(pen, 94, isWoman ? 26.f : 66.f, 0.72f);
}

// --- The reaper, who fetches the dead and reads their names from his list

const Color reapersRobe = Hex(0x24222C), reapersSkin = Hex(0xD3DADC), reapersHat = Hex(0x17151C);

// This figure is laid out on 100 x 130, not on the square of the portraits. Sleeves, collar and
// belt are painted in this order over the gown.
void ReapersRobe(ArtPen& pen) {
    pen.Move(32, 52)
        .Curve(22, 80, 16, 104, 14, 122)
        .Curve(38, 128, 62, 128, 86, 122)
        .Curve(84, 104, 78, 80, 68, 52)
        .Close();
    Form(pen, reapersRobe, 3.5f);
    for (float x : {32.f, 44.f, 58.f, 70.f})
        pen.Move(50 + (x - 50) * 0.6f, 78).Line(x, 121).Stroke(Hex(0x3E3A4A), 2.5f);
    pen.Move(34, 54).Curve(14, 60, 8, 80, 12, 92).Line(30, 92).Curve(32, 80, 34, 70, 38, 64).Close();
    Form(pen, reapersRobe, 3.5f);
    pen.Move(66, 54).Curve(84, 58, 90, 66, 90, 78).Line(74, 84).Curve(70, 76, 66, 70, 62, 64).Close();
    Form(pen, reapersRobe, 3.5f);
    // The second band is drawn over the first, so the collar crosses like that of a real robe. The
    // belt then covers the upper ends of the folds at 78.
    pen.Open({42, 52, 54, 76}).Stroke(Hex(0xE8E4DA), 4.5f);
    pen.Open({58, 52, 48, 72}).Stroke(Hex(0xE8E4DA), 4.5f);
    pen.Box(36, 76, 28, 5, 2).Fill(Hex(0x7A1E22));
}

// A scroll that hangs down between two rods.
void ReapersList(ArtPen& pen) {
    pen.Save();
    // The scroll is drawn around its own middle, so that it turns there and the names, the seal
    // and the rods turn with it.
    pen.Translate(78, 97);
    pen.Rotate(-8);
    pen.Move(-11, -20).Curve(-14, -6, -8, 6, -11, 20).Line(11, 20).Curve(14, 6, 8, -6, 11, -20).Close();
    Form(pen, Hex(0xF2E8CE), 2.5f);
    // The names on the list, written from right to left, below the hand that holds it.
    Vector2 at{6.2f, -8.5f};
    // One column for each name. The syllables stand at -8.5, -1.9 and 4.7, and the columns at 6.2,
    // -0.2 and -6.6. Longer names would run into the seal or the lower rod.
    for (const std::u32string_view name : {U"김막동", U"박순덕", U"이두칠"}) {
        for (const char32_t syllable : name) {
            Syllable(pen, at, {2.3f, 2.5f}, syllable).Stroke(reapersHat, 0.7f);
            at.Y += 6.6f;
        }
        at = {at.X - 6.4f, -8.5f};
    }
    // A red seal below the last name.
    pen.Box(-8.5f, 10, 5, 5).Fill(Hex(0xB5392B));
    // The rods cover the upper and lower edges of the paper. Their knobs are drawn first, so that
    // the rods hide the inner parts of them.
    for (float y : {-21.f, 20.f}) {
        for (float side : {-1.f, 1.f}) {
            pen.Circle(side * 16, y, 2.6f);
            Form(pen, gold, 1.8f);
        }
        pen.Box(-15, y - 2.6f, 30, 5.2f, 2.4f);
        Form(pen, Hex(0x7A4A2A), 2.2f);
    }
    pen.Restore();
}

// A narrow, pale face under a black hat.
void ReapersFace(ArtPen& pen) {
    pen.Move(34, 30).Curve(34, 18, 66, 18, 66, 30).Curve(66, 46, 58, 56, 50, 57).Curve(42, 56, 34, 46, 34, 30);
    Form(pen, reapersSkin, 3);
    for (float side : {-1.f, 1.f}) {
        // From the outside to the inside: shadow, white, red. The red is at 7.6 instead of 8, a
        // little nearer to the nose.
        pen.Ellipse(50 + side * 8, 38, 6, 4.4f).Fill(Hex(0x5A5A78, 0.7f));
        pen.Ellipse(50 + side * 8, 37.5f, 3.6f, 2).Fill(Hex(0xFFFFFF));
        pen.Circle(50 + side * 7.6f, 37.6f, 1.7f).Fill(Hex(0x8A1E2A));
        // The brow is lower at the nose, 34 against 31 outside, which gives him a stern look.
        pen.Move(50 + side * 3, 34).Line(50 + side * 14, 31).Stroke(reapersHat, 2.2f);
        // The cords of the hat start at 32, just under the edge of the brim, which is at about
        // 32.3 there and is painted later.
        pen.Move(50 + side * 16, 32)
            .Curve(50 + side * 18, 46, 50 + side * 14, 56, 50 + side * 12, 66)
            .Stroke(reapersHat, 1.8f);
    }
    pen.Move(45, 49).Line(55, 49).Stroke(Hex(0x4A2A3A), 2);
    pen.Ellipse(50, 25, 40, 8);
    Form(pen, reapersHat, 3);
    pen.Move(36, 24).Line(39, 2.5f).Line(61, 2.5f).Line(64, 24).Curve(58, 28, 42, 28, 36, 24);
    Form(pen, Hex(0x2A2832), 3);
}

} // namespace FormShapes

// Empty for a name that belongs to no form, so callers can use it as a test.
std::optional<BustLook> LookOfForm(const SpriteName& name) {
    const FormShapes::KnownForm* form = FormShapes::FormOf(name);
    if (!form) return {};
    // Long hair follows from being a woman or from its own flag. The bust is drawn at 0.83 of its
    // size, the same for all forms.
    return BustLook{.Robe = Hex(form->Robe),
                    .Hair = form->Own.Hair,
                    .Skin = form->Skin,
                    .IsWoman = form->Own.IsWoman,
                    .HasLongHair = form->Own.IsWoman || form->Own.HasLongHair,
                    .Eyes = form->Own.Eyes,
                    .Size = 0.83f};
}

// Needs a name for which LookOfForm gives a look. The row is found a second time for the headgear.
void DrawFormSprite(ArtPen& pen, Vector2 size, const SpriteName& name) {
    DrawBust(pen, size, *LookOfForm(name), [&] { FormShapes::FormOf(name)->Wear(pen); });
}

// For names such as "9_Gwi_male" and "11_Cheon_male". These portraits have no background.
void DrawSpiritSprite(ArtPen& pen, Vector2 size, const SpriteName& name) {
    // The largest scale at which 112 x 122 units fit. A picture of 224 x 244 gives 2.
    const float unit = std::min(size.X / 112, size.Y / 122);
    pen.Save();
    // The clip is set while the units are still pixels. It cuts off what reaches beyond the
    // picture, such as the scarf that begins below the lower edge.
    pen.Box(0, 0, size.X, size.Y).Clip();
    // Puts x = 50 in the middle and y = 100 on the lower edge. At 224 x 244 the shifts are 12 and
    // 44, which leaves 22 units above zero for hats and crowns.
    pen.Translate(size.X / 2 - 50 * unit, size.Y - 100 * unit);
    pen.Scale(unit, unit);
    // Names without "cheon" get the ghost. The question is for "female" and not for "male",
    // because those letters occur in both words.
    if (name.Has("cheon"))
        FormShapes::Heavenly(pen, name.Has("female"));
    else
        FormShapes::Ghostly(pen, name.Has("female"));
    pen.Restore();
}

void DrawReaperSprite(ArtPen& pen, Vector2 size, const SpriteName&) {
    using namespace FormShapes;
    pen.Save();
    const float unit = std::min(size.X / 100, size.Y / 130);
    // Centres the figure and sets y = 130 on the lower edge. At 300 x 260 the scale is 2 and the
    // shift 50 to the right and 0 down.
    pen.Translate(size.X / 2 - 50 * unit, size.Y - 130 * unit);
    pen.Scale(unit, unit);
    pen.Glow(50, 66, 50, Hex(0x6A8AC8, 0.45f));
    pen.SoftShadow(50, 124, 40, 7, 0.6f);
    // The order matters: the list hangs in front of the robe, the hands lie over both, and the
    // head with its hat comes last.
    ReapersRobe(pen);
    ReapersList(pen);
    // The first hand lies on the upper rod of the list and seems to hold it. The second comes out
    // of the left sleeve, which ends at 92.
    for (const Vector2 hand : {Vector2{68, 79}, {20, 95}}) {
        pen.Circle(hand.X, hand.Y, 5);
        Form(pen, reapersSkin, 2.5f);
    }
    ReapersFace(pen);
    pen.Restore();
}
