// Dungeons and other places with an entrance of their own.
#include "PlayerTest.h"
#include "protocol/enums/DungeonActions.h"
#include "protocol/enums/OperatorOrders.h"

// Plays visitors through a running server and checks who is let into a dungeon, how much time is
// left to them, what they score or find there, and where they are when it ends. A request gets an
// answer, EnterMap completes the move to another map, and Pass lets the server's clock run. News
// that comes unasked has to be gathered, mostly by Settle, before All can find it. The fixtures
// for paid time and for the damage contest enter their dungeon in SetUp, so their tests begin
// inside.
TEST_F(PlayerTest, DungeonsLeadBackToWhereHeCameFrom) {
    const int home = player.Map;
    const Spot at = player.At;
    constexpr int ForBeginners = 7, ForTheGrown = 2, Unknown = 999; // dungeons
    constexpr uint32_t AnHour = 3600;
    const auto enter = [&](int dungeon) {
        CP_Dungeon_Start request;
        request.iDungeonID = dungeon;
        request.iDungeonFloor = 1;
        player.Send(request);
        return player.Await<SP_Dungeon_Start>().value_or(SP_Dungeon_Start());
    };
    EXPECT_EQ(enter(ForTheGrown).iResult, ENUM_ALL_ERROR_DUNGEON_ERROR_LEVEL);
    EXPECT_EQ(enter(Unknown).iResult, ENUM_ALL_ERROR_FAILED);
    EXPECT_EQ(enter(ForBeginners).uRemainSec, AnHour);
    ASSERT_TRUE(player.EnterMap());
    EXPECT_NE(player.Map, home);
    EXPECT_EQ(enter(ForBeginners).iResult, ENUM_ALL_ERROR_DUNGEON_ERROR_TRYING);
    CP_CASH_ITEM_WARP place;
    place._i32Type = static_cast<int>(CP_CASH_ITEM_WARP_enum_Type::Regist_CurPos);
    player.Send(place);
    EXPECT_EQ(player.Await<SP_CASH_ITEM_WARP>()->_i32Result, ENUM_ALL_ERROR_CASH_WARP_MAP_NOT_FIELD)
        << "a charm would lead back without its price and its end";
    player.Send(CP_Dungeon_Out());
    ASSERT_TRUE(player.Await<SP_Dungeon_Proc>());
    ASSERT_TRUE(player.EnterMap());
    EXPECT_EQ(std::pair(player.Map, player.At), std::pair(home, at));
}

TEST_F(TwoPlayersTest, FillOneGaugeInTheCooperativeDungeon) {
    constexpr int Valley = 5, Wolf = 2004; // the dungeon, and who lives there
    constexpr Spot OfWolves{58, 50};
    const auto score = [](Wanderer& player) {
        player.Settle();
        return int{player.All<SP_COOP_DUNGEON_SCORE>().Last()._i32CurrentScore};
    };
    one.GrowUp();
    two.Order(Wanderer::Level, 10);
    ASSERT_TRUE(one.EnterDungeon(Valley));
    // Walks until he stands at the place, sees a wolf or can't go on. The loop doesn't tell which,
    // so the hunt after it is what fails when there is no wolf.
    while (one.At != OfWolves && one.Nearest(Wolf) == 0 && one.StepTowards(OfWolves)) {
    }
    ASSERT_TRUE(one.HuntHere(Wolf));
    server.Pass(MomentMs);
    EXPECT_EQ(score(one), 1);
    // The second player enters after the first kill and never strikes. He reads 1 on arrival and 2
    // after the other's next kill, so the score belongs to the dungeon and not to a player.
    ASSERT_TRUE(two.EnterDungeon(Valley));
    EXPECT_EQ(score(two), 1) << "who comes later finds it as it is";
    ASSERT_TRUE(one.HuntHere(Wolf));
    server.Pass(MomentMs);
    EXPECT_EQ(score(two), 2);
}

TEST(GameServer, WhoeverSlaysTheBossOfAPlaceFindsWeaponsOfHisClassAndStays) {
    constexpr int Wolves = 71, King = 2021, Lair = 56; // a dungeon, its boss, and the column where the boss lives
    constexpr int FirstWeapon = 1421, LastWeapon = 1429, OfFighters = 1426;
    constexpr int MoreDrops = 500; // in percent
    constexpr int UntilHeIsBackMs = 180'000;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍길동", PCJob::Fighter));
    player.GrowUp(); // so strong that the wolves do him no harm
    player.Order(ToInt(TesterOrder::Drops), MoreDrops);
    player.Order(Wanderer::Money, 10'000);
    ASSERT_TRUE(player.EnterDungeon(Wolves));
    const int map = player.Map;
    while (player.At.X > Lair) ASSERT_EQ(player.StepTo({player.At.X - 1, player.At.Y}), SUCCESS) << player.At.X;
    List<int> weapons;
    // The drop is left to chance even with the higher rate, so the boss is slain until a weapon of
    // the range lies there, 60 times at most. The check after the loop catches the case that none
    // was found.
    for (int tries = 0; weapons.Empty() && tries < 60; ++tries) {
        ASSERT_TRUE(player.HuntHere(King));
        server.Pass(MomentMs);
        player.Settle();
        // Other notices are about a siege, or about gifts for marks.
        const auto isOfBoss = [](const SP_Server_ErrorNotice& one) {
            return one.ServerMsg.Text().starts_with("보스를 쓰러뜨렸습니다!");
        };
        // All keeps the notices of earlier rounds, so the count grows with each kill: after the
        // third, with tries at 2, there must be exactly 3. Neither a missing nor a double notice
        // gets through.
        ASSERT_EQ(std::ranges::count_if(player.All<SP_Server_ErrorNotice>(), isOfBoss), tries + 1);
        for (const SP_FieldItem_Create& item : player.All<SP_FieldItem_Create>())
            if (item.itemIndex >= FirstWeapon && item.itemIndex <= LastWeapon) weapons.Add(item.itemIndex);
        server.Pass(UntilHeIsBackMs);
    }
    for (int weapon : weapons) EXPECT_EQ(weapon, OfFighters);
    EXPECT_FALSE(weapons.Empty());
    EXPECT_TRUE(player.All<SP_DAILY_CLEAR>().Empty());
    EXPECT_EQ(player.Map, map);
}

TEST_F(ClanTest, WhoeverSlaysTheBossOfTheContestGetsAllThatIsPromisedAndOthersWaitForIt) {
    constexpr int OfClan = LargePotion, OfBestPlayer = GuardingCharm; // gifts for his clan, and for him
    master.Order(Wanderer::Level, 60);
    // Gives the time at which the boss appears, or 0 while it is there. The answer has to reach
    // somebody outside too, as the member asks before and after the fight without having entered.
    const auto wait = [](Wanderer& player) {
        player.Send(CP_WORLDBANGPA_OPEN());
        return uint32_t{player.Await<SP_WORLDBANGPA_OPEN>()->_ui32BossAppear_TimeStamp};
    };
    EXPECT_EQ(wait(member), 0u) << "it is there";
    master.Send(CP_WORLDBANGPA_ENTER());
    ASSERT_TRUE(master.EnterMap());
    while (master.Nearest(GoblinChief) == 0) ASSERT_EQ(master.StepTo({master.At.X - 1, master.At.Y}), SUCCESS);
    ASSERT_TRUE(master.HuntHere(GoblinChief));
    server.Pass(SecondMs);
    EXPECT_GT(wait(master), 0u);
    master.Send(CP_WORLDBANGPA_OPEN());
    const auto now = master.Await<SP_WORLDBANGPA_OPEN>()->_WorldBangPa_CurStateinfo;
    EXPECT_EQ(now._strBossKill_BangpaName.Text(), "달빛문") << "the clan of the master";
    std::set<int> found;
    for (const auto& news : master.All<SP_Item>()) found.insert(news.item.iIndex);
    EXPECT_TRUE(found.contains(OfClan) && found.contains(OfBestPlayer));

    master.Send(CP_WORLDBANGPA_OUT());
    ASSERT_TRUE(master.EnterMap());
    EXPECT_GT(wait(member), 0u) << "he hasn't seen it fall";
    member.Send(CP_WORLDBANGPA_ENTER());
    ASSERT_TRUE(member.EnterMap());
    member.Settle();
    EXPECT_TRUE(member.All<SP_WORLDBANGPA_NOTICE_BOSSKILL>().Empty()) << "it hasn't come back yet";
}

// A visitor of the first cave, who has paid for an hour there.
class PaidTimeTest : public PlayerTest {
protected:
    // Ten minutes of the hour are used up before each test. This makes a visit that goes on differ
    // by 600 seconds from one that starts anew.
    void SetUp() override {
        player.Order(Wanderer::Level, 10);
        ASSERT_TRUE(player.EnterDungeon(Cave));
        server.Pass(StaysMs);
    }

    static constexpr int Incense = 3951;
    static constexpr int Cave = 1;                        // a dungeon
    static constexpr int Minute = 60, Hour = 60 * Minute; // in seconds
    static constexpr int StaysMs = 10 * MinuteMs, Stayed = 10 * Minute;
};

TEST_F(PaidTimeTest, IsForTheWholeDayAndLengthenedByIncense) {
    constexpr int OfIncense = Hour; // is added to the hour
    ASSERT_EQ(player.Use(Incense, player.Give(Incense)), SUCCESS);
    player.Settle();
    const SP_Dungeon_Proc told = player.All<SP_Dungeon_Proc>().Last();
    EXPECT_EQ(told.iDungeonID, Cave) << "others have the same map";
    // 3600 + 3600 - 600 makes 6600 seconds, and a minute either way is allowed for the time that
    // the steps in between take.
    EXPECT_NEAR(told.uVar, Hour + OfIncense - Stayed, Minute);
    ASSERT_TRUE(player.LeaveDungeon());
    CP_Dungeon_Start again;
    again.iDungeonID = Cave;
    again.iDungeonFloor = 1;
    player.Send(again);
    const auto second = player.Await<SP_Dungeon_Start>();
    // Leaving hasn't given the spent time back: 3600 - 600 leaves 3000 seconds. The hour of
    // incense is told separately and is still whole, so the hour of the day is used up first.
    EXPECT_NEAR(second->uRemainSec, Hour - Stayed, Minute);
    EXPECT_EQ(second->uRemainSecAdd, uint32_t{OfIncense});
}
TEST_F(PaidTimeTest, IsWholeAgainWhenANightHasEndedTheVisit) {
    player.SkipDays(1);
    player.Settle();
    server.Pass(SecondMs);
    ASSERT_TRUE(player.EnterMap()) << "he is led out";
    ASSERT_TRUE(player.EnterDungeon(Cave));
    EXPECT_EQ(player.All<SP_Dungeon_Start>().Last().uRemainSec, uint32_t{Hour});
}
TEST_F(PaidTimeTest, IsAnEntryWhereEntriesAreCounted) {
    constexpr int EachDay = 3, OfIncense = 1; // entries of the wave dungeon
    ASSERT_EQ(player.Use(Incense, player.Give(Incense)), SUCCESS);
    ASSERT_TRUE(player.LeaveDungeon());
    player.Send(CP_Dungeon_Info());
    const auto left = player.Await<SP_Dungeon_Info>();
    ASSERT_TRUE(left);
    // The visit to the cave hasn't touched the three entries of the other dungeon. The incense,
    // which gave an hour there, counts as one extra entry here, kept apart from the daily ones.
    EXPECT_EQ(left->_i32WaveDungeonRemainCount, EachDay);
    EXPECT_EQ(left->_i32WaveDungeonExtraCount, OfIncense);
}

TEST_F(PlayerTest, WhoLiesDeadWhenAVisitEndsGoesOnAlive) {
    constexpr int UntilHeHasHeardWhoSpeaksThereMs = 1500;
    player.Order(Wanderer::Level, 10);
    player.Give(PartyTicket);
    CP_PARTY_DUNGEON_SETTING party;
    party.i32PartyDungeonIndex = party.i32PartyDungeonDifficulty = 1;
    player.Send(party);
    ASSERT_TRUE(player.EnterMap());
    server.Pass(UntilHeHasHeardWhoSpeaksThereMs); // nothing harms him before that, nor until he goes on
    // This step ends the time in which nothing harms him; without it, he would still be standing
    // after the five minutes.
    ASSERT_EQ(player.StepTo({player.At.X + 1, player.At.Y}), SUCCESS);
    server.Pass(5 * MinuteMs); // by then the bandits there have felled him
    ASSERT_TRUE(player.Await<SP_DeadInfos>());
    player.Send(CP_PARTY_DUNGEON_OUT());
    // He goes out without having risen first, so the way out itself has to revive him. The step
    // after it shows that he is alive.
    ASSERT_TRUE(player.EnterMap());
    EXPECT_EQ(player.StepTo({player.At.X + 1, player.At.Y}), SUCCESS);
}

// A swordsman before the dummies, whom he has to hurt as much as he can in a short time.
class DamageContestTest : public PlayerTest {
protected:
    void SetUp() override {
        constexpr int Dummies = 9, OfContest = 9997; // the dungeon, and who stands there
        player.Order(Wanderer::Level, 60);
        ASSERT_TRUE(player.EnterDungeon(Dummies));
        dummy = player.Nearest(OfContest);
        ASSERT_TRUE(dummy != 0 && player.WalkNear(dummy));
    }
    void Begin() {
        player.Send(CP_DPS_DUNGEON_START());
        ASSERT_EQ(player.Await<SP_DPS_DUNGEON_START>()->_i32Result, SUCCESS);
    }
    int64_t Score() { // of all his visits
        player.Send(CP_Dungeon_Info());
        return player.Await<SP_Dungeon_Info>()->_i64DpsDungeonMyTotalScore;
    }
    SP_DPS_DUNGEON_PROCESS Told() {
        player.Settle();
        return player.All<SP_DPS_DUNGEON_PROCESS>().Last();
    }
    // Strikes a few times when the contest has begun, and leaves before its end. Returns the damage.
    int FightAndLeave(const std::function<bool(Wanderer&)>& leave = &Wanderer::LeaveDungeon) {
        constexpr int Blows = 10;
        Begin();
        // Blows count only once the waiting time is over, so it is passed before the first of
        // them. Each blow is then followed by BlowMs, which keeps them apart.
        server.Pass(UntilItBeginsMs);
        for (int blows = 0; blows < Blows; ++blows) {
            player.Strike(dummy);
            server.Pass(Wanderer::BlowMs);
        }
        // Read before leaving, while the contest still tells its progress. The callers compare
        // this sum with the total of all visits, which works because this is his first.
        const int dealt = Told()._i32TotalDamage;
        EXPECT_GT(dealt, 0);
        EXPECT_TRUE(leave(player));
        return dealt;
    }

    static constexpr int UntilItBeginsMs = 10'100;
    uint32_t dummy = 0;
};

TEST_F(DamageContestTest, BlowsBeforeItsBeginningDontCount) {
    Begin();
    player.Strike(dummy);
    EXPECT_EQ(Told()._i32State, DamageContest::Waits);
    server.Pass(UntilItBeginsMs);
    EXPECT_EQ(Told()._i32TotalDamage, 0);
}

TEST_F(DamageContestTest, NothingCountsForWhoNeverBegins) {
    player.Strike(dummy);
    server.Pass(2 * SecondMs);
    player.Settle();
    EXPECT_TRUE(player.All<SP_DPS_DUNGEON_PROCESS>().Empty()) << "no contest goes on";
    // He has struck without beginning, so no contest is there to end the visit. The hour sends him
    // away instead: the state becomes Leaves, but no result is told and the score stays 0.
    player.SkipHours(1); // he has to leave before
    ASSERT_TRUE(player.Await<SP_Timestamp>());
    server.Pass(2 * SecondMs);
    EXPECT_EQ(Told()._i32State, DamageContest::Leaves);
    EXPECT_TRUE(player.All<SP_DPS_DUNGEON_RESULT>().Empty());
    EXPECT_EQ(Score(), 0);
}

TEST_F(DamageContestTest, DamageCountsForWhoLeavesEarly) {
    const int dealt = FightAndLeave();
    EXPECT_EQ(Score(), dealt);
}

TEST_F(DamageContestTest, DamageCountsForWhoIsCalledAway) {
    const int dealt = FightAndLeave([](Wanderer& fighter) { return fighter.GoTo(FirstMap, VillageSquare); });
    EXPECT_EQ(Score(), dealt);
}

TEST_F(DamageContestTest, OnlyTheRankingOfHisClassCountsHim) {
    using enum enum_RankingType;
    const int dealt = FightAndLeave();
    for (const auto& [ofClass, score] : {std::pair(DPSSword, dealt), {DPSArcher, 0}}) {
        CP_RANKING ranking;
        ranking._iType = ToInt(ofClass);
        player.Send(ranking);
        const auto list = player.Await<SP_RANKING>();
        const auto isOwn = [](const stRankingInfo& rank) { return rank._wUserName == "홍길동"; };
        EXPECT_EQ(int{list->_myRank._i32score}, score);
        // The count is compared with a bool, so he must stand exactly once in the ranking of
        // swordsmen and not at all in that of the archers.
        EXPECT_EQ(std::ranges::count_if(list->_powerRankList, isOwn), score != 0);
    }
}

TEST_F(PlayerTest, TheInventedHeroesAreNoStrongerThanTheirLevels) {
    player.Order(Wanderer::Level, 60); // the same level as the best players of the list
    player.Send(CP_RANKING());
    const auto list = player.Await<SP_RANKING>();
    const int own = list->_myRank._i32score, best = list->_powerRankList[0]._i32score;
    EXPECT_GT(best, own) << "he is better equipped";
    // Two and a half times his own score, multiplied before it is divided so that at most a half
    // is lost: with 1001 the limit is 2502.
    EXPECT_LT(best, own * 5 / 2);
}
