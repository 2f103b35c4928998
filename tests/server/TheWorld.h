// The stand-in server's world, read from its files once for all tests that only look things up, and what several of
// them look for in it.
#pragma once

#include "protocol/enums/Dungeons.h"
#include "protocol/enums/Items.h"
#include "server/HuntingPay.h"
#include "server/World.h"

inline const Server::World& TheWorld() {
    static const Server::World world("content", "server/world");
    return world;
}

constexpr double KillsAnHour = 350; // of common monsters, by a player who hunts on the ground of his level

// The armour and the weapon of the highest levels that a class may wear, within these levels, by their places.
inline std::map<int, const Server::ItemKind*> BestGear(int job, int fromLevel, int toLevel) {
    constexpr int Weapon = ToInt(ItemEquipPos_New::ITEM_POS_WEAPON); // places before it are armour
    std::map<int, const Server::ItemKind*> best;
    for (const auto& [index, item] : TheWorld().Items) {
        if (!item.IsWorn || item.Place > Weapon || !item.IsFor(job)) continue;
        if (item.Level < fromLevel || item.Level > toLevel) continue;
        const Server::ItemKind*& worn = best[item.Place];
        if (!worn || item.Level > worn->Level) worn = &item;
    }
    return best;
}

// The hunting grounds by their levels, each with a boss of its level. Those of beginners, who still follow the story,
// aren't among them.
inline const std::map<int, const Server::MapKind*>& HuntingGrounds() {
    static const auto grounds = [] {
        std::map<int, const Server::MapKind*> all;
        for (const auto& [key, dungeon] : TheWorld().Dungeons) {
            const bool isToHunt =
                dungeon.WayIn() == Server::DungeonKind::Window && dungeon.Type == Enum_DungeonType::Dungeon;
            if (!isToHunt || dungeon.Level % LevelsOfGround != 0) continue;
            const Server::MapKind& map = TheWorld().Maps.at(dungeon.Map);
            const bool hasBoss = std::ranges::any_of(map.Places, [level = dungeon.Level](const Server::Place& place) {
                const Server::NpcKind& npc = TheWorld().Npcs.at(place.Npc);
                return npc.IsBoss && npc.Level == level;
            });
            if (hasBoss) all[dungeon.Level] = &map;
        }
        return all;
    }();
    return grounds;
}

// Where the boss of a hunting ground lives.
inline const Server::Place& LairOn(const Server::MapKind& ground) {
    const auto isOfBoss = [](const Server::Place& place) { return TheWorld().Npcs.at(place.Npc).IsBoss; };
    const auto lair = std::ranges::find_if(ground.Places, isOfBoss);
    if (lair == ground.Places.end()) throw std::runtime_error("nobody rules " + ground.Name);
    return *lair;
}
// The place on a hunting ground where common monsters live farthest from its boss.
inline const Server::Place& QuietPlaceOn(const Server::MapKind& ground) {
    const Server::Spot lair = LairOn(ground).At;
    const Server::Place* farthest = nullptr;
    for (const Server::Place& place : ground.Places) {
        const Server::NpcKind& npc = TheWorld().Npcs.at(place.Npc);
        const bool isCommon = npc.IsMonster && !npc.IsBoss && npc.ComesByItself();
        if (isCommon && (!farthest || place.At.StepsTo(lair) > farthest->At.StepsTo(lair))) farthest = &place;
    }
    return *farthest;
}
