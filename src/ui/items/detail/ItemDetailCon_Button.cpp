#include "ui/items/detail/ItemDetailCon_Button.h"

#include "engine/Log.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/items/ItemLiveData_New.h"
#include "protocol/KnownNumbers.h"
#include "protocol/enums/ItemKinds.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/enhancement/UICon_Upgrade.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/UIManager.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/detail/DetailButtons.h"
#include "ui/items/detail/ItemDetailCon_Base.h"
#include "ui/make/Recipes.h"
#include "ui/shops/UICon_Store.h"

COMPONENT(ItemDetailCon_Button, Component,
          FIELDS(rectTransform_Button, Button_Pattern, Btn1_Container, Btn2_Container, Btn3_Container, BotCon,
                 Delete_ButtonObj),
          ACTIONS(SetButton))

using OpenType = enum_UICon_Item_DetailOpenType;
using ButtonKind = enum_DetailButton;

// Other improvements of equipment than enhancing: forging, elements, options, wristlets.
static constexpr std::array OtherWork{ButtonKind::DetailButton_ItemReforge, ButtonKind::Upgrade,
                                      ButtonKind::DetailButton_StatChange, ButtonKind::DetailButton_Ring_Enchant};
// What else can be done with an item that the player doesn't want to wear. Of these, all pages have Compare.
static constexpr std::array SideWork{ButtonKind::DetailButton_ScrapingItem, ButtonKind::Compare,
                                     ButtonKind::DetailButton_EquipSujib};

// --- The buttons themselves

void ItemDetailCon_Button::Created() {
    _itemDetailCon_Base = Object().GetComponentInParent<ItemDetailCon_Base>();
    if (Ref<SceneObject> part = Object().Parent(); part && !_scrollRect)
        _scrollRect = part->GetComponentInChildren<ScrollView>(true);
    ShowPart(Button_Pattern, false);
}

ItemDetailButtonSet* ItemDetailCon_Button::Find(ButtonKind kind) {
    if (const auto* present = Dic_ButtonObject.Find(kind)) return present->get();
    auto action = DetailButton_Base::Make(kind, _itemDetailCon_Base);
    if (!action) {
        Log::Warning("아이템 상세정보 버튼 클래스 할당되지않음 _enum_DetailButton : {}", EnumName(kind));
        Dic_ButtonObject.Set(kind, nullptr); // so that the warning is logged only once
        return nullptr;
    }
    return InitButton(kind, std::move(action));
}

ItemDetailButtonSet* ItemDetailCon_Button::InitButton(ButtonKind kind, std::unique_ptr<DetailButton_Base> action) {
    auto made = std::make_shared<ItemDetailButtonSet>();
    Ref<SceneObject> object = SceneObject::Copy(&Button_Pattern->Object(), Btn1_Container);
    object->SetName(EnumName(kind)); // the tutorial finds the button by this name
    made->_button = object->GetComponent<Button>();
    made->_image_Button = object->GetComponent<Image>();
    made->_text_Btn = object->GetComponentInChildren<Text>(true);
    made->_detailButton_Base = std::move(action);
    made->_button->OnClick.Add([made] { made->_detailButton_Base->Click(); });
    if (auto* before = Dic_ButtonObject.Find(kind); before && *before)
        SceneObject::Destroy(Ref<SceneObject>(&(*before)->_button->Object()));
    Dic_ButtonObject.Set(kind, made);
    if (kind == ButtonKind::DetailButton_DeleteItem) {
        ShowPart(made->_text_Btn, false);
        if (Delete_ButtonObj) {
            object->SetParent(Delete_ButtonObj, Keep::Local);
            object->Rectangle()->Stretch();
            SetButtonIcon(made->_button, "Icon_Delete_2", {0.8f, 0.8f}, AtlasType::BundleUIAtlas);
        }
    }
    return made.get();
}

void ItemDetailCon_Button::SetButtonIcon(const Ref<Button>& obj, const std::string& iconName, Vector2 size,
                                         AtlasType atlasType) {
    Ref<RectTransform> place = RectTransform::Create("Icon", &obj->Object());
    place->Stretch();
    place->Object().SetLocalPosition(Vector3::Zero);
    place->Object().SetLocalScale({size.X, size.Y, 0});
    Ref<Image> icon = place->Object().AddComponent<Image>();
    icon->SetSprite(UIManager::instance->GetSprite(iconName, atlasType));
    icon->SetPreservesAspect(true);
    icon->TakesTouches = false;
}

// --- Which buttons there are
// AddFor chooses them when the details open. The item may change while they are open, for example be locked, so each
// button then judges again whether it is there and can be used (DetailButton_Base::Judge). The page of the set has room
// for only some of them (IsOnEveryPage). RowOf decides where a button stands.

bool ItemDetailCon_Button::CanCompare() const {
    const auto* row = _TextData_ItemInfo_New;
    const bool isComparing = _itemDetailCon_Base->_enum_LastCallUi == OpenType::Compare;
    if (isComparing || !row || !row->IsEquipment()) return false;
    const bool wearsOne = Game().WornAt(static_cast<ItemEquipPos_New>(row->iItem_EquipLoc)) != 0;
    const auto& item = _itemDetailCon_Base->itemIcon->LiveData;
    const bool isItThis = item && Game().equipedItem.Contains(item->unique);
    return wearsOne && !isItThis;
}

void ItemDetailCon_Button::Open(OpenType type) {
    Lst_CurButton.Clear();
    if (const auto* shown = _itemDetailCon_Base->itemIcon->itemInfo) _TextData_ItemInfo_New = shown;
    if (!_TextData_ItemInfo_New) return;
    const auto& row = *_TextData_ItemInfo_New;
    AddFor(type);
    if (type != OpenType::CSCoupon && row.IsEquipment()) Add({ButtonKind::SetOption});
    if (_itemDetailCon_Base->_Topcon_Text)
        _itemDetailCon_Base->_Topcon_Text->SetText(
            row.IsEquipment() ? GameMain::GetAutoTranslate("ItemDetailCon_Button.Open.558.53")
                              : GameMain::GetAutoTranslate("ItemDetailCon_Button.Open.562.53"));
    SetButton();
}

void ItemDetailCon_Button::Add(std::initializer_list<ButtonKind> kinds) {
    for (ButtonKind kind : kinds) Lst_CurButton.Add(kind);
}

static bool IsBoughtHere(const ::_TextData_ItemInfo_New& row) {
    const auto store = Opened<UICon_Store>(enum_UICon::UICon_Store);
    return store && TextDataHolder::GetTextData_ItemInfo().SellTypeCheck(row.iItem_Index, store->_iShopType);
}

// Adds the buttons that are useful in the window from which the details were opened. Within each row they stand in the
// order in which they are added.
void ItemDetailCon_Button::AddFor(OpenType type) {
    const auto& item = _itemDetailCon_Base->itemIcon->LiveData;
    const auto addCompare = [this] {
        if (CanCompare()) Add({ButtonKind::Compare});
    };
    switch (type) {
    case OpenType::Inventory:
    case OpenType::CharInfo:
    case OpenType::Inventory_Equip: return AddOwned();
    case OpenType::Shop_Inventory:
        if (ItemLiveData_New::CheckCanSell(item) && IsBoughtHere(*_TextData_ItemInfo_New)) Add({ButtonKind::Sell});
        return addCompare();
    case OpenType::Shop_Shop: Add({ButtonKind::Buy_From_Shop}); return addCompare();
    case OpenType::Storage_Inven:
        if (ItemLiveData_New::CheckCanStorage(item) && UIManager::instance->CheckUIActive(enum_UICon::UICon_Storage))
            Add({ButtonKind::Storage_From_Inven, ButtonKind::Storage_Control_Num_From_Inven});
        return addCompare();
    case OpenType::Storage_Storage:
        Add({ButtonKind::Storage_From_Warehouse, ButtonKind::Storage_Control_Num_From_Warehouse});
        return addCompare();
    case OpenType::Exchange_Index: return Add({ButtonKind::Show_MarketPrice, ButtonKind::Compare});
    case OpenType::Exchange_Sale:
        return Add({ButtonKind::Show_MarketPrice, ButtonKind::Buy_MarketItem, ButtonKind::Compare});
    case OpenType::Exchange_MySale:
        return Add({ButtonKind::Show_MarketPrice, ButtonKind::TakeBackMarketItem, ButtonKind::Compare});
    case OpenType::DoGam: return Add({ButtonKind::DetailButton_Exchange});
    default: return;
    }
}

void ItemDetailCon_Button::AddOwned() {
    const auto& row = *_TextData_ItemInfo_New;
    const bool isCollected = IsCollected(row);
    const auto& item = _itemDetailCon_Base->itemIcon->LiveData;
    Add({ButtonKind::DetailButton_ScrapingItem, ButtonKind::DetailButton_DeleteItem});
    if (CanCompare()) Add({ButtonKind::Compare});
    switch (static_cast<enum_Item_EquipType>(row.iItem_EquipType)) {
    case enum_Item_EquipType::Equip:
        Add({item && item->bDamage ? ButtonKind::DetailButton_Repair : ButtonKind::DetailButton_Enchant,
             ButtonKind::Equip});
        for (ButtonKind work : OtherWork) Add({work});
        break;
    case enum_Item_EquipType::Consumable:
        Add({ButtonKind::Use});
        if (IsMadeByPlayers(row)) Add({ButtonKind::DetailButton_Make});
        break;
    case enum_Item_EquipType::ETC: AddForOtherItem(); break;
    }
    // Equipment that no collection needs has the button, too; it is grey then, and a press says why.
    const bool couldBeCollected = row.IsEquipment() && row.iItem_ItemRank > 0;
    if (isCollected || couldBeCollected) Add({ButtonKind::DetailButton_EquipSujib});
}

// None for what no recipe needs, such as tickets: the windows that take them have no button here.
static std::optional<ButtonKind> UseOfMaterial(const ::_TextData_ItemInfo_New& row) {
    const int item = row.iItem_Index;
    if (IsSuccessionStone(item)) return ButtonKind::DetailButton_Succession;
    if (item == KnownItem::TranscendenceStone) return ButtonKind::DetailButton_TranscendenceItem;
    if (IsMadeByPlayers(row) || Recipes::Take(item)) return ButtonKind::DetailButton_Make;
    return std::nullopt;
}
// Adds the buttons for items that are neither equipment nor consumables.
void ItemDetailCon_Button::AddForOtherItem() {
    const auto& row = *_TextData_ItemInfo_New;
    if (UICon_Upgrade::UsesUp(row)) return Add({ButtonKind::DetailButton_Enchant});
    switch (row.iItem_DetailType) {
    case ToInt(ItemDetailType::ETC):
        if (!IsCollected(row)) Add({ButtonKind::DetailButton_DogamCollection});
        break;
    case ToInt(ItemDetailType::Material_Item):
        if (const auto use = UseOfMaterial(row)) Add({*use});
        break;
    case ToInt(ItemDetailType::ReforgeStone): Add({ButtonKind::DetailButton_ItemReforge}); break;
    case ToInt(ItemDetailType::FiveGem): Add({ButtonKind::Upgrade}); break;
    case ToInt(ItemDetailType::FortuneStone): Add({ButtonKind::DetailButton_Fortune}); break;
    case ToInt(ItemDetailType::SoulFireMaterial): Add({ButtonKind::DetailButton_SoulFire}); break;
    case ToInt(ItemDetailType::RelicMaterial): Add({ButtonKind::DetailButton_Relic}); break;
    case ToInt(ItemDetailType::CHRONICLE_ITEM): Add({ButtonKind::DetailButton_Record}); break;
    default: break;
    }
}

void ItemDetailCon_Button::ChangeButton(ButtonKind Before, ButtonKind After) {
    if (!Lst_CurButton.Contains(Before)) return;
    for (ButtonKind& kind : Lst_CurButton)
        if (kind == Before) kind = After;
    SetButton();
}

// --- Where the buttons stand

static void WriteName(Text& label, const std::string& name) {
    label.SetText(name);
    label.SetFontSize(26);
    TextEffect effect = label.Effect();
    if (effect.Shadow != Vector2{}) return;
    effect.Shadow = {1, -1};
    label.SetEffect(effect);
}

static void ShowUsable(const ItemDetailButtonSet& set) {
    DetailButton_Base& action = *set._detailButton_Base;
    const bool isLit = action.IsActive(false);
    if (set._image_Button) SetLit(set._image_Button, isLit, action.GetBtnSpriteName().c_str());
    if (const Ref<SceneObject> icon = set._button->Object().FindBelow("Icon"))
        SetPale(icon->GetComponent<Image>(), !isLit);
}

void ItemDetailCon_Button::SetButton() {
    for (const auto& [kind, set] : Dic_ButtonObject)
        if (set) ShowPart(set->_button, false);
    // This button leads back to the item from the page of its set.
    const bool isOnSidePage = Lst_CurButton.Contains(ButtonKind::ItemInfo);
    for (ButtonKind kind : Lst_CurButton) {
        if (isOnSidePage && !IsOnEveryPage(kind)) continue;
        ItemDetailButtonSet* set = Find(kind);
        if (!set || !set->_detailButton_Base->IsObjectActive()) continue;
        SceneObject& button = set->_button->Object();
        if (const Ref<SceneObject> row = RowOf(kind); button.Parent() != row) button.SetParent(row, Keep::Local);
        button.SetAsLastSibling();
        button.SetActive(true);
        if (set->_text_Btn) WriteName(*set->_text_Btn, set->_detailButton_Base->GetBtnName());
        ShowUsable(*set);
    }
    SetScrollRectSize();
    if (rectTransform_Button) rectTransform_Button->RebuildNow();
}

static bool IsAmong(std::span<const ButtonKind> kinds, ButtonKind kind) {
    return std::ranges::find(kinds, kind) != kinds.end();
}
// Most buttons stand in the first row. So that it doesn't get too full, equipment has a row for other work than
// enhancing, and what can be done besides has a row of its own if there are at least two such buttons.
Ref<SceneObject> ItemDetailCon_Button::RowOf(ButtonKind kind) const {
    if (kind == ButtonKind::DetailButton_DeleteItem && Delete_ButtonObj) return Delete_ButtonObj;
    if (IsAmong(OtherWork, kind) && _TextData_ItemInfo_New->IsEquipment()) return Btn3_Container;
    const auto type = static_cast<ItemDetailType>(_TextData_ItemInfo_New->iItem_DetailType);
    const bool hasFewButtons =
        type == ItemDetailType::ETC || type == ItemDetailType::Coin || type == ItemDetailType::Event_Event;
    const auto besides = std::ranges::count_if(SideWork, [&](auto each) { return Lst_CurButton.Contains(each); });
    return IsAmong(SideWork, kind) && besides > 1 && !hasFewButtons ? Btn2_Container : Btn1_Container;
}
// The page of the set has less room, and only one button that leads back.
bool ItemDetailCon_Button::IsOnEveryPage(ButtonKind kind) {
    if (kind == ButtonKind::Compare) return true;
    return kind != ButtonKind::Show_MarketPrice && !IsAmong(OtherWork, kind) && !IsAmong(SideWork, kind);
}

static bool HasButton(const Ref<SceneObject>& row) {
    for (int i = 0; row && i < row->ChildCount(); ++i)
        if (row->Child(i)->ActiveSelf()) return true;
    return false;
}
// The upper rows of buttons take room from the part that scrolls. Without any button, that part gets all the room.
void ItemDetailCon_Button::SetScrollRectSize() {
    constexpr float Gap = 10;
    const bool hasBin = HasButton(Delete_ButtonObj);
    const float bin = hasBin ? Delete_ButtonObj->Rectangle()->Width() + Gap : 0;
    Btn1_Container->Rectangle()->SetWidth(BotCon->Width() - bin);
    if (!_scrollRect) return;
    const float second = HasButton(Btn2_Container) ? BotCon->Height() : 0,
                third = HasButton(Btn3_Container) ? BotCon->Height() : 0;
    Btn3_Container->Rectangle()->SetAnchoredPosition({0, second});
    RectTransform& frame = *_scrollRect->GetComponent<RectTransform>();
    const bool hasAny = hasBin || HasButton(Btn1_Container) || HasButton(Btn2_Container) || HasButton(Btn3_Container);
    frame.SetOffsetMin({frame.OffsetMin().X, hasAny ? BotCon->AnchoredPosition().Y + second + third : 0});
}
