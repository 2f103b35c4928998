// What services of NPCs cost that get dearer with each use.
#pragma once

#include "engine/Containers.h"

// One step of a price: it holds from the first to the last of these uses.
class _TextData_NPCFunctionInfo {
public:
    int iNPC_Index = 0, iNPC_NPCIndex = 0;
    int iNPC_GroupIndex = 0; // services of one group are counted together
    int iNPC_BuyCountStart = 0, iNPC_BuyCountEnd = 0;
    int iNPC_ShopType = 0, iNPC_ShopReward = 0;
    int iNPC_PriceType = 0; // enum_CoinType: coins, diamonds or mileage
    int iNPC_Price = 0;
};

class TextData_NPCFunctionInfo {
public:
    bool ReadTextData(std::string_view text);
    // The step that holds for the next use; none when there is no such service, or no further use.
    const _TextData_NPCFunctionInfo* GetNPCIndexByBuyCount(int npcIndex) const;

    Dictionary<int, _TextData_NPCFunctionInfo*> m_dicTextData_NPCFunctionInfo; // by place
    Dictionary<int, List<_TextData_NPCFunctionInfo*>> m_dic_npcIndex;
};
