// What operators write in the older chat becomes orders for the server.
#include "ui/older/OlderScreenTest.h"

#include "ItemNumbers.h"
#include "game/state/OperatorModes.h"
#include "protocol/Login.h"
#include "protocol/enums/OperatorOrders.h"
#include "ui/older/chat/OlderGmOrders.h"

class OlderGmOrdersTest : public OlderScreenTest {};

TEST_F(OlderGmOrdersTest, OperatorsGiveOrdersInWords) {
    constexpr int Unknown = -1, None = -1;
    constexpr int Item = ToInt(OlderOrder::GiveItem), Level = ToInt(OlderOrder::RaiseLevel),
                  Bid = ToInt(OlderOrder::BidForPoint), GoOn = ToInt(OlderOrder::GoOn),
                  Quiz = ToInt(OlderOrder::BeginQuiz);
    using Request = std::array<int, 4>; // the order, its index and two counts
    const std::pair<const char*, std::optional<Request>> orders[] = {
        {"/GM 레벨 5000", Request{Level, 1000, None, None}},
        {"/GM 레벨 0", Request{Level, 1, None, None}},
        {"/GM 레벨 열", {}}, // not a number, but a word
        {"/gm 서버시간분 -5", Request{GoOn, None, 0, None}},
        {"/gm 서버시간분 3", Request{GoOn, None, 3 * 60, None}},
        {"/운영자 item 2001 5", Request{Item, Potion, 5, None}},
        {"/운영자 item 99999999", {}},
        {"/GM 점령지입찰 1 2 3", Request{Bid, 1, 2, 3}},
        {"/GM 점령지입찰 1 2", {}}, // the third number is missing
        {"/GM quiz 시작", Request{Quiz, None, None, None}},
        {"/GM quiz 끝", {}}, // this order can only begin
        {"/GM 촬영1", {}},   // only an operator may film
        {"/GM 아무거나", Request{Unknown, None, None, None}},
        {"/GM  레벨", Request{Unknown, None, None, None}}}; // with two blanks, an empty word stands between them
    for (const auto& [text, expected] : orders) {
        SCOPED_TRACE(text);
        EXPECT_EQ(OlderGmOrders::Run(text), expected.has_value());
        if (!expected) {
            EXPECT_TRUE(Sent().Empty());
            continue;
        }
        const auto request = Sent<CP_GM_Msg>();
        EXPECT_EQ((Request{request.iType, request.iIndex, request.iCnt, request.iCnt2}), *expected);
        EXPECT_EQ(OrderList{request.uList}, request.iType == Unknown ? OrderList::None : OrderList::OlderChat);
    }
}

TEST_F(OlderGmOrdersTest, TheScreenIsHiddenForPicturesOnceTheServerHasObeyed) {
    SP_GM_Msg done;
    done.iFailType = 1;
    Arrives(done);
    EXPECT_FALSE(OlderGmOrders::Run("/GM 촬영1"));
    done.iFailType = 0;
    Arrives(done);
    EXPECT_TRUE(OlderGmOrders::Run("/GM 촬영1"));
    EXPECT_TRUE(Game().bOperator[OperatorMode::WithoutNames]);
    EXPECT_TRUE(OlderGmOrders::Run("/GM 촬영1"));
    EXPECT_FALSE(Game().bOperator[OperatorMode::WithoutNames]);
    Sent().Clear();
}
