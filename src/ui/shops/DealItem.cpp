#include "ui/shops/DealItem.h"

#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "tables/items/TextData_ItemInfo.h"

int WeightOf(const List<DealItem>& deals) {
    int64_t weight = 0;
    for (const DealItem& deal : deals) weight += ItemRules::WeightOf(Items().Find(deal.Index), deal.Cnt);
    return static_cast<int>(weight);
}
int64_t SoldFor(const DealItem& deal) {
    const auto item = Game().inventoryItems_New.Get(deal.Unique);
    return item ? ItemRules::SoldFor(*item, deal.Cnt) : 0;
}
