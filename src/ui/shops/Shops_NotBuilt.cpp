// Operations that are not written yet; a written one takes the place of its entry here.
#include "ui/shops/CashShopUIContainer.h"
#include "ui/shops/UICon_ServerChange.h"

#include "engine/NotBuilt.h"
[[gnu::weak]] void UICon_ServerChange::ClickInput() {
    NotBuilt("UICon_ServerChange::ClickInput");
}
[[gnu::weak]] void UICon_ServerChange::SetServerChangeData(const SP_ServerMoveInfo&) {
    NotBuilt("UICon_ServerChange::SetServerChangeData");
}
[[gnu::weak]] void CashShopUIContainer::SetServerTab(const SP_Reply_StoreInfo&) {
    NotBuilt("CashShopUIContainer::SetServerTab");
}
