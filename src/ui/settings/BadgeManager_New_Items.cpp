// Dots of what is new in the inventory.
#include "ui/settings/BadgeManager_New.h"

#include "game/GameMain.h"
#include "game/News.h"
#include "game/items/ItemLiveData_New.h"
#include "game/items/Wearable.h"
#include "tables/items/TextData_ItemInfo.h"

void BadgeManager_New::Change_InventoryItem(uint64_t unique, bool IsDelete) {
    // A new item lights the icon straight away. A deleted one changes icon and window only if it
    // was unseen and the last of those; otherwise the dot still stands for the others.
    if (!IsDelete) {
        List_InvenBadgeUnique.Add(unique);
        Update_UICon_Inven();
        OnOffMeNuIcon(enum_MenuIcon_New::Inventory, true);
    } else if (List_InvenBadgeUnique.Remove(unique) && List_InvenBadgeUnique.Empty())
        ClearList_InvenBadgeUnique(true, false);

    // The collections and records are checked for each change, whether or not the item was among
    // the unseen ones.
    const Item item = Game().inventoryItems_New.Get(unique);
    SetSuJibRegisterable_Item(item, false, IsDelete);
    SetDogamRegisterable_Item(item, false, IsDelete);
    SetMonsterDogamRegisterable(item, false, IsDelete);
    SetRecordRegisterable(item, false, IsDelete);
}

void BadgeManager_New::Change_InventoryItem_All() {
    SetSuJibRegisterable_Item();
    SetDogamRegisterable_Item();
}

// What is worn no longer counts for collections; what was taken off may.
void BadgeManager_New::Item_Equip(const Item& itemLive, bool bisDequip) {
    // Putting something on starts the full check of both collections, while taking it off needs a
    // look at this one item.
    if (!bisDequip) return Change_InventoryItem_All();
    SetSuJibRegisterable_Item(List<Item>{itemLive}, false);
    SetDogamRegisterable_Item(List<Item>{itemLive}, false);
}

void BadgeManager_New::On_Lock_Item(bool IsLocked, uint64_t unique) {
    const Item item = Game().inventoryItems_New.Get(unique);
    if (!item) return;
    // Locking is passed where Change_InventoryItem passes deletion, so a locked item is treated
    // like one that is gone, and unlocking like one that came in.
    SetSuJibRegisterable_Item(item, false, IsLocked);
    SetDogamRegisterable_Item(item, false, IsLocked);
    SetRecordRegisterable(item, false, IsLocked);
}

void BadgeManager_New::ClearList_InvenBadgeUnique(const List<uint64_t>& RemovedListItem, bool NeedInvenUpdate) {
    const std::set<uint64_t> seen(RemovedListItem.begin(), RemovedListItem.end());
    List<uint64_t> left;
    for (uint64_t unique : List_InvenBadgeUnique) {
        const Item item = Game().inventoryItems_New.Get(unique);
        // What stays is still in the bag with an amount above 0, not among the seen ones, and
        // listed once. From 5, 7, 7 and 9, with 5 seen and 9 used up, a single 7 is left.
        if (item && item->qtx > 0 && !seen.contains(unique) && !left.Contains(unique)) left.Add(unique);
    }
    List_InvenBadgeUnique = left;
    // The list is cut already, so nothing more is cleared; the call just updates icon and window
    // if nothing is left.
    ClearList_InvenBadgeUnique(NeedInvenUpdate, false);
}
void BadgeManager_New::ClearList_InvenBadgeUnique(bool NeedInvenUpdate, bool needAllClear) {
    if (needAllClear) List_InvenBadgeUnique.Clear();
    // As long as one item is unseen, icon and window stay as they are.
    if (!List_InvenBadgeUnique.Empty()) return;
    if (NeedInvenUpdate) Update_UICon_Inven();
    // With nothing new left, the icon can still be on for something in the bag worth wearing.
    OnOffMeNuIcon(enum_MenuIcon_New::Inventory, HasSomethingToWear());
}

void BadgeManager_New::Update_UICon_Inven() {
    News::Tell(Refresh::Badges, enum_UICon::UICon_Inven);
}

// Without anything to wear in the bag the badge stays as it is.
void BadgeManager_New::ShowInventoryBadge() {
    // The loop just looks for a first piece of equipment: once one is found the icon is set and
    // the method returns. Items without a table row are passed over.
    for (const auto& [unique, item] : Game().inventoryItems_New) {
        const _TextData_ItemInfo_New* row = Items().Find(item->index);
        if (!row || !row->IsEquipment()) continue;
        return OnOffMeNuIcon(enum_MenuIcon_New::Inventory, HasSomethingToWear() || !List_InvenBadgeUnique.Empty());
    }
}
