// The armories of clans: members put in equipment for points, and every level gives stats to all.
#pragma once

#include "engine/Containers.h"

class _TextData_GuildArmory {
public:
    int iGuildArmoryIndex = 0, iGuildArmoryGroupIndex = 0;
    std::string strGuildArmoryName, strGuildArmoryImageName;
    int iGuildArmoryStep = 0;
    int iGuildArmoryCostType = 0;                        // enum_CoinType: coins and diamonds of the clan, or items
    int iGuildArmoryCost = 0, iGuildArmoryCostValue = 0; // how many items, if it is paid in them; how much money
    int iGuildArmoryRequiredArmoryPoint = 0;
    int iGuildArmoryAPGap = 0; // points to the next level
    int iGuildArmoryRewardStat1 = 0, iGuildArmoryRewardStatValue1 = 0, iGuildArmoryRewardStat2 = 0,
        iGuildArmoryRewardStatValue2 = 0, iGuildArmoryRewardStat3 = 0, iGuildArmoryRewardStatValue3 = 0;
    int iGuildArmoryEndTimeStamp = 0; // 0: stays
};
class TextData_GuildArmory {
public:
    bool ReadTextData(std::string_view text);
    // The stats in the order in which they are shown.
    static Dictionary<int, int> GetSortCritical(const Dictionary<int, int>& dic_Target);

    Dictionary<int, _TextData_GuildArmory*> m_dicTextData_GuildArmory;
    Dictionary<int, List<_TextData_GuildArmory*>> m_dicGuildArmoryMapping; // by group; level by level
    Dictionary<int, int> dic_GuildArmoryAbilitys;                          // summed up by the panel
};

class _TextData_GuildArmoryPoint {
public:
    int iGuildArmoryPointIndex = 0, iGuildArmoryPointItemRank = 0, iGuildArmoryPointCostValue = 0;
    Array<int, 16> iGuildArmoryPointAP_Enchant; // by enhancement
};
class TextData_GuildArmoryPoint {
public:
    bool ReadTextData(std::string_view text);
    int GetGuildArmoryPoint(int itemRank, int enchantLevel) const;
    int GetGuildArmoryCostValue(int itemRank) const;

    Dictionary<int, _TextData_GuildArmoryPoint*> m_dicTextData_GuildArmoryPoint; // by rank
};
