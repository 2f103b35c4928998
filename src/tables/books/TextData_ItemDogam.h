// The item book: kinds of items that can be registered once, each for a stat.
#pragma once

#include "engine/Containers.h"

class _TextData_ItemDogam {
public:
    int iIndex = 0, iItemIndex = 0;
    int iAbility = 0, iStat = 0; // the stat, and how much of it
    int iGroupCnt = 0, iBit = 0; // where the server keeps its mark: the word and the bit
};

class TextData_ItemDogam {
public:
    void DogamAbilitys();        // sums up the stats of what is registered
    void DogamRegist(int index); // marks an entry and its item

    Dictionary<int, _TextData_ItemDogam*> dic_ItemDogam;
    Dictionary<int, bool> dic_AttainDogam, dic_AttainItemDogam; // registered entries, and their items
    Dictionary<int, int> dic_DogamAbilitys;
};
