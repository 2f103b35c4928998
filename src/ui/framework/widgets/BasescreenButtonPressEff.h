// Pushes a button of the main screen down while it is pressed.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"
#include "engine/ui/PointerHandlers.h"

class BasescreenButtonPressEff : public Component, public PointerDownHandler, public PointerUpHandler {
public:
    float pressDistance = 2;

    void OnPointerDown(PointerData& pointer) override;
    void OnPointerUp(PointerData& pointer) override;

    BasescreenButtonPressEff() : Component(Steps::None) {}

private:
    Vector2 originPos;
    bool isDown = false; // a second finger doesn't push it farther
};
