#include "ui/framework/widgets/MouseOverFeedback.h"

#include "engine/ClassInfo.h"
#include "engine/SceneObject.h"
#include "engine/ui/Control.h"
#include "engine/ui/RectTransform.h"

COMPONENT(MouseOverFeedback, Component, FIELDS(), ACTIONS())

void MouseOverFeedback::Init(const Ref<Control>& control, const Ref<SceneObject>& target) {
    selectable = control;
    targetTrans = target ? target : Ref<SceneObject>(&Object());
    initScale = targetTrans->LocalScale();
    targetTrans->Rectangle()->SetPivotInPlace({0.5f, 0.5f});
}

// The control grows by a tenth, but by 8 units at most, so that a large one grows no more than a round button.
void MouseOverFeedback::Point(bool on) {
    constexpr float Length = 0.2f, Tenth = 0.1f, Most = 8;
    if (!targetTrans || (on && selectable && !selectable->IsUsable())) return;
    const Vector2 size = targetTrans->Rectangle()->MeasuredSize();
    const float growth = on ? std::min(Tenth, Most / std::max({size.X, size.Y, 1.f})) : 0;
    growing.Kill();
    growing = Tween::ScaleTo(targetTrans, initScale * (1 + growth), Length);
}
void MouseOverFeedback::Disabled() {
    growing.Kill();
    if (targetTrans) targetTrans->SetLocalScale(initScale);
}
