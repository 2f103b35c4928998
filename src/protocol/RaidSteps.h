// The difficulty steps of the raids on bosses. The player opens one after another.
#pragma once

#include "protocol/PacketRecord.h"
#include "protocol/Structures.h"

namespace PROTOCOL {
constexpr uint16_t SM_BOSS_RAID_STEPS = 1312;
constexpr uint16_t SM_BOSS_RAID_RULES = 1314;
constexpr uint16_t SM_BOSS_RAID_PAY = 1332;
constexpr uint16_t SM_BOSS_RAID_SPOILS = 1348;
} // namespace PROTOCOL

struct stRaidStep {
    int i32Raid = 0, i32Floor = 0; // 0 marks the end of the list
    int i32IsOpen = 0;
    int i32OwnSeconds = 0;                 // how long the player's fastest victory took; 0: he hasn't won yet
    int i32Record = 0;                     // the record in seconds
    int i32GiftItem = 0, i32GiftCount = 0; // the gift for the player's first victory, and for beating the record
    WText<21> strHolder;                   // who holds the record
    int16_t i16GrownTo = 0;                // the level to which the boss has grown; 0: the boss has its usual strength
};

struct stRaidRules {
    int i32Raid = 0, i32Floor = 0; // 0 marks the end of the list
    WireArray<int, 2> i32Skills;   // skills of the boss, whose texts explain the special rules of this step; 0: none
};

// This message is sent before SP_BOSS_RAID_STEPS.
struct SP_BOSS_RAID_RULES : PacketRecord<PROTOCOL::SM_BOSS_RAID_RULES> {
    int i32Today = 0, i32Tomorrow = 0;     // the raids that pay double today and tomorrow; 0: none
    int i32HereRaid = 0, i32HereFloor = 0; // the raid in which the player is now; 0: none
    WireArray<stRaidRules, 60> stRules;
};

// This message is sent before the entries that the player has left.
struct SP_BOSS_RAID_STEPS : PacketRecord<PROTOCOL::SM_BOSS_RAID_STEPS> {
    WireArray<stRaidStep, 60> stSteps;
};

// This message is sent before the result of a raid that was won.
struct SP_BOSS_RAID_PAY : PacketRecord<PROTOCOL::SM_BOSS_RAID_PAY> {
    int i32IsDoubled = 0; // 1: the raid pays double, because it was the raid of the day when the player entered
};

struct stRaidSpoil {
    int i32Item = 0, i32Count = 0; // 0 marks the end of the list
};

// This message is sent before that result, too. It lists what the player got besides the reward for his rank: what the
// boss has left, and gifts. The best comes first.
struct SP_BOSS_RAID_SPOILS : PacketRecord<PROTOCOL::SM_BOSS_RAID_SPOILS> {
    WireArray<stRaidSpoil, 10> stSpoils;
};
