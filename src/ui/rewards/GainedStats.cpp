/*
 * Turns something that the player has reached into the stats that it gives, read from the tables.
 * Each of the finders starts with a result that has its type but no stats, looks up its rows and
 * puts the values in through Add. If the lookup fails, that empty result is returned, so the type
 * is set in either case. Most take the values as they stand in one row, while OfSeason takes a
 * difference between two grades and OfMeditation a sum over several rows.
 */
#include "ui/rewards/GainedStats.h"

#include "protocol/enums/Interface.h"
#include "protocol/enums/ItemKinds.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_ItemDogam.h"
#include "tables/books/TextData_SeasonMonsterDogam.h"
#include "tables/books/TextData_SuJibInfo.h"
#include "tables/growth/MeditationTables.h"
#include "tables/growth/SpiritSets.h"
#include "tables/growth/TextData_RelicPartsInfo.h"
#include "tables/growth/TextData_SoulFire.h"
#include "ui/growth/relics/RelicEffects.h"

void GainedStats::Add(int stat, int value) {
    // Values of the same stat are summed, so two columns that give 5 and 3 of one stat end as a
    // single entry of 8.
    if (stat != 0) Stats.Ensure(stat) += value;
}

GainedStats GainedStats::OfRelicPart(int part, int outcome) {
    GainedStats gained{enum_StatRewardType::Relic, {}};
    const _TextData_RelicPartsInfo* row =
        TextDataHolder::GetTextData_RelicPartsInfo().m_dicTextData_RelicPartsInfo.Get(part);
    // The outcome is checked against the row first, so StatsOf is asked only for outcomes from 1
    // up to the number that this part has.
    if (!row || outcome < 1 || outcome > RelicEffects::OutcomesOf(*row)) return gained;
    for (const auto& [stat, value] : RelicEffects::StatsOf(*row, outcome)) gained.Add(stat, value);
    return gained;
}

GainedStats GainedStats::OfSoulFire(int fire, int step) {
    GainedStats gained{enum_StatRewardType::SoulFire, {}};
    const auto* steps = TextDataHolder::GetTextData_SoulFire().m_dicSoulFireMapping.Find(fire);
    // Steps count from 1 but the list from 0: step 1 is at index 0, step 3 at index 2. The shifted
    // index is checked before it is read.
    if (!steps || !steps->Has(step - 1)) return gained;
    const auto& row = *(*steps)[step - 1];
    for (int i = 0; i < row.iStatType.Count(); ++i) gained.Add(row.iStatType[i], row.iStatValue[i]);
    return gained;
}
GainedStats GainedStats::OfRefinedSoulFire(int fire, int level) {
    GainedStats gained{enum_StatRewardType::SoulFireEnchant, {}};
    const auto* levels = TextDataHolder::GetTextData_SoulFireEnchantInfo().m_dicSoulFireEnchantInfoMapping.Find(fire);
    // The level is shifted to a list index in the same way as the step in OfSoulFire.
    if (!levels || !levels->Has(level - 1)) return gained;
    for (const auto& [stat, value] : (*levels)[level - 1]->Stats()) gained.Add(stat, value);
    return gained;
}

GainedStats GainedStats::OfBookEntry(int entry) {
    GainedStats gained{enum_StatRewardType::ItemDogam, {}};
    if (const _TextData_ItemDogam* row = TextDataHolder::GetTextData_ItemDogam().dic_ItemDogam.Get(entry))
        gained.Add(row->iAbility, row->iStat);
    return gained;
}
GainedStats GainedStats::OfItemCollection(int collection) {
    GainedStats gained{enum_StatRewardType::ItemSujib, {}};
    if (const _TextData_SuJibInfo* row = TextDataHolder::GetTextData_SuJibInfo().Find(collection))
        for (const auto& [stat, value] : row->dicSuJib_Reward) gained.Add(stat, value);
    return gained;
}
GainedStats GainedStats::OfSpiritCollection(enum_StatRewardType type, const SpiritSets& all, int collection) {
    GainedStats gained{type, {}};
    if (const SpiritSet* row = all.Rows.Get(collection))
        for (const auto& [stat, value] : row->Stats) gained.Add(stat, value);
    return gained;
}

GainedStats GainedStats::OfSeason(int grade) {
    GainedStats gained{enum_StatRewardType::SeasonMonsterDogam, {}};
    const TextData_SeasonMonsterDogam& book = TextDataHolder::GetTextData_SeasonMonsterDogam();
    const _TextData_SeasonMonsterDogam* row = book.m_dicTextData_SeasonMonsterDogam.Get(grade);
    if (!row) return gained;
    const _TextData_SeasonMonsterDogam* lower = nullptr;
    // Goes down grade by grade and stops at the first one that gives stats. From grade 5, if 4 has
    // no row or gives something else, 3 is tried next. If none is found down to grade 1, lower
    // stays null.
    for (int below = row->iGrade - 1; below >= 1 && !lower; --below) {
        lower = book.GetSeasonMonsterDogam(row->iSeasonNum, row->iGroupIndex, below);
        if (lower && lower->iRewardType != TableReward::Stat) lower = nullptr;
    }
    // Stats and values are two lists that belong together by position, so only positions that both
    // of them have are read.
    for (int i = 0; i < std::min(row->list_iRewardData.Count(), row->list_iRewardValue.Count()); ++i) {
        // A grade's value includes that of the lower one: 30 here and 20 there add 10. The lower
        // value is taken from the same position, so both rows must list their stats in the same
        // order. Without a lower value the whole amount counts.
        const int before = lower && lower->list_iRewardValue.Has(i) ? lower->list_iRewardValue[i] : 0;
        gained.Add(row->list_iRewardData[i], row->list_iRewardValue[i] - before);
    }
    return gained;
}

GainedStats GainedStats::OfMeditation(int last, int before) {
    GainedStats gained{enum_StatRewardType::Meditation, {}};
    // With before 3 and last 5, rows 4 and 5 count. With before 0 only row 5 does. If before
    // equals last, the range is empty and nothing is gained.
    const int first = before > 0 ? before + 1 : last;
    for (const auto& [index, step] : TextDataHolder::GetTextData_MeditationInfo().m_dicTextData_MeditationInfo)
        if (index >= first && index <= last)
            for (const MeditationStatData& stat : step->List_MeditationStatData)
                gained.Add(stat.iStat_Index, stat.iStat_Value);
    return gained;
}
