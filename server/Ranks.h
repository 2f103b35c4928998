// The rankings among invented others.
#pragma once

#include "engine/Containers.h"

namespace Server {

// The place, from 1, of somebody with this score. `scoreOf(1)` is the score of the best of the others.
template <typename Scores>
int PlaceAmong(int others, int score, Scores scoreOf) {
    int place = 1;
    while (place <= others && scoreOf(place) > score) ++place;
    return place;
}
// Which of the others stands at a place, when the own one lies among them.
constexpr int OtherAt(int place, int own) {
    return place > own ? place - 1 : place;
}

// Somebody who has slain so many since a ranking began.
struct Rival {
    int Person = 0; // a number below that of all
    int Kills = 0;
};
// So many invented people, the best first, in a ranking that began at the start and lasts as long as its length, in
// seconds. They hunt at hours of their own and some longer than others, so they pass each other; whoever hunts most has
// about `most` when it ends.
List<Rival> RivalsSince(uint32_t start, uint32_t length, uint32_t clock, int people, int most);

} // namespace Server
