// Marks the copy of a camera. There is only one: a newer copy destroys the older.
#pragma once

#include "engine/Component.h"

class CameraCloneController : public Component {
public:
    static Ref<CameraCloneController> instance;

    CameraCloneController() : Component(Steps::None) {}

protected:
    void Created() override; // (CameraCloneController.cpp)
};
