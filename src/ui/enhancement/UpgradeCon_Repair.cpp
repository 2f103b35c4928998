/*
 * Repairs a damaged item with stones or with another item of the same index. ClickEquipItem fills
 * the item slot, looks up the costs for the item's rank and proposes a stack of stones, or leaves
 * the choice of the other item to the player; texts and button are then drawn from the two slots.
 * An attempt runs as a routine in repairing: ClickFuntion checks, _NetworkTryCo plays an effect
 * and sends the request, and NetworkResult starts _NetworkResultCo to show the outcome. Meanwhile
 * b_BeingUpgrade holds off list clicks, the picker and a second attempt.
 */
#include "ui/enhancement/UpgradeCon_Repair.h"

#include "engine/TextTools.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameScreen.h"
#include "game/items/ItemLiveData_New.h"
#include "game/items/Wearable.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "requests/NetworkMain.h"
#include "tables/ResultCodes.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/items/TextData_TranscendenceItemInfo.h"
#include "ui/enhancement/ListItem_EnchantMaterial.h"
#include "ui/enhancement/ListItem_OptionSave.h"
#include "ui/enhancement/ListItem_Upgrade.h"
#include "ui/enhancement/ListItem_UpgradeStat.h"
#include "ui/enhancement/UICon_Upgrade.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/RowPool.h"
#include "ui/framework/UIManager.h"
#include "ui/inventory/UICon_MiniInven.h"
#include "ui/items/GradeGlow.h"
#include "ui/items/ItemIcon_New.h"

COMPONENT(UpgradeCon_Repair, UpgradeCon_Base,
          FIELDS(_itemIcon_Equip, _Text_EquipName, _Text_ItemOldStep, _Text_Warnning, _ItemStepInfoCon,
                 _ListItem_UpgradeStat, _Obj_OptionStat, Obj_NoTarget, _ListItem_OptionStats, _UpgradeBgEFF,
                 _ItemEquipEff, _RepairEffect_Ready, _RepairEffect_Success, _RepairEffect_Fail),
          ACTIONS())

using Item = std::shared_ptr<ItemLiveData_New>;

// The icon itself is the record of the chosen item, so this reference changes with the slot. Copy
// the pointer to keep the item beyond that.
const Item& UpgradeCon_Repair::Target() const {
    return _itemIcon_Equip->LiveData;
}
// Null means that no owned material is chosen, even if the row already shows which kind is needed.
const Item& UpgradeCon_Repair::Material() const {
    return _ListItem_RepairMaterial->Owned();
}

// --- Opening and closing

void UpgradeCon_Repair::Open() {
    UICon_Upgrade& window = *_parent;
    b_BeingUpgrade = false;
    WriteText(window._Text_FuntionButton, " " + Words("UI.REPAIR.TITLE"));
    window.SetExplainText("");
    ShowPart(_UpgradeBgEFF, false);
    ShowPart(_ItemEquipEff, false);
    ShowEffect(nullptr);
    ClickEquipItem(0);
    Object().SetActive(true);
}
void UpgradeCon_Repair::Close() {
    // If this stops the routine during its opening effect, the request isn't sent.
    Stop(repairing);
    b_BeingUpgrade = false;
    ClickEquipItem(0);
    Object().SetActive(false);
}

// --- The list

void UpgradeCon_Repair::SetListItemEquip(List<uint64_t>& uniques) {
    uniques.Clear();
    ListOwned(uniques, [](const Item& item, const ItemRow& row) {
        return row.IsEquipment() && row.iItem_ItemRank != 0 && !item->IsLocked() && item->bDamage;
    });
    // Leaves the name of a chosen item alone. With an empty list the text is blank, since there is
    // nothing to choose.
    if (!Target()) _Text_EquipName->SetText(uniques.Empty() ? "" : Words("UI.REPAIR.CHOOSE"));
}
void UpgradeCon_Repair::SetListItem(int, const Ref<ListItem_Upgrade>& row, bool) {
    FrameIfChosen(row, Target());
}
void UpgradeCon_Repair::ShowSelecedListItem() {
    SelectRowOf(Target(), Material());
}

// One list serves both slots: equipment goes into the item slot, and other items become the
// material. Pressing the chosen equipment again takes it out, and then no effect plays.
void UpgradeCon_Repair::ClickListItem(const Item& item) {
    const ItemRow* row = RowOf(item);
    if (!row || b_BeingUpgrade) return;
    if (!row->IsEquipment())
        ClickMaterialItem(item->unique);
    else if (ClickEquipItem(item->unique)) {
        Restart(_UpgradeBgEFF);
        if (IsPrecious(*row)) Shine(_ItemEquipEff);
    }
    _parent->_InfinitScroll->RefreshListItem(true);
}

// --- The item and the material

static const Dictionary<int, _TextData_Restoration*>* CostsOf(const _TextData_ItemInfo_New* row) {
    // Costs are kept by rank, so items of one rank share them. Null makes the callers skip their
    // loops.
    return row ? TextDataHolder::GetTextData_Restoration().m_dicTextData_RankData.Find(row->iItem_ItemRank) : nullptr;
}
// What the repair of an item needs of a material; null if the table doesn't have it.
static const _TextData_Restoration* CostOf(const _TextData_ItemInfo_New* damaged, int material) {
    // For a damaged item with index 500, an entry with 0 matches material 500, while an entry with
    // 70 matches material 70. The loop also guards damaged: without a row there are no costs, and
    // it isn't read.
    if (const auto* costs = CostsOf(damaged))
        for (const auto& [index, cost] : *costs)
            if (cost->iItemIndex == material || (cost->iItemIndex == 0 && material == damaged->iItem_Index))
                return cost; // in the table, 0 stands for another item of the same kind
    return nullptr;
}
// Null without a material, without an item, or if the two don't go together in the table. The
// warning is then blank.
const _TextData_Restoration* UpgradeCon_Repair::Cost() const {
    return Material() ? CostOf(RowOf(Target()), Material()->index) : nullptr;
}
// Without an entry the count is 1, not 0.
int UpgradeCon_Repair::Needed(const _TextData_ItemInfo_New& damaged, int material) {
    const _TextData_Restoration* cost = CostOf(&damaged, material);
    return cost ? cost->iValue : 1;
}

// The stones that repair items of a rank; null if only another item of the same kind repairs them.
static const _TextData_Restoration* StonesOf(const _TextData_ItemInfo_New* row) {
    // If a rank lists several stones, the last entry in the dictionary's order wins.
    const _TextData_Restoration* stones = nullptr;
    if (const auto* costs = CostsOf(row))
        for (const auto& [key, cost] : *costs)
            if (cost->iItemIndex != 0) stones = cost;
    return stones;
}

// The first stack with enough unlocked stones. If there is none, any stack, so that the slot shows what is missing.
static uint64_t StackFor(const _TextData_Restoration& cost, uint64_t repaired) {
    // With 5 needed and stacks of 2 and 8 in this order, the 2 is remembered and the 8 returned.
    // If the 8 is locked, the result is the 2, which ClickFuntion refuses as too few. 0 means that
    // there is no stack.
    uint64_t any = 0;
    for (const auto& [unique, stones] : Game().inventoryItems_New) {
        if (stones->index != cost.iItemIndex || unique == repaired || stones->bDamage) continue;
        if (stones->qtx >= cost.iValue && stones->MayBeSpent()) return unique;
        if (any == 0) any = unique;
    }
    return any;
}

// Returns whether the item is in the slot afterwards. An unknown unique, which is how callers use
// 0, and the item already chosen both empty the two slots.
bool UpgradeCon_Repair::ClickEquipItem(uint64_t unique) {
    const Item item = Game().inventoryItems_New.Get(unique);
    const ItemRow* row = RowOf(item);
    const bool givesBack = !row || (Target() && Target()->unique == unique);
    List_Equips.Clear();
    if (givesBack) {
        _itemIcon_Equip->SetItemIcon(nullptr);
        ShowMaterial(0, 0);
    } else {
        List_Equips.Add(unique);
        // The icon has to be set before ShowMaterial, which reads the item under repair from it.
        _itemIcon_Equip->SetItemIcon(item);
        if (const auto* stones = StonesOf(row))
            ShowMaterial(stones->iItemIndex, StackFor(*stones, unique));
        else
            ShowMaterial(item->index, 0); // the player has to choose the other item himself
    }
    SetEquipText();
    SetMaterialText();
    SetButtonImage();
    ShowSelecedListItem();
    return !givesBack;
}

// Also the callback of the picker. A unique that isn't in the inventory takes the material out,
// and the row then shows the index of the damaged item without a stack.
bool UpgradeCon_Repair::ClickMaterialItem(uint64_t unique) {
    const Item item = Game().inventoryItems_New.Get(unique);
    if (item)
        ShowMaterial(item->index, unique);
    else
        ShowMaterial(Target() ? Target()->index : 0, 0); // the player still has to choose the other item
    SetMaterialText();
    SetButtonImage();
    ShowSelecedListItem();
    return item != nullptr;
}
// With unique 0 the row shows the kind of material but holds no stack. The item under repair goes
// along so that the row can tell it from the material.
void UpgradeCon_Repair::ShowMaterial(int index, uint64_t unique) {
    _ListItem_RepairMaterial->SetRepairItem(index, unique, Target() ? Target()->unique : 0);
}

void UpgradeCon_Repair::MiniInvenOpen() {
    if (b_BeingUpgrade) return;
    if (!Target()) return ToastWords("UI.REPAIR.CHOOSE");
    const auto fill = [this](enum_UICon kind) {
        const auto picker = UIManager::instance->Find<UICon_MiniInven>(kind);
        // Checked again, because this runs when the picker opens and the slot may have been
        // emptied since the click.
        if (!picker || !Target()) return;
        picker->Open_For_RepairMaterial({this, &UpgradeCon_Repair::ClickMaterialItem}, Target()->unique);
    };
    UIManager::instance->UIOpen(enum_UICon::UICon_MiniInven, {this, fill});
}

// --- What the panel shows

void UpgradeCon_Repair::SetEquipText() {
    const Item& item = Target();
    const ItemRow* row = RowOf(item);
    ShowPart(_ItemStepInfoCon, row != nullptr);
    ShowPart(_Obj_OptionStat, row != nullptr);
    ShowPart(Obj_NoTarget, !row);
    // Hidden before the early return, so that an empty slot doesn't keep the stats of the last
    // item.
    for (const Ref<ListItem_UpgradeStat>& line : _ListItem_UpgradeStat) ShowPart(line, false);
    if (!row) {
        _Text_EquipName->SetText(Words("UI.REPAIR.CHOOSE"));
        _Text_EquipName->SetColor(Color::White);
        return;
    }
    _Text_EquipName->SetText(row->GetName(item->boundType));
    PaintInGrade(_Text_EquipName, row->iItem_ItemRank);
    _Text_ItemOldStep->SetText(WidePlusText(item->reinforcement));
    ListItem_OptionSave::ShowOptions(_ListItem_OptionStats, item);
    const List<int> stats = row->dicItem_Stats.Keys();
    ShowRows(_ListItem_UpgradeStat, stats.Count(), [&](int i, ListItem_UpgradeStat& line) {
        // These lines can compare two values, but here only the present one is wanted, so the
        // arrow and the new value are switched off after filling.
        line.SetListItem(item->index, stats[i], item->reinforcement, 1, item->_iQuelity);
        ShowPart(line._Obj_Arrow, false);
        ShowPart(line._Text_NewStat, false);
    });
}
void UpgradeCon_Repair::SetMaterialText() {
    const _TextData_Restoration* cost = Cost();
    _Text_Warnning->SetText(cost ? ChanceInText(Words("UI.REPAIR.WARNNING"), "%d", cost->Chance(), WholePercent) : "");
}
// Considers the two slots and the lock. Too few stones or a damaged material are found on the
// click, where ClickFuntion gives the reason.
void UpgradeCon_Repair::SetButtonImage() {
    ShowButton(b_BeingUpgrade, Target() && Material() && Material()->MayBeSpent());
}

// After a change of the inventory the slots may hold outdated entries, so both are looked up again
// by their unique. An item that is gone empties the panel.
void UpgradeCon_Repair::UpdateUi() {
    const auto& items = Game().inventoryItems_New;
    if (Target() && !items.Contains(Target()->unique)) ClickEquipItem(0);
    if (!Target()) return;
    _itemIcon_Equip->SetItemIcon(items[Target()->unique]);
    const uint64_t material = _ListItem_RepairMaterial->OwnedUnique();
    // A stack that is used up turns into 0 while its index stays, so the row still shows what is
    // needed.
    ShowMaterial(_ListItem_RepairMaterial->_ItemIcon->index, items.Contains(material) ? material : 0);
    SetMaterialText();
    SetButtonImage();
}

// --- The attempt

void UpgradeCon_Repair::ClickFuntion() {
    // The order of these checks decides which message the player sees if several apply.
    const Item &target = Target(), &material = Material();
    if (!target) return ToastWords("UI.UpgradeCon.Confirm");
    if (!material) return ToastWords("UI.Repair.Material.Select");
    const _TextData_Restoration* cost = Cost();
    // The count matters for stones only: with 5 needed, a stack of 3 is refused here, while
    // another item of the same index passes.
    if (material->index != target->index && cost && material->qtx < cost->iValue)
        return ToastWords("UI.Repair.Money.Lack");
    if (RefusesLocked(*material)) return;
    if (!target->bDamage || material->bDamage) return ToastWords("SYSTEM.ERROR.REPAIR.MATTER_DAMAGE");
    if (!b_BeingUpgrade) ClickFuntionProcess();
}
void UpgradeCon_Repair::ClickFuntionProcess() {
    if (!Target() || !Material()) return ToastWords("UI.UpgradeCon.Confirm");
    // Set before the routine starts, so that a second press during the opening effect doesn't
    // start another attempt.
    b_BeingUpgrade = true;
    SetButtonImage();
    Stop(repairing);
    Start(repairing, _NetworkTryCo());
}

// Shows one of the three effects and hides the others; nullptr hides them all.
void UpgradeCon_Repair::ShowEffect(const Ref<SceneObject>& effect) {
    for (const Ref<SceneObject>& one : {_RepairEffect_Ready, _RepairEffect_Success, _RepairEffect_Fail})
        ShowPart(one, one == effect);
}
Routine UpgradeCon_Repair::_NetworkTryCo() {
    ShowEffect(_RepairEffect_Ready);
    co_await Seconds(2.1f);
    ShowEffect(nullptr);
    Requests::Ask(
        *this,
        [this] {
            // The slots are read when the request goes out, not at the click, as UpdateUi may have
            // emptied them during the effect.
            if (Target() && Material()) // the player may no longer have them
                Game().networkMain->SendItemRepair(Target()->unique, Material()->unique);
        },
        [this](RequestEnd how) {
            // After an answer, _NetworkResultCo clears the flag. Any other end has to do it here,
            // or the panel would stay blocked.
            if (how == RequestEnd::Answered) return; // the result is being shown now
            b_BeingUpgrade = false;
            SetButtonImage();
        });
}

// The server has updated the item before this answer.
void UpgradeCon_Repair::NetworkResult(int result) {
    // The two routines share one handle, so the result replaces an attempt that is still running
    // and they don't compete for the effects.
    Stop(repairing);
    Start(repairing, _NetworkResultCo(result));
}
Routine UpgradeCon_Repair::_NetworkResultCo(int result) {
    const bool isRepaired = result == 0;
    // Other errors skip the effect and the message and go straight to the clean-up.
    if (isRepaired || result == ENUM_ALL_ERROR_WOUND_ITEM_REPAIR_FAIL) {
        ShowEffect(isRepaired ? _RepairEffect_Success : _RepairEffect_Fail);
        co_await Seconds(1.5f);
        ToastWords(isRepaired ? "UI.ITEM_REPAIR.SUCCESS" : "UI.ITEM_REPAIR.FAIL", isRepaired);
    }
    ShowEffect(nullptr);
    b_BeingUpgrade = false;
    // A repaired item leaves the slot; one that is still damaged stays for another attempt. The
    // flag is cleared first, because this call redraws the button too.
    if (Target() && !Target()->bDamage) ClickEquipItem(0);
    _parent->UpdateUi(); // after that, as the panel asks for another item only if one is left
    SetButtonImage();
}
