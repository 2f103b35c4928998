// An arrow on the ground of the field that keeps pointing at somebody. It hides while the player sees him.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

class DirectionArrow3D : public Component {
public:
    void SetTarget(const Ref<SceneObject>& TargetTr);
    bool HasTarget() const { return static_cast<bool>(_TargetTr); }
    void SetTargetLook();

    // On the way to a quest the nearest one that it wants comes before the place where such are found.
    void FollowQuest();
    Ref<SceneObject> Goal() const; // what it points at now
    Vector3 NextPlace() const;     // on the way there: whoever goes straight to it comes to no river or wall
    bool IsGoalSeen() const;       // between the panels of the screen

    Ref<SceneObject> _TargetTr;

protected:
    void Enabled() override { SetTargetLook(); }
    void Step() override { SetTargetLook(); }

private:
    void LookAround(); // a few times a second
    void FindWanted();
    void FindWay();
    void Point(const Vector3& to);

    bool isForQuest = false;
    Ref<SceneObject> wanted;
    double nextSearch = 0;
    List<Int3> way; // places on it, the next one first; none while it leads straight there
    Int3 wayGoal;
};
