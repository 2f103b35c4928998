// Sets of items. The player fills the places of a set with items, and gets a reward for the complete set.
#pragma once

#include "engine/Containers.h"
#include "protocol/enums/ItemKinds.h"

class _TextData_SuJibInfo {
public:
    static constexpr int GivesItems = TableReward::Item, GivesStats = TableReward::Stat;

    int iSuJib_Index = 0;
    int iSuJib_Type = 0;  // 0: the set goes with the player into another class
    int iSuJib_Tab = 0;   // an ItemBookListTab
    int iSuJib_Class = 0; // the class within the tab; for events 1 to 7; 0: the set isn't shown
    int iSuJib_Sort = 0;  // GetSortList has low numbers first
    std::string strSuJib_Name;
    int iSujib_RewardType = 0;            // GivesItems or GivesStats
    Dictionary<int, int> dicSuJib_Reward; // the stats or items, and how much of each
    List<int> List_SuJibItem;             // the places of the set
    // Server times between which items can be registered, and at which the reward ends; 0: there is no such time.
    int iSujibStartTime = 0, iSujibEndTime = 0, iSujibRewardEndTime = 0;
    bool HasEnded(uint32_t now) const { // whether items can't be registered any more
        return iSujibEndTime != 0 && static_cast<uint32_t>(iSujibEndTime) < now;
    }
    // When the set's stats end. Without a time of their own, that is when the registration ends.
    int StatsEndAt() const { return iSujibRewardEndTime != 0 ? iSujibRewardEndTime : iSujibEndTime; }
};
class TextData_SuJibInfo {
public:
    using Row = _TextData_SuJibInfo;

    bool ReadTextData(std::string_view text);
    const Row* Find(int index) const { return m_dicTextData_SuJibInfo.Get(index); } // null if there is no such set
    bool HasSujibInfo(int tab, int iRank) const; // whether the tab has any sets of that class (iSuJib_Class)
    Dictionary<int, Row*> GetSortList() const;   // in the order in which the window lists them

    Dictionary<int, Row*> m_dicTextData_SuJibInfo;
    Dictionary<int, Dictionary<int, int>> m_dicTextData_SuJibTabClass; // how many sets there are, by tab and class
};

class _TextData_SuJibInfo_Item {
public:
    int iSuJibItem_Index = 0;
    int iType = 0; // the season to which the place belongs; 0: none
    // The items that fit the place. For each, the second list tells the step that equipment must have, or how many of
    // another item are needed.
    List<int> List_iSuJibItem_ItemIndex, List_iSuJibItem_Var;
    // The word and the bit in SP_SuJib_List that tell whether the place is filled.
    int iSuJibItem_SaveGroup = 0, iSuJibItem_SaveBit = 0;
    int iSuJibItem_SID = 0; // the set to which the place belongs
};
class TextData_SuJibInfo_Item {
public:
    using Row = _TextData_SuJibInfo_Item;

    bool ReadTextData(std::string_view text);
    bool GetRegistListCheck(int iIndex) const; // whether this item fits a place that is still empty

    Dictionary<int, Row*> m_dicTextData_SuJibInfo_Item;
    Dictionary<int, List<Row*>> m_dicMapping_Item; // the places that each item fits
};
