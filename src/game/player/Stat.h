// The balance of the own character, as the server last sent it. In the names, Ph is the melee family of attacks, PhA
// the ranged and Ma the magic one.
#pragma once

#include "engine/Containers.h"

struct BalanceInfo;
enum class BALANCE_POWER_PARTS16 : int32_t;
enum class BALANCE_POWER_PARTS32 : int32_t;
enum class BALANCE_POWER_PARTS64 : int32_t;
enum class CHARACTER_STAT : int32_t;

class Stat {
public:
    // Takes over all parts, then refreshes the combat power, the character window, the skill badge and the buff bar.
    void SetBalanceInfo(const BalanceInfo& balanceInfo, bool bStatUpdate);

    // Any part by its number; 0 for one that doesn't exist.
    int64_t GetStat64(BALANCE_POWER_PARTS64 stat) const { return PartOf(_i64PartsArray, stat); }
    int GetStat32(BALANCE_POWER_PARTS32 stat) const { return PartOf(_i32PartsArray, stat); }
    int16_t GetStat16(BALANCE_POWER_PARTS16 stat) const { return PartOf(_i16PartsArray, stat); }

    int64_t MaxHp() const { return _i64Hp; }
    int64_t TotalMaxHp() const { return _i64Hp; }
    int64_t MaxMp() const { return _i64Mp; }
    int64_t TotalMaxMp() const { return _i64Mp; }
    int AtkSpeed() const { return _i32AtkSpeed; }
    int BonusStatPoint() const { return _i32BonusStatPoint; }
    int IncreaseWeight() const { return _i32IncreaseWeight; }
    int NormalAttackRangeOffset() const { return _i16NormalAttackRangeOffset; } // tiles
    int SkillAttackRangeOffset() const { return _i16SkillAttackRangeOffset; }   // tiles

    Dictionary<CHARACTER_STAT, int> _PlayerStat; // the six base stats
    int64_t _i64Hp = 0, _i64Mp = 0;              // the most of each
    float _expPoint = 0;

    int _i32PhPower = 0, _i32PhAPower = 0, _i32MaPower = 0;
    int _i32PhDefense = 0, _i32PhADefense = 0, _i32MaDefense = 0;
    int _i32AtkSpeed = 0;
    int _i32BonusStatPoint = 0, _i32BonusSkillPoint = 0; // not spent yet
    int _i32BonusStrPoint = 0, _i32BonusDexPoint = 0, _i32BonusIntPoint = 0, _i32BonusWisPoint = 0,
        _i32BonusConPoint = 0, _i32BonusChaPoint = 0;

    int _i32IncreaseHpRecovery = 0, _i32IncreaseMpRecovery = 0;
    int _i32IncreasePhPower = 0, _i32IncreasePhDefense = 0, _i32IncreasePhDamage = 0, _i32IncreasePhSkillDamage = 0,
        _i32IncreasePhAddDamage = 0, _i32IncreasePhDamageIgnore = 0, _i32IncreasePhSkillDamageIgnore = 0,
        _i32IncreasePhAddDamageIgnore = 0;
    int _i32IncreasePhAPower = 0, _i32IncreasePhADefense = 0, _i32IncreasePhADamage = 0, _i32IncreasePhASkillDamage = 0,
        _i32IncreasePhAAddDamage = 0, _i32IncreasePhADamageIgnore = 0, _i32IncreasePhASkillDamageIgnore = 0,
        _i32IncreasePhAAddDamageIgnore = 0;
    int _i32IncreaseMaPower = 0, _i32IncreaseMaDefense = 0, _i32IncreaseMaDamage = 0, _i32IncreaseMaSkillDamage = 0,
        _i32IncreaseMaAddDamage = 0, _i32IncreaseMaDamageIgnore = 0, _i32IncreaseMaSkillDamageIgnore = 0,
        _i32IncreaseMaAddDamageIgnore = 0;
    int _i32IncreasePvpPower = 0, _i32IncreasePvpDefense = 0, _i32IncreasePvePower = 0, _i32IncreasePveDefense = 0;
    int _i32IncreaseWeight = 0, _i32DecreaseConsumMp = 0;
    int _i32SkillHit = 0, _i32SkillMiss = 0, _i32CriticalMiss = 0;
    int _i32Add_Bonus_SkillPoint = 0, _i32Add_Boss_Drop_Cnt = 0, _i32Add_Monster_Drop_Cnt = 0;

    int16_t _i16IncreaseGetCoin_Per = 0, _i16IncreaseGetExp_Per = 0, _i16DecreaseWarpCost_Per = 0,
            _i16StatusResiste_Per = 0, _i16StatusHit_Per = 0, _i16ItemDrop_Per = 0;
    int16_t _i16NormalAttackRangeOffset = 0, _i16SkillAttackRangeOffset = 0;

    // The parts as they came. During a change of equipment those of 32 bits keep their old values.
    Array<int64_t, 2> _i64PartsArray;
    Array<int, 72> _i32PartsArray;
    Array<int16_t, 12> _i16PartsArray;

private:
    void ReadParts(const BalanceInfo& balance);
    template <typename Parts, typename Part>
    static typename Parts::value_type PartOf(const Parts& parts, Part part) {
        return Parts::Has(static_cast<int>(part)) ? parts[static_cast<int>(part)] : 0;
    }
};
