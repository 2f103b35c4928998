// Sorting, locking, taking apart and moving items in the inventory and the storage.
#include "handlers/items/ItemPackets.h"

#include "engine/Log.h"
#include "engine/SceneObject.h"
#include "game/GameScreen.h"
#include "game/News.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/CountTexts.h"
#include "handlers/Receives.h"
#include "handlers/Refusals.h"
#include "handlers/items/Shared.h"
#include "handlers/world/Shared.h"
#include "protocol/Items.h"
#include "protocol/Shops.h"
#include "protocol/enums/BagActions.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/inventory/UICon_Inven.h"
#include "ui/storage/UICon_Storage.h"

namespace {
using Store = Dictionary<uint64_t, std::shared_ptr<ItemLiveData_New>>;

// The list has been sorted anew, so the details of the selected item are closed.
void CloseDetails() {
    UIManager& windows = *UIManager::instance;
    if (windows.CheckUIActive(enum_UICon::UICon_Item_Detail)) windows.UIClose(enum_UICon::UICon_Item_Detail);
}
// The answer lists all items in their new order; items that aren't in it are gone.
template <typename Answer>
void Sort(Store& store, const Answer& answer, const char* duplicate) {
    // A refused sort leaves the order as it is and the details open.
    if (answer.iResult != 0) return;
    const std::vector<uint64_t> order(answer.u64ItemUnique.begin(), answer.u64ItemUnique.end());
    Store sorted;
    for (uint64_t unique : order) {
        // Empty entries are 0 and are skipped, as are items that the store doesn't hold. The
        // answer brings only an order: the same item objects are put into the new store, with
        // their data unchanged. If A, B, C are held and C, A, 0 arrives, the result is C, A.
        const auto held = unique != 0 ? store.Get(unique) : nullptr;
        if (!held) continue;
        // If an item is listed twice, its first place counts and the second is only logged.
        if (sorted.Contains(unique))
            Log::Error("{}{}", duplicate, unique);
        else
            sorted.Add(unique, held);
    }
    // The store is replaced only now, because the loop still looks up items in the old one. It
    // must happen before the refresh, so that listeners find the new order.
    store = std::move(sorted);
    News::Tell(Refresh::Items);
    CloseDetails();
}
} // namespace

void ItemPackets::ReceiveItemLock(const SP_Item_Lock& packet) {
    const auto held = Game().inventoryItems_New.Get(packet.u64ItemUnique);
    // An item that isn't in the inventory, or a result outside 0 and 1, changes nothing.
    if (!held || packet.iResult < 0 || packet.iResult > 1) return; // the result is the new state: 1 locked, 0 not
    held->itemLock = static_cast<::ItemLock>(packet.iResult);
    Game().UpdateItem();
}

void ItemPackets::ReceiveSrorageTradeMany(const SP_STORAGE_TRADE_MANY& packet) {
    // The window receives the stacks as a vector, along with the result, so a refusal reaches it
    // too. If the window isn't found, nothing happens here.
    const std::vector<ItemInfo_New> items(packet.stStorageInfo.begin(), packet.stStorageInfo.end());
    if (const auto storage = UIManager::instance->Find<UICon_Storage>(enum_UICon::UICon_Storage))
        storage->WarehouseTradeResult(packet.iResult, packet.iType, items);
}

static void ReceiveStorageTrade(const SP_Storage_Trade& packet) {
    if (const auto storage = UIManager::instance->Find<UICon_Storage>(enum_UICon::UICon_Storage))
        storage->WarehouseTradeResult(packet.iResult, packet.iType, packet.ItemInfo);
}

void ItemPackets::ReceiveItemSort(const SP_Item_Sort& packet) {
    Sort(Game().inventoryItems_New, packet, "Same key :");
}

void ItemPackets::ReceiveStorageSort(const SP_Storage_Sort& packet) {
    Sort(Game().warehouseItems_New, packet, "Storage Same key :");
}

// --- Taking apart

void ItemPackets::ReceiveItemScrapBundle(const SP_Item_Scrap_Bundle& packet) {
    // TellIfRefused has already told the player about a refusal, so only a success goes on.
    if (!TellIfRefused(packet.iResult)) Item_Scrap_Bunddle(packet);
}

// Removes the pieces of equipment that were taken apart. What is left of a stack comes in another message.
static void RemoveScrapped(const SP_Item_Scrap_Bundle& packet) {
    for (const uint64_t unique : packet.u64_Removed_Unique) {
        const auto held = unique != 0 ? Game().inventoryItems_New.Get(unique) : nullptr;
        // The table decides what is equipment. An item without a row therefore stays, as does a
        // stack of more than one.
        const _TextData_ItemInfo_New* row = held ? Items().Find(held->index) : nullptr;
        if (row && row->IsEquipment() && held->qtx <= 1) Game().SetItemCount(unique, 0, false);
    }
    // Called once after the loop, not for each removed piece.
    Game().ItemDelete_Update();
}

void ItemPackets::Item_Scrap_Bunddle(const SP_Item_Scrap_Bundle& packet) {
    const std::vector<int> counts(packet.ScrapResult_ItemCount.begin(), packet.ScrapResult_ItemCount.end());
    // One positive count is enough for a gain. The log line still lists all counts by position, so
    // 3, 0, 1 ends as "3 / 0 / 1 / ".
    const bool hasGain = std::ranges::any_of(counts, [](int count) { return count > 0; });
    std::string line = hasGain ? "분해결과 " : "분해결과 아무것도 없다?";
    for (const int count : counts) line += std::to_string(count) + " / ";
    Log::Info("{}", line);
    if (packet.iSkillBookExp > 0)
        GameScreen::Toast(
            GameMain::GetTranslationFile("UI.ITEMSCRAP.RESULT.SKILLEXP", "#", ExpText(packet.iSkillBookExp)), true);
    // Stands before the checks of the window, so the pieces are removed even if the inventory is
    // closed or the player didn't start this himself.
    RemoveScrapped(packet);

    const auto inventory = Opened<UICon_Inven>(enum_UICon::UICon_Inven);
    if (packet.iType != ScrapBy::Player || !hasGain || !inventory) return;
    List<int> gained, amounts;
    for (size_t i = 0; i < counts.size(); ++i) {
        // Ids and counts belong together by position, so one index reads both arrays.
        const int item = packet.ScrapResult_ItemID[i];
        // Skips the entry for both lists, which keeps them parallel: ids 10, 11, 12 with counts 2,
        // 0, 5 give items 10, 12 and amounts 2, 5, if both items have a row.
        if (counts[i] <= 0 || !Items().Find(item)) continue;
        gained.Add(item);
        amounts.Add(counts[i]);
    }
    // Nothing that is gained here is bound.
    inventory->ScrapResult(gained, List<bool>::Sized(static_cast<size_t>(gained.Count())), amounts);
}

static const Receives<&ItemPackets::ReceiveItemLock, &ItemPackets::ReceiveSrorageTradeMany, &ReceiveStorageTrade,
                      &ItemPackets::ReceiveItemSort, &ItemPackets::ReceiveStorageSort,
                      &ItemPackets::ReceiveItemScrapBundle>
    upkeepMessages;
