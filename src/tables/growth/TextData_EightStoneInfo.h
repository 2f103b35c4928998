// The eight stones: the player sets them in eight directions, on one of two boards. Several stones of the same set give
// more stats.
#pragma once

#include "engine/Containers.h"

class Item_GetStr_Diff;

class _TextData_EightStoneInfo {
public:
    int iES_Index = 0;
    std::string strES_Name, strES_Icon;
    int iES_Type = 0;                 // the board: a StoneBoard
    int iES_EquipLoc = 0;             // the place: 0 to 7 on the black board, 8 to 15 on the white one
    int iES_Grade = 0;                // as items have ranks
    int iES_SetNum = 0;               // the set that the stone belongs to; 0: none
    Dictionary<int, int> dicES_Stats; // how much is added to each stat
};

class TextData_EightStoneInfo {
public:
    bool ReadTextData(std::string_view text);
    // The chance in percent that joining four stones, or four emblems, brings one of the next grade.
    static int RiseChance();
    List<int> StonesOn(int TempType) const;         // TempType: a StoneBoard
    List<int> Get_CurUsed_EightStorn_Index() const; // the stones on the board that counts
    // How many of the stones belong to each set.
    Dictionary<int, int> GetEightStoneSetCount(const List<int>& List_EightStorn_Index) const;
    Dictionary<int, Item_GetStr_Diff> GetStatInfo(int index) const; // lines for one stone's stats
    static constexpr int Unknown = -10;
    int EquipDir(int iIndex) const; // the stone's direction, from 0; Unknown if there is no such stone
    // The sum of the stones' stats and of what their sets add.
    Dictionary<int, int> GetStat(const List<int>& List_Index) const;

    Dictionary<int, _TextData_EightStoneInfo*> m_dicTextData_EightStoneInfo;
};
