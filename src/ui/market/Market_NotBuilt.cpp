// Operations of the market that are not written yet; a written one takes the place of its entry here.
#include "ui/market/ItemDetailCon_ExchangeCon.h"
#include "ui/market/UICon_Exchange.h"

#include "engine/NotBuilt.h"
#include "ui/market/ExcgangeCon_Control_Enrollment.h"
#include "ui/market/ExchangeCon_SaleList.h"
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
[[gnu::weak]] void UICon_Exchange::ClickRefresh() {
    NotBuilt("UICon_Exchange::ClickRefresh");
}
[[gnu::weak]] void UICon_Exchange::ExchangeListResult(std::span<const Trade_Item_New>, int, int, int) {
    NotBuilt("UICon_Exchange::ExchangeListResult");
}
[[gnu::weak]] void UICon_Exchange::ExchangeListResult(const Trade_Item_New&, int, int) {
    NotBuilt("UICon_Exchange::ExchangeListResult");
}
[[gnu::weak]] void UICon_Exchange::ExchangeListResult(int, int, int, std::span<const Trade_Sell_Item>) {
    NotBuilt("UICon_Exchange::ExchangeListResult");
}
[[gnu::weak]] void UICon_Exchange::ExchangePurchaseResult(int) {
    NotBuilt("UICon_Exchange::ExchangePurchaseResult");
}
[[gnu::weak]] void UICon_Exchange::ReQuest_Recent_RegistItem_Result(int, std::span<const Trade_Item_New>) {
    NotBuilt("UICon_Exchange::ReQuest_Recent_RegistItem_Result");
}
[[gnu::weak]] void UICon_Exchange::ChangeFavorite() {
    NotBuilt("UICon_Exchange::ChangeFavorite");
}
[[gnu::weak]] void ExchangeCon_Register::ExchangeMyListResult(std::span<const Trade_MyItem_New>, int) {
    NotBuilt("ExchangeCon_Register::ExchangeMyListResult");
}
[[gnu::weak]] void ExchangeCon_Register::MyListItemProcessResult(int, int) {
    NotBuilt("ExchangeCon_Register::MyListItemProcessResult");
}
[[gnu::weak]] void ExchangeCon_Register::AutoRegistNetworkResult() {
    NotBuilt("ExchangeCon_Register::AutoRegistNetworkResult");
}
[[gnu::weak]] void ExchangeCon_Register::StopAutoRegist() {
    NotBuilt("ExchangeCon_Register::StopAutoRegist");
}
[[gnu::weak]] void ExchangeCon_SaleList::GetIndexHistory(int, int, int, int, std::span<const Trade_Sell_Item>) {
    NotBuilt("ExchangeCon_SaleList::GetIndexHistory");
}
[[gnu::weak]] void ExcgangeCon_Control_Enrollment::SetMarketPrice(float, float, float) {
    NotBuilt("ExcgangeCon_Control_Enrollment::SetMarketPrice");
}
[[gnu::weak]] void ItemDetailCon_ExchangeCon::SetMarketPrice(float, float, float) {
    NotBuilt("ItemDetailCon_ExchangeCon::SetMarketPrice");
}
[[gnu::weak]] void UICon_Exchange::Update_Badge(bool) {
    NotBuilt("UICon_Exchange::Update_Badge");
}
