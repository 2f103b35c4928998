// The markup of the client's texts, taken apart into plain text and runs of one look.
//
// Known: <color=#RRGGBB>, <color=#RRGGBBAA>, <color=red>, <size=20>, <size=80%>, <b>, <i>, <u>, <s>, <link=id>,
// <a href=id>, <br>. Tags that only other displays know (<sprite=…>, <mark=…>, …) are left out. Anything else in angle
// brackets is text. Tags may be unbalanced, and the last one may still be half typed.
//
// Where a text leaves the choice of a Korean particle open, as in "<ITEM>을(를)", it is made here: see Particles.h.
#pragma once

#include "engine/Math.h"

struct TextRun {
    int Start = 0, End = 0; // bytes of the plain text
    std::optional<Color> Tint;
    float Size = 0;  // in pixels; 0 keeps the size of the text
    float Scale = 1; // on top of the size
    bool Bold = false, Italic = false, Underline = false, Strike = false;
    int Link = -1; // index in RichText::Links
    bool SameLook(const TextRun& o) const {
        return Tint == o.Tint && Size == o.Size && Scale == o.Scale && Bold == o.Bold && Italic == o.Italic &&
               Underline == o.Underline && Strike == o.Strike && Link == o.Link;
    }
};

struct RichText {
    std::string Plain;
    std::vector<TextRun> Runs; // cover the plain text without gaps; empty for text of one plain look
    std::vector<std::string> Links;

    static RichText Parse(std::string_view markup);
    // The text as it is, brackets included.
    static RichText Literal(std::string_view text);
};
