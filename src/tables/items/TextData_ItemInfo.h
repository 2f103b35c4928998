// All items of the game.
#pragma once

#include "engine/Containers.h"

class _TextData_ItemInfo_New {
public:
    bool CheckCanPotionRegist() const { return iItem_DetailType == 31 || iItem_DetailType == 32; } // life, energy
    int iItem_DetailType = 0, iItem_ItemRank = 0, iItem_Weight = 0;
    int iSpecialIndex = 0;      // of a skill book: its skill
    int iItem_DurationTime = 0; // of its buff, in milliseconds
    int iOverLabGroupNum = 0;   // buffs of one group replace each other
};

class TextData_ItemInfo {
public:
    Dictionary<int, _TextData_ItemInfo_New*> m_dicTextData_ItemInfo_New;
};
