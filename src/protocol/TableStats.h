// What books, collections, guardians, transforms, meridians and meditation give: the stats of their tables. The server
// counts stats by this, and all windows show them, since the client reads these tables by it. What gives stats in
// another way has a header of its own, such as RelicStats.h, StoneStats.h and SoulFireStats.h.
#pragma once

enum class StatGiver {
    ItemBook,       // an entry
    ItemCollection, // a complete one
    MonsterProofs,  // a monster's or a page's reward for what was handed in
    MonsterKills,
    MonsterSeason,
    RecordBook, // an option of a piece
    Guardian,
    Transform,
    SpiritAwakening,  // a step of a guardian or a transform
    SpiritCollection, // of guardians or transforms
    TabletCollection,
    MountCollection, // whose stats have numbers of their own
    Meridian,
    Meditation
};
// How much of a stat (Item_Option) it gives. ofTable: what the table says. Whatever changes that belongs here.
constexpr int GivenStat(StatGiver, int /*stat*/, int ofTable) {
    return ofTable;
}
