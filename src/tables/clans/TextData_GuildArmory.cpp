/*
 * Fills the two armory tables from text and answers what giving an item of some rank brings and
 * costs. Each accessor returns the object that TextDataHolder holds, and the static TableResource
 * after it ties the resource's name to that accessor and to the ReadTextData that fills the
 * object. The point lookups return 0 until their table has been read.
 */
#include "tables/clans/TextData_GuildArmory.h"

#include "tables/TableReader.h"
#include "tables/items/TextData_ItemInfo.h"

TextData_GuildArmory& TextDataHolder::GetTextData_GuildArmory() {
    return Held<TextData_GuildArmory>();
}
static const TableResource guildArmory("Harvolen_GuildArmory", TextDataHolder::GetTextData_GuildArmory,
                                       &TextData_GuildArmory::ReadTextData);

// Starts from an empty object, which clears both the dictionary and the mapping. Otherwise a
// second reading would append its levels to the lists of the first.
bool TextData_GuildArmory::ReadTextData(std::string_view text) {
    *this = {};
    return ReadWholeTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        auto* level = NewRow<_TextData_GuildArmory>();
        row.Read(0, level->iGuildArmoryIndex, level->iGuildArmoryGroupIndex, level->strGuildArmoryName,
                 level->strGuildArmoryImageName, level->iGuildArmoryStep, level->iGuildArmoryCostType,
                 level->iGuildArmoryCost, level->iGuildArmoryCostValue, level->iGuildArmoryRequiredArmoryPoint,
                 level->iGuildArmoryAPGap, level->iGuildArmoryRewardStat1, level->iGuildArmoryRewardStatValue1,
                 level->iGuildArmoryRewardStat2, level->iGuildArmoryRewardStatValue2, level->iGuildArmoryRewardStat3,
                 level->iGuildArmoryRewardStatValue3, level->iGuildArmoryEndTimeStamp);
        m_dicTextData_GuildArmory.Add(row.Id(), level);
        // Shares the row object with the dictionary, so a change made through one shows in the
        // other. Levels stand in a group's list in the order of their rows, as nothing sorts them
        // here.
        m_dicGuildArmoryMapping.Ensure(level->iGuildArmoryGroupIndex).Add(level);
    });
}

Dictionary<int, int> TextData_GuildArmory::GetSortCritical(const Dictionary<int, int>& dic_Target) {
    return TextData_ItemInfo::GetSortCritical(dic_Target);
}

TextData_GuildArmoryPoint& TextDataHolder::GetTextData_GuildArmoryPoint() {
    return Held<TextData_GuildArmoryPoint>();
}
static const TableResource guildArmoryPoint("Harvolen_GuildArmoryPoint", TextDataHolder::GetTextData_GuildArmoryPoint,
                                            &TextData_GuildArmoryPoint::ReadTextData);

bool TextData_GuildArmoryPoint::ReadTextData(std::string_view text) {
    m_dicTextData_GuildArmoryPoint.Clear();
    return ReadWholeTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        enum Column { Points0 = 3 };
        auto* rank = NewRow<_TextData_GuildArmoryPoint>();
        row.Read(0, rank->iGuildArmoryPointIndex, rank->iGuildArmoryPointItemRank, rank->iGuildArmoryPointCostValue);
        int column = Points0;
        // The 16 points follow the first three cells: step 0 is in column 3, step 15 in column 18.
        for (int& points : rank->iGuildArmoryPointAP_Enchant) points = row[column++].Int();
        // The key is the row's id, so lookups by item rank rely on the two being equal.
        m_dicTextData_GuildArmoryPoint.Add(row.Id(), rank);
    });
}
int TextData_GuildArmoryPoint::GetGuildArmoryPoint(int itemRank, int enchantLevel) const {
    const _TextData_GuildArmoryPoint* rank = m_dicTextData_GuildArmoryPoint.Get(itemRank);
    // A rank without a row gives 0, which the caller can't tell from a row that grants no points.
    if (!rank) return 0;
    const auto& points = rank->iGuildArmoryPointAP_Enchant;
    // Steps beyond the table take the nearest end: -1 reads step 0, and 20 reads step 15.
    return points[std::clamp(enchantLevel, 0, points.Count() - 1)];
}
int TextData_GuildArmoryPoint::GetGuildArmoryCostValue(int itemRank) const {
    const _TextData_GuildArmoryPoint* rank = m_dicTextData_GuildArmoryPoint.Get(itemRank);
    return rank ? rank->iGuildArmoryPointCostValue : 0;
}
