/*
 * Works out what the field's camera draws from two flags, one for saving power and one for a
 * covering window. The setters change their flag and call Apply, which derives everything anew, so
 * the two states may begin and end in any order without undoing each other. TakeUp has to come
 * first: it finds the cameras, remembers the full mask of the field and clears both flags.
 */
#include "world/camera/SceneCameras.h"

#include "engine/Audio.h"
#include "engine/SceneObject.h"
#include "engine/world/Camera.h"
#include "game/GameMain.h"
#include "map/PostProcessManage.h"

Ref<SceneObject> SceneCameras::MainCamera_Login;
Ref<Camera> SceneCameras::Camera_UI, SceneCameras::Camera_UI_Blur;
uint32_t SceneCameras::basicCullingMask = 0;

namespace {
// What the cameras draw, and whether the field is heard, follows from these two.
bool savesPower = false;
bool isCovered = false; // by a full window

Ref<Camera> FieldCamera() {
    const Ref<SceneObject>& rig = SceneCameras::MainCamera_Login;
    return rig ? rig->GetComponentInChildren<Camera>(true) : nullptr;
}

// Saving power goes before a covering window. Behind a window the field's camera draws the layers
// of the interface's camera without the two of the world, or nothing if there is no such camera.
uint32_t DrawnInField() {
    if (savesPower) return Layers::Mask({"UI_SaveMode"});
    if (!isCovered) return SceneCameras::basicCullingMask;
    const Ref<Camera>& interface = SceneCameras::Camera_UI;
    return interface ? interface->CullingMask & ~Layers::Mask({"Default", "Terrian"}) : 0;
}

void Apply() {
    const Ref<Camera> camera = FieldCamera();
    if (!camera) return;
    camera->CullingMask = DrawnInField();
    camera->SetEnabled(!savesPower); // the dark screen shows nothing of the field
    Audio::SetPaused(savesPower);
}
} // namespace

void SceneCameras::TakeUp() {
    const bool isNew = !MainCamera_Login;
    if (isNew) MainCamera_Login = SceneObject::FindAny("MainCamera_Login");
    if (MainCamera_Login) {
        MainCamera_Login->KeepAcrossScenes();
        MainCamera_Login->SetActive(true);
    }
    if (const Ref<Camera> camera = FieldCamera()) {
        // Read only when the rig is first found. The rig outlives its scene, so at a later call
        // its mask may still be the reduced one of a window or of saving power, and that would
        // then pass for the full one.
        if (isNew) basicCullingMask = camera->CullingMask;
        Camera::SetMain(camera);
    }
    if (Ref<SceneObject> eye = SceneObject::FindAny("Camera_UI")) Camera_UI = eye->GetComponent<Camera>();
    if (Ref<SceneObject> eye = SceneObject::FindAny("Camera_UI_Blur")) Camera_UI_Blur = eye->GetComponent<Camera>();
    savesPower = isCovered = false;
    Apply();
}

void SceneCameras::SetCameraSaveMode(bool bSaveMode) {
    savesPower = bSaveMode;
    // Only the bit of this one layer is changed, so the other layers of the interface's camera
    // survive switching to and fro.
    if (Camera_UI && bSaveMode)
        Camera_UI->CullingMask &= ~Layers::Mask({"UI"});
    else if (Camera_UI)
        Camera_UI->CullingMask |= Layers::Mask({"UI"});
    Apply(); // what the field's camera draws behind a full window follows from the other one
}

void SceneCameras::SetCameraFullUIMode(bool bFullMode) {
    isCovered = bFullMode;
    Apply();
}

void SceneCameras::PostProcess_Change(bool bActive) {
    static const Color PostProcess_Tutorial = Color::Bytes(255, 190, 170);
    if (const Ref<PostProcessManage>& field = Game()._PostProcessManage)
        field->SetRim(bActive ? PostProcess_Tutorial : Color::Black);
}
