// Heads of animals in the style of Korean folk paintings. They are seen from the front, or from the side if an animal
// is easier to recognise that way.
#include "art/sprites/SpriteArt_Parts.h"

namespace HeadShapes {

// Shared by the heads below: bare skin in ears and on noses, and the warm white of teeth, which
// also serves as the bright spot in eyes.
const Color pinkSkin = Hex(0xE8A59A), tooth = Hex(0xFFF9EA);

// The light comes from the left, so both eyes have a bright spot to the left of the pupil and above it.
void LightInEyes(ArtPen& pen, float pupilX, float y, float left, float up, float radius) {
    // The right pupil is the mirror image of the left one at x = 50, but the spot is moved to the
    // left in both. That is why this is a loop and not a call of BothSides, which would mirror the
    // spots too. With a pupil at 36 and a shift of 1.8 they lie at 34.2 and 62.2.
    for (const float x : {pupilX, 100 - pupilX}) pen.Circle(x - left, y - up, radius).Fill(tooth);
}
void EyesOf(ArtPen& pen, float x, float y, float size) {
    // The shapes are laid out on a field about 100 wide with its middle at x = 50. BothSides draws
    // what it is given on the left and once more mirrored on the right, so x is that of the left
    // eye.
    BothSides(pen, [&] { pen.Circle(x, y, size).Fill(inkLine); });
    LightInEyes(pen, x, y, size * 0.3f, size * 0.35f, size * 0.32f);
}
// Gives eyes with a white, a coloured iris and a pupil, where the other version draws plain dark
// dots. The discs are stacked from the largest to the smallest, so their order matters.
void EyesOf(ArtPen& pen, float x, float y, float size, const Color& iris) {
    // Moves the pupils towards the nose, which needs an x below 50. An eye at 34 with size 7 gets
    // its pupil at 35.4, and the mirrored one stands at 64.6. The bright spots have to start from
    // this x as well, not from the middle of the eye.
    const float pupilX = x + size * 0.2f;
    BothSides(pen, [&] {
        pen.Circle(x, y, size).Fill(Hex(0xFFFDF2));
        pen.Circle(x, y, size).Stroke(inkLine, 2);
        pen.Circle(pupilX, y, size * 0.62f).Fill(iris);
        pen.Circle(pupilX, y, size * 0.34f).Fill(inkLine);
    });
    LightInEyes(pen, pupilX, y, size * 0.2f, size * 0.24f, size * 0.17f);
}

// Like the other heads, this is painted from back to front: ears, skull, snout, teeth, nose, and
// the whiskers last. A later shape hides the edge of an earlier one, so moving a line changes what
// is seen.
void Rat(ArtPen& pen, const Color& coat) {
    BothSides(pen, [&] {
        pen.Circle(24, 30, 18);
        Form(pen, coat, 3.5f);
        pen.Circle(25, 31, 11).Fill(pinkSkin);
    });
    // The outline is written out for both halves. Points that face each other add up to 100 in x,
    // as 76 and 24 do, so a change on one side needs the same change on the other.
    Blob(pen, {50, 20, 76, 32, 78, 54, 62, 78, 50, 90, 38, 78, 22, 54, 24, 32});
    Form(pen, coat, 3.5f);
    Blob(pen, {50, 60, 60, 72, 50, 88, 40, 72}).Fill(Lighter(coat, 0.5f));
    pen.Poly({45, 86, 55, 86, 54, 97, 46, 97});
    Form(pen, tooth, 2);
    pen.Move(50, 88).Line(50, 96).Stroke(inkLine, 1.5f);
    // The nose comes after the teeth and covers their upper edge.
    pen.Circle(50, 82, 6);
    Form(pen, pinkSkin, 2.5f);
    EyesOf(pen, 36, 50, 6);
    BothSides(pen, [&] { pen.Move(38, 76).Line(8, 70).Move(38, 80).Line(10, 84).Stroke(Hex(0xF4F0E4), 2.2f); });
}

void Ox(ArtPen& pen, const Color& coat) {
    const Color horn = Hex(0xF0E2C0);
    BothSides(pen, [&] {
        // Bend leaves an open line on the pen and Cord turns it into a horn. The ear follows and
        // lies over the horn, and the skull then hides the roots of both.
        Bend(pen, {30, 26, 12, 24, 6, 8, 16, 2});
        Cord(pen, horn, 9);
        Blob(pen, {26, 36, 8, 30, 2, 40, 14, 50, 26, 48});
        Form(pen, coat, 3.5f);
        Blob(pen, {20, 38, 9, 36, 8, 41, 16, 45}).Fill(pinkSkin);
    });
    Blob(pen, {50, 16, 74, 24, 76, 50, 70, 76, 50, 84, 30, 76, 24, 50, 26, 24});
    Form(pen, coat, 3.5f);
    Blob(pen, {50, 16, 60, 26, 56, 38, 50, 34, 44, 38, 40, 26}).Fill(Darker(coat, 0.35f));
    Blob(pen, {50, 60, 74, 62, 80, 78, 66, 94, 50, 95, 34, 94, 20, 78, 26, 62});
    Form(pen, Hex(0xEBC6A4), 3.5f);
    BothSides(pen, [&] { pen.Ellipse(38, 75, 5, 7).Fill(Hex(0x5A3020)); });
    // The ring is a stroke without a fill, so the muzzle shows through it. It has to come after
    // the muzzle.
    pen.Circle(50, 88, 7).Stroke(gold, 4);
    EyesOf(pen, 34, 48, 6.5f);
}

// Both tigers share this drawing. The coat comes from the caller, while the colour of the eyes is
// set by the two small functions below, because the table in DrawHead takes functions with a pen
// and one colour.
void TigerHead(ArtPen& pen, const Color& coat, const Color& eyes) {
    const Color white = Hex(0xFFF6E2);
    BothSides(pen, [&] {
        pen.Circle(22, 24, 14);
        Form(pen, coat, 3.5f);
        pen.Circle(23, 25, 7.5f).Fill(white);
    });
    Blob(pen, {50, 12, 82, 24, 92, 54, 78, 84, 50, 92, 22, 84, 8, 54, 18, 24});
    Form(pen, coat, 3.5f);
    BothSides(pen, [&] {
        // The white patches go on before the stripes, which run across them.
        Blob(pen, {14, 58, 32, 62, 40, 80, 28, 84, 16, 74}).Fill(white);
        Blob(pen, {30, 36, 42, 36, 42, 44, 30, 46, 24, 42}).Fill(white);
        // The three stripes are gathered into one path, and the stroke on the next line draws them
        // together.
        pen.Move(10, 50).Line(24, 54).Move(11, 64).Line(24, 65).Move(18, 76).Line(30, 74);
        pen.Stroke(inkLine, 5);
    });
    // The king's sign on its forehead.
    pen.Move(39, 17).Line(61, 17).Move(41, 25).Line(59, 25).Move(39, 33).Line(61, 33).Move(50, 16).Line(50, 33);
    pen.Stroke(inkLine, 4);
    Blob(pen, {50, 60, 68, 64, 72, 78, 60, 86, 50, 82, 40, 86, 28, 78, 32, 64});
    Form(pen, white, 2.5f);
    pen.Poly({42, 59, 58, 59, 50, 69});
    Form(pen, Hex(0xC4584E), 2.5f);
    pen.Move(50, 69).Line(50, 76).Stroke(inkLine, 2.5f);
    // The fangs come after the muzzle, so they hang over its lower edge.
    BothSides(pen, [&] { pen.Poly({38, 83, 44, 84, 41, 93}).Fill(tooth); });
    EyesOf(pen, 34, 48, 7, eyes);
}
void YellowTiger(ArtPen& pen, const Color& coat) {
    TigerHead(pen, coat, Hex(0xF2C838));
}
void WhiteTiger(ArtPen& pen, const Color& coat) {
    TigerHead(pen, coat, Hex(0x6FBDE4));
}

void HareHead(ArtPen& pen, const Color& coat) {
    BothSides(pen, [&] {
        // The ears start at y = 44, well inside the skull that is drawn next, so no gap shows at
        // their roots.
        Blob(pen, {42, 44, 26, 30, 22, 8, 30, 0, 40, 10, 47, 34});
        Form(pen, coat, 3.5f);
        Blob(pen, {39, 36, 30, 24, 28, 10, 31, 7, 36, 14, 42, 32}).Fill(pinkSkin);
    });
    Blob(pen, {50, 34, 74, 42, 82, 64, 68, 86, 50, 92, 32, 86, 18, 64, 26, 42});
    Form(pen, coat, 3.5f);
    // The blush is partly transparent and takes on some of the coat's colour.
    BothSides(pen, [&] { pen.Circle(29, 73, 7).Fill(Hex(0xEFA79A, 0.6f)); });
    // The teeth reach from 81 to 92 and are painted before the white muzzle, which ends at 83. So
    // their upper edge is hidden and they seem to grow out of the mouth.
    pen.Box(44.5f, 81, 11, 11, 2);
    Form(pen, tooth, 2);
    pen.Move(50, 82).Line(50, 92).Stroke(inkLine, 1.5f);
    Blob(pen, {50, 72, 60, 74, 60, 82, 50, 83, 40, 82, 40, 74}).Fill(Hex(0xFFFFFF));
    pen.Move(41, 82).Curve(44, 85, 49, 83, 50, 78).Curve(51, 83, 56, 85, 59, 82).Stroke(inkLine, 2.5f);
    pen.Poly({45, 70, 55, 70, 50, 77}).Fill(Hex(0xD8707A));
    EyesOf(pen, 36, 60, 6.5f, Hex(0xC8343A));
}

void DragonHead(ArtPen& pen, const Color& coat) {
    const Color mane = Hex(0xE8622C), horn = Hex(0xF2CC66);
    // From back to front the order is mane, antlers, skull, brows, snout, whiskers and eyes. The
    // mane and the antlers each have their own pass, so that both antlers lie over both halves of
    // the mane.
    BothSides(pen, [&] { // mane
        pen.Poly({26, 34, 2, 30, 16, 46, 0, 54, 16, 62, 6, 78, 28, 74});
        Form(pen, mane, 3.5f);
    });
    BothSides(pen, [&] { // antlers
        Bend(pen, {38, 26, 30, 14, 20, 10, 14, 0});
        // Adds a tine to the path that Bend began. Because one Cord draws both, no dark line cuts
        // the tine off from the antler.
        pen.Move(29, 14).Line(32, 1);
        Cord(pen, horn, 6, 5);
    });
    Blob(pen, {50, 18, 74, 28, 78, 50, 66, 62, 50, 64, 34, 62, 22, 50, 26, 28});
    Form(pen, coat, 3.5f);
    BothSides(pen, [&] { // brows
        Blob(pen, {46, 38, 34, 28, 20, 30, 26, 38, 38, 42}).Keep().Fill(mane);
        pen.Stroke(inkLine, 2);
    });
    Blob(pen, {50, 54, 68, 56, 80, 70, 70, 84, 50, 86, 30, 84, 20, 70, 32, 56});
    Form(pen, Lighter(coat, 0.12f), 3.5f);
    BothSides(pen, [&] {
        pen.Circle(38, 64, 6);
        Form(pen, Lighter(coat, 0.35f), 2.5f);
        pen.Circle(38, 65, 2.5f).Fill(inkLine);
        // Two teeth in one path, so that they share the fill and the outline.
        pen.Poly({26, 80, 34, 83, 28, 93}).Poly({40, 85, 46, 86, 43, 93});
        Form(pen, tooth, 2);
        Bend(pen, {26, 70, 8, 76, 4, 92, 12, 98});
        Cord(pen, horn, 3, 3.5f);
    });
    // The eyes come last because their upper part, from y = 39, reaches into the brows, which go
    // down to 42.
    EyesOf(pen, 36, 46, 7, Hex(0xF8DA3C));
}

// A coiled snake with its head raised. From the front it couldn't be recognised.
void SnakeHead(ArtPen& pen, const Color& coat) {
    const Color belly = Hex(0xF0E2A8);
    // The lower coil comes first, then the upper one, the neck and the head, so each lies on the
    // one before it.
    pen.Ellipse(50, 82, 40, 13);
    Form(pen, Darker(coat, 0.1f), 3.5f);
    pen.Ellipse(48, 70, 31, 12);
    Form(pen, coat, 3.5f);
    Bend(pen, {66, 70, 76, 56, 64, 44, 46, 40, 42, 26, 54, 18});
    // The neck is one line drawn three times, and Keep holds it for the next stroke. The widths 21
    // and 14 leave a dark edge of 3.5 on either side, and the last stroke of 4 is the belly. The
    // widths have to fall from stroke to stroke, or the earlier ones would vanish.
    pen.Keep().Stroke(inkLine, 21);
    pen.Keep().Stroke(coat, 14);
    pen.Stroke(belly, 4);
    Blob(pen, {34, 16, 46, 4, 66, 6, 84, 18, 86, 26, 68, 32, 46, 32});
    Form(pen, coat, 3.5f);
    pen.Move(86, 24).Line(94, 25).Line(99, 20).Move(94, 25).Line(99, 30).Stroke(Hex(0xD8342C), 3);
    pen.Circle(64, 15, 5).Keep().Fill(Hex(0xFFE04A));
    pen.Stroke(inkLine, 2);
    // A tall, narrow pupil, 1.6 by 4, gives the slit of a snake's eye. As the head is seen from
    // the side, there is one eye and EyesOf is of no use.
    pen.Ellipse(65, 15, 1.6f, 4).Fill(inkLine);
    // Diamonds round the given x, 16 apart. They are drawn late so that they lie on top of the
    // coils.
    for (float x : {22.f, 38.f, 54.f, 70.f}) pen.Poly({x, 77, x + 6, 82, x, 87, x - 6, 82}).Fill(Darker(coat, 0.5f));
}

void HorseHead(ArtPen& pen, const Color& coat) {
    const Color mane = Hex(0x2E1C14);
    // The mane is laid behind the neck first. A second piece of it comes after the head, so that
    // the forelock falls over the forehead.
    Blob(pen, {42, 14, 22, 22, 12, 48, 10, 78, 16, 98, 34, 96, 36, 60, 48, 34});
    Form(pen, mane, 3.5f);
    // Neck, ear, forehead, muzzle and jaw are one closed path, so no line parts them. The neck is
    // cut off straight at y = 98.
    pen.Move(24, 98)
        .Curve(28, 70, 28, 40, 44, 20)
        .Line(42, 2)
        .Line(56, 14)
        .Curve(70, 22, 80, 46, 92, 60)
        .Curve(96, 70, 88, 80, 78, 77)
        .Curve(70, 74, 66, 66, 56, 62)
        .Curve(56, 76, 62, 88, 66, 98)
        .Close();
    Form(pen, coat, 3.5f);
    Blob(pen, {60, 22, 72, 38, 82, 56, 76, 58, 62, 38}).Fill(Hex(0xF6EBD6));
    Blob(pen, {48, 6, 58, 14, 58, 28, 48, 32, 50, 20}).Fill(mane);
    pen.Ellipse(87, 66, 2.6f, 4).Fill(inkLine);
    pen.Move(78, 76).Curve(76, 72, 77, 70, 74, 68).Stroke(inkLine, 2.5f);
    pen.Circle(60, 38, 4.5f).Fill(inkLine);
    // The eye is drawn by hand, since the head is seen from the side. Its bright spot still lies
    // to the left and above, as in the other eyes.
    pen.Circle(59, 36.5f, 1.5f).Fill(tooth);
}

void SheepHead(ArtPen& pen, const Color& coat) {
    const Color face = Hex(0xE0C6A0), horn = Hex(0xB98F52);
    // The first pair is written with its type, and the bare pairs after it are read as the same
    // type. Keep the f on its numbers, or the list would no longer hold floats.
    for (auto [x, y] : {std::pair{24.f, 40.f}, {76.f, 40.f}, {28.f, 60.f}, {72.f, 60.f}, {34.f, 22.f}, {66.f, 22.f}}) {
        pen.Circle(x, y, 15);
        Form(pen, coat, 3.5f);
    }
    // A disc without an outline. It covers the inner parts of the dark rings round the curls, so
    // that the wool looks like one mass with a curly edge.
    pen.Ellipse(50, 44, 30, 30).Fill(coat);
    Blob(pen, {50, 30, 66, 36, 66, 60, 58, 80, 50, 84, 42, 80, 34, 60, 34, 36});
    Form(pen, face, 3.5f);
    // These three curls come after the face and hang over the forehead.
    for (float x : {38.f, 50.f, 62.f}) {
        pen.Circle(x, 24, 10);
        Form(pen, coat, 3);
    }
    BothSides(pen, [&] {
        Bend(pen, {34, 30, 16, 22, 4, 36, 8, 54, 20, 56, 22, 46});
        // An edge of 2.5 stays dark on either side of the horn, since the strokes are 14 and 9
        // wide.
        pen.Keep().Stroke(inkLine, 14);
        pen.Stroke(horn, 9);
        Bend(pen, {14, 25, 5, 37, 9, 52}).Stroke(Lighter(horn, 0.45f), 2.5f);
    });
    Blob(pen, {46, 83, 54, 83, 55, 92, 50, 99, 45, 92});
    Form(pen, coat, 2.5f);
    pen.Open({44, 68, 50, 73, 56, 68}).Move(50, 73).Line(50, 78).Stroke(Hex(0x6E4630), 2.8f);
    EyesOf(pen, 42, 52, 4.4f);
}

void MonkeyHead(ArtPen& pen, const Color& coat) {
    const Color face = Hex(0xF3CFA6);
    BothSides(pen, [&] {
        pen.Circle(14, 50, 12);
        Form(pen, coat, 3.5f);
        pen.Circle(15, 50, 6.5f).Fill(face);
    });
    Blob(pen, {50, 8, 58, 12, 80, 26, 86, 54, 72, 84, 50, 92, 28, 84, 14, 54, 20, 26, 42, 12});
    Form(pen, coat, 3.5f);
    // The face is one line from the dent between the brows, down the right side, round the chin
    // and back up to the start. The numbers for left and right are mirrored at 50, so change them
    // in pairs.
    pen.Move(50, 36)
        .Curve(58, 22, 80, 28, 77, 50)
        .Curve(76, 58, 70, 60, 72, 68)
        .Curve(72, 92, 28, 92, 28, 68)
        .Curve(30, 60, 24, 58, 23, 50)
        .Curve(20, 28, 42, 22, 50, 36);
    // Keep saves the path for the outline on the next line.
    pen.Keep().Fill(face);
    pen.Stroke(inkLine, 2.5f);
    pen.Ellipse(46, 62, 2, 3).Ellipse(54, 62, 2, 3).Fill(Hex(0x6A3A24));
    pen.Move(36, 72).Curve(44, 80, 56, 80, 64, 72).Stroke(Hex(0x8A3A2C), 3.5f);
    EyesOf(pen, 38, 48, 6);
}

void RoosterHead(ArtPen& pen, const Color& coat) {
    const Color comb = Hex(0xD5322A);
    // The comb goes first, so that the head covers its lower edge.
    Blob(pen, {28, 26, 26, 8, 36, 12, 42, 0, 52, 8, 62, 0, 66, 12, 76, 12, 70, 28, 50, 34});
    Form(pen, comb, 3.5f);
    pen.Move(6, 98).Curve(20, 80, 18, 54, 24, 38).Curve(32, 18, 66, 18, 70, 42).Curve(70, 60, 72, 80, 82, 98).Close();
    Form(pen, coat, 3.5f);
    for (float x : {20.f, 36.f, 52.f, 68.f}) {
        // The feathers are 16 wide and stand 16 apart, so they touch without overlapping: 12 to
        // 28, then 28 to 44.
        pen.Poly({x - 8, 78, x + 8, 78, x, 96});
        Form(pen, Hex(0xD98A34), 2.5f);
    }
    // The wattle comes before the beak, which hides its upper end.
    Blob(pen, {64, 60, 74, 62, 76, 78, 68, 84, 62, 76});
    Form(pen, comb, 3);
    pen.Poly({67, 38, 96, 52, 68, 60});
    Form(pen, Hex(0xF2B63A), 3.5f);
    pen.Move(70, 50).Line(86, 52).Stroke(inkLine, 2);
    Blob(pen, {46, 36, 60, 34, 66, 44, 58, 54, 46, 50}).Fill(comb);
    pen.Circle(54, 43, 5).Fill(Hex(0xFFE04A));
    // The pupil stands a little to the right of the middle, so the bird looks the way its beak
    // points.
    pen.Circle(55, 43, 2.8f).Fill(inkLine);
}

void DogHead(ArtPen& pen, const Color& coat) {
    const Color white = Hex(0xFFF5E0);
    BothSides(pen, [&] {
        Blob(pen, {32, 20, 14, 16, 4, 34, 6, 56, 16, 60, 26, 44});
        Form(pen, Darker(coat, 0.35f), 3.5f);
    });
    Blob(pen, {50, 14, 74, 22, 80, 48, 72, 72, 50, 84, 28, 72, 20, 48, 26, 22});
    Form(pen, coat, 3.5f);
    Blob(pen, {50, 16, 55, 34, 62, 54, 50, 60, 38, 54, 45, 34}).Fill(white);
    // The tongue starts at y = 78, while the muzzle drawn after it reaches down to 82 and hides
    // its root.
    Blob(pen, {42, 78, 58, 78, 60, 92, 50, 99, 40, 92});
    Form(pen, Hex(0xE8707A), 2.5f);
    Blob(pen, {50, 56, 68, 60, 72, 74, 62, 82, 50, 78, 38, 82, 28, 74, 32, 60});
    Form(pen, white, 3);
    pen.Ellipse(50, 61, 9, 6.5f).Fill(inkLine);
    // A pale spot on the left of the nose, in keeping with the light in the eyes.
    pen.Ellipse(47, 59, 3, 1.6f).Fill(Hex(0xFFFFFF, 0.7f));
    pen.Move(50, 66).Line(50, 76).Stroke(inkLine, 2.8f);
    EyesOf(pen, 36, 44, 5.6f);
}

void BoarHead(ArtPen& pen, const Color& coat) {
    BothSides(pen, [&] {
        Blob(pen, {36, 22, 20, 4, 8, 6, 10, 26, 22, 42});
        Form(pen, Darker(coat, 0.1f), 3.5f);
        Blob(pen, {30, 22, 19, 11, 14, 14, 17, 26, 24, 34}).Fill(Darker(coat, 0.28f));
    });
    Blob(pen, {50, 16, 80, 26, 90, 54, 76, 84, 50, 92, 24, 84, 10, 54, 20, 26});
    Form(pen, coat, 3.5f);
    // The snout is a lighter shade of the coat, so it follows any colour that the caller passes.
    pen.Ellipse(50, 64, 21, 16);
    Form(pen, Lighter(coat, 0.12f), 3.5f);
    pen.Ellipse(42.5f, 64, 4, 6.5f).Ellipse(57.5f, 64, 4, 6.5f).Fill(Hex(0x8A3A38));
    pen.Move(36, 84).Curve(44, 89, 56, 89, 64, 84).Stroke(Hex(0x8A3A38), 3);
    EyesOf(pen, 32, 44, 5.4f);
}

// --- Beasts of the hills and of tales

void FoxHead(ArtPen& pen, const Color& coat) {
    const Color light = Hex(0xFFF8EA);
    BothSides(pen, [&] {
        // The tip of the ear goes above y = 0. A caller has to leave some room round the field of
        // 100.
        pen.Move(40, 34).Line(12, -2).Line(8, 46).Close();
        Form(pen, coat, 3.5f);
        pen.Poly({30, 30, 16, 11, 14, 36}).Fill(Hex(0x4A2A22));
    });
    // The path goes on in the next statement, which brings it back to the start. Nothing may be
    // filled or stroked between the two.
    pen.Move(50, 22).Curve(74, 20, 96, 50, 98, 62).Curve(84, 70, 66, 74, 50, 99).Curve(34, 74, 16, 70, 2, 62);
    pen.Curve(4, 50, 26, 20, 50, 22);
    Form(pen, coat, 3.5f);
    BothSides(pen, [&] {
        // The slanted eyes are built here and not by EyesOf: a yellow almond, a heavy upper lid,
        // then a slit as pupil. The light cheek goes first.
        pen.Move(4, 61).Curve(20, 58, 38, 60, 47, 88).Curve(34, 74, 18, 70, 4, 61).Fill(light);
        pen.Move(22, 46).Curve(28, 44, 38, 50, 43, 57).Curve(34, 58, 26, 54, 22, 46).Fill(Hex(0xF2C33C));
        pen.Move(20, 45).Curve(30, 41, 40, 50, 44, 58).Stroke(inkLine, 4);
        pen.Ellipse(33, 51, 2, 4).Fill(inkLine);
    });
    pen.Ellipse(50, 91, 6, 5).Fill(inkLine);
    pen.Circle(50, 34, 4.5f).Fill(Hex(0xD8433A));
}
// A dog with hair over its eyes, of which people say that it sees ghosts.
void ShaggyHead(ArtPen& pen, const Color& coat) {
    BothSides(pen, [&] {
        Blob(pen, {30, 24, 10, 26, 2, 50, 8, 78, 20, 84, 28, 60});
        Form(pen, Darker(coat, 0.25f), 3.5f);
    });
    Blob(pen, {50, 10, 76, 18, 88, 44, 84, 70, 72, 90, 50, 97, 28, 90, 16, 70, 12, 44, 24, 18});
    Form(pen, coat, 3.5f);
    for (auto [x, y] : {std::pair{18.f, 60.f}, {26.f, 74.f}, {36.f, 84.f}, {82.f, 60.f}, {74.f, 74.f}, {64.f, 84.f}})
        pen.Move(x, y - 14)
            .Curve(x + (x < 50 ? -5.f : 5.f), y - 4, x, y + 2, x + (x < 50 ? 4.f : -4.f), y + 8)
            .Stroke(Darker(coat, 0.45f), 3);
    pen.Move(40, 74).Curve(44, 92, 56, 92, 60, 74).Close();
    Form(pen, Hex(0xE8707A), 2.5f);
    pen.Ellipse(50, 66, 10, 7.5f).Fill(inkLine);
    pen.Ellipse(47, 63, 3, 1.8f).Fill(Hex(0xFFFFFF, 0.8f));
    BothSides(pen, [&] {
        // The eyes are painted before the strands, which then fall over them.
        pen.Circle(35, 54, 4).Fill(inkLine);
        pen.Move(50, 14).Curve(40, 24, 28, 34, 22, 56).Move(50, 18).Curve(44, 30, 36, 40, 32, 60).Move(50, 24);
        pen.Curve(48, 36, 44, 46, 43, 58).Stroke(Darker(coat, 0.4f), 3);
    });
}
// An old fox with its tails behind it.
void NineTails(ArtPen& pen, const Color& coat) {
    for (int i = 0; i < 9; ++i) {
        pen.Save();
        pen.Translate(50, 78);
        // The turns run from -96 to 96 degrees in steps of 24, so the fifth tail stands upright.
        // The tails turn round their root at (50, 78), and the upright one reaches up to y = 0.
        pen.Rotate((static_cast<float>(i) - 4) * 24);
        pen.Move(0, 0).Curve(-18, -30, -14, -56, 2, -78).Curve(16, -56, 16, -28, 0, 0);
        Form(pen, coat, 3);
        // The coloured tip shares its highest point with the tail, so both have to change
        // together.
        pen.Move(-6, -62).Curve(-4, -70, 0, -74, 2, -78).Curve(8, -72, 10, -64, 11, -58).Curve(4, -54, 0, -56, -6, -62);
        pen.Fill(Hex(0xE0647A));
        pen.Restore();
    }
    // Fits the whole fox head into the field from 21 to 79 across and from 36 to 94 down. The
    // tails need the full scale and so have to be drawn before this, and the shift has to come
    // before the scale.
    pen.Translate(21, 36);
    pen.Scale(0.58f, 0.58f);
    FoxHead(pen, coat);
}
void WildBoarHead(ArtPen& pen, const Color& coat) {
    for (float turn : {-36.f, -18.f, 0.f, 18.f, 36.f}) { // bristles
        pen.Save();
        pen.Translate(50, 60);
        pen.Rotate(turn);
        // The bristles turn round (50, 60). Their base lies at y = 22 when upright, just under the
        // top of the skull at 18, so the head hides it.
        pen.Poly({-10, -38, 0, -62, 10, -38});
        Form(pen, Darker(coat, 0.35f), 3);
        pen.Restore();
    }
    BothSides(pen, [&] {
        Blob(pen, {30, 30, 12, 12, 6, 20, 12, 40, 24, 46});
        Form(pen, Darker(coat, 0.15f), 3.5f);
    });
    Blob(pen, {50, 18, 74, 26, 84, 52, 74, 78, 50, 90, 26, 78, 16, 52, 26, 26});
    Form(pen, coat, 3.5f);
    pen.Ellipse(50, 72, 21, 17);
    Form(pen, Hex(0xC08878), 3.5f);
    pen.Ellipse(42.5f, 71, 4, 6).Ellipse(57.5f, 71, 4, 6).Fill(Hex(0x4A2420));
    BothSides(pen, [&] {
        // The tusks come after the snout, rise from its sides and curve outwards.
        pen.Move(30, 88).Curve(14, 86, 8, 70, 14, 54).Curve(18, 66, 24, 72, 34, 76).Close();
        Form(pen, tooth, 3.5f);
        pen.Circle(34, 48, 5).Fill(Hex(0xF2B62E));
        pen.Circle(35, 49, 2.6f).Fill(inkLine);
        // The brow falls towards the nose, which gives the boar its angry look.
        pen.Move(22, 38).Line(42, 45).Stroke(inkLine, 5);
    });
}
void BearHead(ArtPen& pen, const Color& coat) {
    // The shoulders go down to y = 120, beyond the field, so that they are cut off by the edge of
    // the picture and don't end in mid-air.
    Blob(pen, {50, 64, 84, 74, 97, 108, 50, 120, 3, 108, 16, 74});
    Form(pen, Darker(coat, 0.1f), 3.5f);
    // The outer curve runs to the right and the inner one back to the left. The head is painted
    // later and covers the middle of the upper edge.
    pen.Move(20, 82).Curve(34, 102, 66, 102, 80, 82).Line(76, 95).Curve(62, 110, 38, 110, 24, 95).Close();
    Form(pen, Hex(0xFFF8EA), 3); // the white half moon on a bear's breast
    BothSides(pen, [&] {
        pen.Circle(20, 24, 15);
        Form(pen, coat, 3.5f);
        pen.Circle(21, 25, 8).Fill(Lighter(coat, 0.3f));
    });
    Blob(pen, {50, 12, 82, 24, 92, 52, 78, 76, 50, 82, 22, 76, 8, 52, 18, 24});
    Form(pen, coat, 3.5f);
    Blob(pen, {50, 48, 70, 54, 70, 70, 50, 78, 30, 70, 30, 54});
    Form(pen, Hex(0xD9B88A), 3);
    pen.Ellipse(50, 55, 9, 6).Fill(inkLine);
    pen.Move(50, 60).Line(50, 68).Move(41, 70).Curve(46, 73, 54, 73, 59, 70).Stroke(inkLine, 3);
    EyesOf(pen, 32, 43, 5.5f);
}
void WolfHead(ArtPen& pen, const Color& coat) {
    BothSides(pen, [&] {
        pen.Move(42, 30).Line(22, -2).Line(12, 40).Close();
        Form(pen, Darker(coat, 0.2f), 3.5f);
        pen.Poly({33, 27, 23, 10, 19, 34}).Fill(Hex(0xC99A8A));
    });
    // Straight edges in place of a soft outline make the ragged fur of the cheeks. The points are
    // mirrored at 50 as in the other heads.
    pen.Poly({50, 18, 74, 26, 96, 58, 84, 60, 88, 74, 72, 72, 62, 92,
              50, 98, 38, 92, 28, 72, 12, 74, 16, 60, 4,  58, 26, 26});
    Form(pen, coat, 3.5f);
    pen.Poly({50, 26, 56, 52, 66, 66, 60, 88, 50, 94, 40, 88, 34, 66, 44, 52}).Fill(Lighter(coat, 0.5f));
    BothSides(pen, [&] {
        pen.Poly({20, 44, 42, 50, 38, 56, 28, 54}).Fill(Hex(0xFFE04A));
        pen.Move(17, 42).Line(44, 51).Stroke(inkLine, 5);
        // The pupil follows the heavy brow line, so that the line can't cover it.
        pen.Circle(35, 52, 2.6f).Fill(inkLine);
        pen.Poly({42, 84, 48, 85, 44, 95}).Fill(tooth);
    });
    pen.Ellipse(50, 74, 8, 6).Fill(inkLine);
    pen.Move(38, 84).Curve(46, 88, 54, 88, 62, 84).Stroke(inkLine, 3);
}
void BatHead(ArtPen& pen, const Color& coat) {
    BothSides(pen, [&] {
        // Wing and ear are drawn in one pass for each side, the wing first. The head covers the
        // inner ends of both.
        pen.Move(38, 48).Curve(26, 26, 12, 24, 0, 30).Curve(8, 40, 4, 50, 8, 62).Curve(14, 54, 20, 58, 22, 68);
        pen.Curve(28, 60, 32, 64, 38, 70).Close();
        Form(pen, Darker(coat, 0.2f), 3.5f);
        pen.Move(44, 34).Line(28, 4).Line(26, 42).Close();
        Form(pen, coat, 3.5f);
        pen.Poly({38, 32, 30, 14, 30, 38}).Fill(pinkSkin);
    });
    Blob(pen, {50, 28, 70, 38, 74, 58, 62, 78, 50, 84, 38, 78, 26, 58, 30, 38});
    Form(pen, coat, 3.5f);
    EyesOf(pen, 39, 52, 6.5f, Hex(0xFF5A44));
    pen.Poly({44, 62, 56, 62, 50, 68}).Fill(Hex(0x2A1820));
    pen.Move(38, 71).Curve(46, 75, 54, 75, 62, 71).Stroke(inkLine, 3);
    BothSides(pen, [&] { pen.Poly({42, 73, 47, 74, 44, 84}).Fill(tooth); });
}

// Birds are drawn as a whole, because their heads alone look alike.
void Magpie(ArtPen& pen, const Color& coat) {
    // From back to front: tail, body, white belly, wing, the white patch on the wing, head and
    // bill. The patch has to follow the wing, or it would be hidden.
    pen.Move(34, 66).Line(2, 92).Line(10, 98).Line(48, 78).Close();
    Form(pen, Hex(0x2F5FA0), 3.5f);
    Blob(pen, {30, 70, 34, 44, 54, 28, 74, 36, 78, 56, 64, 78, 44, 82});
    Form(pen, coat, 3.5f);
    Blob(pen, {56, 52, 76, 48, 74, 66, 58, 79, 46, 78}).Fill(Hex(0xFFFDF6));
    Blob(pen, {30, 62, 42, 46, 56, 50, 54, 66, 38, 76});
    Form(pen, Hex(0x2F5FA0), 3);
    Blob(pen, {34, 54, 44, 47, 52, 52, 42, 60}).Fill(Hex(0xFFFDF6));
    pen.Circle(70, 28, 15);
    Form(pen, coat, 3.5f);
    pen.Poly({82, 22, 99, 30, 82, 34});
    Form(pen, Hex(0x4A4650), 3);
    pen.Circle(74, 25, 3.4f).Fill(Hex(0xFFFDF6));
    pen.Circle(74.6f, 25, 1.8f).Fill(inkLine);
    // Two legs and a line through both feet, on which the bird stands.
    pen.Move(54, 80).Line(54, 95).Move(64, 77).Line(65, 95).Move(48, 95).Line(70, 95).Stroke(inkLine, 3.5f);
}
void Crane(ArtPen& pen, const Color& coat) {
    for (const auto& [hip, knee, foot] : {std::array{45.f, 43.f, 38.f}, {54.f, 56.f, 58.f}}) // with their toes
        pen.Move(hip, 70).Line(knee, 83).Line(foot, 95).Move(foot - 6, 97).Line(foot, 95).Line(foot + 8, 97);
    pen.Stroke(inkLine, 3.6f);
    // The neck is needed twice with the body drawn in between, so the path can't be kept and is
    // built again. The return type has to be a reference, so that the stroke goes to the same pen.
    const auto neck = [&]() -> ArtPen& { return Bend(pen, {60, 57, 76, 50, 71, 33, 73, 17}); };
    // The dark edge of the neck goes under the body and the light filling over it. That removes
    // the body's outline where the two meet. The widths 15 and 8.4 leave an edge of 3.3.
    neck().Stroke(inkLine, 15);
    Blob(pen, {2, 62, 22, 44, 48, 41, 68, 49, 67, 64, 48, 75, 20, 74}).Keep().FillSlant(coat, Darker(coat, 0.12f));
    pen.Stroke(inkLine, 3.5f);
    neck().Stroke(coat, 8.4f); // the neck grows out of the body
    Bend(pen, {74.5f, 43, 71.6f, 33, 73, 20}).Stroke(Hex(0x2E2C36), 5);
    Blob(pen, {0, 66, 20, 56, 34, 64, 24, 80, 6, 84});
    Form(pen, Hex(0x2E2C36), 3);
    pen.Circle(74, 14, 9);
    Form(pen, coat, 3.5f);
    // The red cap is an arc over the top of the head, drawn as a thick stroke.
    pen.Arc(74, 12, 8, 190, 330).Stroke(Hex(0xE0382E), 6);
    pen.Poly({82, 11, 99, 19, 82, 18});
    Form(pen, Hex(0x9AA06A), 3);
    pen.Circle(77, 14, 2).Fill(inkLine);
    pen.Move(20, 54).Curve(34, 50, 48, 52, 58, 58).Stroke(Hex(0xC2C8CC), 3);
}
void Hawk(ArtPen& pen, const Color& coat) {
    const Color cream = Hex(0xF6E8CC);
    pen.Move(14, 100).Curve(8, 74, 14, 48, 32, 36).Curve(50, 30, 66, 36, 72, 50).Curve(80, 68, 78, 88, 70, 100).Close();
    Form(pen, cream, 3.5f);
    // The marks stand on the right half of the breast, because the wing covers the left half.
    for (const auto& [x, y] :
         {std::pair{60.f, 62.f}, {69.f, 68.f}, {58.f, 74.f}, {68.f, 80.f}, {57.f, 86.f}, {67.f, 92.f}})
        pen.Move(x - 4, y).Line(x, y + 4).Line(x + 4, y).Stroke(Darker(coat, 0.1f), 3);
    // The wing comes after the breast and before the head, which hides its upper end.
    pen.Move(30, 38).Curve(52, 44, 56, 68, 40, 100).Line(6, 100).Curve(4, 74, 10, 50, 30, 38).Close(); // a wing
    Form(pen, coat, 3.5f);
    pen.Move(14, 66).Curve(24, 75, 34, 80, 44, 76).Move(12, 80).Curve(22, 89, 30, 92, 40, 88);
    pen.Stroke(Darker(coat, 0.45f), 3);
    pen.Move(22, 50).Curve(14, 30, 24, 8, 48, 6).Curve(66, 5, 78, 14, 80, 26).Curve(84, 40, 72, 52, 58, 54);
    pen.Curve(44, 57, 30, 56, 22, 50).Close();
    Form(pen, coat, 3.5f);
    pen.Move(50, 40)
        .Curve(58, 34, 70, 36, 78, 36)
        .Curve(76, 46, 68, 52, 58, 53)
        .Curve(50, 53, 46, 48, 50, 40)
        .Fill(cream);
    pen.Move(58, 35).Curve(56, 42, 58, 48, 62, 53).Stroke(Darker(coat, 0.55f), 5);
    pen.Move(76, 20).Curve(90, 18, 100, 28, 97, 46).Curve(94, 42, 92, 39, 88, 38).Curve(84, 39, 80, 39, 77, 38).Close();
    Form(pen, Hex(0x5E6670), 3.5f); // the hooked bill
    // The yellow skin lies over the root of the bill, so it has to be drawn after it.
    pen.Move(75, 19).Curve(82, 18, 85, 22, 85, 28).Curve(84, 34, 80, 37, 76, 38).Close();
    Form(pen, Hex(0xF2BE36), 2.5f);
    pen.Circle(63, 26, 7.5f).Keep().Fill(Hex(0xF8D23C));
    pen.Stroke(inkLine, 3);
    pen.Circle(65, 26, 3.8f).Fill(inkLine);
    pen.Circle(63, 24, 1.4f).Fill(tooth);
    // The brow is drawn over the upper edge of the finished eye, which makes the look stern.
    pen.Move(50, 16).Line(74, 22).Stroke(inkLine, 6);
}
// The crow in the sun has three legs.
void SunCrow(ArtPen& pen, const Color& coat) {
    // The disc fills the field almost to its edges. One path serves for the glowing fill and the
    // outline.
    pen.Circle(50, 48, 46).Keep().FillRound(Hex(0xFFE680), Hex(0xE2522E), 0.5f, 0.5f);
    pen.Stroke(inkLine, 3.5f);
    for (float x : {38.f, 50.f, 62.f}) {
        // The legs are drawn before the wings and the body, which hide their upper ends.
        pen.Move(x, 62).Line(x, 84).Move(x - 6, 89).Line(x, 84).Line(x + 6, 89).Move(x, 84).Line(x, 91);
        pen.Stroke(inkLine, 4.5f);
    }
    BothSides(pen, [&] {
        pen.Move(44, 42).Curve(30, 30, 20, 16, 4, 14).Line(8, 26).Line(5, 32).Line(13, 38).Line(12, 46).Line(21, 50);
        pen.Line(22, 58).Line(40, 62).Close();
        Form(pen, coat, 3.5f);
    });
    Blob(pen, {50, 26, 62, 40, 60, 60, 50, 70, 40, 60, 38, 40});
    Form(pen, coat, 3.5f);
    pen.Circle(52, 24, 11);
    Form(pen, coat, 3.5f);
    pen.Poly({61, 19, 78, 25, 61, 30});
    Form(pen, goldBright, 3);
    pen.Circle(55, 22, 3).Fill(Hex(0xFFE04A));
    // The crest has the coat's colour and no outline, so it melts into the head.
    pen.Move(44, 14).Curve(38, 6, 42, 2, 48, 2).Curve(46, 6, 50, 10, 52, 14).Fill(coat);
}
void PhoenixBird(ArtPen& pen, const Color& coat) {
    pen.Glow(50, 50, 56, Hex(0xFFB04A, 0.9f));
    // The outer feathers come first, so that the two inner ones lie over them. With the order -34,
    // -12, 12, 34 they would overlap to one side.
    for (float turn : {-34.f, 34.f, -12.f, 12.f}) { // tail
        pen.Save();
        pen.Translate(50, 58);
        pen.Rotate(turn);
        // The feather points downwards from the pivot, so a positive turn swings it to the left.
        pen.Move(-4, 0).Curve(-8, 20, -4, 30, 0, 44).Curve(4, 30, 8, 20, 4, 0).Close();
        Form(pen, goldBright, 3);
        pen.Circle(0, 34, 4).Fill(danBlue);
        pen.Restore();
    }
    BothSides(pen, [&] {
        pen.Move(46, 52).Curve(38, 30, 18, 26, 2, 4).Curve(0, 20, 2, 24, 6, 28).Line(3, 34).Line(12, 40).Line(10, 46);
        pen.Line(20, 50).Line(20, 57).Line(44, 66).Close();
        Form(pen, coat, 3.5f);
        pen.Move(40, 54).Curve(30, 42, 20, 34, 10, 24).Stroke(goldBright, 4);
    });
    Blob(pen, {50, 32, 61, 44, 59, 62, 50, 70, 41, 62, 39, 44});
    Form(pen, coat, 3.5f);
    for (float turn : {-26.f, 0.f, 26.f}) {
        pen.Save();
        pen.Translate(50, 22);
        pen.Rotate(turn);
        // The plume stands above the pivot and ends at y = 16 when upright. The head begins at 15
        // and is painted later, so it hides the foot.
        pen.Ellipse(0, -15, 3.5f, 9);
        Form(pen, goldBright, 2.5f);
        pen.Restore();
    }
    pen.Circle(50, 27, 12);
    Form(pen, coat, 3.5f);
    pen.Poly({45, 30, 55, 30, 50, 42});
    Form(pen, goldBright, 3);
    BothSides(pen, [&] { pen.Circle(45, 25, 2.8f).Fill(inkLine); });
}
// The guardian of the north: a tortoise and a snake in one.
void BlackTortoise(ArtPen& pen, const Color& coat) {
    for (auto [x, y] : {std::pair{16.f, 82.f}, {82.f, 82.f}}) {
        // The feet go first, and the shell covers their upper parts.
        pen.Ellipse(x, y, 12, 10);
        Form(pen, Hex(0x6E8A5A), 3.5f);
    }
    pen.Move(2, 76).Curve(4, 28, 84, 28, 88, 76).Curve(64, 90, 24, 90, 2, 76);
    Form(pen, coat, 4);
    // A star whose inner radius is the outer one times the cosine of 30 degrees has straight
    // sides: 16 * 0.866 is about 13.9. So this gives a regular hexagon, the middle plate of the
    // shell.
    pen.Star(45, 60, 16, 13.9f, 6).Stroke(Hex(0x8FB6C8), 3.5f);
    // These lines start at the corners of the hexagon, such as (45, 44) at the top, which is 60 -
    // 16. If the plate is moved or resized, they have to follow.
    pen.Move(45, 44).Line(45, 38).Move(59, 52).Line(72, 46).Move(59, 68).Line(70, 78).Move(31, 52).Line(18, 46);
    pen.Move(31, 68).Line(18, 78).Stroke(Hex(0x8FB6C8), 3.5f);
    Blob(pen, {80, 66, 88, 54, 99, 56, 99, 72, 88, 78});
    Form(pen, Hex(0x6E8A5A), 3.5f);
    pen.Circle(92, 62, 2.6f).Fill(inkLine);
    // The snake over its back.
    Bend(pen, {4, 66, 10, 44, 30, 34, 44, 28, 40, 14, 54, 8});
    // The snake is drawn after the shell so that it lies on it: a dark line of 13, then a green
    // one of 7.5. Its head covers the end of the line.
    pen.Keep().Stroke(inkLine, 13);
    pen.Stroke(Hex(0x4FA07A), 7.5f);
    Blob(pen, {50, 2, 66, 0, 78, 10, 68, 18, 52, 16});
    Form(pen, Hex(0x4FA07A), 3.5f);
    pen.Circle(64, 7, 2.8f).Fill(Hex(0xFFE04A));
    pen.Move(78, 11).Line(88, 14).Stroke(Hex(0xD8342C), 3);
}
struct HaetaeTones {
    // The callers fill these in by position, so a new order here would swap colours without an
    // error.
    Color Mane, Curls, Horn, Mouth;
};
void HaetaeHead(ArtPen& pen, const Color& coat, const HaetaeTones& tones) {
    // The curls stand in mirrored pairs round the head and are drawn first, so that the face
    // covers their inner halves.
    for (auto [x, y] : {std::pair{14.f, 38.f},
                        {86.f, 38.f},
                        {12.f, 60.f},
                        {88.f, 60.f},
                        {24.f, 80.f},
                        {76.f, 80.f},
                        {26.f, 20.f},
                        {74.f, 20.f}}) {
        pen.Circle(x, y, 14);
        Form(pen, tones.Mane, 3.5f);
        // The arc is left open, which makes a curl of it and not a ring.
        pen.Arc(x, y, 6.5f, 20, 290).Stroke(tones.Curls, 3);
    }
    pen.Move(42, 20).Line(50, -4).Line(58, 20).Close();
    Form(pen, tones.Horn, 3.5f);
    Blob(pen, {50, 14, 76, 22, 82, 48, 74, 76, 50, 88, 26, 76, 18, 48, 24, 22});
    Form(pen, coat, 3.5f);
    BothSides(pen, [&] {
        pen.Circle(33, 42, 10.5f).Keep().Fill(Hex(0xFFFDF2));
        pen.Stroke(inkLine, 3);
        pen.Circle(36, 43, 4.5f).Fill(inkLine);
        // The brow takes the mane's colour and is painted over the upper edge of the eye.
        Blob(pen, {44, 32, 34, 25, 20, 28, 22, 34, 34, 34}).Fill(tones.Mane);
    });
    pen.Ellipse(50, 58, 13, 8);
    Form(pen, Lighter(coat, 0.3f), 3);
    pen.Circle(45, 59, 2.4f).Circle(55, 59, 2.4f).Fill(inkLine);
    pen.Move(26, 68).Curve(38, 74, 62, 74, 74, 68).Curve(70, 88, 30, 88, 26, 68);
    Form(pen, tones.Mouth, 3);
    // The teeth hang down from the upper lip, so they have to follow the mouth.
    for (float x : {34.f, 44.f, 56.f, 66.f}) pen.Poly({x - 4, 71, x + 4, 71, x, 79}).Fill(tooth);
}
void LivingHaetae(ArtPen& pen, const Color& coat) {
    // Only the coat can be changed by the caller here. Mane, curls, horn and mouth keep these
    // colours.
    HaetaeHead(pen, coat, {Hex(0xE8B84A), Hex(0xA8641E), Hex(0xFFF0C8), Hex(0x8A2A22)});
}
void StoneHaetae(ArtPen& pen, const Color& stone) {
    // All tones are derived from the one stone colour, so a different stone changes the whole
    // head. Mane and horn share a tone.
    const Color mane = Lighter(stone, 0.1f);
    HaetaeHead(pen, stone, {mane, Darker(stone, 0.5f), mane, Darker(stone, 0.6f)});
}
void PythonHead(ArtPen& pen, const Color& coat) {
    // The snake has to be complete before the spots go on. They follow its neck and head, so a
    // change to the bend in SnakeHead moves the neck away from them.
    SnakeHead(pen, coat);
    for (auto [x, y] : {std::pair{52.f, 41.f}, {68.f, 50.f}, {45.f, 28.f}, {60.f, 26.f}})
        pen.Circle(x, y, 3.4f).Fill(Darker(coat, 0.6f));
}
// A serpent that is to become a dragon.
void ImugiHead(ArtPen& pen, const Color& coat) {
    pen.Move(14, 98).Curve(6, 70, 24, 60, 40, 66).Curve(60, 72, 74, 62, 70, 48);
    // The same way of drawing a neck as in SnakeHead, with an edge of 4 on either side: 28 against
    // 20.
    pen.Keep().Stroke(inkLine, 28);
    pen.Keep().Stroke(coat, 20);
    pen.Stroke(Hex(0xE6E2C0), 6);
    for (float y : {26.f, 40.f, 54.f}) { // fins
        // The fins are 14 apart and grow to the left. Their roots at x = 26 and 28 are hidden in
        // part by the head that follows.
        pen.Poly({26, y, 4, y - 8, 10, y + 6, 2, y + 12, 28, y + 10});
        Form(pen, Hex(0x7FC8E8), 3);
    }
    Blob(pen, {24, 34, 34, 14, 58, 8, 78, 20, 96, 34, 97, 46, 78, 54, 50, 56, 28, 52});
    Form(pen, coat, 3.5f);
    pen.Move(56, 48).Curve(70, 44, 86, 46, 96, 42).Stroke(inkLine, 3.5f);
    pen.Poly({72, 46, 78, 46, 75, 56}).Poly({84, 45, 90, 44, 88, 53}).Fill(tooth);
    pen.Circle(58, 27, 7.5f).Keep().Fill(Hex(0xFFE04A));
    pen.Stroke(inkLine, 3);
    pen.Ellipse(59, 27, 2.2f, 6).Fill(inkLine);
    pen.Circle(89, 34, 2.4f).Fill(inkLine);
    // The whisker comes last, as it hangs from the jaw in front of the neck.
    Bend(pen, {88, 48, 84, 62, 92, 72, 88, 84});
    Cord(pen, Hex(0x7FC8E8), 3, 3.5f);
}

// --- Goblins

void GoblinFace(ArtPen& pen, const Color& coat) {
    BothSides(pen, [&] {
        pen.Poly({26, 44, 2, 36, 10, 58, 24, 62});
        Form(pen, coat, 3.5f);
    });
    for (float turn : {-64.f, -32.f, 0.f, 32.f, 64.f}) { // bristling hair
        pen.Save();
        pen.Translate(50, 44);
        pen.Rotate(turn);
        // The spikes turn round (50, 44), and an upright one has its base at y = 20, right where
        // the head begins. The head is drawn next and hides the bases.
        pen.Poly({-14, -24, 0, -48, 14, -24});
        Form(pen, Hex(0x2E2438), 3);
        pen.Restore();
    }
    Blob(pen, {50, 20, 76, 28, 84, 54, 72, 82, 50, 92, 28, 82, 16, 54, 24, 28});
    Form(pen, coat, 3.5f);
    // The horn follows the head, so that it stands on the forehead in front of the hair.
    pen.Poly({43, 28, 50, 2, 57, 28});
    Form(pen, Hex(0xF6E8C4), 3.5f);
    EyesOf(pen, 35, 48, 8.5f, Hex(0xF2B62E));
    pen.Ellipse(50, 62, 8, 6);
    Form(pen, Lighter(coat, 0.2f), 3);
    pen.Move(26, 70).Curve(40, 76, 60, 76, 74, 70).Curve(66, 88, 34, 88, 26, 70);
    Form(pen, Hex(0x4A1414), 3);
    // The two tusks are mirrored by hand: 33 and 67, 41 and 59, 36 and 64.
    pen.Poly({33, 72, 41, 74, 36, 83}).Poly({67, 72, 59, 74, 64, 83}).Fill(tooth);
}
void OneEyedChief(ArtPen& pen, const Color& coat) {
    BothSides(pen, [&] {
        pen.Move(38, 26).Curve(20, 24, 10, 12, 12, -4).Curve(-2, 16, 2, 38, 22, 46).Close();
        Form(pen, Hex(0xF2E2BC), 4);
        pen.Move(9, 12).Line(18, 18).Move(7, 24).Line(20, 28).Stroke(Hex(0xA8803E), 3.5f);
    });
    Blob(pen, {50, 16, 80, 28, 90, 56, 76, 86, 50, 97, 24, 86, 10, 56, 20, 28});
    Form(pen, coat, 4);
    // One eye in the middle, so EyesOf can't be used, as it makes a pair. The bright spot is set
    // by hand to the left of the pupil and above it.
    pen.Circle(50, 45, 20).Keep().Fill(Hex(0xFFFDF2));
    pen.Stroke(inkLine, 4);
    pen.Circle(50, 47, 11).Fill(Hex(0xE0382E));
    pen.Circle(50, 47, 5.5f).Fill(inkLine);
    pen.Circle(45, 41, 3.5f).Fill(tooth);
    // The brow has to come after the eye, since it covers the top of it.
    pen.Move(24, 32).Curve(36, 16, 64, 16, 76, 32).Stroke(inkLine, 7.5f);
    pen.Move(20, 70).Curve(38, 66, 62, 66, 80, 70).Curve(74, 94, 26, 94, 20, 70);
    Form(pen, Hex(0x3A0E0C), 3.5f);
    // These two tusks rise from the lower jaw, while the teeth on the next line hang from the
    // upper one.
    pen.Poly({26, 86, 34, 90, 26, 68}).Poly({74, 86, 66, 90, 74, 68}).Fill(tooth);
    for (float x : {40.f, 50.f, 60.f}) pen.Poly({x - 4, 68, x + 4, 68, x, 76}).Fill(tooth);
    pen.Move(76, 54).Line(86, 70).Move(74, 64).Line(86, 58).Stroke(Darker(coat, 0.5f), 3.5f);
}

// --- Bandits

const Color banditsHair = Hex(0x241C1E);

// What a bandit and a chief of bandits have in common: a cloth round the forehead and a grim look.
void BanditsHead(ArtPen& pen, const Color& cloth) {
    // The caller draws the shoulders before this and the mask or the beard after it. Hair and skin
    // have fixed colours, and the colour that is passed goes to the cloth.
    pen.Circle(50, 8, 10);
    Form(pen, banditsHair, 3.5f);
    Blob(pen, {50, 10, 78, 20, 82, 46, 70, 72, 50, 80, 30, 72, 18, 46, 22, 20});
    Form(pen, banditsHair, 3.5f);
    // The face is laid over the dark mass of hair, of which a rim stays visible. The cloth then
    // hides the hairline.
    Blob(pen, {50, 28, 72, 32, 74, 50, 64, 70, 50, 76, 36, 70, 26, 50, 28, 32});
    Form(pen, Hex(0xDDA878), 3);
    pen.Move(20, 26).Curve(38, 18, 62, 18, 80, 26).Line(80, 37).Curve(62, 29, 38, 29, 20, 37).Close();
    Form(pen, cloth, 3.5f);
    BothSides(pen, [&] {
        pen.Move(30, 40).Line(45, 45).Stroke(banditsHair, 5);
        pen.Ellipse(38, 49, 5, 3.6f).Fill(tooth);
        pen.Circle(39, 49, 2.8f).Fill(inkLine);
    });
}
// A bandit also has a cloth over mouth and nose.
void Bandit(ArtPen& pen, const Color& cloth) {
    // The colour given for a bandit is that of his cloth. The clothes on his shoulders keep their
    // own.
    Blob(pen, {50, 72, 82, 78, 92, 99, 8, 99, 18, 78});
    Form(pen, Hex(0x5E6A5A), 4);
    BanditsHead(pen, cloth);
    // The mask begins at y = 56, and the eyes end at about 53, so they stay free.
    Blob(pen, {25, 56, 50, 60, 75, 56, 70, 74, 50, 86, 30, 74});
    Form(pen, Darker(cloth, 0.25f), 3.5f);
    pen.Move(34, 66).Curve(44, 70, 56, 70, 66, 66).Stroke(Darker(cloth, 0.55f), 2.5f);
}
// The chief wears a tiger's skin, has a beard, and has lost an eye.
void BanditChief(ArtPen& pen, const Color& cloth) {
    Blob(pen, {50, 62, 86, 68, 99, 99, 1, 99, 14, 68});
    Form(pen, Hex(0xE2923A), 4);
    pen.Move(12, 80).Line(26, 86).Move(20, 70).Line(34, 78).Move(88, 80).Line(74, 86).Move(80, 70).Line(66, 78);
    pen.Stroke(inkLine, 5);
    BanditsHead(pen, cloth);
    pen.Move(54, 36).Line(78, 56).Stroke(inkLine, 4);
    // The patch lies on the right eye, which BanditsHead has drawn at x = 62. It reaches from 53
    // to 71 and hides the eye from 57 to 67. If the eyes move there, the patch has to move too.
    pen.Ellipse(62, 49, 9, 8);
    Form(pen, Hex(0x2A2026), 3);
    Blob(pen, {30, 60, 50, 56, 70, 60, 68, 78, 58, 92, 50, 96, 42, 92, 32, 78});
    Form(pen, banditsHair, 3.5f);
    // The mouth is drawn over the beard, or it would be covered.
    pen.Move(42, 67).Line(58, 67).Stroke(Hex(0x9A3A2C), 4);
}

// --- A skeleton and a scarecrow

void SkullFace(ArtPen& pen, const Color& coat) {
    pen.Move(50, 14).Curve(92, 14, 92, 58, 76, 66).Line(72, 92).Line(28, 92).Line(24, 66).Curve(8, 58, 8, 14, 50, 14);
    Form(pen, coat, 4);
    // Both sockets and the hole of the nose share one path and one fill.
    pen.Ellipse(34, 50, 11, 12).Ellipse(66, 50, 11, 12).Poly({50, 60, 43, 72, 57, 72}).Fill(Hex(0x241A20));
    pen.Circle(34, 51, 4).Circle(66, 51, 4).Fill(Hex(0x7FE8F2));
    for (float x : {36.f, 45.f, 55.f, 64.f}) pen.Move(x, 78).Line(x, 92).Stroke(inkLine, 3.5f);
    // A soldier's helmet.
    pen.Move(8, 36).Curve(14, 0, 86, 0, 92, 36).Curve(66, 28, 34, 28, 8, 36);
    Form(pen, Hex(0x6E7A84), 4);
    // The gold rim lies over the lower edge of the helmet and stands out beyond it on both sides.
    pen.Move(6, 33).Curve(34, 25, 66, 25, 94, 33).Line(93, 42).Curve(66, 33, 34, 33, 7, 42).Close();
    Form(pen, gold, 3);
    pen.Poly({46, 6, 54, 6, 50, -8});
    Form(pen, danRed, 3);
}
void StrawFace(ArtPen& pen, const Color& coat) {
    // The hat comes before the face, whose upper edge then covers the middle of the brim.
    pen.Move(50, 2).Curve(60, 18, 84, 32, 99, 40).Curve(76, 52, 24, 52, 1, 40).Curve(16, 32, 40, 18, 50, 2);
    Form(pen, Hex(0xC8983E), 4);
    for (float x : {24.f, 40.f, 60.f, 76.f}) pen.Move(50, 6).Line(x, 44).Stroke(Hex(0x8E6424), 2.5f);
    Blob(pen, {50, 40, 74, 44, 80, 64, 68, 84, 50, 88, 32, 84, 20, 64, 26, 44});
    Form(pen, coat, 4);
    BothSides(pen, [&] { pen.Move(32, 56).Line(42, 66).Move(42, 56).Line(32, 66).Stroke(inkLine, 4.5f); });
    // A long line with three short ones across it looks like a mouth sewn shut.
    pen.Move(36, 76).Line(64, 76).Move(42, 72).Line(42, 80).Move(50, 72).Line(50, 80).Move(58, 72).Line(58, 80).Stroke(
        inkLine, 3);
    // The straws spread downwards: a straw that ends at x = 34 starts at 42, half as far from the
    // middle.
    for (float x : {34.f, 44.f, 56.f, 66.f}) pen.Move(50 + (x - 50) * 0.5f, 86).Line(x, 99).Stroke(Hex(0xC8983E), 5);
}

} // namespace HeadShapes

// The coat is optional. Without it the head gets the usual colour from its row. For the two
// bandits this colour is that of the cloth, and for the scarecrow that of the face.
void DrawHead(ArtPen& pen, Head head, std::optional<Color> coat) {
    using namespace HeadShapes;
    struct Kind {
        Head Of;
        void (*Draw)(ArtPen&, const Color&);
        // Kept as a plain number, which is turned into a Color when the head is drawn.
        uint32_t Coat;
    };
    static constexpr Kind kinds[]{
        {Head::Rat, Rat, 0x8C8F9C},
        {Head::Ox, Ox, 0xB8733A},
        {Head::Tiger, YellowTiger, 0xEE9A30},
        {Head::Hare, HareHead, 0xF6F1E6},
        {Head::Dragon, DragonHead, 0x2F9C7C},
        {Head::Snake, SnakeHead, 0x6E9E3C},
        {Head::Horse, HorseHead, 0x9A5A30},
        {Head::Sheep, SheepHead, 0xF4EEDE},
        {Head::Monkey, MonkeyHead, 0x8A5A38},
        {Head::Rooster, RoosterHead, 0xF4EADA},
        {Head::Dog, DogHead, 0xE6B36A},
        {Head::Boar, BoarHead, 0xEFA79C},
        {Head::Fox, FoxHead, 0xE2762C},
        {Head::NineTails, NineTails, 0xF6F1E8},
        {Head::WildBoar, WildBoarHead, 0x6E5444},
        {Head::Bandit, Bandit, 0x3A5A4A},
        {Head::BanditChief, BanditChief, 0xB5392B},
        {Head::ShaggyDog, ShaggyHead, 0xC99A5E},
        {Head::Bear, BearHead, 0x3A3640},
        {Head::Wolf, WolfHead, 0x7F8994},
        {Head::Bat, BatHead, 0x6A5578},
        {Head::Magpie, Magpie, 0x2E2C3A},
        {Head::Crane, Crane, 0xFBFAF4},
        {Head::Hawk, Hawk, 0x8E6238},
        {Head::SunCrow, SunCrow, 0x26222C},
        {Head::Phoenix, PhoenixBird, 0xE0402C},
        {Head::Tortoise, BlackTortoise, 0x3A4A5E},
        {Head::Haetae, LivingHaetae, 0x4FA88A},
        {Head::StoneHaetae, StoneHaetae, 0x8C9298},
        {Head::Python, PythonHead, 0x8A9A3C},
        {Head::Imugi, ImugiHead, 0x3E7FA8},
        {Head::Goblin, GoblinFace, 0x6FA86A},
        {Head::OneEyed, OneEyedChief, 0xB8432E},
        {Head::Skeleton, SkullFace, 0xEDE6D2},
        {Head::Scarecrow, StrawFace, 0xEBD3A0},
        {Head::WhiteTiger, WhiteTiger, 0xF4F1EA},
    };
    // The row is found by position, so there has to be one for each value before Head::Count. A
    // new head without a row stops the build here.
    static_assert(std::size(kinds) == static_cast<size_t>(Head::Count));
    static_assert(std::ranges::is_sorted(kinds, {}, &Kind::Of), "the rows stand in the order of Head");
    // Head::Count itself has no row and must not be passed, because the index isn't checked at run
    // time.
    const Kind& kind = kinds[static_cast<size_t>(head)];
    // The colour made here lives until the call has ended, so the drawing function may use the
    // reference but must not hold on to it.
    kind.Draw(pen, coat.value_or(Hex(kind.Coat)));
}
