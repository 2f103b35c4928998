// The fortune: tabs with steps. Each step has three random options, which the player draws anew until he confirms them.
#pragma once

#include "engine/Containers.h"

struct stFortuneStep;

// An option that a draw can bring. Several steps of one type make a set (_TextData_FortuneDestinyInfo).
class _TextData_FortuneInfo {
public:
    int iIndex = 0, iTab_Index = 0;
    std::string str_TabName;
    int iType = 0; // its kind, as art/FortuneLooks.h lists them
    std::string str_StatName;
    int iStat_index = 0, iStat_Value = 0;
    int iPercent = 0; // a million is certain
};
class TextData_FortuneInfo {
public:
    bool ReadTextData(std::string_view text);

    // The names of the tabs. Each tab has a picture, such as content/layout/growth/FortunePrefab_0.layout.
    static constexpr std::array TabNames{"TextData.FortuneInfo.TabName.0", "TextData.FortuneInfo.TabName.1",
                                         "TextData.FortuneInfo.TabName.2"};

    Dictionary<int, _TextData_FortuneInfo*> m_dicTextData_FortuneInfo;
    Dictionary<int, std::string> m_dicTextData_FortuneInfoTab;                                 // names by tab
    Dictionary<int, Dictionary<int, List<_TextData_FortuneInfo*>>> m_dicTextData_FortuneGroup; // by tab and type
};

// What drawing the options of a step costs.
class _TextData_FortuneCostInfo {
public:
    int iIndex = 0, iMainTab_Index = 0;
    int iSubTab_Type = 0;                              // the step
    std::string str_TabName;                           // a key of the texts
    int iCostItem_Index = 0;                           // the item that a draw takes
    static constexpr bool bCostItem_BoundType = false; // the table has no column for it
    List<int> List_iCostItem_Value;                    // how many of it when 0, 1 or 2 of the old options are kept
    int ItemsFor(int kept) const { return List_iCostItem_Value.Has(kept) ? List_iCostItem_Value[kept] : 0; }
    int iLimit_Level = 0;                          // the level that the character needs
    int iResetCost_Type = 0, iResetCost_Value = 0; // what opening the confirmed step again costs, as in CostDataInfo
};
struct CostDataInfo {
    enum { Diamonds = 1, Coins };
    int iCost_Type = 0, iCost_Value = 0; // one of these, and the price
};
class TextData_FortuneCostInfo {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<int, _TextData_FortuneCostInfo*> m_dicTextData_FortuneCostInfo;
    Dictionary<int, List<int>> m_dicTextData_FortuneType; // steps by tab
    List<CostDataInfo> m_List_FortunePresetCost;          // the price of each preset; the first one is free
};

// A set: the stats for a number of confirmed steps of the same type.
struct FortuneStatnfo {
    int iStat_index = 0, iStat_Value = 0;
};
class _TextData_FortuneDestinyInfo {
public:
    int iIndex = 0;
    int iFortune_Type = 0; // the tab
    int iFortune_Step = 0; // how many confirmed steps the set needs
    int iSet_Type = 0;     // the type that the first option of these steps has
    std::string str_SetName;
    List<FortuneStatnfo> List_SetInfo;
    std::string StatLines() const;
};
class TextData_FortuneDestinyInfo {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<int, _TextData_FortuneDestinyInfo*> m_dicTextData_FortuneDestinyInfo;
    Dictionary<int, Dictionary<int, _TextData_FortuneDestinyInfo*>>
        m_dicTextData_FortuneDestinyGroup; // by tab and type
};
// The sets of a tab that the player has reached with the steps that he has confirmed.
List<const _TextData_FortuneDestinyInfo*> ReachedFortuneSets(int tab);

// One option that the player has.
class FortuneInfo {
public:
    // Takes one of the step's three options over from the server's record; iArrIndex counts them from 0.
    void DataCopy(const stFortuneStep& Info, int iTabIndex, int iArrIndex);
    void DataCopy(const FortuneInfo& Info) { *this = Info; }

    int iType = 0;           // as in the table
    bool bLock = false;      // the next draw keeps this option
    bool bConfirmed = false; // the player has confirmed the step of this option
    _TextData_FortuneInfo DataInfo;
};
