/*
 * Converts between UTF-8 and UTF-16 one character at a time. UTF-8 is read through NextCharacter
 * throughout, so Utf16Length counts just the units that WriteUtf16 writes when there is room
 * enough. The other way, FromUtf16 joins pairs and hands the characters to AppendCharacter.
 */
#include "engine/Utf16.h"

static constexpr char32_t Replacement = 0xFFFD;

// `at` must be below the size of the text. After a malformed start it has moved on by one byte
// only, so the bytes behind that are read anew.
char32_t NextCharacter(std::string_view text, size_t& at) {
    unsigned char first = text[at++];
    if (first < 0x80) return first;
    int more = first >= 0xF0 && first < 0xF5 ? 3 : first >= 0xE0 ? 2 : 1;
    if (first < 0xC2 || first >= 0xF5) return Replacement;
    static constexpr char32_t least[] = {0, 0x80, 0x800, 0x10000};
    // Keeps the payload bits of the first byte. E2 82 AC has two more bytes: E2 & 0F is 2, then
    // 0x82, then 0x20AC.
    char32_t character = first & (0x3F >> more);
    size_t end = at;
    for (int i = 0; i < more; i++, end++) {
        if (end == text.size() || (text[end] & 0xC0) != 0x80) return Replacement;
        character = character << 6 | (text[end] & 0x3F);
    }
    // Rejects characters written with more bytes than they need, such as E0 80 80 for 0, and
    // halves of UTF-16 pairs.
    if (character < least[more] || character > 0x10FFFF || (character >= 0xD800 && character < 0xE000))
        return Replacement;
    at = end;
    return character;
}

void AppendCharacter(std::string& text, char32_t character) {
    if (character < 0x80) {
        text += static_cast<char>(character);
        return;
    }
    int more = character < 0x800 ? 1 : character < 0x10000 ? 2 : 3;
    static constexpr unsigned char mark[] = {0, 0xC0, 0xE0, 0xF0};
    text += static_cast<char>(mark[more] | character >> (6 * more));
    while (more-- > 0) text += static_cast<char>(0x80 | (character >> (6 * more) & 0x3F));
}

size_t WriteUtf16(std::string_view text, char16_t* units, size_t room) {
    size_t written = 0;
    for (size_t at = 0; at < text.size();) {
        char32_t character = NextCharacter(text, at);
        if (character < 0x10000) {
            if (written == room) break;
            units[written++] = static_cast<char16_t>(character);
        } else {
            if (written + 2 > room) break;
            units[written++] = static_cast<char16_t>(0xD800 + ((character - 0x10000) >> 10));
            units[written++] = static_cast<char16_t>(0xDC00 + (character & 0x3FF));
        }
    }
    return written;
}

std::u16string ToUtf16(std::string_view text) {
    // There are never more units than bytes: four bytes give at most a pair, and a malformed byte
    // gives one unit.
    std::u16string units(text.size(), u'\0');
    units.resize(WriteUtf16(text, units.data(), units.size()));
    return units;
}

int Utf16Length(std::string_view text) {
    int length = 0;
    for (size_t at = 0; at < text.size();) length += NextCharacter(text, at) < 0x10000 ? 1 : 2;
    return length;
}

std::string FromUtf16(std::u16string_view units) {
    std::string text;
    text.reserve(units.size());
    for (size_t i = 0; i < units.size(); i++) {
        char32_t unit = units[i];
        if (unit >= 0xD800 && unit < 0xE000) {
            bool pair = unit < 0xDC00 && i + 1 < units.size() && units[i + 1] >= 0xDC00 && units[i + 1] < 0xE000;
            // D83D DE00 gives 0x10000 + 0xF400 + 0x200 = 0x1F600. A half without its partner is
            // replaced alone, and the unit behind it is read as usual.
            unit = pair ? 0x10000 + ((unit - 0xD800) << 10) + (units[++i] - 0xDC00) : Replacement;
        }
        AppendCharacter(text, unit);
    }
    return text;
}
