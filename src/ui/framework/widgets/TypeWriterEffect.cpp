#include "ui/framework/widgets/TypeWriterEffect.h"

#include "engine/Clock.h"
#include "engine/TextTools.h"
#include "engine/ui/Text.h"

COMPONENT(TypeWriterEffect, Component, FIELDS(fDelay, strFullText), ACTIONS())

Ref<TypeWriterEffect> TypeWriterEffect::On(const Ref<Text>& label) {
    const Ref<TypeWriterEffect> own = label->GetComponent<TypeWriterEffect>();
    return own ? own : label->Object().AddComponent<TypeWriterEffect>();
}

void TypeWriterEffect::Enabled() {
    if (!strFullText.empty()) ShowTyping(std::exchange(strFullText, ""));
}

void TypeWriterEffect::ShowTyping(const std::string& text, Markup markup) {
    Break();
    whole = text;
    marked = markup;
    if (IsActiveAndEnabled())
        Start(writing, ShowText());
    else
        GetComponent<Text>()->SetText(Shown(Utf16Length(whole)));
}
void TypeWriterEffect::Break() {
    if (IsWriting()) SetGrowing(false);
    Stop(writing);
    writing = nullptr;
}
bool TypeWriterEffect::Complete() {
    if (!IsWriting()) return false;
    Break();
    GetComponent<Text>()->SetText(Shown(Utf16Length(whole)));
    return true;
}

void TypeWriterEffect::SetGrowing(bool on) {
    const Ref<Text> label = GetComponent<Text>();
    TextStyle style = label->Style();
    style.Grows = on;
    label->SetStyle(style);
}

// Shows as many letters as fit the time that has passed, however long the frames are.
Routine TypeWriterEffect::ShowText() {
    const int length = Utf16Length(whole);
    const float start = Clock::GameTime();
    for (int shown = 0; shown < length;) {
        const float letters = (Clock::GameTime() - start) / std::max(fDelay, 0.001f);
        shown = std::min(length, std::max(shown, static_cast<int>(letters)) + 1);
        const bool bCouCheck = shown < length; // letters are still missing
        SetGrowing(bCouCheck);
        GetComponent<Text>()->SetText(Shown(shown));
        co_await Seconds(fDelay);
    }
}

// Whether a colour is still open at the end of the text.
static bool bColor(const std::string& text) {
    return Split(text, "<color=").Count() > Split(text, "</color>").Count();
}
// The text up to that letter. A tag is never cut, and a colour that is still open is closed.
std::string TypeWriterEffect::Shown(int letters) const {
    std::string strTempTalk = CutText(whole, letters);
    const size_t tag = strTempTalk.rfind('<');
    const bool isTagCut = tag != std::string::npos && strTempTalk.find('>', tag) == std::string::npos;
    const size_t tagEnd = isTagCut ? whole.find('>', tag) : std::string::npos;
    if (tagEnd != std::string::npos) strTempTalk = whole.substr(0, tagEnd + 1);
    if (marked) strTempTalk = marked(strTempTalk);
    while (bColor(strTempTalk)) strTempTalk += "</color>";
    return strTempTalk;
}
