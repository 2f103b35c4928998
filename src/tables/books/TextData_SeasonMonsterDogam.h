// The monster book of the season. For each group of monsters, the player reaches grades by killing them. The source
// file is MonsterBooks.cpp.
#pragma once

#include "engine/Containers.h"
#include "game/records/GrowthRecords.h"

class _TextData_SeasonMonsterDogam {
public:
    int iIndex = 0, iSeasonNum = 0;
    int iSubTab = 0;     // the page of the window that lists the group
    int iGroupIndex = 0; // also the group's place in the server's message
    int iNpcIndex = 0;
    std::string strMonsterName;
    int iGrade = 0, iMonsterCount = 0;             // the grade, from 1, and the kills that reach it
    int iRewardType = 0;                           // TableReward::Item or Stat
    List<int> list_iRewardData, list_iRewardValue; // the items or stats, and how much of each
    int iWarp = 0;                                 // the way to the monster (TextData_WarpInfo); 0: none
};

class TextData_SeasonMonsterDogam {
public:
    using Row = _TextData_SeasonMonsterDogam;

    bool ReadTextData(std::string_view text);
    Row* GetSeasonMonsterDogam(int season, int groupIndex, int grade) const; // grades are counted from 1
    // In spite of its name the number after the highest grade; -1 for an unknown group.
    int GetMaxGrade(int season, int groupIndex) const;
    bool IsHighest(int season, int groupIndex, int grade) const { return grade + 1 == GetMaxGrade(season, groupIndex); }

    List<SeasonInfo> m_List_seasonInfo;
    Dictionary<int, Row*> m_dicTextData_SeasonMonsterDogam;
    Dictionary<int64_t, List<Row*>> m_dic_SeasonGroup_Grade; // by season and group
};
