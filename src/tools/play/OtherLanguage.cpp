#include "tools/play/OtherLanguage.h"

#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/Driver.h"
#include "engine/SceneObject.h"
#include "engine/TextTools.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "game/Localization.h"
#include "tools/play/Onlooker.h"

#include <regex>

COMPONENT(OtherLanguage, Component, FIELDS(), ACTIONS())

namespace {
using Phrases = std::vector<std::pair<std::string, std::string>>; // pairs of the Korean text and its translation

// The Korean sheets have a text under its key. In the sheets of the other language the Korean text itself is the key.
std::set<std::string> KoreanTexts() {
    std::set<std::string> texts;
    for (const LanguageSource& source : Localization::Sources()) {
        for (const std::string& key : source.Terms("Korean")) texts.insert(*source.Find("Korean", key));
        for (const std::string& korean : source.Terms(Localization::Language())) texts.insert(korean);
    }
    return texts;
}
const Phrases& AllPhrases() {
    static const Phrases phrases = [] {
        Phrases found;
        for (const std::string& text : KoreanTexts())
            if (std::string other = Localization::Say(text); other != text) found.emplace_back(text, std::move(other));
        return found;
    }();
    return phrases;
}

// The longest part of a text that doesn't change when names or numbers are put in.
std::string LastingPart(const std::string& phrase) {
    static const std::regex marks(R"(<[^>]*>|\{[^}]*\}|\[[^\]]*\]|%[a-z]|[#$@*|\n]|[0-9]+)");
    std::string longest;
    for (std::sregex_token_iterator part(phrase.begin(), phrase.end(), marks, -1), end; part != end; ++part)
        if (part->length() > static_cast<long>(longest.size())) longest = part->str();
    return longest;
}

constexpr size_t TwoLetters = 6; // the length of two Korean letters in bytes; shorter parts would occur in any text

// Whether a script that names this text can mean the other one: it may name only a part of it, or have a name in it.
bool MayMean(const std::string& named, const std::string& text) {
    const bool isPart =
        named.size() >= TwoLetters && (Contains(text, named) || Contains(text, Localization::WithoutNumbers(named)));
    if (isPart) return true;
    const std::string lasting = LastingPart(text);
    return lasting.size() >= TwoLetters && Contains(named, lasting);
}
List<std::string> Readings(const std::string& korean) {
    static std::map<std::string, List<std::string>> known;
    auto [entry, isNew] = known.try_emplace(korean);
    List<std::string>& readings = entry->second;
    if (!isNew) return readings;
    if (const std::string text = Localization::Say(korean); text != korean) readings.Add(text);
    readings.Add(korean);
    for (const auto& [text, other] : AllPhrases()) {
        if (!MayMean(korean, text)) continue;
        if (std::string part = LastingPart(other); part.size() >= TwoLetters) readings.Add(std::move(part));
    }
    return readings;
}

bool HasRoom(const TextLayout& layout) {
    constexpr size_t ShortText = 20 * 3; // in bytes; longer texts aren't labels
    const Rect bounds = layout.Bounds();
    const std::string& text = layout.PlainText();
    const bool isLabel = text.size() < ShortText && text.find('\n') == text.npos;
    if (isLabel && layout.LineCount() > 1) return false;
    return bounds.Width <= layout.Box().X + 2 && bounds.Height <= layout.Box().Y + layout.Style().Size / 2;
}
bool KoreanHasRoom(const Text& label) {
    static const std::map<std::string, std::string> backwards = [] {
        std::map<std::string, std::string> texts;
        for (const auto& [korean, other] : AllPhrases()) texts.emplace(other, korean);
        return texts;
    }();
    const auto korean = backwards.find(label.GetText());
    if (korean == backwards.end()) return true;
    TextLayout layout;
    layout.SetStyle(label.Style());
    layout.SetBox(label.Layout().Box());
    layout.SetText(korean->second);
    return HasRoom(layout);
}
const char* FaultOf(const Text& label) { // a description of what is wrong; null if nothing is
    if (Localization::HasHangul(label.PlainText())) return "Korean";
    return !HasRoom(label.Layout()) && KoreanHasRoom(label) ? "No room" : nullptr;
}
} // namespace

void OtherLanguage::Begin() {
    Driver::Readings = Readings;
    Driver::GoesOn = true;
    const Ref<SceneObject> object = SceneObject::Create("OtherLanguage");
    object->KeepAcrossScenes();
    object->AddComponent<OtherLanguage>();
}

void OtherLanguage::Step() {
    constexpr double Every = 0.3;
    if (Clock::ExactRealTime() < nextLook) return;
    nextLook = Clock::ExactRealTime() + Every;
    for (SceneObject* root : SceneObject::Roots())
        for (const Ref<Text>& label : root->GetComponentsInChildren<Text>()) {
            if (label->GetText().empty() || !label->IsEnabled()) continue;
            const char* const fault = FaultOf(*label);
            if (!fault || !told.insert(label->GetText()).second) continue;
            fmt::print("{}: {}\t{}\n", fault, NameForReaders(label->Object()), ReplaceAll(label->GetText(), "\n", "|"));
        }
    std::fflush(stdout);
}
