// What players have of rows that the tables no longer have, such as an item, a quest or a tablet. The row may only be
// missing by mistake, so nothing is taken away: it waits, and is there again once its row is back. There are two ways
// to wait.
//
// What is worn, told to clients or looked up in several places is set aside by the functions below. So all that
// somebody has there stands in the tables. Accounts.cpp does it for bags, storages, quests and missions when the server
// starts. A feature does it when the character comes into the game:
//
//     struct Kites {
//         std::map<int, int> Held, Retired; // how many of each
//     };
//     static const EachSignIn retiredKites([](Hero& hero, const World& world) {
//         Kites& own = hero.Of<Kites>();
//         SetNumbersAside(world.Of<KiteKinds>().All, own.Held, own.Retired);
//     });
//
// Numbers that only one or two functions look up, such as the entries of the item book, stay where they are. These
// functions go through the rows of the table and ask which of them he has, or pass over what has no row.
#pragma once

#include "engine/Containers.h"
#include "server/Keeping.h"

#include <functional>

namespace Server {

// In both functions, kinds are the rows that there are now, by their numbers.

// For things in a list. places: how many the player has room for. numberOf: the number of a thing's row.
template <typename Kinds, typename Thing, typename NumberOf = int Thing::*>
void SetThingsAside(const Kinds& kinds, List<Thing>& things, int places, List<Thing>& waiting,
                    NumberOf numberOf = &Thing::Index) {
    const auto isRetired = [&](const Thing& thing) { return !kinds.contains(std::invoke(numberOf, thing)); };
    for (const Thing& thing : things)
        if (isRetired(thing)) waiting.Add(thing);
    things.RemoveAll(isRetired);
    waiting.RemoveAll([&](const Thing& thing) {
        const bool comesBack = !isRetired(thing) && things.Count() < places;
        if (comesBack) things.Add(thing);
        return comesBack;
    });
}
// For what is kept by its number, in a set or a map.
template <typename Kinds, typename Kept>
void SetNumbersAside(const Kinds& kinds, Kept& kept, Kept& waiting) {
    const auto numberOf = [](const auto& one) {
        if constexpr (Keeping::IsPair<decltype(one)>)
            return one.first;
        else
            return one;
    };
    kept.merge(std::exchange(waiting, {}));
    std::erase_if(kept, [&](const auto& one) {
        const bool isRetired = !kinds.contains(numberOf(one));
        if (isRetired) waiting.insert(one);
        return isRetired;
    });
}

} // namespace Server
