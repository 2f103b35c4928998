// Arrows that point to a character or a place: one on the ground, and one in a flat picture.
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

// The flat one turns towards its target at an even speed. Layouts place it.
class DirectionArrow : public Component {
public:
    void SetTarget(const Ref<SceneObject>& tr_Temp, const Ref<SceneObject>& tr_MyTemp); // where to, and where from
    void ClearTarget() { SetTarget(nullptr, nullptr); }
    bool HasTarget() const { return static_cast<bool>(tr_Target); }

    Ref<SceneObject> tr_This, tr_Target;
    Ref<SceneObject> tr_Arrow; // what turns; null: its own object
    float speed = 500;         // degrees a second
    float axis = 30;           // by how many degrees the picture is turned from one that points up

protected:
    void Created() override;
    void FixedStep() override;
};
