// The eight stones: set in eight directions, on one of two pages; more of one set give more.
#pragma once

#include "engine/Containers.h"

class Item_GetStr_Diff;

class _TextData_EightStoneInfo {
public:
    int iES_Index = 0;
    std::string strES_Name, strES_Icon;
    int iES_Type = 0, iES_EquipLoc = 0, iES_Grade = 0;
    int iES_SetNum = 0; // 0 for none
    Dictionary<int, int> dicES_Stats;
};

class TextData_EightStoneInfo {
public:
    static constexpr int Directions = 8; // a page has a place for each
    static constexpr int Unknown = -10;

    bool ReadTextData(std::string_view text);
    static int RiseChance();        // percent, that four joined stones become one of the next grade; also of emblems
    int EquipDir(int iIndex) const; // its direction, from 0; Unknown for a stone that isn't there
    List<int> Get_CurUsed_EightStorn_Index() const; // set on the page TempType
    Dictionary<int, int> GetEightStoneSetCount(const List<int>& List_EightStorn_Index) const; // stones by set
    Dictionary<int, Item_GetStr_Diff> GetStatInfo(int index) const;
    Dictionary<int, int> GetStat(const List<int>& List_Index) const; // with what sets of them add

    Dictionary<int, _TextData_EightStoneInfo*> m_dicTextData_EightStoneInfo;
    int TempType = 0; // 0 is the first page, everything else the second
};
