// Operations of the market that are not written yet; a written one takes the place of its entry here.
#include "ui/market/ItemDetailCon_ExchangeCon.h"
#include "ui/market/UICon_Exchange.h"

#include "engine/NotBuilt.h"
#include "ui/market/ExcgangeCon_Control_Enrollment.h"
#include "ui/market/UICon_Confirm_TradePass.h"

[[gnu::weak]] void UICon_Exchange::ClickListItem_Inven(const Ref<ListItem_Item_S>&) {
    NotBuilt("UICon_Exchange::ClickListItem_Inven");
}
[[gnu::weak]] void ItemDetailCon_ExchangeCon::Open() {
    NotBuilt("ItemDetailCon_ExchangeCon::Open");
}
[[gnu::weak]] void ItemDetailCon_ExchangeCon::Close() {
    NotBuilt("ItemDetailCon_ExchangeCon::Close");
}
[[gnu::weak]] void ExcgangeCon_Control_Enrollment::Open(uint32_t, Delegate__Confirm_Exchange_Register) {
    NotBuilt("ExcgangeCon_Control_Enrollment::Open");
}
[[gnu::weak]] void UICon_Confirm_TradePass::Open(Delegate_Confirm_Win_TradePassExchange, const std::string&,
                                                 const std::string&, uint32_t) {
    NotBuilt("UICon_Confirm_TradePass::Open");
}
