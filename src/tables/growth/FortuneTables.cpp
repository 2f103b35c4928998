/*
 * Reads the options, costs and sets of the fortune, and joins them with what the player has. The
 * server's record passes through FortuneInfo::DataCopy, which takes names and chance from the
 * option table. ReachedFortuneSets then counts the confirmed steps in the game's state by type and
 * compares the counts with the set table.
 */
#include "tables/growth/FortuneTables.h"

#include "engine/TextTools.h"
#include "game/GameMain.h"
#include "game/Localization.h"
#include "game/texts/Words.h"
#include "protocol/Growth.h"
#include "tables/TableReader.h"
#include "tables/items/TextData_ItemInfo.h"

// --- Options

TextData_FortuneInfo& TextDataHolder::GetTextData_FortuneInfo() {
    return Held<TextData_FortuneInfo>();
}
static const TableResource fortuneInfo("Harvolen_FortuneInfo", TextDataHolder::GetTextData_FortuneInfo,
                                       &TextData_FortuneInfo::ReadTextData);

bool TextData_FortuneInfo::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        enum Column { Type = 3, Stat = 5 };
        auto* option = NewRow<_TextData_FortuneInfo>();
        row.Read(0, option->iIndex, option->iTab_Index);
        option->str_TabName = Words(fmt::format("TextData.FortuneInfo.TabName.{}", option->iTab_Index));
        option->iType = row[Type].Int();
        option->str_StatName = Localization::NameOfRow(fmt::format("FortuneInfo.AbilityName.{}", row.Id()),
                                                       fmt::format("FortuneInfo.TypeName.{}", option->iType));
        row.Read(Stat, option->iStat_index, option->iStat_Value, option->iPercent);
        m_dicTextData_FortuneInfo.Add(row.Id(), option);
        // Many options share a tab, but its name depends on the tab's number alone, so the first
        // row is enough.
        if (!m_dicTextData_FortuneInfoTab.Contains(option->iTab_Index))
            m_dicTextData_FortuneInfoTab.Add(option->iTab_Index, option->str_TabName);
        m_dicTextData_FortuneGroup.Ensure(option->iTab_Index).Ensure(option->iType).Add(option);
    });
}

// --- Costs

TextData_FortuneCostInfo& TextDataHolder::GetTextData_FortuneCostInfo() {
    return Held<TextData_FortuneCostInfo>();
}
static const TableResource fortuneCostInfo("Harvolen_FortuneCostInfo", TextDataHolder::GetTextData_FortuneCostInfo,
                                           &TextData_FortuneCostInfo::ReadTextData);

// One cell holds the currencies, the next one the amounts. The first preset isn't among them: it costs nothing.
static List<CostDataInfo> ReadPresetPrices(const TableRow& row) {
    const CellParts kinds = row[0].Split(), amounts = row[1].Split();
    List<CostDataInfo> prices{{0, 0}};
    for (int i = 0; i < kinds.Count(); ++i) prices.Add({kinds[i].Int(), amounts[i].Int()});
    return prices;
}
bool TextData_FortuneCostInfo::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::Any, [this](const TableRow& row) {
        enum Column { Tab = 1, Count0 = 5, Count2 = 7, Level };
        // The first row is laid out differently: it holds only the preset prices. An empty list
        // recognizes it, which works because ReadPresetPrices returns at least the free entry, and
        // because the reset above empties the list before the table is read again.
        const bool isFirstRow = m_List_FortunePresetCost.Empty();
        if (isFirstRow) {
            m_List_FortunePresetCost = ReadPresetPrices(row);
            return true;
        }
        auto* cost = NewRow<_TextData_FortuneCostInfo>();
        cost->iIndex = row[0].Int();
        // The end is checked here and not by ReadTable, as the first row has no index in this
        // column.
        if (cost->iIndex < 0) return false;
        row.Read(Tab, cost->iMainTab_Index, cost->iSubTab_Type, cost->str_TabName, cost->iCostItem_Index);
        // Columns 5, 6 and 7 go in order, so the place in the list is the number of kept options
        // that ItemsFor is asked for.
        for (int column = Count0; column <= Count2; ++column) cost->List_iCostItem_Value.Add(row[column].Int());
        row.Read(Level, cost->iLimit_Level, cost->iResetCost_Type, cost->iResetCost_Value);
        m_dicTextData_FortuneCostInfo.Add(cost->iIndex, cost);
        List<int>& steps = m_dicTextData_FortuneType.Ensure(cost->iMainTab_Index);
        // Each step is listed once per tab, in the order of its first row.
        if (!steps.Contains(cost->iSubTab_Type)) steps.Add(cost->iSubTab_Type);
        return true;
    });
}

// --- Sets

TextData_FortuneDestinyInfo& TextDataHolder::GetTextData_FortuneDestinyInfo() {
    return Held<TextData_FortuneDestinyInfo>();
}
static const TableResource fortuneDestinyInfo("Harvolen_FortuneDestinyInfo",
                                              TextDataHolder::GetTextData_FortuneDestinyInfo,
                                              &TextData_FortuneDestinyInfo::ReadTextData);

bool TextData_FortuneDestinyInfo::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        enum Column { Stat1 = 5 };
        auto* set = NewRow<_TextData_FortuneDestinyInfo>();
        row.Read(0, set->iIndex, set->iFortune_Type, set->iFortune_Step, set->iSet_Type);
        set->str_SetName = Localization::NameOfRow(fmt::format("FortuneDestinyInfo.Name.{}", row.Id()),
                                                   fmt::format("FortuneDestinyInfo.TypeName.{}", set->iSet_Type));
        // A set has no fixed number of stats. Pairs follow from column 5 until a stat is 0 or the
        // row ends: 3, 10, 0 gives the one stat 3 with value 10.
        for (int column = Stat1; column < row.Count() && row[column].Int() != 0; column += 2)
            set->List_SetInfo.Add({row[column].Int(), row[column + 1].Int()});
        m_dicTextData_FortuneDestinyInfo.Add(row.Id(), set);
        auto& types = m_dicTextData_FortuneDestinyGroup.Ensure(set->iFortune_Type);
        // Only the first set of a type gets in here. Sets of the same type that need other numbers
        // of steps are found in the lookup by row, which is why ReachedFortuneSets goes through
        // that one.
        if (!types.Contains(set->iSet_Type)) types.Add(set->iSet_Type, set);
    });
}

std::string _TextData_FortuneDestinyInfo::StatLines() const {
    std::string lines;
    for (const FortuneStatnfo& stat : List_SetInfo)
        lines += (lines.empty() ? "" : "\n") + TextData_ItemInfo::GetStatData(stat.iStat_index, stat.iStat_Value);
    return lines;
}

List<const _TextData_FortuneDestinyInfo*> ReachedFortuneSets(int tab) {
    List<const _TextData_FortuneDestinyInfo*> reached;
    const auto* steps = Game().Dic_FortuneInfo.Find(tab);
    if (!steps) return reached;
    Dictionary<int, int> confirmed; // how many steps are confirmed, by type
    // The first option alone decides the type of a step, and also whether it is confirmed, as
    // DataCopy gives all options of a step the same flag.
    for (const auto& [step, options] : *steps)
        if (!options.Empty() && options[0]->bConfirmed) ++confirmed.Ensure(options[0]->iType);
    for (const auto& [index, set] : TextDataHolder::GetTextData_FortuneDestinyInfo().m_dicTextData_FortuneDestinyInfo) {
        const int* count = set->iFortune_Type == tab ? confirmed.Find(set->iSet_Type) : nullptr;
        // Smaller sets stay reached: with five confirmed steps of a type, the sets for three and
        // for five both count. A type without a confirmed step has no count and reaches nothing.
        if (count && *count >= set->iFortune_Step) reached.Add(set);
    }
    return reached;
}

// --- The player's

void FortuneInfo::DataCopy(const stFortuneStep& Info, int iTabIndex, int iArrIndex) {
    iType = Info._i32TypeIndex[iArrIndex];
    bLock = Info._i32OptionLock[iArrIndex];
    bConfirmed = Info._bIsActive;
    DataInfo.iIndex = Info._i32DataIndex[iArrIndex];
    DataInfo.iTab_Index = iTabIndex;
    DataInfo.iType = iType;
    DataInfo.iStat_index = Info._i32OptionIndex[iArrIndex];
    DataInfo.iStat_Value = Info._i32OptionValue[iArrIndex];
    // Stat and value stay those of the server, even if the table's row says otherwise. Without a
    // row, names and chance keep what they held before.
    if (auto* row = TextDataHolder::GetTextData_FortuneInfo().m_dicTextData_FortuneInfo.Get(DataInfo.iIndex)) {
        DataInfo.str_TabName = row->str_TabName;
        DataInfo.str_StatName = row->str_StatName;
        DataInfo.iPercent = row->iPercent;
    }
}
