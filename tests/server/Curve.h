// The tables of docs/curve.md say how players grow. The tests read them here, and compare them with what the game does.
#pragma once

#include "TheWorld.h"
#include "engine/Files.h"
#include "engine/TextTools.h"
#include "protocol/enums/Items.h"
#include "server/Hero.h"
#include "server/Table.h"
#include "server/events/DayBonus.h"
#include "server/field/Blow.h"

#include <gtest/gtest.h>

namespace Server {
// The day's bonus for everybody who is felled, as factors. The page tells what an hour at noon brings.
constexpr uint32_t AtNoon = 12 * Days::Hour - Days::Korea;
constexpr double MoreCoins = 1 + BonusAt(AtNoon, TodaysBonus::Money) / 100.0,
                 MoreExp = 1 + BonusAt(AtNoon, TodaysBonus::Exp) / 100.0;

// A row of a table on the page, by the names of its columns.
using Columns = std::map<std::string, double>;
// The rows of the table whose first column has that name, each with the text of its first cell.
inline List<std::pair<std::string, Columns>> PageOf(const std::string& first) {
    List<std::pair<std::string, Columns>> rows;
    List<std::string> names;
    for (const std::string& line : Split(*Files::Read("docs/curve.md"), "\n")) {
        if (!line.starts_with("|")) names.Clear();
        if (!line.starts_with("| ")) continue;
        List<std::string> cells;
        for (const std::string& cell : Split(line, "|", EmptyParts::Drop)) cells.Add(Trim(cell));
        if (names.Empty()) {
            names = cells;
        } else if (names.First() == first) {
            rows.Add({cells.First(), {}});
            for (int i = 0; i < cells.Count(); i++)
                rows.Last().second[names[i]] = std::atof(ReplaceAll(cells[i], ",", "").c_str());
        }
    }
    return rows;
}

class Curve : public testing::Test {
protected:
    static constexpr int WeaponPlace = ToInt(ItemEquipPos_New::ITEM_POS_WEAPON);
    const World& world = TheWorld();
    const List<Columns> stages = Stages();

    static List<Columns> Stages() {
        List<Columns> stages;
        for (const auto& [level, stage] : PageOf("level")) stages.Add(stage);
        return stages;
    }
    int LevelOf(int stage) const { return static_cast<int>(stages[stage].at("level")); }
    // Monsters of a ground are made for the middle of its levels.
    double Middle(int stage, const char* column) const {
        return (stages[stage].at(column) + stages[std::min(stage + 1, stages.Count() - 1)].at(column)) / 2;
    }
    int MiddleLevel(int stage) const { return static_cast<int>(Middle(stage, "level")); }
    const MapKind& GroundOf(int stage) const {
        const auto ground = HuntingGrounds().find(LevelOf(stage));
        if (ground == HuntingGrounds().end())
            throw std::runtime_error(fmt::format("no ground for level {}", LevelOf(stage)));
        return *ground->second;
    }
    const NpcKind& BossOf(int stage) const { return MonsterOf(stage, true); }
    const NpcKind& CommonOf(int stage) const { return MonsterOf(stage, false); }
    std::map<int, int> WeaponsOf(int level) const { // the weapon of each class
        std::map<int, int> weapons;
        for (const auto& [index, item] : world.Items)
            for (const auto& [job, kind] : world.Jobs)
                if (item.IsWeapon() && item.Level == level && item.IsFor(job)) weapons[job] = index;
        return weapons;
    }
    // A character of a class who has spent two thirds of his points on his attack.
    HeroStats Grown(int job, int level, int weapon, int step) const {
        constexpr uint64_t Unique = 7;
        Hero hero;
        hero.Job = job;
        hero.Level = level;
        hero.Spent.at(static_cast<size_t>(world.Jobs.at(job).Attacks)) = Hero::PointsPerLevel * (level - 1) * 2 / 3;
        hero.Items.Add({.Unique = Unique, .Index = weapon, .Step = step});
        hero.Worn[0][WeaponPlace] = Unique;
        return hero.Stats(world);
    }
    static double BlowOn(const NpcKind& monster, const HeroStats& stats) {
        return Blow::Through<double>(stats.Attack, monster.Defence);
    }
    int PriceOf(int item) const {
        const Table::Row* row = world.ClientTable("NPCShopInfo").Find({{"item", item}});
        return row ? row->Int("price") : 0;
    }

private:
    const NpcKind& MonsterOf(int stage, bool isBoss) const {
        for (const Place& place : GroundOf(stage).Places)
            if (const NpcKind& npc = world.Npcs.at(place.Npc);
                npc.IsMonster && npc.IsBoss == isBoss && npc.Level == LevelOf(stage))
                return npc;
        throw std::runtime_error(fmt::format("nobody to hunt at level {}", LevelOf(stage)));
    }
};
} // namespace Server
