/*
 * Reads the eight stones and works out what a selection of them gives. Functions that take indexes
 * look each one up and pass over those without a row, so empty or outdated places do no harm.
 * StonesOn picks the stones of one board from the player's slots, and its result can be handed to
 * GetStat, which adds the stones' own stats to those of their sets.
 */
#include "tables/growth/TextData_EightStoneInfo.h"

#include "game/GameMain.h"
#include "game/texts/StatFuntion.h"
#include "protocol/enums/GrowthActions.h"
#include "protocol/enums/GrowthLimits.h"
#include "tables/TextData_Define.h"
#include "tables/growth/Columns.h"
#include "tables/items/TextData_SetItemInfo.h"

TextData_EightStoneInfo& TextDataHolder::GetTextData_EightStoneInfo() {
    return Held<TextData_EightStoneInfo>();
}
static const TableResource eightStoneInfo("Harvolen_EightStoneInfo", TextDataHolder::GetTextData_EightStoneInfo,
                                          &TextData_EightStoneInfo::ReadTextData);

bool TextData_EightStoneInfo::ReadTextData(std::string_view text) {
    m_dicTextData_EightStoneInfo.Clear();
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        enum Column { Name = 1, Icon, Stat1 = 7 };
        constexpr int Stats = 8;
        auto* stone = NewRow<_TextData_EightStoneInfo>();
        stone->iES_Index = row.Id();
        stone->strES_Name = row[Name].Translated();
        // Fills five fields from consecutive columns, 2 to 6, right up to Stat1. A new field in
        // between would shift the stats.
        row.Read(Icon, stone->strES_Icon, stone->iES_Type, stone->iES_EquipLoc, stone->iES_Grade, stone->iES_SetNum);
        stone->dicES_Stats = ReadStats(row, Stat1, Stats);
        m_dicTextData_EightStoneInfo.Add(row.Id(), stone);
    });
}

int TextData_EightStoneInfo::RiseChance() {
    const int tries = TextDataHolder::GetTextData_Define().Number("EightStoneCombine_Tries");
    // Whole-number division: 4 tries give 25, 3 give 33. A missing or non-positive number falls
    // back to the limit, which also avoids dividing by zero.
    return 100 / (tries > 0 ? tries : Limits::TriesForBetterGrade);
}

List<int> TextData_EightStoneInfo::StonesOn(int TempType) const {
    List<int> stones;
    const List<int>& slots = Game().listEightStone_RegistData;
    // Both boards lie one after the other in the same list of slots, so a board is a range of
    // Places entries from its first place.
    const int first = StoneBoard::FirstPlace(TempType);
    // The upper end is cut to the list's length, as the list may be shorter than both boards.
    // Slots without a known stone are left out, so a position in the result is not a direction.
    for (int i = first; i < std::min(first + StoneBoard::Places, slots.Count()); ++i)
        if (m_dicTextData_EightStoneInfo.Contains(slots[i])) stones.Add(slots[i]);
    return stones;
}
List<int> TextData_EightStoneInfo::Get_CurUsed_EightStorn_Index() const {
    return StonesOn(Game().eightStone_SetType);
}

int TextData_EightStoneInfo::EquipDir(int iIndex) const {
    const _TextData_EightStoneInfo* stone = m_dicTextData_EightStoneInfo.Get(iIndex);
    // Places 8 to 15 of the white board fold onto the same directions as 0 to 7: place 11 gives 3.
    return stone ? stone->iES_EquipLoc % StoneBoard::Places : Unknown;
}

// Stones of sets 5, 5, 0 and 7 give two for set 5 and one for set 7. An index listed twice counts
// twice.
Dictionary<int, int> TextData_EightStoneInfo::GetEightStoneSetCount(const List<int>& List_EightStorn_Index) const {
    Dictionary<int, int> counts;
    for (int index : List_EightStorn_Index)
        if (auto* stone = m_dicTextData_EightStoneInfo.Get(index); stone && stone->iES_SetNum != 0)
            ++counts.Ensure(stone->iES_SetNum);
    return counts;
}

Dictionary<int, Item_GetStr_Diff> TextData_EightStoneInfo::GetStatInfo(int index) const {
    Dictionary<int, Item_GetStr_Diff> lines;
    if (const _TextData_EightStoneInfo* stone = m_dicTextData_EightStoneInfo.Get(index))
        for (const auto& [stat, value] : stone->dicES_Stats) lines.Add(stat, Item_GetStr_Diff(stat, value, 0));
    return lines;
}

Dictionary<int, int> TextData_EightStoneInfo::GetStat(const List<int>& List_Index) const {
    Dictionary<int, int> sums;
    for (int index : List_Index)
        if (const _TextData_EightStoneInfo* stone = m_dicTextData_EightStoneInfo.Get(index))
            for (const auto& [stat, value] : stone->dicES_Stats) sums.Ensure(stat) += value;
    // Set stats depend on how many stones go together, so they are added once, after the loop over
    // single stones. Two stones with 10 of a stat and a set that adds 5 give 25.
    for (const auto& [stat, value] :
         TextDataHolder::GetTextData_SetItemInfo_New().GetSetStat_OnlyStat(GetEightStoneSetCount(List_Index)))
        sums.Ensure(stat) += value;
    return sums;
}
