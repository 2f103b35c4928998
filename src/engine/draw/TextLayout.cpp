/*
 * Turns a text, a style and a box into placed lines and answers questions about them. The setters
 * only store values and mark old results as outdated; the work is done when something is asked.
 * Arrange then parses the markup, chooses the size of the letters, fills and wraps a Pango layout
 * of this text's own, and lets PlaceLines move the lines to their anchor. Preferred sizes and
 * trial sizes are measured in a scratch layout that all texts share. Arranged texts stand in a
 * common list, whose least recently used entry is dropped when it grows too long.
 */
#include "engine/draw/TextLayout.h"

#include "engine/Art.h"
#include "engine/FrameTimes.h"
#include "engine/draw/TextFonts.h"
#include "engine/draw/TextLanguage.h"
#include "engine/draw/TextLayout_Lines.h"

namespace {

// --- How Pango gets a text

// The size of a text's letters. Where it isn't the style's, sizes in the markup change by the same factor.
struct Letters {
    float Size;
    float Factor = 1;
    // If a style of 20 is shrunk to 15, Factor is 0.75, and a run with a size of 40 in the markup
    // gets 30. Runs without a size follow Size.
    float SizeOf(const TextRun& run) const { return (run.Size > 0 ? run.Size * Factor : Size) * run.Scale; }
    Letters Times(float factor) const { return {Size * factor, Factor * factor}; }
};
// The letters of a text before they are made smaller to fit. All texts begin with them.
Letters WholeLetters(const TextStyle& style, bool isFitted = false) {
    // Factor stays 1 even when LargestSize replaces the style's size, so sizes in the markup are
    // taken as written.
    return {isFitted && style.LargestSize > 0 ? style.LargestSize : style.Size};
}
constexpr float Unwrapped = -1; // stands for no width

void Append(PangoAttrList* list, PangoAttribute* attribute, const TextRun& run) {
    // Runs and Pango both count in bytes of the plain text. The list takes over the attribute, so
    // callers free only the list.
    attribute->start_index = static_cast<guint>(run.Start);
    attribute->end_index = static_cast<guint>(run.End);
    pango_attr_list_insert(list, attribute);
}

guint16 Channel(float value) {
    return static_cast<guint16>(Clamp01(value) * 65535);
}

void Fill(PangoLayout* layout, const RichText& text, const TextStyle& style, const Letters& letters) {
    // The description of the face is shared by all texts, so weight and slant are set on a copy.
    // The layout makes its own copy, and this one can be freed at once.
    PangoFontDescription* font = pango_font_description_copy_static(TextFonts::Get().FaceOf(style).Description);
    if (style.Bold) pango_font_description_set_weight(font, PANGO_WEIGHT_BOLD);
    if (style.Italic) pango_font_description_set_style(font, PANGO_STYLE_ITALIC);
    pango_layout_set_font_description(layout, font);
    pango_font_description_free(font);

    // The base letters always have Pango's size LaidOutSize, and only runs need sizes of their
    // own. With letters of 20, a unit is 1024 * 64 / 20 = 3276.8, so a run of 40 gets 131072,
    // which is 128 * 1024 and twice the base.
    const float unit = TextFonts::UnitOf(letters.Size);
    PangoAttrList* list = nullptr;
    if (!text.Runs.empty()) {
        list = pango_attr_list_new();
        for (const TextRun& run : text.Runs) {
            if (run.Tint) {
                const Color ink = Art::Used().Ink(*run.Tint);
                Append(list, pango_attr_foreground_new(Channel(ink.R), Channel(ink.G), Channel(ink.B)), run);
                // Pango's alpha values begin at 1, so a fully transparent tint is raised to that.
                if (run.Tint->A < 1)
                    Append(list, pango_attr_foreground_alpha_new(std::max<guint16>(1, Channel(run.Tint->A))), run);
            }
            if (run.Size > 0 || run.Scale != 1)
                Append(list, pango_attr_size_new_absolute(TextFonts::InUnits(letters.SizeOf(run), unit)), run);
            if (run.Bold) Append(list, pango_attr_weight_new(PANGO_WEIGHT_BOLD), run);
            if (run.Italic) Append(list, pango_attr_style_new(PANGO_STYLE_ITALIC), run);
            if (run.Underline) Append(list, pango_attr_underline_new(PANGO_UNDERLINE_SINGLE), run);
            if (run.Strike) Append(list, pango_attr_strikethrough_new(TRUE), run);
        }
    }
    // This is also needed when the list is null: it removes the attributes of the text that was in
    // the layout before, including those that forbid breaks.
    pango_layout_set_attributes(layout, list);
    if (list) pango_attr_list_unref(list);
    std::string shown = text.Plain;
    // A tab and a blank are one byte each, so indices in the layout remain valid in text.Plain.
    std::replace(shown.begin(), shown.end(), '\t', ' '); // Pango would replace it by a gap up to the next tab stop
    pango_layout_set_text(layout, shown.data(), static_cast<int>(shown.size()));
}

void WrapTo(PangoLayout* layout, const RichText& text, float size, float width) {
    // One unit more, so that a text never wraps in a box that has exactly its preferred width.
    pango_layout_set_width(layout, width < 0 ? NoWidth : TextFonts::InUnits(width, TextFonts::UnitOf(size)) + 1);
    // The text and its attributes must be in the layout by now, because this looks at where Pango
    // has ended the lines.
    if (width >= 0) BreakBetweenWords(layout, text.Plain);
}

// --- Measuring

float LargestSizeIn(const RichText& text, int start, int end, const Letters& letters) {
    float largest = 0;
    // An empty line counts as one byte long, so a run that covers its line break still decides on
    // its height.
    for (const TextRun& run : text.Runs)
        if (run.Start < std::max(end, start + 1) && run.End > start) largest = std::max(largest, letters.SizeOf(run));
    return largest > 0 ? largest : letters.Size;
}

float WidthOf(PangoLayoutLine* line, float size) {
    PangoRectangle logical;
    pango_layout_line_get_extents(line, nullptr, &logical);
    return static_cast<float>(logical.width) / TextFonts::UnitOf(size);
}

// Calls take(line, top, height, baseline) for each line from the top down, and returns the height of the whole text.
template <typename Take>
float WalkLines(PangoLayout* layout, const RichText& text, const TextStyle& style, const Letters& letters, Take take) {
    const TextFonts::Face& face = TextFonts::Get().FaceOf(style);
    float top = 0, bottom = 0;
    for (GSList* at = pango_layout_get_lines_readonly(layout); at; at = at->next) {
        auto* line = static_cast<PangoLayoutLine*>(at->data);
        float largest = text.Runs.empty()
                            ? letters.Size
                            : LargestSizeIn(text, line->start_index, line->start_index + line->length, letters);
        // Heights come from the face and not from Pango's lines. With letters of 20, a face height
        // of 1.2 and a line spacing of 1.5, a line is 24 high and the next one begins at 36. Two
        // lines end at 60, as the spacing after the last line isn't counted.
        float height = largest * face.Height;
        take(line, top, height, top + largest * face.Ascent);
        bottom = top + height;
        top += height * style.LineSpacing;
    }
    return bottom;
}

Vector2 Measure(const RichText& text, const TextStyle& style, const Letters& letters, float width) {
    // Each call overwrites the scratch layout, so its lines mustn't be kept beyond this function.
    PangoLayout* layout = TextFonts::Get().Scratch;
    Fill(layout, text, style, letters);
    WrapTo(layout, text, letters.Size, width);
    Vector2 result;
    result.Y = WalkLines(layout, text, style, letters, [&](PangoLayoutLine* line, float, float, float) {
        result.X = std::max(result.X, WidthOf(line, letters.Size));
    });
    return result;
}

// The largest letters with which the text fits the box.
Letters Fit(const RichText& text, const TextStyle& style, Vector2 box) {
    const Letters largest = WholeLetters(style, true);
    // A side without a limit gives nothing to fit into, so the text isn't made smaller at all.
    if (box.X < 0 || box.Y < 0) return largest;
    const auto ofSize = [&](float size) { return Letters{size, largest.Factor * size / largest.Size}; };
    const auto fits = [&](const Letters& letters) {
        Vector2 taken = Measure(text, style, letters, style.Wrap ? box.X : Unwrapped);
        // Half a unit of tolerance keeps rounding from making a text smaller that really fits.
        return taken.X <= box.X + 0.5f && taken.Y <= box.Y + 0.5f;
    };
    if (fits(largest)) return largest;
    const float smallest = std::min(style.SmallestSize, largest.Size);
    // Searches the whole sizes below the largest, which has just failed. From 10 to 19 it tries 15
    // first and, if that fits, goes on with 15 to 19. The middle is rounded up, as otherwise low =
    // middle could repeat forever with two sizes left. The lowest size is never tried on its own:
    // it is the result when nothing else fits.
    int low = static_cast<int>(std::ceil(smallest)), high = static_cast<int>(std::ceil(largest.Size)) - 1;
    while (low < high) {
        int middle = (low + high + 1) / 2;
        if (fits(ofSize(static_cast<float>(middle))))
            low = middle;
        else
            high = middle - 1;
    }
    // Rounding up can lift low above the largest size: if both limits are 10.5, low is 11 and the
    // result must be 10.5.
    return ofSize(std::min(static_cast<float>(low), largest.Size));
}

} // namespace

// All texts that are laid out at present. The last used one comes first.
static std::list<const TextLayout*>& ArrangedTexts() {
    // Never deleted, since labels in static objects may still use it at the program's end.
    static auto* texts = new std::list<const TextLayout*>;
    return *texts;
}
// Place remains valid while other texts come and go or the entry moves within the list, so the
// destructor can remove it without a search.
TextLayout::Arranged::Arranged(const TextLayout& of) : Place(ArrangedTexts().insert(ArrangedTexts().begin(), &of)) {}
TextLayout::Arranged::~Arranged() {
    if (Layout) g_object_unref(Layout);
    ArrangedTexts().erase(Place);
}
void TextLayout::Arranged::PlaceLines(Vector2 box, TextAnchor anchor, float height) {
    const Vector2 part = PartsOf(anchor);
    // An empty text has no height, but its caret must be where the first line will be.
    const float filled = height > 0 || Lines.empty() ? height : Lines.front().Height;
    // A text 24 high in a box of 100 moves down by 38 if its anchor is in the middle, and by 76 if
    // it is at the bottom.
    const float offset = box.Y < 0 ? 0 : (box.Y - filled) * part.Y;
    float left = 0, right = 0, widest = 0;
    for (const TextLine& line : Lines) widest = std::max(widest, line.Width);
    for (TextLine& line : Lines) {
        // Without a width of the box, lines are aligned within the widest one.
        line.X = ((box.X < 0 ? widest : box.X) - line.Width) * part.X;
        // The offset is added to what is there, so this may run only once for freshly collected
        // lines.
        line.Top += offset;
        line.Baseline += offset;
        const bool isFirst = &line == Lines.data();
        left = isFirst ? line.X : std::min(left, line.X);
        right = isFirst ? line.X + line.Width : std::max(right, line.X + line.Width);
    }
    Bounds = {left, offset, right - left, height};
}
TextLayout::TextLayout() = default;
TextLayout::~TextLayout() = default;

void TextLayout::SetText(std::string_view text) {
    if (text == markup) return;
    markup = text;
    isParsed = false;
    // Otherwise the last drawing is kept and only marked as outdated by Changed. An empty text
    // drops it here.
    if (text.empty()) {
        ink.reset();
        softly = {};
    }
    Changed();
}

void TextLayout::SetStyle(const TextStyle& wanted) {
    if (wanted == style) return;
    // Of the whole style, only Rich affects parsing, so other changes keep the parsed text.
    if (wanted.Rich != style.Rich) isParsed = false;
    style = wanted;
    Changed();
}

void TextLayout::SetBox(Vector2 size) {
    if (size == box) return;
    box = size;
    // The preferred sizes don't depend on the box and stay valid.
    if (arranged) arranged->IsCurrent = false;
    if (ink) ink->IsCurrent = false;
}

void TextLayout::Changed() {
    preferredWidth.reset();
    unwrappedHeight.reset();
    lastWrapped.reset();
    // The object stays, so the next Arrange can fill its Pango layout again instead of making a
    // new one.
    if (arranged) arranged->IsCurrent = false;
    if (ink) ink->IsCurrent = false;
}

const RichText& TextLayout::Parsed() const {
    if (!isParsed) {
        parsed = style.Rich ? RichText::Parse(markup) : RichText::Literal(markup);
        isParsed = true;
    }
    return parsed;
}

const std::string& TextLayout::PlainText() const {
    return Parsed().Plain;
}

float TextLayout::PreferredWidth() const {
    if (!preferredWidth) {
        Vector2 taken = markup.empty() ? Vector2() : Measure(Parsed(), style, WholeLetters(style), Unwrapped);
        // The small deduction keeps a rounding error from costing a whole unit: 80.005 gives 80,
        // while 80.3 gives 81.
        preferredWidth = std::ceil(taken.X - 0.01f);
        // The same measuring yields the height, which PreferredHeight then needn't measure again.
        unwrappedHeight = taken.Y;
    }
    return *preferredWidth;
}

// Labels are as wide as their Korean texts need. In other languages, a short text that is too wide is drawn smaller, so
// that no word is broken. If it is centred, it mostly stands on a button or a tab, and keeps off their edges as long as
// it can be read well. Returns the factor, or 1 if the text fits or would become too small.
float TextLayout::Narrowing(float width) const {
    constexpr size_t Longest = 14 * 3; // bytes of a text that counts as short
    constexpr float Least = 0.66f, LeastSize = 18, EdgesOfButton = 8;
    if (TextLanguage::Used().FitsLabels || width <= 0 || !style.Wrap || !style.Rich) return 1;
    const std::string& plain = PlainText();
    if (plain.empty() || plain.size() > Longest || plain.find('\n') != plain.npos) return 1;
    // One unit is kept free. A text that needs 100 in a width of 81 gets the factor 0.8.
    const float needed = PreferredWidth(), fitting = std::min((width - 1) / needed, 1.f);
    if (fitting < Least || needed <= 0) return 1;
    // Without this case, a centred text of size 20 that needs 100 would shrink to 0.93 in a box of
    // 101, although it fits.
    const bool isMadeForIt = width >= needed && width < needed + 2; // such as the box of a tight label
    if (PartsOf(style.Anchor).X != 0.5f || isMadeForIt) return fitting;
    const float readable = std::min(fitting, LeastSize / style.Size);
    // For a width of 81 and a need of 100, keeping off the edges asks for 0.73. Letters of 30 may
    // shrink that far, but letters of 24 stop at 18 / 24 = 0.75. As readable is never above
    // fitting, the limits are in order.
    return std::clamp((width - EdgesOfButton) / needed, readable, fitting);
}

float TextLayout::PreferredHeight(float width) const {
    if (markup.empty()) return 0;
    // A text that gets narrowed is meant to stay on one line, so its unwrapped height counts,
    // measured with the full size of the style.
    if (width < 0 || !style.Wrap || width >= PreferredWidth() || Narrowing(width) < 1) {
        if (!unwrappedHeight) unwrappedHeight = Measure(Parsed(), style, WholeLetters(style), Unwrapped).Y;
        return *unwrappedHeight;
    }
    if (!lastWrapped || lastWrapped->Width != width)
        lastWrapped = Wrapped{width, Measure(Parsed(), style, WholeLetters(style), width).Y};
    return lastWrapped->Height;
}

TextLayout::Arranged& TextLayout::Arrange() const {
    constexpr size_t mostKept = 2500; // several times as many as a full screen shows
    std::list<const TextLayout*>& all = ArrangedTexts();
    if (!arranged) {
        arranged = std::make_unique<Arranged>(*this);
        // Deleting the arrangement also takes its entry out of the list. The new one stands in
        // front, so it can't be the one dropped here. Results of Arrange for another text may be
        // gone after this, so don't hold them across calls.
        if (all.size() > mostKept) all.back()->arranged = nullptr;
    }
    // Moves the entry to the front without copying it, which keeps Place valid.
    all.splice(all.begin(), all, arranged->Place);
    Arranged& now = *arranged;
    if (now.IsCurrent) return now;
    const FramePart part("arranging texts");
    const RichText& text = Parsed();
    if (!now.Layout) now.Layout = TextFonts::Get().NewLayout();
    const float narrowing = Narrowing(box.X);
    // BestFit has its turn only if the text wasn't already narrowed to one line.
    const bool isFitted = style.BestFit && narrowing == 1;
    const Letters letters = isFitted ? Fit(text, style, box) : WholeLetters(style).Times(narrowing);
    now.Size = letters.Size;
    Fill(now.Layout, text, style, letters);
    WrapTo(now.Layout, text, now.Size, style.Wrap ? box.X : Unwrapped);
    // Both functions may change the width or the attributes of the layout, so they must run before
    // its lines are collected.
    if (style.Rich && !style.Grows) {
        if (PartsOf(style.Anchor).X == 0.5f)
            EvenOutLines(now.Layout, text.Plain);
        else
            KeepLastWordsTogether(now.Layout, text.Plain);
    }
    now.Unit = TextFonts::UnitOf(now.Size);

    // The lines point into the Pango layout and are outdated as soon as it changes. X is 0 until
    // PlaceLines sets it.
    now.Lines.clear();
    float height = 0;
    WalkLines(now.Layout, text, style, letters,
              [&](PangoLayoutLine* line, float top, float lineHeight, float baseline) {
                  now.Lines.push_back({line, 0, top, lineHeight, baseline, WidthOf(line, now.Size)});
                  // Many texts end with a line break. That empty last line doesn't count for the place of the text in
                  // its box.
                  if (line->length > 0) height = top + lineHeight;
              });

    now.PlaceLines(box, style.Anchor, height);
    now.IsCurrent = true;
    return now;
}

Rect TextLayout::Bounds() const {
    return Arrange().Bounds;
}
float TextLayout::ShownSize() const {
    return Arrange().Size;
}
int TextLayout::LineCount() const {
    // Pango gives even an empty text one line, so that case is answered first.
    return markup.empty() ? 0 : static_cast<int>(Arrange().Lines.size());
}

const std::string* TextLayout::LinkAt(Vector2 point) const {
    const RichText& text = Parsed();
    if (text.Links.empty()) return nullptr;
    for (const TextLine& line : Arrange().Lines) {
        // A point in the gap that a larger line spacing leaves between two lines hits no link.
        if (point.Y < line.Top || point.Y >= line.Top + line.Height) continue;
        int index = 0, trailing = 0;
        // Pango returns false for a point beside the letters of the line, so the empty room next
        // to a link doesn't count. Arrange has run in the loop's head, so arranged isn't null.
        if (!pango_layout_line_x_to_index(line.Of, TextFonts::InUnits(point.X - line.X, arranged->Unit), &index,
                                          &trailing))
            continue;
        for (const TextRun& run : text.Runs)
            if (run.Link >= 0 && index >= run.Start && index < run.End) return &text.Links[run.Link];
    }
    return nullptr;
}

int TextLayout::IndexAt(Vector2 point) const {
    const std::vector<TextLine>& lines = Arrange().Lines;
    if (lines.empty() || Parsed().Plain.empty()) return 0;
    const TextLine* at = &lines.front();
    // Points above the text go to the first line, and points below it to the last.
    for (const TextLine& line : lines)
        if (point.Y >= line.Top) at = &line;
    const int end = at->Of->start_index + at->Of->length;
    // After a wrap, the next line starts at the very index where this one ends. After a line
    // break, it starts behind the break, so the end of the line is a place of its own.
    const bool isWrapped = at != &lines.back() && (at + 1)->Of->start_index == end;
    int index = 0, trailing = 0;
    // The result is ignored on purpose of the caret: beside the line, Pango still sets the index
    // to its nearer end.
    pango_layout_line_x_to_index(at->Of, TextFonts::InUnits(point.X - at->X, arranged->Unit), &index, &trailing);
    const std::string& plain = Parsed().Plain;
    // Pango names the letter that was hit, and trailing says how many characters to go on if its
    // rear half was hit. Stepping by whole UTF-8 characters keeps the index off the middle of one.
    for (; trailing > 0 && index < static_cast<int>(plain.size()); --trailing)
        index = static_cast<int>(g_utf8_next_char(plain.data() + index) - plain.data());
    // The end of a wrapped line is the beginning of the next one, so the caret stays before its last blank.
    if (isWrapped && index == end) index = static_cast<int>(g_utf8_prev_char(plain.data() + index) - plain.data());
    return index;
}

Rect TextLayout::CaretAt(int index) const {
    Arranged& now = Arrange();
    // The size itself is allowed, as the caret can stand behind the last letter.
    index = std::clamp(index, 0, static_cast<int>(Parsed().Plain.size()));
    if (now.Lines.empty()) return {0, 0, 0, now.Size};
    int number = 0, x = 0;
    pango_layout_index_to_line_x(now.Layout, index, FALSE, &number, &x);
    const TextLine& line = now.Lines[std::clamp(number, 0, static_cast<int>(now.Lines.size()) - 1)];
    return {line.X + static_cast<float>(x) / now.Unit, line.Top, 0, line.Height};
}

std::vector<Rect> TextLayout::Selection(int from, int to) const {
    std::vector<Rect> result;
    if (from > to) std::swap(from, to);
    for (const TextLine& line : Arrange().Lines) {
        // Cuts the selection to this line. Lines without a selected letter, such as empty ones,
        // get no rectangle.
        int start = std::max(from, line.Of->start_index), end = std::min(to, line.Of->start_index + line.Of->length);
        if (start >= end) continue;
        int left = 0, right = 0;
        pango_layout_line_index_to_x(line.Of, start, FALSE, &left);
        pango_layout_line_index_to_x(line.Of, end, FALSE, &right);
        // In text that runs from right to left, the end is left of the start.
        if (left > right) std::swap(left, right);
        result.push_back({line.X + static_cast<float>(left) / arranged->Unit, line.Top,
                          static_cast<float>(right - left) / arranged->Unit, line.Height});
    }
    return result;
}

EnumMembers MembersOf(TextAnchor) {
    using enum TextAnchor;
    static constexpr EnumMember names[] = {
        {UpperLeft, "UpperLeft"},   {UpperCenter, "UpperCenter"},   {UpperRight, "UpperRight"},
        {MiddleLeft, "MiddleLeft"}, {MiddleCenter, "MiddleCenter"}, {MiddleRight, "MiddleRight"},
        {LowerLeft, "LowerLeft"},   {LowerCenter, "LowerCenter"},   {LowerRight, "LowerRight"}};
    return names;
}
