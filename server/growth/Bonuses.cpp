#include "server/growth/Bonuses.h"

#include "protocol/enums/GameState.h"
#include "protocol/enums/Growth.h"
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
// Some special things give more once they are enhanced. A step without a row gives what the first one does, as their
// details show it.
void AddEnhancement(const World& world, const OwnedItem& item, const ItemKind& kind, Hero::Gain& gain) {
    constexpr int Stats = 8;
    const Table::Row* found = nullptr;
    for (const Table::Row& row : world.ClientTable("EnchantAddInfo").Rows())
        if (row.Int("special") == kind.Special && (!found || row.Int("step") == item.Step)) found = &row;
    if (found) gain.Add(*found, "stat1", Stats);
}

void AddEmblems(const World& world, const OwnedItem& item, Hero::Gain& gain) {
    constexpr int Slots = 4;
    for (int slot = 0; slot < Slots; slot++) {
        const SlotOfEmblem emblem = item.EmblemIn(slot);
        if (emblem.Option == 0) continue;
        for (const Table::Row& row : world.ClientTable("EmblemOptionInfo").Rows())
            if (row.Int("place") == emblem.Option && row.Int("shape") == emblem.Shape && row.Int("rank") == emblem.Rank)
                gain.Add(row.Int("stat"), row.Int("value"));
    }
}
// What was drawn for it or is its own, its reforging, and the stones that were worked into it.
void AddWork(const World& world, const OwnedItem& item, const ItemKind& kind, Hero::Gain& gain) {
    const auto addOptions = [&](const char* table, int owner, const char* number, const char* value, int step) {
        if (item.Options == 0) return;
        for (const Table::Row& row : world.ClientTable(table).Rows())
            for (int line = 0; line < 3 && row.Int("kind") == owner && row.Int("rank") == kind.Rank; ++line)
                if (static_cast<uint32_t>(row.Int(number)) == (item.Options >> 8 * line & 0xFF))
                    gain.Add(row.Int("stat"), row.Int(row.Place(value) + step));
    };
    addOptions("ItemCreationInfo", OptionKind(kind), "place", "value", 0);
    // These grow with the enhancement.
    addOptions("SpecialItemCreationInfo", kind.Kind, "type", "at0", std::min(item.Step, 10));
    const int quality = item.Quality == 0 ? 0 : 6 - item.Quality; // the table counts the other way round
    if (item.Forge != 0)
        for (const Table::Row& row : world.ClientTable("Itemreforge").Rows())
            for (const char* stat : {"stat1", "stat2", "stat3"}) // behind each its values, from no step on
                if (row.Int("item") == item.Index && row.Int("rank") == kind.Rank && row.Int("quality") == quality)
                    gain.Add(row.Int(stat), row.Int(row.Place(stat) + 1 + item.Forge));
    const auto addStone = [&](const char* table, const char* index, uint32_t number, uint32_t strength) {
        if (number == 0) return;
        for (const Table::Row& row : world.ClientTable(table).Rows()) {
            const List<int> values = row.Ints("values");
            const int place = static_cast<int>(strength) - 1;
            if (row.Int(index) == static_cast<int>(number) && values.Has(place))
                gain.Add(row.Int("stat"), values[place]);
        }
    };
    if (kind.Is(ItemDetailType::TOSHI))
        addStone("RingWork", "id", item.Stones & 0xFF, item.Stones >> 8);
    else
        for (int shift = 0; shift < 30; shift += 10)
            addStone("FiveElement", "engraving", item.Stones >> shift & 31, item.Stones >> (shift + 5) & 31);
}

// What is worn gives, by Item_Option.
std::map<int, int> StatsOfWorn(const Hero& hero, const World& world) {
    Hero::Gain gain;
    std::vector<int> worn;
    for (const OwnedItem& item : hero.Items) {
        const auto kind = world.Items.find(item.Index);
        if (kind == world.Items.end() || !hero.IsWearing(item.Unique)) continue;
        worn.push_back(item.Index);
        for (const auto& [option, values] : kind->second.Stats) gain.Add(option, item.Stat(kind->second, option));
        if (item.Step > 0 && kind->second.Rank == 0) AddEnhancement(world, item, kind->second, gain);
        AddEmblems(world, item, gain);
        AddWork(world, item, kind->second, gain);
    }
    AddSets(world, SetOf::Equipment, worn, gain);
    return gain.Stats;
}
} // namespace

Bonuses::Bonuses(const Hero& hero, const World& world) : sums(StatsOfWorn(hero, world)) {
    for (const auto& [place, gain] : hero.Gains)
        for (const auto& [option, value] : gain.Stats) sums[option] += value;
    for (const auto& [wave, taken] : hero.Dungeon.Cards) {
        constexpr int Columns = 3; // a stat, its value, and what only the client needs
        for (const Table::Row& card : world.ClientTable("WaveCardInfo").Rows())
            for (int column = card.Place("stat"); card.Int("index") == taken && card.Has(column + 1); column += Columns)
                sums[card.Int(column)] += card.Int(column + 1);
    }

    // What spent points bring beside what HeroStats counts of them.
    using enum CHARACTER_STAT;
    const auto add = [&](Item_Option option, auto valueOf) {
        const auto whole = [&](CHARACTER_STAT stat) { return Hero::BaseStat + hero.Spent[static_cast<size_t>(stat)]; };
        sums[static_cast<int>(option)] += valueOf(whole) - valueOf([](CHARACTER_STAT) { return Hero::BaseStat; });
    };
    const int agility = WeightOf(hero, world, DEX), charm = WeightOf(hero, world, CHA);
    add(Item_Option::ITO_ADD_MASS, [](auto of) { return of(CON) / 4; });
    add(Item_Option::ITO_CRITICAL_PERSENT,
        [&](auto of) { return (2 * agility * of(DEX) + charm * of(CHA)) / 200'000; });
    add(Item_Option::ITO_CRITICAL_DAMAGE_IGNORE, [&](auto of) { return (300 * of(CHA) + 5 * charm) / 1000; });
    for (Item_Option debuffs : {Item_Option::ITO_DEBUFF_REGIST, Item_Option::ITO_DEBUFF_HIT})
        add(debuffs, [](auto of) { return of(CHA) / 40; });
}
int Bonuses::Of(Item_Option option) const {
    const auto sum = sums.find(static_cast<int>(option));
    return sum == sums.end() ? 0 : sum->second;
}

} // namespace Server
