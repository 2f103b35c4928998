// Texts of the game by their keys, and the parts that are filled into them.
#include "game/rules/GameTexts.h"

#include "engine/DateTime.h"
#include "engine/TextTools.h"
#include "game/GameMain.h"
#include "game/Localization.h"

namespace {
// A part of a pattern for spans of time, such as "<Hours=%d hours>".
struct UnitPart {
    // Both views point into the pattern that was searched, so a part may only be used while that
    // pattern lives unchanged.
    std::string_view Unit, Text;
    size_t End; // the place behind the ">"
};
// For "<Hours=%d hours>" at 0 the "=" is at 6 and the ">" at 15, which gives Unit "Hours", Text
// "%d hours" and End 16. The caller must pass a begin inside the pattern.
std::optional<UnitPart> UnitPartAt(std::string_view pattern, size_t begin) {
    if (pattern[begin] != '<') return {};
    // This search doesn't stop at a ">". In "<b>in <Hours=%d h>" the first "<" therefore yields
    // the unit "b>in <Hours", which no table knows; the caller then copies that "<" as plain text
    // and finds the real part later.
    const size_t equals = pattern.find('=', begin);
    const size_t end = equals == pattern.npos ? pattern.npos : pattern.find('>', equals);
    if (end == pattern.npos) return {};
    return UnitPart{pattern.substr(begin + 1, equals - begin - 1), pattern.substr(equals + 1, end - equals - 1),
                    end + 1};
}

// The tag that begins at this "<", such as "<Name>": at least one character, and all up to the next ">" in the same
// line. Empty if there is none.
std::string_view TagAt(std::string_view text, size_t begin) {
    const size_t inside = begin + 1;
    if (inside >= text.size() || text[inside] == '<') return {};
    // The search begins behind the first character, so "<>" alone is no tag.
    const size_t end = text.find_first_of(">\n", inside + 1);
    return end != text.npos && text[end] == '>' ? text.substr(begin, end + 1 - begin) : std::string_view();
}
// Removes every tag that labels don't understand: "Hello, <b>friend</b><Name>" becomes "Hello, <b>friend</b>".
std::string DropUnknownTags(std::string text) {
    // After a removal `from` stays where it is, because the text behind the tag has moved up to
    // it. In the other cases it moves on, so the loop ends.
    for (size_t from = text.find('<'); from != text.npos; from = text.find('<', from)) {
        // The tag is a view into `text` and is invalid once `text` has been changed; below, only
        // its size is used for the removal.
        const std::string_view tag = TagAt(text, from);
        if (tag.empty())
            ++from;
        else if (GameMain::IsEngineRichTextTag(tag))
            from += tag.size();
        else
            text.erase(from, tag.size());
    }
    return text;
}
} // namespace

std::string GameTexts::GetTranslationFile(const std::string& strKey) {
    return Localization::Translate(strKey);
}
// A text that exists but is empty counts as there: bHasData is true and the result is empty, not
// the key.
std::string GameTexts::GetTranslationFile(const std::string& strKey, bool& bHasData) {
    const std::string* text = Localization::Find(strKey);
    bHasData = text != nullptr;
    return text ? *text : strKey;
}
std::string GameTexts::GetTranslationFile(const std::string& strKey, const std::string& BeforeStr,
                                          const std::string& AfterStr) {
    std::string text = GetTranslationFile(strKey);
    // The replacement has to come first: a place such as "<Name>" is itself an unknown tag and
    // would be gone before it could be filled. Unknown tags inside AfterStr are dropped as well,
    // and they are dropped even if BeforeStr is empty.
    return DropUnknownTags(BeforeStr.empty() ? text : ReplaceAll(text, BeforeStr, AfterStr));
}
std::string GameTexts::GetTranslationFile(const std::string& strKey, const List<std::string>& BeforeStr,
                                          const List<std::string>& AfterStr) {
    std::string text = GetTranslationFile(strKey);
    // Lists of different lengths are only logged, and the work goes on. With three BeforeStr and
    // two AfterStr, the third word is replaced by nothing; surplus AfterStr are ignored.
    if (BeforeStr.Count() != AfterStr.Count())
        Log::Error("GetTranslationFile ReplaceError ReplaceStr_Length Not Matched Key : {}\n Count : {} / {}", strKey,
                   BeforeStr.Count(), AfterStr.Count());
    // The pairs are applied in their order to the same text, so a later BeforeStr also matches
    // inside what an earlier pair has inserted.
    for (int i = 0; i < BeforeStr.Count(); ++i)
        if (!BeforeStr[i].empty()) text = ReplaceAll(text, BeforeStr[i], i < AfterStr.Count() ? AfterStr[i] : "");
    return DropUnknownTags(std::move(text));
}

std::string GameTexts::GetAutoTranslate(const std::string& autoKey) {
    return GetTranslationFile(autoKey);
}

// --- Spans of time: "<Hours=%d hours><Minutes= %d minutes>"

std::string GameTexts::GetDate_From_TransRichText2(const std::string& Str_TransRichText, bool bUseZeroUnit,
                                                   const TimeSpan& timeSpan) {
    const TimeSpan span = timeSpan.Duration(); // without its sign
    const std::string* const found = Localization::Find(Str_TransRichText);
    // Without a pattern there are no places to fill, so the span is shown in its general form
    // instead of the key.
    if (!found || found->empty()) return ToText(span);
    const std::string& pattern = *found;
    // Average lengths, as a span has no calendar date to count from: a month is 30.4375 days, and
    // twelve of them make exactly one year.
    constexpr double Year = 365.25, Month = Year / 12;
    double days = span.Days();
    // The values keep their fractions until they are printed. 400 days give 1.09 years, 1.14
    // months and 4.31 dates, shown as 1, 1 and 4. Hours don't leave out the days: 50 hours give 50
    // for Hours and 2 for Dates.
    const std::map<std::string_view, double> units = {{"Years", days / Year},
                                                      {"Months", std::fmod(days, Year) / Month},
                                                      {"Dates", std::fmod(days, Month)},
                                                      {"Hours", span.TotalHours()}, // includes the hours of whole days
                                                      {"Minutes", span.Minutes()},
                                                      {"Seconds", span.Seconds()}};
    std::string text;
    for (size_t at = 0; at < pattern.size();) {
        const std::optional<UnitPart> part = UnitPartAt(pattern, at);
        const auto unit = part ? units.find(part->Unit) : units.end();
        // Plain text and parts with an unknown unit are copied one character at a time, so a known
        // part behind them is still found.
        if (unit == units.end()) {
            text += pattern[at++];
            continue;
        }
        const int number = TruncateToInt<int>(unit->second);
        // A part that is left out takes its own words and spaces with it: 2 hours and 0 minutes
        // become "2 hours" without a space at the end. If all units of the pattern are 0, the
        // result can be empty.
        if (number > 0 || bUseZeroUnit) text += ReplaceAll(std::string(part->Text), "%d", std::to_string(number));
        at = part->End;
    }
    return text;
}

// --- Tags

std::string GameTexts::RegaxReplace(const std::string& Origin, const std::string& Key,
                                    const std::function<std::string(const std::string& text)>& getValue) {
    // With the key "Item", "Win <Item=5> now" is cut into "Win ", the value for "5", and " now".
    // `done` marks how far Origin has been taken over.
    const std::string start = "<" + Key + "=";
    std::string text;
    size_t done = 0;
    for (size_t at = Origin.find(start); at != Origin.npos; at = Origin.find(start, at)) {
        const size_t inside = at + start.size();
        const size_t end = Origin.find_first_of(">\n", inside);
        // This must move on before the `continue`, or the same unfinished place would be found
        // forever. Since `done` stays, that place remains in the text as it is.
        at = inside;
        if (end == Origin.npos || Origin[end] == '\n') continue; // a place ends in its own line
        // The search runs in Origin and not in the result, so places inside an answer of getValue
        // aren't replaced again.
        text += Origin.substr(done, inside - start.size() - done) + getValue(Origin.substr(inside, end - inside));
        done = at = end + 1;
    }
    return text + Origin.substr(done);
}
// As the answer for RegaxReplace, an empty result makes the whole place vanish, brackets and key
// included.
std::string GameTexts::ReplaceMatch(const std::string& text, const std::string& BeforeKey, const std::string& AfterKey,
                                    bool bRemovematch) {
    return bRemovematch ? "" : ReplaceAll(text, BeforeKey, AfterKey);
}

// Compares only the beginning, since a value follows in tags such as "<color=red>". Capitals
// count: "<B>" isn't known, and DropUnknownTags removes it.
bool GameTexts::IsEngineRichTextTag(std::string_view tag) {
    static constexpr std::string_view known[] = {"<color=", "</color>", "<size=", "</size>",
                                                 "<b>",     "</b>",     "<i>",    "</i>"};
    return std::any_of(std::begin(known), std::end(known),
                       [&](std::string_view start) { return tag.starts_with(start); });
}

// Removes the markers from a text that a player has written. Removing one marker can create another, so this goes on
// until none is left.
std::string GameTexts::RichTextChange(const std::string& strWords) {
    // Openings that can carry a value are listed without their end, so the rest stays as plain
    // text: "<color=red>hi</color>" becomes "=red>hi".
    static constexpr const char* markers[] = {"<color", "</color>", "<b>",   "</b>",      "<i>",        "</i>",
                                              "<size",  "</size>",  "<quad", "<material", "</material>"};
    std::string text = strWords;
    // The length starts one too high so that the first pass runs; a pass that removes nothing ends
    // the loop. "<<b>b>" shrinks to "<b>" and then to nothing.
    for (size_t length = text.size() + 1; text.size() < length;) {
        length = text.size();
        for (const char* marker : markers) text = ReplaceAll(text, marker, "");
    }
    return text;
}
