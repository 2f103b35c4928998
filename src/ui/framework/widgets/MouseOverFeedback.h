// Lets a control of the main screen grow a little while the mouse points at it.
// UnderMouse (ui/hud/screen/) chooses the controls.
#pragma once

#include "engine/Component.h"
#include "engine/ui/Tween.h"

class Control;

class MouseOverFeedback : public Component {
public:
    // targetTrans: what grows; null: this object.
    void Init(const Ref<Control>& selectable, const Ref<SceneObject>& targetTrans = nullptr);
    void Point(bool on);

    MouseOverFeedback() : Component(Steps::None) {}

protected:
    void Disabled() override;

private:
    Ref<SceneObject> targetTrans;
    Ref<Control> selectable;
    Vector3 initScale;
    Tween growing;
};
