/*
 * Fills one panel with an item, keeps it up to date and takes it away again. Both DetailOpen
 * overloads put the item into itemIcon and, if it can be shown, go on to StartSet, which notes the
 * window the call came from, opens the page of stats and then fills head, signs and lock. Later
 * steps read the item back from itemIcon, whose LiveData is null for an item of the table, and
 * take the look from _enum_LastCallUi. UpdateItem draws the same item again, and Close goes
 * through the window if this is its first panel.
 */
#include "ui/items/detail/ItemDetailCon_Base.h"

#include "engine/Log.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "protocol/ItemRights.h"
#include "protocol/KnownNumbers.h"
#include "protocol/enums/ItemKinds.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/items/TextData_ItemMakeInfo.h"
#include "ui/chat/Chat_Hrf_Data.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/ShowFuntion.h"
#include "ui/items/UICon_Item_Detail.h"
#include "ui/items/detail/ItemDetailCon_Button.h"
#include "ui/items/detail/ItemDetailCon_ItemInfoCon.h"
#include "ui/items/detail/ItemDetailCon_SetInfo.h"
#include "ui/items/detail/PanelLook.h"
#include "ui/market/ItemDetailCon_ExchangeCon.h"

COMPONENT(ItemDetailCon_Base, Component,
          FIELDS(itemDetailCon_ItemInfoCon, _ExchangeInfoCon, itemDetailCon_SetInfo, _Topcon_Text, itemIcon, Image_Lock,
                 Text_ItemName, Text_ExchangeName, Text_ItemType, Text_Damaged, Obj_Possiblity, Text_Possiblity,
                 Button_Trade, Button_Storage, Button_Make, Button_Sell, Button_Magnify),
          ACTIONS(Close, ClickCheckUtillIcon, ClickMagnifyIcon, ClickLock, ShowInChat))

using OpenType = enum_UICon_Item_DetailOpenType;

static constexpr Color Dimmed{0.4f, 0.4f, 0.4f, 1};

constinit Handlers<const ItemDetailCon_Base&> ItemDetailCon_Base::PanelCloses;
constinit Handlers<const ItemDetailCon_Base&> ItemDetailCon_Base::AllClosed;

ItemDetailCon_Base::ItemDetailCon_Base() : Component(Steps::None), _enum_LastCallUi(OpenType::BaseInfo) {}

void ItemDetailCon_Base::Created() {
    Rect_Own();
    _scrollRect = Object().GetComponentInChildren<ScrollView>(true);
    if (_ExchangeInfoCon) _ExchangeInfoCon->_itemDetailCon_Base = this;
}
RectTransform& ItemDetailCon_Base::Rect_Own() {
    if (!_Rect_Own) _Rect_Own = GetComponent<RectTransform>();
    return *_Rect_Own;
}
int ItemDetailCon_Base::_Iindex() const {
    return itemIcon->itemInfo ? itemIcon->itemInfo->iItem_Index : 0;
}
bool ItemDetailCon_Base::IsMainPanel() const {
    Ref<UICon_Item_Detail> window = UIManager::instance->Find<UICon_Item_Detail>(enum_UICon::UICon_Item_Detail);
    // False as well when the window isn't found or its list is empty; Close then treats the panel
    // as one that stands alone.
    return window && window->Lst_itemDetailCon_Base.Has(0) && window->Lst_itemDetailCon_Base[0].Get() == this;
}

void ItemDetailCon_Base::Open() {
    // Sets curUtillType back to -1. Otherwise the first press on the same sign for the next item
    // would count as a second one and hide the text.
    HideExplanation();
    Object().SetActive(true);
    OpenInfo(enum_InfoConType::ItemInfo);
}

void ItemDetailCon_Base::DetailOpen(const std::shared_ptr<ItemLiveData_New>& itemLiveData_New, OpenType enum_OpenType) {
    Object().SetActive(false);
    // An item without a row can't be shown. On the first panel this Close takes the whole window
    // with it.
    if (!itemLiveData_New || !TextDataHolder::GetTextData_ItemInfo().Find(itemLiveData_New->index)) return Close();
    itemIcon->SetItemIcon(itemLiveData_New);
    if (enum_OpenType == OpenType::Inventory) {
        uint64_t unique = itemLiveData_New->unique;
        if (!Game().inventoryItems_New.Contains(unique)) return; // it has gone meanwhile, so the panel stays hidden
        if (const Ref<BaseScreenUI>& screen = UIManager::instance->BaseScreenUI_) screen->SetMainPotionState(unique);
    }
    StartSet(enum_OpenType);
}
void ItemDetailCon_Base::DetailOpen(int iIndex, bool bBoundType, int iUp, OpenType enum_OpenType) {
    Object().SetActive(false);
    if (!TextDataHolder::GetTextData_ItemInfo().Find(iIndex)) return Close();
    itemIcon->SetItemIcon(iIndex, bBoundType, iUp);
    StartSet(enum_OpenType);
}

void ItemDetailCon_Base::StartSet(OpenType type) {
    // Has to come before Open: OpenInfo hands it to the bar of buttons, and the icon, the lock and
    // the test for an empty stack go by it.
    _enum_LastCallUi = type;
    Open();
    UpdateLocation();
    // Stops before _SimpleExplainOpen, as WriteHead reads the row without testing it.
    if (HasNothingToShow()) return Close();
    _SimpleExplainOpen();
    ShowMagnify();
    SetCanUtillButton();
    SetLockMark();
}
void ItemDetailCon_Base::UpdateLocation() {
    Object().SetAsLastSibling();
}

// --- Head

bool ItemDetailCon_Base::HasNothingToShow() const {
    const _TextData_ItemInfo_New* row = itemIcon->itemInfo;
    if (!row) return true;
    const bool isConsumable = row->iItem_EquipType == ToInt(enum_Item_EquipType::Consumable);
    // Only a stack that somebody owns can be used up. A consumable with qtx 0 counts, unless the
    // look shows empty stacks; equipment with qtx 0 doesn't, nor does a potion from the table,
    // which has no LiveData.
    const bool isUsedUp = isConsumable && itemIcon->LiveData && itemIcon->LiveData->qtx == 0;
    return isUsedUp && !PanelLook::From(_enum_LastCallUi).ShowsEmptyStack;
}
void ItemDetailCon_Base::_SimpleExplainOpen() {
    const _TextData_ItemInfo_New* row = itemIcon->itemInfo;
    for (const Ref<Text>& label : {Text_ItemName, Text_ExchangeName, Text_ItemType}) PaintInGrade(label, row);
    itemDetailCon_ItemInfoCon->SetText(itemIcon);
    DrawIcon();
    WriteHead();
}
// Draws the icon again, with the marks that fit the window from which the panel was opened.
void ItemDetailCon_Base::DrawIcon() {
    if (const auto owned = itemIcon->LiveData)
        itemIcon->SetItemIcon(owned, PanelLook::From(_enum_LastCallUi).Icon);
    else
        itemIcon->SetItemIcon(_Iindex(), itemIcon->boundType, itemIcon->UpOrCnt, enum_ItemIcon_Type::Null);
}
void ItemDetailCon_Base::WriteHead() {
    const _TextData_ItemInfo_New* row = itemIcon->itemInfo;
    // UpOrCnt is a step only for equipment and a count otherwise. Without the 0, a stack of 5
    // potions would be named like an item enhanced to 5.
    int step = row->IsEquipment() ? itemIcon->UpOrCnt : 0;
    const std::string name =
        TextDataHolder::GetTextData_ItemInfo().GetItemName(row->iItem_Index, itemIcon->boundType, step);
    // Both labels get the name, although one of them is hidden, because OpenInfo switches between
    // them without writing anything.
    for (const Ref<Text>& label : {Text_ItemName, Text_ExchangeName})
        if (label) label->SetText(name);
    if (Text_ItemType) Text_ItemType->SetText(TextDataHolder::GetTextData_ItemInfo().GetItemRank(row->iItem_Index));
    ShowPart(Text_Damaged, itemIcon->LiveData && itemIcon->LiveData->bDamage);
}

void ItemDetailCon_Base::SetLockMark() {
    if (!Image_Lock) return;
    const bool hasLock = PanelLook::From(_enum_LastCallUi).HasLock;
    Image_Lock->Object().Parent()->SetActive(hasLock);
    if (hasLock) ShowLockState();
}
void ItemDetailCon_Base::ShowLockState() {
    // UpdateItem also comes here for a window without the lock; the image's parent, hidden by
    // SetLockMark, then keeps the drawn state out of sight.
    if (!Image_Lock || !itemIcon->LiveData) return;
    ItemIcon_New::DrawLock(Image_Lock, itemIcon->LiveData->IsLocked());
}
void ItemDetailCon_Base::ClickLock() {
    itemIcon->ClickLockItem(); // the server's answer draws the lock anew
}
void ItemDetailCon_Base::ShowInChat() {
    if (!itemIcon->LiveData) return ToastWords("UI.UICon.Item.Detail.Chat.Impossible");
    // Made before the loop, which may close the window of this very panel. After that only the
    // link and the manager are used.
    const auto link = std::make_shared<Chat_Hrf_Data_item>(*itemIcon->LiveData);
    UIManager& windows = *UIManager::instance;
    using enum enum_UICon; // the windows that lie over the chat
    for (enum_UICon cover : {UICon_Item_Detail, UICon_Inven, UICon_Charinfo})
        if (windows.IsUIConActive(cover)) windows.UIClose(cover);
    windows.UIOpen_Chat_HrefLink(link);
}

// --- The odds of boxes

static bool HasOdds(const _TextData_ItemInfo_New& row) {
    auto type = static_cast<ItemDetailType>(row.iItem_DetailType);
    return type == ItemDetailType::SummonBox || type == ItemDetailType::Random_Box;
}
void ItemDetailCon_Base::ShowMagnify() {
    const auto* row = itemIcon->itemInfo;
    // A LuckyPouch hides the button only when it is owned; one from the table shows it if its type
    // has odds.
    const bool hidesOdds = row && row->iItem_Index == KnownItem::LuckyPouch && itemIcon->LiveData;
    ShowPart(Button_Magnify, row && HasOdds(*row) && !hidesOdds);
}
void ItemDetailCon_Base::ClickMagnifyIcon() {
    const auto* row = itemIcon->itemInfo;
    if (row && HasOdds(*row)) UIManager::instance->ConfirmWin_GaChaProb(row->iSpecialIndex);
}

// --- What can be done with the item

static bool CanBeMade(int index) {
    return TextDataHolder::GetTextData_ItemMakeInfo_New().successIndex.count(index) != 0;
}
void ItemDetailCon_Base::SetCanUtillButton() {
    const List<Ref<Image>> signs = Signs();
    for (const Use use : {Trade, Store, Make, Sell})
        if (signs[use]) signs[use]->SetColor(Possibility(use).first ? Color::White : Dimmed);
}
List<Ref<Image>> ItemDetailCon_Base::Signs() const {
    // The order has to be that of Use, since callers take the number of a Use as the place in this
    // list: Make is 2 and gives Button_Make.
    return {Button_Trade, Button_Storage, Button_Make, Button_Sell};
}
std::pair<bool, std::string> ItemDetailCon_Base::Possibility(Use use) const {
    const TextData_ItemInfo& items = TextDataHolder::GetTextData_ItemInfo();
    const int index = _Iindex();
    const auto owned = itemIcon->LiveData;
    const DealtThing thing = owned ? owned->AsDealt() : items.AsDealt(index, itemIcon->boundType);
    // Adds the ending for a refusal: an item that can't be stored gives
    // "UI.ITEM_DETAIL.STORAGE_NONE", and one that can gives the key as it is.
    auto either = [](bool isPossible, std::string key) {
        return std::pair(isPossible, isPossible ? key : key + "_NONE");
    };
    switch (use) {
    case Trade: {
        // Two rights make four answers. One right is enough to count as possible and to keep the
        // sign bright; the key says which one it is.
        const bool here = MayDeal(thing, ItemDeal::Trade), world = MayDeal(thing, ItemDeal::TradeInWorld);
        if (here && world) return {true, "UI.ITEM_DETAIL.TRADE_ALL"};
        if (here) return {true, "UI.ITEM_DETAIL.TRADE_LOCAL"};
        if (world) return {true, "UI.ITEM_DETAIL.TRADE_WORLD"};
        return {false, "UI.ITEM_DETAIL.TRADE_NONE"};
    }
    case Store: return either(MayDeal(thing, ItemDeal::Store), "UI.ITEM_DETAIL.STORAGE");
    case Make: return either(CanBeMade(index), "UI.ITEM_DETAIL.MAKE");
    case Sell: return either(MayDeal(thing, ItemDeal::Sell), "UI.ITEM_DETAIL.SELL");
    }
    return {false, ""};
}
void ItemDetailCon_Base::ClickCheckUtillIcon(Use type) {
    if (!Obj_Possiblity) return;
    if (type == curUtillType) return HideExplanation();
    const List<Ref<Image>> signs = Signs();
    if (signs.Has(type)) {
        Obj_Possiblity->SetActive(true);
        // The text moves under the pressed sign, so the position set below counts from that sign
        // and is the same for each of them.
        if (signs[type]) Obj_Possiblity->SetParent(&signs[type]->Object(), Keep::Local);
        Obj_Possiblity->SetLocalPosition({0, -40, 0});
        auto [isPossible, key] = Possibility(type);
        Text_Possiblity->SetText(
            TextColours::RichTextColor(isPossible ? enum_TextColor::White : enum_TextColor::Red, Words(key)));
        curUtillType = type;
    }
    RectTransform& back = *Obj_Possiblity->Rectangle();
    // Measured after the text is set, as the size goes by the words: a preferred width of 80 makes
    // the box 90 wide.
    back.SetWidth(Text_Possiblity->PreferredWidth() + 10);
    back.SetHeight(Text_Possiblity->PreferredHeight());
}
void ItemDetailCon_Base::HideExplanation() {
    ShowPart(Obj_Possiblity, false);
    curUtillType = -1;
}

// --- The pages below the head

void ItemDetailCon_Base::OpenInfo(enum_InfoConType Type) {
    itemDetailCon_ItemInfoCon->Close();
    if (_ExchangeInfoCon) _ExchangeInfoCon->Close();
    if (itemDetailCon_SetInfo) itemDetailCon_SetInfo->Close();
    // A page that this panel lacks falls back to the stats, which have to exist, as they are used
    // without a test.
    const bool isMarket = Type == enum_InfoConType::ExchangeInfo && _ExchangeInfoCon;
    const bool isSet = Type == enum_InfoConType::SetInfo && itemDetailCon_SetInfo;
    ShowPart(Text_ItemName, !isMarket);
    ShowPart(Text_ExchangeName, isMarket);
    if (isMarket)
        _ExchangeInfoCon->Open();
    else if (isSet)
        itemDetailCon_SetInfo->Set();
    else
        itemDetailCon_ItemInfoCon->Open();
    // Follows the same choice as above, so the bar comes from the page that was just opened. If
    // the page has no bar, _itemDetailCon_Button stays null, which UpdateItem tests for.
    const SceneObject& page = isMarket ? _ExchangeInfoCon->Object()
                              : isSet  ? itemDetailCon_SetInfo->Object()
                                       : itemDetailCon_ItemInfoCon->Object();
    _itemDetailCon_Button = page.GetComponentInChildren<ItemDetailCon_Button>(true);
    if (!_itemDetailCon_Button) return;
    _itemDetailCon_Button->Open(_enum_LastCallUi);
    // On the page of the set, the button that leads there becomes one that leads back.
    if (isSet) _itemDetailCon_Button->ChangeButton(enum_DetailButton::SetOption, enum_DetailButton::ItemInfo);
}

void ItemDetailCon_Base::UpdateItem() {
    if (!Object().ActiveInHierarchy()) return;
    // The storage and stores show copies of items, so the lock is taken from the item in the bag.
    const auto carried = itemIcon->LiveData ? Game().inventoryItems_New.Get(itemIcon->LiveData->unique) : nullptr;
    if (carried) itemIcon->LiveData->itemLock = carried->itemLock;
    if (HasNothingToShow()) return Close();
    _SimpleExplainOpen();
    if (_itemDetailCon_Button) _itemDetailCon_Button->SetButton();
    if (carried) ShowLockState();
}

void ItemDetailCon_Base::Close() {
    // Find isn't tested again, as IsMainPanel has just found the window. The return matters: Leave
    // and AllClosed below are for a panel that closes by itself.
    if (IsMainPanel()) return UIManager::instance->Find<UICon_Item_Detail>(enum_UICon::UICon_Item_Detail)->Close();
    Leave();
    AllClosed.Fire(*this);
}
void ItemDetailCon_Base::Leave() {
    if (IsShown(Obj_Possiblity)) HideExplanation();
    // Goes back to its start, so the next item isn't opened where this one was left.
    if (_scrollRect) _scrollRect->SetVerticalPosition(1);
    PanelCloses.Fire(*this);
    // The monster book keeps its choice.
    if (_enum_LastCallUi != OpenType::MonsterDogam) UIManager::instance->Select_ListItem(nullptr);
    DropTag();
    Object().SetActive(false);
}
