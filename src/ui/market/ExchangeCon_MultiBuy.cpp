#include "ui/market/ExchangeCon_MultiBuy.h"

#include "engine/ClassInfo.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "net/Requests.h"
#include "protocol/Shops.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/market/ExchangeCon_SaleList.h"
#include "ui/market/ExchangeItemData_New.h"
#include "ui/market/MarketRequest.h"
#include "ui/market/UICon_Exchange.h"

COMPONENT(ListItem_Exchange_MultiBuy, ListItem,
          FIELDS(itemIcon, Text_Name, Text_Price, Text_Each_Price, Image_Button, minFontSize, maxFontSize),
          ACTIONS(ClickException))
COMPONENT(ExchangeCon_MultiBuy, UICon,
          FIELDS(_Obj_LeftButton, Text_Help, Text_NeedMoney, Text_RightButton, _Obj_OnRightButton_Image_Gold,
                 Image_Button, _infinitScroll),
          ACTIONS(ClickCancle, ClickBuy, EscapeClose))

constexpr int Awaited = -1;

static std::shared_ptr<Sprite> Picture(const char* name) {
    return UIManager::instance->GetSprite(name, AtlasType::BundleUIAtlas);
}

void ExchangeCon_MultiBuy::ShowButton(const char* sprite, const char* text, bool takesTouches) {
    Image_Button->SetSprite(Picture(sprite));
    Image_Button->TakesTouches = takesTouches;
    Text_RightButton->SetText(GameMain::GetTranslationFile(text));
}

void ExchangeCon_MultiBuy::Open(const Sales& exchangeItemData_News) {
    eBuy_State = enumBuy_State::Ready;
    ShowPart(_Obj_LeftButton, true);
    _exchangeItemData_News = exchangeItemData_News;
    UICon::Open();
    if (!SaleList) SaleList = MarketWindow()->_exchangeCon_Sale;
    SumPrice = 0;
    for (const auto& sale : *exchangeItemData_News) SumPrice += sale->m_Price;
    const int count = exchangeItemData_News->Count();
    _infinitScroll->ScrollListSet(count);
    Process = nullptr;
    Text_NeedMoney->SetText(PriceLook::PriceText(SumPrice, enum_CostType::TotalDia));
    Text_Help->SetText(
        ReplaceAll(GameMain::GetTranslationFile("UI.EXCHANGE_MULTI_BUY.HELP"), "<COUNT>", std::to_string(count)));
    ShowButton("UI_Btn2", "UI.STORE.Buy", true);
    ShowPart(_Obj_OnRightButton_Image_Gold, true);
}
void ExchangeCon_MultiBuy::Close() {
    StopAllRoutines();
    UICon::Close();
    eBuy_State = enumBuy_State::End;
}
void ExchangeCon_MultiBuy::ClickCancle() {
    Close();
}
void ExchangeCon_MultiBuy::EscapeClose() {
    if (eBuy_State != enumBuy_State::Processing) Close();
}
void ExchangeCon_MultiBuy::ClickBuy() {
    if (eBuy_State == enumBuy_State::End) return Close();
    if (eBuy_State == enumBuy_State::Processing) return;
    if (const auto details = Visible<UICon>(enum_UICon::UICon_Item_Detail)) details->Close();
    Start(Exchanging());
}
// Takes a sale out of the list, unless the purchase has begun.
void ExchangeCon_MultiBuy::ClickListItem(const Ref<ListItem_Exchange_MultiBuy>& row) {
    if (eBuy_State != enumBuy_State::Ready) return;
    const bool isTakenOut = SaleList->TryOutMultyBuy(row->_data);
    if (isTakenOut) Open(_exchangeItemData_News); // shows the same list again, which no longer contains that sale
}
void ExchangeCon_MultiBuy::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const auto row = listItem.As<ListItem_Exchange_MultiBuy>();
    if (row && _exchangeItemData_News && _exchangeItemData_News->Has(listArr))
        row->Set((*_exchangeItemData_News)[listArr]);
}

// --- Buying

Routine ExchangeCon_MultiBuy::Exchanging() {
    eBuy_State = enumBuy_State::Processing;
    ShowPart(_Obj_LeftButton, false);
    ShowButton("UI_Btn1", "SYSTEM.BASIC.BUYING", false);
    Text_NeedMoney->SetText("");
    ShowPart(_Obj_OnRightButton_Image_Gold, false);
    ResultProcessing_ReadyItemUnique = 0;
    Dic_Process_Result.Clear();
    // A copy, since each sale is removed from the list once it is bought.
    for (const auto& sale : List<Sale>(*_exchangeItemData_News)) {
        Start(Process, Processing(sale));
        co_await Finished(Process);
        // No answer has come, so the other sales aren't tried.
        if (Dic_Process_Result[ResultProcessing_ReadyItemUnique] == Awaited) break;
    }

    eBuy_State = enumBuy_State::End;
    bool isAnyBought = false;
    for (const auto& [sale, result] : Dic_Process_Result) isAnyBought |= result == 0;
    ShowButton(isAnyBought ? "UI_Btn2" : "UI_Btn3", isAnyBought ? "SYSTEM.BASIC.BUY.SUCCESS" : "SYSTEM.BASIC.BUY.FAIL",
               true);
    Text_Help->SetText(isAnyBought ? GameMain::GetTranslationFile("UI.EXCHANGE_MULTI_BUY.DONE") : "");
    Dic_Process_Result.Clear();
    ResultProcessing_ReadyItemUnique = 0;
    if (const auto market = Visible<UICon_Exchange>(enum_UICon::UICon_Exchange)) market->Refresh_Process(false);
}
// An answer doesn't say which purchase it is for. So each purchase waits for the one before, and for other requests to
// the market, which are also sent by themselves when one of the player's own sales has ended.
static bool AwaitsMarket() {
    return Requests::IsLocked(UILock::ExchangeProcess) || Requests::IsAwaited(PROTOCOL::CM_TRADE_PROCESS);
}
Routine ExchangeCon_MultiBuy::AskFor(uint32_t sale) {
    constexpr float Pause = 0.1f;
    const auto hasAnswer = [this, sale] { return Dic_Process_Result[sale] != Awaited; };
    MarketRequest request{MarketRequest::Buy, MarketWindow()->ZoneTab};
    request.Sale = sale;
    for (;;) {
        while (AwaitsMarket()) co_await Seconds(Pause);
        request.Send();
        if (!AwaitsMarket()) co_return; // the request wasn't sent, and another try wouldn't help
        while (!hasAnswer() && AwaitsMarket()) co_await Seconds(Pause);
        const bool hasGoneOut = Game().networkMain->PuchaseUnique == sale;
        if (hasAnswer() || hasGoneOut) co_return;
        // Another request to the market was sent instead, so this one is repeated.
    }
}

Routine ExchangeCon_MultiBuy::Processing(Sale data) {
    const uint32_t sale = data->m_ProductID;
    ResultProcessing_ReadyItemUnique = sale;
    Dic_Process_Result.Set(sale, Awaited);
    co_await AskFor(sale);

    const int result = Dic_Process_Result[sale];
    for (const Ref<ListItem>& each : _infinitScroll->list_ListItem)
        if (const auto row = each.As<ListItem_Exchange_MultiBuy>(); row && row->_data == data) row->Success(result);
    if (result == 0) SaleList->DeleteListItem(data);
}
void ExchangeCon_MultiBuy::ExchangePurchaseResult(int Result) {
    if (int* result = Dic_Process_Result.Find(ResultProcessing_ReadyItemUnique)) *result = Result;
}

// --- A sale

void ListItem_Exchange_MultiBuy::Set(const Sale& data) {
    const TextData_ItemInfo& items = TextDataHolder::GetTextData_ItemInfo();
    const ItemLiveData_New& item = *data->livedata;
    const auto* info = items.Find(item.index);
    _data = data;
    Object().SetActive(true);
    itemIcon->SetItemIcon(data->livedata);
    Text_Name->SetText(items.GetItemName(item.index, item.boundType, item.reinforcement));
    Text_Name->SetColor(info ? TextData_ItemInfo::GetItemColor(info->iItem_ItemRank) : Color::White);
    AdjustFontSize();
    Text_Price->SetText(PriceLook::SumText(data->m_Price));
    const bool isStack = info && info->iItem_OverlapMaxCnt > 1 && item.qtx > 0;
    const float each = isStack ? static_cast<float>(data->m_Price) / static_cast<float>(item.qtx) : 0;
    ShowPart(Text_Each_Price, isStack);
    Text_Each_Price->SetText(
        isStack ? GameMain::GetTranslationFile("SYSTEM.BASIC.TYPE.CNT.3") + " : " + PriceLook::PieceText(each) : "");
    Image_Button->SetSprite(Picture("UI_Btn_Close"));
    Image_Button->SetColor(Color::White);
    Image_Button->TakesTouches = true;
}
void ListItem_Exchange_MultiBuy::Success(int result) {
    const bool isBought = result == 0;
    Image_Button->SetSprite(Picture(isBought ? "UI_CheckMark" : "UI_Btn_Close"));
    Image_Button->SetColor(isBought ? Color::White : Color::Red);
    Image_Button->TakesTouches = false;
}
void ListItem_Exchange_MultiBuy::ClickException() {
    MarketWindow()->_exchangeCon_MultiBuy->ClickListItem(this);
}
bool ListItem_Exchange_MultiBuy::IsTextWithinBounds(float width, float height) const {
    return Text_Name->PreferredWidth() <= width && Text_Name->PreferredHeight() <= height;
}
void ListItem_Exchange_MultiBuy::AdjustFontSize() {
    const Vector2 room = Text_Name->Rectangle().MeasuredSize();
    for (int size = maxFontSize; size >= minFontSize; --size) {
        Text_Name->SetFontSize(static_cast<float>(size));
        if (IsTextWithinBounds(room.X, room.Y)) return;
    }
}
