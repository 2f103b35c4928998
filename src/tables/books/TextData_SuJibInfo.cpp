/*
 * Loads sets of items and the places in them from two tables, and answers questions about them. A
 * set lists the numbers of its places and a place names its set, so the tables are joined by
 * numbers, not pointers. Each reader empties its table, then fills a second index along with the
 * rows. Which places are filled is kept in the state of the game.
 */
#include "tables/books/TextData_SuJibInfo.h"

#include "game/GameMain.h"
#include "game/texts/Words.h"
#include "tables/TableReader.h"

TextData_SuJibInfo& TextDataHolder::GetTextData_SuJibInfo() {
    return Held<TextData_SuJibInfo>();
}
static const TableResource suJibInfo("Harvolen_SuJibInfo", TextDataHolder::GetTextData_SuJibInfo,
                                     &TextData_SuJibInfo::ReadTextData);

// The table is emptied first because the counts by tab and class only grow: a second reading would
// otherwise double them.
bool TextData_SuJibInfo::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        enum Column { Reward = 6, Kind1, Place1 = 13 };
        constexpr int Places = 8;
        auto* set = NewRow<Row>();
        row.Read(0, set->iSuJib_Index, set->iSuJib_Type, set->iSuJib_Tab, set->iSuJib_Class, set->iSuJib_Sort);
        set->strSuJib_Name = Words(fmt::format("TextData.SujibInfo.SujibName.{}", row.Id()));
        set->iSujib_RewardType = row[Reward].Int();
        // Kinds stand in columns 7, 9 and 11, each with its value in the next column. If a kind
        // comes twice, the first value stays: 5 with 10, then 5 with 20, gives 10.
        for (int column = Kind1; column < Place1; column += 2) {
            const int kind = row[column].Int(), value = row[column + 1].Int();
            // Each set has at least one entry, which is empty if it gives nothing.
            if (column == Kind1 || (kind != 0 && !set->dicSuJib_Reward.Contains(kind)))
                set->dicSuJib_Reward.Add(kind, value);
        }
        for (int i = 0; i < Places; ++i)
            if (const int place = row[Place1 + i].Int(); place != 0) set->List_SuJibItem.Add(place);
        row.Read(Place1 + Places, set->iSujibStartTime, set->iSujibEndTime, set->iSujibRewardEndTime);
        m_dicTextData_SuJibInfo.Add(row.Id(), set);
        ++m_dicTextData_SuJibTabClass.Ensure(set->iSuJib_Tab).Ensure(set->iSuJib_Class);
    });
}
bool TextData_SuJibInfo::HasSujibInfo(int tab, int iRank) const {
    const auto* classes = m_dicTextData_SuJibTabClass.Find(tab);
    return classes && classes->Get(iRank) > 0;
}
Dictionary<int, _TextData_SuJibInfo*> TextData_SuJibInfo::GetSortList() const {
    List<Row*> order;
    for (const auto& [index, set] : m_dicTextData_SuJibInfo) order.Add(set);
    // Sets with the same sort number stay in the order of the table, which is why the sort has to
    // be stable.
    std::stable_sort(order.begin(), order.end(),
                     [](const Row* a, const Row* b) { return a->iSuJib_Sort < b->iSuJib_Sort; });
    Dictionary<int, Row*> sorted;
    for (Row* set : order) sorted.Add(set->iSuJib_Index, set);
    return sorted;
}

// --- The places

TextData_SuJibInfo_Item& TextDataHolder::GetTextData_SuJibInfo_Item() {
    return Held<TextData_SuJibInfo_Item>();
}
static const TableResource suJibInfo_Item("Harvolen_SuJibInfo_Item", TextDataHolder::GetTextData_SuJibInfo_Item,
                                          &TextData_SuJibInfo_Item::ReadTextData);

bool TextData_SuJibInfo_Item::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        auto* place = NewRow<Row>();
        row.Read(0, place->iSuJibItem_Index, place->iType, place->List_iSuJibItem_ItemIndex, place->List_iSuJibItem_Var,
                 place->iSuJibItem_SaveGroup, place->iSuJibItem_SaveBit, place->iSuJibItem_SID);
        const int items = place->List_iSuJibItem_ItemIndex.Count(), values = place->List_iSuJibItem_Var.Count();
        // A difference is only logged and the row is still added, so the two lists of a place can
        // differ in length.
        if (items != values)
            Log::Error("-------------------- _TextData_SuJibInfo_Item 강화 수치 , 아이템 인덱스 개수 차이...  "
                       "iSuJibItem_Index : {}   /   {}   /    {}",
                       row.Id(), items, values);
        m_dicTextData_SuJibInfo_Item.Add(row.Id(), place);
        for (int item : place->List_iSuJibItem_ItemIndex) m_dicMapping_Item.Ensure(item).Add(place);
    });
}
bool TextData_SuJibInfo_Item::GetRegistListCheck(int iIndex) const {
    // One empty place is enough. An item that fits no place gives false. The step or count that
    // the place demands isn't looked at, nor the times of its set.
    for (const Row* place : m_dicMapping_Item.Get(iIndex))
        if (!Game().listSuJibAttain_Item.Contains(place->iSuJibItem_Index)) return true;
    return false;
}
