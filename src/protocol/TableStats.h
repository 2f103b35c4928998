// What books, collections, guardians, transforms, meridians and meditation give: the stats of their tables. The server
// counts stats by this, and all windows show them, since the client reads these tables by it. What gives stats in
// another way has a header of its own, such as RelicStats.h, StoneStats.h and SoulFireStats.h.
#pragma once

// How much of a stat they give. ofTable: what the table says. Whatever changes that for all of them belongs here.
constexpr int GivenStat(int ofTable) {
    return ofTable;
}
