/*
 * Writes what an item is and does, and lays the worn item beside it for comparison. ItemDetailOpen
 * stores the item's key and row number, and the later steps look both up anew, because the item
 * can vanish while the window is open. A change of the player's items leads to ItemDetailUpdate,
 * or to Close if the item is gone. The smaller window shares the way of describing items and
 * serves as the panel for the worn one; its Close goes through the larger window, which keeps
 * button and panel in step.
 */
#include "ui/older/items/ItemDetailUIContainer.h"

#include "engine/Log.h"
#include "engine/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UICon.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/items/EquipStatUIContainer.h"
#include "ui/older/items/InvenUIContainer.h"
#include "ui/older/items/ItemIcon.h"
#include "ui/older/items/ItemLines.h"
#include "ui/older/items/OlderItems.h"
#include "ui/older/screen/MainUIContainer.h"

COMPONENT(InnerDetailUIContainer, Component, FIELDS(ItemIcon, Text_Name, Text_TopExplain), ACTIONS(Close))
COMPONENT(ItemDetailUIContainer, Component,
          FIELDS(ItemIcon, Text_Name, Text_Set, Text_TopExplain, Text_Equip, Text_Lock, Text_SetEff, Button_Lock,
                 Button_Upgrade, Button_Downgrade, Button_Exchange, Button_Delete, Button_Equip, Button_Compare,
                 Button_Type1_SetEff, Image_Upgrade_InActive, Image_Downgrade_InActive, Image_Exchange_InActive,
                 Image_Delete_InActive, Image_Equip_InActive, Button_Type1_MultiUpgrade, Button_Type1_Delete,
                 Text_NotDelete, Button_Type1_Regist, RightBtnContainer, CompareUIContainer),
          ACTIONS(Close, EquipClick, LockClick, ExchangeClick, DeleteClick, UpgradeClick, DowngradeClick,
                  MultiUpgradeClick, RegistClick, ClickCompare, CompareClose, ClickSetInfo, SetInfoExplain))

static const bool detailsFollowItems = PlayUIManager::FollowsItems([](const PlayUIManager& windows) {
    const auto& details = windows.ItemDetailUIContainer_;
    if (!IsShown(details)) return;
    // The item can have been used up, sold or deleted in the meantime. Closing then also clears
    // the choice in the bag.
    if (OlderItems::Find(details->ItemUnique))
        details->ItemDetailUpdate();
    else
        details->Close();
});

// --- Details without buttons

void InnerDetailUIContainer::DetailOpen(int index) {
    SetDetail(index, nullptr);
}
void InnerDetailUIContainer::DetailOpen_Inven(uint64_t unique) {
    const auto item = OlderItems::Find(unique);
    // Returns before anything is written, so the window keeps what it showed before.
    if (!item) return Log::Info("InventoryItems Error : 없는아이템..");
    SetDetail(item->index, item);
}
void InnerDetailUIContainer::DetailOpen_Warehouse(uint64_t keyUnique) {
    // Stored items are kept apart from those in the bag, so OlderItems::Find isn't used for them.
    const auto item = Game().warehouseItems_New.Get(keyUnique);
    if (!item) return Log::Info("WarehouseDetailUIOpen Error : 없는아이템..");
    SetDetail(item->index, item);
}
void InnerDetailUIContainer::SetDetail(int ItemIndex, const std::shared_ptr<ItemLiveData_New>& item) {
    const auto* row = OlderItems::RowOf(ItemIndex);
    if (!row) return;
    if (item)
        ItemIcon->SetItemIcon(item);
    else
        ItemIcon->SetItemIcon(ItemIndex, 0, true);
    Text_Name->SetText(item ? OlderItems::NameOf(*item) : row->GetName());
    PaintInGrade(Text_Name, row->iItem_ItemRank);
    // Without an owned item the text is written for enhancement 0 and gets a different wording
    // from the one for owned items.
    Text_TopExplain->SetText(DescribeItem(
        *row, item ? item->reinforcement : 0, "",
        Words(item ? "InnerDetailUIContainer.SetDetail.117.41" : "InnerDetailUIContainer.SetDetail.119.41"), "\n\n"));
}
void InnerDetailUIContainer::Close() {
    // The window with the other details has to close this one, so that its button for comparing changes, too.
    if (const auto owner = Object().GetComponentInParent<ItemDetailUIContainer>()) return owner->CompareClose();
    // Reached when no larger window lies above this one. Otherwise CompareClose has already hidden
    // it through ShowCompare.
    Object().SetActive(false);
}

// --- Opening and closing

void ItemDetailUIContainer::ItemDetailOpen(uint64_t keyUnique, bool bEquipOpen) {
    bEquip = bEquipOpen;
    const auto item = OlderItems::Find(keyUnique);
    const auto* row = item ? OlderItems::RowOf(item->index) : nullptr;
    if (!row) return Log::Info("ItemDetailOpen Error : 없는 아이템을 열었다?..");
    // Has to be compared before ItemUnique is overwritten. Showing the same item anew keeps the
    // text on the set's effects, while another item begins with its own text.
    if (ItemUnique != keyUnique) bSetInfo = false;
    ItemUnique = keyUnique;
    ItemIndex = item->index;
    ItemIcon->SetItemIcon(item);
    // There is nothing to compare if the item is itself worn or the player's job can't wear it.
    // CompareEquipUnique is 0 then, which hides both the button and the panel.
    const bool couldWear = !OlderItems::IsWorn(keyUnique) && OlderItems::CheckJobBit(*row);
    const auto worn = couldWear ? OlderItems::WornInPlaceOf(*row) : nullptr;
    CompareEquipUnique = worn ? worn->unique : 0;
    SetPotionMarks(*row);
    ShowPart(Button_Compare, CompareEquipUnique != 0);
    ShowCompare(CompareEquipUnique != 0);
    Text_Name->SetText(OlderItems::NameOf(*item));
    PaintInGrade(Text_Name, row->iItem_ItemRank);
    // Comes before SetInfoBtn, which may replace this text with the effects of the set. In the
    // other order those effects would be lost at each update.
    ItemExplain();
    SetButtons(*item, *row);
    ShowPart(Button_Type1_SetEff, row->iItem_SetInfoID != 0);
    if (row->iItem_SetInfoID != 0) SetInfoBtn();
    // The buttons that were just shown or hidden change the layout, so it is computed again at the
    // end.
    RightBtnContainer->Rectangle()->RebuildNow();
}

void ItemDetailUIContainer::ItemDetailUpdate() {
    // Must be read before ItemDetailOpen, which sets both fields and opens the comparison again.
    // If the worn item has the key 7 and bCompare is false, the player closed it, and it is closed
    // again below. If the key was 0, there was nothing to close, so a newly worn item may appear.
    const bool wasClosed = CompareEquipUnique != 0 && !bCompare;
    ItemDetailOpen(ItemUnique, bEquip);
    if (wasClosed) CompareClose();
}

// Runs for every item, not just potions: for other kinds both tests are false, which removes the
// marks that an earlier potion left on the main screen.
void ItemDetailUIContainer::SetPotionMarks(const Row& row) {
    const auto kind = static_cast<ItemDetailType>(row.iItem_DetailType);
    const bool isLife = kind == ItemDetailType::HEALTHPOTION, isEnergy = kind == ItemDetailType::MANAPOTION;
    ShowPart(Button_Type1_Regist, isLife || isEnergy);
    const auto& screen = Game().PlayUIManager_->MainUIContainer_;
    if (!screen) return;
    ShowPart(screen->Image_Selected_TopHp, isLife);
    ShowPart(screen->Image_Selected_TopMp, isEnergy);
}

// ItemUnique and bSetInfo keep their values, so the same item opens again with the text that was
// last shown.
void ItemDetailUIContainer::Close() {
    const PlayUIManager& windows = *Game().PlayUIManager_;
    if (IsShown(windows.InvenUIContainer_)) windows.InvenUIContainer_->DeSelect();
    const auto& worn = windows.EquipStatUIContainer_;
    if (IsShown(worn) && IsShown(worn->EquipContainer)) worn->EquipContainer->DeSelect();
    if (const auto& screen = windows.MainUIContainer_) {
        ShowPart(screen->Image_Selected_TopHp, false);
        ShowPart(screen->Image_Selected_TopMp, false);
    }
    UICon::GoOutOfView(Object());
}

// --- Texts

void ItemDetailUIContainer::ItemExplain() {
    const auto* row = OlderItems::RowOf(ItemIndex);
    const auto item = OlderItems::Find(ItemUnique);
    // An item that is gone is still described from its row, as if it had no enhancement.
    if (row)
        Text_TopExplain->SetText(DescribeItem(*row, item ? item->reinforcement : 0, "",
                                              Words("ItemDetailUIContainer.ItemExplain.397.37"), "\n\n"));
}
void ItemDetailUIContainer::SetInfoBtn() {
    Button_Type1_SetEff->SetSpriteName(bSetInfo ? ButtonPicture::OlderLit : ButtonPicture::OlderGolden);
    if (bSetInfo)
        SetInfoExplain();
    else
        ItemExplain();
    Text_SetEff->SetText(GameMain::GetAutoTranslate(bSetInfo ? "ItemDetailUIContainer.SetInfoBtn.694.32"
                                                             : "ItemDetailUIContainer.SetInfoBtn.700.32"));
}
void ItemDetailUIContainer::ClickSetInfo() {
    const auto* row = OlderItems::RowOf(ItemIndex);
    if (!row) return;
    // Flips the text for an item that belongs to a set, and forces the item's own text for one
    // that doesn't.
    bSetInfo = row->iItem_SetInfoID != 0 && !bSetInfo;
    if (row->iItem_SetInfoID != 0) SetInfoBtn();
}
void ItemDetailUIContainer::SetInfoExplain() {
    const auto* row = OlderItems::RowOf(ItemIndex);
    Text_TopExplain->SetText(row ? OlderItems::SetEffectOf(*row) : "");
}

// --- Comparing with the worn item

void ItemDetailUIContainer::ShowCompare(bool on) {
    // The flag, the look of the button and the panel change together here. CompareEquipUnique has
    // to be set before it is called with true.
    bCompare = on;
    Button_Compare->SetSpriteName(on ? ButtonPicture::OlderLit : ButtonPicture::OlderGolden);
    ShowPart(CompareUIContainer, on);
    if (on) CompareUIContainer->DetailOpen_Inven(CompareEquipUnique);
}
void ItemDetailUIContainer::ClickCompare() {
    // The worn item is looked up again, since it may have gone after the details were opened.
    if (OlderItems::Find(CompareEquipUnique))
        ShowCompare(!bCompare);
    else
        ShowPart(CompareUIContainer, false);
}
// Leaves CompareEquipUnique as it is. ClickCompare can thus open the panel again, and
// ItemDetailUpdate can tell a closed comparison from a missing one.
void ItemDetailUIContainer::CompareClose() {
    ShowCompare(false);
}
