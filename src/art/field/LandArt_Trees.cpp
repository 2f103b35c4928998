// Trees and bushes.
#include "art/Lot.h"
#include "art/field/LandArt_Parts.h"
#include "art/sprites/SpriteArt_Parts.h"

namespace {
// Draws trees and bushes from a few shared parts: Trunk and Bough for the wood, Cushion for pine
// needles and Foliage for masses of leaves built from these clumps. Each plant calls them from
// back to front, since later paint hides the joints of what lies below. Variant mirrors a tree or
// changes its colour, and Random shifts sizes and places. Pine, LeafyTree and Bush build their
// crowns from the parts, while DeadTree and Bamboo mostly stroke their own curves. The table
// treeLooks connects the functions to their kinds.
struct Clump {
    float X, Y, Radius;
};
// Draws clumps of leaves from the lowest to the highest, which gets the most light.
void Foliage(ArtPen& pen, std::vector<Clump> clumps, const Color& color) {
    // Y grows downwards, so sorting from the greatest puts the lowest clump first and the highest
    // last, in front of the others.
    std::ranges::sort(clumps, std::greater(), &Clump::Y);
    // Collects the rims of all clumps, 2 wider than the leaves, and fills them as one dark shape.
    // The clumps painted later cover its inside, so ink remains only around the whole crown.
    for (const Clump& at : clumps) LeafyRim(pen, at.X, at.Y, at.Radius + 2);
    pen.Fill(inkLine);
    const float low = clumps.front().Y, high = clumps.back().Y;
    for (const Clump& at : clumps) {
        // Runs from 0 at the lowest clump to 1 at the highest. In Bush these lie at -4 and -14, so
        // a clump at -8 gets 0.4. Clumps that share one height get the middle tone, which also
        // avoids dividing by zero.
        const float light = low == high ? 0.5f : (low - at.Y) / (low - high);
        const Color tone = Mixed(Darker(color, 0.24f), Lighter(color, 0.1f), light);
        LeafyRim(pen, at.X, at.Y, at.Radius).Fill(Darker(tone, 0.22f));
        // The lighter layer is smaller and shifted to the upper left, so a dark crescent stays at
        // the lower right of the clump.
        LeafyRim(pen, at.X - at.Radius * 0.08f, at.Y - at.Radius * 0.13f, at.Radius * 0.86f).Fill(tone);
        for (int leaf = 0; leaf < 5; ++leaf) {
            // Adding X to the angle turns the pattern of leaves differently in each clump without
            // Random. Odd leaves lie twice as far out as even ones.
            const float angle = static_cast<float>(leaf) * 1.1f + at.X, far = at.Radius * (leaf % 2 ? 0.56f : 0.28f);
            const float x = at.X + std::cos(angle) * far - 2,
                        y = at.Y + std::sin(angle) * far * 0.8f - at.Radius * 0.2f;
            pen.Move(x - 3.4f, y + 1).Curve(x - 2, y - 2.6f, x + 2, y - 2.6f, x + 3.4f, y + 1);
        }
        pen.Stroke(Lighter(tone, 0.24f), 1.7f);
    }
}

// A trunk with roots that reach over the ground and a fork at its top.
void Trunk(ArtPen& pen, float height, float width, float bend, const Color& color) {
    const float w = width;
    // One closed path: up the left side, across the top, down the right side and back along the
    // roots. Only the upper points contain bend, so the foot stays in place while the top moves.
    // The roots spread over 5.3 times the width, about 34 for a width of 6.4.
    pen.Move(-w * 2.7f, 5)
        .Curve(-w * 1.5f, 2, -w * 0.9f, -4, -w * 0.74f, -height * 0.22f)
        .Curve(-w * 0.5f, -height * 0.5f, bend - w * 0.7f, -height * 0.7f, bend - w * 0.5f, -height);
    pen.Line(bend + w * 0.5f, -height)
        .Curve(bend + w * 0.6f, -height * 0.7f, w * 0.6f, -height * 0.5f, w * 0.8f, -height * 0.2f)
        .Curve(w, -4, w * 1.5f, 1, w * 2.6f, 3);
    pen.Curve(w * 1.7f, 6, w * 1.2f, 5, w * 0.8f, 4)
        .Curve(w * 0.9f, 8, w * 0.5f, 10, w * 0.1f, 11)
        .Curve(-w * 0.1f, 8, -w * 0.3f, 6, -w * 0.5f, 5)
        .Curve(-w * 1.1f, 8, -w * 1.9f, 8, -w * 2.7f, 5)
        .Close();
    Form(pen, color, 2.8f);
    for (const float x : {-0.25f, 0.3f})
        pen.Move(w * x * 1.6f, 2)
            .Curve(w * x, -height * 0.2f, bend * 0.4f + w * x, -height * 0.5f, bend + w * x * 0.6f, -height * 0.9f)
            .Stroke(Darker(color, 0.34f), 1.5f);
}
void Bough(ArtPen& pen, float x, float y, float toX, float toY, float width, const Color& color) {
    // The first control point lies straight above the start, so a bough leaves the trunk upwards
    // before it turns outwards. The ink is 3 wider than the wood, a rim of 1.5 on each side.
    pen.Move(x, y).Curve(x, y - 6, toX * 0.6f + x * 0.4f, toY + 6, toX, toY).Keep().Stroke(inkLine, width + 3);
    pen.Stroke(color, width);
}

void Cushion(ArtPen& pen, float x, float y, float radius, const Color& needles) {
    // The ink is stroked before the fill, which then covers its inner half and leaves a rim of
    // about 2 around the cushion.
    PineCushion(pen, x, y, radius).Keep().Stroke(inkLine, 4);
    pen.FillDown(Lighter(needles, 0.2f), Darker(needles, 0.28f));
    PineTufts(pen, x, y, radius).Stroke(Lighter(needles, 0.3f), 1.6f);
}
void Pine(ArtPen& pen, const PropForm& form) {
    Lot& lot = form.Random;
    // `side` mirrors the tree by changing the sign of each x, so all parts must use it or bend.
    const float side = form.Variant % 2 ? 1.f : -1.f, bend = 11 * side;
    const Color bark = Hex(0x9A5A38), needles = Hex(0x3C7A4C);
    Bough(pen, bend * 0.5f, -52, -30 * side, -66, 4, Darker(bark, 0.15f)); // behind the trunk
    Bough(pen, bend * 0.7f, -68, 36 * side, -84, 4, Darker(bark, 0.15f));
    Trunk(pen, 106, 6.4f, bend, bark);
    // The cushions go from the lowest to the highest and from dark to light. The first two sit on
    // the ends of the boughs, and the last covers the top of the trunk at -106.
    Cushion(pen, -30 * side, -66, lot(23, 27), Darker(needles, 0.12f));
    Cushion(pen, 34 * side, -85, lot(25, 29), Darker(needles, 0.05f));
    Cushion(pen, -16 * side, -95, lot(24, 28), needles);
    Cushion(pen, bend, -111, lot(29, 34), Lighter(needles, 0.06f));
}

void LeafyTree(ArtPen& pen, const PropForm& form, const Color& leaves, const Color& flowers) {
    Lot& lot = form.Random;
    const Color bark = Hex(0x7A5236);
    const float side = form.Variant % 2 ? 1.f : -1.f;
    Trunk(pen, 62, 7.4f, 5 * side, bark);
    Bough(pen, 3 * side, -46, -24 * side, -70, 5, bark);
    Bough(pen, 4 * side, -50, 27 * side, -74, 5, bark);
    const auto about = [&](float x, float y, float radius) {
        // Braces evaluate their values from left to right, so the three draws always go to x, y
        // and radius in that order. With parentheses the order would be up to the compiler, and
        // the same sequence could give another tree.
        return Clump{x * side + lot(-3, 3), y + lot(-3, 3), radius + lot(-1.5f, 1.5f)};
    };
    Foliage(pen,
            {about(-34, -72, 15), about(-13, -66, 14), about(15, -68, 15), about(37, -76, 14), about(-25, -91, 18),
             about(4, -87, 19), about(29, -95, 17), about(-9, -109, 17), about(14, -113, 14)},
            leaves);
    for (int i = 0; i < 22; ++i) {
        // The spread shrinks towards the sides, so the dots keep to the oval of the crown: up to
        // 20 above or below the middle at x = 0, but only about 8.7 at x = 34.
        const float x = lot(-34, 34), y = -92 + lot(-20, 20) * (1 - std::abs(x) / 60);
        pen.Circle(x, y, lot(1.2f, 2.4f)).Fill(flowers);
    }
}
// One variant in four is orange. As 3 is odd, these trees always have the side of the odd
// variants.
void Tree(ArtPen& pen, const PropForm& form) { // some already have the colours of autumn
    LeafyTree(pen, form, Hex(form.Variant % 4 == 3 ? 0xC9793A : 0x62964A), Hex(0xB8D47C, 0.8f));
}
void BlossomTree(ArtPen& pen, const PropForm& form) {
    LeafyTree(pen, form, Hex(0xEBA5B8), Hex(0xFFF0F2));
}
void Bush(ArtPen& pen, const PropForm&) {
    // Foliage sorts the clumps, so their order here doesn't matter: the last one, at -4, is
    // painted first.
    Foliage(pen, {{-16, -8, 12}, {14, -8, 13}, {0, -14, 16}, {2, -4, 12}}, Hex(0x5E9248));
}

// A tree without leaves and with forked branches.
void DeadTree(ArtPen& pen, const PropForm& form) {
    struct Twig {
        float X, Y, ToX, ToY, Width;
    };
    static constexpr Twig twigs[]{{5, -46, 29, -72, 5.4f},  {29, -72, 47, -79, 2.8f},  {27, -70, 33, -95, 3},
                                  {3, -38, -23, -62, 5.4f}, {-23, -62, -43, -65, 3},   {-21, -60, -28, -86, 3},
                                  {7, -60, 1, -90, 5},      {1, -90, -10, -107, 2.6f}, {3, -84, 15, -108, 2.8f}};
    const Color bark = Hex(form.Variant % 3 == 1 ? 0x5C4F48 : 0x6C5C50);
    // Mirrors everything drawn below, including the trunk and the joints, so the tables need only
    // one set of coordinates.
    if (form.Variant % 2) pen.Scale(-1, 1);
    // All rims are stroked before any bark. Done twig by twig, the ink of a later twig would cut
    // across the one it grows from.
    for (const bool isRim : {true, false})
        for (const Twig& twig : twigs)
            pen.Move(twig.X, twig.Y)
                .Curve(twig.X, twig.Y - 7, twig.ToX * 0.7f + twig.X * 0.3f, twig.ToY + 7, twig.ToX, twig.ToY)
                .Stroke(isRim ? inkLine : bark, twig.Width + (isRim ? 3.f : 0.f));
    Trunk(pen, 62, 7, 6, bark);
    // The trunk's outline crosses the feet of the boughs. These short strokes, in the colour of
    // the bark and without ink, cover it there and make the wood look continuous.
    for (const Twig& joint : {Twig{6, -54, 5, -68, 5.4f}, {5, -46, 14, -57, 4.4f}, {3, -38, -6, -49, 4.4f}})
        pen.Move(joint.X, joint.Y).Line(joint.ToX, joint.ToY).Stroke(bark, joint.Width);
}

// Bamboo whose stems lean apart, with leaves at the top. The tallest stems are in the middle and in front.
void Bamboo(ArtPen& pen, const PropForm& form) {
    Lot& lot = form.Random;
    // One draw scales all seven stems together; the differences within a clump come from the draw
    // in height below.
    const float tall = lot(0.68f, 1.1f); // the stems differ in height
    // Goes from the outside to the middle, so the tall middle stem is painted last. It also stands
    // lowest, near 7, while the outer feet lie near -2. Before the random part the heights are 72,
    // 102, 120 and 126 from the outside in.
    for (const float aside : {-3.f, 3.f, -2.f, 2.f, -1.f, 1.f, 0.f}) {
        const float foot = aside * 5 + lot(-1.5f, 1.5f), low = 7 - std::abs(aside) * 3 + lot(-2, 2),
                    top = foot + aside * 6 + lot(-4, 4), height = (126 - aside * aside * 6 + lot(-9, 9)) * tall;
        // Squaring part leaves the foot almost upright: halfway up, the stem has made only a
        // quarter of its lean. Knots and leaves take their places from here, so this has to stay
        // close to the curve drawn below.
        const auto at = [&](float part) { // the stem bends more towards its top
            return Vector2{foot + (top - foot) * part * part, low - height * part};
        };
        pen.Move(foot, low).Curve(foot, low - height * 0.4f, foot + (top - foot) * 0.4f, low - height * 0.7f, top,
                                  low - height);
        pen.Keep().Stroke(inkLine, 6.2f);
        const bool isLight = static_cast<int>(aside) % 2 == 0;
        pen.Stroke(Hex(isLight ? 0x7FAE52 : 0x66983F), 3.6f);
        // Gives six knots, from 0.12 to 0.87 of the height.
        for (float part = 0.12f; part < 0.95f; part += 0.15f)
            pen.Move(at(part).X - 2.6f, at(part).Y).Line(at(part).X + 2.6f, at(part).Y).Stroke(Hex(0x3C5E26), 1.3f);
        for (int leaf = 0; leaf < 9; ++leaf) {
            const Vector2 knot = at(lot(0.52f, 1));
            const bool isRight = leaf % 2;
            pen.Save();
            pen.Translate(knot.X, knot.Y);
            // The two ranges mirror each other, as 180 - 60 = 120 and 180 + 25 = 205. Leaves on
            // both sides may rise by up to 25 degrees or hang by up to 60. Save and Restore keep
            // each turn from affecting the next leaf.
            pen.Rotate(isRight ? lot(-25, 60) : lot(120, 205));
            pen.Move(0, 0).Curve(6, -4.4f, 14, -3.6f, 20, 1).Curve(13, 3.4f, 6, 3.4f, 0, 0);
            pen.Keep().Fill(Hex(leaf % 3 == 0 ? 0x5C9440 : leaf % 3 == 1 ? 0x84B85A : 0x72A84C));
            pen.Stroke(Hex(0x2C4A1E), 1);
            pen.Restore();
        }
    }
}
} // namespace

// The last pair in a row is optional, and Bush leaves it at its default. Tree and BlossomTree
// share LeafyTree and must keep the same size and pair, because their shapes have the same extent.
const std::vector<PropLook> treeLooks{
    {PropKind::Pine, "Pine", Pine, BroadTree, {58, 165}},
    {PropKind::Tree, "Tree", Tree, BroadTree, {58, 165}},
    {PropKind::BlossomTree, "BlossomTree", BlossomTree, BroadTree, {58, 165}},
    {PropKind::Bamboo, "Bamboo", Bamboo, SlimTree, {48, 170}},
    {PropKind::DeadTree, "DeadTree", DeadTree, SlimTree, {50, 150}},
    {PropKind::Bush, "Bush", Bush, SmallThing},
};
