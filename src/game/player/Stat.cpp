#include "game/player/Stat.h"

#include "game/GameMain.h"
#include "game/News.h"
#include "game/player/PlayData.h"
#include "game/player/PowerParts.h"
#include "game/records/Skills.h"
#include "protocol/Structures.h"

static constexpr int PowerPart = static_cast<int>(BALANCE_POWER_PARTS32::BATTLE_POINT);

constinit Handlers<int, bool> Stat::PowerCame;

// Where the server's message has a base stat, and what is added to it.
struct Stat::BaseStat {
    CHARACTER_STAT Kind;
    BALANCE_POWER_PARTS32 Part, BonusPart;
    int Stat::*Bonus;
};
const std::array<Stat::BaseStat, 6>& Stat::BaseStats() {
    using enum BALANCE_POWER_PARTS32;
    static const std::array<BaseStat, 6> stats{{{CHARACTER_STAT::STR, STR, BONUS_STR, &Stat::_i32BonusStrPoint},
                                                {CHARACTER_STAT::DEX, DEX, BONUS_DEX, &Stat::_i32BonusDexPoint},
                                                {CHARACTER_STAT::INT, INT, BONUS_INT, &Stat::_i32BonusIntPoint},
                                                {CHARACTER_STAT::CON, CON, BONUS_CON, &Stat::_i32BonusConPoint},
                                                {CHARACTER_STAT::WIS, WIS, BONUS_WIS, &Stat::_i32BonusWisPoint},
                                                {CHARACTER_STAT::CHA, CHA, BONUS_CHA, &Stat::_i32BonusChaPoint}}};
    return stats;
}

void Stat::ReadParts(const BalanceInfo& balance) {
    using enum BALANCE_POWER_PARTS32;
    _i64Hp = balance._i64PartsArray[static_cast<int>(BALANCE_POWER_PARTS64::HP)];
    _i64Mp = balance._i64PartsArray[static_cast<int>(BALANCE_POWER_PARTS64::MP)];

    for (const BaseStat& stat : BaseStats()) {
        _PlayerStat.Set(stat.Kind, balance._i32PartsArray[static_cast<int>(stat.Part)]);
        this->*stat.Bonus = balance._i32PartsArray[static_cast<int>(stat.BonusPart)];
    }

    const std::pair<int Stat::*, BALANCE_POWER_PARTS32> parts[] = {
        {&Stat::_i32AtkSpeed, ATTACK_SPEED},
        {&Stat::_i32BonusStatPoint, BONUS_STAT_POINT},
        {&Stat::_i32BonusSkillPoint, BONUS_SKILL_POINT},
        {&Stat::_i32IncreaseWeight, INCREASE_WEIGHT},
        {&Stat::_i32DecreaseConsumMp, DECREASE_CONSUM_MP},
        {&Stat::_i32IncreaseHpRecovery, INCREASE_HP_RECOVERY},
        {&Stat::_i32IncreaseMpRecovery, INCREASE_MP_RECOVERY},
        {&Stat::_i32Add_Bonus_SkillPoint, ADD_BONUS_SKILL_POINT},
    };
    for (const auto& [field, part] : parts) this->*field = balance._i32PartsArray[static_cast<int>(part)];

    using Part16 = BALANCE_POWER_PARTS16;
    const std::pair<int16_t Stat::*, Part16> rates[] = {
        {&Stat::_i16IncreaseGetCoin_Per, Part16::INCREASE_GET_COIN_PER},
        {&Stat::_i16IncreaseGetExp_Per, Part16::INCREASE_GET_EXP_PER},
        {&Stat::_i16DecreaseWarpCost_Per, Part16::DECREASE_WARPCOST_PER},
        {&Stat::_i16NormalAttackRangeOffset, Part16::OFFSET_NORMAL_ATTACK_RANGE},
        {&Stat::_i16SkillAttackRangeOffset, Part16::OFFSET_SKILL_ATTACK_RANGE},
    };
    for (const auto& [field, part] : rates) this->*field = balance._i16PartsArray[static_cast<int>(part)];
}

int Stat::GetBonusPoint(CHARACTER_STAT stat) const {
    for (const BaseStat& base : BaseStats())
        if (base.Kind == stat) return this->*base.Bonus;
    return 0;
}
void Stat::SpendSkillPoints(int count) {
    _i32BonusSkillPoint = std::max(_i32BonusSkillPoint - count, 0);
}

int64_t Stat::GetStat64(BALANCE_POWER_PARTS64 stat) const {
    switch (stat) {
    case BALANCE_POWER_PARTS64::HP: return _i64Hp;
    case BALANCE_POWER_PARTS64::MP: return _i64Mp;
    default: return 0;
    }
}

void Stat::SetBalanceInfo(const BalanceInfo& balanceInfo, bool bStatUpdate) {
    ReadParts(balanceInfo);
    for (int i = 0; i < _i16PartsArray.Count(); ++i) _i16PartsArray[i] = balanceInfo._i16PartsArray[i];

    // Equipment is exchanged in two steps. Between them the parts of 32 bits, and so the combat power, keep their
    // values.
    const bool isChanging = std::exchange(Game().isChangeEquipment, false);
    const int before = _i32PartsArray[PowerPart];
    if (!isChanging) {
        for (int i = 0; i < _i32PartsArray.Count(); ++i) _i32PartsArray[i] = balanceInfo._i32PartsArray[i];
        Game()._PlayData->_ContentsPower[PowerOf::Everything] = _i32PartsArray[PowerPart];
    }
    PowerCame.Fire(before, isChanging);
    if (bStatUpdate) News::Tell(Refresh::StatPoints);
    News::Tell(Refresh::Stats);
}
