// Constants that many windows and rules share. What designers change without a new build stands in the define table.
#pragma once

#include "engine/Math.h"
#include "engine/SceneObject.h"
#include "protocol/Limits.h"

class DEFINE {
public:
    static constexpr const char* NumberFormat = "#,##0.###";
    static constexpr float WeightLimit = 87;           // per cent; above it the weight is shown in red
    static constexpr int SKILL_LV_CAN_PASSIVLIZE = 10; // from this level on a skill can be one that is always on
    static constexpr int SKILL_LV_Need_Item = Limits::SkillStonesFrom;
    static constexpr int MAX_ELEMENT_ENCHANT = 10; // the strength of stones in sockets
    static constexpr float PlayerTargetDelay = 2;  // seconds that the mark over a monster's target stays
    static constexpr Color GrayColor{0.4f, 0.4f, 0.4f, 1};

    static uint32_t LAYERMASK_TERRAIN() { return Layers::Mask({"Terrain"}); }
};
