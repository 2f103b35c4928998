// Operations of windows and of the main screen that item handlers call and that are not written yet; a written one
// takes the place of its entry here.
#include "engine/NotBuilt.h"
#include "ui/items/UICon_Inven.h"
#include "ui/items/UICon_Item_Detail.h"
#include "ui/older/MainUIContainer.h"
#include "ui/quests/UICon_Quest.h"
#include "ui/settings/BadgeManager_New.h"
#include "ui/settings/SaveModeCon.h"
#include "ui/storage/UICon_Storage.h"

[[gnu::weak]] void BadgeManager_New::SetSuJibRegisterable_Item(const std::shared_ptr<ItemLiveData_New>&, bool, bool) {
    NotBuilt("BadgeManager_New::SetSuJibRegisterable_Item");
}
[[gnu::weak]] void BadgeManager_New::Item_Equip(const std::shared_ptr<ItemLiveData_New>&, bool) {
    NotBuilt("BadgeManager_New::Item_Equip");
}
[[gnu::weak]] void BadgeManager_New::On_Lock_Item(bool, uint64_t) {
    NotBuilt("BadgeManager_New::On_Lock_Item");
}
[[gnu::weak]] void BadgeManager_New::LevelAttanceCheck(bool) {
    NotBuilt("BadgeManager_New::LevelAttanceCheck");
}
[[gnu::weak]] void SaveModeCon::SetExp() {
    NotBuilt("SaveModeCon::SetExp");
}
[[gnu::weak]] void SaveModeCon::GetItem(int, bool) {
    NotBuilt("SaveModeCon::GetItem");
}
[[gnu::weak]] void UICon_Quest::UpdateUI() {
    NotBuilt("UICon_Quest::UpdateUI");
}
[[gnu::weak]] void UICon_Inven::UpdateInventory(bool, bool) {
    NotBuilt("UICon_Inven::UpdateInventory");
}
[[gnu::weak]] void UICon_Inven::SetAddInvenBtn(int) {
    NotBuilt("UICon_Inven::SetAddInvenBtn");
}
[[gnu::weak]] void UICon_Inven::ScrapResult(const List<int>&, const List<bool>&, const List<int>&) {
    NotBuilt("UICon_Inven::ScrapResult");
}
[[gnu::weak]] void UICon_Item_Detail::UpdateItem() {
    NotBuilt("UICon_Item_Detail::UpdateItem");
}
[[gnu::weak]] void UICon_Item_Detail::Close_If_ThisUnique(uint64_t) {
    NotBuilt("UICon_Item_Detail::Close_If_ThisUnique");
}
[[gnu::weak]] void UICon_Storage::InventoryReset() {
    NotBuilt("UICon_Storage::InventoryReset");
}
[[gnu::weak]] void UICon_Storage::ItemDataReset() {
    NotBuilt("UICon_Storage::ItemDataReset");
}
[[gnu::weak]] void UICon_Storage::UpdateStorage(bool, bool) {
    NotBuilt("UICon_Storage::UpdateStorage");
}
[[gnu::weak]] void UICon_Storage::WarehouseTradeResult(int, int, std::span<const ItemInfo_New>) {
    NotBuilt("UICon_Storage::WarehouseTradeResult");
}
[[gnu::weak]] void MainUIContainer::SetDangun() {
    NotBuilt("MainUIContainer::SetDangun");
}
[[gnu::weak]] void MainUIContainer::SetInvenWeight() {
    NotBuilt("MainUIContainer::SetInvenWeight");
}
