// Missions, passes and other things that pay once for signing in or for what a player does.
#include "PlayerTest.h"
#include "TemporaryFolder.h"
#include "TheWorld.h"
#include "protocol/Growth.h"
#include "protocol/KnownNumbers.h"
#include "protocol/enums/EventActions.h"
#include "protocol/enums/QuestActions.h"
#include "server/Accounts.h"
#include "server/Table.h"

// Checks that the server pays for signing in, missions, an event, passes and the guide when
// something has been done, and that it refuses a second claim. The tests send requests as a player
// and compare the result codes, the coins and the lists that come back. Where a day or week has to
// end, they move time with server.Pass or SkipDays, then let the server run a moment and take in
// what it tells unasked. Tests that need a certain date or a restart build their own server, while
// the others share the one of their fixture.
TEST_F(PlayerTest, WhoComesIsRewardedOnceADay) {
    const auto attend = [&] {
        player.Send(CP_Attend());
        return int{player.Await<SP_Attend>()->m_iResult};
    };
    EXPECT_EQ(attend(), SP_Attend::JustNow);
    const int64_t coins = player.KnownCoins();
    // Own.money stands for the coins before the reward, so the test holds for a reward of any
    // size.
    EXPECT_GT(coins, player.Own.money);
    EXPECT_EQ(attend(), SP_Attend::Earlier);
    // The answer alone could say Earlier while coins were paid again, so the amount is compared as
    // well.
    EXPECT_EQ(player.KnownCoins(), coins);
}

TEST_F(PlayerTest, MissionsPayOnce) {
    constexpr int SignIn = 2, Drinker = 1201, NextDrinker = 1202, Nothing = 12345; // missions
    constexpr int CoinsOfAll = 500, SilverOfAll = 5;                               // what is paid in the end
    EXPECT_EQ(player.ClaimMission(SignIn), SUCCESS);
    EXPECT_NE(player.ClaimMission(SignIn), SUCCESS);
    EXPECT_NE(player.ClaimMission(Drinker), SUCCESS) << "nothing was drunk yet";
    EXPECT_NE(player.ClaimMission(Nothing), SUCCESS);

    // This has to come after the refused claim for Drinker, which relies on nothing having been
    // drunk. It brings the count to the 5 that is looked for below.
    ASSERT_TRUE(player.DrinksOften());
    CP_ALL_PROCESS_REWARD all;
    all._i32RewardProcessType = ClaimAll::Missions;
    player.Send(all);
    const auto answer = player.Await<SP_ALL_PROCESS_REWARD>();
    // Gold isn't checked, but it has to stay in the list: it puts Silver at place 2.
    enum { Coins, Gold, Silver }; // places in the answer's list of values
    EXPECT_EQ(int64_t(answer->_i64RewardValue[Coins]), CoinsOfAll);
    EXPECT_EQ(int64_t(answer->_i64RewardValue[Silver]), SilverOfAll);
    constexpr int TimesDrunk = 5;
    bool hasNext = false;
    // Several lists may have come by now. Only the last one can show the state after the claim.
    const SP_MyQuestInfo now = player.All<SP_MyQuestInfo>().Last();
    // Index and count must match in the same entry: 1202 with 5. A next mission that began again
    // at 0 would leave hasNext false.
    for (const QuestInfo& mission : now.quest_Achieve)
        hasNext = hasNext || (mission.iQIDX == NextDrinker && mission.iCur == TimesDrunk);
    EXPECT_TRUE(hasNext) << "the next of its chain goes on with the count";
}

TEST_F(PlayerTest, MissionsForLevelsArePaidAtOnceAlsoWithAFullBag) {
    player.Order(Wanderer::Level, 30);
    player.Await<SP_GM_Msg>();
    // The bag is filled only after the order for the level was answered. From here on a reward
    // that needs a free place could not be handed over.
    player.FillBag();
    constexpr int ForLevels[]{1001, 1002, 1003}; // the first missions of that kind
    for (const int mission : ForLevels) EXPECT_EQ(player.ClaimMission(mission), SUCCESS) << mission;
}

TEST(GameServer, MissionsBeginAnewWhenTheirTimeIsOver) {
    constexpr int Day = 2, Week = 103, Month = 202; // missions that count days
    // The date counts in seconds, so the server starts one minute before the week ends. The 61
    // seconds passed below end the day and the week together.
    Server::StandIn server(Server::Options{.Date = NewWeek - 60});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("흥부"));
    EXPECT_EQ(player.ClaimMission(Day), SUCCESS);
    // Signing in a second time must not renew a mission of the day; only a new date may.
    ASSERT_TRUE(player.SignOut() && player.EnterAgain());
    EXPECT_NE(player.ClaimMission(Day), SUCCESS) << "it is the same day";

    server.Pass(MinuteMs + SecondMs); // into the next week
    const auto news = player.Await<SP_Quest_Init>();
    ASSERT_TRUE(news);
    // The day has ended too, but the news names the longer interval.
    EXPECT_EQ(news->m_byInterval, SP_Quest_Init::Week);
    EXPECT_EQ(player.ClaimMission(Day), SUCCESS);
    CP_ALL_PROCESS_REWARD all;
    all._i32RewardProcessType = ClaimAll::Missions;
    player.Send(all);
    ASSERT_TRUE(player.Await<SP_ALL_PROCESS_REWARD>());
    const SP_MyQuestInfo now = player.All<SP_MyQuestInfo>().Last();
    // A mission that isn't in the list gives -1, so it can't be mistaken for one with a count of
    // 0.
    const auto countOf = [](const auto& missions, int index) {
        for (const QuestInfo& mission : missions)
            if (mission.iQIDX == index) return int(mission.iCur);
        return -1;
    };
    // He came on two days, one on each side of the border. The week has begun anew and counts only
    // the second day, so 1; the month runs on and counts both, so 2.
    EXPECT_EQ(countOf(now.quest_Mission_Week, Week), 1);
    EXPECT_EQ(countOf(now.quest_Mission_Monthly, Month), 2) << "the month goes on";
}

TEST(GameServer, AMissionThatNobodyHasClaimedInTimeIsPaidByItself) {
    constexpr int SignIn = 2; // the mission
    Server::StandIn server(Server::Options{.Operators = {"test1"}, .Date = NewWeek});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("흥부"));
    player.SkipDays(1);
    // The new date has to be known before time passes. The second after it lets the server do what
    // is due on the new day.
    ASSERT_TRUE(player.Await<SP_Timestamp>());
    server.Pass(SecondMs);
    // The mission was never claimed in this test, so this payment can only come from the server
    // itself.
    const auto paid = player.Await<SP_ACHIEVE_REWARD>();
    ASSERT_TRUE(paid);
    EXPECT_EQ(int(paid->iIdx[0]), SignIn);
    EXPECT_FALSE(paid->bNext);
}

TEST_F(NewWeekTest, DiamondsOfTheWeekAreCountedAnewForWhoPlaysOn) {
    // Settling once would not be enough: the count is renewed while time passes, so the news of it
    // has to be taken in after that second.
    const auto ofWeek = [&] { // as his client knows it
        player.Settle();
        server.Pass(SecondMs);
        player.Settle();
        return int{player.All<SP_Silver>().Last().iWeekSilver};
    };
    player.Order(Wanderer::Silver, 10);
    EXPECT_GT(ofWeek(), 0);
    // Seven days lead into the next week from any weekday. The player stays signed in, so the
    // server can't leave the renewal to his next sign-in.
    player.SkipDays(7);
    EXPECT_EQ(ofWeek(), 0);
}

TEST_F(PlayerTest, AnEventCountsWhatIsDone) {
    constexpr int Login = 0, Kill = 1, Use = 3, NextLogin = 5; // missions of the event
    player.Send(CP_EventList());
    ASSERT_TRUE(player.Await<SP_EventList>());
    const auto claims = [&](int type, int order) {
        CP_Event request;
        request.iEventType = type;
        request.iRewardOrder = order;
        player.Send(request);
        return player.Await<SP_Event>()->iResult == SUCCESS;
    };
    EXPECT_FALSE(claims(EventClaim::Mission, Use));
    ASSERT_TRUE(player.DrinksOften());
    // The order counts: Use is claimed first, and Login only if that was paid. Together they bring
    // the two points spoken of below.
    EXPECT_TRUE(claims(EventClaim::Mission, Use) && claims(EventClaim::Mission, Login));
    // Each of the three must be refused: Use is already paid, nothing was killed, and NextLogin
    // asks for more than this one sign-in.
    EXPECT_FALSE(claims(EventClaim::Mission, Use) || claims(EventClaim::Mission, Kill) ||
                 claims(EventClaim::Mission, NextLogin));
    EXPECT_FALSE(claims(EventClaim::MissionPoints, 0)) << "two points of five";
}

namespace {
class PassTest : public NewWeekTest {
protected:
    static constexpr int Season = 1, Growth = 2; // two passes
    // Asks the server each time, so the tests compare its present state and not an older answer.
    auto Told(int pass) {
        CP_SEASONPASS_INFO request;
        request.i32SeasonPassIndex = pass;
        player.Send(request);
        return player.Await<SP_SEASONPASS_INFO>()->_passInfo;
    }
};
} // namespace

TEST_F(PassTest, CountsMissionsOfTheDayAnewEachMorning) {
    constexpr int MissionsOfTheDay = 2; // the place of a mission that counts those of the day
    constexpr int OfTwoMissions = 10;   // the experience for it
    player.Send(CP_EventList());
    ASSERT_TRUE(player.Await<SP_EventList>());
    ASSERT_TRUE(player.DrinksOften());
    EXPECT_EQ(Told(Season)._i32Exp, OfTwoMissions);
    CP_SEASONPASS_QUEST_INFO missions;
    missions._i32SeasonPassIndex = Season;
    player.Send(missions);
    EXPECT_EQ(int(player.Await<SP_SEASONPASS_QUEST_INFO>()->_questInfo[MissionsOfTheDay]._i32Value), 2)
        << "coming and drinking were missions of the day";
    player.SkipDays(1);
    player.Settle();
    server.Pass(SecondMs);
    player.Settle();
    // If the server sent nothing by itself, Last() would still be the answer from above with its
    // 2. The bound isn't 0, because playing on may already count as a mission of the new day.
    EXPECT_LT(int(player.All<SP_SEASONPASS_QUEST_INFO>().Last()._questInfo[MissionsOfTheDay]._i32Value), 2)
        << "he is told unasked that they begin anew";
}

TEST_F(PassTest, CountsALevelOnceAndNotEachDay) {
    constexpr int Left = 50; // experience that the first step didn't take
    player.Order(Wanderer::Level, 10);
    ASSERT_EQ(player.Await<SP_GM_Msg>()->iFailType, SP_GM_Msg::Done);
    EXPECT_EQ(Told(Growth)._i32Level, 2);
    EXPECT_EQ(Told(Growth)._i32Exp, Left);
    // If the level were counted again each day, the experience would now be above 50.
    player.SkipDays(1);
    EXPECT_EQ(Told(Growth)._i32Exp, Left);
}

TEST_F(PlayerTest, TheGuideCountsRaisedSoulFires) {
    constexpr int Newcomers = 1;
    // The index is looked up by guide and goal, so it follows the table. Such a row must exist, as
    // it is read at once.
    const int mission = TheWorld()
                            .ClientTable("GuideMissionInfo")
                            .Find({{"guide", Newcomers}, {"goal", ToInt(GuideGoal::SoulFireRaised)}})
                            ->Int("index");
    ASSERT_TRUE(player.RaiseSoulFire());
    player.Settle(); // the server tells by itself of missions that were done
    // The request goes out after settling, so that news sent unasked isn't taken for the answer to
    // it.
    player.Send(CP_GUIDE_QUEST());
    const auto guide = player.Await<SP_GUIDE_QUEST>();
    ASSERT_TRUE(guide);
    const auto told = std::ranges::find_if(guide->stGuideQuestDataList,
                                           [&](const GuideQuestData& each) { return each.usQuestIndex == mission; });
    ASSERT_NE(told, guide->stGuideQuestDataList.end());
    EXPECT_EQ(int(told->uiProgress), 1);
}

TEST_F(PlayerTest, TheGuideGivesAllThatAMissionPromises) {
    constexpr int Week = 3, ThreeFortunes = 4; // the mission: three fortunes must be drawn
    constexpr int GuardianScroll = 2053;       // comes with the potions
    player.Order(OperatorOrder::OpenGuide, Week);
    player.Give(KnownItem::FortuneStone, 3);
    for (int draws = 0; draws < 3; ++draws) {
        player.Send(CP_FORTUNE());
        ASSERT_EQ(player.Await<SP_FORTUNE>()->i32Result, SUCCESS);
    }
    server.Pass(SecondMs);
    // This also takes the unasked message out of the way, so the next one awaited is the answer to
    // the claim.
    EXPECT_TRUE(player.Await<SP_GUIDE_QUEST>()) << "a mission is done, so the client lights its dot";
    // The same request without week and index only asks for the state of the guide, as in the test
    // above.
    CP_GUIDE_QUEST claim;
    claim.i32Week = Week;
    claim.i32Index = ThreeFortunes;
    player.Send(claim);
    ASSERT_EQ(player.Await<SP_GUIDE_QUEST>()->i32Result, SUCCESS);
    EXPECT_NE(player.Got(LargePotion), 0u);
    EXPECT_NE(player.Got(GuardianScroll), 0u);
}

TEST(GameServer, AGuideStaysUntilItsLastRewardIsTaken) {
    constexpr int Newcomers = 1, LastReward = 10, Week = 7, Weeks = 4, Day = 24 * 3600;
    // Both servers and the direct access between them use this folder. It is declared first, so it
    // outlives them all.
    TemporaryFolder folder;
    Server::Options options{.Operators = {"test1"}, .Date = NewWeek + 3600};
    options.Accounts = folder.Path() + "/accounts";
    {
        // The block ends the first server before its accounts are opened and changed below.
        Server::StandIn server(options);
        Wanderer player(server);
        ASSERT_TRUE(player.Play("심청"));
        for (int week = 0; week < Weeks; ++week) {
            player.SkipDays(Week);
            ASSERT_TRUE(player.Await<SP_Timestamp>());
            server.Pass(SecondMs);
        }
    }
    { // All its missions are done and paid, but nothing is taken yet of what their points bring.
        const Server::World& world = TheWorld();
        Server::Accounts accounts(world, options.Accounts, [](const std::string& line) { ADD_FAILURE() << line; });
        // Each mission of this guide gets the very count that its row demands. What is left to
        // take are the rewards for points, which are not marked as taken.
        for (const Server::Table::Row& mission : world.ClientTable("GuideMissionInfo").Rows())
            if (mission.Int("guide") == Newcomers)
                accounts.All()[0]->GuideMissions[mission.Int("index")] = {.Count = mission.Int("amount"),
                                                                          .IsPaid = true};
        // The second server reads the accounts from the folder, so the change must be written
        // before it starts.
        accounts.Save();
    }
    // The skipped days moved only the first server's clock, so the new one is set by hand: 4 * 7 *
    // 86,400 = 2,419,200 seconds later. The extra minute covers the seconds that were passed
    // above.
    options.Date += Weeks * Week * Day + 60;
    Server::StandIn server(options);
    Wanderer player(server);
    ASSERT_TRUE(player.ComeBack());
    CP_GUIDE_QUEST claim;
    claim.i32Index = LastReward;
    player.Send(claim);
    const auto answer = player.Await<SP_GUIDE_QUEST>();
    ASSERT_TRUE(answer);
    EXPECT_EQ(answer->i32Result, SUCCESS);
    EXPECT_EQ(int(answer->ui32UserType), Newcomers);
}
