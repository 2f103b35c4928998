#include "ui/framework/widgets/SmoothSlider.h"

#include "engine/ui/Slider.h"

COMPONENT(SmoothSlider, Component, FIELDS(Slider), ACTIONS(SetSlider))

void SmoothSlider::SetSlider(float value) {
    if (!Slider) Slider = GetComponent<::Slider>();
    if (!Slider || value == Slider->Value()) return;
    Stop(corRoutine);
    Start(corRoutine, Move(Clamp01(Slider->Value()), Clamp01(value)));
}

Routine SmoothSlider::Move(float from, float to) {
    for (float part = 0; part < 1;) {
        co_await NextFixedStep();
        part = Clamp01(part + 2 * Clock::FrameTime());
        Slider->SetValue(Lerp(from, to, part));
    }
    corRoutine = nullptr;
}
