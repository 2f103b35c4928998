// What the stones give that a character has put into their places: zodiac stones, eight stones, and gems. The server
// counts stats by this, and the client lists them. What a stone would give by itself stands in its own table; sets of
// eight stones have SetStats.h.
#pragma once

enum class StoneKind { Zodiac, EightStones, Gems };

struct PlacedStone {
    StoneKind Kind;
    // From 0 on: of a zodiac stone its animal, with the crest behind them (Limits::ZodiacSlots); of an eight stone its
    // direction, first those of the black board; of a gem its page.
    int Place = 0;
    int Grade = 0;
    int OfTable = 0; // the value of one of its stats; of gems it was drawn
};
// How much of that stat counts. A zodiac stone that is the crest is asked for twice, once for each of its places.
// Whatever changes what placed stones give belongs here.
constexpr int CountedOfStone(const PlacedStone& stone) {
    return stone.OfTable;
}
