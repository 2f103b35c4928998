/*
 * Adds up what a deal weighs, how many places it takes and what it is worth, without changing the
 * deal or the bag. Each function walks the list afresh, so the results follow any change of the
 * deal at the next call.
 */
#include "ui/shops/DealItem.h"

#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "protocol/StackRoom.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_NPCShopInfo.h"
#include "ui/shops/ShopQuantity.h"

#include <map>

int WeightOf(const List<DealItem>& deals) {
    int64_t weight = 0;
    for (const DealItem& deal : deals) weight += ItemRules::WeightOf(Items().Find(deal.Index), deal.Cnt);
    return static_cast<int>(weight);
}
int PlacesFor(const List<DealItem>& deals) {
    // Entries of one kind are added up first: two of 30 ask for room once for 60, instead of being
    // rounded up to whole places twice.
    std::map<std::pair<int, bool>, int> pieces; // of each item; bound ones lie apart
    for (const DealItem& deal : deals)
        if (deal.bInven_Occupied) pieces[{deal.Index, deal.BoundType}] += deal.Cnt;
    int places = 0;
    for (const auto& [kind, count] : pieces)
        if (const _TextData_ItemInfo_New* item = Items().Find(kind.first))
            places += Game().RoomFor(*item, kind.second).PlacesFor(count);
    return places;
}
int64_t CostOf(const List<DealItem>& deals) {
    int64_t sum = 0;
    // Goods decides how an entry is priced. An entry whose goods or own item can't be found adds
    // nothing.
    for (const DealItem& deal : deals)
        if (deal.Goods != 0) {
            const auto* goods = TextDataHolder::GetTextData_NPCShopInfo().Find(deal.Goods);
            sum += goods ? PriceOf(*goods, deal.Cnt) : 0;
        } else if (const auto item = Game().inventoryItems_New.Get(deal.Unique))
            sum += ItemRules::SoldFor(*item, deal.Cnt);
    return sum;
}
