// The part of the inventory that brings what stands beside it, and covers the items that can't be chosen then.
#include "ui/inventory/UICon_Inven.h"

#include "engine/ui/Button.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "ui/framework/UIManager.h"
#include "ui/inventory/UICon_Confirm_TradeList.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/ListItem_Item_S.h"
#include "ui/items/UICon_EquipMent.h"

using Kind = enum_UICon;

namespace {
Ref<UICon_Confirm_TradeList> ShownBulk() {
    const Ref<UICon_Confirm_TradeList> bulk = BulkWindow();
    return IsShown(bulk) ? bulk : nullptr;
}
} // namespace

// --- What stands beside it

// Over the clan window the inventory is smaller, so that a part of that window stays in view.
static void PlaceInventory(SceneObject& inventory, bool isOverClan) {
    RectTransform& area = *inventory.Rectangle();
    area.SetAnchors({0, 0}, {1, 1});
    area.SetOffsetMin({area.OffsetMin().X, isOverClan ? 55.f : 0.f});
    area.SetOffsetMax({isOverClan ? -175.f : 0.f, area.OffsetMax().Y});
    inventory.SetLocalScale(Vector3::One * (isOverClan ? 0.9f : 1.f));
    area.RebuildNow();
}

void UICon_Inven::SetRectTransform() {
    mainTapBadgeCheck();
    for (const Ref<Button>& button : {Btn_Scrap, Btn_Delete}) ShowPart(button, !bIsGuildArmoryOpen);
    CloseEquipMent();
    if (bIsGuildArmoryOpen)
        OpenGuildArmoryAddInvenUI();
    else
        OpenEquipMent();
    Object().SetAsLastSibling();
    PlaceInventory(Object(), bIsGuildArmoryOpen);
}

void UICon_Inven::OpenEquipMent() {
    if (!_Rect_Equip_Ment) return;
    const Ref<RectTransform> place = _Rect_Equip_Ment;
    UIManager::instance->UIOpen(Kind::UICon_EquipMent, [place](Kind kind) {
        const auto equipment = UIManager::instance->Find<UICon_EquipMent>(kind);
        if (equipment && place) equipment->SetRect(place);
    });
}
void UICon_Inven::CloseEquipMent() {
    UIManager::instance->UIClose(Kind::UICon_EquipMent);
}

// --- What can't be chosen

bool UICon_Inven::IsNeedBlur(const Item& Livedata) {
    if (_dele_IsNeedBlur) return _dele_IsNeedBlur(Livedata);
    const Ref<UICon_Confirm_TradeList> bulk = ShownBulk();
    return Livedata && bulk && !bulk->IsValid(Livedata);
}
void UICon_Inven::ListItem_Blur_Check(const Ref<ListItem_Item_S>& _listItem) {
    _listItem->On_Off_BlurObj(IsNeedBlur(_listItem->itemIcon->LiveData));
}
void UICon_Inven::BlurOff() {
    for (const Ref<ListItem_Item_S>& cell : list_itemList)
        if (cell->itemIcon && cell->itemIcon->LiveData) cell->On_Off_BlurObj(false);
}

// --- What is chosen

bool UICon_Inven::IsNeedTradeCon_Check(const Item& Livedata) {
    const Ref<UICon_Confirm_TradeList> bulk = ShownBulk();
    return bulk && bulk->IsOnList(Livedata);
}
void UICon_Inven::ListItem_TradeCon_CheckObj_Check(const Ref<ListItem_Item_S>& _listItem) {
    const Ref<UICon_Confirm_TradeList> bulk = ShownBulk();
    if (!bulk) return;
    const Ref<SceneObject> cell = &_listItem->Object();
    if (!IsNeedTradeCon_Check(_listItem->itemIcon->LiveData))
        bulk->CheckOff(cell);
    else if (!bulk->IsHasCheckedObj(cell))
        bulk->Check_On_ThisObj(cell);
}
