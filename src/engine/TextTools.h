// Tools for texts, which are in UTF-8. Lengths are counted in UTF-16 units, as the game's servers count them. Names are
// compared without regard to upper and lower case. Bad bytes are read as the character U+FFFD and cause no error.
#pragma once

#include "engine/Containers.h"
#include "engine/DateTime.h"
#include "engine/Numbers.h"

#include <variant>

// --- UTF-16
std::u16string ToUtf16(std::string_view text);
std::string ToUtf8(std::u16string_view text);
std::string ToValidUtf8(std::string_view text);               // replaces bad bytes, for whoever takes only valid texts
std::string_view WithoutByteOrderMark(std::string_view text); // some editors put that mark at the start of a file
int Utf16Length(std::string_view text);
// The part that begins at unit `from` and has at most `count` units. A character of two units is never split: if only
// half of it fits, it is left out.
std::string SubText(std::string_view text, int from, int count = std::numeric_limits<int>::max());
inline std::string CutText(std::string_view text, int most) {
    return SubText(text, 0, most);
}
// The part of a text that fits into so many columns. A Latin letter takes one, a Korean syllable and nearly everything
// else takes two, and an emoji four. The last character may need more columns than are left.
std::string CutToColumns(std::string_view text, int most);
// The characters of a text as code points.
std::u32string ToCodePoints(std::string_view text);
std::string ToUtf8(char32_t character);

// --- Comparing
bool EqualsIgnoreCase(std::string_view a, std::string_view b);
int CompareIgnoreCase(std::string_view a, std::string_view b); // negative, 0 or positive
bool ContainsIgnoreCase(std::string_view text, std::string_view part);
// Whether a search for what a player has typed finds this name. While nothing is typed, it finds all.
bool IsFoundBy(std::string_view name, std::string_view typed);
bool StartsWithIgnoreCase(std::string_view text, std::string_view start);
std::string ToUpper(std::string_view text);
std::string ToLower(std::string_view text);

// --- Cutting and joining. The parts and separators are plain texts, not patterns.
inline bool Contains(std::string_view text, std::string_view part) {
    return text.find(part) != std::string_view::npos;
}
std::string ReplaceAll(std::string_view text, std::string_view from, std::string_view to);
enum class EmptyParts { Keep, Drop };
List<std::string> Split(std::string_view text, std::string_view separator, EmptyParts empty = EmptyParts::Keep);
// Lines end with LF, CR LF or CR. A line end at the end of the text doesn't begin another line.
List<std::string> SplitLines(std::string_view text);
std::string Join(const List<std::string>& parts, std::string_view separator);
std::string Trim(std::string_view text); // a copy of what TrimBlanks returns
// Breaks a name into lines of at most so many units, between its words. A word that is longer itself is cut, but only
// once: the label wraps what is left of it.
std::string NameInLines(std::string_view name, int longest);

// --- Formats

// A value for a place in a pattern: a number, truth value, text, date or time span.
class TextArgument {
public:
    template <typename T>
    requires std::is_arithmetic_v<T> TextArgument(T value) {
        if constexpr (std::is_same_v<T, bool>)
            held = ToText(value);
        else
            held = NumberValue(value);
    }
    TextArgument(std::string_view text) : held(std::string(text)) {}
    TextArgument(const std::string& text) : held(text) {}
    TextArgument(const char* text) : held(std::string(text ? text : "")) {}
    TextArgument(const DateTime& date) : held(date) {}
    TextArgument(const TimeSpan& span) : held(span) {}

    // Returns nothing when the format doesn't suit the value. Texts ignore the format.
    std::optional<std::string> Format(std::string_view format) const;

private:
    std::variant<std::string, NumberValue, DateTime, TimeSpan> held;
};

std::string FormatTextWith(std::string_view pattern, const TextArgument* arguments, size_t count);

// Puts values into the places of a pattern. "{0}" stands for the first value. It can have a format: "{1:#,##0}",
// "{0:D2}", "{0:yyyy-M-d HH:mm}", "{0:hh\:mm}". "{0,5}" adds blanks in front of the value up to 5 units, "{0,-5}"
// behind it. "{{" is a single brace. Patterns are often translated texts, so a faulty one is returned as it is.
template <typename... Arguments>
std::string FormatText(std::string_view pattern, const Arguments&... arguments) {
    const std::array<TextArgument, sizeof...(Arguments)> list{TextArgument(arguments)...};
    return FormatTextWith(pattern, list.data(), list.size());
}
