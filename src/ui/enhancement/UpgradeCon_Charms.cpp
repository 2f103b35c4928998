/*
 * Decides whether charms can protect the chosen equipment, and keeps the display of that
 * protection in step. WhyNotProtected judges the window's tab, the two slots and the items from
 * Remaining. ShowCharms passes the need to the charm slot and ends the protection through
 * SwitchProtection when the player holds too few.
 */
#include "ui/enhancement/UpgradeCon_Charms.h"

#include "engine/TextTools.h"
#include "engine/ui/ShowPart.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/ItemKinds.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/items/TextData_ItemEnchantInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/enhancement/ListItem_EnchantMaterial.h"
#include "ui/enhancement/UICon_Upgrade.h"
#include "ui/framework/UIManager.h"

COMPONENT(UpgradeCon_Charms, UpgradeCon_Base, FIELDS(), ACTIONS())

auto UpgradeCon_Charms::WhyNotProtected() const -> std::optional<WhyNot> {
    // The first reason found is the one returned: an item that is too high hides the fact that the
    // charms are locked.
    if (!TextDataHolder::GetTextData_Define()._bUseItemProtect || !isEquipTap() ||
        !EnchantGroup::AllowsCharms(MaterialSpecialIndex()))
        return WhyNot::NotOffered;
    const auto isTooHigh = [](uint64_t unique) {
        const Item item = Game().inventoryItems_New.Get(unique);
        // The limit itself is already too high: if it were 10, an item at 9 could be protected and
        // one at 10 couldn't. Items no longer in the inventory don't count.
        return item && item->reinforcement >= Game().MAX_UPGRADE_PROTECTE_LIMIT();
    };
    if (std::ranges::any_of(Remaining(), isTooHigh)) return WhyNot::TooHigh;
    const auto& charms = _ListItem_EnchantLucky->Owned();
    const auto* stone = _ListItem_EnchantMaterial->ShownRow();
    // Having no charms isn't a refusal, nor is an empty stone slot; ShowCharms deals with too
    // small a number.
    const bool isLocked = charms && !charms->MayBeSpent();
    if (isLocked || (stone && !CharmsServe(stone->iItem_Index, stone->iSpecialIndex))) return WhyNot::Refused;
    return std::nullopt;
}

// The check mark, the slot's check box and the flag have to change together, so the protection
// should be switched here and not by setting the flag alone.
void UpgradeCon_Charms::SwitchProtection(bool isOn) {
    ShowPart(_parent->ItemProtect_CheckMark, isOn);
    _ListItem_EnchantLucky->ClickCheckBox(isOn);
    bIsProtectedItem = isOn;
}

void UpgradeCon_Charms::ShowCharms(int stone, int needed) {
    ListItem_EnchantMaterial& slot = *_ListItem_EnchantLucky;
    const bool hasStone = TextDataHolder::GetTextData_ItemInfo().Find(stone) != nullptr;
    slot.SetCharms(hasStone ? std::optional(needed) : std::nullopt);
    if (!hasStone) return;
    const int held = ListItem_EnchantMaterial::HeldCharms();
    // Reads the need from the slot, so SetCharms has to come first. If the slot needs 3, holding 2
    // ends the protection and holding 3 keeps it; holding none ends it even if none are needed.
    if (held == 0 || held < slot.NeededCharms()) DropProtection();
}
int UpgradeCon_Charms::ChosenStone() const {
    const int chosen = _ListItem_EnchantMaterial->DataKey;
    const TextData_ItemInfo& items = TextDataHolder::GetTextData_ItemInfo();
    // The substitute is the stone for equipment at low steps, whatever tab is open and however
    // high the item is.
    return chosen != 0 ? chosen : items.GetEnchantMatterIndex(items.ForEquipment, false);
}

int UpgradeCon_Charms::CharmsFor(const Item& item, int stone) {
    // The table is asked for the step to be reached: for an item at 6, that is 7.
    return item ? TextDataHolder::GetTextData_ItemEnchantInfo().GetProtectCnt(stone, *item, item->reinforcement + 1)
                : 0;
}
void UpgradeCon_Charms::AskForProtection(Callback<void(bool)> answer, const std::string& terms) {
    UIManager::instance->ConfirmWin_Type1(enum_BtnType::TwoBtn, std::move(answer),
                                          {.Content = Words("UI.UpgradeCon.ConfirmUseProtectedItem"),
                                           .Notes = terms + "\n" + Words("UI.UpgradeCon.ProtectionFirst")});
}
std::string UpgradeCon_Charms::TermsOfProtection(const char* key, int64_t needed) const {
    const auto& charms = _ListItem_EnchantLucky->Owned();
    return ReplaceAll(ReplaceAll(Words(key), "<NEED>", PiecesInText(needed)), "<HAVE>",
                      PiecesInText(charms ? Game().CountToSpend(charms->index) : 0));
}
