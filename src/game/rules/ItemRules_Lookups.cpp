// Looks for items in the inventory, in the order in which the inventory keeps them.
#include "game/rules/ItemRules.h"

#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/items/Wearable.h"
#include "protocol/enums/GameState.h"
#include "requests/NetworkMain.h"
#include "tables/items/TextData_ItemInfo.h"

namespace {
using Holding = Dictionary<uint64_t, std::shared_ptr<ItemLiveData_New>>;

// Gives the first match in the inventory's order, or a null pointer if nothing passes the test.
// The result shares ownership, so it stays valid even if the inventory drops the item afterwards.
template <typename Test>
std::shared_ptr<ItemLiveData_New> First(const Holding& items, Test test) {
    for (const auto& [unique, item] : items)
        if (test(*item)) return item;
    return nullptr;
}
// A plain number picks this overload, while the lambda it builds can only go to the template
// above.
std::shared_ptr<ItemLiveData_New> First(const Holding& items, int index) {
    return First(items, [=](const ItemLiveData_New& item) { return item.index == index; });
}
// Adds up quantities rather than entries; without a match the sum is 0.
template <typename Test>
int Sum(const Holding& items, Test test) {
    int sum = 0;
    for (const auto& [unique, item] : items)
        if (test(*item)) sum += item->qtx;
    return sum;
}
} // namespace

// Prefers a stack that isn't locked and falls back to a locked one, so a result other than 0
// doesn't mean that the item is free. With stacks 5 (locked), 8 (locked) and 9 (unlocked) it gives
// 9; without 9 it gives 5. Worn items aren't left out.
uint64_t ItemRules::GetItemUnique(int idx) {
    uint64_t locked = 0;
    for (const auto& [unique, item] : Game().inventoryItems_New) {
        if (item->index != idx) continue;
        if (!item->IsLocked()) return unique;
        // Only the first locked stack is noted; later ones must not replace it.
        if (locked == 0) locked = unique;
    }
    return locked;
}

// A Step that isn't set accepts any reinforcement, whereas a Step of 0 still demands exactly 0.
static bool IsMeant(const ItemLiveData_New& item, const ItemRules::ItemsMeant& meant) {
    if (meant.Step && item.reinforcement != *meant.Step) return false;
    // IsSpare has a say only while both flags are off. As soon as one is on, the next line checks
    // just the condition that the other flag would lift.
    if (!meant.WithLocked && !meant.WithWorn) return IsSpare(item) && item.MayBeSpent();
    return (meant.WithLocked || item.MayBeSpent()) && (meant.WithWorn || !Game().CheckEquipItem(item.unique));
}
// Stacks, CountItems and GetEquipItemCount share this filter, so that lists and counts agree. It
// walks the live inventory, so act must not add or remove items there.
template <typename Do>
static void ForStacks(int index, const ItemRules::ItemsMeant& meant, Do act) {
    for (const auto& [unique, item] : Game().inventoryItems_New)
        if (item->index == index && IsMeant(*item, meant)) act(item);
}
List<std::shared_ptr<ItemLiveData_New>> ItemRules::Stacks(int index, const ItemsMeant& meant) {
    List<std::shared_ptr<ItemLiveData_New>> stacks;
    ForStacks(index, meant, [&](const auto& stack) { stacks.Add(stack); });
    return stacks;
}
// Counts units, not stacks: two stacks of 30 and 12 give 42.
int ItemRules::CountItems(int index, const ItemsMeant& meant) {
    int count = 0;
    ForStacks(index, meant, [&](const auto& stack) { count += stack->qtx; });
    return count;
}
int ItemRules::GetEquipItemCount(int itemIndex, const ItemsMeant& meant) {
    if (!IsEquip(itemIndex)) return 0;
    int count = 0; // of the pieces, whatever quantity the server has told for each
    ForStacks(itemIndex, meant, [&](const auto&) { ++count; });
    return count;
}
// An index without a table row counts as not stackable, so the counts that ask here give 0 for it.
static bool IsStackable(int index) {
    const auto* row = Items().Find(index);
    return row && !row->IsEquipment();
}

// The same terms as in CountToSpend, so both see the same stacks of a stackable item. For
// equipment they differ: this still lists the pieces, while CountToSpend gives 0.
List<std::shared_ptr<ItemLiveData_New>> ItemRules::StacksToSpend(int index) {
    return Stacks(index, {.WithWorn = true});
}
// The flag is turned round on its way: bCheckLock means that stacks which may not be spent are
// left out. Worn ones count either way.
int ItemRules::GetItemInvenCnt(int iIndex, bool bCheckLock) {
    return IsStackable(iIndex) ? CountItems(iIndex, {.WithLocked = !bCheckLock, .WithWorn = true}) : 0;
}
int ItemRules::CountToSpend(int index) {
    return GetItemInvenCnt(index, true);
}

// Applies the same IsForBook test as FindForCollection, but gives 0 for equipment, of which the
// other can still find a piece.
int ItemRules::FindTotalInvenCount(int itemIndex) {
    if (!IsStackable(itemIndex)) return 0;
    return Sum(Game().inventoryItems_New,
               [=](const ItemLiveData_New& item) { return item.index == itemIndex && IsForBook(item); });
}
std::shared_ptr<ItemLiveData_New> ItemRules::FindForCollection(int index) {
    return First(Game().inventoryItems_New,
                 [=](const ItemLiveData_New& item) { return item.index == index && IsForBook(item); });
}
// The type stands only in the item table, so each item is looked up there and one without a row
// isn't counted. Locked and worn items are included.
int ItemRules::GetItemInvenCnt(ItemDetailType itemDetailType) {
    return Sum(Game().inventoryItems_New, [=](const ItemLiveData_New& item) {
        const auto* row = Items().Find(item.index);
        return row && row->iItem_DetailType == ToInt(itemDetailType);
    });
}

// Worn and locked items count as well, so this can be true while FindInvenItemIndex finds nothing.
bool ItemRules::CheckInvenItem(int index) {
    return First(Game().inventoryItems_New, index) != nullptr;
}
std::shared_ptr<ItemLiveData_New> ItemRules::FindInvenItemIndex(int index) {
    return First(Game().inventoryItems_New, [=](const ItemLiveData_New& item) {
        return item.index == index && !Game().equipedItem.Contains(item.unique);
    });
}
// 0 stands for no unworn item of this index.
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
// Walks backwards from the end of the inventory. If it holds A1, B, A2, A3 and two of A are
// wanted, the result is A3, A2. It can be shorter than count, and is empty for a count of 0 or
// less.
List<std::shared_ptr<ItemLiveData_New>> ItemRules::LastArrived(int index, int count) {
    List<std::shared_ptr<ItemLiveData_New>> found;
    const auto held = Game().inventoryItems_New.Values();
    for (int i = held.Count() - 1; i >= 0 && found.Count() < count; --i)
        if (held[i]->index == index) found.Add(held[i]);
    return found;
}

// Takes the smallest stack, so that small stacks are used up first.
uint64_t ItemRules::GetMiniMumQTXItemUnique_With_ItemIndex_On_Inven(int i32FindItemIndex) {
    std::shared_ptr<ItemLiveData_New> least;
    // The strict comparison keeps the earlier stack on a tie: of 7, 3 and 3 the first 3 is taken.
    // Locked and worn stacks aren't passed over.
    for (const auto& [unique, item] : Game().inventoryItems_New)
        if (item->index == i32FindItemIndex && (!least || item->qtx < least->qtx)) least = item;
    return least ? least->unique : 0;
}

// Goes on after the first duplicate, so that each one gets its own line in the server's log.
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
