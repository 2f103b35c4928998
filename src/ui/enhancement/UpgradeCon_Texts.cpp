// Writes the texts about the chosen item, its next step and the risk.
#include "ui/enhancement/UpgradeCon.h"

#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemEnchantInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/enhancement/ListItem_EnchantMaterial.h"
#include "ui/enhancement/ListItem_OptionSave.h"
#include "ui/enhancement/ListItem_UpgradeStat.h"
#include "ui/enhancement/UICon_Upgrade.h"
#include "ui/framework/RowPool.h"
#include "ui/items/ItemIcon_New.h"

// All stat lines are hidden first, because only an item with a table row gets them filled again
// through ShowNextStep. Without that, the lines of the item before would stay when none is chosen.
void UpgradeCon::SetEquipText() {
    const auto target = Target();
    const auto* row = target ? _itemIcon_Equip->itemInfo : nullptr;
    ShowPart(_ItemStepInfoCon, row != nullptr);
    ShowPart(_Obj_Choose, row == nullptr);
    for (const Ref<ListItem_UpgradeStat>& line : _ListItem_UpgradeStat) ShowPart(line, false);
    if (row) {
        _Text_EquipName->SetText(row->GetName(target->boundType));
        PaintInGrade(_Text_EquipName, row->iItem_ItemRank);
        ShowNextStep(*row);
    } else {
        _Text_EquipName->SetText("");
    }
    SetOptionStatText();
}
// Needs a chosen item, since Target() is dereferenced untested. SetEquipText calls it only with a
// row, and it has a row only for a target.
void UpgradeCon::ShowNextStep(const _TextData_ItemInfo_New& item) {
    const ItemLiveData_New& target = *Target();
    const bool falls = DegradesTarget();
    // The clamp keeps next within the item's range. An item at step 0 that would fall gets next 0,
    // which equals step, so the arrow and the new step are hidden below; the same happens at the
    // highest step when it would rise.
    const int way = falls ? -1 : 1, step = target.reinforcement,
              next = std::clamp(step + way, 0, ItemLiveData_New::HighestStep(target.index));
    _Text_ItemOldStep->SetText(WidePlusText(step));
    _Text_ItemNewStep->SetText(
        TextColours::RichTextColor(falls ? TextColours::Fallen : TextColours::Risen, WidePlusText(next)));
    ShowPart(_Obj_StepArrow, next != step);
    ShowPart(_Text_ItemNewStep, next != step);
    const List<int> stats = item.dicItem_Stats.Keys();
    ShowRows(_ListItem_UpgradeStat, stats.Count(), [&](int i, ListItem_UpgradeStat& line) {
        line.SetListItem(target.index, stats[i], step, way, target._iQuelity);
    });
}

// Returns a single text for the worst outcome, so the order of the tests matters: if an attempt
// can both break and damage the item, only the breaking is told. step may be null, but an item
// must be chosen.
std::string UpgradeCon::RiskText(const _TextData_ItemInfo_New& item, const _TextData_ItemEnchantInfo_New* step) const {
    const std::string breaks = Words("UI.UICon.Upgrade.Fail.Warn.1"),
                      safe = TextColours::RichTextColor(enum_TextColor::Green, Words("UI.UICon.Upgrade.Safe"));
    // Without a table row, the item's own limit decides. With a limit of 4, an item at step 3 is
    // still safe, because the attempt leads to step 4; an item at step 4 gets the warning.
    if (!step) return item.iItem_SafeUpgrade > Target()->reinforcement ? safe : breaks;
    if (!step->StrUpgradeMsg.empty()) return step->StrUpgradeMsg;
    const EnhancingChances chances = step->Terms().Chances;
    if (chances.Broken > 0) return breaks;
    if (chances.Damaged > 0) return Words("UI.UICon.Upgrade.Fail.Warn.3");
    if (chances.CanWorsen()) return Words("UI.UICon.Upgrade.Fail.Warn.2");
    if (chances.Kept > 0) return Words("UI.UICon.Upgrade.Fail.Keep");
    return DegradesTarget() ? "" : safe;
}

// Why the item itself can't be enhanced now, whatever the stone; empty if it can.
static std::string WarningOf(const ItemLiveData_New& item) {
    // Damage is tested first, so a damaged item at its highest step shows the warning about the
    // damage.
    if (item.bDamage) return Words("UI.UPGRADE.DAMAGE_WARNING");
    return item.IsAtHighestStep() ? Words("UI.UPGRADE_MAX_LEVEL_WARNING") : "";
}

void UpgradeCon::SetMaterialText() {
    const auto target = Target();
    const auto* row = target ? _itemIcon_Equip->itemInfo : nullptr;
    // The player may not own the stone in the slot, but still sees the price.
    const auto* stone = _ListItem_EnchantMaterial->ShownRow();
    // The table is asked for the step that the attempt leads to: an item at step 6 needs the row
    // of step 7. If there is no such row, step stays null and the price is 0.
    const int next = target ? target->reinforcement + 1 : 0;
    const auto* step =
        row && stone
            ? TextDataHolder::GetTextData_ItemEnchantInfo().GetTextData(stone->iItem_Index, row->iItem_ItemRank, next)
            : nullptr;
    Set_Text_Coin(step ? step->Terms().Coins : 0);
    WriteText(_Text_Warnning, row ? WarningOf(*target) : "");
    _parent->SetExplainText(row && _ListItem_EnchantMaterial->Owned() ? RiskText(*row, step) : "");
}

void UpgradeCon::SetOptionStatText() {
    const auto& target = Target();
    ShowPart(_Obj_OptionStat, target != nullptr);
    ListItem_OptionSave::ShowOptions(_ListItem_OptionStats, target);
}

void UpgradeCon::SetButtonImage() {
    const auto &target = Target(), &material = _ListItem_EnchantMaterial->Owned();
    // WhyNoStep takes the item by reference, so the test for a target has to stand before it.
    ShowButton(b_BeingUpgrade, target && material && material->MayBeSpent() && !WhyNoStep(*target));
}

void UpgradeCon::SetEffectSkip_Funtion_OnOff() {
    const bool canSkip = !MustSeeTry() && !DegradesTarget(); // lowering an item has no animation
    _parent->SetEffectSkip_Funtion_OnOff(canSkip);
    if (canSkip)
        _parent->SetEffectSkip_From_PlayerPrefs();
    else
        _parent->SuspendEffectSkip();
}

// Draws from the item and the stone slot as they are, so both must be up to date before the call,
// as UpdateUi sees to.
void UpgradeCon::Show() {
    const int stone = _ListItem_EnchantMaterial->DataKey;
    ShowCharms(stone, CharmsFor(Target(), stone));
    _parent->CheckItemProtectBlockBySpecialIndex();
    SetEffectSkip_Funtion_OnOff();
    SetEquipText();
    SetMaterialText();
    ShowSelecedListItem();
    SetButtonImage();
}

void UpgradeCon::UpdateUi() {
    const auto& items = Game().inventoryItems_New;
    if (Target()) _itemIcon_Equip->SetItemIcon(items.Get(Target()->unique)); // the server may have replaced the item
    // Target() is asked again, because the line above puts null into the icon if the player no
    // longer has the item.
    if (!Target()) List_Equips.Clear();
    if (const auto* stone = _ListItem_EnchantMaterial->ShownRow()) {
        _ListItem_EnchantMaterial->SetListItem(stone->iItem_Index, _ListItem_EnchantMaterial->_bBoundType);
        TellMaterialLack();
    }
    if (ShownStoneFits())
        Show();
    else
        SetMaterialIconNull(); // the next step needs another stone, even if the player doesn't have it
    // Protection needs both the item and the stack of charms, so it ends as soon as either has
    // left the inventory.
    if (!Target() || !items.Contains(_ListItem_EnchantLucky->OwnedUnique())) DropProtection();
}
