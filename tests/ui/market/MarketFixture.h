// The base of tests of the market: its window, and the server's answers.
#pragma once

#include "ui/items/ItemsFixture.h"

#include "ItemNumbers.h"
#include "protocol/Limits.h"
#include "protocol/Shops.h"
#include "protocol/enums/MarketActions.h"
#include "tables/ResultCodes.h"
#include "ui/market/ExchangeCon_ItemList.h"
#include "ui/market/ExchangeItemData_New.h"
#include "ui/market/UICon_Exchange.h"

class MarketFixture : public ItemsFixture {
protected:
    using Kind = enum_UICon;
    using State = MarketSale::State;

    void SetUp() override {
        ItemsFixture::SetUp();
        me->level = 100;
        ShowToasts();
    }
    void Open() {
        market = WindowFixture::Open<UICon_Exchange>(Kind::UICon_Exchange);
        ASSERT_TRUE(market && manager->IsUIConActive(Kind::UICon_Exchange));
        Settle();
    }
    // Waits until requests are possible again, and forgets what was sent.
    void Settle(double seconds = 4) {
        App::RunFrames(5, static_cast<float>(seconds / 5));
        Sent().Clear();
        Requests::EndAll(RequestEnd::Answered);
    }
    CP_Trade_Process Asked() {
        App::RunFrame(0.1f);
        return Sent<CP_Trade_Process>();
    }
    // How many pieces of an item are for sale, and their lowest price. The record's fields have another meaning than in
    // a sale.
    static Trade_Item_New KindOf(int item, uint32_t count, uint32_t price) {
        Trade_Item_New record;
        record.m_ProductID = static_cast<uint32_t>(item);
        record.m_dwLimitTime = count;
        record.m_Price = price;
        return record;
    }
    Trade_Item_New SaleOf(int item, uint32_t id, uint32_t price, int count = 1) const {
        Trade_Item_New record;
        record.m_ProductID = id;
        record.m_dwLimitTime = Game().GetTImestampNowRealTime() + 5000;
        record.m_Price = price;
        record.m_ItemInfo = ItemInfo_New(item, 0);
        record.m_ItemInfo._ui32Count = count;
        record.m_ItemInfo.i64unique = 9000 + id;
        return record;
    }
    void AnswerKinds(std::initializer_list<Trade_Item_New> kinds) {
        SP_Trade_ProductList answer;
        answer.m_iWorld = OtherMarketList; // marks the record as a list of kinds, not of sales
        answer.m_iCurPage = answer.m_iLastPage = 1;
        std::ranges::copy(kinds, answer.m_ProductList.begin());
        Arrives(answer);
    }
    void AnswerSales(const std::vector<Trade_Item_New>& sales) {
        SP_Trade_ProductList answer;
        answer.m_iCurPage = answer.m_iLastPage = 1;
        std::ranges::copy(sales, answer.m_ProductList.begin());
        Arrives(answer);
    }
    // The answer to a search for one kind of item.
    void AnswerFound(const Trade_Item_New& kind) {
        SP_TRADE_PRODUCT_ITEMINDEX answer;
        answer.m_ProductList = kind;
        Arrives(answer);
    }
    void AskForPotions() {
        Open();
        market->ClickItemIndexResult(Potion);
        Settle();
    }
    void OpenPotions(const std::vector<Trade_Item_New>& sales) {
        AskForPotions();
        AnswerSales(sales);
    }
    void AnswerTrade(int type, int result) {
        SP_Trade_Process answer;
        answer.m_iType = type;
        answer.m_iResult = result;
        Arrives(answer);
    }
    // The server's answer about the player's own sales. The window keeps their order.
    void AnswerOwnSales(std::initializer_list<Trade_MyItem_New> sales) {
        SP_Trade_My_ProductList answer;
        answer._i32MaxTradeCount = 10;
        std::ranges::copy(sales, answer.m_MyItemList.begin());
        Arrives(answer);
    }
    Trade_MyItem_New OwnSale(int item, uint32_t id, State state, uint32_t proceeds = 0) const {
        const Trade_Item_New shown = SaleOf(item, id, 500);
        return {.m_ProductID = id,
                .m_iState = state,
                .m_dwLimitTime = shown.m_dwLimitTime,
                .m_Price = shown.m_Price,
                .m_ReceiveDia = proceeds,
                .m_Tax = 5,
                .m_ItemInfo = shown.m_ItemInfo};
    }
    void OpenOwnSales() {
        Open();
        market->ClickMainTab(ToInt(ExchangeTab::MyExchange));
        EXPECT_EQ(Asked().m_iType, MarketAction::OwnSales);
        Settle();
    }
    List<int> ListedKinds() const {
        List<int> kinds;
        for (const auto& entry : market->_exchangeCon_ItemList->ShowList) kinds.Add(entry->_iIndex);
        return kinds;
    }

    Ref<UICon_Exchange> market;
};
