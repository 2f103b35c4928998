// The armories of clans. Members give equipment for points, and each level raises stats of all members.
#pragma once

#include "engine/Containers.h"
#include "protocol/ClanPayments.h"

class _TextData_GuildArmory {
public:
    int iGuildArmoryIndex = 0, iGuildArmoryGroupIndex = 0; // the row, and the armory
    std::string strGuildArmoryName, strGuildArmoryImageName;
    int iGuildArmoryStep = 0;      // the level, from 0
    int iGuildArmoryCostType = 0;  // an enum_CoinType: the clan's coins, its diamonds, or items
    int iGuildArmoryCost = 0;      // how many items, if it is paid in items
    int iGuildArmoryCostValue = 0; // how much money, if not
    // What opening it costs the player's clan.
    int64_t PriceInItems() const { return ClanPrice(iGuildArmoryCost); }
    int64_t PriceInMoney() const { return ClanPrice(iGuildArmoryCostValue); }
    int iGuildArmoryRequiredArmoryPoint = 0; // not used: the points of all levels up to this one
    int iGuildArmoryAPGap = 0;               // how many more points the next level needs
    // The stats that the level raises, and by how much; 0: none.
    std::array<std::pair<int, int>, 3> Stats() const {
        return {{{iGuildArmoryRewardStat1, iGuildArmoryRewardStatValue1},
                 {iGuildArmoryRewardStat2, iGuildArmoryRewardStatValue2},
                 {iGuildArmoryRewardStat3, iGuildArmoryRewardStatValue3}}};
    }
    int iGuildArmoryRewardStat1 = 0, iGuildArmoryRewardStatValue1 = 0, iGuildArmoryRewardStat2 = 0,
        iGuildArmoryRewardStatValue2 = 0, iGuildArmoryRewardStat3 = 0, iGuildArmoryRewardStatValue3 = 0;
    int iGuildArmoryEndTimeStamp = 0; // the server time at which the armory ends; 0: it doesn't
};
class TextData_GuildArmory {
public:
    bool ReadTextData(std::string_view text);
    // Sorts stats into the order in which windows show them.
    static Dictionary<int, int> GetSortCritical(const Dictionary<int, int>& dic_Target);

    Dictionary<int, _TextData_GuildArmory*> m_dicTextData_GuildArmory;
    // By the armory's group; one row for each level.
    Dictionary<int, List<_TextData_GuildArmory*>> m_dicGuildArmoryMapping;
};

class _TextData_GuildArmoryPoint {
public:
    int iGuildArmoryPointIndex = 0, iGuildArmoryPointItemRank = 0; // both are the rank of the item
    int iGuildArmoryPointCostValue = 0;                            // the coins that giving it costs
    Array<int, 16> iGuildArmoryPointAP_Enchant;                    // the points for an item, by its step of enhancement
};
class TextData_GuildArmoryPoint {
public:
    bool ReadTextData(std::string_view text);
    int GetGuildArmoryPoint(int itemRank, int enchantLevel) const; // the points that such an item brings
    int GetGuildArmoryCostValue(int itemRank) const;               // the coins that giving it costs

    Dictionary<int, _TextData_GuildArmoryPoint*> m_dicTextData_GuildArmoryPoint; // by the rank of the item
};
