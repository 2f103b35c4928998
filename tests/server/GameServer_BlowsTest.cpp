// Blows with several hits, skills that others follow and that cool down, and bosses who change their shape.
#include "Wanderer.h"
#include "server/Days.h"
#include "server/field/FightBook.h"
#include "tables/ResultCodes.h"

#include <gtest/gtest.h>

TEST(GameServer, LetsSomeClassesHitSeveralTimes) {
    constexpr int Doctor = 5, Fighter = 6, Dummy = 9998, ManyFists = 1691;
    Server::StandIn server(Server::Options{.Operators = {"test1", "test2"}});
    Wanderer doctor(server), fighter(server, "test2");
    ASSERT_TRUE(doctor.Play("허임", Doctor) && doctor.GoTo(101, {163, 38}));
    ASSERT_TRUE(fighter.Play("장사", Fighter) && fighter.GoTo(101, {163, 38}));
    const uint32_t dummy = fighter.Nearest(Dummy);

    doctor.Strike(dummy);
    const auto needles = doctor.Await<SP_Attack>();
    ASSERT_TRUE(needles);
    EXPECT_EQ(needles->_i32AttackCount, 0x33);
    EXPECT_GT(needles->_ui32Damage[0] + needles->_ui32Damage[1] + needles->_ui32Damage[2], 0u);
    for (uint32_t missed = 0; missed < 20; missed++) {
        fighter.Strike(dummy);
        const auto fists = fighter.Await<SP_Attack>();
        ASSERT_TRUE(fists);
        server.Pass(1000);
        if (fists->dwFieldUnique != fighter.Own.dwFieldUnique || fists->_ui32Damage[0] == 0) continue;
        EXPECT_EQ(fists->ui32ExtraDamage[0], fists->_ui32Damage[0] * 30 / 100);
        break;
    }

    // Quick blows follow the skill, and its pause outlasts a sign-out.
    CP_Skill skill;
    skill.iSkillIndex = ManyFists;
    skill.dwFieldUnique = dummy;
    fighter.Send(skill);
    const auto blows = fighter.Await<SP_ATTACK_EXTRA>();
    ASSERT_TRUE(blows);
    EXPECT_EQ(blows->_result, 0u) << "clients wait for a plain hit";
    const SP_Skill hit = fighter.All<SP_Skill>().Last();
    EXPECT_EQ(blows->_ui32Damage[3], hit.uDamage / 4);
    ASSERT_TRUE(fighter.SignOut() && fighter.ChooseServer());
    server.Pass(5000);
    ASSERT_TRUE(fighter.Enter(fighter.Own.dwCharacterUnique));
    const auto pause = fighter.Await<SP_SKILL_COOL_TIME>();
    ASSERT_TRUE(pause);
    EXPECT_EQ(pause->_i32SKillidx, ManyFists);
    EXPECT_GT(pause->_i32CoolTime, 0);
    EXPECT_LE(pause->_i32CoolTime, 7000);
}

TEST(GameServer, PushesAMonsterOnceAfterASkill) {
    constexpr int Fighter = 6, Hare = 2001, TigerStance = 1601;
    Server::StandIn server;
    Wanderer fighter(server);
    ASSERT_TRUE(fighter.Play("장사", Fighter) && fighter.WarpTo(Wanderer::FieldWarp));
    const uint32_t hare = fighter.Nearest(Hare);
    ASSERT_TRUE(hare != 0 && fighter.WalkNear(hare));
    const auto pushes = [&] {
        CP_Skill push;
        push.iSkillIndex = CP_Skill::KnockBack;
        push.dwFieldUnique = hare;
        fighter.Send(push);
        fighter.Settle();
        const auto moves = fighter.All<SP_NPCMove>();
        return std::count_if(moves.begin(), moves.end(),
                             [&](const SP_NPCMove& move) { return move.dwFieldUnique == hare && move._i32Type == 1; });
    };
    EXPECT_EQ(pushes(), 0) << "nothing has strengthened the blow";
    CP_Skill skill;
    skill.iSkillIndex = TigerStance;
    skill.dwFieldUnique = fighter.Own.dwFieldUnique;
    fighter.Send(skill);
    EXPECT_EQ(pushes(), 1);
    EXPECT_EQ(pushes(), 1) << "only one blow";
}

TEST(GameServer, LetsABossTakeAnotherShapeAndBarTheWay) {
    constexpr int Cave = 415, Fox = 2012, Enraged = 2013, Stone = 3051, Awake = 3052;
    Server::StandIn server(Server::Options{.Operators = {"test1", "test2"}});
    Wanderer hunter(server), late(server, "test2");
    ASSERT_TRUE(hunter.Play("포수"));
    hunter.Order(Wanderer::Level, 100);
    ASSERT_TRUE(hunter.GoTo(Cave, {93, 43}));
    const uint32_t fox = hunter.Nearest(Fox), stone = hunter.Nearest(Stone);
    ASSERT_TRUE(fox != 0 && stone != 0);
    const auto becomes = [&](uint32_t id) {
        int kind = 0;
        for (const auto& news : hunter.All<SP_NPC_CHANGE>())
            if (news.dwFieldUnique == id) kind = news._NpcIndex;
        return kind;
    };
    for (int blows = 0; blows < 200 && becomes(fox) == 0 && hunter.WalkNear(fox); blows++) {
        hunter.Strike(fox);
        server.Pass(600);
        hunter.Settle();
    }
    ASSERT_EQ(becomes(fox), Enraged);
    server.Pass(200);
    hunter.Settle();
    ASSERT_EQ(becomes(stone), Awake);
    const Spot at = hunter.SpotOf(stone);
    std::set<std::pair<int, int>> barred;
    for (const auto& news : hunter.All<SP_TempBlock>())
        if (const Spot tile = Spot::Of(news._poition); tile.StepsTo(at) <= 1) barred.insert({tile.X, tile.Y});
    EXPECT_EQ(barred.size(), 8u) << "all around it";

    // Whoever comes later sees both as they are, and finds the way barred until she has fallen.
    ASSERT_TRUE(late.Play("늦둥이") && late.GoTo(Cave, {at.X, at.Y + (at.Y > 40 ? -2 : 2)}));
    EXPECT_NE(late.Nearest(Awake), 0u);
    const Spot into{at.X, at.Y + (at.Y > 40 ? -1 : 1)};
    EXPECT_EQ(late.StepTo(into), ENUM_ALL_ERROR_MOVE_TILE_MOVE_TIELE_UNIT);
    for (int blows = 0; blows < 200 && !hunter.IsDead(fox) && hunter.WalkNear(fox); blows++) {
        hunter.Strike(fox);
        server.Pass(600);
        hunter.Settle();
    }
    ASSERT_TRUE(hunter.IsDead(fox));
    server.Pass(200);
    EXPECT_EQ(late.StepTo(into), SUCCESS);
}

// As the client's window of the ranking tells it, for the places 1, 2, 3, 4, 10, 11 and the last.
TEST(GameServer, ThePlaceAmongFightersCountsInTheirBlows) {
    for (const auto& [points, percent] : {std::pair(240, 10), {228, 7}, {216, 5}, {204, 3}, {132, 3}, {120, 1}, {0, 1}})
        EXPECT_EQ(Server::FightBook{.Points = points}.MoreDamage(0), percent) << points;
    constexpr uint32_t now = 100 * Server::Days::Day;
    const int week = static_cast<int>(Server::Days::WeekOf(Server::Days::OfPlayers(now)));
    for (const auto& [in, percent] : {std::pair(week - 1, 10), {week, 1}, {week - 2, 1}})
        EXPECT_EQ((Server::FightBook{.Weeks = {{in, {.Kills = 60}}}}.MoreDamage(now)), percent)
            << "who won the last week is ahead in this one";
}
