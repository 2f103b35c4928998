#include "ui/framework/widgets/MouseOverFeedback.h"

#include "engine/SceneObject.h"
#include "engine/ui/Control.h"
#include "engine/ui/Tween.h"

COMPONENT(MouseOverFeedback, Component, FIELDS(), ACTIONS())

constexpr float GrowingTime = 0.2f;

void MouseOverFeedback::Init(const Ref<Control>& control, const Ref<SceneObject>& target) {
    selectable = control;
    targetTrans = target ? target : Ref<SceneObject>(&Object());
    initScale = targetTrans->LocalScale();
}
void MouseOverFeedback::OnPointerEnter(PointerData&) {
    if (!selectable || selectable->Interactable()) Tween::ScaleTo(targetTrans, initScale * 1.1f, GrowingTime);
}
void MouseOverFeedback::OnPointerExit(PointerData&) {
    Tween::ScaleTo(targetTrans, initScale, GrowingTime);
}
