// What those who defend a castle gain with each level, and what the next one costs the clan that holds it.
#pragma once

#include "engine/Containers.h"

class _TextData_NPCEnchantInfo {
public:
    int iNPC_Index = 0;
    int iNPC_NearAtt = 0, iNPC_NearDef = 0, iNPC_RangeAtt = 0, iNPC_RangeDef = 0, iNPC_MagicAtt = 0, iNPC_MagicDef = 0;
    int iNPC_HP = 0;
    int iNPC_UpType = 0, iNPC_UpCost = 0; // what the next level costs: 0 coins, 1 gold; and how much
};

class TextData_NPCEnchantInfo {
public:
    bool ReadTextData(std::string_view text);
    std::string GetStatsExplain(int npcID, int Up) const; // a line for each gain

    Dictionary<int, Dictionary<int, _TextData_NPCEnchantInfo*>> m_dicTextData_NPCEnchantInfo; // by NPC and level
};
