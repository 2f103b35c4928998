#include "ui/framework/widgets/WaitAndFadeOut.h"

#include "engine/ui/Text.h"

COMPONENT(WaitAndFadeOut, Component, FIELDS(Text), ACTIONS())

void WaitAndFadeOut::SetTexts(const std::string& text) {
    if (Text) Text->SetText(text);
    if (_Text_TMP) _Text_TMP->SetText(text);
}

void WaitAndFadeOut::Set(float fTime, const std::string& strText) {
    SetTexts(strText);
    Stop(alphaCoroutine);
    if (Object().ActiveInHierarchy())
        Start(alphaCoroutine, Wait(fTime));
    else
        Object().SetActive(false); // nothing would hide it once it can be seen again
}

Routine WaitAndFadeOut::Wait(float seconds) {
    co_await Seconds(seconds);
    SetTexts("");
    Object().SetActive(false);
}

void WaitAndFadeOut::Disabled() {
    Stop(alphaCoroutine);
    Object().SetActive(false); // also when only something around it was hidden
}
