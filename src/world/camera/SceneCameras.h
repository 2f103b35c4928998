// The cameras of the client, and what they draw: less of the field while a window covers it or power is saved. The
// field's camera is kept when the scene changes.
#pragma once

#include "engine/Ref.h"

class Camera;
class SceneObject;

struct SceneCameras {
    static void TakeUp(); // takes over the cameras of the login scene
    static void SetCameraSaveMode(bool bSaveMode);
    static void SetCameraFullUIMode(bool bFullMode); // behind a full window the world isn't drawn
    static void PostProcess_Change(bool bActive);    // true: the picture gets the rim of the tutorial; false: none

    static Ref<SceneObject> MainCamera_Login; // comes with the login scene, and then shows the field
    static Ref<Camera> Camera_UI, Camera_UI_Blur;
    static uint32_t basicCullingMask; // what the field's camera draws while nothing covers the field
};
