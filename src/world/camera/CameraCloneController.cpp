/*
 * Created destroys the older component's whole object before the static reference moves on to the
 * new one.
 */
#include "world/camera/CameraCloneController.h"

#include "engine/SceneObject.h"

COMPONENT(CameraCloneController, Component, FIELDS(), ACTIONS())

Ref<CameraCloneController> CameraCloneController::instance;

void CameraCloneController::Created() {
    if (instance) SceneObject::Destroy(Ref<SceneObject>(&instance->Object()));
    instance = this;
}
