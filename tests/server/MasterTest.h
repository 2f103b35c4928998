// What most tests of sieges begin with: a new and rich clan, whose master is in the game. He may give an operator's
// orders, and so may a second player (test2). When it can't be founded, the test ends there. All can be tried at once,
// so a war begins seconds after it was declared, and friends win it for a master who doesn't come.
#pragma once

#include "CastleFighter.h"
#include "game/rules/SiegeRules.h"
#include "protocol/PackedDetails.h"

#include <gtest/gtest.h>

#include <stdexcept>

class MasterTest : public testing::Test {
protected:
    MasterTest() {
        if (master.Play("홍길동")) clan = master.FoundClan();
        if (clan == 0) throw std::runtime_error("the clan can't be founded");
        server.SetTrial();
    }

    // Raises an army for the clan, and takes in the first one who asks to join it.
    void HireOneFor(int castle) { HireOneFor(castle, master); }
    static void HireOneFor(int castle, CastleFighter& leader) {
        constexpr int Bounty = 1'000'000;
        ASSERT_EQ(leader.RaiseArmy(Bounty, 0, castle), SUCCESS);
        leader.Send(CP_Mercenary_RequestList{.iCastleID = castle});
        const uint32_t first = leader.Await<SP_Mercenary_RequestList>()->m_MercenaryRequestList[0].charUnique;
        ASSERT_EQ(leader.AnswerVolunteer(first, true, castle), SUCCESS);
    }

    Server::StandIn server{Server::Options{.Operators = {"test1", "test2"}}};
    CastleFighter master{server, "test1"};
    uint32_t clan = 0; // its number
};

// The same with a second player, who can found another clan.
class RivalsTest : public MasterTest {
protected:
    RivalsTest() {
        if (!rival.Play("임꺽정")) throw std::runtime_error("the rival can't get into the game");
    }

    // The soldiers of the attackers whom a player has seen. None of them may be his foe.
    static int SoldiersBeside(CastleFighter& attacker) {
        attacker.Settle();
        std::set<uint32_t> seen;
        for (const SP_NPCAppear& each : attacker.All<SP_NPCAppear>()) {
            if (each._NpcIndex != SiegeRules::Soldiers) continue;
            seen.insert(each.dwFieldUnique);
            EXPECT_EQ(AppearDetail::AttacksFirst.In(each._detail), 0);
        }
        return static_cast<int>(seen.size());
    }

    CastleFighter rival{server, "test2"};
};
