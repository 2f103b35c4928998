// A room on a map. Its roof is hidden while the player is in the room.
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
