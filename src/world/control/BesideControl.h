// What belongs to the control of the own character, but has a component of its own: RedGround, Gathering and DevMarks.
// They stand on the object of PlayerControl, and are made when they are first wanted.
#pragma once

#include "engine/SceneObject.h"
#include "game/GameMain.h"
#include "world/control/PlayerControl.h"

template <typename T>
T& BesideControl() {
    SceneObject& owner = Game().playerControl->Object();
    Ref<T> part = owner.GetComponent<T>();
    if (!part) part = owner.AddComponent<T>();
    return *part;
}
