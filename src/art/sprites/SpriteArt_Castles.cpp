// Pictures of castles, in peace and at war.
#include "art/sprites/SpriteArt_Places.h"

namespace PlaceShapes {

namespace {

// Paints castles on a stage whose x runs from -Right to Right with the gate at 0, and whose y
// grows downwards to Low. Each scene starts with the sky and adds ridges, ground, buildings and
// trees from far to near, so a later call hides what it overlaps. Both strongholds share Palisade
// and differ in landscape and flag. The table at the end joins names to scenes.
void SeaCastle(const Stage& s) {
    Sky(s, 0x5E9CC8, 0xF8E8CC);
    Water(s, 58, 0x2F7EA8, 0xFFFFFF);
    s.Pen.Move(-s.Right, 81)
        .Curve(-s.Right * 0.5f, 64, s.Right * 0.5f, 64, s.Right, 81)
        .Line(s.Right, s.Low)
        .Line(-s.Right, s.Low)
        .Close()
        .FillDown(Hex(0x8A9A6A), Hex(0x4A5A3E));
    Gatehouse(s, 0, 82, 1.25f, 0x2D5FA0);
    Pine(s, -58, 88, 1.4f);
}
// The castle as it stands on the map of its siege.
void MoatedCastle(const Stage& s) {
    Sky(s, 0x8CC0DA, 0xF6F0DC);
    Ridge(s, 54, 24, 0x7FA08A, 5);
    Ground(s, 66, 0x86A458);
    for (float x : {-40.f, 40.f}) Hall(s, x, 68, 0.9f);
    Blossoms(s, -66, 76, 1.2f); // in its yard
    Blossoms(s, 68, 76, 1.3f);
    Gatehouse(s, 0, 82, 1.25f, 0xB5392B);
    // The moat comes after the gatehouse and begins at y = 83, just below its foot at 82, so the
    // water lies in front of the walls.
    Water(s, 83, 0x3A86B0, 0xFFFFFF);
}
void CapitalCastle(const Stage& s) {
    Sky(s, 0xF0B27A, 0xFBECCB);
    Ridge(s, 48, 28, 0xB8907A, 4);
    Ground(s, 58, 0xB8A07A);
    // The large hall in the middle comes last, so it stands in front of its two wings.
    for (auto [x, size] : {std::pair{-44.f, 1.f}, {46.f, 1.f}, {0.f, 1.5f}}) Hall(s, x, 62, size);
    Gatehouse(s, 0, 88, 1.35f, 0xB5392B);
}
// A wall of pointed logs, with a lookout on both sides of the gate.
void Palisade(const Stage& s, float y, uint32_t flag) {
    const Color wood = Hex(0x9A6A42), thatch = Hex(0xC8A25E);
    // The lookouts come before the logs, which hide their legs: these reach from y up to y - 38,
    // and the wall covers them up to about y - 25.
    for (const float x : {-30.f, 30.f}) {
        for (const float leg : {-6.f, 6.f}) s.Pen.Move(x + leg, y).Line(x + leg * 0.8f, y - 38).Stroke(inkLine, 3.4f);
        s.Pen.Box(x - 9, y - 40, 18, 9, 1);
        Form(s.Pen, wood, 1.2f);
        s.Pen.Poly({x - 13, y - 46, x, y - 58, x + 13, y - 46});
        Form(s.Pen, thatch, 1.2f);
        for (const float post : {-7.f, 7.f}) s.Pen.Move(x + post, y - 40).Line(x + post, y - 46).Stroke(inkLine, 1.6f);
        s.Pen.Move(x, y - 57).Line(x, y - 70).Stroke(inkLine, 1.2f);
        s.Pen.Poly({x, y - 70, x + 13, y - 66.5f, x, y - 63});
        Form(s.Pen, Hex(flag), 0.9f);
    }
    // A log is as wide as the step, 5.6, so there are no gaps, and their number follows the width
    // of the stage.
    for (float x = -s.Right; x < s.Right; x += 5.6f) {
        // Leaves the gate open. A log at x = 12 still reaches in to 9.2, but the dark opening and
        // the gateposts are painted over that.
        if (std::abs(x) < 12) continue;
        // Lot gets a number made from the log's place, with 200 added to keep it positive on the
        // left. The height varies from 21 to 24, and the point adds 4.
        const float top = y - 21 - s.Lot(static_cast<int>(x + 200), 0, 0, 3);
        s.Pen.Poly({x - 2.8f, y + 2, x - 2.8f, top, x, top - 4, x + 2.8f, top, x + 2.8f, y + 2});
        Form(s.Pen, wood, 0.9f);
    }
    s.Pen.Box(-12, y - 25, 24, 27).Fill(Hex(0x2A1C14));
    for (const float x : {-12.f, 12.f}) {
        s.Pen.Box(x - 2.4f, y - 32, 4.8f, 34, 1);
        Form(s.Pen, wood, 1.2f);
    }
    s.Pen.Poly({-20, y - 29, -13, y - 38, 13, y - 38, 20, y - 29});
    Form(s.Pen, thatch, 1.2f);
}
void NorthernStronghold(const Stage& s) {
    Sky(s, 0x7A9CBC, 0xEEF2F4);
    Ridge(s, 54, 34, 0xDCE6EE, 5);
    Ground(s, 68, 0xEEF2F4);
    for (const float x : {-62.f, -48.f, 50.f, 66.f}) Pine(s, x, 74, 1.4f, 0x2E5040);
    Palisade(s, 84, 0x2D5FA0);
}
void SouthernStronghold(const Stage& s) {
    Sky(s, 0x8CC0DA, 0xF8ECC8);
    Ridge(s, 52, 24, 0x7FA08A, 4);
    Ground(s, 62, 0x9AB05A);
    Hall(s, 0, 70, 0.8f);
    for (const float x : {-62.f, 62.f}) Blossoms(s, x, 76, 1.3f);
    Palisade(s, 86, 0xB5392B);
}
void CastleAtWar(const Stage& s) {
    Sky(s, 0x2A1420, 0xE0602E);
    Disc(s, 70, 30, 8, 0xFFC07A);
    Ridge(s, 58, 20, 0x4A2430, 4);
    Gatehouse(s, 0, 78, 1.3f, 0xB5392B);
    // Here the ground follows the gatehouse, the other way round than in peace, and covers its
    // foot.
    Ground(s, 78, 0x3A2420);
    for (auto [x, y, size] :
         {std::tuple{-62.f, 60.f, 0.9f}, {-36.f, 61.f, 0.6f}, {44.f, 60.f, 1.f}, {72.f, 62.f, 0.7f}}) {
        // Painted before its fire, so the flames stand in front. Both grow with size: at 0.9 the
        // smoke hangs 21.6 above the fire's foot with a radius of 14.4.
        s.Pen.Glow(x + 3, y - 24 * size, 16 * size, Hex(0x1A1014, 0.7f)); // smoke
        Fire(s, x, y, size);
    }
    for (int i = 0; i < 18; ++i) {
        // Cuts the width into 18 columns of Right / 9 and puts one arrow in each. The shift is at
        // most 0.6 of a column, so arrows are scattered but don't gather in one spot.
        const float x = (static_cast<float>(i) + s.Lot(i, 0, 0, 0.6f)) * s.Right / 9 - s.Right,
                    y = s.Lot(i, 1, s.Top + 6, 50);
        if (x < -46 && y < 18) continue; // no arrows where the game's name is shown over this loading picture
        At(s, x, y, 0.8f, [&] {          // an arrow that comes down
            // The arrow is drawn along x and then points 30 degrees downwards to the right.
            s.Pen.Rotate(30);
            s.Pen.Move(0, 0).Line(9, 0).Stroke(Hex(0x1A0E0C), 0.5f);
            s.Pen.Poly({8.4f, -1.1f, 11.4f, 0, 8.4f, 1.1f}).Fill(Hex(0x1A0E0C));
            for (const float edge : {-1.f, 1.f})
                s.Pen.Poly({-1.2f, edge * 1.5f, 1.6f, edge * 1.5f, 2.8f, 0, 0, 0}).Fill(Hex(0xD8C8B4));
        });
    }
    for (int i = 0; i < 34; ++i) { // the attackers with their spears
        // 33 steps of Right / 16.5 make twice Right, so the first attacker stands on the left edge
        // and the last on the right one.
        const float x = -s.Right + static_cast<float>(i) * s.Right / 16.5f, y = s.Lot(i, 2, 84, 89);
        // The spear comes before the body, which hides part of its shaft.
        s.Pen.Move(x + 2, s.Low).Line(x + 3, y - 9).Stroke(Hex(0x14100E), 0.7f);
        s.Pen.Poly({x + 2, y - 8.6f, x + 3, y - 12, x + 4, y - 8.6f}).Fill(Hex(0xA8A098));
        s.Pen.Circle(x, y, 1.9f).Fill(Hex(0x14100E));
        s.Pen.Poly({x - 3, y - 0.6f, x, y - 3.6f, x + 3, y - 0.6f}).Fill(Hex(0x2A1E1C));
        s.Pen.Box(x - 2.8f, y + 1.4f, 5.6f, 20, 2).Fill(Hex(0x14100E));
    }
}

} // namespace

// Three names lead to the same scene of war. "castle bg war" stands above "castle bg", which it
// contains; keep longer names first.
const std::vector<Place> castlePlaces{
    {"castle siege", CastleAtWar},    {"castle bg war", CastleAtWar},  {"castle bg", MoatedCastle},
    {"castle 2", CapitalCastle},      {"castle 1", SeaCastle},         {"castle 3", NorthernStronghold},
    {"castle 4", SouthernStronghold}, {"loading castle", CastleAtWar},
};

} // namespace PlaceShapes
