// A reward that gets a stamp when the player has taken it. The stamp comes down, then the reward turns dark and gets a
// mark.
#pragma once

#include "engine/Component.h"

class StampedReward : public Component {
public:
    // Seconds until a stamp comes down, and from then until it leaves its mark. All stamps ask this.
    static constexpr float ComesDown = 0.5f, LeavesMark = 0.2f;

    void StampEffect(bool bEff); // true stamps the reward; false cancels a stamp that is still on its way
    // The steps of a stamp: it comes down, and leaves its mark.
    void EffStart();
    void EffEnd();

    Ref<SceneObject> Obj_Completed, Obj_Filter, EFF_Stamp;

protected:
    StampedReward() : Component(Steps::None) {}
    void Disabled() override { StampEffect(false); }
};
