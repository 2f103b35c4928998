// The fortune: tabs of steps with three options each, which are rolled anew until they please.
#pragma once

#include "engine/Containers.h"

struct stFortuneStep;

// An option that a roll can bring.
class _TextData_FortuneInfo {
public:
    int iIndex = 0, iTab_Index = 0;
    std::string str_TabName;
    int iType = 0; // sets count options of one type
    std::string str_StatName;
    int iStat_index = 0, iStat_Value = 0;
    int iPercent = 0; // a million is certain
};
class TextData_FortuneInfo {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<int, _TextData_FortuneInfo*> m_dicTextData_FortuneInfo;
    Dictionary<int, std::string> m_dicTextData_FortuneInfoTab;                                 // names by tab
    Dictionary<int, Dictionary<int, List<_TextData_FortuneInfo*>>> m_dicTextData_FortuneGroup; // by tab and type
};

// What rolling a step costs.
class _TextData_FortuneCostInfo {
public:
    int iIndex = 0, iMainTab_Index = 0;
    int iSubTab_Type = 0;    // the step
    std::string str_TabName; // a key of the texts
    int iCostItem_Index = 0;
    bool bCostItem_BoundType = false; // no row sets it
    List<int> List_iCostItem_Value;   // with 0, 1 and 2 options kept
    int iLimit_Level = 0, iResetCost_Type = 0, iResetCost_Value = 0;
};
struct CostDataInfo {
    enum { Diamonds = 1, Coins };
    int iCost_Type = 0, iCost_Value = 0;
};
class TextData_FortuneCostInfo {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<int, _TextData_FortuneCostInfo*> m_dicTextData_FortuneCostInfo;
    Dictionary<int, List<int>> m_dicTextData_FortuneType; // steps by tab
    List<CostDataInfo> m_List_FortunePresetCost;          // of each preset; the first is free
};

// What enough confirmed steps of one type give.
struct FortuneStatnfo {
    int iStat_index = 0, iStat_Value = 0;
};
class _TextData_FortuneDestinyInfo {
public:
    int iIndex = 0;
    int iFortune_Type = 0; // the tab
    int iFortune_Step = 0; // how many steps it takes
    int iSet_Type = 0;     // the type of their first option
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

// One option that the player has.
class FortuneInfo {
public:
    void DataCopy(const stFortuneStep& Info, int iTabIndex, int iArrIndex);
    void DataCopy(const FortuneInfo& Info) { *this = Info; }

    int iType = 0;
    bool bLock = false;      // the next roll leaves it
    bool bConfirmed = false; // its step has been
    _TextData_FortuneInfo DataInfo;
};
