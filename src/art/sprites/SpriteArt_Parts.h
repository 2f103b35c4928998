// What the files with sprite art share: the words of a name, the palette, and the shapes drawn in more than one place.
#pragma once

#include "engine/draw/ArtPen.h"

// A sprite's name, taken apart.
struct SpriteName {
    explicit SpriteName(std::string_view name);
    bool Has(std::string_view word) const; // lower case, whole words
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
    const char* Words; // all of them must be in the name
    Vector2 Size;      // its own size
    SpriteDraw Draw;
};
extern const std::vector<SpriteKind> surfaceKinds, markKinds, itemKinds;

void DrawSkillSprite(ArtPen& pen, Vector2 size, const SpriteName& name);
void DrawPortraitSprite(ArtPen& pen, Vector2 size, const SpriteName& name);
void DrawHeroSprite(ArtPen& pen, Vector2 size, const SpriteName& name);
void DrawMonsterSprite(ArtPen& pen, Vector2 size, const SpriteName& name);
void DrawLandscapeSprite(ArtPen& pen, Vector2 size, const SpriteName& name);
void DrawEmblemSprite(ArtPen& pen, Vector2 size, const SpriteName& name);
void DrawItemSprite(ArtPen& pen, Vector2 size, const SpriteName& name);

constexpr Color lacquer = Hex(0x2A1813), lacquerDeep = Hex(0x170D0A), lacquerRed = Hex(0x4B1F18);
constexpr Color gold = Hex(0xD2A24C), goldBright = Hex(0xFBE3A0), goldDeep = Hex(0x7E541C);
constexpr Color danRed = Hex(0xB5392B), danGreen = Hex(0x2C7F60), danBlue = Hex(0x2D5FA0);
constexpr Color paper = Hex(0xF2E5C6), paperDeep = Hex(0xD8BE8C), inkLine = Hex(0x1C110B);

Color GradeColor(int grade);

// A filled form with light from the upper left and a dark line round it; ends the path.
void Form(ArtPen& pen, const Color& color, float line = 3.5f);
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
