// A player who is alone on a raid has companions that no player controls. They speak, fall and can be healed.
#include "RaidFighter.h"
#include "protocol/enums/PartyActions.h"

#include <gtest/gtest.h>

// A doctor stands before a boss that is as strong as he is.
class CompanionsTest : public testing::Test {
protected:
    void SetUp() override {
        constexpr int UntilTheBossComesMs = 14'000;
        ASSERT_TRUE(doctor.Play("허준", PCJob::Doctor));
        doctor.Order(Wanderer::Level, 25);
        ASSERT_TRUE(doctor.Enters());
        server.Pass(UntilTheBossComesMs);
        boss = doctor.Nearest(GoblinChief);
        ASSERT_TRUE(boss != 0 && doctor.WalkNear(boss));
    }
    static bool Says(const SP_Chat& line, const char* words) {
        return line.Msg.Text().find(words) != std::string::npos;
    }

    static constexpr int Needle = 1502;                           // the skill that heals
    static constexpr const char* CannotEscape = "피할 틈이 없소"; // a companion says this when he can't avoid a blow
    Server::StandIn server{Server::Options{.Operators = {"test1"}}};
    RaidFighter doctor{server, "test1"};
    uint32_t boss = 0;
};

TEST_F(CompanionsTest, CanBeHealedAndStayBehind) {
    ASSERT_EQ(doctor.Companions().Count(), 2);
    const PartyMemberInfo first = doctor.Companions()[0];
    EXPECT_TRUE(std::ranges::any_of(doctor.All<SP_Appear>(), [&](const SP_Appear& appear) {
        return appear.dwFieldUnique == first.fieldunique && appear._PC_Info.name == first.name.Text();
    }));

    // What the boss announces hits the companions, too.
    PartyMemberInfo wounded;
    for (int seconds = 0; seconds < 300 && wounded.charunique == 0; seconds++) {
        if (doctor.Life() == 0) doctor.StandUp();
        doctor.Strike(boss);
        server.Pass(1000);
        for (const PartyMemberInfo& each : doctor.Companions())
            if (each.fHp > 0 && each.fHp < 80 && doctor.Life() > 0) wounded = each;
    }
    ASSERT_NE(wounded.charunique, 0u);
    doctor.Cast(Needle, wounded.fieldunique);
    const auto cast = doctor.Await<SP_Skill>();
    ASSERT_TRUE(cast);
    EXPECT_EQ(cast->dwFieldUnique2, wounded.fieldunique);
    server.Pass(1000);
    for (const PartyMemberInfo& each : doctor.Companions())
        if (each.charunique == wounded.charunique) {
            EXPECT_TRUE(each.fHp > wounded.fHp) << each.fHp;
        }

    ASSERT_TRUE(doctor.Leaves());
    doctor.Settle();
    EXPECT_EQ(doctor.All<SP_Party>().Last().iType, static_cast<int>(PartyAction::Leave));
}

TEST_F(CompanionsTest, WhoIsHealedInTimeWithstandsTheBlow) {
    constexpr int Soup = 2002, StepMs = 500, StepsOfABlow = 8;
    const uint64_t soup = doctor.Give(Soup, 500); // he heals himself when he needs it more than a companion
    int answered = 0;                             // how many of the companions' lines he has looked at
    bool withstands = false;
    for (int steps = 0; steps < 600 && !withstands; steps++) {
        if (doctor.Life() == 0) doctor.StandUp();
        if (steps % StepsOfABlow == 0) doctor.Strike(boss);
        doctor.Use(Soup, soup);
        server.Pass(StepMs);
        doctor.Settle();
        const auto lines = doctor.All<SP_Chat>();
        for (; answered < lines.Count(); answered++) {
            withstands |= Says(lines[answered], "버텼소");
            // Clients aim this skill at the player himself while he has chosen the boss.
            if (Says(lines[answered], CannotEscape)) doctor.Cast(Needle, doctor.Own.dwFieldUnique);
        }
    }
    EXPECT_TRUE(withstands);
}

TEST_F(CompanionsTest, CheerAfterAWinAndCallForHelpNoMore) {
    constexpr int UntilItAnnouncesSomethingMs = 4500, UntilAllHaveCheeredMs = 20'000;
    doctor.Strike(boss);
    doctor.Settle();
    server.Pass(UntilItAnnouncesSomethingMs);
    doctor.GrowUp();
    ASSERT_TRUE(doctor.Fells(boss));
    server.Pass(UntilAllHaveCheeredMs);
    doctor.Settle();
    int cheers = 0, cries = 0; // cries: after the fight is won
    bool isWon = false;
    for (const SP_Chat& line : doctor.All<SP_Chat>()) {
        isWon |= Says(line, "이겼소");
        cheers += Says(line, "이겼소") || Says(line, "해냈소");
        cries += isWon && Says(line, CannotEscape);
    }
    EXPECT_EQ(cheers, 2);
    EXPECT_EQ(cries, 0);
}

// He pays for standing up where he fell, so the fight must go on as it was.
TEST_F(CompanionsTest, StayWithWhoStandsUpWhereHeFell) {
    for (int seconds = 0; seconds < 300 && doctor.Life() > 0; seconds++) {
        doctor.Strike(boss);
        server.Pass(1000);
    }
    ASSERT_EQ(doctor.Life(), 0);
    ASSERT_FALSE(doctor.IsDead(boss));
    const auto company = [&] {
        std::set<uint32_t> there;
        for (const PartyMemberInfo& each : doctor.Companions()) there.insert(each.fieldunique);
        return there;
    };
    const auto before = company();
    const int told = doctor.All<SP_UpdateHP_MP_NPC>().Count();
    doctor.StandUp();
    ASSERT_TRUE(doctor.Await<SP_Resurrection>());
    server.Pass(9000);
    doctor.Settle();
    EXPECT_EQ(company(), before);
    int life = 0;
    const auto news = doctor.All<SP_UpdateHP_MP_NPC>();
    for (int i = 0; i < news.Count(); i++) {
        if (news[i].uFieldUnique != boss) continue;
        EXPECT_TRUE(i < told || news[i].iCurHP <= life) << "the boss has recovered";
        life = news[i].iCurHP;
    }
}
