// The hunting grounds of the world.
#pragma once

#include "engine/Containers.h"

class _TextData_WorldHuntingInfo {
public:
    int iIndex = 0, iDungeon_Index = 0;
    int iRefill_Type = 0, iRefill_Value = 0; // the currency that is earned there; nothing uses the value
    int iDaily_Limit = 0;                    // how much of that currency a player can earn in a day; 0: no limit
    List<int> List_RewardICon;               // the items that can be won there
};
class TextData_WorldHuntingInfo {
public:
    bool ReadTextData(std::string_view text);
    const _TextData_WorldHuntingInfo* GetDungeonData(int iDungeonIndex) const;
    const _TextData_WorldHuntingInfo* LimitedGround(int dungeon) const; // null if it has no daily limit
    const _TextData_WorldHuntingInfo* GroundHere() const;               // the same for that of which the server tells

    Dictionary<int, _TextData_WorldHuntingInfo*> m_dicTextData_WorldHunt;
};
