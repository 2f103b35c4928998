// Blows and skills as everybody sees them: several hits, misses, pushes, leaps and pauses.
#include "Wanderer.h"
#include "protocol/Limits.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/MoveKinds.h"
#include "server/Days.h"
#include "server/field/FightBook.h"

#include <gtest/gtest.h>

// A doctor throws several needles with one blow.
static void CheckNeedles(Wanderer& doctor, uint32_t dummy) {
    constexpr int Needles = 3;
    doctor.Strike(dummy);
    const auto needles = doctor.Await<SP_Attack>();
    ASSERT_TRUE(needles);
    EXPECT_EQ(HitCount::First.In(needles->_i32AttackCount), Needles);
    EXPECT_EQ(HitCount::Second.In(needles->_i32AttackCount), Needles);
    EXPECT_GT(needles->_ui32Damage[0] + needles->_ui32Damage[1] + needles->_ui32Damage[2], 0u);
}

// A fighter strikes with both fists.
static void CheckSecondFist(Server::StandIn& server, Wanderer& fighter, uint32_t dummy) {
    constexpr int SecondFist = 30, MostMisses = 20; // SecondFist: its damage in percent of the first one's
    for (int missed = 0; missed < MostMisses; missed++) {
        fighter.Strike(dummy);
        const auto fists = fighter.Await<SP_Attack>();
        ASSERT_TRUE(fists);
        server.Pass(1000);
        if (fists->dwFieldUnique != fighter.Own.dwFieldUnique || fists->_ui32Damage[0] == 0) continue;
        EXPECT_EQ(fists->ui32ExtraDamage[0], fists->_ui32Damage[0] * SecondFist / 100);
        return;
    }
    ADD_FAILURE() << "no blow has hit";
}

// The skill is followed by quick blows. Its pause goes on while the player is signed out.
static void CheckManyFists(Server::StandIn& server, Wanderer& fighter, uint32_t dummy) {
    constexpr int ManyFists = 1691, CoolDownMs = 7000; // the skill, and its pause
    constexpr int Fourth = 3, Part = 4; // the fourth quick blow; each of them does a quarter of the skill's damage
    fighter.Cast(ManyFists, dummy);
    const auto blows = fighter.Await<SP_ATTACK_EXTRA>();
    ASSERT_TRUE(blows);
    EXPECT_EQ(blows->_result, 0u) << "clients wait for a plain hit";
    const SP_Skill hit = fighter.All<SP_Skill>().Last();
    EXPECT_EQ(blows->_ui32Damage[Fourth], hit.uDamage / Part);
    ASSERT_TRUE(fighter.SignOut() && fighter.ChooseServer());
    server.Pass(5000); // meanwhile the pause goes on
    ASSERT_TRUE(fighter.Enter(fighter.Own.dwCharacterUnique));
    const auto pause = fighter.Await<SP_SKILL_COOL_TIME>();
    ASSERT_TRUE(pause);
    EXPECT_EQ(pause->_i32SKillidx, ManyFists);
    EXPECT_GT(pause->_i32CoolTime, 0);
    EXPECT_LE(pause->_i32CoolTime, CoolDownMs);
}

TEST(GameServer, LetsSomeClassesHitSeveralTimes) {
    constexpr int Dummy = 9998;
    constexpr Spot BesideTheDummies{163, 38};
    Server::StandIn server(Server::Options{.Operators = {"test1", "test2"}});
    Wanderer doctor(server), fighter(server, "test2");
    ASSERT_TRUE(doctor.Play("허임", PCJob::Doctor) && doctor.GoTo(FirstMap, BesideTheDummies));
    ASSERT_TRUE(fighter.Play("장사", PCJob::Fighter) && fighter.GoTo(FirstMap, BesideTheDummies));
    const uint32_t dummy = fighter.Nearest(Dummy);
    CheckNeedles(doctor, dummy);
    CheckSecondFist(server, fighter, dummy);
    CheckManyFists(server, fighter, dummy);
}

TEST(GameServer, PushesAMonsterOnceAfterASkill) {
    constexpr int TigerStance = 1601;
    Server::StandIn server;
    Wanderer fighter(server);
    ASSERT_TRUE(fighter.Play("장사", PCJob::Fighter) && fighter.WarpTo(Wanderer::FieldWarp));
    const uint32_t hare = fighter.Nearest(Hare);
    ASSERT_TRUE(hare != 0 && fighter.WalkNear(hare));
    const auto pushes = [&] {
        fighter.Cast(CP_Skill::KnockBack, hare);
        fighter.Settle();
        const auto moves = fighter.All<SP_NPCMove>();
        return std::count_if(moves.begin(), moves.end(), [&](const SP_NPCMove& move) {
            return move.dwFieldUnique == hare && move._i32Type == ToInt(MoveKind::Push);
        });
    };
    EXPECT_EQ(pushes(), 0) << "nothing has strengthened the blow";
    fighter.Cast(TigerStance, fighter.Own.dwFieldUnique);
    EXPECT_EQ(pushes(), 1);
    EXPECT_EQ(pushes(), 1) << "only one blow";
}

// The client's window of the ranking promises these bonuses for the places 1, 2, 3, 4, 10, 11 and the last one.
TEST(GameServer, ThePlaceAmongFightersCountsInTheirBlows) {
    for (const auto& [points, percent] : {std::pair(240, 10), {228, 7}, {216, 5}, {204, 3}, {132, 3}, {120, 1}, {0, 1}})
        EXPECT_EQ(Server::FightBook{.Points = points}.MoreDamage(0), percent) << points;
    constexpr uint32_t now = 100 * Server::Days::Day;
    const int week = static_cast<int>(Server::Days::WeekOf(Server::Days::OfPlayers(now)));
    for (const auto& [in, percent] : {std::pair(week - 1, 10), {week, 1}, {week - 2, 1}})
        EXPECT_EQ((Server::FightBook{.Weeks = {{in, {.Kills = 60}}}}.MoreDamage(now)), percent)
            << "who won the last week is ahead in this one";
}

TEST(GameServer, ALeapToAMonsterEndsBesideIt) {
    constexpr int Leap = 1611, Range = 6;
    Server::StandIn server;
    Wanderer fighter(server);
    ASSERT_TRUE(fighter.Play("견우", PCJob::Fighter) && fighter.WarpTo(Wanderer::FieldWarp));
    std::optional<Spot> landed;
    for (int tries = 0; tries < 200 && !landed; tries++) {
        const uint32_t boar = fighter.Nearest(Boar);
        const Spot to = fighter.SpotOf(boar);
        if (boar != 0 && to.StepsTo(fighter.At) > Range) {
            // Something stands in the way, so he gives this boar up.
            if (!fighter.StepTowards(to)) fighter.Lost.insert(boar);
            continue;
        }
        fighter.Cast(Leap, boar);
        fighter.Settle();
        for (const SP_Move& move : fighter.All<SP_Move>())
            if (move._i32Type == ToInt(MoveKind::Leap)) landed = Spot::Of(move._poition);
        server.Pass(5000);
    }
    ASSERT_TRUE(landed);
    EXPECT_GT(landed->StepsTo(fighter.At), 0);
    EXPECT_EQ(fighter.StepTo(*landed), SUCCESS) << "he stands there by now";
}

// A fighter beside somebody who outlives many of his blows.
class SeenBlowsTest : public testing::Test {
protected:
    void SetUp() override {
        ASSERT_TRUE(first.Play("장사", PCJob::Fighter) && second.Play("선비"));
        for (Wanderer* each : {&first, &second}) each->Order(Wanderer::Level, 150);
        ASSERT_TRUE(first.GoTo(KnownMap::Exile, Place) && second.GoTo(KnownMap::Exile, {Place.X + 1, Place.Y}));
        first.WantToFight();
    }
    void Use(int skill, const Wanderer& target) {
        first.Cast(skill, target.Own.dwFieldUnique);
        first.Settle();
    }

    static constexpr Spot Place{44, 30};
    Server::StandIn server{Server::Options{.Operators = {"test1", "test2"}}};
    Wanderer first{server, "test1"}, second{server, "test2"};
};

TEST_F(SeenBlowsTest, WhoIsPushedIsToldWhereHeStands) {
    constexpr int TigerStance = 1601;
    Use(TigerStance, first);
    Use(CP_Skill::KnockBack, second);
    second.Settle();
    const auto pushes = second.All<SP_Move>();
    ASSERT_FALSE(pushes.Empty());
    EXPECT_EQ(pushes.Last()._i32Type, ToInt(MoveKind::Push));
    EXPECT_GT(Spot::Of(pushes.Last()._poition).StepsTo(Place), 1);
}

TEST_F(SeenBlowsTest, ASkillWithoutDamageIsToldAsAMiss) {
    constexpr int Leap = 1611, Missed = 10, PauseMs = 20'000, MostTries = 100;
    bool hasMissed = false;
    for (int tries = 0; tries < MostTries && !hasMissed; ++tries) {
        Use(Leap, second);
        for (const SP_Skill& used : first.All<SP_Skill>()) {
            if (used.iSkillIndex != Leap || used.Type != SP_Skill::Hits) continue;
            const bool isMiss = used.uDamage == 0;
            EXPECT_EQ(HitDetail::Outcome.In(used._result) == Missed, isMiss);
            hasMissed |= isMiss;
        }
        server.Pass(PauseMs);
    }
    EXPECT_TRUE(hasMissed);
}

TEST(GameServer, ABossLeapsAtWhoComesToHisCamp) {
    constexpr Spot BesideIt{26, 65}, AcrossIt{26, 67}; // the boss strolls around there
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("선비"));
    player.Order(Wanderer::Level, 60);
    const auto hasLeapt = [&] {
        return std::ranges::any_of(player.All<SP_NPCMove>(), [](const auto& move) {
            return move._NpcIndex == BanditChief && move._i32Type == ToInt(MoveKind::Leap);
        });
    };
    for (int i = 0; i < 20 && !hasLeapt(); ++i) {
        ASSERT_TRUE(player.GoTo(FirstMap, i % 2 == 0 ? BesideIt : AcrossIt));
        server.Pass(5000);
        player.Settle();
    }
    EXPECT_TRUE(hasLeapt());
}
