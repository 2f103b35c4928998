#include "world/camera/SceneCameras.h"

#include "engine/Audio.h"
#include "engine/SceneObject.h"
#include "engine/world/Camera.h"

Ref<SceneObject> SceneCameras::MainCamera_Login, SceneCameras::PostProcess_Normal, SceneCameras::PostProcess_Tutorial;
Ref<Camera> SceneCameras::Camera_UI, SceneCameras::Camera_UI_Blur;
uint32_t SceneCameras::basicCullingMask = 0;

static Ref<Camera> FieldCamera() {
    const Ref<SceneObject>& rig = SceneCameras::MainCamera_Login;
    return rig ? rig->GetComponentInChildren<Camera>(true) : nullptr;
}

void SceneCameras::TakeUp() {
    const bool isNew = !MainCamera_Login;
    if (isNew) MainCamera_Login = SceneObject::FindAny("MainCamera_Login");
    if (MainCamera_Login) {
        PostProcess_Normal = MainCamera_Login->FindChild("PostProcess_Normal");
        PostProcess_Tutorial = MainCamera_Login->FindChild("PostProcess_Tutorial");
        MainCamera_Login->KeepAcrossScenes();
        MainCamera_Login->SetActive(true);
    }
    if (const Ref<Camera> camera = FieldCamera()) {
        if (isNew)
            basicCullingMask = camera->CullingMask;
        else
            camera->CullingMask = basicCullingMask;
        Camera::SetMain(camera);
    }
    if (Ref<SceneObject> eye = SceneObject::FindAny("Camera_UI")) Camera_UI = eye->GetComponent<Camera>();
    if (Ref<SceneObject> eye = SceneObject::FindAny("Camera_UI_Blur")) Camera_UI_Blur = eye->GetComponent<Camera>();
}

void SceneCameras::SetCameraSaveMode(bool bSaveMode) {
    const Ref<Camera> camera = FieldCamera();
    if (!camera) return;
    uint32_t interface = Layers::Mask({"UI"});
    camera->CullingMask = bSaveMode ? Layers::Mask({"UI_SaveMode"}) : basicCullingMask;
    camera->SetEnabled(!bSaveMode); // the dark screen shows nothing of the field
    Audio::SetPaused(bSaveMode);
    if (!Camera_UI) return;
    if (bSaveMode)
        Camera_UI->CullingMask &= ~interface;
    else
        Camera_UI->CullingMask |= interface;
}

void SceneCameras::SetCameraFullUIMode(bool bFullMode) {
    const Ref<Camera> camera = FieldCamera();
    if (!camera) return;
    uint32_t behind = Camera_UI ? Camera_UI->CullingMask & ~Layers::Mask({"Default", "Terrian"}) : 0;
    camera->CullingMask = bFullMode ? behind : basicCullingMask;
    if (!bFullMode) Audio::SetPaused(false); // now that the world is seen again, it is heard, too
}

void SceneCameras::PostProcess_Change(bool bActive) {
    if (PostProcess_Normal) PostProcess_Normal->SetActive(!bActive);
    if (PostProcess_Tutorial) PostProcess_Tutorial->SetActive(bActive);
}
