/*
 * Lets the player pick one lost item and ask for it back with a coupon. Opening the window with a
 * coupon type looks up its texts and tabs, and the list then asks the server for the items of one
 * tab. Answers come in through the window, which hands them on only while the list is active; the
 * list keeps them, cuts out the current page and fills its rows. A click on a row goes up to the
 * list, which shows the details. The restore button asks for a confirmation before anything is
 * sent.
 */
#include "ui/settings/UICon_CS.h"

#include "engine/SceneObject.h"
#include "engine/template/Optional.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/ServiceCoupons.h"
#include "requests/NetworkMain.h"
#include "tables/ResultCodes.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/enhancement/ListItem_CommonSubTab.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/ItemKindTab.h"

COMPONENT(UICon_CS, UICon, FIELDS(_Text_Title, Text_Btn, Text_Choose, _ItemCSCon), ACTIONS())
COMPONENT(ItemCSCon, Component,
          FIELDS(_SubTabObject, _List_CSItem, _CSItemInfo, _ListObject, _ListEmptyObject, _SelectEffect, _PrevButton,
                 _NextButton, _RestoreButton),
          ACTIONS(ClickNext, ClickPrev, Confirm_Restore))
COMPONENT(ListItem_CSItem, Component, FIELDS(_Obj_CSItem, _ItemNameText), ACTIONS(ClickItem))
COMPONENT(CSItemInfo, ItemEffectLines,
          FIELDS(_Icon, _EmptyObject, _InfoObject, _Scroll, Text_ItemName, Text_ItemType, Text_OtherClass), ACTIONS())
OPTIONAL(CSItemInfo, Lst_Lines)

namespace {
using ItemKind = ItemDetailType;
// The texts and tabs for one kind of coupon.
struct CSItemBindingInfo {
    // These are keys of texts, not finished words. Question is also a stem: "UI.CSCOUPON.SINSU"
    // gives the title and "UI.CSCOUPON.SINSU.CONFIRM" the question itself. The entries below name
    // the members, which C++ allows only in the order of declaration.
    const char *Title, *Button, *Choose, *Question;
    List<ItemKindTab> _CSItemBind;
    bool IsEquipment = false;
};
const CSItemBindingInfo* CouponOf(int type) {
    using enum ItemDetailType;
    static constexpr ItemKindTab everything{"UI.CHAT.MAIN.TAB.1", ALL};
    static const auto equipment = [](int coupon, const char* title, List<ItemKindTab> tabs) {
        // Bracelets and rings have tabs under both Jewels and Trinkets, so the coupon has to be
        // part of this test.
        const auto belongs = [coupon](const GearKind& gear) { return ServiceCoupon::BringsBack(coupon, gear); };
        return CSItemBindingInfo{.Title = title,
                                 .Button = "UI.RECOVERY.BTN_EQUIPMENT",
                                 .Choose = "UI.RECOVER.MSG_SELECT_ITEM",
                                 .Question = "UI.CSCOUPON.EQUIPMENT",
                                 ._CSItemBind = WithOtherGear(std::move(tabs), belongs),
                                 .IsEquipment = true};
    };
    // In the order of ServiceCoupon.
    static const CSItemBindingInfo coupons[ServiceCoupon::Items.size()] = {
        equipment(ServiceCoupon::Weapons, "UI.RECOVERY.SUBTAB_1",
                  {everything,
                   {"UI.CS.SUB_TAB_NAME_0", SWORD},
                   {"UI.CS.SUB_TAB_NAME_1", BOW},
                   {"UI.CS.SUB_TAB_NAME_2", FAN},
                   {"UI.CS.SUB_TAB_NAME_3", MONK},
                   {"UI.CS.SUB_TAB_NAME_4", Needle},
                   {"UI.CS.SUB_TAB_NAME_5", SHIELD}}),
        equipment(ServiceCoupon::Armour, "UI.RECOVERY.SUBTAB_2",
                  {everything,
                   {"UI.CS.SUB_TAB_NAME_7", CAP},
                   {"UI.CS.SUB_TAB_NAME_8", TOP},
                   {"UI.CS.SUB_TAB_NAME_9", BOTTOM},
                   {"UI.CS.SUB_TAB_NAME_10", SHOES},
                   {"UI.CS.SUB_TAB_NAME_11", GLOVES},
                   {"UI.CS.SUB_TAB_NAME_12", PAULDRONS},
                   {"UI.CS.SUB_TAB_NAME_13", BELT}}),
        equipment(ServiceCoupon::Jewels, "UI.RECOVERY.SUBTAB_3",
                  {everything,
                   {"UI.CS.SUB_TAB_NAME_15", NECKLACE},
                   {"UI.CS.SUB_TAB_NAME_16", BRACELET},
                   {"UI.CS.SUB_TAB_NAME_17", RING},
                   {"UI.CS.SUB_TAB_NAME_18", TOSHI}}),
        equipment(ServiceCoupon::Trinkets, "UI.RECOVERY.SUBTAB_4",
                  {everything,
                   {"UI.CS.SUB_TAB_NAME_20", BRACELET},
                   {"UI.CS.SUB_TAB_NAME_21", RING},
                   {"UI.CS.SUB_TAB_NAME_22", NORIGAE},
                   {"UI.CS.SUB_TAB_NAME_23", MISFORTUNE_GUARD}}),
        {.Title = "UI.RECOVERY.SUBTAB_5",
         .Button = "UI.RECOVERY.BTN_TRANSFORM",
         .Choose = "UI.RECOVER.MSG_SELECT_ITEM_TRANSFORM",
         .Question = "UI.CSCOUPON.TRANSFORM",
         ._CSItemBind = {everything, {"UI.CS.SUB_TAB_NAME_TRANSFORM", ALL}}},
        {.Title = "UI.RECOVERY.SUBTAB_6",
         .Button = "UI.RECOVERY.BTN_SINSU",
         .Choose = "UI.RECOVER.MSG_SELECT_ITEM_SINSU",
         .Question = "UI.CSCOUPON.SINSU",
         ._CSItemBind = {everything, {"UI.CS.SUB_TAB_NAME_SINSU", ALL}}},
    };
    // A type below 0 or past the last entry gives null. UICon_CS::Open tests for that before it
    // opens the list, which is why ItemCSCon dereferences the result without a test.
    return type >= 0 && type < static_cast<int>(std::size(coupons)) ? &coupons[type] : nullptr;
}

const _TextData_ItemInfo_New* RowOf(const ItemLiveData_New& item) {
    return TextDataHolder::GetTextData_ItemInfo().Find(item.index);
}
std::string NameOf(const ItemLiveData_New& item) {
    const auto* row = RowOf(item);
    return row ? row->GetName(item.boundType, item.reinforcement, AtZero::Plus0) : "";
}
bool IsForOtherClass(const ItemLiveData_New& item) {
    const auto* row = RowOf(item);
    // An item without a row, or one that is no equipment, counts as fit for the player and brings
    // no warning.
    return row && row->IsEquipment() && !row->IsForOwnClass();
}
void WriteName(const Ref<Text>& label, const ItemLiveData_New& item) {
    label->SetText(NameOf(item));
    if (const auto* row = RowOf(item)) PaintInGrade(label, row->iItem_ItemRank);
}
} // namespace

// --- The window

void UICon_CS::Open() {
    UICon::Open();
    // Open(int) shows the list again only for a known type, so an unknown one leaves the window
    // without a list.
    _ItemCSCon->Object().SetActive(false);
}
void UICon_CS::Open(int iType) {
    Open();
    const CSItemBindingInfo* coupon = CouponOf(iType);
    if (!coupon) return;
    _Text_Title->SetText(Words(coupon->Title));
    // The cast can't turn a negative type into a huge index, because CouponOf has already refused
    // it.
    const int held = Game().GetItemInvenCnt(ServiceCoupon::Items[static_cast<size_t>(iType)]);
    Text_Choose->SetText(GameMain::GetTranslationFile("UI.CSCOUPON.CHOOSE", "<HELD>", PiecesInText(held)));
    _ItemCSCon->Open(iType);
    Text_Btn->SetText(Words(coupon->Button));
}
void UICon_CS::SetListData(std::span<const ItemInfo_New> items, int result) {
    if (_ItemCSCon->Object().ActiveSelf()) _ItemCSCon->SetListData(items, result);
}

// --- The list

void ItemCSCon::Open(int type) {
    // This comes before the request in Begin, because UICon_CS::SetListData drops answers while
    // the list is inactive.
    Object().SetActive(true);
    _CurrentType = type;
    SettingSubTab();
    Begin(0);
}

void ItemCSCon::SettingSubTab() {
    const List<ItemKindTab>& tabs = CouponOf(_CurrentType)->_CSItemBind;
    UIManager::CheckAndCreateTab(_SubTabObject, tabs.Count() - 1);
    // The tab objects stay from one coupon to the next, so there can be more than this one needs.
    // After the eight or more tabs of armour, transforms use two, and the loop hides the rest.
    for (int i = 0; i < _SubTabObject.Count(); ++i) {
        _SubTabObject[i]->Object().SetActive(tabs.Has(i));
        _SubTabObject[i]->OnClick = [this, i](auto&&) { ClickSubTab(i); };
        if (tabs.Has(i)) _SubTabObject[i]->SetName(tabs[i].Name());
    }
}

void ItemCSCon::Begin(int tab) {
    _CurrentSubTab = tab;
    // Everything from the tab before goes, the choice included, so that nothing can be restored
    // which the new tab doesn't list. Until an answer says otherwise, further pages are taken to
    // exist.
    _CurrentPage = _LastPage = 0;
    _SendPaging = true;
    _CSItemList.Clear();
    ResetList();
    for (int i = 0; i < _SubTabObject.Count(); ++i) _SubTabObject[i]->SetSelect(i == tab);
    Select(nullptr);
    Ask();
}
void ItemCSCon::Ask() {
    const ItemKind kind = CouponOf(_CurrentType)->_CSItemBind[_CurrentSubTab].Kind;
    Game().networkMain->ControlPage_CSCoupon(_CurrentPage, ToInt(kind));
}

void ItemCSCon::Become(ListState state) {
    listState = state;
    _ListObject->SetActive(state == ListState::Filled);
    _ListEmptyObject->SetActive(state == ListState::Empty);
}

void ItemCSCon::ResetList() {
    // Both arrows are locked while an answer is awaited, which keeps a second turn from starting.
    // The items in _CSItemList stay, so TurnPage can show the old page again without asking.
    Become(ListState::Awaited);
    for (const Ref<ListItem_CSItem>& row : _List_CSItem) row->SetItemData(nullptr);
    _SelectEffect->SetActive(false);
    _PrevButton->SetInteractable(false);
    _NextButton->SetInteractable(false);
}

void ItemCSCon::ClickSubTab(int tab) {
    if (!CouponOf(_CurrentType)->_CSItemBind.Has(tab)) return;
    // A click on the present tab goes back to its first page without a request, since _CSItemList
    // begins there. While the list is awaited or empty there is nothing to go back to, so the tab
    // starts afresh and asks again.
    if (tab != _CurrentSubTab || listState != ListState::Filled) return Begin(tab);
    _CurrentPage = 0;
    ShowPage();
}
void ItemCSCon::ClickNext() {
    if (HasNext()) TurnPage(1);
}
void ItemCSCon::ClickPrev() {
    if (_CurrentPage > 0) TurnPage(-1);
}
void ItemCSCon::TurnPage(int way) {
    ResetList();
    // Ask reads _CurrentPage, so the new page must be set before the request goes out. The old one
    // is kept for the case that no answer comes.
    const int shown = _CurrentPage;
    _CurrentPage += way;
    Requests::Ask(
        *this, [this] { Ask(); },
        [this, shown, tab = _CurrentSubTab](RequestEnd how) {
            // An answered request needs nothing here, as SetListData shows its items. After a
            // change of tab the old page number has no meaning for the new list.
            if (how == RequestEnd::Answered || tab != _CurrentSubTab) return;
            _CurrentPage = shown; // the server hasn't answered, so the page before is shown again
            ShowPage();
        });
}

void ItemCSCon::SetListData(std::span<const ItemInfo_New> data, int Result) {
    const bool isEmpty = Result == ENUM_ALL_ERROR_CS_COUPONE_PAGE_COUPON_LIST_NULL ||
                         Result == ENUM_ALL_ERROR_CS_COUPONE_PAGE_COUPON_LIST_INDEX;
    if (isEmpty) {
        Become(ListState::Empty);
        // _CurrentPage stays as it is. If it is 1, the back arrow opens up again; if it is 0 and
        // no pages are known, both arrows stay grey.
        _SendPaging = false;
        return SetButton(); // so that the player can leave an empty page
    }
    // Any other result leaves the forward arrow open, so the next page can turn out to be empty
    // and then ends in the branch above.
    _SendPaging = Result != ENUM_ALL_ERROR_CS_COUPONE_PAGE_COUPON_LIST_END;
    _CSItemList.Clear();
    for (const ItemInfo_New& info : data) {
        const auto item = std::make_shared<ItemLiveData_New>(info);
        // Items that the client's table doesn't know are left out, because their name, grade and
        // details come from that row.
        if (RowOf(*item)) _CSItemList.Add(item);
    }
    // A late answer can belong to another page than the present one.
    const int rows = _List_CSItem.Count(), pages = std::max(1, (_CSItemList.Count() + rows - 1) / rows);
    // The division rounds up: with 5 rows, 12 items make (12 + 4) / 5 = 3 pages, and a
    // _CurrentPage of 4 would fall to 2. No items still count as one page, which keeps the index
    // from going below 0.
    _CurrentPage = std::min(_CurrentPage, pages - 1);
    // This only grows within a tab. Back on the first page the answer holds just that page's
    // items, but the pages seen before are still known.
    _LastPage = std::max(_LastPage, pages);
    ShowPage();
}

void ItemCSCon::ShowPage() {
    Become(ListState::Filled);
    SetCurrentList();
    SetButton();
}

// The server always sends all items from the first page to the present one.
void ItemCSCon::SetCurrentList() {
    _SelectEffect->SetActive(false);
    const int first = _CurrentPage * _List_CSItem.Count();
    for (int i = 0; i < _List_CSItem.Count(); ++i) {
        // With 5 rows, page 2 starts at item 10. Of 12 items the last two fill two rows, and the
        // other three rows get null, which hides them.
        const auto item = _CSItemList.Has(first + i) ? _CSItemList[first + i] : nullptr;
        _List_CSItem[i]->SetItemData(item);
        // The frame was hidden above because the rows now hold other items. It returns only if the
        // chosen object is on this page.
        if (item && item == _Select_Data) Mark(_List_CSItem[i]);
    }
}
void ItemCSCon::SetButton() {
    _PrevButton->SetInteractable(_CurrentPage > 0);
    _NextButton->SetInteractable(HasNext());
}
bool ItemCSCon::HasNext() const {
    // On page 0 of 2 known pages 0 < 1 holds, so the arrow works even if the last answer was
    // marked as the end. On page 1 the first test fails, and _SendPaging alone decides.
    return _CurrentPage < _LastPage - 1 || _SendPaging;
}

void ItemCSCon::Mark(const Ref<ListItem_CSItem>& row) {
    // One frame serves all rows. It moves under the icon of the chosen row, and the zero position
    // takes away any offset it had there.
    _SelectEffect->SetParent(&row->_Obj_CSItem->Object(), Keep::Local);
    _SelectEffect->Rectangle()->SetAnchoredPosition({});
    _SelectEffect->SetActive(true);
}
void ItemCSCon::Select(const std::shared_ptr<ItemLiveData_New>& item) {
    _Select_Data = item;
    _CSItemInfo->SetCSItem(item);
    // The button is only dimmed, not locked: a press without a choice still reaches
    // Confirm_Restore, which tells the player what to choose.
    SetLit(_RestoreButton, item != nullptr);
}
void ItemCSCon::ClickItem(const Ref<ListItem_CSItem>& listItem) {
    Select(listItem->_Live_Data);
    Mark(listItem);
}

void ItemCSCon::Confirm_Restore() {
    const CSItemBindingInfo& coupon = *CouponOf(_CurrentType);
    if (!_Select_Data) return ToastWords(coupon.Choose);
    const std::string warning =
        IsForOtherClass(*_Select_Data)
            ? "\n" + TextColours::RichTextColor(enum_TextColor::CanNotUseItem, Words("UI.CSCOUPON.OTHER_CLASS"))
            : "";
    // A piece of equipment is named by its own unique number, since two of the same index can
    // differ, for instance in reinforcement. For transforms and guardians the index is enough.
    const uint64_t what = coupon.IsEquipment ? _Select_Data->unique : static_cast<uint64_t>(_Select_Data->index);
    UIManager::instance->ConfirmWin_Type1(
        enum_BtnType::TwoBtn,
        OnYes([type = _CurrentType, what] { Game().networkMain->ClickRestore_CSCoupon(type, what); }),
        {.Content =
             GameMain::GetTranslationFile(std::string(coupon.Question) + ".CONFIRM", "<ITEM>", NameOf(*_Select_Data)) +
             "\n" + Words("UI.CSCOUPON.GIVEN") + warning,
         .Title = Words(coupon.Question)});
}

// --- A row, and the details of the chosen item

void ListItem_CSItem::SetItemData(const std::shared_ptr<ItemLiveData_New>& Data) {
    _Live_Data = Data;
    Object().SetActive(Data != nullptr);
    if (!Data) return _ItemNameText->SetText("");
    _Obj_CSItem->SetItemIcon(Data);
    WriteName(_ItemNameText, *Data);
}
void ListItem_CSItem::ClickItem() {
    // Select takes null to mean that nothing is chosen, so a click on an empty row must not get
    // that far.
    if (!_Live_Data) return;
    if (const auto list = Object().GetComponentInParent<ItemCSCon>()) list->ClickItem(this);
}

void CSItemInfo::SetCSItem(const std::shared_ptr<ItemLiveData_New>& CSItemData) {
    _EmptyObject->SetActive(!CSItemData);
    _InfoObject->SetActive(CSItemData != nullptr);
    const auto* row = CSItemData ? RowOf(*CSItemData) : nullptr;
    // SetListData admits only items with a row, so from the list only null ends here, with the
    // empty panel already showing.
    if (!row) return;
    ShowPart(Text_OtherClass, IsForOtherClass(*CSItemData));
    itemIcon = _Icon;
    // The icon gets its item before the texts are written, because several of the calls below are
    // given no item.
    itemIcon->SetItemIcon(CSItemData);
    itemIcon->OpensAs = enum_UICon_Item_DetailOpenType::CSCoupon;
    SetText_item_Explain();
    SetText_ItemJob();
    SetText_iItem_EffectExplain_New(*CSItemData);
    SetText_UniqueEffect(*CSItemData);
    SetText_EnchantAdd_PreSaw();
    WriteName(Text_ItemName, *CSItemData);
    Text_ItemType->SetText(TextData_ItemInfo::GetRankText(row->iItem_ItemRank));
    PaintInGrade(Text_ItemType, row->iItem_ItemRank);
    // Without this the view would stay where the player had scrolled to for the item before.
    _Scroll->SetVerticalPosition(1);
}
