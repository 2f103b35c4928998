#include "tools/play/UnfinishedTexts.h"

#include "engine/TextTools.h"
#include "game/Localization.h"

#include <regex>

namespace {
// Whether the text is the key of a text, or a name under which the code looks one up.
bool IsTextKey(std::string_view text) {
    if (text.find('.') == text.npos && text.find('_') == text.npos) return false;
    if (text.ends_with(".png")) return false; // the file name of one of the player's pictures
    const bool isName = std::ranges::all_of(text, [](char letter) {
        return std::isalnum(static_cast<unsigned char>(letter)) || letter == '.' || letter == '_' || letter == '-';
    });
    if (!isName) return false;
    const auto letters = std::ranges::count_if(
        text, [](char letter) { return std::isalpha(static_cast<unsigned char>(letter)) || letter == '_'; });
    return (letters >= 4 && text.find('.') != text.npos) || Localization::Find(text);
}

// Whether a placeholder for a number is left, as in "#회" or "#%". "#FF0000" is a colour and doesn't count.
bool HasOpenNumber(std::string_view text) {
    const auto isKorean = [](char letter) { return static_cast<unsigned char>(letter) >= 0x80; };
    for (size_t at = text.find('#'); at != text.npos && at + 1 < text.size(); at = text.find('#', at + 1))
        if (text[at + 1] == '%' || isKorean(text[at + 1])) return true;
    return false;
}
// Whether a placeholder such as "<COUNT>" is left. Tags for the looks, as "<color=red>" and "<b>", don't count.
bool HasOpenName(std::string_view text) {
    const auto isOfName = [](char letter) { return letter == '_' || (letter >= 'A' && letter <= 'Z'); };
    for (size_t at = text.find('<'); at != text.npos; at = text.find('<', at + 1)) {
        const std::string_view tag = text.substr(at + 1, text.find('>', at) - at - 1);
        if (tag.size() > 1 && std::ranges::all_of(tag, isOfName)) return true;
    }
    return false;
}
bool HasPlaceholder(std::string_view text) {
    for (const char* mark : {"{0", "{1", "{2", "%d", "%f", "%s", "&Color", "@님", "$을", "$이", "New Text"})
        if (Contains(text, mark)) return true;
    // What is written for a number that can't be worked out. Names such as "Hernan" don't count.
    static const std::regex notANumber(R"(\bnan\b)");
    return std::regex_search(text.begin(), text.end(), notANumber) || HasOpenNumber(text) || HasOpenName(text);
}
} // namespace

bool IsUnfinishedText(std::string_view text) {
    return IsTextKey(text) || HasPlaceholder(text);
}
