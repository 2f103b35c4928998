// What operators can order, and that nobody else can.
#include "PlayerTest.h"
#include "TemporaryFolder.h"
#include "engine/TextTools.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/Interface.h"
#include "protocol/enums/OperatorOrders.h"
#include "protocol/enums/Social.h"

// A player who is no operator, and one who is.
class OperatorAndPlayerTest : public testing::Test {
protected:
    // A failed ASSERT in SetUp keeps the test from running, so each test can count on both being
    // in the game.
    void SetUp() override { ASSERT_TRUE(player.Play("홍길동") && keeper.Play("임꺽정")); }

    // The server stands before the players because they are built with it. Members are destroyed
    // in reverse order, so it also outlives them.
    Server::StandIn server{Server::Options{.Operators = {"test2"}}};
    Wanderer player{server, "test1"}, keeper{server, "test2"};
};

TEST_F(OperatorAndPlayerTest, OnlyAnOperatorLocksWindowsAndForEverybody) {
    constexpr int Letters = ToInt(enum_UICon::UICon_Mail), Locked = 1, Open = 0;
    const auto opens = [&] {
        CP_UI_OPEN request;
        request.i32UINumber = Letters;
        player.Send(request);
        return player.Await<SP_UI_OPEN>()->i32Result == SUCCESS;
    };
    EXPECT_TRUE(opens());
    player.Order(OperatorOrder::LockWindow, Letters, Locked);
    EXPECT_TRUE(opens()) << "he is none";
    keeper.Order(OperatorOrder::LockWindow, Letters, Locked);
    // The two have separate connections. Settling makes sure that the keeper's order has been
    // dealt with before the player asks again.
    keeper.Settle();
    EXPECT_FALSE(opens());
    EXPECT_EQ(player.All<SP_UI_LOCK>().Last().i32UINumber, Letters);
    Wanderer later(server, "test3");
    ASSERT_TRUE(later.Play("바우"));
    // He wasn't there when the window was locked, so he has to learn of it from the list sent at
    // sign-in.
    EXPECT_TRUE(later.All<SP_LOGIN_UI_LOCK>().Last().bUILockArray[Letters]);
    keeper.Order(OperatorOrder::LockWindow, Letters, Open);
    keeper.Settle();
    EXPECT_TRUE(opens());
}

TEST_F(PlayerTest, SeesTheServersMapOnlyAsAnOperator) {
    constexpr int Several = 30; // tiles
    CP_Debuging request;
    request.X = player.At.X;
    request.Y = player.At.Y;
    player.Send(request);
    const auto map = player.Await<SP_DebugMapInfo>();
    ASSERT_TRUE(map);
    EXPECT_GT(map->iCnt, Several);
    EXPECT_EQ(std::string(map->tileInfo[0].name), "홍길동") << "the nearest comes first";
    EXPECT_EQ(map->tileInfo[0].dwCharUnique, player.Own.dwFieldUnique);
    Wanderer other(server, "test2");
    ASSERT_TRUE(other.Play("임꺽정"));
    other.Send(request);
    // No answer is expected, so there is nothing to await. Settling gives a wrong answer the time
    // to arrive before the list is found empty.
    other.Settle();
    EXPECT_TRUE(other.All<SP_DebugMapInfo>().Empty());

    // So far out there are no tiles, and adding any distance to the largest int would overflow. An
    // operator still gets an answer, only an empty one.
    request.X = request.Y = std::numeric_limits<int>::max();
    player.Send(request);
    const auto nothing = player.Await<SP_DebugMapInfo>();
    ASSERT_TRUE(nothing);
    EXPECT_EQ(nothing->iCnt, 0);
}

// An operator, who can try things out without growing up first.
class TesterOrdersTest : public PlayerTest {
protected:
    static SP_GM_Msg Order(Wanderer& by, TesterOrder what, int value, int count = 0) {
        by.Order(ToInt(what), value, count);
        // If no answer comes, a default message is returned, so that no empty optional is read.
        return by.Await<SP_GM_Msg>().value_or(SP_GM_Msg());
    }
    int OpenPoints() { // how many points of the last meridian are open
        constexpr int LastMeridian = 4;
        player.Settle();
        const uint32_t last = player.All<SP_GYEONGMAEK_LIST>().Last()._i32GyeongMaekList[LastMeridian];
        // Each open point is one set bit in the packed value, so seven open points give seven ones
        // and a count of 7. std::popcount takes only unsigned types, hence the cast.
        return std::popcount(static_cast<uint32_t>(SP_GYEONGMAEK_LIST::Points.In(last)));
    }
};

TEST_F(TesterOrdersTest, AreForOperators) {
    Wanderer other(server, "test2");
    ASSERT_TRUE(other.Play("임꺽정"));
    EXPECT_NE(Order(other, TesterOrder::Skills, 3).iFailType, SP_GM_Msg::Done);
    for (const TesterOrder what : {TesterOrder::QuestsOn, TesterOrder::Exp})
        EXPECT_EQ(Order(player, what, 0).iFailType, SP_GM_Msg::Done);
}

TEST_F(TesterOrdersTest, RaiseSkills) {
    constexpr int Level = 3;
    EXPECT_EQ(Order(player, TesterOrder::Skills, Level).iFailType, SP_GM_Msg::Done);
    int highest = 0;
    // The highest level must be exactly the one ordered: at least one skill got there and none
    // went beyond. Without any news it stays 0 and the test fails.
    for (const auto& skill : player.All<SP_Skill_Upgrade>()) highest = std::max<int>(highest, skill.iResultSkillLevel);
    EXPECT_EQ(highest, Level);
}

TEST_F(TesterOrdersTest, EnhanceWhatIsWornAsFarAsItGoes) {
    constexpr int TooMany = 99, Most = 10;
    // The order works on what is worn, so shoes that are still in the bag would not do.
    ASSERT_TRUE(player.PutOn(player.HeldFromStart(Shoes)));
    // 99 steps are not refused but cut down to the 10 that are possible.
    EXPECT_EQ(Order(player, TesterOrder::Steps, TooMany).iFailType, SP_GM_Msg::Done);
    const SP_Item_Inven bag = player.All<SP_Item_Inven>().Last();
    int pairs = 0;
    for (const ItemInfo_New& item : bag.ItemLiveData) {
        if (item.iIndex != Shoes) continue;
        ++pairs;
        EXPECT_EQ(ItemDetail::Step.In(item.dwDetailTwo), Most);
    }
    // Without this the test would also pass if no shoes were found, as the step would then never
    // be compared.
    EXPECT_EQ(pairs, 1);
}

TEST_F(TesterOrdersTest, TakeBackWhatTheyGave) {
    constexpr int Points = 7;
    constexpr TesterOrder resetByNumber{3}; // the console sends 3 for it, but is answered with TesterOrder::Reset
    EXPECT_EQ(Order(player, TesterOrder::Meridians, Points).iData, Points);
    EXPECT_EQ(OpenPoints(), Points);
    EXPECT_EQ(Order(player, resetByNumber, 0).iType, ToInt(TesterOrder::Reset));
    EXPECT_EQ(OpenPoints(), 0);
    EXPECT_EQ(int{player.All<SP_SinSu_List>().Last().stSinsuList[0].iIndex}, 0);
}

TEST_F(OperatorAndPlayerTest, OnlyAnOperatorIsObeyed) {
    player.Order(Wanderer::Money, 1000);
    EXPECT_NE(player.Await<SP_GM_Msg>()->iFailType, SP_GM_Msg::Done);
    // The amount is read after the player's refused order and before the keeper's own, so exactly
    // 1000 must be added.
    const int64_t before = keeper.Own.money;
    keeper.Order(Wanderer::Money, 1000);
    EXPECT_EQ(keeper.Await<SP_GM_Msg>()->iFailType, SP_GM_Msg::Done);
    EXPECT_EQ(keeper.KnownCoins(), before + 1000);
}

TEST_F(PlayerTest, OrdersInTheOlderChatWithItsOwnNumbers) {
    constexpr int NotSet = -1;
    // The number of an order means something only together with its list. The answer tells whether
    // it was obeyed.
    const auto obeys = [this](OrderList list, int order, int index, int count, int count2 = 0) {
        CP_GM_Msg request;
        request.iType = order;
        request.iIndex = index;
        request.iCnt = count;
        request.iCnt2 = count2;
        request.uList = static_cast<uint16_t>(list);
        player.Send(request);
        return player.Await<SP_GM_Msg>()->iFailType == SP_GM_Msg::Done;
    };
    const int64_t before = player.KnownCoins();
    EXPECT_FALSE(obeys(OrderList::OlderChat, ToInt(OlderOrder::MultiplyExp), 5, NotSet)) << "no five coins";
    // Had the number been read from the wrong list, coins could have come from it, so the amount
    // is compared too.
    EXPECT_EQ(player.KnownCoins(), before);
    // The amount goes into the count here, while the index stays unset.
    EXPECT_TRUE(obeys(OrderList::OlderChat, ToInt(OlderOrder::GiveCoins), NotSet, 5));
    EXPECT_EQ(player.KnownCoins(), before + 5);
    EXPECT_TRUE(obeys(OrderList::Console, OperatorOrder::OnOwnScreen, NotSet, NotSet));
    EXPECT_FALSE(obeys(OrderList::None, NotSet, NotSet, NotSet)) << "an unknown word";
    EXPECT_TRUE(obeys(OrderList::OlderChat, ToInt(OlderOrder::GoInStory), 1, NotSet));
    // Warp takes the map as index and the tile as the two counts. He is sent to where he already
    // stands, so the place is surely one he can stand on.
    EXPECT_TRUE(obeys(OrderList::OlderChat, ToInt(OlderOrder::Warp), player.Map, player.At.X, player.At.Y));
}

// An order about another player. A reason may follow his name. With 0 minutes it holds for good.
static int OrderAbout(Wanderer& by, int type, const char* whom, int minutes) {
    CP_GM_Msg request;
    request.iType = type;
    // The minutes travel in the index. The name may carry the reason after a space: "홍길동 도배" is
    // about 홍길동, and the reason is 도배.
    request.iIndex = minutes;
    request.name = whom;
    by.Send(request);
    return by.Await<SP_GM_Msg>()->iFailType;
}

TEST_F(OperatorAndPlayerTest, AnOperatorSilencesPlayers) {
    constexpr int Minutes = 10;
    EXPECT_NE(OrderAbout(player, OperatorOrder::Silence, "임꺽정", Minutes), SP_GM_Msg::Done) << "he is no operator";
    EXPECT_NE(OrderAbout(keeper, OperatorOrder::Silence, "없는이", Minutes), SP_GM_Msg::Done);
    EXPECT_EQ(OrderAbout(keeper, OperatorOrder::Silence, "홍길동 도배", Minutes), SP_GM_Msg::Done);
    const auto told = player.Await<SP_Chat_Lock>();
    ASSERT_TRUE(told);
    EXPECT_EQ(told->iChatLockType, SP_Chat_Lock::ForATime);
    EXPECT_EQ(told->_strChatLockComment.Text(), "도배") << "the reason";
    player.Say(enum_ChatType::Server, "들리나");
    EXPECT_EQ(keeper.Heard(), "");
    // The first came when he was silenced, the second as the answer to his attempt to speak.
    EXPECT_EQ(player.All<SP_Chat_Lock>().Count(), 2);
    server.Pass(Minutes * MinuteMs);
    player.Say(enum_ChatType::Server, "이제 되나");
    // The whole text is compared, which also shows that the words said during the silence were
    // dropped and not delivered late.
    EXPECT_EQ(keeper.Heard(), "Server 홍길동: 이제 되나|");
    EXPECT_EQ(OrderAbout(keeper, OperatorOrder::Silence, "홍길동", 0), SP_GM_Msg::Done);
    EXPECT_EQ(player.Await<SP_Chat_Lock>()->iChatLockType, SP_Chat_Lock::ForGood);
    EXPECT_EQ(OrderAbout(keeper, OperatorOrder::LetSpeak, "홍길동", 0), SP_GM_Msg::Done);
    player.Say(enum_ChatType::Server, "고맙소");
    // Only the end is compared, so it doesn't matter whether the earlier line is still there.
    EXPECT_TRUE(keeper.Heard().ends_with("고맙소|"));
}

TEST_F(OperatorAndPlayerTest, NoticesOfAnOperatorReachAll) {
    Wanderer outside(server, "test3");
    // He is connected but never signs in, which makes him the one to show that a notice reaches
    // such people as well.
    ASSERT_TRUE(outside.Await<SP_Connected>());
    CP_Chat_Notice notice;
    notice.Msg = "[축하] 한가위입니다";
    player.Send(notice); // he is no operator, so nobody hears it
    keeper.Send(notice);
    const auto heard = outside.Await<SP_Server_ErrorNotice>();
    ASSERT_TRUE(heard) << "who hasn't signed in reads it, too";
    // The word in brackets is taken off the text and comes back as the flag Celebrates.
    EXPECT_EQ(heard->ServerMsg.Text(), "한가위입니다");
    EXPECT_EQ(heard->dwBitMsgType, SP_Server_ErrorNotice::AsBanner | SP_Server_ErrorNotice::Celebrates);
    player.Settle();
    // The player's notice was sent as well, so a second one here would mean that he was obeyed.
    EXPECT_EQ(player.All<SP_Server_ErrorNotice>().Count(), 1);

    constexpr int MostOfBanner = 60; // so many letters fit on the banner
    // Each turn adds three letters, counting the space. At 60 the loop goes on once more and ends
    // at 63, which is 62 without the last space and so still too long for the banner.
    std::string longer;
    while (Utf16Length(longer) <= MostOfBanner) longer += "경축 ";
    notice.Msg = "[축하] " + longer;
    keeper.Send(notice);
    // A text that is too long for the banner comes as another kind of message.
    const auto whole = player.Await<SP_Chat_Notice>();
    ASSERT_TRUE(whole);
    EXPECT_EQ(whole->Msg.Text(), Trim(longer)) << "nothing of it is cut off";
}

TEST(GameServer, SilenceOutlastsTheServer) {
    TemporaryFolder folder;
    Server::Options options;
    options.Operators = {"test2"};
    options.Accounts = folder.Path() + "/accounts";
    {
        // The first server must be gone before the second one reads the same accounts, hence the
        // block.
        Server::StandIn server(options);
        Wanderer one(server), two(server, "test2");
        ASSERT_TRUE(one.Play("홍길동") && two.Play("임꺽정"));
        EXPECT_EQ(OrderAbout(two, OperatorOrder::Silence, "홍길동 도배", 30), SP_GM_Msg::Done);
    }
    Server::StandIn server(options);
    Wanderer one(server);
    ASSERT_TRUE(one.ComeBack());
    one.Say(enum_ChatType::Server, "들리나");
    EXPECT_EQ(one.Heard(), "");
    // The reason has to be stored along with the silence, since the second server was never told
    // of it.
    EXPECT_EQ(one.All<SP_Chat_Lock>().Last()._strChatLockComment.Text(), "도배");
}
