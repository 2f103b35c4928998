// What members do for their clan each day, and what it buys: missions, gifts, auctions and armouries.
#include "PlayerTest.h"
#include "server/Invented.h"
#include "server/clans/Clan.h"

// The master of a clan, who can claim what its missions have earned.
class ClanMissionsTest : public PlayerTest {
protected:
    // GoogleTest runs this before each test's body and skips the body if an assertion here fails,
    // so the tests can rely on having a clan.
    void SetUp() override {
        clan = player.FoundClan();
        ASSERT_NE(clan, 0u);
    }
    // Sends the claim for whoever is passed in and waits for the answer to it. It asserts nothing
    // itself, so that a test can expect a refusal as well as SUCCESS.
    static int Claim(Wanderer& by, int mission) {
        CP_BANGPA_MISSION_REWARD claim;
        claim._i32RewardIndex = mission;
        by.Send(claim);
        return int{by.Await<SP_BANGPA_MISSION_REWARD>()->_i32Result};
    }

    // A mission that is done already when a day begins, and its place in the list.
    static constexpr int Boars = 5002, PlaceOfBoars = 1;
    // Stays 0 until SetUp has founded the clan. Other players need this number to join it.
    uint32_t clan = 0;
};

// The reward is claimed first, so the cleared flag at the end can only come from the new day.
// Nobody asks for the list here: it has to arrive on its own, and exactly once.
TEST_F(ClanMissionsTest, BeginAnewWhereverTheMembersAre) {
    ASSERT_EQ(Claim(player, Boars), SUCCESS);
    player.SkipDays(1);
    player.Settle();
    // A second passes and the player settles again, which gives a repeated list the time to arrive
    // and be counted.
    server.Pass(SecondMs);
    player.Settle();
    const auto told = player.All<SP_MUNPA_MISSION_LIST>();
    ASSERT_EQ(told.Count(), 1) << "once";
    EXPECT_FALSE(told[0]._MunpaMissionList[PlaceOfBoars]._bReward);
}

TEST_F(ClanMissionsTest, AreFollowedByMembersWhoDidNothing) {
    Wanderer member(server, "test2");
    ASSERT_TRUE(member.Play("임꺽정"));
    ASSERT_EQ(member.Join(clan), SUCCESS);
    // Returns the mission in the first place of the list that the member received last. The second
    // that passes gives the server time to send news on its own.
    const auto first = [&] { // as he was last told, without asking
        server.Pass(SecondMs);
        member.Settle();
        return member.All<SP_MUNPA_MISSION_LIST>().Last()._MunpaMissionList[0];
    };
    // This is a copy from before the master accepts, and it supplies the index of the mission that
    // he then accepts.
    const MunpaMissionInfo offered = first();
    EXPECT_FALSE(offered._bAccept);
    CP_MUNPA_QUEST_ACCEPT mission;
    mission._i32Index = offered._i32Index;
    mission._i32Type = ClanMission::Accept;
    player.Send(mission);
    ASSERT_EQ(player.Await<SP_MUNPA_QUEST_ACCEPT>()->_i32Result, SUCCESS);
    // The member has sent nothing about missions, so the flag can only have changed through what
    // the master did.
    EXPECT_TRUE(first()._bAccept);
}

TEST_F(ClanMissionsTest, PayWhoHasTakenPart) {
    Wanderer late(server, "test2"); // he joins when the mission is done already
    ASSERT_TRUE(late.Play("임꺽정"));
    ASSERT_EQ(late.Join(clan), SUCCESS);
    // The latecomer claims before the master does. The other way round, his refusal might only
    // mean that the reward had been paid out already.
    EXPECT_NE(Claim(late, Boars), SUCCESS);
    EXPECT_EQ(Claim(player, Boars), SUCCESS);
}

TEST_F(ClanMissionsTest, AreOverOnceTheyArePaid) {
    // The count includes the mission that is paid here. It must be the same before and after the
    // list is renewed.
    constexpr int DoneToday = 2;
    // The enumerators count on from the first one: 5004, 5005 and 5006.
    enum { Hares = 5004, Wolves, Foxes }; // the missions that weren't among today's three
    ASSERT_EQ(Claim(player, Boars), SUCCESS);
    player.Send(CP_BANGPA_MISSION_LIST());
    const auto list = player.Await<SP_MUNPA_MISSION_LIST>();
    ASSERT_TRUE(list);
    const MunpaMissionInfo& paid = list->_MunpaMissionList[PlaceOfBoars];
    EXPECT_EQ(paid._i32Index, Boars);
    // Once paid, a mission stays in its place in the list, with the reward flag set and the accept
    // flag cleared.
    EXPECT_TRUE(paid._bReward && !paid._bAccept);
    EXPECT_EQ(list->_i32ClearCount, DoneToday) << "it was one of today's three";

    player.Send(CP_MUNPA_QUEST_RESET());
    ASSERT_EQ(player.Await<SP_MUNPA_QUEST_RESET>()->_i32Result, SUCCESS);
    const auto renewed = player.Await<SP_MUNPA_MISSION_LIST>();
    ASSERT_TRUE(renewed);
    EXPECT_EQ(renewed->_i32ClearCount, DoneToday) << "others don't make it more";
    // What is left after empty places and cleared missions are passed over must be exactly the
    // three others. As a set, it can be compared whatever their order in the list.
    std::set<int> others;
    for (const MunpaMissionInfo& mission : renewed->_MunpaMissionList)
        if (mission._i32Index != 0 && !mission._bClear) others.insert(mission._i32Index);
    EXPECT_EQ(others, (std::set<int>{Hares, Wolves, Foxes})) << "not the same again, nor done already";
}

TEST_F(PlayerTest, ClansTakeThreeDonationsADay) {
    constexpr int Membership = 1301, Pillar = 1302; // missions
    ASSERT_NE(player.FoundClan(), 0u);
    EXPECT_EQ(player.ClaimMission(Membership), SUCCESS) << "who founds a clan belongs to one";
    // Asks the server anew at each call, because the number of gifts left is a part of a packed
    // field that comes with the information about the clan.
    const auto left = [&] {
        player.Send(CP_Munpa_Info());
        return SP_Munpa_Info::GiftsLeft.In(player.Await<SP_Munpa_Info>()->uMunpaInfo2);
    };
    // The rows build on each other, so their order matters. Of three gifts a day, four at once are
    // refused and 3 remain; two are taken and 1 remains; two more are refused as a whole, not cut
    // down to one; the last one is taken and 0 remain.
    for (const auto& [count, result, remain] : {std::tuple{4, int{ENUM_ALL_ERROR_MUNPA_ERROR_DONATION_COUNT}, 3},
                                                {2, int{SUCCESS}, 1},
                                                {2, int{ENUM_ALL_ERROR_MUNPA_ERROR_DONATION_COUNT}, 1},
                                                {1, int{SUCCESS}, 0}}) {
        CP_Munpa donation;
        donation.iType = ClanAction::DonateMany;
        donation.iVar1 = 1;
        donation.iVar2 = count;
        player.Send(donation);
        EXPECT_EQ(player.Await<SP_Munpa>()->iResult, result) << count;
        EXPECT_EQ(left(), remain);
    }
    // Only accepted gifts count for the mission: 2 + 1 = 3. The refused requests for four and for
    // two add nothing.
    EXPECT_EQ(player.MissionCount(Pillar), 3);
}

TEST_F(ClanTest, AllMembersHearWhatItsMoneyIsNow) {
    CP_Munpa donation;
    donation.iType = ClanAction::DonateMany;
    donation.iVar1 = donation.iVar2 = 1;
    master.Send(donation);
    // Both have to settle before their messages are read, since the member is told without having
    // asked.
    for (Wanderer* each : {&master, &member}) each->Settle();
    const auto told = member.All<SP_Munpa_Storage>();
    ASSERT_FALSE(told.Empty());
    // The two players are compared with each other and not with a fixed sum, so the test holds
    // whatever a gift is worth.
    EXPECT_EQ(int64_t{told.Last().uMunpaCoin}, int64_t{master.All<SP_Munpa_Storage>().Last().uMunpaCoin});
}

TEST_F(ClanTest, AllMembersSeeWhatOneHasGivenAndHowTheClanGetsOn) {
    member.Send(CP_Munpa_Info());
    // The experience is noted before the gift, so that the later value can be compared with it.
    const int before = member.Await<SP_Munpa_Info>()->iExp;
    server.Pass(SecondMs);
    member.Settle();
    CP_Munpa donation;
    donation.iType = ClanAction::DonateMany;
    donation.iVar1 = donation.iVar2 = 1;
    master.Send(donation);
    master.Settle();
    // The member doesn't ask again after the gift. Time has to pass for the server to send him the
    // news.
    server.Pass(2 * SecondMs);
    member.Settle();
    EXPECT_GT(int{member.All<SP_Munpa_Info>().Last().iExp}, before);
    const SP_Munpa_Member_List members = member.All<SP_Munpa_Member_List>().Last();
    uint32_t given = 0;
    // Adds up what each member has given this week. The sum must be the total that is sent for the
    // whole clan; that it is above 0 is checked first, or two zeros would agree as well.
    for (const MunpaMemberList& each : members.MunpaMemberList) given += each.uWeeklyContribution;
    EXPECT_GT(given, 0u);
    EXPECT_EQ(uint32_t{member.All<SP_MUNPACONTRIBUTE>().Last()._ui64MunpaContribute}, given);
}

TEST(Clan, CountsWhoCameYesterday) {
    constexpr uint32_t Today = 5;
    Server::Clan clan;
    clan.Today = Today;
    clan.Members = {{.HasAttended = true}, {.HasAttended = true}, {}};
    // From day 5 to day 6 the two who attended become yesterday's count, and the marks of the
    // members are cleared, so that nobody has come today yet.
    clan.ForgetYesterday(Today + 1);
    EXPECT_EQ(clan.CameYesterday, 2);
    EXPECT_EQ(clan.CameToday(), 0);
    clan.Members[0].HasAttended = true;
    // One member came on day 6, but the next call is for day 8, whose yesterday is day 7. A count
    // is only carried over when exactly one day has passed.
    clan.ForgetYesterday(Today + 3);
    EXPECT_EQ(clan.CameYesterday, 0) << "that was a day earlier";
}

TEST_F(TwoPlayersTest, TheHighestBidOfAClanWinsABuffAndOthersGetAPartOfIt) {
    // Two buffs. An invented clan bids more for the first one than both players do.
    constexpr int Contested = 1, Free = 3;
    ASSERT_TRUE(one.FoundClan("달빛문") != 0 && two.FoundClan("햇빛문") != 0);
    // Places the same bid for whichever buff is named, and tells whether the server accepted it.
    // With equal sums, the outcome only depends on who else has bid for that buff.
    const auto bids = [](Wanderer& player, int buff) {
        CP_BANGPA_BUFF_BID request;
        request._i32Type = BuffBid::Place;
        request._i32BuffIndex = buff;
        request._ui32Bidbond = 50'000'000;
        player.Send(request);
        return player.Await<SP_BANGPA_BUFF_BID>()->iResult == SP_BANGPA_BUFF_BID::Accepted;
    };
    ASSERT_TRUE(bids(one, Contested) && bids(two, Free));
    // The auction ends with the day. The second after it lets the results reach both players.
    one.SkipDays(1);
    server.Pass(SecondMs);
    const auto last = [](Wanderer& player, int buff) {
        player.Settle();
        // Buffs are numbered from 1 but listed from 0, so buff 3 is at place 2.
        return player.All<SP_BANGPA_AUCTION_BUFF_APPEAR>().Last()._stLastWeekCoinBangpaList[buff - 1];
    };
    EXPECT_EQ(last(one, Contested)._strBangpaName, Server::Invented::DragonClan.Name);
    EXPECT_EQ(last(one, Contested)._i32Rank, 2) << "which also brings something";
    EXPECT_EQ(last(two, Free)._i32Rank, 1);
    // A player also sees who won a buff that he hasn't bid for, but it isn't active for him.
    EXPECT_EQ(last(one, Free)._strBangpaName, "햇빛문");
    EXPECT_EQ(last(one, Free)._i32IsActive, 0) << "he hasn't bid for it";
}

// A master with two swords that the clan's armoury takes.
class ClanArmouryTest : public PlayerTest {
protected:
    void SetUp() override {
        for (uint64_t& sword : swords) sword = player.Give(BetterSword);
        ASSERT_NE(player.FoundClan(), 0u);
    }
    // True only when the result is 0, so each refusal looks the same to the tests, whatever its
    // reason.
    bool Opens(uint32_t armoury) {
        CP_GUILD_ARMORY request;
        request._ui32Type = CP_GUILD_ARMORY::Open;
        request._ui32ArmoryIndex = armoury;
        player.Send(request);
        return player.Await<SP_GUILD_ARMORY>()->_ui32Result == 0;
    }
    // Returns the points that the gifts brought, which are 0 when they are refused. The list in
    // the request must have room for all gifts, as the copying checks no bounds.
    uint32_t PointsFor(std::initializer_list<uint64_t> gifts) {
        CP_GUILD_ARMORY_REGIST request;
        std::ranges::copy(gifts, request._ui64RegistList.begin());
        player.Send(request);
        return player.Await<SP_GUILD_ARMORY_REGIST>()->_ui32AddPoint;
    }

    static constexpr uint32_t First = 0, Second = 1, Unknown = 77;
    std::array<uint64_t, 2> swords{};
};

TEST_F(ClanArmouryTest, OpensAfterTheOneBeforeItOnce) {
    // The second armoury is refused because the first isn't open yet, and the other one because
    // there is none with that number. Both are asked for, as the right side is evaluated when the
    // left is false.
    EXPECT_FALSE(Opens(Second) || Opens(Unknown));
    EXPECT_TRUE(Opens(First));
    EXPECT_FALSE(Opens(First));
}

TEST_F(ClanArmouryTest, GrowsByTheThingsThatItIsGiven) {
    constexpr uint32_t PointsOfBoth = 90;
    ASSERT_TRUE(Opens(First));
    // The refusal concerns the whole request and must not use up the sword, because the next line
    // gives the same one together with the other.
    EXPECT_EQ(PointsFor({swords[0], swords[0]}), 0u) << "one thing can't be given twice";
    EXPECT_EQ(PointsFor({swords[0], swords[1]}), PointsOfBoth);
    EXPECT_EQ(PointsFor({swords[0]}), 0u) << "it is gone";
    // A request that is left as it is made only brings the list of armouries, from which level and
    // points are read.
    player.Send(CP_GUILD_ARMORY());
    const stGuildArmory armoury = player.Await<SP_GUILD_ARMORY>()->_stAmoryList[First];
    EXPECT_EQ(armoury._i32Level, 2);
    EXPECT_EQ(armoury._ui32Point, PointsOfBoth);
}
