// Fights between players: where they may strike, and what a player pays for killing peaceful ones, exile included.
#include "PlayerTest.h"
#include "TheWorld.h"
#include "protocol/KillReplies.h"
#include "protocol/KnownNumbers.h"
#include "protocol/Limits.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/PeopleActions.h"
#include "protocol/enums/World.h"
#include "server/castles/Siege.h"
#include "server/field/Villains.h"

// Two players, of whom the first wants to fight the other.
class DuelTest : public testing::Test {
protected:
    explicit DuelTest(PCJob hers = PCJob::SwordsMan) : jobOfSecond(hers) {}
    void SetUp() override { ASSERT_TRUE(first.Play("견우", PCJob::Fighter) && second.Play("직녀", jobOfSecond)); }
    bool MeetAt(Spot place) { return first.GoTo(FirstMap, place) && second.GoTo(FirstMap, Beside(place)); }
    bool MeetOutside() { return MeetAt(OutsideTheVillage); }
    // Only the winner declares the wish to fight. The loser stays peaceful unless a test has
    // changed that before, and this is what makes the kill a crime in the tests below that expect
    // a villain.
    bool Fells(Wanderer& winner, Wanderer& loser) {
        if (!MeetOutside()) return false;
        winner.WantToFight();
        return winner.Defeats(loser);
    }
    bool FellsHer() { return Fells(first, second); }
    static KillingBookRecord_New NewestFightOf(Wanderer& player) {
        player.Send(CP_KillingBook_List());
        return player.Await<SP_KillingBook_List>()->m_KillingBookList[0];
    }

    static constexpr int Held = 100'000;                    // a villain's coins
    // Worked out by the server's own rule for Step 1, so these tests follow a change of prices as
    // long as the bounty stays below Held.
    const int bounty = Server::Villainy{.Step = 1}.Price(); // on the head of who has killed once; less than he has
    const PCJob jobOfSecond;
    // The players are built upon the server, so it is declared before them: members are
    // constructed in this order and destroyed in the reverse one. Both accounts are operators, as
    // the tests change the levels, coins and places of either.
    Server::StandIn server{Server::Options{.Operators = {"test1", "test2"}}};
    Wanderer first{server, "test1"}, second{server, "test2"};
};
// Either of these two can win.
class EqualDuelTest : public DuelTest {
protected:
    EqualDuelTest() : DuelTest(PCJob::Fighter) {}
};

TEST_F(DuelTest, PlayersFightOutsideOfVillages) {
    ASSERT_TRUE(MeetAt(VillageSquare));
    first.WantToFight();
    EXPECT_FALSE(first.StrikesIfAllowed(second)) << "not in the village";
    ASSERT_TRUE(MeetOutside());
    EXPECT_TRUE(first.StrikesIfAllowed(second));
    EXPECT_EQ(second.Await<SP_Self_Defence_Appear>()->_uin32FieldUnique, first.Own.dwFieldUnique);
    first.Cast(LeapSkill, second.Own.dwFieldUnique);
    EXPECT_EQ(first.Await<SP_Skill>()->_result, 0u);
}

TEST_F(DuelTest, WhoComesLaterKnowsWhoWantsToFight) {
    first.WantToFight();
    first.Settle();
    Wanderer third(server, "test3");
    ASSERT_TRUE(third.Play("나그네"));
    third.Settle();
    std::map<uint32_t, bool> fights;
    // Later news overwrites earlier news of the same player, so the map holds what the third one
    // believes in the end. Comparing the whole map also shows that he has heard of nobody else.
    for (const SP_Tendency& news : third.All<SP_Tendency>()) fights[news.dwFieldUnique] = news.pkMode;
    EXPECT_EQ(fights, (std::map<uint32_t, bool>{{first.Own.dwFieldUnique, true},
                                                {second.Own.dwFieldUnique, false},
                                                {third.Own.dwFieldUnique, false}}));
}

TEST_F(DuelTest, WhatHitsAllAroundIsOnlyForMonsters) {
    ASSERT_TRUE(MeetOutside());
    // She learns the skill first, and the answer is checked, so that the cast can't fail for want
    // of the skill. With the place and her wish to fight in order too, the target error is left to
    // the kind of skill.
    second.Use(WhirlBook, second.Give(WhirlBook));
    ASSERT_EQ(second.Await<SP_Skill_Upgrade>()->iSkillID, WhirlSkill);
    second.WantToFight();
    second.Cast(WhirlSkill, first.Own.dwFieldUnique);
    EXPECT_EQ(second.Await<SP_Skill>()->_result, static_cast<uint32_t>(SKILL_ACTION_ERROR::SKILL_ACTION_TARGETERROR));
}

TEST_F(DuelTest, WhoDoesntWantToFightAnyMoreHitsNobodyByMistake) {
    ASSERT_TRUE(MeetOutside());
    first.WantToFight();
    first.WantToFight(false);
    EXPECT_FALSE(first.StrikesIfAllowed(second));
}

TEST_F(DuelTest, BothFindTheFightInTheirBooks) {
    ASSERT_TRUE(FellsHer());
    EXPECT_EQ(std::string(second.All<SP_DeadInfos>().Last().strKillMsg), "좋은 승부였소.") << "the winner's words";
    EXPECT_EQ(first.Await<SP_PcKill>()->iKillCnt, 1);
    // One fight gives two records, one in each book. They differ in this bit, set for the winner
    // and clear for the loser, and hers names him as the opponent.
    EXPECT_TRUE(FightDetail::HasKilled.In(NewestFightOf(first)._ui32DetailInfo));
    const KillingBookRecord_New defeat = NewestFightOf(second);
    EXPECT_EQ(std::string(defeat.m_TargetName), "견우");
    EXPECT_FALSE(FightDetail::HasKilled.In(defeat._ui32DetailInfo));
}

TEST_F(DuelTest, WhoHasFallenCanFollowTheWinnerOnce) {
    ASSERT_TRUE(FellsHer());
    const KillingBookRecord_New defeat = NewestFightOf(second);
    ASSERT_TRUE(second.RiseInVillage());
    second.Order(Wanderer::Silver, 100);
    CP_Revenge revenge;
    revenge._ui32RecordTimestamp = defeat._ui32TimeStamp;
    revenge._ui32RecordCharUnique = defeat._ui32Unique;
    revenge._i32Type = KillReply::Mockery;
    second.Send(revenge);
    EXPECT_NE(second.Await<SP_Revenge>()->iResult, SUCCESS) << "only winners mock";
    revenge._i32Type = KillReply::Revenge;
    constexpr int GroundOfDungeon = 404;
    ASSERT_TRUE(first.GoTo(GroundOfDungeon, {97, 40}));
    second.Send(revenge);
    EXPECT_NE(second.Await<SP_Revenge>()->iResult, SUCCESS) << "she couldn't leave";
    // The refusal while he was in the dungeon hasn't used up her revenge: the unchanged request
    // succeeds as soon as he is back on the first map.
    ASSERT_TRUE(first.GoTo(FirstMap, OutsideTheVillage));
    second.Send(revenge);
    EXPECT_EQ(second.Await<SP_Revenge>()->iResult, SUCCESS);
    ASSERT_TRUE(second.EnterMap());
    EXPECT_EQ(second.At, first.At);
    second.Send(revenge);
    EXPECT_NE(second.Await<SP_Revenge>()->iResult, SUCCESS) << "once";
}

TEST_F(DuelTest, NobodyPaysForMockingWhoIsntThereToHearIt) {
    constexpr int Price = killReplies[KillReply::Mockery].Price;
    ASSERT_TRUE(FellsHer());
    const KillingBookRecord_New victory = NewestFightOf(first);
    first.Order(Wanderer::Money, Price);
    const int64_t held = first.KnownCoins();
    CP_Revenge mockery;
    mockery._i32Type = KillReply::Mockery;
    mockery._ui32RecordTimestamp = victory._ui32TimeStamp;
    mockery._ui32RecordCharUnique = victory._ui32Unique;
    ASSERT_TRUE(second.RiseInVillage() && second.SignOut());
    first.Send(mockery);
    EXPECT_NE(first.Await<SP_Revenge>()->iResult, SUCCESS);
    EXPECT_EQ(first.KnownCoins(), held);
    ASSERT_TRUE(second.EnterAgain());
    // The failed attempt hasn't spent the record either. The same request now succeeds and takes
    // the price once, so he ends with held - Price.
    first.Send(mockery);
    EXPECT_EQ(first.Await<SP_Revenge>()->iResult, SUCCESS);
    EXPECT_EQ(first.KnownCoins(), held - Price);
}

TEST_F(DuelTest, WhoKillsThePeacefulIsHunted) {
    enum Grade { Ordinary = 3, Killer = 4 }; // by fights with players
    ASSERT_TRUE(FellsHer());
    EXPECT_EQ(first.Await<SP_VILLAIN_POINT_CHANGE>()->_i32CurrentPoint, 1) << "she didn't want to fight";
    first.Send(CP_Chat());
    EXPECT_TRUE(first.Await<SP_Chat>()->uDetail & ChatDetail::ByVillain);
    CP_MAP_HAKSALLIST hunted;
    hunted._i32MapIndex = first.Map;
    second.Send(hunted);
    const stHaksalPlayerInfo killer = second.Await<SP_MAP_HAKSALLIST>()->_stHaksalPlayerInfo[0];
    EXPECT_EQ(std::string(killer._wcName), "견우") << "she can follow him";
    EXPECT_EQ(killer._ui32Position, first.At.Packed());
    // Her first news of a tendency is still at index 0, since All keeps what has arrived. The
    // change to Killer is somewhere behind it among news of both players, so it is searched by his
    // number.
    EXPECT_EQ(second.All<SP_Tendency>()[0].tendency, Ordinary);
    second.Settle();
    const auto grades = second.All<SP_Tendency>();
    EXPECT_TRUE(std::ranges::any_of(grades, [&](const SP_Tendency& news) {
        return news.dwFieldUnique == first.Own.dwFieldUnique && news.tendency == Killer;
    }));
    second.Send(CP_VILLAIN_RANK_LIST());
    const auto villains = second.Await<SP_VILLAIN_RANK_LIST>();
    ASSERT_TRUE(villains);
    EXPECT_TRUE(std::ranges::any_of(villains->_aVillainRankList, [&](const stVillainInfo_Client& villain) {
        return villain._dwCharunique == first.Own.dwCharacterUnique;
    }));
}

TEST_F(DuelTest, WhoDefendsHerselfIsNoVillain) {
    second.GrowUp();
    ASSERT_TRUE(MeetOutside());
    first.WantToFight();
    // His blow has to come before she wants to fight. It makes her answer a defence, so her kill
    // brings no villain point, unlike the kill of somebody who never struck.
    ASSERT_TRUE(first.StrikesIfAllowed(second));
    first.WantToFight(false); // this doesn't save him from what he has begun
    second.WantToFight();
    ASSERT_TRUE(second.Defeats(first));
    EXPECT_TRUE(second.All<SP_VILLAIN_POINT_CHANGE>().Empty());
}

TEST_F(PlayerTest, TheWorstVillainComesFirstInTheirRanking) {
    // With step 1 he is fifteenth, so fourteen others are ahead of him; with the worst step nobody
    // is. The same player goes through both, and the list is asked for anew each time.
    for (const auto& [step, place] : {std::pair(1, 15), {Server::Villainy::Worst, 1}}) {
        player.Order(OperatorOrder::MakeVillain, step);
        player.Send(CP_VILLAIN_RANK_LIST());
        EXPECT_EQ(player.Await<SP_VILLAIN_RANK_LIST>()->_i32MyRank, place);
    }
}

TEST_F(DuelTest, AllServersHearOfThePriceOnAVillainsHead) {
    ASSERT_TRUE(FellsHer());
    first.Order(Wanderer::Money, Held);
    first.Settle();
    List<stServerHaksalPlayerInfo> villains;
    CP_WORLD_HAKSALLIST page;
    int before = 0;
    // Asks for page after page, starting with the one after the default number. Entries with the
    // number 0 are empty and left out, so a page without villains leaves the count as it was and
    // ends the loop: with two filled pages, the third request is the last.
    do {
        before = villains.Count();
        page._i32Page = page._i32Page + 1;
        second.Send(page);
        const SP_WORLD_HAKSALLIST answer = *second.Await<SP_WORLD_HAKSALLIST>();
        for (const stServerHaksalPlayerInfo& one : answer._stHaksalPlayerInfo)
            if (one._ui32CharUnique != 0) villains.Add(one);
    } while (villains.Count() != before); // until a page is empty
    EXPECT_EQ(std::string(villains.Last()._wcName), "견우") << "his price is the lowest";
    EXPECT_EQ(villains.Last()._ui32ExpectReward, static_cast<uint32_t>(bounty));
}

TEST_F(DuelTest, AnHourLaterNobodyCallsHimAVillainAnyMore) {
    enum Penalty { None, Weaker };
    constexpr int Seconds = 3600;
    ASSERT_TRUE(FellsHer());
    first.Settle();
    server.Pass(SecondMs);
    // The hour is counted from the time of her death as the server told it. The strict comparison
    // below makes sure that more than 3600 seconds have gone by before the end of the villainy is
    // looked for.
    const uint32_t before = second.All<SP_DeadInfos>().Last().uDeadTime;
    first.SkipHours(1);
    EXPECT_GT(first.Await<SP_Timestamp>()->uVarTime, before + Seconds);
    server.Pass(SecondMs);
    first.Settle();
    List<int> penalties, news;
    for (const auto& one : first.All<SP_VILLAIN_DEBUFF_INFO>()) penalties.Add(one._i32VillainDeBuffIndex);
    for (const auto& one : first.All<SP_VILLAIN_APPEAR>()) news.Add(one._i32Type);
    // The whole lists are compared, so each change must have been told exactly once and in this
    // order: weaker and then free again, became a villain and then is no more.
    EXPECT_EQ(penalties, (List<int>{Weaker, None}));
    EXPECT_EQ(news, (List<int>{VillainNews::Became, VillainNews::IsNoMore}));
}

TEST_F(PlayerTest, WhatIsSaidAfterAFightIsKept) {
    CP_KillingBook_Msg texts;
    texts.m_dwMsgOnOff = 1;
    texts.strWinMsg = "또 봅시다";
    player.Send(texts);
    player.Send(CP_KillingBook_List());
    const auto book = player.Await<SP_KillingBook_List>();
    ASSERT_TRUE(book);
    EXPECT_EQ(book->m_dwMsgOnOff, 1u);
    EXPECT_EQ(std::string(book->strWinMsg), "또 봅시다");
}

TEST_F(DuelTest, ARingIsForFightsThatCostNothing) {
    constexpr Spot InTheRing{156, 71}, BeforeTheRing{158, 75}; // in the village, where nobody fights elsewhere
    first.Order(Wanderer::Level, 30);
    first.WantToFight();
    ASSERT_TRUE(first.GoTo(FirstMap, InTheRing) && second.GoTo(FirstMap, BeforeTheRing));
    EXPECT_FALSE(first.StrikesIfAllowed(second)) << "she stands outside of it";
    ASSERT_TRUE(second.GoTo(FirstMap, Beside(InTheRing)));
    ASSERT_TRUE(first.Defeats(second));
    EXPECT_EQ(second.All<SP_DeadInfos>()[0].iLossExp, 0);
    // Time passes and all news is taken in before looking for what must be missing; right after
    // the kill, an empty list would prove little. The same victory outside the ring brings both a
    // kill count and a villain point.
    server.Pass(SecondMs);
    first.Settle();
    EXPECT_TRUE(first.All<SP_PcKill>().Empty());
    EXPECT_TRUE(first.All<SP_VILLAIN_POINT_CHANGE>().Empty());
}

TEST_F(EqualDuelTest, TheWinnerOverAVillainGetsHisBounty) {
    ASSERT_TRUE(FellsHer() && second.RiseInVillage());
    second.Settle();
    const auto coins = [](Wanderer& player) {
        player.Settle();
        return player.KnownCoins();
    };
    second.Order(Wanderer::Money, 1000);
    first.Order(Wanderer::Money, Held);
    // Measured after both have got their money and before the second fight, so the only change
    // left is the bounty: she gains exactly what he loses.
    const int64_t ofWinner = coins(second), ofVillain = coins(first);
    ASSERT_TRUE(Fells(second, first));
    EXPECT_EQ(coins(second), ofWinner + bounty);
    EXPECT_EQ(coins(first), ofVillain - bounty) << "he pays it himself: nobody earns by letting friends win";
}

TEST_F(DuelTest, NobodyStrikesInTheCourtOfACastle) {
    constexpr int PowerOfDragon = 1201; // a buff, which a sacred object of the castle gives
    // Neighbouring squares on both sides of the border. He strikes from BeforeIt both times, while
    // she stands at 67, 61 and then at 68, 61, so it is her place that decides: the first blow is
    // allowed, the second isn't.
    constexpr Spot BeforeIt{67, 60}, InIt{68, 60};
    for (const Spot place : {BeforeIt, InIt}) {
        ASSERT_TRUE(first.GoTo(Server::CastleMap, BeforeIt) && second.GoTo(Server::CastleMap, {place.X, place.Y + 1}));
        first.WantToFight();
        EXPECT_EQ(first.StrikesIfAllowed(second), place == BeforeIt);
    }
    EXPECT_EQ(first.StepTo(InIt), SUCCESS);
    EXPECT_EQ(first.StepTo(BeforeIt), SUCCESS);
    first.Order(Wanderer::Buff, PowerOfDragon);
    EXPECT_NE(first.StepTo(InIt), SUCCESS) << "with the power of a sacred object";
}

// Picks up something that lies there and wasn't picked up yet. Returns false when nothing is left.
static bool PicksUpAnother(Wanderer& player, std::set<uint32_t>& picked) {
    std::optional<SP_FieldItem_Appear> next; // the newest thing, as the others may be gone
    for (const auto& thing : player.All<SP_FieldItem_Appear>())
        if (!picked.contains(thing.uFieldUnique)) next = thing;
    if (!next || !player.GoTo(Server::ExileMap, Spot::Of(next->_position))) return false;
    player.PickUp(next->uFieldUnique);
    // Noted even if the server refuses the thing, so it isn't chosen again. A refusal also gives
    // false, not only an empty field.
    picked.insert(next->uFieldUnique);
    return player.Await<SP_FieldItem_Pickup>()->iResult == SUCCESS;
}
TEST_F(PlayerTest, WhoWorksInExileLeavesItEarly) {
    using QuestAction::AcceptSide, QuestAction::GiveUpSide, QuestAction::RewardSide;
    constexpr int Patrol = 1003; // a side quest that he has begun before
    constexpr Spot InExile{44, 30};
    player.Order(Wanderer::Story, SideQuestsFrom);
    ASSERT_EQ(player.AskAboutQuest(AcceptSide, Patrol).iResult, SUCCESS);
    player.Order(OperatorOrder::MakeVillain, Server::Villainy::Worst);
    ASSERT_TRUE(player.GoTo(Server::ExileMap, InExile));
    EXPECT_EQ(player.All<SP_MyAppear>().Last().exConvictCnt, 1);
    server.Pass(SecondMs);
    player.Settle();
    // Reads what the player has heard so far and keeps the last of the three kinds for each quest;
    // news of other kinds is skipped. Called before and after the work, it shows the two quests
    // changing places.
    const auto quests = [&] {
        std::map<int, int> last; // the last news of each quest
        for (const auto& news : player.All<SP_Quest_Process>())
            if (news.iType == AcceptSide || news.iType == GiveUpSide || news.iType == RewardSide)
                last[news.iQIDX] = news.iType;
        return last;
    };
    EXPECT_EQ(quests(), (std::map<int, int>{{Patrol, GiveUpSide}, {KnownQuest::Exile, AcceptSide}}))
        << "the patrol waits until he is back";
    EXPECT_FALSE(player.WarpTo(Wanderer::FieldWarp));

    std::set<uint32_t> picked;
    // Each round picks up one thing and lets a second pass. The set grows by one number each time,
    // so its size is the work done, and the loop ends when it reaches LitterOfExile(1).
    while (std::ssize(picked) < Limits::LitterOfExile(1)) {
        ASSERT_TRUE(PicksUpAnother(player, picked)) << "after " << picked.size();
        server.Pass(SecondMs); // there is always something left to pick up
        player.Settle();
    }
    EXPECT_EQ(quests(), (std::map<int, int>{{Patrol, AcceptSide}, {KnownQuest::Exile, RewardSide}}));
    EXPECT_TRUE(player.WarpTo(Wanderer::FieldWarp));
    EXPECT_EQ(player.All<SP_MyAppear>().Last().exConvictCnt, 1);
}

TEST(GameServer, TheWorstOfVillainsComeBackInExile) {
    using Server::Villainy;
    const struct {
        int Step, Map; // the map to which he comes back
        bool IsExiled;
    } cases[] = {
        {0, FirstMap, false}, {Villainy::Worst - 1, FirstMap, false}, {Villainy::Worst, Server::ExileMap, true}};
    for (const auto& [step, map, isExiled] : cases) {
        SCOPED_TRACE(step);
        Server::Hero fallen;
        fallen.Of<Villainy>().Step = step;
        // He falls on a map that is neither of the two expected ones, so the answer comes from his
        // step and not from where he lies.
        fallen.Map = FoxPass;
        EXPECT_EQ(Server::MapOfRevival(TheWorld(), fallen), map);
        fallen.Map = map;
        EXPECT_EQ(Server::IsExiled(fallen), isExiled);
        Server::Hero elsewhere;
        elsewhere.Of<Villainy>().Step = step;
        // Only the step and the home map differ between the cases here, as he stands in the castle
        // yard each time.
        elsewhere.HomeMap = map;
        elsewhere.Map = KnownMap::CastleYard;
        EXPECT_EQ(Server::IsExiled(elsewhere), isExiled) << "there is no way out through other places";
    }
}
