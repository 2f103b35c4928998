// The fonts that texts are laid out in: a plain face and one for headings, with the letters of the language that the
// game is shown in.
#pragma once

#include <pango/pangocairo.h>

#include "engine/draw/TextLanguage.h"
#include "engine/draw/TextLayout.h"

class TextFonts {
public:
    static TextFonts& Get();

    struct Face {
        PangoFontDescription* Description = nullptr;
        float Ascent = 0, Height = 0; // in parts of the size
    };
    const Face& FaceOf(const TextStyle& style) const { return faces[style.Heading]; }

    PangoLayout* NewLayout() const;
    PangoLayout* Scratch; // for what is only measured

    // To find the fonts for a size that wasn't used before takes milliseconds, for each script anew. So all texts are
    // laid out in this one, in finer units the smaller they are. Nothing is hinted, so they look the same.
    static constexpr float LaidOutSize = 64;
    static float UnitOf(float size) { return PANGO_SCALE * LaidOutSize / std::max(size, 0.1f); } // in those of Pango
    static int InUnits(float length, float unit) { return static_cast<int>(std::clamp(length * unit, -2e9f, 2e9f)); }

private:
    friend void TextLanguage::Use(const std::string& code);
    TextFonts();
    void TakeUpLanguage();
    void Load(Face& face, const std::string& family);

    static inline bool areMade = false;
    PangoContext* context;
    Face faces[2];
};
