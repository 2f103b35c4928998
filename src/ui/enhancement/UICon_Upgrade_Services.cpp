// What the panels of the enhancement window share: the button that starts an attempt, the text below the panel, and the
// check boxes.
#include "ui/enhancement/UICon_Upgrade.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/Words.h"
#include "tables/ResultCodes.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_ErrorMsg.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/enhancement/UpgradeCon.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/items/ItemIcon_New.h"

// --- The button that starts an attempt

void UICon_Upgrade::SetButtonLook(const Ref<Image>& button, Look look) {
    if (!button) return;
    // Pale and Dead are both unlit; they differ in that a dead button takes no touches and so
    // can't explain itself.
    button->TakesTouches = look != Look::Dead;
    SetLit(button, look == Look::Lit);
}

void UICon_Upgrade::ButtonToUnabel(ButtonState state) {
    // Returns early with BlockPanel shown. A later call with Grey or Ready has to follow, as that
    // is what takes the blocker away again.
    if (state == Busy) {
        SetButtonLook(_Image_UpgradeBtn, Look::Dead);
        SetButtonLook(_Image_To_OptionTradeTapBtn, Look::Dead);
        return ShowPart(BlockPanel, true);
    }
    SetButtonLook(_Image_UpgradeBtn, state == Ready ? Look::Lit : Look::Pale);
    ShowPart(BlockPanel, false);
    // An item in UpgradeCon counts only while that panel is shown. With another panel open, the
    // button to the option trade is therefore pale.
    const auto target = IsShown(UpgradeCon) ? UpgradeCon->Target() : nullptr;
    SetButtonLook(_Image_To_OptionTradeTapBtn, target && inventap != Unranked ? Look::Lit : Look::Pale);
    // Has to come after the look for Ready or Grey is set, because it overrides it: a damaged item
    // makes the button dead in either state.
    if (target && target->bDamage) SetButtonLook(_Image_UpgradeBtn, Look::Dead);
}

void UICon_Upgrade::ClickOptionTradeButton() {
    // Gives the reasons for the pale look that ButtonToUnabel sets: no item is chosen, or the tab
    // of items without a rank is open.
    const auto& target = UpgradeCon->Target();
    if (!target) return ToastWords("UI.UpgradeCon.OptionTrade.Confirm");
    if (inventap == Unranked) return TellRefusal(ENUM_ALL_ERROR_STATCHANGE_RESULT_IMPOSSIBLE);
    UIManager::instance->ConfirmWin_OptionTrade();
}

void UICon_Upgrade::SetMatterItem() {
    constexpr int ChosenByHand[]{32002, 32020}; // stones that only the player puts in
    if (!PanelWithCharms() || IsMultiRunning()) return;
    const TextData_ItemInfo& items = TextDataHolder::GetTextData_ItemInfo();
    List<uint64_t> stones, free;
    for (const auto& [unique, item] : Game().inventoryItems_New) {
        // Each tab has its own stones. Those in ChosenByHand are left out for ranked items only.
        const bool fits = inventap == Unranked ? items.List_EnchantCashIndex.Contains(item->index)
                                               : items.m_dicTextData_ItemInfoEnchant.Contains(item->index) &&
                                                     !std::ranges::count(ChosenByHand, item->index);
        if (!fits) continue;
        stones.Add(unique);
        if (!item->IsLocked()) free.Add(unique);
    }
    // Starts with the first stone of all, locked or not, and replaces it if there is an unlocked
    // one. With stones 5 (locked), 8 and 9, the ranked tab takes 8 and the other tab 9; if all
    // three are locked, both take 5. Without any stone, 0 empties the place.
    uint64_t stone = stones.Empty() ? 0 : stones.First();
    if (!free.Empty()) stone = inventap == Unranked ? free.Last() : free.First();
    _UpgradeConBase->ClickMaterialItem(stone);
}

// --- The text below the panel

void UICon_Upgrade::SetExplainText(const std::string& Msg) {
    ShowPart(_Text_Explain, !Msg.empty());
    WriteText(_Text_Explain, Msg);
}

// --- Check boxes. "Without an animation" and "on a full screen" exclude each other.

void UICon_Upgrade::SetEffectSkip(bool bIsOn) {
    skip.Choose(bIsOn);
    // Switching one choice off leaves the other alone, so both can be off. The attempt is then
    // played inside the window.
    if (bIsOn) stage.Choose(false);
}
void UICon_Upgrade::ClickEffStage() {
    stage.Choose(!stage.IsOn());
    if (stage.IsOn()) skip.Choose(false);
}

// --- Protection

Ref<UpgradeCon_Charms> UICon_Upgrade::PanelWithCharms() const {
    return _UpgradeConBase.As<UpgradeCon_Charms>();
}
void UICon_Upgrade::CheckItemProtectBlockBySpecialIndex() {
    using enum UpgradeCon_Charms::WhyNot;
    // No panel with charms counts as NotOffered and hides the box. TooHigh ends the protection too
    // but leaves the box in sight; other reasons change neither.
    const auto panel = PanelWithCharms();
    const auto why = panel ? panel->WhyNotProtected() : NotOffered;
    if (panel && (why == NotOffered || why == TooHigh)) panel->DropProtection();
    ShowPart(_ItemProtectCon, why != NotOffered);
}
