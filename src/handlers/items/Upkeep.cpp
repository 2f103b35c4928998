// Keeping the inventory and the storage in order: sorting, locking, deleting, taking apart, moving.
#include "handlers/items/ItemPackets.h"

#include "engine/Log.h"
#include "engine/SceneObject.h"
#include "game/GameScreen.h"
#include "game/News.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/Words.h"
#include "handlers/Receives.h"
#include "handlers/Refusals.h"
#include "handlers/items/Shared.h"
#include "handlers/world/Shared.h"
#include "protocol/Growth.h"
#include "protocol/Items.h"
#include "protocol/Shops.h"
#include "protocol/enums/BagActions.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/enhancement/ItemUpgradeTry_New.h"
#include "ui/enhancement/UICon_Upgrade.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/QuickSlotUIContainer.h"
#include "ui/inventory/UICon_Inven.h"
#include "ui/older/PlayUIManager.h"
#include "ui/storage/UICon_Storage.h"

namespace {
using Store = Dictionary<uint64_t, std::shared_ptr<ItemLiveData_New>>;

void ShowShortcuts() {
    const Ref<BaseScreenUI> screen = MainScreen();
    if (screen && screen->QuickSlotUIContainer_) screen->QuickSlotUIContainer_->SetSlot();
}

// The answer names every item; what it leaves out is gone.
void Sort(Store& store, std::span<const uint64_t> order, const char* duplicate) {
    Store sorted;
    for (uint64_t unique : order) {
        const auto held = unique != 0 ? store.Get(unique) : nullptr;
        if (!held) continue;
        if (sorted.Contains(unique))
            Log::Error("{}{}", duplicate, unique);
        else
            sorted.Add(unique, held);
    }
    store = std::move(sorted);
}

// It stood beside a list in another order.
void CloseDetails() {
    UIManager& windows = *UIManager::instance;
    if (windows.CheckUIActive(enum_UICon::UICon_Item_Detail)) windows.UIClose(enum_UICon::UICon_Item_Detail);
}
} // namespace

void ItemPackets::ReceiveItemLock(const SP_Item_Lock& packet) {
    const auto held = Game().inventoryItems_New.Get(packet.u64ItemUnique);
    if (!held || packet.iResult < 0 || packet.iResult > 1) return; // the result is the new state
    held->itemLock = static_cast<::ItemLock>(packet.iResult);
    Game().UpdateItem();
    ShowShortcuts();
}

void ItemPackets::ReceiveSrorageTradeMany(const SP_STORAGE_TRADE_MANY& packet) {
    const std::vector<ItemInfo_New> items(packet.stStorageInfo.begin(), packet.stStorageInfo.end());
    if (const auto storage = UIManager::instance->Find<UICon_Storage>(enum_UICon::UICon_Storage))
        storage->WarehouseTradeResult(packet.iResult, packet.iType, items);
    ShowShortcuts();
}

static void ReceiveStorageTrade(const SP_Storage_Trade& packet) {
    if (const auto storage = UIManager::instance->Find<UICon_Storage>(enum_UICon::UICon_Storage))
        storage->WarehouseTradeResult(packet.iResult, packet.iType, packet.ItemInfo);
    ShowShortcuts();
}

void ItemPackets::ReceiveItemSort(const SP_Item_Sort& packet) {
    if (packet.iResult != 0) return;
    const std::vector<uint64_t> order(packet.u64ItemUnique.begin(), packet.u64ItemUnique.end());
    Sort(Game().inventoryItems_New, order, "Same key :");
    News::Tell(Refresh::Items);
    CloseDetails();
}

void ItemPackets::ReceiveStorageSort(const SP_Storage_Sort& packet) {
    if (packet.iResult != 0) return;
    const std::vector<uint64_t> order(packet.u64ItemUnique.begin(), packet.u64ItemUnique.end());
    Sort(Game().warehouseItems_New, order, "Storage Same key :");
    News::Tell(Refresh::Items);
    CloseDetails();
}

void ItemPackets::ReceiveFiveElementalCombine(const SP_FIVE_ELEMENTAL_COMBINE& packet) {
    const List<int> made(packet._i32ResultIndex.begin(), packet._i32ResultIndex.end());
    const List<int64_t> uniques(packet._i64ResultUnique.begin(), packet._i64ResultUnique.end());
    if (const auto window = UIManager::instance->Find<UICon_Upgrade>(enum_UICon::UICon_Upgrade))
        window->FiveGemCombine(packet._i32Result, made, uniques);
}

void ItemPackets::ReceiveItemCheckProtected(const SP_ITEM_CHECK_PROTECTED& packet) {
    const int result = packet.i32Result;
    const auto window = UIManager::instance->Find<UICon_Upgrade>(enum_UICon::UICon_Upgrade);
    const bool isTrying = window && window->ItemUpgradeTry && window->ItemUpgradeTry->Object().ActiveInHierarchy();
    if (!isTrying) TellIfRefusedWithText(result);
    if (window) window->CheckUseProtectItem(result);
}

void ItemPackets::ReceiveItemScrapBundle(const SP_Item_Scrap_Bundle& packet) {
    const std::vector<int> counts(packet.ScrapResult_ItemCount.begin(), packet.ScrapResult_ItemCount.end());
    const std::vector<int> ids(packet.ScrapResult_ItemID.begin(), packet.ScrapResult_ItemID.end());
    const std::vector<uint64_t> removed(packet.u64_Removed_Unique.begin(), packet.u64_Removed_Unique.end());
    Item_Scrap_Bunddle(packet.iResult, packet.iSkillBookExp, packet.iType, counts, ids, removed);
}

void ItemPackets::Item_Scrap_Bunddle(int Result, int SkillExp, int iDecompType, std::span<const int> Earned_Item_Count,
                                     std::span<const int> Earend_Item_ID, std::span<const uint64_t> RemovedList) {
    if (TellIfRefused(Result)) return;
    const bool hasGain = std::any_of(Earned_Item_Count.begin(), Earned_Item_Count.end(), [](int n) { return n > 0; });
    std::string line = hasGain ? "분해결과 " : "분해결과 아무것도 없다?";
    for (int count : Earned_Item_Count) line += std::to_string(count) + " / ";
    Log::Info("{}", line);
    if (SkillExp > 0)
        GameScreen::Toast(GameMain::GetTranslationFile("UI.ITEMSCRAP.RESULT.SKILLEXP", "#", Amount(SkillExp)), true);

    List<int> ids, counts;
    List<bool> bound;
    for (size_t i = 0; i < std::min(Earned_Item_Count.size(), Earend_Item_ID.size()); ++i) {
        if (Earned_Item_Count[i] <= 0 || !Items().Find(Earend_Item_ID[i])) continue;
        ids.Add(Earend_Item_ID[i]);
        counts.Add(Earned_Item_Count[i]);
        bound.Add(false);
    }

    // Stacks have an answer of their own for what remains of them.
    std::vector<int> goneIds;
    std::vector<uint64_t> gone;
    for (uint64_t unique : RemovedList) {
        const auto held = unique != 0 ? Game().inventoryItems_New.Get(unique) : nullptr;
        const _TextData_ItemInfo_New* row = held ? Items().Find(held->index) : nullptr;
        if (!row || !row->IsEquipment() || held->qtx > 1) continue;
        goneIds.push_back(held->index);
        gone.push_back(unique);
    }
    ApplyItemDelMany(ItemPlace::Bag, goneIds, gone, std::vector<int>(gone.size()));
    Game().UpdateItem();

    if (iDecompType != ScrapBy::Player || !hasGain) return;
    if (const auto inventory = Opened<UICon_Inven>(enum_UICon::UICon_Inven)) inventory->ScrapResult(ids, bound, counts);
}

static const Receives<&ItemPackets::ReceiveItemLock, &ItemPackets::ReceiveSrorageTradeMany, &ReceiveStorageTrade,
                      &ItemPackets::ReceiveItemSort, &ItemPackets::ReceiveStorageSort,
                      &ItemPackets::ReceiveFiveElementalCombine, &ItemPackets::ReceiveItemCheckProtected,
                      &ItemPackets::ReceiveItemScrapBundle>
    upkeepMessages;
