// The levels of the NPCs who defend a castle: the stats that each level gives, and what the next one costs the clan
// that owns the castle.
#pragma once

#include "engine/Containers.h"
#include "protocol/ClanPayments.h"

class _TextData_NPCEnchantInfo {
public:
    int iNPC_Index = 0;
    int iNPC_NearAtt = 0, iNPC_NearDef = 0, iNPC_RangeAtt = 0, iNPC_RangeDef = 0, iNPC_MagicAtt = 0, iNPC_MagicDef = 0;
    int iNPC_HP = 0;
    enum Goods { Coins = 0, Diamonds = 1 };
    int iNPC_UpType = Coins, iNPC_UpCost = 0; // the Goods and the price of the next level
    int64_t PriceOfNext() const { return ClanPrice(iNPC_UpCost); }
};

class TextData_NPCEnchantInfo {
public:
    bool ReadTextData(std::string_view text);
    std::string GetStatsExplain(int npcID, int Up) const; // one line for each stat

    Dictionary<int, Dictionary<int, _TextData_NPCEnchantInfo*>> m_dicTextData_NPCEnchantInfo; // by NPC and level
};
