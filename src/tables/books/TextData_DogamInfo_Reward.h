// Rewards for registering a certain number of items in the item book. Each can be claimed once. The source file is
// ItemBook.cpp.
#pragma once

#include "engine/Containers.h"

class _TextData_DogamInfo_Reward {
public:
    // For each class, beginning with 0: how many entries are needed, the item that is the reward, and its count.
    List<int> list_Dogam_Achive, list_Dogam_RewardItem, list_Dogam_RewardCnt;
};

class TextData_DogamInfo_Reward {
public:
    bool ReadTextData(std::string_view text);
    static TextData_DogamInfo_Reward& Table();

    Dictionary<int, _TextData_DogamInfo_Reward*> m_dicTextData_DogamInfo_Reward; // by the number of the reward
};
