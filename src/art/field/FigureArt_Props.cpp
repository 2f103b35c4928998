// Trees, houses and whatever else stands on the ground, what lies there, and the ring of who was chosen.
#include <numbers>

#include "art/field/ArtKeys.h"
#include "art/field/FigureArt_Parts.h"
#include "art/field/Lot.h"
#include "art/field/SceneryParts.h"
#include "art/sprites/SpriteArt_Parts.h"
#include "engine/draw/Painter.h"
#include "engine/draw/SpriteArt.h"

namespace {

// Y grows downward as on the whole pen, so a clump high in the crown has a small, mostly negative
// Y. X and Y are its middle.
struct Clump {
    float X, Y, Radius;
};
// From the lowest clump to the uppermost, which has the most light.
void Foliage(ArtPen& pen, std::vector<Clump> clumps, const Color& color) {
    // The largest Y, and so the lowest clump, comes first, and each later one is painted over
    // those below it. There has to be at least one clump, because the first and the last are read
    // further down.
    std::ranges::sort(clumps, std::greater(), &Clump::Y);
    // All rims go into one path and are inked before any leaf colour. The colours then cover the
    // ink inside the crown, and it stays visible only as an outline around the whole.
    for (const Clump& at : clumps) LeafyRim(pen, at.X, at.Y, at.Radius + 2);
    pen.Fill(inkLine);
    const float low = clumps.front().Y, high = clumps.back().Y;
    for (const Clump& at : clumps) {
        // 0 for the lowest clump and 1 for the highest. The bush has clumps from -4 up to -14, so
        // the one at -8 gets (-4 + 8) / (-4 + 14) = 0.4. When all stand at one height the division
        // would be by zero, hence the fixed middle tone.
        const float light = low == high ? 0.5f : (low - at.Y) / (low - high);
        const Color tone = Mixed(Darker(color, 0.24f), Lighter(color, 0.1f), light);
        LeafyRim(pen, at.X, at.Y, at.Radius).Fill(Darker(tone, 0.22f));
        LeafyRim(pen, at.X - at.Radius * 0.08f, at.Y - at.Radius * 0.13f, at.Radius * 0.86f).Fill(tone);
        // Five small arcs, turned 1.1 radians from one to the next and lying by turns near the
        // middle and farther out. The clump's own X shifts the start, so neighbours differ without
        // a draw from the lot. They gather in one path that is stroked once after the loop.
        for (int leaf = 0; leaf < 5; ++leaf) {
            const float angle = static_cast<float>(leaf) * 1.1f + at.X, far = at.Radius * (leaf % 2 ? 0.56f : 0.28f);
            const float x = at.X + std::cos(angle) * far - 2,
                        y = at.Y + std::sin(angle) * far * 0.8f - at.Radius * 0.2f;
            pen.Move(x - 3.4f, y + 1).Curve(x - 2, y - 2.6f, x + 2, y - 2.6f, x + 3.4f, y + 1);
        }
        pen.Stroke(Lighter(tone, 0.24f), 1.7f);
    }
}

// It grows out of roots that reach over the ground, and forks at its top.
void Trunk(ArtPen& pen, float height, float width, float bend, const Color& color) {
    // The foot is at y 0 and the top at -height. `bend` moves only the upper part aside, while the
    // roots stay in place and reach down to y 11.
    const float w = width;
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
    // Two lines of bark, one on each side of the middle. They take up the same bend as the
    // outline, so that they stay within the trunk when it leans.
    for (const float x : {-0.25f, 0.3f})
        pen.Move(w * x * 1.6f, 2)
            .Curve(w * x, -height * 0.2f, bend * 0.4f + w * x, -height * 0.5f, bend + w * x * 0.6f, -height * 0.9f)
            .Stroke(Darker(color, 0.34f), 1.5f);
}
void Bough(ArtPen& pen, float x, float y, float toX, float toY, float width, const Color& color) {
    // The path is kept and stroked twice: first the ink, 3 wider than the bough, then the colour
    // over it, which leaves 1.5 of ink showing on each side.
    pen.Move(x, y).Curve(x, y - 6, toX * 0.6f + x * 0.4f, toY + 6, toX, toY).Keep().Stroke(inkLine, width + 3);
    pen.Stroke(color, width);
}

void Cushion(ArtPen& pen, float x, float y, float radius, const Color& needles) {
    PineCushion(pen, x, y, radius).Keep().Stroke(inkLine, 4);
    pen.FillDown(Lighter(needles, 0.2f), Darker(needles, 0.28f));
    PineTufts(pen, x, y, radius).Stroke(Lighter(needles, 0.3f), 1.6f);
}
void Pine(ArtPen& pen, Lot& lot, int variant) {
    // Odd variants lean to the right and even ones to the left. Everything below is multiplied by
    // `side`, so boughs and cushions change sides together with the trunk.
    const float side = variant % 2 ? 1.f : -1.f, bend = 11 * side;
    const Color bark = Hex(0x9A5A38), needles = Hex(0x3C7A4C);
    Bough(pen, bend * 0.5f, -52, -30 * side, -66, 4, Darker(bark, 0.15f)); // behind the trunk
    Bough(pen, bend * 0.7f, -68, 36 * side, -84, 4, Darker(bark, 0.15f));
    Trunk(pen, 106, 6.4f, bend, bark);
    // The cushions go from the lowest at -66 to the uppermost at -111, so that the upper ones
    // overlap the lower. They also get lighter on the way up, as if lit from above.
    Cushion(pen, -30 * side, -66, lot(23, 27), Darker(needles, 0.12f));
    Cushion(pen, 34 * side, -85, lot(25, 29), Darker(needles, 0.05f));
    Cushion(pen, -16 * side, -95, lot(24, 28), needles);
    Cushion(pen, bend, -111, lot(29, 34), Lighter(needles, 0.06f));
}

void Tree(ArtPen& pen, Lot& lot, int variant, const Color& leaves, const Color& flowers) {
    const Color bark = Hex(0x7A5236);
    const float side = variant % 2 ? 1.f : -1.f;
    Trunk(pen, 62, 7.4f, 5 * side, bark);
    Bough(pen, 3 * side, -46, -24 * side, -70, 5, bark);
    Bough(pen, 4 * side, -50, 27 * side, -74, 5, bark);
    // Mirrors the place and then moves it a little by lot. The braces matter: they evaluate from
    // left to right, so the draws for x, y and radius come in a fixed order, which plain call
    // arguments wouldn't promise.
    const auto about = [&](float x, float y, float radius) {
        return Clump{x * side + lot(-3, 3), y + lot(-3, 3), radius + lot(-1.5f, 1.5f)};
    };
    Foliage(pen,
            {about(-34, -72, 15), about(-13, -66, 14), about(15, -68, 15), about(37, -76, 14), about(-25, -91, 18),
             about(4, -87, 19), about(29, -95, 17), about(-9, -109, 17), about(14, -113, 14)},
            leaves);
    // The spread in height shrinks towards the sides to follow the round crown: up to 20 either
    // way in the middle, but only 10 where x is 30, as 1 - 30 / 60 is a half.
    for (int i = 0; i < 22; ++i) {
        const float x = lot(-34, 34), y = -92 + lot(-20, 20) * (1 - std::abs(x) / 60);
        pen.Circle(x, y, lot(1.2f, 2.4f)).Fill(flowers);
    }
}

// Without a leaf, its boughs forked.
void DeadTree(ArtPen& pen, int variant) {
    struct Twig {
        float X, Y, ToX, ToY, Width;
    };
    // The main boughs come before the twigs that spring from them, and a twig starts on or close
    // to the bough that bears it, such as the one from (29, -72), where the first bough ends.
    // Whoever moves a bough has to move its twigs too.
    static constexpr Twig twigs[]{{5, -46, 29, -72, 5.4f},  {29, -72, 47, -79, 2.8f},  {27, -70, 33, -95, 3},
                                  {3, -38, -23, -62, 5.4f}, {-23, -62, -43, -65, 3},   {-21, -60, -28, -86, 3},
                                  {7, -60, 1, -90, 5},      {1, -90, -10, -107, 2.6f}, {3, -84, 15, -108, 2.8f}};
    // After DrawProp has brought the variant into 0 to 7, the darker bark falls to 1, 4 and 7. The
    // mirroring goes by odd and even instead, so the two traits don't always come together.
    const Color bark = Hex(variant % 3 == 1 ? 0x5C4F48 : 0x6C5C50);
    if (variant % 2) pen.Scale(-1, 1);
    // First the ink of all twigs, then the bark of all. Drawn one twig at a time, the ink of a
    // later one would cut across the fork where it meets an earlier one.
    for (const bool isRim : {true, false})
        for (const Twig& twig : twigs)
            pen.Move(twig.X, twig.Y)
                .Curve(twig.X, twig.Y - 7, twig.ToX * 0.7f + twig.X * 0.3f, twig.ToY + 7, twig.ToX, twig.ToY)
                .Stroke(isRim ? inkLine : bark, twig.Width + (isRim ? 3.f : 0.f));
    Trunk(pen, 62, 7, 6, bark);
    // The trunk has just been drawn over the lower ends of the boughs. These short strokes have no
    // ink and pass over its edge, so that bough and trunk look grown together.
    for (const Twig& joint : {Twig{6, -54, 5, -68, 5.4f}, {5, -46, 14, -57, 4.4f}, {3, -38, -6, -49, 4.4f}})
        pen.Move(joint.X, joint.Y).Line(joint.ToX, joint.ToY).Stroke(bark, joint.Width);
}

// Culms that lean apart, with their leaves above; the tallest stand in the middle and in front.
void Bamboo(ArtPen& pen, Lot& lot) {
    const float tall = lot(0.68f, 1.1f); // groves aren't cut even
    // From the outside inwards, so that the middle culm is painted last and covers the others.
    for (const float aside : {-3.f, 3.f, -2.f, 2.f, -1.f, 1.f, 0.f}) {
        // Without the draws, a culm at 3 has its foot at 15, leans another 18 outwards, starts at
        // y -2 and is 126 - 54 = 72 high. The middle one stands upright at y 7 with its full 126.
        // `tall` then shortens or stretches the whole grove alike.
        const float foot = aside * 5 + lot(-1.5f, 1.5f), low = 7 - std::abs(aside) * 3 + lot(-2, 2),
                    top = foot + aside * 6 + lot(-4, 4), height = (126 - aside * aside * 6 + lot(-9, 9)) * tall;
        // `part` runs from 0 at the foot to 1 at the tip. Halfway up, the culm has gone only a
        // quarter of its way aside. This comes close to the curve stroked below, so knots and
        // leaves sit on it; change both together.
        const auto at = [&](float part) { // the culm bends more and more
            return Vector2{foot + (top - foot) * part * part, low - height * part};
        };
        pen.Move(foot, low).Curve(foot, low - height * 0.4f, foot + (top - foot) * 0.4f, low - height * 0.7f, top,
                                  low - height);
        pen.Keep().Stroke(inkLine, 6.2f);
        // The culms at -2, 0 and 2 are light and those between them dark, so that neighbours stand
        // apart. Comparing with 0 also works for the negative ones, whose remainder would be -1.
        const bool isLight = static_cast<int>(aside) % 2 == 0;
        pen.Stroke(Hex(isLight ? 0x7FAE52 : 0x66983F), 3.6f);
        // Six knots, from 0.12 to 0.87 of the height; the next would lie at 1.02, beyond the tip.
        for (float part = 0.12f; part < 0.95f; part += 0.15f)
            pen.Move(at(part).X - 2.6f, at(part).Y).Line(at(part).X + 2.6f, at(part).Y).Stroke(Hex(0x3C5E26), 1.3f);
        // Leaves grow only on the upper half, from 0.52 upwards. Each is drawn pointing right from
        // the origin and is then turned about its knot: odd ones to the right, even ones to the
        // left, more of them drooping than rising because positive angles turn downwards.
        for (int leaf = 0; leaf < 9; ++leaf) {
            const Vector2 knot = at(lot(0.52f, 1));
            const bool isRight = leaf % 2;
            pen.Save();
            pen.Translate(knot.X, knot.Y);
            pen.Rotate(isRight ? lot(-25, 60) : lot(120, 205));
            pen.Move(0, 0).Curve(6, -4.4f, 14, -3.6f, 20, 1).Curve(13, 3.4f, 6, 3.4f, 0, 0);
            pen.Keep().Fill(Hex(leaf % 3 == 0 ? 0x5C9440 : leaf % 3 == 1 ? 0x84B85A : 0x72A84C));
            pen.Stroke(Hex(0x2C4A1E), 1);
            pen.Restore();
        }
    }
}

void Rock(ArtPen& pen, Lot& lot) {
    // The smaller stone comes first, so that the larger one stands in front of it. Each takes its
    // tone and then its lean from the lot; another order of these draws would change every rock.
    for (auto [x, size] : {std::pair{16.f, 17.f}, {-8.f, 25.f}}) {
        Color stone = Mixed(Hex(0x8C8A84), Hex(0x6F7C72), lot(0, 1));
        float lean = lot(-4, 4);
        pen.Poly({x - size, 3, x - size * 0.8f, -size * 0.7f, x - size * 0.2f + lean, -size * 1.25f, x + size * 0.55f,
                  -size * 0.95f, x + size, -size * 0.1f, x + size * 0.8f, 5, x, 8});
        Form(pen, stone, 3);
        // The bright upper face uses the same `lean` as the outline, so that it follows the peak
        // wherever that has moved.
        pen.Poly({x - size * 0.7f, -size * 0.62f, x - size * 0.2f + lean, -size * 1.15f, x + size * 0.48f,
                  -size * 0.88f, x + size * 0.1f, -size * 0.5f})
            .Fill(Hex(0xFFFFFF, 0.24f));
        pen.Ellipse(x - size * 0.4f, -size * 0.2f, size * 0.26f, size * 0.12f).Fill(Hex(0x7AA050, 0.7f));
    }
}

// A place of a building: x runs to the lower right, z to the lower left.
Vector2 On(float x, float z, float up) {
    // Ten steps along x give (10, 5) and ten along z give (-10, 5), two across for each one down.
    // Height is simply subtracted, because y grows downward.
    return {x - z, (x + z) * 0.5f - up};
}

// `a` and `b` are the corners at the foot. The wall rises straight up from them, so it fits any
// two points that On gives.
void Wall(ArtPen& pen, Vector2 a, Vector2 b, float height, const Color& color) {
    pen.Poly({a.X, a.Y, b.X, b.Y, b.X, b.Y - height, a.X, a.Y - height});
    pen.Keep().FillDown(Lighter(color, 0.12f), Darker(color, 0.15f));
    pen.Stroke(inkLine, 2.4f);
}

// Tiled, with swept-up corners. The ridge runs along x.
void Roof(ArtPen& pen, float halfX, float halfZ, float eaves, float ridge, const Color& tiles) {
    // Only the three corners towards the viewer are needed, since the far sides stay hidden. The
    // half widths already include the overhang. Corners are lifted by 5 or 7 and the middles
    // lowered by 2, which gives the sweep.
    Vector2 left = On(-halfX, halfZ, eaves + 7), front = On(halfX, halfZ, eaves + 5),
            right = On(halfX, -halfZ, eaves + 7);
    Vector2 start = On(-halfX * 0.62f, 0, ridge + 2), end = On(halfX * 0.62f, 0, ridge);
    Vector2 midLeft = On(0, halfZ, eaves - 2), midRight = On(halfX, 0, eaves - 2);
    // The edge sags from a to b; `t` is a part of it.
    const auto onEdge = [](Vector2 a, Vector2 mid, Vector2 b, float t) {
        // A cubic curve whose inner points lie 0.4 of the way from the middle to each corner.
        // `face` draws its lower edge with the same points, so the two must change together or
        // rafters and tile lines leave the edge. Halfway along the left side the lift is (7 + 5) /
        // 8 - 2 * 0.75 = 0, exactly the height of the eaves.
        const float s = 1 - t;
        const Vector2 first{mid.X - (mid.X - a.X) * 0.4f, mid.Y}, second{mid.X + (b.X - mid.X) * 0.4f, mid.Y};
        return a * (s * s * s) + first * (3 * s * s * t) + second * (3 * s * t * t) + b * (t * t * t);
    };
    // Painted rafter ends look out from under it.
    constexpr int rafters = 12;
    // Both corners are left out, and the dots are painted before the tiles, which then cover their
    // upper parts.
    for (const auto& [a, mid, b] : {std::tuple{left, midLeft, front}, {front, midRight, right}})
        for (int i = 1; i < rafters; ++i) {
            const Vector2 at = onEdge(a, mid, b, static_cast<float>(i) / rafters);
            pen.Circle(at.X, at.Y + 2, 1.9f).Fill(i % 2 ? danGreen : danRed);
        }
    // The edge runs from `a` to `b`; `c` lies above `b` and `d` above `a`. On the right side both
    // upper points are the end of the ridge, so that face becomes a triangle and its tile lines
    // all meet there.
    auto face = [&](Vector2 a, Vector2 mid, Vector2 b, Vector2 c, Vector2 d, const Color& color) {
        pen.Move(a.X, a.Y).Curve(mid.X - (mid.X - a.X) * 0.4f, mid.Y, mid.X + (b.X - mid.X) * 0.4f, mid.Y, b.X, b.Y);
        pen.Line(c.X, c.Y).Line(d.X, d.Y).Close();
        pen.Keep().FillDown(Lighter(color, 0.18f), Darker(color, 0.18f));
        pen.Stroke(inkLine, 2.8f);
        for (int i = 1; i < 9; ++i) {
            const float t = static_cast<float>(i) / 9;
            const Vector2 low = onEdge(a, mid, b, t);
            pen.Move(d.X + (c.X - d.X) * t, d.Y + (c.Y - d.Y) * t).Line(low.X, low.Y - 0.8f);
            pen.Stroke(Darker(color, 0.42f), 1.3f);
        }
    };
    face(front, midRight, right, end, end, Darker(tiles, 0.12f));
    face(left, midLeft, front, end, start, tiles);
    // The ridge, and after it the edge down to the front corner, hide the seams of the two faces
    // and so have to come last.
    pen.Move(start.X, start.Y).Line(end.X, end.Y).Keep().Stroke(inkLine, 8);
    pen.Stroke(Lighter(tiles, 0.2f), 4);
    pen.Move(end.X, end.Y).Line(front.X, front.Y).Keep().Stroke(inkLine, 6);
    pen.Stroke(Lighter(tiles, 0.12f), 3);
}

// `x` and `z` are half the length and half the depth, measured from the middle of the house.
void House(ArtPen& pen, float x, float z, float height, int variant, bool grand) {
    static constexpr uint32_t tiles[] = {0x55606C, 0x7A6A50, 0x4E5B52};
    Vector2 left = On(-x, z, 0), front = On(x, z, 0), right = On(x, -z, 0);
    // The stone terrace.
    Vector2 a = On(-x - 6, z + 6, 0), b = On(x + 6, z + 6, 0), c = On(x + 6, -z - 6, 0);
    pen.Poly({a.X, a.Y, b.X, b.Y, c.X, c.Y, c.X, c.Y - 6, b.X, b.Y - 6, a.X, a.Y - 6});
    Form(pen, Hex(0x9A958A), 2.6f);
    // The terrace is 6 high. The loop goes through pointers because it has to move the three
    // corners themselves, which walls, posts and door all use afterwards.
    for (Vector2* corner : {&left, &front, &right}) corner->Y -= 6; // the walls stand on it
    Color plaster = grand ? Hex(0xB8493A) : Hex(0xEADCBC);
    Wall(pen, left, front, height, plaster);
    Wall(pen, front, right, height, Darker(plaster, 0.16f));
    auto between = [](Vector2 p, Vector2 q, float t) { return Vector2{p.X + (q.X - p.X) * t, p.Y + (q.Y - p.Y) * t}; };
    // The long wall is split into four bays and the other into three, with a post at both ends of
    // each wall. The front corner therefore gets its post twice, at the same place.
    for (auto [p, q, count] : {std::tuple{left, front, 4}, {front, right, 3}})
        for (int i = 0; i <= count; ++i) {
            Vector2 at = between(p, q, static_cast<float>(i) / static_cast<float>(count));
            pen.Move(at.X, at.Y).Line(at.X, at.Y - height).Keep().Stroke(inkLine, 6);
            pen.Stroke(grand ? Hex(0x8E2F26) : Hex(0x7A4E30), 3.4f);
        }
    // The posts of this wall stand at quarters of its length, so a door from 0.54 to 0.71 fits
    // between those at 0.5 and 0.75.
    Vector2 door = between(left, front, 0.54f), doorEnd = between(left, front, 0.71f);
    pen.Poly(
        {door.X, door.Y, doorEnd.X, doorEnd.Y, doorEnd.X, doorEnd.Y - height * 0.74f, door.X, door.Y - height * 0.74f});
    pen.Keep().Fill(Hex(0xF6E3AE));
    pen.Stroke(Hex(0x5A3820), 2.4f);
    // Three upright and three level bars divide the door into sixteen panes. The step of 0.185 is
    // a quarter of the door's 0.74, so a change of its height needs both numbers.
    for (int i = 1; i < 4; ++i) {
        Vector2 at = between(door, doorEnd, static_cast<float>(i) / 4);
        pen.Move(at.X, at.Y).Line(at.X, at.Y - height * 0.74f).Stroke(Hex(0x7A5230), 1.2f);
        float up = height * 0.185f * static_cast<float>(i);
        pen.Move(door.X, door.Y - up).Line(doorEnd.X, doorEnd.Y - up).Stroke(Hex(0x7A5230), 1.2f);
    }
    // The roof juts out by 15 on each side and rises with the depth: a house of 40 high and 36
    // deep has its ridge at 88. Standing on the terrace, the walls reach 6 above the eaves, and
    // the roof painted last covers their tops.
    Roof(pen, x + 15, z + 15, height, height + z + 12, grand ? Hex(0x3C7462) : Hex(tiles[variant % 3]));
}

void Post(ArtPen& pen, float x, float z, float height, const Color& color, float stone = 8) {
    const Vector2 foot = On(x, z, 0);
    pen.Ellipse(foot.X, foot.Y, stone, stone * 0.55f);
    Form(pen, Hex(0x9A958A), 2.2f);
    pen.Move(foot.X, foot.Y - 2).Line(foot.X, foot.Y - height).Keep().Stroke(inkLine, 9);
    pen.Stroke(color, 5.4f);
}

constexpr float BuildingSize = 1.7f;      // doors leave room for the people beneath them
// The same as On(26.8, 0, 0), so a gate lies along the x of a building and its posts can be placed
// with On.
constexpr Vector2 GateTile{26.8f, 13.4f}; // from one tile to the next, as a gate is drawn

// Open below: people walk through.
void Gate(ArtPen& pen, int variant) {
    const Color wood = variant % 2 ? Hex(0x8A5A38) : Hex(0xB8493A);
    // The walls beside it leave its posts free.
    constexpr float side = 1.05f, aside = GateTile.X * side, height = 70;
    pen.Save(); // the ends of the walls on both sides
    // The pen is already enlarged by BuildingSize here. Dividing by it keeps the ends of the wall
    // from growing along with the gate.
    LeadTo(pen, WallTile, GateTile, 1 / BuildingSize);
    // Counted in tiles, the posts stand at -1.05 and 1.05. This piece ends at -1, just behind the
    // left post, which is painted over it later; the other begins at 1.2, clear of the right one.
    DrawWall(pen, -1.5f, 0.05f - side);
    DrawWall(pen, side + 0.15f, 1.5f, 0, false); // it ends at the gate's own post
    pen.Restore();
    for (const float x : {-aside, aside}) Post(pen, x, 0, height, wood, 6);
    const Vector2 from = On(-aside - 4, 0, height - 4), to = On(aside + 4, 0, height - 4);
    pen.Move(from.X, from.Y).Line(to.X, to.Y).Keep().Stroke(inkLine, 12);
    pen.Stroke(danGreen, 7.5f);
    pen.Move(from.X, from.Y + 1).Line(to.X, to.Y + 1).Stroke(danRed, 2);
    const Vector2 middle = On(0, 0, height);
    // The board drops by 15 over its width of 30, the slope of the beam it hangs on, and is 16
    // high on both sides.
    pen.Poly({middle.X - 15, middle.Y - 12, middle.X + 15, middle.Y + 3, middle.X + 15, middle.Y + 19, middle.X - 15,
              middle.Y + 4});
    Form(pen, Hex(0x2E3C4A), 2.4f);
    Roof(pen, aside + 14, 16, height + 4, height + 24, Hex(0x4E5B66));
}

// Also used for the single PropKind::Post and PropKind::Roof. These must keep the colours of the
// whole pavilion to look like parts of it.
const Color pavilionRed = Hex(0xB8493A), pavilionTiles = Hex(0x3C7462);

// A roof on posts over a wooden floor.
void Pavilion(ArtPen& pen) {
    const Vector2 left = On(-36, 36, 0), front = On(36, 36, 0), right = On(36, -36, 0), back = On(-36, -36, 0);
    pen.Poly({left.X, left.Y, front.X, front.Y, right.X, right.Y, right.X, right.Y - 12, back.X, back.Y - 12, left.X,
              left.Y - 12});
    Form(pen, Hex(0x8E6238), 2.8f);
    pen.Poly({left.X, left.Y - 12, front.X, front.Y - 12, right.X, right.Y - 12, back.X, back.Y - 12});
    Form(pen, Hex(0xC08E58), 2.2f);
    pen.Save();
    // The floor is 12 thick and Post begins its shaft 2 above the foot, so 10 is enough to set the
    // shaft on the boards. The tops then reach 72 and vanish under the roof, whose eaves are at
    // 68.
    pen.Translate(0, -10);
    // The farthest post comes first and the nearest last.
    for (const auto& [x, z] : {std::pair{-32.f, -32.f}, {32.f, -32.f}, {-32.f, 32.f}, {32.f, 32.f}})
        Post(pen, x, z, 62, pavilionRed);
    pen.Restore();
    Roof(pen, 50, 50, 68, 118, pavilionTiles);
}

void Tower(ArtPen& pen, int variant) {
    // From the ground up, so that each storey covers the top of the roof beneath it. Half the
    // width goes from 40 to 32 to 24, while each storey begins 48 higher.
    for (int floor = 0; floor < 3; ++floor) {
        float size = 40 - static_cast<float>(floor) * 8;
        pen.Save();
        pen.Translate(0, -static_cast<float>(floor) * 48);
        House(pen, size, size, 30, variant, true);
        pen.Restore();
    }
}

void Lantern(ArtPen& pen) {
    // The glow comes first and so lies behind the stone.
    pen.Glow(0, -44, 46, Hex(0xFFC862, 0.75f));
    pen.Ellipse(0, 0, 15, 7);
    Form(pen, Hex(0x8E8A82), 2.6f);
    pen.Box(-5, -30, 10, 30, 2);
    Form(pen, Hex(0xA39E94), 2.6f);
    pen.Box(-13, -36, 26, 7, 2);
    Form(pen, Hex(0x8E8A82), 2.6f);
    pen.Box(-9, -54, 18, 18, 2);
    Form(pen, Hex(0xA39E94), 2.6f);
    pen.Box(-5, -51, 10, 12, 2).FillDown(Hex(0xFFF6C8), Hex(0xFFB23E));
    pen.Move(-20, -52).Curve(-10, -58, -6, -62, 0, -72).Curve(6, -62, 10, -58, 20, -52).Close();
    Form(pen, Hex(0x7E7A74), 2.6f);
}

void Stall(ArtPen& pen, int variant) {
    for (float x : {-38.f, 38.f}) {
        pen.Box(x - 2.5f, -62, 5, 64, 1);
        Form(pen, Hex(0x8A5A30), 2.4f);
    }
    pen.Poly({-44, -22, 44, -22, 50, -6, -50, -6});
    Form(pen, Hex(0xB98246), 2.6f);
    pen.Box(-50, -6, 100, 15, 2);
    Form(pen, Hex(0x8A5A30), 2.6f);
    static constexpr uint32_t goods[] = {0xD8413A, 0xE8B94A, 0x5FA34A, 0xE28432};
    // The whole division gives two neighbours the same goods, and the variant decides which kind
    // begins the row. Every second piece lies 3 higher, so that they look heaped.
    for (int i = 0; i < 9; ++i) {
        pen.Circle(-36 + static_cast<float>(i) * 9, -15 - static_cast<float>(i % 2) * 3, 5.2f);
        Form(pen, Hex(goods[(i / 2 + variant) % 4]), 1.8f);
    }
    // The awning comes after the poles and hides their upper ends. Its strips follow one another
    // every 14, as wide as each is at its lower edge.
    for (int i = 0; i < 8; ++i) {
        float x = -56 + static_cast<float>(i) * 14;
        pen.Move(x + 5, -80).Line(x + 17, -80).Line(x + 14, -54).Curve(x + 11, -47, x + 3, -47, x, -54).Close();
        Form(pen, i % 2 ? Hex(0xF2E6CA) : variant % 2 ? danBlue : danRed, 2.2f);
    }
}

void Well(ArtPen& pen) {
    pen.Ellipse(0, -16, 29, 14);
    Form(pen, Hex(0x9A958A), 3);
    pen.Move(-29, -16).Line(-29, 0).Curve(-25, 18, 25, 18, 29, 0).Line(29, -16).Curve(25, 2, -25, 2, -29, -16);
    Form(pen, Hex(0x8A867C), 3);
    pen.Ellipse(0, -16, 21, 9).FillDown(Hex(0x16242E), Hex(0x3C7EA8));
    for (float x : {-26.f, 26.f}) {
        pen.Box(x - 2.5f, -64, 5, 50, 1);
        Form(pen, Hex(0x7A5030), 2.4f);
    }
    pen.Move(-40, -58)
        .Curve(-24, -64, -12, -74, 0, -84)
        .Curve(12, -74, 24, -64, 40, -58)
        .Curve(20, -54, -20, -54, -40, -58);
    Form(pen, Hex(0xD2AC66), 2.8f);
}

void Jars(ArtPen& pen, Lot& lot) {
    // Each entry is the middle of the foot, its y, and the size. The jar farthest down the picture
    // is the last one, as it stands in front of the other two.
    for (auto [x, y, s] : {std::array{-16.f, -8.f, 1.f}, {15.f, -6.f, 0.9f}, {0.f, 4.f, 0.8f}}) {
        Color clay = Mixed(Hex(0x7A4228), Hex(0x54302A), lot(0, 1));
        pen.Move(x - 8 * s, y - 32 * s)
            .Curve(x - 24 * s, y - 22 * s, x - 17 * s, y, x - 9 * s, y)
            .Line(x + 9 * s, y)
            .Curve(x + 17 * s, y, x + 24 * s, y - 22 * s, x + 8 * s, y - 32 * s)
            .Close();
        Form(pen, clay, 2.8f);
        pen.Ellipse(x, y - 33 * s, 10 * s, 4.4f * s);
        Form(pen, Lighter(clay, 0.15f), 2.4f);
        pen.Ellipse(x - 8 * s, y - 18 * s, 2.4f * s, 6 * s).Fill(Hex(0xFFFFFF, 0.35f));
    }
}

void Grave(ArtPen& pen) {
    pen.Move(-40, 8).Curve(-38, -36, 38, -36, 40, 8).Curve(20, 16, -20, 16, -40, 8);
    Form(pen, Hex(0x6E9650), 3);
    pen.Box(-8, -30, 16, 36, 3);
    Form(pen, Hex(0xA8A49A), 2.8f);
    float y = -23;
    // The signs are 10 apart, at -23, -13 and -3, which fills the stone from -30 to 6. A fourth
    // would need a taller stone.
    for (const char32_t syllable : {U'무', U'명', U'묘'}) {
        Syllable(pen, {0, y}, {4.4f, 3.8f}, syllable).Stroke(Hex(0x4A4640), 1.1f);
        y += 10;
    }
}

void Warp(ArtPen& pen, int variant) {
    Color light = variant % 2 ? Hex(0xFFC45A) : Hex(0x6AD2F2);
    pen.Save();
    // Halving the height lays the circles flat on the ground. It is taken back before the column
    // of light, which has to stand upright at its full height.
    pen.Scale(1, 0.5f);
    pen.Circle(0, 0, 42);
    Form(pen, Hex(0x77828C), 4);
    pen.Glow(0, 0, 48, light);
    pen.Circle(0, 0, 32).Keep().Stroke(Hex(0xFFFFFF, 0.9f), 3);
    pen.Stroke(light, 1.5f);
    for (int i = 0; i < 8; ++i) {
        pen.Save();
        pen.Rotate(static_cast<float>(i) * 45);
        pen.Box(-6, -29, 12, 3).Fill(Hex(0xFFFFFF, 0.9f));
        if (i % 2) pen.Box(-6, -23, 12, 3).Fill(Hex(0xFFFFFF, 0.9f));
        pen.Restore();
    }
    pen.Restore();
    // Clear at the top and strongest at the foot, so that the light seems to rise out of the ring.
    pen.Poly({-28, 0, 28, 0, 20, -92, -20, -92})
        .FillDown(light.WithAlpha(0), light.WithAlpha(0.28f), light.WithAlpha(0.6f));
}

// Without its shadow, and what lies on it.
void DrawAlone(ArtPen& pen, PropKind kind, int variant, Lot& lot, const TileNeighbours& beside) {
    switch (kind) {
    case PropKind::Pine: Pine(pen, lot, variant); break;
    case PropKind::Tree:
        // Variants 3 and 7 have autumn leaves.
        Tree(pen, lot, variant, variant % 4 == 3 ? Hex(0xC9793A) : Hex(0x62964A), Hex(0xB8D47C, 0.8f));
        break;
    case PropKind::BlossomTree: Tree(pen, lot, variant, Hex(0xEBA5B8), Hex(0xFFF0F2)); break;
    case PropKind::Bamboo: Bamboo(pen, lot); break;
    case PropKind::DeadTree: DeadTree(pen, variant); break;
    // Neither variant nor lot plays a part, so all bushes have one shape.
    case PropKind::Bush: Foliage(pen, {{-16, -8, 12}, {14, -8, 13}, {0, -14, 16}, {2, -4, 12}}, Hex(0x5E9248)); break;
    case PropKind::Rock: Rock(pen, lot); break;
    case PropKind::House: House(pen, 50, 36, 40, variant, false); break;
    // Mirrored, On's x direction becomes its z direction, and the gate crosses the other way
    // without a drawing of its own.
    case PropKind::GateAcross: pen.Scale(-1, 1); [[fallthrough]];
    case PropKind::Gate: Gate(pen, variant); break;
    case PropKind::Pavilion: Pavilion(pen); break;
    case PropKind::Post: Post(pen, 0, 0, 72, pavilionRed); break;
    case PropKind::Roof:
        pen.Translate(0, -28); // to the middle
        Roof(pen, 50, 50, 68, 118, pavilionTiles);
        break;
    case PropKind::Tower: Tower(pen, variant); break;
    case PropKind::Stall: Stall(pen, variant); break;
    case PropKind::Lantern: Lantern(pen); break;
    case PropKind::Well: Well(pen); break;
    case PropKind::Jar: Jars(pen, lot); break;
    case PropKind::Grave: Grave(pen); break;
    case PropKind::Warp: Warp(pen, variant); break;
    default: DrawScenery(pen, kind, variant, beside);
    }
}

} // namespace

static bool IsGate(PropKind kind) {
    return kind == PropKind::Gate || kind == PropKind::GateAcross;
}
static bool IsBuilding(PropKind kind) {
    return kind == PropKind::House || IsGate(kind) || kind == PropKind::Tower || kind == PropKind::Pavilion ||
           kind == PropKind::Cavern || kind == PropKind::Post || kind == PropKind::Roof;
}
// What casts no shadow of its own.
static bool IsFlat(PropKind kind) {
    return kind == PropKind::Flowers || kind == PropKind::Reeds || kind == PropKind::Lily || WayOf(kind) != Vector2() ||
           kind == PropKind::Cavern || kind == PropKind::Post || kind == PropKind::Roof;
}
// Doors and boughs leave room for the people beneath them.
static float SizeOf(PropKind kind) {
    // Buildings have to be asked for first. The comparison below goes by the order of PropKind:
    // whatever stands up to Bamboo counts as tall growth, so a kind inserted there is enlarged as
    // well.
    if (IsBuilding(kind)) return BuildingSize;
    return kind <= PropKind::Bamboo || kind == PropKind::DeadTree ? 1.35f : 1;
}
// How far it reaches from its foot, at a size of 1.
struct ReachOfProp {
    float Aside, Up, Down;
};
static ReachOfProp ReachOf(PropKind kind) {
    // This becomes the area given to DrawKept and should hold the whole drawing with its shadow.
    // The roof of a house, for instance, reaches 65 + 51 = 116 aside, which fits into 130. A
    // larger drawing needs larger numbers here.
    if (IsBuilding(kind)) return {130, 210, 70};
    const bool isWide = kind == PropKind::Tent || kind == PropKind::Boat || kind == PropKind::CloudBank ||
                        kind == PropKind::Pine || kind == PropKind::Tree || kind == PropKind::BlossomTree;
    return {isWide ? 88.f : 62.f, 136, 46};
}

void DrawProp(Painter& painter, PropKind kind, int variant, Vector2 foot, float scale, const Color& tint,
              GroundKind ground, const TileNeighbours& beside, bool isOnBlock) {
    // What fills a whole tile goes its own way, with the variant as it was given and without the
    // key made below.
    if (FillsTile(kind)) {
        painter.Save();
        painter.Translate(foot);
        DrawBlock(painter, kind, variant, scale, tint, ground, beside);
        return painter.Restore();
    }
    // Brings any number into 0 to 7, a negative one too: 9 becomes 1, and -1 becomes 7. The
    // remainders and the table of tiles above rely on it, and so does the 8 in the key.
    variant &= 7;
    const Vector2 way = WayOf(kind);
    const bool hasSnow = ground == GroundKind::Snow;
    const float size = SizeOf(kind);
    // There are few different pieces.
    const Vector2 next = way != Vector2() ? Vector2{std::round(beside.Next.X), std::round(beside.Next.Y)} : Vector2();
    // Other kinds get 0, so that ends they don't draw can't give them several keys for one
    // picture.
    const uint8_t freeEnds = kind == PropKind::Wall || kind == PropKind::WallAcross ? beside.FreeEnds : uint8_t{0};
    const auto draw = [=](ArtPen& pen) {
        // `next` stays zero for kinds without a way, and those are merely scaled. For the rest the
        // pen is slanted so that one tile of the drawing ends where the neighbour begins; a way to
        // the left needs the tile mirrored.
        if (const Vector2 tile = IsGate(kind) ? GateTile : WallTile; next.X != 0)
            LeadTo(pen, {way.X < 0 ? -tile.X : tile.X, tile.Y}, next, scale * size);
        else
            pen.Scale(scale * size, scale * size);
        // Seeded by variant and kind alone, never by place or time, so that a piece painted anew
        // comes out the same.
        Lot lot(static_cast<uint32_t>(variant) * 31 + static_cast<uint32_t>(kind));
        // The pen is already enlarged, so dividing by `size` keeps this shadow equally large on a
        // block for every kind. The shadows below grow with their prop.
        if (isOnBlock)
            pen.SoftShadow(0, 0, 30 / size, 12 / size, 0.5f);
        else if (!IsFlat(kind))
            pen.SoftShadow(4, 2, IsBuilding(kind) ? 120.f : 50.f, IsBuilding(kind) ? 56.f : 20.f, 0.5f);
        // Next isn't passed on, because the slant of the pen already holds it.
        DrawAlone(pen, kind, variant, lot, {.FreeEnds = freeEnds, .Sway = beside.Sway});
        // Last, since snow lies on what has been drawn. A warp stays free of it.
        if (hasSnow && kind != PropKind::Warp) AddSnow(pen, 9 * scale * size);
    };
    const ReachOfProp reach = ReachOf(kind);
    const float aside = reach.Aside * size * scale, up = reach.Up * size * scale, down = reach.Down * size * scale;
    const Rect area{-aside, -up, aside * 2, up + down};
    painter.Save();
    painter.Translate(foot);
    // Each pair is a value and the number of values it can take, so `hasSnow` has 2. The foot is
    // left out because it only moves the painter, which lets one picture serve in many places.
    const uint64_t look = VariantOf({{variant, 8},
                                     {hasSnow, 2},
                                     KeyOfSteps(static_cast<int>(next.X)),
                                     KeyOfSteps(static_cast<int>(next.Y)),
                                     {freeEnds, 4},
                                     {beside.Sway, 64},
                                     {isOnBlock, 2}});
    painter.DrawKept(ArtKey(ArtFamily::Prop, static_cast<uint64_t>(kind), look), area, draw, tint);
    painter.Restore();
}

// Taken from the exact bits, so even a slight change of colour makes another key. Alpha isn't
// counted; DrawGroundItem sets its own for everything it paints in the glow.
static uint64_t KeyOf(const Color& color) {
    return std::bit_cast<uint32_t>(color.R) * 3ull + std::bit_cast<uint32_t>(color.G) * 5ull +
           std::bit_cast<uint32_t>(color.B) * 7ull;
}

void DrawGroundItem(Painter& painter, std::string_view sprite, const Color& grade, Vector2 place, float phase,
                    float scale) {
    // The item floats between 0 and 6 above its place at a scale of 1: 3 at phase 0, 6 at 0.25 and
    // 0 at 0.75. Only the picture moves; the glow doesn't use the phase and can be kept.
    float lift = (std::sin(phase * 2 * std::numbers::pi_v<float>) + 1) * 3 * scale, size = 36 * scale;
    const auto draw = [=](ArtPen& pen) {
        pen.Scale(scale, scale);
        pen.Save();
        pen.Scale(1, 0.5f);
        pen.Glow(0, 0, 30, grade.WithAlpha(0.95f));
        pen.Circle(0, 0, 19).Stroke(Lighter(grade, 0.5f).WithAlpha(0.8f), 2);
        pen.Restore();
        pen.Poly({-13, 0, 13, 0, 7, -62, -7, -62})
            .FillDown(grade.WithAlpha(0), grade.WithAlpha(0.16f), grade.WithAlpha(0.5f));
    };
    painter.Save();
    painter.Translate(place);
    // At a scale of 1 the area goes from -66 to 18, which holds the column of 62 and the flattened
    // glow of 15 below the middle.
    painter.DrawKept(ArtKey(ArtFamily::ItemsGlow, 0, KeyOf(grade)), {-32 * scale, -66 * scale, 64 * scale, 84 * scale},
                     draw);
    painter.DrawPicture(*SpriteArt::Find(sprite), {-size / 2, -size - lift, size, size});
    painter.Restore();
}

void DrawMark(Painter& painter, Vector2 feet, const Color& color, float radius, float phase) {
    // Twelve steps for each turn, so that few pictures have to be kept. Phase 1.3 gives step 3,
    // and -0.25 gives 9, as floor rounds down. The remainder catches a tiny negative phase, whose
    // fraction can round up to 1 and would give 12.
    int step = static_cast<int>((phase - std::floor(phase)) * 12) % 12;
    const auto draw = [=](ArtPen& pen) {
        pen.Scale(1, 0.5f);
        pen.Glow(0, 0, radius * 1.2f, color.WithAlpha(0.5f));
        pen.Circle(0, 0, radius).Stroke(color, 3);
        for (int i = 0; i < 4; ++i) {
            // Twelve steps of 7.5 degrees make 90, the distance between two arcs. Step 0 therefore
            // follows step 11 without a jump, although the ring has turned only a quarter.
            float from = static_cast<float>(i) * 90 + static_cast<float>(step) * 7.5f;
            pen.Arc(0, 0, radius * 0.8f, from, from + 50).Stroke(Lighter(color, 0.5f), 3);
        }
    };
    painter.Save();
    painter.Translate(feet);
    // The glow reaches 1.2 times the radius aside and, flattened, 0.6 times up and down, so the
    // area leaves a small margin around it.
    painter.DrawKept(ArtKey(ArtFamily::Mark, static_cast<uint64_t>(step), KeyOf(color)),
                     {-radius * 1.25f, -radius * 0.65f, radius * 2.5f, radius * 1.3f}, draw);
    painter.Restore();
}
