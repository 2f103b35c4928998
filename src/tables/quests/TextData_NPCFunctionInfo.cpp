/*
 * Loads the steps of rising prices and picks the one that holds for the player's next use. The
 * reader collects the steps of each NPC in a list, and the search compares their ranges with the
 * player's counter for the group.
 */
#include "tables/quests/TextData_NPCFunctionInfo.h"

#include "engine/Log.h"
#include "game/GameMain.h"
#include "tables/TableReader.h"

TextData_NPCFunctionInfo& TextDataHolder::GetTextData_NPCFunctionInfo() {
    return Held<TextData_NPCFunctionInfo>();
}
static const TableResource npcFunctionInfo("Harvolen_NPCFunctionInfo", TextDataHolder::GetTextData_NPCFunctionInfo,
                                           &TextData_NPCFunctionInfo::ReadTextData);

bool TextData_NPCFunctionInfo::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::SkipNegative, [this](const TableRow& row) {
        auto* step = NewRow<_TextData_NPCFunctionInfo>();
        row.Read(0, step->iNPC_Index, step->iNPC_NPCIndex, step->iNPC_GroupIndex, step->iNPC_BuyCountStart,
                 step->iNPC_BuyCountEnd, step->iNPC_ShopType, step->iNPC_ShopReward, step->iNPC_PriceType,
                 step->iNPC_Price);
        // The count before adding is the key, so rows get 0, 1, 2 and so on.
        m_dicTextData_NPCFunctionInfo.Add(m_dicTextData_NPCFunctionInfo.Count(), step);
        m_dic_npcIndex.Ensure(step->iNPC_NPCIndex).Add(step);
    });
}

const _TextData_NPCFunctionInfo* TextData_NPCFunctionInfo::GetNPCIndexByBuyCount(int npcIndex) const {
    const List<_TextData_NPCFunctionInfo*>* steps = m_dic_npcIndex.Find(npcIndex);
    if (!steps) {
        Log::Error("선택된 NPC의 값이 TextData_NPCFunction에 들어가 있지 않습니다.");
        return nullptr;
    }
    // The first step's group counts for the whole list. After 3 uses the next is number 4, so a
    // range of 1 to 3 no longer fits. The sum is made in 64 bits so that it can't overflow.
    const int64_t next = int64_t{Game().functionCnts[steps->First()->iNPC_GroupIndex]} + 1;
    for (const _TextData_NPCFunctionInfo* step : *steps)
        if (step->iNPC_BuyCountStart <= next && next <= step->iNPC_BuyCountEnd) return step;
    return nullptr;
}
