#include "tables/quests/Sellers.h"

#include "engine/TextTools.h"
#include "tables/TextDataHolder.h"
#include "tables/items/ItemSource.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/items/TextData_ItemSources.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "tables/quests/TextData_NPCShopInfo.h"
#include "tables/world/TextData_WarpInfo.h"

std::string SellerOf(int item) {
    for (const auto& [index, ware] : TextDataHolder::GetTextData_NPCShopInfo().m_dicTextData_NPCShopInfo_New) {
        const auto* npc = TextDataHolder::GetTextData_NPCInfo().Find(ware->iNPCShop_NpcIndex);
        if (npc && ware->iNPCShop_ItemIndex == item) return npc->strNPC_Name;
    }
    return {};
}
std::string SellersOf(int item) {
    std::string names;
    for (const auto& [index, ware] : TextDataHolder::GetTextData_NPCShopInfo().m_dicTextData_NPCShopInfo_New) {
        if (ware->iNPCShop_ItemIndex != item) continue;
        for (const int seller : ware->Sellers())
            if (const auto* npc = TextDataHolder::GetTextData_NPCInfo().Find(seller))
                names += (names.empty() ? "" : " · ") + npc->strNPC_Name;
        if (!names.empty()) break;
    }
    return names;
}
std::string LeftBy(int item) {
    const auto* known = TextDataHolder::GetTextData_ItemAcquireInfo().m_dicTextData_ItemAcquireInfo.Get(item);
    std::string monster;
    if (known)
        for (const auto& source : known->list_Item_Acquire) {
            if (!source.IsHunted) continue;
            if (!monster.empty()) return {};
            monster = source.Name;
        }
    return monster;
}
std::string WhereFrom(int item) {
    const auto* row = TextDataHolder::GetTextData_ItemInfo().Find(item);
    std::string sources = ReplaceAll(TextDataHolder::GetTextData_ItemInfo().GetItem_GetType(item), "\n", ", ");
    const std::string monster = row && (row->iItem_GetType & ItemSource::Hunted) ? LeftBy(item) : "";
    if (!monster.empty())
        sources.insert(std::min(sources.find(','), sources.size()), " (" + monster + ")"); // the first
    const std::string seller = SellerOf(item);
    if (!sources.empty() && !seller.empty()) sources += " (" + seller + ")"; // the last of them is the shop
    return sources;
}
int WayToSeller(int item) {
    const std::string seller = SellerOf(item);
    for (const auto& [index, way] : TextDataHolder::GetTextData_WarpInfo().m_dicTextData_WarpInfo)
        if (!seller.empty() && way->strWarp_Name == seller) return index;
    return 0;
}
