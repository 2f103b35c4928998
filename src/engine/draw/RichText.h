// Reads the markup of a text. The result is the plain text, and its runs: parts in which all letters look alike.
//
// Known tags: <color=#RRGGBB>, <color=#RRGGBBAA>, <color=red>, <size=20>, <size=80%>, <b>, <i>, <u>, <s>, <link=id>,
// <a href=id>, <br>. Some more, such as <sprite=…> and <mark=…>, are left out. Anything else in angle brackets is text.
// A tag needn't be closed, and the last one may be incomplete.
//
// If a text holds both forms of a Korean particle, as in "<ITEM>을(를)", the right one is chosen here: see
// KoreanParticles.h.
#pragma once

#include "engine/Math.h"

struct TextRun {
    int Start = 0, End = 0; // in bytes of the plain text
    std::optional<Color> Tint;
    float Size = 0;  // in the units of TextStyle::Size; 0: the size of the whole text
    float Scale = 1; // factor for the size
    bool Bold = false, Italic = false, Underline = false, Strike = false;
    int Link = -1; // index in RichText::Links
    bool SameLook(const TextRun& o) const {
        return Tint == o.Tint && Size == o.Size && Scale == o.Scale && Bold == o.Bold && Italic == o.Italic &&
               Underline == o.Underline && Strike == o.Strike && Link == o.Link;
    }
};

struct RichText {
    std::string Plain;
    std::vector<TextRun> Runs; // cover the plain text without gaps; empty when the text has no markup
    std::vector<std::string> Links;

    static RichText Parse(std::string_view markup);
    // Takes the text as it is, without looking for markup.
    static RichText Literal(std::string_view text);
};
