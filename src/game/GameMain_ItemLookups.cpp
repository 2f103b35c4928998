/*
 * Supplies weak bodies for GameMain's searches through the held items by index, type or amount.
 * Each passes its name to NotBuilt and returns a value-initialised result: 0, false, an empty list
 * or an empty pointer. To a caller these look like an ordinary "not held" answer. An ordinary
 * definition with the same signature takes over at link time.
 */
#include "game/GameMain.h"

#include "engine/NotBuilt.h"

// The 0 returned here is no usable item number: InvenItemUpdate_New leaves out items numbered 0.
[[gnu::weak]] uint64_t GameMain::GetItemUnique(int) {
    NotBuilt("GameMain::GetItemUnique");
    return {};
}

[[gnu::weak]] int GameMain::GetItemInvenRein(int) {
    NotBuilt("GameMain::GetItemInvenRein");
    return {};
}

[[gnu::weak]] int GameMain::GetItemInvenFinbRein(int, int) {
    NotBuilt("GameMain::GetItemInvenFinbRein");
    return {};
}

[[gnu::weak]] int GameMain::GetMainItemInvenCnt_AmountItem(int) {
    NotBuilt("GameMain::GetMainItemInvenCnt_AmountItem");
    return {};
}

[[gnu::weak]] int GameMain::GetInvenItemCount(int) {
    NotBuilt("GameMain::GetInvenItemCount");
    return {};
}

[[gnu::weak]] int GameMain::GetItemInvenCnt(int, bool) {
    NotBuilt("GameMain::GetItemInvenCnt");
    return {};
}

// Overload resolution picks this one for an ItemDetailType and the one above for a plain int.
[[gnu::weak]] int GameMain::GetItemInvenCnt(ItemDetailType) {
    NotBuilt("GameMain::GetItemInvenCnt");
    return {};
}

[[gnu::weak]] int GameMain::GetInvenItemCountLock(int) {
    NotBuilt("GameMain::GetInvenItemCountLock");
    return {};
}

[[gnu::weak]] bool GameMain::CheckInvenItem(int) {
    NotBuilt("GameMain::CheckInvenItem");
    return {};
}

[[gnu::weak]] int GameMain::CheckInvenItemCnt(int) {
    NotBuilt("GameMain::CheckInvenItemCnt");
    return {};
}

[[gnu::weak]] uint64_t GameMain::CheckInvenItemUniuqe(int) {
    NotBuilt("GameMain::CheckInvenItemUniuqe");
    return {};
}

[[gnu::weak]] List<uint64_t> GameMain::CheckAllInvenItemUniuqe(int) {
    NotBuilt("GameMain::CheckAllInvenItemUniuqe");
    return {};
}

// The pointer is empty, so test it before reading the item.
[[gnu::weak]] std::shared_ptr<ItemLiveData_New> GameMain::FindInvenItemIndex(int) {
    NotBuilt("GameMain::FindInvenItemIndex");
    return {};
}

// The item parameter is left as the caller passed it, so it must not be read as a result when the
// count is 0.
[[gnu::weak]] int64_t GameMain::FindTotalInvenCount(int, std::shared_ptr<ItemLiveData_New>&) {
    NotBuilt("GameMain::FindTotalInvenCount");
    return {};
}

[[gnu::weak]] int GameMain::GetMainItemInvenCnt(MainItemIndex) {
    NotBuilt("GameMain::GetMainItemInvenCnt");
    return {};
}

[[gnu::weak]] uint64_t GameMain::GetMakePossibleAmountItemUnique(int) {
    NotBuilt("GameMain::GetMakePossibleAmountItemUnique");
    return {};
}

[[gnu::weak]] int GameMain::GetMakePossibleEquipItemCnt(int, int) {
    NotBuilt("GameMain::GetMakePossibleEquipItemCnt");
    return {};
}

// The number is not written here; rely on it only after a true result.
[[gnu::weak]] bool GameMain::GetMiniMumQTXItemUnique_With_ItemIndex_On_Inven(int, uint64_t&) {
    NotBuilt("GameMain::GetMiniMumQTXItemUnique_With_ItemIndex_On_Inven");
    return {};
}

[[gnu::weak]] bool GameMain::Check_inventoty_Storage_UniqueOverLap(const std::string&) {
    NotBuilt("GameMain::Check_inventoty_Storage_UniqueOverLap");
    return {};
}
