// Decides where the lines of a text end.
#include "engine/TextTools.h"
#include "engine/draw/TextLanguage.h"
#include "engine/draw/TextLayout_Lines.h"

namespace {
bool IsBlank(char letter) {
    return letter == ' ' || letter == '\n' || letter == '\t';
}

// The width of the letters between two indices, as far as they are in this line. In Pango's units.
int WidthBetween(PangoLayoutLine* line, int from, int to) {
    from = std::max(from, line->start_index);
    to = std::min(to, line->start_index + line->length);
    if (from >= to) return 0;
    int left = 0, right = 0;
    pango_layout_line_index_to_x(line, from, FALSE, &left);
    pango_layout_line_index_to_x(line, to, FALSE, &right);
    return right - left;
}

// The bytes of a kana or a Chinese character.
constexpr int BytesOfKana = 3;
char32_t LetterAt(const std::string& text, int at) {
    const std::u32string letters = ToCodePoints(std::string_view(text).substr(static_cast<size_t>(at), BytesOfKana));
    return letters.empty() ? U' ' : letters[0];
}
bool IsKatakana(char32_t letter) {
    return letter >= U'ァ' && letter <= U'ヿ';
}
bool IsKanaOrChinese(char32_t letter) {
    return letter >= U'\u3000' && letter <= U'\u9FFF';
}

// Returns the index behind the letter at `at`. Something like "( 1 / 5 )" counts as a single letter, so that it isn't
// broken.
int AfterLetterOrCount(const std::string& text, int at) {
    const char* const letter = text.data() + at;
    if (*letter == '(') {
        const size_t end = text.find_first_not_of("0123456789,/ ", static_cast<size_t>(at) + 1);
        if (end < text.size() && text[end] == ')') return static_cast<int>(end) + 1;
    }
    return static_cast<int>(g_utf8_next_char(letter) - text.data());
}

// Returns the end of the text that must stay on one line. Japanese lines can end between nearly all letters, and Pango
// knows the exceptions. Only words in katakana stay whole.
int EndOfWord(const std::string& text, int start) {
    const int size = static_cast<int>(text.size());
    const auto isOver = [&](int at) { return at >= size || IsBlank(text[static_cast<size_t>(at)]); };
    int end = start;
    if (!TextLanguage::Used().BreaksInWords) {
        while (!isOver(end)) end = AfterLetterOrCount(text, end);
    } else if (IsKatakana(LetterAt(text, start))) {
        while (!isOver(end) && IsKatakana(LetterAt(text, end))) end += BytesOfKana;
    } else if (IsKanaOrChinese(LetterAt(text, start))) {
        end += BytesOfKana;
    } else {
        while (!isOver(end) && !IsKanaOrChinese(LetterAt(text, end))) end = AfterLetterOrCount(text, end);
    }
    return std::min(end, size);
}

bool IsInCount(const std::string& text, int at) {
    const size_t start = text.rfind('(', static_cast<size_t>(at) - 1);
    return start != std::string::npos && AfterLetterOrCount(text, static_cast<int>(start)) > at;
}

// Whether a line ends inside a word. Pango breaks Korean texts after any syllable.
bool IsWordCut(PangoLayout* layout, const std::string& text) {
    for (GSList* at = pango_layout_get_lines_readonly(layout); at; at = at->next) {
        const int start = static_cast<PangoLayoutLine*>(at->data)->start_index;
        if (start <= 0 || start >= static_cast<int>(text.size())) continue;
        if (!IsBlank(text[start - 1]) || IsInCount(text, start)) return true;
    }
    return false;
}

void KeepWhole(PangoAttrList* list, int start, int end) {
    PangoAttribute* whole = pango_attr_allow_breaks_new(FALSE);
    whole->start_index = static_cast<guint>(start);
    whole->end_index = static_cast<guint>(end);
    pango_attr_list_insert(list, whole);
}
// Forbids breaks inside every word that fits into a line.
void KeepWordsWhole(PangoLayout* layout, const std::string& text) {
    const int width = pango_layout_get_width(layout);
    GSList* line = pango_layout_get_lines_readonly(layout);
    PangoAttrList* known = pango_layout_get_attributes(layout);
    PangoAttrList* list = known ? pango_attr_list_copy(known) : pango_attr_list_new();
    for (int start = 0, end = 0, size = static_cast<int>(text.size()); start < size; start = end) {
        end = IsBlank(text[start]) ? start + 1 : EndOfWord(text, start);
        if (end - start < 2) continue;
        auto of = [](GSList* at) { return static_cast<PangoLayoutLine*>(at->data); };
        while (line->next && of(line->next)->start_index <= start) line = line->next;
        int taken = 0;
        for (GSList* at = line; at && of(at)->start_index < end; at = at->next)
            taken += WidthBetween(of(at), start, end);
        if (taken > width) continue;
        KeepWhole(list, start, end);
    }
    pango_layout_set_attributes(layout, list);
    pango_attr_list_unref(list);
}

struct TextPart {
    int Start, End;
};
// How wide a part of a paragraph is when it stands on one line, with the blanks in it. In Pango's units.
int WidthOnOneLine(PangoLayout* layout, const TextPart& part) {
    PangoLayout* unwrapped = pango_layout_copy(layout);
    pango_layout_set_width(unwrapped, NoWidth);
    int left = 0, right = 0;
    pango_layout_index_to_line_x(unwrapped, part.Start, FALSE, nullptr, &left);
    pango_layout_index_to_line_x(unwrapped, part.End, FALSE, nullptr, &right);
    g_object_unref(unwrapped);
    return right - left;
}
// Where lines end between letters, a last line can consist of one or two of them, such as "す。". Returns where the
// letters begin that belong to them; nothing if the line has more, or begins after a blank.
std::optional<int> BeforeLastLetters(const std::string& text, int start, int end) {
    constexpr int Few = 3, Before = 4; // letters
    if (!TextLanguage::Used().BreaksInWords || end - start > Few * BytesOfKana) return std::nullopt;
    const int before = start - Before * BytesOfKana;
    for (int at = start - BytesOfKana; at >= before; at -= BytesOfKana)
        if (at < 0 || !IsKanaOrChinese(LetterAt(text, at))) return std::nullopt;
    return before;
}
// Finds a paragraph whose last line consists of a single word, although the word before it would fit there, too.
// Returns both words.
std::optional<TextPart> WordsTornApart(PangoLayout* layout, const std::string& text) {
    const int width = pango_layout_get_width(layout), size = static_cast<int>(text.size());
    for (GSList* at = pango_layout_get_lines_readonly(layout); at; at = at->next) {
        auto* line = static_cast<PangoLayoutLine*>(at->data);
        const int start = line->start_index, end = start + line->length;
        const bool endsParagraph = end >= size || text[end] == '\n';
        const auto isOneWord = [&] {
            return text.find(' ', start) >= static_cast<size_t>(end) || AfterLetterOrCount(text, start) >= end;
        };
        std::optional<int> before;
        if (endsParagraph && start > 1 && text[start - 1] == ' ' && isOneWord())
            before = static_cast<int>(text.find_last_of(" \n", start - 2) + 1);
        else if (endsParagraph)
            before = BeforeLastLetters(text, start, end);
        if (before) {
            const TextPart both{*before, end};
            if (WidthBetween(line, start, end) < width / 2 && WidthOnOneLine(layout, both) < width) return both;
        }
    }
    return std::nullopt;
}
} // namespace

void BreakBetweenWords(PangoLayout* layout, const std::string& text) {
    if (pango_layout_is_wrapped(layout) && IsWordCut(layout, text)) KeepWordsWhole(layout, text);
}

void EvenOutLines(PangoLayout* layout, const std::string& text) {
    const int count = pango_layout_get_line_count(layout), width = pango_layout_get_width(layout);
    if (count < 2 || width < 0 || !WordsTornApart(layout, text)) return;
    KeepWordsWhole(layout, text);
    int tooNarrow = width / 2, enough = width;
    while (enough - tooNarrow > width / 32) {
        const int middle = (tooNarrow + enough) / 2;
        pango_layout_set_width(layout, middle);
        if (pango_layout_get_line_count(layout) > count)
            tooNarrow = middle;
        else
            enough = middle;
    }
    pango_layout_set_width(layout, enough);
    KeepLastWordsTogether(layout, text);
}

void KeepLastWordsTogether(PangoLayout* layout, const std::string& text) {
    // Each round mends one paragraph.
    for (int rounds = pango_layout_get_line_count(layout); rounds > 1; --rounds) {
        const std::optional<TextPart> torn = WordsTornApart(layout, text);
        if (!torn) return;
        KeepWordsWhole(layout, text);
        PangoAttrList* list = pango_attr_list_copy(pango_layout_get_attributes(layout));
        KeepWhole(list, torn->Start, torn->End);
        pango_layout_set_attributes(layout, list);
        pango_attr_list_unref(list);
    }
}
