// News of events, fortunes and the market.
#include "ui/ScreenTest.h"

#include "game/records/Events.h"
#include "protocol/Events.h"
#include "protocol/Growth.h"
#include "protocol/Shops.h"
#include "protocol/enums/EventActions.h"
#include "tables/TextDataHolder.h"
#include "tables/events/EventTables.h"
#include "tables/growth/FortuneTables.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/shops/TextData_CashShop.h"
#include "ui/framework/widgets/SystemInfoManager.h"

namespace {
using EventKind = enum_EventData;

// Events, fortunes and the market go on while their windows are closed.
class EventsTest : public ScreenTest {
protected:
    void SetUp() override {
        ScreenTest::SetUp();
        process = Game().networkProcess.get();
    }

    NetworkProcess* process = nullptr;
};
} // namespace

TEST_F(EventsTest, EachListBuildsAllEventsAnew) {
    GameMain& game = Game();
    const auto list = std::make_unique<SP_EventList>();
    list->m_NewUser7.uStartTime = list->_ReturnUserInfo.uStartTime = 5;
    list->_ReturnUserRewardItemList[2].iVar1 = 1;
    list->m_NewUser7_Reward[0].iVar1 = 1;
    list->m_TodaysBuffList[3].uStartTime = 6;
    list->m_AttendInfo.iVar1 = 2;
    list->m_AttendInfo.iVar2 = 40;
    list->_RockPaperScissorsUserInfo.uStartTime = 7;
    list->_RockPaperScissorsUserInfo.dwProgressInfo = 3 << 16 | 5;
    list->m_ExchangeProductList[1].iVar3 = 9;
    list->_i64CharScore = 50; // the hunt doesn't run
    process->ReceiveEventList(*list);
    EXPECT_EQ(game.EventAttendType, AttendType::Return) << "who has come back isn't new";
    EXPECT_EQ(game.dic_event_NewAttend.Keys(), (List<int>{2}));
    EXPECT_EQ(game.dic_Event[EventKind::TodaysBuff]->uStartTime, 6U);
    EXPECT_EQ(game.dic_Event[EventKind::RockPaperScissors]->dwProgressInfo, 3U);
    EXPECT_EQ(game.iEvent_ROCK_SCISSORS_PAPER_LevelLimit, 5);
    EXPECT_EQ(game.dic_Event_Exchange.Count(), 1);
    EXPECT_EQ(game.dic_event_Continuity.Keys(), (List<int>{28, 29, 30, 31, 32}));
    EXPECT_EQ(game._Event_NpcContibution_UserScore, 0);

    *list = {};
    list->m_AttendInfo.iVar1 = 3;
    list->m_AttendInfo.iVar2 = 41;
    process->ReceiveEventList(*list);
    EXPECT_TRUE(game.dic_Event.Empty());
    EXPECT_EQ(game.EventAttendType, AttendType::None);
    EXPECT_EQ(game.dic_event_AttendReward.Values(), (List<int>{40, 40, 41})) << "days keep what they were";
    EXPECT_EQ(game.dic_Event_Draw.Count(), 36);
    EXPECT_EQ(game.iEvent_ROCK_SCISSORS_PAPER_LevelLimit, 5);
    EXPECT_TRUE(game.YutnoriEventData_);
}

TEST_F(EventsTest, ProgressChangesWhatIsThere) {
    GameMain& game = Game();
    const auto push = [&](int type, int value, uint32_t key = 0) {
        SP_Event_Process packet;
        packet.iType = type;
        packet.iVar = value;
        packet.uEUnique = key;
        process->ReceiveEventProcess(packet);
    };
    game.dic_Event.Add(EventKind::AccumulatePayment, std::make_shared<EventData_1>());
    game.dic_Event_AccumulatePayment.Add(2, std::make_shared<EventData_2>());
    game.dic_Event_Mission.Add(4, std::make_shared<EventData_3>());
    push(EventNumber::Paid, 900);
    push(EventNumber::PaymentTaken, 0, 2);
    push(EventNumber::PaymentTaken, 0, 3);
    constexpr int OfOlderEvent = 5;
    push(OfOlderEvent, 8, 4);
    push(EventNumber::MissionPoints, 8, 4); // there are no such missions
    push(EventNumber::HeldForDraw, 8);
    push(EventNumber::BingoResets, 6);
    EXPECT_EQ(game.dic_Event[EventKind::AccumulatePayment]->iVar1, 900);
    EXPECT_TRUE(game.dic_Event_AccumulatePayment[2]->bReward);
    EXPECT_EQ(game.dic_Event_Mission[4]->iVar4, 8);
    EXPECT_EQ(game.event_NewYearBingo->iVar3, 6);
    EXPECT_EQ(game.dic_Event.Count(), 1);

    SP_Event reward;
    reward.iType = EventAnswer::Fortnight;
    process->ReceiveEvent(reward);
    process->ReceiveEventRandomPick({});
}

TEST_F(EventsTest, EachTabOfFortunesComesFromItsPage) {
    GameMain& game = Game();
    const auto packet = std::make_unique<SP_FORTUNE>();
    packet->i32fortureActive[1] = 2;
    packet->stFortuneList[0]._bLock = true;
    packet->stFortuneList[0].stTab[0].stStep[3]._i32OptionValue[2] = 11;
    packet->stFortuneList[0].stTab[1].stStep[0]._i32OptionValue[0] = 12;
    packet->stFortuneList[2].stTab[1].stStep[0]._i32OptionValue[0] = 13;
    packet->stFortuneList[2].stTab[1].stStep[0]._bIsActive = true;
    process->ReceiveFortuneProcess(*packet);
    EXPECT_EQ(game.List_FortunePreset, (List<int>{1, 2}));
    ASSERT_EQ(game.Dic_FortuneInfo.Count(), 8);
    EXPECT_EQ(game.Dic_FortuneInfo[0][3][2]->DataInfo.iStat_Value, 11);
    EXPECT_EQ(game.Dic_FortuneInfo[1][0][0]->DataInfo.iStat_Value, 13);
    EXPECT_TRUE(game._bFortuneConfirm);

    SP_FORTUNE_LOCK lock;
    lock.i32TabIndex = 1;
    lock.i32OptionIndex = 2;
    for (bool isLocked : {true, false}) {
        process->ReceiveFortuneOptionLock(lock);
        EXPECT_EQ(game.Dic_FortuneInfo[1][0][2]->bLock, isLocked);
        EXPECT_FALSE(game.Dic_FortuneInfo[1][0][1]->bLock);
    }
    lock.i32TabIndex = 99;
    process->ReceiveFortuneOptionLock(lock);
}

TEST_F(EventsTest, FavouritesOfTheMarketAreKnownItems) {
    _TextData_ItemInfo_New item;
    TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New = {{5, &item}, {6, &item}};
    SP_SET_TRADE_FAVORITE packet;
    packet._i32TradeFavoriteList[1] = 6;
    packet._i32TradeFavoriteList[2] = 7;
    packet._i32TradeFavoriteList[3] = 5;
    for (int zone : {1, 2}) {
        packet._i32Zone = zone;
        process->ReceiveSetTradeFavorite(packet);
    }
    EXPECT_EQ(Game().worldtradeFavorite, (List<int>{6, 5}));
    EXPECT_TRUE(Game().tradeFavorite.Empty());

    process->ReceiveTradeProcess({});
}

TEST_F(EventsTest, DrawsThatNothingShowsOpenNothing) {
    _TextData_CashShop zodiac, package;
    constexpr int Zodiac = 3, Package = 4, Unknown = 8, Ticket = SP_Random::FirstWithoutGoods + 4;
    zodiac.iCashShop_GoodsType = 1;
    package.iCashShop_GoodsType = 5;
    TextDataHolder::GetTextData_CashShop().m_dicTextData_CashShop = {{Zodiac, &zodiac}, {Package, &package}};
    struct Case {
        int Goods;
        bool IsShown, KeepsChoice;
    };
    for (const auto& [goods, isShown, keepsChoice] :
         {Case{Package, false, true}, {Unknown, false, true}, {Ticket, true, true}, {Zodiac, true, false}}) {
        SCOPED_TRACE(goods);
        Game().isaveSummonindex = 9;
        manager->_bGachaUIOpen = false;
        process->RandomResult_Network(std::vector{1, 2}, 0, goods, 0);
        EXPECT_EQ(manager->_bGachaUIOpen, isShown);
        EXPECT_EQ(Game().isaveSummonindex, keepsChoice ? 9 : 0);
    }
}

TEST_F(EventsTest, TheMainScreenShowsTheLastPings) {
    ASSERT_TRUE(screen->SystemInfoManager_);
    for (int time : {40, 60, 80, 100}) Game().networkMain->on_ping(time);
    EXPECT_EQ(Game().networkMain->dAveragePing, 80) << "of the last three";
}
