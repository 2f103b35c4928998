#include "world/camera/CameraCloneController.h"

COMPONENT(CameraCloneController, Component, FIELDS(), ACTIONS())

Ref<CameraCloneController> CameraCloneController::instance;

void CameraCloneController::Created() {
    if (instance && instance.Get() != this) SceneObject::Destroy(&instance->Object());
    instance = this;
}
