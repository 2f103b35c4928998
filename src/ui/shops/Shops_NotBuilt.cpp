// Operations that are not written yet; a written one takes the place of its entry here.
#include "tables/TextDataHolder.h"
#include "tables/shops/TextData_CashShop.h"
#include "ui/shops/UICon_CashShop.h"
#include "ui/shops/UICon_ServerChange.h"
#include "ui/shops/UICon_Store.h"

#include "engine/NotBuilt.h"
[[gnu::weak]] void UICon_CashShop::Server_Open() {
    NotBuilt("UICon_CashShop::Server_Open");
}
[[gnu::weak]] void UICon_CashShop::ClickGoldTab() {
    NotBuilt("UICon_CashShop::ClickGoldTab");
}
[[gnu::weak]] void UICon_Store::ClickListItem(const Ref<ListItem_Store>&) {
    NotBuilt("UICon_Store::ClickListItem");
}
[[gnu::weak]] void UICon_Store::ClickShotListItem(const Ref<ListItem_Store>&) {
    NotBuilt("UICon_Store::ClickShotListItem");
}
[[gnu::weak]] void UICon_ServerChange::ClickInput() {
    NotBuilt("UICon_ServerChange::ClickInput");
}
[[gnu::weak]] TextData_CashShop& TextDataHolder::GetTextData_CashShop() {
    static TextData_CashShop none;
    return none;
}
