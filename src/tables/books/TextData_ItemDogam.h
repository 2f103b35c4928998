// The item book. Each entry can be registered once, with the item that it asks for, and then raises a stat. Which ones
// the player has registered: Game().dic_AttainDogam. The source file is ItemBook.cpp.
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
    Dictionary<int, List<int>> m_dicMapping_Item;        // the entries that ask for each item
};
