/*
 * Engraves a stone into one chosen socket of an item, which may be empty or engraved already.
 * Taking an item selects its first socket; the check marks, the details, IsReady and the request
 * all follow _iSelecedSlot. SetEquipText fills the socket icons from the item and then calls
 * ClickCurSlot, which reads the stone back from those icons, so this order matters.
 */
#include "ui/enhancement/UpgradeCon_FiveSotrn.h"

#include "engine/template/Optional.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/GameNames.h"
#include "game/texts/Words.h"
#include "protocol/Items.h"
#include "protocol/enums/ItemKinds.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_Gem.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/enhancement/FiveGemSlot.h"
#include "ui/enhancement/ListItem_EnchantMaterial.h"
#include "ui/enhancement/UICon_Upgrade.h"
#include "ui/items/ItemIcon_New.h"

COMPONENT(UpgradeCon_FiveSotrn, UpgradeCon_Stone, FIELDS(Lst_fiveGemSlots, SeletedSoketIcon, _Text_CurSeletedStornName),
          ACTIONS(ClickCurSlot, EffSkipUpgrade))
OPTIONAL(UpgradeCon_FiveSotrn, EffSkipUpgrade) // for layouts

UpgradeCon_FiveSotrn::UpgradeCon_FiveSotrn()
    : UpgradeCon_Stone({.Request = PROTOCOL::CM_FIVE_ELEMENT_ENCHANT,
                        .Button = "UI.UpgradeCon.FiveSotrn.Imprint",
                        .Success = "UI.UpgradeCon.Success",
                        .Incomplete = "UI.UpgradeCon.FiveSotrn.Confirm",
                        .NoMoney = "UI.UpgradeCon.FiveSotrn.Money.Lack",
                        .Busy = "UI.UpgradeCon.FiveSotrn.Reinforcing",
                        .Gone = "UI.UpgradeCon.FiveSotrn.Impossible"}) {}

// --- Choosing

bool UpgradeCon_FiveSotrn::IsStone(const ItemRow& row) const {
    return row.iItem_DetailType == ToInt(ItemDetailType::FiveGem) &&
           Engraving(static_cast<uint32_t>(row.iSpecialIndex));
}
// HasFreeSocket isn't asked, so an item whose sockets are all engraved can still be chosen.
bool UpgradeCon_FiveSotrn::CanWork(const ItemLiveData_New& equipment) const {
    return TakesEngraving(equipment);
}
void UpgradeCon_FiveSotrn::SetListItemEquip(List<uint64_t>& uniques) {
    uniques.Clear();
    ListOwned(uniques, [](const Item& item, const ItemRow& row) {
        // Equipment of rank 0 is listed only if it is a weapon.
        const int kind = TextDataHolder::GetTextData_ItemInfo().GetItemClassType(item->index);
        return row.IsEquipment() && (row.iItem_ItemRank != 0 || kind == ToInt(ItemClassType::Weapon));
    });
}

bool UpgradeCon_FiveSotrn::ClickEquipItem(uint64_t unique) {
    const bool isTaken = UpgradeCon_Stone::ClickEquipItem(unique);
    // SetEquipText keeps the index of the last selection, so a newly taken item is set back to its
    // first socket here.
    if (isTaken) ClickCurSlot(0);
    return isTaken;
}

void UpgradeCon_FiveSotrn::ClickCurSlot(int i) {
    // The socket must have an icon and be open on the item: with _iSoketValue 2, i = 0 and 1 are
    // accepted, while 2 gives -1. No check mark matches -1, and IsReady is false.
    const bool isThere = Equipment() && Lst_fiveGemSlots.Has(i) && i < Equipment()->_iSoketValue;
    _iSelecedSlot = isThere ? i : -1;
    for (int slot = 0; slot < Lst_fiveGemSlots.Count(); ++slot)
        ShowPart(Lst_fiveGemSlots[slot]->_Obj_Check, slot == _iSelecedSlot);
    const std::string engraved = isThere ? EngravedOption(*Equipment(), i) : "";
    const int stone = isThere ? Lst_fiveGemSlots[i]->_itemIcon_New->index : 0;
    const bool isBound = isThere && Equipment()->boundType;
    SeletedSoketIcon->SetItemIcon(stone, isBound);
    _Text_CurSeletedStornName->SetText(stone != 0 ? GameNames::RankedItem(stone, 0, isBound) + "\n" + engraved : "");
    ExplainSocket(engraved.empty() ? "UI.UpgradeCon.FiveSotrn.About" : "UI.UpgradeCon.FiveSotrn.Again");
    SetButtonImage();
}

// --- What the panel shows

void UpgradeCon_FiveSotrn::SetEquipText() {
    const Item& item = Equipment();
    _Text_EquipName->SetText(NameOf(item));
    for (int i = 0; i < Lst_fiveGemSlots.Count(); ++i) {
        const bool isOpen = item && i < item->_iSoketValue;
        ShowPart(Lst_fiveGemSlots[i], isOpen);
        if (!isOpen) continue;
        // An open socket may have no entry in Stones, or one without an engraving; both show index
        // 0.
        const auto* stone = item->Stones.Has(i) ? Engraving(item->Stones[i].GemElement) : nullptr;
        Lst_fiveGemSlots[i]->Set_itemIcon_New(stone ? stone->_iItemIndex : 0, item->boundType);
    }
    // After -1 the first socket is tried. Without an item ClickCurSlot sets the index back to -1
    // and clears the details.
    ClickCurSlot(std::max(_iSelecedSlot, 0));
}

void UpgradeCon_FiveSotrn::SetMaterialText() {
    const ItemRow* row = RowOf(Stone());
    const auto* stone = row ? Engraving(static_cast<uint32_t>(row->iSpecialIndex)) : nullptr;
    // Without an item the price stays 0, even if a stone is chosen.
    Set_Text_Coin(stone && Equipment() ? stone->_iPayment : 0);
    if (stone && !stone->_LstValue.Empty())
        _ListItem_EnchantMaterial->SetStone(
            Stone(), StatLine(OptionName(stone->_iOption),
                              OptionRange(stone->_iOption, stone->_LstValue.First(), stone->_LstValue.Last())));
}

// --- The attempt

void UpgradeCon_FiveSotrn::ClickFuntion() {
    // Only a missing socket is reported here; a missing item or stone is left to the base class.
    if (Equipment() && Stone() && _iSelecedSlot < 0) return ToastWords("UI.UpgradeCon.FiveSotrn.Imprint.Select");
    UpgradeCon_Stone::ClickFuntion();
}
void UpgradeCon_FiveSotrn::Send(uint64_t equipment, uint64_t stone) {
    // The request numbers the sockets from 1, so slot 0 is sent as 1.
    Game().networkMain->ItemFIVE_ELEMENT_ENCHANT(static_cast<int64_t>(equipment), static_cast<int64_t>(stone),
                                                 _iSelecedSlot + 1);
}
void UpgradeCon_FiveSotrn::NetworkResult(int result, const ItemInfo_New& item) {
    // The stone is used up only after Renew has returned true, so a failed attempt doesn't touch
    // it here.
    if (!Renew(result, item)) return;
    if (triedStone) UseUp(triedStone);
    ToastWords(words.Success, true);
    FinishSuccess();
    EndAttempt();
}
