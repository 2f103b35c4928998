/*
 * Looks up translated texts by key through Localization. The two plain overloads and
 * GetAutoTranslate do the lookup themselves, while the overloads with inserted values or times,
 * and the rich text helpers, are weak fallbacks that call NotBuilt and return an empty string or
 * false.
 */
#include "game/GameMain.h"

#include "engine/NotBuilt.h"
#include "game/Localization.h"

std::string GameMain::GetTranslationFile(const std::string& strKey) {
    return Localization::Translate(strKey);
}

// bHasData is overwritten in either case: true if Find knows the key, false if it returns null.
// The text comes from Translate regardless, so look at the flag and not at the text to tell
// whether the key exists.
std::string GameMain::GetTranslationFile(const std::string& strKey, bool& bHasData) {
    bHasData = Localization::Find(strKey) != nullptr;
    return Localization::Translate(strKey);
}

[[gnu::weak]] std::string GameMain::GetTranslationFile(const std::string&, const std::string&, const std::string&) {
    NotBuilt("GameMain::GetTranslationFile");
    return {};
}

[[gnu::weak]] std::string GameMain::GetTranslationFile(const std::string&, const List<std::string>&,
                                                       const List<std::string>&) {
    NotBuilt("GameMain::GetTranslationFile");
    return {};
}

// The bool& is left as the caller set it, as in the two overloads that follow, so give the
// variable a value before the call.
[[gnu::weak]] std::string GameMain::GetTranslationFile(const std::string&, bool&, const List<std::string>&,
                                                       const List<std::string>&) {
    NotBuilt("GameMain::GetTranslationFile");
    return {};
}

[[gnu::weak]] std::string GameMain::GetTranslationFile(const std::string&, bool&, bool, const TimeSpan&) {
    NotBuilt("GameMain::GetTranslationFile");
    return {};
}

[[gnu::weak]] std::string GameMain::GetTranslationFile(const std::string&, bool&, bool, const TimeSpan&,
                                                       const TimeSpan&) {
    NotBuilt("GameMain::GetTranslationFile");
    return {};
}

[[gnu::weak]] std::string GameMain::GetDate_From_TransRichText(const std::string&, bool, const TimeSpan&) {
    NotBuilt("GameMain::GetDate_From_TransRichText");
    return {};
}

[[gnu::weak]] std::string GameMain::GetDate_From_TransRichText2(const std::string&, bool, const TimeSpan&,
                                                                const TimeSpan&) {
    NotBuilt("GameMain::GetDate_From_TransRichText2");
    return {};
}

// The second argument is ignored; the result is that of the overload with the key alone.
std::string GameMain::GetAutoTranslate(const std::string& autoKey, const std::string&) {
    return GetTranslationFile(autoKey);
}

// The view doesn't own its characters and needn't end in a zero, so a body must keep to its
// length.
[[gnu::weak]] bool GameMain::IsEngineRichTextTag(std::string_view) {
    NotBuilt("GameMain::IsEngineRichTextTag");
    return {};
}

[[gnu::weak]] std::string GameMain::RichTextChange(const std::string&) {
    NotBuilt("GameMain::RichTextChange");
    return {};
}
