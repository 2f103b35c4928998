// The stats of the own character as the server last sent them (BalanceInfo).
#pragma once

#include "engine/Containers.h"
#include "engine/Handlers.h"

struct BalanceInfo;
enum class BALANCE_POWER_PARTS16 : int32_t;
enum class BALANCE_POWER_PARTS32 : int32_t;
enum class BALANCE_POWER_PARTS64 : int32_t;
enum class CHARACTER_STAT : int32_t;

class Stat {
public:
    // Takes over all stats, then announces the combat power and the stats. bStatUpdate: they now include the stat
    // points that the player has given out.
    void SetBalanceInfo(const BalanceInfo& balanceInfo, bool bStatUpdate);
    // The arguments: the combat power before the change, and whether equipment is just being exchanged.
    static Handlers<int, bool> PowerCame;

    // --- Stats that hold at once
    int64_t MaxHp() const { return _i64Hp; }
    int64_t MaxMp() const { return _i64Mp; }
    int PlayerStat(CHARACTER_STAT stat) const { return _PlayerStat.Get(stat); } // one of the six base stats
    // What is added to it beside the player's points; the character window shows it behind the stat.
    int GetBonusPoint(CHARACTER_STAT stat) const;
    int AtkSpeed() const { return _i32AtkSpeed; }                     // in hundredths of attacks a second
    int IncreaseWeight() const { return _i32IncreaseWeight; }         // how much more the character can carry
    int DecreaseConsumMp() const { return _i32DecreaseConsumMp; }     // how much less energy a skill costs
    int IncreaseHpRecovery() const { return _i32IncreaseHpRecovery; } // how much more life potions bring
    int IncreaseMpRecovery() const { return _i32IncreaseMpRecovery; } // how much more energy
    // In percent: how much more coins and experience he gets, and how much less a warp costs.
    int IncreaseGetCoin() const { return _i16IncreaseGetCoin_Per; }
    int IncreaseGetExp() const { return _i16IncreaseGetExp_Per; }
    int DecreaseWarpCost() const { return _i16DecreaseWarpCost_Per; }
    // How much further he reaches, in tiles.
    int NormalAttackRangeOffset() const { return _i16NormalAttackRangeOffset; }
    int SkillAttackRangeOffset() const { return _i16SkillAttackRangeOffset; }

    // --- Points for stats and skills
    int BonusStatPoint() const { return _i32BonusStatPoint; }   // not spent yet
    int BonusSkillPoint() const { return _i32BonusSkillPoint; } // not spent yet
    void SpendSkillPoints(int count); // for skills of which the server tells the remaining points only later
    int AddBonusSkillPoint() const { return _i32Add_Bonus_SkillPoint; } // gained beside those of levels

    // --- For lists of all stats: a stat by its number in the server's message; 0 for a number that doesn't exist.
    // While equipment is being exchanged, those of 32 bits keep their old values, so that the moment between two pieces
    // isn't shown.
    int64_t GetStat64(BALANCE_POWER_PARTS64 stat) const;
    int GetStat32(BALANCE_POWER_PARTS32 stat) const { return PartOf(_i32PartsArray, stat); }
    int16_t GetStat16(BALANCE_POWER_PARTS16 stat) const { return PartOf(_i16PartsArray, stat); }

    float _expPoint = 0; // the experience in this level, which comes in messages of its own

private:
    friend struct GivenStats;                   // tests give the character single stats
    void ReadParts(const BalanceInfo& balance); // into the stats that hold at once
    template <typename Parts, typename Part>
    static typename Parts::value_type PartOf(const Parts& parts, Part part) {
        return Parts::Has(static_cast<int>(part)) ? parts[static_cast<int>(part)] : 0;
    }

    // What holds at once
    Dictionary<CHARACTER_STAT, int> _PlayerStat;
    int64_t _i64Hp = 0, _i64Mp = 0;
    int _i32AtkSpeed = 0, _i32BonusStatPoint = 0, _i32BonusSkillPoint = 0, _i32Add_Bonus_SkillPoint = 0;
    int _i32BonusStrPoint = 0, _i32BonusDexPoint = 0, _i32BonusIntPoint = 0, _i32BonusWisPoint = 0,
        _i32BonusConPoint = 0, _i32BonusChaPoint = 0;
    int _i32IncreaseWeight = 0, _i32DecreaseConsumMp = 0, _i32IncreaseHpRecovery = 0, _i32IncreaseMpRecovery = 0;
    int16_t _i16IncreaseGetCoin_Per = 0, _i16IncreaseGetExp_Per = 0, _i16DecreaseWarpCost_Per = 0,
            _i16NormalAttackRangeOffset = 0, _i16SkillAttackRangeOffset = 0;

    // What lists show. These of 32 bits can be older than the fields above: they wait while equipment is exchanged.
    Array<int, 72> _i32PartsArray;
    Array<int16_t, 12> _i16PartsArray;
};
