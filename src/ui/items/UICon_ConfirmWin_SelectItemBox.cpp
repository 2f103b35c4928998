/*
 * Lets the player choose one item from a selection box and asks the server for it. Set opens the
 * window and fills the cells, a press on a cell goes through Click_ListItem to ClickItemIcon,
 * which stores the choice, and ClickConfirm sends it. The window stays open after that until
 * ResultProcess closes it. Opening and closing both clear the choice.
 */
#include "ui/items/UICon_ConfirmWin_SelectItemBox.h"

#include "engine/Log.h"
#include "engine/ui/Button.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameScreen.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/items/TextData_SelectBoxInfo.h"
#include "ui/framework/RowPool.h"
#include "ui/framework/SelectionFrames.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/ListItem_Item_S.h"

COMPONENT(UICon_ConfirmWin_SelectItemBox, DialogWindow,
          FIELDS(Obj_SelectEff, _Button_Confirm, _Text_ItemName, _Button_ItemDetail, _List_ListItem),
          ACTIONS(ClickDetailOpen, ClickConfirm, ClickCancle))

void UICon_ConfirmWin_SelectItemBox::Open() {
    UICon::Open();
    ChooseNothing();
    // Brings the window in front of its siblings.
    Object().SetAsLastSibling();
}
void UICon_ConfirmWin_SelectItemBox::Close() {
    ChooseNothing();
    UICon::Close();
}

// The state without a choice: index 0 and both buttons off, so neither can be pressed until
// ClickItemIcon turns them on.
void UICon_ConfirmWin_SelectItemBox::ChooseNothing() {
    _Button_Confirm->SetInteractable(false);
    _Button_ItemDetail->SetInteractable(false);
    _i32_Select_ItemIndex = 0;
    _b_Select_ItemBoundType = false;
    _Text_ItemName->SetText(Words("UI.SELECTITEMBOX.SELECTNOTICE"));
    ShowPart(Obj_SelectEff, false);
    UIManager::instance->Select_ListItemT(nullptr);
}

void UICon_ConfirmWin_SelectItemBox::Set(uint64_t unique, int i32SelectBoxIndex, int i32Count) {
    // Opening resets the choice and the frame from the last box, so it comes before the cells are
    // filled.
    Open();
    _ui64_Select_Itemunique = unique;
    _i32_Select_ItemCount = i32Count;
    const auto* box = TextDataHolder::GetTextData_SelectBoxInfo().m_dicTextData_SelectBoxInfo.Get(i32SelectBoxIndex);
    // A box that the table doesn't have closes the window again at once, in the same way as a
    // cancel.
    if (!box) return ClickCancle();
    // The three lists of the box run in parallel: entry i of each describes the same item. Each
    // cell is told its window, so that its presses come here.
    ShowRows(_List_ListItem, box->_List_i32_ItemIndex.Count(), [&](int i, ListItem_Item_S& cell) {
        cell.SetUICon(enum_UICon::UICon_ConfirmWin_SelectItemBox);
        cell.itemIcon->SetItemIcon(box->_List_i32_ItemIndex[i], box->_List_i32_ItemBounType[i],
                                   box->_List_i32_ItemCount[i]);
    });
}

// --- Choosing

void UICon_ConfirmWin_SelectItemBox::ClickListItem(const Ref<SceneObject>& listItem) {
    Click_ListItem(listItem->GetComponent<ListItem_Item_S>());
}
void UICon_ConfirmWin_SelectItemBox::Click_ListItem(const Ref<ListItem_Item_S>& itemIcon_New) {
    // A cell that is hidden or has no item data can't be chosen; the former choice then stays.
    if (!IsShown(itemIcon_New) || !itemIcon_New->itemIcon->itemInfo) return;
    ClickItemIcon(itemIcon_New->itemIcon->itemInfo->iItem_Index, itemIcon_New->itemIcon->boundType);
    const Ref<SceneObject> cell = &itemIcon_New->Object();
    LayFrame(*Obj_SelectEff, *cell, {10, 10});
    UIManager::instance->Select_ListItemT(cell);
}

// Stores what ClickConfirm will send. The bound type matters besides the index, since the same
// item could be offered both ways.
void UICon_ConfirmWin_SelectItemBox::ClickItemIcon(int i32ItemIndex, bool bBoundType) {
    _Button_Confirm->SetInteractable(true);
    _Button_ItemDetail->SetInteractable(true);
    _i32_Select_ItemIndex = i32ItemIndex;
    _b_Select_ItemBoundType = bBoundType;
    _Text_ItemName->SetText(TextDataHolder::GetTextData_ItemInfo().GetItemName(i32ItemIndex, bBoundType));
}

void UICon_ConfirmWin_SelectItemBox::ClickDetailOpen() {
    UIManager::instance->UIOpen_DetailItem(_i32_Select_ItemIndex, _b_Select_ItemBoundType, 0,
                                           enum_UICon_Item_DetailOpenType::BaseInfo);
}

void UICon_ConfirmWin_SelectItemBox::ClickConfirm() {
    Log::Info("아이템 선택창 선택 :{} / {}", _i32_Select_ItemIndex, _i32_Select_ItemCount);
    // The box is looked up by its unique key at this moment; if it is no longer in the inventory,
    // nothing is sent.
    if (const auto box = Game().inventoryItems_New.Get(_ui64_Select_Itemunique))
        Game().networkMain->SendItemUse_New(box->index, box->unique, _b_Select_ItemBoundType, _i32_Select_ItemCount,
                                            _i32_Select_ItemIndex);
}
void UICon_ConfirmWin_SelectItemBox::ClickCancle() {
    Log::Info("아이템 선택창 취소");
    Close();
}

// Works from the values of the answer, because closing the window has cleared the choice by the
// time the message is written.
void UICon_ConfirmWin_SelectItemBox::ResultProcess(int i32Result, int i32SelectedItemIndex, bool bBoundType,
                                                   int i32Count) {
    if (const auto window = UIManager::instance->Find<UICon>(enum_UICon::UICon_ConfirmWin_SelectItemBox))
        window->Close();
    // The window closes after a failure too, but only result 0 brings the message.
    if (i32Result != 0) return;
    const auto* item = TextDataHolder::GetTextData_ItemInfo().Find(i32SelectedItemIndex);
    // An item missing from the table leaves the name empty, and only equipment passes its bound
    // type on to the name.
    GameScreen::Toast((item ? item->NameInText(item->IsEquipment() && bBoundType) : "") + " " + PiecesInText(i32Count) +
                          GameMain::GetAutoTranslate("UICon_ConfirmWin_SelectItemBox.ResultProcess.194.172"),
                      true);
}
