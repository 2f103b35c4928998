// Operations of the item windows that are not written yet; a written one takes the place of its entry here.
#include "ui/items/UICon_ConfirmWin_SelectItemBox.h"
#include "ui/items/UICon_Item_Detail.h"
#include "ui/items/detail/DetailButton_Base.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void UICon_Item_Detail::UpdateItemForDelete(uint64_t) {
    NotBuilt("UICon_Item_Detail::UpdateItemForDelete");
}

[[gnu::weak]] void UICon_Item_Detail::UpdateItemInfo(uint64_t) {
    NotBuilt("UICon_Item_Detail::UpdateItemInfo");
}
[[gnu::weak]] void UICon_Item_Detail::DetailOpen(const std::shared_ptr<ItemLiveData_New>&,
                                                 enum_UICon_Item_DetailOpenType) {
    NotBuilt("UICon_Item_Detail::DetailOpen");
}
[[gnu::weak]] void UICon_Item_Detail::DetailOpen(int, bool, int, enum_UICon_Item_DetailOpenType) {
    NotBuilt("UICon_Item_Detail::DetailOpen");
}
[[gnu::weak]] void UICon_Item_Detail::DetailOpen_Secondn(const std::shared_ptr<ItemLiveData_New>&,
                                                         enum_UICon_Item_DetailOpenType) {
    NotBuilt("UICon_Item_Detail::DetailOpen_Secondn");
}
[[gnu::weak]] void UICon_Item_Detail::CloseAtOwn() {
    NotBuilt("UICon_Item_Detail::CloseAtOwn");
}
[[gnu::weak]] std::unique_ptr<DetailButton_Base> DetailButton_Base::Make(enum_DetailButton,
                                                                         const Ref<ItemDetailCon_Base>&) {
    NotBuilt("DetailButton_Base::Make");
    return nullptr;
}
[[gnu::weak]] void UICon_ConfirmWin_SelectItemBox::Click_ListItem(const Ref<ListItem_Item_S>&) {
    NotBuilt("UICon_ConfirmWin_SelectItemBox::Click_ListItem");
}
[[gnu::weak]] void UICon_ConfirmWin_SelectItemBox::Set(uint64_t, int, int) {
    NotBuilt("UICon_ConfirmWin_SelectItemBox::Set");
}
