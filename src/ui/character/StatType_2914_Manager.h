// The stats that small panels show, by name.
#pragma once

#include "engine/Ref.h"

class PC;
enum class StatType2914K : int32_t;

class StatType_2914_Manager {
public:
    static StatType2914K GetStatType_Whepone(const Ref<PC>& pC); // the skill with the weapon of its job
    static int GetStatValue(StatType2914K statType);             // of the own character; 0 for what has none
    // Its name: the plain word, or as the character's window writes it.
    static std::string GetStatKey(StatType2914K statType, bool NeedPureMsg);
};
