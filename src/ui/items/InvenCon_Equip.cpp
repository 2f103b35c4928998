#include "ui/items/InvenCon_Equip.h"

#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Text.h"
#include "game/items/ItemLiveData_New.h"
#include "handlers/NetworkProcess.h"
#include "ui/framework/ShowPart.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/ListItem_Item_S.h"

COMPONENT(InvenCon_Equip, Component,
          FIELDS(TextMainTab, Image_Arr_PreSet, SelectedPreSetColor, UnSelectedPreSetColor, Image_BigChar, Equipment,
                 Accessories, ArrayIcon_Equipment, Base_EquipImage, ArrayIcon_Accessories, Base_AccessoriesImage,
                 ScrollRect_Equip_Info, ChgDirect),
          ACTIONS(Open, Close, Click_InfoType, ClickPreSet, SettingChngDirect))

using Cells = List<Ref<ListItem_Item_S>>;

void InvenCon_Equip::Init() {
    Rect_Own = GetComponent<RectTransform>();
    if (Equipment) Rect_EquipMent = Equipment->GetComponent<RectTransform>();
    if (Accessories) Rect_Accessories = Accessories->GetComponent<RectTransform>();
    for (const Cells* cells : {&ArrayIcon_Equipment, &ArrayIcon_Accessories}) {
        for (const Ref<ListItem_Item_S>& cell : *cells) {
            cell->SetUICon(enum_UICon::UICon_Inven);
            cell->CallType = 1;
        }
    }
    _bisInit = true;
}
void InvenCon_Equip::Open() {
    if (!_bisInit) Init();
    SetSipne();
    Object().SetActive(true);
    UpdateInfo();
    Click_InfoType(1);
}
void InvenCon_Equip::Close() {
    if (!_bisInit) Init();
    Object().SetActive(false);
}
void InvenCon_Equip::SetRect(const Ref<RectTransform>& CopyTarget) {
    DockAt(*Rect_Own, *CopyTarget);
}

void InvenCon_Equip::SetSipne() {
    Ref<InvenCon_Equip> self = this;
    ShowOwnFigure(Dic_CharSpine, Image_BigChar, [self](const std::string& name, const Ref<SceneObject>& figure) {
        if (!self || !figure) return;
        self->Dic_CharSpine.Set(name, figure);
        ShowFigure(self->Dic_CharSpine, name);
    });
}

void InvenCon_Equip::UpdateInfo() {
    SetEquipPreSetImage(false);
    if (IsShown(Equipment))
        Set_Equit();
    else
        Set_Accessories();
}
void InvenCon_Equip::SetEquipPreSetImage(bool) {
    for (int i = 0; i < Image_Arr_PreSet.Count(); ++i)
        Image_Arr_PreSet[i]->SetColor(i == Game().applyingItemSet ? SelectedPreSetColor : UnSelectedPreSetColor);
}

// What the preset in use has; `places` tells which place each cell stands for, and without it they are in order.
static void Show(const Cells& cells, const List<Ref<Image>>& empty, const List<int>& places, bool withCool) {
    for (const Ref<ListItem_Item_S>& cell : cells) cell->itemIcon->SetItemIcon(nullptr, enum_ItemIcon_Type::Basic);
    for (const auto& [unique, place] : Game().equipedSet_New.Get(Game().applyingItemSet)) {
        int cell = places.Empty() ? ToInt(place) : places.IndexOf(ToInt(place));
        if (cells.Has(cell)) cells[cell]->itemIcon->LiveData = Game().inventoryItems_New.Get(unique);
    }
    for (int i = 0; i < cells.Count(); ++i) {
        const auto item = cells[i]->itemIcon->LiveData;
        cells[i]->itemIcon->SetItemIcon(item, enum_ItemIcon_Type::Basic);
        if (withCool) cells[i]->SetCool();
        if (empty.Has(i)) ShowPart(empty[i], !item);
    }
}
void InvenCon_Equip::Set_Equit() {
    Show(ArrayIcon_Equipment, Base_EquipImage, {}, false);
}
void InvenCon_Equip::Set_Accessories() {
    using enum ItemEquipPos_New;
    static const List<int> accessories{ToInt(ITEM_POS_NECKLACE),      ToInt(ITEM_POS_NOMAL_BRACELET),
                                       ToInt(ITEM_POS_CASH_BRACELET), ToInt(ITEM_POS_NOMAL_RING),
                                       ToInt(ITEM_POS_CASH_RING),     ToInt(ITEM_POS_BELT),
                                       ToInt(ITEM_POS_NORIGAE),       ToInt(ITEM_POS_PALTOSHI)};
    Show(ArrayIcon_Accessories, Base_AccessoriesImage, accessories, true);
}

void InvenCon_Equip::Click_InfoType(int Input) {
    PaintTabs(TextMainTab, List<Ref<SceneObject>>(), Input - 1);
    if (Input == 1) ShowEquipPage(ScrollRect_Equip_Info, Equipment, Accessories);
    if (Input == 2) ShowEquipPage(ScrollRect_Equip_Info, Accessories, Equipment);
    UpdateInfo();
}

void InvenCon_Equip::ClickPreSet(int iset) {
    if (iset != Game().applyingItemSet) Game().networkProcess->SendEquipSetChange(iset);
}
void InvenCon_Equip::SettingChngDirect() {
    Game().applyingItemSet = ChgDirect;
    UpdateInfo();
}

void InvenCon_Equip::ClickListItem_Equip(const Ref<ListItem_Item_S>& listItem) {
    UIManager& manager = *UIManager::instance;
    const auto item = listItem ? listItem->itemIcon->LiveData : nullptr;
    if (!item) {
        manager.Select_ListItem(nullptr);
        return ChooseNothing();
    }
    bool isNew = ChooseWorn(listItem);
    manager.Select_ListItem(&listItem->Object());
    if (isNew) manager.UIOpen_DetailItem(item, enum_UICon_Item_DetailOpenType::Inventory_Equip);
}
