// Operations that are not written yet; a written one takes the place of its entry here.
#include "ui/shops/UICon_CashShop.h"

#include "engine/NotBuilt.h"
[[gnu::weak]] void UICon_CashShop::Server_Open() {
    NotBuilt("UICon_CashShop::Server_Open");
}
[[gnu::weak]] void UICon_CashShop::ClickGoldTab() {
    NotBuilt("UICon_CashShop::ClickGoldTab");
}
