// The stand-in server's world, read from its files once for all tests that only look things up, and what several of
// them look for in it.
#pragma once

#include "protocol/enums/Items.h"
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

// The place on a hunting ground where common monsters live farthest from its boss.
inline const Server::Place& QuietPlaceOn(const Server::MapKind& ground) {
    const auto kindAt = [](const Server::Place& place) -> const Server::NpcKind& {
        return TheWorld().Npcs.at(place.Npc);
    };
    const auto lord = std::ranges::find_if(ground.Places, [&](const Server::Place& at) { return kindAt(at).IsBoss; });
    if (lord == ground.Places.end()) throw std::runtime_error("nobody rules " + ground.Name);
    const Server::Place* farthest = nullptr;
    for (const Server::Place& place : ground.Places) {
        const Server::NpcKind& npc = kindAt(place);
        const bool isCommon = npc.IsMonster && !npc.IsBoss && npc.ComesByItself();
        if (isCommon && (!farthest || place.At.StepsTo(lord->At) > farthest->At.StepsTo(lord->At))) farthest = &place;
    }
    return *farthest;
}
