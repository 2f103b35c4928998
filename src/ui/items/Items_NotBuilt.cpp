// Operations of the item windows that are not written yet; a written one takes the place of its entry here.
#include "ui/items/UICon_Inven.h"
#include "ui/items/UICon_Item_Detail.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void UICon_Inven::UpdateRemote() {
    NotBuilt("UICon_Inven::UpdateRemote");
}
[[gnu::weak]] void UICon_Item_Detail::UpdateItemForDelete(uint64_t) {
    NotBuilt("UICon_Item_Detail::UpdateItemForDelete");
}

[[gnu::weak]] void UICon_Inven::SetRectTransform(enum_UICon_Item_DetailOpenType) {
    NotBuilt("UICon_Inven::SetRectTransform");
}
[[gnu::weak]] void UICon_Item_Detail::UpdateItemInfo(uint64_t) {
    NotBuilt("UICon_Item_Detail::UpdateItemInfo");
}
