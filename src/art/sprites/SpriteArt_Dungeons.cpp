// Pictures of dungeons, raids and the places of daily quests.
#include "art/sprites/SpriteArt_Places.h"

namespace PlaceShapes {

namespace {

// The pen gathers both moves into one path, so a single stroke paints the main crack, 18 wide
// around `x`, and the side branch that leaves it at its second point.
void Crack(const Stage& s, float x, float y) {
    s.Pen.Move(x - 9, y)
        .Line(x - 3, y + 1.6f)
        .Line(x + 2, y - 0.4f)
        .Line(x + 9, y + 2)
        .Move(x - 3, y + 1.6f)
        .Line(x - 5, y + 5)
        .Stroke(Hex(0x1A0E0A, 0.8f), 0.8f);
}

void GoblinCave(const Stage& s) {
    Cavern(s, 0x5E5A62, 0x2A2440);
    Ground(s, 82, 0x4A4650);
    // The first entry fixes the type for the whole list, so its numbers must be written as floats;
    // with whole numbers there, the fractions of the later entries would be lost.
    for (auto [x, y, size] : {std::tuple{-28.f, 56.f, 1.1f}, {2.f, 46.f, 0.8f}, {30.f, 60.f, 1.2f}, {-8.f, 70.f, 0.7f}})
        Fire(s, x, y, size, 0x4AC8E8);
    // Things are painted in the order they are called and later ones cover earlier ones, so what
    // stands nearest the viewer has to come last.
    Standing(s, "Goblin", -16, 90, 34);
    Standing(s, "Goblin_Red", 18, 94, 38, -24);
}
void DeepCave(const Stage& s) {
    Cavern(s, 0x3E4258, 0x1A2A4A, 0.92f);
    Water(s, 74, 0x1F5A78, 0x9FE8FF);
    // Each crystal is raised by a share of its own size, so big ones move up more: size 28 at 82
    // is drawn at 73.6, size 15 at 70 only at 65.5.
    for (auto [x, y, size] : {std::tuple{-36.f, 84.f, 24.f}, {34.f, 82.f, 28.f}, {8.f, 70.f, 15.f}})
        Drawn(s, "Icon_Crystal", x, y - size * 0.3f, size);
}
void Mine(const Stage& s) {
    Cavern(s, 0x6A5442, 0x1E1612, 0.86f);
    Ground(s, 80, 0x5A4636);
    s.Pen.Poly({-12, 34, 12, 34, 17, 70, -17, 70}).FillRound(Hex(0x0A0606), Hex(0x1E1410)); // the entrance
    // Three frames from far to near, so that a nearer one covers those behind it. With size 0.5
    // the crossbar lies at 37 and the posts end at 75; with size 1 these are 18 and 88, which
    // gives the depth.
    for (const float size : {0.5f, 0.72f, 1.f}) { // wooden beams that support the rock
        const float top = 56 - 38 * size, low = 62 + 26 * size, above = 28 * size, below = 42 * size, wide = 6 * size;
        const auto beam = [&](float x, float y, float toX, float toY) {
            // `Keep` holds the path for a second painting. The dark stroke is 1.4 wider than the
            // coloured one laid over it, so a rim of 0.7 remains on either side. Painting them the
            // other way round would hide the colour.
            s.Pen.Move(x, y).Line(toX, toY).Keep().Stroke(Hex(0x1E120C), wide + 1.4f);
            // The frame's size also serves as the weight of the mix, which gives each of the three
            // frames its own shade of wood.
            s.Pen.Stroke(Mixed(Hex(0x3E2818), Hex(0x8E6238), size), wide);
        };
        for (const float side : {-1.f, 1.f}) {
            // A post starts half a beam below the crossbar's middle line, which is just the
            // crossbar's lower edge.
            beam(side * above, top + wide / 2, side * below, low);
            // The slanting brace runs from the post up to the crossbar, for size 1 from (32, 35)
            // to (15, 21) on the right side.
            beam(side * (above + 4 * size), top + 17 * size, side * (above - 13 * size), top + wide / 2);
        }
        beam(-above, top, above, top);
    }
    for (float side : {-1.f, 1.f}) s.Pen.Move(side * 3, 66).Line(side * 16, s.Low).Stroke(Hex(0xA8B0B8), 1.6f);
    // Half the length of a sleeper grows with its distance from height 58, from 5.8 at 70 to 16.3
    // at 92. The gaps widen too, 6, 7 and 9, so the track seems to come nearer.
    for (float y : {70.f, 76.f, 83.f, 92.f})
        s.Pen.Move(-(y - 58) * 0.48f, y).Line((y - 58) * 0.48f, y).Stroke(Hex(0x4A2E1A), 2);
    // The cart is painted after the track and hides the sleepers at 70 and 76; those at 83 and 92
    // stay in sight in front of it.
    s.Pen.Poly({-15, 62, 15, 62, 11, 82, -11, 82}).FillDown(Hex(0x7A848E), Hex(0x3A4048));
    Drawn(s, "Icon_Ore_4", 0, 57, 24);
    s.Pen.Circle(-8, 84, 4).Circle(8, 84, 4).Fill(Hex(0x2A2E34));
    // The chain begins at 18, the height of the nearest frame's crossbar, so the lamp hangs from
    // that beam. Moving the frames means moving this too.
    s.Pen.Move(0, 18).Line(0, 26).Stroke(Hex(0x1E120C), 0.8f);
    Lamp(s, 0, 31, 0.9f);
}
void Rapids(const Stage& s) {
    Sky(s, 0x3A5A7A, 0xC8DCD8);
    FullMoon(s, 26, 18, 8);
    Ridge(s, 50, 30, 0x6E8A98, 2);
    Ridge(s, 62, 20, 0x3F5F5A, 5);
    Water(s, 62, 0x2F7F9A, 0xFFFFFF);
    for (auto [x, y, size] :
         {std::tuple{-34.f, 78.f, 1.2f}, {20.f, 72.f, 0.8f}, {38.f, 92.f, 1.6f}, {-8.f, 94.f, 1.3f}}) {
        Rock(s, x, y, size);
        // Foam around the foot of the rock, painted after it so that it lies across the stone. The
        // line sags to 3 below `y` in the middle, whatever the size; only its ends spread with the
        // rock.
        s.Pen.Move(x - 15 * size, y)
            .Curve(x - 5, y + 4, x + 5, y + 4, x + 16 * size, y)
            .Stroke(Hex(0xFFFFFF, 0.85f), 1.6f);
    }
    // This rock has the same `x` as the wolf and must be painted before it, since the wolf stands
    // on top.
    Rock(s, -46, 66, 2.4f, 0x4A5654);
    Pine(s, 52, 66, 1.3f);
    Pine(s, -72, 64, 1.5f);
    Standing(s, "Wolf_Grey", -46, 40, 36, 60);
}
void ChangingForest(const Stage& s) {
    Sky(s, 0x2A3A4E, 0x7FA89A);
    for (int row = 0; row < 3; ++row)
        for (int i = 0; i < 9; ++i) {
            // Each row takes its own block of numbers for the lots, 0 to 8, 20 to 28 and 40 to 48,
            // so no two trunks share one. More than 20 trunks in a row would make the blocks
            // overlap. Trunks are 2, 4 and 6 wide from the far row to the near one.
            const float x = s.Lot(row * 20 + i, 0, -s.Right, s.Right), wide = 2.f + static_cast<float>(row) * 2;
            // The trunks run down to 110, well past the line at 86 where the ground is painted
            // over them, so no lower ends show. The weight goes 0, 0.5, 1 over the rows.
            s.Pen.Box(x, s.Top, wide, 110 - s.Top)
                .FillAcross(Mixed(Hex(0x5E7A78), Hex(0x1A2A26), static_cast<float>(row) * 0.5f),
                            Mixed(Hex(0x46605E), Hex(0x0E1816), static_cast<float>(row) * 0.5f));
            // Mist follows the last trunk of its row, so it veils this row and those behind, while
            // the next row stands clear in front. It lies at 40, 52 and 64.
            if (i == 8) Mist(s, 40 + static_cast<float>(row) * 12, 30, 0xB8E0D0, 0.35f);
        }
    Ground(s, 86, 0x23382E);
    for (auto [x, y, size] : {std::tuple{-30.f, 46.f, 22.f}, {28.f, 42.f, 20.f}, {0.f, 58.f, 30.f}}) {
        s.Pen.Glow(x, y, size, Hex(0xA8F0D8, 0.6f));
        Drawn(s, "Icon_DanceMask", x, y, size);
    }
}
// A clay jar, as people keep them in yards and cellars. `y` is the height of its foot.
void ClayJar(const Stage& s, float x, float y, float size) {
    // The jar is drawn about 20 units high with its foot at the origin and upward as negative, so
    // `size` is roughly its height in the picture: 20 gives a scale of 1, 15 gives 0.75.
    At(s, x, y, size / 20, [&] {
        s.Pen.Move(-5, 0).Curve(-12, -5, -10, -15, -6, -17).Line(6, -17).Curve(10, -15, 12, -5, 5, 0).Close();
        s.Pen.Keep().FillAcross(Hex(0x9A6242), Hex(0x4A2A1E));
        s.Pen.Stroke(Hex(0x1A100C), 0.8f);
        s.Pen.Move(-8.6f, -9).Curve(-4, -7.6f, 4, -7.6f, 8.6f, -9).Stroke(Hex(0x2A1812, 0.6f), 0.6f);
        s.Pen.Ellipse(-4.6f, -11, 1, 2.6f).Fill(Hex(0xFFFFFF, 0.3f));
        s.Pen.Move(-7.6f, -16.4f).Curve(-6, -20.4f, 6, -20.4f, 7.6f, -16.4f).Close();
        s.Pen.Keep().FillAcross(Hex(0x8A5638), Hex(0x442619));
        s.Pen.Stroke(Hex(0x1A100C), 0.8f);
        // The knob reaches down to -19.2, a little below the top of the lid at -19.4, so no gap
        // opens between them.
        s.Pen.Box(-1.6f, -21, 3.2f, 1.8f, 0.8f).Fill(Hex(0x1A100C));
    });
}
void MoonYard(const Stage& s) {
    Sky(s, 0x141E42, 0x4A5A8E);
    Stars(s);
    FullMoon(s, 0, 32, 24);
    Ridge(s, 64, 14, 0x1E2A4A, 3);
    const float wide = s.Right * 2;
    s.Pen.Box(-s.Right, 66, wide, 14).FillDown(Hex(0xA2937E), Hex(0x7A6A58)); // the wall reaches down into the ground
    s.Pen.Box(-s.Right, 59, wide, 7).FillDown(Hex(0x56607A), Hex(0x2C3448));
    // Grooves between the roof tiles, one every 4 units. They come before the two dark bars below,
    // which cover their upper and lower ends.
    for (float x = 2 - s.Right; x < s.Right; x += 4) s.Pen.Move(x, 59).Line(x, 66).Stroke(Hex(0x1A2032), 0.6f);
    s.Pen.Box(-s.Right, 65.4f, wide, 1.2f).Fill(Hex(0x14100E));
    s.Pen.Box(-s.Right, 57.6f, wide, 2).Fill(Hex(0x14100E));
    Ground(s, 78, 0x6A6A7A);
    for (auto [x, size] : {std::pair{-50.f, 20.f}, {-36.f, 16.f}, {42.f, 20.f}, {56.f, 15.f}}) ClayJar(s, x, 84, size);
    Blossoms(s, 74, 86, 1.4f, 0xE8E4F8);
}
void FoxDen(const Stage& s) {
    Cavern(s, 0x4A3448, 0x3A1A3A, 0.95f);
    Ground(s, 84, 0x3A2838);
    // The glow has to come before the fox, or it would wash over the animal instead of shining
    // from behind.
    s.Pen.Glow(0, 56, 44, Hex(0xFF8AB8, 0.6f));
    Standing(s, "Fox_White", 0, 91, 66, 24);
    for (auto [x, y] : {std::pair{-42.f, 50.f}, {40.f, 44.f}, {-30.f, 76.f}, {34.f, 78.f}})
        Fire(s, x, y, 0.9f, 0x6A9AFF);
}
// The same fox, which has come out under a red moon.
void FoxNight(const Stage& s) {
    Sky(s, 0x1E1030, 0x9A3A4E);
    Stars(s);
    Disc(s, 4, 34, 27, 0xF0906A);
    Ridge(s, 68, 20, 0x4A2444, 4);
    Ground(s, 80, 0x2E1C30);
    for (auto [x, size] : {std::pair{-64.f, 2.f}, {66.f, 1.7f}}) BareTree(s, x, 90, size, 0x160C1A);
    Rock(s, 4, 92, 2.5f, 0x6A5468);
    Standing(s, "Fox_White", 2, 62, 48, -24);
    for (auto [x, y] : {std::pair{-38.f, 66.f}, {40.f, 62.f}, {-28.f, 84.f}, {36.f, 86.f}})
        Fire(s, x, y, 0.9f, 0x6A9AFF);
    // The last colour is the same as that of the ground above, so change both together if they are
    // to stay alike.
    for (auto [x, size] : {std::pair{-44.f, 7.f}, {46.f, 6.f}}) Shade(s, "Skull", x, 91, size, 0xE6DCC8, 0x2E1C30);
}
void GoblinThrone(const Stage& s) {
    Cavern(s, 0x5A3E36, 0x3A1410, 0.95f);
    Ground(s, 84, 0x4A302A);
    // The points go up the left side, across and down the right, mirrored around 0. The two at
    // height 20 are the horns of the back. The foot at 88 lies below the ground's line at 84, so
    // the throne seems to stand on it.
    s.Pen.Poly({-22, 88, -20, 40, -27, 20, -12, 32, 12, 32, 27, 20, 20, 40, 22, 88})
        .Keep()
        .FillDown(Hex(0x8E847A), Hex(0x4A443E));
    s.Pen.Stroke(Hex(0x1A100C), 1.4f);
    Standing(s, "Goblin_Chief", 0, 92, 46, 8);
    for (float x : {-36.f, 36.f}) Torch(s, x, 54);
}
void GoblinKing(const Stage& s) {
    Cavern(s, 0x4A4658, 0x2A1430, 0.95f);
    Ground(s, 84, 0x3A3244);
    s.Pen.Glow(0, 52, 40, Hex(0xFFD27A, 0.5f));
    // The same plan as the plainer throne, but wider, with higher horns and a middle point at (0,
    // 8), which makes nine points instead of eight.
    s.Pen.Poly({-26, 88, -24, 36, -32, 12, -16, 24, 0, 8, 16, 24, 32, 12, 24, 36, 26, 88})
        .Keep()
        .FillDown(Hex(0xD8A84A), Hex(0x6A4420));
    s.Pen.Stroke(Hex(0x1A100C), 1.4f);
    Standing(s, "Goblin_Chief_Gold", 0, 92, 46, 8);
    for (float x : {-40.f, 40.f}) Fire(s, x, 60, 1, 0x6A9AFF);
}
void GhostTomb(const Stage& s) {
    Sky(s, 0x14121E, 0x4A4460);
    Stars(s);
    Disc(s, -24, 26, 9, 0xD8E0F0);
    Ridge(s, 62, 18, 0x2A2638, 5);
    Ground(s, 78, 0x34382E);
    for (auto [x, size] : {std::pair{-46.f, 24.f}, {48.f, 28.f}, {6.f, 20.f}}) {
        // A grave mound, twice `size` wide at its foot. The curve reaches three quarters of the
        // way to its control points, so size 28 rises 21, from 82 to 61.
        s.Pen.Move(x - size, 82).Curve(x - size * 0.8f, 82 - size, x + size * 0.8f, 82 - size, x + size, 82).Close();
        s.Pen.FillDown(Hex(0x5A6A4A), Hex(0x2E3826));
    }
    for (auto [x, size] : {std::pair{-66.f, 1.8f}, {70.f, 1.6f}}) BareTree(s, x, 88, size, 0x16141C);
    Standing(s, "Skeleton_Soldier", 0, 92, 50, 8);
    for (auto [x, y] : {std::pair{-34.f, 58.f}, {34.f, 52.f}, {-26.f, 82.f}}) Fire(s, x, y, 0.9f, 0x7AC8E8);
}
void TigerValley(const Stage& s) {
    Sky(s, 0xE8A86A, 0xF8E0B0);
    Disc(s, -10, 28, 9, 0xFFF3D0);
    Ridge(s, 58, 26, 0xC08A5E, 4);
    // One outline serves both cliffs, as `side` mirrors each `x`. The gap between them is 96 wide
    // at the top, 60 at height 52 and 36 at the bottom, where the ground then covers the feet.
    for (float side : {-1.f, 1.f}) {
        s.Pen.Move(side * s.Right, s.Top)
            .Line(side * 48, s.Top)
            .Line(side * 42, 30)
            .Line(side * 30, 52)
            .Line(side * 34, 74)
            .Line(side * 18, s.Low)
            .Line(side * s.Right, s.Low)
            .Close();
        s.Pen.FillDown(Hex(0x9A6A46), Hex(0x4A2E20));
    }
    Ground(s, 88, 0x6A4A32);
    for (float side : {-1.f, 1.f}) Pine(s, side * 58, 91, 1.5f, 0x3A4A2A);
    Standing(s, "Tiger", 2, 92, 62, 38);
}
void Ferry(const Stage& s) {
    Sky(s, 0x4A3A6A, 0xF09A6A);
    Disc(s, -4, 47, 10, 0xFFE0A0);
    Ridge(s, 58, 16, 0x6A4A6A, 7);
    Water(s, 58, 0x4A4A7E, 0xFFC89A);
    // The posts start at 72, inside the planks that are painted next from 70 to 76, so their tops
    // vanish under the pier.
    for (float x : {-60.f, -46.f, -32.f}) s.Pen.Box(x, 72, 3, 26).Fill(Hex(0x3A2418));
    s.Pen.Poly({-s.Right, 70, -26, 70, -22, 76, -s.Right, 76}).FillDown(Hex(0xA8744A), Hex(0x6A4428));
    // That is why the mast is painted before the hull, which then covers its foot.
    s.Pen.Move(22, 84).Line(22, 34).Stroke(Hex(0x3A2418), 1.6f); // the mast stands in the boat
    s.Pen.Move(-10, 74)
        .Curve(0, 84, 34, 84, 50, 72)
        .Line(42, 88)
        .Line(0, 88)
        .Close()
        .FillDown(Hex(0x8A5A34), Hex(0x3A2214));
    s.Pen.Move(23, 36).Curve(46, 44, 44, 62, 23, 72).Close().FillAcross(Hex(0xF2E2BC), Hex(0xC09A6A));
    // One stroke makes the post, its short arm and the hook that ends at 54, right above the lamp.
    // The foot at 71 is set within the planks of the pier.
    s.Pen.Move(-36, 71).Line(-36, 47).Line(-30, 49).Line(-30, 54).Stroke(Hex(0x3A2418), 1.4f);
    Lamp(s, -30, 58, 0.9f);
    Shade(s, "Skull", 33, 53, 9, 0x7A2A22, 0xE8D2A8);
}
void TrainingYard(const Stage& s) {
    Sky(s, 0x8FC4DE, 0xF6F0D2);
    Ridge(s, 56, 18, 0x8FB09A, 3);
    Ground(s, 66, 0xC8AE78);
    Hall(s, -40, 67, 1);
    // The scarecrows go from the farthest to the nearest, with both height and size growing, so a
    // nearer one may overlap one behind it.
    Standing(s, "Scarecrow", -10, 74, 34, 12);
    Standing(s, "Scarecrow", 42, 80, 44, -18);
    Standing(s, "Scarecrow", 12, 94, 56, 14);
}
void MoonWall(const Stage& s) {
    Sky(s, 0x101C3A, 0x3E5E8E);
    Stars(s);
    FullMoon(s, -30, 24, 12);
    Ridge(s, 62, 16, 0x1C2E4A, 6);
    Ground(s, 80, 0x2A3A3A);
    for (float x : {-46.f, 0.f, 46.f}) {
        s.Pen.Move(x, 62).Line(x, 25).Stroke(Hex(0x2A1A10), 1.6f);
        // The exact comparison with 0 holds because `x` comes straight from the list and not from
        // a sum. The middle flag is red and the outer two blue.
        s.Pen.Poly({x, 25, x + 14, 27.4f, x + 11, 33, x + 14, 39, x, 38}).Keep().Fill(x == 0 ? danRed : danBlue);
        s.Pen.Stroke(Hex(0x1C110B), 0.8f);
    }
    Standing(s, "Soldier", -24, 90, 52, 14); // they look over the stakes
    Standing(s, "Soldier", 24, 90, 52, -14);
    // Stakes are 8 wide and set 8 apart, so they touch. Starting 4 beyond the left edge cuts the
    // first one in half there, and the last one begun before the right edge reaches up to or past
    // it.
    for (float x = -s.Right - 4; x < s.Right; x += 8) {
        s.Pen.Poly({x, 94, x, 67, x + 4, 61, x + 8, 67, x + 8, 94}).Keep().FillAcross(Hex(0xA87E50), Hex(0x6E4A2C));
        s.Pen.Stroke(Hex(0x1C110B), 0.8f);
    }
    // The two rails come after the stakes to lie across them, and before the goblins, who stand
    // outside the wall.
    for (const float y : {73.f, 85.f}) {
        s.Pen.Box(-s.Right, y, s.Right * 2, 3).Keep().Fill(Hex(0x7E5632));
        s.Pen.Stroke(Hex(0x1C110B), 0.8f);
    }
    for (float x : {-60.f, 62.f}) Torch(s, x, 56);
    Standing(s, "Goblin", -40, 98, 36, 50);
    Standing(s, "Goblin_Red", 0, 99, 38, 20);
    Standing(s, "Goblin", 42, 98, 36, -40);
}
void Cellar(const Stage& s) {
    s.Pen.Box(-s.Right, s.Top, s.Right * 2, s.Low - s.Top).FillDown(Hex(0x3A3430), Hex(0x5E544A));
    // Bricks of 13 by 7 on a grid of 14 by 8 leave joints 1 wide. The remainder by 16 shifts every
    // other row: at height 8 by 3.2, at 16 not at all. The rows stop at 80, where the ground
    // begins.
    for (float row = s.Top; row < 80; row += 8)
        for (float x = -s.Right; x < s.Right; x += 14)
            s.Pen.Box(x + std::fmod(row, 16.f) * 0.4f, row, 13, 7, 1).Stroke(Hex(0x1A1412, 0.6f), 0.8f);
    // Dark arches with a stone rim. They end at 82, so the lower edge of the rim falls under the
    // ground painted next and only the sides and the top are seen.
    for (float x : {-44.f, 0.f, 44.f}) {
        s.Pen.Move(x - 17, 82)
            .Line(x - 17, 44)
            .Curve(x - 17, 18, x + 17, 18, x + 17, 44)
            .Line(x + 17, 82)
            .Close()
            .Keep()
            .FillDown(Hex(0x120C0A), Hex(0x2A201A));
        s.Pen.Stroke(Hex(0x8A7C6E), 3);
    }
    Ground(s, 80, 0x6A5E52);
    for (auto [x, size] : {std::pair{-50.f, 24.f}, {-34.f, 20.f}, {50.f, 24.f}, {34.f, 18.f}}) ClayJar(s, x, 88, size);
    Drawn(s, "Item_Chest_2", 0, 78, 26);
    // The torches hang in the middle of the walls between the arches, which are free from 17 to 27
    // on either side.
    for (float x : {-22.f, 22.f}) Torch(s, x, 42);
}
void SecretWay(const Stage& s) {
    s.Pen.Box(-s.Right, s.Top, s.Right * 2, s.Low - s.Top).FillDown(Hex(0x241C22), Hex(0x3E3438));
    for (int i = 0; i < 6; ++i) { // a row of gates that leads to the light
        // Size falls from 1.5 to 0.3 and the weight towards the light rises from 0 to 0.75. More
        // gates need a smaller step, since a seventh would have size 0.06 and an eighth a negative
        // one.
        const float size = 1.5f - static_cast<float>(i) * 0.24f, tone = static_cast<float>(i) * 0.15f;
        // All measures shrink towards the point (0, 60), so each gate fits inside the one before.
        // These gates are filled, so unlike the beams in the mine they must go from near to far,
        // or the largest would cover the rest.
        s.Pen.Move(-44 * size, s.Low)
            .Line(-44 * size, 60 - 26 * size)
            .Curve(-44 * size, 60 - 62 * size, 44 * size, 60 - 62 * size, 44 * size, 60 - 26 * size)
            .Line(44 * size, s.Low)
            .Close();
        s.Pen.Keep().Fill(Mixed(Hex(0x2A2228), Hex(0xF6D88A), tone));
        s.Pen.Stroke(Mixed(Hex(0x6E6258), Hex(0xC8A86A), tone), 3 * size);
    }
    // Five steps widen towards the viewer, from 20 at height 72 to 60 at height 96. The left edge
    // moves out by half of what the width gains, which keeps them centred.
    for (int i = 0; i < 5; ++i)
        s.Pen.Box(-10 - static_cast<float>(i) * 5, 72 + static_cast<float>(i) * 6, 20 + static_cast<float>(i) * 10, 5)
            .FillDown(Hex(0xB0A090), Hex(0x6A5C50));
    Hall(s, 0, 68, 0.42f, true);
    for (float x : {-50.f, 50.f}) Lamp(s, x, 40, 1.4f, 0xE8503A);
}
// A flying crane, seen from the side with its legs stretched out behind.
void FlyingCrane(const Stage& s, float x, float y, float size) {
    // The bird faces right and is about 50 units long at size 1, from the toes at -24 to the tip
    // of the beak at 26.
    At(s, x, y, size, [&] {
        const Color white = Hex(0xFFFFFF), black = Hex(0x23222C), line = Hex(0x5A6A7C);
        for (const float low : {1.f, 2.4f}) {
            s.Pen.Move(-7, low).Line(-21, low + 1.6f).Stroke(black, 0.7f);
            // Two short toes share one stroke, so the pen goes back to the ankle for the second.
            s.Pen.Move(-21, low + 1.6f)
                .Line(-24, low + 0.8f)
                .Move(-21, low + 1.6f)
                .Line(-24, low + 2.6f)
                .Stroke(black, 0.6f);
        }
        // A raised wing, whose feathers have black ends.
        const auto wing = [&](float root, float lean, const Color& tone) {
            // One layer of nine feathers. `part` shortens the feathers and `half` is half their
            // width, so the same fan can be laid over itself in other lengths and colours.
            const auto fan = [&](float part, float half, const Color& color, const Color& rim) {
                for (int i = 0; i < 9; ++i) {
                    // `back` runs from 0 at the front feather to 1 at the last, while the full
                    // length falls from 25 to 15.
                    const float back = static_cast<float>(i) / 8, length = (25 - back * 10) * part;
                    // Each feather is moved and turned on its own; without the matching restore,
                    // the turns would add up from one feather to the next.
                    s.Pen.Save();
                    s.Pen.Translate(root - back * 9, -1 + back * 0.8f);
                    // The turn falls by 58 over the fan: the wing with lean 22 goes from 22 to
                    // -36, the one with lean 2 from 2 to -56.
                    s.Pen.Rotate(lean - back * 58);
                    s.Pen.Move(-half, 0)
                        .Curve(-half * 1.15f, -length * 0.5f, -half, -length * 0.94f, 0, -length)
                        .Curve(half, -length * 0.94f, half * 1.15f, -length * 0.5f, half, 0)
                        .Close()
                        .Keep()
                        .Fill(color);
                    s.Pen.Stroke(rim, 0.35f);
                    s.Pen.Restore();
                }
            };
            // The order makes the black ends: the full black feathers lie lowest, and the second
            // layer covers 74 percent of them, so the front feather of 25 keeps 6.5 of black. The
            // upper layers are wider to hide the black between the feathers. The last has a rim in
            // its own colour, so no lines show near the body.
            fan(1, 1.9f, black, black);
            fan(0.74f, 2.2f, tone, Hex(0xC2CEDA));
            fan(0.4f, 2.6f, tone, tone);
        };
        // The far wing is a little darker and comes first, then the near one, then the body, which
        // covers the roots of both.
        wing(5, 22, Hex(0xDDE6EE));
        wing(3, 2, white);
        // The outline of body and neck goes on in the next statement, so nothing may be painted
        // between the two.
        s.Pen.Move(-10, 0).Curve(-6, -4.4f, 3, -5, 7, -2.6f).Curve(12, -1.4f, 15, -4.4f, 19, -7.6f);
        s.Pen.Line(20, -6).Curve(16, -2, 12, 1.4f, 7, 2).Curve(1, 4.4f, -6, 4, -10, 0).Close().Keep().Fill(white);
        s.Pen.Stroke(line, 0.5f);
        s.Pen.Move(10, -0.4f).Curve(14, -1.4f, 16, -4, 19, -6.8f).Stroke(black, 1.3f);
        s.Pen.Circle(20, -7.4f, 1.7f).Fill(white);
        s.Pen.Ellipse(19.8f, -8.8f, 1.4f, 0.7f).Fill(Hex(0xD8382E));
        s.Pen.Poly({21.4f, -8, 26, -7.4f, 21.4f, -6.6f}).Fill(Hex(0xA8A060));
        s.Pen.Circle(20.6f, -7.6f, 0.4f).Fill(black);
    });
}
void CloudHunt(const Stage& s) {
    Sky(s, 0x5EA0DC, 0xFBEAD2);
    Disc(s, 36, 20, 8, 0xFFFBE8);
    for (auto [x, y, size] : {std::tuple{-40.f, 90.f, 1.2f}, {8.f, 85.f, 1.35f}, {58.f, 74.f, 1.f}}) {
        At(s, x, y, size, [&] {
            s.Pen.Poly({-12, 20, -9, -6, -4, -24, 2, -30, 8, -12, 12, 20}).FillSlant(Hex(0xA8C4B8), Hex(0x4A6E7A));
        });
        // The pine is placed outside the scaled drawing, so its height is scaled by hand: 26 units
        // up is 4 below the peak's tip at -30.
        Pine(s, x + 1, y - 26 * size, 0.45f * size);
    }
    // Haze that starts fully clear at 72 and hides the feet of the peaks. The clear colour has the
    // same tone as the full one, so only its strength changes.
    s.Pen.Box(-s.Right, 72, s.Right * 2, s.Low - 72).FillDown(Hex(0xEAF1F8, 0), Hex(0xEAF1F8), Hex(0xEAF1F8));
    CloudBank(s, 66, 98, 26, 0xD8E6F2);
    FlyingCrane(s, -20, 32, 1);
    // Half the size and higher up, so this crane seems farther away.
    FlyingCrane(s, 14, 18, 0.5f);
}
// The dragon has risen from its pond into the clouds.
void DragonPond(const Stage& s) {
    Sky(s, 0x3E6EA8, 0xFBE0A8);
    Disc(s, 34, 22, 9, 0xFFF6D0);
    Ridge(s, 56, 18, 0x6E8EA8, 4);
    Water(s, 70, 0x2E5E86, 0xC8E2EE);
    CloudBank(s, 46, 62, 11, 0xE8DCC8);
    Standing(s, "Dragon_Gold", 0, 90, 74, 30);
    // This second bank comes after the dragon and covers its lower end, while the first lies
    // behind it, so the body seems to pass through the clouds.
    CloudBank(s, 86, 98, 11, 0xE8DCC8, 20);
}
// The plain that all servers share, so each has its own banner there.
void SunsetPlain(const Stage& s) {
    Sky(s, 0x4E3A72, 0xFFB468);
    Disc(s, 0, 48, 27, 0xFFD890);
    Ridge(s, 58, 20, 0x7A5068, 7);
    Ridge(s, 66, 12, 0x5A3E4E, 3);
    Ground(s, 70, 0xB07E40);
    for (int i = 0; i < 60; ++i) {
        // The second number tells the two lots of one blade apart, 0 for `x` and 1 for `y`, as
        // both use the same `i`.
        const float x = s.Lot(i, 0, -s.Right, s.Right), y = s.Lot(i, 1, 74, 98);
        s.Pen.Move(x, y).Curve(x + 1, y - 3, x + 2, y - 5, x + 4, y - 6).Stroke(Hex(0xF0C878, 0.7f), 0.6f);
    }
    constexpr std::array colors{0xB8322Eu, 0x2E5EA8u, 0xE0B03Au, 0x3A8A52u, 0xE8E0D0u};
    // The count must not exceed the number of colours above, or the lookup would read past the
    // array. Banners stand 26 apart from -52 to 52, their feet in turn at 84 and 77.
    for (int i = 0; i < 5; ++i) {
        const float x = -52.f + static_cast<float>(i) * 26, y = 84.f - static_cast<float>(i % 2) * 7;
        s.Pen.Move(x, y).Line(x, y - 44).Stroke(Hex(0x3A2418), 1.4f);
        // The cloth hangs from the top of the pole and is 19 high; the point at `x + 13` lies
        // further in than its neighbours and cuts the notch.
        s.Pen.Poly({x, y - 44, x + 17, y - 41, x + 13, y - 33, x + 17, y - 25, x, y - 25})
            .FillDown(Lighter(Hex(colors[static_cast<size_t>(i)]), 0.1f),
                      Darker(Hex(colors[static_cast<size_t>(i)]), 0.2f));
    }
    Standing(s, "Goblin", 14, 94, 32, -20);
    Standing(s, "Goblin_Red", 36, 96, 35, -30);
}
void Wasteland(const Stage& s) {
    Sky(s, 0x4A1E22, 0xE0784A);
    Disc(s, 0, 42, 13, 0xFFB46A);
    Ridge(s, 62, 18, 0x7A3A32, 8, 1.6f);
    Ground(s, 68, 0x8A5A42);
    BareTree(s, -40, 80, 1.9f, 0x24140E);
    BareTree(s, 50, 74, 1.3f, 0x3A2018);
    for (auto [x, y] : {std::pair{-14.f, 80.f}, {22.f, 88.f}, {-48.f, 93.f}, {44.f, 82.f}}) Crack(s, x, y);
    Shade(s, "Skull", 8, 78, 16, 0xF0E2C4, 0x3A2018);
    Rock(s, 68, 92, 1.5f, 0x6A463A);
}
void SunriseRidge(const Stage& s) {
    Sky(s, 0x5A6AA0, 0xFFD29A);
    // The sun shares its `x` of 6 with the crow, so it stands right behind the bird; the ridges
    // that follow hide its lower part.
    Disc(s, 6, 50, 24, 0xFFF0B8);
    Ridge(s, 60, 20, 0xA87A7E, 5);
    Ridge(s, 68, 14, 0x6E5A62, 2);
    Ground(s, 76, 0x8A9A52);
    for (float x : {-62.f, -46.f, 58.f}) Pine(s, x, 84, 1.6f, 0x3A4A32);
    Standing(s, "Crow_Sun", 6, 84, 62, 24);
}
void BurntField(const Stage& s) {
    Sky(s, 0x5A2A22, 0xF2A05A);
    Disc(s, -34, 26, 9, 0xFFE0A0);
    Ridge(s, 62, 16, 0x8A4A36, 3);
    Ground(s, 68, 0x7A5038);
    BareTree(s, -54, 82, 1.7f, 0x24140E);
    BareTree(s, 62, 78, 1.3f, 0x3A2018);
    for (auto [x, y] : {std::pair{-20.f, 84.f}, {40.f, 92.f}}) Crack(s, x, y);
    Standing(s, "Gangcheori_Black", 8, 90, 70, 30);
}
// An old foundry, with what is left of its furnaces.
void OldFoundry(const Stage& s) {
    Sky(s, 0x2A1E2A, 0x9A5A3E);
    Ridge(s, 60, 20, 0x3A2A30, 4);
    Ground(s, 76, 0x5A4A42);
    for (const float side : {-1.f, 1.f}) { // furnaces of clay
        const float x = side * 50;
        // A furnace narrows from 40 wide at the foot to 26 at the top. Only its place changes with
        // `side`, so both are shaded from the same direction.
        s.Pen.Move(x - 20, 86).Line(x - 13, 38).Line(x + 13, 38).Line(x + 20, 86).Close();
        s.Pen.Keep().FillAcross(Hex(0xB0805A), Hex(0x5A3A2A));
        s.Pen.Stroke(Hex(0x1A100C), 1.2f);
        s.Pen.Move(x - 8, 86).Curve(x - 8, 66, x + 8, 66, x + 8, 86).Close().Fill(Hex(0x1A0C08));
        // The fire must follow the dark mouth, which is 16 wide and reaches up to 71, or it would
        // be painted over.
        Fire(s, x, 82, 1.1f);
    }
    for (auto [x, y] : {std::pair{-22.f, 92.f}, {26.f, 94.f}}) Rock(s, x, y, 0.8f, 0x6A7482);
    Standing(s, "Bulgasari", 0, 92, 58, 24);
}
void RiverOfTheDead(const Stage& s) {
    Sky(s, 0x141A30, 0x6A7A9A);
    Disc(s, 34, 24, 7, 0xE8F0FF);
    Ridge(s, 56, 16, 0x2E3650, 6);
    Water(s, 58, 0x1E2A44, 0x9AB8DC);
    // The bank covers the water on the left and reaches no further than `x` 6, so the three lamps
    // from 14 on hang over open water.
    s.Pen.Poly({-s.Right, 84, -4, 78, 6, 88, -s.Right, s.Low}).FillDown(Hex(0x6A5A5A), Hex(0x2E2830));
    Standing(s, "Reaper", -30, 92, 56, 30);
    for (float x : {14.f, 36.f, 60.f}) Lamp(s, x, 76, 0.9f);
}
void FrozenSea(const Stage& s) {
    Sky(s, 0x5E7EA8, 0xE6F0F8);
    Ridge(s, 50, 26, 0xA8C4DA, 2, 1.6f);
    Water(s, 62, 0x3E6E96, 0xDCEEFA);
    // Floes are flat ellipses, with a height of 0.22 of their width. The widest spans about 78.6
    // to 101.4 and so lies under the tortoise at 92.
    for (auto [x, y, wide] : {std::tuple{-44.f, 72.f, 22.f}, {46.f, 70.f, 26.f}, {0.f, 90.f, 52.f}})
        s.Pen.Ellipse(x, y, wide, wide * 0.22f).FillDown(Hex(0xFFFFFF), Hex(0xB8D2E6));
    Standing(s, "Tortoise_Black", 0, 92, 60, 30);
}
void HeavensYard(const Stage& s) {
    Sky(s, 0x6AA8E0, 0xFFF4DA);
    Disc(s, -40, 22, 8, 0xFFFBE8);
    Hall(s, 10, 66, 1.7f);
    // The clouds hide the foot of the hall, so it seems to float; the beast comes later and stays
    // in front of them.
    CloudBank(s, 70, 98, 22, 0xDCE6F6);
    Standing(s, "Haetae_Gold", -26, 92, 54, 24);
}
void HerbField(const Stage& s) {
    Sky(s, 0x7FC0DC, 0xFBF3D4);
    Ridge(s, 54, 18, 0x7FAE94, 1);
    Ground(s, 62, 0x7A9A4A);
    Cottage(s, -46, 64, 1.5f);
    for (int row = 0; row < 4; ++row) {
        const float y = 70 + static_cast<float>(row) * 8;
        s.Pen.Box(-s.Right, y, s.Right * 2, 4).Fill(Hex(0x8A5E36));
        // Odd rows start 7 further right, half the distance between two plants, so the herbs stand
        // in the gaps of the row behind.
        for (float x = -s.Right + static_cast<float>(row % 2) * 7; x < s.Right; x += 14)
            Drawn(s, row % 2 ? "Item_Herb_Red" : "Item_Herb_Blue", x, y - 3, 13);
    }
}
void LostPendant(const Stage& s) {
    Sky(s, 0x2F3A5E, 0xC89A9A);
    Ridge(s, 56, 22, 0x4A4A6A, 2);
    Ground(s, 66, 0x4A5A3E);
    for (float x : {-58.f, -42.f, 44.f, 60.f}) Pine(s, x, 72, 1.6f);
    // The path narrows from 36 wide at the lower edge to 6 at the horizon, where it ends just
    // under the pendant.
    s.Pen.Move(-14, s.Low)
        .Curve(-20, 84, 14, 78, -2, 66)
        .Line(4, 66)
        .Curve(26, 78, 6, 86, 22, s.Low)
        .Close()
        .Fill(Hex(0xC8AE82));
    s.Pen.Glow(2, 62, 34, Hex(0xFFE6A0, 0.8f));
    Drawn(s, "Icon_Norigae", 2, 62, 40);
}
void BanditCamp(const Stage& s) {
    Sky(s, 0x1E2A44, 0xB0664A);
    Ridge(s, 56, 22, 0x2A2A3E, 5);
    Ground(s, 68, 0x5A4632);
    // Stakes whose left edge lies within 20 of the middle are left out, which opens the fence
    // behind the two bandits.
    for (float x = -s.Right; x < s.Right; x += 5) // behind the tents
        if (std::abs(x) > 20)
            s.Pen.Poly({x, 72, x, 60, x + 2.4f, 56, x + 5, 60, x + 5, 72}).FillAcross(Hex(0x8A6238), Hex(0x4A3018));
    for (auto [x, size] : {std::pair{-42.f, 34.f}, {44.f, 38.f}}) Drawn(s, "Icon_Tent", x, 73 - size * 0.2f, size);
    Standing(s, "Bandit", -20, 82, 30, 40);
    Standing(s, "Bandit_Chief", 6, 86, 42, -12);
    Campfire(s, -9, 92, 1);
}

void TrainingCave(const Stage& s) {
    Cavern(s, 0x5A5248, 0x241E1C, 0.9f);
    Ground(s, 82, 0x5A5048);
    s.Pen.Glow(0, 56, 40, Hex(0x8FE3D0, 0.5f));
    Standing(s, "Hero_Monk", 0, 92, 44);
    for (float x : {-34.f, 34.f}) Torch(s, x, 56);
}

} // namespace

// Other files can reach the pictures above only through this table, so a new one needs an entry
// here. The names are not always those of the functions. Longer names stand before the names they
// begin with, as "dungeon cave 2" before "dungeon cave" and "throne gold" before "throne"; keep
// that order wherever a search compares only beginnings.
const std::vector<Place> dungeonPlaces{
    {"dungeon cave 2", DeepCave},
    {"dungeon cave", GoblinCave},
    {"mine", Mine},
    {"dungeon river", Rapids},
    {"dungeon forest", ChangingForest},
    {"dungeon moon", MoonYard},
    {"dungeon fox", FoxDen},
    {"raid 2", FoxNight},
    {"throne gold", GoblinKing},
    {"throne", GoblinThrone},
    {"dungeon tomb", GhostTomb},
    {"dungeon valley", TigerValley},
    {"ferry", Ferry},
    {"yard", TrainingYard},
    {"dungeon wall", MoonWall},
    {"cellar", Cellar},
    {"dungeon capital", SecretWay},
    {"dragon pond", DragonPond},
    {"clouds", CloudHunt},
    {"dungeon sunset", SunsetPlain},
    {"wasteland", Wasteland},
    {"dungeon sunrise", SunriseRidge},
    {"dungeon burnt", BurntField},
    {"dungeon foundry", OldFoundry},
    {"dungeon crossing", RiverOfTheDead},
    {"dungeon ice", FrozenSea},
    {"dungeon heaven", HeavensYard},
    {"daily 1", HerbField},
    {"daily 2", LostPendant},
    {"raid 1", BanditCamp},
    {"training cave", TrainingCave},
};

} // namespace PlaceShapes
