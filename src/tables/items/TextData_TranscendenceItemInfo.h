// Items that turn into better ones, and what repairing a damaged one costs.
#pragma once

#include "engine/Containers.h"

class _TextData_TranscendenceItemInfo {
public:
    int iIndex = 0, iType = 0, iDetailTab = 0, iJob = 0, iMainItemIndex = 0, iSuccessIndex = 0;
    int MaterialIndex = 0, MaterialCount = 0, iMoney = 0, iSuccessPercent = 0, SubItemValue = 0, FailDecrease = 0;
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
    Dictionary<int, Row*> m_dicTemp;
};

class _TextData_Restoration {
public:
    int iIndex = 0, iRank = 0;
    int iItemIndex = 0; // 0: any item of the rank
    int iValue = 0, iSuccess = 0;
};
class TextData_Restoration {
public:
    bool ReadTextData(std::string_view text);
    Dictionary<int, _TextData_Restoration*> m_dicTextData_Restoration;
    Dictionary<int, Dictionary<int, _TextData_Restoration*>> m_dicTextData_RankData;
};
