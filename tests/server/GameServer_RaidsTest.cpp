// Raids: their steps, who has won, and what each is worth.
#include "Wanderer.h"
#include "protocol/enums/DungeonActions.h"
#include "protocol/enums/PartyActions.h"
#include "protocol/enums/TesterOrders.h"

#include <gtest/gtest.h>

static uint32_t BossOfRaid(Wanderer& player) { // as he was told when it came; 0 before
    player.Settle();
    uint32_t boss = 0;
    for (const auto& news : player.All<SP_BOSS_RAID_PROCESS>())
        if (news._i32CurrentState == BossRaidState::BossComes) boss = static_cast<uint32_t>(news._MonsterIndex);
    return boss;
}

TEST(GameServer, RaidsAreSeenFromAfar) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("견우"));
    constexpr int Cave = 407;
    ASSERT_TRUE(player.GoTo(Cave, {62, 44}));
    player.Settle();
    const auto seen = player.All<SP_NPCAppear>();
    EXPECT_TRUE(std::ranges::any_of(seen, [](const auto& npc) { return npc._NpcIndex == GoblinChief; }));
}

TEST(GameServer, WhoeverIsAloneOnARaidHasCompanionsToHeal) {
    constexpr int Needle = 1502;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server, "test1");
    ASSERT_TRUE(player.Play("허준", PCJob::Doctor));
    player.Order(Wanderer::Level, 25);
    player.Order(Wanderer::Money, 10'000);
    ASSERT_TRUE(player.EnterRaid(1, 1));
    server.Pass(2000);
    ASSERT_EQ(player.Companions().Count(), 2);
    const PartyMemberInfo first = player.Companions()[0];
    EXPECT_TRUE(std::ranges::any_of(player.All<SP_Appear>(), [&](const SP_Appear& appear) {
        return appear.dwFieldUnique == first.fieldunique && appear._PC_Info.name == first.name.Text();
    }));

    // What the boss announces hits them, too.
    server.Pass(12'000);
    const uint32_t boss = player.Nearest(GoblinChief);
    ASSERT_NE(boss, 0u);
    ASSERT_TRUE(player.WalkNear(boss));
    PartyMemberInfo wounded;
    for (int seconds = 0; seconds < 300 && wounded.charunique == 0; seconds++) {
        if (player.Life() == 0) {
            CP_Resurrection revival;
            revival.iType = CP_Resurrection::OnTheSpot;
            player.Send(revival);
        }
        player.Strike(boss);
        server.Pass(1000);
        for (const PartyMemberInfo& each : player.Companions())
            if (each.fHp > 0 && each.fHp < 80 && player.Life() > 0) wounded = each;
    }
    ASSERT_NE(wounded.charunique, 0u);
    player.Cast(Needle, wounded.fieldunique);
    const auto cast = player.Await<SP_Skill>();
    ASSERT_TRUE(cast);
    EXPECT_EQ(cast->dwFieldUnique2, wounded.fieldunique);
    server.Pass(1000);
    for (const PartyMemberInfo& each : player.Companions())
        EXPECT_TRUE(each.charunique != wounded.charunique || each.fHp > wounded.fHp) << each.fHp;

    // They stay behind.
    player.Send(CP_EXIT_BOSS_RAID());
    ASSERT_TRUE(player.EnterMap());
    player.Settle();
    EXPECT_EQ(player.All<SP_Party>().Last().iType, static_cast<int>(PartyAction::Leave));
}

TEST(GameServer, ACompanionWhoIsHealedInTimeWithstandsTheBlow) {
    constexpr int Needle = 1502, Soup = 2002;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("허준", PCJob::Doctor));
    player.Order(Wanderer::Level, 25);
    player.Order(Wanderer::Money, 10'000);
    ASSERT_TRUE(player.EnterRaid(1, 1));
    server.Pass(14'000);
    const uint32_t boss = player.Nearest(GoblinChief);
    ASSERT_TRUE(player.WalkNear(boss));
    const uint64_t soup = player.Give(Soup, 500); // who needs it more heals himself
    int answered = 0;                             // of the lines that companions have said
    bool withstands = false;
    for (int halves = 0; halves < 600 && !withstands; halves++) {
        if (player.Life() == 0) {
            CP_Resurrection revival;
            revival.iType = CP_Resurrection::OnTheSpot;
            player.Send(revival);
        }
        if (halves % 8 == 0) player.Strike(boss);
        player.Use(Soup, soup);
        server.Pass(500);
        player.Settle();
        const auto lines = player.All<SP_Chat>();
        for (; answered < lines.Count(); answered++) {
            const std::string line(lines[answered].Msg.Text());
            withstands |= line.find("버텼소") != line.npos;
            // As clients send it while he has chosen the boss.
            if (line.find("피할 틈이 없소") != line.npos) player.Cast(Needle, player.Own.dwFieldUnique);
        }
    }
    EXPECT_TRUE(withstands);
}

TEST(GameServer, CompanionsCheerAfterAWinAndCallForHelpNoMore) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("허준", PCJob::Doctor));
    player.Order(Wanderer::Level, 25);
    player.Order(Wanderer::Money, 10'000);
    ASSERT_TRUE(player.EnterRaid(1, 1));
    server.Pass(14'000);
    const uint32_t boss = player.Nearest(GoblinChief);
    ASSERT_TRUE(player.WalkNear(boss));
    player.Strike(boss);
    player.Settle();
    server.Pass(4500); // it has begun to announce something
    player.GrowUp();
    ASSERT_TRUE(player.Fells(boss));
    server.Pass(20'000);
    player.Settle();
    int cheers = 0, cries = 0;
    bool isOver = false;
    for (const SP_Chat& line : player.All<SP_Chat>()) {
        const std::string text(line.Msg.Text());
        isOver |= text.find("이겼소") != text.npos;
        cheers += text.find("이겼소") != text.npos || text.find("해냈소") != text.npos;
        cries += isOver && text.find("피할 틈이 없소") != text.npos;
    }
    EXPECT_EQ(cheers, 2);
    EXPECT_EQ(cries, 0);
}

// What he has paid for is the fight as it was.
TEST(GameServer, WhoeverStandsUpWhereHeFellGoesOnWithHisFight) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server, "test1");
    ASSERT_TRUE(player.Play("허준", PCJob::Doctor));
    player.Order(Wanderer::Level, 25);
    player.Order(Wanderer::Money, 10'000);
    ASSERT_TRUE(player.EnterRaid(1, 1));
    server.Pass(14'000);
    const uint32_t boss = player.Nearest(GoblinChief);
    ASSERT_TRUE(player.WalkNear(boss));
    for (int seconds = 0; seconds < 300 && player.Life() > 0; seconds++) {
        player.Strike(boss);
        server.Pass(1000);
    }
    ASSERT_EQ(player.Life(), 0);
    ASSERT_FALSE(player.IsDead(boss));
    const auto company = [&] {
        std::set<uint32_t> there;
        for (const PartyMemberInfo& each : player.Companions()) there.insert(each.fieldunique);
        return there;
    };
    const auto before = company();
    player.Settle();
    const auto told = player.All<SP_UpdateHP_MP_NPC>().Count();
    CP_Resurrection revival;
    revival.iType = CP_Resurrection::OnTheSpot;
    player.Send(revival);
    ASSERT_TRUE(player.Await<SP_Resurrection>());
    server.Pass(9000);
    player.Settle();
    EXPECT_EQ(company(), before);
    int life = 0, healed = 0;
    const auto news = player.All<SP_UpdateHP_MP_NPC>();
    for (int i = 0; i < news.Count(); i++) {
        if (news[i].uFieldUnique != boss) continue;
        healed += i >= told && news[i].iCurHP > life;
        life = news[i].iCurHP;
    }
    EXPECT_EQ(healed, 0);
}

TEST(GameServer, WhoeverHasStruckTheBossOfARaidWinsWithTheOthers) {
    Server::StandIn server(Server::Options{.Operators = {"test1", "test2"}});
    Wanderer first(server, "test1"), second(server, "test2");
    ASSERT_TRUE(first.Play("견우"));
    ASSERT_TRUE(second.Play("직녀", PCJob::Archer));
    const auto enter = [](Wanderer& player) { return player.EnterRaid(1, 1); };
    first.GrowUp();
    second.Order(Wanderer::Level, 60);
    for (Wanderer* player : {&first, &second}) {
        player->Order(Wanderer::Money, 1'000'000);
        ASSERT_TRUE(enter(*player));
    }
    const uint32_t boss = BossOfRaid(second);
    for (Wanderer* player : {&second, &first})
        for (int blows = 0; blows < (player == &first ? 60 : 1) && !player->IsDead(boss); ++blows) {
            ASSERT_TRUE(player->WalkNear(boss));
            player->Strike(boss);
            server.Pass(600);
            player->Settle();
        }
    ASSERT_TRUE(first.IsDead(boss));
    server.Pass(1100);
    const auto results = [](Wanderer& player) {
        player.Settle();
        return player.All<SP_BOSS_RAID_CLEAR>();
    };
    ASSERT_EQ(std::pair(results(first).Count(), results(second).Count()), std::pair(1, 1));
    const SP_BOSS_RAID_CLEAR best = results(first)[0], other = results(second)[0];
    EXPECT_EQ(std::pair(int{best._i32Type}, int{other._i32Type}), std::pair(0, 0));
    EXPECT_EQ(std::pair(int{best._i32Rank}, int{other._i32Rank}), std::pair(1, 2));
    EXPECT_EQ(second.All<SP_BOSS_RAID_PROCESS>().Last().stRank[0].strName, "견우");

    // Who fights the next one is alone against him, though the others may still be there.
    second.Send(CP_EXIT_BOSS_RAID());
    ASSERT_TRUE(second.EnterMap() && enter(second));
    second.Settle();
    EXPECT_EQ(second.All<SP_BOSS_RAID_PROCESS>().Last().stMyRank._i32Rank, 1);
}

// The bosses of raids grow with each ground.
TEST(GameServer, APartyMeetsInARaidAlsoWhenItHasGrownMeanwhile) {
    constexpr int Raid = 3, Before = 59, After = 60;
    Server::StandIn server(Server::Options{.Operators = {"test1", "test2"}});
    Wanderer first(server, "test1"), second(server, "test2");
    ASSERT_TRUE(first.Play("견우") && second.Play("직녀"));
    ASSERT_EQ(first.AskParty(PartyAction::Make, "", 0, 2), SUCCESS);
    ASSERT_EQ(first.AskParty(PartyAction::Invite, "직녀"), SUCCESS);
    ASSERT_EQ(second.AskParty(PartyAction::AcceptInvitation, "견우"), SUCCESS);
    for (Wanderer* player : {&first, &second}) {
        player->Order(Wanderer::Money, 1'000'000);
        player->Order(Wanderer::Level, Before);
    }
    ASSERT_TRUE(first.EnterRaid(Raid, 1));
    for (Wanderer* player : {&first, &second}) player->Order(Wanderer::Level, After);
    ASSERT_TRUE(second.EnterRaid(Raid, 1));
    EXPECT_EQ(BossOfRaid(first), BossOfRaid(second));
}

TEST(GameServer, ARaidLastsSinceSomebodyHasHurtItsBossUnlessAllHaveLeft) {
    constexpr int Before = 60; // seconds
    for (const bool stays : {true, false}) {
        Server::StandIn server(Server::Options{.Operators = {"test1", "test2"}});
        Wanderer first(server, "test1"), late(server, "test2");
        ASSERT_TRUE(first.Play("견우"));
        ASSERT_TRUE(late.Play("직녀"));
        first.Order(Wanderer::Level, 35);
        late.GrowUp();
        uint32_t boss = 0;
        const auto strike = [&](Wanderer& player) {
            player.Order(Wanderer::Money, 1'000'000);
            ASSERT_TRUE(player.EnterRaid(1, 1));
            boss = BossOfRaid(player);
            for (int blows = 0; blows < (&player == &late ? 60 : 5) && !player.IsDead(boss); ++blows) {
                ASSERT_TRUE(player.WalkNear(boss));
                player.Strike(boss);
                server.Pass(1000);
                player.Settle();
            }
        };
        strike(first);
        if (!stays) {
            first.Send(CP_EXIT_BOSS_RAID());
            ASSERT_TRUE(first.EnterMap());
        }
        server.Pass(Before * 1000);
        first.Settle();
        strike(late);
        ASSERT_TRUE(late.IsDead(boss));
        server.Pass(1100);
        late.Settle();
        const int seconds = late.All<SP_BOSS_RAID_STEPS>().Last().stSteps[0].i32OwnSeconds;
        EXPECT_EQ(seconds >= Before / 2, stays) << seconds;
    }
}

TEST(GameServer, ARaidThatIsWorthTwiceStaysSoUntilItsEnd) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("견우"));
    const auto today = [&](int level) {
        player.Order(Wanderer::Level, level);
        player.Settle();
        return int{player.All<SP_BOSS_RAID_RULES>().Last().i32Today};
    };
    constexpr int Beginner = 12, Grown = 60;
    CP_ENTER_BOSS_RAID raid;
    raid.i32BossIndex = today(Beginner);
    raid.i32Floor = 1;
    ASSERT_NE(raid.i32BossIndex, 0);
    player.Order(Wanderer::Money, 1'000'000);
    player.Send(raid);
    ASSERT_TRUE(player.EnterMap());
    EXPECT_EQ(today(Grown), raid.i32BossIndex);
    player.Send(CP_EXIT_BOSS_RAID());
    ASSERT_TRUE(player.EnterMap());
    player.Settle();
    EXPECT_NE(player.All<SP_BOSS_RAID_RULES>().Last().i32Today, raid.i32BossIndex);
}

TEST(GameServer, TheRaidOfTheDayChangesForEverybody) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("견우"));
    for (const auto& [level, others] : {std::pair(20, 2), {45, 3}, {60, 3}, {100, 3}}) {
        player.Order(Wanderer::Level, level);
        List<int> raids;
        for (int day = 0; day < 7; ++day) {
            player.Order(OperatorOrder::GoOnLater, 1);
            server.Pass(1000);
            player.Settle();
            raids.Add(player.All<SP_BOSS_RAID_RULES>().Last().i32Today);
            const int64_t first = std::max<int64_t>(0, raids.Count() - others);
            EXPECT_EQ(std::set<int>(raids.begin() + first, raids.end()).size(), raids.Count() - first)
                << "no boss comes twice in " << others << " days at level " << level;
        }
    }
}

TEST(GameServer, StepsOfARaidOpenOneAfterAnother) {
    constexpr int Raid = 1, Pupil = 25, FrostSword = 1421;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server), beginner(server, "test2");
    ASSERT_TRUE(player.Play("견우"));
    ASSERT_TRUE(beginner.Play("직녀"));
    const auto request = [](int floor) {
        CP_ENTER_BOSS_RAID raid;
        raid.i32BossIndex = Raid;
        raid.i32Floor = floor;
        return raid;
    };
    beginner.Send(request(2));
    EXPECT_EQ(beginner.Await<SP_ENTER_BOSS_RAID>()->i32Result, ENUM_ALL_ERROR_INFINITYTOWER_BEFORE_FLOOR);

    const auto steps = [&] {
        player.Send(CP_BOSS_RAID_INFO());
        player.Await<SP_BOSS_RAID_INFO>();
        std::map<int, stRaidStep> floors;
        const SP_BOSS_RAID_STEPS last = player.All<SP_BOSS_RAID_STEPS>().Last();
        for (const stRaidStep& step : last.stSteps)
            if (step.i32Raid == Raid) floors[step.i32Floor] = step;
        return floors;
    };
    player.Order(Wanderer::Level, Pupil);
    EXPECT_TRUE(steps()[1].i32IsOpen && !steps()[2].i32IsOpen);
    CP_Equip sword;
    sword.u64ItemUnique = player.Give(FrostSword);
    player.Send(sword);
    player.Order(ToInt(TesterOrder::Steps), 10);
    const auto win = [&](bool goesWithTheLastBlow = false) {
        player.Order(Wanderer::Money, 100'000);
        player.Send(request(1));
        ASSERT_TRUE(player.EnterMap());
        const uint32_t boss = BossOfRaid(player);
        for (int blows = 0; blows < 500 && !player.IsDead(boss); ++blows) {
            if (player.Life() == 0) {
                CP_Resurrection revival;
                revival.iType = CP_Resurrection::OnTheSpot;
                player.Send(revival);
            }
            player.WalkNear(boss);
            player.Strike(boss);
            player.Settle();
            if (player.IsDead(boss) && goesWithTheLastBlow) break;
            server.Pass(1000);
            player.Settle();
        }
        if (!goesWithTheLastBlow) server.Pass(1100);
        player.Send(CP_EXIT_BOSS_RAID());
        ASSERT_TRUE(player.EnterMap());
    };
    win(true);
    std::map<int, stRaidStep> told = steps();
    EXPECT_GT(told[1].i32OwnSeconds, 0) << "whoever goes with the last blow has won";
    EXPECT_TRUE(told[2].i32IsOpen && !told[3].i32IsOpen);

    const auto entriesLeft = [&] { return int{player.All<SP_BOSS_RAID_INFO>().Last().i32RemainEnterCount}; };
    win();
    steps();
    EXPECT_EQ(entriesLeft(), 1);
    player.GrowUp();
    EXPECT_TRUE(steps()[7].i32IsOpen) << "nobody has to win what he has outgrown";
    const SP_BOSS_RAID_RULES rules = player.All<SP_BOSS_RAID_RULES>().Last();
    EXPECT_TRUE(rules.i32Today != 0 && rules.i32Tomorrow != 0 && rules.i32Today != rules.i32Tomorrow);
    win();
    EXPECT_EQ(entriesLeft(), 0) << "unasked";
    player.Send(request(1));
    EXPECT_EQ(player.Await<SP_ENTER_BOSS_RAID>()->i32Result, ENUM_ALL_ERROR_DUNGEON_ERROR_COUNT);
}

TEST(GameServer, HarderFloorsHaveStrongerMonstersOfTheirOwn) {
    constexpr int Raid = 1;
    Server::StandIn server(Server::Options{.Operators = {"test1", "test2"}});
    Wanderer first(server, "test1"), second(server, "test2");
    ASSERT_TRUE(first.Play("견우"));
    ASSERT_TRUE(second.Play("직녀"));
    const auto lostByBlows = [&](Wanderer& player, int floor) { // of the life that clients know the boss has
        player.Order(Wanderer::Level, 60);
        player.Order(Wanderer::Money, 100'000);
        CP_ENTER_BOSS_RAID raid;
        raid.i32BossIndex = Raid;
        raid.i32Floor = floor;
        player.Send(raid);
        if (!player.EnterMap()) return 0;
        const uint32_t boss = player.Nearest(GoblinChief);
        CP_ClickNPC look;
        look.dwFieldUnique = boss;
        player.Send(look);
        const int whole = player.Await<SP_UpdateHP_MP_NPC>()->iCurHP;
        for (int blows = 0; blows < 5 && player.WalkNear(boss); ++blows) {
            player.Strike(boss);
            server.Pass(600);
            player.Settle();
        }
        int left = whole;
        for (const auto& news : player.All<SP_UpdateHP_MP_NPC>())
            if (news.uFieldUnique == boss) left = news.iCurHP;
        return whole - left;
    };
    const int lostOnFirst = lostByBlows(first, 1), lostOnLast = lostByBlows(second, 5);
    EXPECT_GT(lostOnFirst, 0);
    EXPECT_LT(lostOnLast, lostOnFirst / 2) << "though the first floor is on the same map";
}

TEST(GameServer, ABossOfAHarderFloorKeepsItsLifeInAnotherShape) {
    constexpr int Raid = 1, Harder = 5, RedWithRage = 2017;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("견우"));
    player.Order(Wanderer::Level, 50);
    player.Order(Wanderer::Money, 100'000);
    ASSERT_TRUE(player.EnterRaid(Raid, Harder));
    const uint32_t boss = player.Nearest(GoblinChief);
    const auto hasChanged = [&] {
        return std::ranges::any_of(player.All<SP_NPC_CHANGE>(),
                                   [](const SP_NPC_CHANGE& news) { return news._NpcIndex == RedWithRage; });
    };
    for (int blows = 0; blows < 30 && !hasChanged(); ++blows) {
        ASSERT_TRUE(player.WalkNear(boss));
        player.Strike(boss);
        server.Pass(600);
        player.Settle();
    }
    ASSERT_TRUE(hasChanged());
    player.Strike(boss);
    server.Pass(600);
    player.Settle();
    List<int> told;
    for (const auto& news : player.All<SP_UpdateHP_MP_NPC>())
        if (news.uFieldUnique == boss) told.Add(news.iCurHP);
    EXPECT_GT(told.Count(), 1);
    EXPECT_TRUE(std::ranges::is_sorted(told, std::greater())) << "it seems to be healed";
}
