// Choosing the item that is enhanced, and the stone.
#include "ui/enhancement/UpgradeCon.h"

#include "game/items/ItemLiveData_New.h"
#include "game/texts/Words.h"
#include "protocol/GearKinds.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/items/TextData_ItemEnchantInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/enhancement/ListItem_EnchantMaterial.h"
#include "ui/enhancement/ListItem_Upgrade.h"
#include "ui/enhancement/UICon_Upgrade.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/inventory/UICon_MiniInven.h"
#include "ui/items/GradeGlow.h"
#include "ui/items/ItemIcon_New.h"

using Item = std::shared_ptr<ItemLiveData_New>;

// This refers to the icon's own pointer, so it changes as soon as the icon gets another item. Copy
// it to keep the former one, as ClickEquipItem does.
const Item& UpgradeCon::Target() const {
    return _itemIcon_Equip->LiveData;
}

// --- The list

void UpgradeCon::SetListItemEquip(List<uint64_t>& uniques) {
    uniques.Clear();
    List<uint64_t> others;
    const Ref<BaseScreenUI>& screen = UIManager::instance->BaseScreenUI_;
    for (const auto& [unique, item] : Game().inventoryItems_New) {
        const auto* row = RowOf(item);
        if (!row || row->iItem_ItemRank == 0) continue;
        const bool canUpgrade = ItemLiveData_New::CheckCanUpgrade(item, false);
        const bool isFree = !item->IsLocked();
        // Worn items that can be enhanced come first, and the others follow after the loop.
        // Without the screen nothing counts as worn, and they land among the others. An item that
        // can't be enhanced is still listed if it is unlocked and either damaged or at its highest
        // step.
        if (canUpgrade && screen && screen->IsEquiped(unique, false))
            uniques.Add(unique);
        else if (canUpgrade || (isFree && (item->bDamage || item->IsAtHighestStep())))
            others.Add(unique);
    }
    uniques.AddRange(others);
}

void UpgradeCon::SetListItem(int, const Ref<ListItem_Upgrade>& row, bool) {
    FrameIfChosen(row, Target());
}
void UpgradeCon::ShowSelecedListItem() {
    SelectRowOf(Target(), _ListItem_EnchantMaterial->Owned());
}

void UpgradeCon::ClickListItem(const Item& item) {
    const auto* row = RowOf(item);
    if (!row) {
        Log::Error("UpgradeCon_Click_LiveData Is _Null");
        return;
    }
    // Anything that isn't equipment is tried as a stone. Effects follow only when ClickEquipItem
    // returns true, so not when the item is taken out or the stone in the slot didn't fit it.
    if (!row->IsEquipment())
        ClickMaterialItem(item->unique);
    else if (ClickEquipItem(item->unique))
        CelebrateChoice(IsPrecious(*row));
    // Comes after the choice, because SetListItem frames the rows by the item that is chosen by
    // then.
    _parent->_InfinitScroll->RefreshListItem(true);
}

void UpgradeCon::CelebrateChoice(bool isPrecious) {
    // Noted before the flag changes, so the first precious choice is itself still silent. After
    // it, an ordinary item restarts the background effect, and a precious one also shines.
    const bool isSilent = _bEquipMask;
    if (isPrecious) _bEquipMask = false; // later choices show effects
    if (isSilent) return;
    Restart(_UpgradeBgEFF);
    if (isPrecious) Shine(_ItemEquipEff);
}

// --- The item

bool UpgradeCon::ClickEquipItem(uint64_t unique) {
    const Item item = Game().inventoryItems_New.Get(unique), before = Target();
    const auto* row = RowOf(item);
    if (!row) {
        // A number that leads to no known item, such as 0, empties the panel.
        SetEquipIconNull();
        return false;
    }
    // An item refused here leaves the one chosen before in its place.
    if (!EventItem_Check(item->index)) {
        ToastWords("SYSTEM.ERROR.NotEventPeriod");
        DropProtectionIfBarred();
        return false;
    }
    if (before && before->unique == unique) {
        Log::Info("아이템 뺌");
        SetEquipIconNull();
        return false;
    }
    // If the new item or the one before has a high step, the usual stone also takes the place of one that would fit
    // both, such as the one that lowers.
    const bool wasHigh = before && Game().inventoryItems_New.Contains(before->unique) && IsHigh(before);
    // Has to precede TakeTarget, which judges whatever stone lies in the slot by then. Going from
    // a high item to a low one brings back the ordinary stone; a first choice leaves the slot as
    // it is.
    if (wasHigh || (before && NeedsHighStone(item))) ShowUsualMaterial(NeedsHighStone(item));
    return TakeTarget(item);
}

bool UpgradeCon::TakeTarget(const Item& item) {
    List_Equips = {item->unique};
    _itemIcon_Equip->SetItemIcon(item);
    // The item has to be in the icon by now, as the check reads Target. The result is kept from
    // before the stone is replaced, so the caller learns whether the player's own choice fitted.
    const bool fits = ShownStoneFits();
    if (!fits) SetMaterialIconNull();
    DropProtectionIfBarred();
    Show();
    if (item->bDamage) ToastWords("SYSTEM.ERROR.UPGRADE.DAMAGE");
    return fits;
}

// The list and the icon name the same item and have to be emptied together, before Show writes the
// panel anew from them.
void UpgradeCon::SetEquipIconNull() {
    List_Equips.Clear();
    _itemIcon_Equip->SetItemIcon(nullptr);
    DropProtection();
    Show();
}

bool UpgradeCon::EventItem_Check(int index) {
    // An index that the table doesn't list gets the default, true, so ordinary items pass.
    return TextDataHolder::GetTextData_Define().m_dicEvent_Equipment_Reinforce.Get(index, true);
}

// --- The stone

bool UpgradeCon::ClickMaterialItem(uint64_t unique) {
    const Item item = Game().inventoryItems_New.Get(unique);
    const auto* row = RowOf(item);
    // With no item chosen every known material passes, so the player can begin with the stone;
    // TakeTarget then checks it against the item.
    if (!row || !CheckProperType_InEquip(List_Equips, unique)) {
        SetMaterialIconNull();
        return false;
    }
    if (row->iItem_DetailType != ToInt(ItemDetailType::StatChange))
        _ListItem_EnchantMaterial->SetListItem(item->index, item->boundType, {.Stack = unique});
    if (MustSeeTry()) DropProtection(); // the last protected step: the player protects it anew with each stone
    Show();
    return true;
}

void UpgradeCon::SetMaterialIconNull() {
    // Also works with no item chosen: NeedsHighStone is then false, and the ordinary stone is
    // shown.
    ShowUsualMaterial(NeedsHighStone(Target()));
    DropProtection();
    Show();
}

void UpgradeCon::MiniInvenOpen() {
    const auto fill = [this](enum_UICon kind) {
        const auto picker = UIManager::instance->Find<UICon_MiniInven>(kind);
        if (!picker) return;
        // The picker hands its choice to ClickMaterialItem, so a stone chosen there meets the same
        // checks as one from the list.
        picker->Open_For_EnchantMaterial(
            _parent->inventap, {this, &UpgradeCon::ClickMaterialItem}, _ListItem_EnchantMaterial->OwnedUnique(),
            {.isSingleUpgrade = true, .bOverUpgrade = IsHigh(Target()), .Target = Target()});
    };
    UIManager::instance->UIOpen(enum_UICon::UICon_MiniInven, {this, fill});
}

// --- Which stones fit which items

// Whether the item's next step is possible with that stone.
static bool TakesStone(const ItemLiveData_New& item, int rank, int stone) {
    const auto& steps = TextDataHolder::GetTextData_ItemEnchantInfo();
    // A stone fits if the table has a row for it, the item's rank and the next step: an item at 4
    // needs a row for 5. Where the rows end, no stone fits.
    return steps.GetTextData(stone, rank, item.reinforcement + 1) != nullptr;
}
// Whether the stone in the slot fits the item. The player may not own that stone.
bool UpgradeCon::ShownStoneFits() const {
    const auto* row = RowOf(Target());
    const auto* stone = _ListItem_EnchantMaterial->ShownRow();
    // With no item or an empty slot there is nothing to contradict, so that counts as fitting and
    // TakeTarget leaves the slot alone.
    return !row || !stone || TakesStone(*Target(), row->iItem_ItemRank, stone->iItem_Index);
}
bool UpgradeCon::CheckProperType_InEquip(const List<uint64_t>& equips, uint64_t material) {
    // One item that doesn't take the stone is enough to refuse it for all; an empty list accepts
    // it.
    for (uint64_t equip : equips)
        if (!CheckProperType_InEquip(equip, material)) return false;
    return true;
}
bool UpgradeCon::CheckProperType_InEquip(uint64_t equip, uint64_t material) {
    const Item item = Game().inventoryItems_New.Get(equip), stone = Game().inventoryItems_New.Get(material);
    if (!item || !stone) return true;
    const auto* row = RowOf(item);
    // Unlike a missing item, an owned one without a table row is refused, since its rank isn't
    // known.
    return row && TakesStone(*item, row->iItem_ItemRank, stone->index);
}

int UpgradeCon::GetUsingmaterialNum(int equipindex) {
    const auto* row = TextDataHolder::GetTextData_ItemInfo().Find(equipindex);
    const GearKind* gear = row ? FindGear(ItemDetailType{row->iItem_DetailType}) : nullptr;
    enum { Ordinary, OfCashShop, Others };
    if (!gear) return Others;
    // Both conditions are needed: gear with a CashPlace but a rank of 3 is Ordinary, and with rank
    // 0 it is OfCashShop.
    return gear->CashPlace && row->iItem_ItemRank == 0 ? OfCashShop : Ordinary;
}
