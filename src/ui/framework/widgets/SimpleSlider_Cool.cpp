/*
 * Shows a running rest on a slider: ActiveSet starts the clock, and Step copies the part left to
 * the bar until the clock is over.
 */
#include "ui/framework/widgets/SimpleSlider_Cool.h"

#include "engine/ui/Slider.h"

COMPONENT(SimpleSlider_Cool, Component, FIELDS(Image_Cool, _bObjOff_When_CoolOff), ACTIONS())

void SimpleSlider_Cool::ActiveSet(float _fCurrentCool, float _fMaxCool) {
    if (!Image_Cool) Image_Cool = GetComponent<Slider>();
    constexpr float TooThin = 0.05f;
    cooling.Begin(_fCurrentCool, _fMaxCool);
    Image_Cool->SetValue(cooling.PartLeft());
    // Comes before the check below, because OnCoolOff may hide the object again.
    Object().SetActive(true);
    // A bar this thin counts as empty, and the rest ends at once.
    if (Image_Cool->Value() > TooThin) return;
    Image_Cool->SetValue(0);
    OnCoolOff();
}

float SimpleSlider_Cool::GetSliderValue() const {
    bool isShown = Image_Cool && Object().ActiveSelf() && Image_Cool->Object().ActiveSelf();
    return isShown ? Image_Cool->Value() : 0;
}

void SimpleSlider_Cool::Step() {
    // A bar that is empty or hidden needs no more updates, so OnCoolOff isn't called again in each
    // frame.
    if (GetSliderValue() == 0) return;
    Image_Cool->SetValue(cooling.PartLeft());
    if (cooling.IsOver()) OnCoolOff();
}

void SimpleSlider_Cool::OnCoolOff() {
    if (_bObjOff_When_CoolOff) Object().SetActive(false);
}
