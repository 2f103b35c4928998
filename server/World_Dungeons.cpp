// Reads the places that are entered for a while from the client's tables, and which monsters there are stronger than on
// other maps.
#include "engine/TextTools.h"
#include "protocol/enums/Dungeons.h"
#include "server/HuntingPay.h"
#include "server/Table.h"
#include "server/World.h"

namespace Server {

// --- Who lives there

// Makes the boss of a raid stronger on later steps. `life` compares its life to that on the first step: 2 is twice as
// much. The other values grow with it.
static void Raise(NpcKind& boss, double life) {
    // added for each further life: levels, and parts of its attack and of its worth
    constexpr double Levels = 4, Attack = 0.1, Worth = 0.5;
    const double more = life - 1;
    boss.Level += static_cast<int>(more * Levels);
    boss.Attack += static_cast<int>(boss.Attack * more * Attack);
    boss.Exp += static_cast<int>(boss.Exp * more * Worth);
    boss.Coins += static_cast<int>(boss.Coins * more * Worth);
}

// Who lives on a floor of the tower. Each hunting ground has five floors, from the third ground on. Players can't drink
// potions there, so the floors have the monsters of the ground before. These live longer on each floor, and on the
// fifth one the boss of that ground waits, whose plain blows are no harder than theirs.
std::map<int, NpcKind> World::OnFloor(const DungeonKind& floor) const {
    constexpr int First = 3 * LevelsOfGround, FloorsOfGround = 5, Whole = 100;
    constexpr int EachFloor = 50, OfLord = 30; // percent of the usual life: more on each floor, and that of the boss
    constexpr int KillsOfLord = 5; // he brings as much as five of his monsters, since the floor itself pays, too
    if (floor.Level < First) return {};
    const NpcKind& prey = *PreyFor(floor.Level - LevelsOfGround);
    const int step = floor.Floor() % FloorsOfGround; // 0 on the floor of the boss
    std::map<int, NpcKind> there;
    for (const Place& place : Maps.at(floor.Map).Places) {
        const bool isLord = Npcs.at(place.Npc).IsBoss;
        NpcKind kind = isLord ? *LordOf(prey) : prey;
        kind.ToldHp = kind.Hp;
        kind.Hp = kind.Hp * (isLord ? OfLord : Whole + EachFloor * step) / Whole;
        kind.Level = floor.Level;
        kind.Attack = prey.Attack;
        kind.Exp = prey.Exp * (isLord ? KillsOfLord : 1);
        kind.Coins = prey.Coins * (isLord ? KillsOfLord : 1);
        kind.Drops = prey.Drops;
        there[place.Npc] = kind;
    }
    return there;
}

// Makes a monster as strong as another one, with `life` percent of the other's life.
static void StrengthenLike(NpcKind& kind, const NpcKind& other, int life) {
    kind.TakeStrengthOf(other);
    kind.Hp = static_cast<int>(int64_t{other.Hp} * life / 100);
    kind.Exp = other.Exp;
    kind.Coins = other.Coins;
}
// Gives a boss the part of its life that the dungeon names. The boss of a raid also grows with each step.
static void ChangeLife(const World& world, NpcKind& boss, const DungeonKind& dungeon) {
    boss.Hp = static_cast<int>(int64_t{boss.Hp} * dungeon.BossLife / 100);
    if (dungeon.WayIn() != DungeonKind::BossRaid) return;
    const Table::Row* first = world.ClientTable("BossRaidInfo").Find({{"index", dungeon.Number()}, {"floor", 1}});
    Raise(boss, first ? static_cast<double>(dungeon.BossLife) / first->Int("hp") : 1);
}
// A monster as it is met in that dungeon: as strong as the table "harder" says, and a boss with the part of its life
// that the dungeon names.
static NpcKind MetIn(const World& world, const DungeonKind& dungeon, const NpcKind& usual) {
    NpcKind kind = usual;
    const Table::Row* harder = world.OwnTable("harder").Find(
        {{"way", dungeon.WayIn()}, {"number", dungeon.Number()}, {"floor", dungeon.Floor()}, {"npc", usual.Index}});
    if (harder) StrengthenLike(kind, world.Npcs.at(harder->Int("as")), harder->Int("life"));
    if (usual.IsBoss && dungeon.BossLife != 0) { // always so in raids
        ChangeLife(world, kind, dungeon);
        kind.ToldHp = usual.Hp;
    }
    return kind;
}
std::map<int, NpcKind> World::HarderThere(const DungeonKind& dungeon) const {
    if (dungeon.WayIn() == DungeonKind::Tower) return OnFloor(dungeon);
    std::map<int, NpcKind> harder;
    for (const Place& place : Maps.at(dungeon.Map).Places) {
        const NpcKind kind = MetIn(*this, dungeon, Npcs.at(place.Npc));
        if (kind.IsChanged()) harder[place.Npc] = kind;
    }
    return harder;
}

// --- The places

// A cell of world/dungeons.txt: a value behind =, or the names of the client's columns that have the values.
static std::string ValueFor(const Table::Row& way, const char* column, const Table::Row& ofClient) {
    const std::string& cell = way.Text(column);
    if (cell.starts_with('=')) return cell.substr(1);
    std::string all;
    for (const std::string& name : Split(cell, "/")) all += (all.empty() ? "" : "/") + ofClient.Text(name.c_str());
    return all;
}
// The items with their counts. If the cell has only one count, it holds for all items.
static List<ItemCount> RewardsIn(const World& world, const std::string& items, const std::string& counts) {
    const List<std::string> all = Split(items, "/"), many = Split(counts, "/");
    List<ItemCount> rewards;
    for (int i = 0; i < all.Count(); i++)
        if (const int item = std::stoi(all[i]); item != 0)
            rewards.Add({world.KnownItem(item), std::stoi(many[many.Has(i) ? i : 0])});
    return rewards;
}
// How often a day players can enter. `told` is a number, the name of one in the client's table Define, or a table of
// the client that has it for each dungeon, with its column: DPSDungeonInfo.entries.
static int EntriesADay(const World& world, const DungeonKind& dungeon, const std::string& told) {
    if (const auto number = ParseNumber<int>(told)) return *number;
    const List<std::string> parts = Split(told, ".");
    if (parts.Count() == 1) return world.Define(told);
    const Table::Row* row = world.ClientTable(parts[0]).Find({{"index", dungeon.Number()}});
    return row ? row->Int(parts[1].c_str()) : 0;
}
// Reads how a visit is won and how often a day it is possible.
static void TakeCourse(const World& world, DungeonKind& dungeon) {
    const Table::Row* course = world.OwnTable("courses").Find({{"type", static_cast<int>(dungeon.Type)}});
    if (!course) return;
    dungeon.Kills = course->Int("kills");
    dungeon.ExitSeconds = course->Int("exit");
    dungeon.Entries = EntriesADay(world, dungeon, course->Text("entries"));
    dungeon.HasOwnEntries = course->Int("each") != 0;
    dungeon.Minutes = course->Int("minutes");
}
// The client's table of the dungeon window numbers its dungeons by their tabs. Most of these numbers are also those of
// the types.
static Enum_DungeonType TypeOfTab(DungeonUITab tab) {
    switch (tab) {
    case DungeonUITab::Boss: return Enum_DungeonType::Dungeon;
    case DungeonUITab::Castle: // below the castle of this server, and below that of all servers
    case DungeonUITab::WorldCastle: return Enum_DungeonType::Castle;
    default: return static_cast<Enum_DungeonType>(tab);
    }
}
void World::ReadDungeons() {
    for (const Table::Row& way : OwnTable("dungeons").Rows())
        for (const Table::Row& row : ClientTable(way.Text("table")).Rows()) {
            const auto text = [&](const char* column) { return ValueFor(way, column, row); };
            const auto number = [&](const char* column) { return std::stoi(text(column)); };
            const bool isOfWindow = way.Int("way") == DungeonKind::Window;
            const int type = number("type");
            DungeonKind dungeon{isOfWindow ? TypeOfTab(DungeonUITab{type}) : Enum_DungeonType{type}, number("map"),
                                number("level"), number("price"), number("seconds")};
            if (!Maps.contains(dungeon.Map))
                throw std::runtime_error(
                    fmt::format("{} leads to map {}, which isn't there", way.Text("table"), dungeon.Map));
            dungeon.Rewards = RewardsIn(*this, text("items"), text("counts"));
            for (const std::string& list : Split(text("drops"), "/"))
                if (list != "0") dungeon.DropLists.Add(std::stoi(list));
            dungeon.Key = {way.Int("way"), number("number"), number("floor")};
            TakeCourse(*this, dungeon);
            dungeon.BossLife = number("bossLife");
            dungeon.Harder = HarderThere(dungeon);
            Dungeons[dungeon.Key] = dungeon;
        }
}

} // namespace Server
