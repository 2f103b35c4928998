// Names and values of the stats that small panels show.
#pragma once

#include "engine/Ref.h"

class PC;
enum class StatType2914K : int32_t;

class StatType_2914_Manager {
public:
    static StatType2914K GetStatType_Whepone(const Ref<PC>& pC); // the weapon skill of the character's class
    static int GetStatValue(StatType2914K statType); // for the player's character; 0 if the stat has no value
    // The name of the stat: for labels as the character's window writes it, for questions and messages only the word
    // (NeedPureMsg).
    static std::string GetStatKey(StatType2914K statType, bool NeedPureMsg);
};
