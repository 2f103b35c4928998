/*
 * Loads the goods on sale at NPCs and answers what they are called, what they cost and who sells
 * them. The reader fills one dictionary by row index, which the lookups then search. Names come
 * from the item table, and the tax rate and purchase counts live in Game(), not in the rows.
 * SetPurchases must run after the table is read, since it takes the limited goods from it.
 */
#include "tables/quests/TextData_NPCShopInfo.h"

#include "engine/Log.h"
#include "game/GameMain.h"
#include "protocol/StoreTerms.h"
#include "protocol/Structures.h"
#include "tables/TableReader.h"
#include "tables/items/TextData_ItemInfo.h"

TextData_NPCShopInfo& TextDataHolder::GetTextData_NPCShopInfo() {
    return Held<TextData_NPCShopInfo>();
}
static const TableResource npcShopInfo("Harvolen_NPCShopInfo", TextDataHolder::GetTextData_NPCShopInfo,
                                       &TextData_NPCShopInfo::ReadTextData);

bool TextData_NPCShopInfo::ReadTextData(std::string_view text) {
    m_dicTextData_NPCShopInfo_New.Clear();
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        auto* goods = NewRow<_TextData_NPCShopInfo_New>();
        // The column before Kind holds a name for those who read the table.
        enum Column { Index = 0, Kind = 6, Bound = 13 };
        // Five fields fill columns 0 to 4 and column 5 is skipped. The next call fills 6 to 12,
        // just before Bound at 13.
        row.Read(Index, goods->iNPCShop_Index, goods->iNPCShop_NpcIndex, goods->iNPCShop_NpcIndex2,
                 goods->iNPCShop_NpcIndex3, goods->iNPCShop_ItemIndex);
        row.Read(Kind, goods->iNPCShop_Type, goods->iNPCShop_PriceType, goods->iNPCShop_PriceIndex,
                 goods->iNPCShop_Price, goods->iCashShop_LimitType1, goods->iCashShop_LimitType2,
                 goods->iCashShop_LimitCnt);
        goods->bNPCShop_ItemBoundType = row[Bound].Int() != 0;
        // This is only logged: the row is still added, and HasLimit is true for it because one of
        // the two types is set.
        if (goods->iCashShop_LimitType1 == 0 && goods->iCashShop_LimitType2 != 0)
            Log::Error(
                "문서 에러 가능성 : TextData_NPCShopInfo _ 인덱스 : {} / 구매제한단위는 0인데 구매제한 칼럼은 0 이 "
                "아닐떄",
                goods->iNPCShop_Index);
        m_dicTextData_NPCShopInfo_New.Add(goods->iNPCShop_Index, goods);
    });
}

std::string _TextData_NPCShopInfo_New::GetName() const {
    // Goods whose item the item table lacks get an empty name.
    const _TextData_ItemInfo_New* item = TextDataHolder::GetTextData_ItemInfo().Find(iNPCShop_ItemIndex);
    return item ? item->GetName(bNPCShop_ItemBoundType) : "";
}
// The tax rate is taken from Game() at each call, so a result kept by the caller doesn't follow a
// later change of the rate.
int64_t _TextData_NPCShopInfo_New::GetNpcShop_PriceWithTax(int count) const {
    return TaxedPrice({.PriceOfOne = iNPCShop_Price,
                       .Count = count,
                       .TaxPercent = Game().itax_NpcShop,
                       .CostCoins = enum_CoinType{iNPCShop_PriceType} == enum_CoinType::Coin});
}

enum_CostType TextData_NPCShopInfo::GetCostType(int iNPCShop_CostType) {
    switch (static_cast<enum_CoinType>(iNPCShop_CostType)) {
    case enum_CoinType::Coin: return enum_CostType::Coin;
    case enum_CoinType::Pay_Dia: return enum_CostType::Gold;
    case enum_CoinType::Free_Dia: return enum_CostType::Silver;
    case enum_CoinType::Mileage: return enum_CostType::Mileage;
    case enum_CoinType::Total_Dia: return enum_CostType::TotalDia;
    default: return enum_CostType::Null;
    }
}

bool TextData_NPCShopInfo::HasShop(int npc) const {
    for (const auto& [row, goods] : m_dicTextData_NPCShopInfo_New)
        if (goods->IsSoldBy(npc)) return true;
    return false;
}
void TextData_NPCShopInfo::SetPurchases(std::span<const NpcShopInfo_Limit> bought) const {
    Dictionary<int, int>& counts = Game().dic_NpcShopInfo_Limit;
    counts.Clear();
    // Each limited row starts at 0, so goods the server doesn't mention count as not bought yet.
    // Suppose row 7 has a limit of 5: it gets 0 here, and an entry with NSIDX 7 and iBuyCount 3
    // then makes it 3. Entries with NSIDX 0 or for goods without a limit are dropped.
    for (const auto& [row, goods] : m_dicTextData_NPCShopInfo_New)
        if (goods->iCashShop_LimitCnt >= 1) counts.Add(row, 0);
    for (const NpcShopInfo_Limit& each : bought)
        if (int* count = each.NSIDX != 0 ? counts.Find(each.NSIDX) : nullptr) *count = each.iBuyCount;
}
