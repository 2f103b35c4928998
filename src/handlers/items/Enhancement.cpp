// The answers to attempts to make items better, and to the making of items. The window that asked shows them.
#include "handlers/items/ItemPackets.h"

#include "engine/SceneObject.h"
#include "engine/ui/ShowPart.h"
#include "game/items/ItemLiveData_New.h"
#include "handlers/Receives.h"
#include "handlers/Refusals.h"
#include "handlers/items/Shared.h"
#include "protocol/Growth.h"
#include "protocol/Items.h"
#include "tables/ResultCodes.h"
#include "tables/items/TextData_SelectBoxInfo.h"
#include "ui/enhancement/TranscendenceItemCon.h"
#include "ui/enhancement/UICon_Confirm_OptionTrade.h"
#include "ui/enhancement/UICon_Upgrade.h"
#include "ui/enhancement/UpgradeCon_OptionTrade.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/OpenWindows.h"
#include "ui/login/LoadingUIManager.h"
#include "ui/make/UICon_Confirm_MakeGauge.h"
#include "ui/make/UICon_Make.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/items/ItemUpgradeTry.h"
#include "ui/older/make/ItemMakeUIContainer.h"
#include "ui/older/talismans/BuJeogUIContainer.h"

namespace {
template <typename... Values>
void HandToUpgrade(const Values&... values) {
    if (const auto window = UIManager::instance->Find<UICon_Upgrade>(enum_UICon::UICon_Upgrade))
        window->ItemNetworkResult(values...);
}
} // namespace

void ItemPackets::ReceiveItemEnchant(const SP_ItemEnchant& packet) {
    if (ItemUpgradeTry::TakeAnswer(packet.iResult, packet.iDetail)) return;
    HandToUpgrade(int{packet.iResult}, int{packet.iDetail});
}

void ItemPackets::ReceiveItemMultiEnchant(const SP_ITEMMULTIENCHANT& packet) {
    HandToUpgrade(int{packet.iResult}, List<uint64_t>(packet.u64ItemUniques.begin(), packet.u64ItemUniques.end()),
                  List<int>(packet.iResults.begin(), packet.iResults.end()),
                  List<int>(packet.iDetails.begin(), packet.iDetails.end()));
}

void ItemPackets::ReceiveFiveElementEnchant(const SP_FIVE_ELEMENT_ENCHANT& packet) {
    HandToUpgrade(int{packet._i32Result}, ItemInfo_New(packet._stSaveInfo), UICon_Upgrade::Engraving);
}

void ItemPackets::ReceiveElementEnchant(const SP_ELEMENT_ENCHANT& packet) {
    HandToUpgrade(int{packet._i32Result}, ItemInfo_New(packet._stSaveInfo), UICon_Upgrade::Element);
}

void ItemPackets::ReceiveRingEnchant(const SP_RING_ENCHANT& packet) {
    HandToUpgrade(int{packet._i32Result}, ItemInfo_New(packet._stSaveInfo), UICon_Upgrade::Ring);
}

void ItemPackets::ReceiveItemReforge(const SP_ITEM_REFORGE& packet) {
    if (const auto window = UIManager::instance->Find<UICon_Upgrade>(enum_UICon::UICon_Upgrade))
        window->ItemNetworkResult_Reforge(packet.i32Result, packet.i32Detail);
}

void ItemPackets::ReceiveItemRepair(const SP_WOUND_ITEM_REPAIR& packet) {
    const int result = packet.i32Result;
    if (result == 0) {
        if (const auto item = Game().inventoryItems_New.Get(packet.i64RestoreUnique)) item->bDamage = false;
    } else if (result != ENUM_ALL_ERROR_WOUND_ITEM_REPAIR_FAIL) // that is an attempt, which the panel shows
        TellRefusal(result);
    if (UIManager::instance->IsUIConActive(enum_UICon::UICon_Upgrade)) {
        const auto window = UIManager::instance->Find<UICon_Upgrade>(enum_UICon::UICon_Upgrade);
        if (window->_RepairCon && window->_RepairCon->ActiveSelf()) window->ItemNetworkResult(result);
    }
}

void ItemPackets::ReceiveTranscendenceItem(const SP_UPGRADE_ITEM& packet) {
    if (UIManager::instance->IsUIConActive(enum_UICon::UICon_TranscendenceItem))
        if (const auto panel = PartOf<TranscendenceItemCon>(enum_UICon::UICon_TranscendenceItem))
            panel->TranscendenceResultProcess(packet);
}

// --- Exchanging the options of an item

// The player looks at the new options before he keeps them: in a panel of the window of enhancement, or else in a
// window of its own.
static Ref<UpgradeCon_OptionTrade> ComparingPanel() {
    const auto window = UIManager::instance->Find<UICon_Upgrade>(enum_UICon::UICon_Upgrade);
    return window ? window->_UpgradeCon_OptionTrade : nullptr;
}

static void CompareInWindow(int result, uint64_t item, uint64_t material, const std::vector<uint32_t>& stats) {
    constexpr enum_UICon Window = enum_UICon::UICon_Confirm_OptionTrade;
    const auto compare = [=](enum_UICon) {
        if (const auto window = UIManager::instance->Find<UICon_Confirm_OptionTrade>(Window))
            window->ChangeReceive(result, item, material, stats);
    };
    if (UIManager::instance->dic_UICon.Contains(Window))
        compare(Window);
    else
        UIManager::instance->UIOpen(Window, compare);
}

// A refusal can come without an item, and then there is nothing to compare.
void ItemPackets::ReceiveStatChangeResult(const SP_StatChange_Result& packet) {
    const int result = packet.i32_Result;
    const uint64_t item = packet.ui32_ItemUnique, material = packet.ui32_MaterialUnique;
    const bool hasItems = item != 0 && material != 0;
    if (!hasItems && result == 0) return;
    const auto panel = ComparingPanel();
    if (panel && (panel->Object().ActiveInHierarchy() || panel->Trade.HasAskedLast()))
        panel->ChangeReceive(result, item, material, ListOf(packet.iStatIndex));
    else if (hasItems)
        CompareInWindow(result, item, material, ListOf(packet.iStatIndex));
    else
        TellRefusal(result);
}

void ItemPackets::ReceiveStatChangeChoice(const SP_StatChange_Choice& packet) {
    if (const auto panel = ComparingPanel())
        panel->ConfirmationReceive(packet.i32_Result, packet.ui32_ItemUnique, packet.ui32_MaterialUnique);
}

// --- Making items

static void EndMaking(int reason, bool wasBegun) {
    const bool isOfMaking =
        reason >= ENUM_ALL_ERROR_MAKE_INVEN_COUNT_ERROR && reason <= ENUM_ALL_ERROR_MAKE_DATA_RECIPE_ERROR;
    const bool endsLoading = isOfMaking && (wasBegun || reason != ENUM_ALL_ERROR_MAKE_DATA_ERROR);
    if (endsLoading && LoadingUIManager::instance) LoadingUIManager::instance->Object().SetActive(false);
    TellRefusal(reason);
    if (const auto gauge = Visible<UICon_Confirm_MakeGauge>(enum_UICon::UICon_Confirm_MakeGauge)) gauge->Refused();
    if (const auto window = Visible<UICon_Make>(enum_UICon::UICon_Make)) window->ClickMakeCancel();
}

// The window that asked shows it; who has left that learns it, too.
void ItemPackets::ReceiveMakeItem(const SP_Make_Item& packet) {
    const int recipe = packet.iIndex, success = packet._i32SuccessCount, fail = packet._i32FailCount,
              perfect = packet._i32PerpectCount, all = success + fail + perfect;
    if (packet.iResult != SUCCESS) return EndMaking(packet.iResult, perfect >= 1);
    if (const auto gauge = Visible<UICon_Confirm_MakeGauge>(enum_UICon::UICon_Confirm_MakeGauge))
        return gauge->ItemMakeNetworkResult(recipe, success, fail, perfect);
    if (const auto window = Visible<UICon_Make>(enum_UICon::UICon_Make))
        return window->ItemMakeResultProcess(recipe, success, fail, perfect);
    const Ref<PlayUIManager> older = Game().PlayUIManager_;
    if (older && IsShown(older->ItemMakeUIContainer_))
        return older->ItemMakeUIContainer_->RecipeResult(recipe, all, success + perfect);
    if (older && IsShown(older->BuJeogUIContainer_))
        return older->BuJeogUIContainer_->CombineCon->JoinResult(recipe, success, perfect);
    UIManager::instance->Confirm_MakeResult(recipe, success, fail, perfect);
}

void ItemPackets::ReceiveMakeItemCountList(const SP_MAKE_ITEM_COUNT_REFRESH& packet) {
    Game().dic_ItemMakeCount.Clear();
    for (int recipe = 1; recipe < packet.stMakeItemCountList.Count(); ++recipe)
        Game().dic_ItemMakeCount.Add(recipe, packet.stMakeItemCountList[recipe]);
    for (const auto& [dish, made] : Game().dic_ItemMakeCount) Game().CookRecipeFix(dish, made.ui16BuyLimit != 0);
    const auto window = Visible<UICon_Make>(enum_UICon::UICon_Make);
    if (!window) return;
    // It may have opened before they were known.
    if (window->makeType == MakeType::Equipment)
        window->Sort_MakeItemList(false);
    else
        window->infinitScroll->RefreshListItem(true);
    window->ValueUpdate(window->iMakeCount);
}

static const Receives<
    &ItemPackets::ReceiveItemEnchant, &ItemPackets::ReceiveItemMultiEnchant, &ItemPackets::ReceiveFiveElementEnchant,
    &ItemPackets::ReceiveElementEnchant, &ItemPackets::ReceiveRingEnchant, &ItemPackets::ReceiveItemReforge,
    &ItemPackets::ReceiveItemRepair, &ItemPackets::ReceiveTranscendenceItem, &ItemPackets::ReceiveStatChangeResult,
    &ItemPackets::ReceiveStatChangeChoice, &ItemPackets::ReceiveMakeItem, &ItemPackets::ReceiveMakeItemCountList>
    enhancementMessages;
