// The part of the inventory that arranges it for each purpose, and covers the items that can't be chosen then.
#include "ui/inventory/UICon_Inven.h"

#include "engine/Log.h"
#include "engine/ui/Button.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "ui/framework/UIManager.h"
#include "ui/inventory/UICon_Confirm_TradeList.h"
#include "ui/items/InvenCon_Equip.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/ListItem_Item_S.h"
#include "ui/items/UICon_EquipMent.h"

using Kind = enum_UICon;
using Below = enum_Inven_BotButton;

namespace {
// Gives null also for a window that exists but is hidden, so that it neither covers nor checks
// cells. TradeConClose uses BulkWindow instead, as it must clear the marks in any case.
Ref<UICon_Confirm_TradeList> ShownBulk() {
    const Ref<UICon_Confirm_TradeList> bulk = BulkWindow();
    return IsShown(bulk) ? bulk : nullptr;
}
} // namespace

// --- The buttons below the grid

void UICon_Inven::Init() {
    struct Place {
        Below Kind;
        const char *Button, *Light, *Logged; // Logged is the button's name in the log
    };
    static constexpr Place places[] = {
        {Below::Scrap, "Btn_Scrap", "_Image_BotFuntionBlur_Scrap", "Btn_Scrap"},
        {Below::Delete, "Btn_Delete", "_Image_BotFuntionBlur_Delete", "Btn_Delete"},
        {Below::Sell_Buddle, "Button_SellBundle", "_Image_BotFuntionBlur_SellBundle", "Btn_SellBundle"},
        {Below::Storage_Bundle, "Button_Storage_Bundle", "_Image_BotFuntionBlur_StorageBundle",
         "Button_Storage_Bundle"},
    };
    // SetRectTransform calls Init only while this is false. A second run would add SortClick to
    // the button again, and one press would sort twice.
    _bIsInit = true;
    const Ref<SceneObject> sort = BaseTr->FindChild("Btn_Sort");
    // Sort isn't in the table above because it has no light: it acts at once and opens no list
    // that would keep it lit.
    Dic_enum_Button.Set(Below::Sort, sort);
    sort->GetComponent<Button>()->OnClick.Add(this, &UICon_Inven::SortClick);
    for (const Place& place : places) {
        const Ref<SceneObject> button = BaseTr->FindChild(place.Button);
        // The light is looked for inside its button, so a missing button means a missing light and
        // one message covers both. A button without a light is still kept and can be shown.
        const Ref<SceneObject> light = button ? button->FindChild(place.Light) : nullptr;
        if (button) Dic_enum_Button.Set(place.Kind, button);
        if (light) Dic_enum_Button_Blur.Set(place.Kind, light);
        if (!light) Log::Error("UICon_Inven_Init Error - Bot Button Set - {}", place.Logged);
    }
    BotButtnSet(Below::Null);
}

void UICon_Inven::BotButtnSet(enum_Inven_BotButton enum_Inven_BotButton) {
    // At most one light is on, since each kind has one entry. Init stores none for Null, so Null
    // puts them all out.
    for (const auto& [kind, light] : Dic_enum_Button_Blur) ShowPart(light, kind == enum_Inven_BotButton);
}

// The bar with the number and the weight of the items stands above the buttons, or in their place if there are none.
void UICon_Inven::UseButtonContainer(bool bIsUse) {
    ShowPart(BaseTr, bIsUse);
    BotCon->Rectangle()->SetAnchoredPosition({0, bIsUse ? 75.f : 0.f});
}

// --- Who opened it

// Over the clan window the inventory is smaller, so that a part of that window stays in view.
static void PlaceInventory(SceneObject& inventory, bool isOverClan) {
    RectTransform& area = *inventory.Rectangle();
    // The anchors stretch the area over its parent, which makes the offsets below margins. They
    // are set first because offsets are measured from the anchors.
    area.SetAnchors({0, 0}, {1, 1});
    // Only the lower and the right margin change; the left and the upper one are read back and
    // kept. Over the clan window these are 55 and 175 with a scale of 0.9. Otherwise they return
    // to 0 and 1, so no earlier placing remains.
    area.SetOffsetMin({area.OffsetMin().X, isOverClan ? 55.f : 0.f});
    area.SetOffsetMax({isOverClan ? -175.f : 0.f, area.OffsetMax().Y});
    inventory.SetLocalScale(Vector3::One * (isOverClan ? 0.9f : 1.f));
    area.RebuildNow();
}

void UICon_Inven::SetRectTransform(enum_UICon_Item_DetailOpenType enum_UICon_Item_DetailOpenType) {
    // The loop below needs the buttons that Init collects, so this has to come first.
    if (!_bIsInit) Init();
    // The parameter has the same name as its type and hides it, hence the leading colons.
    const bool isOwnBag = enum_UICon_Item_DetailOpenType == ::enum_UICon_Item_DetailOpenType::Inventory;
    // The buttons for selling and storing bundles are hidden here in every case, and outside the
    // player's own bag so are the other three.
    for (const auto& [kind, button] : Dic_enum_Button)
        ShowPart(button, isOwnBag && (kind == Below::Sort || kind == Below::Delete || kind == Below::Scrap));
    ShowPart(BotCon, true);
    UseButtonContainer(true);
    for (const Ref<SceneObject>& badge : Text_MainTab_Badge) ShowPart(badge, false);
    // Closed in every case, and opened again below only for the own bag without the guild armory.
    CloseEquipMent();
    if (isOwnBag) {
        mainTapBadgeCheck();
        if (bIsGuildArmoryOpen)
            OpenGuildArmoryAddInvenUI();
        else
            OpenEquipMent();
    }
    Object().SetAsLastSibling();
    Last_enum_UICon_Item_DetailOpenType = enum_UICon_Item_DetailOpenType;
    ShowPart(_Obj_ButtonClose, isOwnBag);
    PlaceInventory(Object(), bIsGuildArmoryOpen);
}

void UICon_Inven::OpenEquipMent() {
    if (!_Rect_Equip_Ment) return;
    const Ref<RectTransform> place = _Rect_Equip_Ment;
    // The callback can run after this method has returned. It therefore holds its own reference to
    // the place instead of using the inventory, and makes sure that both window and place are
    // still there.
    UIManager::instance->UIOpen(Kind::UICon_EquipMent, [place](Kind kind) {
        const auto equipment = UIManager::instance->Find<UICon_EquipMent>(kind);
        if (equipment && place) equipment->SetRect(place);
    });
}
void UICon_Inven::CloseEquipMent() {
    UIManager::instance->UIClose(Kind::UICon_EquipMent);
}
void UICon_Inven::PerSetChg() {
    if (IsShown(invenCon_Equip)) invenCon_Equip->UpdateInfo();
}
void UICon_Inven::EquipSpineUpdate() {
    if (IsShown(invenCon_Equip)) invenCon_Equip->SetSipne();
}

// --- What can't be chosen

bool UICon_Inven::IsNeedBlur(const Item& Livedata) {
    // When set, the delegate alone decides, even if a list of many items is shown. Without it,
    // only items that the shown list doesn't accept are covered, and with no list none are.
    if (_dele_IsNeedBlur) return _dele_IsNeedBlur(Livedata);
    const Ref<UICon_Confirm_TradeList> bulk = ShownBulk();
    return Livedata && bulk && !bulk->IsValid(Livedata);
}
void UICon_Inven::ListItem_Blur_Check(const Ref<ListItem_Item_S>& _listItem) {
    _listItem->On_Off_BlurObj(IsNeedBlur(_listItem->itemIcon->LiveData));
}
void UICon_Inven::BlurOff() {
    // Empty cells are left out, as ListItemToNull has already taken off their cover.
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
    // Without a shown list no mark is touched; those left from the last one are removed by
    // TradeConClose.
    if (!bulk) return;
    const Ref<SceneObject> cell = &_listItem->Object();
    // A cell may show another item after scrolling, so a mark is removed as well as set. One that
    // is already there isn't laid on a second time.
    if (!IsNeedTradeCon_Check(_listItem->itemIcon->LiveData))
        bulk->CheckOff(cell);
    else if (!bulk->IsHasCheckedObj(cell))
        bulk->Check_On_ThisObj(cell);
}
