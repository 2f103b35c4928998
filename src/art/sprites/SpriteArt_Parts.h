// What the files with sprite art share: the words of a name, the palette, and the shapes drawn in more than one place.
#pragma once

#include "engine/draw/ArtPen.h"

#include <optional>

// A sprite's name, taken apart.
struct SpriteName {
    explicit SpriteName(std::string_view name);
    bool Has(std::string_view word) const;     // lower case, whole words
    bool HasAll(std::string_view words) const; // with spaces between them
    // A colour for this name: the one it speaks of, else one by its number or letters.
    Color Tone() const;
    uint32_t Pick(uint32_t count, uint32_t salt = 0) const;

    std::string Text;
    std::vector<std::string> Words;
    int Number = -1; // the last one in the name
    int Grade = 0;   // 1 normal … 6 legend, 7 cash, 8 pink; 0 none
    uint32_t Hash = 0;
    uint32_t Family = 0; // the same for names that differ in their numbers only
};

using SpriteDraw = void (*)(ArtPen& pen, Vector2 size, const SpriteName& name);
struct SpriteKind {
    const char* Words; // all of them must be in the name; of two kinds that fit, see Sprites.h
    Vector2 Size;      // its own size
    SpriteDraw Draw;
};
extern const std::vector<SpriteKind> surfaceKinds, markKinds, paperKinds, stoneKinds, weaponKinds, clothesKinds,
    spoilKinds, goodsKinds, tabletKinds, pursuitKinds, relicKinds, filmKinds, valleyKinds;

void DrawSkillSprite(ArtPen& pen, Vector2 size, const SpriteName& name); // for names with a sign
void DrawPortraitSprite(ArtPen& pen, Vector2 size, const SpriteName& name);
bool IsForm(const SpriteName& name);
void DrawFormSprite(ArtPen& pen, Vector2 size, const SpriteName& name); // what one can turn into: "Form_Clown"
void DrawReaperSprite(ArtPen& pen, Vector2 size, const SpriteName& name);
void DrawSpiritSprite(ArtPen& pen, Vector2 size, const SpriteName& name);
void DrawHeroSprite(ArtPen& pen, Vector2 size, const SpriteName& name);
bool IsKnownFace(const SpriteName& name);    // or chance would choose one
bool IsKnownMonster(const SpriteName& name); // or a mere shade is drawn
void DrawMonsterSprite(ArtPen& pen, Vector2 size, const SpriteName& name);
void DrawMonsterFigure(ArtPen& pen, const SpriteName& name); // as it stands in the field, on 100 × 100
// Somebody of the field with the feet at 0, 0; a person is 96 high. 0 looks at the viewer, 90 to the right.
void DrawStanding(ArtPen& pen, std::string_view name, float degrees);
bool IsPlace(const SpriteName& name);
void DrawPlaceSprite(ArtPen& pen, Vector2 size, const SpriteName& name); // for those only
// Another sprite as a part of a drawing.
void DrawSpriteWith(ArtPen& pen, std::string_view name, Vector2 size);

constexpr Color lacquer = Hex(0x2A1813), lacquerDeep = Hex(0x170D0A), lacquerRed = Hex(0x4B1F18);
constexpr Color gold = Hex(0xD2A24C), goldBright = Hex(0xFBE3A0), goldDeep = Hex(0x7E541C);
constexpr Color danRed = Hex(0xB5392B), danGreen = Hex(0x2C7F60), danBlue = Hex(0x2D5FA0);
constexpr Color paper = Hex(0xF2E5C6), paperDeep = Hex(0xD8BE8C), inkLine = Hex(0x1C110B);

Color GradeColor(int grade);

// A filled form with light from the upper left and a dark line round it; ends the path.
void Form(ArtPen& pen, const Color& color, float line = 3.5f);
// A curve through the points, pairs of x and y; the first one is closed.
ArtPen& Blob(ArtPen& pen, std::initializer_list<float> points);
ArtPen& Bend(ArtPen& pen, std::initializer_list<float> points);
// The rim of a clump of leaves, of many small arcs.
ArtPen& LeafyRim(ArtPen& pen, float x, float y, float radius);
// The rim of a flat cushion of needles, as old pines carry them, and the light on its tufts.
ArtPen& PineCushion(ArtPen& pen, float x, float y, float radius);
ArtPen& PineTufts(ArtPen& pen, float x, float y, float radius);
// A line with a dark one round it.
void Cord(ArtPen& pen, const Color& color, float width, float line = 5);
// The lines of a written syllable, each through points from -1 to 1.
std::vector<std::vector<Vector2>> StrokesOf(char32_t syllable);
// They become the path, so far to each side of the middle.
ArtPen& Syllable(ArtPen& pen, Vector2 middle, Vector2 reach, char32_t syllable);
// Draws what has two equal sides: `draw` gets the left one as it is, then mirrored at the middle of 100.
template <typename Draw>
void BothSides(ArtPen& pen, Draw draw) {
    draw();
    pen.Save();
    pen.Translate(100, 0);
    pen.Scale(-1, 1);
    draw();
    pen.Restore();
}

// What is drawn on 100 × 100.
using ThingDraw = void (*)(ArtPen&, const SpriteName&);
// Runs a drawing made for 100 × 100 in the middle of any rectangle.
template <typename Draw>
void Centered(ArtPen& pen, Vector2 size, Draw draw, float part = 1) {
    float scale = std::min(size.X, size.Y) / 100 * part;
    pen.Save();
    pen.Translate(size.X / 2 - 50 * scale, size.Y / 2 - 50 * scale);
    pen.Scale(scale, scale);
    draw();
    pen.Restore();
}

// The sign of a set on its pieces: "Icon_Sword_3_Crest_Snow".
void Crest(ArtPen& pen, const SpriteName& name);

// As a thing in a slot, with its shadow. What is "rare" glows in its colour.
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
template <ThingDraw draw>
SpriteKind Thing(const char* words) {
    return {words, {80, 80}, InSlot<draw>};
}

// Head and shoulders of a person; `wear` adds what lies over the hair, with the middle of the face at 50, 46.
struct BustLook {
    Color Robe, Hair, Skin;
    bool IsWoman = false, HasLongHair = false;
    std::optional<Color> Eyes = {};
    float Size = 0.94f; // smaller below high hats
};
void DrawBust(ArtPen& pen, Vector2 size, const BustLook& look, const std::function<void()>& wear);
void DrawHeadAndShoulders(ArtPen& pen, const BustLook& look, const std::function<void()>& wear); // on 100 × 100
void ShamansHood(ArtPen& pen); // on a bust: white, with a flower

// Heads of animals, on 100 × 100, in a coat of their own or another one: those of the years first, in their order.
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
    Spider,
    WhiteTiger,
};
void DrawHead(ArtPen& pen, Head head, std::optional<Color> coat = {});

// A sign in one colour, on 100 × 100: for stones, papers, books and skills. A name tells it beside what bears it, as
// "Item_Ticket_Hammer" or "Skill_Fire_Fist" do.
struct SignBrush {
    ArtPen& Pen;
    Color Tone, Deep; // that of its lines within
    bool Glows = false;

    void Area() const; // fills the path
    void Line(float width) const;
    void Hole() const;
    void Inside(float width) const;
};
using SignDraw = void (*)(const SignBrush&);
SignDraw SignOf(const SpriteName& name); // none when the name tells none
SignDraw SignNamed(std::string_view word);
// That large, with its middle there. False without a sign.
bool SignAt(ArtPen& pen, SignDraw sign, float x, float y, float size, const Color& tone, const Color& ground);

// The horse of a model's name; see FigureArt.h.
struct MountLook {
    Color Coat, Mane;
    bool HasLongEars, HasHorns;
};
MountLook LookOfMount(std::string_view model);
