// What the files that draw sprites have in common: the words of a name, the colours, the shapes that several of them
// use, and what shows up in many pictures, such as signs, animals and people. Sprites.h tells which file draws what.
#pragma once

#include "engine/draw/ArtPen.h"

#include <optional>

// The name of a sprite, split into its words.
struct SpriteName {
    explicit SpriteName(std::string_view name);
    bool Has(std::string_view word) const;     // the word must be in lower case
    bool HasAll(std::string_view words) const; // several words with spaces between them
    // The colour in the name, otherwise one that follows from its number or its letters.
    Color Tone() const;
    // A number below `count`, always the same for the name. Other salts give other numbers.
    uint32_t Pick(uint32_t count, uint32_t salt = 0) const;

    std::string Text;
    std::vector<std::string> Words;
    int Number = -1; // the last number in the name; -1 without one
    int Grade = 0;   // the rank in the name, from 1 (normal) to 6 (legend); 0 without one
    uint32_t Hash = 0;
    uint32_t Family = 0; // the same for names that only differ in their numbers
};

// --- The lists at the ends of the files

using SpriteDraw = void (*)(ArtPen& pen, Vector2 size, const SpriteName& name);
struct SpriteKind {
    const char* Words; // All of these words must be in the name. If several kinds fit, see Sprites.h.
    Vector2 Size;      // the size of the picture
    SpriteDraw Draw;
};
// How words with spaces between them fit a name. If the words of several rows are in it, those with the most win.
struct WordFit {
    int64_t Count = 0; // how many words; 0 when the name hasn't all of them
    int64_t Last = 0;  // where the last one stands in the name
};
WordFit FitOf(std::string_view words, const SpriteName& name);
// The row whose `Words` fit best; the first one if several have as many. Null if none fits.
template <typename Rows>
auto RowFor(const Rows& rows, const SpriteName& name) {
    decltype(std::data(rows)) best = nullptr;
    int64_t most = 0;
    for (const auto& row : rows)
        if (const WordFit fit = FitOf(row.Words, name); fit.Count > most) {
            best = &row;
            most = fit.Count;
        }
    return best;
}
extern const std::vector<SpriteKind> surfaceKinds, markKinds, paperKinds, stoneKinds, weaponKinds, clothesKinds,
    spoilKinds, goodsKinds, tabletKinds, pursuitKinds, relicKinds, filmKinds, valleyKinds;

// --- Colours and shapes

// The lacquer of slots and small things. That of windows has colours of its own: WindowGround (SpriteArt_Surfaces.cpp).
constexpr Color lacquer = Hex(0x2A1813), lacquerDeep = Hex(0x170D0A), lacquerRed = Hex(0x4B1F18);
constexpr Color gold = Hex(0xD2A24C), goldBright = Hex(0xFBE3A0), goldDeep = Hex(0x7E541C);
constexpr Color danRed = Hex(0xB5392B), danGreen = Hex(0x2C7F60), danBlue = Hex(0x2D5FA0);
constexpr Color paper = Hex(0xF2E5C6), paperDeep = Hex(0xD8BE8C), inkLine = Hex(0x1C110B);

Color GradeColor(int rank); // from art/RankLooks.h

// Fills the path with light from the upper left, and draws a dark outline. The path is empty afterwards.
void Form(ArtPen& pen, const Color& color, float line = 3.5f);
// Draws the path as a line with a dark outline.
void Cord(ArtPen& pen, const Color& color, float width, float line = 5);
// Curves through the points, which are pairs of x and y. Blob closes the curve, Bend leaves it open.
ArtPen& Blob(ArtPen& pen, std::initializer_list<float> points);
ArtPen& Bend(ArtPen& pen, std::initializer_list<float> points);
// A place on such a curve through a, b, c and d: from b, where `t` is 0, to c, where it is 1.
template <typename T>
T OnCurve(T a, T b, T c, T d, float t) {
    return (b * 2 + (c - a) * t + (a * 2 - b * 5 + c * 4 - d) * (t * t) + (b * 3 - a - c * 3 + d) * (t * t * t)) * 0.5f;
}
// For trees, in the field as well as in pictures of places. LeafyRim is the outline of a clump of leaves, made of many
// small arcs; PineCushion is that of a flat clump of pine needles, and PineTufts the light on it.
ArtPen& LeafyRim(ArtPen& pen, float x, float y, float radius);
ArtPen& PineCushion(ArtPen& pen, float x, float y, float radius);
ArtPen& PineTufts(ArtPen& pen, float x, float y, float radius);
// The lines of a Korean syllable, without its double and joined letters, which nothing uses yet. Each line goes through
// points from -1 to 1.
std::vector<std::vector<Vector2>> StrokesOf(char32_t syllable);
// Adds these lines to the path; `reach` is half their width and height.
ArtPen& Syllable(ArtPen& pen, Vector2 middle, Vector2 reach, char32_t syllable);

// Draws something at a place, turned and in another size. For `draw`, the place is at 0, 0.
template <typename Draw>
void At(ArtPen& pen, float x, float y, float degrees, float scale, Draw draw) {
    pen.Save();
    pen.Translate(x, y);
    pen.Rotate(degrees);
    pen.Scale(scale, scale);
    draw();
    pen.Restore();
}

// --- Things, which are drawn on 100 × 100 whatever their size is

using ThingDraw = void (*)(ArtPen&, const SpriteName&);

// Draws something symmetrical: calls `draw` for the left side, then mirrored for the right side.
template <typename Draw>
void BothSides(ArtPen& pen, Draw draw) {
    draw();
    pen.Save();
    pen.Translate(100, 0);
    pen.Scale(-1, 1);
    draw();
    pen.Restore();
}
// An octagon around the middle that stands on one of its sides.
void Octagon(ArtPen& pen, float radius);
// Draws something turned around the middle, which is at 0, 0 for `draw`.
template <typename Draw>
void Turned(ArtPen& pen, float degrees, Draw draw) {
    At(pen, 50, 50, degrees, 1, draw);
}
// Calls a function that draws on 100 × 100, so that its drawing lies in the middle of a rectangle of any size.
template <typename Draw>
void Centered(ArtPen& pen, Vector2 size, Draw draw, float part = 1) {
    float scale = std::min(size.X, size.Y) / 100 * part;
    pen.Save();
    pen.Translate(size.X / 2 - 50 * scale, size.Y / 2 - 50 * scale);
    pen.Scale(scale, scale);
    draw();
    pen.Restore();
}

// The quality of a weapon or a piece of clothing, a WornPiece::Making. Names without a number stand for all qualities,
// and get the second one.
int MakeOf(const SpriteName& name);
// The sign of a set on its items, as in "Icon_Sword_3_Crest_Snow".
void Crest(ArtPen& pen, const SpriteName& name);

// Draws an item with its shadow. Items with "rare" in their name glow in their colour.
template <ThingDraw draw>
void InSlot(ArtPen& pen, Vector2 size, const SpriteName& name) {
    Centered(pen, size, [&] {
        pen.SoftShadow(50, 90, 40, 9, 0.45f);
        if (name.Has("rare")) pen.Glow(50, 50, 50, name.Tone());
        pen.Translate(4, 3);
        pen.Scale(0.92f, 0.92f);
        pen.Save();
        draw(pen, name);
        pen.Restore();
        if (name.Has("crest")) Crest(pen, name);
    });
}
// Draws something as it is, without a shadow.
template <ThingDraw draw>
void InMiddle(ArtPen& pen, Vector2 size, const SpriteName& name) {
    Centered(pen, size, [&] { draw(pen, name); });
}
template <ThingDraw draw>
SpriteKind Thing(const char* words) {
    return {words, {80, 80}, InSlot<draw>};
}

// --- Signs (SpriteArt_Signs.cpp)

// A sign in one colour on 100 × 100, for stones, papers, books and skills. The name of a sprite contains the name of
// its sign, such as "Item_Ticket_Hammer" or "Skill_Fire_Fist".
struct SignBrush {
    ArtPen& Pen;
    Color Tone, Deep; // the colour of the sign, and that of the lines within it
    bool Glows = false;

    void Area() const; // fills the path
    void Line(float width) const;
    void Hole() const;
    void Inside(float width) const;
};
using SignDraw = void (*)(const SignBrush&);
SignDraw SignOf(const SpriteName& name); // null when the name contains no sign
SignDraw SignNamed(std::string_view word);
// Draws the sign with its middle at that place. False if there is none.
bool SignAt(ArtPen& pen, SignDraw sign, float x, float y, float size, const Color& tone, const Color& ground);

// --- Heads of animals (SpriteArt_Heads.cpp)

// They are drawn on 100 × 100, in their usual colour or another one. The first twelve are the animals of the zodiac, in
// their order.
enum class Head {
    Rat,
    Ox,
    Tiger,
    Hare,
    Dragon,
    Snake,
    Horse,
    Sheep,
    Monkey,
    Rooster,
    Dog,
    Boar,
    Fox,
    NineTails,
    WildBoar,
    Bandit,
    BanditChief,
    ShaggyDog,
    Bear,
    Wolf,
    Bat,
    Magpie,
    Crane,
    Hawk,
    SunCrow,
    Phoenix,
    Tortoise,
    Haetae,
    StoneHaetae,
    Python,
    Imugi,
    Goblin,
    OneEyed,
    Skeleton,
    Scarecrow,
    WhiteTiger,
    Count
};
void DrawHead(ArtPen& pen, Head head, std::optional<Color> coat = {});

// --- People (SpriteArt_Portraits.cpp)

// The head and shoulders of a person. `wear` draws what lies over the hair; the middle of the face is at 50, 46.
struct BustLook {
    Color Robe, Hair, Skin;
    bool IsWoman = false, HasLongHair = false;
    std::optional<Color> Eyes = {};
    float Size = 0.94f; // smaller for people with high hats
};
void DrawBust(ArtPen& pen, Vector2 size, const BustLook& look, const std::function<void()>& wear);
void DrawHeadAndShoulders(ArtPen& pen, const BustLook& look, const std::function<void()>& wear); // on 100 × 100
// Headgear for such a portrait: a white hood with a flower, and the wide hat of a gentleman.
void ShamansHood(ArtPen& pen);
struct HatCut {
    float Brim = 46;            // half the width of the brim
    float Crown = 34, Top = -2; // the left end of the crown, and how high it reaches
};
void GentrysHat(ArtPen& pen, const Color& brim, const Color& crown, const HatCut& cut);

// --- Sprites that Sprites.cpp finds without a list

void DrawSkillSprite(ArtPen& pen, Vector2 size, const SpriteName& name); // for names that contain a sign
void DrawPortraitSprite(ArtPen& pen, Vector2 size, const SpriteName& name);
int JobIn(const SpriteName& name);        // the class in the name, as a FigureJob; Townsperson if there is none
bool IsKnownFace(const SpriteName& name); // for other names a face is chosen at random

// SpriteArt_Forms.cpp: the forms that players can turn into, such as "Form_Clown", those who have chosen the way of
// heaven or of the ghosts, and the reaper.
std::optional<BustLook> LookOfForm(const SpriteName& name); // none for other names
void DrawFormSprite(ArtPen& pen, Vector2 size, const SpriteName& name);
void DrawSpiritSprite(ArtPen& pen, Vector2 size, const SpriteName& name);
void DrawReaperSprite(ArtPen& pen, Vector2 size, const SpriteName& name);

// SpriteArt_Beasts.cpp
bool IsKnownMonster(const SpriteName& name); // for other names a shadow is drawn
void DrawMonsterSprite(ArtPen& pen, Vector2 size, const SpriteName& name);

// SpriteArt_Places.cpp
bool IsPlace(const SpriteName& name);
void DrawPlaceSprite(ArtPen& pen, Vector2 size, const SpriteName& name); // for names that are places; see IsPlace

// Draws another sprite as a part of this one.
void DrawSpriteWith(ArtPen& pen, std::string_view name, Vector2 size);

// --- Figures of the field in pictures (art/field/)

void DrawHeroSprite(ArtPen& pen, Vector2 size, const SpriteName& name);
void DrawMonsterFigure(ArtPen& pen, const SpriteName& name); // as it looks in the field; drawn on 100 × 100
// Draws somebody from the field with the feet at 0, 0. A person is 96 units high. At 0 degrees they look at the viewer,
// at 90 to the right.
void DrawStanding(ArtPen& pen, std::string_view name, float degrees);
// The colours of the horse for the name of a model; see FigureArt.h.
struct MountLook {
    Color Coat, Mane;
    bool HasLongEars, HasHorns;
};
MountLook LookOfMount(std::string_view model);
