// A room of a map: its roof opens for who walks under it.
#pragma once

#include "engine/Component.h"

class InnerFloorObj : public Component {
public:
    void Enter();
    void Out();

    Ref<SceneObject> RoofObj;

protected:
    void Started() override { Out(); }
};
