// Tells a slider's value when the player lets go of it.
#pragma once

#include "engine/Component.h"
#include "engine/Handlers.h"
#include "engine/ui/PointerHandlers.h"

class SliderDragEnd : public Component, public PointerUpHandler {
public:
    Handlers<float> EndDrag;
    float SliderValue() const;
    void OnPointerUp(PointerData& pointer) override;

    SliderDragEnd() : Component(Steps::None) {}
};
