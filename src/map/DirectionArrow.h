// An arrow on the ground that points to a character or a place. It's hidden while its goal is visible on the screen,
// and while a monster is about to hit some ground.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

class DirectionArrow3D : public Component {
public:
    void SetTarget(const Ref<SceneObject>& TargetTr); // null: the arrow points to nothing
    bool HasTarget() const { return static_cast<bool>(_TargetTr); }
    // Turns the arrow to the next place on the way to the goal, or hides it. It does so itself in each frame.
    void SetTargetLook();

    // Follows a quest: the arrow first points to the nearest monster or NPC that the quest is about, or who offers it,
    // otherwise to the place where they are found.
    void FollowQuest();
    Ref<SceneObject> Goal() const; // what the arrow points to now
    float TilesToGoal() const;     // how far away that is
    Vector3 NextPlace() const;     // the next place on the way to the goal, which goes around rivers and walls
    bool IsGoalSeen() const;       // whether the goal is on the part of the screen without panels

    Ref<SceneObject> _TargetTr; // the goal, unless a quest has a nearer one; see Goal

protected:
    void Enabled() override { SetTargetLook(); }
    void Step() override;

private:
    void LookAround(); // looks for the goal and the way again, four times a second
    void FindWanted();
    void FindWay();
    void Point(const Vector3& to);

    bool isForQuest = false;
    Ref<SceneObject> wanted; // the nearest one whom the quest is about; null if nobody is near
    float untilSearch = 0;   // seconds until the goal and the way are looked for again
    List<Int3> way; // the places on the way, the next one first; empty if the player can go straight to the goal
    Int3 wayGoal;   // where that way leads
};
