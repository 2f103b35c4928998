// Rankings in which players compete with invented people.
#pragma once

#include "engine/Containers.h"

namespace Server {

struct Channel;

// The place, from 1, of somebody with this score. `scoreOf(1)` is the score of the best of the others.
template <typename Scores>
int PlaceAmong(int others, int64_t score, Scores scoreOf) {
    int place = 1;
    while (place <= others && scoreOf(place) > score) ++place;
    return place;
}

// An invented person in a ranking.
struct Rival {
    int Person = 0; // from 0 on, less than the number of people
    int Kills = 0;
};
// The ranking of `people` invented hunters, the best first. It began at `start` and lasts `length` seconds, in which
// they kill evenly. The best has about `most` kills at the end.
List<Rival> RivalsSince(uint32_t start, uint32_t length, uint32_t clock, int people, int most);
List<Rival> RivalsToday(uint32_t clock, int people, int most); // the same for a hunt that begins anew each day

// An invented person in a ranking of all servers. People of other servers are never met, so they have names of their
// own.
struct Stranger {
    const char *Name, *Clan;
    const Channel& From;
};
// `own` is the number of the player's server, and `person` goes from 0 to 11. The people come from all servers in turn,
// and `turn` says where that begins: with 1 the first person comes from the second one.
Stranger StrangerOf(int own, int person, int turn = 0);

} // namespace Server
