/*
 * Moves a slider to a new value over half a second, through a routine that sets an intermediate
 * value after each fixed step. A new goal replaces the glide under way and starts from the value
 * shown at that moment.
 */
#include "engine/ui/SmoothSlider.h"

#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/Math.h"
#include "engine/SceneObject.h"
#include "engine/template/Optional.h"
#include "engine/ui/Slider.h"

COMPONENT(SmoothSlider, Component, FIELDS(Slider), ACTIONS(SetSlider))
OPTIONAL(SmoothSlider, Slider, SetSlider)

void SmoothSlider::SetSlider(float value) {
    if (!Slider) Slider = GetComponent<::Slider>();
    if (!Slider) return;
    // Two routines at once would both write to the slider.
    Stop(corRoutine);
    corRoutine = nullptr;
    goal = Clamp01(value);
    if (goal != Slider->Value()) Start(corRoutine, Move(goal));
}

Routine SmoothSlider::Move(float to) {
    constexpr float Length = 0.5f;
    const float from = Slider->Value();
    for (float part = 0; part < 1;) {
        co_await NextFixedStep();
        part = Clamp01(part + Clock::FrameTime() / Length);
        // The last step sets the goal itself, without rounding errors from Lerp. With a frame time
        // of 0.02, part grows by 0.04 a step.
        Slider->SetValue(part < 1 ? Lerp(from, to, part) : to);
    }
    corRoutine = nullptr;
}

// A gauge that is hidden while it moves jumps to its goal, so that it is right when it is seen again.
void SmoothSlider::Disabled() {
    if (corRoutine.IsRunning() && Slider) Slider->SetValue(goal);
    corRoutine = nullptr;
}

void SmoothSlider::Glide(const Ref<::Slider>& gauge, float value) {
    if (!gauge) return;
    const Ref<SmoothSlider> smooth = gauge->GetComponent<SmoothSlider>();
    if (smooth && smooth->IsActiveAndEnabled())
        smooth->SetSlider(value);
    else
        gauge->SetValue(value);
}
