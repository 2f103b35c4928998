#include "ui/shops/DealItem.h"

#include "game/rules/ItemRules.h"
#include "tables/items/TextData_ItemInfo.h"

int WeightOf(const List<DealItem>& deals) {
    int64_t weight = 0;
    for (const DealItem& deal : deals) weight += ItemRules::WeightOf(Items().Find(deal.Index), deal.Cnt);
    return static_cast<int>(weight);
}
