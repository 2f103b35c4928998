/*
 * Passes a slider's release on to the handlers of EndDrag. Both methods that fetch the Slider
 * expect one on the same object, as they don't check for null.
 */
#include "ui/framework/widgets/SliderDragEnd.h"

#include "engine/ui/Slider.h"

COMPONENT(SliderDragEnd, Component, FIELDS(), ACTIONS())

void SliderDragEnd::Started() {
    GetComponent<Slider>()->OnReleased.Add(this, &SliderDragEnd::Released);
}

void SliderDragEnd::Released(float value) {
    if (EndDrag.Count() == 0) return;
    Log::Info("Sliding finished");
    EndDrag.Fire(value);
}

float SliderDragEnd::SliderValue() const {
    return GetComponent<Slider>()->Value();
}
