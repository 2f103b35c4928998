// Lays out a text in a box: it measures and wraps the text, and finds the letter or link at a point. It also works
// without a window.
//
// Each label keeps its TextLayout, since setting the same values and measuring again then takes nearly no time. Points
// and rectangles are relative to the upper left corner of the box, with y down. Indices are bytes of PlainText().
#pragma once

#include "engine/EnumMember.h"
#include "engine/Math.h"
#include "engine/draw/ComesSoftly.h"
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
EnumMembers MembersOf(TextAnchor);

struct TextStyle {
    float Size = 20; // in units of the interface
    bool Bold = false, Italic = false;
    bool Heading = false; // uses the font for headings
    TextAnchor Anchor = TextAnchor::UpperLeft;
    bool Wrap = true;
    float LineSpacing = 1;
    bool Rich = true;   // whether markup is read; off for texts that players type
    bool Grows = false; // while a text is written letter by letter: its words don't change lines to even them out
    // Makes the text smaller until it fits the box, but not smaller than SmallestSize. It begins with LargestSize or,
    // if that is 0, with Size.
    bool BestFit = false;
    float SmallestSize = 10, LargestSize = 0;
    bool operator==(const TextStyle&) const = default;
};

class TextLayout {
public:
    TextLayout();
    ~TextLayout();

    void SetText(std::string_view markup);
    void SetStyle(const TextStyle& style);
    void SetBox(Vector2 size); // a side below 0 is as long as the text needs; both are at first
    const std::string& Text() const { return markup; }
    const TextStyle& Style() const { return style; }
    Vector2 Box() const { return box; }

    const std::string& PlainText() const;
    // The width that the text needs without wrapping, rounded up.
    float PreferredWidth() const;
    // The height that the text needs when it is wrapped to a width. Below 0 it isn't wrapped.
    float PreferredHeight(float width) const;

    // The area of the box that the text covers.
    Rect Bounds() const;
    int LineCount() const;
    // The size of the letters as they are shown. It is smaller than the style's if the box is too narrow.
    float ShownSize() const;

    // The id of the link at a point, or null.
    const std::string* LinkAt(Vector2 point) const;
    // Where the caret goes when the player presses at a point.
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
    // Earlier results. They are empty when the text or its style has changed.
    mutable std::optional<float> preferredWidth, unwrappedHeight;
    mutable std::optional<Wrapped> lastWrapped; // result for the last width that was asked for
    mutable std::unique_ptr<Arranged> arranged;
    mutable std::unique_ptr<Ink> ink; // the text as it was last drawn; null before that
    mutable ComesSoftly softly;
};

// Where a TextAnchor is in a box: 0, 0 is the upper left corner, 1, 1 the lower right one, and 0.5, 0.5 the middle.
inline Vector2 PartsOf(TextAnchor anchor) {
    const int place = static_cast<int>(anchor); // anchors are numbered from the upper left, three in each row
    return {static_cast<float>(place % 3) / 2, static_cast<float>(place / 3) / 2};
}
inline TextAnchor AnchorAt(Vector2 parts) {
    return static_cast<TextAnchor>(std::lround(parts.Y * 2) * 3 + std::lround(parts.X * 2));
}
