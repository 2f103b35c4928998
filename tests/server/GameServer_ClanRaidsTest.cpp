// Bosses and dungeons that clans open for their members.
#include "PlayerTest.h"
#include "TheWorld.h"
#include "server/Days.h"
#include "server/clans/Clan.h"

static constexpr int LastsMs = 31 * MinuteMs;       // how long a called boss stays, and a little more
static constexpr int FirstBoss = 1, FirstPlace = 1; // of those that a clan can call, and of its dungeons

static SP_BANGPA_RAID_PROCESS ProcessRaid(Wanderer& player, RaidProcess_Type type, int difficulty) {
    CP_MUNPA_RAID_PROCESS request;
    request._i32BossIndex = type == RaidProcess_Type::Summon ? FirstBoss : 0;
    request._i32Raiddiff = difficulty;
    request._i32Type = ToInt(type);
    player.Send(request);
    return *player.Await<SP_BANGPA_RAID_PROCESS>();
}

// A player whose clan can call a boss.
class CalledBossTest : public PlayerTest {
protected:
    void SetUp() override { ASSERT_NE(player.FoundClan(), 0u); }
    struct Raid {
        int Boss = 0, Difficulty = 0;
        bool Lasts = false; // time is left for it
        bool operator==(const Raid&) const = default;
        friend void PrintTo(const Raid& raid, std::ostream* out) { *out << raid.Boss << " on " << raid.Difficulty; }
    };
    Raid Process(RaidProcess_Type type, int difficulty = 0) { // returns the raid of which the server's answer tells
        const SP_BANGPA_RAID_PROCESS answer = ProcessRaid(player, type, difficulty);
        return {int{answer._i32BossIndex}, int{answer._i32Raiddiff}, answer._ui32RemainTime != 0};
    }
    void GoThere() {
        Process(RaidProcess_Type::Summon, Harder);
        EXPECT_EQ(Process(RaidProcess_Type::Join), (Raid{FirstBoss, Harder, true}));
        ASSERT_TRUE(player.EnterMap());
    }
    void Slay() {
        ASSERT_NO_FATAL_FAILURE(GoThere());
        player.GrowUp(); // before the boss can stun him, which keeps him from putting anything on
        server.Pass(UntilItIsThereMs);
        ASSERT_TRUE(player.Hunt(BanditChief, [&] { // the boss may stand out of sight, further inside
            for (int steps = 0; steps < 8; steps++) player.StepTo({player.At.X - 1, player.At.Y});
            return true;
        }));
        server.Pass(MomentMs);
        player.Settle();
    }

    static constexpr int Easiest = 1, Harder = 2;
    static constexpr int ComesIn = 10, UntilItIsThereMs = ComesIn * 1000 + MomentMs; // ComesIn: seconds
};

TEST_F(CalledBossTest, IsntPaidForTwice) {
    using enum RaidProcess_Type;
    EXPECT_EQ(Process(Summon_Check), Raid());
    Process(Summon, Harder);
    player.Settle();
    const int payments = player.All<SP_Munpa_Storage>().Count();
    Process(Summon, Harder);
    player.Settle();
    EXPECT_EQ(player.All<SP_Munpa_Storage>().Count(), payments) << "it is there already";
    EXPECT_EQ(Process(Summon_Check), (Raid{FirstBoss, Harder, true}));
}

TEST_F(CalledBossTest, IsTheEasiestOneWhenNoDifficultyIsNamed) {
    EXPECT_EQ(Process(RaidProcess_Type::Summon), (Raid{FirstBoss, Easiest, true}));
}

TEST_F(CalledBossTest, ComesThreeTimesADay) {
    constexpr int EachDay = 3;
    for (int calls = 1; calls < EachDay; ++calls) {
        Process(RaidProcess_Type::Summon, Harder);
        CP_MUNPA_RAID_INFO question;
        question._i32RaidIndex = FirstBoss;
        question._i32Raiddiff = Harder;
        player.Send(question);
        EXPECT_EQ(player.Await<SP_MUNPA_RAID_INFO>()->_i32SummonCnt, EachDay - calls);
        server.Pass(LastsMs);
    }
}

TEST_F(CalledBossTest, IsMetOnTheStepThatIsShown) {
    using enum RaidProcess_Type;
    for (const int difficulty : {Harder, Easiest}) Process(Summon, difficulty);
    const int shown = Process(Summon_Check).Difficulty;
    CP_MUNPA_RAID_PROCESS ofBoss;
    ofBoss._i32BossIndex = FirstBoss;
    ofBoss._i32Type = ToInt(Summon_Check);
    player.Send(ofBoss);
    EXPECT_EQ(player.Await<SP_BANGPA_RAID_PROCESS>()->_i32Raiddiff, shown) << "the way in leads there";
}

TEST_F(CalledBossTest, ComesAMomentAfterThePlayerAndStaysForLong) {
    constexpr uint32_t LongStay = 1700; // seconds
    ASSERT_NO_FATAL_FAILURE(GoThere());
    using Stage = SP_MUNPA_RAID_TIME_INFO;
    const auto stage = [&] {
        const auto told = player.Await<SP_MUNPA_RAID_TIME_INFO>();
        return std::pair(int{told->_i32Type}, uint32_t{told->_dwRaidTime});
    };
    EXPECT_EQ(stage(), std::pair(int{Stage::BossComes}, uint32_t{ComesIn}));
    server.Pass(UntilItIsThereMs);
    const auto [state, seconds] = stage();
    EXPECT_EQ(state, Stage::BossIsThere);
    EXPECT_GT(seconds, LongStay);
}

TEST_F(CalledBossTest, BringsAllThatItsWindowShows) {
    constexpr int Drawn = 502;        // a group of things of which one is drawn
    constexpr int PointsOfFall = 120; // for the ranking; a harder fight gives so many times as much
    ASSERT_NO_FATAL_FAILURE(Slay());
    ASSERT_EQ(player.All<SP_BANGPA_RAID_MESSAGE>().Count(), 1);
    const Server::World& world = TheWorld();
    const auto& rewards = world.Dungeons.at({Server::DungeonKind::ClanRaid, FirstBoss, Harder}).Rewards;
    EXPECT_EQ(rewards.Count(), 3);
    std::set<int> found;
    for (const SP_Item& news : player.All<SP_Item>()) found.insert(news.item.iIndex);
    for (const Server::ItemCount& reward : rewards) EXPECT_TRUE(found.contains(reward.Item)) << reward.Item;
    EXPECT_TRUE(
        std::ranges::any_of(world.Draws.at(Drawn), [&](const auto& outcome) { return found.contains(outcome.Index); }));
    CP_MUNPA_RAID_RANK_INFO ranking;
    ranking._i32RaidIndex = FirstBoss;
    player.Send(ranking);
    EXPECT_EQ(player.Await<SP_MUNPA_RAID_RANK_INFO>()->_i32MyRankInfo._i32Point, uint32_t{PointsOfFall * Harder});
}

TEST_F(CalledBossTest, IsFoughtNoMoreByWhoHasSlainIt) {
    ASSERT_NO_FATAL_FAILURE(Slay());
    Process(RaidProcess_Type::Exit);
    ASSERT_TRUE(player.EnterMap());
    EXPECT_EQ(ProcessRaid(player, RaidProcess_Type::Join, 0)._i32Result, ENUM_ALL_ERROR_DUNGEON_ERROR_COUNT);
}

TEST_F(ClanTest, AllMembersHearOfRaids) {
    constexpr int Easiest = 1;
    ASSERT_EQ(int{ProcessRaid(master, RaidProcess_Type::Summon, Easiest)._i32Result}, SUCCESS);
    const auto news = member.Await<SP_BANGPA_RAID_MESSAGE>();
    ASSERT_TRUE(news);
    EXPECT_EQ(int{news->_i32Type}, SP_BANGPA_RAID_MESSAGE::BossIsThere);
    server.Pass(LastsMs);
    for (Wanderer* each : {&master, &member}) {
        each->Settle();
        EXPECT_EQ(int{each->All<SP_BANGPA_RAID_MESSAGE>().Last()._i32Type}, SP_BANGPA_RAID_MESSAGE::IsLost)
            << "nobody came in time";
    }
}

TEST_F(TwoPlayersTest, AllWhoAreThereWinWhenACalledBossFalls) {
    constexpr int Easiest = 1, UntilItIsThereMs = 11'000;
    for (Wanderer* each : {&one, &two}) { // two clans have called the same boss
        ASSERT_NE(each->FoundClan(each == &one ? "달빛문" : "별빛문"), 0u);
        ASSERT_EQ(int{ProcessRaid(*each, RaidProcess_Type::Summon, Easiest)._i32Result}, SUCCESS);
        ProcessRaid(*each, RaidProcess_Type::Join, 0);
        ASSERT_TRUE(each->EnterMap());
    }
    one.GrowUp();
    server.Pass(UntilItIsThereMs);
    for (int steps = 0; steps < 8 && one.Nearest(BanditChief) == 0; ++steps)
        one.StepTo({one.At.X - 1, one.At.Y}); // it may stand out of sight, further inside
    const uint32_t boss = one.Nearest(BanditChief);
    ASSERT_TRUE(boss != 0 && one.Fells(boss));
    server.Pass(MomentMs);
    two.Settle();
    const auto told = two.All<SP_BANGPA_RAID_MESSAGE>();
    ASSERT_FALSE(told.Empty());
    EXPECT_EQ(int{told.Last()._i32Type}, SP_BANGPA_RAID_MESSAGE::BossIsDown) << "he has only looked on";
}

TEST_F(ClanTest, DungeonsOfClansAreForThoseWhoHaveGiven) {
    CP_MUNPA_RAID_DUNGEON_START opening;
    opening._i3RaidIndex = FirstPlace;
    master.Send(opening);
    ASSERT_EQ(master.Await<SP_MUNPA_RAID_DUNGEON_START>()->_i32Result, SUCCESS);
    EXPECT_TRUE(member.Await<SP_MUNPA_RAID_DUNGEON_START>()) << "the members hear of it";
    CP_MUNPA_RAID_DUNGEON_ENTER entry;
    entry._i3RaidIndex = FirstPlace;
    const auto mayEnter = [&](Wanderer& player) {
        player.Send(entry);
        return player.Await<SP_MUNPA_RAID_DUNGEON_ENTER>()->_i32Result == SUCCESS;
    };
    EXPECT_TRUE(mayEnter(master)) << "the founder of a rich clan has given something";
    EXPECT_FALSE(mayEnter(member));
}

TEST(GameServer, ClansCallBossesAnewEachDay) {
    Server::Clan clan;
    constexpr uint32_t Today = 5, Minute = 60;
    const uint32_t midnight = Server::Days::StartForClans(Today);
    const Server::Clan::Raid yesterdays{.Boss = 1, .Difficulty = 1}, todays{.Boss = 1, .Difficulty = 2};
    clan.Raids.Called = {{yesterdays, midnight - Minute}, {todays, midnight + Minute}};
    clan.ForgetYesterday(Today);
    EXPECT_EQ(clan.Raids.Called.size(), 1u);
    EXPECT_TRUE(clan.Raids.Called.contains(todays));
}
