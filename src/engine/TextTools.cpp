/*
 * Decodes UTF-8 one character at a time and builds conversion, case mapping, comparing and
 * measuring on that. The loops hand a shrinking view to one decoder, which takes at least one byte
 * per call, so they end for any input. Cuts by length add up UTF-16 units per character, while the
 * result stays UTF-8. Splitting and replacing search plain bytes, which works because in valid
 * UTF-8 no character begins inside another. Filling a pattern reads each place, formats its
 * argument and gives back the whole pattern if one place fails.
 */
#include "engine/TextTools.h"

#include <glib.h>

namespace {
constexpr char32_t Replacement = 0xFFFD;
constexpr char32_t FirstOfPairs = 0x10000; // characters from this one on take two units in UTF-16
constexpr char32_t LastCharacter = 0x10FFFF;
// The two units of a pair begin at these values; each holds ten bits of the character.
constexpr char32_t UpperHalf = 0xD800, LowerHalf = 0xDC00;

bool IsHalf(char32_t unit, char32_t half) {
    // Clearing the low ten bits leaves the start of the block: 0xDC05 becomes 0xDC00, so it is a
    // lower half.
    return (unit & ~0x3FFu) == half;
}
bool IsCharacter(char32_t c) {
    return c <= LastCharacter && !IsHalf(c, UpperHalf) && !IsHalf(c, LowerHalf);
}

// How many more bytes the character has that begins with this one. 0 also for a byte that can't begin a character.
int BytesBehind(unsigned char first) {
    // 0x80 to 0xBF only continue a character, and 0xC0 and 0xC1 could only begin needlessly long
    // forms of ASCII.
    if (first < 0xC2) return 0;
    if (first < 0xE0) return 1;
    if (first < 0xF0) return 2;
    return first < 0xF5 ? 3 : 0;
}

// Removes the first character from the text and returns it. A bad byte counts as one character.
char32_t TakeCharacter(std::string_view& text) {
    // The cast matters where char is signed: 0xC3 would be negative there and pass for ASCII. The
    // text must not be empty, since its first byte is read unchecked.
    auto at = [&](size_t i) { return static_cast<unsigned char>(text[i]); };
    const unsigned char first = at(0);
    const int more = BytesBehind(first);
    if (more == 0) {
        text.remove_prefix(1);
        return first < 0x80 ? first : Replacement;
    }
    // Keeps the first byte's share of the character: five bits (0x1F) with one more byte, four
    // with two, three with three.
    char32_t character = first & (0x3F >> more);
    for (int i = 1; i <= more; ++i) {
        if (static_cast<size_t>(i) >= text.size() || (at(i) & 0xC0) != 0x80) {
            // The byte that broke the sequence stays in the text and is read again as a beginning.
            // E2 82 followed by "A" gives one U+FFFD and then "A".
            text.remove_prefix(i);
            return Replacement;
        }
        character = character << 6 | (at(i) & 0x3F);
    }
    text.remove_prefix(more + 1);
    // The smallest character that needs so many further bytes. E0 80 80 decodes to 0, which is
    // below 0x800, and so becomes U+FFFD.
    constexpr char32_t least[] = {0, 0x80, 0x800, 0x10000};
    return character >= least[more] && IsCharacter(character) ? character : Replacement;
}
int UnitsOf(char32_t character) {
    return character < FirstOfPairs ? 1 : 2;
}
void Append(std::string& text, char32_t character) {
    // GLib writes up to six bytes and no terminating zero, so the length it returns decides how
    // much is appended.
    char bytes[6];
    text.append(bytes, g_unichar_to_utf8(character, bytes));
}

// Changes only characters of one UTF-16 unit, and only if the result also has one unit.
char32_t Upper(char32_t c) {
    if (c < 0x80) return c >= 'a' && c <= 'z' ? c - 32 : c;
    if (c >= FirstOfPairs) return c;
    char32_t upper = g_unichar_toupper(c);
    return upper >= FirstOfPairs ? c : upper;
}
char32_t Lower(char32_t c) {
    if (c < 0x80) return c >= 'A' && c <= 'Z' ? c + 32 : c;
    if (c >= FirstOfPairs) return c;
    char32_t lower = g_unichar_tolower(c);
    return lower >= FirstOfPairs ? c : lower;
}
int ColumnsOf(char32_t character) {
    return character < 0x80 ? 1 : 2 * UnitsOf(character);
}
std::string MapCharacters(std::string_view text, char32_t (*map)(char32_t)) {
    std::string mapped;
    mapped.reserve(text.size());
    while (!text.empty()) Append(mapped, map(TakeCharacter(text)));
    return mapped;
}
} // namespace

std::u16string ToUtf16(std::string_view text) {
    std::u16string units;
    units.reserve(text.size());
    while (!text.empty()) {
        char32_t c = TakeCharacter(text);
        if (c < FirstOfPairs) {
            units += static_cast<char16_t>(c);
            continue;
        }
        // U+1F600 leaves 0xF600. Its upper ten bits are 0x3D and its lower ten 0x200, which gives
        // the units D83D DE00.
        const char32_t above = c - FirstOfPairs;
        units += static_cast<char16_t>(UpperHalf | above >> 10);
        units += static_cast<char16_t>(LowerHalf | (above & 0x3FF));
    }
    return units;
}
std::string ToUtf8(std::u16string_view units) {
    std::string text;
    // Enough for any input: a single unit takes at most three bytes, and a pair takes four for its
    // two units.
    text.reserve(units.size() * 3);
    for (size_t i = 0; i < units.size(); ++i) {
        char32_t c = units[i];
        if (IsHalf(c, UpperHalf) && i + 1 < units.size() && IsHalf(units[i + 1], LowerHalf)) {
            c = FirstOfPairs + ((c & 0x3FF) << 10 | (units[i + 1] & 0x3FF));
            ++i;
        } else if (!IsCharacter(c)) {
            // Halves without their partner end up here, also a lower half that comes first.
            c = Replacement;
        }
        Append(text, c);
    }
    return text;
}
std::string ToValidUtf8(std::string_view text) {
    return ToUtf8(ToUtf16(text));
}
// The result points into the caller's text and must not outlive it.
std::string_view WithoutByteOrderMark(std::string_view text) {
    constexpr std::string_view Mark = "\xEF\xBB\xBF";
    return text.starts_with(Mark) ? text.substr(Mark.size()) : text;
}
std::u32string ToCodePoints(std::string_view text) {
    std::u32string characters;
    while (!text.empty()) characters += TakeCharacter(text);
    return characters;
}
std::string ToUtf8(char32_t character) {
    std::string text;
    // GLib would encode a lone half as well, so the check has to come first.
    Append(text, IsCharacter(character) ? character : Replacement);
    return text;
}
int Utf16Length(std::string_view text) {
    int length = 0;
    while (!text.empty()) length += UnitsOf(TakeCharacter(text));
    return length;
}
std::string CutToColumns(std::string_view text, int most) {
    std::string cut;
    // The limit is tested before a character is taken, not after. With 3 columns, two Korean
    // syllables are both kept: the count goes from 0 to 2 to 4.
    for (int taken = 0; taken < most && !text.empty();) {
        const char32_t character = TakeCharacter(text);
        taken += ColumnsOf(character);
        Append(cut, character);
    }
    return cut;
}
std::string SubText(std::string_view text, int from, int count) {
    std::string part;
    // 64 bits, because `from` plus the default count would overflow an int.
    int64_t at = 0, end = int64_t(from) + count;
    while (!text.empty() && at < end) {
        char32_t c = TakeCharacter(text);
        // An emoji at unit 1 covers units 1 and 2. It is left out when the part ends at 2, and
        // also when it begins at 2.
        if (at >= from && at + UnitsOf(c) <= end) Append(part, c);
        at += UnitsOf(c);
    }
    return part;
}

int CompareIgnoreCase(std::string_view a, std::string_view b) {
    while (!a.empty() && !b.empty()) {
        // The order is that of the upper-case code points, not of any language's alphabet. Bad
        // bytes all compare as U+FFFD, so different ones can be equal.
        char32_t left = Upper(TakeCharacter(a)), right = Upper(TakeCharacter(b));
        if (left != right) return left < right ? -1 : 1;
    }
    // One text is the start of the other here, or both are equal. The shorter one comes first:
    // "ab" against "abc" gives -1.
    return int(!a.empty()) - int(!b.empty());
}
bool EqualsIgnoreCase(std::string_view a, std::string_view b) {
    return CompareIgnoreCase(a, b) == 0;
}
bool ContainsIgnoreCase(std::string_view text, std::string_view part) {
    return Contains(ToUpper(text), ToUpper(part));
}
bool IsFoundBy(std::string_view name, std::string_view typed) {
    return typed.empty() || (!name.empty() && ContainsIgnoreCase(name, typed));
}
bool StartsWithIgnoreCase(std::string_view text, std::string_view start) {
    return ToUpper(text).starts_with(ToUpper(start));
}
std::string ToUpper(std::string_view text) {
    return MapCharacters(text, Upper);
}
std::string ToLower(std::string_view text) {
    return MapCharacters(text, Lower);
}

std::string ReplaceAll(std::string_view text, std::string_view from, std::string_view to) {
    std::string result;
    // An empty text would be found at the same position again and again, and the loop would never
    // end.
    if (from.empty()) return std::string(text);
    size_t at = 0, found = text.find(from);
    while (found != std::string_view::npos) {
        result.append(text, at, found - at).append(to);
        // The search goes on in the source behind the match, so inserted text is never searched.
        // Replacing "a" by "aa" ends.
        at = found + from.size();
        found = text.find(from, at);
    }
    return result.append(text, at);
}
List<std::string> Split(std::string_view text, std::string_view separator, EmptyParts empty) {
    List<std::string> parts;
    for (size_t at = 0;;) {
        // Without a separator the whole text is one part.
        size_t end = separator.empty() ? std::string_view::npos : text.find(separator, at);
        std::string_view part = text.substr(at, end == std::string_view::npos ? end : end - at);
        if (!part.empty() || empty == EmptyParts::Keep) parts.Add(std::string(part));
        // A separator at the very end still gives a last, empty part: "a," becomes "a" and ""
        // unless empty parts are dropped.
        if (end == std::string_view::npos) return parts;
        at = end + separator.size();
    }
}
List<std::string> SplitLines(std::string_view text) {
    List<std::string> lines;
    while (!text.empty()) {
        size_t end = std::min(text.find_first_of("\r\n"), text.size());
        lines.Add(std::string(text.substr(0, end)));
        bool isPair = text.substr(end).starts_with("\r\n");
        // The last line may have no line end, so the count is limited to what is left.
        text.remove_prefix(std::min(text.size(), end + (isPair ? 2 : 1)));
    }
    return lines;
}
std::string Join(const List<std::string>& parts, std::string_view separator) {
    std::string text;
    for (const std::string& part : parts) {
        // Compares addresses, since a later part can have the same text as the first.
        if (&part != &parts.First()) text += separator;
        text += part;
    }
    return text;
}
std::string Trim(std::string_view text) {
    return std::string(TrimBlanks(text));
}
std::string NameInLines(std::string_view name, int longest) {
    // A line of blanks only becomes empty, since npos + 1 wraps to 0.
    const auto withoutEnd = [](const std::string& line) { return line.substr(0, line.find_last_not_of(' ') + 1); };
    std::string done, line;
    for (std::string word : Split(name, " ")) {
        // The line already ends with a blank, so this is the exact length with the word. With 10
        // units, "Old Iron Sword" breaks before "Sword", as 9 + 5 is too long.
        if (Utf16Length(line + word) > longest) {
            if (!line.empty()) done += withoutEnd(line) + "\n";
            if (Utf16Length(word) > longest) {
                done += CutText(word, longest) + "\n";
                word = SubText(word, longest);
            }
            line.clear();
        }
        line += word + " ";
    }
    return done + withoutEnd(line);
}

std::optional<std::string> TextArgument::Format(std::string_view format) const {
    if (const auto* number = std::get_if<NumberValue>(&held)) return TryFormatNumber(*number, format);
    if (const auto* date = std::get_if<DateTime>(&held))
        return format.empty() ? ToText(*date) : FormatDate(*date, format);
    if (const auto* span = std::get_if<TimeSpan>(&held))
        return format.empty() ? ToText(*span) : FormatSpan(*span, format);
    // Only a text can be left, so this get can't throw. Truth values are held as texts too and
    // ignore the format.
    return std::get<std::string>(held);
}

// What is between the braces of a pattern, such as "1,5:#,##0".
struct FormatPlace {
    size_t Index = 0;
    int Width = 0; // blanks fill the value up to this width: in front of it, or behind it when the width is negative
    // Points into the pattern, which must outlive the place.
    std::string_view Format;
};
static std::optional<FormatPlace> ReadPlace(std::string_view text) {
    constexpr int Widest = 1000;
    FormatPlace place;
    // The format is split off first because it can contain commas itself: "1,5:#,##0" gives the
    // format "#,##0", then width 5 and index 1. Only the first colon counts, so "HH:mm" stays
    // whole.
    if (const size_t colon = text.find(':'); colon != std::string_view::npos) {
        place.Format = text.substr(colon + 1);
        text = text.substr(0, colon);
    }
    if (const size_t comma = text.find(','); comma != std::string_view::npos) {
        const std::string_view width = text.substr(comma + 1);
        const std::optional<int> number = width.empty() ? 0 : ParseNumber<int>(width);
        if (!number || std::abs(*number) > Widest) return {};
        place.Width = *number;
        text = text.substr(0, comma);
    }
    const std::optional<size_t> index = ParseNumber<size_t>(text);
    if (!index) return {};
    place.Index = *index;
    return place;
}

std::string FormatTextWith(std::string_view pattern, const TextArgument* arguments, size_t count) {
    std::string text;
    for (size_t at = 0; at < pattern.size(); ++at) {
        const char c = pattern[at];
        if (c != '{' && c != '}') {
            text += c;
            continue;
        }
        // At the end of the pattern the first substr is empty and never equal, so a last brace
        // isn't taken for a doubled one.
        if (pattern.substr(at + 1, 1) == pattern.substr(at, 1)) { // a doubled brace stands for a single one
            text += c;
            ++at;
            continue;
        }
        // A place ends at the first closing brace, so a format can't contain one.
        const size_t end = pattern.find('}', at);
        if (c == '}' || end == std::string_view::npos) return std::string(pattern);
        const std::optional<FormatPlace> place = ReadPlace(pattern.substr(at + 1, end - at - 1));
        if (!place || place->Index >= count) return std::string(pattern);
        std::optional<std::string> value = arguments[place->Index].Format(place->Format);
        if (!value) return std::string(pattern);
        // "42" in "{0,5}" lacks 3 blanks. A value longer than the width gives a negative number
        // and is kept whole.
        const int missing = std::abs(place->Width) - (place->Width ? Utf16Length(*value) : 0);
        if (missing > 0) value->insert(place->Width > 0 ? 0 : value->size(), missing, ' ');
        text += *value;
        // Continues behind the closing brace. Braces within the value are not read as places,
        // since only the pattern is scanned.
        at = end;
    }
    return text;
}
