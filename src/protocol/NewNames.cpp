/*
 * Judges a new name by its length, then by its letters, and returns the first fault found. Letters
 * must lie in fixed ranges, and Korean syllables must also be in a set of common ones. That set is
 * built once, at the first check that needs it, by converting EUC-KR codes with iconv.
 */
#include "protocol/NewNames.h"

#include "engine/Log.h"
#include "engine/TextTools.h"
#include "protocol/Clans.h"
#include "protocol/Limits.h"

#include <iconv.h>
#include <unordered_set>

namespace {
bool IsHangul(char32_t letter) {
    // Whole syllables only: a lone ㄱ (U+3131) lies outside, so names can't have it.
    return letter >= U'가' && letter <= U'힣';
}
bool IsNameLetter(char32_t letter) {
    auto between = [&](char32_t first, char32_t last) { return letter >= first && letter <= last; };
    const bool isKana = between(U'ぁ', U'ん') || between(U'ァ', U'ン');
    const bool isHanja = between(0x4E00, 0x9FFF) || between(0xF900, 0xFAFF);
    return between('a', 'z') || between('A', 'Z') || between('0', '9') || IsHangul(letter) || isKana || isHanja;
}

// The 2350 common syllables: 25 rows of 94 in the national character set. Every font has them; other syllables can be
// missing.
std::unordered_set<char32_t> ReadCommonSyllables() {
    std::string codes;
    for (int row = 0xB0; row <= 0xC8; ++row)
        for (int column = 0xA1; column <= 0xFE; ++column) {
            codes += static_cast<char>(row);
            codes += static_cast<char>(column);
        }
    // Two bytes of EUC-KR become three of UTF-8 here: 4700 bytes need 7050, and 9400 are there.
    std::string text(codes.size() * 2, '\0');
    iconv_t reader = iconv_open("UTF-8", "EUC-KR");
    if (reader != reinterpret_cast<iconv_t>(-1)) {
        char *from = codes.data(), *to = text.data();
        size_t left = codes.size(), room = text.size();
        iconv(reader, &from, &left, &to, &room);
        iconv_close(reader);
        // iconv lowers room by what it writes; without this cut the unused zeros would count as
        // syllables.
        text.resize(text.size() - room);
    } else
        text.clear();
    std::u32string syllables = ToCodePoints(text);
    if (syllables.empty()) Log::Error("The system doesn't know the common syllables; names may use all");
    return {syllables.begin(), syllables.end()};
}
} // namespace

NameFault WhyNotName(NameKind kind, std::string_view name) {
    const bool isOfClan = kind == NameKind::Clan;
    // Only this step refuses an empty name, since the test of letters passes it.
    if (Utf16Length(name) < (isOfClan ? CP_Munpa_Make::ShortestName : 1)) return NameFault::TooShort;
    if (!isOfClan && CutToColumns(name, Limits::NameLetters) != name) return NameFault::TooLong;
    return HasLettersOfNames(name) ? NameFault::None : NameFault::HasOtherLetters;
}
bool HasLettersOfNames(std::string_view text) {
    const std::u32string letters = ToCodePoints(text);
    return std::all_of(letters.begin(), letters.end(), IsNameLetter) && CheckCommercialHangul(text);
}
bool CheckCommercialHangul(std::string_view text) {
    static const std::unordered_set<char32_t> common = ReadCommonSyllables();
    const std::u32string letters = ToCodePoints(text);
    // With an empty set every syllable passes; otherwise all Korean names would be refused.
    return common.empty() || std::all_of(letters.begin(), letters.end(), [](char32_t letter) {
               return !IsHangul(letter) || common.count(letter) != 0;
           });
}
