// The tower, floor by floor.
#include "PlayerTest.h"
#include "protocol/KnownNumbers.h"
#include "protocol/enums/Badges.h"
#include "protocol/enums/DungeonActions.h"

namespace {
// WinsFloor hunts this many dogs. On the fifth floor the boss is one of the three, so two dogs are
// slain before him.
constexpr int MonstersOfFloor = 3; // how many monsters must fall on a floor, including a boss

// The tower takes one kind of request for two purposes: a floor chosen by its number, or an action
// such as going on or leaving. Each method fills in one of the two fields and leaves the other as
// it is by default.
class Climber : public Wanderer {
public:
    using Wanderer::Wanderer;

    // Sends without waiting, so that a test can read the refusal itself. EntersFloor is for
    // requests that should succeed, and follows the change of maps.
    void AskForFloor(int number) {
        CP_INFINITYTOWER_ENTER request;
        request.i32SelectFloor = number;
        Send(request);
    }
    bool EntersFloor(int number) {
        AskForFloor(number);
        return EnterMap();
    }
    bool GoesOn(int action) { // a TowerAction for the floor where he is
        CP_INFINITYTOWER_ENTER request;
        request.iType = action;
        Send(request);
        return EnterMap();
    }
    // Stops at the first hunt that fails, so the result is true only if all of them have fallen.
    bool Slays(int dogs) {
        for (int kills = 0; kills < dogs; kills++)
            if (!HuntHere(WildDog)) return false;
        return true;
    }
    bool WinsFloor() {
        const bool isWon = Slays(MonstersOfFloor);
        // The server closes the floor shortly after the last kill. Without this moment a test
        // could look for the result too early.
        server.Pass(MomentMs);
        return isWon;
    }
};
using ClimberTest = PlayerTestOf<Climber>;
} // namespace

// The second floor is asked for twice: it is refused before the first one is won, and opens
// afterwards. In between, the first floor must pay exactly once, with a single stone.
TEST_F(ClimberTest, AWonFloorPaysAndOpensTheNext) {
    player.Order(Wanderer::Level, 30);
    player.AskForFloor(2);
    EXPECT_NE(player.Await<SP_INFINITYTOWER_ENTER>()->iResult, SUCCESS) << "the first one isn't won";
    ASSERT_TRUE(player.EntersFloor(1) && player.WinsFloor());
    player.Settle();
    const auto results = player.All<SP_INFINITYTOWER_RESULT>();
    ASSERT_EQ(results.Count(), 1);
    EXPECT_EQ(std::pair(int{results[0].iItemID[0]}, int{results[0].iItemCount[0]}),
              std::pair(int{KnownItem::EnhancingStone}, 1));
    player.Send(CP_INFINITYTOWER_INFO());
    EXPECT_EQ(player.Await<SP_INFINITYTOWER_INFO>()->i32CurrentFloor, 2);
    EXPECT_TRUE(player.GoesOn(TowerAction::Next));
}

TEST(GameServer, WhatAFullBagCantTakeOfTheTowersPayWaitsInTheMail) {
    // The world's clock stands at 1'000'000'000 seconds, long before that of any machine running
    // this test. A letter that ends before 1'002'678'400 can therefore only have got its limit
    // from the world's clock.
    constexpr int LongAgo = 1'000'000'000, Month = 31 * 24 * 3600; // in seconds
    Server::StandIn server(Server::Options{.Operators = {"test1"}, .Date = LongAgo});
    Climber player(server);
    ASSERT_TRUE(player.Play("홍련"));
    player.Order(Wanderer::Level, 30);
    // Waits for the answer to the order before the bag is filled.
    player.Await<SP_GM_Msg>();
    player.FillBag();
    // Counts all such news since he came, so the test compares the numbers from before and after
    // the floor.
    const auto timesTold = [&] { // how often he has heard of new mail
        player.Settle();
        int times = 0;
        for (const SP_New_Sync& news : player.All<SP_New_Sync>()) times += news.iType == ToInt(BadgeNews::NewMail);
        return times;
    };
    const int before = timesTold();
    ASSERT_TRUE(player.EntersFloor(1) && player.WinsFloor());
    EXPECT_GE(timesTold() - before, 2) << "once for each thing, though they share a letter";
    player.Send(CP_Mail_List());
    // Both things lie in one letter, in its first two places, although the news came for each of
    // them.
    const Mail waiting = player.Await<SP_Mail_List>()->m_MailList[0];
    EXPECT_EQ(waiting.m_dwVar1[0], LargePotion);
    EXPECT_EQ(waiting.m_dwVar1[1], GuardingCharm);
    EXPECT_LT(waiting.m_dwLimitTime, static_cast<uint32_t>(LongAgo + Month))
        << "it ends by the world's time, not by the machine's";
}

namespace {
// The older window shows the same tower, but only the floors that the player has reached: here the first two.
class OlderTowerTest : public ClimberTest {
protected:
    // Wins the first floor by way of the newer window and leaves. The older one must then already
    // show the second floor as the current one, since both share their progress.
    void SetUp() override {
        player.Order(Wanderer::Level, 30);
        ASSERT_TRUE(player.EntersFloor(1) && player.WinsFloor() && player.GoesOn(TowerAction::Leave));
        ASSERT_EQ(Shown().iCurrentFloor, Next);
    }
    // If no answer comes, a default one is returned, so that the comparison in the test fails
    // instead of an empty optional being read.
    SP_SURYUN_INFO Shown() {
        player.Send(CP_SURYUN_INFO());
        return player.Await<SP_SURYUN_INFO>().value_or(SP_SURYUN_INFO());
    }
    // Doesn't wait, because the answers differ: a refusal brings no SP_SURYUN_TRY, while a success
    // leads to another map.
    void Ask(int action, int floor = Next) {
        CP_SURYUN_TRY request;
        request.iType = action;
        request.iFloor = floor;
        player.Send(request);
    }
    void GetBlessing() { ASSERT_EQ(player.Use(BlessingTalisman, player.Give(BlessingTalisman)), SUCCESS); }

    static constexpr int Next = 2; // the next floor
};
} // namespace

// Asks three times. Floor 3 is refused because 2 is next, and floor 2 because he has no blessing.
// With 100 of it he gets in, which leaves 100 - 5 = 95 and takes one try.
TEST_F(OlderTowerTest, LeadsToTheNextFloorForABlessing) {
    constexpr int Blessing = 100, Price = 5;
    const int tries = Shown().iTryCount;
    Ask(CaveAction::Enter, Next + 1);
    EXPECT_EQ(Shown().iCurrentFloor, Next);
    EXPECT_TRUE(player.All<SP_SURYUN_TRY>().Empty());
    Ask(CaveAction::Enter);
    // News on its way has to be read first, or the list could be empty merely because it was
    // looked at too early.
    player.Settle();
    ASSERT_TRUE(player.All<SP_SURYUN_TRY>().Empty()) << "he has no blessing yet";
    ASSERT_NO_FATAL_FAILURE(GetBlessing());
    Ask(CaveAction::Enter);
    ASSERT_TRUE(player.EnterMap());
    EXPECT_EQ(player.All<SP_Dangun>().Last().iDangun, Blessing - Price);
    EXPECT_EQ(Shown().iTryCount, tries - 1);
}

TEST_F(OlderTowerTest, ALostFloorIsTakenUpAgainWithoutAnotherEntry) {
    ASSERT_NO_FATAL_FAILURE(GetBlessing());
    Ask(CaveAction::Enter);
    ASSERT_TRUE(player.EnterMap());
    // Noted after he has entered, when this entry is already counted. An equal number at the end
    // shows that taking up the floor again costs no try.
    const int tries = Shown().iTryCount;
    Ask(CaveAction::Leave);
    ASSERT_TRUE(player.EnterMap());
    EXPECT_EQ(Shown().iRelayFloor, Next);
    Ask(CaveAction::TakeUpAgain);
    ASSERT_TRUE(player.EnterMap());
    EXPECT_EQ(Shown().iTryCount, tries);
}

TEST_F(OlderTowerTest, ShowsWhatWasWon) {
    ASSERT_NO_FATAL_FAILURE(GetBlessing());
    Ask(CaveAction::Enter);
    ASSERT_TRUE(player.EnterMap());
    ASSERT_TRUE(player.WinsFloor());
    player.Settle();
    const auto progress = player.All<SP_SURYUN_TRY>();
    ASSERT_FALSE(progress.Empty());
    EXPECT_EQ(progress.Last().iType, CaveNews::Cleared);
    EXPECT_FALSE(player.All<SP_DisAppear>().Empty()) << "the others that lived there have gone";
}

// Every fifth floor ends with a boss, and has a map of its own.
TEST_F(ClimberTest, ABossHoldsTheFifthFloorOfTheTower) {
    constexpr int Shadows = 1012; // a side quest about the tower
    player.GrowUp();
    player.Order(Wanderer::Story, SideQuestsFrom);
    ASSERT_TRUE(player.EntersFloor(1) && player.WinsFloor());
    // Wins the floors up to the fourth before he accepts the quest, so that its progress comes
    // from the fifth alone.
    for (const int floor : {2, 3, 4}) ASSERT_TRUE(player.GoesOn(TowerAction::Next) && player.WinsFloor()) << floor;
    ASSERT_EQ(player.AskAboutQuest(QuestAction::AcceptSide, Shadows).iResult, SUCCESS);
    // Two dogs are not enough: the count of results stays at 4 until the chief has fallen, too,
    // and then becomes 5.
    ASSERT_TRUE(player.GoesOn(TowerAction::Next) && player.Slays(MonstersOfFloor - 1));
    server.Pass(MomentMs);
    const auto won = [&] {
        player.Settle();
        return player.All<SP_INFINITYTOWER_RESULT>().Count();
    };
    EXPECT_EQ(won(), 4);
    ASSERT_TRUE(player.HuntHere(BanditChief)) << "he comes by himself";
    server.Pass(MomentMs);
    EXPECT_EQ(won(), 5);
    EXPECT_TRUE(std::ranges::any_of(player.All<SP_Quest_Process>(), [](const auto& news) {
        return news.iType == QuestAction::Goal && news.iQIDX == Shadows && news.iGoalNum == 2 && news.iVar == 1;
    }));
}

TEST_F(ClimberTest, AFloorOfTheTowerPaysLessTheSecondTime) {
    player.GrowUp();
    List<SP_INFINITYTOWER_RESULT> results;
    for (int visits = 1; visits <= 2; ++visits) {
        ASSERT_TRUE(player.EntersFloor(1) && player.Slays(MonstersOfFloor));
        // Only the first visit waits for the result. On the second he leaves right after the last
        // blow, and must be paid all the same.
        if (visits == 1) server.Pass(MomentMs);
        ASSERT_TRUE(player.GoesOn(TowerAction::Leave));
        player.Settle();
        ASSERT_EQ(player.All<SP_INFINITYTOWER_RESULT>().Count(), visits) << "also for who goes with the last blow";
        results.Add(player.All<SP_INFINITYTOWER_RESULT>().Last());
    }
    // The second visit brings less experience and another item than the first.
    EXPECT_LT(results[1].iRewardEXP, results[0].iRewardEXP);
    EXPECT_NE(results[1].iItemID[0], results[0].iItemID[0]);
}
