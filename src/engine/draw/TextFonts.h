// The fonts of all texts: one for plain texts and one for headings. They have the letters of the language in which the
// game is shown.
#pragma once

#include <pango/pangocairo.h>

#include "engine/draw/TextLanguage.h"
#include "engine/draw/TextLayout.h"

class TextFonts {
public:
    static TextFonts& Get();
    static void LanguageChanged(); // loads the fonts of the new language, unless no text needs any yet

    struct Face {
        PangoFontDescription* Description = nullptr;
        float Ascent = 0, Height = 0; // divided by the size of the letters
    };
    const Face& FaceOf(const TextStyle& style) const { return style.Heading ? heading : plain; }

    PangoLayout* NewLayout() const;
    PangoLayout* Scratch; // for texts that are only measured

    // Finding the fonts for a new size takes milliseconds, and again for each script. So every text is laid out in this
    // size. Smaller texts just count it in finer units. The letters aren't hinted, so the result looks the same.
    static constexpr float LaidOutSize = 64;
    // How many of Pango's units there are in one unit of a text with that size.
    static float UnitOf(float size) { return PANGO_SCALE * LaidOutSize / std::max(size, 0.1f); }
    static int InUnits(float length, float unit) { return static_cast<int>(std::clamp(length * unit, -2e9f, 2e9f)); }

private:
    TextFonts();
    void LoadFaces(); // those of the language that is used now
    void Load(Face& face, const std::string& family);

    static inline TextFonts* made = nullptr; // null until the first call of Get
    PangoContext* context;
    Face plain, heading;
};
