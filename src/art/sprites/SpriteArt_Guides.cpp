// Pictures for help texts, news and offers.
#include "art/sprites/SpriteArt_Places.h"

namespace PlaceShapes {

namespace {

// The hand sits to the right of the point and below it, so that it seems to touch it. At the
// default size of 26 the rings have radii of 7.8 and 11.7, and the hand is moved by 5.2 and 13.
// Pass the place that is tapped, not the place of the hand.
void Tap(const Stage& s, float x, float y, float size = 26) {
    s.Pen.Circle(x, y, size * 0.3f).Stroke(Hex(0xFFE04A), 1.6f);
    s.Pen.Circle(x, y, size * 0.45f).Stroke(Hex(0xFFE04A, 0.5f), 1.2f);
    Drawn(s, "Icon_Hand", x + size * 0.2f, y + size * 0.5f, size);
}
// Covers the stage from edge to edge, so a picture has to call this before it draws anything else.
void Field(const Stage& s) {
    s.Pen.Box(-s.Right, s.Top, s.Right * 2, s.Low - s.Top).FillDown(Hex(0x8FB468), Hex(0x6A9450));
    for (int i = 0; i < 50; ++i) {
        const float x = s.Lot(i, 0, -s.Right, s.Right), y = s.Lot(i, 1, s.Top, 100);
        // Both blades of a tuft start from the same foot and lean apart, one to the left and one
        // to the right.
        s.Pen.Move(x, y).Line(x - 1, y - 2.4f).Move(x, y).Line(x + 1, y - 2.6f).Stroke(Hex(0x4E7A3A), 0.6f);
    }
    // Counted from the left edge, so the pine stays beside it whatever the width of the stage.
    Pine(s, -s.Right + 14, 42, 1.2f, 0x2E5A3E);
}
void Way(const Stage& s, std::initializer_list<float> points) {
    // Reads the list as pairs of x and y. Eight numbers give four dots, and a single number left
    // at the end is ignored.
    for (const float* at = points.begin(); at + 1 < points.end(); at += 2)
        s.Pen.Ellipse(at[0], at[1], 2, 1.3f).Fill(Hex(0xFFF6C8));
}
void SmallMap(const Stage& s, float x, float y, float size) {
    // Keep holds the path through the fill, so that the next stroke can outline the same box.
    s.Pen.Box(x, y, size * 1.4f, size, 2).Keep().Fill(Hex(0x2A3A2E));
    s.Pen.Stroke(goldBright, 1.2f);
    s.Pen
        .Poly({x + size * 0.2f, y + size * 0.55f, x + size * 0.7f, y + size * 0.15f, x + size * 1.2f, y + size * 0.5f,
               x + size * 0.7f, y + size * 0.88f})
        .Fill(Hex(0x7FA862));
    s.Pen.Circle(x + size * 0.7f, y + size * 0.5f, size * 0.05f).Fill(Hex(0xFFE04A));
    s.Pen.Circle(x + size * 0.9f, y + size * 0.4f, size * 0.04f)
        .Circle(x + size * 0.5f, y + size * 0.4f, size * 0.04f)
        .Fill(Hex(0xE8413A));
}
void HelpWalking(const Stage& s) {
    Field(s);
    Drawn(s, "Icon_OwnFigure", -34, 46, 26);
    Way(s, {-22, 60, -13, 64, -4, 68, 5, 71});
    Tap(s, 16, 74);
    SmallMap(s, s.Right - 48, 6, 30);
    // The map is 42 wide and 30 high here, so this frame leaves a margin of 2 on all four sides.
    s.Pen.Box(s.Right - 50, 4, 46, 34, 3).Stroke(Hex(0xE8413A), 1.6f);
}
void HelpMap(const Stage& s) {
    Field(s);
    SmallMap(s, -44, 14, 60);
    Drawn(s, "Icon_Plus", 54, 30, 20);
    Drawn(s, "Icon_Minus", 54, 56, 20);
    // The map ends at x = 40 (-44 + 60 * 1.4), so the frame round the two buttons begins just
    // beside it.
    s.Pen.Box(42, 18, 24, 50, 4).Stroke(Hex(0xE8413A), 1.8f);
    Drawn(s, "Icon_Hand", 62, 76, 24);
}
void HelpTarget(const Stage& s) {
    Field(s);
    // The ring comes before the boar and shares its foot point, so the animal stands inside it.
    s.Pen.Ellipse(-24, 62, 20, 8).Stroke(Hex(0xE8413A), 2);
    Standing(s, "Boar", -24, 62, 46, 30);
    s.Pen.Circle(42, 66, 20).Keep().Fill(Hex(0x2A1A14, 0.85f));
    s.Pen.Stroke(goldBright, 1.8f);
    Drawn(s, "Icon_Sword_2", 42, 66, 26);
    Drawn(s, "Icon_Hand", 54, 84, 24);
}
void HelpQuickSlots(const Stage& s) {
    Field(s);
    constexpr const char* held[]{"Skill_Fire_WhirlCut", "Skill_Wind_ThreeArrows", "Item_Potion_Red_2",
                                 "Icon_Pills_Blue"};
    for (int i = 0; i < 4; ++i) {
        // The slots have their centres at -48, -16, 16 and 48. The arrows and the hand below are
        // placed by these numbers and have to move with them.
        const float x = -48 + static_cast<float>(i) * 32;
        s.Pen.Box(x - 13, 34, 26, 26, 4).Keep().Fill(Hex(0x2A1A14, 0.85f));
        s.Pen.Stroke(goldBright, 1.2f);
        Drawn(s, held[i], x, 47, 22);
    }
    Drawn(s, "Icon_Down", -48, 74, 18);
    Drawn(s, "Icon_Auto", -48, 90, 16);
    Drawn(s, "Icon_Up", -16, 20, 18);
    Drawn(s, "Icon_Hand", -34, 72, 22);
}
void HelpQuests(const Stage& s) {
    Field(s);
    // The list hangs on the left edge, while the path and the figure are placed from the middle of
    // the stage.
    s.Pen.Box(-s.Right + 5, 12, 56, 50, 3).Keep().Fill(Hex(0x1A110D, 0.88f));
    s.Pen.Stroke(gold, 1);
    for (int i = 0; i < 3; ++i) {
        const float y = 20 + static_cast<float>(i) * 15;
        Drawn(s, "Icon_Quest", -s.Right + 13, y + 2, 10);
        s.Pen.Move(-s.Right + 22, y).Line(-s.Right + 54, y).Stroke(Hex(0xFFE6A8), 2);
        s.Pen.Move(-s.Right + 22, y + 5).Line(-s.Right + 44, y + 5).Stroke(Hex(0xB8A88A), 1.4f);
    }
    Tap(s, -s.Right + 46, 22, 22);
    Way(s, {6, 70, 16, 66, 26, 61, 36, 56});
    Drawn(s, "Icon_OwnFigure", -8, 74, 24);
    Drawn(s, "Icon_SavedPlace", 48, 42, 26);
}
void HelpPoints(const Stage& s) {
    Field(s);
    s.Pen.Box(-52, 8, 104, 84, 4).Keep().Fill(Hex(0x1A110D, 0.92f));
    s.Pen.Stroke(gold, 1.4f);
    Drawn(s, "Icon_OwnFigure", -30, 48, 36);
    for (int i = 0; i < 4; ++i) {
        const float y = 22 + static_cast<float>(i) * 18;
        Drawn(s, std::array{"Skill_Fire_Fist", "Skill_Wind_SwiftFoot", "Skill_Ice_Spiral", "Skill_Earth_Heart"}[i], -2,
              y, 13);
        // The bars shrink by 4 from row to row: 24, 20, 16, 12. A seventh row would have no width
        // left.
        s.Pen.Box(8, y - 3, 24 - static_cast<float>(i) * 4, 6, 2).Fill(goldBright);
        Drawn(s, "Icon_Plus", 42, y, 11);
    }
    Drawn(s, "Icon_Hand", 50, 34, 20);
}
void HelpFires(const Stage& s) {
    Sky(s, 0x1A1420, 0x4A3450);
    constexpr const char* fires[]{"SoulFireRed_24", "SoulFireBlue_24", "SoulFireYellow_24"};
    for (int i = 0; i < 3; ++i) {
        const float x = -46 + static_cast<float>(i) * 46;
        // Drawn before the fire, so that the light lies behind it.
        s.Pen.Glow(x, 44, 28, Hex(0xFFE0A0, 0.4f));
        Drawn(s, fires[i], x, 44, 40);
    }
    Drawn(s, "Icon_Plus", -28, 76, 18);
    Drawn(s, "Icon_Hand", -20, 88, 22);
}
void HelpForging(const Stage& s) {
    Sky(s, 0x2A1A16, 0x8A4A2A);
    s.Pen.Glow(0, 60, 60, Hex(0xFF9A3A, 0.6f));
    Ground(s, 86, 0x3A261E);
    Drawn(s, "Icon_Anvil", -30, 60, 50);
    Drawn(s, "Icon_Sword_3", 30, 46, 44);
    Drawn(s, "Icon_Up", 56, 26, 18);
    Drawn(s, "Icon_Stone_Orange_Upwards", 32, 80, 20);
}
void Rays(const Stage& s, uint32_t deep, uint32_t bright) {
    // Fills the whole stage, so the offers call this first and put their goods on top.
    s.Pen.Box(-s.Right, s.Top, s.Right * 2, s.Low - s.Top).FillRound(Hex(bright), Hex(deep), 0.5f, 0.5f);
    for (int i = 0; i < 16; ++i) {
        // Without Save and Restore the shifts and turns would add up from ray to ray.
        s.Pen.Save();
        s.Pen.Translate(0, 50);
        s.Pen.Rotate(static_cast<float>(i) * 22.5f);
        // Sixteen turns of 22.5 degrees make a full circle. A ray is about 7 degrees wide, which
        // leaves gaps of about 15 between them.
        s.Pen.Poly({0, 0, -9, -150, 9, -150}).Fill(Hex(0xFFFFFF, 0.13f));
        s.Pen.Restore();
    }
}
// The two skills are such as every class learns.
void NewSkills(const Stage& s) {
    Rays(s, 0x1E2A5E, 0x6A9AE0);
    Drawn(s, "Item_Book_Red_Fist", 0, 50, 60);
    Drawn(s, "Skill_Earth_Heart", -48, 62, 28);
    Drawn(s, "Skill_Ice_Spiral", 48, 62, 28);
}
void OfferOfRoad(const Stage& s) {
    Rays(s, 0x6A1E1A, 0xF0A050);
    Drawn(s, "Item_Pouch_Blue_FootSteps", 0, 48, 62);
    Drawn(s, "Icon_Potion_Red_1", -44, 64, 30);
    Drawn(s, "Icon_Pills_Blue", 44, 64, 30);
}
void OfferOfPacks(const Stage& s) {
    Rays(s, 0x1E4A3A, 0x9AD08A);
    Drawn(s, "Item_Parcel", 0, 48, 62);
    Drawn(s, "Icon_Sword_1", -46, 62, 30);
    Drawn(s, "Icon_Potion_Red_1", 46, 64, 28);
}

} // namespace

// The drawing functions are local to this file, so others reach them through this table. Where one
// name begins with another, the longer one stands first, as with "guide move 2" and "guide move".
// Keep that order, because a search by the beginning of a name would otherwise stop at the shorter
// one.
const std::vector<Place> guidePlaces{
    {"guide move 2", HelpMap},       {"guide move", HelpWalking},      {"guide battle 2", HelpQuickSlots},
    {"guide battle", HelpTarget},    {"guide quest", HelpQuests},      {"guide growth 2", HelpForging},
    {"guide growth", HelpPoints},    {"guide fire", HelpFires},        {"level up skill", NewSkills},
    {"event banner 1", OfferOfRoad}, {"event banner 2", OfferOfPacks},
};

} // namespace PlaceShapes
