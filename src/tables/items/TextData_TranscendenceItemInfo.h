// Items that turn into better ones, and what repairing a damaged one costs.
#pragma once

#include "engine/Containers.h"

class _TextData_TranscendenceItemInfo {
public:
    int iIndex = 0, iType = 0, iDetailTab = 0;
    int iJob = 0;                                         // whom it is for
    int iMainItemIndex = 0, iSuccessIndex = 0;            // what it turns into what; others like it are used up
    int MaterialIndex = 0, MaterialCount = 0, iMoney = 0; // what else a try costs
    int iSuccessPercent = 0;                              // of a million
    int SubItemValue = 0;                                 // the lowest enhancement of those that are used up
    int FailDecrease = 0;                                 // enhancements that a failure takes from the one that stays
    bool Broadcast = false;
    bool Makeable = false; // the window's: the player has what it takes
};

class TextData_TranscendenceItemInfo {
public:
    using Row = _TextData_TranscendenceItemInfo;

    bool ReadTextData(std::string_view text);
    void SetMapping();                                      // puts the rows into the window's order
    static bool CheckParts(int MainItem, int MaterialItem); // detail kinds: one may feed the other

    Dictionary<int, Row*> m_dicTranscendenceItemInfo;
    Dictionary<int, List<Row*>> m_dicTabMapping; // by the detail kind of the result
    Dictionary<int, Row*> m_dicTemp;             // in the order of the table
};

class _TextData_Restoration {
public:
    int iIndex = 0, iRank = 0;
    int iItemIndex = 0; // 0: any item of the rank
    int iValue = 0;     // how many of them a repair takes
    int iSuccess = 0;   // its chance, of a million
};
class TextData_Restoration {
public:
    bool ReadTextData(std::string_view text);
    Dictionary<int, _TextData_Restoration*> m_dicTextData_Restoration;
    Dictionary<int, Dictionary<int, _TextData_Restoration*>> m_dicTextData_RankData;
};
