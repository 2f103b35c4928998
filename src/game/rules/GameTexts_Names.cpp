// What players may write: the letters allowed in names, and prohibited words.
#include "game/rules/GameTexts.h"

#include "engine/TextTools.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_ProhibitedWordsList.h"

#include <iconv.h>
#include <unordered_set>

namespace {
bool IsHangul(char32_t letter) {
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
    std::string text(codes.size() * 2, '\0');
    iconv_t reader = iconv_open("UTF-8", "EUC-KR");
    if (reader != reinterpret_cast<iconv_t>(-1)) {
        char *from = codes.data(), *to = text.data();
        size_t left = codes.size(), room = text.size();
        iconv(reader, &from, &left, &to, &room);
        iconv_close(reader);
        text.resize(text.size() - room);
    } else
        text.clear();
    std::u32string syllables = ToCodePoints(text);
    if (syllables.empty()) Log::Error("The system doesn't know the common syllables; names may use all");
    return {syllables.begin(), syllables.end()};
}

// Calls `each` for every prohibited word until it returns true. Blank lines of the table are skipped.
template <typename Each>
bool AnyWord(Each each) {
    for (const std::string& entry : TextDataHolder::GetTextData_ProhibitedWordsList().m_listTextData_ProhibitedWords) {
        std::string word = entry.substr(0, entry.find_last_not_of("\r\n") + 1);
        if (!word.empty() && each(word)) return true;
    }
    return false;
}
} // namespace

bool GameTexts::CheckProhibitWords(const std::string& strWords, bool bMake) {
    if (bMake) {
        std::u32string letters = ToCodePoints(strWords);
        if (!std::all_of(letters.begin(), letters.end(), IsNameLetter) || !CheckCommercialHangul(strWords)) return true;
    }
    return AnyWord([&](const std::string& word) { return Contains(strWords, word); });
}

bool GameTexts::CheckCommercialHangul(const std::string& strWords) {
    static const std::unordered_set<char32_t> common = ReadCommonSyllables();
    std::u32string letters = ToCodePoints(strWords);
    return common.empty() || std::all_of(letters.begin(), letters.end(), [](char32_t letter) {
               return !IsHangul(letter) || common.count(letter) != 0;
           });
}

std::string GameTexts::ProhibitWordsChange(const std::string& strWords) {
    std::string text = strWords;
    AnyWord([&](const std::string& word) {
        if (Contains(text, word)) text = ReplaceAll(text, word, ReturnProhibitWords(word));
        return false;
    });
    return text;
}
std::string GameTexts::ReturnProhibitWords(const std::string& words) {
    return std::string(static_cast<size_t>(Utf16Length(words)), '*');
}
