// The monster book of the season. For each group of monsters, the player reaches grades by killing them. The source
// file is MonsterBooks.cpp.
#pragma once

#include "engine/Containers.h"
#include "game/records/Growth.h"

class _TextData_SeasonMonsterDogam {
public:
    int iIndex = 0, iSeasonNum = 0, iSubTab = 0;
    int iGroupIndex = 0; // also the group's place in the server's message
    int iNpcIndex = 0;
    std::string strMonsterName;
    int iGrade = 0, iMonsterCount = 0;
    int iRewardType = 0; // TableReward::Item or Stat
    List<int> list_iRewardData, list_iRewardValue;
    int iWarp = 0;
};

class TextData_SeasonMonsterDogam {
public:
    using Row = _TextData_SeasonMonsterDogam;

    bool ReadTextData(std::string_view text);
    Row* GetSeasonMonsterDogam(int season, int groupIndex, int grade) const; // grades are counted from 1
    int GetMaxGrade(int season, int groupIndex) const; // the number after the last grade; -1 for an unknown group
    bool IsHighest(int season, int groupIndex, int grade) const { return grade + 1 == GetMaxGrade(season, groupIndex); }

    List<SeasonInfo> m_List_seasonInfo;
    Dictionary<int, Row*> m_dicTextData_SeasonMonsterDogam;
    Dictionary<int64_t, List<Row*>> m_dic_SeasonGroup_Grade; // by season and group
};
