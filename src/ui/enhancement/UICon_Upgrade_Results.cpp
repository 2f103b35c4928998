// Passes the server's answers on to the panels of the enhancement window.
#include "ui/enhancement/UICon_Upgrade.h"

#include "engine/ui/ShowPart.h"
#include "protocol/Growth.h"
#include "protocol/Items.h"
#include "tables/ResultCodes.h"
#include "ui/enhancement/UpgradeCon.h"
#include "ui/enhancement/UpgradeCon_Element.h"
#include "ui/enhancement/UpgradeCon_FiveSotrn.h"
#include "ui/enhancement/UpgradeCon_GemCombine.h"
#include "ui/enhancement/UpgradeCon_Reforge.h"
#include "ui/enhancement/UpgradeCon_Repair.h"
#include "ui/enhancement/UpgradeCon_Ring.h"
#include "ui/enhancement/UpgrdeMultiCon.h"
#include "ui/framework/OpenWindows.h"

// A window that was opened once and closed again still counts here, so a late answer reaches the
// panel that asked for it.
Ref<UICon_Upgrade> UICon_Upgrade::Loaded() {
    return UIManager::instance->Find<UICon_Upgrade>(enum_UICon::UICon_Upgrade);
}

// The answer names no item, so the panel has to know from its own attempt which item and stone
// were used.
void UICon_Upgrade::ItemNetworkResult(const SP_ItemEnchant& answer) {
    if (const auto window = Loaded()) window->UpgradeCon->NetworkResult(answer.iResult, answer.iDetail);
}
void UICon_Upgrade::ItemNetworkResult(const SP_ITEMMULTIENCHANT& answer) {
    const auto window = Loaded();
    if (!window) return;
    List<str_ItemMultiUpgradeResult> tried;
    // The three arrays belong together by index, and a unique of 0 marks an empty place. Uniques
    // 7, 0, 9 give two entries, with the results and details of places 0 and 2.
    for (int i = 0; i < answer.u64ItemUniques.Count(); ++i)
        if (answer.u64ItemUniques[i] != 0)
            tried.Add({answer.u64ItemUniques[i], answer.iResults[i], answer.iDetails[i]});
    window->_MultyUpgradeCon->ItemMultiUpgradeResult(answer.iResult, tried);
}
void UICon_Upgrade::ItemNetworkResult(const SP_WOUND_ITEM_REPAIR& answer) {
    // Unlike the other answers, this one is dropped unless the window is visible and its repair
    // part is shown.
    const auto window = Visible<UICon_Upgrade>(enum_UICon::UICon_Upgrade);
    if (window && IsShown(window->_RepairCon)) window->_UpgradeCon_Repair->NetworkResult(answer.i32Result);
}
void UICon_Upgrade::ItemNetworkResult(const SP_FIVE_ELEMENT_ENCHANT& answer) {
    // The item's data are converted whatever the result is, so the panel has to look at the result
    // first.
    if (const auto window = Loaded())
        window->_UpgradeCon_FiveSotrn->NetworkResult(answer._i32Result, ItemInfo_New(answer._stSaveInfo));
}
void UICon_Upgrade::ItemNetworkResult(const SP_ELEMENT_ENCHANT& answer) {
    if (const auto window = Loaded())
        window->_UpgradeCon_Element->NetworkResult(answer._i32Result, ItemInfo_New(answer._stSaveInfo));
}
void UICon_Upgrade::ItemNetworkResult(const SP_RING_ENCHANT& answer) {
    if (const auto window = Loaded())
        window->_UpgradeCon_Ring->NetworkResult(answer._i32Result, ItemInfo_New(answer._stSaveInfo));
}
void UICon_Upgrade::ItemNetworkResult_Reforge(const SP_ITEM_REFORGE& answer) {
    if (const auto window = Loaded()) window->_UpgradeCon_Reforge->NetworkResult(answer.i32Result, answer.i32Detail);
}
void UICon_Upgrade::FiveGemCombine(const SP_FIVE_ELEMENTAL_COMBINE& answer) {
    const auto window = Loaded();
    if (!window) return;
    // Both arrays are copied whole. Entries of 0 aren't left out here, so the panel gets them too.
    const List<int> made(answer._i32ResultIndex.begin(), answer._i32ResultIndex.end());
    const List<int64_t> i64ResultUnique(answer._i64ResultUnique.begin(), answer._i64ResultUnique.end());
    window->_UpgradeCon_GemCombine->NetworkResult(answer._i32Result, made, i64ResultUnique);
}

void UICon_Upgrade::CheckUseProtectItem(int result) {
    const auto window = Loaded();
    // Asks the panel that is open now, not the one that sent the request. If that panel has no use
    // for charms, the answer is dropped.
    const Ref<UpgradeCon_Charms> panel = window ? window->PanelWithCharms() : nullptr;
    if (!panel) return;
    // Any result but SUCCESS switches the protection off. The switch comes before UpdateUi, so
    // that the panel is drawn with the new state.
    panel->SwitchProtection(result == SUCCESS);
    if (result == SUCCESS) panel->UpdateUi(); // the risk is lower now
}
