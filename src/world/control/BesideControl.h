// The parts of PlayerControl that are components of their own stand on its object, and are made when they are first
// wanted.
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
