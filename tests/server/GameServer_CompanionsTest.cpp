// A player who is alone on a raid has companions that no player controls. They fall and can be healed.
#include "RaidFighter.h"
#include "protocol/enums/PartyActions.h"

// A doctor stands before a boss.
class CompanionsTest : public RaidFighterTest {
protected:
    CompanionsTest() : RaidFighterTest(PCJob::Doctor) {}
    void MeetBossAt(int level) {
        constexpr int UntilTheBossComesMs = 14'000;
        player.Order(Wanderer::Level, level);
        ASSERT_TRUE(player.Enters());
        server.Pass(UntilTheBossComesMs);
        boss = player.Nearest(GoblinChief);
        ASSERT_TRUE(boss != 0 && player.WalkNear(boss));
    }

    static constexpr int Wounded = 80; // percent of his life
    static constexpr int TooWeak = 12, LevelOfBoss = 25;
    uint32_t boss = 0;
};

TEST_F(CompanionsTest, CanBeHealedAndStayBehind) {
    MeetBossAt(LevelOfBoss);
    ASSERT_EQ(player.Companions().Count(), 2);
    const PartyMemberInfo first = player.Companions()[0];
    EXPECT_TRUE(std::ranges::any_of(player.All<SP_Appear>(), [&](const SP_Appear& appear) {
        return appear.dwFieldUnique == first.fieldunique && appear._PC_Info.name == first.name.Text();
    }));

    // What the boss announces hits the companions, too.
    PartyMemberInfo wounded;
    for (int seconds = 0; seconds < 300 && wounded.charunique == 0; seconds++) {
        if (player.KnownLife() == 0) player.StandUp();
        player.Strike(boss);
        server.Pass(1000);
        for (const PartyMemberInfo& each : player.Companions())
            if (each.fHp > 0 && each.fHp < Wounded && player.KnownLife() > 0) wounded = each;
    }
    ASSERT_NE(wounded.charunique, 0u);
    player.Cast(NeedleSkill, wounded.fieldunique);
    const auto cast = player.Await<SP_Skill>();
    ASSERT_TRUE(cast);
    EXPECT_EQ(cast->dwFieldUnique2, wounded.fieldunique);
    server.Pass(1000);
    List<PartyMemberInfo> companions = player.Companions();
    const PartyMemberInfo* healed =
        companions.Find([&](const PartyMemberInfo& each) { return each.charunique == wounded.charunique; });
    ASSERT_TRUE(healed);
    EXPECT_GT(int{healed->fHp}, int{wounded.fHp});

    ASSERT_TRUE(player.Leaves());
    player.Settle();
    EXPECT_EQ(player.All<SP_Party>().Last().iType, static_cast<int>(PartyAction::Leave));
}

// He pays for standing up where he fell, so the fight must go on as it was.
TEST_F(CompanionsTest, StayWithWhoStandsUpWhereHeFell) {
    MeetBossAt(TooWeak);
    for (int seconds = 0; seconds < 300 && player.KnownLife() > 0; seconds++) {
        player.Strike(boss);
        server.Pass(1000);
    }
    ASSERT_EQ(player.KnownLife(), 0);
    ASSERT_FALSE(player.IsKnownDead(boss));
    const auto company = [&] {
        std::set<uint32_t> there;
        for (const PartyMemberInfo& each : player.Companions()) there.insert(each.fieldunique);
        return there;
    };
    const auto before = company();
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
        EXPECT_TRUE(i < told || news[i].iCurHP <= life) << "the boss has recovered";
        life = news[i].iCurHP;
    }
}
