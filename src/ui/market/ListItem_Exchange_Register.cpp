/*
 * Shows one of the player's own sales and keeps its remaining time up to date. Set fills in the
 * item and the prices, and ShowState turns the state of the sale into a text, a badge and a
 * button. For a running sale SetTime lets TimeProcess run once a second, until the time is over,
 * the row is hidden or another state calls TimeOff. When the time runs out while the market is
 * open, the register panel hears of it; presses go to the market window together with the row
 * itself.
 */
#include "ui/market/ListItem_Exchange_Register.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/CountTexts.h"
#include "game/texts/GameNames.h"
#include "game/texts/Words.h"
#include "protocol/enums/Hud.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/CountDown.h"
#include "ui/framework/UIManager.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/market/ExchangeCon_Register.h"
#include "ui/market/ExchangeItemData_New.h"
#include "ui/market/MarketTexts.h"
#include "ui/market/UICon_Exchange.h"

COMPONENT(ListItem_Exchange_Register, ListItem,
          FIELDS(itemicon, _TextName, _TextPrice, _Text_EachPrice, _TextRemainTime, _TextButton, _Btn_Confirm,
                 Obj_CoinImage_In_Button, _Obj_SpecialExchangeFlag, _obj_Badge_Parent_RegistListITem),
          ACTIONS(ClickListItem, ClickButton, TimeProcess))

using State = MarketSale::State;

void ListItem_Exchange_Register::Set(const std::shared_ptr<ExchangeItemData_New>& ExchangeItemData) {
    const TextData_ItemInfo& items = TextDataHolder::GetTextData_ItemInfo();
    const ExchangeItemData_New& sale = *ExchangeItemData;
    const ItemLiveData_New& item = *sale.livedata;
    const auto* row = items.Find(item.index);
    if (!row) return SetNull();
    // Has to come before ShowState: for a running sale that leads to TimeProcess at once, which
    // stops the countdown if the row is inactive.
    Object().SetActive(true);
    ProductID = sale.m_ProductID;
    ShowState(sale);

    itemicon->SetItemIcon(sale.livedata);
    _TextName->SetText(GameNames::RankedItem(item.index, item.reinforcement, item.boundType));
    _TextPrice->SetText(MarketTexts::Price(sale, MarketTexts::For::Others));
    ShowPart(_Text_EachPrice, !row->IsEquipment());
    _Text_EachPrice->SetText(MarketTexts::PriceOfOne(sale.m_Price, item.qtx));
    ShowPart(_Obj_SpecialExchangeFlag, sale.IsGuarded());
}
void ListItem_Exchange_Register::SetNull() {
    CancelDelayed("TimeProcess");
    ShowPart(_obj_Badge_Parent_RegistListITem, false);
    itemicon->Init();
    ProductID = 0;
    Object().SetActive(false);
}

void ListItem_Exchange_Register::ShowButton(const char* sprite, const std::string& text) {
    _Btn_Confirm->GetComponent<Image>()->SetSprite(UIManager::instance->GetSprite(sprite, AtlasType::BundleUIAtlas));
    _TextButton->SetText(text);
}
void ListItem_Exchange_Register::ShowState(const ExchangeItemData_New& sale) {
    const bool isSold = sale.m_iState == State::Sold;
    ShowPart(_obj_Badge_Parent_RegistListITem, isSold);
    ShowPart(Obj_CoinImage_In_Button, isSold);
    // Set before the switch, because SetTime runs TimeProcess at once and that one reads it.
    _iState = sale.m_iState;
    // A sold sale stays sold after its time limit, so the player can still collect; one that is
    // still OnSale in the data but past its limit is shown as Ended.
    if (!isSold && CountDown::IsOver(sale.m_dwLimitTime)) _iState = State::Ended;
    switch (_iState) {
    case State::Sold:
        TimeOff(Words("UI.EXCHANGE.SELL.SUCCESS"));
        // The button names m_ReceiveDia, not the price m_Price.
        ShowButton("UI_Btn2", GameMain::GetTranslationFile("UI.EXCHANGE.SELL.COLLECT", "<SUM>",
                                                           MoneyText(sale.m_ReceiveDia, enum_CostType::TotalDia)));
        break;
    case State::Ended:
        TimeOff(Words("UI.EXCHANGE.SELL.TIMEOVER"));
        ShowButton("UI_Btn2", Words("UI.Exchange.Item.Withdraw"));
        break;
    case State::OnSale:
        ShowButton("UI_Btn3", Words("UI.EXCHANGE.SELL.CANCLE"));
        SetTime(sale.m_dwLimitTime);
        break;
    default: break;
    }
}

// --- The time that is left

void ListItem_Exchange_Register::SetTime(uint32_t uLimitT) {
    uLimitTime = uLimitT;
    // A reused row may still be counting for its previous sale.
    CancelDelayed("TimeProcess");
    Repeat("TimeProcess", 1, 1);
    // Without this call the row would keep its old text until the first repetition.
    TimeProcess();
}
void ListItem_Exchange_Register::TimeOff(const std::string& strExplain) {
    CancelDelayed("TimeProcess");
    _TextRemainTime->SetText(strExplain);
}
void ListItem_Exchange_Register::TimeProcess() {
    if (!Object().ActiveSelf()) return CancelDelayed("TimeProcess"); // the row isn't used any more
    const int64_t left = CountDown::SecondsUntil(uLimitTime);
    CountDown::Write(_TextRemainTime, left, MarketTexts::Until(uLimitTime));
    if (left > 0) return;
    // Stopped before the panel is told, so that it is told only once for each countdown.
    CancelDelayed("TimeProcess");
    const auto market = MarketWindow();
    if (_iState == State::OnSale && UIManager::instance->IsUIConActive(enum_UICon::UICon_Exchange))
        market->_exchangeCon_Register->MyListItemTimeOut(this);
}

// --- Presses

void ListItem_Exchange_Register::ClickListItem() {
    if (const auto market = MarketWindow()) market->ClickListItem_Register(this);
}
void ListItem_Exchange_Register::ClickButton() {
    if (const auto market = MarketWindow()) market->ClickListItem_Button(this);
}
