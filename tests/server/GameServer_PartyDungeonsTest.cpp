// Dungeons of parties, which go in together.
#include "Wanderer.h"
#include "protocol/enums/DungeonActions.h"
#include "protocol/enums/PartyActions.h"

#include <gtest/gtest.h>

// Two players, the first of whom leads the other to the bandits.
class PartyDungeonTest : public testing::Test {
protected:
    void SetUp() override {
        ASSERT_TRUE(first.Play("견우") && second.Play("직녀", PCJob::Archer));
        for (Wanderer* player : {&first, &second})
            for (const auto& [type, amount] :
                 {std::pair(Wanderer::Level, 19), {Wanderer::Money, 1000}, {Wanderer::Item, PartyTicket}}) {
                player->Order(type, amount);
                ASSERT_EQ(player->Await<SP_GM_Msg>()->iFailType, 0);
            }
        ASSERT_TRUE(first.TakeAlong(second));
        dungeon.i32PartyDungeonIndex = dungeon.i32PartyDungeonDifficulty = 1;
    }
    // The leader asks the other player, who gives that answer. Then he begins, and the result is returned.
    int Begin(int answer, const std::function<void()>& meanwhile = nullptr) {
        first.Send(dungeon);
        EXPECT_EQ(second.Await<SP_PARTY_DUNGEON_CONFIRM>()->dwCharName, "견우");
        CP_PARTY_DUNGEON_CONFIRM_RESULT reply;
        reply.result = answer;
        second.Send(reply);
        const auto told = first.Await<SP_PARTY_DUNGEON_CONFIRM_RESULT>();
        EXPECT_EQ(std::pair(uint32_t{told->i32Charunique}, int{told->result}),
                  std::pair(uint32_t{second.Own.dwCharacterUnique}, answer));
        if (meanwhile) meanwhile();
        first.Send(CP_PARTY_DUNGEON_START());
        return int{first.Await<SP_PARTY_DUNGEON_START>()->result};
    }
    void WinTogether();

    static constexpr int Den = 403; // the map of the dungeon
    Server::StandIn server{Server::Options{.Operators = {"test1", "test2"}}};
    Wanderer first{server, "test1"}, second{server, "test2"};
    CP_PARTY_DUNGEON_SETTING dungeon;
};

TEST_F(PartyDungeonTest, WhoSaysNoOrLeavesKeepsEverybodyAtHome) {
    second.Send(dungeon);
    EXPECT_EQ(second.Await<SP_PARTY_DUNGEON_SETTING>()->result, ENUM_ALL_ERROR_PARTY_DUNGEON_SET_PARTY_LEADER);
    EXPECT_NE(Begin(ReadyAnswer::NotReady), SUCCESS);
    first.Send(CP_PARTY_DUNGEON_CANCLE());
    EXPECT_TRUE(second.Await<SP_PARTY_DUNGEON_CANCLE>());

    first.Send(dungeon);
    ASSERT_TRUE(second.Await<SP_PARTY_DUNGEON_CONFIRM>());
    ASSERT_EQ(second.AskParty(PartyAction::Leave), SUCCESS);
    server.Pass(SecondMs);
    EXPECT_EQ(first.Await<SP_PARTY_DUNGEON_CONFIRM_RESULT>()->result, ReadyAnswer::HasLeft);
}

TEST_F(PartyDungeonTest, WhoIsOnTheWayToAnotherPlaceHearsThatHeNeedntWait) {
    const auto goAway = [&] {
        CP_Warp away;
        away.iWarpIndex = Wanderer::HerbalistWarp;
        second.Send(away);
        EXPECT_EQ(second.Await<SP_Warp>()->iResult, SUCCESS);
    };
    EXPECT_EQ(Begin(ReadyAnswer::Ready, goAway), SUCCESS);
    EXPECT_TRUE(second.Await<SP_PARTY_DUNGEON_CANCLE>());
    second.Send(CP_MapLoad_End());
    EXPECT_TRUE(second.Await<SP_MyAppear>());
    EXPECT_TRUE(first.EnterMap());
}

// The leader slays all, and the other player only hears of it.
void PartyDungeonTest::WinTogether() {
    using Talk = SP_PARTY_DUNGEON_TALK;
    constexpr int Bandits = 6, Outgrown = 60;
    const auto secondHears = [&] {
        server.Pass(200);
        second.Settle();
    };
    EXPECT_EQ(Begin(ReadyAnswer::Ready), SUCCESS);
    for (Wanderer* player : {&first, &second}) {
        ASSERT_TRUE(player->EnterMap());
        EXPECT_EQ(player->Map, Den);
    }
    // He outgrows the dungeon, but its monsters keep the level of those who have come in.
    first.Order(Wanderer::Level, Outgrown);
    ASSERT_TRUE(first.HuntHere(Bandit));
    secondHears();
    EXPECT_EQ(second.All<SP_PARTY_DUNGEON_TARGET>().Last().i32CurCount, 1) << "they count together";
    for (int kills = 1; kills < Bandits; kills++) ASSERT_TRUE(first.HuntHere(Bandit));
    secondHears();
    EXPECT_EQ(second.All<Talk>().Last().type, Talk::BossComes);
    ASSERT_TRUE(first.HuntHere(BanditChief)) << "he comes by himself";
    secondHears();
    EXPECT_EQ(second.All<Talk>().Last().type, Talk::BossIsDead);
}

TEST_F(PartyDungeonTest, NobodyFightsThereAnyMoreOnceItIsWon) {
    constexpr int UntilTheSlainComeBackMs = 20'000; // as they do elsewhere
    ASSERT_NO_FATAL_FAILURE(WinTogether());
    const auto banditsSeen = [&] {
        return std::ranges::count_if(first.All<SP_NPCAppear>(),
                                     [](const auto& npc) { return npc._NpcIndex == Bandit; });
    };
    server.Pass(UntilTheSlainComeBackMs);
    const auto seen = banditsSeen();
    ASSERT_TRUE(first.GoTo(Den, {62, 44}));
    first.Settle();
    EXPECT_EQ(banditsSeen(), seen);
}

TEST_F(PartyDungeonTest, WhoHasGoneBeforeHisRewardGetsItWhenHeComesBack) {
    constexpr int UntilTheVisitEndsMs = 140'000;
    ASSERT_NO_FATAL_FAILURE(WinTogether());
    ASSERT_TRUE(second.SignOut());
    server.Pass(UntilTheVisitEndsMs);
    ASSERT_TRUE(second.EnterAgain());
    EXPECT_EQ(second.Map, FirstMap);
    server.Pass(10'000);
    const auto reward = second.Await<SP_PARTY_DUNGEON_REWARD>();
    ASSERT_TRUE(reward);
    EXPECT_EQ(reward->i32Result, SUCCESS);
    EXPECT_GT(reward->i32RewardCount[0], 0);
}
