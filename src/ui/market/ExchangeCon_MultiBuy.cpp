/*
 * Buys the chosen sales in turn and shows the result of each in its row. The state goes from
 * Ready, where sales can still be taken out, through Processing to End, where the main button only
 * closes the window. After the player has agreed to pay, Exchanging names the current sale in
 * ResultProcessing_ReadyItemUnique and waits in Processing, while ExchangePurchaseResult stores
 * the answer under that name. The rows and the final message are both drawn from these stored
 * results.
 */
#include "ui/market/ExchangeCon_MultiBuy.h"

#include "engine/ClassInfo.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/MarketPrices.h"
#include "protocol/Shops.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/FollowingText.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/dialogs/Dialogs.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/market/ExchangeCon_SaleList.h"
#include "ui/market/ExchangeItemData_New.h"
#include "ui/market/MarketRequest.h"
#include "ui/market/MarketTexts.h"
#include "ui/market/UICon_Exchange.h"

COMPONENT(ListItem_Exchange_MultiBuy, ListItem,
          FIELDS(itemIcon, Text_Name, Text_Price, Text_Each_Price, Image_Button, minFontSize, maxFontSize),
          ACTIONS(ClickException))
COMPONENT(ExchangeCon_MultiBuy, UICon,
          FIELDS(_Obj_LeftButton, Text_Help, Text_NeedMoney, Text_RightButton, _Obj_OnRightButton_Image_Gold,
                 Image_Button, _infinitScroll),
          ACTIONS(ClickCancle, ClickBuy))

static std::shared_ptr<Sprite> Picture(const char* name) {
    return UIManager::instance->GetSprite(name, AtlasType::BundleUIAtlas);
}

void ExchangeCon_MultiBuy::ShowButton(const char* sprite, const char* text, bool takesTouches) {
    Image_Button->SetSprite(Picture(sprite));
    Image_Button->TakesTouches = takesTouches;
    Text_RightButton->SetText(Words(text));
}

void ExchangeCon_MultiBuy::Open(const List<Sale>& exchangeItemData_News) {
    // A purchase that still runs must end before the list is replaced, since Exchanging is walking
    // through that same list.
    Stop(Process);
    eBuy_State = enumBuy_State::Ready;
    SaleList = MarketWindow()->_exchangeCon_Sale;
    _exchangeItemData_News = exchangeItemData_News;
    ResultProcessing_ReadyItemUnique = 0;
    // SetListItem paints a result on each row that has one here, so results of an earlier purchase
    // must not remain.
    Dic_Process_Result.Clear();
    UICon::Open();
    ShowPart(_Obj_LeftButton, true);
    ShowPart(_Obj_OnRightButton_Image_Gold, true);
    ShowButton("UI_Btn2", "UI.STORE.Buy", true);
    ShowChosen();
}
void ExchangeCon_MultiBuy::ShowChosen() {
    const int count = _exchangeItemData_News.Count();
    // The sum is made anew each time and not adjusted: with prices of 300 and 200 it is 500, and
    // after the second is taken out it is 300.
    SumPrice = 0;
    for (const Sale& sale : _exchangeItemData_News) SumPrice += sale->m_Price;
    ShowFollowing(Text_NeedMoney, Refresh::Coins,
                  [sum = SumPrice] { return PriceLook::PriceText(sum, enum_CostType::TotalDia); });
    Text_Help->SetText(ReplaceAll(Words("UI.EXCHANGE_MULTI_BUY.HELP"), "<COUNT>", std::to_string(count)));
    _infinitScroll->ScrollListSet(count);
}
void ExchangeCon_MultiBuy::Close() {
    // Closing during a purchase ends the routine, so sales whose turn hasn't come are not
    // requested.
    StopAllRoutines();
    UICon::Close();
    eBuy_State = enumBuy_State::End;
}
void ExchangeCon_MultiBuy::ClickCancle() {
    Close();
}
void ExchangeCon_MultiBuy::ClickBuy() {
    if (eBuy_State == enumBuy_State::End) return Close();
    if (eBuy_State == enumBuy_State::Processing) return;
    if (const auto details = Visible<UICon>(enum_UICon::UICon_Item_Detail)) details->Close();
    // The state stays Ready while the player is being asked; it changes only when Exchanging
    // starts.
    Dialogs::Pay(SumPrice, enum_CostType::TotalDia, {this, [this] { Start(Process, Exchanging()); }});
}
void ExchangeCon_MultiBuy::ClickListItem(const Ref<ListItem_Exchange_MultiBuy>& row) {
    // Once buying has begun the list must keep its length, because Exchanging holds its place in
    // it across waits.
    if (eBuy_State != enumBuy_State::Ready) return;
    // The sale list is told too, so that its own choice matches what remains here.
    SaleList->TryOutMultyBuy(row->_data);
    _exchangeItemData_News.Remove(row->_data);
    ShowChosen();
}
void ExchangeCon_MultiBuy::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const auto row = listItem.As<ListItem_Exchange_MultiBuy>();
    if (!row || !_exchangeItemData_News.Has(listArr)) return;
    const Sale& sale = _exchangeItemData_News[listArr];
    row->Set(sale);
    // Set gives the row its button for taking out, so the result has to be painted after it. A row
    // that scrolls out and back gets its result again this way.
    if (const int* result = Dic_Process_Result.Find(sale->m_ProductID)) row->Success(*result);
}

// --- Buying

Routine ExchangeCon_MultiBuy::Exchanging() {
    eBuy_State = enumBuy_State::Processing;
    ShowPart(_Obj_LeftButton, false);
    ShowButton("UI_Btn1", "SYSTEM.BASIC.BUYING", false);
    Text_NeedMoney->SetText("");
    ShowPart(_Obj_OnRightButton_Image_Gold, false);
    for (const Sale& each : _exchangeItemData_News) {
        const uint32_t sale = each->m_ProductID;
        // This must be set before the wait, as an answer carries no sale and is stored under this
        // number.
        ResultProcessing_ReadyItemUnique = sale;
        co_await Processing(sale);
        const bool isAnswered = Dic_Process_Result.Contains(sale);
        if (!isAnswered) Dic_Process_Result.Set(sale, NoAnswer);
        _infinitScroll->RefreshListItem(true);
        // A refusal by the server doesn't end the loop, but a missing answer does. If the first of
        // three sales gives 0 and the second gets no answer, the results are 0 and NoAnswer, the
        // third is never requested, and the purchase still counts as a success because one sale
        // was bought.
        if (!isAnswered) break; // the other sales aren't tried
    }

    // From here on, a late answer finds no sale to belong to and is dropped.
    ResultProcessing_ReadyItemUnique = 0;
    eBuy_State = enumBuy_State::End;
    bool isAnyBought = false;
    for (const auto& [sale, result] : Dic_Process_Result) isAnyBought |= result == 0;
    ShowButton(isAnyBought ? "UI_Btn2" : "UI_Btn3", isAnyBought ? "SYSTEM.BASIC.BUY.SUCCESS" : "SYSTEM.BASIC.BUY.FAIL",
               true);
    Text_Help->SetText(isAnyBought ? Words("UI.EXCHANGE_MULTI_BUY.DONE") : "");
    if (const auto market = Visible<UICon_Exchange>(enum_UICon::UICon_Exchange)) market->Refresh_Process(false);
}
// An answer doesn't say which purchase it is for. So each purchase waits for the one before, and for other requests to
// the market, which are also sent by themselves when one of the player's own sales has ended.
static bool AwaitsMarket() {
    return Requests::IsLocked(UILock::ExchangeProcess) || Requests::IsAwaited(PROTOCOL::CM_TRADE_PROCESS);
}
Routine ExchangeCon_MultiBuy::Processing(uint32_t sale) {
    constexpr float Pause = 0.1f;
    MarketRequest request{MarketRequest::Buy, MarketWindow()->ZoneTab};
    request.Sale = sale;
    while (AwaitsMarket()) co_await Seconds(Pause);
    // It is sent only when no other market request is open. The second wait ends with a stored
    // result, or when nothing is awaited any more; the caller tells the two apart by looking for
    // the result.
    request.Send();
    while (!Dic_Process_Result.Contains(sale) && AwaitsMarket()) co_await Seconds(Pause);
}
void ExchangeCon_MultiBuy::ExchangePurchaseResult(int Result) {
    if (ResultProcessing_ReadyItemUnique != 0) Dic_Process_Result.Set(ResultProcessing_ReadyItemUnique, Result);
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
    PaintInGrade(Text_Name, info);
    // The name must be written before this, since the size is found by measuring it.
    AdjustFontSize();
    Text_Price->SetText(MarketTexts::Price(*data, MarketTexts::For::Others));
    // Only items that can be stacked show a price for one piece. The check for a quantity above 0
    // also keeps PriceOfPiece from being given 0 pieces.
    const bool isStack = info && info->iItem_OverlapMaxCnt > 1 && item.qtx > 0;
    ShowPart(Text_Each_Price, isStack);
    Text_Each_Price->SetText(isStack ? NamedText(Words("SYSTEM.BASIC.TYPE.CNT.3"),
                                                 PriceLook::PieceText(PriceOfPiece(data->m_Price, item.qtx)))
                                     : "");
    Image_Button->SetSprite(Picture("UI_Btn_Close"));
    Image_Button->SetColor(Color::White);
    Image_Button->TakesTouches = true;
}
void ListItem_Exchange_MultiBuy::Success(int result) {
    const bool isBought = result == 0;
    // Each result other than 0 looks the same, so a refused purchase and one without an answer
    // both get the red cross.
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
    // Tries sizes downwards and keeps the first that fits: with the default limits, a name that
    // fits at 25 is measured at 28, 27, 26 and 25. If none fits, the smallest size stays.
    for (int size = maxFontSize; size >= minFontSize; --size) {
        Text_Name->SetFontSize(static_cast<float>(size));
        if (IsTextWithinBounds(room.X, room.Y)) return;
    }
}
