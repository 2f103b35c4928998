/*
 * Reads the awakening table into nodes and indexes them by awakening, by group and by page.
 * Queries then combine these lists with the player's Dic_AwakeningData to find the next closed
 * node, whether it can be paid for and how far a cluster has come. The lists keep node indexes in
 * the order of the table's rows, so that order decides which node comes next. Queries read both
 * the tables and the player's data afresh and store nothing.
 */
#include "tables/growth/TextData_Awakening.h"

#include "game/GameMain.h"
#include "game/Localization.h"
#include "game/texts/StatFuntion.h"
#include "tables/growth/Columns.h"
#include "tables/items/TextData_ItemInfo.h"

TextData_Awakening& TextDataHolder::GetTextData_Awakening() {
    return Held<TextData_Awakening>();
}
static const TableResource awakening("Harvolen_Awakening", TextDataHolder::GetTextData_Awakening,
                                     &TextData_Awakening::ReadTextData);

// Reads one pair of cells: the stat in column, its value in the next one. A negative stat marks an
// unused pair, and a value of 0 adds no entry. The try block spans the whole function, so a cell
// that throws costs the node this one stat; the error is logged and the row goes on.
static void ReadStat(_TextData_Awakening& node, const TableRow& row, int column) try {
    int stat = row[column].Int();
    if (stat < 0) return;
    if (int value = row[column + 1].Int()) node.dicAwake_Stats.Add(stat, value);
} catch (const std::exception& failure) {
    Log::Error("TextData_Awakening ReadTextData Error_Index : {}{}", node._i32Index, failure.what());
}

// Reads the items that can open a node, how many of each it takes, and the chances. False if the three lists have
// different lengths.
static bool ReadNeeds(_TextData_Awakening& node, const TableRow& row) {
    enum Column { Items = 8, Counts, Chances };
    CellParts items = row[Items].Split(), counts = row[Counts].Split(), chances = row[Chances].Split();
    // The three lists are parallel: entry i of each describes the same item. With different
    // lengths the loop below would pair wrong values or read past the end of a list.
    if (items.Count() != counts.Count() || items.Count() != chances.Count()) {
        Log::Error("TextData_Awakening _ ReadTextData Error : 문서에러 - 요구재화 인덱스,  개수, 확률의 배열 갯수가 "
                   "맞지 않습니다. 문서 인덱스 : {} / 인덱스 갯수 : {} / 요구 개수 의 갯수 : {} / 확률 : {}",
                   node._i32Index, items.Count(), counts.Count(), chances.Count());
        return false;
    }
    // An item number below 1 is skipped together with its count and chance, so the other entries
    // stay aligned. The table gives chances in thousandths of a percent: 50000 becomes 50 here,
    // and Chance() turns that into 0.5.
    for (int i = 0; i < items.Count(); ++i)
        if (int item = items[i].Int(); item >= 1)
            node._List_NeedItem.Add({item, counts[i].Int(), static_cast<float>(chances[i].Int()) / 1000});
    return true;
}

bool TextData_Awakening::ReadTextData(std::string_view text) {
    *this = {};
    // Each row becomes a node that is filled completely before it enters the dictionaries.
    ReadTable(text, RowIds::Any, [this](const TableRow& row) {
        enum Column { Node, PageName = 4, Cluster, ClusterName, Step, Stat1 = 11, Stat3 = 15, Kind = 17, Explanation };
        auto* node = NewRow<_TextData_Awakening>();
        row.Read(Node, node->_i32Index, node->_i32PageIndex, node->_i32HighGroup, node->_i32LowGroup);
        node->_i32StapGroup = row[Cluster].Int();
        node->_StepName = row[ClusterName].Translated();
        node->_i32Step = row[Step].Int();
        // Leaves this row's callback before the node is registered. A node with bad lists
        // therefore appears neither in the dictionary nor in a group, and can't block the nodes
        // after it.
        if (!ReadNeeds(*node, row)) return;
        // Visits columns 11, 13 and 15; the values are in 12, 14 and 16.
        for (int column = Stat1; column <= Stat3; column += 2) ReadStat(*node, row, column);
        node->_i32Stat_ApplicationType = row[Kind].Int();
        // The table writes line breaks of the explanation as "|".
        node->_strExplain_On_ApllicationType_2 = ReplaceAll(row[Explanation].To<std::string>(), "|", "\n");
        // The node goes into the dictionary before its index goes into the groups, because
        // GetNeedOpen_AwakenIndex_OnPage looks up indexes from the groups here and hands out the
        // result as the next node.
        m_dicTextData_Awakening.Add(node->_i32Index, node);
        AddToGroups(*node, row[PageName].Translated());
    });
    return true;
}
void TextData_Awakening::AddToGroups(const _TextData_Awakening& node, const std::string& groupName) {
    m_HighGroup_List.Ensure(node._i32HighGroup).Add(node._i32Index);
    // A reference to the slot in the dictionary, not a copy: assigning to it below stores the new
    // group.
    GroupData& group = m_dicTextData_GroupData_Awakening.Ensure(node._i32HighGroup).Ensure(node._i32LowGroup);
    if (!group) { // the first node of a group names it
        group = std::make_shared<_TextData_Awakening_GroupData>();
        group->_i32HighGroup = node._i32HighGroup;
        group->_i32LowGroup = node._i32LowGroup;
        group->_i32PageIndex = node._i32PageIndex;
        group->_GroupName = groupName;
    }
    group->_i32List_AwakeIndex_beContained_OnGroup.Add(node._i32Index);
    group->_Dic_NodeGroup_i32List_AwakeIndex_beContainedNodeGroup.Ensure(node._i32StapGroup).Add(node._i32Index);
    // The first node of a page decides which group the page uses. If pages 3 and 4 have the same
    // high and low group, both entries point to one shared object, whose _i32PageIndex stays 3.
    if (!m_PageGroup_GroupData.Contains(node._i32PageIndex)) m_PageGroup_GroupData.Add(node._i32PageIndex, group);
}

static bool IsOpen(int node) {
    return Game().Dic_AwakeningData.Get(node) != 0;
}

// Walks the whole awakening that the page belongs to, not just the page, since closed nodes on
// earlier pages hold it back. The first closed node in table order, up to this page, decides the
// answer.
AwakeningPage TextData_Awakening::GetNeedOpen_AwakenIndex_OnPage(int i32PageNum) const {
    const GroupData page = m_PageGroup_GroupData.Get(i32PageNum);
    const List<int>* nodes = page ? m_HighGroup_List.Find(page->_i32HighGroup) : nullptr;
    if (!nodes) return {AwakeningPage::Unknown};
    for (int index : *nodes) {
        const _TextData_Awakening* node = m_dicTextData_Awakening.Get(index);
        // Passes over nodes of later pages and nodes that are already open.
        if (!node || node->_i32PageIndex > i32PageNum || IsOpen(index)) continue;
        // When page 3 is asked for and a node of page 2 is still closed, the answer is to wait.
        // This relies on the table listing earlier pages first; otherwise a closed node of page 3
        // could be met before it.
        if (node->_i32PageIndex < i32PageNum) return {AwakeningPage::WaitsForEarlierPage};
        return {AwakeningPage::HasNext, node};
    }
    // Here every node up to the asked page is open. If pages 3 and 4 share a group and page 3 is
    // done, this finds the first closed node of page 4, so AllOpen means that the whole shared
    // group is open.
    for (int index : page->_i32List_AwakeIndex_beContained_OnGroup) // the group may have nodes on later pages, too
        if (!IsOpen(index)) return {AwakeningPage::HasNext, m_dicTextData_Awakening.Get(index)};
    return {AwakeningPage::AllOpen};
}

// Whether the player has enough of one of the items that open the node.
static e_Check_CanAwake_Page_Result CanPay(const _TextData_Awakening& node) {
    using enum e_Check_CanAwake_Page_Result;
    // Tells the two failures apart: the player has too little of a known item, or the item table
    // knows none of the items. A node without needed items also ends as the second.
    bool isKnown = false;
    for (const struct_NeedItem& need : node._List_NeedItem) {
        if (!TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.Contains(need._i32Item_Index)) continue;
        isKnown = true;
        // The first item that suffices settles it. If a node takes 5 of one item or 2 of another,
        // a player with 0 and 2 can open it.
        if (Game().CountToSpend(need._i32Item_Index) >= need._i32NeedCount) return Can_Awake;
    }
    return isKnown ? e_CheckCost : e_NeedItem_IndexError;
}
e_Check_CanAwake_Page_Result TextData_Awakening::Check_CanAwake_Page(int i32PageNum) const {
    const AwakeningPage page = GetNeedOpen_AwakenIndex_OnPage(i32PageNum);
    switch (page.Is) {
    // Next may be dereferenced here because it is set for HasNext; in the other states it is null.
    case AwakeningPage::HasNext: return CanPay(*page.Next);
    case AwakeningPage::AllOpen: return e_Check_CanAwake_Page_Result::e_Check_All_NodeOpend;
    case AwakeningPage::WaitsForEarlierPage: return e_Check_CanAwake_Page_Result::e_BeforePage_AllClear;
    case AwakeningPage::Unknown: break;
    }
    // Reached for a page that the table doesn't have.
    return e_Check_CanAwake_Page_Result::ETCFaild;
}

// Clusters are kept per group, so on pages that share a group the count covers the cluster's nodes
// on all of them.
AwakeningCluster TextData_Awakening::GetNodeGroupOpendCount(int i32PageIndex, int i32NodeGroup) const {
    const GroupData page = m_PageGroup_GroupData.Get(i32PageIndex);
    const List<int>* nodes =
        page ? page->_Dic_NodeGroup_i32List_AwakeIndex_beContainedNodeGroup.Find(i32NodeGroup) : nullptr;
    // The default is 0 open of 1. That keeps IsNodeGroupWhole false for an unknown cluster, where
    // 0 of 0 would pass as whole.
    if (!nodes) return {};
    return {.Open = static_cast<int>(std::count_if(nodes->begin(), nodes->end(), IsOpen)), .All = nodes->Count()};
}
bool TextData_Awakening::IsNodeGroupWhole(int i32PageIndex, int i32NodeGroup) const {
    const AwakeningCluster cluster = GetNodeGroupOpendCount(i32PageIndex, i32NodeGroup);
    return cluster.Open >= cluster.All;
}

// Group 2 looks up "UI.Awake.HighTabName_2". A missing text gives an empty name.
std::string TextData_Awakening::GetHighGroupName(int i32Group) {
    const std::string* name = Localization::Find(fmt::format("UI.Awake.HighTabName_{}", i32Group));
    return name ? *name : "";
}

Dictionary<int, Item_GetStr_Diff> _TextData_Awakening::GetStatData() const {
    Dictionary<int, Item_GetStr_Diff> NewStatData;
    for (const auto& [stat, value] : dicAwake_Stats) NewStatData.Add(stat, Item_GetStr_Diff(stat, value, 0));
    // The check for emptiness has to come before First(): stats with a value of 0 aren't stored,
    // so an explained node may have none.
    const bool hasExplanation = _i32Stat_ApplicationType == ExplainedFirst && !NewStatData.Empty();
    // Removes the line from the copy; the node keeps the stat in dicAwake_Stats. Three stats give
    // two lines here, and the explanation takes the place of the third.
    if (hasExplanation) NewStatData.Remove(NewStatData.First().Key);
    return NewStatData;
}
