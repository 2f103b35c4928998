#include "game/player/StatChanges.h"

#include "engine/Clock.h"
#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "protocol/StatParts.h"
#include "protocol/Structures.h"

namespace {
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
    for (const auto& [part, stat] : StatParts::Of64) {
        const auto place = static_cast<int64_t>(part);
        compare(stat, Before._i64PartsArray[place], After._i64PartsArray[place]);
    }
    for (const auto& row : StatParts::Of32) {
        const auto place = static_cast<int64_t>(row.Place);
        compare(row.Stat, Before._i32PartsArray[place], After._i32PartsArray[place]);
    }
    for (const auto& row : StatParts::Of16) {
        const auto place = static_cast<int64_t>(row.Place);
        compare(row.Stat, Before._i16PartsArray[place], After._i16PartsArray[place]);
    }
    return changes;
}

void StatChanges::EffectChanged(bool hasEnded) {
    noted.EffectEnded = hasEnded ? std::optional(Clock::RealTime()) : std::nullopt;
}

void StatChanges::StatsCame(const BalanceInfo& balance, bool NeedAlram, bool bStatUpdate) {
    Note(balance, NeedAlram); // before the next step, which ends the exchange of equipment
    Game()._PlayData->_Stat.SetBalanceInfo(balance, bStatUpdate);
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
