// An arrow on the ground of the field that keeps pointing at somebody.
#pragma once

#include "engine/Component.h"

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
