// Answers to attempts to improve an item. The window that has sent the request shows the result.
#include "handlers/items/ItemPackets.h"

#include "engine/SceneObject.h"
#include "game/items/ItemLiveData_New.h"
#include "handlers/Receives.h"
#include "handlers/Refusals.h"
#include "handlers/items/Shared.h"
#include "protocol/Growth.h"
#include "protocol/Items.h"
#include "tables/ResultCodes.h"
#include "ui/enhancement/TranscendenceItemCon.h"
#include "ui/enhancement/UICon_Confirm_OptionTrade.h"
#include "ui/enhancement/UICon_Upgrade.h"
#include "ui/enhancement/UpgradeCon_OptionTrade.h"
#include "ui/framework/OpenWindows.h"
#include "ui/older/items/ItemUpgradeTry.h"

namespace {
template <typename Answer>
void HandToUpgrade(const Answer& answer) {
    if (const auto window = UIManager::instance->Find<UICon_Upgrade>(enum_UICon::UICon_Upgrade))
        window->ItemNetworkResult(answer);
}
} // namespace

void ItemPackets::ReceiveItemEnchant(const SP_ItemEnchant& packet) {
    if (ItemUpgradeTry::TakeAnswer(packet.iResult, packet.iDetail)) return;
    HandToUpgrade(packet);
}

void ItemPackets::ReceiveItemMultiEnchant(const SP_ITEMMULTIENCHANT& packet) {
    HandToUpgrade(packet);
}

void ItemPackets::ReceiveFiveElementEnchant(const SP_FIVE_ELEMENT_ENCHANT& packet) {
    HandToUpgrade(packet);
}

void ItemPackets::ReceiveElementEnchant(const SP_ELEMENT_ENCHANT& packet) {
    HandToUpgrade(packet);
}

void ItemPackets::ReceiveRingEnchant(const SP_RING_ENCHANT& packet) {
    HandToUpgrade(packet);
}

void ItemPackets::ReceiveItemReforge(const SP_ITEM_REFORGE& packet) {
    if (const auto window = UIManager::instance->Find<UICon_Upgrade>(enum_UICon::UICon_Upgrade))
        window->ItemNetworkResult_Reforge(packet);
}

void ItemPackets::ReceiveItemRepair(const SP_WOUND_ITEM_REPAIR& packet) {
    const int result = packet.i32Result;
    if (result == 0) {
        if (const auto item = Game().inventoryItems_New.Get(packet.i64RestoreUnique)) item->bDamage = false;
    } else if (result != ENUM_ALL_ERROR_WOUND_ITEM_REPAIR_FAIL) // a failed attempt, which the panel shows
        TellRefusal(result);
    if (UIManager::instance->IsUIConActive(enum_UICon::UICon_Upgrade)) {
        const auto window = UIManager::instance->Find<UICon_Upgrade>(enum_UICon::UICon_Upgrade);
        if (window->_RepairCon && window->_RepairCon->ActiveSelf()) window->ItemNetworkResult(packet);
    }
}

void ItemPackets::ReceiveTranscendenceItem(const SP_UPGRADE_ITEM& packet) {
    if (UIManager::instance->IsUIConActive(enum_UICon::UICon_TranscendenceItem))
        if (const auto panel = PartOf<TranscendenceItemCon>(enum_UICon::UICon_TranscendenceItem))
            panel->TranscendenceResultProcess(packet);
}

// --- Exchanging the options of an item

// Two windows exchange options, this page and a small one. Whoever has asked last gets the answer.
static Ref<UpgradeCon_OptionTrade> OptionPage() {
    const auto window = UIManager::instance->Find<UICon_Upgrade>(enum_UICon::UICon_Upgrade);
    return window ? window->_UpgradeCon_OptionTrade : nullptr;
}

static void HandToSmallWindow(int result, uint64_t item, const std::vector<uint32_t>& stats) {
    constexpr enum_UICon Window = enum_UICon::UICon_Confirm_OptionTrade;
    const auto show = [=](enum_UICon) {
        if (const auto window = UIManager::instance->Find<UICon_Confirm_OptionTrade>(Window))
            window->ChangeReceive(result, item, stats);
    };
    if (UIManager::instance->dic_UICon.Contains(Window))
        show(Window);
    else
        UIManager::instance->UIOpen(Window, show);
}

// If the request was refused, the packet can lack the item; then there is nothing to compare.
void ItemPackets::ReceiveStatChangeResult(const SP_StatChange_Result& packet) {
    const int result = packet.i32_Result;
    const uint64_t item = packet.ui32_ItemUnique, material = packet.ui32_MaterialUnique;
    const bool hasItems = item != 0 && material != 0;
    if (!hasItems && result == 0) return;
    const auto page = OptionPage();
    if (page && page->Trade.HasAskedLast())
        page->ChangeReceive(result, item, material, ListOf(packet.iStatIndex));
    else if (hasItems)
        HandToSmallWindow(result, item, ListOf(packet.iStatIndex));
    else
        TellRefusal(result);
}

void ItemPackets::ReceiveStatChangeChoice(const SP_StatChange_Choice& packet) {
    const auto page = OptionPage();
    const auto window = UIManager::instance->Find<UICon_Confirm_OptionTrade>(enum_UICon::UICon_Confirm_OptionTrade);
    if (page && page->Trade.HasChosenLast())
        page->ConfirmationReceive(packet.i32_Result, packet.ui32_ItemUnique, packet.ui32_MaterialUnique);
    else if (window)
        window->ConfirmationReceive(packet.i32_Result, packet.ui32_ItemUnique);
}

static const Receives<&ItemPackets::ReceiveItemEnchant, &ItemPackets::ReceiveItemMultiEnchant,
                      &ItemPackets::ReceiveFiveElementEnchant, &ItemPackets::ReceiveElementEnchant,
                      &ItemPackets::ReceiveRingEnchant, &ItemPackets::ReceiveItemReforge,
                      &ItemPackets::ReceiveItemRepair, &ItemPackets::ReceiveTranscendenceItem,
                      &ItemPackets::ReceiveStatChangeResult, &ItemPackets::ReceiveStatChangeChoice>
    enhancementMessages;
