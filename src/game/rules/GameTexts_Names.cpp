// Prohibited words.
#include "game/rules/GameTexts.h"

#include "engine/TextTools.h"
#include "protocol/NewNames.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_ProhibitedWordsList.h"

namespace {
// Calls `each` for every prohibited word until it returns true. Blank lines of the table are skipped.
template <typename Each>
bool AnyWord(Each each) {
    for (const std::string& entry : TextDataHolder::GetTextData_ProhibitedWordsList().m_listTextData_ProhibitedWords) {
        // A line end left on the word would keep it from matching. For an entry of line ends only,
        // npos + 1 is 0, so the word becomes empty and is skipped.
        std::string word = entry.substr(0, entry.find_last_not_of("\r\n") + 1);
        if (!word.empty() && each(word)) return true;
    }
    return false;
}
} // namespace

// A prohibited word also counts inside a longer one. With bMake, true can also mean that the
// letters aren't allowed.
bool GameTexts::CheckProhibitWords(const std::string& strWords, bool bMake) {
    if (bMake && !HasLettersOfNames(strWords)) return true;
    return AnyWord([&](const std::string& word) { return Contains(strWords, word); });
}

std::string GameTexts::ProhibitWordsChange(const std::string& strWords) {
    std::string text = strWords;
    // Returning false keeps AnyWord going, so every listed word is replaced, each in the text that
    // the earlier ones have left.
    AnyWord([&](const std::string& word) {
        if (Contains(text, word)) text = ReplaceAll(text, word, ReturnProhibitWords(word));
        return false;
    });
    return text;
}
std::string GameTexts::ReturnProhibitWords(const std::string& words) {
    // Counting bytes would give too many stars: a Korean syllable has three bytes in UTF-8 but
    // gets one star.
    return std::string(static_cast<size_t>(Utf16Length(words)), '*');
}
