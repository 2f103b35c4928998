// The dungeon where monsters come in waves: what each wave pays, how long it lasts, and the cards that help in it.
#include "TemporaryFolder.h"
#include "Wanderer.h"
#include "engine/Files.h"
#include "protocol/Clans.h"
#include "protocol/PackedDetails.h"
#include "server/dungeons/WaveDungeon.h"

#include <gtest/gtest.h>

namespace {
// A player for the dungeon of waves. The constructor brings him into play at the level given, but
// not into the dungeon: a test enters it before it calls WinsFirstWave.
class WaveFighter : public Wanderer {
public:
    static constexpr int Dungeon = 10, MonstersOfWave = 3;
    static constexpr int AnyLevel = 19;                       // high enough for the first floor
    static constexpr int Preparation = 10, LengthOfWave = 90; // seconds

    WaveFighter(Server::StandIn& server, int level) : Wanderer(server) {
        // A fatal ASSERT can't stand in a constructor, as it returns a value, so a failed start is
        // noted here and the test runs on.
        EXPECT_TRUE(Play("홍련"));
        Order(Level, level);
    }

    // Waits for the first wave and fells all of it.
    bool WinsFirstWave() {
        // Without this wait of ten seconds and a moment there would be no hare to hunt yet.
        server.Pass(Preparation * 1000 + MomentMs);
        for (int kills = 0; kills < MonstersOfWave; ++kills)
            if (!HuntHere(Hare)) return false;
        // The kill of the last hare has to be worked off and its news received, or callers would
        // count potions, paid waves and offers too early.
        server.Pass(MomentMs);
        Settle();
        return true;
    }
    // Works outside the dungeon, too: a refusal is also an answer, and gives false.
    bool TakesCard(int card) {
        CP_WAVE_DUNGEON_CARD_SELECT request;
        request._i32Index = card;
        Send(request);
        return Await<SP_WAVE_DUNGEON_CARD_SELECT>()->_i32Result == SP_WAVE_DUNGEON_CARD_SELECT::Taken;
    }

    // --- What he has been told
    int PaidWaves() { // how many waves of the first floor have paid him this week
        Send(CP_Dungeon_Info());
        return Await<SP_Dungeon_Info>()->_i32WaveDungeonRewardProgress;
    }
    int Potions() {
        // Each message tells how many potions he holds, not how many came in, so the last one
        // counts and nothing is added up. After news of 5 and then of 12 he has 12; without news
        // he has 0.
        int count = 0;
        for (const auto& news : All<SP_Item>())
            if (news.item.iIndex == Potion) count = static_cast<int>(news.item._ui32Count);
        return count;
    }
    int AttackPower() {
        constexpr int Melee = ToInt(BALANCE_POWER_PARTS32::MELEE_ATTACK_POWER);
        Settle();
        return All<SP_CharStat>().Last().balanceInfo._i32PartsArray[Melee];
    }
    WaveScore BestVisit() { // his best visit, as the ranking shows it
        CP_RANKING ranking;
        ranking._iType = ToInt(enum_RankingType::WaveDungeon);
        Send(ranking);
        // The ranking carries difficulty, wave and seconds packed into one number.
        return WaveScore::Unpack(Await<SP_RANKING>()->_myRank._i32score);
    }
};
} // namespace

TEST(GameServer, EachWavePaysOnceAWeek) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    WaveFighter player(server, WaveFighter::AnyLevel);
    EXPECT_EQ(player.PaidWaves(), 0);

    ASSERT_TRUE(player.EnterDungeon(WaveFighter::Dungeon));
    // The field holds the seconds left to wait, here 10, and no point in time.
    EXPECT_EQ(player.Await<SP_WAVE_DUNGEON_READY>()->_dwTimestamp, uint32_t{WaveFighter::Preparation});
    EXPECT_EQ(player.Nearest(Hare), 0u) << "they come with their wave";
    ASSERT_TRUE(player.WinsFirstWave());
    EXPECT_EQ(player.PaidWaves(), 1);
    const int potions = player.Potions();
    // If the first win brought no potions, the comparison after the second visit would prove
    // nothing.
    EXPECT_GT(potions, 0);
    ASSERT_TRUE(player.LeaveDungeon());

    ASSERT_TRUE(player.EnterDungeon(WaveFighter::Dungeon));
    ASSERT_TRUE(player.WinsFirstWave());
    // The second win is the same wave in the same week, so the count stays at 1. If he had 30
    // potions before, 39 still pass below, but 40 would count as a second payment.
    EXPECT_EQ(player.PaidWaves(), 1);
    constexpr int Pay = 10; // less than a wave pays, as hares may also drop a potion or two
    EXPECT_LT(player.Potions(), potions + Pay) << "it was paid before";
}

TEST(GameServer, TheFastestVisitToTheWavesIsRanked) {
    constexpr int Minute = 60;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    WaveFighter player(server, WaveFighter::AnyLevel);
    // Both visits win the same wave, so the seconds alone decide. The quick visit comes first, so
    // the later one, which idles for a minute, must not take its place.
    for (const int idleSeconds : {0, Minute}) {
        ASSERT_TRUE(player.EnterDungeon(WaveFighter::Dungeon));
        ASSERT_TRUE(player.WinsFirstWave());
        server.Pass(idleSeconds * 1000);
        ASSERT_TRUE(player.LeaveDungeon());
    }
    const WaveScore best = player.BestVisit();
    EXPECT_EQ(best.Difficulty, 1);
    EXPECT_EQ(best.Wave, 1);
    EXPECT_LT(best.Seconds, Minute);
}

TEST(GameServer, AWaveThatOutlastsItsTimeEndsTheVisit) {
    constexpr int Hardest = 3, LeastLevel = 60, UntilLedOutMs = 31'000;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    WaveFighter player(server, LeastLevel);
    ASSERT_TRUE(player.EnterDungeon(WaveFighter::Dungeon, Hardest));
    const auto waits = [&] { // how often he was told to wait: for a wave, or until he is led out
        player.Settle();
        return player.All<SP_WAVE_DUNGEON_READY>().Count();
    };
    const auto secondsTold = [&] {
        player.Settle();
        return static_cast<int>(player.All<SP_MUNPA_RAID_DUNGEON_TIME>().Last()._ui32DungeonTime);
    };
    // The time told on entering covers the wait and the wave: 10 + 90 = 100 seconds.
    EXPECT_EQ(secondsTold(), WaveFighter::Preparation + WaveFighter::LengthOfWave);
    // Stops after 99 of the 100 seconds, so the visit is still running.
    server.Pass((WaveFighter::Preparation + WaveFighter::LengthOfWave - 1) * 1000);
    EXPECT_EQ(waits(), 1);
    EXPECT_TRUE(player.TakesCard(1));
    EXPECT_EQ(secondsTold(), WaveFighter::LengthOfWave) << "it begins anew";
    // With these 89 seconds, 188 have passed since he entered. Had the card not started the 90
    // seconds anew, the visit would have ended long ago.
    server.Pass((WaveFighter::LengthOfWave - 1) * 1000);
    EXPECT_EQ(waits(), 1) << "the cards have hidden the fight until he took one";
    // Now 91 seconds have passed since the card, one more than the wave may last.
    server.Pass(2000);
    EXPECT_EQ(waits(), 2) << "to leave";
    EXPECT_EQ(secondsTold(), 0) << "no further wave comes";
    server.Pass(UntilLedOutMs);
    EXPECT_TRUE(player.EnterMap());
    EXPECT_EQ(player.BestVisit().Wave, 0) << "none was won";
}

TEST(GameServer, ACardOfTheWavesHelpsUntilTheyEnd) {
    constexpr int Fire = 1, Ice = 2;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    WaveFighter player(server, WaveFighter::AnyLevel);
    const int before = player.AttackPower();
    EXPECT_FALSE(player.TakesCard(Fire)) << "only there";

    ASSERT_TRUE(player.EnterDungeon(WaveFighter::Dungeon));
    // The first card can be taken at once, before any hare has come.
    EXPECT_TRUE(player.TakesCard(Fire));
    const int withOne = player.AttackPower();
    EXPECT_GT(withOne, before);
    EXPECT_FALSE(player.TakesCard(Ice)) << "one is enough";

    const auto offers = [&] { return player.All<SP_WAVE_DUNGEON_CARD_INFO>().Count(); };
    // The refused second choice has brought no new offer.
    EXPECT_EQ(offers(), 1);
    ASSERT_TRUE(player.WinsFirstWave());
    EXPECT_EQ(offers(), 2) << "the next wave brings another";
    // The same card may be taken again, and its gain comes on top of the first.
    EXPECT_TRUE(player.TakesCard(Fire));
    EXPECT_GT(player.AttackPower(), withOne);
    ASSERT_TRUE(player.LeaveDungeon());
    // Compared for equality, so neither of the two cards may leave anything behind.
    EXPECT_EQ(player.AttackPower(), before);
}

// Three cards are offered at a time, as if the waves dealt from a ring of cards: 1, 2, 3, then 4,
// 1, 2, then 3, 4, 1. Card 4 belongs to the second wave and isn't offered before it, while the
// third wave, which has no cards of its own, goes on where the second stopped.
TEST(GameServer, EachCardOfTheTableIsOfferedInItsTurn) {
    TemporaryFolder folder;
    const std::string path = folder.Path() + "/cards.txt";
    ASSERT_TRUE(Files::Write(path, "; index\twave\n1\t1\n2\t1\n3\t1\n4\t2\n"));
    const Server::Table cards(path);
    const auto offered = [&](int wave) { return Server::Places::Waves::CardsFor(wave, cards); };
    EXPECT_EQ(offered(1), (List<int>{1, 2, 3}));
    EXPECT_EQ(offered(2), (List<int>{4, 1, 2}));
    EXPECT_EQ(offered(3), (List<int>{3, 4, 1}));
}
