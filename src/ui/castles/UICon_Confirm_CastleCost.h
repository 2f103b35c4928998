// Hands what a castle has earned to its master, his clan or each of its members.
#pragma once

#include "engine/Component.h"

enum class UICon_Confirm_CastleCost_CostType : int32_t;

class UICon_Confirm_CastleCost : public Component {
public:
    void Open(int64_t coin, int64_t gold, int members, UICon_Confirm_CastleCost_CostType type);
};
