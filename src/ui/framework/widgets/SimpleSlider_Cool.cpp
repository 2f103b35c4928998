#include "ui/framework/widgets/SimpleSlider_Cool.h"

#include "engine/ui/Slider.h"

COMPONENT(SimpleSlider_Cool, Component, FIELDS(Image_Cool, _bObjOff_When_CoolOff), ACTIONS())

void SimpleSlider_Cool::ActiveSet(float _fCurrentCool, float _fMaxCool) {
    if (!Image_Cool) Image_Cool = GetComponent<Slider>();
    float length = _fMaxCool > 0 ? _fMaxCool : 0.01f, now = Clock::RealTime();
    fStart = now - (length - std::max(_fCurrentCool, 0.f));
    fEnd = fStart + length;
    Image_Cool->SetValue(1 - Clamp01((now - fStart) / length));
    Object().SetActive(true);
    constexpr float TooThin = 0.05f;
    if (Image_Cool->Value() > TooThin) return;
    Image_Cool->SetValue(0);
    OnCoolOff();
}

float SimpleSlider_Cool::GetSliderValue() const {
    bool isShown = Image_Cool && Object().ActiveSelf() && Image_Cool->Object().ActiveSelf();
    return isShown ? Image_Cool->Value() : 0;
}

void SimpleSlider_Cool::Step() {
    if (!Image_Cool || Image_Cool->Value() == 0) return;
    float now = Clock::RealTime();
    Image_Cool->SetValue(now >= fEnd ? 0 : 1 - Clamp01((now - fStart) / (fEnd - fStart)));
    if (now >= fEnd) OnCoolOff();
}

void SimpleSlider_Cool::OnCoolOff() {
    if (_bObjOff_When_CoolOff) Object().SetActive(false);
}
