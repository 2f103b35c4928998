// Operations of the market that are not written yet; a written one takes the place of its entry here.
#include "ui/market/ItemDetailCon_ExchangeCon.h"
#include "ui/market/UICon_Exchange.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void UICon_Exchange::ClickListItem_Inven(const Ref<ListItem_Item_S>&) {
    NotBuilt("UICon_Exchange::ClickListItem_Inven");
}
[[gnu::weak]] void ItemDetailCon_ExchangeCon::Open() {
    NotBuilt("ItemDetailCon_ExchangeCon::Open");
}
[[gnu::weak]] void ItemDetailCon_ExchangeCon::Close() {
    NotBuilt("ItemDetailCon_ExchangeCon::Close");
}
