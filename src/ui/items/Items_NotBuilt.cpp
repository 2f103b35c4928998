// Operations of the item windows that are not written yet; a written one takes the place of its entry here.
#include "ui/items/UICon_ConfirmWin_SelectItemBox.h"
#include "ui/items/UICon_Item_Detail.h"
#include "ui/items/detail/DetailButton_Base.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void UICon_ConfirmWin_SelectItemBox::Click_ListItem(const Ref<ListItem_Item_S>&) {
    NotBuilt("UICon_ConfirmWin_SelectItemBox::Click_ListItem");
}
[[gnu::weak]] void UICon_ConfirmWin_SelectItemBox::Set(uint64_t, int, int) {
    NotBuilt("UICon_ConfirmWin_SelectItemBox::Set");
}
