// Constants that many windows and rules share. Values that designers can change without a new build are in the define
// table.
#pragma once

#include "engine/Math.h"
#include "engine/SceneObject.h"
#include "protocol/Limits.h"
#include "protocol/SkillBars.h"

class DEFINE {
public:
    static constexpr const char* NumberFormat = "#,##0.###";
    static constexpr float WeightLimit = 87; // per cent; from there on the player can't fight
    static constexpr int SKILL_LV_CAN_PASSIVLIZE = SkillBars::LeastPassiveLevel;
    static constexpr int SKILL_LV_Need_Item = Limits::SkillStonesFrom;
    static constexpr int MAX_ELEMENT_ENCHANT = 10; // the highest strength of a stone in a socket
    static constexpr float PlayerTargetDelay = 2;  // seconds for which a monster's target stays marked
    static constexpr Color GrayColor{0.4f, 0.4f, 0.4f, 1};

    static uint32_t LAYERMASK_TERRAIN() { return Layers::Mask({"Terrain"}); }
};
