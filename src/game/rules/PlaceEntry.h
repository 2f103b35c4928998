// Whether the player can enter a place, as far as it is the same for dungeons, raids and the tower: his level, and how
// often he can still do so today. The server tells the second in another way for each kind of place, so whoever wants
// to know it asks here.
#pragma once

#include "engine/Standard.h"

enum class DungeonUITab : int32_t;

bool IsGrownForPlace(int ofTable); // by the rule that the server has, too (protocol/EntryLevel.h)

struct PlaceEntries {
    int Left = 0, OfAll = 0; // OfAll: in a whole day; 0 where entries aren't limited, or while the limit isn't known
};
// dungeon: for daily dungeons and the damage contest, where each can have a limit of its own
PlaceEntries EntriesInto(DungeonUITab kind, int dungeon = 0);
