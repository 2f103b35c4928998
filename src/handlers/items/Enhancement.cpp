// Answers to attempts to improve an item. The window that has sent the request shows the result.
#include "game/GameScreen.h"
#include "game/items/ItemLiveData_New.h"
#include "handlers/Receives.h"
#include "handlers/Refusals.h"
#include "handlers/items/ItemPackets.h"
#include "protocol/Growth.h"
#include "protocol/Items.h"
#include "tables/ResultCodes.h"
#include "ui/enhancement/OptionTrade.h"
#include "ui/enhancement/TranscendenceItemCon.h"
#include "ui/enhancement/UICon_TranscendenceItem.h"
#include "ui/enhancement/UICon_Upgrade.h"
#include "ui/framework/OpenWindows.h"
#include "ui/older/items/ItemUpgradeTry.h"

// Hands the answers to the part of the interface that deals with them, in most cases a static
// function of UICon_Upgrade. Result codes travel along in the packet, so the receiver also learns
// of failures. The answer to a single enchantment is first offered to ItemUpgradeTry, and
// UICon_Upgrade gets it only if that declines, so one attempt isn't handled twice. The only game
// data changed directly here is the damage mark of a repaired item.
void ItemPackets::ReceiveItemEnchant(const SP_ItemEnchant& packet) {
    const bool isForOlder = ItemUpgradeTry::TakeAnswer(packet.iResult, packet.iDetail);
    if (!isForOlder) UICon_Upgrade::ItemNetworkResult(packet);
}

// The type of the packet is all that tells ItemNetworkResult which kind of attempt is answered.
void ItemPackets::ReceiveItemMultiEnchant(const SP_ITEMMULTIENCHANT& packet) {
    UICon_Upgrade::ItemNetworkResult(packet);
}

void ItemPackets::ReceiveFiveElementEnchant(const SP_FIVE_ELEMENT_ENCHANT& packet) {
    UICon_Upgrade::ItemNetworkResult(packet);
}

void ItemPackets::ReceiveElementEnchant(const SP_ELEMENT_ENCHANT& packet) {
    UICon_Upgrade::ItemNetworkResult(packet);
}

void ItemPackets::ReceiveRingEnchant(const SP_RING_ENCHANT& packet) {
    UICon_Upgrade::ItemNetworkResult(packet);
}

void ItemPackets::ReceiveItemReforge(const SP_ITEM_REFORGE& packet) {
    UICon_Upgrade::ItemNetworkResult_Reforge(packet);
}

void ItemPackets::ReceiveFiveElementalCombine(const SP_FIVE_ELEMENTAL_COMBINE& packet) {
    UICon_Upgrade::FiveGemCombine(packet);
}

void ItemPackets::ReceiveItemCheckProtected(const SP_ITEM_CHECK_PROTECTED& packet) {
    // During an enhancement the refusal isn't told here. UICon_Upgrade gets the code in either
    // case, including 0.
    if (!GameScreen::IsEnhancing()) TellIfRefusedWithText(packet.i32Result);
    UICon_Upgrade::CheckUseProtectItem(packet.i32Result);
}

void ItemPackets::ReceiveItemRepair(const SP_WOUND_ITEM_REPAIR& packet) {
    const int result = packet.i32Result;
    if (result == 0) {
        // The mark is cleared on the record in the inventory itself. If the item is no longer
        // there, nothing needs to change.
        if (const auto item = Game().inventoryItems_New.Get(packet.i64RestoreUnique)) item->bDamage = false;
    } else if (result != ENUM_ALL_ERROR_WOUND_ITEM_REPAIR_FAIL) // a failed attempt, which the panel shows
        TellRefusal(result);
    // Called for every result, and after the mark is cleared, so that a panel which reads the item
    // finds it repaired.
    UICon_Upgrade::ItemNetworkResult(packet);
}

void ItemPackets::ReceiveTranscendenceItem(const SP_UPGRADE_ITEM& packet) {
    // If the window isn't visible, the answer is dropped, without a message to the player.
    if (const auto window = Visible<UICon_TranscendenceItem>(enum_UICon::UICon_TranscendenceItem))
        window->_TranscendenceItemCon->TranscendenceResultProcess(packet);
}

// This message and the choice that follows below both go to OptionTrade, which tells them apart by
// the type of the packet.
void ItemPackets::ReceiveStatChangeResult(const SP_StatChange_Result& packet) {
    OptionTrade::Receive(packet);
}

void ItemPackets::ReceiveStatChangeChoice(const SP_StatChange_Choice& packet) {
    OptionTrade::Receive(packet);
}

static const Receives<&ItemPackets::ReceiveItemEnchant, &ItemPackets::ReceiveItemMultiEnchant,
                      &ItemPackets::ReceiveFiveElementEnchant, &ItemPackets::ReceiveElementEnchant,
                      &ItemPackets::ReceiveRingEnchant, &ItemPackets::ReceiveItemReforge,
                      &ItemPackets::ReceiveFiveElementalCombine, &ItemPackets::ReceiveItemCheckProtected,
                      &ItemPackets::ReceiveItemRepair, &ItemPackets::ReceiveTranscendenceItem,
                      &ItemPackets::ReceiveStatChangeResult, &ItemPackets::ReceiveStatChangeChoice>
    enhancementMessages;
