// Portraits of monsters, guardians and other beasts. Those without one show their figure in the field.
#include "art/field/FigureArt.h"
#include "art/sprites/SpriteArt_Parts.h"

namespace BeastShapes {

// Paints the portrait of a monster inside a small framed picture. DrawMonsterSprite looks its name
// up in the table of beasts, and the row found gives the function that draws it: either a picture
// of its own, or HeadAlone with one of the shared heads. A name without a row becomes a soldier's
// bust or the figure from the field. The pictures are built from back to front on a square of
// about 100 units, so the order of the shapes decides what hides what. Some of them leave the pen
// moved and scaled, and count on the caller to restore it.
const Color teeth = Hex(0xFFF9EA);

// A dog that lives among people and fights for its food.
void StrayDog(ArtPen& pen) {
    const Color coat = Hex(0xB07A46), dark = Hex(0x5E3A22), light = Hex(0xF0DCB4);
    // The ears differ, so they are drawn one by one and not with BothSides: the left one stands up
    // and has a notch at (19, 20), the right one hangs. Both come before the head, which covers
    // their inner edges.
    pen.Poly({38, 28, 22, -2, 12, 14, 19, 20, 9, 28, 17, 52});
    Form(pen, dark, 3.5f);
    Blob(pen, {62, 22, 82, 10, 98, 28, 98, 56, 86, 62, 76, 44});
    Form(pen, dark, 3.5f);
    Blob(pen, {50, 12, 74, 22, 82, 46, 72, 70, 50, 80, 28, 70, 18, 46, 26, 22});
    Form(pen, coat, 3.5f);
    // This patch lies around the right eye only. It has to come before BothSides, which sets the
    // second eye on top of it at x = 66.
    Blob(pen, {55, 26, 72, 26, 79, 44, 66, 56, 55, 46}).Fill(dark);
    // The tongue starts at y = 80 but the muzzle, painted next, reaches down to 90, so only the
    // lower part hangs out.
    Blob(pen, {53, 82, 66, 80, 71, 94, 63, 104, 54, 98});
    Form(pen, Hex(0xE8707A), 3);
    Blob(pen, {50, 46, 64, 54, 70, 76, 60, 88, 50, 90, 40, 88, 30, 76, 36, 54});
    Form(pen, light, 3);
    pen.Ellipse(50, 58, 10, 7).Fill(inkLine);
    pen.Move(50, 64).Line(50, 76).Move(35, 78).Curve(42, 86, 58, 86, 65, 78).Stroke(inkLine, 3);
    BothSides(pen, [&] {
        pen.Circle(34, 42, 6).Keep().Fill(Hex(0xF8D23C));
        pen.Stroke(inkLine, 2.5f);
        pen.Circle(35, 43, 2.8f).Fill(inkLine);
        pen.Poly({38, 81, 44, 84, 40, 91}).Fill(teeth);
    });
    // A crossed scar on the left cheek; it stays outside BothSides so that the other cheek remains
    // whole.
    pen.Move(22, 52).Line(32, 62).Move(30, 52).Line(24, 62).Stroke(dark, 2.5f);
}
// The hare that pounds rice in the moon.
void MoonHare(ArtPen& pen) {
    const Color wood = Hex(0xA8703E);
    pen.Circle(50, 50, 53).Keep().FillRound(Hex(0xFFF8D6), Hex(0xF0CE6E), 0.4f, 0.35f);
    pen.Stroke(inkLine, 3.5f);
    // The pestle goes down to y = 70, below the rim of the mortar at 66. The mortar and the rice
    // are painted later and hide its end.
    pen.Move(80, 70).Line(80, 8);
    Cord(pen, Lighter(wood, 0.25f), 6, 6);
    pen.Box(72, -4, 16, 26, 6);
    Form(pen, Lighter(wood, 0.25f), 3.5f);
    pen.Move(58, 66).Line(104, 66).Curve(102, 82, 92, 84, 90, 90).Line(98, 104).Line(64, 104).Line(72, 90);
    pen.Curve(70, 84, 60, 82, 58, 66);
    Form(pen, wood, 4);
    pen.Ellipse(81, 66, 17, 4.5f).Fill(teeth);
    // Only the head is moved and scaled: its middle (50, 50) lands at (28, 60). After Restore the
    // paw is placed in the picture's own units again, in front of the pestle at x = 80.
    pen.Save();
    pen.Translate(-8, 20);
    pen.Scale(0.72f, 0.8f);
    DrawHead(pen, Head::Hare);
    pen.Restore();
    pen.Ellipse(72, 48, 11, 8);
    Form(pen, Hex(0xF6F1E6), 3.5f);
}
// A young fox with its first three tails.
void FoxKit(ArtPen& pen) {
    const Color coat = Hex(0xFAF2E6);
    // The tails turn around their common root at (50, 82). The upright one comes last, so it lies
    // over the two at the sides.
    for (float turn : {-52.f, 52.f, 0.f}) {
        pen.Save();
        pen.Translate(50, 82);
        pen.Rotate(turn);
        pen.Move(0, 0).Curve(-26, -30, -20, -62, 4, -84).Curve(22, -60, 22, -28, 0, 0);
        Form(pen, coat, 3.5f);
        pen.Move(-11, -58)
            .Curve(-8, -70, 0, -78, 4, -84)
            .Curve(12, -76, 16, -64, 17, -56)
            .Curve(6, -50, -2, -52, -11, -58);
        pen.Fill(Hex(0xE0647A));
        pen.Restore();
    }
    // No Save here: the head is the last thing drawn, and DrawMonsterSprite restores the pen.
    // Anything added after this would be shrunk along with the head.
    pen.Translate(15, 34);
    pen.Scale(0.7f, 0.64f);
    DrawHead(pen, Head::Fox, coat);
}
// A statue that sleeps on its plinth.
void StoneHaetae(ArtPen& pen) {
    const Color stone = Hex(0x8C9298), moss = Hex(0x6F9A4E);
    pen.Box(2, 82, 96, 20, 3);
    Form(pen, Darker(stone, 0.15f), 4);
    pen.Save();
    pen.Translate(14, -2);
    pen.Scale(0.72f, 0.74f);
    DrawHead(pen, Head::StoneHaetae, stone);
    // Circles in the colour of the stone cover the eyes, and a curve makes each a closed lid. This
    // happens before Restore because (33, 42) is a place in the head's own units.
    BothSides(pen, [&] {
        pen.Circle(33, 42, 12).Fill(stone);
        pen.Move(22, 42).Curve(27, 51, 39, 51, 44, 42).Stroke(inkLine, 4.5f);
    });
    pen.Restore();
    BothSides(pen, [&] {
        pen.Ellipse(33, 78, 15, 10);
        Form(pen, stone, 3.5f);
        pen.Move(28, 78).Line(28, 86).Move(37, 78).Line(37, 86).Stroke(inkLine, 3);
    });
    // Moss and the crack come last, so they run over the plinth, the paws and the head alike.
    Blob(pen, {2, 84, 12, 80, 24, 85, 18, 92, 8, 90}).Fill(moss);
    Blob(pen, {72, 90, 84, 86, 98, 90, 96, 100, 78, 99}).Fill(moss);
    pen.Open({66, 4, 60, 16, 67, 24, 61, 34}).Stroke(inkLine, 3);
}
// The same statue after it has woken up, with fire around it and in its eyes.
void WokenHaetae(ArtPen& pen) {
    for (int i = 0; i < 11; ++i) {
        pen.Save();
        pen.Translate(50, 54);
        // Eleven flames from -140 to 140 degrees in steps of 28, where 0 points up. That leaves a
        // gap of 80 degrees at the bottom. The even ones are red, so both ends of the ring are
        // red.
        pen.Rotate((static_cast<float>(i) - 5) * 28);
        pen.Move(-12, -34).Curve(-14, -48, 2, -50, 2, -66).Curve(14, -54, 16, -44, 12, -34).Close();
        Form(pen, Hex(i % 2 ? 0xF2A62E : 0xE0482A), 3);
        pen.Restore();
    }
    pen.Translate(15, 17);
    pen.Scale(0.7f, 0.7f);
    DrawHead(pen, Head::Haetae, Hex(0xE2AE3C));
    // Drawn in the units of the scaled head, over its usual eyes.
    BothSides(pen, [&] {
        pen.Glow(33, 42, 20, Hex(0xFFFFD0));
        pen.Circle(33, 42, 9).Fill(Hex(0xFFFFFF));
    });
}
// Two guardians of a gate: one raises its red ears and opens its mouth, the other keeps its mouth shut.
void RedEars(ArtPen& pen) {
    DrawHead(pen, Head::Haetae);
    BothSides(pen, [&] {
        pen.Move(26, 34).Curve(10, 26, -8, 4, 4, -10).Curve(22, -10, 38, 6, 40, 20).Close();
        Form(pen, Hex(0x4FA88A), 3.5f);
        pen.Move(24, 24).Curve(14, 18, 4, 6, 9, -2).Curve(20, -2, 30, 8, 32, 16).Close().Fill(Hex(0xE0382A));
    });
}
// Starts from the same head as RedEars and covers its open mouth. The patch and the ears bring
// their own greens, while the head gets no coat and keeps its usual one; a change of that colour
// has to be made here too.
void BlueEars(ArtPen& pen) {
    const Color coat = Hex(0x4FA88A);
    DrawHead(pen, Head::Haetae);
    pen.Ellipse(50, 76, 28, 10).Fill(Hex(0x449478));
    pen.Move(27, 72).Curve(38, 82, 62, 82, 73, 72).Stroke(inkLine, 4);
    BothSides(pen, [&] {
        // Fangs that stand up from the closed lip: their base is near y = 78, their tip at 64.
        pen.Poly({33, 77, 41, 79, 36, 64});
        Form(pen, teeth, 2.5f);
        pen.Move(30, 18).Curve(8, 8, -14, 30, -10, 76).Curve(4, 78, 18, 60, 24, 38).Close();
        Form(pen, coat, 3.5f);
        pen.Move(20, 24).Curve(6, 22, -4, 40, -4, 64).Curve(6, 60, 14, 48, 17, 34).Close().Fill(Hex(0x2F74D8));
    });
}
// The roaring tiger that guards the west.
void WestTiger(ArtPen& pen) {
    const Color white = Hex(0xF6F3EC), blue = Hex(0x58A8DC);
    // A star with 17 points makes the ruff of fur. The ears and the head are painted over its
    // middle, so only the points show.
    pen.Star(50, 52, 56, 43, 17);
    Form(pen, Hex(0xD9E2EA), 3.5f);
    BothSides(pen, [&] {
        pen.Circle(25, 14, 11);
        Form(pen, white, 3.5f);
        pen.Circle(26, 15, 5).Fill(blue);
    });
    Blob(pen, {50, 8, 76, 18, 86, 46, 80, 74, 64, 96, 36, 96, 20, 74, 14, 46, 24, 18});
    Form(pen, white, 3.5f);
    // Three bars and an upright form the sign 王, "king", which tigers traditionally wear on their
    // forehead.
    pen.Move(41, 14).Line(59, 14).Move(43, 21).Line(57, 21).Move(41, 28).Line(59, 28).Move(50, 13).Line(50, 28);
    pen.Stroke(inkLine, 3.6f);
    BothSides(pen, [&] {
        pen.Move(16, 56).Line(27, 60).Move(19, 68).Line(28, 69).Stroke(inkLine, 4.5f);
        pen.Move(46, 44).Curve(38, 32, 26, 34, 6, 18).Curve(10, 36, 22, 42, 46, 44).Close(); // its burning eyebrows
        Form(pen, blue, 2.8f);
        pen.Ellipse(34, 48, 7, 5).Keep().Fill(Hex(0xFFE04A));
        pen.Stroke(inkLine, 3);
        pen.Circle(35, 48, 2.6f).Fill(inkLine);
    });
    // The mouth is built up in layers: dark throat, tongue, then fangs. The upper and lower fangs
    // end at y = 82 and 85, so they almost meet. The nose comes last and covers the top edge of
    // the mouth.
    Blob(pen, {50, 63, 68, 62, 75, 76, 66, 95, 50, 98, 34, 95, 25, 76, 32, 62});
    Form(pen, Hex(0x7E1A20), 3.5f);
    Blob(pen, {50, 82, 60, 84, 61, 94, 50, 97, 39, 94, 40, 84}).Fill(Hex(0xE8707A));
    BothSides(pen, [&] { pen.Poly({31, 65, 41, 64, 36, 82}).Poly({34, 95, 42, 96, 37, 85}).Fill(teeth); });
    pen.Poly({40, 54, 60, 54, 50, 65});
    Form(pen, Hex(0xE08A8E), 3);
}
// The dragon that guards the east. It is seen from the side, as it comes out of the clouds.
void EastDragon(ArtPen& pen) {
    const Color coat = Hex(0x2F74C0), mane = Hex(0x4FC0A8), horn = Hex(0xF2CC66);
    // One path painted three times, which is why it is kept twice: ink 38 wide, then the coat 31
    // wide, which leaves an outline of 3.5 on each side, then a light stripe. It starts at y =
    // 112, which lies below the ground, so the clip cuts the neck off there.
    pen.Move(14, 112).Curve(-2, 84, 6, 62, 34, 52).Keep().Stroke(inkLine, 38);
    pen.Keep().Stroke(coat, 31);
    pen.Stroke(Lighter(coat, 0.5f), 6);
    pen.Poly({38, 22, 12, 6, 20, 26, -4, 28, 12, 42, -4, 54, 16, 56, 8, 72, 36, 62});
    Form(pen, mane, 3.5f);
    Bend(pen, {46, 26, 38, 14, 26, 6, 22, -8});
    pen.Move(35, 12).Line(42, -5);
    Cord(pen, horn, 6, 5);
    // From here the order matters: the inside of the mouth, the tongue, the lower jaw, the beard,
    // and only then the upper head with its teeth. Both jaws thus cover the edges of the mouth.
    pen.Poly({44, 52, 92, 46, 86, 74, 46, 68}).Fill(Hex(0x8A2230));
    Bend(pen, {52, 66, 68, 64, 80, 60, 92, 64});
    Cord(pen, Hex(0xE8707A), 5, 3);
    pen.Move(38, 60).Curve(52, 70, 70, 66, 84, 70).Curve(92, 74, 88, 84, 78, 84).Curve(58, 86, 36, 82, 30, 62).Close();
    Form(pen, coat, 3.5f);
    pen.Poly({42, 78, 36, 98, 50, 85, 54, 102, 62, 85, 70, 98, 72, 84});
    Form(pen, mane, 3);
    pen.Move(28, 46).Curve(28, 22, 50, 16, 64, 28).Curve(74, 34, 82, 24, 94, 28).Curve(104, 36, 100, 50, 88, 51);
    pen.Curve(74, 50, 64, 54, 54, 56).Curve(48, 66, 30, 66, 28, 46);
    Form(pen, coat, 3.5f);
    pen.Poly({62, 53, 69, 52, 67, 62}).Poly({74, 51, 81, 51, 79, 60}).Poly({86, 51, 93, 50, 92, 61});
    Form(pen, teeth, 2);
    pen.Ellipse(91, 36, 3, 2.4f).Fill(inkLine);
    Bend(pen, {95, 46, 104, 60, 94, 74, 100, 90});
    Cord(pen, horn, 3, 3.5f);
    pen.Circle(54, 36, 8).Keep().Fill(Hex(0xF8DA3C));
    pen.Stroke(inkLine, 3);
    pen.Ellipse(56, 36, 2.4f, 5.5f).Fill(inkLine);
    pen.Move(40, 30).Curve(48, 20, 60, 22, 68, 32).Stroke(mane, 6);
}

// Most beasts can be recognised by their heads alone. `coat`: 0 for the usual colour.
template <Head head, uint32_t coat = 0>
void HeadAlone(ArtPen& pen) {
    // Head and coat are template arguments, so each combination is a plain function that fits
    // Beast::Draw. As 0 stands for the usual colour, pure black can't be chosen.
    DrawHead(pen, head, coat ? std::optional(Hex(coat)) : std::nullopt);
}

// A row joins the words looked for in a name to the function that draws the beast. Draw may leave
// the pen changed.
struct Beast {
    const char* Words;
    void (*Draw)(ArtPen&);
};
// Rows with an extra word stand above the plain ones: "wolf brown" before "wolf", "goblin chief"
// before "goblin". Keep new rows in that order, so that a search from the top meets the special
// look first.
constexpr Beast beasts[]{
    {"wolf brown", StrayDog},
    {"wolf", HeadAlone<Head::Wolf>},
    {"dog", HeadAlone<Head::ShaggyDog>},
    {"fox red", HeadAlone<Head::Fox, 0xE0582A>},
    {"fox white", HeadAlone<Head::NineTails>},
    {"fox young", FoxKit},
    {"fox", HeadAlone<Head::Fox>},
    {"hare white", MoonHare},
    {"hare", HeadAlone<Head::Hare, 0xC9A87A>},
    {"pig", HeadAlone<Head::Boar, 0xF0C04A>},
    {"boar", HeadAlone<Head::WildBoar>},
    {"bear white", HeadAlone<Head::Bear, 0xE6E2DA>},
    {"bear", HeadAlone<Head::Bear>},
    {"tiger white", WestTiger},
    {"tiger", HeadAlone<Head::Tiger>},
    {"magpie", HeadAlone<Head::Magpie>},
    {"crane", HeadAlone<Head::Crane>},
    {"hawk", HeadAlone<Head::Hawk>},
    {"crow", HeadAlone<Head::SunCrow>},
    {"phoenix", HeadAlone<Head::Phoenix>},
    {"rooster", HeadAlone<Head::Rooster, 0xC8602E>},
    {"tortoise", HeadAlone<Head::Tortoise>},
    {"haetae red ears", RedEars},
    {"haetae blue ears", BlueEars},
    {"haetae grey", StoneHaetae},
    {"haetae gold", WokenHaetae},
    {"haetae", HeadAlone<Head::Haetae>},
    {"python", HeadAlone<Head::Python>},
    {"imugi", HeadAlone<Head::Imugi>},
    {"dragon blue", EastDragon},
    {"dragon gold", HeadAlone<Head::Dragon, 0xE0A830>},
    {"dragon", HeadAlone<Head::Dragon>},
    {"bat", HeadAlone<Head::Bat>},
    {"goblin chief", HeadAlone<Head::OneEyed>},
    {"goblin", HeadAlone<Head::Goblin>},
    {"bandit chief", HeadAlone<Head::BanditChief>},
    {"bandit", HeadAlone<Head::Bandit>},
    {"skeleton", HeadAlone<Head::Skeleton>},
    {"scarecrow", HeadAlone<Head::Scarecrow>},
    {"horse", HeadAlone<Head::Horse>},
};

// Returns null if no row fits. Otherwise the pointer leads into the constant table, so it stays
// valid and must not be freed.
const Beast* BeastOf(const SpriteName& name) {
    return RowFor(beasts, name);
}

void DrawSoldier(ArtPen& pen, Vector2 size) {
    // The robe's colour is taken from the look of the figure in the field, so the two agree.
    const Color iron = Hex(0x7E8A96), robe = FigureLook::OfMonster("soldier").Robe;
    // The block paints the helmet: plume, bowl, then the gold band, each over the foot of the one
    // before.
    DrawBust(pen, size, {.Robe = robe, .Hair = Hex(0x2A211D), .Skin = Hex(0xE2B48E), .Size = 0.83f}, [&] {
        pen.Move(50, -6).Curve(66, -16, 76, -4, 70, 10).Curve(64, 2, 56, 0, 50, 0).Close();
        Form(pen, danRed, 2.2f);
        pen.Move(22, 28).Curve(28, 8, 42, 4, 50, -6).Curve(58, 4, 72, 8, 78, 28).Curve(62, 22, 38, 22, 22, 28);
        Form(pen, iron, 2.5f);
        pen.Move(20, 27).Curve(38, 19, 62, 19, 80, 27).Line(80, 34).Curve(62, 26, 38, 26, 20, 34).Close();
        Form(pen, gold, 2.5f);
    });
}
} // namespace BeastShapes

// True if there is a portrait or a figure for the name. DrawMonsterSprite doesn't ask this: it
// hands a name it can't place to DrawMonsterFigure.
bool IsKnownMonster(const SpriteName& name) {
    return BeastShapes::BeastOf(name) || FigureLook::IsMonster(name.Text);
}

void DrawMonsterSprite(ArtPen& pen, Vector2 size, const SpriteName& name) {
    using namespace BeastShapes;
    const Beast* beast = BeastOf(name);
    // The table goes first, so a name that fits a row keeps its beast even if it contains
    // "soldier". The bust gets the whole size and none of the ground and rim below.
    if (!beast && name.Has("soldier")) return DrawSoldier(pen, size);
    // The same for all monsters: players would take another colour for a grade, which only the rim shows.
    const Color ground = Hex(0xB8A878);
    Centered(pen, size, [&] {
        pen.Save();
        // Keep leaves the box in place, so that Clip on the next line can use it too.
        pen.Box(3, 3, 94, 94, 10).Keep().FillDown(Lighter(ground, 0.4f), Darker(ground, 0.45f));
        pen.Clip();
        pen.Glow(50, 42, 55, Hex(0xFFF3D2, 0.55f));
        if (beast) {
            // Maps 0 to 100 onto 11 to 89 across and 12 to 90 down. The margin gives room to
            // shapes that go beyond the square: an ear at y = -10 ends at 4.2, still inside the
            // ground, which begins at 3.
            pen.Translate(11, 12);
            pen.Scale(0.78f, 0.78f);
            beast->Draw(pen);
        } else {
            DrawMonsterFigure(pen, name);
        }
        // Lifts the clip and the beast's own changes to the pen. Otherwise the rim would lose its
        // outer half and might be drawn shrunk.
        pen.Restore();
        pen.Box(3, 3, 94, 94, 10).Keep().Stroke(inkLine, 5);
        pen.Stroke(gold, 2.5f);
    });
}
