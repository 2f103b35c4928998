#include "game/player/Stat.h"

#include "game/GameMain.h"
#include "game/News.h"
#include "game/player/PlayData.h"
#include "game/player/PowerParts.h"
#include "game/records/Skills.h"
#include "protocol/Structures.h"

static constexpr int PowerPart = static_cast<int>(BALANCE_POWER_PARTS32::BATTLE_POINT);

constinit Handlers<int, bool> Stat::PowerCame;

void Stat::ReadParts(const BalanceInfo& balance) {
    using enum BALANCE_POWER_PARTS32;
    _i64Hp = balance._i64PartsArray[static_cast<int>(BALANCE_POWER_PARTS64::HP)];
    _i64Mp = balance._i64PartsArray[static_cast<int>(BALANCE_POWER_PARTS64::MP)];

    const std::pair<CHARACTER_STAT, BALANCE_POWER_PARTS32> base[] = {
        {CHARACTER_STAT::STR, STR}, {CHARACTER_STAT::DEX, DEX}, {CHARACTER_STAT::INT, INT},
        {CHARACTER_STAT::CON, CON}, {CHARACTER_STAT::WIS, WIS}, {CHARACTER_STAT::CHA, CHA}};
    for (const auto& [stat, part] : base) _PlayerStat.Set(stat, balance._i32PartsArray[static_cast<int>(part)]);

    const std::pair<int Stat::*, BALANCE_POWER_PARTS32> parts[] = {
        {&Stat::_i32AtkSpeed, ATTACK_SPEED},
        {&Stat::_i32BonusStatPoint, BONUS_STAT_POINT},
        {&Stat::_i32BonusSkillPoint, BONUS_SKILL_POINT},
        {&Stat::_i32BonusStrPoint, BONUS_STR},
        {&Stat::_i32BonusDexPoint, BONUS_DEX},
        {&Stat::_i32BonusIntPoint, BONUS_INT},
        {&Stat::_i32BonusWisPoint, BONUS_WIS},
        {&Stat::_i32BonusConPoint, BONUS_CON},
        {&Stat::_i32BonusChaPoint, BONUS_CHA},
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
    switch (stat) {
    case CHARACTER_STAT::STR: return _i32BonusStrPoint;
    case CHARACTER_STAT::DEX: return _i32BonusDexPoint;
    case CHARACTER_STAT::INT: return _i32BonusIntPoint;
    case CHARACTER_STAT::CON: return _i32BonusConPoint;
    case CHARACTER_STAT::WIS: return _i32BonusWisPoint;
    case CHARACTER_STAT::CHA: return _i32BonusChaPoint;
    default: return 0;
    }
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
