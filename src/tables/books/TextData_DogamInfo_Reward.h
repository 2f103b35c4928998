// What so many registered entries of the item book bring, once.
#pragma once

#include "engine/Containers.h"

class _TextData_DogamInfo_Reward {
public:
    List<int> list_Dogam_Achive, list_Dogam_RewardItem, list_Dogam_RewardCnt; // by class, from 0
};

class TextData_DogamInfo_Reward {
public:
    bool ReadTextData(std::string_view text);
    static TextData_DogamInfo_Reward& Table();

    Dictionary<int, _TextData_DogamInfo_Reward*> m_dicTextData_DogamInfo_Reward;
};
