#include "game/player/StatChanges.h"

#include "engine/Clock.h"
#include "game/GameMain.h"
#include "protocol/Structures.h"
#include "protocol/enums/GameState.h"
#include "protocol/enums/Items.h"

namespace {
using Part32 = BALANCE_POWER_PARTS32;
using Part16 = BALANCE_POWER_PARTS16;

constexpr std::pair<BALANCE_POWER_PARTS64, Item_Option> alarmed64[]{
    {BALANCE_POWER_PARTS64::HP, Item_Option::ITO_ADD_HP},
    {BALANCE_POWER_PARTS64::MP, Item_Option::ITO_ADD_MP},
};
constexpr std::pair<Part32, Item_Option> alarmed32[]{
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
constexpr std::pair<Part16, Item_Option> alarmed16[]{
    {Part16::INCREASE_GET_EXP_PER, Item_Option::ITO_EXP_UP},
    {Part16::INCREASE_GET_COIN_PER, Item_Option::ITO_COIN_UP},
    {Part16::DECREASE_WARPCOST_PER, Item_Option::ITO_WARP_DISCOUNT},
    {Part16::STATUS_RESISTE_PER, Item_Option::ITO_DEBUFF_REGIST},
    {Part16::STATUS_HIT_PER, Item_Option::ITO_DEBUFF_HIT},
};

struct NotedStats {
    BalanceInfo Told, Last; // the stats that the player was last told of, and the current ones
    bool IsHalfway = false; // equipment is being exchanged: the old piece was taken off, the new one isn't worn yet
    std::optional<float> EffectEnded; // the real time when an effect ran out, until the next stats have come
} noted;

// Counts the change from `before` to `after` as known to the player, without telling him.
template <typename Values>
void TakeAsTold(Values& known, const Values& before, const Values& after) {
    using Value = std::remove_cvref_t<decltype(known[0])>;
    for (int i = 0; i < known.Count(); ++i) known[i] = static_cast<Value>(known[i] + after[i] - before[i]);
}
} // namespace

StatFuntion::Stats StatChanges::Make_BalanceInfo_Alarm(const BalanceInfo& Before, const BalanceInfo& After) {
    StatFuntion::Stats changes;
    const auto compare = [&](Item_Option stat, int64_t before, int64_t after) {
        const int key = static_cast<int>(stat);
        constexpr int64_t Most = std::numeric_limits<int>::max();
        if (before != after) changes.Add(key, {key, static_cast<int>(std::clamp(after - before, -Most, Most)), 0});
    };
    for (const auto& [part, stat] : alarmed64) {
        const auto place = static_cast<int64_t>(part);
        compare(stat, Before._i64PartsArray[place], After._i64PartsArray[place]);
    }
    for (const auto& [part, stat] : alarmed32) {
        const auto place = static_cast<int64_t>(part);
        compare(stat, Before._i32PartsArray[place], After._i32PartsArray[place]);
    }
    for (const auto& [part, stat] : alarmed16) {
        const auto place = static_cast<int64_t>(part);
        compare(stat, Before._i16PartsArray[place], After._i16PartsArray[place]);
    }
    return changes;
}

void StatChanges::EffectChanged(bool hasEnded) {
    noted.EffectEnded = hasEnded ? std::optional(Clock::RealTime()) : std::nullopt;
}

void StatChanges::Note(const BalanceInfo& balance, bool NeedAlram) {
    constexpr float AtOnce = 0.3f; // seconds; the new stats come right after an effect has ended
    auto& [told, last, isHalfway, effectEnded] = noted;
    if (effectEnded && Clock::RealTime() - *effectEnded < AtOnce) {
        TakeAsTold(told._i64PartsArray, last._i64PartsArray, balance._i64PartsArray);
        TakeAsTold(told._i32PartsArray, last._i32PartsArray, balance._i32PartsArray);
        TakeAsTold(told._i16PartsArray, last._i16PartsArray, balance._i16PartsArray);
    }
    effectEnded.reset();
    last = balance;
    isHalfway = NeedAlram && Game().isChangeEquipment;
    if (!NeedAlram) told = balance;
}

StatFuntion::Stats StatChanges::Take() {
    if (noted.IsHalfway) return {};
    const BalanceInfo before = std::exchange(noted.Told, noted.Last);
    return Make_BalanceInfo_Alarm(before, noted.Last);
}
