// Grows a little while the mouse is over it.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"
#include "engine/ui/PointerHandlers.h"

class Control;

class MouseOverFeedback : public Component, public PointerEnterHandler, public PointerExitHandler {
public:
    // What grows is its own object when left out. Controls that are switched off don't grow.
    void Init(const Ref<Control>& selectable, const Ref<SceneObject>& targetTrans = nullptr);

    void OnPointerEnter(PointerData& pointer) override;
    void OnPointerExit(PointerData& pointer) override;

    MouseOverFeedback() : Component(Steps::None) {}

private:
    Ref<SceneObject> targetTrans;
    Ref<Control> selectable;
    Vector3 initScale;
};
