// A reward that gets a stamp when it has been taken: the stamp comes down, then the slot goes dark with its mark.
#pragma once

#include "engine/Component.h"

class StampedReward : public Component {
public:
    void StampEffect(bool bEff); // true stamps the reward; false cancels a stamp that is still on its way
    void EffStart();
    void EffEnd();

    Ref<SceneObject> Obj_Completed, Obj_Filter, EFF_Stamp;

protected:
    StampedReward() : Component(Steps::None) {}
    void Disabled() override { StampEffect(false); }
};
