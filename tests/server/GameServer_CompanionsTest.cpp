// A player who is alone on a raid has companions that no player controls.
#include "RaidFighter.h"
#include "protocol/enums/PartyActions.h"

// A player stands before a boss.
class CompanionsTest : public RaidFighterTest {
protected:
    // The level is set before he enters, and the boss is looked for only after its time to come.
    // Nearest gives 0 when there is none, so that is checked before he walks to it.
    void MeetBossAt(int level) {
        constexpr int UntilTheBossComesMs = 14'000;
        player.Order(Wanderer::Level, level);
        ASSERT_TRUE(player.Enters());
        server.Pass(UntilTheBossComesMs);
        boss = player.Nearest(GoblinChief);
        ASSERT_TRUE(boss != 0 && player.WalkNear(boss));
    }

    // At LevelOfBoss he can strike for a while; at TooWeak he has to fall while the boss still
    // lives, which the second test depends on.
    static constexpr int TooWeak = 12, LevelOfBoss = 25;
    uint32_t boss = 0;
};

TEST_F(CompanionsTest, FightBesideHimAndStayBehind) {
    MeetBossAt(LevelOfBoss);
    ASSERT_EQ(player.Companions().Count(), 2);
    const PartyMemberInfo first = player.Companions()[0];
    // Number and name must both agree, so the companion in the party is the same one that is seen
    // on the map.
    EXPECT_TRUE(std::ranges::any_of(player.All<SP_Appear>(), [&](const SP_Appear& appear) {
        return appear.dwFieldUnique == first.fieldunique && appear._PC_Info.name == first.name.Text();
    }));

    for (int seconds = 0; seconds < 20; seconds++) {
        player.Strike(boss);
        server.Pass(1000);
    }
    player.Settle();
    // The ranking can also hold the player himself, so the companion is picked out by name, and
    // only damage of its own counts.
    EXPECT_TRUE(std::ranges::any_of(player.All<SP_BOSS_RAID_PROCESS>().Last().stRank, [&](const auto& fighter) {
        return fighter.strName == first.name.Text() && fighter.i64Damage > 0;
    })) << "they fight, too";

    ASSERT_TRUE(player.Leaves());
    player.Settle();
    EXPECT_EQ(player.All<SP_Party>().Last().iType, static_cast<int>(PartyAction::Leave));
}

// He pays for standing up where he fell, so the fight must go on as it was.
TEST_F(CompanionsTest, StayWithWhoStandsUpWhereHeFell) {
    MeetBossAt(TooWeak);
    // Ends as soon as he has fallen; the 300 seconds are only a limit.
    for (int seconds = 0; seconds < 300 && player.KnownLife() > 0; seconds++) {
        player.Strike(boss);
        server.Pass(1000);
    }
    ASSERT_EQ(player.KnownLife(), 0);
    ASSERT_FALSE(player.IsKnownDead(boss));
    // A set, because the order in the party doesn't matter. A companion that was replaced by a new
    // one has another number and makes the sets differ.
    const auto company = [&] {
        std::set<uint32_t> there;
        for (const PartyMemberInfo& each : player.Companions()) there.insert(each.fieldunique);
        return there;
    };
    const auto before = company();
    // Marks where the news from after his fall begins.
    const int told = player.All<SP_UpdateHP_MP_NPC>().Count();
    player.StandUp();
    ASSERT_TRUE(player.Await<SP_Resurrection>());
    constexpr int AWhileMs = 9000; // monsters recover after ten seconds without a fight
    server.Pass(AWhileMs);
    player.Settle();
    EXPECT_EQ(company(), before);
    int life = 0;
    const auto news = player.All<SP_UpdateHP_MP_NPC>();
    for (int i = 0; i < news.Count(); i++) {
        if (news[i].uFieldUnique != boss) continue;
        // Earlier news isn't judged but still sets life, so the first news after the fall is
        // compared with the last one before it. 500 and then 480 is fine; 480 and then 900 means
        // that the boss has recovered.
        EXPECT_TRUE(i < told || news[i].iCurHP <= life) << "the boss has recovered";
        life = news[i].iCurHP;
    }
}
