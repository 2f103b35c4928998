// What books, collections, guardians, transforms, meridians and meditation give: the stats of their tables. The server
// counts stats by this, and all windows show them, since the client reads these tables by it. What gives stats in
// another way has a header of its own, such as RelicStats.h, StoneStats.h and SoulFireStats.h.
#pragma once

#include "protocol/enums/Items.h"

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
    MountCollection,
    Meridian,
    Meditation
};
// How much of a stat (Item_Option) it gives. ofTable: what the table says. Whatever changes that belongs here.
constexpr int GivenStat(StatGiver, int /*stat*/, int ofTable) {
    return ofTable;
}

// The stat that the table of mount collections means, which numbers stats in its own way.
constexpr Item_Option StatOfMounts(int numberInTable) {
    using enum Item_Option;
    switch (numberInTable) {
    case 1: return ITO_ADD_HP;
    case 2: return ITO_ADD_MP;
    case 3: return ITO_ADD_MASS;
    case 4: return ITO_MELEE_ATTACK;
    case 5: return ITO_RANGED_ATTACK;
    case 6: return ITO_SORCERY_ATTACK;
    case 7: return ITO_MELEE_DEF;
    case 8: return ITO_SORCERY_DEF;
    case 51: return ITO_EXP_UP;
    case 52: return ITO_HP_RECOVERY_PERSENT;
    case 53: return ITO_MP_RECOVERY_PERSENT;
    default: return ITO_None;
    }
}
