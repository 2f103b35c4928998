// What most tests of sieges begin with: a new and rich clan, whose master is in the game. He may give an operator's
// orders, and so may a second player (test2). When it can't be founded, the test ends there. All can be tried at once,
// so a war begins seconds after it was declared, and friends win it for a master who doesn't come.
#pragma once

#include "CastleFighter.h"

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
    void HireOneFor(int castle) {
        constexpr int Bounty = 1'000'000;
        ASSERT_EQ(master.RaiseArmy(Bounty, 0, castle), SUCCESS);
        master.Send(CP_Mercenary_RequestList{.iCastleID = castle});
        const uint32_t first = master.Await<SP_Mercenary_RequestList>()->m_MercenaryRequestList[0].charUnique;
        ASSERT_EQ(master.AnswerVolunteer(first, true, castle), SUCCESS);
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

    CastleFighter rival{server, "test2"};
};
