/*
 * Works out invented competitors for rankings: their scores follow from the clock alone, and those
 * in a ranking of all servers also get a name, a clan and a server.
 */
#include "server/Ranks.h"

#include "server/Channels.h"
#include "server/Days.h"
#include "server/Invented.h"

#include <algorithm>

namespace Server {

List<Rival> RivalsSince(uint32_t start, uint32_t length, uint32_t clock, int people, int most) {
    const int64_t passed = std::clamp<int64_t>(int64_t{clock} - start, 0, length);
    List<Rival> all;
    for (int person = 0; person < people; ++person) {
        const int better = people - person; // than so many, with himself
        // With 4 people, `most` 100 and half the time gone, person 0 has 4 + 50 = 54 and person 3
        // has 1 + 12 = 13. Adding `better` keeps the order strict even at the start, when nobody
        // has any other kills.
        all.Add({person, better + static_cast<int>(int64_t{most} * better / people * passed / length)});
    }
    return all;
}
List<Rival> RivalsToday(uint32_t clock, int people, int most) {
    return RivalsSince(Days::StartForPlayers(Days::OfPlayers(clock)), Days::Day, clock, people, most);
}

static_assert(std::size(Invented::ClansElsewhere) == std::size(Channels), "each server has one of these clans");
Stranger StrangerOf(int own, int person, int turn) {
    const auto server = static_cast<size_t>(person + turn) % std::size(Channels);
    const Channel& from = Channels[server];
    if (from.Index == own) return {Invented::People[person], Invented::ClanOf(person).Name, from};
    return {Invented::PeopleElsewhere[person], Invented::ClansElsewhere[server], from};
}

} // namespace Server
