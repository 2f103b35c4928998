// Collects all earnings, or puts all unsold items up again. The requests are sent one after another, each after the
// answer to the one before.
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/Shops.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/CountDown.h"
#include "ui/framework/UIManager.h"
#include "ui/market/ExchangeCon_Register.h"
#include "ui/market/ExchangeItemData_New.h"
#include "ui/market/MarketRequest.h"
#include "ui/market/UICon_Exchange.h"

using Kind = enum_UICon;
using State = MarketSale::State;

Routine ExchangeCon_Register::Ask(MarketRequest request, float pause) {
    ProcessProductID = request.Sale;
    awaitedAction = request.Type; // set before sending, since the answer may come at once
    WaitNetworkResult.reset();
    // An answer names its action, so other requests to the market may be on their way. Purchases have to wait for them:
    // ExchangeCon_MultiBuy::Processing.
    request.SendAlone(pause);
    while (!WaitNetworkResult && Requests::IsLocked(UILock::ExchangeProcess)) co_await EndOfFrame();
}
void ExchangeCon_Register::TakeResult(int action, int result) {
    if (action == awaitedAction) WaitNetworkResult = result;
}

// --- Collecting

void ExchangeCon_Register::ClickGetReward() {
    if (GetRewarding.IsRunning() || GetReBuy.IsRunning()) return;
    List<Sale> sold;
    for (const auto& [id, sale] : dicExchangeMyItem)
        if (sale->m_iState == State::Sold) sold.Add(sale);
    UIManager::instance->UIClose(Kind::UICon_Item_Detail);
    Start(GetRewarding, GetReward(std::move(sold)));
}
// Collects the earnings of these sales, until the server refuses one.
Routine ExchangeCon_Register::GetReward(List<Sale> exchangeItemData_News) {
    for (const Sale& sale : exchangeItemData_News) {
        MarketRequest collect{MarketRequest::Collect, MarketWindow()->ZoneTab};
        collect.Sale = sale->m_ProductID;
        co_await Ask(collect);
        if (WaitNetworkResult != 0) break; // refused, or no answer
    }
    GetRewarding = nullptr;
    MarketWindow()->GetExchangeItemMyList();
}

// --- Putting up again

void ExchangeCon_Register::ClickGetReBuy() {
    if (GetRewarding.IsRunning() || GetReBuy.IsRunning()) return;
    List<Sale> ended;
    for (const auto& [id, sale] : dicExchangeMyItem) {
        if (sale->m_iState == State::OnSale && CountDown::IsOver(sale->m_dwLimitTime)) sale->m_iState = State::Ended;
        if (sale->m_iState == State::Ended) ended.Add(sale);
    }
    UIManager::instance->UIClose(Kind::UICon_Item_Detail);
    if (!ended.Empty()) Start(GetReBuy, _GetReBuy(std::move(ended)));
}
Routine ExchangeCon_Register::_GetReBuy(List<Sale> exchangeItemData_News) {
    bool isFull = false;
    List<Sale> takenBack; // another piece of the same item mustn't go in place of one that hasn't come back
    for (const Sale& sale : exchangeItemData_News) {
        MarketRequest takeBack{MarketRequest::TakeBack, MarketWindow()->ZoneTab};
        takeBack.Sale = sale->m_ProductID;
        co_await Ask(takeBack);
        if (WaitNetworkResult != 0) break; // refused, or no answer
        takenBack.Add(sale);
        isFull = !Game().HasFreePlace();
        if (!isFull) continue;
        ToastWords("SYSTEM.INVENTORY.ERROR.MSG.1");
        break;
    }
    const MarketRequest list{MarketRequest::OwnSales, MarketWindow()->ZoneTab};
    co_await Ask(list);
    if (isFull)
        ToastWords("SYSTEM.ERROR.EXCHANGE_REGIST.AUTO_REBUY_ERROR");
    else
        for (const Sale& sale : takenBack) co_await PutUpAgain(sale);
    GetReBuy = nullptr;
}
Routine ExchangeCon_Register::PutUpAgain(Sale sale) {
    if (sale->IsGuarded()) {
        ToastWords("SYSTEM.ERROR.EXCHANGE_REGIST.AUTO_REBUY_ERROR_SPECIAL_TRADE");
        co_return;
    }
    const ItemLiveData_New& item = *sale->livedata;
    const auto* row = TextDataHolder::GetTextData_ItemInfo().Find(item.index);
    MarketRequest request{MarketRequest::Register, MarketWindow()->ZoneTab};
    request.Item = item.index;
    request.Unique = item.unique;
    request.Count = item.qtx;
    request.Price = sale->m_Price;
    if (!Game().inventoryItems_New.Contains(item.unique)) {
        // The item may have joined another stack when it came back into the bag.
        if (!row || row->IsEquipment()) co_return;
        request.Unique = Game().GetItemUnique(item.index);
    }
    constexpr float Pause = 0.1f;
    co_await Ask(request, Pause);
}

// --- What the server says

void ExchangeCon_Register::AutoRegistNetworkResult() {
    TakeResult(MarketRequest::OwnSales, 0);
}
void ExchangeCon_Register::StopAutoRegist() {
    Stop(GetReBuy);
    GetReBuy = nullptr;
}
