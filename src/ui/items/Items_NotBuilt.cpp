// Operations of the item windows that are not written yet; a written one takes the place of its entry here.
#include "ui/items/UICon_Inven.h"
#include "ui/items/UICon_Item_Detail.h"

#include "ui/items/ItemIcon_New.h"
#include "ui/items/UICon_ConfirmWin_SelectItemBox.h"
#include "ui/items/UICon_Confirm_ItemQtx.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void UICon_Inven::UpdateRemote() {
    NotBuilt("UICon_Inven::UpdateRemote");
}
[[gnu::weak]] void UICon_Item_Detail::UpdateItemForDelete(uint64_t) {
    NotBuilt("UICon_Item_Detail::UpdateItemForDelete");
}

[[gnu::weak]] void ItemIcon_New::SetItemIcon(int, bool, int, bool, enum_ItemIcon_Type) {
    NotBuilt("ItemIcon_New::SetItemIcon");
}
[[gnu::weak]] void ItemIcon_New::SetDirectly(const std::string&, int64_t, AtlasType, int) {
    NotBuilt("ItemIcon_New::SetDirectly");
}
[[gnu::weak]] void UICon_Inven::SetRectTransform(enum_UICon_Item_DetailOpenType) {
    NotBuilt("UICon_Inven::SetRectTransform");
}
[[gnu::weak]] void ItemIcon_New::Init() {
    NotBuilt("ItemIcon_New::Init");
}
[[gnu::weak]] void ItemIcon_New::SetSkill(int, int, int) {
    NotBuilt("ItemIcon_New::SetSkill");
}
[[gnu::weak]] void ItemIcon_New::SetGradeBg(int) {
    NotBuilt("ItemIcon_New::SetGradeBg");
}
[[gnu::weak]] void ItemIcon_New::SetItemIcon(const std::shared_ptr<ItemLiveData_New>&, enum_ItemIcon_Type) {
    NotBuilt("ItemIcon_New::SetItemIcon");
}
[[gnu::weak]] void UICon_Item_Detail::UpdateItemInfo(uint64_t) {
    NotBuilt("UICon_Item_Detail::UpdateItemInfo");
}
[[gnu::weak]] void UICon_Confirm_ItemQtx::Open(const std::shared_ptr<StragyClass>&,
                                               const std::shared_ptr<ItemLiveData_New>&, int, const std::string&, int,
                                               int, const std::string&) {
    NotBuilt("UICon_Confirm_ItemQtx::Open");
}
[[gnu::weak]] void UICon_ConfirmWin_SelectItemBox::Set(uint64_t, int, int) {
    NotBuilt("UICon_ConfirmWin_SelectItemBox::Set");
}
