// The lines behind a TextLayout, for the files that measure and draw them.
#pragma once

#include <list>

#include <pango/pangocairo.h>

#include "engine/draw/ComesSoftly.h"
#include "engine/draw/Painter.h"
#include "engine/draw/PixelCache.h"
#include "engine/draw/TextLayout.h"

struct TextLine {
    PangoLayoutLine* Of = nullptr; // owned by the layout
    float X = 0, Top = 0, Height = 0, Baseline = 0, Width = 0;
};

// Of those that were read or drawn longest ago none is kept: most are in closed windows, and each takes some kilobytes.
struct TextLayout::Arranged {
    PangoLayout* Layout = nullptr;
    std::vector<TextLine> Lines; // those that are shown
    Rect Bounds;
    float Size = 0, Unit = 1; // the latter in those of Pango
    bool IsCurrent = false;
    std::list<const TextLayout*>::iterator Place; // among all that are kept
    // In a box, whose lengths below 0 stand for what the text needs. `height` is that of the lines with words.
    void PlaceLines(Vector2 box, TextAnchor anchor, float height);
    explicit Arranged(const TextLayout& of);
    Arranged(const Arranged&) = delete;
    ~Arranged();
};

// A text as it was drawn last. Its pixels are kept with all others: many texts stand in windows that were closed long
// ago.
struct TextLayout::Ink {
    struct Look {
        float Scale = 0;           // pixels per unit
        std::optional<Color> Tint; // none: a mask that takes any colour
        TextEffect Effect;
        bool operator==(const Look&) const = default;
    };

    const PixelKey Pixels{.Id = PixelKey::IdOf(PixelKey::OfText, NewLook())};
    Ink() = default; // of a text that is still to be laid out
    Ink(const Arranged& text, const Look& look);
    Ink(const Ink&) = delete;
    ~Ink() { PixelCache::Get().Remove(Pixels); }
    bool Is(const Look& look) const { return IsCurrent && Drawn == look; }
    // Draws a text that is laid out, which has this ink then. None when there is nothing to see of it, as of blanks.
    static PixelsRef Write(const TextLayout& text, const Look& look);

    Look Drawn;
    Vector2 Offset; // from the box's corner, in pixels of the surface
    int Width = 0, Height = 0;
    bool IsEmpty = false;
    bool IsCurrent = false; // else it shows what was written there before, if anything
    ComesSoftly Softly{};

private:
    PixelsRef Draw(const Arranged& text) const;
};

// Words stay whole where they have room in a line of the layout's width.
void BreakBetweenWords(PangoLayout* layout, const std::string& text);
// A text in the middle of its box doesn't end on a word alone: its lines get about the same length. Where another
// paragraph needs the whole width, the word before comes down, too.
void EvenOutLines(PangoLayout* layout, const std::string& text);
