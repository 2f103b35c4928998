// Moves the piece of the board game. The 29 stations are numbered from 1: 20 stations form the ring. Two ways cross it;
// they begin at the corners 6 and 11 and meet in the middle, at 23:
//
//     11  10   9   8   7   6
//     12  26          21   5
//     13      27  22       4
//               23
//     14      24  28       3
//     15  25          29   2
//     16  17  18  19  20   1
#pragma once

#include "engine/Callback.h"
#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

class Animator;
class RectTransform;

class YutnoriMovement : public Component {
public:
    using Marker = Ref<RectTransform>;

    void Setting(); // puts the piece on the station that the server has sent
    // Moves the piece there after a throw. `arrived` is called at once if the board lacks one of the stations.
    void FindPath(int i32Result, const Callback<void()>& arrived = nullptr);
    void SetMovement(const Marker& from, const List<Marker>& way, const Callback<void()>& arrived = nullptr);
    void Test_SetMovement(); // for developers: repeats the last walk

    Marker _C; // the piece
    Ref<Animator> _Animator;
    Marker _A;              // where the last walk began
    List<Marker> _Arr;      // the stations to which it led
    List<Marker> _PathList; // all stations
    float fMoveSpeed = 2;   // stretches between stations per second
    float fStopDistance = 0.1f;
    int iCurProgress = 0; // the station of the piece

    YutnoriMovement() : Component(Steps::None) {}

private:
    Marker Station(int number) const; // null if the board has no such station
    Routine Walk(Callback<void()> arrived);
    Routine WalkStretch(Marker from, Marker to, bool bLastMove);
    RunningRoutine walking;
};
