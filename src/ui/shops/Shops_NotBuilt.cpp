// Operations that are not written yet; a written one takes the place of its entry here.
#include "ui/shops/CashShopUIContainer.h"
#include "ui/shops/UICon_ServerChange.h"

#include "engine/NotBuilt.h"
[[gnu::weak]] void CashShopUIContainer::SetServerTab(const SP_Reply_StoreInfo&) {
    NotBuilt("CashShopUIContainer::SetServerTab");
}
