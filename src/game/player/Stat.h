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

    // --- For windows that list stats: a stat by its number in the server's message; 0 for a number that doesn't exist.
    // While equipment is being exchanged, those of 32 bits keep their old values, so that the moment between two pieces
    // isn't shown.
    int64_t GetStat64(BALANCE_POWER_PARTS64 stat) const;
    int GetStat32(BALANCE_POWER_PARTS32 stat) const { return PartOf(_i32PartsArray, stat); }
    int16_t GetStat16(BALANCE_POWER_PARTS16 stat) const { return PartOf(_i16PartsArray, stat); }

    // --- For all others: stats that hold at once
    int64_t MaxHp() const { return _i64Hp; }
    int64_t MaxMp() const { return _i64Mp; }
    int AtkSpeed() const { return _i32AtkSpeed; } // in per cent
    int BonusStatPoint() const { return _i32BonusStatPoint; }
    // Enough unspent points to remind the player of them.
    bool HasManyPoints() const { return _i32BonusStatPoint >= 15; }
    int IncreaseWeight() const { return _i32IncreaseWeight; }
    int NormalAttackRangeOffset() const { return _i16NormalAttackRangeOffset; } // in tiles
    int SkillAttackRangeOffset() const { return _i16SkillAttackRangeOffset; }   // in tiles

    // The same as fields. Only what has no operation above is read here.
    Dictionary<CHARACTER_STAT, int> _PlayerStat; // the six base stats
    int64_t _i64Hp = 0, _i64Mp = 0;              // the highest life and energy
    float _expPoint = 0;                         // the experience in this level

    int _i32AtkSpeed = 0;
    int _i32BonusStatPoint = 0, _i32BonusSkillPoint = 0; // not spent yet
    // What is added to each base stat beside the player's points; the character window shows it behind the stat.
    int _i32BonusStrPoint = 0, _i32BonusDexPoint = 0, _i32BonusIntPoint = 0, _i32BonusWisPoint = 0,
        _i32BonusConPoint = 0, _i32BonusChaPoint = 0;
    int _i32IncreaseWeight = 0;       // how much more the character can carry
    int _i32DecreaseConsumMp = 0;     // how much less energy a skill costs
    int _i32Add_Bonus_SkillPoint = 0; // skill points that were gained beside those of levels
    // In percent: how much more coins and experience he gets, and how much less a warp costs.
    int16_t _i16IncreaseGetCoin_Per = 0, _i16IncreaseGetExp_Per = 0, _i16DecreaseWarpCost_Per = 0;
    int16_t _i16NormalAttackRangeOffset = 0, _i16SkillAttackRangeOffset = 0; // how much further he reaches, in tiles

private:
    void ReadParts(const BalanceInfo& balance);
    template <typename Parts, typename Part>
    static typename Parts::value_type PartOf(const Parts& parts, Part part) {
        return Parts::Has(static_cast<int>(part)) ? parts[static_cast<int>(part)] : 0;
    }

    Array<int, 72> _i32PartsArray;
    Array<int16_t, 12> _i16PartsArray;
};
