/*
 * Moves a slider evenly to a value within 0..1. A new goal stops the running move and starts from
 * where the slider stands.
 */
#include "ui/framework/widgets/SmoothSlider.h"

#include "engine/template/Optional.h"
#include "engine/ui/Slider.h"

COMPONENT(SmoothSlider, Component, FIELDS(slider), ACTIONS(SetSlider))
OPTIONAL(SmoothSlider, SetSlider) // for layouts to bind

void SmoothSlider::SetSlider(float value) {
    if (!slider) slider = GetComponent<Slider>();
    if (!slider || value == slider->Value()) return;
    Stop(corRoutine);
    Start(corRoutine, Move(std::clamp(slider->Value(), 0.f, 1.f), std::clamp(value, 0.f, 1.f)));
}

Routine SmoothSlider::Move(float from, float to) {
    const bool isUpward = from < to;
    fTime = 0;
    while (isUpward ? slider->Value() < to : slider->Value() > to) {
        co_await NextFixedStep();
        // Time counts double, so fTime reaches 1 after half a second. From 0 to 0.8, a quarter of
        // a second gives 0.4.
        fTime += 2 * Clock::FrameTime();
        slider->SetValue(from + std::min(fTime, 1.f) * (to - from));
    }
    slider->SetValue(to);
}
