// States that bind, hurt or shield a player for a time, and also talismans and blessings.
#include "OtherTable.h"
#include "PlayerTest.h"
#include "protocol/enums/FieldActions.h"
#include "protocol/enums/World.h"

namespace {
// The same numbers go out with the Buff order and come back in i32Debuff, so one constant both
// causes a state and checks the news of it.
constexpr int Stun = 1, Stone = 4, Sleep = 5; // states
// How long each lasts, in milliseconds, and what a player is told when it is over.
constexpr uint32_t StunLasts = 2000, StoneLasts = 2000, SleepLasts = 4000, IsOver = 0;

// The next news about a state of his own: the state, and for how many milliseconds it still lasts.
std::pair<int, uint32_t> NextState(Wanderer& player) {
    // A player also hears about the states of those near him, so news with another field number is
    // passed over. Without this, a neighbour's stun could be taken for his own.
    const auto own = player.AwaitWhere<SP_DEBUFF>(
        [&](const SP_DEBUFF& news) { return news.uFieldUnique == player.Own.dwFieldUnique; });
    // If no such news comes, the result is {0, 0}. That differs from the end of a state, which
    // still names it: the end of a stun is {1, 0}.
    return own ? std::pair(int{own->i32Debuff}, uint32_t{own->uRemainTime}) : std::pair(0, 0u);
}

// Two players who stand beside each other. The first one fights.
class StatesInFightsTest : public testing::Test {
protected:
    void SetUp() override {
        // A fatal failure in SetUp keeps the test body from running, so each test can count on
        // both players being in the game and side by side.
        ASSERT_TRUE(first.Play("견우", PCJob::Fighter) && second.Play("직녀"));
        ASSERT_TRUE(first.GoTo(FirstMap, OutsideTheVillage) && second.GoTo(FirstMap, Beside(OutsideTheVillage)));
        first.WantToFight();
    }

    // Both accounts are operators, since the tests give orders through either player. The server
    // stands before the players because members are built in this order and destroyed in reverse,
    // and the players need it for as long as they exist.
    Server::StandIn server{Server::Options{.Operators = {"test1", "test2"}}};
    Wanderer first{server, "test1"}, second{server, "test2"};
};
} // namespace

TEST_F(StatesInFightsTest, WhoIsStunnedCanNeitherWalkNorFight) {
    constexpr Spot Away{OutsideTheVillage.X - 1, OutsideTheVillage.Y};
    // This blow shows that the two are close enough to fight, so the refusal further down must
    // come from the stun and not from the distance.
    ASSERT_TRUE(first.StrikesIfAllowed(second));
    first.Order(Wanderer::Buff, Stun);
    EXPECT_EQ(NextState(first), std::pair(Stun, StunLasts));
    EXPECT_EQ(second.Await<SP_DEBUFF>()->uFieldUnique, first.Own.dwFieldUnique) << "others see it";
    EXPECT_EQ(first.StepTo(Away), ENUM_ALL_ERROR_MOVE_TILE_MOVE_DEBUFF);
    EXPECT_FALSE(first.StrikesIfAllowed(second));
    first.Cast(LeapSkill, second.Own.dwFieldUnique);
    EXPECT_EQ(first.Await<SP_Skill>()->_result, static_cast<uint32_t>(SKILL_ACTION_ERROR::SKILL_ACTION_ERROR_STUNNOW));
    // After the full 2000 ms the end arrives as news of its own, with 0 ms left, and the very step
    // that was refused before succeeds.
    server.Pass(StunLasts);
    EXPECT_EQ(NextState(first), std::pair(Stun, IsOver));
    EXPECT_EQ(first.StepTo(Away), SUCCESS);
}

// Shoes, potion and warp are tried under both states. What fails under the stun succeeds under the
// other one, which shows that the requests themselves were in order.
TEST_F(StatesInFightsTest, OnlyAStunKeepsHimFromWaysAndThings) {
    constexpr int Binding = 8;
    const uint64_t shoes = first.HeldFromStart(Shoes);
    // Counts any SP_ERROR_MSG as a refusal. It doesn't fit the ride, which is answered by
    // SP_MyRide with a result code and is therefore checked separately.
    const auto isRefused = [&](const auto& request) {
        first.Send(request);
        return first.Await<SP_ERROR_MSG>().has_value();
    };
    CP_Equip wears;
    wears.u64ItemUnique = shoes;
    CP_USER_PRESET preset;
    preset.i32PresetNumber = 1;
    CP_Ride ride;
    ride.iType = RideOrder::GetOn;

    first.Order(Wanderer::Buff, Stun);
    EXPECT_FALSE(first.WarpTo(Wanderer::VillageWarp));
    EXPECT_NE(first.Use(Potion), SUCCESS);
    EXPECT_TRUE(isRefused(wears));
    EXPECT_TRUE(isRefused(preset));
    first.Send(ride);
    EXPECT_EQ(first.Await<SP_MyRide>()->iResult, ENUM_ALL_ERROR_MOVE_TILE_MOVE_DEBUFF);

    // The stun has to be over before the next state begins, or it could still be the cause of a
    // refusal.
    server.Pass(StunLasts);
    first.Order(Wanderer::Buff, Binding);
    EXPECT_TRUE(first.PutOn(shoes));
    EXPECT_EQ(first.Use(Potion), SUCCESS);
    EXPECT_TRUE(first.WarpTo(Wanderer::VillageWarp));
}

TEST_F(StatesInFightsTest, NothingHurtsStoneAndABlowWakesWhoSleeps) {
    second.Order(Wanderer::Buff, Stone);
    EXPECT_EQ(NextState(second), std::pair(Stone, StoneLasts));
    EXPECT_FALSE(first.StrikesIfAllowed(second));
    server.Pass(StoneLasts);
    second.Order(Wanderer::Buff, Sleep);
    // News is read in the order in which it came, so the end of the stone has to be taken before
    // the beginning of the sleep.
    EXPECT_EQ(NextState(second), std::pair(Stone, IsOver));
    EXPECT_EQ(NextState(second), std::pair(Sleep, SleepLasts));
    bool isHit = false;
    for (int blows = 0; blows < 3 && !isHit; ++blows) { // a blow may miss
        // Sleep lets blows through, where stone made the same call fail. The loop stops at the
        // first blow that does damage, as that is the one that should wake him.
        ASSERT_TRUE(first.StrikesIfAllowed(second));
        isHit = first.All<SP_Attack>().Last()._ui32Damage[0] > 0;
    }
    ASSERT_TRUE(isHit);
    // Waits for MomentMs and not for SleepLasts, since the blow and not the time should end the
    // sleep.
    server.Pass(MomentMs);
    EXPECT_EQ(NextState(second), std::pair(Sleep, IsOver));
}

// A shield of 200 points takes the damage until it is used up, and only what is left of the last
// blow costs life. Three blows of 90 would make 270 taken, so life would drop by 270 - 200 = 70.
TEST_F(StatesInFightsTest, ShieldsTakeBlowsFirst) {
    constexpr int Incense = 4061, Points = 200;
    constexpr int Gone = SP_SHEILD_SET::Gone;
    second.Settle();
    const auto life = [&] { return second.KnownLife(); };
    const int whole = life();
    second.Order(Wanderer::Buff, Incense);
    second.Settle();
    EXPECT_EQ(int{second.All<SP_SHEILD_SET>().Last().i32Sheild}, Points);

    int taken = 0;
    // Life is compared before each blow, while the shield still stands, so the blow that breaks it
    // is free to hurt. The limit of 100 ends the loop if the shield never goes, and the check for
    // Gone after it then fails.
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
    // The buff that brought the shield ends with it, and this is told separately, under the buff's
    // number.
    server.Pass(MomentMs);
    EXPECT_EQ(second.Await<SP_BUFF_OFF>()->iBuffIndex, Incense);
}

static constexpr int Talisman = 2077, WholeTime = 1800; // an item, and for how many seconds it works

TEST_F(PlayerTest, TalismansFollowEachOtherWhenTheirUserWantsIt) {
    // One second more than the talisman works: (1800 + 1) * 1000 = 1'801'000 ms.
    constexpr int UntilItIsOverMs = (WholeTime + 1) * 1000;
    constexpr uint32_t Over = 0;
    CP_BujeogAuto request;
    request.iOnOff = 1;
    player.Send(request);
    player.Settle();
    ASSERT_EQ(player.All<SP_BujeogAuto>().Last().iOnOff, 1);
    // Two are given and one is used, which leaves exactly one to follow by itself.
    ASSERT_EQ(player.Use(Talisman, player.Give(Talisman, 2)), SUCCESS);
    // Each call waits for the next news, so the calls must keep the order of events: 1800 at
    // first, 0 at its end, 1800 for the second one, and 0 again when none is left.
    const auto timeLeft = [&] { return uint32_t{player.Await<SP_Bujeog_Buff>()->dwRemainSecond}; };
    ASSERT_EQ(timeLeft(), uint32_t{WholeTime});
    server.Pass(UntilItIsOverMs);
    EXPECT_EQ(timeLeft(), Over);
    EXPECT_EQ(timeLeft(), uint32_t{WholeTime}) << "the second one";
    server.Pass(UntilItIsOverMs);
    EXPECT_EQ(timeLeft(), Over);
}

TEST_F(PlayerTest, TalismansWorkOnAfterASignOut) {
    constexpr int Pill = 2078, PillMs = MinuteMs + 1000; // PillMs: until it works no more
    ASSERT_EQ(player.Use(Talisman, player.Give(Talisman)), SUCCESS);
    const auto begins = player.Await<SP_Bujeog_Buff>();
    ASSERT_TRUE(begins);
    EXPECT_EQ(std::pair(int{begins->iType}, uint32_t{begins->dwRemainSecond}),
              std::pair(int{SP_Bujeog_Buff::Talisman}, uint32_t{WholeTime}));
    ASSERT_EQ(player.Use(Pill, player.Give(Pill)), SUCCESS);
    // The pill is told of by the same kind of message as the talisman, and only iType tells them
    // apart. Its end has to be read here, or it would be taken for the news after the return.
    EXPECT_EQ(player.Await<SP_Bujeog_Buff>()->iType, SP_Bujeog_Buff::Short);
    server.Pass(PillMs);
    EXPECT_EQ(player.Await<SP_Bujeog_Buff>()->dwRemainSecond, 0u) << "the pill";

    ASSERT_TRUE(player.SignOut() && player.EnterAgain());
    const auto again = player.Await<SP_Bujeog_Buff>();
    ASSERT_TRUE(again);
    EXPECT_EQ(again->iItemIndex, Talisman);
    // An upper limit, because signing out and in may take time too. With a minute of 60'000 ms,
    // PillMs is 61'000, so at most 1800 - 61 = 1739 seconds are left.
    EXPECT_LE(again->dwRemainSecond, uint32_t{WholeTime - PillMs / 1000});
}

TEST(GameServer, OfAGroupOnlyTheThingWorksThatWasUsedLast) {
    constexpr int Pill = 2078, Food = 2074, BuffOfFood = 4051; // clients are told of the first one as of talismans
    constexpr int Group = 47;                                  // the column of the item's group
    // Puts both items into one group by changing a single column in their two rows. The table is
    // declared before the server that gets its path, and so outlives it.
    const OtherTable content("ItemInfo", [](List<std::string>& cells) {
        if (cells[0] == std::to_string(Pill) || cells[0] == std::to_string(Food)) cells[Group] = "7";
    });
    Server::StandIn server(Server::Options{.Content = content.Path(), .Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍길동"));
    // The second pill is kept for later, when it has to drive out the food in turn.
    ASSERT_EQ(player.Use(Pill, player.Give(Pill, 2)), SUCCESS);
    EXPECT_NE(player.Await<SP_Bujeog_Buff>()->dwRemainSecond, 0u);
    ASSERT_EQ(player.Use(Food, player.Give(Food)), SUCCESS);
    EXPECT_EQ(player.Await<SP_Bujeog_Buff>()->dwRemainSecond, 0u) << "the pill";
    ASSERT_EQ(player.Use(Pill, player.Got(Pill)), SUCCESS);
    server.Pass(MomentMs);
    // The end of the food is told by SP_BUFF_OFF with a buff's number, unlike that of the pill,
    // which is an SP_Bujeog_Buff with 0 seconds left.
    EXPECT_EQ(player.Await<SP_BUFF_OFF>()->iBuffIndex, BuffOfFood);
}

TEST_F(PlayerTest, AShamanBlessesWhoStandsBeforeHer) {
    constexpr int Shaman = 3008, Blessing = 4011;
    constexpr Spot InSight{148, 42}, OutOfSight{140, 42}, BeforeHer{158, 43};
    ASSERT_TRUE(player.GoTo(FirstMap, InSight));
    CP_Npc_Buff request;
    request.iNpcID = Shaman;
    // Her field number is looked up while she is in sight. The same request is then sent from two
    // places, so that only the player's position can make the difference.
    request.dwFieldUnique = player.Nearest(Shaman);
    ASSERT_TRUE(player.GoTo(FirstMap, OutOfSight));
    player.Send(request);
    EXPECT_NE(player.Await<SP_Npc_Buff>()->iResult, SUCCESS) << "out of sight";
    ASSERT_TRUE(player.GoTo(FirstMap, BeforeHer));
    player.Send(request);
    EXPECT_EQ(player.Await<SP_Npc_Buff>()->iResult, SUCCESS);
    EXPECT_EQ(player.All<SP_BUFF_APPEAR>().Last().iBuffIndex, Blessing);
}
