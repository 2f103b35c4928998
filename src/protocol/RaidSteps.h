// How far the player has come in the raids on bosses: their steps open one after another.
#pragma once

#include "protocol/PacketRecord.h"
#include "protocol/Structures.h"

namespace PROTOCOL {
constexpr uint16_t SM_BOSS_RAID_STEPS = 1312;
constexpr uint16_t SM_BOSS_RAID_RULES = 1314;
constexpr uint16_t SM_BOSS_RAID_PAY = 1332;
} // namespace PROTOCOL

struct stRaidStep {
    int i32Raid = 0, i32Floor = 0; // 0: the list is over
    int i32IsOpen = 0;
    int i32OwnSeconds = 0;                 // of the quickest fight that was won; 0 none yet
    int i32Record = 0;                     // the seconds to beat
    int i32GiftItem = 0, i32GiftCount = 0; // for who wins it for the first time, and who beats the record
    WText<21> strHolder;                   // of the record
    int16_t i16GrownTo = 0;                // the level for which its boss is as strong as that ground's; 0 the usual
};

struct stRaidRules {
    int i32Raid = 0, i32Floor = 0; // 0: the list is over
    WireArray<int, 2> i32Skills;   // of the boss: their texts tell what is different there; 0 nothing
};

// It comes before the steps.
struct SP_BOSS_RAID_RULES : PacketRecord<PROTOCOL::SM_BOSS_RAID_RULES> {
    int i32Today = 0, i32Tomorrow = 0;     // the raids that pay double; 0 none
    int i32HereRaid = 0, i32HereFloor = 0; // where the player fights; 0 elsewhere
    WireArray<stRaidRules, 60> stRules;
};

// It comes before the entries that are left.
struct SP_BOSS_RAID_STEPS : PacketRecord<PROTOCOL::SM_BOSS_RAID_STEPS> {
    WireArray<stRaidStep, 60> stSteps;
};

// It comes before the result of a raid that was won.
struct SP_BOSS_RAID_PAY : PacketRecord<PROTOCOL::SM_BOSS_RAID_PAY> {
    int i32IsDoubled = 0; // since it was that of the day when he came
};
