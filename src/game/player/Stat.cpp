/*
 * Unpacks a BalanceInfo into the character's stats and tells the rest of the game. SetBalanceInfo
 * leads: ReadParts fills the named fields, the raw arrays are copied, the combat power goes to
 * PlayData, and only then do PowerCame and the news go out, so that listeners find the values in
 * place. During an exchange of equipment the named fields are renewed already, while the raw parts
 * of 32 bits wait for the next record.
 */
#include "game/player/Stat.h"

#include "game/GameMain.h"
#include "game/News.h"
#include "game/player/PlayData.h"
#include "game/player/PowerParts.h"
#include "game/records/Skills.h"
#include "protocol/Structures.h"

static constexpr int PowerPart = static_cast<int>(BALANCE_POWER_PARTS32::BATTLE_POINT);

// Handlers get the combat power from before the record, and whether equipment is being exchanged.
constinit Handlers<int, bool> Stat::PowerCame;

void Stat::ReadParts(const BalanceInfo& balance) {
    // The enum's value is the index into the record's array, so the enum's order must match the
    // record's layout. The same holds for the parts of 32 and 16 bits.
    const auto of64 = [&](BALANCE_POWER_PARTS64 part) { return balance._i64PartsArray[static_cast<int>(part)]; };
    _i64Hp = of64(BALANCE_POWER_PARTS64::HP);
    _i64Mp = of64(BALANCE_POWER_PARTS64::MP);

    using enum BALANCE_POWER_PARTS32;
    const auto of32 = [&](BALANCE_POWER_PARTS32 part) { return balance._i32PartsArray[static_cast<int>(part)]; };
    _PlayerStat.Set(CHARACTER_STAT::STR, of32(STR));
    _PlayerStat.Set(CHARACTER_STAT::DEX, of32(DEX));
    _PlayerStat.Set(CHARACTER_STAT::INT, of32(INT));
    _PlayerStat.Set(CHARACTER_STAT::CON, of32(CON));
    _PlayerStat.Set(CHARACTER_STAT::WIS, of32(WIS));
    _PlayerStat.Set(CHARACTER_STAT::CHA, of32(CHA));
    _i32BonusStrPoint = of32(BONUS_STR);
    _i32BonusDexPoint = of32(BONUS_DEX);
    _i32BonusIntPoint = of32(BONUS_INT);
    _i32BonusConPoint = of32(BONUS_CON);
    _i32BonusWisPoint = of32(BONUS_WIS);
    _i32BonusChaPoint = of32(BONUS_CHA);
    _i32AtkSpeed = of32(ATTACK_SPEED);
    _i32BonusStatPoint = of32(BONUS_STAT_POINT);
    _i32BonusSkillPoint = of32(BONUS_SKILL_POINT);
    _i32Add_Bonus_SkillPoint = of32(ADD_BONUS_SKILL_POINT);
    _i32IncreaseWeight = of32(INCREASE_WEIGHT);
    _i32DecreaseConsumMp = of32(DECREASE_CONSUM_MP);
    _i32IncreaseHpRecovery = of32(INCREASE_HP_RECOVERY);
    _i32IncreaseMpRecovery = of32(INCREASE_MP_RECOVERY);

    using Part16 = BALANCE_POWER_PARTS16;
    const auto of16 = [&](Part16 part) { return balance._i16PartsArray[static_cast<int>(part)]; };
    _i16IncreaseGetCoin_Per = of16(Part16::INCREASE_GET_COIN_PER);
    _i16IncreaseGetExp_Per = of16(Part16::INCREASE_GET_EXP_PER);
    _i16DecreaseWarpCost_Per = of16(Part16::DECREASE_WARPCOST_PER);
    _i16NormalAttackRangeOffset = of16(Part16::OFFSET_NORMAL_ATTACK_RANGE);
    _i16SkillAttackRangeOffset = of16(Part16::OFFSET_SKILL_ATTACK_RANGE);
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
    // Stops at 0: spending 3 points of 2 leaves 0, not -1. The next ReadParts replaces the result
    // with the record's number.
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
    // Has to be read before the loop below overwrites it.
    const int before = _i32PartsArray[PowerPart];
    // If the power is 1000, and a record with 900 comes during the exchange and then one with
    // 1200, PowerCame fires with 1000 and true, then with 1000 and false. The 900 never reaches
    // PlayData.
    if (!isChanging) {
        for (int i = 0; i < _i32PartsArray.Count(); ++i) _i32PartsArray[i] = balanceInfo._i32PartsArray[i];
        Game()._PlayData->_ContentsPower[PowerOf::Everything] = _i32PartsArray[PowerPart];
    }
    PowerCame.Fire(before, isChanging);
    if (bStatUpdate) News::Tell(Refresh::StatPoints);
    News::Tell(Refresh::Stats);
}
