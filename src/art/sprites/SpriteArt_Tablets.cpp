// The brass tablets for which travellers could borrow horses, and the things that go with them.
#include "art/RankLooks.h"
#include "art/sprites/SpriteArt_Parts.h"

namespace TabletShapes {

// TabletPiece uses brass, which has the same value as the first of the metals in Tablet, so a
// piece matches a tablet whose grade is 0. Change both together. Saddle writes the value of
// leather out itself.
const Color brass = Hex(0xD9A441), leather = Hex(0x7A4526);

// A horse around 0, 0. Its hooves are at y 22, its back at -9.
void HorseOn(ArtPen& pen, const MountLook& look) {
    // The body is a single closed outline: up the hind leg, round the tail, along the back and
    // neck to the head, then down the foreleg and back under the belly. The coordinates of all the
    // drawings below are fitted to these points.
    pen.Move(-24, 22).Line(-20, 2).Curve(-30, 4, -32, 12, -30, 18).Line(-35, 18).Curve(-38, 2, -30, -8, -20, -8);
    pen.Line(4, -9).Line(12, -24).Line(17, -30).Line(20, -25).Line(31, -16).Line(28, -10).Line(20, -13).Line(16, 4);
    pen.Line(18, 22).Line(12, 22).Line(8, 7).Line(-11, 7).Line(-17, 22).Close();
    Form(pen, look.Coat, 3);
    pen.Move(14, -27).Line(3, -10).Stroke(look.Mane, 5.5f);
    if (look.HasLongEars) {
        // Tablet puts this origin at y 57. At size 0.92 the tips therefore reach 57 + 1.76 -
        // 37.72, about 21, which is just inside the round ground that cuts off the rest.
        pen.Move(16, -28).Line(12, -41);
        Cord(pen, look.Coat, 3.5f, 3.5f);
    }
    if (look.HasHorns) pen.Move(17, -28).Line(22, -44).Move(20, -36).Line(28, -40).Stroke(goldBright, 4);
}

// --- What makes each horse different: first the things behind it

using Around = void (*)(ArtPen&, const MountLook&);

void Grass(ArtPen& pen, const MountLook&) {
    // 7.5 is exact as a float, so x really reaches 30 and there are nine tufts. They span y 12 to
    // 26, so the hooves at 22 stand among them.
    for (float x = -30; x <= 30; x += 7.5f) pen.Move(x - 3, 14).Line(x, 26).Line(x + 4, 12).Stroke(Hex(0x8FC85A), 2.8f);
}
void Volcano(ArtPen& pen, const MountLook&) {
    pen.Poly({-38, 18, -13, -24, -7, -20, 0, -24, 34, 18});
    Form(pen, Hex(0x5E8A6A), 3);
    for (float x : {-16.f, 0.f, 22.f}) {
        pen.Circle(x, 25, 5);
        Form(pen, Hex(0xF29A2E), 2.5f); // the mandarins of Jeju
    }
}
void Post(ArtPen& pen, const MountLook&) { // the station where travellers change horses
    // The posts begin at y -16 and the eaves are at -14, so the roof, drawn afterwards, hides
    // their upper ends.
    for (float x : {-27.f, 27.f}) pen.Box(x - 3, -16, 6, 40).Fill(Hex(0xC8402F));
    pen.Move(-38, -14).Curve(-24, -18, -20, -26, -18, -33).Line(18, -33).Curve(20, -26, 24, -18, 38, -14).Close();
    Form(pen, Hex(0x4E6A84), 3);
}
void Moon(ArtPen& pen, const MountLook&) {
    pen.Circle(-13, -17, 17).Fill(Hex(0xFFF3C0));
    // This covers a part of the moon and leaves a crescent. The centres are about 8 apart but the
    // radii differ by only 4, so the dark circle reaches over the edge.
    pen.Circle(-6, -21, 13).Fill(Hex(0x5E4A20));
}
void Snow(ArtPen& pen, const MountLook&) {
    // Only the first entry names its type, and the others follow it. Without its f suffixes x and
    // y would become doubles. The turns are 0, 60 and 120 degrees in radians, and each line runs
    // through the middle, so three lines give six arms.
    for (auto [x, y] : {std::pair{-24.f, -18.f}, {-6.f, -27.f}, {30.f, 6.f}, {-34.f, 2.f}, {0.f, 28.f}, {25.f, 24.f}})
        for (float turn : {0.f, 1.047f, 2.094f})
            pen.Move(x - std::cos(turn) * 6, y - std::sin(turn) * 6)
                .Line(x + std::cos(turn) * 6, y + std::sin(turn) * 6)
                .Stroke(Hex(0xFFFFFF), 2.4f);
}
void Stars(ArtPen& pen, const MountLook&) {
    for (auto [x, y, size] :
         {std::tuple{-22.f, -20.f, 9.f}, {-3.f, -26.f, 6.f}, {30.f, 4.f, 7.f}, {-4.f, 27.f, 7.f}, {28.f, 22.f, 5.f}})
        pen.Star(x, y, size, size * 0.42f, 5).Fill(goldBright);
}
void Clouds(ArtPen& pen, const MountLook& look) {
    for (auto [x, y, size] : {std::tuple{-26.f, 22.f, 9.f},
                              {26.f, 22.f, 9.f},
                              {-10.f, 27.f, 10.f},
                              {10.f, 27.f, 10.f},
                              {-20.f, -20.f, 8.f},
                              {-9.f, -23.f, 9.f}}) {
        pen.Circle(x, y, size);
        // The colour is mixed from the mane, so the clouds follow the horse that stands on them.
        Form(pen, Mixed(look.Mane, Hex(0xFFFFFF), 0.6f), 2.5f);
    }
}
void Rays(ArtPen& pen, const MountLook&) {
    // In Tablet, y -2 lies at 57 - 2 = 55, the height of the ground's centre. The points reach 36
    // from an origin that is 1 to the side, so they stay within the radius of 38.
    pen.Star(0, -2, 36, 20, 12).Fill(Hex(0xFFE9A0, 0.8f));
}
void Wind(ArtPen& pen, const MountLook&) {
    for (auto [x, y] : {std::pair{-36.f, -20.f}, {-30.f, -28.f}, {-34.f, 27.f}})
        pen.Move(x, y).Curve(x + 14, y - 6, x + 20, y + 6, x + 34, y - 1).Stroke(Hex(0xDDF2FF), 3.5f);
}
void Flames(ArtPen& pen, const MountLook&) { // flames behind its mane, its back and its tail
    for (auto [x, y, size, turn] :
         {std::tuple{-24.f, 2.f, 1.1f, -52.f}, {-13.f, -6.f, 1.2f, -26.f}, {4.f, -14.f, 1.1f, -14.f}}) {
        // One flame is drawn upright around its own origin, then enlarged, turned and moved into
        // place. Without Save and Restore each flame would also inherit the moves of those before
        // it. These turns are in degrees, unlike those given to std::cos elsewhere.
        pen.Save();
        pen.Translate(x, y);
        pen.Rotate(turn);
        pen.Scale(size, size);
        pen.Move(0, 10).Curve(-14, 8, -12, -8, -4, -15).Curve(0, -19, -1, -26, -7, -31);
        pen.Curve(7, -30, 12, -19, 9, -11).Curve(15, -3, 12, 10, 0, 10);
        Form(pen, Hex(0xF4682A), 2.5f);
        pen.Move(0, 8).Curve(-7, 6, -6, -4, 1, -12).Curve(2, -6, 8, -3, 6, 3).Curve(5, 6, 3, 8, 0, 8);
        pen.Fill(Hex(0xFFD65A));
        pen.Restore();
    }
}

// --- Then what the horse wears

void Cloth(ArtPen& pen, const MountLook&) {
    pen.Poly({-16, -10, 3, -10, 5, 5, -18, 5});
    Form(pen, danRed, 2.8f);
    pen.Move(-16, -10).Curve(-15, -19, -11, -14, -6, -13).Curve(0, -13, 3, -21, 5, -10).Close();
    Form(pen, leather, 2.8f);
}
void Baskets(ArtPen& pen, const MountLook&) {
    pen.Poly({-19, -12, 1, -12, -2, 7, -16, 7});
    Form(pen, Hex(0xD9B060), 3);
    pen.Move(-17, -6).Line(0, -6).Move(-17, 1).Line(-1, 1).Stroke(Hex(0x8E6430), 2);
    for (float x : {-14.f, -4.f}) {
        pen.Circle(x, -14, 5);
        Form(pen, Hex(0x7FB04A), 2.2f);
    }
}
void Bell(ArtPen& pen, const MountLook&) {
    pen.Move(3, -10).Line(17, 0).Stroke(danRed, 5);
    // The bell comes after the strap and hides its end: 17, 0 is about 5.4 from the bell's centre,
    // and the radius is 7.
    pen.Circle(19, 5, 7);
    Form(pen, goldBright, 2.8f);
    pen.Move(14, 6).Line(24, 6).Stroke(inkLine, 2);
}
void Pack(ArtPen& pen, const MountLook&) {
    for (float x : {-25.f, -10.f}) {
        pen.Box(x, -27, 15, 22, 4);
        // The position chooses the colour: -25 gives the pale bundle, -10 the blue-grey one. Both
        // are 15 wide, so they meet at -10. Keep the limit of -20 between them if they are moved.
        Form(pen, x < -20 ? Hex(0xE0C48A) : Hex(0x8FA8B8), 3);
        pen.Move(x, -17).Line(x + 15, -17).Stroke(danRed, 2.5f);
    }
}
void Message(ArtPen& pen, const MountLook&) {
    pen.Move(-8, -8).Line(-8, -35);
    Cord(pen, Hex(0xE2C48C), 2.5f, 3);
    pen.Poly({-9, -35, -33, -30, -27, -24, -33, -17, -9, -19});
    Form(pen, Hex(0x3C78C8), 3);
    // The bag is drawn last, since it covers the foot of the flagpole at -8, -8.
    pen.Box(-17, -9, 17, 12, 3);
    Form(pen, leather, 2.8f);
}
void Spots(ArtPen& pen, const MountLook& look) {
    for (auto [x, y, size] :
         {std::tuple{-21.f, -1.f, 5.f}, {-9.f, 2.f, 4.4f}, {1.f, -4.f, 4.6f}, {11.f, 0.f, 4.f}, {13.f, -14.f, 3.4f}})
        pen.Ellipse(x, y, size, size * 0.8f).Fill(Darker(look.Mane, 0.2f));
}
void Armour(ArtPen& pen, const MountLook&) {
    pen.Poly({-24, -11, 4, -12, 13, -25, 18, 9, -24, 10});
    Form(pen, Hex(0x9AA6B2), 3);
    for (float y : {-6.f, 0.f, 6.f}) pen.Move(-22, y).Line(15, y).Stroke(inkLine, 1.8f);
    for (float x : {-16.f, -8.f, 0.f, 8.f}) pen.Move(x, -10).Line(x, 9).Stroke(inkLine, 1.4f);
    pen.Poly({17, -27, 31, -17, 28, -13, 17, -20});
    Form(pen, Hex(0xC8D2DA), 2.5f);
}
void SpotsAndQuiver(ArtPen& pen, const MountLook& look) {
    Spots(pen, look);
    // The shafts come before the quiver, which then hides their lower parts and leaves only the
    // upper ends sticking out.
    for (float x : {-12.f, -7.f, -2.f}) pen.Move(x, -8).Line(x - 8, -31).Stroke(Hex(0xF4E6C4), 2.4f);
    pen.Poly({-18, -20, -2, -24, 4, 1, -9, 4});
    Form(pen, danRed, 3);
}
void Plume(ArtPen& pen, const MountLook&) {
    pen.Move(17, -29).Curve(12, -40, 20, -42, 26, -36).Curve(22, -34, 20, -32, 17, -29);
    Form(pen, danRed, 2.5f);
    for (auto [x, y] : {std::pair{17.f, 2.f}, {8.f, 5.f}, {-22.f, 1.f}}) {
        pen.Poly({x - 4, y, x + 4, y, x + 5, y + 12, x - 5, y + 12});
        Form(pen, danRed, 2.2f);
    }
}
void Dapples(ArtPen& pen, const MountLook& look) {
    for (auto [x, y] : {std::pair{-21.f, -3.f}, {-14.f, 2.f}, {-7.f, -3.f}, {0.f, 2.f}, {7.f, -3.f}, {12.f, -11.f}})
        pen.Circle(x, y, 2.8f).Stroke(Lighter(look.Coat, 0.7f), 2);
}
void Wings(ArtPen& pen, const MountLook&) {
    pen.Move(5, -6).Curve(-2, -26, -18, -36, -36, -30).Line(-29, -23).Line(-35, -18).Line(-26, -13).Line(-29, -6);
    pen.Line(-18, -4).Line(-16, 3).Close();
    Form(pen, Hex(0xFFF8EA), 3);
    pen.Move(-4, -8).Line(-26, -22).Move(-6, -4).Line(-22, -11).Stroke(Hex(0xC8A86A), 2);
}
void LongMane(ArtPen& pen, const MountLook& look) {
    // This larger mane covers the short one that HorseOn has already drawn, and the second shape
    // covers the tail. Both take the mane's colour from the look.
    pen.Move(17, -31).Curve(4, -42, -4, -26, -22, -32).Curve(-14, -24, -16, -18, -26, -15);
    pen.Curve(-12, -8, -4, -4, 5, -8).Close();
    Form(pen, look.Mane, 3);
    pen.Move(-20, -6).Curve(-40, -12, -34, 10, -40, 20).Curve(-28, 18, -24, 4, -20, -6);
    Form(pen, look.Mane, 3);
}
void Arrows(ArtPen& pen, const MountLook&) { // this horse went on running with three arrows in its body
    for (float x : {-20.f, -8.f, 4.f}) {
        pen.Move(x, -2).Line(x - 10, -29);
        Cord(pen, Hex(0xE2C48C), 2.2f, 3);
        pen.Poly({x - 6, -25, x - 15, -24, x - 17, -35, x - 9, -36});
        Form(pen, danRed, 2.2f);
    }
}
void Scales(ArtPen& pen, const MountLook& look) {
    // Each arc is the lower half of a circle. The middle row is moved by 3.5, half the step of 7,
    // so that its scales sit between those of the other rows. x takes the values -22, -15, -8, -1
    // and 6; 13 is already outside.
    for (float y : {-5.f, 0.f, 5.f})
        for (float x = -22; x < 13; x += 7)
            pen.Arc(x + (y == 0 ? 3.5f : 0), y, 3.6f, 0, 180).Stroke(Darker(look.Coat, 0.6f), 1.8f);
    pen.Circle(34, -2, 6);
    Form(pen, Hex(0xBFF0FF), 2.5f); // the pearl in front of the dragon
}
void Flowers(ArtPen& pen, const MountLook&) {
    for (auto [x, y] :
         {std::pair{6.f, -12.f}, {13.f, -4.f}, {17.f, -29.f}, {-5.f, -10.f}, {-17.f, -9.f}, {-29.f, 2.f}}) {
        for (int i = 0; i < 5; ++i) {
            // A fifth of a full turn in radians. The five petals are gathered in one path and
            // painted together after the loop.
            const float turn = static_cast<float>(i) * 1.2566f;
            pen.Circle(x + std::cos(turn) * 4, y + std::sin(turn) * 4, 3.2f);
        }
        // The line is drawn before the filling, which then covers its inner half and the lines
        // where petals overlap. Only the outer contour of the whole flower remains.
        pen.Keep().Stroke(inkLine, 3);
        pen.Fill(Hex(0xF28AB0));
        pen.Circle(x, y, 2.6f).Fill(goldBright);
    }
}
void Ribbons(ArtPen& pen, const MountLook&) {
    static constexpr uint32_t colors[]{0xF2C13C, 0x3C9AD8, 0x4FB86A, 0xF4EEDC};
    for (int i = 0; i < 4; ++i) {
        // The ribbons start close together, at y -9 to -4.5, and fan out to -34, -19, -4 and 11 at
        // their ends.
        const float y = -9 + static_cast<float>(i) * 1.5f, end = -34 + static_cast<float>(i) * 15;
        Bend(pen, {0, y, -14, end * 0.6f - 6, -26, end * 0.8f + 4, -38, end});
        Cord(pen, Hex(colors[i]), 4, 3);
    }
    // The knot must come last: it covers the starts of all four ribbons, the farthest of which is
    // about 3.6 from its centre.
    pen.Circle(1, -8, 7);
    Form(pen, danRed, 3);
}

// A row links words in a tablet's name to the extras of its horse. Behind and Over may be null,
// and Tablet checks both. Size applies to the horse and to Over, but not to Behind. Rows that
// leave it out get 1.
struct Horse {
    const char* Words;
    Around Behind, Over;
    float Size = 1;
};
// Where two tablets have the same horse, the one of the higher grade also has its grade among its words.
// A new horse also needs a row in art/field/FigureArt_Mounts.cpp, which has its colours.
constexpr Horse horses[]{
    {"5 blue", nullptr, Arrows},
    {"5 white snow", Rays, Plume},
    {"6 white dragon", Clouds, Scales},
    {"grey pony", Grass, Dapples, 0.86f},
    {"pony", Grass, nullptr, 0.86f},
    {"donkey", nullptr, Baskets, 0.92f},
    {"mule", nullptr, Bell, 0.92f},
    {"foal", nullptr, nullptr, 0.68f},
    {"packhorse", nullptr, Pack},
    {"jeju", Volcano, nullptr, 0.86f},
    {"courier", nullptr, Message},
    {"station", Post, nullptr, 0.84f},
    {"spotted war", nullptr, SpotsAndQuiver},
    {"spotted", nullptr, Spots, 1.08f},
    {"black war", nullptr, Armour},
    {"black cloud", Clouds, nullptr},
    {"black star", Stars, nullptr},
    {"black", Moon, nullptr},
    {"white snow", Snow, nullptr},
    {"white dragon", nullptr, Scales},
    {"white flower", nullptr, Flowers},
    {"white", nullptr, Plume},
    {"blue", Wind, Cloth},
    {"redwind", nullptr, Wings},
    {"red festival", nullptr, Ribbons},
    {"red", Flames, nullptr},
    {"gold mane", nullptr, LongMane},
    {"gold girin", Rays, Scales},
    {"girin", Stars, Scales},
    {"grey", nullptr, Dapples, 1.08f},
    {"horse", nullptr, Cloth},
};

// "Icon_Mapae_3_Spotted" contains the tablet's grade and the model of its horse. The grade is shown by so many studs on
// the rim. Tablets of feasts, which have the next number after the best grade, have the shape of a sun instead.
void Tablet(ArtPen& pen, const SpriteName& name) {
    constexpr int OfFeasts = bestRank + 1;
    // Index 0 is for tablets without a grade, the last one for feasts. The size follows bestRank,
    // but the list does not: if bestRank grows, the new entries are zero, so black, without any
    // error. Add a colour at the right place, before that of the feasts.
    static constexpr std::array<uint32_t, OfFeasts + 1> metals{0xD9A441, 0xB87A44, 0xCFA050, 0xB8C4CC,
                                                               0xE6B840, 0xF0C64E, 0xF6D978, 0xE58AA8};
    const int grade = std::max(name.Number, 0);
    const Color metal = Hex(metals[static_cast<size_t>(std::min(grade, OfFeasts))]);
    // Drawn first, because the body covers its lower part. The loop spans y 4.5 to 22.5 and the
    // round body begins at 11.
    pen.Box(38, 4.5f, 24, 18, 6); // a flat loop, which the picture holds whole
    Cord(pen, metal, 4, 3);
    if (grade == OfFeasts)
        pen.Star(50, 55, 45, 40, 12);
    else
        pen.Circle(50, 55, 44);
    Form(pen, metal, 4.5f);
    // This circle is kept through the filling and the line, and then serves as the clip. Save does
    // not disturb it, since cairo does not count the path as part of the saved state.
    pen.Circle(50, 55, 38).Keep().FillDown(Darker(metal, 0.45f), Darker(metal, 0.62f));
    pen.Keep().Stroke(Lighter(metal, 0.4f), 2);
    pen.Save();
    pen.Clip();
    const MountLook look = LookOfMount(name.Text);
    // Without a matching row this is null, and the tablet shows a plain horse of normal size in
    // the colours of its look.
    const Horse* horse = RowFor(horses, name);
    const float size = horse ? horse->Size : 1;
    pen.Translate(51, 57);
    if (horse && horse->Behind) horse->Behind(pen, look);
    // Keeps the hooves at y 22 whatever the size is, so that they still meet the ground in Behind,
    // which is not scaled. For 0.86 the move is 3.08, and 3.08 + 22 * 0.86 = 22.
    pen.Translate(0, 22 * (1 - size));
    pen.Scale(size, size);
    HorseOn(pen, look);
    if (horse && horse->Over) horse->Over(pen, look);
    // Ends the clip as well as the moves; otherwise the studs, which lie on the rim outside the
    // ground, would be cut off.
    pen.Restore();
    for (int i = 0; i < (grade < OfFeasts ? grade : 0); ++i) {
        // The angle counts from the bottom of the rim, hence sin for x and cos for y. Grade 3
        // gives -0.3, 0 and 0.3: the middle stud is at 50, 96 and the others about 12 to each
        // side.
        const float turn = (static_cast<float>(i) - static_cast<float>(grade - 1) / 2) * 0.3f;
        pen.Circle(50 + std::sin(turn) * 41, 55 + std::cos(turn) * 41, 4.4f);
        Form(pen, Hex(0xFFF6DC), 2.2f);
    }
}
void TabletPiece(ArtPen& pen, const SpriteName&) {
    pen.Save();
    // The right side of this clip is the jagged break; the other sides lie outside the tablet and
    // cut nothing. The first line after the two Restores traces the same inner points, because a
    // clip leaves no edge of its own. Change both together.
    pen.Poly({-10, 20, 60, -10, 52, 22, 66, 40, 50, 58, 60, 76, 44, 110, -10, 110}).Clip();
    pen.Circle(54, 54, 44);
    Form(pen, brass, 4.5f);
    pen.Circle(54, 54, 36).Fill(Darker(brass, 0.5f));
    pen.Save();
    pen.Translate(54, 56);
    // The colours are fixed, as the name is not read here. The break cuts off the front of the
    // horse.
    HorseOn(pen, {.Coat = Hex(0xE9C070), .Mane = Hex(0x6E4A1E), .HasLongEars = false, .HasHorns = false});
    pen.Restore();
    pen.Restore();
    pen.Open({58, 10, 52, 22, 66, 40, 50, 58, 60, 76, 50, 97}).Stroke(inkLine, 5);
    pen.Open({66, 18, 62, 26, 72, 40}).Stroke(Hex(0xFFFFFF, 0.5f), 2.5f);
}
void Saddle(ArtPen& pen, const SpriteName& name) {
    static constexpr uint32_t cloths[]{0x8A5A30, 0xB5392B, 0x2D5FA0, 0x2C7F60, 0x8E4AA8};
    // A missing or too large number still gives a valid index into the five cloths, and at least
    // one dot.
    const int number = std::clamp(name.Number, 1, 5);
    pen.Poly({20, 44, 80, 44, 92, 78, 66, 90, 34, 90, 8, 78});
    Form(pen, Hex(cloths[number - 1]), 4);
    pen.Poly({27, 50, 73, 50, 83, 75, 63, 83, 37, 83, 17, 75}).Stroke(goldBright, 3);
    pen.Move(8, 18).Curve(24, 12, 28, 38, 48, 38).Curve(66, 38, 72, 26, 78, 8).Curve(92, 10, 94, 34, 80, 50);
    pen.Curve(60, 62, 36, 62, 20, 50).Curve(10, 42, 6, 30, 8, 18);
    Form(pen, Hex(0x7A4526), 4);
    Bend(pen, {16, 26, 28, 42, 50, 46, 70, 40}).Stroke(Hex(0xD9A86A), 4);
    for (int i = 0; i < number; ++i) { // one dot on the first saddle, five on the fifth
        // Centres the row on x 50 with steps of 11: a single dot is at 50, five are at 28, 39, 50,
        // 61 and 72. At y 72 they lie on the cloth, below the seat.
        pen.Circle(50 + (static_cast<float>(i) - static_cast<float>(number - 1) / 2) * 11, 72, 4.6f);
        Form(pen, goldBright, 2);
    }
}

} // namespace TabletShapes

// Unlike the surfaces, these entries give no size: the drawings use fixed coordinates around a
// middle near 50. One entry serves all grades and horses, since Tablet and Saddle read them from
// the name.
const std::vector<SpriteKind> tabletKinds = {
    Thing<TabletShapes::Tablet>("mapae"),           Thing<TabletShapes::Tablet>("tablet"),
    Thing<TabletShapes::Tablet>("token"),           Thing<TabletShapes::TabletPiece>("mapae piece"),
    Thing<TabletShapes::TabletPiece>("mapae part"), Thing<TabletShapes::Saddle>("saddle"),
    Thing<TabletShapes::Saddle>("mapae saddle"),
};
