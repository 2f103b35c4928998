// Clones of a player, who hunt for him or guard him.
#include "PlayerTest.h"
#include "TemporaryFolder.h"
#include "engine/Files.h"
#include "engine/TextTools.h"
#include "protocol/Limits.h"
#include "protocol/enums/GrowthActions.h"

namespace {
// Plain enums, so that the values go unchanged both into the clone index of a request and into
// stCloneList as a subscript.
enum { First, Second };                // places of clones
constexpr Spot AmongTheHares{114, 57}; // on the first map; hares attack nobody

// The orders go out before the call, so the server already has the role when it handles the
// summons. Both requests name the same clone. The result is the server's answer to the summons;
// callers compare it with SUCCESS before they rely on the clone.
uint32_t CallClone(Wanderer& master, int clone, int role) { // returns the result code
    CP_UPDATE_CLONE_SETTING orders;
    orders.i32CloneIndex = clone;
    orders.stCloneSetting = {.i32PresetNumber = 1, .i32CloneType = role, .i32Setting2 = 1}; // it picks things up
    master.Send(orders);
    CP_CLONE_SUMMON_PROCESS request;
    request.i32RequestType = CloneCall::Summon;
    request.i32CloneIndex = clone;
    master.Send(request);
    return static_cast<uint32_t>(master.Await<SP_CLONE_SUMMON_PROCESS>()->i32Result);
}
} // namespace

TEST_F(PlayerTest, ClonesHuntForTheirMasterAndCanFall) {
    constexpr Spot OutOfTheBanditsSight{32, 62};
    // Each call lets a minute go by, so asking is not free of effects. Messages pile up in All,
    // therefore the last one counts, and no message at all means 0.
    const auto gained = [&] { // the experience that his clones have brought, a minute later
        server.Pass(MinuteMs);
        player.Settle();
        const auto news = player.All<SP_UPDATE_CLONE_EXPCOIN>();
        return news.Empty() ? 0 : int{news.Last().i32Exp};
    };
    ASSERT_EQ(CallClone(player, First, CloneRole::Defends), SUCCESS);
    ASSERT_TRUE(player.GoTo(FirstMap, AmongTheHares));
    // Hares attack nobody, so a clone that only defends finds nothing to do. This zero also proves
    // that what is gained after the next call comes from the hunting clone.
    EXPECT_EQ(gained(), 0);
    ASSERT_EQ(CallClone(player, Second, CloneRole::Hunts), SUCCESS);
    EXPECT_GT(gained(), 0);

    // Bandits are too strong for the clone.
    ASSERT_TRUE(player.GoTo(FirstMap, OutOfTheBanditsSight));
    // Looks through all messages so far instead of the last one, so a fall is still found when
    // other news about clones has followed it.
    const auto hasFallen = [&] {
        player.Settle();
        return std::ranges::any_of(player.All<SP_CLONE_SUMMON_PROCESS>(),
                                   [](const auto& news) { return news.i32Type == news.HasFallen; });
    };
    // Looks before each minute and stops at the first sign of the fall. The state has to be read
    // soon after it, because the clone comes out of it by resting; running all ten minutes in any
    // case would miss it.
    for (int minutes = 0; minutes < 10 && !hasFallen(); ++minutes) server.Pass(MinuteMs);
    EXPECT_TRUE(hasFallen());
    // Reads the latest list without sending a request for one, so the server has to send it on its
    // own after each change of state.
    const auto state = [&] {
        player.Settle();
        return int{player.All<SP_CLONE_INFO_LIST>().Last().stCloneList[Second].eCloneSummonState};
    };
    using enum ENUM_CLONE_SUMMON_STATE;
    EXPECT_EQ(state(), ToInt(ENUM_CLONE_SUMMON_STATE_DIE)) << "told without being asked";
    server.Pass(3 * MinuteMs);
    EXPECT_EQ(state(), ToInt(ENUM_CLONE_SUMMON_STATE_IDLE)) << "it has rested";
}

TEST(GameServer, ClonesGatherNoMoreThanTheyHaveRoomFor) {
    constexpr uint64_t FirstSword = 900'000; // its number
    // Declared before the servers, so it is destroyed after them and the accounts stay in place as
    // long as a server may use them.
    TemporaryFolder folder;
    Server::Options options{.Operators = {"test1"}};
    options.Accounts = folder.Path() + "/accounts";
    {
        // This server lives only to create the account with its player. It is gone at the end of
        // the block, so the file can be edited without a running server that knows an older state
        // of it.
        Server::StandIn server(options);
        Wanderer player(server);
        ASSERT_TRUE(player.Play("홍길동"));
        player.Settle();
    }
    List<std::string> swords; // they don't stack
    // Fills each place with a sword of its own number: 900000, 900001 and so on. The doubled
    // braces are how fmt writes a single one, so an entry reads {"Unique":900000,"Index":...}.
    for (int i = 0; i < Limits::CloneThings; ++i)
        swords.Add(fmt::format(R"({{"Unique":{},"Index":{}}})", FirstSword + static_cast<uint64_t>(i), Sword));
    const std::string before = *Files::Read(options.Accounts),
                      full = ReplaceAll(before, R"("Gathered":[])", "\"Gathered\":[" + Join(swords, ",") + "]");
    // If the empty list isn't found in the file, the replacement changes nothing. The clone would
    // then have room, and the test would no longer be about a full one.
    ASSERT_NE(full, before);
    ASSERT_TRUE(Files::Write(options.Accounts, full));
    Server::StandIn server(options);
    Wanderer player(server);
    ASSERT_TRUE(player.ComeBack() && player.GoTo(FirstMap, AmongTheHares));
    ASSERT_EQ(CallClone(player, First, CloneRole::Hunts), SUCCESS);
    server.Pass(5 * MinuteMs);
    player.Settle();
    // Without this check the next one would also hold for a clone that stands idle and so gathers
    // nothing.
    EXPECT_FALSE(player.All<SP_UPDATE_CLONE_EXPCOIN>().Empty()) << "it hunts";
    EXPECT_TRUE(player.All<SP_INSERT_CLONE_INVEN>().Empty());
}

// The trade hands over just what the next level needs. With 330 gathered, 60 go to the player, who
// reaches level 2, and 270 stay with the clone, although that would be enough for level 3 as well.
TEST_F(PlayerTest, ExperienceOfClonesBeyondALevelStaysWithThem) {
    constexpr int ForLevel2 = 60, ForLevel3 = 260;
    // Asks the server anew each time, so the number is the current one and not that of some
    // earlier message.
    const auto gathered = [&] {
        player.Settle();
        player.Send(CP_UPDATE_CLONE_INVEN());
        return int{player.Await<SP_UPDATE_CLONE_INVEN>()->i32Exp};
    };
    ASSERT_TRUE(player.GoTo(FirstMap, AmongTheHares));
    ASSERT_EQ(CallClone(player, First, CloneRole::Hunts), SUCCESS);
    // Waits for more than both levels need together, 60 + 260 = 320. With less, it wouldn't show
    // whether the trade stops after one level or just runs out of experience.
    for (int minutes = 0; minutes < 50 && gathered() <= ForLevel2 + ForLevel3; ++minutes) server.Pass(MinuteMs);
    // No time is passed between this reading and the one after the trade, so the difference is
    // what the trade has taken and not what the clone has hunted meanwhile.
    const int all = gathered();
    ASSERT_GT(all, ForLevel2 + ForLevel3);
    player.Send(CP_CLONE_INVEN_TRADE_ITEM());
    EXPECT_EQ(gathered(), all - ForLevel2);
    EXPECT_EQ(player.All<SP_LevelUp>().Last().iLevel, 2);
}

TEST_F(TwoPlayersTest, WhoMayFightItsMasterCanFellAClone) {
    Wanderer &master = one, &foe = two;
    foe.Order(Wanderer::Level, 60);
    ASSERT_TRUE(master.GoTo(FirstMap, AmongTheHares) && foe.GoTo(FirstMap, Beside(AmongTheHares)));
    ASSERT_EQ(CallClone(master, First, CloneRole::FightsPlayers), SUCCESS);
    // Gives the clone time to appear to the foe, who learns its number from the last SP_Appear.
    server.Pass(SecondMs);
    foe.Settle();
    const SP_Appear clone = foe.All<SP_Appear>().Last();
    // The master has appeared to the foe, too. If his message were the last one, the blows below
    // would be aimed at him.
    ASSERT_NE(clone.dwFieldUnique, master.Own.dwFieldUnique);
    // A second goes by before each blow. Only the refusal as a target counts as "may not"; any
    // other result counts as "may".
    const auto strikes = [&] { // whether he may
        server.Pass(SecondMs);
        foe.Strike(clone.dwFieldUnique);
        return foe.Await<SP_Attack>()->_result != ENUM_ALL_ERROR_ATTACK_NOT_TARGET;
    };
    EXPECT_FALSE(strikes()) << "he hasn't asked for fights with players";
    foe.WantToFight();
    EXPECT_TRUE(strikes());
    const auto hasFallen = [&] {
        return std::ranges::any_of(foe.All<SP_Die>(),
                                   [&](const SP_Die& death) { return death.dwFieldUnique_die == clone.dwFieldUnique; });
    };
    // Here strikes is called for its blow and its second, and its answer is of no interest. The
    // limit of 100 ends the test also when the clone doesn't fall.
    for (int blows = 0; blows < 100 && !hasFallen(); ++blows) strikes();
    EXPECT_TRUE(hasFallen());
    EXPECT_FALSE(strikes()) << "it lies there";
}

TEST_F(TwoPlayersTest, ClonesLetWhoIsTurnedToStoneBe) {
    constexpr int Stone = 4; // a state that lasts two seconds
    Wanderer &master = one, &foe = two;
    foe.Order(Wanderer::Level, 60);
    ASSERT_TRUE(master.GoTo(FirstMap, AmongTheHares) && foe.GoTo(FirstMap, Beside(AmongTheHares)));
    master.WantToFight();
    ASSERT_EQ(CallClone(master, First, CloneRole::FightsPlayers), SUCCESS);
    // Counts the blows that the foe himself is told of and that are aimed at him. It is a running
    // total, so two readings have to be compared.
    const auto blowsAtFoe = [&] { // so far
        foe.Settle();
        return std::ranges::count_if(foe.All<SP_Attack>(), [&](const SP_Attack& blow) {
            return blow.dwFieldUnique_Target == foe.Own.dwFieldUnique;
        });
    };
    server.Pass(2 * SecondMs); // it comes, and strikes
    const auto before = blowsAtFoe();
    // The clone must have been striking already, else the unchanged number at the end would prove
    // nothing.
    ASSERT_GT(before, 0);
    foe.Order(Wanderer::Buff, Stone);
    foe.Settle();
    // One second is within the two that the state lasts. A longer wait would let the clone strike
    // again by right.
    server.Pass(SecondMs);
    EXPECT_EQ(blowsAtFoe(), before);
}
