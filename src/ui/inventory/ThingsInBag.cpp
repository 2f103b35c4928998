/*
 * Collects the unique ids of the bag's items whose table row passes the caller's test, leaving the
 * bag unchanged.
 */
#include "ui/inventory/ThingsInBag.h"

#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "tables/items/TextData_ItemInfo.h"

List<uint64_t> ThingsInBag(const std::function<bool(const _TextData_ItemInfo_New* row)>& isOnTab) {
    List<uint64_t> things;
    for (const auto& [unique, item] : Game().inventoryItems_New)
        if (isOnTab(ItemRowOf(item))) things.Add(unique);
    return things;
}
