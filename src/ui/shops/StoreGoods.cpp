/*
 * Answers questions about store goods from the shop table and the item table. A goods number leads
 * to its shop row, and the item index in that row leads to the item.
 */
#include "ui/shops/StoreGoods.h"

#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/GearKinds.h"
#include "protocol/HuntingGrounds.h"
#include "protocol/enums/ItemKinds.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_NPCShopInfo.h"
#include "ui/shops/GoodsKinds.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

const _TextData_ItemInfo_New* StoreGoods::ItemOf(int goods) {
    const auto* row = TextDataHolder::GetTextData_NPCShopInfo().Find(goods);
    // An unknown goods number gives null, so callers have to check the result.
    return row ? TextDataHolder::GetTextData_ItemInfo().Find(row->iNPCShop_ItemIndex) : nullptr;
}

List<int> StoreGoods::SoldBy(int npc) {
    List<int> all;
    // Each call walks the whole table.
    for (const auto& [id, goods] : TextDataHolder::GetTextData_NPCShopInfo().m_dicTextData_NPCShopInfo_New)
        if (goods->IsSoldBy(npc)) all.Add(id);
    return all;
}
std::string StoreGoods::TaxLine() {
    return NamedText(Words("SYSTEM.BASIC.LOCALTAX"), TaxText(Game().itax_NpcShop));
}
