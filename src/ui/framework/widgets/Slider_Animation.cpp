/*
 * Changes a slider by given amounts and keeps the look of the buttons beside it in step with its
 * value. SetValue and ClickMax both go through AddValue, which limits the sum and reports it while
 * the object is active. Step compares the ends of the range with those last shown and touches the
 * buttons only after a difference.
 */
#include "ui/framework/widgets/Slider_Animation.h"

#include "engine/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "ui/framework/ButtonLook.h"

COMPONENT(Slider_Animation, Component, FIELDS(slider), ACTIONS(AddValue, SetValue, ClickMax, SliderEvent_On_Corutine))

void Slider_Animation::Created() {
    if (!slider) slider = GetComponent<Slider>();
}

// Windows set the slider in many ways, silently too, so this looks for itself.
void Slider_Animation::Step() {
    if (!slider) return;
    const Ends ends{slider->Value() <= slider->Min(), slider->Value() >= slider->Max()};
    const Ref<SceneObject> row = Object().Parent();
    // Without a parent nothing is noted in shownEnds, so the buttons are still set once there is
    // one.
    if (shownEnds == ends || !row) return;
    shownEnds = ends;
    for (int i = 0; i < row->ChildCount(); ++i) {
        const Ref<Image> button =
            row->Child(i)->GetComponent<Button>() ? row->Child(i)->GetComponent<Image>() : nullptr;
        const Ref<Text> sign = button ? row->Child(i)->GetComponentInChildren<Text>() : nullptr;
        if (!sign) continue;
        if (sign->PlainText() == "-") SetPale(button, ends.IsLeast);
        if (sign->PlainText() == "+") SetPale(button, ends.IsHighest);
    }
}

void Slider_Animation::AddValue(float Value) {
    float sum = slider->Value() + Value;
    if (!Object().ActiveSelf()) return slider->SetSilently(sum); // a hidden slider is changed without reporting it
    // At 8 of 10, adding 5 gives 13, which becomes 10. The inner max keeps the upper limit from
    // falling below 0, since std::clamp needs its limits in order.
    slider->SetSilently(std::clamp(sum, 0.f, std::max(slider->Max(), 0.f)));
    SliderEvent_On_Corutine(slider->Value());
}

void Slider_Animation::SetValue(float Value) {
    if (Value != slider->Value()) AddValue(Value - slider->Value());
}

void Slider_Animation::ClickMax() {
    // Adds the whole maximum and leaves the rest to the limit in AddValue: from 3 of 10 the sum is
    // 13, cut to 10.
    AddValue(slider->Max());
}

void Slider_Animation::SliderAnimStop_Immediately(float NewValue) {
    slider->SetValue(NewValue);
}

void Slider_Animation::CopiedFrom(const Component& original, const CopyMap& copies) {
    Event_SliderEvent_On_Corutine.CopyBound(
        static_cast<const Slider_Animation&>(original).Event_SliderEvent_On_Corutine, copies);
}
