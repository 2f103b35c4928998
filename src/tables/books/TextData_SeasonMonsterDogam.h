// The monster book of the season: groups of monsters, each with grades to reach. Its source is MonsterBooks.cpp.
#pragma once

#include "engine/Containers.h"
#include "game/records/Growth.h"

class _TextData_SeasonMonsterDogam {
public:
    int iIndex = 0, iSeasonNum = 0, iSubTab = 0;
    int iGroupIndex = 0; // also its place in what the server sends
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
    Row* GetSeasonMonsterDogam(int season, int groupIndex, int grade) const; // grades from 1
    int GetMaxGrade(int season, int groupIndex) const;                       // one past the last; -1 for no group

    List<SeasonInfo> m_List_seasonInfo;
    Dictionary<int, Row*> m_dicTextData_SeasonMonsterDogam;
    Dictionary<int64_t, List<Row*>> m_dic_SeasonGroup_Grade; // by season and group
};
