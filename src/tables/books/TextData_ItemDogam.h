// The item book. Each item in it can be registered once, and then raises a stat. The source file is ItemBook.cpp.
#pragma once

#include "engine/Containers.h"

class _TextData_ItemDogam {
public:
    int iIndex = 0;
    int iType = 0; // the ItemDetailType in whose tab the entry is listed
    int iItemIndex = 0;
    std::string strItemName;
    int iAbility = 0, iStat = 0; // the stat that the entry raises, and by how much
    int iGroupCnt = 0, iBit = 0; // the word and the bit in SP_Dogam_List that tell whether the item is registered
};

class TextData_ItemDogam {
public:
    bool ReadTextData(std::string_view text);
    void DogamAbilitys();        // sums up the stats of all registered entries
    void DogamRegist(int index); // marks an entry and its item as registered

    Dictionary<int, _TextData_ItemDogam*> dic_ItemDogam;
    // Whether each entry is registered, by entry and by item.
    Dictionary<int, bool> dic_AttainDogam, dic_AttainItemDogam;
    Dictionary<int, int> dic_DogamAbilitys;
    List<int> list_CanRegist_DogamItemIndex; // items that the player could register now
};
