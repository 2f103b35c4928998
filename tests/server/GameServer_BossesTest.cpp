// Fights with bosses of one's own level, in the gear of that level: who stands
// still, as automatic hunting does, loses; who steps aside from what they
// announce wins.
#include "Fighter.h"
#include "TemporaryFolder.h"
#include "engine/Files.h"
#include "engine/TextTools.h"
#include "protocol/enums/TesterOrders.h"
#include "server/Table.h"
#include "server/field/BossMove.h"
#include "tables/ResultCodes.h"

#include <gtest/gtest.h>

namespace {
// The boss of a hunting ground or of the story, and where it is.
struct Ground {
    int Boss = 0, Level = 0, Map = 0;
    Spot At;
};
List<Ground> Grounds() {
    const std::map<int, int> ofStory{{2015, 101}, {2006, 101}, {2009, 201}, {2014, 405}, {2012, 490}}; // boss and map
    List<Ground> grounds;
    for (const auto& [index, map] : TheWorld().Maps)
        for (const Server::Place& place : map.Places) {
            const Server::NpcKind& npc = TheWorld().Npcs.at(place.Npc);
            const auto story = ofStory.find(npc.Index);
            const bool isOfGround = npc.Level >= 20 && index > 480 && index < 500;
            if (story == ofStory.end() ? npc.IsBoss && npc.ComesByItself() && isOfGround : index == story->second)
                grounds.Add({npc.Index, npc.Level, index, place.At});
        }
    std::ranges::sort(grounds, {}, &Ground::Level);
    return grounds;
}
} // namespace

static void Print(int level, const std::string& what, int job, bool stepsAside, const Fighter::Outcome& fight) {
    const char* end = fight.IsWon ? "wins" : fight.HasGone ? "loses him" : "falls";
    fmt::print("{:3} {:20} job {} {:12} {:9} after {:3} s, {:3} % of {} left, companions lay {} %\n", level, what, job,
               stepsAside ? "steps aside" : "stands still", end, fight.Seconds, fight.LifeLeft, fight.Whole,
               fight.Lain);
}

static Fighter::Outcome FightFor(const Ground& ground, int job, bool stepsAside, int way = 0) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Fighter player(server, job);
    EXPECT_TRUE(player.Play("장보고", PCJob{job}));
    player.Prepare(std::min(ground.Level + 3, TheWorld().MaxLevel()), way);
    Spot at{ground.At.X + 3, ground.At.Y};
    while (!TheWorld().Maps.at(ground.Map).IsWalkable(at)) at.X--;
    EXPECT_TRUE(player.GoTo(ground.Map, at)) << at.X << ", " << at.Y;
    // What the window of its ground recommends is enough for who steps aside.
    for (const Server::Table::Row& row : TheWorld().ClientTable("SpecialDungeonInfo").Rows())
        if (const int power = row.Int("recommendedPower"); row.Int("map") == ground.Map && power > 0) {
            EXPECT_TRUE(ground.Level < 20 || power * 1.03 >= player.Strength)
                << power << " for " << ground.Level << ", not " << player.Strength;
        }
    const Fighter::Outcome fight = player.Fight(ground.Boss, ground.At, stepsAside);
    if (!fight.IsWon) {
        EXPECT_FALSE(player.SeesBossRecover()) << "who has fallen may rise on the spot and go on";
    }
    Print(ground.Level, TheWorld().Npcs.at(ground.Boss).Name, job, stepsAside, fight);
    return fight;
}

TEST(GameServer, BossesWantToBeFought) {
    int job = 0, lost = 0;
    for (const Ground& ground : Grounds()) {
        job = job % 7 + 1;
        EXPECT_FALSE(FightFor(ground, job, StandsStill).IsWon);
        if (!FightFor(ground, job, StepsAside).IsWon && !FightFor(ground, job, StepsAside).IsWon) lost++;
    }
    EXPECT_LE(lost, 1) << "one in a hundred has bad luck";
}

TEST(GameServer, WhoWalksAwayFromABossIsOutInTimeAndOneBlowLeavesTwoThirds) {
    constexpr int SeesMs = 1000, EndsBlowMs = 500, StepMs = 300, Third = 34;
    for (const char* table : {"bossmoves", "raidrules"})
        for (const Server::Table::Row& row : TheWorld().OwnTable(table).Rows()) {
            const Server::BossMove move = Server::MoveOf(TheWorld(), row);
            EXPECT_LE(move.PercentOfLife, Third) << move.Skill;
            const int steps = move.AtFoe > 0 ? move.AtFoe + 1 : move.Around;
            const bool hurtsLittle = move.PercentOfLife < 10; // as those of common monsters do
            EXPECT_TRUE(hurtsLittle || move.WarningMs >= SeesMs + EndsBlowMs + StepMs * steps) << move.Skill;
        }
}

// A step of a raid, in the gear of the level that it asks for, from the fourth
// on enhanced; two companions come along.
static Fighter::Outcome RaidFor(int raid, int floor, int job, bool stepsAside, int grownTo = 0) {
    constexpr int Enhanced = 4;
    const Server::Table::Row& row = *TheWorld().ClientTable("BossRaidInfo").Find({{"index", raid}, {"floor", floor}});
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Fighter player(server, job);
    EXPECT_TRUE(player.Play("장보고", PCJob{job}));
    const int level = std::max(row.Int("level"), grownTo);
    player.Prepare(std::min(level + 3, TheWorld().MaxLevel()));
    player.Order(Wanderer::Money, 1'000'000);
    if (floor >= Enhanced) player.Order(ToInt(TesterOrder::Steps), 5);
    EXPECT_TRUE(player.EnterRaid(raid, floor));
    server.Pass(2000);
    for (const PartyMemberInfo& each : player.Companions()) player.Company[each.charunique] = 100;
    const Spot home = TheWorld().Maps.at(row.Int("map")).Places[0].At;
    const Fighter::Outcome fight = player.Fight(row.Int("boss"), home, stepsAside);
    Print(level, fmt::format("{} step {}", row.Text("name"), floor), job, stepsAside, fight);
    return fight;
}

// Whoever has understood one step has to understand something else on the next.
TEST(GameServer, EachStepOfARaidAsksForSomethingElse) {
    constexpr int Grown = 40;
    List<int> before;
    for (const Server::Table::Row& step : TheWorld().OwnTable("raidsteps").Rows()) {
        const int raid = step.Int("raid"), floor = step.Int("floor");
        const List<int> rules = step.Ints("rules");
        const auto isOld = [&](int rule) { return floor > 1 && before.Contains(rule); };
        EXPECT_TRUE(std::ranges::none_of(rules, isOld)) << raid << ", " << floor;
        const int level =
            TheWorld().ClientTable("BossRaidInfo").Find({{"index", raid}, {"floor", floor}})->Int("level");
        EXPECT_TRUE(level < Grown || !rules.Contains(0)) << raid << ", " << floor;
        before = rules;
    }
}

TEST(GameServer, WhoWalksWhileABossLooksIsHitAndWhoStrikesIsNot) {
    constexpr int Ghost = 2027, Looks = 4023, Raid = 3, Level = 53, Archer = 2;
    for (const bool walks : {false, true}) {
        Server::StandIn server(Server::Options{.Operators = {"test1"}});
        Fighter player(server, Archer);
        ASSERT_TRUE(player.Play("장보고", PCJob{Archer}));
        player.Prepare(Level);
        player.Order(Wanderer::Money, 1'000'000);
        CP_ENTER_BOSS_RAID request;
        request.i32BossIndex = Raid;
        request.i32Floor = 1;
        player.Send(request);
        ASSERT_TRUE(player.EnterMap());
        player.Settle();
        ASSERT_TRUE(player.WalkNear(player.Nearest(Ghost)));
        player.Strike(player.Nearest(Ghost));
        const auto looks = [&] {
            return std::ranges::any_of(player.All<SP_Skill>(),
                                       [](const SP_Skill& news) { return news.iSkillIndex == Looks; });
        };
        for (int tries = 0; tries < 100 && !looks(); tries++) {
            server.Pass(200);
            player.Settle();
        }
        ASSERT_TRUE(looks());
        server.Pass(2000); // what was under way is forgiven
        player.Settle();
        const auto life = [&] { return int{player.All<SP_UpdateMyHP_MP_PC>().Last().iCurHP}; };
        const int before = life();
        if (walks)
            player.StepTo({player.At.X + 1, player.At.Y});
        else
            player.Strike(player.Nearest(Ghost));
        server.Pass(400);
        player.Settle();
        EXPECT_EQ(life() < before, walks);
        if (!walks) continue;
        const int left = life();
        player.StepTo({player.At.X - 1, player.At.Y});
        server.Pass(400);
        player.Settle();
        EXPECT_GE(life(), left) << "he has time to stop";
    }
}

TEST(GameServer, EmbersLieOnOpenGroundNearby) {
    constexpr int IronEater = 2094, Ember = 3064, Raid = 8, Level = 43, Archer = 2, Near = 8;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Fighter player(server, Archer);
    ASSERT_TRUE(player.Play("장보고", PCJob{Archer}));
    player.Prepare(Level);
    player.Order(Wanderer::Money, 1'000'000);
    ASSERT_TRUE(player.EnterRaid(Raid, 1));
    player.Settle();
    ASSERT_TRUE(player.WalkNear(player.Nearest(IronEater)));
    player.Strike(player.Nearest(IronEater));
    List<Spot> embers;
    for (int tries = 0; tries < 100 && embers.Empty(); tries++) {
        server.Pass(200);
        player.Settle();
        for (const SP_NPCAppear& news : player.All<SP_NPCAppear>())
            if (news._NpcIndex == Ember) embers.Add(Spot::Of(news._position));
    }
    EXPECT_EQ(embers.Count(), 3);
    const Server::MapKind& map = TheWorld().Maps.at(player.Map);
    for (const Spot& at : embers) {
        EXPECT_LE(at.StepsTo(player.At), Near);
        for (const Spot& beside : {Spot{1, 0}, {0, 1}, {-1, 0}, {0, -1}})
            EXPECT_TRUE(map.IsWalkable({at.X + beside.X, at.Y + beside.Y})) << at.X << ", " << at.Y;
    }
}

TEST(GameServer, LaterStepsOfRaidsWantToBeFought) {
    constexpr int MostLain = 40;
    int job = 0, lost = 0;
    for (const int raid : {3, 5, 8})
        for (const int floor : {1, 3, 6}) {
            job = job % 7 + 1;
            const Fighter::Outcome still = RaidFor(raid, floor, job, StandsStill);
            EXPECT_FALSE(still.IsWon);
            const Fighter::Outcome fight = RaidFor(raid, floor, job, StepsAside);
            EXPECT_LE(fight.Lain, MostLain);
            if (!fight.IsWon && !RaidFor(raid, floor, job, StepsAside).IsWon) lost++;
        }
    EXPECT_LE(lost, 1);
}

// The goblin king lives 30 levels lower, but takes his turn among the raids of level 100, and the ghost at 70.
TEST(GameServer, RaidsOfOnesLevelGrowWithIt) {
    constexpr int King = 4, Ghost = 3, Least = 100; // seconds
    int job = 4, lost = 0;
    for (const auto& [raid, floor, level] : {std::tuple(King, 3, 100), {King, 7, 100}, {Ghost, 1, 70}}) {
        job = job % 7 + 1;
        EXPECT_FALSE(RaidFor(raid, floor, job, StandsStill, level).IsWon);
        Fighter::Outcome fight = RaidFor(raid, floor, job, StepsAside, level);
        if (!fight.IsWon) fight = RaidFor(raid, floor, job, StepsAside, level);
        if (!fight.IsWon) lost++;
        EXPECT_GE(fight.Seconds, Least);
    }
    EXPECT_LE(lost, 1);
}

// Party dungeons grow with who leads there: their last step, alone.
static Fighter::Outcome PartyBossFor(int level, int job, bool stepsAside) {
    constexpr int Bandits = 1, LastStep = 3;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Fighter player(server, job);
    EXPECT_TRUE(player.Play("장보고", PCJob{job}));
    player.Prepare(level);
    CP_PARTY_DUNGEON_SETTING party;
    party.i32PartyDungeonIndex = Bandits;
    party.i32PartyDungeonDifficulty = LastStep;
    player.Order(Wanderer::Item, PartyTicket, LastStep);
    player.Send(party);
    EXPECT_TRUE(player.EnterMap());
    for (int kills = 0; kills < 5; kills++)
        if (const Fighter::Outcome one = player.Fight(Bandit, player.At, stepsAside); !one.IsWon) return one;
    server.Pass(1100); // the boss comes to him
    player.Settle();
    const Fighter::Outcome fight = player.Fight(BanditChief, player.At, stepsAside);
    Print(level, "party dungeon", job, stepsAside, fight);
    return fight;
}

TEST(GameServer, PartyDungeonsWantToBeFoughtAtEachLevel) {
    int job = 1; // who comes close has a harder time alone
    for (const int level : {40, 100, 150}) {
        job = job % 7 + 1;
        EXPECT_FALSE(PartyBossFor(level, job, StandsStill).IsWon) << level;
        EXPECT_TRUE(PartyBossFor(level, job, StepsAside).IsWon || PartyBossFor(level, job, StepsAside).IsWon) << level;
    }
}

// Each fifth floor of the tower has a lord, and nobody can drink there.
static Fighter::Outcome FloorFor(int floor, int job, bool stepsAside) {
    const Server::DungeonKind& place = TheWorld().Dungeons.at({Server::DungeonKind::Tower, 1, floor});
    TemporaryFolder folder;
    Server::Options options{.Operators = {"test1"}};
    options.Accounts = folder.Path() + "/accounts";
    {
        Server::StandIn server(options);
        Wanderer player(server);
        EXPECT_TRUE(player.Play("장보고", PCJob{job}));
        player.Send(CP_INFINITYTOWER_INFO());
        EXPECT_TRUE(player.Await<SP_INFINITYTOWER_INFO>());
    }
    const std::string kept = *Files::Read(options.Accounts), first = R"("Climb":{"Floor":1)";
    EXPECT_NE(kept.find(first), std::string::npos);
    Files::Write(options.Accounts, ReplaceAll(kept, first, fmt::format(R"("Climb":{{"Floor":{})", floor)));
    Server::StandIn server(options);
    Fighter player(server, job);
    EXPECT_TRUE(player.ComeBack());
    player.Prepare(place.Level);
    CP_INFINITYTOWER_ENTER request;
    request.i32SelectFloor = floor;
    player.Send(request);
    EXPECT_TRUE(player.EnterMap());
    const int prey = place.Met(TheWorld().Npcs.at(WildDog)).Index,
              lord = place.Met(TheWorld().Npcs.at(BanditChief)).Index;
    for (int kills = 1; kills < place.Kills; kills++)
        if (const Fighter::Outcome one = player.Fight(prey, player.At, stepsAside); !one.IsWon) return one;
    server.Pass(1100); // he comes by himself
    player.Settle();
    const Fighter::Outcome fight = player.Fight(lord, player.At, stepsAside);
    server.Pass(1100);
    player.Settle();
    EXPECT_EQ(player.All<SP_INFINITYTOWER_RESULT>().Count(), fight.IsWon) << floor;
    Print(place.Level, fmt::format("floor {}", floor), job, stepsAside, fight);
    return fight;
}

TEST(GameServer, LordsOfTheTowerWantToBeFought) {
    int job = 0;
    for (const int floor : {25, 55, 85}) {
        job = job % 7 + 1;
        EXPECT_FALSE(FloorFor(floor, job, StandsStill).IsWon) << floor;
        EXPECT_TRUE(FloorFor(floor, job, StepsAside).IsWon || FloorFor(floor, job, StepsAside).IsWon) << floor;
    }
}

TEST(GameServer, EachClassFellsABossInItsTime) {
    constexpr int Least = 100, Most = 300; // seconds
    int lost = 0;
    for (const Ground& ground : Grounds())
        for (const auto& [job, kind] : TheWorld().Jobs) {
            if (ground.Level != 60) continue;
            Fighter::Outcome fight = FightFor(ground, job, StepsAside);
            if (!fight.IsWon) fight = FightFor(ground, job, StepsAside);
            if (!fight.IsWon)
                lost++;
            else
                EXPECT_TRUE(fight.Seconds > Least && fight.Seconds < Most) << fight.Seconds;
        }
    EXPECT_LE(lost, 1);
}

// What the other way brings, monsters without number, is measured by
// scripts/drive/two-ways.drive.
TEST(GameServer, TheWayOfDuelsFellsBossesSooner) {
    constexpr int Duels = 1010, Crowds = 1011;
    std::map<int, int> seconds; // by way
    for (const Ground& ground : Grounds())
        for (const int job : {1, 2, 5})
            for (const int way : {Duels, Crowds})
                if (ground.Level == 60) seconds[way] += FightFor(ground, job, StepsAside, way).Seconds;
    EXPECT_LT(seconds[Duels] * 100, seconds[Crowds] * 90);
}

// --- Who comes to a hunting ground for a while

// Against all who come together; the last outcome.
static Fighter::Outcome Meet(const Server::Table::Row& who, int map, int job, bool stepsAside) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Fighter player(server, job);
    EXPECT_TRUE(player.Play("장보고", PCJob{job}));
    const Server::MapKind& ground = TheWorld().Maps.at(map);
    const auto isCommon = [](const Server::Place& place) {
        const Server::NpcKind& npc = TheWorld().Npcs.at(place.Npc);
        return npc.IsMonster && !npc.IsBoss && npc.ComesByItself();
    };
    const auto isBoss = [](const Server::Place& place) { return TheWorld().Npcs.at(place.Npc).IsBoss; };
    const auto lord = std::ranges::find_if(ground.Places, isBoss);
    const Server::Place* prey = nullptr; // far from him
    for (const Server::Place& place : ground.Places)
        if (isCommon(place) && (!prey || place.At.StepsTo(lord->At) > prey->At.StepsTo(lord->At))) prey = &place;
    const int level = TheWorld().Npcs.at(prey->Npc).Level, npc = who.Int("npc");
    player.Prepare(std::min(level + 3, TheWorld().MaxLevel()));
    EXPECT_TRUE(player.GoTo(map, prey->At));
    player.Order(OperatorOrder::CallMonsters, npc);
    player.Settle();
    server.Pass(200);
    Fighter::Outcome fight;
    int seconds = 0;
    for (int i = 0; i < who.Int("count"); i++) {
        fight = player.Fight(npc, prey->At, stepsAside);
        seconds += fight.Seconds;
        if (!fight.IsWon) break;
    }
    fight.Seconds = seconds;
    Print(level, who.Text("name"), job, stepsAside, fight);
    return fight;
}

TEST(GameServer, WhoComesToAGroundWantsToBeFoughtByHand) {
    constexpr int FirstGround = 481, LastGround = 495, Longest = 240; // seconds
    int job = 0, lost = 0, lucky = 0, slow = 0;
    for (const Server::Table::Row& who : TheWorld().OwnTable("encounters").Rows())
        for (const int map : who.Ints("maps")) {
            if (map < FirstGround || map > LastGround) continue; // those of beginners are milder
            job = job % 7 + 1;
            const Fighter::Outcome still = Meet(who, map, job, StandsStill), aside = Meet(who, map, job, StepsAside);
            if (!still.HasGone) lucky++;
            if (!aside.IsWon) lost++;
            if (aside.Seconds > Longest) slow++;
            EXPECT_EQ(aside.Kept, 0) << "nobody is bound where a blow has been announced";
        }
    EXPECT_LE(lucky, 2) << "who doesn't want to fight loses nothing but him";
    EXPECT_LE(lost, 4) << "one in ten has bad luck";
    EXPECT_LE(slow, 1);
}

TEST(GameServer, SomebodyElseComesEachTimeToWhoHuntsForAWhile) {
    constexpr int Soonest = 15, Later = 32, Thief = 2086; // kills
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("장보고"));
    player.Order(Wanderer::Level, 30);
    ASSERT_TRUE(player.WarpTo(Wanderer::FieldWarp));
    std::set<int> visitors;
    for (const Server::Table::Row& row : TheWorld().OwnTable("encounters").Rows()) visitors.insert(row.Int("npc"));
    const auto come = [&] {
        server.Pass(200);
        player.Settle();
        List<int> all;
        for (const SP_Chat_System& news : player.All<SP_Chat_System>())
            if (visitors.contains(static_cast<int>(news.uIndex))) all.Add(static_cast<int>(news.uIndex));
        return all;
    };
    for (int kills = 1; kills < Soonest; kills++) ASSERT_TRUE(player.Hunt(Hare)) << kills;
    EXPECT_TRUE(come().Empty());
    ASSERT_TRUE(player.Hunt(Hare));
    EXPECT_EQ(come(), List<int>{Thief});
    server.Pass(601'000); // he doesn't wait for ever
    for (int kills = 0; kills < Later && come().Count() < 2; kills++) ASSERT_TRUE(player.Hunt(Hare)) << kills;
    const List<int> both = come();
    ASSERT_EQ(both.Count(), 2);
    EXPECT_NE(both[1], Thief);
}
