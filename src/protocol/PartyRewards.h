// What the rewards of a party dungeon cost. After a victory a player can buy several sets of them with tickets. The
// client offers them, and the server hands them out.
#pragma once

#include <algorithm>

namespace PartyRewards {
// needed: the number of tickets in the table, which each player must also have to enter. Where it is 0, a set costs a
// ticket all the same, since players could take sets without end.
constexpr int TicketsForOne(int needed) {
    return std::max(needed, 1);
}
// How many sets so many tickets buy. A player who has too few is offered one set, which he can fetch later.
constexpr int MostSets(int tickets, int needed) {
    return std::max(tickets / TicketsForOne(needed), 1);
}
} // namespace PartyRewards
