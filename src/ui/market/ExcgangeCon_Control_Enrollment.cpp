/*
 * Keeps a sale's count, total price and password in step while the player edits them. Pad, buttons
 * and typed numbers go through the setters, which store the value, refresh the display and test
 * whether the sale can go on; _clickMode picks the value that is meant. ClickReadyRegist checks
 * again and opens the confirmation, and ClickRegistConfirm hands the values to the delegate given
 * to Open. Open with an item must come first, as the rest reads that item from ItemIcon_New.
 */
#include "ui/market/ExcgangeCon_Control_Enrollment.h"

#include "engine/ClassInfo.h"
#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "engine/template/Optional.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/ui/Toggle.h"
#include "game/Define.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "protocol/Limits.h"
#include "protocol/MarketPrices.h"
#include "protocol/Shops.h"
#include "protocol/enums/Hud.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/TypedNumber.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/WindowKinds.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/inventory/AskedPieces.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/market/MarketAnswers.h"
#include "ui/market/MarketRequest.h"
#include "ui/market/UICon_Exchange.h"

#include <cmath>

COMPONENT(ExchangeCon_Control_Confirm, Component,
          FIELDS(_itemicon, _Text_Name, _Text_EachPrice, _Text_Sumprice, _Text_Tax), ACTIONS())
COMPONENT(ExcgangeCon_Control_Enrollment, UICon,
          FIELDS(ItemIcon_New, _Special_ItemIcon, Input_CurCount, Input_CurPrice, _Special_Code, Text_Count,
                 Text_CurPrice_PerUnit, Text_ItemName, _Text_Explain, _Text_SpecialItemCnt, Text_CurMinumimPrice,
                 Text_LastTradePrice, Text_MonthPrice, Image_Button, _MaxButton, _Special_Check, _control_Confirm,
                 Obj_Entered, Obj_EnteredName, PlusButtons),
          ACTIONS(ClickType, ClickNum, ClickZero, ClickMax, ClickPlus, InputNum, ClickSpecialRegist, RegistCheck,
                  ClickItem, ClickReadyRegist, ClickRegistConfirm, ResetElement, SetPrice))
// For layouts with a button that begins anew, or with one for a certain price.
OPTIONAL(ExcgangeCon_Control_Enrollment, ResetElement, SetPrice)

static bool IsWorldMarket() {
    return MarketWindow()->ZoneTab == ZoneTab::World;
}
static int LeastPrice() {
    return Limits::MarketPrice[ToInt(MarketWindow()->ZoneTab)];
}

// --- Opening and closing

ExcgangeCon_Control_Enrollment::ExcgangeCon_Control_Enrollment() : _clickMode(ClickMode::Count) {}

// An item that isn't in the bag leaves everything untouched, including the earlier delegate. The
// icon must be filled before the count is set, because Held() finds the item through it; without
// one the upper bound would be 0.
void ExcgangeCon_Control_Enrollment::Open(uint64_t unique, Delegate__Confirm_Exchange_Register _delegate) {
    const auto item = Game().inventoryItems_New.Get(unique);
    if (!item) return;
    UICon::Open();
    exchange_Register = std::move(_delegate);
    ItemIcon_New->SetItemIcon(item);
    Text_ItemName->SetText(
        TextDataHolder::GetTextData_ItemInfo().GetItemName(item->index, item->boundType, item->reinforcement));
    PaintInGrade(Text_ItemName, ItemIcon_New->itemInfo);
    // Cleared before the setters below run RegistCheck, which reads both; a tick left from the
    // last sale would make it ask for a password.
    _Special_Check->SetSilently(false);
    _Special_Code->SetSilently("");
    SetCurCount(1);
    SetCurPrice(LeastPrice());
    // Sets startsAnew too, so the first digit replaces the least price instead of being appended
    // to it.
    ClickType(ToInt(ClickMode::Price));
    TryMarketPrice();
    if (_Text_Explain) {
        _Text_Explain->SetText(Words("UI.EXCHANGE.ERROR.MSG.11"));
        Game().networkMain->Tax();
    }
    ShowTicket();
    ShowPart(_control_Confirm, false);
}
void ExcgangeCon_Control_Enrollment::Close() {
    UIManager::instance->UIClose(enum_UICon::UICon_Item_Detail);
    _control_Confirm->Close();
    UICon::Close();
}

// Shows the ticket that a sale with a password uses up, and how many of it the player has.
void ExcgangeCon_Control_Enrollment::ShowTicket() {
    const int ticket = TextDataHolder::GetTextData_ItemInfo().GetSpecialExchangeItemIndex();
    _Special_ItemIcon->SetItemIcon(ticket);
    PriceLook::ShowItemsNeeded(_Text_SpecialItemCnt, 1, ticket);
}

// --- Numbers

int ExcgangeCon_Control_Enrollment::Held() const {
    // Looks the item up in the bag by its unique number each time, instead of reading the quantity
    // from the icon's data. An item that is gone counts as 0.
    const auto item = ItemIcon_New->LiveData ? Game().inventoryItems_New.Get(ItemIcon_New->LiveData->unique) : nullptr;
    return item ? item->qtx : 0;
}
// With 5 entered and 3 left, the count drops to 3 while the total price stays, so the price of one
// is worked out anew. The open question is closed first because it still shows the old count,
// whereas ClickRegistConfirm would send the new one.
void ExcgangeCon_Control_Enrollment::FollowBag() {
    const int held = Held();
    if (held == 0) return Close();
    if (_iCurCount <= held) return;
    _control_Confirm->Close(); // it asks about more
    SetCurCount(held);
}
static const bool saleFollowsBag = WindowKinds::RefreshesWith<ExcgangeCon_Control_Enrollment>(
    Refresh::Items, enum_UICon::UICon_Confirm_Enrollment,
    [](ExcgangeCon_Control_Enrollment& sale) { sale.FollowBag(); });
bool ExcgangeCon_Control_Enrollment::IsStack() const {
    return ItemIcon_New->itemInfo && !ItemIcon_New->itemInfo->IsEquipment();
}

void ExcgangeCon_Control_Enrollment::ClickType(int i) {
    if (ClickMode{i} == ClickMode::Password && !_Special_Check->IsOn())
        return ToastWords("SYSTEM.EXCHANGE.SPECIAL_CHECK_ERROR");
    _clickMode = ClickMode{i};
    SetUsable(_MaxButton, _clickMode == ClickMode::Count);
    // Enter ignores the password, so adding an amount would have no effect there.
    for (const Ref<Button>& button : PlusButtons) button->SetInteractable(_clickMode != ClickMode::Password);
    for (const auto& marks : {Obj_Entered, Obj_EnteredName})
        for (int mode = 0; mode < marks.Count(); ++mode) ShowPart(marks[mode], mode == i);
    ShowEntered();
    startsAnew = true;
}

void ExcgangeCon_Control_Enrollment::ShowEntered() {
    // The password is shown as text, so its leading zeros stay visible.
    if (_clickMode == ClickMode::Password) return Text_Count->SetText(_Special_Code->GetText());
    Text_Count->SetText(Amount(_clickMode == ClickMode::Count ? _iCurCount : _iCurPrice));
}
// Takes 64 bits because a further digit or a plus can exceed int before the bounds 0 and Held()
// are applied. The count is stored first, since RegistCheck and SetEachPrice read it.
void ExcgangeCon_Control_Enrollment::SetCurCount(int64_t i64Count) {
    _iCurCount = static_cast<int>(PossibleNumber(i64Count, 0, Held()));
    AskedPieces(ItemIcon_New->itemInfo).ShowCount(Input_CurCount, _iCurCount);
    RegistCheck();
    SetEachPrice();
}
void ExcgangeCon_Control_Enrollment::SetCurPrice(int64_t i64Price) {
    _iCurPrice = static_cast<int>(PossibleNumber(i64Price, 0, MAXVALUE));
    Input_CurPrice->SetSilently(std::to_string(_iCurPrice));
    RegistCheck();
    SetEachPrice();
}
void ExcgangeCon_Control_Enrollment::SetPassword(const std::string& strPassword) {
    _Special_Code->SetSilently(strPassword);
    RegistCheck();
}
void ExcgangeCon_Control_Enrollment::SetEachPrice() {
    // The count can be 0 after ClickZero or while typing; one piece then has no price, so 0 is
    // stored. Equipment shows the total instead of a price per piece.
    _fEachPrice = _iCurCount < 1 ? 0 : PriceOfPiece(_iCurPrice, _iCurCount);
    Text_CurPrice_PerUnit->SetText(IsStack() ? PriceLook::PieceText(_fEachPrice)
                                             : PriceLook::CostText(_iCurPrice, enum_CostType::TotalDia));
}

// Hands the current number to the function and stores the result through the matching setter. In
// password mode nothing happens, so ClickNum and ClickZero handle that mode themselves with
// SetPassword.
void ExcgangeCon_Control_Enrollment::Enter(const std::function<int64_t(int before)>& number) {
    if (_clickMode == ClickMode::Count) return SetCurCount(number(_iCurCount));
    if (_clickMode != ClickMode::Price) return;
    SetCurPrice(number(_iCurPrice));
}

// The first digit after ClickType replaces the value, later ones are appended: 12 and then 5 gives
// 12 * 10 + 5 = 125. Widening before the multiplication matters, as 300000000 * 10 is already
// beyond a 32-bit int.
void ExcgangeCon_Control_Enrollment::ClickNum(int i) {
    const bool isFirst = std::exchange(startsAnew, false);
    if (_clickMode != ClickMode::Password)
        return Enter([=](int before) { return isFirst ? int64_t{i} : int64_t{before} * 10 + i; });
    const std::string before = isFirst ? "" : _Special_Code->GetText();
    if (before.size() < Limits::MarketPassword) SetPassword(before + std::to_string(i));
}
void ExcgangeCon_Control_Enrollment::ClickZero() {
    Enter([](int) { return 0; });
    if (_clickMode == ClickMode::Password) SetPassword("");
}
void ExcgangeCon_Control_Enrollment::ResetElement() {
    // ClickType comes last so that the display shows the count and the next digit starts a new
    // number. The password and its tick stay as they are.
    SetCurCount(0);
    SetCurPrice(0);
    ClickType(ToInt(ClickMode::Count));
}
void ExcgangeCon_Control_Enrollment::ClickMax() {
    if (_clickMode == ClickMode::Count) SetCurCount(Held());
}
void ExcgangeCon_Control_Enrollment::ClickPlus(int i) {
    Enter([i](int before) { return int64_t{before} + i; });
}
void ExcgangeCon_Control_Enrollment::SetPrice(int Price) {
    SetCurPrice(Price);
}
// A field ends before the press on another one counts, so the pad still stands for the field that was typed into.
void ExcgangeCon_Control_Enrollment::InputNum() {
    // In password mode this picks the count field, but Enter then doesn't call the function.
    const Ref<InputField>& field = _clickMode == ClickMode::Price ? Input_CurPrice : Input_CurCount;
    Enter([&](int) { return TypedNumber(field->GetText(), 0); });
}

// --- Sales with a password. Only items of the higher ranks can be sold like that

bool ExcgangeCon_Control_Enrollment::IsTooCommonToGuard() const {
    return ItemIcon_New->itemInfo && ItemIcon_New->itemInfo->iItem_ItemRank < Limits::LeastGuardedRank;
}
bool ExcgangeCon_Control_Enrollment::LacksPassword() const {
    return _Special_Check->IsOn() && _Special_Code->GetText().size() < Limits::MarketPassword;
}
// Expects the toggle to have changed already, so IsOn() is the new state. Turning it off has to
// move the pad away from the password, a mode that ClickType refuses while the tick is missing.
// For an item of low rank the tick is taken back.
void ExcgangeCon_Control_Enrollment::ClickSpecialRegist() {
    if (IsTooCommonToGuard()) {
        ToastWords("UI.EXCHANGE.SPECIAL_RANK_ERROR");
        return _Special_Check->SetSilently(false);
    }
    if (_Special_Check->IsOn())
        Game().SoundEffect("Sound_UI_Check");
    else if (_clickMode == ClickMode::Password)
        ClickType(ToInt(ClickMode::Price));
    SetPassword(""); // each sale with a password needs a new one
}
// The password is tested first, so its hint wins when the count or price is missing as well.
const char* ExcgangeCon_Control_Enrollment::WhatIsMissing() const {
    if (LacksPassword()) return "UI.EXCHANGE.SPECIAL_PASS_HINT";
    return _iCurCount < 1 || _iCurPrice < 1 ? "UI.EXCHANGE.ERROR.MSG.13" : nullptr;
}
void ExcgangeCon_Control_Enrollment::RegistCheck() {
    const bool isSpecial = _Special_Check->IsOn();
    _Special_Code->ReadOnly = !isSpecial;
    WriteText(_Special_Code->Placeholder,
              Words(isSpecial ? "UI.EXCHANGE.SPECIAL_PASS_HINT" : "UI.EXCHANGE.SPECIAL_PASS_OFF"));
    ShowEntered();
    // For items of the lower ranks the button stays lit. A press then says what is missing.
    SetUsableUnless(Image_Button, IsTooCommonToGuard() ? nullptr : WhatIsMissing());
}

// --- Prices and taxes

void ExcgangeCon_Control_Enrollment::TryMarketPrice() {
    // Tagged with PriceForSale so that the listener below can tell this answer from those to other
    // requests. The dots stay until it comes.
    MarketWindow()->GetItemMarketPrice(ItemIcon_New->index, MarketRequest::PriceForSale);
    for (const auto& label : {Text_CurMinumimPrice, Text_LastTradePrice, Text_MonthPrice}) label->SetText("...");
}
static const int saleHearsPrice = MarketAnswers::PriceTold.Add([](const SP_TRADE_PRICE_INFO& told) {
    // An answer that comes while the window isn't visible, or that belongs to another kind of
    // request, is dropped.
    const auto sale = Visible<ExcgangeCon_Control_Enrollment>(enum_UICon::UICon_Confirm_Enrollment);
    if (sale && told._i32Type == MarketRequest::PriceForSale)
        sale->SetMarketPrice(told._fAverageMonth, told._fLastPrice, told._fLowPrice);
});
void ExcgangeCon_Control_Enrollment::SetMarketPrice(float average, float last, float lowest) {
    Text_CurMinumimPrice->SetText(PriceLook::PieceText(lowest));
    Text_LastTradePrice->SetText(PriceLook::PieceText(last));
    Text_MonthPrice->SetText(PriceLook::PieceText(average));
}
void ExcgangeCon_Control_Enrollment::SetTax() {
    WriteText(_Text_Explain,
              ReplaceAll(Words("UI.EXCHANGE.ERROR.MSG.12"), "{val}", TaxInText(MarketWindow()->TaxRate)));
}
void ExcgangeCon_Control_Enrollment::ClickItem() {
    if (ItemIcon_New->LiveData)
        MarketWindow()->OpenDetail(enum_UICon_Item_DetailOpenType::BaseInfo, ItemIcon_New->LiveData, nullptr);
}

// --- Putting the item up for sale

void ExcgangeCon_Control_Enrollment::ClickReadyRegist(bool bIsTryRegist) {
    Game().SoundEffect(bIsTryRegist ? "Sound_UI_Confirm" : "Sound_UI_Cancle");
    if (!bIsTryRegist) return Close();
    // Needed although RegistCheck sets the button's state, since the button stays lit for items of
    // low rank.
    if (const char* missing = WhatIsMissing()) return ToastWords(missing);
    // Tested on this press and not while typing: entering 250 passes through 2 and 25, which may
    // lie below the least price.
    if (_iCurPrice < LeastPrice())
        return ToastWords(IsWorldMarket() ? "UI.EXCHANGE.ERROR.MSG.18" : "UI.EXCHANGE.ERROR.MSG.14");
    _control_Confirm->Open(ItemIcon_New->LiveData, _iCurCount, _fEachPrice, _iCurPrice);
}
void ExcgangeCon_Control_Enrollment::ClickRegistConfirm(bool bIsOk) {
    Game().SoundEffect(bIsOk ? "Sound_UI_Confirm" : "Sound_UI_Cancle");
    // Calls a copy of the delegate, which stays alive even if the call leads to exchange_Register
    // being replaced. The values are read now, not when the question opened. On a refusal just the
    // question closes, and the sale window stays.
    if (const auto answer = exchange_Register; bIsOk && answer)
        answer(ItemIcon_New->LiveData->unique, _iCurCount, _iCurPrice,
               _Special_Check->IsOn() ? MarketTrade::Guarded : MarketTrade::WithAll,
               std::string(_Special_Code->GetText()));
    _control_Confirm->Close();
}

void ExchangeCon_Control_Confirm::Open(const std::shared_ptr<ItemLiveData_New>& livedata, int count,
                                       double text_EachPrice, int text_Sumprice) {
    const TextData_ItemInfo& items = TextDataHolder::GetTextData_ItemInfo();
    const auto* row = items.Find(livedata->index);
    Object().SetActive(true);
    // A stack gets an icon with the count for sale, which can be less than what is held. If the
    // table has no row for the item, the live data is used.
    if (row && !row->IsEquipment())
        _itemicon->SetItemIcon(livedata->index, livedata->boundType, count);
    else
        _itemicon->SetItemIcon(livedata);
    _Text_Name->SetText(items.GetItemName(livedata->index, livedata->boundType, livedata->reinforcement));
    _Text_EachPrice->SetText(PriceLook::PieceText(text_EachPrice));
    _Text_Sumprice->SetText(PriceLook::CostText(text_Sumprice, enum_CostType::TotalDia));
    _Text_Tax->SetText(Words(IsWorldMarket() ? "UI.EXCHANGECON.TAX_WORLD" : "UI.EXCHANGECON.TAX"));
}
void ExchangeCon_Control_Confirm::Close() {
    Object().SetActive(false);
}
