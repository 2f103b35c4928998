// What monsters leave, plants and food, and whatever is drunk, swallowed or burnt: medicine, incense and soul oil. Also
// the ink stick.
#include "art/sprites/SpriteArt_Parts.h"

namespace SpoilShapes {

// The shapes below share these four colours, so a change to one recolours several pictures: wood
// is the handle of Torch, the skewer of SorghumCakes and the stopper of Gourd, and bone is used by
// Tusk, Fang, BatWing and Meat.
const Color clay = Hex(0x5E4638), bone = Hex(0xF2E6C8), leaf = Hex(0x5E9C42), wood = Hex(0x9A6838);

// --- Parts of animals

// A stretched hide. Its shape is simple, because it is also shown small beside prices.
void PlainHide(ArtPen& pen, const Color& fur) {
    // The outline runs clockwise from the upper left corner and is symmetric about x = 50: a point
    // at x has its partner at 100 - x, such as 92, 10 and 8, 10, or 98, 76 and 2, 76. Move both
    // when you move one, or the hide becomes lopsided.
    pen.Move(8, 10).Curve(26, 24, 74, 24, 92, 10).Line(98, 26).Curve(80, 42, 80, 60, 98, 76).Line(88, 92);
    pen.Curve(70, 80, 58, 84, 50, 98).Curve(42, 84, 30, 80, 12, 92).Line(2, 76).Curve(20, 60, 20, 42, 2, 26).Close();
    Form(pen, fur, 4);
    for (auto [x, y] : {std::pair{30.f, 34.f}, {58.f, 45.f}, {36.f, 62.f}}) // tufts
        pen.Move(x, y).Line(x + 5, y + 8).Line(x + 10, y).Stroke(Darker(fur, 0.4f), 3.5f);
}
// A hare's hide has its head, so that players can tell it from others.
void Hide(ArtPen& pen, const SpriteName& name) {
    // The table at the end sends both "hide" and "leather" here. Without the word "hare" in the
    // name, either gets the plain grey shape.
    if (!name.Has("hare")) return PlainHide(pen, Hex(0x8D959E));
    const Color fur = Hex(0xD9C3A0);
    // The ears come before the body, because the body's outline is also the head: its top lies at
    // y = 10, and it covers the roots of the ears, which reach down to y = 25.
    for (float x : {40.f, 60.f}) { // the ears
        pen.Ellipse(x, 10, 6, 15);
        Form(pen, fur, 3.5f);
        pen.Ellipse(x, 11, 2.5f, 9).Fill(Hex(0xE8A59A));
    }
    // The numbers are pairs of x and y, symmetric about x = 50. The first three points and the
    // last two form the head, and the others are the spread skin with its four legs.
    Blob(pen, {50, 10, 62, 18, 68, 28, 92, 28, 92, 44, 82, 50, 84, 70, 94, 82, 82, 94, 62, 88,
               50, 96, 38, 88, 18, 94, 6,  82, 16, 70, 18, 50, 8,  44, 8,  28, 32, 28, 38, 18});
    Form(pen, fur, 4);
    Blob(pen, {50, 38, 64, 46, 62, 72, 50, 80, 38, 72, 36, 46}).Fill(Lighter(fur, 0.45f));
    pen.Circle(45, 24, 2.2f).Circle(55, 24, 2.2f).Fill(inkLine);
}
void Tusk(ArtPen& pen, const SpriteName&) {
    pen.Move(18, 74).Curve(30, 90, 54, 88, 70, 70).Curve(88, 50, 90, 26, 82, 6).Curve(74, 34, 58, 52, 36, 52);
    pen.Curve(24, 54, 16, 62, 18, 74);
    Form(pen, bone, 4);
    Bend(pen, {40, 62, 60, 54, 74, 34}).Stroke(Hex(0xFFFFFF, 0.9f), 4.5f);
    // The raw root is painted last, as it has to cover the blunt left end of the tusk. It reaches
    // from x = 14 to 40, and the highlight above starts at x = 40.
    Blob(pen, {14, 62, 26, 50, 40, 52, 36, 72, 28, 86, 14, 78});
    Form(pen, Hex(0x8A3F32), 3.5f);
}
void Fang(ArtPen& pen, const SpriteName&) {
    // Both teeth are the same path around their own x: the first is 34 wide at the top, from 15 to
    // 49, and ends in a tip at 32, 96.
    for (float x : {32.f, 68.f}) {
        pen.Move(x - 17, 22).Curve(x - 8, 14, x + 8, 14, x + 17, 22).Curve(x + 16, 52, x + 8, 78, x, 96);
        pen.Curve(x - 8, 78, x - 16, 52, x - 17, 22);
        Form(pen, bone, 4);
        pen.Move(x - 8, 30).Curve(x - 8, 48, x - 5, 62, x - 2, 74).Stroke(Hex(0xFFFFFF, 0.9f), 4);
    }
    // The gum follows the teeth, since it hides their flat tops between y = 14 and 22.
    Blob(pen, {6, 16, 30, 6, 50, 12, 70, 6, 94, 16, 92, 30, 68, 34, 50, 28, 32, 34, 8, 30});
    Form(pen, Hex(0xC4665C), 4);
}
// The bent black claws of a paw.
void AnimalClaw(ArtPen& pen, const SpriteName&) {
    // Each pair shifts one claw. A claw is wider than the step of 24 between them, so the next one
    // overlaps the one to its left. The middle one stands highest, with its tip at 44, 88, while
    // the left one ends at 20, 96.
    for (auto [x, y] : {std::pair{18.f, 4.f}, {42.f, -4.f}, {66.f, 2.f}}) {
        pen.Move(x - 4, y + 40)
            .Curve(x, y + 18, x + 20, y + 12, x + 28, y + 34)
            .Curve(x + 34, y + 60, x + 18, y + 82, x + 2, y + 92);
        // The inner edge returns to the start with a weaker bend than the outer edge, and this
        // difference gives the claw its crescent form.
        pen.Curve(x + 12, y + 70, x + 12, y + 56, x - 4, y + 40);
        Form(pen, Hex(0x4A4650), 3.5f);
        Bend(pen, {x + 16, y + 26, x + 23, y + 46, x + 16, y + 68}).Stroke(Hex(0xAAA6B4), 3);
    }
}
void HareTail(ArtPen& pen, const SpriteName&) {
    // The cord is painted first, so that the fur covers its lower end at y = 22.
    pen.Move(50, 2).Line(50, 22);
    Cord(pen, danRed, 4.5f, 4.5f);
    for (auto [x, y, r] : {std::tuple{30.f, 50.f, 20.f},
                           {70.f, 50.f, 20.f},
                           {34.f, 72.f, 20.f},
                           {66.f, 72.f, 20.f},
                           {50.f, 38.f, 20.f},
                           {50.f, 80.f, 17.f}}) {
        pen.Circle(x, y, r);
        Form(pen, Hex(0xFBF6EA), 3.5f);
    }
    // The six balls above have outlines that cross inside the tail. This circle has none and
    // covers the middle from y = 34 to 84, so that mainly the bumps at the rim remain; the arcs
    // then put back a few curls.
    pen.Circle(50, 59, 25).Fill(Hex(0xFFFDF6));
    pen.Arc(42, 56, 9, 150, 290).Arc(60, 66, 8, 320, 100).Arc(46, 76, 7, 60, 200).Stroke(Hex(0xCFC3A8), 3);
    // The clasp spans y = 17 to 26 and hides the joint, where the cord ends at 22 and the
    // uppermost ball begins at 18.
    pen.Box(41, 17, 18, 9, 3);
    Form(pen, goldBright, 3);
}
// A fox's bushy tail, whose upper half is white.
void FoxTail(ArtPen& pen, const SpriteName&) {
    pen.Move(34, 94).Curve(66, 102, 104, 78, 94, 46).Curve(89, 30, 84, 16, 94, -2).Curve(62, 2, 44, 16, 42, 38);
    pen.Curve(40, 58, 30, 66, 20, 80).Close();
    Form(pen, Hex(0xE2762C), 4);
    // The white part repeats the two curves of the tail from 94, 46 over the tip at 94, -2 to 42,
    // 38, so both edges coincide. Change them in both places. The lines after them make the jagged
    // border between the white and the red fur.
    pen.Move(94, 46).Curve(89, 30, 84, 16, 94, -2).Curve(62, 2, 44, 16, 42, 38).Line(51, 54).Line(58, 42).Line(67, 60);
    pen.Line(75, 45).Line(85, 59).Close();
    Form(pen, Hex(0xFFF6E6), 3);
    pen.Move(40, 80).Curve(46, 74, 50, 70, 52, 64).Move(54, 86).Curve(64, 80, 68, 76, 70, 70);
    pen.Stroke(Hex(0xA84A14), 3.4f);
    pen.Move(60, 30).Curve(62, 20, 68, 13, 74, 10).Move(74, 32).Curve(73, 24, 75, 18, 78, 14).Stroke(Hex(0xD8C4A4), 3);
    // The ribbon is drawn around its own middle and then moved to 26, 88 and turned, so it lies
    // across the narrow end of the tail and covers it.
    At(pen, 26, 88, 36, 1, [&] {
        pen.Box(-12, -7, 24, 14, 4);
        Form(pen, danRed, 3);
    });
}
// Bristles that are tied into a brush.
void Mane(ArtPen& pen, const SpriteName&) {
    // Nine bristles stand 9 apart, from x = 14 to 86, and are 14 wide at the foot, so neighbours
    // overlap and leave no gaps. The tips fan out: the first leans from 14 to 8, the last from 86
    // to 98. Their heights repeat as 6, 12 and 18, which makes the top uneven.
    for (int i = 0; i < 9; ++i) {
        const float x = 14 + static_cast<float>(i) * 9;
        pen.Poly({x - 7, 62, x + 7, 62, x + (x - 50) * 0.25f + 3, 6 + static_cast<float>(i % 3) * 6});
        Form(pen, i % 2 ? Hex(0x6A4A34) : Hex(0x4A352A), 3);
    }
    // The leather band covers the feet of the bristles at y = 62, so it must follow them.
    Blob(pen, {6, 58, 50, 52, 94, 58, 92, 76, 50, 82, 8, 76});
    Form(pen, Hex(0xB98A6A), 4);
    pen.Move(14, 68).Curve(36, 62, 64, 62, 86, 68).Stroke(Hex(0x7A4E36), 3);
    pen.Move(30, 54).Line(30, 80).Move(70, 54).Line(70, 80);
    Cord(pen, danRed, 5, 4);
}
void BatWing(ArtPen& pen, const SpriteName&) {
    const Color skin = Hex(0x5E4A72);
    pen.Move(12, 90).Curve(4, 50, 14, 20, 34, 6).Curve(60, 14, 86, 34, 98, 66).Curve(84, 58, 74, 62, 70, 76);
    pen.Curve(58, 64, 46, 68, 42, 84).Curve(30, 76, 20, 80, 12, 90);
    Form(pen, skin, 4);
    // The bones end at the four points where the curves of the wing's lower edge meet. If a point
    // of that edge moves, its pair here has to move as well, or the bone misses the corner.
    for (auto [x, y] : {std::pair{12.f, 90.f}, {42.f, 84.f}, {70.f, 76.f}, {98.f, 66.f}}) {
        // Keep holds the path for a second stroke. The dark stroke of 6 lies under the light one
        // of 3, which leaves a rim of 1.5 on both sides.
        pen.Move(34, 8).Curve(36, 30, x + 2, y - 30, x, y).Keep().Stroke(inkLine, 6);
        pen.Stroke(Lighter(skin, 0.4f), 3);
    }
    // The thumb claw covers the place at 34, 8 where the four bones start.
    pen.Poly({28, 10, 30, -4, 40, 8});
    Form(pen, bone, 3);
}
// The spiked end of a goblin's club.
void ClubPiece(ArtPen& pen, const SpriteName&) {
    // Inside Turned the origin is the middle of the picture, so the coordinates here run from
    // about -50 to 50 instead of 0 to 100.
    Turned(pen, 35, [&] {
        // The first points jump between y = 50, 36, 46, 34 and 44: this is the splintered edge
        // where the club broke off.
        pen.Poly({-17, 50, -8, 36, 0, 46, 8, 34, 17, 44, 26, -30, 14, -46, -14, -46, -26, -30});
        Form(pen, Hex(0x8E5A34), 4);
        pen.Move(-10, -34).Line(-6, 26).Move(8, -36).Line(5, 22).Stroke(Hex(0x5E3418), 3);
        // A spike points up in its own coordinates, and the turn directs it away from the wood: at
        // 25, -22 with 90 degrees its tip comes to 40, -22. The last one stays upright on the head
        // of the club.
        for (auto [x, y, turn] : {std::tuple{-25.f, -22.f, -90.f},
                                  {25.f, -22.f, 90.f},
                                  {-22.f, 4.f, -90.f},
                                  {22.f, 4.f, 90.f},
                                  {0.f, -45.f, 0.f}}) {
            At(pen, x, y, turn, 1, [&] {
                pen.Poly({-8, 3, 8, 3, 0, -15});
                Form(pen, Hex(0xD5DEE6), 3);
            });
        }
        for (auto [x, y] : {std::pair{-8.f, -18.f}, {9.f, -4.f}}) {
            pen.Circle(x, y, 5);
            Form(pen, Hex(0xD5DEE6), 2.5f);
        }
    });
}
void Feather(ArtPen& pen, const SpriteName& name) {
    const Color tone = name.Tone();
    Turned(pen, 35, [&] {
        pen.Move(0, -54).Curve(28, -30, 20, 14, 2, 34).Curve(-20, 14, -26, -26, 0, -54);
        Form(pen, tone, 4);
        // The vane ends at y = 34, but the quill goes on to 54, so its last 20 units stick out
        // bare below.
        pen.Move(0, -44).Line(2, 54).Stroke(paper, 4);
        for (float y : {-26.f, -10.f, 6.f})
            pen.Move(1, y + 8).Line(14, y - 5).Move(1, y + 8).Line(-13, y - 5).Stroke(Darker(tone, 0.35f), 2.5f);
    });
}

// A scale of a water serpent, as large as a hand.
void Scale(ArtPen& pen, const SpriteName&) {
    pen.Move(50, 3).Curve(88, 14, 96, 56, 50, 97).Curve(4, 56, 12, 14, 50, 3);
    Form(pen, Hex(0x3F9A8A), 4.5f);
    // The rows are wide near y = 40 and narrower away from it, to stay inside the rounded scale.
    // At y = 26 the reach is 34 - 14 * 0.35 = 29.1, so the row runs from 20.9 to 79.1; at y = 62
    // the reach is 26.3.
    for (float y : {26.f, 44.f, 62.f}) {
        const float reach = 34 - std::abs(y - 40) * 0.35f;
        pen.Move(50 - reach, y - 8).Curve(50 - reach / 2, y + 12, 50 + reach / 2, y + 12, 50 + reach, y - 8);
        pen.Stroke(Hex(0xBFEFE0, 0.8f), 3.5f);
    }
}

// --- Plants and wood

// A stick of resinous pine.
void Torch(ArtPen& pen, const SpriteName&) {
    // The layers go from back to front: glow, stick, wrapped head, flame. The head covers the
    // stick's upper end at 50, 52, and the flame covers the head's upper corner.
    pen.Glow(66, 26, 34, Hex(0xFFB45A));
    pen.Move(14, 97).Line(50, 52);
    Cord(pen, wood, 13, 6);
    pen.Poly({36, 50, 54, 65, 66, 50, 48, 35});
    Form(pen, Hex(0x6A4630), 4);
    Blob(pen, {52, 44, 44, 28, 56, 20, 58, 3, 72, 16, 88, 18, 86, 38, 72, 52, 60, 54});
    Form(pen, Hex(0xF0803A), 4);
    Blob(pen, {62, 44, 58, 32, 68, 20, 77, 30, 74, 42}).Fill(Hex(0xFFE27A));
}

void RiceSack(ArtPen& pen, const SpriteName&) {
    Blob(pen, {20, 30, 50, 24, 80, 30, 90, 60, 82, 90, 50, 95, 18, 90, 10, 60});
    Form(pen, Hex(0xE0C58C), 4);
    for (float y : {50.f, 74.f}) pen.Move(11, y).Curve(36, y + 6, 64, y + 6, 89, y).Stroke(Hex(0x9E7A3A), 4);
    // The heap of rice is painted over the sack, whose upper edge lies between y = 24 and 30 and
    // would otherwise cut through the grains.
    Blob(pen, {18, 30, 34, 16, 50, 10, 66, 16, 82, 30, 50, 40});
    Form(pen, Hex(0xFFFCF2), 3.5f);
    for (auto [x, y] : {std::pair{36.f, 26.f}, {48.f, 20.f}, {60.f, 26.f}, {50.f, 31.f}, {69.f, 29.f}, {30.f, 32.f}})
        pen.Ellipse(x, y, 3.6f, 2).Stroke(Hex(0xC4B48E), 1.6f);
}
void Ginseng(ArtPen& pen, const SpriteName&) {
    // A leaf is an ellipse from y = -30 to 0, so its foot is the point about which it turns. All
    // four therefore fan out from 50, 26, and the root painted later begins there and covers their
    // feet.
    for (float turn : {-62.f, -22.f, 22.f, 62.f})
        At(pen, 50, 26, turn, 1, [&] {
            pen.Ellipse(0, -15, 7, 15);
            Form(pen, leaf, 3);
        });
    pen.Circle(50, 6, 6);
    Form(pen, danRed, 2.5f);
    Blob(pen, {44, 26, 56, 26, 68, 40, 64, 58, 74, 76, 86, 94, 70, 86, 58,
               74, 50, 70, 42, 74, 32, 88, 14, 94, 28, 76, 36, 58, 32, 40});
    Form(pen, Hex(0xE6C58A), 4);
    for (float y : {38.f, 48.f, 58.f}) pen.Move(39, y).Curve(46, y + 3, 54, y + 3, 60, y).Stroke(Hex(0x9E7436), 2.5f);
    // The rootlets are drawn twice, 5.5 wide in ink and then 2.5 wide in the colour of the root,
    // which leaves an edge of 1.5 on either side. Both lines need the same points.
    pen.Move(66, 46).Line(84, 52).Move(34, 46).Line(16, 54).Stroke(inkLine, 5.5f);
    pen.Move(66, 46).Line(84, 52).Move(34, 46).Line(16, 54).Stroke(Hex(0xE6C58A), 2.5f);
}
void Carp(ArtPen& pen, const SpriteName&) {
    // The fish is drawn lying level, with its mouth at x = -46 and its tail at 50, and is then
    // tilted as a whole, so that the head points down to the left. Tail and back fin come before
    // the body, which hides their roots.
    At(pen, 50, 52, -24, 1, [&] {
        pen.Move(26, 0).Curve(34, -12, 44, -22, 50, -20).Curve(44, -6, 44, 6, 50, 20).Curve(44, 22, 34, 12, 26, 0);
        Form(pen, Hex(0xB98A3A), 4);
        pen.Move(-8, -20).Curve(0, -34, 14, -32, 20, -14).Line(-8, -18);
        Form(pen, Hex(0xB98A3A), 3.5f);
        pen.Move(-46, 2).Curve(-34, -24, 8, -26, 30, -3).Curve(32, 0, 32, 2, 30, 4).Curve(8, 26, -32, 24, -46, 2);
        Form(pen, Hex(0xE3B75C), 4);
        // Nine small arcs, three by three, bulge towards the tail as overlapping scales do.
        for (float x : {-12.f, -1.f, 10.f})
            for (float y : {-8.f, 1.f, 10.f})
                pen.Move(x, y - 5).Curve(x + 7, y - 3, x + 7, y + 3, x, y + 5).Stroke(Hex(0xA8782C), 2);
        pen.Move(-22, -15).Curve(-15, -5, -15, 7, -22, 16).Stroke(Hex(0xA8782C), 3);
        pen.Circle(-33, -4, 4).Fill(Hex(0xFFFFFF));
        pen.Circle(-33, -4, 2.2f).Fill(inkLine);
    });
}
void Berries(ArtPen& pen, const SpriteName&) {
    pen.Move(50, 4).Curve(54, 20, 50, 40, 50, 60);
    Cord(pen, wood, 4, 4);
    // The side mirrors the leaf about x = 50, but both leaves begin and end at 52, 16, on the
    // stem. They are painted over the stem, and the berries over both.
    for (float side : {-1.f, 1.f}) {
        pen.Move(52, 16).Curve(50 + side * 18, 0, 50 + side * 40, 4, 50 + side * 46, 20);
        pen.Curve(50 + side * 34, 32, 50 + side * 16, 30, 52, 16);
        Form(pen, leaf, 3.5f);
    }
    // The berries are listed from top to bottom, so that a lower one lies over those above it.
    // Keep this order when you add one.
    for (auto [x, y] : {std::pair{34.f, 40.f},
                        {66.f, 40.f},
                        {50.f, 46.f},
                        {38.f, 58.f},
                        {62.f, 58.f},
                        {50.f, 68.f},
                        {42.f, 78.f},
                        {58.f, 80.f},
                        {50.f, 91.f}}) {
        pen.Circle(x, y, 10);
        Form(pen, Hex(0xD42F34), 3);
        pen.Circle(x - 3, y - 4, 2.5f).Fill(Hex(0xFFFFFF, 0.8f));
    }
}
void Herb(ArtPen& pen, const SpriteName& name) {
    Bend(pen, {50, 96, 48, 60, 50, 24});
    Cord(pen, leaf, 4.5f, 4.5f);
    // Two leaves share a height, because i / 2 is a division of whole numbers: i = 0 and 1 give y
    // = 84, 2 and 3 give 64, 4 and 5 give 44. Odd leaves point up to the right at -35 degrees,
    // even ones up to the left at 215, which is its mirror image, 180 + 35.
    for (int i = 0; i < 6; ++i)
        At(pen, 50, 84 - static_cast<float>(i / 2) * 20, i % 2 ? -35.f : 215.f, 1, [&] {
            pen.Move(0, 0).Curve(10, -15, 30, -13, 40, 0).Curve(30, 11, 10, 9, 0, 0);
            Form(pen, i % 2 ? Hex(0x6FB04A) : Hex(0x4E9440), 3);
        });
    for (int i = 0; i < 5; ++i) {
        // A fifth of a full turn in radians, as std::cos and std::sin expect, whereas the turns
        // given to At are in degrees. The first petal lies at 61, 20. The golden middle is painted
        // last, over the inner edges of the petals.
        const float angle = static_cast<float>(i) * 1.2566f;
        pen.Circle(50 + std::cos(angle) * 11, 20 + std::sin(angle) * 11, 8.5f);
        Form(pen, name.Tone(), 2.5f);
    }
    pen.Circle(50, 20, 6).Fill(goldBright);
}
// The leaf's foot is its origin, so x and y name the spot on the plant where it grows, and turn
// swings it about this spot. At 0 it points to the right, and negative turns raise it. It is 34
// long, times size.
void LeafOn(ArtPen& pen, float x, float y, float turn, float size) {
    const Color green = Hex(0x5FA044);
    At(pen, x, y, turn, size, [&] {
        pen.Move(0, 0).Curve(8, -13, 26, -12, 34, 0).Curve(26, 10, 8, 10, 0, 0);
        Form(pen, green, 3);
        pen.Move(4, 0).Line(26, 0).Stroke(Darker(green, 0.4f), 2);
    });
}
void RootOf(ArtPen& pen, const Color& tone) {
    const Color bark = Hex(0x8A5A34);
    for (const float side : {-1.f, 1.f}) {
        Bend(pen, {50, 40, 50 + side * 12, 58, 50 + side * 28, 62, 50 + side * 40, 78});
        Cord(pen, bark, 8);
        Bend(pen, {50, 44, 50 + side * 10, 66, 50 + side * 16, 76, 50 + side * 18, 92});
        Cord(pen, bark, 7);
    }
    // The middle root follows the side roots, and the thick upper part comes after all of them,
    // since it hides their common start near y = 40.
    Bend(pen, {50, 40, 51, 64, 49, 80, 50, 97});
    Cord(pen, bark, 8);
    pen.Poly({38, 8, 62, 8, 64, 40, 58, 52, 42, 52, 36, 40});
    Form(pen, Hex(0xA06C40), 4);
    pen.Ellipse(50, 9, 12, 5);
    Form(pen, Hex(0xE0BC86), 3);
    // The root itself keeps the colour of bark. These two dashes beside it are the sole place
    // where the tone appears, so without them roots of different tones would look alike.
    pen.Move(10, 50).Line(30, 50).Move(70, 50).Line(90, 50).Stroke(tone, 5);
}
void StemOf(ArtPen& pen, const Color& tone) {
    Bend(pen, {50, 97, 47, 70, 52, 44, 49, 12});
    Cord(pen, Hex(0x6FA84A), 10, 6);
    LeafOn(pen, 50, 74, -28, 1.15f);
    LeafOn(pen, 47, 58, 208, 1.15f);
    LeafOn(pen, 52, 40, -32, 0.9f);
    LeafOn(pen, 49, 28, 212, 0.8f);
    // The buds sit at the heights of the three lower leaves and cover the places where these join
    // the stem.
    for (const float y : {74.f, 58.f, 40.f}) {
        pen.Circle(50, y, 5.5f);
        Form(pen, tone, 2.5f);
    }
}
void BranchOf(ArtPen& pen, const Color& tone) {
    const Color bark = Hex(0x8A5A34);
    Bend(pen, {4, 90, 30, 74, 52, 50, 94, 22});
    Cord(pen, bark, 8, 6);
    Bend(pen, {34, 70, 40, 48, 38, 26});
    Cord(pen, bark, 5.5f);
    Bend(pen, {58, 46, 78, 54, 92, 58});
    Cord(pen, bark, 5.5f);
    // The first three buds close the ends of the twig, the main branch and the lower shoot; the
    // other two sit along the wood. With a radius of 8.5, those at x = 91 reach 99.5, almost the
    // edge of the picture.
    for (const auto& [x, y] : {std::pair{38.f, 20.f}, {91.f, 20.f}, {91.f, 60.f}, {62.f, 34.f}, {22.f, 68.f}}) {
        pen.Circle(x, y, 8.5f); // buds
        Form(pen, tone, 3);
        pen.Circle(x - 3, y - 3, 2.6f).Fill(Hex(0xFFFFFF, 0.7f));
    }
    LeafOn(pen, 44, 60, 60, 0.8f);
    LeafOn(pen, 74, 34, -70, 0.75f);
}
void FlowerOf(ArtPen& pen, const Color& tone) {
    LeafOn(pen, 40, 74, 150, 1.2f);
    LeafOn(pen, 60, 74, 30, 1.2f);
    // Five petals at steps of 72 degrees fill the circle. Each has a notch at y = -37 between two
    // lobes at -43, and starts close to the middle, where the golden circle of radius 9 covers the
    // narrow ends.
    for (int i = 0; i < 5; ++i)
        At(pen, 50, 46, static_cast<float>(i) * 72, 1, [&] {
            pen.Move(0, -4).Curve(26, -14, 22, -42, 6, -43).Line(0, -37).Line(-6, -43).Curve(-22, -42, -26, -14, 0, -4);
            Form(pen, Lighter(tone, 0.15f), 3.5f);
        });
    pen.Circle(50, 46, 9);
    Form(pen, goldBright, 3);
}
// A part of a plant; the number in the name chooses root, stem, branch or flower.
void Growth(ArtPen& pen, const SpriteName& name) {
    // The order of this table is the meaning of the number: 1 is the root, 2 the stem, 3 the
    // branch, 4 the flower. Any other number, such as 0 or 5, takes index 3, the flower, so the
    // index stays inside the table. A new part needs a new upper limit in the next line, too.
    static constexpr void (*parts[])(ArtPen&, const Color&){RootOf, StemOf, BranchOf, FlowerOf};
    parts[name.Number >= 1 && name.Number <= 4 ? name.Number - 1 : 3](pen, name.Tone());
}
// The flower for an open cluster of an awakening.
void Bloom(ArtPen& pen, const SpriteName& name) {
    const Color tone = name.Tone();
    pen.Glow(50, 50, 52, Lighter(tone, 0.4f).WithAlpha(0.7f));
    // Unlike the petals of FlowerOf, which stand around 50, 46 to leave room for leaves, these
    // turn about the middle of the picture, where the glow and the golden circle also lie.
    for (int i = 0; i < 5; ++i)
        Turned(pen, static_cast<float>(i) * 72, [&] {
            pen.Move(0, -4).Curve(26, -16, 24, -46, 7, -47).Line(0, -40).Line(-7, -47).Curve(-24, -46, -26, -16, 0, -4);
            Form(pen, tone, 3.5f);
            pen.Move(0, -14).Line(0, -28).Stroke(Darker(tone, 0.35f), 2.5f);
        });
    pen.Circle(50, 50, 10);
    Form(pen, goldBright, 3);
}
void Meat(ArtPen& pen, const SpriteName&) {
    Turned(pen, 45, [&] {
        // The bone comes first and starts at y = 16, inside the meat, which reaches down to 28. So
        // the meat covers its upper end, and the shaft with the two knobs sticks out.
        pen.Box(-5, 16, 10, 34, 4);
        Form(pen, bone, 3.5f);
        pen.Circle(-6, 50, 7).Circle(6, 50, 7);
        Form(pen, bone, 3);
        pen.Ellipse(0, -10, 30, 38);
        Form(pen, Hex(0xB0603A), 4);
        pen.Ellipse(-9, -22, 8, 13).Fill(Hex(0xFFFFFF, 0.35f));
    });
}
void Peach(ArtPen& pen, const SpriteName&) {
    pen.Move(50, 26).Curve(96, 10, 104, 68, 50, 94).Curve(-4, 68, 4, 10, 50, 26);
    Form(pen, Hex(0xF29A8C), 4);
    pen.Move(50, 28).Curve(40, 46, 40, 66, 50, 84).Stroke(Hex(0xC4584E), 3);
    // The leaf begins and ends at 50, 26, the notch of the fruit where its outline starts.
    pen.Move(50, 26).Curve(58, 2, 84, 2, 92, 12).Curve(78, 26, 62, 28, 50, 26);
    Form(pen, leaf, 3);
    pen.Ellipse(26, 48, 5, 11).Fill(Hex(0xFFFFFF, 0.5f));
}

// --- Cooked

void Steam(ArtPen& pen) {
    // The plumes end at y = 26, just above the bowls of Stew and Tea: their rims begin at 46 - 17
    // and 42 - 13, both 29. A higher rim would run into the steam.
    for (float x : {34.f, 50.f, 66.f})
        pen.Move(x, 26).Curve(x + 9, 18, x - 9, 12, x, 3).Stroke(Hex(0xFFFFFF, 0.75f), 4);
}
void RiceBall(ArtPen& pen, const SpriteName&) {
    for (auto [x, y] : {std::pair{68.f, 40.f}, {32.f, 40.f}, {50.f, 60.f}}) {
        pen.Circle(x, y, 25);
        Form(pen, Hex(0xFFFCF2), 4);
        // The seaweed is a plain box that is cut to a circle of radius 23, so it follows the rice
        // ball of radius 25 and leaves its outline visible. Restore ends the cut; without it the
        // seeds and the next balls would be cut to this circle as well.
        pen.Save();
        pen.Circle(x, y, 23).Clip();
        pen.Box(x - 26, y + 4, 52, 26).Fill(Hex(0x28402E));
        pen.Restore();
        for (auto [dx, dy] : {std::pair{-8.f, -8.f}, {4.f, -12.f}, {10.f, -3.f}})
            pen.Circle(x + dx, y + dy, 1.8f).Fill(inkLine);
    }
    // The tray is painted last and hides the lower part of the front ball, so that the balls seem
    // to lie in it.
    pen.Move(4, 78).Curve(20, 98, 80, 98, 96, 78).Close();
    Form(pen, wood, 4);
}
// Stew in a black earthenware bowl.
void Stew(ArtPen& pen, const SpriteName& name) {
    // The table lists this function as "stew" and "ginseng stew"; the word in the name decides on
    // the colour of the broth and on what swims in it.
    const bool hasGinseng = name.Has("ginseng");
    Steam(pen);
    pen.Move(8, 46).Curve(10, 92, 26, 95, 50, 95).Curve(74, 95, 90, 92, 92, 46).Close();
    Form(pen, clay, 4);
    pen.Ellipse(50, 46, 44, 17);
    Form(pen, Darker(clay, 0.15f), 4);
    pen.Ellipse(50, 46, 36, 12).Fill(hasGinseng ? Hex(0xF4E6BE) : Hex(0xC8562C));
    if (hasGinseng) {
        Blob(pen, {26, 42, 44, 36, 56, 42, 52, 52, 34, 54});
        Form(pen, Hex(0xF8EFD8), 3);
        Bend(pen, {56, 50, 68, 46, 78, 42});
        Cord(pen, Hex(0xD9B06A), 5, 3.5f);
        pen.Circle(64, 40, 5);
        Form(pen, danRed, 2.5f);
    } else {
        Blob(pen, {28, 42, 46, 38, 60, 42, 56, 50, 36, 52}).Fill(Hex(0xFFFCF2));
        pen.Circle(66, 44, 4).Circle(58, 54, 3.5f).Circle(30, 52, 3).Circle(74, 48, 3).Fill(Hex(0x6FB04A));
    }
    // The handles are painted after the bowl and overlap its sides, so they seem to be attached to
    // it in front.
    pen.Box(2, 50, 12, 9, 4).Box(86, 50, 12, 9, 4);
    Form(pen, clay, 3.5f);
}
void RiceCakes(ArtPen& pen, const SpriteName&) {
    pen.Ellipse(50, 76, 46, 15);
    Form(pen, wood, 4);
    // The pile is listed from its lowest row upwards, three cakes, then two, then one, so that
    // upper cakes cover the edges of those below. The colours are plain numbers here and pass
    // through Hex in the loop.
    constexpr std::array<std::pair<Vector2, uint32_t>, 6> cakes{{{{26, 66}, 0xE88AA0},
                                                                 {{50, 70}, 0xF4F0E0},
                                                                 {{74, 66}, 0x8FB864},
                                                                 {{38, 44}, 0xF0C95A},
                                                                 {{62, 44}, 0x9A7AC0},
                                                                 {{50, 24}, 0xE88AA0}}};
    for (const auto& [at, color] : cakes) {
        pen.Ellipse(at.X, at.Y, 15, 12);
        Form(pen, Hex(color), 3.5f);
    }
}
// Cakes on a skewer, rolled in red beans.
void SorghumCakes(ArtPen& pen, const SpriteName&) {
    pen.Move(10, 94).Line(94, 6);
    Cord(pen, wood, 5, 5);
    // The centres lie on the skewer, which falls 88 over a width of 84: at x = 28 its y is 94 - 18
    // * 88 / 84, about 75. They are some 33 apart with a radius of 18, so the cakes touch and
    // overlap a little. If the skewer moves, compute them anew.
    for (const Vector2 at : {Vector2{28, 75}, {51, 51}, {74, 27}}) {
        pen.Circle(at.X, at.Y, 18);
        Form(pen, Hex(0xA04A3C), 4);
        for (const Vector2 bean : {Vector2{-7, -6}, {5, -9}, {-2, 3}, {9, 3}, {-9, 7}, {3, 11}})
            pen.Ellipse(at.X + bean.X, at.Y + bean.Y, 3, 2.2f).Fill(Hex(0x5A201C));
    }
}
void Tea(ArtPen& pen, const SpriteName&) {
    Steam(pen);
    pen.Ellipse(50, 88, 44, 9);
    Form(pen, wood, 3.5f);
    pen.Move(14, 42).Curve(16, 72, 30, 86, 50, 86).Curve(70, 86, 84, 72, 86, 42).Close();
    Form(pen, Hex(0xB7D3C0), 4);
    // The rim is as wide as the open top of the cup, 50 - 36 = 14 to 86 at y = 42, and closes it.
    pen.Ellipse(50, 42, 36, 13);
    Form(pen, Hex(0xDCEBDD), 4);
    pen.Ellipse(50, 43, 29, 9).Fill(Hex(0xD83A44));
    pen.Circle(42, 42, 4).Circle(52, 45, 4).Circle(60, 41, 4).Fill(Hex(0x8E1420));
    pen.Move(30, 62).Curve(36, 56, 44, 66, 50, 60).Curve(56, 54, 64, 66, 70, 60).Stroke(Hex(0x5E9078), 3);
}
// Tea in its pot, with the flowers that it is made of.
void BlossomTea(ArtPen& pen, const SpriteName&) {
    const Color glaze = Hex(0xF0E8D2);
    pen.Move(10, 18).Curve(18, 12, 4, 6, 12, -3).Stroke(Hex(0xFFFFFF, 0.75f), 4);
    // Handle and spout are painted before the pot, whose body covers the ends where they are
    // joined to it.
    Bend(pen, {28, 40, 32, 10, 56, 0, 80, 10, 84, 40});
    Cord(pen, wood, 6, 5);
    pen.Poly({34, 74, 8, 28, 20, 22, 44, 50});
    Form(pen, glaze, 4);
    Blob(pen, {56, 34, 84, 42, 94, 64, 82, 88, 56, 94, 30, 88, 18, 64, 28, 42});
    Form(pen, glaze, 4);
    pen.Ellipse(56, 38, 22, 7);
    Form(pen, Lighter(glaze, 0.3f), 3.5f);
    pen.Circle(56, 29, 5);
    Form(pen, goldBright, 3);
    for (auto [x, y, size] : {std::tuple{48.f, 62.f, 1.f}, {72.f, 72.f, 0.8f}}) {
        for (int i = 0; i < 6; ++i) {
            // A sixth of a full turn in radians. Distance and radius of the petals both shrink
            // with size, so the second flower, at 0.8, has petals of radius 4 that stand 6.4 from
            // its middle.
            const float turn = static_cast<float>(i) * 1.0472f;
            pen.Circle(x + std::cos(turn) * 8 * size, y + std::sin(turn) * 8 * size, 5 * size);
            Form(pen, Hex(0xF2BE36), 2);
        }
        pen.Circle(x, y, 4.6f * size).Fill(Hex(0xA8541E));
    }
}
// Sugared dumplings on skewers.
void Dumplings(ArtPen& pen, const SpriteName&) {
    for (float shift : {0.f, 26.f})
        At(pen, 24 + shift, 80 - shift * 0.1f, 32, 1, [&] {
            pen.Move(0, 18).Line(0, -78);
            Cord(pen, Hex(0xE2C48C), 4, 4);
            for (float y : {-60.f, -36.f, -12.f}) {
                pen.Circle(0, y, 14);
                // The colour depends on the place on the skewer: -60 is below -50 and gives the
                // pale pink, -36 is below -20 and gives the middle tone, and -12 gives the dark
                // one. If you move the dumplings, check these limits.
                Form(pen, Hex(y < -50 ? 0xF4A0B4 : y < -20 ? 0xD8506E : 0xB8385A), 3.5f);
                pen.Circle(-5, y - 5, 2.4f).Circle(4, y - 7, 1.6f).Circle(6, y + 3, 1.8f).Fill(Hex(0xFFFFFF, 0.85f));
            }
        });
}

// --- Medicine

// A hot potion in a porcelain bowl. Its foot is dark, because a white one would look like a dash before the item's
// count.
void Brew(ArtPen& pen, const SpriteName& name) {
    // The word "hp" is tested before "mp", and both go before the tone of the name. This liquid
    // also colours the stripe on the bowl and is passed on to the sign.
    const Color liquid = name.Has("hp")   ? Hex(0xD83A34)
                         : name.Has("mp") ? Hex(0x3A7FDC)
                                          : name.Tone(),
                white = Hex(0xF4F0E6);
    pen.Save();
    const float size = name.Number == 1 ? 0.82f : 1;
    // This shift keeps the point 50, 92 in place while the bowl shrinks, so a small bowl stays
    // centred and on the same ground. For 0.82 it is 9 to the right and 16.56 down. It has to come
    // before the scaling, and Restore at the end undoes both.
    pen.Translate(50 - 50 * size, 92 - 92 * size);
    pen.Scale(size, size);
    const SignDraw sign = SignOf(name); // the plant or animal of which it is made
    // Steam rises only when the name yields no sign, since both need the room above the bowl.
    // Number 2 and above give three plumes; lower numbers give the middle one at x = 50.
    for (const float x : {30.f, 50.f, 70.f})
        if (!sign && (name.Number >= 2 || x != 50))
            Bend(pen, {x, 36, x - 6, 28, x + 4, 20, x - 2, 10}).Stroke(Hex(0xFFFFFF, 0.55f), 4.5f);
    // The sign precedes the bowl, so the bowl covers whatever of it reaches below the rim.
    SignAt(pen, sign, 50, 18, 48, Hex(0xFFF6DC), liquid);
    pen.Poly({34, 86, 66, 86, 63, 94, 37, 94});
    Form(pen, Darker(wood, 0.4f), 3.5f);
    pen.Move(8, 48).Curve(10, 74, 28, 88, 50, 88).Curve(72, 88, 90, 74, 92, 48).Close();
    Form(pen, white, 4);
    pen.Move(16, 65).Curve(28, 75, 72, 75, 84, 65).Stroke(liquid, 5);
    pen.Ellipse(50, 48, 42, 13);
    Form(pen, white, 4);
    pen.Ellipse(50, 50, 35, 9.5f).Keep().FillDown(Darker(liquid, 0.55f), Darker(liquid, 0.15f));
    pen.Stroke(Darker(liquid, 0.65f), 2);
    pen.Ellipse(39, 48, 9, 2.4f).Fill(Hex(0xFFFFFF, 0.4f));
    pen.Restore();
}
// Medicine in a clay pot that is closed with paper.
void MugwortBrew(ArtPen& pen, const SpriteName&) {
    const Color pot = Hex(0x9A5A38);
    pen.Box(74, 48, 26, 11, 5);
    Form(pen, pot, 4);
    Blob(pen, {50, 36, 80, 46, 86, 68, 72, 92, 50, 95, 28, 92, 14, 68, 20, 46});
    Form(pen, pot, 4);
    pen.Move(22, 62).Curve(24, 74, 28, 80, 36, 86).Stroke(Hex(0xFFFFFF, 0.4f), 4);
    // The paper bulges over the mouth of the pot and ends in a hem that jumps between y = 50 and
    // 56. The red cord after it follows the lower edge of the bulge at y = 43 and seems to tie it
    // down.
    pen.Move(22, 44).Curve(20, 18, 80, 18, 78, 44).Line(86, 54).Line(70, 50).Line(58, 56).Line(46, 50).Line(32, 56);
    pen.Line(16, 52).Close();
    Form(pen, Hex(0xF7EBCB), 3.5f);
    pen.Move(21, 43).Curve(38, 49, 62, 49, 79, 43);
    Cord(pen, danRed, 4, 3.5f);
    for (float turn : {-150.f, -105.f, -60.f}) LeafOn(pen, 50, 34, turn, 1.05f);
}
// Water that was drawn at daybreak and still reflects the moon.
void MoonWater(ArtPen& pen, const SpriteName&) {
    const Color white = Hex(0xF4F0E6);
    pen.Glow(50, 42, 54, Hex(0x9FD0FF, 0.75f));
    pen.Poly({34, 86, 66, 86, 62, 96, 38, 96});
    Form(pen, Darker(white, 0.35f), 3.5f);
    pen.Move(4, 42).Curve(8, 78, 28, 90, 50, 90).Curve(72, 90, 92, 78, 96, 42).Close();
    Form(pen, white, 4);
    pen.Ellipse(50, 42, 46, 27);
    Form(pen, white, 4);
    pen.Ellipse(50, 43, 38, 20).Keep().FillDown(Hex(0x16306A), Hex(0x3F7ACC));
    pen.Stroke(inkLine, 2.5f);
    // The moon is a crescent between two curves with the same ends: the outer one is pulled to x =
    // 34, the inner one to 46. It stays within the water, which spans y = 23 to 63.
    pen.Move(56, 27).Curve(34, 28, 34, 57, 58, 58).Curve(46, 52, 46, 34, 56, 27).Fill(Hex(0xFFF6C8));
    pen.Star(70, 38, 5, 2, 4).Star(30, 46, 4, 1.6f, 4).Star(64, 52, 3.4f, 1.4f, 4).Fill(Hex(0xFFFFFF));
}
// A wooden pail full of water, with two hoops.
void WaterPail(ArtPen& pen, const SpriteName&) {
    const Color staves = Hex(0xB07A42);
    // The handle is drawn in ink and again narrower in its own colour, with the same points in
    // both lines. Its ends at y = 38 are covered by the pail and the water that follow.
    pen.Move(12, 38).Curve(16, -8, 84, -8, 88, 38).Stroke(inkLine, 9);
    pen.Move(12, 38).Curve(16, -8, 84, -8, 88, 38).Stroke(Hex(0xD9B878), 4);
    pen.Poly({6, 38, 94, 38, 82, 94, 18, 94});
    Form(pen, staves, 4);
    // The gaps between the staves lean inwards like the pail's sides: the one at x = 26 ends at 50
    // - 24 * 0.8 = 30.8, the one at 74 ends at 69.2.
    for (float x : {26.f, 42.f, 58.f, 74.f}) pen.Move(x, 46).Line(50 + (x - 50) * 0.8f, 92).Stroke(inkLine, 2);
    // The corners of the hoops follow the slanted sides, which move in by 12 over a height of 56:
    // at y = 54 the left side is at 6 + 12 * 16 / 56, about 9.4, and the hoop starts at 9. A new
    // outline of the pail needs new corners here.
    pen.Poly({9, 54, 91, 54, 89, 63, 11, 63}).Fill(Hex(0x4A4E58));
    pen.Poly({14, 78, 86, 78, 84, 86, 16, 86}).Fill(Hex(0x4A4E58));
    pen.Ellipse(50, 38, 44, 13);
    Form(pen, Hex(0x4FA6E0), 4);
    pen.Ellipse(42, 35, 18, 4).Fill(Hex(0xFFFFFF, 0.6f));
}
// A white bottle of wine with a cup.
void BerryWine(ArtPen& pen, const SpriteName&) {
    const Color white = Hex(0xF4F0E6), red = Hex(0xC8283C);
    pen.Move(34, 4).Line(48, 4).Curve(44, 26, 46, 34, 58, 46).Curve(76, 62, 72, 94, 50, 94).Line(30, 94);
    pen.Curve(8, 94, 4, 62, 24, 46).Curve(36, 34, 38, 26, 34, 4);
    Form(pen, white, 4);
    pen.Ellipse(41, 5, 9, 4);
    Form(pen, red, 3);
    pen.Move(24, 58).Curve(34, 56, 44, 60, 50, 70).Stroke(Hex(0x5E8A3A), 3);
    for (auto [x, y] : {std::pair{30.f, 66.f}, {40.f, 68.f}, {34.f, 76.f}, {45.f, 78.f}, {39.f, 86.f}}) {
        pen.Circle(x, y, 5.4f);
        Form(pen, red, 2);
    }
    // The cup stands in front of the bottle and overlaps its right side, so it is painted after
    // it. Its wine has the red of the berries on the bottle.
    pen.Move(62, 70).Curve(64, 92, 70, 95, 80, 95).Curve(90, 95, 96, 92, 98, 70).Close();
    Form(pen, white, 3.5f);
    pen.Ellipse(80, 70, 18, 6.5f);
    Form(pen, red, 3);
}
// A bottle made of a gourd, for soldiers.
void Gourd(ArtPen& pen, const SpriteName&) {
    const Color skin = Hex(0xD99A44);
    pen.Circle(50, 68, 28);
    Form(pen, skin, 4);
    pen.Circle(50, 32, 17);
    Form(pen, skin, 4);
    // The two bulbs overlap between y = 40 and 49, and their outlines cross there. This patch
    // without an outline covers the crossing, so both become one gourd with a waist, and the red
    // cord is tied over it.
    pen.Ellipse(50, 47, 13, 8).Fill(skin);
    pen.Box(44, 4, 12, 14, 3);
    Form(pen, wood, 3.5f);
    pen.Move(36, 47).Curve(44, 52, 56, 52, 64, 47);
    Cord(pen, danRed, 6, 4);
    pen.Poly({62, 46, 84, 54, 78, 70, 66, 64});
    Form(pen, danRed, 3);
    pen.Ellipse(36, 62, 6, 11).Fill(Hex(0xFFFFFF, 0.55f));
    pen.Move(50, 62).Line(50, 82).Move(40, 72).Line(60, 72).Stroke(Hex(0xFFF3D6), 7);
}
void Pills(ArtPen& pen, const SpriteName& name) {
    const Color tone = name.Has("blue") ? Hex(0x3A7FDC) : name.Tone();
    for (auto [x, y] : {std::pair{50.f, 32.f}, {30.f, 54.f}, {70.f, 54.f}, {50.f, 62.f}}) {
        pen.Circle(x, y, 18);
        Form(pen, tone, 4);
        pen.Ellipse(x - 6, y - 7, 5, 3.6f).Fill(Hex(0xFFFFFF, 0.8f));
    }
    // The dish is painted over the pills. The last curve is its near rim, which sags in the
    // middle, so the lower pills seem to lie inside.
    pen.Move(6, 64).Curve(20, 96, 80, 96, 94, 64).Curve(72, 78, 28, 78, 6, 64);
    Form(pen, Hex(0xF2ECDC), 4);
    pen.Move(22, 80).Curve(38, 88, 62, 88, 78, 80).Stroke(danBlue, 3);
}
// A large pill with a sign, in a paper cup.
void Pill(ArtPen& pen, const SpriteName& name) {
    const Color tone = name.Tone();
    pen.Glow(50, 46, 50, Lighter(tone, 0.3f).WithAlpha(0.7f));
    pen.Circle(50, 44, 36);
    Form(pen, tone, 4);
    SignAt(pen, SignOf(name), 50, 43, 46, Hex(0xFFF6DC), tone);
    pen.Ellipse(32, 22, 8, 5).Fill(Hex(0xFFFFFF, 0.75f));
    // The paper cup follows the pill, its sign and its highlight, as its jagged edge has to
    // overlap the pill's lower part.
    pen.Poly({8, 66, 22, 74, 36, 70, 50, 77, 64, 70, 78, 74, 92, 66, 80, 95, 20, 95});
    Form(pen, Hex(0xF7EBCB), 4);
}

// --- Incense, ink and soul fires

// Incense burners stand or hang; each colour has its own shape.
void FeetOfBurner(ArtPen& pen, const Color& metal, float apart, float top) {
    // A foot is a triangle, 12 wide at the top, whose tip is moved outwards by 6. With apart = 26
    // the right one runs from 70 to 82 at the top and ends at 82, 98; the left one mirrors it.
    for (float side : {-1.f, 1.f}) {
        const float x = 50 + side * apart;
        pen.Poly({x - 6, top, x + 6, top, x + side * 6, 98});
        Form(pen, metal, 3.5f);
    }
}
void SquareBurner(ArtPen& pen, const Color& metal) { // with ears
    // The feet start at y = 84 and the box ends at 88, so the box, painted later, hides the joint.
    // It also covers the inner 5 units of the ears.
    FeetOfBurner(pen, metal, 26, 84);
    for (float side : {-1.f, 1.f}) {
        pen.Box(50 + side * 38 - 7, 38, 14, 20, 3);
        Form(pen, metal, 3.5f);
    }
    pen.Box(14, 54, 72, 34, 3);
    Form(pen, metal, 4);
}
void LotusBurner(ArtPen& pen, const Color& metal) {
    pen.Box(34, 84, 32, 13, 4);
    Form(pen, metal, 3.5f);
    // The petals are listed from the outermost pair to the middle one, because each later petal
    // lies over its neighbours. Their feet draw together to 0.4 of the distance from the middle:
    // the petal at x = 14 ends at 35.6, on the stand.
    for (float x : {14.f, 86.f, 30.f, 70.f, 50.f}) {
        pen.Move(x, 46).Curve(x + 20, 60, 50 + (x - 50) * 0.5f + 16, 88, 50 + (x - 50) * 0.4f, 90);
        pen.Curve(50 + (x - 50) * 0.5f - 16, 88, x - 20, 60, x, 46);
        Form(pen, metal, 3.5f);
    }
}
void HangingBurner(ArtPen& pen, const Color& metal) {
    pen.Move(8, 40).Line(20, 62).Move(92, 40).Line(80, 62);
    Cord(pen, goldBright, 3.5f, 4);
    pen.Circle(50, 70, 28);
    Form(pen, metal, 4);
    // The band across the bowl also covers the lower ends of the chains at y = 62.
    pen.Box(16, 54, 68, 9, 4);
    Form(pen, Lighter(metal, 0.15f), 3.5f);
}
void DishBurner(ArtPen& pen, const Color& metal) { // on a foot
    pen.Poly({42, 74, 58, 74, 70, 97, 30, 97});
    Form(pen, metal, 4);
    pen.Move(2, 52).Curve(8, 84, 36, 84, 50, 84).Curve(64, 84, 92, 84, 98, 52).Close();
    Form(pen, metal, 4);
}
void RoundBurner(ArtPen& pen, const Color& metal) {
    pen.Move(16, 58).Curve(18, 86, 34, 88, 50, 88).Curve(66, 88, 82, 86, 84, 58).Close();
    Form(pen, metal, 4);
    pen.Box(9, 52, 82, 11, 4);
    Form(pen, Lighter(metal, 0.1f), 3.5f);
    FeetOfBurner(pen, metal, 22, 84);
}
void Burner(ArtPen& pen, const SpriteName& name, const Color& metal) {
    // A colour word in the name selects the shape, and the first row that fits wins. Other names
    // get RoundBurner. The metal's colour comes from the caller and has no influence on the
    // choice, so a new shape needs a row here.
    static constexpr std::pair<const char*, void (*)(ArtPen&, const Color&)> shapes[]{
        {"gold", SquareBurner}, {"blue", LotusBurner}, {"purple", HangingBurner}, {"green", DishBurner}};
    for (const auto& [color, draw] : shapes)
        if (name.Has(color)) return draw(pen, metal);
    RoundBurner(pen, metal);
}
// Incense in its burner. The shape and the sign show what it is for.
void Incense(ArtPen& pen, const SpriteName& name) {
    // The sticks spread from the burner: the one at x = 36 leans to 30.4 at the top, the one at 64
    // to 69.6. Their glowing tips and smoke use the same shift. The burner comes later and hides
    // their feet at y = 54, so a new burner has to reach at least that high.
    for (float x : {36.f, 50.f, 64.f}) {
        pen.Move(x, 54).Line(x + (x - 50) * 0.4f, 20);
        Cord(pen, Hex(0x9A5A34), 4, 4);
        pen.Circle(x + (x - 50) * 0.4f, 18, 4).Fill(Hex(0xFF7A2A));
        pen.Move(x + (x - 50) * 0.4f, 12).Curve(x + 8, 8, x - 8, 2, x, -4).Stroke(Hex(0xFFFFFF, 0.65f), 3.5f);
    }
    const Color metal = name.Tone();
    Burner(pen, name, metal);
    SignAt(pen, SignOf(name), 50, 72, 28, Hex(0xFFF3D6), metal);
}
// A coil of incense that burns for so long that people tell the time by it.
void IncenseCoil(ArtPen& pen, const SpriteName&) {
    pen.Move(50, 2).Line(50, 20).Stroke(inkLine, 4);
    // The coil runs inwards from its burning end. It crosses the middle height at x = 92, 10, 78,
    // 24, 64 and 42, so each half turn is narrower than the one before. Ember, glow and smoke
    // below are placed at its start and must move with it.
    pen.Move(92, 54)
        .Curve(92, 14, 10, 14, 10, 54)
        .Curve(10, 86, 78, 86, 78, 54)
        .Curve(78, 28, 24, 28, 24, 54)
        .Curve(24, 74, 64, 74, 64, 54)
        .Curve(64, 42, 42, 42, 42, 53);
    Cord(pen, Hex(0xC98A3C), 8, 6);
    pen.Glow(92, 56, 16, Hex(0xFF8A2A));
    pen.Circle(92, 56, 5).Fill(Hex(0xFFE07A));
    pen.Move(92, 46).Curve(102, 34, 84, 24, 94, 10).Stroke(Hex(0xFFFFFF, 0.75f), 4);
}
void InkStick(ArtPen& pen, const SpriteName&) {
    pen.Poly({6, 62, 78, 62, 94, 78, 94, 92, 22, 92, 6, 78});
    Form(pen, Hex(0x55525E), 4);
    Blob(pen, {20, 68, 50, 66, 74, 68, 80, 78, 50, 82, 28, 80}).Fill(Hex(0x15131C));
    pen.Ellipse(44, 71, 14, 2.5f).Fill(Hex(0xFFFFFF, 0.35f));
    // The stick lies tilted over the grinding stone and is painted after it. The star is in the
    // middle of the golden frame: 1 + 14 / 2 = 8 and -44 + 34 / 2 = -27.
    Turned(pen, 28, [&] {
        pen.Box(-4, -52, 24, 66, 3);
        Form(pen, Hex(0x26242E), 4);
        pen.Box(1, -44, 14, 34, 2).Stroke(goldBright, 2.5f);
        pen.Star(8, -27, 6, 2.6f, 5).Fill(goldBright);
    });
}
void SoulEmber(ArtPen& pen, const SpriteName&) {
    pen.Glow(50, 46, 54, Hex(0x5AB8FF, 0.9f));
    pen.Move(52, 2).Curve(56, 24, 82, 34, 76, 60).Curve(72, 78, 28, 78, 24, 60).Curve(22, 46, 34, 42, 36, 26);
    pen.Curve(44, 34, 46, 18, 52, 2);
    Form(pen, Hex(0x3F9AF0), 3.5f);
    pen.Move(52, 34).Curve(54, 46, 66, 50, 62, 62).Curve(58, 72, 40, 72, 38, 60).Curve(38, 52, 48, 46, 52, 34);
    pen.FillDown(Hex(0xFFFFFF), Hex(0x9ADCFF));
    // The coals hide the foot of the flame, and the blue cracks are then drawn on them.
    Blob(pen, {14, 76, 32, 64, 50, 72, 70, 64, 88, 76, 78, 94, 22, 94});
    Form(pen, Hex(0x3A3440), 4);
    pen.Move(30, 80).Line(42, 86).Move(58, 78).Line(70, 84).Stroke(Hex(0x6AC8FF), 3.5f);
}
void SoulOil(ArtPen& pen, const SpriteName&) {
    pen.Glow(72, 18, 26, Hex(0x5AB8FF));
    Blob(pen, {30, 40, 62, 40, 80, 62, 72, 90, 46, 95, 20, 90, 12, 62});
    Form(pen, Hex(0xE9EEF0), 4);
    pen.Move(24, 62).Curve(36, 54, 44, 70, 54, 62).Curve(62, 56, 66, 68, 72, 62).Stroke(danBlue, 4);
    pen.Box(34, 26, 24, 16, 4);
    Form(pen, Hex(0xE9EEF0), 4);
    pen.Move(72, 52).Curve(88, 48, 84, 36, 74, 32);
    Cord(pen, Hex(0xE9EEF0), 6, 5);
    // The flame stands just above the end of the spout at 74, 32, and the glow painted first has
    // its centre inside it. Move all three together.
    pen.Move(72, 4).Curve(82, 16, 80, 28, 72, 28).Curve(64, 28, 62, 16, 72, 4);
    Form(pen, Hex(0x3F9AF0), 3);
}

} // namespace SpoilShapes

// The table ties the names of things to the functions that draw them. A function may have several
// names, like Hide and Stew, and then looks at the name's words itself. A new shape needs the
// signature with pen and name, and a row here.
const std::vector<SpriteKind> spoilKinds = {
    Thing<SpoilShapes::Hide>("hide"),
    Thing<SpoilShapes::Hide>("leather"),
    Thing<SpoilShapes::Tusk>("tusk"),
    Thing<SpoilShapes::Fang>("fang"),
    Thing<SpoilShapes::AnimalClaw>("animal claw"),
    Thing<SpoilShapes::HareTail>("hare tail"),
    Thing<SpoilShapes::FoxTail>("fox tail"),
    Thing<SpoilShapes::Mane>("mane"),
    Thing<SpoilShapes::BatWing>("bat wing"),
    Thing<SpoilShapes::ClubPiece>("club piece"),
    Thing<SpoilShapes::Feather>("feather"),
    Thing<SpoilShapes::Scale>("scale"),
    Thing<SpoilShapes::Torch>("torch"),
    Thing<SpoilShapes::RiceSack>("rice sack"),
    Thing<SpoilShapes::Ginseng>("ginseng"),
    Thing<SpoilShapes::Carp>("carp"),
    Thing<SpoilShapes::Berries>("berries"),
    Thing<SpoilShapes::Herb>("herb"),
    Thing<SpoilShapes::Growth>("flower"),
    Thing<SpoilShapes::Bloom>("gyeong maek complete"),
    Thing<SpoilShapes::Meat>("meat"),
    Thing<SpoilShapes::Peach>("peach"),
    Thing<SpoilShapes::RiceBall>("rice ball"),
    Thing<SpoilShapes::Stew>("stew"),
    Thing<SpoilShapes::Stew>("ginseng stew"),
    Thing<SpoilShapes::Tea>("tea"),
    Thing<SpoilShapes::BlossomTea>("blossom tea"),
    Thing<SpoilShapes::Dumplings>("dumplings"),
    Thing<SpoilShapes::MugwortBrew>("mugwort brew"),
    Thing<SpoilShapes::MoonWater>("moon water"),
    Thing<SpoilShapes::WaterPail>("water pail"),
    Thing<SpoilShapes::BerryWine>("berry wine"),
    Thing<SpoilShapes::RiceCakes>("rice cakes"),
    Thing<SpoilShapes::SorghumCakes>("sorghum cakes"),
    Thing<SpoilShapes::Brew>("potion"),
    Thing<SpoilShapes::Gourd>("gourd"),
    Thing<SpoilShapes::Pills>("pills"),
    Thing<SpoilShapes::Pill>("pill"),
    Thing<SpoilShapes::Incense>("incense"),
    Thing<SpoilShapes::IncenseCoil>("incense coil"),
    Thing<SpoilShapes::InkStick>("ink stick"),
    Thing<SpoilShapes::SoulEmber>("soul ember"),
    Thing<SpoilShapes::SoulOil>("soul oil"),
};
