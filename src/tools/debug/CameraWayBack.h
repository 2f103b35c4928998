// The camera's flight back to the player after a camera action (ui/framework/CameraActions.h). Only developers see it:
// the game ends each action at once, with StopCameraAction.
#pragma once

#include "engine/Ref.h"
#include "engine/Routine.h"

class SceneObject;

namespace CameraWayBack {
// Notes to where the camera shall return. Called before the action begins; shown: whom the camera will show.
void Note(const Ref<SceneObject>& shown);
Routine OldCameraActCo();
} // namespace CameraWayBack
