// Enumerations of the global game state and the stat block.
#pragma once

#include <cstdint>

// Why the player can't warp now (game/rules/WarpRules.h). The values are numbers of bits, counted from 0.
enum class enum_TryWarpBit : int32_t {
    IsDead = 0,
    NoneWarpIndex_TextNotFilled = 1,
    NoneWarpIndex = 2,
    CanNotWarpPlaceHere_ByQuest_OnMapInfo = 3,
    GwangSal = 4,
    OnTraning = 5,
    OnDungeon = 6,
    OnTutorial = 7,
    OnMapLoad = 8,
    PartyDungeonReady = 9,
    SiegeField = 10
};

// How a sound is played: GameSounds::AudioProcess.
enum class SoundPlayType : int32_t { Basic = 0, Delay = 1, Voice = 2, Voice_Alarm = 3 };

enum class PCSex : int32_t { Man = 0, Woman = 1 };

enum class PCPartisan_2914K : int32_t { Neutrality = 0, Jeongpa = 1, Sapa = 2 }; // factions: the upright, the wicked

// Whether the player has locked an item, so that it can't be lost by mistake.
enum class ItemLock : int32_t { Lock = 1, UnLock = 0 };

// The places of the stats in BalanceInfo: here the highest life and energy.
enum class BALANCE_POWER_PARTS64 : int32_t { HP = 0, MP = 1, MAX = 2 };

// The places of its other stats. They are points, but CRITICAL_PER is in percent, and ATTACK_SPEED in hundredths of
// attacks a second. HIT makes the character's blows hit, and MISS lets him avoid those of others. STIFFNSS is the
// stagger after a blow: STIFFNSS_HIT staggers others, and STIFFNSS_MISS keeps him from staggering.
enum class BALANCE_POWER_PARTS32 : int32_t {
    MELEE_ATTACK_POWER = 0,
    RANGED_ATTACK_POWER = 1,
    MAGIC_ATTACK_POWER = 2,
    MELEE_ATTACK_DEFENSE = 3,
    RANGED_ATTACK_DEFENSE = 4,
    MAGIC_ATTACK_DEFENSE = 5,
    STR = 6,
    DEX = 7,
    INT = 8,
    WIS = 9,
    CON = 10,
    CHA = 11,
    ATTACK_SPEED = 12,
    BONUS_STAT_POINT = 13,
    BONUS_SKILL_POINT = 14,
    INCREASE_HP_RECOVERY = 15,
    INCREASE_MP_RECOVERY = 16,
    INCREASE_HP_NATURE_RECOVERY = 17,
    INCREASE_MP_NATURE_RECOVERY = 18,
    INCREASE_MELEE_ATTACK_POWER = 19,
    INCREASE_MELEE_ATTACK_DEFENSE = 20,
    INCREASE_MELEE_ATTACK_DAMAGE = 21,
    INCREASE_MELEE_SKILL_DAMAGE = 22,
    INCREASE_MELEE_ATTACK_ADD_DAMAGE = 23,
    INCREASE_ATTACK_CRITICAL_DAMAGE = 24,
    INCREASE_MELEE_ATTACK_DEFENSE_IGNORE = 25,
    INCREASE_MELEE_ATTACK_DAMAGE_IGNORE = 26,
    INCREASE_MELEE_SKILL_DAMAGE_IGNORE = 27,
    INCREASE_MELEE_ATTACK_ADD_DAMAGE_IGNORE = 28,
    INCREASE_ATTACK_CRITICAL_DAMAGE_IGNORE = 29,
    INCREASE_RANGED_ATTACK_POWER = 30,
    INCREASE_RANGED_ATTACK_DEFENSE = 31,
    INCREASE_RANGED_ATTACK_DAMAGE = 32,
    INCREASE_RANGED_SKILL_DAMAGE = 33,
    INCREASE_RANGED_ATTACK_ADD_DAMAGE = 34,
    INCREASE_RANGED_ATTACK_DEFENSE_IGNORE = 35,
    INCREASE_RANGED_ATTACK_DAMAGE_IGNORE = 36,
    INCREASE_RANGED_SKILL_DAMAGE_IGNORE = 37,
    INCREASE_RANGED_ATTACK_ADD_DAMAGE_IGNORE = 38,
    INCREASE_MAGIC_ATTACK_POWER = 39,
    INCREASE_MAGIC_ATTACK_DEFENSE = 40,
    INCREASE_MAGIC_ATTACK_DAMAGE = 41,
    INCREASE_MAGIC_SKILL_DAMAGE = 42,
    INCREASE_MAGIC_ATTACK_ADD_DAMAGE = 43,
    INCREASE_MAGIC_ATTACK_DEFENSE_IGNORE = 44,
    INCREASE_MAGIC_ATTACK_DAMAGE_IGNORE = 45,
    INCREASE_MAGIC_SKILL_DAMAGE_IGNORE = 46,
    INCREASE_MAGIC_ATTACK_ADD_DAMAGE_IGNORE = 47,
    INCREASE_PVP_POWER = 48,
    INCREASE_PVP_DEFENSE = 49,
    INCREASE_PVE_POWER = 50,
    INCREASE_PVE_DEFEMSE = 51,
    INCREASE_WEIGHT = 52,
    DECREASE_CONSUM_MP = 53,
    BATTLE_POINT = 54,
    CRITICAL_PER = 55,
    HIT = 56,
    MISS = 57,
    STIFFNSS_HIT = 58,
    STIFFNSS_MISS = 59,
    BONUS_STR = 60,
    BONUS_DEX = 61,
    BONUS_INT = 62,
    BONUS_WIS = 63,
    BONUS_CON = 64,
    BONUS_CHA = 65,
    Skill_Hit = 66,
    Skill_Miss = 67,
    Critical_Miss = 68,
    ADD_BONUS_SKILL_POINT = 69,
    ADD_BOSS_DROP_CNT = 70,
    ADD_MONSTER_DROP_CNT = 71,
    MAX = 72
};

// The places of its small stats. PER is in percent, but for those that StatParts::IsInPercent leaves out, and the
// offsets of ranges are in tiles.
enum class BALANCE_POWER_PARTS16 : int32_t {
    INCREASE_GET_COIN_PER = 0,
    INCREASE_GET_EXP_PER = 1,
    DECREASE_WARPCOST_PER = 2,
    STATUS_RESISTE_PER = 3,
    HORSE_DROP_MISS_PER = 4,
    HORSE_DROP_HIT_PER = 5,
    OFFSET_NORMAL_ATTACK_RANGE = 6,
    OFFSET_SKILL_ATTACK_RANGE = 7,
    STATUS_HIT_PER = 8,
    ITEMDROP_PER = 9,
    MAX = 12
};
