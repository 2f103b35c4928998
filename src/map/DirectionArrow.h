// Arrows that keep pointing at somebody.
#pragma once

#include "engine/Component.h"

// On a flat picture: it turns about z, so many degrees a second.
class DirectionArrow : public Component {
public:
    void SetTarget(const Ref<SceneObject>& tr_Temp, const Ref<SceneObject>& tr_MyTemp);
    void ClearTarget() { SetTarget(nullptr, nullptr); }
    bool HasTarget() const { return static_cast<bool>(tr_Target); }

    Ref<SceneObject> tr_This, tr_Target, tr_Arrow; // where it points from, where to, and what turns
    float speed = 500;
    float axis = 30; // degrees by which the picture itself is turned

protected:
    void FixedStep() override;
};

// On the ground of the field.
class DirectionArrow3D : public Component {
public:
    void SetTarget(const Ref<SceneObject>& TargetTr);
    bool HasTarget() const { return static_cast<bool>(_TargetTr); }
    void SetTargetLook();

    Ref<SceneObject> _TargetTr;

protected:
    void Enabled() override { SetTargetLook(); }
    void Step() override { SetTargetLook(); }
};
