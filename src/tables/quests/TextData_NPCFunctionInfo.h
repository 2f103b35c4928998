// Prices of NPC services that rise each time the player uses them.
#pragma once

#include "engine/Containers.h"

// One price. It holds from the use number iNPC_BuyCountStart to iNPC_BuyCountEnd.
class _TextData_NPCFunctionInfo {
public:
    int iNPC_Index = 0;
    int iNPC_NPCIndex = 0;   // the NPC who serves
    int iNPC_GroupIndex = 0; // uses of all services in the same group are counted together
    int iNPC_BuyCountStart = 0, iNPC_BuyCountEnd = 0;
    int iNPC_ShopType = 0, iNPC_ShopReward = 0; // not used
    int iNPC_PriceType = 0;                     // enum_CoinType: coins, diamonds or mileage
    int iNPC_Price = 0;
};

class TextData_NPCFunctionInfo {
public:
    bool ReadTextData(std::string_view text);
    // The price of the next use. Null if there is no such service, or if it can't be used any more.
    const _TextData_NPCFunctionInfo* GetNPCIndexByBuyCount(int npcIndex) const;

    Dictionary<int, _TextData_NPCFunctionInfo*> m_dicTextData_NPCFunctionInfo; // by place in the table, from 0
    Dictionary<int, List<_TextData_NPCFunctionInfo*>> m_dic_npcIndex;          // by NPC
};
