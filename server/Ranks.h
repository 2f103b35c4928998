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
// Which of the others stands at a place, when the own one lies among them.
constexpr int OtherAt(int place, int own) {
    return place > own ? place - 1 : place;
}

} // namespace Server
