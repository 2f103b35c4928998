// Operations that are not written yet; a written one takes the place of its entry here.
#include "tables/TextDataHolder.h"
#include "tables/shops/TextData_CashShop.h"
#include "ui/shops/CashShopUIContainer.h"
#include "ui/shops/Control_GoodsDetail.h"
#include "ui/shops/Control_Storage.h"
#include "ui/shops/UICon_CashShop.h"
#include "ui/shops/UICon_ServerChange.h"

#include "engine/NotBuilt.h"
[[gnu::weak]] void UICon_CashShop::Server_Open() {
    NotBuilt("UICon_CashShop::Server_Open");
}
[[gnu::weak]] void UICon_CashShop::ClickGoldTab() {
    NotBuilt("UICon_CashShop::ClickGoldTab");
}
[[gnu::weak]] void UICon_ServerChange::ClickInput() {
    NotBuilt("UICon_ServerChange::ClickInput");
}
[[gnu::weak]] TextData_CashShop& TextDataHolder::GetTextData_CashShop() {
    static TextData_CashShop none;
    return none;
}
[[gnu::weak]] void UICon_CashShop::Open(std::span<const CashShopInfo>, std::span<const CashShopInfo_Limit>, int, bool,
                                        int) {
    NotBuilt("UICon_CashShop::Open");
}
[[gnu::weak]] void UICon_CashShop::CashConfirm(const SP_Cash_Confirm&) {
    NotBuilt("UICon_CashShop::CashConfirm");
}
[[gnu::weak]] void UICon_CashShop::GetStorageData(bool) {
    NotBuilt("UICon_CashShop::GetStorageData");
}
[[gnu::weak]] void UICon_CashShop::SetStorageData(std::span<const CashShopLocker>) {
    NotBuilt("UICon_CashShop::SetStorageData");
}
[[gnu::weak]] void UICon_ServerChange::SetServerChangeData(const SP_ServerMoveInfo&) {
    NotBuilt("UICon_ServerChange::SetServerChangeData");
}
[[gnu::weak]] void Control_GoodsDetail::BuyCashCount_Limit(int) {
    NotBuilt("Control_GoodsDetail::BuyCashCount_Limit");
}
[[gnu::weak]] void Control_GoodsDetail::BuyCashShopResult(int) {
    NotBuilt("Control_GoodsDetail::BuyCashShopResult");
}
[[gnu::weak]] void Control_Storage::ItemGainResult() {
    NotBuilt("Control_Storage::ItemGainResult");
}
[[gnu::weak]] void CashShopUIContainer::SetServerTab(const SP_Reply_StoreInfo&) {
    NotBuilt("CashShopUIContainer::SetServerTab");
}
