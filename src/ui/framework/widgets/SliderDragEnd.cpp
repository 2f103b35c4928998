#include "ui/framework/widgets/SliderDragEnd.h"

#include "engine/ui/Slider.h"

COMPONENT(SliderDragEnd, Component, FIELDS(), ACTIONS())

float SliderDragEnd::SliderValue() const {
    return GetComponent<Slider>()->Value();
}
void SliderDragEnd::OnPointerUp(PointerData&) {
    if (EndDrag.Count() > 0) EndDrag.Fire(SliderValue());
}
