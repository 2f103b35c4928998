// The camera moves to somebody who talks or shows something, and back.
#pragma once

#include "engine/Math.h"
#include "engine/Ref.h"
#include "engine/Routine.h"

class ModelSocket;
class SceneObject;

class CameraActions {
public:
    // Hides the interface and moves the camera to somebody. With bNpcTalk he begins to talk on the way: the server is
    // told that the quest's goal is reached, or, if the quest is done (bClear), what follows it begins.
    Routine CameraActCo(int iActionIndex, Ref<SceneObject> NpcTr, bool bNpcTalk, bool bClear, int iQuestIndex,
                        uint32_t uNpcUnique);
    // Moves it back. The interface returns at once, or with bUIRemove when the camera has arrived.
    Routine OldCameraActCo(bool bUIRemove);
    void StopCameraAction(); // everything is as before at once

    RunningRoutine _CameraActCo, _OldCameraActCo; // the ways there and back
    float _fOldCameraFov = 0;                     // of the camera before it left
    Vector3 _OldCameraPos;
    Ref<ModelSocket> _CameraTargetModel; // of whom it shows
    Ref<SceneObject> _CameraActionLock;  // keeps presses off on the way
};
