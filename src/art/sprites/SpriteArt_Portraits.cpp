// Portraits of people, by the words in their names: those with a trade, such as "Face_Man_Smith", players by their
// class, and four masters. For all others the name chooses a robe, hair and a hat at random, always the same ones. What
// people of a trade have in common with their figures in the field is in art/Townspeople.cpp.
#include "art/Townspeople.h"
#include "art/field/FigureArt.h"
#include "art/sprites/SpriteArt_Parts.h"

// --- Head and shoulders

namespace {
Color ShadeOf(const Color& skin) { // warmer, not greyer
    return {skin.R * 0.91f, skin.G * 0.8f, skin.B * 0.74f, 1};
}
// Fills the path like skin.
void FillSkin(ArtPen& pen, const BustLook& look, const Color& light, float line) {
    // Keep holds the path so that the Stroke after it can draw the same outline. The dark end of
    // the slant comes from look.Skin whatever `light` is; a caller chooses the bright end alone.
    pen.Keep().FillSlant(light, ShadeOf(look.Skin));
    pen.Stroke(inkLine, line);
}
// Works from back to front: the robe, the neck on top of it, then the two strips of the collar.
// These cross at about 50, 88, just under the pointed end of the neck at 50, 82, and so frame it.
// The robe runs down to 104 so that its lower outline falls outside the frame of DrawBust.
void DrawShoulders(ArtPen& pen, const BustLook& look) {
    pen.Move(4, 104).Curve(8, 78, 28, 74, 40, 70).Line(60, 70).Curve(72, 74, 92, 78, 96, 104).Close();
    Form(pen, look.Robe, 3);
    pen.Move(42, 58).Line(42, 74).Line(50, 82).Line(58, 74).Line(58, 58).Close();
    // With ShadeOf as the bright end too, both ends of the slant are equal and the neck gets one
    // flat tone, darker than the face above it.
    FillSkin(pen, look, ShadeOf(look.Skin), 2.2f);
    pen.Open({38, 70, 56, 98}).Stroke(paper, 6);
    pen.Open({62, 70, 46, 94}).Stroke(paper, 6);
    pen.Move(12, 84).Curve(20, 80, 26, 78, 32, 78).Move(88, 84).Curve(80, 80, 74, 78, 68, 78).Stroke(gold, 2.5f);
}
void DrawEyes(ArtPen& pen, const BustLook& look) {
    const Color iris = look.Eyes.value_or(Hex(look.IsWoman ? 0x5A3A28 : 0x35241A));
    for (float side : {-1.f, 1.f}) {
        // Mirrors what follows around the middle at 50, which puts the eyes at 40.5 and 59.5.
        // Values multiplied with `side` point outwards in both eyes; the white spot below uses a
        // plain x - 1, so the light comes from the same side in both.
        const float x = 50 + side * 9.5f;
        pen.Ellipse(x, 46, 4.6f, look.IsWoman ? 4.4f : 3.4f).Fill(Hex(0xFFFDF6));
        pen.Ellipse(x + side * 0.4f, 46.4f, 2.7f, look.IsWoman ? 3.8f : 3).Fill(iris);
        pen.Circle(x - 1, 45, 1.1f).Fill(Hex(0xFFFFFF));
        pen.Move(x - 5, 43.6f).Curve(x - 2, 40.8f, x + 2, 40.8f, x + 5, 43.6f).Stroke(inkLine, 1.9f);
        pen.Move(x - side * 4.5f, look.IsWoman ? 37.6f : 38.4f)
            .Line(x + side * 5.5f, look.IsWoman ? 36.f : 35.6f)
            .Stroke(Darker(look.Hair, 0.2f), look.IsWoman ? 1.6f : 2.6f);
        pen.Glow(x + side * 3, 54, 6, Hex(0xE8705A, look.IsWoman ? 0.4f : 0.16f));
    }
}
void DrawFace(ArtPen& pen, const BustLook& look) {
    // The ears come first, since the face then covers their inner halves: the left one reaches
    // from 26.5 to 34.5, and the face begins at 30.
    pen.Ellipse(30.5f, 46, 4, 6).Ellipse(69.5f, 46, 4, 6);
    FillSkin(pen, look, look.Skin, 2.2f);
    pen.Move(30, 36).Curve(30, 14, 70, 14, 70, 36).Curve(71, 54, 62, 68, 50, 69).Curve(38, 68, 29, 54, 30, 36);
    FillSkin(pen, look, Lighter(look.Skin, 0.25f), 2.5f);
    DrawEyes(pen, look);
    pen.Move(50, 48).Line(48.6f, 54).Line(50.6f, 54.6f).Stroke(Darker(look.Skin, 0.3f), 1.3f);
    if (look.IsWoman)
        pen.Move(46, 60).Curve(48, 58.6f, 52, 58.6f, 54, 60).Curve(52, 63, 48, 63, 46, 60).Fill(Hex(0xC4443C));
    else
        pen.Move(45.5f, 60.4f).Curve(48, 61.6f, 52, 61.6f, 54.5f, 60.4f).Stroke(Hex(0x8A4A38), 1.8f);
}
void DrawHairInFront(ArtPen& pen, const Color& hair) {
    // One closed shape: up over the head from the left temple to the right one, then back along
    // the hairline in three arcs that meet at 62, 25 and 40, 25. The last arc must end at 27, 44,
    // where the first began.
    pen.Move(27, 44)
        .Curve(22, 6, 78, 6, 73, 44)
        .Curve(72, 34, 68, 28, 62, 25)
        .Curve(56, 30, 46, 32, 40, 25)
        .Curve(33, 28, 29, 34, 27, 44);
    Form(pen, hair, 2.5f);
    pen.Move(36, 18).Curve(44, 13, 52, 13, 58, 15).Stroke(Lighter(hair, 0.35f).WithAlpha(0.7f), 2.5f);
}
} // namespace

// The order of the calls is the depth of the picture, since later shapes cover earlier ones.
// `wear` comes last, so hats, beards and wares lie over the face, hair and robe. It is called
// without a check: an empty std::function would throw std::bad_function_call here.
void DrawHeadAndShoulders(ArtPen& pen, const BustLook& look, const std::function<void()>& wear) {
    if (look.HasLongHair) { // behind the shoulders
        pen.Move(26, 40).Curve(16, 70, 20, 84, 24, 100).Line(76, 100).Curve(80, 84, 84, 70, 74, 40).Close();
        Form(pen, Darker(look.Hair, 0.1f), 2.5f);
    }
    DrawShoulders(pen, look);
    DrawFace(pen, look);
    DrawHairInFront(pen, look.Hair);
    wear();
}
void DrawBust(ArtPen& pen, Vector2 size, const BustLook& look, const std::function<void()>& wear) {
    Centered(pen, size, [&] {
        pen.Save();
        // Keep leaves the rounded box in place, and Clip then takes the same box as the border for
        // what is drawn up to Restore, such as wide brims and the lower edge of the robe.
        pen.Box(3, 3, 94, 94, 10)
            .Keep()
            .FillDown(Mixed(look.Robe, Hex(0xE9D9B4), 0.55f), Mixed(look.Robe, lacquer, 0.7f));
        pen.Clip();
        pen.Glow(50, 36, 52, Hex(0xFFF3D2, 0.6f));
        // The point 50, 100 lands on 50, 101 for every Size, so a smaller person still stands at
        // the bottom: with 0.8 the shift is 10, 21, and 21 + 0.8 * 100 = 101.
        pen.Translate(50 - 50 * look.Size, 101 - 100 * look.Size);
        pen.Scale(look.Size, look.Size);
        DrawHeadAndShoulders(pen, look, wear);
        pen.Restore();
        // Drawn after Restore, because the clip would cut off the outer half of the line. The gold
        // line of 2.5 lies in the middle of the dark one of 5, which leaves 1.25 dark on both
        // sides.
        pen.Box(3, 3, 94, 94, 10).Keep().Stroke(inkLine, 5);
        pen.Stroke(gold, 2.5f);
    });
}

// --- What several of them wear

void ShamansHood(ArtPen& pen) {
    pen.Move(22, 34).Curve(30, 16, 42, 4, 50, -14).Curve(58, 4, 70, 16, 78, 34).Curve(62, 24, 38, 24, 22, 34);
    Form(pen, Hex(0xF6F0E2), 2.5f);
    for (float turn : {0.f, 1.26f, 2.51f, 3.77f, 5.03f})
        pen.Circle(50 + std::cos(turn) * 6, 14 + std::sin(turn) * 6, 4.6f).Fill(danRed);
    pen.Circle(50, 14, 3.4f).Fill(goldBright);
}
void GentrysHat(ArtPen& pen, const Color& brim, const Color& crown, const HatCut& cut) {
    // `Crown` is the left foot of the crown and the right one is its mirror image: 33 gives 33 to
    // 67. The top is fixed at 37 to 63, so a value above 37 would turn the crown into a funnel.
    const float left = cut.Crown, right = 100 - left;
    pen.Ellipse(50, 24, cut.Brim, 9);
    Form(pen, brim, 2.5f);
    pen.Move(left, 22).Line(37, cut.Top).Line(63, cut.Top).Line(right, 22).Curve(60, 27, 40, 27, left, 22);
    Form(pen, crown, 2.5f);
}

namespace {
constexpr Color hatBlack = Hex(0x2B2930), hatGrey = Hex(0x3A3742);

void BlackHat(ArtPen& pen, const HatCut& cut = {}) {
    GentrysHat(pen, hatBlack, hatGrey, cut);
}
void FeltHat(ArtPen& pen) { // with a red tassel
    pen.Ellipse(50, 25, 38, 8);
    Form(pen, hatBlack, 2.5f);
    pen.Move(32, 24).Curve(32, 2, 68, 2, 68, 24).Curve(60, 28, 40, 28, 32, 24);
    Form(pen, hatGrey, 2.5f);
    pen.Move(50, 5).Curve(66, 0, 76, 10, 74, 22).Curve(66, 16, 58, 12, 50, 10).Close();
    Form(pen, danRed, 2.2f);
    pen.Box(31, 19, 38, 4).Fill(gold);
}
void PinnedKnot(ArtPen& pen, const Color& hair, const Color& bead) {
    pen.Ellipse(50, 10, 13, 8);
    Form(pen, hair, 2.5f);
    pen.Move(32, 9).Line(68, 9).Stroke(gold, 3);
    pen.Circle(68, 9, 4);
    Form(pen, bead, 1.8f);
}
Color SkinOf(bool isWoman) {
    return Hex(isWoman ? 0xF3CFB0 : 0xE2B48E);
}

// --- People with a trade

void BeardOf(ArtPen& pen, const Color& hair, float length) {
    // `length` lowers the tip by its full amount and the points that shape the sides by half: 10
    // puts the tip at 82 and those points at 77.
    pen.Move(33, 52).Curve(38, 62, 44, 58, 50, 59).Curve(56, 58, 62, 62, 67, 52);
    pen.Curve(68, 66, 58, 72 + length * 0.5f, 50, 72 + length).Curve(42, 72 + length * 0.5f, 32, 66, 33, 52);
    Form(pen, hair, 2.2f);
    // The beard has just covered the mouth of DrawFace, so another one is drawn on top of it.
    pen.Move(45, 63).Curve(48, 65, 52, 65, 55, 63).Stroke(Hex(0x8A4A38), 2);
}
void SmithsBand(ArtPen& pen, const Color& hair) {
    pen.Ellipse(50, 8, 8, 8);
    Form(pen, hair, 2.5f);
    pen.Move(26, 32).Curve(38, 22, 62, 22, 74, 32).Line(74, 24).Curve(62, 14, 38, 14, 26, 24).Close();
    Form(pen, Hex(0xEFE6D2), 2.5f);
    for (auto [x, y] : {std::pair{87.f, 40.f}, {80.f, 46.f}}) { // the ends of the band, which hang from the knot
        pen.Move(72, 25).Curve(78, 24, x, y - 12, x, y).Line(x - 6, y - 1).Curve(x - 6, y - 10, 74, 32, 71, 31).Close();
        Form(pen, Hex(0xEFE6D2), 2);
    }
}
void HerbalistsCloth(ArtPen& pen) {
    for (float y : {50.f, 58.f}) { // a red cloth over the hair, tied behind
        pen.Move(76, 36).Curve(84, 38, 90, y - 8, 88, y).Line(80, y - 2).Curve(80, 48, 78, 44, 75, 42).Close();
        Form(pen, Hex(0xCB5A48), 2.2f);
    }
    pen.Move(23, 36).Curve(18, -2, 82, -2, 77, 36).Curve(68, 17, 32, 17, 23, 36);
    Form(pen, Hex(0xCB5A48), 2.5f);
    for (auto [x, y] :
         {std::pair{34.f, 16.f}, {44.f, 10.f}, {55.f, 12.f}, {66.f, 18.f}, {50.f, 18.f}, {29.f, 25.f}, {72.f, 27.f}})
        pen.Circle(x, y, 1.9f).Fill(Hex(0xF6ECD8));
}
void WarriorsBand(ArtPen& pen, const Color& hair, const Color& band) { // and below it a scar
    pen.Ellipse(50, 5, 7, 11);
    Form(pen, hair, 2.5f);
    pen.Box(43, 12, 14, 5, 2);
    Form(pen, danRed, 2);
    pen.Move(25, 33).Curve(38, 24, 62, 24, 75, 33).Line(75, 25).Curve(62, 15, 38, 15, 25, 25).Close();
    Form(pen, band, 2.5f);
    pen.Poly({74, 25, 99, 34, 92, 39, 98, 47, 73, 33});
    Form(pen, band, 2.2f);
    pen.Move(62, 36).Line(66, 58).Stroke(Hex(0xA8483A), 3);
}
void AmberBeads(ArtPen& pen) { // two strings that hang down from the innkeeper's hat
    // The strings lean inwards as they fall: the distance from the middle shrinks from 31 at
    // height 30 to 25.4 at height 58.
    for (float side : {-1.f, 1.f})
        for (float y : {30.f, 37.f, 44.f, 51.f, 58.f})
            pen.Circle(50 + side * (31 - (y - 30) * 0.2f), y, 2.6f).Fill(Hex(0xE8A23A));
}
void PointedHat(ArtPen& pen) {
    pen.Poly({24, 28, 28, 6, 38, 16, 50, -4, 62, 16, 72, 6, 76, 28});
    Form(pen, hatGrey, 2.5f);
    pen.Open({31, 26, 34, 14, 41, 22, 50, 6, 59, 22, 66, 14, 69, 26}).Stroke(Hex(0x6A6672), 2);
}
void BambooHat(ArtPen& pen) { // with two balls of cotton
    pen.Ellipse(50, 25, 42, 9);
    Form(pen, Hex(0xC99A50), 2.5f);
    pen.Move(31, 23).Curve(31, 0, 69, 0, 69, 23).Curve(60, 28, 40, 28, 31, 23);
    Form(pen, Hex(0xDDB268), 2.5f);
    pen.Box(31, 18, 38, 4).Fill(hatBlack);
    for (float x : {27.f, 73.f}) {
        pen.Circle(x, 15, 7.5f);
        Form(pen, Hex(0xF6F0E2), 2.5f);
    }
}
void KnotAtNeck(ArtPen& pen, const Color& hair) { // with a pin through it
    pen.Ellipse(84, 60, 10, 9);
    Form(pen, hair, 2.5f);
    pen.Move(75, 65).Line(99, 54).Stroke(Hex(0xC9D2D6), 4);
}
void TrainersBand(ArtPen& pen, const Color& hair) { // a grey-haired man who still wears the red band of a fighter
    pen.Ellipse(50, 7, 10, 9);
    Form(pen, hair, 2.5f);
    pen.Box(23, 22, 54, 9, 3);
    Form(pen, danRed, 2.5f);
    for (float side : {-1.f, 1.f}) {
        pen.Move(50 + side * 4, 42).Curve(50 + side * 10, 36, 50 + side * 18, 36, 50 + side * 25, 42);
        pen.Stroke(hair, 4.2f);
    }
}
void OfficialsHat(ArtPen& pen) { // with its two wings
    // The wings go first so that the cap hides their inner ends: the right one begins at 73, while
    // the cap reaches to 76.
    for (float side : {-1.f, 1.f}) {
        pen.Ellipse(50 + side * 40, 20, 17, 6.5f);
        Form(pen, hatGrey, 2.5f);
    }
    pen.Move(33, 18).Curve(33, -12, 67, -12, 67, 18).Close();
    Form(pen, hatBlack, 2.5f);
    pen.Move(24, 32).Curve(24, 10, 76, 10, 76, 32).Curve(62, 24, 38, 24, 24, 32);
    Form(pen, hatGrey, 2.5f);
}
// Peddlers who sell only one thing are recognised by what they carry on their shoulder. They wear the same hat as all
// others, like their figures in the field.
void WaresOnShoulder(ArtPen& pen, const SpriteName& name) {
    // TradesHead calls this for all trades; a name without one of these three words draws nothing.
    // The first word that fits ends the search, so nobody carries two things.
    if (name.Has("salter")) { // a sack
        pen.Move(80, 70).Curve(66, 78, 66, 100, 72, 104).Line(98, 104).Curve(103, 92, 100, 76, 90, 70).Close();
        Form(pen, Hex(0xF6F2E6), 2.5f);
        pen.Move(79, 71).Line(91, 71).Stroke(Hex(0xA87C3A), 4);
    } else if (name.Has("potter")) { // a large jar
        pen.Move(72, 62).Curve(54, 76, 60, 98, 70, 104).Line(96, 104).Curve(106, 96, 108, 76, 94, 62).Close();
        Form(pen, Hex(0xA8653A), 2.5f);
        pen.Box(70, 56, 26, 7, 3);
        Form(pen, Hex(0xC98A58), 2.2f);
    } else if (name.Has("sandalman")) { // a pair of straw shoes
        for (float x : {77.f, 90.f}) {
            pen.Ellipse(x, 86, 5.5f, 12);
            Form(pen, Hex(0xE2C684), 2.2f);
            pen.Move(x - 4, 82).Line(x, 88).Line(x + 4, 82).Stroke(Hex(0x8A6A34), 1.8f);
        }
    }
}
void WoodcuttersBand(ArtPen& pen, const Color& hair, const Color& band) {
    pen.Ellipse(50, 8, 9, 8);
    Form(pen, hair, 2.5f);
    pen.Move(26, 33).Curve(38, 24, 62, 24, 74, 33).Line(74, 25).Curve(62, 15, 38, 15, 26, 25).Close();
    Form(pen, band, 2.5f);
}
// What people of each trade wear on their heads. The middle of the face is at 50, 46.
void TradesHat(ArtPen& pen, const KnownTrade& trade, const Color& hair) {
    // Without a default the compiler can warn when Trade gets a value that has no case here; at
    // run time such a person would go bareheaded.
    switch (trade.Is) {
    case Trade::Elder: return BlackHat(pen);
    case Trade::Innkeeper: BlackHat(pen); return AmberBeads(pen);
    case Trade::Teacher: return PointedHat(pen);
    case Trade::Guard: return FeltHat(pen);
    case Trade::Smith: return SmithsBand(pen, hair);
    case Trade::Herbalist: return HerbalistsCloth(pen);
    case Trade::Granny: return KnotAtNeck(pen, hair);
    case Trade::Peddler: return BambooHat(pen);
    case Trade::Warrior: return WarriorsBand(pen, hair, Hex(trade.Band));
    case Trade::Woodcutter: return WoodcuttersBand(pen, hair, Hex(trade.Band));
    case Trade::Trainer: return TrainersBand(pen, hair);
    case Trade::Envoy: return OfficialsHat(pen);
    case Trade::Shaman: return ShamansHood(pen);
    }
}
// The beard and the hat of a trade.
void TradesHead(ArtPen& pen, const SpriteName& name, const KnownTrade& trade, const Color& hair) {
    // Beard holds two things: above 0 it is the length for BeardOf, and the special value
    // Moustache asks for two strokes under the nose instead. Moustache itself must not be above 0,
    // or a beard would be drawn as well. The hat follows the beard, and the wares come last, in
    // front of the robe.
    if (trade.Beard > 0) BeardOf(pen, hair, static_cast<float>(trade.Beard));
    if (trade.Beard == KnownTrade::Moustache)
        pen.Move(38, 60).Curve(44, 54, 50, 58, 50, 58).Curve(50, 58, 56, 54, 62, 60).Stroke(hair, 3.2f);
    TradesHat(pen, trade, hair);
    WaresOnShoulder(pen, name);
}

// --- Players

// The hat of a class, like that of its figures in the field.
void ClassesHat(ArtPen& pen, int job, bool isWoman, const Color& hair) {
    const auto band = [&](const Color& color) {
        pen.Move(27, 33).Curve(38, 24, 62, 24, 73, 33).Line(73, 27).Curve(62, 18, 38, 18, 27, 27).Close();
        Form(pen, color, 2.2f);
    };
    const auto knot = [&] {
        pen.Ellipse(50, 8, 8, 8);
        Form(pen, hair, 2.5f);
    };
    // Women get the same pin with a green bead in every class; `job` matters from here on, for
    // men.
    if (isWoman) return PinnedKnot(pen, hair, Hex(0x4FBF98));
    switch (job) {
    case FigureJob::Bow:
        pen.Move(72, 22).Curve(84, 10, 84, -6, 78, -14).Curve(70, -4, 66, 10, 67, 20).Close();
        Form(pen, Hex(0xEDE6D6), 2.2f);
        knot();
        return band(Hex(0x2C7F60));
    case FigureJob::Fan: return BlackHat(pen);
    case FigureJob::Staff: // of straw
        pen.Move(2, 30).Curve(20, 22, 42, 6, 50, -10).Curve(58, 6, 80, 22, 98, 30).Curve(76, 36, 24, 36, 2, 30);
        Form(pen, Hex(0xD8B470), 2.5f);
        for (float x : {26.f, 42.f, 58.f, 74.f}) pen.Move(50, -4).Line(x, 32).Stroke(Hex(0x9E7630), 1.2f);
        return;
    case FigureJob::Needles:
        pen.Move(28, 28).Curve(26, -8, 74, -8, 72, 28).Close();
        Form(pen, Hex(0x3E5A60), 2.5f);
        return band(Hex(0xE9E3D3));
    case FigureJob::Gun: return FeltHat(pen);
    // Takes Sword and Claws as well as numbers without a case above. These men get a knot and a
    // band, red for Claws and golden for the others.
    default: knot(); return band(job == FigureJob::Claws ? danRed : Hex(0xE0BC66));
    }
}

// --- Four masters

struct Master {
    std::string_view Way; // the word in the name
    uint32_t Robe;
    void (*Wear)(ArtPen&, const Color& hair);
};
void SwordmastersHat(ArtPen& pen, const Color&) { // with blue strings
    BlackHat(pen, {.Brim = 47, .Crown = 33, .Top = -3});
    pen.Open({31, 30, 34, 52, 46, 68}).Stroke(Hex(0x8FB8E0), 2);
    pen.Open({69, 30, 66, 52, 54, 68}).Stroke(Hex(0x8FB8E0), 2);
}
void GeneralsHelmet(ArtPen& pen, const Color&) { // with horns
    pen.Move(24, 34).Curve(24, 0, 76, 0, 76, 34).Curve(62, 26, 38, 26, 24, 34);
    Form(pen, Hex(0xB8862E), 2.5f);
    pen.Move(27, 22).Curve(12, 18, 8, 4, 14, -6).Curve(18, 6, 24, 10, 32, 12).Close();
    Form(pen, paper, 2.2f);
    pen.Move(73, 22).Curve(88, 18, 92, 4, 86, -6).Curve(82, 6, 76, 10, 68, 12).Close();
    Form(pen, paper, 2.2f);
    pen.Circle(50, 18, 6);
    Form(pen, danRed, 2);
}
void MonksBeads(ArtPen& pen, const Color& hair) { // large ones, and a band round the head
    pen.Box(27, 25, 46, 7, 3);
    Form(pen, paper, 2);
    pen.Circle(50, 28.5f, 4.5f);
    Form(pen, danRed, 1.8f);
    for (int i = 0; i < 9; ++i) {
        // Nine beads on a parabola: `away` goes from -1 to 1, so the first at 22 and the last at
        // 78 hang at height 78, and the fifth at 50 hangs lowest, at 90.
        const float x = 22 + 7 * static_cast<float>(i), away = (x - 50) / 28;
        pen.Circle(x, 90 - 12 * away * away, 5);
        Form(pen, Hex(0x7A3A1E), 1.8f);
    }
    pen.Ellipse(50, 9, 9, 7);
    Form(pen, hair, 2.5f);
}
void HoodAndVeil(ArtPen& pen, const Color&) { // of one who hides his face
    pen.Move(20, 60).Curve(14, -8, 86, -8, 80, 60).Curve(78, 30, 66, 18, 50, 18).Curve(34, 18, 22, 30, 20, 60);
    Form(pen, Hex(0x2E2148), 2.5f);
    pen.Move(30, 53).Curve(40, 50, 60, 50, 70, 53).Line(64, 70).Curve(56, 76, 44, 76, 36, 70).Close();
    Form(pen, Hex(0x3E2E62), 2.2f);
}
constexpr Master masters[]{
    {"ho", 0x3B6EA4, SwordmastersHat},
    {"pae", 0x8F3029, GeneralsHelmet},
    {"gang", 0xB87A2A, MonksBeads},
    {"hwan", 0x4A3470, HoodAndVeil},
};
const Master& MasterIn(const SpriteName& name) {
    // The first row that fits wins. A name without any of the four words gets the first master, so
    // DrawMaster has a row in every case.
    for (const Master& master : masters)
        if (name.Has(master.Way)) return master;
    return masters[0];
}
BustLook PersonIn(const Color& robe, const Color& hair, bool isWoman) {
    // Long hair follows from the sex here; DrawAnybody may still add it for a man. Fields that are
    // not named, such as Size and Eyes, keep the defaults of BustLook.
    return {.Robe = robe, .Hair = hair, .Skin = SkinOf(isWoman), .IsWoman = isWoman, .HasLongHair = isWoman};
}
// For names such as "2_Kiin_Ho". Even numbers are women.
void DrawMaster(ArtPen& pen, Vector2 size, const SpriteName& name) {
    const Master& master = MasterIn(name);
    const Color hair = Hex(0x241B26);
    DrawBust(pen, size, PersonIn(Hex(master.Robe), hair, name.Number % 2 == 0), [&] { master.Wear(pen, hair); });
}

// --- Everybody else

// People without a trade or a class get one of these at random.
enum class Usual : uint32_t { GentrysHat, LongHair, Headband, Count };
void UsualHead(ArtPen& pen, Usual style, const Color& hair) {
    switch (style) {
    case Usual::Headband:
        pen.Box(27, 25, 46, 6, 3);
        Form(pen, danRed, 2);
        pen.Circle(50, 28, 4);
        Form(pen, gold, 1.8f);
        pen.Ellipse(50, 8, 9, 8);
        Form(pen, hair, 2.5f);
        break;
    case Usual::GentrysHat: BlackHat(pen, {.Crown = 33, .Top = -4}); break;
    default: // a knot above the long hair
        pen.Ellipse(50, 7, 8, 9);
        Form(pen, hair, 2.5f);
        pen.Box(42, 11, 16, 5, 2);
        Form(pen, gold, 1.8f);
    }
}
void WomansKnot(ArtPen& pen, const Color& hair, const Color& bead) { // something hangs from its pin
    PinnedKnot(pen, hair, bead);
    pen.Move(68, 13).Line(70, 24).Stroke(gold, 1.6f);
}

// --- Who is who

bool IsOfWoman(const SpriteName& name) {
    // Such a name is decided by its number alone, before other words are looked at: 1 is a woman,
    // and other numbers are men.
    if (name.Has("sc")) return name.Number == 1; // in names such as "21_1_sc", the second number is the sex
    // Words for women are tried first, so a name with words from both lists counts as a woman's.
    for (const char* word : {"female", "woman", "w", "girl", "grandma"})
        if (name.Has(word)) return true;
    for (const char* word : {"char", "male", "man", "m"})
        if (name.Has(word)) return false;
    return name.Pick(2, 1) != 0;
}

void DrawTrade(ArtPen& pen, Vector2 size, const SpriteName& name, const KnownTrade& trade) {
    const Color hair = Hex(trade.Hair);
    DrawBust(pen, size, PersonIn(Hex(trade.Robe), hair, trade.IsWoman), [&] { TradesHead(pen, name, trade, hair); });
}
void DrawPlayer(ArtPen& pen, Vector2 size, const SpriteName& name, int job) {
    const bool isWoman = IsOfWoman(name);
    const Color hair = Hex(0x2A211D);
    DrawBust(pen, size, PersonIn(FigureLook::OfPlayer(job, isWoman).Robe, hair, isWoman),
             [&] { ClassesHat(pen, job, isWoman, hair); });
}
void DrawAnybody(ArtPen& pen, Vector2 size, const SpriteName& name) {
    static constexpr uint32_t robes[] = {0x3B5E94, 0x8F3029, 0x2E6B4F, 0x5B3F7E,
                                         0x3E464E, 0xA56A24, 0x2F7886, 0x7E2F55};
    static constexpr uint32_t grey = 0xBDB6AE, hairs[] = {0x1D1712, 0x2B1D14, 0x241B26, 0x4A2E1C, grey, 0x14161E};
    const bool isWoman = IsOfWoman(name);
    // The 6 here and the 8 for the robes are the lengths of the arrays and must change with them,
    // or entries would be missed or read past the end. The second numbers differ, so robe, hair
    // and style are separate draws from the same name.
    const Color hair = Hex(name.Has("grandma") ? grey : hairs[name.Pick(6, 3)]);
    // Count is the number of styles and has to stay last in Usual, since the number is cast
    // straight into the enum.
    const auto style = static_cast<Usual>(name.Pick(static_cast<uint32_t>(Usual::Count), 4));
    BustLook look = PersonIn(Hex(robes[name.Pick(8, 2)]), hair, isWoman);
    // Adds long hair to men of this style and takes it from nobody: women have it from PersonIn.
    look.HasLongHair |= style == Usual::LongHair;
    DrawBust(pen, size, look, [&] {
        if (isWoman)
            WomansKnot(pen, hair, Hex(name.Pick(3, 4) == 0 ? 0xD8413A : 0x3FA27C)); // one of three beads is red
        else
            UsualHead(pen, style, hair);
    });
}
} // namespace

int JobIn(const SpriteName& name) {
    static constexpr std::pair<const char*, int> words[]{
        {"sword", FigureJob::Sword},     {"swordman", FigureJob::Sword}, {"swordmans", FigureJob::Sword},
        {"swordsman", FigureJob::Sword}, {"archer", FigureJob::Bow},     {"sorcerer", FigureJob::Fan},
        {"magician", FigureJob::Fan},    {"taoist", FigureJob::Fan},     {"monk", FigureJob::Staff},
        {"doctor", FigureJob::Needles},  {"fighter", FigureJob::Claws},  {"gunner", FigureJob::Gun}};
    for (const auto& [word, job] : words)
        if (name.Has(word)) return job;
    if (!name.Has("sc")) return FigureJob::Townsperson;
    // Names such as "21_1_sc" begin with the number of a class, then that of a sex.
    constexpr int BeforeFirst = 19;
    // atoi reads the digits at the start and stops at the underscore: "21_1_sc" gives 21, and 21 -
    // 19 = 2. Text without leading digits gives 0 and so -19, which the range check below turns
    // into Townsperson.
    const int job = std::atoi(name.Text.c_str()) - BeforeFirst;
    return job >= FigureJob::Sword && job <= FigureJob::Gun ? job : int{FigureJob::Townsperson};
}

bool IsKnownFace(const SpriteName& name) {
    return KnownTrade::Of(name) || JobIn(name) != FigureJob::Townsperson;
}

void DrawPortraitSprite(ArtPen& pen, Vector2 size, const SpriteName& name) {
    // The order settles names that fit several kinds: a master goes before a trade, a trade before
    // a class, and DrawAnybody takes what is left, so every name gets a picture.
    if (name.Has("kiin")) return DrawMaster(pen, size, name);
    if (const KnownTrade* trade = KnownTrade::Of(name)) return DrawTrade(pen, size, name, *trade);
    if (const int job = JobIn(name); job != FigureJob::Townsperson) return DrawPlayer(pen, size, name, job);
    DrawAnybody(pen, size, name);
}
