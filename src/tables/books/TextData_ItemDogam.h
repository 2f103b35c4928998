// The item book. Each entry can be registered once, with the item that it asks for, and then raises a stat. The source
// file is ItemBook.cpp.
#pragma once

#include "engine/Containers.h"

class _TextData_ItemDogam {
public:
    int iIndex = 0;
    int iType = 0; // the ItemDetailType in whose tab the entry is listed
    int iItemIndex = 0;
    std::string strItemName;
    int iAbility = 0, iStat = 0; // the stat that the entry raises, and by how much
    int iGroupCnt = 0, iBit = 0; // the word and the bit in SP_Dogam_List that tell whether it is registered
};

class TextData_ItemDogam {
public:
    bool ReadTextData(std::string_view text);
    Dictionary<int, _TextData_ItemDogam*> dic_ItemDogam; // by entry

    // --- What the player has registered, which doesn't come from the table
    Dictionary<int, bool> dic_AttainDogam; // whether each entry is registered
    void DogamRegist(int index) { dic_AttainDogam.Set(index, true); }
    void DogamAbilitys(); // renews the next two; has to follow whenever other entries are registered
    // Whether each item is registered. Several entries can ask for the same one: it counts when all of them have it.
    Dictionary<int, bool> dic_AttainItemDogam;
    Dictionary<int, int> dic_DogamAbilitys;  // what all registered entries give together, by stat
    List<int> list_CanRegist_DogamItemIndex; // items that the player could register now
};
