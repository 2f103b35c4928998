// A text laid out in a box: measured, wrapped, hit by a point. The same with and without a window.
//
// Setting what is already set costs a comparison, and so does measuring again; one lives as long as its label. Points
// and rectangles are relative to the upper left corner of the box, y down. Indices are bytes of PlainText().
#pragma once

#include "engine/Math.h"
#include "engine/NamedValue.h"
#include "engine/draw/RichText.h"

enum class TextAnchor {
    UpperLeft,
    UpperCenter,
    UpperRight,
    MiddleLeft,
    MiddleCenter,
    MiddleRight,
    LowerLeft,
    LowerCenter,
    LowerRight
};
std::span<const NamedValue> MembersOf(TextAnchor);

struct TextStyle {
    float Size = 20; // in pixels
    bool Bold = false, Italic = false;
    bool Heading = false; // the serif face
    TextAnchor Anchor = TextAnchor::UpperLeft;
    bool Wrap = true;
    float LineSpacing = 1;
    bool Rich = true; // off for texts that a player types
    // Shrinks the text, down to SmallestSize, until it fits the box. LargestSize 0 stands for Size.
    bool BestFit = false;
    float SmallestSize = 10, LargestSize = 0;
    bool operator==(const TextStyle&) const = default;
};

typedef struct _cairo_surface cairo_surface_t;

class TextLayout {
public:
    TextLayout();
    ~TextLayout();

    void SetText(std::string_view markup);
    void SetStyle(const TextStyle& style);
    void SetBox(Vector2 size);
    const std::string& Text() const { return markup; }
    const TextStyle& Style() const { return style; }
    Vector2 Box() const { return box; }

    const std::string& PlainText() const;
    // Whole pixels that hold the text without wrapping.
    float PreferredWidth() const;
    // Height of the text wrapped to a width; a width below 0 doesn't wrap.
    float PreferredHeight(float width) const;

    // What the text takes up in its box.
    Rect Bounds() const;
    int LineCount() const;
    // In which it is drawn: smaller than that of the style where the box is too narrow.
    float ShownSize() const;

    // The id of the link at a point, or none.
    const std::string* LinkAt(Vector2 point) const;
    // Where a caret goes after a press.
    int IndexAt(Vector2 point) const;
    Rect CaretAt(int index) const;
    std::vector<Rect> Selection(int from, int to) const;

private:
    friend class Painter;
    struct Arranged;
    struct Ink;
    const RichText& Parsed() const;
    float Narrowing(float width) const;
    Arranged& Arrange() const;
    void Changed();

    std::string markup;
    TextStyle style;
    Vector2 box{-1, -1};
    mutable bool isParsed = false;
    mutable RichText parsed;
    struct Wrapped {
        float Width, Height;
    };
    // Measured already; none since the text or its style has changed.
    mutable std::optional<float> preferredWidth, unwrappedHeight;
    mutable std::optional<Wrapped> lastWrapped; // for the width that was asked for last
    mutable std::unique_ptr<Arranged> arranged;
    mutable std::unique_ptr<Ink> ink; // the text as drawn last
};
