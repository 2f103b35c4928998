// The stats that small panels show, by name and value.
#pragma once

#include "engine/Ref.h"

class PC;
enum class StatType2914K : int32_t;

class StatType_2914_Manager {
public:
    static StatType2914K GetStatType_Whepone(const Ref<PC>& pC); // the skill with the weapon of its job
    static std::string GetStatKey(StatType2914K statType, bool NeedPureMsg);
};
