// The item book: kinds of items that can be registered once, each for a stat. Its source is ItemBook.cpp.
#pragma once

#include "engine/Containers.h"

class _TextData_ItemDogam {
public:
    int iIndex = 0;
    int iType = 0; // the detail type whose tab lists it
    int iItemIndex = 0;
    std::string strItemName;
    int iAbility = 0, iStat = 0; // the stat, and how much of it
    int iGroupCnt = 0, iBit = 0; // where the server keeps its mark: the word and the bit
};

class TextData_ItemDogam {
public:
    bool ReadTextData(std::string_view text);
    void DogamAbilitys();        // sums up the stats of what is registered
    void DogamRegist(int index); // marks an entry and its item

    Dictionary<int, _TextData_ItemDogam*> dic_ItemDogam;
    Dictionary<int, bool> dic_AttainDogam, dic_AttainItemDogam; // registered entries, and their items
    Dictionary<int, int> dic_DogamAbilitys;
    List<int> list_CanRegist_DogamItemIndex; // items that the player could register now
};
