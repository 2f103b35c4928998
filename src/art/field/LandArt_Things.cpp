// Small things that make maps livelier.
#include "art/Lot.h"
#include "art/field/LandArt_Parts.h"
#include "art/sprites/SpriteArt_Parts.h"
#include "engine/draw/ArtPen.h"

#include <numbers>

namespace {
// Draws the small scenery of a map as vector paths around a local origin, with negative y pointing
// up. Each drawing function takes the pen and a PropForm, lays a path and paints it before
// starting the next, going from back to front because later paint covers earlier paint. Variant
// selects colours or shapes, Random supplies small differences and Movement bends plants and
// cloth. Where two paints share a path, Keep holds it for the second, often a wide ink stroke
// beneath a narrower coloured one. The table thingLooks ties each kind to its function, while
// LightOf separately tells which kinds shine.
void Rock(ArtPen& pen, const PropForm& form) {
    Lot& lot = form.Random;
    // The smaller rock on the right comes first, so that the larger one overlaps it where they
    // meet.
    for (auto [x, size] : {std::pair{16.f, 17.f}, {-8.f, 25.f}}) {
        Color stone = Mixed(Hex(0x8C8A84), Hex(0x6F7C72), lot(0, 1));
        // Drawn once for each rock and used in both polygons, so the bright facet follows the
        // peak. The facet's top stays inside the outline, at 1.15 times the size against 1.25.
        float lean = lot(-4, 4);
        pen.Poly({x - size, 3, x - size * 0.8f, -size * 0.7f, x - size * 0.2f + lean, -size * 1.25f, x + size * 0.55f,
                  -size * 0.95f, x + size, -size * 0.1f, x + size * 0.8f, 5, x, 8});
        Form(pen, stone, 3);
        pen.Poly({x - size * 0.7f, -size * 0.62f, x - size * 0.2f + lean, -size * 1.15f, x + size * 0.48f,
                  -size * 0.88f, x + size * 0.1f, -size * 0.5f})
            .Fill(Hex(0xFFFFFF, 0.24f));
        pen.Ellipse(x - size * 0.4f, -size * 0.2f, size * 0.26f, size * 0.12f).Fill(Hex(0x7AA050, 0.7f));
    }
}

void Lantern(ArtPen& pen, const PropForm&) {
    pen.Ellipse(0, 0, 15, 7);
    Form(pen, Hex(0x8E8A82), 2.6f);
    pen.Box(-5, -30, 10, 30, 2);
    Form(pen, Hex(0xA39E94), 2.6f);
    pen.Box(-13, -36, 26, 7, 2);
    Form(pen, Hex(0x8E8A82), 2.6f);
    pen.Box(-9, -54, 18, 18, 2);
    Form(pen, Hex(0xA39E94), 2.6f);
    // The window leaves 4 units of frame at the sides and 3 above and below. It gets a plain
    // gradient without Form, so no outline separates the light from its frame.
    pen.Box(-5, -51, 10, 12, 2).FillDown(Hex(0xFFF6C8), Hex(0xFFB23E));
    // The roof comes last because its lower edge, at -52, reaches over the top of the lamp box at
    // -54.
    pen.Move(-20, -52).Curve(-10, -58, -6, -62, 0, -72).Curve(6, -62, 10, -58, 20, -52).Close();
    Form(pen, Hex(0x7E7A74), 2.6f);
}

void Stall(ArtPen& pen, const PropForm& form) {
    for (float x : {-38.f, 38.f}) {
        pen.Box(x - 2.5f, -62, 5, 64, 1);
        Form(pen, Hex(0x8A5A30), 2.4f);
    }
    pen.Poly({-44, -22, 44, -22, 50, -6, -50, -6});
    Form(pen, Hex(0xB98246), 2.6f);
    pen.Box(-50, -6, 100, 15, 2);
    Form(pen, Hex(0x8A5A30), 2.6f);
    static constexpr uint32_t goods[] = {0xD8413A, 0xE8B94A, 0x5FA34A, 0xE28432};
    for (int i = 0; i < 9; ++i) {
        // Nine goods, 9 apart, run from -36 to 36. The odd ones sit 3 higher, which makes the row
        // look heaped.
        pen.Circle(-36 + static_cast<float>(i) * 9, -15 - static_cast<float>(i % 2) * 3, 5.2f);
        // Halving i gives neighbours the same colour in pairs, and Variant shifts where the
        // colours begin. With Variant 1, the first two goods take colour 1 and the ninth takes (4
        // + 1) % 4 = 1 again.
        Form(pen, Hex(goods[(i / 2 + form.Variant) % 4]), 1.8f);
    }
    // Eight strips of awning, 14 apart, touch along the lower edge from -56 to 56. At the top each
    // strip is only 12 wide, which leaves a gap of 2 between them, about the width of the outline.
    // Odd strips are always cream, and Variant colours the even ones.
    for (int i = 0; i < 8; ++i) {
        float x = -56 + static_cast<float>(i) * 14;
        pen.Move(x + 5, -80).Line(x + 17, -80).Line(x + 14, -54).Curve(x + 11, -47, x + 3, -47, x, -54).Close();
        Form(pen, i % 2 ? Hex(0xF2E6CA) : form.Variant % 2 ? danBlue : danRed, 2.2f);
    }
}

void Well(ArtPen& pen, const PropForm&) {
    pen.Ellipse(0, -16, 29, 14);
    Form(pen, Hex(0x9A958A), 3);
    // The front of the wall: its upper edge sags from one side of the rim to the other, so the
    // back half of the rim stays visible. The water is painted afterwards, inside the rim.
    pen.Move(-29, -16).Line(-29, 0).Curve(-25, 18, 25, 18, 29, 0).Line(29, -16).Curve(25, 2, -25, 2, -29, -16);
    Form(pen, Hex(0x8A867C), 3);
    pen.Ellipse(0, -16, 21, 9).FillDown(Hex(0x16242E), Hex(0x3C7EA8));
    for (float x : {-26.f, 26.f}) {
        pen.Box(x - 2.5f, -64, 5, 50, 1);
        Form(pen, Hex(0x7A5030), 2.4f);
    }
    // The roof follows the posts and hides their tops: they end at -64, while its eaves hang down
    // to -58.
    pen.Move(-40, -58)
        .Curve(-24, -64, -12, -74, 0, -84)
        .Curve(12, -74, 24, -64, 40, -58)
        .Curve(20, -54, -20, -54, -40, -58);
    Form(pen, Hex(0xD2AC66), 2.8f);
}

void Jars(ArtPen& pen, const PropForm& form) {
    Lot& lot = form.Random;
    // The jars are ordered by y from the farthest to the nearest, and the last one overlaps the
    // other two. The third number scales the whole jar, so its foot stays at y while its neck
    // comes down.
    for (auto [x, y, s] : {std::array{-16.f, -8.f, 1.f}, {15.f, -6.f, 0.9f}, {0.f, 4.f, 0.8f}}) {
        Color clay = Mixed(Hex(0x7A4228), Hex(0x54302A), lot(0, 1));
        pen.Move(x - 8 * s, y - 32 * s)
            .Curve(x - 24 * s, y - 22 * s, x - 17 * s, y, x - 9 * s, y)
            .Line(x + 9 * s, y)
            .Curve(x + 17 * s, y, x + 24 * s, y - 22 * s, x + 8 * s, y - 32 * s)
            .Close();
        Form(pen, clay, 2.8f);
        // The lip is painted over the open top of the body, one scaled unit above the neck, and
        // hides the straight edge that Close leaves there.
        pen.Ellipse(x, y - 33 * s, 10 * s, 4.4f * s);
        Form(pen, Lighter(clay, 0.15f), 2.4f);
        pen.Ellipse(x - 8 * s, y - 18 * s, 2.4f * s, 6 * s).Fill(Hex(0xFFFFFF, 0.35f));
    }
}

void Grave(ArtPen& pen, const PropForm&) {
    pen.Move(-40, 8).Curve(-38, -36, 38, -36, 40, 8).Curve(20, 16, -20, 16, -40, 8);
    Form(pen, Hex(0x6E9650), 3);
    pen.Box(-8, -30, 16, 36, 3);
    Form(pen, Hex(0xA8A49A), 2.8f);
    // Three syllables, 10 apart, stand at -23, -13 and -3 on a marker that reaches from -30 to 6.
    // Together they read "nameless grave". A longer text would need a taller marker.
    float y = -23;
    for (const char32_t syllable : {U'무', U'명', U'묘'}) {
        Syllable(pen, {0, y}, {4.4f, 3.8f}, syllable).Stroke(Hex(0x4A4640), 1.1f);
        y += 10;
    }
}

void Warp(ArtPen& pen, const PropForm& form) {
    Color light = form.Variant % 2 ? Hex(0xFFC45A) : Hex(0x6AD2F2);
    pen.Save();
    // Halving the height turns the circles into ellipses that seem to lie on the ground. The scale
    // applies to everything up to the last Restore, so the ring and its marks can be laid out as
    // if seen from above.
    pen.Scale(1, 0.5f);
    pen.Circle(0, 0, 42);
    Form(pen, Hex(0x77828C), 4);
    pen.Glow(0, 0, 48, light);
    pen.Circle(0, 0, 32).Keep().Stroke(Hex(0xFFFFFF, 0.9f), 3);
    pen.Stroke(light, 1.5f);
    for (int i = 0; i < 8; ++i) {
        // Each mark is turned from the same starting position. Without this Save and its Restore
        // the angles would add up, and the eight marks would not be spaced evenly by 45 degrees.
        pen.Save();
        pen.Rotate(static_cast<float>(i) * 45);
        pen.Box(-6, -29, 12, 3).Fill(Hex(0xFFFFFF, 0.9f));
        // Every other direction gets a second bar 6 units further in, so that four single and four
        // double marks alternate.
        if (i % 2) pen.Box(-6, -23, 12, 3).Fill(Hex(0xFFFFFF, 0.9f));
        pen.Restore();
    }
    pen.Restore();
    // The beam is drawn after the Restore, as it stands upright and must not be flattened with the
    // ring. Its gradient ends in full transparency, so it has no hard edge at the top.
    pen.Poly({-28, 0, 28, 0, 20, -92, -20, -92})
        .FillDown(light.WithAlpha(0), light.WithAlpha(0.28f), light.WithAlpha(0.6f));
}

void Brazier(ArtPen& pen, const PropForm&) {
    for (const float x : {-13.f, 0.f, 13.f}) {
        // The legs spread from half their x at the top to the full x at the ground. The middle one
        // reaches down to 7 instead of 2 and so appears nearer. The bowl, painted next, covers the
        // upper ends.
        pen.Move(x * 0.5f, -26).Line(x, x == 0 ? 7.f : 2.f).Keep().Stroke(inkLine, 6);
        pen.Stroke(Hex(0x5A5652), 3);
    }
    pen.Move(-20, -38).Curve(-18, -20, 18, -20, 20, -38).Close();
    Form(pen, Hex(0x6E6862), 2.8f);
    // Both flames start at -38, the edge of the bowl, and have no ink outline. The smaller, paler
    // one comes second and forms the hot core.
    pen.Move(-15, -38).Curve(-20, -56, -6, -58, -4, -74).Curve(4, -64, 18, -60, 14, -38).Close();
    pen.FillDown(Hex(0xFF7A2A), Hex(0xFFD25A));
    pen.Move(-7, -38).Curve(-9, -48, 0, -50, 0, -60).Curve(6, -50, 9, -48, 7, -38).Close();
    pen.FillDown(Hex(0xFFE89A), Hex(0xFFFFF0));
}

// Crystal and LightOf share this choice, so a new colour here changes the stone and its glow
// together. Three colours repeat: variants 0, 3 and 6 look alike.
Color GlassOf(int variant) {
    return variant % 3 == 0 ? Hex(0xB08CF0) : variant % 3 == 1 ? Hex(0x6FC8E8) : Hex(0x8CE0B0);
}
void Crystal(ArtPen& pen, const PropForm& form) {
    const Color glass = GlassOf(form.Variant);
    // The two side crystals come first and the tallest, in the middle, covers their feet. The lean
    // shifts only the upper points, while the base stays at x - width and x + width.
    for (const auto& [x, width, height, lean] :
         {std::array{-15.f, 8.f, 30.f, -9.f}, {14.f, 8.f, 36.f, 8.f}, {0.f, 10.f, 56.f, 2.f}}) {
        pen.Poly({x - width, 0, x - width + lean, -height * 0.75f, x + lean, -height, x + width + lean, -height * 0.7f,
                  x + width, 0, x, 5});
        Form(pen, glass, 2.4f);
        pen.Poly({x - width * 0.5f, -3, x - width * 0.5f + lean, -height * 0.74f, x + lean, -height * 0.95f, x + 1, 0})
            .Fill(Hex(0xFFFFFF, 0.4f));
    }
}

// How far a gust bends plants to the side.
float LeanOf(LandMovement movement) {
    switch (movement) {
    case LandMovement::Leans: return 5;
    case LandMovement::Bends: return 9;
    case LandMovement::SwingsBack: return -3;
    default: return 0;
    }
}

// Places and sizes come from i alone and nothing is drawn from Random. Pictures of the same plant
// in different movements therefore differ only in their lean, and the flowers don't jump between
// them.
void Flowers(ArtPen& pen, const PropForm& form) {
    const float lean = LeanOf(form.Movement);
    static constexpr uint32_t petals[] = {0xF2C84A, 0xE88AA8, 0xFFF4E4, 0x9C8CE0};
    for (int i = 0; i < 7; ++i) {
        // Multiplying by 11 and taking the remainder of 7 scatters the seven feet: i = 0 to 6
        // gives y = -8, 4, -5, 7, -2, 10, 1, each height once.
        const float x = -24 + static_cast<float>(i) * 8, y = static_cast<float>(i * 11 % 7) * 3 - 8,
                    up = 12 + static_cast<float>(i * 5 % 9), head = x + 1 + lean * up / 32;
        pen.Move(x, y).Line(head, y - up).Stroke(Hex(0x4E7A38), 2);
        pen.Circle(head, y - up, 4.4f).Fill(inkLine.WithAlpha(0.55f));
        pen.Circle(head, y - up, 3.5f).Fill(Hex(petals[(i / 3 + form.Variant) % 4]));
        pen.Circle(head, y - up, 1.3f).Fill(Hex(0xD89030));
    }
}

void Reeds(ArtPen& pen, const PropForm& form) {
    const float bent = LeanOf(form.Movement);
    for (int i = 0; i < 9; ++i) {
        // The remainders shuffle the feet between -4 and 4 without Random, so each movement shows
        // the same clump.
        const float x = -24 + static_cast<float>(i) * 6, y = static_cast<float>(i * 7 % 5) * 2 - 4;
        // Heights run from 38 to 59, and Variant shifts which reed gets which. The reeds fan out
        // by -8 to 8 from left to right and the wind adds the same amount to each. In still air
        // the middle one, i = 4, stands straight.
        const float height = 38 + static_cast<float>((i * 13 + form.Variant * 5) % 22),
                    lean = static_cast<float>(i - 4) * 2 + bent;
        pen.Move(x, y).Curve(x, y - height * 0.5f, x + lean * 0.4f, y - height * 0.8f, x + lean, y - height);
        pen.Keep().Stroke(inkLine.WithAlpha(0.7f), 4);
        pen.Stroke(Hex(i % 2 ? 0x7FA04E : 0x97B45C), 2.4f);
        // The reeds 1, 4 and 7 carry a brown head, centred on the tip of the stem so that it moves
        // with the wind.
        if (i % 3 == 1) pen.Ellipse(x + lean, y - height, 3, 8).Fill(Hex(0x8A5A34));
    }
}

// A carved guardian at the entrance of a village.
void Totem(ArtPen& pen, const PropForm& form) {
    constexpr float letters = 15; // the distance between two letters
    pen.Box(-13, -116, 26, 118, 4);
    Form(pen, Hex(0x9A6A40), 3);
    // The planed area runs from -77 to -1 and has to hold five letters, 15 apart, whose middles
    // lie at -69 to -9. Changing the spacing means changing this box as well.
    pen.Box(-9.5f, -77, 19, 76, 3).Fill(Hex(0xD2A878)); // the wood is planed flat for the letters
    pen.Move(-18, -116).Line(-13, -131).Line(13, -131).Line(18, -116).Close();
    Form(pen, form.Variant % 2 ? danRed : danBlue, 3);
    for (const float x : {-5.5f, 5.5f}) {
        pen.Circle(x, -107, 5).Fill(Hex(0xFFF8E8));
        pen.Circle(x, -107, 2.2f).Fill(inkLine);
    }
    pen.Poly({0, -105, 4, -94, -4, -94});
    Form(pen, Hex(0xB98254), 1.8f);
    pen.Box(-8, -90, 16, 8, 2).Fill(inkLine);
    // The four teeth reach from -7 to 6.9 and stay within the mouth, which spans -8 to 8.
    for (int i = 0; i < 4; ++i) pen.Box(-7 + static_cast<float>(i) * 3.7f, -89, 2.8f, 6).Fill(Hex(0xFFF8E8));
    float y = -69;
    // The hat and the words both depend on whether Variant is odd: red goes with the general under
    // heaven, blue with the female general of the underworld. The string view leaves out the
    // closing zero of the literal, which a loop over the array itself would pass to Syllable as a
    // sixth letter.
    for (const char32_t syllable : std::u32string_view(form.Variant % 2 ? U"천하대장군" : U"지하여장군")) {
        Syllable(pen, {0, y}, {7, 5.4f}, syllable).Stroke(inkLine, 1.4f);
        y += letters;
    }
}

void Pillar(ArtPen& pen, const PropForm& form) {
    // A tall and a short column share one broken top, because the points of the break are given
    // relative to height.
    const float height = form.Variant % 2 ? 96.f : 54.f;
    pen.Ellipse(0, 0, 22, 11);
    Form(pen, Hex(0x8C877E), 2.8f);
    pen.Move(-14, -4).Line(-14, -height).Line(-6, -height + 7).Line(2, -height - 5).Line(14, -height + 3).Line(14, -4);
    pen.Curve(8, 2, -8, 2, -14, -4).Keep().FillAcross(Hex(0xB2ACA0), Hex(0x7C776E));
    pen.Stroke(inkLine, 2.8f);
    // The grooves end 10 below the nominal height, just under the deepest notch of the break at 7,
    // so none of them sticks out into the air.
    for (const float x : {-7.f, 0.f, 7.f}) pen.Move(x, -4).Line(x, -height + 10).Stroke(Hex(0x5C5852, 0.6f), 1.8f);
}

void Bones(ArtPen& pen, const PropForm&) {
    // Strokes one line twice, so that the wider ink remains as a rim of 1.6 around the bone.
    const auto bone = [&](float x, float y, float toX, float toY) {
        pen.Move(x, y).Line(toX, toY).Keep().Stroke(inkLine, 7);
        pen.Stroke(Hex(0xE8E0CC), 3.8f);
    };
    bone(-26, -2, 2, 6);
    bone(-18, 8, 8, -4);
    pen.Move(2, -8).Curve(0, -28, 28, -28, 26, -8).Line(22, 0).Line(7, 0).Close();
    Form(pen, Hex(0xEFE8D6), 2.4f);
    for (const float x : {9.f, 19.f}) pen.Ellipse(x, -11, 3.4f, 4).Fill(inkLine);
}

void Lily(ArtPen& pen, const PropForm& form) {
    for (const auto& [x, y, size] : {std::array{-14.f, -4.f, 14.f}, {13.f, 5.f, 11.f}}) {
        pen.Ellipse(x, y, size, size * 0.52f);
        Form(pen, Hex(0x5E9A58), 2);
    }
    // Odd variants are leaves alone; even ones also get the flower below.
    if (form.Variant % 2) return;
    // Five petals all begin and end at (-13, -6) and differ only in their lean. Their tips spread
    // from about -24 to -2, and each petal overlaps the one to its left.
    for (int i = -2; i <= 2; ++i) {
        const float lean = static_cast<float>(i) * 4;
        pen.Move(-13, -6).Curve(-18 + lean, -12, -15 + lean * 1.6f, -20, -13 + lean * 1.4f, -21);
        pen.Curve(-8 + lean, -14, -9 + lean * 0.4f, -9, -13, -6).Keep().Fill(Hex(0xF6B4C8));
        pen.Stroke(Hex(0x8A4A60), 1.2f);
    }
}

void Pagoda(ArtPen& pen, const PropForm&) {
    const Color stone = Hex(0xB9AE98), plinth = Hex(0x8A8274);
    // Paints a block from three faces: the front, the darker right side and the lighter top. The
    // other sides face away and are left out. `half` is half the width and `up` the height of its
    // underside.
    const auto slab = [&](float half, float up, float thick, const Color& color) {
        Surface(pen,
                {Corner(-half, half, up), Corner(half, half, up), Corner(half, half, up + thick),
                 Corner(-half, half, up + thick)},
                color);
        Surface(pen,
                {Corner(half, half, up), Corner(half, -half, up), Corner(half, -half, up + thick),
                 Corner(half, half, up + thick)},
                Darker(color, 0.34f));
        Surface(pen,
                {Corner(-half, half, up + thick), Corner(half, half, up + thick), Corner(half, -half, up + thick),
                 Corner(-half, -half, up + thick)},
                Lighter(color, 0.2f));
    };
    const auto roof = [&](float half, float up, float above) { // the corners of the roof are turned up
        // The two points shared by both roof faces are worked out once, so that the faces meet
        // along one edge. `above` is half the width of the opening at the top, which is left
        // without a face.
        const Vector2 front = Corner(half, half, up), top = Corner(above, above, up + 8);
        Surface(pen, {Corner(-half, half, up + 3), front, top, Corner(-above, above, up + 8)}, Hex(0x6C7A84));
        Surface(pen, {front, Corner(half, -half, up + 3), Corner(above, -above, up + 8), top}, Hex(0x4E5962));
    };
    slab(24, 0, 9, plinth);
    float up = 9;
    // Builds from the ground up, since each storey must cover the open top of the roof below it.
    // The second storey has a half width of 11.4 over an opening of 11. Storeys shrink in width
    // and height, and `up` is always where the next one starts.
    for (int floor = 0; floor < 3; ++floor) {
        const float number = static_cast<float>(floor), size = 14 - number * 2.6f, high = 21 - number * 2.4f;
        slab(size, up, high, stone);
        roof(size + 7, up + high, size - 3);
        // The 8 is the rise of the roof and must match the `up + 8` inside it. After the three
        // storeys, `up` is 9 + 29 + 26.6 + 24.2 = 88.8, where the finial begins.
        up += high + 8;
    }
    pen.Ellipse(0, -up + 1, 8, 4.6f);
    Form(pen, plinth, 2);
    pen.Circle(0, -up - 4, 5.4f);
    Form(pen, Hex(0xC9BFA8), 2);
    pen.Move(0, -up - 9).Line(0, -up - 15).Stroke(inkLine, 4.4f);
}

void Tent(ArtPen& pen, const PropForm& form) {
    const Color cloth = form.Variant % 2 ? Hex(0xC9B78E) : Hex(0xA98F68);
    const Vector2 left = Corner(-34, 30, 0), front = Corner(34, 30, 0), right = Corner(34, -30, 0),
                  top = Corner(-30, 0, 66), end = Corner(34, 0, 66);
    Surface(pen, {left, front, end, top}, cloth);
    Surface(pen, {front, right, end}, Darker(cloth, 0.2f));
    const Vector2 flap = Corner(34, 10, 0), fold = Corner(34, -9, 0);
    // The opening is a triangle in the plane of the gable. Its tip lies 16 below the ridge, so
    // cloth remains visible above it.
    Surface(pen, {flap, fold, {end.X, end.Y + 16}}, Hex(0x3A2A20));
    for (const float part : {0.28f, 0.62f}) {
        // Each seam joins points at the same fraction of the lower edge and the ridge. At 0.28 its
        // foot lies at -34 + 19 = -15 along the ground, and its top 28 percent of the way from
        // `top` to `end`.
        const Vector2 low = Corner(-34 + 68 * part, 30, 0);
        pen.Move(low.X, low.Y)
            .Line(top.X + (end.X - top.X) * part, top.Y + (end.Y - top.Y) * part)
            .Stroke(Darker(cloth, 0.35f), 1.8f);
    }
    pen.Move(end.X, end.Y).Line(end.X + 3, end.Y - 12).Stroke(inkLine, 4);
    pen.Poly({end.X + 3, end.Y - 12, end.X + 24, end.Y - 8, end.X + 4, end.Y - 1});
    Form(pen, danRed, 2);
}

void Haystack(ArtPen& pen, const PropForm&) {
    pen.Move(-30, 2).Curve(-34, -34, -14, -56, 0, -64).Curve(14, -56, 34, -34, 30, 2).Curve(16, 12, -16, 12, -30, 2);
    Form(pen, Hex(0xDDB65C), 3);
    // Seven straws start close together near the top and fan out downwards: the outermost go from
    // 6 to 24 on either side. The band comes afterwards, so it lies over them.
    for (int i = -3; i <= 3; ++i) {
        const float x = static_cast<float>(i);
        pen.Move(x * 2, -56).Curve(x * 7, -36, x * 8.4f, -16, x * 8, 2).Stroke(Hex(0x9A7430), 1.6f);
    }
    pen.Move(-23, -34).Curve(-8, -27, 8, -27, 23, -34).Keep().Stroke(inkLine, 6);
    pen.Stroke(Hex(0xA87E38), 3);
}

void Scarecrow(ArtPen& pen, const PropForm& form) {
    // The post and the crossbar come first, so the shirt covers where they cross. The post ends at
    // -70, which is the middle of the head painted over it.
    for (const auto& [x, y, toX, toY] : {std::array{0.f, 4.f, 0.f, -70.f}, {-34.f, -52.f, 34.f, -48.f}}) {
        pen.Move(x, y).Line(toX, toY).Keep().Stroke(inkLine, 6);
        pen.Stroke(Hex(0x9A6A40), 3);
    }
    pen.Poly({-30, -58, 30, -54, 28, -42, 13, -42, 16, -14, -15, -14, -12, -44, -29, -46});
    Form(pen, form.Variant % 2 ? Hex(0x7E9CB8) : Hex(0xC98A62), 2.6f);
    pen.Box(3, -34, 10, 10, 1).Fill(Hex(0xE8D49A));
    pen.Circle(0, -70, 11);
    Form(pen, Hex(0xEBD3A0), 2.6f);
    for (const float x : {-4.f, 4.f}) pen.Circle(x, -70, 1.6f).Fill(inkLine);
    pen.Move(-25, -74).Curve(-10, -84, -6, -92, 0, -94).Curve(6, -92, 10, -84, 25, -74).Close();
    Form(pen, Hex(0xD2AC66), 2.6f);
}

void Signpost(ArtPen& pen, const PropForm&) {
    pen.Box(-3.5f, -66, 7, 70, 1);
    Form(pen, Hex(0x8A5A30), 2.6f);
    // `way` mirrors a board by turning the sign of each x. The upper one points right with its tip
    // at 30, the lower one points left with its tip at -30.
    for (const auto& [y, way] : {std::pair{-64.f, 1.f}, {-44.f, -1.f}}) {
        pen.Poly({-20 * way, y, 20 * way, y, 30 * way, y + 7.5f, 20 * way, y + 15, -20 * way, y + 15});
        Form(pen, Hex(0xC9985C), 2.6f);
        pen.Move(-13 * way, y + 7.5f).Line(15 * way, y + 7.5f).Stroke(Hex(0x5A3820), 2);
    }
}

// A flat boat with a roof of mats in the middle.
void Boat(ArtPen& pen, const PropForm&) {
    pen.Ellipse(2, 10, 62, 13).Fill(Hex(0x1C4258, 0.45f));
    pen.Move(-64, -20).Curve(-46, 2, -30, 14, -4, 16).Curve(30, 16, 52, 2, 66, -16);
    // Continues the path begun with the previous statement and brings it back along the upper edge
    // to its start at (-64, -20). Only then is the hull painted.
    pen.Curve(44, -10, 26, -4, 0, -4).Curve(-26, -4, -46, -10, -64, -20);
    Form(pen, Hex(0x8A5A34), 3);
    pen.Move(-54, -13).Curve(-30, 0, 34, 0, 56, -10).Curve(34, -16, -32, -18, -54, -13);
    Form(pen, Hex(0x5E3C22), 2.2f);
    pen.Move(-24, -6).Curve(-26, -40, 24, -40, 22, -5).Curve(10, 0, -12, 0, -24, -6);
    Form(pen, Hex(0xD8B46C), 2.8f);
    for (const float x : {-14.f, -2.f, 10.f})
        pen.Move(x, -3).Curve(x - 1, -18, x, -26, x + 1, -31).Stroke(Hex(0x9A7636), 1.8f);
    // The oar comes last because it crosses the hull and reaches past it into the water.
    pen.Move(48, -16).Line(82, 14).Keep().Stroke(inkLine, 6);
    pen.Stroke(Hex(0xB98850), 3);
}

// How far a wave has run along the cloth of a banner, from the pole to its end, in quarters.
float WaveOf(LandMovement movement) {
    switch (movement) {
    case LandMovement::WavesQuarter: return 1;
    case LandMovement::WavesHalf: return 2;
    case LandMovement::WavesThreeQuarters: return 3;
    default: return 0;
    }
}
void Banner(ArtPen& pen, const PropForm& form) {
    // Turns the quarters into an angle: 0, 1, 2 and 3 become 0, 90, 180 and 270 degrees in
    // radians.
    const float part = WaveOf(form.Movement) * std::numbers::pi_v<float> / 2;
    // Gives the shift of one point of the cloth. `behind` is how far the point lags, as an angle.
    // Subtracting the cosine makes every shift 0 when part is 0, so the still banner has exactly
    // the shape written below. For behind = 0 and height = 6 the four quarters give 0, 6, 12 and
    // 6.
    const auto wave = [part](float behind, float height) {
        return height * (std::cos(behind) - std::cos(part - behind));
    };
    const float first = wave(0, 6), second = wave(2.3f, 6), end = wave(4, 5);
    static constexpr uint32_t cloths[] = {0xB5392B, 0x2D5FA0, 0xD9A53A, 0x2C7F60};
    pen.Ellipse(0, 1, 10, 5);
    Form(pen, Hex(0x8E8A82), 2.2f);
    pen.Move(0, 0).Line(0, -112).Keep().Stroke(inkLine, 7);
    pen.Stroke(Hex(0x8A5A30), 3.6f);
    // The two corners at x = 2 get no shift, as they are tied to the pole. The upper and lower
    // edges share the same shifts, so the cloth moves as a whole and keeps its breadth.
    pen.Move(2, -108)
        .Curve(16, -114 + first, 26, -102 + second, 42, -106 + end)
        .Line(38, -84 + end)
        .Line(44, -60 + end)
        .Curve(28, -56 + second, 16, -68 + first, 2, -62)
        .Close();
    Form(pen, Hex(cloths[form.Variant % 4]), 2.8f);
    // The ring uses a lag between those of the first and second points, which lets it ride on the
    // cloth around it.
    pen.Circle(20, -85 + wave(1.1f, 3), 8).Stroke(Hex(0xF6E2B0), 3);
    pen.Circle(0, -114, 4);
    Form(pen, Hex(0xE0B04E), 2);
}

void CloudBank(ArtPen& pen, const PropForm& form) {
    const float wide = 0.9f + static_cast<float>(form.Variant % 4) * 0.12f;
    // Three passes over the same circles: a wider translucent rim, the body, and a smaller white
    // part raised by 4, which leaves the body visible as shade along the bottom.
    for (int pass = 0; pass < 3; ++pass) {
        const float grow = pass == 0 ? 2.4f : pass == 1 ? 0.f : -4.f, up = pass == 2 ? 4.f : 0.f;
        for (const auto& [x, y, r] : {std::array{-38.f, -6.f, 17.f},
                                      {-17.f, -17.f, 23.f},
                                      {10.f, -22.f, 26.f},
                                      {35.f, -9.f, 19.f},
                                      {0.f, -4.f, 20.f}})
            pen.Circle(x * wide, y - up, r + grow);
        // All five circles are filled as one path. Filling them one by one would show darker
        // patches in the translucent rim wherever two overlap.
        pen.Fill(pass == 0 ? Hex(0x8CA6C4, 0.7f) : pass == 1 ? Hex(0xCFDDEC) : Hex(0xFFFFFF));
    }
}

void FelledLog(ArtPen& pen, const PropForm&) {
    // The log is a single thick line: 23 of ink under 18 of bark leaves a rim of 2.5 on each side.
    // The cut face then covers its lower right end.
    pen.Move(-28, -16).Line(20, 6).Keep().Stroke(inkLine, 23);
    pen.Stroke(Hex(0x8A5F3C), 18);
    pen.Move(-24, -19).Line(16, 0).Stroke(Hex(0xA87A50), 4);
    pen.Ellipse(22, 7, 8, 10);
    Form(pen, Hex(0xD8B07C), 2.6f);
    pen.Ellipse(22, 7, 4, 5.4f).Stroke(Hex(0x9A7044), 1.6f);
    pen.Ellipse(-9, -14, 8, 3).Fill(Hex(0x7CA050));
}
} // namespace

// Returns the light a thing sheds, or nothing for kinds that are dark. A new kind that shines
// needs a case here as well as its row in thingLooks.
std::optional<PropLight> LightOf(PropKind kind, int variant) {
    // The mask keeps the variant between 0 and 7, so GlassOf gets no negative number. For those
    // variants the glow has the colour that Crystal paints.
    const Color glass = GlassOf(variant & 7);
    switch (kind) {
    case PropKind::Brazier: return PropLight{Hex(0xFFC890, 0.95f), Hex(0xFF9A3C, 0.8f), 46, 62};
    case PropKind::Lantern: return PropLight{Hex(0xFFDCA0, 0.8f), Hex(0xFFC862, 0.75f), 44, 46};
    case PropKind::Crystal: return PropLight{glass.WithAlpha(0.4f), glass.WithAlpha(0.6f), 22, 48};
    // Names only the first member; the others keep the defaults of PropLight.
    case PropKind::Warp: return PropLight{Hex(0xC8E8FF, 0.7f)};
    default: return std::nullopt;
    }
}

// Short rows fill the members of PropLook by position, so reordering that type would break them;
// rows that skip members name them instead. Stirs has to suit the drawing function: Flowers and
// Reeds read the movements of LeanOf, Banner those of WaveOf. A function that ignores Movement
// would give the same picture for each.
const std::vector<PropLook> thingLooks{
    {PropKind::Rock, "Rock", Rock, SmallThing},
    {PropKind::Stall, "Stall", Stall, SmallThing},
    {PropKind::Lantern, "Lantern", Lantern, SmallThing},
    {PropKind::Well, "Well", Well, SmallThing},
    {PropKind::Jar, "Jar", Jars, SmallThing},
    {PropKind::Grave, "Grave", Grave, SmallThing},
    {.Kind = PropKind::Warp, .Name = "Warp", .Draw = Warp, .Size = SmallThing, .BearsSnow = false},
    {PropKind::Brazier, "Brazier", Brazier, SmallThing},
    {PropKind::Crystal, "Crystal", Crystal, SmallThing},
    {.Kind = PropKind::Flowers, .Name = "Flowers", .Draw = Flowers, .Size = FlatThing, .Stirs = Stirring::Gusts},
    {.Kind = PropKind::Reeds, .Name = "Reeds", .Draw = Reeds, .Size = FlatThing, .Stirs = Stirring::Gusts},
    {PropKind::Lily, "Lily", Lily, FlatThing},
    {PropKind::Totem, "Totem", Totem, SmallThing, {20, 132}},
    {PropKind::Pillar, "Pillar", Pillar, SmallThing},
    {PropKind::Bones, "Bones", Bones, SmallThing},
    {PropKind::Pagoda, "Pagoda", Pagoda, SmallThing, {34, 120}},
    {PropKind::Tent, "Tent", Tent, WideThing, {60, 85}},
    {PropKind::Haystack, "Haystack", Haystack, SmallThing},
    {PropKind::Scarecrow, "Scarecrow", Scarecrow, SmallThing},
    {PropKind::Signpost, "Signpost", Signpost, SmallThing},
    {PropKind::Log, "Log", FelledLog, SmallThing},
    {PropKind::Boat, "Boat", Boat, WideThing},
    {.Kind = PropKind::Banner, .Name = "Banner", .Draw = Banner, .Size = SmallThing, .Stirs = Stirring::Breeze},
    {PropKind::CloudBank, "CloudBank", CloudBank, WideThing},
};
