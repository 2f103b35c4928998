// The rewards of rankings. Their source is ScoreTables.cpp.
#pragma once

#include "engine/Containers.h"

struct stRankReward {
    int _iType = 0;                 // a TableReward; 0: none
    int _iReward = 0, _iAmount = 0; // the item or stat, and how much
    bool _bBoundType = false;       // always false: the table has no column for it
};
class _TextData_RankRewardInfo {
public:
    int _iIndex = 0;
    int _iType = 0;                     // an enum_RankingType
    int _iRankStart = 0, _iRankEnd = 0; // the best and the worst rank that get the rewards
    Array<stRankReward, 10> _Rewards;
};
class TextData_RankRewardInfo {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<int, _TextData_RankRewardInfo*> m_dicTextData_RankRewardInfo;
    Dictionary<int, List<_TextData_RankRewardInfo*>> m_dicMapping_RankRewardInfo; // by type
};
