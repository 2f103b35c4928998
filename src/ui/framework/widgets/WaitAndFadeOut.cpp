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
        Object().SetActive(false); // while the object can't be seen, no routine runs that would hide it later
}

Routine WaitAndFadeOut::Wait(float seconds) {
    co_await Seconds(seconds);
    SetTexts("");
    Object().SetActive(false);
}

void WaitAndFadeOut::Disabled() {
    Stop(alphaCoroutine);
    Object().SetActive(false); // this is also called when only an object around it was hidden
}
