// What the stones give that a character has put into their places: zodiac stones, eight stones, and gems. The server
// counts stats by this, and the client lists them. What a stone would give by itself stands in its own table; sets of
// eight stones have SetStats.h.
#pragma once

// How much of one of its stats counts. ofTable: its value; of gems it was drawn. A zodiac stone that is the crest is
// asked for twice, once for each of its places. Whatever changes what placed stones give belongs here.
constexpr int CountedOfStone(int ofTable) {
    return ofTable;
}
