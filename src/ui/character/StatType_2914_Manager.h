// The stats that small panels show, by name.
#pragma once

enum class StatType2914K : int32_t;

class StatType_2914_Manager {
public:
    static std::string GetStatKey(StatType2914K statType, bool NeedPureMsg);
};
