// Marks the one copy of the camera.
#pragma once

#include "engine/Component.h"

class CameraCloneController : public Component {
public:
    static Ref<CameraCloneController> instance; // the newest one

    CameraCloneController() : Component(Steps::None) {}

protected:
    void Created() override; // (CameraCloneController.cpp)
};
