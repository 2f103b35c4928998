#include "ui/framework/widgets/Slider_Animation.h"

COMPONENT(Slider_Animation, Component, FIELDS(slider), ACTIONS(AddValue, SetValue, ClickMax, SliderEvent_On_Corutine))

void Slider_Animation::Created() {
    if (!slider) slider = GetComponent<Slider>();
}

void Slider_Animation::AddValue(float Value) {
    float sum = slider->Value() + Value;
    if (!Object().ActiveSelf()) return slider->SetSilently(sum); // a hidden slider is changed without reporting it
    slider->SetSilently(std::clamp(sum, 0.f, std::max(slider->Max(), 0.f)));
    SliderEvent_On_Corutine(slider->Value());
}

void Slider_Animation::SetValue(float Value) {
    if (Value != slider->Value()) AddValue(Value - slider->Value());
}

void Slider_Animation::ClickMax() {
    AddValue(slider->Max());
}

void Slider_Animation::SliderAnimStop_Immediately(float NewValue) {
    slider->SetValue(NewValue);
}

void Slider_Animation::CopiedFrom(const Component& original, const CopyMap& copies) {
    Event_SliderEvent_On_Corutine.CopyBound(
        static_cast<const Slider_Animation&>(original).Event_SliderEvent_On_Corutine, copies);
}
