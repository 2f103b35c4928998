// Villages and landscapes, for loading screens, tales and the backgrounds of windows.
#include "art/sprites/SpriteArt_Places.h"

namespace PlaceShapes {

namespace {

// --- Villages and folk tales

void Village(const Stage& s) {
    // The order of the calls is the depth of the picture: what is drawn later covers what is there
    // already. So sky and ridges come first, then the ground, the cottages on it, and last the
    // things close to the viewer.
    Sky(s, 0x9CCCE0, 0xFBF0D2);
    Ridge(s, 50, 24, 0x8FB4B0, 2);
    Ridge(s, 60, 14, 0x5E9070, 6);
    Ground(s, 66, 0x8FA85A);
    // Only the first entry names std::tuple, and the element type for the whole list is deduced
    // from it. Keep the f suffixes there, since an int in the first entry would change that type
    // for all the others.
    for (auto [x, y, size] :
         {std::tuple{-48.f, 70.f, 1.3f}, {-14.f, 68.f, 1.1f}, {30.f, 72.f, 1.5f}, {62.f, 68.f, 1.1f}})
        Cottage(s, x, y, size);
    // The path is 22 wide at the lower edge, from -6 to 16, and 5 wide at y 70, from 4 to 9. This
    // narrowing makes it lead away towards the cottages.
    s.Pen.Move(-6, s.Low)
        .Curve(-16, 88, 16, 82, 4, 70)
        .Line(9, 70)
        .Curve(30, 82, 4, 88, 16, s.Low)
        .Close()
        .Fill(Hex(0xE2C894));
    Blossoms(s, -66, 82, 1.6f);
    Pine(s, 72, 84, 1.6f);
    // Inside At, coordinates are relative to the given point, with y growing downwards. The box
    // therefore reaches from 8 above the point to 1 below it, and the dark ellipse goes on its
    // upper edge afterwards as the opening.
    At(s, -32, 92, 1, [&] { // the well
        s.Pen.Box(-8, -8, 16, 9, 2).FillDown(Hex(0xA8A298), Hex(0x6A645A));
        s.Pen.Ellipse(0, -8, 8, 2.6f).Fill(Hex(0x2A4A5E));
    });
}
void Pass(const Stage& s) {
    Sky(s, 0x4A5A8A, 0xF6C49A);
    Disc(s, 0, 44, 8, 0xFFF0C8);
    Ridge(s, 56, 26, 0x7A7A9A, 3);
    // One outline serves both slopes, because each x is multiplied by side and the y values stay
    // the same. Between them a gap remains, 16 wide at y 66 and 8 wide at the lower edge, which
    // the road drawn next covers.
    for (float side : {-1.f, 1.f}) {
        s.Pen.Move(side * s.Right, 16)
            .Curve(side * 50, 26, side * 30, 44, side * 8, 66)
            .Line(side * 4, s.Low)
            .Line(side * s.Right, s.Low)
            .Close();
        s.Pen.FillDown(Hex(0x4A6A5A), Hex(0x22362E));
    }
    s.Pen.Move(-24, s.Low)
        .Curve(-2, 88, -16, 78, -1, 64)
        .Line(2, 64)
        .Curve(12, 78, 4, 90, 28, s.Low)
        .Close()
        .Fill(Hex(0xD8B98A));
    Pine(s, -46, 52, 1.3f);
    Pine(s, 48, 48, 1.4f);
    At(s, -30, 88, 1.2f, [&] { // a pile of stones left by travellers
        // The stones are laid from the bottom up. Each is 3 high to either side of its centre and
        // the centres are 5, 4.5 and 3.5 apart, so each stone overlaps the one under it and no
        // background shows between them.
        for (auto [y, wide] : {std::pair{0.f, 10.f}, {-5.f, 8.f}, {-9.5f, 6.f}, {-13.f, 4.f}})
            s.Pen.Ellipse(0, y, wide, 3).FillSlant(Hex(0xC0BAB0), Hex(0x6A645C));
    });
    Standing(s, "Fox_White", 34, 86, 24, -24);
}
// A child who climbs a rope with hands and legs. x and y are the place of the feet.
void Climber(const Stage& s, float x, float y, bool isGirl) {
    const Color skin = Hex(0xF3CFA6), hair = Hex(0x2A2022), cloth = Hex(0xF2EAD8),
                robe = isGirl ? Hex(0xE8B94A) : danBlue;
    constexpr float line = 0.8f;
    ArtPen& pen = s.Pen;
    // Draws a limb through x, y pairs with an ink outline. The same line is stroked twice, first
    // in ink and 1.5 wider, then in its own colour, so that 0.75 of ink is left on each side. Keep
    // holds the path for the second stroke.
    const auto limb = [&](std::initializer_list<float> points, float width, const Color& color) {
        pen.Open(points).Keep().Stroke(inkLine, width + 1.5f);
        pen.Stroke(color, width);
    };
    pen.Save();
    pen.Translate(x, y);
    // The mirroring must come after Translate, so that the boy is flipped around his own x. In the
    // other order his place would be mirrored too, and an x of 1.6 would become -1.6.
    if (!isGirl) pen.Scale(-1, 1);
    limb({-1.6f, -7, -3, -3.4f, 0.4f, -1}, 2.4f, cloth);
    limb({1.2f, -7, 3, -4.6f, 0.6f, -2.6f}, 2.4f, cloth);
    // The skirt covers the tops of the legs, and the robe that follows covers its waist: the skirt
    // begins at -11.4, while the robe reaches down to about -6.
    if (isGirl) {
        pen.Move(-3.4f, -11.4f).Curve(-5.4f, -8, -5.6f, -5.4f, -4.6f, -3.6f).Curve(-2, -2.4f, 3, -2.6f, 5, -4);
        pen.Curve(5.2f, -6.6f, 4.6f, -9, 3.2f, -11.4f).Close();
        Form(pen, Hex(0xC8402F), line);
    }
    pen.Move(-3.2f, -13).Curve(-4.4f, -10, -4.2f, -8, -3.6f, -6.8f).Curve(-1, -6, 2, -6, 3.8f, -6.8f);
    pen.Curve(4.2f, -9, 4, -11, 3, -13).Close();
    Form(pen, robe, line);
    // This arm goes up to the rope above the head. It is drawn before the head, which hides part
    // of it, while the other arm comes last and lies in front of the body. Both hands end near x
    // 0, where the rope is expected.
    limb({-2.6f, -12, -4.2f, -15.6f, -0.4f, -18.8f}, 2.2f, robe);
    pen.Circle(0, -19.2f, 1.3f);
    Form(pen, skin, line);
    if (isGirl) { // her plait
        limb({-2, -15, -5.6f, -12.6f, -6, -9.6f}, 1.4f, hair);
        pen.Circle(-6, -9, 1.1f).Fill(Hex(0xE0382E));
    }
    pen.Circle(0.4f, -15.4f, 3.7f).Keep().Fill(skin);
    pen.Stroke(inkLine, line);
    // The hair is one closed shape: the first curve goes over the crown and the second comes back
    // along the forehead. It has to follow the head, whose upper part it covers.
    pen.Move(-3.4f, -15).Curve(-4, -20.4f, 4.8f, -20.6f, 4.2f, -15).Curve(3, -17.4f, -1.6f, -17.4f, -3.4f, -15).Close();
    Form(pen, hair, line);
    if (!isGirl) {
        pen.Circle(-0.4f, -19.6f, 1.5f);
        Form(pen, hair, line);
    }
    pen.Ellipse(-0.9f, -14.8f, 0.5f, 0.7f).Ellipse(1.9f, -14.8f, 0.5f, 0.7f).Fill(inkLine);
    pen.Circle(-1.9f, -13.8f, 0.6f).Circle(2.9f, -13.8f, 0.6f).Fill(Hex(0xE2705A, 0.5f));
    pen.Move(0.1f, -13.3f).Curve(0.3f, -12.9f, 0.8f, -12.9f, 1, -13.3f).Stroke(Hex(0xA2503E), 0.4f);
    limb({2.8f, -12, 4.8f, -9.8f, 1, -9}, 2.2f, robe);
    pen.Circle(0.7f, -9, 1.2f);
    Form(pen, skin, line);
    // Undoes the move and the mirroring, so that whatever the scene draws next is back in the
    // coordinates of the stage.
    pen.Restore();
}
// A folk tale: brother and sister climb a rope and become sun and moon, while a tiger waits below.
void SunAndMoon(const Stage& s) {
    Sky(s, 0x1A2250, 0xE8905A);
    Stars(s);
    Disc(s, -36, 20, 10, 0xFFB03A);
    FullMoon(s, 36, 18, 10);
    // The rope is stroked twice along one kept path, 2.6 wide in ink and then 1.6 wide in its own
    // colour, which leaves an edge of 0.5 on each side. It is drawn before the children so that
    // their hands close over it.
    Bend(s.Pen, {2, s.Top, -1, 20, 2, 44, 0, 62}).Keep().Stroke(inkLine, 2.6f);
    s.Pen.Stroke(Hex(0xE6C88A), 1.6f);
    Climber(s, -0.4f, 34, true);
    Climber(s, 1.6f, 56, false);
    Ground(s, 82, 0x2E4A34);
    // The stalks rise from the lower edge to y 80, a little above the ground line at 82. They come
    // before the tiger, so it stands in front of them.
    for (float x = -s.Right; x < s.Right; x += 5)
        s.Pen.Move(x, s.Low).Curve(x - 1, 92, x + 2, 88, x + 3, 80).Stroke(Hex(0xB0482E), 1.2f);
    Standing(s, "Tiger", 2, 89, 46, 40);
}
// A folk tale: the woodcutter who called a tiger his brother.
void TigerBrother(const Stage& s) {
    Sky(s, 0xA8C8D8, 0xF8F2E2);
    Ridge(s, 54, 24, 0xB8C8D0, 6);
    Ground(s, 70, 0xEEF2F4);
    Cottage(s, 50, 74, 1.4f);
    for (float x : {-66.f, -50.f, 76.f}) Pine(s, x, 76, 1.6f, 0x2E5040);
    Standing(s, "Tiger", -18, 88, 56, 50);
    Standing(s, "Hero_Monk", 24, 90, 36, -40);
    // The snow comes last and therefore falls in front of the figures too. Lot takes the number of
    // the flake and a second number that keeps its x and y apart, followed by the range of the
    // result.
    for (int i = 0; i < 40; ++i)
        s.Pen.Circle(s.Lot(i, 0, -s.Right, s.Right), s.Lot(i, 1, s.Top, 100), 0.7f).Fill(Hex(0xFFFFFF));
}

// --- Landscapes

void InkMountain(const Stage& s) {
    Sky(s, 0xB8BCB4, 0xEFE8D6);
    Disc(s, -28, 22, 8, 0xC8503A);
    // From far to near, the ridges sit lower (44, 58, 72, 86), get smaller (34, 28, 22, 16) and
    // darker. The mist of a step lies over the foot of its own ridge but behind the next one, so
    // both calls belong in the same loop. The array has one colour for each of the four steps; a
    // fifth step would read past its end.
    for (int i = 0; i < 4; ++i) {
        Ridge(s, 44 + static_cast<float>(i) * 14, 34 - static_cast<float>(i) * 6,
              std::array{0xA0A8A6u, 0x76807Eu, 0x4A5654u, 0x262E2Eu}[i], i * 3 + 1, 1.3f);
        Mist(s, 48 + static_cast<float>(i) * 14, 14, 0xEFE8D6, 0.7f);
    }
    s.Pen.Move(s.Right, 80).Curve(66, 80, 52, 88, 34, 93).Curve(26, 95, 20, 98, 16, s.Low).Line(s.Right, s.Low).Close();
    s.Pen.FillDown(Hex(0x2E3A36), Hex(0x161C1A)); // the rock below it
    Pine(s, 54, 88, 2.2f, 0x24342E);
}
void SealedMountain(const Stage& s) { // a mountain with the game's seal on it
    InkMountain(s);
    Drawn(s, "Title_Seal", -56, 74, 15);
}
void MountainPalace(const Stage& s) {
    Sky(s, 0x5E86B0, 0xFBE2C0);
    Disc(s, 34, 24, 8, 0xFFFBE8);
    Ridge(s, 46, 34, 0x8AA4B8, 2);
    Ridge(s, 60, 22, 0x5A7E80, 5);
    // The middle hall is the largest and comes last, so that it stands in front of the two at its
    // sides.
    for (auto [x, y, size] : {std::tuple{-40.f, 75.f, 1.f}, {40.f, 76.f, 1.1f}, {0.f, 77.f, 1.62f}})
        Hall(s, x, y, size);
    // Here the ground is drawn after the buildings, unlike in the village. Starting near y 74, it
    // hides the feet of the halls, which are at 75, 76 and 77.
    Ground(s, 74, 0x6A8A5A);
    Blossoms(s, -60, 92, 2.2f);
    Pine(s, 64, 94, 2.2f);
}
void NightRiver(const Stage& s) {
    Sky(s, 0x0E1836, 0x3A5A8A);
    Stars(s);
    FullMoon(s, 24, 26, 11);
    Ridge(s, 56, 24, 0x1A2A48, 3);
    Water(s, 60, 0x1E3A66, 0xFFF0C8);
    for (int i = 0; i < 16; ++i) { // the reflection of the moon on the waves
        // near runs from 0 at the far shore to 1 in front. The term with its square spreads the
        // waves out towards the viewer: at is 61 at the start, 69 when near is 0.5 and 84 at the
        // end. The strips also grow and fade from 0.6 to 0.3. The 24 in x is the x of the moon
        // above, so change both together.
        const float near = static_cast<float>(i) / 15, at = 61 + near * (9 + near * 14), high = 0.35f + near * 0.5f,
                    wide = (3.5f + near * 7) * s.Lot(i, 0, 0.55f, 1), x = 24 + s.Lot(i, 1, -1, 1) * (1 + near * 2);
        s.Pen.Move(x - wide, at)
            .Curve(x - wide * 0.4f, at - high, x + wide * 0.4f, at - high, x + wide, at)
            .Curve(x + wide * 0.4f, at + high, x - wide * 0.4f, at + high, x - wide, at)
            .Fill(Hex(0xFFF0C8, 0.6f - near * 0.3f));
    }
    // The boat is drawn at a scale of 0.55. The tip of its post, at 15, -16, therefore lands at
    // about -37.8, 63.2 on the stage. The lamp drawn next is placed there by hand, and must be
    // moved along with the boat.
    At(s, -46, 72, 0.55f, [&] {
        s.Pen.Move(-21, -4).Curve(-11, 4, 11, 4, 21, -5).Line(15, 6).Line(-15, 6).Close().Fill(Hex(0x14100E));
        s.Pen.Move(15, -2).Line(15, -16).Stroke(Hex(0x14100E), 1.4f);
    });
    Lamp(s, -38, 62, 0.6f);
    s.Pen.Poly({-32, 79, 32, 79, 56, s.Low, -56, s.Low}).FillDown(Hex(0x6A4E3A), Hex(0x2E2018)); // a landing stage
    // The gaps between the boards spread like the sides of the stage: the outermost run from 28 to
    // 49.6, inside edges that run from 32 to 56.
    for (int i = -4; i <= 4; ++i) {
        const float x = static_cast<float>(i);
        s.Pen.Move(x * 7, 79).Line(x * 12.4f, s.Low).Stroke(Hex(0x1C120E), 0.6f);
    }
    for (const float side : {-1.f, 1.f}) {
        // Only the 34 is mirrored. Subtracting half the width of 4 on both sides keeps each post
        // centred on its own corner.
        s.Pen.Box(side * 34 - 2, 69, 4, 16, 1).Keep().FillAcross(Hex(0x6A4E3A), Hex(0x2A1C16));
        s.Pen.Stroke(Hex(0x120C0A), 0.7f);
    }
    s.Pen.Move(-s.Right, 86).Curve(-74, 84, -62, 90, -52, s.Low).Line(-s.Right, s.Low).Close().Fill(Hex(0x0C1418));
    Pine(s, -72, 89, 2.2f, 0x14282A);
}
// x and y are the middle of the foot, and roofs is the colour of the tiles, which lets the snow
// scene pass a pale one.
void Pagoda(const Stage& s, float x, float y, float size, uint32_t roofs) {
    At(s, x, y, size, [&] {
        for (int floor = 0; floor < 4; ++floor) {
            // Going up, each floor is 4 narrower and 14 higher: the widths are 24, 20, 16 and 12,
            // with feet at 0, -14, -28 and -42. The walls are 10 high, which leaves 4 for the roof
            // between floors. Upper floors come later and cover what they overlap of the roof
            // below.
            const float wide = 24 - static_cast<float>(floor) * 4, foot = -static_cast<float>(floor) * 14;
            s.Pen.Box(-wide * 0.6f, foot - 10, wide * 1.2f, 10).Fill(Hex(0x8A2E28));
            s.Pen.Box(-3, foot - 8, 6, 8).Fill(Hex(0xFFD27A));
            TiledRoof(s, 0, foot - 8, wide, 7, roofs);
        }
    });
}
// A temple in which monks live.
void MountainTemple(const Stage& s) {
    Sky(s, 0x7EB0B8, 0xFBF0D0);
    Disc(s, 16, 22, 8, 0xFFFBE8);
    Ridge(s, 46, 40, 0x9ABCAE, 7, 1.3f);
    Mist(s, 52, 20, 0xFBF0D0, 0.7f);
    Ridge(s, 66, 20, 0x4E7E62, 2);
    Ground(s, 74, 0x86A45E);
    Pagoda(s, -34, 80, 1.15f, 0x3F4A5C);
    Hall(s, 42, 80, 1.1f);
    for (float x : {-8.f, 20.f}) { // lanterns of stone
        // The post begins at 76 but the lantern on it reaches down to 76.4, so the two overlap and
        // no gap can show. The light is a smaller box drawn over the lantern.
        s.Pen.Box(x - 1.4f, 76, 2.8f, 9).Fill(Hex(0x8A857C));
        s.Pen.Box(x - 3.4f, 70, 6.8f, 6.4f, 1).Fill(Hex(0xA8A298));
        s.Pen.Box(x - 1.6f, 71.4f, 3.2f, 3.6f).Fill(Hex(0xFFD27A));
        s.Pen.Poly({x - 6, 70, x, 65, x + 6, 70}).Fill(Hex(0x6E685E));
    }
    Pine(s, -78, 92, 1.9f);
    Pine(s, 78, 94, 2.1f);
}
// A fort with cannons at the border.
void Frontier(const Stage& s) {
    Sky(s, 0x4A5A76, 0xF6C896);
    Disc(s, -4, 50, 9, 0xFFF0D0);
    Ridge(s, 58, 30, 0x8A7A84, 6);
    Ridge(s, 70, 20, 0x5A5660, 2);
    const Color stone = Hex(0x9A948A);
    const float right = s.Right;
    for (const float x : {-46.f, 46.f}) { // signal fires
        // The towers widen from 16 at the top to 26 at y 70. The wall drawn after them begins at
        // 66 and hides their feet.
        s.Pen.Poly({x - 8, 36, x + 8, 36, x + 13, 70, x - 13, 70})
            .FillAcross(Lighter(stone, 0.1f), Darker(stone, 0.4f));
        for (const float y : {44.f, 53.f, 62.f})
            s.Pen.Move(x - 10, y).Line(x + 10, y).Stroke(Hex(0x2A2420, 0.5f), 0.6f);
        Fire(s, x, 35, 0.95f);
    }
    s.Pen.Box(-right, 66, right * 2, 20).FillDown(Lighter(stone, 0.1f), Darker(stone, 0.35f));
    // The battlements are 8 wide at steps of 12, which leaves openings of 4. They reach 1 into the
    // wall, which begins at 66, so that no line of background shows between them.
    for (float x = -right; x < right; x += 12) s.Pen.Box(x, 60, 8, 7).Fill(stone);
    for (int row = 0; row < 3; ++row)
        for (float x = -right + static_cast<float>(row % 2) * 6; x < right; x += 12)
            s.Pen.Box(x, 67 + static_cast<float>(row) * 6, 12, 6).Stroke(Hex(0x2A2420, 0.4f), 0.5f);
    for (const float side : {-1.f, 1.f})
        At(s, side * 25, 84, 1.1f, [&] {
            // The barrel is drawn pointing to the right. Flipping it for the left cannon makes
            // both point outwards, away from the middle of the wall.
            s.Pen.Scale(side, 1);
            s.Pen.Poly({-10, -9, 16, -15, 17, -9, -8, -1}).FillDown(Hex(0x6E7078), Hex(0x24242A));
            s.Pen.Circle(0, -1, 6).Keep().Fill(Hex(0x7A4A2A));
            s.Pen.Stroke(Hex(0x1C120E), 1.2f);
            s.Pen.Move(-5, -1).Line(5, -1).Move(0, -6).Line(0, 4).Stroke(Hex(0x1C120E), 1);
        });
    Ground(s, 88, 0x7A6E58);
}
void SnowTemple(const Stage& s) {
    Sky(s, 0x6E86A8, 0xE8EEF4);
    Ridge(s, 48, 34, 0xA8BCD0, 2);
    Ridge(s, 62, 20, 0x7A94A8, 6);
    Ground(s, 72, 0xF2F6FA);
    Pagoda(s, 0, 76, 1, 0xDDE6EE);
    for (float x : {-58.f, -42.f, 46.f, 64.f}) Pine(s, x, 84, 1.7f, 0x4A6A6E);
    for (int i = 0; i < 60; ++i)
        s.Pen.Circle(s.Lot(i, 0, -s.Right, s.Right), s.Lot(i, 1, s.Top, 100), s.Lot(i, 2, 0.4f, 1))
            .Fill(Hex(0xFFFFFF, 0.9f));
}
void PeachGarden(const Stage& s) {
    Sky(s, 0x9CCCE8, 0xFCEBE2);
    Ridge(s, 52, 24, 0xA8C0C8, 4);
    Ground(s, 70, 0x8FB46A);
    for (auto [x, y, size] :
         {std::tuple{-56.f, 76.f, 2.f}, {-16.f, 72.f, 1.5f}, {26.f, 74.f, 1.7f}, {62.f, 80.f, 2.2f}})
        Blossoms(s, x, y, size);
    for (int i = 0; i < 30; ++i)
        s.Pen.Ellipse(s.Lot(i, 0, -s.Right, s.Right), s.Lot(i, 1, 20, 100), 1.2f, 0.7f).Fill(Hex(0xF9B8C8));
}
void BambooWood(const Stage& s) {
    Sky(s, 0x3E7A6A, 0xE2F0C8);
    s.Pen.Glow(10, 34, 60, Hex(0xFFF8D8, 0.5f));
    // The rows go from far to near. The stalks become wider (1.4, 2.7, 4) and their green moves
    // from the light colour to the dark one in halves.
    for (int row = 0; row < 3; ++row)
        for (int i = 0; i < 12; ++i) {
            // Steps of 30 keep the numbers of the rows apart (0 to 11, 30 to 41, 60 to 71), so no
            // two stalks ask Lot for the same values. With more than 30 stalks in a row the
            // numbers would overlap.
            const int stalk = row * 30 + i;
            const float x = s.Lot(stalk, 0, -s.Right, s.Right), wide = 1.4f + static_cast<float>(row) * 1.3f;
            const Color green = Mixed(Hex(0x9CC48A), Hex(0x2E6A3E), static_cast<float>(row) * 0.5f);
            s.Pen.Box(x, s.Top, wide, s.Low - s.Top).FillAcross(Lighter(green, 0.25f), Darker(green, 0.2f));
            // The joints are 11 apart, but the first one starts at a different height from stalk
            // to stalk, or they would line up across the wood.
            for (float y = s.Top + s.Lot(stalk, 1, 0, 9); y < s.Low; y += 11)
                s.Pen.Move(x, y).Line(x + wide, y).Stroke(Darker(green, 0.5f), 0.7f);
            for (int leaf = 0; leaf < 4; ++leaf) {
                // Numbers 0 and 1 of the stalk are already used for its x and its joints, so the
                // four leaves take 2 to 5. They alternate between left and right.
                const float y = s.Lot(stalk, 2 + leaf, s.Top, 60), side = leaf % 2 ? 1.f : -1.f;
                s.Pen.Move(x, y)
                    .Curve(x + side * 4, y - 1, x + side * 8, y + 2, x + side * 11, y + 5)
                    .Curve(x + side * 7, y + 4, x + side * 3, y + 3, x, y)
                    .Fill(green);
            }
        }
    // The stalks run down to the lower edge, so the ground has to come last to hide their ends.
    Ground(s, 76, 0x4A7A4A);
}
void AutumnField(const Stage& s) {
    Sky(s, 0x6EA8D8, 0xFBEBC8);
    Ridge(s, 54, 22, 0xC87A4A, 3);
    for (int i = -4; i <= 4; ++i) { // geese on their way south
        // The distance from the middle bird sets x, which makes a wedge with its tip to the left.
        // The leader is at -8, 20, and the last two are at 5.6, 9.6 and 5.6, 30.4.
        const float x = -8 + static_cast<float>(std::abs(i)) * 3.4f, y = 20 + static_cast<float>(i) * 2.6f;
        s.Pen.Move(x - 2.6f, y - 1.6f).Curve(x - 1.4f, y - 1.8f, x - 0.4f, y - 0.8f, x, y);
        s.Pen.Curve(x + 0.4f, y - 0.8f, x + 1.4f, y - 1.8f, x + 2.6f, y - 1.6f).Stroke(Hex(0x3A3440), 0.8f);
    }
    Ground(s, 68, 0xD8B04A);
    for (auto [x, y, size] : {std::tuple{-54.f, 74.f, 1.8f}, {-22.f, 70.f, 1.2f}, {40.f, 76.f, 2.f}})
        Blossoms(s, x, y, size, 0xE0622E, Crown::Autumn);
    // Blades are 3 apart, so cutting x down to an int still gives each its own number for Lot.
    // They are drawn after the trees and stand in front of the trunks.
    for (float x = -s.Right; x < s.Right; x += 3)
        s.Pen.Move(x, s.Low)
            .Curve(x, 92, x + 2, 88, x + 4, s.Lot(static_cast<int>(x), 0, 82, 88))
            .Stroke(Hex(0xF0D080), 0.9f);
}
void Desert(const Stage& s) {
    Sky(s, 0xE8A050, 0xFBE6B4);
    Disc(s, -24, 26, 11, 0xFFF8DC);
    Ridge(s, 64, 14, 0xD8A060, 2, 0.5f);
    // There is no call of Ground here: this nearer ridge is the floor on which the rock and the
    // tree stand.
    Ridge(s, 78, 12, 0xC08444, 6, 0.4f);
    Rock(s, 48, 82, 2.2f, 0x9A6A42);
    BareTree(s, -50, 90, 1.4f, 0x4A2E1A);
}

// --- For windows and loading screens

// The background of full windows: an evening in the mountains, or for zodiac stones a night. It is dark and has few
// details, so that nothing in it looks like a part of a window, and all texts can be read. There is no moon, because it
// would shine through the gaps between panels.
template <uint32_t top, uint32_t low, uint32_t far, uint32_t haze, uint32_t hills, uint32_t mist, uint32_t near>
void Calm(const Stage& s) {
    // The numbers that shape the ridges and mists are fixed, so versions of this background differ
    // only in their colours. Mist lies between the ridges and keeps them apart although their
    // colours are close.
    Sky(s, top, low);
    Ridge(s, 66, 26, far, 2);
    Mist(s, 62, 16, haze, 0.5f);
    Ridge(s, 78, 16, hills, 5);
    Mist(s, 78, 12, mist, 0.5f);
    Ridge(s, 92, 9, near, 8);
}
// With the colours as template arguments, each version is a plain function that takes only the
// stage, which is what a PlaceDraw can point to. The colours go from top to near in the order of
// the template's parameters.
constexpr PlaceDraw CalmEvening = Calm<0x1D1714, 0x30251E, 0x2A201B, 0x3A2D25, 0x231A16, 0x342820, 0x17110F>,
                    CalmNight = Calm<0x12141F, 0x262A3A, 0x1F2230, 0x2E3346, 0x191B26, 0x282C3C, 0x101118>;
// A stone bridge over a brook with bamboo, by day or by night.
struct BridgeLight {
    uint32_t Sky, Light, Far, Near, Bank, Water, Shine, Stone, LightBamboo, DarkBamboo;
    int FarSeed, NearSeed; // of the mountains and of the hills in front of them
    bool IsNight;          // with the moon, stars and lamps
};
// Designated initializers must follow the order in which the fields are declared, so reordering
// BridgeLight means reordering both of these lists.
constexpr BridgeLight byDay{.Sky = 0x6FA8D0,
                            .Light = 0xFBEBD8,
                            .Far = 0x9DB8BE,
                            .Near = 0x6E9A84,
                            .Bank = 0x7FA25A,
                            .Water = 0x4A90A8,
                            .Shine = 0xFFFFFF,
                            .Stone = 0xB4AEA2,
                            .LightBamboo = 0x6E9E4E,
                            .DarkBamboo = 0x48803E,
                            .FarSeed = 2,
                            .NearSeed = 5,
                            .IsNight = false};
constexpr BridgeLight byNight{.Sky = 0x0F1A3C,
                              .Light = 0x46649A,
                              .Far = 0x22355C,
                              .Near = 0x182A44,
                              .Bank = 0x22402F,
                              .Water = 0x1E3E6C,
                              .Shine = 0xFFF0C8,
                              .Stone = 0x6A7284,
                              .LightBamboo = 0x2E5A48,
                              .DarkBamboo = 0x1E3E38,
                              .FarSeed = 3,
                              .NearSeed = 6,
                              .IsNight = true};
// The stalks stand on the right bank, from x 62, where the deck ends, to x 85. The leaves hang on
// a straight line at 0.8 of the lean, which is close to the bent upper part of the stalk.
void BridgeBamboo(const Stage& s, const Color& light, const Color& dark) {
    for (int i = 0; i < 11; ++i) {
        const float x = 62 + static_cast<float>(i) * 2.3f, foot = 50 + s.Lot(i, 0, -2, 3),
                    top = foot - s.Lot(i, 1, 28, 42), lean = s.Lot(i, 2, -2, 3);
        const Color green = Mixed(light, dark, s.Lot(i, 3, 0, 1));
        s.Pen.Move(x, foot).Curve(x, foot - 14, x + lean * 0.5f, top + 10, x + lean, top).Stroke(green, 0.9f);
        for (int leaf = 0; leaf < 6; ++leaf) {
            const float y = top + static_cast<float>(leaf) * 3.4f, side = leaf % 2 ? 1.f : -1.f, at = x + lean * 0.8f;
            s.Pen.Move(at, y).Curve(at + side * 2, y - 0.8f, at + side * 4, y, at + side * 6, y + 2.4f);
            s.Pen.Curve(at + side * 4, y + 1.6f, at + side * 2, y + 1.2f, at, y).Close().Fill(green);
        }
    }
}
// The light is a reference parameter of the template, so it must name an object with static
// storage, as the two constants above do. Each light gives its own function of the stage alone,
// ready for the table below.
template <const BridgeLight& now>
void StoneBridge(const Stage& s) {
    Sky(s, now.Sky, now.Light);
    if (now.IsNight) {
        Stars(s);
        FullMoon(s, -38, 16, 9);
    } else {
        Disc(s, -38, 18, 7, 0xFFF8E0);
    }
    Ridge(s, 40, 24, now.Far, now.FarSeed);
    Ridge(s, 50, 14, now.Near, now.NearSeed);
    Water(s, 56, now.Water, now.Shine);
    const Color stone = Hex(now.Stone), dark = Darker(stone, 0.4f);
    for (const float side : {-1.f, 1.f}) { // both banks
        // The factor 1.02 takes the bank a little past the edge of the picture, so that no strip
        // of water is left there.
        s.Pen.Move(side * s.Right * 1.02f, 44)
            .Curve(side * 78, 45, side * 66, 48, side * 57, 54)
            .Curve(side * 60, 62, side * 70, 70, side * 84, 78)
            .Line(side * s.Right * 1.02f, 84)
            .Close()
            .FillDown(Lighter(Hex(now.Bank), 0.12f), Darker(Hex(now.Bank), 0.36f));
    }
    for (const float x : {-38.f, -13.f, 13.f, 38.f}) { // the piers and their reflection in the water
        // The tops follow the arch roughly and only have to end inside the deck, which is drawn
        // later and hides them. At x 13 the top is about 44.3, while the deck covers about 42.2 to
        // 48.2.
        const float top = 49 - (1 - x * x / 3000) * 5;
        s.Pen.Box(x - 3.4f, top, 6.8f, 66 - top).FillAcross(Lighter(stone, 0.1f), dark);
        s.Pen.Box(x - 3.4f, 66, 6.8f, 9).FillDown(dark.WithAlpha(0.5f), dark.WithAlpha(0));
        s.Pen.Ellipse(x, 66, 6, 1.2f).Fill(Hex(0xFFFFFF, 0.4f));
    }
    // Gives the y of the upper edge of the deck at x. It is a parabola with 3844 as 62 squared: 42
    // in the middle and 47 at both ends. The curve drawn next passes through about 42.05 in the
    // middle, so joints and posts fit it. Change both together.
    const auto deck = [](float x) { return 47 - 5 * (1 - x * x / 3844); };
    s.Pen.Move(-62, 47).Curve(-30, 40.4f, 30, 40.4f, 62, 47).Line(62, 53).Curve(30, 46.4f, -30, 46.4f, -62, 53).Close();
    s.Pen.Keep().FillDown(Lighter(stone, 0.2f), Darker(stone, 0.16f));
    s.Pen.Stroke(Hex(0x2A2624), 0.6f);
    for (float x = -50; x < 60; x += 12.5f) s.Pen.Move(x, deck(x) + 1).Line(x, deck(x) + 6).Stroke(dark, 0.5f);
    for (const float up : {3.f, 6.f}) // the railing
        s.Pen.Move(-60, 47.4f - up)
            .Curve(-30, 40.6f - up, 30, 40.6f - up, 60, 47.4f - up)
            .Stroke(Darker(stone, 0.1f), 1);
    // The posts come after the rails and cover them. Each begins 8.4 above the edge of the deck,
    // higher than the upper rail, and ends 1 below the edge, so that it does not seem to float on
    // the curved deck.
    for (float x = -60; x <= 60; x += 15) {
        s.Pen.Box(x - 1.3f, deck(x) - 8.4f, 2.6f, 9.4f, 0.6f).Keep().FillAcross(Lighter(stone, 0.24f), dark);
        s.Pen.Stroke(Hex(0x2A2624), 0.4f);
        s.Pen.Circle(x, deck(x) - 9, 1.5f).Fill(Lighter(stone, 0.2f));
    }
    BridgeBamboo(s, Hex(now.LightBamboo), Hex(now.DarkBamboo));
    if (now.IsNight) {
        Pine(s, -73, 53, 0.95f, 0x1E3C3A);
        for (const float x : {-58.f, 58.f}) Lamp(s, x, 35, 0.7f);
    } else {
        Blossoms(s, -73, 53, 0.8f);
    }
}
// The board on which players place the eight stones.
void SignBoard(const Stage& s) {
    s.Pen.Box(-s.Right, s.Top, s.Right * 2, s.Low - s.Top).FillRound(Hex(0x4A342A), Hex(0x1A100C), 0.5f, 0.5f);
    // The inner radius is the outer one times the cosine of 22.5 degrees (48 gives about 44.3, 34
    // about 31.4). The inner points then lie on the straight lines between the outer ones, and the
    // star becomes a regular octagon. The turn of -67.5 puts a flat side on top. A new size needs
    // both radii changed.
    s.Pen.Star(0, 50, 48, 44.3f, 8, -67.5f).Stroke(Hex(0x9A7A44), 1.6f);
    s.Pen.Star(0, 50, 34, 31.4f, 8, -67.5f).Stroke(Hex(0x9A7A44, 0.7f), 1);
    Drawn(s, "EightStone_Black", 0, 50, 62);
}
// The home of a class: a landscape in its colours.
template <uint32_t top, uint32_t low, uint32_t hills>
void Home(const Stage& s) {
    // The mist takes the lower colour of the sky, so the foot of the hills seems to dissolve into
    // it, and the ground shares the colour of the hills. Three colours are therefore enough for a
    // whole scene.
    Sky(s, top, low);
    s.Pen.Glow(0, 42, 60, Hex(0xFFF0CC, 0.5f));
    Ridge(s, 66, 22, hills, 3);
    Mist(s, 58, 20, low, 0.6f);
    Ground(s, 84, hills);
}
// Named because the table lists this picture under three spellings.
constexpr PlaceDraw HomeOfSwordsman = Home<0x2A4A7A, 0xF0C8A0, 0x2E4A5E>;

} // namespace

// Links the names of places to the functions that draw them. Those are in an unnamed namespace, so
// other files can reach them only through this table. Several names may share a picture:
// InkMountain stands under three, and a change to it shows in all of them and in SealedMountain.
const std::vector<Place> landscapePlaces{
    {"bg window", CalmEvening},
    {"bg zodiac", CalmNight},
    {"record village", Village},
    {"record pass", Pass},
    {"tale moon", SunAndMoon},
    {"tale tiger", TigerBrother},
    {"ink mountain seal", SealedMountain},
    {"ink mountain", InkMountain},
    {"mountain palace", MountainPalace},
    {"peach blossom", PeachGarden},
    {"eight stone", SignBoard},
    {"loading 1", StoneBridge<byDay>},
    {"loading 2", StoneBridge<byNight>},
    {"loading 3", AutumnField},
    {"loading 4", SnowTemple},
    {"bg palace", MountainPalace},
    {"bg temple", MountainTemple},
    {"frontier", Frontier},
    {"bg bamboo", BambooWood},
    {"autumn field", AutumnField},
    {"desert", Desert},
    {"night mountain", InkMountain},
    {"bg forest", PeachGarden},
    {"bg night", NightRiver},
    {"bg 10", InkMountain},
    {"swords man", HomeOfSwordsman},
    {"swordsman", HomeOfSwordsman},
    {"swordman", HomeOfSwordsman},
    {"archer", Home<0x3A6A5A, 0xE8E0B0, 0x2E5A44>},
    {"magician", Home<0x3A2A5E, 0xD8A0B8, 0x3E2E5E>},
    {"monk", Home<0x6A4A22, 0xF6DCA0, 0x5E4A2E>},
    {"doctor", Home<0x4A7A6A, 0xF2EED8, 0x4A6A5A>},
    {"fighter", Home<0x6A2A22, 0xF0A878, 0x5A2E26>},
    {"gunner", Home<0x2E3A46, 0xC8C8B8, 0x3A4448>},
};

} // namespace PlaceShapes
