/*
 * Gives the enhancement panels their common ground: the window's slots, price and button, look-ups
 * in the player's inventory, and the framing of list rows. Initialize ties a panel to its window
 * and has to run before the rest, which goes through _parent and the slots mostly without checking
 * them. Items are found by their unique number and lead through RowOf to their table row, so a
 * missing item and a missing row both arrive as null. The stone in the slot is shared state:
 * ShowUsualMaterial puts one there, and MaterialSpecialIndex reads its group back.
 */
#include "ui/enhancement/UpgradeCon_Base.h"

#include "engine/Numbers.h"
#include "engine/template/Optional.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/Define.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/Words.h"
#include "protocol/enums/Hud.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/enhancement/ListItem_EnchantMaterial.h"
#include "ui/enhancement/ListItem_Upgrade.h"
#include "ui/enhancement/UICon_Confirm_UpgradeResult.h"
#include "ui/enhancement/UICon_Upgrade.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/items/ItemIcon_New.h"

COMPONENT(UpgradeCon_Base, Component, FIELDS(_ListItem_EnchantMaterial), ACTIONS())
OPTIONAL(UpgradeCon_Base, _ListItem_EnchantMaterial) // most panels use that of the window

void UpgradeCon_Base::Initialize(UICon_Upgrade& parent) {
    _parent = &parent;
    // The panel's own slot wins. Where it has none, it holds the window's slot itself, so what it
    // writes there is also seen by other panels that use that slot.
    if (!_ListItem_EnchantMaterial) _ListItem_EnchantMaterial = parent._ListItem_EnchantMaterial;
    if (!_ListItem_EnchantLucky) _ListItem_EnchantLucky = parent._ListItem_EnchantLucky;
    if (!_ListItem_RepairMaterial) _ListItem_RepairMaterial = parent._ListItem_RepairMaterial;
}

void UpgradeCon_Base::ClickEffSkip() {
    // The check mark in the window is the only state read here, so the panel has no copy to keep
    // in step.
    _parent->SetEffectSkip(!_parent->IsEffSkip_CheckMarkOn());
}

bool UpgradeCon_Base::CanPay(int64_t cost) {
    return Game().money >= cost;
}
void UpgradeCon_Base::Set_Text_Coin(int64_t cost) {
    // Stored first, because HasPrice reads it below. With 300 coins, a cost of 500 is shown as too
    // high; a cost of 0 could be paid, but hides the price.
    NeedMoney = cost;
    PriceLook::ShowPrice(_parent->Text_Coin_Need, cost, enum_CostType::Coin, CanPay(cost));
    ShowPart(_parent->_UpgradeCostCon, HasPrice());
}

int UpgradeCon_Base::MaterialSpecialIndex() const {
    const auto* row = _ListItem_EnchantMaterial ? _ListItem_EnchantMaterial->ShownRow() : nullptr;
    return row ? row->iSpecialIndex : 0;
}

// --- Items

const UpgradeCon_Base::ItemRow* UpgradeCon_Base::RowOf(const Item& item) {
    return item ? TextDataHolder::GetTextData_ItemInfo().Find(item->index) : nullptr;
}
bool UpgradeCon_Base::GetItemRankCheck(uint64_t first, uint64_t second) {
    const ItemRow *one = RowOf(Game().inventoryItems_New.Get(first)),
                  *other = RowOf(Game().inventoryItems_New.Get(second));
    // The order of the arguments matters: a missing first item passes, but a missing second one
    // fails if the first is known.
    return !one || (other && one->iItem_ItemRank == other->iItem_ItemRank);
}
bool UpgradeCon_Base::IsHigh(const Item& item) {
    return item && item->reinforcement >= LowSteps;
}
bool UpgradeCon_Base::NeedsHighStone(const Item& item) {
    // A high step alone isn't enough: while the table has no high steps, the ordinary stone stays
    // the usual one.
    return IsHigh(item) && TextDataHolder::GetTextData_Define().HasHighSteps();
}

void UpgradeCon_Base::ListOwned(List<uint64_t>& uniques,
                                const std::function<bool(const Item&, const ItemRow&)>& wanted) {
    // Only appends, so a caller that wants a fresh list has to clear it first. Items without a
    // table row are skipped, which lets "wanted" rely on its row.
    for (const auto& [unique, item] : Game().inventoryItems_New)
        if (const ItemRow* row = RowOf(item); row && wanted(item, *row)) uniques.Add(unique);
}
void UpgradeCon_Base::SetListItemCash(List<uint64_t>& uniques) {
    uniques.Clear();
    ListOwned(uniques, [](const Item& item, const ItemRow& row) {
        return row.iItem_ItemRank == 0 && ItemLiveData_New::CheckCanUpgrade(item, false);
    });
}

// Needs a stack that isn't null, and a count no larger than what is left, as the difference isn't
// limited here: 10 stones less 3 leave 7. If the stack is gone, nothing happens.
void UpgradeCon_Base::UseUp(const Item& stones, int count) {
    // Looked up again, as the server may have replaced the item.
    if (const Item owned = Game().inventoryItems_New.Get(stones->unique))
        Game().SetItemCount(owned->unique, owned->qtx - count);
}

bool UpgradeCon_Base::isEquipTap() const {
    return _parent->inventap == UICon_Upgrade::Ranked;
}

// --- Messages and looks

void UpgradeCon_Base::Restart(const Ref<SceneObject>& effect) {
    ShowPart(effect, false);
    ShowPart(effect, true);
}

void UpgradeCon_Base::Shine(const Ref<SceneObject>& effect) {
    Restart(effect);
    Game().SoundEffect("Sound_Twelve_Equip");
}

Ref<UICon_Confirm_UpgradeResult> UpgradeCon_Base::StageOfTry() const {
    const auto stage = UIManager::instance->Find<UICon_Confirm_UpgradeResult>(enum_UICon::UICon_Confirm_UpgradeResult);
    // A screen that shows the attempt of another panel counts as none, so CloseStageOfTry can't
    // close it.
    return stage && stage->ShowsAttemptOf(*this) ? stage : nullptr;
}
void UpgradeCon_Base::CloseStageOfTry() const {
    if (const auto stage = StageOfTry()) stage->Close();
}

void UpgradeCon_Base::ShowButton(bool isBusy, bool isReady) {
    if (_parent->_UpgradeConBase.Get() != this) return; // another panel is open by now
    // Busy outranks ready: while an attempt runs, isReady has no effect.
    _parent->ButtonToUnabel(isBusy ? UICon_Upgrade::Busy : isReady ? UICon_Upgrade::Ready : UICon_Upgrade::Grey);
}
void UpgradeCon_Base::FrameIfChosen(const Ref<ListItem_Upgrade>& row, const Item& chosen) {
    row->ActiveCheck(false);
    if (chosen && row->ItemIcon->LiveData)
        UIManager::instance->FrameListItem(&row->Object(), row->Holds(chosen->unique));
}
void UpgradeCon_Base::SelectRowOf(const Item& first, const Item& second) {
    // The order of the rows decides, not that of the arguments: if the row of the second item
    // stands above that of the first, the second is framed. Without a match, null is selected.
    for (const Ref<ListItem>& listItem : _parent->_InfinitScroll->list_ListItem)
        if (Ref<ListItem_Upgrade> row = listItem.As<ListItem_Upgrade>();
            row && ((first && row->Holds(first->unique)) || (second && row->Holds(second->unique))))
            return UIManager::instance->Select_ListItem(&row->Object());
    UIManager::instance->Select_ListItem(nullptr);
}

int UpgradeCon_Base::UsualStone(bool isForHighSteps) const {
    const TextData_ItemInfo& items = TextDataHolder::GetTextData_ItemInfo();
    return items.GetEnchantMatterIndex(isEquipTap() ? items.ForEquipment : items.ForRings, isForHighSteps);
}
void UpgradeCon_Base::ShowUsualMaterial(bool isForHighSteps) {
    // The stone goes in first, because TellMaterialLack asks the slot whether the player owns it,
    // and if not, writes its own texts there.
    _ListItem_EnchantMaterial->SetListItem(UsualStone(isForHighSteps), false);
    TellMaterialLack();
}
void UpgradeCon_Base::TellMaterialLack() {
    if (_ListItem_EnchantMaterial->Owned()) return;
    _ListItem_EnchantMaterial->_Text_ItemName->SetText(Words("UI.UpgradeMultiCon.Material.Select"));
    _ListItem_EnchantMaterial->_Text_ItemStat->SetText(Words("UI.UpgradeMultiCon.Material.Lack"));
}
