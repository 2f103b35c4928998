// An arrow on the ground that points to a character or a place.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class DirectionArrow3D : public Component {
public:
    void SetTarget(const Ref<SceneObject>& TargetTr); // null: the arrow points to nothing
    bool HasTarget() const { return static_cast<bool>(_TargetTr); }
    void SetTargetLook(); // turns the arrow to the goal; it does so itself in each frame

    Ref<SceneObject> Goal() const { return _TargetTr; }
    float TilesToGoal() const; // how far away that is
    bool IsGoalSeen() const;   // whether the goal is on the part of the screen without panels

    Ref<SceneObject> _TargetTr;

protected:
    void Enabled() override { SetTargetLook(); }
    void Step() override { SetTargetLook(); }
};
