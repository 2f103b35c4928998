// The camera moves to somebody who talks or shows something, and back.
#pragma once

#include "engine/Math.h"
#include "engine/Ref.h"
#include "engine/Routine.h"

#include <optional>

class ModelSocket;
class SceneObject;

// What somebody says while the camera is on its way to him. Once the quest is done, what follows it begins; before, the
// server is told that its goal is reached.
struct CameraTalk {
    bool IsQuestDone = false;
    int Quest = 0;
    uint32_t Npc = 0; // his unique
};

class CameraActions {
public:
    // Hides the interface and moves the camera to somebody, who may talk.
    Routine CameraActCo(int iActionIndex, Ref<SceneObject> NpcTr, std::optional<CameraTalk> talk = std::nullopt);
    Routine OldCameraActCo(); // moves it back; then the interface returns
    void StopCameraAction(); // everything is as before at once

    RunningRoutine _CameraActCo, _OldCameraActCo; // the ways there and back
    float _fOldCameraFov = 0;                     // of the camera before it left
    Vector3 _OldCameraPos;
    Ref<ModelSocket> _CameraTargetModel; // of whom it shows
    Ref<SceneObject> _CameraActionLock;  // keeps presses off on the way
};
