/*
 * Fills a slot of the enhancement window with a material, a charm or a repair item, and writes the
 * texts beside it. The entry points find the item's row and a stack, then go through ShowItem,
 * ShowChosen or ShowNothing, which set the icon, the dimming and DataKey together. The stack lives
 * in the icon, not here: Owned reads it back, and the next refresh uses it to stay with the same
 * stack.
 */
#include "ui/enhancement/ListItem_EnchantMaterial.h"

#include "engine/TextTools.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/ItemKinds.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemEnchantInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/enhancement/UICon_Upgrade.h"
#include "ui/enhancement/UpgradeCon_Repair.h"
#include "ui/enhancement/UpgrdeMultiCon.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/items/ItemIcon_New.h"

COMPONENT(ListItem_EnchantMaterial, ListItem,
          FIELDS(_ItemIcon, _Text_ItemName, _Text_ItemStat, _Image_Blur, _EnchantMaterType), ACTIONS(ClickItemIcon))

using ItemRow = _TextData_ItemInfo_New;

namespace {
using Stack = std::shared_ptr<ItemLiveData_New>;

// The best stack for an attempt: large enough, or the wanted one. Null when there is none.
Stack BestOf(const List<Stack>& stacks, int needed, uint64_t wanted) {
    Stack best;
    // Tuples compare their first part first, so size beats the wish: with 5 needed, another stack
    // of 6 is (true, false) and wins over the wanted one of 3, which is (false, true). Between
    // equals the earlier stack stays.
    const auto worth = [&](const ItemLiveData_New& stack) {
        return std::tuple(stack.qtx >= needed, stack.unique == wanted);
    };
    for (const Stack& stack : stacks)
        if (stack->qtx > 0 && (!best || worth(*stack) > worth(*best))) best = stack;
    return best;
}
// One that the player can't pay with, such as a locked one, is only shown when he has no other.
Stack StackOf(int index, int needed, uint64_t wanted) {
    const Stack best = BestOf(Game().StacksToSpend(index), needed, wanted);
    return best ? best : BestOf(Game().Stacks(index, {.WithLocked = true, .WithWorn = true}), needed, wanted);
}
// The line with the number that the player has, and the number that he needs. If needed is 0, only the first.
std::string Counts(int item, int held, int needed) {
    if (needed == 0) return HeldPiecesText(held);
    return PriceLook::ItemsNeededText(needed, item, held, "(" + OutOfText("{0}", "{1}", OutOf::Tight) + ")");
}
// Being listed as an enchanting item isn't enough: the enchant table must also have a group for
// the row's iSpecialIndex.
bool IsEnchantMaterial(const ItemRow& row) {
    return (TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfoEnchant.Contains(row.iItem_Index) ||
            TextDataHolder::GetTextData_ItemInfo().List_EnchantCashIndex.Contains(row.iItem_Index)) &&
           TextDataHolder::GetTextData_ItemEnchantInfo().m_dicTextData_ItemEnchantInfo_New.Contains(row.iSpecialIndex);
}
bool IsUntradable(const ItemRow& row) { // the player can keep it or throw it away, and nothing else
    // Compares the whole value, so one more flag makes this false.
    return row.iItem_DealType == (ItemDeal::Store | ItemDeal::Delete);
}
// Says by how many steps the material raises or lowers an item.
std::string StepsOf(const ItemRow& row) {
    if (row.iItem_DetailType == ToInt(ItemDetailType::EquipDegrade))
        return ReplaceAll(Words("UI.ITEM_ENCHANT_DEGRADE_VALUE"), "<ENCHANT_VALUE>", "1");
    const std::string text = Words("UI.ITEM_ENCHANT_VALUE");
    return ReplaceAll(text, "<ENCHANT_VALUE>", row.iSpecialIndex == EnchantGroup::Strong ? "1~2" : "1");
}
} // namespace

// A reference into the icon, so it changes with the icon's next item; copy the pointer to keep the
// old stack.
const std::shared_ptr<ItemLiveData_New>& ListItem_EnchantMaterial::Owned() const {
    return _ItemIcon->LiveData;
}
uint64_t ListItem_EnchantMaterial::OwnedUnique() const {
    return Owned() ? Owned()->unique : 0;
}
const _TextData_ItemInfo_New* ListItem_EnchantMaterial::ShownRow() const {
    return _ItemIcon->itemInfo;
}

// A null stack still shows the item, but dimmed and with DataKey 0. The icon then takes its
// binding from _bBoundType, so callers set that first.
void ListItem_EnchantMaterial::ShowItem(int index, const std::shared_ptr<ItemLiveData_New>& stack) {
    ShowPart(_ItemIcon, true);
    ShowPart(_Image_Blur, !stack);
    DataKey = stack ? index : 0;
    if (stack)
        _ItemIcon->SetItemIcon(stack, enum_ItemIcon_Type::Equip);
    else
        _ItemIcon->SetItemIcon(index, _bBoundType);
}
// The stack must not be null, as its index and binding are read directly. Its binding replaces
// what the caller has set in _bBoundType.
void ListItem_EnchantMaterial::ShowChosen(const std::shared_ptr<ItemLiveData_New>& stack, const ItemRow& row) {
    ShowPart(_Image_Blur, false);
    ShowPart(_ItemIcon, true);
    _ItemIcon->SetItemIcon(stack);
    DataKey = stack->index;
    _bBoundType = stack->boundType;
    _Text_ItemName->SetText(row.GetName(_bBoundType));
}
// Doesn't touch _Text_ItemStat, so each caller writes it first.
void ListItem_EnchantMaterial::ShowNothing(const char* name) {
    _ItemIcon->Init();
    ShowPart(_ItemIcon, false);
    ShowPart(_Image_Blur, false);
    _Text_ItemName->SetText(Words(name));
    _bBoundType = false;
    DataKey = 0;
}

// --- The slot for materials

void ListItem_EnchantMaterial::SetListItem(int iItemIndex, bool bBoundType, const MaterialUse& use) {
    const TextData_ItemInfo& items = TextDataHolder::GetTextData_ItemInfo();
    const ItemRow* row = items.Find(iItemIndex);
    if (!row) {
        _Text_ItemStat->SetText("");
        return ShowNothing("UI.UpgradeMultiCon.Material.Lack");
    }
    const bool isForEnchanting = IsEnchantMaterial(*row);
    if (!isForEnchanting && !items.m_dicTextData_ItemInfoCreation.Contains(iItemIndex))
        return; // not a material: the slot stays as it is
    // Set before the slot is filled, as ShowItem and GetName use it.
    _bBoundType = bBoundType;
    if (isForEnchanting)
        ShowEnchantMaterial(*row, use);
    else
        ShowOptionStone(*row, use);
}
std::shared_ptr<ItemLiveData_New> ListItem_EnchantMaterial::ShowStackFor(const ItemRow& row, const MaterialUse& use) {
    // A stack named by the caller comes first; with 0, the one already in the slot is preferred,
    // so a refresh doesn't jump to another. Either is only a preference: StackOf takes a different
    // one if that alone is large enough.
    const auto stack = StackOf(row.iItem_Index, use.Count, use.Stack != 0 ? use.Stack : OwnedUnique());
    ShowItem(row.iItem_Index, stack);
    return stack;
}
void ListItem_EnchantMaterial::ShowEnchantMaterial(const ItemRow& row, const MaterialUse& use) {
    const auto stack = ShowStackFor(row, use);
    const int held = stack ? stack->qtx : 0; // an attempt takes its materials from this stack only
    _Text_ItemName->SetText(row.GetName(_bBoundType));
    _Text_ItemStat->SetText(StepsOf(row) + "\n" + Counts(row.iItem_Index, held, use.Count));
}
void ListItem_EnchantMaterial::ShowOptionStone(const ItemRow& row, const MaterialUse& use) {
    // An untradable stone isn't filled in unless the caller allows it; the slot then shows the
    // dimmed item and asks the player to select one, the same as when he has none.
    const bool isLeftToPlayer = IsUntradable(row) && !use.TakesUntradable;
    std::shared_ptr<ItemLiveData_New> stack;
    if (isLeftToPlayer)
        ShowItem(row.iItem_Index, nullptr);
    else
        stack = ShowStackFor(row, use);
    if (!stack) {
        _Text_ItemName->SetText(Words("UI.OPTION_TRADE.MATERIAL.SELECT"));
        return _Text_ItemStat->SetText("");
    }
    _Text_ItemName->SetText(row.GetName(_bBoundType));
    _Text_ItemStat->SetText(Words("UI.ITEM_CREATION.MATERIAL_TYPE_0") + std::to_string(row.iSpecialIndex));
}

// The line is written in both cases; a null stone, or one without a table row, gives the empty
// slot.
void ListItem_EnchantMaterial::SetStone(const std::shared_ptr<ItemLiveData_New>& stone, const std::string& line) {
    _Text_ItemStat->SetText(line);
    const ItemRow* row = stone ? TextDataHolder::GetTextData_ItemInfo().Find(stone->index) : nullptr;
    if (!row) return ShowNothing("UI.UpgradeMultiCon.Material.Select");
    ShowChosen(stone, *row);
}

// --- The slot for protecting charms

int ListItem_EnchantMaterial::HeldCharms() {
    return Game().GetInvenItemCount(TextDataHolder::GetTextData_ItemInfo()._iEnchantLuckyItemIndex);
}
void ListItem_EnchantMaterial::SetCharms(std::optional<int> needed) {
    const TextData_ItemInfo& items = TextDataHolder::GetTextData_ItemInfo();
    const int charm = items._iEnchantLuckyItemIndex;
    _bBoundType = false;
    ShowItem(charm, StackOf(charm, 1, OwnedUnique()));
    const ItemRow* row = items.Find(charm);
    // Without a number only the icon is refreshed: the texts and the count kept from an earlier
    // call stay.
    if (!needed || !row) return;
    _iOldProtectCnt = *needed;
    _Text_ItemName->SetText(row->GetName(false));
    WriteProtection();
}
void ListItem_EnchantMaterial::ClickCheckBox(bool bCheck) {
    _bCheck = bCheck;
    WriteProtection();
}
void ListItem_EnchantMaterial::WriteProtection() {
    // The needed number is kept while the box is off: with 3 needed, unchecking writes only the
    // held number, and checking again brings the 3 back.
    const int needed = _bCheck ? _iOldProtectCnt : 0;
    const int charm = TextDataHolder::GetTextData_ItemInfo()._iEnchantLuckyItemIndex;
    _Text_ItemStat->SetText(Words("UI.ITEM_ENCHANT.LUCKY") + "\n" + Counts(charm, HeldCharms(), needed));
}

// --- The slot for repairs

void ListItem_EnchantMaterial::SetRepairItem(int iItemIndex, uint64_t uUnique, uint64_t uEquipUnique) {
    const TextData_ItemInfo& items = TextDataHolder::GetTextData_ItemInfo();
    const ItemRow* row = items.Find(iItemIndex);
    const auto stack = Game().inventoryItems_New.Get(uUnique), equip = Game().inventoryItems_New.Get(uEquipUnique);
    _bBoundType = false;
    if (!row) {
        _Text_ItemStat->SetText(Words("UI.Repair.Material.Lack"));
        return ShowNothing("UI.Repair.Material.Select");
    }
    // A damaged item can't serve as material, so it is shown like a missing one.
    if (!stack || stack->bDamage) {
        _Text_ItemStat->SetText(Words("UI.Repair.Material.Lack"));
        ShowItem(iItemIndex, nullptr);
        return _Text_ItemName->SetText(row->GetName(false));
    }
    ShowChosen(stack, *row);
    // How many are needed depends on the item under repair, so without its row no count is
    // written.
    const ItemRow* equipRow = equip ? items.Find(equip->index) : nullptr;
    if (!equipRow) return;
    const int held = iItemIndex == equip->index ? 1 : stack->qtx; // one other item of the same kind is enough
    _Text_ItemStat->SetText(Counts(iItemIndex, held, UpgradeCon_Repair::Needed(*equipRow, iItemIndex)));
}

// --- Buttons

void ListItem_EnchantMaterial::ClickItemIcon() {
    if (ShownRow())
        UIManager::instance->UIOpen_DetailItem(_ItemIcon->index, _bBoundType, 0,
                                               enum_UICon_Item_DetailOpenType::Upgrade);
}
void ListItem_EnchantMaterial::ClickListItem() {
    const Ref<UICon_Upgrade> window = UICon_Upgrade::Loaded();
    // A press on the charm slot does nothing here, and the other slots open the bag only while the
    // window is shown.
    if (_EnchantMaterType == enum_EnchantMaterType::Lucky || !IsShown(window)) return;
    // While a run of attempts goes on, the press gives only a message, so the material can't be
    // swapped from here.
    if (window->_MultyUpgradeCon && window->_MultyUpgradeCon->GetUpgradeBool())
        return ToastUnderWay("UI.UpgradeCon.Reinforcing");
    window->MiniInvenOpen();
}
