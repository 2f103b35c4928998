// Blows and skills as everybody sees them: several hits, misses, pushes, leaps and pauses.
#include "PlayerTest.h"
#include "TheWorld.h"
#include "protocol/KnownNumbers.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/MoveKinds.h"
#include "protocol/enums/World.h"
#include "server/field/OnMap.h"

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
        server.Pass(SecondMs);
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
    Server::StandIn server(Server::Options{.Operators = {"test1", "test2"}});
    Wanderer doctor(server), fighter(server, "test2");
    ASSERT_TRUE(doctor.Play("허임", PCJob::Doctor) && doctor.GoTo(FirstMap, BeforeTheDummies));
    ASSERT_TRUE(fighter.Play("장사", PCJob::Fighter) && fighter.GoTo(FirstMap, BeforeTheDummies));
    const uint32_t dummy = fighter.Nearest(Dummy);
    CheckNeedles(doctor, dummy);
    CheckSecondFist(server, fighter, dummy);
    CheckManyFists(server, fighter, dummy);
}

static constexpr int TigerStance = 1601; // a skill of fighters; the first blow after it pushes its target away

// A fighter in the fields.
class FighterTest : public PlayerTest {
protected:
    FighterTest() : PlayerTest(PCJob::Fighter) {}
    void SetUp() override { ASSERT_TRUE(player.WarpTo(Wanderer::FieldWarp)); }
};

TEST_F(FighterTest, OnlyTheFirstBlowAfterTheStanceOfTheTigerPushesAMonster) {
    const uint32_t hare = player.Nearest(Hare);
    ASSERT_TRUE(hare != 0 && player.WalkNear(hare));
    const auto pushes = [&] {
        player.Cast(CP_Skill::KnockBack, hare);
        player.Settle();
        const auto moves = player.All<SP_NPCMove>();
        return std::count_if(moves.begin(), moves.end(), [&](const SP_NPCMove& move) {
            return move.dwFieldUnique == hare && move._i32Type == ToInt(MoveKind::Push);
        });
    };
    EXPECT_EQ(pushes(), 0) << "nothing has strengthened the blow";
    player.Cast(TigerStance, player.Own.dwFieldUnique);
    EXPECT_EQ(pushes(), 1);
    EXPECT_EQ(pushes(), 1) << "as before, since only one blow has pushed";
}

TEST_F(FighterTest, ALeapToAMonsterEndsBesideIt) {
    constexpr int Range = 6, PauseMs = 5000; // how far the skill reaches in tiles, and its pause
    std::optional<Spot> landed;
    for (int tries = 0; tries < 200 && !landed; tries++) {
        const uint32_t boar = player.Nearest(Boar);
        if (boar == 0) {
            server.Pass(PauseMs); // until one comes
            continue;
        }
        const Spot to = player.KnownSpotOf(boar);
        if (to.StepsTo(player.At) > Range) {
            // Something stands in the way, so he gives this boar up.
            if (!player.StepTowards(to)) player.Lost.insert(boar);
            continue;
        }
        player.Cast(LeapSkill, boar);
        player.Settle();
        for (const SP_Move& move : player.All<SP_Move>())
            if (move._i32Type == ToInt(MoveKind::Leap)) landed = Spot::Of(move._poition);
        server.Pass(PauseMs);
    }
    ASSERT_TRUE(landed);
    EXPECT_GT(landed->StepsTo(player.At), 0);
    EXPECT_EQ(player.StepTo(*landed), SUCCESS) << "he stands there by now";
}

// A fighter beside somebody who outlives many of his blows.
class SeenBlowsTest : public testing::Test {
protected:
    void SetUp() override {
        ASSERT_TRUE(first.Play("장사", PCJob::Fighter) && second.Play("선비"));
        for (Wanderer* each : {&first, &second}) each->Order(Wanderer::Level, 150);
        ASSERT_TRUE(first.GoTo(KnownMap::Exile, Place) && second.GoTo(KnownMap::Exile, Beside(Place)));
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
    Use(TigerStance, first);
    Use(CP_Skill::KnockBack, second);
    second.Settle();
    const auto pushes = second.All<SP_Move>();
    ASSERT_FALSE(pushes.Empty());
    EXPECT_EQ(pushes.Last()._i32Type, ToInt(MoveKind::Push));
    EXPECT_GT(Spot::Of(pushes.Last()._poition).StepsTo(Place), 1);
}

TEST_F(SeenBlowsTest, ASkillWithoutDamageIsToldAsAMiss) {
    constexpr int PauseMs = 20'000, MostTries = 100;
    constexpr int Missed = ToInt(SKILL_ACTION_ERROR::SKILL_ACTION_RIDE_HORSE); // clients show it as a miss
    bool hasMissed = false;
    for (int tries = 0; tries < MostTries && !hasMissed; ++tries) {
        Use(LeapSkill, second);
        for (const SP_Skill& used : first.All<SP_Skill>()) {
            if (used.iSkillIndex != LeapSkill || used.Type != SP_Skill::Hits) continue;
            const bool isMiss = used.uDamage == 0;
            EXPECT_EQ(HitDetail::Outcome.In(used._result) == Missed, isMiss);
            hasMissed |= isMiss;
        }
        server.Pass(PauseMs);
    }
    EXPECT_TRUE(hasMissed);
}

TEST_F(PlayerTest, ABossLeapsAtWhoComesToHisCamp) {
    constexpr Spot BesideIt{26, 65}, AcrossIt{26, 67}; // the boss strolls around there
    constexpr int LooksMs = 5000;                      // until the boss has noticed him
    player.Order(Wanderer::Level, 60);
    const auto hasLeapt = [&] {
        return std::ranges::any_of(player.All<SP_NPCMove>(), [](const auto& move) {
            return move._NpcIndex == BanditChief && move._i32Type == ToInt(MoveKind::Leap);
        });
    };
    for (int i = 0; i < 20 && !hasLeapt(); ++i) {
        ASSERT_TRUE(player.GoTo(FirstMap, i % 2 == 0 ? BesideIt : AcrossIt));
        server.Pass(LooksMs);
        player.Settle();
    }
    EXPECT_TRUE(hasLeapt());
}

TEST(GameServer, WhoeverHasAnyLifeLeftDoesNotLookFallen) {
    constexpr int Most = 500;
    for (const auto& [life, shown] : {std::pair{0, 0}, {1, 1}, {250, 50}, {Most, 100}})
        EXPECT_EQ(Server::LifeInPercent(life, Most), shown) << life;
    const int ofDummy = TheWorld().Npcs.at(Dummy).Hp;
    EXPECT_EQ(Server::LifeInPercent(ofDummy, ofDummy), 100) << "theirs is the longest life";
}
