// The map of the world, and the grounds on which maps lie.
#include "art/sprites/SpriteArt_Places.h"

namespace PlaceShapes {

namespace {

void PaintedSheet(const Stage& s) { // the paper around maps of caves
    // The stage has x 0 in its middle, so the box starts at -Right and is twice Right wide.
    s.Pen.Box(-s.Right, s.Top, s.Right * 2, s.Low - s.Top).FillRound(Hex(0xEBDDB8), Hex(0xB89A66), 0.5f, 0.5f);
}
void PaintedSea(const Stage& s) { // the sea around maps of land
    // The sheet fills the whole stage and must come first, or it would hide the waves.
    PaintedSheet(s);
    for (int i = 0; i < 30; ++i) {
        const float x = s.Lot(i, 0, -s.Right, s.Right), y = s.Lot(i, 1, s.Top, 100);
        s.Pen.Move(x, y).Curve(x + 2, y - 1.4f, x + 4, y + 1.4f, x + 6, y).Stroke(Hex(0x6E9AA8, 0.6f), 0.5f);
    }
}
// A coast through the points, with bays and headlands between them.
std::vector<Vector2> Coast(const Stage& s, std::initializer_list<float> through) {
    std::vector<Vector2> points;
    // Reads the numbers in pairs of x and y. A single number left over at the end is dropped.
    for (const float* at = through.begin(); at + 1 < through.end(); at += 2) points.push_back({at[0], at[1]});
    const size_t count = points.size();
    std::vector<Vector2> coast;
    for (size_t i = 0; i < count; ++i) {
        // The indices wrap around, which closes the coast. With four points and i at 3, the
        // stretch from point 3 to point 0 is drawn, with 2 and 1 as its neighbours.
        const Vector2 a = points[(i + count - 1) % count], b = points[i], c = points[(i + 1) % count],
                      d = points[(i + 2) % count];
        constexpr int steps = 16;
        for (int step = 0; step < steps; ++step) {
            // t stops at 15/16, because the next stretch begins with the point where this one
            // ends. Four points thus give a coast of 64.
            const float t = static_cast<float>(step) / steps;
            // The place counts on through the whole coast, so the waves do not start afresh at
            // each given point. Together with the chance part they shift a point by at most 1.2 on
            // each axis.
            const int place = static_cast<int>(coast.size());
            const float angle = static_cast<float>(place) * 0.61f;
            coast.push_back(OnCurve(a, b, c, d, t) + Vector2{std::sin(angle * 1.7f) + s.Lot(place, 0, -0.5f, 0.5f),
                                                             std::cos(angle) + s.Lot(place, 1, -0.5f, 0.5f)} *
                                                         0.8f);
        }
    }
    return coast;
}
void Peak(const Stage& s, float x, float y, float size) {
    // x, y is the middle of the foot. A peak of size 8 is 10 wide to each side and 12.4 high.
    const float w = size * 1.25f, top = y - size * 1.55f;
    // Traces the right slope in both cases. The whole outline then returns over the left slope,
    // while the other returns by a jagged line near the middle and gives the shaded side.
    const auto ridge = [&](bool isWhole) {
        s.Pen.Move(x, top)
            .Curve(x + w * 0.16f, y - size * 1.1f, x + w * 0.36f, y - size * 0.95f, x + w * 0.5f, y - size * 0.62f)
            .Curve(x + w * 0.62f, y - size * 0.4f, x + w * 0.85f, y - size * 0.2f, x + w, y);
        if (isWhole)
            s.Pen.Line(x - w, y)
                .Curve(x - w * 0.85f, y - size * 0.2f, x - w * 0.6f, y - size * 0.3f, x - w * 0.5f, y - size * 0.7f)
                .Curve(x - w * 0.34f, y - size, x - w * 0.16f, y - size * 1.2f, x, top);
        else
            s.Pen.Line(x + w * 0.1f, y).Line(x - w * 0.06f, y - size * 0.5f).Line(x + w * 0.1f, y - size * 0.9f);
        s.Pen.Close();
    };
    ridge(true);
    s.Pen.Keep().FillDown(Hex(0xA9C2A0), Hex(0x6E9274));
    s.Pen.Stroke(Hex(0x2E4438), 0.5f);
    ridge(false);
    s.Pen.Fill(Hex(0x3E5E4C, 0.5f));
    for (const float part : {-0.55f, -0.26f, 0.42f}) // grooves that the rain has washed out
        s.Pen.Move(x + w * part * 0.7f, y - size * (0.62f - std::abs(part) * 0.3f))
            .Line(x + w * part, y - size * 0.12f)
            .Stroke(Hex(0x2E4438, 0.45f), 0.35f);
    // Snow lies just on peaks above size 5, so those of exactly 5 stay bare.
    if (size <= 5) return;
    s.Pen.Move(x, top).Line(x + w * 0.26f, y - size * 1.02f).Line(x + w * 0.1f, y - size * 1.1f);
    s.Pen.Line(x, y - size * 0.94f).Line(x - w * 0.12f, y - size * 1.12f).Line(x - w * 0.26f, y - size * 1.02f).Close();
    s.Pen.Fill(Hex(0xF6F8F4));
}
void CompassRose(const Stage& s, float x, float y, float size) {
    const Color ink = Hex(0x6A4A2C);
    s.Pen.Circle(x, y, size * 0.62f).Stroke(ink.WithAlpha(0.7f), 0.5f);
    s.Pen.Circle(x, y, size * 0.7f).Stroke(ink.WithAlpha(0.5f), 0.3f);
    // The slanted star is drawn first and is shorter, so that the main one lies over it and its
    // points end at the inner ring.
    s.Pen.Star(x, y, size * 0.62f, size * 0.14f, 4, -45).Fill(ink.WithAlpha(0.5f));
    s.Pen.Star(x, y, size, size * 0.16f, 4).Fill(ink);
    // Reddens one half of the upper point. The factor 0.11 finds the star's inner corner, as 0.16
    // along a slant of 45 degrees is about 0.11 on each axis.
    s.Pen.Poly({x, y - size, x, y, x - size * 0.11f, y - size * 0.11f}).Fill(Hex(0xC2573E));
    s.Pen.Circle(x, y, size * 0.09f).Fill(Hex(0xF0E2BC));
}
void SmallBoat(const Stage& s, float x, float y, float size) {
    At(s, x, y, size, [&] {
        s.Pen.Move(-5, 0).Curve(-3, 2.4f, 3, 2.4f, 5.4f, -0.6f).Close().Fill(Hex(0x6A4428));
        s.Pen.Move(0, 0).Line(0, -9).Stroke(Hex(0x3A2418), 0.6f);
        s.Pen.Move(0.4f, -8.6f).Curve(4.4f, -7, 4.6f, -3, 4, -1.4f).Line(0.4f, -1.4f).Close();
        s.Pen.Keep().Fill(Hex(0xF3E6C6));
        s.Pen.Stroke(Hex(0x6A4A2C), 0.4f);
        s.Pen.Move(-8, 3).Curve(-4, 2, 4, 4, 8, 3).Stroke(Hex(0x6E9AA8, 0.8f), 0.5f);
    });
}
// The coasts of the land and of its islands.
using Coasts = std::vector<std::vector<Vector2>>;

// Puts the coasts into one path and hands back the pen, so that the caller can fill, stroke or
// clip it. Painting uses the path up, which is why Land calls this anew each time. A coast must
// have at least one point.
ArtPen& Outline(const Stage& s, const Coasts& coasts) {
    for (const std::vector<Vector2>& coast : coasts) {
        s.Pen.Move(coast[0].X, coast[0].Y);
        for (const Vector2& at : coast) s.Pen.Line(at.X, at.Y);
        s.Pen.Close();
    }
    return s.Pen;
}
void MeadowsAndWoods(const Stage& s) {
    for (int i = 0; i < 26; ++i)
        s.Pen.Glow(s.Lot(i, 0, -66, 66), s.Lot(i, 1, 8, 92), s.Lot(i, 2, 6, 15),
                   i % 2 ? Hex(0x7E9A5A, 0.32f) : Hex(0xEADFA8, 0.4f));
    for (int i = 0; i < 150; ++i) {
        const float x = s.Lot(i, 3, -68, 70), y = s.Lot(i, 4, 8, 94);
        s.Pen.Move(x - 0.5f, y - 0.9f).Line(x, y).Line(x + 0.5f, y - 1).Stroke(Hex(0x6A8248, 0.6f), 0.25f);
    }
}
void River(const Stage& s) {
    // The course is laid anew for each stroke. The lighter water of width 2 over the darker 2.8
    // leaves banks of 0.4.
    const auto course = [&]() -> ArtPen& { return Bend(s.Pen, {-3, 32, -16, 46, -5, 58, -12, 70, -11, 82, -20, 98}); };
    course().Stroke(Hex(0x4E7E98), 2.8f);
    course().Stroke(Hex(0x7FB6D2), 2);
}
void Land(const Stage& s, const Coasts& coasts) {
    // The strokes overlap, so the water grows denser towards the coast. Their inner halves vanish
    // under the land, which is filled afterwards.
    for (const auto& [width, dense] : {std::pair{9.f, 0.16f}, {6.f, 0.2f}, {3.2f, 0.3f}}) // shallow water
        Outline(s, coasts).Stroke(Hex(0x6E9AA8, dense), width);
    Outline(s, coasts).FillDown(Hex(0xCDD6A0), Hex(0xA8B47A));
    s.Pen.Save();
    // The clip is needed because patches of meadow and the mouth of the river reach beyond the
    // coast. It is lifted before the last stroke, which would otherwise lose its outer half.
    Outline(s, coasts).Clip();
    MeadowsAndWoods(s);
    River(s);
    s.Pen.Restore();
    Outline(s, coasts).Stroke(Hex(0x5E7A6A), 1);
}
void Roads(const Stage& s) { // between the regions, with a bridge
    // The dark edges of the three roads are drawn before any light middle. Finishing one road at a
    // time would leave dark lines across the junctions at -34, 70 and 10, 70.
    for (const bool isInner : {false, true}) {
        const Color color = Hex(isInner ? 0xF0DEB0 : 0x9A8452);
        const float width = isInner ? 1.4f : 2.1f;
        Bend(s.Pen, {-34, 70, -23, 71, -12, 70, 0, 71, 10, 70}).Stroke(color, width);
        Bend(s.Pen, {10, 70, 24, 66, 34, 55, 46, 41}).Stroke(color, width);
        Bend(s.Pen, {-34, 70, -42, 60, -38, 41}).Stroke(color, width);
    }
    // The bridge lies around -12, 70, a point that both the river and the road pass through. If
    // one of them moves, the bridge must follow.
    s.Pen.Box(-14.6f, 69, 5, 2.6f, 0.4f).Keep().Fill(Hex(0x8A5A34));
    s.Pen.Stroke(Hex(0x3A2418), 0.4f);
}
void Mountains(const Stage& s) {
    // From the back to the front: x, y and size. Those of the map's places stand above the places' names.
    static constexpr float peaks[][3]{{-30, 20, 4},    {-20, 18, 5},    {18, 19, 5},    {30, 22, 4.5f}, {-12, 21, 5.5f},
                                      {8, 21, 5.5f},   {-5.5f, 25, 8},  {-50, 34, 4},   {60, 34, 4},    {-45, 36, 5},
                                      {-30, 36, 4.5f}, {-37.5f, 37, 7}, {40, 36, 5.5f}, {53, 36, 5.5f}, {60, 56, 3.5f},
                                      {54, 60, 4.5f},  {-58, 58, 3.5f}};
    for (const auto& [x, y, size] : peaks) Peak(s, x, y, size);
    // The cave opens at the foot of the peak at -37.5, 37 and is drawn after the peaks so that
    // none covers it.
    s.Pen.Move(-39.5f, 37).Curve(-39.5f, 32.5f, -35.5f, 32.5f, -35.5f, 37).Close().Fill(Hex(0x1A1412)); // a cave
}
// The names of its places are put on it by content/layout/map/UICon_WorldMap.layout and, for the older windows,
// WorldMpaUIContainer.layout: whatever moves here moves there, too.
void WorldMap(const Stage& s) {
    // Painted from the ground up: sea, land, roads, mountains, then the buildings, trees and boats
    // that stand on them.
    PaintedSea(s);
    Land(s, {Coast(s, {-62, 20, -30, 6,  4, 10, 34,  4,  66,  18, 72,  44, 60,  66,
                       66,  84, 36,  94, 8, 88, -22, 95, -52, 84, -70, 62, -58, 42}),
             Coast(s, {75, 78, 80, 73, 85, 77, 81, 83}), Coast(s, {-82, 35, -77, 29, -71, 34, -75, 41})});
    Roads(s);
    Mountains(s);
    // The cottages and the gatehouse stand at the junctions of the roads, around -34, 70 and 10,
    // 70, and belong with the points in Roads.
    for (const auto& [x, y] : {std::pair{-41.f, 67.f}, {-27.f, 67.5f}, {-34.f, 69.f}}) Cottage(s, x, y, 0.3f);
    Gatehouse(s, 9, 70.5f, 0.15f, 0xB8402E);
    static constexpr float pines[][2]{{-54, 50}, {-50, 52}, {-52, 55}, {-24, 50}, {-26, 54}, {-21, 55},
                                      {6, 44},   {11, 46},  {8, 49},   {14, 51},  {24, 44},  {27, 47},
                                      {-50, 82}, {-46, 86}, {-30, 88}, {28, 76},  {32, 79},  {27, 82},
                                      {36, 84},  {44, 70},  {48, 73},  {2, 86},   {7, 88},   {12, 85}};
    for (const auto& [x, y] : pines) Pine(s, x, y, 0.2f, 0x3E6A4A);
    SmallBoat(s, 78, 30, 0.75f);
    SmallBoat(s, -82, 62, 0.6f);
    CompassRose(s, -76, 84, 7.5f);
}

} // namespace

// The drawings above are local to this file, so they can be reached from elsewhere only by the
// names given here. Both kinds of map share one drawing.
const std::vector<Place> mapPlaces{
    {"castle map", WorldMap},
    {"world map", WorldMap},
    {"bg sea", PaintedSea},
    {"bg sheet", PaintedSheet},
};

} // namespace PlaceShapes
