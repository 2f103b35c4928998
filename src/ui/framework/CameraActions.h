// The camera moves to somebody who talks or shows something, and back.
#pragma once

#include "engine/Math.h"
#include "engine/Ref.h"
#include "engine/Routine.h"

class ModelSocket;
class SceneObject;

class CameraActions {
public:
    Routine CameraActCo(int iActionIndex, Ref<SceneObject> NpcTr, bool bNpcTalk, bool bClear, int iQuestIndex,
                        uint32_t uNpcUnique);
    Routine OldCameraActCo(bool bUIRemove);
    void StopCameraAction();

    RunningRoutine _CameraActCo, _OldCameraActCo;
    float _fOldCameraFov = 0;
    Vector3 _OldCameraPos;
    Ref<ModelSocket> _CameraTargetModel;
    Ref<SceneObject> _CameraActionLock;
};
