// Collections: sets of places that are filled with items, and what a whole set gives.
#pragma once

#include "engine/Containers.h"
#include "protocol/enums/ItemKinds.h"

class _TextData_SuJibInfo {
public:
    static constexpr int GivesItems = TableReward::Item, GivesStats = TableReward::Stat;

    int iSuJib_Index = 0, iSuJib_Type = 0, iSuJib_Tab = 0;
    int iSuJib_Class = 0; // within the tab, 1 to 7 for events; 0 isn't shown
    int iSuJib_Sort = 0;
    std::string strSuJib_Name;
    int iSujib_RewardType = 0;
    Dictionary<int, int> dicSuJib_Reward; // stats or items, and how much
    List<int> List_SuJibItem;             // its places
    // Server time. The end of registration and of the reward; 0 none.
    int iSujibStartTime = 0, iSujibEndTime = 0, iSujibRewardEndTime = 0;
    // What it gives outlives the registration, where it has an end of its own.
    int StatsEndAt() const { return iSujibRewardEndTime != 0 ? iSujibRewardEndTime : iSujibEndTime; }
};
class TextData_SuJibInfo {
public:
    using Row = _TextData_SuJibInfo;

    bool ReadTextData(std::string_view text);
    bool HasSujibInfo(int tab, int iRank) const; // the tab has sets of that class
    Dictionary<int, Row*> GetSortList() const;   // as they are listed

    Dictionary<int, Row*> m_dicTextData_SuJibInfo;
    Dictionary<int, Dictionary<int, int>> m_dicTextData_SuJibTabClass; // how many sets, by tab and class
};

class _TextData_SuJibInfo_Item {
public:
    int iSuJibItem_Index = 0;
    int iType = 0; // the season; 0 none
    // What can fill it, and the step that equipment must have or how many of anything else.
    List<int> List_iSuJibItem_ItemIndex, List_iSuJibItem_Var;
    int iSuJibItem_SaveGroup = 0, iSuJibItem_SaveBit = 0; // the word and bit that tell it is filled
    int iSuJibItem_SID = 0;                               // its set
};
class TextData_SuJibInfo_Item {
public:
    using Row = _TextData_SuJibInfo_Item;

    bool ReadTextData(std::string_view text);
    void RegistItemUpdate();
    // As of the last update, whether a place still wants the item.
    bool GetRegistListCheck(int iIndex) const { return m_ListSujibRegisterable_Item.Contains(iIndex); }

    Dictionary<int, Row*> m_dicTextData_SuJibInfo_Item;
    Dictionary<int, List<Row*>> m_dicMapping_Item; // by item
    List<int> m_ListSujibRegisterable_Item;
};
