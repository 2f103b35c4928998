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
    Dictionary<int, _TextData_ItemDogam*> dic_ItemDogam; // by entry

    // --- What the player has registered, which doesn't come from the table
    void DogamRegist(int index); // notes that an entry and its item are registered
    void DogamAbilitys();        // sums up anew what all registered entries give
    // Whether each entry is registered, by entry and by item.
    Dictionary<int, bool> dic_AttainDogam, dic_AttainItemDogam;
    Dictionary<int, int> dic_DogamAbilitys;  // what they give together, by stat
    List<int> list_CanRegist_DogamItemIndex; // items that the player could register now
};
