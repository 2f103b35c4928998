// Moves the camera to a person who talks or is shown to the player, and back.
#pragma once

#include "engine/Ref.h"
#include "engine/Routine.h"

#include <optional>

class SceneObject;
struct CameraActionInfo;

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
    // Shakes the camera for so many seconds, always as strongly: by up to so many units of the world.
    Routine CameraShakeCo(float duration, float strength);
    void StopCameraAction(); // ends the action at once, with the camera back at the player, and shows the interface

    RunningRoutine _CameraActCo;
    RunningRoutine _OldCameraActCo; // a slow way back, which only developers see: tools/debug/CameraWayBack.h
    RunningRoutine _CameraShakeCo;
    float _fOldCameraFov = 0;           // the camera's field of view before the flight; 0: it follows the player
    Ref<SceneObject> _CameraActionLock; // blocks presses during the flight
};

// What an action does to the looks of the field while the camera is on its way.
namespace CameraLooks {
void Dim(float part); // dims the shadows of the map; 0: they are as usual, 1: as dim as they get
// Shows a colour fringe or blurred edges, whichever the action uses. strength: from 0 to 1.
void SetBlur(const CameraActionInfo& info, float strength);
} // namespace CameraLooks
