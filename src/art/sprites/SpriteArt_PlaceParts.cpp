// What stands in many pictures of places: light, land, trees, buildings and caves.
#include "art/sprites/SpriteArt_Places.h"

namespace PlaceShapes {

// --- Light and land

void Sky(const Stage& s, uint32_t top, uint32_t low) {
    // x is 0 in the middle of the picture, and s.Right is half its width. The third colour, a mix
    // of both, keeps the change from top to low soft.
    s.Pen.Box(-s.Right, s.Top, s.Right * 2, s.Low - s.Top)
        .FillDown(Hex(top), Mixed(Hex(top), Hex(low), 0.55f), Hex(low));
}
void Disc(const Stage& s, float x, float y, float radius, uint32_t color) {
    // The glow reaches four times as far as the disc and comes first, so that the disc stays sharp
    // on top of it.
    s.Pen.Glow(x, y, radius * 4, Hex(color, 0.45f));
    s.Pen.Circle(x, y, radius).Fill(Hex(color));
}
void FullMoon(const Stage& s, float x, float y, float radius) {
    Disc(s, x, y, radius, 0xFFF3CE);
    // Both spots scale with the moon and stay inside it: the farther one ends at about 0.39 + 0.28
    // = 0.67 of the radius.
    s.Pen.Circle(x - radius * 0.3f, y - radius * 0.2f, radius * 0.2f)
        .Circle(x + radius * 0.25f, y + radius * 0.3f, radius * 0.28f)
        .Fill(Hex(0xE3CF98, 0.6f));
}
void Stars(const Stage& s) {
    // The second argument of Lot keeps the place, height and size of a star apart. No star lies
    // below y 50.
    for (int i = 0; i < 40; ++i)
        s.Pen.Circle(s.Lot(i, 0, -s.Right, s.Right), s.Lot(i, 1, s.Top, 50), s.Lot(i, 2, 0.15f, 0.55f))
            .Fill(Hex(0xFFFFFF, 0.8f));
}
// Adds up waves of the form 1 - |sin|, which have pointed tops and round valleys. Each further
// wave is narrower and counts `Lower` times as much as the one before. The seed only shifts the
// waves sideways, so that chains with the same shape don't run in parallel.
float Skyline::HeightAt(float x, int seed, float sharp) const {
    float up = 0, reach = 1;
    for (int wave = 0; wave < Waves; ++wave, reach *= Lower)
        up += (1 - std::abs(std::sin(x * Turns * sharp * (1 + static_cast<float>(wave) * Narrower) +
                                     static_cast<float>(seed * 3 + wave)))) *
              reach;
    return up;
}
// A chain of hills; `y` is their middle height.
void Ridge(const Stage& s, float y, float height, uint32_t color, int seed, float sharp) {
    // The waves count 1, 0.45, 0.2 and 0.09, so that HeightAt gives at most about 1.74 here.
    constexpr Skyline hills{.Turns = 0.024f, .Narrower = 1.15f, .Lower = 0.45f, .Waves = 4};
    s.Pen.Move(-s.Right, s.Low);
    // The steps of 1.5 needn't meet the right edge exactly. Going on to s.Right + 1 leaves the
    // last point at most half a unit short of it.
    for (float x = -s.Right; x <= s.Right + 1; x += 1.5f) {
        float up = hills.HeightAt(x, seed, sharp);
        // Makes deep gaps flatter, because they would look like bowls hanging between the hills.
        up = std::max(up, 0.9f - (0.9f - up) * 0.35f);
        // A gap where `up` is 0 has become 0.585 and lies 0.015 heights below `y`. The highest
        // possible top, at 1.74, lies 1.14 heights above it.
        s.Pen.Line(x, y - height * (up - 0.6f));
    }
    s.Pen.Line(s.Right + 1, s.Low).Close().FillDown(Hex(color), Lighter(Hex(color), 0.12f));
}
void Mist(const Stage& s, float y, float height, uint32_t color, float dense) {
    // `y` is the upper edge, not the middle. The ends have the same colour without any opacity, so
    // that the mist shows no edges.
    s.Pen.Box(-s.Right, y, s.Right * 2, height).FillDown(Hex(color, 0), Hex(color, dense), Hex(color, 0));
}
void CloudBank(const Stage& s, float from, float to, int count, uint32_t shade, int seed) {
    // The seed is the number of the first cloud. Banks whose numbers overlap share clouds: with
    // five clouds each, seeds 0 and 3 both use numbers 3 and 4, which gives them the same x and
    // size.
    for (int i = seed; i < seed + count; ++i)
        s.Pen.Ellipse(s.Lot(i, 0, -s.Right, s.Right), s.Lot(i, 1, from, to), s.Lot(i, 2, 12, 26), s.Lot(i, 3, 4, 8))
            .FillDown(Hex(0xFFFFFF, 0.95f), Hex(shade, 0.8f));
}
void Ground(const Stage& s, float y, uint32_t color) {
    // The surface swings a little around `y`, so that things placed at `y` seem to stand on it. In
    // the middle of the picture it is only about 0.1 higher.
    s.Pen.Move(-s.Right, y)
        .Curve(-s.Right * 0.4f, y - 3, s.Right * 0.4f, y + 3, s.Right, y - 1)
        .Line(s.Right, s.Low)
        .Line(-s.Right, s.Low);
    s.Pen.Close().FillDown(Lighter(Hex(color), 0.12f), Darker(Hex(color), 0.45f));
}
void Water(const Stage& s, float y, uint32_t color, uint32_t shine) {
    s.Pen.Box(-s.Right, y, s.Right * 2, s.Low - y).FillDown(Lighter(Hex(color), 0.25f), Darker(Hex(color), 0.4f));
    for (int i = 0; i < 26; ++i) {
        // Lines farther down are longer, which makes the water look flat and wide. `wide` is a
        // third of the length: 2 units below the far edge the factor is 10 * 0.05 = 0.5, and 38
        // units below it is 2.3.
        const float at = y + 2 + s.Lot(i, 0, 0, 1) * (96 - y), x = s.Lot(i, 1, -s.Right, s.Right),
                    wide = s.Lot(i, 2, 3, 12) * (at - y + 8) * 0.05f;
        s.Pen.Move(x, at)
            .Curve(x + wide, at - 1, x + wide * 2, at + 1, x + wide * 3, at)
            .Stroke(Hex(shine, 0.5f), 0.6f);
    }
}

// --- Trees, rocks and buildings

// The trunk of a tree, with its roots.
void Stem(ArtPen& pen, float height, float width, float bend, const Color& bark) {
    // The foot is at 0, 0 and the trunk grows to -height, so callers move the pen first. `bend`
    // shifts only the upper part sideways. At the top the trunk is 0.6 widths wide, while the
    // roots reach about 2.8 widths to both sides.
    const float w = width;
    pen.Move(-w * 2.8f, 1)
        .Curve(-w * 1.4f, 0.4f, -w * 0.8f, -2, -w * 0.6f, -height * 0.25f)
        .Curve(-w * 0.4f, -height * 0.5f, bend - w * 0.6f, -height * 0.7f, bend - w * 0.3f, -height)
        .Line(bend + w * 0.3f, -height)
        .Curve(bend + w * 0.5f, -height * 0.7f, w * 0.6f, -height * 0.5f, w * 0.7f, -height * 0.2f);
    pen.Curve(w * 0.9f, -2, w * 1.6f, 0.4f, w * 2.7f, 0.8f)
        .Curve(w * 1.4f, 1.6f, w * 0.9f, 1, w * 0.2f, 2.2f)
        .Curve(-w * 0.4f, 1.2f, -w * 1.5f, 1.8f, -w * 2.8f, 1)
        .Close()
        .FillAcross(Lighter(bark, 0.16f), Darker(bark, 0.3f));
}
void Pine(const Stage& s, float x, float y, float size, uint32_t color) {
    At(s, x, y, size, [&] {
        const Color bark = Hex(0x4A2E20), needles = Hex(color);
        Stem(s.Pen, 27, 1.5f, 2, bark);
        // Both boughs end within the two lowest cushions, which are drawn later and hide the ends.
        s.Pen.Move(0.6f, -12).Curve(-2, -15, -5, -15, -8, -16.5f).Stroke(bark, 1.1f);
        s.Pen.Move(1, -16).Curve(4, -19, 6, -19, 9, -20.5f).Stroke(bark, 1.1f);
        // From the lowest to the highest, so that each cushion overlaps those below it. The last
        // one also hides the top of the trunk.
        for (auto [dx, dy, r] :
             {std::tuple{-9.f, -16.f, 7.f}, {9.f, -20.f, 7.4f}, {-5.f, -23.f, 7.4f}, {3.f, -27.4f, 9.f}}) {
            PineCushion(s.Pen, dx, dy, r).FillDown(Lighter(needles, 0.2f), Darker(needles, 0.24f));
            // Needs the same place and radius as the cushion, and has to come before the next
            // cushion, which may cover a part of it.
            PineTufts(s.Pen, dx, dy, r).Stroke(Lighter(needles, 0.28f), 0.4f);
        }
    });
}
void Blossoms(const Stage& s, float x, float y, float size, uint32_t color, Crown crown) {
    At(s, x, y, size, [&] {
        const Color bark = Hex(0x4A2E26);
        Stem(s.Pen, 20, 1.7f, 0, bark);
        s.Pen.Move(0, -11).Curve(3, -16, 7, -17, 10, -22).Stroke(bark, 1.5f);
        s.Pen.Move(0, -13).Curve(-3, -17, -7, -18, -10, -22).Stroke(bark, 1.5f);
        static constexpr float tufts[][3]{{-13, -19, 5},  {13, -19.5f, 5.4f}, {-4, -18.5f, 4.6f},
                                          {5, -19, 4.6f}, {-10, -26, 6.6f},   {10, -27, 6.6f},
                                          {0, -25, 7},    {-4, -32, 6},       {5, -33, 5.4f}};
        float light = 0; // higher clumps get more light
        for (const auto& [dx, dy, r] : tufts) {
            // The 8 is the number of clumps less one: the first gets the dark tone, the fifth the
            // middle one (4 / 8) and the last the light one. It must change with the length of the
            // list, whose order counts too.
            const Color tone = Mixed(Darker(Hex(color), 0.16f), Lighter(Hex(color), 0.3f), light / 8);
            light += 1;
            // The full clump is the shadow. The smaller one on top is moved up and to the left, so
            // that a dark rim remains at the lower right.
            LeafyRim(s.Pen, dx, dy, r).Fill(Darker(tone, 0.12f));
            LeafyRim(s.Pen, dx - r * 0.08f, dy - r * 0.14f, r * 0.86f).Fill(tone);
        }
        // This leaves only the inner function, so whatever At does after drawing still happens.
        if (crown == Crown::Plain) return;
        for (int i = 0; i < 46; ++i) { // single flowers or leaves in front of the rest
            // The root spreads the flowers evenly over the crown; without it they would crowd in
            // the middle. A lot of 0.25 gives half the way out, and the inner half is a quarter of
            // the area. `size` is now that of one flower and hides the size of the tree.
            const float angle = s.Lot(i, 0, 0, 6.283f), far = std::sqrt(s.Lot(i, 1, 0, 1)),
                        size = s.Lot(i, 2, 0.4f, 0.9f), atX = std::cos(angle) * far * 15,
                        atY = -25.5f + std::sin(angle) * far * 9;
            if (crown == Crown::Autumn) {
                // Every third leaf is dark red. 57 is about the number of degrees in a radian, so
                // each leaf is turned according to its place around the crown.
                s.Pen.Star(atX, atY, size * 1.8f, size * 0.8f, 5, angle * 57)
                    .Fill(Hex(i % 3 ? 0xF6B04A : 0x9A2A1A, 0.85f));
                continue;
            }
            // Five circles, a fifth of a full turn (1.2566) apart, gather in one path, which is
            // filled once below.
            for (int petal = 0; petal < 5; ++petal) {
                const float turn = static_cast<float>(petal) * 1.2566f;
                s.Pen.Circle(atX + std::cos(turn) * size, atY + std::sin(turn) * size, size * 0.75f);
            }
            // Every third flower is darker than the given colour and the others are paler, so that
            // they stand out from the clumps behind.
            s.Pen.Fill(Mixed(Hex(color), i % 3 ? Hex(0xFFFFFF) : Darker(Hex(color), 0.3f), i % 3 ? 0.65f : 0.6f));
            s.Pen.Circle(atX, atY, size * 0.45f).Fill(Hex(0xE8A24A));
        }
    });
}
void BareTree(const Stage& s, float x, float y, float size, uint32_t color) {
    struct Bough {
        float X, Y, ToX, ToY, Width, EndWidth;
    };
    // Each bough tapers from Width to EndWidth. Shoots begin just inside the bough that carries
    // them: the first bough ends at 11, -22.5, and the next begins at 10.8, -22.2 with the same
    // width of 1.2. Whoever moves a bough must move its shoots too.
    static constexpr Bough boughs[]{
        {0.6f, -13, 11, -22.5f, 2.2f, 1.2f},      {10.8f, -22.2f, 10.4f, -32, 1.2f, 0.1f},
        {10.8f, -22.3f, 20, -25, 1.2f, 0.1f},     {0.6f, -18, -11, -25.4f, 2, 1},
        {-10.8f, -25.3f, -19, -23.4f, 1, 0.1f},   {-10.8f, -25.2f, -13, -34, 1, 0.1f},
        {1, -24, -4.4f, -33, 1.9f, 0.9f},         {-4.3f, -32.8f, -4.6f, -38.6f, 0.9f, 0.1f},
        {-4.3f, -32.8f, -9.6f, -37, 0.8f, 0.1f},  {1, -24, 6, -32.4f, 1.8f, 0.8f},
        {5.9f, -32.2f, 7, -38, 0.8f, 0.1f},       {5.9f, -32.2f, 11.4f, -36, 0.8f, 0.1f},
        {10.6f, -27, 5.6f, -31.4f, 0.8f, 0.1f},   {15.6f, -23.9f, 18.2f, -29, 0.7f, 0.1f},
        {-14.4f, -24.6f, -17.8f, -28, 0.6f, 0.1f}};
    At(s, x, y, size, [&] {
        const Color bark = Hex(color);
        for (const Bough& each : boughs) {
            const Vector2 from{each.X, each.Y}, to{each.ToX, each.ToY}, way = to - from;
            // At right angles to the bough and half a unit long, so that multiplying it by a width
            // gives the distance from the middle line to the edge. A bough needs two different
            // ends to have a direction.
            const Vector2 side = Vector2{-way.Y, way.X}.Normalized() * 0.5f;
            // Flat boughs arch upwards more than steep ones: the first one, 10.4 wide, by about 1,
            // the next one, 0.4 wide, by only 0.04.
            const float bow = std::abs(way.X) * 0.1f;
            const Vector2 first = from + Vector2{way.X * 0.35f, way.Y * 0.3f - bow},
                          second = from + Vector2{way.X * 0.72f, way.Y * 0.66f - bow * 0.3f};
            const Vector2 thick = side * each.Width, thin = side * each.EndWidth, middle = (thick + thin) * 0.5f;
            // Rounds off the start, where the outline would otherwise be cut straight and show a
            // corner at the fork.
            s.Pen.Circle(from.X, from.Y, each.Width / 2).Fill(bark);
            // The outline runs along one edge to the tip and back along the other, with the same
            // two bends in reverse order.
            s.Pen.Move(from.X + thick.X, from.Y + thick.Y)
                .Curve(first.X + thick.X, first.Y + thick.Y, second.X + middle.X, second.Y + middle.Y, to.X + thin.X,
                       to.Y + thin.Y)
                .Line(to.X - thin.X, to.Y - thin.Y)
                .Curve(second.X - middle.X, second.Y - middle.Y, first.X - thick.X, first.Y - thick.Y, from.X - thick.X,
                       from.Y - thick.Y)
                .Close()
                .Fill(bark);
        }
        // Comes last because it covers the starts of the boughs that grow out of the trunk.
        Stem(s.Pen, 26, 1.7f, 1, bark);
    });
}
void Rock(const Stage& s, float x, float y, float size, uint32_t color) {
    At(s, x, y, size, [&] {
        s.Pen.Poly({-12, 0, -10, -9, -3, -14, 6, -12, 12, -5, 13, 0})
            .FillSlant(Lighter(Hex(color), 0.3f), Darker(Hex(color), 0.45f));
        // The light upper face shares two corners with the outline above; they have to be moved
        // together.
        s.Pen.Poly({-3, -14, 6, -12, 1, -6, -6, -7}).Fill(Hex(0xFFFFFF, 0.2f));
    });
}
void TiledRoof(const Stage& s, float x, float y, float wide, float high, uint32_t color) {
    // `y` is the height of the two outer corners and `wide` half the width; the ridge is 0.6 times
    // as long as the roof is wide. The lower edge arches up by about a tenth of `high`, so
    // whatever is below must reach a little higher than `y`.
    s.Pen.Move(x - wide, y)
        .Curve(x - wide * 0.75f, y - high * 0.2f, x - wide * 0.62f, y - high * 0.7f, x - wide * 0.6f, y - high);
    s.Pen.Line(x + wide * 0.6f, y - high);
    s.Pen.Curve(x + wide * 0.62f, y - high * 0.7f, x + wide * 0.75f, y - high * 0.2f, x + wide, y);
    s.Pen.Curve(x + wide * 0.6f, y - high * 0.14f, x - wide * 0.6f, y - high * 0.14f, x - wide, y);
    // Keep saves the path from being used up by the fill, because the outline needs it too.
    s.Pen.Keep().FillDown(Lighter(Hex(color), 0.2f), Darker(Hex(color), 0.3f));
    s.Pen.Stroke(Hex(0x14100E), 0.7f);
    s.Pen.Move(x - wide * 0.62f, y - high).Line(x + wide * 0.62f, y - high).Stroke(Hex(0x14100E), 1.6f);
}
void Hall(const Stage& s, float x, float y, float size, bool isLit) {
    At(s, x, y, size, [&] {
        // Drawn from back to front: base, wall, pillars, beam, roof. The beam hides the upper ends
        // of the pillars, and the roof the upper edge of the beam.
        s.Pen.Box(-22, -4, 44, 4).Fill(Hex(0x8A857C));
        s.Pen.Box(-18, -16, 36, 12).Fill(Hex(isLit ? 0xF6C65E : 0x3A2A26));
        for (float at : {-18.f, -9.f, 0.f, 9.f, 18.f}) s.Pen.Box(at - 1, -16, 2, 12).Fill(Hex(0x9A3028));
        s.Pen.Box(-19, -18, 38, 2.4f).Fill(Hex(0x2C7F60));
        TiledRoof(s, 0, -17, 27, 9, 0x3F4A5C);
    });
}
void Cottage(const Stage& s, float x, float y, float size) {
    At(s, x, y, size, [&] {
        s.Pen.Box(-12, -9, 24, 9).Fill(Hex(0xD9BE92));
        s.Pen.Box(-3, -7, 6, 7).Fill(Hex(0x5A3A24));
        s.Pen.Box(5, -7, 4, 3.6f).Fill(Hex(0xFFD98A));
        s.Pen.Move(-16, -7)
            .Curve(-13, -18, 13, -18, 16, -7)
            .Curve(8, -10, -8, -10, -16, -7)
            .Keep()
            .FillDown(Hex(0xE2B964), Hex(0x9A7434));
        // The outline also closes a narrow gap: in the middle the thatch ends at -9.25, and the
        // wall begins at -9.
        s.Pen.Stroke(Hex(0x3A2414), 0.7f);
    });
}
void Gatehouse(const Stage& s, float x, float y, float size, uint32_t flag) {
    At(s, x, y, size, [&] {
        for (const float at : {-33.f, 33.f}) { // their poles stand behind the battlement
            s.Pen.Move(at, -10).Line(at, -42).Stroke(Hex(0x3A2418), 1);
            s.Pen.Poly({at, -42, at + 12, -39, at, -32}).Fill(Hex(flag));
        }
        s.Pen.Box(-70, -14, 140, 14).FillDown(Hex(0x9A948A), Hex(0x5E584E));
        // The blocks are 4 wide with gaps of 2, and reach one unit down into the wall, so that no
        // seam shows.
        for (float at = -70; at < 70; at += 6) s.Pen.Box(at, -17, 4, 4).Fill(Hex(0x8A847A));
        // Hides the wall and its blocks in the middle, so it has to come after them.
        s.Pen.Box(-22, -22, 44, 22).FillDown(Hex(0xA8A298), Hex(0x6A645A));
        s.Pen.Move(-7, 0).Line(-7, -9).Curve(-7, -17, 7, -17, 7, -9).Line(7, 0).Close().Fill(Hex(0x1A100C));
        s.Pen.Box(-17, -31, 34, 9).Fill(Hex(0x9A3028));
        for (float at : {-12.f, -4.f, 4.f, 12.f}) s.Pen.Box(at - 2.4f, -30, 4.8f, 7).Fill(Hex(0x2A1814));
        TiledRoof(s, 0, -30, 26, 9, 0x2C6F5C);
    });
}
void Fire(const Stage& s, float x, float y, float size, uint32_t color) {
    At(s, x, y, size, [&] {
        // The place is near the bottom of the flame, not at its tip: at size 1 it reaches 12 units
        // up and 3 down.
        s.Pen.Glow(0, -4, 22, Hex(color, 0.7f));
        s.Pen.Move(0, -12)
            .Curve(2, -7, 6, -5, 5, 0)
            .Curve(3, 4, -3, 4, -5, 0)
            .Curve(-6, -4, -1, -6, 0, -12)
            .Fill(Hex(color));
        // The core is pale whatever the colour of the fire is, and lies wholly within the outer
        // flame.
        s.Pen.Move(0, -6)
            .Curve(1, -3, 3, -2, 2, 1)
            .Curve(1, 3, -1, 3, -2, 1)
            .Curve(-3, -1, 0, -3, 0, -6)
            .Fill(Hex(0xFFF6D0));
    });
}
// A fire on crossed logs.
void Campfire(const Stage& s, float x, float y, float size) {
    At(s, x, y, size, [&] {
        s.Pen.Ellipse(0, 4, 10, 2.4f).Fill(Hex(0x1A100C, 0.5f));
        s.Pen.Move(-8, 5).Line(6, 1.4f).Stroke(Hex(0x3E2616), 2.2f);
        s.Pen.Move(8, 5).Line(-6, 1.4f).Stroke(Hex(0x5A3820), 2.2f);
    });
    // Stands outside of At because Fire moves and scales the pen itself. Coming after the logs, it
    // covers the place where they cross.
    Fire(s, x, y, size);
}
void Torch(const Stage& s, float x, float y) {
    // `x` and `y` are the upper end of the stick, where the fire sits; the stick hangs 14 units
    // down from there.
    s.Pen.Move(x, y).Line(x, y + 14).Stroke(Hex(0x5A3A22), 1.8f);
    Fire(s, x, y, 0.8f);
}
void Lamp(const Stage& s, float x, float y, float size, uint32_t color) {
    At(s, x, y, size, [&] {
        // Unlike for trees and buildings, the place is the middle of the lamp, not its foot.
        s.Pen.Glow(0, 0, 16, Hex(color, 0.7f));
        s.Pen.Box(-3.4f, -4.4f, 6.8f, 8.8f, 2.4f).FillDown(Hex(0xFFF0C0), Hex(color));
        s.Pen.Move(-3, -5).Line(3, -5).Move(-3, 5).Line(3, 5).Stroke(Hex(0x3A2014), 1.2f);
    });
}
// Rock on all sides, with an opening in the middle.
void Cavern(const Stage& s, uint32_t rock, uint32_t depth, float open) {
    // The depth of the cave fills the whole picture first, and shows later through the hole in the
    // rock.
    s.Pen.Box(-s.Right, s.Top, s.Right * 2, s.Low - s.Top)
        .FillRound(Lighter(Hex(depth), 0.35f), Hex(depth), 0.5f, 0.6f);
    const float r = s.Right;
    s.Pen.Box(-r, s.Top, r * 2, s.Low - s.Top);
    // This outline runs in the opposite direction of the first, so that its inside isn't filled. Points with y above
    // 100 lie on the lower edge of the picture.
    constexpr float edge[][2]{{52, 101}, {58, 70},  {49, 52},  {50, 34},  {34, 24},  {26, 30},
                              {20, 18},  {8, 22},   {2, 34},   {-4, 20},  {-18, 15}, {-24, 28},
                              {-36, 22}, {-50, 38}, {-47, 55}, {-58, 72}, {-52, 101}};
    // `open` changes only the width of the opening, not its height: at 0.5 its widest place, at
    // 58, lies at 29. Where that exceeds s.Right, no rock is left at the sides.
    s.Pen.Move(52 * open, s.Low);
    for (const auto& [x, y] : edge) s.Pen.Line(x * open, y > 100 ? s.Low : y);
    s.Pen.Close();
    // The same path serves three times, for the fill, the outline and the clip, so the first two
    // must keep it.
    s.Pen.Keep().FillDown(Hex(rock), Darker(Hex(rock), 0.5f));
    s.Pen.Keep().Stroke(Hex(0x120C0E, 0.8f), 1.6f);
    // The clip keeps the stones out of the opening. Without Save and Restore around it, everything
    // drawn later would be cut off there too.
    s.Pen.Save();
    s.Pen.Clip();
    constexpr float wide = 17, high = 15; // the size of a stone; its corners are moved a little
    // Two stones share a number only if they are 71 columns and 13 rows apart.
    const auto numberOf = [](int column, int row) { return column * 13 + row * 71; };
    // Neighbouring stones ask for the same corner and must get the same point, otherwise gaps
    // would open between them. Every other row of corners is shifted by half a stone, 8.5. Two
    // corners next to each other in a row stay at least 17 - 10 = 7 apart, so they can't change
    // places.
    const auto corner = [&](int column, int row) {
        const int stone = numberOf(column, row);
        return Vector2{(static_cast<float>(column) + (row % 2 ? 0.5f : 0.f)) * wide + s.Lot(stone, 0, -5, 5),
                       static_cast<float>(row) * high + s.Lot(stone, 1, -4, 4)};
    };
    // Two columns more than fit, to make up for the rounding, the shift and the moved corners.
    // With s.Right at 100 there are 7 on each side, which reach 119 before they are moved.
    const int columns = static_cast<int>(r / wide) + 2;
    for (int row = static_cast<int>(s.Top / high) - 2; row * high < s.Low; ++row)
        for (int column = -columns; column < columns; ++column) {
            const Vector2 a = corner(column, row), b = corner(column + 1, row), c = corner(column + 1, row + 1),
                          d = corner(column, row + 1);
            const float light = s.Lot(numberOf(column, row), 2, 0, 1);
            // Lots above a half lighten the stone, by at most 0.07, and the others darken it, by
            // up to 0.2.
            s.Pen.Poly({a.X, a.Y, b.X, b.Y, c.X, c.Y, d.X, d.Y})
                .Keep()
                .Fill(light > 0.5f ? Hex(0xFFFFFF, (light - 0.5f) * 0.14f) : Hex(0x000000, (0.5f - light) * 0.4f));
            s.Pen.Stroke(Hex(0x000000, 0.22f), 0.7f);
            s.Pen.Move(a.X + 1, a.Y + 1).Line(b.X - 1, b.Y + 1).Stroke(Hex(0xFFFFFF, 0.1f), 0.8f);
        }
    s.Pen.Restore();
}

// --- Drawings from other files

void Drawn(const Stage& s, const char* name, float x, float y, float size) {
    s.Pen.Save();
    // The given place is the middle, but the sprite is drawn from its upper left corner.
    s.Pen.Translate(x - size / 2, y - size / 2);
    DrawSpriteWith(s.Pen, name, {size, size});
    s.Pen.Restore();
}
void Standing(const Stage& s, const char* name, float x, float y, float high, float degrees) {
    // DrawStanding makes a person 96 units high with the feet at 0, 0. With `high` at 24 the scale
    // is 0.25; other beings keep their size in relation to a person.
    At(s, x, y, high / 96, [&] {
        s.Pen.SoftShadow(0, 0, 34, 9, 0.5f);
        DrawStanding(s.Pen, name, degrees);
    });
}
void Shade(const Stage& s, const char* sign, float x, float y, float size, uint32_t color, uint32_t holes) {
    // `holes` is the colour for the lines within the sign. The result is ignored, so a word
    // without a sign leaves the picture as it is.
    SignAt(s.Pen, SignNamed(sign), x, y, size, Hex(color), Hex(holes));
}

} // namespace PlaceShapes
