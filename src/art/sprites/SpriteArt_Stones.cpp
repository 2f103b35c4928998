// Stones and gems, and the signs that are carved into them.
#include "art/sprites/SpriteArt_Parts.h"

namespace StoneShapes {

// Rays and sparks around something that shines.
void Shine(ArtPen& pen, const Color& tone) {
    // The glow goes down first so that the rays lie over it. Both belong behind the stone, so
    // callers run this before they draw the body.
    pen.Glow(50, 50, 58, Lighter(tone, 0.35f).WithAlpha(0.9f));
    for (int i = 0; i < 8; ++i)
        Turned(pen, static_cast<float>(i) * 45 + 22, [&] {
            // A ray is a thin triangle around 0, 0, with its tip at 56 and its foot at 34. The 22
            // degrees added to each turn keep the rays off the upright and level axes.
            pen.Poly({0, -56, 5, -34, -5, -34}).Fill(Hex(0xFFF3C4, 0.85f));
        });
}
void Sparks(ArtPen& pen) {
    // White four-pointed stars at two opposite corners. They have to come after the body, or it
    // would cover them.
    pen.Star(20, 24, 12, 2.5f, 4).Fill(Hex(0xFFFFFF));
    pen.Star(84, 72, 9, 2, 4).Fill(Hex(0xFFFFFF));
}

// Carves a sign into a stone. The edge opposite the light is bright.
void Carve(ArtPen& pen, SignDraw sign, const Color& stone, float x, float y, float size) {
    // Adds up the three channels, so the limit is 1.1 out of 3. The dark blue 0x33405E comes to
    // about 0.82 and counts as dark, the green 0x3F9A76 to about 1.31 and does not.
    const bool isDark = stone.R + stone.G + stone.B < 1.1f;
    // Draws the sign twice, and the order matters: first the edge, shifted right and down, then
    // the cut on top, which leaves just a sliver of the edge in view. x and y are the middle of
    // the sign, whose own drawing is 100 wide: at 50 with size 52 it starts at 24 and is scaled by
    // 0.52.
    for (const bool isEdge : {true, false})
        At(pen, x - size / 2 + (isEdge ? 1.6f : 0), y - size / 2 + (isEdge ? 1.8f : 0), 0, size / 100, [&] {
            // On dark stone the roles swap: the cut is pale gold and the edge black, since a
            // darker cut would hardly show there.
            const Color cut = isDark ? Hex(0xF6DC8C) : Darker(stone, 0.74f),
                        edge = isDark ? Hex(0x000000, 0.6f) : Lighter(stone, 0.7f);
            // The edge pass has a clear second colour, so that only the cut pass brings in the
            // tint of the stone.
            sign({pen, isEdge ? edge : cut, isEdge ? Color::Clear : Mixed(stone, cut, 0.12f)});
        });
}

// The first word that fits wins, so the order of the tests counts. A name with none of the five
// words still gets a tone, the dark blue at the end.
Color ToneOfElement(const SpriteName& name) {
    return name.Has("wood")    ? Hex(0x3F9A76)
           : name.Has("fire")  ? Hex(0xD4432E)
           : name.Has("earth") ? Hex(0xE4B23C)
           : name.Has("metal") ? Hex(0xE8E6DE)
           : name.Has("any")   ? Hex(0x8A8074)
                               : Hex(0x33405E);
}

// A bow in many colours, for presents at an event.
void FeastBow(ArtPen& pen) {
    static constexpr uint32_t stripes[]{0xF2C13C, 0x3F9E62, 0xF4EEDC, 0x3C78C8};
    // Both wings come from the same numbers, with side as the mirror: -1 puts them left of x = 50,
    // 1 right of it.
    for (float side : {-1.f, 1.f}) {
        pen.Poly({50, 82, 50 + side * 34, 62, 50 + side * 40, 82, 50 + side * 34, 101});
        Form(pen, Hex(0xC8402F), 4);
        float outwards = 1;
        for (const uint32_t stripe : stripes) {
            // Stripes stand 7 apart and grow with the wing: the first is 13 from the middle and
            // reaches 5.4 up and down, the fourth is 34 away and reaches 15.6.
            const float x = 50 + side * (6 + outwards * 7), half = 2 + outwards * 3.4f;
            pen.Move(x, 82 - half).Line(x, 82 + half).Stroke(Hex(stripe), 5);
            outwards += 1;
        }
    }
    // The knot comes last because it hides the point where the wings meet.
    pen.Circle(50, 82, 8);
    Form(pen, goldBright, 3.5f);
}
// Red cords around a stone.
void CordsOfStone(ArtPen& pen) {
    for (float x : {24.f, 76.f}) {
        pen.Move(x, x < 50 ? 13.f : 12.f).Line(x, 89);
        Cord(pen, danRed, 6, 4);
    }
    pen.Move(8, 74).Line(92, 74);
    Cord(pen, danRed, 6, 4);
    // Knots sit where the upright cords cross the level one, at 24, 74 and 76, 74. Move them
    // together with the cords.
    for (float x : {24.f, 76.f}) {
        pen.Circle(x, 74, 6);
        Form(pen, danRed, 2.5f);
    }
}
void HewnStone(ArtPen& pen, const Color& tone) {
    pen.Poly({26, 12, 62, 5, 91, 27, 95, 64, 70, 93, 27, 92, 5, 65, 9, 30});
    Form(pen, tone, 4);
    // The light upper face and the dark lower one reuse corners of the outline above. If the
    // outline changes, these corners have to follow, or the shading leaves the stone.
    pen.Poly({26, 12, 62, 5, 91, 27, 78, 34, 58, 18, 31, 23}).Fill(Hex(0xFFFFFF, 0.28f));
    pen.Poly({95, 64, 70, 93, 27, 92, 34, 82, 65, 81, 83, 60}).Fill(Hex(0x000000, 0.2f));
}

// Draws a stone with what its name says besides its kind: it can shine, lie under a bow, or have cords around it.
template <typename Draw>
void Adorned(ArtPen& pen, const SpriteName& name, const Color& tone, float size, Draw drawStone) {
    // Shine and Sparks stay outside Save and Restore, so they keep their full size however small
    // the stone is. One goes behind the stone, the other in front.
    const bool isBright = name.Has("shining");
    if (isBright) Shine(pen, tone);
    pen.Save();
    // Scales around the middle of the stone and sets that middle at 50, 52. With size 0.78, a ball
    // whose top is at y = 8 then starts at about 19.
    pen.Translate(50, 52);
    pen.Scale(size, size);
    pen.Translate(-50, -50);
    drawStone();
    // Bow and cords are drawn before Restore, so they shrink and shift with the stone they lie on.
    if (name.Has("feast")) FeastBow(pen);
    if (name.Has("bound")) CordsOfStone(pen);
    pen.Restore();
    if (isBright) Sparks(pen);
}
// A polished ball with the sign of an element, or with a question mark for any of them.
void ElementStone(ArtPen& pen, const SpriteName& name) {
    const Color tone = ToneOfElement(name);
    // A shining stone is drawn at full size even if its name does not say large.
    const bool isLarge = name.Has("large") || name.Has("shining");
    Adorned(pen, name, tone, isLarge ? 1 : 0.78f, [&] {
        pen.Circle(50, 50, 42);
        Form(pen, tone, 4);
        // There is one ring at most: a stone that is both fine and large gets the gold one.
        if (name.Has("fine"))
            pen.Circle(50, 50, 36).Stroke(goldBright, 4.5f);
        else if (isLarge)
            pen.Circle(50, 50, 36).Stroke(Lighter(tone, 0.55f), 3);
        Bend(pen, {16, 38, 22, 24, 36, 15}).Stroke(Hex(0xFFFFFF, 0.7f), 4.5f);
        if (const SignDraw sign = SignOf(name)) Carve(pen, sign, tone, 50, 51, 52);
        // This leaves only the lambda. Adorned still goes on to the bow, the cords and the sparks.
        if (!name.Has("any")) return;
        pen.Move(36, 40).Curve(36, 20, 66, 22, 64, 42).Curve(62, 53, 50, 52, 50, 63).Stroke(Hex(0xF0E6D2), 8);
        pen.Circle(50, 76, 5.5f).Fill(Hex(0xF0E6D2));
    });
}
void Stone(ArtPen& pen, const SpriteName& name) {
    const Color tone = name.Tone();
    Adorned(pen, name, tone, 1, [&] {
        HewnStone(pen, tone);
        if (name.Has("fine"))
            pen.Poly({31, 20, 59, 15, 82, 33, 85, 62, 67, 84, 31, 83, 14, 62, 17, 34}).Stroke(goldBright, 4.5f);
        // The tests for a sign here and in ElementStone let a name without one give a plain stone.
        if (const SignDraw sign = SignOf(name)) Carve(pen, sign, tone, 50, 51, 54);
    });
}

// The eight signs of the I Ching. Each has three lines from top to bottom, true for an unbroken one: heaven, lake,
// fire, thunder, wind, water, mountain, earth.
constexpr bool trigrams[8][3]{{true, true, true},  {false, true, true},  {true, false, true},  {false, false, true},
                              {true, true, false}, {false, true, false}, {true, false, false}, {false, false, false}};

// The number counts from 0 and is used as an index without a check, so callers must keep it within
// 0 to 7. x and y are the middle of the sign.
void Trigram(ArtPen& pen, int number, float x, float y, float size, const Color& color) {
    for (int i = 0; i < 3; ++i) {
        // Bars are 0.24 of the size tall and 0.36 apart from middle to middle. For y = 50 and size
        // 42 their tops are at about 29.8, 45 and 60.1.
        const float top = y + (static_cast<float>(i) - 1) * size * 0.36f - size * 0.12f, tall = size * 0.24f;
        // A broken line is two boxes of 0.43 of the width, which leaves a gap of 0.14 in the
        // middle. Together they are as wide as an unbroken one.
        if (trigrams[number][i])
            pen.Box(x - size / 2, top, size, tall).Fill(color);
        else
            pen.Box(x - size / 2, top, size * 0.43f, tall).Box(x + size * 0.07f, top, size * 0.43f, tall).Fill(color);
    }
}

// "EightStone_Black_3" has the third of these signs on it. Without a number, all eight stand around the sign of yin and
// yang.
void SignStone(ArtPen& pen, const SpriteName& name) {
    const bool isWhite = name.Has("white");
    const Color ofSign = isWhite ? Hex(0x241A18) : Hex(0xFBE3A0);
    Octagon(pen, 47);
    Form(pen, gold, 4);
    Octagon(pen, 39);
    Form(pen, isWhite ? Hex(0xEFEADC) : Hex(0x34323E), 3);
    // Names count from 1, the table from 0: number 3 picks row 2. Numbers outside 1 to 8 fall
    // through to the ring of all eight.
    if (name.Number >= 1 && name.Number <= 8) {
        Trigram(pen, name.Number - 1, 50, 50, 42, ofSign);
        return;
    }
    // Signs that face each other are opposites in each line, and their numbers add up to 7: 0
    // faces 7, 4 faces 3, 5 faces 2 and 6 faces 1.
    static constexpr int round[]{0, 4, 5, 6, 7, 3, 2, 1}; // clockwise from the top
    for (int i = 0; i < 8; ++i)
        Turned(pen, static_cast<float>(i) * 45, [&] { Trigram(pen, round[i], 0, -28, 14, ofSign); });
    // The order builds the figure: a full blue disc, half of it painted red, then a red and a blue
    // circle of half the radius, which bend the straight border into an S.
    pen.Circle(50, 50, 15).Fill(danBlue);
    pen.Arc(50, 50, 15, 180, 360).Fill(danRed);
    pen.Circle(42.5f, 50, 7.5f).Fill(danRed);
    pen.Circle(57.5f, 50, 7.5f).Fill(danBlue);
}

// An animal of the zodiac on a disc of jade. The number counts the animals of all grades: "Icon_Zodiac_12" is the rat
// of the first grade, 24 that of the next.
void YearStone(ArtPen& pen, const SpriteName& name) {
    // Grade and animal share one number: 12 to 23 are grade 1, and 24 starts grade 2. Numbers
    // below 12, negative ones included, give grade 0, which has the plain jade rim and never
    // reaches GradeColor.
    const int number = std::max(name.Number, 0), grade = number / 12;
    const Color rim = grade ? GradeColor(grade) : Hex(0x6FA98C);
    if (grade >= 5) pen.Glow(50, 50, 54, Lighter(rim, 0.4f));
    // From grade 4, so from number 48, twelve gold beads stand 30 degrees apart (0.5236 in
    // radians). They come before the disc, which covers their inner part.
    for (int i = 0; i < (grade >= 4 ? 12 : 0); ++i) {
        const float angle = static_cast<float>(i) * 0.5236f;
        pen.Circle(50 + std::cos(angle) * 44, 50 + std::sin(angle) * 44, 5);
        Form(pen, gold, 2.5f);
    }
    pen.Circle(50, 50, 45);
    Form(pen, rim, 4);
    pen.Circle(50, 50, 37).Keep().FillRound(Hex(0xF7EFD6), Mixed(rim, Hex(0xD9C79C), 0.6f), 0.4f, 0.35f);
    pen.Stroke(Darker(rim, 0.55f), 2.5f);
    // The remainder is cast straight to Head, so the first twelve values of Head must stay in the
    // order in which the numbers count the animals.
    At(pen, 21, 20, 0, 0.58f, [&] { DrawHead(pen, static_cast<Head>(number % 12)); });
}
void YearPiece(ArtPen& pen, const SpriteName&) {
    pen.Save();
    // The clip cuts the disc and the head along a jagged right edge. It must be set before they
    // are drawn and lifted by Restore afterwards.
    pen.Poly({0, 0, 62, 0, 54, 26, 66, 42, 48, 60, 58, 78, 40, 100, 0, 100}).Clip();
    pen.Circle(54, 50, 45);
    Form(pen, Hex(0x6FA98C), 4);
    pen.Circle(54, 50, 35).Fill(Hex(0xEADFBC));
    At(pen, 24, 20, 0, 0.6f, [&] { DrawHead(pen, Head::Tiger); });
    pen.Restore();
    // Traces the break after the clip is gone, which would otherwise cut off half of the line's
    // width. The four middle points are the same as in the clip and must change with it.
    pen.Open({60, 6, 54, 26, 66, 42, 48, 60, 58, 78, 44, 94}).Stroke(inkLine, 4.5f);
}

// The shapes of gems, with their middle at 0, 0.
enum class Cut { Round, Facet, Square, Diamond, SixSided, Drop, Lozenge, Almond, Star };
// Only lays the path; the caller fills or strokes it. The shapes reach about 44 from the middle,
// and Gem divides by 44 to scale them.
void OutlineOf(ArtPen& pen, Cut cut) {
    switch (cut) {
    case Cut::Round: pen.Circle(0, 0, 42); break;
    case Cut::Facet: pen.Poly({-17, -41, 17, -41, 41, -17, 41, 17, 17, 41, -17, 41, -41, 17, -41, -17}); break;
    case Cut::Square: pen.Poly({-24, -40, 24, -40, 40, -24, 40, 24, 24, 40, -24, 40, -40, 24, -40, -24}); break;
    case Cut::Diamond: pen.Poly({-8, -40, 8, -40, 44, 26, 34, 38, -34, 38, -44, 26}); break;
    case Cut::SixSided: pen.Poly({0, -44, 38, -22, 38, 22, 0, 44, -38, 22, -38, -22}); break;
    case Cut::Drop:
        pen.Move(0, -44).Curve(14, -18, 38, 2, 34, 20).Curve(28, 50, -28, 50, -34, 20).Curve(-38, 2, -14, -18, 0, -44);
        break;
    case Cut::Lozenge: pen.Poly({0, -44, 44, 0, 0, 44, -44, 0}); break;
    case Cut::Almond: pen.Move(0, -44).Curve(34, -22, 34, 22, 0, 44).Curve(-34, 22, -34, -22, 0, -44); break;
    case Cut::Star: pen.Star(0, 0, 44, 35, 5); break;
    }
}
constexpr std::pair<const char*, Cut> cutsOfColors[]{
    {"white", Cut::Round}, {"black", Cut::Square},   {"blue", Cut::Diamond},  {"green", Cut::SixSided},
    {"red", Cut::Drop},    {"yellow", Cut::Lozenge}, {"purple", Cut::Almond}, {"soil", Cut::Star}};

// A gem. Its colour decides the shape, its grade the setting.
void Gem(ArtPen& pen, const SpriteName& name) {
    Cut cut = Cut::Diamond; // the shape of the diamonds that are money
    bool isOfSet = false;
    // The loop does not stop at a match, so if a name has several of these words, the last one in
    // the table decides.
    for (const auto& [color, itsCut] : cutsOfColors)
        if (name.Has(color)) {
            cut = itsCut;
            isOfSet = true;
        }
    // The number counts only for gems of the set, and anything below 1 is taken as 1. Money
    // diamonds stay at grade 1, with no setting and no shine.
    const int grade = isOfSet ? std::max(name.Number, 1) : 1;
    const Color tone = name.Has("black") ? Hex(0x4A4658) : name.Has("white") ? Hex(0xC4CED6) : name.Tone();
    if (grade >= 5) Shine(pen, tone);
    // Here size is the reach from the middle that the shape should have: 47 scales the outline by
    // 47 / 44, about 1.07.
    const auto outline = [&](Cut of, float size) { At(pen, 50, 50, 0, size / 44, [&] { OutlineOf(pen, of); }); };
    const bool hasSetting = grade >= 3; // of gold
    // The setting is the same shape, only larger and drawn first. The gem at 38 leaves a gold rim
    // of about 9 around it.
    if (hasSetting) {
        outline(cut, 47);
        Form(pen, grade >= 6 ? goldBright : gold, 4);
    }
    outline(cut, hasSetting ? 38.f : 44.f);
    Form(pen, tone, 4);
    // The smaller shape on top is the flat face of the gem. A round gem gets an eight-sided one.
    outline(cut == Cut::Round ? Cut::Facet : cut, hasSetting ? 23.f : 26.f);
    pen.Keep().FillSlant(Lighter(tone, 0.75f), Lighter(tone, 0.08f));
    pen.Stroke(Lighter(tone, 0.65f), 2);
    // The row is centred on x = 50: grade 3 puts beads at 39, 50 and 61. Nothing limits its
    // length, and at grade 10 the outer beads are centred at 0.5 and 99.5.
    for (int i = 0; i < grade && isOfSet; ++i) { // so many beads as the gem's grade
        const float x = 50 + (static_cast<float>(i) - static_cast<float>(grade - 1) / 2) * 11;
        pen.Circle(x, 92, 4.6f);
        Form(pen, goldBright, 2.5f);
    }
    pen.Star(32, 30, 11, 2.5f, 4).Fill(Hex(0xFFFFFF));
}

void Gems(ArtPen& pen, const SpriteName&) {
    // The first entry is spelled out as a tuple so that the bare lists after it take its type.
    // Later gems overlap earlier ones, so the green one lies in front.
    for (auto [gem, x, y] : {std::tuple{"Gem_Red", 26.f, 0.f},
                             {"Gem_Blue", 0.f, 34.f},
                             {"Gem_Purple", 50.f, 34.f},
                             {"Gem_Green", 25.f, 42.f}})
        At(pen, x, y, 0, 0.52f, [&] { Gem(pen, SpriteName(gem)); });
}

// x and y are a point near the foot, around which the crystal leans: the shape runs from 50 above
// it to 10 below.
void CrystalOf(ArtPen& pen, float x, float y, float degrees, float size, const Color& tone) {
    At(pen, x, y, degrees, size, [&] {
        pen.Poly({0, -50, 13, -32, 11, 10, -11, 10, -13, -32});
        // Dividing by the size undoes the scaling, so small and large crystals get equally thick
        // outlines.
        Form(pen, tone, 3.5f / size);
        pen.Poly({0, -50, 3, -30, 2, 8, -10, 8, -12, -32}).Fill(Hex(0xFFFFFF, 0.32f));
    });
}
void Crystal(ArtPen& pen, const SpriteName&) {
    const Color tone = Hex(0x9C6BE0);
    pen.Glow(50, 50, 54, Hex(0xC9A6FF, 0.8f));
    CrystalOf(pen, 28, 76, -32, 0.85f, Hex(0x7A58D0));
    CrystalOf(pen, 72, 76, 32, 0.85f, Hex(0x7A58D0));
    // The large crystal comes after the two leaning ones to stand in front. The rock follows and
    // hides all three feet.
    CrystalOf(pen, 50, 74, 0, 1.3f, tone);
    Blob(pen, {14, 80, 30, 72, 50, 78, 70, 72, 86, 80, 76, 94, 24, 94});
    Form(pen, Hex(0x6E665F), 4);
    Sparks(pen);
}
// A mountain top of crystal with snow and a star.
void PeakCrystal(ArtPen& pen, const SpriteName&) {
    const Color tone = Hex(0xD6485A);
    pen.Glow(50, 40, 50, Hex(0xFFB8A0, 0.8f));
    pen.Poly({50, 18, 66, 44, 76, 38, 96, 88, 4, 88, 22, 44, 34, 50});
    Form(pen, tone, 4);
    // The lit left face shares its outer corners with the mountain's outline, and the snow then
    // goes over both.
    pen.Poly({50, 18, 52, 88, 4, 88, 22, 44, 34, 50}).Fill(Hex(0xFFFFFF, 0.25f));
    pen.Poly({50, 18, 61, 36, 54, 44, 49, 38, 42, 46, 40, 36}).Fill(Hex(0xFFFFFF, 0.95f));
    pen.Star(50, 14, 13, 5.5f, 5);
    Form(pen, goldBright, 2.5f);
}
// A comma-shaped bead of jade, as kings wore it.
void CommaJade(ArtPen& pen, const SpriteName& name) {
    const bool isBright = name.Has("shining");
    // Shining is tested first and wins over silver.
    const Color tone = isBright ? Hex(0x3FC08C) : name.Has("silver") ? Hex(0xB9C4CE) : Hex(0x5FA884);
    if (isBright) Shine(pen, tone);
    // One path over two statements: the last curve comes back to 58, 10 and closes the shape, so
    // nothing may be drawn between them.
    pen.Move(58, 10).Curve(94, 12, 98, 62, 70, 84).Curve(52, 98, 24, 92, 18, 78).Curve(46, 84, 62, 68, 54, 58);
    pen.Curve(26, 56, 22, 10, 58, 10);
    Form(pen, tone, 4);
    pen.Circle(56, 34, 8);
    Form(pen, isBright ? goldBright : Darker(tone, 0.6f), 3);
    if (isBright) pen.Circle(56, 34, 3.5f).Fill(inkLine);
    Bend(pen, {40, 24, 50, 16, 66, 17}).Stroke(Hex(0xFFFFFF, 0.75f), 4.5f);
    pen.Move(84, 40).Curve(86, 60, 76, 76, 62, 82).Stroke(Darker(tone, 0.35f), 3);
    if (isBright) Sparks(pen);
}

// --- Beads with something inside

void Bead(ArtPen& pen, const Color& tone, float glow = 0.8f) {
    // The glow value is only the alpha of the halo; the ball itself stays solid.
    pen.Glow(50, 50, 52, tone.WithAlpha(glow));
    pen.Circle(50, 50, 40).Keep().FillRound(Lighter(tone, 0.7f), Darker(tone, 0.5f), 0.35f, 0.3f);
    pen.Stroke(inkLine, 4);
}
// Has to be the last step of a bead. The highlight over the contents is what makes them look
// enclosed in glass.
void BeadLight(ArtPen& pen) {
    pen.Ellipse(35, 28, 10, 6).Fill(Hex(0xFFFFFF, 0.85f));
}
void BeadWithSign(ArtPen& pen, const Color& tone, const char* sign, float size, const Color& ofSign) {
    Bead(pen, tone);
    SignAt(pen, SignNamed(sign), 50, 54, size, ofSign, Darker(ofSign, 0.75f));
    BeadLight(pen);
}
void FoxBead(ArtPen& pen, const SpriteName&) {
    BeadWithSign(pen, Hex(0x5AA6E8), "Fox", 46, Hex(0xFFF6E4));
}
void WakingBead(ArtPen& pen, const SpriteName&) {
    BeadWithSign(pen, Hex(0xE0A030), "Eye", 58, Hex(0xFFF6DC));
}
void FeastBead(ArtPen& pen, const SpriteName&) {
    Bead(pen, Hex(0xE6504A), 0.4f);
    pen.Save();
    // The clip ends at 38, where the inner side of the bead's outline lies (radius 40, width 4),
    // so the stripes do not paint over it.
    pen.Circle(50, 50, 38).Clip();
    static constexpr uint32_t stripes[]{0xD8433A, 0xF2C33C, 0x2F8F62, 0xFFFFFF, 0x2F63B0, 0xE57FA8};
    // Stripes are 14 wide but only 13.6 apart, and this small overlap keeps gaps from showing. The
    // six run from 10 to 92 and so cover the clip, which spans 12 to 88.
    for (int i = 0; i < 6; ++i) pen.Box(10 + static_cast<float>(i) * 13.6f, 8, 14, 84).Fill(Hex(stripes[i]));
    pen.Box(8, 8, 84, 84).FillSlant(Hex(0xFFFFFF, 0.35f), Hex(0x000000, 0.35f));
    pen.Restore();
    BeadLight(pen);
}

// --- Ores and other raw materials
void Ore(ArtPen& pen, const SpriteName& name) {
    pen.Poly({10, 78, 18, 48, 40, 30, 64, 34, 84, 52, 92, 80, 60, 90, 28, 90});
    Form(pen, Hex(0x6E665F), 4);
    pen.Poly({40, 30, 64, 34, 56, 56, 34, 54}).Fill(Hex(0xFFFFFF, 0.18f));
    // Each entry is x, y and size of a lump. The rock is the same grey for every ore, and only the
    // lumps take the tone of the name.
    for (auto [x, y, s] : {std::array{34.f, 60.f, 12.f}, {62.f, 50.f, 15.f}, {68.f, 76.f, 9.f}}) {
        pen.Poly({x, y - s, x + s * 0.7f, y, x, y + s * 0.8f, x - s * 0.7f, y});
        Form(pen, name.Tone(), 2.5f);
    }
}
// A sign that moves from a small seal to a large one: emblems are moved to another item.
void PassedMark(ArtPen& pen, const SpriteName&) {
    const auto mark = [&](float x, float y, float size, const Color& tone) {
        // All parts are fractions of size, so both seals keep the same proportions. An inner
        // radius of 0.84 makes the star a nearly round, notched rim.
        pen.Star(x, y, size, size * 0.84f, 8);
        Form(pen, gold, 3);
        pen.Circle(x, y, size * 0.68f);
        Form(pen, tone, 2.5f);
        pen.Star(x, y, size * 0.5f, size * 0.22f, 5).Fill(paper);
    };
    mark(68, 62, 32, danRed);
    mark(24, 26, 21, danBlue);
    Bend(pen, {48, 14, 66, 12, 76, 20});
    Cord(pen, goldBright, 5, 4);
    // The arrowhead comes after the cord to cover its end at 76, 20.
    pen.Poly({86, 28, 68, 26, 82, 10});
    Form(pen, goldBright, 2.5f);
}

} // namespace StoneShapes

// Ties the words of a sprite's name to the function that draws it. Several words may share one
// function, as "gem" and "jewel" do. Functions that ignore the name still take it, so that all of
// them have the same signature.
const std::vector<SpriteKind> stoneKinds = {
    Thing<StoneShapes::Stone>("stone"),
    Thing<StoneShapes::ElementStone>("element"),
    Thing<StoneShapes::ElementStone>("stone element"),
    Thing<StoneShapes::SignStone>("eight stone"),
    Thing<StoneShapes::SignStone>("eightstone"),
    Thing<StoneShapes::YearStone>("zodiac"),
    Thing<StoneShapes::YearPiece>("zodiac piece"),
    Thing<StoneShapes::Gem>("gem"),
    Thing<StoneShapes::Gem>("jewel"),
    Thing<StoneShapes::Gems>("gems"),
    Thing<StoneShapes::Crystal>("crystal"),
    Thing<StoneShapes::PeakCrystal>("peak crystal"),
    Thing<StoneShapes::CommaJade>("comma jade"),
    Thing<StoneShapes::CommaJade>("jade"),
    Thing<StoneShapes::FoxBead>("fox bead"),
    Thing<StoneShapes::WakingBead>("waking bead"),
    Thing<StoneShapes::FeastBead>("feast bead"),
    Thing<StoneShapes::PassedMark>("passed mark"),
    Thing<StoneShapes::Ore>("ore"),
};
