// The small signs of the interface: arrows, locks, coins, flags. Drawn on 100 × 100.
#include "art/sprites/SpriteArt_Parts.h"
#include "art/sprites/Sprites.h"

namespace {

// The colour of a sign: the one in its name, otherwise gold.
Color SignTone(const SpriteName& name) {
    // These words are only tested for. The colour itself comes from name.Tone(), so the order of
    // the list has no effect on the result.
    static const char* colors[] = {"red",   "blue",   "green", "yellow", "white",
                                   "black", "purple", "pink",  "silver", "orange"};
    for (const char* color : colors)
        if (name.Has(color)) return name.Tone();
    // Reached only when the name has no colour word, so a name with both "red" and "off" keeps its
    // Tone and doesn't turn grey.
    if (name.Has("off") || name.Has("no") || name.Has("none")) return Hex(0x8D857B);
    return Hex(0xEDBE5C);
}

// Finishes the path that the caller has just built. Keep holds the path for the next draw, so the
// same outline is first stroked in ink and then filled. The fill comes last and covers the inner
// half of the ink, so a line of 5 shows about 2.5 outside the shape.
void Sign(ArtPen& pen, const SpriteName& name, float line = 5) {
    Color tone = SignTone(name);
    pen.Keep().Stroke(inkLine, line);
    pen.FillDown(Lighter(tone, 0.5f), tone, Darker(tone, 0.35f));
}
// Draws the pen's path as a sign of thick lines.
void Lines(ArtPen& pen, const SpriteName& name, float width = 12) {
    Color tone = SignTone(name);
    // Three strokes of one path, from the widest to the narrowest, so each leaves the edges of the
    // one before visible. With a width of 12 the ink is 19 wide and shows 3.5 on either side, and
    // the light core is 4.8. The last stroke has no Keep, so the path is used up.
    pen.Keep().Stroke(inkLine, width + 7);
    pen.Keep().Stroke(Darker(tone, 0.15f), width);
    pen.Stroke(Lighter(tone, 0.45f), width * 0.4f);
}

void Check(ArtPen& pen, const SpriteName& name) {
    pen.Open({18, 54, 42, 76, 84, 24});
    // The tick doesn't ask SignTone: it is green unless the name has "off", and a colour word in
    // the name changes nothing.
    Color tone = name.Has("off") ? Hex(0x8D857B) : Hex(0x6CC24A);
    pen.Keep().Stroke(inkLine, 21);
    pen.Keep().Stroke(tone, 13);
    pen.Stroke(Lighter(tone, 0.5f), 5);
}
void Cross(ArtPen& pen, const SpriteName&) {
    // The second Move starts a new piece of the path, so the two bars cross without a line joining
    // their ends.
    pen.Move(26, 26).Line(74, 74).Move(74, 26).Line(26, 74);
    pen.Keep().Stroke(inkLine, 19);
    pen.Keep().Stroke(Hex(0xF0D9A6), 11);
    pen.Stroke(Hex(0xFFFBEA), 4);
}
// The angle is a template argument, so each direction is a function of its own with the signature
// that Icon takes. The points lie around 0, 0 and the arrow points right when unturned. As y grows
// downwards, a turn of 90 brings the tip from 30, 0 to 0, 30, which is below the middle: "down"
// uses 90 and "up" uses -90.
template <int degrees>
void Arrow(ArtPen& pen, const SpriteName& name) {
    Turned(pen, degrees, [&] {
        pen.Poly({30, 0, -14, -36, -14, -15, -34, -15, -34, 15, -14, 15, -14, 36});
        Sign(pen, name, 7);
    });
}
template <int degrees>
void Chevron(ArtPen& pen, const SpriteName& name) {
    Turned(pen, degrees, [&] {
        // An open path of two strokes, so it goes to Lines. Sign would fill the area between them
        // and make a triangle of it.
        pen.Open({-13, -30, 17, 0, -13, 30});
        Lines(pen, name, 13);
    });
}
void Plus(ArtPen& pen, const SpriteName& name) {
    pen.Move(50, 20).Line(50, 80).Move(20, 50).Line(80, 50);
    Lines(pen, name, 14);
}
void Minus(ArtPen& pen, const SpriteName& name) {
    pen.Move(20, 50).Line(80, 50);
    Lines(pen, name, 14);
}
// The shackle is drawn before the body. Its legs end at y = 50 while the body starts at 46, so the
// body hides the ends of a closed lock.
void DrawLock(ArtPen& pen, const SpriteName& name, bool open) {
    pen.Save();
    // The shift takes the left leg from 33 to 57 and the right one from 67 to 91, past the body's
    // edge at 80. The right leg then ends at 40, above the body, which makes the gap of an open
    // lock. Save and Restore keep the shift away from the body.
    if (open) pen.Translate(24, 0);
    pen.Move(33, 50).Line(33, 34).Curve(33, 8, 67, 8, 67, 34).Line(67, open ? 40 : 50);
    pen.Keep().Stroke(inkLine, 17);
    pen.Stroke(Hex(0xC9CED4), 9);
    pen.Restore();
    pen.Box(20, 46, 60, 44, 8);
    Sign(pen, name, 6);
    pen.Circle(50, 64, 7).Fill(inkLine);
    pen.Box(47, 66, 6, 13, 2).Fill(inkLine);
}
void Lock(ArtPen& pen, const SpriteName& name) {
    DrawLock(pen, name, false);
}
void Unlock(ArtPen& pen, const SpriteName& name) {
    DrawLock(pen, name, true);
}
// The mark for items that the player's character can't use.
void NotForYou(ArtPen& pen, const SpriteName&) {
    pen.Circle(50, 50, 46).Fill(Hex(0x1A0B09));
    // The red ring is 13 wide on a radius of 36, so it covers 29.5 to 42.5 and leaves a dark rim
    // inside the disc of 46. The ends of the slanting bar are about 32.5 from the middle, within
    // the ring, so no gap shows between them.
    pen.Circle(50, 50, 36).Keep().Fill(Hex(0x3A1512));
    pen.Stroke(Hex(0xE8523E), 13);
    pen.Move(27, 27).Line(73, 73).Stroke(Hex(0xE8523E), 12);
}
void Menu(ArtPen& pen, const SpriteName& name) {
    pen.Move(22, 28).Line(78, 28).Move(22, 50).Line(78, 50).Move(22, 72).Line(78, 72);
    Lines(pen, name, 10);
}
void Gear(ArtPen& pen, const SpriteName& name) {
    // The last number is the count of teeth, and 44 and 33 are the radii of their tips and of the
    // gaps. The later discs must stay below 33, or they would cover the gaps.
    pen.Star(50, 50, 44, 33, 9);
    Sign(pen, name, 7);
    pen.Circle(50, 50, 28);
    Sign(pen, name, 1);
    pen.Circle(50, 50, 12).Fill(inkLine);
}
void Bell(ArtPen& pen, const SpriteName& name) {
    pen.Move(50, 12)
        .Curve(76, 16, 74, 40, 78, 60)
        .Line(86, 74)
        .Line(14, 74)
        .Line(22, 60)
        .Curve(26, 40, 24, 16, 50, 12)
        .Close();
    Sign(pen, name);
    pen.Circle(50, 82, 9);
    Sign(pen, name);
}
void Letter(ArtPen& pen, const SpriteName&) {
    pen.Box(10, 24, 80, 54, 5);
    // Form gets its colour directly and doesn't read the name, so a letter looks the same whatever
    // colour word its sprite has.
    Form(pen, paper, 4);
    pen.Open({12, 28, 50, 56, 88, 28}).Stroke(Hex(0x8B6234), 4);
    pen.Circle(50, 58, 10);
    Form(pen, danRed, 3);
}
void Speech(ArtPen& pen, const SpriteName& name) {
    // Bubble and tail are one path, so Sign strokes the ink of both before it fills them. The tail
    // starts at y = 62 and 64, above the lower edge of the box at 68, so the two overlap.
    pen.Box(10, 16, 80, 52, 16).Move(30, 62).Line(26, 88).Line(52, 64);
    Sign(pen, name);
    for (float x : {30.f, 50.f, 70.f}) pen.Circle(x, 42, 5).Fill(inkLine);
}
// Draws around 0, 0, from the top of the head at -26 to the shoulders' lower edge at 40; x, y and
// scale then place it on the sign. For OnePerson this gives 46 - 26 × 1.15, about 16, down to 46 +
// 40 × 1.15 = 92. The head comes after the body, because it lies over the shoulders.
void Person(ArtPen& pen, const SpriteName& name, float x, float y, float scale) {
    pen.Save();
    pen.Translate(x, y);
    pen.Scale(scale, scale);
    pen.Move(-30, 40).Curve(-30, 6, 30, 6, 30, 40).Close();
    Sign(pen, name);
    pen.Circle(0, -10, 16);
    Sign(pen, name);
    pen.Restore();
}
void People(ArtPen& pen, const SpriteName& name) {
    // The two smaller persons come first and the full-sized one last, because it must cover their
    // inner shoulders: they reach from 4 to 52 and from 48 to 96, and it spans 20 to 80.
    Person(pen, name, 28, 44, 0.8f);
    Person(pen, name, 72, 44, 0.8f);
    Person(pen, name, 50, 54, 1);
}
void OnePerson(ArtPen& pen, const SpriteName& name) {
    Person(pen, name, 50, 46, 1.15f);
}
// Flags beside the names of players tell whether their clan is an enemy, an ally or the player's own.
Color ClothOf(const SpriteName& name) {
    // The words for an ally and for the own clan are tested first, so they win over "icon",
    // "munpa" and "guild". A name with none of these words gets its own Tone.
    if (name.Has("allianceflag")) return danBlue;
    if (name.Has("friendlyflag")) return danGreen;
    return name.Has("icon") || name.Has("munpa") || name.Has("guild") ? danRed : name.Tone();
}
void Flag(ArtPen& pen, const SpriteName& name) {
    pen.Move(24, 10).Line(24, 92).Keep().Stroke(inkLine, 11);
    pen.Stroke(Hex(0xA5793C), 6);
    // The cloth starts at x = 28, over the pole at 24 with its stroke of 11, so it has to be drawn
    // after the pole to look fastened to it.
    pen.Move(28, 14).Curve(50, 4, 62, 28, 88, 16).Line(80, 38).Line(88, 60).Curve(62, 70, 50, 48, 28, 58).Close();
    Form(pen, ClothOf(name), 4);
    pen.Circle(54, 37, 9).Fill(goldBright);
}
void StarSign(ArtPen& pen, const SpriteName& name) {
    pen.Star(50, 53, 43, 19, 5);
    Sign(pen, name, 7);
}
void Skull(ArtPen& pen, const SpriteName& name) {
    pen.Move(50, 10)
        .Curve(92, 10, 90, 56, 74, 64)
        .Line(72, 84)
        .Line(28, 84)
        .Line(26, 64)
        .Curve(10, 56, 8, 10, 50, 10)
        .Close();
    // "off" wins over the words for red, so a name with both "pk" and "off" has the pale skull.
    const bool isRed = !name.Has("off") && (name.Has("red") || name.Has("pk") || name.Has("kill"));
    Form(pen, isRed ? Hex(0xD9564A) : Hex(0xE6DFD0), 5);
    pen.Ellipse(35, 44, 10, 11).Ellipse(65, 44, 10, 11).Poly({50, 54, 45, 65, 55, 65}).Fill(inkLine);
    pen.Move(42, 72).Line(42, 84).Move(50, 72).Line(50, 84).Move(58, 72).Line(58, 84).Stroke(inkLine, 3);
}
void Crown(ArtPen& pen, const SpriteName& name) {
    pen.Poly({12, 30, 32, 50, 50, 16, 68, 50, 88, 30, 80, 80, 20, 80});
    Sign(pen, name, 7);
    pen.Circle(50, 62, 7).Fill(danRed);
    pen.Circle(30, 64, 5).Circle(70, 64, 5).Fill(danBlue);
}
void RedDot(ArtPen& pen, const SpriteName&) {
    pen.Circle(50, 50, 36);
    Form(pen, Hex(0xE23A2C), 6);
    pen.Ellipse(40, 36, 12, 8).Fill(Hex(0xFFFFFF, 0.55f));
}
void NewBadge(ArtPen& pen, const SpriteName&) {
    pen.Star(50, 50, 46, 36, 12);
    Form(pen, Hex(0xE23A2C), 4);
    pen.Open({36, 66, 36, 34, 64, 66, 64, 34}).Stroke(Hex(0xFFF5DA), 8);
}
void NumberBadge(ArtPen& pen, const SpriteName& name) {
    pen.Circle(50, 50, 46);
    Form(pen, Hex(0x8A5A22), 4);
    // A digit is one open line without lifting the pen, so its points must be in drawing order.
    // The 4, for example, goes from its foot at 56, 76 up to 56, 26, slants down to 34, 60 and
    // then crosses its own stem to 68, 60.
    auto digit = [&](std::initializer_list<float> line) { pen.Open(line).Stroke(Hex(0xFFF5DA), 8); };
    switch (name.Number) {
    case 1: return digit({40, 34, 52, 26, 52, 74});
    case 2: return digit({36, 32, 50, 26, 64, 34, 62, 46, 36, 74, 66, 74});
    case 3: return digit({36, 28, 62, 28, 48, 46, 62, 52, 62, 66, 50, 74, 36, 70});
    case 4: return digit({56, 76, 56, 26, 34, 60, 68, 60});
    case 5: return digit({62, 28, 40, 28, 38, 48, 56, 46, 64, 58, 56, 72, 36, 72});
    // Every number outside 1 to 5, and a name without one, gives a dash.
    default: return digit({30, 50, 70, 50});
    }
}
void QuestMark(ArtPen& pen, const SpriteName& name) {
    const bool isTinted = name.Has("mark"); // these are white, because the game gives them the colour of the quest
    // The order decides: "mark" wins over "blue", and "blue" over "special". Gold is left for all
    // other names.
    Color tone = isTinted              ? Hex(0xFFFFFF)
                 : name.Has("blue")    ? Hex(0x55A5E8)
                 : name.Has("special") ? Hex(0xB577E2)
                                       : Hex(0xF4C23D);
    pen.Circle(50, 50, 44);
    Form(pen, isTinted ? Hex(0x4E4846) : lacquerRed, 4);
    // The two branches build only the upper part, a question mark's hook or the bar of an
    // exclamation mark. The dot below is drawn once for both.
    if (name.Has("question") || name.Has("help") || name.Has("tip"))
        pen.Move(34, 36).Curve(34, 14, 68, 16, 66, 38).Curve(64, 50, 50, 48, 50, 62);
    else
        pen.Move(50, 22).Line(50, 58);
    pen.Keep().Stroke(inkLine, 17);
    // With Icon_Mark1 somebody waits for the player. Icon_Mark2 is for all other steps of a quest, so its inside is
    // darker; a black one can't be read on a disc of the same colour.
    const bool hasRim = name.Text == "Icon_Mark2";
    const Color inside = Hex(0x8C8C8C);
    // The path is kept only when a second stroke follows. Otherwise it would still be in the pen
    // when the dot is added, and the dot's fill would take it in as well. The inner stroke of 5 on
    // one of 11 leaves a rim of 3 on either side.
    if (hasRim) pen.Keep();
    pen.Stroke(tone, 11);
    if (hasRim) pen.Stroke(inside, 5);
    pen.Circle(50, 77, 7).Fill(tone);
    if (hasRim) pen.Circle(50, 77, 3).Fill(inside);
}
void ClockSign(ArtPen& pen, const SpriteName& name) {
    pen.Circle(50, 50, 40);
    Sign(pen, name, 6);
    pen.Circle(50, 50, 30).Fill(paper);
    // Both hands are one line through the middle: down from 12 o'clock to 50, 50 and on to the
    // short hand.
    pen.Open({50, 30, 50, 50, 64, 58}).Stroke(inkLine, 6);
}
void Target(ArtPen& pen, const SpriteName& name) {
    pen.Circle(50, 50, 30);
    Lines(pen, name, 8);
    // The four lines reach from 42 to 20 away from the middle and so cross the ring at 30. They
    // are drawn after it, so that they lie on top.
    pen.Move(50, 8).Line(50, 30).Move(50, 70).Line(50, 92).Move(8, 50).Line(30, 50).Move(70, 50).Line(92, 50);
    Lines(pen, name, 7);
    pen.Circle(50, 50, 6).Fill(Hex(0xE2552C));
}
// How far the character moves away from its place by itself. The number is in metres; 0: it stays.
void Range(ArtPen& pen, const SpriteName& name) {
    const bool stays = name.Number == 0;
    // A name without a number, like any number other than 0 and 4, gets the widest ring.
    const float reach = stays ? 24.f : name.Number == 4 ? 33.f : 42.f;
    for (int i = 0; i < 8; ++i) {
        // Eight dashes of 28 degrees, one every 45, leave gaps of 17. Starting at -14 centres the
        // first dash on 0 degrees, which points right, so the line drawn below points at a dash
        // and not at a gap.
        const float from = static_cast<float>(i) * 45 - 14;
        pen.Arc(50, 50, reach, from, from + 28);
        Lines(pen, name, 6);
    }
    if (!stays) {
        // The line stops 8 before the ring. For the number 4 it ends at 50 + 33 - 8 = 75, with the
        // ring at 83.
        pen.Move(50, 50).Line(50 + reach - 8, 50);
        Lines(pen, name, 5);
    }
    pen.Circle(50, 50, 9);
    Sign(pen, name);
}
void Automatic(ArtPen& pen, const SpriteName& name) {
    for (float turn : {0.f, 180.f})
        Turned(pen, turn, [&] {
            // The arc ends at 330 degrees, near 26, -15, and the triangle is placed around that
            // point as its arrowhead. A new radius or end angle needs new points for the triangle
            // too. The second pass, turned by 180, gives the opposite arrow.
            pen.Arc(0, 0, 30, 200, 330);
            Lines(pen, name, 10);
            pen.Poly({38, -22, 30, 6, 14, -18});
            Sign(pen, name, 5);
        });
}
void TakenBack(ArtPen& pen, const SpriteName& name) { // an arrow back, for something lost that has returned
    pen.Save();
    pen.Translate(50, 50);
    // The arc runs over 270 degrees, past the full turn: 520 is the same direction as 160. Its
    // arrowhead sits at the start, at 250 degrees near -12, -34, and points left into the gap, so
    // the arrow runs backwards.
    pen.Arc(0, 0, 36, 250, 520);
    Lines(pen, name, 9);
    pen.Poly({-36, -30, -4, -50, -2, -16});
    Sign(pen, name, 5);
    pen.Poly({0, -17, 17, 0, 0, 18, -17, 0});
    Form(pen, Hex(0x5C9BE8), 4);
    pen.Poly({0, -17, 6, 0, 0, 18, -6, 0}).Fill(Hex(0xBFE0FF));
    pen.Restore();
}
void Bars(ArtPen& pen, const SpriteName& name) {
    // Without a number all four bars are lit; with 0 none is. A number above 4 lights all of them,
    // since it is only compared with the index.
    int strong = name.Number >= 0 ? name.Number : 4;
    for (int i = 0; i < 4; ++i) {
        float height = 18 + static_cast<float>(i) * 18;
        // The top is 84 - height, so the bars of 18, 36, 54 and 72 all stand on the line y = 84.
        pen.Box(14 + static_cast<float>(i) * 19, 84 - height, 13, height, 3);
        Form(pen, i < strong ? Hex(0x8FD064) : Hex(0x6A625B), 3);
    }
}
void Wireless(ArtPen& pen, const SpriteName& name) {
    // The same rule as in Bars, with three arcs counted from the innermost. The dot below them
    // stays green even at 0.
    int strong = name.Number >= 0 ? name.Number : 3;
    for (int i = 0; i < 3; ++i) {
        pen.Arc(50, 78, 20 + static_cast<float>(i) * 20, 225, 315).Keep().Stroke(inkLine, 15);
        pen.Stroke(i < strong ? Hex(0x8FD064) : Hex(0x6A625B), 9);
    }
    pen.Circle(50, 78, 8);
    Form(pen, Hex(0x8FD064), 3);
}
void Battery(ArtPen& pen, const SpriteName&) {
    pen.Box(82, 38, 10, 24, 3).Fill(inkLine);
    pen.Box(8, 24, 74, 52, 8);
    Form(pen, Hex(0x4A423C), 5);
    // The charge is part of the picture and doesn't follow the name: it is 36 wide in a case of
    // 74.
    pen.Box(18, 34, 36, 32, 3).Fill(Hex(0x8FD064));
}
void Glass(ArtPen& pen, const SpriteName& name) {
    // The handle starts about 28 from the middle of the lens, just beyond the ring's radius of 27.
    // The ring is drawn later and covers that end.
    pen.Move(62, 62).Line(86, 86);
    Lines(pen, name, 12);
    pen.Circle(42, 42, 27).Keep().Fill(Hex(0xBFE2F2, 0.35f));
    pen.Circle(42, 42, 27);
    Lines(pen, name, 9);
}
void Bin(ArtPen& pen, const SpriteName& name) {
    pen.Poly({24, 32, 76, 32, 70, 90, 30, 90});
    Sign(pen, name);
    pen.Box(16, 22, 68, 10, 4).Box(40, 12, 20, 10, 3);
    Sign(pen, name);
    pen.Move(42, 44).Line(43, 78).Move(58, 44).Line(57, 78).Stroke(inkLine, 5);
}
void Gift(ArtPen& pen, const SpriteName&) {
    pen.Box(16, 44, 68, 44, 4);
    Form(pen, danRed, 4);
    pen.Box(10, 30, 80, 18, 4);
    Form(pen, Lighter(danRed, 0.12f), 4);
    pen.Box(44, 30, 12, 58).FillAcross(goldBright, gold);
    for (const float side : {-1.f, 1.f}) { // the loops of the bow, and its knot
        // Each loop starts and ends at the knot, 50, 26, and side mirrors it: its outer point is
        // at 50 - 31 = 19 on the left and at 81 on the right. The knot is drawn after the loops to
        // hide where they meet.
        pen.Move(50, 26).Curve(50 + side * 12, 2, 50 + side * 32, 2, 50 + side * 31, 16);
        pen.Curve(50 + side * 30, 30, 50 + side * 14, 32, 50, 26);
        Form(pen, goldBright, 3);
    }
    pen.Circle(50, 26, 6.5f);
    Form(pen, goldBright, 3);
}
void Cart(ArtPen& pen, const SpriteName& name) {
    pen.Poly({14, 40, 86, 40, 76, 84, 24, 84});
    Sign(pen, name);
    // The handle is the upper half of a circle, with its ends at y = 42. It comes after the
    // basket, whose rim is at 40, so the ends lie over the front.
    pen.Arc(50, 42, 24, 180, 360);
    Lines(pen, name, 7);
    pen.Move(30, 54).Line(70, 54).Move(32, 68).Line(68, 68).Stroke(Hex(0x6B4416), 4);
}
void Gate(ArtPen& pen, const SpriteName&) {
    pen.Box(20, 40, 60, 50);
    Form(pen, Hex(0x8B8378), 4);
    pen.Move(34, 90).Line(34, 64).Curve(34, 44, 66, 44, 66, 64).Line(66, 90).Close().Fill(Hex(0x140B08));
    // The roof's lower edge at y = 42 overlaps the wall's top at 40, so the wall must be drawn
    // first.
    pen.Move(6, 42).Curve(20, 38, 26, 26, 30, 18).Line(70, 18).Curve(74, 26, 80, 38, 94, 42).Close();
    Form(pen, danGreen, 4);
    pen.Box(26, 12, 48, 8, 3);
    Form(pen, Hex(0x4A4F55), 3);
}
void HorseSign(ArtPen& pen, const SpriteName& name) {
    pen.Move(30, 90)
        .Curve(34, 62, 22, 60, 26, 42)
        .Curve(30, 24, 46, 20, 54, 8)
        .Line(60, 20)
        .Curve(78, 28, 84, 50, 88, 60);
    // Goes on with the path begun above, so nothing may be drawn between the two statements. Close
    // adds the straight base from 72, 90 back to 30, 90.
    pen.Curve(84, 72, 72, 70, 68, 62).Curve(60, 58, 58, 54, 58, 54).Curve(60, 70, 72, 78, 72, 90).Close();
    Sign(pen, name, 6);
    pen.Circle(64, 36, 3.5f).Fill(inkLine);
    pen.Move(46, 22).Curve(28, 34, 24, 54, 30, 76).Stroke(Hex(0x6B3F14), 6);
}
// A tool with a wooden handle. `head` draws the outline of its iron part.
template <typename Head>
void Tool(ArtPen& pen, const SpriteName& name, Head head) {
    Turned(pen, 40, [&] {
        pen.Box(-5, -34, 10, 76, 4);
        Form(pen, Hex(0x9B6A36), 4);
        // Must only add to the path and not draw, because the Form after it gives the iron its
        // outline and colour. Its points are relative to the middle and to an upright handle,
        // since the turn of 40 degrees applies to them too. The wood is already drawn, so the iron
        // lies over it, and "off" greys the iron alone.
        head();
        Form(pen, name.Has("off") ? Hex(0x77706A) : Hex(0xB9C4CC), 4);
    });
}
void Pickaxe(ArtPen& pen, const SpriteName& name) {
    Tool(pen, name, [&] { pen.Move(-40, -18).Curve(-20, -46, 20, -46, 40, -18).Curve(20, -30, -20, -30, -40, -18); });
}
void Axe(ArtPen& pen, const SpriteName& name) {
    Tool(pen, name, [&] {
        pen.Move(4, -40).Curve(20, -46, 36, -42, 40, -48).Line(40, -8).Curve(30, -16, 18, -16, 4, -16).Close();
    });
}
void Sickle(ArtPen& pen, const SpriteName& name) {
    Tool(pen, name, [&] { pen.Move(4, -38).Curve(44, -44, 48, -6, 16, 8).Curve(34, -10, 30, -28, 4, -28).Close(); });
}
void Hammer(ArtPen& pen, const SpriteName& name) {
    Tool(pen, name, [&] { pen.Box(-26, -46, 52, 24, 4); });
}
void Hoe(ArtPen& pen, const SpriteName& name) {
    Tool(pen, name, [&] { pen.Poly({2, -40, 34, -34, 40, -10, 28, -12, 24, -26, 2, -28}); });
}
void Rod(ArtPen& pen, const SpriteName& name) {
    pen.Move(16, 88).Curve(40, 50, 56, 26, 84, 12).Keep().Stroke(inkLine, 11);
    pen.Stroke(name.Has("off") ? Hex(0x77706A) : Hex(0xB98246), 6);
    // The fishing line starts at the tip of the rod, 84, 12, and ends in the hook. If the curve of
    // the rod changes, this start has to move with it.
    pen.Move(84, 12).Curve(86, 40, 80, 50, 80, 66).Curve(80, 80, 62, 80, 64, 66).Stroke(Hex(0xE6E9EC), 4);
}
void PageDot(ArtPen& pen, const SpriteName& name) {
    pen.Circle(50, 50, 26);
    Form(pen, name.Has("on") ? Hex(0xF0C25A) : Hex(0x6A5648), 5);
}
void RingMark(ArtPen& pen, const SpriteName& name) {
    pen.Circle(50, 50, 34);
    Lines(pen, name, 9);
}
// Names with "scale" contain the size of the house: s, m or l.
float SizeOfHouse(const SpriteName& name) {
    // Works only if Has compares whole words, because "scale" itself contains an s and would
    // otherwise make each of these houses small. The size l has no test and gets 1, as do names
    // without "scale".
    if (name.Has("scale") && name.Has("s")) return 0.6f;
    if (name.Has("scale") && name.Has("m")) return 0.8f;
    return 1;
}
void House(ArtPen& pen, const SpriteName& name) {
    const float size = SizeOfHouse(name);
    pen.Save();
    // Keeps the middle in place while the house shrinks. For 0.6 the offset is 20, so 0 goes to
    // 20, 100 to 80, and 50 stays at 50. The offset must come before Scale, or it would be scaled
    // too.
    pen.Translate(50 - 50 * size, 50 - 50 * size);
    pen.Scale(size, size);
    pen.Poly({50, 12, 92, 50, 80, 50, 80, 88, 20, 88, 20, 50, 8, 50});
    Sign(pen, name);
    pen.Box(42, 58, 16, 30, 2).Fill(inkLine);
    pen.Restore();
}
void ShieldSign(ArtPen& pen, const SpriteName& name) {
    pen.Move(50, 8)
        .Curve(62, 18, 76, 20, 86, 20)
        .Curve(88, 58, 72, 80, 50, 92)
        .Curve(28, 80, 12, 58, 14, 20)
        .Curve(24, 20, 38, 18, 50, 8);
    // "debuff" is tested before "pk", so "pk debuff" is red with an arrow down, and "pk buff" is
    // amber with an arrow up. The other names are blue.
    Form(pen, name.Has("debuff") ? Hex(0xB03A34) : name.Has("pk") ? Hex(0xC98F35) : Hex(0x3C78B8), 5);
    if (name.Has("debuff"))
        pen.Open({34, 42, 50, 62, 66, 42}).Stroke(paper, 9);
    else
        pen.Open({34, 58, 50, 38, 66, 58}).Stroke(paper, 9);
}
void Compass(ArtPen& pen, const SpriteName&) {
    pen.Circle(50, 50, 42);
    Form(pen, gold, 5);
    pen.Circle(50, 50, 32).Fill(paper);
    pen.Poly({50, 22, 58, 50, 42, 50}).Fill(danRed);
    pen.Poly({50, 78, 58, 50, 42, 50}).Fill(danBlue);
}
void MapPin(ArtPen& pen, const SpriteName& name) {
    pen.Move(50, 94).Curve(30, 62, 18, 54, 18, 38).Curve(18, -4, 82, -4, 82, 38).Curve(82, 54, 70, 62, 50, 94);
    // Pins with "icon" in their name are red; the others take their own Tone.
    Form(pen, name.Has("icon") ? danRed : name.Tone(), 5);
    pen.Circle(50, 38, 13).Fill(paper);
}
void Meditation(ArtPen& pen, const SpriteName&) {
    pen.Glow(50, 46, 50, Hex(0x8FE3D0, 0.8f));
    pen.Move(10, 84).Curve(20, 62, 36, 68, 36, 50).Curve(36, 38, 64, 38, 64, 50).Curve(64, 68, 80, 62, 90, 84).Close();
    Form(pen, Hex(0xE6DFD0), 4);
    pen.Circle(50, 26, 13);
    Form(pen, Hex(0xEBC39A), 4);
    pen.Circle(50, 66, 7).Fill(Hex(0x3FB89A));
}
// The hand of a game of rock, paper, scissors: open, as scissors or as a rock.
void Hand(ArtPen& pen, const SpriteName& name) {
    const bool isScissors = name.Has("scissors");
    if (isScissors || name.Has("rock")) {
        if (isScissors)
            for (float turn : {-17.f, 15.f}) {
                pen.Save();
                pen.Translate(51, 56);
                pen.Rotate(turn);
                // The finger reaches from 54 above the turning point to 6 below it. That lower end
                // is at about y = 62, inside the fist that starts at 40, so the fist is drawn
                // afterwards to hide it.
                pen.Box(-8, -54, 16, 60, 8);
                Sign(pen, name);
                pen.Restore();
            }
        pen.Box(24, 40, 54, 40, 15).Box(34, 74, 34, 20, 4);
        Sign(pen, name);
        // Three lines divide the fist, 54 wide from x = 24, into four fingers of about 13.5 each.
        // The thumb comes last, since it lies across them.
        for (float x : {38.f, 51.f, 64.f}) pen.Move(x, 42).Line(x, 60).Stroke(inkLine, 3.5f);
        pen.Box(18, 54, 34, 15, 7);
        return Sign(pen, name);
    }
    pen.Move(30, 92)
        .Line(18, 56)
        .Curve(16, 46, 28, 46, 32, 56)
        .Line(32, 22)
        .Curve(32, 12, 43, 12, 43, 22)
        .Line(44, 14)
        .Curve(44, 4, 56, 4, 56, 14);
    // Still the outline begun above; only Close completes the hand, with a straight edge at the
    // wrist.
    pen.Line(56, 20).Curve(58, 12, 68, 12, 68, 22).Line(68, 32).Curve(72, 24, 82, 26, 81, 36).Line(78, 92).Close();
    Sign(pen, name);
}
// The four sticks of the board game yut. The word in the name says how many of them show their flat side.
void YutSticks(ArtPen& pen, const SpriteName& name) {
    // The place in this list is the number of flat sides: "mo" 0, "do" 1, "gae" 2, "gur" 3 and
    // "uu" 4. Changing the order would change the throws.
    static constexpr const char* throws[] = {"mo", "do", "gae", "gur", "uu"};
    // The value for names without one of the words. The loop below doesn't stop at a match, so a
    // word from the list replaces it, and the last match counts.
    int flat = name.Has("reverse") ? 1 : 2;
    for (int i = 0; i < 5; ++i)
        if (name.Has(throws[i])) flat = i;
    for (int i = 0; i < 4; ++i) {
        pen.Save();
        pen.Translate(17 + static_cast<float>(i) * 22, 50);
        pen.Rotate(static_cast<float>(i) * 5 - 8); // turned a little, so that they don't touch
        pen.Box(-8, -42, 16, 84, 8);
        Form(pen, i < flat ? paper : Hex(0x8A5526), 3);
        const bool isMarked = name.Has("reverse") && i < flat; // for this throw, one stick has a sign on its flat side
        // Sticks that show the round side get three dark crosses, and flat ones stay plain. With
        // "gae" the first two are plain and the last two crossed. With "reverse" alone only the
        // first stick is flat, and it gets red crosses.
        if (i >= flat || isMarked)
            for (float y : {-22.f, 0.f, 22.f})
                pen.Move(-4, y - 4).Line(4, y + 4).Move(4, y - 4).Line(-4, y + 4).Stroke(
                    isMarked ? danRed : Hex(0x3E2410), 2.5f);
        pen.Restore();
    }
}
void Speaker(ArtPen& pen, const SpriteName& name) {
    pen.Poly({12, 38, 32, 38, 56, 16, 56, 84, 32, 62, 12, 62});
    Sign(pen, name);
    // The cross or the waves are only added to the path here; Lines below draws either of them.
    // "off" also turns the sign grey through SignTone, which "mute" alone doesn't do.
    if (name.Has("mute") || name.Has("off"))
        pen.Move(66, 40).Line(88, 62).Move(88, 40).Line(66, 62);
    else
        pen.Arc(56, 50, 18, -45, 45).Arc(56, 50, 34, -45, 45);
    Lines(pen, name, 6);
}
void Swap(ArtPen& pen, const SpriteName& name) {
    pen.Poly({8, 34, 64, 34, 64, 16, 94, 42, 8, 42});
    Sign(pen, name, 6);
    // The upper arrow turned by 180 degrees: each point is 100 minus the one above, so 94, 42
    // becomes 6, 58. A change to one arrow needs the same change here.
    pen.Poly({92, 66, 36, 66, 36, 84, 6, 58, 92, 58});
    Sign(pen, name, 6);
}
void Lightning(ArtPen& pen, const SpriteName& name) {
    pen.Poly({62, 2, 18, 56, 44, 56, 34, 98, 84, 38, 56, 38});
    Sign(pen, name, 6);
}
void Dots(ArtPen& pen, const SpriteName& name) {
    pen.Circle(22, 50, 10).Circle(50, 50, 10).Circle(78, 50, 10);
    Sign(pen, name, 5);
}
// White, because the game tints it.
void WhiteDot(ArtPen& pen, const SpriteName&) {
    pen.Circle(50, 50, 46).Fill(inkLine);
    pen.Circle(50, 50, 36).Fill(Hex(0xFFFFFF));
}

// --- Marks of clans

// The border is dark with an outline, since it must be visible over the field as well as in windows.
void ClanBorder(ArtPen& pen, int number, Color color) {
    constexpr Color edge = Hex(0x17100B);
    struct Border {
        int Corners; // 0: it is a ring
        bool IsDouble = false;
    };
    static constexpr Border borders[]{{0}, {5}, {6}, {7}, {8}, {0, true}}; // the first one has the number 1
    // Numbers count from 1 and start again after the last border: 1 gives index 0, and 7 gives (7
    // + 6 - 1) % 6 = 0 again. Adding the size before taking 1 away lets 0 come out as 5, the
    // double ring, instead of falling below zero.
    const Border& border = borders[(static_cast<size_t>(number) + std::size(borders) - 1) % std::size(borders)];
    const bool isRing = border.Corners == 0;
    // Builds the outline anew on each call and returns the pen, so that a draw can follow
    // directly. That is why the three draws below need no Keep.
    const auto shape = [&]() -> ArtPen& {
        return isRing ? pen.Circle(50, 50, 43) : pen.Star(50, 50, 45, 39, border.Corners);
    };
    shape().Fill(Color::Lerp(edge, color, 0.27f));
    if (border.IsDouble) pen.Circle(50, 50, 34).Stroke(color, 2);
    // The dark stroke is wider than the coloured one on top of it, so it shows on both sides: 2.5
    // for a ring and 3 for a star.
    shape().Stroke(edge, 11);
    shape().Stroke(color, isRing ? 6 : 5);
}

void YinAndYang(ArtPen& pen, const Color& color) {
    pen.Circle(50, 50, 32).Stroke(color, 6);
    pen.Move(50, 18).Curve(76, 34, 24, 66, 50, 82).Stroke(color, 6);
}
void FivePetals(ArtPen& pen, const Color& color) {
    // One petal, centred 20 above the middle, is repeated every 72 degrees, a fifth of a full
    // turn.
    for (int i = 0; i < 5; ++i)
        Turned(pen, static_cast<float>(i) * 72, [&] { pen.Ellipse(0, -20, 11, 15).Fill(color); });
}
// The dragon winds upwards, since its face alone looks like a crab.
void DragonOfEast(ArtPen& pen, const Color& color) {
    pen.Move(16, 76).Curve(52, 100, 84, 66, 52, 54).Curve(20, 42, 30, 16, 62, 26).Stroke(color, 12);
    // The head sits where the stroke of the body ends, at 62, 26, so the two must be moved
    // together.
    pen.Poly({56, 16, 74, 16, 94, 30, 76, 40, 58, 38}).Fill(color);
    pen.Move(64, 18).Curve(60, 8, 50, 6, 44, 8).Stroke(color, 5);
    pen.Move(44, 58).Line(30, 68).Stroke(color, 6);
    pen.Move(70, 66).Line(86, 60).Stroke(color, 6);
}
void SignOfGuardian(ArtPen& pen, const char* sign, const Color& color) {
    SignAt(pen, SignNamed(sign), 50, 50, 80, color, Hex(0x17100B));
}
void TortoiseOfNorth(ArtPen& pen, const Color& color) {
    SignOfGuardian(pen, "Turtle", color);
}
void PhoenixOfSouth(ArtPen& pen, const Color& color) {
    SignOfGuardian(pen, "Phoenix", color);
}
void TigerOfWest(ArtPen& pen, const Color& color) {
    SignOfGuardian(pen, "Beast", color);
}
void UprightSword(ArtPen& pen, const Color& color) {
    pen.Poly({50, 10, 57, 62, 72, 62, 72, 70, 55, 70, 55, 90, 45, 90, 45, 70, 28, 70, 28, 62, 43, 62}).Fill(color);
}
void ThreeLines(ArtPen& pen, const Color& color) { // the sign of fire in the I Ching
    // The middle line is the broken one: this loop draws its left part from 20 to 46, and the box
    // below adds the right part from 54 to 80. Its y of 44 is 26 + 18, the place of the line with
    // i = 1.
    for (int i = 0; i < 3; ++i) pen.Box(20, 26 + static_cast<float>(i) * 18, i == 1 ? 26.f : 60.f, 9).Fill(color);
    pen.Box(54, 44, 26, 9).Fill(color);
}
void FourRays(ArtPen& pen, const Color& color) {
    pen.Star(50, 50, 38, 14, 4).Fill(color);
}
void OpenRing(ArtPen& pen, const Color& color) {
    // The arc covers 280 degrees, which leaves an opening of 80 on the right, around 0 degrees.
    pen.Arc(50, 50, 30, 40, 320).Stroke(color, 11);
}
// Numbers count from 0 here, unlike those of the borders, and start again after the last symbol:
// 10 is YinAndYang again. A number is a place in the table, so a new symbol belongs at the end;
// anywhere else it would shift the symbols of the numbers after it.
void ClanSymbol(ArtPen& pen, int number, const Color& color) {
    // By the number in the name. One more symbol also has a cell in Control_MunpaMarkChange.layout.
    static constexpr void (*symbols[])(ArtPen&, const Color&){
        YinAndYang,   FivePetals, DragonOfEast, TortoiseOfNorth, PhoenixOfSouth,
        UprightSword, ThreeLines, TigerOfWest,  FourRays,        OpenRing,
    };
    symbols[static_cast<size_t>(number) % std::size(symbols)](pen, color);
}
// A symbol or a border alone is white, and the game tints it in the clan's colour.
void ClanMark(ArtPen& pen, const SpriteName& name) {
    constexpr Color white = Hex(0xFFFFFF);
    // A name without a number gets one from Pick. The 10 equals the count of symbols in ClanSymbol
    // and has to grow with that table, or Pick won't be asked for the new ones.
    const int number = name.Number < 0 ? static_cast<int>(name.Pick(10)) : name.Number;
    // "out" means a border. Without a number it is border 5, the star with eight corners, and not
    // the picked number, which is meant for symbols.
    if (name.Has("out")) return ClanBorder(pen, name.Number < 0 ? 5 : number, white);
    ClanSymbol(pen, number, white);
}

// A badge in the corner of an item: the class that can use it, as in "Icon_Bow_S".
void ClassBadge(ArtPen& pen, const SpriteName& name) {
    constexpr Color ground = Hex(0x2A1A12), sign = Hex(0xF7EBCB);
    constexpr float line = 9; // thick, because the badge is shown very small
    pen.Circle(50, 50, 45).Keep().Fill(ground);
    pen.Stroke(Hex(0xC79A4A), 5);
    if (name.Has("sword")) {
        pen.Open({30, 70, 72, 28}).Stroke(sign, line);
        // The guard crosses the blade at a right angle at 40, 60, which lies on the line of the
        // blade.
        pen.Open({30, 50, 50, 70}).Stroke(sign, line);
    } else if (name.Has("bow")) {
        pen.Arc(32, 50, 34, -65, 65).Stroke(sign, line);
        // The string joins the ends of the bow: at 65 degrees the arc is at 32 + 34 × cos 65°,
        // about 46, and 31 above or below 50. A change to the arc moves these points.
        pen.Open({46, 19, 46, 81}).Stroke(sign, 4);
    } else if (name.Has("shaman")) { // a fan
        pen.Pie(50, 74, 46, 215, 325).Fill(sign);
        // The ribs have the colour of the ground, so they look cut out of the fan. They are about
        // 44 long and end just inside its radius of 46.
        pen.Open({50, 74, 37, 32}).Stroke(ground, 4);
        pen.Open({50, 74, 63, 32}).Stroke(ground, 4);
    } else { // a staff
        // The staff is also the badge for names without any of the three words above, such as
        // "priest s". The line ends about 12 from the middle of the ring, whose radius is 11, so
        // the two touch.
        pen.Open({28, 76, 56, 44}).Stroke(sign, line);
        pen.Circle(64, 35, 11).Stroke(sign, 7);
    }
}

// The drawing is a template argument, so InMiddle<draw> needs no stored state. Every kind made
// here has the size 64 × 64, the same as in DrawClanMark.
template <ThingDraw draw>
SpriteKind Icon(const char* words) {
    return {words, {64, 64}, InMiddle<draw>};
}
} // namespace

// Puts both parts of a clan's mark into one picture, each in its own colour. The border counts
// from 1 and the symbol from 0, as in ClanBorder and ClanSymbol.
std::shared_ptr<const Picture> DrawClanMark(int symbol, const Color& symbolColor, int border,
                                            const Color& borderColor) {
    // The capture by value copies the numbers and both colours, so the drawing doesn't depend on
    // the caller's objects, which may be gone when it runs.
    return Picture::FromArt({64, 64}, [=](ArtPen& pen, Vector2 size) {
        Centered(pen, size, [&] { ClanBorder(pen, border, borderColor); });
        // The symbol comes after the border, since the border fills its whole shape and would
        // cover it. At 0.62 the symbol stays clear of the frame.
        Centered(
            pen, size, [&] { ClanSymbol(pen, symbol, symbolColor); }, 0.62f);
    });
}

// Ties the words of sprite names to drawings. One drawing can serve many words, and it may read
// the name again for its colour, number or state. Longer entries can have another drawing than the
// shorter ones they contain: "quest" is a QuestMark and "icon quest 1" a Gift, "bangpa" a Flag and
// "bangpa 1" a Crown. The vector is filled during static initialization, so the initializers of
// statics in other source files can't count on it.
const std::vector<SpriteKind> markKinds = {
    Icon<ClassBadge>("sword s"),
    Icon<ClassBadge>("bow s"),
    Icon<ClassBadge>("shaman s"),
    Icon<ClassBadge>("priest s"),
    Icon<Swap>("exchange"),
    Icon<Lightning>("lightning"),
    Icon<Dots>("dots"),
    Icon<WhiteDot>("etc 1 white"),
    Icon<ShieldSign>("shied"), // misspelt in the name of the sprite
    Icon<Cross>("cancel"),
    Icon<Cross>("cancle"), // misspelt in some names
    Icon<Arrow<180>>("back"),
    Icon<Hammer>("scrap"),
    Icon<Check>("check"),
    Icon<Check>("tick"),
    Icon<Cross>("close"),
    Icon<Cross>("cross"),
    Icon<Bin>("delete"),
    Icon<Arrow<-90>>("up"),
    Icon<Arrow<90>>("down"),
    Icon<Arrow<180>>("left"),
    Icon<Arrow<0>>("right"),
    Icon<Chevron<0>>("arrow"),
    Icon<Chevron<90>>("dropdown"),
    Icon<Chevron<270>>("dropup"),
    Icon<Plus>("plus"),
    Icon<Minus>("minus"),
    Icon<Lock>("lock"),
    Icon<Unlock>("unlock"),
    Icon<NotForYou>("forbidden"),
    Icon<Menu>("menu"),
    Icon<Gear>("setting"),
    Icon<Gear>("gear"),
    Icon<Bell>("notify"),
    Icon<Bell>("bell"),
    Icon<Letter>("mail"),
    Icon<Letter>("letter"),
    Icon<Letter>("note"),
    Icon<Speech>("chat"),
    Icon<Speech>("whisper"),
    Icon<Speech>("talk"),
    Icon<People>("party"),
    Icon<Crown>("party leader"),
    Icon<NumberBadge>("icon party 1"), // the places of members in the party's list
    Icon<NumberBadge>("icon party 2"),
    Icon<NumberBadge>("icon party 3"),
    Icon<NumberBadge>("icon party 4"),
    Icon<OnePerson>("friend"),
    Icon<Flag>("guild"),
    Icon<Flag>("munpa"),
    Icon<Flag>("clan"),
    Icon<Flag>("flag"),
    Icon<Flag>("bangpa"),
    Icon<StarSign>("star"),
    Icon<Skull>("dead"),
    Icon<Skull>("kill"),
    Icon<Skull>("skull"),
    Icon<Skull>("pk"),
    Icon<Skull>("killer"),
    Icon<Skull>("boss"),
    Icon<Skull>("death"),
    Icon<Crown>("crown"),
    Icon<Crown>("leader"),
    Icon<Crown>("rank"),
    Icon<Crown>("bangpa 1"),
    Icon<RedDot>("badge"),
    Icon<RedDot>("red dot"),
    Icon<NewBadge>("new"),
    Icon<QuestMark>("quest"),
    Icon<Gift>("icon quest 1"), // at the top of windows with rewards
    Icon<QuestMark>("mission"),
    Icon<QuestMark>("icon mark 1"),
    Icon<QuestMark>("icon mark 2"),
    Icon<QuestMark>("tool tip"),
    Icon<PageDot>("tool tip on"),
    Icon<PageDot>("tool tip off"),
    Icon<NumberBadge>("tool tip no"),
    Icon<QuestMark>("help"),
    Icon<ClockSign>("time"),
    Icon<ClockSign>("clock"),
    Icon<Range>("range"),
    Icon<Target>("target"),
    Icon<MapPin>("area"),
    Icon<Automatic>("auto"),
    Icon<TakenBack>("restore"),
    Icon<Automatic>("refresh"),
    Icon<Automatic>("reset"),
    Icon<Bars>("lte"),
    Icon<Wireless>("wifi"),
    Icon<Battery>("battery"),
    Icon<Glass>("search"),
    Icon<Gift>("gift"),
    Icon<Gift>("reward"),
    Icon<Gift>("event"),
    Icon<Cart>("shop"),
    Icon<Cart>("store"),
    Icon<Gate>("dungeon"),
    Icon<Gate>("castle"),
    Icon<Gate>("siege"),
    Icon<HorseSign>("ride"),
    Icon<HorseSign>("horse"),
    Icon<Pickaxe>("mining"),
    Icon<Axe>("logging"),
    Icon<Sickle>("herb on"),
    Icon<Sickle>("herb off"),
    Icon<Hoe>("farming"),
    Icon<Rod>("fishing"),
    Icon<Target>("hunting"),
    Icon<Hammer>("make"),
    Icon<Hammer>("craft"),
    Icon<Hammer>("repair"),
    Icon<RingMark>("circle"),
    Icon<House>("home"),
    Icon<House>("center scale"),
    Icon<House>("town"),
    Icon<ShieldSign>("pk buff"),
    Icon<ShieldSign>("pk debuff"),
    Icon<ShieldSign>("buff"),
    Icon<ShieldSign>("debuff"),
    Icon<ShieldSign>("suho"),
    Icon<Compass>("map"),
    Icon<Compass>("worldmap"),
    Icon<MapPin>("position"),
    Icon<MapPin>("warp"),
    Icon<Meditation>("meditation"),
    Icon<Meditation>("pulse"),
    Icon<Hand>("hand"),
    Icon<YutSticks>("yut"),
    Icon<Hand>("touch"),
    Icon<Speaker>("sound"),
    Icon<Speaker>("speaker"),
    Icon<Speaker>("mute"),
    Icon<ClanMark>("munpa mark"),
    Icon<OnePerson>("character"),
    Icon<OnePerson>("own place"), // where the player is, on all maps; its ring is among the surfaces
    Icon<Arrow<180>>("exit"),
};
