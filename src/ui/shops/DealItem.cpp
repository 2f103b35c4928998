#include "ui/shops/DealItem.h"

#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"

int WeightOf(const List<DealItem>& deals) {
    constexpr int Weightless = 58; // an iItem_DetailType that only deals leave out: in the bag everything has a weight
    int weight = 0;
    for (const DealItem& deal : deals)
        if (const auto* item = TextDataHolder::GetTextData_ItemInfo().Find(deal.Index);
            item && item->iItem_DetailType != Weightless)
            weight += item->iItem_Weight * deal.Cnt;
    return weight;
}
