// An earlier item book. It has no entries any more, but it still names effects.
#pragma once

#include "engine/Containers.h"

class _TextData_DogamInfo {
public:
    int iDogam_ItemID = 0;
};
class TextData_DogamInfo {
public:
    Dictionary<int, _TextData_DogamInfo*> m_dicTextData_DogamInfo;
};

class _TextData_DogamInfo_Reward {
public:
    List<int> list_Dogam_Achive, list_Dogam_RewardItem, list_Dogam_RewardCnt; // by class, from 0
};
class TextData_DogamInfo_Reward {
public:
    Dictionary<int, _TextData_DogamInfo_Reward*> m_dicTextData_DogamInfo_Reward;
};
