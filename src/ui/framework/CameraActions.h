// Moves the camera to a person who talks or is shown to the player, and back.
#pragma once

#include "engine/Math.h"
#include "engine/Ref.h"
#include "engine/Routine.h"

#include <optional>

class ModelSocket;
class SceneObject;

// What the person talks about. If IsQuestDone, the next step of the main quest begins. Otherwise the server is told
// that the goal of the quest is reached.
struct CameraTalk {
    void Begin() const;

    bool IsQuestDone = false;
    int Quest = 0;
    uint32_t Npc = 0; // the unique number of the NPC
};

class CameraActions {
public:
    // Hides the interface and moves the camera to NpcTr, who may talk.
    Routine CameraActCo(int iActionIndex, Ref<SceneObject> NpcTr, std::optional<CameraTalk> talk = std::nullopt);
    void StopCameraAction(); // ends the action at once, with the camera back at the player, and shows the interface
    // Only for the developers' panel: the camera flies back before the interface is shown. The game ends each action
    // with StopCameraAction.
    Routine OldCameraActCo();

    RunningRoutine _CameraActCo, _OldCameraActCo; // the flights to the person and back
    float _fOldCameraFov = 0; // the camera's field of view before the flight; 0: it follows the player
    Vector3 _OldCameraPos;
    Ref<ModelSocket> _CameraTargetModel; // the model of the person whom the camera shows
    Ref<SceneObject> _CameraActionLock;  // blocks presses during the flight
};
