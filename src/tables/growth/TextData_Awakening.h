// The awakening of the character: a tree of nodes, opened one after another, page by page.
#pragma once

#include "engine/Containers.h"
#include "protocol/enums/Growth.h"

class Item_GetStr_Diff;

// One of the items that can open a node.
struct struct_NeedItem {
    int _i32Item_Index = 0, _i32NeedCount = 0;
    float _fSuccess_Per = 0; // the chance in percent
    double Chance() const { return _fSuccess_Per / 100; }
};

class _TextData_Awakening {
public:
    // How the node's stats are shown; with ExplainedFirst a text of its own replaces the first stat.
    enum { Plain = 0, ExplainedFirst = 2 };

    int _i32Index = 0, _i32PageIndex = 0;         // the page among those of all awakenings
    int _i32HighGroup = 0, _i32LowGroup = 0;      // the awakening, and the page of it
    int _i32StapGroup = 0, _i32Step = 0;          // the cluster of nodes on the page, and the node's step on the page
    std::string _StepName;                        // of the cluster
    List<struct_NeedItem> _List_NeedItem;         // one of them is enough
    Dictionary<int, int> dicAwake_Stats;          // how much is added to each stat
    int _i32Stat_ApplicationType = Plain;         // see above
    std::string _strExplain_On_ApllicationType_2; // the text of its own

    Dictionary<int, Item_GetStr_Diff> GetStatData() const; // the lines for its stats, without an explained one
};

// All nodes of a page. A table can also let pages that follow each other share one group.
class _TextData_Awakening_GroupData {
public:
    int _i32HighGroup = 0, _i32LowGroup = 0;
    int _i32PageIndex = 0; // that of the first node
    std::string _GroupName;
    List<int> _i32List_AwakeIndex_beContained_OnGroup;
    Dictionary<int, List<int>> _Dic_NodeGroup_i32List_AwakeIndex_beContainedNodeGroup; // the same by cluster
};

// How far the player has come on a page.
struct AwakeningPage {
    enum State { Unknown, WaitsForEarlierPage, HasNext, AllOpen };
    State Is = Unknown;
    const _TextData_Awakening* Next = nullptr; // the node to open next; only set for HasNext
};
// How many nodes of a cluster are open. An unknown cluster counts as a single closed node.
struct AwakeningCluster {
    int Open = 0, All = 1;
};

class TextData_Awakening {
public:
    using GroupData = std::shared_ptr<_TextData_Awakening_GroupData>;

    bool ReadTextData(std::string_view text);
    AwakeningPage GetNeedOpen_AwakenIndex_OnPage(int i32PageNum) const;
    // Whether the next node of the page can be opened now, or why not.
    e_Check_CanAwake_Page_Result Check_CanAwake_Page(int i32PageNum) const;
    AwakeningCluster GetNodeGroupOpendCount(int i32PageIndex, int i32NodeGroup) const;
    bool IsNodeGroupWhole(int i32PageIndex, int i32NodeGroup) const; // all nodes of the cluster are open
    static std::string GetHighGroupName(int i32Group);

    Dictionary<int, _TextData_Awakening*> m_dicTextData_Awakening;
    Dictionary<int, Dictionary<int, GroupData>> m_dicTextData_GroupData_Awakening; // by awakening and the page of it
    Dictionary<int, GroupData> m_PageGroup_GroupData;                              // by page
    Dictionary<int, List<int>> m_HighGroup_List;                                   // nodes by awakening

private:
    void AddToGroups(const _TextData_Awakening& node, const std::string& groupName);
};
