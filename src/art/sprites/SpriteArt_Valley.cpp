// The title screen: a valley at dusk in layers, from the sky to the branch in front, and the name of the game. The
// layers fit together at any height of the screen; content/packs/login_bg_effects contains their places.
#include "art/sprites/SpriteArt_Places.h"

namespace ValleyShapes {

constexpr float Wide = 2700; // the width of a layer: that of the widest screen, and some more because the layer moves

// The calls below pass the number of an item, a second number that tells its properties apart, and
// the two ends of a range. Position, size and brightness of one star thus come from separate lots.
constexpr auto Lot = PlaceShapes::Stage::Lot;

// Draws a layer in its own units. 0, 0 is the middle of its upper edge.
template <auto draw, int wide, int high>
void DrawLayer(ArtPen& pen, Vector2 size, const SpriteName&) {
    // The scale comes before the shift, so the shift counts in units of the layer. A layer 2700
    // wide that is drawn 1350 wide gets the scale 0.5, and its middle lands 1350 units, or 675 on
    // the target, from the left edge.
    pen.Save();
    pen.Scale(size.X / wide, size.Y / high);
    pen.Translate(wide * 0.5f, 0);
    draw(pen);
    pen.Restore();
}
template <auto draw, int wide, int high>
SpriteKind Layer(const char* words) {
    // The two numbers are used twice: as the size of the sprite and as the units in which the
    // layer is drawn. Changing them here without changing the shapes squeezes or cuts the picture.
    return {words, {wide, high}, DrawLayer<draw, wide, high>};
}
// A layer that reaches across the screen.
template <auto draw, int high>
SpriteKind WideLayer(const char* words) {
    return Layer<draw, static_cast<int>(Wide), high>(words);
}
// A soft spot of haze, wider than high.
void Haze(ArtPen& pen, float x, float y, float across, float down, const Color& color) {
    // A round glow is squashed to get the oval, so across must not be 0. The move comes first, so
    // that only the spot is squashed and not its distance from the top. Haze 240 across and 34
    // down is scaled to about 0.14 of its height.
    pen.Save();
    pen.Translate(x, y);
    pen.Scale(1, down / across);
    pen.Glow(0, 0, across, color);
    pen.Restore();
}

// --- The sky

void Sky(ArtPen& pen) {
    // Pairs of a height and the colour there. The heights must rise, as each box below is as high
    // as the step between two neighbours, and the last must reach the height of the layer, 1620.
    constexpr std::pair<float, uint32_t> lights[]{{0, 0x070B20},    {480, 0x121840},  {800, 0x33295C},
                                                  {1010, 0x7A4168}, {1130, 0xC8685F}, {1220, 0xF5A568},
                                                  {1290, 0xFFD9A0}, {1620, 0xE8A070}};
    // Starts at 1 because each box needs the light before it. The extra unit of height lets a box
    // reach under the next one, so no seam shows: the first covers 0 to 481, the second starts at
    // 480.
    for (size_t i = 1; i < std::size(lights); ++i)
        pen.Box(-Wide / 2, lights[i - 1].first, Wide, lights[i].first - lights[i - 1].first + 1)
            .FillDown(Hex(lights[i - 1].second), Hex(lights[i].second));
    for (int i = 0; i < 44; ++i) { // the milky way
        // One lot places a spot along a slanted band: -1 gives x -1250 and y 600, 1 gives x 1250
        // and y 80, before y is scattered by up to 70.
        const float along = Lot(i, 0, -1, 1);
        Haze(pen, along * 1250, 340 - along * 260 + Lot(i, 1, -70, 70), Lot(i, 2, 90, 260), 60,
             Hex(i % 3 ? 0x8FA4E8 : 0xC8A0D8, 0.07f));
    }
    for (int i = 0; i < 420; ++i) {
        // The power pulls the lots towards 0, so the stars are denser high up: a lot of 0.5 gives
        // y 390 instead of 480. The brightness sinks on the way down, to about 0.8 there and 0.36
        // at 960, where the dusk begins.
        const float y = 960 * std::pow(Lot(i, 1, 0, 1), 1.3f), bright = 1.1f - y / 1300;
        pen.Circle(Lot(i, 0, -Wide / 2, Wide / 2), y, Lot(i, 2, 0.6f, i % 19 ? 1.5f : 2.4f))
            .Fill(Hex(i % 5 ? 0xFFFFFF : 0xFFE2B8, bright * Lot(i, 3, 0.25f, 0.95f)));
    }
    // The lots 4 and 5 are not used by the loops above, so these glows get places of their own
    // although i starts at 0 again.
    for (int i = 0; i < 9; ++i) pen.Glow(Lot(i, 4, -1200, 1200), Lot(i, 5, 40, 640), 9, Hex(0xCFE0FF, 0.55f));
}
void Moon(ArtPen& pen) {
    // The radius of 330 around the middle just touches the edges of the 660 by 660 layer. A larger
    // glow would be cut off in a straight line.
    pen.Glow(0, 330, 330, Hex(0xFFDCA8, 0.34f));
    pen.Glow(0, 330, 215, Hex(0xFFF0CC, 0.42f));
    pen.Circle(0, 330, 122).FillRound(Hex(0xFFFEF4), Hex(0xF8DFA8), 0.38f, 0.34f);
    // The spots are given from the centre of the disc. Distance plus 1.25 times the radius must
    // stay below 122, or a spot shows outside the moon. The one at 38, 58 reaches about 69 + 22.5
    // = 92.
    for (auto [x, y, r] : {std::tuple{-38.f, -26.f, 34.f},
                           {14.f, -48.f, 22.f},
                           {-6.f, 26.f, 40.f},
                           {52.f, 10.f, 24.f},
                           {38.f, 58.f, 18.f},
                           {-64.f, 32.f, 16.f}})
        pen.Glow(x, 330 + y, r * 1.25f, Hex(0xC9A36A, 0.34f));
}
void Clouds(ArtPen& pen) {
    for (int i = 0; i < 40; ++i) {
        const float x = Lot(i, 0, -1260, 1260), y = 60 + Lot(i, 1, 0, 1) * 240, across = Lot(i, 2, 150, 430);
        Haze(pen, x, y, across, across * 0.07f, Hex(0x41305E, 0.5f));
        // The bright streak is thinner and lies a little lower than the dark body, so the cloud
        // seems lit from below. For a cloud 400 across, the body is 28 high to each side and the
        // streak 12, moved down by 14.
        Haze(pen, x + across * 0.1f, y + across * 0.035f, across * 0.8f, across * 0.03f, Hex(0xF6AE86, 0.42f));
    }
}
void Mist(ArtPen& pen) {
    // Each spot is faint, and only their overlap makes the mist dense. At the extremes they reach
    // from 150 - 60 - 74 = 16 to 284, so the layer of 300 does not cut them off.
    for (int i = 0; i < 46; ++i)
        Haze(pen, Lot(i, 0, -1300, 1300), 150 + Lot(i, 1, -60, 60), Lot(i, 2, 180, 420), Lot(i, 3, 26, 74),
             Hex(0xF7CDB4, 0.13f));
}

// --- Mountains

// The outline of a range of mountains.
struct Range {
    float Top, Height; // the highest peak is at Top, the lowest place so far below it
    int Seed;
    float Sharp; // how close together the peaks are

    // Adds up six waves, each finer and lower than the one before. 1 - |sin| has a sharp tip where
    // the sine is 0, which makes peaks instead of round hills. The heights 1, 0.48, 0.23 and so on
    // add up to just under 1.9, so the division keeps the result between Top and Top + Height:
    // with 20 and 300, a sum of 0.95 gives 170. The same x gives the same height each time, so
    // other shapes can be set on the ridge.
    float YAt(float x) const {
        float up = 0, reach = 1, turn = 0.0021f * Sharp;
        // The seed shifts the waves sideways, and each octave gets a shift of its own. Without
        // that, all of them would have a peak at x = 0.
        for (int octave = 0; octave < 6; ++octave, reach *= 0.48f, turn *= 2.13f)
            up += (1 - std::abs(std::sin(x * turn + static_cast<float>(Seed * 7 + octave * 5)))) * reach;
        return Top + Height * (1 - up / 1.9f);
    }
};
// The mountains fade into the haze towards their lower edge.
void Mountains(ArtPen& pen, const Range& range, float low, uint32_t color, uint32_t haze) {
    // The outline goes from the lower left corner along the ridge to the lower right one. low has
    // to be below Top + Height, or the ridge would cross the lower edge. The steps of 5 end
    // exactly at Wide / 2.
    pen.Move(-Wide / 2, low);
    for (float x = -Wide / 2; x <= Wide / 2; x += 5) pen.Line(x, range.YAt(x));
    pen.Line(Wide / 2, low).Close().FillDown(Hex(color), Mixed(Hex(color), Hex(haze), 0.45f), Hex(haze));
}
// Pines on the top of a range, far away.
void Wood(ArtPen& pen, const Range& range, uint32_t color, float size, int count) {
    for (int i = 0; i < count; ++i) {
        // The seed is part of the number, so the pines of another range start at other lots.
        const int pine = range.Seed * 100 + i;
        // The foot is sunk below the ridge, by 4.5 units for a size of 15, so that no gap opens
        // under a pine on a slope.
        const float x = Lot(pine, 0, -Wide / 2, Wide / 2), high = size * Lot(pine, 1, 0.6f, 1.3f),
                    y = range.YAt(x) + size * 0.3f;
        pen.Move(x, y - high).Line(x + high * 0.26f, y).Line(x - high * 0.26f, y).Close();
    }
    // The triangles are gathered in one path and filled together, which is possible because they
    // share a colour.
    pen.Fill(Hex(color));
}
void FarPeaks(ArtPen& pen) {
    // The far range comes first, and the nearer one, whose Top is lower on the screen, is painted
    // over it. Both end at 480, the height of the layer.
    Mountains(pen, {.Top = 20, .Height = 300, .Seed = 3, .Sharp = 1.5f}, 480, 0x7B5680, 0xF0B08C);
    Mountains(pen, {.Top = 130, .Height = 250, .Seed = 8, .Sharp = 1.9f}, 480, 0x5A4274, 0xDC9684);
}

// A roof whose ends are raised.
void Roof(ArtPen& pen, float x, float y, float wide, float high, uint32_t color, uint32_t shine) {
    // wide is half the width at the eaves, and the ridge is 0.42 of that. The ends lie 0.12 of the
    // height above y while the lower edge sags slightly below it, which makes the ends look
    // raised. The roof of a house, 31 and 15, has a ridge from -13 to 13.
    pen.Move(x - wide, y - high * 0.12f)
        .Curve(x - wide * 0.72f, y - high * 0.1f, x - wide * 0.5f, y - high * 0.6f, x - wide * 0.42f, y - high)
        .Line(x + wide * 0.42f, y - high)
        .Curve(x + wide * 0.5f, y - high * 0.6f, x + wide * 0.72f, y - high * 0.1f, x + wide, y - high * 0.12f)
        .Curve(x + wide * 0.6f, y + high * 0.1f, x - wide * 0.6f, y + high * 0.1f, x - wide, y - high * 0.12f);
    pen.FillDown(Mixed(Hex(color), Hex(shine), 0.35f), Hex(color));
}
void House(ArtPen& pen, float x, float y, float size, bool isLit) {
    // x and y are the middle of the foot of the house, as the wall stands on 0. The roof starts at
    // -15, below the top of the wall at -17, so no gap shows between them.
    At(pen, x, y, 0, size, [&] {
        if (isLit) pen.Glow(0, -8, 44, Hex(0xFFB45A, 0.4f));
        pen.Box(-20, -17, 40, 17).Fill(Hex(0x171430));
        if (isLit)
            for (float at : {-14.f, -4.f, 6.f}) pen.Box(at, -13, 8, 9, 1).FillDown(Hex(0xFFE3A0), Hex(0xF59A42));
        Roof(pen, 0, -15, 31, 15, 0x14122A, 0x6A5A8A);
    });
}
void Pagoda(ArtPen& pen, float x, float y, float size) {
    At(pen, x, y, 0, size, [&] {
        pen.Glow(0, -50, 90, Hex(0xFFB050, 0.3f));
        for (int floor = 0; floor < 3; ++floor) {
            // Each floor is 30 higher and 5 narrower to each side than the last: half is 25, 20
            // and 15. The ridge of the first roof is at -32 and the next wall begins at -30, so
            // the wall, drawn later, hides the joint. Going from the top down would put the roofs
            // over the walls.
            const float low = static_cast<float>(floor) * -30, half = 25 - static_cast<float>(floor) * 5;
            pen.Box(-half, low - 20, half * 2, 20).Fill(Hex(0x1D1838));
            // The window places are parts of half, so the windows shrink with the floor. On the
            // lowest they start at -15.5, -3 and 9.5, and each is 7.5 wide.
            for (float at : {-0.62f, -0.12f, 0.38f})
                pen.Box(half * at, low - 15, half * 0.3f, 11).FillDown(Hex(0xFFE6A8), Hex(0xFFA24A));
            Roof(pen, 0, low - 18, half * 1.6f, 14, 0x18142E, 0x7A6494);
        }
        // Starts at -90, inside the top roof, whose ridge is at -92.
        pen.Move(0, -90).Line(0, -108).Stroke(Hex(0x18142E), 2.4f);
    });
}
void MiddleHills(ArtPen& pen) {
    // The mountains and the pines must use the same range, because Wood takes the height of its
    // ground from it.
    constexpr Range hills{.Top = 190, .Height = 230, .Seed = 12, .Sharp = 2.2f};
    Mountains(pen, hills, 560, 0x3A2F60, 0xC07C7C);
    Wood(pen, hills, 0x352B58, 15, 190);
    // A rock with a temple on it.
    pen.Move(-1010, 560)
        .Curve(-930, 420, -900, 330, -842, 262)
        .Line(-800, 238)
        .Line(-700, 232)
        .Line(-640, 246)
        .Curve(-600, 300, -580, 330, -520, 372)
        .Curve(-450, 430, -420, 500, -330, 560);
    pen.Close().FillDown(Hex(0x241E46), Hex(0x3E2F5E), Hex(0x9C6474));
    for (int i = 0; i < 26; ++i) {
        const float x = Lot(i, 0, -880, -560), y = 262 + Lot(i, 1, 0, 150);
        pen.Move(x, y).Line(x + Lot(i, 2, -14, 22), y + Lot(i, 3, 24, 62)).Stroke(Hex(0x8A6C9A, 0.22f), 2);
    }
    // The edge of the rock runs from 238 at x = -800 to 232 at x = -700, so a foot at 238 stands
    // slightly in the stone. Moving the rock means moving the temple, the house and the trees too.
    Pagoda(pen, -742, 238, 1);
    House(pen, -668, 243, 0.8f, true);
    for (auto [x, y, high] : {std::tuple{-826.f, 258.f, 46.f},
                              {-808.f, 246.f, 62.f},
                              {-628.f, 256.f, 50.f},
                              {-610.f, 280.f, 40.f},
                              {-848.f, 280.f, 36.f}})
        for (int row = 0; row < 4; ++row) {
            // The rows go upwards and get narrower. For a tree 50 high, the first is 10 above its
            // foot and 15 to each side, the last 43 above and 6 to each side. A row is taller than
            // the step to the next one, so they overlap.
            const float at = y - high * (0.2f + static_cast<float>(row) * 0.22f),
                        half = high * (0.3f - static_cast<float>(row) * 0.06f);
            pen.Move(x, at - high * 0.32f).Line(x + half, at + 4).Line(x - half, at + 4).Close().Fill(Hex(0x1A1636));
        }
}

// --- The valley

void Town(ArtPen& pen) {
    Mountains(pen, {.Top = 40, .Height = 120, .Seed = 20, .Sharp = 1.2f}, 420, 0x241E44, 0x1A1734);
    // The river comes out of the haze and reflects the sky.
    pen.Move(-70, 118)
        .Curve(60, 160, -260, 190, -190, 236)
        .Curve(-110, 290, 40, 320, -120, 420)
        .Line(620, 420)
        .Curve(420, 320, 170, 270, 120, 226)
        .Curve(80, 184, 150, 160, 10, 118);
    // Keep leaves the outline in place after the fill, because Clip below needs the same shape.
    pen.Close().Keep().FillDown(Hex(0xFFC890), Hex(0xC87A78), Hex(0x4A3A66));
    // Clip limits the glints to the river. The Restore after the loop ends that limit; without it
    // the haze and the houses would be cut to the shape of the river as well.
    pen.Save();
    pen.Clip();
    for (int i = 0; i < 70; ++i) {
        // The glints grow towards the viewer: half the width is 5.5 at y = 140 and about 35 at
        // 410. The term with y - 250 moves them from left to right on the way down, as the river
        // widens to the right.
        const float y = 140 + Lot(i, 0, 0, 1) * 270, x = (y - 250) * 0.6f + Lot(i, 1, -130, 190),
                    wide = (y - 90) * 0.11f;
        pen.Move(x - wide, y)
            .Curve(x, y - 2, x, y + 2, x + wide, y)
            .Stroke(Hex(0xFFF0D0, Lot(i, 2, 0.15f, 0.6f)), 1.8f);
    }
    pen.Restore();
    // Painted after the river, so that it softens the hard upper edge of the water at 118.
    for (float x : {-150.f, -20.f, 110.f}) Haze(pen, x, 116, 240, 34, Hex(0xD8A090, 0.42f));
    constexpr int housesOfRow = 11;
    constexpr float rows[]{152, 178, 212, 254};
    // The rows run from far to near, so nearer houses cover farther ones. Place 25 is in row 25 /
    // 11 = 2, at 212, and 25 % 11 = 3 is odd, so it stands on the right.
    for (int place = 0; place < housesOfRow * static_cast<int>(std::size(rows)); ++place) {
        const float y = rows[place / housesOfRow], side = place % housesOfRow % 2 ? 1.f : -1.f;
        // The size follows the height of the row: about 0.71 at 152 and 1.49 at 254. No house is
        // nearer to the middle than 250, which leaves room for the river. One in four stays dark.
        House(pen, side * Lot(place, 0, 250, 1180), y + Lot(place, 1, -8, 10), (y - 60) / 130, place % 4 != 0);
    }
}
void DeepSlope(ArtPen& pen, uint32_t rim) {
    // The caller must have closed an outline and not filled it yet. Keep is needed because the rim
    // is a stroke along the same outline.
    pen.Keep().FillDown(Hex(0x241F46), Hex(0x0F0E24), Hex(0x05050F));
    pen.Stroke(Hex(rim, 0.35f), 2.5f);
}
// Only adds lines to the path; the caller strokes them in the colour and width it wants.
void Needles(ArtPen& pen, float x, float y, float size, int cushion) {
    for (int i = 0; i < 64; ++i) {
        // Each cushion takes 64 numbers of its own, so cushion 2 has 128 to 191 and does not
        // repeat the needles of another. The 64 must match the count of the loop.
        const int needle = cushion * 64 + i;
        // As y grows downwards, these angles point up, from nearly straight left to nearly
        // straight right. The factor 0.62 below flattens the fan.
        const float angle = Lot(needle, 0, -3.1f, -0.04f), length = size * Lot(needle, 1, 0.5f, 1);
        pen.Move(x, y).Line(x + std::cos(angle) * length, y + std::sin(angle) * length * 0.62f);
    }
}
// Pines with different numbers have different needles.
void OldPine(ArtPen& pen, float x, float y, float size, int number) {
    // Pine 1 uses the cushions 7 to 13, and pine 2 begins at 14. An eighth entry in the list below
    // would share its needles with the next pine unless this factor grows too.
    int cushion = number * 7; // each has seven
    At(pen, x, y, 0, size, [&] {
        pen.Move(-7, 6).Curve(-22, -60, 26, -90, -6, -170).Curve(12, -110, 2, -70, 11, 6).Close().Fill(Hex(0x0A0A1A));
        pen.Move(4, -78)
            .Curve(30, -92, 50, -88, 76, -104)
            .Move(-4, -112)
            .Curve(-30, -128, -44, -122, -66, -138)
            .Stroke(Hex(0x0A0A1A), 6);
        // The cushions sit on the ends of the two boughs, at 76, -104 and -66, -138, along them,
        // and around the top of the trunk. A bough that moves must take its cushions along.
        for (auto [dx, dy, r] : {std::tuple{76.f, -104.f, 42.f},
                                 {42.f, -96.f, 36.f},
                                 {-66.f, -138.f, 40.f},
                                 {-34.f, -128.f, 34.f},
                                 {-4.f, -172.f, 46.f},
                                 {22.f, -160.f, 34.f},
                                 {-28.f, -166.f, 34.f}}) {
            Needles(pen, dx, dy, r, cushion++);
            pen.Stroke(Hex(0x0D0E20), 3.4f);
            // The flat oval covers the point where all the lines of the cushion meet.
            pen.Ellipse(dx, dy, r * 0.7f, r * 0.14f).Fill(Hex(0x0D0E20));
        }
    });
}
void StoneLantern(ArtPen& pen, float x, float y, float size) {
    At(pen, x, y, 0, size, [&] {
        const Color stone = Hex(0x16142C), shine = Hex(0x5C5078);
        // The parts are stacked from the foot upwards with small overlaps, and the foot reaches to
        // 6, so it is sunk a little into the ground at y. The bright window comes after the stone
        // box and lies on it.
        pen.Glow(0, -58, 130, Hex(0xFFA850, 0.42f));
        pen.Box(-17, -8, 34, 14, 3).FillAcross(stone, shine);
        pen.Box(-6, -42, 12, 36).FillAcross(stone, shine);
        pen.Box(-18, -48, 36, 8, 2).FillAcross(stone, shine);
        pen.Box(-13, -70, 26, 22).Fill(stone);
        pen.Box(-8, -67, 16, 17, 3).FillDown(Hex(0xFFF2C0), Hex(0xFFAA4C));
        pen.Move(-26, -69).Curve(-14, -74, -8, -80, -5, -88).Line(5, -88).Curve(8, -80, 14, -74, 26, -69).Close();
        pen.FillAcross(stone, shine);
        pen.Circle(0, -91, 5).Fill(shine);
    });
}
void NearSlopes(ArtPen& pen) {
    pen.Save();
    // With this shift the outlines, which end at 640, reach 778, just past the layer's height of
    // 777. Without it the crowns of the largest pines would be cut off at the top.
    pen.Translate(0, 138); // leaves space for the trees above
    pen.Move(-Wide / 2, 150)
        .Curve(-1180, 120, -1010, 190, -860, 250)
        .Curve(-700, 316, -520, 340, -380, 420)
        .Curve(-300, 470, -160, 560, 0, 640)
        .Line(-Wide / 2, 640);
    pen.Close();
    DeepSlope(pen, 0x8A7AC0);
    // The numbers 0 to 2 here and 3 for the pine on the ledge must differ, or two trees would have
    // the same needles.
    for (auto [x, y, size, number] :
         {std::tuple{-1210.f, 144.f, 1.25f, 0}, {-1040.f, 186.f, 1.f, 1}, {-905.f, 236.f, 0.8f, 2}})
        OldPine(pen, x, y, size, number);
    // The ledge on which the wanderer stands.
    pen.Move(Wide / 2, 110)
        .Curve(1200, 120, 1060, 170, 930, 196)
        .Line(800, 206)
        .Curve(700, 204, 600, 206, 486, 214)
        .Curve(452, 218, 452, 236, 486, 246)
        .Curve(540, 268, 560, 300, 620, 330)
        .Curve(600, 400, 560, 440, 500, 500)
        .Curve(420, 560, 300, 590, 180, 640)
        .Line(Wide / 2, 640);
    pen.Close();
    DeepSlope(pen, 0xC8A8D0);
    for (int i = 0; i < 60; ++i) { // grass in the wind
        // Follows the edge of the ledge roughly: level at 212 left of 800, then rising by 0.16 for
        // each unit, which gives 158 at x = 1100. A change of the ledge needs a change here.
        const float x = Lot(i, 0, 500, 1240), y = x < 800 ? 212.f : 206 - (x - 800) * 0.16f, high = Lot(i, 1, 5, 15);
        // The tip bends to the left, by 8 for a blade 10 high. The end of the wanderer's coat
        // trails to the same side, so the wind has one direction.
        pen.Move(x, y + 5).Curve(x - 1, y - high * 0.5f, x - high * 0.3f, y - high * 0.8f, x - high * 0.8f, y - high);
    }
    pen.Stroke(Hex(0x17142E), 1.6f);
    OldPine(pen, 1130, 168, 1.35f, 3);
    StoneLantern(pen, -612, 350, 1.1f);
    StoneLantern(pen, 860, 204, 0.8f);
    pen.Restore();
}

// --- The wanderer who looks over the valley

void Wanderer(ArtPen& pen) {
    const Color dark = Hex(0x0A0A1A), rim = Hex(0xFFE3B4, 0.55f);
    pen.Move(-2, 96).Line(72, 196).Stroke(dark, 5); // the sword at his side
    pen.Move(-16, 82).Line(-4, 98).Stroke(Hex(0xB98A4A), 5);
    // Not filled here: this leg stays in the path and is filled with the next one. Both begin at
    // 232, above the hem of the coat, which is drawn later and hides their tops.
    pen.Poly({-24, 232, -8, 232, -7, 258, -27, 258});
    pen.Poly({4, 232, 20, 232, 24, 258, 3, 258}).Fill(dark);
    pen.Move(-14, 56) // the coat, whose end moves in the wind
        .Curve(-30, 62, -38, 78, -40, 104)
        .Curve(-44, 130, -50, 160, -62, 186)
        .Curve(-76, 210, -96, 222, -118, 226)
        .Curve(-92, 236, -66, 236, -46, 230)
        .Curve(-30, 246, 8, 248, 34, 240)
        .Curve(36, 200, 30, 160, 30, 132)
        .Curve(36, 110, 34, 76, 14, 58);
    pen.Close().Keep().FillDown(Hex(0x1B1936), dark);
    pen.Stroke(Hex(0x4A4270, 0.5f), 1.5f);
    // The light on the right side repeats the last two curves of the coat in reverse order, with
    // nearly the same points. If the coat changes there, this line has to follow.
    pen.Move(15, 59).Curve(34, 76, 36, 110, 30, 132).Curve(30, 160, 36, 200, 34, 240).Stroke(rim, 2.4f);
    pen.Move(-38, 100).Curve(-20, 108, 10, 108, 32, 100).Stroke(Hex(0x8A2A2E), 4.5f);
    pen.Circle(0, 42, 12).Fill(dark);
    pen.Move(-9, 50).Line(-12, 60).Line(12, 60).Line(9, 50).Close().Fill(dark);
    pen.Ellipse(0, 33, 41, 6.5f).Fill(dark); // a hat made of horsehair
    pen.Move(-15, 33).Line(-12, 4).Curve(-8, 0, 8, 0, 12, 4).Line(15, 33).Close().Fill(dark);
    pen.Move(6, 39).Curve(24, 38, 36, 36, 41, 33).Stroke(rim, 1.8f);
    pen.Move(13, 6).Line(15.5f, 29).Stroke(rim, 1.8f);
}
void Sash(ArtPen& pen) {
    // y is where a band begins at the right edge and low is about where its loose end hangs. Each
    // band is 6 wide at the start, so the second, at 16, joins the first without a gap.
    for (auto [y, low, tone] : {std::tuple{10.f, 30.f, 0xA8363Au}, {16.f, 50.f, 0x8A262Eu}})
        pen.Move(60, y)
            .Curve(30, y - 6, 6, y + 18, -22, low - 8)
            .Curve(-36, low, -48, low - 8, -60, low + 2)
            .Curve(-44, low + 6, -34, low + 12, -18, low + 4)
            .Curve(10, y + 26, 34, y + 8, 60, y + 6)
            .Close()
            .Fill(Hex(tone));
}
void Branch(ArtPen& pen) {
    pen.Move(-540, 40).Curve(-300, 90, -220, 60, -40, 150).Curve(60, 200, 150, 196, 270, 262).Stroke(Hex(0x06060F), 20);
    pen.Move(-300, 82)
        .Curve(-200, 140, -190, 200, -90, 260)
        .Move(-60, 140)
        .Curve(40, 120, 120, 130, 220, 104)
        .Stroke(Hex(0x06060F), 11);
    int part = 0;
    for (auto [x, y, r] : {std::tuple{270.f, 262.f, 92.f},
                           {190.f, 232.f, 84.f},
                           {90.f, 206.f, 90.f},
                           {-20.f, 168.f, 84.f},
                           {220.f, 104.f, 84.f},
                           {130.f, 122.f, 76.f},
                           {-90.f, 260.f, 92.f},
                           {-160.f, 200.f, 80.f},
                           {-140.f, 110.f, 90.f},
                           {-260.f, 96.f, 96.f},
                           {-380.f, 70.f, 100.f},
                           {-480.f, 50.f, 100.f}}) {
        // Counts from 1, and the number also chooses the needles. The cushions 3, 6, 9 and 12 are
        // a little lighter, so each one needs a stroke of its own.
        ++part;
        // Needles only point upwards, so the centre is moved down by 16 to let the cushion
        // surround the wood.
        Needles(pen, x, y + 16, r, part);
        pen.Stroke(Hex(part % 3 ? 0x0A0A16 : 0x1A1830), 2.2f);
    }
}

// --- Things in the air

void SkyLantern(ArtPen& pen) {
    // The radius of 45 fills the 90 by 90 layer exactly. The body gets brighter downwards, towards
    // the flame drawn last at 57.
    pen.Glow(0, 45, 45, Hex(0xFFA844, 0.5f));
    pen.Move(-13, 60).Curve(-20, 40, -18, 22, 0, 20).Curve(18, 22, 20, 40, 13, 60);
    pen.Close().FillDown(Hex(0xFF9A48), Hex(0xFFC468), Hex(0xFFF4C8));
    pen.Move(-13, 60).Line(13, 60).Stroke(Hex(0x8A4418), 2);
    pen.Glow(0, 57, 14, Hex(0xFFFFE8, 0.9f));
}
void Petal(ArtPen& pen) {
    pen.Move(-10, 10).Curve(-6, 1, 6, 0, 11, 6).Curve(7, 15, -4, 17, -10, 10).FillAcross(Hex(0xFFE2E6), Hex(0xF08CA0));
}
void Cranes(ArtPen& pen) {
    for (auto [x, y, size] : {std::tuple{-60.f, 46.f, 1.f}, {14.f, 26.f, 0.8f}, {70.f, 58.f, 0.7f}})
        At(pen, x, y, 0, size, [&] {
            pen.Move(-34, 4).Line(-12, 0).Curve(0, -4, 14, 0, 24, -2).Line(38, -7).Stroke(Hex(0xFDF2E6), 3);
            // The first wing stays in the path and is filled together with the second one below.
            pen.Move(-6, 0).Curve(-10, -16, -26, -26, -38, -28).Curve(-26, -18, -14, -4, 8, 0).Close();
            pen.Move(-2, 0).Curve(4, -18, 0, -30, -6, -38).Curve(10, -28, 18, -14, 12, 0).Close().Fill(Hex(0xF8E6DA));
            // The dark marks start at the tips of the two wings, -38, -28 and -6, -38, and must
            // move with them.
            pen.Move(-38, -28).Line(-28, -22).Move(-6, -38).Line(0, -31).Stroke(Hex(0x2A2030), 3);
            pen.Circle(37, -8, 2).Fill(Hex(0xC83A32));
        });
}
// Darkens the edges of the screen, so that texts can be read there.
void Shade(ArtPen& pen) {
    // Both boxes fade to the same colour with no opacity, so they end without a visible line.
    // Between 300 and 560 the picture keeps its full brightness.
    pen.Box(-Wide / 2, 0, Wide, 300).FillDown(Hex(0x04040C, 0.45f), Hex(0x04040C, 0));
    pen.Box(-Wide / 2, 560, Wide, 520).FillDown(Hex(0x04040C, 0), Hex(0x04040C, 0.4f), Hex(0x04040C, 0.72f));
}
// A banner at both sides of the screen, while the clans are at war.
void WarBanner(ArtPen& pen) {
    pen.Box(-84, 8, 168, 12, 6).FillDown(Hex(0x8A5A32), Hex(0x3A2214));
    pen.Move(-70, 18).Line(70, 18).Line(70, 500).Line(0, 440).Line(-70, 500).Close();
    pen.Keep().FillDown(Hex(0xA82A26), Hex(0x7A1A1C), Hex(0x4A0E14));
    pen.Stroke(Hex(0xE0B45A), 5);
    for (float turn : {-36.f, 36.f})
        At(pen, 0, 186, turn, 1, [&] {
            pen.Poly({0, -84, 6, -70, 6, 28, -6, 28, -6, -70}).FillAcross(Hex(0xFFF4DC), Hex(0xB8A890));
            pen.Box(-17, 28, 34, 7, 2).Fill(Hex(0xE0B45A));
            pen.Box(-5, 35, 10, 28, 3).Fill(Hex(0x3A1A14));
        });
    for (float y : {70.f, 300.f, 340.f}) pen.Move(-46, y).Line(46, y).Stroke(Hex(0xE0B45A, 0.8f), 3);
}

// --- The name of the game in brush strokes: 무림, or 武林 for Japanese players

// A point of a brush stroke, and the width of the stroke there.
struct BrushPoint {
    float X, Y, Width;
};
// A smooth curve through the points, in many small steps.
std::vector<BrushPoint> Smoothed(const std::vector<BrushPoint>& points) {
    // Two points or more are needed. With fewer the result is empty, and Brush reads its first
    // element. Three points give 2 * 14 + 1 = 29.
    const int last = static_cast<int>(points.size()) - 1;
    std::vector<BrushPoint> line;
    for (int i = 0; i < last; ++i) {
        // A curve needs a neighbour on both sides of the part from b to c. At the ends there is
        // none, so the end point stands in for it.
        const BrushPoint &a = points[std::max(i - 1, 0)], &b = points[i], &c = points[i + 1],
                         &d = points[std::min(i + 2, last)];
        constexpr int steps = 14;
        const int until = i == last - 1 ? steps + 1 : steps; // the last part also has the end point
        for (int step = 0; step < until; ++step) {
            // Step 14 would give t = 1, the end of this part, which is also the start of the next.
            // It is therefore made only in the last part, and no point appears twice.
            const float t = static_cast<float>(step) / steps;
            line.push_back({OnCurve(a.X, b.X, c.X, d.X, t), OnCurve(a.Y, b.Y, c.Y, d.Y, t),
                            OnCurve(a.Width, b.Width, c.Width, d.Width, t)});
        }
    }
    return line;
}
// Draws a brush stroke: its outline runs along one side, back along the other, and around the beginning.
void Brush(ArtPen& pen, std::initializer_list<BrushPoint> through) {
    const std::vector<BrushPoint> line = Smoothed(through);
    const int last = static_cast<int>(line.size()) - 1;
    const auto wayAt = [&](int i) {
        // The direction at a point comes from its two neighbours; at the ends the point itself
        // replaces the missing one.
        const BrushPoint &from = line[std::max(i - 1, 0)], &to = line[std::min(i + 1, last)];
        return Vector2{to.X - from.X, to.Y - from.Y}.Normalized();
    };
    const auto halfAt = [&](int i, float side) { // half the width, slightly uneven
        // With 0.62 instead of one half, a stroke is about a quarter wider than its numbers say: a
        // width of 10 gives 6.03 to 6.37 on each side. side shifts the wave, so the two edges are
        // not uneven in the same places.
        return line[i].Width * 0.62f * (1 + 0.028f * std::sin(static_cast<float>(i) * 0.9f + line[i].X + side));
    };
    const auto edgeAt = [&](int i, float half) {
        const Vector2 way = wayAt(i);
        // Goes at a right angle to the direction. A stroke to the right has its positive side
        // below and its negative side above, and the sign of half picks the edge.
        return Vector2{line[i].X - way.Y * half, line[i].Y + way.X * half};
    };
    const Vector2 start = edgeAt(0, halfAt(0, 0));
    pen.Move(start.X, start.Y);
    for (int i = 1; i <= last; ++i) {
        const Vector2 at = edgeAt(i, halfAt(i, 0));
        pen.Line(at.X, at.Y);
    }
    // Includes the last point again, now on the other side, so the stroke ends in a straight cut.
    // Thin end points such as a width of 2 make it look tapered.
    for (int i = last; i >= 0; --i) {
        const Vector2 at = edgeAt(i, -halfAt(i, 1));
        pen.Line(at.X, at.Y);
    }
    const Vector2 way = wayAt(0);
    const float half = -halfAt(0, 1);
    // Seven steps of an eighth of a half turn make the round beginning. half is negative, so the
    // arc starts at the edge where the way back ended and bulges out behind the first point. Steps
    // 0 and 8 are left out, as the edges already have points there.
    for (int turn = 1; turn < 8; ++turn) {
        const float angle = static_cast<float>(turn) * 0.3927f, back = std::sin(angle) * half,
                    aside = std::cos(angle) * half;
        pen.Line(line[0].X + way.X * back - way.Y * aside, line[0].Y + way.Y * back + way.X * aside);
    }
    // Leaves the closed outline in the path without filling it, so that Letter and Seal can colour
    // all strokes at once.
    pen.Close();
}
void BrushMu(ArtPen& pen) { // 무
    // The letters are drawn in a square of 100 units with 0, 0 at its upper left corner. The first
    // three strokes make the box, the last two the bar and the stem below it.
    Brush(pen, {{27, 9, 10}, {25.5f, 24, 8}, {29, 43, 6}});
    Brush(pen, {{24, 12, 7}, {48, 9, 6}, {71, 10, 10}, {72.5f, 14, 10}, {70, 28, 7.5f}, {67, 45, 5}});
    Brush(pen, {{28, 40.5f, 6}, {48, 38.5f, 5.5f}, {69, 39.5f, 7}});
    Brush(pen, {{5, 60, 11}, {17, 58, 7}, {50, 55, 6.5f}, {80, 54, 9}, {97, 58, 3}});
    Brush(pen, {{51, 57, 10}, {52.5f, 74, 9}, {48, 98, 2}});
}
void BrushRim(ArtPen& pen) { // 림
    // The first four strokes make the upper left part, the fifth the upright beside it, and the
    // last three the box below.
    Brush(pen, {{9, 11, 8}, {32, 8.5f, 6}, {52, 9, 9}, {53.5f, 13, 8}, {50, 25, 5.5f}});
    Brush(pen, {{13, 26, 6.5f}, {32, 24, 5.5f}, {50, 23.5f, 6}});
    Brush(pen, {{14, 26, 7}, {13, 36, 6}, {15, 44, 6}});
    Brush(pen, {{13, 43.5f, 7}, {34, 42, 6}, {62, 36, 2}});
    Brush(pen, {{79, 3, 11}, {81, 12, 8.5f}, {80, 32, 7.5f}, {77.5f, 54, 3}});
    Brush(pen, {{27, 61, 9}, {26, 76, 7}, {29, 96, 5}});
    Brush(pen, {{24, 64, 7}, {52, 60.5f, 5.5f}, {77, 61.5f, 10}, {78, 66, 9}, {75.5f, 80, 7}, {73, 97, 4}});
    Brush(pen, {{28, 92.5f, 6}, {50, 90.5f, 5}, {73, 91.5f, 7}});
}
void BrushMuKanji(ArtPen& pen) {
    Brush(pen, {{20, 21, 8}, {34, 19, 5.5f}, {52, 17, 7}});
    Brush(pen, {{5, 39, 10}, {26, 36, 6.5f}, {58, 33, 6}, {92, 29, 9}});
    Brush(pen, {{42, 45, 8}, {42, 62, 7}, {42, 81, 7}});
    Brush(pen, {{44, 62, 6}, {54, 61, 5.5f}, {63, 59, 7}});
    Brush(pen, {{21, 57, 8}, {22, 70, 6.5f}, {22, 85, 6}});
    Brush(pen, {{4, 91, 10}, {24, 87, 6.5f}, {46, 82, 6}, {66, 76, 3}});
    Brush(pen, {{59, 5, 10}, {62, 28, 8}, {68, 56, 8}, {78, 80, 9}, {90, 92, 9}, {94, 89, 6}, {95, 74, 2}});
    Brush(pen, {{74, 7, 4}, {81, 13, 8}, {86, 20, 9}});
}
void BrushRimKanji(ArtPen& pen) {
    // Four strokes for each of the two trees: the bar, the trunk and the two sides. The right tree
    // is wider than the left.
    Brush(pen, {{4, 33, 9}, {20, 31, 6}, {45, 28, 7}});
    Brush(pen, {{26, 6, 10}, {27, 30, 8}, {26.5f, 62, 8}, {27, 96, 5}});
    Brush(pen, {{25, 35, 7}, {18, 54, 7}, {3, 75, 2}});
    Brush(pen, {{31, 43, 4}, {37, 51, 7}, {42, 59, 8}});
    Brush(pen, {{50, 30, 9}, {70, 27, 6}, {95, 24, 8}});
    Brush(pen, {{71, 3, 11}, {72, 30, 8.5f}, {71.5f, 62, 8.5f}, {72, 98, 4}});
    Brush(pen, {{70, 33, 7}, {61, 56, 7.5f}, {43, 82, 2}});
    Brush(pen, {{74, 34, 4}, {82, 55, 8}, {93, 74, 11}, {98, 78, 4}});
}
template <auto draw>
void Letter(ArtPen& pen, Vector2 size, const SpriteName&) {
    pen.Scale(size.X / 100, size.Y / 100);
    draw(pen);
    // One fill after the whole letter, so the shades run over its full height and not over each
    // stroke.
    pen.FillDown(Hex(0xFFFDF2), Hex(0xFFEBB8), Hex(0xF0B45E));
}
template <auto first, auto second>
void Seal(ArtPen& pen, Vector2 size, const SpriteName&) {
    pen.Scale(size.X / 100, size.Y / 100);
    pen.Box(4, 4, 92, 92, 14).FillSlant(Hex(0xC83A2E), Hex(0x8E1E1C));
    pen.Box(11, 11, 78, 78, 9).Stroke(Hex(0xF8E0D0, 0.9f), 3.5f);
    // The letters are 35 wide and stand next to each other, from 15 to 50 and from 50 to 85. They
    // are 52 high and begin at 24, which leaves 24 below as well, so the pair is centred in the
    // seal.
    for (auto [x, letter] : {std::pair{15.f, first}, {50.f, second}}) {
        pen.Save();
        pen.Translate(x, 24);
        pen.Scale(0.35f, 0.52f);
        letter(pen);
        pen.Restore();
    }
    pen.Fill(Hex(0xFFF0E2));
}
// Ink that was wiped across the paper. Its streaks end where the brush ran dry.
void InkSweep(ArtPen& pen) {
    Haze(pen, 0, 176, 560, 170, Hex(0x05050F, 0.62f));
    for (int i = 0; i < 70; ++i) {
        // part runs from 0 to 1, since 69 is the number of the last streak. bow is 0 at the first
        // and last streak and 1 in the middle, so the middle ones are longest and thickest: the
        // left ends go from about -290 to -480.
        const float part = static_cast<float>(i) / 69, y = 66 + part * 226, bow = std::sin(part * 3.14159f);
        const float left = -290 - bow * 190 + Lot(i, 0, -60, 60), right = 300 + bow * 170 + Lot(i, 1, -120, 80),
                    thick = Lot(i, 2, 2, 9) * (0.5f + bow);
        // The way out bends up by thick and the way back down by it, so a streak is a thin leaf
        // that closes to a point at both ends. The right end is 20 higher than the left.
        pen.Move(left, y + 10)
            .Curve(left * 0.4f, y - 14 - thick, right * 0.4f, y + 12 - thick, right, y - 10)
            .Curve(right * 0.4f, y + 12 + thick, left * 0.4f, y - 14 + thick, left, y + 10)
            .Fill(Hex(0x060612, Lot(i, 3, 0.08f, 0.24f)));
    }
}

} // namespace ValleyShapes

// Each entry joins a name to a natural size and a drawing function. For the layers the height
// given here must fit the shapes: FarPeaks, for example, closes its outline at 480. The letters
// and seals always use 100 units, so their sizes can change freely.
const std::vector<SpriteKind> valleyKinds = {
    ValleyShapes::WideLayer<ValleyShapes::Sky, 1620>("valley sky"),
    ValleyShapes::Layer<ValleyShapes::Moon, 660, 660>("valley moon"),
    ValleyShapes::WideLayer<ValleyShapes::Clouds, 360>("valley clouds"),
    ValleyShapes::WideLayer<ValleyShapes::Mist, 300>("valley mist"),
    ValleyShapes::WideLayer<ValleyShapes::FarPeaks, 480>("valley peaks"),
    ValleyShapes::WideLayer<ValleyShapes::MiddleHills, 561>("valley hills"),
    ValleyShapes::WideLayer<ValleyShapes::Town, 420>("valley town"),
    ValleyShapes::WideLayer<ValleyShapes::NearSlopes, 777>("valley slopes"),
    ValleyShapes::Layer<ValleyShapes::Wanderer, 240, 261>("valley wanderer"),
    ValleyShapes::Layer<ValleyShapes::Sash, 120, 60>("valley sash"),
    ValleyShapes::Layer<ValleyShapes::Branch, 1080, 420>("valley branch"),
    ValleyShapes::Layer<ValleyShapes::SkyLantern, 90, 90>("valley lantern"),
    ValleyShapes::Layer<ValleyShapes::Petal, 24, 18>("valley petal"),
    ValleyShapes::Layer<ValleyShapes::Cranes, 240, 90>("valley cranes"),
    ValleyShapes::WideLayer<ValleyShapes::Shade, 1080>("valley shade"),
    ValleyShapes::Layer<ValleyShapes::WarBanner, 180, 510>("valley banner"),
    ValleyShapes::Layer<ValleyShapes::InkSweep, 1200, 360>("login title"),
    {"title mu", {210, 210}, ValleyShapes::Letter<ValleyShapes::BrushMu>},
    {"title rim", {210, 210}, ValleyShapes::Letter<ValleyShapes::BrushRim>},
    {"title seal", {66, 66}, ValleyShapes::Seal<&ValleyShapes::BrushMu, &ValleyShapes::BrushRim>},
    {"title mu kanji", {210, 210}, ValleyShapes::Letter<ValleyShapes::BrushMuKanji>},
    {"title rim kanji", {210, 210}, ValleyShapes::Letter<ValleyShapes::BrushRimKanji>},
    {"title seal kanji", {66, 66}, ValleyShapes::Seal<&ValleyShapes::BrushMuKanji, &ValleyShapes::BrushRimKanji>},
};
