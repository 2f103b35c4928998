/*
 * Runs the equipment half of the bag: the figure, the worn items of one page and the pictures of
 * the sets. Open requests the figure and chooses the first page; Click_InfoType switches pages and
 * ends in UpdateInfo, which fills the cells of the visible page only. The worn items are collected
 * anew each time. ClickPreSet merely sends a request, so the new set is seen once UpdateInfo runs
 * again.
 */
#include "ui/items/InvenCon_Equip.h"

#include "engine/template/Optional.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/items/ItemLiveData_New.h"
#include "requests/NetworkMain.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/ListItem_Item_S.h"
#include "ui/items/ShowFuntion.h"
#include "ui/items/detail/ItemDetailCon_Base.h"

COMPONENT(InvenCon_Equip, Component,
          FIELDS(TextMainTab, Image_Arr_PreSet, SelectedPreSetColor, UnSelectedPreSetColor, Image_BigChar, Equipment,
                 Accessories, ArrayIcon_Equipment, Base_EquipImage, ArrayIcon_Accessories, Base_AccessoriesImage,
                 ScrollRect_Equip_Info),
          ACTIONS(Open, Close, Click_InfoType, ClickPreSet))
OPTIONAL(InvenCon_Equip, Open, Close, Click_InfoType, ClickPreSet,
         ScrollRect_Equip_Info) // for layouts of the bag that have this half

void InvenCon_Equip::Created() {
    for (const auto* cells : {&ArrayIcon_Equipment, &ArrayIcon_Accessories})
        for (const Ref<ListItem_Item_S>& cell : *cells)
            if (cell) cell->SetUICon(enum_UICon::UICon_Inven);
}
void InvenCon_Equip::Open() {
    SetSipne();
    Object().SetActive(true);
    Click_InfoType(Equipped);
}
void InvenCon_Equip::Close() {
    Object().SetActive(false);
}

void InvenCon_Equip::SetSipne() {
    // The figure may arrive later, when this window is gone, so the callback tests it first.
    Ref<InvenCon_Equip> self = this;
    ShowOwnFigure(Dic_CharSpine, Image_BigChar, [self](const std::string& name, const Ref<SceneObject>& figure) {
        if (self) KeepFigure(self->Dic_CharSpine, name, figure);
    });
}

// --- What is worn

static void ShowWorn(const List<Ref<ListItem_Item_S>>& cells, const List<Ref<Image>>& empty) {
    const auto worn = WornByPlace();
    // The position in the list is the number of the place: cell 3 shows what is worn at place 3.
    // With nothing there, the icon gets null and the picture of the empty place appears.
    for (int place = 0; place < cells.Count(); ++place) {
        if (!cells[place]) continue; // it is on the other page
        const auto item = worn.Get(place);
        cells[place]->itemIcon->SetItemIcon(item);
        cells[place]->SetCool();
        if (empty.Has(place)) ShowPart(empty[place], !item);
    }
}
void InvenCon_Equip::UpdateInfo() {
    SetEquipPreSetImage();
    if (IsShown(Equipment))
        ShowWorn(ArrayIcon_Equipment, Base_EquipImage);
    else
        ShowWorn(ArrayIcon_Accessories, Base_AccessoriesImage);
}
void InvenCon_Equip::SetEquipPreSetImage() {
    for (int set = 0; set < Image_Arr_PreSet.Count(); ++set)
        Image_Arr_PreSet[set]->SetColor(set == Game().applyingItemSet ? SelectedPreSetColor : UnSelectedPreSetColor);
}

// --- Presses

void InvenCon_Equip::Click_InfoType(InfoType type) {
    // InfoType counts from 1 and the tabs from 0, so Jewellery, which is 2, paints tab 1.
    PaintTabs(TextMainTab, List<Ref<SceneObject>>(), type - 1);
    ShowPart(Equipment, type == Equipped);
    ShowPart(Accessories, type == Jewellery);
    if (ScrollRect_Equip_Info) {
        // Both pages share one scroll view. Its position is reset so that the new page doesn't
        // start where the last one was left.
        ScrollRect_Equip_Info->Content = (type == Equipped ? Equipment : Accessories)->GetComponent<RectTransform>();
        ScrollRect_Equip_Info->SetVerticalPosition(1);
    }
    // Has to come after the pages are switched, since UpdateInfo fills the one that it finds
    // shown. Called earlier, it would fill the page just left.
    UpdateInfo();
}
void InvenCon_Equip::ClickPreSet(int iset) {
    Game().networkMain->SendEquipSetChange(iset);
}

void InvenCon_Equip::ClickListItem_Equip(const Ref<ListItem_Item_S>& listItem) {
    UIManager& manager = *UIManager::instance;
    // A copy of the pointer, so it still holds this item if the cell is refilled during the press.
    const auto item = listItem->itemIcon->LiveData;
    if (!item) {
        manager.Select_ListItem(nullptr);
        return ChooseNothing();
    }
    listItem->SelectListItem();
    // False means that the press went to the button in the open details, so there is nothing left
    // to open.
    if (!ChooseWorn(listItem)) return;
    manager.UIOpen_DetailItem(item, enum_UICon_Item_DetailOpenType::Inventory_Equip);
    ShowFuntion(); // the tag now says that another press takes the item off
}
