/*
 * Looks up an item's unique number among the items the player holds and sends an error entry to
 * the server's log if it's there.
 */
#include "game/items/DoubledItems.h"

#include "game/GameMain.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"

void ReportDoubledItem(int item, uint64_t unique, int packet, const char* place) {
    // Without a networkMain the report is dropped silently.
    if (Game().networkMain)
        Game().networkMain->ServerLog(
            "Item Unique duplicates",
            fmt::format("Item Index - {}, Item Unique - {}, Packet - {}, Position - {}", item, unique, packet, place),
            LogKind::Error);
}

void ReportIfOwned(int item, uint64_t unique, int packet, const char* place) {
    const auto* row = TextDataHolder::GetTextData_ItemInfo().Find(item);
    const bool isOwned = Game().warehouseItems_New.Contains(unique) || Game().inventoryItems_New.Contains(unique);
    // An owned item goes unreported if its index has no table row or isn't equipment.
    if (isOwned && row && row->IsEquipment()) ReportDoubledItem(item, unique, packet, place);
}
