// The lines of a TextLayout, for the source files that measure and draw them.
#pragma once

#include <list>

#include <pango/pangocairo.h>

#include "engine/draw/Painter.h"
#include "engine/draw/PixelCache.h"
#include "engine/draw/TextLayout.h"

constexpr int NoWidth = -1; // as the width of a PangoLayout: lines end only where the text says so

struct TextLine {
    PangoLayoutLine* Of = nullptr; // owned by the layout
    float X = 0, Top = 0, Height = 0, Baseline = 0, Width = 0;
};

// A text that is laid out, which takes some kilobytes. Those that weren't used for the longest time are deleted, since
// most belong to closed windows.
struct TextLayout::Arranged {
    PangoLayout* Layout = nullptr;
    std::vector<TextLine> Lines; // the lines that are shown
    Rect Bounds;
    float Size = 0, Unit = 1; // Unit: how many of Pango's units there are in one of the text's
    bool IsCurrent = false;
    std::list<const TextLayout*>::iterator Place; // in the list of all texts that are laid out
    // Places the lines in a box. If one of its lengths is below 0, the text takes what it needs. `height` is that of
    // all lines up to the last one with words.
    void PlaceLines(Vector2 box, TextAnchor anchor, float height);
    explicit Arranged(const TextLayout& of);
    Arranged(const Arranged&) = delete;
    ~Arranged();
};

// A text as it was last drawn. Its pixels are in the PixelCache, since many texts belong to windows that were closed
// long ago.
struct TextLayout::Ink {
    struct Look {
        float Scale = 0;           // pixels in a unit
        std::optional<Color> Tint; // if empty, the pixels are a mask that can be shown in any colour
        TextEffect Effect;
        bool operator==(const Look&) const = default;
    };

    const PixelKey Pixels{.Id = PixelKey::IdOf(PixelKey::OfText, NewLook())};
    Ink(const Arranged& text, const Look& look);
    Ink(const Ink&) = delete;
    ~Ink() { PixelCache::Get().Remove(Pixels); }
    bool Is(const Look& look) const { return IsCurrent && Drawn == look; }
    // Draws a text that is laid out, and stores the result in its `ink`. Null if nothing of it is visible, for example
    // if it consists of blanks.
    static PixelsRef Write(const TextLayout& text, const Look& look);

    Look Drawn;
    Vector2 Offset; // from the box's corner, in pixels
    int Width = 0, Height = 0;
    bool IsEmpty = false;
    bool IsCurrent = true; // false while the pixels still show an earlier text

private:
    PixelsRef Draw(const Arranged& text) const;
};

// Keeps words whole if they fit into a line of the layout's width.
void BreakBetweenWords(PangoLayout* layout, const std::string& text);
// Makes the lines of a centred text about equally long if it would otherwise end with a single word. If another
// paragraph needs the whole width, the word before moves to the last line, too.
void EvenOutLines(PangoLayout* layout, const std::string& text);
// Moves the word before to the last line of a paragraph that would otherwise end with a single word.
void KeepLastWordsTogether(PangoLayout* layout, const std::string& text);
