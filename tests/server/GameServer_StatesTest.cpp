// States that bind, hurt or shield a player for a time, and also talismans and blessings.
#include "Wanderer.h"
#include "protocol/enums/World.h"

#include <gtest/gtest.h>

namespace {
constexpr int Stun = 1, Stone = 4, Sleep = 5;

// The next news about a state of his own: the state, and how many seconds it still lasts.
std::pair<int, uint32_t> NextState(Wanderer& player) {
    for (;;) {
        const auto news = player.Await<SP_DEBUFF>();
        if (!news) return {};
        if (news->uFieldUnique == player.Own.dwFieldUnique) return {news->i32Debuff, news->uRemainTime};
    }
}

// Two players who stand beside each other. The first one fights.
class StatesInFightsTest : public testing::Test {
protected:
    void SetUp() override {
        ASSERT_TRUE(first.Play("견우", PCJob::Fighter) && second.Play("직녀"));
        ASSERT_TRUE(first.GoTo(FirstMap, {118, 49}) && second.GoTo(FirstMap, {119, 49}));
        first.WantToFight();
    }

    Server::StandIn server{Server::Options{.Operators = {"test1", "test2"}}};
    Wanderer first{server, "test1"}, second{server, "test2"};
};
} // namespace

TEST_F(StatesInFightsTest, WhoIsStunnedCanNeitherWalkNorFight) {
    constexpr int OwnSkill = 1611;
    ASSERT_TRUE(first.Hits(second));
    first.Order(Wanderer::Buff, Stun);
    EXPECT_EQ(NextState(first), std::pair(Stun, 2000u));
    EXPECT_EQ(second.Await<SP_DEBUFF>()->uFieldUnique, first.Own.dwFieldUnique) << "others see it";
    EXPECT_EQ(first.StepTo({117, 49}), ENUM_ALL_ERROR_MOVE_TILE_MOVE_DEBUFF);
    EXPECT_FALSE(first.Hits(second));
    first.Cast(OwnSkill, second.Own.dwFieldUnique);
    EXPECT_EQ(first.Await<SP_Skill>()->_result, static_cast<uint32_t>(SKILL_ACTION_ERROR::SKILL_ACTION_ERROR_STUNNOW));
    server.Pass(1500);
    EXPECT_EQ(NextState(first), std::pair(Stun, 0u)) << "it is over";
    EXPECT_EQ(first.StepTo({117, 49}), SUCCESS);
}

TEST_F(StatesInFightsTest, NothingHurtsStoneAndABlowWakesWhoSleeps) {
    second.Order(Wanderer::Buff, Stone);
    EXPECT_EQ(NextState(second), std::pair(Stone, 2000u));
    EXPECT_FALSE(first.Hits(second));
    server.Pass(2000);
    second.Order(Wanderer::Buff, Sleep);
    EXPECT_EQ(NextState(second), std::pair(Stone, 0u));
    EXPECT_EQ(NextState(second), std::pair(Sleep, 4000u));
    bool isHit = false;
    for (int blows = 0; blows < 3 && !isHit; ++blows) {
        ASSERT_TRUE(first.Hits(second));
        isHit = first.All<SP_Attack>().Last()._ui32Damage[0] > 0;
    }
    ASSERT_TRUE(isHit);
    server.Pass(100);
    EXPECT_EQ(NextState(second), std::pair(Sleep, 0u));
}

TEST_F(StatesInFightsTest, TheRightItemEndsAState) {
    constexpr int Poison = 9, Tonic = 2008;
    const uint64_t held = first.Give(Tonic);
    first.Order(Wanderer::Buff, Poison);
    EXPECT_EQ(NextState(first), std::pair(Poison, 6000u));
    EXPECT_EQ(first.Use(Tonic, held), SUCCESS);
    server.Pass(100);
    EXPECT_EQ(NextState(first), std::pair(Poison, 0u));
}

TEST_F(StatesInFightsTest, ShieldsTakeBlowsFirst) {
    constexpr int Incense = 4061, Points = 200;
    constexpr int Gone = SP_SHEILD_SET::Gone;
    second.Settle();
    const auto life = [&] { return second.Life(); };
    const int whole = life();
    second.Order(Wanderer::Buff, Incense);
    second.Settle();
    EXPECT_EQ(int{second.All<SP_SHEILD_SET>().Last().i32Sheild}, Points);

    int taken = 0;
    for (int blows = 0; blows < 100 && second.All<SP_SHEILD_SET>().Last().i32Type != Gone; ++blows) {
        EXPECT_EQ(life(), whole);
        server.Pass(Wanderer::BlowMs);
        first.Strike(second.Own.dwFieldUnique);
        const auto blow = first.Await<SP_Attack>();
        taken += static_cast<int>(blow->_ui32Damage[0] + blow->ui32ExtraDamage[0]); // a fighter has two fists
        second.Settle();
    }
    EXPECT_EQ(second.All<SP_SHEILD_SET>().Last().i32Type, Gone);
    EXPECT_EQ(whole - life(), taken - Points) << "the rest of the last one";
    server.Pass(100);
    EXPECT_EQ(second.Await<SP_BUFF_OFF>()->iBuffIndex, Incense);
}

TEST(GameServer, TalismansFollowEachOtherWhenTheirUserWantsIt) {
    constexpr int Talisman = 2077, UntilItIsOverMs = 1'801'000;
    constexpr uint32_t WholeTime = 1800, Over = 0; // seconds
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("견우"));
    CP_BujeogAuto request;
    request.iOnOff = 1;
    player.Send(request);
    player.Settle();
    ASSERT_EQ(player.All<SP_BujeogAuto>().Last().iOnOff, 1);
    ASSERT_EQ(player.Use(Talisman, player.Give(Talisman, 2)), SUCCESS);
    const auto timeLeft = [&] { return uint32_t{player.Await<SP_Bujeog_Buff>()->dwRemainSecond}; };
    ASSERT_EQ(timeLeft(), WholeTime);
    server.Pass(UntilItIsOverMs);
    EXPECT_EQ(timeLeft(), Over);
    EXPECT_EQ(timeLeft(), WholeTime) << "the second one";
    server.Pass(UntilItIsOverMs);
    EXPECT_EQ(timeLeft(), Over);
}

TEST(GameServer, TalismansWorkOnAfterASignOutButNotBeyondADeath) {
    constexpr int Talisman = 2077, Pill = 2078;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("견우"));
    const int64_t before = player.Own.dwCharacterUnique;
    ASSERT_EQ(player.Use(Talisman, player.Give(Talisman)), SUCCESS);
    const auto begins = player.Await<SP_Bujeog_Buff>();
    ASSERT_TRUE(begins);
    EXPECT_EQ(std::pair(int{begins->iType}, uint32_t{begins->dwRemainSecond}),
              std::pair(int{SP_Bujeog_Buff::Talisman}, 1800u));
    ASSERT_EQ(player.Use(Pill, player.Give(Pill)), SUCCESS);
    EXPECT_EQ(player.Await<SP_Bujeog_Buff>()->iType, SP_Bujeog_Buff::Short);
    server.Pass(61'000); // the pill works for a minute
    EXPECT_EQ(player.Await<SP_Bujeog_Buff>()->dwRemainSecond, 0u) << "the pill";

    ASSERT_TRUE(player.SignOut() && player.ChooseServer());
    ASSERT_TRUE(player.Enter(static_cast<uint32_t>(before)));
    const auto again = player.Await<SP_Bujeog_Buff>();
    ASSERT_TRUE(again);
    EXPECT_EQ(again->iItemIndex, Talisman);
    EXPECT_LE(again->dwRemainSecond, 1739u);
}

TEST(GameServer, AShamanBlessesWhoStandsBeforeHer) {
    constexpr int Shaman = 3008, Blessing = 4011;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("바리") && player.GoTo(FirstMap, {148, 42}));
    CP_Npc_Buff request;
    request.iNpcID = Shaman;
    request.dwFieldUnique = player.Nearest(Shaman);
    ASSERT_TRUE(player.GoTo(FirstMap, {140, 42}));
    player.Send(request);
    EXPECT_NE(player.Await<SP_Npc_Buff>()->iResult, SUCCESS) << "out of sight";
    ASSERT_TRUE(player.GoTo(FirstMap, {158, 43}));
    player.Send(request);
    EXPECT_EQ(player.Await<SP_Npc_Buff>()->iResult, SUCCESS);
    EXPECT_EQ(player.All<SP_BUFF_APPEAR>().Last().iBuffIndex, Blessing);
}
