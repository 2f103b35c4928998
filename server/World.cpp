/*
 * Fills the World once from tables and maps, then answers questions about it. The constructor runs
 * the readers in a fixed order, because later ones look up items, NPCs and maps by number in what
 * earlier ones stored, and a number that isn't there ends the start with an exception. Tables go
 * through one cache, so readers share a parsed file. The types of single features are built last,
 * from the filled World.
 */
#include "server/World.h"

#include "protocol/ClassKinds.h"
#include "protocol/enums/Interface.h"
#include "server/Table.h"

namespace Server {

namespace {
// Any other word throws and so stops the constructor; a typo in the table can't pass as some
// default attack.
Power KindOfAttack(const Table::Row& row) {
    const std::string& name = row.Text("power");
    if (name == "melee") return Power::Melee;
    if (name == "ranged") return Power::Ranged;
    if (name == "magic") return Power::Magic;
    throw std::runtime_error(fmt::format("Nobody strikes with the power \"{}\"", name));
}
Power KindOfAttack(PCJob job) {
    switch (AttackOfClass(job)) {
    case WayToAttack::Ranged: return Power::Ranged;
    case WayToAttack::Sorcery: return Power::Magic;
    default: return Power::Melee;
    }
}
} // namespace

double World::EffectOfAll(const std::map<int, int64_t>& buffs, Effect effect) const {
    double sum = 0;
    // An entry counts as long as it is in the map, whatever its end says, so ended buffs must be
    // removed before the call if they shouldn't count.
    for (const auto& [buff, end] : buffs) sum += EffectOf(buff, effect);
    return sum;
}
double World::EffectOf(int buff, Effect effect) const {
    // Throws for a number that no buff or state has, while a known buff without this effect gives
    // 0.
    const auto& effects = Buffs.at(buff).Effects;
    const auto found = effects.find(effect);
    return found == effects.end() ? 0 : found->second;
}

const Table& World::Read(const std::string& path) const {
    // If making the Table throws, the slot stays empty and the next call tries again. Tables stand
    // behind pointers, so references handed out stay valid while the map grows.
    std::shared_ptr<const Table>& table = read[path];
    if (!table) table = std::make_shared<Table>(path);
    return *table;
}
const Table& World::ClientTable(const std::string& name) const {
    return Read(clientTables + "/Harvolen_" + name + ".txt");
}
const Table& World::OwnTable(const std::string& name) const {
    return Read(ownTables + "/" + name + ".txt");
}
int World::KnownItem(int index) const {
    return Known(Items, index, "item").Index;
}

std::vector<World::ReadForFeature>& World::Readers() {
    // PlaceOf adds readers while static variables are initialised, in no fixed order across source
    // files. A static inside the function is made on first use, so the list exists for whichever
    // comes first.
    static std::vector<ReadForFeature> all;
    return all;
}
size_t World::Add(ReadForFeature read) {
    Readers().push_back(read);
    // The place just filled. Of() uses it as an index into ofFeatures.
    return Readers().size() - 1;
}

int World::Define(std::string_view key, int otherwise) const {
    for (const Table::Row& row : ClientTable("Define").Rows())
        if (row.Text("key") == key) return row.Int("value");
    return otherwise;
}

World::World(const std::string& content, const std::string& own) : clientTables(content + "/tables"), ownTables(own) {
    ReadContent();
    ReadMonsters();
    ReadMaps(content);
    // Needs the maps with their places and the strength from ReadMonsters, since it works out who
    // is stronger in each dungeon.
    ReadDungeons();
    ReadQuests();
    ReadRequests();

    ReadJobs();
    ReadStart();
    // Keeps the order of Readers(), or the indexes in PlaceOf would point to the wrong type.
    for (const ReadForFeature read : Readers()) ofFeatures.push_back(read(*this));
}

void World::ReadJobs() {
    for (const Table::Row& row : OwnTable("jobs").Rows()) {
        JobKind job;
        job.Attacks = KindOfAttack(PCJob{row.Int("job")});
        job.Range = AttackReach(PCJob{row.Int("job")});
        job.Hp = row.Int("hp");
        job.Mp = row.Int("mp");
        job.Attack = row.Int("attack");
        job.Defence = row.Int("defence");
        job.HpUp = row.Int("hpUp");
        job.MpUp = row.Int("mpUp");
        job.AttackUp = row.Int("attackUp");
        job.DefenceUp = row.Int("defenceUp");
        job.Hits = row.Int("hits");
        job.Second = row.Int("second");
        job.OnBosses = row.Int("onBosses");
        Jobs[row.Int("job")] = job;
    }
}
void World::ReadStart() {
    for (const Table::Row& row : OwnTable("start").Rows()) {
        const ItemKind& item = Known(Items, row.Int("item"), "item");
        StartItems.Add({row.Int("job"), item.Index, row.Int("count"), row.Int("worn") == 1, row.Int("trying") == 1});
    }
    for (const Table::Row& row : OwnTable("gifts").Rows()) {
        const enum_CoinType kind{row.Int("kind")};
        const int value = row.Int("value");
        // "value" is an item's number for the kind Item and an amount of money otherwise; "count"
        // matters only for items.
        StartGifts.Add(kind == enum_CoinType::Item ? Gift::Things(KnownItem(value), row.Int("count"))
                                                   : Gift::Money(kind, value));
    }
}

void World::ReadMonsters() {
    for (const Table::Row& row : OwnTable("monsters").Rows()) {
        NpcKind& npc = Known(Npcs, row.Int("npc"), "npc");
        npc.IsMonster = true;
        npc.Attacks = KindOfAttack(row);
        npc.Attack = row.Int("attack");
        npc.Defence = row.Int("defence");
        npc.Exp = row.Int("exp");
        npc.Coins = row.Int("coins");
        npc.Sight = row.Int("sight");
        npc.AttackMs = row.Int("attackMs");
        npc.RespawnMs = row.Int("respawnSeconds") * 1000;
        npc.Buff = row.Int("buff");
        // Only a check: a monster with an unknown buff fails here and not in the middle of a
        // fight. 0 means no buff.
        if (npc.Buff != 0) Known(Buffs, npc.Buff, "buff");
    }
    for (const Table::Row& row : OwnTable("drops").Rows()) {
        const ItemKind& item = Known(Items, row.Int("item"), "item");
        Known(Npcs, row.Int("npc"), "npc")
            .Drops.Add({item.Index, row.Int("percent"), row.Int("least"), row.Int("most")});
    }
}

List<int> World::FirstSkillsOf(int job) const {
    List<int> known;
    for (const auto& [index, skill] : Skills)
        if (skill.IsUsed() && skill.Grade == 1 && skill.IsFor(job)) known.Add(index);
    return known;
}

const NpcKind* World::PreyFor(int level) const {
    const NpcKind* best = nullptr;
    // Only a higher level replaces the best so far, so the lowest number wins a tie. With kinds of
    // levels 5, 10, 10 and 15, level 12 gets the first of level 10.
    for (const auto& [index, kind] : Npcs)
        if (kind.IsMonster && !kind.IsBoss && kind.ComesByItself() && kind.Level <= level &&
            (!best || kind.Level > best->Level))
            best = &kind;
    return best;
}
const NpcKind* World::LordOf(const NpcKind& prey) const {
    for (const auto& [index, map] : Maps) {
        // A map with the prey but without a fitting boss doesn't end the search; the next map by
        // number is tried.
        if (std::ranges::find(map.Places, prey.Index, &Place::Npc) == map.Places.end()) continue;
        for (const Place& place : map.Places)
            if (const NpcKind& npc = Npcs.at(place.Npc); npc.IsBoss && npc.ComesByItself()) return &npc;
    }
    return nullptr;
}
int64_t World::ExpNeeded(int level) const {
    auto found = expNeeded.find(level);
    // A level without a row needs more than anybody can collect, so nobody rises past the end of
    // the table.
    return found == expNeeded.end() ? std::numeric_limits<int64_t>::max() : found->second;
}

} // namespace Server
