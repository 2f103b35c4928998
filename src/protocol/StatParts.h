// Which stat each place of the stat block (BalanceInfo) holds, in the order of the character window. The client tells
// the player of changes by these tables, and the server puts the bonuses of equipment into their places. A new stat has
// a row here, its number in Item_Option (and in MembersOf in enums/Items.cpp), its place in enums/GameState.h, where
// only BALANCE_POWER_PARTS16 has room left, and a line in the character window: a row of Harvolen_CharacterStatInfo.
#pragma once

#include "protocol/enums/GameState.h"
#include "protocol/enums/Items.h"

#include <stdexcept>
#include <utility>

namespace StatParts {
using Part32 = BALANCE_POWER_PARTS32;
using Part16 = BALANCE_POWER_PARTS16;

inline constexpr std::pair<BALANCE_POWER_PARTS64, Item_Option> Of64[]{
    {BALANCE_POWER_PARTS64::HP, Item_Option::ITO_ADD_HP},
    {BALANCE_POWER_PARTS64::MP, Item_Option::ITO_ADD_MP},
};
template <typename Part>
struct Row {
    Part Place;
    Item_Option Stat;
};

inline constexpr Row<Part32> Of32[]{
    {Part32::MELEE_ATTACK_POWER, Item_Option::ITO_MELEE_ATTACK},
    {Part32::RANGED_ATTACK_POWER, Item_Option::ITO_RANGED_ATTACK},
    {Part32::MAGIC_ATTACK_POWER, Item_Option::ITO_SORCERY_ATTACK},
    {Part32::MELEE_ATTACK_DEFENSE, Item_Option::ITO_MELEE_DEF},
    {Part32::RANGED_ATTACK_DEFENSE, Item_Option::ITO_RANGED_DEF},
    {Part32::MAGIC_ATTACK_DEFENSE, Item_Option::ITO_SORCERY_DEF},
    {Part32::INCREASE_MELEE_ATTACK_DAMAGE, Item_Option::ITO_MELEE_DAMAGE},
    {Part32::INCREASE_RANGED_ATTACK_DAMAGE, Item_Option::ITO_RANGED_DAMAGE},
    {Part32::INCREASE_MAGIC_ATTACK_DAMAGE, Item_Option::ITO_SORCERY_DAMAGE},
    {Part32::INCREASE_MELEE_SKILL_DAMAGE, Item_Option::ITO_MELEE_SKILL_DAMAGE},
    {Part32::INCREASE_RANGED_SKILL_DAMAGE, Item_Option::ITO_RANGED_SKILL_DAMAGE},
    {Part32::INCREASE_MAGIC_SKILL_DAMAGE, Item_Option::ITO_SORCERY_SKILL_DAMAGE},
    {Part32::INCREASE_MELEE_ATTACK_ADD_DAMAGE, Item_Option::ITO_MELEE_ADD_DAMAGE},
    {Part32::INCREASE_RANGED_ATTACK_ADD_DAMAGE, Item_Option::ITO_RANGED_ADD_DAMAGE},
    {Part32::INCREASE_MAGIC_ATTACK_ADD_DAMAGE, Item_Option::ITO_SORCERY_ADD_DAMAGE},
    {Part32::INCREASE_MELEE_ATTACK_DEFENSE_IGNORE, Item_Option::ITO_MELEE_DEFENSE_IGNORE},
    {Part32::INCREASE_RANGED_ATTACK_DEFENSE_IGNORE, Item_Option::ITO_RANGED_DEFENSE_IGNORE},
    {Part32::INCREASE_MAGIC_ATTACK_DEFENSE_IGNORE, Item_Option::ITO_SORCERY_DEFENSE_IGNORE},
    {Part32::INCREASE_MELEE_ATTACK_DAMAGE_IGNORE, Item_Option::ITO_MELEE_DAMAGE_IGNORE},
    {Part32::INCREASE_RANGED_ATTACK_DAMAGE_IGNORE, Item_Option::ITO_RANGED_DAMAGE_IGNORE},
    {Part32::INCREASE_MAGIC_ATTACK_DAMAGE_IGNORE, Item_Option::ITO_SORCERY_DAMAGE_IGNORE},
    {Part32::INCREASE_MELEE_SKILL_DAMAGE_IGNORE, Item_Option::ITO_MELEE_SKILL_DAMAGE_IGNORE},
    {Part32::INCREASE_RANGED_SKILL_DAMAGE_IGNORE, Item_Option::ITO_RANGED_SKILL_DAMAGE_IGNORE},
    {Part32::INCREASE_MAGIC_SKILL_DAMAGE_IGNORE, Item_Option::ITO_SORCERY_SKILL_DAMAGE_IGNORE},
    {Part32::INCREASE_MELEE_ATTACK_ADD_DAMAGE_IGNORE, Item_Option::ITO_MELEE_ADD_DAMAGE_IGNORE},
    {Part32::INCREASE_RANGED_ATTACK_ADD_DAMAGE_IGNORE, Item_Option::ITO_RANGED_ADD_DAMAGE_IGNORE},
    {Part32::INCREASE_MAGIC_ATTACK_ADD_DAMAGE_IGNORE, Item_Option::ITO_SORCERY_ADD_DAMAGE_IGNORE},
    {Part32::CRITICAL_PER, Item_Option::ITO_CRITICAL_PERSENT},
    {Part32::INCREASE_ATTACK_CRITICAL_DAMAGE, Item_Option::ITO_CRITICAL_DAMAGE},
    {Part32::INCREASE_ATTACK_CRITICAL_DAMAGE_IGNORE, Item_Option::ITO_CRITICAL_DAMAGE_IGNORE},
    {Part32::Critical_Miss, Item_Option::ITO_CRITICAL_MISS},
    {Part32::HIT, Item_Option::ITO_HIT},
    {Part32::MISS, Item_Option::ITO_MISS},
    {Part32::Skill_Hit, Item_Option::ITO_SKILL_HIT},
    {Part32::Skill_Miss, Item_Option::ITO_SKILL_MISS},
    {Part32::STIFFNSS_HIT, Item_Option::ITO_STIFFNSS_HIT},
    {Part32::STIFFNSS_MISS, Item_Option::ITO_STIFFNSS_MISS},
    {Part32::INCREASE_PVP_POWER, Item_Option::ITO_ADD_PVP_ATTACK},
    {Part32::INCREASE_PVP_DEFENSE, Item_Option::ITO_ADD_PVP_DEF},
    {Part32::INCREASE_PVE_POWER, Item_Option::ITO_ADD_PVE_ATTACK},
    {Part32::INCREASE_PVE_DEFEMSE, Item_Option::ITO_ADD_PVE_DEF},
    {Part32::ATTACK_SPEED, Item_Option::ITO_ADD_ATTACK_SPEED},
    {Part32::INCREASE_HP_RECOVERY, Item_Option::ITO_ADD_HP_RECOVERY},
    {Part32::INCREASE_MP_RECOVERY, Item_Option::ITO_ADD_MP_RECOVERY},
    {Part32::INCREASE_HP_NATURE_RECOVERY, Item_Option::ITO_ADD_HP_NATURAL_RECOVERY},
    {Part32::INCREASE_MP_NATURE_RECOVERY, Item_Option::ITO_ADD_MP_NATURAL_RECOVERY},
    {Part32::DECREASE_CONSUM_MP, Item_Option::ITO_MP_CONSUMPTION_REDUCTION},
    {Part32::INCREASE_WEIGHT, Item_Option::ITO_ADD_MASS},
};
inline constexpr Row<Part16> Of16[]{
    {Part16::INCREASE_GET_EXP_PER, Item_Option::ITO_EXP_UP},
    {Part16::INCREASE_GET_COIN_PER, Item_Option::ITO_COIN_UP},
    {Part16::DECREASE_WARPCOST_PER, Item_Option::ITO_WARP_DISCOUNT},
    {Part16::STATUS_RESISTE_PER, Item_Option::ITO_DEBUFF_REGIST},
    {Part16::STATUS_HIT_PER, Item_Option::ITO_DEBUFF_HIT},
};

// The place of a stat that has 32 bits.
constexpr Part32 PartOf(Item_Option stat) {
    for (const Row<Part32>& row : Of32)
        if (row.Stat == stat) return row.Place;
    throw std::invalid_argument("The stat has no place of 32 bits");
}

// Whether windows write the stat in percent. The others of 16 bits are plain numbers.
constexpr bool IsInPercent(Part16 place) {
    return place != Part16::HORSE_DROP_MISS_PER && place != Part16::HORSE_DROP_HIT_PER &&
           place != Part16::STATUS_RESISTE_PER && place != Part16::STATUS_HIT_PER;
}
} // namespace StatParts
