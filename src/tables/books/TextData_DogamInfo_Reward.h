// What so many registered entries of the item book bring, once. Its source is ItemBook.cpp.
#pragma once

#include "engine/Containers.h"

class _TextData_DogamInfo_Reward {
public:
    // By class, from 0: how many entries it takes, the item that they bring, and how many of it.
    List<int> list_Dogam_Achive, list_Dogam_RewardItem, list_Dogam_RewardCnt;
};

class TextData_DogamInfo_Reward {
public:
    bool ReadTextData(std::string_view text);
    static TextData_DogamInfo_Reward& Table();

    Dictionary<int, _TextData_DogamInfo_Reward*> m_dicTextData_DogamInfo_Reward;
};
