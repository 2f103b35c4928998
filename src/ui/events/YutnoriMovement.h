// Walks the piece of the board game. Its 29 stations are numbered from 1: the ring of 20, and the two ways across it,
// which begin at the corners 6 and 11 and meet in the middle:
//
//     11  10   9   8   7   6
//     12  26          21   5
//     13      27  22       4
//               23
//     14      24  28       3
//     15  25          29   2
//     16  17  18  19  20   1
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

class Animator;
class RectTransform;

class YutnoriMovement : public Component {
public:
    using Marker = Ref<RectTransform>;

    void Setting();               // puts the piece where the server has it
    void FindPath(int i32Result); // and walks there after a throw
    void SetMovement(const Marker& from, const List<Marker>& way);
    void Test_SetMovement(); // for developers: the last way once more
    virtual void SetDirection(const Vector3& /*from*/, const Vector3& /*to*/) {} // in every frame of a walk

    Marker _A, _B; // of the stretch that is walked now
    Marker _C;     // the piece
    Ref<Animator> _Animator;
    List<Marker> _Arr;      // the way of this walk
    List<Marker> _PathList; // the stations
    float fMoveSpeed = 2;   // stretches a second
    float fStopDistance = 0.1f;
    bool bMoving = false, bLastMove = false;
    int iCurProgress = 0; // the station of the piece

    YutnoriMovement() : Component(Steps::None) {}

private:
    Marker Station(int number) const; // none off the board
    Routine Walk();
    Routine WalkStretch();
    void EndWalk();
    RunningRoutine walking;
};
