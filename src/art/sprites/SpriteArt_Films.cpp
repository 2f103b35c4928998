// The pictures for the films: layers of land and sky that move past each other, and things that drift through the air.
#include "art/sprites/SpriteArt_Places.h"

namespace PlaceShapes {

namespace {

// A chain of mountains whose foot fades into haze.
struct Chain {
    // Y grows downwards, so a larger Height lifts the peaks to smaller values. Where the skyline
    // gives 0.7 the ridge lies exactly at Y. With Y 62 and Height 24, a skyline value of 1 gives
    // 62 - 24 * 0.3 = 54.8.
    float Y, Height;
    int Seed;
    // Passed on to the skyline unchanged. Chains that leave it out use 1.
    float Sharp = 1;

    // Trees, graves and houses ask this for the height of the ground, so they follow the ridge
    // when the numbers of a chain change.
    float TopAt(float x) const {
        constexpr Skyline mountains{.Turns = 0.022f, .Narrower = 1.3f, .Lower = 0.46f, .Waves = 6};
        return Y - Height * (mountains.HeightAt(x, Seed, Sharp) - 0.7f);
    }
    // Leaves a closed path in the pen without painting it. The caller has to fill it before it
    // starts another shape.
    void Outline(const Stage& s, float foot) const {
        s.Pen.Move(-s.Right - 1, foot);
        // The outline begins one unit beyond the left edge. The steps of 0.8 may end before Right
        // + 1, but by less than 0.8, so the last point is still outside the picture and the slope
        // down to the foot is not seen.
        for (float x = -s.Right - 1; x <= s.Right + 1; x += 0.8f) s.Pen.Line(x, TopAt(x));
        s.Pen.Line(s.Right + 1, foot).Close();
    }
    // For chains with open air below them: the fill ends in haze with no opacity at the foot.
    // Chains that must hide what is behind them use Outline with a solid fill instead.
    void Draw(const Stage& s, uint32_t color, uint32_t haze, float foot, uint32_t light = 0) const {
        Outline(s, foot);
        s.Pen.FillDown(Hex(color), Mixed(Hex(color), Hex(haze), 0.45f), Hex(haze, 0));
        // Zero stands for no light on the ridge, so pure black cannot be chosen as its colour.
        if (!light) return;
        // The ridge is traced again as an open line. A stroke around the closed outline would also
        // draw the sides and the foot.
        s.Pen.Move(-s.Right - 1, TopAt(-s.Right - 1));
        for (float x = -s.Right; x <= s.Right + 1; x += 0.8f) s.Pen.Line(x, TopAt(x));
        s.Pen.Stroke(Hex(light, 0.5f), 0.35f);
    }
};

// Fills the whole picture from Top to Low, so it has to be the first thing in a layer. Layers that
// do not call it leave their upper part open for the sky behind.
void Air(const Stage& s, uint32_t top, uint32_t middle, uint32_t low) {
    s.Pen.Box(-s.Right, s.Top, s.Right * 2, s.Low - s.Top).FillDown(Hex(top), Hex(middle), Hex(low));
}
// A long soft cloud.
void Cloud(const Stage& s, float x, float y, float wide, float high, uint32_t color, float dense) {
    // The scale below would otherwise stay in force for everything that is drawn after the cloud.
    s.Pen.Save();
    s.Pen.Translate(x, y);
    // The puffs are laid out in units of which 10 make the given width or height. With wide 30 and
    // high 2 the scale is 3 by 0.2, so the round glow in the middle reaches 30 to each side and
    // only 2 up and down. The right puff ends at 6 + 8 = 14 units, so a cloud reaches up to 1.4
    // times wide from its centre.
    s.Pen.Scale(wide / 10, high / 10);
    for (const auto& [dx, dy, r] : {std::tuple{0.f, 0.f, 10.f}, {-6.f, 2.f, 7.f}, {6.f, 1.5f, 8.f}, {2.f, -3.f, 6.f}})
        s.Pen.Glow(dx, dy, r, Hex(color, dense));
    s.Pen.Restore();
}
// The values from and to limit the centres of the clouds, not their edges. Each property takes its
// own second argument of Lot, so that place and size are drawn separately.
void Clouds(const Stage& s, int count, float from, float to, uint32_t color, float dense) {
    for (int i = 0; i < count; ++i)
        Cloud(s, s.Lot(i, 0, -s.Right, s.Right), s.Lot(i, 1, from, to), s.Lot(i, 2, 16, 42), s.Lot(i, 3, 1.4f, 4),
              color, dense);
}
void Grass(const Stage& s, int count, float from, float to, uint32_t color, float high) {
    for (int i = 0; i < count; ++i) {
        const float x = s.Lot(i, 0, -s.Right, s.Right), y = s.Lot(i, 1, from, to), up = high * s.Lot(i, 2, 0.5f, 1.3f),
                    lean = s.Lot(i, 3, -1.4f, 1.4f);
        // The left side rises from the root to the tip, which is moved sideways by lean.
        s.Pen.Move(x - 0.25f, y).Curve(x, y - up * 0.5f, x + lean * 0.4f, y - up * 0.8f, x + lean, y - up);
        // The right side returns to the root, which is 0.55 wide, from x - 0.25 to x + 0.3. The
        // blade narrows to a point because both curves meet at the tip.
        s.Pen.Curve(x + lean * 0.5f, y - up * 0.7f, x + 0.3f, y - up * 0.4f, x + 0.3f, y).Fill(Hex(color));
    }
}
// Drawn around its own origin, with the foot at y = 0 and the middle at x = 0, so x and y name the
// place where it stands.
void Pavilion(const Stage& s, float x, float y, float size, uint32_t color) {
    At(s, x, y, size, [&] {
        s.Pen.Box(-11, -1.6f, 22, 1.6f).Fill(Hex(color));
        // The numbers are left edges. With a width of 1.2 the posts have their middles at -8.4,
        // -2.8, 2.8 and 8.4, evenly around the centre. They end at -1, inside the floor that
        // begins at -1.6, so no gap opens below them.
        for (float at : {-9.f, -3.4f, 2.2f, 7.8f}) s.Pen.Box(at, -10, 1.2f, 9).Fill(Hex(color));
        TiledRoof(s, 0, -9, 15, 6, color);
    });
}

// --- Before sunrise

void DawnSky(const Stage& s) {
    Air(s, 0x0D1736, 0x7A4A78, 0xFFC07A);
    // The stars stay above 38, in the dark part of the sky.
    for (int i = 0; i < 90; ++i)
        s.Pen.Circle(s.Lot(i, 0, -s.Right, s.Right), s.Lot(i, 1, s.Top, 38), s.Lot(i, 2, 0.08f, 0.26f))
            .Fill(Hex(0xFFFFFF, s.Lot(i, 3, 0.25f, 0.9f)));
    // Painted after the stars, so that its light lies over those it reaches: with radius 74 around
    // y = 66 it goes up to -8. The clouds follow and cover both.
    s.Pen.Glow(6, 66, 74, Hex(0xFFB05A, 0.75f));
    Clouds(s, 12, 30, 56, 0xFFB98A, 0.3f);
    Clouds(s, 8, 12, 32, 0x8A5A86, 0.3f);
}
// Paints no sky of its own, so it can lie over another layer. The widest light comes first and the
// solid disc last, because each smaller circle has to lie on the larger one.
void Sun(const Stage& s) {
    s.Pen.Glow(0, 50, 50, Hex(0xFFD08A, 0.75f));
    s.Pen.Glow(0, 50, 27, Hex(0xFFF0C8, 0.8f));
    s.Pen.Circle(0, 50, 12).FillRound(Hex(0xFFFDF0), Hex(0xFFE3A0));
}
// The farther chain is drawn first. The nearer one lies lower, at 70 instead of 62, and covers the
// foot of the first where that fades.
void FarRange(const Stage& s) {
    Chain{62, 24, 2}.Draw(s, 0x6E5C8C, 0xF3B28C, 92, 0xFFD9A8);
    Chain{70, 17, 5, 1.2f}.Draw(s, 0x54487A, 0xD88E84, 98, 0xFFC79A);
}
void MiddleRange(const Stage& s) {
    // Kept as a value, because the pines below have to ask the same chain for their ground.
    const Chain chain{78, 17, 9, 1.1f};
    chain.Draw(s, 0x33305A, 0x9A5E74, 112);
    for (int i = 0; i < 46; ++i) {
        const float x = s.Lot(i, 0, -s.Right, s.Right);
        // The root is 0.8 below the ridge, so that no pine seems to float where the ground slopes.
        Pine(s, x, chain.TopAt(x) + 0.8f, s.Lot(i, 1, 0.1f, 0.19f), 0x2A2850);
    }
}
void NearRange(const Stage& s) {
    const Chain chain{94, 12, 4, 0.9f};
    // Solid down to the lower edge of the picture, unlike the chains that fade into haze.
    chain.Outline(s, s.Low);
    s.Pen.FillDown(Hex(0x171633), Hex(0x0A0A18));
    // Holds only for the seed and the shape of the chain above. If those change, this place has to
    // be found again, or the pavilion will stand on a slope.
    constexpr float crest = 24; // its highest place
    for (int i = 0; i < 34; ++i) {
        const float x = s.Lot(i, 0, -s.Right, s.Right);
        // Keeps the pines out of the space from 10 to 38, so that the pavilion stands free. A pine
        // that falls there is left out and not replaced, so fewer than 34 may appear.
        if (std::abs(x - crest) > 14) Pine(s, x, chain.TopAt(x) + 1, s.Lot(i, 1, 0.26f, 0.56f), 0x11122A);
    }
    // A mound in the colour of the upper ground, to level the crest. The pavilion is 8.8 wide to
    // each side and stands at 89.6; at that distance the top of the mound is still at about 89.3,
    // so the corners of the floor rest in it.
    s.Pen.Ellipse(crest, 92.6f, 16, 4).Fill(Hex(0x171633));
    // The light has to come before the pavilion, which then stands dark against it.
    s.Pen.Glow(crest, 84, 7, Hex(0xFFB45A, 0.7f));
    Pavilion(s, crest, 89.6f, 0.8f, 0x11122A);
}

// --- A village in the morning

void MorningSky(const Stage& s) {
    // The mountains belong to this layer and move together with the sky. They follow the clouds in
    // the order of drawing, so that the clouds pass behind them.
    Air(s, 0x5FA6D0, 0xBFE0E6, 0xFFF1D2);
    s.Pen.Glow(-46, 30, 60, Hex(0xFFF6D0, 0.8f));
    Clouds(s, 12, 12, 46, 0xFFFFFF, 0.5f);
    Chain{60, 22, 3}.Draw(s, 0x86A9BE, 0xE8EEDC, 88);
    Chain{68, 14, 8}.Draw(s, 0x5E9488, 0xCFE2C2, 92);
}
// Painted from back to front: fields, houses, pavilion, path, trees and at last the grass, which
// may cover the feet of what stands behind it.
void VillageBefore(const Stage& s) {
    Ground(s, 70, 0x8CAE5A);
    for (int i = 0; i < 9; ++i) { // terraces of rice
        // The remainder puts the terraces in three rows, at 73, 75.4 and 77.8, while their places
        // from side to side are drawn by lot.
        const float y = 73 + static_cast<float>(i % 3) * 2.4f, x = s.Lot(i, 0, -s.Right, s.Right);
        s.Pen.Ellipse(x, y, 15, 1).Fill(Hex(0xD9E6A0, 0.6f));
    }
    for (const auto& [x, y, size] : {std::tuple{-76.f, 73.f, 0.9f},
                                     {-51.f, 75.f, 1.05f},
                                     {-22.f, 73.f, 0.95f},
                                     {19.f, 74.f, 1.05f},
                                     {47.f, 73.f, 0.95f},
                                     {74.f, 76.f, 1.15f}}) {
        // The shadow grows with the house and must be painted before it. A size of 1.05 gives a
        // shadow of 21 by 3.15.
        s.Pen.SoftShadow(x, y, 20 * size, 3 * size, 0.4f);
        Cottage(s, x, y, size);
    }
    Pavilion(s, -3, 73, 0.9f, 0x6E2E26);
    // The path is 46 wide at the lower edge, from -40 to 6, and only 5 wide at its far end, from 2
    // to 7. That makes it lead into the distance.
    s.Pen
        .Move(-40, s.Low) // the path to the pavilion
        .Curve(-20, 90, 34, 88, 2, 75)
        .Line(7, 75)
        .Curve(52, 88, 14, 92, 6, s.Low)
        .Close()
        .FillDown(Hex(0xE9D2A0), Hex(0xC9A870));
    for (const auto& [x, y, size] : {std::tuple{-64.f, 80.f, 1.2f}, {33.f, 79.f, 0.95f}, {88.f, 84.f, 1.35f}})
        Blossoms(s, x, y, size);
    for (const auto& [x, y, size] : {std::tuple{-37.f, 78.f, 0.8f}, {60.f, 80.f, 1.f}, {-90.f, 82.f, 1.2f}})
        Pine(s, x, y, size, 0x2E5A3E);
    // The darker grass covers the whole meadow. The lighter, shorter blades come on top and begin
    // only at 90, so the ground brightens towards the viewer.
    Grass(s, 260, 82, 104, 0x6A9244, 2.2f);
    Grass(s, 160, 90, 104, 0xB4CC6A, 1.8f);
}

// --- The night of the spirits

void BloodSky(const Stage& s) {
    Air(s, 0x0A0612, 0x3A0E1E, 0x8A2418);
    s.Pen.Glow(24, 34, 62, Hex(0xD8341E, 0.6f));
    s.Pen.Circle(24, 34, 15).FillRound(Hex(0xFFB28A), Hex(0xC83A24), 0.4f, 0.4f);
    // Spots on the moon. All of them lie inside its radius of 15: the outermost one is about 9.2
    // from the centre and has a radius of 2.4. Keep to this when moving them, because nothing cuts
    // them off at the edge.
    for (const auto& [x, y, r] :
         {std::tuple{19.f, 30.f, 3.4f}, {29.f, 39.f, 4.2f}, {27.f, 27.f, 2.f}, {17.f, 40.f, 2.4f}})
        s.Pen.Circle(x, y, r).Fill(Hex(0x8A2418, 0.35f));
    // After the moon, so that the clouds drift in front of it.
    Clouds(s, 16, 16, 62, 0x14070C, 0.6f);
    Chain{68, 24, 6, 1.6f}.Draw(s, 0x2A0C1A, 0x8A2A1E, 102, 0xE8543A);
}
void DeadRidge(const Stage& s) {
    const Chain chain{78.5f, 2, 12, 0.7f}; // almost level, because many figures come over it
    // The same height of 2 means that a change of 0.5 in the skyline moves the ground by only one
    // unit.
    chain.Outline(s, s.Low);
    s.Pen.FillDown(Hex(0x0E0509), Hex(0x050204));
    for (int i = 0; i < 9; ++i) {
        const float x = s.Lot(i, 0, -s.Right, s.Right);
        BareTree(s, x, chain.TopAt(x) + 2, s.Lot(i, 1, 0.5f, 1.15f), 0x0E0509);
    }
    for (int i = 0; i < 12; ++i) { // old graves
        // The second argument 2 differs from the 0 and 1 of the trees, so that the graves get
        // places of their own. A stone reaches from 2.5 above the ridge to 2.5 below it, so its
        // foot is buried on slopes too.
        const float x = s.Lot(i, 2, -s.Right, s.Right), y = chain.TopAt(x) + 1.5f;
        s.Pen.Box(x - 1.1f, y - 4, 2.2f, 5, 0.9f).Fill(Hex(0x16090F));
    }
    Grass(s, 260, 80, 102, 0x1E0B12, 2.4f);
}

// --- The heroes who rise against the spirits

void GoldenSky(const Stage& s) {
    Air(s, 0x7A2A16, 0xF08A2E, 0xFFE7A6);
    for (int i = 0; i < 26; ++i) {
        // Twenty-six steps of 0.2417 make 6.284, a full turn. A ray is shifted by at most 0.08 and
        // is at most 0.06 wide to each side, so neighbours keep a gap of about 0.04 and their
        // faint colours never add up.
        const float angle = static_cast<float>(i) * 0.2417f + s.Lot(i, 0, 0, 0.08f), wide = s.Lot(i, 1, 0.02f, 0.06f);
        // A triangle from the middle of the sun to a distance of 190. The sine is subtracted
        // because y grows downwards.
        s.Pen
            .Poly({0, 62, std::cos(angle - wide) * 190, 62 - std::sin(angle - wide) * 190, std::cos(angle + wide) * 190,
                   62 - std::sin(angle + wide) * 190})
            .Fill(Hex(0xFFE9A8, 0.13f));
    }
    // Glow and sun come after the rays and cover the point where they all meet.
    s.Pen.Glow(0, 62, 84, Hex(0xFFE08A, 0.8f));
    s.Pen.Circle(0, 62, 34).FillRound(Hex(0xFFFCEA), Hex(0xFFDE8E));
    Clouds(s, 10, 26, 66, 0xB8481E, 0.35f);
}
void Crest(const Stage& s) {
    // The control points at 78.5 only pull the curve: the ground starts at 82 on the left, rises
    // to about 79 near the middle and ends at 81.
    s.Pen.Move(-s.Right, 82)
        .Curve(-s.Right * 0.5f, 78.5f, s.Right * 0.4f, 78.5f, s.Right, 81)
        .Line(s.Right, s.Low)
        .Line(-s.Right, s.Low)
        .Close()
        .FillDown(Hex(0x2A0E08), Hex(0x0C0403));
    Grass(s, 420, 82, 101, 0x1E0A06, 2.6f);
}
// Lines that run towards the middle, to show speed. They are white, so that films can tint them.
void Streaks(const Stage& s) {
    for (int i = 0; i < 120; ++i) {
        // The point of a streak lies 34 to 70 from the middle and its broad end at 150. Nothing is
        // drawn within 34, so a figure there stays clear.
        const float angle = s.Lot(i, 0, 0, 6.2832f), from = s.Lot(i, 1, 34, 70), wide = s.Lot(i, 2, 0.003f, 0.016f);
        s.Pen
            .Poly({std::cos(angle) * from, 50 + std::sin(angle) * from, std::cos(angle - wide) * 150,
                   50 + std::sin(angle - wide) * 150, std::cos(angle + wide) * 150, 50 + std::sin(angle + wide) * 150})
            .Fill(Hex(0xFFFFFF, s.Lot(i, 3, 0.25f, 0.8f)));
    }
}
// A single brush stroke across the picture. It is white, so that films can tint it.
void Stroke(const Stage& s) {
    // The stroke is made of many thin lines, like the hairs of a brush. Their ends and strengths
    // differ, which gives it ragged edges.
    for (int i = 0; i < 46; ++i) {
        // The ends are parts of Right, so the stroke fits pictures of different widths. The bow is
        // 4 at height 50 and shrinks to 1.4 at 24 and 1.2 at 78. The middle line therefore runs
        // from 54 on the left up to 44 on the right, and the outer ones are flatter.
        const float y = s.Lot(i, 0, 24, 78), left = s.Lot(i, 1, -0.98f, -0.72f) * s.Right,
                    right = s.Lot(i, 2, 0.6f, 0.98f) * s.Right, bow = 4 - std::abs(y - 50) * 0.1f;
        s.Pen.Move(left, y + bow)
            .Curve(left * 0.4f, y - bow, right * 0.4f, y - bow, right, y - bow * 1.5f)
            .Stroke(Hex(0xFFFFFF, s.Lot(i, 3, 0.35f, 0.9f)), s.Lot(i, 4, 1, 5));
    }
}

// --- A fight among bamboo

void StalksBehind(const Stage& s) {
    Air(s, 0x0E2A30, 0x2E6A5A, 0xD8E8A0);
    s.Pen.Glow(16, 44, 64, Hex(0xF2F6B8, 0.75f));
    // Rows go from far to near: the stalks are 0.7, 1.6 and 2.5 wide. The mist at the end of each
    // round also covers the rows before it, so the farthest row lies under three veils and the
    // nearest under one.
    for (int row = 0; row < 3; ++row) {
        for (int i = 0; i < 26; ++i) {
            // A number of its own for each stalk: the rows use 0 to 25, 40 to 65 and 80 to 105.
            // Without the step of 40 the rows would stand at the same places. More than 40 stalks
            // in a row would make the numbers overlap.
            const int stalk = row * 40 + i;
            const float x = s.Lot(stalk, 0, -s.Right, s.Right), wide = 0.7f + static_cast<float>(row) * 0.9f;
            const Color green = Mixed(Hex(0x8FBF92), Hex(0x1C4A3A), static_cast<float>(row) * 0.5f);
            s.Pen.Box(x, s.Top, wide, s.Low - s.Top).FillAcross(Lighter(green, 0.25f), Darker(green, 0.25f));
            // The joints are 10 apart. The first one is shifted by lot, so that they do not form
            // level lines across the grove.
            for (float y = s.Top + s.Lot(stalk, 1, 0, 9); y < s.Low; y += 10)
                s.Pen.Move(x, y).Line(x + wide, y).Stroke(Darker(green, 0.5f), 0.4f);
            for (int leaf = 0; leaf < 7; ++leaf) {
                // Leaves take the draws 2 and 3, then 4 and 5, up to 14 and 15, and so keep clear
                // of 0 and 1, which the stalk has used. They alternate between left and right.
                const float y = s.Lot(stalk, 2 + leaf * 2, s.Top, 46), side = leaf % 2 ? 1.f : -1.f,
                            size = s.Lot(stalk, 3 + leaf * 2, 0.5f, 1);
                s.Pen.Move(x, y)
                    .Curve(x + side * 4 * size, y - 1, x + side * 8 * size, y + 2 * size, x + side * 10 * size,
                           y + 5 * size)
                    .Curve(x + side * 6 * size, y + 4 * size, x + side * 3 * size, y + 3 * size, x, y)
                    .Fill(green);
            }
        }
        Mist(s, 60, 40, 0xD8E8A0, 0.28f);
    }
    Ground(s, 80, 0x2E5A3A);
    Grass(s, 360, 80, 102, 0x3E7A48, 2.4f);
}
void StalksBefore(const Stage& s) {
    // Parts of half the width of the picture. The stalks keep to the sides and leave the middle
    // free for the fight, whatever the width.
    for (const float x : {-0.97f, -0.86f, -0.7f, 0.74f, 0.9f}) {
        const float at = x * s.Right, wide = 3.4f + std::abs(x) * 2;
        s.Pen.Box(at, s.Top, wide, s.Low - s.Top).FillAcross(Hex(0x14302A), Hex(0x040C0B));
        // The start depends on the place: 0.27 below the top for -0.97, but 17.1 for 0.9. That
        // keeps the joints of different stalks at different heights.
        for (float y = s.Top + (x + 1) * 9; y < s.Low; y += 21)
            s.Pen.Box(at - 0.4f, y, wide + 0.8f, 0.9f, 0.4f).Fill(Hex(0x2A5244));
    }
}

// --- The siege

void WarSky(const Stage& s) {
    Air(s, 0x100C1E, 0x5A1E22, 0xF07A2E);
    // The glow is centred at 78, low behind the castle, and the dark clouds are painted over it.
    s.Pen.Glow(0, 78, 80, Hex(0xFF8A3A, 0.7f));
    Clouds(s, 20, 4, 52, 0x120A12, 0.55f);
    Chain{70, 16, 3, 1.2f}.Draw(s, 0x2E1220, 0xC8502A, 96, 0xFF9A5A);
}
void WarCastle(const Stage& s) {
    // The side gates are smaller and stand higher, so they seem farther away. The main gate comes
    // after them and may overlap them.
    for (const float x : {-58.f, 58.f}) Gatehouse(s, x, 74, 0.72f, 0xB5392B);
    Gatehouse(s, 0, 80, 1.25f, 0xB5392B);
    for (const auto& [x, y] : {std::pair{-64.f, 60.f}, {-24.f, 58.f}, {30.f, 57.f}, {66.f, 60.f}}) {
        s.Pen.Glow(x, y, 15, Hex(0xFF7A2A, 0.75f));
        // The pole rises beside the lamp, bends over it and ends just above it. For the lamp at
        // 30, 57 it goes from 33.4, 80 up to 52.6, across to 30 and down to 55.4.
        s.Pen.Open({x + 3.4f, 80, x + 3.4f, y - 4.4f, x, y - 4.4f, x, y - 1.6f})
            .Stroke(Hex(0x2A1810), 0.7f); // its pole
        Lamp(s, x, y, 0.4f);
    }
    // The ground comes after gates and poles. It is at 80 only at the edges and rises to 77 in the
    // middle, so it hides the feet that end at 80.
    s.Pen.Move(-s.Right, 80).Curve(-30, 76, 30, 76, s.Right, 80).Line(s.Right, s.Low).Line(-s.Right, s.Low).Close();
    s.Pen.FillDown(Hex(0x3A1A16), Hex(0x0C0605));
    for (int i = 0; i < 60; ++i) { // the spears of soldiers who wait below
        // The spear is drawn before the head and the shoulders, which cover its lower part. It
        // reaches 5 above the middle of the head.
        const float x = s.Lot(i, 0, -s.Right, s.Right), y = s.Lot(i, 1, 82, 87);
        s.Pen.Move(x, y + 4).Line(x + 0.8f, y - 5).Stroke(Hex(0x0C0605), 0.4f);
        s.Pen.Circle(x, y, 1.1f).Box(x - 1.4f, y + 0.6f, 2.8f, 5, 1).Fill(Hex(0x140907));
    }
}

// --- The road through the seasons: sky, hills, and the ground on which somebody walks

struct Season {
    // Top, Middle and Low colour the sky. Low is also the haze of the far mountains and tints the
    // foot of the hills, so a change to it shows in two layers.
    uint32_t Top, Middle, Low, Far, Near, Field, Blade, Leaves, PinesOfHills, PinesOfRoad;
    int FarSeed, NearSeed; // the seeds for the far mountains and for the hills in front of them
    // Goes to Blossoms together with Leaves: this chooses the kind of crown, Leaves its colour.
    Crown Trees;
};
// The seasons are template arguments by reference, so they have to be constants that live as long
// as the program, not local values.
constexpr Season spring{.Top = 0x7FBEE0,
                        .Middle = 0xCFE8EA,
                        .Low = 0xFDEBE6,
                        .Far = 0x9CB6C8,
                        .Near = 0x86B07A,
                        .Field = 0x93B866,
                        .Blade = 0xBBD57E,
                        .Leaves = 0xF6AFC4,
                        .PinesOfHills = 0x2E5E48,
                        .PinesOfRoad = 0x26533E,
                        .FarSeed = 2,
                        .NearSeed = 1,
                        .Trees = Crown::Flowers};
// Shares the plain crown with winter. Only the colour of the leaves tells their trees apart.
constexpr Season summer{.Top = 0x2F86C4,
                        .Middle = 0x8CCBE0,
                        .Low = 0xF2F7D8,
                        .Far = 0x5E98A8,
                        .Near = 0x3F8A58,
                        .Field = 0x5E9A48,
                        .Blade = 0x86BE58,
                        .Leaves = 0x2E6E46,
                        .PinesOfHills = 0x2E5E48,
                        .PinesOfRoad = 0x26533E,
                        .FarSeed = 6,
                        .NearSeed = 6,
                        .Trees = Crown::Plain};
constexpr Season autumn{.Top = 0x4A82B8,
                        .Middle = 0xC8D4CE,
                        .Low = 0xFBDFA8,
                        .Far = 0x9A8CA0,
                        .Near = 0xB8783E,
                        .Field = 0xC79A4A,
                        .Blade = 0xE6C068,
                        .Leaves = 0xD8502A,
                        .PinesOfHills = 0x2E5E48,
                        .PinesOfRoad = 0x26533E,
                        .FarSeed = 10,
                        .NearSeed = 11,
                        .Trees = Crown::Autumn};
// The only season with pale pines. The other three share the same two greens.
constexpr Season winter{.Top = 0x6C86AC,
                        .Middle = 0xB8C8DA,
                        .Low = 0xF0F2F6,
                        .Far = 0xA8B8CC,
                        .Near = 0x8CA4BA,
                        .Field = 0xE9F0F6,
                        .Blade = 0xFFFFFF,
                        .Leaves = 0xE6EEF6,
                        .PinesOfHills = 0x4E707A,
                        .PinesOfRoad = 0x4E707A,
                        .FarSeed = 14,
                        .NearSeed = 16,
                        .Trees = Crown::Plain};
// Taking the season as a template argument gives one plain function for each season, with the
// signature that the table of places needs.
template <const Season& now>
void SeasonSky(const Stage& s) {
    Air(s, now.Top, now.Middle, now.Low);
    s.Pen.Glow(40, 24, 50, Hex(0xFFF8DC, 0.7f));
    Clouds(s, 12, 8, 44, 0xFFFFFF, 0.5f);
    // The range fades into Low, the colour that the sky has at its lower edge, so the two melt
    // together.
    Chain{62, 24, now.FarSeed}.Draw(s, now.Far, now.Low, 96);
}
// Trees are drawn before the houses, but the places of the houses are worked out first, because
// the trees have to avoid them.
template <const Season& now>
void SeasonHills(const Stage& s) {
    const Chain chain{76, 10, now.NearSeed, 0.8f};
    chain.Outline(s, s.Low);
    s.Pen.FillDown(Hex(now.Near), Mixed(Hex(now.Near), Hex(now.Low), 0.4f));
    // Each house stands at the height of the lowest ground below it. Trees are put beside the houses.
    struct Site {
        float X, Y, Half;
    };
    // These belong to the size 0.5 at which the houses are drawn below. Another size needs other
    // widths.
    constexpr float hall = 11, cottage = 6; // half as wide as they are
    std::vector<Site> sites;
    for (const auto& [place, half] :
         {std::pair{-0.84f, hall}, {-0.62f, cottage}, {-0.12f, cottage}, {0.48f, cottage}, {0.63f, cottage}}) {
        const float x = place * s.Right;
        float y = 0;
        // The largest y is the lowest ground, since y grows downwards. Five points below the house
        // are tested: for a cottage at x these are x - 6, x - 3, x, x + 3 and x + 6.
        for (const float part : {-1.f, -0.5f, 0.f, 0.5f, 1.f}) y = std::max(y, chain.TopAt(x + part * half));
        // Another 2.5 sets the house a little into the hill, so that no corner hangs in the air.
        sites.push_back({x, y + 2.5f, half});
    }
    for (int i = 0; i < 44; ++i) {
        const float x = s.Lot(i, 0, -s.Right, s.Right), y = chain.TopAt(x) + s.Lot(i, 1, 1, 8),
                    size = s.Lot(i, 2, 0.25f, 0.5f);
        // The space a tree needs grows with its size. A tree of size 0.5 must be 6 + 7 = 13 from
        // the middle of a cottage, and 18 from that of the hall. Trees that are too close are
        // dropped.
        if (std::ranges::any_of(sites, [&](const Site& at) { return std::abs(at.X - x) < at.Half + 14 * size; }))
            continue;
        if (i % 3 == 0)
            Pine(s, x, y, size, now.PinesOfHills);
        else
            Blossoms(s, x, y, size, now.Leaves, now.Trees);
    }
    // The width also tells which house it is. Comparing for equality works here, because the
    // number was copied and never calculated.
    for (const Site& at : sites)
        if (at.Half == hall)
            Hall(s, at.X, at.Y, 0.5f);
        else
            Cottage(s, at.X, at.Y, 0.5f);
}
// The bands lie one below the other: field from 82, road from 87 to 94, and grass in front of it
// from there on.
template <const Season& now>
void SeasonRoad(const Stage& s) {
    s.Pen.Box(-s.Right, 82, s.Right * 2, s.Low - 82).FillDown(Hex(now.Field), Darker(Hex(now.Field), 0.25f));
    Grass(s, 500, 83, 87, now.Blade, 2.2f);
    s.Pen.Box(-s.Right, 87, s.Right * 2, 7).FillDown(Hex(0xE6CF9E), Hex(0xC6A672));
    // Flat pebbles, kept between 87.6 and 93.4 so that none lies outside the road.
    for (int i = 0; i < 160; ++i)
        s.Pen.Ellipse(s.Lot(i, 0, -s.Right, s.Right), s.Lot(i, 1, 87.6f, 93.4f), s.Lot(i, 2, 0.2f, 0.7f), 0.2f)
            .Fill(Hex(0x9A7C50, 0.5f));
    // Rooted at 94 or lower, but up to 3.64 tall, so the blades cover the straight lower edge of
    // the road.
    Grass(s, 900, 94, 102, now.Blade, 2.8f);
    for (int i = 0; i < 16; ++i) {
        // The width is cut into 16 equal parts with one thing in each. It may move by 0.7 of its
        // part, so neighbours keep at least 0.3 of a part between them and never change their
        // order.
        const float x = -s.Right + (static_cast<float>(i) + s.Lot(i, 0, 0, 0.7f)) * s.Right / 8;
        // Numbers 1, 5, 9 and 13 are rocks, 3, 7, 11 and 15 are pines, and the even ones are trees
        // with crowns.
        if (i % 4 == 1)
            Rock(s, x, 86, 0.3f);
        else if (i % 2)
            Pine(s, x, 85, s.Lot(i, 1, 0.7f, 1), now.PinesOfRoad);
        else
            Blossoms(s, x, 85, s.Lot(i, 1, 0.75f, 1.05f), now.Leaves, now.Trees);
    }
}

// --- Things that drift through the air, drawn on 100 x 100

void Petal(ArtPen& pen, const SpriteName&) {
    // The two curves mirror each other around x = 50. Change both, or the petal becomes crooked.
    pen.Move(50, 8)
        .Curve(92, 26, 84, 82, 50, 92)
        .Curve(16, 82, 8, 26, 50, 8)
        .Close()
        .FillDown(Hex(0xFFE3EA), Hex(0xF296B0));
}
void Leaf(ArtPen& pen, const SpriteName& name) {
    // The word "red" in the name of the sprite chooses the red leaf. Without it the leaf is
    // yellow.
    const Color color = Hex(name.Has("red") ? 0xD8502A : 0xE0A03A);
    pen.Move(50, 4)
        .Curve(86, 30, 80, 74, 50, 94)
        .Curve(20, 74, 14, 30, 50, 4)
        .Close()
        .FillDown(Lighter(color, 0.2f), color);
    // The rib ends at 98, four units beyond the tip of the leaf at 94, and so also serves as its
    // stalk.
    pen.Move(50, 8).Line(50, 98).Stroke(Darker(color, 0.3f), 4);
}
void Snowflake(ArtPen& pen, const SpriteName&) {
    // The glow reaches exactly to the edges of the square. A larger one would be cut off there.
    pen.Glow(50, 50, 50, Hex(0xFFFFFF));
    pen.Circle(50, 50, 22).Fill(Hex(0xFFFFFF, 0.9f));
}
void Ember(ArtPen& pen, const SpriteName&) {
    pen.Glow(50, 50, 50, Hex(0xFF7A1E));
    pen.Circle(50, 50, 15).Fill(Hex(0xFFF0B0));
}
void SpiritFire(ArtPen& pen, const SpriteName&) {
    // The glow ends at 24 above and at 100 below, so it just fits into the picture around the
    // flame.
    pen.Glow(50, 62, 38, Hex(0x4AC8FF, 0.9f));
    pen.Move(50, 12).Curve(58, 38, 76, 46, 70, 68).Curve(64, 86, 36, 86, 30, 68).Curve(26, 48, 44, 40, 50, 12);
    pen.Close().FillDown(Hex(0x6AD8FF, 0.7f), Hex(0xE8FCFF));
}
void Arrow(ArtPen& pen, const SpriteName&) {
    // The arrow points to the lower right, about 31 degrees below the level. Code that turns it
    // along its flight has to count from there.
    pen.Move(4, 22).Line(92, 74).Stroke(Hex(0x0C0605), 3.4f);
    // Head and feathers come after the shaft and cover its ends.
    pen.Poly({98, 78, 84, 74, 90, 65}).Fill(Hex(0xD8D0C8));
    pen.Poly({4, 22, 0, 12, 14, 20, 18, 30, 6, 32}).Fill(Hex(0xE8DCC8));
}

} // namespace

// The functions above are hidden in the unnamed namespace, so a new layer needs a row here before
// other code can draw it. The names are keys and must stay unique.
const std::vector<Place> filmPlaces{
    {"dawn sky", DawnSky},
    {"sun", Sun},
    {"far range", FarRange},
    {"middle range", MiddleRange},
    {"near range", NearRange},
    {"morning sky", MorningSky},
    {"village", VillageBefore},
    {"blood sky", BloodSky},
    {"dead ridge", DeadRidge},
    {"golden sky", GoldenSky},
    {"crest", Crest},
    {"streaks", Streaks},
    {"stroke", Stroke},
    {"stalks behind", StalksBehind},
    {"stalks before", StalksBefore},
    {"war sky", WarSky},
    {"war castle", WarCastle},
    {"spring sky", SeasonSky<spring>},
    {"spring hills", SeasonHills<spring>},
    {"spring road", SeasonRoad<spring>},
    {"summer sky", SeasonSky<summer>},
    {"summer hills", SeasonHills<summer>},
    {"summer road", SeasonRoad<summer>},
    {"autumn sky", SeasonSky<autumn>},
    {"autumn hills", SeasonHills<autumn>},
    {"autumn road", SeasonRoad<autumn>},
    {"winter sky", SeasonSky<winter>},
    {"winter hills", SeasonHills<winter>},
    {"winter road", SeasonRoad<winter>},
};

} // namespace PlaceShapes

// Darkens the lower edge of a film, so that the text there can be read.
static void FilmFoot(ArtPen& pen, Vector2 size, const SpriteName&) {
    // Starts with no opacity, so that the upper edge of the strip cannot be seen in the film.
    pen.Box(0, 0, size.X, size.Y).FillDown(Hex(0x000000, 0), Hex(0x000000, 0.75f));
}
// A dark ground without details, for texts at the lower edge of a picture.
static void ShadeFoot(ArtPen& pen, Vector2 size, const SpriteName&) {
    // Darkens faster than the foot of a film: it is at 0.82 by the middle colour, which leaves a
    // nearly even ground for several lines of text.
    pen.Box(0, 0, size.X, size.Y).FillDown(Hex(0x07060A, 0), Hex(0x07060A, 0.82f), Hex(0x07060A, 0.92f));
}
// InMiddle fits the drawings made on 100 x 100 into the given size. At 32 pixels a unit is about a
// third of a pixel, so finer details would be lost. The two strips use their size directly.
const std::vector<SpriteKind> filmKinds = {
    {"shade foot", {1920, 520}, ShadeFoot},
    {"film foot", {1920, 330}, FilmFoot},
    {"film petal", {32, 32}, InMiddle<PlaceShapes::Petal>},
    {"film leaf", {32, 32}, InMiddle<PlaceShapes::Leaf>},
    {"film snow", {32, 32}, InMiddle<PlaceShapes::Snowflake>},
    {"film ember", {32, 32}, InMiddle<PlaceShapes::Ember>},
    {"film spirit", {48, 48}, InMiddle<PlaceShapes::SpiritFire>},
    {"film arrow", {48, 48}, InMiddle<PlaceShapes::Arrow>},
};
