#include "server/growth/Bonuses.h"

#include "protocol/ItemQuality.h"
#include "protocol/StatFormulas.h"
#include "protocol/enums/GameState.h"
#include "protocol/enums/Growth.h"
#include "protocol/enums/GrowthLimits.h"
#include "protocol/enums/Items.h"
#include "server/items/OptionKind.h"
#include "server/items/Sets.h"

namespace Server {

int WeightOf(const Hero& hero, const World& world, CHARACTER_STAT stat) {
    constexpr std::array columns{"strength", "dexterity", "intelligence", "constitution", "wisdom", "charm"};
    const Table::Row* weights = world.ClientTable("StatWeight").Find({{"job", hero.Job}});
    return weights ? weights->Int(columns[static_cast<size_t>(stat)]) : 0;
}

namespace {
// Some special items give more stats once they are enhanced. For a step that has no row, the first row of the item
// counts; the client's item details do the same.
void AddEnhancement(const World& world, const OwnedItem& item, const ItemKind& kind, Hero::Gain& gain) {
    constexpr int Stats = 8;
    const Table::Row* found = nullptr;
    for (const Table::Row& row : world.ClientTable("EnchantAddInfo").Rows())
        if (row.Int("special") == kind.Special && (!found || row.Int("step") == item.Step)) found = &row;
    if (found) gain.Add(*found, "stat1", Stats);
}

void AddEmblems(const World& world, const OwnedItem& item, Hero::Gain& gain) {
    for (int slot = 0; slot < Limits::EmblemSlots; slot++) {
        const SlotOfEmblem emblem = item.EmblemIn(slot);
        if (emblem.Option == 0) continue;
        for (const Table::Row& row : world.ClientTable("EmblemOptionInfo").Rows())
            if (row.Int("place") == emblem.Option && row.Int("shape") == emblem.Shape && row.Int("rank") == emblem.Rank)
                gain.Add(row.Int("stat"), row.Int("value"));
    }
}
// Adds the options that were drawn for the item, or that it always has. The options of special items grow with its
// enhancement.
void AddOptions(const World& world, const OwnedItem& item, const ItemKind& kind, Hero::Gain& gain) {
    constexpr int MostSteps = 10;
    if (item.Options == 0) return;
    const int ofKind = OptionKind(kind), step = std::min(item.Step, MostSteps);
    for (const Table::Row& row : world.ClientTable("ItemCreationInfo").Rows()) {
        if (row.Int("kind") != ofKind || row.Int("rank") != kind.Rank) continue;
        for (int line = 0; line < OwnedItem::OptionLines; ++line)
            if (row.Int("place") == item.OptionIn(line)) gain.Add(row.Int("stat"), row.Int("value"));
    }
    for (const Table::Row& row : world.ClientTable("SpecialItemCreationInfo").Rows()) {
        if (row.Int("kind") != kind.Kind || row.Int("rank") != kind.Rank) continue;
        for (int line = 0; line < OwnedItem::OptionLines; ++line)
            if (row.Int("type") == item.OptionIn(line)) gain.Add(row.Int("stat"), row.Int(row.Place("at0") + step));
    }
}
void AddReforging(const World& world, const OwnedItem& item, const ItemKind& kind, Hero::Gain& gain) {
    if (item.Forge == 0) return;
    const int quality = QualityInReforging(item.Quality);
    for (const Table::Row& row : world.ClientTable("Itemreforge").Rows()) {
        if (row.Int("item") != item.Index || row.Int("rank") != kind.Rank || row.Int("quality") != quality) continue;
        for (const char* stat : {"stat1", "stat2", "stat3"}) // each stat is followed by its values, from step 0 on
            gain.Add(row.Int(stat), row.Int(row.Place(stat) + 1 + item.Forge));
    }
}
// Adds the stones that were worked into the item.
void AddStones(const World& world, const OwnedItem& item, const ItemKind& kind, Hero::Gain& gain) {
    const auto add = [&](const char* table, const char* number, const SocketStone& stone) {
        if (stone.Number == 0) return;
        for (const Table::Row& row : world.ClientTable(table).Rows()) {
            if (row.Int(number) != stone.Number) continue;
            const List<int> values = row.Ints("values"); // by the strength of the stone, from 1 on
            if (values.Has(stone.Strength - 1)) gain.Add(row.Int("stat"), values[stone.Strength - 1]);
        }
    };
    if (kind.Is(ItemDetailType::TOSHI)) return add("RingWork", "id", item.RingWork);
    for (const SocketStone& stone : item.Stones) add("FiveElement", "engraving", stone);
}

// The stats of everything that the hero wears, by Item_Option.
std::map<int, int> StatsOfWorn(const Hero& hero, const World& world) {
    Hero::Gain gain;
    List<int> worn;
    for (const OwnedItem& item : hero.Items) {
        const auto kind = world.Items.find(item.Index);
        if (kind == world.Items.end() || !hero.IsWearing(item.Unique)) continue;
        worn.Add(item.Index);
        for (const auto& [option, values] : kind->second.Stats) gain.Add(option, item.Stat(kind->second, option));
        if (item.Step > 0 && kind->second.Rank == 0) AddEnhancement(world, item, kind->second, gain);
        AddEmblems(world, item, gain);
        AddOptions(world, item, kind->second, gain);
        AddReforging(world, item, kind->second, gain);
        AddStones(world, item, kind->second, gain);
    }
    AddSets(world, SetOf::Equipment, worn, gain);
    return gain.Stats;
}
// Adds the cards that the hero has chosen between the waves of his present dungeon.
void AddCards(const Hero& hero, const World& world, std::map<int, int>& sums) {
    constexpr int Columns = 3; // a stat, its value, and the kind before the next stat, which nothing uses
    for (const auto& [wave, taken] : hero.Dungeon.Cards) {
        const Table::Row* card = world.ClientTable("WaveCardInfo").Find({{"index", taken}});
        if (!card) continue;
        for (int column = card->Place("stat"); card->Has(column + 1); column += Columns)
            sums[card->Int(column)] += card->Int(column + 1);
    }
}
// Adds what spent points give besides the values in HeroStats: the difference between the hero's stats with and without
// those points.
void AddSpentPoints(const Hero& hero, const World& world, std::map<int, int>& sums) {
    using enum CHARACTER_STAT;
    using enum Item_Option;
    const int weightOfDexterity = WeightOf(hero, world, DEX), weightOfCharm = WeightOf(hero, world, CHA);
    const auto givenBy = [=](int dexterity, int constitution, int charm) {
        return std::map<Item_Option, int>{
            {ITO_ADD_MASS, StatFormulas::CarriedWeight(constitution)},
            {ITO_CRITICAL_PERSENT, StatFormulas::CriticalPercent(dexterity, weightOfDexterity, charm, weightOfCharm)},
            {ITO_CRITICAL_DAMAGE_IGNORE, StatFormulas::CriticalDamageIgnored(charm, weightOfCharm)},
            {ITO_DEBUFF_REGIST, StatFormulas::ChanceOfStates(charm)},
            {ITO_DEBUFF_HIT, StatFormulas::ChanceOfStates(charm)},
        };
    };
    const auto whole = [&](CHARACTER_STAT stat) { return Hero::BaseStat + hero.Spent[static_cast<size_t>(stat)]; };
    for (const auto& [option, value] : givenBy(whole(DEX), whole(CON), whole(CHA)))
        sums[static_cast<int>(option)] += value;
    for (const auto& [option, value] : givenBy(Hero::BaseStat, Hero::BaseStat, Hero::BaseStat))
        sums[static_cast<int>(option)] -= value;
}
} // namespace

Bonuses Bonuses::WithoutGains(const Hero& hero, const World& world) {
    Bonuses bonuses;
    bonuses.sums = StatsOfWorn(hero, world);
    AddCards(hero, world, bonuses.sums);
    AddSpentPoints(hero, world, bonuses.sums);
    return bonuses;
}
Bonuses::Bonuses(const Hero& hero, const World& world) : Bonuses(WithoutGains(hero, world)) {
    for (const auto& [place, gain] : hero.Gains)
        for (const auto& [option, value] : gain.Stats) sums[option] += value;
}
int Bonuses::Of(Item_Option option) const {
    const auto sum = sums.find(static_cast<int>(option));
    return sum == sums.end() ? 0 : sum->second;
}

} // namespace Server
