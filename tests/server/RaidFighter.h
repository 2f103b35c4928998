// A player who goes on raids.
#pragma once

#include "PlayerTest.h"
#include "protocol/enums/DungeonActions.h"

class RaidFighter : public Wanderer {
public:
    using Wanderer::Wanderer;
    static constexpr int GoblinRaid = 1, FoxRaid = 2, GhostRaid = 3, KingRaid = 4, DragonRaid = 5, DroughtRaid = 6,
                         HaetaeRaid = 7, IronRaid = 8;
    static constexpr int FirstStep = 1;

    // Enters a raid, and has enough money for it.
    bool Enters(int raid = GoblinRaid, int step = FirstStep) {
        Order(Money, 1'000'000);
        return EnterRaid(raid, step);
    }
    // Strikes the boss from nearby until it falls, at most so many times.
    void StrikeBoss(uint32_t boss, int most, int pauseMs = BlowMs) {
        StrikesUntil(
            boss, [&] { return IsKnownDead(boss); }, most, pauseMs);
    }
    bool Leaves() {
        Send(CP_EXIT_BOSS_RAID());
        return EnterMap();
    }
    uint32_t Boss() { // the boss's id, by the news of its coming; 0 before that
        Settle();
        uint32_t boss = 0;
        for (const auto& news : All<SP_BOSS_RAID_PROCESS>())
            if (news._i32CurrentState == BossRaidState::BossComes) boss = static_cast<uint32_t>(news._MonsterIndex);
        return boss;
    }
};

// One player who goes on raids.
using RaidFighterTest = PlayerTestOf<RaidFighter>;
