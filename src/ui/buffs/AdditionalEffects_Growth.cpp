// Lasting effects of the growth systems: tablets, zodiac stones, relics, soul fires, the fortune and meditation.
#include "ui/buffs/EffectSources.h"

#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "game/records/GrowthRecords.h"
#include "protocol/SoulFires.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/FortuneTables.h"
#include "tables/growth/MeditationTables.h"
#include "tables/growth/TextData_MapaeCollectionInfo.h"
#include "tables/growth/TextData_MapaeInfo.h"
#include "tables/growth/TextData_SoulFire.h"
#include "tables/growth/TextData_ZodiacStoneInfo.h"
#include "ui/growth/relics/RelicEffects.h"
#include "ui/growth/soulfire/UICon_SoulFire.h"
#include "ui/growth/tablets/TabletParts.h"
#include "ui/growth/zodiac/ZodiacStones.h"

namespace AdditionalEffects {

// Adds stats from one array with their values from another. A stat of 0 stands for an empty place.
template <typename Stats, typename Values>
static void AddPairs(Totals& totals, const Stats& stats, const Values& values) {
    // Stops at the end of the shorter array: three stats with two values add two pairs.
    for (int i = 0; i < stats.Count() && i < values.Count(); ++i)
        if (stats[i] >= 1) Add(totals, stats[i], values[i]);
}

// Each slot holds the key of a tablet in dicMapae_HoldData. The sum covers the tablets in slots,
// not all that are held.
Totals OfTablets() {
    Totals totals;
    const List<int>& slots = Game().listMapae_RegistData;
    for (int slot = 0; slot < slots.Count(); ++slot) {
        const std::shared_ptr<MapaeData> tablet = Game().dicMapae_HoldData.Get(slots[slot]);
        // An empty slot, or a key that isn't among the held tablets, adds nothing.
        if (!tablet) continue;
        for (int i = 0; i < tablet->iMapae_OptionStat.Count(); ++i) {
            const int stat = tablet->iMapae_OptionStat[i];
            // CountedIn takes the slot as well as the value, so slot must stay the place in
            // listMapae_RegistData and not become a count of the filled slots.
            if (stat >= 1) Add(totals, stat, Tablets::CountedIn(slot, tablet->iMapae_OptionStatValue[i]));
        }
    }
    return totals;
}

// Each collection adds the gains of all its steps up to the highest one reached. With conditions
// 2, 4 and 6 and a count of 5, reached becomes 1, and steps 0 and 1 are added.
Totals OfTabletCollections() {
    Totals totals;
    const auto& rows = TextDataHolder::GetTextData_MapaeCollectionInfo().m_dicTextData_MapaeCollectionInfo;
    for (const auto& [index, count] : Game().dicMapae_CollectionData) {
        const _TextData_MapaeCollectionInfo* row = rows.Get(index);
        if (!row) continue;
        // Stays -1 if no condition is met, so that the second loop doesn't run at all. The first
        // loop doesn't stop at a condition that isn't met; the last one met decides.
        int reached = -1;
        for (int step = 0; step < row->iMapaeCollection_Condition.Count(); ++step)
            if (count >= row->iMapaeCollection_Condition[step]) reached = step;
        for (int step = 0; step <= reached; ++step)
            AddPairs(totals, row->iMapaeCollection_Ability[step], row->iMapaeCollection_AbilityValue[step]);
    }
    return totals;
}

// Covers the stones alone. What the slots give is a kind of its own in the window, summed in
// OfZodiacSlots; adding it here would show it twice.
Totals OfZodiacStones() {
    return Zodiac::StoneStats();
}

// Adds the bonus for the whole set of slots to what the slots give one by one. If the table has no
// set for slotMinLevel(), the sum of the slots stands alone.
Totals OfZodiacSlots() {
    Totals totals = Zodiac::SlotStats();
    if (const auto* set = TextDataHolder::GetTextData_ZodiacStoneSlotSetInfo().GetSlotSETData(Zodiac::slotMinLevel()))
        for (const auto& [stat, value] : set->Dic_iAbility) Add(totals, stat, value);
    return totals;
}

// Only the keys of dicRelic_HoldData matter here. The window decides by dicRelicParts_HoldData, so
// someone with parts but no relic sees this kind with an empty sum.
Totals OfRelics() {
    Totals totals;
    for (const auto& [relic, held] : Game().dicRelic_HoldData)
        RelicEffects::Add(totals, RelicEffects::Of(relic).Listed());
    return totals;
}

// Collects what one fire gives, in the form that StatsOfFire takes: the stats of its step, and
// separately those of each slot.
static BurningFire FireNow(int fire) { // fire: from 1
    BurningFire state;
    const auto* steps = TextDataHolder::GetTextData_SoulFire().m_dicSoulFireMapping.Find(fire);
    // Steps count from 1 and rows from 0, so step 3 reads row 2. A step of 0 gives row -1, which
    // has to fail the test with Has.
    if (const int row = UICon_SoulFire::StepOf(fire) - 1; steps && steps->Has(row)) {
        const _TextData_SoulFire& step = *(*steps)[row];
        for (int i = 0; i < step.iStatType.Count(); ++i) state.OfStep.Add({step.iStatType[i], step.iStatValue[i]});
    }
    const auto* levels = TextDataHolder::GetTextData_SoulFireEnchantInfo().m_dicSoulFireEnchantInfoMapping.Find(fire);
    // A fire without a level table skips the loop through the test of levels. The last slot,
    // StepCount, is included.
    for (FireSlot slot{.Fire = fire}; levels && slot.Step <= UICon_SoulFire::StepCount; ++slot.Step) {
        const int row = UICon_SoulFire::LevelOf(slot) - 1;
        // A slot without a row for its level leaves no entry, so a position in OfSlots doesn't
        // tell the number of the slot.
        if (!levels->Has(row)) continue;
        const auto stats = (*levels)[row]->Stats();
        // The gains of a slot stay together as one entry instead of being added up here; combining
        // them is left to StatsOfFire.
        state.OfSlots.Add(BurningFire::Gains(stats.begin(), stats.end()));
    }
    return state;
}
Totals OfSoulFires() {
    Totals totals;
    const PlayData& own = *Game()._PlayData;
    // Fires are numbered from 1, so the last one equals the count of the list.
    for (int fire = 1; fire <= own._SoulFireList.Count(); ++fire) {
        const bool isLit = UICon_SoulFire::StepOf(fire) >= 1;
        // A fire adds something only if it has reached step 1 and its own switch is on. The main
        // switch _SoulFireOn isn't tested here but in HasSoulFire.
        if (!isLit || !SoulFires::IsOn(own._SoulFireDetail, fire)) continue;
        for (const auto& [stat, value] : StatsOfFire(FireNow(fire))) Add(totals, stat, value);
    }
    return totals;
}

// Adds two things: the options of the confirmed steps, and then the sets reached in each tab.
Totals OfFortune() {
    Totals totals;
    for (const auto& [tab, steps] : Game().Dic_FortuneInfo)
        for (const auto& [key, options] : steps) {
            // The first option speaks for the whole step; bConfirmed of the others isn't read. The
            // test for an empty list has to come first, as there would be no options[0].
            if (options.Empty() || !options[0]->bConfirmed) continue;
            for (const std::shared_ptr<FortuneInfo>& option : options)
                Add(totals, option->DataInfo.iStat_index, option->DataInfo.iStat_Value);
        }
    // Sets belong to a tab, so they are added once for each tab. Inside the loop over the steps
    // above, a set would count again with each step.
    for (const auto& [tab, steps] : Game().Dic_FortuneInfo)
        for (const _TextData_FortuneDestinyInfo* set : ReachedFortuneSets(tab))
            for (const FortuneStatnfo& gives : set->List_SetInfo)
                if (gives.iStat_index >= 1) Add(totals, gives.iStat_index, gives.iStat_Value);
    return totals;
}

// Each tab gives the gains of all steps up to the reached one: with 3 reached, the rows of steps
// 1, 2 and 3 add up.
Totals OfMeditation() {
    Totals totals;
    const auto& towers = TextDataHolder::GetTextData_MeditationInfo().m_dicTextData_MeditationTabInfo;
    for (const auto& [tab, reached] : Game().Dic_MeditationStep) {
        // A tab where nothing is reached is treated like one without a table: both are skipped.
        const auto* rows = reached != 0 ? towers.Find(tab) : nullptr;
        if (!rows) continue;
        for (const _TextData_MeditationInfo* row : *rows) {
            // Skips the row instead of ending the loop, so the rows needn't be sorted by step.
            if (row->iStep > reached) continue;
            for (const MeditationStatData& gives : row->List_MeditationStatData)
                Add(totals, gives.iStat_Index, gives.iStat_Value);
        }
    }
    return totals;
}

} // namespace AdditionalEffects
