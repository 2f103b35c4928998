// Looks for items in the inventory, in the order in which the inventory keeps them.
#include "game/rules/ItemRules.h"

#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "protocol/enums/GameState.h"
#include "requests/NetworkMain.h"
#include "tables/items/TextData_ItemInfo.h"

namespace {
using Holding = Dictionary<uint64_t, std::shared_ptr<ItemLiveData_New>>;

template <typename Test>
std::shared_ptr<ItemLiveData_New> First(const Holding& items, Test test) {
    for (const auto& [unique, item] : items)
        if (test(*item)) return item;
    return nullptr;
}
std::shared_ptr<ItemLiveData_New> First(const Holding& items, int index) {
    return First(items, [=](const ItemLiveData_New& item) { return item.index == index; });
}
template <typename Test>
int Sum(const Holding& items, Test test) {
    int sum = 0;
    for (const auto& [unique, item] : items)
        if (test(*item)) sum += item->qtx;
    return sum;
}
} // namespace

uint64_t ItemRules::GetItemUnique(int idx) {
    uint64_t locked = 0;
    for (const auto& [unique, item] : Game().inventoryItems_New) {
        if (item->index != idx) continue;
        if (item->itemLock != ItemLock::Lock) return unique;
        if (locked == 0) locked = unique;
    }
    return locked;
}
int ItemRules::GetMainItemInvenCnt_AmountItem(int iIndex) {
    auto item = Items().Find(iIndex) ? First(Game().inventoryItems_New, iIndex) : nullptr;
    return item ? item->qtx : 0;
}

int ItemRules::GetInvenItemCount(int index) {
    return Sum(Game().inventoryItems_New, [=](const ItemLiveData_New& item) { return item.index == index; });
}
int ItemRules::GetItemInvenCnt(int iIndex, bool bCheckLock) {
    if (!Items().Find(iIndex) || IsEquip(iIndex)) return 0;
    return Sum(Game().inventoryItems_New, [=](const ItemLiveData_New& item) {
        return item.index == iIndex && !(bCheckLock && item.itemLock == ItemLock::Lock);
    });
}
int ItemRules::GetItemInvenCnt(ItemDetailType itemDetailType) {
    return Sum(Game().inventoryItems_New, [=](const ItemLiveData_New& item) {
        const auto* row = Items().Find(item.index);
        return row && row->iItem_DetailType == ToInt(itemDetailType);
    });
}
int ItemRules::GetInvenItemCountLock(int index) {
    return Sum(Game().inventoryItems_New, [=, this](const ItemLiveData_New& item) {
        return item.index == index && item.itemLock != ItemLock::Lock && !CheckEquipItem(item.unique);
    });
}

bool ItemRules::CheckInvenItem(int index) {
    return First(Game().inventoryItems_New, index) != nullptr;
}
std::shared_ptr<ItemLiveData_New> ItemRules::FindInvenItemIndex(int index) {
    return First(Game().inventoryItems_New, [=](const ItemLiveData_New& item) {
        return item.index == index && !Game().equipedItem.Contains(item.unique);
    });
}
uint64_t ItemRules::CheckInvenItemUniuqe(int index) {
    auto item = FindInvenItemIndex(index);
    return item ? item->unique : 0;
}
List<uint64_t> ItemRules::CheckAllInvenItemUniuqe(int index) {
    List<uint64_t> uniques;
    for (const auto& [unique, item] : Game().inventoryItems_New)
        if (item->index == index && !Game().equipedItem.Contains(item->unique)) uniques.Add(item->unique);
    return uniques;
}

// Collections don't take bound or locked items, so these don't count.
int64_t ItemRules::FindTotalInvenCount(int itemIndex, std::shared_ptr<ItemLiveData_New>& anyLiveData) {
    anyLiveData = nullptr;
    if (!Items().Find(itemIndex)) {
        Log::Error("존재하지 않는 아이템 인덱스입니다:{}", itemIndex);
        return 0;
    }
    if (IsEquip(itemIndex)) {
        Log::Error("장비아이템은 총 개수를 세지 않습니다{}", itemIndex);
        return 0;
    }
    int64_t sum = 0;
    for (const auto& [unique, item] : Game().inventoryItems_New) {
        if (item->index != itemIndex || item->boundType || item->itemLock == ItemLock::Lock) continue;
        sum += item->qtx;
        anyLiveData = item;
    }
    return sum;
}

// Takes the smallest stack, so that small stacks are used up first.
bool ItemRules::GetMiniMumQTXItemUnique_With_ItemIndex_On_Inven(int i32FindItemIndex, uint64_t& ItemUniqe) {
    std::shared_ptr<ItemLiveData_New> least;
    for (const auto& [unique, item] : Game().inventoryItems_New)
        if (item->index == i32FindItemIndex && (!least || item->qtx < least->qtx)) least = item;
    ItemUniqe = least ? least->unique : 0;
    return least != nullptr;
}

bool ItemRules::Check_inventoty_Storage_UniqueOverLap(const std::string& From) {
    bool overlaps = false;
    for (const auto& [unique, item] : Game().inventoryItems_New) {
        if (!Game().warehouseItems_New.Contains(unique)) continue;
        overlaps = true;
        Game().networkMain->ServerLog("Item Unique duplicates",
                                      fmt::format("Item Unique - {}, From - {}", unique, From), LogKind::Error);
    }
    return overlaps;
}
