// The cameras of the client, and what they draw: less of the field while a window lies over it or the battery is saved.
// That of the field and its looks stay through changes of scene.
#pragma once

#include "engine/Ref.h"

class Camera;
class SceneObject;

struct SceneCameras {
    static void TakeUp(); // those that the login scene has brought
    static void SetCameraSaveMode(bool bSaveMode);
    static void SetCameraFullUIMode(bool bFullMode); // behind a full window the world isn't drawn
    static void PostProcess_Change(bool bActive);    // true for the look of the tutorial

    static Ref<SceneObject> MainCamera_Login, PostProcess_Normal, PostProcess_Tutorial;
    static Ref<Camera> Camera_UI, Camera_UI_Blur;
    static uint32_t basicCullingMask; // of the field's camera, as long as nothing lies over it
};
