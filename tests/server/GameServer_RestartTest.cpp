// What players have earned, bought, drawn and chosen is kept when the server ends.
#include "OtherTable.h"
#include "Wanderer.h"
#include "protocol/KnownNumbers.h"
#include "protocol/enums/GrowthActions.h"
#include "protocol/enums/MarketActions.h"

#include <gtest/gtest.h>

// A player before and after a restart of the server.
class RestartTest : public testing::Test {
protected:
    // The file of accounts lies in the test's own folder. Its path stays in the options, so each
    // server that `Start` brings up finds what the one before it has saved.
    RestartTest() { options.Accounts = folder.Path() + "/accounts"; }
    void SetUp() override {
        Start();
        ASSERT_TRUE(player->Play("홍길동"));
        player->Settle();
    }
    // The server comes first, since the player is built upon it. The options are read anew at each
    // start, so a test that changes `options.Content` gets other tables with its next `Restart`.
    void Start() {
        server.emplace(options);
        player.emplace(*server);
    }
    // meanwhile: called while no server runs
    void Restart(const std::function<void()>& meanwhile = [] {}) {
        // What is still under way is finished before the end. The player goes before the server
        // that he refers to. Afterwards he is a new object, so what `All` returns then has been
        // told by the new server.
        player->Settle();
        player.reset();
        server.reset();
        // The old server has ended and the new one hasn't read anything yet, so the saved file can
        // be changed here.
        meanwhile();
        Start();
        ASSERT_TRUE(player->ComeBack());
        player->Settle();
    }

    // The order matters: members end in reverse, so the player goes first, then the server, and
    // the folder with its accounts outlasts both.
    TemporaryFolder folder;
    Server::Options options{.Operators = {"test1"}};
    // Optional, so that they can be ended and built again within one test.
    std::optional<Server::StandIn> server;
    std::optional<Wanderer> player;
};

TEST_F(RestartTest, SalesAndTheirProceedsAreKept) {
    constexpr int Many = 200, UntilSoldMs = 20'000;
    constexpr uint32_t Cheap = 10, Dear = 9000; // nobody pays the second price
    // Asks anew at each call. The sales are expected in the order in which they were offered, the
    // cheap one first.
    const auto sales = [&] {
        CP_Trade_Process request;
        request.m_iType = MarketAction::OwnSales;
        player->Send(request);
        return player->Await<SP_Trade_My_ProductList>()->m_MyItemList;
    };
    // One pile of 400 stones, offered in two lots of 200, of which one finds a buyer and the other
    // doesn't.
    const uint64_t stones = player->Give(KnownItem::SureSkillStone, 2 * Many);
    for (const uint32_t price : {Cheap, Dear}) ASSERT_EQ(player->Sell(stones, Many, price), SUCCESS);
    const uint32_t sold = sales()[0].m_ProductID, waiting = sales()[1].m_ProductID;
    // The cheap lot is sold before the restart, so its proceeds have to be saved without having
    // been collected.
    server->Pass(UntilSoldMs);
    Restart();
    EXPECT_EQ(sales()[0].m_ProductID, sold);
    EXPECT_GT(sales()[0].m_ReceiveDia, 0u) << "the proceeds wait";
    EXPECT_EQ(sales()[1].m_ProductID, waiting);
    CP_Trade_Process collect;
    collect.m_iType = MarketAction::Collect;
    collect.m_ProductID = sold;
    player->Send(collect);
    EXPECT_EQ(player->Await<SP_Trade_Process>()->m_iResult, SUCCESS);
}

TEST_F(RestartTest, WhatWasBoughtAndDrawnIsKept) {
    constexpr int Pass = 1001, GuardianDraw = 103; // goods of the cash shop
    // Begins with the list and then lets later news replace its counts: a guardian listed once and
    // then told as 2 counts as 2. So the result before the restart can be compared with the one
    // after it, when the list holds them already.
    const auto guardians = [&] {
        std::map<int, int> counts;
        const SP_SinSu_List listed = player->All<SP_SinSu_List>().Last();
        for (const auto& held : listed.stSinsuList) counts[held.iIndex] = held.iCount;
        for (const SP_SinSu& news : player->All<SP_SinSu>())
            if (news.iType == SpiritKind::Guardian) counts[news.iSinsuIndex] = news.iCount;
        // Places of the list with number 0 hold no guardian.
        counts.erase(0);
        return counts;
    };
    ASSERT_EQ(player->Buy(Pass), SUCCESS);
    EXPECT_TRUE(player->Await<SP_SEASONPASS_NOTICE>()) << "its first step is reached";
    // A good guardian waits for the player's decision and isn't his yet, so he draws until he has got one.
    for (; player->All<SP_SinSu>().Empty(); player->Settle()) ASSERT_EQ(player->Buy(GuardianDraw), SUCCESS);
    const std::map<int, int> drawn = guardians();
    const int silver = player->All<SP_Silver>().Last().iSilver;
    Restart();
    EXPECT_EQ(player->All<SP_Silver>().Last().iSilver, silver);
    EXPECT_EQ(guardians(), drawn);
    constexpr int FirstPass = 1; // the one that he has bought, by its own number
    CP_SEASONPASS_INFO pass;
    pass.i32SeasonPassIndex = FirstPass;
    player->Send(pass);
    EXPECT_TRUE(player->Await<SP_SEASONPASS_INFO>()->_passInfo._bGradeActive[0]);
}

// Another season of the same pass has another number, and goods of its own in the cash shop, unless these are sold
// anew.
TEST_F(RestartTest, ASeasonOfAPassEndsWithItsRewards) {
    enum { Goods = 1001, Dearer = 1011 }; // of the cash shop: both grades of this pass
    enum { Number, Pass, End = 4 };       // columns
    constexpr const char* First = "1";    // the pass, by its own number
    // It isn't a mere question: when it succeeds the reward is gone, and a second call in the same
    // season fails.
    const auto takes = [&] {
        CP_SEASONPASS_REWARD request;
        request._i32SeasonPassIndex = 1;
        request._i32Level = 1;
        player->Send(request);
        return player->Await<SP_SEASONPASS_REWARD>()->_i32Result == SUCCESS;
    };
    ASSERT_EQ(player->Buy(Goods), SUCCESS);
    EXPECT_TRUE(takes());
    Restart();
    EXPECT_FALSE(takes()) << "it was taken";

    // The pass stays the same and just the number of its season changes. What was taken belongs to
    // the old number, so the reward can be had again.
    const OtherTable next("PassPeriodInfo", [&](List<std::string>& cells) {
        if (cells[Pass] == First) cells[Number] = "3";
    });
    options.Content = next.Path();
    Restart();
    EXPECT_TRUE(takes()) << "another season has begun";

    // The season gets a new number here too. Nothing has been taken in it, so a refusal can't come
    // from an earlier reward and has to come from its end.
    const OtherTable over("PassPeriodInfo", [&](List<std::string>& cells) {
        if (cells[Pass] != First) return;
        cells[Number] = "4";
        cells[End] = std::to_string(NewWeek);
    });
    options.Content = over.Path();
    Restart();
    EXPECT_FALSE(takes()) << "it is over";
    // The other grade hasn't been bought in this test, so it isn't refused because he has it.
    CP_Cash_Confirm other;
    other.CashShopID = Dearer;
    player->Send(other);
    EXPECT_EQ(int(player->Await<SP_Cash_Confirm>()->Result), ENUM_ALL_ERROR_CASH_CONFIRM_SALE_END)
        << "it would bring nothing any more";
}

TEST_F(RestartTest, ATrainingCentreThatIsNewInTheTableComesToEverybody) {
    // Counts the places in use; those with number 0 are empty.
    const auto centres = [&] {
        player->Send(CP_Training_List());
        const SP_Training_List told = *player->Await<SP_Training_List>();
        int count = 0;
        for (const auto& centre : told._stTrainingCenterInfo) count += centre.Int32TID != 0;
        return count;
    };
    const int before = centres();
    // The new row hangs on the last cell of row 6, behind a line break, and its cells are parted
    // by tabs. The player was made before it existed.
    const OtherTable more("Training", [](List<std::string>& cells) {
        if (cells[0] == "6") cells.Last() += "\n7\t새터 수련장\t0\t4\t101\t138/50\t1\t138/50\t500";
    });
    options.Content = more.Path();
    Restart();
    EXPECT_EQ(centres(), before + 1);
}

TEST_F(RestartTest, WhatTheTablesLackForAWhileIsThereAgainWithItsRow) {
    constexpr int Mount = 71, ShoesEntry = 10; // a tablet that everybody has at first, and a number in the item book
    // Makes a change that gives the row another number, so that nothing is found under its own.
    const auto without = [](const char* row) {
        return [row](List<std::string>& cells) {
            if (cells[0] == row) cells[0] = "999";
        };
    };
    const OtherTable noMount("MapaeInfo", without("71")), noEntry("ItemDogam", without("10"));
    const auto hasMount = [&] {
        const SP_MAPAE_LIST tablets = player->All<SP_MAPAE_LIST>().Last();
        return std::ranges::any_of(tablets._mapaeInven, [](const MapaeInfo& one) { return one._i32Index == Mount; });
    };
    // Each entry is one bit of the book: number 10 is the bit worth 1024 in the first field. The
    // shift comes before the `&`.
    const auto isEntered = [&] {
        player->Send(CP_Dogam_List());
        const SP_Dogam_List book = player->Await<SP_Dogam_List>().value();
        return (book.dwAttainDogam[0] >> ShoesEntry & 1) != 0;
    };
    ASSERT_TRUE(player->EnterAllInBook());
    ASSERT_TRUE(hasMount() && isEntered());
    // Each table lacks one row, so the second restart brings the mount back while it takes the
    // entry away. The server without the mount has saved the player meanwhile, and must not have
    // dropped what it couldn't find.
    options.Content = noMount.Path();
    Restart();
    EXPECT_FALSE(hasMount());
    options.Content = noEntry.Path();
    Restart();
    EXPECT_TRUE(hasMount());
    EXPECT_FALSE(isEntered());
    // The usual tables again, in which both rows stand.
    options.Content = Server::Options().Content;
    Restart();
    EXPECT_TRUE(isEntered());
}

// Other tables name each item that comes by mail, so none of them can lose its row here. What is saved names one that
// the tables lack instead.
TEST_F(RestartTest, AThingThatIsTakenFromALetterWaitsForItsRow) {
    constexpr const char *Known = R"("Unique":0,"Index":2001,)", *Unknown = R"("Unique":0,"Index":2999,)";
    // Gives `Restart` something to do between two servers: it replaces a piece of text in the
    // saved file. The path is copied into it.
    const auto saveAs = [&](const char* from, const char* to) {
        return [=, path = options.Accounts] {
            const std::string before = *Files::Read(path), after = ReplaceAll(before, from, to);
            // If the text wasn't found nothing would change, and the test would pass without
            // having tried anything.
            ASSERT_NE(before, after);
            ASSERT_TRUE(Files::Write(path, after));
        };
    };
    CP_Coupon coupon;
    coupon.strCoupon = "DALNAEWELCOMEALL"; // brings potions
    player->Send(coupon);
    ASSERT_EQ(player->Await<SP_Coupon>()->iResult, SUCCESS);
    // The letter hasn't been opened yet when its thing gets a number without a row. Taking it has
    // to succeed nevertheless.
    Restart(saveAs(Known, Unknown));
    EXPECT_EQ(player->TakeAllMail(), SUCCESS);
    // With the known number back in the file, the thing has to be found in the first letter of the
    // list, and not be lost by having been taken.
    Restart(saveAs(Unknown, Known));
    player->Send(CP_Mail_List());
    EXPECT_EQ(player->Await<SP_Mail_List>()->m_MailList[0].m_dwVar1[0], Potion);
}

TEST_F(RestartTest, WhatWasChosenAndOpenedIsKept) {
    CP_SET_TRADE_FAVORITE favorite;
    favorite._i32Type = MarketFavorite::Add;
    favorite._i32IntemIndex = Potion;
    player->Send(favorite);
    CP_TryAwake node;
    // The page comes from what he was told when he entered, so the test needs no number of its
    // own.
    node._i32TryPage = player->All<SP_AllAwakeningData>().Last()._awakeningDatas[0]._i32Group;
    player->Send(node);
    ASSERT_EQ(player->Await<SP_TryAwake>()->_i32Result, SUCCESS);
    player->Send(CP_AllAwakeningData());
    // Asked for after the node was opened, as the news from his arrival doesn't have it yet.
    const uint64_t nodes = player->Await<SP_AllAwakeningData>()->_awakeningDatas[0]._ui64BegyengIndex;
    CP_CLONE_SUMMON_PROCESS clone;
    clone.i32RequestType = CloneCall::Summon;
    player->Send(clone);
    ASSERT_EQ(player->Await<SP_CLONE_SUMMON_PROCESS>()->i32Result, SUCCESS);
    CP_UPDATE_CLONE_SETTING behaviour;
    behaviour.stCloneSetting.i32CloneType = CloneRole::Defends;
    player->Send(behaviour);
    Restart();
    // The favourites, the nodes and the behaviour of the clone are told without a request once he
    // is back. The state of the clone is asked for below.
    EXPECT_EQ(player->All<SP_SET_TRADE_FAVORITE>()[0]._i32TradeFavoriteList[0], Potion);
    EXPECT_EQ(player->All<SP_AllAwakeningData>().Last()._awakeningDatas[0]._ui64BegyengIndex, nodes);
    EXPECT_EQ(player->All<SP_UPDATE_CLONE_SETTING_INFO>().Last().stCloneSetting[0].i32CloneType, CloneRole::Defends);
    player->Send(CP_CLONE_INFO_LIST());
    EXPECT_EQ(player->Await<SP_CLONE_INFO_LIST>()->stCloneList[0].eCloneSummonState,
              ToInt(ENUM_CLONE_SUMMON_STATE::ENUM_CLONE_SUMMON_STATE_AUTO_HUNT));
}
