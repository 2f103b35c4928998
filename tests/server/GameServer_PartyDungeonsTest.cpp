// Dungeons of parties, which go in together.
#include "PlayerTest.h"
#include "protocol/enums/DungeonActions.h"
#include "protocol/enums/PartyActions.h"

// Two players, the first of whom leads the other to the bandits.
class PartyDungeonTest : public TwoPlayersTest {
protected:
    void SetUp() override {
        constexpr int Level = 19, Coins = 1000; // as they are needed there
        for (Wanderer* player : {&one, &two})
            for (const auto& [order, value] :
                 {std::pair(Wanderer::Level, Level), {Wanderer::Money, Coins}, {Wanderer::Item, PartyTicket}}) {
                player->Order(order, value);
                // Waits for the confirmation of each order, so that level, coins and ticket are
                // there before the party is formed.
                ASSERT_EQ(player->Await<SP_GM_Msg>()->iFailType, SP_GM_Msg::Done);
            }
        ASSERT_TRUE(one.TakeAlong(two));
        // Begin sends this packet unchanged, and some tests send it themselves, so index and
        // difficulty are set once here.
        dungeon.i32PartyDungeonIndex = dungeon.i32PartyDungeonDifficulty = 1;
    }
    // The leader asks the other player, who gives that answer, a ReadyAnswer. Then he begins, and the result code is
    // returned.
    int Begin(int answer, const std::function<void()>& meanwhile = nullptr) {
        // The request of the leader makes the server ask the other member, who answers before
        // anything starts.
        one.Send(dungeon);
        EXPECT_EQ(two.Await<SP_PARTY_DUNGEON_CONFIRM>()->dwCharName, "홍길동");
        CP_PARTY_DUNGEON_CONFIRM_RESULT reply;
        reply.result = answer;
        two.Send(reply);
        const auto told = one.Await<SP_PARTY_DUNGEON_CONFIRM_RESULT>();
        // The leader must hear both who answered and what, hence the comparison as a pair.
        EXPECT_EQ(std::pair(uint32_t{told->i32Charunique}, int{told->result}),
                  std::pair(uint32_t{two.Own.dwCharacterUnique}, answer));
        // Runs between the answer and the start, so a test can change the situation after the
        // other player has agreed.
        if (meanwhile) meanwhile();
        one.Send(CP_PARTY_DUNGEON_START());
        // Since this method returns a value, it can use only EXPECT checks: the fatal ASSERT
        // macros need a function that returns void.
        return int{one.Await<SP_PARTY_DUNGEON_START>()->result};
    }
    // Returns void because its body uses fatal assertions. They end only this method, so callers
    // wrap it in ASSERT_NO_FATAL_FAILURE to stop as well.
    void WinTogether();

    using Talk = SP_PARTY_DUNGEON_TALK;
    static constexpr int Bandits = 5;   // so many fall before their boss comes
    static constexpr int Outgrown = 60; // a level
    static constexpr int Den = 403;     // the map of the dungeon
    CP_PARTY_DUNGEON_SETTING dungeon;
};

TEST_F(PartyDungeonTest, WhoSaysNoOrLeavesKeepsEverybodyAtHome) {
    // A member who doesn't lead gets an error for the same request that works for the leader.
    two.Send(dungeon);
    EXPECT_EQ(two.Await<SP_PARTY_DUNGEON_SETTING>()->result, ENUM_ALL_ERROR_PARTY_DUNGEON_SET_PARTY_LEADER);
    EXPECT_NE(Begin(ReadyAnswer::NotReady), SUCCESS);
    one.Send(CP_PARTY_DUNGEON_CANCLE());
    EXPECT_TRUE(two.Await<SP_PARTY_DUNGEON_CANCLE>());
    CP_PARTY_DUNGEON_CONFIRM_RESULT late;
    late.result = ReadyAnswer::Ready;
    // The answer arrives after the cancellation. It is met with another cancellation instead of
    // silence.
    two.Send(late);
    EXPECT_TRUE(two.Await<SP_PARTY_DUNGEON_CANCLE>()) << "he mustn't wait for it";

    one.Send(dungeon);
    ASSERT_TRUE(two.Await<SP_PARTY_DUNGEON_CONFIRM>());
    // Leaving the party counts as an answer: the leader is told HasLeft although no reply was
    // sent.
    ASSERT_EQ(two.AskParty(PartyAction::Leave), SUCCESS);
    server.Pass(SecondMs);
    EXPECT_EQ(one.Await<SP_PARTY_DUNGEON_CONFIRM_RESULT>()->result, ReadyAnswer::HasLeft);
}

TEST_F(PartyDungeonTest, WhoIsOnTheWayToAnotherPlaceHearsThatHeNeedntWait) {
    // Begins a warp but doesn't report the end of loading, so he is still between two maps when
    // the leader starts.
    const auto goAway = [&] {
        CP_Warp away;
        away.iWarpIndex = Wanderer::HerbalistWarp;
        two.Send(away);
        EXPECT_EQ(two.Await<SP_Warp>()->iResult, SUCCESS);
    };
    EXPECT_EQ(Begin(ReadyAnswer::Ready, goAway), SUCCESS);
    EXPECT_TRUE(two.Await<SP_PARTY_DUNGEON_CANCLE>());
    // Only now does he finish the warp, and he appears where he was going, while the leader enters
    // the dungeon alone.
    two.Send(CP_MapLoad_End());
    EXPECT_TRUE(two.Await<SP_MyAppear>());
    EXPECT_TRUE(one.EnterMap());
}

TEST_F(PartyDungeonTest, WhoLosesHisClientGoesBackToTheOthers) {
    ASSERT_EQ(Begin(ReadyAnswer::Ready), SUCCESS);
    for (Wanderer* player : {&one, &two}) ASSERT_TRUE(player->EnterMap());
    CP_DuplicateKill end; // of his client, by another device
    // The token belongs to the account of the second player, so it is his client that is ended,
    // though the packet comes from another connection.
    end.token = server.TokenFor("test2");
    BareClient device(server.GamePort());
    device.Send(end);
    ASSERT_TRUE(two.SeesEnd());
    // Felled while the other one is away. This is the 1 that he finds in the count after his
    // return.
    ASSERT_TRUE(one.HuntHere(Bandit));
    Wanderer again(server, "test2");
    ASSERT_TRUE(again.ComeBack());
    EXPECT_EQ(again.Map, Den);
    again.Settle();
    EXPECT_EQ(again.All<SP_PARTY_DUNGEON_TARGET>().Last().i32CurCount, 1) << "what has happened meanwhile counts";
    // Signing out on purpose is different from losing the client: he then begins on the first map
    // and not in the dungeon.
    ASSERT_TRUE(again.SignOut() && again.EnterAgain());
    EXPECT_EQ(again.Map, FirstMap) << "he wanted to leave";
}

TEST_F(PartyDungeonTest, TheFallenLieThereForAWhile) {
    constexpr int HeavenlyGuard = 2068, Guards = 5; // too strong for him
    ASSERT_EQ(Begin(ReadyAnswer::Ready), SUCCESS);
    for (Wanderer* player : {&one, &two}) ASSERT_TRUE(player->EnterMap());
    two.GrowUp(); // they don't fell him
    one.Order(OperatorOrder::CallMonsters, HeavenlyGuard, Guards);
    one.Settle();
    server.Pass(2 * MomentMs);
    // He strikes, since monsters leave whoever does nothing alone while the talk is open.
    ASSERT_TRUE(one.StrikesUntil(one.Nearest(HeavenlyGuard), [&] { return one.KnownLife() == 0; }));
    const auto hasToWait = [&] {
        one.Send(CP_PARTY_DUNGEON_RESSURCETION());
        const auto answer = one.Await<SP_PARTY_DUNGEON_RESSURCETION>();
        // Without an answer this is false as well, just as with no time remaining.
        return answer && answer->uiRemainResurrcetionTime != 0;
    };
    EXPECT_TRUE(hasToWait());
    EXPECT_EQ(one.KnownLife(), 0);
    // The bandits fall while the leader lies there, so the boss is announced at a moment when he
    // can't act.
    for (int kills = 0; kills < Bandits; kills++) ASSERT_TRUE(two.HuntHere(Bandit));
    const auto callsOfBoss = [&] {
        // Counts the calls among all talk received so far, so a repeated one raises the number
        // from 1 to 2.
        one.Settle();
        return std::ranges::count_if(one.All<Talk>(), [](const Talk& talk) { return talk.type == Talk::BossComes; });
    };
    server.Pass(static_cast<int>(CP_PARTY_DUNGEON_RESSURCETION::Wait) * SecondMs);
    EXPECT_EQ(callsOfBoss(), 1);
    EXPECT_FALSE(hasToWait());
    // Standing up brings him into the map anew, and the state of the talk is sent to him again
    // with it.
    EXPECT_TRUE(one.EnterMap());
    EXPECT_EQ(callsOfBoss(), 2) << "he couldn't hear it before";
}

// The leader slays all, and the other player only hears of it.
void PartyDungeonTest::WinTogether() {
    // The other player does nothing himself, so time passes on the server before his news are
    // gathered.
    const auto theOtherHears = [&] {
        server.Pass(2 * MomentMs);
        two.Settle();
    };
    EXPECT_EQ(Begin(ReadyAnswer::Ready), SUCCESS);
    for (Wanderer* player : {&one, &two}) {
        ASSERT_TRUE(player->EnterMap());
        EXPECT_EQ(player->Map, Den);
    }
    // He outgrows the dungeon, but its monsters keep the level of those who have come in.
    one.Order(Wanderer::Level, Outgrown);
    ASSERT_TRUE(one.HuntHere(Bandit));
    theOtherHears();
    // The leader alone has struck, yet the other one's count is 1 too.
    EXPECT_EQ(two.All<SP_PARTY_DUNGEON_TARGET>().Last().i32CurCount, 1) << "they count together";
    // Starts at 1 because one bandit has fallen already: four more make the five after which the
    // boss comes.
    for (int kills = 1; kills < Bandits; kills++) ASSERT_TRUE(one.HuntHere(Bandit));
    theOtherHears();
    EXPECT_EQ(two.All<Talk>().Last().type, Talk::BossComes);
    ASSERT_TRUE(one.HuntHere(BanditChief)) << "he comes by himself";
    theOtherHears();
    EXPECT_EQ(two.All<Talk>().Last().type, Talk::BossIsDead);
}

TEST_F(PartyDungeonTest, NobodyFightsThereAnyMoreOnceItIsWon) {
    constexpr int UntilTheSlainComeBackMs = 20'000; // as they do elsewhere
    constexpr Spot WhereTheyWere{62, 44};
    ASSERT_NO_FATAL_FAILURE(WinTogether());
    // Counts the appearances told so far, not the bandits standing there. An equal number later
    // means that no new one has appeared.
    const auto banditsSeen = [&] {
        return std::ranges::count_if(one.All<SP_NPCAppear>(), [](const auto& npc) { return npc._NpcIndex == Bandit; });
    };
    server.Pass(UntilTheSlainComeBackMs);
    const auto seen = banditsSeen();
    ASSERT_TRUE(one.GoTo(Den, WhereTheyWere));
    one.Settle();
    EXPECT_EQ(banditsSeen(), seen);
}

TEST_F(PartyDungeonTest, WhoHasGoneBeforeHisRewardGetsItWhenHeComesBack) {
    constexpr int UntilTheVisitEndsMs = 140'000, UntilHeIsToldMs = 10'000;
    ASSERT_NO_FATAL_FAILURE(WinTogether());
    // He leaves after the victory but before the visit ends, so no reward can be handed to him in
    // the dungeon.
    ASSERT_TRUE(two.SignOut());
    server.Pass(UntilTheVisitEndsMs);
    ASSERT_TRUE(two.EnterAgain());
    EXPECT_EQ(two.Map, FirstMap);
    server.Pass(UntilHeIsToldMs);
    const auto reward = two.Await<SP_PARTY_DUNGEON_REWARD>();
    // The next lines read through the optional, so a missing reward has to stop the test here.
    ASSERT_TRUE(reward);
    EXPECT_EQ(reward->i32Result, SUCCESS);
    EXPECT_GT(reward->i32RewardCount[0], 0);
}
