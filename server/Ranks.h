// The rankings among invented others.
#pragma once

namespace Server {

// The place, from 1, of somebody with this score. `scoreOf(1)` is the score of the best of the others.
template <typename Scores>
int PlaceAmong(int others, int score, Scores scoreOf) {
    int place = 1;
    while (place <= others && scoreOf(place) > score) ++place;
    return place;
}

} // namespace Server
