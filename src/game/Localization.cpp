/*
 * Finds the text of a term or of a Korean phrase in the current language and falls back to Korean.
 * Find asks the sources by term; if the language has nothing there, it looks up the Korean text
 * itself through FindPhrase, which Say uses directly. The current language and the list of sources
 * are shared by all callers, and the list is made when it is first needed. SetLanguage loads what
 * the new language needs before it fires Changed, so listeners can read their texts at once.
 */
#include "game/Localization.h"

#include "engine/Preferences.h"
#include "engine/draw/TextLanguage.h"
#include "engine/template/LayoutWords.h"
#include "game/texts/NamedNumbers.h"

#include <filesystem>
#include <unordered_set>

Handlers<> Localization::Changed;
Handlers<std::string_view> Localization::Missed;
Handlers<std::string_view> Localization::Untranslated;

namespace {
const char* const Korean = "Korean";
const char* const Choice = "Language"; // the key of the preferences that holds the chosen language

using OwnLanguage = Localization::OwnLanguage;
constexpr OwnLanguage ownLanguages[] = {{"Korean", "ko", "Texts", "LocManager.SetLocBtn.223.29"},
                                        {"Japanese", "ja", "Texts_JP", "LocManager.SetLocBtn.227.29"}};
const OwnLanguage* FindOwn(std::string_view name) {
    for (const OwnLanguage& own : ownLanguages)
        if (own.Name == name) return &own;
    return nullptr;
}

std::string& CurrentLanguage() {
    static std::string language = Korean;
    return language;
}

// The texts in layouts are Korean, so they are translated when a layout is read. Names that many windows have stand
// there as terms, such as "=UI.GRADE.Hero".
std::string SayLayout(std::string_view written) {
    if (written.starts_with('=')) return Localization::Translate(written.substr(1));
    // The terms of the sheets went through the same Fill, so the filled text is the one to look
    // up.
    return Localization::Say(NamedNumbers::Fill(std::string(written)));
}
[[maybe_unused]] const bool saysLayouts = [] {
    LayoutWords::Translate = SayLayout;
    return true;
}();

bool IsDigit(char letter) {
    return letter >= '0' && letter <= '9';
}
// Whether the text has numbers that may be replaced by "#". Digits in markup or in a pattern don't count.
bool HasNumbers(std::string_view text) {
    return std::any_of(text.begin(), text.end(), IsDigit) && text.find_first_of("#<{") == text.npos;
}
// "+3 무쇠 검 12" becomes "+# 무쇠 검 #"; `numbers` receives the numbers.
std::string TakeNumbers(std::string_view text, std::vector<std::string_view>& numbers) {
    std::string pattern;
    for (size_t at = 0; at < text.size(); ++at) {
        if (!IsDigit(text[at])) {
            pattern += text[at];
            continue;
        }
        size_t end = at;
        while (end < text.size() && IsDigit(text[end])) ++end;
        // The views point into `text`, which has to outlive `numbers`.
        numbers.push_back(text.substr(at, end - at));
        pattern += '#';
        at = end - 1;
    }
    return pattern;
}
// Fills in the numbers in their order, so a translation can't swap them. A "#" beyond the last
// number stays as it is, and surplus numbers are dropped.
std::string PutNumbers(std::string_view pattern, const std::vector<std::string_view>& numbers) {
    std::string text;
    auto next = numbers.begin();
    for (char letter : pattern)
        if (letter == '#' && next != numbers.end())
            text += *next++;
        else
            text += letter;
    return text;
}
// Texts that Find has put together from phrases. They are kept here, since callers may keep a pointer to them.
std::unordered_set<std::string>& TextsOfTerms() {
    // The elements of an unordered_set stay where they are when it grows.
    static std::unordered_set<std::string> texts;
    return texts;
}
} // namespace

std::span<const Localization::OwnLanguage> Localization::Languages() {
    return ownLanguages;
}

List<LanguageSource> Localization::OwnSources() {
    List<LanguageSource> sources;
    for (const OwnLanguage& own : ownLanguages) {
        LanguageSource source;
        source.Name = own.Source;
        source.unread = Folder + "/" + own.Folder;
        // Other languages keep their folder in `unread`, and SetLanguage reads it later.
        if (own.Name == std::string_view(Korean) || own.Name == Language()) source.ReadOwnTexts();
        sources.Add(std::move(source));
    }
    return sources;
}

List<LanguageSource>& Localization::Sources() {
    static List<LanguageSource> sources = OwnSources();
    return sources;
}

void Localization::Reset() {
    Sources() = OwnSources();
}

std::string Localization::PictureOf(const std::string& sprite) {
    return sprite.starts_with("Title_") && Language() != Korean ? sprite + "_Kanji" : sprite;
}

const std::string& Localization::Language() {
    return CurrentLanguage();
}

void Localization::SetLanguage(std::string_view language) {
    if (language == Language()) return;
    // Has to come first: if Sources() makes its list only now, it reads the new language by this
    // value, and ReadOwnTexts below finds nothing left to do.
    CurrentLanguage() = language;
    for (const OwnLanguage& own : ownLanguages) {
        if (own.Name != language) continue;
        for (LanguageSource& source : Sources())
            if (source.Name == own.Source) source.ReadOwnTexts();
        TextLanguage::Use(own.Folder);
    }
    Changed.Fire();
}

bool Localization::Has(std::string_view language) {
    return std::any_of(std::begin(ownLanguages), std::end(ownLanguages), [&](const OwnLanguage& own) {
        std::error_code error;
        return own.Name == language && std::filesystem::is_directory(Folder + "/" + own.Folder, error);
    });
}

std::string Localization::Next() {
    constexpr size_t count = std::size(ownLanguages);
    const OwnLanguage* own = FindOwn(Language());
    // A language that isn't in the table counts as the last, so the search starts at the first:
    // with two entries `now` is 1, and (1 + 1) % 2 gives 0, which is Korean.
    const size_t now = own ? static_cast<size_t>(own - ownLanguages) : count - 1;
    for (size_t i = 1; i < count; ++i)
        if (const char* next = ownLanguages[(now + i) % count].Name; Has(next)) return next;
    return Language();
}
std::string Localization::Label() {
    const OwnLanguage* own = FindOwn(Language());
    return own ? Translate(own->Label) : Language();
}

void Localization::Choose(std::string_view language) {
    Preferences().SetText(Choice, std::string(language));
    SetLanguage(language);
}
void Localization::TakeUpChoice() {
    const std::string chosen = Preferences().GetText(Choice);
    // The folder of the kept language may be gone by now; then the current language stays.
    if (Has(chosen)) SetLanguage(chosen);
}

const std::string* Localization::FindIn(std::string_view language, std::string_view term) {
    // The first source that has the term wins, even with an empty text, which then hides the texts
    // of later sources.
    for (const LanguageSource& source : Sources())
        if (const std::string* text = source.Find(language, term)) return text;
    return nullptr;
}

// A phrase that isn't translated yet may be in the sheets with an empty text. "3단계" is also found as "#단계".
std::optional<std::string> Localization::FindPhrase(std::string_view korean) {
    // The exact text goes before the pattern, so a sheet can translate a single number differently
    // from the rest.
    const std::string* text = FindIn(Language(), korean);
    if (text && !text->empty()) return *text;
    if (!HasNumbers(korean)) return std::nullopt;
    std::vector<std::string_view> numbers;
    const std::string* pattern = FindIn(Language(), TakeNumbers(korean, numbers));
    if (!pattern || pattern->empty()) return std::nullopt;
    // If the sheet has "#段階" for "#단계", then "3단계" becomes "3段階".
    return PutNumbers(*pattern, numbers);
}

bool Localization::HasHangul(std::string_view text) {
    // 가 and 힣, the first and the last syllable: each takes three bytes
    constexpr std::string_view First = "\xEA\xB0\x80", Last = "\xED\x9E\xA3";
    for (size_t at = 0; at + First.size() <= text.size(); ++at) {
        // Views compare their bytes as unsigned, which in UTF-8 is the order of the characters. A
        // window that starts inside a character begins with a byte below 0xC0, so it can't fall
        // into the range. "단", which is EB 8B A8, does.
        const std::string_view letter = text.substr(at, First.size());
        if (First <= letter && letter <= Last) return true;
    }
    return false;
}

std::string Localization::WithoutNumbers(std::string_view korean) {
    std::vector<std::string_view> numbers;
    return HasNumbers(korean) ? TakeNumbers(korean, numbers) : std::string(korean);
}

const std::string* Localization::Find(std::string_view term) {
    const std::string* korean = FindIn(Korean, term);
    if (korean && korean->starts_with('=')) { // it names the term whose text it shares
        const std::string_view other = std::string_view(*korean).substr(1);
        if (const std::string* shared = FindIn(Korean, other)) {
            korean = shared;
            // The translation is then looked up under the other term as well. Only one such step
            // is taken.
            term = other;
        }
    }
    if (Language() == Korean) return korean;
    const std::string* text = FindIn(Language(), term);
    // Without a Korean text there is no phrase to look up, so even an empty translation is
    // returned, and null only if neither language has the term.
    if (!korean || korean->empty()) return text ? text : korean;
    if (text && !text->empty()) return text; // an empty one means that the term isn't translated yet
    if (std::optional<std::string> phrase = FindPhrase(*korean))
        return &*TextsOfTerms().insert(*std::move(phrase)).first;
    Untranslated.Fire(*korean);
    return korean;
}

std::string Localization::Translate(std::string_view term) {
    const std::string* text = Find(term);
    if (text) return *text;
    Missed.Fire(term);
    return Say(term);
}

std::string Localization::NameOfRow(const std::string& own, const std::string& thing) {
    const std::string tables = "TextData.";
    // Find instead of Translate, because a row without a text of its own is normal and shouldn't
    // be reported through Missed.
    const std::string* text = Find(tables + own);
    return text ? *text : Translate(tables + thing);
}

std::string Localization::Say(std::string_view korean) {
    if (Language() == Korean) return std::string(korean);
    // A text in plain ASCII has no Korean in it, so it is neither looked up nor reported as
    // untranslated. The cast matters where char is signed: there the bytes of Korean letters are
    // negative and would pass as less than 0x80.
    if (std::all_of(korean.begin(), korean.end(), [](char letter) { return static_cast<uint8_t>(letter) < 0x80; }))
        return std::string(korean);
    if (std::optional<std::string> text = FindPhrase(korean)) return *std::move(text);
    Untranslated.Fire(korean);
    return std::string(korean);
}
